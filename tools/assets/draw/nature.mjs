// Trees, rocks, islands.
import { chance, darker, disc, f, ink, inked, lighter, mix, poly, ground as shadow, smooth } from './kit.mjs';
import { cool, edgeOf, foliage, leafTones, shade, warm } from './daylight.mjs';
import { landmarks } from './landmarks.mjs';
import { tinted } from '../palette.mjs';

// Shadows fall to the lower right, darkest at the foot.
const ground = (x, y, r) =>
  `<g transform="rotate(7 ${f(x)} ${f(y)})">${shadow(x + r * 0.42, y + r * 0.03, r * 1.2)}</g>` +
  shadow(x + r * 0.2, y, r * 0.62);

// What lights the streets of each land.
export const lamps = {
  fre: 'lantern',
  wld: 'brazier',
  god: 'pillar',
  ice: 'brazier',
  ses: 'lantern',
  jpn: 'toro',
};

// Ways of one colour, with their corners and forks worn round, as feet and wheels leave them: they are blurred, and cut
// off where their edge was. A rim round them is cut off a little further out.
export const worn = (ways, radius, rim, colour) =>
  '<filter id="worn" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">' +
  `<feGaussianBlur stdDeviation="${f(radius)}" result="soft"/>` +
  tinted('soft', 'rim', colour, 20, (9 * rim) / radius - 9.5) +
  '<feComponentTransfer in="soft" result="ways"><feFuncA type="linear" slope="20" intercept="-9.5"/>' +
  '</feComponentTransfer><feMerge><feMergeNode in="rim"/><feMergeNode in="ways"/></feMerge></filter>' +
  `<g filter="url(#worn)">${ways}</g>`;

// Grass is paler the further away it lies: the definition, and what to fill it with.
export const meadow = ({ grass, snow }) => ({
  defined:
    `<linearGradient id="meadow" x2="0" y2="1"><stop stop-color="${lighter(grass, 0.3)}"/>` +
    `<stop offset=".5" stop-color="${grass}"/>` +
    `<stop offset="1" stop-color="${mix(grass, '#1f5a5a', snow ? 0.04 : 0.13)}"/></linearGradient>`,
  fill: 'url(#meadow)',
});

// The oldest tree of a town: people sit round it, and each land hangs something into it.
const gifts = {
  fre: ['#6fa03c', ['#d9433a', '#f0a92f']],
  wld: ['#4f9040', ['#f6c84a', '#e2745f']],
  god: ['#a3b684', ['#ffffff', '#f2d98a']],
  ice: ['#5f8f8a', ['#ffd45e', '#ff9f5e']],
  jpn: ['#f2a9bd', ['#d9433a', '#ffd45e']],
};
function oldTree({ climate }, w, h) {
  const [leaf, colours] = gifts[climate];
  const s = Math.min(w, h) / 100;
  const crown = [
    [54, 19, 16], [71, 29, 16], [35, 25, 16], [81, 43, 13], [20, 40, 15], [67, 46, 14], [48, 38, 19],
    [32, 48, 12],
  ];
  const hung = [[20, 52], [30, 58], [41, 57], [57, 58], [68, 59], [80, 54]].map(
    ([x, y], i) =>
      `<path d="M${x} ${y - 3}v4" stroke="${ink}" stroke-width="1"/>` +
      inked([{ d: disc(x, y + 3.4, 2.4, 3), fill: colours[i % 2] }], 1),
  );
  const trunk =
    'M33 94Q43 88 44 74L33 56L38 53L47 64L48 48H54L55 62' +
    'L65 52L69 56L58 74Q59 88 70 94Q60 92 52 94Q43 92 33 94Z';
  return (
    `<g transform="scale(${s})">${shade(disc(62, 92, 34, 7), 0.24)}` +
    inked([{ d: trunk, fill: '#94694a' }], 1.7) +
    shade('M52 94Q57 80 55 62L58 74Q59 88 70 94Q60 92 52 94ZM44 74L36 60H66L58 74Q51 70 44 74Z', 0.34) +
    '<path d="M41 90Q47 82 47 72M46 91Q50 84 50 74" ' +
    'fill="none" stroke="#c99a6c" stroke-width="1.4" stroke-linecap="round"/>' +
    foliage(crown, 100, leaf, { outline: 0.017, grain: 0.072, snow: climate === 'ice' ? '#f7fcff' : '' }) +
    `${hung.join('')}</g>`
  );
}

