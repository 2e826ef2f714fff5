// The ground of a town or village of the first mode, with its woods and its wall. The sea is left open for
// living water.
import { styles } from './buildings.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';
import { climates, cobbles, lamps, meadow, rock, trees, worn } from './nature.mjs';
import { planOf } from './seaport-plans.mjs';
import { bloom, paving } from './towns.mjs';
import { banks, belongings, depth, terraces, wares, yards } from './yards.mjs';

// What the parts of one ground are drawn with. `at` leads from the world to the picture, `unit` is a unit's
// pixels, and `share` is a village's part of all that lies about in a town.
function easel(name, w) {
  const plan = planOf(name);
  const { sheet } = plan;
  const tones = climates[plan.land];
  const random = chance(name);
  const unit = w / (sheet.right - sheet.left);
  const stone = mix(tones.stone, '#e9dcc0', 0.5);
  const at = ([x, y]) => [(x - sheet.left) * unit, (sheet.top - y) * unit];
  const line = (points) => `M${points.map((p) => at(p).map(f).join(' ')).join('L')}`;
  return {
    name,
    plan,
    tones,
    random,
    unit,
    stone,
    road: plan.large ? mix(paving[plan.land], stone, 0.45) : paving[plan.land],
    share: plan.village ? 0.3 : 1,
    lit: [], // where lamps stand
    taken: [], // and what belongs to the houses
    at,
    line,
    stroke: (points, colour, wide, more = 'stroke-linecap="round"') =>
      `<path d="${line(points)}" fill="none" stroke="${colour}" stroke-width="${f(wide * unit)}" ` +
      `stroke-linejoin="round" ${more}/>`,
    oval: (p, a, b, fill, more = '') =>
      `<ellipse cx="${f(at(p)[0])}" cy="${f(at(p)[1])}" rx="${f(a * unit)}" ` +
      `ry="${f(b * unit)}" fill="${fill}" ${more}/>`,
    anywhere: () => [random.from(sheet.left, sheet.right), random.from(sheet.bottom, sheet.top)],
  };
}
const moved = (points, dy) => points.map(([x, y]) => [x, y + dy]);

// Shallows, surf, beach and grass.
function land(e, w) {
  const { name, plan, tones, random, unit, share, line, stroke, oval, anywhere } = e;
  const { left, right, top } = plan.sheet;
  const shore = plan.coast.map(([x, y], i) => [x, y + Math.sin(i * 0.5) * 0.06]);
  const above = (fill) =>
    `<path d="${line([...shore, [right + 1, top + 1], [left - 1, top + 1]])}Z" fill="${fill}"/>`;
  const patches = Array.from({ length: 150 * share }, (_, i) =>
    oval(
      anywhere(),
      random.from(0.6, 2),
      random.from(0.16, 0.5),
      i % 2 ? lighter(tones.grass, 0.17) : darker(tones.grass, 0.06),
      'opacity=".5"',
    ),
  );
  return (
    stroke(shore, tones.shallow, 1.7, 'opacity=".35"') +
    stroke(shore, tones.shallow, 1.1, 'opacity=".6"') +
    stroke(
      moved(shore, -0.32),
      '#fff',
      0.12,
      'stroke-linecap="round" stroke-dasharray="120 34 60 26" opacity=".85"',
    ) +
    meadow(tones).defined +
    above(meadow(tones).fill) +
    `<clipPath id="land${name}">${above('#000')}</clipPath><g clip-path="url(#land${name})">` +
    patches.join('') +
    depth(e) +
    (tones.cobbles
      ? `<g transform="translate(${f(w / 2)} ${f(w / 2)})">` +
        `${cobbles(w, w, 7000 * share, unit * 0.24, tones.grass, random)}</g>`
      : '') +
    stroke(shore, darker(tones.grass, 0.2), 2.35) +
    stroke(shore, tones.sand, 2.2) +
    '</g>' +
    stroke(shore, darker(tones.sand, 0.22), 0.14)
  );
}

const fields = ({ plan, tones, random, line, stroke }) =>
  plan.fields
    .map(([x, y, a, b]) => {
      const [soil, crop] =
        plan.land === 'ice'
          ? ['#e3edf2', '#bfd3de']
          : random.of([['#e3bd55', '#c99c3c'], ['#7fae4a', '#5f8f38']]);
      const corner = (u, v) => [x + (u * a) / 2 + v * 0.3, y + (v * b) / 2];
      const furrows = [-0.75, -0.45, -0.15, 0.15, 0.45, 0.75].map((v) =>
        stroke(
          [corner(-0.92, v), corner(0.92, v)],
          crop,
          0.14,
          'stroke-linecap="round" stroke-dasharray="16 12"',
        ),
      );
      return (
        `<path d="${line([corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)])}Z" ` +
        `fill="${soil}" stroke="${darker(tones.grass, 0.3)}" stroke-width="5" stroke-linejoin="round"/>` +
        furrows.join('')
      );
    })
    .join('');

