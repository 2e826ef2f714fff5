// The ground of a port or village: streets, plots, quay and piers. What lies beyond the shore is left open
// for living water.
import { floors } from './battlefield.mjs';
import { drawings as buildings, styles } from './buildings.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix, poly, smooth } from './kit.mjs';
import { climates, lamps, meadow, rock, trees, worn } from './nature.mjs';
import { drawings as hearts } from './town-hearts.mjs';
import { beds, bells, daylight, shadows, square } from './town-squares.mjs';
import { beamAt, beside, between, cell, isAboard, planOf } from './town-plan.mjs';
import { belongings } from './yards.mjs';

export const paving = {
  fre: '#dcb98a',
  wld: '#d8ad72',
  god: '#eadcc0',
  ice: '#c3d3dc',
  ses: '#c9a877',
  jpn: '#cdbd9e',
  reef: '#f0dcd2',
  roof: '#a9aeac',
  hull: '#b5895c',
};

// A tuft of grass, or every third time flowers.
export function bloom(px, py, i, random, climate) {
  const tones = climates[climate];
  const s = random.from(5, 8);
  const petals = random.of(
    climate === 'ice' ? ['#ffffff', '#dcebf2'] : ['#fff3d0', '#f6b7c4', '#ffd766', '#ffffff'],
  );
  return i % 3
    ? `<path d="M${f(px - s)} ${f(py)}q${f(s * 0.4)} ${f(-s * 1.2)} ${f(s * 0.6)} ${f(-s * 1.8)}` +
        `M${f(px)} ${f(py)}v${f(-s * 2)}` +
        `M${f(px + s)} ${f(py)}q${f(-s * 0.4)} ${f(-s * 1.2)} ${f(-s * 0.4)} ${f(-s * 1.7)}" ` +
        `fill="none" stroke="${darker(tones.grass, 0.24)}" stroke-width="3.4" stroke-linecap="round"/>`
    : [[0, 0], [15, 6], [-10, 9]]
        .map(
          ([a, b]) =>
            `<circle cx="${f(px + a)}" cy="${f(py + b)}" r="4.6" fill="${petals}"/>` +
            `<circle cx="${f(px + a)}" cy="${f(py + b)}" r="1.8" fill="#e0a13c"/>`,
        )
        .join('');
}

// What the parts of one ground are drawn with. `at` leads from the world to the picture, `k` is a unit's
// pixels.
function easel(plan, climate, w) {
  const [width, height] = plan.size;
  const k = w / width;
  const at = ([x, y]) => [(x + width / 2) * k, (height / 2 - y) * k];
  const tones = climates[climate];
  const line = (points, down = 0) =>
    `M${points
      .map(at)
      .map(([x, y]) => `${f(x)} ${f(y + down * k)}`)
      .join('L')}`;
  const stroke = (d, colour, wide, more = '') =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${f(wide * k)}" ` +
    `stroke-linejoin="round" ${more || 'stroke-linecap="round"'}/>`;
  const shape = (d, fill, edge) =>
    `<path d="${d}Z" ` +
    `fill="${fill}"${edge ? ` stroke="${edge}" stroke-width="5" stroke-linejoin="round"` : ''}/>`;
  const oval = (p, rx, ry, more) =>
    `<ellipse cx="${f(at(p)[0])}" cy="${f(at(p)[1])}" rx="${f(rx * k)}" ry="${f(ry * k)}" ${more}/>`;
  const random = chance(`port ${plan.name} ${climate}`);
  const anywhere = () => [random.from(-width / 2, width / 2), random.from(-height / 2, height / 2)];
  const stone = plan.paved
    ? lighter(mix(tones.stone, paving[climate], 0.75), 0.3)
    : mix(tones.stone, '#e9dcc0', 0.5);
  const road = plan.paved ? lighter(paving[climate], 0.3) : paving[climate];
  // A face of masonry that hangs below a line.
  const masonry = (top, high) =>
    shape(line([...top, ...top.map(([x, y]) => [x, y - high]).reverse()]), 'url(#masonry)', ink);
  return { plan, climate, tones, k, random, at, line, stroke, shape, oval, anywhere, stone, road, masonry };
}

