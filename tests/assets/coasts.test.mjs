import assert from 'node:assert/strict';
import fs from 'node:fs';
import { test } from 'node:test';
import { all } from '../../tools/assets/coasts.mjs';

test('ships are stopped where the pictures show land', () => {
  for (const [name, text] of Object.entries(all())) {
    const file = new URL(`../../assets/Prefab/Environment/Island/${name}.yaml`, import.meta.url);
    assert.equal(
      fs.readFileSync(file, 'utf8'),
      text,
      `${name} is older than its plan: run node tools/assets/coasts.mjs`,
    );
  }
});
