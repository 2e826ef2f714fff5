// Insides of port buildings: a wall with what belongs there, and a floor to stand on.
import { chance, darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';
import { floor, h, lands, w } from './room-lands.mjs';
import { standIns, things } from './things.mjs';
import { climates } from './nature.mjs';

// Rooms are drawn as large as a whole screen, and places in them are shares of it. A taller screen shows 0.1
// to 0.9 of the width: what must not be cut stands within.
const w = 720;
const h = 1280;
const floor = h * 0.58;

// In the first land every house has painted its walls in a colour of its own.
const paints = {
  tavern: '#c98a5e',
  office: '#b4ccc8',
  governor: '#b5c48e',
  college: '#b7aed0',
  wharf: '#9dbcca',
  shipyard: '#d2ad7c',
};
// The colours of wall and floor in each land.
const materials = {
  fre: ['#e6c99a', '#a9713f'],
  wld: ['#c99a68', '#96683e'],
  god: ['#f2e8d0', '#cfc0a0'],
  ice: ['#b08d6e', '#86684e'],
  ses: ['#c09468', '#a58a66'],
  jpn: ['#f0e2c4', '#c9a468'],
  reef: ['#a9d6cc', '#d8b8a4'],
  roof: ['#a3adb0', '#6f7a80'],
  hull: ['#7a6152', '#57443a'],
};

const planks = (x, y, wide, high, c, rows, seed) => {
  const random = chance(seed);
  const s = high / rows;
  return (
    `<rect x="${f(x)}" y="${f(y)}" width="${f(wide)}" height="${f(high)}" fill="${c}"/>` +
    Array.from(
      { length: rows },
      (_, i) =>
        `<path d="M${f(x)} ${f(y + i * s)}h${f(wide)}" stroke="${darker(c, 0.28)}" stroke-width="2.2"/>` +
        Array.from(
          { length: 3 },
          () =>
            `<path d="M${f(x + random() * wide)} ${f(y + i * s)}v${f(s)}" ` +
            `stroke="${darker(c, 0.28)}" stroke-width="2"/>`,
        ).join(''),
    ).join('')
  );
};
const box = (x, y, wide, high, c, line = 2.4) =>
  inked([{ d: `M${f(x)} ${f(y)}h${f(wide)}v${f(high)}h${f(-wide)}Z`, fill: c }], line) +
  `<path d="M${f(x)} ${f(y)}h${f(wide)}v${f(high * 0.12)}h${f(-wide)}Z" fill="${lighter(c, 0.25)}"/>`;
// Standing on y, and hanging from it.
const thing = (recipe, x, y, s, element) =>
  (s > 90
    ? `<ellipse cx="${f(x)}" cy="${f(y - s * 0.05)}" rx="${f(s * 0.42)}" ry="${f(s * 0.09)}" ` +
      'fill="#1d1208" opacity=".22"/>'
    : '') + `<g transform="translate(${f(x - s / 2)} ${f(y - s)})">${element(recipe, s, s)}</g>`;
const hang = (recipe, x, y, s, element) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y)})">${element(recipe, s, s)}</g>`;

// What stands on a shelf wears the outline; the game's own icons have it already.
const outlined = (recipe) =>
  things[standIns.things[recipe.icon] ?? recipe.icon] ? recipe : { ...recipe, sticker: 2.2 };

// --- Furniture ------------------------------------------------------------------------------------

const counter = (x, a, top = 0.11, colour = '#a9713f') =>
  `<g transform="translate(${f(w * (x - a / 2))} ${f(floor - h * top * 0.25)})">` +
  box(0, 0, w * a, h * top, colour, 3) +
  `<path d="M${f(w * a * 0.06)} ${f(h * top * 0.3)}h${f(w * a * 0.88)}v${f(h * top * 0.58)}` +
  `h${f(-w * a * 0.88)}Z" fill="none" stroke="${darker(colour, 0.3)}" stroke-width="4"/>` +
  '</g>';
