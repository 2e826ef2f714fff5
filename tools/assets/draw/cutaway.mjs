// Ships seen from the side and cut open: hull, rigging and sails, the cabins with what moves in them, and the
// sea and sky around. Everything is drawn in hundredths of a world unit and stretched to the sprite's size.
import { plan, room } from './hull-plans.mjs';
import { chance, darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';
import { liveries } from './ship.mjs';

const brass = '#e6b650';
const iron = '#4a4650';
const rope = '#d9c08a';
const timber = '#8a5a33';
export const within = ([x, y, bw, bh], w, h, svg) =>
  `<g transform="scale(${w / bw} ${h / bh}) translate(${-x} ${-y})" ` +
  'stroke-linejoin="round" stroke-linecap="round">' +
  `${svg}</g>`;
export const line = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" ${more}/>`;
export const spar = (d, colour, width, edge = 2.5) => line(d, ink, width + edge * 2) + line(d, colour, width);
export const shape = (d, fill, edge = 1.6) => inked([{ d, fill }], edge);
export const tint = (d, fill, opacity) => `<path d="${d}" fill="${fill}" opacity="${opacity}"/>`;
export const rect = (x, y, w, h) => `M${f(x)} ${f(y)}h${f(w)}v${f(h)}h${f(-w)}Z`;
export const times = (n, each) => Array.from({ length: n }, (_, i) => each(i)).join('');
const fade = (id, stops, to = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" x1="0" y1="0" ${to}>` +
  stops.map(([at, c, a = 1]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${a}"/>`).join('') +
  '</linearGradient>';
export const halo = (id, colour, alpha) =>
  `<radialGradient id="${id}">` +
  `<stop offset="0" stop-color="${colour}" stop-opacity="${alpha}"/>` +
  `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;

// --- Things aboard. They stand on y. Whoever is shown in his quarters has them, too.
export const barrel = (x, y, s = 1) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${s})">` +
  shape('M-11 0Q-17 -17 -11 -34H11Q17 -17 11 0Z', '#b97f45') +
  tint('M4 0Q8 -17 4 -34H11Q17 -17 11 0Z', ink, 0.2) +
  line('M-4 0Q-6 -17 -4 -34M4 0Q6 -17 4 -34', '#7a4d2b', 0.9) +
  `${line('M-13 -8H13M-13 -26H13', iron, 2.6)}</g>`;
export const crate = (x, y, s = 30, c = '#cf9c5c') =>
  shape(rect(x - s / 2, y - s, s, s), c) +
  `<path d="${rect(x - s / 2 + 4, y - s + 4, s - 8, s - 8)}" fill="${darker(c, 0.16)}" ` +
  `stroke="${darker(c, 0.5)}" stroke-width="1"/>` +
  line(`M${x - s / 2 + 5} ${y - 5}L${x + s / 2 - 5} ${y - s + 5}`, lighter(c, 0.12), 3.6);
export const sack = (x, y, c = '#e3cf9f') =>
  shape(
    `M${x - 13} ${y}Q${x - 19} ${y - 16} ${x - 5} ${y - 25}L${x - 8} ${y - 31}H${x + 8}` +
      `L${x + 5} ${y - 25}Q${x + 19} ${y - 16} ${x + 13} ${y}Z`,
    c,
  ) +
  line(`M${x - 5} ${y - 25}h10`, '#a8452a', 2.2) +
  line(`M${x + 6} ${y - 18}q5 7 2 14`, darker(c, 0.25), 1.6);
export const table = (x, y, w, h, c = timber) =>
  shape(rect(x - w / 2 + 4, y - h, 5, h), darker(c, 0.2)) +
  shape(rect(x + w / 2 - 9, y - h, 5, h), darker(c, 0.2)) +
  shape(rect(x - w / 2, y - h - 3, w, 6), lighter(c, 0.12));
export const chest = (x, y) =>
  shape(`M${x - 16} ${y}v-15q0 -10 9 -10h14q9 0 9 10v15Z`, '#8c4a2a') +
  line(`M${x - 9} ${y - 1}v-23M${x + 9} ${y - 1}v-23M${x - 15} ${y - 14}h30`, brass, 2.2) +
  shape(rect(x - 2, y - 16, 4, 6), brass, 0.9);
export const coil = (x, y) =>
  times(3, (i) => spar(`M${x - 11 + i} ${y - 3 - i * 4.6}h${22 - 2 * i}`, rope, 3.4, 1.1));
export const shelf = (x, y, w) => shape(rect(x - w / 2, y, w, 3.5), timber, 1.3);
const view = (d, x, y, w) =>
  `<path d="${d}" fill="#bfe8f5"/><clipPath id="v${f(x)}"><path d="${d}"/></clipPath>` +
  `<path clip-path="url(#v${f(x)})" d="M${x - w} ${y + 3}q${w / 4} -3 ${w / 2} 0t${w / 2} 0` +
  `t${w / 2} 0t${w / 2} 0v40H${x - w}Z" fill="#3f9fc0"/>`;
export const porthole = (x, y) => view(disc(x, y, 12), x, y, 14) + spar(disc(x, y, 12), brass, 3, 1.2);
const cog = (r, teeth, c) =>
  shape(
    poly(
      Array.from({ length: teeth * 4 }, (_, i) => {
        const a = (i / teeth / 4) * 6.283;
        const q = i % 4 < 2 ? r : r - 6;
        return [Math.cos(a) * q, Math.sin(a) * q];
      }),
    ),
    c,
  ) +
  shape(disc(0, 0, r - 13), darker(c, 0.5), 0.9) +
  times(3, (i) => `<g transform="rotate(${i * 60})">${line(`M${12 - r} 0H${r - 12}`, c, 5)}</g>`) +
  shape(disc(0, 0, 4.5), brass, 1.2);
export const lantern = (x, y, s) =>
  `<g transform="translate(${f(x)} ${f(y)}) scale(${s})">` +
  shape('M-7 6L-5 22H5L7 6Z', '#ffe58a', 1.3) +
  tint(disc(0, 15, 2.6, 4.4), '#ff9a2e', 1) +
  shape('M-9 6L0 -1L9 6Z', iron, 1.1) +
  `${shape(rect(-6, 22, 12, 2.4), iron, 1.1)}</g>`;

// --- A cabin: the ship's side from within, with ribs and knees, and what is done there. People stand on y =
// 125.
const walls = {
  CapCabin: '#a9553c',
  KitchenCabin: '#d9b57c',
  SailorCabin: '#c4955e',
  CannonCabin: '#a8683f',
  CargoCabin: '#a88050',
};
function furniture(kind, element) {
  const icon = (name, x, y, s) =>
    `<g transform="translate(${x - s / 2} ${y - s})">${element({ icon: name }, s, s)}</g>`;
  const hammock = (x, y, c) =>
    line(`M${x - 46} ${y - 14}L${x - 34} ${y}M${x + 46} ${y - 14}L${x + 34} ${y}`, ink, 1.5) +
    shape(`M${x - 35} ${y}Q${x} ${y + 12} ${x + 35} ${y}Q${x} ${y + 36} ${x - 35} ${y}Z`, c);
  const random = chance(kind);
  return {
    CapCabin: () =>
      tint(rect(0, 92, 240, 26), '#5a2c1e', 0.75) +
      line('M0 92H240', brass, 1.8) +
      [34, 62]
        .map((x) => {
          const d = `M${x - 11} 82V44q11 -16 22 0V82Z`;
          return (
            view(d, x, 62, 14) +
            line(`M${x} 37V82M${x - 11} 52h22M${x - 11} 68h22`, '#6a4529', 1.2) +
            spar(d, brass, 2, 1.1)
          );
        })
        .join('') +
      shape('M14 22h16q-2 30 -10 44l4 24h-10Z', '#2f6b5a', 1.2) +
      shape('M82 22h-16q2 30 10 44l-4 24h10Z', '#2f6b5a', 1.2) +
      `<g transform="translate(132 28)">${element({ svg: 'chart.svg' }, 46, 46)}</g>` +
      shape(rect(188, 34, 38, 86), '#5f3a20') +
      times(
        3,
        (row) =>
          times(6, (i) => {
            const h = random.from(13, 19);
            return (
              `<path d="${rect(192 + i * 5.1, 58 + row * 24 - h, 4.6, h)}" ` +
              `fill="${random.of(['#b8402f', '#3f86b5', '#e6c27a', '#5f9a48'])}"/>`
            );
          }) + line(`M190 ${59.5 + row * 24}h34`, '#b9804a', 2.4),
      ) +
      shape('M62 124H178L190 138H50Z', '#2f5a86', 1) +
      line('M66 127H174L181 135H59Z', brass, 1.2) +
      table(150, 121, 62, 27, '#7a4630') +
      icon('scroll', 136, 92, 17) +
      icon('candle', 168, 91, 20) +
      icon('compass', 153, 92, 12) +
      chest(34, 123),
    CannonCabin: () =>
      view(rect(190, 62, 36, 32), 208, 78, 20) +
      spar(rect(190, 62, 36, 32), '#b8402f', 3, 1.2) +
      shelf(58, 44, 64) +
      shelf(58, 70, 64) +
      times(
        4,
        (i) =>
          spar(`M${36 + i * 14.5} 30V82`, '#d9b57c', 1.8, 1) +
          shape(disc(36 + i * 14.5, 31, 3.4, 6), i % 2 ? iron : '#f2e8d0', 1),
      ) +
      spar('M140 34L166 60M166 34L140 60', '#dfe6ea', 2.2, 1.1) +
      line('M159 60l7 -7M147 60l-7 -7', brass, 2.6) +
      barrel(26, 123) +
      barrel(52, 121, 0.82) +
      [[76, 0], [86, 0], [96, 0], [81, 1], [91, 1], [86, 2]]
        .map(
          ([x, row]) =>
            shape(disc(x, 116 - row * 8.4, 4.4), iron, 1) +
            tint(disc(x - 1.4, 114.4 - row * 8.4, 1.2), '#fff', 0.5),
        )
        .join(''),
    CargoCabin: () =>
      times(6, (i) => line(`M${150 + i * 14} 20L${188 + (i - 2.5) * 9} 58`, rope, 1)) +
      sack(178, 62, '#d9a866') +
      sack(198, 62) +
      line('M150 20Q188 108 226 20M158 40H218M166 54H210', rope, 1.3) +
      crate(30, 122, 36) +
      crate(67, 122, 34, '#bb8548') +
      crate(33, 85, 30, '#bb8548') +
      crate(64, 87, 26) +
      icon('amphora', 33, 55, 26) +
      icon('pineapple', 64, 61, 20) +
      sack(100, 122) +
      coil(132, 121) +
      barrel(180, 122, 1.05) +
      barrel(212, 123, 1.05) +
      chest(196, 86),
    SailorCabin: () =>
      porthole(168, 50) +
      hammock(62, 42, '#efe2c0') +
      hammock(62, 78, '#cfdde6') +
      line('M190 30Q208 38 228 30', ink, 1) +
      shape('M197 33h9v13l4 3v4h-13Z', '#e0523f', 1) +
      shape('M213 34h9v13l4 3v4h-13Z', '#f7efd8', 1) +
      chest(34, 123) +
      barrel(126, 125, 0.85) +
      icon('beer-mug', 121, 96, 15) +
      icon('game-die', 134, 96, 9) +
      shape(rect(161, 108, 26, 5), timber, 1.3) +
      line('M165 114v10M183 114v10', ink, 3.4) +
      icon('violin', 214, 104, 36),
    KitchenCabin: () =>
      shape('M168 18h52v30l8 14h-68l8 -14Z', '#b5623f') +
      times(3, (i) => line(`M169 ${28 + i * 10}h50`, '#7d3f28', 1)) +
      shape(rect(166, 94, 60, 30), '#b5623f') +
      line('M167 104h58M167 114h58', '#7d3f28', 1) +
      shape('M180 123v-10q16 -16 32 0v10Z', '#2a1a10', 1) +
      shape(rect(163, 91, 66, 4), iron, 1.2) +
      shape('M172 76h34q2 14 -8 14h-18q-10 0 -8 -14Z', iron) +
      spar('M171 76h36', '#f0a92f', 2.4, 1.2) +
      line('M20 26H104', ink, 1.4) +
      icon('garlic', 30, 44, 18) +
      icon('meat-on-bone', 52, 47, 22) +
      icon('onion', 74, 44, 18) +
      icon('carrot', 94, 46, 20) +
      shelf(50, 70, 64) +
      icon('jar', 30, 70, 17) +
      icon('honey-pot', 50, 70, 17) +
      icon('teapot', 70, 70, 17) +
      sack(48, 122) +
      table(48, 123, 68, 26) +
      icon('bread', 30, 95, 17) +
      icon('cheese-wedge', 49, 95, 16) +
      icon('fish', 68, 97, 19),
    EngCabinA: () =>
      spar('M58 120V76M128 120V92M186 116V84', timber, 7, 1.4) +
      spar('M10 76H58M128 92L186 84', iron, 3, 1.2) +
      shape(rect(180, 115, 54, 9), timber) +
      shelf(190, 46, 56) +
      icon('hammer', 176, 46, 18) +
      icon('amphora', 202, 46, 19),
    EngCabinB: () =>
      spar('M22 122L58 76L94 122M104 122L140 76L176 122', timber, 5, 1.4) +
      spar('M10 76H140', iron, 3, 1.2) +
      shape(rect(188, 115, 46, 9), timber) +
      line('M204 18v14', ink, 1.2) +
      icon('banana', 204, 52, 22),
    EngCabinC: () =>
      spar('M204 120V44H236', '#c9862a', 11, 1.6) +
      line('M201 116V42H234', '#f0c070', 2) +
      spar('M195 60h18M195 104h18', iron, 3, 1.2) +
      spar('M60 120V72', timber, 7, 1.4) +
      spar('M10 112H204', '#c9862a', 6, 1.4) +
      shape(rect(118, 109.5, 52, 14), timber) +
      porthole(160, 42),
  }[kind];
}

function cabin({ kind }, w, h, { element, fail, id }) {
  const inside =
    furniture(kind, element) ??
    fail(
      'a cabin is one of CapCabin, CannonCabin, CargoCabin, SailorCabin, KitchenCabin, EngCabinA, ' +
        `EngCabinB, EngCabinC; not "${kind}"`,
    );
  const wall = walls[kind] ?? '#94785a';
  const random = chance(kind);
  const light = id();
  const dusk = id();
  const cut = '#dcae6e';
  return within(
    [0, 0, room.w, room.h],
    w,
    h,
    halo(light, '#ffe9a0', 0.55) +
      fade(dusk, [[0, '#2a1608', 0.55], [0.3, '#2a1608', 0], [1, '#2a1608', 0.1]]) +
      times(
        8,
        (i) =>
          `<path d="${rect(0, i * 15, 240, 15)}" fill="${darker(wall, random.from(0, 0.1))}"/>` +
          line(`M0 ${i * 15}H240M${f(random.from(20, 220))} ${i * 15}v15`, darker(wall, 0.34), 0.9),
      ) +
      [80, 160].map((x) => tint(rect(x - 5, 0, 10, 118), darker(wall, 0.3), 0.55)).join('') +
      `<path d="${rect(0, 118, 240, 32)}" fill="#a8743f"/>` +
      times(11, (i) => line(`M${i * 24} 118L${f(120 + (i * 24 - 120) * 1.22)} 143`, '#7a4d2b', 0.9)) +
      tint(rect(0, 118, 240, 5), ink, 0.25) +
      line('M0 118H240', ink, 1.4) +
      `<path d="${rect(0, 0, 240, 150)}" fill="url(#${dusk})"/>` +
      `<ellipse cx="112" cy="54" rx="120" ry="88" fill="url(#${light})"/>${inside()}` +
      shape('M4 6H34Q12 10 9 36H4Z', timber, 1.2) +
      shape('M236 6H206Q228 10 231 36H236Z', timber, 1.2) +
      `<path d="${rect(0, 0, 240, 150)}${rect(5, 7, 230, 135)}" fill-rule="evenodd" fill="${cut}"/>` +
      line(rect(5, 7, 230, 135), ink, 1.8) +
      times(6, (i) => tint(disc(20 + i * 40, 146.5, 1.2), ink, 0.55)),
  );
}

// --- What moves in the cabins. Each is drawn round its pivot, in a box of [left, top, width, height].
const parts = {
  lamp: [[-14, 0, 28, 42], () => line('M0 0V14', ink, 1.4) + lantern(0, 14, 1)],
  cog: [[-44, -44, 88, 88], () => cog(41, 14, '#d39a58')],
  crank: [
    [-20, -20, 40, 40],
    () =>
      spar(disc(0, 0, 13), '#d39a58', 3, 1.2) +
      spar('M-13 0H13M0 -13V13', '#d39a58', 2, 1) +
      shape(disc(13, 0, 3.6), '#b8402f', 1.2),
  ],
  treadmill: [
    [-44, -44, 88, 88],
    () =>
      times(4, (i) => `<g transform="rotate(${i * 45})">${spar('M-38 0H38', '#b9804a', 2, 0.9)}</g>`) +
      spar(disc(0, 0, 38), '#d39a58', 5, 1.4) +
      times(16, (i) => `<g transform="rotate(${i * 22.5})">${tint(disc(38, 0, 1.3), ink, 1)}</g>`),
  ],
  lever: [
    [-50, -7, 66, 14],
    () =>
      spar('M-44 0H10', '#d39a58', 4, 1.4) +
      spar('M-45 0h9', '#b8402f', 5, 1.3) +
      shape(disc(0, 0, 3.4), brass, 1.2),
  ],
  sleeper: [
    [-38, -24, 76, 46],
    () =>
      shape(disc(-22, -4, 9), '#f2c9a0') +
      shape('M-31 -5q2 -12 15 -7q-12 -1 -11 12Z', '#e0523f', 1) +
      line('M-23 -6q2 2 4 0', ink, 1.1) +
      shape(disc(29, -3, 3.6, 6), '#f2c9a0', 1.2) +
      shape('M-14 -2Q2 -20 25 0Q4 16 -14 6Z', '#3f86b5') +
      line('M-4 -8V6M6 -8V8', '#f7efd8', 2.4) +
      shape('M-35 0Q0 12 35 0Q0 36 -35 0Z', '#cfdde6'),
  ],
  rat: [
    [-18, -14, 36, 16],
    () =>
      line('M-7 -2q-6 1 -9 -5', '#e0a090', 1.3) +
      shape('M-8 0Q-8 -10 2 -9Q8 -8 14 -1Z', '#8d8794', 1.1) +
      shape(disc(5, -9, 2.4), '#e0a090', 0.9) +
      tint(disc(9, -4.4, 0.9), ink, 1),
  ],
  pennant: [
    [-3, -22, 126, 44],
    () =>
      shape('M0 -16Q30 -22 58 -10T120 -6L92 3L116 12Q84 16 56 10T0 16Z', '#fff', 2) +
      tint('M0 6Q28 0 56 4T106 8L116 12Q84 16 56 10T0 16Z', ink, 0.16),
  ],
  socket: [
    [-52, -52, 104, 104],
    () =>
      shape(disc(0, 0, 47), 'url(#brass)', 2.6) +
      shape(disc(0, 0, 39), 'url(#paper)', 1.2) +
      times(8, (i) => `<g transform="rotate(${i * 45 + 22})">${tint(disc(43.4, 0, 1.8), ink, 0.6)}</g>`),
  ],
  fish: [[-24, -10, 48, 20], () => tint('M22 0Q6 -14 -12 -2L-22 -8L-19 0L-22 8L-12 2Q6 14 22 0Z', '#fff', 1)],
};
const fitting = ({ kind }, w, h, { fail }) => {
  const [box, svg] =
    parts[kind] ?? fail(`a fitting is one of ${Object.keys(parts).join(', ')}; not "${kind}"`);
  return within(box, w, h, svg());
};

// The ship's colours, as it wears them at sea.
const livery = (look) => liveries[look.split('_')[1]];
const colours = (look) => {
  const { wood = '#8d5a33', stripe, emblem, flag = '#c43b2f', sail } = livery(look);
  return { wood, paint: stripe ?? emblem ?? flag, cloth: sail, jib: stripe ?? sail };
};

// --- The hull: planks and paint outside, castle, rail and bowsprit; the cabins are laid over its hold.
function hull({ model, look }, w, h, { element, id }) {
  const { left, right, deck, floor, keel, depth, bottom, cabins, hullBox } = plan(model, look);
  const { wood, paint } = colours(look);
  const low = floor + 52;
  const castle = left + room.w;
  const roof = deck - room.h;
  const stem = `C${right + 140} ${f(deck + depth * 0.45)} ${right + 70} ${low} ${keel - 60} ${low}`;
  const stern = `C${left - 70} ${floor + 50} ${left - 44} ${f(deck + depth * 0.6)} ${left - 46} ${deck + 34}`;
  const sheer =
    `M${left - 92} ${roof - 40}Q${left + 40} ${roof - 18} ${castle + 22} ${roof - 20}V${deck - 70}` +
    `Q${castle + 24} ${deck - 34} ${castle + 70} ${deck - 32}H${right - 70}Q${right - 36} ${deck - 34} ` +
    `${right - 28} ${deck - 66}Q${right + 70} ${deck - 68} ${right + 150} ${deck - 92}`;
  const body = `${sheer}${stem}H${-keel + 40}${stern}Q${left - 78} ${deck + 16} ${left - 80} ${deck - 20}Z`;
  const inside = id();
  const round = id();
  const glow = id();
  const strake = (y) => `M${left - 100} ${f(y - 22)}Q${left} ${f(y)} 0 ${f(y)}T${right + 170} ${f(y - 44)}`;
  const rail = (x0, y0, x1, y1, n) =>
    times(n + 1, (i) =>
      spar(`M${f(x0 + ((x1 - x0) * i) / n)} ${f(y0 + ((y1 - y0) * i) / n)}v34`, lighter(wood, 0.3), 4, 2),
    ) + spar(`M${x0 - 4} ${y0}L${x1 + 4} ${y1}`, lighter(wood, 0.15), 6);
  const wheel =
    `<g transform="translate(${castle - 50} ${roof - 66})">` +
    spar('M0 0V46', timber, 9) +
    times(4, (i) => `<g transform="rotate(${i * 45 + 10})">${spar('M-33 0H33', '#d39a58', 3.4, 1.8)}</g>`) +
    spar(disc(0, 0, 23), '#d39a58', 5, 1.8) +
    `${shape(disc(0, 0, 5), brass, 1.8)}</g>`;
  const gallery =
    times(2, (i) => {
      const x = left - 66 + i * 27;
      const y = roof + 34;
      return (
        shape(`M${x} ${y + 58}V${y + 10}q9 -16 18 0V${y + 58}Z`, '#ffe08a', 2.2) +
        line(`M${x} ${y + 22}h18M${x} ${y + 40}h18M${x + 9} ${y + 3}v55`, '#a86f24', 1.5)
      );
    }) + spar(`M${left - 88} ${roof + 106}H${left - 12}M${left - 90} ${roof + 16}H${left - 12}`, brass, 5, 2);
  const figurehead =
    `<g transform="translate(${right + 140} ${deck - 44})">` +
    spar('M-12 56Q34 44 48 6Q52 -16 34 -16Q20 -14 28 0', brass, 11, 3) +
    `${shape('M-4 34Q-8 4 16 -8Q12 10 30 24Q16 38 -4 34Z', '#f5d67e', 2.4)}</g>`;
  return within(
    hullBox,
    w,
    h,
    `<clipPath id="${inside}"><path d="${body}"/></clipPath>` +
      fade(round, [[0, '#fff3c8', 0.16], [0.45, '#2a1608', 0], [1, '#2a1608', 0.4]]) +
      halo(glow, '#fff0a8', 0.8) +
      shape(
        `M${left - 40} ${deck + 60}H${left - 68}L${left - 72} ${f(floor * 0.2)}` +
          `Q${left - 122} ${f(floor * 0.5)} ${left - 108} ${low + 10}H${left - 40}Z`,
        darker(wood, 0.22),
        4,
      ) +
      shape(
        `M${left - 44} 0H0V${low - 20}H${keel}L${keel - 50} ${low + 14}H${left - 40}Z`,
        darker(bottom, 0.34),
        4,
      ) +
      line(`M${left - 96} ${f(floor * 0.55)}h70M${left - 104} ${low - 20}h80`, iron, 8) +
      spar(`M${right + 40} ${deck - 50}L${right + 268} ${deck - 166}`, lighter(wood, 0.15), 13, 3.5) +
      `${line(`M${right + 258} ${deck - 158}L${right + 126} ${deck + 40}`, ink, 2.4)}${wheel}` +
      rail(left - 82, roof - 66, castle + 14, roof - 48, 12) +
      rail(right - 20, deck - 94, right + 132, deck - 114, 6) +
      barrel(castle + 46, deck - 30, 1.15) +
      `<circle cx="${left - 108}" cy="${roof - 84}" r="32" fill="url(#${glow})"/>` +
      spar(
        `M${left - 84} ${roof - 20}Q${left - 110} ${roof - 24} ${left - 108} ${roof - 60}`,
        iron,
        3.4,
        1.6,
      ) +
      `${lantern(left - 108, roof - 112, 2.1)}${figurehead}${shape(body, wood, 4.5)}` +
      `<g clip-path="url(#${inside})">` +
      times(
        Math.ceil((depth + 300) / 24),
        (i) =>
          (i % 3 ? '' : line(strake(roof - 8 + i * 24), lighter(wood, 0.08), 22)) +
          line(strake(roof - 20 + i * 24), darker(wood, 0.36), 2.2),
      ) +
      `<path d="${rect(left - 100, 8, right - left + 300, 400)}" fill="${bottom}" opacity=".86"/>` +
      `${spar(`M${left - 100} 6H${right + 200}`, '#f7efd8', 8, 1.6)}${line(sheer, paint, 56)}` +
      line(strake(deck + 52), darker(wood, 0.55), 13) +
      line(strake(deck + 38), paint, 13) +
      line(strake(deck + 29), brass, 3.4) +
      `<path d="${body}" fill="url(#${round})"/></g>` +
      spar(sheer, brass, 6, 2.6) +
      times(Math.floor((right - castle - 130) / 44), (i) =>
        shape(disc(castle + 96 + i * 44, deck - 18, 3), brass, 1),
      ) +
      `${gallery}<g transform="translate(${right + 26} ${deck + 6}) rotate(8 34 34)">` +
      `${element({ glyph: 'anchor', colour: '#33303a' }, 70, 70)}</g>` +
      inked(
        cabins.map(([x, y]) => ({
          d: rect(x - room.w / 2 - 4, y - room.h / 2 - 3, room.w + 8, room.h + 6),
          fill: '#dcae6e',
        })),
        3,
      ) +
      cabins
        .map(([x, y]) =>
          tint(rect(x - room.w / 2 + 5, y - room.h / 2 + 7, room.w - 10, room.h - 15), '#4a2f1b', 1),
        )
        .join(''),
  );
}

// --- Masts with their shrouds and stays, the jib, and the three-cornered sail over the castle.
function rig({ model, look }, w, h) {
  const { left, right, deck, masts, lateen, rigBox } = plan(model, look);
  const { wood, paint, cloth, jib } = colours(look);
  const fore = masts.at(-1);
  const tip = [right + 262, deck - 164];
  const shrouds = (x, top, foot, spread) =>
    times(4, (i) =>
      line(`M${f(x)} ${f(top)}L${f(x - spread + (i * spread) / 3.6)} ${foot}`, '#4a3420', 2.2),
    ) +
    times(Math.floor((foot - top) / 26), (i) => {
      const y = foot - i * 26;
      const k = (y - top) / (foot - top);
      return line(`M${f(x - spread * k)} ${f(y)}h${f(spread * k * 0.83)}`, '#4a3420', 1.5);
    });
  const mast = (x, top, thick) =>
    spar(`M${f(x)} ${deck}V${f(top)}`, lighter(wood, 0.18), thick, 3) +
    line(`M${f(x + thick / 4)} ${deck}V${f(top)}`, darker(wood, 0.15), thick / 3) +
    shape(disc(x, top - 4, 8), brass, 2.4);
  const nest = (x, y) =>
    shape(`M${f(x - 27)} ${y}h54l-7 28h-40Z`, wood, 3) + line(`M${f(x - 25)} ${y + 7}h50`, brass, 3.4);
  const mizzen = left + 96;
  const peak = deck - room.h - lateen;
  const [jx, jy] = [fore.x + 40, fore.top + 96];
  return within(
    rigBox,
    w,
    h,
    line(
      `M${left - 80} ${deck - 200}${lateen ? `L${mizzen} ${peak + 14}` : ''}` +
        `${masts.map((m) => `L${f(m.x)} ${m.top + 30}`).join('')}L${tip.join(' ')}`,
      '#4a3420',
      2.4,
    ) +
      shape(
        `M${f(jx)} ${jy}L${tip[0] - 14} ${tip[1] - 16}` +
          `Q${right + 170} ${deck - 224} ${right + 70} ${deck - 200}` +
          `Q${f(right + 120)} ${f((jy + deck - 200) / 2)} ${f(jx)} ${jy}Z`,
        jib,
        2.6,
      ) +
      masts
        .map((m) => shrouds(m.x, m.top + 110, deck - 20, 104) + mast(m.x, m.top, 15) + nest(m.x, m.top + 48))
        .join('') +
      (lateen
        ? mast(mizzen, peak, 11) +
          shape(
            `M${left - 96} ${peak + 10}L${mizzen + 120} ${deck - 268}Q${left + 60} ${deck - 284} ` +
              `${left - 56} ${deck - 250}Q${left - 26} ${f(peak + lateen * 0.36)} ${left - 96} ${peak + 10}Z`,
            cloth,
            2.6,
          ) +
          line(
            `M${left - 44} ${deck - 268}Q${left + 60} ${deck - 298} ${mizzen + 78} ${deck - 286}`,
            paint,
            9,
          ) +
          spar(`M${left - 106} ${peak}L${mizzen + 132} ${deck - 258}`, timber, 6)
        : ''),
  );
}

// A square sail under its yard, full of wind, in a livery of ship.mjs. `sign` is painted on it; without one
// it has stripes.
function sail({ sign, livery }, w, h, { element, id, fail }) {
  const dress = liveries[livery] ?? fail(`there is no livery "${livery}"`);
  const stripes = dress.patches?.filter((c) => c !== dress.sail) ?? [dress.stripe];
  const paint = dress.emblem ?? dress.stripe ?? darker(dress.flag ?? dress.sail, 0.3);
  const cloth = 'M-132 10H128Q176 92 150 186Q20 142 -128 186Q-92 96 -132 10Z';
  const inside = id();
  const belly = id();
  const seam = (k) => `M${f(-132 + 260 * k)} 6Q${f(-92 + 268 * k)} 94 ${f(-128 + 278 * k)} 190`;
  return within(
    [-160, 0, 330, 196],
    w,
    h,
    `<clipPath id="${inside}"><path d="${cloth}"/></clipPath>` +
      fade(
        belly,
        [[0, '#7a5a3a', 0.34], [0.35, '#7a5a3a', 0.04], [0.7, '#fff', 0.16], [1, '#7a5a3a', 0.16]],
        'x2="1" y2="0.25"',
      ) +
      shape(cloth, dress.sail, 2.8) +
      `<g clip-path="url(#${inside})">` +
      (sign
        ? line('M-130 174Q20 130 154 174', paint, 11) +
          '<g transform="translate(-32 30)">' +
          `${element({ glyph: sign, colour: paint }, 104, 104)}</g>`
        : stripes[0]
          ? [0.2, 0.5, 0.8]
              .map((k, i) => line(seam(k), stripes[i % stripes.length], 30, 'opacity=".9"'))
              .join('')
          : '') +
      times(6, (i) => line(seam((i + 1) / 7), '#b89c6c', 1.2, 'opacity=".55"')) +
      `<path d="${cloth}" fill="url(#${belly})"/></g>` +
      spar('M-150 9H148', timber, 9, 3) +
      times(7, (i) => line(`M${-120 + i * 40} 3v14`, rope, 3)),
  );
}

// A new hull on the stocks, under its cloth and behind a scaffold: it may become any ship.
function stocks(_, w, h, { id }) {
  const fresh = '#e2b878';
  const inside = id();
  const side = 'M44 120Q50 300 150 350H500Q620 320 650 110Q340 210 44 120Z';
  const ribs = (shift, colour) =>
    times(11, (i) => {
      const x = 84 + i * 52 + shift;
      const k = (x - 345) / 300;
      return spar(
        `M${f(x + k * 22)} ${f(132 - k * k * 44 - shift)}Q${f(x + k * 22)} 290 ${f(x - k * 70)} 346`,
        colour,
        11,
      );
    });
  const prop = (x, lean) => spar(`M${x} 290L${x + lean} 424`, timber, 11);
  const cloth =
    'M52 128Q74 62 190 82Q262 16 348 30Q440 18 500 74Q624 56 642 120Q640 206 596 218Q560 190 520 232' +
    'Q470 262 424 226Q372 272 318 232Q262 266 212 226Q166 250 126 212Q70 214 52 128Z';
  const pole = (x) => spar(`M${x} 26V434`, '#b9804a', 8);
  const walk = (y) => shape(rect(60, y, 560, 13), '#d39a58', 2.6);
  return within(
    [0, 0, 680, 470],
    w,
    h,
    `<clipPath id="${inside}"><path d="${side}"/></clipPath>` +
      tint(disc(345, 420, 300, 34), '#1d1208', 0.25) +
      [170, 290, 410, 500]
        .map(
          (x) =>
            shape(rect(x - 26, 358, 52, 26), '#b9804a', 2.6) + shape(rect(x - 38, 388, 76, 26), timber, 2.6),
        )
        .join('') +
      `${ribs(16, '#a8743f')}${ribs(0, fresh)}<g clip-path="url(#${inside})">` +
      [[224, 270], [252, 430], [280, 680], [308, 680], [336, 680]]
        .map(
          ([y, to], i) =>
            `<path d="M0 ${y - 26}Q${to / 2} ${y + to / 24} ${to} ${y + 8 - (to > 500 ? 34 : 0)}v29` +
            `Q${to / 2} ${y + 29 + to / 24} 0 ${y + 3}Z" fill="${darker('#d39a58', i * 0.05)}" ` +
            `stroke="${ink}" stroke-width="3"/>`,
        )
        .join('') +
      `</g>${spar('M40 56Q44 300 150 350H500Q630 320 654 52', '#b9804a', 17, 3)}` +
      `${spar('M44 122Q340 206 648 112', '#d39a58', 10)}${prop(130, -54)}${prop(330, 10)}` +
      `${prop(560, 56)}${shape(cloth, '#f0e2bf', 3.2)}` +
      line(
        'M190 82Q204 150 170 226M348 30Q340 130 372 246M500 74Q486 150 520 226M262 50Q270 140 262 244' +
          'M596 90Q580 150 594 212',
        '#b99a63',
        3,
      ) +
      spar('M54 150Q340 226 640 142', rope, 4, 1.8) +
      line('M96 262L300 404M584 262L392 404', '#b9804a', 6) +
      `${[96, 242, 584].map(pole).join('')}${walk(256)}${walk(392)}` +
      spar('M418 430L452 150M466 430L492 150', timber, 7) +
      times(6, (i) => spar(`M${f(423 + i * 5)} ${392 - i * 42}h${46 - i}`, '#b9804a', 5, 2)) +
      barrel(230, 446, 1.7) +
      times(9, (i) =>
        line(`M${280 + ((i * 83) % 300)} ${432 + ((i * 37) % 28)}q6 -9 12 0t8 -3`, '#f0d29a', 2.6),
      ),
  );
}

// --- Around the ship. Swells repeat sideways.
const scenery = {
  sky: (w, h, id) =>
    fade(id, [[0, '#2f7fc0'], [0.45, '#6cb9e4'], [0.8, '#c3e8f2'], [1, '#fdf0cf']]) +
    `<rect width="${w}" height="${h}" fill="url(#${id})"/>`,
  deep: (w, h, id) =>
    fade(id, [[0, '#2f9dbd'], [0.3, '#1f7aa3'], [1, '#123f66']]) +
    `<rect width="${w}" height="${h}" fill="url(#${id})"/>`,
  swell: (w, h, id) => {
    const crest = `M${-w / 2} 16${times(4, () => `q${w / 8} 14 ${w / 4} 5t${w / 4} -5`)}`;
    return (
      fade(id, [[0, '#fff', 1], [0.4, '#fff', 1], [1, '#fff', 0]]) +
      `<path d="${crest}V${h}H${-w / 2}Z" fill="url(#${id})"/>`
    );
  },
  foam: (w) =>
    line(`M${-w / 2} 16${times(4, () => `q${w / 8} 14 ${w / 4} 5t${w / 4} -5`)}`, '#fff', 5) +
    times(2, (i) =>
      line(`M${w * (0.1 + i / 2)} 36q14 4 30 1`, '#fff', 3, 'opacity=".5" stroke-linecap="round"'),
    ),
  rays: (w, h, id) =>
    fade(id, [[0, '#dff6f5', 0.3], [1, '#dff6f5', 0]]) +
    [[0.14, 26], [0.3, 12], [0.52, 34], [0.7, 14], [0.9, 24]]
      .map(([x, a]) => `<path d="M${f(w * x)} 0h${a}l${-w * 0.1 + a} ${h}h${-a * 2}Z" fill="url(#${id})"/>`)
      .join(''),
  cloud: (w, h, id) =>
    fade(id, [[0.45, '#fff'], [1, '#d8ecf6']]) +
    `<path transform="scale(${w / 300} ${h / 110})" d="M22 104Q-4 102 6 84Q14 72 40 76Q40 44 78 48` +
    `Q88 4 138 8Q180 10 188 46Q226 34 240 70Q280 64 294 88Q300 104 276 104Z" fill="url(#${id})"/>`,
  coast: (w, h) =>
    `<g transform="scale(${w / 400} ${h / 100})">` +
    '<path d="M0 100Q50 84 84 52Q104 30 126 50Q150 8 182 24Q214 44 240 66Q280 52 316 76' +
    'Q350 92 400 100Z" fill="#8fbfc4"/>' +
    '<path d="M60 100Q120 64 170 76Q220 88 262 74Q310 66 370 100Z" fill="#74b0a8"/>' +
    '<path d="M284 74l3 -34h8l3 34Z" fill="#f7f1e0"/>' +
    '<path d="M285 40l6 -9l6 9Z" fill="#cf7a68"/></g>',
};
const seascape = ({ kind }, w, h, { id, fail }) =>
  (scenery[kind] ?? fail(`a seascape is one of ${Object.keys(scenery).join(', ')}; not "${kind}"`))(
    w,
    h,
    id(),
  );

export const drawings = {
  cabin: { defaults: { kind: 'CapCabin' }, make: cabin },
  fitting: { defaults: { kind: 'lamp' }, make: fitting },
  hull: { defaults: { model: 1, look: 'sloop_green' }, make: hull },
  rig: { defaults: { model: 1, look: 'sloop_green' }, make: rig },
  sail: { defaults: { sign: '', livery: 'white' }, make: sail },
  stocks: { defaults: {}, make: stocks },
  seascape: { defaults: { kind: 'sky' }, make: seascape },
};
