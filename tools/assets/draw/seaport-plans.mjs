// How the first mode's towns lie: a small one, a large one and a village for each land, in world units with y
// up. Coast, streets and the places of the buildings are set by hand; lanes, houses, trees and people find
// their places from those. The ground is drawn from this (seaports.mjs), and `node tools/assets/seaports.mjs`
// writes the templates.
import { chance } from './kit.mjs';
import { climates } from './nature.mjs';

// What the ground covers; the camera never sees beyond it to the sides or above.
const sheets = {
  town: { left: -15.5, right: 15.5, bottom: -11.5, top: 18.5 },
  village: { left: -8, right: 8, bottom: -7.4, top: 8.6 },
};

// coast: from left to right, land above it
// quay: from and to which x it is walled
// piers: foot and end
// spots: the middle of each building's foot. The wharf must lie within 7.4 of the middle, where the view can
//   be dragged; within 2.9 beside it stand shipyard and save house, so that the first view shows them whole,
//   on a tall phone their signs.
// squares: middle and half the width
// river: painted; streets cross it on bridges
// sights: kind, x, y, size
// heart: where a small town or village has what it is known by
// hearth: where a village eats; people pass below it
const lying = {
  // A crescent round a bay.
  WLD_M1: {
    coast: [[-16, -10.5], [-11, -10.2], [-7, -8.4], [-3, -6.6], [1, -6.3], [5, -7.4], [9, -9.6], [16, -10.6]],
    piers: [[[-0.6, -5.6], [-1.4, -9.4]]],
    streets: [
      [[-11, -7.6], [-6.5, -5.9], [-2.5, -4.6], [2, -4.5], [6, -5.6], [10.5, -7.4]],
      [[5.6, -5.4], [5.5, -2.4], [3.6, 0.3], [1.2, 0.4], [0.6, 4], [1.8, 9], [1, 19]],
      [[-10, -0.6], [-5, 0.6], [1.2, 0.4], [6, 0.2], [10, -1.2]],
      [[-7, 5.4], [-3, 5.6], [0.8, 5.2]],
    ],
    spots: {
      Wharf: [-0.6, -3.7],
      Workshop: [-3.45, -4],
      Save: [2.25, -3.8],
      Market: [-2, 1.5],
      Pub: [3.6, 1.3],
      Gov: [-6.4, 1.3],
      College: [-2.4, 6.5],
    },
    heart: [0.9, 1.5],
    sights: [['lighthouse', -11.6, -9.2, 3.6], ['well', 3.4, 6, 1.8]],
    fields: [[6.4, 6, 4.4, 2.4], [-10.4, 9, 4, 2.6]],
  },
  // Streets fan out from the harbour's square.
  WLD_L1: {
    coast: [[-16, -6.6], [-11, -7.6], [-6, -7.6], [0, -7.4], [6, -7.6], [10, -9.4], [13, -10.4], [16, -9.6]],
    quay: [-7, 6],
    piers: [[[-2.6, -7], [-3.4, -10.6]], [[3, -7], [2.4, -10.2]]],
    streets: [
      [[-11, -5.4], [-6, -6], [0, -6], [6, -6], [11, -7.4]],
      [[5.5, -6], [5.5, -3], [5.2, -0.9]],
      [[0.2, -0.9], [0, 5], [0.2, 9.4]],
      [[-11, -1.8], [-6, -0.9], [0, -0.9], [6, -0.9], [11, -2.2]],
      [[-10, 3.4], [-5, 4.3], [0, 4.5], [5, 4.3], [10, 3.4]],
      [[-7, 9], [0.2, 9.4], [7, 9]],
    ],
    spots: {
      Wharf: [-0.4, -5.1],
      Workshop: [-3.25, -5],
      Save: [2.45, -5],
      Market: [-2.7, 0.1],
      Pub: [2.9, 0.1],
      Transfer: [7.4, -0.2],
      Gov: [-2.8, 5.3],
      College: [3, 5.3],
      Palace: [0.2, 10.6],
    },
    squares: [[0, -0.9, 1.7], [0.2, 9.4, 2]],
    sights: [['lighthouse', 12.2, -9, 3.8]],
    fields: [[-11, 12, 4.4, 2.6]],
  },
  // One high street climbs from a slanting shore.
  FRE_M1: {
    coast: [[-16, -2.4], [-11, -4], [-6, -5.8], [0, -7.6], [6, -9], [11, -10.2], [16, -10.6]],
    quay: [-4, 6],
    piers: [[[0.4, -7.2], [-1.2, -10.4]]],
    streets: [
      [[-10, -2.4], [-5, -4.2], [0, -5.9], [6, -7.3], [11, -8.4]],
      [[-4.1, -4.5], [-4, -2], [-3.4, -0.9]],
      [[0.6, -0.8], [1.2, 4], [3.4, 9], [5, 19]],
      [[-8, 1.4], [-3.4, -0.9], [0.6, -0.8], [5, -1.4], [10, -2.6]],
      [[-5, 5.6], [1.3, 4.4], [8, 3.6]],
    ],
    spots: {
      Wharf: [1.8, -5.3],
      Workshop: [4.65, -6.1],
      Save: [-1.05, -4.5],
      Market: [3.8, -0.2],
      Pub: [-1.4, 0],
      Gov: [-1.4, 5.9],
      College: [5.2, 4.9],
    },
    squares: [[0.6, -0.8, 1.4]],
    heart: [1.15, 0.5],
    sights: [['church', -6.2, 6.8, 3.8], ['tower', -11.4, -1.6, 3]],
    fields: [[10, 8, 4.4, 2.6], [-3, 11.6, 5, 2.4]],
  },
  // A merchants' chessboard, with an avenue to the palace.
  FRE_L1: {
    coast: [[-16, -9.4], [-12, -8.6], [-9, -7.6], [0, -7.6], [9, -7.6], [12, -8.6], [16, -9.4]],
    quay: [-10, 10],
    piers: [[[-5.4, -7.2], [-5.4, -10.8]], [[0, -7.2], [0, -11]], [[5.4, -7.2], [5.4, -10.8]]],
    streets: [
      [[-12, -6.1], [12, -6.1]],
      [[-5.6, -6.1], [-5.6, -1]],
      [[0, -1], [0, 9], 1.7],
      [[-12, -1], [12, -1]],
      [[-12, 4.1], [12, 4.1]],
      [[-9.4, -6.1], [-9.4, 8.6]],
      [[9.4, -6.1], [9.4, 8.6]],
      [[-9.4, 8.6], [9.4, 8.6]],
    ],
    spots: {
      Wharf: [0, -5.2],
      Workshop: [-2.85, -5.2],
      Save: [2.85, -5.2],
      Transfer: [7, -5.2],
      Market: [-2.8, -0.1],
      Pub: [2.8, -0.1],
      Gov: [-4.6, 5],
      College: [4.6, 5],
      Palace: [0, 9.8],
    },
    squares: [[0, -1, 1.8], [0, 8.4, 2.6]],
    wall: [[-16, 11], [-9, 13], [0, 13.6], [9, 13], [16, 11]],
    sights: [['church', 6.9, -0.1, 3.6], ['lighthouse', -12.6, -7.8, 3.6]],
  },
  // Two banks of a river.
  JPN_M1: {
    coast: [[-16, -8.6], [-10, -9.4], [-5, -8], [0, -7.2], [3, -6.8], [7, -8.2], [12, -9], [16, -8.2]],
    piers: [[[-3.4, -6.8], [-4.2, -10.2]]],
    river: [[-1, 19], [1.4, 12], [-0.2, 7], [1, 2], [1, -0.4], [2.8, -1.8], [4.4, -3.4], [4.6, -7.2]],
    streets: [
      [[-11, -7], [-6, -6.2], [-1, -5.3], [5, -5.3], [10, -6.6]],
      [[-9.6, -0.6], [-4, -0.3], [4, -0.3], [10, -1]],
      [[-7.6, -6.5], [-7.7, -0.5]],
      [[-4.7, -0.3], [-5.2, 5]],
      [[-9, 5], [-4, 5], [3, 5], [8, 5.4]],
      [[7.6, -5.8], [7.4, -0.6], [6.6, 5.2]],
    ],
    spots: {
      Wharf: [-1.8, -4.5],
      Workshop: [-4.65, -5],
      Save: [1.05, -4.4],
      Market: [-2.1, 0.6],
      Pub: [3.7, 0.6],
      Gov: [-2.9, 5.9],
      College: [3.4, 5.9],
    },
    heart: [0.95, 1.6],
    sights: [['church', -8, 6, 3.4], ['well', 9.6, 0.2, 1.8]],
    fields: [[8.4, 10, 4.6, 2.6], [-6, 11, 5, 2.4]],
  },
  // The court lives beyond a moat.
  JPN_L1: {
    coast: [[-16, -7], [-11, -7.8], [-6, -7.6], [2, -7.6], [7, -7.4], [11, -5.6], [16, -4.6]],
    quay: [-9, 6],
    piers: [[[-6, -7.2], [-6, -10.4]], [[1.6, -7.2], [1.6, -10.8]]],
    river: [[-16, 7], [-9, 6.2], [0, 6], [9, 6.2], [16, 7]],
    streets: [
      [[-12, -6.1], [6, -6.1], [10, -4.2]],
      [[-4.4, -6.1], [-4.4, -3.4], [-4.8, -1]],
      [[0, -1], [0, 8.4], 1.5],
      [[-12, -1], [11, -1]],
      [[-11, 4.1], [11, 4.1]],
      [[-9, 8.4], [9, 8.4]],
    ],
    spots: {
      Wharf: [1.6, -5.2],
      Workshop: [4.45, -5.1],
      Save: [-1.25, -5.2],
      Market: [2.9, -0.1],
      Pub: [-2.9, -0.1],
      Transfer: [-7.2, -0.1],
      Gov: [-6, 9.3],
      College: [6, 9.3],
      Palace: [0, 9.6],
    },
    squares: [[0, -1, 1.3], [0, 8.4, 2.2]],
    wall: [[-16, 13.4], [0, 14], [16, 13.4]],
    sights: [['tower', 7.2, -0.1, 3.8], ['church', -8.2, -5.2, 3.2]],
  },
  // At the head of a fjord.
  ICE_M1: {
    coast: [
      [-16, -10.6], [-9, -10.6], [-5.2, -9.6], [-3.4, -6.4], [-1.6, -4], [1.4, -3.8], [3.4, -6], [5, -9.4],
      [9, -10.6], [16, -10.4],
    ],
    piers: [[[0, -3.2], [0, -7]]],
    streets: [
      [[-10, -8.4], [-6, -7.2], [-4.2, -4.2], [-2, -2.3], [2, -2.2], [4.2, -4], [6, -7], [10, -8.4]],
      [[4.3, -4.2], [5.7, -1.6], [5.4, 2.7]],
      [[0.4, 2.9], [0, 8], [-2, 19]],
      [[-9, 2], [-4, 2.8], [0.4, 2.9], [8, 2.4]],
      [[-6, 7.4], [0, 7.9], [6, 7.6]],
    ],
    spots: {
      Wharf: [-0.3, -1.3],
      Workshop: [-3.15, -1.5],
      Save: [2.55, -1.4],
      Market: [-2.6, 3.8],
      Pub: [3, 3.8],
      Gov: [-2.8, 8.7],
      College: [2.9, 8.8],
    },
    heart: [0.2, 3.9],
    sights: [['mine', 7.4, 8.6, 3.6], ['logging', -7.6, 8.3, 3.4], ['lighthouse', 11.4, -9.6, 3.2]],
  },
  // A fortress on a headland.
  ICE_L1: {
    coast: [
      [-16, 0.6], [-12.6, -1], [-10.6, -5], [-6.6, -7.8], [0, -8.4], [6.6, -7.8], [10.6, -5], [12.6, -1],
      [16, 0.6],
    ],
    quay: [-7, 7],
    piers: [[[-3.4, -7.8], [-4.6, -10.8]], [[3.4, -7.8], [4.6, -10.8]]],
    streets: [
      [[-10, -1], [-8.6, -4.4], [-5, -6.3], [0, -6.8], [5, -6.3], [8.6, -4.4], [10, -1]],
      [[-10, -1], [-5, -1.4], [0, -1.6], [5, -1.4], [10, -1]],
      [[5.3, -6.2], [5.4, -3.6], [5, -1.4]],
      [[0, -1.6], [0, 8], 1.3],
      [[-10, 4.2], [-5, 3.7], [0, 3.5], [5, 3.7], [10, 4.2]],
    ],
    spots: {
      Wharf: [-0.4, -5.9],
      Workshop: [-3.25, -5.6],
      Save: [2.45, -5.6],
      Market: [-2.8, -0.6],
      Pub: [2.8, -0.6],
      Transfer: [7.2, -0.3],
      Gov: [-5, 4.6],
      College: [5, 4.6],
      Palace: [0, 8.8],
    },
    squares: [[0, -1.6, 1.3], [0, 7.6, 2.4]],
    wall: [[-14, 2], [-11, 8], [-6, 11.6], [0, 12.6], [6, 11.6], [11, 8], [14, 2]],
    sights: [['tower', -7.2, -0.3, 3.4]],
  },
  // A pilgrims' road winds up to the temple.
  GOD_M1: {
    coast: [[-16, -10.6], [-10, -10], [-5, -8.4], [0, -7.8], [5, -7], [10, -4.6], [16, -3]],
    quay: [-3, 5],
    piers: [[[1.8, -7.2], [3.4, -10.2]]],
    streets: [
      [
        [-10, -7.6], [-4, -6.4], [2, -6], [6, -4.6], [6.6, -2], [3, -0.9], [-4, -0.7], [-7.6, 0.8], [-7, 3.6],
        [-3, 4.5], [4, 4.7], [7.4, 6.4], [6, 9], [0, 9.8],
      ],
    ],
    spots: {
      Wharf: [0.8, -5.1],
      Workshop: [3.65, -4.4],
      Save: [-2.05, -5.3],
      Market: [2.6, 0.1],
      Pub: [-2.2, 0.2],
      Gov: [-3, 5.4],
      College: [2.2, 5.5],
    },
    squares: [[0, 9.8, 1.5]],
    heart: [0.2, 0.4],
    sights: [['temple', 0, 10.7, 4.4], ['ruin', 9.6, 0.6, 2.8]],
    fields: [[-9.6, 9, 4.4, 2.6]],
  },
  // A ring round the great square.
  GOD_L1: {
    coast: [[-16, -10.6], [-11, -10.2], [-7, -8], [0, -7.4], [7, -8], [11, -10.2], [16, -10.6]],
    quay: [-8, 8],
    piers: [[[-4, -7.2], [-3, -10.6]], [[4, -7.2], [3, -10.6]]],
    streets: [
      [[-11, -7.8], [-6, -6.3], [0, -5.9], [6, -6.3], [11, -7.8]],
      [
        [0, -0.9], [5, -0.8], [9.4, 0.6], [9.6, 3.4], [5, 4.4], [0, 4.5], [-5, 4.4], [-9.6, 3.4], [-9.4, 0.6],
        [-5, -0.8], [0, -0.9],
      ],
      [[-5.5, -6.1], [-5.4, -0.8]],
      [[5.5, -6.1], [5.4, -0.8]],
      [[0, -0.9], [0, 8.6], 1.6],
    ],
    spots: {
      Wharf: [0, -5],
      Workshop: [-2.85, -5.1],
      Save: [2.85, -5.1],
      Market: [-3, 0.1],
      Pub: [3, 0.1],
      Transfer: [-7, 0.4],
      Gov: [-5, 5.3],
      College: [5, 5.3],
      Palace: [0, 9.6],
    },
    squares: [[0, 1.6, 1.3], [0, 8.2, 2.8]],
    wall: [[-16, 9], [-9, 12.4], [0, 13.6], [9, 12.4], [16, 9]],
    sights: [
      ['temple', 7, 0.4, 3.4],
      ['church', -9.4, 5.2, 3.4],
      ['lighthouse', -11.8, -9.2, 3.4],
      ['lighthouse', 11.8, -9.2, 3.4],
    ],
  },

  // Two pointed ends that run out into the sea: a plank road from tip to tip, and one up to where the stones
  // are still being laid.
  SES_M1: {
    coast: [
      [-16, -3.4], [-12, -4.6], [-8, -6.4], [-4, -7.6], [0, -8], [4, -7.6], [8, -6.4], [12, -4.6], [16, -3.4],
    ],
    piers: [[[-0.6, -7.2], [-0.6, -10.6]]],
    streets: [
      [[-13, -2.6], [-8, -4.5], [-4, -5.6], [0, -6], [4, -5.6], [8, -4.5], [13, -2.6]],
      [[5.5, -5.2], [5.5, -2.6], [4.6, -0.3]],
      [[0, -0.6], [0, 4.6], [0.6, 9], [0.4, 19]],
      [[-11, 1], [-5, -0.4], [0, -0.6], [5, -0.4], [11, 1]],
      [[-8, 5.4], [0, 4.6], [8, 5.4]],
    ],
    spots: {
      Wharf: [-0.6, -5.1],
      Workshop: [-3.45, -4.7],
      Save: [2.25, -4.8],
      Market: [-2.7, 0.15],
      Pub: [2.9, 0.15],
      Gov: [-2.8, 5.7],
      College: [3, 5.7],
    },
    squares: [[0, -0.6, 1.4]],
    heart: [0.05, 0.5],
    sights: [['lighthouse', -11.6, -2.6, 3.6], ['well', 6.4, 0.9, 1.8]],
    fields: [[8.8, 9, 4.4, 2.6], [-8.6, 9.6, 4.8, 2.6]],
  },

  // Villages are seen from nearer: wharf and chief lie within 2 of the middle line, so that the first view
  // shows both.
  WLD_V: {
    coast: [[-9, -5], [-5, -3.8], [-1, -3], [3, -3.4], [9, -5.6]],
    piers: [[[-1.2, -2.2], [-1.6, -4.1]]],
    streets: [
      [[-6.6, -2.2], [-1.4, -1.7], [1.6, -1.5], [2, 0.2], [0.6, 1.4], [-3, 1.5], [-6.4, 2.2], 0.7],
      [[1.9, 0.4], [4, 0.9], [6.6, 0.4], 0.7],
    ],
    spots: { Wharf: [-1.1, -1.2], VillageHead: [1, 2.2] },
    hearth: [2.3, -0.1],
    heart: [1.1, -1.02],
    sights: [
      ['houses', -2.6, 2.15, 2.9],
      ['hut', 4.8, 1.65, 3],
      ['tent', -5.2, -1.4, 2.4],
      ['hut', -5.4, 2.7, 2.2],
      ['well', 3.6, -1.2, 1.6],
      ['hut', -3.4, -0.9, 2],
      ['hut', -1.2, 4, 2.2],
      ['windmill', 3.1, 2.4, 2.4],
      ['hut', 3.3, 4.5, 2],
    ],
  },
  FRE_V: {
    coast: [[-9, -2.4], [-4, -2.6], [0, -3.2], [4, -3.6], [9, -6]],
    piers: [[[1.6, -2.3], [1.85, -4.2]]],
    streets: [
      [[6.4, -2.6], [1.6, -1.8], [-1.4, -1.3], [-1.8, 0.4], [0, 1.4], [3, 1.6], [6.6, 1], 0.7],
      [[-1.7, 0.5], [-4, 0.9], [-6.6, 0.6], 0.7],
    ],
    spots: { Wharf: [1.5, -1.3], VillageHead: [-1.2, 2.1] },
    hearth: [-1.9, 0.75],
    heart: [-0.65, -0.95],
    sights: [
      ['cottage', 2.2, 2.3, 2.6],
      ['house', -4.8, 1.6, 2.7],
      ['cottage', 5.4, -1.6, 2.5],
      ['well', -3.2, -0.8, 1.6],
      ['house', 0.9, 3.8, 2.5],
      ['cottage', -3.3, 3.9, 2.4],
      ['cottage', 3.7, 3.4, 2.4],
    ],
    fields: [[5.4, 4.2, 3.2, 2]],
  },
  JPN_V: {
    coast: [[-9, -3.4], [-4, -3.4], [0, -3], [4, -3.2], [9, -2.6]],
    piers: [[[-1.4, -2.2], [-1.4, -4.1]]],
    river: [[5, 9], [3.6, 5], [3.4, 1.4], [2.6, -1], [2.8, -3.3]],
    streets: [
      [[-6.6, -1.8], [-1.4, -1.7], [0.8, -1.4], [1, 0.4], [0, 1.4], [-6.4, 1.6], 0.7],
      [[0.8, 0.9], [3.4, 1.2], [6.6, 1.2], 0.7],
    ],
    spots: { Wharf: [-1.5, -1.2], VillageHead: [0.3, 2.2] },
    hearth: [1.25, 0.75],
    sights: [
      ['cottage', -3, 2.2, 2.5],
      ['house', 5.8, 1.9, 2.6],
      ['cottage', -5.2, -1.1, 2.5],
      ['house', -1.5, 3.9, 2.5],
      ['cottage', 2.1, 3.9, 2.3],
    ],
    fields: [[-5.2, 5.2, 3.4, 2]],
  },
  ICE_V: {
    coast: [[-9, -6.4], [-4.4, -5.6], [-2, -3.2], [1, -2.9], [3.4, -4], [5, -6], [9, -6.6]],
    piers: [[[0.2, -2.1], [0.2, -4.1]]],
    streets: [
      [[-6, -3.6], [-3, -1.9], [0.2, -1.6], [3, -1.9], [6, -3.8], 0.7],
      [[2.4, -1.8], [2.6, 0.2], [1, 1.5], [-3, 1.6], [-6.4, 1], 0.7],
    ],
    spots: { Wharf: [0, -1.1], VillageHead: [-1.3, 2.2] },
    hearth: [2.6, -0.35],
    sights: [
      ['tent', 2.2, 2.2, 2.6],
      ['cottage', -4.8, -1.6, 2.6],
      ['logging', 5.2, -1.4, 2.8],
      ['tent', -4.8, 2.1, 2.4],
      ['cottage', -2.75, -0.6, 2.2],
      ['house', 0.9, 3.9, 2.5],
      ['cottage', -3.5, 3.9, 2.4],
    ],
  },
  GOD_V: {
    coast: [[-9, -6], [-4, -3.8], [0, -3.1], [4, -2.8], [9, -2]],
    piers: [[[-1.6, -2.4], [-1.25, -4.2]]],
    streets: [
      [
        [-6.4, -3], [-1.6, -1.8], [1.6, -1.4], [3, -0.2], [1.6, 1.3], [-2, 1.5], [-4.4, 2.6], [-3.6, 4.8],
        0.7,
      ],
      [[3, -0.2], [6.6, 0.2], 0.7],
    ],
    spots: { Wharf: [-1.4, -1.2], VillageHead: [1, 2.1] },
    hearth: [3, -0.15],
    sights: [
      ['cottage', -2.1, 2.3, 2.3],
      ['ruin', -3.4, 5.4, 2.4],
      ['house', 5, 0.8, 2.7],
      ['cottage', -5.2, -1.7, 2.5],
      ['cottage', 1.35, -0.7, 2],
      ['house', -0.7, 3.9, 2.5],
      ['cottage', 3, 3.7, 2.4],
    ],
    fields: [[5, 5, 3.2, 2]],
  },
};

