// What the rooms of each land are built of, and what stands and hangs in them: the table `lands`.
import { darker, disc, f, ink, lighter, mix } from './kit.mjs';

// Rooms are drawn as large as a whole screen, and places in them are shares of it. A taller screen shows 0.1
// to 0.9 of the width: what must not be cut stands within.
export const w = 720;
export const h = 1280;
export const floor = h * 0.58;

export const list = (n, make) => Array.from({ length: n }, (_, i) => make(i));
export const lines = (d, colour, wide) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round" ` +
  'stroke-linejoin="round"/>';
// A line as thick as a pole or a rope, inked on both sides
export const rod = (d, colour, wide) => lines(d, ink, wide + 7) + lines(d, colour, wide);
// Light and shade on a piece have no line of their own.
export const plain = (d, fill, alpha) =>
  `<path d="${d}" fill="${fill}"${alpha ? ` opacity="${alpha}"` : ''}/>`;
export const piece = (d, fill, line = ink) =>
  `<path d="${d}" fill="${fill}" stroke="${line}" stroke-width="3.6" stroke-linejoin="round"/>`;
const area = (y, high, colour) => `<rect y="${f(y)}" width="${w}" height="${f(high)}" fill="${colour}"/>`;

// --- Walls: quiet, for letters and people stand before them ----------------------------------------------

const rows = (n, make) => list(n, (i) => make((i * floor) / n, floor / n)).join('');
const walls = {
  planks: (c, random, below) =>
    area(0, floor, c) +
    lines(
      rows(7, (y, s) => `M0 ${f(y)}H${w}` + list(3, () => `M${f(random() * w)} ${f(y)}v${f(s)}`).join('')),
      darker(c, 0.28),
      2.2,
    ) +
    piece(`M0 ${f(floor - h * 0.12)}H${w}V${floor}H0Z`, mix(c, below, 0.55)) +
    lines(
      list(
        7,
        (i) =>
          `M${f((i * w) / 7 + 12)} ${f(floor - h * 0.107)}` +
          `h${f(w / 7 - 24)}v${f(h * 0.093)}h${f(24 - w / 7)}Z`,
      ).join(''),
      darker(mix(c, below, 0.55), 0.25),
      4,
    ),
  canes: (c, random) =>
    area(0, floor, c) +
    lines(list(20, (i) => `M${i * 36} 0V${f(floor)}`).join(''), darker(c, 0.3), 3) +
    lines(list(20, (i) => `M${i * 36 + 11} 0V${f(floor)}`).join(''), lighter(c, 0.22), 6) +
    lines(
      list(60, (i) => `M${(i % 20) * 36 + 3} ${f(((i / 20) | 0) * 250 + random() * 230)}h30`).join(''),
      darker(c, 0.34),
      4,
    ),
  marble: (c, random) =>
    area(0, floor, c) +
    lines(
      rows(
        5,
        (y, s) =>
          `M0 ${f(y)}H${w}` +
          list(4, (i) => `M${f(((i + (y % 2 ? 0.5 : 0)) * w) / 3.5)} ${f(y)}v${f(s)}`).join(''),
      ),
      darker(c, 0.12),
      3,
    ) +
    lines(
      list(9, () => `M${f(random() * w)} ${f(random() * floor)}q30 18 44 46t40 30`).join(''),
      darker(c, 0.09),
      3,
    ) +
    area(h * 0.45, 46, '#6fa6c4') +
    lines(`M0 ${h * 0.45}H${w}M0 ${h * 0.45 + 46}H${w}`, '#d9a93a', 6) +
    lines(list(16, (i) => `M${i * 46} ${h * 0.45 + 34}v-22h30v22h-16v-11`).join(''), '#fff6dc', 4.4),
  logs: (c) =>
    rows(
      12,
      (y, s) =>
        area(y, s, c) +
        area(y + s * 0.12, s * 0.26, lighter(c, 0.2)) +
        area(y + s * 0.76, s * 0.24, darker(c, 0.16)),
    ) +
    lines(
      rows(12, (y) => `M0 ${f(y)}H${w}`),
      darker(c, 0.5),
      3.4,
    ),
  paper: (c) =>
    area(0, floor, c) +
    lines(list(6, (i) => `M${i * 144} 0V${f(floor)}`).join('') + `M0 ${h * 0.245}H${w}`, '#c48f6c', 9) +
    lines(
      list(5, (i) => `M${i * 144 + 72} 0V${h * 0.245}`).join('') + `M0 ${h * 0.12}H${w}M0 ${h * 0.18}H${w}`,
      '#d9b892',
      4,
    ),
  strakes: (c) =>
    area(0, floor, c) +
    lines(
      rows(11, (y) => `M0 ${f(y)}Q${w / 2} ${f(y + 26)} ${w} ${f(y)}`),
      darker(c, 0.3),
      3.4,
    ),
  scales: (c) =>
    area(0, floor, c) +
    lines(
      list(12, (j) => list(10, (i) => `M${(i - (j % 2) / 2) * 80} ${j * 62}a40 52 0 0 0 80 0`).join('')).join(
        '',
      ),
      darker(c, 0.16),
      3.4,
    ),
  bricks: (c, random) =>
    area(0, floor, c) +
    lines(
      rows(
        16,
        (y, s) =>
          `M0 ${f(y)}H${w}` + list(8, (i) => `M${f((i + random() * 0.3) * 96)} ${f(y)}v${f(s)}`).join(''),
      ),
      darker(c, 0.2),
      2.6,
    ) +
    // As high as the water once stood
    `<path d="M0 ${h * 0.43}${'q30 -16 60 0t60 0'.repeat(6)}V${floor}H0Z" fill="#3f7468" opacity=".42"/>`,
};

