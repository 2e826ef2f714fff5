// Who somebody is shows where he lives: the quarters behind a sailor's large picture. What is still to come is no
// more than a sketch in the ship's own ink.
import {
  barrel,
  chest,
  crate,
  halo,
  lantern,
  line,
  porthole,
  rect,
  sack,
  shape,
  shelf,
  spar,
  table,
  times,
  tint,
} from './cutaway.mjs';
import { chance, darker, disc, f, ink, lighter } from './kit.mjs';

// Counted from the foot of the picture, which is 240 wide. The lowest 40 lie behind the page's own things, a person
// stands on the left, what he says hangs from 103 upwards on the right, his name below 76.
const wide = 240;
const brass = '#e6b650';
const sea = ['#9fdcea', '#3f9fc0'];

const pane = (x, y, w, h, sky = sea) => {
  const d = `M${x} ${y}v${-h + 10}q${w / 2} -16 ${w} 0v${h - 10}Z`;
  return (
    `<path d="${d}" fill="${sky[0]}"/>` +
    `<path d="${rect(x, y - h * 0.36, w, h * 0.36)}" fill="${sky[1]}"/>` +
    line(`M${x + 3} ${y - h * 0.2}h${w * 0.4}M${x + w * 0.5} ${y - h * 0.28}h${w * 0.36}`, '#dff6fa', 1) +
    line(`M${x + w / 2} ${y}V${y - h}M${x} ${y - h * 0.5}h${w}`, '#6a4529', 1.6) +
    spar(d, brass, 2.2, 1.2)
  );
};
const curtain = (x, y, h, side, c) =>
  shape(
    `M${x} ${y - h}h${side * 20}q${side * -2} ${h * 0.5} ${side * -12} ${h * 0.66}` +
      `l${side * 4} ${h * 0.34}h${side * -12}Z`,
    c,
    1.2,
  );
const sword = (x, y, turn) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})">` +
  `${spar('M0 0V-44', '#e4eaee', 2.6, 1.2)}${line('M-6 0h12M0 0v8', brass, 3)}</g>`;

const rooms = {
  sail: {
    wall: '#a9553c',
    inside: (_, element) =>
      pane(92, -66, 30, 82) +
      pane(128, -66, 30, 82) +
      pane(164, -66, 30, 82) +
      pane(14, -66, 30, 82) +
      pane(50, -66, 30, 82) +
      curtain(2, -62, 94, 1, '#2f6b5a') +
      curtain(238, -62, 94, -1, '#2f6b5a') +
      shape(rect(-4, -66, 248, 8), '#7a3f2a', 1.2) +
      `<g transform="translate(196 -104) rotate(4)">${element({ svg: 'chart.svg' }, 34, 34)}</g>` +
      chest(24, -20),
  },
  land: {
    wall: '#8f6a44',
    inside: (icon) =>
      pane(98, -92, 38, 54, ['#bfe8d8', '#6aa85a']) +
      shelf(190, -80, 88) +
      times(
        5,
        (i) =>
          spar(`M${156 + i * 17} -22V${-88 - (i % 2) * 6}`, '#d9b57c', 2.2, 1.1) +
          shape(`M${156 + i * 17} ${-102 - (i % 2) * 6}l5 12h-10Z`, '#dfe6ea', 1.1),
      ) +
      sword(36, -112, 38) +
      sword(64, -112, -38) +
      icon('shield', 50, -78, 40),
  },
  trade: {
    wall: '#a88050',
    inside: (icon) =>
      pane(104, -88, 40, 56) +
      crate(24, -36, 40) +
      crate(58, -36, 32, '#bb8548') +
      crate(26, -76, 32, '#bb8548') +
      sack(52, -68, '#d9a866') +
      icon('pineapple', 28, -107, 24) +
      table(190, -22, 90, 58, '#7a4630') +
      icon('ledger', 164, -83, 18) +
      icon('coin', 186, -83, 11) +
      icon('coin', 195, -83, 11) +
      icon('money-bag', 214, -83, 20),
  },
};

