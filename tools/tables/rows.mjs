// Small helpers for the facts about tables; a row is a Map of columns.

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
      if (last !== undefined && (strict ? value <= last : value < last)) report(String(level), column, `${value} ${strict ? 'is not above' : 'is below'} the ${last} of the level before`);
      if (last === undefined && from !== undefined && value !== from) report(String(level), column, `the first level has ${from}`);
      last = value;
    }
  };