// A tree of height `s` standing at x, y.
export const trees = {
  round: (x, y, s, r, leaf = '#6fa03c', bark = '#8a5a33') => {
    const cy = y - s * 0.62;
    const masses = [
      [0.03, -0.2, 0.2], [0.2, -0.05, 0.18], [-0.2, -0.05, 0.19], [0.12, 0.1, 0.16], [-0.04, -0.02, 0.2],
      [-0.12, 0.11, 0.14],
    ];
    const trunk =
      `M${f(x - s * 0.09)} ${f(y + s * 0.01)}` +
      `Q${f(x - s * 0.035)} ${f(y - s * 0.06)} ${f(x - s * 0.04)} ${f(cy + s * 0.1)}` +
      `H${f(x + s * 0.04)}Q${f(x + s * 0.04)} ${f(y - s * 0.06)} ${f(x + s * 0.1)} ${f(y + s * 0.01)}` +
      `Q${f(x)} ${f(y - s * 0.03)} ${f(x - s * 0.09)} ${f(y + s * 0.01)}Z`;
    return (
      ground(x, y, s * 0.3) +
      inked([{ d: trunk, fill: cool(bark, 0.3) }], s * 0.02, '#3d2630') +
      `<path d="M${f(x - s * 0.032)} ${f(y - s * 0.2)}V${f(y - s * 0.07)}" stroke="${warm(bark, 0.25)}" ` +
      `stroke-width="${f(s * 0.026)}" stroke-linecap="round"/>` +
      foliage(
        masses.map(([a, b, q]) => [x + a * s, cy + b * s, q * s]),
        s,
        leaf,
      )
    );
  },
  pine: (x, y, s, r, leaf = '#3f7a4a', snow = '') => {
    const [dark, light] = leafTones(leaf);
    const tiers = [[0.62, 0.13, 0.28], [0.78, 0.32, 0.235], [0.92, 0.52, 0.18], [1.02, 0.7, 0.12]];
    // Boughs hang in points, the middle ones lowest.
    const hem = (low, w, from = -1, to = 1) =>
      [-1, -0.72, -0.5, -0.26, 0, 0.26, 0.5, 0.72, 1]
        .filter((t) => t >= from && t <= to)
        .map((t, i) => [x + t * w * s, y - s * (low - 0.035 * (1 - t * t) + (i % 2 ? 0.05 : 0))]);
    const tier = ([top, low, w], from = -1, to = 1) =>
      poly([[x, y - s * top], ...hem(low, w, from, to).reverse()]);
    const trunk = poly([
      [x - s * 0.05, y], [x - s * 0.035, y - s * 0.3], [x + s * 0.035, y - s * 0.3], [x + s * 0.05, y],
    ]);
    return (
      ground(x, y, s * 0.25) +
      inked(
        [{ d: trunk, fill: '#6a4536' }, ...tiers.map((one) => ({ d: tier(one), fill: leaf }))],
        s * 0.019,
        edgeOf(leaf),
      ) +
      tiers
        .map((one, i) => {
          const [top, low, w] = one;
          const above = tiers[i + 1];
          const gloom = above && [...hem(above[1] - 0.045, above[2] * 0.94), [x, y - s * (above[1] + 0.1)]];
          return (
            `<path d="${tier(one)}" fill="${leaf}"/><path d="${tier(one, 0, 1)}" fill="${dark}"/>` +
            `<path d="${poly([
              [x - s * 0.005, y - s * (top - 0.02)], [x - s * w * 0.2, y - s * (low + 0.06)],
              [x - s * w * 0.42, y - s * (low + 0.015)], [x - s * w * 0.66, y - s * (low + 0.045)],
              [x - s * w * 0.9, y - s * (low + 0.015)],
            ])}" fill="${snow || light}"/>` +
            (snow
              ? `<path d="${poly([
                  [x, y - s * top], [x + s * w * 0.72, y - s * (low + 0.06)],
                  [x + s * w * 0.4, y - s * (low + 0.1)], [x + s * w * 0.2, y - s * (low + 0.07)],
                ])}" fill="${cool(snow, 0.2)}"/>`
              : '') +
            // The tier above keeps the sun from it.
            (above ? `<path d="${poly(gloom)}" fill="${dark}" opacity=".75"/>` : '')
          );
        })
        .join('')
    );
  },
  palm: (x, y, s, random, leaf = '#6aa83f') => {
    const lean = (random() - 0.5) * s * 0.3;
    const tx = x + lean;
    const ty = y - s * 0.68;
    const trunk =
      `M${f(x - s * 0.07)} ${f(y)}Q${f(x - s * 0.03 + lean * 0.2)} ${f(y - s * 0.4)} ` +
      `${f(tx - s * 0.03)} ${f(ty)}L${f(tx + s * 0.03)} ${f(ty)}` +
      `Q${f(x + s * 0.04 + lean * 0.2)} ${f(y - s * 0.4)} ${f(x + s * 0.08)} ${f(y)}Z`;
    const rings = [0.08, 0.18, 0.28, 0.38, 0.48, 0.58]
      .map((t) => {
        const cx = x + lean * t * t * 2;
        return `M${f(cx - s * 0.035)} ${f(y - s * t)}q${f(s * 0.035)} ${f(s * 0.03)} ${f(s * 0.075)} 0`;
      })
      .join('');
    // A frond: an arched rib, with leaflets hanging from it in points.
    const frond = ([a, b, up], fill) => {
      const [ex, ey, mx, my] = [a * s, b * s, a * s * 0.5, up * s * 0.8];
      const on = (t) => [tx + 2 * t * (1 - t) * mx + t * t * ex, ty + 2 * t * (1 - t) * my + t * t * ey];
      const hang = [0.94, 0.8, 0.66, 0.52, 0.38, 0.22].flatMap((t) => {
        const [px, py] = on(t);
        const deep = s * (0.05 + 0.13 * Math.sin(Math.PI * Math.min(1, t + 0.08)));
        return [[px + a * s * 0.05, py + deep], [on(t - 0.07)[0], on(t - 0.07)[1] + deep * 0.5]];
      });
      const rib = [0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.9, 1].map(on);
      return { d: poly([...rib, ...hang]), fill, rib: `M${rib.map((p) => p.map(f).join(' ')).join('L')}` };
    };
    const [dark, light] = leafTones(leaf);
    const fronds = [
      frond([0.22, 0.22, -0.1], dark),
      frond([-0.24, 0.22, -0.1], dark),
      frond([0.46, 0.1, -0.3], mix(dark, leaf, 0.45)),
      frond([-0.46, 0.08, -0.32], leaf),
      frond([0.36, -0.14, -0.36], leaf),
      frond([-0.36, -0.14, -0.36], light),
      frond([0.05, -0.28, -0.26], light),
    ];
    const line = (d, colour, wide) =>
      `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${f(s * wide)}" stroke-linecap="round"/>`;
    return (
      ground(x, y, s * 0.24) +
      inked([{ d: trunk, fill: '#b5834f' }], s * 0.018, '#4a2f2c') +
      inked(fronds, s * 0.018, edgeOf(leaf)) +
      line(rings, '#7a4d35', 0.018) +
      shade(
        `M${f(x + s * 0.02)} ${f(y)}` +
          `Q${f(x + s * 0.005 + lean * 0.2)} ${f(y - s * 0.4)} ${f(tx)} ${f(ty)}H${f(tx + s * 0.03)}` +
          `Q${f(x + s * 0.04 + lean * 0.2)} ${f(y - s * 0.4)} ${f(x + s * 0.08)} ${f(y)}Z`,
        0.3,
      ) +
      inked(
        [
          { d: disc(tx - s * 0.05, ty + s * 0.06, s * 0.045), fill: '#a9683a' },
          { d: disc(tx + s * 0.05, ty + s * 0.055, s * 0.045), fill: '#7d4a30' },
        ],
        s * 0.014,
      ) +
      fronds
        .map(({ d, fill, rib }) => `<path d="${d}" fill="${fill}"/>${line(rib, warm(fill, 0.4), 0.014)}`)
        .join('')
    );
  },
  blossom: (x, y, s, r) => trees.round(x, y, s, r, '#f0a3ba', '#6a4a48'),
  maple: (x, y, s, r) => trees.round(x, y, s, r, '#e0793a', '#6a4a40'),
  snowpine: (x, y, s, r) => trees.pine(x, y, s, r, '#5b8a86', '#f7fcff'),
  cypress: (x, y, s) => {
    const flame = (dx, w, top, low) =>
      `M${f(x + dx * s)} ${f(y - s * top)}` +
      `Q${f(x + (dx + w * 1.5) * s)} ${f(y - s * 0.42)} ${f(x + (dx + w) * s)} ${f(y - s * low)}` +
      `Q${f(x + dx * s)} ${f(y - s * (low - 0.07))} ${f(x + (dx - w) * s)} ${f(y - s * low)}` +
      `Q${f(x + (dx - w * 1.5) * s)} ${f(y - s * 0.42)} ${f(x + dx * s)} ${f(y - s * top)}Z`;
    const trunk = `M${f(x - s * 0.03)} ${f(y)}v${f(-s * 0.2)}h${f(s * 0.06)}v${f(s * 0.2)}Z`;
    const strokes = (list, colour) =>
      `<path d="${list
        .map(
          ([a, b, l]) =>
            `M${f(x + a * s)} ${f(y - b * s)}q${f(-s * 0.02)} ${f(-l * s * 0.5)} ${f(s * 0.015)} ${f(-l * s)}`,
        )
        .join('')}" fill="none" stroke="${colour}" stroke-width="${f(s * 0.022)}" stroke-linecap="round"/>`;
    return (
      ground(x, y, s * 0.17) +
      inked(
        [
          { d: trunk, fill: '#6a4536' },
          { d: flame(0, 0.12, 1, 0.12), fill: '#3f6a52' },
        ],
        s * 0.019,
        edgeOf('#5f8f4a'),
      ) +
      `<path d="${flame(-0.025, 0.085, 0.97, 0.16)}" fill="#5f8f4a"/>` +
      `<path d="${flame(-0.055, 0.042, 0.84, 0.26)}" fill="#93b562"/>` +
      strokes([[0.03, 0.2, 0.14], [0.05, 0.42, 0.14], [0.02, 0.62, 0.14]], '#3f6a52') +
      strokes([[0.1, 0.24, 0.1], [0.09, 0.5, 0.1], [-0.02, 0.3, 0.12], [-0.01, 0.56, 0.12]], '#79a355')
    );
  },
  // A mast that has come to stay: a yard with its sail rolled up, and washing on the line.
  mast: (x, y, s, random) => {
    const lean = random.from(-0.05, 0.05) * s;
    const top = [x + lean, y - s];
    const yard = y - s * 0.72;
    const cloth = random.of(['#f4e9cf', '#e7a98f', '#a9c9d6']);
    const side = random() < 0.5 ? -1 : 1;
    const wood = (c, n) =>
      `<path d="M${f(x)} ${f(y)}L${f(top[0])} ${f(top[1])}M${f(x - s * 0.27)} ${f(yard)}` +
      `H${f(x + s * 0.27)}" stroke="${c}" stroke-width="${f(s * n)}" fill="none" stroke-linecap="round"/>`;
    return (
      ground(x, y, s * 0.16) +
      `<path d="M${f(top[0])} ${f(top[1])}L${f(x + side * s * 0.36)} ${f(y)}" stroke="${ink}" ` +
      `stroke-width="${f(s * 0.012)}"/>` +
      `${wood(ink, 0.075)}${wood('#b07a48', 0.04)}` +
      inked(
        [
          {
            d:
              `M${f(x - s * 0.24)} ${f(yard + s * 0.02)}q${f(s * 0.06)} ${f(s * 0.09)} ${f(s * 0.12)} 0` +
              `t${f(s * 0.12)} 0t${f(s * 0.12)} 0t${f(s * 0.12)} 0Z`,
            fill: '#f4e9cf',
          },
          {
            d:
              `M${f(x + side * s * 0.17)} ${f(y - s * 0.5)}h${f(side * s * 0.01)}` +
              `l${f(side * s * 0.1)} ${f(s * 0.2)}h${f(-side * s * 0.13)}Z`,
            fill: cloth,
          },
        ],
        s * 0.016,
      )
    );
  },
  bush: (x, y, s, r, leaf = '#7fb04a') =>
    shade(disc(x + s * 0.14, y + s * 0.02, s * 0.52, s * 0.1), 0.2) +
    foliage(
      [[0.02, 0.36, 0.24], [-0.25, 0.2, 0.2], [0.25, 0.19, 0.2], [0, 0.16, 0.2]].map(([a, b, q]) => [
        x + a * s, y - b * s, q * s, q * s * 0.84,
      ]),
      s,
      leaf,
      { outline: 0.032, grain: 0.14 },
    ),
  // What grows below the tide, and what stands about in places that are no land.
  coral: (x, y, s, random, leaf) => {
    const colour = leaf ?? random.of(['#ef8f86', '#f2b05e', '#c98ad0']);
    const arms = [[-0.3, 0.72], [-0.14, 0.95], [0.06, 0.8], [0.22, 0.98], [0.36, 0.62]]
      .map(
        ([a, b]) =>
          `M${f(x)} ${f(y - s * 0.04)}` +
          `Q${f(x + a * s * 0.3)} ${f(y - b * s * 0.5)} ${f(x + a * s)} ${f(y - b * s)}`,
      )
      .join('');
    return (
      ground(x, y, s * 0.2) +
      [[ink, 0.17], [colour, 0.115], [lighter(colour, 0.35), 0.03]]
        .map(
          ([c, n]) =>
            `<path d="${arms}" fill="none" stroke="${c}" stroke-width="${f(s * n)}" stroke-linecap="round"/>`,
        )
        .join('')
    );
  },
  fan: (x, y, s, r, leaf = '#d9769a') => {
    const rays = [-0.75, -0.5, -0.25, 0, 0.25, 0.5, 0.75];
    const to = (a, q) => [x + Math.sin(a) * s * q * 0.8, y - s * 0.1 - Math.cos(a) * s * q * 0.85];
    const ribs = rays.map((a) => `M${f(x)} ${f(y - s * 0.06)}L${to(a, 0.78).map(f).join(' ')}`);
    return (
      ground(x, y, s * 0.18) +
      inked(
        [{ d: `M${f(x)} ${f(y)}L${rays.map((a) => to(a, 0.86).map(f).join(' ')).join('L')}Z`, fill: leaf }],
        s * 0.026,
      ) +
      `<path d="${ribs.join('')}" ` +
      `stroke="${lighter(leaf, 0.45)}" stroke-width="${f(s * 0.022)}" fill="none"/>`
    );
  },
  kelp: (x, y, s, r, leaf = '#5f8f4e') =>
    ground(x, y, s * 0.16) +
    [[ink, 0.13], [leaf, 0.075]]
      .map(
        ([c, n]) =>
          '<path d="' +
          [[-0.12, 0.8], [0.02, 1], [0.15, 0.7]]
            .map(
              ([a, b]) =>
                `M${f(x + a * s * 0.5)} ${f(y)}q${f(-s * 0.14)} ${f(-b * s * 0.25)} 0 ${f(-b * s * 0.5)}` +
                `t${f(a * s * 0.5)} ${f(-b * s * 0.5)}`,
            )
            .join('') +
          `" fill="none" stroke="${c}" stroke-width="${f(s * n)}" stroke-linecap="round"/>`,
      )
      .join(''),
  chimney: (x, y, s) =>
    inked(
      [
        { d: `M${f(x - s * 0.15)} ${f(y)}v${f(-s * 0.62)}h${f(s * 0.3)}v${f(s * 0.62)}Z`, fill: '#8d8a86' },
        {
          d: `M${f(x - s * 0.2)} ${f(y - s * 0.6)}h${f(s * 0.4)}v${f(-s * 0.1)}h${f(-s * 0.4)}Z`,
          fill: '#a9a5a0',
        },
        ...[-0.08, 0.08].map((a) => ({
          d: `M${f(x + (a - 0.05) * s)} ${f(y - s * 0.7)}v${f(-s * 0.13)}h${f(s * 0.1)}v${f(s * 0.13)}Z`,
          fill: '#b0664a',
        })),
      ],
      s * 0.026,
    ) +
    `<path d="M${f(x - s * 0.15)} ${f(y - s * 0.2)}h${f(s * 0.3)}` +
    `M${f(x - s * 0.15)} ${f(y - s * 0.4)}h${f(s * 0.3)}M${f(x)} ${f(y)}v${f(-s * 0.2)}" ` +
    `stroke="#6d6a68" stroke-width="${f(s * 0.02)}"/>`,
  // A lamp that nobody has lit.
  lamp: (x, y, s, random, light = '#7f95a3') =>
    ground(x, y, s * 0.14) +
    inked(
      [
        { d: `M${f(x - s * 0.03)} ${f(y)}v${f(-s * 0.62)}h${f(s * 0.06)}v${f(s * 0.62)}Z`, fill: '#5a4a42' },
        {
          d:
            `M${f(x - s * 0.1)} ${f(y - s * 0.62)}h${f(s * 0.2)}` +
            `l${f(s * 0.03)} ${f(-s * 0.2)}h${f(-s * 0.26)}Z`,
          fill: light,
        },
        {
          d: poly([[x - s * 0.17, y - s * 0.82], [x, y - s * 0.97], [x + s * 0.17, y - s * 0.82]]),
          fill: '#3f3a40',
        },
      ],
      s * 0.026,
    ) +
    `<path d="M${f(x)} ${f(y - s * 0.63)}v${f(-s * 0.18)}" stroke="${ink}" stroke-width="${f(s * 0.025)}"/>`,
  lantern: (x, y, s, random) =>
    `<circle cx="${f(x)}" cy="${f(y - s * 0.72)}" r="${f(s * 0.27)}" fill="#ffb347" opacity=".4"/>` +
    trees.lamp(x, y, s, random, '#ffd45e'),
  toro: (x, y, s) =>
    `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.92)}) scale(${f(s * 10) / 1000})">` +
    `${landmarks.jpn.lighthouse()}</g>`,
  // By day there is hardly more than its smoke.
  brazier: (x, y, s) =>
    ground(x, y, s * 0.2) +
    [[0.03, 0.78, 0.05], [0.08, 0.9, 0.07]]
      .map(
        ([a, b, r], i) =>
          `<circle cx="${f(x + a * s)}" cy="${f(y - b * s)}" r="${f(r * s)}" ` +
          `fill="#fffdf4" opacity="${0.42 - i * 0.16}"/>`,
      )
      .join('') +
    inked(
      [
        { d: `M${f(x - s * 0.04)} ${f(y)}v${f(-s * 0.4)}h${f(s * 0.08)}v${f(s * 0.4)}Z`, fill: '#5f5654' },
        {
          d:
            `M${f(x - s * 0.08)} ${f(y - s * 0.53)}` +
            `q${f(-s * 0.03)} ${f(-s * 0.1)} ${f(s * 0.06)} ${f(-s * 0.18)}` +
            `q${f(s * 0.14)} ${f(s * 0.07)} ${f(s * 0.1)} ${f(s * 0.18)}Z`,
          fill: '#ee9a4c',
        },
        {
          d:
            `M${f(x - s * 0.17)} ${f(y - s * 0.53)}h${f(s * 0.34)}` +
            `l${f(-s * 0.08)} ${f(s * 0.15)}h${f(-s * 0.18)}Z`,
          fill: '#7d7370',
        },
      ],
      s * 0.02,
    ) +
    shade(
      `M${f(x + s * 0.05)} ${f(y - s * 0.53)}h${f(s * 0.12)}l${f(-s * 0.08)} ${f(s * 0.15)}h${f(-s * 0.04)}Z`,
      0.3,
    ),
  pillar: (x, y, s, random, stone = '#cfc4ac') => {
    const h = random.from(0.45, 0.9) * s;
    return (
      ground(x, y, s * 0.2) +
      inked(
        [
          {
            d:
              `M${f(x - s * 0.11)} ${f(y)}v${f(-h)}l${f(s * 0.07)} ${f(s * 0.06)}` +
              `l${f(s * 0.07)} ${f(-s * 0.1)}l${f(s * 0.08)} ${f(s * 0.05)}v${f(h)}Z`,
            fill: stone,
          },
          {
            d: `M${f(x - s * 0.17)} ${f(y + s * 0.02)}h${f(s * 0.34)}v${f(-s * 0.1)}h${f(-s * 0.34)}Z`,
            fill: lighter(stone, 0.2),
          },
        ],
        s * 0.026,
      ) +
      `<path d="M${f(x - s * 0.03)} ${f(y - s * 0.1)}v${f(-h * 0.72)}` +
      `M${f(x + s * 0.05)} ${f(y - s * 0.1)}v${f(-h * 0.7)}" stroke="${darker(stone, 0.22)}" ` +
      `stroke-width="${f(s * 0.024)}"/>`
    );
  },
  stonelamp: (x, y, s) =>
    ground(x, y, s * 0.18) +
    inked(
      [
        { d: `M${f(x - s * 0.06)} ${f(y)}v${f(-s * 0.36)}h${f(s * 0.12)}v${f(s * 0.36)}Z`, fill: '#a9a79a' },
        {
          d: `M${f(x - s * 0.13)} ${f(y - s * 0.36)}h${f(s * 0.26)}v${f(-s * 0.2)}h${f(-s * 0.26)}Z`,
          fill: '#bdbbac',
        },
        {
          d:
            `M${f(x - s * 0.24)} ${f(y - s * 0.53)}Q${f(x)} ${f(y - s * 0.6)} ${f(x)} ${f(y - s * 0.78)}` +
            `Q${f(x)} ${f(y - s * 0.6)} ${f(x + s * 0.24)} ${f(y - s * 0.53)}Z`,
          fill: '#8f8d80',
        },
      ],
      s * 0.026,
    ) +
    `<path d="${disc(x, y - s * 0.46, s * 0.055)}" fill="#ffdf8a" stroke="${ink}" ` +
    `stroke-width="${f(s * 0.02)}"/>`,
  dead: (x, y, s) =>
    ground(x, y, s * 0.2) +
    '<g fill="none" stroke-linecap="round">' +
    [[ink, 0.12, 0.085], ['#8b7a68', 0.065, 0.035]]
      .map(
        ([c, a, b]) =>
          `<path d="M${f(x)} ${f(y)}Q${f(x + s * 0.04)} ${f(y - s * 0.4)} ` +
          `${f(x - s * 0.02)} ${f(y - s * 0.75)}" stroke="${c}" stroke-width="${f(s * a)}"/>` +
          `<path d="M${f(x)} ${f(y - s * 0.35)}L${f(x + s * 0.24)} ${f(y - s * 0.62)}` +
          `M${f(x)} ${f(y - s * 0.5)}L${f(x - s * 0.25)} ${f(y - s * 0.74)}" stroke="${c}" ` +
          `stroke-width="${f(s * b)}"/>`,
      )
      .join('') +
    '</g>',
};

