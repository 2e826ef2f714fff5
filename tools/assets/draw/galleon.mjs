// The ship of the game's pictures, where she is more than a mark on a chart: seen from her quarter, with the
// light behind her sails.
import { blend } from './air.mjs';
import { darker, f, fail, ink, inked, lighter, mix } from './kit.mjs';
import { liveries } from './ship.mjs';
import { glow, put, strokes } from './staging.mjs';

// Seen from her quarter, with the sun in her sails. The water lies at 0, the stern is near and the bow far.
const windows = [[-104, -56], [-88, -58], [-72, -60], [-100, -36], [-86, -37], [-71, -38]]
  .map(([x, y]) => `M${x} ${y}l11 -1v11l-11 1Z`)
  .join('');
const ports = [[-34, -29], [-14, -23], [6, -19], [26, -17], [46, -18], [66, -21]]
  .map(([x, y]) => `M${x} ${y}h8v8h-8Z`)
  .join('');

// `look` holds her canvas in the light and in the shade, the colour of her mark, and its sign; `hour` the light's
// colour, and what it does not reach. Without `wind` her sails hang.
export function galleon(
  { canvas, dim, mark, sign, wood: hull = '#8a5534', battens = false, wind = 1 },
  { light, shade },
  { id, element },
) {
  const [cloth, wood, transom, glass] = [id(), id(), id(), id()];
  const rope = mix(ink, shade, 0.5);
  // a square sail that bellies forward; x and y are the middle of its yard
  const sail = (x, y, wide, high, belly, seams) => {
    const [l, r, b] = [x - wide / 2, x + wide / 2, belly * wind];
    const d =
      `M${f(l)} ${f(y)}L${f(r)} ${f(y - wide * 0.05)}` +
      `Q${f(r + b * 1.15)} ${f(y + high * 0.5)} ${f(r + b * 0.5 + 3)} ${f(y + high - 4)}` +
      `Q${f(x + b * 0.5)} ${f(y + high - 13)} ${f(l + b * 0.3 - 4)} ${f(y + high)}` +
      `Q${f(l + b * 0.85)} ${f(y + high * 0.5)} ${f(l)} ${f(y)}Z`;
    const across = (t) => {
      const bow = Math.sin(Math.PI * Math.min(1, t * 1.05)) * b * 0.62;
      return (
        `M${f(l + bow + b * 0.2 * t)} ${f(y + high * t)}` +
        `L${f(r + bow * 1.3 + b * 0.3 * t)} ${f(y - wide * 0.05 + high * t)}`
      );
    };
    const down = (t) =>
      `M${f(l + wide * t)} ${f(y - wide * 0.05 * t)}` +
      `Q${f(l + wide * t + b * 0.95)} ${f(y + high * 0.5)} ${f(l + wide * t + b * 0.4)} ${f(y + high - 8)}`;
    const folds = battens
      ? [0.2, 0.4, 0.6, 0.8].map(across)
      : Array.from({ length: seams }, (_, i) => down((i + 1) / (seams + 1)));
    const yard =
      strokes(`M${f(l - 6)} ${f(y + 1)}L${f(r + 6)} ${f(y - wide * 0.05 - 1)}`, ink, 5) +
      strokes(`M${f(l - 6)} ${f(y + 1)}L${f(r + 6)} ${f(y - wide * 0.05 - 1)}`, '#a06a3c', 2.4);
    return (
      inked([{ d, fill: `url(#${cloth})` }], 1.5) +
      `<path d="${folds.join('')}" fill="none" stroke="${darker(dim, 0.2)}" ` +
      `stroke-width="${battens ? 2.2 : 1.1}" opacity="${battens ? 0.8 : 0.55}"/>` +
      `<path d="M${f(r)} ${f(y - wide * 0.05 + 2)}` +
      `Q${f(r + b * 1.1)} ${f(y + high * 0.5)} ${f(r + b * 0.5 + 2)} ${f(y + high - 6)}" ` +
      `fill="none" stroke="${lighter(light, 0.4)}" stroke-width="2.6" stroke-linecap="round"/>` +
      yard
    );
  };
  const pole = (x, foot, top, wide) =>
    strokes(`M${x} ${foot}L${x + 2} ${top}`, ink, wide + 3) +
    strokes(`M${x} ${foot}L${x + 2} ${top}`, '#8f5f38', wide);
  const side = 'M-52 -64L-40 -60Q10 -30 56 -40L112 -56Q104 -22 84 3Q20 10 -50 5Z';
  const emblem = (x, y, s) =>
    `<g opacity=".85">${put(x - s / 2, y - s / 2, 1, element({ glyph: sign, colour: mark }, s, s))}</g>`;
  return (
    blend(cloth, [lighter(canvas, 0.2), canvas, mix(dim, canvas, 0.35), dim], 'x1="1" y1="0" x2="0" y2="1"') +
    blend(wood, [mix(hull, light, 0.25), mix(hull, shade, 0.2), mix(darker(hull, 0.3), shade, 0.4)]) +
    blend(transom, [mix(hull, shade, 0.1), mix(darker(hull, 0.3), shade, 0.35)]) +
    glow(glass, '#ffd27a', [[0, 0.9], [1, 0]]) +
    // bowsprit and jibs
    strokes('M104 -54L156 -84', ink, 6.4) +
    strokes('M104 -54L156 -84', '#8f5f38', 3.4) +
    inked([{ d: 'M66 -196Q104 -130 150 -82Q112 -84 92 -74Q96 -130 66 -196Z', fill: `url(#${cloth})` }], 1.5) +
    strokes('M68 -206L156 -84M8 -262L68 -196M-54 -206L8 -236', rope, 1.2) +
    // fore, main and mizzen
    sail(68, -196, 44, 34, 12, 3) +
    sail(66, -156, 62, 46, 16, 4) +
    sail(64, -104, 76, 46, 18, 4) +
    pole(64, -40, -212, 3.4) +
    sail(10, -236, 54, 42, 14, 3) +
    sail(8, -188, 78, 60, 20, 5) +
    emblem(24, -157, 42) +
    sail(6, -122, 94, 62, 23, 6) +
    pole(5, -34, -262, 4) +
    sail(-54, -192, 46, 36, 12, 3) +
    sail(-56, -150, 66, 54, 17, 4) +
    pole(-56, -56, -212, 3.6) +
    strokes('M-56 -96L-98 -128', ink, 5) +
    strokes('M-56 -96L-98 -128', '#8f5f38', 2.6) +
    inked([{ d: 'M-57 -94L-98 -126Q-96 -94 -108 -76Q-82 -82 -58 -72Z', fill: `url(#${cloth})` }], 1.5) +
    strokes('M-54 -60L6 -206M-30 -56L6 -206M40 -42L66 -172M84 -48L66 -172M-74 -66L-55 -172', rope, 1.1) +
    // the hull
    inked(
      [
        { d: side, fill: `url(#${wood})` },
        { d: 'M-112 -76Q-82 -88 -52 -80L-50 5Q-74 10 -92 0Q-108 -30 -112 -76Z', fill: `url(#${transom})` },
      ],
      2,
    ) +
    strokes('M-48 -44Q14 -16 60 -26L104 -38M-49 -26Q14 -2 62 -12L98 -20', darker(hull, 0.45), 2.2) +
    strokes('M-48 -51Q12 -22 58 -33L108 -47', mark, 4) +
    `<path d="${ports}" fill="#2c1a18" stroke="${mark}" stroke-width="1.2"/>` +
    strokes('M-51 -65L-40 -61Q10 -31 56 -41L112 -57', light, 3) +
    strokes('M-112 -77Q-82 -89 -53 -81', light, 4) +
    strokes('M-108 -66Q-82 -74 -54 -68M-104 -43Q-80 -47 -53 -44M-98 -20Q-78 -22 -52 -20', '#ffcf5c', 2.6) +
    `<path d="${windows}" fill="#ffdf8c" stroke="${ink}" stroke-width="1.4"/>` +
    `<circle cx="-82" cy="-96" r="26" fill="url(#${glass})"/>` +
    strokes('M-82 -84v-6', ink, 3) +
    inked(
      [
        { d: 'M-87 -102H-77L-75 -91H-89Z', fill: '#ffe08a' },
        { d: 'M-90 -102L-82 -109L-74 -102Z', fill: '#c98a3a' },
      ],
      1.4,
    )
  );
}

