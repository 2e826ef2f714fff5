// How people and things are put into a picture: in any pose, and in its light.
import { place } from '../poses.mjs';
import { f, inked } from './kit.mjs';
import { drawings as people, skeleton } from './people.mjs';

// Who the two books are about, as small figures.
export const heroes = { bells: 'soldier_tail-brown_coat-green', sesame: 'soldier_curl-brown_coat-blue' };

export const put = (x, y, scale, body, turn = 0) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${+scale.toFixed(3)}) rotate(${turn})">${body}</g>`;
export const flipped = (body) => `<g transform="scale(-1 1)">${body}</g>`;
export const strokes = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round"${more}/>`;
// A sky or sea: colours from above to below
export const fall = (id, colours) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
  colours.map((c, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${c}"/>`).join('') +
  '</linearGradient>';
export const glow = (id, colour, stops) =>
  `<radialGradient id="${id}">${stops
    .map(([at, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
    .join('')}</radialGradient>`;
// A captain's hat that lies about
export const hat = (colour) =>
  inked([{ d: 'M-26 4Q-14 -2 -12 -14Q0 -22 12 -14Q14 -2 26 4Q0 14 -26 4Z', fill: colour }], 2) +
  strokes('M-13 -4Q0 2 13 -4', '#ffcf4d', 3);
export const thing = (recipe, x, foot, s, element) => put(x - s / 2, foot - s, 1, element(recipe, s, s));

// Somebody in any pose, his feet at 0, 0 and some 160 high. `holds` is what he has in his left hand.
export function posed(look, pose, element, { holds = '', tilt = 0 } = {}) {
  const [, head, clothes] = look.match(/^\w+?_([\w]+-\w+)_([\w]+-\w+)$/);
  const at = place(pose);
  return Object.keys(skeleton)
    .map((name) => {
      const [cut, colour] = (name === 'head' ? head : clothes).split('-');
      const recipe = { draw: 'part', place: name, cut, colour };
      const { size, pivot } = people.part.measure(recipe);
      const [[x, y], angle] = at[name];
      const joint = `translate(${f(x)} ${f(-y)}) rotate(${f(-angle)})`;
      const held =
        name === 'hand_l' && holds
          ? `<g transform="translate(${f(x)} ${f(-y)}) rotate(${tilt})">${holds}</g>`
          : '';
      return (
        held +
        `<g transform="${joint} translate(${f(-size[0] * pivot[0])} ${f(-size[1] * (1 - pivot[1]))})">` +
        `${element(recipe, ...size)}</g>`
      );
    })
    .join('');
}

// Light from one side on whatever is drawn: a bright edge towards it, and the rest in its colour. `grey` is
// how much each of the three colours takes from the others.
export function lit(
  body,
  { id, from = [1, -0.6], deep = 2.4, light = '#fff0b8', shade = '#5a3a5c', dark = 0.25, grey = 0 },
) {
  const it = id();
  const [r, g, b] = [1, 3, 5].map((i) => parseInt(shade.slice(i, i + 2), 16) / 255);
  const row = (tone, i) =>
    [0, 1, 2].map((n) => ((1 - dark) * (n === i ? 1 - 2 * grey : grey)).toFixed(3)).join(' ') +
    ` 0 ${(tone * dark).toFixed(3)}`;
  return (
    `<filter id="${it}" x="-.06" y="-.06" width="1.12" height="1.12" color-interpolation-filters="sRGB">` +
    '<feColorMatrix in="SourceGraphic" result="dark" ' +
    `values="${row(r, 0)} ${row(g, 1)} ${row(b, 2)} 0 0 0 1 0"/>` +
    `<feOffset in="SourceAlpha" dx="${-from[0] * deep}" dy="${-from[1] * deep}" result="away"/>` +
    '<feComposite in="SourceAlpha" in2="away" operator="out" result="edge"/>' +
    `<feFlood flood-color="${light}"/><feComposite in2="edge" operator="in" result="rim"/>` +
    '<feMerge><feMergeNode in="dark"/><feMergeNode in="rim"/></feMerge></filter>' +
    `<g filter="url(#${it})">${body}</g>`
  );
}
