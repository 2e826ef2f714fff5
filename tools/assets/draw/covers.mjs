// The covers of the two books, and the night in which one of them begins. Each cover has one light, low behind what
// the book is about, and begins on paper: where a chart ends, the sea goes on. The sky is left to the title.
import { chance, disc, f, ink, poly, smooth } from './kit.mjs';
import { climates } from './nature.mjs';
import { underSail } from './open-sea.mjs';
import { draughtsman } from './sesame.mjs';
import { put, strokes } from './staging.mjs';

const sepia = '#6a4424';
const horizon = 292;
const stops = (list) =>
  list
    .map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('');
const down = (id, ...list) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;
const across = (id, ...list) => `<linearGradient id="${id}">${stops(list)}</linearGradient>`;
const halo = (id, ...list) => `<radialGradient id="${id}">${stops(list)}</radialGradient>`;

// None shines through the moon, whose dark part is there too.
const stars = (luck, w, low, count, [moonX, moonY], moon) =>
  Array.from({ length: count }, () => {
    const y = luck() ** 1.3 * low;
    const bright = luck.from(0.25, 0.95) * (1 - y / (low * 1.3));
    const x = luck() * w;
    const star = `<path d="${disc(x, y, luck.from(0.6, 1.9))}" fill="#e8f0ff" opacity="${f(bright)}"/>`;
    return Math.hypot(x - moonX, y - moonY) < moon ? '' : star;
  }).join('');
const ripples = (luck, w, top, low, foam, count) =>
  Array.from({ length: count }, () => {
    const t = luck();
    const s = 5 + 17 * t;
    const from = `M${f(luck() * w)} ${f(top + 6 + (low - top) * t)}`;
    return strokes(
      `${from}q${f(s / 2)} ${f(-s * 0.3)} ${f(s)} 0t${f(s)} 0`,
      foam,
      f(1 + 1.5 * t),
      ' opacity=".3"',
    );
  }).join('');

// Sky, light and sea; `x` is where the light stands.
const world = (luck, w, h, x, foam) =>
  `<rect width="${w}" height="${horizon + 1}" fill="url(#sky)"/>` +
  `<circle cx="${x}" cy="206" r="250" fill="url(#shine)"/>` +
  `<rect y="${horizon}" width="${w}" height="${h - horizon}" fill="url(#sea)"/>` +
  ripples(luck, w, horizon, h, foam, 44);

// A great thing that stands in the water up to `y`: rings round it, its shade before it, and the light's way past it.
function wading(luck, [x, y, half], h, deep, foam, body) {
  const side = (i, t) => (i % 2 ? 1 : -1) * (half * 0.8 * (1 - t) ** 1.5 + luck() * (20 + 56 * t));
  const glitter = Array.from({ length: 90 }, (_, i) => {
    const t = i / 90;
    const long = luck.from(0.15, 1) ** 1.6 * (7 + 30 * t);
    const spark = disc(x + side(i, t), y + 8 + (h - y) * t ** 1.3, long, 0.7 + 1.5 * t);
    return `<path d="${spark}" fill="${foam}" opacity="${f(luck.from(0.3, 0.95) * (1 - t * 0.4))}"/>`;
  });
  const rings = [1.15, 1.5, 1.95].map(
    (k, i) =>
      `<ellipse cx="${x}" cy="${y + 2}" rx="${f(half * k)}" ry="${f(half * k * 0.15)}" fill="none" ` +
      `stroke="${foam}" stroke-width="2.4" opacity="${f(0.65 - i * 0.2)}"/>`,
  );
  return (
    `<defs>${down('shade', [0, deep, 0.5], [1, deep, 0])}</defs>` +
    `<path d="M${x - half} ${y}Q${x - half * 0.6} ${y + 60} ${x - half * 0.5} ${h}` +
    `H${x + half * 0.5}Q${x + half * 0.6} ${y + 60} ${x + half} ${y}Z" fill="url(#shade)"/>` +
    `${glitter.join('')}${rings.join('')}` +
    `<clipPath id="dry"><rect y="-99" width="999" height="${y + 99}"/></clipPath>` +
    `<g clip-path="url(#dry)">${body}</g>` +
    strokes(
      `M${f(x - half * 1.06)} ${y}${`q${f(half * 0.177)} -6 ${f(half * 0.353)} 0`.repeat(6)}`,
      foam,
      3.4,
    )
  );
}