// A row of books standing on `foot`, the last one leaning.
const books = (x, foot, s) => {
  let left = w * (x - s / 2);
  const S = w * s;
  return [
    ['#a8433a', 0.15, 0.86],
    ['#3f6f8f', 0.12, 0.72],
    ['#c08a3a', 0.1, 0.94],
    ['#6b8a4a', 0.15, 0.78],
    ['#7a4a6a', 0.11, 0.9],
    ['#8a5a33', 0.13, 0.74],
  ]
    .map(([c, a, b], i) => {
      const A = S * a;
      const B = S * b;
      const at = left;
      left += A + (i === 4 ? S * 0.12 : 0);
      return (
        `<g transform="translate(${f(at)} ${f(foot)})${i === 5 ? ' rotate(-11)' : ''}">` +
        inked([{ d: `M0 0V${f(-B)}h${f(A)}V0Z`, fill: c }], 3.4) +
        `<path d="M3 ${f(-B * 0.8)}h${f(A - 6)}M3 ${f(-B * 0.2)}h${f(A - 6)}" ` +
        'stroke="#ffd98a" stroke-width="4"/>' +
        '</g>'
      );
    })
    .join('');
};
const rug = (colour) =>
  `<ellipse cx="${f(w / 2)}" cy="${f(h * 0.8)}" rx="${f(w * 0.36)}" ry="${f(h * 0.075)}" ` +
  `fill="${colour}" stroke="${ink}" stroke-width="4"/>` +
  `<ellipse cx="${f(w / 2)}" cy="${f(h * 0.8)}" rx="${f(w * 0.31)}" ry="${f(h * 0.06)}" ` +
  'fill="none" stroke="#ffe08a" stroke-width="5" stroke-dasharray="22 12"/>';

const roundTable = (on) =>
  `<g transform="translate(${f(-w * 0.085)} ${f(-h * 0.08)})">` +
  `<path d="M${f(w * 0.27)} ${f(h * 0.88)}h${f(w * 0.06)}l${f(w * 0.03)} ${f(h * 0.085)}` +
  `h${f(-w * 0.12)}Z" fill="#8a5a33" stroke="${ink}" stroke-width="4"/>` +
  `<ellipse cx="${f(w * 0.3)}" cy="${f(h * 0.89)}" rx="${f(w * 0.2)}" ry="${f(h * 0.034)}" ` +
  `fill="#7a4d2b" stroke="${ink}" stroke-width="4"/>` +
  `<ellipse cx="${f(w * 0.3)}" cy="${f(h * 0.88)}" rx="${f(w * 0.2)}" ry="${f(h * 0.034)}" ` +
  `fill="#c98f56" stroke="${ink}" stroke-width="4"/>` +
  on({ icon: 'game-die', sticker: 2 }, 0.25, h * 0.885, 0.07) +
  on({ icon: 'candle', sticker: 2 }, 0.36, h * 0.9, 0.09) +
  '</g>';

// --- Courts: a throne between two windows, in the manner of a land --------------------------------

const middle = w / 2;
const back = h * 0.45; // of a throne
const bench = (c) => ({
  d: `M${f(w * 0.36)} ${f(floor + 14)}v${f(-h * 0.07)}h${f(w * 0.28)}v${f(h * 0.07)}Z`,
  fill: c,
});
const arch = (grow, c) => ({
  d:
    `M${f(w * (0.43 - grow))} ${f(floor - h * 0.05)}V${f(h * (0.435 - grow / 2))}` +
    `Q${f(w * 0.5)} ${f(h * (0.385 - grow * 1.5))} ${f(w * (0.57 + grow))} ${f(h * (0.435 - grow / 2))}` +
    `V${f(floor - h * 0.05)}Z`,
  fill: c,
});
const around = (n, make) => Array.from({ length: n }, (_, i) => make((i * 2 * Math.PI) / n)).join('');
const paperScreen = (x) =>
  `<rect x="${f(x - 50)}" y="${f(h * 0.37)}" width="100" height="${f(h * 0.17)}" ` +
  `fill="#fff8e4" stroke="${ink}" stroke-width="5"/>` +
  `<path d="${[-25, 0, 25].map((d) => `M${f(x + d)} ${f(h * 0.37)}v${f(h * 0.17)}`).join('')}` +
  `${[1, 2, 3, 4].map((n) => `M${f(x - 50)} ${f(h * (0.37 + n * 0.034))}h100`).join('')}" ` +
  'stroke="#6b4226" stroke-width="4"/>';
