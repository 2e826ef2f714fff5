// What the two chronicles tell, a picture for each entry. All are laid out 560 wide and some 330 high, with the
// horizon in the middle.
import { chance, disc, f, ink, inked, lighter } from './kit.mjs';
import { trees } from './nature.mjs';
import { framed, openShore, openSky, openWater, underSail } from './open-sea.mjs';
import { glow, heroes, lit, posed, put, strokes } from './staging.mjs';

const W = 560;
const repeat = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join('');
const steam = (x, y, s = 1) =>
  put(
    x,
    y,
    s,
    strokes('M-8 0q-7 -8 0 -15t0 -14M7 -2q-7 -8 0 -15t0 -14', '#fffbe8', 4, ' stroke-opacity=".75"'),
  );
const box = (x, y, w, h, fill) => ({ d: `M${f(x)} ${f(y)}h${f(w)}v${f(h)}h${f(-w)}Z`, fill });
const wooden = (x, y, s = 1) =>
  put(
    x,
    y,
    s,
    inked(
      [box(-46, -42, 92, 10, '#c98f56'), box(-38, -32, 9, 32, '#a9713f'), box(29, -32, 9, 32, '#a9713f')],
      2,
    ),
  );
const teapot = (x, y, s = 1) =>
  put(
    x,
    y,
    s,
    inked(
      [
        { d: 'M-18 0Q-24 -22 0 -24Q24 -22 18 0ZM16 -14Q30 -18 30 -26L34 -24Q34 -8 18 -6Z', fill: '#c8503c' },
        { d: disc(0, -26, 4), fill: '#ffcf4d' },
      ],
      2,
    ),
  ) + steam(x, y - 32 * s, s * 0.6);
const soup = (x, y, s, fill = '#e8a24a') =>
  put(
    x,
    y,
    s,
    inked([{ d: 'M-44 -34H44Q44 0 18 2H-18Q-44 0 -44 -34Z', fill: '#5f6670' }], 2.4) +
      inked([{ d: disc(0, -34, 44, 12), fill }], 2.2) +
      `<path d="${disc(-14, -36, 7, 3)}${disc(12, -32, 8, 3)}${disc(20, -38, 5, 2)}" ` +
      `fill="${lighter(fill, 0.5)}"/>`,
  ) +
  steam(x - 14 * s, y - 50 * s, s) +
  steam(x + 16 * s, y - 54 * s, s);
const paperLamp = (x, y, s) =>
  put(
    x,
    y,
    s,
    '<circle r="34" fill="#ffb84a" fill-opacity=".24"/>' +
      inked(
        [
          { d: 'M-11 -12H11L14 10H-14Z', fill: '#ffd98a' },
          { d: 'M-17 10H17L11 16H-11Z', fill: '#a9713f' },
        ],
        1.8,
      ) +
      '<path d="M0 -8Q6 0 0 7Q-6 0 0 -8Z" fill="#fff6d0"/>',
  );
const crane = (x, y, s, turn = 0) =>
  put(
    x,
    y,
    s,
    '<path d="M-6 4L-34 -24L-2 -10L20 -40L14 -2L40 -14L16 10L-4 14Z" fill="#fffaf0"/>' +
      '<path d="M-6 4L-34 -24L-2 -10ZM14 -2L40 -14L16 10Z" fill="#d8c8d4"/>' +
      '<path d="M-2 -10L20 -40L6 8Z" fill="#f0dcd8"/>',
    turn,
  );
const kite = (x, y, s, turn, colour) =>
  put(
    x,
    y,
    s,
    strokes('M0 34Q14 52 2 66T8 96', colour, 3) +
      inked([{ d: 'M0 -36L26 -6L0 34L-26 -6Z', fill: colour }], 2) +
      '<path d="M0 -36L26 -6H-26Z" fill="#fff6e0" fill-opacity=".4"/>' +
      '<path d="M-9 4H9M-7 12H7" stroke="#fff6e0" stroke-width="3"/>',
    turn,
  );
const bottle = (x, y, s, turn) =>
  put(
    x,
    y,
    s,
    inked([{ d: 'M-8 -6H8V20H-8ZM-4 -18H4V-6H-4Z', fill: '#a8d8b8' }, box(-4, -23, 8, 6, '#b9804a')], 1.8) +
      '<path d="M-4 0H4V14H-4Z" fill="#fffaf0"/>',
    turn,
  );
const lighthouse = (x, y, s, look) =>
  put(
    x,
    y,
    s,
    inked(
      [
        { d: 'M-26 0L-18 -104H18L26 0Z', fill: '#fffaf0' },
        box(-22, -132, 44, 30, '#ffe9a0'),
        { d: 'M-28 -130L0 -154L28 -130Z', fill: '#c8503c' },
        box(-28, -106, 56, 7, '#8a5a38'),
      ],
      2.4,
    ) +
      '<path d="M-24 -22L-22 -46H22L24 -22ZM-20 -68L-19 -88H19L20 -68Z" fill="#d9604a"/>' +
      `<path d="${disc(-9, -117, 8)}${disc(10, -117, 8)}" fill="#fff" stroke="${ink}" stroke-width="2"/>` +
      `<path d="${disc(-9 + look * 3, -117, 3.4)}${disc(10 + look * 3, -117, 3.4)}" fill="${ink}"/>`,
  );
const sack = (x, y, s) =>
  put(
    x,
    y,
    s,
    inked([{ d: 'M-26 0Q-34 -34 -12 -46L-16 -58H16L12 -46Q34 -34 26 0Z', fill: '#dcbc84' }], 2.2) +
      strokes('M-12 -46H12', '#a8683f', 4),
  );

// The stage of one entry: what it may ask for. All places are in the picture's own measure.
function stage(h, { id, element }) {
  const air = {
    who: (look, x, foot, scale, pose, extra) =>
      put(x, foot, scale, posed(look, pose ?? { armL: [-8, -12], armR: [8, -12] }, element, extra)),
    turned: (look, x, foot, scale, pose, extra) =>
      `<g transform="translate(${f(x)} ${f(foot)}) scale(${-scale} ${scale})">` +
      `${posed(look, pose ?? {}, element, extra)}</g>`,
    icon: (icon, x, foot, s, more = {}) =>
      put(x - s / 2, foot - s, 1, element({ icon, sticker: Math.max(1.4, s * 0.022), ...more }, s, s)),
    draws: (recipe, x, foot, s) => put(x - s / 2, foot - s, 1, element(recipe, s, s)),
    ship: (time, look, direction, x, y, s, more) =>
      underSail(time, look, direction === 6, x, y, s, { id, element }, more),
    tree: (kind, x, y, s) => trees[kind](x, y, s, chance(x)),
    sea: (time, seed, { land = '', level = 0.5, sun } = {}) =>
      openSky(time, W, h * level, id, seed, sun) +
      openWater(time, W, h * level, h, id, seed, sun?.[0]) +
      (land ? openShore(land, time, W, h, id) : ''),
    shine: (x, y, r, colour, alpha = 0.8) => {
      const g = id();
      return (
        glow(g, colour, [[0, alpha], [0.4, alpha * 0.4], [1, 0]]) +
        `<circle cx="${f(x)}" cy="${f(y)}" r="${r}" fill="url(#${g})"/>`
      );
    },
    // Below `level` one looks into the water.
    below: (level, top, deep) => {
      const g = id();
      return (
        `<linearGradient id="${g}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/>` +
        `<stop offset="1" stop-color="${deep}"/></linearGradient>` +
        `<path d="M0 ${f(level)}${'q18 -8 35 0'.repeat(16)}V${f(h)}H0Z" fill="url(#${g})"/>` +
        strokes(`M0 ${f(level)}${'q18 -8 35 0'.repeat(16)}`, '#dcf0f4', 3.4)
      );
    },
    lit: (body, more) => lit(body, { id, ...more }),
  };
  return air;
}

