// Courts: a throne in the manner of each land, between two windows.
import { darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';
import { floor, h, lines, list, piece, plain, rod, w } from './room-lands.mjs';

const middle = w / 2;
const back = h * 0.45; // of a throne
const bench = (c) => ({
  d: `M${f(w * 0.36)} ${f(floor + 14)}v${f(-h * 0.07)}h${f(w * 0.28)}v${f(h * 0.07)}Z`,
  fill: c,
});
const arch = (grow, c) => ({
  d:
    `M${f(w * (0.43 - grow))} ${f(floor - h * 0.05)}V${f(h * (0.435 - grow / 2))}` +
    `Q${f(w * 0.5)} ${f(h * (0.385 - grow * 1.5))} ${f(w * (0.57 + grow))} ${f(h * (0.435 - grow / 2))}` +
    `V${f(floor - h * 0.05)}Z`,
  fill: c,
});
const around = (n, make) => Array.from({ length: n }, (_, i) => make((i * 2 * Math.PI) / n)).join('');
const paperScreen = (x) =>
  `<rect x="${f(x - 50)}" y="${f(h * 0.37)}" width="100" height="${f(h * 0.17)}" ` +
  `fill="#fff8e4" stroke="${ink}" stroke-width="5"/>` +
  `<path d="${[-25, 0, 25].map((d) => `M${f(x + d)} ${f(h * 0.37)}v${f(h * 0.17)}`).join('')}` +
  `${[1, 2, 3, 4].map((n) => `M${f(x - 50)} ${f(h * (0.37 + n * 0.034))}h100`).join('')}" ` +
  'stroke="#6b4226" stroke-width="4"/>';
const moonSeat = () =>
  `<circle cx="${f(middle)}" cy="${f(back)}" r="112" fill="#d9a93a" stroke="${ink}" stroke-width="4"/>` +
  `<circle cx="${f(middle)}" cy="${f(back)}" r="94" fill="#fff0b8" stroke="${ink}" stroke-width="3.4"/>` +
  [[-34, -30, 15], [38, -46, 10], [52, 14, 17]]
    .map(([a, b, r]) => `<circle cx="${f(middle + a)}" cy="${f(back + b)}" r="${r}" fill="#f0d98c"/>`)
    .join('') +
  inked([bench('#6b3a28')], 4) +
  `<path d="M${f(w * 0.38)} ${f(floor - h * 0.035)}h${f(w * 0.24)}" stroke="#d9a93a" stroke-width="5"/>`;
const iceSeat = () =>
  inked(
    [
      {
        d: poly([
          [middle - 84, floor], [middle - 84, back - 30], [middle - 60, back - 84], [middle - 36, back - 36],
          [middle, back - 122], [middle + 36, back - 36], [middle + 60, back - 84], [middle + 84, back - 30],
          [middle + 84, floor],
        ]),
        fill: '#d3ecf7',
      },
    ],
    4,
  ) +
  inked(
    [
      {
        d: poly([
          [middle - 50, floor], [middle - 50, back - 6], [middle, back - 66], [middle + 50, back - 6],
          [middle + 50, floor],
        ]),
        fill: '#4f8fbc',
      },
    ],
    3.4,
  ) +
  `<path d="M${f(middle - 70)} ${f(back + 60)}V${f(back - 26)}M${f(middle + 70)} ${f(back + 60)}` +
  `V${f(back - 26)}" stroke="#fff" stroke-width="5" stroke-linecap="round"/>` +
  inked([bench('#a9d2e6')], 4);
const sunSeat = () =>
  '<path d="' +
  around(
    16,
    (t) =>
      `M${f(middle + 118 * Math.cos(t))} ${f(back - 40 + 118 * Math.sin(t))}` +
      `L${f(middle + 84 * Math.cos(t + 0.17))} ${f(back - 40 + 84 * Math.sin(t + 0.17))}` +
      `L${f(middle + 84 * Math.cos(t - 0.17))} ${f(back - 40 + 84 * Math.sin(t - 0.17))}Z`,
  ) +
  `" fill="#ffcf4d" stroke="${ink}" stroke-width="3.4" stroke-linejoin="round"/>` +
  `<circle cx="${f(middle)}" cy="${f(back - 40)}" r="84" fill="#ffe08a" stroke="${ink}" stroke-width="4"/>` +
  inked([arch(0.03, '#fffaf0')], 4) +
  inked([arch(0, '#e0b04a')], 3.4) +
  inked([bench('#f4e6c2')], 4);
const goldenSeat = () =>
  inked(
    [
      {
        d:
          `M${f(w * 0.4)} ${f(floor + 14)}V${f(h * 0.42)}` +
          `Q${f(w * 0.5)} ${f(h * 0.34)} ${f(w * 0.6)} ${f(h * 0.42)}V${f(floor + 14)}Z`,
        fill: '#ffcf4d',
      },
      bench('#e0a63c'),
    ],
    4,
  ) + inked([arch(0, '#b8352a')], 3.4);

// The lower half is the cushion. Nobody knows which of the two closes.
const shellSeat = () => {
  const turn = (i) => Math.PI * (0.02 + (0.96 * i) / 7);
  const at = (t, r) => `${f(middle + r * 1.04 * Math.cos(t))} ${f(728 - r * Math.sin(t))}`;
  const lobes = (r) =>
    `M${middle + 50} 756L${at(turn(0), r)}` +
    list(7, (i) => `Q${at(turn(i + 0.5), r * 1.2)} ${at(turn(i + 1), r)}`).join('') +
    `L${middle - 50} 756Z`;
  const rim = `M${middle - 112} 690${'q14 22 28 0'.repeat(8)}`;
  return (
    piece(lobes(186), '#d98f9c') +
    piece(lobes(166), '#f8dcd8') +
    plain(lobes(124), '#fff4ea', 0.8) +
    lines(list(6, (i) => `M${middle} 728L${at(turn(i + 1), 180)}`).join(''), '#e2aeb0', 5) +
    piece(disc(middle, 580, 25), '#fffdf6') +
    plain(disc(middle - 8, 572, 8, 6), '#fff') +
    piece(`${rim}Q${middle + 104} 770 ${middle} 770Q${middle - 104} 770 ${middle - 112} 690Z`, '#e59aa2') +
    rod(rim, '#fff0e6', 6)
  );
};
// The wheel of the ship that lies on her back. The lamp on the seat keeps the place for somebody.
const wheelSeat = ({ on }) => {
  const spokes = list(8, (i) => {
    const t = (i * Math.PI) / 4;
    return `M${middle} 566L${f(middle + 136 * Math.cos(t))} ${f(566 + 136 * Math.sin(t))}`;
  }).join('');
  return (
    rod(spokes, '#b9804a', 10) +
    rod(disc(middle, 566, 98), '#b9804a', 19) +
    lines(disc(middle, 566, 98), '#dba768', 5) +
    piece(disc(middle, 566, 26), '#d9a441') +
    inked([bench('#5c4038')], 4) +
    piece(`M${middle - 88} 664h176l8 22h-192Z`, '#a8352c') +
    on({ glyph: 'old-lantern', colour: '#77737c', sticker: 3 }, middle, 682, 84)
  );
};

// What was the floor is the ceiling, and nobody has taken down the tables.
const tables = ({ up }) => {
  const table = (x, y, s, c) =>
    `<g transform="translate(${x} ${y}) scale(${s})">` +
    piece('M-84 -260h18l10 262h-22ZM84 -260h-18l-10 262h22Z', darker(c, 0.2)) +
    rod('M-72 -96H72', darker(c, 0.1), 10) +
    piece('M-132 0Q0 -34 132 0V20Q0 62 -132 20Z', darker(c, 0.14)) +
    piece('M-132 20Q0 -14 132 20Q0 62 -132 20Z', lighter(c, 0.3)) +
    '</g>';
  const stool = (x, y, c) =>
    piece(`M${x - 30} ${y - 240}h13l4 242h-15ZM${x + 30} ${y - 240}h-13l-4 242h15Z`, darker(c, 0.25)) +
    piece(`M${x - 48} ${y}Q${x} ${y - 14} ${x + 48} ${y}v14Q${x} ${y + 32} ${x - 48} ${y + 14}Z`, c);
  return (
    stool(54, 330, '#a4623f') +
    table(196, 350, 1, '#b0774a') +
    stool(352, 304, '#a4623f') +
    table(544, 366, 1.1, '#b0774a') +
    up({ icon: 'beer-mug', sticker: 2.2, turn: 180 }, 500, 384, 62) +
    up({ icon: 'steaming-bowl', sticker: 2.2, turn: 180 }, 196, 370, 60)
  );
};

const pillar = (x, stone, cap) =>
  `<path d="M${f(x - 30)} ${f(floor + 20)}V${f(h * 0.04)}h60V${f(floor + 20)}Z" fill="${stone}" ` +
  `stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(x - 40)} ${f(h * 0.04)}h80v18h-80ZM${f(x - 40)} ${f(floor + 6)}h80v20h-80Z" ` +
  `fill="${cap}" stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(x - 12)} ${f(h * 0.07)}V${f(floor)}M${f(x + 12)} ${f(h * 0.07)}V${f(floor)}" ` +
  `stroke="${darker(stone, 0.15)}" stroke-width="5"/>`;
const dais = (stone) =>
  [[232, 742, 800], [198, 822, 842], [164, 864, 886]]
    .map(
      ([x, from, to]) =>
        piece(`M${x + 16} ${from}H${w - x - 16}L${w - x} ${to}H${x}Z`, stone) +
        piece(`M${x} ${to}H${w - x}v22H${x}Z`, darker(stone, 0.25)),
    )
    .join('');
const carpet = (cloak) =>
  `<path d="M${f(w * 0.36)} ${f(h + 5)}L${f(w * 0.43)} ${f(floor + 8)}H${f(w * 0.57)}` +
  `L${f(w * 0.64)} ${f(h + 5)}Z" fill="${cloak}" stroke="${ink}" stroke-width="4"/>` +
  `<path d="M${f(w * 0.385)} ${f(h + 5)}L${f(w * 0.445)} ${f(floor + 10)}M${f(w * 0.615)} ${f(h + 5)}` +
  `L${f(w * 0.555)} ${f(floor + 10)}" stroke="#ffd766" stroke-width="5"/>`;
const drapes = (cloak) =>
  `<path d="M${f(w * 0.1)} ${f(h * 0.04)}V${f(h * 0.15)}` +
  [0.233, 0.5, 0.767]
    .map((x) => `Q${f(w * x)} ${f(h * 0.25)} ${f(w * (x + 0.1335))} ${f(h * 0.15)}`)
    .join('') +
  `V${f(h * 0.04)}Z" fill="${cloak}" stroke="${ink}" stroke-width="4"/>` +
  '<path d="' +
  [0.233, 0.5, 0.767]
    .map(
      (x) =>
        `M${f(w * (x - 0.126))} ${f(h * 0.144)}` +
        `Q${f(w * x)} ${f(h * 0.236)} ${f(w * (x + 0.126))} ${f(h * 0.144)}`,
    )
    .join('') +
  '" fill="none" stroke="#ffd766" stroke-width="6"/>';

const courts = {
  fre: { seat: goldenSeat, stone: '#fffaf0', cap: '#ffcf4d', cloak: '#b8352a' },
  jpn: { view: paperScreen, seat: moonSeat, stone: '#c0402f', cap: '#4a2a1c', cloak: '#454a86' },
  ice: { seat: iceSeat, stone: '#9a6b45', cap: '#cfe9f4', cloak: '#3f78a6', plant: 'evergreen-tree' },
  god: { seat: sunSeat, stone: '#fffaf0', cap: '#ffcf4d', cloak: '#d9a93a', plant: 'amphora' },
  reef: {
    view: () => '',
    seat: shellSeat,
    stone: '#e59a86',
    cap: '#fff0e6',
    cloak: '#4fb0aa',
    plant: 'coral',
    candles: '',
  },
  // Here the ceiling was the floor.
  hull: {
    above: tables,
    seat: wheelSeat,
    stone: '#6b4a40',
    cap: '#a8352c',
    cloak: '#a8352c',
    plant: 'anchor',
    candles: 'unlit-candelabra',
  },
};

export function court(room) {
  const {
    seat,
    stone,
    cap,
    cloak,
    plant = 'potted-plant',
    candles = 'lit-candelabra',
    above,
    view,
  } = courts[room.style];
  return (
    (above ? '' : drapes(cloak)) +
    [115, 605].map((x) => pillar(x, stone, cap)).join('') +
    [186, 534].map((x) => (view ? view(x) : room.pane(x, 493, 94, 128))).join('') +
    (above?.(room) ?? '') +
    dais(stone) +
    carpet(cloak) +
    `<g transform="translate(${f(middle * -0.2)} ${f((floor + 14) * -0.2)}) scale(1.2)">${seat(room)}</g>` +
    (candles ? [190, 530] : [])
      .map((x) => room.on({ glyph: candles, colour: '#f0b43c', sticker: 3 }, x, floor + 22, 108))
      .join('') +
    [124, 596].map((x) => room.on({ icon: plant, sticker: 3 }, x, floor + 48, 122)).join('')
  );
}
