// How ports and villages lie. Coast, river, walls and the places of the buildings are given by hand, in world
// units with the middle at (0, 0) and y up; streets, further houses, fields and standing places follow from
// them. The ground is drawn from this, and `node tools/assets/towns.mjs` writes the templates and the
// walkers' grid from it.
import { chance } from './kit.mjs';
import { climates } from './nature.mjs';

// Streets run on a grid with two skewed axes.
const across = [0.71507335, -0.36155];
const along = [0.50566667, 0.59];
export const cell = (a, b) => [a * across[0] + b * along[0], a * across[1] + b * along[1]];

// `coast` runs from edge to edge with the land on its left. `plots`: the middle of a building's foot. `landmark`:
// what the place is known by, on a square of its own. `roads` lead out of town. `quay`: its edge, and how far it
// reaches inland. `homes`: how many houses there are besides; `wanted`: where some must stand. `tree`: the oldest
// one. `spots`: where people stand, first of all who keeps the log books, with no street close behind their heads,
// or the marks over them lie on the faces of passers-by; those that are missing are found.
// `hulls`: the middle of each, half its length and width, and where the bow points: 1 to the right.
//
// The first sight of a town reaches 5 to either side, from -5.4 to 6, without the upper right corner (3.6, 2.9): what
// has a sign stands in it with the whole sign, or beyond it. On a tall phone it reaches 4: in that stand the first
// five of `spots`, who have a mark, and up to 3.4 the keeper, who has a sign.
const layouts = {
  // From the pier up the street one looks at the lamp, and over it at the governor's house.
  home: {
    coast: [[-16, -3.8], [-9, -4.5], [-4, -5], [0, -5.2], [5, -5.4], [9, -6.2], [16, -8.4]],
    quay: [[[-7.4, -5.05], [0, -5.35], [5.6, -5.55]], [0.1, 1.15]],
    piers: [[[-1.55, -5.2], [-1.55, -8.9]], [[4.6, -5.3], [4.6, -8.4]]],
    berths: [[-0.22, -6.25], [-3.4, -7.4], [1.9, -8.2], [6.6, -7.8]],
    squares: [[0, -0.8, 1.55]],
    landmark: [0, -0.8],
    plots: {
      kxb_005: [8.5, 3],
      kxb_006: [3.2, -4.1],
      kxb_009: [-3.2, -0.1],
      kxb_011: [-6.2, 7.6],
      kxb_013: [8.4, -1],
      kxb_008: [-8.2, 0.8],
      kxb_010: [8.2, -4.4],
      kxb_001: [0, 2.8],
      kxb_002: [-3.5, 3.9],
      kxb_003: [-3.35, -4],
      kxb_004: [3.3, -0.2],
    },
    wanted: [['houses', 4.4, 5.6], ['cottage', 0.6, 7.4], ['house', -2.6, 8.8], ['warehouse', -8, -2.8]],
    kinds: ['house', 'houses', 'cottage'],
    roads: [[-11, 4], [2, 11]],
    homes: 5,
    spots: [[0.4, -4.05], [-1.2, 1.4], [1.35, 1.2], [-1.2, -3.35], [1.05, -1.9], [-5.9, 2.6], [6, 1.4]],
  },
  // Two banks and the bridges between them.
  river: {
    coast: [[-16, -4.2], [-9, -5.2], [-4, -4.6], [-1.6, -4.9], [1, -5.1], [4, -5.2], [8, -4.8], [16, -6.5]],
    river: [
      [-3.6, 16], [-2, 11], [0.2, 7.6], [-0.7, 4.4], [-0.7, 1.6], [-1.2, -1.4], [-1.7, -3.6], [-1.7, -5.8],
    ],
    quay: [[[0.3, -5.2], [8, -5.2]], [0.3, 1.3]],
    piers: [[[5.6, -5], [5.4, -7.8]], [[-6, -4.6], [-6.4, -7.2]]],
    berths: [[-0.55, -6.35], [-4.4, -6.4], [3.4, -7.9], [7.6, -7.2]],
    squares: [[1.9, -1.1, 1.4]],
    landmark: [1.9, -1.1],
    spots: [[3.4, 0.7], [0.65, 0.6], [-3, -3.5], [3.65, -1.85], [-0.25, -3], [4.25, -2.1], [4.5, -4.4]],
    plots: {
      kxb_005: [1.9, 2.6],
      kxb_006: [2, -4.5],
      kxb_009: [-3.45, 0.3],
      kxb_011: [-6.6, 7],
      kxb_013: [8.4, 0.6],
      kxb_008: [-7.9, 0.2],
      kxb_010: [7.8, -3],
    },
    wanted: [['windmill', -3.4, 4.4], ['houses', 4.6, 6.4], ['cottage', -4, -3.4]],
    roads: [[-11, 4], [11, 6], [-2, 11]],
    homes: 9,
  },
  // A tongue of land with the sea on three sides and a light at its end.
  cape: {
    coast: [
      [-16, 6], [-10, 4.8], [-6.6, 3.6], [-5.6, 0.6], [-5.2, -2.4], [-4, -4.9], [-1, -5.9], [2, -5.5],
      [3.5, -3.6], [3.5, -1.2], [4, 1.2], [6.6, 3], [11, 3.4], [16, 2],
    ],
    piers: [[[3.1, -1.5], [5.5, -2.4]], [[-8, 4.4], [-8.8, 1.6]]],
    berths: [[4.5, -4.2], [-1.9, -6.8], [5, -0.3], [-6.9, -0.6]],
    squares: [[0.85, -0.9, 1.4]],
    landmark: [0.85, -0.9],
    spots: [[2.8, 0.2], [-0.75, 2.4], [3.05, 2], [-1.1, -2.1], [-0.65, -5]],
    plots: {
      kxb_005: [1, 2.7],
      kxb_006: [1, -4.5],
      kxb_009: [-3, 0.3],
      kxb_011: [-6.8, 7.2],
      kxb_013: [8, 5.4],
      kxb_008: [-2.2, 8],
      kxb_010: [3.4, 8.2],
    },
    wanted: [['lighthouse', -3.2, -4]],
    roads: [[-11, 8], [11, 9], [0, 12]],
    homes: 7,
  },
  // Up a hill in three steps.
  terraces: {
    coast: [[-16, -11], [-8, -9], [-3, -7.4], [0.6, -6.2], [4, -4.9], [8, -4.6], [16, -3]],
    walls: [
      [[-16, -3.6], [-7, -3], [-1, -2.5], [5, -2.2], [16, -1]],
      [[-16, 1], [-6, 1.9], [0, 2], [6, 2.4], [16, 3.4]],
      [[-16, 6.8], [0, 7.6], [16, 9]],
    ],
    piers: [[[2.4, -5.2], [3.6, -7.7]], [[7.6, -4.4], [8.2, -7]]],
    berths: [[4.4, -5.8], [1.2, -7.5], [6.2, -7], [10, -6]],
    squares: [[0.8, -0.7, 1.35]],
    landmark: [0.8, -0.7],
    spots: [[2.85, -1], [-0.7, 0.95], [2.5, -3.9], [3, 0.9], [-2.25, 2.25]],
    plots: {
      kxb_005: [1.5, 3],
      kxb_006: [-0.6, -5],
      kxb_009: [-3.1, -0.9],
      kxb_011: [-6.8, 6],
      kxb_013: [8.4, -0.6],
      kxb_008: [-8.2, -1.4],
      kxb_010: [7.2, 4.2],
    },
    wanted: [['row', 5.4, 0.2], ['belfry', -3.2, 3.4], ['warehouse', -5.6, -6]],
    roads: [[2, 11]],
    homes: 9,
  },
  // Round a harbour that reaches into its middle.
  bay: {
    coast: [
      [-16, -12], [-6, -11], [1, -10.6], [2.8, -8.6], [1.8, -6], [1.4, -3.6], [2.3, -1.7], [4.6, -0.9],
      [8, -0.9], [11, -2.4], [16, -3],
    ],
    tide: [-0.4, -9.6],
    quay: [[[1.5, -5.2], [1.6, -3.6], [2.4, -1.9], [4.7, -1.15], [7.6, -1.1]], [-0.9, 0.9]],
    piers: [[[1.6, -4.6], [4, -5.2]], [[6, -0.9], [5.6, -3.5]]],
    berths: [[3.7, -3], [4.6, -6], [7.6, -3.6], [4.4, -8.6]],
    squares: [[-0.2, -1.2, 1.35]],
    landmark: [-0.2, -1.2],
    spots: [[2, 0.2], [-2, -1.8], [-0.25, 2.1], [3.65, 0.6], [-3.1, -3.9]],
    plots: {
      kxb_005: [1.6, 2.7],
      kxb_006: [-1, -5],
      kxb_009: [-3.2, 0.8],
      kxb_011: [-6.6, 6.8],
      kxb_013: [8.4, 2.2],
      kxb_008: [-8, -0.6],
      kxb_010: [-6.4, -6.2],
    },
    wanted: [['lighthouse', -0.4, -9.6], ['church', -2.2, 5], ['row', 4.6, 6.6]],
    tree: [-4.1, -2.6],
    roads: [[-11, 3], [11, 6], [1, 11]],
    homes: 9,
  },
  // Paved from the quay to the walls, with the landmark on a square before the seat of its rulers.
  capital: {
    coast: [[-16, -5.4], [0, -5.4], [16, -5.4]],
    quay: [[[-16, -5.7], [16, -5.7]], [0, 1.3]],
    paved: 9.6,
    squares: [[0.3, -1, 2.1]],
    landmark: [0.3, -1.15],
    spots: [[-1.1, -3.6], [-1.1, 1.1], [2.05, 0.9], [0.3, -3.9]],
    piers: [[[-1.55, -5.6], [-1.55, -9]], [[-7, -5.6], [-7, -8.6]], [[6.6, -5.6], [6.6, -8.6]]],
    berths: [[-0.22, -6.4], [-5.2, -7.8], [4.8, -8.4], [-3.3, -9.4]],
    plots: {
      kxb_005: [0.3, 2.7],
      kxb_006: [2.9, -4.9],
      kxb_009: [-2.95, -1.2],
      kxb_011: [-7.8, 7],
      kxb_013: [8, -0.6],
      kxb_008: [-8.2, -0.6],
      kxb_010: [8, -4.2],
    },
    wanted: [
      ['belfry', -3.9, 3.1],
      ['mansion', 6.9, 3.3],
      ['row', 4.2, -0.6],
      ['warehouse', -4.4, -4.6],
      ['row', -8, -4.4],
      ['mansion', -7.6, 3.2],
      ['row', -3.6, 6.6],
      ['mansion', 0.3, 7],
      ['belfry', 4, 6.8],
      ['temple', 8, 7],
      ...[-4.3, -0.6, 3.2, 7].flatMap((y, i) => [
        [i % 2 ? 'row' : 'mansion', -11.8, y],
        [i % 2 ? 'mansion' : 'houses', 11.9, y],
      ]),
    ],
    homes: 0,
  },
  // Only roofs are left above the tide; planks lead from one to the next.
  roofs: {
    afloat: true,
    bare: true,
    coast: [[-16, -17], [0, -17], [16, -17]],
    tide: [2.56, -5.12],
    kinds: ['attic', 'attic', 'spire', 'attic'],
    monument: [-3.6, -4.8],
    piers: [[[2.2, -5.2], [2.2, -7.6]]],
    berths: [[3.8, -6.6], [0.4, -7.4], [-3.4, -6.8], [6.4, -7.6]],
    plots: {
      kxb_005: [1.6, 2.5],
      kxb_006: [0.2, -4.7],
      kxb_009: [-2.2, -0.9],
      kxb_011: [-6.8, 7],
      kxb_013: [7.6, 2],
      kxb_008: [-7.6, 0.4],
      kxb_010: [6.8, -3.6],
    },
    wanted: [['spire', 4.9, 0.4], ['attic', -5.2, 3.2], ['attic', 4.8, 6]],
    roads: [[-11, 3], [11, 5], [1, 11]],
    homes: 15,
    spots: [[0.75, -0.5], [2.6, -0.15], [-0.3, 2.45], [3.25, -3], [-3.6, -2]],
  },
  // A capsized giant and the ships that have drifted up to it, keel up; gangways lead from one to the next.
  keel: {
    bare: true,
    hulls: [
      [0.5, -4.75, 5.1, 1.15, 1], [0.3, -1.1, 11.4, 1.5, 1], [3.2, 2.7, 6.2, 1.45, -1],
      [-2.2, 4.75, 2.1, 0.75, 1], [-7.7, 3.1, 5, 1.35, 1], [-5.4, 6.8, 6.2, 1.3, -1], [6.6, 6.4, 5.6, 1.4, 1],
      [-13.6, -4.6, 5.4, 1.2, 1], [12, -4.6, 4.6, 1.1, -1], [0.4, 10.6, 5.6, 1.35, 1],
      [-11.4, 10.8, 5.4, 1.4, 1], [12, 10.4, 5, 1.3, -1], [6, 13.9, 6, 1.2, 1], [-7, 14.2, 6, 1.2, -1],
    ],
    nets: [[[3.9, 1.2], 0.9, 0.75], [[-1.6, 1.5], 0.9, 0.8], [[8.6, 1.2], 0.9, 0.8], [[-8, 5.3], 1, 0.8]],
    coast: [
      [-16, -4], [-9, -5.2], [-2, -5.6], [4, -5.2], [8.4, -3.4], [11.4, 0.2], [13, 5], [13.4, 11], [13.4, 16],
    ],
    kinds: ['cottage', 'house', 'warehouse', 'cottage'],
    monument: [1.75, -1.3],
    landmark: [1.75, -1.3],
    spots: [[3.4, -0.9], [3.3, 2.1], [-0.95, 2.4], [3.1, -4.6]],
    piers: [[[3.4, -5.3], [3.4, -8]]],
    berths: [[5.2, -7], [1.6, -8.2], [-5, -8], [8.4, -6.8]],
    plots: {
      kxb_005: [1.8, 2.9],
      kxb_006: [0.3, -4.9],
      kxb_009: [-2.6, -1],
      kxb_011: [-6.8, 7.4],
      kxb_013: [7.4, 2.4],
      kxb_008: [-7.8, -0.6],
      kxb_010: [6.4, -2.2],
    },
    wanted: [['tower', -5, 3.4], ['warehouse', 4.6, 6.4]],
    roads: [[-11, 4], [2, 11]],
    homes: 7,
  },
  // Villages: the head's house, a cave, and people who know one thing each, round the fire. The boatman waits where
  // the pier begins. The first sight reaches from -4 to 3.2 and from -4.2 to 4, in the upper left to 2.9.
  beach: {
    village: true,
    coast: [[-10, -1.6], [-5, -2.6], [-1, -3], [3, -3.3], [6, -4.4], [10, -4.6]],
    piers: [[[0.1, -2.4], [0.1, -4.9]]],
    berths: [[-1.4, -3.82], [1.9, -5.6]],
    squares: [[0.1, -1, 0.9]],
    landmark: [0.1, -1],
    plots: { head: [1.5, 1.8], hole: [-2.2, 0.55] },
    wanted: [['hut', 5.2, -1.4], ['hut', -5.8, 0.8], ['cottage', -2.2, 4.6]],
    roads: [[0, -2.1], [5, 4]],
    homes: 4,
    rounds: [[1, 2], [2, 3], [1, 4]], // the child begins by the cave, where nobody stands
    folk: {
      VillageHead: [0.2, 1],
      PortClass: [1.5, -0.4],
      Speciality: [2.6, 0.3],
      Mine: [-1.3, -0.7],
      Sail: [0.1, -3],
    },
    spots: [[-2.4, -1.85], [1.6, -2.3]],
  },
  inlet: {
    village: true,
    coast: [[-10, -6.6], [-4, -5.8], [-0.8, -4.6], [0.7, -2.6], [2.2, -1.2], [5, -0.6], [10, -1.4]],
    tide: [-10.4, -10.4],
    piers: [[[0.3, -2.2], [2.5, -3.3]]],
    berths: [[0.8, -4.15], [3.6, -2.2]],
    squares: [[-0.3, -1.3, 0.85]],
    landmark: [-0.3, -1.3],
    plots: { head: [-1.9, 0.9], hole: [2, 1.6] },
    wanted: [['hut', -5.4, -3.2], ['hut', 5.8, 1.6], ['cottage', -1, 4.8]],
    tree: [-4.3, -0.2],
    roads: [[-0.1, -2], [-6, 3]],
    homes: 4,
    folk: {
      VillageHead: [0.4, 0.3],
      PortClass: [-1.8, -1.4],
      Speciality: [-2.9, -0.8],
      Mine: [2.7, -0.4],
      Sail: [1.7, -2.95],
    },
    spots: [[1.35, -0.6], [-1.4, -3.4]],
  },
  // A brook between the head's house and the cave.
  brook: {
    village: true,
    coast: [[-10, -1.8], [-5, -2.5], [-2, -2.6], [0.6, -2.8], [3, -3.1], [6, -2.8], [10, -3.2]],
    river: [[-9, 6.4], [-4, 4], [-1, 2.3], [0.9, 0.6], [1.9, -1.2], [2.2, -3.4]],
    piers: [[[-0.9, -2.4], [-0.9, -4.9]]],
    berths: [[-2.5, -3.7], [0.8, -5.6]],
    squares: [[-0.2, -1, 0.85]],
    landmark: [-0.2, -1],
    plots: { head: [1.7, 2.6], hole: [-2.4, 0] },
    wanted: [['hut', 5.7, 1.9], ['hut', -6, 0.2], ['cottage', -2.6, 5.8]],
    roads: [[-0.9, -2], [6, 4]],
    homes: 4,
    rounds: [[3, 1], [2, 3], [1, 4]], // nobody strolls through who waits by the head's house
    folk: {
      VillageHead: [2.7, 2],
      PortClass: [2.1, 1],
      Speciality: [2.75, -0.5],
      Mine: [-1.5, -1],
      Sail: [-0.9, -3],
    },
    spots: [[0.75, -2], [-3.1, -2]],
  },
  // The head lives on a step of the land, and the cave leads into it.
  ledge: {
    village: true,
    coast: [[-10, -1.2], [-6, -1.9], [-3, -2.5], [0, -2.7], [3, -3.1], [6, -3.6], [10, -3.8]],
    walls: [[[-10, 1.7], [-4, 1.1], [0, 1.2], [4, 0.9], [10, 0.5]]],
    piers: [[[-0.7, -2.3], [-0.7, -4.8]]],
    berths: [[-2.25, -3.65], [0.9, -5.4]],
    squares: [[0.6, -0.9, 0.85]],
    landmark: [0.6, -0.9],
    plots: { head: [1.6, 2.3], hole: [-2, 0] },
    wanted: [['hut', 5.4, -1.3], ['hut', -5.6, -0.2], ['cottage', -2.9, 3.5]],
    roads: [[-0.7, -2], [6, 4]],
    homes: 4,
    folk: {
      VillageHead: [0.45, 1.6],
      PortClass: [2, -0.3],
      Speciality: [2.7, -1.2],
      Mine: [-0.9, -0.9],
      Sail: [-0.7, -2.9],
    },
    spots: [[1.3, -2.4], [-2.9, -1.9]],
  },
  // A tongue of sand between two waters.
  spit: {
    village: true,
    coast: [
      [-10, 3.4], [-6, 2.4], [-4.4, 0.6], [-3.6, -1.6], [-1.6, -2.9], [1, -2.9], [2.9, -1.7], [3.9, 0.2],
      [6, 2], [10, 2.6],
    ],
    piers: [[[-0.2, -2.5], [-0.2, -5]]],
    berths: [[-1.65, -3.72], [1.5, -5.4]],
    squares: [[0, -1.1, 0.85]],
    landmark: [0, -1.1],
    plots: { head: [1.45, 1.7], hole: [-2.1, 0.6] },
    wanted: [['hut', -5, 4.9], ['hut', 5.2, 5], ['cottage', -1, 5.2]],
    roads: [[-0.2, -2], [2, 10]],
    homes: 4,
    folk: {
      VillageHead: [0.2, 0.9],
      PortClass: [1.4, -0.4],
      Speciality: [2.5, -0.3],
      Mine: [-1.3, -0.5],
      Sail: [-0.2, -3.1],
    },
    spots: [[-2.4, -1.2], [1.4, -2.2]],
  },
};
// The plans that a land's towns and villages take by turns.
export const plansOf = {
  fre: ['river', 'cape', 'bay'],
  wld: ['cape', 'river', 'bay'],
  god: ['terraces', 'bay', 'cape'],
  ice: ['bay', 'terraces', 'cape'],
  jpn: ['river', 'terraces', 'bay'],
};
// Places with a look of their own.
export const ownPlans = { ROOF: 'roofs', HULL: 'keel' };
export const villagePlans = ['beach', 'inlet', 'brook', 'ledge', 'spit'];

