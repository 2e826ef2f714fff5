// Flesh from the deep sea: soft bodies without an ink line, lit from the upper left, that sink into the water.
import { chance, disc, f, mix, smooth } from './kit.mjs';

export const lit = (c, t) => mix(c, '#ffe2a4', t);
export const dim = (c, t) => mix(c, '#32123f', t);

// More points on a spine of [x, y, half its width], so that it bends without corners.
const finer = (spine, parts = 4) =>
  spine.slice(0, -1).flatMap((b, i) => {
    const [a, c, d] = [spine[Math.max(0, i - 1)], spine[i + 1], spine[Math.min(spine.length - 1, i + 2)]];
    return Array.from({ length: parts }, (_, k) => {
      const t = k / parts;
      return b.map(
        (v, j) =>
          v +
          0.5 *
            t *
            (c[j] - a[j] + t * (2 * a[j] - 5 * v + 4 * c[j] - d[j] + t * (3 * (v - c[j]) + d[j] - a[j]))),
      );
    });
  });

// An arm along its spine, from the water to its tip, with suckers on one side (1 or -1).
const tentacle = (spine, side) => (c) => {
  const line = finer(spine);
  const at = line.map(([x, y, w], i) => {
    const [ax, ay] = line[Math.max(0, i - 1)];
    const [bx, by] = line[Math.min(line.length - 1, i + 1)];
    const long = Math.hypot(bx - ax, by - ay) || 1;
    return (out) => [x - ((by - ay) / long) * w * out * side, y + ((bx - ax) / long) * w * out * side];
  });
  const ribbon = (from, to) => smooth([...at.map((p) => p(from)), ...at.map((p) => p(to)).reverse()]);
  const cups = at.flatMap((p, i) => {
    const r = line[i][2] * 0.27;
    if (i % 2 || r < 1.4) return [];
    const [x, y] = p(0.62);
    return (
      `<path d="${disc(x, y, r * 1.2)}" fill="${dim(c, 0.42)}"/>` +
      `<path d="${disc(x - r * 0.1, y - r * 0.16, r)}" fill="${lit(c, 0.86)}"/>` +
      `<path d="${disc(x, y, r * 0.46)}" fill="${dim(c, 0.3)}"/>`
    );
  });
  const random = chance(spine.length);
  const freckles = at.flatMap((p, i) => {
    const [x, y] = p(random.from(-0.7, 0));
    return i % 2
      ? `<path d="${disc(x, y, line[i][2] * random.from(0.1, 0.22))}" fill="${dim(c, 0.3)}" opacity=".6"/>`
      : [];
  });
  const edge = `stroke="${dim(c, 0.78)}" stroke-width="6" stroke-linejoin="round"`;
  return (
    `<path d="${ribbon(-1, 1)}" fill="${c}" ${edge}/><path d="${ribbon(-1, 1)}" fill="${c}"/>` +
    `<path d="${ribbon(0.3, 1)}" fill="${lit(c, 0.5)}"/>` +
    `<path d="${ribbon(0.16, 0.34)}" fill="${dim(c, 0.34)}" opacity=".7"/>` +
    `<path d="${ribbon(-0.98, -0.62)}" fill="${lit(c, 0.34)}" opacity=".75"/>` +
    `${freckles.join('')}${cups.join('')}`
  );
};

