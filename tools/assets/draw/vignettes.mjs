// Small pictures inside panels, each of which tells its own little story.
import { place } from '../poses.mjs';
import { chance, disc, f, ink, inked, lighter } from './kit.mjs';
import { afloat, framed, hours, openSky, openWater } from './open-sea.mjs';
import { drawings as people, skeleton } from './people.mjs';

const put = (x, y, scale, body, turn = 0) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${+scale.toFixed(3)}) rotate(${turn})">${body}</g>`;
const strokes = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round"${more}/>`;
const glow = (id, colour, stops) =>
  `<radialGradient id="${id}">${stops
    .map(([at, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('')}</radialGradient>`;
const thing = (recipe, x, foot, s, element) => put(x - s / 2, foot - s, 1, element(recipe, s, s));

// Somebody in any pose, his feet at 0, 0 and some 160 high. `holds` is what he has in his left hand.
export function posed(look, pose, element, { holds = '', tilt = 0 } = {}) {
  const [, head, clothes] = look.match(/^\w+?_([\w]+-\w+)_([\w]+-\w+)$/);
  const at = place(pose);
  return Object.keys(skeleton)
    .map((name) => {
      const [cut, colour] = (name === 'head' ? head : clothes).split('-');
      const recipe = { draw: 'part', place: name, cut, colour };
      const { size, pivot } = people.part.measure(recipe);
      const [[x, y], angle] = at[name];
      const joint = `translate(${f(x)} ${f(-y)}) rotate(${f(-angle)})`;
      const held =
        name === 'hand_l' && holds
          ? `<g transform="translate(${f(x)} ${f(-y)}) rotate(${tilt})">${holds}</g>`
          : '';
      return (
        `${held}<g transform="${joint} translate(${f(-size[0] * pivot[0])} ${f(-size[1] * (1 - pivot[1]))})">` +
        `${element(recipe, ...size)}</g>`
      );
    })
    .join('');
}

// Light from one side on whatever is drawn: a bright edge towards it, and the rest in its colour.
function lit(body, { id, from = [1, -0.6], deep = 2.4, light = '#fff0b8', shade = '#5a3a5c', dark = 0.25 }) {
  const it = id();
  const [r, g, b] = [1, 3, 5].map((i) => parseInt(shade.slice(i, i + 2), 16) / 255);
  const row = (tone, i) =>
    [0, 1, 2].map((n) => (n === i ? (1 - dark).toFixed(2) : 0)).join(' ') + ` 0 ${(tone * dark).toFixed(3)}`;
  return (
    `<filter id="${it}" x="-.06" y="-.06" width="1.12" height="1.12" color-interpolation-filters="sRGB">` +
    `<feColorMatrix in="SourceGraphic" result="dark" values="${row(r, 0)} ${row(g, 1)} ${row(b, 2)} 0 0 0 1 0"/>` +
    `<feOffset in="SourceAlpha" dx="${-from[0] * deep}" dy="${-from[1] * deep}" result="away"/>` +
    '<feComposite in="SourceAlpha" in2="away" operator="out" result="edge"/>' +
    `<feFlood flood-color="${light}"/><feComposite in2="edge" operator="in" result="rim"/>` +
    `<feMerge><feMergeNode in="dark"/><feMergeNode in="rim"/></feMerge></filter><g filter="url(#${it})">${body}</g>`
  );
}

const weaponOf = (kind, element) => element({ draw: 'weapon', kind }, 60, 120);
const cap = (colour) =>
  inked(
    [
      { d: 'M-16 6Q-16 -12 0 -12Q16 -12 16 6Z', fill: colour },
      { d: 'M-20 4H20V10H-20Z', fill: lighter(colour, 0.5) },
    ],
    2,
  );
const hat = (colour) =>
  inked([{ d: 'M-26 4Q-14 -2 -12 -14Q0 -22 12 -14Q14 -2 26 4Q0 14 -26 4Z', fill: colour }], 2) +
  strokes('M-13 -4Q0 2 13 -4', '#ffcf4d', 3);
const pants =
  inked([{ d: 'M-20 -24H20L24 30H6L0 -2L-6 30H-24Z', fill: '#fffaf0' }], 2) +
  '<path d="M8 -10h9v10h-9Z" fill="#e8695a"/>' +
  strokes('M-19 -17H19', '#c9b99a', 2);