// A thing that stands at x, y.
const thing = (element) => (name, x, y, size) =>
  `<g transform="translate(${f(x - size / 2)} ${f(y - size)})">` +
  `${element({ icon: name, inked: true }, size, size)}</g>`;

function quarters({ trade }, w, h, { element, fail, id }) {
  const { wall, inside } =
    rooms[trade] ?? fail(`a trade is one of ${Object.keys(rooms).join(', ')}; not "${trade}"`);
  const s = w / wide;
  const high = h / s;
  const random = chance(trade);
  const [light, dusk, deep] = [id(), id(), id()];
  const icon = thing(element);
  return (
    `<defs>${halo(light, '#ffe2a0', 0.85)}` +
    `<linearGradient id="${deep}" x1="0" y1="0" x2="0" y2="1">` +
    '<stop offset="0" stop-color="#2a1608" stop-opacity=".5"/>' +
    '<stop offset=".5" stop-color="#2a1608" stop-opacity=".1"/>' +
    '<stop offset="1" stop-color="#2a1608" stop-opacity=".3"/></linearGradient>' +
    `<radialGradient id="${dusk}" cx=".5" cy=".5" r=".75">` +
    '<stop offset=".5" stop-color="#1c0e06" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#1c0e06" stop-opacity=".5"/></radialGradient></defs>' +
    `<g transform="scale(${f(s * 1000) / 1000}) translate(0 ${f(high)})" ` +
    'stroke-linejoin="round" stroke-linecap="round">' +
    times(
      Math.ceil(high / 17),
      (i) =>
        `<path d="${rect(0, -(i + 1) * 17, wide, 17)}" fill="${darker(wall, random.from(0, 0.12))}"/>` +
        line(`M0 ${-i * 17}H${wide}M${f(random.from(20, 220))} ${-i * 17}v-17`, darker(wall, 0.36), 1),
    ) +
    [-0, 86, 172].map((x) => shape(rect(x - 5, -high, 11, high), darker(wall, 0.28), 0.9)).join('') +
    `<path d="${rect(0, -22, wide, 24)}" fill="#9a6a3a"/>${line(`M0 -22H${wide}`, ink, 1.6)}` +
    `<path d="${rect(0, -high, wide, high)}" fill="url(#${deep})"/>` +
    `<ellipse cx="150" cy="-116" rx="150" ry="100" fill="url(#${light})"/>` +
    inside(icon, element) +
    shape(rect(-4, -186, wide + 8, 13), lighter('#7a4d2b', 0.06), 1.5) +
    '</g>' +
    `<rect width="${w}" height="${h}" fill="url(#${dusk})"/>`
  );
}

// --- A page with more room shows him whole, as on a small stage: the floor before his feet, something round behind his
// head (`backing`), his trade beside him and one lamp. A taller page also sees the deck above, and the night.
const floor = -72;
const deck = -252;
const spear = (x, foot, top) =>
  spar(`M${x} ${foot}V${top}`, '#d9b57c', 2.6, 1.2) + shape(`M${x} ${top - 17}l6 15h-12Z`, '#dfe6ea', 1.2);
const rug = (c) =>
  shape(disc(82, -45, 70, 15), c, 1.5) +
  line(disc(82, -45, 62, 11.6), brass, 1.6) +
  line(disc(82, -45, 54, 8.8), lighter(c, 0.16), 1) +
  tint(disc(82, -42, 42, 6), ink, 0.4); // his shadow
// Round things hang at 0, 0 and reach 52 far.
const edge = 52;
const round = (c, r = edge) => `<circle r="${r}" fill="${c}"/>`;
const ring = (r, c, width) => spar(disc(0, 0, r), c, width, 1.3);
const at = (turns, r) => `${f(Math.cos(turns * 6.283) * r)} ${f(Math.sin(turns * 6.283) * r)}`;
const rays = (n, from, to, c, width) =>
  times(n, (i) => line(`M${at(i / n, from)}L${at(i / n, to)}`, c, width));