// A great mantle that leans back, brows like rocks, and eyes of gold with a bar in them.
const head = (c, mood, id) => {
  const [skin, glow] = [id(), id()];
  const dome =
    'M206 10C284 12 332 74 322 148C318 180 300 200 296 220C294 250 322 276 350 312' +
    'L14 312C42 278 70 252 68 222C62 200 42 182 38 150C26 72 110 4 206 10Z';
  const random = chance('mantle');
  const spots = Array.from({ length: 34 }, () => {
    const a = random.from(0, 6.28);
    const d = Math.sqrt(random());
    const [x, y, r] = [186 + Math.cos(a) * d * 118, 92 + Math.sin(a) * d * 66, random.from(3, 12)];
    return (
      `<path d="${disc(x, y, r, r * 0.8)}" fill="${dim(c, 0.34)}" opacity=".5"/>` +
      `<path d="${disc(x - r * 0.25, y - r * 0.3, r * 0.6, r * 0.45)}" fill="${lit(c, 0.3)}" opacity=".6"/>`
    );
  });
  const eye = (x, way) => {
    const lid = mood ? 12 : 0;
    return (
      `<path d="${disc(x, 196, 47, 40)}" fill="${dim(c, 0.55)}"/>` +
      `<path d="${disc(x - 2, 193, 42, 35)}" fill="${dim(c, 0.16)}"/>` +
      `<path d="${disc(x, 199, 31, 26)}" fill="#2a0f22"/>` +
      `<path d="${disc(x, 200, 27, 22)}" fill="url(#${glow})"/>` +
      `<path d="M${x - 20} 200Q${x} 192 ${x + 20} 200Q${x} 210 ${x - 20} 200Z" fill="#1d0a1c"/>` +
      `<path d="${disc(x - 10, 190, 5.5, 4.5)}" fill="#fffdf0"/>` +
      // Its brow.
      `<path d="M${x - way * 56} ${176 - lid}` +
      `C${x - way * 40} ${146 - lid} ${x + way * 14} 150 ${x + way * 42} ${196 + lid * 0.6}` +
      `C${x + way * 20} ${188 + lid * 0.4} ${x - way * 18} ${174 + lid * 0.2} ${x - way * 56} ${176 - lid}` +
      `Z" fill="${dim(c, 0.62)}"/>` +
      `<path d="M${x - way * 54} ${170 - lid}` +
      `C${x - way * 38} ${140 - lid} ${x + way * 14} 142 ${x + way * 40} ${187 + lid * 0.6}` +
      `C${x + way * 18} ${176 + lid * 0.4} ${x - way * 18} ${164 + lid * 0.2} ${x - way * 54} ${170 - lid}` +
      `Z" fill="${lit(c, 0.12)}"/>`
    );
  };
  return (
    `<radialGradient id="${skin}" cx=".34" cy=".2" r=".86"><stop stop-color="${lit(c, 0.5)}"/>` +
    `<stop offset=".34" stop-color="${c}"/>` +
    `<stop offset=".72" stop-color="${dim(c, 0.34)}"/>` +
    `<stop offset="1" stop-color="${dim(c, 0.66)}"/></radialGradient>` +
    `<radialGradient id="${glow}"><stop stop-color="#fff3a0"/>` +
    '<stop offset=".6" stop-color="#ffbf2e"/><stop offset="1" stop-color="#d9601a"/></radialGradient>' +
    `<path d="${dome}" fill="none" stroke="${dim(c, 0.8)}" stroke-width="7" stroke-linejoin="round"/>` +
    `<path d="${dome}" fill="url(#${skin})"/>` +
    spots.join('') +
    // Folds between the eyes, and the skin between its arms.
    '<path d="M168 168Q180 150 194 168M160 150Q180 130 202 150M172 186Q181 176 190 186" ' +
    `stroke="${dim(c, 0.55)}" stroke-width="5" fill="none" stroke-linecap="round"/>` +
    '<path d="M112 240Q104 276 70 310M250 240Q258 276 294 310' +
    'M148 252Q146 284 130 312M214 252Q216 284 232 312" ' +
    `stroke="${dim(c, 0.5)}" stroke-width="6" fill="none" stroke-linecap="round" opacity=".7"/>` +
    eye(112, 1) +
    eye(250, -1) +
    (mood
      ? `<path d="${disc(181, 246, 27, 24)}" fill="${dim(c, 0.7)}"/>` +
        `<path d="${disc(181, 243, 25, 21)}" fill="${lit(c, 0.4)}"/>` +
        `<path d="${disc(181, 246, 18, 15)}" fill="#2a0a1c"/>`
      : '<path d="M160 240Q181 228 202 240" ' +
        `stroke="${dim(c, 0.6)}" stroke-width="6" fill="none" stroke-linecap="round"/>`)
  );
};