function patterns({ tones, stone, k }) {
  const [wide, high, joints] = tones.floor ? floors[tones.floor](tones.grass) : [];
  const bond = (id, colour, w, h, joint) =>
    `<pattern id="${id}" width="${w * 2}" height="${h * 2}" patternUnits="userSpaceOnUse">` +
    `<rect width="${w * 2}" height="${h * 2}" fill="${colour}"/>` +
    `<rect width="${w}" height="${h}" fill="${lighter(colour, 0.12)}"/>` +
    `<rect x="${w / 2}" y="${h}" width="${w}" height="${h}" fill="${darker(colour, 0.04)}"/>` +
    `<path d="M0 1H${w * 2}M0 ${h + 1}H${w * 2}M1 0v${h}M${w} 0v${h}M${w / 2} ${h}v${h}` +
    `M${w * 1.5} ${h}v${h}" stroke="${darker(colour, joint)}" stroke-width="2"/>` +
    '</pattern>';
  return (
    `<defs>${bond('flags', stone, Math.round(k * 0.8), Math.round(k * 0.36), 0.12)}` +
    bond('masonry', mix(tones.cliff, '#6f6152', 0.42), Math.round(k * 0.5), Math.round(k * 0.25), 0.3) +
    (joints
      ? `<pattern id="laid" width="${wide}" height="${high}" ` +
        `patternUnits="userSpaceOnUse">${joints}</pattern>`
      : '') +
    '</defs>'
  );
}

// The sea's last reach: a seam of foam that swells, thins out and breaks off.
function foam({ plan, random, line, shape, stroke }) {
  const pieces = [];
  let crest = [];
  let low = [];
  let bend = random.from(0, 6);
  const [outer, inner] = [-0.46, -0.3].map((by) => beside(plan.coast, by));
  outer.forEach(([x, y], i) => {
    bend += random.from(0.35, 0.65);
    const thick = Math.sin(bend) * 0.06 + Math.sin(bend * 0.37 + 1) * 0.05 + 0.03;
    const [a, b] = inner[i];
    if (thick > 0) {
      const t = Math.min(1, thick / 0.12);
      crest.push([a, b]);
      low.push([a + (x - a) * t, b + (y - b) * t]);
    }
    if ((thick <= 0 || i === outer.length - 1) && crest.length) {
      if (crest.length > 2) pieces.push(shape(line([...crest, ...low.reverse()]), '#fff'));
      [crest, low] = [[], []];
    }
  });
  return (
    `<g opacity=".85" stroke="#fff" stroke-width="3" stroke-linejoin="round">${pieces.join('')}</g>` +
    stroke(
      line(beside(plan.coast, -0.68)),
      '#fff',
      0.045,
      'stroke-linecap="round" stroke-dasharray="50 90 24 70" opacity=".6"',
    )
  );
}

// Shallows, surf, a ragged beach and the grass behind it.
function land(e) {
  const { plan, tones, random, line, shape, oval, anywhere } = e;
  const ragged = (by, rough) => beside(plan.coast, by).map(([x, y]) => [x, y + (random() - 0.5) * rough]);
  const behind = (edge) => line([...edge, [30, edge.at(-1)[1]], [30, 30], [-30, 30], [-30, edge[0][1]]]);
  const shore = behind(ragged(-0.16, 0.05));
  const [quay, reach] = plan.quay ?? [];
  e.beach = shore;
  const front = quay?.map(([x, y]) => [x + reach[0], y + reach[1]]);
  e.shore = `${shore}Z${quay ? `${line([...quay, ...front.reverse()])}Z` : ''}`;
  const patches = Array.from({ length: 130 }, anywhere)
    .filter((p) => plan.inland(p) > 2.6)
    .map((p, i) =>
      oval(
        p,
        random.from(0.6, 1.7),
        random.from(0.16, 0.5),
        `fill="${i % 2 ? lighter(tones.grass, 0.17) : darker(tones.grass, 0.06)}" opacity=".5"`,
      ),
    );
  return (
    `<g opacity=".35">${shape(behind(ragged(-1, 0.12)), tones.shallow)}</g><g opacity=".6">` +
    `${shape(behind(ragged(-0.6, 0.12)), tones.shallow)}</g>` +
    foam(e) +
    shape(shore, darker(tones.sand, 0.22)) +
    shape(behind(ragged(0, 0.07)), tones.sand) +
    meadow(tones).defined +
    shape(behind(ragged(0.95, 0.16)), meadow(tones).fill, darker(tones.grass, 0.2)) +
    patches.join('')
  );
}

