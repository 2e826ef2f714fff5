// Islands that the fleet sails round. A plan says in pixels from the middle, y down, where land, bays and
// hills lie; the rest follows from it: beaches and cliffs, woods, surf, and the outline that stops ships
// (tools/assets/coasts.mjs).
import { chance, darker, disc, f, ground, ink, inked, lighter, mix, poly } from './kit.mjs';
import { climates, cobbles, mountain, rock, trees } from './nature.mjs';
import { drawings as buildings } from './buildings.mjs';
import { plans } from './island-plans.mjs';

const Larger = 1.14;

// --- Land as a field: below 0 is inside, and its depth is about the distance to the edge ------------

const soft = (a, b, x) => {
  const t = Math.min(1, Math.max(0, (x - a) / (b - a)));
  return t * t * (3 - 2 * t);
};
const joined = (a, b, k) => {
  const h = Math.min(1, Math.max(0, 0.5 + (0.5 * (b - a)) / k));
  return b + (a - b) * h - k * h * (1 - h);
};
const blob = ([x, y, r, x2 = x, y2 = y], px, py) => {
  const dx = x2 - x;
  const dy = y2 - y;
  const long = dx * dx + dy * dy;
  const t = long ? Math.min(1, Math.max(0, ((px - x) * dx + (py - y) * dy) / long)) : 0;
  return Math.hypot(px - x - dx * t, py - y - dy * t) - r;
};
// Plans are drawn a little larger than written.
const sized = (plan) => {
  const q = plan.small ? 1 : Larger;
  const spot = (t) => t.map((n) => (typeof n === 'number' ? n * q : n));
  const all = (l) => l?.map(spot);
  return {
    ...plan,
    land: all(plan.land),
    bays: all(plan.bays),
    hills: all(plan.hills),
    tops: all(plan.tops),
    pools: all(plan.pools),
    port: plan.port === undefined ? undefined : plan.port * q,
    peaks: plan.peaks?.map(([x, y, s, ...rest]) => [x * q, y * q, s * q, ...rest]),
    sights: plan.sights?.map(([kind, x, y, s]) => [kind, x * q, y * q, s]),
    rocks: plan.rocks?.map(([kind, x, y, s]) => [kind, x * q, y * q, s]),
    trails: plan.trails?.map(all),
  };
};
export const islands = Object.fromEntries(Object.entries(plans).map(([name, plan]) => [name, sized(plan)]));
const blobs = (list, px, py, k = 46) => list.reduce((d, b) => joined(d, blob(b, px, py), k), 1e4);

// Gentle bumps, about -1 to 1, so many pixels apart.
const bumps = (random, wide) => {
  const waves = Array.from({ length: 6 }, () => {
    const a = random() * 7;
    const q = (Math.PI * 2) / (wide * random.from(0.7, 1.5));
    return [Math.cos(a) * q, Math.sin(a) * q, random() * 7];
  });
  return (x, y) => waves.reduce((sum, [p, q, o]) => sum + Math.sin(x * p + y * q + o), 0) / 3;
};

// A port's houses stand above its landing: the southernmost shore at their x.
export const portOf = (plan, seed) => {
  if (plan.port === undefined) return null;
  const { coast } = fields({ ...plan, port: undefined }, seed);
  for (let y = 330; y > -330; y--) if (coast(plan.port, y) < 0) return [plan.port, y - 72];
};

export function fields(plan, seed) {
  const random = chance(seed);
  const big = bumps(random, 150);
  const small = bumps(random, 46);
  const beach = bumps(random, 210);
  const rough = bumps(random, 70);
  const k = plan.small ? 0.5 : 1;
  const coast = (x, y) => {
    let d = blobs(plan.land, x, y, plan.small ? 24 : 46);
    for (const b of plan.bays ?? []) d = -joined(-d, blob(b, x, y), 26 * k);
    return d + k * (9 * big(x, y) + 3.4 * small(x, y));
  };
  const [px, py] = portOf(plan, seed) ?? [1e4, 1e4];
  const grass = (x, y) =>
    coast(x, y) +
    k *
      (12 + 34 * soft(-0.55, 0.5, beach(x, y) + 0.25 * small(x, y))) *
      (1 - 0.35 * soft(150, 70, Math.hypot(x - px, y - py)));
  // Hills keep away from the coast, and from where a port's houses will stand.
  const yard = (x, y) => 26 * (1 - Math.hypot((x - px) / 118, (y - py + 14) / 96)) * 3;
  const hill = (list, from, in_, bumpy) => (x, y) =>
    Math.max(blobs(list, x, y, 34) + k * bumpy * rough(x, y), from(x, y) + in_, yard(x, y));
  const first = hill(plan.hills ?? [], grass, 16 * k, 7);
  const second = hill(plan.tops ?? [], first, 15 * k, 2.5);
  return { coast, grass, first, second };
}

const area = (p) =>
  p.reduce((s, [x, y], i) => {
    const [a, b] = p[(i + 1) % p.length];
    return s + x * b - a * y;
  }, 0);

