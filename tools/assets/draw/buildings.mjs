// Houses and everything else that stands in ports and villages, in the manner of each coast. A
// building is a list of blocks: walls with a roof, placed on a square of 100 units.
import { cool, shade, sunned, warm } from './daylight.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix, poly, stroke } from './kit.mjs';
import { homeLamp, hung, landmarks, portals } from './landmarks.mjs';
import { climates, rock, trees } from './nature.mjs';
import { roof, slopes } from './roofs.mjs';
import { trades } from './trades.mjs';

export const styles = {
  fre: {
    wall: '#f7e8c8',
    beam: '#a9713f',
    roof: '#d9633f',
    second: '#c98a3a',
    kind: 'side',
    base: '#b3a58e',
  },
  wld: {
    wall: '#efc793',
    beam: '#9a6238',
    roof: '#dfb04a',
    second: '#b98449',
    kind: 'thatch',
    base: '#9c8a70',
  },
  god: {
    wall: '#fdf8ea',
    beam: '#d9c38a',
    roof: '#5f9fc4',
    second: '#e6b548',
    kind: 'side',
    base: '#d8ceb6',
  },
  ice: {
    wall: '#b99272',
    beam: '#7a5640',
    roof: '#5f7f9c',
    second: '#7d96ac',
    kind: 'steep',
    base: '#9aa4ac',
    snow: '#f7fcff',
  },
  ses: {
    wall: '#d9bd92',
    beam: '#8a5a33',
    roof: '#8a5f3f',
    second: '#4f7f86',
    kind: 'hull',
    base: '#a49d8f',
  },
  jpn: {
    wall: '#fbf3e2',
    beam: '#8a3b2e',
    roof: '#4f6475',
    second: '#a84434',
    kind: 'pagoda',
    base: '#a89f8e',
  },
  // The fishmen build of shells; in the drowned city all doors stand open; black sails live under black
  // sails.
  reef: {
    wall: '#f6e4dc',
    beam: '#d59aa0',
    roof: '#ee9a8c',
    second: '#4fb0aa',
    kind: 'shell',
    base: '#7fb3a8',
  },
  roof: {
    wall: '#b4b8b0',
    beam: '#7d8684',
    roof: '#5d7182',
    second: '#72838c',
    kind: 'side',
    base: '#5c7d74',
    gate: '#1b1a22',
    lit: '#33424e',
  },
  hull: {
    wall: '#a5805f',
    beam: '#3f302b',
    roof: '#3b3a44',
    second: '#7a2f2c',
    kind: 'sail',
    base: '#463833',
    lit: '#ffcf6a',
  },
};
styles.court = styles.jpn;
styles.vault = { ...styles.god, wall: '#d8ccb2', roof: '#8a7a68', second: '#a8966f', gate: '#3f342c' };

const daylight = '#8fd0e6';
const lamplight = '#ffd766';

// An opening with a round head; `arch` says how much of its height that takes.
const opening = (left, right, top, low, arch = 0.4) => {
  const [x, y] = [(left + right) / 2, top + (low - top) * arch];
  return (
    `M${f(left)} ${f(low)}V${f(y)}Q${f(left)} ${f(top)} ${f(x)} ${f(top)}` +
    `Q${f(right)} ${f(top)} ${f(right)} ${f(y)}V${f(low)}Z`
  );
};

// What each land puts on its window sills and into its frames.
const sills = {
  fre: (x, y, s) => {
    const leaves = [-0.42, -0.14, 0.14, 0.42].map((a) => disc(x + a * s, y - s * 0.05, s * 0.2, s * 0.15));
    const flowers = [-0.36, 0.02, 0.36].map(
      (a, i) =>
        `<path d="${disc(x + a * s, y - s * 0.14, s * 0.1)}" fill="${i % 2 ? '#ffe08a' : '#e2503f'}"/>`,
    );
    return `<path d="${leaves.join('')}" fill="#5f8f3a"/>${flowers.join('')}`;
  },
  ice: (x, y, s) => stroke(`M${f(x - s * 0.5)} ${f(y - s * 0.06)}h${f(s)}`, '#f7fcff', s * 0.2),
};
// A pane lies deep in the wall: the frame's shade falls on it from above and from the left.
const window = (x, y, s, lit = daylight, land = '') => {
  const [left, right, top, low] = [x - s * 0.42, x + s * 0.42, y - s * 0.55, y + s * 0.5];
  const wide = Math.max(1.1, s * 0.15);
  const round = ['ses', 'reef'].includes(land);
  const arch = land === 'jpn' ? 0.01 : 0.4;
  const whole = round ? disc(x, y, s * 0.52) : opening(left, right, top, low, arch);
  const sunk = round
    ? disc(x + s * 0.07, y + s * 0.09, s * 0.42)
    : opening(left + s * 0.15, right, top + s * 0.2, low, arch);
  const bars = land === 'jpn' ? [-0.2, 0, 0.2] : [0];
  return (
    `<path d="${whole}" fill="${cool(lit, 0.62)}" stroke="${ink}" stroke-width="${f(wide * 1.5)}"/>` +
    `<path d="${sunk}" fill="${lit}"/>` +
    (s > 6.4
      ? stroke(
          `M${f(x - s * 0.16)} ${f(y + s * 0.34)}L${f(x + s * 0.26)} ${f(y - s * 0.14)}`,
          '#fffdf4',
          s * 0.1,
          'opacity=".6"',
        )
      : '') +
    stroke(
      `M${f(left)} ${f(y)}H${f(right)}` +
        bars.map((a) => `M${f(x + a * s)} ${f(top + 0.5)}V${f(low)}`).join(''),
      land === 'jpn' ? '#6a3b2e' : ink,
      Math.max(0.9, s * 0.1) / (bars.length > 1 ? 1.3 : 1),
    ) +
    (round
      ? ''
      : stroke(`M${f(left - s * 0.16)} ${f(low + s * 0.08)}H${f(right + s * 0.16)}`, ink, s * 0.3) +
        stroke(`M${f(left - s * 0.12)} ${f(low + s * 0.06)}H${f(right + s * 0.12)}`, '#f2dfb8', s * 0.12) +
        (s > 6.4 ? (sills[land]?.(x, low, s) ?? '') : ''))
  );
};
const door = (x, y, w, h, colour = '#7a4d2b') => {
  const [left, right] = [x - w / 2, x + w / 2];
  return (
    `<path d="${opening(left - 1.9, right + 1.9, y - h - 1.9, y)}" ` +
    `fill="#e3cfa4" stroke="${ink}" stroke-width="1.6"/>` +
    `<path d="${opening(left, right, y - h, y)}" ` +
    `fill="${cool(colour, 0.6)}" stroke="${ink}" stroke-width=".8"/>` +
    `<path d="${opening(left + w * 0.12, right, y - h * 0.86, y)}" fill="${colour}"/>` +
    stroke(
      `M${f(x - w * 0.14)} ${f(y - 0.6)}V${f(y - h * 0.8)}` +
        `M${f(x + w * 0.17)} ${f(y - 0.6)}V${f(y - h * 0.8)}`,
      ink,
      0.8,
      'opacity=".5"',
    ) +
    `<circle cx="${f(x + w * 0.3)}" cy="${f(y - h * 0.4)}" r="1.1" fill="#ffd34d"/>` +
    stroke(`M${f(left - 1.6)} ${f(y + 0.6)}H${f(right + 1.6)}`, ink, 3) +
    stroke(`M${f(left - 1.4)} ${f(y + 0.3)}H${f(right + 1.4)}`, '#e6d5b0', 1.3)
  );
};

// A chimney that has stood in its own smoke for long.
const flue = (x, y, w, high, stone) =>
  inked(
    [
      { d: `M${f(x)} ${f(y)}v${f(-high)}h${f(w)}v${f(high)}Z`, fill: stone },
      { d: `M${f(x - 1)} ${f(y - high)}v-2.4h${f(w + 2)}v2.4Z`, fill: lighter(stone, 0.2) },
    ],
    1.4,
  ) +
  shade(`M${f(x + w * 0.55)} ${f(y)}v${f(-high)}h${f(w * 0.45)}v${f(high)}Z`, 0.3) +
  stroke(`M${f(x + 0.8)} ${f(y - high + 4)}h2M${f(x + 1.6)} ${f(y - high + 8)}h2`, darker(stone, 0.3), 0.8);

// What walls are made of, in a few strokes: `left`, `top`, `w` and `h` are the wall, `more` its block.
const masonry = (left, top, w, h, colour, every = 4.6, long = 7) =>
  stroke(
    Array.from({ length: Math.floor((h - 11) / every) }, (_, i) => {
      const y = top + h - 6 - every * (i + 0.5);
      return (w > 40 ? [0.14, 0.5, 0.8] : [0.2, 0.62])
        .map(
          (t, n) =>
            `M${f(left + w * t + ((i + n) % 2) * 2 - 2)} ${f(y)}` +
            `h${f(Math.min(long, w * 0.2) * (n % 2 ? 0.6 : 1))}`,
        )
        .join('');
    }).join(''),
    colour,
    1,
  );
const bricks = (x, y, colour) =>
  [[0, 0], [4.4, 0], [-2, 2.5], [2.3, 2.5], [0.4, 5]]
    .map(
      ([a, b], i) =>
        `<path d="M${f(x + a)} ${f(y + b)}h3.7v1.9h-3.7Z" fill="${i % 2 ? darker(colour, 0.16) : colour}"/>`,
    )
    .join('');
