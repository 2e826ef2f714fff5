// Which code each picture is drawn by: a change to the taverns leaves the ships as they are.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { files, hash } from './files.mjs';

const here = path.dirname(fileURLToPath(import.meta.url));
const index = path.join(here, 'draw/index.mjs'); // calls everything by name

// A module, and whatever it imports of ours.
function withImports(file, found = new Set()) {
  if (file === index || found.has(file)) return found;
  found.add(file);
  for (const [, other] of fs.readFileSync(file, 'utf8').matchAll(/ from '(\.[^']+)'/g)) {
    withImports(path.resolve(path.dirname(file), other), found);
  }
  return found;
}

/** A hash for each drawing function, and for what all pictures share: { ship: …, common: … }. */
export async function codeOfDrawings(artFolder) {
  const read = (list) => hash(...list.map((file) => (fs.existsSync(file) ? fs.readFileSync(file) : '')));
  const shared = [...withImports(path.join(here, 'picture.mjs')), path.join(here, 'worker.mjs')];
  const others = [...files(path.join(artFolder, 'svg')), path.join(here, '../../package-lock.json')];
  const code = { common: read([...shared, ...others]) };
  for (const file of files(path.join(here, 'draw')).filter((one) => one !== index)) {
    const { drawings = {} } = await import(file);
    const own = read([...withImports(file)]);
    for (const name of Object.keys(drawings)) code[`draw ${name}`] = hash(code[`draw ${name}`] ?? '', own);
  }
  return code;
}
