// Islands as a hand draws them on a chart: coast, wash, a few hills and trees that stand for all, and round them the
// lines that tell of shallow water. Their coasts are those of the islands that the fleet sails round.
import { chance, darker, f, lighter, mix, poly } from './kit.mjs';
import { contour, fields, frame, islands, seaOf } from './islands.mjs';
import { climates } from './nature.mjs';

const ink = '#4f331c';
const path = (loops) => loops.map((l) => poly(l)).join('');
const woods = {
  fre: ['round', '#5d8f3c'],
  wld: ['palm', '#6fb552'],
  god: ['cypress', '#7d9a4a'],
  ice: ['pine', '#7fa3b8'],
  jpn: ['round', '#e2819a'],
  reef: ['round', '#e58f9c'],
  roof: ['pine', '#566170'],
  ses: ['mast', '#8a7350'],
};
const trees = {
  round: (x, y, q, fill) =>
    `<path d="M${f(x)} ${f(y)}v${f(-q * 0.5)}" stroke-width="9"/>` +
    `<circle cx="${f(x)}" cy="${f(y - q * 0.72)}" r="${f(q * 0.4)}" fill="${fill}"/>`,
  pine: (x, y, q, fill) =>
    `<path d="M${f(x)} ${f(y - q * 1.15)}l${f(q * 0.36)} ${f(q * 0.95)}h${f(-q * 0.72)}Z" fill="${fill}"/>`,
  cypress: (x, y, q, fill) =>
    `<ellipse cx="${f(x)}" cy="${f(y - q * 0.6)}" rx="${f(q * 0.22)}" ry="${f(q * 0.62)}" fill="${fill}"/>`,
  mast: (x, y, q) =>
    `<path d="M${f(x)} ${f(y)}v${f(-q * 1.2)}M${f(x - q * 0.3)} ${f(y - q * 0.85)}h${f(q * 0.6)}" ` +
    'fill="none"/>',
  palm: (x, y, q, fill) => {
    const at = (u, v) => `${f(x + u * q)} ${f(y - v * q)}`;
    return (
      `<path d="M${at(0, 0)}Q${at(-0.08, 0.4)} ${at(0.04, 0.8)}" fill="none"/>` +
      `<path d="M${at(-0.62, 0.55)}Q${at(-0.45, 1.2)} ${at(0.04, 0.98)}Q${at(0.5, 1.2)} ${at(0.68, 0.55)}` +
      `Q${at(0.36, 0.86)} ${at(0.04, 0.76)}Q${at(-0.3, 0.86)} ${at(-0.62, 0.55)}Z" fill="${fill}"/>`
    );
  },
};

// A mountain with its dark side to the right.
const mountain = (x, y, wide, high, fill, shade) =>
  `<path d="M${f(x - wide / 2)} ${f(y)}L${f(x - wide * 0.12)} ${f(y - high * 0.86)}L${f(x)} ${f(y - high)}` +
  `L${f(x + wide * 0.14)} ${f(y - high * 0.8)}L${f(x + wide / 2)} ${f(y)}" fill="${fill}"/>` +
  `<path d="M${f(x)} ${f(y - high)}L${f(x + wide * 0.14)} ${f(y - high * 0.8)}L${f(x + wide / 2)} ${f(y)}` +
  `H${f(x + wide * 0.12)}L${f(x - wide * 0.02)} ${f(y - high * 0.5)}Z" fill="${shade}" stroke="none"/>`;