const captain = heroes.bells;
const sailor = 'soldier_cap-red_shirt-white';
const old = 'soldier_beard-gray_shirt-red';
const cook = 'fat_bald-brown_apron-blue';
const pirate = 'soldier_beard-black_coat-black';
const clerk = 'soldier_hat-black_coat-blue';

const entries = {
  // --- The first book ---
  // Four fleets look for the island, which is right behind them.
  3602: (s, h) =>
    s.sea('dusk', 'missed', { sun: [0.5, 0.6] }) +
    put(
      W / 2,
      h * 0.5 + 12,
      0.34,
      inked(
        [
          {
            d:
              'M-12 -196C14 -176 62 -128 84 -74C104 -24 92 12 60 22' +
              'H-74C-104 2 -104 -44 -84 -88C-66 -132 -34 -178 -12 -196Z',
            fill: '#f0cc94',
          },
        ],
        5,
      ) +
        '<path d="M-40 -66q12 -12 24 0M18 -66q12 -12 24 0" ' +
        'stroke="#3b2413" stroke-width="8" fill="none" stroke-linecap="round"/>' +
        '<path d="M-14 -34Q2 -20 18 -34" ' +
        'stroke="#3b2413" stroke-width="8" fill="none" stroke-linecap="round"/>',
    ) +
    s.ship('dusk', 'galleon_holy', 6, 88, h * 0.56, 122) +
    s.ship('dusk', 'longship_ice', 2, 478, h * 0.54, 116) +
    s.ship('dusk', 'junk_east', 6, 150, h * 0.8, 138) +
    s.ship('dusk', 'caravel_free', 2, 420, h * 0.79, 146),
  // It sleeps across the fairway. The harbour office has opened a counter.
  3603: (s, h) =>
    s.sea('day', 'whale', { sun: [0.86, 0.4] }) +
    `<ellipse cx="262" cy="${f(h * 0.83)}" rx="250" ry="26" fill="#1f6488" fill-opacity=".5"/>` +
    inked(
      [
        {
          d:
            `M24 ${f(h * 0.82)}Q16 ${f(h * 0.46)} 170 ${f(h * 0.44)}Q330 ${f(h * 0.42)} 418 ${f(h * 0.7)}` +
            `Q452 ${f(h * 0.74)} 462 ${f(h * 0.56)}Q430 ${f(h * 0.5)} 428 ${f(h * 0.4)}` +
            `Q462 ${f(h * 0.4)} 474 ${f(h * 0.5)}Q492 ${f(h * 0.38)} 528 ${f(h * 0.42)}` +
            `Q520 ${f(h * 0.54)} 490 ${f(h * 0.57)}Q490 ${f(h * 0.8)} 420 ${f(h * 0.84)}Z`,
          fill: '#5f93b8',
        },
      ],
      3,
    ) +
    `<path d="M26 ${f(h * 0.8)}Q120 ${f(h * 0.72)} 230 ${f(h * 0.84)}Z" fill="#dfeef2"/>` +
    strokes(`M78 ${f(h * 0.66)}q13 10 26 0`, ink, 4) +
    strokes(`M30 ${f(h * 0.76)}Q70 ${f(h * 0.79)} 96 ${f(h * 0.745)}`, ink, 3) +
    strokes(`M0 ${f(h * 0.85)}${'q16 -8 32 0'.repeat(17)}`, '#f0fbff', 4) +
    s.draws({ draw: 'building', kind: 'hut', style: 'fre' }, 222, h * 0.47, 96) +
    s.who(
      clerk,
      300,
      h * 0.485,
      0.52,
      { armL: [-84, -8], armR: [10, -20] },
      { holds: put(-12, -34, 1, inked([{ d: disc(0, 0, 13, 6), fill: '#ffd24d' }], 1.8)) },
    ) +
    strokes(`M356 ${f(h * 0.56)}V${f(h * 0.3)}`, ink, 5) +
    paperLamp(356, h * 0.27, 0.9) +
    put(
      116,
      h * 0.34,
      1,
      '<text font-family="LXGW WenKai" font-weight="bold" font-size="34" ' +
        'fill="#fffaf0" transform="rotate(-10)">z</text>' +
        '<text x="24" y="-22" font-family="LXGW WenKai" font-weight="bold" font-size="46" ' +
        'fill="#fffaf0" transform="rotate(-6)">Z</text>',
    ),
  // It rains fish, salted ones.
  3604: (s, h) => fishRain(s, h, cook, { armL: [-128, -20], armR: [128, 20] }),
  // A bell where no church ever stood.
  3605: (s, h) =>
    s.sea('night', 'deep', { level: 0.34, sun: [0.8, 0.4] }) +
    s.below(h * 0.36, '#2f5f8c', '#0a1434') +
    s.ship('night', 'sloop_lamp', 2, 150, h * 0.26, 116) +
    s.shine(150, h * 0.22, 66, '#ffcf7a', 0.6) +
    s.shine(330, h * 0.74, 190, '#8fd0e0', 0.5) +
    [64, 100, 138]
      .map(
        (r, i) =>
          `<circle cx="330" cy="${f(h * 0.74)}" r="${r}" fill="none" stroke="#cfeef4" ` +
          `stroke-width="3" stroke-opacity="${0.5 - i * 0.14}" stroke-dasharray="${r} ${r * 0.3}"/>`,
      )
      .join('') +
    `<path d="M0 ${f(h)}V${f(h * 0.92)}Q120 ${f(h * 0.84)} 250 ${f(h * 0.93)}T560 ${f(h * 0.88)}V${f(h)}Z" ` +
    'fill="#0a1230"/>' +
    put(
      330,
      h * 0.93,
      1.1,
      inked(
        [
          {
            d:
              'M-45 4C-40 -6 -35 -14 -32 -34C-29 -54 -29 -62 -25 -71C-20 -82 -9 -86 0 -86' +
              'C9 -86 20 -82 25 -71C29 -62 29 -54 32 -34C35 -14 40 -6 45 4Z',
            fill: '#c8923f',
          },
          { d: disc(0, 6, 9), fill: '#8a5a2c' },
        ],
        3,
      ) +
        strokes('M-30 -30H30M-26 -62H26', '#ffe0a0', 3) +
        strokes('M24 -70C29 -54 29 -44 32 -34C35 -14 40 -6 44 2', '#fff0c0', 4),
      -9,
    ) +
    strokes(
      `M70 ${f(h * 0.92)}q10 -20 0 -38t4 -34` +
        `M496 ${f(h * 0.9)}q-10 -22 2 -44t-4 -40M476 ${f(h * 0.9)}q8 -14 0 -30`,
      '#2f6a6a',
      7,
    ),
  // The tourist only yawned.
  3606: (s, h) =>
    s.sea('day', 'throne', { land: 'fre', sun: [0.84, 0.4] }) +
    put(
      268,
      h * 0.83,
      1.2,
      inked(
        [
          { d: 'M-36 0V-96Q-36 -124 0 -128Q36 -124 36 -96V0H24V-20H-24V0Z', fill: '#ffcf4d' },
          { d: 'M-24 -30V-88Q-24 -106 0 -108Q24 -106 24 -88V-30Z', fill: '#b8372c' },
          box(-44, -46, 88, 12, '#e9a52f'),
        ],
        2.6,
      ),
    ) +
    put(
      316,
      h * 0.5,
      1,
      inked([{ d: 'M0 0L34 -8L40 22L6 30Z', fill: '#fffaf0' }], 2) +
        strokes('M10 8L28 4M13 17L30 13', '#b8372c', 3),
    ) +
    s.who(clerk, 126, h * 0.9, 0.92, { armL: [-20, -30], armR: [100, 40] }, {}) +
    put(
      186,
      h * 0.4,
      0.6,
      inked([box(-22, -12, 44, 24, '#a9713f'), box(-3, 12, 6, 46, '#dca566')], 2.4),
      34,
    ) +
    s.who('soldier_band-red_shirt-blue', 406, h * 0.93, 0.96, {
      armL: [-116, -30],
      armR: [112, 30],
      head: 10,
    }) +
    s.who('girl_bun-gray_apron-blue', 498, h * 0.9, 0.82) +
    s.icon('crown', 268, h * 0.44, 54),
  // No wind: hunters and hunted have tea.
  3607: (s, h) =>
    s.sea('day', 'calm', { sun: [0.5, 0.5] }) +
    s.ship('day', 'galleon_white', 2, 108, h * 0.62, 216, { wind: -0.1 }) +
    s.ship('day', 'galleon_pirate', 6, 456, h * 0.62, 210, { wind: -0.1 }) +
    inked([box(166, h * 0.79, 236, 11, '#dca566')], 2.2) +
    s.turned(heroes.sesame, 216, h * 0.8, 0.62, { armL: [-70, -30], armR: [4, -20] }) +
    s.who(pirate, 350, h * 0.8, 0.62, { armL: [-70, -30], armR: [4, -20] }) +
    wooden(284, h * 0.795, 0.72) +
    teapot(284, h * 0.7, 0.66),
  // Everybody wants something of it.
  3608: (s, h) =>
    openNight(s, h) +
    s.shine(150, h * 0.27, 120, '#bfe8ff', 0.8) +
    `<path d="M140 ${f(h * 0.2)}Q340 ${f(h * 0.02)} 580 ${f(h * 0.05)}L580 ${f(h * 0.2)}` +
    `Q360 ${f(h * 0.14)} 166 ${f(h * 0.36)}Z" fill="#cfeaff" fill-opacity=".4"/>` +
    `<path d="M140 ${f(h * 0.24)}Q340 ${f(h * 0.08)} 580 ${f(h * 0.09)}L580 ${f(h * 0.14)}` +
    `Q360 ${f(h * 0.12)} 160 ${f(h * 0.32)}Z" fill="#f4fbff" fill-opacity=".7"/>` +
    `<path d="${disc(148, h * 0.28, 24)}" fill="#fffdf0"/>` +
    hill(h) +
    s.lit(
      s.who('soldier_beard-white_robe-gold', 120, h * 0.88, 0.72, { armL: [-112, -10], armR: [112, 10] }) +
        s.turned('soldier_bun-black_robe-blue', 226, h * 0.85, 0.72, { armL: [-60, -40], armR: [0, -30] }) +
        s.who('soldier_hat-black_coat-red', 336, h * 0.87, 0.72, { armL: [-84, -10], armR: [20, -30] }) +
        s.who('soldier_hood-brown_fur-brown', 440, h * 0.92, 0.72, { armL: [-128, -4], armR: [-110, -10] }),
      { from: [-0.4, -1], light: '#dff4ff', shade: '#1f2f5c', dark: 0.3 },
    ) +
    put(
      420,
      h * 0.58,
      1,
      inked([box(-4, -44, 8, 92, '#dca566')], 1.8) +
        strokes('M-3 -30H3M-3 -16H3M-3 -2H3M-3 12H3M-3 26H3', ink, 2),
      -32,
    ),
  // The first coconut: a very poor snowball.
  3609: (s, h) =>
    s.sea('day', 'berg', { land: 'wld', sun: [0.8, 0.4] }) +
    inked(
      [
        {
          d:
            `M20 ${f(h * 0.8)}L60 ${f(h * 0.34)}L120 ${f(h * 0.42)}L168 ${f(h * 0.2)}L232 ${f(h * 0.44)}` +
            `L300 ${f(h * 0.5)}L330 ${f(h * 0.8)}Q180 ${f(h * 0.88)} 20 ${f(h * 0.8)}Z`,
          fill: '#cfe9f4',
        },
      ],
      3,
    ) +
    `<path d="M60 ${f(h * 0.34)}L120 ${f(h * 0.42)}L168 ${f(h * 0.2)}L150 ${f(h * 0.54)}L96 ${f(h * 0.6)}Z` +
    `M232 ${f(h * 0.44)}L300 ${f(h * 0.5)}L246 ${f(h * 0.62)}Z" fill="#ffffff"/>` +
    `<path d="M150 ${f(h * 0.54)}L96 ${f(h * 0.6)}L80 ${f(h * 0.82)}L190 ${f(h * 0.84)}Z" fill="#a0cbe0"/>` +
    s.draws({ draw: 'building', kind: 'house', style: 'ice' }, 232, h * 0.56, 92) +
    strokes(`M6 ${f(h * 0.83)}${'q15 -7 30 0'.repeat(11)}`, '#f4ffff', 4) +
    s.tree('palm', 486, h * 0.9, 190) +
    s.turned('soldier_hood-brown_fur-brown', 392, h * 0.95, 0.8, {
      armL: [-84, -12],
      armR: [-60, -30],
      head: -6,
    }) +
    put(
      440,
      h * 0.73,
      1,
      inked([{ d: disc(0, 0, 17), fill: '#8a5226' }], 2.2) +
        `<path d="${disc(-5, -4, 2.6)}${disc(5, -4, 2.6)}${disc(0, 4, 2.6)}" fill="${ink}"/>`,
    ) +
    s.icon('penguin', 120, h * 0.46, 50),
  // The only motion carried: ginger.
  3610: (s, h) =>
    s.sea('red', 'council', { land: 'wld', sun: [0.5, 0.5] }) +
    s.ship('red', 'galleon_pirate', 2, 66, h * 0.54, 118) +
    s.ship('red', 'caravel_pirate', 6, 500, h * 0.54, 112) +
    s.shine(280, h * 0.78, 170, '#ffb04a', 0.6) +
    s.lit(
      s.turned(pirate, 120, h * 0.93, 0.86, { armL: [-104, -20], armR: [40, -60] }) +
        s.turned('fat_band-red_rags-blue', 192, h * 0.9, 0.84, { armL: [-80, -40], armR: [110, 30] }) +
        s.who('soldier_band-blue_shirt-red', 372, h * 0.9, 0.84, { armL: [-116, -20], armR: [60, -70] }) +
        s.who('soldier_hat-black_coat-red', 446, h * 0.94, 0.88, { armL: [-84, -20], armR: [108, 20] }),
      { from: [0, -0.6], light: '#ffd08a', shade: '#5a2434', dark: 0.16 },
    ) +
    soup(280, h * 0.94, 1.2) +
    put(
      236,
      h * 0.6,
      0.9,
      inked([box(-3, -30, 6, 60, '#dca566'), { d: disc(0, 34, 12, 9), fill: '#b9804a' }], 2),
      -30,
    ) +
    put(
      326,
      h * 0.58,
      0.9,
      inked(
        [{ d: 'M-20 6Q-24 -8 -10 -8Q-8 -22 4 -14Q16 -20 18 -6Q28 4 14 10Q-4 16 -20 6Z', fill: '#e6c07a' }],
        2,
      ),
      10,
    ),
  // Letters to everybody who is away.
  3611: (s, h) =>
    s.sea('dusk', 'kites', { land: 'jpn', sun: [0.78, 0.66] }) +
    repeat(16, (i) => {
      const t = i / 15;
      return kite(
        250 + 300 * t ** 1.3 + (i % 3) * 12,
        h * (0.5 - 0.42 * t) - (i % 4) * 12 + 30 * t,
        0.75 - 0.58 * t,
        -14 + (i % 3) * 12,
        ['#d9503c', '#e8a04a', '#c8506a'][i % 3],
      );
    }) +
    kite(170, h * 0.24, 0.96, -16, '#d9503c') +
    kite(70, h * 0.3, 0.7, 8, '#e8a04a') +
    strokes(
      `M142 ${f(h * 0.64)}Q170 ${f(h * 0.5)} 166 ${f(h * 0.34)}` +
        `M250 ${f(h * 0.66)}Q282 ${f(h * 0.56)} 262 ${f(h * 0.5)}`,
      '#fff6e0',
      1.8,
    ) +
    s.turned('girl_bun-black_robe-red', 112, h * 0.92, 0.86, { armL: [-120, -8], armR: [10, -20], head: 8 }) +
    s.turned('short_curl-brown_shirt-blue', 222, h * 0.94, 0.66, {
      armL: [-118, -10],
      armR: [-104, -10],
      head: 8,
    }) +
    s.tree('blossom', 28, h * 0.88, 130),
  // Jellyfish don't wave.
  3612: (s, h) =>
    s.sea('night', 'street', { level: 0.3, sun: [0.84, 0.4] }) +
    s.below(h * 0.33, '#2c5c8a', '#0e1c44') +
    s.ship('night', 'sloop_white', 2, 150, h * 0.24, 104) +
    repeat(7, (i) => {
      const x = 8 + i * 80;
      const top = h * (0.66 + 0.05 * (i % 3));
      const tone = ['#1c2f5c', '#243a6a', '#1f3460'][i % 3];
      return (
        `<path d="M${x} ${f(h)}V${f(top)}L${x + 34} ${f(top - 30)}L${x + 68} ${f(top)}V${f(h)}Z" ` +
        `fill="${tone}"/>` +
        `<path d="M${x + 12} ${f(top + 14)}h16v20h-16ZM${x + 42} ${f(top + 14)}h16v20h-16Z` +
        `M${x + 12} ${f(top + 52)}h16v20h-16Z" fill="#ffd98a"/>`
      );
    }) +
    repeat(5, (i) => s.shine(60 + i * 112, h * 0.8, 60, '#ffcf7a', 0.5)) +
    strokes(`M196 ${f(h * 0.62)}Q290 ${f(h * 0.7)} 372 ${f(h * 0.6)}`, '#cfe4ea', 2) +
    `<path d="M222 ${f(h * 0.645)}h26l-2 26h-22ZM262 ${f(h * 0.655)}h12l2 30h-6l-2 -16l-3 16h-6Z` +
    `M300 ${f(h * 0.65)}h28v22h-28Z" fill="#f4f8f4"/>` +
    s.lit(
      s.turned('girl_bun-gray_apron-blue', 412, h * 0.99, 0.82, {
        armL: [-116, -20],
        armR: [20, -30],
        head: 8,
      }),
      { from: [0, -1], light: '#bfe8ff', shade: '#1f3f70', dark: 0.3 },
    ) +
    `<path d="${disc(440, h * 0.46, 5)}${disc(452, h * 0.4, 7)}${disc(446, h * 0.52, 3.4)}" ` +
    'fill="none" stroke="#cfeef4" stroke-width="2"/>',

  // --- The second book ---
  // First come, first served: there is one bollard, and there are three flags.
  H1001: (s, h) => {
    const flag = (cloth, sign) => ({
      holds: put(
        0,
        0,
        1,
        inked(
          [
            { d: 'M-3 -104H3V20H-3Z', fill: '#dca566' },
            { d: 'M3 -102Q26 -112 50 -98T78 -96V-60Q60 -66 44 -62T3 -64Z', fill: cloth },
          ],
          2.2,
        ) + `<path d="${disc(38, -82, 10)}" fill="${sign}"/>`,
      ),
    });
    const run = (look, x, foot, k, up) => [look, x, foot, k, {
      lean: 12,
      up,
      legL: [-52, 20],
      legR: [44, 50],
      armL: [-80, -30],
      armR: [50, -60],
    }];
    return (
      s.sea('dusk', 'flags', { sun: [0.22, 0.6] }) +
      s.ship('dusk', 'junk_east', 6, 500, h * 0.55, 108) +
      s.ship('dusk', 'longship_ice', 6, 392, h * 0.54, 92) +
      s.ship('dusk', 'galleon_holy', 6, 292, h * 0.55, 104) +
      inked(
        [
          { d: `M-9 ${f(h * 0.8)}H569V${f(h * 0.87)}H-9Z`, fill: '#c98f56' },
          {
            d:
              `M60 ${f(h * 0.87)}h18V${f(h + 9)}h-18ZM260 ${f(h * 0.87)}h18V${f(h + 9)}h-18Z` +
              `M460 ${f(h * 0.87)}h18V${f(h + 9)}h-18Z`,
            fill: '#7a4d3a',
          },
        ],
        2.6,
      ) +
      put(
        66,
        h * 0.805,
        1.1,
        inked(
          [
            { d: 'M-15 0V-34H15V0Z', fill: '#7a6a70' },
            { d: disc(0, -36, 21, 9), fill: '#9a8a90' },
          ],
          2.4,
        ),
      ) +
      s.icon('cat', 66, h * 0.7, 50) +
      s.who(...run('soldier_bun-black_robe-red', 196, h * 0.82, 0.92, 6), flag('#d9566f', '#fff6e0')) +
      s.who(...run('soldier_beard-brown_fur-blue', 324, h * 0.84, 0.92, 2), flag('#4f9fd8', '#f4fbff')) +
      s.who(...run('fat_bald-brown_robe-gold', 452, h * 0.83, 0.92, 5), flag('#f0cf5f', '#b8372c'))
    );
  },
  // One of the lamps turns round and comes home.
  H1002: (s, h) =>
    openNight(s, h) +
    repeat(26, (i) => {
      const t = (i / 26) ** 1.5;
      const [x, y, k] = [350 + Math.sin(i * 2.4) * (16 + 200 * t), h * (0.52 + 0.4 * t), 0.16 + 0.56 * t];
      return (
        `<path d="${disc(x, y + 26 * k, 26 * k, 3 * k)}${disc(x + 3, y + 36 * k, 16 * k, 2.4 * k)}" ` +
        'fill="#ffc46a" fill-opacity=".55"/>' +
        paperLamp(x, y, k)
      );
    }) +
    // one of them has turned round
    strokes(
      `M420 ${f(h * 0.66)}Q330 ${f(h * 0.62)} 292 ${f(h * 0.72)}T238 ${f(h * 0.82)}`,
      '#ffe0a0',
      3,
      ' stroke-opacity=".6" stroke-dasharray="14 8"',
    ) +
    s.shine(224, h * 0.8, 90, '#ffb84a', 0.9) +
    hill(h, 0.5) +
    paperLamp(224, h * 0.8, 1.2) +
    s.shine(110, h * 0.7, 150, '#ff9a3c', 0.4) +
    s.lit(
      s.turned('girl_bun-gray_apron-blue', 56, h * 0.95, 0.98, {
        lean: -4,
        armL: [-30, -90],
        armR: [-20, -90],
        head: -3,
      }) +
        s.turned('short_curl-brown_shirt-blue', 136, h * 0.98, 0.74, {
          lean: -10,
          armL: [-84, -4],
          armR: [-60, -20],
          head: 5,
        }),
      { from: [1, 0], deep: 3, light: '#ffd08a', shade: '#3a2f5c', dark: 0.16 },
    ),
  // "Upstairs, please be quiet."
  H1003: (s, h) =>
    s.sea('day', 'shells', { sun: [0.82, 0.4] }) +
    [[0.6, 9, 0.5], [0.7, 10, 0.72]]
      .map(([y, many, k]) =>
        repeat(many, (i) =>
          s.icon(
            ['spiral-shell', 'oyster'][(i * 7) % 3 ? 0 : 1],
            W / 2 + (i - (many - 1) / 2) * 62 * k * 1.14,
            h * y + 14,
            48 * k,
          ),
        ),
      )
      .join('') +
    s.who('soldier_fish-blue_shirt-blue', 280, h * 1.24, 1.1, { armL: [-118, -40], armR: [6, -20] }) +
    strokes(`M212 ${f(h * 0.975)}${'q11 -7 22 0'.repeat(6)}`, '#f4ffff', 4),
  // Bowls are cheaper than bells.
  H1004: (s, h) =>
    openNight(s, h) +
    [[120, 0.2, '#ff9a6a'], [430, 0.16, '#ffe07a']]
      .map(
        ([x, y, c]) =>
          s.shine(x, h * y, 90, c, 0.5) +
          repeat(14, (i) =>
            strokes(
              `M${f(x + Math.cos(i * 0.449) * 16)} ${f(h * y + Math.sin(i * 0.449) * 16)}` +
                `L${f(x + Math.cos(i * 0.449) * 44)} ${f(h * y + Math.sin(i * 0.449) * 44)}`,
              c,
              3,
            ),
          ),
      )
      .join('') +
    hill(h, 1) +
    s.shine(280, h * 0.9, 330, '#ffa04a', 0.55) +
    s.lit(
      [
        [sailor, 84, 0.84],
        ['girl_bun-gray_apron-blue', 182, 0.86],
        [cook, 284, 0.92],
        ['short_curl-brown_shirt-blue', 378, 0.74],
        [old, 466, 0.86],
      ]
        .map(([look, x, k], i) =>
          s.who(
            look,
            x,
            h * (0.95 - 0.03 * (i % 2)),
            k,
            { armL: [-84, -30], armR: [-30, -90] },
            {
              holds: put(
                -6,
                -4,
                1,
                inked(
                  [
                    {
                      d: 'M-17 -10H17Q15 6 6 8H-6Q-15 6 -17 -10Z',
                      fill: ['#e6d9bd', '#b9744a', '#6f93a6'][i % 3],
                    },
                  ],
                  2,
                ),
              ),
            },
          ),
        )
        .join(''),
      { from: [0, -1], deep: 3, light: '#ffd98a', shade: '#4a2f5c', dark: 0.12 },
    ),
  // All clocks of the world, and nobody struck them.
  H1005: (s, h) =>
    openNight(s, h) +
    s.shine(280, h * 0.42, 220, '#ffe0a0', 0.6) +
    inked(
      [
        {
          d: `M196 ${f(h + 9)}V${f(h * 0.34)}L280 ${f(h * 0.04)}L364 ${f(h * 0.34)}V${f(h + 9)}Z`,
          fill: '#2f3a6a',
        },
      ],
      3,
    ) +
    `<path d="${disc(280, h * 0.46, 62)}" fill="#fff0c4" stroke="${ink}" stroke-width="5"/>` +
    repeat(12, (i) => {
      const [x, y] = [280 + Math.sin(i * 0.5236) * 50, h * 0.46 - Math.cos(i * 0.5236) * 50];
      return `<path d="${disc(x, y, i % 3 ? 2.4 : 4.4)}" fill="${ink}"/>`;
    }) +
    strokes(`M280 ${f(h * 0.46)}H324`, ink, 5) +
    strokes(`M280 ${f(h * 0.46)}L308 ${f(h * 0.46 + 5)}`, ink, 8) +
    inked(
      [
        {
          d: `M238 ${f(h + 9)}V${f(h * 0.82)}Q280 ${f(h * 0.68)} 322 ${f(h * 0.82)}V${f(h + 9)}Z`,
          fill: '#141c40',
        },
      ],
      2,
    ) +
    put(
      280,
      h * 0.97,
      0.42,
      inked(
        [
          { d: 'M-45 4C-35 -14 -29 -54 -25 -71C-9 -90 9 -90 25 -71C29 -54 35 -14 45 4Z', fill: '#e0a63c' },
          { d: disc(0, 8, 9), fill: '#8a5a2c' },
        ],
        4,
      ),
      12,
    ) +
    [84, 476]
      .map(
        (x, i) =>
          inked(
            [
              {
                d:
                  `M${x - 46} ${f(h + 9)}V${f(h * 0.66)}L${x} ${f(h * 0.5)}` +
                  `L${x + 46} ${f(h * 0.66)}V${f(h + 9)}Z`,
                fill: '#26305c',
              },
            ],
            2.4,
          ) +
          `<path d="${disc(x, h * 0.74, 23)}" fill="#ffe9b0"/>` +
          strokes(`M${x} ${f(h * 0.74)}h16M${x} ${f(h * 0.74)}l9 2`, ink, 3.4) +
          strokes(
            `M${x - 62 + i * 4} ${f(h * 0.62)}q-8 12 0 26M${x + 58} ${f(h * 0.62)}q8 12 0 26`,
            '#ffe9b0',
            3,
          ),
      )
      .join(''),
  // The tax collector rows after it.
  H1006: (s, h) =>
    s.sea('day', 'turtle', { sun: [0.84, 0.4] }) +
    inked(
      [
        {
          d:
            `M430 ${f(h * 0.72)}Q452 ${f(h * 0.5)} 494 ${f(h * 0.52)}` +
            `Q532 ${f(h * 0.56)} 520 ${f(h * 0.68)}Q500 ${f(h * 0.78)} 440 ${f(h * 0.82)}Z`,
          fill: '#8fbf6a',
        },
        {
          d: `M196 ${f(h * 0.8)}Q220 ${f(h * 0.42)} 330 ${f(h * 0.42)}Q440 ${f(h * 0.44)} 456 ${f(h * 0.8)}Z`,
          fill: '#5a8f52',
        },
      ],
      3,
    ) +
    strokes(
      `M262 ${f(h * 0.8)}L290 ${f(h * 0.62)}H362L394 ${f(h * 0.8)}` +
        `M290 ${f(h * 0.62)}L268 ${f(h * 0.48)}M362 ${f(h * 0.62)}L390 ${f(h * 0.48)}`,
      '#3f6a3c',
      4,
    ) +
    `<path d="${disc(498, h * 0.6, 6)}" fill="${ink}"/>` +
    strokes(`M500 ${f(h * 0.7)}Q512 ${f(h * 0.7)} 519 ${f(h * 0.66)}`, ink, 3) +
    s.draws({ draw: 'building', kind: 'houses', style: 'fre' }, 330, h * 0.46, 104) +
    s.tree('palm', 250, h * 0.5, 96) +
    s.draws({ draw: 'building', kind: 'cottage', style: 'fre' }, 408, h * 0.5, 58) +
    strokes(`M176 ${f(h * 0.82)}${'q16 -8 32 0'.repeat(11)}`, '#f4ffff', 4) +
    rowing(s, 82, h * 0.88, clerk),
  // Forty years of post.
  H1007: (s, h) =>
    s.sea('dusk', 'post', { sun: [0.66, 0.7] }) +
    repeat(24, (i) => {
      const t = (i / 24) ** 1.5;
      return bottle(
        372 + Math.sin(i * 2.2) * (14 + 170 * t),
        h * (0.53 + 0.42 * t),
        0.2 + 0.8 * t,
        Math.sin(i * 5) * 50,
      );
    }) +
    inked(
      [
        box(-9, h * 0.82, 196, 14, '#c98f56'),
        box(30, h * 0.86, 14, 90, '#8a5a38'),
        box(146, h * 0.86, 14, 90, '#8a5a38'),
      ],
      2.4,
    ) +
    s.lit(
      s.turned(
        'soldier_beard-gray_coat-blue',
        126,
        h * 0.83,
        0.94,
        { lean: -8, armL: [-64, -14], armR: [10, -20] },
        { holds: bottle(-4, 0, 0.9, 20) },
      ),
      { from: [1, -0.3], light: '#ffd08a', shade: '#4a2f5c', dark: 0.2 },
    ) +
    sack(44, h * 0.83, 0.96),
  H1008: (s, h) => fishRain(s, h, heroes.bells, { armL: [-104, -40], armR: [6, -20] }, true),
  // The sun forgot to set.
  H1009: (s, h) =>
    s.sea('day', 'long', { land: 'fre', sun: [0.62, 0.5] }) +
    put(
      347,
      h * 0.27,
      1,
      `<path d="${disc(0, 0, 66)}" fill="#ffd85a" stroke="${ink}" stroke-width="3"/>` +
        `<path d="${disc(-34, 16, 13, 9)}${disc(34, 16, 13, 9)}" fill="#f2907a"/>` +
        strokes('M-28 -6q9 -10 18 0M10 -6q9 -10 18 0', ink, 4) +
        `<path d="${disc(0, 24, 9, 7)}" fill="${ink}"/>`,
    ) +
    s.turned('short_curl-brown_shirt-blue', 158, h * 0.93, 0.92, {
      armL: [-30, -40],
      armR: [20, -60],
      head: 12,
    }) +
    strokes(`M206 ${f(h * 0.58)}q26 -16 42 -34M212 ${f(h * 0.64)}q36 -14 60 -44`, '#ffffff', 4) +
    s.icon('rooster', 50, h * 0.9, 74) +
    put(86, h * 0.6, 1, strokes('M0 0l14 -8M2 12l16 0', ink, 3)),
  // A sack of rice is nothing, and so is a speaker.
  H1010: (s, h) =>
    s.sea('dusk', 'scales', { land: 'fre', sun: [0.5, 0.5] }) +
    inked(
      [
        box(272, h * 0.16, 16, h * 0.74, '#e0a63c'),
        box(220, h * 0.88, 120, 16, '#c98f2e'),
        box(108, h * 0.2, 344, 12, '#ffcf4d'),
        { d: disc(280, h * 0.17, 17), fill: '#ffe08a' },
      ],
      3,
    ) +
    strokes(
      `M116 ${f(h * 0.24)}L66 ${f(h * 0.7)}M116 ${f(h * 0.24)}L166 ${f(h * 0.7)}` +
        `M444 ${f(h * 0.24)}L394 ${f(h * 0.7)}M444 ${f(h * 0.24)}L494 ${f(h * 0.7)}`,
      '#8a5a2c',
      3,
    ) +
    sack(116, h * 0.71, 1.2) +
    s.who('fat_hat-brown_coat-gold', 444, h * 0.715, 0.84, { armL: [-30, -80], armR: [40, -110] }) +
    inked(
      [
        {
          d:
            `M52 ${f(h * 0.7)}H180Q166 ${f(h * 0.79)} 116 ${f(h * 0.79)}T52 ${f(h * 0.7)}Z` +
            `M380 ${f(h * 0.7)}H508Q494 ${f(h * 0.79)} 444 ${f(h * 0.79)}T380 ${f(h * 0.7)}Z`,
          fill: '#ffcf4d',
        },
      ],
      2.6,
    ) +
    s.who('short_curl-brown_shirt-blue', 222, h * 0.97, 0.64, { head: 10, armL: [-20, -60] }),
  // Last winter's "dinner is ready", thawed.
  H1011: (s, h) =>
    s.sea('day', 'thaw', { land: 'ice', sun: [0.82, 0.4] }) +
    inked(
      [
        {
          d:
            `M48 ${f(h * 0.82)}L66 ${f(h * 0.4)}L140 ${f(h * 0.3)}L206 ${f(h * 0.44)}` +
            `L220 ${f(h * 0.82)}Q130 ${f(h * 0.9)} 48 ${f(h * 0.82)}Z`,
          fill: '#bfe2f0',
        },
      ],
      3,
    ) +
    // bright on top and towards the sun, with cracks, and snow about its foot
    `<path d="M66 ${f(h * 0.4)}L140 ${f(h * 0.3)}L206 ${f(h * 0.44)}L134 ${f(h * 0.5)}Z" fill="#fff"/>` +
    `<path d="M50 ${f(h * 0.81)}L66 ${f(h * 0.4)}L134 ${f(h * 0.5)}` +
    `L120 ${f(h * 0.86)}Q80 ${f(h * 0.85)} 50 ${f(h * 0.81)}Z" fill="#8fc0da"/>` +
    `<path d="M170 ${f(h * 0.47)}L206 ${f(h * 0.44)}L218 ${f(h * 0.81)}` +
    `L186 ${f(h * 0.85)}L160 ${f(h * 0.66)}Z" fill="#dff3f8"/>` +
    strokes(
      `M84 ${f(h * 0.44)}L94 ${f(h * 0.58)}L82 ${f(h * 0.7)}` +
        `M150 ${f(h * 0.5)}L144 ${f(h * 0.62)}L156 ${f(h * 0.76)}`,
      '#5f9cbc',
      2.6,
    ) +
    `<path d="M18 ${f(h * 0.89)}Q40 ${f(h * 0.76)} 78 ${f(h * 0.8)}` +
    `Q110 ${f(h * 0.83)} 146 ${f(h * 0.8)}Q196 ${f(h * 0.74)} 224 ${f(h * 0.79)}` +
    `Q250 ${f(h * 0.83)} 258 ${f(h * 0.89)}Q130 ${f(h * 0.97)} 18 ${f(h * 0.89)}Z" fill="#f8fdff"/>` +
    inked(
      [
        {
          d:
            `M160 ${f(h * 0.3)}Q150 ${f(h * 0.08)} 250 ${f(h * 0.08)}Q340 ${f(h * 0.1)} 330 ${f(h * 0.24)}` +
            `Q320 ${f(h * 0.36)} 230 ${f(h * 0.35)}L176 ${f(h * 0.43)}Q184 ${f(h * 0.36)} 160 ${f(h * 0.3)}Z`,
          fill: '#fffdf4',
        },
      ],
      2.6,
    ) +
    put(246, h * 0.3, 0.56, inked([{ d: 'M-40 -30H40Q38 0 16 4H-16Q-38 0 -40 -30Z', fill: '#d9604a' }], 3)) +
    strokes(`M240 ${f(h * 0.19)}q-5 -6 0 -11t0 -10M254 ${f(h * 0.19)}q-5 -6 0 -11t0 -10`, '#b8a890', 3) +
    [[sailor, 330, 0.8], [old, 416, 0.86], [captain, 504, 0.86]]
      .map(([look, x, k], i) =>
        s.who(
          look,
          x,
          h * (0.96 - i * 0.02),
          k,
          { lean: 10, legL: [-40, 20], legR: [34, 40], armL: [-90, -20], armR: [60, -50] },
          {
            holds: put(
              -4,
              -2,
              0.8,
              inked([{ d: 'M-17 -10H17Q15 6 6 8H-6Q-15 6 -17 -10Z', fill: '#e6d9bd' }], 2),
            ),
          },
        ),
      )
      .join(''),
  // Nine thousand excuses.
  H1012: (s, h) =>
    s.sea('dusk', 'cranes', { land: 'jpn', sun: [0.7, 0.6] }) +
    repeat(26, (i) => {
      const t = i / 25;
      return crane(
        190 + 370 * t + Math.sin(i * 2.1) * 30 * (1 - t),
        h * (0.56 - 0.44 * t + Math.sin(i * 3.7) * 0.08),
        0.72 - 0.52 * t,
        -12 + Math.sin(i * 1.3) * 14,
      );
    }) +
    inked([box(-12, h * 0.2, 172, h, '#a86a4a')], 3) +
    // Boards, in the evening sun at the right and in the shade of the eaves
    strokes(
      repeat(11, (i) => `M-10 ${f(h * (0.3 + 0.07 * i))}H158`),
      '#7f4a38',
      2.2,
      ' stroke-opacity=".7"',
    ) +
    `<path d="M-10 ${f(h * 0.2)}H158V${f(h * 0.29)}H-10Z" fill="#4a2a4a" fill-opacity=".45"/>` +
    `<path d="M142 ${f(h * 0.29)}H158V${f(h)}H142Z" fill="#ffc890" fill-opacity=".6"/>` +
    inked([{ d: `M-20 ${f(h * 0.22)}H178L150 ${f(h * 0.06)}H-20Z`, fill: '#3f5a70' }], 3) +
    strokes(
      `M-10 ${f(h * 0.14)}H163${repeat(8, (i) => `M${8 + i * 20} ${f(h * 0.06)}l${i * 3} ${f(h * 0.16)}`)}`,
      '#26405a',
      2.2,
    ) +
    strokes(`M150 ${f(h * 0.075)}L174 ${f(h * 0.205)}`, '#ffd0a0', 3) +
    inked([box(14, h * 0.35, 124, 140, '#6b4230'), box(24, h * 0.38, 104, 120, '#ffe6a8')], 2.4) +
    `<clipPath id="school"><rect x="24" y="${f(h * 0.38)}" width="104" height="120"/></clipPath>` +
    '<g clip-path="url(#school)">' +
    s.turned('soldier_bun-white_robe-blue', 70, h * 0.38 + 168, 0.92, {
      armL: [-84, -10],
      armR: [-60, -30],
    }) +
    '</g>' +
    strokes(`M24 ${f(h * 0.38 + 122)}H128`, ink, 8) +
    crane(140, h * 0.56, 0.6, -6),
  // Who blinks first.
  H1013: (s, h) =>
    openNight(s, h) +
    `<path d="M128 ${f(h * 0.36)}L432 ${f(h * 0.28)}V${f(h * 0.5)}L128 ${f(h * 0.42)}ZM432 ${f(h * 0.36)}` +
    `L128 ${f(h * 0.28)}V${f(h * 0.5)}L432 ${f(h * 0.42)}Z" fill="#fff0b0" fill-opacity=".3"/>` +
    [[112, 1], [448, -1]]
      .map(
        ([x, look]) =>
          `<path d="M${x - 96} ${f(h * 0.8)}Q${x - 60} ${f(h * 0.66)} ${x} ${f(h * 0.68)}` +
          `T${x + 96} ${f(h * 0.8)}Q${x} ${f(h * 0.88)} ${x - 96} ${f(h * 0.8)}Z" fill="#26305c"/>` +
          `${s.shine(x, h * 0.37, 80, '#ffe9a0', 0.6)}${lighthouse(x, h * 0.74, 1.02, look)}`,
      )
      .join('') +
    s.ship('night', 'sloop_green', 2, 280, h * 0.8, 112),
  // A choir without a bass.
  H1014: (s, h) =>
    s.sea('dusk', 'choir', { sun: [0.5, 0.6] }) +
    [[96, 0.62, 108], [210, 0.58, 92], [150, 0.82, 136]]
      .map(([x, y, k]) => s.draws({ draw: 'beast', kind: 'whale', skin: '#5f8fc0' }, x, h * y + k * 0.3, k))
      .join('') +
    s.who(pirate, 372, h * 0.66, 0.62, { armL: [-100, -14], armR: [100, 20], head: -8 }) +
    s.ship('dusk', 'caravel_pirate', 6, 440, h * 0.64, 230) +
    [[262, 0.2, 1], [214, 0.3, 0.7], [312, 0.3, 1.3]]
      .map(([x, y, k]) =>
        put(
          x,
          h * y,
          k,
          '<path d="M0 0V-30L18 -36V-8" stroke="#fff6d0" stroke-width="4.4" fill="none"/>' +
            `<path d="${disc(-5, 1, 7, 5)}${disc(13, -7, 7, 5)}" fill="#fff6d0"/>`,
        ),
      )
      .join(''),
  // Thirty thousand books, two chairs and a scholar.
  H1015: (s, h) =>
    s.sea('day', 'books', { land: 'fre', sun: [0.84, 0.4] }) +
    repeat(
      9,
      (i) =>
        inked(
          [
            box(
              206 + Math.sin(i * 2.3) * 14,
              h * 0.93 - 20 * (i + 1),
              130 - (i % 3) * 12,
              19,
              ['#b8372c', '#3f7fb5', '#5f8f46', '#e0a63c', '#8a52b3'][i % 5],
            ),
          ],
          2.2,
        ) +
        `<path d="M${f(222 + Math.sin(i * 2.3) * 14)} ${f(h * 0.93 - 20 * i - 6)}h90" ` +
        'stroke="#fff6e0" stroke-width="4"/>',
    ) +
    s.who('soldier_beard-white_robe-gold', 270, h * 0.93 - 164, 0.74, {
      legL: [-84, 80],
      legR: [-78, 76],
      armL: [-60, -40],
      armR: [-50, -50],
    }) +
    put(
      234,
      h * 0.93 - 216,
      0.9,
      inked([{ d: 'M0 0L-24 -8V18L0 26L24 18V-8Z', fill: '#b8372c' }], 2) +
        '<path d="M0 2L-20 -5V15L0 22L20 15V-5Z" fill="#fffaf0"/>' +
        strokes('M0 2V22', ink, 1.6),
    ) +
    s.icon('chair', 116, h * 0.94, 92) +
    s.icon('chair', 418, h * 0.92, 84, { flip: true }) +
    s.turned(clerk, 496, h * 0.95, 0.84, { armL: [-30, -90], armR: [104, 40] }),
  // The loneliest day of the year has guests.
  H1016: (s, h) =>
    openNight(s, h) +
    s.shine(280, h * 0.38, 200, '#ffd27a', 0.8) +
    inked(
      [
        {
          d: `M170 ${f(h * 0.84)}V${f(h * 0.62)}H390V${f(h * 0.84)}Q280 ${f(h * 0.92)} 170 ${f(h * 0.84)}Z`,
          fill: '#f6dcb4',
        },
        { d: `M206 ${f(h * 0.64)}V${f(h * 0.44)}H354V${f(h * 0.64)}Z`, fill: '#fff4dc' },
      ],
      3,
    ) +
    `<path d="M170 ${f(h * 0.62)}H390V${f(h * 0.68)}${'q-14 16 -27.5 0'.repeat(8)}Z` +
    `M206 ${f(h * 0.44)}H354V${f(h * 0.49)}${'q-12 14 -24.6 0'.repeat(6)}Z" fill="#f2a0b0"/>` +
    repeat(
      5,
      (i) =>
        inked([box(222 + i * 27, h * 0.34, 9, h * 0.1, ['#7fc4dd', '#ffcf4d', '#a7d16a'][i % 3])], 1.8) +
        `<path d="M${226.5 + i * 27} ${f(h * 0.25)}q9 13 0 22q-9 -9 0 -22Z" fill="#ffe27a"/>`,
    ) +
    strokes(`M148 ${f(h * 0.87)}${'q16 -8 33 0'.repeat(8)}`, '#dcecf4', 4) +
    s.ship('night', 'sloop_lamp', 2, 66, h * 0.72, 122) +
    s.ship('night', 'junk_east', 6, 492, h * 0.7, 126) +
    s.ship('night', 'boat_tan', 2, 432, h * 0.92, 88),
  // They want a rest at noon.
  H1017: (s, h) =>
    s.sea('day', 'strike', { sun: [0.3, 0.5] }) +
    s.ship('day', 'galleon_pirate', 6, 390, h * 0.6, 270) +
    inked([{ d: `M250 ${f(h * 0.26)}H366V${f(h * 0.5)}H250Z`, fill: '#fff8e4' }], 2.6) +
    strokes(`M308 ${f(h * 0.5)}V${f(h * 0.7)}`, '#8a5a38', 6) +
    put(
      308,
      h * 0.42,
      0.72,
      `<path d="${disc(0, 0, 34)}" fill="none" stroke="#b8372c" stroke-width="7"/>` +
        inked(
          [{ d: 'M-3 18L-3 -22L3 -26L9 -22V18Z', fill: '#dfe6ea' }, box(-12, 14, 30, 5, '#ffcf4d')],
          1.6,
        ) +
        strokes('M-24 -24L24 24', '#b8372c', 7),
    ) +
    rowing(s, 110, h * 0.86, 'fat_hat-brown_coat-gold') +
    teapot(178, h * 0.84, 0.6),
  // Everybody blows.
  H1018: (s, h) =>
    s.sea('dusk', 'still', { sun: [0.3, 0.6] }) +
    s.ship('dusk', 'caravel_white', 6, 398, h * 0.62, 240, { wind: -0.1 }) +
    inked([{ d: `M-9 ${f(h * 0.86)}H250V${f(h + 9)}H-9Z`, fill: '#a9713f' }], 2.6) +
    [
      ['short_curl-brown_shirt-blue', 52, 0.74],
      ['short_tail-red_shirt-red', 128, 0.7],
      ['short_cap-red_shirt-white', 202, 0.72],
    ]
      .map(
        ([look, x, k], i) =>
          s.turned(look, x, h * 0.87, k, { lean: -6, head: 4, armL: [-20, -80], armR: [10, -90] }) +
          strokes(
            `M${x + 38} ${f(h * (0.56 - i * 0.01))}q16 -8 28 2M${x + 38} ${f(h * 0.6)}q14 4 24 -2`,
            '#fff6e0',
            3.4,
          ),
      )
      .join(''),
  // Nobody admits having laid the table.
  H1019: (s, h) =>
    s.sea('dusk', 'ebb', { sun: [0.5, 0.62] }) +
    `<path d="M-9 ${f(h * 0.6)}Q80 ${f(h * 0.54)} 170 ${f(h * 0.66)}` +
    `Q280 ${f(h * 0.6)} 390 ${f(h * 0.66)}Q480 ${f(h * 0.54)} 569 ${f(h * 0.6)}V${f(h + 9)}H-9Z" ` +
    `fill="#e6c08a" stroke="${ink}" stroke-width="2.4"/>` +
    `<path d="M-9 ${f(h * 0.84)}Q280 ${f(h * 0.7)} 569 ${f(h * 0.84)}V${f(h + 9)}H-9Z" ` +
    'fill="#f6dcaa" fill-opacity=".7"/>' +
    s.draws({ draw: 'building', kind: 'houses', style: 'fre' }, 66, h * 0.7, 130) +
    s.draws({ draw: 'building', kind: 'houses', style: 'wld' }, 494, h * 0.7, 130) +
    `<ellipse cx="280" cy="${f(h * 0.92)}" rx="130" ry="12" fill="#4a2f3c" fill-opacity=".3"/>` +
    s.icon('chair', 184, h * 0.93, 92) +
    s.icon('chair', 376, h * 0.93, 92, { flip: true }) +
    wooden(280, h * 0.93, 1.2) +
    teapot(280, h * 0.78, 1) +
    s.turned(old, 130, h * 0.8, 0.44) +
    s.who('soldier_beard-brown_shirt-blue', 432, h * 0.8, 0.44),
  // The soup is still on.
  H1020: (s, h) =>
    openNight(s, h) +
    s.ship('night', 'galleon_lamp', 2, 420, h * 0.52, 150) +
    s.shine(150, h * 0.56, 210, '#ffb84a', 0.8) +
    inked([box(-9, h * 0.82, 580, 90, '#8a5a38')], 2.6) +
    strokes(`M0 ${f(h * 0.86)}H560`, '#c98f56', 5) +
    soup(262, h * 0.84, 1.25, '#f2cf6b') +
    s.icon('lamp', 120, h * 0.84, 116) +
    put(
      396,
      h * 0.83,
      0.9,
      inked([{ d: 'M-34 -22H34Q32 0 14 2H-14Q-32 0 -34 -22Z', fill: '#b9744a' }], 2.4),
    ) +
    put(
      476,
      h * 0.83,
      0.9,
      inked([{ d: 'M-34 -22H34Q32 0 14 2H-14Q-32 0 -34 -22Z', fill: '#6f93a6' }], 2.4),
    ) +
    s.icon('cat', 46, h * 0.83, 66),
};

