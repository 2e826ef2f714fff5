// How the sun falls on whatever stands in the world: from the upper left, warm where it reaches and cool where not.
import { chance, f, inked, mix } from './kit.mjs';

export const warm = (colour, t) => mix(colour, '#ffeaa0', t);
export const cool = (colour, t) => mix(colour, '#33285c', t);
// A shadow with a clear edge. Whatever lies under it keeps its colour.
export const shade = (d, strength = 0.2) => `<path d="${d}" fill="#2a1c48" opacity="${strength}"/>`;

// Every plain surface runs from the sun's side to the other. `plain` stay as they are.
export const sunned = (svg, plain = []) => {
  const met = new Set();
  const body = svg.replace(/fill="(#[0-9a-f]{6})"/g, (all, colour) => {
    if (plain.includes(colour)) return all;
    met.add(colour);
    return `fill="url(#sun${colour.slice(1)})"`;
  });
  return (
    [...met]
      .map(
        (colour) =>
          `<linearGradient id="sun${colour.slice(1)}" x2=".9" y2="1">` +
          `<stop stop-color="${warm(colour, 0.24)}"/>` +
          `<stop offset=".45" stop-color="${colour}"/>` +
          `<stop offset="1" stop-color="${cool(colour, 0.2)}"/></linearGradient>`,
      )
      .join('') + body
  );
};

// A mass of leaves: an oval with `n` tufts round its edge.
const tufts = (x, y, r, ry, n, turn) => {
  const at = (i) => {
    const a = turn + (i * Math.PI * 2) / n;
    return `${f(x + Math.cos(a) * r)} ${f(y + Math.sin(a) * ry)}`;
  };
  const bulge = f((Math.PI * 1.16 * Math.max(r, ry)) / n);
  return `M${at(0)}${Array.from({ length: n }, (_, i) => `A${bulge} ${bulge} 0 0 1 ${at(i + 1)}`).join('')}Z`;
};

// How leaves of one colour look in shade and in the sun.
const blushes = (leaf) => parseInt(leaf.slice(1, 3), 16) > parseInt(leaf.slice(3, 5), 16) + 20;
// What stands behind the houses has a line of its own colour, not of ink.
export const edgeOf = (leaf) => mix(leafTones(leaf)[0], '#1f1a2c', 0.58);
export const leafTones = (leaf) =>
  blushes(leaf)
    ? [mix(leaf, '#7a1f5c', 0.36), mix(leaf, '#fff0b8', 0.46)]
    : [mix(leaf, '#0f4257', 0.42), mix(leaf, '#f8f07a', 0.42)];

// Leaves in masses [x, y, radius, height], the furthest first. The sun catches the upper left of each, less the further
// it lies on the crown's own dark side, from which the next one stands out. `s` is the whole plant's height.
export function foliage(masses, s, leaf, { outline = 0.02, snow = '', grain = 0.1 } = {}) {
  const random = chance(`${Math.round(masses[0][0])} ${Math.round(s)}`);
  const [dark, light] = leafTones(leaf);
  const middle = masses.reduce((sum, [x]) => sum + x, 0) / masses.length;
  const shapes = masses.map(([x, y, r, ry = r]) => {
    const n = Math.max(6, Math.round((Math.PI * 2 * r) / (s * grain)));
    return { x, y, r, ry, n, turn: random() * 6, lit: x < middle + s * 0.08 };
  });
  const part = ({ x, y, r, ry, n, turn }, dx, dy, k, fill) => {
    const less = Math.max(5, Math.round(n * Math.sqrt(k)));
    return `<path d="${tufts(x + dx * r, y + dy * ry, r * k, ry * k, less, turn + k)}" fill="${fill}"/>`;
  };
  // Single leaves where light meets shade
  const leaves = ({ x, y, r, ry, lit }) => {
    const q = s * 0.019;
    return [
      [0.1, 0.62, leaf],
      [0.56, 0.3, leaf],
      [0.68, -0.06, leaf],
      [0.02, 0.1, lit ? light : dark],
      [0.3, -0.2, lit ? light : dark],
      [-0.3, 0.34, dark],
    ]
      .map(([a, b, fill]) => {
        const [px, py] = [x + (a + random.from(-0.08, 0.08)) * r, y + (b + random.from(-0.08, 0.08)) * ry];
        return (
          `<path d="M${f(px - q)} ${f(py)}q${f(q)} ${f(-q * 1.3)} ${f(q * 2)} 0` +
          `q${f(-q)} ${f(q * 1.3)} ${f(-q * 2)} 0Z" fill="${fill}"/>`
        );
      })
      .join('');
  };
  return (
    inked(
      shapes.map((m) => ({ d: tufts(m.x, m.y, m.r, m.ry, m.n, m.turn), fill: dark })),
      s * outline,
      edgeOf(leaf),
    ) +
    shapes
      .map(
        (m) =>
          part(m, 0, 0, 1, dark) +
          part(m, m.lit ? -0.1 : -0.16, -0.14, m.lit ? 0.84 : 0.74, leaf) +
          (snow || m.lit
            ? part(m, -0.22, -0.28, 0.62, snow || light) + part(m, -0.08, -0.05, 0.6, leaf)
            : part(m, -0.34, -0.4, 0.36, light) + part(m, -0.24, -0.25, 0.36, leaf)) +
          (s > 34 ? leaves(m) : ''),
      )
      .join('')
  );
}
