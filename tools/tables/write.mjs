// Writes a table: one row a line, every value a text, columns named in "plain" as numbers. With --print it
// only tells [name, text], for the table check.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const tables = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../assets/tables/KeldData');

export const read = (name) => JSON.parse(fs.readFileSync(path.join(tables, `${name}.json`), 'utf8'));

/** rows: list of [id, row]; a row is an object of columns or one value. Their order stays. */
export function write(name, rows, plain = []) {
  const asText = (value) => (Array.isArray(value) ? value : String(value));
  const lines = rows.map(([id, row]) => {
    const value =
      typeof row === 'object'
        ? Object.fromEntries(
            Object.entries(row).map(([column, cell]) => [
              column,
              plain.includes(column) ? cell : asText(cell),
            ]),
          )
        : asText(row);
    return `  ${JSON.stringify(String(id))}: ${JSON.stringify(value)}`;
  });
  const text = `{\n${lines.join(',\n')}\n}\n`;
  if (process.argv.includes('--print')) return console.log(JSON.stringify([`KeldData/${name}`, text]));
  const file = path.join(tables, `${name}.json`);
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, text);
  console.log(`${name}: ${rows.length}`);
}
