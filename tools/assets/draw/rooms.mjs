// Insides of port buildings: a wall with what belongs there, and a floor to stand on.
import { chance, darker, f, ink, lighter } from './kit.mjs';
import { floor, h, lands, lines, piece, plain, w } from './room-lands.mjs';
import { light, shadow } from './room-light.mjs';
import { court } from './courts.mjs';
import { clockwork, gate, harbour, stall, wonders } from './halls.mjs';
import { bar, taverns } from './taverns.mjs';
import { standIns, things } from './things.mjs';
import { climates, trees } from './nature.mjs';

// In the first land every house has painted its walls in a colour of its own.
const paints = {
  tavern: '#c98a5e',
  office: '#b4ccc8',
  governor: '#b5c48e',
  college: '#b7aed0',
  wharf: '#9dbcca',
  shipyard: '#d2ad7c',
};
const hang = (recipe, x, y, s, element) =>
  `<g transform="translate(${f(x - s / 2)} ${f(y)})">${element(recipe, s, s)}</g>`;

// What stands on a shelf wears the outline; the game's own icons have it already.
const outlined = (recipe) =>
  things[standIns.things[recipe.icon] ?? recipe.icon] ? recipe : { ...recipe, sticker: 2.2 };

// --- Furniture ------------------------------------------------------------------------------------

const spines = ['#a8433a', '#3f6f8f', '#c08a3a', '#6b8a4a', '#7a4a6a', '#8a5a33', '#d8c090'];
// A case of books, `a` wide and b high, that stands on `foot`.
const books = (x, foot, a, b, wood) => {
  const random = chance(`books${x}`);
  const [l, t, rows] = [x - a / 2, foot - b, Math.round(b / 62)];
  const high = (b - 14) / rows;
  let out =
    piece(`M${f(l)} ${f(t)}h${a}v${b}h${-a}Z`, darker(wood, 0.12)) +
    plain(`M${f(l + 8)} ${f(t + 8)}h${a - 16}v${b - 16}h${16 - a}Z`, darker(wood, 0.55)) +
    piece(`M${f(l - 7)} ${f(t - 8)}h${a + 14}v12h${-a - 14}Z`, lighter(wood, 0.1));
  for (let row = 0; row < rows; row++) {
    const shelf = t + 8 + (row + 1) * high - 6;
    for (let at = l + 11; at < l + a - 22;) {
      const [thick, tall] = [random.from(7, 13), high * random.from(0.56, 0.8)];
      if (random() < 0.1) at += random.from(8, 18);
      else
        out +=
          `<path d="M${f(at)} ${f(shelf)}v${f(-tall)}h${f(thick)}v${f(tall)}Z" ` +
          `fill="${random.of(spines)}" stroke="${ink}" stroke-width="1.8"/>` +
          `<path d="M${f(at + 2)} ${f(shelf - tall * 0.76)}h${f(thick - 4)}" ` +
          'stroke="#ffd98a" stroke-width="2"/>';
      at += thick;
    }
    out += plain(`M${f(l + 5)} ${f(shelf)}h${a - 10}v6h${10 - a}Z`, lighter(wood, 0.12));
  }
  return out;
};
// What still has to be stamped today
const forms = (x, foot, wide, n, ribbon) => {
  const random = chance(`forms${x}`);
  let lean = 0;
  return Array.from({ length: n }, (_, i) => {
    lean += random.from(-5, 5.4);
    const [a, y] = [wide * random.from(0.9, 1.06), foot - (i + 1) * 15];
    const l = f(x + lean - a / 2);
    return (
      piece(`M${l} ${y}h${f(a)}v15h${f(-a)}Z`, random.of(['#fbf0d2', '#f0dcae', '#fffaf0', '#e6cf9c'])) +
      (i % 5 === 2 ? plain(`M${f(x + lean - 8)} ${y}h16v15h-16Z`, ribbon) : '')
    );
  }).join('');
};
const carpeted = (colour) =>
  `<ellipse cx="${f(w / 2)}" cy="${f(h * 0.8)}" rx="${f(w * 0.36)}" ry="${f(h * 0.075)}" ` +
  `fill="${colour}" stroke="${ink}" stroke-width="4"/>` +
  `<ellipse cx="${f(w / 2)}" cy="${f(h * 0.8)}" rx="${f(w * 0.31)}" ry="${f(h * 0.06)}" ` +
  'fill="none" stroke="#ffe08a" stroke-width="5" stroke-dasharray="22 12"/>';