const moonSeat = () =>
  `<circle cx="${f(middle)}" cy="${f(back)}" r="112" fill="#d9a93a" stroke="${ink}" stroke-width="4"/>` +
  `<circle cx="${f(middle)}" cy="${f(back)}" r="94" fill="#fff0b8" stroke="${ink}" stroke-width="3.4"/>` +
  [[-34, -30, 15], [38, -46, 10], [52, 14, 17]]
    .map(([a, b, r]) => `<circle cx="${f(middle + a)}" cy="${f(back + b)}" r="${r}" fill="#f0d98c"/>`)
    .join('') +
  inked([bench('#6b3a28')], 4) +
  `<path d="M${f(w * 0.38)} ${f(floor - h * 0.035)}h${f(w * 0.24)}" stroke="#d9a93a" stroke-width="5"/>`;
const plainWindow = (x, pane) => pane(x / w, 0.385, 0.13, 0.1);
const snowyWindow = (x, pane) =>
  pane(x / w, 0.385, 0.13, 0.1) +
  `<path d="M${f(x - 54)} ${f(h * 0.485 + 3)}q14 -22 34 -10q18 -16 36 -2q24 -10 38 12Z" ` +
  `fill="#f6fcff" stroke="${ink}" stroke-width="3.4"/>`;
const iceSeat = () =>
  inked(
    [
      {
        d: poly([
          [middle - 84, floor], [middle - 84, back - 30], [middle - 60, back - 84], [middle - 36, back - 36],
          [middle, back - 122], [middle + 36, back - 36], [middle + 60, back - 84], [middle + 84, back - 30],
          [middle + 84, floor],
        ]),
        fill: '#d3ecf7',
      },
    ],
    4,
  ) +
  inked(
    [
      {
        d: poly([
          [middle - 50, floor], [middle - 50, back - 6], [middle, back - 66], [middle + 50, back - 6],
          [middle + 50, floor],
        ]),
        fill: '#4f8fbc',
      },
    ],
    3.4,
  ) +
  `<path d="M${f(middle - 70)} ${f(back + 60)}V${f(back - 26)}M${f(middle + 70)} ${f(back + 60)}` +
  `V${f(back - 26)}" stroke="#fff" stroke-width="5" stroke-linecap="round"/>` +
  inked([bench('#a9d2e6')], 4);
const colouredGlass = (x) =>
  `<path d="M${f(x - 46)} ${f(h * 0.53)}V${f(h * 0.4)}Q${f(x - 46)} ${f(h * 0.365)} ${f(x)} ${f(h * 0.35)}` +
  `Q${f(x + 46)} ${f(h * 0.365)} ${f(x + 46)} ${f(h * 0.4)}V${f(h * 0.53)}Z" fill="#8fd0e6"/>` +
  [['#f2b84b', -46, 0.4], ['#d8697c', 0, 0.4], ['#7fb86e', -46, 0.465], ['#f2b84b', 0, 0.465]]
    .map(
      ([c, d, t]) =>
        `<rect x="${f(x + d)}" y="${f(h * t)}" width="46" height="${f(h * 0.065)}" fill="${c}"/>`,
    )
    .join('') +
  `<path d="M${f(x - 46)} ${f(h * 0.53)}V${f(h * 0.4)}Q${f(x - 46)} ${f(h * 0.365)} ${f(x)} ${f(h * 0.35)}` +
  `Q${f(x + 46)} ${f(h * 0.365)} ${f(x + 46)} ${f(h * 0.4)}V${f(h * 0.53)}Z` +
  `M${f(x)} ${f(h * 0.35)}V${f(h * 0.53)}M${f(x - 46)} ${f(h * 0.4)}h92M${f(x - 46)} ${f(h * 0.465)}h92" ` +
  `fill="none" stroke="${ink}" stroke-width="4.4"/>`;
const sunSeat = () =>
  '<path d="' +
  around(
    16,
    (t) =>
      `M${f(middle + 118 * Math.cos(t))} ${f(back - 40 + 118 * Math.sin(t))}` +
      `L${f(middle + 84 * Math.cos(t + 0.17))} ${f(back - 40 + 84 * Math.sin(t + 0.17))}` +
      `L${f(middle + 84 * Math.cos(t - 0.17))} ${f(back - 40 + 84 * Math.sin(t - 0.17))}Z`,
  ) +
  `" fill="#ffcf4d" stroke="${ink}" stroke-width="3.4" stroke-linejoin="round"/>` +
  `<circle cx="${f(middle)}" cy="${f(back - 40)}" r="84" fill="#ffe08a" stroke="${ink}" stroke-width="4"/>` +
  inked([arch(0.03, '#fffaf0')], 4) +
  inked([arch(0, '#e0b04a')], 3.4) +
  inked([bench('#f4e6c2')], 4);