// The lines where a field is `level`, closed, in steps of about six pixels; patches of less than `least` are
// left out.
export function contour(field, w, h, level = 0, least = 1100, step = 7) {
  const nx = Math.ceil(w / step) + 1;
  const ny = Math.ceil(h / step) + 1;
  const at = Array.from(
    { length: nx * ny },
    (_, i) => field(((i % nx) - (nx - 1) / 2) * step, (Math.floor(i / nx) - (ny - 1) / 2) * step) - level,
  );
  const value = (i, j) =>
    i <= 0 || j <= 0 || i >= nx - 1 || j >= ny - 1 ? Math.max(1, at[j * nx + i]) : at[j * nx + i];
  const next = new Map();
  const place = new Map();
  // The crossing on the edge between two corners of the net.
  const cut = (i, j, p, q) => {
    const key = `${i + p[0]},${j + p[1]},${i + q[0]},${j + q[1]}`;
    const back = `${i + q[0]},${j + q[1]},${i + p[0]},${j + p[1]}`;
    const id = place.has(back) ? back : key;
    if (!place.has(id)) {
      const a = value(i + p[0], j + p[1]);
      const b = value(i + q[0], j + q[1]);
      const t = a / (a - b);
      place.set(id, [
        (i + p[0] + (q[0] - p[0]) * t - (nx - 1) / 2) * step,
        (j + p[1] + (q[1] - p[1]) * t - (ny - 1) / 2) * step,
      ]);
    }
    return id;
  };
  const corners = [[0, 0], [1, 0], [1, 1], [0, 1]];
  for (let j = 0; j < ny - 1; j++) {
    for (let i = 0; i < nx - 1; i++) {
      const inside = corners.map(([a, b]) => value(i + a, j + b) < 0);
      const out = [];
      const into = [];
      for (let e = 0; e < 4; e++) {
        const g = (e + 1) % 4;
        if (inside[e] && !inside[g]) out.push(cut(i, j, corners[e], corners[g]));
        if (!inside[e] && inside[g]) into.push(cut(i, j, corners[e], corners[g]));
      }
      out.forEach((from, n) => next.set(from, into[out.length === 2 ? n : 0]));
    }
  }
  const loops = [];
  while (next.size) {
    const loop = [];
    for (let at1 = next.keys().next().value; next.has(at1);) {
      loop.push(place.get(at1));
      const to = next.get(at1);
      next.delete(at1);
      at1 = to;
    }
    if (Math.abs(area(loop)) / 2 > least) loops.push(loop);
  }
  const round = (loop) =>
    loop.map((p, i) => {
      const a = loop[(i + loop.length - 1) % loop.length];
      const b = loop[(i + 1) % loop.length];
      return [(a[0] + 2 * p[0] + b[0]) / 4, (a[1] + 2 * p[1] + b[1]) / 4];
    });
  return loops.map((l) => round(round(l)));
}

// --- Paths ------------------------------------------------------------------------------------------

const path = (loops) => loops.map((l) => poly(l)).join('');
// What shows of the sides of something `high` when seen at a slant: a strip below each edge.
const sides = (loops, high) =>
  loops
    .map((l) =>
      l
        .map((p, i) => {
          const q = l[(i + 1) % l.length];
          const quad = [p, q, [q[0], q[1] + high], [p[0], p[1] + high]];
          return poly(area(quad) < 0 ? quad.reverse() : quad);
        })
        .join(''),
    )
    .join('');

// A cliff: its face in pieces, lighter to the left, with cracks; then the ground on top.
function cliff(loops, high, stone, top, random, line = 2.3) {
  const edge = mix(ink, stone, 0.25);
  let cracks = '';
  let svg =
    `<path d="${sides(loops, high)}${path(loops)}" fill="${edge}" stroke="${edge}" ` +
    `stroke-width="${line * 2}" stroke-linejoin="round"/>` +
    `<path d="${sides(loops, high)}" fill="${stone}"/>`;
  for (const loop of loops) {
    const tones = new Map();
    for (let i = 0, left = 0, tone = 0, rise = 1; i < loop.length; i++) {
      const p = loop[i];
      const q = loop[(i + 1) % loop.length];
      const front = area([p, q, [q[0], q[1] + 9], [p[0], p[1] + 9]]) * (area(loop) > 0 ? -1 : 1) > 0;
      if (left-- <= 0) {
        left = Math.round(random.from(2, 6));
        rise = random.from(0.45, 1);
        const a = Math.atan2(q[1] - p[1], q[0] - p[0]);
        tone = Math.round(
          Math.min(
            4,
            Math.max(0, 2 + 2.2 * Math.sin(a) * (area(loop) > 0 ? 1 : -1) + random.from(-0.9, 0.9)),
          ),
        );
      }
      if (front) continue;
      const fill = [
        lighter(stone, 0.3),
        lighter(stone, 0.14),
        stone,
        darker(stone, 0.12),
        darker(stone, 0.24),
      ][tone];
      tones.set(
        fill,
        (tones.get(fill) ?? '') + poly([p, q, [q[0], q[1] + high * rise], [p[0], p[1] + high * rise]]),
      );
      // ledges and clefts
      if (i % 3 === 0) {
        cracks +=
          `M${f(p[0])} ${f(p[1] + high * 0.12)}` +
          `l${f(1.6 * Math.sin(i))} ${f(high * (0.34 + 0.4 * Math.abs(Math.sin(i * 1.7))))}`;
      }
      if (i % 7 < 3) {
        const at = high * (i % 2 ? 0.42 : 0.66);
        cracks += `M${f(p[0])} ${f(p[1] + at)}L${f(q[0])} ${f(q[1] + at)}`;
      }
    }
    for (const [fill, d] of tones) {
      svg += `<path d="${d}" fill="${fill}" stroke="${fill}" stroke-width=".8"/>`;
    }
  }
  return (
    svg +
    `<path d="${cracks}" fill="none" stroke="${darker(stone, 0.45)}" ` +
    'stroke-width="1.3" stroke-opacity=".6" stroke-linecap="round"/>' +
    `<path d="${path(loops)}" fill="${top}" stroke="${edge}" ` +
    `stroke-width="${line * 0.55}" stroke-linejoin="round"/>`
  );
}

// --- What stands there --------------------------------------------------------------------------------

