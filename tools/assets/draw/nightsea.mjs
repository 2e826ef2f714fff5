// The sea by night as one sees it from a deck or a shore, and the lanterns that float on it. The upper edge of `lights`
// is the horizon; whatever lies below it grows as it comes nearer.
import { chance, f, poly, smooth } from './kit.mjs';

const blend = (kind, id, rest, stops) =>
  `<${kind} id="${id}"${rest}>` +
  stops
    .map(([at, colour, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('') +
  `</${kind}>`;
const halo = (id, stops) => blend('radialGradient', id, '', stops);
const fall = (id, y1, y2, stops) =>
  blend('linearGradient', id, ` gradientUnits="userSpaceOnUse" x1="0" y1="${y1}" x2="0" y2="${y2}"`, stops);

const paints =
  '<defs>' +
  halo('warm', [[0, '#ffe9b0', 0.85], [0.22, '#ffc766', 0.42], [0.55, '#ff9d42', 0.12], [1, '#ff8a30', 0]]) +
  halo('shade', [[0, '#fffbe4', 1], [0.5, '#ffe08a', 1], [1, '#f7a94a', 1]]) +
  fall('mirrored', 30, 112, [[0, '#ffdf94', 0.85], [1, '#ff9d42', 0]]) +
  '</defs>';

// A paper lantern on its board, 60 wide, with what it throws on the water.
const lantern = (luck) => {
  const ripples = Array.from({ length: 9 }, (_, i) => {
    const half = (15 - i * 1.1) * luck.from(0.7, 1.15);
    return `M${f(luck.from(-4, 4) - half)} ${34 + i * 9}h${f(half * 2)}`;
  });
  return (
    '<ellipse cy="2" rx="100" ry="88" fill="url(#warm)"/>' +
    `<path d="${ripples.join('')}" stroke="url(#mirrored)" stroke-width="4.4" stroke-linecap="round"/>` +
    '<path d="M-30 18H30L22 29H-22Z" fill="#6b4126"/><path d="M-30 18H30L28 21H-28Z" fill="#b07a4c"/>' +
    '<path d="M-19 -27H19L22 18H-22Z" fill="url(#shade)"/>' +
    '<path d="M-7 -27L-8 18M7 -27L8 18" stroke="#e89a3e" stroke-width="1.6" opacity=".5"/>' +
    '<path d="M-21 -30H21V-25H-21Z" fill="#c4573e"/>'
  );
};

const kinds = {
  stars: (luck, w, h) =>
    Array.from(
      { length: 110 },
      () =>
        `<circle cx="${f(w * luck())}" cy="${f(h * luck())}" r="${f(luck.from(0.7, 2.1))}" fill="#dfe9ff" ` +
        `opacity="${f(luck.from(0.2, 0.9))}"/>`,
    ).join(''),
  lantern: (luck, w, h) =>
    `${paints}<g transform="translate(${w / 2} ${h * 0.44}) scale(${w / 200})">${lantern(luck)}</g>`,
  // From the horizon to the lower edge.
  lights: (luck, w, h, { from, count }) =>
    paints +
    Array.from({ length: count }, (_, i) => {
      const down = from * ((h * 0.62) / from) ** ((i + luck()) / count);
      const x = 14 + (w - 28) * ((i * 0.618 + luck.from(0, 0.3)) % 1);
      return `<g transform="translate(${f(x)} ${f(down)}) scale(${(down / 240).toFixed(3)})">${lantern(luck)}</g>`;
    }).join(''),
  // The ship's side from within: the rail, and planks in the light of a lamp that stands there.
  deck: (luck, w, h) => {
    const planks = Array.from(
      { length: 21 },
      (_, i) => `M${f(w * (0.5 + (i - 10) * 0.092))} 50L${f(w * (0.5 + (i - 10) * 0.24))} ${h}`,
    );
    return (
      `<defs>${halo('pool', [[0, '#ffcf7a', 0.75], [0.5, '#ff9d42', 0.26], [1, '#ff8a30', 0]])}</defs>` +
      `<path d="M0 46H${w}V${h}H0Z" fill="#3a2a2a"/>` +
      `<path d="${planks.join('')}" stroke="#241a20" stroke-width="3"/>` +
      `<path d="M0 16H${w}V50H0Z" fill="#2c2026"/>` +
      `<path d="M0 4H${w}V20H0Z" fill="#5a4038"/><path d="M0 4H${w}V8H0Z" fill="#7a5a48"/>` +
      `<ellipse cx="${w / 2}" cy="70" rx="330" ry="130" fill="url(#pool)"/>`
    );
  },
  // A bay: the land to its left and right, with a few lit windows.
  bay: (luck, w, h) => {
    const side = (flip) => {
      const far = [[0, h]];
      for (let i = 0; i <= 9; i++) far.push([i * 30, h - (h - 12) * (1 - i / 9) ** 1.3 * luck.from(0.75, 1)]);
      const windows = Array.from({ length: 9 }, () => {
        const x = luck.from(6, 170);
        const y = h - 6 - luck() * (h * 0.5) * (1 - x / 270);
        return `<rect x="${f(x)}" y="${f(y - 6)}" width="5" height="6" fill="#ffc766"/>`;
      });
      const hill = `<path d="${poly([...far, [290, h]])}" fill="#0c1630"/>${windows.join('')}`;
      return flip ? `<g transform="matrix(-1 0 0 1 ${w} 0)">${hill}</g>` : hill;
    };
    return side(false) + side(true);
  },
  // Where the water ends.
  shore: (luck, w, h) => {
    const edge = (down) =>
      `M-20 ${h + 20}L-20 ${down + 20}` +
      `C${w * 0.14} ${down + 34} ${w * 0.24} ${down - 8} ${w * 0.42} ${down + 8}` +
      `S${w * 0.7} ${down + 34} ${w * 0.84} ${down + 12}` +
      `S${w} ${down} ${w + 20} ${down + 8}L${w + 20} ${h + 20}Z`;
    const pebbles = Array.from({ length: 60 }, () => {
      const y = luck.from(70, h - 10);
      const r = luck.from(3, 7) * (0.7 + y / h);
      return `<ellipse cx="${f(w * luck())}" cy="${f(y)}" rx="${f(r)}" ry="${f(r * 0.55)}" fill="#3a3448"/>`;
    });
    return (
      `<defs>${fall('sand', 0, h, [[0, '#9a8478', 1], [0.16, '#665a66', 1], [1, '#2c2840', 1]])}</defs>` +
      `<path d="${edge(4)}" fill="#dfe9ff" opacity=".75"/><path d="${edge(9)}" fill="#54506a"/>` +
      `<path d="${edge(24)}" fill="url(#sand)"/>${pebbles.join('')}`
    );
  },
  // The darkest sea's only stone.
  reef: (luck, w, h) => {
    const edge = [[0.03, 1], [0.2, 0.55], [0.36, 0.42], [0.5, 0.1], [0.66, 0.3], [0.8, 0.62], [0.97, 1]];
    return `<path d="${smooth(edge.map(([x, y]) => [w * x, h * y]))}" fill="#0a1020"/>`;
  },
};

export const drawings = {
  nightsea: {
    defaults: { kind: 'lantern', seed: 1, from: 4, count: 60 },
    make: (values, w, h, { fail }) =>
      (
        kinds[values.kind] ??
        fail(`a night sea's kind is one of ${Object.keys(kinds).join(', ')}; not "${values.kind}"`)
      )(chance(values.seed), w, h, values),
  },
};