// Painted water, which widens to its mouth and ends where the surf begins.
function river({ plan, tones, climate, k, random, at, stroke, shape, beach }) {
  const left = beside(plan.river, 0.5);
  const open = plan.river.map((p) => 1 + 0.5 * Math.max(0, 1.2 - plan.inland(p)) ** 2);
  const band = (wide) => {
    const side = (by) => plan.river.map((p, i) => at(between(p, left[i], by * open[i])));
    return smooth([...side(wide), ...side(-wide).reverse()]);
  };
  const water = climate === 'ice' ? '#8cc3dc' : '#5cb9d3';
  const [, low] = at(plan.river.findLast((p) => plan.inland(p) > 1.1));
  const ripples = plan.river
    .filter((p, i) => i % 2 && plan.inland(p) > 0.3)
    .map(([x, y]) => {
      const [px, py] = at([x + random.from(-0.3, 0.3), y]);
      const s = k * random.from(0.12, 0.2);
      return `M${f(px - s)} ${f(py)}q${f(s / 2)} ${f(-s * 0.6)} ${f(s)} 0t${f(s)} 0`;
    });
  return (
    '<linearGradient id="bank" gradientUnits="userSpaceOnUse" ' +
    `x1="0" x2="0" y1="${f(low - 30)}" y2="${f(low + 24)}">` +
    `<stop stop-color="${darker(tones.sand, 0.3)}"/>` +
    `<stop offset="1" stop-color="${darker(tones.sand, 0.3)}" stop-opacity="0"/></linearGradient>` +
    `<clipPath id="beach"><path d="${beach}Z"/></clipPath><g clip-path="url(#beach)">` +
    shape(band(2.05), 'url(#bank)') +
    shape(band(1.9), tones.sand) +
    shape(band(1.55), tones.shallow) +
    shape(band(1.15), water) +
    '</g>' +
    stroke(ripples.join(''), '#fff', 0.05, 'stroke-linecap="round" opacity=".6"')
  );
}

const terraces = ({ plan, stone, line, stroke, masonry }) =>
  plan.walls
    .map(
      (wall) =>
        stroke(line(wall, 0.85), '#1d2a10', 0.3, 'opacity=".18"') +
        masonry(wall, 0.75) +
        stroke(line(wall), ink, 0.24) +
        stroke(line(wall), lighter(stone, 0.35), 0.14),
    )
    .join('');

const fields = ({ plan, tones, climate, line, stroke, shape }) =>
  plan.fields
    .map(({ at: [x, y], kind }) => {
      const crop = {
        corn: ['#e3bd55', '#c99c3c'],
        herbs: ['#7fae4a', '#5f8f38'],
        soil: ['#b98a5a', '#9a6f45'],
      }[kind];
      const P = (a, b) => [x + cell(a, b)[0], y + cell(a, b)[1]];
      const rows = [-1, -0.5, 0, 0.5, 1].map((b) =>
        stroke(
          line([P(-1.4, b), P(1.4, b)]),
          climate === 'ice' ? '#c9d9e2' : crop[1],
          0.14,
          'stroke-linecap="round" stroke-dasharray="16 8"',
        ),
      );
      return (
        shape(
          line([P(-1.6, -1.3), P(1.6, -1.3), P(1.6, 1.3), P(-1.6, 1.3)]),
          climate === 'ice' ? '#e3edf2' : crop[0],
          darker(tones.grass, 0.3),
        ) + rows.join('')
      );
    })
    .join('');

// Planks from one place to another: a pier on its posts, or a bridge between rails.
function deck({ line, stroke, shape }, from, to, rails, half = 0.52) {
  const [left, right] = [half, -half].map((by) => beside([from, to], by));
  const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) * 3.4);
  const pole = (d, colour) => stroke(d, ink, 0.2) + stroke(d, colour, 0.1);
  const posts = (high) =>
    [left, right]
      .flatMap((side) =>
        [0.04, 0.5, 0.98].map((t) => {
          const [x, y] = between(...side, t);
          return pole(line([[x, y], [x, y + high]]), rails ?? '#6a4a33');
        }),
      )
      .join('');
  const outline = [...left, ...[...right].reverse()];
  const planks = Array.from({ length: count }, (_, i) =>
    line([between(...left, i / count), between(...right, i / count)]),
  ).join('');
  return (
    (rails ? '' : posts(-0.5)) +
    shape(line(outline, 0.17), '#6a4328', ink) +
    shape(line(outline), '#bd8650', ink) +
    stroke(planks, '#8a5a33', 0.045) +
    (rails ? posts(0.4) + pole(line(left, -0.36) + line(right, -0.36), rails) : '')
  );
}