// A city is paved up to its houses.
function pavement({ name, plan, tones, road, unit, stroke }) {
  const { left, right, bottom } = plan.sheet;
  const flags = lighter(road, 0.3);
  const rows = Array.from({ length: 60 }, (_, i) => bottom + i * 0.5).map(
    (y, i) =>
      stroke([[left, y], [right, y]], darker(flags, 0.1), 0.05, '') +
      stroke(
        [[left, y + 0.25], [right, y + 0.25]],
        darker(flags, 0.08),
        0.5,
        `stroke-dasharray="3 ${f(unit * 0.8)}" stroke-dashoffset="${(i % 2) * 28}"`,
      ),
  );
  const yards = (colour, more) =>
    plan.streets.map(({ points, wide }) => stroke(points, colour, wide + more)).join('');
  return (
    `<g clip-path="url(#land${name})">` +
    yards(darker(tones.grass, 0.3), 2.75) +
    `<mask id="yards${name}">${yards('#fff', 2.6)}</mask>` +
    `<g mask="url(#yards${name})">` +
    `<rect width="100%" height="100%" fill="${flags}"/>${rows.join('')}</g></g>`
  );
}

// Streets, lanes and squares.
function streets({ plan, random, road, unit, stroke, oval }) {
  const ways = [
    ...plan.streets.map(({ points, wide }) => [points, wide]),
    ...plan.lanes.map((lane) => [lane, 0.5]),
  ];
  const squares = plan.heart ? [...plan.squares, [...plan.heart, plan.village ? 0.75 : 1.15]] : plan.squares;
  const paved = [
    ...ways.map(([points, wide]) => stroke(points, road, wide)),
    ...squares.map(([x, y, a]) => oval([x, y], a, a * 0.6, road)),
  ].join('');
  const stone = ([x, y], wide) =>
    oval(
      [x + random.from(-0.3, 0.3) * wide, y + random.from(-0.3, 0.3) * wide],
      random.from(0.08, 0.18),
      random.from(0.05, 0.09),
      random() < 0.6 ? lighter(road, 0.28) : darker(road, 0.1),
      'opacity=".75"',
    );
  const stones = plan.streets.flatMap(({ points, wide }) =>
    points.map((p) => (random() < (plan.large ? 1 : 0.6) ? stone(p, wide) : '')),
  );
  const rings = plan.squares.flatMap(([x, y, a]) =>
    [0.82, 0.45].map((ring) =>
      oval(
        [x, y],
        a * ring,
        a * ring * 0.6,
        'none',
        `stroke="${lighter(road, 0.45)}" stroke-width="6" stroke-dasharray="22 12"`,
      ),
    ),
  );
  return [worn(paved, unit * 0.18, unit * 0.055, darker(road, 0.3)), ...stones, ...rings].join('');
}

const decking = ({ stroke }, points, wide) =>
  stroke(points, ink, wide + 0.16, '') +
  stroke(points, '#bd8650', wide, '') +
  stroke(points, '#8a5a33', wide, 'stroke-dasharray="3.4 19"');

// Over a river, on a dark beam and between rails.
function bridge(e, span, wide) {
  const { tones, stroke } = e;
  const [[ax, ay], [bx, by]] = [span[0], span.at(-1)];
  const half = (wide / 2 + 0.12) / Math.hypot(bx - ax, by - ay);
  const side = (way) => span.map(([x, y]) => [x - way * half * (by - ay), y + way * half * (bx - ax)]);
  const rail = (points) => {
    const posts = points.filter((_, i) => i % 3 === 1).map(([x, y]) => [[x, y - 0.05], [x, y + 0.5]]);
    const top = moved(points, 0.42);
    const paint = tones === climates.jpn ? '#c43b2f' : '#a9713f';
    return [...posts, top].map((part) => stroke(part, ink, 0.24) + stroke(part, paint, 0.13)).join('');
  };
  return (
    stroke(moved(span, -0.42), '#0d2b3a', wide, 'opacity=".25"') +
    stroke(moved(span, -0.16), ink, wide + 0.22, '') +
    stroke(moved(span, -0.16), '#6a4328', wide + 0.08, '') +
    rail(side(Math.sign(bx - ax) || 1)) +
    decking(e, span, wide) +
    rail(side(-Math.sign(bx - ax) || -1))
  );
}

