// The harbour that fleets lie in, seen from above at the slant that ships are drawn at. One grid of berths
// fits under one grid of cards: jetties run between the rows, and a finger of planks parts two neighbours.
import { chance, disc, f, ink, inked, mix } from './kit.mjs';
import { flipped, posed, put, strokes } from './staging.mjs';

const sea = { light: '#63bccd', high: '#4aa7be', low: '#2d7f9f', deep: '#1b5d7c', foam: '#ecfffb' };
const wood = ['#c99a63', '#be8d57', '#d2a56e', '#b98650'];
const deep = 30; // of a jetty
const wide = 15; // of a finger

export const rect = (x, y, w, h, fill, more = '') =>
  `<rect x="${f(x)}" y="${f(y)}" width="${f(w)}" height="${f(h)}" fill="${fill}"${more}/>`;

// Water gets deeper towards the lower edge, and the morning lies in one corner only.
function bed(w, h, id) {
  const [depth, shine] = [id(), id()];
  return (
    `<linearGradient id="${depth}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${sea.high}"/>` +
    `<stop offset="1" stop-color="${sea.deep}"/></linearGradient>${rect(0, 0, w, h, `url(#${depth})`)}` +
    `<radialGradient id="${shine}" cx=".14" cy=".08" r=".8">` +
    '<stop offset="0" stop-color="#dff6e6" stop-opacity=".5"/>' +
    '<stop offset="1" stop-color="#dff6e6" stop-opacity="0"/></radialGradient>' +
    rect(0, 0, w, h, `url(#${shine})`)
  );
}

// What is seen in it; `bare`, without the water itself, it can be repeated over a `bed`.
export function basin(w, h, id, luck, bare = false) {
  const ripples = Array.from({ length: Math.round((w * h) / 1900) }, () => {
    const s = luck.from(6, 15);
    const [x, y] = [luck() ** 1.7 * w, luck() ** 1.5 * h];
    return `M${f(x)} ${f(y)}q${f(s / 2)} ${f(-s * 0.3)} ${f(s)} 0t${f(s)} 0`;
  }).join('');
  const patches = Array.from(
    { length: Math.round((w * h) / 11000) },
    () =>
      `<path d="${disc(luck() * w, luck() * h, luck.from(30, 64), luck.from(9, 18))}" ` +
      `fill="${luck.of([sea.light, sea.deep])}" fill-opacity=".16"/>`,
  ).join('');
  // a shoal below the keels
  const shoal = Array.from({ length: Math.round((w * h) / 60000) + 1 }, () => {
    const [x, y, way] = [luck.from(0.1, 0.9) * w, luck.from(0.3, 0.9) * h, luck() < 0.5 ? 1 : -1];
    return Array.from({ length: 6 }, (_, i) =>
      put(
        x + way * (i % 3) * 19 + luck.from(-4, 4),
        y + Math.floor(i / 3) * 11 + luck.from(-3, 3) - (i % 3) * 3,
        0.8,
        `<path d="M-8 0Q0 -5 8 0Q0 5 -8 0ZM7 0L13 -4V4Z" transform="scale(${-way} 1)"/>`,
      ),
    ).join('');
  }).join('');
  return (
    (bare ? '' : bed(w, h, id)) +
    `${patches}<g fill="#0f4a66" fill-opacity=".34">${shoal}</g>` +
    `<path d="${ripples}" ` +
    'fill="none" stroke="#d6f5f4" stroke-width="1.7" stroke-linecap="round" stroke-opacity=".42"/>'
  );
}

// Planks side by side, with a dark seam between two.
export const planks = (x, y, w, h, upright, luck) => {
  const long = upright ? w : h;
  const many = Math.max(1, Math.round(long / (upright ? 15 : 12)));
  const step = long / many;
  return Array.from({ length: many }, (_, i) => {
    const tone = mix(luck.of(wood), '#6d4526', luck.from(0, 0.12));
    return upright ? rect(x + i * step, y, step - 1.3, h, tone) : rect(x, y + i * step, w, step - 1.3, tone);
  }).join('');
};
export const post = (x, y, r = 6, high = 12) =>
  `<ellipse cx="${f(x + 3)}" cy="${f(y + 4)}" rx="${f(r * 1.7)}" ry="${f(r * 0.8)}" ` +
  'fill="#0c4258" fill-opacity=".3"/>' +
  inked(
    [
      { d: `M${f(x - r)} ${f(y)}V${f(y - high)}H${f(x + r)}V${f(y)}Z`, fill: '#7f5431' },
      { d: disc(x, y, r, r * 0.5), fill: '#7f5431' },
      { d: disc(x, y - high, r, r * 0.55), fill: '#dcb47c' },
    ],
    1.5,
  );
export const bollard = (x, y) =>
  `<ellipse cx="${f(x + 2)}" cy="${f(y + 1)}" rx="10" ry="4" fill="#2a1a10" fill-opacity=".3"/>` +
  inked(
    [
      { d: `M${f(x - 4.5)} ${f(y)}V${f(y - 10)}H${f(x + 4.5)}V${f(y)}Z`, fill: '#55606a' },
      { d: disc(x, y - 11, 7, 4), fill: '#8b979f' },
    ],
    1.5,
  );
export const coil = (x, y) =>
  [0, 1, 2]
    .map(
      (n) =>
        `<ellipse cx="${f(x)}" cy="${f(y - n * 2.4)}" rx="${9 - n}" ry="${4.4 - n * 0.4}" ` +
        `fill="none" stroke="${ink}" stroke-width="4.4"/>` +
        `<ellipse cx="${f(x)}" cy="${f(y - n * 2.4)}" rx="${9 - n}" ry="${4.4 - n * 0.4}" ` +
        'fill="none" stroke="#ecd09a" stroke-width="2.2"/>',
    )
    .join('');

// A line that hangs from a bollard into the water, ready to be thrown.
const line = (x, y, tx, ty) => {
  const way = `M${f(x)} ${f(y)}C${f(x)} ${f(y + 26)} ${f(tx - 14)} ${f(ty - 2)} ${f(tx)} ${f(ty)}`;
  return (
    `<ellipse cx="${f(tx)}" cy="${f(ty)}" rx="9" ry="3.6" ` +
    `fill="none" stroke="${sea.foam}" stroke-width="1.5" stroke-opacity=".7"/>` +
    strokes(way, ink, 4.2) +
    strokes(way, '#ecd09a', 2)
  );
};

// Boards on posts, with their shadow on the water.
function jetty(x, y, w, h, luck) {
  return (
    rect(x, y, w, h + 6, ink) +
    rect(x, y + h, w, 4.4, '#7f5431') +
    planks(x, y + 1.5, w, h - 2.5, true, luck) +
    rect(x, y + 1.5, w, 2, '#fff0c8', ' fill-opacity=".35"')
  );
}
function finger(x, y, h, luck) {
  const left = x - wide / 2;
  return (
    rect(left + 4, y, wide + 5, h + 8, '#0c4258', ' fill-opacity=".26"') +
    rect(left - 1.6, y - 2, wide + 3.2, h + 7, ink) +
    rect(left, y + h - 1, wide, 4, '#7f5431') +
    planks(left, y - 2, wide, h + 1, false, luck) +
    post(x, y + h + 4, 5.4, 13)
  );
}

// On the jetty where a finger begins, or on the finger's last post.
const goods = [
  ({ element }) => put(-12, -25, 1, element({ icon: 'crate', sticker: 1 }, 25, 25)),
  ({ element }) => put(-11, -24, 1, element({ icon: 'bucket', sticker: 1 }, 23, 23)),
  () => coil(0, -4),
  () => '',
  () => '',
];
const leftBehind = (x, y, out, luck, tools) =>
  put(x, y - 3, 1, luck.of(goods)(tools)) +
  (luck() < 0.24 ? put(x - 14, y + out - 34, 1, tools.element({ icon: 'dove', sticker: 1 }, 26, 26)) : '');

// `zoom` is how large its cards are shown, `open` leaves the first row in the water that lies behind, and the
// `spare` last cells never hold a card.
function harbour({ columns, rows, cell, gap, seed, open, zoom, spare }, width, height, tools) {
  const [w, h] = [width / zoom, height / zoom];
  const luck = chance(`harbour${seed}`);
  const pitch = [cell[0] + gap[0], cell[1] + gap[1]];
  const left = (w - columns * pitch[0]) / 2;
  const top = (h - rows * pitch[1]) / 2;
  // The quay is above; further out lie slender pontoons, and piles part their berths.
  const row = (n) => {
    const r = n || open;
    const y = top + n * pitch[1];
    const start = r ? y + deep - 13 : -2;
    const ends = Array.from({ length: columns + 1 }, (_, c) => left + c * pitch[0]);
    const out = cell[1] * (r ? 0.42 : 0.6);
    return (
      rect(-4, y + deep, w + 8, r ? 9 : 17, '#0c4258', ' fill-opacity=".28"') +
      (r
        ? ends.map((x) => post(x, y + out, 4.6, 15) + post(x, y + deep + 6, 4.6, 15)).join('')
        : ends.map((x) => finger(x, y + deep, out - deep, luck)).join('')) +
      jetty(-4, start, w + 8, y + deep - start, luck) +
      (r ? '' : ends.map((x) => leftBehind(x, y + deep, out - deep, luck, tools)).join('')) +
      ends
        .slice(0, -1)
        .map(
          (x) =>
            (luck() < 0.3 ? line(x + 22, y + deep - 8, x + 40, y + deep + 26) : '') +
            bollard(x + 22, y + deep - 3),
        )
        .join('')
    );
  };
  const visitors = Array.from({ length: spare }, (_, i) =>
    put(
      left + (columns - 1 - i) * pitch[0],
      top + (rows - 1) * pitch[1] + 20,
      1,
      guests[[5, 8][i % 2]](tools),
    ),
  ).join('');
  const berths = Array.from({ length: rows }, (_, r) => row(r)).join('');
  return `<g transform="scale(${zoom})">${basin(w, h, tools.id, luck, open)}${berths}${visitors}</g>`;
}

// One berth for a card that stands by itself.
function mooring(values, w, h, tools) {
  const clip = tools.id();
  const edge = `x="2" y="2" width="${w - 4}" height="${h - 4}" rx="12"`;
  return (
    `<clipPath id="${clip}"><rect ${edge}/></clipPath><g clip-path="url(#${clip})">` +
    harbour(
      { ...plan, ...values, columns: 1, rows: 1, cell: [w / values.zoom, h / values.zoom], gap: [0, 0] },
      w,
      h,
      tools,
    ) +
    '</g>' +
    `<rect ${edge} fill="none" stroke="${ink}" stroke-width="3"/>`
  );
}

// --- Berths that are not the player's yet. Others make use of them meanwhile. Each story has the water between two
// fingers for itself, 150 wide, from 36 down to 100.

export const ring = (x, y, r, alpha = 0.8) =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(r)}" ry="${f(r * 0.3)}" ` +
  `fill="none" stroke="${sea.foam}" stroke-width="1.7" stroke-opacity="${alpha}"/>`;
