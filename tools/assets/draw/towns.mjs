// The ground of a port or village: streets, plots, quay and piers. What lies beyond the shore is left open
// for living water.
import { floors } from './battlefield.mjs';
import { drawings as buildings, styles } from './buildings.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';
import { climates, rock, trees } from './nature.mjs';
import { beside, between, cell, planOf } from './town-plan.mjs';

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

// Shallows, surf, a ragged beach and the grass behind it.
function land({ plan, tones, random, line, stroke, shape, oval, anywhere }) {
  const ragged = (by, rough) => beside(plan.coast, by).map(([x, y]) => [x, y + (random() - 0.5) * rough]);
  const behind = (edge) => line([...edge, [30, edge.at(-1)[1]], [30, 30], [-30, 30], [-30, edge[0][1]]]);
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
    stroke(
      line(ragged(-0.36, 0.06)),
      '#fff',
      0.13,
      'stroke-linecap="round" stroke-dasharray="120 34 60 26" opacity=".85"',
    ) +
    shape(behind(ragged(-0.16, 0.05)), darker(tones.sand, 0.22)) +
    shape(behind(ragged(0, 0.07)), tones.sand) +
    shape(behind(ragged(0.95, 0.16)), tones.grass, darker(tones.grass, 0.2)) +
    patches.join('')
  );
}