const jetty = (x, y, long) => {
  const planks = Array.from(
    { length: Math.floor(long / 7) },
    (_, i) => `M${f(x - 9)} ${f(y + 4 + i * 7)}h18`,
  ).join('');
  return (
    [-8, 8]
      .map(
        (a) =>
          `<path d="M${f(x + a)} ${f(y + long * 0.45)}v8M${f(x + a)} ${f(y + long)}v9" ` +
          `stroke="${ink}" stroke-width="6" stroke-linecap="round"/>` +
          `<path d="M${f(x + a)} ${f(y + long * 0.45)}v8M${f(x + a)} ${f(y + long)}v8" ` +
          'stroke="#8a5a33" stroke-width="2.6" stroke-linecap="round"/>',
      )
      .join('') +
    `<path d="M${f(x - 10)} ${f(y)}h20v${f(long)}h-20Z" fill="#c08a52" stroke="${ink}" ` +
    'stroke-width="2.6" stroke-linejoin="round"/>' +
    `<path d="${planks}" stroke="#7a4d2b" stroke-width="1.4"/>` +
    `<path d="M${f(x - 8)} ${f(y + 1)}v${f(long - 2)}" stroke="#e0b27c" stroke-width="2"/>`
  );
};
const boat = (x, y, s, colour) =>
  inked(
    [
      {
        d:
          `M${f(x - s)} ${f(y - s * 0.3)}Q${f(x)} ${f(y + s * 0.05)} ${f(x + s)} ${f(y - s * 0.34)}` +
          `Q${f(x + s * 0.7)} ${f(y + s * 0.5)} ${f(x)} ${f(y + s * 0.5)}` +
          `Q${f(x - s * 0.75)} ${f(y + s * 0.5)} ${f(x - s)} ${f(y - s * 0.3)}Z`,
        fill: colour,
      },
    ],
    1.6,
  ) +
  `<path d="M${f(x - s * 0.75)} ${f(y - s * 0.08)}Q${f(x)} ${f(y + s * 0.2)} ` +
  `${f(x + s * 0.75)} ${f(y - s * 0.1)}" fill="none" stroke="#5a371d" stroke-width="2.4"/>`;
const crop = (x, y, s, colour) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s / 50)})">` +
  `<path d="M-46 -14L8 -26L48 -6L-6 14Z" fill="${colour}" stroke="${darker(colour, 0.35)}" ` +
  'stroke-width="2.4" stroke-linejoin="round"/>' +
  '<path d="M-35 -9L17 -21M-25 -4L28 -16M-15 2L38 -11" ' +
  `stroke="${darker(colour, 0.22)}" stroke-width="3.4"/>` +
  '</g>';
const mill = (x, y, s) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s / 100)})">${ground(0, 0, 28)}` +
  inked(
    [
      { d: 'M-20 0L-13 -56H13L20 0Z', fill: '#f7e8c8' },
      { d: 'M-17 -54Q0 -84 17 -54Z', fill: '#d9633f' },
    ],
    2.6,
  ) +
  '<path d="M-6 0v-16q6 -8 12 0v16Z" fill="#7a4d2b"/>' +
  '<path d="M-5 -34h10" stroke="#8fd0e6" stroke-width="7"/>' +
  [20, 110, 200, 290]
    .map(
      (a) =>
        `<g transform="translate(0 -58) rotate(${a})">` +
        `<path d="M0 0V-44" stroke="${ink}" stroke-width="4.4"/>` +
        '<path d="M2 -10H14V-44H2Z" ' +
        `fill="#fffaf0" stroke="${ink}" stroke-width="2.6" stroke-linejoin="round"/>` +
        '</g>',
    )
    .join('') +
  `<circle cx="0" cy="-58" r="5" fill="#8a5a33" stroke="${ink}" stroke-width="2.2"/></g>`;
const gate = (x, y, s) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s / 100)})">${ground(0, 0, 38)}` +
  inked(
    [
      { d: 'M-31 0V-60H-21V0ZM31 0V-60H21V0Z', fill: '#c8442f' },
      { d: 'M-38 -10H-14V0H-38ZM38 -10H14V0H38Z', fill: '#b9b2a4' },
      { d: 'M-35 -60H35V-48H-35Z', fill: '#e8c66a' },
      { d: 'M-50 -60Q-36 -64 -30 -76H30Q36 -64 50 -60Z', fill: '#4f6475' },
      { d: 'M-13 -88H13V-76H-13Z', fill: '#c8442f' },
      { d: 'M-28 -88Q-18 -91 -14 -100H14Q18 -91 28 -88Z', fill: '#4f6475' },
    ],
    3,
  ) +
  '</g>';
const stones = (x, y, s) =>
  [[-26, -2, 0.9], [-4, -9, 1.15], [20, -3, 0.8], [2, 8, 0.6]]
    .map(([a, b, k]) =>
      inked(
        [
          {
            d: poly([
              [x + ((a - 8) * s) / 60, y + (b * s) / 60],
              [x + ((a - 6) * s) / 60, y + ((b - 40 * k) * s) / 60],
              [x + ((a + 4) * s) / 60, y + ((b - 44 * k) * s) / 60],
              [x + ((a + 8) * s) / 60, y + (b * s) / 60],
            ]),
            fill: '#b0a692',
          },
        ],
        1.8,
      ),
    )
    .join('');
const spires = (x, y, s) =>
  [[-20, 0, 0.75], [0, -6, 1.25], [19, 2, 0.85]]
    .map(([a, b, k]) => {
      const q = s / 60;
      return (
        inked(
          [
            {
              d: poly([
                [x + (a - 10) * q, y + b * q], [x + (a - 3) * q, y + (b - 46 * k) * q],
                [x + (a + 10) * q, y + b * q],
              ]),
              fill: '#bfe4f2',
            },
          ],
          1.8,
        ) +
        '<path d="' +
        poly([
          [x + (a - 3) * q, y + (b - 46 * k) * q], [x + (a + 10) * q, y + b * q],
          [x + (a + 1) * q, y + b * q],
        ]) +
        '" fill="#8fc3dc"/>'
      );
    })
    .join('');
