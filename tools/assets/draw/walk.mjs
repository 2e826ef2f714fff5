// The land that a landing party walks through, from back to front: sky, far coasts with what one remembers this land
// by, the way itself, and what grows before the eye. Everything but the sky goes on to the left and right without a
// seam. The sun stands behind it all, on the left, and everything throws its shadow towards us, to the right.
import { floors, throughAir } from './battlefield.mjs';
import { drawings as buildings } from './buildings.mjs';
import { chance, darker, disc, f, lighter, mix } from './kit.mjs';
import { climates, trees } from './nature.mjs';
import { strokes } from './staging.mjs';
import { tallTree } from './tall-trees.mjs';

const lands = {
  fre: {
    sky: ['#3f97c8', '#a4dbe2', '#fff0c0'],
    hills: '#5f9a86',
    wonder: 'sleeper',
    way: '#e6cf94',
    flowers: ['#fffbe8', '#ffd94d', '#f08a8a'],
    sights: ['windmill', 'cottage', 'lighthouse', 'hut'],
    bush: '#6fa03c',
    near: ['grass', '#2f5a34'],
  },
  wld: {
    sky: ['#2f7f9c', '#f0b878', '#ffe6a0'],
    hills: '#3f7a5f',
    wonder: 'volcano',
    way: '#d9b676',
    flowers: ['#ff6a4d', '#ffd94d', '#ff9ad0'],
    sights: ['church', 'hut', 'lighthouse', 'tent'],
    bush: '#3f8f4a',
    near: ['fern', '#1f4f38'],
  },
  god: {
    sky: ['#5f8fd0', '#f0d8c0', '#fff2c4'],
    hills: '#8f86a8',
    wonder: 'herald',
    way: '#f1e6cc',
    paved: true,
    flowers: ['#b58ae0', '#fffbe8', '#e2574a'],
    sights: ['church', 'house', 'belfry', 'cottage'],
    bush: '#8fa85a',
    near: ['grass', '#5a5a38'],
  },
  ice: {
    sky: ['#2f3f80', '#8f9fd0', '#ffd8cc'],
    hills: '#7f9cc0',
    wonder: 'wave',
    way: '#c9dce8',
    flowers: [],
    sights: ['church', 'cottage', 'lighthouse', 'house'],
    bush: '#e6f1f6',
    lights: true,
    near: ['twigs', '#3f5a80'],
  },
  jpn: {
    sky: ['#6f93c4', '#f4c8c8', '#ffeabc'],
    hills: '#8f8fb8',
    wonder: 'gate',
    way: '#dcd0b0',
    paved: true,
    flowers: ['#f7b8cc', '#fffbe8', '#f7b8cc'],
    sights: ['church', 'house', 'belfry', 'well'],
    bush: '#6f9f5a',
    near: ['bamboo', '#3a5540'],
  },
  reef: {
    sky: ['#2f8fa8', '#9fdcd4', '#fff0cc'],
    hills: '#5f9a9c',
    wonder: 'shell',
    way: '#d9d3ae',
    flowers: ['#ef8f86', '#f2b05e', '#fbe6dc'],
    sights: ['palace', 'cottage', 'church', 'house'],
    bush: '#e58fa0',
    near: ['weed', '#2f5f5f'],
  },
  roof: {
    sky: ['#4a5f78', '#a4acb4', '#f0d8a8'],
    hills: '#6f7f90',
    wonder: 'clock',
    way: '#a3a9a8',
    paved: true,
    flowers: [],
    sights: ['belfry', 'attic', 'spire', 'house'],
    near: ['twigs', '#333f50'],
  },
  hull: {
    sky: ['#2f3560', '#a8788c', '#ffc48c'],
    hills: '#5f5470',
    wonder: 'ribs',
    way: '#846a56',
    flowers: [],
    sights: ['mansion', 'hut', 'warehouse', 'tent'],
    near: ['weed', '#2c2430'],
  },
  court: {
    sky: ['#7f9cc8', '#f6d4c4', '#fff0c4'],
    hills: '#9a90b0',
    wonder: 'palace',
    way: '#e6dfca',
    paved: true,
    flowers: ['#f7b8cc', '#fffbe8'],
    sights: ['palace', 'well', 'tower', 'gate'],
    bush: '#6f9f5a',
    near: ['bamboo', '#4a4a44'],
  },
  vault: {
    sky: ['#5f6f88', '#c4bcac', '#f6dc9c'],
    hills: '#6a6058',
    wonder: 'king',
    way: '#c2b496',
    paved: true,
    flowers: [],
    sights: ['gate', 'ruin', 'tower', 'ruin'],
    near: ['twigs', '#443c38'],
  },
};

// What lies at x, and once more beyond the edge that it crosses.
const wrapped = (w, x, wide, draw) =>
  [0, -w, w]
    .filter((k) => x + k > -wide && x + k < w + wide)
    .map((k) => draw(x + k))
    .join('');
const wavy = (w, base, amp, seed) => {
  const random = chance(seed);
  const waves = [2, 3, 5, 9].map((n) => [n, random() * 6.28, (amp * random.from(1, 2)) / n]);
  return (x) => base + waves.reduce((sum, [n, p, a]) => sum + a * Math.sin((x / w) * Math.PI * 2 * n + p), 0);
};
const along = (w, edge, dy = 0) =>
  Array.from({ length: w / 16 + 3 }, (_, i) => `${(i - 1) * 16} ${f(edge((i - 1) * 16) + dy)}`);
const backToFront = (things) =>
  things
    .sort((a, b) => a[0] - b[0])
    .map(([, t]) => t)
    .join('');