// --- Nine tide bells ---------------------------------------------------------------------------------------------

// 100 high, its mouth on the water.
const bellSide =
  'C-40 -6 -35 -14 -32 -34C-29 -54 -29 -62 -25 -71C-20 -82 -9 -86 0 -86' +
  'C9 -86 20 -82 25 -71C29 -62 29 -54 32 -34C35 -14 40 -6 45 4';
const bell = (fill, ring) =>
  strokes('M-9 -84C-13 -102 13 -102 9 -84', ring, 6) + `<path d="M-45 4${bellSide}Z" fill="${fill}"/>`;
// Waves are cast into it, and weed hangs from it.
const nearBell =
  bell('url(#bronze)', '#172440') +
  strokes(
    'M-26.5 -66Q0 -58 26.5 -66M-28 -61Q0 -53 28 -61M-35 -20Q0 -10 35 -20M-37 -14Q0 -4 37 -14',
    '#b08a5c',
    1.3,
  ) +
  strokes(
    'M-29 -36q5 -8 10 0t10 0t10 0t10 0t10 0t8 -2M-30 -29q5 -8 10 0t10 0t10 0t10 0t10 0t9 -2',
    '#a07c56',
    1.6,
  ) +
  strokes(
    'M-32 -16q-3 8 1 17M-22 -12q-3 7 0 14M21 -12q4 7 1 15M30 -16q4 9 0 17M-2 -9q2 6 -1 12',
    '#2c5a52',
    2.6,
  ) +
  strokes(`M-45 4${bellSide}`, '#fff3c8', 1.8);
// Eight more, up to where the world ends.
const farBells = Array.from({ length: 8 }, (_, i) => {
  const tone = ['#24406e', '#2c4b7a', '#365886', '#406490', '#4a6f99', '#547aa2', '#5e84aa', '#688eb0'][i];
  return put(
    48 + 252 * 0.62 ** i + 2 * i,
    horizon + 44 * 0.6 ** i,
    0.74 * 0.68 ** i,
    '<ellipse cy="4" rx="52" ry="5" fill="#bcd8e6" opacity=".45"/>' +
      bell(tone, tone) +
      strokes('M2 -86C11 -86 20 -82 25 -71C29 -62 29 -54 32 -34C35 -14 40 -6 45 3', '#b8cede', 3),
  );
}).reverse();

// Grandmother's half of the chart, with her circles.
function halfChart(luck) {
  const places = [[52, 474], [118, 506], [176, 470], [238, 510]];
  const tear = Array.from({ length: 15 }, (_, i) => [
    24.3 * i + luck.from(-4, 4),
    424 + 150 * (i / 14) ** 2.2 + luck.from(-5, 5),
  ]);
  const edge = poly([[-20, 420], ...tear, [340, 580], [-20, 580]]);
  const isle = ([x, y]) => {
    const coast = Array.from({ length: 9 }, (_, i) => {
      const r = luck.from(9, 15);
      return [x + Math.cos(i * 0.698) * r * 1.25, y + Math.sin(i * 0.698) * r * 0.7];
    });
    return (
      `<path d="${smooth(coast)}" fill="#c3bd84" stroke="${sepia}" stroke-width="1.8"/>` +
      put(x, y, 1, strokes('M12 -18C-22 -24 -34 -4 -22 12S32 18 30 -2S14 -19 -8 -18', '#b8372c', 3.6))
    );
  };
  return (
    `<path d="${edge}" transform="translate(5 8)" fill="#081024" opacity=".5"/>` +
    `<path d="${edge}" fill="#fff3cf"/>` +
    `<path d="${edge}" transform="translate(-4 7)" fill="url(#paper)"/>` +
    strokes(`M-10 540L${places.map((p) => p.join(' ')).join('L')}`, sepia, 2.6, ' stroke-dasharray="2 8"') +
    places.map(isle).join('')
  );
}