const wreck = (x, y, s) =>
  `<path d="${disc(x, y, s * 0.56, s * 0.17)}" fill="#f4ffff" opacity=".85"/>` +
  `<g transform="translate(${f(x)} ${f(y)}) rotate(-13) scale(${f(s / 120)})">` +
  inked(
    [
      { d: 'M-8 -30L2 -84L9 -83L4 -28Z', fill: '#a9713f' },
      {
        d: 'M-52 -34Q-50 4 -26 8H34Q56 2 62 -30Q40 -18 22 -20L10 -12L2 -24L-10 -14L-22 -26Q-40 -28 -52 -34Z',
        fill: '#8a5a33',
      },
    ],
    2.6,
  ) +
  '<path d="M-46 -18Q-20 -8 0 -8T54 -14M-40 -4Q-10 2 40 -2" fill="none" stroke="#5a371d" stroke-width="3"/>' +
  `<path d="M4 -76Q34 -70 38 -44L28 -50L24 -40L14 -48L6 -42Z" fill="#f4e9cf" stroke="${ink}" ` +
  'stroke-width="3" stroke-linejoin="round"/>' +
  `<path d="M-14 -12V2M14 -14V0" stroke="${ink}" stroke-width="5"/></g>` +
  `<path d="M${f(x - s * 0.5)} ${f(y + 4)}q${f(s * 0.25)} ${f(s * 0.1)} ${f(s * 0.5)} 0` +
  `t${f(s * 0.5)} 0" fill="none" stroke="#f4ffff" stroke-width="4" stroke-linecap="round"/>`;
const pool = (x, y, s, ice) =>
  `<path d="${disc(x, y, s, s * 0.52)}" ` +
  `fill="${ice ? '#cfeaf5' : '#63c0d0'}" stroke="${ink}" stroke-width="3"/>` +
  `<path d="M${f(x - s * 0.62)} ${f(y - s * 0.12)}` +
  `Q${f(x)} ${f(y - s * 0.46)} ${f(x + s * 0.6)} ${f(y - s * 0.16)}" ` +
  `fill="none" stroke="${ice ? '#fff' : '#3f9db2'}" stroke-width="4" stroke-linecap="round"/>` +
  `<path d="M${f(x - s * 0.4)} ${f(y + s * 0.2)}h${f(s * 0.34)}M${f(x + s * 0.1)} ${f(y + s * 0.08)}` +
  `h${f(s * 0.3)}" stroke="#e9fbfb" stroke-width="2.6" stroke-linecap="round"/>`;

// Each land has its own sights: `a` is tall, `b` is old, `c` is tilled.
const sights = {
  fre: {
    a: (x, y, s) => mill(x, y, s),
    b: (x, y, s, r, house) => house('lighthouse', x, y, s),
    c: (x, y, s, random) => crop(x, y, s, random.of(['#e6c65a', '#b9cf5c'])),
  },
  wld: {
    a: (x, y, s, r, house) => house('hut', x, y, s * 0.8),
    b: stones,
    c: (x, y, s, r, house) => house('tent', x, y, s * 0.7),
  },
  god: {
    a: (x, y, s, r, house) => house('temple', x, y, s),
    b: (x, y, s, r, house) => house('ruin', x, y, s),
    c: (x, y, s) => crop(x, y, s, '#8f9f4e'),
  },
  ice: {
    a: (x, y, s, r, house) => house('cottage', x, y, s * 0.85),
    b: spires,
    c: (x, y, s) => pool(x, y, s * 0.6, true),
  },
  ses: {
    a: (x, y, s, r, house) => house('lighthouse', x, y, s),
    b: stones,
    c: (x, y, s) => crop(x, y, s, '#dfe0a0'),
  },
  jpn: {
    a: (x, y, s) => gate(x, y, s * 0.8),
    b: (x, y, s, r, house) => house('college', x, y, s),
    c: (x, y, s) => crop(x, y, s, '#a9cf84'),
  },
  reef: {
    a: (x, y, s, r, house) => house('church', x, y, s),
    b: (x, y, s, r, house) => house('cottage', x, y, s),
    c: (x, y, s) => pool(x, y, s * 0.6),
  },
  roof: {
    a: (x, y, s, r, house) => house('spire', x, y, s),
    b: (x, y, s, r, house) => house('ruin', x, y, s),
    c: (x, y, s, r, house) => house('attic', x, y, s),
  },
};
// What grows in a land: low, on its heights, on the beach.
const woods = {
  fre: [['round', 'round', 'round', 'pine'], ['pine', 'pine', 'round'], ['palm', 'palm', 'bush']],
  wld: [['round', 'palm', 'palm', 'round'], ['round', 'round', 'palm'], ['palm', 'palm', 'bush']],
  god: [['cypress', 'round', 'cypress'], ['cypress', 'bush'], ['bush', 'cypress']],
  ice: [['snowpine', 'snowpine', 'snowpine', 'dead'], ['snowpine'], ['snowpine', 'dead']],
  ses: [['mast'], ['mast'], ['bush']],
  reef: [['coral', 'fan', 'coral'], ['coral', 'kelp'], ['coral', 'fan', 'kelp']],
  roof: [['chimney', 'lamp', 'chimney'], ['chimney'], ['chimney', 'dead']],
  jpn: [['blossom', 'pine', 'blossom', 'maple'], ['pine', 'pine', 'maple'], ['blossom', 'pine', 'bush']],
};

const onTrail = (plan, x, y) =>
  (plan.trails ?? []).some((t) => t.some((p, i) => i && blob([...t[i - 1], 15, ...p], x, y) < 0));
const scaleOf = (plan) => (plan.small ? 0.62 : 1);

