// What the depths of a sea hide, far below the keels: lit from above, and lost in the dark at its feet. It is drawn
// small and shown at twice its size, as nothing down there is sharp.
import { chance, disc, f, mix, poly, smooth } from './kit.mjs';

const dark = '#07304a';
const light = '#b4ebe2';
const path = (d, fill, alpha = 1) => `<path d="${d}" fill="${fill}" opacity="${alpha}"/>`;
const line = (d, width, colour = light, alpha = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round" opacity="${alpha}"/>`;
const many = (n, make) => Array.from({ length: n }, (_, i) => make(i, n)).join('');

// Solid things stand in space: x to the right, y away from the eye, z up; turned round their middle.
const seen = ([x, y, z], turn = 0) => {
  const [c, s] = [Math.cos(turn), Math.sin(turn)];
  return [x * c - y * s, -0.6 * (x * s + y * c) - 0.8 * z];
};
// A flat side, the brighter the more it looks up and to the left; nothing when it looks away.
const side = (points, turn, colour) => {
  const [u, v] = [points[1], points[2]].map((p) => p.map((n, i) => n - points[0][i]));
  const n = [u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0]];
  const [c, s, long] = [Math.cos(turn), Math.sin(turn), Math.hypot(...n)];
  const [x, y, z] = [n[0] * c - n[1] * s, n[0] * s + n[1] * c, n[2]].map((k) => k / long);
  if (0.6 * z - 0.8 * y <= 0.01) return '';
  const lit = Math.max(0, 0.75 * z - 0.5 * x - 0.3 * y);
  return path(poly(points.map((p) => seen(p, turn))), mix(dark, colour, 0.1 + 0.85 * lit ** 1.5));
};
// Upright, from one height to another, and as much wider or narrower at its top.
const solid = (low, from, to, { turn = 0, top = 1, colour = light } = {}) => {
  const at = (z, wide) => low.map(([x, y]) => [x * wide, y * wide, z]);
  const [feet, head] = [at(from, 1), at(to, top)];
  const next = (i) => (i + 1) % low.length;
  return (
    low.map((_, i) => side([feet[i], feet[next(i)], head[next(i)], head[i]], turn, colour)).join('') +
    side(head, turn, colour)
  );
};
const block = (w, d, from, to, more) => solid([[-w, -d], [w, -d], [w, d], [-w, d]], from, to, more);
const round = (r, from, to, more) =>
  solid(
    Array.from({ length: 10 }, (_, i) => [r * Math.cos(i * 0.6283), r * Math.sin(i * 0.6283)]),
    from,
    to,
    more,
  );
const tiles = '#f0a48a';
const gable = (w, d, from, to, turn) => {
  const [a, b, c, e] = [[-w, -d, from], [w, -d, from], [w, d, from], [-w, d, from]];
  const [l, r] = [[-w * 0.86, 0, to], [w * 0.86, 0, to]];
  return [[a, b, r, l], [c, e, l, r], [b, c, r], [e, a, l]].map((s) => side(s, turn, tiles)).join('');
};
const lamp = ([x, y], r = 2.8) =>
  path(disc(x, y, r * 7, r * 5.6), 'url(#glow)') + path(disc(x, y, r * 0.8, r), '#fff0c0');

