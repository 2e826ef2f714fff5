// Scenes of the stories that are seen behind a talk.
import { lens, streak, tower } from './air.mjs';
import { chance, darker, disc, f, inked, lighter, mix } from './kit.mjs';
import { fall, lit } from './staging.mjs';

const thing = (recipe, x, y, s, element) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y - s)})">${element(recipe, s, s)}</g>`;

// The long table of the last evening: nine soups of nine seas, and one small dish with nothing in it.
const soups = [
  '#e8a24a', '#d9503c', '#7fae4a', '#f2cf6b', '#8a5a8c', '#f6ead0', '#4fa3a0', '#a8683f', '#41558a',
];
const bowl = (x, y, s, soup, i) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y - s)}) scale(${f(s) / 96})">` +
  '<path d="M34 28q-7 -7 0 -13t0 -12M60 26q-7 -7 0 -13t0 -10" stroke="#fffbe8" stroke-opacity=".6" ' +
  'stroke-width="5" fill="none" stroke-linecap="round"/>' +
  inked([{ d: 'M9 46H87Q84 84 60 87H36Q12 84 9 46Z', fill: ['#b9744a', '#e6d9bd', '#6f93a6'][i % 3] }], 3) +
  inked([{ d: disc(48, 46, 39, 12), fill: soup }], 2.4) +
  `<path d="${disc(34, 45, 7, 3.4)}${disc(62, 48, 7, 3.4)}${disc(48, 41, 5, 2.6)}" ` +
  `fill="${lighter(soup, 0.45)}"/></g>`;
// The table in a box of 680 by 440, which everybody sits round.
const laid = [
  [118, 132, 60], [166, 92, 56], [226, 64, 52], [288, 50, 50], [350, 46, 50], [412, 50, 50], [474, 64, 52],
  [534, 92, 56], [582, 132, 60],
];
function feast(_, w, h, { element, id }) {
  const [shine, hang] = [id(), id()];
  const on = (recipe, x, y, s) => thing(recipe, x, y, s, element);
  const cloth = (grow, dy) => disc(340, 210 + dy, 330 + grow, 200 + grow * 0.7);
  return (
    `<g transform="scale(${w / 680} ${h / 440})"><defs>` +
    `${halo(shine, '#fff6c8', [[0, 1], [0.4, 0.55], [1, 0]])}${fall(hang, ['#e9c98e', '#8a5a3a'])}</defs>` +
    inked([{ d: cloth(0, 24), fill: `url(#${hang})` }], 3) +
    inked([{ d: cloth(0, 0), fill: '#f3dfb2' }], 3) +
    `<path d="${cloth(-14, 0)}" fill="none" stroke="#c0503a" stroke-width="6"/>` +
    `<ellipse cx="340" cy="150" rx="250" ry="130" fill="url(#${shine})"/>` +
    soups.map((soup, i) => bowl(...laid[i], soup, i)).join('') +
    on({ icon: 'loaf' }, 212, 128, 54) +
    on({ icon: 'beer-mug', sticker: 2 }, 484, 126, 52) +
    on({ icon: 'lamp' }, 272, 138, 72) +
    on({ icon: 'lamp' }, 428, 138, 72) +
    inked([{ d: disc(350, 112, 36, 14), fill: '#fffdf4' }], 2.6) +
    `<path d="${disc(350, 113, 24, 8)}" fill="#e6d7b4"/>` +
    on({ icon: 'lamp' }, 350, 280, 100) +
    on({ icon: 'loaf' }, 220, 270, 84) +
    on({ icon: 'loaf' }, 480, 270, 84) +
    '</g>'
  );
}

// Who stands against the light: dark, with a bright edge where the sun reaches round him.
const against = ({ what, from: [x, y], ...light }, w, h, { id, element }) =>
  lit(element(what, w, h), { ...light, id, from: [-x, -y], grey: 0.12 });