// Sails that fill a window of a by b
const becalmed = (a, b) => {
  const sail = (x, y, s, sag) =>
    piece(
      `M${f(x - s / 2)} ${f(y)}H${f(x + s / 2)}` +
        `Q${f(x + s * 0.6)} ${f(y + sag * 0.6)} ${f(x + s * 0.54)} ${f(y + sag)}` +
        `Q${f(x)} ${f(y + sag * 0.8)} ${f(x - s * 0.54)} ${f(y + sag)}` +
        `Q${f(x - s * 0.6)} ${f(y + sag * 0.6)} ${f(x - s / 2)} ${f(y)}Z`,
      '#f3e6c6',
    ) + lines(`M${f(x - s * 0.56)} ${f(y)}h${f(s * 1.12)}`, '#7a5230', 6);
  return (
    lines(`M${f(a * 0.58)} ${-60}V${f(b)}`, '#7a5230', 12) +
    lines(
      `M${f(a * 0.58)} ${-60}L${f(a * 0.02)} ${f(b)}M${f(a * 0.58)} ${-60}L${f(a * 1.1)} ${f(b)}`,
      ink,
      2.4,
    ) +
    sail(a * 0.58, b * 0.1, a * 0.52, b * 0.28) +
    sail(a * 0.58, b * 0.48, a * 0.7, b * 0.4)
  );
};

// --- Rooms ----------------------------------------------------------------------------------------

