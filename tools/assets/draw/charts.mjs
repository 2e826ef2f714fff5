// What a mapmaker draws: the seas of the world in ink and wash, compass roses, and the lines of the winds.
import { paper, sepia } from './engravings.mjs';
import { chance, darker, disc, f, lighter, mix, poly, smooth } from './kit.mjs';
import { climates } from './nature.mjs';

// One sea on the map of the world: the slanted field into which the game lays its places. The field is drawn upright,
// as the game shows it.
const corners = [[-10.67, -48.46], [60, -5], [-0.33, 51.46], [-71, 8]];
const left = -72;
const low = -49.5;
const wide = 133;
const tall = 102;
function cell({ water, land, mark, seed, unknown }, w, h, { id }) {
  const scale = w / wide;
  const p = corners.map(([x, y]) => [(x - left) * scale, h - ((y - low) * h) / tall]);
  const random = chance(`${seed}${land}`);
  const outline = poly(p);
  const clip = id();
  const inside = (body) =>
    `<clipPath id="${clip}"><path d="${outline}"/></clipPath><g clip-path="url(#${clip})">${body}</g>`;
  // whose it is: a wash with a band along its shores, to be tinted
  if (mark === 'rim') {
    return inside(
      `<path d="${outline}" fill="#fff" fill-opacity=".55" stroke="#fff" stroke-opacity=".95" ` +
        `stroke-width="${f(8 * scale)}"/>`,
    );
  }
  if (mark) {
    return (
      `<path d="${outline}" fill="none" stroke="#e8892a" ` +
      `stroke-width="${f(4 * scale)}" stroke-linejoin="round"/>`
    );
  }
  const tones = climates[land] ?? climates.fre;
  const at = (u, v) => [0, 1].map((i) => p[0][i] + (p[1][i] - p[0][i]) * u + (p[3][i] - p[0][i]) * v);
  const coastOf = ([x, y], size) => {
    const long = random.from(0.86, 1.2);
    return smooth(
      Array.from({ length: 13 }, (_, i) => {
        const a = (i / 13) * 6.283;
        const q = size * scale * random.from(0.6, 1.15);
        return [x + Math.cos(a) * q * long, y + (Math.sin(a) * q * 0.74) / long];
      }),
    );
  };
  const line = (d, colour, width, alpha = 1) =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-opacity="${alpha}" ` +
    `stroke-width="${f(width * scale)}" stroke-linejoin="round" stroke-linecap="round"/>`;
  const kind = Number(String(seed).at(-1)) % 5; // the last: many small ones
  // Unseen, it is hatched beside its coasts; seen, it lies in shallow water.
  const isle = (place, size) => {
    const [x, y] = place;
    const coast = coastOf(place, size);
    const hill = (dx, dy, q) => {
      const [a, b] = [x + dx * scale, y + dy * scale];
      const s = q * scale;
      return (
        `<path d="M${f(a - s)} ${f(b)}L${f(a)} ${f(b - s * 1.4)}L${f(a + s)} ${f(b)}" ` +
        `fill="${unknown ? '#f0dfb2' : lighter(tones.stone, 0.4)}"/><path d="M${f(a)} ${f(b - s * 1.4)}` +
        `L${f(a + s)} ${f(b)}H${f(a + s * 0.2)}Z" fill="${unknown ? sepia : darker(tones.stone, 0.1)}" ` +
        `fill-opacity="${unknown ? 0.45 : 1}"/>`
      );
    };
    const tree = (dx, dy) => {
      const [a, b] = [x + dx * scale, y + dy * scale];
      return (
        `<path d="M${f(a)} ${f(b)}v${f(-5 * scale)}"/><path d="${disc(a, b - 5.6 * scale, 2.7 * scale)}" ` +
        `fill="${unknown ? '#dcc48c' : darker(tones.grass, 0.16)}"/>`
      );
    };
    // What one sees of it first
    const sights = [
      () => hill(-5, 0, 5.4) + hill(3, 2.4, 6.6) + hill(9, 4.4, 3.6),
      () => [[-6, -1], [3, -2], [9, 1], [-10, 4], [-2, 5], [5, 6]].map((at) => tree(...at)).join(''),
      () =>
        hill(0, 5, 9.6) +
        line(`M${f(x)} ${f(y - 10 * scale)}q${f(-4 * scale)} ${f(-3 * scale)} 0 ${f(-6 * scale)}`, sepia, 1),
      () =>
        `<path d="${disc(x, y + scale, 8.6 * scale, 4.8 * scale)}" ` +
        `fill="${unknown ? '#e3cb94' : '#d3ece6'}"/>` +
        tree(-10, 0) +
        tree(10, 2),
    ];
    const hills = size > 12 ? sights[kind]() : '';
    const beside = Array.from({ length: Math.round(size * 1.1) }, (_, i) => {
      const v = (i + 0.5) / Math.round(size * 1.1) - 0.5;
      const reach = size * (Math.sqrt(1 - 4 * v * v) + random.from(0.22, 0.5)) * scale;
      return `M${f(x - reach)} ${f(y + v * 1.5 * size * scale)}H${f(x + reach)}`;
    }).join('');
    return (
      (unknown
        ? line(beside, sepia, 0.7, 0.6)
        : line(coast, '#eefaf0', 11, 0.3) + line(coast, '#f4fbee', 6, 0.5)) +
      `<path d="${coast}" fill="${unknown ? '#efdcaa' : mix(tones.grass, '#f6ebc4', 0.12)}" ` +
      `stroke="${sepia}" stroke-width="${f((unknown ? 0.9 : 1.3) * scale)}"/>` +
      `<g stroke="${sepia}" stroke-width="${f(0.9 * scale)}" stroke-linejoin="round">${hills}</g>`
    );
  };
  const side = random() < 0.5;
  const places =
    kind === 4
      ? [[0.3, 0.4, 11], [0.5, 0.62, 9], [0.56, 0.3, 7], [0.76, 0.5, 10], [0.3, 0.74, 6]]
      : [
          [random.from(0.34, 0.44), side ? 0.4 : 0.6, random.from(19, 25)],
          [
            random.from(0.72, 0.8),
            side ? random.from(0.6, 0.75) : random.from(0.25, 0.4),
            random.from(8, 12),
          ],
          [random.from(0.2, 0.5), side ? 0.84 : 0.16, random.from(4, 6)],
        ];
  const waves = Array.from({ length: unknown ? 7 : 12 }, () => {
    const [x, y] = at(random.from(0.1, 0.86), random.from(0.1, 0.9));
    const s = 3 * scale;
    return `M${f(x)} ${f(y)}q${f(s / 2)} ${f(-s * 0.7)} ${f(s)} 0t${f(s)} 0t${f(s)} 0`;
  }).join('');
  return (
    `<path d="${outline}" fill="${unknown ? mix(water, '#e9d3a0', 0.91) : mix(water, '#e6f4ec', 0.4)}"/>` +
    inside(line(waves, unknown ? sepia : '#ffffff', 0.9, unknown ? 0.4 : 0.6)) +
    line(outline, sepia, 0.7, unknown ? 0.3 : 0.6) +
    `<g opacity="${unknown ? 0.62 : 1}">${places.map(([u, v, size]) => isle(at(u, v), size)).join('')}</g>`
  );
}

