import assert from 'node:assert/strict';
import { execFileSync, spawnSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../..', import.meta.url));

// What the tools have written goes first, so that what none of them writes any more is told, too.
const writeAll = `
grep -rlE '^# .*(Written|Made) by tools/assets/' assets | xargs rm
for name in coasts hulls seaports towns; do node tools/assets/$name.mjs; done
for name in captains figures; do node tools/assets/$name.mjs > assets/theme/$name.yaml; done`;

test('towns, coasts, ships and figures stand as their plans say', (t) => {
  const copy = fs.mkdtempSync(path.join(os.tmpdir(), 'written-'));
  t.after(() => fs.rmSync(copy, { recursive: true }));
  for (const name of ['assets', 'tools']) {
    fs.cpSync(path.join(root, name), path.join(copy, name), { recursive: true });
  }
  execFileSync('bash', ['-euc', writeAll], { cwd: copy });
  const { stdout } = spawnSync('diff', ['-rq', 'assets', path.join(copy, 'assets')], {
    cwd: root,
    encoding: 'utf8',
  });
  assert.equal(stdout, '', 'older than its plan, or changed by hand: its first lines name the tool to run');
});