// The game spreads a land's small towns over its plans, so that neighbours differ: each land borrows some of
// the others.
for (const [land, others] of Object.entries({
  WLD: ['FRE', 'JPN', 'GOD'],
  FRE: ['JPN', 'GOD'],
  JPN: ['WLD', 'FRE'],
  GOD: ['FRE', 'ICE'],
  ICE: ['GOD', 'WLD'],
})) {
  others.forEach((other, i) => {
    lying[`${land}_M${i + 2}`] = lying[`${other}_M1`];
  });
}

const far = ([x, y], [a, b]) => Math.sqrt((x - a) ** 2 + (y - b) ** 2); // hypot takes many times as long
const nearest = (points, to) => {
  let [best, least] = [undefined, Infinity];
  for (const p of points) {
    const away = far(p, to);
    if (away < least) [best, least] = [p, away];
  }
  return best;
};
const heightOf = (line, x) =>
  line.reduce((best, p) => (Math.abs(p[0] - x) < Math.abs(best[0] - x) ? p : best))[1];

// Points a quarter of a unit apart, on a soft line through the given ones.
const trace = (points) =>
  points
    .slice(1)
    .flatMap((c, i) => {
      const b = points[i];
      const a = points[i - 1] ?? b;
      const d = points[i + 2] ?? c;
      const steps = Math.ceil(far(b, c) * 4);
      return Array.from({ length: steps }, (_, s) => {
        const t = s / steps;
        const u = 1 - t;
        return [0, 1].map(
          (k) =>
            u ** 3 * b[k] +
            3 * u * u * t * (b[k] + (c[k] - a[k]) / 6) +
            3 * u * t * t * (c[k] - (d[k] - b[k]) / 6) +
            t ** 3 * c[k],
        );
      });
    })
    .concat([points.at(-1)]);