const ivy = (x, low, high, random) => {
  const leaves = Array.from({ length: Math.round(high / 1.7) }, (_, i) =>
    disc(x + random.from(-1, 1) * (3.4 - (3 * i * 1.7) / high) + 1.4, low - i * 1.7, 1.9, 1.5),
  );
  const sunny = Array.from({ length: Math.round(high / 3) }, (_, i) =>
    disc(x + random.from(-1.4, 1), low - i * 3, 1.1, 0.9),
  );
  return (
    `<path d="${leaves.join('')}" fill="#4f7f3c" stroke="#2f5a3c" stroke-width=".5"/>` +
    `<path d="${sunny.join('')}" fill="#94bd52"/>`
  );
};
const planks = (left, top, w, h, colour) =>
  stroke(
    Array.from(
      { length: Math.floor(h / 4.4) },
      (_, i) => `M${f(left + 0.8)} ${f(top + h - 5 - i * 4.4)}h${f(w - 1.6)}`,
    ).join(''),
    colour,
    0.9,
  );
const stuffs = {
  // Plaster that has come off here and there
  fre: ({ left, top, w, h, more }, random) =>
    (more.columns || w < 22
      ? ''
      : bricks(left + w * random.from(0.08, 0.14), top + h * 0.62, '#cf8a63') +
        (w > 40 ? bricks(left + w * 0.62, top + h * 0.28, '#cf8a63') : '')) +
    (w > 48 && !more.columns && random() < 0.6 ? ivy(left + 2, top + h, h * 0.9, random) : ''),
  // Wattle and clay
  wld: ({ left, top, w, h, wall }) =>
    stroke(
      Array.from({ length: Math.floor((h - 10) / 5) }, (_, i) =>
        (w < 30 ? [0.14, 0.5] : [0.1, 0.42, 0.66])
          .map((t, n) => `M${f(left + w * t + (i % 2) * 3)} ${f(top + 6 + i * 5 + n)}q2 -1.4 4 0t4 0`)
          .join(''),
      ).join(''),
      darker(wall, 0.24),
      0.9,
    ),
  god: ({ left, top, w, h }) => masonry(left, top, w, h, '#d8cbb0', 6, 8),
  // Logs: each is lit from above, and their ends stick out at the corners.
  ice: ({ left, top, w, h, wall, more }) =>
    more.plain
      ? ''
      : Array.from({ length: Math.floor(h / 4.6) }, (_, i) => {
          const y = top + h - 5 - i * 4.6;
          return (
            stroke(`M${f(left + 1)} ${f(y)}h${f(w - 2)}`, darker(wall, 0.42), 1.3) +
            stroke(`M${f(left + 2)} ${f(y + 1.6)}h${f(w * 0.7)}`, warm(wall, 0.34), 0.9) +
            inked(
              [-0.6, w + 0.6].map((a) => ({ d: disc(left + a, y + 2.3, 1.8), fill: '#dcb78e' })),
              0.8,
            )
          );
        }).join(''),
  ses: ({ left, top, w, h, wall }) =>
    planks(left, top, w, h, darker(wall, 0.3)) +
    `<path d="M${f(left + w * 0.1)} ${f(top + h * 0.4)}h${f(w * 0.16)}v3.6h${f(-w * 0.16)}Z" ` +
    'fill="#7fa3a3"/>',
  // Dark boards below, white panels above
  jpn: ({ left, top, w, h, more }) =>
    more.columns || h < 11
      ? ''
      : `<path d="M${f(left)} ${f(top + h)}v${f(-h * 0.36)}h${f(w)}v${f(h * 0.36)}Z" fill="#a87a5c"/>` +
        stroke(
          Array.from(
            { length: Math.round(w / 4.4) - 1 },
            (_, i) => `M${f(left + (i + 1) * 4.4)} ${f(top + h)}v${f(-h * 0.34)}`,
          ).join(''),
          '#6f4638',
          0.8,
        ) +
        stroke(`M${f(left)} ${f(top + h * 0.64)}h${f(w)}`, '#8a3b2e', 1.4),
  reef: ({ left, top, w, h, wall }) =>
    stroke(
      Array.from({ length: Math.floor((h - 8) / 6) }, (_, i) =>
        (w < 30 ? [0.2] : [0.12, 0.4, 0.68])
          .map((t) => `M${f(left + w * t + (i % 2) * 4)} ${f(top + 7 + i * 6)}q2.4 2.6 4.8 0`)
          .join(''),
      ).join(''),
      darker(wall, 0.18),
      0.9,
    ),
  roof: ({ left, top, w, h, wall }, random) =>
    masonry(left, top, w, h, darker(wall, 0.2)) + (w > 30 ? ivy(left + 1.6, top + h, h * 0.8, random) : ''),
  hull: ({ left, top, w, h, wall }) => planks(left, top, w, h, darker(wall, 0.4)),
};

// One block: middle x, foot y, width, wall height, and what it has. From afar nobody sees what it is made of.
function block(style, [x, y, w, h, more = {}], near = true) {
  const manner = styles[style];
  const wall = more.wall ?? manner.wall;
  const hull = w < 32 ? 'stern' : 'hull';
  const kind = manner.kind === 'hull' ? hull : (more.roof ?? manner.kind);
  const colour = more.colour ?? manner.roof;
  const room = y - h - (more.flag ? 16 : 0); // below the picture's upper edge
  const up = Math.min(more.up ?? w * (slopes[kind] ?? 0.42), room);
  const left = x - w / 2;
  const top = y - h;
  const tri = kind === 'gable' || kind === 'steep';
  const random = chance(`${x} ${y} ${w}`);
  let svg = more.chimney ? flue(x + w * 0.24, y - h, w * 0.1, up * 0.98, manner.base) : '';
  svg += inked(
    [
      {
        d: tri
          ? poly([[left, y], [left, top], [x, top - up * 0.86], [left + w, top], [left + w, y]])
          : `M${f(left)} ${f(y)}V${f(top)}H${f(left + w)}V${f(y)}Z`,
        fill: wall,
      },
    ],
    1.6,
  );
  const stone = kind === 'flat' || manner === styles.vault;
  if (near && stone) svg += masonry(left, top, w, h, darker(wall, 0.24));
  else if (near) svg += stuffs[style]?.({ left, top, w, h, wall, more }, random) ?? '';
  // Its foot: stones, and above them what the rain has splashed up
  const foot = Math.min(5, h * 0.16);
  svg +=
    `<path d="M${f(left)} ${f(y - foot)}h${f(w)}v${f(-foot * 0.9)}l${f(-w * 0.2)} ${f(foot * 0.4)}` +
    `l${f(-w * 0.24)} ${f(-foot * 0.3)}l${f(-w * 0.3)} ${f(foot * 0.5)}L${f(left)} ${f(y - foot * 2)}Z" ` +
    `fill="${darker(wall, 0.34)}" opacity=".4"/>` +
    `<path d="M${f(left)} ${f(y)}h${f(w)}v${f(-foot)}h${f(-w)}Z" fill="${manner.base}"/>` +
    stroke(`M${f(left + 0.6)} ${f(y - foot)}h${f(w * 0.74)}`, warm(manner.base, 0.55), 0.8) +
    (near
      ? stroke(
          Array.from(
            { length: Math.floor(w / 7) },
            (_, i) => `M${f(left + 5 + i * 7 + random.from(-1, 1))} ${f(y - 0.6)}v${f(1.4 - foot)}`,
          ).join(''),
          darker(manner.base, 0.34),
          0.9,
        )
      : '');
  if (more.columns) {
    svg += shade(`M${f(left)} ${f(y - 1)}V${f(top)}h${f(w)}V${f(y - 1)}Z`, 0.22);
    svg += Array.from({ length: more.columns }, (_, i) => {
      const cx = left + (w * (i + 0.5)) / more.columns;
      return (
        `<path d="M${f(cx - 2.2)} ${f(y)}V${f(top)}h4.4V${f(y)}Z" ` +
        `fill="#fffdf4" stroke="${ink}" stroke-width="1.2"/>` +
        shade(`M${f(cx + 0.5)} ${f(y - 0.6)}V${f(top)}h1.2V${f(y - 0.6)}Z`, 0.24) +
        stroke(`M${f(cx - 2.4)} ${f(y - 0.8)}h4.8`, '#e6dcc2', 1.4)
      );
    }).join('');
  } else if (!more.plain && !stone) {
    const beams =
      `M${f(left + 1.6)} ${f(y)}V${f(top)}M${f(left + w - 1.6)} ${f(y)}V${f(top)}` +
      (style === 'fre' && h > 16
        ? `M${f(left + 2)} ${f(y - h * 0.52)}H${f(left + w - 2)}` +
          (w > 34 ? `M${f(left + w * 0.74)} ${f(y - h * 0.52)}V${f(top)}` : '')
        : '');
    svg += stroke(beams, darker(manner.beam, 0.36), 2.9, 'style="stroke-linecap:butt"');
    svg +=
      '<g transform="translate(-.35 0)">' +
      `${stroke(beams, manner.beam, 1.9, 'style="stroke-linecap:butt"')}</g>`;
  }
  if (tri && w > 42) {
    const low = top - 1;
    const truss =
      `M${f(x - w * 0.27)} ${f(low - up * 0.34)}H${f(x + w * 0.27)}M${f(x)} ${f(low)}V${f(low - up * 0.7)}` +
      `M${f(x - w * 0.3)} ${f(low)}L${f(x)} ${f(low - up * 0.34)}L${f(x + w * 0.3)} ${f(low)}`;
    svg += stroke(truss, darker(manner.beam, 0.4), 3) + stroke(truss, manner.beam, 1.9);
  }
  const size = more.pane ?? Math.min(8, w * 0.17);
  for (const [wx, wy] of more.windows ?? []) {
    svg += window(x + wx * w, y - wy * h, size, manner.lit ?? more.lit, near ? style : '');
  }
  if (more.door) {
    svg += door(
      x + (more.door === true ? 0 : more.door) * w,
      y,
      Math.min(11, w * 0.26),
      Math.min(15, h * 0.62),
      manner.gate ?? more.gate,
    );
  }
  // The eaves keep the sun from the wall below them, and round the corner it never comes.
  const eaves = Math.min(6.4, h * 0.2);
  const corner = left + w * 0.76;
  svg +=
    shade(`M${f(corner)} ${f(y)}V${f(top)}H${f(left + w)}V${f(y)}Z`, 0.25) +
    shade(`M${f(left + 0.4)} ${f(top)}H${f(left + w)}V${f(top + eaves)}H${f(left + eaves * 0.8)}Z`, 0.34) +
    (tri
      ? shade(
          poly([[x, top - up * 0.86], [x + w * 0.5, top], [x + w * 0.26, top], [x, top - up * 0.5]]),
          0.16,
        )
      : '') +
    stroke(`M${f(left + 0.7)} ${f(y - foot - 0.6)}V${f(top + eaves * 1.2)}`, '#fff6cf', 0.9, 'opacity=".75"');
  svg += roof(kind, x, top, w, up, colour, manner.snow, near);
  if (more.flag) {
    const fy = top - up - (kind === 'flat' ? -up * 0.4 : 1);
    svg +=
      `<path d="M${f(x)} ${f(fy)}v-13" stroke="${ink}" stroke-width="2" stroke-linecap="round"/>` +
      `<path d="M${f(x + 0.6)} ${f(fy - 13)}q4 -1.6 6 1t5.4 2.4q-3 3.6 -5.6 1.8t-5.8 1.8Z" ` +
      `fill="${more.flag}" stroke="${ink}" stroke-width="1.3" stroke-linejoin="round"/>`;
  }
  return svg;
}

