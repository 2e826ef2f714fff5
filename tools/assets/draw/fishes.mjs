// Two fishes as large as ships: an old carp with the moon on its back, and a puffer full of itself.
import { dim, glare, lit, mass, scales } from './deep.mjs';
import { chance, disc, f } from './kit.mjs';

// A fin: skin between rays that run from its root to its edge, where it is thin and pale.
const fin = (d, rays) => (c, mood, id) => {
  const [skin, clip] = [id(), id()];
  const [[x, y], ...tips] = rays;
  const lines = tips.map(([a, b, bend = 0]) => {
    const [mx, my] = [(x + a) / 2 + (b - y) * bend, (y + b) / 2 - (a - x) * bend];
    return `M${x} ${y}Q${f(mx)} ${f(my)} ${a} ${b}`;
  });
  const reach = Math.max(...tips.map(([a, b]) => Math.hypot(a - x, b - y)));
  return (
    `<radialGradient id="${skin}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${f(reach)}">` +
    `<stop stop-color="${dim(c, 0.2)}"/>` +
    `<stop offset=".45" stop-color="${c}"/><stop offset="1" stop-color="${lit(c, 0.72)}"/></radialGradient>` +
    `<path d="${d}" fill="none" stroke="${dim(c, 0.8)}" stroke-width="5" stroke-linejoin="round"/>` +
    `<path d="${d}" fill="url(#${skin})"/>` +
    `<clipPath id="${clip}"><path d="${d}"/></clipPath>` +
    `<g clip-path="url(#${clip})" fill="none" stroke-linecap="round">` +
    `<path d="${lines.join('')}" stroke="${dim(c, 0.45)}" stroke-width="3" opacity=".6"/>` +
    `<path d="${lines.join('')}" ` +
    `stroke="${lit(c, 0.8)}" stroke-width="2" opacity=".7" transform="translate(-2 -2)"/></g>`
  );
};

const carp = (c, mood, id) => {
  const clip = id();
  const body =
    'M4 94C28 58 86 16 160 16C212 16 250 42 272 76C284 80 290 92 282 102' +
    'C288 112 280 122 268 122C242 152 204 174 152 174C84 174 30 134 4 94Z';
  const barbel = (x, y, dx) =>
    `<path d="M${x} ${y}Q${x + 4 + dx} ${y + 26} ${x - 16 + dx} ${y + 40}` +
    `Q${x - 5 + dx} ${y + 22} ${x - 8} ${y}Z" ` +
    `fill="${lit(c, 0.3)}" stroke="${dim(c, 0.75)}" stroke-width="3" stroke-linejoin="round"/>`;
  return (
    mass(body, c, id) +
    `<clipPath id="${clip}"><path d="${body}"/></clipPath><g clip-path="url(#${clip})">` +
    `<path d="M0 120C70 158 190 158 290 112V190H0Z" fill="${lit(c, 0.8)}" opacity=".8"/>` +
    '<path d="M10 84C40 40 92 40 92 66C92 82 76 82 74 98C70 118 36 112 22 100Z' +
    'M118 6C130 50 176 58 206 24L200 0Z" fill="#c2391f" opacity=".78"/>' +
    // The moon.
    '<path d="M142 46A34 34 0 1 0 158 104A27 27 0 1 1 142 46Z" fill="#fff8da"/></g>' +
    scales(
      'M14 92C40 50 92 24 160 24C186 26 198 34 202 44C184 76 184 116 200 150C180 164 70 162 14 92Z',
      c,
      id,
      [290, 190],
      21,
    ) +
    // Its gills, and a skull without scales.
    '<path d="M204 32C178 70 178 118 202 156" ' +
    `stroke="${dim(c, 0.62)}" stroke-width="6" fill="none" stroke-linecap="round"/>` +
    '<path d="M210 34C186 72 186 116 208 150" ' +
    `stroke="${lit(c, 0.6)}" stroke-width="4" fill="none" stroke-linecap="round" opacity=".8"/>` +
    glare(234, 78, 15, c) +
    barbel(262, 118, 0) +
    (mood
      ? `<path d="${disc(274, 104, 17, 21)}" fill="${lit(c, 0.45)}" stroke="${dim(c, 0.8)}" ` +
        `stroke-width="4"/><path d="${disc(277, 104, 10, 14)}" fill="#3a1020"/>`
      : '<path d="M286 97C276 104 264 106 252 102" ' +
        `stroke="${dim(c, 0.8)}" stroke-width="5" fill="none" stroke-linecap="round"/>`) +
    barbel(246, 124, -4)
  );
};

