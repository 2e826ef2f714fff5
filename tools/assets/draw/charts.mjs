// What a mapmaker draws: the seas of the world in ink and wash, compass roses, and the lines of the winds.
import { chance, disc, f, mix, poly, smooth } from './kit.mjs';
import { climates } from './nature.mjs';

const sepia = '#6a4424';
const paper = '#ecd8a6';

// One sea on the map of the world: the slanted field into which the game lays its places.
const corners = [[-10.67, -48.46], [60, -5], [-0.33, 51.46], [-71, 8]];
const left = -72;
const low = -49.5;
const wide = 133;
function cell({ water, land, mark, seed, unknown }, w, h, { id }) {
  const scale = w / wide;
  const p = corners.map(([x, y]) => [(x - left) * scale, h - (y - low) * scale]);
  const random = chance(`${seed}${land}`);
  const outline = poly(p);
  const clip = id();
  const inside = (body) =>
    `<clipPath id="${clip}"><path d="${outline}"/></clipPath><g clip-path="url(#${clip})">${body}</g>`;
  // whose it is: a wash with a band along its shores, to be tinted
  if (mark === 'rim') {
    return inside(
      `<path d="${outline}" fill="#fff" fill-opacity=".7" stroke="#fff" stroke-opacity=".9" ` +
        `stroke-width="${f(5 * scale)}"/>`,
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
  const isle = ([x, y], size) => {
    const coast = smooth(
      Array.from({ length: 13 }, (_, i) => {
        const a = (i / 13) * 6.283;
        const q = size * scale * random.from(0.5, 1.15);
        return [x + Math.cos(a) * q, y + Math.sin(a) * q * 0.66];
      }),
    );
    const hill =
      size > 9
        ? `<path d="M${f(x - 6 * scale)} ${f(y + 2 * scale)}l${f(3 * scale)} ${f(-5 * scale)}` +
          `l${f(3 * scale)} ${f(5 * scale)}m${f(-scale)} ${f(-2 * scale)}` +
          `l${f(2.5 * scale)} ${f(-4 * scale)}l${f(3.5 * scale)} ${f(6 * scale)}" ` +
          `fill="none" stroke="${sepia}" stroke-width="${f(scale)}" stroke-linejoin="round"/>`
        : '';
    return (
      `<path d="${coast}" fill="none" stroke="${unknown ? sepia : '#fff'}" ` +
      `stroke-opacity="${unknown ? 0.14 : 0.45}" stroke-width="${f(6 * scale)}" stroke-linejoin="round"/>` +
      `<path d="${coast}" fill="${unknown ? '#f3e3b8' : mix(tones.grass, '#fffbe8', 0.8)}" ` +
      `stroke="${sepia}" stroke-width="${f(1.2 * scale)}"/>` +
      hill
    );
  };
  const side = random() < 0.5;
  const places = [
    [random.from(0.3, 0.42), side ? 0.34 : 0.66, random.from(11, 17)],
    [random.from(0.66, 0.78), side ? random.from(0.55, 0.75) : random.from(0.25, 0.45), random.from(5, 10)],
    [random.from(0.2, 0.5), side ? 0.8 : 0.18, random.from(2.5, 4.5)],
  ];
  const hatch = unknown
    ? `<path d="${Array.from({ length: 22 }, (_, i) => `M0 ${f(i * 5 * scale)}H${w}`).join('')}" ` +
      `stroke="${sepia}" stroke-opacity=".1" stroke-width="${f(0.9 * scale)}"/>`
    : '';
  return (
    `<path d="${outline}" fill="${mix(water, paper, unknown ? 0.86 : 0.3)}"/>${inside(hatch)}` +
    `<path d="${outline}" fill="none" stroke="${sepia}" stroke-opacity=".35" ` +
    `stroke-width="${f(0.8 * scale)}" stroke-dasharray="${f(4 * scale)} ${f(3 * scale)}"/>` +
    `<g opacity="${unknown ? 0.5 : 1}">${places.map(([u, v, size]) => isle(at(u, v), size)).join('')}</g>`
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
  `" stroke="${sepia}" stroke-opacity=".2" stroke-width="1.1"/>`;

// Grandmother's half of a chart: nine islands on the way of the story, a circle round each. The other half is
// missing.
function nine(_, w, h, { id }) {
  const random = chance('nine');
  const clip = id();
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
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" fill="${mix(paper, '#c9a86a', 0.35)}"/>` +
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
  rose: { defaults: { lies: false }, make: rose },
  winds: { defaults: {}, make: winds },
  nine: { defaults: {}, make: nine },
};
