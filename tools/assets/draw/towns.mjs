// The ground of a port or village: streets, plots, quay and piers. What lies beyond the shore is left open for living water.
import { chance, darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';
import { climates, rock, trees } from './nature.mjs';
import { town, village } from './town-plan.mjs';

export const paving = { fre: '#dcb98a', wld: '#d8ad72', god: '#eadcc0', ice: '#c3d3dc', jpn: '#cdbd9e' };

// A tuft of grass, or every third time flowers.
export function bloom(px, py, i, r, climate) {
  const c = climates[climate], s = r.from(5, 8), petals = r.of(climate === 'ice' ? ['#ffffff', '#dcebf2'] : ['#fff3d0', '#f6b7c4', '#ffd766', '#ffffff']);
  return i % 3 ? `<path d="M${f(px - s)} ${f(py)}q${f(s * 0.4)} ${f(-s * 1.2)} ${f(s * 0.6)} ${f(-s * 1.8)}M${f(px)} ${f(py)}v${f(-s * 2)}M${f(px + s)} ${f(py)}q${f(-s * 0.4)} ${f(-s * 1.2)} ${f(-s * 0.4)} ${f(-s * 1.7)}" fill="none" stroke="${darker(c.grass, 0.24)}" stroke-width="3.4" stroke-linecap="round"/>` : [[0, 0], [15, 6], [-10, 9]].map(([a, b]) => `<circle cx="${f(px + a)}" cy="${f(py + b)}" r="4.6" fill="${petals}"/><circle cx="${f(px + a)}" cy="${f(py + b)}" r="1.8" fill="#e0a13c"/>`).join('');
}

function ground({ climate, place }, w, h) {
  const plan = place === 'village' ? village : town, { cell, piers, plots, quay, shore, size, streets, fields, woods } = plan;
  // Is there room for something of this height, or would it stand on a street or before a house?
  const isFree = (x, y, high) => {
    if (Object.values(plots).some(([[px, py]]) => Math.abs(x - px) < 1.5 + high * 0.3 && y > py - 0.5 - high * 0.8 && y < py + 2.6)) return false;
    for (const [x0, y0, x1, y1] of streets) for (let t = 0; t <= 1; t += 0.04) {
      const [sx, sy] = cell(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t);
      if (Math.abs(x - sx) < 0.55 + high * 0.26 && y - sy < 0.6 && sy - y < 0.35 + high * 0.75) return false;
    }
    return true;
  };
  const onField = (x, y) => fields.some(([fx, fy, a, b]) => { const [mx, my] = cell(fx + a / 2, fy + b / 2); return Math.abs(x - mx) < a * 0.6 && Math.abs(y - my) < b * 0.62; });
  const landSide = (x, y) => { const [ax, ay] = cell(0, shore + 1.5); return y > ay + (x - ax) * (-0.36155 / 0.71507335); };
  const c = climates[climate], r = chance(`port ${place} ${climate}`), k = w / size[0], at = ([x, y]) => [(x + size[0] / 2) * k, (size[1] / 2 - y) * k];
  const P = (x, y) => at(cell(x, y)), road = paving[climate], stone = mix(c.stone, '#e9dcc0', 0.5), out = [];
  const line = (points, d = 0) => `M${points.map(([x, y]) => `${f(x)} ${f(y + d)}`).join('L')}`;

  // the beach, ragged, from edge to edge
  const coast = Array.from({ length: 60 }, (_, i) => P(-14 + i * 1.1, shore + (r() - 0.5) * 0.35)), land = (d) => `${line(coast, d)}L${w + 40} ${f(coast.at(-1)[1])}L${w + 40} -40L-40 -40L-40 ${f(coast[0][1])}Z`;
  out.push(`<path d="${land(64)}" fill="${c.shallow}" opacity=".35"/><path d="${land(40)}" fill="${c.shallow}" opacity=".6"/><path d="${line(coast, 24)}" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-dasharray="120 34 60 26" opacity=".85"/>`,
    `<path d="${land(12)}" fill="${darker(c.sand, 0.22)}"/><path d="${land(0)}" fill="${c.sand}"/>`);
  const grass = Array.from({ length: 60 }, (_, i) => P(-14 + i * 1.1, shore + 2.1 + (r() - 0.5) * 0.5)), green = `${line(grass)}L${w + 40} ${f(grass.at(-1)[1])}L${w + 40} -40L-40 -40L-40 ${f(grass[0][1])}Z`;
  out.push(`<path d="${green}" fill="${c.grass}" stroke="${darker(c.grass, 0.2)}" stroke-width="5"/>`);
  for (let i = 0; i < 130; i++) { const x = r.from(-14, 14), y = r.from(-14, 15); if (landSide(x, y - 1.3)) { const [px, py] = at([x, y]); out.push(`<ellipse cx="${f(px)}" cy="${f(py)}" rx="${f(k * r.from(0.6, 2))}" ry="${f(k * r.from(0.16, 0.5))}" fill="${i % 2 ? lighter(c.grass, 0.17) : darker(c.grass, 0.06)}" opacity=".5"/>`); } }

  // fields behind the houses, on the grid like everything else
  const field = (x, y, a, b, kind) => {
    const crop = { corn: ['#e3bd55', '#c99c3c'], herbs: ['#7fae4a', '#5f8f38'], soil: ['#b98a5a', '#9a6f45'] }[kind], rows = Array.from({ length: Math.round(b * 2) }, (_, i) => `<path d="${line([P(x + 0.2, y + (i + 0.5) / 2), P(x + a - 0.2, y + (i + 0.5) / 2)])}" stroke="${crop[1]}" stroke-width="9" stroke-linecap="round" stroke-dasharray="16 8"/>`);
    return `<path d="${poly([P(x, y), P(x + a, y), P(x + a, y + b), P(x, y + b)])}" fill="${climate === 'ice' ? '#e3edf2' : crop[0]}" stroke="${darker(c.grass, 0.3)}" stroke-width="5" stroke-linejoin="round"/>${climate === 'ice' ? '' : rows.join('')}`;
  };
  out.push(...fields.map((one) => field(...one)));

  // streets: an edge, the way itself, and stones in it
  const ways = [...streets.map(([x0, y0, x1, y1]) => [[P(x0, y0), P(x1, y1)], 0.86]), ...Object.values(plots).map(([foot, [x, y]]) => [[at([foot[0], foot[1] + 0.15]), at([foot[0] + (cell(x, y)[0] - foot[0]) * 0.3, foot[1] - 0.3]), P(x, y)], 0.46])];
  const draw = (colour, add) => ways.map(([points, wide]) => `<path d="${line(points)}" fill="none" stroke="${colour}" stroke-width="${f(wide * k + add)}" stroke-linecap="round" stroke-linejoin="round"/>`).join('');
  out.push(draw(darker(road, 0.3), 9), draw(road, 0));
  for (const [foot2] of Object.values(plots)) { const [x, y] = at(foot2); out.push(`<ellipse cx="${f(x)}" cy="${f(y - 4)}" rx="${f(1.6 * k)}" ry="${f(0.42 * k)}" fill="${mix(road, c.grass, 0.25)}"/>`); }
  const square = P(14, 9);
  if (quay) out.push(`<ellipse cx="${f(square[0])}" cy="${f(square[1])}" rx="${f(1.35 * k)}" ry="${f(0.8 * k)}" fill="${road}"/><ellipse cx="${f(square[0])}" cy="${f(square[1])}" rx="${f(1.1 * k)}" ry="${f(0.64 * k)}" fill="none" stroke="${lighter(road, 0.35)}" stroke-width="5" stroke-dasharray="22 12"/>`);
  for (const [[a, b]] of ways.slice(0, streets.length)) for (let t = 0.01; t < 1; t += 30 / Math.hypot(b[0] - a[0], b[1] - a[1])) {
    const x = a[0] + (b[0] - a[0]) * t + r.from(-0.3, 0.3) * k, y = a[1] + (b[1] - a[1]) * t + r.from(-0.22, 0.22) * k;
    out.push(`<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(r.from(5, 12))}" ry="${f(r.from(3, 6))}" fill="${r() < 0.6 ? lighter(road, 0.28) : darker(road, 0.1)}" opacity=".75"/>`);
  }

  // the quay
  const [q0, q1] = quay ?? [0, 0], foot = 0.5 * k, wall = mix(stone, '#6f6152', 0.35), edge = [P(q0, shore - 0.5), P(q1, shore - 0.5)], back = [P(q1, shore + 2.6), P(q0, shore + 2.6)];
  for (const [x, far] of piers) {
    const a = P(x, shore - 0.2), b = P(x + 1.5, shore - 0.2), d = P(x + 1.5, shore - far), e = P(x, shore - far), n = Math.round(far * 2.6);
    const posts = [0.35, 0.7, 1].flatMap((t) => [[a, e], [b, d]].map(([p, q]) => [p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t]));
    out.push(posts.map(([px, py]) => `<path d="M${f(px)} ${f(py)}v${f(0.5 * k)}" stroke="${ink}" stroke-width="17" stroke-linecap="round"/><path d="M${f(px)} ${f(py)}v${f(0.48 * k)}" stroke="#6a4a33" stroke-width="10" stroke-linecap="round"/>`).join(''),
      `<path d="${poly([e, d, [d[0], d[1] + 12], [e[0], e[1] + 12]])}" fill="#6a4328" stroke="${ink}" stroke-width="5"/><path d="${poly([a, b, d, e])}" fill="#bd8650" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`,
      Array.from({ length: n }, (_, i) => { const t = (i + 1) / (n + 1), p = (u, v) => [u[0] + (v[0] - u[0]) * t, u[1] + (v[1] - u[1]) * t]; return `<path d="${line([p(a, e), p(b, d)])}" stroke="#8a5a33" stroke-width="3.4"/>`; }).join(''));
  }
  if (quay) out.push(`<path d="${poly([...edge, [edge[1][0], edge[1][1] + foot], [edge[0][0], edge[0][1] + foot]])}" fill="${wall}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`,
    Array.from({ length: 30 }, (_, i) => { const t = (i + (i % 2) * 0.4) / 30, x = edge[0][0] + (edge[1][0] - edge[0][0]) * t, y = edge[0][1] + (edge[1][1] - edge[0][1]) * t + (i % 2) * foot * 0.5; return `<path d="M${f(x)} ${f(y)}v${f(foot * 0.5)}" stroke="${darker(wall, 0.3)}" stroke-width="3"/>`; }).join(''),
    `<path d="${poly([...edge, ...back])}" fill="${stone}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`);
  if (quay) for (let row = 1; row < 4; row++) out.push(`<path d="${line([P(q0, shore - 0.5 + row * 0.775), P(q1, shore - 0.5 + row * 0.775)])}" stroke="${darker(stone, 0.13)}" stroke-width="3"/>`);
  if (quay) for (let i = 1; i < 19; i++) out.push(`<path d="${line([P(q0 + i, shore - 0.5 + (i % 2) * 0.775), P(q0 + i, shore + 0.275 + (i % 2) * 0.775)])}${line([P(q0 + i + 0.5, shore + 1.05 + (i % 2) * 0.775), P(q0 + i + 0.5, shore + 1.825 + (i % 2) * 0.775)])}" stroke="${darker(stone, 0.13)}" stroke-width="3"/>`);

  // flowers, tufts, rocks, and the woods round the town
  for (let i = 0; i < 260; i++) {
    const x = r.from(-14.4, 14.4), y = r.from(-13, 15); if (!landSide(x, y - 1) || !isFree(x, y, 0.2)) continue;
    out.push(bloom(...at([x, y]), i, r, climate));
  }
  const things = [];
  for (let i = 0; i < 420; i++) {
    const x = r.from(-14.6, 14.6), y = r.from(-14, 15.6), wild = Math.abs(x) / woods[0] > r.from(0.8, 1.2) || y > r.from(woods[1], woods[1] + 2.1), high = r.from(1.5, 2.1);
    if (!wild || !landSide(x, y - 0.8) || !isFree(x, y, high) || onField(x, y)) continue;
    const kind = r.of(c.trees), s = high * k * (kind === 'bush' ? 0.5 : 1), [px, py] = at([x, y]), seed = r();
    things.push([py, trees[kind](px, py, s, chance(seed), kind === 'bush' && climate === 'ice' ? '#dfeef2' : undefined)]);
  }
  for (let i = 0; i < 34; i++) { const x = r.from(-14, 14), y = r.from(-13, 14); if (landSide(x, y - 0.6) && isFree(x, y, 0.5)) { const [px, py] = at([x, y]); things.push([py, rock(px, py, k * r.from(0.3, 0.55), chance(i), c.stone, c.snow)]); } }
  out.push(things.sort((a, b) => a[0] - b[0]).map(([, t]) => t).join(''));
  // bollards along the quay
  for (let x = q0 + 1; x < q1; x += 2.6) { const [px, py] = P(x, shore - 0.15); out.push(inked([{ d: `M${f(px - 9)} ${f(py)}v-20h18v20Z`, fill: '#6a4a33' }, { d: disc(px, py - 20, 12, 6), fill: '#8a6243' }], 2.6)); }
  return out.join('');
}

export const drawings = { town_ground: { defaults: { climate: 'fre', place: 'town' }, make: ground } };