const far = (p, q) => Math.hypot(p[0] - q[0], p[1] - q[1]);
export const between = (p, q, t) => [p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t];
const nearest = (list, distance) => list.reduce((best, one) => (distance(one) < distance(best) ? one : best));
// A soft open line through points, as many points.
const curve = (points) =>
  points
    .slice(0, -1)
    .flatMap((b, i) => {
      const a = points[i - 1] ?? b;
      const c = points[i + 1];
      const d = points[i + 2] ?? c;
      const count = Math.ceil(far(b, c) / 0.45);
      return Array.from({ length: count }, (_, j) =>
        [0, 1].map((k) => {
          const t = j / count;
          return (
            b[k] +
            0.5 *
              t *
              (c[k] -
                a[k] +
                t * (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k] + t * (3 * (b[k] - c[k]) + d[k] - a[k])))
          );
        }),
      );
    })
    .concat([points.at(-1)]);
// The line moved to its left.
export const beside = (line, by) =>
  line.map(([x, y], i) => {
    const p = line[i - 1] ?? line[i];
    const q = line[i + 1] ?? line[i];
    const d = by / far(p, q);
    return [x - (q[1] - p[1]) * d, y + (q[0] - p[0]) * d];
  });

// Half the width of a hull at `t`, from -1 at its stern to 1 at its bow.
export const beamAt = ([, , , wide], t) =>
  wide *
  (0.66 + 0.34 * Math.sin((Math.min(1, (t + 1) / 0.35) * Math.PI) / 2)) *
  Math.cos((Math.max(0, (t - 0.05) / 0.95) * Math.PI) / 2) ** 0.75;