const chest = (id) => {
  const shine = id();
  return (
    `${glow(shine, '#fff0a0', [[0, 0.95], [0.4, 0.5], [1, 0]])}<ellipse cx="0" cy="-46" rx="92" ry="70" fill="url(#${shine})"/>` +
    inked([{ d: 'M-44 -40L-50 -72Q-46 -90 -34 -90H34Q46 -90 50 -72L44 -40Z', fill: '#7a4d2b' }], 2.6) +
    '<path d="M-40 -42L-45 -70Q-42 -80 -32 -80H32Q42 -80 45 -70L40 -42Z" fill="#4a2a18"/>' +
    inked(
      [
        [-30, -44, 9], [-12, -50, 11], [10, -52, 12], [28, -46, 10], [-20, -42, 8], [0, -44, 10],
        [18, -42, 9],
      ].map(([x, y, r]) => ({ d: disc(x, y, r), fill: '#ffd24d' })),
      1.8,
    ) +
    inked(
      [
        { d: 'M-2 -62L7 -70L16 -62L7 -50Z', fill: '#6fd0e8' },
        { d: 'M-30 -56L-23 -62L-16 -56L-23 -47Z', fill: '#f08aa0' },
      ],
      1.8,
    ) +
    inked([{ d: 'M-46 -42H46V0H-46Z', fill: '#a06a3c' }], 2.6) +
    '<path d="M-44 -24H44" stroke="#7a4d2b" stroke-width="3"/>' +
    inked(
      [
        { d: 'M-34 -42h9v42h-9ZM25 -42h9v42h-9Z', fill: '#ffcf4d' },
        { d: 'M-9 -44H9V-26H-9Z', fill: '#ffcf4d' },
      ],
      1.6,
    )
  );
};

// --- After a battle -----------------------------------------------------------------------------------------------

// Hats fly over our deck. The beaten fleet sails home under the only white thing that it had.
function won(w, h, { id, element }) {
  const [x, level, deck] = [w * 0.6, h * 0.56, h * 0.86];
  const light = hours.day.light;
  const cheer = (at, scale, up, look, turn = 0, holds = '') =>
    put(
      w * at,
      deck + 12 - up,
      scale,
      posed(
        look,
        { armL: [-112 + turn, -14], armR: [116 + turn, 16], legL: [-14, 16], legR: [12, 20], head: turn / 3 },
        element,
        { holds, tilt: -28 },
      ),
    );
  const rail = Array.from(
    { length: 15 },
    (_, i) => `M${f(i * w * 0.075 - 8)} ${f(deck + 3)}l2 9v${f(h)}h7v${f(-h)}l2 -9Z`,
  ).join('');
  const board = (y, deep, fill) => ({ d: `M-9 ${f(y)}H${w + 9}v${deep}H-9Z`, fill });
  const foe = id();
  return framed(
    openSky('day', w, level, id, 'won', [0.6, 0.7]) +
      openWater('day', w, level, h, id, 'won', 0.6) +
      `<g id="${foe}">` +
      afloat(
        'day',
        w * 0.17,
        level - 8,
        112,
        put(
          w * 0.17 - 56,
          level - 64,
          1,
          element({ draw: 'ship', look: 'galleon_pirate', direction: 6, sticker: 1.6 }, 112, 112),
        ),
      ) +
      strokes(`M${f(w * 0.172)} ${f(level - 44)}V${f(level - 116)}`, ink, 4) +
      put(w * 0.172 + 22, level - 94, 0.84, pants, 6) +
      '</g>' +
      lit(
        cheer(0.405, 0.78, 9, 'soldier_cap-red_shirt-white', -8) +
          cheer(0.7, 0.8, 6, 'soldier_beard-brown_shirt-red', 10) +
          cheer(
            0.505,
            0.84,
            0,
            'fat_bald-brown_apron-blue',
            4,
            put(-14, -78, 0.8, weaponOf('pot', element), 24),
          ) +
          cheer(
            0.605,
            0.92,
            3,
            'girl_tail-red_coat-green',
            -6,
            put(-24, -75, 0.8, weaponOf('sabre', element)),
          ),
        { id, light, from: [0, -1], dark: 0.1 },
      ) +
      put(w * 0.4, h * 0.17, 0.74, cap('#3f7fb5'), -24) +
      put(w * 0.5, h * 0.09, 0.7, hat('#4a3a5a'), 18) +
      put(w * 0.745, h * 0.15, 0.72, cap('#c43b2f'), 32) +
      put(w * 0.885, deck + 9, 0.98, chest(id)) +
      thing({ icon: 'cat', sticker: 1.6 }, w * 0.8, deck + 4, 46, element) +
      inked([{ d: rail, fill: '#8a5a38' }], 2) +
      inked([board(deck, 11, '#a9713f'), board(h - 12, 20, '#7a4d2b')], 2.4) +
      `<path d="M0 ${f(deck + 3)}H${w}" stroke="#ffe2a0" stroke-width="3" opacity=".8"/>`,
    w,
    h,
    id,
  );
}