// The sea of a chart: a wash that is darker where it is deep, ruled, and waves in white ink.
function wash(_, w, h, { id }) {
  const random = chance('wash');
  const [deep, soft] = [id(), id()];
  const spots = Array.from({ length: 16 }, (_, i) => {
    const [x, y, r] = [random() * w, random() * h, random.from(0.1, 0.24) * w];
    const edge = Array.from({ length: 11 }, (_, n) => {
      const a = (n / 11) * 6.283;
      const q = r * random.from(0.6, 1.2);
      return [x + Math.cos(a) * q, y + Math.sin(a) * q];
    });
    return (
      `<path d="${smooth(edge)}" ` +
      `fill="${i % 2 ? '#2f7f96' : '#dff3e4'}" fill-opacity="${i % 2 ? 0.1 : 0.13}"/>`
    );
  }).join('');
  const large = w > 300; // a small one stands for a whole sea
  const waves = Array.from({ length: large ? 70 : 9 }, () => {
    const [x, y] = [random() * w, random() * h];
    return `M${f(x)} ${f(y)}q4 -5 8 0t8 0${random() < 0.5 ? 't8 0' : ''}`;
  }).join('');
  const ruled = Array.from({ length: 9 }, (_, i) => {
    const [x, y] = [((i + 1) * w) / 10, ((i + 1) * h) / 10];
    return `M${f(x)} 0V${h}M0 ${f(y)}H${w}`;
  }).join('');
  const runs = Array.from({ length: 16 }, (_, i) => {
    const a = (i * Math.PI) / 8 + 0.02;
    return `M${f(w * 0.78)} ${f(h * 0.2)}l${f(Math.cos(a) * w * 2)} ${f(Math.sin(a) * w * 2)}`;
  }).join('');
  const painted =
    `<defs><radialGradient id="${deep}" r=".75"><stop offset="0" stop-color="#a5dad6"/>` +
    '<stop offset=".6" stop-color="#83c4cb"/><stop offset="1" stop-color="#5fa6b8"/></radialGradient>' +
    `<filter id="${soft}"><feGaussianBlur stdDeviation="2.5"/></filter></defs>` +
    `<rect width="${w}" height="${h}" fill="url(#${deep})"/><g filter="url(#${soft})">${spots}</g>` +
    `<path d="${large ? ruled : ''}" stroke="#2a6578" stroke-opacity=".2" stroke-width="1"/>` +
    `<path d="${large ? runs : ''}" stroke="#2a5568" stroke-opacity=".22" stroke-width="1"/>` +
    `<path d="${waves}" ` +
    'fill="none" stroke="#f4ffff" stroke-opacity=".55" stroke-width="1.5" stroke-linecap="round"/>';
  if (large) return painted;
  // It ends as a brush leaves it.
  const brushed = smooth(
    Array.from({ length: 24 }, (_, i) => {
      const [along, inset] = [((i % 6) + 0.5) / 6, random.from(0.01, 0.06)];
      const [x, y] = [[along, inset], [1 - inset, along], [1 - along, 1 - inset], [inset, 1 - along]][
        Math.floor(i / 6)
      ];
      return [x * w, y * h];
    }),
  );
  const edge = id();
  return (
    `<clipPath id="${edge}"><path d="${brushed}"/></clipPath><g clip-path="url(#${edge})">${painted}` +
    `<path d="${brushed}" fill="none" stroke="#2f7f96" stroke-opacity=".45" stroke-width="5"/></g>`
  );
}

