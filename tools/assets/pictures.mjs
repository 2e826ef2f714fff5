// Recipes to atlas pages: draws each sprite once, keeps it by its content, and puts only those pages
// together anew whose members changed.
import { once } from 'node:events';
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { codeOfDrawings } from './code.mjs';
import { hash, readCached, writeIfNew } from './files.mjs';
import { layOut } from './pages.mjs';
import { readRecipes } from './recipes.mjs';

const workerFile = new URL('./worker.mjs', import.meta.url);
const here = path.dirname(fileURLToPath(import.meta.url));
// With another of these the same SVG may come to other pixels.
const drawnBy = ['worker.mjs', 'png.mjs', '../../node_modules/@resvg/resvg-js/package.json'];
const pixelRules = hash(...drawnBy.map((file) => fs.readFileSync(path.join(here, file))));

// Milliseconds for which resvg keeps freed memory. By itself it returns it almost at once, and a sixth of the time goes
// into asking for it again.
process.env.MIMALLOC_PURGE_DELAY ??= 200;

// What `job` in worker.mjs answers for each of a list. The workers take one after the other by themselves, whatever
// else this thread does.
async function inParallel(job, list, count, workerData) {
  const next = new Int32Array(new SharedArrayBuffer(4));
  const answers = [];
  const work = async () => {
    const worker = new Worker(workerFile, { workerData: { ...workerData, job, list, next } });
    worker.on('message', ([n, answer]) => (answers[n] = answer));
    await once(worker, 'exit');
  };
  await Promise.all(Array.from({ length: Math.min(count, list.length) }, work));
  return answers;
}

// Puts pages together of which no copy is kept, and answers their files.
async function drawPages(pages, folder, jobs) {
  const missing = [];
  const drawn = pages.map(({ width, height, sprites }) => {
    const members = sprites.map(({ sprite: { w, h, from, extrude }, x, y }) => ({
      x,
      y,
      w,
      h,
      from,
      extrude: extrude && x > 0,
    }));
    const content = members.map((m) => ({ ...m, from: path.basename(m.from) }));
    const file = path.join(folder, hash(pixelRules, JSON.stringify([width, height, content])));
    if (!fs.existsSync(file)) missing.push({ width, height, sprites: members, file });
    return file;
  });
  await inParallel('page', missing, jobs);
  return drawn;
}

// The cache keeps what the last build used, and what is younger than a week.
function clean(folders, used) {
  const old = Date.now() - 7 * 86400e3;
  for (const folder of folders) {
    for (const name of fs.readdirSync(folder)) {
      const file = path.join(folder, name);
      if (!used.has(file) && fs.statSync(file).mtimeMs < old) fs.rmSync(file);
    }
  }
}

export async function buildPictures({ assets, asked, out, cache, jobs, complain, fonts }) {
  const artFolder = path.join(assets, 'art');
  const pixels = path.join(cache, 'pixels');
  const pageCache = path.join(cache, 'pages');
  for (const folder of [pixels, pageCache, path.join(out, 'atlas')]) {
    fs.mkdirSync(folder, { recursive: true });
  }

  // What a recipe came to is remembered as long as neither its drawing functions nor own SVG files change.
  const code = await codeOfDrawings(artFolder);
  const memory = path.join(cache, 'recipes.json');
  const before = readCached(memory);
  const isAsBefore = (name) => before.code[name] === code[name];
  const known = before && isAsBefore('common') ? before.made : {};
  const isKnown = (about) =>
    about?.drawnBy.every((name) => isAsBefore(`draw ${name}`)) && fs.existsSync(path.join(pixels, about.key));

  const found = readRecipes(artFolder, complain, asked);
  const idOf = (recipe) => hash(JSON.stringify(recipe));
  const missing = { draw: 'missing', size: 96 }; // takes the place of what cannot be drawn
  const recipes = new Map([missing, ...found.map((one) => one.recipe)].map((one) => [idOf(one), one]));
  const made = Object.fromEntries(
    Object.entries(known).filter(([id, about]) => recipes.has(id) && isKnown(about)),
  );
  const mistakes = {};
  const news = [...recipes.keys()].filter((id) => !made[id]);
  const list = news.map((id) => recipes.get(id));
  const answers = await inParallel('draw', list, jobs, { fonts, artFolder, pixels, pixelRules });
  answers.forEach(({ mistake, about }, n) => {
    if (mistake) mistakes[news[n]] = mistake;
    else made[news[n]] = about;
  });
  const sprites = found.map(({ recipe, path: name, group, file, line }) => {
    const id = idOf(recipe);
    if (mistakes[id]) complain(file, line, `${name}: ${mistakes[id]}`);
    const about = made[id] ?? made[idOf(missing)];
    return { ...about, path: name, group, from: path.join(pixels, about.key) };
  });

  const pages = layOut(sprites);
  const rows = [];
  const drawnPages = await drawPages(pages, pageCache, jobs);
  pages.forEach((page, n) => {
    const to = path.join(out, 'atlas', `${n}.png`);
    fs.rmSync(to, { force: true });
    try {
      fs.linkSync(drawnPages[n], to); // a copy would take as much room again
    } catch {
      fs.copyFileSync(drawnPages[n], to); // to another disk, or one that knows no links
    }
    for (const { sprite: s, x, y } of page.sprites) {
      rows.push([s.path, n, x, y, s.w, s.h, ...s.pivot, ...s.border].join('\t'));
    }
  });
  for (const name of fs.readdirSync(path.join(out, 'atlas'))) {
    if (!(parseInt(name) < pages.length)) fs.rmSync(path.join(out, 'atlas', name));
  }
  writeIfNew(path.join(out, 'sprites.txt'), rows.sort().join('\n') + '\n');

  writeIfNew(memory, JSON.stringify({ code, made }));
  clean([pixels, pageCache], new Set([...sprites.map((s) => s.from), ...drawnPages]));
}