// How large the sea is that a plan lies in, and the part of it that its pictures show.
export const seaOf = (plan) => (plan.small ? [360, 300] : [800, 720]);
const frames = new Map();
export function frame(name) {
  if (!frames.has(name)) {
    const plan = islands[name];
    const all = contour(fields(plan, name).coast, ...seaOf(plan)).flat();
    const room = plan.small ? 34 : 58;
    for (const [, x, y, s] of plan.rocks ?? []) {
      all.push([x - s * 0.6, y - s * 0.7], [x + s * 0.6, y + s * 0.3]);
    }
    const xs = all.map(([x]) => x);
    const ys = all.map(([, y]) => y);
    const left = Math.floor(Math.min(...xs)) - room;
    const top = Math.floor(Math.min(...ys)) - (plan.small ? 56 : room); // trees are higher than surf is wide
    frames.set(name, {
      left,
      top,
      width: Math.ceil(Math.max(...xs)) + room - left,
      height: Math.ceil(Math.max(...ys)) + room - top,
    });
  }
  return frames.get(name);
}

// --- An island's parts --------------------------------------------------------------------------------

// What they are drawn with. Places are the plan's, in pixels from its middle; the sea is w x h.
function survey(name, climate, tools) {
  const plan = islands[name];
  const tones = climates[climate];
  const [w, h] = seaOf(plan);
  const random = chance(`${name} things`);
  const land = fields(plan, name);
  const lines = (field, level, least) => contour(field, w, h, level, least);
  const knoll = plan.small ? 550 : 3000;
  return {
    plan,
    climate,
    tones,
    snow: climate === 'ice',
    stone: climate === 'ice' ? '#9db9cb' : tones.stone,
    land,
    lines,
    coast: lines(land.coast),
    grass: lines(land.grass, 0, plan.small ? 350 : 1500),
    hills: plan.hills ? lines(land.first, 0, knoll) : [],
    tops: plan.tops ? lines(land.second, 0, knoll) : [],
    port: portOf(plan, name) ?? [1e4, 1e4],
    scale: scaleOf(plan),
    w,
    h,
    random,
    anywhere: () => [random.from(-0.5, 0.5) * w, random.from(-0.5, 0.5) * h],
    id: tools.id,
    house: (kind, x, y, s) =>
      `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.92)})">` +
      `${buildings.building.make({ kind, style: climate, sign: '' }, s, s, tools)}</g>`,
  };
}

// Lines of foam outside the coast; the template lets them breathe.
function foam(plan, name) {
  const { coast } = fields(plan, name);
  const scale = scaleOf(plan);
  const line = (level, width, dashes, alpha) =>
    `<path d="${path(contour(coast, ...seaOf(plan), level))}" fill="none" stroke="#f4ffff" ` +
    `stroke-width="${width}" stroke-opacity="${alpha}" stroke-dasharray="${dashes}" ` +
    'stroke-linecap="round" stroke-linejoin="round"/>';
  return (
    line(8 * scale, 3.4, '46 9 14 12 78 15 8 20', 0.9) +
    line(15 * scale, 2.2, '20 26 52 34 9 18', 0.7) +
    line(27 * scale, 1.8, '34 60 70 44 12 90', 0.45)
  );
}

function shallows({ tones, coast, scale, w, h, id }) {
  const blur = id();
  return (
    `<filter id="${blur}" filterUnits="userSpaceOnUse" x="${-w / 2}" y="${-h / 2}" ` +
    `width="${w}" height="${h}">` +
    `<feGaussianBlur stdDeviation="${7 * scale}"/></filter>` +
    `<g filter="url(#${blur})" fill="${tones.shallow}" stroke="${tones.shallow}" stroke-linejoin="round">` +
    [[104, 0.2], [66, 0.3], [30, 0.5]]
      .map(([n, o]) => `<path d="${path(coast)}" stroke-width="${n * scale}" opacity="${o}"/>`)
      .join('') +
    '</g>'
  );
}

// Wet sand where the waves run out, dry sand above it with ripples and shells. Foam draws the line, not ink.
function beach({ tones, land, lines, coast, scale, random, anywhere, snow }) {
  const wet = mix(darker(tones.sand, 0.26), tones.shallow, 0.22);
  const ring = (level) => path(lines(land.coast, level * scale));
  const isBare = (x, y) => land.coast(x, y) < -16 * scale && land.grass(x, y) > 5 * scale;
  const ripples = Array.from({ length: 420 }, () => anywhere())
    .filter(([x, y]) => isBare(x, y))
    .map(([x, y], i) => {
      const q = random.from(4, 8) * scale;
      return i % 5
        ? `<path d="M${f(x - q)} ${f(y)}q${f(q / 2)} ${f(-q * 0.3)} ${f(q)} 0t${f(q)} 0" fill="none" ` +
            `stroke="${darker(tones.sand, 0.16)}" stroke-width="1.3" stroke-linecap="round"/>`
        : `<path d="${disc(x, y, 1.7, 1.2)}" ` +
            `fill="${snow ? '#ffffff' : random.of(['#fff6e4', '#e8a08a', '#b9a07a'])}"/>`;
    });
  return (
    `<path d="${path(coast)}" ` +
    `fill="#f4ffff" stroke="#f4ffff" stroke-width="${7 * scale}" stroke-linejoin="round" opacity=".85"/>` +
    `<path d="${path(coast)}" ` +
    `fill="${wet}" stroke="${darker(wet, 0.3)}" stroke-width="1.8" stroke-linejoin="round"/>` +
    `<path d="${ring(-6)}" fill="${mix(wet, tones.sand, 0.5)}"/>` +
    `<path d="${ring(-11)}" fill="${tones.sand}"/>` +
    `<path d="${ring(-17)}" fill="${lighter(tones.sand, 0.2)}"/>${ripples.join('')}`
  );
}