// A river, and bridges wherever a street meets it.
function river(e) {
  const { plan, tones, stroke } = e;
  const bridges = plan.streets.map(({ points, wide }) => {
    const span = points.filter(([x, y]) => plan.river.some(([a, b]) => Math.hypot(a - x, b - y) < 1.15));
    return span.length > 1 ? bridge(e, span, wide) : '';
  });
  return (
    stroke(plan.river.slice(0, -1), darker(tones.sand, 0.22), 1.6, '') +
    stroke(plan.river, tones.shallow, 1.35, '') +
    stroke(plan.river.slice(0, -2), mix(tones.shallow, '#2f8fb0', 0.3), 0.95) +
    stroke(plan.river.slice(0, -5), mix(tones.shallow, '#2f8fb0', 0.6), 0.95) +
    stroke(plan.river, '#fff', 0.06, 'stroke-linecap="round" stroke-dasharray="30 90 14 60" opacity=".7"') +
    bridges.join('')
  );
}

// One deck on posts: drawn straight down and turned as one. The sheet shows it whole.
function pier(e, foot, tip) {
  const { plan, at, stroke } = e;
  const [across, down] = [tip[0] - foot[0], foot[1] - tip[1]];
  const long = Math.hypot(across, down) - Math.max(0, plan.sheet.bottom + 1.1 - tip[1]);
  const end = [foot[0], foot[1] - long];
  const turn = (-Math.atan2(across, down) * 180) / Math.PI;
  const posts = (places, wide, above, below) =>
    places
      .flatMap((t) => [-0.62, 0.62].map((side) => [foot[0] + side, foot[1] - long * t]))
      .map(
        ([x, y]) =>
          stroke([[x, y - below], [x, y + above]], ink, wide + 0.1) +
          stroke([[x, y - below], [x, y + above]], '#8a6243', wide),
      )
      .join('');
  return (
    `<g transform="rotate(${[turn, ...at(foot)].map(f).join(' ')})">` +
    `<g opacity=".22">${stroke(moved([foot, end], -0.42), '#0d3a52', 1.5, '')}</g>` +
    posts([0.98], 0.16, 0, 0.62) +
    stroke(moved([foot, end], -0.22), ink, 1.42, '') +
    decking(e, [foot, end], 1.26) +
    posts([0.04, 0.36, 0.67, 0.98], 0.18, 0.13, 0) +
    '</g>'
  );
}

function quay(e) {
  const { plan, stone, at, line, stroke } = e;
  const edge = moved(
    plan.coast.filter(([x]) => x >= plan.quay[0] && x <= plan.quay[1]),
    -0.1,
  );
  const band = (back, fill, rim) =>
    `<path d="${line([...edge, ...[...back].reverse()])}Z" fill="${fill}" stroke="${rim}" ` +
    'stroke-width="5" stroke-linejoin="round"/>';
  // Its ends run into the beach.
  const paved = edge.map(([x, y], i) => [
    x,
    y + 1.15 * Math.sin((Math.min(1, i / 6, (edge.length - 1 - i) / 6) * Math.PI) / 2),
  ]);
  const side = mix(stone, '#6f6152', 0.35);
  const joint = darker(stone, 0.13);
  const bollards = edge
    .filter((_, i) => i % 9 === 3)
    .map(([x, y]) => {
      const [px, py] = at([x, y + 0.15]);
      return inked(
        [
          { d: `M${f(px - 8)} ${f(py)}v-18h16v18Z`, fill: '#6a4a33' },
          { d: disc(px, py - 18, 11, 6), fill: '#8a6243' },
        ],
        2.6,
      );
    });
  const goods = edge
    .filter(
      ([x], i) =>
        i % 9 === 7 && i < edge.length - 8 && plan.piers.every(([foot]) => Math.abs(foot[0] - x) > 1.1),
    )
    .map(([x, y], i) => wares(e, [x, y + 0.5], i));
  // The piers begin on it.
  const heads = plan.piers.map(([foot, end]) =>
    decking(e, [foot, [0, 1].map((i) => foot[i] + (end[i] - foot[i]) * 0.36)], 1.1),
  );
  return (
    band(paved, stone, darker(stone, 0.25)) +
    band(moved(edge, -0.45), side, ink) +
    stroke(moved(edge, -0.22), darker(side, 0.3), 0.4, 'stroke-dasharray="3 44"') +
    stroke(moved(edge, 0.57).slice(2, -2), joint, 0.05) +
    stroke(moved(edge, 0.3).slice(3, -3), joint, 0.5, 'stroke-dasharray="3 60"') +
    stroke(moved(edge, 0.85).slice(5, -5), joint, 0.5, 'stroke-dasharray="3 60" stroke-dashoffset="30"') +
    bollards.join('') +
    heads.join('') +
    goods.join('')
  );
}

