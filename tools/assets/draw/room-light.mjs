// One light for every room: a lamp in one place, by day also the sky before the windows. What neither reaches
// lies in shade, and whatever stands on the floor throws its shadow away from the lamp.
import { f } from './kit.mjs';
import { floor, h, w } from './room-lands.mjs';
import { glow } from './staging.mjs';

const pool = (id, x, y, a, b = a) =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(a)}" ry="${f(b)}" fill="url(#${id})"/>`;

// The shadow of what is `a` wide and stands at x on y.
export const shadow = (x, y, a, lamp) =>
  `<ellipse cx="${f(x + (Math.sign(x - lamp[0]) || 1) * a * 0.16)}" cy="${f(y)}" rx="${f(a * 0.56)}" ` +
  `ry="${f(a * 0.1)}" fill="#1d1208" opacity=".3"/>`;

// The sun falls in from the left: a window of a by b at x and y lays its panes on the floor, in their colours. A gate
// has one.
const sunlit = ({ x, y, a, b, round, glass = Array(4).fill('#ffeeb8') }) => {
  const top = floor + 124;
  const [near, far] = [x + 190, x + 120];
  const at = (u, v) =>
    `${f(far + (near - far) * v + (u - 0.5) * a * (1.04 + 0.4 * v))} ${f(top + v * (70 + b * 0.5))}`;
  const square = (u, v, d) => `M${at(u, v)}L${at(u + d, v)}L${at(u + d, v + d)}L${at(u, v + d)}Z`;
  const ring = Array.from({ length: 24 }, (_, i) => (i * Math.PI) / 12);
  const shaft =
    `<path d="M${f(x - a / 2)} ${f(y + b * 0.6)}L${f(x + a / 2)} ${f(y + b * 0.1)}` +
    `L${at(1, 0.5)}L${at(0.9, 1)}L${at(0, 1)}Z" fill="${glass[0]}" opacity=".1"/>`;
  const shape = round
    ? `<path d="M${ring.map((t) => at(0.5 + Math.cos(t) / 2, 0.5 + Math.sin(t) / 2)).join('L')}Z" ` +
      `fill="${glass[0]}"/>`
    : glass
        .map(
          (c, i, { length }) =>
            `<path d="${length > 1 ? square((i % 2) * 0.53, i < 2 ? 0 : 0.53, 0.47) : square(0, 0, 1)}" ` +
            `fill="${c}"/>`,
        )
        .join('');
  return [shaft, shape];
};

// Laid over a finished room. `panes` are its windows, `tone` is the colour of its shade.
export function light({ lamp: [x, y], panes, night, id, tone }) {
  const [warm, cool, dusk, soft, halo] = [id(), id(), id(), id(), id()];
  const day = night ? [] : panes;
  const sun = day.map(sunlit);
  const patches = sun.map(([, shape]) => shape).join('');
  return (
    glow(warm, '#fff1d2', [[0, 1], [0.4, 0.8], [0.75, 0.25], [1, 0]]) +
    glow(cool, '#f4f8f4', [[0, 0.9], [0.5, 0.5], [1, 0]]) +
    glow(halo, '#ffb04a', [[0, 0.6], [0.3, 0.26], [1, 0]]) +
    `<radialGradient id="${dusk}" gradientUnits="userSpaceOnUse" ` +
    `cx="${w / 2}" cy="${h * 0.5}" r="${h * 0.6}">` +
    '<stop offset=".45" stop-color="#2c1a2c" stop-opacity="0"/>' +
    `<stop offset="1" stop-color="#2c1a2c" stop-opacity="${night ? 0.75 : 0.58}"/></radialGradient>` +
    `<filter id="${soft}" x="-.4" y="-.4" width="1.8" height="1.8">` +
    `<feGaussianBlur stdDeviation="${f(Math.max(4, ...day.map((p) => p.a / 12)))}"/></filter>` +
    '<g style="mix-blend-mode:multiply">' +
    `<rect width="${w}" height="${h}" fill="${night ? '#6a5a78' : tone}"/>` +
    `<rect width="${w}" height="${h}" fill="url(#${dusk})"/>` +
    pool(warm, x, y, 430) +
    pool(warm, x, floor + 190, 360, 150) +
    day.map((p) => pool(cool, p.x, p.y + p.b / 2, p.a * 1.5 + 60, p.b * 1.3 + 60)).join('') +
    `<g opacity=".8" filter="url(#${soft})">${patches}</g></g>` +
    `<g style="mix-blend-mode:screen">${pool(halo, x, y, 250)}` +
    `<g filter="url(#${soft})">${sun.map(([shaft]) => shaft).join('')}</g>` +
    `<g opacity=".26" filter="url(#${soft})">${patches}</g></g>`
  );
}