function chartisle({ plan: name, climate }, width, height, { fail, id }) {
  const plan = islands[name] ?? fail(`there is no island "${name}"`);
  const tones = climates[climate] ?? fail(`there is no climate "${climate}"`);
  const { left, top, width: wide } = frame(name);
  const random = chance(`${name} chart`);
  const land = fields(plan, name);
  const [w, h] = seaOf(plan);
  const k = plan.small ? 0.6 : 1;
  const coast = path(contour(land.coast, w, h));
  const grass = path(contour(land.grass, w, h, 0, plan.small ? 350 : 1500));
  const green = mix(tones.grass, '#f3e6bc', 0.22);
  const [shade, inside] = [id(), id()];
  const [kind, leaf] = woods[climate] ?? woods.fre;
  const stone = lighter(tones.stone, 0.45);
  const things = (plan.peaks ?? []).map(([x, y, s, high = 1]) => ({
    x,
    y,
    r: s * 0.5,
    draw: () => {
      const up = Math.min(s * high * 1.1, y - top - 14);
      return mountain(x, y, s * 1.1, up, stone, darker(tones.stone, 0.15));
    },
  }));
  for (const [x, y, r, x2 = x, y2 = y] of plan.hills ?? []) {
    const [u, v] = [(x + x2) / 2, (y + y2) / 2 + r * 0.4];
    if (things.some((t) => Math.hypot(t.x - u, t.y - v) < t.r + 40)) continue;
    const fill = lighter(green, 0.25);
    const draw = () => mountain(u, v, 130, 84, fill, darker(green, 0.16));
    things.push({ x: u, y: v, r: 74, draw });
  }
  for (let n = 0; n < 500 && things.length < (plan.small ? 2 : 8); n++) {
    const [x, y] = [random.from(-0.5, 0.5) * w, random.from(-0.5, 0.5) * h];
    const q = (plan.small ? 62 : 92) * random.from(0.85, 1.15);
    if (land.grass(x, y) > -16 * k || land.coast(x, y - q * 0.6) > 0) continue;
    if (things.some((t) => Math.hypot(t.x - x, (t.y - y) * 1.3) < t.r + random.from(24, 60))) continue;
    things.push({
      x,
      y,
      r: 30,
      draw: () => trees[kind](x, y, q, random() < 0.3 ? lighter(leaf, 0.2) : leaf),
    });
  }
  for (const [what, x, y, s] of plan.rocks ?? []) {
    const draw = () =>
      what === 'wreck'
        ? `<path d="M${x - s / 2} ${y - s * 0.2}q${s / 2} ${s * 0.5} ${s} 0Z` +
          `M${x} ${y - s * 0.2}v${-s * 0.6}" fill="#a9764a"/>`
        : mountain(x, y, s * 0.95, s * 0.8, stone, darker(tones.stone, 0.15));
    things.push({ x, y, r: s, draw });
  }
  things.sort((a, b) => a.y - b.y);
  return (
    `<g transform="scale(${width / wide}) translate(${-left} ${-top})" ` +
    'stroke-linejoin="round" stroke-linecap="round">' +
    `<path d="${coast}" fill="${ink}" stroke="${ink}" stroke-width="${24 * k}"/>` +
    `<path d="${coast}" fill="${mix(tones.sand, '#fbf0d2', 0.4)}"/>` +
    `<path d="${grass}" fill="${green}"/>` +
    // the shore that lies in the shade
    `<clipPath id="${inside}"><path d="${grass}"/></clipPath><mask id="${shade}">` +
    `<rect x="${-w / 2}" y="${-h / 2}" width="${w}" height="${h}" fill="#fff"/>` +
    `<path d="${grass}" transform="translate(${-30 * k} ${-34 * k})"/></mask>` +
    `<g clip-path="url(#${inside})"><rect x="${-w / 2}" y="${-h / 2}" width="${w}" height="${h}" ` +
    `fill="${darker(green, 0.22)}" mask="url(#${shade})"/></g>` +
    `<g stroke="${ink}" stroke-width="9">${things.map(({ draw }) => draw()).join('')}</g></g>`
  );
}

// Shallow water in two washes, and the lines that follow the coast outwards. Neighbours' may lie over each other.
const Reach = 130;
function chartcoast({ plan: name }, width, height, { fail }) {
  const plan = islands[name] ?? fail(`there is no island "${name}"`);
  const { left, top, width: wide } = frame(name);
  const { coast } = fields(plan, name);
  const [w, h] = seaOf(plan);
  const k = plan.small ? 0.62 : 1;
  const at = (level) => path(contour(coast, w + 4 * Reach, h + 4 * Reach, level * k));
  const room = Reach * k;
  const line = (level, wide_, alpha, dashes = '') =>
    `<path d="${at(level)}" fill="none" stroke="#2f6f80" stroke-width="${wide_}" stroke-opacity="${alpha}" ` +
    `stroke-linecap="round" stroke-dasharray="${dashes}"/>`;
  return (
    `<g transform="scale(${width / (wide + 2 * room)}) translate(${room - left} ${room - top})">` +
    `<path d="${at(112)}" fill="#e8f6e6" fill-opacity=".26"/>` +
    `<path d="${at(56)}" fill="#f1faea" fill-opacity=".42"/>` +
    `${line(34, 8, 0.65)}${line(66, 7, 0.45)}${line(100, 6, 0.3, '60 34 20 34')}</g>`
  );
}

const sized =
  (grown) =>
  ({ plan, part }) => {
    const { left, top, width, height } = frame(plan);
    const room = grown ? Reach * (islands[plan].small ? 0.62 : 1) : 0;
    const [w, h] = [width + 2 * room, height + 2 * room];
    return {
      size: [Math.round(w * part), Math.round(h * part)],
      pivot: [(room - left) / w, 1 + (top - room) / h],
    };
  };

export const drawings = {
  chartisle: {
    defaults: { plan: 'island_b_01_1', climate: 'fre', part: 1 },
    make: chartisle,
    measure: sized(false),
  },
  chartcoast: { defaults: { plan: 'island_b_01_1', part: 1 }, make: chartcoast, measure: sized(true) },
};
