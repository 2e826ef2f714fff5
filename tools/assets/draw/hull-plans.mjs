// How the ships that are cut open are laid out. Their pictures (cutaway.mjs) and their templates (../hulls.mjs) are
// both made from this. Lengths are hundredths of a world unit from the middle of the waterline; y points down, and
// the bow to the right.
export const room = { w: 240, h: 150 };

// `decks`: cabins across, from the upper deck down; one more lies in the stern castle. `draught`: how deep the lowest
// floor lies. `masts`: [place as a share of the upper deck, height, width of the lowest sail, sails].
export const hulls = {
  1: { decks: [2, 2], draught: 110, scale: 0.93, masts: [[0.66, 520, 400, 2]], wood: '#b07a45', paint: '#5f9a48', bottom: '#c98a4a' },
  2: { decks: [3, 2], draught: 140, scale: 0.78, masts: [[0.45, 640, 330, 3], [0.88, 520, 270, 2]], wood: '#a9713f', paint: '#3f86b5', bottom: '#e4d6b4' },
  3: { decks: [3, 3, 2], draught: 170, scale: 0.77, lateen: 330, masts: [[0.5, 600, 310, 3], [0.91, 530, 260, 3]], wood: '#96602f', paint: '#b8402f', bottom: '#c8553a' },
  4: { decks: [4, 4, 3], draught: 205, scale: 0.645, lateen: 400, masts: [[0.33, 680, 280, 3], [0.63, 760, 310, 4], [0.94, 640, 260, 3]], wood: '#6f4426', paint: '#27406b', bottom: '#e08a3c' },
};

export function plan(id) {
  const hull = hulls[id], width = hull.decks[0] * room.w, depth = hull.decks.length * room.h;
  const left = -width / 2, right = width / 2, floor = hull.draught, deck = floor - depth, keel = (hull.decks.at(-1) * room.w) / 2;
  const masts = hull.masts.map(([share, height, sail, sails]) => ({ x: left + width * share, top: deck - height, sail, sails }));
  const spread = (n, from, to, y) => Array.from({ length: n }, (_, i) => [from + ((to - from) * (i + 0.5)) / n, y]);
  return {
    ...hull, left, right, floor, deck, keel, depth, masts,
    // The middles of the cabins: the castle's, then deck by deck from the stern.
    cabins: [[left + room.w / 2, deck - room.h / 2], ...hull.decks.flatMap((n, row) => spread(n, (-n * room.w) / 2, (n * room.w) / 2, deck + (row + 0.5) * room.h))],
    // Where n pieces of equipment of a kind are shown.
    slots: {
      DeckSlot: (n) => spread(n, left + room.w + 34, right - 30, deck - 82),
      ArmSlot: (n) => spread(n, -keel - 10, keel + 10, floor + 56),
      Cannon: (n) => spread(n, right + 4, right + 104, deck - 128),
      SailSlot: (n) => Array.from({ length: n }, (_, i) => [masts[i % masts.length].x, deck - 260 - 130 * Math.floor(i / masts.length)]),
      HeadSlot: (n) => Array.from({ length: n }, (_, i) => [right + 150, deck - 10 + 100 * i]),
      RamSlot: (n) => Array.from({ length: n }, (_, i) => [right + 100 - 50 * i, floor - 50 + 90 * i]),
    },
    // What the two pictures cover: [left, top, width, height].
    hullBox: [left - 140, deck - 280, width + 420, depth + 360],
    rigBox: [left - 140, Math.min(...masts.map((m) => m.top)) - 20, width + 420, deck - Math.min(...masts.map((m) => m.top)) + 20],
  };
}