// Painted water, which thins out into the living sea at its mouth.
function river({ plan, tones, climate, k, random, at, line, stroke }) {
  const water = climate === 'ice' ? '#8cc3dc' : '#5cb9d3';
  const course = line(plan.river);
  const banks = line(plan.river.filter((p) => plan.inland(p) > 0.1));
  const cut = 'stroke-linecap="butt"';
  const mouth = at(plan.river.at(-1))[1];
  const thinning = (id, colour) =>
    `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" ` +
    `y1="${f(mouth - 30)}" y2="${f(mouth + 24)}">` +
    `<stop stop-color="${colour}"/>` +
    `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></linearGradient>`;
  const ripples = plan.river
    .filter((_, i) => i % 2)
    .map(([x, y]) => {
      const [px, py] = at([x + random.from(-0.3, 0.3), y]);
      const s = k * random.from(0.12, 0.2);
      return `M${f(px - s)} ${f(py)}q${f(s / 2)} ${f(-s * 0.6)} ${f(s)} 0t${f(s)} 0`;
    });
  return (
    stroke(banks, darker(tones.sand, 0.3), 2.05, cut) +
    stroke(banks, tones.sand, 1.9, cut) +
    thinning('rim', tones.shallow) +
    thinning('stream', water) +
    stroke(course, 'url(#rim)', 1.55) +
    stroke(course, 'url(#stream)', 1.15) +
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
function deck({ line, stroke, shape }, from, to, rails) {
  const [left, right] = [0.52, -0.52].map((by) => beside([from, to], by));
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
  const { plan, tones, random, road, stone, line, stroke, oval } = e;
  const wide = plan.village ? 0.62 : 0.86;
  const out = [];
  const paths = plan
    .feet()
    .map((foot) => [[foot[0], foot[1] + 0.15], plan.place(...plan.door(foot))])
    .filter(([a, b]) => Math.hypot(a[0] - b[0], a[1] - b[1]) < 3.3 && !plan.onWall(between(a, b, 0.6)));
  const draw = (colour, add, more) =>
    stroke(plan.streets.map((s) => line(s)).join(''), colour, wide + add, more) +
    stroke(paths.map((p) => line(p)).join(''), colour, 0.46 + add, more);
  if (!plan.paved) {
    out.push(
      draw(darker(road, 0.3), 0.14),
      draw(road, 0),
      // Planks lie across the ways on a ship.
      plan.ship ? draw(darker(road, 0.4), 0, 'stroke-dasharray="4 24"') : '',
      ...plan.feet().map((foot) => oval(foot, 1.5, 0.38, `fill="${mix(road, tones.grass, 0.25)}"`)),
    );
  }
  for (const [x, y, size] of plan.squares) {
    out.push(
      oval(
        [x, y],
        size,
        size * 0.6,
        `fill="${plan.ship ? '#b0342b' : road}"${plan.paved ? ` stroke="${darker(stone, 0.3)}" stroke-width="5"` : ''}`,
      ),
      oval(
        [x, y],
        size * 0.84,
        size * 0.5,
        `fill="none" stroke="${plan.paved ? styles[e.climate].roof : lighter(road, 0.35)}" ` +
          `stroke-width="${plan.paved ? 12 : 5}" stroke-dasharray="22 12"`,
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
      const slab = (dx, dy, wide, high, fill) =>
        shape(
          line([
            [x + dx, y + dy], [x + dx + wide, y + dy], [x + dx + wide, y + dy + high],
            [x + dx, y + dy + high],
          ]),
          fill,
        );
      return (
        slab(-w, 0, 2 * w, h, '#17303f') +
        slab(-w, h, 2 * w, h * 0.7, '#3f6678') +
        stroke(line([[x - w, y + h], [x + w, y + h]]), '#7fa6b2', 0.05)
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
    .map((foot) => [foot, plan.place(...plan.door(foot))]);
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
      .map((way) => deck(e, ...way))
      .join('') +
    Object.values(plan.plots)
      .sort((a, b) => b[1] - a[1])
      .map(terrace)
      .join('')
  );
}

// A hull seen from above, keel up: planks that follow its side, lit gunports near the water, and the keel for
// a ridge.
function capsized({ plan, tones, k, random, at, line, stroke, shape }) {
  const side = plan.coast;
  const timber = mix(tones.grass, '#9c8779', 0.45);
  const low = (by) => side.map(([x, y]) => [x, y - by]);
  const strake = (by) => beside(side, by).filter(([x, y]) => plan.inland([x, y]) > by - 0.15);
  const seams = Array.from(
    { length: 21 },
    (_, i) =>
      stroke(line(strake(0.5 + i * 0.85)), darker(timber, 0.5), 0.05) +
      stroke(line(strake(0.58 + i * 0.85)), lighter(timber, 0.14), 0.035),
  );
  const joints = Array.from({ length: 21 }, (_, i) => {
    const row = strake(0.5 + i * 0.85);
    const next = strake(1.35 + i * 0.85);
    return row
      .filter((_p, n) => n % 9 === (i * 4) % 9)
      .map((p) => {
        const q = next.reduce(
          (best, o) =>
            Math.hypot(o[0] - p[0], o[1] - p[1]) < Math.hypot(best[0] - p[0], best[1] - p[1]) ? o : best,
          [99, 99],
        );
        return q[0] < 90 ? line([p, q]) : '';
      })
      .join('');
  });
  const ports = side
    .filter(([x], i) => i % 4 === 1 && x < 10)
    .map(([x, y], i) => {
      const [px, py] = at([x, y - 0.82]);
      const s = k * 0.2;
      return (
        `<path d="M${f(px - s)} ${f(py - s)}h${f(2 * s)}v${f(2 * s)}h${f(-2 * s)}Z" ` +
        `fill="${i % 3 ? '#ffcf6a' : '#1f1719'}" stroke="${ink}" stroke-width="5"/>`
      );
    });
  const keel = [[-16, 0.5], [-6, 0.9], [4, 0.9], [9, 0.5], [11.3, 0.1]];
  const barnacles = Array.from({ length: 90 }, () => random.of(side)).map(([x, y]) => {
    const [px, py] = at([x + random.from(-0.4, 0.4), y + random.from(0.1, 0.7)]);
    return `<path d="${disc(px, py, random.from(4, 8))}" fill="#b9b0a2" stroke="#4a3b34" stroke-width="2"/>`;
  });
  return (
    stroke(
      line(low(1.62)),
      '#f4ffff',
      0.14,
      'stroke-linecap="round" stroke-dasharray="120 34 60 26" opacity=".8"',
    ) +
    shape(line([...side, ...low(1.5).reverse()]), darker(tones.cliff, 0.1), ink) +
    stroke(line(low(0.5)) + line(low(1.15)), '#1d1517', 0.05) +
    ports.join('') +
    shape(line([...side, [14, 18], [-18, 18], [-18, side[0][1]]]), timber, ink) +
    seams.join('') +
    stroke(joints.join(''), darker(timber, 0.45), 0.045) +
    barnacles.join('') +
    stroke(line(keel, 0.42), '#1d1517', 0.9, 'opacity=".35"') +
    stroke(line(keel), ink, 0.92) +
    stroke(line(keel), '#8a6f5c', 0.76) +
    stroke(line(keel, -0.2), '#ab8f78', 0.14) +
    stroke(line(keel, 0.16), '#5f4a3d', 0.06) +
    // A red cloth lies on it.
    stroke(line(keel), '#e9b94a', 0.58) +
    stroke(line(keel), '#b0342b', 0.46)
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
  if (plan.ship) return [patterns(e), capsized(e), streets(e), ...piers].join('');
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
    ...piers,
  ]
    .filter(Boolean)
    .join('');
}

// A line of pennants, strung across a street.
const bunting = ({ colours }, w, h) => {
  const point = (t) => [4 + (w - 8) * t, 4 + (h - 34) * 4 * t * (1 - t)];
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
  bunting: { defaults: { colours: ['#c43b2f', '#ffcf4d', '#3f8fb5', '#fff6e0'] }, make: bunting },
  town_ground: { defaults: { climate: 'fre', plan: 'home' }, make: ground },
};
