// How the ships that are cut open are laid out. Their pictures (ship-side.mjs) and their templates
// (../hulls.mjs) are both made from this. Lengths are hundredths of a world unit from the middle of the
// waterline; y points down, and the bow to the right.
export const room = { w: 240, h: 150 };

// `decks`: cabins across, from the upper deck down; one more lies in the stern castle. `draught`: how deep
// the lowest floor lies. `height`: of the tallest mast.
export const hulls = {
  1: { decks: [2, 2], draught: 110, scale: 0.93, height: 520, bottom: '#c98a4a' },
  2: { decks: [3, 2], draught: 140, scale: 0.78, height: 640, bottom: '#e4d6b4' },
  3: { decks: [3, 3, 2], draught: 170, scale: 0.77, height: 620, bottom: '#c8553a' },
  4: { decks: [4, 4, 3], draught: 205, scale: 0.645, height: 760, bottom: '#e08a3c' },
};

// As many masts as the same ship has at sea (ship-rigs.mjs): [place as a share of the upper deck, height as a
// share of the tallest, width of the lowest sail as a share of the deck]. Some carry a three-cornered sail
// over the castle, too.
const one = [[0.62, 1, 0.76]];
const two = [[0.5, 1, 0.46], [0.92, 0.85, 0.375]];
const three = [[0.35, 0.9, 0.29], [0.65, 1, 0.32], [0.95, 0.84, 0.27]];
const rigs = {
  boat: one,
  sloop: one,
  longship: one,
  trader: two,
  caravel: two,
  galleon: two,
  frigate: three,
  liner: three,
  junk: three,
};
const lateens = ['caravel', 'galleon'];

// The sails of a mast, from the highest down: the lower, the wider. `y` is where the yard hangs.
const canvas =
  (deck) =>
  ({ x, top, sail, sails }) => {
    const shares = Array.from(
      { length: sails },
      (_, i) => 1 - (0.42 * (sails - 1 - i)) / Math.max(2, sails - 1),
    );
    const tall = (deck - 128 - (top + 82)) / shares.reduce((a, b) => a + b);
    let y = top + 82;
    return shares.map((share) => {
      y += tall * share;
      return { x, y: y - tall * share, w: sail * share * 1.08, h: tall * share * 1.1 };
    });
  };

// `look`: hull_livery, as in the ship tables.
export function plan(id, look) {
  const hull = hulls[id];
  const kind = look.split('_')[0];
  if (!rigs[kind]) throw new Error(`${look}: tools/assets/draw/hull-plans.mjs has no masts for a ${kind}`);
  const width = hull.decks[0] * room.w;
  const depth = hull.decks.length * room.h;
  const left = -width / 2;
  const right = width / 2;
  const floor = hull.draught;
  const deck = floor - depth;
  const keel = (hull.decks.at(-1) * room.w) / 2;
  const masts = rigs[kind].map(([share, tall, sail]) => ({
    x: left + width * share,
    top: deck - hull.height * tall,
    sail: width * sail,
    sails: Math.max(2, Math.round((hull.height * tall) / 200)),
  }));
  const lateen = lateens.includes(kind) ? hull.height * 0.52 : 0;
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
    canvas: masts.map(canvas(deck)),
    lateen,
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
      SailSlot: (n) =>
        Array.from({ length: n }, (_, i) => [
          masts[i % masts.length].x,
          deck - 260 - 130 * Math.floor(i / masts.length),
        ]),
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