const two = [[-0.28, 0.55], [0.28, 0.55]];
// Special roofs that some coasts have; the others take what stands beside it.
const finest = { jpn: 'pagoda', god: 'dome' };
const humble = { jpn: 'pagoda', wld: 'thatch', ice: 'steep', hull: 'sail' };
const awnings = {
  wld: ['#2f9a8a', '#e0903c'],
  god: ['#e0b24a', '#5f9fc4'],
  ice: ['#46739c', '#b0453c'],
  jpn: ['#a84434', '#46587f'],
  reef: ['#ee7f7c', '#3fa8a2'],
  roof: ['#5d7182', '#7f8f8a'],
  hull: ['#b0342b', '#3b3a44'],
};
// What the buildings of a port are made of. 100 units wide, the foot at 92.
const plans = {
  house: () => [[50, 90, 52, 30, { door: -0.18, windows: [[0.22, 0.55]], chimney: true }]],
  cottage: (s) => [
    [50, 90, 44, 26, {
      door: true,
      wall: mix(styles[s].wall, '#fff1dc', 0.4),
      roof: humble[s] ?? 'gable',
      colour: styles[s].second,
    }],
  ],
  houses: (s) => [
    [30, 80, 36, 28, { windows: two, wall: mix(styles[s].wall, '#d9826a', 0.3), colour: styles[s].second }],
    [68, 84, 40, 30, { door: 0.2, windows: [[-0.2, 0.5]], chimney: true }],
    [44, 92, 38, 24, { door: true, wall: mix(styles[s].wall, '#9fc4bd', 0.35) }],
  ],
  tavern: (s) => [
    ['chimney', 85, 80, 50, styles[s].base],
    [25, 87, 34, 22, { windows: two, pane: 7, lit: lamplight, up: 12, colour: styles[s].second }],
    ['vessel', 21, 55, s],
    [62, 91, 52, 31, {
      door: true,
      wall: mix(styles[s].wall, '#e08a4a', 0.3),
      windows: [[-0.32, 0.52], [0.32, 0.52]],
      pane: 9,
      lit: lamplight,
      up: 21,
    }],
    ['table', 19, 95],
  ],
  market: (s) => [
    ['banner', 11, 62, 42, s],
    ['banner', 81, 62, 42, s],
    [50, 89, 70, 37, {
      plain: true,
      up: 29,
      windows: [[-0.36, 0.85], [-0.12, 0.85], [0.12, 0.85], [0.36, 0.85]],
    }],
    ['stall', 28, 92, awnings[s]?.[0] ?? '#c43b2f'],
    ['stall', 72, 92, awnings[s]?.[1] ?? '#3f8fb5'],
    ['barrel', 50, 93],
  ],
  // A sail loft, and a ship before it.
  shipyard: (s) => [
    [68, 86, 42, 49, {
      gate: '#4a2f1b',
      door: 0.17,
      windows: [[0.39, 0.3]],
      pane: 7.5,
      wall: mix(styles[s].wall, '#a9713f', 0.45),
      up: 18,
    }],
    ['canvas', 69, 43, 30, 22, s],
    ['stocks', 36, 93, s],
    ['logs', 80, 95],
  ],
  wharf: (s) => [
    ['jetty', 50, 94],
    [34, 80, 50, 22, {
      door: 0.24,
      wall: mix(styles[s].wall, '#6fa3ad', 0.4),
      windows: [[0.05, 0.5]],
      pane: 7.5,
      up: 17,
      colour: styles[s].second,
    }],
    ['net', 20, 60, 18, 13],
    ['hoist', 77, 84],
    ['barrel', 62, 86],
    ['crate', 12, 86],
  ],
  // Where everything is written down.
  archive: (s) => [
    [74, 88, 38, 26, { door: 0.27, up: 14, colour: styles[s].second }],
    [40, 91, 36, 50, { up: 19 }],
    ['shelves', 40, 88, 24, 40],
    ['quill', 70, 95, s],
  ],
  chief: (s) => [
    [50, 91, 60, 30, { door: true, windows: [[-0.32, 0.5], [0.32, 0.5]], pane: 9, up: 4, lit: lamplight }],
    // Moss has dulled the oldest roof of the village.
    ['ridge', 50, 64, 74, s, { ...styles[s], roof: mix(styles[s].roof, '#7d8a6a', 0.5) }],
    ['steps', 50, 95, 26, styles[s].base],
  ],
  office: (s) =>
    s === 'hull'
      ? [['stern', 50, 91]]
      : [
          [50, 90, 58, 40, {
            door: true,
            windows: [[-0.33, 0.72], [0, 0.76], [0.33, 0.72], [-0.33, 0.3], [0.33, 0.3]],
            pane: 7,
            flag: '#c43b2f',
          }],
        ],
  // Half of it looks at books, the other half at the stars.
  college: (s) => [
    [32, 89, 50, 30, {
      door: -0.06,
      windows: [[-0.34, 0.55], [0.22, 0.55]],
      pane: 8,
      up: 18,
      colour: styles[s].roof,
    }],
    ['telescope', 71, 36],
    [72, 91, 32, 46, { windows: [[0, 0.7], [0, 0.32]], pane: 8, roof: 'dome', colour: styles[s].second }],
    ['globe', 88, 95],
  ],
  governor: (s) => [
    [50, 64, 20, 26, { roof: finest[s] ?? 'cone', up: 13, colour: styles[s].second, flag: '#ffb52e' }],
    ['banner', 13, 56, 34, s],
    ['banner', 82, 56, 34, s],
    [50, 86, 78, 30, { windows: [[-0.4, 0.5], [-0.28, 0.5], [0.28, 0.5], [0.4, 0.5]], pane: 8, up: 14 }],
    [50, 90, 40, 32, {
      columns: 4,
      door: true,
      roof: 'gable',
      up: 17,
      plain: true,
      colour: styles[s].second,
    }],
    ['steps', 50, 95, 46, styles[s].base],
  ],
  palace: (s) => [
    [18, 88, 20, 46, { windows: [[0, 0.7]], roof: finest[s] ?? 'cone', flag: '#c43b2f' }],
    [82, 88, 20, 46, { windows: [[0, 0.7]], roof: finest[s] ?? 'cone', flag: '#c43b2f' }],
    [50, 89, 50, 34, { windows: [[-0.36, 0.6], [0.36, 0.6]], colour: styles[s].second }],
    [50, 91, 26, 50, {
      door: true,
      windows: [[0, 0.72]],
      roof: s === 'jpn' ? 'pagoda' : 'dome',
      flag: '#ffb52e',
    }],
  ],
  church: () => [
    [58, 90, 46, 28, { windows: two }],
    [32, 91, 20, 48, { door: true, windows: [[0, 0.7]], roof: 'cone' }],
  ],
  mansion: (s) => [
    [50, 90, 72, 50, {
      door: true,
      windows: [0.28, 0.56, 0.82].flatMap((y) =>
        [-0.36, -0.18, 0, 0.18, 0.36].filter((x) => x || y > 0.3).map((x) => [x, y]),
      ),
      pane: 6,
      up: 20,
      colour: styles[s].second,
      chimney: true,
    }],
  ],
  row: (s) =>
    [[24, 44, '#f0b9a0'], [76, 40, '#b9d3c9'], [50, 52, '#f6d98a']].map(([x, h, wall], i) => [x, 90 +
      (i >> 1), 25, h, {
      door: true,
      wall: mix(wall, styles[s].wall, 0.4),
      windows: [[-0.22, 0.8], [0.22, 0.8], [-0.22, 0.52], [0.22, 0.52]],
      pane: 5.5,
      roof: s === 'jpn' || s === 'wld' ? undefined : 'steep',
      up: 16,
      colour: styles[s][i % 2 ? 'second' : 'roof'],
    }]),
  belfry: (s) => [
    [50, 88, 60, 24, { windows: [[-0.36, 0.55], [0.36, 0.55]], up: 15 }],
    [50, 91, 22, 60, {
      door: true,
      windows: [[0, 0.84], [0, 0.52]],
      pane: 8,
      lit: lamplight,
      roof: finest[s] ?? 'cone',
      up: 15,
      colour: styles[s].second,
      flag: '#ffb52e',
    }],
  ],
  windmill: () => [
    [50, 91, 28, 46, { door: true, windows: [[0, 0.52]], roof: 'cone', up: 16 }],
    ['vanes', 50, 42],
  ],
  temple: () => [[50, 90, 70, 30, { columns: 6, roof: 'gable', up: 16, plain: true }]],
  warehouse: () => [
    [50, 90, 66, 28, { door: true, gate: '#5a371d', windows: [[-0.34, 0.6], [0.34, 0.6]] }],
    ['barrel', 20, 93],
    ['crate', 80, 93],
  ],
  station: () => [[46, 88, 52, 32, { door: true, windows: [[-0.3, 0.6], [0.3, 0.6]] }], ['cart', 76, 93]],
  tower: (s) =>
    s === 'hull'
      ? [['mast', 50, 91]]
      : [
          [50, 91, 28, 54, {
            door: true,
            windows: [[0, 0.72], [0, 0.44]],
            roof: 'flat',
            colour: '#b3a58e',
            wall: '#c9bda4',
            flag: '#c43b2f',
          }],
        ],
  lighthouse: () => [['light', 50, 92]],
  rack: () => [['rack', 50, 90]],
  attic: (s) => [[50, 90, 58, 7, { up: 30, plain: true }], ['dormer', 42, 84, s], ['ripples', 50, 91]],
  spire: (s) => [
    [50, 90, 24, 24, { windows: [[0, 0.6]], roof: 'cone', up: 38, colour: styles[s].second }],
    ['ripples', 50, 91],
  ],
  hut: () => [[50, 90, 46, 22, { door: true, roof: 'thatch', colour: '#c9a04e', wall: '#dcb583' }]],
  tent: () => [['tent', 50, 92]],
  well: () => [['well', 50, 90]],
  hole: (s) => [['cave', 50, 92, s]],
  mine: (s) => [['cave', 50, 90, s], ['cart', 76, 94], ['logs', 22, 94]],
  logging: () => [['trees', 30, 80], [62, 84, 36, 22, { door: true }], ['logs', 34, 94], ['logs', 72, 95]],
  gate: () => [
    [24, 91, 22, 48, { roof: 'flat', colour: '#b3a58e', wall: '#c9bda4', windows: [[0, 0.7]] }],
    [76, 91, 22, 48, { roof: 'flat', colour: '#b3a58e', wall: '#c9bda4', windows: [[0, 0.7]] }],
    [50, 90, 34, 34, { roof: 'flat', colour: '#b3a58e', wall: '#bfb298', gate: '#5a371d', door: true }],
  ],
  ruin: () => [['ruin', 50, 92]],
  site: () => [['site', 50, 92]],
  monument: (s) => [['plinth', 50, 90, s]],
  pedestal: (s) => [['pedestal', 50, 88, mix(styles[s].base, '#d9c9a8', 0.4)]],
  flag: (s) => [['flagpole', 50, 92, s]],
};

