// Scenes of the stories that are seen behind a talk.
import { disc, f, inked, lighter } from './kit.mjs';

const thing = (recipe, x, y, s, element) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y - s)})">${element(recipe, s, s)}</g>`;

// The long table of the last evening: nine soups of nine seas, and one small dish with nothing in it.
const soups = [
  '#e8a24a', '#d9503c', '#7fae4a', '#f2cf6b', '#8a5a8c', '#f6ead0', '#4fa3a0', '#a8683f', '#41558a',
];
const bowl = (x, y, s, soup, i) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y - s)}) scale(${f(s) / 96})">` +
  '<path d="M34 28q-7 -7 0 -13t0 -12M60 26q-7 -7 0 -13t0 -10" stroke="#fffbe8" stroke-opacity=".6" ' +
  'stroke-width="5" fill="none" stroke-linecap="round"/>' +
  inked([{ d: 'M9 46H87Q84 84 60 87H36Q12 84 9 46Z', fill: ['#b9744a', '#e6d9bd', '#6f93a6'][i % 3] }], 3) +
  inked([{ d: disc(48, 46, 39, 12), fill: soup }], 2.4) +
  `<path d="${disc(34, 45, 7, 3.4)}${disc(62, 48, 7, 3.4)}${disc(48, 41, 5, 2.6)}" fill="${lighter(soup, 0.45)}"/>` +
  '</g>';
function feast(w, h, { element, id }) {
  const dark = id();
  const on = (recipe, x, y, s) => thing(recipe, x, y, s, element);
  const hem = Array.from({ length: 13 }, () => 'q30 26 60 0').join('');
  return (
    `<linearGradient id="${dark}" x1="0" y1="0" x2="0" y2="1"><stop offset=".3" stop-color="#2a1608" ` +
    'stop-opacity=".65"/><stop offset="1" stop-color="#2a1608" stop-opacity="0"/></linearGradient>' +
    `<path d="M0 130H${w}V${h}H0Z" fill="url(#${dark})"/>` +
    inked(
      [50, w / 2, w - 50].map((x) => ({ d: `M${x - 15} 130h30v${h - 198}h-30Z`, fill: '#7a4d2b' })),
      2,
    ) +
    inked(
      [{ d: `M-30 112H${w + 30}V164${hem.replaceAll('q30 26 60', 'q-30 26 -60')}Z`, fill: '#e9d3a6' }],
      2,
    ) +
    inked([{ d: `M-10 8H${w + 10}V118H-10Z`, fill: '#fbeecb' }], 2) +
    `<path d="M-10 24H${w + 10}M-10 106H${w + 10}" stroke="#c0503a" stroke-width="5"/>` +
    soups
      .slice(0, 4)
      .map((soup, i) => bowl(112 + i * 168, 70, 66, soup, i))
      .join('') +
    on({ icon: 'lamp' }, 196, 66, 66) +
    on({ icon: 'lamp' }, w - 196, 66, 66) +
    on({ icon: 'loaf' }, 364, 58, 54) +
    inked([{ d: disc(w / 2, 92, 32, 11), fill: '#fffdf4' }], 2.4) +
    `<path d="${disc(w / 2, 93, 21, 6.4)}" fill="#efe3c6"/>` +
    soups
      .slice(4)
      .map((soup, i) => bowl([44, 148, 250, 470, 574][i], 112, 78, soup, i + 1))
      .join('') +
    on({ icon: 'beer-mug', sticker: 2.2 }, w - 52, 108, 64)
  );
}

export const drawings = { feast: { defaults: {}, make: (_, wide, high, tools) => feast(wide, high, tools) } };