// An edge, the way itself and stones in it; bridges and stairs where it needs them.
function streets(e) {
  const { plan, random, road, stone, line, stroke, oval } = e;
  const wide = plan.village ? 0.62 : 0.86;
  const out = [];
  const paths = plan
    .feet()
    .map((foot) => [[foot[0], foot[1] + 0.15], cell(...plan.door(foot))])
    .concat(plan.piers.map(([foot]) => [foot, cell(...plan.door([foot[0], foot[1] + 0.8]))]))
    .filter(([a, b]) => Math.hypot(a[0] - b[0], a[1] - b[1]) < 3.3 && !plan.onWall(between(a, b, 0.6)));
  // From the square one sees where the ways lead: up to who rules, and down to the water.
  const { landmark, plots } = plan;
  const seen = [plots.kxb_001 ?? plots.kxb_005 ?? plots.head, plots.kxb_006, plan.piers[0]?.[0]]
    .filter((p) => p && landmark && Math.hypot(p[0] - landmark[0], p[1] - landmark[1]) < 5.4)
    .map((p) => [landmark, p])
    .filter(
      (way) =>
        !plan.paved &&
        [0.3, 0.5, 0.7].every(
          (t) => !plan.inRiver(between(...way, t), 1.2) && !plan.onWall(between(...way, t), 0.1),
        ),
    );
  const earth = `fill="${road}"`;
  const ways = [
    stroke(plan.streets.map((s) => line(s)).join(''), road, wide),
    stroke(paths.map((p) => line(p)).join(''), road, 0.5),
    stroke(seen.map((p) => line(p)).join(''), road, wide * 1.25),
    ...plan.feet().map((foot) => oval(foot, 1.5, 0.42, earth)),
    ...plan.squares.map(([x, y, size]) => oval([x, y], size * 1.25, size * 0.8, earth)),
  ];
  if (!plan.paved) {
    // Most feet keep to the middle.
    const trodden =
      plan.streets.map((s) => line(s)).join('') + [...paths, ...seen].map((p) => line(p)).join('');
    out.push(
      worn(ways.join(''), e.k * 0.2, e.k * 0.06, darker(road, 0.3)),
      ...[0.15, 0.31, 0.42, 0.53, 0.69].map((part) =>
        stroke(trodden, lighter(road, 0.5), wide * part, 'stroke-linecap="round" stroke-opacity=".16"'),
      ),
    );
  }
  for (const [x, y, size] of plan.squares) {
    if (!plan.paved) {
      out.push(
        beds(e, [x, y, size], seen),
        square(e, [x, y, size]),
        plan.name === 'home' ? bells(e, [x, y, size]) : '',
      );
      continue;
    }
    out.push(
      oval([x, y], size, size * 0.6, `fill="${road}" stroke="${darker(stone, 0.3)}" stroke-width="5"`),
      oval(
        [x, y],
        size * 0.84,
        size * 0.5,
        `fill="none" stroke="${styles[e.climate].roof}" stroke-width="12" stroke-dasharray="22 12"`,
      ),
    );
  }
  if (plan.paved) return out.join('');
  const pieces = plan.streets.flatMap((s) =>
    s.slice(1).map((b, i) => {
      const a = s[i];
      const count = Math.ceil(Math.hypot(b[0] - a[0], b[1] - a[1]) * 5);
      return Array.from({ length: count + 1 }, (_, n) => between(a, b, n / count));
    }),
  );
  if (!plan.bare) {
    for (const points of pieces) {
      for (const [x, y] of points.filter((_, i) => i % 2)) {
        out.push(
          oval(
            [x + random.from(-0.3, 0.3) * wide, y + random.from(-0.22, 0.22) * wide],
            random.from(0.08, 0.18),
            random.from(0.05, 0.09),
            `fill="${random() < 0.6 ? lighter(road, 0.28) : darker(road, 0.1)}" opacity=".75"`,
          ),
        );
      }
    }
  }
  for (const points of pieces) {
    const wet = points.filter((p) => plan.inRiver(p, 1.2));
    const stairs = points.filter((p, i) => i % 2 && plan.onWall(p, 0.1));
    if (wet.length > 3) out.push(deck(e, wet[0], wet.at(-1), styles[e.climate].second));
    for (const [x, y] of stairs.sort((a, b) => a[1] - b[1])) {
      out.push(
        [[-0.15, darker(stone, 0.25)], [0.02, lighter(stone, 0.4)]]
          .map(([low, colour]) =>
            e.shape(
              line([[x - 0.72, y + 0.15], [x + 0.72, y + 0.15], [x + 0.72, y + low], [x - 0.72, y + low]]),
              colour,
            ),
          )
          .join(''),
      );
    }
  }
  return out.join('');
}

