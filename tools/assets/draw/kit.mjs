// Small helpers that the drawings share.
export const ink = '#3b2413';
export const f = (n) => Math.round(n * 10) / 10;

// A mistake of whoever wrote the recipe or the tables beside the drawings: told without a stack.
export class RecipeError extends Error {}
export const fail = (text) => {
  throw new RecipeError(text);
};

export const mix = (a, b, t) => {
  const n = (c) => [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
  const p = n(a);
  const q = n(b);
  return `#${p
    .map((v, i) =>
      Math.round(v + (q[i] - v) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};
export const lighter = (c, t) => mix(c, '#fffbe8', t);
export const darker = (c, t) => mix(c, '#2a1a10', t);

// The same numbers for the same seed, wherever it is drawn.
export const chance = (seed) => {
  let s = 2166136261;
  for (const ch of String(seed)) s = Math.imul(s ^ ch.charCodeAt(0), 16777619) >>> 0;
  const next = () => {
    s = (s + 0x6d2b79f5) >>> 0;
    let t = Math.imul(s ^ (s >>> 15), 1 | s);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
  next();
  next();
  next.from = (a, b) => a + (b - a) * next();
  next.of = (list) => list[Math.floor(next() * list.length)];
  return next;
};

// Shapes [{ d, fill }] with one common ink line round them.
export const inked = (shapes, width = 2, line = ink) =>
  `<g fill="${line}" stroke="${line}" stroke-width="${width * 2}" ` +
  'stroke-linejoin="round" stroke-linecap="round">' +
  `${shapes.map((s) => `<path d="${s.d}"/>`).join('')}</g>` +
  shapes.map((s) => `<path d="${s.d}" fill="${s.fill}"/>`).join('');
export const stroke = (d, colour, wide, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${f(wide)}" stroke-linecap="round" ${more}/>`;
export const disc = (x, y, r, ry = r) =>
  `M${f(x - r)} ${f(y)}A${f(r)} ${f(ry)} 0 1 1 ${f(x + r)} ${f(y)}` +
  `A${f(r)} ${f(ry)} 0 1 1 ${f(x - r)} ${f(y)}Z`;
export const poly = (points) => `M${points.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}Z`;
// A soft closed line through points.
export const smooth = (points) => {
  const n = points.length;
  const p = (i) => points[(i + n) % n];
  let d = `M${f(p(0)[0])} ${f(p(0)[1])}`;
  for (let i = 0; i < n; i++) {
    const [a, b, c, e] = [p(i - 1), p(i), p(i + 1), p(i + 2)];
    d +=
      `C${f(b[0] + (c[0] - a[0]) / 6)} ${f(b[1] + (c[1] - a[1]) / 6)} ` +
      `${f(c[0] - (e[0] - b[0]) / 6)} ${f(c[1] - (e[1] - b[1]) / 6)} ${f(c[0])} ${f(c[1])}`;
  }
  return `${d}Z`;
};
export const ground = (x, y, r) =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(r)}" ry="${f(r * 0.38)}" fill="#1d2a10" opacity=".22"/>`;