const goldenSeat = () =>
  inked(
    [
      {
        d:
          `M${f(w * 0.4)} ${f(floor + 14)}V${f(h * 0.42)}` +
          `Q${f(w * 0.5)} ${f(h * 0.34)} ${f(w * 0.6)} ${f(h * 0.42)}V${f(floor + 14)}Z`,
        fill: '#ffcf4d',
      },
      bench('#e0a63c'),
    ],
    4,
  ) + inked([arch(0, '#b8352a')], 3.4);

const pillar = (x, stone, cap) =>
  `<path d="M${f(x - 30)} ${f(floor + 20)}V${f(h * 0.04)}h60V${f(floor + 20)}Z" fill="${stone}" ` +
  `stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(x - 40)} ${f(h * 0.04)}h80v18h-80ZM${f(x - 40)} ${f(floor + 6)}h80v20h-80Z" ` +
  `fill="${cap}" stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(x - 12)} ${f(h * 0.07)}V${f(floor)}M${f(x + 12)} ${f(h * 0.07)}V${f(floor)}" ` +
  `stroke="${darker(stone, 0.15)}" stroke-width="5"/>`;
const carpet = (cloak) =>
  `<path d="M${f(w * 0.36)} ${f(h + 5)}L${f(w * 0.43)} ${f(floor + 8)}H${f(w * 0.57)}` +
  `L${f(w * 0.64)} ${f(h + 5)}Z" fill="${cloak}" stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(w * 0.385)} ${f(h + 5)}L${f(w * 0.445)} ${f(floor + 10)}M${f(w * 0.615)} ${f(h + 5)}` +
  `L${f(w * 0.555)} ${f(floor + 10)}" stroke="#ffd766" stroke-width="5"/>`;
const drapes = (cloak) =>
  `<path d="M${f(w * 0.1)} ${f(h * 0.04)}V${f(h * 0.15)}` +
  [0.233, 0.5, 0.767]
    .map((x) => `Q${f(w * x)} ${f(h * 0.25)} ${f(w * (x + 0.1335))} ${f(h * 0.15)}`)
    .join('') +
  `V${f(h * 0.04)}Z" fill="${cloak}" stroke="${ink}" stroke-width="4"/>` +
  '<path d="' +
  [0.233, 0.5, 0.767]
    .map(
      (x) =>
        `M${f(w * (x - 0.126))} ${f(h * 0.144)}` +
        `Q${f(w * x)} ${f(h * 0.236)} ${f(w * (x + 0.126))} ${f(h * 0.144)}`,
    )
    .join('') +
  '" fill="none" stroke="#ffd766" stroke-width="6"/>';

const courts = {
  jpn: { light: paperScreen, seat: moonSeat, stone: '#c0402f', cap: '#4a2a1c', cloak: '#454a86' },
  ice: {
    light: snowyWindow,
    seat: iceSeat,
    stone: '#9a6b45',
    cap: '#cfe9f4',
    cloak: '#3f78a6',
    plant: 'evergreen-tree',
  },
  god: {
    light: colouredGlass,
    seat: sunSeat,
    stone: '#fffaf0',
    cap: '#ffcf4d',
    cloak: '#d9a93a',
    plant: 'amphora',
  },
};
const royal = { light: plainWindow, seat: goldenSeat, stone: '#fffaf0', cap: '#ffcf4d', cloak: '#b8352a' };

// --- Rooms ----------------------------------------------------------------------------------------

