// The table check: compares assets/tables with the dictionary in assets/dictionary and reports every fault in
// one run: missing files, rows, columns and references, wrong values, facts across tables, and tables that
// differ from what their generators write.
//
//   node tools/tables/check.mjs [--table NAME] [--first N] [--art] [--tables DIR]
//
//   --table NAME   only tables whose name (kxship, KeldData/kxship) or folder (KeldData) fits; also repeated
//   --first N      print only the first N faults of each table
//   --art          instead of checking, list every picture and template that the tables name
//   --tables DIR   check the tables of another folder
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseJson, JsonError } from './json.mjs';
import { checkCell } from './cells.mjs';
import { borrowedPlaceholders, facts } from './facts.mjs';

const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '../..');

/** Reads all descriptions. Names are paths without ending, e.g. "KeldData/kxship". */
export function readDictionary(folder) {
  const dictionary = new Map();
  for (const file of fs.readdirSync(folder, { recursive: true }).sort()) {
    if (!file.endsWith('.json')) continue;
    const name = file.slice(0, -5).split(path.sep).join('/');
    try {
      dictionary.set(name, JSON.parse(fs.readFileSync(path.join(folder, file), 'utf8')));
    } catch (error) {
      throw new Error(`${path.join(folder, file)}: ${error.message}`);
    }
  }
  for (const [name, description] of dictionary) {
    let model = description;
    while (model['same as']) model = dictionary.get(`${path.posix.dirname(name)}/${model['same as']}`);
    description.columns ??= model.columns;
  }
  return dictionary;
}

/** The paths of all templates, in small letters. */
function readTemplates(assets) {
  const found = fs.readdirSync(path.join(assets, 'Prefab'), { recursive: true });
  return new Set(found.map((file) => `prefab/${file}`.replace(/\.yaml$/, '').toLowerCase()));
}

const isWanted = (name, only) =>
  !only.length ||
  only.some((text) => [name, path.posix.basename(name)].includes(text) || name.startsWith(`${text}/`));

/** Checks all tables. Returns problems as { table, file, line, row, column, message } and the tables seen. */
export function checkTables({ dictionary, folder, partial = false, only = [], templates }) {
  const problems = [];
  const seen = [];
  const art = new Set();
  const loaded = new Map();
  const wanted = (name) => isWanted(name, only);

  const load = (name) => {
    if (loaded.has(name)) return loaded.get(name);
    const file = `${name}.json`;
    const table = { name, file, rows: null, lines: new WeakMap(), problems: [] };
    loaded.set(name, table);
    const full = path.join(folder, file);
    if (!fs.existsSync(full)) {
      table.missing = true;
      return table;
    }
    try {
      const { value, lines, twice } = parseJson(fs.readFileSync(full, 'utf8'));
      for (const { name: member, line, path: inside } of twice) {
        const [row, column] = [...inside, member];
        table.problems.push({ line, row, column, message: 'stands twice' });
      }
      if (value instanceof Map) Object.assign(table, { rows: value, lines });
      else table.problems.push({ line: 1, message: 'is no JSON object' });
    } catch (error) {
      if (!(error instanceof JsonError)) throw error;
      table.problems.push({
        line: error.line,
        place: `${error.line}:${error.column}`,
        message: error.message,
      });
    }
    return table;
  };
  const rowsOf = (name) => load(name).rows;

  const check = (name, description, file = name) => {
    const table = load(file);
    if (table.missing && partial) return;
    seen.push(file);
    const add = (problem) => problems.push({ table: file, file: table.file, ...problem });
    if (table.missing) return add({ message: 'the file is missing' });
    table.problems.forEach(add);
    if (!table.rows) return;

    const { rows, lines } = table;
    description = {
      ...description,
      placeholders: { ...description.placeholders, ...borrowedPlaceholders(name, rowsOf) },
    };
    const report = (row, column, message) => {
      const line = lines.get(rows.get(row))?.get(column) ?? lines.get(rows)?.get(row);
      add({ line, row, column, message });
    };
    const context = { table: rowsOf, art: (picture) => art.add(picture), templates };

    if (description.shape === 'one object') {
      checkColumns(description, rows, {
        ...context,
        numbers: true,
        report: (column, message) => report(column, undefined, message),
      });
    } else {
      checkKeys(description, rows, rowsOf, report);
      for (const [id, row] of rows) {
        for (const picture of description.assets ?? []) art.add(picture.replace('{id}', id));
        if (description.value) {
          const places = description.placeholders?.[id];
          const spec = { ...description.value, markup: description.markup?.includes(id) };
          checkCell(spec, row, {
            ...context,
            report: (message) => report(id, undefined, message),
            placeholders: places,
          });
        } else if (!(row instanceof Map)) {
          report(id, undefined, 'is no object of columns');
        } else {
          checkColumns(description, row, {
            ...context,
            id,
            report: (column, message) => report(id, column, message),
          });
        }
      }
    }
    for (const fact of facts[name] ?? []) {
      fact({ name, rows, table: rowsOf, description, dictionary, report, art: context.art });
    }
  };

  for (const [name, description] of dictionary) {
    if (!wanted(name)) continue;
    if (description.shape === 'plain text') {
      checkPlainText(name);
    } else if (name.endsWith('/each')) {
      const base = path.posix.dirname(name);
      const ids = base === 'Data/Maps' ? rowsOf('Data/map')?.keys() : null;
      for (const id of new Set([...Object.keys(description.rows ?? {}), ...(ids ?? [])])) {
        check(name, description, `${base}/${id}`);
      }
    } else {
      check(name, description);
    }
  }

  function checkPlainText(name) {
    const file = `${name}.txt`;
    const full = path.join(folder, file);
    const exists = fs.existsSync(full);
    if (!exists && partial) return;
    seen.push(name);
    if (!exists) {
      problems.push({ table: name, file, message: 'the file is missing' });
    } else if (!fs.readFileSync(full, 'utf8').trim()) {
      problems.push({ table: name, file, message: 'the file is empty' });
    }
  }

  for (const folderName of new Set([...dictionary.keys()].map((name) => name.split('/')[0]))) {
    const full = path.join(folder, folderName);
    if (!fs.existsSync(full)) continue;
    for (const file of fs.readdirSync(full, { recursive: true })) {
      if (!file.endsWith('.json')) continue;
      const name = `${folderName}/${file.slice(0, -5).split(path.sep).join('/')}`;
      if (wanted(name) && !dictionary.has(name) && !dictionary.has(`${path.posix.dirname(name)}/each`)) {
        problems.push({
          table: name,
          file: `${name}.json`,
          message: 'the dictionary describes no such table',
        });
      }
    }
  }
  return { problems, seen, art };
}