// Smaller things with a shape of their own.
let line = 1.4; // of the outline; thinner where a thing is drawn large
const props = {
  barrel: (x, y) =>
    inked(
      [
        {
          d:
            `M${x - 5} ${y}Q${x - 7.5} ${y - 6.5} ${x - 5} ${y - 13}H${x + 5}` +
            `Q${x + 7.5} ${y - 6.5} ${x + 5} ${y}Z`,
          fill: '#a9713f',
        },
      ],
      line,
    ) +
    `<path d="M${x - 6} ${y - 3.4}H${x + 6}M${x - 6} ${y - 9.6}H${x + 6}" ` +
    'stroke="#5a371d" stroke-width="1.7"/>' +
    shade(`M${x + 2} ${y}V${y - 13}H${x + 5}Q${x + 7.5} ${y - 6.5} ${x + 5} ${y}Z`, 0.24) +
    stroke(`M${x - 4.4} ${y - 11.4}Q${x - 5.8} ${y - 6.5} ${x - 4.6} ${y - 1.6}`, '#dba56a', 0.9) +
    `<ellipse cx="${x}" cy="${y - 13}" rx="5" ry="1.7" fill="#c98f56"/>`,
  crate: (x, y) =>
    inked([{ d: `M${x - 7} ${y}v-12h14v12Z`, fill: '#c98f56' }], line) +
    `<path d="M${x - 7} ${y - 12}l14 12M${x - 7} ${y}l14 -12" stroke="#8a5a33" stroke-width="1.7"/>` +
    `<path d="M${x - 6} ${y - 11}h12v10h-12Z" fill="none" stroke="#8a5a33" stroke-width="1.7"/>` +
    shade(`M${x + 3} ${y}v-12h4v12Z`, 0.2) +
    stroke(`M${x - 6} ${y - 11.5}h10`, '#f0c48a', 0.8),
  logs: (x, y) =>
    inked(
      [[-6, 0], [6, 0], [0, -8]].map(([a, b]) => ({ d: disc(x + a, y + b - 5, 5), fill: '#c98f56' })),
      line,
    ) +
    [[-6, 0], [6, 0], [0, -8]]
      .map(
        ([a, b]) =>
          `<circle cx="${x + a}" cy="${y + b - 5}" r="2.5" fill="none" stroke="#8a5a33" stroke-width="1.3"/>`,
      )
      .join(''),
  stall: (x, y, c) =>
    inked(
      [
        { d: `M${x - 17} ${y}V${y - 13}H${x + 17}V${y}Z`, fill: '#c98f56' },
        { d: `M${x - 15} ${y - 13}V${y - 24}h2.4v11Z`, fill: '#8a5a33' },
        { d: `M${x + 12.6} ${y - 13}V${y - 24}h2.4v11Z`, fill: '#8a5a33' },
        { d: `M${x - 20} ${y - 21}L${x - 15} ${y - 32}H${x + 15}L${x + 20} ${y - 21}Z`, fill: '#fff6e0' },
      ],
      line,
    ) +
    [-2, 0, 2]
      .map(
        (i) =>
          `<path d="M${x + i * 7.2 - 3.4} ${y - 21}L${x + i * 5.4 - 2.7} ${y - 32}h5.4` +
          `L${x + i * 7.2 + 3.4} ${y - 21}q-3.4 4 -6.8 0Z" fill="${c}"/>`,
      )
      .join('') +
    [-10, -3.4, 3.4, 10]
      .map(
        (a, i) =>
          `<circle cx="${x + a}" cy="${y - 14}" r="2.9" ` +
          `fill="${['#e2574a', '#f0a92f', '#8fbf5a', '#e2574a'][i]}" stroke="${ink}" stroke-width="1"/>`,
      )
      .join(''),
  frame: (x, y) =>
    inked(
      [
        {
          d:
            `M${x - 28} ${y - 15}Q${x - 24} ${y} ${x - 8} ${y}H${x + 10}Q${x + 24} ${y} ${x + 30} ${y - 19}` +
            `Q${x} ${y - 10} ${x - 28} ${y - 15}Z`,
          fill: '#b9804a',
        },
      ],
      line,
    ) +
    `<path d="M${x - 20} ${y - 14}q2 9 8 13M${x - 9} ${y - 12}q1 8 4 12M${x + 3} ${y - 12}q0 8 -1 12` +
    `M${x + 14} ${y - 14}q-1 9 -5 13" stroke="#7a4d2b" stroke-width="1.8" fill="none"/>` +
    [-16, -4, 8]
      .map(
        (a) =>
          `<path d="M${x + a} ${y - 14}v-15" stroke="${ink}" stroke-width="3.8"/>` +
          `<path d="M${x + a} ${y - 14}v-15" stroke="#c98f56" stroke-width="1.7"/>`,
      )
      .join(''),
  jetty: (x, y) =>
    `<path d="M6 ${y - 14}H94V${y - 4}H6Z" fill="#a8a091" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M14 ${y - 14}v10M26 ${y - 14}v10M38 ${y - 14}v10M50 ${y - 14}v10M62 ${y - 14}v10` +
    `M74 ${y - 14}v10M86 ${y - 14}v10" stroke="#6f685f" stroke-width="1.4"/>` +
    [12, 50, 88]
      .map(
        (a) =>
          `<path d="M${a} ${y - 5}v8" stroke="${ink}" stroke-width="5" stroke-linecap="round"/>` +
          `<path d="M${a} ${y - 5}v7" stroke="#857c6f" stroke-width="2.4"/>`,
      )
      .join(''),
  cart: (x, y) =>
    inked([{ d: `M${x - 12} ${y - 15}h24l-3 10h-18Z`, fill: '#b9804a' }], line) +
    [-6, 6]
      .map(
        (a) =>
          `<circle cx="${x + a}" cy="${y - 3.6}" r="3.8" fill="#7a4d2b" stroke="${ink}" stroke-width="1.5"/>`,
      )
      .join('') +
    [-6, 0, 6]
      .map(
        (a) =>
          `<circle cx="${x + a}" cy="${y - 16}" r="3.2" fill="#a8a092" stroke="${ink}" stroke-width="1.1"/>`,
      )
      .join(''),
  light: (x, y) =>
    inked(
      [
        { d: poly([[x - 13, y], [x - 8.5, y - 54], [x + 8.5, y - 54], [x + 13, y]]), fill: '#fff6e6' },
        { d: `M${x - 11} ${y - 54}h22v-4h-22Z`, fill: '#7a4d2b' },
        { d: `M${x - 6.5} ${y - 58}h13v-12h-13Z`, fill: '#ffe27a' },
        { d: poly([[x - 9.5, y - 70], [x, y - 80], [x + 9.5, y - 70]]), fill: '#c43b2f' },
      ],
      1.6,
    ) +
    [[0.12, 0.3], [0.54, 0.74]]
      .map(([a, b]) => {
        const w = (t) => 13 - 4.5 * t;
        return (
          '<path d="' +
          poly([
            [x - w(a), y - 54 * a], [x - w(b), y - 54 * b], [x + w(b), y - 54 * b], [x + w(a), y - 54 * a],
          ]) +
          '" fill="#c43b2f"/>'
        );
      })
      .join('') +
    door(x, y, 8, 11),
  // Where the black sails are ruled: the stern of their greatest ship, set upright.
  stern: (x, y) => {
    const row = (high, wide, count, size) =>
      Array.from({ length: count }, (_, i) =>
        window(x - wide + (2 * wide * i) / (count - 1), y - high, size, '#ffcf6a'),
      ).join('');
    const rail = (high, wide) =>
      `<path d="M${x - wide} ${y - high}H${x + wide}" ` +
      `stroke="${ink}" stroke-width="6.4" stroke-linecap="round"/>` +
      `<path d="M${x - wide} ${y - high}H${x + wide}" ` +
      'stroke="#e0a63c" stroke-width="3.4" stroke-linecap="round"/>';
    const lantern = (a, high) =>
      inked(
        [
          { d: `M${x + a - 1} ${y - high}v-6h2v6Z`, fill: '#e0a63c' },
          { d: `M${x + a - 3.6} ${y - high - 6}h7.2l1 -8h-9.2Z`, fill: '#ffd45e' },
          {
            d: poly([[x + a - 5, y - high - 14], [x + a, y - high - 19], [x + a + 5, y - high - 14]]),
            fill: '#e0a63c',
          },
        ],
        1.3,
      );
    return (
      lantern(-23, 54) +
      lantern(23, 54) +
      inked(
        [
          {
            d:
              `M${x - 22} ${y}Q${x - 37} ${y - 14} ${x - 34} ${y - 34}L${x - 29} ${y - 55}` +
              `Q${x} ${y - 74} ${x + 29} ${y - 55}L${x + 34} ${y - 34}Q${x + 37} ${y - 14} ${x + 22} ${y}Z`,
            fill: '#8a5a3c',
          },
        ],
        1.8,
      ) +
      `<path d="M${x + 12} ${y - 63}L${x + 29} ${y - 55}L${x + 34} ${y - 34}` +
      `Q${x + 37} ${y - 14} ${x + 22} ${y}H${x + 10}Z" fill="#2a1a10" opacity=".2"/>` +
      `<path d="M${x - 30} ${y - 12}H${x + 30}M${x - 26} ${y - 5}H${x + 26}" ` +
      'stroke="#5a3a28" stroke-width="1.4"/>' +
      row(41, 24, 5, 8) +
      row(24, 26, 5, 8.4) +
      rail(32, 36) +
      rail(50, 31) +
      // A crown over the helm
      inked([{ d: disc(x, y - 58, 5.6), fill: '#3b3a44' }], 1.4) +
      `<path d="M${x - 4} ${y - 55.6}v-5l2.4 2l1.6 -3.4l1.6 3.4l2.4 -2v5Z" fill="#ffd766"/>` +
      door(x, y, 13, 17, '#b0342b') +
      lantern(0, 66)
    );
  },
  // A mast that still stands, with the black sail set.
  mast: (x, y) =>
    inked([{ d: `M${x - 2.6} ${y}V${y - 88}h5.2V${y}Z`, fill: '#8a6243' }], 1.5) +
    `<path d="M${x} ${y - 80}L${x - 30} ${y - 2}M${x} ${y - 80}L${x + 30} ${y - 2}" ` +
    `stroke="${ink}" stroke-width="1.3"/>` +
    inked(
      [
        {
          d:
            `M${x - 30} ${y - 72}Q${x} ${y - 66} ${x + 30} ${y - 72}` +
            `Q${x + 26} ${y - 48} ${x + 33} ${y - 26}Q${x} ${y - 36} ${x - 33} ${y - 26}` +
            `Q${x - 26} ${y - 48} ${x - 30} ${y - 72}Z`,
          fill: '#33323b',
        },
        { d: `M${x - 34} ${y - 71}h68v-4h-68Z`, fill: '#a9713f' },
        { d: `M${x - 7} ${y - 80}h14l-2 8h-10Z`, fill: '#8a5f3f' },
        { d: `M${x} ${y - 88}l15 4l-15 5Z`, fill: '#b0342b' },
      ],
      1.6,
    ) +
    `<path d="M${x - 15} ${y - 68}Q${x - 14} ${y - 48} ${x - 17} ${y - 32}` +
    `M${x + 15} ${y - 68}Q${x + 14} ${y - 48} ${x + 17} ${y - 32}" ` +
    'fill="none" stroke="#5c5b69" stroke-width="1.2" stroke-dasharray="2.6 2"/>' +
    `<path d="M${x - 10} ${y - 43}v-12l6 5l4 -9l4 9l6 -5v12Z" fill="#ffd766"/>`,
  // A window in a roof, wide open.
  dormer: (x, y, s) =>
    inked([{ d: `M${x - 8} ${y}v-13l8 -8l8 8v13Z`, fill: styles[s].wall }], 1.4) +
    `<path d="M${x - 4.5} ${y}v-11h9v11Z" fill="${styles[s].gate ?? '#4a2f1b'}"/>` +
    `<path d="M${x - 10.5} ${y - 11}l10.5 -10.5l10.5 10.5" fill="none" stroke="${ink}" ` +
    'stroke-width="4" stroke-linejoin="round"/>' +
    `<path d="M${x - 10.5} ${y - 11}l10.5 -10.5l10.5 10.5" fill="none" stroke="${styles[s].second}" ` +
    'stroke-width="1.8" stroke-linejoin="round"/>',
  ripples: (x, y) =>
    `<path d="M${x - 38} ${y}q9.5 -5 19 0t19 0t19 0t19 0Q${x} ${y + 16} ${x - 38} ${y}Z" ` +
    'fill="#4f7f96" opacity=".75"/>' +
    `<path d="M${x - 38} ${y}q9.5 -5 19 0t19 0t19 0t19 0M${x - 24} ${y + 5}h14M${x + 6} ${y + 6}h18" ` +
    'fill="none" stroke="#e9f6f8" stroke-width="2" stroke-linecap="round"/>',
  vanes: (x, y) =>
    [25, 115, 205, 295]
      .map(
        (turn) =>
          `<g transform="rotate(${turn} ${x} ${y})">` +
          inked([{ d: `M${x - 1} ${y}v-35h11v26h-9v9Z`, fill: '#fff6e0' }], 1.3) +
          `<path d="M${x} ${y}v-35M${x} ${y - 17}h10M${x} ${y - 26}h10" ` +
          'stroke="#8a5a33" stroke-width="1.5"/>' +
          '</g>',
      )
      .join('') + inked([{ d: disc(x, y, 2.6), fill: '#8a5a33' }], 1.3),
  tent: (x, y) =>
    inked(
      [
        {
          d: `M${x - 34} ${y}Q${x - 12} ${y - 22} ${x} ${y - 54}Q${x + 12} ${y - 22} ${x + 34} ${y}Z`,
          fill: '#f4e6c4',
        },
      ],
      1.6,
    ) +
    `<path d="M${x - 34} ${y}Q${x - 12} ${y - 22} ${x} ${y - 54}Q${x - 5} ${y - 22} ${x - 14} ${y}Z` +
    `M${x + 34} ${y}Q${x + 12} ${y - 22} ${x} ${y - 54}` +
    `Q${x + 5} ${y - 22} ${x + 14} ${y}Z" fill="#c8563f"/>` +
    `<path d="${poly([[x - 7, y], [x, y - 30], [x + 7, y]])}" fill="#4a2f1b"/>`,
  well: (x, y) =>
    inked(
      [
        { d: `M${x - 13} ${y - 14}v-21h3v21ZM${x + 10} ${y - 14}v-21h3v21Z`, fill: '#9a6a3e' },
        {
          d:
            `M${x - 15} ${y - 15}V${y - 3}A15 4 0 0 0 ${x + 15} ${y - 3}` +
            `V${y - 15}A15 4 0 0 0 ${x - 15} ${y - 15}Z`,
          fill: '#bdae96',
        },
        { d: poly([[x - 20, y - 32], [x - 5, y - 46], [x + 5, y - 46], [x + 20, y - 32]]), fill: '#d08a44' },
      ],
      1.5,
    ) +
    `<path d="${disc(x, y - 15, 15, 4)}" fill="#d8ccb2"/>` +
    `<path d="${disc(x, y - 14.6, 11.4, 2.7)}" fill="#24485c"/>` +
    stroke(`M${x - 8} ${y - 13.6}q5 1.6 10 .8`, '#7fc0d6', 0.9) +
    stroke(
      `M${x - 14.4} ${y - 7.6}Q${x} ${y - 3.2} ${x + 14.4} ${y - 7.6}M${x - 7} ${y - 11.4}v5` +
        `M${x + 4} ${y - 11}v5M${x - 2} ${y - 5}v5M${x - 11} ${y - 6.4}v5M${x + 9} ${y - 5.8}v5`,
      '#8f826f',
      0.9,
    ) +
    shade(
      `M${x + 5} ${y - 11.2}V${y + 0.8}Q${x + 13} ${y} ${x + 15} ${y - 3}` +
        `V${y - 15}Q${x + 12} ${y - 11.8} ${x + 5} ${y - 11.2}Z`,
      0.28,
    ) +
    shade(poly([[x + 3, y - 46], [x + 5, y - 46], [x + 20, y - 32], [x + 9, y - 32]]), 0.26) +
    stroke(`M${x - 14} ${y - 36.4}H${x + 14}M${x - 9.4} ${y - 41}H${x + 9.4}`, '#96582c', 0.9) +
    stroke(`M${x - 18} ${y - 32.6}H${x + 8}`, '#f0b878', 0.9) +
    stroke(`M${x} ${y - 32}v9`, ink, 1) +
    inked([{ d: `M${x - 3.4} ${y - 23.4}h6.8l-1 6.4h-4.8Z`, fill: '#b98049' }], 1),
  rack: (x, y) =>
    '<g fill="none" stroke-linecap="round">' +
    [[ink, 6], ['#a9713f', 2.8]]
      .map(
        ([c, n]) =>
          `<path d="M${x - 30} ${y}V${y - 40}M${x + 30} ${y}V${y - 40}M${x - 34} ${y - 37}` +
          `H${x + 34}" stroke="${c}" stroke-width="${n}"/>`,
      )
      .join('') +
    '</g>' +
    [-18, -2, 14]
      .map((a) =>
        inked([{ d: `M${x + a} ${y - 36}q8 9 1 20l5 7h-12l5 -7q-7 -11 1 -20Z`, fill: '#9fc3d4' }], 1.5),
      )
      .join(''),
  // Crags that lean on each other, and a gallery between them that somebody has propped up
  cave: (x, y, s) => {
    const [grass, blades] = styles[s]?.snow ? [styles[s].snow, '#c3d9ea'] : ['#7da346', '#b9d26a'];
    const at = (points) => poly(points.map(([a, b]) => [x + a, y - b]));
    const face = (points, fill) => `<path d="${at(points)}" fill="${fill}"/>`;
    const crags = [
      [[-24, 0], [-27, 30], [-21, 47], [-11, 52], [-5, 61], [8, 58], [15, 50], [24, 44], [28, 24], [27, 0]],
      [[-42, 0], [-41, 14], [-36, 25], [-28, 34], [-20, 27], [-18, 0]],
      [[42, 0], [40, 19], [34, 30], [27, 33], [20, 22], [19, 0]],
    ];
    const turf = (a, b, wide) =>
      `<path d="M${x + a - wide} ${y - b}q${wide * 0.3} -3.4 ${wide} -3.2t${wide} 3` +
      `l-2.4 2.6l-1.8 -1.4l-2.4 2.8l-2.4 -2.4l-2.6 1.8l-2 -2Z" fill="${grass}"/>` +
      stroke(`M${x + a - wide * 0.7} ${y - b - 1.4}q${wide * 0.5} -2 ${wide} -1.6`, blades, 1.1);
    return (
      inked(
        crags.map((one) => ({ d: at(one), fill: '#a49a89' })),
        1.8,
      ) +
      face(crags[0], '#a49a89') +
      face([[-24, 14], [-27, 30], [-21, 47], [-11, 52], [-13, 40], [-20, 32]], '#cdc2aa') +
      face([[-11, 52], [-5, 61], [8, 58], [2, 47], [-6, 44]], '#d6ccb4') +
      face([[8, 58], [15, 50], [24, 44], [28, 24], [27, 0], [20, 0], [17, 30], [2, 47]], '#7c7276') +
      face([[15, 50], [24, 44], [20, 34], [12, 40]], '#938887') +
      face(crags[1], '#b0a591') +
      face([[-42, 2], [-41, 14], [-36, 25], [-28, 34], [-27, 24], [-34, 14]], '#d6ccb4') +
      face([[-28, 34], [-20, 27], [-18, 0], [-24, 0], [-25, 18]], '#857b7b') +
      face(crags[2], '#8f8584') +
      face([[27, 33], [20, 22], [19, 6], [24, 17], [31, 24]], '#b8ad9c') +
      face([[42, 0], [40, 19], [34, 30], [33, 14], [35, 0]], '#6d6470') +
      stroke(
        `M${x - 16} ${y - 46}l5 -2M${x + 12} ${y - 33}l3 -5M${x - 37} ${y - 8}l4 -2M${x + 29} ${y - 11}l3 3`,
        '#5f5750',
        1.1,
      ) +
      turf(2, 59, 8) +
      turf(-18, 48, 7) +
      turf(-31, 32, 7) +
      turf(29, 31.6, 7) +
      `<path d="M${x - 19} ${y}V${y - 20}Q${x - 17} ${y - 36} ${x} ${y - 36}` +
      `Q${x + 17} ${y - 36} ${x + 19} ${y - 20}V${y}Z" fill="#24180f" stroke="${ink}" stroke-width="2"/>` +
      // A lamp burns further in, and its light lies on the rails.
      `<path d="${disc(x + 3, y - 13, 12, 12)}" fill="#ff9a3c" opacity=".22"/>` +
      `<path d="${disc(x + 3, y - 14, 6.4, 7)}" fill="#ffb84a" opacity=".42"/>` +
      `<path d="${disc(x + 3, y - 15, 1.9, 2.6)}" fill="#ffe9a0"/>` +
      stroke(`M${x - 8} ${y + 3}L${x - 1} ${y - 8}M${x + 9} ${y + 3}L${x + 4.4} ${y - 8}`, '#c9a27c', 1.5) +
      stroke(`M${x - 9} ${y + 0.4}h19M${x - 6} ${y - 3.6}h13.6`, '#7a4d2b', 1.7) +
      stroke(`M${x - 17} ${y}V${y - 26}H${x + 17}V${y}`, ink, 6.4, 'stroke-linejoin="round"') +
      stroke(`M${x - 17} ${y}V${y - 26}H${x + 17}V${y}`, '#a9713f', 3.4, 'stroke-linejoin="round"') +
      stroke(`M${x - 18} ${y - 2}V${y - 26.8}H${x + 15}`, '#dba56a', 1)
    );
  },
  trees: (x, y) => {
    const random = chance('yard');
    return [[-16, -6], [16, -8], [0, 0]].map(([a, b]) => trees.pine(x + a, y + b, 42, random)).join('');
  },
  ruin: (x, y) => {
    const random = chance('ruin');
    return (
      [-30, -11, 9, 30]
        .map((a, i) =>
          inked(
            [
              {
                d: `M${x + a - 5} ${y}v${-[46, 28, 50, 20][i]}l4 4l3 -5l3 3v${[44, 26, 48, 18][i]}Z`,
                fill: '#d3c8ae',
              },
            ],
            1.5,
          ),
        )
        .join('') +
      inked([{ d: `M${x - 38} ${y - 46}h34v7h-34Z`, fill: '#c4b898' }], 1.5) +
      rock(x + 20, y + 1, 16, random, '#c4b898') +
      `<path d="M${x - 33} ${y - 8}q6 -12 3 -26" stroke="#6fa03c" stroke-width="2.6" fill="none"/>`
    );
  },
  plinth: (x, y, s) => {
    const stone = mix(styles[s].base, '#fff6e6', 0.4);
    const gold = '#f0c04a';
    const top = y - 34;
    // What each coast is proud of: a sesame seed, an anchor, scales, a lantern, a sun and a crystal.
    const honoured = {
      ses: inked(
        [
          {
            d: `M${x} ${top}Q${x - 17} ${top - 16} ${x} ${top - 44}Q${x + 17} ${top - 16} ${x} ${top}Z`,
            fill: gold,
          },
        ],
        1.6,
      ),
      wld:
        '<g fill="none" stroke-linecap="round" stroke-linejoin="round">' +
        [[ink, 8], [gold, 4.4]]
          .map(
            ([c, n]) =>
              `<path d="M${x} ${top}V${top - 36}M${x - 11} ${top - 28}H${x + 11}M${x - 18} ${top - 14}` +
              `Q${x - 14} ${top - 2} ${x} ${top - 2}Q${x + 14} ${top - 2} ${x + 18} ${top - 14}" ` +
              `stroke="${c}" stroke-width="${n}"/>` +
              `<circle cx="${x}" cy="${top - 41}" r="5" stroke="${c}" stroke-width="${n}"/>`,
          )
          .join('') +
        '</g>',
      fre:
        '<g fill="none" stroke-linecap="round" stroke-linejoin="round">' +
        [[ink, 7], [gold, 3.6]]
          .map(
            ([c, n]) =>
              `<path d="M${x} ${top}V${top - 42}M${x - 20} ${top - 36}H${x + 20}M${x - 20} ${top - 36}` +
              `l-7 17h14ZM${x + 20} ${top - 36}l-7 17h14Z" stroke="${c}" stroke-width="${n}"/>`,
          )
          .join('') +
        '</g>',
      jpn:
        inked(
          [
            { d: `M${x - 7} ${top}V${top - 9}h14V${top}Z`, fill: stone },
            { d: `M${x - 11} ${top - 9}h22v-14h-22Z`, fill: '#ffe27a' },
            {
              d:
                `M${x - 24} ${top - 21}Q${x - 8} ${top - 26} ${x} ${top - 38}` +
                `Q${x + 8} ${top - 26} ${x + 24} ${top - 21}Z`,
              fill: styles[s].roof,
            },
            { d: disc(x, top - 40, 3), fill: gold },
          ],
          1.6,
        ) + `<path d="M${x} ${top - 9}v-13" stroke="${ink}" stroke-width="2"/>`,
      god:
        Array.from(
          { length: 8 },
          (_, i) =>
            `<path d="M${x} ${top - 24}m0 -13l-4 0l4 -10l4 10Z" ` +
            `transform="rotate(${i * 45} ${x} ${top - 24})" fill="${gold}" stroke="${ink}" ` +
            'stroke-width="1.5" stroke-linejoin="round"/>',
        ).join('') +
        inked(
          [
            { d: `M${x - 3} ${top}v-12h6v12Z`, fill: gold },
            { d: disc(x, top - 24, 11), fill: '#ffe08a' },
          ],
          1.6,
        ),
      ice:
        inked(
          [
            {
              d: poly([[x - 14, top], [x - 20, top - 20], [x - 10, top - 30], [x - 3, top]]),
              fill: '#a8dcee',
            },
            {
              d: poly([[x + 3, top], [x + 12, top - 24], [x + 19, top - 16], [x + 14, top]]),
              fill: '#8fc9e2',
            },
            {
              d: poly([[x - 9, top], [x - 11, top - 34], [x, top - 50], [x + 10, top - 32], [x + 8, top]]),
              fill: '#d3f1fb',
            },
          ],
          1.6,
        ) + `<path d="M${x} ${top - 48}V${top}" stroke="#ffffff" stroke-width="2.4"/>`,
      reef:
        inked(
          [
            {
              d: `M${x - 20} ${top - 24}Q${x} ${top - 52} ${x + 20} ${top - 24}L${x} ${top - 8}Z`,
              fill: '#ee9a8c',
            },
            {
              d: `M${x - 20} ${top - 12}Q${x} ${top + 8} ${x + 20} ${top - 12}L${x} ${top - 4}Z`,
              fill: '#f7b3a8',
            },
            { d: disc(x, top - 14, 8), fill: '#fffdf4' },
          ],
          1.6,
        ) + stroke(`M${x - 9} ${top - 30}l5 9M${x} ${top - 35}v10M${x + 9} ${top - 30}l-5 9`, '#c9695e', 1.4),
    };
    return (
      inked(
        [
          { d: `M${x - 34} ${y}h68v-8h-68Z`, fill: stone },
          { d: `M${x - 26} ${y - 8}h52v-7h-52Z`, fill: lighter(stone, 0.2) },
          { d: `M${x - 16} ${y - 15}h32v-19h-32Z`, fill: stone },
        ],
        1.6,
      ) +
      stroke(`M${x - 33} ${y - 7.4}h48M${x - 25} ${y - 14.4}h34M${x - 15} ${y - 33.4}h20`, '#fffbe8', 1.2) +
      stroke(
        `M${x - 20} ${y - 0.6}v-7M${x + 3} ${y - 0.6}v-7M${x - 10} ${y - 8}v-6M${x + 12} ${y - 8}v-6`,
        darker(stone, 0.24),
        1,
      ) +
      shade(`M${x + 18} ${y}h16v-8h-8v-7H${x + 16}v-19H${x + 6}v19h4v7h8Z`, 0.26) +
      `<path d="M${x - 9} ${y - 28}h14v7h-14Z" fill="#d9a93a" stroke="${ink}" stroke-width="1"/>` +
      (honoured[s] ?? honoured.jpn)
    );
  },
  flagpole: (x, y, s) => {
    const cloth = {
      ses: '#f4e9cf',
      wld: '#2f9a8a',
      fre: '#d9952a',
      jpn: '#c8506a',
      god: '#d9a93a',
      ice: '#4f8cc0',
      reef: '#e2745f',
      roof: '#8a5fb0',
      hull: '#b8352a',
    }[s];
    return (
      inked(
        [
          { d: `M${x - 7} ${y}h14v-6h-14Z`, fill: styles[s].base },
          { d: `M${x - 1.8} ${y - 6}V${y - 80}h3.6V${y - 6}Z`, fill: '#a9713f' },
          { d: disc(x, y - 82, 3), fill: '#ffd766' },
          { d: `M${x + 1.8} ${y - 77}h25v40l-12.5 -8l-12.5 8Z`, fill: cloth },
        ],
        1.5,
      ) +
      `<path d="M${x + 6} ${y - 77}v35M${x + 22.6} ${y - 77}v35" stroke="#ffe9b0" stroke-width="2"/>` +
      `<circle cx="${x + 14.3}" cy="${y - 62}" r="4.6" fill="#ffe9b0"/>`
    );
  },
  site: (x, y) =>
    inked([{ d: `M${x - 26} ${y}v-20h52v20Z`, fill: '#e6d2a8' }], 1.5) +
    '<g fill="none" stroke-linecap="round">' +
    [[ink, 4.6], ['#c98f56', 2.2]]
      .map(
        ([c, n]) =>
          `<path d="M${x - 34} ${y}V${y - 50}M${x} ${y}V${y - 50}M${x + 34} ${y}V${y - 50}` +
          `M${x - 38} ${y - 24}H${x + 38}M${x - 38} ${y - 46}H${x + 38}M${x - 34} ${y - 2}` +
          `L${x} ${y - 24}M${x} ${y - 24}L${x + 34} ${y - 46}" stroke="${c}" stroke-width="${n}"/>`,
      )
      .join('') +
    '</g>',
};

