// Trees as tall as they are beside people: drawn for that size, with thin lines in their own colour, and lit from the
// upper left.
import { chance, darker, disc, f, inked, lighter, mix, poly } from './kit.mjs';

const bark = '#8a6446';
const line = (c) => mix(darker(c, 0.5), '#22303a', 0.35);

// A trunk with two boughs, its right side in the shade.
const trunk = (x, y, s, to, wide = 0.05) => {
  const a = s * wide;
  const d =
    `M${f(x - a * 1.7)} ${f(y)}Q${f(x - a * 0.8)} ${f(y - s * 0.06)} ${f(x - a * 0.8)} ${f(y - s * 0.2)}` +
    `L${f(x - a * 3.4)} ${f(y - to)}h${f(a)}L${f(x - a * 0.1)} ${f(y - s * 0.3)}` +
    `L${f(x + a * 2.6)} ${f(y - to)}h${f(a)}L${f(x + a * 0.9)} ${f(y - s * 0.2)}` +
    `Q${f(x + a)} ${f(y - s * 0.05)} ${f(x + a * 1.9)} ${f(y)}` +
    `Q${f(x)} ${f(y - a * 0.7)} ${f(x - a * 1.7)} ${f(y)}Z`;
  const shade =
    `M${f(x + a * 0.1)} ${f(y - a * 0.4)}V${f(y - s * 0.27)}L${f(x + a * 0.9)} ${f(y - s * 0.2)}` +
    `Q${f(x + a)} ${f(y - s * 0.05)} ${f(x + a * 1.9)} ${f(y)}Z`;
  return inked([{ d, fill: bark }], 1.5, line(bark)) + `<path d="${shade}" fill="${darker(bark, 0.3)}"/>`;
};

function leafy(x, y, s, random, leaf, shade = '#1f4a52') {
  const middle = y - s * 0.66;
  // Boughs round the crown, the lower the wider; within each the leaves lie in three tones.
  const boughs = [
    [-0.27, 0.1, 0.15], [0.28, 0.1, 0.15], [-0.2, -0.08, 0.17], [0.2, -0.07, 0.17], [0, -0.18, 0.17],
    [0, 0.05, 0.2], [-0.1, 0.15, 0.13], [0.13, 0.16, 0.13],
  ].map(([a, b, r]) => [
    x + (a + random.from(-0.03, 0.03)) * s,
    middle + (b + random.from(-0.03, 0.03)) * s,
    r * s * random.from(0.9, 1.1),
  ]);
  const frill = (cx, cy, r, from, to, size) =>
    Array.from({ length: 7 }, (_, i) => {
      const t = ((from + ((to - from) * i) / 6) / 180) * Math.PI;
      return disc(cx + Math.cos(t) * r, cy + Math.sin(t) * r * 0.92, size * random.from(0.8, 1.2));
    }).join('');
  const crown = boughs
    .map(([a, b, r]) => disc(a, b, r, r * 0.92) + frill(a, b, r * 0.9, 0, 310, r * 0.26))
    .join('');
  const lit = boughs
    .map(
      ([a, b, r]) =>
        disc(a - r * 0.26, b - r * 0.3, r * 0.56, r * 0.44) +
        frill(a - r * 0.2, b - r * 0.24, r * 0.5, 130, 300, r * 0.16),
    )
    .join('');
  const dark = boughs
    .filter((_, i) => [0, 1, 3, 6, 7].includes(i))
    .map(([a, b, r]) => disc(a + r * 0.2, b + r * 0.42, r * 0.74, r * 0.46))
    .join('');
  const bright = boughs
    .filter((_, i) => [0, 2, 4].includes(i))
    .map(
      ([a, b, r]) =>
        disc(a - r * 0.4, b - r * 0.46, r * 0.26, r * 0.2) +
        disc(a - r * 0.02, b - r * 0.6, r * 0.15, r * 0.11),
    )
    .join('');
  return (
    trunk(x, y, s, s * 0.56) +
    inked([{ d: crown, fill: leaf }], 1.7, line(leaf)) +
    `<path d="${dark}" fill="${mix(leaf, shade, 0.3)}"/>` +
    `<path d="${lit}" fill="${mix(leaf, '#fff0a0', 0.22)}"/>` +
    `<path d="${bright}" fill="${mix(leaf, '#fff6c0', 0.5)}"/>`
  );
}