/** Compares the tables that a generator writes with what it would write now. */
export function checkGenerated({ dictionary, folder, only = [] }) {
  const made = new Map();
  for (const writer of new Set([...dictionary.values()].map((description) => description['written by']))) {
    if (!writer) continue;
    const run = spawnSync(process.execPath, [path.join(root, writer), '--print'], {
      encoding: 'utf8',
      maxBuffer: Infinity,
    });
    if (run.status !== 0) return [{ table: writer, file: writer, message: `fails: ${run.stderr.trim()}` }];
    for (const line of run.stdout.trim().split('\n')) {
      const [name, text] = JSON.parse(line);
      made.set(name, { writer, text });
    }
  }

  const problems = [];
  for (const [name, description] of dictionary) {
    if (!isWanted(name, only)) continue;
    const { writer, text } = made.get(name) ?? {};
    const report = (message, line) => problems.push({ table: name, file: `${name}.json`, line, message });
    if (description['written by'] !== writer) {
      report(
        writer
          ? `its dictionary entry lacks "written by": "${writer}"`
          : `${description['written by']} does not write it`,
      );
    }
    const file = path.join(folder, `${name}.json`);
    if (!writer || !fs.existsSync(file)) continue;
    const rows = text.split('\n');
    const line = fs
      .readFileSync(file, 'utf8')
      .split('\n')
      .findIndex((row, index) => row !== rows[index]);
    if (line >= 0) {
      report(`differs from what ${writer} writes; change it there, then run \`node ${writer}\``, line + 1);
    }
  }
  return problems;
}

function checkKeys(description, rows, table, report) {
  for (const id of Object.keys(description.rows ?? {})) {
    if (!rows.has(id)) report(id, undefined, 'the row is missing');
  }
  if (description.closed) {
    for (const id of rows.keys()) {
      if (!(id in description.rows)) report(id, undefined, 'no such row belongs here');
    }
  }
  if (description.levels) {
    const [first, last = first + rows.size - 1] = description.levels;
    for (let level = first; level <= last; level++) {
      if (!rows.has(String(level))) report(String(level), undefined, 'the row is missing');
    }
    for (const id of rows.keys()) {
      if (!/^[1-9]\d*$/.test(id) || +id < first || +id > last) {
        report(id, undefined, 'no such level belongs here');
      }
    }
  }
  const model = description['row for each'] && table(description['row for each']);
  if (model) {
    for (const id of model.keys()) if (!rows.has(id)) report(id, undefined, 'the row is missing');
    for (const id of rows.keys()) {
      if (!model.has(id)) report(id, undefined, `${description['row for each']} has no such row`);
    }
  }
}