// Whatever swims is cut off at the water.
export const swims = (x, y, s, recipe, { id, element }, dip = 0.16, flip = false) => {
  const clip = id();
  const body = `<g transform="translate(${f(-s / 2)} ${f(-s * (1 - dip))})">${element(recipe, s, s)}</g>`;
  return (
    `<ellipse cx="${f(x + 3)}" cy="${f(y + 1)}" rx="${f(s * 0.46)}" ry="${f(s * 0.13)}" ` +
    'fill="#0c4258" fill-opacity=".32"/>' +
    `<clipPath id="${clip}"><path d="M-90 -90H90V0Q0 ${f(s * 0.12)} -90 0Z"/></clipPath>` +
    `<g transform="translate(${f(x)} ${f(y)})"><g clip-path="url(#${clip})">` +
    `${flip ? flipped(body) : body}</g></g>` +
    strokes(`M${f(x - s * 0.42)} ${f(y + 1)}q${f(s * 0.42)} ${f(s * 0.13)} ${f(s * 0.84)} 0`, sea.foam, 2) +
    ring(x, y + 2, s * 0.62, 0.4)
  );
};
export const stands = (x, y, s, recipe, { element }, flip = false) => {
  const body = `<g transform="translate(${f(-s / 2)} ${f(-s)})">${element(recipe, s, s)}</g>`;
  return `<g transform="translate(${f(x)} ${f(y)})">${flip ? flipped(body) : body}</g>`;
};
const raft = (x, y, w) =>
  `<ellipse cx="${f(x + 3)}" cy="${f(y + 9)}" rx="${f(w * 0.56)}" ry="9" ` +
  'fill="#0c4258" fill-opacity=".32"/>' +
  inked(
    [0, 1, 2].map((i) => ({ d: `M${f(x - w / 2)} ${f(y - 8 + i * 6)}h${f(w)}v6h${f(-w)}Z`, fill: wood[i] })),
    1.6,
  ) +
  strokes(
    `M${f(x - w * 0.56)} ${f(y + 13)}h${f(w * 0.5)}M${f(x + w * 0.1)} ${f(y + 14)}h${f(w * 0.42)}`,
    sea.foam,
    1.8,
  );
