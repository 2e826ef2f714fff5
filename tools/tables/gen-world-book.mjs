// Prints the lists of seas and ports into docs/world.md, from the tables themselves.
// Usage: node tools/tables/gen-world-book.mjs
import fs from 'node:fs';

const root = new URL('../../', import.meta.url);
const read = (name) =>
  JSON.parse(fs.readFileSync(new URL(`assets/tables/KeldData/${name}.json`, root), 'utf8'));
const seas = read('KXmap');
const ports = read('kxport');

const lines = [
  '## Seas and ports',
  '',
  'Sea, place in its region (0 upper left to 8 lower right), ports as id name class owner. `v` is a ' +
    'village without owner, `-` a free port; f102, f103 and f104 start with their base port only.',
  '',
];
let area = '';
for (const [id, sea] of Object.entries(seas)) {
  if (sea.area !== area) {
    if (area) lines.push('');
    area = sea.area;
    lines.push(`**${area}**`, '');
  }
  const list = Object.entries(ports)
    .filter(([, port]) => port.map === id)
    .map(
      ([pid, port]) =>
        `${pid} ${port.name} ${port.class} ` +
        (port.isport === '0' ? 'v' : port.faction === '0' ? '-' : port.faction),
    );
  lines.push(`- ${id} ${sea.name} (${sea.part}): ${list.join(', ')}`);
}

const book = new URL('docs/world.md', root);
const text = fs.readFileSync(book, 'utf8');
const marked = /(<!-- lists:begin[^\n]*\n)[\s\S]*(<!-- lists:end -->)/;
if (!marked.test(text)) throw new Error('docs/world.md has lost the marks of its lists');
fs.writeFileSync(
  book,
  text.replace(marked, (_, begin, end) => `${begin}\n${lines.join('\n')}\n\n${end}`),
);
