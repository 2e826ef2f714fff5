// Writes the models of port towns and villages, and the grid that people walk on, from their plans
// (draw/town-plan.mjs):
//
//   node tools/assets/towns.mjs
//
// What a building looks like stands in templates of its own; here is where everything goes.
import { mkdirSync, writeFileSync } from 'node:fs';
import { portals } from './draw/landmarks.mjs';
import { climates } from './draw/nature.mjs';
import { cell, ownPlans, planOf, plansOf, villagePlans } from './draw/town-plan.mjs';

const root = 'Prefab/KeldSeaMod/BuildPort/PortView/';
const folder = new URL(`../../assets/${root}`, import.meta.url);
const n = (v) => String(Math.round(v * 100) / 100 + 0);
const at = ([x, y]) => `[${n(x)}, ${n(y)}]`;
const order = (y) => Math.round(-y * 20) + 0; // what stands further down hides what is behind it
const note = '# Written by tools/assets/towns.mjs from tools/assets/draw/town-plan.mjs: change it there.\n';
const write = (name, ...lines) =>
  writeFileSync(new URL(`${name}.yaml`, folder), `${note}${lines.flat().join('\n')}\n`);
mkdirSync(new URL('Plans', folder), { recursive: true });

// Five people are about at most; two on their rounds leave room for passers-by.
const lands = {
  FRE: ['granny', 'cat'],
  WLD: ['kid', 'drunkard'],
  GOD: ['nun', 'mapmaker'],
  ICE: ['oldsailor', 'fishmonger'],
  JPN: ['lovelorn', 'bard'],
};
const capitals = { 7041: 'FRE', 7071: 'JPN', 7122: 'FRE', 7155: 'ICE', 7183: 'REEF', 7211: 'GOD' };
// Places that look like no other: who strolls there, and which water lies round them.
const own = {
  REEF: ['kid', 'drunkard'],
  ROOF: ['oldsailor', 'fishmonger'],
  HULL: ['oldsailor', 'fishmonger'],
};
const seas = { reef: 'coral', roof: 'dark', hull: 'dark' };
const standing = ['SaveNpc', 'InfoNpc', 'AdventureNpc', 'ForceNpc', 'TaskNpc/T1', 'TaskNpc/T2', 'TaskNpc/T3'];

// Water lies only where the ground leaves it open: tiles that begin at `tide` and end with the last wet
// square of each.
function water(plan, land) {
  const side = 1.28;
  const squares = Array.from({ length: 64 }, (_, i) => [i % 8, i >> 3]);
  const tiles = [];
  for (let i = -2; i < 3; i++) {
    for (let j = -2; j < 2; j++) {
      const x = plan.tide[0] + i * 8 * side;
      const y = plan.tide[1] + j * 8 * side;
      const middle = ([a, b]) => [x + (a + 0.5) * side, y + (b + 0.5) * side];
      const wet = squares.filter(
        (s) =>
          middle(s).every((v, axis) => Math.abs(v) < (plan.size[axis] + side) / 2) &&
          (plan.afloat || plan.hulls || plan.inland(middle(s)) < 0.9),
      );
      const size = [0, 1].map((axis) => (Math.max(...wet.map((s) => s[axis])) + 1) * side);
      if (wet.length) {
        tiles.push(
          `/body/Water/w${tiles.length}: {at: ${at([x + size[0] / 2, y + size[1] / 2])}, ` +
            `behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${seas[land] ?? land}, ` +
            `size: ${at(size)}, order: -10}}}`,
        );
      }
    }
  }
  return tiles;
}

const stand = (path, sprite, [x, y], size) =>
  `/body/${path}: {at: ${at([x, y + size * 0.42])}, picture: {sprite: Sprite/Port/${sprite}, ` +
  `size: ${n(size)}, order: ${order(y)}}}`;
// What the place is known by.
const heart = (name, land, [x, y], wide) =>
  `/body/Landmark: {at: ${at([x, y + wide * 0.48])}, picture: {sprite: Sprite/Port/Heart/${name}_${land}, ` +
  `size: ${at([wide, wide * 1.2])}, order: ${order(y)}}}`;
const stroll = (id, points) =>
  `/body/RoundNpc/${id}: {` +
  [...points, ...points.slice(0, -1).reverse()].map((p, i) => `/p${i}: {at: ${at(p)}}`).join(', ') +
  '}';
// The flagship first.
const berths = (plan) => plan.berths.map((p, i) => `/body/Ships/S${i + 1}: {at: ${at(p)}}`);
const slot = (path, p) => `${path}: {at: ${at(p)}, group: {order: ${order(p[1])}}}`;

// Over everything but signs and marks: evening where a lamp or a fire burns, else a bright afternoon.
const daylight = ([x, y], burns) =>
  `/body/Daylight: {at: ${at([x, y + 0.6])}, blend: shade, ` +
  `picture: {sprite: Sprite/Port/${burns ? 'Daylight' : 'Afternoon'}, size: 44, order: 900}}`;

const glow = ([x, y]) => `/body/Glow: {like: hearth-glow, at: ${at([x + 0.1, y + 0.05])}}`;