export const isAboard = ([x, y], hull) => {
  const t = ((x - hull[0]) / hull[2]) * hull[4];
  return Math.abs(t) < 1 && Math.abs(y - hull[1]) < beamAt(hull, t);
};

// What the land is like at a place.
function terrain(layout) {
  const coast = curve(layout.coast);
  const inner = beside(coast, 0.01);
  const river = layout.river && curve(layout.river);
  const walls = (layout.walls ?? []).map(curve);
  return {
    coast,
    river,
    walls,
    inland: (p) => {
      const i = nearest(
        coast.map((_, n) => n),
        (n) => far(coast[n], p),
      );
      const d = far(coast[i], p);
      return far(inner[i], p) < d ? d : -d;
    },
    inRiver: (p, wide = 0.95) => Boolean(river?.some((q) => far(p, q) < wide)),
    onWall: ([x, y], more = 0) =>
      walls.some((wall) => {
        const top = nearest(wall, (q) => Math.abs(q[0] - x))[1];
        return y < top + 0.1 + more && y > top - 0.85 - more;
      }),
  };
}

const steps = [[1, 0], [-1, 0], [0, 1], [0, -1]];
// The cheapest way from a cell to one that `isGoal`, with few turns. `cost` is Infinity where nobody can
// walk.
function route(from, isGoal, cost) {
  const open = [{ at: from, sum: 0 }];
  const seen = new Set();
  while (open.length) {
    const [node] = open.splice(open.indexOf(nearest(open, (one) => one.sum)), 1);
    const key = `${node.at} ${node.step}`;
    if (seen.has(key)) continue;
    seen.add(key);
    if (isGoal(node.at)) {
      const way = [];
      for (let n = node; n; n = n.before) way.unshift(n.at);
      return way;
    }
    for (const step of steps) {
      const at = [node.at[0] + step[0], node.at[1] + step[1]];
      const sum = node.sum + cost(at) + (node.step && node.step !== step ? 2 + cost(node.at) : 0);
      if (sum < Infinity) open.push({ at, step, sum, before: node });
    }
  }
  throw new Error(`no way leads from cell ${from}`);
}
const turns = (way) =>
  way.filter(
    (c, i) =>
      !way[i - 1] || !way[i + 1] || (way[i - 1][0] !== way[i + 1][0] && way[i - 1][1] !== way[i + 1][1]),
  );