function checkColumns(description, row, context) {
  const { columns } = description;
  const free = columns['*'];
  for (const [column, spec] of Object.entries(columns)) {
    if (column === '*') continue;
    const report = (message) => context.report(column, message);
    if (!row.has(column)) {
      if (!spec.optional) report('the column is missing');
      continue;
    }
    const value = row.get(column);
    checkCell(spec, value, { ...context, ...placeholdersOf(description, context.id, column), row, report });
    if (spec.is && value !== (spec.is === 'id' ? context.id : row.get(spec.is))) {
      report(`is not the same as ${spec.is === 'id' ? 'the row id' : `"${spec.is}"`}`);
    }
  }
  for (const [column, value] of row) {
    if (column in columns) continue;
    if (free && context.table(free.names)?.has(column)) {
      checkCell(free, value, { ...context, row, report: (m) => context.report(column, m) });
    } else if (!free || context.table(free.names)) {
      context.report(column, 'no such column belongs here');
    }
  }
}

// A row's texts hold the signs listed for it: by column, or by the line of its talk.
function placeholdersOf(description, id, column) {
  const places = description.placeholders?.[id] ?? description.placeholders?.['*'];
  if (!places) return {};
  if (column in places) return { placeholders: places[column] };
  if (column !== 'message') return {};
  return {
    placeholdersOf: (index, count) => [
      ...(places.every ?? []),
      ...(places[index + 1] ?? []),
      ...(index === count - 1 ? (places.last ?? []) : []),
    ],
  };
}

function describe({ file, line, place, row, column, message }) {
  const where = [place ? `${file}:${place}` : line ? `${file}:${line}` : file];
  if (row !== undefined) where.push(`row ${row}`);
  if (column !== undefined) where.push(`column ${column}`);
  return `${where.join(', ')}: ${message}`;
}

function main(args) {
  const options = {
    only: [],
    first: Infinity,
    art: false,
    tables: path.join(root, 'assets/tables'),
    dictionary: path.join(root, 'assets/dictionary'),
  };
  for (let i = 0; i < args.length; i++) {
    const value = () => {
      if (args[i + 1] === undefined) throw new Error(`${args[i]} needs a value`);
      return args[++i];
    };
    if (args[i] === '--table') options.only.push(value().replace(/\.json$/, ''));
    else if (args[i] === '--first') options.first = Number(value());
    else if (args[i] === '--art') options.art = true;
    else if (args[i] === '--tables') options.tables = value();
    else throw new Error(`unknown option ${args[i]}; see the head of tools/tables/check.mjs`);
  }
  if (Number.isNaN(options.first)) throw new Error('--first needs a number');

  const dictionary = readDictionary(options.dictionary);
  const what = { dictionary, folder: options.tables, only: options.only };
  const templates = readTemplates(path.join(root, 'assets'));
  const { problems, seen, art } = checkTables({ ...what, templates });
  if (options.art) {
    console.log([...art].sort().join('\n'));
    return 0;
  }
  problems.push(...checkGenerated(what));
  if (!seen.length && !problems.length) {
    throw new Error(options.only.length ? `no table fits ${options.only.join(', ')}` : 'there are no tables');
  }

  const byTable = new Map();
  for (const problem of problems) {
    byTable.set(problem.table, [...(byTable.get(problem.table) ?? []), problem]);
  }
  for (const list of byTable.values()) {
    for (const problem of list.slice(0, options.first)) console.log(describe(problem));
    if (list.length > options.first) {
      console.log(`  … and ${list.length - options.first} more in ${list[0].file}`);
    }
  }
  if (problems.length) {
    console.log('\nFaults by table:');
    for (const [table, list] of [...byTable].sort((a, b) => b[1].length - a[1].length)) {
      console.log(`${String(list.length).padStart(6)}  ${table}`);
    }
  }
  console.log(
    `${seen.length} tables checked, ` +
      `${problems.length ? `${problems.length} faults in ${byTable.size} tables` : 'all clean'}.`,
  );
  return problems.length ? 1 : 0;
}

if (process.argv[1] && path.resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  try {
    process.exitCode = main(process.argv.slice(2));
  } catch (error) {
    console.error(error.message);
    process.exitCode = 2;
  }
}