// --- What stands behind everything that moves: [y, its SVG] each ------------------------------------

const woods = ({ plan, random, unit, taken, at }) =>
  plan.trees
    .filter((tree) =>
      taken.every(
        ([x, y]) => Math.abs(tree.at[0] - x) > 0.95 || tree.at[1] > y + 0.4 || tree.at[1] < y - 1.8,
      ),
    )
    .map(({ kind, at: p, size }) => [
      p[1],
      trees[kind](
        ...at(p),
        size * unit,
        chance(random()),
        kind === 'bush' && plan.land === 'ice' ? '#dfeef2' : undefined,
      ),
    ]);

const rocks = ({ plan, tones, random, unit, share, taken, at, anywhere }) =>
  Array.from({ length: 50 * share }, (_, i) => {
    const p = anywhere();
    const lies = taken.some(([x, y]) => Math.abs(x - p[0]) < 1.2 && Math.abs(y - p[1]) < 0.9);
    if (lies || !plan.isFree(p, 0.3, 0.5)) return [];
    return [[p[1], rock(...at(p), unit * random.from(0.3, 0.55), chance(i), tones.stone, tones.snow)]];
  }).flat();

// Lamps stand beyond the streets, so that nobody walks behind one.
function lights({ plan, unit, random, at, lit }) {
  for (const [x, y] of plan.paved) {
    const p = [x, y + 0.95];
    if (!lit.some(([a, b]) => Math.hypot(a - p[0], b - p[1]) < 3) && plan.isFree(p, 0.2, 0.8)) lit.push(p);
  }
  return lit.map((p) => [p[1], trees[lamps[plan.land]](...at(p), 1.2 * unit, random)]);
}

// A wall with a merlon on the left half of each piece.
function wall({ plan, tones, at, stroke }) {
  const masonry = lighter(tones.stone, 0.25);
  const raised = ([x, y], high) => at([x, y + high]);
  return plan.wall.flatMap((left, i) => {
    const right = plan.wall[i + 2];
    if (i % 2 || !right) return [];
    const middle = [(left[0] + right[0]) / 2, (left[1] + right[1]) / 2];
    const outline = [
      at(left),
      at(right),
      raised(right, 1.1),
      raised(middle, 1.1),
      raised(middle, 1.35),
      raised(left, 1.35),
    ];
    const crest = [
      [right[0], right[1] + 1.35],
      ...moved([right, middle], 1.1),
      ...moved([middle, left], 1.35),
    ];
    const piece =
      `<path d="${poly(outline)}" fill="${masonry}" stroke="${masonry}" stroke-width="1.5"/>` +
      stroke([left, right], ink, 0.07) +
      stroke(crest, ink, 0.07) +
      stroke(moved([left, middle], i % 4 ? 0.35 : 0.7), darker(masonry, 0.2), 0.05);
    return [[Math.min(left[1], right[1]), piece]];
  });
}

function seaport({ plan: name }, w) {
  // Each part takes its chances from where the one before it left off, so their order matters.
  const e = easel(name, w);
  const { plan, random, at, anywhere } = e;
  const ground = [
    land(e, w),
    banks(e),
    fields(e),
    plan.city ? pavement(e) : yards(e) + terraces(e),
    streets(e),
    plan.river.length ? river(e) : '',
    ...plan.piers.map((ends) => pier(e, ...ends)),
    plan.quay ? quay(e) : '',
  ];
  // Grass and flowers grow in groups.
  for (let i = 0; i < (plan.village ? 110 : 240); i++) {
    const [x, y] = anywhere();
    for (let n = random.from(2, 7); n > 0; n--) {
      const p = [x + random.from(-0.7, 0.7), y + random.from(-0.3, 0.3)];
      if (plan.isFree(p, 0.1, 0.75)) ground.push(bloom(...at(p), i, random, plan.land));
    }
  }
  const things = [...lights(e), ...belongings(e, styles), ...woods(e), ...rocks(e), ...wall(e)].sort(
    (a, b) => b[0] - a[0],
  );
  return [...ground, ...things.map(([, thing]) => thing)].join('');
}

export const drawings = { seaport: { defaults: { plan: 'WLD_M1' }, make: seaport } };