// --- Ceilings: they come down to where the bars and names of the screen end ---------------------------------

const ceil = 236;
// Boards or beams that run towards the wall.
const joists = (n, colour, wide) =>
  lines(
    list(n + 1, (i) => `M${f(w * (0.5 + (i / n - 0.5) * 1.7))} 0L${f((i * w) / n)} ${ceil}`).join(''),
    colour,
    wide,
  );
const slope = `M-9 -9H${w + 9}V396L${w / 2} 200L-9 396Z`;
const rafters = (wood) => rod(`M-20 400L${w / 2} 204L${w + 20} 400`, wood, 26);
// Below a ship turned over, her ribs meet at the keel.
const ribs = (wood) =>
  [0.16, 0.31, 0.46]
    .map((x) => {
      const [l, r] = [w * (0.5 - x), w * (0.5 + x)];
      const d = `M${f(l)} ${floor}Q${f(l)} 154 ${w / 2} 40Q${f(r)} 154 ${f(r)} ${floor}`;
      return rod(d, wood, 16);
    })
    .join('');
const ceilings = {
  beams: (wood) =>
    piece(`M-9 -9H${w + 9}V${ceil}H-9Z`, darker(wood, 0.45)) +
    joists(8, darker(wood, 0.62), 5) +
    piece(
      `M0 ${ceil}V430L20 430Q30 300 150 ${ceil}Z` +
        `M${w} ${ceil}V430L${w - 20} 430Q${w - 30} 300 ${w - 150} ${ceil}Z`,
      darker(wood, 0.12),
    ) +
    piece(`M-9 ${ceil - 14}H${w + 9}V${ceil + 16}H-9Z`, wood),
  thatch: (wood) =>
    piece(`M-9 -9H${w + 9}V${ceil}${'l-20 34l-20 -34'.repeat(19)}Z`, '#c9a04e') +
    joists(26, '#a37c36', 4) +
    rod(`M0 ${ceil - 44}H${w}`, wood, 14),
  vault: () => {
    const edge = `V400Q${w - 8} 244 ${w - 150} 220Q${w / 2} 198 150 220Q8 244 0 400`;
    return (
      piece(`M0 -9H${w}${edge}Z`, '#8fb4cc') +
      lines(
        list(7, (i) => `M${f(w * (0.5 + (i / 6 - 0.5) * 1.8))} 0L${f(70 + i * 97)} 226`).join(''),
        '#e8d9a8',
        7,
      ) +
      [[120, 150], [230, 180], [350, 150], [480, 182], [600, 152], [410, 100], [180, 96]]
        .map(([x, y]) => `<path d="M${x} ${y - 9}l3 6l6 3l-6 3l-3 6l-3 -6l-6 -3l6 -3Z" fill="#fff3c4"/>`)
        .join('') +
      rod(`M${w} -9${edge}`, '#fffaf0', 22) +
      lines(`M${w} -9${edge}`, '#d9a93a', 5)
    );
  },
  logs: (wood) =>
    piece(slope, darker(wood, 0.4)) +
    lines(
      list(9, (i) => `M${i * 90} -9V${400 - (180 - Math.abs(i * 45 - 180)) * 1.09}`).join(''),
      darker(wood, 0.6),
      5,
    ) +
    rafters(wood),
  coffers: (wood) =>
    piece(`M-9 -9H${w + 9}V${ceil}H-9Z`, '#a5744a') +
    joists(7, '#6b3f28', 9) +
    lines(`M0 60H${w}M0 124H${w}M0 184H${w}`, '#6b3f28', 8) +
    piece(`M-9 ${ceil - 12}H${w + 9}V${ceil + 12}Q${w / 2} ${ceil + 30} -9 ${ceil + 12}Z`, wood),
  ribs: () => ribs('#8a5a33'),
  // It was the floor, and the carpet has been nailed down well.
  deck: (wood) =>
    piece(`M-9 -9H${w + 9}V${ceil}H-9Z`, '#5c464a') +
    joists(14, '#3f2e34', 5) +
    piece(disc(w / 2, 150, 250, 50), '#a8352c') +
    lines(disc(w / 2, 150, 222, 40), '#ffe08a', 4) +
    piece(`M-9 ${ceil - 12}H${w + 9}V${ceil + 14}H-9Z`, wood),
  coral: () => {
    const edge = [400, 330, 280, 252, 236, 226, 230, 244, 262, 300, 352, 420]
      .map((y, i) => `A38 34 0 0 0 ${f((i + 1) * 60)} ${y}`)
      .join('');
    return (
      piece(`M${w} -9H0V420${edge}Z`, '#d98f84') +
      list(
        26,
        (i) =>
          `<circle cx="${(i * 173) % w}" cy="${60 + ((i * 61) % 150)}" r="${5 + (i % 3) * 3}" ` +
          'fill="#c2766e"/>',
      ).join('')
    );
  },
  // A slate is missing, and it rains in.
  slates: (wood) =>
    piece(slope, '#566269') +
    lines(
      list(
        7,
        (i) => `M0 ${i * 56}H${w}` + list(10, (j) => `M${j * 76 + (i % 2) * 38} ${i * 56}v56`).join(''),
      ).join(''),
      '#3f4a50',
      4,
    ) +
    piece('M584 266h54v40h-26v14l-28 -14Z', '#cfeaf0') +
    rafters(wood),
};