function bells(w, h, { element, id }) {
  const luck = chance('bells');
  const moon = 430;
  return (
    '<defs>' +
    down('sky', [0, '#0d1636'], [0.5, '#1d3768'], [0.84, '#4a7aa0'], [1, '#a9c6c4']) +
    down('sea', [0, '#7fa9ba'], [0.12, '#3d6c94'], [0.5, '#1d3c6c'], [1, '#0d1c40']) +
    halo('shine', [0, '#fff6d8', 0.9], [0.36, '#ffe9b8', 0.42], [0.68, '#b8d4e0', 0.14], [1, '#b8d4e0', 0]) +
    halo('lamp', [0, '#ffd98a', 0.85], [0.4, '#ffab4e', 0.32], [1, '#ff8a30', 0]) +
    across('bronze', [0, '#8f6a3c'], [0.2, '#6a4c3a'], [0.55, '#3a3448'], [0.86, '#2c2f4c'], [1, '#8a7a6a']) +
    `${down('paper', [0, '#f2dca6'], [1, '#c9a468'])}</defs>` +
    world(luck, w, h, moon, '#cfe6f2') +
    stars(luck, w, 250, 90, [moon, 196], 104) +
    `<path d="${disc(moon, 196, 104)}" fill="#fff4d0"/>` +
    `<path d="${disc(moon - 62, 224, 15)}${disc(moon + 66, 166, 12)}${disc(moon + 78, 210, 7)}" ` +
    'fill="#f0dfae"/>' +
    farBells.join('') +
    wading(luck, [moon, 396, 112], h, '#0d1c40', '#fff0c4', put(moon, 398, 2.55, nearBell, 4)) +
    strokes('M262 512Q330 500 318 470T246 440T200 410', '#ffe9b0', 3, ' stroke-dasharray="1 9"') +
    '<ellipse cx="206" cy="388" rx="90" ry="46" fill="url(#lamp)"/>' +
    underSail('night', 'caravel_lamp', false, 208, 372, 124, { id, element }) +
    halfChart(luck)
  );
}

// --- A seed that became an island --------------------------------------------------------------------------------

const seed =
  'M-12 -196C14 -176 62 -128 84 -74C104 -24 92 12 60 22' +
  'H-74C-104 2 -104 -44 -84 -88C-66 -132 -34 -178 -12 -196Z';
const island =
  `<path d="${seed}" fill="url(#husk)" stroke="${ink}" stroke-width="3.6" stroke-linejoin="round"/>` +
  strokes('M-12 -186C-30 -120 -34 -60 -18 20', '#8a5230', 2.4, ' opacity=".5"') +
  strokes('M-20 -176C-50 -140 -76 -92 -86 -50M2 -178C48 -136 70 -92 82 -50', '#fffbe8', 5) +
  '<path d="M-97 -26Q-70 -44 -52 -20T-4 -8T44 -16T93 -30Q104 0 62 23H-74Q-106 4 -97 -26Z" ' +
  `fill="${climates.fre.grass}" stroke="${ink}" stroke-width="2.6"/>`;
const claim = (x, y, high, cloth, way) =>
  put(
    x,
    y - high,
    1,
    strokes(`M0 0V${high}`, ink, 3.4) +
      `<path d="M0 3q${way * 11} -7 ${way * 20} 0t${way * 20} 0v20q${way * -9} 7 ${way * -20} 0` +
      `t${way * -20} 0Z" fill="${cloth}" stroke="${ink}" stroke-width="2.2" stroke-linejoin="round"/>` +
      '<path d="M-8 -1L-10 -13L-4 -8L0 -16L4 -8L10 -13L8 -1Z" fill="#ffd24d" ' +
      `stroke="${ink}" stroke-width="1.8" stroke-linejoin="round"/>`,
  );
const crumb = (x, y, turn) =>
  put(
    x,
    y,
    1,
    '<ellipse cx="2" cy="4" rx="13" ry="7" fill="#5a371d" opacity=".25"/>' +
      '<path d="M-15 0Q-6 -9 4 -8Q12 -6 13 0Q10 8 0 8Q-9 8 -15 0Z" ' +
      `fill="#f2d3a0" stroke="${ink}" stroke-width="2.2"/>`,
    turn,
  );