// The old city under the water, the flat roofs that carry the port, and the planks between them.
function drowned(e) {
  const { plan, tones, random, line, shape, stroke, oval, anywhere, masonry } = e;
  const sunk = Array.from({ length: 90 }, anywhere)
    .sort((a, b) => b[1] - a[1])
    .map(([x, y]) => {
      const w = random.from(0.7, 1.5);
      const h = random.from(0.5, 0.9);
      const deep = (points, fill) => shape(line(points.map(([dx, dy]) => [x + dx * w, y + dy * h])), fill);
      return (
        deep([[-0.8, 0], [0.8, 0], [0.8, 1], [-0.8, 1]], '#17303f') +
        deep([[-1, 0.9], [1, 0.9], [0.7, 2], [-0.7, 2]], '#3f6678') +
        stroke(line([[x - 0.7 * w, y + 2 * h], [x + 0.7 * w, y + 2 * h]]), '#7fa6b2', 0.07) +
        stroke(line([[x - w, y + 0.9 * h], [x + w, y + 0.9 * h]]), '#7fa6b2', 0.05)
      );
    });
  const terrace = ([x, y]) => {
    const edge = [[x - 2, y - 0.75], [x + 2.7, y - 0.75]];
    const top = [[x + 2.45, y + 0.75], [x - 1.75, y + 0.75]];
    return (
      stroke(
        line(edge, 0.62),
        '#e9f6f8',
        0.12,
        'stroke-linecap="round" stroke-dasharray="70 16 30 12" opacity=".8"',
      ) +
      masonry(edge, 0.55) +
      shape(line([...edge, ...top]), tones.grass, ink) +
      shape(line([...edge, ...top]), 'url(#laid)')
    );
  };
  const paths = plan
    .feet()
    .filter((_, i) => i < Object.keys(plan.plots).length)
    .map((foot) => [foot, cell(...plan.door(foot))]);
  const ways = [...plan.streets.flatMap((s) => s.slice(1).map((b, i) => [s[i], b])), ...paths]
    .filter(([a, b]) => Math.hypot(a[0] - b[0], a[1] - b[1]) > 0.3)
    .map(([a, b]) => [
      between(a, b, -0.3 / Math.hypot(a[0] - b[0], a[1] - b[1])),
      between(b, a, -0.3 / Math.hypot(a[0] - b[0], a[1] - b[1])),
    ]);
  const rafts = plan.spots.map(
    (p) =>
      oval([p[0], p[1] - 0.1], 0.75, 0.36, `fill="#6a4328" stroke="${ink}" stroke-width="5"`) +
      oval(p, 0.75, 0.36, `fill="#bd8650" stroke="${ink}" stroke-width="4"`),
  );
  return (
    `<g opacity=".3">${sunk.join('')}</g>` +
    rafts.join('') +
    ways
      .sort((a, b) => b[0][1] - a[0][1])
      .map((way) => deck(e, ...way, undefined, 0.36))
      .join('') +
    Object.values(plan.plots)
      .sort((a, b) => b[1] - a[1])
      .map(terrace)
      .join('')
  );
}

// A ship from above, keel up: planks run along her, and lit gunports look out above the water.
function capsized({ random, at, k, line, stroke, shape }, hull) {
  const [x, y, long, wide, bow] = hull;
  const steps = Array.from({ length: 33 }, (_, i) => -1 + i / 16);
  const place = (t, side, down = 0) => [x + t * long * bow, y + side * beamAt(hull, t) - down];
  const along = (side, down) => steps.map((t) => place(t, side, down));
  const part = (from, to, down = 0) => line([...along(from), ...along(to, down).reverse()]);
  const timber = random.of(['#8f7462', '#7d6a66', '#9a7a5c', '#84705a']);
  const keel = 0.3;
  const flank = [
    ...along(-1),
    ...steps.map((t) => place(t, -1, 0.62 * Math.sqrt(beamAt(hull, t) / wide))).reverse(),
  ];
  const strakes = [-0.82, -0.62, -0.42, -0.22, -0.02, 0.16, 0.46, 0.62, 0.8];
  const joints = Array.from({ length: 26 }, () => {
    const i = Math.floor(random.from(0, strakes.length - 1));
    const t = random.from(-0.95, 0.6);
    return line([place(t, strakes[i]), place(t, strakes[i + 1])]);
  });
  const ports = [-0.8, -0.6, -0.4, -0.2, 0, 0.2, 0.4, 0.6].map((t, i) => {
    const [px, py] = at(place(t, -1, 0.27));
    const s = k * 0.12;
    return (
      `<path d="M${f(px - s)} ${f(py - s)}h${f(2 * s)}v${f(2 * s)}h${f(-2 * s)}Z" ` +
      `fill="${(i + Math.round(x)) % 3 ? '#ffcf6a' : '#1f1719'}" stroke="${ink}" stroke-width="4"/>`
    );
  });
  const [sx, sy] = place(-1, keel);
  return (
    `<g opacity=".34">${shape(line(flank.map(([a, b]) => [a + 0.35, b - 0.42])), '#06141d')}</g>` +
    stroke(
      line(steps.map((t) => place(t, -1, 0.7 * Math.sqrt(beamAt(hull, t) / wide)))),
      '#e4f4f6',
      0.12,
      'stroke-linecap="round" stroke-dasharray="60 22 24 16" opacity=".8"',
    ) +
    // The rudder still points up.
    shape(
      line([[sx, sy], [sx - 0.5 * bow, sy + 0.1], [sx - 0.4 * bow, sy + 1], [sx + 0.2 * bow, sy + 0.8]]),
      '#6a4a33',
      ink,
    ) +
    shape(line(flank), darker(timber, 0.5), ink) +
    ports.join('') +
    shape(part(-1, 1), timber, ink) +
    `<g opacity=".3">${shape(part(-1, -0.5), '#2a1a10')}${shape(part(-0.5, -0.1), '#4a3020')}` +
    `${shape(part(keel, 0.9), '#ffe9c0')}</g>` +
    strakes.map((side) => stroke(line(along(side)), darker(timber, 0.32), 0.04)).join('') +
    stroke(joints.join(''), darker(timber, 0.32), 0.04) +
    stroke(line(along(keel, 0.12)), '#1d1208', 0.3, 'opacity=".3"') +
    stroke(line(along(keel)), ink, 0.34) +
    stroke(line(along(keel)), '#8a5f3f', 0.22) +
    stroke(line(along(keel, -0.05)), '#c08a5a', 0.06)
  );
}