// --- Floors -----------------------------------------------------------------------------------------------

// A place on the floor: u across, a board is 1 wide and the middle 0; v from the wall to the player.
const spot = (u, v) => `${f(w * (0.5 + u * (0.075 + 0.085 * v)))} ${f(floor + (h - floor) * v)}`;
const deep = [0, 0.09, 0.21, 0.37, 0.58, 0.84, 1.2];
const ground = (c) => area(floor, h - floor, c);
const slabs = (wide, second, joint, line) => (c) =>
  ground(c) +
  deep
    .slice(1)
    .map((v, j) =>
      list(Math.ceil(20 / wide), (i) => {
        const u = (i - Math.ceil(10 / wide)) * wide;
        return (
          `<path d="M${spot(u, deep[j])}L${spot(u + wide, deep[j])}L${spot(u + wide, v)}L${spot(u, v)}Z" ` +
          `fill="${(i + j) % 2 ? c : second}" stroke="${joint}" stroke-width="${line}"/>`
        );
      }).join(''),
    )
    .join('');
const floors = {
  boards: (c, random) =>
    ground(c) +
    lines(
      list(19, (i) => {
        const cuts = [random.from(0.1, 0.45), random.from(0.55, 0.95)];
        const ends = cuts.map((v) => `M${spot(i - 9, v)}L${spot(i - 8, v)}`);
        return `M${spot(i - 9, 0)}L${spot(i - 9, 1)}${ends.join('')}`;
      }).join(''),
      darker(c, 0.26),
      3.2,
    ),
  canes: (c) =>
    ground(c) +
    lines(
      list(15, (i) => `M0 ${f(floor + (h - floor) * (i / 15) ** 1.5)}H${w}`).join(''),
      darker(c, 0.3),
      3.4,
    ) +
    lines(
      list(15, (i) => `M0 ${f(floor + 8 + (h - floor) * (i / 15) ** 1.5)}H${w}`).join(''),
      lighter(c, 0.2),
      4,
    ),
  marble: slabs(2, '#bdd2d4', '#9a9684', 2.4),
  mats: slabs(4, '#d8c684', '#5f7a4a', 9),
  slates: slabs(2.5, '#7c8a90', '#4f5c62', 4),
  stones: (c, random) =>
    ground(darker(c, 0.3)) +
    list(13, (j) => {
      const v = (j / 12) ** 1.5;
      const r = 22 + 34 * v;
      return list(Math.ceil(w / r / 1.9) + 1, (i) => {
        const tone = random.of([c, lighter(c, 0.25), darker(c, 0.12), '#aab4b2', '#c4ab94']);
        const at = disc(
          (i + (j % 2) / 2) * r * 1.9,
          floor + (h - floor) * v + r * 0.4,
          r * random.from(0.86, 1),
          r * 0.56,
        );
        return `<path d="${at}" fill="${tone}" stroke="${darker(c, 0.5)}" stroke-width="3"/>`;
      }).join('');
    }).join(''),
  sand: (c, random) =>
    ground(c) +
    lines(
      list(
        26,
        () => `M${f(random.from(-0.1, 0.9) * w)} ${f(random.from(floor + 20, h))}q34 -14 68 0t68 0`,
      ).join(''),
      darker(c, 0.14),
      5,
    ),
};