const onFoot = ([x, y], [px, py]) => Math.abs(x - px) < 1.65 && y > py - 0.35 && y < py + 1.1;
const isBehind = ([x, y], [px, py], wide = 1.9) => Math.abs(x - px) < wide && y > py - 0.1 && y < py + 3.1;

// Every door and every road out of town is joined to the streets that there are already.
function layStreets(layout, land, feet) {
  const cells = new Map();
  const streets = [];
  const add = (way) => {
    for (const c of way) cells.set(`${c}`, c);
    streets.push(turns(way).map((c) => cell(...c)));
  };
  const costs = new Map();
  for (let a = -24; a <= 24; a++) {
    for (let b = -24; b <= 24; b++) {
      const p = cell(a, b);
      if (Math.abs(p[0]) > 12 || p[1] > 12.5 || land.inland(p) < 0.7) continue;
      costs.set(
        `${a},${b}`,
        1 +
          (feet.some((foot) => onFoot(p, foot)) ? 30 : 0) +
          (land.inRiver(p, 1.3) ? (layout.village ? 9 : 3) : 0) +
          (land.onWall(p, 0.1) ? 14 : land.onWall(p, 0.4) ? 2 : 0) +
          (feet.some((foot) => isBehind(p, foot, 1.5)) ? 2 : 0),
      );
    }
  }
  const free = [...costs.keys()].map((key) => key.split(',').map(Number));
  for (const goal of [
    ...feet.filter(([x]) => Math.abs(x) < 11).map(([x, y]) => [x, y - 0.7]),
    ...(layout.roads ?? []),
  ]) {
    const from = nearest(free, (c) => far(cell(...c), goal) + costs.get(`${c}`) * 0.2);
    add(
      cells.size
        ? route(
            from,
            (c) => cells.has(`${c}`),
            (c) => costs.get(`${c}`) ?? Infinity,
          )
        : [from],
    );
  }
  return { cells, streets };
}

