// How ports and villages lie. The streets of a port are the cells of assets/tables/Data/Buildmaps/1000.json, a grid on two
// skewed axes; everything else stands in world units with the middle at (0, 0), y up. The ground is drawn from this, and
// `node tools/assets/towns.mjs` writes the templates from it.
const across = [0.71507335, -0.36155], along = [0.50566667, 0.59];
// `cell`: where somebody on that cell stands.
const layout = (plan) => ({ ...plan, cell: (x, y) => [plan.origin[0] + x * across[0] + y * along[0] + 0.5, plan.origin[1] + x * across[1] + y * along[1] + 0.1] });

// Places for buildings: the middle of the foot, and the cell of the street in front of the door.
const plots = {
  hill: [[-6.0, 6.5], [4, 13]],
  north: [[-2.45, 4.25], [9, 13]],
  middle: [[1.1, 2.6], [13, 9]],
  east: [[4.75, 0.7], [18, 9]],
  far: [[8.5, -1.2], [21, 9]],
  west: [[-5.7, 0.45], [9, 5]],
  market: [[-2.15, -1.35], [14, 5]],
  south: [[1.45, -3.2], [19, 5]],
  corner: [[5.2, -4.9], [19, 4]],
  yard: [[-5.2, -3.95], [9, 3]],
  quay: [[-1.35, -5.85], [14, 3]],
  brink: [[-8.7, -2.05], [4, 3]],
  upper: [[-2.0, 8.6], [4, 16]],
  ridge: [[2.0, 7.0], [9, 16]],
  orchard: [[5.7, 5.2], [14, 16]],
  meadow: [[9.4, 3.4], [19, 16]],
};
// Building (its id) -> place. The home port has more of them than others.
export const port = { kxb_005: 'middle', kxb_012: 'middle', kxb_006: 'quay', kxb_009: 'market', kxb_011: 'hill', kxb_013: 'far', kxb_008: 'west', kxb_010: 'corner' };
export const home = { ...port, kxb_001: 'middle', kxb_005: 'east', kxb_002: 'north', kxb_003: 'yard', kxb_004: 'south' };
// Where nobody works: houses to live in.
export const houses = { upper: 'house', ridge: 'houses', orchard: 'cottage', meadow: 'house', brink: 'warehouse' };
export const more = { north: 'church', south: 'houses', yard: 'warehouse', east: 'cottage' };  // in place of what only the home port has

// `shore`: y of the grid where the land ends, a line beside the main street. Piers: x of the grid, and how far they reach.
// Fields: x, y, width and depth on the grid, and what grows there. Woods begin at that share of the way to the edge, and
// above that height.
export const town = layout({
  origin: [-14, 0.3], size: [29, 30], plots, shore: -1.7, quay: [2.5, 21.5], piers: [[8.2, 4.6], [17.6, 4.2]], woods: [11, 9.4],
  streets: [[2, 9, 23, 9], [4, 3, 4, 16], [9, 3, 9, 16], [14, 3, 14, 16], [19, 3, 19, 16]],
  fields: [[25.5, 6, 4, 3, 'corn'], [25.5, 10, 4, 3, 'herbs'], [10.5, 22, 3.4, 4, 'corn'], [15, 22, 3.4, 4, 'soil'], [-4.5, 9, 4, 3.4, 'herbs'], [-4.5, 13.4, 4, 3, 'corn'], [20, 20.5, 3.6, 3, 'herbs']],
});
export const village = layout({
  origin: [-6.6, -1], size: [18, 19], shore: -2.2, piers: [[8.6, 5.6]], woods: [7, 6.2],
  streets: [[0, 5, 10, 5], [3, 0, 3, 9], [7, 1, 7, 9]],
  fields: [[10.6, 7.4, 3.4, 3, 'corn'], [12.2, 2.4, 3, 2.8, 'herbs'], [-4.6, 6.4, 3, 3, 'soil']],
  plots: {
    head: [[0.95, 1.45], [5, 5]], hole: [[-0.85, -1.6], [3, 2]], net: [[-2.7, 3.5], [3, 9]], east: [[4.7, -0.2], [9, 5]], south: [[2.0, -3.35], [7, 1]],
    west: [[-4.75, 0.35], [1, 5]], ridge: [[1.7, 5.1], [3, 9]], high: [[4.8, 3.4], [7, 9]],
  },
});
export const huts = { net: 'hut', east: 'cottage', south: 'hut', west: 'hut', ridge: 'cottage', high: 'hut' };
