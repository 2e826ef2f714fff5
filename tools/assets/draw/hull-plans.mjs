// How the ships that are cut open are laid out. Their pictures (ship-side.mjs) and their templates
// (../hulls.mjs) are both made from this. Lengths are hundredths of a world unit from the middle of the
// waterline; y points down, and the bow to the right.
import { rigs } from './ship-rigs.mjs';

export const room = { w: 240, h: 150 };

// `decks`: cabins across, from the upper deck down; one more lies in the stern castle. `draught`: how deep
// the lowest floor lies. `height`: of the tallest mast.
export const hulls = {
  1: { decks: [2, 2], draught: 110, scale: 0.93, height: 520, bottom: '#c98a4a' },
  2: { decks: [3, 2], draught: 140, scale: 0.78, height: 640, bottom: '#e4d6b4' },
  3: { decks: [3, 3, 2], draught: 170, scale: 0.77, height: 620, bottom: '#c8553a' },
  4: { decks: [4, 4, 3], draught: 205, scale: 0.645, height: 760, bottom: '#e08a3c' },
};

// Number 0: what boats, sloops and longships are while nobody looks into their cabins.
const low = { decks: [2], draught: 76, height: 460 };

// Where the masts stand, from the stern, as shares of the upper deck. How tall they are and what they carry is as at
// sea (ship-rigs.mjs).
const steps = {
  boat: [0.62],
  sloop: [0.62],
  longship: [0.55],
  trader: [0.6, 0.95],
  caravel: [0.14, 0.5, 0.92],
  galleon: [0.14, 0.5, 0.92],
  frigate: [0.35, 0.65, 0.95],
  liner: [0.35, 0.65, 0.95],
  junk: [0.22, 0.6, 0.96],
};
const jibless = ['boat', 'longship', 'junk'];

// Sails, drawn from -160 to 170 across and `high` down: the cloth, the wood that spreads it, where the ship's sign lies
// and how large it is. `pivot` is held on the mast while the wind moves the rest. `long`: against a square one.
export const cuts = {
  square: {
    high: 196,
    cloth: 'M-132 10H128Q176 92 150 186Q20 140 -128 186Q-92 96 -132 10Z',
    wood: 'M-150 9H148',
    sign: [-32, 32, 104],
    pivot: [0.485, 0.955],
  },
  gaff: {
    high: 300,
    cloth: 'M142 76L-82 18Q-70 160 -148 278Q0 298 142 284Z',
    wood: 'M150 79L-98 14M152 289L-150 283',
    sign: [-60, 106, 130],
    pivot: [0.94, 0.74],
  },
  lateen: {
    high: 270,
    cloth: 'M148 240L-102 20Q-70 140 -146 252Q10 268 148 240Z',
    wood: 'M158 250L-112 11',
    sign: [-90, 128, 104],
    pivot: [0.485, 0.59],
    long: 1.3,
  },
  junk: {
    high: 486,
    cloth:
      'M110 94L-70 14Q-128 58 -122 108Q-152 154 -146 204Q-154 250 -148 300Q-146 342 -140 392' +
      'Q-126 422 -120 472H114Q150 280 110 94Z',
    wood: 'M116 97L-76 11M132 177L-128 105M138 253L-152 203M138 331L-154 299M132 402L-146 392M120 472H-126',
    sign: [-80, 200, 150],
    pivot: [0.485, 0.91],
    long: 1.1,
  },
};

// The sails of a mast, from the highest down: the lower, the wider. x and y are where each is held, `box` is what its
// picture covers. Square ones leave room for who is on deck, others swing over it, and over the castle.
function canvas({ x, top, wide, sails, cut, isMain }, floorAt) {
  const { pivot, long = 1 } = cuts[cut];
  const isSquare = cut === 'square';
  const [from, to] = isSquare
    ? [top + 82, floorAt() - 128]
    : [top + 30, floorAt(x - pivot[0] * wide * long) - 76];
  const shares = Array.from(
    { length: sails },
    (_, i) => 1 - (0.42 * (sails - 1 - i)) / Math.max(2, sails - 1),
  );
  const whole = shares.reduce((a, b) => a + b);
  const tall = Math.min((to - from) / whole, isSquare && sails === 1 ? wide * 0.68 : Infinity);
  let y = to - tall * whole;
  return shares.map((share, i) => {
    const [w, h] = [wide * share * long, tall * share * (isSquare ? 1.1 : 1)];
    const box = [x - pivot[0] * w, y, w, h];
    y += tall * share;
    return { cut, signed: isMain && i === sails - 1, x, y: box[1] + h * (1 - pivot[1]), box };
  });
}