export const rock = (x, y, s, random, stone = '#a8a092', cap = '') => {
  const p = Array.from({ length: 7 }, (_, i) => {
    const a = Math.PI + (i / 6) * Math.PI;
    const q = s * (0.42 + random() * 0.16);
    return [x + Math.cos(a) * q, y + Math.sin(a) * q * (i % 6 ? 1.15 : 0.2)];
  });
  const [top] = [...p].sort((a, b) => a[1] - b[1]);
  const right = p[6];
  return (
    inked(
      [{ d: poly([...p, [x + s * 0.2, y + s * 0.1], [x - s * 0.2, y + s * 0.1]]), fill: stone }],
      Math.min(2.4, s * 0.04),
    ) +
    `<path d="${poly([top, right, [x + s * 0.2, y + s * 0.1], [x + s * 0.02, y + s * 0.02]])}" ` +
    `fill="${darker(stone, 0.22)}"/>` +
    '<path d="' +
    poly([
      top,
      p[Math.max(0, p.indexOf(top) - 1)],
      p[Math.max(0, p.indexOf(top) - 2)],
      [x - s * 0.1, y - s * 0.15],
    ]) +
    `" fill="${cap || lighter(stone, 0.32)}"/>`
  );
};

// The sun stands at its left: that slope is bright, the other one lies in the shade, and clefts run down both.
export const mountain = (x, y, w, h, random, stone = '#9a8f7c', cap = '#ffffff', fire = false) => {
  const top = (random() - 0.5) * 0.1;
  const at = (a, b) => `${f(x + a * w)} ${f(y - b * h)}`;
  const foot = `Q${at(0.2, -0.1)} ${at(0, -0.08)}T${at(-0.5, 0)}Z`;
  const shaded = darker(mix(stone, '#5a4a7c', 0.22), 0.16);
  const strip = (d, colour, wide, alpha) =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${f(wide)}" ` +
    `stroke-linecap="round" stroke-linejoin="round" opacity="${alpha}"/>`;
  if (fire) {
    const lip = `${at(0.1, 0.86)}Q${at(0.03, 0.78)} ${at(0, 0.8)}T${at(-0.1, 0.86)}`;
    const smoke = [[0.02, 0.95, 0.05], [0.07, 1.03, 0.065], [0.14, 1.08, 0.055], [0.2, 1.07, 0.035]];
    const puffs = (dx, k) => smoke.map(([a, b, r]) => disc(x + (a + dx) * w, y - b * h, r * w * k)).join('');
    return (
      `<path d="${puffs(0, 1)}" fill="#8a7f94" stroke="#6a5f78" stroke-width="2"/>` +
      `<path d="${puffs(0, 0.97)}" fill="#a89db0"/><path d="${puffs(-0.012, 0.7)}" fill="#e8dccf"/>` +
      inked(
        [
          {
            d:
              `M${at(-0.5, 0)}Q${at(-0.2, 0.16)} ${at(-0.1, 0.86)}` +
              `L${lip.split('Q')[0]}Q${at(0.2, 0.16)} ${at(0.5, 0)}${foot}`,
            fill: stone,
          },
        ],
        2.4,
      ) +
      `<path d="M${at(0.1, 0.86)}Q${at(0.2, 0.16)} ${at(0.5, 0)}Q${at(0.24, -0.1)} ${at(0.06, -0.07)}` +
      `Q${at(0.14, 0.2)} ${at(0.05, 0.36)}T${at(0.03, 0.8)}Z" fill="${shaded}"/>` +
      strip(
        `M${at(-0.46, 0.01)}Q${at(-0.19, 0.17)} ${at(-0.088, 0.82)}`,
        lighter(stone, 0.55),
        w * 0.016,
        0.9,
      ) +
      strip(
        `M${at(-0.3, 0)}Q${at(-0.15, 0.2)} ${at(-0.07, 0.6)}M${at(-0.17, -0.04)}L${at(-0.1, 0.24)}` +
          `M${at(0.32, 0)}Q${at(0.19, 0.2)} ${at(0.11, 0.6)}M${at(0.2, -0.04)}L${at(0.14, 0.2)}`,
        darker(stone, 0.4),
        2,
        0.5,
      ) +
      // fire runs down in three streams
      `<path d="M${at(-0.1, 0.86)}Q${at(-0.1, 0.6)} ${at(-0.13, 0.44)}Q${at(-0.06, 0.5)} ${at(-0.05, 0.64)}` +
      `Q${at(-0.03, 0.4)} ${at(0, 0.14)}Q${at(0.04, 0.4)} ${at(0.03, 0.62)}` +
      `Q${at(0.07, 0.56)} ${at(0.1, 0.4)}Q${at(0.12, 0.6)} ${at(0.1, 0.86)}` +
      `Q${at(0, 0.96)} ${at(-0.1, 0.86)}Z" fill="#ee6a2a" stroke="#a83a20" stroke-width="2"/>` +
      `<path d="M${at(-0.085, 0.85)}Q${at(0, 0.92)} ${at(0.085, 0.85)}` +
      `Q${at(0.05, 0.7)} ${at(0.02, 0.66)}Q${at(0.02, 0.5)} ${at(0, 0.3)}` +
      `Q${at(-0.02, 0.5)} ${at(-0.04, 0.72)}Q${at(-0.07, 0.7)} ${at(-0.085, 0.85)}Z" fill="#ffd057"/>`
    );
  }
  const outline =
    `M${at(-0.5, 0)}Q${at(-0.38, 0.16)} ${at(-0.32, 0.4)}L${at(-0.25, 0.46)}L${at(-0.19, 0.44)}` +
    `Q${at(-0.1, 0.66)} ${at(top, 1)}Q${at(top + 0.08, 0.86)} ${at(0.13, 0.66)}` +
    `L${at(0.2, 0.68)}Q${at(0.27, 0.5)} ${at(0.31, 0.32)}Q${at(0.38, 0.12)} ${at(0.5, 0)}`;
  return (
    inked([{ d: outline + foot, fill: stone }], 2.4) +
    `<path d="M${at(top, 1)}Q${at(top + 0.08, 0.86)} ${at(0.13, 0.66)}L${at(0.2, 0.68)}` +
    `Q${at(0.27, 0.5)} ${at(0.31, 0.32)}Q${at(0.38, 0.12)} ${at(0.5, 0)}` +
    `Q${at(0.24, -0.1)} ${at(0.06, -0.07)}L${at(0.12, 0.16)}L${at(0.02, 0.36)}` +
    `L${at(0.07, 0.56)}L${at(top - 0.01, 0.76)}Z" fill="${shaded}"/>` +
    strip(
      `M${at(-0.46, 0.02)}Q${at(-0.36, 0.18)} ${at(-0.305, 0.38)}` +
        `M${at(-0.17, 0.46)}Q${at(-0.09, 0.66)} ${at(top - 0.01, 0.95)}`,
      lighter(stone, 0.55),
      w * 0.016,
      0.9,
    ) +
    strip(
      `M${at(-0.28, 0.02)}L${at(-0.22, 0.26)}L${at(-0.24, 0.4)}M${at(-0.12, -0.04)}` +
        `L${at(-0.08, 0.2)}L${at(-0.11, 0.4)}M${at(0.26, 0)}L${at(0.2, 0.2)}L${at(0.22, 0.42)}`,
      darker(stone, 0.4),
      2,
      0.5,
    ) +
    (cap
      ? `<path d="M${at(top, 1)}Q${at(top + 0.08, 0.86)} ${at(0.12, 0.68)}` +
        `L${at(0.07, 0.6)}L${at(0.03, 0.7)}L${at(-0.03, 0.54)}L${at(-0.07, 0.66)}` +
        `L${at(-0.125, 0.6)}Q${at(-0.06, 0.8)} ${at(top, 1)}Z" fill="${cap}"/>` +
        `<path d="M${at(top, 1)}Q${at(top + 0.08, 0.86)} ${at(0.12, 0.68)}L${at(0.07, 0.6)}` +
        `L${at(0.03, 0.7)}L${at(top, 0.78)}Z" fill="${mix(cap, '#7f9cc8', 0.4)}"/>`
      : '')
  );
};

