// What tables and templates ask for: every sprite path, with the rows that name it.
import fs from 'node:fs';
import path from 'node:path';
import { load } from 'js-yaml';
import { files } from './files.mjs';
import { checkCell } from '../tables/cells.mjs';
import { readDictionary } from '../tables/check.mjs';

// path in small letters -> { path, row, from }. `row` holds all columns of the rows that ask for it,
// the first table's first, so that a recipe can use a name or a look written there.
export function askedSprites(assets) {
  const asked = new Map();
  const folder = path.join(assets, 'tables');
  const descriptions = path.join(assets, 'dictionary');
  const ask = (sprite, row, from) => {
    if (!sprite.startsWith('Sprite/')) return;
    const old = asked.get(sprite.toLowerCase());
    if (old) {
      for (const [k, v] of Object.entries(row)) old.row[k] ??= v;
    } else {
      asked.set(sprite.toLowerCase(), { path: sprite, row: { ...row }, from });
    }
  };
  const dictionary =
    fs.existsSync(folder) && fs.existsSync(descriptions) ? readDictionary(descriptions) : new Map();
  for (const [name, { columns = {}, assets: needs = [], shape }] of dictionary) {
    const own = path.join(folder, `${name}.json`);
    const tables = name.endsWith('/each')
      ? files(path.dirname(own)).filter((f) => f.endsWith('.json'))
      : fs.existsSync(own)
        ? [own]
        : [];
    const pictures = Object.entries(columns).filter(([, spec]) => JSON.stringify(spec).includes('"sprite"'));
    if (!pictures.length && !needs.length) continue;
    for (const file of tables) {
      let rows;
      try {
        rows = JSON.parse(fs.readFileSync(file, 'utf8'));
      } catch {
        continue; // the table check tells of it
      }
      for (const [id, row] of Object.entries(shape === 'one object' ? { [name]: rows } : rows)) {
        if (!row || typeof row !== 'object') continue;
        const texts = Object.fromEntries(
          Object.entries({ id, ...row }).filter(([, v]) => typeof v === 'string'),
        );
        for (const need of needs) ask(need.replace('{id}', id), need.includes('{id}') ? texts : {}, name);
        const cells = new Map(Object.entries(row));
        for (const [column, spec] of pictures) {
          if (cells.has(column)) {
            checkCell(spec, cells.get(column), {
              report() {},
              table: () => null,
              row: cells,
              art: (sprite) => ask(sprite, spec.kind === 'sprite' ? texts : {}, name),
            });
          }
        }
      }
    }
  }
  for (const [sprite, file] of templateSprites(assets)) ask(sprite, {}, file);
  return asked;
}

function templateSprites(assets) {
  const found = [];
  const look = (value, file) => {
    if (typeof value === 'string' && value.startsWith('Sprite/')) found.push([value, file]);
    else if (value?.Dressed) {
      for (const one of value.Dressed.look.split(' '))
        found.push([`Sprite/FleetView/Role/${one}/head`, file]);
    } else if (value && typeof value === 'object')
      for (const inner of Object.values(value)) look(inner, file);
  };
  for (const folder of ['Prefab', 'Scene', 'theme']) {
    for (const file of files(path.join(assets, folder))) {
      if (!file.endsWith('.yaml')) continue;
      try {
        look(load(fs.readFileSync(file, 'utf8'), { json: true }), path.relative(assets, file));
      } catch {
        /* the template reader tells of it */
      }
    }
  }
  return found;
}
