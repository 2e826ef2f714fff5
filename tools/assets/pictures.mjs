// Recipes to atlas pages: draws each sprite once, keeps it by its content, and puts only those pages
// together anew whose members changed.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { askedSprites } from './asked.mjs';
import { files, hash, readCached, writeIfNew } from './files.mjs';
import { layOut } from './pages.mjs';
import { RecipeError } from './draw/kit.mjs';
import { makePicture } from './picture.mjs';
import { readRecipes } from './recipes.mjs';

const workerFile = new URL('./worker.mjs', import.meta.url);
const here = path.dirname(fileURLToPath(import.meta.url));
// With another of these the same SVG may come to other pixels.
const drawnBy = ['worker.mjs', 'png.mjs', '../../node_modules/@resvg/resvg-js/package.json'];
const pixelRules = hash(...drawnBy.map((file) => fs.readFileSync(path.join(here, file))));

async function inParallel(jobs, count, fonts) {
  let next = 0;
  const work = (done, stop) => {
    const worker = new Worker(workerFile, { workerData: { fonts } });
    const give = () => {
      if (next === jobs.length) {
        worker.terminate().then(done);
        return;
      }
      const { job, data } = jobs[next];
      worker.postMessage({ id: next++, job, data });
    };
    worker.on('message', ({ id, error }) => {
      if (error) jobs[id].failed(error);
      give();
    });
    worker.on('error', stop);
    give();
  };
  await Promise.all(Array.from({ length: Math.min(count, jobs.length) }, () => new Promise(work)));
}
const mustWork = (text) => {
  throw new Error(text);
};

// Puts pages together of which no copy is kept, and answers their files.
async function drawPages(pages, folder, jobs, fonts) {
  const draws = [];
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
    if (!fs.existsSync(file)) {
      draws.push({ job: 'page', data: { width, height, sprites: members, file }, failed: mustWork });
    }
    return file;
  });
  await inParallel(draws, jobs, fonts);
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

export async function buildPictures({ assets, out, cache, jobs, complain, fonts, root }) {
  const artFolder = path.join(assets, 'art');
  const pixels = path.join(cache, 'pixels');
  const pageCache = path.join(cache, 'pages');
  for (const folder of [pixels, pageCache, path.join(out, 'atlas')]) {
    fs.mkdirSync(folder, { recursive: true });
  }
  const missing = { draw: 'missing', size: 96 };

  // What a recipe came to is remembered as long as neither the drawing code nor own SVG files change.
  const code = hash(
    ...[here, path.join(artFolder, 'svg')]
      .flatMap((folder) => files(folder))
      .concat(path.join(root, 'package-lock.json'))
      .map((f) => (fs.existsSync(f) ? fs.readFileSync(f) : '')),
  );
  const memory = path.join(cache, 'recipes.json');
  const before = readCached(memory);
  const known = before?.code === code ? before.made : {};
  const made = {};
  const draw = (recipe) => {
    const { svg, width: w, height: h, ...rest } = makePicture(recipe, artFolder);
    const key = hash(pixelRules, svg, `${w} ${h}`);
    return { svg, about: { w, h, ...rest, key } };
  };
  const sprites = [];
  const work = new Map();
  const broken = new Set();
  const order = (svg, { w, h, key }, failed) => {
    const file = path.join(pixels, key);
    if (!work.has(key) && !fs.existsSync(file)) {
      work.set(key, { job: 'draw', data: { svg, width: w, height: h, file }, failed });
    }
  };
  for (const found of readRecipes(artFolder, complain, askedSprites(assets))) {
    const id = hash(JSON.stringify(found.recipe));
    let about = known[id];
    if (!about || !fs.existsSync(path.join(pixels, about.key))) {
      let drawn;
      try {
        drawn = draw(found.recipe);
        made[id] = drawn.about;
      } catch (error) {
        complain(
          found.file,
          found.line,
          `${found.path}: ${error instanceof RecipeError ? error.message : error.stack}`,
        );
        drawn = draw(missing);
      }
      about = drawn.about;
      order(drawn.svg, about, (text) => {
        broken.add(about.key);
        complain(found.file, found.line, `${found.path}: this cannot be drawn: ${text}`);
      });
    } else {
      made[id] = about;
    }
    sprites.push({ ...about, path: found.path, group: found.group, from: path.join(pixels, about.key) });
  }
  await inParallel([...work.values()], jobs, fonts);
  // A mistake is told every time.
  for (const id of Object.keys(made)) if (broken.has(made[id].key)) delete made[id];
  if (broken.size) {
    // The placeholder takes the place, in its own size.
    const { svg, about } = draw(missing);
    work.clear();
    order(svg, about, mustWork);
    await inParallel([...work.values()], 1, fonts);
    for (const s of sprites) {
      if (broken.has(s.key)) Object.assign(s, about, { from: path.join(pixels, about.key) });
    }
  }

  const pages = layOut(sprites);
  const rows = [];
  const drawnPages = await drawPages(pages, pageCache, jobs, fonts);
  pages.forEach((page, n) => {
    const to = path.join(out, 'atlas', `${n}.png`);
    writeIfNew(to, fs.readFileSync(drawnPages[n]));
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
