// 芝麻岛: on the chart, as it was drawn round a seed, and as it was built after that chart.
import { chance, disc, f, inked, poly, smooth } from './kit.mjs';

// Who drew the seed, with the face of his portrait.
export const draughtsman = {
  draw: 'figure',
  look: 'soldier_curl-brown_coat-blue',
  seed: '1101',
  mood: 'calm',
  extra: 'ink',
  skull: 'lean',
  nose: 'pointed',
  ears: 1.35,
  skin: '#f6d7b5',
};

const fall = (id, colours) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
  colours.map((c, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${c}"/>`).join('') +
  '</linearGradient>';

// The shore of 芝麻岛, in a box of 620 by 360: it was drawn round a sesame seed, and built after that drawing.
const seedShore = [
  [6, 190], [60, 140], [150, 96], [270, 72], [400, 78], [500, 108], [566, 150], [614, 172], [560, 214],
  [470, 256], [340, 284], [210, 274], [110, 240], [50, 208],
];
// In ink, with a wash along it, and paper-coloured within or not.
function seedCoast({ land }, w, h) {
  const line = smooth(
    seedShore.map(([x, y]) => [24 + ((x - 6) / 608) * (w - 48), 24 + ((y - 72) / 212) * (h - 48)]),
  );
  return (
    [46, 30, 14]
      .map(
        (wide) =>
          `<path d="${line}" fill="none" stroke="#4f98a4" stroke-opacity=".16" stroke-width="${wide}"/>`,
      )
      .join('') +
    `<path d="${line}" fill="${land || 'none'}" stroke="#6a4424" stroke-width="4" stroke-linejoin="round"/>`
  );
}

// As it is, from a height: ballast, roofs that were hulls, masts for trees.
const homes = [
  ['mast', 216, 112, 76],
  ['mast', 296, 98, 80],
  ['mast', 420, 108, 80],
  ['houses', 248, 132, 96],
  ['house', 336, 122, 84],
  ['houses', 424, 134, 92],
  ['mast', 140, 146, 80],
  ['house', 182, 158, 88],
  ['mast', 520, 152, 74],
  ['tavern', 492, 168, 94],
  ['house', 110, 186, 78],
  ['houses', 302, 168, 108],
  ['mast', 384, 176, 90],
  ['mast', 72, 200, 70],
  ['house', 412, 198, 98],
  ['house', 560, 186, 70],
  ['tavern', 212, 214, 112],
  ['mast', 306, 220, 96],
  ['houses', 488, 222, 100],
  ['house', 130, 226, 86],
  ['mast', 430, 248, 94],
  ['house', 384, 254, 104],
  ['house', 262, 264, 100],
];
function ballast(_, w, h, { element, id }) {
  const luck = chance('ballast');
  const [top, day] = [id(), id()];
  const shore = (dy, swell) =>
    smooth(seedShore.map(([x, y]) => [310 + (x - 310) * swell, 180 + (y - 180) * swell + dy]));
  const stones = Array.from({ length: 420 }, () => {
    const [x, y, r] = [luck.from(30, 590), luck.from(84, 276), luck.from(4, 10)];
    return `<path d="${disc(x, y, r, r * 0.5)}" fill="${luck.of(['#d9ccb0', '#b3ab9c', '#a8b0b2', '#c8b492', '#9d978c'])}"/>`;
  });
  const shadows = homes.map(
    ([, x, y, s]) => `M${x - s * 0.36} ${y}h${s * 0.72}l${-s * 0.1} ${s * 0.34}h${-s * 0.66}Z`,
  );
  return (
    `<g transform="scale(${w / 620} ${h / 360})"><defs><clipPath id="${top}"><path d="${shore(0, 0.95)}"/></clipPath>` +
    `<linearGradient id="${day}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffe2a0" stop-opacity=".75"/>` +
    '<stop offset=".5" stop-color="#ffe2a0" stop-opacity="0"/><stop offset="1" stop-color="#3a4a78" stop-opacity=".3"/></linearGradient></defs>' +
    `<path d="${shore(34, 1.02)}" fill="#dff6f0" opacity=".35"/><path d="${shore(26, 0.99)}" fill="#f4fffa" opacity=".85"/>` +
    inked([{ d: shore(19, 0.96), fill: '#6f6662' }], 2.4) +
    inked([{ d: shore(0, 0.95), fill: '#bdb29e' }], 2) +
    `<g clip-path="url(#${top})">${stones.join('')}` +
    '<path d="M30 196Q160 212 300 204T600 176M330 284Q320 230 334 204" fill="none" stroke="#ecdcb4" stroke-width="13" opacity=".8"/>' +
    `<path d="${shore(0, 0.95)}" fill="url(#${day})"/><path d="${shadows.join('')}" fill="#3a3050" opacity=".3"/></g>` +
    inked([{ d: 'M318 280h22v56h-22Z', fill: '#a8713f' }], 2) +
    homes
      .map(([kind, x, y, s]) => {
        const what =
          kind === 'mast'
            ? { draw: 'tree', kind, seed: x }
            : { draw: 'building', style: 'ses', kind, flip: x % 4 === 0 };
        return `<g transform="translate(${x - s / 2} ${y - s * 0.9})">${element(what, s, s)}</g>`;
      })
      .join('') +
    '</g>'
  );
}

// A chart as somebody sees it who is no larger than a sesame seed: paper as far as the horizon, which is the upper
// edge. Places on it are given in paces to the right and ahead.
function paperSea(_, w, h, { id }) {
  const luck = chance(1);
  const paper = id();
  const at = ([x, ahead]) => [w / 2 + (x * w * 0.97) / ahead, h / ahead];
  const line = (points) => `M${points.map((p) => at(p).map(f).join(' ')).join('L')}`;
  const along = ([x, z], [ex, ez]) =>
    Array.from({ length: 13 }, (_, i) => [x + ((ex - x) * i) / 12, z * (ez / z) ** (i / 12)]);
  const straight = ([x, z], [ex, ez]) =>
    along([0, z], [1, ez]).map(([, ahead]) => [x + ((ex - x) * (ahead - z)) / (ez - z), ahead]);
  // Winds blow from two roses to everywhere.
  const winds = [[0.44, 1.24], [-1.6, 3.4]].flatMap(([x, z]) =>
    Array.from({ length: 32 }, (_, i) => {
      const turn = (i / 32) * Math.PI * 2 + 0.05;
      const [dx, dz] = [Math.cos(turn), Math.sin(turn)];
      const reach = dz < 0 ? Math.min(60, (z - 0.9) / -dz) : 60;
      return `<path d="${line(straight([x, z], [x + dx * reach, z + dz * reach + 0.001]))}" stroke="${i % 4 ? '#b98a52' : '#9a5a3a'}" stroke-width="${i % 4 ? 0.7 : 1.1}"/>`;
    }),
  );
  const land = (x, z, wide, deep, wash) => {
    const edge = Array.from({ length: 22 }, (_, i) => {
      const a = (i / 22) * Math.PI * 2;
      const r = luck.from(0.7, 1.08);
      return at([x + Math.cos(a) * wide * r, z + Math.sin(a) * deep * r]);
    });
    const d = smooth(edge);
    const near = 3.4 / z;
    const hills = Array.from({ length: 6 }, () => {
      const [hx, hy] = at([x + wide * luck.from(-0.5, 0.5), z + deep * luck.from(-0.4, 0.4)]);
      const s = (w * 0.075) / z;
      return `M${f(hx - s)} ${f(hy)}Q${f(hx - s * 0.3)} ${f(hy - s * 0.6)} ${f(hx)} ${f(hy - s * 1.3)}Q${f(hx + s * 0.4)} ${f(hy - s * 0.5)} ${f(hx + s)} ${f(hy)}`;
    });
    return (
      [9, 5.5, 2.5]
        .map(
          (n) =>
            `<path d="${d}" fill="none" stroke="#4f98a4" stroke-opacity=".2" stroke-width="${f(n * near)}"/>`,
        )
        .join('') +
      `<path d="${d}" fill="${wash}" stroke="#6a4424" stroke-width="${f(1 + near * 0.5)}"/>` +
      `<path d="${hills.join('')}" fill="none" stroke="#6a4424" stroke-width="${f(0.7 + near * 0.4)}" stroke-linecap="round"/>`
    );
  };
  const rose = Array.from({ length: 16 }, (_, i) => {
    const a = (i / 16) * Math.PI * 2;
    const r = i % 4 ? (i % 2 ? 0.1 : 0.16) : 0.25;
    const spot = (turn, far) => at([0.44 + Math.cos(turn) * far, 1.24 + Math.sin(turn) * far * 0.8]);
    return [
      `${poly([spot(a, r), spot(a + 0.3, 0.06), [spot(0, 0)[0], spot(0, 0)[1]]])}`,
      `${poly([spot(a, r), spot(a - 0.3, 0.06), [spot(0, 0)[0], spot(0, 0)[1]]])}`,
    ];
  });
  const folds = [[[-9, 2.2], [9, 2.2]], [[-12, 6], [12, 6]], [[0.1, 0.95], [0.1, 60]]];
  return (
    `<defs>${fall(paper, ['#d9b676', '#ecd29a', '#f4e2b6', '#f2dca8'])}</defs>` +
    `<rect width="${w}" height="${h}" fill="url(#${paper})"/>` +
    folds
      .map(
        ([a, b]) =>
          `<path d="${line(along(a, b))}" stroke="#fff6dc" stroke-opacity=".7" stroke-width="2.4" fill="none"/><path transform="translate(0 2)" d="${line(along(a, b))}" stroke="#a87c44" stroke-opacity=".35" stroke-width="1.6" fill="none"/>`,
      )
      .join('') +
    `<g fill="none" opacity=".55">${winds.join('')}</g>` +
    land(-4.6, 13, 2.6, 4, '#c9cf94') +
    land(3.6, 9.6, 1.6, 2.6, '#dcc68c') +
    land(-1.9, 4.6, 0.62, 0.9, '#d3cf90') +
    land(2.25, 3.9, 0.6, 0.8, '#c4d09a') +
    land(-0.48, 1.3, 0.24, 0.15, '#d3cf90') +
    `<path d="${rose.map(([a]) => a).join('')}" fill="#b5563c"/><path d="${rose.map(([, b]) => b).join('')}" fill="#f0d9a0"/>` +
    `<path d="${rose.flat().join('')}" fill="none" stroke="#6a4424" stroke-width="1"/>`
  );
}

// The steps of one who has walked round it, in the same box.
function trail(_, w, h) {
  const edge = seedShore.map(([x, y]) => [x, 186 + (y - 180) * 1.42]);
  const spots = [];
  let left = 0;
  edge.forEach(([x, y], i) => {
    const [ex, ey] = edge[(i + 1) % edge.length];
    const way = Math.hypot(ex - x, (ey - y) * 1.8);
    for (; left < way; left += 15 + (y - 60) * 0.04)
      spots.push([x + ((ex - x) * left) / way, y + ((ey - y) * left) / way, ex - x, ey - y]);
    left -= way;
  });
  const soles = spots.map(([x, y, dx, dy], i) => {
    const s = 0.62 + (y - 20) / 420;
    const side = (i % 2 ? 6 : -6) * s;
    const n = Math.hypot(dx, dy);
    const turn = (Math.atan2(dy, dx) * 180) / Math.PI;
    return (
      `<g transform="translate(${f(x - (dy / n) * side)} ${f(y + (dx / n) * side * 0.6)}) scale(${f(s)} ${f(s * 0.7)}) rotate(${f(turn)})">` +
      '<path d="M-9 -3.4Q-2 -5.6 1 -3.4Q8 -6 11 0Q8 6 1 3.4Q-2 5.6 -9 3.4Q-12 0 -9 -3.4Z"/></g>'
    );
  });
  return `<g transform="scale(${w / 620} ${h / 360})" fill="#5a2c1c">${soles.join('')}</g>`;
}

// The last card for a sail.
function cardBoat(_, w, h, { element, id }) {
  const [card, hull] = [id(), id()];
  const seed = '<path d="M6 56Q34 10 84 8Q122 12 144 44Q118 84 72 87Q26 86 6 56Z"';
  return (
    `<g transform="scale(${w / 300} ${h / 360})"><defs>${fall(card, ['#fffdf0', '#f6e3b0'])}${fall(hull, ['#a8673c', '#6a3d26'])}</defs>` +
    inked(
      [
        { d: 'M150 8h9V300h-9Z', fill: '#7a4d2b' },
        { d: 'M159 10Q190 4 214 16Q190 22 159 30Z', fill: '#d8392c' },
      ],
      2.4,
    ) +
    inked([{ d: 'M62 40Q150 22 244 40Q262 138 246 248Q150 232 60 248Q44 140 62 40Z', fill: '#c98a2c' }], 3) +
    `<path d="M74 52Q150 36 233 52Q248 140 235 235Q150 221 72 235Q58 140 74 52Z" fill="url(#${card})" stroke="#ffe9a0" stroke-width="4"/>` +
    '<path d="M88 66l14 -3M88 66l2 14M219 66l-14 -3M219 66l-1 14M86 222l2 -14M86 222l14 -3M221 222l-1 -14M221 222l-14 -3" stroke="#c98a2c" stroke-width="4" stroke-linecap="round"/>' +
    '<g transform="translate(88 86) scale(.88)"><ellipse cx="75" cy="50" rx="92" ry="70" fill="#ffe08a" opacity=".4"/>' +
    `${seed} fill="#f2d79c" stroke="#3b2413" stroke-width="5" stroke-linejoin="round"/>` +
    '<path d="M144 44Q118 84 72 87Q100 74 112 54Q126 40 144 44Z" fill="#cf9a58"/><path d="M38 36Q64 18 100 20" fill="none" stroke="#fffbe8" stroke-width="7" stroke-linecap="round"/></g>' +
    `<g transform="translate(196 196)">${element({ ...draughtsman, sticker: 2 }, 86, 120)}</g>` +
    inked(
      [{ d: 'M26 284Q60 300 150 302T286 276Q276 330 240 350H74Q36 330 26 284Z', fill: `url(#${hull})` }],
      3,
    ) +
    '<path d="M34 300Q90 318 160 318T280 296" fill="none" stroke="#d9a468" stroke-width="6" stroke-linecap="round"/>' +
    '<path d="M6 346Q30 334 54 344T102 344T150 344T198 344T246 344T294 346Q240 360 150 358T6 346Z" fill="#f4fffa" opacity=".9"/></g>'
  );
}

// Where 芝麻岛 ends: ballast, as wide as the screen.
function ridge(_, w, h, { element, id }) {
  const luck = chance('ridge');
  const shade = id();
  const stones = Array.from({ length: 74 }, (_, i) => {
    const x = w * ((i * 0.618) % 1) + luck.from(-10, 10);
    const top = h * (0.2 + 0.16 * Math.sin((x / w) * 4.2 + 2.4));
    return [x, top + (h - top) * Math.floor(i / 12.4) * 0.16, luck.from(0.3, 0.46) * h];
  }).sort((a, b) => a[1] - b[1]);
  return (
    `<linearGradient id="${shade}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#5a4a5c" stop-opacity=".1"/><stop offset="1" stop-color="#3a3050" stop-opacity=".75"/></linearGradient>` +
    `<path d="M0 ${f(h * 0.42)}H${w}V${h}H0Z" fill="#8a8070"/>` +
    stones
      .map(
        ([x, y, s]) =>
          `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.3)})">${element({ draw: 'rock', seed: Math.floor(x), stone: luck.of(['#b6aa98', '#a8a092', '#9aa4a8', '#c2b194']) }, s, s)}</g>`,
      )
      .join('') +
    `<rect y="${f(h * 0.5)}" width="${w}" height="${f(h * 0.5)}" fill="url(#${shade})"/>`
  );
}

export const drawings = {
  seedcoast: { defaults: { land: '' }, make: seedCoast },
  ballast: { defaults: {}, make: ballast },
  ridge: { defaults: {}, make: ridge },
  papersea: { defaults: {}, make: paperSea },
  trail: { defaults: {}, make: trail },
  cardboat: { defaults: {}, make: cardBoat },
};