const fall = (id, stops) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops
    .map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('')}</linearGradient>`;

// Most of it lies under the header: its colours are those of the lower half.
function sky({ climate }, w, h, { id }) {
  const land = lands[climate];
  const [g, soft] = [id(), id()];
  const [x, y] = [w * 0.24, h * 0.8];
  const shine = id();
  const rays = Array.from({ length: 20 }, (_, i) => {
    const to = (turn, far) => {
      const a = (i / 20) * 6.283 + turn;
      return `${f(x + Math.cos(a) * far)} ${f(y + Math.sin(a) * far)}`;
    };
    return `M${to(0, 30)}L${to(-0.06, 300)}L${to(0.06, 300)}Z`;
  }).join('');
  const lights = !land.lights
    ? ''
    : `<filter id="${soft}" x="-20%" y="-80%" width="140%" height="260%">` +
      `<feGaussianBlur stdDeviation="${h * 0.02}"/></filter>` +
      [['#8ff0c8', 0.56, 0.1], ['#c8a8f0', 0.5, 0.07], ['#8ff0e0', 0.7, 0.04]]
        .map(
          ([c, at, wide]) =>
            `<path d="M0 ${h * at}Q${w * 0.25} ${h * (at + 0.18)} ${w * 0.5} ${h * (at + 0.04)}` +
            `T${w} ${h * (at + 0.06)}" fill="none" stroke="${c}" stroke-width="${h * wide}" ` +
            `opacity=".6" filter="url(#${soft})"/>`,
        )
        .join('');
  // The farthest coast: all that a fight leaves to be seen between sky and sea.
  const coast = along(w, wavy(w, h - 10, 6, `sky${climate}`)).join('L');
  return (
    fall(g, [[0.3, land.sky[0]], [0.78, land.sky[1]], [1, land.sky[2]]]) +
    `<radialGradient id="${shine}" gradientUnits="userSpaceOnUse" cx="${f(x)}" cy="${f(y)}" r="300">` +
    '<stop offset="0" stop-color="#fffbe0" stop-opacity=".5"/>' +
    `<stop offset="1" stop-color="${land.sky[2]}" stop-opacity="0"/></radialGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#${g})"/>${lights}` +
    `<path d="${rays}" fill="url(#${shine})"/>` +
    `<path d="M${coast}V${h}H-16Z" fill="${mix(land.hills, land.sky[2], 0.5)}"/>`
  );
}

// --- What one sees from afar, its foot on the water at 0, 0 and up to 180 high -----------------------------------