// What hangs and stands in them: things by their recipes, and a window on the land's own shore; by night one
// sees lanterns on the water.
function furnish(style, element, night) {
  const { grass, sky, sea } = night
    ? { grass: '#0b1430', sky: '#1c2e62', sea: '#0e1a42' }
    : { grass: climates[style].grass, sky: '#9fdcea', sea: '#3d96b5' };
  const lights = (X, Y, A, B) =>
    [[-0.36, 0.74, 5], [-0.17, 0.86, 7], [0.1, 0.72, 4.5], [0.21, 0.83, 6.5], [0.38, 0.76, 5]]
      .map(([x, y, r]) => {
        const at = `cx="${f(X + x * A)}" cy="${f(Y + y * B)}"`;
        return (
          `<circle ${at} r="${r * 2}" fill="#ffb347" opacity=".35"/>` +
          `<circle ${at} r="${r * 0.8}" fill="#ffe08a"/>`
        );
      })
      .join('');
  const on = (recipe, x, foot, s) => thing(recipe, w * x, foot, w * s, element);
  const up = (recipe, x, top, s) => hang(recipe, w * x, h * top, w * s, element);
  const pane = (x, top, a, b, view = '') => {
    const X = w * x;
    const Y = h * top;
    const A = w * a;
    const B = h * b;
    return (
      `<rect x="${f(X - A / 2)}" y="${f(Y)}" width="${f(A)}" height="${f(B)}" rx="4" fill="${sky}" ` +
      `stroke="${ink}" stroke-width="5"/>` +
      `<path d="M${f(X - A / 2 + 2.5)} ${f(Y + B * 0.62)}h${f(A - 5)}v${f(B * 0.38)}` +
      `h${f(5 - A)}Z" fill="${sea}"/>` +
      `<path d="M${f(X - A * 0.34)} ${f(Y + B * 0.62)}` +
      `q${f(A * 0.12)} ${f(-B * 0.14)} ${f(A * 0.26)} 0Z" fill="${grass}"/>` +
      (night ? lights(X, Y, A, B) : view) +
      `<path d="M${f(X)} ${f(Y)}v${f(B)}M${f(X - A / 2)} ${f(Y + B / 2)}h${f(A)}" ` +
      'stroke="#8a5a33" stroke-width="7"/>' +
      `<rect x="${f(X - A / 2 - 6)}" y="${f(Y + B)}" width="${f(A + 12)}" height="12" fill="#a9713f" ` +
      `stroke="${ink}" stroke-width="3.4"/>`
    );
  };
  const shelf = (x, top, a, list) => {
    const Y = h * top;
    const A = w * a;
    return (
      list
        .map((r, i) =>
          hang(
            outlined(r),
            w * x - A / 2 + ((i + 0.5) * A) / list.length,
            Y - (A / list.length) * 0.86,
            (A / list.length) * 0.86,
            element,
          ),
        )
        .join('') +
      `<rect x="${f(w * x - A / 2 - 8)}" y="${f(Y)}" width="${f(A + 16)}" height="12" fill="#8a5a33" ` +
      `stroke="${ink}" stroke-width="3.4"/>`
    );
  };
  const lamp = (x) =>
    `<path d="M${f(w * x)} 0V${f(h * 0.17)}" stroke="${ink}" stroke-width="5"/>` +
    up(
      style === 'jpn'
        ? { icon: 'red-paper-lantern', sticker: 2 }
        : { glyph: 'lantern-flame', colour: '#ffcf6a', sticker: 2.6 },
      x,
      0.16,
      0.13,
    );
  return { element, on, up, pane, shelf, lamp };
}