// From what a town is proud of one looks down steps, between the houses by the harbour, to the water: top and foot of
// the steps, and the way.
function approachOf({ spots, squares = [], heart }, paved) {
  const [x, y] = heart ? nearest(paved, [heart[0], heart[1] - 0.9]) : squares[0];
  const gaps = [spots.Save, spots.Workshop].map((one) => (one[0] + spots.Wharf[0]) / 2);
  const gap = Math.abs(gaps[0] - x) < Math.abs(gaps[1] - x) ? gaps[0] : gaps[1];
  const top = y - (heart ? 0.5 : squares[0][2] * 0.6);
  const [, low] = nearest(paved, [gap, spots.Wharf[1] - 0.9]);
  return { steps: [[x, top], [x, top - 1]], way: [[x, y], [x, top - 1], [gap, top - 2], [gap, low]] };
}

// A plan's lines, traced, and what stands there already. `isFree` tells whether something of half a width and
// a height has room with its foot at a place; who builds adds it to `standing`.
function survey(name, plan) {
  const { spots, squares = [], sights = [], fields = [] } = plan;
  const village = name.endsWith('V');
  const coast = trace(plan.coast);
  const river = plan.river ? trace(plan.river) : [];
  const wall = plan.wall ? trace(plan.wall) : [];
  const streets = plan.streets.map((way) => ({
    points: trace(way.filter(Array.isArray)),
    wide: way.find(Number.isFinite) ?? 1,
  }));
  const approach =
    !village &&
    approachOf(
      plan,
      streets.flatMap((street) => street.points),
    );
  const climbs = approach && !approach.way.some((p) => river.some((q) => far(p, q) < 1.5));
  if (climbs) streets.push({ points: trace(approach.way), wide: 0.8 });
  const paved = streets.flatMap((street) => street.points);
  const standing = [
    ...Object.entries(spots).map(([kind, at]) =>
      kind === 'Palace' ? { at, half: 4, high: 5 } : { at, half: 1.75, high: 3.5 },
    ),
    ...sights.map(([, x, y, size]) => ({ at: [x, y], half: size * 0.4, high: size * 0.8 })),
  ];
  const covers = ([x, y], half, high, points, gap) =>
    points.some(([a, b]) => Math.abs(a - x) < half + gap && b > y - gap && b < y + high);
  const isDry = (at, gap) => far(nearest(coast, at), at) > gap && at[1] > heightOf(coast, at[0]);
  const isFree = (at, half, high) =>
    isDry(at, 1.3) &&
    !covers(at, half, high * 0.85, paved, 0.55) &&
    !covers(at, half, high * 0.6 + 0.8, river, 0.95) &&
    !covers(at, half, 0.9, wall, 0.6) &&
    !squares.some(
      ([x, y, wide]) =>
        Math.abs(at[0] - x) < wide + half && at[1] < y + wide * 0.6 + 0.2 && at[1] + high > y - wide * 0.6,
    ) &&
    !fields.some(
      ([x, y, w, h]) =>
        Math.abs(at[0] - x) < w / 2 + half && at[1] < y + h / 2 + 0.2 && at[1] + high * 0.6 > y - h / 2,
    ) &&
    !standing.some(
      (one) =>
        Math.abs(one.at[0] - at[0]) < one.half + half &&
        at[1] < one.at[1] + one.high * 0.55 &&
        at[1] + high * 0.7 > one.at[1],
    );
  return {
    land: name.slice(0, 3).toLowerCase(),
    large: name.endsWith('L1'),
    city: !!plan.wall,
    village,
    sheet: sheets[village ? 'village' : 'town'],
    coast,
    river,
    wall,
    streets,
    paved,
    view: climbs ? streets.at(-1).points : [], // nobody stands in it
    spots,
    piers: plan.piers,
    steps: climbs && !plan.wall ? approach.steps : undefined, // a city's ground is level
    squares,
    sights,
    fields,
    quay: plan.quay,
    heart: plan.heart,
    hearth: plan.hearth,
    standing,
    isFree,
  };
}

