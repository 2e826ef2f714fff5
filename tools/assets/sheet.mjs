// Shows what was built: draws all sprites whose path contains a word onto one sheet.
//
//   node tools/assets/sheet.mjs WORD [sheet.png] [--assets build/assets] [--cell 120] [--ground '#4fb3c9']
import fs from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const flags = {};
const words = [];
for (let i = 2; i < process.argv.length; i++) {
  if (process.argv[i].startsWith('--')) flags[process.argv[i].slice(2)] = process.argv[++i];
  else words.push(process.argv[i]);
}
const folder = flags.assets ?? 'build/assets';
const cell = Number(flags.cell ?? 120);
const [word = '', out = 'build/sheet.png'] = words;
const rows = fs
  .readFileSync(path.join(folder, 'sprites.txt'), 'utf8')
  .trim()
  .split('\n')
  .map((l) => l.split('\t'))
  .filter(([p]) => p.toLowerCase().includes(word.toLowerCase()));
if (!rows.length) {
  console.error(`no sprite's path contains "${word}"`);
  process.exit(1);
}
const columns = Math.min(rows.length, Math.max(1, Math.floor(1440 / (cell + 8))));
const line = cell + 26;
const pages = new Map();
const page = (n) => {
  if (!pages.has(n)) {
    const data = fs.readFileSync(path.join(folder, 'atlas', `${n}.png`));
    pages.set(n, { data: data.toString('base64'), w: data.readUInt32BE(16), h: data.readUInt32BE(20) });
  }
  return pages.get(n);
};
const body = rows
  .map(([name, n, x, y, w, h], i) => {
    const scale = Math.min(1, cell / Math.max(w, h));
    const cx = (i % columns) * (cell + 8) + 4;
    const cy = Math.floor(i / columns) * line + 4;
    const { w: pw, h: ph } = page(n);
    return (
      `<svg x="${cx + (cell - w * scale) / 2}" y="${cy + (cell - h * scale) / 2}" width="${w * scale}" ` +
      `height="${h * scale}" viewBox="${x} ${y} ${w} ${h}">` +
      `<use href="#page${n}" width="${pw}" height="${ph}"/></svg>` +
      `<text x="${cx + cell / 2}" y="${cy + cell + 14}" font-size="11" text-anchor="middle" ` +
      'fill="#fff" font-family="LXGW WenKai">' +
      `${name
        .split('/')
        .pop()
        .slice(-Math.floor(cell / 6.2))
        .replace(/[<&]/g, '')}</text>`
    );
  })
  .join('');
const defs = [...pages]
  .map(
    ([n, { data, w, h }]) =>
      `<image id="page${n}" width="${w}" height="${h}" href="data:image/png;base64,${data}"/>`,
  )
  .join('');
const width = columns * (cell + 8);
const height = Math.ceil(rows.length / columns) * line + 6;
const svg =
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><defs>${defs}</defs>` +
  `<rect width="100%" height="100%" fill="${flags.ground ?? '#7f9c8a'}"/>${body}</svg>`;
fs.mkdirSync(path.dirname(out), { recursive: true });
fs.writeFileSync(
  out,
  new Resvg(svg, {
    font: {
      loadSystemFonts: false,
      fontFiles: ['/usr/share/fonts/truetype/lxgw-wenkai/LXGWWenKai-Regular.ttf'],
    },
  })
    .render()
    .asPng(),
);
console.log(`${rows.length} sprites: ${out}`);