const quill =
  '<path d="M0 0L10 -28L20 -24Z" fill="{ink}"/>' +
  '<path d="M14 -26Q2 -84 34 -134Q62 -172 104 -186Q112 -140 90 -104L74 -98L82 -88Q58 -48 14 -26Z" ' +
  `fill="#fffaf0" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/>` +
  '<path d="M14 -26Q2 -84 34 -134Q62 -172 104 -186Q70 -158 50 -116Q28 -70 14 -26Z" fill="#cfdfe4"/>' +
  strokes('M8 -16Q38 -110 102 -184', '#8a6a4a', 3);

function sesame(w, h, { element, id }) {
  const luck = chance('sesame');
  const sun = 252;
  const rays = Array.from({ length: 22 }, (_, i) => {
    const to = (turn, far) => {
      const a = (i / 22) * 6.283 + turn;
      return `${f(sun + Math.cos(a) * far)} ${f(206 + Math.sin(a) * far)}`;
    };
    return `M${to(0, 110)}L${to(-0.045, 560)}L${to(0.045, 560)}Z`;
  });
  // far ones pale into the morning
  const ship = (look, direction, x, y, size, alpha = 1) =>
    `<g opacity="${alpha}">` +
    `${underSail('gold', look, direction === 6, x, y - size * 0.22, size, { id, element })}</g>`;
  const paper = 'M640 396Q520 404 430 450T300 560H640Z';
  return (
    '<defs>' +
    down('sky', [0, '#3f7f9c'], [0.4, '#8fbdb6'], [0.74, '#f2d49a'], [1, '#ffe9b8']) +
    down('sea', [0, '#f4d09a'], [0.14, '#8fb8a8'], [0.5, '#3f8a9a'], [1, '#1f5f7c']) +
    halo('shine', [0, '#fffbe0'], [0.4, '#fff0b8', 0.6], [1, '#ffe0a0', 0]) +
    down('husk', [0, '#f7dca8'], [0.45, '#e0ae78'], [1, '#9a6242']) +
    `${down('paper', [0, '#fff6dc'], [1, '#efd5a0'])}</defs>` +
    world(luck, w, h, sun, '#fffbe8') +
    `<clipPath id="air"><rect width="${w}" height="${horizon}"/></clipPath>` +
    `<path d="${rays.join('')}" fill="#fff3c8" opacity=".14" clip-path="url(#air)"/>` +
    `<path d="${disc(sun, 206, 116)}" fill="#fffbe6" clip-path="url(#air)"/>` +
    ship('longship_ice', 2, 112, 312, 64, 0.72) +
    ship('galleon_holy', 6, 424, 316, 76, 0.76) +
    wading(
      luck,
      [sun, 362, 102],
      h,
      '#12404f',
      '#fff6d8',
      claim(sun - 38, 198, 62, '#f0cf5f', -1) +
        claim(sun + 34, 198, 66, '#d9566f', 1) +
        put(sun, 348, 1, island) +
        put(sun - 122, 264, 1, element({ icon: 'palm-tree', sticker: 1.6 }, 78, 78)) +
        put(sun + 4, 286, 1, element({ draw: 'building', kind: 'cottage', style: 'fre' }, 66, 66)) +
        claim(sun - 66, 268, 62, '#5aa6dc', -1) +
        claim(sun + 76, 268, 66, '#2f7f6a', 1),
    ) +
    ship('caravel_free', 2, 72, 446, 146) +
    ship('junk_east', 6, 524, 388, 128) +
    `<path d="${paper}" transform="translate(-5 8)" fill="#12303c" opacity=".4"/>` +
    `<path d="${paper}" fill="url(#paper)" stroke="#fffbe8" stroke-width="3"/>` +
    strokes(
      'M352 560L640 424M430 560L640 466M440 446L560 560M380 486L440 560M520 414L640 520',
      '#b98d4f',
      1.4,
      ' opacity=".4"',
    ) +
    crumb(392, 516, 20) +
    crumb(452, 474, 160) +
    put(508, 534, 0.8, quill) +
    put(436, 404, 1, element({ ...draughtsman, sticker: 2 }, 96, 134))
  );
}