// Old paper without a seam: fibres, and clouds where it has darkened.
function parchment(_, w, h, { id }) {
  const random = chance('parchment');
  const soft = id();
  const around = (draw) => {
    const [x, y] = [random() * w, random() * h];
    return [-1, 0, 1].flatMap((i) => [-1, 0, 1].map((j) => draw(x + i * w, y + j * h))).join('');
  };
  const clouds = Array.from({ length: 14 }, (_, i) => {
    const [rx, ry] = [random.from(0.12, 0.3) * w, random.from(0.06, 0.16) * h];
    const fill = i % 2 ? '#f4e4b6' : '#cfa864';
    return around((x, y) => `<path d="${disc(x, y, rx, ry)}" fill="${fill}" fill-opacity=".2"/>`);
  }).join('');
  const fibres = Array.from({ length: 90 }, () => {
    const [u, v, bend] = [random.from(-16, 16), random.from(-5, 5), random.from(-4, 4)];
    return around((x, y) => `M${f(x)} ${f(y)}q${f(u / 2)} ${f(v / 2 + bend)} ${f(u)} ${f(v)}`);
  }).join('');
  return (
    `<filter id="${soft}" filterUnits="userSpaceOnUse" ` +
    `x="${-w}" y="${-h}" width="${3 * w}" height="${3 * h}">` +
    `<feGaussianBlur stdDeviation="18"/></filter><rect width="${w}" height="${h}" fill="#e6cf98"/>` +
    `<g filter="url(#${soft})">${clouds}</g>` +
    `<path d="${fibres}" fill="none" stroke="#a97c42" stroke-opacity=".2" stroke-width="1"/>`
  );
}

// With `lies` it is slanted as the seas are, so that it points where one sails in them.
function rose({ lies }, w, h) {
  const x = w / 2;
  const y = h / 2;
  const size = Math.min(w, h) * 0.48;
  const to = (a, q) => [x + Math.sin(a) * q * size, y - Math.cos(a) * q * size];
  const point = (i, length) => {
    const a = (i * Math.PI) / 4;
    return [[-1, '#fbf0d2'], [1, i ? sepia : '#b8372c']]
      .map(
        ([side, fill]) =>
          `<path d="${poly([[x, y], to(a + side * 0.785, 0.17), to(a, length)])}" fill="${fill}" ` +
          `stroke="${sepia}" stroke-width="1.4" stroke-linejoin="round"/>`,
      )
      .join('');
  };
  const [corner, east, , north] = corners;
  const side = Math.hypot(east[0] - corner[0], east[1] - corner[1]);
  const [a, b, c, d] = [
    east[0] - corner[0], corner[1] - east[1], corner[0] - north[0], north[1] - corner[1],
  ].map((n) => n / side);
  const slant = lies ? `matrix(${a} ${b} ${c} ${d} ${x - a * x - c * y} ${y - b * x - d * y})` : '';
  return (
    `<g transform="${slant}"><g fill="none" stroke="${sepia}">` +
    `<path d="${disc(x, y, size * 0.76)}" stroke-width="2"/>` +
    `<path d="${disc(x, y, size * 0.7)}" stroke-width="5" stroke-dasharray="1.4 7"/>` +
    `<path d="${disc(x, y, size * 0.63)}"/></g>` +
    [1, 3, 5, 7].map((i) => point(i, 0.62)).join('') +
    [0, 2, 4, 6].map((i) => point(i, 1)).join('') +
    '</g>'
  );
}

