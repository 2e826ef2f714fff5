// Where captains fight it out: a deck against the setting sun, and both crews look on.
import { chance, disc, f, mix } from './kit.mjs';

const down = (id, stops) =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops
    .map(([at, colour, o = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${o}"/>`)
    .join('')}</linearGradient>`;
const round = (id, stops) =>
  down(id, stops)
    .replace('linearGradient', 'radialGradient')
    .replace('linearGradient', 'radialGradient')
    .replace(' x2="0" y2="1"', '');

// Somebody who watches, dark before the sky; 100 high, the feet at 0.
const watchers = [
  'M-17 0L-20 -46Q-22 -62 -10 -66Q-15 -84 0 -88Q14 -84 10 -66Q22 -62 20 -46L17 0H4L0 -24L-4 0Z',
  'M-16 0L-18 -44Q-20 -58 -12 -63L-33 -90Q-36 -99 -28 -98L-6 -68' +
    'Q-12 -84 1 -88Q14 -84 10 -66Q22 -60 19 -44L16 0H4L0 -24L-4 0Z',
  'M-18 0L-21 -44Q-22 -60 -10 -65L-12 -74H-24L-22 -80Q0 -104 22 -80' +
    'L24 -74H12L10 -65Q22 -60 21 -44L18 0H4L0 -24L-4 0Z',
  'M-15 0L-17 -40Q-18 -56 -8 -60Q-14 -78 0 -81Q13 -78 9 -61' +
    'L28 -82L34 -108L39 -107L37 -78L18 -50L15 0H4L0 -24L-4 0Z',
];

function dueldeck(values, w, h, { id }) {
  const random = chance('duel');
  const [sky, sun, sea, wood, edge, torn, soft, dusk, frame] = Array.from({ length: 9 }, id);
  const [x, horizon, rail, deck] = [w / 2, h * 0.545, h * 0.66, h * 0.745];
  const clouds = Array.from({ length: 15 }, (_, i) => {
    const y = h * (0.2 + 0.31 * (i / 14)) + random.from(-8, 8);
    const long = w * random.from(0.16, 0.36) * (1.2 - i / 22);
    const at = x + (i % 2 ? 1 : -1) * w * random.from(0.12, 0.52);
    const thick = random.from(5, 15) * (1.2 - i / 22);
    const near = Math.max(0, 1 - Math.abs(at - x) / (w * 0.55));
    return (
      `<path d="${disc(at, y + thick * 0.45, long * 0.5, thick * 0.8)}" ` +
      `fill="${mix('#e0553f', '#ffd98a', near)}"/>` +
      `<path d="${disc(at + 5, y - thick * 0.2, long * 0.49, thick * 0.8)}" ` +
      `fill="${mix('#4a2c5e', '#a8485a', near * 0.8)}"/>`
    );
  });
  const road = Array.from({ length: 90 }, (_, i) => {
    const t = i / 90;
    const long = random.from(8, 50) * (0.5 + t);
    const aside = (random() + random() - 1) * w * (0.1 + 0.17 * t);
    return (
      `<path d="${disc(x + aside, horizon + 2 + (deck - horizon) * t, long / 2, 1 + 1.4 * t)}" ` +
      `fill="${random() < 0.6 ? '#ffe9ae' : '#ff9a54'}" opacity="${f(random.from(0.4, 0.95))}"/>`
    );
  });
  // The battle goes on without them.
  const far = (at, size, way) =>
    `<g transform="translate(${at} ${horizon + 3}) scale(${size * way} ${size})" fill="#4a2440">` +
    '<path d="M-34 0L-40 -12L-30 -10H26L40 -14L32 0Z"/>' +
    '<path d="M-22 -12V-56M2 -12V-68M22 -12V-50" stroke="#4a2440" stroke-width="2.4"/>' +
    '<path d="M-34 -18Q-26 -34 -30 -50H-14Q-10 -34 -14 -18Z' +
    'M-10 -18Q-2 -38 -7 -62H12Q17 -38 12 -18ZM15 -18Q21 -32 17 -46H31Q35 -32 31 -18Z"/></g>';
  const plume = (at, lean) =>
    Array.from(
      { length: 12 },
      (_, i) =>
        `<path d="${disc(at + lean * i * i * 0.42, horizon - 18 - i * 10, 8 + i * 2.6, 6 + i * 2)}" ` +
        `fill="${mix('#3a2038', '#a04f58', i / 14)}" opacity="${f(0.85 - i * 0.055)}"/>`,
    ).join('');
  const planks = Array.from({ length: 21 }, (_, i) => {
    const k = (i - 10) / 10;
    return (
      `<path d="M${f(x + k * w * 0.62)} ${f(deck)}L${f(x + k * w * 1.36)} ${h}" ` +
      'stroke="#4a2418" stroke-width="2.6" opacity=".6"/>'
    );
  });
  const posts = Array.from({ length: 15 }, (_, i) => {
    const at = x + ((i - 7) / 7) * w * 0.51;
    const away = (at - x) / (w * 0.5);
    return (
      `<path d="M${f(at - 8)} ${f(deck)}L${f(at + away * 110 - 13)} ${h}` +
      `H${f(at + away * 110 + 17)}L${f(at + 8)} ${f(deck)}Z" fill="#3a1a28" opacity=".3"/>` +
      `<path d="M${f(at - 5)} ${f(rail)}q-6 16 0 26q4 10 -3 ${f(deck - rail - 24)}` +
      `h16q-7 -14 -3 -${f(deck - rail - 24)}q6 -10 0 -26Z" fill="#4d2620"/>` +
      `<path d="M${f(at - Math.sign(away) * 5)} ${f(rail + 4)}V${f(deck)}" ` +
      `stroke="#ff9d58" stroke-width="2" opacity="${f(0.9 - Math.abs(away) * 0.6)}"/>`
    );
  });
  const crowd = [-0.49, -0.41, -0.335, -0.275, 0.28, 0.345, 0.42, 0.49].map((k, i) => {
    const size = 1.22 + 0.3 * Math.abs(k) + random.from(-0.08, 0.08);
    const body = watchers[(i * 3 + (i > 3 ? 1 : 0)) % 4];
    return (
      `<g transform="translate(${f(x + k * w)} ${f(deck + 16)}) ` +
      `scale(${f(size * 10 * (k > 0 ? 1 : -1)) / 10} ${f(size * 10) / 10})">` +
      `<path d="${body}" fill="#ffae62" transform="translate(-2.2 -1)"/>` +
      `<path d="${body}" fill="${mix('#33182e', '#5a2a3a', random())}"/></g>`
    );
  });
  const shrouds = [-1, 1].map((way) => {
    const out = x + way * w * 0.5;
    const rope = [0, 1, 2, 3].map(
      (i) => `M${f(out - way * i * 6)} ${f(h * 0.13)}L${f(out - way * (6 + i * 33))} ${f(rail + 4)}`,
    );
    const steps = Array.from({ length: 9 }, (_, i) => {
      const t = (i + 0.5) / 9;
      return `M${f(out)} ${f(h * 0.13 + (rail - h * 0.13) * t)}h${f(-way * (20 + 84 * t))}`;
    });
    return (
      `<path d="${rope.join('')}${steps.join('')}" ` +
      'fill="none" stroke="#2e1626" stroke-width="3" opacity=".85"/>'
    );
  });
  return (
    down(sky, [[0, '#1f1c44'], [0.42, '#6d3468'], [0.74, '#e35e42'], [1, '#ffc165']]) +
    round(sun, [[0, '#fffbe0'], [0.3, '#fff0b4'], [0.36, '#ffd27a', 0.75], [1, '#ff8a4a', 0]]) +
    down(sea, [[0, '#f2925a'], [0.25, '#a0506a'], [1, '#273a68']]) +
    round(wood, [[0, '#f0a668'], [0.55, '#b56a44'], [1, '#5c2f30']]) +
    round(dusk, [[0.55, '#1c1030', 0], [1, '#1c1030', 0.62]]) +
    down(edge, [[0, '#ffb46a'], [0.3, '#8a4a30'], [1, '#4a2420']]) +
    `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    '<feTurbulence type="fractalNoise" baseFrequency=".018 .05" numOctaves="3" seed="7"/>' +
    '<feDisplacementMap in="SourceGraphic" scale="34" xChannelSelector="R" yChannelSelector="G"/>' +
    '<feGaussianBlur stdDeviation=".7"/></filter>' +
    `<filter id="${soft}"><feGaussianBlur stdDeviation="1.2"/></filter>` +
    `<clipPath id="${frame}"><rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="18"/></clipPath>` +
    `<g clip-path="url(#${frame})">` +
    `<rect width="${w}" height="${f(horizon + 2)}" fill="url(#${sky})"/>` +
    `<circle cx="${x}" cy="${f(horizon - 14)}" r="250" fill="url(#${sun})"/>` +
    `<g filter="url(#${torn})">${clouds.join('')}</g>` +
    `<g filter="url(#${soft})">${plume(x - 205, -1)}${plume(x + 176, -1)}</g>` +
    `${far(x - 196, 0.92, 1)}${far(x + 188, 0.72, -1)}` +
    `<rect y="${f(horizon)}" width="${w}" height="${f(deck - horizon)}" fill="url(#${sea})"/>` +
    `${road.join('')}${shrouds.join('')}` +
    `<rect y="${f(deck)}" width="${w}" height="${f(h - deck)}" fill="url(#${wood})"/>` +
    `${planks.join('')}${posts.join('')}` +
    `<rect x="-6" y="${f(rail - 9)}" width="${w + 12}" height="17" rx="5" ` +
    `fill="url(#${edge})" stroke="#33182e" stroke-width="2.4"/>` +
    `<rect x="-6" y="${f(deck - 5)}" width="${w + 12}" height="12" fill="#4d2620"/>` +
    `<rect x="-6" y="${f(deck - 5)}" width="${w + 12}" height="2.4" fill="#ff9d58" opacity=".7"/>` +
    crowd.join('') +
    `<rect width="${w}" height="${h}" fill="url(#${dusk})"/></g>` +
    `<rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="18" ` +
    'fill="none" stroke="#3b2413" stroke-width="8"/>' +
    `<rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="18" ` +
    'fill="none" stroke="#c99a5a" stroke-width="3"/>'
  );
}

export const drawings = { dueldeck: { defaults: {}, make: dueldeck } };
