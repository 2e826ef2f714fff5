// One harbour seen from above, in which a fleet lies: the quay and its stairs above, a pier among the ships, the
// breakwater below. Whatever stands here keeps to the lanes between the ships' places.
import { basin, bollard, coil, parasol, planks, post, rect, ring, stands, swims } from './berths.mjs';
import { chance, disc, f, ink, inked, mix } from './kit.mjs';
import { posed, put, strokes } from './staging.mjs';

const foam = '#ecfffb';
const shadow = '#0b3a52';
const stone = ['#d8c6a0', '#cdb991', '#e0d0ac', '#c9b48a'];

// Slabs with a beam along the edge, a wet wall below them, and its shadow.
function quay(w, high, luck) {
  let slabs = '';
  for (let row = 0; row < 2; row++)
    for (let x = -luck.from(0, 30); x < w;) {
      const long = luck.from(30, 52);
      slabs += rect(x, (row * high) / 2, long - 1.6, high / 2 - 1.4, luck.of(stone));
      x += long;
    }
  const wall = Array.from({ length: Math.ceil(w / 26) }, (_, i) =>
    rect(i * 26 - 8, high + 5, 24.6, 10, mix('#8f8468', '#6d6a58', luck())),
  ).join('');
  return (
    rect(0, high + 8, w, 26, shadow, ' fill-opacity=".34"') +
    rect(0, -4, w, high + 21, ink) +
    `<g>${slabs}${wall}</g>${rect(0, high + 12, w, 3.4, '#5f7f52')}` +
    rect(0, high - 1, w, 6, '#a87442') +
    rect(0, high - 1, w, 1.8, '#e8bd84') +
    strokes(`M0 ${high + 19}${'q13 5 26 0'.repeat(Math.ceil(w / 26))}`, foam, 2.2, ' stroke-opacity=".75"')
  );
}

// Steps down to the water, worn in the middle.
const stairs = (x, y) =>
  rect(x - 25, y - 2, 50, 36, ink) +
  [0, 1, 2, 3]
    .map(
      (i) =>
        rect(x - 23, y + i * 8, 46, 8, mix('#d6c49c', '#5f8a86', i * 0.26)) +
        rect(x - 23, y + i * 8 + 5.6, 46, 2.4, '#4a3a28', ' fill-opacity=".45"'),
    )
    .join('') +
  strokes(`M${f(x - 29)} ${f(y + 35)}q15 6 29 0t29 0`, foam, 2.4);

function pier(x, from, to, luck) {
  const wide = 26;
  return (
    rect(x - wide / 2 + 7, from, wide + 9, to - from + 12, shadow, ' fill-opacity=".32"') +
    rect(x - wide / 2 - 2, from, wide + 4, to - from + 9, ink) +
    rect(x - wide / 2, to - 1, wide, 8, '#7f5431') +
    planks(x - wide / 2, from, wide, to - from, false, luck) +
    rect(x - wide / 2, from, 2.4, to - from, '#fff0c8', ' fill-opacity=".4"') +
    [from + 52, (from + to) / 2 + 24, to + 5]
      .map((y) => post(x - wide / 2, y, 4.6, 14) + post(x + wide / 2, y, 4.6, 14))
      .join('')
  );
}

// A rowing boat with its oars laid in.
const dinghy = (x, y, k, turn, fill) =>
  `<ellipse cx="${f(x + 5)}" cy="${f(y + 7)}" rx="${f(31 * k)}" ry="${f(15 * k)}" ` +
  `fill="${shadow}" fill-opacity=".34"/>` +
  put(
    x,
    y,
    k,
    inked(
      [
        { d: 'M-29 -9Q-6 -18 14 -13Q27 -9 34 1Q26 11 13 14Q-7 18 -29 10Q-33 0 -29 -9Z', fill },
        { d: 'M-24 -6Q-5 -12 12 -8Q22 -5 27 1Q21 7 12 9Q-6 12 -24 7Z', fill: '#8a5a33' },
        { d: 'M-14 -9h7v19h-7ZM6 -9h7v17h-7Z', fill: '#dcb47c' },
      ],
      1.7,
    ) +
      strokes('M-22 4L17 -5M-20 -3L19 5', ink, 4.4) +
      strokes('M-22 4L17 -5M-20 -3L19 5', '#f1d9a6', 2),
    turn,
  );

const buoy = (x, y) =>
  ring(x, y + 4, 13) +
  inked(
    [
      { d: disc(x, y, 7.4), fill: '#d9503c' },
      {
        d:
          `M${f(x - 7)} ${f(y - 2.6)}Q${f(x)} ${f(y + 1)} ${f(x + 7)} ${f(y - 2.6)}` +
          `V${f(y + 1.4)}Q${f(x)} ${f(y + 5)} ${f(x - 7)} ${f(y + 1.4)}Z`,
        fill: '#fffaf0',
      },
    ],
    1.5,
  );