const stages = {
  // the great stern window, and the chart on which he plans
  sail: {
    wall: '#8a4432',
    cloth: '#2f6b5a',
    behind: (random) =>
      round('#1f3d6b') +
      `<path d="M${at(0.06, edge)}A${edge} ${edge} 0 0 1 ${at(0.44, edge)}Z" fill="#17506e"/>` +
      times(16, () => {
        const [x, y] = at(random.from(0.54, 0.96), random.from(14, 47)).split(' ');
        return `<circle cx="${x}" cy="${y}" r="${f(random.from(0.5, 1.1))}" fill="#fff3c8"/>`;
      }) +
      rays(8, 0, edge, '#6a3f24', 2.4) +
      ring(edge, '#7a4d2b', 6) +
      ring(edge - 4.6, brass, 1.4),
    beside: (icon) =>
      table(180, floor + 2, 84, 26, '#7a4630') +
      icon('globe-showing-asia-australia', 158, floor - 27, 38) +
      icon('compass', 186, floor - 27, 20) +
      icon('books', 208, floor - 27, 24),
  },
  // a shield that has seen much, and what else wards off
  land: {
    wall: '#74502f',
    cloth: '#8c3226',
    behind: () =>
      `<g transform="rotate(-40)">${spear(0, 72, -66)}</g>` + // the other way he speaks
      round('#7c2f27') +
      times(
        4,
        (i) =>
          `<path d="M0 0L${at(i / 4 + 0.06, edge)}A${edge} ${edge} 0 0 1 ${at(i / 4 + 0.19, edge)}Z" ` +
          'fill="#2f4f5e"/>',
      ) +
      ring(edge, '#8f979c', 6) +
      times(12, (i) => `<circle r="1.6" transform="translate(${at(i / 12, edge)})" fill="#e8eef0"/>`),
    beside: (icon) =>
      [142, 156, 170].map((x, i) => spear(x, floor + 2, floor - 66 - (i % 2) * 8)).join('') +
      shape(rect(134, floor - 44, 44, 5), '#8a5a33', 1.3) +
      barrel(211, floor + 4, 1.05) +
      icon('beer-mug', 211, floor - 31, 18) +
      icon('shield', 168, floor + 6, 40),
  },
  // a carpet from far away, and what is weighed, counted and carried
  trade: {
    wall: '#8a6438',
    cloth: '#7a3a5c',
    behind: () =>
      round('#1f5a60') +
      rays(24, edge - 12, edge - 5, '#d9a441', 2) +
      line(disc(0, 0, edge - 14), '#d9a441', 1.6) +
      rays(12, 20, edge - 17, '#2f7a7a', 5) +
      ring(edge, '#b5533a', 5),
    beside: (icon) =>
      table(176, floor + 2, 80, 26, '#7a4630') +
      icon('balance-scale', 160, floor - 27, 44) +
      icon('money-bag', 196, floor - 27, 26) +
      sack(214, floor + 7, '#d9a866') +
      crate(166, floor + 5, 24),
  },
};

// The deck, its rail and whoever can't sleep; shrouds and stars as far up as the page goes.
const above = (high, random, icon) =>
  `<path d="${rect(0, -high, wide, high + deck)}" fill="#182a52"/>` +
  times(60, () => {
    const at = [random.from(2, 238), random.from(-high, deck - 34)].map(f);
    return (
      `<circle cx="${at[0]}" cy="${at[1]}" r="${f(random.from(0.4, 1.1))}" ` +
      `fill="#fff3c8" opacity="${f(random.from(0.4, 0.9))}"/>`
    );
  }) +
  line(
    `M176 ${deck}L204 ${f(-high)}M206 ${deck}L210 ${f(-high)}M236 ${deck}L216 ${f(-high)}`,
    '#0d1630',
    1.8,
  ) +
  times(9, (i) => {
    const y = deck - 34 - i * 15;
    const up = (y - deck) / (-high - deck);
    return line(`M${f(176 + 28 * up)} ${y}H${f(236 - 20 * up)}`, '#0d1630', 1.3);
  }) +
  times(9, (i) => shape(rect(10 + i * 27, deck - 32, 5, 22), '#4a3024', 1.1)) +
  shape(rect(-4, deck - 35, wide + 8, 6), '#5f3d2b', 1.3) +
  icon('cat', 46, deck - 33, 24) +
  shape(rect(-4, deck - 12, wide + 8, 14), '#6e452a', 1.5);

