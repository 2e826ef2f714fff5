// What people leave about their houses: trodden yards, washing, nets, fences and boats drawn up the beach; and the
// banks over which a town climbs from its shore. `e` is the easel of the ground (seaports.mjs).
import { chance, darker, disc, f, ink, inked, lighter, mix, poly, smooth } from './kit.mjs';
import { warm } from './daylight.mjs';
import { line } from './landmarks.mjs';
import { sails } from './trades.mjs';

const bar = (d, colour, wide) => line(d, ink, wide + 4) + line(d, colour, wide);
const put = ([x, y], s, svg) => `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s)})">${svg}</g>`;
const shadow = (wide) => `<ellipse cx="7" cy="1" rx="${wide}" ry="5" fill="#1d2a10" opacity=".22"/>`;

// 60 pixels a unit, the foot at 0, 0.
const things = {
  washing: (random) => {
    const cloths = ['#fffdf4', '#c8563f', '#f2dca8', '#5f9fc4', '#e9a13a'];
    const first = Math.floor(random() * 5);
    return (
      shadow(46) +
      bar('M-42 0V-50M42 0V-50', '#a9713f', 4) +
      line('M-42 -47Q0 -38 42 -47', ink, 2.4) +
      inked(
        [
          { d: 'M-33 -45h17v26h-17Z', fill: cloths[first] },
          { d: 'M-11 -42h6l3 4l3 -4h6l4 6l-5 4v14h-16v-14l-5 -4Z', fill: cloths[(first + 1) % 5] },
          { d: 'M15 -42l17 -2v18l-17 2Z', fill: cloths[(first + 2) % 5] },
        ],
        2,
      )
    );
  },
  nets: () => {
    const mesh = Array.from(
      { length: 8 },
      (_, i) => `M${-34 + i * 10} -42l-14 30M${-44 + i * 10} -42l14 30`,
    ).join('');
    return (
      shadow(44) +
      bar('M-40 0V-48M40 0V-48M-46 -43H46', '#a9713f', 4) +
      '<path d="M-34 -42H34Q36 -20 30 -12Q0 -4 -30 -12Q-36 -20 -34 -42Z" fill="#2f6f78" opacity=".3"/>' +
      line(mesh, '#f4fbf0', 1.6, 'opacity=".9"') +
      inked(
        [-26, -9, 9, 26].map((x, i) => ({
          d: disc(x, i % 3 ? -7 : -11, 4.4),
          fill: i % 2 ? '#fff6e0' : '#d9433a',
        })),
        1.8,
      )
    );
  },
  fence: (_, { paint }) =>
    shadow(50) +
    bar('M-46 -10H46M-46 -21H46', paint, 3) +
    bar([-44, -22, 0, 22, 44].map((x) => `M${x} 0V-28`).join(''), lighter(paint, 0.15), 4.6),
  // Cabbages behind stones
  patch: (random, { soil }) =>
    '<ellipse cx="0" cy="-8" rx="46" ry="17" ' +
    `fill="${soil}" stroke="${darker(soil, 0.35)}" stroke-width="3.4"/>` +
    [[-28, -12], [-9, -15], [11, -15], [29, -12], [-20, -1], [0, -2], [20, -1]]
      .map(([x, y]) =>
        random() < 0.15
          ? ''
          : inked([{ d: disc(x, y - 3, 8, 6), fill: '#8fc25a' }], 1.8) +
            `<path d="${disc(x - 2, y - 5, 4, 2.6)}" fill="#c4e08a"/>`,
      )
      .join(''),
  wood: () => {
    const ends = [[-22, 0], [-7, 0], [8, 0], [23, 0], [-14, -13], [1, -13], [16, -13], [-6, -26], [9, -26]];
    return (
      shadow(34) +
      inked(
        ends.map(([x, y]) => ({ d: disc(x, y - 7, 7.4), fill: '#d9a86a' })),
        2,
      ) +
      ends
        .map(
          ([x, y]) =>
            `<circle cx="${x}" cy="${y - 7}" r="3.4" fill="none" stroke="#9a6a3c" stroke-width="1.8"/>`,
        )
        .join('')
    );
  },
  hay: () =>
    shadow(28) +
    inked([{ d: 'M-26 0Q-28 -34 0 -44Q28 -34 26 0Z', fill: '#e6c257' }], 2.2) +
    line('M-14 -6Q-14 -26 -4 -38M0 -4V-36M14 -6Q14 -26 5 -38', '#b98f34', 2.2) +
    bar('M22 0L34 -44', '#a9713f', 2.6),
  // A pot for everybody, and logs to sit on
  hearth: () =>
    '<ellipse cx="0" cy="-5" rx="30" ry="10" fill="#6a5548"/>' +
    shadow(30) +
    bar('M-50 -14L-38 2M50 -14L38 2', '#b98658', 11) +
    line('M-52 -17L-41 -2M46 -15L36 -1', '#e0b583', 2.4) +
    inked(
      [-26, -17, -6, 6, 17, 26].map((x, i) => ({
        d: disc(x, 3 - Math.abs(x) * 0.2 + (i % 2), 6, 4.6),
        fill: i % 2 ? '#a39c90' : '#bdb5a6',
      })),
      1.8,
    ) +
    inked(
      [{ d: 'M-13 0Q-17 -12 -4 -22Q-3 -15 2 -14Q5 -20 4 -26Q18 -14 13 0Z', fill: '#f08a3a' }],
      1.6,
      '#8a3f22',
    ) +
    '<path d="M-6 0Q-8 -8 0 -13Q8 -7 6 0Z" fill="#ffe27a"/>' +
    bar('M-26 2L-2 -54M26 2L2 -54', '#a9713f', 4) +
    line('M0 -52V-36', ink, 2) +
    inked([{ d: 'M-13 -36H13Q15 -20 0 -19Q-15 -20 -13 -36Z', fill: '#4f4a55' }], 2) +
    line('M-9 -33Q-9 -26 -4 -23', '#8f8a99', 2.4) +
    [[3, -46, 5], [9, -57, 7], [4, -70, 9]]
      .map(
        ([x, y, r], i) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#fffdf4" opacity="${0.5 - i * 0.13}"/>`,
      )
      .join(''),
  crates: () =>
    shadow(30) +
    inked(
      [
        { d: 'M-26 0v-24h25v24Z', fill: '#d9a05a' },
        { d: 'M2 0v-19h21v19Z', fill: '#c98f4a' },
        { d: 'M-20 -24v-18h19v18Z', fill: '#c98f4a' },
      ],
      2.4,
    ) +
    line('M-23 -4L-4 -20M5 -3L20 -16M-17 -27L-4 -39', '#8a5a33', 2.4),
  coil: () =>
    shadow(20) +
    [[0, 17], [-5, 15], [-10, 12]]
      .map(
        ([y, r]) =>
          `<ellipse cx="0" cy="${y - 3}" rx="${r}" ry="${f(r * 0.42)}" ` +
          `fill="#e2c48a" stroke="${ink}" stroke-width="2.6"/>`,
      )
      .join('') +
    '<ellipse cx="0" cy="-13" rx="5" ry="2.2" fill="#6a4a33"/>',
  basket: () =>
    shadow(22) +
    inked(
      [
        { d: 'M-12 -16q2 -12 9 -9l6 -5l1 8q8 0 6 8Z', fill: '#9fc3d4' },
        { d: 'M-20 -17H20L14 0H-14Z', fill: '#c98f4a' },
      ],
      2.4,
    ) +
    line('M-17 -11H17M-15 -5H15', '#8a5a33', 2),
  // Drawn up the beach, her oars inside.
  boat: (_, { paint, second }) =>
    '<ellipse cx="10" cy="3" rx="62" ry="10" fill="#5a4424" opacity=".28"/>' +
    bar('M-34 6L-22 -14M30 6L20 -12', '#8a6243', 4) +
    inked(
      [
        { d: 'M-62 -26Q0 -8 62 -30Q52 4 26 6H-26Q-50 4 -62 -26Z', fill: paint },
        { d: 'M-62 -26Q0 -44 62 -30Q0 -8 -62 -26Z', fill: '#7a4d2b' },
      ],
      2.4,
    ) +
    line('M-56 -15Q0 3 56 -18', second, 4.4) +
    bar('M-20 -33L-16 -19M16 -33L20 -19', '#d9a86a', 5) +
    bar('M-40 -24L48 -44', '#e0b878', 3),
};