// Rows of scales over whatever a path encloses, each lit at its rim.
export const scales = (d, c, id, [w, h], size = 13) => {
  const clip = id();
  const rows = Array.from({ length: Math.ceil(h / size) * 2 }, (_, row) => {
    const y = row * size * 0.62;
    const from = (row % 2) * size * 0.5 - size;
    const arcs = Array.from(
      { length: Math.ceil(w / size) + 2 },
      (_, i) => `M${f(from + i * size)} ${f(y)}q${f(size / 2)} ${f(size * 0.95)} ${f(size)} 0`,
    );
    return arcs.join('');
  }).join('');
  return (
    `<clipPath id="${clip}"><path d="${d}"/></clipPath>` +
    `<g clip-path="url(#${clip})" fill="none" stroke-width="2">` +
    `<path d="${rows}" stroke="${dim(c, 0.5)}" opacity=".55"/>` +
    `<path d="${rows}" stroke="${lit(c, 0.6)}" opacity=".4" transform="translate(-1 -2)"/></g>`
  );
};
// An eye of amber with a slit, under a heavy brow.
export const glare = (x, y, r, c) =>
  `<path d="${disc(x, y, r * 1.3, r * 1.12)}" fill="${dim(c, 0.66)}"/>` +
  `<path d="${disc(x, y + 1, r, r * 0.86)}" fill="#ffc437"/>` +
  `<path d="${disc(x + 1, y + r * 0.3, r * 0.74, r * 0.48)}" fill="#ff8a26"/>` +
  `<path d="${disc(x + 2, y + 1, r * 0.22, r * 0.78)}" fill="#190b1e"/>` +
  `<path d="${disc(x - r * 0.35, y - r * 0.3, r * 0.2)}" fill="#fffdf0"/>` +
  `<path d="M${x - r * 1.7} ${y - r * 0.7}` +
  `C${x - r} ${y - r * 1.7} ${x + r} ${y - r * 1.3} ${x + r * 1.7} ${y + r * 0.35}` +
  `C${x + r * 0.8} ${y - r * 0.4} ${x - r * 0.6} ${y - r * 0.7} ${x - r * 1.7} ${y - r * 0.7}Z" ` +
  `fill="${dim(c, 0.6)}"/>`;

// A mass that runs from the light to its own deep shade.
export const mass = (d, c, id, edge = 6) => {
  const fill = id();
  return (
    `<radialGradient id="${fill}" cx=".32" cy=".12" r=".95"><stop stop-color="${lit(c, 0.52)}"/>` +
    `<stop offset=".32" stop-color="${c}"/>` +
    `<stop offset=".7" stop-color="${dim(c, 0.4)}"/>` +
    `<stop offset="1" stop-color="${dim(c, 0.68)}"/></radialGradient>` +
    `<path d="${d}" fill="none" stroke="${dim(c, 0.8)}" stroke-width="${edge}" stroke-linejoin="round"/>` +
    `<path d="${d}" fill="url(#${fill})"/>`
  );
};