// What is left of us is rowed home. Somebody holds the umbrella.
function lost(w, h, { id, element }) {
  const level = h * 0.5;
  const luck = chance('rain');
  const [lamp] = [id()];
  const rain = Array.from({ length: 90 }, () => `M${f(luck() * w * 1.1)} ${f(luck() * h)}l-6 17`).join('');
  const [bx, by] = [w * 0.47, h * 0.8];
  const [sx, sy] = [w * 0.8, h * 0.5];
  const oar = (x, turn) =>
    put(x, by - 16, 1, inked([{ d: 'M-2 -26H2V34L7 40V58H-7V40L-2 34Z', fill: '#c98f56' }], 1.8), turn);
  const plaster = (x, y, turn) =>
    put(
      x,
      y,
      1,
      inked([{ d: 'M-20 -5Q-22 0 -20 5H20Q22 0 20 -5Z', fill: '#f6dcb4' }], 1.6) +
        '<path d="M-6 -4H6V4H-6Z" fill="#fff6e4"/>',
      turn,
    );
  return framed(
    openSky('storm', w, level, id, 'lost', [0.8, 0.5]) +
      openWater('storm', w, level, h, id, 'lost', 0.8) +
      `${glow(lamp, '#ffd27a', [[0, 0.9], [0.3, 0.45], [1, 0]])}` +
      strokes(
        `M${f(bx + 70)} ${f(by - 14)}Q${f(w * 0.63)} ${f(h * 0.86)} ${f(sx - 52)} ${f(sy + 42)}`,
        ink,
        5,
      ) +
      strokes(
        `M${f(bx + 70)} ${f(by - 14)}Q${f(w * 0.63)} ${f(h * 0.86)} ${f(sx - 52)} ${f(sy + 42)}`,
        '#d9b98a',
        2.4,
      ) +
      `<g transform="rotate(9 ${f(sx)} ${f(sy)})">` +
      afloat(
        'storm',
        sx,
        sy,
        196,
        put(
          sx - 98,
          sy - 98,
          1,
          element({ draw: 'ship', look: 'caravel_free', direction: 6, sticker: 2 }, 196, 196),
        ),
      ) +
      `${plaster(sx - 6, sy + 40, 40)}${plaster(sx - 6, sy + 40, -48)}${plaster(sx + 34, sy - 34, 16)}</g>` +
      `<ellipse cx="${f(bx - 62)}" cy="${f(by - 56)}" rx="120" ry="84" fill="url(#${lamp})"/>` +
      lit(
        put(
          bx - 34,
          by + 22,
          0.62,
          posed('soldier_bald-black_shirt-white', { lean: -14, armL: [-70, -16], armR: [-62, -20] }, element),
        ) +
          put(
            bx + 6,
            by + 22,
            0.62,
            posed('soldier_beard-gray_shirt-red', { lean: -14, armL: [-70, -16], armR: [-62, -20] }, element),
          ) +
          put(
            bx + 48,
            by + 20,
            0.62,
            posed('girl_tail-black_coat-green', { armL: [-104, -46], armR: [10, -60] }, element),
          ) +
          put(bx + 2, by - 118, 1, element({ icon: 'umbrella', sticker: 1.4 }, 76, 76), -6),
        { id, light: '#ffd890', from: [-1, -0.2], shade: '#2f3f5c', dark: 0.16 },
      ) +
      oar(bx - 52, 38) +
      oar(bx - 12, 38) +
      inked(
        [
          {
            d: `M${f(bx - 84)} ${f(by - 24)}Q${f(bx)} ${f(by - 8)} ${f(bx + 82)} ${f(by - 24)}Q${f(bx + 74)} ${f(by + 14)} ${f(bx + 46)} ${f(by + 18)}H${f(bx - 46)}Q${f(bx - 76)} ${f(by + 14)} ${f(bx - 84)} ${f(by - 24)}Z`,
            fill: '#8a5a38',
          },
        ],
        2.4,
      ) +
      strokes(
        `M${f(bx - 80)} ${f(by - 12)}Q${f(bx)} ${f(by + 4)} ${f(bx + 78)} ${f(by - 12)}`,
        '#c98f56',
        3.4,
      ) +
      thing({ icon: 'lamp' }, bx - 78, by - 22, 40, element) +
      strokes(`M${f(bx - 104)} ${f(by + 16)}q13 -6 26 0t26 0t26 0t26 0t26 0t26 0t26 0t26 0`, '#dfe8e4', 3) +
      `<path d="${rain}" stroke="#dce8ea" stroke-width="1.5" stroke-opacity=".4"/>`,
    w,
    h,
    id,
  );
}

const stories = { won, lost };

export const drawings = {
  vignette: {
    defaults: { story: 'won' },
    make: ({ story }, w, h, tools) =>
      (stories[story] ?? tools.fail(`a story is one of ${Object.keys(stories).join(', ')}; not "${story}"`))(
        w,
        h,
        tools,
      ),
  },
};