// --- Windows of A by B: their outline, and what divides them ------------------------------------------------

const rounded = (A, B, r = Math.min(A, B) / 2) => {
  const turn = (x, y) => `A${f(r)} ${f(r)} 0 0 1 ${f(x)} ${f(y)}`;
  return (
    `M${f(r)} 0H${f(A - r)}${turn(A, r)}V${f(B - r)}${turn(A - r, B)}` +
    `H${f(r)}${turn(0, B - r)}V${f(r)}${turn(r, 0)}Z`
  );
};
const cross = (A, B) => `M${f(A / 2)} ${f(-B)}V${f(B)}M0 ${f(B / 2)}H${f(A)}`;
const sill =
  (c, more = () => '') =>
  (A, B) =>
    piece(`M-8 ${f(B)}H${f(A + 8)}v12H-8Z`, c) + more(A, B);
const windows = {
  sash: { outline: (A, B) => rounded(A, B, 4), bars: cross, frame: sill('#a9713f') },
  // A shutter of straw, propped up
  hatch: {
    outline: (A, B) => rounded(A, B, 4),
    bars: () => '',
    frame: sill('#c9a04e', (A, B) => {
      const props = `M6 ${f(B)}L-12 ${f(B * 0.28)}M${f(A - 6)} ${f(B)}L${f(A + 12)} ${f(B * 0.28)}`;
      const step = (A + 48) / 16;
      const fringe = `l${f(-step)} 10l${f(-step)} -10`.repeat(8);
      const stalks = list(7, (i) => {
        const t = (i + 1) / 8;
        return `M${f(4 + t * (A - 8))} -10L${f(t * (A + 48) - 24)} ${f(B * 0.3 - 4)}`;
      });
      return (
        rod(props, '#c9a04e', 4) +
        piece(`M4 -14H${f(A - 4)}L${f(A + 24)} ${f(B * 0.3)}${fringe}Z`, '#e0bd68') +
        lines(stalks.join(''), '#b08a3c', 3.4)
      );
    }),
  },
  // Coloured glass
  arch: {
    outline: (A, B) =>
      `M0 ${f(B)}V${f(B * 0.26)}Q0 ${f(-B * 0.04)} ${f(A / 2)} ${f(-B * 0.12)}` +
      `Q${f(A)} ${f(-B * 0.04)} ${f(A)} ${f(B * 0.26)}V${f(B)}Z`,
    bars: (A, B) => `${cross(A, B)}M0 ${f(B * 0.2)}H${f(A)}`,
    bar: '#d9a93a',
    glass: ['#f2b84b', '#d8697c', '#7fb86e', '#f2b84b'],
    frame: sill('#fffaf0'),
  },
  // Snow lies on the sill
  snowy: {
    outline: (A, B) => rounded(A, B, 4),
    bars: cross,
    frame: sill('#7a5640', (A, B) =>
      piece(
        `M-6 ${f(B + 3)}q${f(A * 0.14)} -26 ${f(A * 0.36)} -11q${f(A * 0.17)} -20 ${f(A * 0.38)} -3` +
          `q${f(A * 0.2)} -26 ${f(A * 0.26 + 12)} 14Z` +
          `M2 2H${f(A * 0.4)}Q${f(A * 0.1)} ${f(B * 0.08)} 2 ${f(B * 0.4)}Z`,
        '#f6fcff',
        '#8fb4c6',
      ),
    ),
  },
  moon: {
    outline: rounded,
    round: true,
    bars: (A, B) =>
      `M${f(A * 0.28)} 0V${f(B)}M${f(A * 0.72)} 0V${f(B)}M0 ${f(B * 0.3)}H${f(A)}M0 ${f(B * 0.7)}H${f(A)}`,
    bar: '#6b4226',
    rim: '#a84434',
    frame: () => '',
  },
  porthole: {
    outline: rounded,
    round: true,
    bars: () => '',
    rim: '#d9a441',
    frame: (A, B) =>
      piece([[0.5, 0], [0.5, 1], [0, 0.5], [1, 0.5]].map(([x, y]) => disc(A * x, B * y, 2.4)).join(''), ink),
  },
  shell: {
    gate: (A, B) =>
      `M0 ${f(B)}V${f(B * 0.28)}` +
      list(5, (i) => {
        const t = ((i + 1) * Math.PI) / 5;
        const r = f(A * 0.17);
        return `A${r} ${r} 0 0 1 ${f(A * (0.5 - 0.5 * Math.cos(t)))} ${f(B * (0.28 - 0.24 * Math.sin(t)))}`;
      }).join('') +
      `V${f(B)}Z`,
  },
  gable: {
    outline: (A, B) => `M0 ${f(B)}V${f(B * 0.2)}L${f(A / 2)} ${f(-B * 0.2)}L${f(A)} ${f(B * 0.2)}V${f(B)}Z`,
    bars: cross,
    bar: '#5d7182',
    frame: sill('#8d9898'),
  },
  // The stern's, upside down
  stern: {
    outline: (A, B) => `M${f(-A * 0.04)} 0H${f(A * 1.04)}L${f(A * 0.86)} ${f(B)}H${f(A * 0.14)}Z`,
    bars: (A, B) =>
      list(
        9,
        (i) => `M${f((i - 3) * A * 0.25)} 0l${f(B)} ${f(B)}M${f((i - 1) * A * 0.25)} 0l${f(-B)} ${f(B)}`,
      ).join(''),
    bar: '#2f2628',
    rim: '#a8352c',
    frame: () => '',
  },
};

