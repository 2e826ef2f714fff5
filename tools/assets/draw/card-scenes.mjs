// The pictures of the tavern's cards: whatever a card is about stands somewhere, in the light of that place, and throws
// its shadow there. A place is 220 x 190, its light comes from the upper left.
import { chance, darker, disc, f, lighter, mix } from './kit.mjs';
import { tallTree } from './tall-trees.mjs';

const rect = (x, y, w, h, fill, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
const path = (d, fill, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
const lines = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ${more}/>`;
const sky =
  (top, low) =>
  ({ id }) => {
    const g = id();
    return (
      `<linearGradient id="${g}" x2="0" y2="1"><stop stop-color="${top}"/>` +
      `<stop offset=".7" stop-color="${low}"/></linearGradient>` +
      rect(0, 0, 220, 190, `url(#${g})`)
    );
  };
const sun = (x, y, r, c = '#fff6cf') =>
  path(disc(x, y, r * 2.1), c, 'opacity=".25"') + path(disc(x, y, r), c);
const cloud = (x, y, s) =>
  path(
    disc(x, y, 20 * s, 8 * s) +
      disc(x - 9 * s, y - 6 * s, 11 * s, 9 * s) +
      disc(x + 7 * s, y - 9 * s, 13 * s, 12 * s),
    '#fffaf0',
    'opacity=".85"',
  );
const water = (y, c) =>
  rect(0, y, 220, 190 - y, c) +
  rect(0, y, 220, 3, lighter(c, 0.5), 'opacity=".7"') +
  [[20, 12], [96, 20], [150, 9], [40, 34], [176, 30], [110, 42]]
    .map(([x, dy]) => lines(`M${x} ${y + dy}q9 -5 18 0t18 0`, lighter(c, 0.4), 2.4, 'opacity=".7"'))
    .join('');
const sail = (x, y, s, c = '#fff4dc') =>
  path(`M${x - 13 * s} ${y}h${26 * s}l${-5 * s} ${7 * s}h${-16 * s}Z`, '#6a4630') +
  path(
    `M${x - 1 * s} ${y - 2 * s}v${-26 * s}q${14 * s} ${12 * s} ${12 * s} ${26 * s}Z` +
      `M${x - 3 * s} ${y - 2 * s}v${-20 * s}q${-10 * s} ${10 * s} ${-9 * s} ${20 * s}Z`,
    c,
  );
const lamplight = ({ id }, x, y, r, c) => {
  const g = id();
  return (
    `<radialGradient id="${g}"><stop stop-color="${c}" stop-opacity=".5"/>` +
    `<stop offset="1" stop-color="${c}" stop-opacity="0"/></radialGradient>` +
    `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#${g})"/>`
  );
};
const boards = (y, c, lean = 0.5) =>
  rect(0, y, 220, 190 - y, c) +
  [-3, -2, -1, 0, 1, 2, 3, 4]
    .map((n) =>
      lines(`M${110 + n * 30 - 15} ${y}L${110 + (n * 30 - 15) * (1 + lean * 2.4)} 190`, darker(c, 0.3), 2),
    )
    .join('') +
  rect(0, y, 220, 5, darker(c, 0.35), 'opacity=".5"');
const window = (x, y, w, h, out) =>
  rect(x - 6, y - 6, w + 12, h + 12, '#5f3d26') +
  `<svg x="${x}" y="${y}" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${out}</svg>` +
  lines(`M${x + w / 2} ${y}v${h}M${x} ${y + h / 2}h${w}`, '#5f3d26', 4) +
  rect(x - 10, y + h + 4, w + 20, 7, '#8a5f3c');
const beam = (x, y) => path(`M${x} ${y}l40 0l92 190h-112Z`, '#fff2b8', 'opacity=".16"');
const wall = (c) =>
  rect(0, 0, 220, 190, c) +
  [0, 1, 2, 3, 4, 5].map((n) => lines(`M${n * 40 + 14} 0v140`, darker(c, 0.16), 2)).join('');
const hills = (y, c, seed) => {
  const q = chance(seed);
  const [a, b, d] = [q.from(14, 30), q.from(8, 26), q.from(14, 30)];
  return path(
    `M0 ${y}Q40 ${f(y - a)} 84 ${f(y - 6)}Q120 ${f(y - b - 8)} 160 ${f(y - 6)}` +
      `Q196 ${f(y - d)} 220 ${f(y - 8)}V190H0Z`,
    c,
  );
};
const stars = (seed, n = 26) => {
  const q = chance(seed);
  return path(
    Array.from({ length: n }, () => disc(q.from(4, 216), q.from(4, 96), q.from(0.7, 1.7))).join(''),
    '#fff6d8',
    'opacity=".85"',
  );
};

const places = {
  deck: (t) =>
    sky('#5fb0d8', '#fbe7b8')(t) +
    sun(36, 40, 14) +
    cloud(164, 36, 1.2) +
    water(92, '#3f9ab8') +
    sail(176, 92, 0.8) +
    rect(0, 104, 220, 8, '#8a5a36') +
    [14, 62, 110, 158, 206].map((x) => rect(x - 4, 110, 8, 26, '#75492c')).join('') +
    boards(132, '#c08f5c') +
    lines('M-4 26Q60 70 224 18M-4 8Q90 44 224 -6', '#6a4a30', 3),
  table: (t) =>
    wall('#9a6a44') +
    window(16, 14, 66, 62, sky('#6fb4d0', '#ffe9b4')(t) + hills(48, '#6f9f68', 'w') + sun(14, 14, 8)) +
    beam(30, 14) +
    rect(136, 30, 84, 8, '#6a4430') +
    [148, 168, 190]
      .map((x, i) => rect(x, 10 + i * 3, 12, 20 - i * 3, ['#5f8a5a', '#a84a3a', '#d0a040'][i], 'rx="3"'))
      .join('') +
    path('M-4 128H224V190H-4Z', '#b9824e') +
    rect(0, 126, 220, 6, '#e0b47c') +
    lines('M10 152h70M120 166h90M40 180h60', '#8f5f36', 2.4, 'opacity=".7"'),
  counter: (t) =>
    wall('#6f5a6a') +
    [22, 62]
      .map(
        (y) =>
          rect(0, y + 22, 220, 6, '#4a3a3a') +
          [12, 42, 74, 130, 160, 192]
            .map((x, i) =>
              rect(
                x,
                y + 2 + (i % 3) * 4,
                18,
                20 - (i % 3) * 4,
                ['#c9964a', '#5f8fa0', '#a85a44'][i % 3],
                'rx="3" opacity=".8"',
              ),
            )
            .join(''),
      )
      .join('') +
    lamplight(t, 40, 20, 96, '#ffd88a') +
    path('M-4 122H224V190H-4Z', '#8f4a3c') +
    rect(0, 120, 220, 7, '#d08a5a') +
    lines('M8 146h202', '#b56a4a', 2),
  sea: (t) =>
    sky('#3f9ccc', '#d8f0e4')(t) +
    sun(40, 36, 15) +
    cloud(160, 44, 1.3) +
    hills(96, '#8fc0b0', 'far') +
    water(98, '#2f8aac') +
    sail(186, 98, 0.7) +
    path('M92 190L98 136H126L132 190Z', '#7a5236') +
    path('M98 136H106L102 190H92Z', '#a8774e') +
    path(disc(112, 136, 15, 5), '#c99a6a'),
  ice: (t) =>
    sky('#27407f', '#b8d4ec')(t) +
    stars('ice', 16) +
    lines('M-6 46Q50 12 110 40T226 22', '#8ff0c8', 15, 'opacity=".4"') +
    lines('M-6 66Q60 36 120 60T226 44', '#c0a8f4', 9, 'opacity=".4"') +
    path('M0 116L34 74L60 104L96 62L132 112L170 80L220 118V190H0Z', '#8fb4d4') +
    path(
      'M34 74L60 104L50 106L36 92L22 100ZM96 62L124 100L104 94L92 104L82 82ZM170 80L198 100L174 98L156 102Z',
      '#f4fbff',
    ) +
    path('M0 124Q60 108 120 122T220 116V190H0Z', '#e4f1f8') +
    path('M0 156Q90 140 220 160V190H0Z', '#bcd6ea'),
  night: (t) =>
    sky('#17204f', '#4f5f9c')(t) +
    stars('night') +
    hills(122, '#232c5a', 'n1') +
    water(124, '#2a3f78') +
    path('M96 126H124L146 190H74Z', '#ffe9a8', 'opacity=".28"') +
    sail(38, 126, 0.7, '#8f98c8'),
  sill: (t) =>
    wall('#4a3348') +
    window(
      34,
      12,
      152,
      106,
      sky('#141c48', '#43508c')(t) + stars('sill', 18) + water(84, '#24386c') + sail(116, 84, 0.7, '#a8b0d8'),
    ) +
    lamplight(t, 110, 96, 110, '#ffc868') +
    path('M-4 132H224V190H-4Z', '#8a5638') +
    rect(0, 130, 220, 7, '#d09a62'),
  desk: (t) =>
    wall('#4f6a62') +
    rect(0, 16, 132, 88, '#3f2c20') +
    [20, 62]
      .map(
        (y, k) =>
          Array.from({ length: 9 }, (_, i) =>
            rect(
              4 + i * 14,
              y + ((i * 5 + k * 3) % 4) * 3,
              11,
              36 - ((i * 5 + k * 3) % 4) * 3,
              ['#a8483a', '#c99a4a', '#5a7f8a', '#7a8f54'][(i + k) % 4],
              'rx="1.5"',
            ),
          ).join('') + rect(0, y + 36, 132, 5, '#7a5236'),
      )
      .join('') +
    window(156, 18, 50, 66, sky('#7fc0d8', '#fff0c0')(t)) +
    path('M-4 128H224V190H-4Z', '#a8754a') +
    rect(0, 126, 220, 6, '#dcae78') +
    path('M26 150l96 -10l22 40l-104 8Z', '#f4e6c0') +
    lines('M44 156l66 -6M48 166l70 -6M54 176l50 -4', '#a88a60', 2),
  field: (t) =>
    sky('#5fb2d8', '#fff0c4')(t) +
    sun(34, 34, 14) +
    cloud(156, 32, 1.1) +
    hills(104, '#8fb884', 'f1') +
    tallTree('round', 186, 128, 92, 'card') +
    path('M0 120Q80 104 220 122V190H0Z', '#8fbf58') +
    path('M70 122Q96 140 60 190H150Q140 146 92 120Z', '#e4cf94') +
    path('M0 162Q60 150 84 190H0Z', '#6fa044') +
    path([[26, 146], [40, 152], [176, 148], [190, 158]].map(([x, y]) => disc(x, y, 3.4)).join(''), '#fff3d0'),
  beach: (t) =>
    sky('#3fa4c8', '#ffe6b0')(t) +
    sun(62, 40, 15) +
    water(94, '#3fb0b4') +
    sail(96, 94, 0.6) +
    path('M0 126Q70 110 220 122V190H0Z', '#f0d596') +
    lines('M0 124Q70 108 220 120', '#fffdf0', 5, 'opacity=".9"') +
    tallTree('palm', 190, 142, 140, 'b1') +
    path(disc(34, 164, 5, 3) + disc(60, 178, 4, 2.4), '#d0ae70'),
  stage: () =>
    rect(0, 0, 220, 190, '#3a1a2c') +
    path('M80 0H140L190 190H30Z', '#ffe4a0', 'opacity=".3"') +
    path('M0 0H66Q60 70 28 138H0ZM220 0H154Q160 70 192 138H220Z', '#a82f3a') +
    lines('M16 0Q20 70 6 136M38 0Q38 66 18 136M204 0Q200 70 214 136M182 0Q182 66 202 136', '#74202e', 5) +
    path('M0 0H220V16Q193 34 165 16Q138 34 110 16Q82 34 55 16Q27 34 0 16Z', '#c9454a') +
    lines('M0 18Q27 36 55 18Q82 36 110 18Q138 36 165 18Q193 36 220 18', '#ffd45a', 4) +
    boards(134, '#b07a48'),
  street: (t) =>
    sky('#7f9cb4', '#d8d4c0')(t) +
    [[-6, 50, 58, '#c98f68'], [52, 66, 46, '#d8c294'], [150, 44, 76, '#a8a08c']]
      .map(
        ([x, y, w, c]) =>
          rect(x, y, w, 90, c) +
          path(`M${x - 6} ${y}L${x + w / 2} ${y - 26}L${x + w + 6} ${y}Z`, mix(c, '#8a3f34', 0.6)) +
          rect(x + 12, y + 16, 12, 16, '#4a5668') +
          rect(x + w - 24, y + 16, 12, 16, '#ffdf8a'),
      )
      .join('') +
    path('M0 132H220V190H0Z', '#b0a894') +
    [[10, 146], [58, 142], [112, 148], [164, 142], [30, 166], [92, 170], [150, 168]]
      .map(([x, y]) => rect(x, y, 34, 11, '#c8c0aa', 'rx="5"'))
      .join(''),
  workshop: (t) =>
    wall('#7a6450') +
    window(140, 16, 60, 54, sky('#8fc4d8', '#fff0c4')(t)) +
    lines('M10 24H108', '#4f3826', 6) +
    lines('M24 26v24M46 26v34M70 26v22M94 26v30', '#c8b89a', 4) +
    path('M16 50h16v12h-16ZM62 48h16v8h-16Z', '#8f98a0') +
    lamplight(t, 14, 132, 100, '#ff9a4a') +
    boards(130, '#9a7450') +
    lines('M150 160q8 -8 16 0t16 0M30 172q6 -6 12 0', '#e8cf9c', 3),
  chapel: () =>
    rect(0, 0, 220, 190, '#8a86a0') +
    [26, 92, 158]
      .map(
        (x) =>
          path(`M${x} 112V44Q${x + 18} 8 ${x + 36} 44V112Z`, '#4f6fa8') +
          path(`M${x + 18} 22V112H${x}V44Q${x + 6} 28 ${x + 18} 22Z`, '#e8b85a', 'opacity=".8"') +
          lines(`M${x + 18} 20V112M${x} 66H${x + 36}`, '#5a5672', 3),
      )
      .join('') +
    path('M26 112L62 112L140 190H66ZM92 112H128L210 190H136Z', '#ffe9a0', 'opacity=".26"') +
    path('M0 132H220V190H0Z', '#a8a0ac') +
    lines('M0 152H220M0 172H220M60 132L30 190M110 132V190M160 132L190 190', '#8a8294', 2),
};

const scene = ({ place, what, large, at, flies }, w, h, tools) => {
  const draw =
    places[place] ?? tools.fail(`a place is one of ${Object.keys(places).join(', ')}; not "${place}"`);
  const [clip, dark, glow] = [tools.id(), tools.id(), tools.id()];
  const thing = what ? tools.element(what, large, large) : '';
  const [x, y] = [110 - large / 2 + at[0], 172 - large + at[1]];
  const foot = y + large * 0.94;
  return (
    `<g transform="scale(${f((w / 220) * 1000) / 1000} ${f((h / 190) * 1000) / 1000})">` +
    `<clipPath id="${clip}"><rect width="220" height="190" rx="9"/></clipPath>` +
    `<g clip-path="url(#${clip})">${draw(tools)}` +
    `<radialGradient id="${glow}" cx=".42" cy=".42" r=".75">` +
    '<stop offset=".5" stop-color="#1a1030" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#1a1030" stop-opacity=".42"/></radialGradient>' +
    `<filter id="${dark}"><feColorMatrix values="0 0 0 0 .08 0 0 0 0 .05 0 0 0 0 .16 0 0 0 1 0"/></filter>` +
    (flies || !what
      ? ''
      : '<g opacity=".34" ' +
        `transform="translate(0 ${f(foot)}) matrix(1 0 -.7 -.26 0 0) translate(0 ${f(-foot)})">` +
        `<g filter="url(#${dark})"><g transform="translate(${f(x)} ${f(y)})">${thing}</g></g></g>`) +
    rect(0, 0, 220, 190, `url(#${glow})`) +
    `<g transform="translate(${f(x)} ${f(y)})">${thing}</g></g></g>`
  );
};

export const drawings = {
  cardscene: { defaults: { place: 'table', what: '', large: 134, at: [0, 0], flies: false }, make: scene },
};