const wonders = {
  // A hill that has lain down for a nap. Somebody lives in his pipe.
  sleeper: ({ stone, bright, deep }) =>
    '<path d="M-330 8Q-310 -34 -262 -48Q-236 -92 -196 -84Q-176 -108 -160 -84Q-140 -70 -128 -52' +
    'Q-60 -128 30 -112Q110 -98 140 -46Q170 -60 196 -94Q214 -116 228 -88L232 -48Q270 -30 300 8Z" ' +
    `fill="${stone}"/>` +
    '<path d="M-262 -48Q-236 -92 -196 -84Q-176 -108 -160 -84Q-140 -70 -128 -52Q-60 -128 30 -112' +
    `Q110 -98 140 -46Q170 -60 196 -94Q214 -116 228 -88" fill="none" stroke="${bright}" stroke-width="5"/>` +
    strokes('M-232 -58q12 8 22 0M-206 -34q16 8 34 -2', deep, 4) +
    '<path d="M-300 8Q-200 -30 -128 -36Q-40 -20 40 -60Q120 -40 140 -20Q220 -30 290 8Z" ' +
    `fill="${deep}" opacity=".35"/>` +
    `<path d="M-160 -50L-126 -112H-104L-112 -96L-146 -44Z" fill="${deep}"/>` +
    `<path d="M-134 -112H-96V-138H-134Z" fill="${deep}"/><path d="M-121 -120h12v8h-12Z" fill="#ffe08a"/>` +
    '<path d="M-138 -138L-115 -158L-92 -138Z" fill="#b8604a"/>' +
    strokes('M-112 -160q-12 -10 2 -18t0 -18', '#fffbe8', 8, ' opacity=".75"') +
    '<path d="M206 -96h14l3 -38h-20Z" fill="#8a83a4"/>' +
    '<path d="M202 -134h22l-11 -14Z" fill="#a8483c"/><path d="M207 -118h12v7h-12Z" fill="#d9cfe0"/>',
  volcano: ({ stone, bright, deep }) =>
    `<path d="${disc(40, -158, 46, 24)}${disc(96, -166, 54, 24)}${disc(-6, -150, 30, 16)}` +
    `${disc(160, -160, 44, 17)}" fill="${mix(deep, '#ffb070', 0.35)}"/>` +
    `<path d="${disc(46, -152, 40, 16)}${disc(104, -156, 48, 16)}${disc(0, -146, 24, 11)}" ` +
    'fill="#ffc890" opacity=".8"/>' +
    `<path d="M-300 8Q-150 -20 -54 -138L-30 -130L-4 -140L22 -130L48 -138Q130 -30 320 8Z" fill="${stone}"/>` +
    `<path d="M48 -138Q130 -30 320 8H150Q60 -40 22 -130Z" fill="${bright}" opacity=".55"/>` +
    '<path d="M-54 -138L-30 -130L-4 -140L22 -130L48 -138L40 -104Q28 -96 26 -70Q20 -58 14 -84' +
    'Q6 -92 2 -50Q-6 -30 -14 -76Q-24 -96 -32 -82Q-40 -88 -54 -138Z" fill="#ff8a3c"/>' +
    '<path d="M-44 -134L-30 -126L-4 -136L22 -126L40 -133Q20 -112 -2 -112T-44 -134Z" fill="#ffe08a"/>' +
    `<path d="M-300 8Q-150 -20 -74 -112Q-90 -30 -30 8Z" fill="${deep}" opacity=".4"/>`,
  // She holds the lamp that all of them steer by.
  herald: ({ stone, bright, deep }) =>
    `<path d="${disc(58, -158, 34)}" fill="#fff3b8" opacity=".55"/>` +
    `<path d="M-190 8L-150 -30H-60L-50 -46H54L64 -30H150L190 8Z" fill="${deep}"/>` +
    `<path d="M-60 -30H64M-150 -30H150" stroke="${bright}" stroke-width="3"/>` +
    '<path d="M-16 -100Q-60 -160 -118 -146Q-100 -136 -100 -124Q-84 -120 -80 -108Q-62 -106 -58 -92' +
    'Q-44 -92 -36 -74ZM8 -94Q40 -116 84 -104Q72 -96 70 -88Q58 -88 54 -78Q42 -80 30 -68Z" ' +
    `fill="${mix(stone, bright, 0.5)}"/>` +
    '<path d="M-36 -46Q-30 -78 -24 -98Q-18 -112 -4 -112Q8 -112 14 -104' +
    `L46 -142L56 -136L28 -84Q30 -66 42 -46Z" fill="${stone}"/>` +
    `<path d="${disc(-6, -126, 14, 16)}" fill="${stone}"/>` +
    '<path d="M-22 -132L-24 -148L-14 -140L-6 -152L2 -140L12 -148L10 -132Z" fill="#ffe08a"/>' +
    strokes('M14 -104L46 -142M28 -84Q30 -66 40 -48M7 -122Q9 -116 3 -112', bright, 4) +
    strokes('M-12 -92Q-20 -68 -16 -48M6 -90Q4 -68 12 -48', deep, 4) +
    '<path d="M46 -146H70L66 -172H50Z" ' +
    `fill="#fffbe0" stroke="${deep}" stroke-width="4" stroke-linejoin="round"/>` +
    '<path d="M-150 -30v-34h8v34M-128 -30v-34h8v34M-106 -30v-34h8v34M98 -30v-34h8v34M120 -30v-34h8v34' +
    `M142 -30v-34h8v34M-156 -64L-124 -82L-92 -64ZM92 -64L124 -82L156 -64Z" fill="${stone}"/>`,
  // It froze just before it broke, and a ship has been waiting up there ever since.
  wave: ({ stone, bright, deep }) =>
    '<path d="M-330 8Q-180 -10 -90 -92Q-10 -172 90 -166Q166 -158 176 -96' +
    `Q150 -126 112 -116Q66 -100 74 -46Q90 -6 200 8Z" fill="${stone}"/>` +
    '<path d="M-90 -92Q-10 -172 90 -166Q166 -158 176 -96Q150 -126 112 -116' +
    'Q80 -150 20 -128Q-40 -108 -90 -92Z" fill="#ffffff"/>' +
    strokes(
      'M-200 -10Q-90 -50 -20 -112M-120 0Q-40 -40 16 -106M-30 0Q20 -40 44 -96',
      bright,
      5,
      ' opacity=".8"',
    ) +
    '<path d="M74 -46Q66 -100 112 -116Q96 -70 120 -30Q140 -6 200 8Q90 -6 74 -46Z" ' +
    `fill="${deep}" opacity=".55"/>` +
    '<path d="M160 -104l4 26l5 -24M138 -116l4 34l6 -34M118 -114l3 22l5 -22" fill="#fff"/>' +
    '<g transform="translate(4 -149) rotate(-14) scale(.84)">' +
    '<path d="M-34 -14H38L26 8H-24Z" fill="#6a4a44"/>' +
    '<path d="M-2 -14V-56M-2 -52Q26 -40 22 -18H-2ZM-2 -48Q-24 -36 -24 -18H-2Z" ' +
    'fill="#e8dccc" stroke="#6a4a44" stroke-width="3"/></g>',
  gate: ({ stone, bright, deep, haze }) =>
    '<path d="M-420 8Q-250 -30 -150 -150L-130 -142L-112 -156L-92 -144L-72 -152Q20 -30 190 8Z" ' +
    `fill="${mix(stone, haze, 0.45)}"/>` +
    '<path d="M-196 -100Q-170 -126 -150 -150L-130 -142L-112 -156L-92 -144L-72 -152Q-52 -126 -28 -100' +
    'L-48 -106L-64 -88L-86 -108L-110 -86L-134 -106L-158 -90L-174 -108Z" fill="#fffaf6"/>' +
    '<path d="M60 8L70 -112H86L82 8ZM196 8L190 -112H174L174 8Z" fill="#c8473a"/>' +
    '<path d="M50 -92H210V-78H50Z" fill="#c8473a"/>' +
    '<path d="M22 -132Q130 -112 238 -132L230 -108Q130 -96 30 -108Z" fill="#a8352f"/>' +
    '<path d="M22 -132Q130 -112 238 -132L234 -124Q130 -106 26 -124Z" fill="#4a3444"/>' +
    '<path d="M122 -108h16v18h-16Z" fill="#ffd98a"/>' +
    `<path d="M178 8L180 -100H186L190 8Z" fill="${bright}" opacity=".7"/>` +
    `<path d="M52 8h38M168 8h38" stroke="${deep}" stroke-width="7"/>`,
  // Rent is low on the upper floors.
  shell: ({ stone, bright, deep }) =>
    `<path d="M-200 8Q-190 -110 -60 -160Q70 -190 140 -110Q190 -50 150 8Z" fill="${stone}"/>` +
    strokes('M-60 -160Q70 -190 140 -110Q190 -50 150 6', bright, 7) +
    strokes(
      'M-176 -50Q-60 -130 90 -100Q140 -84 130 -40Q110 0 50 -10Q0 -26 20 -56Q44 -76 66 -52',
      deep,
      8,
      ' opacity=".7"',
    ) +
    strokes(
      'M-120 -120Q-150 -50 -140 4M-60 -154Q-90 -70 -80 4M10 -168Q-20 -110 -20 -90',
      deep,
      4,
      ' opacity=".4"',
    ) +
    '<path d="M-110 -40h14v18h-14ZM-60 -72h14v18h-14ZM-150 -16h14v18h-14Z' +
    'M10 -132h13v16h-13ZM70 -126h13v16h-13ZM-62 -26h14v18h-14Z" fill="#ffe59a"/>' +
    `<path d="M-30 -176h10v-16h-10Z" fill="${deep}"/>` +
    strokes('M-24 -192q-8 -6 2 -12', '#fffbe8', 6, ' opacity=".7"'),
  clock: ({ stone, bright, deep }) =>
    '<path d="M-260 8V-40L-220 -74L-180 -40V-20L-150 -52L-110 -20V8Z' +
    `M120 8V-30L160 -62L200 -30V-14L236 -40L270 -14V8Z" fill="${mix(stone, deep, 0.4)}"/>` +
    '<path d="M-226 -36h12v14h-12ZM-156 -16h10v12h-10ZM154 -28h12v14h-12ZM230 -10h10v10h-10Z" ' +
    'fill="#ffd27a"/>' +
    `<g transform="rotate(9)"><path d="M-42 20V-116H42V20Z" fill="${stone}"/>` +
    `<path d="M30 20V-116H42V20Z" fill="${bright}"/><path d="M-52 -114L0 -178L52 -114Z" fill="${deep}"/>` +
    `<path d="${disc(0, -78, 31)}" fill="${deep}"/>` +
    `<path d="${disc(0, -78, 26)}" fill="#ffedb4"/>${strokes('M0 -78V-98M0 -78L13 -70', '#3b2f3a', 4)}` +
    '<path d="M-12 -36h24v22q-12 -8 -24 0Z" fill="#ffd27a"/></g>',
  // Somebody's great ship. The washing is newer.
  ribs: ({ stone, bright, deep }) =>
    [-210, -150, -90, -30, 30, 90, 150]
      .map((x, i) => {
        const high = 128 - Math.abs(i - 3) * 14;
        const rib = `M${x - 34} 8Q${x - 58} ${-high * 0.7} ${x + 8} ${-high}`;
        return strokes(rib, deep, 17) + strokes(rib, i % 2 ? stone : mix(stone, bright, 0.3), 11);
      })
      .join('') +
    `<path d="M-300 8Q-270 -16 190 -20L320 -84L334 -80L230 8Z" fill="${deep}"/>` +
    strokes('M-60 -20L-40 -176M-96 -140L12 -150', deep, 9) +
    strokes('M-196 -94Q-120 -66 -44 -120', deep, 2.4) +
    '<path d="M-176 -88l18 7l-3 22l-15 -5ZM-140 -82h20v24h-7l-3 -12l-4 12h-8ZM-96 -92l16 -7l4 20l-15 5Z" ' +
    'fill="#fff4dc"/>',
  palace: ({ stone, bright, deep }) =>
    [[190, 0, 46], [142, -44, 42], [98, -86, 38], [56, -124, 32]]
      .map(
        ([half, y, high]) =>
          `<path d="M${-half * 0.74} ${y + 8}V${y - high + 8}H${half * 0.74}V${y + 8}Z" fill="#c8604a"/>` +
          `<path d="M${-half * 0.6} ${y + 8}v-20h12v20Z` +
          `M${half * 0.5} ${y + 8}v-20h12v20ZM-8 ${y + 8}v-20h16v20Z" fill="#ffe09a"/>` +
          `<path d="M${-half - 14} ${y - high + 16}` +
          `Q${-half * 0.8} ${y - high + 8} ${-half * 0.6} ${y - high - 10}H${half * 0.6}` +
          `Q${half * 0.8} ${y - high + 8} ${half + 14} ${y - high + 16}Z" fill="${deep}"/>` +
          strokes(
            `M${half * 0.6} ${y - high - 10}Q${half * 0.8} ${y - high + 8} ${half + 14} ${y - high + 16}`,
            bright,
            4,
          ),
      )
      .join('') + `<path d="M-4 -160h8v-24h-8Z" fill="${stone}"/>`,
  // He dozed off on his throne, and nobody dared.
  king: ({ stone, bright, deep }) =>
    `<path d="M-130 8V-150H-96V-60H96V-150H130V8Z" fill="${deep}"/>` +
    '<path d="M-76 8Q-90 -60 -54 -92Q-60 -104 -50 -118L-58 -156L-36 -140L-24 -164' +
    `L-8 -142L12 -160L12 -118Q18 -100 4 -90Q70 -84 78 8Z" fill="${stone}"/>` +
    strokes('M4 -90Q70 -84 78 6M12 -160L12 -118Q18 -100 4 -90', bright, 5) +
    strokes('M-42 -112q8 6 15 0M-16 -110q8 6 15 0M-30 -94q9 -5 16 2', deep, 4) +
    `<path d="M-44 -92Q-20 -30 2 -88Q-20 -72 -44 -92Z" fill="${bright}" opacity=".7"/>` +
    `<path d="M-100 -50H-40V-30H-100ZM40 -50H100V-30H40Z" fill="${stone}"/>` +
    `<path d="M-60 -6H-10V8H-60ZM14 -6H64V8H14Z" fill="${stone}"/>`,
};

