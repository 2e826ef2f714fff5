// Builds everything the game shows and plays from text: pictures, sounds, fonts.
//
//   node tools/assets/build.mjs --out build/assets [--only pictures|sounds|fonts] [--jobs N] [--strict]
//
// What did not change comes from the cache beside the output folder. Without --strict a mistake in a
// recipe leaves a placeholder and the build succeeds; with it the build fails at the end.
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { files, hash, readCached, writeIfNew } from './files.mjs';

const here = path.dirname(fileURLToPath(import.meta.url));
const root = path.resolve(here, '../..');
const fontFolder = '/usr/share/fonts/truetype/lxgw-wenkai';
const bold = path.join(fontFolder, 'LXGWWenKai-Bold.ttf');
// What the game calls them, and where they lie. Debian 13 has the bold one as Medium.
const fontFiles = {
  'LXGWWenKai-Regular.ttf': path.join(fontFolder, 'LXGWWenKai-Regular.ttf'),
  'LXGWWenKai-Bold.ttf': fs.existsSync(bold) ? bold : bold.replace('Bold', 'Medium'),
};
const parts = ['pictures', 'sounds', 'fonts'];

export function readArguments(list) {
  const options = {
    out: 'build/assets',
    assets: path.join(root, 'assets'),
    jobs: Math.min(8, os.availableParallelism()),
    strict: false,
    only: undefined,
  };
  for (let i = 0; i < list.length; i++) {
    const name = list[i].replace(/^--/, '');
    if (name === 'strict') {
      options.strict = true;
    } else if (['out', 'only', 'jobs', 'assets'].includes(name) && i + 1 < list.length) {
      options[name] = list[++i];
    } else {
      throw new Error(
        `unknown or incomplete argument "${list[i]}"; expected --out DIR, --only ${parts.join('|')}, ` +
          '--jobs N, --assets DIR, --strict',
      );
    }
  }
  if (options.only && !parts.includes(options.only)) {
    throw new Error(`--only takes ${parts.join(', ')}; not "${options.only}"`);
  }
  options.jobs = Number(options.jobs);
  if (!(Number.isInteger(options.jobs) && options.jobs > 0)) {
    throw new Error('--jobs takes a whole number from 1 up');
  }
  options.out = path.resolve(options.out);
  return options;
}

// Sizes and times of files: when those that the build reads or wrote are as after the last run, there is
// nothing to do.
const seen = (list) =>
  list.map((f) => {
    const s = fs.statSync(f, { throwIfNoEntry: false });
    return s ? `${f} ${s.size} ${s.mtimeMs}` : f;
  });

const inputs = (assets) => [
  ...files(here),
  ...files(path.join(here, '../tables')),
  ...['art', 'sound', 'tables', 'Prefab', 'Scene', 'theme', 'dictionary'].flatMap((name) =>
    files(path.join(assets, name)),
  ),
  path.join(root, 'package-lock.json'),
];

export async function build(options, say = console.log) {
  const began = Date.now();
  const cache = path.join(path.dirname(options.out), 'asset-cache');
  fs.mkdirSync(cache, { recursive: true });
  fs.mkdirSync(options.out, { recursive: true });
  const stampFile = path.join(cache, `stamp-${hash(options.out, options.only ?? '').slice(0, 12)}`);
  const stamp = readCached(stampFile);
  // What is saved while it draws counts for the next run.
  const read = seen(inputs(options.assets));
  const fingerprint = () => hash(...read, ...seen(files(options.out)));
  if (stamp?.key === fingerprint()) {
    for (const line of stamp.mistakes) say(line);
    say(`assets: nothing changed (${Date.now() - began} ms)`);
    return { mistakes: stamp.mistakes };
  }

  // A power cut leaves what was written last empty, and may leave what came just before cut short or full of zeros.
  // Empty files under a passing name, such as HASH.3, come from a full disk or are being written right now.
  const made = [cache, options.out].flatMap(files).map((file) => ({ file, ...fs.statSync(file) }));
  const lost = made.filter(
    ({ file, size }) => !size && file.startsWith(cache) && !/\.(new|wav|mid|\d+)$/.test(file),
  );
  const since = Math.min(...lost.map((one) => one.mtimeMs)) - 60e3;
  for (const one of made) if (one.mtimeMs > since) fs.rmSync(one.file);

  const mistakes = [];
  const complain = (file, line, text) => {
    const m = `${path.relative(process.cwd(), file)}:${line}: ${text}`;
    if (!mistakes.includes(m)) {
      mistakes.push(m);
      say(m);
    }
  };
  const asked = (await import('./asked.mjs')).askedSprites(options.assets);
  const context = { ...options, cache, complain, say, asked, fonts: Object.values(fontFiles) };
  const wants = (part) => !options.only || options.only === part;
  if (wants('fonts')) {
    for (const [name, from] of Object.entries(fontFiles)) {
      const to = path.join(options.out, 'fonts', name);
      if (!fs.existsSync(from)) {
        complain(from, 1, 'this font is missing; install the Debian package fonts-lxgw-wenkai');
        continue;
      }
      if (fs.statSync(to, { throwIfNoEntry: false })?.size !== fs.statSync(from).size) {
        fs.mkdirSync(path.dirname(to), { recursive: true });
        fs.copyFileSync(from, to);
      }
    }
  }
  // Sounds come first: a process grows while it draws, and then takes long to start others.
  const { buildPictures } = await import('./pictures.mjs');
  const { buildSounds } = await import('./sounds.mjs');
  if (wants('sounds')) await buildSounds(context);
  if (wants('pictures')) await buildPictures(context);
  (await import('./report.mjs')).writeReport(context);
  writeIfNew(stampFile, JSON.stringify({ key: fingerprint(), mistakes }));
  say(
    `assets: done in ${((Date.now() - began) / 1000).toFixed(1)} s` +
      (mistakes.length ? `, ${mistakes.length} mistakes` : ''),
  );
  return { mistakes };
}

if (process.argv[1] && path.resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  let options;
  try {
    options = readArguments(process.argv.slice(2));
  } catch (error) {
    console.error(error.message);
    process.exit(2);
  }
  try {
    const { mistakes } = await build(options);
    process.exit(options.strict && mistakes.length ? 1 : 0);
  } catch (error) {
    if (!error.syscall) throw error;
    console.error(`assets: ${error.message}`); // such as a full disk
    process.exit(1);
  }
}
