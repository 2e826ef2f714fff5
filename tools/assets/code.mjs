// Which code each picture is drawn by: a change to the taverns leaves the ships as they are.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { files, hash } from './files.mjs';

const here = path.dirname(fileURLToPath(import.meta.url));
const index = path.join(here, 'draw/index.mjs'); // calls everything by name

const importsOf = (file) =>
  [...fs.readFileSync(file, 'utf8').matchAll(/\b(?:from |import[ (])'(\.[^']+)'/g)].map(([, other]) =>
    path.resolve(path.dirname(file), other),
  );

// A module, and whatever it imports of ours.
function withImports(file, found = new Set()) {
  if (file === index || found.has(file)) return found;
  found.add(file);
  for (const other of importsOf(file)) withImports(other, found);
  return found;
}

/** A hash for each drawing function, and for what all pictures share: { ship: …, common: … }. */
export async function codeOfDrawings(artFolder) {
  const read = (list) => hash(...list.map((file) => (fs.existsSync(file) ? fs.readFileSync(file) : '')));
  const others = [...files(path.join(artFolder, 'svg')), path.join(here, '../../package-lock.json')];
  const code = { common: read([...withImports(path.join(here, 'worker.mjs')), ...others]) };
  for (const file of importsOf(index)) {
    const own = read([...withImports(file)]);
    for (const name of Object.keys((await import(file)).drawings)) code[`draw ${name}`] = own;
  }
  return code;
}