// Houses line the upper side of the streets; a large town has further rows behind them.
function build({ land, large, city, village, wall, paved, standing, isFree }, random) {
  const isInside = ([x, y]) => !wall.length || y < heightOf(wall, x);
  const houses = [];
  const rows = [
    [
      large
        ? ['house', 'houses', 'houses', 'house', 'cottage', 'warehouse']
        : ['house', 'cottage', 'cottage', 'houses', land === 'wld' ? 'hut' : 'house'],
      2.5,
      2.9,
    ],
  ];
  if (city) rows.unshift([['row', 'mansion', 'row', 'houses', 'row'], 2.9, 3.3]); // and cottages in the gaps
  for (const [kinds, low, high] of rows) {
    for (const back of large ? [0.85, 2.5] : village ? [] : [0.85]) {
      for (const [x, y] of [...paved].sort((a, b) => Math.abs(a[0]) - Math.abs(b[0]))) {
        const at = [x, y + back];
        const size = random.from(low, high);
        const half = size * 0.41;
        if (
          at[1] > (large ? 12 : 8) ||
          !isInside(at) ||
          !isFree(at, half, size * 0.7) ||
          (!large && random() < 0.8)
        ) {
          continue;
        }
        houses.push({ kind: random.of(kinds), at, size });
        standing.push({ at, half, high: size * 0.9 });
      }
    }
  }
  return houses;
}