// `look`: hull_livery, as in the ship tables.
export function plan(id, look) {
  const hull = id ? hulls[id] : low;
  const kind = look.split('_')[0];
  const places = steps[kind];
  if (!places || places.length !== rigs[kind].length) {
    throw new Error(`${look}: tools/assets/draw/hull-plans.mjs needs a place for each mast of a ${kind}`);
  }
  const width = hull.decks[0] * room.w;
  const depth = hull.decks.length * room.h;
  const left = -width / 2;
  const right = width / 2;
  const floor = hull.draught;
  const deck = floor - depth;
  const roof = id ? deck - room.h : deck;
  const keel = (hull.decks.at(-1) * room.w) / 2;
  // At sea they are counted from the bow.
  const carried = [...rigs[kind]].reverse();
  const [tallest, widest] = [1, 2].map((n) => Math.max(...carried.map((mast) => mast[n])));
  const gap = places.length > 1 ? places.at(-1) - places.at(-2) : 0.65;
  const floorAt = (x = right) => (x < left + room.w ? roof : deck);
  const masts = carried.map(([, tall, yard, sails, cut], i) => {
    const x = left + width * places[i];
    const top = floorAt(x) - (hull.height * tall) / tallest;
    return { x, top, wide: (width * gap * 1.17 * yard) / widest, sails, cut, isMain: tall === tallest };
  });
  const wearers = [...masts].reverse().sort((a, b) => a.isMain - b.isMain);
  const hasJib = !jibless.includes(kind);
  const spread = (n, from, to, y) =>
    Array.from({ length: n }, (_, i) => [from + ((to - from) * (i + 0.5)) / n, y]);
  return {
    ...hull,
    left,
    right,
    floor,
    deck,
    keel,
    depth,
    masts,
    canvas: masts.map((mast) => canvas(mast, floorAt)),
    helm: [left + (id ? 154 : 46), roof - 10],
    // Where the stays end astern and ahead, and the jib's lower corner
    stays: [[left - 66, roof - 50], hasJib ? [right + 262, deck - 164] : [right + 120, deck - 90]],
    clew: hasJib && [Math.min(right + 70, masts.at(-1).x + 170), roof - 60],
    // The middles of the cabins: the castle's, then deck by deck from the stern.
    cabins: [
      [left + room.w / 2, deck - room.h / 2],
      ...hull.decks.flatMap((n, row) =>
        spread(n, (-n * room.w) / 2, (n * room.w) / 2, deck + (row + 0.5) * room.h),
      ),
    ],
    // Where n pieces of equipment of a kind are shown.
    slots: {
      DeckSlot: (n) => spread(n, left + room.w + 34, right - 30, deck - 82),
      ArmSlot: (n) => spread(n, -keel - 10, keel + 10, floor + 56),
      Cannon: (n) => spread(n, right + 4, right + 104, deck - 128),
      // Not over her sign: on the other masts first, then beside it
      SailSlot: (n) =>
        Array.from({ length: n }, (_, i) => {
          const { x, wide, cut, isMain } = wearers[i % masts.length];
          const aside = isMain && cut !== 'gaff' ? wide * 0.36 : 0;
          return [x + aside, Math.min(deck - 260, floorAt(x) - 170) - 130 * Math.floor(i / masts.length)];
        }),
      HeadSlot: (n) => Array.from({ length: n }, (_, i) => [right + 150, deck - 10 + 100 * i]),
      RamSlot: (n) => Array.from({ length: n }, (_, i) => [right + 100 - 50 * i, floor - 50 + 90 * i]),
    },
    // What the pictures cover: [left, top, width, height].
    hullBox: [left - 140, deck - 280, width + 420, depth + 360],
    holdBox: [left - 32, deck - room.h - 26, width + 64, depth + room.h + 58],
    rigBox: [
      left - 140,
      Math.min(...masts.map((m) => m.top)) - 20,
      width + 420,
      deck - Math.min(...masts.map((m) => m.top)) + 20,
    ],
  };
}