// Ships from the side, in a box of 100 by 100 whose lower edge is the water.
const sail = (x, y, wide, high, belly = 6) =>
  `M${x} ${y}H${x + wide}Q${x + wide + belly} ${y + high * 0.6} ${x + wide + 2} ${y + high}` +
  `Q${x + wide / 2} ${y + high - 5} ${x - 2} ${y + high}Q${x + belly - 3} ${y + high * 0.6} ${x} ${y}Z`;
const rolled = (x, y, wide) =>
  `M${x} ${y}H${x + wide}V${y + 2}Q${x + wide * 0.84} ${y + 7} ${x + wide * 0.67} ${y + 2}` +
  `Q${x + wide * 0.5} ${y + 7} ${x + wide * 0.33} ${y + 2}Q${x + wide * 0.16} ${y + 7} ${x} ${y + 2}Z`;
const mast = (x, top, from = 88) => `M${x - 1} ${from}L${x - 0.6} ${top}H${x + 0.6}L${x + 1} ${from}Z`;
const castles =
  'M2 66L4 65V62H6V65H11V62H13V65H19V62H21V66L24 67L26 76Q42 83 60 82L72 80' +
  'L74 74L95 68L97 71Q93 88 89 102H12Q4 86 2 66ZM90 71L112 55L113 57L93 75Z';
const vessels = {
  caravel: [
    { d: castles, fill: '#8a5a38' },
    { d: mast(28, 20) + mast(52, 2) + mast(76, 24), fill: '#6a4226' },
    {
      d: sail(16, 28, 24, 16) + sail(14, 46, 28, 18) + sail(65, 30, 21, 15) + sail(64, 47, 23, 18),
      fill: '#efe0bd',
    },
    { d: sail(40, 9, 24, 19) + sail(37, 31, 30, 34), fill: '#f6ead0' },
  ],
  bare: [
    { d: castles, fill: '#8a5a38' },
    { d: mast(28, 20) + mast(52, 2) + mast(76, 24), fill: '#6a4226' },
    {
      d:
        'M28 24L15 66H16ZM28 24L38 79H39ZM52 6L42 80H43ZM52 6L62 80H63Z' +
        'M76 28L70 79H71ZM76 28L112 56H111ZM52 6L76 27V28Z',
      fill: '#6a4226',
    },
    {
      d:
        rolled(16, 30, 24) +
        rolled(14, 48, 28) +
        rolled(65, 34, 22) +
        rolled(40, 12, 24) +
        rolled(36, 34, 32),
      fill: '#efe0bd',
    },
  ],
  junk: [
    { d: 'M2 62L20 72Q50 84 80 75L98 62Q96 84 88 102H14Q5 86 2 62Z', fill: '#7a4630' },
    { d: mast(34, 6) + mast(66, 16), fill: '#6a4226' },
    {
      d: 'M22 12L46 6Q54 36 50 66L20 68Q16 40 22 12ZM58 22L76 17Q84 40 80 64L58 66Q54 44 58 22Z',
      fill: '#c8553a',
    },
  ],
  longship: [
    {
      d:
        'M4 62Q2 48 8 46Q6 60 14 72Q30 84 52 84Q76 84 88 70' +
        'Q94 58 92 44Q99 46 97 60Q95 86 88 102H14Q6 86 4 62Z',
      fill: '#8a6a48',
    },
    { d: mast(50, 10), fill: '#6a4226' },
    { d: sail(26, 16, 48, 48, 9), fill: '#d8e2e4' },
  ],
};
function vessel({ kind }, w, h, { fail }) {
  const parts = vessels[kind] ?? fail(`a vessel is one of ${Object.keys(vessels).join(', ')}; not "${kind}"`);
  return `<g transform="scale(${w / 115} ${h / 100})">${inked(parts, 90 / w)}</g>`;
}