// --- Behind the first words, and between the scenes ----------------------------------------------------------------

// Far away burns the lamp at home, and its light lies on the water up to the ship.
function homeward(_, w, h) {
  const luck = chance('homeward');
  const level = h / 2;
  const [home, ship] = [w * 0.87, w * 0.55]; // beside the opening's words
  const way = Array.from({ length: 150 }, (_, i) => {
    const t = (i / 150) ** 1.5;
    const x = home + (ship - home) * t + luck.from(-1, 1) * (3 + 96 * t);
    const spark = disc(x, level + 5 + (h - level) * t, luck.from(0.3, 1) * (5 + 34 * t), 0.8 + 2 * t);
    return `<path d="${spark}" fill="#ffc978" opacity="${f(luck.from(0.25, 0.8) * (1 - t * 0.75))}"/>`;
  });
  const land = (d, tone) =>
    `<path d="${d}" transform="translate(${f(home)} ${f(level + 1)})" fill="${tone}"/>`;
  const moon = [w * 0.76, h * 0.1];
  return (
    '<defs>' +
    down('sky', [0, '#0c1432'], [0.55, '#1b3160'], [0.9, '#3c6088'], [1, '#587e9a']) +
    down('sea', [0, '#35597f'], [0.1, '#24426e'], [0.45, '#162b54'], [1, '#0b1736']) +
    halo('moonlight', [0, '#fff6d8', 0.5], [0.4, '#d8e4ee', 0.14], [1, '#b8d4e0', 0]) +
    `${halo('lamp', [0, '#ffdf9a', 0.9], [0.25, '#ffb860', 0.4], [1, '#ff8a30', 0])}</defs>` +
    `<rect width="${w}" height="${level + 1}" fill="url(#sky)"/>` +
    stars(luck, w, level * 0.8, 130, moon, 56) +
    `<path d="${disc(...moon, 190)}" fill="url(#moonlight)"/>` +
    `<path d="M${f(moon[0] + 8)} ${f(moon[1] - 50)}a50 50 0 1 0 42 62a40 40 0 1 1 -42 -62Z" ` +
    'fill="#fff3c8"/>' +
    `<rect y="${level}" width="${w}" height="${h - level}" fill="url(#sea)"/>` +
    ripples(luck, w, level, h, '#9fc0da', 90) +
    land('M-420 0Q-340 -16 -270 -12T-150 -26T-40 -10L60 0Z', '#2f5078') +
    land('M-130 0Q-90 -18 -56 -24Q-20 -40 20 -30Q70 -26 110 -12T230 0Z', '#1a3058') +
    `<path d="${disc(home, level - 38, 86)}" fill="url(#lamp)"/>` +
    land('M-16 -28V-44L-4 -54L9 -44V-28Z', '#12223f') +
    land('M-8 -30V-42H1V-30Z', '#ffe9a8') +
    way.join('')
  );
}

// Who sails there, and has a lamp of her own.
const homebound = (_, w, h, tools) =>
  underSail('night', 'galleon_lamp', false, w * 0.46, h - 136, 256, tools);

const books = { bells, sesame };

export const drawings = {
  homeward: { defaults: {}, make: homeward },
  homebound: { defaults: {}, make: homebound },
  cover: {
    defaults: { book: 'bells' },
    make({ book }, w, h, tools) {
      const draw =
        books[book] ?? tools.fail(`a cover's book is one of ${Object.keys(books).join(', ')}; not "${book}"`);
      const edge = (by, more) =>
        `<rect x="${by}" y="${by}" width="${w - 2 * by}" height="${h - 2 * by}" rx="13" ${more}/>`;
      return (
        `<clipPath id="page">${edge(2, '')}</clipPath><g clip-path="url(#page)">${draw(w, h, tools)}</g>` +
        edge(2, `fill="none" stroke="${ink}" stroke-width="4"`) +
        edge(5, 'fill="none" stroke="#c79f62" stroke-width="3"')
      );
    },
  },
};
