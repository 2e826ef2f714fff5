// Writes the models of port towns from their plan (draw/town-plan.mjs):
//
//   node tools/assets/towns.mjs
//
// What a building looks like stands in templates of its own; here is where everything goes.
import { writeFileSync } from 'node:fs';
import { chance } from './draw/kit.mjs';
import { climates } from './draw/nature.mjs';
import { home, houses, huts, more, port, town, village } from './draw/town-plan.mjs';

const { cell, origin, piers, plots, shore, size } = town;
const folder = new URL('../../assets/Prefab/KeldSeaMod/BuildPort/PortView/', import.meta.url);
const n = (v) => String(Math.round(v * 100) / 100 + 0), at = ([x, y]) => `[${n(x)}, ${n(y)}]`;
const order = (y) => Math.round(-y * 20) + 0;  // what stands further down hides what is behind it
const note = '# Written by tools/assets/towns.mjs from tools/assets/draw/town-plan.mjs: change it there.\n';

const slots = (places) => Object.entries(places).map(([id, place]) => `/body/Buildings/${id}: {at: ${at(plots[place][0])}, group: {order: ${order(plots[place][0][1])}}}`);
const house = (kind, place, land, small = 1, plots = town.plots) => `/body/Houses/${place}: {at: ${at(plots[place][0])}, /house: {at: [0, ${n(1.6 * small)}], picture: {sprite: Sprite/Port/Building/${land}/${kind}, size: ${n(3.8 * small)}, order: ${order(plots[place][0][1])}}}}`;

// What all towns share: doors, streets that people stroll along, and where somebody stands who has something to say.
const walks = {
  granny: [[4, 12], [4, 9], [9, 9], [9, 13]], kid: [[9, 9], [14, 9], [14, 4]], fishmonger: [[14, 3], [14, 9], [19, 9], [19, 4]],
  bard: [[14, 9], [14, 15]], cat: [[9, 4], [9, 9], [6, 9]], oldsailor: [[9, 3], [9, 9], [14, 9], [14, 3]], nun: [[9, 15], [9, 9], [14, 9]],
  mapmaker: [[19, 14], [19, 9], [14, 9]], drunkard: [[19, 5], [19, 9], [23, 9]], lovelorn: [[14, 3], [14, 9], [12, 9]],
};
// For a tree beside a street, but not before a house, on a field or in the water.
const hasRoom = (plan, x, y, people) => {
  if (people.some(([px, py]) => Math.abs(x - px) < 1 && y < py + 0.4 && y > py - 1.7)) return false;
  const [ax, ay] = plan.cell(0, plan.shore + 2.6);
  if (y < ay + (x - ax) * (-0.36155 / 0.71507335)) return false;
  if (plan.fields.some(([fx, fy, a, b]) => { const [mx, my] = plan.cell(fx + a / 2, fy + b / 2); return Math.abs(x - mx) < a * 0.62 && Math.abs(y - my) < b * 0.64; })) return false;
  if (Object.values(plan.plots).some(([[px, py], door]) => { const [dx, dy] = plan.cell(...door); return (Math.abs(x - px) < 1.9 && y > py - 1.7 && y < py + 0.6) || (Math.abs(x - px) < 1.1 && y >= py && y < py + 2) || Math.hypot(x - (px + dx) / 2, y - (py + dy) / 2) < 0.7; })) return false;
  return !plan.streets.some(([x0, y0, x1, y1]) => Array.from({ length: 60 }, (_, i) => plan.cell(x0 + ((x1 - x0) * i) / 59, y0 + ((y1 - y0) * i) / 59)).some(([sx, sy]) => Math.hypot(sx - x, (sy - y) * 1.3) < 0.8 || (Math.abs(sx - x) < 0.4 && sy > y && sy < y + 0.9)));
};
const plant = (plan, land, name, count, [w, low, high], people) => {
  const r = chance(`trees of ${name}${land}`), trees = [];
  for (let i = 0; i < 900 && trees.length < count; i++) {
    const x = r.from(-w, w), y = r.from(low, high), tall = r.from(1.25, 1.75);
    if (!hasRoom(plan, x, y, people) || trees.some(([a, b]) => Math.hypot(a - x, (b - y) * 1.6) < 1)) continue;
    trees.push([x, y, tall, r.of(climates[land].trees.filter((kind) => kind !== 'bush'))]);
  }
  return trees.map(([x, y, tall, kind], i) => `/body/Trees/t${i}: {at: ${at([x, y + tall * 0.42])}, picture: {sprite: Sprite/Port/Tree/${kind}, size: ${n(tall)}, order: ${order(y)}}}`).join('\n');
};
const thereAndBack = (points) => [...points, ...points.slice(0, -1).reverse()];
const walk = (id) => `/body/RoundNpc/${id}: {${thereAndBack(walks[id]).map(([x, y], i) => `/p${i}: {at: ${at(cell(x, y))}}`).join(', ')}}`;
// Where no house stands before them.
const spots = { InfoNpc: [-1, 2.4], ForceNpc: [3.5, 0.2], AdventureNpc: [2.65, 1.9], SaveNpc: [3, -3.85], 'TaskNpc/T1': [-1.35, 3.75], 'TaskNpc/T2': [-3.7, 3.8], 'TaskNpc/T3': [6.2, 0.15] };
const common = `${note}# What every port town has. Its own land's ground, trees and houses stand in BuildSeaport_<land>.
/body:
  # Water lies only where the ground leaves it open.
  /water: {at: [0.6, -9.9], behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_fre, size: [30.72, 10.24], layer: Background, order: -10}}}
  /bay: {at: [-9.64, 0.34], behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_fre, size: [10.24, 10.24], layer: Background, order: -10}}}
  /ground: {picture: {sprite: Sprite/Port/Town/ground_fre, size: [${size}], layer: Background}}
/body/Origin: {at: ${at(origin)}}
${slots(port).join('\n')}
${Object.entries(plots).map(([place, [foot, door]]) => `/body/NPCPot/Pot_${place}: {/BirthPot: {at: ${at(foot)}}, /CollidePot: {at: ${at(cell(...door))}}}`).join('\n')}
${Object.entries(spots).map(([name, place]) => `/body/${name}: {at: ${at(place)}}`).join('\n')}
/body/MarketArea/body/npc/Carriage: {at: ${at(spots.ForceNpc)}}
# A capital shows its own in place of the house there.
${[7041, 7071, 7122, 7155, 7183, 7211].map((id) => `/body/Landmarks/${id}: {off: true, at: ${at(plots.south[0])}, picture: {sprite: Sprite/Port/Landmark/${id}, order: ${order(plots.south[0][1])}}}`).join('\n')}
# The fleet lies here, the flagship first.
${piers.flatMap(([x, far], i) => [[x + 3, far * 0.62], [x - 1.7, far * 0.7]].map(([px, deep], j) => `/body/Ships/S${i ? j + 1 : j + 3}: {at: ${at(cell(px, shore - deep))}}`)).join('\n')}
`;
writeFileSync(new URL('Common.yaml', folder), common);

