// What every painted sky and sea is made of: clouds that look at the sun, and waves that carry its light.
import { disc, f, mix } from './kit.mjs';

// Stops are colours, or [colour, alpha, place].
export const blend = (id, colours, more = 'x1="0" y1="0" x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${more}>${colours
    .map((c, i) => {
      const [colour, alpha = 1, at = i / (colours.length - 1)] = [c].flat();
      return `<stop offset="${+at.toFixed(3)}" stop-color="${colour}" stop-opacity="${alpha}"/>`;
    })
    .join('')}</linearGradient>`;

// A cloud that towers over the haze: heaps before heaps, each bright where it looks at the sun.
export function tower(x, y, wide, high, [shade, light], luck, id, sun) {
  const [mask, gone, tone, lamp] = [id(), id(), id(), id()];
  const span = `gradientUnits="userSpaceOnUse" x1="0" y1="${f(y - high)}" x2="0" y2="${f(y)}"`;
  const heap = (t, up, r) => [x + t * wide * 0.5, y - up * high, r * wide];
  const heaps = [
    ...Array.from({ length: 11 }, (_, i) => {
      const t = i / 5 - 1;
      return heap(t * luck.from(0.8, 1), (1 - t * t) ** 0.7 * luck.from(0.66, 0.9), luck.from(0.09, 0.14));
    }),
    ...Array.from({ length: 9 }, (_, i) => {
      const t = i / 4 - 1;
      return heap(t * luck.from(0.8, 1.04), (1 - t * t) * luck.from(0.3, 0.56) + 0.08, luck.from(0.1, 0.15));
    }),
  ].sort((a, b) => a[1] - b[1]);
  const puffs = heaps.map(([a, b, r]) => {
    const way = [sun[0] - a, sun[1] - high * 0.25 - b];
    const far = Math.hypot(...way);
    const off = disc(a - (way[0] / far) * r * 0.13, b - (way[1] / far) * r * 0.1 + r * 0.1, r * 0.97);
    return `<path d="${disc(a, b, r)}" fill="url(#${lamp})"/><path d="${off}" fill="url(#${tone})"/>`;
  });
  return (
    blend(lamp, [light, light], span) +
    blend(tone, [mix(shade, light, 0.62), mix(shade, light, 0.36), mix(shade, light, 0.7)], span) +
    `${blend(gone, [['#ffffff', 1, 0], ['#ffffff', 1, 0.45], ['#ffffff', 0, 1]], span)}` +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" x="-400" y="-400" width="2000" height="${f(y + 400)}">` +
    `<rect x="-400" y="-400" width="2000" height="${f(y + 400)}" fill="url(#${gone})"/></mask>` +
    `<g mask="url(#${mask})"><path d="${disc(x, y, wide * 0.4, high * 0.7)}" fill="url(#${tone})"/>` +
    `${puffs.join('')}</g>`
  );
}

// A long thin cloud.
export const streak = (x, y, wide, high, colour, alpha) =>
  `<path d="M${f(x - wide / 2)} ${f(y)}Q${f(x - wide * 0.1)} ${f(y - high)} ${f(x + wide / 2)} ${f(y)}` +
  `Q${f(x + wide * 0.1)} ${f(y + high * 0.5)} ${f(x - wide / 2)} ${f(y)}Z" ` +
  `fill="${colour}" opacity="${alpha}"/>`;

// The light on a wave `a` long and `b` high.
export const lens = ([x, y, a, b]) =>
  `M${f(x - a / 2)} ${f(y)}Q${f(x - a * 0.12)} ${f(y - b)} ${f(x + a / 2)} ${f(y)}` +
  `Q${f(x + a * 0.1)} ${f(y + b * 0.35)} ${f(x - a / 2)} ${f(y)}Z`;