// A yard before each door, worn by everybody who comes and goes.
export function yards({ plan, road, tones, unit, random, at }) {
  const floor = mix(road, tones.grass, 0.24);
  const blot = ([x, y], half) => {
    const [px, py] = at([x, y - 0.08]);
    const points = Array.from({ length: 13 }, (_, i) => {
      const a = (i * Math.PI * 2) / 13;
      const r = random.from(0.84, 1.16);
      return [px + Math.cos(a) * half * unit * r, py + Math.sin(a) * half * 0.34 * unit * r];
    });
    return smooth(points);
  };
  const homes = plan.standing.filter(({ half }) => half > 0.7);
  const all = homes.map(({ at: p, half }) => blot(p, Math.min(half, 2) + 0.4)).join('');
  // Grass comes back from the edges.
  const tufts = homes
    .flatMap(({ at: [x, y], half }) =>
      Array.from({ length: 9 }, () => {
        const a = random.from(0, Math.PI * 2);
        const r = (Math.min(half, 2) + 0.45) * random.from(0.9, 1.06);
        const [px, py] = at([x + Math.cos(a) * r, y - 0.08 + Math.sin(a) * r * 0.36]);
        const s = unit * random.from(0.08, 0.13);
        return (
          `M${f(px - s)} ${f(py)}l${f(s * 0.3)} ${f(-s * 1.3)}M${f(px)} ${f(py)}v${f(-s * 1.7)}` +
          `M${f(px + s)} ${f(py)}l${f(-s * 0.3)} ${f(-s * 1.2)}`
        );
      }),
    )
    .join('');
  const blurred = (by) =>
    '<filter id="trodden" x="-5%" y="-5%" width="110%" height="110%">' +
    `<feGaussianBlur stdDeviation="${f(by)}"/></filter>`;
  return (
    `${blurred(unit * 0.13)}<g filter="url(#trodden)">` +
    `<path d="${all}" fill="${floor}" stroke="${mix(floor, tones.grass, 0.5)}" ` +
    `stroke-width="${f(unit * 0.3)}"/><path d="${all}" fill="${floor}"/></g>` +
    line(tufts, darker(tones.grass, 0.14), unit * 0.045)
  );
}