// What hangs and stands in them: things by their recipes, and windows on the land's own shore; by night one sees
// lanterns on the water.
function furnish(style, element, night, id, lampAt) {
  const { wood, window, lamp: flame } = lands[style];
  const { grass, sky, sea } = night
    ? { grass: '#0b1430', sky: '#1c2e62', sea: '#0e1a42' }
    : { grass: climates[style].grass, sky: lands[style].sky ?? '#9fdcea', sea: '#3d96b5' };
  const panes = [];
  const lights = (X, Y, A, B) =>
    [[-0.36, 0.74, 5], [-0.17, 0.86, 7], [0.1, 0.72, 4.5], [0.21, 0.83, 6.5], [0.38, 0.76, 5]]
      .map(([x, y, r]) => {
        const at = `cx="${f(X + x * A)}" cy="${f(Y + y * B)}"`;
        return (
          `<circle ${at} r="${r * 2}" fill="#ffb347" opacity=".35"/>` +
          `<circle ${at} r="${r * 0.8}" fill="#ffe08a"/>`
        );
      })
      .join('');
  const up = (recipe, x, top, s) => hang(recipe, x, top, s, element);
  const on = (recipe, x, foot, s) =>
    (s > 90 ? shadow(x, foot - s * 0.05, s, lampAt) : '') + up(recipe, x, foot - s, s);
  // Out of the lamp's light
  const near = (recipe, x, foot, s, [r, g, b] = [0.56, 0.46, 0.46]) => {
    const dark = id();
    return (
      `<filter id="${dark}" color-interpolation-filters="sRGB">` +
      `<feColorMatrix values="${r} 0 0 0 0 0 ${g} 0 0 0 0 0 ${b} 0 0 0 0 0 1 0"/></filter>` +
      `<g filter="url(#${dark})">${up(recipe, x, foot - s, s)}</g>`
    );
  };
  const pane = (x, top, A, B, view = '') => {
    const X = x - A / 2;
    const { outline, bars, bar = wood, glass, rim, frame, round } = window;
    const d = outline(A, B);
    const clip = id();
    panes.push({ x, y: top, a: A, b: B, glass, round });
    return (
      `<clipPath id="${clip}"><path d="${d}"/></clipPath><g transform="translate(${f(X)} ${f(top)})">` +
      `<g clip-path="url(#${clip})"><path d="M-40 -60H${f(A + 40)}V${f(B)}H-40Z" fill="${sky}"/>` +
      plain(`M-40 ${f(B * 0.62)}H${f(A + 40)}V${f(B)}H-40Z`, sea) +
      `<path d="M${f(A * 0.1)} ${f(B * 0.63)}q${f(A * 0.2)} ${f(-B * 0.2)} ${f(A * 0.4)} 0Z" ` +
      `fill="${grass}"/>` +
      (night ? '' : trees[climates[style].trees[0]](A * 0.3, B * 0.57, B * 0.4, chance(style))) +
      (glass ?? [])
        .map((c, i) => {
          const [from, high] = i < 2 ? [-0.2, 0.4] : [0.2, 0.3];
          return (
            `<path d="M${f((i % 2) * A * 0.5)} ${f(B * from)}h${f(A / 2)}v${f(B * high)}h${f(-A / 2)}Z" ` +
            `fill="${c}" opacity=".8"/>`
          );
        })
        .join('') +
      `${night ? '' : view}</g></g>${night ? lights(x, top, A, B) : ''}` +
      `<g transform="translate(${f(X)} ${f(top)})">` +
      `<path d="${bars(A, B)}" clip-path="url(#${clip})" fill="none" stroke="${bar}" stroke-width="7"/>` +
      (rim ? `<path d="${d}" fill="none" stroke="${ink}" stroke-width="20"/>` : '') +
      `<path d="${d}" fill="none" stroke="${rim ?? ink}" stroke-width="${rim ? 12 : 5}"/>` +
      `${frame(A, B)}</g>`
    );
  };
  const shelf = (x, y, long, stuff) => {
    const s = Math.min(74, (long / (stuff.length || 1)) * 0.9);
    return (
      stuff
        .map((r, i) => up(outlined(r), x - long / 2 + ((i + 0.5) * long) / stuff.length, y - s, s))
        .join('') +
      `<path d="M${f(x - long / 2 + 10)} ${y + 12}h${f(long - 6)}l-8 14H${f(x - long / 2 + 16)}Z" ` +
      'fill="#1d1208" opacity=".25"/>' +
      `<rect x="${f(x - long / 2 - 8)}" y="${y}" width="${f(long + 16)}" height="12" ` +
      `fill="${wood}" stroke="${ink}" stroke-width="3.4"/>`
    );
  };
  const fronds = (x, foot, s) =>
    [-1, 1, -0.72, 0.76, -0.4, 0.44, 0.04]
      .map((side, i) => {
        const [u, v] = [x + side * s * 0.42, foot - s * (0.78 - Math.abs(side) * 0.34)];
        const leaf =
          `M${f(x)} ${f(foot)}Q${f(x + side * s * 0.06)} ${f(v - s * 0.1)} ${f(u)} ${f(v)}` +
          `Q${f(x + side * s * 0.34)} ${f(foot - s * 0.24)} ${f(x)} ${f(foot)}Z`;
        return piece(leaf, i % 2 ? '#5f9a48' : '#7db457');
      })
      .join('');
  // The land's own tree, such as it is
  const tub = (x, foot, s) =>
    shadow(x, foot - 4, s * 0.5, lampAt) +
    (style === 'fre'
      ? fronds(x, foot - s * 0.26, s)
      : trees[climates[style].trees[0]](x, foot - s * 0.26, s * 0.8, chance(style))) +
    piece(
      `M${x - s * 0.2} ${f(foot - s * 0.3)}h${f(s * 0.4)}l${f(-s * 0.06)} ${f(s * 0.3)}h${f(-s * 0.28)}Z`,
      '#b8694a',
    );
  const lamp = (from = 0) =>
    `<path d="M${lampAt[0]} ${from}V${lampAt[1] - 40}" stroke="${ink}" stroke-width="5"/>` +
    up(flame, lampAt[0], lampAt[1] - 52, 96);
  const counter = (line, high) => bar(line, wood, lampAt, high);
  const desk = (from, to, high) => counter([[from, 852], [to, 852]], high);
  const seen = { id, night, style, panes, lights, grass, sky, sea };
  return { ...lands[style], ...seen, night, element, up, on, near, pane, shelf, tub, lamp, counter, desk };
}