// Level ground on a cliff: a light rim, and patches of other greens.
function meadow({ tones, scale, w, h, random, anywhere, id }, loops, colour) {
  const [clip, sun] = [id(), id()];
  const patches = Array.from({ length: 26 }, () => [...anywhere(), random.from(26, 74) * scale]);
  return (
    `<clipPath id="${clip}"><path d="${path(loops)}"/></clipPath>` +
    `<g clip-path="url(#${clip})">` +
    `<path d="${path(loops)}" fill="none" stroke="${lighter(colour, 0.26)}" stroke-width="${13 * scale}" ` +
    `stroke-linejoin="round" transform="translate(${2 * scale} ${3 * scale})"/>` +
    patches
      .map(
        ([x, y, q], i) =>
          `<path d="${disc(x, y, q, q * 0.34)}" ` +
          `fill="${i % 3 ? darker(colour, 0.07) : lighter(colour, 0.15)}" opacity=".8"/>`,
      )
      .join('') +
    `${tones.cobbles ? cobbles(w, h, 2600, 8, colour, random) : ''}` +
    // the sun stands in the upper left
    `<linearGradient id="${sun}" gradientUnits="userSpaceOnUse" ` +
    `x1="${-w * 0.34}" y1="${-h * 0.34}" x2="${w * 0.3}" y2="${h * 0.34}">` +
    '<stop offset="0" stop-color="#fff6b8" stop-opacity=".34"/>' +
    '<stop offset=".45" stop-color="#fff6b8" stop-opacity="0"/>' +
    '<stop offset=".55" stop-color="#1f4a3a" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#1f4a3a" stop-opacity=".26"/></linearGradient>' +
    `<path d="${path(loops)}" fill="url(#${sun})"/></g>`
  );
}

function trails({ plan, tones, grass, id }) {
  if (!plan.trails) return '';
  const clip = id();
  const all = plan.trails.map((t) => `M${t.map(([x, y]) => `${x} ${y}`).join('L')}`).join('');
  return (
    `<clipPath id="${clip}"><path d="${path(grass)}"/></clipPath>` +
    `<g clip-path="url(#${clip})" fill="none" stroke-linecap="round" stroke-linejoin="round">` +
    `<path d="${all}" stroke="${darker(mix(tones.sand, tones.grass, 0.35), 0.12)}" stroke-width="17"/>` +
    `<path d="${all}" stroke="${mix(tones.sand, tones.grass, 0.22)}" stroke-width="12"/></g>`
  );
}

// Where a hill comes nearest to the landing, its brook falls down to a pool.
function waterfall({ port: [px, py], plan, tones, snow, land }, loops, high) {
  const falls = ([x, y]) =>
    [-16, 0, 16].every((dx) => land.first(x + dx, y + 15) > 0 && land.first(x + dx, y - 15) < 0);
  const places = loops.flat().filter(falls);
  if (plan.small || plan.port === undefined || tones.floor || !places.length) return '';
  const away = ([x, y]) => Math.hypot(x - px + 26, (y - py) * 0.7);
  const [x, y] = places.reduce((a, b) => (away(b) < away(a) ? b : a));
  const foot = y + high;
  const [deep, water] = snow ? ['#a9cfe2', '#e4f5fc'] : ['#3f9fc0', '#8fdcea'];
  return (
    `<path d="${disc(x + 2, foot + 8, 35, 13)}" fill="${darker(tones.grass, 0.3)}"/>` +
    `<path d="${disc(x, foot + 6, 32, 11)}" fill="${deep}"/>` +
    `<path d="${disc(x - 4, foot + 4, 22, 6)}" fill="${water}" opacity=".7"/>` +
    `<path d="M${f(x - 8)} ${f(y - 26)}Q${f(x + 2)} ${f(y - 12)} ${f(x - 9)} ${f(y - 1)}` +
    `L${f(x - 12)} ${f(foot + 3)}H${f(x + 12)}L${f(x + 9)} ${f(y - 1)}` +
    `Q${f(x + 13)} ${f(y - 14)} ${f(x - 8)} ${f(y - 26)}Z" ` +
    `fill="${water}" stroke="${darker(deep, 0.3)}" stroke-width="1.6" stroke-linejoin="round"/>` +
    `<path d="M${f(x - 5)} ${f(y)}L${f(x - 7)} ${f(foot)}` +
    `M${f(x)} ${f(y - 2)}V${f(foot + 2)}M${f(x + 5)} ${f(y)}L${f(x + 7)} ${f(foot)}" ` +
    'stroke="#ffffff" stroke-width="2.6" stroke-linecap="round"/>' +
    `<path d="${disc(x - 10, foot + 4, 6, 4)}${disc(x, foot + 6, 8, 4.6)}${disc(x + 10, foot + 4, 6, 4)}" ` +
    'fill="#ffffff"/>'
  );
}

// Hills, and on them others, each with the shadow that it casts on the land below.
function heights(e) {
  const { tones, snow, stone, grass, hills, tops, scale, random, id } = e;
  const step = (loops, below, shadow, high, top, colour) => {
    if (!loops.length) return '';
    const clip = id();
    return (
      `<clipPath id="${clip}"><path d="${path(below)}"/></clipPath>` +
      `<g clip-path="url(#${clip})">` +
      `<path d="${sides(loops, shadow * scale)}" fill="#2a3a10" opacity=".2" ` +
      `transform="translate(${7 * scale} 0)"/></g>` +
      cliff(loops, high * scale, stone, top, random) +
      meadow(e, loops, colour)
    );
  };
  const [low, high] = snow ? ['#e4f0f6', '#ffffff'] : [0.16, 0.3].map((t) => lighter(tones.grass, t));
  return (
    step(hills, grass, 42, 27, low, low) +
    waterfall(e, hills, 27 * scale) +
    step(tops, hills, 39, 25, high, snow ? '#f4fafd' : high)
  );
}

