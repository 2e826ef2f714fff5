// The ground of a town or village of the first mode, with its woods and its wall. The sea is left open for
// living water.
import { chance, darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';
import { climates, cobbles, rock, trees } from './nature.mjs';
import { planOf } from './seaport-plans.mjs';
import { bloom, paving } from './towns.mjs';

function seaport({ plan: name }, w) {
  const plan = planOf(name);
  const { sheet } = plan;
  const tones = climates[plan.land];
  const random = chance(name);
  const unit = w / (sheet.right - sheet.left);
  const out = [];
  const at = ([x, y]) => [(x - sheet.left) * unit, (sheet.top - y) * unit];
  const moved = (points, dy) => points.map(([x, y]) => [x, y + dy]);
  const line = (points) => `M${points.map((p) => at(p).map(f).join(' ')).join('L')}`;
  const stroke = (points, colour, wide, more = 'stroke-linecap="round"') =>
    `<path d="${line(points)}" fill="none" stroke="${colour}" stroke-width="${f(wide * unit)}" ` +
    `stroke-linejoin="round" ${more}/>`;
  const oval = (p, a, b, fill, more = '') =>
    `<ellipse cx="${f(at(p)[0])}" cy="${f(at(p)[1])}" rx="${f(a * unit)}" ry="${f(b * unit)}" ` +
    `fill="${fill}" ${more}/>`;
  const above = (points, fill) =>
    `<path d="${line([...points, [sheet.right + 1, sheet.top + 1], [sheet.left - 1, sheet.top + 1]])}` +
    `Z" fill="${fill}"/>`;
  const share = plan.village ? 0.3 : 1;
  const anywhere = () => [random.from(sheet.left, sheet.right), random.from(sheet.bottom, sheet.top)];
  const stone = mix(tones.stone, '#e9dcc0', 0.5);
  const road = plan.large ? mix(paving[plan.land], stone, 0.45) : paving[plan.land];

  // shallows, surf, beach and grass
  const shore = plan.coast.map(([x, y], i) => [x, y + Math.sin(i * 0.5) * 0.06]);
  out.push(
    stroke(shore, tones.shallow, 1.7, 'opacity=".35"'),
    stroke(shore, tones.shallow, 1.1, 'opacity=".6"'),
    stroke(
      moved(shore, -0.32),
      '#fff',
      0.12,
      'stroke-linecap="round" stroke-dasharray="120 34 60 26" opacity=".85"',
    ),
    above(shore, tones.grass),
    `<clipPath id="land${name}">${above(shore, '#000')}</clipPath><g clip-path="url(#land${name})">`,
  );
  for (let i = 0; i < 150 * share; i++) {
    out.push(
      oval(
        anywhere(),
        random.from(0.6, 2),
        random.from(0.16, 0.5),
        i % 2 ? lighter(tones.grass, 0.17) : darker(tones.grass, 0.06),
        'opacity=".5"',
      ),
    );
  }
  if (tones.cobbles) {
    out.push(
      `<g transform="translate(${f(w / 2)} ${f(w / 2)})">` +
        `${cobbles(w, w, 7000 * share, unit * 0.24, tones.grass, random)}</g>`,
    );
  }
  out.push(
    stroke(shore, darker(tones.grass, 0.2), 2.35),
    stroke(shore, tones.sand, 2.2),
    '</g>',
    stroke(shore, darker(tones.sand, 0.22), 0.14),
  );

  for (const [x, y, a, b] of plan.fields) {
    const [soil, crop] =
      plan.land === 'ice'
        ? ['#e3edf2', '#bfd3de']
        : random.of([['#e3bd55', '#c99c3c'], ['#7fae4a', '#5f8f38']]);
    const corner = (u, v) => [x + (u * a) / 2 + v * 0.3, y + (v * b) / 2];
    out.push(
      `<path d="${line([corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)])}Z" ` +
        `fill="${soil}" stroke="${darker(tones.grass, 0.3)}" stroke-width="5" stroke-linejoin="round"/>`,
      ...[-0.75, -0.45, -0.15, 0.15, 0.45, 0.75].map((v) =>
        stroke(
          [corner(-0.92, v), corner(0.92, v)],
          crop,
          0.14,
          'stroke-linecap="round" stroke-dasharray="16 12"',
        ),
      ),
    );
  }

  // streets, lanes and squares
  const ways = [
    ...plan.streets.map(({ points, wide }) => [points, wide]),
    ...plan.lanes.map((lane) => [lane, 0.5]),
  ];
  // A city is paved up to its houses.
  if (plan.city) {
    const flags = lighter(road, 0.3);
    const rows = Array.from({ length: 60 }, (_, i) => sheet.bottom + i * 0.5).map(
      (y, i) =>
        stroke([[sheet.left, y], [sheet.right, y]], darker(flags, 0.1), 0.05, '') +
        stroke(
          [[sheet.left, y + 0.25], [sheet.right, y + 0.25]],
          darker(flags, 0.08),
          0.5,
          `stroke-dasharray="3 ${f(unit * 0.8)}" stroke-dashoffset="${(i % 2) * 28}"`,
        ),
    );
    const yards = (wide) =>
      plan.streets.map(({ points, wide: street }) => stroke(points, '#fff', street + wide)).join('');
    out.push(
      `<g clip-path="url(#land${name})">` +
        plan.streets
          .map(({ points, wide }) => stroke(points, darker(tones.grass, 0.3), wide + 2.75))
          .join('') +
        `<mask id="yards${name}">${yards(2.6)}</mask>` +
        `<g mask="url(#yards${name})">` +
        `<rect width="100%" height="100%" fill="${flags}"/>${rows.join('')}</g></g>`,
    );
  }
  for (const [colour, edge] of [[darker(road, 0.3), 0.14], [road, 0]]) {
    out.push(
      ...ways.map(([points, wide]) => stroke(points, colour, wide + edge)),
      ...plan.squares.map(([x, y, a]) => oval([x, y], a + edge / 2, a * 0.6 + edge / 2, colour)),
    );
  }
  for (const { points, wide } of plan.streets) {
    for (const [x, y] of points) {
      if (random() < (plan.large ? 1 : 0.6)) {
        out.push(
          oval(
            [x + random.from(-0.3, 0.3) * wide, y + random.from(-0.3, 0.3) * wide],
            random.from(0.08, 0.18),
            random.from(0.05, 0.09),
            random() < 0.6 ? lighter(road, 0.28) : darker(road, 0.1),
            'opacity=".75"',
          ),
        );
      }
    }
  }
  for (const [x, y, a] of plan.squares) {
    for (const ring of [0.82, 0.45]) {
      out.push(
        oval(
          [x, y],
          a * ring,
          a * ring * 0.6,
          'none',
          `stroke="${lighter(road, 0.45)}" stroke-width="6" stroke-dasharray="22 12"`,
        ),
      );
    }
  }

  // a river, and bridges wherever a street meets it
  const decking = (points, wide) =>
    stroke(points, ink, wide + 0.16, '') +
    stroke(points, '#bd8650', wide, '') +
    stroke(points, '#8a5a33', wide, 'stroke-dasharray="3.4 19"');
  if (plan.river.length) {
    out.push(
      stroke(plan.river.slice(0, -1), darker(tones.sand, 0.22), 1.6, ''),
      stroke(plan.river, tones.shallow, 1.35, ''),
      stroke(plan.river.slice(0, -2), mix(tones.shallow, '#2f8fb0', 0.3), 0.95),
      stroke(plan.river.slice(0, -5), mix(tones.shallow, '#2f8fb0', 0.6), 0.95),
      stroke(plan.river, '#fff', 0.06, 'stroke-linecap="round" stroke-dasharray="30 90 14 60" opacity=".7"'),
    );
    for (const { points, wide } of plan.streets) {
      const span = points.filter(([x, y]) => plan.river.some(([a, b]) => Math.hypot(a - x, b - y) < 1.15));
      if (span.length > 1) {
        out.push(
          stroke(span, ink, wide + 0.5, ''),
          stroke(span, '#c43b2f', wide + 0.36, ''),
          decking(span, wide),
        );
      }
    }
  }

  // piers and the quay
  for (const [foot, end] of plan.piers) {
    const posts = [0.4, 0.7, 1].flatMap((t) =>
      [-0.45, 0.45].map((side) => [
        foot[0] + (end[0] - foot[0]) * t + side,
        foot[1] + (end[1] - foot[1]) * t,
      ]),
    );
    out.push(
      ...posts.map(
        (p) =>
          stroke([p, [p[0], p[1] - 0.45]], ink, 0.26) + stroke([p, [p[0], p[1] - 0.44]], '#6a4a33', 0.15),
      ),
      decking([foot, end], 1.1),
    );
  }
  if (plan.quay) {
    const edge = moved(
      plan.coast.filter(([x]) => x >= plan.quay[0] && x <= plan.quay[1]),
      -0.1,
    );
    const band = (back, fill, rim) =>
      `<path d="${line([...edge, ...back.reverse()])}Z" fill="${fill}" stroke="${rim}" ` +
      'stroke-width="5" stroke-linejoin="round"/>';
    // Its ends run into the beach.
    const paved = edge.map(([x, y], i) => [
      x,
      y + 1.15 * Math.sin((Math.min(1, i / 6, (edge.length - 1 - i) / 6) * Math.PI) / 2),
    ]);
    const side = mix(stone, '#6f6152', 0.35);
    out.push(
      band(paved, stone, darker(stone, 0.25)),
      band(moved(edge, -0.45), side, ink),
      stroke(moved(edge, -0.22), darker(side, 0.3), 0.4, 'stroke-dasharray="3 44"'),
      stroke(moved(edge, 0.57).slice(2, -2), darker(stone, 0.13), 0.05),
      stroke(moved(edge, 0.3).slice(3, -3), darker(stone, 0.13), 0.5, 'stroke-dasharray="3 60"'),
      stroke(
        moved(edge, 0.85).slice(5, -5),
        darker(stone, 0.13),
        0.5,
        'stroke-dasharray="3 60" stroke-dashoffset="30"',
      ),
      ...edge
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
        }),
      ...plan.piers.map(([foot, end]) =>
        decking([foot, [0, 1].map((i) => foot[i] + (end[i] - foot[i]) * 0.36)], 1.1),
      ),
    );
  }

  for (let i = 0; i < 420 * share; i++) {
    const p = anywhere();
    if (plan.isFree(p, 0.1, 0.2)) out.push(bloom(...at(p), i, random, plan.land));
  }

  // What stands behind everything that moves, from the back to the front.
  const things = plan.trees.map(({ kind, at: p, size }) => [
    p[1],
    trees[kind](
      ...at(p),
      size * unit,
      chance(random()),
      kind === 'bush' && plan.land === 'ice' ? '#dfeef2' : undefined,
    ),
  ]);
  for (let i = 0; i < 50 * share; i++) {
    const p = anywhere();
    if (plan.isFree(p, 0.3, 0.5)) {
      things.push([p[1], rock(...at(p), unit * random.from(0.3, 0.55), chance(i), tones.stone, tones.snow)]);
    }
  }
  const masonry = lighter(tones.stone, 0.25);
  plan.wall.forEach((p, i, wall) => {
    const q = wall[i + 2];
    if (i % 2 || !q) return;
    const [left, right] = [p, q];
    const top = (one, high) => at([one[0], one[1] + high]);
    const middle = [(p[0] + q[0]) / 2, (p[1] + q[1]) / 2];
    things.push([
      Math.min(p[1], q[1]),
      '<path d="' +
        poly([at(left), at(right), top(right, 1.1), top(middle, 1.1), top(middle, 1.35), top(left, 1.35)]) +
        `" fill="${masonry}" stroke="${masonry}" stroke-width="1.5"/>` +
        stroke([left, right], ink, 0.07) +
        stroke(
          [[right[0], right[1] + 1.35], ...moved([right, middle], 1.1), ...moved([middle, left], 1.35)],
          ink,
          0.07,
        ) +
        stroke(moved([left, middle], i % 4 ? 0.35 : 0.7), darker(masonry, 0.2), 0.05),
    ]);
  });
  out.push(...things.sort((a, b) => b[0] - a[0]).map(([, thing]) => thing));
  return out.join('');
}

export const drawings = { seaport: { defaults: { plan: 'WLD_M1' }, make: seaport } };