function stage({ trade }, w, h, { element, fail, id }) {
  const { wall, cloth, beside } =
    stages[trade] ?? fail(`a trade is one of ${Object.keys(stages).join(', ')}; not "${trade}"`);
  const s = w / wide;
  const high = h / s;
  const random = chance(`stage ${trade}`);
  const [light, pool, night] = [id(), id(), id()];
  return (
    `<defs>${halo(light, '#ffdc94', 0.9)}${halo(pool, '#ffd688', 0.5)}` +
    `<radialGradient id="${night}" gradientUnits="userSpaceOnUse" cx="140" cy="-150" r="190">` +
    '<stop offset=".3" stop-color="#1c0e0a" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#1c0e0a" stop-opacity=".72"/></radialGradient></defs>' +
    `<g transform="scale(${f(s * 1000) / 1000}) translate(0 ${f(high)})" ` +
    'stroke-linejoin="round" stroke-linecap="round">' +
    times(
      Math.ceil((floor - deck) / 19),
      (i) =>
        `<path d="${rect(0, floor - (i + 1) * 19, wide, 19)}" fill="${darker(wall, random.from(0, 0.1))}"/>` +
        line(
          `M0 ${floor - i * 19}H${wide}M${f(random.from(20, 220))} ${floor - i * 19}v-19`,
          darker(wall, 0.3),
          0.9,
        ),
    ) +
    // the floor runs away from who looks
    `<path d="${rect(0, floor, wide, -floor)}" fill="#9a6438"/>` +
    times(13, (i) => line(`M${120 + (i - 6) * 25} ${floor}L${120 + (i - 6) * 44} 0`, '#6a4022', 1.1)) +
    `<ellipse cx="128" cy="-46" rx="130" ry="34" fill="url(#${pool})"/>` +
    shape(rect(-4, floor - 6, wide + 8, 7), darker(wall, 0.3), 1.2) +
    `<ellipse cx="176" cy="-176" rx="130" ry="104" fill="url(#${pool})"/>` +
    rug(cloth) +
    beside(thing(element)) +
    // a ship's ribs hold the stage
    [-4, wide - 9].map((x) => shape(rect(x, deck, 13, -deck), '#5f3a20', 1.5)).join('') +
    `<path d="${rect(0, deck, wide, -deck)}" fill="url(#${night})"/>` +
    above(high, random, thing(element)) +
    `<circle cx="204" cy="-146" r="52" fill="url(#${light})"/>` +
    spar('M236 -169H204M236 -152Q221 -154 217 -169M204 -169V-161', '#4a4650', 2.2, 1.1) +
    lantern(204, -161, 1.15) +
    '</g>'
  );
}

// What hangs behind his head there.
function backing({ trade }, w, h, { fail }) {
  const { behind } =
    stages[trade] ?? fail(`a trade is one of ${Object.keys(stages).join(', ')}; not "${trade}"`);
  return (
    `<g transform="translate(${w / 2} ${h / 2}) scale(${f(w / 1.44) / 100})" ` +
    'stroke-linejoin="round" stroke-linecap="round">' +
    `${behind(chance(`behind ${trade}`))}<circle r="54" fill="#1c0e0a" opacity=".16"/></g>`
  );
}

