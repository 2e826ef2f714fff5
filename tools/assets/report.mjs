// Lists what tables and templates ask for and nobody has made yet. The game shows a stand-in for each.
import fs from 'node:fs';
import path from 'node:path';
import { writeIfNew } from './files.mjs';

export function writeReport({ asked, out, say }) {
  const names = (file) => {
    const full = path.join(out, file);
    return fs.existsSync(full)
      ? fs
          .readFileSync(full, 'utf8')
          .split('\n')
          .filter(Boolean)
          .map((l) => l.split('\t')[0].toLowerCase())
      : [];
  };
  // A folder of sprites serves as an atlas.
  const made = new Set();
  for (const name of names('sprites.txt')) {
    for (let at = name.length; at > 0; at = name.lastIndexOf('/', at - 1)) made.add(name.slice(0, at));
  }
  const missing = new Map();
  for (const { path: sprite, from } of asked.values()) {
    if (!made.has(sprite.toLowerCase())) missing.set(sprite, from);
  }
  writeIfNew(
    path.join(out, 'report.txt'),
    [...missing]
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([sprite, from]) => `${sprite}\t${from}\n`)
      .join(''),
  );
  if (missing.size) {
    say(
      `assets: ${missing.size} pictures are asked for and not made yet, ` +
        `see ${path.join(path.relative(process.cwd(), out), 'report.txt')}`,
    );
  }
}
