import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import { build, readArguments } from '../../tools/assets/build.mjs';
import { files } from '../../tools/assets/files.mjs';
import { makePicture } from '../../tools/assets/picture.mjs';
import { readRecipes } from '../../tools/assets/recipes.mjs';

const tool = fileURLToPath(new URL('../../tools/assets/build.mjs', import.meta.url));

// A folder of assets with the given files; `run` builds it and gives mistakes, messages and rows.
function workshop(t, files) {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'assets-'));
  t.after(() => fs.rmSync(folder, { recursive: true, force: true }));
  const write = (name, text) => {
    fs.mkdirSync(path.dirname(path.join(folder, name)), { recursive: true });
    fs.writeFileSync(path.join(folder, name), text);
  };
  for (const [name, text] of Object.entries(files)) write(name, text);
  const out = path.join(folder, 'build/assets');
  return {
    write,
    out,
    async run(only = 'pictures') {
      const said = [];
      const { mistakes } = await build(
        readArguments(['--out', out, '--assets', folder, '--only', only, '--jobs', '2']),
        (line) => said.push(line),
      );
      const list = path.join(out, only === 'pictures' ? 'sprites.txt' : 'sounds.txt');
      const rows = fs.existsSync(list)
        ? Object.fromEntries(
            fs
              .readFileSync(list, 'utf8')
              .trim()
              .split('\n')
              .filter(Boolean)
              .map((l) => {
                const [name, ...rest] = l.split('\t');
                return [name, rest];
              }),
          )
        : {};
      return { mistakes, said: said.join('\n'), rows };
    },
  };
}

