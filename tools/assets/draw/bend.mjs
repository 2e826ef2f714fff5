// Bends a drawing: every point of its paths and circles goes where `move` puts it, and lines keep their width.
import { f } from './kit.mjs';

const counts = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, A: 7, Z: 0 };
const between = (a, b, t) => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t];

// An arc as curves of a quarter at most.
function arc([ax, ay], [rx, ry, tilt, large, sweep, bx, by]) {
  const phi = (tilt * Math.PI) / 180;
  const [cos, sin] = [Math.cos(phi), Math.sin(phi)];
  const x = (cos * (ax - bx) + sin * (ay - by)) / 2;
  const y = (cos * (ay - by) - sin * (ax - bx)) / 2;
  const grow = Math.sqrt(Math.max(1, (x / rx) ** 2 + (y / ry) ** 2));
  const [w, h] = [rx * grow, ry * grow];
  const far = Math.max(0, (w * h) ** 2 / ((w * y) ** 2 + (h * x) ** 2) - 1);
  const k = Math.sqrt(far) * (Boolean(large) === Boolean(sweep) ? -1 : 1);
  const [cx, cy] = [(k * w * y) / h, (-k * h * x) / w];
  const from = Math.atan2((y - cy) / h, (x - cx) / w);
  let turn = Math.atan2((-y - cy) / h, (-x - cx) / w) - from;
  if (sweep ? turn < 0 : turn > 0) turn += sweep ? 2 * Math.PI : -2 * Math.PI;
  const n = Math.ceil(Math.abs(turn) / (Math.PI / 2) - 1e-6) || 1;
  const bow = (4 / 3) * Math.tan(turn / n / 4);
  const at = (u, v) => [
    cos * (cx + w * u) - sin * (cy + h * v) + (ax + bx) / 2,
    sin * (cx + w * u) + cos * (cy + h * v) + (ay + by) / 2,
  ];
  return Array.from({ length: n }, (_, i) => {
    const [a, b] = [from + (turn * i) / n, from + (turn * (i + 1)) / n];
    return [
      at(Math.cos(a) - bow * Math.sin(a), Math.sin(a) + bow * Math.cos(a)),
      at(Math.cos(b) + bow * Math.sin(b), Math.sin(b) - bow * Math.cos(b)),
      at(Math.cos(b), Math.sin(b)),
    ];
  });
}

// A path as a list of starts [point], curves [control, control, end] and ends [].
function curves(d) {
  const out = [];
  let [at, start, control] = [[0, 0], [0, 0], null];
  const curve = (c1, c2, end) => {
    out.push([c1, c2, end]);
    at = end;
  };
  const line = (end) => curve(between(at, end, 1 / 3), between(at, end, 2 / 3), end);
  for (const [, letter, rest] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = (rest.match(/-?(?:\d*\.\d+|\d+\.?)/g) ?? []).map(Number);
    const kind = letter.toUpperCase();
    const size = counts[kind];
    if (size === undefined || (size ? numbers.length % size : numbers.length)) {
      throw new Error(`this path cannot be bent: ${letter}${rest}`);
    }
    for (let i = 0; i === 0 || i < numbers.length; i += size || 1) {
      const own = numbers.slice(i, i + size);
      const base = letter === kind ? [0, 0] : at;
      const point = (n) => [base[0] + own[n], base[1] + own[n + 1]];
      const before = control;
      control = null;
      if (kind === 'M' && i === 0) out.push([(at = start = point(0))]);
      else if (kind === 'M' || kind === 'L') line(point(0));
      else if (kind === 'H') line([base[0] + own[0], at[1]]);
      else if (kind === 'V') line([at[0], base[1] + own[0]]);
      else if (kind === 'C') curve(point(0), (control = point(2)), point(4));
      else if (kind === 'S') {
        curve(before ? between(before, at, 2) : at, (control = point(0)), point(2));
      } else if (kind === 'Q') {
        curve(between(at, point(0), 2 / 3), between(point(2), point(0), 2 / 3), point(2));
      } else if (kind === 'A') {
        const end = [base[0] + own[5], base[1] + own[6]];
        for (const piece of arc(at, [...own.slice(0, 5), ...end])) curve(...piece);
      } else {
        if (Math.hypot(at[0] - start[0], at[1] - start[1]) > 0.5) line(start);
        out.push([]);
        at = start;
      }
    }
  }
  return out;
}

// Short pieces follow the bend.
function* pieces(from, [a, b, to]) {
  const n = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) / 50) || 1;
  let [p, c1, c2] = [from, a, b];
  for (let left = n; left > 1; left--) {
    const t = 1 / left;
    const [u, v, w] = [between(p, c1, t), between(c1, c2, t), between(c2, to, t)];
    const [x, y] = [between(u, v, t), between(v, w, t)];
    const mid = between(x, y, t);
    yield [u, x, mid];
    [p, c1, c2] = [mid, y, w];
  }
  yield [c1, c2, to];
}

export function bend(svg, move) {
  const told = (point) => {
    const [x, y] = move(point);
    return `${f(x)} ${f(y)}`;
  };
  const path = (d) => {
    let at = [0, 0];
    return curves(d)
      .map((part) => {
        const from = at;
        at = part.at(-1) ?? at;
        if (part.length === 0) return 'Z';
        if (part.length === 1) return `M${told(part[0])}`;
        return [...pieces(from, part)].map((piece) => `C${piece.map(told).join(' ')}`).join('');
      })
      .join('');
  };
  return svg.replace(/(?<= d=")[^"]+/g, path).replace(/cx="([-\d.]+)" cy="([-\d.]+)"/g, (_, x, y) => {
    const [cx, cy] = move([Number(x), Number(y)]);
    return `cx="${f(cx)}" cy="${f(cy)}"`;
  });
}