// Under deck: hammocks for whoever will still come. The cat has chosen hers.
function hammocks(_, w, h, { element }) {
  const s = w / 240;
  const high = h / s;
  const icon = thing(element);
  const hammock = (x, y, c) =>
    line(`M${x - 34} ${y - 16}L${x - 25} ${y}M${x + 34} ${y - 16}L${x + 25} ${y}`, ink, 1.5) +
    shape(`M${x - 27} ${y}Q${x} ${y + 9} ${x + 27} ${y}Q${x} ${y + 30} ${x - 27} ${y}Z`, c, 1.4);
  const posts = [6, 82, 158, 234];
  return (
    `<g transform="scale(${f(s * 1000) / 1000})" stroke-linejoin="round" stroke-linecap="round">` +
    `<path d="${rect(0, 0, 240, high)}" fill="#e8cfa0"/>` +
    times(Math.ceil(high / 16), (i) => line(`M0 ${i * 16}H240`, '#c9a56c', 0.8)) +
    `<path d="${rect(0, high - 22, 240, 22)}" fill="#c99a60"/>${line(`M0 ${f(high - 22)}H240`, ink, 1.4)}` +
    porthole(120, 24) +
    posts.map((x) => shape(rect(x - 4, 0, 8, high - 22), '#b9854c', 1.4)).join('') +
    posts
      .slice(1)
      .map(
        (x, i) => hammock(x - 38, 34 + (i % 2) * 4, '#fff6dc') + hammock(x - 38, 72 - (i % 2) * 4, '#f4e6c0'),
      )
      .join('') +
    icon('cat', 120, 80, 24) +
    chest(38, high - 16) +
    barrel(196, high - 14, 0.72) +
    icon('beer-mug', 196, high - 38, 13) +
    shape(rect(92, high - 34, 56, 5), '#a8743f', 1.3) +
    line(`M98 ${f(high - 29)}v14M142 ${f(high - 29)}v14`, ink, 3.2) +
    icon('bread', 110, high - 34, 13) +
    icon('teapot', 130, high - 34, 14) +
    '</g>'
  );
}

// Any picture as a wash of ink on the page: `deep` says how dark, `soft` how far its edges fade, `fine` how
// large its strokes are: 0.75 draws for a sprite that is shown larger.
function sketch({ what, deep, soft, tone, fine }, w, h, { element, fail, id }) {
  if (!what) fail('a sketch needs `what` it shows: a recipe');
  const [wash, edge, blur] = [id(), id(), id()];
  const [r, g, b] = [1, 3, 5].map((i) => (parseInt(tone.slice(i, i + 2), 16) / 255).toFixed(3));
  const m = soft * Math.min(w, h);
  return (
    '<defs>' +
    `<filter id="${wash}" filterUnits="userSpaceOnUse" x="0" y="0" ` +
    `width="${w}" height="${h}" color-interpolation-filters="sRGB">` +
    `<feColorMatrix values="0 0 0 0 ${r}  0 0 0 0 ${g}  0 0 0 0 ${b}  -.3 -.59 -.11 1 0"/>` +
    '<feComponentTransfer>' +
    '<feFuncA type="table" tableValues="0 .05 .14 .2 .3 .4 .62 .95 1"/></feComponentTransfer></filter>' +
    `<filter id="${blur}" x="-.2" y="-.2" width="1.4" height="1.4">` +
    `<feGaussianBlur stdDeviation="${f(m / 2.4)}"/></filter>` +
    `<mask id="${edge}">` +
    `<rect x="${f(m)}" y="${f(m)}" width="${f(w - 2 * m)}" height="${f(h - 2 * m)}" rx="${f(m)}" ` +
    `fill="#fff" filter="url(#${blur})"/></mask></defs>` +
    `<g mask="url(#${edge})" opacity="${deep}"><g filter="url(#${wash})"><g transform="scale(${fine})">` +
    `${element(what, w / fine, h / fine)}</g></g></g>`
  );
}

export const drawings = {
  quarters: { defaults: { trade: 'sail' }, make: quarters },
  stage: { defaults: { trade: 'sail' }, make: stage },
  backing: { defaults: { trade: 'sail' }, make: backing },
  hammocks: { defaults: {}, make: hammocks },
  sketch: { defaults: { what: '', deep: 0.8, soft: 0.12, tone: '#6a3f1c', fine: 1 }, make: sketch },
};
