// The cabins of ships that are cut open, with what moves in them, and a ship that is being built. Everything is
// drawn in hundredths of a world unit and stretched to the sprite's size.
import { room } from './hull-plans.mjs';
import { chance, darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';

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
// A paint from one side to the other: [place, colour, how much of it].
export const fade = (id, stops, to = 'x2="0" y2="1"') =>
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
const coil = (x, y) =>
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

// --- A cabin: the ship's side from within, each trade's in its own colour, and what is done there. People stand on
// y = 125.
const walls = {
  CapCabin: '#b0543c',
  KitchenCabin: '#dc9468',
  SailorCabin: '#8fa3b4',
  CannonCabin: '#a39a94',
  CargoCabin: '#a5834f',
  EngCabinA: '#9a9a70',
  EngCabinB: '#8fa078',
  EngCabinC: '#a08f78',
};
function furniture(kind, element) {
  const icon = (name, x, y, s) =>
    `<g transform="translate(${x - s / 2} ${y - s})">${element({ icon: name }, s, s)}</g>`;
  const hammock = (x, y, c) =>
    line(`M${x - 41} 12L${x - 34} ${y}M${x + 41} 12L${x + 34} ${y}`, ink, 1.5) +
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

// A room is a box that one looks into, `wide` and 150 high: its far wall, its sides and the beams above all lie in the
// light of one lamp, and whatever stands before them throws a shadow.
function lamplit({ wall, wide, lamp, random, inside }, id) {
  const [light, dusk, cast, boards, glow, side] = [id(), id(), id(), id(), id(), id()];
  const [near, far] = [15, 112]; // where the far wall begins below the beams, and its foot
  const posts = Array.from({ length: Math.round(wide / 80) - 1 }, (_, i) => (i + 1) * 80);
  const all = rect(0, 0, wide, 150);
  const knee =
    shape(`M4 5H40Q21 12 17 40L13 ${far + 6}H4Z`, '#a06c3c', 1.4) +
    line(`M8 9H34Q18 14 14 40V${far}`, '#d9a765', 1.8, 'opacity=".7"') +
    tint(disc(11, 24, 1.4) + disc(11, 44, 1.4) + disc(22, 11, 1.4), ink, 0.6);
  const seams = (by) =>
    Array.from({ length: Math.round(wide / 20) + 1 }, (_, i) => {
      const x = i * 20 + by;
      return `M${x} 118L${f(wide / 2 + (x - wide / 2) * 1.34)} 143`;
    }).join('');
  return (
    `<defs>${halo(glow, '#ffd27a', 0.62)}` +
    `<radialGradient id="${light}" gradientUnits="userSpaceOnUse" cx="${lamp}" cy="34" r="150">` +
    '<stop offset="0" stop-color="#fffaf0"/><stop offset=".42" stop-color="#fff0d6"/>' +
    '<stop offset=".74" stop-color="#ecccb2"/><stop offset="1" stop-color="#ac8a90"/></radialGradient>' +
    fade(dusk, [[0, '#1c0e18', 0.5], [0.14, '#1c0e18', 0.08], [0.26, '#1c0e18', 0]]) +
    fade(boards, [[0, '#8a5a30'], [0.3, '#b9804a'], [1, '#d39a5c']]) +
    fade(
      side,
      [[0, '#1c0e18', 0.4], [0.08, '#1c0e18', 0], [0.92, '#1c0e18', 0], [1, '#1c0e18', 0.5]],
      'x2="1" y2="0"',
    ) +
    `<filter id="${cast}" x="-.1" y="-.1" width="1.2" height="1.3" color-interpolation-filters="sRGB">` +
    '<feGaussianBlur in="SourceAlpha" stdDeviation="2.6"/><feOffset dx="4" dy="5" result="far"/>' +
    '<feFlood flood-color="#1c0a10" flood-opacity=".55"/>' +
    '<feComposite in2="far" operator="in" result="shade"/>' +
    '<feMerge><feMergeNode in="shade"/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs>' +
    times(
      8,
      (i) =>
        `<path d="${rect(0, i * 15, wide, 15)}" fill="${darker(wall, random.from(0, 0.12))}"/>` +
        line(`M0 ${i * 15}H${wide}M${f(random.from(20, wide - 20))} ${i * 15}v15`, darker(wall, 0.42), 1) +
        line(`M0 ${i * 15 + 1.3}H${wide}`, lighter(wall, 0.3), 0.8, 'opacity=".5"'),
    ) +
    // ribs stand out of the wall
    posts
      .map(
        (x) =>
          tint(rect(x + 5, 0, 7, far + 6), '#1c0a10', 0.22) +
          shape(rect(x - 6, 0, 12, far + 6), lighter(darker(wall, 0.24), 0.04), 0.9) +
          line(`M${x - 3.6} 2V${far + 4}`, lighter(wall, 0.34), 1.3, 'opacity=".6"'),
      )
      .join('') +
    `<path d="${rect(0, 118, wide, 32)}" fill="url(#${boards})"/>` +
    line(seams(0), '#6f4526', 1) +
    line(seams(2), '#f0c48a', 0.7, 'opacity=".5"') +
    tint(rect(0, 118, wide, 4), '#1c0a10', 0.4) +
    line(`M0 118H${wide}`, ink, 1.4) +
    `<g filter="url(#${cast})">${inside}</g>${knee}` +
    `<g transform="translate(${wide} 0) scale(-1 1)">${knee}</g>` +
    // the deck above on its beams
    `<path d="${rect(0, 0, wide, near)}" fill="#7a4d2b"/>` +
    times(
      Math.round(wide / 34),
      (i) =>
        shape(rect(12 + i * 34, 4, 13, near - 5), '#a8743f', 1) +
        tint(rect(20 + i * 34, 5, 4.6, near - 7), '#1c0a10', 0.3),
    ) +
    line(`M0 ${near}H${wide}`, ink, 1.2) +
    tint(rect(0, near, wide, 4), '#1c0a10', 0.24) +
    // what the lamp reaches
    `<path d="${all}" fill="url(#${light})" style="mix-blend-mode:multiply"/>` +
    `<ellipse cx="${lamp}" cy="34" rx="92" ry="74" fill="url(#${glow})" style="mix-blend-mode:screen"/>` +
    `<ellipse cx="${lamp}" cy="134" rx="96" ry="17" ` +
    `fill="url(#${glow})" opacity=".7" style="mix-blend-mode:screen"/>` +
    `<path d="${all}" fill="url(#${dusk})"/><path d="${all}" fill="url(#${side})"/>`
  );
}

const lamps = { EngCabinA: 140, EngCabinB: 99, KitchenCabin: 126, SailorCabin: 130 }; // where its template hangs it
function cabin({ kind }, w, h, { element, fail, id }) {
  const furnish =
    furniture(kind, element) ??
    fail(
      'a cabin is one of CapCabin, CannonCabin, CargoCabin, SailorCabin, KitchenCabin, EngCabinA, ' +
        `EngCabinB, EngCabinC; not "${kind}"`,
    );
  return within(
    [0, 0, room.w, room.h],
    w,
    h,
    lamplit(
      { wall: walls[kind], wide: room.w, lamp: lamps[kind] ?? 112, random: chance(kind), inside: furnish() },
      id,
    ) +
      // the sawn timber round it
      `<path d="${rect(0, 0, 240, 150)}${rect(5, 7, 230, 135)}" fill-rule="evenodd" fill="#d9a765"/>` +
      line('M1 1.4H239M1.2 1V149M4 144H236', '#f6d9a4', 1.5) +
      line('M8 4.6H232M9 147.6H231', '#a8743f', 0.9) +
      line(rect(5, 7, 230, 135), ink, 1.8) +
      times(6, (i) => tint(disc(20 + i * 40, 146.5, 1.2), ink, 0.55)),
  );
}

// A bed is made, the tea is hot: somebody may move in. There is room for a portrait on the left.
function vacancy(_, w, h, { element, id }) {
  const wide = (150 * w) / h;
  const icon = (name, x, y, s) =>
    `<g transform="translate(${x - s / 2} ${y - s})">${element({ icon: name }, s, s)}</g>`;
  const right = wide - 18;
  const inside =
    porthole(150, 50) +
    shelf(right - 62, 50, 116) +
    icon('books', right - 104, 50, 22) +
    icon('potted-plant', right - 74, 50, 24) +
    icon('teapot', right - 44, 50, 19) +
    icon('violin', right - 16, 50, 26) +
    // hooks: one for the coat, one for the hat
    shape(rect(176, 36, 44, 5), timber, 1.2) +
    line('M184 41v5M212 41v5', brass, 2.4) +
    shape('M178 47Q184 42 190 47L195 84Q184 90 173 84Z', '#3f6f9a', 1.5) +
    line('M184 48V86M180 58h1M180 68h1', '#e6b650', 1.6) +
    shape('M202 52Q212 38 222 52Q228 53 230 57Q212 62 194 57Q197 53 202 52Z', '#5a3d2c', 1.5) +
    chest(150, 123) +
    shape(rect(194, 103, 24, 5), timber, 1.3) +
    line('M198 108v14M214 108v14', ink, 3.2) +
    icon('hot-beverage', 206, 104, 17) +
    // the bunk
    shape(rect(right - 128, 98, 130, 26), '#9a6236', 1.6) +
    line(`M${right - 122} 111h118`, '#6d4526', 1.4) +
    shape(`M${right - 126} 99V88Q${right - 64} 80 ${right} 88V99Z`, '#fbf3dc', 1.6) +
    shape(
      `M${right - 84} 100V85Q${right - 40} 78 ${right} 86V106Q${right - 40} 110 ${right - 84} 106Z`,
      '#b8503c',
      1.6,
    ) +
    shape(`M${right - 84} 106V85l-13 2q-4 11 0 20Z`, '#f7e6c4', 1.4) +
    line(`M${right - 64} 84V107M${right - 40} 82V108`, '#f0c45a', 3) +
    shape(
      `M${right - 124} 90Q${right - 126} 77 ${right - 112} 78` +
        `H${right - 102}Q${right - 96} 84 ${right - 100} 91Z`,
      '#fffaf0',
      1.5,
    ) +
    shape(rect(right - 133, 74, 6, 50), '#7a4d2b', 1.5) +
    icon('cat', right - 28, 89, 27);
  return within(
    [0, 0, wide, 150],
    w,
    h,
    lamplit({ wall: '#b98455', wide, lamp: 246, random: chance('vacancy'), inside }, id) +
      line('M246 14V24', ink, 1.4) +
      lantern(246, 24, 1.1),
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

export const drawings = {
  cabin: { defaults: { kind: 'CapCabin' }, make: cabin },
  vacancy: { defaults: {}, make: vacancy },
  fitting: { defaults: { kind: 'lamp' }, make: fitting },
  stocks: { defaults: {}, make: stocks },
};