// Where the ground drops a step: `run` is its crest, and below lies its shade.
function ledge({ tones, unit, at }, run, deep, colour, every) {
  const drop = (by) =>
    run.map(([x, y], i) => [
      x,
      y - by * Math.sin((Math.min(1, i / 6, (run.length - 1 - i) / 6) * Math.PI) / 2),
    ]);
  const face = (by) => poly([...run, ...drop(by).reverse()].map(at));
  const random = chance(`${run[0]}`);
  const inner = run.slice(3, -3);
  // Stones that look out of the earth, and grass that hangs over them
  const stones = inner
    .filter((_, i) => i % every === 0)
    .map(([x, y]) => {
      const [px, py] = at([x, y - deep * random.from(0.45, 0.66)]);
      const [a, b] = [unit * random.from(0.08, 0.17), unit * deep * random.from(0.16, 0.26)];
      return (
        `<path d="${disc(px, py, a, b)}" fill="${darker(colour, 0.26)}"/>` +
        `<path d="${disc(px - a * 0.12, py - b * 0.2, a * 0.86, b * 0.78)}" fill="${lighter(colour, 0.34)}"/>`
      );
    })
    .join('');
  const fringe = inner.map(([x, y], i) => [
    x,
    y -
      deep *
        random.from(0.06, 0.34) *
        Math.sin((Math.min(1, (i + 1) / 5, (inner.length - i) / 5) * Math.PI) / 2),
  ]);
  const turf = inner.map(([x, y]) => [x, y + 0.09]);
  return (
    `<path d="${face(deep * 2)}" fill="#1d2a40" opacity=".16"/>` +
    `<path d="${face(deep)}" fill="${colour}"/>${stones}` +
    `<path d="${poly([...turf, ...fringe.reverse()].map(at))}" fill="${tones.grass}"/>` +
    '<g opacity=".8">' +
    line(`M${turf.map((p) => at(p).map(f).join(' ')).join('L')}`, warm(tones.grass, 0.4), unit * 0.045) +
    '</g>'
  );
}

