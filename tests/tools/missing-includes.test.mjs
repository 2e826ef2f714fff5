import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { after, test } from 'node:test';
import { fileURLToPath } from 'node:url';

const src = fs.mkdtempSync(path.join(os.tmpdir(), 'includes-'));
after(() => fs.rmSync(src, { recursive: true }));
const tool = fileURLToPath(new URL('../../tools/missing-includes.mjs', import.meta.url));

function check(files) {
  fs.rmSync(src, { recursive: true });
  for (const [name, text] of Object.entries(files)) {
    fs.mkdirSync(path.join(src, path.dirname(name)), { recursive: true });
    fs.writeFileSync(path.join(src, name), `${text}\n`);
  }
  return execFileSync('node', [tool, src], { encoding: 'utf8' }).split('\n').filter(Boolean).sort();
}

test('who uses what he does not include is named', () => {
  const said = check({
    'Ship.h':
      'namespace Sea {\nclass Ship : public Base {\n  static int Count();\n};\n' +
      'int Weigh(const Ship& ship);\n}',
    'Fleet.h': '#include "Ship.h"\nclass Fleet {};',
    'near.cpp': '#include "Fleet.h"\nint n = Ship::Count() + Weigh(x);',
    'own.cpp':
      'static int Weigh(int x) { return x; }\nclass Ship;\nint Ship::*field;\n' +
      'int n = Weigh(1) + y.Weigh(2);  // Ship::Count()',
    'type.cpp': 'class Ship;\nint n = Ship::Count();',
    'function.cpp': 'int n() { return Weigh(x); }',
    'Berth.h': 'class Ship;\nclass Berth {\n  Ref<Ship> moored;\n};',
    'member.cpp': '#include "Berth.h"\nvoid Berth::Leave() { home.moored->Sail(); }',
    'another.cpp': '#include "Berth.h"\nclass Buoy {\n  Rope moored;\n  void Cut() { moored->Cut(); }\n};',
  });
  assert.deepEqual(said, ['function.cpp needs Ship.h', 'member.cpp needs Ship.h', 'type.cpp needs Ship.h']);
});

test('a function that would hide one of the engine from its neighbours is named', () => {
  const said = check({
    'engine/Text.h': 'std::string Replace(std::string text);',
    'engine/Text.cpp': '#include "engine/Text.h"\nstd::string Replace(std::string text) { return text; }',
    'sea/Root.cpp': 'namespace Sea {\nstatic Root Replace(int) { return {}; }\n}',
    'sea/member.cpp': 'void Root::Replace(int) {}\nint n = Replace(1);\n#include "engine/Text.h"',
  });
  assert.deepEqual(said, ['sea/Root.cpp: Replace hides that of engine/Text.h']);
});