// People stand by the road near where they belong, and walk a stretch of it that nobody else has.
function populate({ village, streets, paved, view, spots, piers, hearth, heart, standing }, monument) {
  const taken = monument ? [monument, [monument[0], monument[1] + 1.5]] : [];
  const isHidden = (p) =>
    standing.some(({ at: [x, y], half, high }) => {
      const beforeDoor = half > 1.7 && p[1] < y + 0.2 && p[1] > y - 1.5;
      const behind = p[1] >= y + 0.2 && p[1] < y + high;
      return Math.abs(x - p[0]) < half * 0.8 + (behind ? 0.3 : 0) && (beforeDoor || behind);
    });
  const isBehind = (p) =>
    standing.some(({ at: [x, y], half, high }) => {
      const roof = y + (y === spots.Wharf[1] ? 2.5 : high); // the wharf is low
      return Math.abs(x - p[0]) < half + 0.2 && p[1] > y + 0.3 && p[1] < roof;
    });
  // In a village they pass neither behind the fire nor through what it is known by.
  const isInTheWay = ([x, y]) =>
    village && [hearth, heart].some((p) => p && Math.abs(x - p[0]) < 0.8 && y > p[1] - 0.6 && y < p[1] + 1.2);
  const stand = ([x, y], dx, dy) => {
    const open = paved.filter(
      (p) =>
        taken.every((other) => far(p, other) > 1.5) && view.every((q) => far(p, q) > 0.9) && !isHidden(p),
    );
    const at = nearest(open, [x + dx, y + dy]);
    taken.push(at);
    return at;
  };
  const walk = (near) => {
    const stretches = streets
      .flatMap(({ points }) => points.slice(0, -13).map((p, i) => [p, points[i + 6], points[i + 13]]))
      .filter(
        (stretch) =>
          Math.abs(stretch[0][1] - stretch[2][1]) < 1.2 &&
          stretch.every((p) => !isBehind(p) && !isInTheWay(p) && taken.every((other) => far(p, other) > 1.2)),
      );
    const [from, middle, to] = stretches.reduce((best, one) =>
      far(one[1], near) < far(best[1], near) ? one : best,
    );
    taken.push(from, middle, to);
    return [from, to].map(([x, y]) => [x, y - 0.25]);
  };
  if (village) {
    return { stands: {}, walks: { child: walk(spots.Wharf), villager: walk(spots.VillageHead) } };
  }
  const [foot, end] = piers[0];
  return {
    stands: {
      rewardman: stand(spots.Wharf, 2.4, 1),
      pot: stand(spots.Market, -2.2, -0.8),
      sailor: stand(spots.Workshop, 2, -1),
      fisherman: [0, 1].map((k) => foot[k] + (end[k] - foot[k]) * 0.1),
    },
    walks: {
      cat: walk(spots.Wharf),
      lady: walk(spots.Pub),
      guard: walk(spots.Gov),
      oldman: walk(spots.College),
    },
  };
}