export const climates = {
  fre: {
    sand: '#f3dca0',
    grass: '#94c25c',
    cliff: '#c0935a',
    stone: '#aca392',
    trees: ['round', 'round', 'round', 'pine', 'bush'],
    shallow: '#a9e2e4',
  },
  wld: {
    sand: '#f1d896',
    grass: '#79b450',
    cliff: '#a97c48',
    stone: '#9c9482',
    trees: ['palm', 'palm', 'palm', 'round', 'bush'],
    shallow: '#a4e4dd',
  },
  god: {
    sand: '#f8ecd0',
    grass: '#b9cc7c',
    cliff: '#dfc79c',
    stone: '#e2dac6',
    trees: ['cypress', 'cypress', 'round', 'bush'],
    shallow: '#b8ebe8',
  },
  ice: {
    sand: '#cfe2ea',
    grass: '#f3f9fb',
    cliff: '#92b4c8',
    stone: '#a9bccb',
    trees: ['snowpine', 'snowpine', 'snowpine', 'dead'],
    shallow: '#c8eaf2',
    snow: '#ffffff',
  },
  // An island of ballast stones, where only masts stand upright.
  ses: {
    sand: '#e9dfc8',
    grass: '#c6c0b0',
    cliff: '#948d80',
    stone: '#aaa497',
    trees: ['mast', 'mast', 'bush'],
    shallow: '#d3ece6',
    cobbles: true,
  },
  jpn: {
    sand: '#efdeb4',
    grass: '#a3c46c',
    cliff: '#a88f62',
    stone: '#99988e',
    trees: ['blossom', 'blossom', 'pine', 'maple', 'bush'],
    shallow: '#aee3dd',
  },
  // Places of their own: the fishmen's sea bed, the drowned city, the capsized ship; the palace yard and the
  // dungeon's. `floor` is what their ground is laid with.
  reef: {
    sand: '#cfd3ad',
    grass: '#9cc4ae',
    cliff: '#5f958e',
    stone: '#8ba6a4',
    trees: ['coral', 'coral', 'fan', 'kelp'],
    shallow: '#8fe4dc',
    floor: 'bed',
  },
  roof: {
    sand: '#9fa6a6',
    grass: '#8797a3',
    cliff: '#586472',
    stone: '#98a0a4',
    trees: ['chimney', 'lamp', 'chimney', 'dead'],
    shallow: '#7fa9b4',
    floor: 'tiles',
  },
  hull: {
    sand: '#6b5648',
    grass: '#5d4a3f',
    cliff: '#35292a',
    stone: '#7d6f66',
    trees: ['lantern', 'lantern', 'kelp'],
    shallow: '#7ca0ae',
    floor: 'planks',
  },
  court: {
    sand: '#d9d0ba',
    grass: '#cfc7b2',
    cliff: '#8f8674',
    stone: '#a9a799',
    trees: ['pine', 'blossom', 'stonelamp', 'maple', 'bush'],
    shallow: '#aee3dd',
    floor: 'slabs',
  },
  vault: {
    sand: '#b5a98f',
    grass: '#a1957f',
    cliff: '#6b5f50',
    stone: '#a89d88',
    trees: ['pillar', 'brazier', 'pillar'],
    shallow: '#b8ebe8',
    floor: 'slabs',
  },
};