const blossoms = {
  fre: ['#fff6c9', '#f7a8a0'],
  wld: ['#ffd45e', '#ff9a6a'],
  god: ['#fffdf0', '#c9a6e0'],
  ice: ['#ffffff', '#dcebf3'],
  ses: ['#ffffff', '#f7e3ea'],
  jpn: ['#f7b6c8', '#fff4f6'],
};
// Tufts and flowers.
function blooms({ plan, climate, tones, snow, land, scale, anywhere }) {
  const colours = blossoms[climate] ?? ['#fbe6dc', '#d9d3c4'];
  let svg = '';
  for (let n = 0, left = plan.small ? 14 : 90; n < 1500 && left; n++) {
    const [x, y] = anywhere();
    if (
      land.grass(x, y) > -12 * scale ||
      (plan.hills && Math.abs(land.first(x, y)) < 34) ||
      onTrail(plan, x, y) ||
      (plan.pools ?? []).some(([u, v, q]) => Math.hypot(x - u, (y - v) * 1.7) < q + 8)
    ) {
      continue;
    }
    left--;
    svg +=
      n % 3
        ? `<path d="M${f(x - 4)} ${f(y)}l-2 -6M${f(x)} ${f(y)}v-8M${f(x + 4)} ${f(y)}l2 -6" ` +
          `stroke="${snow ? '#c3d7e2' : darker(tones.grass, 0.22)}" ` +
          'stroke-width="1.9" stroke-linecap="round"/>'
        : `<path d="${disc(x, y, 2.6)}${disc(x + 7, y + 3, 2.2)}${disc(x + 2, y + 6, 2.2)}" ` +
          `fill="${colours[n % 2]}"/>`;
  }
  return svg;
}

// --- What stands on it: { x, y, draw } each, and the farther ones are drawn first ---------------------

function peaks({ plan, climate, tones, snow, stone, land, random, house }) {
  const north = (x) => {
    for (let y = -330; y < 330; y += 4) if (land.coast(x, y) < 0) return y;
    return 0;
  };
  const snowy = (fire) => snow || !(fire || tones.floor);
  return (plan.peaks ?? []).map(([x, y, s, high = 1, fire = false]) => {
    const draw = () => {
      if (climate === 'roof') return house('attic', x, y, s * 1.3);
      const up = Math.min(s * high, y - north(x) + 12);
      return mountain(x, y, s * 1.25, up, random, stone, snowy(fire) ? '#ffffff' : lighter(stone, 0.3), fire);
    };
    return { x, y, draw };
  });
}

// Sights stand on level ground near the place that their plan gives, away from the port; `s` is their size.
function landmarks({ plan, climate, land, port: [px, py], random, house }) {
  const steps = [land.grass, ...(plan.hills ? [land.first] : []), ...(plan.tops ? [land.second] : [])];
  const isLevel = (x, y, q) => {
    const step = Math.max(
      0,
      steps.findLastIndex((field) => field(x, y) < 0),
    );
    const [own, above = () => 99] = steps.slice(step);
    return [[0, 0], [-1, 0], [1, 0], [0, 0.4], [0, -0.5], [-0.7, 0.3], [0.7, 0.3]].every(([a, b]) => {
      const [u, v] = [x + a * q, y + b * q];
      return own(u, v) < -5 && above(u, v) > 6 && above(u, v - 12) >= 0 && above(u, v - 26) >= 0;
    });
  };
  const near = (x, y, q) => {
    for (let n = 0; n < 900; n++) {
      const a = n * 2.4;
      const d = 5 * Math.sqrt(n);
      const u = x + Math.cos(a) * d;
      const v = y + Math.sin(a) * d * 0.8;
      if (isLevel(u, v, q) && Math.hypot((u - px) / 1.25, v - py) > 84 + q * 0.5) return [u, v];
    }
  };
  return (plan.sights ?? []).flatMap(([kind, wx, wy, s]) => {
    const spot = near(wx, wy, s * (kind === 'c' ? 0.78 : 0.34));
    if (!spot) return [];
    const [x, y] = spot;
    return [{ x, y, s, draw: () => sights[climate][kind](x, y, s, random, house) }];
  });
}

// Beside the middle, where whoever has just put to sea would carry the pier on her mast.
const landing = ({ port: [x, y], land }) => {
  let low = y + 90;
  while (low > y && land.coast(x - 44, low) > 0) low--;
  return {
    x,
    y: 1e3,
    draw: () =>
      jetty(x - 44, low - 12, 46) +
      boat(x + 34, y + 98, 13, '#c98f56') +
      boat(x - 76, low + 34, 11, '#b9644a'),
  };
};