const rooms = {
  // In every second land its clerks sit on the other side.
  office: ({ on, up, pane, desk, rug: cloth, style }) => {
    const side = ['god', 'ice', 'roof'].includes(style) ? (x) => w - x : (x) => x;
    const ends = [side(50), side(500)].sort((a, b) => a - b);
    return (
      (style === 'roof'
        ? clockwork()
        : up({ svg: 'chart.svg', sticker: 3 }, side(202), 320, 259) + pane(side(452), 343, 176, 150)) +
      forms(side(640), floor + 12, 118, 26, cloth ?? '#3f7fa0') +
      forms(side(536), floor + 16, 104, 12, '#b8402f') +
      desk(...ends) +
      on({ icon: 'balance-scale', sticker: 2 }, side(306), 712, 94) +
      on({ icon: 'bell', sticker: 2 }, side(403), 712, 65) +
      carpeted(cloth ?? '#3f7fa0')
    );
  },
  // The ship that has stood before his window for three days
  governor: ({ on, pane, desk, rug: cloth, tub, wood }) =>
    pane(360, 336, 232, 244, becalmed(232, 244)) +
    books(128, floor + 12, 150, 236, wood) +
    tub(576, floor + 22, 210) +
    desk(180, 520, 128) +
    on({ icon: 'scroll', sticker: 2 }, 288, 722, 72) +
    on({ icon: 'candle', sticker: 2 }, 461, 722, 65) +
    carpeted(cloth ?? '#3f8a4a'),
  college: (room) =>
    room.pane(128, 330, 100, 150) +
    books(118, floor + 10, 172, 178, room.wood) +
    books(606, floor + 10, 172, 178, room.wood) +
    wonders[room.style](room) +
    room.desk(202, 518, 100) +
    room.on({ icon: 'alembic', sticker: 2 }, 238, 752, 72) +
    room.on({ icon: 'open-book', sticker: 2 }, 320, 752, 79) +
    carpeted(room.rug ?? '#5f5a9a'),
  market: (room) =>
    room.shelf(216, 461, 266, room.stock.slice(0, 4)) +
    stall(room, 194, '#c43b2f', room.stock.slice(0, 4)) +
    stall(room, 526, room.rug ?? '#3f8fb5', room.stock.slice(6, 10)) +
    room.desk(312, 408, 66) +
    room.on({ icon: 'balance-scale', sticker: 2.6 }, 360, 782, 90),
  // The new ship stands before the gate through which she will leave.
  shipyard: (room) =>
    gate(room, 360, 330, 560, 412, () => '') +
    `<g transform="translate(22 530)">${room.element({ draw: 'stocks' }, 677, 474)}</g>` +
    shadow(562, 1143, 173, lamps.shipyard),
  wharf: (room) =>
    gate(room, 360, 350, 470, 392, harbour(room)) +
    room.on({ draw: 'prop', kind: 'crate' }, 86, 973, 187) +
    room.on(room.keg, 634, 998, 187),
  palace: court,
};

// Nearer than the sun on the floor, which would bleach it
const nearest = {
  shipyard: ({ near, night }) =>
    near({ draw: 'prop', kind: 'logs' }, 562, 1152, 173, night ? [0.38, 0.3, 0.36] : [0.8, 0.7, 0.64]),
};

// What colour the shade of each has: amber among guests, cool by the sea, marble round a throne
const tones = {
  tavern: '#d8ac92',
  office: '#c2bcbc',
  market: '#dcc09c',
  governor: '#bcc2ae',
  college: '#a9b8c6',
  shipyard: '#d9d0c6',
  wharf: '#a8bfce',
  palace: '#c3b0c4',
};

// Where neither names nor cards of the screens hide the lamp
const lamps = {
  office: [312, 250],
  market: [312, 250],
  governor: [560, 266],
  college: [560, 266],
  shipyard: [560, 266],
  wharf: [318, 442],
  palace: [360, 250],
};

function room({ kind, style, night }, { element, fail, id }) {
  if (!climates[style]) fail(`a style is one of ${Object.keys(climates).join(', ')}; not "${style}"`);
  const kinds = ['tavern', ...Object.keys(rooms)];
  if (!kinds.includes(kind)) fail(`a room is one of ${kinds.join(', ')}; not "${kind}"`);
  const { wall, floor: ground, ceiling, wood } = lands[style];
  const random = chance(`${kind}${style}`);
  const { lamp, draw } = kind === 'tavern' ? taverns[style] : { lamp: lamps[kind], draw: rooms[kind] };
  const furniture = furnish(style, element, night, id, lamp);
  return (
    wall[0]((style === 'fre' && paints[kind]) || wall[1], random, ground[1]) +
    ceiling(wood) +
    ground[0](ground[1], random) +
    `<path d="M0 ${f(floor)}H${w}" stroke="${ink}" stroke-width="6"/>` +
    `<rect y="${f(floor)}" width="${w}" height="${f(h * 0.035)}" fill="#1d1208" opacity=".2"/>` +
    draw(furniture) +
    (['tavern', 'palace'].includes(kind) ? '' : furniture.lamp()) +
    light({ lamp, panes: furniture.panes, night, id, tone: tones[kind] }) +
    (nearest[kind]?.(furniture) ?? '')
  );
}

export const drawings = {
  room: {
    defaults: { kind: 'tavern', style: 'fre', night: false },
    make: (values, wide, high, tools) =>
      `<g transform="scale(${wide / w} ${high / h})">${room(values, tools)}</g>`,
  },
};