// Where people can stand and be seen whole: round the middle of the place, behind no roof and no name, and clear of
// the screen's buttons.
function standingPlaces(plan) {
  const all = [];
  const { plots, houses, landmark } = plan;
  const spots = [...(plan.spots ?? [])];
  const named = Object.values(plots);
  const feet = [...named, ...houses.map((h) => h.at), ...(landmark ? [landmark] : [])];
  for (let x = -7; x <= 7; x += 0.25) for (let y = -5; y <= 6; y += 0.25) all.push([x, y]);
  const covered = ([x, y]) =>
    y < -4.6 || y > 4 || (x < -1.6 && y > 3) || (x > 3 && y > 0.8) || Math.abs(x) > 4.5;
  const trader = [plots.kxb_009[0] + 1.75, plots.kxb_009[1]];
  const hidesTrader = ([x, y]) => Math.abs(x - trader[0]) < 1 && y > trader[1] - 2.3 && y < trader[1] + 3.1;
  const underTree = ([x, y]) =>
    plan.tree && Math.abs(x - plan.tree[0]) < 1.4 && y > plan.tree[1] - 0.2 && y < plan.tree[1] + 2.4;
  const wharf = plots.kxb_006;
  const underCrane = ([x, y]) => Math.abs(x - wharf[0] - 1.7) < 0.8 && y > wharf[1] && y < wharf[1] + 2.4;
  const fits = (p) =>
    plan.inland(p) > 0.6 &&
    !underCrane(p) &&
    !underTree(p) &&
    !(plan.hulls && !plan.hulls.some((hull) => isAboard(p, hull))) &&
    !plan.inRiver(p, 1.3) &&
    !plan.onWall(p, 0.1) &&
    !feet.some((foot) => isBehind(p, foot, 2.1)) &&
    !(landmark && far(p, landmark) < 1.9) &&
    !named.some(([x, y]) => Math.abs(p[0] - x) < 1.45 && p[1] < y && p[1] > y - 2.9) &&
    far(p, trader) > 1 &&
    !hidesTrader(p);
  const ways = plan.afloat && plan.cells.map((c) => cell(...c));
  const middle = landmark ?? [0.5, 0];
  const rank = (p) => far(p, middle) + (covered(p) ? 6 : 0);
  for (const p of all
    .filter((p) => fits(p) && !(ways && !ways.some((q) => far(p, q) < 0.4)))
    .sort((a, b) => rank(a) - rank(b))) {
    if (
      spots.length < 7 &&
      spots.every((q, i) => Math.abs(p[0] - q[0]) > 1.4 || Math.abs(p[1] - q[1]) > (i ? 2.2 : 3.2))
    ) {
      spots.push(p);
    }
  }
  return spots;
}