function forests(
  { plan, climate, land, hills, tops, port: [px, py], scale, random, anywhere },
  built,
  thick,
) {
  // Ovals that stay open: [x, y, half as wide, half as high].
  const open = [
    [px, py - 6, 100, 74],
    [px, py + 60, 40, 60],
    ...(plan.pools ?? []).map(([x, y, s]) => [x, y, s + 14, s * 0.6 + 14]),
    ...(plan.peaks ?? []).map(([x, y, s]) => [x, y - s * 0.1, s * 0.62, s * 0.3]),
    ...built.flatMap(({ x, y, s }) => [
      [x, y - s * 0.1, s * 0.52, s * 0.34], [x, y + s * 0.26, s * 0.4, s * 0.34],
    ]),
  ];
  const isOpen = (x, y) => open.some(([a, b, p, q]) => ((x - a) / p) ** 2 + ((y - b) / q) ** 2 < 1);
  const planted = [];
  const plant = (field, upper, kinds, share, apart) => {
    for (let n = 0; n < 2600; n++) {
      const [x, y] = anywhere();
      if (
        field(x, y) > -9 * scale ||
        land.coast(x, y - 34 * scale) > 0 ||
        (upper && upper(x, y) < 12 * scale) ||
        (upper && [14, 30].some((q) => upper(x, y - q * scale) < 0)) ||
        thick(x, y) + (plan.woods ?? 0.1) + share < 0 ||
        isOpen(x, y) ||
        onTrail(plan, x, y) ||
        planted.some((tree) => Math.hypot(tree.x - x, (tree.y - y) * 1.7) < apart)
      ) {
        continue;
      }
      const kind = random.of(kinds);
      const s =
        ({ bush: 30, cypress: 56, palm: 62 }[kind] ?? 58) * random.from(0.86, 1.14) * (plan.small ? 0.86 : 1);
      planted.push({ x, y, draw: () => trees[kind](x, y, s, random) });
    }
  };
  const [low, high] = woods[climate];
  if (hills.length) plant(land.first, plan.tops && land.second, high, 0.25, 25);
  if (tops.length) plant(land.second, undefined, high, 0.1, 27);
  plant(land.grass, plan.hills && land.first, low, 0, 24);
  return planted;
}

// Trees and rocks on the beach, and rocks in the surf.
function shore({ plan, climate, tones, snow, land, port: [px, py], scale, h, random, anywhere }, forest) {
  const kinds = woods[climate][2];
  const boulder = (x, y, s) => rock(x, y, s * random.from(0.7, 1.2), random, tones.stone, tones.snow);
  const tree = (x, y) =>
    trees[random.of(kinds)](x, y, 54 * random.from(0.8, 1.1) * (plan.small ? 0.9 : 1), random);
  const surf = (x, y) => `<path d="${disc(x, y + 2, 17 * scale, 7 * scale)}" fill="#f4ffff" opacity=".85"/>`;
  const found = [];
  for (let n = 0; n < 900 && found.length < (plan.small ? 3 : 9); n++) {
    const [x, y] = anywhere();
    if (
      Math.hypot(x - px, (y - py - 50) * 0.8) < 130 ||
      [...forest, ...found].some((other) => Math.hypot(other.x - x, other.y - y) < 44)
    ) {
      continue;
    }
    const d = land.coast(x, y);
    const isBeach = d < -14 * scale && land.grass(x, y) > 7 * scale && land.coast(x, y - 34 * scale) < 0;
    if (isBeach && !snow) {
      found.push({ x, y, draw: () => (random() < 0.6 ? tree(x, y) : boulder(x, y, 24)) });
    } else if (d > 3 && d < 14 * scale && y < h * 0.4 && random() < 0.3) {
      found.push({ x, y, draw: () => surf(x, y) + boulder(x, y, 30 * scale) });
    }
  }
  return found;
}

function reefs({ plan, tones, random }) {
  const surf = (x, y, s) => `<path d="${disc(x, y + 2, s * 0.52, s * 0.2)}" fill="#f4ffff" opacity=".9"/>`;
  return (plan.rocks ?? []).map(([kind, x, y, s]) => ({
    x,
    y,
    draw: () =>
      kind === 'wreck'
        ? wreck(x, y, s)
        : (kind === 'stack' ? surf(x, y, s) : '') + rock(x, y, s, random, tones.stone, tones.snow),
  }));
}

function isle({ plan: name, climate, surf, walled }, width, height, tools) {
  const plan =
    islands[name] ??
    tools.fail(`an island's plan is one of ${Object.keys(islands).join(', ')}; not "${name}"`);
  if (!climates[climate]) {
    tools.fail(`a climate is one of ${Object.keys(climates).join(', ')}; not "${climate}"`);
  }
  const { left, top, width: wide } = frame(name);
  const inMiddle = (svg) => `<g transform="scale(${width / wide}) translate(${-left} ${-top})">${svg}</g>`;
  if (surf) return inMiddle(foam(plan, name));

  // Each takes its chances from where the one before it left off, so their order matters.
  const e = survey(name, climate, tools);
  const ground = [
    shallows(e),
    beach(e),
    cliff(e.grass, 13 * e.scale, e.tones.cliff, e.tones.grass, e.random),
    meadow(e, e.grass, e.tones.grass),
    trails(e),
    heights(e),
    ...(plan.pools ?? []).map(([x, y, s]) => pool(x, y, s, e.snow)),
  ];
  const thick = bumps(e.random, 190); // the higher, the more trees
  const flowers = blooms(e);
  const built = landmarks(e);
  const forest = forests(e, built, thick);
  const things = [
    ...peaks(e),
    ...built,
    ...(plan.port === undefined || walled ? [] : [landing(e)]),
    ...forest,
    ...shore(e, forest),
    ...reefs(e),
  ].sort((a, b) => a.y - b.y);
  // Woods stand on dark ground.
  const shade = forest.map(({ x, y }) => disc(x + 4, y - 1, 25 * e.scale, 13 * e.scale)).join('');
  const floor = `<path d="${shade}" fill="${e.snow ? '#7f9fb8' : darker(e.tones.grass, 0.42)}" opacity=".42"/>`;
  return inMiddle([...ground, flowers, floor, ...things.map(({ draw }) => draw())].join(''));
}

// Its own size, and the plan's middle as pivot.
const measure = ({ plan, part }) => {
  const { left, top, width, height } = frame(plan);
  return {
    size: [Math.round(width * part), Math.round(height * part)],
    pivot: [-left / width, 1 + top / height],
  };
};

export const drawings = {
  // One that is `walled` has no pier, which would look over its wall.
  isle: {
    defaults: { plan: 'island_b_01_1', climate: 'fre', surf: false, walled: false, part: 1 },
    make: isle,
    measure,
  },
};