const flagsAlong = ({ coast, quay, piers, spots }) =>
  Array.from({ length: Math.floor((quay[1] - quay[0]) / 3.2) }, (_, i) => quay[0] + 1.2 + i * 3.2)
    .map((x) => [x, heightOf(coast, x) + 1.1])
    .filter(
      ([x]) =>
        piers.every(([foot]) => Math.abs(foot[0] - x) > 1) &&
        ['Wharf', 'Workshop', 'Save'].every((kind) => Math.abs(spots[kind][0] - x) > 2),
    );

function plant({ land, village, sheet, paved, isFree }, random) {
  const trees = [];
  for (let i = 0; i < (village ? 400 : 1500); i++) {
    const at = [random.from(sheet.left, sheet.right), random.from(sheet.bottom, sheet.top)];
    const kind = random.of(climates[land].trees);
    const size = random.from(1.5, village ? 1.8 : 2.2) * (kind === 'bush' ? 0.5 : 1);
    const inTown = far(nearest(paved, at), at) < 3.4;
    if (
      (inTown && random() < 0.35) ||
      !isFree(at, size * 0.25, size * 1.3) ||
      trees.some((tree) => Math.hypot(tree.at[0] - at[0], (tree.at[1] - at[1]) * 1.5) < 1.15)
    ) {
      continue;
    }
    trees.push({ kind, at, size });
  }
  return trees;
}