// What a building is made of in a land, drawn part by part; and how far it reaches to both sides.
function construct(kind, style, near = true) {
  const made = landmarks[style]?.[kind]?.() ?? plans[kind](style);
  if (typeof made === 'string') {
    return { svg: `<g transform="translate(3.5 6.4) scale(.93)">${made}</g>`, left: 34, right: 66 };
  }
  const sides = made.map(([x, , w]) => (typeof x === 'string' ? [34, 66] : [x - w / 2, x + w / 2]));
  return {
    svg: made
      .map((part) =>
        typeof part[0] === 'string'
          ? (props[part[0]] ?? hung[part[0]] ?? trades[part[0]])(...part.slice(1))
          : block(style, part, near),
      )
      .join(''),
    left: Math.min(...sides.map((side) => side[0])),
    right: Math.max(...sides.map((side) => side[1])),
  };
}

const sign = (icon, x, y, element) =>
  `<circle cx="${x}" cy="${y}" r="10.5" fill="#fbf0d2" stroke="${ink}" stroke-width="2"/>` +
  `<circle cx="${x}" cy="${y}" r="8.8" fill="none" stroke="#c79f62" stroke-width="1.4"/>` +
  `<g transform="translate(${x - 7} ${y - 7})">` +
  `${element({ icon, colour: '#5a371d' }, 14, 14)}</g>`;

