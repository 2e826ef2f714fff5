// The ground of a town or village of the first mode, with its woods and its wall. The sea is left open for
// living water.
import { styles } from './buildings.mjs';
import { cool, shade, warm } from './daylight.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix, poly, smooth } from './kit.mjs';
import { climates, cobbles, lamps, meadow, rock, trees, worn } from './nature.mjs';
import { mirrored, planOf } from './seaport-plans.mjs';
import { bloom, paving } from './towns.mjs';
import { banks, belongings, depth, flight, terraces, wares, yards } from './yards.mjs';

// What the parts of one ground are drawn with. `at` leads from the world to the picture, `unit` is a unit's
// pixels, and `share` is a village's part of all that lies about in a town.
function easel(name, turned, w) {
  const plan = turned ? mirrored(planOf(name)) : planOf(name);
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
    road: plan.city
      ? warm(darker(mix(paving[plan.land], stone, 0.1), 0.12), 0.1)
      : plan.large
        ? mix(paving[plan.land], stone, 0.45)
        : paving[plan.land],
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
  // Short strokes of grass, in groups that catch the light or lie in a hollow
  const sward = [tones.snow ?? warm(tones.grass, 0.34), darker(tones.grass, 0.13)].map((colour, i) => {
    const blades = Array.from({ length: (i ? 170 : 230) * share }, () => {
      const [x, y] = anywhere();
      return Array.from({ length: 5 }, (_, n) => {
        const p = e.at([x + (n - 2) * 0.3 + random.from(-0.1, 0.1), y + random.from(-0.2, 0.2)]);
        return `M${p.map(f).join(' ')}q${f(unit * 0.08)} ${f(-unit * 0.07)} ${f(unit * random.from(0.16, 0.3))} 0`;
      }).join('');
    }).join('');
    return (
      `<path d="${blades}" ` +
      `fill="none" stroke="${colour}" stroke-width="${f(unit * 0.05)}" stroke-linecap="round" opacity=".6"/>`
    );
  });
  const glades = Array.from({ length: 26 * share }, (_, i) =>
    oval(anywhere(), random.from(1.6, 3.4), random.from(0.5, 1.1), i % 3 ? 'url(#glade)' : 'url(#hollow)'),
  );
  // The last wave runs out in a broken seam, here broad, there thin.
  const swell = shore.map(
    (_, i) => Math.max(0, 0.55 + Math.sin(i * 0.31) * 0.5 + Math.sin(i * 0.83 + 2) * 0.4) * 0.1,
  );
  const seam = (by) => shore.map(([x, y], i) => [x, y - 0.3 + Math.sin(i * 0.42) * 0.06 + by * swell[i]]);
  const foam = `${line([...seam(1), ...seam(-0.6).reverse()])}Z`;
  const soft = (id, colour, strength) =>
    `<radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity="${strength}"/>` +
    `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;
  return (
    stroke(shore, tones.shallow, 1.7, 'opacity=".35"') +
    stroke(shore, tones.shallow, 1.1, 'opacity=".6"') +
    `<path d="${foam}" fill="#ffffff" opacity=".9"/>` +
    meadow(tones).defined +
    above(meadow(tones).fill) +
    `<clipPath id="land${name}">${above('#000')}</clipPath><g clip-path="url(#land${name})">` +
    soft('glade', tones.snow ?? warm(tones.grass, 0.6), 0.8) +
    soft('hollow', cool(tones.grass, 0.34), 0.45) +
    glades.join('') +
    sward.join('') +
    depth(e) +
    (tones.cobbles
      ? `<g transform="translate(${f(w / 2)} ${f(w / 2)})">` +
        `${cobbles(w, w, 7000 * share, unit * 0.24, tones.grass, random)}</g>`
      : '') +
    stroke(shore, darker(tones.grass, 0.2), 2.35) +
    stroke(shore, tones.sand, 2.2) +
    // The sand is darker where the last wave was, and keeps its line.
    stroke(moved(shore, 0.1), darker(tones.sand, 0.16), 0.62) +
    '</g>' +
    stroke(shore, darker(tones.sand, 0.3), 0.1)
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
function pavement({ name, plan, tones, road, random, unit, stroke }) {
  const { left, right, bottom } = plan.sheet;
  const flags = lighter(road, plan.land === 'ice' ? 0.5 : 0.42);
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
  // Some slabs are newer than others.
  const slabs = Array.from({ length: 520 }, () => {
    const [x, y] = [left + random() * (right - left), Math.floor(bottom + random() * 28) + 0.25];
    const tone = random.of([warm(flags, 0.3), darker(flags, 0.07), lighter(flags, 0.4)]);
    return stroke([[x, y], [x + 0.76, y]], tone, 0.44, '');
  });
  const beside = (colour, more) =>
    plan.streets.map(({ points, wide }) => stroke(points, colour, wide + more)).join('');
  return (
    `<g clip-path="url(#land${name})">` +
    beside(darker(tones.grass, 0.3), 3.05) +
    `<mask id="paved${name}">${beside('#fff', 2.9)}</mask>` +
    `<g mask="url(#paved${name})">` +
    `<rect width="100%" height="100%" fill="${flags}"/>${slabs.join('')}${rows.join('')}</g></g>`
  );
}

// Streets, lanes and squares.
function streets({ plan, tones, random, road, unit, stroke, oval }) {
  const ways = [
    ...plan.streets.map(({ points, wide }) => [points, wide]),
    ...plan.lanes.map((lane) => [lane, 0.5]),
  ];
  const squares = [
    ...plan.squares,
    ...(plan.heart ? [[...plan.heart, plan.village ? 0.75 : 1.15]] : []),
    ...(plan.hearth ? [[...plan.hearth, 1.15]] : []),
  ];
  const paved = [
    ...ways.map(([points, wide]) => stroke(points, road, wide)),
    ...squares.map(([x, y, a]) => oval([x, y], a, a * 0.6, road)),
  ].join('');
  // Where wheels go, and the stones that they have pressed in
  const tracks = ways
    .filter(([, wide]) => wide > 0.8)
    .flatMap(([points, wide]) => [
      stroke(points, warm(road, 0.4), wide * 0.5, 'stroke-linecap="round" opacity=".3"'),
      ...[-0.2, 0.2].map((by) =>
        stroke(
          points.map(([x, y], i) => {
            const [a, b] = points[i + 1] ?? points[i - 1];
            const long = Math.hypot(a - x, b - y) || 1;
            const way = (points[i + 1] ? 1 : -1) * by * wide;
            return [x - ((b - y) / long) * way, y + ((a - x) / long) * way];
          }),
          darker(road, 0.16),
          0.07,
          'stroke-linecap="round" ' +
            `stroke-dasharray="${by > 0 ? '90 30 46 60' : '60 44 110 24'}" opacity=".55"`,
        ),
      ),
    ]);
  // In a city they are laid with setts.
  const [a, b] = [unit * 0.3, unit * 0.15];
  const sett = (x, y, colour) =>
    `<rect x="${f(x * a + 1)}" y="${f(y * b + 1)}" width="${f(a - 2)}" height="${f(b - 2)}" rx="3" ` +
    `fill="${colour}"/>`;
  const laid = plan.city
    ? `<pattern id="setts" width="${f(a * 3)}" height="${f(b * 2)}" patternUnits="userSpaceOnUse">` +
      sett(0, 0, lighter(road, 0.2)) +
      sett(1, 0, lighter(road, 0.1)) +
      sett(2, 0, warm(road, 0.3)) +
      sett(-0.5, 1, darker(road, 0.06)) +
      sett(0.5, 1, lighter(road, 0.26)) +
      sett(1.5, 1, lighter(road, 0.12)) +
      `${sett(2.5, 1, darker(road, 0.06))}</pattern>` +
      plan.streets.map(({ points, wide }) => stroke(points, 'url(#setts)', wide * 0.86)).join('')
    : '';
  const flat = (p, a, b) =>
    oval([p[0] + 0.02, p[1] - 0.03], a, b, darker(road, 0.3), 'opacity=".6"') +
    oval(p, a, b, random() < 0.65 ? lighter(road, random.from(0.2, 0.42)) : mix(road, '#9a938a', 0.34));
  const stones = plan.streets.flatMap(({ points, wide }) =>
    points.map(([x, y]) => {
      if (random() > (plan.large ? 0.7 : 0.42)) return '';
      const side = random() < 0.5 ? -1 : 1;
      const first = [x + random.from(-0.2, 0.2), y + side * random.from(0.12, 0.4) * wide];
      return [0, 1, 2]
        .slice(0, 1 + Math.floor(random() * 3))
        .map((n) =>
          flat(
            [first[0] + n * 0.27, first[1] + (n % 2) * 0.11],
            random.from(0.09, 0.14),
            random.from(0.05, 0.075),
          ),
        )
        .join('');
    }),
  );
  // A square is laid in rings of stones.
  const rings = plan.squares.flatMap(([x, y, a]) =>
    [0.93, 0.78, 0.63, 0.48, 0.33].flatMap((ring, i) => {
      const course = (colour, more) =>
        oval(
          [x, y],
          a * ring,
          a * ring * 0.6,
          'none',
          `stroke="${colour}" stroke-width="${f(a * unit * 0.1)}" ${more}`,
        );
      const each = a * unit * 0.2;
      return [
        course(darker(road, 0.12), ''),
        course(
          lighter(road, i % 2 ? 0.16 : 0.4),
          `stroke-dasharray="${f(each)} 3.4" stroke-dashoffset="${i * 9}"`,
        ),
      ];
    }),
  );
  return [
    worn(
      paved,
      unit * 0.18,
      unit * 0.05,
      mix(darker(road, 0.24), plan.city ? road : darker(tones.grass, 0.2), 0.4),
    ),
    laid,
    ...(plan.city ? [] : tracks),
    ...(plan.city ? [] : stones),
    ...rings,
  ].join('');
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
  const { name, plan, tones, random, unit, at, stroke, oval } = e;
  // What a town is proud of may stand in the stream, which then widens to a pool.
  const pools = [plan.heart].filter(
    (p) => p && plan.river.some(([x, y]) => Math.hypot(x - p[0], y - p[1]) < 0.6),
  );
  const water = (points, colour, wide) =>
    stroke(points, colour, wide) +
    pools.map((p) => oval(p, 0.75 + wide / 2, 0.42 + wide / 4, colour)).join('');
  // It glitters where it runs over stones.
  const ripples = plan.river.slice(0, -3).map(([x, y]) => {
    const [px, py] = at([x + random.from(-0.42, 0.3), y + random.from(-0.1, 0.1)]);
    const s = unit * random.from(0.1, 0.2);
    return (
      `<path d="M${f(px)} ${f(py)}q${f(s / 2)} ${f(-s * 0.3)} ${f(s)} 0t${f(s)} 0" ` +
      `fill="none" stroke="#f4ffff" stroke-width="${f(unit * 0.04)}" stroke-linecap="round" opacity=".75"/>`
    );
  });
  const bridges = plan.streets.map(({ points, wide }) => {
    const span = points.filter(([x, y]) => plan.river.some(([a, b]) => Math.hypot(a - x, b - y) < 1.15));
    return span.length > 1 ? bridge(e, span, wide) : '';
  });
  return (
    `<g clip-path="url(#land${name})">` +
    water(plan.river, darker(tones.sand, 0.34), 1.62) +
    water(moved(plan.river, -0.05), lighter(tones.sand, 0.2), 1.5) +
    water(plan.river, tones.shallow, 1.32) +
    water(moved(plan.river.slice(0, -2), 0.03), mix(tones.shallow, '#2488ad', 0.42), 1.12) +
    water(moved(plan.river.slice(0, -4), 0.06), mix(tones.shallow, '#1c7ba3', 0.72), 0.8) +
    `${ripples.join('')}</g>` +
    bridges.join('')
  );
}

// One deck on posts, from the quay's edge or the beach out into the water. The sheet shows it whole.
function pier({ plan, random, unit, at, line }, foot, tip) {
  const low = Math.max(tip[1], plan.sheet.bottom + 1);
  const start = plan.quay ? Math.min(foot[1], quayEdge(plan, foot[0]) + 0.02) : foot[1];
  const wide = (y) => 0.56 + (0.1 * (start - y)) / (start - low); // nearer to us, and so larger
  const middle = (y) => foot[0] + ((tip[0] - foot[0]) * (foot[1] - y)) / (foot[1] - tip[1]);
  const corner = (side, y, out = 0) => [middle(y) + side * (wide(y) + out), y];
  const deck = (dy = 0, dx = 0, out = 0) =>
    poly(
      [corner(-1, start, out), corner(1, start, out), corner(1, low, out), corner(-1, low, out)].map(
        ([x, y]) => at([x + dx, y + dy]),
      ),
    );
  const count = Math.round((start - low) / 0.27);
  const each = (start - low) / count;
  const boards = Array.from({ length: count }, (_, i) => {
    const y = start - i * each;
    const tone = random.of(['#c99158', '#bd8450', '#d39c62', '#b97f4c']);
    const out = random.from(-0.03, 0.05);
    const board = [[-1, 0], [1, 0], [1, each], [-1, each]].map(([side, on]) => at(corner(side, y - on, out)));
    return (
      `<path d="${poly(board)}" fill="${tone}"/>` +
      `<path d="${line([corner(-1, y, out), corner(1, y, out)])}" ` +
      `stroke="#6d4630" stroke-width="${f(unit * 0.035)}"/>` +
      `<path d="${line([corner(-0.9, y - 0.05), [middle(y) + random.from(0, 0.3), y - 0.05]])}" ` +
      `stroke="#eabf86" stroke-width="${f(unit * 0.03)}"/>`
    );
  }).join('');
  const post = (side, y, down) => {
    const [px, py] = at(corner(side, y, 0.02));
    const r = unit * 0.1;
    return (
      (down
        ? `<path d="${disc(px, py + down * unit, r * 2, r * 0.8)}" ` +
          `fill="none" stroke="#f4ffff" stroke-width="${f(unit * 0.035)}" opacity=".8"/>`
        : '') +
      inked(
        [
          {
            d:
              `M${f(px - r)} ${f(py - unit * 0.2)}` +
              `V${f(py + unit * (down || 0.04))}h${f(r * 2)}V${f(py - unit * 0.2)}Z`,
            fill: '#7d5438',
          },
          { d: disc(px, py - unit * 0.2, r, r * 0.55), fill: '#b98659' },
        ],
        unit * 0.03,
      )
    );
  };
  const rows = [0.1, 0.4, 0.7].map((t) => start + (low - start) * t);
  const beam = poly(
    [corner(-1, low), corner(1, low), [corner(1, low)[0], low - 0.2], [corner(-1, low)[0], low - 0.2]].map(
      at,
    ),
  );
  return (
    `<path d="${deck(-0.4, 0.34, 0.02)}" fill="#0b3550" opacity=".34"/>` +
    `<path d="${line([corner(-0.8, low - 0.5), corner(0.9, low - 0.55)])}" ` +
    `stroke="#0b3550" stroke-width="${f(unit * 0.4)}" opacity=".26" stroke-linecap="round"/>` +
    [-1, 1].map((side) => post(side, low - 0.02, 0.62)).join('') +
    inked(
      [
        { d: deck(), fill: '#bd8450' },
        { d: beam, fill: '#7a5036' },
      ],
      unit * 0.045,
    ) +
    boards +
    shade(
      poly(
        [[middle(start) + 0.2, start], corner(1, start), corner(1, low), [middle(low) + 0.3, low]].map(at),
      ),
      0.12,
    ) +
    rows.flatMap((y) => [post(-1, y), post(1, y)]).join('') +
    [-1, 1].map((side) => post(side, low)).join('')
  );
}

const quaysideOf = ({ coast, quay }) =>
  moved(
    coast.filter(([x]) => x >= quay[0] && x <= quay[1]),
    -0.1,
  );

// How far down the quay reaches at `x`
const quayEdge = (plan, x) =>
  quaysideOf(plan).reduce((best, p) => (Math.abs(p[0] - x) < Math.abs(best[0] - x) ? p : best))[1];

// The quay's wall stands in the water and darkens it.
function reflection({ plan, stroke }) {
  const edge = quaysideOf(plan).slice(2, -2);
  const dark = (by, wide, strength, dashes) =>
    stroke(
      moved(edge, by),
      '#0b3550',
      wide,
      `${dashes && `stroke-linecap="round" stroke-dasharray="${dashes}"`} opacity="${strength}"`,
    );
  return (
    dark(-0.7, 0.5, 0.36, '') + dark(-1.02, 0.12, 0.3, '70 30 120 44') + dark(-1.2, 0.07, 0.24, '30 60 54 90')
  );
}

function quay(e) {
  const { plan, stone, random, at, line, stroke } = e;
  const edge = quaysideOf(plan);
  const band = (back, fill, rim) =>
    `<path d="${line([...edge, ...[...back].reverse()])}Z" fill="${fill}" stroke="${rim}" ` +
    'stroke-width="5" stroke-linejoin="round"/>';
  // Its ends run into the beach.
  const paved = edge.map(([x, y], i) => [
    x,
    y + 1.15 * Math.sin((Math.min(1, i / 6, (edge.length - 1 - i) / 6) * Math.PI) / 2),
  ]);
  const side = cool(mix(stone, '#6f6152', 0.35), 0.16);
  const joint = darker(stone, 0.2);
  // No two slabs are of one colour.
  const slabs = [0.17, 0.45, 0.73, 1].flatMap((by, row) =>
    edge.map((from, i) => {
      const to = edge[i + 4];
      if ((i + 2 * row) % 4 || !to || i < row * 1.5 || i + 4 > edge.length - row * 1.5) return '';
      const tone = random.of([
        lighter(stone, 0.3),
        warm(stone, 0.22),
        darker(stone, 0.06),
        lighter(stone, 0.14),
      ]);
      return stroke([[from[0] + 0.03, from[1] + by], [to[0] - 0.02, to[1] + by]], tone, 0.25, '');
    }),
  );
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
  return (
    band(paved, joint, darker(stone, 0.3)) +
    slabs.join('') +
    band(moved(edge, -0.45), side, ink) +
    stroke(moved(edge, -0.2), darker(side, 0.3), 0.05, '') +
    stroke(moved(edge, -0.1), darker(side, 0.3), 0.16, 'stroke-dasharray="3 44"') +
    stroke(moved(edge, -0.31), darker(side, 0.3), 0.2, 'stroke-dasharray="3 44" stroke-dashoffset="22"') +
    stroke(
      moved(edge, -0.38),
      '#4f6f4a',
      0.12,
      'stroke-linecap="round" stroke-dasharray="26 18 60 30" opacity=".8"',
    ) +
    stroke(moved(edge, 0.01), warm(lighter(stone, 0.3), 0.3), 0.11, '') +
    stroke(
      moved(edge, -0.5),
      '#e9fbf6',
      0.05,
      'stroke-linecap="round" stroke-dasharray="44 30 18 50" opacity=".8"',
    ) +
    bollards.join('') +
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
    const near = (q, gap) => Math.hypot(q[0] - p[0], q[1] - p[1]) < gap;
    if (
      !lit.some((other) => near(other, 3)) &&
      !(plan.hearth && near(plan.hearth, 1.5)) &&
      plan.isFree(p, 0.2, 0.8)
    )
      lit.push(p);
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

// Whatever is built keeps the sun from the ground to its right.
const shadows = ({ plan, at, unit }) =>
  shade(
    plan.standing
      .filter(({ half }) => half > 0.7)
      .map(({ at: [x, y], half, high }) => {
        const [px, py] = at([x, y]);
        const [w, h] = [half * unit * 0.86, high * unit];
        return smooth([
          [px - w, py - unit * 0.1], [px + w * 0.3, py - unit * 0.5], [px + w + h * 0.5, py - unit * 0.34],
          [px + w + h * 0.72, py + unit * 0.12], [px + w + h * 0.4, py + unit * 0.36],
          [px - w * 0.4, py + unit * 0.24],
        ]);
      })
      .join(''),
    0.26,
  );

// The afternoon lies over all of it: warm where the sun comes from, pale far away, cool at one's feet.
function sun({ name, plan }) {
  const light = (id, from, stops) =>
    `<linearGradient id="${id}" ${from}>${stops
      .map(
        ([at, colour, strength]) =>
          `<stop offset="${at}" stop-color="${colour}" stop-opacity="${strength}"/>`,
      )
      .join('')}</linearGradient>`;
  const snow = plan.land === 'ice';
  return (
    light('slant', 'x2="1" y2=".8"', [
      [0, '#fff0a8', snow ? 0.2 : 0.34],
      [0.5, '#fff0a8', 0],
      [1, '#27306e', 0.2],
    ]) +
    light('far', 'x2="0" y2="1"', [[0, '#fff6d8', 0.4], [0.34, '#fff6d8', 0]]) +
    `<g clip-path="url(#land${name})"><rect width="100%" height="100%" fill="url(#slant)"/>` +
    '<rect width="100%" height="100%" fill="url(#far)"/></g>'
  );
}

function seaport({ plan: name, turned }, w) {
  // Each part takes its chances from where the one before it left off, so their order matters.
  const e = easel(name, turned, w);
  const { plan, random, at, anywhere } = e;
  const ground = [
    land(e, w),
    banks(e),
    fields(e),
    plan.city ? pavement(e) : yards(e) + terraces(e),
    streets(e),
    plan.steps ? flight(e) : '',
    plan.river.length ? river(e) : '',
    plan.quay ? reflection(e) + quay(e) : '',
    ...plan.piers.map((ends) => pier(e, ...ends)),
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
  return [...ground, shadows(e), ...things.map(([, thing]) => thing), sun(e)].join('');
}

export const drawings = { seaport: { defaults: { plan: 'WLD_M1', turned: false }, make: seaport } };
