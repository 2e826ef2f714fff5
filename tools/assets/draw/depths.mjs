// What the depths of a sea hide: it stands upright, and its feet are lost in the dark.
import { chance, disc, f, smooth } from './kit.mjs';

const deep = '#062a3e';
const shine = '#dcfdf6';
const shape = (d, fill, alpha = 1) => `<path d="${d}" fill="${fill}" opacity="${alpha}"/>`;
const wall = (d, fade = 'wall') => shape(d, `url(#${fade})`);
const roof = (d, fill = deep) => shape(d, fill, 0.5);
const line = (d, width = 2.6, alpha = 0.32, colour = shine) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round" opacity="${alpha}"/>`;
const lamp = (x, y, r = 6) =>
  shape(disc(x, y, r * 4.4), 'url(#glow)') +
  shape(
    `M${f(x - r * 0.7)} ${y + r}v${f(-r * 1.3)}q${f(r * 0.7)} ${f(-r * 1.4)} ${f(r * 1.4)} 0v${f(r * 1.3)}Z`,
    '#ffeeb0',
    0.9,
  );

// Each round (0, 0), where it stands.
const parts = {
  house: (luck, isLit) =>
    wall('M-25 4V-30H25V4Z') +
    roof('M-35 -26L-20 -56H20L35 -26Z') +
    line('M-35 -26L-20 -56H20L35 -26ZM-26 -41H-8M4 -41H25M-14 -34H12') +
    (isLit ? lamp(luck.of([-11, 0, 10]), -11) : ''),
  // Somebody keeps his things clean.
  washing: () =>
    line('M-62 -24Q0 -6 62 -26', 2.4, 0.6) +
    shape('M-42 -18L-22 -14L-24 12L-44 8Z', '#f4f8e8', 0.62) +
    shape('M-10 -14H14L12 0H8V18H-4V0H-8Z', '#f6b8a0', 0.62) +
    shape('M28 -17L46 -21L44 4L36 -6L30 6Z', '#a8dcc8', 0.62),
  shell: (luck, isLit) =>
    wall('M-34 8Q-40 -40 0 -54Q40 -40 34 8Z', 'pink') +
    line('M-34 -2Q-38 -42 0 -54Q38 -42 34 -2M0 -54L-22 -6M0 -54L22 -6M0 -54V-30', 3, 0.46) +
    (isLit ? lamp(0, -8, 8) : ''),
  // It stopped at a quarter past three.
  clock: () =>
    wall('M-22 60L-20 -76H20L22 60Z') +
    roof('M-28 -74L0 -112L28 -74Z') +
    line('M-28 -74L0 -112L28 -74ZM-20 -22H20M-21 12H21') +
    shape(disc(0, -48, 16), shine, 0.5) +
    line('M0 -48H12M0 -48L8 -46M0 -61V-60M0 -36V-35M-13 -48H-12', 2.8, 0.9, deep),
  gate: () =>
    wall('M-52 70L-44 -50H-32L-38 70ZM52 70L44 -50H32L38 70Z', 'red') +
    shape('M-74 -74Q0 -58 74 -74L68 -54Q0 -44 -68 -54ZM-54 -32H54V-20H-54Z', '#d8523c', 0.6) +
    line('M-74 -74Q0 -58 74 -74M-54 -32H54', 3, 0.4),
  // Of stone, and long out.
  lantern: () =>
    wall('M-6 24L-4 -14H4L6 24Z') +
    wall('M-11 -14V-30H11V-14Z') +
    roof('M-20 -29Q-8 -34 0 -46Q8 -34 20 -29Z') +
    line('M-20 -29Q-8 -34 0 -46Q8 -34 20 -29ZM-13 -14H13M-4 -26V-18M4 -26V-18', 2.6, 0.44),
  dome: () =>
    wall('M-48 40V-18H48V40Z') +
    roof('M-42 -20Q-44 -66 0 -74Q44 -66 42 -20Z', '#e8b64a') +
    roof('M-54 -20H54V-12H-54Z') +
    line('M-42 -20Q-44 -66 0 -74Q44 -66 42 -20ZM0 -74V-92M-18 -22Q-22 -56 0 -73Q22 -56 18 -22') +
    line('M-36 -8V16M-18 -8V16M0 -8V16M18 -8V16M36 -8V16', 6, 0.26),
  pillar: () => wall('M-7 44L-6 -40H6L7 44Z') + line('M-10 -42H10M-3 -34V4M3 -34V-8', 4, 0.4),
  // Her masts are gone, her name is still on the stern.
  galleon: () =>
    wall('M-112 -34L-104 44Q-60 70 30 66Q92 56 122 -18L84 -6Q0 10 -62 -8L-66 -40Z') +
    line('M-112 -34L-66 -40L-62 -8Q0 10 84 -6L122 -18L152 -40M-106 -8L-64 -4M-104 12Q0 34 104 12', 3, 0.44) +
    line('M-30 -2L-20 -78M-46 -56L6 -48M34 2L46 -44', 7, 0.3, deep) +
    shape('M-44 -54L2 -47L-4 -14Q-12 -26 -20 -18T-38 -22Z', shine, 0.24) +
    [-44, -14, 16, 46].map((x) => shape(`M${x} 16h13v11h-13Z`, deep, 0.5)).join(''),
  anchor: () =>
    `<g transform="rotate(24)">${line('M0 -62V58M-34 -44H34', 12, 0.42, deep)}` +
    line(
      'M-58 14Q-46 62 0 62Q46 62 58 14M-58 14L-70 34M-58 14L-36 30M58 14L70 34M58 14L36 30',
      10,
      0.42,
      deep,
    ) +
    line('M-4 -58V52M-32 -47H32M-56 18Q-44 58 0 58', 3, 0.44) +
    `${line(disc(0, -76, 13), 7, 0.42, deep)}</g>` +
    line('M38 -82q16 -18 34 -8t38 -6t34 10', 7, 0.4, deep),
  // Whoever that was, he had tusks.
  bones: () =>
    Array.from({ length: 9 }, (_, i) => {
      const long = 104 - 14 * Math.abs(i - 3);
      return line(
        `M${i * 20 - 52} ${f((i - 2.6) ** 2 / 2 - 40)}q22 ${f(long * 0.4)} -4 ${long}`,
        8,
        1,
        'url(#bone)',
      );
    }).join('') +
    line('M-80 -32Q32 -65 150 15', 11, 0.5) +
    shape(
      smooth([
        [-72, -42], [-98, -54], [-128, -40], [-148, -16], [-136, -2], [-106, -6], [-80, 0], [-66, -20],
      ]),
      shine,
      0.5,
    ) +
    shape(disc(-108, -30, 8), deep, 0.7) +
    line('M-132 -4q-10 16 -22 12M-116 -4q-8 24 -28 28', 7, 0.6),
  // Nine tenths of a mountain of ice.
  berg: () =>
    shape('M-128 -60L-45 -100L51 -92L138 -50L96 55L0 125L-90 50Z', 'url(#ice)', 0.6) +
    shape('M-128 -60L-45 -100L-26 -35L-64 75Z', 'url(#ice)', 0.55) +
    shape('M51 -92L138 -50L64 -25Z', 'url(#ice)', 0.8) +
    line('M-128 -60L-45 -100L51 -92L138 -50M-45 -100L-26 -35L64 -25L51 -92', 3, 0.6),
};