const rooms = {
  tavern: ({ on, shelf, pane }) =>
    pane(0.235, 0.27, 0.24, 0.14) +
    shelf(0.64, 0.28, 0.5, [
      { icon: 'amphora' },
      { icon: 'cask' },
      { icon: 'jar' },
      { icon: 'sake' },
      { icon: 'teapot' },
    ]) +
    shelf(0.64, 0.4, 0.5, [
      { icon: 'beer-mug' },
      { icon: 'amphora' },
      { icon: 'clinking-beer-mugs' },
      { icon: 'jar' },
      { icon: 'beer-mug' },
    ]) +
    counter(0.64, 0.62) +
    on({ icon: 'beer-mug', sticker: 2 }, 0.535, floor - h * 0.024, 0.09) +
    on({ icon: 'steaming-bowl', sticker: 2 }, 0.9, floor - h * 0.024, 0.08) +
    on({ draw: 'prop', kind: 'barrel' }, 0.13, h * 0.72, 0.22) +
    on({ draw: 'prop', kind: 'barrel' }, 0.9, h * 0.86, 0.24) +
    roundTable(on),
  office: ({ on, up, shelf, pane }) =>
    up({ svg: 'chart.svg', sticker: 3 }, 0.28, 0.25, 0.36) +
    pane(0.72, 0.26, 0.26, 0.11) +
    shelf(0.72, 0.45, 0.36, [
      { icon: 'ledger' },
      { icon: 'scroll' },
      { icon: 'compass' },
      { icon: 'ledger' },
    ]) +
    counter(0.4, 0.62) +
    on({ icon: 'balance-scale', sticker: 2 }, 0.22, floor - h * 0.024, 0.13) +
    on({ icon: 'bell', sticker: 2 }, 0.56, floor - h * 0.024, 0.09) +
    on({ draw: 'prop', kind: 'crate' }, 0.86, h * 0.74, 0.24) +
    rug('#3f7fa0'),
  governor: ({ on, pane }) =>
    pane(0.5, 0.27, 0.26, 0.17) +
    books(0.215, floor + 10, 0.22) +
    books(0.8, floor + 10, 0.22) +
    counter(0.5, 0.5, 0.1, '#7a4630') +
    on({ icon: 'scroll', sticker: 2 }, 0.4, floor - h * 0.02, 0.1) +
    on({ icon: 'candle', sticker: 2 }, 0.64, floor - h * 0.02, 0.09) +
    rug('#3f8a4a'),
  college: ({ on, shelf, pane }) =>
    books(0.245, h * 0.34, 0.27) +
    shelf(0.245, 0.335, 0.27, []) +
    books(0.245, floor, 0.27) +
    books(0.765, h * 0.34, 0.27) +
    shelf(0.765, 0.335, 0.27, []) +
    books(0.765, floor, 0.27) +
    pane(0.5, 0.27, 0.24, 0.15) +
    on({ icon: 'telescope', sticker: 2.6 }, 0.57, floor + 12, 0.24) +
    counter(0.5, 0.44, 0.08) +
    on({ icon: 'alembic', sticker: 2 }, 0.33, floor - h * 0.016, 0.1) +
    on({ icon: 'open-book', sticker: 2 }, 0.43, floor - h * 0.016, 0.11) +
    rug('#5f5a9a'),
  market: ({ on, shelf }) =>
    `<g transform="translate(0 ${f(h * 0.075)})">` +
    on({ draw: 'prop', kind: 'stall', paint: '#c43b2f' }, 0.25, floor, 0.46) +
    `${on({ draw: 'prop', kind: 'stall', paint: '#3f8fb5' }, 0.75, floor, 0.46)}</g>` +
    shelf(0.3, 0.36, 0.37, [
      { icon: 'amphora' },
      { icon: 'pineapple' },
      { icon: 'cheese-wedge' },
      { icon: 'jar' },
    ]) +
    on({ draw: 'prop', kind: 'crate' }, 0.12, h * 0.8, 0.22) +
    on({ draw: 'prop', kind: 'barrel' }, 0.88, h * 0.8, 0.22) +
    on({ icon: 'balance-scale', sticker: 2.6 }, 0.5, floor + 60, 0.16),
  shipyard: ({ on, up, shelf, pane, element }) =>
    pane(0.24, 0.3, 0.26, 0.12) +
    up(
      { svg: '<path d="M4 14H96V86H4Z" fill="#3f7fb0" stroke="{ink}" stroke-width="4"/>' },
      0.8,
      0.22,
      0.139,
    ) +
    up({ glyph: 'sailboat', colour: '#eaf6ff' }, 0.8, 0.228, 0.11) +
    shelf(0.66, 0.42, 0.46, [
      { icon: 'hammer' },
      { icon: 'carpentry-saw' },
      { icon: 'axe' },
      { icon: 'triangular-ruler' },
    ]) +
    `<g transform="translate(${f(w * 0.03)} ${f(h * 0.43)})">` +
    `${element({ draw: 'stocks' }, w * 0.94, h * 0.37)}</g>` +
    on({ draw: 'prop', kind: 'logs' }, 0.78, h * 0.9, 0.24),
  wharf: ({ on, up, shelf, pane }) =>
    pane(
      0.29,
      0.325,
      0.36,
      0.125,
      up({ draw: 'ship', look: 'caravel_free', direction: 2, sticker: 2 }, 0.36, 0.335, 0.2),
    ) +
    shelf(0.5, 0.545, 0.7, [
      { icon: 'lamp' },
      { icon: 'coil' },
      { icon: 'cask' },
      { icon: 'sack' },
      { icon: 'pail' },
      { icon: 'planks' },
    ]) +
    counter(0.5, 0.56) +
    on({ draw: 'prop', kind: 'crate' }, 0.12, h * 0.76, 0.26) +
    on({ draw: 'prop', kind: 'barrel' }, 0.88, h * 0.78, 0.26),

  palace: ({ on, pane }, style) => {
    const { light, seat, stone, cap, cloak, plant = 'potted-plant' } = courts[style] ?? royal;
    return (
      drapes(cloak) +
      [0.16, 0.84].map((x) => pillar(w * x, stone, cap)).join('') +
      [0.3, 0.7].map((x) => light(w * x, pane)).join('') +
      carpet(cloak) +
      seat() +
      [0.3, 0.7]
        .map((x) => on({ glyph: 'lit-candelabra', colour: '#f0b43c', sticker: 3 }, x, floor + 22, 0.15))
        .join('') +
      [0.19, 0.81].map((x) => on({ icon: plant, sticker: 3 }, x, floor + 48, 0.17)).join('')
    );
  },
};