// Wherever nothing stands in its way the meadow falls towards the sea.
export function banks(e) {
  const { plan, tones, random } = e;
  const { left, right, bottom, top } = plan.sheet;
  const runs = [];
  for (let base = bottom + 1.5; base < top; base += plan.village ? 1.9 : 2.3) {
    const bend = random.from(0, 6);
    let run = [];
    for (let x = left; x <= right + 0.2; x += 0.2) {
      const p = [x, base + Math.sin(x * 0.55 + bend) * 0.4];
      const open = x <= right && plan.isFree([p[0], p[1] - 0.5], 0.15, 1.6);
      if (open) run.push(p);
      if (open && run.length < 44) continue;
      if (run.length > 11) runs.push(run);
      run = [];
    }
  }
  return runs.map((run) => ledge(e, run, 0.36, mix(tones.cliff, tones.grass, 0.25), 4)).join('');
}

// A street along the slope rests on a wall.
export function terraces(e) {
  const { plan, stone } = e;
  const runs = [];
  for (const { points, wide } of plan.streets) {
    let run = [];
    points.forEach(([x, y], i) => {
      const [a, b] = points[i + 1] ?? [x, y];
      const crest = [x, y - wide / 2 - 0.16];
      const open = Math.abs(b - y) < Math.abs(a - x) * 0.4 && plan.isFree([x, crest[1] - 0.45], 0.1, 0.4);
      if (open) run.push(crest);
      if (open && i < points.length - 1) return;
      if (run.length > 7) runs.push(run);
      run = [];
    });
  }
  return runs.map((run) => ledge(e, run, 0.5, mix(stone, '#8a7a62', 0.3), 2)).join('');
}

// Down to the harbour, from where one sees what the town is proud of.
export function flight({ plan, stone, at, stroke, oval }) {
  const [[x, top], [, low]] = plan.steps;
  const count = 6;
  const half = (t) => 0.58 + t * 0.16;
  const row = (t, dy = 0) => [-1, 1].map((side) => [x + side * half(t), top - t * (top - low) + dy]);
  const treads = Array.from({ length: count }, (_, i) => {
    const t = (i + 0.5) / count;
    return (
      stroke(row(t, -0.06), darker(stone, 0.3), 0.07, '') +
      stroke(row(t, 0.02), warm(lighter(stone, 0.34 - t * 0.2), 0.25), 0.11, '')
    );
  });
  const cheek = (side) => {
    const edge = [0, 1].map((t) => [x + side * (half(t) + 0.1), top - t * (top - low) + 0.1]);
    const [px, py] = edge[1];
    const wall = mix(stone, '#8a7a62', 0.3);
    return (
      stroke(moved(edge, -0.12), darker(wall, 0.45), 0.3) +
      stroke(edge, lighter(wall, side < 0 ? 0.36 : 0.2), 0.2) +
      oval([px, py - 0.1], 0.2, 0.17, darker(wall, 0.45)) +
      oval([px, py], 0.17, 0.14, lighter(wall, 0.42))
    );
  };
  return (
    `<path d="${poly([...row(0), ...row(1).reverse()].map(at))}" fill="${darker(stone, 0.12)}"/>` +
    `${treads.join('')}${cheek(-1)}${cheek(1)}`
  );
}
const moved = (points, dy) => points.map(([x, y]) => [x, y + dy]);

// What waits on a quay to be shipped.
export const wares = ({ at, unit }, p, i) =>
  put(at(p), unit / 60, things[['crates', 'coil', 'basket'][i % 3]]());

