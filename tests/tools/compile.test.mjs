import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';

const tool = fileURLToPath(new URL('../../tools/compile', import.meta.url));

// Two working copies beside each other, and a compiler that is slow enough to save a header meanwhile.
function copies(t) {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), "Ann's compiler "));
  t.after(() => fs.rmSync(folder, { recursive: true, force: true }));
  const compiler = path.join(folder, 'slow');
  const write = (copy, words) => fs.writeFileSync(path.join(folder, copy, 'words.h'), words);
  fs.writeFileSync(compiler, '#!/bin/sh\ng++ "$@" && { [ -z "$SAVED" ] || echo "$SAVED" > ../words.h; }\n');
  fs.chmodSync(compiler, 0o755);
  for (const copy of ['a', 'b']) {
    fs.mkdirSync(path.join(folder, copy, 'build'), { recursive: true });
    fs.writeFileSync(path.join(folder, copy, 'one.cpp'), '#include "words.h"\nconst char* word = WORD;\n');
  }
  const compile = (copy, options, object, SAVED = '') => {
    const source = path.join(folder, copy, 'one.cpp');
    const run = spawnSync(
      tool,
      ['ccache', compiler, ...options, '-MD', '-MF', `${object}.d`, '-o', object, '-c', source],
      {
        cwd: path.join(folder, copy, 'build'),
        encoding: 'utf8',
        env: { ...process.env, SAVED, CCACHE_DIR: path.join(folder, 'cache') },
      },
    );
    assert.equal(run.status, 0, run.stderr);
    return path.join(folder, copy, 'build', object);
  };
  const isOlder = (object) =>
    fs.statSync(object).mtimeMs < fs.statSync(path.join(object, '../../words.h')).mtimeMs;
  return { write, compile, isOlder };
}

test('what is saved while it is compiled is newer than the object, and no other copy gets that', (t) => {
  const { write, compile, isOlder } = copies(t);
  write('a', '#define WORD "first"\n');
  assert.ok(isOlder(compile('a', [], 'one.o', '#define WORD "second"')));
  for (const word of ['first', 'second', 'first']) {
    write('b', `#define WORD "${word}"\n`);
    const object = compile('b', [], 'one.o');
    assert.ok(fs.readFileSync(object).includes(`${word}\0`), word);
    assert.ok(!isOlder(object));
  }
});

test('a precompiled header is known by its sources, and by none that were saved meanwhile', (t) => {
  const { write, compile } = copies(t);
  const sum = (copy, saved) => {
    const file = `${compile(copy, ['-x', 'c++-header'], 'one.gch', saved)}.sum`;
    return fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : undefined;
  };
  for (const copy of ['a', 'b']) write(copy, '#define WORD "first"\n');
  const first = sum('a');
  assert.match(first, /^\w{64} /);
  assert.equal(sum('b', '#define WORD "second"'), undefined);
  assert.notEqual(sum('b'), first);
  write('b', '#define WORD "first"\n');
  assert.equal(sum('b'), first);
});