const shared = new Map();
// What is the same in every land: terrain, streets, doors, standing places and the rounds of those who
// stroll.
function survey(name) {
  const layout = layouts[name];
  const land = terrain(layout);
  const houses = layout.wanted.map(([kind, x, y]) => ({ kind, at: [x, y] }));
  const feet = [...Object.values(layout.plots), ...houses.map((h) => h.at)];
  const { cells, streets } = layStreets(layout, land, layout.landmark ? [...feet, layout.landmark] : feet);
  const list = [...cells.values()];
  const door = ([x, y]) => nearest(list, (c) => far(cell(...c), [x, y - 0.8]));
  const round = ([from, to]) =>
    turns(
      route(
        from,
        (c) => `${c}` === `${to}`,
        (c) => (cells.has(`${c}`) ? 1 : Infinity),
      ),
    ).map((c) => cell(...c));
  const plan = {
    squares: [],
    tide: [2.56, -5.12],
    size: layout.village ? [16, 17.5] : [27, 30],
    ...layout,
    ...land,
    name,
    houses,
    cells: list,
    streets,
    door,
  };
  plan.rounds = (layout.rounds ?? [[0, 1], [2, 3], [1, 4]]).map((ends) =>
    round(ends.map((i) => door(feet[i]))),
  );
  if (!plan.village) plan.spots = standingPlaces(plan);
  return plan;
}