// A rope that hangs between two places.
const slack = ({ at, k }, a, b, sag) => {
  const [[ax, ay], [bx, by]] = [at(a), at(b)];
  return `M${f(ax)} ${f(ay)}Q${f((ax + bx) / 2)} ${f((ay + by) / 2 + sag * k)} ${f(bx)} ${f(by)}`;
};

// A narrow bridge of loose planks on two ropes, between rails of rope.
function gangway(e, from, to) {
  const { random, line, stroke, shape } = e;
  const count = Math.max(3, Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) * 3.2));
  const sides = [0.42, -0.42].map((by) => beside([from, to], by));
  const rail = ([a, b]) => {
    const posts = [a, b].map(([x, y]) => line([[x, y - 0.1], [x, y + 0.5]]));
    return (
      stroke(posts.join(''), ink, 0.2) +
      stroke(posts.join(''), '#8a6243', 0.1) +
      stroke(slack(e, [a[0], a[1] + 0.42], [b[0], b[1] + 0.42], 0.28), ink, 0.11) +
      stroke(slack(e, [a[0], a[1] + 0.42], [b[0], b[1] + 0.42], 0.28), '#d9bb83', 0.05)
    );
  };
  const planks = Array.from({ length: count }, (_, i) => {
    const [a, b] = [i + 0.1, i + 0.86].map((n) => sides.map((side) => between(...side, n / count)));
    const over = random.from(-0.06, 0.1);
    return shape(
      line([between(...a, -over), between(...a, 1 + over), between(...b, 1 + over), between(...b, -over)]),
      random.of(['#bd8650', '#a9744a', '#cb9a63']),
      ink,
    );
  });
  const far = sides[0][0][1] + sides[0][1][1] > sides[1][0][1] + sides[1][1][1] ? 0 : 1;
  return rail(sides[far]) + planks.join('') + rail(sides[1 - far]);
}

// A net hung up to dry, with its floats.
function net({ line, stroke, at, k }, [x, y], wide, high) {
  const mesh = Array.from({ length: 13 }, (_, i) => -1 + i / 6).map(
    (t) =>
      line([[x + t * wide, y], [x + (t + 0.5) * wide, y - high]]) +
      line([[x + t * wide, y], [x + (t - 0.5) * wide, y - high]]),
  );
  const [px, py] = at([x - wide, y]);
  const id = `net${Math.round(px)}-${Math.round(py)}`;
  const edge =
    `M${f(px)} ${f(py)}h${f(2 * wide * k)}` +
    `q${f(-0.1 * k)} ${f(high * k * 0.9)} ${f(-wide * k)} ${f(high * k)}t${f(-wide * k)} ${f(-high * k)}Z`;
  const floats = [-0.8, -0.4, 0, 0.4, 0.8].map((t) => {
    const [a, b] = at([x + t * wide, y]);
    return `<path d="${disc(a, b, 6)}" fill="#d9633f" stroke="${ink}" stroke-width="3"/>`;
  });
  return (
    `<clipPath id="${id}"><path d="${edge}"/></clipPath><g clip-path="url(#${id})">` +
    `${stroke(mesh.join(''), '#e0c796', 0.035)}</g>` +
    `<path d="${edge}" fill="none" stroke="#8a6a45" stroke-width="4"/>` +
    floats.join('')
  );
}

