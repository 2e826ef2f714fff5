// What colleges teach with, what markets sell under, and the gates through which wharves and yards see the sea.
import { darker, disc, f, ink, lighter, poly } from './kit.mjs';
import { floor, lines, list, piece, plain, rod } from './room-lands.mjs';

// --- Colleges: one wonder each, on the wall between 60 and 660, 300 to 620 ------------------------------------

const globe = () =>
  '<g transform="translate(26 150) scale(.8)">' + // clear of what is told at the right
  rod('M250 640Q360 700 470 640M360 620V742M270 742H450', '#a9713f', 14) +
  piece(disc(360, 470, 146), '#6fb4c4') +
  piece(
    'M262 380Q300 340 350 352Q390 372 356 410Q330 430 340 470Q300 500 282 460Q246 430 262 380Z',
    '#94c25c',
  ) +
  piece('M400 470Q450 440 484 480Q480 540 430 570Q396 560 404 524Q386 490 400 470Z', '#e0b868') +
  piece('M320 540Q350 528 366 556Q350 584 326 574Z', '#94c25c') +
  lines('M214 470Q360 530 506 470M360 324Q270 470 360 616M360 324Q450 470 360 616', '#3f7f92', 4) +
  plain('M446 352Q520 470 420 604Q560 560 506 440Q490 380 446 352Z', '#1d1208', 0.2) +
  rod('M360 300A170 170 0 0 0 360 640', '#e0a63c', 12) +
  piece(disc(360, 304, 13) + disc(360, 636, 13), '#ffcf4d') +
  '</g>';

// Washed ashore, and put together after a long quarrel about which end is the front.
const skeleton = () => {
  const bone = '#f4e9cc';
  const spine = 'M120 400Q300 300 480 352Q600 390 680 330';
  const ribs = list(9, (i) => {
    const x = 200 + i * 38;
    const y = 366 - Math.sin((i + 1.5) / 3.4) * 26;
    const long = 70 + Math.sin((i + 1) / 3.2) * 96;
    return `M${x} ${f(y)}Q${x + 46} ${f(y + long * 0.5)} ${x + 6} ${f(y + long)}`;
  }).join('');
  const cords = 'M250 0V350M500 0V350';
  return (
    '<g transform="translate(654 84) scale(-.73 .73)">' +
    lines(cords, ink, 5) +
    rod(ribs, bone, 10) +
    rod(spine, bone, 21) +
    `<path d="${spine}" ` +
    `fill="none" stroke="${darker(bone, 0.35)}" stroke-width="21" stroke-dasharray="4 27"/>` +
    piece(
      'M196 372Q150 316 84 346Q30 380 24 452Q60 440 76 464Q96 444 112 470Q130 446 148 468Q190 440 196 372Z',
      bone,
    ) +
    piece(disc(118, 396, 17, 20), '#4a2c1e') +
    piece('M60 466Q110 520 186 470Q180 440 196 420Q214 480 160 524Q90 550 40 500Z', darker(bone, 0.08)) +
    piece('M56 452Q26 520 60 570Q56 520 80 470Z', lighter(bone, 0.5)) +
    '</g>'
  );
};

// The heavens, as agreed upon.
const orrery = () => {
  const rings = [[200, 62, -14], [150, 150, 0], [176, 96, 24]];
  return (
    lines('M360 200V330', ink, 6) +
    rings
      .map(([a, b, turn]) =>
        [[ink, 17], ['#e0a63c', 10], ['#ffe9a8', 3]]
          .map(
            ([c, wide]) =>
              `<g transform="rotate(${turn} 360 470)">${lines(disc(360, 470, a, b), c, wide)}</g>`,
          )
          .join(''),
      )
      .join('') +
    piece(
      poly(
        list(24, (i) => [
          360 + (i % 2 ? 48 : 74) * Math.cos((i * Math.PI) / 12),
          470 + (i % 2 ? 48 : 74) * Math.sin((i * Math.PI) / 12),
        ]),
      ),
      '#ffcf4d',
    ) +
    piece(disc(360, 470, 42), '#ffe9a8') +
    [
      [170, 512, 24, '#d8697c'],
      [546, 424, 30, '#6fa6c4'],
      [360, 320, 19, '#f4ecd8'],
      [500, 580, 22, '#7fb86e'],
    ]
      .map(
        ([x, y, r, c]) =>
          piece(disc(x, y, r), c) + plain(`${disc(x - r * 0.3, y - r * 0.35, r * 0.28)}`, '#fff', 0.7),
      )
      .join('')
  );
};