// Trees among the houses; on a capital's pavement, wares too. On hulls lie wares among lanterns, and kelp grows
// between them.
function plant(plan, land) {
  const random = chance(`trees of ${plan.name}${land}`);
  const [w, h] = plan.size;
  const places = plan.tree ? [plan.tree] : [];
  const kinds = climates[land].trees.filter((kind) => kind !== 'bush');
  const [keeper] = plan.spots;
  const hidesSign = ([x, y]) => Math.abs(x - keeper[0]) < 1.1 && y < keeper[1] && y > keeper[1] - 2.3;
  const onAvenue = ([x]) => plan.paved && Math.abs(x - plan.landmark[0]) < 0.9;
  for (let i = 0; i < 900 && places.length < (plan.village ? 18 : 40); i++) {
    const p = [random.from(-w * 0.4, w * 0.4), random.from(-h * 0.3, h * 0.35)];
    if (plan.isFree(p, 1.1) && places.every(([x, y]) => Math.hypot(x - p[0], (y - p[1]) * 1.6) > 1.1)) {
      places.push(p);
    }
  }
  const thing = (p, i) => {
    if (plan.hulls) {
      if (!plan.hulls.some((hull) => isAboard(p, hull))) return ['Tree/kelp', 1.3];
      return i % 3
        ? [`Prop/${random.of(['barrel', 'crate', 'barrel', 'logs'])}`, 0.8]
        : ['Tree/lantern', 1.5];
    }
    if (p === plan.tree) return [`Tree/old-${land}`, 2.5];
    if (plan.paved && i % 2) return [`Prop/${random.of(['stall', 'stall', 'cart'])}`, 1.3];
    return [`Tree/${random.of(kinds)}`, random.from(1.25, 1.75)];
  };
  return places
    .map((at, i) => {
      const [sprite, size] = thing(at, i);
      return { at, sprite, size };
    })
    .filter(({ at }) => !hidesSign(at) && !onAvenue(at));
}