// It falls to the right, as far as the picture has room.
const shadow = ({ left, right }) =>
  `<path d="M${f(left - 3)} 90Q${f(left - 3)} 95 ${f(left + 4)} 95H${f(right)}` +
  `L${f(Math.min(99, right + 20))} 89Q${f(Math.min(99, right + 20))} 84 ${f(Math.min(97, right + 17))} 81` +
  `L${f(right - 2)} 74Z" fill="#1d2a10" opacity=".27"/>`;

// What is built has no heavier line round it than what grows and walks there: round shapes, and on both sides of bars.
const finer = (svg, share = 0.64) =>
  svg
    .replace(
      /(<g fill="#3b2413" stroke="#3b2413" stroke-width=")([\d.]+)/g,
      (_, line, wide) => line + f(wide * share),
    )
    .replace(
      /( d="([^"]+)"[^>]*stroke="#3b2413" stroke-width=")([\d.]+)(?="[^>]*><path d="\2"[^>]* stroke-width="([\d.]+))/g,
      (_, line, d, wide, within) => line + f(+within + (wide - within) * share),
    );

function building({ kind, style, sign: icon }, w, h, { fail, element }) {
  if (!plans[kind]) fail(`a building is one of ${Object.keys(plans).join(', ')}; not "${kind}"`);
  if (!styles[style]) fail(`a building's style is one of ${Object.keys(styles).join(', ')}; not "${style}"`);
  const s = Math.min(w, h) / 100;
  const tones = climates[style];
  const body = construct(kind, style);
  const bushes =
    tones.floor || ['wharf', 'chief', 'lighthouse', 'site', 'monument', 'pedestal', 'flag'].includes(kind)
      ? ''
      : trees.bush(10, 95, 13, null, tones.trees.includes('snowpine') ? '#dfeef2' : '#7fb04a') +
        trees.bush(91, 95, 11, null, tones.trees.includes('snowpine') ? '#dfeef2' : '#7fb04a');
  return (
    `<g transform="translate(${w / 2 - 50 * s} ${h - 100 * s}) scale(${s})">` +
    `${shadow(body)}${finer(sunned(body.svg, [ink, daylight, lamplight, '#ffcf6a']))}${bushes}` +
    `${icon ? sign(icon, 50, 56, element) : ''}</g>`
  );
}