function coasts({ climate }, w, h, { id }) {
  const land = lands[climate];
  const tones = climates[climate];
  const haze = land.sky[1];
  const foot = h - 10;
  const ridge = (base, amp, seed, tone, far) => {
    const g = id();
    const edge = wavy(w, foot - base, amp, `${seed}${climate}`);
    return (
      fall(g, [[0, mix(tone, haze, far)], [1, mix(land.sky[2], mix(tone, haze, far), 0.35)]]) +
      `<path d="M${along(w, edge).join('L')}V${foot + 6}H-16Z" fill="url(#${g})"/>`
    );
  };
  const stone = mix(darker(land.hills, 0.06), haze, 0.12);
  const wonder = wonders[land.wonder]({
    stone,
    haze,
    bright: mix(stone, '#fff6d0', 0.62),
    deep: mix(darker(land.hills, 0.36), haze, 0.12),
  });
  const random = chance(`shore${climate}`);
  const shore = wavy(w, foot - 10, 7, `n${climate}`);
  const green = mix(darker(tones.grass, 0.12), haze, 0.3);
  const grove = Array.from({ length: 46 }, () => {
    const x = random() * w;
    const r = random.from(5, 13);
    return wrapped(w, x, 16, (at) => disc(at, shore(x) - r * 0.3, r, r * random.from(0.8, 1.2)));
  }).join('');
  return (
    ridge(74, 26, 'far', land.hills, 0.62) +
    ridge(40, 20, 'mid', land.hills, 0.4) +
    wrapped(
      w,
      w * 0.53,
      430,
      (x) => `<g transform="translate(${f(x)} ${foot - 4}) scale(-1 1)">${wonder}</g>`,
    ) +
    `<path d="${grove}" fill="${darker(green, 0.14)}"/>` +
    `<path d="M${along(w, shore).join('L')}V${foot + 8}H-16Z" fill="${green}"/>` +
    `<path d="M-16 ${foot + 7}H${w + 16}" ` +
    `stroke="${lighter(land.sky[2], 0.4)}" stroke-width="4" opacity=".8"/>`
  );
}