// [y, its SVG] of everything that lies about, each beside the house to which it belongs; `taken` then tells
// where.
export function belongings({ plan, tones, unit, at, name, lit, taken }, styles) {
  const random = chance(`yards of ${name}`);
  const { roof, beam } = styles[plan.land];
  const colours = { paint: mix(beam, '#c98f56', 0.5), soil: mix(tones.cliff, '#8a5a33', 0.4) };
  const out = [];
  const place = (kind, p, half, high, size = 1) => {
    const near = ([x, y], wide, below, above) =>
      Math.abs(x - p[0]) < wide && y > p[1] - below && y < p[1] + above;
    const signs = Object.values(plan.spots ?? {}); // the second mode hangs its signs elsewhere
    if (
      !plan.isFree(p, half * size, high * size) ||
      signs.some(([a, b]) => Math.abs(a - p[0]) < 2 && p[1] > b + 1.4 && p[1] < b + 4) ||
      taken.some((other) => near(other, 1.7, 0.9, 0.9)) ||
      lit.some((lamp) => near(lamp, 0.9, 1.3, 0.3))
    ) {
      return;
    }
    taken.push(p);
    out.push([p[1], put(at(p), (unit / 60) * size, things[kind](random, colours))]);
  };
  const size = plan.village ? 0.85 : 1;
  if (plan.hearth) {
    taken.push(plan.hearth);
    out.push([plan.hearth[1], put(at(plan.hearth), unit / 62, things.hearth())]);
  }
  const homes = plan.standing.filter(({ half }) => half > 0.7);
  for (const {
    at: [x, y],
    half,
  } of homes) {
    const low = plan.coast.reduce((best, p) => (Math.abs(p[0] - x) < Math.abs(best[0] - x) ? p : best))[1];
    const inland =
      plan.land === 'ice' ? ['washing', 'fence', 'wood'] : ['washing', 'patch', 'fence', 'wood', 'hay'];
    const kinds = y - low < 5 ? ['nets', 'washing', 'nets', 'wood'] : inland;
    const beside = [0.15, 1.1].flatMap((dy) => [[half + 0.9, dy], [-half - 0.9, dy]]);
    // Signs hang behind the large ones.
    for (const [dx, dy] of beside) {
      if (random() < 0.75) place(random.of(kinds), [x + dx, y + dy], 0.62, 0.75, size);
    }
  }
  // Boats lie on the sand, clear of piers and walls.
  const beach = plan.coast.filter(
    ([x, y]) =>
      !(plan.quay && x > plan.quay[0] - 1.5 && x < plan.quay[1] + 1.5) &&
      plan.piers.every((pier) => pier.every(([px]) => Math.abs(px - x) > 1.7)) &&
      (plan.river ?? []).every(([a, b]) => Math.hypot(a - x, b - y) > 2.4),
  );
  let last = -99;
  beach.forEach(([x, y], i) => {
    const next = beach[i + 1] ?? [x, y];
    const berth = [x, y + 0.62];
    if (
      x - last < 5 ||
      Math.abs(next[1] - y) > 0.12 ||
      plan.paved.some((p) => Math.hypot(p[0] - berth[0], p[1] - berth[1]) < 1.15) ||
      plan.standing.some((one) => Math.abs(one.at[0] - x) < one.half + 1 && Math.abs(one.at[1] - y) < 1.5)
    )
      return;
    last = x + random.from(0, 1.5);
    const dress = { paint: random.of([sails[plan.land], roof, '#c8563f', '#5f9fc4']), second: '#fff1cf' };
    out.push([berth[1], put(at(berth), (unit / 60) * size, things.boat(random, dress))]);
  });
  return out;
}

// The further from the middle, the deeper the woods.
export function depth({ plan, tones, at, unit }) {
  const { left, right, top } = plan.sheet;
  const dark = mix(tones.grass, '#1f4a3a', tones.snow ? 0.25 : 0.55);
  const [x0, y0] = at([left, top]);
  const [x1, y1] = at([right, plan.sheet.bottom]);
  const wide = unit * (plan.village ? 2.6 : 5);
  const band = (id, vector, box) =>
    `<linearGradient id="${id}" ${vector}><stop stop-color="${dark}" stop-opacity=".62"/>` +
    `<stop offset="1" stop-color="${dark}" stop-opacity="0"/></linearGradient>` +
    `<path d="${box}" fill="url(#${id})"/>`;
  return (
    band('west', 'x2="1" y2="0"', `M${f(x0)} ${f(y0)}h${f(wide)}V${f(y1)}H${f(x0)}Z`) +
    band('east', 'x1="1" x2="0" y2="0"', `M${f(x1 - wide)} ${f(y0)}h${f(wide)}V${f(y1)}h${f(-wide)}Z`) +
    band('north', 'x2="0" y2="1"', `M${f(x0)} ${f(y0)}H${f(x1)}v${f(wide)}H${f(x0)}Z`)
  );
}