// Lines that run out from two points.
const winds = (_, w, h) =>
  '<path d="' +
  [[0.2, 0.8], [0.84, 0.22]]
    .flatMap(([u, v]) =>
      Array.from(
        { length: 16 },
        (_, i) =>
          `M${f(u * w)} ${f(v * h)}` +
          `l${f(Math.cos((i * Math.PI) / 8) * w * 2)} ${f(Math.sin((i * Math.PI) / 8) * w * 2)}`,
      ),
    )
    .join('') +
  `" stroke="${sepia}" stroke-opacity=".2" stroke-width="${f(w / 600)}"/>`;

// Grandmother's half of a chart: nine islands on the way of the story, a circle round each. The other half is
// missing.
function nine(_, w, h, { id }) {
  const random = chance('nine');
  const [clip, light] = [id(), id()];
  const tear = Array.from({ length: 12 }, (_, i) => [
    w * 0.63 + random.from(-7, 7),
    11 + ((h - 22) * i) / 11,
  ]);
  const places = Array.from({ length: 9 }, (_, i) => [
    w * (0.085 + i * 0.058),
    h * (0.5 + (i % 2 ? -1 : 1) * random.from(0.14, 0.24)),
  ]);
  const isle = ([x, y]) =>
    '<path d="' +
    smooth(
      Array.from({ length: 11 }, (_, i) => {
        const a = (i / 11) * 6.283;
        const q = random.from(9, 17);
        return [x + Math.cos(a) * q, y + Math.sin(a) * q * 0.75];
      }),
    ) +
    `" fill="${mix(climates.fre.grass, paper, 0.5)}" stroke="${sepia}" stroke-width="1.6"/>`;
  const ring = ([x, y]) =>
    `<path transform="translate(${f(x - 31)} ${f(y - 27)}) scale(.24 .33)" ` +
    'd="M150 14C70 2 10 40 10 86S80 156 140 152S250 120 250 76S190 8 104 24" fill="none" ' +
    'stroke="#c0392b" stroke-width="13" stroke-linecap="round"/>';
  const half = poly([...tear, [11, h - 11], [11, 11]]);
  return (
    `<clipPath id="${clip}"><path d="${half}"/></clipPath>` +
    `<rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="15" fill="{ink}"/>` +
    // her table, by the light of her lamp
    `<radialGradient id="${light}" gradientUnits="userSpaceOnUse" ` +
    `cx="${w * 0.86}" cy="${h * 0.45}" r="${w * 0.3}">` +
    '<stop stop-color="#ffdc8c" stop-opacity=".8"/>' +
    '<stop offset="1" stop-color="#ffb950" stop-opacity="0"/></radialGradient>' +
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" fill="#6b4226"/>` +
    `<path d="M6 ${h * 0.27}H${w - 6}M6 ${h * 0.52}H${w - 6}M6 ${h * 0.77}H${w - 6}" ` +
    'stroke="#4a2b18" stroke-width="2.4"/>' +
    `<path d="${half}" transform="translate(4 5)" fill="{ink}" opacity=".45"/>` +
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" fill="url(#${light})"/>` +
    `<ellipse cx="${w * 0.86}" cy="${h * 0.77}" rx="50" ry="11" fill="{ink}" opacity=".4"/>` +
    `<g clip-path="url(#${clip})">` +
    `<path d="${half}" fill="${paper}" stroke="${sepia}" stroke-width="4"/>${winds({}, w, h)}` +
    `<path d="M${places.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}" fill="none" stroke="${sepia}" ` +
    'stroke-opacity=".6" stroke-width="2.4" stroke-dasharray="3 7" stroke-linecap="round"/>' +
    places.map(isle).join('') +
    `${places.map(ring).join('')}</g>` +
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" ` +
    'fill="none" stroke="#c79f62" stroke-width="3"/>'
  );
}

export const drawings = {
  cell: { defaults: { water: '#4fa9c0', land: 'fre', mark: '', seed: 1, unknown: false }, make: cell },
  wash: { defaults: {}, make: wash },
  parchment: { defaults: {}, make: parchment },
  rose: { defaults: { lies: false }, make: rose },
  winds: { defaults: {}, make: winds },
  nine: { defaults: {}, make: nine },
};
