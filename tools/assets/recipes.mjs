// Reads the recipes in assets/art: what every sprite is made of. A mistake is reported with file and
// line and leaves a placeholder; everything else is still built.
import fs from 'node:fs';
import path from 'node:path';
import {
  constructFromEvents,
  parseEvents,
  EVENT_ALIAS,
  EVENT_DOCUMENT,
  EVENT_MAPPING,
  EVENT_POP,
  EVENT_SCALAR,
  EVENT_SEQUENCE,
} from 'js-yaml';

// A YAML file as plain data, and a function that tells the line of any place in it. Answers nothing when the file
// is broken.
export function readYaml(file, complain) {
  const text = fs.readFileSync(file, 'utf8');
  let events;
  let data;
  try {
    events = parseEvents(text, { filename: file });
    data = constructFromEvents(events, { source: text, filename: file, json: true })[0] ?? {};
  } catch (error) {
    const line = (error.mark?.line ?? 0) + 1;
    complain(file, line, `this is not readable YAML: ${error.reason ?? error.message}`);
    return undefined;
  }
  const starts = [0];
  for (let i = text.indexOf('\n'); i >= 0; i = text.indexOf('\n', i + 1)) starts.push(i + 1);
  const lineAt = (offset) => {
    let low = 0;
    let high = starts.length - 1;
    while (low < high) {
      const mid = (low + high + 1) >> 1;
      if (starts[mid] <= offset) low = mid;
      else high = mid - 1;
    }
    return low + 1;
  };
  const lines = new Map();
  const stack = [];
  const place = (offset) => {
    const top = stack.at(-1);
    if (!top) return '';
    if (top.list) {
      const key = `${top.key}\0${top.n++}`;
      lines.set(key, lineAt(offset));
      return key;
    }
    if (top.child === undefined) return undefined; // a mapping's key
    const key = top.child;
    top.child = undefined;
    return key;
  };
  for (const event of events) {
    if (event.type === EVENT_DOCUMENT) {
      stack.push(undefined);
    } else if (event.type === EVENT_POP) {
      stack.pop();
    } else if (event.type === EVENT_MAPPING || event.type === EVENT_SEQUENCE) {
      const key = place(event.start) ?? '';
      stack.push({ key, list: event.type === EVENT_SEQUENCE, n: 0, names: new Set() });
    } else if (event.type === EVENT_ALIAS) {
      place(event.anchorStart);
    } else if (event.type === EVENT_SCALAR && place(event.valueStart) === undefined) {
      const top = stack.at(-1);
      const name = text.slice(event.valueStart, event.valueEnd);
      const line = lineAt(event.valueStart);
      if (top.names.has(name)) complain(file, line, `"${name}" is repeated; the last stands`);
      top.names.add(name);
      top.child = `${top.key}\0${name}`;
      lines.set(top.child, line);
    }
  }
  return {
    data,
    // The nearest line known for this place.
    line: (...keys) => {
      for (let n = keys.length; n > 0; n--) {
        const line = lines.get(`\0${keys.slice(0, n).join('\0')}`);
        if (line) return line;
      }
      return 1;
    },
  };
}

const isMap = (value) => value !== null && typeof value === 'object' && !Array.isArray(value);
const recipeOf = (value) => (isMap(value) ? value : { icon: String(value) });

const fileKeys = ['group', 'like', 'sprites', 'families', 'also', 'larger'];
const familyKeys = [
  'path', 'like', 'ids', 'range', 'names', 'each', 'asked', 'words', 'group', 'also', 'larger',
];

// The ids of a family: its own, those of its range and its names, and what tables ask for under its path. Each
// may have an own recipe, its line, and the table's row. Answers nothing when the range is wrong.
function idsOf(family, asked, line, complain) {
  const ids = new Map(
    Object.entries(family.ids ?? {}).map(([id, own]) => [id, { own, line: line('ids', id) }]),
  );
  const join = (id) => {
    if (!ids.has(String(id))) ids.set(String(id), {});
  };
  if (family.range) {
    const [from, to] = family.range;
    if (!(Number.isInteger(from) && Number.isInteger(to) && from <= to && to - from < 5000)) {
      complain(line('range'), 'expected range: [first, last], at most 5000 ids');
      return undefined;
    }
    for (let id = from; id <= to; id++) join(id);
  }
  (family.names ?? []).forEach(join);
  if (!family.asked) return ids;
  const own = family.asked === 'only' ? new Map(ids) : undefined; // of its ids only those that are asked for
  if (own) ids.clear();

  const shape = String(family.path)
    .replace(/[.*+?^$()[\]\\|]/g, '\\$&')
    .replace('{id}', '([^/]+)')
    .replace(/\{\w+\}/g, '[^/]+');
  const wanted = new RegExp(`^${shape}$`, 'i');
  for (const { path: sprite, row } of asked.values()) {
    const id = wanted.exec(sprite)?.[1];
    if (id === undefined) continue;
    const name = [row.name, row.e_name, row.title].find(Boolean) ?? '';
    const word = Object.keys(family.words ?? {}).find((part) => name.includes(part));
    const made = word ? { own: family.words[word], line: line('words', word) } : {};
    ids.set(id, { ...((own ?? ids).get(id) ?? made), row });
  }
  return ids;
}