// A small harbour town or village as the sea map shows it.
function town({ style, rank, seed }, w, h, { fail }) {
  if (!styles[style]) fail(`a town's style is one of ${Object.keys(styles).join(', ')}; not "${style}"`);
  const home = style === 'wld' ? 'hut' : 'cottage';
  const rows = {
    village: [
      [home, 27, 62, 46],
      ['well', 50, 66, 26],
      [home, 74, 60, 44],
      [home, 62, 90, 54],
      ['rack', 28, 88, 40],
    ],
    small: [['house', 30, 64, 46], ['church', 66, 62, 50], ['houses', 38, 86, 54], ['house', 74, 88, 44]],
    large: [
      ['palace', 50, 60, 70],
      ['houses', 20, 72, 46],
      ['houses', 79, 72, 46],
      ['tower', 33, 88, 42],
      ['office', 58, 92, 50],
      ['house', 82, 92, 38],
    ],
  }[rank];
  if (!rows) fail("a town's rank is village, small or large");
  const s = Math.min(w, h) / 100;
  const random = chance(seed);
  return (
    `<g transform="translate(${w / 2 - 50 * s} ${h / 2 - 50 * s}) scale(${s})">` +
    rows
      .map(
        ([kind, x, y, k]) =>
          `<g transform="translate(${f(x - k / 2 + random.from(-1, 1))} ${f(y - k * 0.92)}) ` +
          `scale(${k / 100})">` +
          construct(kind, style, false).svg +
          '</g>',
      )
      .join('') +
    '</g>'
  );
}

