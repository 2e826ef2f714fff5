// Where land lies: [x, y, radius] or [x, y, radius, x2, y2] from one place to another, in pixels from the
// middle, y down.
//
// land and bays; hills and tops (a second and third level); port: the x of its landing on the south coast;
// trails and pools; peaks [x, y, width, height, fire]; sights [kind, x, y, size] (a tall, b old, c tilled:
// each land has its own); woods: how dense, -0.5 to 0.8; rocks [land, stack (in the water) or wreck, x, y,
// size]; climate: of an island that lies in one land only. Big islands stay within 290 by 240 of the middle,
// small ones within 120 by 95.

export const plans = {
  // A crescent round a southern bay.
  island_b_01_1: {
    land: [[-190, 20, 92], [-110, -100, 96, 60, -130], [170, -50, 100], [225, 60, 66], [-30, 10, 70]],
    bays: [[40, 190, 128]],
    port: 10,
    hills: [[-150, -80, 66, -60, -105]],
    tops: [[-130, -92, 34]],
    sights: [['b', -206, 74, 96], ['c', 120, -30, 66], ['a', 60, -96, 92]],
    trails: [[[10, 30], [60, -40], [180, -20]], [[10, 30], [-90, 0], [-190, 40]]],
    woods: 0.15,
  },
  // Long, with a lake between two heights.
  island_b_01_2: {
    land: [[-200, -10, 88], [-90, 30, 110, 90, 10], [202, -30, 86], [140, 70, 70]],
    port: -60,
    hills: [[-206, -36, 54], [180, -66, 60, 216, -40]],
    tops: [[190, -66, 30]],
    pools: [[60, -30, 52]],
    sights: [['a', -130, -40, 90], ['c', 130, 70, 74]],
    trails: [[[-60, 80], [-50, 10], [-160, 10]], [[-60, 60], [150, 40]]],
    woods: 0.1,
  },
  // High in the north, a flat meadow before it.
  island_b_01_3: {
    land: [[-20, -130, 118, 50, -120], [-90, 40, 120], [90, 60, 116], [0, 130, 96]],
    port: 20,
    hills: [[-60, -140, 74, 90, -130]],
    tops: [[40, -150, 40, 80, -140]],
    peaks: [[-46, -122, 120]],
    sights: [['c', -110, 46, 84], ['c', -60, 92, 66], ['b', 150, 50, 90]],
    trails: [[[20, 150], [10, 60], [-20, -40]]],
    woods: 0.05,
  },
  // A great wood with a small island off its coast.
  island_b_01_4: {
    land: [[-70, -50, 140, 60, -70], [10, 60, 120], [130, 20, 90], [242, 146, 40]],
    port: 40,
    hills: [[-80, -100, 62, 30, -110]],
    sights: [['a', 140, 10, 84]],
    trails: [[[40, 120], [50, 40], [130, 20]]],
    woods: 0.55,
  },
  // One great mountain.
  island_b_02_1: {
    land: [[-80, -60, 140, 90, -70], [-130, 80, 90], [120, 80, 104], [0, 100, 90]],
    port: -20,
    hills: [[-70, -70, 100, 80, -80]],
    peaks: [[10, -62, 240, 0.86], [-92, -46, 120, 0.8], [118, -48, 110, 0.8]],
    sights: [['c', 150, 90, 80], ['b', -160, 100, 84]],
    trails: [[[-20, 130], [20, 70], [110, 60]]],
    woods: 0.2,
  },
  // A horseshoe round a wide lagoon.
  island_b_02_2: {
    land: [[-208, 60, 72, -194, -60], [-150, -130, 82, 130, -140], [204, -60, 76, 214, 66], [0, -90, 70]],
    bays: [[10, 110, 150]],
    port: 0,
    hills: [[-170, -120, 48, -90, -135], [170, -110, 50]],
    sights: [['b', 246, 88, 96], ['a', -220, 60, 86]],
    trails: [[[0, -100], [-130, -90], [-210, 20]], [[0, -100], [150, -60], [236, 50]]],
    woods: 0.1,
  },
  // Steps that rise to a high plain.
  island_b_02_3: {
    land: [[-150, -30, 130], [60, -60, 140], [170, 60, 110], [-30, 100, 100]],
    port: -50,
    hills: [[-130, -60, 84, 120, -50], [150, 20, 60]],
    tops: [[-40, -80, 62, 80, -76]],
    pools: [[40, -92, 40]],
    sights: [['a', -30, -66, 88], ['c', 160, 20, 70], ['c', 30, 110, 72]],
    trails: [[[-50, 130], [-60, 70], [-200, 40]]],
    woods: 0,
  },
  // Two islands that a neck of sand joins.
  island_b_02_4: {
    land: [[-190, -60, 112, -160, 30], [180, -40, 104, 190, 60], [-40, 20, 30, 60, 10]],
    port: -170,
    hills: [[-190, -90, 60], [180, -60, 56]],
    peaks: [[186, -50, 130, 1.1]],
    sights: [['b', -100, -60, 88], ['c', 190, 80, 70]],
    trails: [[[-170, 60], [-120, 10], [40, 14], [170, 60]]],
    woods: 0.25,
  },
  // A long arm with an old light at its end.
  island_b_03_1: {
    land: [[-180, -50, 120], [-90, 50, 110], [40, -90, 96], [164, -110, 58, 240, -30], [244, 44, 42]],
    port: -110,
    hills: [[-200, -80, 64, -110, -100], [40, -110, 46]],
    tops: [[-190, -86, 30]],
    sights: [['b', 244, 60, 96], ['c', -10, 20, 80]],
    trails: [[[-110, 110], [-60, 30], [60, -50], [190, -90], [262, 10]]],
    woods: 0.2,
  },
  // Capes to all sides.
  island_b_03_2: {
    land: [
      [0, 0, 130], [-150, -120, 66, -60, -40], [170, -110, 60, 60, -40], [-220, 60, 56, -60, 30],
      [220, 90, 60, 70, 40], [10, 130, 66],
    ],
    port: 10,
    hills: [[-10, -40, 78]],
    tops: [[0, -52, 40]],
    sights: [['a', 6, -36, 90], ['b', 222, 100, 84], ['c', -130, 50, 66]],
    trails: [[[10, 140], [20, 60], [210, 90]], [[16, 80], [-190, 60]]],
    woods: 0.05,
  },
  // A fire mountain in a wild forest.
  island_b_03_3: {
    land: [[-60, -40, 160, 70, -50], [-170, 90, 80], [150, 100, 96], [20, 110, 90]],
    port: 60,
    hills: [[-40, -60, 112, 60, -64]],
    peaks: [[4, -44, 250, 0.72, true]],
    rocks: [['land', -180, 110, 30], ['land', 200, 90, 34]],
    trails: [[[60, 150], [40, 80]]],
    woods: 0.6,
  },
  // Three islands close together.
  island_b_03_4: {
    land: [[-90, -20, 130, -10, 40], [186, -124, 70, 212, -92], [214, 110, 66], [90, 60, 40]],
    bays: [[120, -40, 40]],
    port: -60,
    hills: [[-120, -60, 66, -50, -70], [210, -120, 40]],
    tops: [[-100, -70, 30]],
    sights: [['a', 232, 116, 78], ['c', -20, 40, 78]],
    trails: [[[-60, 100], [-40, 30], [-150, 30]]],
    woods: 0.15,
  },

  // Piled up after a chart: pointed at both ends, and swelling in the middle. In the east stand the stones
  // with the names.
  island_sesame: {
    climate: 'ses',
    land: [[-40, 0, 128, 40, 0], [-130, 7, 84, 130, -7], [-205, 13, 34, 205, -13], [-285, 20, 3, 285, -20]],
    port: 0,
    sights: [['b', 160, -20, 84], ['c', -120, 34, 74], ['c', -60, -70, 66], ['a', -180, 4, 84]],
    trails: [[[0, 110], [20, 10], [176, -10]], [[0, 60], [-180, 16]]],
    woods: -0.1,
  },

  // Rocks and islets that nobody lives on.
  rock_01_1: {
    small: true,
    land: [[-40, 0, 46, 30, 6]],
    woods: 0.6,
    rocks: [['stack', 100, 40, 44], ['stack', -104, 40, 34]],
  },
  rock_01_2: {
    small: true,
    land: [],
    rocks: [['stack', -52, 20, 92], ['stack', 10, 2, 58], ['stack', 52, 34, 76], ['stack', 100, 8, 44]],
  },
  rock_01_3: {
    small: true,
    land: [[-60, 10, 40, 10, -20], [60, 20, 44]],
    bays: [[-10, 66, 40]],
    hills: [[-50, -6, 22]],
    woods: 0.3,
  },
  rock_01_4: {
    small: true,
    land: [[-90, 30, 20, 20, -36], [20, -36, 26, 84, 10]],
    woods: 0.3,
    rocks: [['stack', -20, 50, 40]],
  },
  rock_02_1: {
    small: true,
    land: [[0, 0, 70]],
    peaks: [[-6, 12, 72, 1.2], [26, 20, 40, 1]],
    woods: 0.3,
    rocks: [['stack', 92, 46, 40]],
  },
  // Somebody did not see it in time.
  rock_02_2: {
    small: true,
    land: [[70, 8, 34]],
    rocks: [['stack', -78, 2, 58], ['wreck', -10, 34, 120], ['stack', 46, 62, 36]],
    woods: 0.5,
  },
  rock_02_3: {
    small: true,
    land: [[-80, 0, 24, 80, 16]],
    woods: -0.2,
    sights: [['b', 30, 16, 66]],
    rocks: [['stack', -100, 50, 36]],
  },
  rock_02_4: { small: true, land: [[0, 0, 84]], bays: [[12, 50, 46]], woods: 0.4 },
  rock_03_1: {
    small: true,
    land: [[-20, 20, 50, 40, 0]],
    hills: [[10, -4, 30]],
    woods: 0.2,
    rocks: [['stack', -90, 0, 70], ['stack', 104, 36, 50]],
  },
  rock_03_2: {
    small: true,
    land: [],
    rocks: [['stack', -60, 0, 104], ['stack', -8, 40, 62], ['stack', 60, 18, 84], ['stack', 108, 50, 40]],
  },
  rock_03_3: {
    small: true,
    land: [[-56, -30, 30, 60, -40], [-74, 30, 26]],
    woods: 0.4,
    rocks: [['stack', 50, 40, 56]],
  },
  rock_03_4: { small: true, land: [[0, 4, 70, 20, -10]], pools: [[10, 0, 30]], woods: 0.3 },
};