// A word that froze on somebody's lips. The candle is in no hurry.
const frozenWord = ({ on }) =>
  '<ellipse cx="380" cy="744" rx="190" ry="16" fill="#1d1208" opacity=".3"/>' +
  piece('M220 700V420L262 350L470 336L540 392V700Z', '#bfe4f2') +
  '<path d="M470 336L540 392V700H478V404Z" fill="#8fc0d8"/>' +
  '<path d="M262 350L470 336L478 404L220 420Z" fill="#eefaff"/>' +
  piece(
    'M262 470Q262 440 292 440H412Q444 440 444 470V540' +
      'Q444 570 412 570H340L300 612L306 570H292Q262 570 262 540Z',
    '#fffdf4',
  ) +
  lines('M290 478H416M290 506H390M290 534H404', '#7f9fb4', 9) +
  lines('M240 660L262 600M246 500V440M500 470L514 440M496 640L520 590', '#fff', 6) +
  lines('M478 404V700M220 420L478 404L540 392', '#5f94b4', 4) +
  piece('M196 700H566V722H196Z', '#7a5640') +
  on({ icon: 'candle', sticker: 2.2 }, 196, 700, 84);

// Painted in one breath; the painter had to lie down afterwards.
const scroll = () =>
  '<g transform="translate(50 60) scale(.86)">' +
  lines('M360 236L210 300M360 236L510 300', ink, 4) +
  piece('M176 300H544V640H176Z', '#3f4a86') +
  piece('M206 316H514V624H206Z', '#fdf6e2') +
  '<circle cx="434" cy="396" r="46" fill="#d8503f"/>' +
  plain(
    'M206 560Q250 420 350 410Q430 408 432 470Q400 440 376 470Q360 500 400 520Q440 540 514 520V624H206Z',
    '#3f6f9c',
  ) +
  plain(
    'M350 410Q430 408 432 470Q400 440 376 470Q366 452 344 462' +
      'Q340 440 318 452Q310 436 290 446Q318 412 350 410Z',
    '#fffdf6',
  ) +
  lines(
    'M232 560Q270 470 330 466M250 590Q290 510 344 506M300 604Q330 556 380 552' +
      'M410 560Q450 576 500 556M400 594Q450 606 500 590',
    '#cfe4ee',
    7,
  ) +
  [300, 640].map((y) => rod(`M158 ${y}H562`, '#8a3b2e', 17)).join('') +
  '</g>';

// The clock of the sunken town hall, seen from within. It stopped at a quarter past three.
const dial = (x, y, r) => {
  const ray = (i, from, to) => {
    const [a, b] = [Math.cos((i * Math.PI) / 6), Math.sin((i * Math.PI) / 6)];
    return `M${f(x + a * r * from)} ${f(y + b * r * from)}L${f(x + a * r * to)} ${f(y + b * r * to)}`;
  };
  return (
    piece(disc(x, y, r * 1.14), '#7a6a58') +
    piece(disc(x, y, r), '#f6ecd2') +
    lines(list(12, (i) => ray(i, 0.8, 0.9)).join(''), ink, r * 0.07) +
    lines(`M${x} ${y}L${f(x + r * 0.5)} ${f(y + r * 0.07)}M${x} ${y}H${f(x + r * 0.74)}`, ink, r * 0.09) +
    piece(disc(x, y, r * 0.07), '#d9b24e')
  );
};
const gear = (x, y, r, c) =>
  piece(
    poly(
      list(40, (i) => {
        const far = i % 4 < 2 ? r : r * 0.84;
        return [x + far * Math.cos((i * Math.PI) / 20), y + far * Math.sin((i * Math.PI) / 20)];
      }),
    ) + disc(x, y, r * 0.3),
    c,
  );

export const clockwork = () =>
  gear(520, 566, 84, '#94805c') + gear(206, 560, 72, '#b08a4a') + dial(360, 450, 128);

export const wonders = { fre: globe, wld: skeleton, god: orrery, ice: frozenWord, jpn: scroll };

// --- Markets: a roof over each stall, 290 wide, its top at 520 -----------------------------------------------

const posts = (x, off, wood) =>
  [[ink, 15], [wood, 8]]
    .map(([c, wide]) => lines(`M${x - off} 524V700M${x + off} 524V700`, c, wide))
    .join('');
const stripes = (x, cloth) =>
  posts(x, 126, '#a9713f') +
  list(8, (i) => {
    const [a, b] = [x - 118 + i * 29.5, x - 152 + i * 38];
    return piece(`M${a} 530h29.5L${b + 38} 606q-19 26 -38 0Z`, i % 2 ? '#fff6e0' : cloth);
  }).join('');
const parasol = (x, cloth, ribs = '#00000033') =>
  rod(`M${x} 500V700`, '#a9713f', 8) +
  piece(
    `M${x - 160} 612Q${x - 120} 520 ${x} 506Q${x + 120} 520 ${x + 160} 612${'q-20 -18 -40 0'.repeat(8)}Z`,
    cloth,
  ) +
  lines(
    [-120, -80, -40, 0, 40, 80, 120].map((d) => `M${x} 508Q${x + d * 0.7} 540 ${x + d} 606`).join(''),
    ribs,
    4,
  ) +
  piece(disc(x, 504, 9), '#c99a5c');