const pile = (x, y, high) =>
  ring(x, y + 1, 12) +
  inked(
    [
      { d: `M${f(x - 6)} ${f(y)}V${f(y - high)}H${f(x + 6)}V${f(y)}Z`, fill: '#e2b87e' },
      { d: disc(x, y - high, 6, 3), fill: '#f4dcae' },
    ],
    1.5,
  );
const washing = (x, y, fill, d) => put(x, y, 1, inked([{ d, fill }], 1.4));

// Its stick stands at (0, 0).
export const parasol =
  strokes('M0 0V-34', ink, 4) +
  strokes('M0 0V-34', '#f1d9a6', 1.8) +
  inked(
    [
      { d: 'M-28 -26Q0 -56 28 -26Z', fill: '#fbf3dc' },
      { d: 'M-16 -26Q-8 -42 0 -41V-26ZM0 -41Q16 -38 28 -26H14Q10 -36 0 -41Z', fill: '#d9604a' },
    ],
    1.6,
  );

export const guests = [
  // The ducks were here first.
  (t) =>
    swims(56, 76, 42, { icon: 'duck', sticker: 1.2 }, t) +
    [0, 1, 2].map((i) => swims(88 + i * 19, 74 + (i % 2) * 10, 20, { icon: 'duck', sticker: 1 }, t)).join(''),
  // Somebody's washing day.
  () =>
    strokes('M2 48Q75 66 148 48', ink, 3.4) +
    strokes('M2 48Q75 66 148 48', '#f4e4c0', 1.6) +
    washing(32, 56, '#fbf3dc', 'M-15 0L-7 -2H7L15 0L19 13L11 15V30H-11V15L-19 13Z') +
    washing(70, 60, '#c8604a', 'M-11 0H11L13 28H3L0 12L-3 28H-13Z') +
    washing(99, 59, '#fbf3dc', 'M-5 0H5V20L15 24V30H-5Z') +
    washing(123, 54, '#5f9fc4', 'M-5 0H5V20L15 24V30H-5Z') +
    '<path d="M14 97h34M56 98h26M92 97h36" ' +
    'stroke="#fbf3dc" stroke-opacity=".4" stroke-width="4" stroke-linecap="round"/>',
  // Piles are driven; the gull on them has been told.
  (t) =>
    pile(32, 88, 40) +
    pile(58, 92, 28) +
    raft(104, 90, 62) +
    put(
      106,
      89,
      0.37,
      posed('fat_bald-brown_apron-blue', { armL: [-110, -24], armR: [20, -70] }, t.element, {
        holds: put(-16, -48, 0.7, t.element({ draw: 'weapon', kind: 'hammer' }, 60, 120)),
        tilt: -24,
      }),
    ) +
    stands(32, 50, 24, { icon: 'dove', sticker: 1 }, t),
  // It used to be a good boat.
  (t) =>
    `<g transform="rotate(-24 78 80)">${swims(76, 84, 74, { icon: 'canoe', sticker: 1.4 }, t, 0.36)}</g>` +
    [[30, 88, 3], [38, 80, 2], [24, 78, 1.6]].map(([x, y, r]) => ring(x, y, r * 2.4, 0.9)).join('') +
    stands(106, 58, 30, { icon: 'cat', sticker: 1.1 }, t, true),
  // Off duty.
  (t) => raft(76, 86, 74) + stands(66, 90, 46, { icon: 'seal', sticker: 1.3 }, t) + put(98, 86, 1.2, parasol),
  // A regatta of paper boats.
  () =>
    [[34, 66, 0.8, '#fffaf0'], [76, 86, 1.1, '#fbe6a8'], [116, 64, 0.75, '#ffd9cc']]
      .map(
        ([x, y, k, fill]) =>
          `<ellipse cx="${x + 3}" cy="${y + 10 * k}" rx="${f(22 * k)}" ry="${f(6 * k)}" ` +
          'fill="#0c4258" fill-opacity=".3"/>' +
          put(
            x,
            y,
            k,
            inked(
              [
                { d: 'M-11 0L0 -20L11 0Z', fill: mix(fill, '#8a7a9a', 0.14) },
                { d: 'M-23 -5L-11 0H11L23 -5L13 11H-13Z', fill },
              ],
              1.7,
            ),
          ) +
          strokes(`M${f(x - 20 * k)} ${f(y + 12 * k)}q${f(20 * k)} ${f(5 * k)} ${f(40 * k)} 0`, sea.foam, 2),
      )
      .join(''),
  // He says the water is warm.
  (t) =>
    swims(78, 84, 46, { icon: 'otter', sticker: 1.3 }, t, 0.3) +
    swims(32, 66, 20, { icon: 'duck', sticker: 1 }, t) +
    ring(118, 72, 9) +
    inked(
      [
        { d: disc(118, 68, 6), fill: '#d9503c' },
        { d: disc(118, 65, 5.4, 2.6), fill: '#fffaf0' },
      ],
      1.4,
    ),
  // The fish know him by now.
  (t) =>
    pile(58, 78, 32) +
    put(
      60,
      62,
      0.36,
      flipped(
        posed(
          'soldier_beard-gray_shirt-red',
          { legL: [-78, 74], legR: [-70, 70], armL: [-64, -30], armR: [-50, -40], head: -4 },
          t.element,
        ),
      ),
    ) +
    strokes('M74 34L108 24', '#8a5a38', 3) +
    strokes('M108 24V84', '#fff2d8', 1.2) +
    ring(108, 86, 8) +
    inked([{ d: disc(108, 84, 4.4), fill: '#d9503c' }], 1.4) +
    swims(34, 96, 22, { icon: 'fish', sticker: 1 }, t, 0.4),
  // He has right of way.
  (t) =>
    swims(76, 88, 66, { icon: 'turtle', sticker: 1.4 }, t, 0.24) +
    stands(80, 71, 34, { icon: 'cat', sticker: 1.1 }, t) +
    swims(28, 70, 18, { icon: 'duck', sticker: 1 }, t),
  // A choir meets here in the evening.
  (t) =>
    [[36, 80, 30], [78, 94, 36], [116, 72, 28]]
      .map(
        ([x, y, s], i) =>
          `<ellipse cx="${x + 3}" cy="${y + 3}" rx="${s * 0.74}" ry="${s * 0.28}" ` +
          'fill="#0c4258" fill-opacity=".3"/>' +
          inked(
            [
              {
                d:
                  `M${x} ${y}L${f(x + s * 0.66)} ${f(y - s * 0.1)}` +
                  `A${f(s * 0.7)} ${f(s * 0.26)} 0 1 1 ${f(x + s * 0.4)} ${f(y - s * 0.21)}Z`,
                fill: ['#5f9a4f', '#74ab58', '#4f8a52'][i],
              },
            ],
            1.5,
          ) +
          stands(x - 2, y + 3, s * 0.8, { icon: 'frog', sticker: 1 }, t),
      )
      .join(''),
];