const puffer = (c, mood, id) => {
  const [X, Y, R] = [135, 130, 98];
  const random = chance('puffer');
  const pale = lit(c, 0.78);
  // A spike [out from the middle, round it] points at whoever comes from there.
  const spike = (out, turn, long, wide) => {
    const [a, b] = [Math.cos(turn), Math.sin(turn) * 0.96];
    const [x, y] = [X + a * out, Y + b * out];
    const [tx, ty] = [x + a * long, y + b * long - long * 0.12];
    const side = (k) => `${f(x - b * wide * k)} ${f(y + a * wide * k)}`;
    return (
      `<path d="M${side(1)}L${f(tx)} ${f(ty)}L${side(-1)}Z" ` +
      `fill="${pale}" stroke="${dim(c, 0.78)}" stroke-width="4" stroke-linejoin="round"/>` +
      `<path d="M${side(b > 0 || a > 0.4 ? 1 : -1)}L${f(tx)} ${f(ty)}L${f(x)} ${f(y)}Z" ` +
      `fill="${dim(c, 0.4)}" opacity=".55"/>`
    );
  };
  const rim = Array.from({ length: 20 }, (_, i) => spike(R - 10, (i + 0.5) * 0.31416, 40, 10));
  const near = [
    [70, -2.5], [74, -2.05], [72, -1.57], [74, -1.09], [70, -0.64], [76, 2.75], [76, 0.39], [70, 2.2],
    [68, 1.57], [70, 0.94],
  ];
  const spots = Array.from({ length: 16 }, () => {
    const [x, y, r] = [X + random.from(-66, 66), 56 + random.from(-12, 26), random.from(4, 10)];
    return `<path d="${disc(x, y, r, r * 0.7)}" fill="${dim(c, 0.5)}" opacity=".6"/>`;
  });
  const eye = (x, way) => {
    const low = mood ? 6 : 0;
    return (
      `<path d="${disc(x, 112, 33, 31)}" fill="${dim(c, 0.62)}"/>` +
      `<path d="${disc(x, 113, 28, 26)}" fill="#fff2b8"/>` +
      `<path d="${disc(x + way * 3, 116, 21, 20)}" fill="#2aa39a"/>` +
      `<path d="${disc(x + way * 4, 117, 12, 13)}" fill="#14101e"/>` +
      `<path d="${disc(x - 5, 108, 5.5)}" fill="#ffffff"/>` +
      // A heavy lid.
      `<path d="M${x - way * 38} ${92 - low}` +
      `C${x - way * 26} ${70 - low} ${x + way * 20} 70 ${x + way * 36} ${112 + low}` +
      `C${x + way * 14} ${104 + low} ${x - way * 14} ${98} ${x - way * 38} ${92 - low}Z" ` +
      `fill="${dim(c, 0.16)}" stroke="${dim(c, 0.75)}" stroke-width="4.5" stroke-linejoin="round"/>`
    );
  };
  const lip = `fill="${lit(c, 0.36)}" stroke="${dim(c, 0.75)}" stroke-width="4.5"`;
  const tooth = (y, h) =>
    `<path d="M119 ${y}H134V${y + h}H121ZM136 ${y}H151L149 ${y + h}H136Z" ` +
    'fill="#fffaf0" stroke="#5a3a2c" stroke-width="2.5" stroke-linejoin="round"/>';
  return (
    rim.join('') +
    mass(disc(X, Y, R, R * 0.95), c, id) +
    '<path d="M40 146C84 176 186 176 230 146C216 196 180 222 135 222C90 222 54 196 40 146Z" ' +
    `fill="${lit(c, 0.82)}" opacity=".85"/>` +
    spots.join('') +
    near.map(([out, turn]) => spike(out, turn, 20, 7)).join('') +
    eye(88, 1) +
    eye(182, -1) +
    (mood
      ? `<path d="${disc(135, 168, 34, 28)}" ${lip}/>` +
        `<path d="${disc(135, 168, 23, 19)}" fill="#4a1428"/>${tooth(149, 12)}${tooth(176, 10)}`
      : `<path d="${disc(135, 164, 27, 17)}" ${lip}/>` +
        `<path d="M116 164Q135 154 154 164Q135 176 116 164Z" fill="#4a1428"/>${tooth(158, 10)}`)
  );
};

export const fishes = {
  'carp-body': { size: [290, 190], water: [128, 176], make: carp },
  'carp-tail': {
    size: [170, 210],
    water: [138, 190],
    make: fin(
      'M166 96C132 88 112 48 62 18C42 7 20 4 6 8C24 32 32 60 38 82C48 92 56 100 57 106' +
        'C55 114 46 122 38 130C34 156 24 184 8 202C32 204 62 196 86 176C118 148 134 122 166 114Z',
      [
        [164, 105], [10, 10, -0.16], [28, 40, -0.12], [40, 76, -0.08], [56, 106], [40, 132, 0.08],
        [30, 166, 0.12], [12, 200, 0.16],
      ],
    ),
  },
  // On its back, and at its side.
  'carp-fin': {
    size: [120, 110],
    make: fin('M118 108C112 62 84 20 24 4C30 22 22 30 22 44C14 52 14 66 8 76C8 88 2 98 2 108Z', [
      [92, 140], [24, 4, -0.16], [21, 44, -0.1], [8, 76, -0.06], [2, 106], [64, 14, -0.14], [98, 40, -0.1],
    ]),
  },
  'carp-fan': {
    size: [110, 80],
    make: fin(
      'M104 20C80 4 40 10 6 38C16 42 14 50 22 54C28 62 38 60 44 68C70 72 98 52 106 34C110 27 109 22 104 20Z',
      [[106, 26], [6, 38, -0.16], [22, 54, -0.06], [44, 68, 0.05], [74, 64, 0.1]],
    ),
  },
  'puffer-ball': { size: [270, 260], water: [196, 246], make: puffer },
  'fish-fin': {
    size: [110, 90],
    make: fin('M104 32C66 4 34 4 6 14C18 24 12 34 18 44C12 54 18 64 12 76C44 88 76 84 104 60Z', [
      [106, 46], [8, 14, -0.08], [18, 44], [12, 76, 0.08], [52, 6, -0.08], [52, 84, 0.08],
    ]),
  },
};