// --- The lands ----------------------------------------------------------------------------------------------

const g = (glyph, colour) => ({ glyph, colour, sticker: 2.6 });
const icons = (text) => text.split(' ').map((icon) => ({ icon }));
const prop = (kind) => ({ draw: 'prop', kind });

// `wood` is what counters, shelves and beams are made of; `stock` stands on shelves, `keg` on the floor.
export const lands = {
  fre: {
    wall: [walls.planks, '#e6c99a'],
    floor: [floors.boards, '#a9713f'],
    ceiling: ceilings.beams,
    wood: '#a9713f',
    window: windows.sash,
    lamp: g('lantern-flame', '#ffcf6a'),
    stock: icons('amphora cask jar sake teapot beer-mug amphora clinking-beer-mugs jar beer-mug'),
    keg: prop('barrel'),
  },
  wld: {
    wall: [walls.canes, '#d3ab68'],
    floor: [floors.canes, '#a8783f'],
    ceiling: ceilings.thatch,
    wood: '#b98a45',
    window: windows.hatch,
    // Half a coconut on cords, with a fire in it
    lamp: {
      layers: [
        { svg: lines('M47 6L12 60M47 6L82 60', ink, 3.6) },
        { icon: 'fire', size: 42, at: [0, -1], sticker: 2 },
        { svg: piece('M7 60H87Q84 92 47 92Q10 92 7 60Z', '#8a5a3a') + lines('M12 63H82', '#fff3dc', 5) },
      ],
    },
    stock: icons(
      'coconut pineapple mango banana tropical-drink tropical-drink coconut jar tropical-drink pineapple',
    ),
    keg: { icon: 'long-drum', sticker: 2.6 },
    rug: '#c2703a',
  },
  god: {
    wall: [walls.marble, '#f4ecd8'],
    floor: [floors.marble, '#efe6d0'],
    ceiling: ceilings.vault,
    wood: '#d8c08a',
    window: windows.arch,
    lamp: {
      layers: [
        { svg: lines('M47 6L14 50M47 6L80 50', ink, 3.6) },
        { ...g('magic-lamp', '#ffcf4d'), at: [0, 6] },
      ],
    },
    stock: icons('amphora grapes bread honey-pot wine-glass wine-glass amphora grapes honey-pot amphora'),
    keg: { icon: 'amphora', sticker: 2.6 },
    rug: '#5f9fc4',
  },
  ice: {
    wall: [walls.logs, '#a98463'],
    floor: [floors.boards, '#a9b4b8'],
    ceiling: ceilings.logs,
    wood: '#7f5a41',
    window: windows.snowy,
    lamp: g('old-lantern', '#bfeaf8'),
    stock: icons(
      'fish cheese-wedge hot-beverage teapot jar hot-beverage fish meat-on-bone hot-beverage cask',
    ),
    keg: prop('barrel'),
    rug: '#eef5f7',
  },
  jpn: {
    wall: [walls.paper, '#f8eed6'],
    floor: [floors.mats, '#cdb973'],
    ceiling: ceilings.coffers,
    wood: '#8a3b2e',
    window: windows.moon,
    lamp: { icon: 'red-paper-lantern', sticker: 2 },
    stock: icons(
      'sake teapot dango rice-ball sake teacup-without-handle sake sushi teapot teacup-without-handle',
    ),
    keg: prop('barrel'),
    rug: '#454a86',
  },
  ses: {
    wall: [walls.strakes, '#c09468'],
    floor: [floors.stones, '#a8a294'],
    ceiling: ceilings.ribs,
    wood: '#9c7048',
    window: windows.porthole,
    lamp: g('old-lantern', '#ffcf6a'),
    stock: icons(
      'bottle-with-popping-cork coil cask anchor jar beer-mug bottle-with-popping-cork lamp beer-mug cask',
    ),
    keg: prop('barrel'),
    rug: '#4f7f86',
  },
  reef: {
    wall: [walls.scales, '#a9d6cc'],
    floor: [floors.sand, '#dcc8a8'],
    ceiling: ceilings.coral,
    wood: '#d98f84',
    window: windows.shell,
    sky: '#58b4c4',
    lamp: { icon: 'jellyfish', sticker: 2.6 },
    stock: icons('spiral-shell oyster coral crab lobster oyster spiral-shell squid oyster coral'),
    keg: { icon: 'coral', sticker: 2.6 },
    rug: '#4fb0aa',
  },
  roof: {
    wall: [walls.bricks, '#a9b0ac'],
    floor: [floors.slates, '#6f7d84'],
    ceiling: ceilings.slates,
    wood: '#77817f',
    window: windows.gable,
    lamp: g('lantern-flame', '#9fe0c8'),
    stock: icons('jar snail cask pail umbrella beer-mug frog jar beer-mug duck'),
    keg: { icon: 'pail', sticker: 2.6 },
    rug: '#4f7468',
  },
  hull: {
    wall: [walls.strakes, '#7d6f80'],
    floor: [floors.boards, '#6b5a5c'],
    ceiling: ceilings.deck,
    wood: '#7f4f40',
    window: windows.stern,
    lamp: { icon: 'red-paper-lantern', sticker: 2 },
    stock: icons(
      'bomb cask dagger jar bottle-with-popping-cork beer-mug bomb bottle-with-popping-cork beer-mug cask',
    ),
    keg: prop('barrel'),
    rug: '#a8352c',
  },
};