// Guests are paler than the player's own ships.
const pale = (body) => `<g opacity=".74">${body}</g>`;
const cork = (x, y, i) => inked([{ d: disc(x, y, 5.4, 4), fill: i % 2 ? '#f0dcb0' : '#cf9468' }], 1.2);

// A boom across the mouth, and a board that has room for two lines of text; neither where a berth is `free`.
function guest({ n, free }, w, h, tools) {
  if (free) return guests[n % guests.length](tools);
  const floats = Array.from({ length: 9 }, (_, i) => {
    const x = 11 + i * 16;
    return cork(x, 103 + 9 * Math.sin((Math.PI * x) / 150), i);
  }).join('');
  return (
    pale(guests[n % guests.length](tools)) +
    '<path d="M0 108Q75 126 150 108" fill="none" stroke="#0c4258" stroke-opacity=".3" stroke-width="5"/>' +
    strokes('M-2 103Q75 121 152 103', ink, 2.6) +
    floats +
    inked(
      [
        { d: 'M24 170h9v16h-9ZM117 170h9v16h-9Z', fill: '#7f5431' },
        { d: 'M5 121L144 119L145 180L4 182Z', fill: '#ecd2a0' },
      ],
      1.8,
    )
  );
}

// --- Ashore ----------------------------------------------------------------------------------------------------------