// Her windows and lantern by night.
export function cabinLights({ id }) {
  const warm = id();
  return (
    glow(warm, '#ffc46a', [[0, 0.8], [0.35, 0.3], [1, 0]]) +
    `<circle cx="-84" cy="-48" r="62" fill="url(#${warm})"/>` +
    `<circle cx="-82" cy="-98" r="50" fill="url(#${warm})"/>` +
    `<path d="${windows}M-87 -101h10l2 9h-14Z" fill="#ffe9a0"/>`
  );
}

// Where she parts the water.
export const foam = (light) =>
  '<path d="M-118 3Q-100 -5 -84 2T-50 4T-10 7T34 7T74 4Q96 -6 108 -2Q98 10 70 12' +
  `Q-10 20 -84 13Q-108 12 -118 3Z" fill="${lighter(light, 0.5)}" opacity=".95"/>`;

// What a look of `ship` (galleon_green) means here.
export function rigged(look) {
  const [hull, ...rest] = look.split('_');
  const livery =
    liveries[rest.join('_')] ?? fail(`a galleon's livery is one of ${Object.keys(liveries).join(', ')}`);
  const mark = livery.emblem || livery.flag || livery.stripe || '#a8603c';
  return {
    canvas: livery.sail,
    dim: mix(livery.sail, '#b07858', 0.5),
    mark,
    sign: livery.sign ?? 'anchor',
    wood: livery.wood ?? '#8a5534',
    battens: hull === 'junk',
  };
}