// A town of hulls. Its ways are trodden pale, and gangways reach over the water.
function keels(e) {
  const { plan, line, stroke } = e;
  const hulls = [...plan.hulls].sort((a, b) => b[1] - a[1]);
  const isDry = (p) => hulls.some((hull) => isAboard(p, hull));
  const doors = plan.feet().map((foot) => [foot, cell(...plan.door(foot))]);
  const ways = [...plan.streets.flatMap((s) => s.slice(1).map((b, i) => [s[i], b])), ...doors].filter(
    ([a, b]) => Math.hypot(a[0] - b[0], a[1] - b[1]) < 9,
  );
  const bridges = [];
  const trodden = [];
  for (const [a, b] of ways) {
    const count = Math.ceil(Math.hypot(b[0] - a[0], b[1] - a[1]) * 10);
    const points = Array.from({ length: count + 1 }, (_, n) => between(a, b, n / count));
    let wet = [];
    for (const [n, p] of [...points, b].entries()) {
      if (n <= count && !isDry(p)) {
        wet.push(n);
        continue;
      }
      if (wet.length > 2) {
        bridges.push([points[Math.max(0, wet[0] - 3)], points[Math.min(count, wet.at(-1) + 3)]]);
      }
      wet = [];
      if (n < count) trodden.push(line([p, points[n + 1]]));
    }
  }
  const way = trodden.join('');
  return (
    hulls.map((hull) => capsized(e, hull)).join('') +
    stroke(way, '#d9b48c', 0.8, 'stroke-linecap="round" opacity=".16"') +
    stroke(way, '#d9b48c', 0.6, 'stroke-linecap="round" opacity=".22"') +
    plan.nets.map((spot) => net(e, ...spot)).join('') +
    bridges
      .sort((a, b) => b[0][1] - a[0][1])
      .map((gap) => gangway(e, ...gap))
      .join('')
  );
}

function quay({ plan, at, line, shape, masonry }) {
  const [edge, [dx, dy]] = plan.quay;
  const bollards = edge.slice(1).flatMap((b, i) => {
    const a = edge[i];
    const count = Math.round(Math.hypot(b[0] - a[0], b[1] - a[1]) / 2);
    return Array.from({ length: count }, (_, n) => between(a, b, (n + 0.5) / count));
  });
  return (
    masonry(edge, 0.5) +
    shape(
      line([...edge, ...edge.map(([x, y]) => [x + dx, y + dy]).reverse()]),
      'url(#flags)',
      plan.paved ? '' : ink,
    ) +
    bollards
      .map(([x, y]) => {
        const [px, py] = at([x + dx * 0.15, y + dy * 0.15]);
        return inked(
          [
            { d: `M${f(px - 7)} ${f(py)}v-15h14v15Z`, fill: '#6a4a33' },
            { d: disc(px, py - 15, 10, 5), fill: '#8a6243' },
          ],
          2.4,
        );
      })
      .join('')
  );
}

// A capital's pavement with its lawns and the carpet up to the palace, and behind it the wall with its gate
// and towers.
function city({ plan, tones, climate, stone, k, random, at, line, stroke, shape, oval, masonry }, tools) {
  const y = plan.paved;
  const merlons = Array.from({ length: 40 }, (_, i) => {
    const x = -14 + i * 0.7;
    return shape(
      line([[x, y + 1.5], [x, y + 1.85], [x + 0.4, y + 1.85], [x + 0.4, y + 1.5]]),
      mix(tones.cliff, '#6f6152', 0.3),
      ink,
    );
  });
  const towers = [-12, -8, -4, 0, 4, 8, 12].map((x) => {
    const [px, py] = at([x - 2, y + 3.5]);
    return (
      `<g transform="translate(${f(px)} ${f(py)})">` +
      buildings.building.make({ kind: x ? 'tower' : 'gate', style: climate }, 4 * k, 4 * k, tools) +
      '</g>'
    );
  });
  const avenue = line([[plan.landmark[0], -4.5], plan.plots.kxb_005]);
  const { roof, second } = styles[climate];
  const lawns = plan.houses.map(
    ({ at: [x, foot] }) =>
      oval(
        [x, foot + 0.25],
        1.95,
        0.8,
        `fill="${climate === 'reef' ? '#6fcfd0' : tones.grass}" stroke="${darker(stone, 0.3)}" ` +
          'stroke-width="6"',
      ) +
      [-1.2, -0.6, 0.7, 1.3].map((dx) => bloom(...at([x + dx, foot - 0.22]), 0, random, climate)).join(''),
  );
  const carpet =
    stroke(avenue, '#e9b94a', 1.5, 'stroke-linecap="butt"') +
    stroke(avenue, climate === 'jpn' ? second : roof, 1.3, 'stroke-linecap="butt"');
  return (
    shape(line([[-16, -5], [16, -5], [16, y], [-16, y]]), 'url(#flags)') +
    lawns.join('') +
    carpet +
    merlons.join('') +
    masonry([[-16, y + 1.5], [16, y + 1.5]], 1.5) +
    towers.join('')
  );
}