const lamplight = (x, y, r, id) => {
  const shine = id();
  return (
    `<radialGradient id="${shine}"><stop offset="0" stop-color="#ffe2a0" stop-opacity=".75"/>` +
    '<stop offset=".35" stop-color="#ffc878" stop-opacity=".3"/>' +
    '<stop offset="1" stop-color="#ffb860" stop-opacity="0"/></radialGradient>' +
    `<circle cx="${f(x)}" cy="${f(y)}" r="${f(r)}" fill="url(#${shine})"/>`
  );
};

// A wall of shelves for things: guns, treasures. Cells stand as in the grid of their cards. A `pale` one keeps in the
// background of its page.
const kept = ['cannon_1', 'mortar_1', 'armour_2', 'scatter_1', 'cannon_1', 'chain_1', 'mortar_1'];
// On the back of the shelf is painted what belongs there, so that everybody puts it back: an outline round its shade.
const painted = (x, y, s, look, { id, element }) => {
  const it = id();
  return (
    `<filter id="${it}" x="-.1" y="-.1" width="1.2" height="1.2" color-interpolation-filters="sRGB">` +
    '<feMorphology in="SourceAlpha" operator="dilate" radius="1.6" result="wide"/>' +
    '<feComposite in="wide" in2="SourceAlpha" operator="out" result="edge"/>' +
    '<feFlood flood-color="#f0cf98" flood-opacity=".34"/>' +
    '<feComposite in2="edge" operator="in" result="line"/>' +
    '<feFlood flood-color="#1d0f08" flood-opacity=".2"/>' +
    '<feComposite in2="SourceAlpha" operator="in" result="shade"/>' +
    '<feMerge><feMergeNode in="shade"/><feMergeNode in="line"/></feMerge></filter>' +
    `<g filter="url(#${it})" transform="translate(${f(x - s / 2)} ${f(y - s)})">` +
    `${element({ draw: 'gun', look }, s, s)}</g>`
  );
};