// --- The way, from above: surf, beach, a wood with a few houses, the way itself, and a meadow ------------

// What its parts are drawn with.
function easel(climate, w, h) {
  const random = chance(`way${climate}`);
  return {
    climate,
    land: lands[climate],
    tones: climates[climate],
    w,
    h,
    random,
    shore: wavy(w, 84, 12, `s${climate}`),
    grass: wavy(w, 116, 12, `g${climate}`),
    top: wavy(w, 246, 8, `t${climate}`),
    low: wavy(w, 486, 9, `l${climate}`),
    bottom: along(w, () => h + 4),
    band: (from, to, fill, more = '') =>
      `<path d="M${from.join('L')}L${[...to].reverse().join('L')}Z" fill="${fill}" ${more}/>`,
    rim: (edge, colour, width, more = '') =>
      `<path d="M${edge.join('L')}" stroke="${colour}" stroke-width="${width}" fill="none" ` +
      `stroke-linecap="round" ${more}/>`,
    scatter: (count, y0, y1, wide, draw) =>
      Array.from({ length: count }, (_, i) => {
        const y = random.from(y0, y1);
        const seed = random();
        return wrapped(w, random() * w, wide, (x) => draw(x, y, chance(seed), i));
      }).join(''),
  };
}
const spot = (x, y, a, b, fill, more = '') =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(a)}" ry="${f(b)}" fill="${fill}" ${more}/>`;

function ground({ climate, land, tones, w, h, shore, grass, bottom, band, rim, scatter }, id) {
  const [pw, ph, joints] = tones.floor ? floors[tones.floor](tones.grass) : [];
  const shade = climate === 'ice' ? '#c4d6ea' : darker(tones.grass, 0.12);
  const patch = (x, y, q, i) =>
    spot(
      x,
      y,
      q.from(70, 180),
      q.from(6, 16),
      i % 2 ? mix(tones.grass, '#fff4b8', 0.32) : shade,
      'fill-opacity=".55"',
    );
  const lit = id();
  return (
    fall(lit, [
      [0, mix(tones.grass, land.sky[2], 0.5)],
      [0.16, mix(tones.grass, '#fff4b8', 0.16)],
      [0.5, tones.grass],
      [1, mix(tones.grass, climate === 'ice' ? '#5f7fb0' : '#24405a', 0.42)],
    ]) +
    // The slabs overlap by two units, where one would see it twice.
    `<svg x="1" width="${w - 2}" height="${h}" viewBox="1 0 ${w - 2} ${h}">` +
    band(along(w, shore, -26), bottom, tones.shallow, 'fill-opacity=".5"') +
    '</svg>' +
    rim(along(w, shore, -9), '#f4ffff', 4, 'stroke-dasharray="70 20 26 12" stroke-opacity=".85"') +
    band(along(w, shore), bottom, mix(tones.sand, land.sky[2], 0.3)) +
    band(along(w, grass), bottom, `url(#${lit})`) +
    rim(along(w, grass, 1), mix(tones.grass, '#fff8d0', 0.6), 3) +
    (joints
      ? `<pattern id="floor" width="${pw}" height="${ph}" patternUnits="userSpaceOnUse">${joints}</pattern>` +
        band(along(w, grass, 2), bottom, 'url(#floor)', 'fill-opacity=".5"')
      : '') +
    scatter(26, 140, 230, 200, patch) +
    scatter(26, 520, h, 200, patch)
  );
}

// Paved, or trodden with ruts and pebbles.
function road({ land: { way, paved, sky: air }, w, top, low, band, rim, scatter }, id) {
  const lit = id();
  const patch = (x, y, q, i) =>
    spot(
      x,
      y,
      q.from(60, 160),
      q.from(5, 12),
      i % 2 ? lighter(way, 0.4) : darker(way, 0.09),
      'fill-opacity=".6"',
    );
  const slab = (x, y, q) =>
    `<rect x="${f(x)}" y="${f(y)}" width="${f(q.from(30, 48))}" height="${f(q.from(11, 16))}" ` +
    `rx="5" fill="${lighter(way, q.from(0.1, 0.4))}" stroke="${darker(way, 0.2)}" stroke-width="1.8"/>`;
  const rut = (dy) =>
    rim(along(w, top, dy + 3), lighter(way, 0.35), 4, 'stroke-dasharray="150 40 70 60" stroke-opacity=".7"') +
    rim(along(w, top, dy), darker(way, 0.2), 6, 'stroke-dasharray="150 40 70 60" stroke-opacity=".6"');
  const pebble = (x, y, q) => {
    const [a, b] = [q.from(3, 9), q.from(2, 5)];
    return (
      spot(x - a * 0.5, y + b * 0.6, a * 1.2, b, darker(way, 0.3), 'fill-opacity=".6"') +
      spot(x, y, a, b, darker(way, 0.14)) +
      spot(x + a * 0.2, y - b * 0.3, a * 0.6, b * 0.5, lighter(way, 0.4))
    );
  };
  return (
    fall(lit, [[0, mix(way, air[2], 0.45)], [0.4, way], [1, mix(way, '#6a4a5a', 0.26)]]) +
    band(along(w, top, -6), along(w, low, 10), darker(way, 0.3), 'fill-opacity=".45"') +
    band(along(w, top), along(w, low), `url(#${lit})`) +
    scatter(22, 275, 460, 170, patch) +
    (paved ? scatter(110, 268, 468, 50, slab) : rut(70) + rut(170) + scatter(46, 262, 474, 14, pebble))
  );
}

