// 芝麻岛: on the chart, as it was drawn round a seed, and as it was built after that chart.
import { chance, disc, f, inked, poly, smooth } from './kit.mjs';
import { underSail } from './open-sea.mjs';
import { fall, lit } from './staging.mjs';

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

// As it is, from a height: ballast heaped up in three steps, roofs that were hulls, masts for trees, in a box of 620 by
// 440. A step has its size, how high it lies, and how high its wall is.
const steps = [[0.95, 0, 24], [0.56, 38, 30], [0.25, 72, 28]];
const homes = [
  ['belfry', 308, 172, 150],
  ['mast', 222, 206, 76],
  ['houses', 410, 214, 80],
  ['mast', 130, 236, 70],
  ['house', 196, 238, 84],
  ['mast', 508, 232, 76],
  ['cottage', 368, 250, 68],
  ['cottage', 92, 268, 68],
  ['house', 462, 252, 70],
  ['cottage', 548, 272, 70],
  ['houses', 140, 300, 92],
  ['cottage', 256, 268, 66],
  ['mast', 60, 290, 56],
  ['house', 502, 304, 92],
  ['tavern', 216, 342, 112],
  ['mast', 444, 338, 96],
  ['houses', 396, 350, 104],
];
function ballast(_, w, h, { element, id }) {
  const luck = chance('ballast');
  const [day, dusk] = [id(), id()];
  const shore = (size, dy) =>
    smooth(seedShore.map(([x, y]) => [310 + (x - 310) * size, 262 + (y - 180) * size + dy]));
  const step = ([size, up, wall]) => {
    const top = id();
    const stones = Array.from({ length: Math.round(420 * size * size) }, () => {
      const [x, y, r] = [luck.from(-290, 290) * size, luck.from(-100, 100) * size, luck.from(4, 10)];
      return (
        `<path d="${disc(310 + x, 262 + y - up, r, r * 0.5)}" ` +
        `fill="${luck.of(['#dccfb2', '#c2b8a4', '#b4b6b0', '#d2bd98', '#ada496'])}"/>`
      );
    });
    // The wall has courses, and its right end lies in the shade.
    const courses = [0.33, 0.66].map((k) => shore(size, wall * k - up)).join('');
    return (
      (up
        ? `<path d="${shore(size * 1.03, wall + 9 - up)}" transform="translate(16 0)" ` +
          'fill="#3a3050" opacity=".32"/>'
        : '') +
      inked([{ d: shore(size, wall - up), fill: `url(#${dusk})` }], 2.4) +
      `<path d="${courses}" ` +
      'fill="none" stroke="#4a3e44" stroke-width="1.6" stroke-dasharray="17 3 26 4" opacity=".5"/>' +
      inked([{ d: shore(size, -up), fill: '#c9bca2' }], 2) +
      `<clipPath id="${top}"><path d="${shore(size, -up)}"/></clipPath>` +
      `<g clip-path="url(#${top})">${stones.join('')}` +
      `<path d="M306 ${380 - up}Q330 ${310 - up} 312 ${240 - up}" ` +
      `fill="none" stroke="#f0e2bc" stroke-width="${f(26 * size + 6)}" opacity=".85"/>` +
      `<path d="${shore(size, -up)}" fill="url(#${day})"/></g>`
    );
  };
  const home = ([kind, x, y, s]) => {
    const what =
      kind === 'mast'
        ? { draw: 'tree', kind, seed: x }
        : { draw: 'building', style: 'ses', kind, flip: x % 4 === 0 };
    const shadow =
      kind === 'mast'
        ? ''
        : `<path d="M${x} ${y - 6}h${s * 0.34}l${s * 0.3} ${s * 0.12}h${-s * 0.5}Z" ` +
          'fill="#3a3050" opacity=".3"/>';
    return `${shadow}<g transform="translate(${x - s / 2} ${y - s * 0.9})">${element(what, s, s)}</g>`;
  };
  const stairs = (x, y, wide, high) =>
    inked([{ d: `M${x} ${y}h${wide}l4 ${high}h${-wide - 8}Z`, fill: '#e6d6b0' }], 1.8) +
    `<path d="${[0.25, 0.5, 0.75].map((k) => `M${x - 3} ${f(y + high * k)}h${wide + 6}`).join('')}" ` +
    'stroke="#7a6650" stroke-width="1.6"/>';
  const jetty =
    '<path d="M296 388h40l26 46h-46Z" fill="#123a52" opacity=".35"/>' +
    inked(
      [302, 322].flatMap((x) =>
        [392, 424].map((y) => ({ d: `M${x - 8 + (x > 310 ? 10 : 0)} ${y}h6v14h-6Z`, fill: '#6b4226' })),
      ),
      1.6,
    ) +
    inked([{ d: 'M298 366H328L336 426H292Z', fill: '#c08a52' }], 2) +
    '<path d="M297 376h32M296 386h34M295 396h36M294 406h38M293 416h40" ' +
    'stroke="#7a4d2b" stroke-width="1.8"/>' +
    '<path d="M298 366L292 426" stroke="#f2cf96" stroke-width="2.4"/>';
  return (
    `<g transform="scale(${w / 620} ${h / 440})"><defs>` +
    `<linearGradient id="${day}" x1="0" y1="0" x2="1" y2=".5">` +
    '<stop offset="0" stop-color="#ffe9b0" stop-opacity=".7"/>' +
    '<stop offset=".5" stop-color="#ffe2a0" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#3a3a70" stop-opacity=".34"/></linearGradient>' +
    `<linearGradient id="${dusk}"><stop offset="0" stop-color="#b9a68c"/>` +
    '<stop offset=".5" stop-color="#8d8078"/>' +
    '<stop offset="1" stop-color="#5c546a"/></linearGradient></defs>' +
    `<path d="${shore(0.96, 62)}" transform="translate(16 0)" fill="#0f3450" opacity=".4"/>` +
    `<path d="${shore(1.02, 32)}" fill="#dff6f0" opacity=".4"/>` +
    `<path d="${shore(0.985, 29)}" fill="#f4fffa" opacity=".9"/>` +
    step(steps[0]) +
    jetty +
    step(steps[1]) +
    stairs(298, 278, 24, 31) +
    step(steps[2]) +
    stairs(302, 213, 17, 29) +
    lit(homes.map(home).join(''), {
      id,
      light: '#ffe9b0',
      from: [-1, -1],
      deep: 1.6,
      shade: '#4a3a6c',
      dark: 0.05,
    }) +
    '</g>'
  );
}