// A net hung out in the water between two points.
const net = (x, y, tx, ty, sag) => {
  const at = (t) => [x + (tx - x) * t, y + (ty - y) * t + sag * 4 * t * (1 - t)];
  const path = `M${f(x)} ${f(y)}Q${f((x + tx) / 2)} ${f((y + ty) / 2 + sag * 2)} ${f(tx)} ${f(ty)}`;
  return (
    [0, 1, 2]
      .map(
        (i) =>
          `<g transform="translate(${i * 4} ${7 + i * 7})">` +
          strokes(path, '#dff3ea', 1.3, ` stroke-dasharray="5 4" stroke-opacity="${0.6 - i * 0.17}"`) +
          '</g>',
      )
      .join('') +
    strokes(path, ink, 3) +
    strokes(path, '#ecd09a', 1.4) +
    [0.08, 0.24, 0.4, 0.56, 0.72, 0.88]
      .map((t, i) => inked([{ d: disc(...at(t), 4.6, 3.6), fill: i % 2 ? '#f0dcb0' : '#cf7a54' }], 1.2))
      .join('')
  );
};

// Boulders along a line, larger ones in front.
function rocks(points, luck) {
  return points
    .map(([x, y, r]) => {
      const tone = mix('#a9a48f', '#7d8078', luck());
      return (
        `<ellipse cx="${f(x)}" cy="${f(y + r * 0.5)}" rx="${f(r * 1.35)}" ry="${f(r * 0.72)}" ` +
        `fill="${foam}" fill-opacity=".5"/>` +
        inked(
          [
            {
              d:
                `M${f(x - r)} ${f(y + r * 0.5)}L${f(x - r * 0.8)} ${f(y - r * 0.4)}` +
                `L${f(x - r * 0.1)} ${f(y - r * 0.8)}` +
                `L${f(x + r * 0.8)} ${f(y - r * 0.3)}L${f(x + r)} ${f(y + r * 0.5)}Z`,
              fill: mix(tone, '#3f4a50', 0.35),
            },
            {
              d:
                `M${f(x - r * 0.8)} ${f(y - r * 0.4)}L${f(x - r * 0.1)} ${f(y - r * 0.8)}` +
                `L${f(x + r * 0.8)} ${f(y - r * 0.3)}L${f(x + r * 0.1)} ${f(y + r * 0.1)}Z`,
              fill: mix(tone, '#fff6d8', 0.4),
            },
          ],
          1.5,
        )
      );
    })
    .join('');
}

const beacon = (x, y, glow) =>
  `<radialGradient id="${glow}"><stop stop-color="#ffe08a" stop-opacity=".8"/>` +
  '<stop offset="1" stop-color="#ffe08a" stop-opacity="0"/></radialGradient>' +
  `<circle cx="${f(x)}" cy="${f(y - 42)}" r="40" fill="url(#${glow})"/>` +
  inked(
    [
      {
        d: `M${f(x - 10)} ${f(y)}L${f(x - 6)} ${f(y - 34)}H${f(x + 6)}L${f(x + 10)} ${f(y)}Z`,
        fill: '#fbf3e0',
      },
      {
        d: `M${f(x - 9)} ${f(y - 9)}L${f(x - 7.6)} ${f(y - 21)}H${f(x + 7.6)}L${f(x + 9)} ${f(y - 9)}Z`,
        fill: '#c8503a',
      },
      { d: `M${f(x - 5)} ${f(y - 36)}h10v-11h-10Z`, fill: '#ffd65a' },
      { d: `M${f(x - 8)} ${f(y - 47)}L${f(x)} ${f(y - 55)}L${f(x + 8)} ${f(y - 47)}Z`, fill: '#9a3f30' },
    ],
    1.6,
  );