const tuft = (x, y, s, fill) =>
  `<path d="M${f(x - s)} ${f(y)}Q${f(x - s * 0.9)} ${f(y - s)} ${f(x - s * 1.3)} ${f(y - s * 1.5)}` +
  `Q${f(x - s * 0.3)} ${f(y - s)} ${f(x - s * 0.2)} ${f(y - s * 0.4)}` +
  `Q${f(x - s * 0.1)} ${f(y - s * 1.6)} ${f(x + s * 0.2)} ${f(y - s * 2.2)}` +
  `Q${f(x + s * 0.4)} ${f(y - s)} ${f(x + s * 0.4)} ${f(y - s * 0.4)}` +
  `Q${f(x + s * 0.8)} ${f(y - s * 1.2)} ${f(x + s * 1.5)} ${f(y - s * 1.5)}` +
  `Q${f(x + s)} ${f(y - s * 0.6)} ${f(x + s)} ${f(y)}Z" fill="${fill}"/>`;

// Tufts and flowers on both sides of the way; some hang over its edges.
function growth({ climate, land, tones, w, h, top, low, random, scatter }) {
  if (!land.bush) return '';
  const blade = climate === 'ice' ? '#a4c0d8' : darker(tones.grass, 0.2);
  const grow = (x, y, q) => tuft(x, y, q.from(5, 9), q() < 0.4 ? mix(blade, '#fff4b8', 0.3) : blade);
  const flower = (x, y, q) => {
    const s = q.from(3, 4.6) * (y > 500 ? 1.35 : 0.9);
    const petals = [0, 1, 2, 3, 4].map((n) =>
      disc(x + Math.sin(n * 1.257) * s * 1.2, y - Math.cos(n * 1.257) * s, s),
    );
    return (
      `<path d="M${f(x)} ${f(y)}v${f(s * 3.4)}" stroke="${blade}" stroke-width="2"/>` +
      `<path d="${petals.join('')}" fill="${q.of(land.flowers)}"/>` +
      `<path d="${disc(x, y, s * 0.7)}" fill="#e0a030"/>`
    );
  };
  const fringe = (edge, dy) =>
    Array.from({ length: 70 }, () => {
      const x = random() * w;
      const s = random.from(4, 9);
      return wrapped(w, x, 20, (at) =>
        tuft(
          at,
          edge(x) + dy,
          s,
          climate === 'ice' ? '#e4eff8' : mix(tones.grass, '#24405a', dy > 4 ? 0.2 : 0.04),
        ),
      );
    }).join('');
  // They grow in company, the largest in the middle; elsewhere there is only grass.
  const bed = (x, y, wide) =>
    Array.from({ length: 11 }, (_, i) => {
      const [dx, dy, seed] = [
        random.from(-1, 1) * wide * (i / 11),
        random.from(-0.3, 0.3) * wide * (i / 11),
        random(),
      ];
      return wrapped(w, x + dx, 14, (at) => flower(at, y + dy, chance(seed)));
    }).join('');
  const beds = [[0.14, 560, 130], [0.45, 612, 170], [0.8, 548, 120], [0.4, 206, 70], [0.66, 232, 60]];
  return (
    fringe(top, 3) +
    fringe(low, 13) +
    scatter(30, 140, 232, 20, grow) +
    scatter(70, 512, h, 20, grow) +
    (land.flowers.length ? beds.map(([at, y, wide]) => bed(at * w, y, wide)).join('') : '')
  );
}