// Each round (0, 0), where it stands: what the dark swallows from below, and its light; `luck` makes no two alike.
const parts = {
  house: (luck, isLit) => {
    const turn = luck.from(-0.8, 0.8);
    const [w, d, h] = [luck.from(14, 20), luck.from(9, 12), luck.from(12, 18)];
    const walls = block(w, d, -8, h, { turn }) + gable(w + 3, d + 4, h, h + luck.from(6, 8), turn);
    return [walls, isLit && lamp(seen([luck.from(-0.5, 0.5) * w, -d, h * 0.5], turn))];
  },
  // Somebody keeps his things clean.
  washing: () =>
    line('M-26 -8Q0 2 27 -9', 1, light, 0.7) +
    path('M-18 -4L-10 -2L-11 8L-19 6Z', '#f4f8e8', 0.9) +
    path('M-5 -1H6L5 5H3V12H-2V5H-4Z', '#f6b8a0', 0.9) +
    path('M12 -3L20 -6L19 5L16 1L13 4Z', '#a8dcc8', 0.9),
  shell: (luck, isLit) => [
    path('M-24 8Q-30 -26 0 -38Q30 -26 24 8Q0 15 -24 8Z', 'url(#shell)') +
      many(5, (i) => {
        const out = i - 2;
        return line(`M0 -38Q${out * 13} -22 ${out * 10} ${9 - Math.abs(out)}`, 1.6, '#8a4a68', 0.5);
      }),
    isLit && lamp([0, 0], 3.4),
  ],
  // It stopped at a quarter past three.
  tower: () => {
    const [x, y] = seen([0, -12, 58]);
    return (
      block(12, 12, -12, 72) +
      block(15, 15, 72, 104, { top: 0.04 }) +
      path(disc(x, y, 8.6), light) +
      line(`M${x} ${f(y)}h6.4M${x} ${f(y)}l4.6 1.3`, 1.7, dark)
    );
  },
  // The same hour, on a dial that fell from some tower.
  dial: () =>
    `<g transform="rotate(-14)">${path(disc(0, 9, 62, 38), dark)}${path(disc(0, 0, 62, 38), 'url(#stone)')}` +
    line(disc(0, 0, 51, 31), 2, dark, 0.6) +
    many(12, (i) => {
      const [x, y] = [Math.sin(i * 0.5236), -Math.cos(i * 0.5236)];
      return line(`M${f(x * 45)} ${f(y * 27.4)}L${f(x * 39)} ${f(y * 23.8)}`, i % 3 ? 3 : 5, dark, 0.75);
    }) +
    `${line('M0 0H32', 4, dark, 0.85)}${line('M0 0L21 3', 6, dark, 0.85)}</g>`,
  gate: () => {
    const colour = '#ff7a5c';
    const post = block(5, 5, -14, 74, { top: 0.85, colour });
    return (
      `<g transform="translate(-34)">${post}</g><g transform="translate(34)">${post}</g>` +
      `<g transform="translate(0 -40)">${block(42, 3, -3, 3, { colour })}</g>` +
      path('M-56 -70Q0 -56 56 -70L53 -58Q0 -48 -53 -58Z', mix(dark, colour, 0.5)) +
      path('M-58 -76Q0 -62 58 -76L56 -69Q0 -55 -56 -69Z', mix(dark, colour, 0.85))
    );
  },
  // Of stone, and long out.
  lantern: () =>
    block(4, 4, -6, 16) + block(8, 8, 16, 19) + block(6, 6, 19, 29) + block(12, 12, 29, 37, { top: 0.2 }),
  // He fell, and went on smiling.
  saint: () =>
    `<g transform="rotate(-58)">${path(disc(0, -58, 27), mix(dark, '#ffdf94', 0.55))}` +
    path(disc(0, -58, 20), mix(dark, '#ffdf94', 0.3)) +
    path('M-13 -42Q-30 -34 -28 -8L-36 66Q0 82 36 66L28 -8Q30 -34 13 -42Z', 'url(#marble)') +
    line('M-18 8L-22 66M-6 14L-7 70M8 14L9 70M19 8L23 66', 3, dark, 0.4) +
    path('M-26 -18Q-14 6 0 -12Q14 6 26 -18Q16 22 0 14Q-16 22 -26 -18Z', mix(dark, '#fffbe8', 0.9)) +
    path(disc(0, -56, 13, 16), mix(dark, '#fffbe8', 0.92)) +
    `${line('M-6 -58h3M3 -58h3M-5 -49Q0 -45 5 -49', 1.8, dark, 0.7)}</g>`,
  pillar: (luck, isWhole) => {
    const colour = '#fffbe8';
    const high = isWhole ? 56 : luck.from(8, 34);
    return (
      block(9, 9, -12, -6, { colour }) +
      round(6.5, -6, high, { top: 0.88, colour }) +
      (isWhole ? block(9.5, 9.5, high, high + 5, { colour }) : '')
    );
  },
  // Her masts are gone, her name is still on the stern.
  galleon: () => {
    const rail = (t, out, z) => {
      const wide =
        23 * Math.min(1, 0.62 + t * 1.6) * Math.sqrt(Math.max(0, 1 - Math.max(0, t - 0.3) ** 2 / 0.49));
      return seen([t * 170 - 85, out * wide, z + 22 * (t - 0.45) ** 2 * 4], 0.34);
    };
    const along = (out, z) => Array.from({ length: 15 }, (_, i) => rail(i / 14, out, z));
    const [far, near] = [along(1, 22), along(-1, 22)];
    const hold = [...along(0.72, 16).slice(1, 14), ...along(-0.72, 16).slice(1, 14).reverse()];
    return (
      path(poly([...near, ...along(-0.5, -16).reverse()]), 'url(#side)') +
      path(poly([...far, ...near.reverse()]), mix(dark, light, 0.62)) +
      path(poly(hold), mix(dark, light, 0.12)) +
      many(10, (i) =>
        line(
          poly([rail(0.12 + i * 0.08, 0.8, 18), rail(0.12 + i * 0.08, -0.8, 18)]),
          2.4,
          mix(dark, light, 0.45),
        ),
      ) +
      line('M-22 -4L-34 -56M-44 -36L-14 -44', 4.4, mix(dark, light, 0.5)) +
      path('M-42 -34L-16 -41L-12 -16Q-20 -23 -25 -14T-37 -15Z', light, 0.6) +
      line('M26 -8L72 -44', 4.4, mix(dark, light, 0.42))
    );
  },
  anchor: () =>
    [[13, mix(dark, light, 0.12), 0], [8.5, mix(dark, light, 0.55), -1.8]]
      .map(
        ([width, colour, up]) =>
          `<g transform="translate(${up} ${up}) rotate(24)">` +
          line(
            'M0 -42V38M-24 -30H24M-40 8Q-32 40 0 40Q32 40 40 8' +
              'M-40 8L-48 20M-40 8L-27 17M40 8L48 20M40 8L27 17',
            width,
            colour,
          ) +
          `${line(disc(0, -52, 9), width * 0.7, colour)}</g>` +
          many(7, (i) =>
            line(disc(f(32 + i * 10), f(-54 + 7 * Math.sin(i * 1.1)), 5, 3), width * 0.34, colour),
          ),
      )
      .join(''),
  // Asleep, and nobody has ever had the heart to wake him.
  whale: () => {
    const both = (half) => smooth([...half, ...half.map(([x, y]) => [x, -y]).reverse()]);
    const skin = mix(dark, light, 0.34);
    return (
      '<g transform="rotate(-24) scale(1 0.8)">' +
      path(smooth([[-40, 20], [-22, 62], [4, 74], [0, 46], [-12, 22]]), mix(dark, light, 0.22)) +
      path(smooth([[-40, -20], [-22, -62], [4, -74], [0, -46], [-12, -22]]), skin) +
      path(
        both([[-100, 10], [-78, 30], [-36, 36], [16, 24], [62, 7], [84, 10], [112, 40], [106, 14]]),
        skin,
      ) +
      path(both([[-92, 5], [-70, 17], [-30, 19], [14, 10], [54, 2]]), mix(dark, light, 0.6), 0.75) +
      `${line('M-60 -4h7M-60 4h7', 2.6, dark, 0.8)}</g>`
    );
  },
  // Whoever that was, he had tusks.
  bones: () => {
    const bone = mix(dark, '#e8fff8', 0.82);
    const ribs = (width, colour, side) =>
      many(10, (i) => {
        const long = (58 - 6.6 * Math.abs(i - 3)) * side;
        const [x, y] = [i * 12 - 30, (i - 2.6) ** 2 * 0.3 - 20];
        return line(
          `M${f(x)} ${f(y)}q${f(15)} ${f(long * 0.36)} ${f(side > 0 ? -4 : 6)} ${f(long)}`,
          width,
          colour,
        );
      });
    return (
      ribs(4, mix(dark, light, 0.42), -0.45) +
      ribs(5, bone, 1) +
      many(17, (i) =>
        path(disc(i * 9 - 46, (i / 1.33 - 4) ** 2 * 0.28 - 21, 5 - i * 0.19, 4 - i * 0.15), bone),
      ) +
      line('M-78 2q-5 12 -15 9M-68 4q-4 16 -18 18', 4, bone) +
      path(
        smooth([[-46, -26], [-60, -34], [-78, -28], [-90, -12], [-82, -2], [-64, -3], [-48, 0], [-40, -13]]),
        bone,
      ) +
      path(disc(-66, -18, 5), dark, 0.8) +
      path(disc(-84, -11, 2), dark, 0.6)
    );
  },
  // He was carved to look at the sky, and still does.
  idol: () =>
    '<g transform="rotate(-24)">' +
    path('M-27 -52Q0 -64 27 -52L34 -4Q31 40 13 58H-13Q-31 40 -34 -4Z', 'url(#stone)') +
    path('M-30 -24Q0 -36 30 -24L28 -13Q14 -20 7 -10L10 15H-10L-7 -10Q-14 -20 -28 -13Z', light, 0.6) +
    path(
      'M-24 -12Q-15 -18 -9 -9Q-15 -3 -24 -6ZM24 -12Q15 -18 9 -9Q15 -3 24 -6ZM-16 27Q0 21 16 27Q0 35 -16 27Z',
      dark,
      0.85,
    ) +
    `${line('M-22 -44Q0 -53 22 -44M-34 2L-39 14L-34 24M34 2L39 14L34 24', 3, dark, 0.5)}</g>`,
  // Nine tenths of a mountain of ice: crags with the light on their left.
  berg: () => {
    const [ice, lit, shade] = [mix(dark, '#a4ecff', 0.7), '#f6ffff', mix(dark, '#8fdcff', 0.42)];
    return (
      path(
        'M-92 26L-78 -6L-60 -16L-48 -44L-32 -30L-10 -78L10 -46L26 -62L44 -24L64 -30L82 4L100 18L84 42L44 58L22 76L-14 60L-44 70L-70 46Z',
        ice,
      ) +
      path(
        'M-48 -44L-32 -30L-24 8L-40 34L-46 4ZM-10 -78L10 -46L14 -8L2 44L-6 -14ZM26 -62L44 -24L50 12L40 46L30 -8Z' +
          'M64 -30L82 4L100 18L84 42L44 58L22 76L14 50L60 34L74 16Z',
        shade,
      ) +
      path(
        'M-48 -44L-60 -16L-78 -6L-92 26L-64 14L-46 4ZM-10 -78L-32 -30L-24 8L-6 -14ZM26 -62L10 -46L14 -8L30 -8Z' +
          'M64 -30L44 -24L50 12L74 16Z',
        lit,
      )
    );
  },
};