// Five people are about at most; two on their rounds leave room for passers-by.
const lands = {
  FRE: ['granny', 'cat'], WLD: ['kid', 'drunkard'], GOD: ['nun', 'mapmaker'], ICE: ['oldsailor', 'fishmonger'], JPN: ['lovelorn', 'bard'],
};
const waters = { FRE: 'fre', WLD: 'wld', GOD: 'god', ICE: 'ice', JPN: 'jpn' };
for (const [name, people] of Object.entries(lands)) {
  const land = name.toLowerCase();
  writeFileSync(new URL(`BuildSeaport_${name}.yaml`, folder), `${note}like: Prefab/KeldSeaMod/BuildPort/PortView/Common
/body/water: {behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${waters[name]}, size: [30.72, 10.24], order: -10}}}
/body/bay: {behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${waters[name]}, size: [10.24, 10.24], order: -10}}}
/body/ground: {picture: {sprite: Sprite/Port/Town/ground_${land}}}
${Object.entries(houses).map(([place, kind], i) => house(kind, place, land, i % 2 ? 0.9 : 1)).join('\n')}
${Object.entries(more).map(([place, kind]) => house(kind, place, land, 0.95)).join('\n')}
${people.map(walk).join('\n')}
${plant(town, land, '', 46, [10.8, -7, 10.5], Object.values(spots))}
`);
}
writeFileSync(new URL('MyPortBase.yaml', folder), `${note}# The home port: it has buildings where other towns have houses.
like: Prefab/KeldSeaMod/BuildPort/PortView/BuildSeaport_FRE
${Object.keys(more).map((place) => `/body/Houses/${place}: remove`).join('\n')}
${slots(home).join('\n')}
`);