const canopies = {
  fre: stripes,
  wld: (x) =>
    rod(`M${x} 500V700`, '#a37c36', 10) +
    piece(
      `M${x - 164} 618L${x - 14} 504H${x + 14}L${x + 164} 618${'l-14 16l-13 -16'.repeat(12)}Z`,
      '#d9b25c',
    ) +
    lines(
      [-130, -90, -45, 0, 45, 90, 130].map((d) => `M${x + d * 0.1} 510L${x + d} 612`).join(''),
      '#a37c36',
      5,
    ),
  god: (x, cloth) =>
    posts(x, 130, '#fffaf0') +
    piece(
      `M${x - 146} 600Q${x - 150} 540 ${x - 60} 530Q${x - 16} 524 ${x} 496` +
        `Q${x + 16} 524 ${x + 60} 530Q${x + 150} 540 ${x + 146} 600Z`,
      '#e9bb4c',
    ) +
    piece(`M${x - 152} 596H${x + 152}v18${'q-19 24 -38 0'.repeat(8)}Z`, cloth) +
    piece(disc(x, 494, 10), '#ffe08a'),
  ice: (x, cloth) =>
    piece(`M${x - 160} 622L${x} 512L${x + 160} 622L${x + 120} 622L${x} 566L${x - 120} 622Z`, cloth) +
    piece(
      `M${x - 128} 598Q${x - 60} 528 ${x} 502Q${x + 60} 528 ${x + 128} 598` +
        `Q${x + 96} 592 ${x + 84} 570Q${x + 50} 576 ${x + 40} 544Q${x} 560 ${x - 40} 544` +
        `Q${x - 54} 576 ${x - 84} 570Q${x - 96} 592 ${x - 128} 598Z`,
      '#f6fcff',
    ) +
    rod(`M${x - 132} 622V700M${x + 132} 622V700`, '#7f5a41', 8),
  jpn: (x, cloth) => parasol(x, cloth, '#f8e0c0'),
  // A sail that has found work.
  ses: (x, cloth) =>
    posts(x, 150, '#9c7048') +
    piece(
      `M${x - 156} 522Q${x} 560 ${x + 156} 522Q${x + 140} 580 ${x + 150} 624` +
        `Q${x} 590 ${x - 150} 624Q${x - 140} 580 ${x - 156} 522Z`,
      '#f0e4c4',
    ) +
    piece(`M${x - 60} 552l52 4l-6 40l-50 -4Z`, cloth) +
    lines(`M${x - 66} 562h10M${x - 64} 580h10M${x - 12} 566h10M${x - 14} 584h10`, ink, 3),
  // It gives light as well, and does not like to be touched.
  reef: (x, cloth) =>
    rod(
      list(7, (i) => `M${x - 108 + i * 36} 600q-12 26 0 48t0 ${30 + (i % 3) * 16}`).join(''),
      lighter(cloth, 0.5),
      5,
    ) +
    piece(
      `M${x - 150} 604Q${x - 140} 500 ${x} 500Q${x + 140} 500 ${x + 150} 604${'q-25 24 -50 0'.repeat(6)}Z`,
      lighter(cloth, 0.25),
    ) +
    `<path d="M${x - 110} 570Q${x - 96} 530 ${x - 40} 524" ` +
    'stroke="#fff" stroke-width="10" fill="none" stroke-linecap="round" opacity=".7"/>',
  roof: (x, cloth) => parasol(x, cloth),
  hull: (x, cloth) =>
    posts(x, 150, '#7f4f40') +
    piece(
      `M${x - 158} 520H${x + 158}L${x + 150} 612l-30 -16l-26 24` +
        'l-34 -22l-30 26l-32 -26l-30 22l-34 -24l-28 22l-36 -24l-26 20Z',
      cloth,
    ),
};
export const stall = ({ up, wood, style }, x, cloth, goods) =>
  '<g>' +
  `<ellipse cx="${x}" cy="842" rx="166" ry="16" fill="#1d1208" opacity=".3"/>` +
  canopies[style](x, cloth) +
  piece(`M${x - 146} 716H${x + 146}V838H${x - 146}Z`, darker(wood, 0.1)) +
  lines(`M${x - 130} 760H${x + 130}M${x - 130} 798H${x + 130}`, darker(wood, 0.4), 4) +
  piece(`M${x - 146} 690H${x + 146}L${x + 156} 724H${x - 156}Z`, lighter(wood, 0.15)) +
  goods
    .map((recipe, i) => up({ ...recipe, sticker: 2 }, x + (i - (goods.length - 1) / 2) * 52, 650, 62))
    .join('') +
  '</g>';