// What stands behind the way, as large as it is beside people: two woods, and between them a view of the sea with
// small things far off, and the house where somebody lives. Of the woods only the first rank has its full colours.
function scenery({ climate, land, tones, w, random, grass, top }, tools) {
  const planes = [[], [], []]; // far off, behind, at the way
  const thrown = [];
  const put = (plane, x, y, wide, tall, draw) => {
    planes[plane].push([y, wrapped(w, x, wide, draw)]);
    if (!plane) return;
    // Round, soft and twice as long as what throws it.
    const [out, down, r] = [tall * 0.62, tall * 0.34, Math.min(wide * 0.36, tall * 0.3)];
    thrown.push(
      wrapped(
        w,
        x,
        tall * 1.4,
        (at) =>
          `M${f(at - tall * 0.04)} ${f(y)}L${f(at + out - r * 0.5)} ${f(y + down)}` +
          `L${f(at + out)} ${f(y + down - r * 0.3)}L${f(at + tall * 0.05)} ${f(y - 3)}Z` +
          disc(at + out, y + down, r * 1.15, r * 0.4) +
          disc(at + out + r * 0.6, y + down + r * 0.3, r * 0.9, r * 0.34),
      ),
    );
  };
  const tree = (plane, x, y, s) => {
    const kind = random.of(tones.trees.filter((one) => one !== 'bush'));
    const seed = random();
    const size = tallTree(kind, 0, 0, s, seed) ? s : s * 0.6;
    put(
      plane,
      x,
      y,
      size * 0.6,
      size,
      (at) => tallTree(kind, at, y, s, seed) ?? trees[kind](at, y, size, chance(seed)),
    );
  };
  const house = (plane, kind, x, y, size) => {
    const picture = buildings.building.make({ kind, style: climate, sign: '' }, size, size, tools);
    put(
      plane,
      x,
      y,
      size * 0.7,
      size * 0.8,
      (at) => `<g transform="translate(${f(at - size / 2)} ${f(y - size * 0.93)})">${picture}</g>`,
    );
  };
  const wood = (from, to, tall) => {
    for (let x = from; x < to; x += random.from(74, 120)) {
      const edge = Math.min(1, Math.min(x - from, to - x) / 260 + 0.7);
      tree(1, x + 40, random.from(140, 168), tall * 0.78 * edge);
      if (random() < 0.72) tree(2, x, random.from(196, 232), tall * random.from(0.86, 1.08) * edge);
    }
  };
  const [home, ...distant] = land.sights;
  wood(w * 0.02, w * 0.27, 316);
  wood(w * 0.72, w * 0.9, 286);
  tree(2, w * 0.62, 226, 300);
  house(1, home, w * 0.545, 196, 292);
  house(0, distant[0], w * 0.36, 122, 96);
  house(0, distant[1], w * 0.42, 112, 74);
  house(0, distant[2], w * 0.97, 120, 92);

  const pale = mix(darker(climate === 'ice' ? '#8fb0c8' : tones.grass, 0.14), land.sky[1], 0.42);
  const leaves = !land.bush
    ? ''
    : Array.from({ length: 64 }, () => {
        const x = random() * w;
        const r = random.from(10, 24);
        return wrapped(w, x, 30, (at) => disc(at, grass(x) + 6 - r * 0.3, r * 1.3, r));
      }).join('');
  // Bushes hide the feet of the trees, where the way begins.
  const bushes = !land.bush
    ? ''
    : [0.05, 0.11, 0.2, 0.255, 0.6, 0.76, 0.87]
        .map((at) => {
          const [x, r, seed] = [at * w, random.from(20, 32), random()];
          const leaf = mix(land.bush, climate === 'ice' ? '#9fb8d0' : '#2f5f4a', 0.25);
          return wrapped(w, x, 90, (mid) => {
            const q = chance(seed);
            const y = top(x) - 2;
            const lumps = Array.from({ length: 6 }, (_, i) => [
              mid + (i - 2.5) * r * 0.62, y - r * q.from(0.2, 0.6), r * q.from(0.5, 0.8),
            ]);
            const sunny = lumps.map(([a, b, c]) => disc(a - c * 0.25, b - c * 0.3, c * 0.5, c * 0.4));
            return (
              `<path d="${lumps.map(([a, b, c]) => disc(a, b, c)).join('')}" fill="${leaf}"/>` +
              `<path d="${sunny.join('')}" fill="${mix(leaf, '#fff0a0', 0.3)}"/>`
            );
          });
        })
        .join('');
  const [off, behind, soft] = [tools.id(), tools.id(), tools.id()];
  const air = mix(land.sky[1], land.sky[2], 0.35);
  return {
    shade:
      `<filter id="${soft}" x="-5%" y="-10%" width="110%" height="120%">` +
      '<feGaussianBlur stdDeviation="5 2.5"/></filter>' +
      `<g filter="url(#${soft})" opacity=".3">` +
      `<path d="${thrown.join('')}" fill="${climate === 'ice' ? '#2f4f8a' : '#2a2c56'}"/></g>`,
    things:
      throughAir(off, air, 0.5) +
      throughAir(behind, air, 0.26) +
      (leaves &&
        `<path d="${leaves}" fill="${mix(pale, '#fff4c8', 0.5)}" transform="translate(-2 -3)"/>` +
          `<path d="${leaves}" fill="${pale}"/>`) +
      `<g filter="url(#${off})">${backToFront(planes[0])}</g>` +
      `<g filter="url(#${behind})">${backToFront(planes[1])}</g>` +
      bushes +
      backToFront(planes[2]),
  };
}

// Trees rise above the land by so much.
const Above = 120;
function way({ climate }, w, whole, tools) {
  const h = whole - Above;
  const e = easel(climate, w, h);
  const [dusk, sun] = [tools.id(), tools.id()];
  const { shade, things } = scenery(e, tools);
  return (
    `<g transform="translate(0 ${Above})">${ground(e, tools.id)}${road(e, tools.id)}${growth(e)}${shade}` +
    fall(dusk, [[0, '#2a2448', 0], [0.46, '#2a2448', 0], [1, '#2a2448', 0.46]]) +
    fall(sun, [[0, e.land.sky[2], 0], [0.4, e.land.sky[2], 0.16], [1, e.land.sky[2], 0]]) +
    `<rect y="130" width="${w}" height="${h - 130}" fill="url(#${dusk})"/>${things}</g>`
  );
}

// --- Before the eye: only shapes, which pass faster than the way -------------------------------------------------

// A tall stalk whose small blossoms stand like the ribs of an umbrella.
function umbel(x, y, s, tone) {
  const [a, b] = [x + s * 0.26, y - s * 0.9];
  const tips = [-2, -1, 0, 1, 2].map((n) => [a + n * s * 0.1 + s * 0.05, b - s * (0.24 - 0.03 * n * n)]);
  return (
    strokes(
      `M${f(x)} ${f(y)}Q${f(x + s * 0.1)} ${f(y - s * 0.6)} ${f(a)} ${f(b)}` +
        tips.map(([u, v]) => `M${f(a)} ${f(b)}L${f(u)} ${f(v)}`).join(''),
      tone,
      2.6,
    ) +
    `<path d="${tips.map(([u, v]) => disc(u, v, s * 0.06, s * 0.04)).join('')}" ` +
    `fill="${mix(tone, '#fff0c0', 0.85)}"/>`
  );
}