const openNight = (s, h) => s.sea('night', `night${Math.round(h)}`, { sun: [0.78, 0.36] });
// A near hill, dark against the sky.
const hill = (h, high = 1) =>
  `<path d="M-9 ${f(h + 9)}V${f(h * 0.84)}` +
  `Q130 ${f(h * (0.84 - 0.12 * high))} 280 ${f(h * (0.84 - 0.06 * high))}` +
  `T569 ${f(h * (0.9 - 0.02 * high))}V${f(h + 9)}Z" fill="#1a2648"/>`;
const rowing = (s, x, y, look) =>
  s.turned(look, x - 4, y + 22, 0.66, { lean: -8, armL: [-70, -16], armR: [-62, -20] }) +
  put(x + 20, y - 8, 1, inked([{ d: 'M-2 -26H2V34L7 40V58H-7V40L-2 34Z', fill: '#dca566' }], 1.8), -38) +
  inked(
    [
      {
        d:
          `M${f(x - 62)} ${f(y - 18)}Q${x} ${f(y - 6)} ${f(x + 62)} ${f(y - 18)}` +
          `Q${f(x + 54)} ${f(y + 14)} ${f(x + 32)} ${f(y + 16)}H${f(x - 32)}` +
          `Q${f(x - 54)} ${f(y + 14)} ${f(x - 62)} ${f(y - 18)}Z`,
        fill: '#a9713f',
      },
    ],
    2.4,
  ) +
  strokes(`M${f(x - 78)} ${f(y + 15)}${'q13 -6 26 0'.repeat(6)}`, '#f4ffff', 3.4);
