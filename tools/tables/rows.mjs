// Small helpers for the facts about tables; a row is a Map of columns.
import fs from 'node:fs';

export const cell = (row, column) => String(row?.get?.(column) ?? '');
export const number = (row, column) => Number(cell(row, column));
export const values = (rows, column) => (rows ? [...rows.values()].map((row) => cell(row, column)) : []);
export const levels = (rows) => (rows ? [...rows.keys()].map(Number).sort((a, b) => a - b) : []);
export const listed = (text, separator) => (text && text !== '0' ? text.split(separator) : []);
export const groupBy = (rows, key) => {
  const groups = new Map();
  for (const [id, row] of rows) groups.set(key(row, id), [...(groups.get(key(row, id)) ?? []), id]);
  return groups;
};

/** A fact: the column rises from level to level. */
export const rising = (column, { strict = true, from } = {}) =>
  function columnRises({ rows, report }) {
    let last;
    for (const level of levels(rows)) {
      const value = number(rows.get(String(level)), column);
      if (last !== undefined && (strict ? value <= last : value < last)) {
        report(
          String(level),
          column,
          `${value} ${strict ? 'is not above' : 'is below'} the ${last} of the level before`,
        );
      }
      if (last === undefined && from !== undefined && value !== from) {
        report(String(level), column, `the first level has ${from}`);
      }
      last = value;
    }
  };

/** A fact: somebody has each skill, at one of its levels, whose rows follow each other. */
export const somebodyHasIt = (levelsEach = 1) =>
  function skillsAreHad({ name, rows, table, dictionary, report }) {
    const had = new Set();
    for (const [owner, { columns = {} }] of dictionary) {
      const holding = Object.keys(columns).filter(
        (column) => owner !== name && [columns[column].of, columns[column].item?.of].includes(name),
      );
      if (holding.length && !table(owner)) return;
      for (const column of holding) {
        for (const ids of values(table(owner), column)) for (const id of ids.split(',')) had.add(id);
      }
    }
    const ids = [...rows.keys()];
    for (let first = 0; first < ids.length; first += levelsEach) {
      if (!ids.slice(first, first + levelsEach).some((id) => had.has(id))) {
        report(ids[first], undefined, 'no captain, pirate or fleet has this skill');
      }
    }
  };

/** A fact: a sight is named by its talk and line, and begins with the words that it belongs to. */
export const sightsFit = (mode) =>
  function sightFitsLine({ rows, report }) {
    const folder = new URL(`../../assets/Prefab/${mode}/Sights/`, import.meta.url);
    for (const file of fs.readdirSync(folder)) {
      const [talk, line] = file.slice(0, -5).split('-');
      const words = fs.readFileSync(new URL(file, folder), 'utf8').split('\n')[0].slice(2);
      if (rows.get(talk)?.get('message')?.[line - 1] !== words) {
        report(talk, 'message', `line ${line} is not "${words}", for which Sights/${file} was made`);
      }
    }
  };
