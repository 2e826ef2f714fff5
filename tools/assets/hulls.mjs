// Writes the templates of the ships that are cut open, one for each ship of both modes' tables, from the
// layouts of draw/hull-plans.mjs, and the list of their pictures (assets/art/hulls.yaml):
//
//   node tools/assets/hulls.mjs
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { hulls, plan } from './draw/hull-plans.mjs';
import { colours } from './draw/ship-side.mjs';
import { liveries } from './draw/ship.mjs';

const assets = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../assets');
const units = (n) => +(n / 100).toFixed(3);
const at = ([x, y]) => `[${units(x)}, ${units(-y)}]`;
function write(file, lines) {
  fs.mkdirSync(path.dirname(path.join(assets, file)), { recursive: true });
  fs.writeFileSync(
    path.join(assets, file),
    `# Written by tools/assets/hulls.mjs: change it there.\n${lines.join('\n')}\n`,
  );
}

// The liveries in which a sail of each kind is worn
const sails = {};
function sewn({ cut, signed }, livery) {
  const kind = `${cut}${signed ? '_signed' : ''}`;
  (sails[kind] ??= new Set()).add(livery);
  return `Sprite/FleetView/Sails/${livery}_${kind}`;
}

// The ship as it is seen from outside. `ship` is its hull and its look: 3_galleon_green.
function outside(id, look) {
  const { scale, masts, canvas, helm, hullBox, holdBox, rigBox } = plan(id, look);
  const folder = 'Sprite/FleetView';
  const livery = look.split('_')[1];
  if (!liveries[livery]) throw new Error(`${look}: tools/assets/draw/ship.mjs has no livery "${livery}"`);
  const picture = (name, [x, y, w, h], order, which = `${id}_${look}`) =>
    `/body/${name}: {at: ${at([x + w / 2, y + h / 2])}, ` +
    `picture: {sprite: ${folder}/Outside/${name}_${which}, size: [${units(w)}, ${units(h)}], ` +
    `order: ${order}}}`;
  const spread = canvas.flatMap((sheets, m) => [
    ...sheets.map(
      (sheet, i) =>
        `/body/sail${m}${i}: {like: ${(m + i) % 2 ? 'sail-slow' : 'sail-quick'}, at: ${at([sheet.x, sheet.y])}, ` +
        `picture: {sprite: ${sewn(sheet, livery)}, ` +
        `size: [${units(sheet.box[2])}, ${units(sheet.box[3])}], order: ${17 - i}}}`,
    ),
    `/body/pennant${m}: {like: pennant, at: ${at([masts[m].x + 6, masts[m].top + 4])}, ` +
      `picture: {color: '${colours(look).flag}'}}`,
  ]);
  // Who is on deck: one at the wheel, one on the lookout from the highest mast.
  const crew = [...look].reduce((n, c) => n + c.charCodeAt(0), +id);
  const high = masts.find((mast) => mast.isMain);
  const hand = (name, place, n) =>
    `/body/${name}: {like: deck-${name}, at: ${at(place)}, ` +
    `picture: {sprite: ${folder}/Deck/hand${n % 6}}}`;
  return [
    'like: afloat',
    `/body: {scale: ${scale}}`,
    hand('lookout', [high.x + 15, high.top + 78], crew + 3),
    picture('rig', rigBox, 10),
    ...spread,
    hand('helm', helm, crew),
    picture('hull', hullBox, 20),
    picture('hold', holdBox, 36, id),
  ];
}

const table = (file) =>
  fs.existsSync(path.join(assets, 'tables', file))
    ? Object.entries(JSON.parse(fs.readFileSync(path.join(assets, 'tables', file), 'utf8')))
    : [];
const ships = new Set();
// `counts`: pieces of equipment of each kind.
function body(file, id, look, cabins, counts) {
  ships.add(`${id}_${look}`);
  const { cabins: places, slots } = plan(id, look);
  write(file, [
    ...outside(id, look),
    ...cabins.map((name, i) => `/body/${name}: {like: cabin-spot, at: ${at(places[i])}}`),
    ...Object.entries(counts).flatMap(([kind, n]) =>
      slots[kind](n).map((place, i) => `/body/${kind}${i}: {like: slot-${kind}, at: ${at(place)}}`),
    ),
    ...places.slice(cabins.length).map((place, i) => `/body/ballast${i}: {like: ballast, at: ${at(place)}}`),
  ]);
}

