// The ground of a land battle: a neck of land between two beaches, going on to the left and right without a seam.
// What stands up keeps to its edges; where people fight there is only what lies flat, in colours near the ground's own.
import { chance, darker, disc, f, ink, inked, lighter, mix, smooth } from './kit.mjs';
import { climates, rock, trees } from './nature.mjs';

const blooms = { fre: ['#fffbe8', '#ffd95a'], wld: ['#ff8a6a', '#ffe27a'], god: ['#b79ad9', '#fffbe8'], jpn: ['#f7b9cb', '#fde6ec'], ice: [] };

function battlefield({ climate }, w, h) {
  const c = climates[climate], r = chance(`battlefield${climate}`), out = [], standing = [];
  const edge = (share, seed) => {
    const q = chance(seed + climate), waves = [1, 2, 3, 5, 9].map((n) => [n, q() * 6.28, (h * 0.013 * q.from(0.5, 1)) / n]);
    return (dy = 0) => (x) => h * share + dy + waves.reduce((sum, [n, p, a]) => sum + a * Math.sin((x / w) * Math.PI * 2 * n + p), 0);
  };
  const line = (y) => Array.from({ length: w / 8 + 3 }, (_, i) => `${i * 8 - 8} ${f(y(i * 8 - 8))}`);
  const band = (top, low, fill, opacity = 1) => out.push(`<path d="M${line(top).join('L')}L${line(low).reverse().join('L')}Z" fill="${fill}" opacity="${opacity}"/>`);
  const rim = (y, colour, width, more = '') => out.push(`<path d="M${line(y).join('L')}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round" ${more}/>`);
  const round = (x, reach, svg) => [0, -w, w].filter((k) => x + k > -reach && x + k < w + reach).map((k) => `<g transform="translate(${f(x + k)} 0)">${svg}</g>`).join('');
  const scatter = (count, from, to, reach, draw) => { for (let i = 0; i < count; i++) out.push(round(((i + r()) / count) * w, reach, draw(h * r.from(from, to), i))); };
  const blob = (y, a, b) => smooth(Array.from({ length: 10 }, (_, i) => { const t = (i / 10) * Math.PI * 2, k = r.from(0.7, 1.1); return [Math.cos(t) * a * k, y + Math.sin(t) * b * k]; }));

  // shallows, surf, sand, and the turf on its low bank
  const far = edge(0.085, 'far'), near = edge(0.925, 'near'), top = edge(0.155, 'top'), low = edge(0.865, 'low');
  for (const [shore, out_] of [[far, -1], [near, 1]]) {
    band(shore(out_ * 48), shore(), c.shallow, 0.3);
    band(shore(out_ * 26), shore(), c.shallow, 0.6);
    rim(shore(out_ * 22), '#f4ffff', 3, 'stroke-dasharray="52 34 18 24" opacity=".65"');
    rim(shore(out_ * 3), '#f4ffff', 9);
  }
  band(far(), near(), darker(c.sand, 0.12));
  band(far(12), near(-12), c.sand);
  for (const [from, to] of [[0.105, 0.135], [0.89, 0.905]]) scatter(40, from, to, 8, (y, i) => `<path d="${disc(0, y, r.from(1.2, 3), 1.3)}" fill="${i % 3 ? darker(c.sand, 0.22) : '#fffbe8'}"/>`);
  band(top(), low(13), c.cliff);
  rim(low(13), darker(c.cliff, 0.45), 2.4);
  band(top(), low(), c.grass);
  rim(top(), darker(c.grass, 0.45), 2.6);
  rim(low(), darker(c.grass, 0.3), 2.4);

  // meadows, the trodden middle, tufts, flowers and pebbles
  const shade = c.snow ? '#c3dbe8' : darker(c.grass, 0.16), earth = c.snow ? '#d5e6ee' : mix(c.sand, c.grass, 0.35);
  scatter(22, 0.23, 0.79, 190, (y, i) => `<path d="${blob(y, r.from(90, 170), r.from(22, 46))}" fill="${i % 2 ? lighter(c.grass, 0.2) : shade}" opacity=".36"/>`);
  scatter(13, 0.4, 0.62, 170, (y) => `<path d="${blob(y, r.from(80, 150), r.from(18, 36))}" fill="${earth}" opacity=".5"/>`);
  scatter(70, 0.38, 0.64, 12, (y) => `<path d="M-5 ${f(y)}q5 ${f(r.from(-2, 2))} ${f(r.from(7, 14))} 0" stroke="${darker(earth, 0.25)}" stroke-width="1.8" stroke-linecap="round" fill="none" opacity=".4"/>`);
  scatter(c.snow ? 50 : 190, 0.19, 0.84, 14, (y, i) => {
    const s = r.from(5, 10), colour = c.snow ? '#a5c2d3' : i % 4 ? darker(c.grass, 0.24) : lighter(c.grass, 0.4);
    return `<path d="M-3 ${f(y)}q-1 ${f(-s * 0.5)} ${f(-s * 0.5)} ${f(-s * 0.7)}M0 ${f(y)}v${f(-s)}M3 ${f(y)}q1 ${f(-s * 0.5)} ${f(s * 0.5)} ${f(-s * 0.7)}" stroke="${colour}" stroke-width="1.8" stroke-linecap="round" fill="none" opacity=".8"/>`;
  });
  const bed = (y, i) => Array.from({ length: 5 }, () => `<path d="${disc(r.from(-22, 22), y + r.from(-8, 8), r.from(1.8, 2.8))}" fill="${blooms[climate][i % 2]}"/>`).join('');
  if (!c.snow) for (const [from, to] of [[0.19, 0.36], [0.66, 0.84]]) scatter(11, from, to, 30, bed);
  scatter(26, 0.2, 0.83, 14, (y) => { const s = r.from(3, 6); return `<path d="${disc(1, y + 1.5, s, s * 0.55)}" fill="${darker(c.grass, 0.3)}" opacity=".5"/><path d="${disc(0, y, s, s * 0.6)}" fill="${lighter(c.stone, 0.15)}"/>`; });

  // groves along both banks, and what the tide has left
  const stand = (x, y, reach, svg) => standing.push([y, round(x, reach, svg)]);
  const plant = (x, y, kind) => stand(x, y, 90, trees[kind](0, y, kind === 'bush' ? r.from(38, 52) : r.from(92, 124), r));
  for (const middle of [0.13, 0.47, 0.8]) for (let i = 0; i < 4; i++) { const x = (middle + r.from(-0.07, 0.07)) * w; plant(x, top(r.from(8, 30))(x), r.of(c.trees)); }
  for (let i = 0; i < 15; i++) { const x = ((i + r()) / 15) * w; plant(x, low(-r.from(6, 26))(x), r.of(c.trees)); }
  for (const [bank, dy] of [[top, 14], [far, 22], [low, -16], [near, -12]]) for (let i = 0; i < 3; i++) { const x = ((i + r()) / 3) * w, y = bank(dy)(x); stand(x, y, 40, rock(0, y, r.from(18, 36), r, c.stone, c.snow)); }
  const x = w * 0.64, y = far(36)(x);
  stand(x, y, 50, inked([{ d: `M-34 ${f(y)}l62 -9l3 9l-62 8z`, fill: '#b08a5c' }, { d: `M-4 ${f(y - 4)}l10 -14l4 2l-6 11z`, fill: '#b08a5c' }], 1.6, mix(ink, c.sand, 0.15)));
  return out.join('') + standing.sort((a, b) => a[0] - b[0]).map(([, svg]) => svg).join('');
}

export const drawings = { battlefield: { defaults: { climate: 'fre' }, make: battlefield } };