// Ballast, as it was thrown out: round stones in all greys, about the middle.
export const cobbles = (w, h, many, size, colour, random) =>
  Array.from({ length: many }, () => {
    const x = random.from(-0.5, 0.5) * w;
    const y = random.from(-0.5, 0.5) * h;
    const s = size * random.from(0.6, 1.2);
    const tone = random.of([
      lighter(colour, 0.3),
      lighter(colour, 0.12),
      colour,
      darker(colour, 0.1),
      '#b9c2c2',
      '#cfb9a4',
    ]);
    return (
      `<path d="${disc(x, y, s, s * 0.62)}" fill="${tone}" stroke="${darker(colour, 0.3)}" ` +
      `stroke-width="${f(size * 0.14)}"/>`
    );
  }).join('');

// An islet seen at a slant: shallows, beach, a low cliff, and what grows on it.
function islet({ climate, seed, trees: many }, w, h, fail) {
  const tones =
    climates[climate] ?? fail(`a climate is one of ${Object.keys(climates).join(', ')}; not "${climate}"`);
  const random = chance(`${seed}`);
  const cx = w / 2;
  const cy = h / 2 + h * 0.015;
  const waves = Array.from({ length: 5 }, (_, i) => [
    i + 2,
    random.from(0, Math.PI * 2),
    (random.from(0.3, 1) * 0.5) / (i + 2.2),
  ]);
  const reach = (a) => 1 + waves.reduce((sum, [n, p, amp]) => sum + amp * Math.sin(n * a + p), 0);
  const most = (by) =>
    Math.max(
      ...Array.from({ length: 72 }, (_, i) => (i / 36) * Math.PI).map(
        (a) => Math.abs(by(a)) * (reach(a) + 0.22),
      ),
    );
  // The whole islet fits, shallows too.
  const rx = (w / 2 - 3) / most(Math.cos);
  const ry = (h * 0.46 - 8) / most(Math.sin);
  const edge = (k, dy = 0, rough = 0) =>
    smooth(
      Array.from({ length: 36 }, (_, i) => {
        const a = (i / 36) * Math.PI * 2;
        const q = reach(a) + rough * Math.sin(i * 2.4 + waves[0][1]);
        return [cx + Math.cos(a) * rx * (q + k), cy + dy + Math.sin(a) * ry * (q + k * 1.15)];
      }),
    );
  let svg =
    `<path d="${edge(0.2, 3)}" fill="${tones.shallow}" opacity=".28"/>` +
    `<path d="${edge(0.115, 4, 0.012)}" fill="${tones.shallow}" opacity=".5"/>` +
    `<path d="${edge(0.055, 5)}" fill="none" stroke="#f4ffff" stroke-width="3" stroke-opacity=".75" ` +
    'stroke-dasharray="46 13 24 17" stroke-linecap="round"/>' +
    `<path d="${edge(0, 6)}" fill="${ink}" stroke="${ink}" stroke-width="5"/>` +
    `<path d="${edge(0, 6)}" fill="${darker(tones.sand, 0.25)}"/>` +
    `<path d="${edge(0, 0)}" fill="${ink}" stroke="${ink}" stroke-width="5"/>` +
    `<path d="${edge(0, 6)}" fill="${darker(tones.sand, 0.22)}"/>` +
    `<path d="${edge(0)}" fill="${tones.sand}"/>` +
    `<path d="${edge(-0.05, 0, 0.01)}" fill="${lighter(tones.sand, 0.35)}"/>`;
  const up = Math.min(15, h * 0.034);
  const inner = -0.21;
  svg +=
    `<path d="${edge(inner, 2)}" fill="${ink}" stroke="${ink}" stroke-width="4"/>` +
    `<path d="${edge(inner, 2 - up)}" fill="${ink}" stroke="${ink}" stroke-width="4"/>` +
    `<path d="${edge(inner, 2)}" fill="${tones.cliff}"/>` +
    `<path d="${edge(inner, 2 - up * 0.45)}" fill="none" stroke="${darker(tones.cliff, 0.3)}" ` +
    'stroke-width="2" stroke-dasharray="22 9 8 12" stroke-opacity=".7"/>' +
    `<path d="${edge(inner, 2 - up)}" fill="${tones.grass}"/>` +
    `<path d="${edge(inner - 0.07, -up, 0.02)}" fill="${lighter(tones.grass, 0.14)}"/>`;
  // darker meadows
  for (let i = 0; i < 7; i++) {
    const a = random.from(0, 6.28);
    const q = random.from(0.15, 0.5) * reach(a);
    svg +=
      `<ellipse cx="${f(cx + Math.cos(a) * rx * q)}" cy="${f(cy - up + Math.sin(a) * ry * q)}" ` +
      `rx="${f(w * random.from(0.03, 0.07))}" ry="${f(h * random.from(0.012, 0.026))}" ` +
      `fill="${darker(tones.grass, 0.1)}" opacity=".6"/>`;
  }

  const things = [];
  const size = Math.min(w, h * 1.25);
  const place = (k) => {
    for (let n = 0; n < 60; n++) {
      const x = cx + random.from(-1, 1) * rx;
      const y = cy - up + random.from(-1, 1) * ry;
      const a = Math.atan2((y - cy + up) / ry, (x - cx) / rx);
      if (Math.hypot((x - cx) / rx, (y - cy + up) / ry) < reach(a) + inner - k) return [x, y];
    }
  };
  for (let i = 0; i < many; i++) {
    const [x, y] = place(0.13) ?? [];
    if (x === undefined || things.some((tree) => Math.hypot(tree.x - x, (tree.y - y) * 1.6) < size * 0.05)) {
      continue;
    }
    const kind = random.of(tones.trees);
    const s = size * random.from(0.1, 0.135) * (kind === 'bush' ? 0.5 : 1);
    things.push({ x, y, draw: () => trees[kind](x, y, s, random) });
  }
  for (let i = 0; i < 3; i++) {
    const [x, y] = place(0.04) ?? [];
    if (x === undefined) continue;
    const draw = () => rock(x, y, size * random.from(0.035, 0.055), random, tones.stone, tones.snow);
    things.push({ x, y, draw });
  }
  return (
    svg +
    things
      .sort((a, b) => a.y - b.y)
      .map(({ draw }) => draw())
      .join('')
  );
}