// A plan as one land builds it, with that land's further houses and fields.
export function planOf(name, land = 'fre') {
  if (!shared.has(name)) shared.set(name, survey(name));
  const plan = { ...shared.get(name) };
  const random = chance(`${name} in ${land}`);
  const [w, h] = plan.size;
  const ways = plan.cells.map((c) => cell(...c));
  const people = [...plan.spots, ...Object.values(plan.folk ?? {})];
  const houses = (plan.houses = [...plan.houses]);
  const fields = (plan.fields = []);
  const feet = (plan.feet = () => [
    ...Object.values(plan.plots),
    ...houses.map((one) => one.at),
    ...(plan.landmark ? [plan.landmark] : []),
  ]);
  const dry = (p, wide) =>
    [-wide, 0, wide].every((dx) => {
      const q = [p[0] + dx, p[1]];
      return plan.inland(q) > 1.2 && !plan.inRiver(q, 1.25) && !plan.onWall(q, 0.15);
    });
  // Is there room for something of this height, or would it stand in the way, or before a house or somebody?
  plan.isFree = (p, high) =>
    dry(p, 0) &&
    !fields.some((q) => Math.abs(p[0] - q.at[0]) < 2.1 && Math.abs(p[1] - q.at[1]) < 1.6) &&
    !feet().some(
      ([x, y]) => Math.abs(p[0] - x) < 1.5 + high * 0.3 && p[1] > y - 0.6 - high * 0.8 && p[1] < y + 2.4,
    ) &&
    ![...ways, ...people].some(
      ([x, y]) => Math.abs(p[0] - x) < 0.6 + high * 0.2 && p[1] - y < 0.6 && y - p[1] < 0.5 + high * 0.6,
    ) &&
    !plan.squares.some(([x, y, wide]) => far([p[0], p[1] * 1.6], [x, y * 1.6]) < wide + 0.4);
  const kinds =
    plan.kinds ??
    (plan.village ? ['hut', 'hut', 'cottage'] : ['house', 'houses', 'cottage', 'house', 'row', 'warehouse']);
  for (let i = 0; i < 1500 && houses.length < plan.wanted.length + plan.homes; i++) {
    const [x, y] = random.of(ways);
    const at = [x + random.from(-1.6, 1.6), y + random.from(0.6, 1.6)];
    if (
      !dry(at, 1.4) ||
      ways.some((p) => onFoot(p, at)) ||
      people.some((p) => isBehind(p, at, 2.1)) ||
      feet().some((p) => Math.abs(p[0] - at[0]) < 3.2 && p[1] - at[1] < 3.7 && at[1] - p[1] < 2.6)
    ) {
      continue;
    }
    houses.push({ kind: random.of(kinds), at, small: random.from(0.8, 0.95) });
  }
  for (let i = 0; i < 300 && fields.length < 7 && !plan.paved && !plan.bare; i++) {
    const at = [random.from(-w / 2, w / 2), random.from(-h / 2, h / 2)];
    if (
      [[0, 0], [-1.9, 0], [1.9, 0], [0.6, -1.4], [-0.6, 1.4]].every(([dx, dy]) =>
        plan.isFree([at[0] + dx, at[1] + dy], 0.3),
      )
    ) {
      fields.push({ at, kind: random.of(['corn', 'herbs', 'corn', 'soil']) });
    }
  }
  plan.growths = plant(plan, land);
  return plan;
}