function anchorage({ columns, rows, cell, gap, seed, sits, pier: lanes }, w, h, tools) {
  const luck = chance(`anchorage${seed}`);
  const pitch = [cell[0] + gap[0], cell[1] + gap[1]];
  const [left, top] = [(w - columns * pitch[0]) / 2, (h - rows * pitch[1]) / 2];
  const lane = (n) => left + n * pitch[0];
  const high = top + 21;
  const long = lane(lanes ?? columns - 1) + (lanes === columns ? 8 : 0); // the lane that the pier takes
  const end = top + (rows - 1) * pitch[1] + (rows > 1 ? 14 : pitch[1] * 0.56);
  const { element } = tools;
  const mole = [];
  for (let x = w - 4; x > w * 0.44; x -= luck.from(19, 26))
    mole.push([x, h - luck.from(5, 11), luck.from(12, 17)]);
  for (let y = h - 26; y > h * 0.62; y -= luck.from(17, 23))
    mole.unshift([w - luck.from(2, 7), y, luck.from(11, 15)]);
  // Light comes from the upper left; where it doesn't reach, the beacon is lit already.
  const dusk = tools.id();
  const evening =
    `<radialGradient id="${dusk}" cx=".16" cy=".1" r="1.1">` +
    '<stop offset=".45" stop-color="#2a2358" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#2a2358" stop-opacity=".5"/></radialGradient>' +
    rect(0, 0, w, h, `url(#${dusk})`);
  const buoys = Array.from({ length: (rows - 1) * columns }, (_, i) => {
    const [c, r] = [i % columns, 1 + Math.floor(i / columns)];
    return buoy(lane(c) + pitch[0] * 0.8, top + r * pitch[1] + 20);
  }).join('');
  return (
    basin(w, h, tools.id, luck) +
    evening +
    quay(w, high, luck) +
    stairs(lane(lanes === 1 ? columns - 1 : 1), high + 2) +
    pier(long, high - 2, end, luck) +
    Array.from({ length: columns }, (_, c) => bollard(lane(c) + pitch[0] * 0.2, high)).join('') +
    coil(lane(columns) - pitch[0] * 0.2, high - 3) +
    stands(
      lane(0) + pitch[0] * 0.76,
      high + 3,
      24,
      { icon: rows > 1 ? 'crate' : 'bucket', sticker: 1 },
      tools,
    ) +
    stands(
      lane(2) - pitch[0] * 0.2,
      high + 2,
      25,
      { icon: rows > 1 ? 'cat' : 'goose', sticker: 1 },
      tools,
      true,
    ) +
    (rows > 1
      ? buoys +
        (lanes
          ? ''
          : dinghy(long - 31, end - 66, 0.74, 80, '#c8604a') +
            strokes(
              `M${f(long - 13)} ${f(end - 94)}Q${f(long - 20)} ${f(end - 86)} ${f(long - 29)} ${f(end - 88)}`,
              '#ecd09a',
              2,
            )) +
        swims(lane(1), top + pitch[1] * 1.42, 38, { icon: 'otter', sticker: 1.2 }, tools, 0.3) +
        rocks(mole, luck) +
        beacon(w - 27, h - 10, tools.id()) +
        [0, 1, 2, 3]
          .map((i) =>
            strokes(
              `M${f(w - 52 - i * 9)} ${f(h - 34 - i * 9)}h${16 - i * 2}`,
              '#ffe08a',
              3,
              ` stroke-opacity="${f(0.75 - i * 0.16)}"`,
            ),
          )
          .join('')
      : '') +
    (rows > 2
      ? net(-4, h - 44, lane(1) - 6, h - 12, 9) +
        dinghy(lane(1) + 3, top + pitch[1] * 2.56, 0.86, -62, '#5f9fc4') +
        [0, 1, 2]
          .map((i) =>
            swims(long + 2 + i * 13, end + 44 + i * 17, 24 - i * 4, { icon: 'duck', sticker: 1 }, tools),
          )
          .join('')
      : '') +
    (sits
      ? put(
          long + 1,
          end - 6,
          0.3,
          posed(sits, { legL: [-78, 74], legR: [-70, 70], armL: [-64, -30], armR: [-50, -40] }, element),
        )
      : '')
  );
}

// Other people's boats, which make room as soon as a ship of one's own comes to lie there.
const crewed = (look, x, y, pose, { element }, flip) => {
  const body = posed(look, pose, element);
  return put(x, y, 0.27, flip ? `<g transform="scale(-1 1)">${body}</g>` : body);
};
const neighbours = [
  // Melons for the market.
  (t) =>
    crewed('fat_hat-brown_shirt-white', -22, 0, { armL: [-50, -30], armR: [24, -20] }, t, true) +
    dinghy(0, 6, 1.5, 16, '#a3825a') +
    [[-8, 8], [10, 12], [1, 1], [24, 15]]
      .map(([x, y]) => stands(x, y + 7, 25, { icon: 'melon', sticker: 1 }, t))
      .join(''),
  // They have been rowing in circles since noon.
  (t) =>
    dinghy(0, 8, 1.36, 18, '#b58d5e') +
    crewed(
      'soldier_curl-black_shirt-blue',
      -14,
      12,
      { legL: [-60, 64], legR: [-54, 60], armL: [-60, -20], armR: [-50, -30] },
      t,
      true,
    ) +
    crewed(
      'girl_long-gold_robe-red',
      17,
      18,
      { legL: [-60, 64], legR: [-54, 60], armL: [-40, -90], armR: [10, -20] },
      t,
    ) +
    put(12, -2, 1, parasol),
  // A lighter with somebody's furniture, and whom it belongs to.
  (t) =>
    dinghy(0, 8, 1.6, 14, '#8f7a68') +
    stands(-16, 10, 34, { icon: 'chair', sticker: 1 }, t) +
    stands(10, 16, 30, { icon: 'crate', sticker: 1 }, t) +
    stands(11, -8, 24, { icon: 'cat', sticker: 1 }, t) +
    stands(33, 18, 24, { icon: 'potted-plant', sticker: 1 }, t),
];

export const drawings = {
  neighbour: {
    defaults: { n: 0 },
    make: ({ n }, w, h, tools) => put(w / 2, h * 0.6, w / 110, neighbours[n](tools)),
  },
  anchorage: {
    defaults: {
      columns: 4,
      rows: 2,
      cell: [128, 128],
      gap: [12, 12],
      seed: '',
      sits: 'soldier_beard-gray_shirt-red',
      pier: null,
    },
    make: anchorage,
  },
};
