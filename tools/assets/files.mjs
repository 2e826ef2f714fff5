// Small helpers around files.
import crypto from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';

export const hash = (...texts) => {
  const h = crypto.createHash('sha1');
  for (const t of texts) h.update(t).update('\0');
  return h.digest('hex');
};

/** The JSON of a cache's file. None when there is no such file, or half of one that a full disk cut off. */
export function readCached(file) {
  try {
    return JSON.parse(fs.readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
}

export function writeIfNew(file, data) {
  const bytes = Buffer.from(data);
  if (fs.existsSync(file) && fs.readFileSync(file).equals(bytes)) return false;
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(`${file}.new`, bytes);
  fs.renameSync(`${file}.new`, file);
  return true;
}

const walk = function* (folder) {
  if (!fs.existsSync(folder)) return;
  for (const entry of fs
    .readdirSync(folder, { withFileTypes: true })
    .sort((a, b) => (a.name < b.name ? -1 : 1))) {
    const file = path.join(folder, entry.name);
    if (entry.isDirectory()) yield* walk(file);
    else yield file;
  }
};
export const files = (folder) => [...walk(folder)];
