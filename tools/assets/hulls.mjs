// Writes the templates of the ships that are cut open, from the layouts of draw/hull-plans.mjs:
//
//   node tools/assets/hulls.mjs
//
// The looks hull-1 to hull-4 (assets/theme/hulls.yaml), the second mode's four bodies, and one body for each ship of
// the first mode's table, in the smallest hull that holds its cabins.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { hulls, plan } from './draw/hull-plans.mjs';

const assets = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../assets');
const units = (n) => +(n / 100).toFixed(3), at = ([x, y]) => `[${units(x)}, ${units(-y)}]`;
function write(file, lines) {
  fs.mkdirSync(path.dirname(path.join(assets, file)), { recursive: true });
  fs.writeFileSync(path.join(assets, file), `# Written by tools/assets/hulls.mjs: change it there.\n${lines.join('\n')}\n`);
}

function look(id) {
  const { scale, masts, deck, paint, hullBox, rigBox } = plan(id), folder = 'Sprite/FleetView/Body';
  const picture = (name, [x, y, w, h], order) => `  /body/${name}: {at: ${at([x + w / 2, y + h / 2])}, picture: {sprite: ${folder}/${name}_${id}, size: [${units(w)}, ${units(h)}], order: ${order}}}`;
  const canvas = masts.flatMap(({ x, top, sail, sails }, m) => {
    const shares = Array.from({ length: sails }, (_, i) => 1 - (0.42 * (sails - 1 - i)) / Math.max(2, sails - 1));
    const tall = (deck - 128 - (top + 82)) / shares.reduce((a, b) => a + b);
    let y = top + 82;
    return [
      ...shares.map((share, i) => {
        const line = `  /body/sail${m}${i}: {like: ${(m + i) % 2 ? 'sail-slow' : 'sail-quick'}, at: ${at([x, y])}, picture: {sprite: ${folder}/${i === sails - 1 ? 'course' : 'sail'}_${id}, size: [${units(sail * share * 1.08)}, ${units(tall * share * 1.1)}], order: ${17 - i}}}`;
        y += tall * share;
        return line;
      }),
      `  /body/pennant${m}: {like: pennant, at: ${at([x + 6, top + 20])}, picture: {color: '${m % 2 ? '#f0b83f' : paint}'}}`,
    ];
  });
  return [`hull-${id}:`, '  like: afloat', `  /body: {scale: ${scale}}`, picture('rig', rigBox, 10), ...canvas, picture('hull', hullBox, 20)];
}

const slots = (id, counts) => Object.entries(counts).flatMap(([kind, n]) => plan(id).slots[kind](n).map((place, i) => `/body/${kind}${i}: {like: slot-${kind}, at: ${at(place)}}`));
const body = (id, cabins, counts) => [`like: hull-${id}`, ...cabins.map((name, i) => `/body/${name}: {like: cabin-spot, at: ${at(plan(id).cabins[i])}}`), ...slots(id, counts)];
const table = (file) => (fs.existsSync(path.join(assets, 'tables', file)) ? Object.entries(JSON.parse(fs.readFileSync(path.join(assets, 'tables', file), 'utf8'))) : []);

write('theme/hulls.yaml', Object.keys(hulls).flatMap(look));

// The second mode: a spot's name says its kind before the first "_".
const furnished = {
  1: ['CapCabin', 'KitchenCabin', 'CannonCabin', 'SailorCabin', 'CargoCabin'],
  2: ['CapCabin', 'KitchenCabin', 'SailorCabin', 'CannonCabin', 'EngCabin_A1', 'CargoCabin'],
  3: ['CapCabin', 'KitchenCabin', 'CannonCabin', 'CannonCabin_2', 'EngCabin_B1', 'SailorCabin', 'CargoCabin', 'EngCabin_C', 'CargoCabin_2'],
  4: ['CapCabin', 'KitchenCabin', 'CannonCabin', 'CannonCabin_2', 'CannonCabin_3', 'EngCabin_B2', 'SailorCabin', 'CargoCabin', 'SailorCabin_2', 'EngCabin_A2', 'CargoCabin_2', 'EngCabin_C'],
};
for (const [id, cabins] of Object.entries(furnished)) {
  const most = (column) => Math.max(...table('KeldData/kxship.json').filter(([, ship]) => ship.logoid === id).map(([, ship]) => +ship[column]));
  write(`Prefab/KeldSeaMod/FleetView/ShipBody${id}.yaml`, body(id, cabins.map((name) => `Cabins/${name}`), { DeckSlot: most('DeckSlot'), ArmSlot: most('ArmSlot'), Cannon: 1 }));
}

// The sails in the livery of the ship's picture.
const dressed = (id, livery) => plan(id).masts.flatMap(({ sails }, m) => Array.from({ length: sails }, (_, i) => `/body/sail${m}${i}: {picture: {sprite: Sprite/FleetView/${i === sails - 1 ? 'Courses' : 'Sails'}/${livery}}}`));

// The first mode: a spot is named by kind and number.
for (const [ship, row] of table('Data/Ship/ship.json')) {
  const cabins = ['CapCabin', 'KitchenCabin', 'CannonCabin', 'SailorCabin', 'EngCabin', 'CargoCabin'].flatMap((kind) => Array.from({ length: kind === 'EngCabin' ? 1 : +row[kind] }, (_, i) => kind + i));
  const id = Object.keys(hulls).find((n) => plan(n).cabins.length >= cabins.length);
  if (!id) throw new Error(`ship ${ship} has ${cabins.length} cabins; no hull holds that many`);
  const counts = Object.fromEntries(['DeckSlot', 'ArmSlot', 'HeadSlot', 'RamSlot', 'SailSlot'].map((kind) => [kind, +row[kind]]));
  const spare = plan(id).cabins.slice(cabins.length).map((place, i) => `/body/ballast${i}: {like: ballast, at: ${at(place)}}`);
  write(`Prefab/FleetView/ShipBody${ship}.yaml`, [...body(id, cabins, { ...counts, Cannon: +row.CannonCabin ? 1 : 0 }), ...spare, ...dressed(id, row.resid.split('_')[1])]);
}