function rack({ columns, rows, cell, gap, doors, spare, pale, guns }, w, h, tools) {
  const { id } = tools;
  const luck = chance('rack');
  const pitch = [cell[0] + gap[0], cell[1] + gap[1]];
  const left = (w - columns * pitch[0]) / 2;
  const top = (h - rows * pitch[1]) / 2;
  const shade = id();
  const back = Array.from({ length: Math.ceil(h / 22) }, (_, i) =>
    rect(
      0,
      i * 22,
      w,
      20.6,
      pale ? mix('#dcb98a', '#c49c69', luck.from(0, 0.7)) : mix('#8a5c38', '#5a371d', luck.from(0.1, 0.4)),
    ),
  ).join('');
  const cells = Array.from({ length: rows }, (_, r) =>
    rect(0, top + r * pitch[1], w, pitch[1], `url(#${shade})`),
  ).join('');
  const shelves = Array.from({ length: rows }, (_, r) => {
    const y = top + (r + 1) * pitch[1] - 9;
    return (
      rect(0, y + 9, w, 9, '#20120a', ' fill-opacity=".35"') +
      rect(-3, y - 2, w + 6, 13, ink) +
      rect(0, y, w, 9, '#c99a63') +
      rect(0, y, w, 2.4, '#f0cf98')
    );
  }).join('');
  const uprights = Array.from({ length: columns + 1 }, (_, c) => {
    const x = left + c * pitch[0];
    return doors
      ? rect(x - 4.6, 0, 9.2, h, ink) + rect(x - 3, 0, 6, h, '#b98650') + rect(x - 3, 0, 1.8, h, '#e6c08a')
      : '';
  }).join('');
  const outlines = Array.from({ length: guns ? rows * columns : 0 }, (_, i) => {
    const [r, c] = [Math.floor(i / columns), i % columns];
    const taken = r === rows - 1 && c > columns - 3; // by the lamp, the cat and the arrow to the next page
    const place = [left + (c + 0.5) * pitch[0], top + (r + 1) * pitch[1] - 9];
    return taken ? '' : painted(...place, 92, kept[i % kept.length], tools);
  }).join('');
  return (
    `<linearGradient id="${shade}" x1="0" y1="0" x2="0" y2="1">` +
    `<stop offset="0" stop-color="#1d0f08" stop-opacity="${pale ? 0.3 : 0.6}"/>` +
    `<stop offset=".5" stop-color="#1d0f08" stop-opacity="${pale ? 0.04 : 0.12}"/>` +
    '<stop offset="1" stop-color="#ffdf9a" stop-opacity=".12"/></linearGradient>' +
    rect(0, 0, w, h, pale ? '#a87d4b' : ink) +
    back +
    cells +
    (spare ? lamplight(w - 200, h - 60, w * 0.62, id) : '') +
    outlines +
    shelves +
    uprights +
    (spare
      ? // clear of the arrow to the next page
        stands(w - 200, h - 9, 74, { icon: 'lamp', sticker: 1.4 }, tools) +
        stands(w - 141, h - 9, 72, { icon: 'cat', sticker: 1.4 }, tools)
      : '')
  );
}