// What stands where a town has no such building: a garden, a well with trees, or an old stone circle.
const blocks = new URL('../BuildPortBuilding/FunctionalBuilding/', folder);
const thing = (name, sprite, x, y, wide, depth) => `/body/${name}: {at: [${n(x)}, ${n(y)}], picture: {sprite: ${sprite}, size: ${n(wide)}, order: ${depth}}}`;
for (const name of Object.keys(lands)) {
  const land = name.toLowerCase(), [first, second = first] = [...new Set(climates[land].trees.filter((kind) => kind !== 'bush'))], tree = (kind) => `Sprite/Port/Tree/${kind}`, house = (kind) => `Sprite/Port/Building/${land}/${kind}`;
  const kinds = [
    [thing('house', house('cottage'), 0.3, 1.3, 3.1, 2), thing('tree', tree(first), -1.25, 0.62, 1.5, 3), thing('logs', 'Sprite/Port/Prop/logs', 1.35, 0.1, 0.8, 4)],
    [thing('well', house('well'), 0, 0.9, 2.2, 3), thing('tree0', tree(first), -1.3, 1.15, 1.7, 1), thing('tree1', tree(second), 1.3, 1.0, 1.6, 2), thing('cart', 'Sprite/Port/Prop/cart', 0.9, -0.05, 0.9, 4)],
    [thing('ruin', house('ruin'), 0, 1.1, 2.7, 2), thing('tree', tree(second), 1.4, 0.9, 1.6, 1)],
  ];
  kinds.forEach((parts, i) => writeFileSync(new URL(`Block${name}_${i}.yaml`, blocks), `${note}${parts.join('\n')}\n`));
}

// Villages: the head's house, a cave, huts, and people who know one thing each.
const folk = { VillageHead: [2.55, 1.35], PortClass: [-1.2, 0.9], Speciality: [2.75, -0.75], Mine: [-2.1, 0.1], Sail: [-0.75, -4.45] };
const strolls = { kid: [[1, 5], [9, 5]], granny: [[3, 8], [3, 5], [6, 5]], cat: [[7, 2], [7, 8]] };
const saver = [0.4, 0.9], dealer = [0.55, -2.6], head = village.plots.head[0], depth = (y) => order(y);
writeFileSync(new URL('Village.yaml', folder), `${note}# What every village has. Its own land's ground, trees and huts stand in KeldSeaport_<land>_S.
/body:
  /water: {at: [0, -5.6], behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_fre, size: [20.48, 10.24], layer: Background, order: -10}}}
  /ground: {picture: {sprite: Sprite/Port/Town/hamlet_fre, size: [${village.size}], layer: Background}}
/body/HoleSpot: {at: ${at(village.plots.hole[0])}, group: {order: ${depth(village.plots.hole[0][1])}}}
/VillageHeadHouse: {at: ${at(head)}, group: {order: ${depth(head[1])}}, /house: {at: [0, 1.6], picture: {sprite: Sprite/Port/Building/fre/houses, size: 3.8}}, /Anim: {at: [0, 1.4]}}
${Object.entries(folk).map(([name, place]) => `/body/RoundNpc/${name}: {at: ${at(place)}}`).join('\n')}
${Object.entries(strolls).map(([name, points]) => `/body/RoundNpc/${name}: {${thereAndBack(points).map(([x, y], i) => `/p${i}: {at: ${at(village.cell(x, y))}}`).join(', ')}}`).join('\n')}
/body/SaveNpc: {at: ${at(saver)}}
/body/TreasureNpc: {at: ${at(dealer)}}
/body/Ships/S1: {at: ${at(village.cell(11.6, -5.2))}}
/body/Ships/S2: {at: ${at(village.cell(6.6, -5.6))}}
`);
for (const name of Object.keys(lands)) {
  const land = name.toLowerCase();
  writeFileSync(new URL(`KeldSeaport_${name}_S.yaml`, folder), `${note}like: Prefab/KeldSeaMod/BuildPort/PortView/Village
/body/water: {behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${land}, size: [20.48, 10.24], order: -10}}}
/body/ground: {picture: {sprite: Sprite/Port/Town/hamlet_${land}}}
/VillageHeadHouse/house: {picture: {sprite: Sprite/Port/Building/${land}/houses}}
${Object.entries(huts).map(([place, kind], i) => house(kind, place, land, i % 2 ? 0.92 : 0.84, village.plots)).join('\n')}
${plant(village, land, 'the village of ', 22, [6.8, -4.6, 6.4], [...Object.values(folk), saver, dealer])}
`);
}