// A plan in the dress of one land.
function dressed(name, land, people) {
  const plan = planOf(name, land);
  const known = plan.landmark && !plan.paved && !plan.monument;
  const burns = name === 'home' || (plan.village && land !== 'jpn');
  return [
    `like: ${root}Plans/${name}`,
    water(plan, land),
    `/body/ground: {picture: {sprite: Sprite/Port/Town/${name}_${land}, size: ${at(plan.size)}, ` +
      'layer: Background}}',
    plan.houses.map(({ kind, at: p, small = plan.village ? 0.88 : 1 }, i) =>
      stand(`Houses/h${i}`, `Building/${land}/${kind}`, p, 3.8 * small),
    ),
    known
      ? heart(
          plan.village ? 'village' : name,
          land,
          plan.landmark,
          plan.village ? 1.7 : name === 'home' ? 3 : 2.7,
        )
      : [],
    people.map((id, i) =>
      stroll(id, plan.village && id === 'cat' ? [...plan.rounds[i]].reverse() : plan.rounds[i]),
    ),
    plan.growths.map(({ sprite, at: p, size }, i) => stand(`Trees/t${i}`, sprite, p, size)),
    plan.afloat || plan.hulls ? [] : daylight(plan.landmark, burns),
    burns ? glow(plan.landmark) : [],
  ].flat();
}

// All towns walk on one grid. Each plan has some rows of it, and lays the grid's origin so that these lie
// under its streets.
const rows = [];
for (const name of [
  'home',
  ...new Set(Object.values(plansOf).flat()),
  'capital',
  ...Object.values(ownPlans),
]) {
  const plan = planOf(name);
  const [left, low] = [0, 1].map((axis) => Math.min(...plan.cells.map((c) => c[axis])));
  const first = rows.length + 1;
  for (const [a, b] of plan.cells) (rows[first + b - low] ??= [])[a - left] = 2;
  const [x, y] = cell(left, low - first);
  const doors = [...Object.values(plan.plots), ...plan.wanted.map(([, ...p]) => p)].filter(
    ([px]) => Math.abs(px) < 11,
  );
  write(
    `Plans/${name}`,
    `/body/Origin: {at: ${at([x - 0.5, y - 0.1])}}`,
    Object.entries({ ...plan.plots, kxb_012: plan.plots.kxb_001 ?? plan.plots.kxb_005 }).map(([id, p]) =>
      slot(`/body/Buildings/${id}`, p),
    ),
    doors.map(
      (p, i) =>
        `/body/NPCPot/Pot${i}: {/BirthPot: {at: ${at(p)}}, ` +
        `/CollidePot: {at: ${at(cell(...plan.door(p)))}}}`,
    ),
    standing.map((who, i) => `/body/${who}: {at: ${at(plan.spots[i])}}`),
    `/body/MarketArea/body/npc/Carriage: {at: ${at(plan.spots[3])}}`,
    berths(plan),
  );
}
const wide = Math.max(...rows.flatMap((row) => row.length));
const grids = Array.from(rows, (row) => Array.from({ length: wide }, (_, i) => row?.[i] ?? 0)).join();
writeFileSync(
  new URL('../../assets/tables/Data/Buildmaps/1000.json', import.meta.url),
  `${JSON.stringify({ w: `${wide}`, h: `${rows.length}`, grids }, null, 2)}\n`,
);

for (const name of villagePlans) {
  const plan = planOf(name);
  write(
    `Plans/${name}`,
    slot('/body/HoleSpot', plan.plots.hole),
    slot('/VillageHeadHouse', plan.plots.head),
    '/VillageHeadHouse/Anim: {at: [0, 1.4]}',
    Object.entries(plan.folk).map(([id, p]) => `/body/RoundNpc/${id}: {at: ${at(p)}}`),
    ['SaveNpc', 'TreasureNpc'].map((who, i) => `/body/${who}: {at: ${at(plan.spots[i])}}`),
    berths(plan),
  );
}

// Before the cave, whose place the game fills.
const mouth = (land, [x, y]) => (portals[land] ? stand('Portal', `Portal/${land}`, [x, y - 0.05], 3.2) : []);

