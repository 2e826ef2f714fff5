// Writes the first mode's towns and villages from their plans (draw/seaport-plans.mjs):
//
//   node tools/assets/seaports.mjs
//
// The buildings that can be entered have templates of their own, in Builds/.
import { readFileSync, writeFileSync } from 'node:fs';
import { names, planOf } from './draw/seaport-plans.mjs';

const folder = new URL('../../assets/Prefab/Port/Seaport/', import.meta.url);
const write = (name, land, lines) =>
  writeFileSync(
    new URL(`${name}.yaml`, folder),
    ['# Written by tools/assets/seaports.mjs: change it there.', `tag: ${land}`, ...lines, ''].join('\n'),
  );
const n = (v) => String(Math.round(v * 100) / 100 + 0);
const pair = ([x, y]) => `[${n(x)}, ${n(y)}]`;
const order = (y) => Math.round(-y * 20) + 0; // what stands further down hides what is behind it
const standing = (sprite, [x, y], size, lift = 0.42) =>
  `{at: ${pair([x, y + size * lift])}, picture: {sprite: ${sprite}, size: ${n(size)}, order: ${order(y)}}}`;
const between = ([x, y], [a, b]) => [(x + a) / 2, (y + b) / 2];
const water = (land, at, size) =>
  `/water: {at: ${pair(at)}, behaviours: {SeaSurface: {sprite: Sprite/Environment/Sea_${land}, ` +
  `size: ${pair(size)}, layer: Background, order: -10}}}`;
const spot = (name, [x, y], above = 0) =>
  `/BuildSpots/${name}Spot: {at: ${pair([x, y + above])}, group: {order: ${order(y)}}}`;
const stander = (id, at, scale) =>
  `/NpcPath/${id}: {at: ${pair(at)}, scale: ${scale}, group: {order: ${order(at[1])}}}`;
const walker = (id, [from, to], scale) =>
  `/NpcPath/${id}: {scale: ${scale}, group: {order: ${order(Math.min(from[1], to[1]))}}, ` +
  `/s: {at: ${pair(from.map((v) => v / scale))}}, /e: {at: ${pair(to.map((v) => v / scale))}}}`;
const moored = (i, look, at, size) =>
  `/Ships/s${i}: {like: moored-ship, at: ${pair(at)}, scale: ${n(size)}, /hull: {picture: {sprite: ` +
  `Sprite/Port/Ship/${look}, size: 1, order: ${order(at[1] - 1)}}}}`;

// What a small town of each land is known by.
const hearts = {
  wld: ['church', 2.9],
  fre: ['belfry', 3.6],
  god: ['lighthouse', 3],
  ice: ['lighthouse', 3],
  jpn: ['lighthouse', 2.8],
  ses: ['monument', 2.6],
};