// --- Floor and walls --------------------------------------------------------------------------------

// Boards that run towards the wall.
const boards = (kind, colour) =>
  `<rect y="${f(floor)}" width="${w}" height="${f(h - floor)}" fill="${colour}"/>` +
  Array.from({ length: 19 }, (_, i) => {
    const k = i - 9;
    const x0 = w * (0.5 + k * 0.075);
    const x1 = w * (0.5 + k * 0.16);
    const random = chance(`${kind}${i}`);
    return (
      `<path d="M${f(x0)} ${f(floor)}L${f(x1)} ${h}" stroke="${darker(colour, 0.26)}" stroke-width="3.4"/>` +
      [random.from(0.1, 0.45), random.from(0.55, 0.95)]
        .map((t) => {
          const yy = floor + (h - floor) * t;
          return (
            `<path d="M${f(x0 + (x1 - x0) * t)} ${f(yy)}h${f(w * (0.075 + 0.085 * t))}" ` +
            `stroke="${darker(colour, 0.26)}" stroke-width="3"/>`
          );
        })
        .join('')
    );
  }).join('');

const panels = (colour) => {
  const top = floor - h * 0.12;
  return (
    `<rect y="${f(top)}" width="${w}" height="${f(floor - top)}" fill="${colour}" ` +
    `stroke="${ink}" stroke-width="3.4"/>` +
    Array.from(
      { length: 7 },
      (_, i) =>
        `<rect x="${f((w / 7) * i + 12)}" y="${f(top + 16)}" width="${f(w / 7 - 24)}" ` +
        `height="${f(floor - top - 34)}" fill="none" stroke="${darker(colour, 0.25)}" stroke-width="4"/>`,
    ).join('')
  );
};

// Below a ship turned over, her ribs meet at the keel.
const ribs = () => {
  const rib = (x, colour, wide) =>
    `<path d="M${f(w / 2 - x)} ${f(floor)}Q${f(w / 2 - x)} ${f(h * 0.12)} ${f(w / 2)} ${f(h * 0.03)}` +
    `Q${f(w / 2 + x)} ${f(h * 0.12)} ${f(w / 2 + x)} ${f(floor)}" ` +
    `fill="none" stroke="${colour}" stroke-width="${wide}"/>`;
  return [0.16, 0.31, 0.46].map((x) => rib(w * x, ink, 24) + rib(w * x, '#8a5a33', 16)).join('');
};

const beams =
  `<path d="M0 ${f(h * 0.02)}H${w}V${f(h * 0.045)}H0Z" fill="#7a4d2b" stroke="${ink}" stroke-width="4"/>` +
  [0, w - 26]
    .map((x) => `<path d="M${x} 0h26V${f(floor)}h-26Z" fill="#8a5a33" stroke="${ink}" stroke-width="4"/>`)
    .join('');