// Whoever has a pan holds it up; whoever has an umbrella is asked for pardon.
function fishRain(s, h, look, pose, umbrella) {
  const luck = chance(`fish${look}`);
  const colours = ['#e8905a', '#8fb8c8', '#f0c060', '#c0d0d8'];
  return (
    s.sea('storm', 'fish', { sun: [0.5, 0.5] }) +
    repeat(34, () => {
      const [x, y, k] = [luck() * W, luck() * h * 0.86, luck.from(0.45, 1.1)];
      return (
        strokes(`M${f(x + 4)} ${f(y - 46 * k)}l3 -${f(26 * k)}`, '#dce8ea', 2, ' stroke-opacity=".5"') +
        put(
          x,
          y,
          k,
          inked([{ d: 'M-22 0Q-4 -16 18 -2L32 -12V12L18 2Q-4 16 -22 0Z', fill: luck.of(colours) }], 2) +
            `<path d="${disc(-11, -2, 2.6)}" fill="${ink}"/>`,
          luck.from(-110, -60),
        )
      );
    }) +
    inked([box(-9, h * 0.86, 580, 80, '#a9713f')], 2.6) +
    strokes(`M0 ${f(h * 0.9)}H560`, '#dca566', 5) +
    s.who(look, 280, h * 0.88, 1.06, pose) +
    (umbrella
      ? s.icon('umbrella', 236, h * 0.53, 150)
      : put(
          232,
          h * 0.36,
          1,
          inked(
            [{ d: 'M-44 -8H44Q40 12 20 12H-20Q-40 12 -44 -8ZM42 -6L96 -16L98 -8L44 4Z', fill: '#5f6670' }],
            2.6,
          ),
          -8,
        )) +
    s.icon('cat', 420, h * 0.88, 74) +
    put(
      476,
      h * 0.85,
      0.9,
      inked([{ d: 'M-22 0Q-4 -16 18 -2L32 -12V12L18 2Q-4 16 -22 0Z', fill: '#e8905a' }], 2) +
        `<path d="${disc(-11, -2, 2.6)}" fill="${ink}"/>`,
    )
  );
}

export const drawings = {
  entry: {
    defaults: { of: '3602' },
    make({ of }, w, h, tools) {
      const draw =
        entries[of] ?? tools.fail(`an entry is one of ${Object.keys(entries).join(', ')}; not "${of}"`);
      const high = (h * W) / w;
      return framed(
        `<g transform="scale(${f((w / W) * 1000) / 1000})">${draw(stage(high, tools), high)}</g>`,
        w,
        h,
        tools.id,
      );
    },
  },
};
