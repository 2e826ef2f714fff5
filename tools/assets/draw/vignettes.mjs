// Small pictures inside panels, each of which tells its own little story.
import { chance, disc, f, ink, inked, lighter, mix } from './kit.mjs';
import { framed, hours, openSky, openWater, underSail } from './open-sea.mjs';
import { flipped, glow, hat, heroes, lit, posed, put, strokes, thing } from './staging.mjs';

const weaponOf = (kind, element) => element({ draw: 'weapon', kind }, 60, 120);
const cap = (colour) =>
  inked(
    [
      { d: 'M-16 6Q-16 -12 0 -12Q16 -12 16 6Z', fill: colour },
      { d: 'M-20 4H20V10H-20Z', fill: lighter(colour, 0.5) },
    ],
    2,
  );
const pants =
  inked([{ d: 'M-20 -24H20L24 30H6L0 -2L-6 30H-24Z', fill: '#fffaf0' }], 2) +
  '<path d="M8 -10h9v10h-9Z" fill="#e8695a"/>' +
  strokes('M-19 -17H19', '#c9b99a', 2);
const chest = (id) => {
  const shine = id();
  return (
    glow(shine, '#fff0a0', [[0, 0.95], [0.4, 0.5], [1, 0]]) +
    `<ellipse cx="0" cy="-46" rx="92" ry="70" fill="url(#${shine})"/>` +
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

// Evening after a battle, on our deck. The captain has the sun, the cook has the soup, the boy has the best place, and
// somebody has earned his sleep. Whoever was beaten goes home under the only white thing that there was: a fleet, or the
// `monster` of a picture before the battle, where it has the `flag` at [x, y].
function won(w, h, { id, element, hero, monster, flag }) {
  const level = h * 0.55;
  const there = (x, y) => [w * 0.18 + (x - 0.64) * 240, level + 22 + (y - 0.9) * 140];
  const limb = ([what, x, y, size]) => {
    const [cx, cy] = there(x, y);
    return thing(what, cx, cy + size * 70, size * 140, element);
  };
  const { light, sky } = hours.gold;
  const deck = (x) => h * (0.98 - 0.16 * (x / w));
  const on = (x, scale, look, pose, extra, back) =>
    `<ellipse cx="${f(x)}" cy="${f(deck(x))}" rx="${f(30 * scale)}" ry="${f(6 * scale)}" ` +
    'fill="#3a1c18" fill-opacity=".4"/>' +
    put(x, deck(x), scale, (back ? flipped : String)(posed(look, pose, element, extra)));
  const rope = (d, wide = 3) => strokes(d, '#4a2f26', wide + 1.6) + strokes(d, '#c99a62', wide);
  const ladder = [0.16, 0.3, 0.44, 0.58, 0.72, 0.86]
    .map((t) => `M${f(w - 84 - 52 * t + 22 * t)} ${f(-8 + 210 * t)}H${f(w + 12)}`)
    .join('');
  const smoke = [[0, 0, 9], [-16, -14, 13], [-36, -24, 17], [-62, -32, 21]]
    .map(([dx, dy, r]) => disc(w * 0.15 + dx, level - 32 + dy, r, r * 0.8))
    .join('');
  const seated = { legL: [-84, 66], legR: [-62, 50], up: -30 };
  return framed(
    openSky('gold', w, level, id, 'won', [0.47, 0.6]) +
      openWater('gold', w, level, h, id, 'won', 0.47) +
      (monster
        ? monster.slice(1).map(limb).join('') // without the ship that it met
        : `<path d="${smoke}" fill="${mix(sky[0], '#6a5a64', 0.6)}" fill-opacity=".4"/>` +
          underSail('gold', 'galleon_tan', true, w * 0.17, level - 14, 104, { id, element }) +
          strokes(`M${f(w * 0.166)} ${f(level - 66)}V${f(level - 124)}`, ink, 3.6)) +
      put(...(monster ? there(...flag) : [w * 0.166 + 24, level - 104]), 0.9, pants, 6) +
      put(w * 0.35, level + 14, 0.4, hat('#8a4a3a'), -20) +
      // our deck, which rises towards the wheel
      `<path d="M-9 ${f(h + 9)}V${f(deck(0) - 6)}L${w + 9} ${f(deck(w) - 12)}V${h + 9}Z" ` +
      `fill="#b07a48" stroke="${ink}" stroke-width="2.6"/>` +
      strokes(
        [0.3, 0.62]
          .map((t) => `M${f(w * t * 0.9)} ${h + 4}L${w + 9} ${f(deck(w) + 8 + 22 * (1 - t))}`)
          .join(''),
        '#7a4d2b',
        2,
      ) +
      strokes(`M-9 ${f(deck(0) - 4)}L${w + 9} ${f(deck(w) - 10)}`, light, 3.4) +
      rope(
        `M${w - 84} -8L${w - 116} ${f(deck(w - 116) - 4)}` +
          `M${w - 44} -8L${w - 62} ${f(deck(w - 62) - 6)}M${w - 6} -8V${f(deck(w) - 8)}`,
        3.4,
      ) +
      rope(ladder, 2.4) +
      lit(
        on(
          w * 0.475,
          1.06,
          hero,
          { lean: -3, head: -4, armL: [-128, -10], armR: [38, -74], legL: [-30, 10], legR: [22, 6] },
          { holds: put(-24, -75, 0.86, weaponOf('sabre', element)), tilt: -18 },
        ) +
          on(
            w * 0.635,
            0.94,
            'fat_bald-brown_apron-blue',
            { lean: -2, armL: [-66, -26], armR: [-50, -30], head: 7 },
            { holds: put(-12, -34, 0.8, weaponOf('pot', element), 0), tilt: 0 },
          ) +
          put(w - 152, deck(w - 152) + 2, 0.78, chest(id)) +
          put(
            w - 78,
            deck(w - 78) + 2,
            0.9,
            posed(
              'soldier_beard-gray_shirt-red',
              { ...seated, lean: 12, head: 16, armL: [-20, -50], armR: [-30, -60] },
              element,
            ),
          ) +
          put(
            w - 58,
            126,
            0.66,
            posed(
              'short_cap-red_shirt-white',
              { lean: -16, armL: [-142, -8], armR: [-120, -30], legL: [-40, 50], legR: [10, 20] },
              element,
            ),
          ),
        { id, light, from: [-0.8, -0.8], deep: 2.8, shade: '#6a3a4c', dark: 0.14 },
      ) +
      put(w * 0.37, h * 0.2, 0.7, cap('#3f7fb5'), -24) +
      // a cannon that is still warm
      put(
        w * 0.3,
        deck(w * 0.3) + 2,
        0.9,
        inked(
          [
            { d: 'M-58 -40L30 -46Q44 -44 44 -32T30 -18L-58 -24Z', fill: '#4a4a58' },
            { d: 'M-64 -42H-54V-22H-64Z', fill: '#6a6a78' },
            { d: 'M-14 -26H40L46 -6H-22Z', fill: '#8a5a38' },
            { d: disc(-8, -7, 9), fill: '#6f4526' },
            { d: disc(32, -7, 9), fill: '#6f4526' },
          ],
          2.4,
        ) + strokes('M-56 -39L28 -44', light, 3),
      ) +
      thing({ icon: 'cat', sticker: 1.4 }, w * 0.315, deck(w * 0.3) - 34, 44, element) +
      put(w * 0.293, deck(w * 0.3) - 74, 0.62, hat('#4a3a5a'), -8),
    w,
    h,
    id,
  );
}

// What is left of us is rowed home. Somebody holds the umbrella, and far away somebody has left a lamp on.
function lost(w, h, { id, element, hero }) {
  const level = h * 0.5;
  const luck = chance('rain');
  const [lamp, beam] = [id(), id()];
  const rain = Array.from({ length: 90 }, () => `M${f(luck() * w * 1.1)} ${f(luck() * h)}l-6 17`).join('');
  const [bx, by] = [w * 0.42, h * 0.84];
  const [sx, sy] = [w * 0.8, h * 0.48];
  const home = [w * 0.085, level - 34];
  const oar = (x, turn) =>
    put(x, by - 16, 1, inked([{ d: 'M-2 -26H2V34L7 40V58H-7V40L-2 34Z', fill: '#c98f56' }], 1.8), turn);
  const plaster = (x, y, turn, s = 1) =>
    put(
      x,
      y,
      s,
      inked([{ d: 'M-20 -5Q-22 0 -20 5H20Q22 0 20 -5Z', fill: '#f6dcb4' }], 1.6) +
        '<path d="M-6 -4H6V4H-6Z" fill="#fff6e4"/>',
      turn,
    );
  const tow = `M${f(bx + 78)} ${f(by - 16)}Q${f(w * 0.6)} ${f(h * 0.94)} ${f(sx - 66)} ${f(sy + 44)}`;
  return framed(
    openSky('storm', w, level, id, 'lost', [0.3, 0.7]) +
      openWater('storm', w, level, h, id, 'lost', 0.3) +
      `${glow(lamp, '#ffd27a', [[0, 0.95], [0.3, 0.45], [1, 0]])}` +
      `<linearGradient id="${beam}"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".6"/>` +
      '<stop offset="1" stop-color="#ffe9a8" stop-opacity="0"/></linearGradient>' +
      `<path d="M0 ${f(level + 2)}V${f(level - 8)}` +
      `Q${f(w * 0.08)} ${f(level - 20)} ${f(w * 0.15)} ${f(level - 4)}T${f(w * 0.24)} ${f(level + 2)}Z" ` +
      'fill="#2c3a4c"/>' +
      `<path d="M${f(home[0] - 7)} ${f(level - 12)}l3 -22h8l3 22Z" fill="#3c4a5c"/>` +
      `<path d="M${f(home[0])} ${f(home[1])}L${f(w * 0.72)} ${f(level - 74)}` +
      `L${f(w * 0.72)} ${f(level + 6)}Z" fill="url(#${beam})"/>` +
      `<circle cx="${f(home[0])}" cy="${f(home[1])}" r="30" fill="url(#${lamp})"/>` +
      `<path d="${disc(...home, 3.4)}" fill="#fff6d0"/>` +
      strokes(tow, ink, 5) +
      strokes(tow, '#d9b98a', 2.4) +
      `<g transform="rotate(8 ${f(sx)} ${f(sy + 40)})">` +
      underSail('storm', 'caravel_free', true, sx, sy - 8, 214, { id, element }) +
      `${plaster(sx - 10, sy + 26, 40)}${plaster(sx - 10, sy + 26, -48)}` +
      `${plaster(sx - 16, sy - 56, 20)}${plaster(sx + 34, sy - 70, -62, 0.8)}</g>` +
      `<ellipse cx="${f(bx - 70)}" cy="${f(by - 56)}" rx="150" ry="100" fill="url(#${lamp})"/>` +
      lit(
        put(
          bx - 40,
          by + 24,
          0.76,
          posed(
            'fat_bald-brown_apron-blue',
            { lean: -14, armL: [-70, -16], armR: [-62, -20], head: 6 },
            element,
          ),
        ) +
          put(
            bx + 8,
            by + 24,
            0.76,
            posed(
              'soldier_beard-gray_shirt-red',
              { lean: -10, armL: [-66, -16], armR: [-62, -20], head: 4 },
              element,
            ),
          ) +
          put(bx + 60, by + 22, 0.8, posed(hero, { armL: [-104, -46], armR: [10, -60], head: 3 }, element)) +
          put(bx + 12, by - 146, 1, element({ icon: 'umbrella', sticker: 1.4 }, 92, 92), -6),
        { id, light: '#ffd890', from: [-1, -0.2], deep: 2.8, shade: '#2f3f5c', dark: 0.2 },
      ) +
      oar(bx - 58, 38) +
      oar(bx - 14, 38) +
      inked(
        [
          {
            d:
              `M${f(bx - 98)} ${f(by - 28)}Q${f(bx)} ${f(by - 8)} ${f(bx + 98)} ${f(by - 28)}` +
              `Q${f(bx + 88)} ${f(by + 14)} ${f(bx + 56)} ${f(by + 20)}H${f(bx - 56)}` +
              `Q${f(bx - 88)} ${f(by + 14)} ${f(bx - 98)} ${f(by - 28)}Z`,
            fill: '#8a5a38',
          },
        ],
        2.4,
      ) +
      strokes(
        `M${f(bx - 94)} ${f(by - 22)}Q${f(bx)} ${f(by - 2)} ${f(bx + 94)} ${f(by - 22)}`,
        '#ffd890',
        3,
      ) +
      strokes(
        `M${f(bx - 86)} ${f(by - 6)}Q${f(bx)} ${f(by + 8)} ${f(bx + 84)} ${f(by - 6)}`,
        '#6a4226',
        2.4,
      ) +
      thing({ icon: 'lamp' }, bx - 92, by - 26, 44, element) +
      strokes(`M${f(bx - 118)} ${f(by + 18)}q15 -6 30 0t30 0t30 0t30 0t30 0t30 0t30 0t30 0`, '#dfe8e4', 3) +
      `<path d="${rain}" stroke="#dce8ea" stroke-width="1.5" stroke-opacity=".4"/>`,
    w,
    h,
    id,
  );
}

// --- Ashore and aloft ---------------------------------------------------------------------------------------------

// Whoever looks far sees nothing of what is near.
function lookout(w, h, { id, element }) {
  const level = h * 0.62;
  const skin = '#4f9f8a';
  const [x, rail] = [w * 0.46, h * 0.72];
  const neck =
    `M${f(w * 0.06)} ${f(h + 20)}Q${f(w * 0.02)} ${f(h * 0.5)} ${f(w * 0.11)} ${f(h * 0.3)}` +
    `Q${f(w * 0.15)} ${f(h * 0.14)} ${f(w * 0.24)} ${f(h * 0.17)}` +
    `Q${f(w * 0.315)} ${f(h * 0.2)} ${f(w * 0.325)} ${f(h * 0.33)}` +
    `Q${f(w * 0.32)} ${f(h * 0.43)} ${f(w * 0.23)} ${f(h * 0.43)}` +
    `Q${f(w * 0.16)} ${f(h * 0.46)} ${f(w * 0.17)} ${f(h + 20)}Z`;
  return framed(
    openSky('day', w, level, id, 'lookout', [0.8, 0.6]) +
      openWater('day', w, level, h, id, 'lookout', 0.8) +
      `<path d="M${f(w * 0.6)} ${f(level + 2)}q14 -14 30 -10q14 -8 26 10Z" fill="#7fb0a0"/>` +
      // it is only curious
      inked(
        [
          {
            d:
              `M${f(w * 0.04)} ${f(h * 0.62)}L${f(w * 0.005)} ${f(h * 0.52)}` +
              `L${f(w * 0.05)} ${f(h * 0.47)}L${f(w * 0.03)} ${f(h * 0.36)}L${f(w * 0.085)} ${f(h * 0.34)}` +
              `L${f(w * 0.085)} ${f(h * 0.2)}L${f(w * 0.15)} ${f(h * 0.22)}Z`,
            fill: '#e8a04a',
          },
          { d: neck, fill: skin },
        ],
        3,
      ) +
      `<path d="M${f(w * 0.15)} ${f(h + 9)}Q${f(w * 0.135)} ${f(h * 0.52)} ${f(w * 0.19)} ${f(h * 0.43)}` +
      `L${f(w * 0.23)} ${f(h * 0.43)}Q${f(w * 0.16)} ${f(h * 0.46)} ${f(w * 0.17)} ${f(h + 9)}Z" ` +
      'fill="#d8e6b0"/>' +
      `<path d="${disc(w * 0.225, h * 0.255, 15, 17)}" fill="#fffdf0" stroke="${ink}" stroke-width="2.6"/>` +
      `<path d="${disc(w * 0.236, h * 0.27, 6, 8)}" fill="${ink}"/>` +
      `<path d="${disc(w * 0.24, h * 0.25, 2.2)}" fill="#fff"/>` +
      strokes(
        `M${f(w * 0.235)} ${f(h * 0.385)}Q${f(w * 0.28)} ${f(h * 0.41)} ${f(w * 0.312)} ${f(h * 0.365)}`,
        ink,
        3,
      ) +
      `<path d="${disc(w * 0.309, h * 0.27, 2.6)}" fill="${ink}"/>` +
      strokes(`M${f(w * 0.01)} ${f(h * 0.93)}q14 -7 28 0t28 0t28 0t28 0`, '#f4fff8', 3.4) +
      // the mast, the nest and who stands in it
      strokes(`M${f(x - 6)} -10V${f(h + 10)}`, ink, 19) +
      strokes(`M${f(x - 6)} -10V${f(h + 10)}`, '#b9804a', 13) +
      put(
        x + 12,
        rail + 46,
        0.84,
        flipped(posed('short_cap-red_shirt-white', { armL: [-98, -10], armR: [-90, -22] }, element)),
      ) +
      put(
        x + 36,
        rail - 38,
        1,
        inked(
          [
            { d: 'M0 -6H26V6H0Z', fill: '#c98f56' },
            { d: 'M26 -8H50V8H26Z', fill: '#ffcf4d' },
            { d: 'M50 -10H58V10H50Z', fill: '#e9a52f' },
          ],
          2,
        ),
        -6,
      ) +
      inked(
        [
          {
            d: `M${f(x - 66)} ${f(rail + 8)}H${f(x + 66)}L${f(x + 52)} ${f(h + 20)}H${f(x - 52)}Z`,
            fill: '#a9713f',
          },
        ],
        2.6,
      ) +
      strokes(
        [-34, 0, 34].map((dx) => `M${f(x + dx)} ${f(rail + 12)}L${f(x + dx * 0.84)} ${f(h + 8)}`).join(''),
        '#6a4226',
        2.4,
      ) +
      inked(
        [{ d: `M${f(x - 74)} ${f(rail)}H${f(x + 74)}V${f(rail + 13)}H${f(x - 74)}Z`, fill: '#dca566' }],
        2.6,
      ) +
      put(w * 0.72, h * 0.24, 1, strokes('M-16 0Q-8 -10 0 0Q8 -10 16 0', '#fffdf4', 4)) +
      put(w * 0.92, h * 0.36, 0.7, strokes('M-16 0Q-8 -10 0 0Q8 -10 16 0', '#fffdf4', 4)),
    w,
    h,
    id,
  );
}

// The captain goes home in a barrel, and the cat has the helm. Somewhere a tavern is still open.
function adrift(w, h, { id, element }) {
  const level = h * 0.52;
  const [warm] = [id()];
  const [bx, by] = [w * 0.36, h * 0.86];
  const wreck = id();
  return framed(
    openSky('night', w, level, id, 'adrift', [0.74, 0.34]) +
      openWater('night', w, level, h, id, 'adrift', 0.74) +
      `${glow(warm, '#ffcf6a', [[0, 0.9], [0.3, 0.4], [1, 0]])}` +
      `<path d="M0 ${f(level + 2)}Q${f(w * 0.06)} ${f(level - 24)} ${f(w * 0.14)} ${f(level - 14)}` +
      `T${f(w * 0.3)} ${f(level + 2)}Z" fill="#1c2f58"/>` +
      `<path d="M${f(w * 0.1)} ${f(level - 14)}v-16l13 -11l13 11v16Z" fill="#14244a"/>` +
      `<path d="M${f(w * 0.1 + 8)} ${f(level - 18)}v-10h10v10Z" fill="#ffdf8a"/>` +
      `<circle cx="${f(w * 0.1 + 13)}" cy="${f(level - 22)}" r="46" fill="url(#${warm})"/>` +
      Array.from(
        { length: 12 },
        (_, i) =>
          `<path d="${disc(w * 0.12 + i * 5 + (i % 3) * 4, level + 5 + i * i * 0.6, 5 + i * 1.2, 1.1)}" ` +
          `fill="#ffcf7a" fill-opacity="${f(0.8 - i * 0.05)}"/>`,
      ).join('') +
      // what is left of the ship looks out of the water
      `<clipPath id="${wreck}"><rect y="-20" width="${w}" height="${f(h * 0.74 + 20)}"/></clipPath>` +
      `<g clip-path="url(#${wreck})">` +
      `<g transform="rotate(-32 ${f(w * 0.72)} ${f(h * 0.66)})">` +
      underSail('night', 'galleon_white', false, w * 0.72, h * 0.58, 250, { id, element }, { sinks: true }) +
      '</g></g>' +
      strokes(
        `M${f(w * 0.52)} ${f(h * 0.745)}q14 -7 28 0t28 0t28 0t28 0t28 0t28 0t28 0t28 0`,
        '#d4e6f0',
        3.4,
      ) +
      strokes(
        `M${f(w * 0.57)} ${f(h * 0.79)}q14 -6 28 0t28 0t28 0t28 0t28 0`,
        '#d4e6f0',
        2.4,
        ' stroke-opacity=".5"',
      ) +
      lit(put(bx, by + 34, 0.92, posed(heroes.sesame, { armL: [-70, -30], armR: [-54, -40] }, element)), {
        id,
        light: '#fff4cc',
        from: [1, -0.5],
        shade: '#1f2f5c',
        dark: 0.2,
      }) +
      thing({ icon: 'cat', sticker: 1.2 }, bx + 4, by - 100, 46, element) +
      put(
        bx - 36,
        by - 28,
        1,
        inked(
          [
            { d: 'M-3 -34H3V26H-3Z', fill: '#c98f56' },
            { d: disc(0, 34, 11, 13), fill: '#b9804a' },
          ],
          2,
        ),
        24,
      ) +
      inked(
        [
          {
            d:
              `M${f(bx - 44)} ${f(by - 22)}H${f(bx + 44)}` +
              `Q${f(bx + 54)} ${f(by + 8)} ${f(bx + 44)} ${f(by + 34)}H${f(bx - 44)}` +
              `Q${f(bx - 54)} ${f(by + 8)} ${f(bx - 44)} ${f(by - 22)}Z`,
            fill: '#a9713f',
          },
        ],
        2.6,
      ) +
      strokes(
        `M${f(bx - 47)} ${f(by - 8)}H${f(bx + 47)}M${f(bx - 50)} ${f(by + 12)}H${f(bx + 50)}`,
        '#6f6a72',
        6,
      ) +
      strokes(`M${f(bx - 78)} ${f(by + 18)}q13 -7 26 0t26 0t26 0t26 0t26 0t26 0`, '#dcecf4', 3.6) +
      `<path d="M${f(bx - 50)} ${f(by + 21)}H${f(bx + 50)}V${f(by + 38)}H${f(bx - 50)}Z" ` +
      'fill="#1a3260" fill-opacity=".85"/>',
    w,
    h,
    id,
  );
}

// Somebody in a small boat swings his hat.
const waver = (w, h, { element }) =>
  `<g transform="scale(${f((w / 240) * 100) / 100})">` +
  put(
    108,
    154,
    0.94,
    posed('soldier_beard-brown_shirt-blue', { armL: [-112, -16], armR: [60, 30], lean: 3, head: 4 }, element),
  ) +
  put(62, 46, 0.86, hat('#c43b2f'), -24) +
  strokes('M36 26Q28 40 34 56M24 20Q12 40 20 64', '#a8683f', 3.4) +
  put(
    196,
    72,
    1,
    inked(
      [
        { d: 'M-2 -4H2V58H-2Z', fill: '#b9804a' },
        { d: 'M2 0Q16 -6 30 2L24 12L30 24Q16 16 2 22Z', fill: '#ffcf4d' },
      ],
      1.8,
    ),
  ) +
  inked([{ d: 'M14 118Q120 140 226 114Q214 166 182 172H62Q26 164 14 118Z', fill: '#a9713f' }], 2.8) +
  strokes('M24 134Q120 154 216 130', '#dca566', 5) +
  strokes('M0 168q14 -8 28 0t28 0t28 0t28 0t28 0t28 0t28 0t28 0', '#4fb3c9', 6) +
  '</g>';

// Every harbour lets off its fireworks at midnight, each by its own clock.
function midnight(w, h, { id, element }) {
  const level = h * 0.64;
  const luck = chance('midnight');
  const burst = (x, y, r, colour, many) =>
    Array.from({ length: many }, (_, i) => {
      const a = (i / many) * 6.283 + luck() * 0.1;
      const far = r * luck.from(0.82, 1.08);
      const at = (k, fall = 0) => `${f(x + Math.cos(a) * far * k)} ${f(y + Math.sin(a) * far * k + fall)}`;
      return (
        strokes(`M${at(0.3)}Q${at(0.7)} ${at(1, r * 0.14)}`, colour, 2.6) +
        `<path d="${disc(x + Math.cos(a) * far, y + Math.sin(a) * far + r * 0.14, 2.6)}" fill="#fffbe4"/>`
      );
    }).join('') + `<path d="${disc(x, y, r * 0.12)}" fill="#fffbe4"/>`;
  const shines = [
    [0.2, 0.24, 44, '#ff9a6a', 16],
    [0.53, 0.17, 36, '#ffe07a', 14],
    [0.83, 0.27, 50, '#8fe0c8', 18],
  ];
  const glows = shines.map(([x, y, r, c]) => {
    const g = id();
    return (
      glow(g, c, [[0, 0.6], [1, 0]]) +
      `<circle cx="${f(w * x)}" cy="${f(h * y)}" r="${r * 2}" fill="url(#${g})"/>` +
      Array.from({ length: 16 }, () => {
        const glint = [w * x + luck.from(-1, 1) * 30, level + 4 + luck() * (h - level)];
        return `<path d="${disc(...glint, luck.from(6, 20), 1.6)}" fill="${c}" fill-opacity=".5"/>`;
      }).join('')
    );
  });
  const tower = (x, high, wide, hour) => {
    const [cx, cy] = [x, level - high + wide * 0.62];
    const a = (hour / 12) * 6.283;
    return (
      `<path d="M${f(x - wide / 2)} ${f(level)}V${f(level - high)}L${f(x)} ${f(level - high - wide * 0.8)}` +
      `L${f(x + wide / 2)} ${f(level - high)}V${f(level)}Z" fill="#1c2850"/>` +
      `<path d="${disc(cx, cy, wide * 0.36)}" fill="#ffedb4"/>` +
      strokes(
        `M${f(cx)} ${f(cy)}V${f(cy - wide * 0.27)}` +
          `M${f(cx)} ${f(cy)}L${f(cx + Math.sin(a) * wide * 0.2)} ${f(cy - Math.cos(a) * wide * 0.2)}`,
        '#3b2413',
        2.4,
      )
    );
  };
  const town = (from, to) =>
    Array.from({ length: Math.round((to - from) / 15) }, (_, i) => {
      const x = from + i * 15;
      const high = luck.from(14, 34);
      return (
        `<path d="M${f(x)} ${f(level + 1)}v${f(-high)}l9 -8l9 8v${f(high)}Z" ` +
        `fill="${luck.of(['#22305c', '#283866', '#1e2a54'])}"/>` +
        (luck() < 0.7 ? `<path d="M${f(x + 6)} ${f(level - high * 0.5)}h5v6h-5Z" fill="#ffd27a"/>` : '')
      );
    }).join('');
  return framed(
    openSky('night', w, level, id, 'midnight', [0.5, 3]) +
      openWater('night', w, level, h, id, 'midnight', 0.53) +
      glows.join('') +
      shines.map(([x, y, ...more]) => burst(w * x, h * y, ...more)).join('') +
      town(-4, w * 0.3) +
      town(w * 0.42, w * 0.62) +
      town(w * 0.72, w + 8) +
      tower(w * 0.17, 58, 32, 12) +
      tower(w * 0.52, 50, 28, 10.6) +
      tower(w * 0.86, 64, 34, 1.5) +
      `<path d="M0 ${f(level + 2)}H${f(w * 0.33)}M${f(w * 0.4)} ${f(level + 2)}H${f(w * 0.65)}` +
      `M${f(w * 0.7)} ${f(level + 2)}H${w}" stroke="#0f1a3c" stroke-width="5"/>` +
      underSail('night', 'sloop_lamp', false, w * 0.44, h * 0.8, 96, { id, element }),
    w,
    h,
    id,
  );
}

// Where cards are played: a cloth on the tavern's table, by candlelight. The cat has her eye on the stakes.
function table(w, h, { id, element }) {
  const [felt, flame, warm] = [id(), id(), id()];
  const edge = (by) =>
    `M${by + 8} ${by + 4}Q${w * 0.3} ${by - 6} ${w * 0.5} ${by + 3}T${w - by - 6} ${by}` +
    `Q${w - by + 5} ${h * 0.3} ${w - by - 3} ${h * 0.5}T${w - by - 4} ${h - by - 6}` +
    `Q${w * 0.7} ${h - by + 6} ${w * 0.5} ${h - by - 3}T${by + 6} ${h - by}` +
    `Q${by - 6} ${h * 0.7} ${by + 4} ${h * 0.5}T${by + 8} ${by + 4}Z`;
  const coin = (x, y) =>
    inked(
      [
        { d: disc(x, y + 4, 15, 8), fill: '#b9782a' },
        { d: disc(x, y, 15, 8), fill: '#ffd24d' },
      ],
      1.8,
    ) + strokes(`M${x - 7} ${y}H${x + 7}`, '#c98f2e', 2);
  const stain = (x, y, r) =>
    `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#0f3428" ` +
    `stroke-width="5" stroke-opacity=".4" stroke-dasharray="${r * 4.6} ${r * 0.8}"/>`;
  const star = Array.from({ length: 16 }, (_, i) => {
    const a = (i / 16) * 6.283;
    const r = i % 2 ? 34 : i % 4 ? 84 : 132;
    return `${f(w / 2 + Math.sin(a) * r)} ${f(h * 0.42 - Math.cos(a) * r)}`;
  }).join('L');
  const paw =
    '<path d="M92 -26Q40 -34 8 -20Q-12 -10 -6 4Q2 18 24 14Q56 16 96 22Z" ' +
    `fill="#e8a04a" stroke="${ink}" stroke-width="3"/>` +
    strokes('M60 -28L56 -12M76 -27L73 -11M62 17L58 4', '#b8682a', 5) +
    strokes('M-3 -8L8 -5M-4 4L8 4', ink, 2.6);
  return (
    `<radialGradient id="${felt}" cx=".42" cy=".4" r=".75"><stop offset="0" stop-color="#5fa882"/>` +
    '<stop offset=".5" stop-color="#357a5e"/><stop offset="1" stop-color="#1d4a3e"/></radialGradient>' +
    glow(warm, '#ffcf7a', [[0, 0.55], [0.4, 0.2], [1, 0]]) +
    glow(flame, '#ffe9a0', [[0, 0.95], [0.35, 0.4], [1, 0]]) +
    `<path d="${edge(12)}" transform="translate(-3 9)" fill="#1a0d08" fill-opacity=".45"/>` +
    `<path d="${edge(12)}" fill="#b8873c" stroke="${ink}" stroke-width="3"/>` +
    `<path d="${edge(20)}" fill="url(#${felt})"/>` +
    strokes(edge(30), '#e0b860', 2.6, ' stroke-dasharray="10 7" stroke-opacity=".7"') +
    `<path d="M${star}Z" fill="#e0c878" fill-opacity=".13"/>` +
    `<circle cx="${w / 2}" cy="${f(h * 0.42)}" r="150" ` +
    'fill="none" stroke="#e0c878" stroke-opacity=".16" stroke-width="5"/>' +
    stain(w * 0.58, h * 0.12, 25) +
    stain(w * 0.13, h * 0.72, 22) +
    `<ellipse cx="${f(w * 0.36)}" cy="${f(h * 0.3)}" rx="256" ry="194" fill="url(#${warm})"/>` +
    // a candle in a bottle
    '<g transform="translate(0 34)">' +
    `<circle cx="52" cy="20" r="52" fill="url(#${flame})"/>` +
    inked(
      [
        { d: 'M43 62V48H61V62Q74 70 73 84V112H31V84Q30 70 43 62Z', fill: '#3f7a5a' },
        { d: 'M44 50V28Q52 24 60 28V50L57 58L54 50L48 62Z', fill: '#fff4dc' },
      ],
      2,
    ) +
    '<path d="M52 -2Q62 14 52 25Q42 14 52 -2Z" fill="#ffb03c"/>' +
    '<path d="M52 8Q57 17 52 23Q47 17 52 8Z" fill="#fffbe0"/>' +
    '<path d="M38 80V104" stroke="#8fc0a0" stroke-width="4" stroke-linecap="round"/></g>' +
    thing({ icon: 'beer-mug', sticker: 1.6 }, w - 52, 132, 74, element) +
    [[-46, 4], [-16, 10], [-32, 0], [-30, -7], [22, 0]]
      .map(([x, y]) => coin(w * 0.74 + x, h - 168 + y))
      .join('') +
    put(w - 92, h - 168, 1, paw, 4)
  );
}

// Lunch on the yard, a hundred feet over the sea. The gull has not been invited.
function crew(w, h, { id, element, hero }) {
  const spar = h * 0.62;
  const smallShip = underSail('day', 'sloop_green', false, 70, h * 0.87, 72, { id, element });
  const seat = { legL: [-78, 74], legR: [-70, 70] };
  const eats = { ...seat, armL: [-70, -70], armR: [-20, -40] };
  const sitting = (x, look, pose, extra, back) =>
    `<g transform="translate(${f(x)} ${f(spar + 32)}) scale(${back ? -0.84 : 0.84} 0.84)">` +
    `${posed(look, pose, element, extra)}</g>`;
  const bread = {
    holds: put(
      -6,
      -6,
      1,
      inked(
        [
          { d: 'M-16 4Q-18 -9 0 -10Q18 -9 16 4Z', fill: '#e0a860' },
          { d: 'M-16 4H16V9H-16Z', fill: '#8fbf5a' },
        ],
        1.8,
      ),
    ),
  };
  const mug = {
    holds: put(
      -6,
      -8,
      1,
      inked(
        [
          { d: 'M-9 -10H9V10H-9Z', fill: '#c98f56' },
          { d: 'M-10 -14H10V-7H-10Z', fill: '#fffaf0' },
        ],
        1.8,
      ),
    ),
  };
  return (
    openSky('day', w, h * 0.9, id, 'yard', [0.8, 0.4]) +
    openWater('day', w, h * 0.9, h, id, 'yard', 0.8) +
    smallShip +
    inked(
      [
        {
          d: `M${f(w * 0.5 - 11)} -9H${f(w * 0.5 + 11)}L${f(w * 0.5 + 14)} ${h + 9}H${f(w * 0.5 - 14)}Z`,
          fill: '#a9713f',
        },
      ],
      2.6,
    ) +
    strokes(`M${f(w * 0.5)} -60L-20 ${f(spar)}M${f(w * 0.5)} -60L${w + 20} ${f(spar)}`, '#6a4a34', 2.6) +
    inked(
      [
        {
          d: `M-9 ${f(spar + 10)}${`q${f(w / 12)} 46 ${f(w / 6 + 1.5)} 0`.repeat(6)}V${f(spar)}H-9Z`,
          fill: '#f6ead0',
        },
      ],
      2.4,
    ) +
    inked([{ d: `M-9 ${f(spar - 5)}H${w + 9}V${f(spar + 10)}H-9Z`, fill: '#c98f56' }], 2.6) +
    sitting(w * 0.1, 'soldier_cap-red_shirt-white', eats, bread, true) +
    sitting(w * 0.24, 'soldier_beard-brown_shirt-red', { ...eats, head: -4 }, mug) +
    sitting(
      w * 0.385,
      'fat_bald-brown_apron-blue',
      { ...seat, armL: [-40, -60], armR: [-20, -60] },
      {},
      true,
    ) +
    sitting(w * 0.62, hero, { ...eats, head: 4 }, mug) +
    sitting(w * 0.76, 'soldier_beard-gray_shirt-blue', {
      ...seat,
      armL: [-112, -20],
      armR: [60, 20],
      head: 8,
    }) +
    sitting(w * 0.91, 'soldier_hat-black_shirt-red', eats, bread) +
    thing({ icon: 'cat', sticker: 1.4 }, w * 0.5, spar - 3, 46, element) +
    put(
      w * 0.69,
      h * 0.16,
      1,
      inked(
        [
          {
            d: 'M-4 4Q-30 -26 -52 -16Q-34 -8 -22 12Q-8 20 10 12L22 8L12 2Q26 -26 48 -26Q30 -34 10 -14Z',
            fill: '#fffdf6',
          },
          { d: 'M20 4L34 10L20 13Z', fill: '#f0a030' },
        ],
        2,
      ) +
        put(
          40,
          16,
          0.7,
          inked(
            [
              { d: 'M-16 4Q-18 -9 0 -10Q18 -9 16 4Z', fill: '#e0a860' },
              { d: 'M-16 4H16V9H-16Z', fill: '#8fbf5a' },
            ],
            2,
          ),
        ),
    )
  );
}

// The fleet lies in the roads, and on the mole somebody fishes for supper. The cat has already had hers.
function roads(w, h, { id, element }) {
  const level = h * 0.5;
  const ship = (look, x, y, s) => underSail('dusk', look, false, x, y, s, { id, element });
  const lamp = id();
  return (
    openSky('dusk', w, level, id, 'roads', [0.56, 0.7]) +
    openWater('dusk', w, level, h, id, 'roads', 0.56) +
    glow(lamp, '#ffe2a0', [[0, 0.9], [0.3, 0.4], [1, 0]]) +
    `<path d="M${f(w * 0.72)} ${f(level + 3)}Q${f(w * 0.8)} ${f(level - 34)} ${f(w * 0.9)} ${f(level - 26)}` +
    `T${w + 9} ${f(level - 40)}V${f(level + 3)}Z" fill="#5f4a78"/>` +
    inked(
      [
        { d: `M${f(w * 0.885 - 13)} ${f(level - 24)}l5 -72h16l5 72Z`, fill: '#f2dcc8' },
        { d: `M${f(w * 0.885 - 12)} ${f(level - 96)}h24v-16h-24Z`, fill: '#ffe9a0' },
        { d: `M${f(w * 0.885 - 16)} ${f(level - 111)}l16 -15l16 15Z`, fill: '#b8503c' },
      ],
      2,
    ) +
    `<path d="M${f(w * 0.885 - 11)} ${f(level - 44)}l2 -22h18l2 22Z" fill="#c8604a"/>` +
    `<circle cx="${f(w * 0.885)}" cy="${f(level - 103)}" r="70" fill="url(#${lamp})"/>` +
    ship('sloop_lamp', w * 0.8, h * 0.57, 96) +
    ship('galleon_lamp', w * 0.42, h * 0.53, 190) +
    ship('caravel_lamp', w * 0.65, h * 0.72, 150) +
    inked(
      [
        { d: `M-9 ${f(h * 0.84)}H${f(w * 0.29)}V${f(h * 0.89)}H-9Z`, fill: '#c98f56' },
        {
          d: `M${f(w * 0.05)} ${f(h * 0.89)}h14V${h + 9}h-14ZM${f(w * 0.23)} ${f(h * 0.89)}h14V${h + 9}h-14Z`,
          fill: '#7a4d3a',
        },
      ],
      2.4,
    ) +
    lit(
      put(
        w * 0.22,
        h * 0.84 + 32,
        0.9,
        flipped(
          posed(
            'soldier_beard-gray_shirt-red',
            { legL: [-78, 74], legR: [-70, 70], armL: [-64, -30], armR: [-50, -40], head: -4 },
            element,
          ),
        ),
      ),
      { id, light: '#ffd08a', from: [1, -0.4], shade: '#4a2f5c', dark: 0.16 },
    ) +
    strokes(`M${f(w * 0.25)} ${f(h * 0.68)}L${f(w * 0.36)} ${f(h * 0.44)}`, '#8a5a38', 4) +
    strokes(`M${f(w * 0.36)} ${f(h * 0.44)}V${f(h * 0.92)}`, '#fff2d8', 1.4) +
    `<path d="${disc(w * 0.36, h * 0.92, 6)}" fill="#d9503c" stroke="${ink}" stroke-width="2"/>` +
    thing({ icon: 'cat', sticker: 1.6 }, w * 0.08, h * 0.845, 58, element) +
    put(
      w * 0.135,
      h * 0.83,
      0.8,
      inked([{ d: 'M-18 0L14 0M14 -8V8', fill: 'none' }], 2.4, '#fffaf0') +
        '<path d="M-20 0H14M-10 -6V6M-3 -7V7M4 -6V6" stroke="#fffaf0" stroke-width="2.6"/>' +
        `<path d="${disc(-22, 0, 7, 6)}" fill="#fffaf0"/>`,
    )
  );
}

// He would like to try the gun. Somebody is asleep in it.
function guns(w, h, { id, element }) {
  const level = h * 0.52;
  const quay = h * 0.74;
  const warm = id();
  return (
    openSky('dusk', w, level, id, 'guns', [0.24, 0.66]) +
    openWater('dusk', w, level, h, id, 'guns', 0.24) +
    underSail('dusk', 'frigate_free', false, w * 0.12, h * 0.56, 120, { id, element }) +
    inked([{ d: `M-9 ${f(quay)}H${w + 9}V${h + 9}H-9Z`, fill: '#b59a88' }], 2.6) +
    strokes(
      `M0 ${f(quay + 16)}H${w}M${w * 0.2} ${f(quay)}v16M${w * 0.46} ${f(quay)}v16M${w * 0.74} ${f(quay)}v16` +
        `M${w * 0.1} ${f(quay + 16)}v${f(h - quay)}M${w * 0.34} ${f(quay + 16)}v${f(h - quay)}` +
        `M${w * 0.6} ${f(quay + 16)}v${f(h - quay)}M${w * 0.88} ${f(quay + 16)}v${f(h - quay)}`,
      '#7a5f5f',
      2.4,
    ) +
    `<ellipse cx="${f(w * 0.5)}" cy="${f(quay + 22)}" rx="170" ry="13" fill="#2c1a2c" fill-opacity=".35"/>` +
    put(
      w * 0.5,
      quay + 4,
      1,
      inked(
        [
          {
            d: 'M150 -74Q160 -58 150 -40L-70 -44Q-92 -46 -104 -62V-98Q-92 -112 -70 -114L96 -104Z',
            fill: '#6a6474',
          },
          { d: 'M-118 -112H-96V-48H-118Q-126 -80 -118 -112Z', fill: '#837c8c' },
          { d: 'M142 -76a12 12 0 0 1 22 10a12 12 0 0 1 -18 14Z', fill: '#837c8c' },
        ],
        3,
      ) +
        strokes('M-60 -108V-50M30 -106V-46', '#4a4456', 7) +
        strokes('M-88 -102L90 -96', '#a8a0b0', 4),
      7,
    ) +
    put(
      w * 0.5 + 20,
      quay + 16,
      1,
      inked(
        [
          { d: 'M-70 -40H84L96 -6H-78Z', fill: '#a9713f' },
          { d: disc(-42, -6, 25), fill: '#8a5a38' },
          { d: disc(58, -6, 25), fill: '#8a5a38' },
        ],
        2.8,
      ) + `<path d="${disc(-42, -6, 7)}${disc(58, -6, 7)}" fill="#ffcf4d"/>`,
    ) +
    // only the head and the paws show
    put(
      w * 0.5 - 124,
      quay - 98,
      1,
      `<path d="${disc(2, 2, 30, 32)}" fill="#2a2434"/>` +
        inked(
          [
            { d: 'M-22 4L-24 -24L-10 -14H10L24 -24L22 4Q18 20 0 20T-22 4Z', fill: '#e8a04a' },
            { d: disc(-15, 23, 8, 6), fill: '#f2b868' },
            { d: disc(13, 23, 8, 6), fill: '#f2b868' },
          ],
          2.4,
        ) +
        strokes('M-13 0q5 5 10 0M4 0q5 5 10 0M-3 9q3 3 6 0', ink, 2.4),
    ) +
    put(
      w * 0.5 - 168,
      quay - 150,
      1,
      '<path d="M0 0h14L0 16h14M-22 -24h20L-22 -2h20" ' +
        'fill="none" stroke="#5a2f66" stroke-width="4.4" stroke-linejoin="round"/>',
    ) +
    glow(warm, '#ffb84a', [[0, 0.9], [1, 0]]) +
    `<circle cx="${f(w * 0.735)}" cy="${f(quay - 86)}" r="40" fill="url(#${warm})"/>` +
    put(
      w * 0.8,
      quay + 22,
      0.98,
      posed('soldier_beard-brown_apron-brown', { armL: [-94, -6], armR: [104, 50], head: 6 }, element, {
        holds: put(
          0,
          0,
          1,
          strokes('M4 4L-22 -20', '#c98f56', 5) +
            '<path d="M-24 -40Q-12 -26 -22 -16Q-36 -24 -24 -40Z" fill="#ffb03c"/>',
        ),
      }),
    ) +
    thing({ draw: 'prop', kind: 'barrel' }, w * 0.93, quay + 24, 76, element) +
    put(
      w * 0.13,
      quay + 30,
      1,
      inked(
        [[-22, 0], [0, 0], [22, 0], [-11, -19], [11, -19], [0, -38]].map(([x, y]) => ({
          d: disc(x, y - 8, 11),
          fill: '#4a4456',
        })),
        2,
      ),
    )
  );
}

// The scholars measure an egg. It has begun to take an interest in them.
function finds(w, h, { id, element }) {
  const level = h * 0.5;
  const warm = id();
  const [x, foot] = [w * 0.5, h * 0.9];
  return (
    openSky('night', w, level, id, 'finds', [0.84, 0.4]) +
    openWater('night', w, level, h, id, 'finds', 0.84) +
    `<path d="M-9 ${h + 9}V${f(h * 0.72)}Q${f(w * 0.24)} ${f(h * 0.6)} ${f(w * 0.5)} ${f(h * 0.68)}` +
    `T${w + 9} ${f(h * 0.74)}V${h + 9}Z" fill="#8a7a78" stroke="${ink}" stroke-width="2.4"/>` +
    glow(warm, '#ffc86a', [[0, 0.8], [0.4, 0.36], [1, 0]]) +
    `<circle cx="${f(w * 0.88)}" cy="${f(h * 0.78)}" r="260" fill="url(#${warm})"/>` +
    `<ellipse cx="${f(x + 26)}" cy="${f(foot)}" rx="104" ry="13" fill="#1c1430" fill-opacity=".5"/>` +
    put(
      x,
      foot,
      1,
      inked([{ d: 'M-78 -70Q-74 -216 0 -222Q74 -216 78 -70Q74 2 0 4Q-74 2 -78 -70Z', fill: '#f2e2c4' }], 3) +
        `<path d="${disc(-40, -46, 12, 10)}${disc(34, -26, 15, 11)}` +
        `${disc(46, -146, 10, 12)}${disc(-30, -176, 9, 11)}" fill="#7fb0a0"/>` +
        inked(
          [
            {
              d: 'M-50 -126L-28 -140L-10 -128L12 -142L34 -126L40 -98L16 -86L-6 -96L-30 -84L-48 -98Z',
              fill: '#241c34',
            },
          ],
          2.4,
        ) +
        `<path d="${disc(-18, -112, 13)}${disc(16, -113, 13)}" fill="#fffbe0"/>` +
        `<path d="${disc(-22, -111, 5.4)}${disc(12, -112, 5.4)}" fill="${ink}"/>` +
        strokes('M40 -98L58 -84L52 -66M-48 -98L-62 -86', ink, 2.6),
    ) +
    strokes(`M${f(x - 96)} ${f(foot - 62)}Q${x} ${f(foot - 34)} ${f(x + 96)} ${f(foot - 62)}`, ink, 11) +
    strokes(`M${f(x - 96)} ${f(foot - 62)}Q${x} ${f(foot - 34)} ${f(x + 96)} ${f(foot - 62)}`, '#ffdf7a', 7) +
    `<path d="M${f(x - 96)} ${f(foot - 62)}Q${x} ${f(foot - 34)} ${f(x + 96)} ${f(foot - 62)}" ` +
    `fill="none" stroke="${ink}" stroke-width="7" stroke-dasharray="1.6 12"/>` +
    put(
      x - 128,
      foot + 10,
      0.92,
      flipped(
        posed('soldier_beard-white_robe-blue', { lean: 4, armL: [-62, -10], armR: [-50, -20] }, element),
      ),
    ) +
    put(
      x + 128,
      foot + 10,
      0.92,
      posed('girl_bun-black_robe-green', { lean: 4, armL: [-62, -10], armR: [-50, -20] }, element),
    ) +
    put(
      w * 0.12,
      foot + 8,
      0.84,
      flipped(
        posed('soldier_hat-black_coat-red', { armL: [-70, -50], armR: [-40, -50], head: -6 }, element, {
          holds: put(
            -8,
            -6,
            1,
            inked([{ d: 'M-16 -12H12V12H-16Z', fill: '#fffaf0' }], 1.8) +
              strokes('M-11 -5H6M-11 1H6M-11 7H0', '#8a6a4a', 2),
          ),
        }),
      ),
    ) +
    thing({ icon: 'lamp' }, w * 0.9, foot + 6, 84, element)
  );
}

// It was this big. The wall agrees; the plate doesn't.
function rumours(w, h, { id, element }) {
  const [room, shine, flame] = [id(), id(), id()];
  const top = h * 0.8;
  const boards = Array.from({ length: 9 }, (_, i) => `M${f((i * w) / 8)} 0V${f(top)}`).join('');
  const shade = '#3a1f24';
  const monster =
    'M30 440Q-16 270 44 210Q96 176 80 118Q70 66 128 50Q196 36 236 78L288 98Q292 116 262 120' +
    'L220 118Q238 130 262 136Q240 154 200 146Q160 138 156 168Q160 214 200 214Q250 210 262 168' +
    'Q284 120 336 146Q376 172 360 222Q346 262 384 262Q420 256 416 212Q452 254 426 290' +
    'Q396 322 346 304Q312 288 322 236Q326 190 304 196Q296 250 240 262Q170 268 128 236Q96 300 124 440Z';
  return framed(
    '<defs>' +
      `<radialGradient id="${room}" gradientUnits="userSpaceOnUse" cx="${f(w * 0.5)}" cy="${f(h * 0.62)}" ` +
      `r="${f(w * 0.66)}"><stop offset="0" stop-color="#ffcf7e"/><stop offset=".4" stop-color="#d08a4c"/>` +
      '<stop offset=".8" stop-color="#7a4434"/><stop offset="1" stop-color="#43262c"/></radialGradient>' +
      glow(shine, '#ffe2a0', [[0, 0.8], [0.35, 0.3], [1, 0]]) +
      `${glow(flame, '#fffbe0', [[0, 1], [0.4, 0.5], [1, 0]])}</defs>` +
      `<rect width="${w}" height="${h}" fill="url(#${room})"/>` +
      strokes(boards, '#3a1f24', 2.4, ' stroke-opacity=".28"') +
      `<g transform="translate(${f(w * 0.1)} ${f(h * 0.02)}) scale(1.08)">` +
      `<path d="${monster}" fill="${shade}" fill-opacity=".72"/>` +
      `<path d="${disc(178, 78, 9)}" fill="#ffc87a"/>` +
      `<path d="M98 60L82 30L120 46M140 48L136 14L170 42" fill="${shade}" fill-opacity=".72"/></g>` +
      `<circle cx="${f(w * 0.5)}" cy="${f(h * 0.66)}" r="200" fill="url(#${shine})"/>` +
      lit(
        put(
          w * 0.5,
          top + 50,
          1.5,
          posed('soldier_beard-gray_coat-blue', { armL: [-92, -6], armR: [94, 6], head: 4 }, element),
        ),
        { id, light: '#ffe9b0', from: [0, 1], shade: '#5a2a24', dark: 0.12 },
      ) +
      inked([{ d: `M-9 ${f(top)}H${w + 9}V${h + 9}H-9Z`, fill: '#9a6238' }], 3) +
      strokes(`M0 ${f(top + 10)}H${w}`, '#dca566', 5) +
      put(
        w * 0.66,
        top + 26,
        1,
        inked([{ d: disc(0, 0, 44, 13), fill: '#fff8e8' }], 2.4) +
          inked([{ d: 'M-20 -4Q-4 -14 14 -5L26 -12V4L14 -3Q-4 6 -20 -4Z', fill: '#8fb8c8' }], 2) +
          `<path d="${disc(-11, -5, 1.8)}" fill="${ink}"/>`,
      ) +
      put(
        w * 0.36,
        top + 24,
        1,
        inked(
          [
            { d: 'M-9 0V-44H9V0Z', fill: '#fff4dc' },
            { d: disc(0, 2, 20, 7), fill: '#b9804a' },
          ],
          2.2,
        ) +
          `<circle cy="-56" r="52" fill="url(#${flame})"/>` +
          '<path d="M0 -76Q12 -58 0 -45Q-12 -58 0 -76Z" fill="#ffb03c"/>',
      ) +
      // who listens, from behind
      [
        ['soldier_cap-red_shirt-white', 0.1, 1.5],
        [heroes.bells, 0.9, 1.5],
        ['short_curl-brown_shirt-blue', 0.27, 1.1],
      ]
        .map(([look, x, k]) => {
          const [, cut, colour] = look.match(/_(\w+)-(\w+)_/);
          return put(
            w * x - 48 * k,
            h - 82 * k,
            k,
            element({ draw: 'part', place: 'back', cut, colour }, 96, 100),
          );
        })
        .join(''),
    w,
    h,
    id,
  );
}

// Something drifts by. Two have seen it at the same time.
function swell(w, h, { id, element }) {
  const level = h * 0.5;
  return (
    openSky('day', w, level, id, 'swell', [0.74, 0.6]) +
    openWater('day', w, level, h, id, 'swell', 0.74) +
    underSail('day', 'caravel_free', true, w * 0.71, level - 10, 96, { id, element }) +
    lit(
      put(
        74,
        level + 106,
        0.94,
        flipped(
          posed('soldier_cap-red_shirt-white', { lean: -8, armL: [-74, -10], armR: [-58, -22] }, element),
        ),
      ),
      { id, light: hours.day.light, from: [1, -0.7], dark: 0.1 },
    ) +
    strokes(`M78 ${f(level + 42)}L186 ${f(level + 22)}`, ink, 8) +
    strokes(`M78 ${f(level + 42)}L186 ${f(level + 22)}`, '#c98f56', 4.6) +
    strokes(`M186 ${f(level + 22)}l14 -3q9 4 4 14q-7 5 -12 -1`, ink, 7) +
    strokes(`M186 ${f(level + 22)}l14 -3q9 4 4 14q-7 5 -12 -1`, '#cfd8dc', 3.4) +
    inked(
      [
        {
          d:
            `M-9 ${f(level + 62)}Q80 ${f(level + 64)} 148 ${f(level + 54)}` +
            `Q138 ${f(level + 150)} 92 ${h + 9}H-9Z`,
          fill: '#a9713f',
        },
        {
          d:
            `M-9 ${f(level + 52)}Q80 ${f(level + 56)} 154 ${f(level + 44)}` +
            `V${f(level + 57)}Q80 ${f(level + 69)} -9 ${f(level + 66)}Z`,
          fill: '#dca566',
        },
      ],
      2.6,
    ) +
    strokes(
      `M0 ${f(level + 102)}Q70 ${f(level + 106)} 136 ${f(level + 96)}` +
        `M0 ${f(level + 146)}Q60 ${f(level + 150)} 118 ${f(level + 142)}`,
      '#7a4d2b',
      2.4,
    ) +
    put(
      w * 0.86,
      level + 60,
      1,
      inked([{ d: 'M-34 10Q-38 -46 -4 -54Q32 -56 36 10Z', fill: '#8a94a4' }], 2.6) +
        `<path d="${disc(-18, -30, 4.4, 5.4)}${disc(6, -31, 4.4, 5.4)}" fill="${ink}"/>` +
        `<path d="${disc(-9, -17, 12, 8)}" fill="#c4ccd4"/><path d="M-14 -23h10l-5 6Z" fill="${ink}"/>` +
        strokes('M-20 -16h-14M-20 -12l-13 4M3 -16h14M3 -12l13 4', ink, 1.6),
    ) +
    strokes(`M${f(w * 0.86 - 58)} ${f(level + 68)}q14 -7 28 0t28 0t28 0t28 0`, '#f4ffff', 3.6) +
    `<ellipse cx="${f(w * 0.86)}" cy="${f(level + 72)}" rx="70" ry="11" ` +
    'fill="none" stroke="#f4ffff" stroke-width="2" stroke-opacity=".5"/>'
  );
}

const stories = {
  won,
  lost,
  lookout,
  adrift,
  waver,
  midnight,
  table,
  crew,
  roads,
  guns,
  finds,
  rumours,
  swell,
};

export const drawings = {
  vignette: {
    defaults: { story: 'won', book: 'bells', monster: null, flag: null }, // `book` names our captain
    make: ({ story, book, monster, flag }, w, h, tools) =>
      (stories[story] ?? tools.fail(`a story is one of ${Object.keys(stories).join(', ')}; not "${story}"`))(
        w,
        h,
        {
          ...tools,
          monster,
          flag,
          hero: heroes[book] ?? tools.fail(`a book is one of ${Object.keys(heroes).join(', ')}`),
        },
      ),
  },
};