// A family's members: each id in each kind, their words filled into path and recipe.
function* membersOf(family, ids, like, group) {
  const kinds = Object.entries(family.each ?? {}).reduce(
    (all, [key, list]) => all.flatMap((one) => list.map((value) => ({ ...one, [key]: value }))),
    [{}],
  );
  for (const [id, { own = {}, row = {}, line }] of ids) {
    for (const kind of kinds) {
      const word = (all, key) =>
        key === 'id' ? id : key.startsWith('row.') ? (row[key.slice(4)] ?? '') : (kind[key] ?? all);
      const fill = (part) => {
        if (typeof part === 'string') return part.replace(/\{([\w.]+)\}/g, word);
        if (Array.isArray(part)) return part.map(fill);
        return isMap(part) ? Object.fromEntries(Object.entries(part).map(([k, v]) => [k, fill(v)])) : part;
      };
      yield {
        path: fill(String(family.path)),
        recipe: fill({ ...like, ...family.like, ...recipeOf(own) }),
        group: String(fill(family.group ?? group)),
        line,
      };
    }
  }
}

// A recipe's sprite, the same `larger`, which is a group of its own and has its `moods`, and the parts that are `also`
// made of it, for whoever has its look; each folder of them is a group.
function* withParts(made, { also: { path: place, parts = [] } = {}, larger }) {
  const { moods, ...recipe } = made.recipe;
  const sprite = { ...made, recipe };
  yield sprite;
  if (larger) {
    const { path: folder, size, ...values } = larger;
    const own = `${path.dirname(sprite.path)}/${folder}/${path.basename(sprite.path)}`;
    yield { ...sprite, path: own, group: own, recipe: { ...values, ...recipe, size }, moods };
  }
  const look = sprite.recipe.avatar || sprite.recipe.look;
  if (!look) return;
  for (const part of parts) {
    const own = place.replace('{look}', look).replace('{part}', part);
    const recipe = { ...sprite.recipe, size: null, part };
    yield { ...sprite, path: own, group: path.dirname(own), recipe, single: false, also: true };
  }
}

// A sprite, and a further one for each of its moods.
const inMoods = ({ moods = {}, ...sprite }) => [
  sprite,
  ...Object.entries(moods).map(([mood, words]) => {
    const own = `${sprite.path}-${mood}`;
    return { ...sprite, path: own, group: own, recipe: { ...sprite.recipe, ...words } };
  }),
];

// The sprites of one file, in which single ones stand before families.
function* spritesOf(file, asked, complain) {
  const yaml = readYaml(file, (_, line, text) => complain(line, text));
  if (!yaml) return;
  const { data, line } = yaml;
  if (!isMap(data)) {
    complain(1, `expected ${fileKeys.join(', ')}`);
    return;
  }
  const checkKeys = (map, known, lineOf) => {
    for (const key of Object.keys(map)) {
      if (!known.includes(key)) {
        complain(lineOf(key), `unknown key "${key}"; expected one of ${known.join(', ')}`);
      }
    }
  };
  checkKeys(data, fileKeys, line);
  const group = String(data.group ?? path.basename(file, '.yaml'));
  for (const [key, value] of Object.entries(data.sprites ?? {})) {
    const sprite = {
      path: key,
      recipe: { ...data.like, ...recipeOf(value) },
      group: String(value?.group ?? group).replace('{id}', path.basename(key)),
      line: line('sprites', key),
      single: true,
    };
    yield* withParts(sprite, data);
  }
  for (const [n, family] of (data.families ?? []).entries()) {
    const within = (...keys) => line('families', n, ...keys);
    checkKeys(family, familyKeys, within);
    if (!String(family.path ?? '').includes('{id}')) {
      complain(within(), 'a family needs a path with {id} in it');
      continue;
    }
    const ids = idsOf(family, asked, within, complain);
    if (!ids) continue;
    for (const member of membersOf(family, ids, data.like, group)) {
      yield* withParts({ ...member, line: member.line ?? within(), single: false }, family);
    }
  }
}

// A figure in a picture is whoever has this look.
function withFaces(recipe, faces) {
  if (Array.isArray(recipe)) return recipe.map((one) => withFaces(one, faces));
  if (!isMap(recipe)) return recipe;
  const { size, part, big, ...face } = (recipe.draw === 'figure' && faces.get(recipe.look)) || {};
  const own = Object.entries(recipe).map(([key, value]) => [key, withFaces(value, faces)]);
  return { ...face, ...Object.fromEntries(own) };
}

// Every sprite that the recipe files name: { path, recipe, group, file, line }. Rows under `sprites`
// override families; of two equal ones the build cannot know which was meant.
export function readRecipes(folder, complain, asked = new Map()) {
  const names = fs.existsSync(folder) ? fs.readdirSync(folder).filter((f) => f.endsWith('.yaml')) : [];
  const found = new Map();
  for (const name of names.sort()) {
    const file = path.join(folder, name);
    for (const sprite of spritesOf(file, asked, (line, text) => complain(file, line, text))) {
      const key = sprite.path.toLowerCase();
      const old = found.get(key);
      const wrong = (text) => complain(file, sprite.line, text);
      if (old?.also || (old && sprite.also)) continue; // the first of two who look alike
      if (old && old.path !== sprite.path) {
        wrong(
          `"${sprite.path}" differs only in letter case from "${old.path}" (${old.file}:${old.line}); ` +
            'use one spelling',
        );
      } else if (old && old.single === sprite.single) {
        wrong(`"${sprite.path}" is already made in ${old.file}:${old.line}; keep one of the two`);
      } else if (!old || sprite.single) {
        found.set(key, { ...sprite, file });
      }
    }
  }
  const sprites = [...found.values()].flatMap(inMoods).sort((a, b) => (a.path < b.path ? -1 : 1));
  const faces = new Map(
    sprites.filter((s) => s.also).map(({ recipe }) => [recipe.avatar || recipe.look, recipe]),
  );
  return sprites.map((sprite) => ({ ...sprite, recipe: withFaces(sprite.recipe, faces) }));
}