// The second mode: a spot's name says its kind before the first "_". Merchants without a cannon carry goods
// where others have guns.
const furnished = {
  1: ['CapCabin', 'KitchenCabin', 'CannonCabin', 'SailorCabin', 'CargoCabin'],
  2: ['CapCabin', 'KitchenCabin', 'SailorCabin', 'CannonCabin', 'EngCabin_A1', 'CargoCabin'],
  3: [
    'CapCabin', 'KitchenCabin', 'CannonCabin', 'CannonCabin_2', 'EngCabin_B1', 'SailorCabin', 'CargoCabin',
    'EngCabin_C', 'CargoCabin_2',
  ],
  4: [
    'CapCabin', 'KitchenCabin', 'CannonCabin', 'CannonCabin_2', 'CannonCabin_3', 'EngCabin_B2', 'SailorCabin',
    'CargoCabin', 'SailorCabin_2', 'EngCabin_A2', 'CargoCabin_2', 'EngCabin_C',
  ],
};
const hullOfRank = { C: 1, B: 2, A: 3, S: 3, SS: 4 };
for (const [ship, row] of table('KeldData/kxship.json')) {
  const id = hullOfRank[row.rank];
  const cabins = furnished[id].map(
    (name) => `Cabins/${+row.cannon0 ? name : name.replace('CannonCabin', 'CargoCabin_0')}`,
  );
  body(`Prefab/KeldSeaMod/FleetView/ShipBody${ship}.yaml`, id, row.resid, cabins, {
    DeckSlot: +row.DeckSlot,
    ArmSlot: +row.ArmSlot,
    Cannon: +row.cannon0 ? 1 : 0,
  });
}

// The first mode: a spot is named by kind and number.
for (const [ship, row] of table('Data/Ship/ship.json')) {
  const cabins = ['CapCabin', 'KitchenCabin', 'CannonCabin', 'SailorCabin', 'EngCabin', 'CargoCabin'].flatMap(
    (kind) => Array.from({ length: kind === 'EngCabin' ? 1 : +row[kind] }, (_, i) => kind + i),
  );
  const id = Object.keys(hulls).find((n) => plan(n, row.resid).cabins.length >= cabins.length);
  if (!id) throw new Error(`ship ${ship} has ${cabins.length} cabins; no hull holds that many`);
  const counts = Object.fromEntries(
    ['DeckSlot', 'ArmSlot', 'HeadSlot', 'RamSlot', 'SailSlot'].map((kind) => [kind, +row[kind]]),
  );
  body(`Prefab/FleetView/ShipBody${ship}.yaml`, id, row.resid, cabins, {
    ...counts,
    Cannon: +row.CannonCabin ? 1 : 0,
  });
}

// Pixels for a hundredth of a unit: as many as the screen has when the player looks closest. Canvas may be softer.
const fine = (id) => Math.min(1.15, hulls[id].scale * 1.34);
const pictures = (part, share) => [
  `  - path: Sprite/FleetView/Outside/${part}_{id}`,
  `    group: 'outside {id}'`,
  `    like: {draw: ${part}}`,
  '    ids:',
  ...[...ships].sort().map((ship) => {
    const [id, ...look] = ship.split('_');
    const [, , w, h] = plan(id, look.join('_'))[`${part}Box`];
    const finer = fine(id) * share;
    return (
      `      ${ship}: {model: ${id}, look: ${look.join('_')}, size: [${Math.round(w * finer)}, ` +
      `${Math.round(h * finer)}]}`
    );
  }),
];
// One for all ships of a size
const holds = Object.keys(hulls).map((id) => {
  const [, , w, h] = plan(id, 'sloop_green').holdBox;
  return (
    `  Sprite/FleetView/Outside/hold_${id}: {draw: hold, model: ${id}, size: [${Math.round(w * fine(id))}, ` +
    `${Math.round(h * fine(id))}], group: 'hold ${id}'}`
  );
});
write('art/hulls.yaml', [
  'families:',
  ...pictures('hull', 1),
  ...pictures('rig', 0.85),
  ...Object.entries(sails).flatMap(([kind, worn]) => {
    const [cut, signed] = kind.split('_');
    return [
      `  - path: Sprite/FleetView/Sails/{id}_${kind}`,
      `    group: 'sails ${cut} {id}'`,
      `    names: [${[...worn].sort().join(', ')}]`,
      `    like: {draw: sail, cut: ${cut}, livery: '{id}', signed: ${Boolean(signed)}}`,
    ];
  }),
  'sprites:',
  ...holds,
]);