// The game finds a land's further plans by their numbers, and a capital by its port's.
const numbered = (i) => (i ? `_${i + 1}` : '');
for (const [name, people] of Object.entries(lands)) {
  const land = name.toLowerCase();
  plansOf[land].forEach((plan, i) =>
    write(`BuildSeaport_${name}${numbered(i)}`, dressed(plan, land, people)),
  );
  villagePlans.forEach((plan, i) =>
    write(
      `KeldSeaport_${name}_S${numbered(i)}`,
      dressed(plan, land, ['kid', 'granny', 'cat']),
      '/VillageHeadHouse/house: {at: [0, 1.6], ' +
        `picture: {sprite: Sprite/Port/Building/${land}/chief, size: 3.8}}`,
      mouth(land, planOf(plan).plots.hole),
    ),
  );
}
for (const [name, plan] of Object.entries(ownPlans)) {
  const land = name.toLowerCase();
  write(
    `BuildSeaport_${name}`,
    dressed(plan, land, own[name]),
    stand('Monument', `Building/${land}/monument`, planOf(plan).monument, 3),
  );
}
for (const [id, name] of Object.entries(capitals)) {
  const { landmark } = planOf('capital');
  write(
    `BuildSeaport_${name}_${id}`,
    dressed('capital', name.toLowerCase(), lands[name] ?? own[name]),
    `/body/Landmark: {at: ${at(landmark)}, scale: 0.85, ` +
      `picture: {sprite: Sprite/Port/Landmark/${id}, order: ${order(landmark[1])}}}`,
    ['kxb_005', 'kxb_012'].map((seat) => `/body/Buildings/${seat}: {scale: 1.12}`),
    [[-2.2, 5], [2.3, 5], [-5.9, 5], [6.3, 5], [-5.9, 1.3], [6.2, 1.3]].map(
      (p, i) =>
        `/body/Bunting/b${i}: {at: ${at(p)}, picture: {sprite: Sprite/Port/Prop/bunting, ` +
        `order: ${order(p[1] - 1)}}}`,
    ),
  );
}
write('MyPortBase', dressed('home', 'fre', lands.FRE));
// At home on the evening on which the story's fleet has come back every window is alight
// (Prefab/KeldSeaMod/Environment/HomeByNight). A canvas has 100 units to one of the world.
{
  const { plots, houses, landmark } = planOf('home');
  const seats = {
    kxb_001: ['governor', 4.2],
    kxb_002: ['college', 4],
    kxb_003: ['shipyard', 4.2],
    kxb_004: ['tavern', 4],
    kxb_005: ['office', 4],
    kxb_006: ['wharf', 4.2],
    kxb_009: ['market', 4.2],
    kxb_011: ['logging', 4],
    kxb_013: ['station', 4],
  };
  const [x, y] = plots.kxb_008; // a cottage in its garden
  const lit = [
    ...Object.entries(seats).map(([id, [kind, size]]) => [kind, plots[id], size]),
    ['cottage', [x + 0.3, y], 3.1],
    ...houses.map(({ kind, at: p, small = 1 }) => [kind, p, 3.8 * small]),
  ];
  write(
    'HomeWindows',
    '/Night/Dark: {touch: false}', // below the lights
    lit.map(
      ([kind, p, size], i) =>
        `/Night/Lights/${i}: {sprite: Sprite/Port/Lights/${kind}, ` +
        `at: ${at([p[0] * 100, (p[1] + size * 0.42) * 100])}, size: ${n(size * 100)}, ` +
        'touch: false, /Glow: {like: window-glow}}',
    ),
    `/Night/Lights/lamp: {at: ${at([(landmark[0] + 0.3) * 100, (landmark[1] + 1.6) * 100])}}`,
  );
}
// The lighthouse of 跛脚灯塔 has leaned for forty years.
write('BuildSeaport_FRE_7014', `like: ${root}BuildSeaport_FRE_2`, '/body/Houses/h0: {turn: -9}');
// On 遗灯礁 stands another lamp like the one at home.
write(
  'KeldSeaport_ICE_S_7236',
  `like: ${root}KeldSeaport_ICE_S`,
  stand('Lamp', 'Prop/home-lamp', [-1.75, -2.6], 2),
);

// What stands where a town has no such building: a garden, a well with trees, or an old stone circle.
const blocks = new URL('../BuildPortBuilding/FunctionalBuilding/', folder);
const thing = (name, sprite, x, y, wide, depth) =>
  `/body/${name}: {at: [${n(x)}, ${n(y)}], picture: {sprite: ${sprite}, size: ${n(wide)}, order: ${depth}}}`;
for (const name of Object.keys({ ...lands, ...own })) {
  const land = name.toLowerCase();
  const [first, second = first] = [...new Set(climates[land].trees.filter((kind) => kind !== 'bush'))];
  const tree = (kind) => `Sprite/Port/Tree/${kind}`;
  const house = (kind) => `Sprite/Port/Building/${land}/${kind}`;
  const kinds = [
    [
      thing('house', house('cottage'), 0.3, 1.3, 3.1, 2),
      thing('tree', tree(first), -1.25, 0.62, 1.5, 3),
      thing('logs', 'Sprite/Port/Prop/logs', 1.35, 0.1, 0.8, 4),
    ],
    [
      thing('well', house('well'), 0, 0.9, 2.2, 3),
      thing('tree0', tree(first), -1.3, 1.15, 1.7, 1),
      thing('tree1', tree(second), 1.3, 1.0, 1.6, 2),
      thing('cart', 'Sprite/Port/Prop/cart', 0.9, -0.05, 0.9, 4),
    ],
    [thing('ruin', house('ruin'), 0, 1.1, 2.7, 2), thing('tree', tree(second), 1.4, 0.9, 1.6, 1)],
  ];
  kinds.forEach((parts, i) =>
    writeFileSync(new URL(`Block${name}_${i}.yaml`, blocks), `${note}${parts.join('\n')}\n`),
  );
}