function conifer(x, y, s, random, leaf, snow) {
  const tiers = [
    [0.14, 0.42, 0.25], [0.3, 0.58, 0.22], [0.46, 0.74, 0.17], [0.62, 0.88, 0.12], [0.77, 1, 0.075],
  ];
  const tier = ([low, high, wide], side = 0) => {
    const points = [[x, y - s * high]];
    const edge = (way) =>
      Array.from({ length: 5 }, (_, i) => {
        const t = (i + 1) / 5;
        const out = way * wide * s * t;
        const down = y - s * (high - (high - low) * t ** 0.8);
        return [[x + out, down + s * 0.012], [x + out * 0.86, down - s * 0.006]];
      }).flat();
    if (side >= 0) points.push(...edge(1));
    points.push([x, y - s * (low + 0.015)]);
    if (side <= 0) points.push(...edge(-1).reverse());
    return poly(points);
  };
  const a = s * 0.028;
  return (
    inked(
      [{ d: `M${f(x - a)} ${f(y)}V${f(y - s * 0.2)}H${f(x + a)}V${f(y)}Z`, fill: bark }],
      1.5,
      line(bark),
    ) +
    inked(
      tiers.map((t) => ({ d: tier(t), fill: leaf })),
      1.6,
      line(leaf),
    ) +
    tiers
      .map(
        (t) =>
          `<path d="${tier(t)}" fill="${leaf}"/>` +
          `<path d="${tier(t, 1)}" fill="${mix(leaf, '#163a4a', 0.34)}"/>` +
          `<path d="${tier([t[0] + (t[1] - t[0]) * 0.34, t[1], t[2] * 0.62], -1)}" ` +
          `fill="${snow ?? mix(leaf, '#fff0a0', 0.26)}"/>`,
      )
      .join('')
  );
}

function palm(x, y, s, random, leaf) {
  const lean = random.from(-0.16, 0.16) * s;
  const [tx, ty] = [x + lean, y - s * 0.72];
  const a = s * 0.028;
  const stem =
    `M${f(x - a * 1.7)} ${f(y)}Q${f(x - a)} ${f(y - s * 0.36)} ${f(tx - a * 0.7)} ${f(ty)}` +
    `H${f(tx + a * 0.7)}Q${f(x + a * 1.2)} ${f(y - s * 0.36)} ${f(x + a * 1.8)} ${f(y)}Z`;
  const rings = Array.from({ length: 8 }, (_, i) => {
    const t = (i + 1) / 9;
    const cx = x + lean * t ** 1.7;
    return `M${f(cx - a)} ${f(y - s * 0.72 * t)}q${f(a)} ${f(a * 0.7)} ${f(a * 2)} 0`;
  }).join('');
  // A frond hangs from its rib in fingers.
  const frond = (turn, long) => {
    const t = (turn / 180) * Math.PI;
    const [ex, ey] = [tx + Math.sin(t) * long * s, ty - Math.cos(t) * long * s * 0.62 + long * s * 0.34];
    const [mx, my] = [tx + Math.sin(t) * long * s * 0.5, ty - Math.cos(t) * long * s * 0.5 - s * 0.09];
    const at = (k) => [
      tx * (1 - k) ** 2 + 2 * mx * k * (1 - k) + ex * k * k,
      ty * (1 - k) ** 2 + 2 * my * k * (1 - k) + ey * k * k,
    ];
    const under = Array.from({ length: 7 }, (_, i) => {
      const k = 1 - (i + 0.5) / 7;
      const [px, py] = at(k);
      const [qx, qy] = at(k - 0.06);
      const hang = s * 0.12 * Math.sin(Math.PI * Math.min(1, k * 0.9 + 0.1));
      return `L${f(px + Math.sin(t) * s * 0.02)} ${f(py + hang)}L${f(qx)} ${f(qy + hang * 0.42)}`;
    }).join('');
    return {
      d: `M${f(tx)} ${f(ty)}Q${f(mx)} ${f(my)} ${f(ex)} ${f(ey)}${under}Z`,
      rib: `M${f(tx)} ${f(ty)}Q${f(mx)} ${f(my)} ${f(ex)} ${f(ey)}`,
    };
  };
  const crown = [
    [-150, 0.3], [148, 0.31], [-112, 0.4], [110, 0.41], [-70, 0.42], [68, 0.43], [-30, 0.34], [28, 0.36],
  ].map(([turn, long]) => [turn, frond(turn + random.from(-8, 8), long * random.from(0.9, 1.1))]);
  const tone = (turn) =>
    turn < 0 ? mix(leaf, '#fff0a0', 0.2) : mix(leaf, '#1f4a52', Math.abs(turn) > 100 ? 0.3 : 0.08);
  return (
    inked([{ d: stem, fill: '#a3815a' }], 1.5, line(bark)) +
    `<path d="${rings}" fill="none" stroke="${darker('#a3815a', 0.35)}" stroke-width="${f(s * 0.008)}"/>` +
    inked(
      crown.map(([turn, one]) => ({ d: one.d, fill: tone(turn) })),
      1.5,
      line(leaf),
    ) +
    `<path d="${crown.map(([, one]) => one.rib).join('')}" ` +
    `fill="none" stroke="${lighter(leaf, 0.45)}" stroke-width="${f(s * 0.007)}"/>` +
    `<path d="${disc(tx - s * 0.03, ty + s * 0.03, s * 0.026)}` +
    `${disc(tx + s * 0.03, ty + s * 0.035, s * 0.028)}" fill="#7a5236"/>`
  );
}