// What stands where, the farthest first: x, y, size, and whether somebody there has light or a pillar its head.
const street = [
  ['house', 92, 34, 0.7, true],
  ['house', 132, 40, 0.74],
  ['house', 62, 60, 0.8],
  ['house', 172, 52, 0.8, true],
  ['house', 108, 70, 0.86, true],
  ['house', 212, 78, 0.86],
  ['house', 40, 94, 0.9, true],
  ['house', 84, 108, 0.98, true],
  ['house', 188, 108, 1, true],
  ['house', 130, 134, 1.06],
  ['house', 64, 150, 1.1, true],
  ['house', 172, 154, 1.14, true],
];
const unlit = street.map((place) => place.slice(0, 4));
const places = {
  street: [...street, ['washing', 148, 96, 0.9]],
  roofs: [...unlit.slice(0, 7), ['tower', 142, 112, 0.95], ...unlit.slice(7)],
  shells: [
    ['shell', 74, 80, 0.85, true],
    ['shell', 158, 66, 0.8],
    ['shell', 116, 122, 1.15, true],
    ['shell', 194, 118, 0.95, true],
  ],
  dial: [['dial', 128, 96, 1]],
  gate: [['lantern', 48, 96, 0.9], ['gate', 132, 134, 1.1], ['lantern', 216, 146, 1.2]],
  lanterns: [
    ['lantern', 170, 50, 0.8],
    ['lantern', 126, 62, 0.9],
    ['lantern', 176, 92, 1.1],
    ['lantern', 104, 106, 1.25],
    ['lantern', 172, 144, 1.45],
    ['lantern', 72, 158, 1.6],
  ],
  pillars: [
    ['pillar', 96, 62, 0.85, true],
    ['pillar', 146, 54, 0.85, true],
    ['pillar', 196, 66, 0.9],
    ['pillar', 62, 92, 1, true],
    ['pillar', 212, 108, 1.05, true],
    ['pillar', 84, 136, 1.15],
    ['pillar', 142, 152, 1.2, true],
    ['pillar', 198, 150, 1.2],
  ],
  saint: [['pillar', 62, 66, 1], ['saint', 128, 100, 0.95], ['pillar', 206, 136, 1.25]],
  galleon: [['galleon', 128, 104, 1]],
  // Who did not take in his sails in time.
  'wreck-1': [['galleon', 80, 60, 0.72]],
  'wreck-2': [['galleon', 64, 50, 0.5], ['anchor', 120, 70, 0.36]],
  anchor: [['anchor', 112, 98, 0.7]],
  whale: [['whale', 124, 96, 1]],
  bones: [['bones', 120, 92, 1]],
  idol: [['idol', 128, 96, 1.1]],
  berg: [['berg', 126, 92, 1]],
};

