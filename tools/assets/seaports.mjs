// Writes the first mode's towns and villages from their plans (draw/seaport-plans.mjs, draw/town-plan.mjs):
//
//   node tools/assets/seaports.mjs
//
// The buildings that can be entered have templates of their own, in Builds/.
import { writeFileSync } from 'node:fs';
import { chance } from './draw/kit.mjs';
import { climates } from './draw/nature.mjs';
import { names, planOf, sheet } from './draw/seaport-plans.mjs';
import { village } from './draw/town-plan.mjs';

const folder = new URL('../../assets/Prefab/Port/Seaport/', import.meta.url);
const write = (name, land, lines) => writeFileSync(new URL(`${name}.yaml`, folder), ['# Written by tools/assets/seaports.mjs: change it there.', `tag: ${land}`, ...lines, ''].join('\n'));
const n = (v) => String(Math.round(v * 100) / 100 + 0), pair = ([x, y]) => `[${n(x)}, ${n(y)}]`;
const order = (y) => Math.round(-y * 20) + 0;  // what stands further down hides what is behind it
const standing = (sprite, [x, y], size, lift = 0.42) => `{at: ${pair([x, y + size * lift])}, picture: {sprite: ${sprite}, size: ${n(size)}, order: ${order(y)}}}`;
const water = (land, at, size) => `/water: {at: ${pair(at)}, behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${land}, size: ${pair(size)}, layer: Background, order: -10}}}`;
const spot = (name, [x, y], above = 0) => `/BuildSpots/${name}Spot: {at: ${pair([x, y + above])}, group: {order: ${order(y)}}}`;
const stander = (id, at, scale) => `/NpcPath/${id}: {at: ${pair(at)}, scale: ${scale}, group: {order: ${order(at[1])}}}`;
const walker = (id, [from, to], scale) => `/NpcPath/${id}: {scale: ${scale}, group: {order: ${order(Math.min(from[1], to[1]))}}, /s: {at: ${pair(from.map((v) => v / scale))}}, /e: {at: ${pair(to.map((v) => v / scale))}}}`;
const moored = (i, look, at, size) => `/Ships/s${i}: {like: moored-ship, at: ${pair(at)}, /hull: {picture: {sprite: Sprite/Environment/Ships/${look}, size: ${n(size)}, order: ${order(at[1] - 1)}}}}`;
const fleets = { wld: ['sloop_green/3', 'caravel_free/5'], fre: ['caravel_free/5', 'sloop_green/3'], jpn: ['sloop_green/5', 'caravel_free/3'], ice: ['caravel_free/3', 'sloop_green/5'], god: ['caravel_free/5', 'sloop_green/3'] };

for (const name of names) {
  const plan = planOf(name), { land } = plan, house = (kind) => `Sprite/Port/Building/${land}/${kind}`, sea = Math.max(...plan.coast.map(([, y]) => y)) + 18.6;
  const goods = ['Wharf', 'Market', 'Workshop'].map((kind, i) => [['barrel', 'crate', 'logs'][i], [plan.spots[kind][0] - 1.9, plan.spots[kind][1] - 0.1]]).filter(([, at]) => plan.isFree([at[0] - 0.3, at[1] + 0.3], 0, 0));
  const berths = [...plan.piers.map(([, [x, y]], i) => [x + (i || plan.piers.length < 2 ? 2.3 : -2.3), y + 0.3]), [plan.spots.Wharf[0] - 2.6, -12.6]];
  write(`Seaport_${name}`, land, [
    water(land, [0, sea / 2 - 18.6], [31, sea]),
    `/ground: {at: ${pair([0, (sheet.top + sheet.bottom) / 2])}, picture: {sprite: Sprite/Port/Town/seaport_${name}, size: ${pair([sheet.right - sheet.left, sheet.top - sheet.bottom])}, layer: Background}}`,
    ...Object.entries(plan.spots).map(([kind, at]) => spot(kind, at, kind === 'Wharf' ? 3 : 0)),  // see Builds_wld/Wharf
    // Where no king lives, his place is a garden.
    ...(plan.spots.Palace ? [`/BuildSpots/PalaceSpot/Vacant: {/house: ${standing(house('temple'), [0, 0], 4.2)}, /left: ${standing(house('well'), [-2.8, 0.1], 2)}, /right: ${standing(house('cottage'), [3, 0.1], 2.6)}}`] : []),
    ...plan.houses.map(({ kind, at, size }, i) => `/Houses/h${i}: ${standing(house(kind), at, size)}`),
    ...plan.sights.map(([kind, x, y, size], i) => `/Sights/s${i}: ${standing(house(kind), [x, y], size)}`),
    ...plan.wall.filter((_, i) => i % 22 === 8).map(([x, y], i) => `/Sights/t${i}: ${standing(house('tower'), [x, y - 0.2], 3.4)}`),
    ...goods.map(([kind, at]) => `/Sights/${kind}: ${standing(`Sprite/Port/Prop/${kind}`, at, 0.9)}`),
    ...berths.map((at, i) => moored(i, fleets[land][i % 2], at, i % 2 ? 2.6 : 3)),
    ...Object.entries(plan.stands).map(([id, at]) => stander(id, at, 0.8)),
    ...Object.entries(plan.walks).map(([id, way]) => walker(id, way, 0.8)),
  ]);
}

// Villages lie on the other mode's ground, moved so that wharf and chief are both in the first view. Every other land
// has it mirrored.
['wld', 'fre', 'jpn', 'god', 'ice'].forEach((land, i) => {
  const side = i % 2 ? -1 : 1, r = chance(`village ${land}`), put = ([x, y]) => [(x - 0.2) * side, y + 1], plot = (name) => put(village.plots[name][0]), cell = (x, y) => put(village.cell(x, y));
  const huts = Object.keys(village.plots).filter((name) => name !== 'head' && name !== 'south'), sorts = climates[land].trees.filter((kind) => kind !== 'bush');
  write(`Village_${land}`, land, [
    water(land, [0, -4.6], [20.48, 10.24]),
    `/ground: {at: ${pair(put([0, 0]))}, scale: [${side}, 1], picture: {sprite: Sprite/Port/Town/hamlet_${land}, size: [${village.size}], layer: Background}}`,
    spot('Wharf', plot('south')), spot('VillageHead', plot('head')),
    ...huts.map((name) => `/Houses/${name}: ${name === 'hole' ? standing(`Sprite/Port/Building/${land}/well`, plot(name), 1.8) : standing(`Sprite/Port/Building/${land}/${r.of(['hut', 'hut', 'cottage', 'tent'])}`, plot(name), r.from(2.7, 3.1))}`),
    ...[[-3.4, -1.6], [-0.7, 3.9], [3.3, 2.6], [4.6, -2.9], [-4.9, 2.9], [0, 6.2]].map((at, j) => `/Trees/t${j}: ${standing(`Sprite/Port/Tree/${r.of(sorts)}`, put(at), r.from(1.4, 1.8))}`),
    moored(0, 'sloop_green/3', cell(6, -5.8), 2.2),
    walker('villager', [cell(2, 5), cell(6.4, 5)], 0.7), walker('child', [cell(3, 0.6), cell(3, 4.4)], 0.7),
  ]);
});