function cypress(x, y, s, random, leaf) {
  const wide = s * random.from(0.075, 0.095);
  const flame = (a, b, tall) =>
    `M${f(x)} ${f(y - s * tall)}` +
    `Q${f(x + wide * b * 1.9)} ${f(y - s * 0.42)} ${f(x + wide * b)} ${f(y - s * 0.1)}` +
    `Q${f(x)} ${f(y - s * 0.05)} ${f(x + wide * a)} ${f(y - s * 0.1)}` +
    `Q${f(x + wide * a * 1.9)} ${f(y - s * 0.42)} ${f(x)} ${f(y - s * tall)}Z`;
  const a = s * 0.018;
  return (
    inked(
      [{ d: `M${f(x - a)} ${f(y)}V${f(y - s * 0.12)}H${f(x + a)}V${f(y)}Z`, fill: bark }],
      1.4,
      line(bark),
    ) +
    inked([{ d: flame(-1, 1, 1), fill: leaf }], 1.6, line(leaf)) +
    `<path d="${flame(0.1, 0.92, 0.96)}" fill="${mix(leaf, '#1f4a52', 0.3)}"/>` +
    `<path d="${flame(-0.8, -0.25, 0.9)}" fill="${mix(leaf, '#fff0a0', 0.24)}"/>`
  );
}

// Nobody is quite sure that it is dead.
function bare(x, y, s, random) {
  const twig = (bx, by, turn, long, wide) => {
    const t = (turn / 180) * Math.PI;
    const [ex, ey] = [bx + Math.sin(t) * long, by - Math.cos(t) * long];
    const own = `<path d="M${f(bx)} ${f(by)}L${f(ex)} ${f(ey)}" stroke-width="${f(wide)}"/>`;
    return wide < 2.4
      ? own
      : own +
          [-1, 1]
            .map((way) => twig(ex, ey, turn + way * random.from(18, 36), long * 0.72, wide * 0.6))
            .join('');
  };
  return `<g stroke="#6d6470" stroke-linecap="round">${twig(x, y, random.from(-6, 6), s * 0.3, s * 0.05)}</g>`;
}

const kinds = {
  round: (x, y, s, q) => leafy(x, y, s, q, '#7aa845'),
  blossom: (x, y, s, q) => leafy(x, y, s, q, '#f0afc0', '#8a3f7a'),
  maple: (x, y, s, q) => leafy(x, y, s, q, '#dd8b48', '#7a2a3a'),
  pine: (x, y, s, q) => conifer(x, y, s, q, '#4a8460'),
  snowpine: (x, y, s, q) => conifer(x, y, s, q, '#6a9a9c', '#f7fcff'),
  palm: (x, y, s, q) => palm(x, y, s, q, '#6fa848'),
  cypress: (x, y, s, q) => cypress(x, y, s, q, '#6a8f52'),
  dead: bare,
};

// One of the kinds that nature.mjs names, standing at x, y; nothing for those that never grow tall.
export const tallTree = (kind, x, y, s, seed) => kinds[kind]?.(x, y, s, chance(seed));