// An old whale, of whom the sea shows the back, with barnacles and scars.
const whale = (c, mood, id) => {
  const random = chance('barnacles');
  const barnacles = Array.from({ length: 26 }, (_, i) => {
    const [x, y] =
      i < 14 ? [random.from(272, 314), random.from(62, 104)] : [random.from(96, 190), random.from(26, 50)];
    const r = random.from(2.4, 6);
    return (
      `<path d="${disc(x, y, r, r * 0.85)}" fill="#e9e0cf"/>` +
      `<path d="${disc(x, y + 0.6, r * 0.45, r * 0.4)}" fill="${dim(c, 0.5)}"/>`
    );
  });
  const belly = mood
    ? 'M326 128C296 150 262 160 218 140C176 128 146 118 124 104' +
      'C96 138 70 176 66 204L300 204C322 180 328 156 326 128Z'
    : 'M326 118C296 126 262 134 218 131C176 128 146 118 124 104' +
      'C96 138 70 176 66 204L300 204C322 180 328 150 326 118Z';
  return (
    mass(
      'M4 104C40 44 130 10 214 16C286 22 326 70 326 118C326 156 312 184 288 206L40 206C18 176 0 142 4 104Z',
      c,
      id,
    ) +
    `<path d="${belly}" fill="${lit(c, 0.62)}"/>` +
    [0, 1, 2, 3, 4, 5]
      .map(
        (i) =>
          `<path d="M${310 - i * 12} ${140 + i * 8}` +
          `C${262 - i * 12} ${156 + i * 8} ${196 - i * 10} ${150 + i * 9} ${140 - i * 10} ${130 + i * 12}" ` +
          `stroke="${dim(c, 0.3)}" stroke-width="3" fill="none" stroke-linecap="round" opacity=".7"/>`,
      )
      .join('') +
    (mood
      ? '<path d="M326 112C296 112 262 118 214 128C254 154 300 152 326 132Z" ' +
        `fill="#3d1428" stroke="${dim(c, 0.8)}" stroke-width="4" stroke-linejoin="round"/>` +
        '<path d="M316 134C290 128 268 130 248 137C276 150 304 146 316 134Z" fill="#c9606e"/>'
      : '<path d="M326 118C296 126 262 134 218 131C196 129 184 126 172 120" ' +
        `stroke="${dim(c, 0.82)}" stroke-width="5" fill="none" stroke-linecap="round"/>`) +
    '<path d="M60 66C100 36 160 26 214 30" ' +
    `stroke="${lit(c, 0.6)}" stroke-width="8" fill="none" stroke-linecap="round" opacity=".7"/>` +
    '<path d="M54 108L92 92M60 118L98 102M70 126L100 113" ' +
    `stroke="${lit(c, 0.4)}" stroke-width="3" stroke-linecap="round" opacity=".8"/>` +
    barnacles.join('') +
    `<path d="${disc(216, 104, 17, 13)}" fill="${dim(c, 0.5)}"/>` +
    `<path d="${disc(217, 105, 10, 8.5)}" fill="#f3d98a"/>` +
    `<path d="${disc(219, 105, 5.6, 6.4)}" fill="#160d20"/>` +
    `<path d="${disc(216.5, 102, 2.2)}" fill="#ffffff"/>` +
    `<path d="M198 ${mood ? 94 : 98}Q216 ${mood ? 80 : 88} 236 ${mood ? 104 : 100}" ` +
    `stroke="${dim(c, 0.75)}" stroke-width="5" fill="none" stroke-linecap="round"/>` +
    '<path d="M172 17Q184 8 200 16" ' +
    `stroke="${dim(c, 0.85)}" stroke-width="6" fill="none" stroke-linecap="round"/>`
  );
};

