import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';

test('a function that would hide one of the engine from its neighbours is named', (t) => {
  const src = fs.mkdtempSync(path.join(os.tmpdir(), 'hidden-'));
  t.after(() => fs.rmSync(src, { recursive: true }));
  const files = {
    'engine/Text.h': 'std::string Replace(std::string text);',
    'engine/Text.cpp': 'std::string Replace(std::string text) { return text; }',
    'sea/Root.cpp': 'namespace Sea {\nstatic Root Replace(int) { return {}; }\n}',
    'sea/member.cpp': 'void Root::Replace(int) {}\nint n = Replace(1);',
  };
  for (const [name, text] of Object.entries(files)) {
    fs.mkdirSync(path.join(src, path.dirname(name)), { recursive: true });
    fs.writeFileSync(path.join(src, name), text);
  }
  const tool = fileURLToPath(new URL('../../tools/hidden-functions.mjs', import.meta.url));
  const said = execFileSync('node', [tool, src], { encoding: 'utf8' });
  assert.equal(said, 'sea/Root.cpp: Replace hides that of engine/Text.h\n');
});
