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

// A YAML text as plain data, and a function that tells the line of any place in it.
export function readYaml(file, text) {
  const events = parseEvents(text, { filename: file });
  const data = constructFromEvents(events, { source: text, filename: file })[0] ?? {};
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
      stack.push({ key: place(event.start) ?? '', list: event.type === EVENT_SEQUENCE, n: 0 });
    } else if (event.type === EVENT_ALIAS) {
      place(event.anchorStart);
    } else if (event.type === EVENT_SCALAR && place(event.valueStart) === undefined) {
      const top = stack.at(-1);
      top.child = `${top.key}\0${text.slice(event.valueStart, event.valueEnd)}`;
      lines.set(top.child, lineAt(event.valueStart));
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
export const recipeOf = (value) => (isMap(value) ? value : { icon: String(value) });

const fileKeys = ['group', 'like', 'sprites', 'families'];
const familyKeys = ['path', 'like', 'ids', 'range', 'names', 'each', 'asked', 'words', 'group'];

// Every sprite that the recipe files name: { path, recipe, group, file, line }. Rows under `sprites`
// override families; of two equal ones the build cannot know which was meant.
export function readRecipes(folder, complain, asked = new Map()) {
  const files = fs.existsSync(folder)
    ? fs
        .readdirSync(folder)
        .filter((f) => f.endsWith('.yaml'))
        .sort()
    : [];
  const found = new Map();
  const add = (sprite) => {
    const key = sprite.path.toLowerCase();
    const old = found.get(key);
    if (old && old.path !== sprite.path) {
      complain(
        sprite.file,
        sprite.line,
        `"${sprite.path}" differs only in letter case from "${old.path}" (${old.file}:${old.line}); ` +
          'use one spelling',
      );
      return;
    }
    if (old && old.single === sprite.single) {
      complain(
        sprite.file,
        sprite.line,
        `"${sprite.path}" is already made in ${old.file}:${old.line}; keep one of the two`,
      );
      return;
    }
    if (!old || sprite.single) found.set(key, sprite);
  };
  for (const name of files) {
    const file = path.join(folder, name);
    let yaml;
    try {
      yaml = readYaml(file, fs.readFileSync(file, 'utf8'));
    } catch (error) {
      complain(
        file,
        (error.mark?.line ?? 0) + 1,
        `this is not readable YAML: ${error.reason ?? error.message}`,
      );
      continue;
    }
    const { data, line } = yaml;
    if (!isMap(data)) {
      complain(file, 1, `expected ${fileKeys.join(', ')}`);
      continue;
    }
    for (const key of Object.keys(data)) {
      if (!fileKeys.includes(key)) {
        complain(file, line(key), `unknown key "${key}"; expected one of ${fileKeys.join(', ')}`);
      }
    }
    const group = String(data.group ?? name.replace(/\.yaml$/, ''));
    for (const [key, value] of Object.entries(data.sprites ?? {})) {
      add({
        path: key,
        recipe: { ...data.like, ...recipeOf(value) },
        group: String(value?.group ?? group),
        file,
        line: line('sprites', key),
        single: true,
      });
    }
    (data.families ?? []).forEach((family, n) => {
      const at = line('families', n);
      const pattern = String(family.path ?? '');
      for (const key of Object.keys(family)) {
        if (!familyKeys.includes(key)) {
          complain(
            file,
            line('families', n, key),
            `unknown key "${key}"; expected one of ${familyKeys.join(', ')}`,
          );
        }
      }
      if (!pattern.includes('{id}')) {
        complain(file, at, 'a family needs a path with {id} in it');
        return;
      }
      const ids = new Map(
        Object.entries(family.ids ?? {}).map(([id, own]) => [id, {
          own,
          line: line('families', n, 'ids', id),
        }]),
      );
      if (family.range) {
        const [from, to] = family.range;
        if (!(Number.isInteger(from) && Number.isInteger(to) && from <= to && to - from < 5000)) {
          complain(file, line('families', n, 'range'), 'expected range: [first, last], at most 5000 ids');
          return;
        }
        for (let id = from; id <= to; id++) if (!ids.has(String(id))) ids.set(String(id), {});
      }
      for (const id of family.names ?? []) if (!ids.has(String(id))) ids.set(String(id), {});
      if (family.asked) {
        const shape = new RegExp(
          `^${pattern
            .replace(/[.*+?^$()[\]\\|]/g, '\\$&')
            .replace('{id}', '([^/]+)')
            .replaceAll('{id}', '[^/]+')
            .replace(/\{\w+\}/g, '[^/]+')}$`,
          'i',
        );
        for (const { path: wanted, row } of asked.values()) {
          const id = shape.exec(wanted)?.[1];
          if (id === undefined) continue;
          const old = ids.get(id);
          const name = [row.name, row.e_name, row.title].find(Boolean) ?? '';
          const word = old ? undefined : Object.keys(family.words ?? {}).find((w) => name.includes(w));
          ids.set(id, {
            own: word ? family.words[word] : undefined,
            line: word && line('families', n, 'words', word),
            ...old,
            row,
          });
        }
      }
      const kinds = Object.entries(family.each ?? {}).reduce(
        (all, [key, list]) => all.flatMap((one) => list.map((v) => ({ ...one, [key]: v }))),
        [{}],
      );
      for (const [id, { own = {}, row = {}, line: where = at }] of ids) {
        for (const kind of kinds) {
          const word = (all, key) =>
            key === 'id' ? id : key.startsWith('row.') ? (row[key.slice(4)] ?? '') : (kind[key] ?? all);
          const fill = (part) => {
            if (typeof part === 'string') return part.replace(/\{([\w.]+)\}/g, word);
            if (Array.isArray(part)) return part.map(fill);
            return isMap(part)
              ? Object.fromEntries(Object.entries(part).map(([k, v]) => [k, fill(v)]))
              : part;
          };
          add({
            path: fill(pattern),
            recipe: fill({ ...data.like, ...family.like, ...recipeOf(own) }),
            group: String(fill(family.group ?? group)),
            file,
            line: where,
            single: false,
          });
        }
      }
    });
  }
  return [...found.values()].sort((a, b) => (a.path < b.path ? -1 : 1));
}