// A thunderhead with a singer's face: three tones, its light on the upper left.
const thunder = (c) => {
  const heaps = [
    [44, 96, 34], [82, 66, 40], [124, 46, 42], [164, 68, 38], [194, 94, 30], [118, 92, 46], [76, 106, 30],
    [158, 104, 32],
  ];
  const all = (fill, more = '') =>
    heaps.map(([x, y, r]) => `<path d="${disc(x, y, r)}" fill="${fill}"${more}/>`).join('');
  // Each has its rim in the light.
  const round = ([x, y, r]) =>
    `<path d="${disc(x, y, r)}" fill="${lit(c, 0.42)}"/>` +
    `<path d="${disc(x + r * 0.08, y + r * 0.13, r * 0.93)}" fill="${c}"/>` +
    `<path d="${disc(x + r * 0.16, y + r * 0.34, r * 0.8)}" fill="${mix(c, '#2c2350', 0.24)}"/>`;
  const edge = mix(c, '#1a1236', 0.78);
  const face = (x, way) =>
    `<path d="M${x - way * 18} 78Q${x} 82 ${x + way * 16} 94Q${x - way * 4} 102 ${x - way * 18} 78Z" ` +
    `fill="#ffe78a" stroke="${edge}" stroke-width="4" stroke-linejoin="round"/>`;
  return (
    all(edge, ` stroke="${edge}" stroke-width="9"`) +
    heaps.map(round).join('') +
    `${face(90, 1)}${face(148, -1)}<path d="${disc(119, 112, 9, 12)}" fill="${edge}"/>` +
    `<path d="${disc(119, 117, 5, 5)}" fill="#b06a8a"/>`
  );
};

export const deep = {
  'whale-body': { size: [330, 220], water: [150, 204], make: whale },
  thunder: { size: [230, 160], make: thunder },
  // Foam round whatever stands in the sea, strongest before it.
  foam: {
    size: [200, 60],
    make: () => {
      const random = chance('collar');
      const curls = Array.from({ length: 34 }, (_, i) => {
        const a = (i / 34) * Math.PI * 2;
        const front = 0.5 + 0.5 * Math.sin(a);
        const [x, y] = [100 + Math.cos(a) * random.from(74, 86), 29 + Math.sin(a) * random.from(13, 18)];
        const r = 2.5 + 6 * front * random.from(0.5, 1);
        return `<path d="${disc(x, y, r * 1.9, r * 0.75)}" fill="#ffffff" opacity="${f(0.35 + 0.6 * front)}"/>`;
      });
      return `<path d="${disc(100, 30, 90, 20)}" fill="#bfe9f2" opacity=".35"/>${curls.join('')}`;
    },
  },
  'octopus-head': { size: [364, 330], water: [262, 318], make: head },
  // One that rises high, and one that arches over the water.
  'octopus-arm': {
    size: [270, 330],
    water: [262, 326],
    make: tentacle(
      [
        [66, 340, 44], [58, 280, 41], [70, 216, 36], [112, 162, 30], [166, 132, 25], [212, 100, 20],
        [228, 58, 15], [204, 26, 11], [172, 34, 8], [172, 60, 5], [188, 64, 2.5],
      ],
      1,
    ),
  },
  'octopus-reach': {
    size: [330, 190],
    water: [128, 184],
    make: tentacle(
      [
        [56, 200, 42], [60, 134, 40], [94, 78, 35], [142, 66, 30], [190, 96, 26], [232, 122, 21],
        [276, 112, 16], [304, 76, 11], [290, 44, 8], [264, 48, 5], [266, 64, 2.5],
      ],
      1,
    ),
  },
  tentacle: {
    size: [200, 260],
    water: [206, 254],
    make: tentacle(
      [
        [84, 270, 38], [62, 214, 35], [50, 158, 31], [62, 100, 27], [98, 56, 22], [142, 46, 17],
        [168, 72, 12], [156, 102, 8], [132, 98, 5], [134, 84, 2.5],
      ],
      1,
    ),
  },
};

// Whatever lies below the water line, [from, to], is lost in the sea.
export const sunk = (body, [w, h], [from, to], id) => {
  const [depth, mask] = [id(), id()];
  return (
    `<linearGradient id="${depth}" gradientUnits="userSpaceOnUse" x2="0" y1="${from}" y2="${to}">` +
    '<stop stop-color="#ffffff"/><stop offset="1" stop-color="#000000"/></linearGradient>' +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" x="-9" y="-9" width="${w + 18}" height="${h + 18}">` +
    `<rect x="-9" y="-9" width="${w + 18}" height="${h + 18}" fill="url(#${depth})"/></mask>` +
    `<g mask="url(#${mask})">${body}</g>`
  );
};