// What somebody left there, half in the grass; the sun edges it from the left.
const left = {
  fence: (x, y, tone) => {
    const post = (dx, tall, lean) => `M${f(x + dx)} ${y + 20}l${lean} ${-tall}l8 -7l8 7l${-lean} ${tall}Z`;
    const wood = post(-74, 118, -5) + post(4, 104, 4) + post(76, 84, 12);
    const rails =
      `M${x - 100} ${y - 66}l196 14l0 13l-196 -14Z` + `M${x - 100} ${y - 30}l118 9l10 5l-9 8l-119 -9Z`;
    return lit(rails, tone) + lit(wood, tone);
  },
  wheel: (x, y, tone) => {
    const [cy, r] = [y - 34, 56];
    const spokes = Array.from({ length: 8 }, (_, i) => {
      const [c, s] = [Math.cos(i * 0.785 + 0.2), Math.sin(i * 0.785 + 0.2)];
      return `M${x} ${cy}L${f(x + c * r)} ${f(cy + s * r)}`;
    }).join('');
    const rim = disc(x, cy, r);
    return (
      `<g transform="translate(-2.5 -2)">${strokes(rim, mix(tone, '#f4d890', 0.5), 10)}</g>` +
      strokes(spokes, tone, 6) +
      strokes(rim, tone, 10) +
      `<path d="${disc(x, cy, 12)}" fill="${tone}"/>`
    );
  },
  stones: (x, y, tone) =>
    [[-40, 46, 44], [34, 62, 60], [92, 34, 26]]
      .map(([dx, r, tall]) =>
        lit(
          `M${x + dx - r} ${y + 20}q${f(r * 0.1)} ${f(-tall * 1.1)} ${f(r * 0.7)} ${f(-tall * 1.3)}` +
            `q${f(r * 0.8)} ${f(-tall * 0.1)} ${f(r * 1.3)} ${f(tall * 1.3)}Z`,
          tone,
        ),
      )
      .join(''),
};
const lit = (d, tone) =>
  `<path d="${d}" fill="${mix(tone, '#f4d890', 0.5)}" transform="translate(-2.5 -2)"/>` +
  `<path d="${d}" fill="${tone}"/>`;
const leftIn = {
  grass: ['fence', 'wheel'],
  fern: ['stones', 'fence'],
  bamboo: ['fence', 'stones'],
  twigs: ['stones', 'wheel'],
  weed: ['stones', 'stones'],
};

const growths = {
  grass: (x, y, s, q, tone) => tuft(x, y, s * 0.34, tone) + (q() < 0.5 ? umbel(x, y, s, tone) : ''),
  fern: (x, y, s, q, tone) => {
    const way = q() < 0.5 ? -1 : 1;
    return [0.5, 0.9, 1.25]
      .map((k, n) => {
        const [a, b] = [x + way * s * k * 0.9, y - s * (1.3 - n * 0.3)];
        return (
          `<path d="M${f(x)} ${f(y)}Q${f(x + way * s * 0.2)} ${f(b - s * 0.3)} ${f(a)} ${f(b)}` +
          `Q${f(x + way * s * 0.5)} ${f(b + s * 0.1)} ${f(x + way * 9)} ${f(y)}Z" fill="${tone}"/>`
        );
      })
      .join('');
  },
  twigs: (x, y, s, q, tone) =>
    strokes(
      `M${f(x)} ${f(y)}L${f(x + s * 0.1)} ${f(y - s)}` +
        `M${f(x + s * 0.04)} ${f(y - s * 0.4)}L${f(x + s * 0.4)} ${f(y - s * 0.8)}` +
        `M${f(x + s * 0.06)} ${f(y - s * 0.6)}L${f(x - s * 0.26)} ${f(y - s * 0.92)}`,
      tone,
      4,
    ) + `<path d="${disc(x, y + 4, s * 0.6, s * 0.24)}" fill="${tone}"/>`,
  bamboo: (x, y, s, q, tone) =>
    strokes(`M${f(x)} ${f(y)}V${f(y - s * 1.2)}`, tone, 7) +
    `<path d="M${f(x)} ${f(y - s * 0.8)}q${f(s * 0.3)} ${f(-s * 0.3)} ${f(s * 0.7)} ${f(-s * 0.16)}` +
    `q${f(-s * 0.3)} ${f(s * 0.2)} ${f(-s * 0.7)} ${f(s * 0.16)}` +
    `M${f(x)} ${f(y - s)}q${f(-s * 0.3)} ${f(-s * 0.26)} ${f(-s * 0.7)} ${f(-s * 0.06)}` +
    `q${f(s * 0.3)} ${f(s * 0.16)} ${f(s * 0.7)} ${f(s * 0.06)}" fill="${tone}"/>` +
    tuft(x + 12, y, s * 0.24, tone),
  weed: (x, y, s, q, tone) =>
    [-0.3, 0, 0.34]
      .map((k) =>
        strokes(
          `M${f(x + k * s)} ${f(y)}q${f(s * 0.2)} ${f(-s * 0.3)} 0 ${f(-s * 0.55)}` +
            `t${f(s * 0.04)} ${f(-s * (0.5 - Math.abs(k)))}`,
          tone,
          f(s * 0.13),
        ),
      )
      .join(''),
};
function near({ climate }, w, h) {
  const [kind, tone] = lands[climate].near;
  const random = chance(`near${climate}`);
  const edge = wavy(w, h - 22, 8, `e${climate}`);
  // They stand in groups, with gaps to look through.
  const groups = [0.08, 0.3, 0.64].map((at) => at * w);
  const plants = groups.flatMap((middle) =>
    Array.from({ length: 15 }, () => {
      const apart = random.from(-1, 1) * random() * 150;
      const x = (middle + apart + w) % w;
      const s = random.from(0.4, 0.74) * h * (1 - Math.abs(apart) / 230);
      const seed = random();
      const colour = mix(tone, '#1c1a30', random.from(0, 0.35));
      return wrapped(w, x, 190, (at) =>
        growths[kind](at, edge(x) + 10, Math.max(22, s), chance(seed), colour),
      );
    }),
  );
  const wood = mix(tone, '#4a2f28', 0.45);
  const things = leftIn[kind].map((one, i) => {
    const x = Math.round(w * [0.35, 0.69][i]);
    return wrapped(w, x, 120, (at) => left[one](at, Math.round(edge(x)), wood));
  });
  return (
    `${things.join('')}${plants.join('')}` +
    `<path d="M${along(w, edge).join('L')}V${h}H-16Z" fill="${mix(tone, '#1c1a30', 0.3)}"/>`
  );
}

export const drawings = {
  walksky: { defaults: { climate: 'fre' }, make: sky },
  walkcoasts: {
    defaults: { climate: 'fre', zoom: 1 },
    make: (words, w, h, tools) =>
      `<g transform="scale(${words.zoom})">${coasts(words, w / words.zoom, h / words.zoom, tools)}</g>`,
  },
  walkway: { defaults: { climate: 'fre' }, make: way },
  walknear: { defaults: { climate: 'fre' }, make: near },
};
