// Names each local function of a file in src/ (or in another folder) that has the name of one of the engine. Folders
// are compiled as one unit, and there it would hide the engine's from its neighbours.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const src = process.argv[2] ?? fileURLToPath(new URL('../src/', import.meta.url));
const files = fs.readdirSync(src, { recursive: true }).filter((name) => /\.(h|cpp)$/.test(name));

// What stands at the beginning of a line, comments and texts aside.
function functionsOf(name) {
  const text = fs.readFileSync(path.join(src, name), 'utf8');
  const code = text.replace(/^#.*|\/\/.*|R"\([^]*?\)"|"(?:\\.|[^"\\\n])*"/gm, '');
  return new Set(Array.from(code.matchAll(/^(?:[\w:<>,*&]+ )+[*&]*(\w+)\(/gm), (match) => match[1]));
}

const homes = new Map();
for (const name of files) {
  if (!name.endsWith('.h')) continue;
  for (const word of functionsOf(name)) homes.set(word, [...(homes.get(word) ?? []), name]);
}
for (const name of files) {
  if (name.startsWith('engine/')) continue;
  for (const word of functionsOf(name)) {
    const home = homes.get(word);
    if (home?.every((file) => file.startsWith('engine/'))) {
      console.log(`${name}: ${word} hides that of ${home.join(' or ')}`);
    }
  }
}