// --- Gates: open to the sea, in the shape of the land's windows ------------------------------------------------

const water = (a, from, b) =>
  lines(
    list(9, (i) => {
      const y = f(from + (b - from) * ((i + 0.6) / 9) ** 1.5);
      return `M${(i * 131) % a} ${y}h${24 + i * 7}M${(i * 131 + a * 0.5) % a} ${y}h${20 + i * 5}`;
    }).join(''),
    '#dff6f5',
    4,
  );
// Heaps with a flat foot, lit from the right; the last leaves the picture.
const cloud = (x, y, s) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${s})">` +
  piece(
    'M-74 0Q-96 -2 -92 -19Q-86 -33 -67 -29Q-62 -56 -33 -55Q-18 -82 12 -74' +
      'Q36 -68 38 -46Q60 -54 70 -34Q94 -34 95 -15Q94 0 76 0Z',
    '#fffaea',
    '#5b87a0',
  ) +
  plain(
    'M-74 -2Q-93 -4 -90 -18Q-70 -8 -48 -16Q-30 -2 -4 -14Q18 -3 42 -14Q66 -4 93 -16Q92 -2 76 -2Z',
    '#c3dbe2',
  ) +
  lines('M-33 -55Q-20 -54 -14 -42M38 -46Q26 -45 21 -34', '#8fb2c2', 3) +
  '</g>';
const clouds = (a, b) =>
  [[0.18, 0.27, 0.76], [0.6, 0.16, 0.5], [0.86, 0.4, 0.95]]
    .map(([x, y, s]) => cloud(a * x, b * y, s))
    .join('');
// Boards of a pier, from the sill towards the horizon
const pier = (a, b) =>
  piece(`M${a * 0.42} ${b * 0.62}H${a * 0.5}L${a * 0.86} ${b + 9}H${a * 0.2}Z`, '#b98a58') +
  lines(
    list(8, (i) => {
      const t = ((i + 1) / 8) ** 1.8;
      return `M${f(a * (0.42 - 0.22 * t))} ${f(b * (0.62 + 0.38 * t))}H${f(a * (0.5 + 0.36 * t))}`;
    }).join(''),
    '#7a4d2b',
    4,
  ) +
  [0.12, 0.45, 1]
    .map((t) => {
      const [y, s] = [b * (0.62 + 0.36 * t), 0.35 + 0.65 * t];
      const post = (x) =>
        piece(`M${f(x - 9 * s)} ${f(y)}v${f(-56 * s)}h${f(18 * s)}v${f(56 * s)}Z`, '#8f5f3c');
      return post(a * (0.42 - 0.2 * t)) + post(a * (0.5 + 0.34 * t));
    })
    .join('');

// `view` stands before the sea.
export const gate = ({ id, panes, window, wood, sky, sea, grass, night, lights }, x, top, a, b, view) => {
  const [clip, above] = [id(), id()];
  const l = x - a / 2;
  const d = (window.gate ?? window.outline)(a, b * 2); // of which the floor hides the lower half
  const line = b * 0.52;
  panes.push({ x: x - 100, y: top, a: a * 0.6, b: b * 0.7, glass: ['#ffeeb8'] });
  return (
    `<clipPath id="${clip}"><path d="${d}"/></clipPath>` +
    `<clipPath id="${above}"><path d="M-80 -300H${a + 80}V${b}H-80Z"/></clipPath>` +
    `<g transform="translate(${l} ${top})" clip-path="url(#${above})"><g clip-path="url(#${clip})">` +
    `<path d="M-80 -300H${a + 80}V${b}H-80Z" fill="${sky}"/>${night ? '' : clouds(a, b)}` +
    piece(`M${a * 0.66} ${line + 6}q${a * 0.12} -58 ${a * 0.28} 0Z`, grass) +
    plain(`M-80 ${line}H${a + 80}V${b}H-80Z`, sea) +
    (night ? lights(a / 2, 0, a, b * 0.8) : water(a, line, b)) +
    `${view(a, b)}</g>` +
    `${lines(d, ink, 36)}${lines(d, darker(wood, 0.1), 27)}${lines(d, lighter(wood, 0.2), 7)}</g>` +
    piece(`M${l - 22} ${floor - 4}H${l + a + 22}v15H${l - 22}Z`, darker(wood, 0.2))
  );
};
const moored = {
  wld: 'sloop_green',
  god: 'galleon_holy',
  ice: 'galleon_ice',
  jpn: 'junk_east',
  hull: 'frigate_black',
};
export const harbour =
  ({ up, style }) =>
  (a, b) =>
    up(
      { draw: 'sailing', look: moored[style] ?? 'caravel_free', direction: 2, underway: false, line: 1.1 },
      a * 0.2,
      b * 0.3,
      190,
    ) + pier(a, b);