const rows = [
  ['house', 52, 92, 0.78],
  ['house', 122, 84, 0.78],
  ['house', 196, 86, 0.78],
  ['house', 268, 94, 0.78],
  ['house', 44, 152, 0.95],
  ['house', 126, 148, 0.95],
  ['house', 274, 152, 0.95],
  ['house', 60, 218, 1.1],
  ['house', 160, 222, 1.1],
  ['house', 262, 220, 1.1],
];
// What stands where, the farthest first: x, y, size, and whether somebody down there has light.
const places = {
  street: [...rows.map((place, i) => [...place, i % 4 !== 1]), ['washing', 202, 152, 0.8]],
  roofs: [...rows, ['clock', 204, 176, 0.9]],
  shells: [
    ['shell', 77, 115, 0.8, true],
    ['shell', 218, 100, 0.9],
    ['shell', 147, 185, 1.2, true],
    ['shell', 269, 190, 0.85, true],
  ],
  clock: [['pillar', 78, 150, 0.9], ['clock', 166, 150, 1.1], ['pillar', 236, 180, 1.1]],
  gate: [['gate', 160, 125, 1.1], ['lantern', 51, 180, 1.1], ['lantern', 275, 195, 1.25]],
  lanterns: [
    ['lantern', 198, 75, 0.7],
    ['lantern', 141, 85, 0.8],
    ['lantern', 211, 125, 0.95],
    ['lantern', 115, 140, 1.1],
    ['lantern', 211, 195, 1.3],
    ['lantern', 83, 210, 1.45],
  ],
  ring: [
    ['pillar', 115, 90, 0.9],
    ['pillar', 186, 80, 0.9],
    ['pillar', 64, 125, 1],
    ['pillar', 243, 115, 1],
    ['pillar', 90, 175, 1.2],
    ['pillar', 224, 170, 1.2],
  ],
  temple: [
    ['pillar', 32, 150, 0.9],
    ['pillar', 77, 120, 0.9],
    ['dome', 179, 140, 1.15],
    ['pillar', 288, 180, 1.2],
  ],
  galleon: [['galleon', 150, 130, 1]],
  anchor: [['anchor', 150, 140, 1]],
  bones: [['bones', 160, 125, 1]],
  berg: [['berg', 160, 125, 1]],
};

const stops = (...all) =>
  all
    .map(([at, colour, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('');
const fades = Object.entries({
  wall: [deep, 0.5],
  red: ['#c8452f', 0.6],
  pink: ['#f08a98', 0.62],
  bone: [shine, 0.55],
  ice: ['#f2feff', 0.7],
})
  .map(
    ([id, [colour, alpha]]) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops([0.1, colour, alpha], [1, colour, 0])}</linearGradient>`,
  )
  .join('');
const lights =
  `<radialGradient id="gloom">${stops([0, deep, 0.3], [1, deep, 0])}</radialGradient>` +
  `<radialGradient id="glow">${stops([0, '#ffe08a', 0.7], [1, '#ffe08a', 0])}</radialGradient>`;

export const drawings = {
  depths: {
    defaults: { kind: 'galleon' },
    make: ({ kind }, w, h, { fail }) => {
      const all =
        places[kind] ?? fail(`the depths hide one of ${Object.keys(places).join(', ')}; not "${kind}"`);
      const luck = chance(kind);
      return (
        `<defs>${fades}${lights}</defs><ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" ` +
        'fill="url(#gloom)"/>' +
        all
          .map(
            ([part, x, y, size, isLit]) =>
              `<g transform="translate(${x} ${y}) scale(${size}) rotate(${f(luck.from(-6, 6))})">` +
              `${parts[part](luck, isLit)}</g>`,
          )
          .join('')
      );
    },
  },
};
