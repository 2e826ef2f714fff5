// Names the files of src/ (or of another folder) that use what they don't include, not even through another
// header. Folders are compiled as one unit, and there the includes of a neighbour hide it. Three uses are
// known: Class::, function() and member->; and <algorithm>, which one compiler's library brings along and the
// next one's does not. Whatever else is missing, tools/build quick finds. Names, too, each local function that
// has the name of one of the engine: it would hide that one from its neighbours.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const src = process.argv[2] ?? fileURLToPath(new URL('../src/', import.meta.url));
const all = (text, pattern) => Array.from(text.matchAll(pattern), (match) => match[1]);
const files = new Map();
for (const name of fs.readdirSync(src, { recursive: true }).filter((name) => /\.(h|cpp)$/.test(name))) {
  const text = fs.readFileSync(path.join(src, name), 'utf8');
  const code = text.replace(/^#.*|\/\/.*|R"\([^]*?\)"|"(?:\\.|[^"\\\n])*"/gm, '');
  files.set(name, {
    code,
    includes: all(text, /^#include "(.*)"/gm),
    hasAlgorithm: text.includes('#include <algorithm>'),
    words: new Set(code.match(/\w+/g)),
    types: new Set(all(code, /\b(?:enum class|class|struct|enum|using|namespace) (\w+)(?![\w;]|::)/g)),
    functions: new Set(all(code, /(?<=[\w>*&])(?<!\b(?:return|else|throw|case)) [*&]*(\w+)\(/g)),
    members: Array.from(code.matchAll(/^  (?:(?:Ref|Shared|Single)<(\w+)>|[\w:<>]+) (\w+)[;,{ ]/gm)),
  });
}

function reached(name, found = new Set()) {
  if (found.has(name) || !files.has(name)) return found;
  found.add(name);
  for (const include of files.get(name).includes) reached(include, found);
  return found;
}

// What a header offers to all stands at the beginning of a line.
function homes(pattern) {
  const found = new Map();
  for (const [name, { code }] of files) {
    if (name.endsWith('.h')) {
      for (const word of new Set(all(code, pattern))) {
        found.set(word, found.has(word) ? `${found.get(word)} or ${name}` : name);
      }
    }
  }
  return found;
}
const homeOfType = homes(/^(?:class|struct|enum class|namespace) (\w+)[^:;{]*(?: : [^;{]*)?\{/gm);
const functionOfAFile = /^(?:[\w:<>,*&]+ )+[*&]*(\w+)\(/gm;
const homeOfFunction = homes(functionOfAFile);

const algorithms =
  /\bstd::(ranges::(?!begin|end|size|empty)\w+|clamp|(stable_)?sort|find(_if)?|(any|all|none)_of|count(_if)?|reverse|unique|(min|max)_element|(lower|upper)_bound)\b/;

for (const [name, { code, functions }] of files) {
  const near = Array.from(reached(name), (other) => files.get(other));
  const isUnknown = (type) => homeOfType.has(type) && !near.some(({ types }) => types.has(type));
  const missing = new Set();
  if (algorithms.test(code) && !near.some((file) => file.hasAlgorithm)) missing.add('<algorithm>');
  for (const word of all(code, /(?<![\w.:]|->)(?:KeldSea::|::)?(\w+)::(?!\*)/g)) {
    if (isUnknown(word)) missing.add(homeOfType.get(word));
  }
  for (const word of all(code, /(?<![\w.:]|->)(?:::)?(\w+)\(/g)) {
    if (
      homeOfFunction.has(word) &&
      !functions.has(word) &&
      !near.slice(1).some(({ words }) => words.has(word))
    ) {
      missing.add(homeOfFunction.get(word));
    }
  }
  const members = near.flatMap((file) => file.members);
  for (const word of new Set(all(code, /(\w+)->/g))) {
    const types = members.filter(([, , member]) => member === word).map(([, type]) => type);
    if (types.length && types.every(isUnknown)) missing.add(homeOfType.get(types[0]));
  }
  for (const header of missing) console.log(`${name} needs ${header}`);
  if (name.startsWith('engine/')) continue;
  for (const word of new Set(all(code, functionOfAFile))) {
    if (
      homeOfFunction
        .get(word)
        ?.split(' or ')
        .every((home) => home.startsWith('engine/'))
    ) {
      console.log(`${name}: ${word} hides that of ${homeOfFunction.get(word)}`);
    }
  }
}