// From each door to the street.
const lanesOf = ({ spots, sights, paved }, houses) =>
  [
    ...Object.values(spots),
    ...sights.filter(([kind]) => kind !== 'lighthouse').map(([, x, y]) => [x, y]),
    ...houses.map((house) => house.at),
  ]
    .map((at) => [at, nearest(paved, [at[0], at[1] - 0.8])])
    .filter(([at, to]) => far(at, to) < 1.7);

export function planOf(name) {
  const random = chance(name);
  const place = survey(name, lying[name]);
  const houses = build(place, random);
  // A large town has a monument on the square by its harbour, and flags along the quay.
  const monument = place.large ? place.squares[0].slice(0, 2) : undefined;
  const people = populate(place, monument);
  const share = place.village ? 0.65 : 1;
  if (place.heart) place.standing.push({ at: place.heart, half: 1.1 * share, high: 2.6 * share });
  place.standing.push(...Object.values(people.stands).map((at) => ({ at, half: 0.4, high: 1.2 })));
  const flags = place.large ? flagsAlong(place) : [];
  const trees = plant(place, random);
  return { ...place, ...people, houses, monument, flags, trees, lanes: lanesOf(place, houses) };
}

// The same town, the other way round.
export function mirrored(plan) {
  const flip = ([x, ...more]) => [-x, ...more];
  const all = (points) => points.map(flip);
  const each = (list) => list.map((one) => ({ ...one, at: flip(one.at) }));
  return {
    ...plan,
    coast: all(plan.coast).reverse(),
    wall: all(plan.wall).reverse(),
    river: all(plan.river),
    streets: plan.streets.map((street) => ({ ...street, points: all(street.points) })),
    lanes: plan.lanes.map(all),
    piers: plan.piers.map(all),
    paved: all(plan.paved),
    squares: all(plan.squares),
    fields: all(plan.fields),
    quay: plan.quay && [-plan.quay[1], -plan.quay[0]],
    heart: plan.heart && flip(plan.heart),
    steps: plan.steps && all(plan.steps),
    spots: Object.fromEntries(Object.entries(plan.spots).map(([kind, at]) => [kind, flip(at)])),
    standing: each(plan.standing),
    houses: each(plan.houses),
    trees: each(plan.trees),
    isFree: (at, ...size) => plan.isFree(flip(at), ...size),
  };
}

export const names = Object.keys(lying);