function room({ kind, style, night }, { element, fail, id }) {
  if (!climates[style]) fail(`a style is one of ${Object.keys(climates).join(', ')}; not "${style}"`);
  if (!rooms[kind]) fail(`a room is one of ${Object.keys(rooms).join(', ')}; not "${kind}"`);
  const [land, ground] = materials[style];
  const wall = (style === 'fre' && paints[kind]) || land;
  const furniture = furnish(style, element, night);
  // Light from the lamp, and dusk in the corners. Elsewhere a card hangs in the lamp's place.
  const lit = ['tavern', 'governor'].includes(kind);
  const lamp = lit ? 0.84 : 0.5;
  const light = id();
  const dusk = id();
  return (
    `<radialGradient id="${light}" cx="${lamp}" cy=".12" r=".62">` +
    '<stop offset="0" stop-color="#fff0b0" stop-opacity=".6"/>' +
    '<stop offset="1" stop-color="#fff0b0" stop-opacity="0"/></radialGradient>' +
    `<radialGradient id="${dusk}" cx=".5" cy=".5" r=".78">` +
    `<stop offset="${night ? 0.2 : 0.55}" stop-color="#2a1608" stop-opacity="0"/>` +
    `<stop offset="1" stop-color="#2a1608" stop-opacity="${night ? 0.8 : 0.42}"/></radialGradient>` +
    planks(0, 0, w, floor, wall, 7, `${kind}${style}`) +
    panels(mix(wall, ground, 0.55)) +
    (['ses', 'hull'].includes(style) ? ribs() : '') +
    beams +
    boards(kind, ground) +
    `<path d="M0 ${f(floor)}H${w}" stroke="${ink}" stroke-width="6"/>` +
    `<rect y="${f(floor)}" width="${w}" height="${f(h * 0.035)}" fill="#1d1208" opacity=".2"/>` +
    `<rect width="${w}" height="${h}" fill="url(#${light})"/>` +
    (lit ? furniture.lamp(lamp) : '') +
    rooms[kind](furniture, style) +
    `<rect width="${w}" height="${h}" fill="url(#${dusk})"/>`
  );
}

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
  `<path d="${disc(34, 45, 7, 3.4)}${disc(62, 48, 7, 3.4)}${disc(48, 41, 5, 2.6)}" fill="${lighter(soup, 0.45)}"/>` +
  '</g>';
function feast(w, h, { element, id }) {
  const dark = id();
  const on = (recipe, x, y, s) => thing(recipe, x, y, s, element);
  const hem = Array.from({ length: 13 }, () => 'q30 26 60 0').join('');
  return (
    `<linearGradient id="${dark}" x1="0" y1="0" x2="0" y2="1"><stop offset=".3" stop-color="#2a1608" ` +
    'stop-opacity=".65"/><stop offset="1" stop-color="#2a1608" stop-opacity="0"/></linearGradient>' +
    `<path d="M0 130H${w}V${h}H0Z" fill="url(#${dark})"/>` +
    inked(
      [50, w / 2, w - 50].map((x) => ({ d: `M${x - 15} 130h30v${h - 198}h-30Z`, fill: '#7a4d2b' })),
      2,
    ) +
    inked(
      [{ d: `M-30 112H${w + 30}V164${hem.replaceAll('q30 26 60', 'q-30 26 -60')}Z`, fill: '#e9d3a6' }],
      2,
    ) +
    inked([{ d: `M-10 8H${w + 10}V118H-10Z`, fill: '#fbeecb' }], 2) +
    `<path d="M-10 24H${w + 10}M-10 106H${w + 10}" stroke="#c0503a" stroke-width="5"/>` +
    soups
      .slice(0, 4)
      .map((soup, i) => bowl(112 + i * 168, 70, 66, soup, i))
      .join('') +
    on({ icon: 'lamp' }, 196, 66, 66) +
    on({ icon: 'lamp' }, w - 196, 66, 66) +
    on({ icon: 'loaf' }, 364, 58, 54) +
    inked([{ d: disc(w / 2, 92, 32, 11), fill: '#fffdf4' }], 2.4) +
    `<path d="${disc(w / 2, 93, 21, 6.4)}" fill="#efe3c6"/>` +
    soups
      .slice(4)
      .map((soup, i) => bowl([44, 148, 250, 470, 574][i], 112, 78, soup, i + 1))
      .join('') +
    on({ icon: 'beer-mug', sticker: 2.2 }, w - 52, 108, 64)
  );
}

export const drawings = {
  feast: { defaults: {}, make: (_, wide, high, tools) => feast(wide, high, tools) },
  room: {
    defaults: { kind: 'tavern', style: 'fre', night: false },
    make: (values, wide, high, tools) =>
      `<g transform="scale(${wide / w} ${high / h})">${room(values, tools)}</g>`,
  },
};