// A slip from above: rails that run into the water on the right. What nobody builds on yet belongs to others.
const idlers = [
  (t) => stands(0, 0, 44, { icon: 'cat', sticker: 1.2 }, t),
  (t) => stands(0, 0, 42, { icon: 'goose', sticker: 1.2 }, t, true),
  (t) => stands(0, 0, 44, { icon: 'seal', sticker: 1.2 }, t),
  (t) => stands(0, 0, 42, { icon: 'crab', sticker: 1.2 }, t),
];
function slip({ n, ready }, w, h, tools) {
  const luck = chance(`slip${n}`);
  const clip = tools.id();
  const shore = w - 62;
  const coast = `M${shore} -9q16 ${h * 0.3} 2 ${h * 0.5}t6 ${h * 0.6}H${w + 9}V-9Z`;
  const sleepers = Array.from({ length: 13 }, (_, i) =>
    inked(
      [{ d: `M${14 + i * 25} ${f(h * 0.2 + luck.from(-2, 2))}h9v${f(h * 0.62)}h-9Z`, fill: luck.of(wood) }],
      1.2,
    ),
  ).join('');
  const rail = (y) => inked([{ d: `M-6 ${f(y)}H${w - 22}v6H-6Z`, fill: '#8a5a33' }], 1.3);
  const grass = Array.from({ length: ready ? 3 : 12 }, () => {
    const [x, y] = [luck.from(8, shore - 14), luck.from(14, h - 4)];
    return strokes(
      `M${f(x)} ${f(y)}l-5 -9M${f(x)} ${f(y)}l1 -12M${f(x)} ${f(y)}l6 -8`,
      luck.of(['#6f9a45', '#86ad55']),
      2.4,
    );
  }).join('');
  const edge = `x="2" y="2" width="${w - 4}" height="${h - 4}" rx="11"`;
  return (
    `<clipPath id="${clip}"><rect ${edge}/></clipPath>` +
    `<g clip-path="url(#${clip})">${rect(0, 0, w, h, ready ? '#ecd3a2' : '#d9c193')}` +
    Array.from(
      { length: 14 },
      () =>
        `<path d="${disc(luck() * w, luck() * h, luck.from(10, 26), luck.from(3, 7))}" ` +
        'fill="#b9935f" fill-opacity=".26"/>',
    ).join('') +
    `<path d="${coast}" fill="${sea.high}"/>` +
    `<path d="${coast}" fill="none" stroke="${sea.foam}" stroke-width="5" stroke-opacity=".9"/>` +
    `${sleepers}${rail(h * 0.28)}${rail(h * 0.66)}${grass}</g>` +
    `<rect ${edge} fill="none" stroke="${ink}" stroke-width="2.6"/>` +
    inked(
      [
        {
          d:
            `M${ready ? 50 : 88} ${h * 0.25}L${w - 44} ${h * 0.23}` +
            `V${h * 0.75}L${ready ? 49 : 87} ${h * 0.77}Z`,
          fill: ready ? '#fff3d2' : '#ecd2a0',
        },
      ],
      1.8,
    ) +
    (ready ? '' : put(44, h * 0.82, Math.min(1.1, h / 62), idlers[n % idlers.length](tools)))
  );
}