// The sea as far as the horizon, which lies in the middle, and the sun over it.
const hours = {
  dusk: {
    sky: ['#2f2c5c', '#6a4a7c', '#b8607a', '#ee8c62', '#ffc874'],
    sea: ['#f2a06a', '#a85f74', '#5a4478', '#2c2a5a', '#1a1a40'],
    cloud: ['#8a4f7a', '#ffb478'],
    sun: '#fff3c0',
  },
  dawn: {
    sky: ['#5f8fc4', '#93b8d8', '#cfd6d2', '#ffdca4', '#ffe9b8'],
    sea: ['#ffdca0', '#9cc4c0', '#4f9cb4', '#2f7398', '#245a80'],
    cloud: ['#e8d8d0', '#fff6dc'],
    sun: '#fffbe4',
  },
};
const halo = (id, colour, stops) =>
  `<radialGradient id="${id}">` +
  stops
    .map(([at, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('') +
  '</radialGradient>';
function horizon({ time, sun, wide: r, seed, clouds }, w, h, { id, fail }) {
  const tones = hours[time] ?? fail(`time is one of ${Object.keys(hours).join(', ')}; not "${time}"`);
  const [above, below, glow, lit] = [id(), id(), id(), id()];
  const luck = chance(seed);
  const middle = h / 2;
  const [x, y] = [w * sun[0], middle - h * sun[1]];
  // Towers of cloud on both sides of the sun, and thin ones above.
  const heap = (cx, wide, high) =>
    tower(
      w * cx,
      middle - 1,
      w * wide,
      h * high,
      [mix(tones.cloud[0], tones.sky[2], 0.2), tones.cloud[1]],
      luck,
      id,
      [x, y],
    );
  const banks = [
    heap(sun[0] - 0.52, 0.9, luck.from(0.17, 0.22)),
    heap(sun[0] + 0.56, 0.74, luck.from(0.12, 0.16)),
    ...Array.from({ length: clouds }, (_, i) =>
      streak(
        w * luck.from(0, 1),
        middle - h * (0.05 + 0.4 * ((i + luck() * 0.6) / clouds)),
        w * luck.from(0.4, 1),
        h * 0.007,
        tones.cloud[1],
        f(0.6 - 0.4 * (i / clouds)),
      ),
    ),
  ];
  // What it throws on the water: wider and fewer as it comes nearer.
  const path = Array.from({ length: 90 }, (_, i) => {
    const t = (i / 90) ** 1.3;
    const side = luck.from(-1, 1);
    const long = w * (0.03 + t * 0.2) * luck.from(0.5, 1.2) * (1.2 - Math.abs(side) * 0.7);
    return lens([x + side * r * w * (0.7 + t * 2), middle + 2 + h * 0.5 * t, long, 1 + 3.4 * t]);
  });
  const ripples = Array.from({ length: 110 }, (_, i) => {
    const t = (i / 110) ** 1.4;
    return lens([
      w * luck(),
      middle + 3 + h * 0.5 * t,
      w * (0.04 + t * 0.24) * luck.from(0.5, 1.2),
      1 + 3 * t,
    ]);
  });
  return (
    `<defs>${fall(above, tones.sky)}${fall(below, tones.sea)}` +
    halo(glow, tones.sun, [[0, 0.9], [0.3, 0.5], [1, 0]]) +
    `${fall(lit, [tones.sun, tones.sky.at(-1)])}</defs>` +
    `<rect width="${w}" height="${f(middle)}" fill="url(#${above})"/>` +
    `<circle cx="${f(x)}" cy="${f(y)}" r="${f(r * w * 3.4)}" fill="url(#${glow})"/>` +
    `${banks.join('')}<circle cx="${f(x)}" cy="${f(y)}" r="${f(r * w)}" fill="url(#${lit})"/>` +
    `<rect y="${f(middle)}" width="${w}" height="${f(h - middle)}" fill="url(#${below})"/>` +
    `<path d="${ripples.join('')}" fill="${mix(tones.sea[0], tones.sea[2], 0.5)}" fill-opacity=".4"/>` +
    `<path d="${path.join('')}" fill="${tones.sun}" fill-opacity=".75"/>`
  );
}

// A harbour by night, in which somebody waits behind every window: shapes before the light, in a box of 120 by 160
// whose lower edge is the sill.
const person = (x, chin, r, wide, hair = '') =>
  `<circle cx="${x}" cy="${chin - r}" r="${r}"/>${hair}` +
  `<path d="M${x - r * 0.4} ${chin - 6}h${r * 0.8}l2 10Q${x + wide / 2} ${chin + 8} ${x + wide / 2 + 2} 160` +
  `H${x - wide / 2 - 2}Q${x - wide / 2} ${chin + 8} ${x - r * 0.4 - 2} ${chin + 4}Z"/>`;
const candle = (x) =>
  `<path d="M${x - 5} 160v-30h10v30Z" fill="#fff6dc"/>` +
  `<path d="M${x} 104Q${x + 9} 118 ${x} 128Q${x - 9} 118 ${x} 104Z" fill="#fffef4"/>`;
const waiting = {
  // with a candle
  woman: [candle(24), person(74, 84, 23, 58, '<circle cx="78" cy="36" r="12"/>')],
  // at the spyglass
  captain: [
    '',
    person(70, 92, 23, 60, '<path d="M34 56Q72 40 108 56Q102 26 90 30Q70 18 52 30Q42 30 34 56Z"/>') +
      '<path d="M-4 60L44 74L42 84L-6 72Z"/><path d="M44 130L34 82L44 78L66 112Z"/>',
  ],
  // chin on the sill, and a boat of his own
  child: [
    '<path d="M14 146H56L48 160H22ZM34 142V112L54 138H34Z" fill="#fff6dc"/>',
    person(82, 138, 25, 50, '<path d="M58 108Q62 82 86 84Q110 88 107 114Q96 94 76 100Z"/>') +
      '<path d="M48 160Q52 142 74 146V160Z"/>',
  ],
  mother: [
    '',
    person(54, 80, 22, 60, '<path d="M30 56Q32 30 56 32Q80 34 78 62L82 92H70Q36 96 26 92Z"/>') +
      '<circle cx="86" cy="94" r="14"/><path d="M44 112Q74 96 100 104Q108 124 84 130H50Z"/>',
  ],
  // He has set two cups.
  old: [
    '<path d="M8 136h20v14q-10 8 -20 0ZM94 136h20v14q-10 8 -20 0Z" fill="#fff6dc"/>',
    person(60, 98, 23, 56, '<path d="M42 92Q60 132 78 92Q84 122 60 134Q36 122 42 92Z"/>') +
      '<path d="M0 152H120V160H0Z"/>',
  ],
  dog: [
    candle(26),
    '<path d="M50 160Q46 112 62 96L56 70L72 80Q88 76 96 86L114 96Q112 106 98 106Q108 130 104 160Z"/>' +
      '<path d="M104 160Q122 152 116 134Q112 150 100 152Z"/>',
  ],
  // a bowl too many, before an empty chair
  bowl: [
    '<path d="M62 126H98Q96 146 80 146T62 126Z" fill="#fff6dc"/>' +
      '<path d="M72 116q-5 -7 0 -13t0 -12M86 116q-5 -7 0 -13t0 -12" ' +
      'stroke="#fff6dc" stroke-width="4" fill="none" stroke-linecap="round"/>',
    person(30, 96, 22, 50, '<path d="M4 78Q6 44 32 46Q58 50 54 82L58 112H4Z"/>') +
      '<path d="M0 146H120V160H0Z"/><path d="M106 146V70H114V146Z"/>',
  ],
};
function waits({ who }, w, h, { id, fail }) {
  const [light, shapes] =
    waiting[who] ?? fail(`who waits is one of ${Object.keys(waiting).join(', ')}; not "${who}"`);
  const [lit, pane] = [id(), id()];
  const arch = 'M14 166V70Q16 20 72 16Q128 20 130 70V166Z';
  return (
    `<g transform="scale(${w / 144} ${h / 190})"><defs>` +
    `<radialGradient id="${lit}" cx=".5" cy=".62" r=".75"><stop offset="0" stop-color="#fff0b4"/>` +
    '<stop offset=".5" stop-color="#ffc25e"/><stop offset="1" stop-color="#c8702e"/></radialGradient>' +
    `<clipPath id="${pane}"><path d="${arch}"/></clipPath></defs>` +
    `<path d="${arch}" fill="url(#${lit})" stroke="#141a34" stroke-width="17" stroke-linejoin="round"/>` +
    `<path d="${arch}" fill="url(#${lit})" stroke="#6f6788" stroke-width="8"/>` +
    `<g clip-path="url(#${pane})"><g transform="translate(12 6)"><g fill="#43231f">` +
    `${shapes}</g>${light}</g></g>` +
    '<path d="M2 166H142V182H2Z" ' +
    'fill="#7d7494" stroke="#141a34" stroke-width="5" stroke-linejoin="round"/></g>'
  );
}

// The houses that these windows belong to, from the first row at the quay up to the last on the hill.
function nightTown({ rows, seed }, w, h, { id }) {
  const luck = chance(seed);
  const fog = id();
  const house = (x, foot, wide, high, tone) => {
    const roof = wide * 0.62;
    const panes = [];
    const step = wide / 3.4;
    for (let y = foot - high + step * 0.4; y < foot - step * 0.5; y += step * 1.25)
      for (let i = 0; i < 3; i++)
        if (luck() < 0.86)
          panes.push(
            `M${f(x + wide * (0.14 + i * 0.27))} ${f(y + step * 0.8)}v${f(-step * 0.5)}` +
              `q${f(step * 0.28)} ${f(-step * 0.4)} ${f(step * 0.56)} 0v${f(step * 0.5)}Z`,
          );
    return (
      `<path d="M${f(x)} ${f(foot)}V${f(foot - high)}L${f(x + wide / 2)} ${f(foot - high - roof)}` +
      `L${f(x + wide)} ${f(foot - high)}V${f(foot)}Z" ` +
      `fill="${tone}" stroke="#0e1430" stroke-width="${f(1 + wide / 70)}"/>` +
      `<path d="M${f(x - wide * 0.05)} ${f(foot - high + 1)}` +
      `L${f(x + wide / 2)} ${f(foot - high - roof - 2)}L${f(x + wide * 1.05)} ${f(foot - high + 1)}` +
      `L${f(x + wide / 2)} ${f(foot - high - roof * 0.78)}Z" fill="#4d5688"/>` +
      (panes.length ? `<path d="${panes.join('')}" fill="#ffcf74"/>` : '')
    );
  };
  let body = '';
  for (let row = 0; row < rows; row++) {
    const near = (row + 1) / rows;
    const wide = w * (0.07 + 0.13 * near);
    const foot = h * (0.3 + 0.7 * near);
    for (let x = -wide * luck(); x < w; x += wide * luck.from(0.86, 0.98)) {
      const up = Math.abs(x / w - 0.42) * h * 0.16 * (1 - near);
      body += house(
        x,
        foot,
        wide,
        h * (0.1 + 0.1 * near) * luck.from(0.9, 1.4) + up,
        luck.of(['#20285a', '#283062', '#2a2e58', '#232a50']),
      );
    }
    body += `<rect width="${w}" height="${f(foot)}" fill="url(#${fog})" opacity="${f(0.5 * (1 - near))}"/>`;
  }
  return (
    `<defs><linearGradient id="${fog}" x1="0" y1="0" x2="0" y2="1">` +
    '<stop offset="0" stop-color="#5a68a8" stop-opacity="0"/>' +
    `<stop offset="1" stop-color="#5a68a8"/></linearGradient></defs>${body}`
  );
}

// A floor full of kites that nobody could deliver, and the evening in its only window.
const diamond = 'M50 0L92 40L50 100L8 40Z';
function loft(_, w, h, { id }) {
  const luck = chance('loft');
  const [room, shine, beam] = [id(), id(), id()];
  const [vx, vy] = [w * 0.62, h * 0.53];
  const r = w * 0.13;
  const at = (x, y, z) => [vx + (x * w * 0.5) / z, vy - (y * w * 0.5) / z];
  const ray = (x, y) => `M${f(vx + (x - vx) * 0.2)} ${f(vy + (y - vy) * 0.2)}L${f(x)} ${f(y)}`;
  const boards = Array.from({ length: 15 }, (_, i) => ray((i - 4) * w * 0.18, h)).join('');
  const kites = [9, 7.4, 6, 4.9, 4].flatMap((z, row) =>
    Array.from({ length: 23 }, (_, i) => {
      const [x, y] = at((i - 13 + luck.from(-0.2, 0.2)) * 1.05, luck.from(-0.3, 3.4) * (i % 2 ? 1.5 : 1), z);
      if (Math.hypot(x - vx, y - vy) < r * 1.25) return '';
      const s = (w * 0.52) / z;
      const lit = Math.max(0, 1 - Math.hypot(x - vx, y - vy) / (w * 0.75));
      const red = mix(['#7c2622', '#8e2c24', '#7a2a2c'][i % 3], '#ff9a4c', lit * 0.85);
      return (
        `<path d="M${f(x)} ${f(y - s * 0.5)}V${f(y - s * 3)}" stroke="#2a1512" stroke-width=".8"/>` +
        `<g transform="translate(${f(x - s / 2)} ${f(y - s / 2)}) ` +
        `scale(${f(s * 10) / 1000}) rotate(${f(luck.from(-9, 9))} 50 40)">` +
        `<path d="M50 100Q62 124 46 140T54 176" fill="none" stroke="${darker(red, 0.3)}" stroke-width="6"/>` +
        `<path d="${diamond}" fill="${red}" stroke="#35130f" stroke-width="5"/>` +
        `<path d="M50 0L92 40H8L50 0Z" fill="${lighter(red, 0.18)}"/></g>`
      );
    }).concat(
      `<rect width="${w}" height="${h}" fill="#ff9a4c" opacity="${(0.05 - row * 0.01).toFixed(2)}"/>`,
    ),
  );
  return (
    '<defs>' +
    `<radialGradient id="${room}" gradientUnits="userSpaceOnUse" ` +
    `cx="${f(vx)}" cy="${f(vy)}" r="${f(h * 0.5)}">` +
    '<stop offset="0" stop-color="#c8683a"/><stop offset=".3" stop-color="#6a3226"/>' +
    '<stop offset=".8" stop-color="#2a1311"/></radialGradient>' +
    `${halo(shine, '#ffd890', [[0, 1], [0.35, 0.6], [1, 0]])}` +
    `<linearGradient id="${beam}" x1="0" y1="0" x2="0" y2="1">` +
    '<stop offset="0" stop-color="#ffce84" stop-opacity=".6"/>' +
    '<stop offset="1" stop-color="#ffce84" stop-opacity="0"/></linearGradient></defs>' +
    `<rect width="${w}" height="${h}" fill="url(#${room})"/>` +
    `<path d="${boards}" stroke="#25120f" stroke-width="1.6" opacity=".7"/>` +
    `<path d="M${f(vx - r * 0.5)} ${f(vy + r)}L${f(vx - w * 0.55)} ${h}` +
    `H${f(vx + w * 0.2)}L${f(vx + r * 0.5)} ${f(vy + r)}Z" fill="url(#${beam})"/>` +
    `<circle cx="${f(vx)}" cy="${f(vy)}" r="${f(r * 3)}" fill="url(#${shine})"/>` +
    `<circle cx="${f(vx)}" cy="${f(vy)}" r="${f(r)}" fill="#fff0c0" stroke="#35130f" stroke-width="5"/>` +
    `<path d="M${f(vx)} ${f(vy - r)}V${f(vy + r)}M${f(vx - r)} ${f(vy)}H${f(vx + r)}" ` +
    `stroke="#35130f" stroke-width="4"/>${kites.join('')}`
  );
}

// One of them from near: what a boy of nine wrote to his father, and what he drew on the back.
const father =
  '<circle cx="104" cy="112" r="17"/>' +
  '<path d="M84 96L87 76L96 86L104 70L112 86L121 76L124 96ZM104 129V168' +
  'M104 168L90 196M104 168L118 196M104 140L78 154M104 140L134 158"/>';
const letters = {
  none: '',
  front:
    father +
    '<circle cx="158" cy="138" r="13"/>' +
    '<path d="M158 151V178M158 178L149 198M158 178L167 198' +
    'M158 160L134 158M158 160L178 146M152 142Q158 149 164 142"/>' +
    '<path d="M150 84q8 -8 16 0q4 12 -2 22q-4 -10 -8 0q-8 -8 -6 -22M182 92l6 -6M184 104h8"/>',
  back:
    `<g stroke-dasharray="3 9">${father}</g>` +
    '<circle cx="158" cy="138" r="13"/>' +
    '<path d="M158 151V178M158 178L149 198M158 178L167 198M158 160L134 158M158 160L178 146M152 145H164"/>',
};
function letterKite({ side }, w, h, { fail }) {
  const drawn = letters[side] ?? fail(`a side is one of ${Object.keys(letters).join(', ')}; not "${side}"`);
  const paper =
    '<path d="M76 66L186 62L196 206L130 290L66 204Z" ' +
    'fill="#fff0cc" opacity=".95" stroke="#c98a5a" stroke-width="2"/>';
  const [light, deep] = side === 'back' ? ['#d8523c', '#c2412f'] : ['#ee6a4c', '#d8432f'];
  return (
    `<g transform="scale(${w / 260} ${h / 400})" stroke-linejoin="round" stroke-linecap="round">` +
    '<path d="M130 296Q150 326 122 348T136 396" fill="none" stroke="#8a2820" stroke-width="6"/>' +
    '<path d="M116 322l26 12 -2 -20ZM118 366l26 4 -8 -18Z" fill="#ee6a4c" stroke="{ink}" stroke-width="4"/>' +
    `<path d="M130 6L252 122L130 298L8 122Z" fill="${deep}" stroke="{ink}" stroke-width="8"/>` +
    `<path d="M130 12L246 122H14Z" fill="${light}"/>` +
    '<path d="M130 12V292M14 122H246" stroke="#7a1f18" stroke-width="4" opacity=".6"/>' +
    `${drawn && paper}<g fill="none" stroke="#5a2c3c" stroke-width="5">${drawn}</g></g>`
  );
}

export const drawings = {
  against: {
    defaults: { what: '', shade: '#2a1c3c', light: '#ffd08a', from: [0, 1], deep: 4, dark: 0.8 },
    make: against,
  },
  vessel: { defaults: { kind: 'caravel' }, make: vessel },
  horizon: { defaults: { time: 'dusk', sun: [0.5, 0.04], wide: 0.12, seed: 1, clouds: 9 }, make: horizon },
  feast: { defaults: {}, make: feast },
  waits: { defaults: { who: 'woman' }, make: waits },
  nighttown: { defaults: { rows: 5, seed: 1 }, make: nightTown },
  loft: { defaults: {}, make: loft },
  letterkite: { defaults: { side: 'front' }, make: letterKite },
};
