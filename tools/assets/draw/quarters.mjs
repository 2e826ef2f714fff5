// Who somebody is shows where he lives: the quarters behind a sailor's large picture. What is still to come is no
// more than a sketch in the ship's own ink.
import {
  barrel,
  chest,
  coil,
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

// Counted from the foot of the picture, which is 240 wide and as high as the tallest page. The lowest 40 lie behind
// the page's own things, a person stands on the left, what he says hangs at 110 to 160 on the right.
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
    `M${x} ${y - h}h${side * 20}q${side * -2} ${h * 0.5} ${side * -12} ${h * 0.66}l${side * 4} ${h * 0.34}h${side * -12}Z`,
    c,
    1.2,
  );
const sword = (x, y, turn) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})">${spar('M0 0V-44', '#e4eaee', 2.6, 1.2)}${line('M-6 0h12M0 0v8', brass, 3)}</g>`;

// What stands on the boards further up, seen on tall pages only.
const boards = (y, things, icon) =>
  shelf(wide / 2, y, 204) + things.map((name, i) => icon(name, 40 + i * 40, y, i % 2 ? 22 : 27)).join('');

const rooms = {
  sail: {
    wall: '#a9553c',
    above: [
      ['books', 'teapot', 'globe-showing-asia-australia', 'trophy', 'books'],
      ['telescope', 'scroll', 'potted-plant', 'crown', 'bell'],
    ],
    inside: (icon, element) =>
      pane(92, -66, 30, 82) +
      pane(128, -66, 30, 82) +
      pane(164, -66, 30, 82) +
      pane(14, -66, 30, 82) +
      pane(50, -66, 30, 82) +
      curtain(2, -62, 94, 1, '#2f6b5a') +
      curtain(238, -62, 94, -1, '#2f6b5a') +
      shape(rect(-4, -66, 248, 8), '#7a3f2a', 1.2) +
      `<g transform="translate(196 -104) rotate(4)">${element({ svg: 'chart.svg' }, 34, 34)}</g>` +
      table(188, -18, 92, 34, '#7a4630') +
      icon('scroll', 160, -54, 20) +
      icon('compass', 182, -54, 18) +
      icon('candle', 212, -53, 30) +
      chest(24, -20),
  },
  land: {
    wall: '#8f6a44',
    above: [
      ['drum', 'crossed-swords', 'rescue-workers-helmet', 'meat-on-bone', 'military-medal'],
      ['bow-and-arrow', 'shield', 'amphora', 'shield', 'axe'],
    ],
    inside: (icon) =>
      pane(98, -92, 38, 54, ['#bfe8d8', '#6aa85a']) +
      shelf(190, -62, 88) +
      times(
        5,
        (i) =>
          spar(`M${156 + i * 17} -36V${-102 - (i % 2) * 6}`, '#d9b57c', 2.2, 1.1) +
          shape(`M${156 + i * 17} ${-116 - (i % 2) * 6}l5 12h-10Z`, '#dfe6ea', 1.1),
      ) +
      sword(36, -112, 38) +
      sword(64, -112, -38) +
      icon('shield', 50, -78, 40) +
      barrel(222, -34, 0.86) +
      icon('drum', 192, -36, 30) +
      coil(166, -36),
  },
  trade: {
    wall: '#a88050',
    above: [
      ['amphora', 'teapot', 'honey-pot', 'pineapple', 'amphora'],
      ['gem-stone', 'money-bag', 'thread', 'jar', 'ledger'],
    ],
    inside: (icon) =>
      pane(104, -88, 40, 56) +
      crate(24, -36, 40) +
      crate(58, -36, 32, '#bb8548') +
      crate(26, -76, 32, '#bb8548') +
      sack(52, -68, '#d9a866') +
      icon('pineapple', 28, -107, 24) +
      table(190, -20, 90, 36, '#7a4630') +
      icon('balance-scale', 178, -58, 36) +
      icon('money-bag', 212, -58, 26) +
      icon('coin', 154, -58, 13),
  },
};

// A thing that stands at x, y.
const thing = (element) => (name, x, y, size) =>
  `<g transform="translate(${f(x - size / 2)} ${f(y - size)})">${element({ icon: name, inked: true }, size, size)}</g>`;

function quarters({ trade }, w, h, { element, fail, id }) {
  const { wall, above, inside } =
    rooms[trade] ?? fail(`a trade is one of ${Object.keys(rooms).join(', ')}; not "${trade}"`);
  const s = w / wide;
  const high = h / s;
  const random = chance(trade);
  const [light, dusk, deep] = [id(), id(), id()];
  const icon = thing(element);
  return (
    `<defs>${halo(light, '#ffe2a0', 0.85)}` +
    `<linearGradient id="${deep}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#2a1608" stop-opacity=".5"/><stop offset=".5" stop-color="#2a1608" stop-opacity=".1"/><stop offset="1" stop-color="#2a1608" stop-opacity=".3"/></linearGradient>` +
    `<radialGradient id="${dusk}" cx=".5" cy=".5" r=".75"><stop offset=".5" stop-color="#1c0e06" stop-opacity="0"/><stop offset="1" stop-color="#1c0e06" stop-opacity=".5"/></radialGradient></defs>` +
    `<g transform="scale(${f(s * 1000) / 1000}) translate(0 ${f(high)})" stroke-linejoin="round" stroke-linecap="round">` +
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
    // beams, and the lamp that hangs from the lowest
    [-186, -262, -338, -414]
      .map(
        (y, i) =>
          shape(rect(-4, y, wide + 8, 13), lighter('#7a4d2b', 0.06), 1.5) +
          (above[i] ? boards(y - 20, above[i], icon) : ''),
      )
      .join('') +
    `<circle cx="206" cy="-144" r="44" fill="url(#${light})"/>` +
    line('M206 -174V-160', ink, 1.6) +
    lantern(206, -160, 1.05) +
    '</g>' +
    `<rect width="${w}" height="${h}" fill="url(#${dusk})"/>`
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
    `<defs><filter id="${wash}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}" color-interpolation-filters="sRGB">` +
    `<feColorMatrix values="0 0 0 0 ${r}  0 0 0 0 ${g}  0 0 0 0 ${b}  -.3 -.59 -.11 1 0"/>` +
    `<feComponentTransfer><feFuncA type="table" tableValues="0 .05 .14 .2 .3 .4 .62 .95 1"/></feComponentTransfer></filter>` +
    `<filter id="${blur}" x="-.2" y="-.2" width="1.4" height="1.4"><feGaussianBlur stdDeviation="${f(m / 2.4)}"/></filter>` +
    `<mask id="${edge}"><rect x="${f(m)}" y="${f(m)}" width="${f(w - 2 * m)}" height="${f(h - 2 * m)}" rx="${f(m)}" fill="#fff" filter="url(#${blur})"/></mask></defs>` +
    `<g mask="url(#${edge})" opacity="${deep}"><g filter="url(#${wash})"><g transform="scale(${fine})">${element(what, w / fine, h / fine)}</g></g></g>`
  );
}

export const drawings = {
  quarters: { defaults: { trade: 'sail' }, make: quarters },
  hammocks: { defaults: {}, make: hammocks },
  sketch: { defaults: { what: '', deep: 0.8, soft: 0.12, tone: '#6a3f1c', fine: 1 }, make: sketch },
};