// A giant of a ship, keel up, with lit gunports; small with black sails for tents, `large` to build a town
// on.
function wreck({ large }, w, h, { id }) {
  const s = Math.min(w, h) / 100;
  const q = Math.min(1, 2.4 / s);
  const hull = 'M4 74Q10 40 34 30Q60 20 80 34Q94 46 97 70Q50 82 4 74Z';
  const keel = 'M6 66Q14 36 36 29Q60 20 80 33Q88 39 92 48';
  const strakes = Array.from({ length: 4 }, (_, i) => 0.93 - ((i + 0.5) * 0.72) / 4)
    .map(
      (k) =>
        `<path d="M${f(50 - 45 * k)} ${f(76 - 46 * (1 - k))}` +
        `Q${f(50 + 4 * k)} ${f(76 - 46 * (1 - k) + 9 * k)} ${f(50 + 45 * k)} ${f(72 - 42 * (1 - k))}" ` +
        `fill="none" stroke="#33262a" stroke-width="${f(1.6 * q)}"/>`,
    )
    .join('');
  const half = large ? 1.3 : 3.4;
  const ports = Array.from({ length: large ? 13 : 6 }, (_, i, n = large ? 12 : 5) => {
    const x = 14 + (i * 72) / n;
    const y = 71.5 - ((x - 50) / 17) ** 2;
    return (
      `<path d="M${f(x - half)} ${f(y)}h${2 * half}v${-half * 1.8}h${-2 * half}Z" ` +
      `fill="${i % 3 === 1 ? '#2b2024' : '#ffcf6a'}" stroke="${ink}" stroke-width="${f(1.5 * q)}"/>`
    );
  }).join('');
  const tent = (x, y, k) =>
    inked(
      [
        {
          d:
            `M${x - 11 * k} ${y}Q${x - 3 * k} ${y - 7 * k} ${x} ${y - 17 * k}` +
            `Q${x + 3 * k} ${y - 7 * k} ${x + 11 * k} ${y}Z`,
          fill: '#3b3a44',
        },
      ],
      1.3 * q,
    ) + `<path d="${poly([[x - 2.6 * k, y], [x, y - 8 * k], [x + 2.6 * k, y]])}" fill="#ffcf6a"/>`;
  // Seen from near: planks, weeds and barnacles, and the sun on its upper left.
  const weathered = () => {
    const [clip, day] = [id(), id()];
    const random = chance('capsized');
    const planks = Array.from({ length: 17 }, (_, i) => {
      const y = 26 + i * 3;
      const at = (x) => y + 9 - ((x - 50) / 17) ** 2 - (x - 50) * 0.03;
      const joints = Array.from({ length: 6 }, () => random.from(2, 98));
      return (
        `M0 ${f(at(0))}Q50 ${f(2 * at(50) - (at(0) + at(100)) / 2)} 100 ${f(at(100))}` +
        joints.map((x) => `M${f(x)} ${f(at(x))}v3`).join('')
      );
    });
    const grown = Array.from({ length: 190 }, () => {
      const x = random.from(4, 96);
      const low = random() ** 2;
      const y = 75 - ((x - 50) / 17) ** 2 - low * 30;
      const r = random.from(0.3, 1.7) * (1.1 - low);
      const [fill, thick] =
        random() < 0.3 ? ['#d9cdb8', 0.34] : [random.of(['#4f6b4a', '#6f8a4c', '#3f5a52']), 1];
      return `<path d="${disc(x, y, r * thick * 1.7, r * thick * 0.7)}" fill="${fill}" opacity=".7"/>`;
    });
    return (
      `<clipPath id="${clip}"><path d="${hull}"/></clipPath>` +
      `<radialGradient id="${day}" cx=".3" cy=".2" r=".8">` +
      '<stop stop-color="#ffd08a" stop-opacity=".6"/>' +
      '<stop offset=".5" stop-color="#b98a6a" stop-opacity=".16"/>' +
      '<stop offset="1" stop-color="#1d1436" stop-opacity=".62"/></radialGradient>' +
      `<g clip-path="url(#${clip})">` +
      `<path d="${planks.join('')}" fill="none" stroke="#33262a" stroke-width=".35" opacity=".8"/>` +
      `<path d="${planks.join('')}" ` +
      'fill="none" stroke="#c9a183" stroke-width=".25" opacity=".5" transform="translate(.2 .4)"/>' +
      `${grown.join('')}<path d="M0 0H100V100H0Z" fill="url(#${day})"/></g>`
    );
  };
  const surf = large
    ? `<path d="${hull}" fill="none" stroke="#cfeaf2" stroke-width="5" opacity=".35"/>` +
      '<path d="M3 76Q50 86 98 72" fill="none" stroke="#f4ffff" stroke-width="1" ' +
      'stroke-dasharray="9 3 4 2" stroke-linecap="round"/>'
    : '';
  return (
    `<g transform="translate(${w / 2 - 50 * s} ${h / 2 - 50 * s}) scale(${s})">${surf}` +
    inked(
      [
        { d: 'M88 44L98 20L91 18L80 34Z', fill: '#5d4a3f' },
        { d: hull, fill: '#6b5547' },
      ],
      1.8 * q,
    ) +
    (large ? weathered() : strakes) +
    `<path d="${keel}" fill="none" stroke="${ink}" stroke-width="${f(3 + 3 * q)}" stroke-linecap="round"/>` +
    `<path d="${keel}" fill="none" stroke="#8a6f5c" stroke-width="3" stroke-linecap="round"/>` +
    `${large ? '' : tent(34, 44, 1) + tent(66, 46, 1.1) + tent(50, 56, 1.3)}${ports}</g>`
  );
}

export const drawings = {
  wreck: { defaults: { large: false }, make: wreck },
  building: { defaults: { kind: 'house', style: 'fre', sign: '' }, make: building },
  // What shines from it by night, to be laid over it as light: black is none.
  lights: {
    defaults: { kind: 'house', style: 'fre' },
    make: (values, ...more) =>
      building({ ...values, sign: '' }, ...more).replace(/#[0-9a-f]{6}/g, (colour) =>
        [daylight, lamplight].includes(colour) ? '#d88200' : '#000000',
      ),
  },
  home_lamp: {
    defaults: {},
    make: (_, w, h) => `<g transform="scale(${w / 100} ${h / 100})">${homeLamp()}</g>`,
  },
  portal: {
    defaults: { style: 'wld' },
    make: ({ style }, w, h) =>
      `<g transform="scale(${w / 100} ${h / 100})">${sunned(portals[style](), [ink])}</g>`,
  },
  town: { defaults: { style: 'fre', rank: 'small', seed: 1 }, make: town },
  prop: {
    defaults: { kind: 'barrel', paint: '#c43b2f' },
    make: ({ kind, paint }, w, h, { fail }) => {
      const s = Math.min(w, h) / 100;
      const k = { barrel: 5, crate: 5, logs: 4, cart: 3, stall: 2, well: 1.8 }[kind] ?? 1;
      const drawn = props[kind] ?? fail(`a prop is one of ${Object.keys(props).join(', ')}; not "${kind}"`);
      line = Math.min(1.4, 2.4 / (s * k));
      const body = drawn(50, 92, paint);
      line = 1.4;
      return (
        `<g transform="translate(${w / 2 - 50 * s} ${h - 100 * s}) scale(${s}) translate(50 92) ` +
        `scale(${k}) translate(-50 -92)">` +
        `${sunned(body, [ink])}</g>`
      );
    },
  },
};