// Open water for a whole fleet, seen from above: swell in long rows, light on it, and whoever swims below.
function roads({ zoom }, width, height, { id, element }) {
  const [w, h] = [width / zoom, height / zoom];
  const luck = chance('roads');
  const [deepness, shine] = [id(), id()];
  const swell = Array.from({ length: Math.round(h / 30) }, (_, i) => {
    const y = i * 30 + 12;
    const crest =
      `M-20 ${y}` +
      Array.from(
        { length: 9 },
        () =>
          `q${f(luck.from(18, 26))} ${f(luck.from(-12, -5))} ${f(luck.from(42, 52))} 0` +
          `t${f(luck.from(38, 46))} 0`,
      ).join('');
    return (
      `<path d="${crest}" fill="none" stroke="${i % 2 ? '#8fd6de' : '#17526f'}" ` +
      `stroke-width="${f(luck.from(3, 7))}" stroke-opacity="${i % 2 ? 0.16 : 0.12}" ` +
      `stroke-linecap="round" stroke-dasharray="${f(luck.from(60, 150))} ${f(luck.from(20, 70))}"/>`
    );
  }).join('');
  const patches = Array.from(
    { length: 16 },
    () =>
      `<path d="${disc(luck() * w, luck() * h, luck.from(60, 170), luck.from(24, 60))}" ` +
      `fill="${luck.of(['#6fc6d2', sea.deep, sea.deep])}" fill-opacity=".12"/>`,
  ).join('');
  const swimmer = (kind, x, y, s, turn, alpha) =>
    `<g opacity="${alpha}" transform="translate(${f(x)} ${f(y)}) rotate(${turn}) scale(${s})">` +
    `<g transform="translate(-80 -80)">${element({ draw: 'company', kind }, 160, 160)}</g></g>`;
  return (
    `<linearGradient id="${deepness}" x1="0" y1="0" x2="0.3" y2="1"><stop offset="0" stop-color="#4fb0c4"/>` +
    '<stop offset=".5" stop-color="#2f86a6"/><stop offset="1" stop-color="#1d5f80"/></linearGradient>' +
    `<radialGradient id="${shine}"><stop offset="0" stop-color="#e6fbf2" stop-opacity=".4"/>` +
    '<stop offset="1" stop-color="#e6fbf2" stop-opacity="0"/></radialGradient>' +
    `<g transform="scale(${zoom})">${rect(0, 0, w, h, `url(#${deepness})`)}` +
    patches +
    swimmer('manta', w * 0.26, h * 0.5, 1.5, 62, 0.5) +
    swimmer('manta', w * 0.12, h * 0.86, 0.7, 74, 0.45) +
    swimmer('turtle', w * 0.82, h * 0.49, 0.6, -40, 0.7) +
    swell +
    `<ellipse cx="${f(w * 0.16)}" cy="${f(h * 0.14)}" rx="${f(w * 0.6)}" ry="${f(h * 0.26)}" ` +
    `fill="url(#${shine})"/></g>`
  );
}

const plan = { columns: 4, rows: 2, cell: [150, 188], gap: [6, 8], seed: '', open: false, zoom: 1, spare: 0 };

export const drawings = {
  harbour: { defaults: plan, make: harbour },
  mooring: { defaults: { seed: '', zoom: 1 }, make: mooring },
  berthed: { defaults: { n: 0, free: false }, make: guest },
  bed: { defaults: {}, make: (_, w, h, { id }) => bed(w, h, id) },
  rack: {
    defaults: {
      columns: 5,
      rows: 2,
      cell: [94, 94],
      gap: [12, 8],
      doors: false,
      spare: 0,
      pale: false,
      guns: false,
    },
    make: rack,
  },
  roads: { defaults: { zoom: 1 }, make: roads },
  slip: { defaults: { n: 0, ready: false }, make: slip },
};