test('a mistake names its file and line; everything else is built', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': `sprites:
  Sprite/good: bread
  Sprite/typo: braed
  Sprite/word: {icon: bread, colur: red}
  Sprite/two: {icon: bread, glyph: anchor}
  Sprite/frame: {icon: bread, size: 20, border: 15}
  Sprite/broken: {svg: '<path d=', size: 24}
  Sprite/far: {svg: '<path d="M99999 99999h9v9z"/>', size: 24}
`,
    'art/b.yaml': 'sprites:\n  x: [\n',
  });
  const { mistakes, rows } = await shop.run();
  for (const [place, words] of [
    ['a.yaml:3:', /"braed"/],
    ['a.yaml:4:', /"colur"/],
    ['a.yaml:5:', /exactly one of/],
    ['a.yaml:6:', /border/],
    ['a.yaml:7:', /cannot be drawn/],
    ['a.yaml:8:', /far outside/],
    ['b.yaml:', /YAML/],
  ]) {
    assert.ok(
      mistakes.some((m) => m.includes(place) && words.test(m)),
      `${place} ${words} in\n${mistakes.join('\n')}`,
    );
  }
  assert.equal(mistakes.length, 7);
  assert.deepEqual(Object.keys(rows).sort(), [
    'Sprite/broken', 'Sprite/far', 'Sprite/frame', 'Sprite/good', 'Sprite/two', 'Sprite/typo', 'Sprite/word',
  ]);
  const strict = spawnSync(
    process.execPath,
    [tool, '--out', shop.out, '--assets', path.join(shop.out, '../..'), '--only', 'pictures', '--strict'],
    { encoding: 'utf8' },
  );
  assert.equal(strict.status, 1, 'also when nothing changed since');
  assert.match(strict.stdout, /a\.yaml:3:/);
  shop.write('art/c.yaml', 'sprites:\n  Sprite/new: coin\n');
  assert.deepEqual((await shop.run()).mistakes, mistakes, 'also when something else changed');
});

test('two paths that differ only in letter case are one mistake, a row overrides a family', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': `sprites:
  Sprite/UI/Common/dot: bread
  Sprite/UI/common/dot: coin
  Sprite/face/2: {icon: bread, size: 50}
families:
  - {path: 'Sprite/face/{id}', range: [1, 3], like: {icon: coin, size: 40}}
`,
  });
  const { mistakes, rows } = await shop.run();
  assert.equal(mistakes.length, 1);
  assert.match(mistakes[0], /a\.yaml:3: .*letter case/);
  assert.deepEqual(
    [1, 2, 3].map((n) => rows[`Sprite/face/${n}`][3]),
    ['40', '50', '40'],
  );
});

test('a larger picture has further ones for moods; who takes a place in a family has only his own', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': `larger: &bust {path: bust, size: 60}
sprites:
  Sprite/face/2: {icon: bread, size: 50, moods: {sad: {icon: coin}}}
families:
  - {path: 'Sprite/face/{id}', range: [1, 2], larger: *bust, like: {icon: coin, size: 40, moods: {loud: {icon: bread}}}}
`,
  });
  const { mistakes, rows } = await shop.run();
  assert.deepEqual(mistakes, []);
  const names = ['1', '2', 'bust/1', 'bust/1-loud', 'bust/2', 'bust/2-sad'];
  assert.deepEqual(
    Object.keys(rows).sort(),
    names.map((name) => `Sprite/face/${name}`),
  );
});

test('columns tell where a sprite stands, its pivot and its borders; tiles run on at their edge', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': `sprites:
  Sprite/frame: {svg: '<rect width="30" height="20" fill="#ff0000"/>', size: [30, 20], border: [4, 5, 6, 7], pivot: [0, 1]}
  Sprite/plain: {svg: '<rect x="8" y="8" width="4" height="4" fill="#00ff00" fill-opacity=".5"/>', size: 20}
  Sprite/trim: {svg: '<rect x="20" y="10" width="8" height="6" fill="#0000ff"/>', size: [60, 40], trim: true}
`,
  });
  const { rows } = await shop.run();
  // Its pivot is still the middle of the whole, and 4 pixels round the drawing leave room for a line.
  assert.deepEqual(rows['Sprite/trim'].slice(3, 7).map(Number), [16, 14, 14 / 16, 0]);
  const [page, x, y, w, h, ...rest] = rows['Sprite/frame'].map(Number);
  assert.deepEqual([w, h, ...rest], [30, 20, 0, 1, 4, 5, 6, 7]);
  const png = fs.readFileSync(path.join(shop.out, `atlas/${page}.png`));
  const width = png.readUInt32BE(16);
  const height = png.readUInt32BE(20);
  const { pixels } = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      `<image width="${width}" height="${height}" href="data:image/png;base64,${png.toString('base64')}"/>` +
      '</svg>',
  ).render();
  const at = (px, py) => [...pixels.subarray((py * width + px) * 4, (py * width + px) * 4 + 4)];
  for (const [px, py] of [[x, y], [x + 29, y + 19], [x - 2, y - 2], [x + 31, y + 21]]) {
    assert.deepEqual(at(px, py), [255, 0, 0, 255]);
  }
  const [, gx, gy] = rows['Sprite/plain'].map(Number);
  assert.equal(at(gx + 10, gy + 10)[3], 128);
  assert.equal(at(gx, gy)[3], 0);
  const [, tx, ty] = rows['Sprite/trim'].map(Number);
  assert.deepEqual([at(tx + 3, ty + 4)[3], at(tx + 4, ty + 4)[3]], [0, 255]);
});

test('a scene as large as a screen is also drawn small', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': `sprites:
  Sprite/scene: {draw: fortress, size: 200}
  Sprite/far: {svg: '<g opacity=".5"><path d="M-99 0h9v9z"/><path d="M9 9h9v9z" opacity=".5"/></g>', size: 20}
`,
  });
  const { mistakes, rows } = await shop.run();
  assert.deepEqual([mistakes, Object.keys(rows)], [[], ['Sprite/far', 'Sprite/scene']]);
});

test('a second run does nothing, a changed recipe only its own page, and both runs agree', async (t) => {
  const recipe = (icon) =>
    `sprites:\n  Sprite/one: {icon: ${icon}, group: a}\n  Sprite/two: {icon: coin, group: b}\n`;
  const shop = workshop(t, { 'art/a.yaml': recipe('bread') });
  const { rows } = await shop.run();
  const file = (name) => path.join(shop.out, `atlas/${rows[name][0]}.png`);
  const before = ['Sprite/one', 'Sprite/two'].map((n) => [
    fs.statSync(file(n)).mtimeMs,
    fs.readFileSync(file(n)),
  ]);
  assert.match((await shop.run()).said, /nothing changed/);
  shop.write('art/a.yaml', recipe('carrot'));
  shop.write('build/asset-cache/pixels/half.1', ''); // as a full disk leaves it
  await shop.run();
  assert.notDeepEqual(fs.readFileSync(file('Sprite/one')), before[0][1]);
  assert.equal(fs.statSync(file('Sprite/two')).mtimeMs, before[1][0]);
  shop.write('art/a.yaml', recipe('bread'));
  fs.rmSync(path.join(shop.out, '../asset-cache'), { recursive: true });
  await shop.run();
  assert.deepEqual(fs.readFileSync(file('Sprite/one')), before[0][1], 'the same text gives the same bytes');
});

test('pages are built onto another disk than the cache, too', async (t) => {
  const shop = workshop(t, { 'art/a.yaml': 'sprites:\n  Sprite/one: bread\n' });
  const other = fs.mkdtempSync('/dev/shm/assets-');
  t.after(() => fs.rmSync(other, { recursive: true }));
  fs.mkdirSync(path.dirname(shop.out));
  fs.symlinkSync(other, shop.out);
  await shop.run();
  assert.ok(fs.existsSync(path.join(other, 'atlas/0.png')));
});

test('what a changed drawing shows is drawn anew, also where others import it or call it by name', (t) => {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'drawings-'));
  t.after(() => fs.rmSync(folder, { recursive: true, force: true }));
  const root = fileURLToPath(new URL('../..', import.meta.url));
  const at = (name) => path.join(folder, name);
  for (const name of ['tools', 'package-lock.json'])
    fs.cpSync(path.join(root, name), at(name), { recursive: true });
  fs.symlinkSync(path.join(root, 'node_modules'), at('node_modules'));
  fs.mkdirSync(at('assets/art'), { recursive: true });
  fs.writeFileSync(
    at('assets/art/a.yaml'),
    `sprites:
  Sprite/house: {draw: building, style: ice, size: 64, group: house}
  Sprite/drawn: {draw: sketch, what: {draw: rays}, size: 64, group: drawn}
`,
  );
  const run = () => {
    const { status, stdout } = spawnSync(
      process.execPath,
      [at('tools/assets/build.mjs'), '--out', at('build/assets'), '--only', 'pictures'],
      { encoding: 'utf8' },
    );
    assert.equal(status, 0);
    assert.doesNotMatch(stdout, /mistake/);
    return [0, 1].map((n) => fs.readFileSync(at(`build/assets/atlas/${n}.png`), 'latin1'));
  };
  let before = run();
  for (const [name, changes] of [['emblems', [true, false]], ['roofs', [false, true]]]) {
    const file = at(`tools/assets/draw/${name}.mjs`);
    fs.writeFileSync(file, fs.readFileSync(file, 'utf8').replace(/#(..)(....)\b/g, '#$2$1'));
    const after = run();
    assert.deepEqual([after[0] !== before[0], after[1] !== before[1]], changes, name);
    before = after;
  }
});

test('a full disk is told in one line; lists that it has cut short count as none', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': 'sprites:\n  a: {icon: bread, size: 256}\n  b: {icon: fish, size: 256}\n',
  });
  const assets = path.resolve(shop.out, '../..');
  const limited = 'ulimit -f 1 && exec "$0" "$@"'; // no file above 1 KB
  const words = [process.execPath, tool, '--out', shop.out, '--assets', assets, '--only', 'pictures'];
  const full = spawnSync('bash', ['-c', limited, ...words], { encoding: 'utf8' });
  assert.equal(full.status, 1);
  assert.match(full.stdout + full.stderr, /^assets: EFBIG.*\n$/);

  const { rows } = await shop.run();
  const cache = path.resolve(shop.out, '../asset-cache');
  const lists = fs.readdirSync(cache).filter((name) => /^stamp|json$/.test(name));
  assert.equal(lists.length, 2);
  for (const name of lists) fs.truncateSync(path.join(cache, name), 20);
  assert.deepEqual((await shop.run()).rows, rows);
});

test('what a power cut has left empty, cut short or full of zeros is made anew', async (t) => {
  const shop = workshop(t, {
    'art/a.yaml': 'sprites:\n  Sprite/one: bread\n',
    'sound/sounds.yaml': 'a knock:\n  - {tone: 200, length: 0.1}\n',
  });
  const run = async () => [await shop.run('sounds'), await shop.run()];
  await run();
  const made = files(path.dirname(shop.out)).map((file) => [file, fs.readFileSync(file)]);
  const damages = [
    () => '',
    (bytes) => bytes.subarray(0, bytes.length / 2),
    (bytes) => Buffer.alloc(bytes.length),
  ];
  for (const damage of damages) {
    for (const [file, bytes] of made) fs.writeFileSync(file, /stamp/.test(file) ? '' : damage(bytes));
    await run();
    for (const [file, bytes] of made) {
      if (!/stamp/.test(file)) assert.deepEqual(fs.readFileSync(file), bytes, `${file}, ${damage}`);
    }
  }
});

test('what tables ask for is made by a fitting family, the rest is reported', async (t) => {
  const shop = workshop(t, {
    'dictionary/KeldData/things.json': JSON.stringify({
      columns: {
        name: { kind: 'text' },
        icon: { kind: 'sprite', under: 'Sprite/Thing/' },
        map: { kind: 'sprite', none: '0', under: 'Sprite/Map/' },
      },
    }),
    'tables/KeldData/things.json': JSON.stringify({
      t1: { name: '半只银耳环', icon: 'ear', map: 'north' },
      t2: { name: '木头', icon: 'log', map: '0' },
    }),
    'art/a.yaml':
      "families:\n  - {path: 'Sprite/Thing/{id}', asked: true, like: {icon: coin, size: 30}, " +
      'words: {木: {icon: wood, size: 60}}}\n',
  });
  const { rows, mistakes } = await shop.run();
  assert.deepEqual(mistakes, []);
  assert.deepEqual([rows['Sprite/Thing/ear'][3], rows['Sprite/Thing/log'][3]], ['30', '60']);
  assert.equal(
    fs.readFileSync(path.join(shop.out, 'report.txt'), 'utf8'),
    'Sprite/Map/north\tKeldData/things\n',
  );
});

test('a piece of music lasts exactly its bars; a wrong bar names its line', async (t) => {
  const score = (bar) =>
    'tempo: 240\nband:\n  song: {voice: flute}\nsections:\n  A:\n    chords: C | G\n' +
    `    song: c5 - e5 - g5 - - - | ${bar}\n`;
  const shop = workshop(t, {
    'sound/music/good.yaml': score('d5 - - - - - - -'),
    'sound/music/short.yaml': score('d5 - -'),
    'sound/music/note.yaml': score('h5 - - - - - - -'),
    'sound/sounds.yaml': 'a knock:\n  - {tone: 200, length: 0.1}\nthe same: a knock\n',
  });
  const { rows, mistakes } = await shop.run('sounds');
  assert.equal(rows['Music/Music/good'][1], '2.000');
  assert.equal(mistakes.length, 2);
  for (const m of mistakes) assert.match(m, /(short|note)\.yaml:7: .*bar 2/);
  assert.deepEqual(rows['Music/Sound/the same'], rows['Music/Sound/a knock']);
  assert.match(rows['Music/Sound/a knock'][0], /^\S+$/, 'file names hold no blanks');
  assert.ok(fs.existsSync(path.join(shop.out, rows['Music/Sound/a knock'][0])));
});

test('what is named twice in one file is a mistake of one line, and the rest is built', async (t) => {
  const shop = workshop(t, {
    'sound/sounds.yaml':
      'knock:\n  - {tone: 200, length: 0.1}\nbell:\n  - {tone: 900, length: 0.1}\n' +
      'knock:\n  - {tone: 300, length: 0.2}\n',
    'art/a.yaml': 'sprites:\n  Sprite/one: bread\n  Sprite/two: coin\n  Sprite/one: carrot\n',
  });
  for (const [only, names, place] of [
    ['sounds', ['Music/Sound/bell', 'Music/Sound/knock'], /sounds\.yaml:5: "knock" is repeated/],
    ['pictures', ['Sprite/one', 'Sprite/two'], /a\.yaml:4: "Sprite\/one" is repeated/],
  ]) {
    const { rows, mistakes } = await shop.run(only);
    assert.deepEqual(Object.keys(rows), names);
    assert.equal(mistakes.length, 1);
    assert.match(mistakes[0], place);
  }
});

test('no flag and no eave of a building is cut off', () => {
  const art = fileURLToPath(new URL('../../assets/art', import.meta.url));
  const buildings = readRecipes(art, assert.fail).filter(({ recipe }) => recipe.draw === 'building');
  assert.ok(buildings.length > 200);
  for (const { path: name, recipe } of buildings) {
    const { pixels, width, height } = new Resvg(makePicture(recipe, art).svg).render();
    const isDrawn = (x, y) => pixels[(y * width + x) * 4 + 3] > 40;
    for (let x = 0; x < width; x++) assert.ok(!isDrawn(x, 0), `${name} above`);
    for (let y = 0; y < height; y++) assert.ok(!isDrawn(0, y) && !isDrawn(width - 1, y), `${name} beside`);
  }
});