const fade = (id, stops) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0.2" y2="1">` +
  stops
    .map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('') +
  '</linearGradient>';
const paints =
  fade('sink', [[0, '#fff'], [0.45, '#ddd'], [1, '#000']]) +
  fade('stone', [[0, mix(dark, light, 0.85)], [1, mix(dark, light, 0.3)]]) +
  fade('marble', [[0, mix(dark, '#fffbe8', 0.85)], [1, mix(dark, '#fffbe8', 0.35)]]) +
  fade('side', [[0, mix(dark, light, 0.42)], [1, dark]]) +
  fade('shell', [[0, '#ffc4c8'], [1, '#7a5478']]) +
  `<radialGradient id="gloom"><stop offset="0" stop-color="${dark}" stop-opacity=".5"/>` +
  `<stop offset="1" stop-color="${dark}" stop-opacity="0"/></radialGradient>` +
  '<radialGradient id="glow"><stop offset="0" stop-color="#ffdc88" stop-opacity=".8"/>' +
  '<stop offset="1" stop-color="#ffd070" stop-opacity="0"/></radialGradient>' +
  '<mask id="sunk" maskContentUnits="objectBoundingBox">' +
  '<rect x="-1" y="-1" width="3" height="3" fill="url(#sink)"/></mask>' +
  '<filter id="far" x="-20%" y="-20%" width="140%" height="140%">' +
  '<feGaussianBlur stdDeviation="1.1"/></filter>';

export const drawings = {
  depths: {
    defaults: { kind: 'galleon' },
    make: ({ kind }, w, h, { fail }) => {
      const all =
        places[kind] ?? fail(`the depths hide one of ${Object.keys(places).join(', ')}; not "${kind}"`);
      const luck = chance(kind);
      return (
        `<defs>${paints}</defs>` +
        `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#gloom)"/>` +
        '<g filter="url(#far)">' +
        all
          .map(([part, x, y, size, isWhole]) => {
            const [mass, lit] = [parts[part](luck, isWhole)].flat();
            return (
              `<g transform="translate(${x} ${y}) scale(${size})"><g mask="url(#sunk)">` +
              `${mass}</g>${lit || ''}</g>`
            );
          })
          .join('') +
        '</g>'
      );
    },
  },
};
