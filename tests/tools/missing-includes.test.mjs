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

test('who uses what he does not include is named', () => {
  const files = {
    'Ship.h': 'namespace Sea {\nclass Ship : public Base {\n  static int Count();\n};\nint Weigh(const Ship& ship);\n}',
    'Fleet.h': '#include "Ship.h"\nclass Fleet {};',
    'near.cpp': '#include "Fleet.h"\nint n = Ship::Count() + Weigh(x);',
    'own.cpp': 'static int Weigh(int x) { return x; }\nclass Ship;\nint Ship::*field;\nint n = Weigh(1) + y.Weigh(2);  // Ship::Count()',
    'type.cpp': 'class Ship;\nint n = Ship::Count();',
    'function.cpp': 'int n() { return Weigh(x); }',
  };
  for (const [name, text] of Object.entries(files)) fs.writeFileSync(path.join(src, name), `${text}\n`);
  const said = execFileSync('node', [tool, src], { encoding: 'utf8' });
  assert.deepEqual(said.split('\n').filter(Boolean).sort(), ['function.cpp needs Ship.h', 'type.cpp needs Ship.h']);
});
