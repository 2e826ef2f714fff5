// The cover of the game: a harbour at the hour when ships leave, and somebody on the wall above it who looks after them.
// The sun stands low beyond the water, so that whatever lies before it has a bright edge. From above: the sky, left to
// the title; the sea with the ship, which is a picture of its own and rocks; the quay, on which people walk (at 54 of
// 100); and from 59 on the terrace behind the wall, left to buttons and sheets.
import { chance, darker, disc, f, ink, inked, lighter, mix, smooth } from './kit.mjs';
import { blend, lens, streak, tower } from './air.mjs';
import { foam, galleon } from './galleon.mjs';
import { climates, trees } from './nature.mjs';
import { glow, lit, put, strokes } from './staging.mjs';

// `sky` and `sea` from above to below, `cloud` in the shade and in the light, `shade` what the sun does not reach.
const lands = {
  fre: {
    sky: ['#2c7ba6', '#63b3c6', '#c3dcc4', '#ffe0a0', '#ffcb80'],
    sea: ['#ffdc9c', '#8cc3b8', '#3a93ab', '#1f6a8c'],
    cloud: ['#8fb4be', '#fff2cf'],
    light: '#fff3c0',
    shade: '#5a4668',
    sails: ['#fff4d8', '#e3b58a', '#3f7fb0'],
    sign: 'lantern-flame',
    looker: { coat: '#4c8a42', hair: '#5f3d26', wears: 'ribbon', trim: '#e2503c' },
    bloom: ['#e2503c', '#ffb84a', '#fff0c8'],
  },
  wld: {
    sky: ['#37386c', '#7a5688', '#d87f72', '#ffbe78', '#ffd690'],
    sea: ['#ffcb8c', '#c08088', '#66598c', '#37386c'],
    cloud: ['#7f5480', '#ffc794'],
    light: '#fff0b4',
    shade: '#4a305c',
    sails: ['#f28a5c', '#a83c3c', '#ffd766'],
    sign: 'palm-tree',
    looker: { coat: '#a8443a', hair: '#2f2430', wears: 'scarf', trim: '#ffc94d' },
    bloom: ['#ff7a5c', '#ffd24d', '#e85a8c'],
  },
  god: {
    sky: ['#3a86c0', '#86c0de', '#d8e8dc', '#fff0c0', '#ffe6a8'],
    sea: ['#fff0c0', '#a4d4d0', '#4aa4c2', '#2878a4'],
    cloud: ['#a8c4d8', '#fffbe8'],
    light: '#fffbe0',
    shade: '#5a5480',
    sails: ['#fffdf0', '#e0c490', '#e6b548'],
    sign: 'sun',
    looker: { coat: '#4a6fa8', hair: '#d9a24a', wears: 'straw', trim: '#e8695a' },
    bloom: ['#b88ae0', '#fff8e0', '#8a6fd0'],
  },
  ice: {
    sky: ['#26457c', '#5f8cb8', '#b4ccd8', '#f8dcc4', '#ffd0a8'],
    sea: ['#ffe0c4', '#a8c0cc', '#5486ac', '#2b5582'],
    cloud: ['#7f9cc0', '#fff0e0'],
    light: '#fff4dc',
    shade: '#3f4678',
    sails: ['#f4f4ec', '#a8b4cc', '#c8463c'],
    sign: 'snowflake-1',
    looker: { coat: '#9c4038', hair: '#d8b070', wears: 'fur', trim: '#f4ead8' },
    bloom: ['#d8443c', '#e86a54', '#fff4ec'],
  },
  jpn: {
    sky: ['#5f609c', '#a884b4', '#eeb0ac', '#ffdcb8', '#ffd0a0'],
    sea: ['#ffdcb4', '#d8a8b4', '#7f84b0', '#4a5c90'],
    cloud: ['#a884b0', '#ffe0d0'],
    light: '#fff4d4',
    shade: '#4f3c6c',
    sails: ['#f4c48c', '#b06a54', '#a84434'],
    sign: 'kite',
    looker: { coat: '#5c4a98', hair: '#241c2c', wears: 'pins', trim: '#ffc94d' },
    bloom: ['#ffc0cc', '#ffe4e4', '#f08ca4'],
  },
};

const horizon = 640;
const wall = 950;
const sun = [536, 580];
const ship = [394, 800];

// --- Sky and sea --------------------------------------------------------------------------------------------------

