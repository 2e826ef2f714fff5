// Ports and villages as one sees them from a ship, also on the charts: one thing leads, small houses stand in two rows
// round it, and trees between them.
import { chance, f } from './kit.mjs';
import { climates, trees } from './nature.mjs';

// [building or tree, x, y of its foot, size] in hundredths.
const plans = {
  village: [
    ['home', 30, 58, 30],
    ['tree', 14, 66, 24],
    ['home', 70, 60, 32],
    ['well', 50, 68, 20],
    ['rack', 84, 78, 26],
    ['home', 38, 86, 38],
    ['tree', 62, 84, 22],
  ],
  small: [
    ['house', 22, 55, 28],
    ['houses', 80, 56, 30],
    ['tree', 36, 56, 26],
    ['church', 54, 66, 56],
    ['houses', 18, 76, 32],
    ['tree', 86, 74, 22],
    ['house', 38, 84, 30],
    ['houses', 74, 86, 36],
  ],
  large: [
    ['houses', 16, 62, 28],
    ['houses', 84, 62, 28],
    ['palace', 50, 66, 66],
    ['tree', 24, 72, 22],
    ['tower', 80, 80, 34],
    ['houses', 15, 84, 28],
    ['house', 32, 90, 28],
    ['office', 56, 94, 36],
    ['houses', 84, 94, 30],
    ['tree', 73, 94, 18],
  ],
};

function landfall({ style, rank }, w, h, { element, fail }) {
  const things =
    plans[rank] ?? fail(`a landfall's rank is one of ${Object.keys(plans).join(', ')}; not "${rank}"`);
  const side = Math.min(w, h);
  const at = (share, whole) => (whole - side) / 2 + (side * share) / 100;
  const luck = chance(`${style}${rank}`);
  const home = style === 'wld' ? 'hut' : 'cottage';
  return things
    .map(([kind, x, y, size]) => {
      const s = (side * size) / 100;
      if (kind === 'tree') return trees[luck.of(climates[style].trees)](at(x, w), at(y, h), s, luck);
      return (
        `<g transform="translate(${f(at(x, w) - s / 2)} ${f(at(y, h) - s * 0.92)})">` +
        `${element({ draw: 'building', style, kind: kind === 'home' ? home : kind }, s, s)}</g>`
      );
    })
    .join('');
}

export const drawings = { landfall: { defaults: { style: 'fre', rank: 'small' }, make: landfall } };