for (const name of names) {
  const plan = planOf(name);
  const { land, sheet, village } = plan;
  const people = village ? 0.7 : 0.8;
  const house = (kind) => `Sprite/Port/Building/${land}/${kind}`;
  const [heart, high] = village ? ['lighthouse', 1.7] : hearts[land];
  const sea = Math.max(...plan.coast.map(([, y]) => y)) + sheet.top;
  const goods = (village ? ['Wharf'] : ['Wharf', 'Market', 'Workshop'])
    .map((kind, i) => [
      ['barrel', 'crate', 'logs'][i],
      [plan.spots[kind][0] - 1.9, plan.spots[kind][1] - 0.1],
    ])
    .filter(
      ([, [x, y]]) =>
        plan.isFree([x - 0.3, y + 0.3], 0, 0) && !(plan.heart && Math.abs(plan.heart[0] - x) < 1.6),
    );
  // Ships lie clear of the buttons when one arrives: in a village beside that of the chart, in a town below
  // them all.
  const berths = village
    ? plan.piers.map(([, [x, y]]) => [Math.max(x + 2.1, 1.8), y + 0.1])
    : [
        ...plan.piers.map(([, [x, y]], i) => [
          x + (i || plan.piers.length < 2 ? 2.3 : -2.3),
          Math.min(y - 0.1, plan.spots.Wharf[1] - 5.8),
        ]),
        [plan.spots.Wharf[0] - 2.6, -12.6],
      ];
  write(village ? `Village_${land}` : `Seaport_${name}`, land, [
    water(land, [0, sea / 2 - sheet.top], [sheet.right - sheet.left, sea]),
    `/ground: {at: ${pair([0, (sheet.top + sheet.bottom) / 2])}, ` +
      `picture: {sprite: Sprite/Port/Town/seaport_${name}, ` +
      `size: ${pair([sheet.right - sheet.left, sheet.top - sheet.bottom])}, layer: Background}}`,
    // For the wharf see Builds_wld/Wharf.
    ...Object.entries(plan.spots).map(([kind, at]) => spot(kind, at, kind === 'Wharf' && !village ? 3 : 0)),
    // Where no king lives, a great hall stands in his place.
    ...(plan.spots.Palace
      ? [
          '/BuildSpots/PalaceSpot/Vacant: {/house: ' +
            `${standing(house(land === 'god' ? 'temple' : 'church'), [0, 0], 4.4)}, ` +
            `/left: ${standing(house('well'), [-2.8, 0.1], 2)}, ` +
            `/right: ${standing(house('cottage'), [3, 0.1], 2.6)}}`,
        ]
      : []),
    ...plan.houses.map(({ kind, at, size }, i) => `/Houses/h${i}: ${standing(house(kind), at, size)}`),
    ...plan.sights.map(([kind, x, y, size], i) => `/Sights/s${i}: ${standing(house(kind), [x, y], size)}`),
    ...plan.wall
      .filter((_, i) => i % 22 === 8)
      .map(([x, y], i) => `/Sights/t${i}: ${standing(house('tower'), [x, y - 0.2], 3.4)}`),
    ...(plan.monument
      ? [`/Sights/monument: ${standing(house('monument'), [plan.monument[0], plan.monument[1] - 0.3], 2.6)}`]
      : []),
    ...(plan.hearth ? [`/Sights/glow: {like: hearth-glow, at: ${pair(plan.hearth)}}`] : []),
    ...(plan.heart ? [`/Sights/heart: ${standing(house(heart), plan.heart, high)}`] : []),
    ...plan.flags.map((at, i) => `/Sights/f${i}: ${standing(house('flag'), at, 2.6)}`),
    ...goods.map(([kind, at]) => `/Sights/${kind}: ${standing(`Sprite/Port/Prop/${kind}`, at, 0.9)}`),
    ...berths.map((at, i) => moored(i, village || i === 1 ? 'own' : `${land}-1`, at, village ? 2.2 : 3)),
    // Over everything, between the harbour and what the town is proud of: evening where a fire burns.
    `/Sights/daylight: {at: ${pair(between(plan.spots.Wharf, plan.heart ?? plan.monument ?? plan.hearth))}, ` +
      `blend: shade, picture: {sprite: Sprite/Port/${plan.hearth ? 'Daylight' : 'Afternoon'}, size: 44, order: 900}}`,
    ...Object.entries(plan.stands).map(([id, at]) => stander(id, at, people)),
    ...Object.entries(plan.walks).map(([id, way]) => walker(id, way, people)),
  ]);
}

// What a port is proud of (assets/art/first-towns.yaml) stands in the middle of its town.
const lands = { WLD: 'WLD', SKU: 'FRE', JPN: 'JPN', ICE: 'ICE', GOD: 'GOD' };
const table = new URL('../../assets/tables/Data/port.json', import.meta.url);
const prides = readFileSync(new URL('../../assets/art/first-towns.yaml', import.meta.url), 'utf8');
const byHand = ['32145', '32153'];
for (const [id, { porttypeid: type }] of Object.entries(JSON.parse(readFileSync(table, 'utf8')))) {
  if (byHand.includes(id) || !prides.includes(`\n      ${id}: `)) continue;
  const kind = `${lands[type.slice(0, 3)]}_${type[4]}`;
  const name = [`${kind}${id % 4 || 4}`, `${kind}1`].find((one) => names.includes(one));
  const { heart, monument } = planOf(name);
  const [spot, at] = heart ? ['heart', heart] : ['monument', [monument[0], monument[1] - 0.3]];
  writeFileSync(
    new URL(`Seaport_${id}.yaml`, folder),
    [
      '# Written by tools/assets/seaports.mjs: change it there.',
      `like: Prefab/Port/Seaport/Seaport_${name}`,
      `/Sights/${spot}: ${standing(`Sprite/Port/Pride/${id}`, at, 3.1)}`,
      '',
    ].join('\n'),
  );
}