// Flowers, tufts, rocks, and the woods round the town.
function growth({ plan, tones, climate, k, random, at, anywhere }) {
  const [w, h] = plan.size;
  const open = (p, high) => !(p[1] < plan.paved + 2.4) && plan.isFree(p, high);
  const things = [];
  const flowers = Array.from({ length: 260 }, anywhere)
    .filter((p) => open(p, 0.2) && plan.inland(p) > 2)
    .map((p, i) => bloom(...at(p), i, random, climate));
  for (let i = 0; i < 420; i++) {
    const p = anywhere();
    const high = random.from(1.5, 2.1);
    const kind = random.of(tones.trees);
    const wild =
      Math.abs(p[0]) / (w * 0.41) > random.from(0.85, 1.2) || p[1] > random.from(h * 0.33, h * 0.4);
    if (wild && open(p, high)) {
      things.push([
        p[1],
        trees[kind](
          ...at(p),
          high * k * (kind === 'bush' ? 0.5 : 1),
          chance(i),
          kind === 'bush' && climate === 'ice' ? '#dfeef2' : undefined,
        ),
      ]);
    }
  }
  for (let i = 0; i < 34; i++) {
    const p = anywhere();
    if (open(p, 0.5)) {
      things.push([p[1], rock(...at(p), k * random.from(0.3, 0.55), chance(i), tones.stone, tones.snow)]);
    }
  }
  // What lies about some of the houses, as in the first mode's towns.
  const lying = belongings(
    {
      plan: {
        standing: plan.houses
          .filter(() => random() < 0.7)
          .map((one) => ({ at: one.at, half: 1.5 * (one.small ?? 1) })),
        isFree: (p, half, high) => plan.isFree(p, Math.max(half, high)),
        coast: plan.coast,
        river: plan.river ?? [],
        quay: plan.quay && [plan.quay[0][0][0], plan.quay[0].at(-1)[0]],
        piers: plan.piers,
        paved: [...plan.cells.map((c) => cell(...c)), ...plan.spots, ...Object.values(plan.folk ?? {})],
        village: plan.village,
        land: climate,
      },
      tones,
      unit: k,
      at,
      name: plan.name + climate,
      lit: [],
      taken: plan.growths.map((one) => one.at),
    },
    styles,
  );
  if (!plan.paved) things.push(...lying);
  // Lamps stand beyond the streets, so that nobody walks behind one.
  const light = lamps[climate];
  const lit = [];
  for (const [x, y] of light ? plan.cells.map((c) => cell(...c)) : []) {
    const p = [x, y + 0.85];
    if (lit.some((q) => Math.hypot(p[0] - q[0], p[1] - q[1]) < 2.6) || !open(p, 0.7)) continue;
    lit.push(p);
    things.push([p[1], trees[light](...at(p), 1.15 * k, random)]);
  }
  return (
    flowers.join('') +
    things
      .sort((a, b) => b[0] - a[0])
      .map(([, thing]) => thing)
      .join('')
  );
}

function ground({ climate, plan: name }, w, h, tools) {
  const plan = planOf(name, climate);
  const e = easel(plan, climate, w);
  const piers = plan.piers.map((pier) => deck(e, ...pier));
  if (plan.afloat) return [patterns(e), drowned(e), ...piers].join('');
  if (plan.hulls) return [patterns(e), keels(e), ...piers].join('');
  return [
    patterns(e),
    land(e),
    plan.river && river(e),
    fields(e),
    terraces(e),
    growth(e),
    plan.paved && city(e, tools),
    streets(e),
    plan.quay && quay(e),
    shadows(e),
    ...piers,
    daylight(e),
  ]
    .filter(Boolean)
    .join('');
}

// A line of pennants, strung across a street.
const bunting = (_, w, h) => {
  const point = (t) => [4 + (w - 8) * t, 4 + (h - 34) * 4 * t * (1 - t)];
  const colours = ['#c43b2f', '#ffcf4d', '#3f8fb5', '#fff6e0'];
  return (
    `<path d="M4 4Q${w / 2} ${4 + (h - 34) * 2} ${w - 4} 4" ` +
    `fill="none" stroke="${ink}" stroke-width="2.5"/>` +
    Array.from({ length: 13 }, (__, i) => {
      const a = point((i + 0.15) / 13);
      const b = point((i + 0.85) / 13);
      return inked(
        [{ d: poly([a, b, [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 22]]), fill: colours[i % 4] }],
        1.6,
      );
    }).join('')
  );
};

export const drawings = {
  ...hearts,
  bunting: { defaults: {}, make: bunting },
  town_ground: { defaults: { climate: 'fre', plan: 'home' }, make: ground },
};