function rocks({ climate, seed, count }, w, h) {
  const tones = climates[climate] ?? climates.fre;
  const random = chance(seed);
  const s = Math.min(w, h * 1.2);
  const spots = [];
  for (let i = 0; i < count; i++) {
    spots.push([
      w / 2 + (i - (count - 1) / 2) * w * 0.2 + random.from(-1, 1) * w * 0.03,
      h * 0.64 + (i % 2 ? -1 : 1) * h * random.from(0.02, 0.08),
      s * (i === Math.floor(count / 2) ? 0.46 : random.from(0.24, 0.34)),
    ]);
  }
  spots.sort((a, b) => a[1] - b[1]);
  const foam = (k, o) =>
    spots
      .map(
        ([x, y, q]) =>
          `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(q * 0.62 + k)}" ry="${f(q * 0.26 + k * 0.6)}" ` +
          `fill="${tones.shallow}" opacity="${o}"/>`,
      )
      .join('');
  return (
    `<g opacity=".55">${foam(14, 1)}</g><g>` +
    `${foam(5, 1).replaceAll(tones.shallow, '#f4ffff')}</g>` +
    spots.map(([x, y, q]) => rock(x, y, q, random, tones.stone, tones.snow)).join('') +
    spots
      .map(
        ([x, y, q]) =>
          `<path d="M${f(x - q * 0.5)} ${f(y + q * 0.06)}q${f(q * 0.25)} ${f(q * 0.12)} ${f(q * 0.5)} 0` +
          `t${f(q * 0.5)} 0" fill="none" stroke="#f4ffff" ` +
          `stroke-width="${f(Math.max(2.4, q * 0.05))}" stroke-linecap="round"/>`,
      )
      .join('')
  );
}

export const drawings = {
  islet: {
    defaults: { climate: 'fre', seed: 1, trees: 16 },
    make: (values, w, h, { fail }) => islet(values, w, h, fail),
  },
  rocks: { defaults: { climate: 'fre', seed: 1, count: 3 }, make: rocks },
  tree: {
    defaults: { kind: 'round', seed: 1 },
    make: ({ kind, seed }, w, h, { fail }) =>
      (trees[kind] ?? fail(`a tree is one of ${Object.keys(trees).join(', ')}; not "${kind}"`))(
        w / 2,
        h * (kind === 'bush' ? 0.9 : 0.94),
        h * 0.88,
        chance(seed),
      ),
  },
  old_tree: { defaults: { climate: 'fre' }, make: oldTree },
  rock: {
    defaults: { seed: 1, stone: '#a8a092', cap: '' },
    make: ({ seed, stone, cap }, w, h) =>
      rock(w / 2, h * 0.8, Math.min(w, h) * 0.9, chance(seed), stone, cap),
  },
};