function heaven({ sky, cloud, light }, w, luck, id) {
  const [air, near, wide] = [id(), id(), id()];
  const rays = Array.from({ length: 15 }, (_, i) => {
    const a = -Math.PI * (0.04 + (0.92 * i) / 14) + luck.from(-0.05, 0.05);
    const half = luck.from(0.018, 0.05);
    const to = (b, r) => `${f(sun[0] + Math.cos(b) * r)} ${f(sun[1] + Math.sin(b) * r)}`;
    return `M${to(a, 60)}L${to(a - half, 620)}L${to(a + half, 620)}Z`;
  }).join('');
  return (
    blend(air, [[sky[0], 1, 0], [sky[1], 1, 0.42], [sky[2], 1, 0.7], [sky[3], 1, 0.9], [sky[4], 1, 1]]) +
    glow(near, light, [[0, 1], [0.16, 0.9], [0.4, 0.34], [1, 0]]) +
    `<radialGradient id="${wide}" gradientUnits="userSpaceOnUse" cx="${sun[0]}" cy="${sun[1]}" r="620">` +
    `<stop offset=".05" stop-color="${light}" stop-opacity=".2"/>` +
    `<stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
    `<rect width="${w}" height="${horizon + 2}" fill="url(#${air})"/>` +
    `<path d="${rays}" fill="url(#${wide})"/>` +
    tower(
      104,
      horizon - 92,
      420,
      250,
      [mix(cloud[0], sky[1], 0.3), mix(cloud[1], sky[1], 0.1)],
      luck,
      id,
      sun,
    ) +
    tower(700, horizon - 70, 300, 190, [mix(cloud[0], sky[1], 0.2), cloud[1]], luck, id, sun) +
    `<circle cx="${sun[0]}" cy="${sun[1]}" r="270" fill="url(#${near})"/>` +
    `<circle cx="${sun[0]}" cy="${sun[1]}" r="44" fill="${lighter(light, 0.6)}"/>` +
    streak(330, horizon - 30, 300, 9, cloud[1], 0.85) +
    streak(560, horizon - 48, 250, 8, cloud[1], 0.8) +
    streak(420, horizon - 84, 190, 6, cloud[1], 0.6) +
    streak(190, horizon - 60, 330, 10, cloud[1], 0.5) +
    streak(250, 268, 320, 12, cloud[1], 0.3) +
    streak(560, 210, 360, 14, cloud[1], 0.26) +
    streak(120, 130, 300, 12, cloud[1], 0.2)
  );
}

// Far sails that have left before, before islands in the haze.
function offing({ sky, sails, shade }, w) {
  const isle = (x, wide, high, haze) =>
    `<path d="M${f(x - wide)} ${horizon + 1}` +
    `Q${f(x - wide * 0.6)} ${f(horizon - high * 0.5)} ${f(x - wide * 0.3)} ${f(horizon - high * 0.6)}` +
    `T${f(x + wide * 0.1)} ${f(horizon - high)}T${f(x + wide * 0.5)} ${f(horizon - high * 0.4)}` +
    `T${f(x + wide)} ${horizon + 1}Z" fill="${mix(shade, sky[3], haze)}"/>`;
  const sail = (x, s) =>
    put(
      x,
      horizon + s * 0.14,
      s / 20,
      `<path d="M-9 -3H10L7 1H-6Z" fill="${mix(shade, sky[3], 0.2)}"/>` +
        '<path d="M-7 -4Q-3 -12 -6 -16H0Q4 -9 1 -4ZM2 -4Q6 -10 3 -14H8Q11 -8 9 -4Z" ' +
        `fill="${mix(sails[0], sky[3], 0.25)}"/>`,
    );
  return (
    isle(300, 80, 18, 0.72) +
    isle(640, 130, 40, 0.66) +
    isle(w + 10, 110, 54, 0.5) +
    sail(322, 22) +
    sail(268, 30) +
    sail(548, 26)
  );
}

function water({ sea, light, shade }, w, luck, id) {
  const [deep, shine, below] = [id(), id(), id()];
  const low = wall + 10;
  const at = (t) => horizon + (low - horizon) * t;
  // long waves, each with a back in the shade and a crest in the light
  const waves = Array.from({ length: 150 }, (_, i) => {
    const t = (i / 150) ** 1.5;
    const long = (14 + 100 * t) * luck.from(0.5, 1.2);
    return [luck() * (w + 80) - 40, at(t) + 2, long, 0.8 + 5 * t];
  });
  const road = Array.from({ length: 210 }, (_, i) => {
    const t = (i / 210) ** 1.25;
    const side = luck.from(-1, 1);
    const half = 20 + 120 * t;
    return [
      sun[0] - 16 * t + side * Math.abs(side) ** 0.3 * half,
      at(t) + 1.5,
      (8 + 46 * t) * luck.from(0.4, 1.3) * (1.2 - Math.abs(side) * 0.7),
      1 + 4.4 * t,
    ];
  });
  return (
    blend(deep, [[sea[0], 1, 0], [sea[1], 1, 0.16], [sea[2], 1, 0.55], [sea[3], 1, 1]]) +
    `<rect y="${horizon}" width="${w}" height="${low - horizon + 40}" fill="url(#${deep})"/>` +
    `<path d="${waves.map(([x, y, a, b]) => lens([x, y + b, a, b])).join('')}" ` +
    `fill="${mix(sea[3], shade, 0.2)}" opacity=".3"/>` +
    `<path d="${waves.map(([x, y, a, b]) => lens([x - a * 0.1, y, a * 0.8, b * 0.5])).join('')}" ` +
    `fill="${lighter(sea[1], 0.4)}" opacity=".42"/>` +
    glow(shine, light, [[0, 0.95], [0.4, 0.4], [1, 0]]) +
    `<ellipse cx="${sun[0]}" cy="${horizon}" rx="230" ry="58" ` +
    `fill="url(#${shine})" clip-path="url(#${below})"/>` +
    `<clipPath id="${below}"><rect y="${horizon}" width="${w}" height="400"/></clipPath>` +
    `<path d="${road.map(lens).join('')}" fill="${light}" opacity=".86"/>`
  );
}

// --- The harbour --------------------------------------------------------------------------------------------------

// [kind, x, foot, size], the farthest first
const town = [
  ['palace', 56, 640, 128],
  ['house', 148, 672, 62],
  ['houses', 16, 688, 84],
  ['tower', 196, 700, 70],
  ['cottage', 100, 702, 70],
  ['houses', 150, 732, 92],
  ['church', 42, 752, 124],
  ['house', 224, 752, 84],
  ['houses', 112, 790, 112],
  ['house', 20, 822, 124],
  ['office', 206, 824, 122],
  ['tavern', 104, 862, 138],
  ['market', 240, 862, 108],
];
const quay = 858;

function harbour(climate, land, luck, { id, element }) {
  const { grass, trees: kinds, stone } = climates[climate];
  const { sky, light, shade, sea } = land;
  const slope = id();
  const build = ([kind, x, foot, s]) => [
    foot,
    put(x - s / 2, foot - s * 0.93, 1, element({ draw: 'building', style: climate, kind }, s, s)),
  ];
  const woods = Array.from({ length: 22 }, () => {
    const t = luck();
    const foot = 650 + 190 * t;
    const kind = luck.of(kinds);
    const edge = 150 + 110 * t;
    const s = (22 + 34 * t) * (kind === 'bush' ? 0.6 : 1);
    return [
      foot,
      trees[kind](
        luck() * edge,
        foot,
        s,
        chance(luck()),
        climate === 'ice' && kind === 'bush' ? '#dfeef2' : undefined,
      ),
    ];
  });
  const all = [...town.map(build), ...woods].sort((a, b) => a[0] - b[0]);
  const bands = [[0, 705, 0.42], [705, 775, 0.24], [775, 999, 0.1]].map(([from, to, haze]) =>
    lit(
      all
        .filter(([foot]) => foot > from && foot <= to)
        .map(([, it]) => it)
        .join(''),
      {
        id,
        light,
        from: [1, -0.7],
        deep: 1.8,
        shade: mix(shade, sky[3], haze * 1.6),
        dark: 0.26 + haze * 0.5,
      },
    ),
  );
  const rock = mix(mix(stone, '#d8c09c', 0.4), shade, 0.3);
  const pier = `M-9 ${quay}H314Q330 ${quay} 334 ${quay + 8}V${quay + 30}H-9Z`;
  const posts = Array.from({ length: 8 }, (_, i) => `M${26 + i * 41} ${quay + 30}v22`).join('');
  const shore = smooth([
    [-60, 596], [60, 606], [160, 636], [226, 676], [254, 730], [284, 800], [312, 870], [-60, 880],
  ]);
  return (
    blend(slope, [mix(grass, sky[3], 0.45), mix(grass, shade, 0.25)]) +
    `<path d="${shore}" fill="url(#${slope})" stroke="${mix(light, sea[1], 0.2)}" stroke-width="5"/>` +
    bands.join('') +
    `<path d="M-9 ${quay + 40}H352L330 ${quay + 74}H-9Z" fill="${mix(sea[3], shade, 0.5)}" opacity=".5"/>` +
    strokes(posts, ink, 11) +
    strokes(posts, mix('#7a5236', shade, 0.3), 7) +
    inked([{ d: pier, fill: rock }], 1.6) +
    `<path d="M-9 ${quay}H314Q330 ${quay} 334 ${quay + 8}L332 ${quay + 15}H-9Z" ` +
    `fill="${mix(lighter(rock, 0.5), light, 0.5)}"/>` +
    `<path d="${Array.from({ length: 11 }, (_, i) => `M${14 + i * 29} ${quay + 17}v12`).join('')}" ` +
    `stroke="${darker(rock, 0.35)}" stroke-width="1.6"/>`
  );
}

// The mole's end, with its light still burning, and boats below it.
function mole(climate, land, { id, element }) {
  const { light, shade, sky, sea } = land;
  const glowing = id();
  const stone = mix(mix(climates[climate].stone, '#c0a080', 0.4), shade, 0.35);
  const s = 176;
  return (
    '<path d="M574 752Q620 736 740 744V772H602Q580 768 574 752Z" ' +
    `fill="${mix(sea[3], shade, 0.5)}" opacity=".5" transform="translate(-4 14)"/>` +
    inked([{ d: 'M578 752Q588 732 612 728Q650 708 740 706V770H612Q584 768 578 752Z', fill: stone }], 1.8) +
    strokes('M584 745Q592 734 614 731Q650 712 728 709', light, 3.4) +
    strokes('M590 752h24M632 744h28M676 754h22M640 758h16', darker(stone, 0.3), 2) +
    lit(
      put(
        656 - s / 2,
        734 - s * 0.93,
        1,
        element({ draw: 'building', style: climate, kind: 'lighthouse' }, s, s),
      ),
      { id, light, from: [-1, -0.4], deep: 2, shade: mix(shade, sky[3], 0.4), dark: 0.3 },
    ) +
    glow(glowing, light, [[0, 0.9], [0.3, 0.4], [1, 0]]) +
    `<circle cx="656" cy="${f(734 - s * 0.78)}" r="40" fill="url(#${glowing})"/>`
  );
}

// --- Who looks out to sea -----------------------------------------------------------------------------------------

const hats = {
  ribbon: (hair, trim) =>
    inked(
      [
        {
          d:
            'M4 -146C30 -164 58 -150 74 -140Q92 -130 112 -138Q102 -116 78 -114' +
            'Q86 -108 96 -108Q76 -98 56 -106C40 -112 26 -122 6 -124Z',
          fill: hair,
        },
      ],
      2.4,
    ) +
    strokes('M20 -143C44 -146 62 -130 86 -126M22 -132C40 -130 54 -116 74 -110', lighter(hair, 0.25), 2.6) +
    inked(
      [
        { d: 'M6 -142L-10 -154Q-14 -140 -4 -134ZM10 -140L24 -156Q32 -144 18 -134Z', fill: trim },
        { d: disc(8, -139, 6), fill: trim },
      ],
      2,
    ),
  scarf: (hair, trim) =>
    inked(
      [
        { d: 'M-35 -112Q-38 -152 0 -154Q38 -152 35 -112Q0 -126 -35 -112Z', fill: trim },
        { d: 'M22 -118Q52 -128 66 -108Q52 -110 44 -100Q34 -112 20 -110Z', fill: darker(trim, 0.15) },
      ],
      2.4,
    ) +
    `<path d="${disc(-16, -134, 3.4)}${disc(2, -142, 3.4)}${disc(18, -132, 3.4)}${disc(0, -128, 3.4)}" ` +
    'fill="#fff4d0"/>',
  straw: (hair, trim) =>
    inked(
      [
        { d: 'M-60 -116Q-30 -136 0 -136T60 -118Q30 -100 0 -100T-60 -116Z', fill: '#f0cf84' },
        { d: 'M-32 -122Q-34 -158 0 -160Q34 -158 32 -122Q0 -112 -32 -122Z', fill: '#f7dc9c' },
      ],
      2.4,
    ) +
    strokes('M-31 -126Q0 -116 31 -126', trim, 8) +
    strokes('M26 -122Q54 -126 62 -104M26 -122Q48 -114 46 -94', trim, 5),
  fur: (hair, trim) =>
    inked(
      [
        { d: 'M-36 -118Q-38 -158 0 -160Q38 -158 36 -118Z', fill: '#8a5a44' },
        {
          d: smooth([
            [-42, -116], [-30, -128], [0, -126], [30, -128], [42, -116], [32, -104], [0, -102], [-32, -104],
          ]),
          fill: trim,
        },
      ],
      2.4,
    ),
  pins: (hair, trim) =>
    inked([{ d: disc(2, -158, 17, 14), fill: hair }], 2.4) +
    strokes('M-24 -170L26 -148M-20 -148L28 -168', ink, 6) +
    strokes('M-24 -170L26 -148M-20 -148L28 -168', trim, 3) +
    `<path d="${disc(28, -168, 5)}${disc(-24, -170, 5)}" fill="#ff9cb0" stroke="${ink}" stroke-width="1.6"/>`,
};
// Seen from behind, seated at 0, 0; some 160 high.
function looker({ coat, hair, wears, trim }) {
  const skin = '#f0c49c';
  const dim = darker(coat, 0.25);
  const long = wears === 'ribbon' || wears === 'pins' ? -86 : -72;
  return (
    inked(
      [
        {
          d: 'M-34 -62Q-60 -40 -58 -4L-44 0Q-42 -30 -24 -42ZM34 -62Q60 -40 58 -4L44 0Q42 -30 24 -42Z',
          fill: dim,
        },
      ],
      2.4,
    ) +
    inked(
      [
        { d: disc(-52, -1, 9, 6), fill: skin },
        { d: disc(52, -1, 9, 6), fill: skin },
      ],
      2,
    ) +
    inked([{ d: 'M-38 -66Q-22 -82 0 -82T38 -66Q34 -34 44 4Q0 14 -44 4Q-34 -34 -38 -66Z', fill: coat }], 2.4) +
    strokes('M0 -40V6M-24 -70Q0 -60 24 -70', dim, 2.6) +
    strokes('M-35 -34Q0 -26 35 -34', '#6a4028', 7) +
    strokes('M-35 -34Q0 -26 35 -34', '#c98a4a', 3) +
    inked([{ d: 'M-11 -92H11V-74Q0 -68 -11 -74Z', fill: skin }], 2) +
    inked(
      [
        { d: disc(-35, -108, 7, 8), fill: skin },
        { d: disc(35, -108, 7, 8), fill: skin },
      ],
      2,
    ) +
    inked(
      [
        {
          d:
            `M-36 -112Q-38 -150 0 -151Q38 -150 36 -112Q36 -92 24 ${long}` +
            `Q12 -80 0 ${long}Q-14 -80 -24 ${long}Q-36 -92 -36 -112Z`,
          fill: hair,
        },
      ],
      2.4,
    ) +
    strokes(
      'M-22 -136Q-28 -112 -18 -92M-4 -142Q-8 -112 -2 -90M16 -138Q20 -112 14 -92',
      lighter(hair, 0.18),
      2.6,
    ) +
    hats[wears](hair, trim)
  );
}
const cat = (colour) =>
  inked(
    [
      {
        d:
          'M-16 -42L-18 -60L-6 -51H6L18 -60L16 -42Q16 -34 10 -30' +
          'Q24 -14 20 4Q0 12 -20 4Q-24 -14 -10 -30Q-16 -34 -16 -42Z',
        fill: colour,
      },
    ],
    2.2,
  ) + strokes('M-5 -50v7M0 -51v9M5 -50v7M-12 -12h8M4 -12h8M-12 -4h7M5 -4h7', darker(colour, 0.3), 2.6);

// --- The terrace above the harbour --------------------------------------------------------------------------------

function terrace(climate, land, w, h, luck, { id }) {
  const { light, shade, bloom, looker: who } = land;
  const base = mix(climates[climate].stone, '#e6b480', 0.6);
  const [face, floor, dusk, warm] = [id(), id(), id(), id()];
  const green = climate === 'ice' ? '#4f7f78' : climate === 'god' ? '#7f9c58' : '#4f8a4a';
  const top = wall;
  const foot = wall + 150;
  const dark = (c, t = 0.42) => mix(c, shade, t);
  // stones of the wall, in courses
  const stones = [];
  for (let row = 0; row < 3; row++) {
    const y = top + 33 + row * 39;
    for (let x = -60 + (row % 2) * 44; x < w + 20;) {
      const wide = luck.from(62, 118);
      const stone = mix(base, luck.of(['#c8a078', '#b8a898', '#e0c8a0']), 0.3);
      stones.push(
        `<rect x="${f(x + 2)}" y="${f(y + 2)}" width="${f(wide - 4)}" height="35" rx="8" ` +
          `fill="${dark(stone, luck.from(0.32, 0.42))}"/>` +
          strokes(`M${f(x + 12)} ${y + 5}H${f(x + wide - 14)}`, light, 2, ' opacity=".3"'),
      );
      x += wide;
    }
  }
  // slabs that widen towards us, no two alike
  const rows = Array.from({ length: 7 }, (_, i) => {
    const [a, b] = [i, i + 1].map((n) => foot + (h - foot) * (n / 7) ** 1.35);
    const joint = (n) => {
      const x = (n - 4 + (i % 2) / 2) / 4;
      return [w * (0.5 + x * (0.52 + i * 0.06)), w * (0.5 + x * (0.58 + i * 0.06))];
    };
    const stones = Array.from({ length: 9 }, (_, n) => {
      const [[x1, x2], [x3, x4]] = [joint(n - 0.5), joint(n + 0.5)];
      const tone = luck.of([light, base, darker(base, 0.3), shade]);
      return (
        `<path d="M${f(x1)} ${f(a)}H${f(x3)}L${f(x4)} ${f(b)}H${f(x2)}Z" ` +
        `fill="${tone}" opacity="${f(luck.from(0, 0.2))}"/>`
      );
    });
    const lines = Array.from({ length: 10 }, (_, n) => joint(n - 0.5)).map(
      ([x, y]) => `M${f(x)} ${f(a)}L${f(y)} ${f(b)}`,
    );
    return [stones.join(''), `M0 ${f(a)}H${w}${lines.join('')}`];
  });
  const slabs = rows.map(([, line]) => line).join('');
  const leaf = (x, y, s, turn, colour) =>
    put(x, y, s, `<path d="M0 0Q-9 -12 0 -26Q9 -12 0 0Z" fill="${colour}"/>`, turn);
  const petals = (x, y) =>
    [0, 72, 144, 216, 288].map((t) => disc(x + Math.cos(t / 57.3) * 5, y + Math.sin(t / 57.3) * 5, 4.6));
  // a heap of leaves and flowers, brighter above
  const bush = (x, y, wide, high, many, hangs = 0) =>
    `<path d="M${f(x - wide * 0.86)} ${f(y)}` +
    `A${f(wide * 0.86)} ${f(high * 0.84)} 0 0 1 ${f(x + wide * 0.86)} ${f(y)}` +
    `Q${x} ${f(y + high * (0.2 + hangs))} ${f(x - wide * 0.86)} ${f(y)}Z" ` +
    `fill="${dark(darker(green, 0.4), 0.5)}"/>` +
    Array.from({ length: many }, (_, i) => {
      const [a, r] = [luck.from(-0.3 - hangs, Math.PI + 0.3 + hangs), Math.sqrt(luck())];
      const up = Math.sin(a) * r;
      const spot = [x + Math.cos(a) * r * wide, y - up * high];
      const near = i / many;
      return (
        leaf(
          ...spot,
          luck.from(1, 1.7),
          luck.from(-80, 80),
          mix(dark(darker(green, 0.25 * (1 - near)), 0.35 - up * 0.3), light, Math.max(0, up - 0.55) * 0.5),
        ) +
        (i % 6 === 5 && near > 0.3
          ? `<path d="${petals(...spot).join('')}" fill="${mix(luck.of(bloom), shade, 0.16 - up * 0.12)}"/>` +
            `<path d="${disc(...spot, 2.8)}" fill="#ffe9a0"/>`
          : '')
      );
    }).join('');
  const pot = (x, y, s) =>
    put(
      x,
      y,
      s,
      inked(
        [
          { d: 'M-44 -62H44L34 0H-34Z', fill: dark('#c8683f', 0.3) },
          { d: 'M-50 -78H50V-58H-50Z', fill: dark('#d97a4a', 0.22) },
        ],
        2.6,
      ) + strokes('M-46 -75H46', light, 3),
    );
  // what the wall and those on it keep from the sun
  const shadows =
    `M-9 ${foot}H${w + 9}V${foot + 34}H664Q668 ${foot + 90} 656 ${foot + 132}` +
    `Q716 ${foot + 150} 700 ${foot + 206}Q676 ${foot + 250} 632 ${foot + 222}` +
    `Q600 ${foot + 190} 626 ${foot + 140}Q566 ${foot + 110} 556 ${foot + 34}H462` +
    `Q470 ${foot + 60} 456 ${foot + 74}L462 ${foot + 93}L446 ${foot + 82}H434L414 ${foot + 92}` +
    `L418 ${foot + 72}Q404 ${foot + 56} 416 ${foot + 34}H56Q40 ${foot + 110} -9 ${foot + 130}Z`;
  // grass in the joints, and what the wind has brought
  const tufts = Array.from({ length: 40 }, (_, i) => {
    const isPetal = i % 2;
    const [x, y] = [luck() * w, isPetal ? foot + 124 + luck() * (h - foot - 254) : foot + luck.from(0, 7)];
    return isPetal
      ? `<path d="M${f(x)} ${f(y)}q8 -7 15 -1q-7 7 -15 1Z" fill="${mix(luck.of(bloom), shade, 0.15)}"/>`
      : strokes(`M${f(x)} ${f(y)}l-5 -9M${f(x)} ${f(y)}v-13M${f(x)} ${f(y)}l6 -9`, dark(green, 0.2), 2.2);
  }).join('');
  // packed, with a hat on it and the chart at hand
  const chest = (x, y) =>
    `<path d="M${x - 54} ${y - 4}H${x + 58}L${x + 30} ${y + 30}H${x - 92}Z" fill="${shade}" opacity=".42"/>` +
    lit(
      put(
        x,
        y,
        0.8,
        put(
          40,
          -98,
          1,
          inked(
            [
              { d: 'M-9 0V-64H9V0Z', fill: '#fbeecb' },
              { d: disc(0, -64, 9, 4), fill: '#e0c48c' },
            ],
            2.4,
          ) + strokes('M-8 -34H8', who.trim, 5),
          24,
        ) +
          inked(
            [
              { d: 'M-70 -62H70V0H-70Z', fill: '#a0643a' },
              { d: 'M-74 -62Q-74 -100 -44 -102H44Q74 -100 74 -62Z', fill: '#b87844' },
            ],
            2.6,
          ) +
          strokes('M-70 -32H70', '#7a4829', 2.4) +
          inked(
            [
              { d: 'M-50 -102H-36V0H-50ZM36 -102H50V0H36Z', fill: '#d9a441' },
              { d: 'M-11 -70H11V-46H-11Z', fill: '#ffcf5c' },
            ],
            1.8,
          ) +
          inked(
            [
              {
                d: 'M-62 -106Q-40 -118 -38 -134Q-10 -150 18 -134Q20 -118 46 -108Q-6 -92 -62 -106Z',
                fill: who.coat,
              },
            ],
            2.4,
          ) +
          strokes('M-38 -122Q-10 -112 19 -122', who.trim, 6),
      ),
      { id, light, from: [0.5, -1], deep: 2.6, shade, dark: 0.22 },
    );
  const snow = climates[climate].snow
    ? `<path d="M-9 ${top + 10}V${top - 6}Q60 ${top - 16} 130 ${top - 8}T300 ${top - 10}T470 ${top - 7}` +
      `T640 ${top - 10}T${w + 9} ${top - 6}V${top + 10}Q${w - 60} ${top + 18} ${w - 130} ${top + 10}` +
      `T420 ${top + 12}T230 ${top + 11}T90 ${top + 13}T-9 ${top + 10}Z" fill="#fdfbf6"/>`
    : '';
  return (
    blend(face, [dark(darker(base, 0.34), 0.3), dark(darker(base, 0.5), 0.5)]) +
    blend(floor, [
      mix(mix(base, light, 0.4), '#f0a868', 0.3),
      dark(mix(base, '#f0a868', 0.3), 0.2),
      dark(base, 0.4),
    ]) +
    blend(dusk, [[shade, 0.5], [shade, 0]]) +
    glow(warm, light, [[0, 0.4], [1, 0]]) +
    `<rect y="${top}" width="${w}" height="${foot - top}" fill="url(#${face})"/>${stones.join('')}` +
    `<rect y="${foot}" width="${w}" height="${h - foot}" fill="url(#${floor})"/>` +
    rows.map(([stones]) => stones).join('') +
    `<path d="${slabs}" ` +
    `stroke="${dark(darker(base, 0.3), 0.5)}" stroke-width="2" fill="none" opacity=".45"/>` +
    `<path d="${shadows}" fill="${shade}" opacity=".5"/>` +
    tufts +
    chest(84, foot + 296) +
    // the coping: the sun lies on its far edge
    inked([{ d: `M-9 ${top}H${w + 9}V${top + 32}H-9Z`, fill: dark(lighter(base, 0.25), 0.2) }], 2.6) +
    `<rect x="-9" y="${top + 1}" width="${w + 18}" height="10" fill="${mix(light, base, 0.15)}"/>` +
    `<path d="${[96, 238, 372, 520, 650].map((x) => `M${x} ${top + 2}v29`).join('')}" ` +
    `stroke="${dark(darker(base, 0.4), 0.4)}" stroke-width="2.4"/>` +
    snow +
    // who sits there, with breakfast and company
    lit(
      put(560, top + 8, 1.02, looker(who)) +
        put(462, top + 8, 0.95, cat('#e8a04c')) +
        put(
          640,
          top + 8,
          1,
          inked(
            [
              { d: 'M-20 -24H20L16 2H-16Z', fill: '#b8803f' },
              { d: disc(-7, -27, 9), fill: '#d9453a' },
              { d: disc(9, -27, 9), fill: '#f0b43c' },
            ],
            2.2,
          ) +
            strokes('M-19 -16H19M-17 -8H17', '#7a4d2b', 2.4) +
            strokes('M-18 -24Q0 -62 18 -24', '#7a4d2b', 4),
        ),
      { id, light, from: [-0.7, -1], deep: 3, shade, dark: 0.22 },
    ) +
    strokes(`M452 ${top + 8}Q436 ${top + 40} 450 ${top + 58}T440 ${top + 84}`, ink, 12) +
    strokes(`M452 ${top + 8}Q436 ${top + 40} 450 ${top + 58}T440 ${top + 84}`, dark('#e8a04c', 0.25), 7.6) +
    pot(34, top + 12, 0.74) +
    bush(34, top - 50, 56, 46, 100) +
    [[150, 92], [176, 128], [206, 70], [300, 54], [322, 84]]
      .map(
        ([x, long], n) =>
          strokes(
            `M${x} ${top + 4}q${n % 2 ? 8 : -8} ${long / 2} 0 ${long}`,
            dark(darker(green, 0.4), 0.3),
            2.4,
          ) +
          Array.from({ length: Math.round(long / 8) }, (_, i) =>
            leaf(
              x + (i % 2 ? 6 : -6) + (n % 2 ? 3 : -3),
              top + 10 + i * 8,
              luck.from(0.55, 0.85),
              i % 2 ? 120 : -120,
              dark(i < 2 ? mix(green, light, 0.3) : green, 0.2 + luck() * 0.14),
            ),
          ).join(''),
      )
      .join('') +
    // flowers hang over the wall, and grow at the corners below
    bush(w - 2, top + 34, 56, 60, 100, 0.9) +
    bush(-20, h - 70, 130, 170, 260) +
    bush(w + 20, h - 50, 130, 160, 260) +
    `<rect y="${h - 260}" width="${w}" height="260" ` +
    `fill="url(#${dusk})" transform="rotate(180 ${w / 2} ${h - 130})"/>`
  );
}

// --- The ship -----------------------------------------------------------------------------------------------------

function leaving(climate, w, h, tools) {
  const land = landOf(climate, tools.fail);
  const [canvas, dim, mark] = land.sails;
  const look = { canvas, dim, mark, sign: land.sign, battens: climate === 'jpn' };
  return put(w * 0.45, h - 24, w / 300, galleon(look, land, tools) + foam(land.light));
}

// Where she lies: her dark image in the water, and the way that she has come from the quay.
function wake({ sea, shade, light, sails }) {
  const [x, y] = ship;
  const bars = Array.from({ length: 9 }, (_, i) => {
    const half = 104 - i * 7 + (i % 2) * 10;
    return (
      `M${f(x - half)} ${y + 8 + i * 10}Q${x} ${y + 3 + i * 10} ${f(x + half * 0.94)} ${y + 8 + i * 10}` +
      `Q${x} ${y + 15 + i * 10} ${f(x - half)} ${y + 8 + i * 10}Z`
    );
  }).join('');
  const trail = (d, wide, alpha) =>
    strokes(d, lighter(mix(light, sea[1], 0.3), 0.4), wide, ` opacity="${alpha}"`);
  return (
    `<path d="${bars}" fill="${mix(sea[3], shade, 0.5)}" opacity=".5"/>` +
    `<path d="${[50, 68, 84].map((dy, i) => disc(x + 6, y + dy, 54 - i * 12, 2.6)).join('')}" ` +
    `fill="${sails[0]}" opacity=".4"/>` +
    trail(`M${x - 106} ${y + 6}Q${x - 150} ${y + 26} ${x - 190} ${y + 60}`, 4, 0.6) +
    trail(`M${x - 80} ${y + 14}Q${x - 110} ${y + 40} ${x - 130} ${y + 84}`, 3.4, 0.5) +
    trail(`M${x + 104} ${y + 4}Q${x + 140} ${y + 16} ${x + 168} ${y + 36}`, 3, 0.5)
  );
}

function haven({ climate }, w, h, tools) {
  const land = landOf(climate, tools.fail);
  const luck = chance(`haven${climate}`);
  return (
    heaven(land, w, luck, tools.id) +
    offing(land, w) +
    water(land, w, luck, tools.id) +
    mole(climate, land, tools) +
    wake(land) +
    harbour(climate, land, luck, tools) +
    terrace(climate, land, w, h, luck, tools)
  );
}

const landOf = (climate, fail) =>
  lands[climate] ?? fail(`a haven's climate is one of ${Object.keys(lands).join(', ')}`);

// The sun on a few waves, which come and go.
const glints = (w, h, colour, seed) => {
  const luck = chance(`glints${seed}`);
  return Array.from({ length: 26 }, () => {
    const t = luck();
    const a = (8 + 18 * t) * luck.from(0.6, 1.2);
    const [x, y] = [w * (0.5 + luck.from(-0.36, 0.36) * (0.4 + 0.6 * t)), 6 + (h - 12) * t];
    return (
      `<path d="M${f(x - a / 2)} ${f(y)}Q${f(x)} ${f(y - 2 - 3 * t)} ${f(x + a / 2)} ${f(y)}` +
      `Q${f(x)} ${f(y + 1 + 2 * t)} ${f(x - a / 2)} ${f(y)}Z" fill="${colour}"/>`
    );
  }).join('');
};
const pennant = (colour) => inked([{ d: 'M3 5Q14 0 25 5T51 8Q38 13 26 13T3 15Z', fill: colour }], 1.6);

export const drawings = {
  // She leaves it; the pivot lies in her waterline.
  leaving: {
    defaults: { climate: 'fre' },
    make: ({ climate }, w, h, tools) => leaving(climate, w, h, tools),
  },
  streaming: {
    defaults: { climate: 'fre' },
    make: ({ climate }, w, h, { fail }) => pennant(landOf(climate, fail).sails[2]),
  },
  glints: { defaults: { seed: 1 }, make: ({ seed }, w, h) => glints(w, h, '#ffffff', seed) },
  haven: { defaults: { climate: 'fre' }, make: haven },
};