// Who is on the way to it, in the morning's light, in a box of 320 by 300.
const claimant = ({ look }, w, h, tools) =>
  `<g transform="scale(${w / 320} ${h / 300})">${underSail('gold', look, false, 136, 208, 300, tools)}</g>`;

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
      return (
        `<path d="${line(straight([x, z], [x + dx * reach, z + dz * reach + 0.001]))}" ` +
        `stroke="${i % 4 ? '#b98a52' : '#9a5a3a'}" stroke-width="${i % 4 ? 0.7 : 1.1}"/>`
      );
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
      return (
        `M${f(hx - s)} ${f(hy)}Q${f(hx - s * 0.3)} ${f(hy - s * 0.6)} ${f(hx)} ${f(hy - s * 1.3)}` +
        `Q${f(hx + s * 0.4)} ${f(hy - s * 0.5)} ${f(hx + s)} ${f(hy)}`
      );
    });
    return (
      [9, 5.5, 2.5]
        .map(
          (n) =>
            `<path d="${d}" fill="none" stroke="#4f98a4" stroke-opacity=".2" stroke-width="${f(n * near)}"/>`,
        )
        .join('') +
      `<path d="${d}" fill="${wash}" stroke="#6a4424" stroke-width="${f(1 + near * 0.5)}"/>` +
      `<path d="${hills.join('')}" ` +
      `fill="none" stroke="#6a4424" stroke-width="${f(0.7 + near * 0.4)}" stroke-linecap="round"/>`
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
          `<path d="${line(along(a, b))}" ` +
          'stroke="#fff6dc" stroke-opacity=".7" stroke-width="2.4" fill="none"/>' +
          `<path transform="translate(0 2)" d="${line(along(a, b))}" ` +
          'stroke="#a87c44" stroke-opacity=".35" stroke-width="1.6" fill="none"/>',
      )
      .join('') +
    `<g fill="none" opacity=".55">${winds.join('')}</g>` +
    land(-4.6, 13, 2.6, 4, '#c9cf94') +
    land(3.6, 9.6, 1.6, 2.6, '#dcc68c') +
    land(-1.9, 4.6, 0.62, 0.9, '#d3cf90') +
    land(2.25, 3.9, 0.6, 0.8, '#c4d09a') +
    land(-0.48, 1.3, 0.24, 0.15, '#d3cf90') +
    `<path d="${rose.map(([a]) => a).join('')}" fill="#b5563c"/>` +
    `<path d="${rose.map(([, b]) => b).join('')}" fill="#f0d9a0"/>` +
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
      `<g transform="translate(${f(x - (dy / n) * side)} ` +
      `${f(y + (dx / n) * side * 0.6)}) scale(${f(s)} ${f(s * 0.7)}) rotate(${f(turn)})">` +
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
    `<g transform="scale(${w / 300} ${h / 360})"><defs>` +
    `${fall(card, ['#fffdf0', '#f6e3b0'])}${fall(hull, ['#a8673c', '#6a3d26'])}</defs>` +
    inked(
      [
        { d: 'M150 8h9V300h-9Z', fill: '#7a4d2b' },
        { d: 'M159 10Q190 4 214 16Q190 22 159 30Z', fill: '#d8392c' },
      ],
      2.4,
    ) +
    inked([{ d: 'M62 40Q150 22 244 40Q262 138 246 248Q150 232 60 248Q44 140 62 40Z', fill: '#c98a2c' }], 3) +
    '<path d="M74 52Q150 36 233 52Q248 140 235 235Q150 221 72 235Q58 140 74 52Z" ' +
    `fill="url(#${card})" stroke="#ffe9a0" stroke-width="4"/>` +
    '<path d="M88 66l14 -3M88 66l2 14M219 66l-14 -3M219 66l-1 14M86 222l2 -14M86 222l14 -3' +
    'M221 222l-1 -14M221 222l-14 -3" stroke="#c98a2c" stroke-width="4" stroke-linecap="round"/>' +
    '<g transform="translate(88 86) scale(.88)">' +
    '<ellipse cx="75" cy="50" rx="92" ry="70" fill="#ffe08a" opacity=".4"/>' +
    `${seed} fill="#f2d79c" stroke="#3b2413" stroke-width="5" stroke-linejoin="round"/>` +
    '<path d="M144 44Q118 84 72 87Q100 74 112 54Q126 40 144 44Z" fill="#cf9a58"/>' +
    '<path d="M38 36Q64 18 100 20" ' +
    'fill="none" stroke="#fffbe8" stroke-width="7" stroke-linecap="round"/></g>' +
    `<g transform="translate(196 196)">${element({ ...draughtsman, sticker: 2 }, 86, 120)}</g>` +
    inked(
      [{ d: 'M26 284Q60 300 150 302T286 276Q276 330 240 350H74Q36 330 26 284Z', fill: `url(#${hull})` }],
      3,
    ) +
    '<path d="M34 300Q90 318 160 318T280 296" ' +
    'fill="none" stroke="#d9a468" stroke-width="6" stroke-linecap="round"/>' +
    '<path d="M6 346Q30 334 54 344T102 344T150 344T198 344T246 344T294 346Q240 360 150 358T6 346Z" ' +
    'fill="#f4fffa" opacity=".9"/></g>'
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
    `<linearGradient id="${shade}" x1="0" y1="0" x2="0" y2="1">` +
    '<stop offset="0" stop-color="#5a4a5c" stop-opacity=".1"/>' +
    '<stop offset="1" stop-color="#3a3050" stop-opacity=".75"/></linearGradient>' +
    `<path d="M0 ${f(h * 0.42)}H${w}V${h}H0Z" fill="#8a8070"/>` +
    stones
      .map(([x, y, s]) => {
        const stone = luck.of(['#b6aa98', '#a8a092', '#9aa4a8', '#c2b194']);
        const rock = element({ draw: 'rock', seed: Math.floor(x), stone }, s, s);
        return `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.3)})">${rock}</g>`;
      })
      .join('') +
    `<rect y="${f(h * 0.5)}" width="${w}" height="${f(h * 0.5)}" fill="url(#${shade})"/>`
  );
}

export const drawings = {
  seedcoast: { defaults: { land: '' }, make: seedCoast },
  ballast: { defaults: {}, make: ballast },
  claimant: { defaults: { look: 'galleon_holy' }, make: claimant },
  ridge: { defaults: {}, make: ridge },
  papersea: { defaults: {}, make: paperSea },
  trail: { defaults: {}, make: trail },
  cardboat: { defaults: {}, make: cardBoat },
};
