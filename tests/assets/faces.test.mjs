// Faces: whatever number a recipe may name is drawn, and a mood changes nothing but the mood.
import assert from 'node:assert/strict';
import test from 'node:test';
import { makePicture } from '../../tools/assets/picture.mjs';

const somebody = {
  draw: 'portrait',
  talks: true,
  look: 'girl_long-black_coat-blue',
  seed: 'a',
  mood: 'calm',
  size: 60,
};
const drawn = (words) => makePicture({ ...somebody, ...words }, '').svg;

test('each number of eyes, brows and mouths has a drawing of its own', () => {
  for (const [what, count] of [['eyes', 26], ['brows', 15], ['mouth', 30]]) {
    const all = new Set(Array.from({ length: count }, (_, i) => drawn({ [what]: i + 1 })));
    assert.equal(all.size, count, what);
    assert.throws(() => drawn({ [what]: count + 1 }), new RegExp(`variant${count + 1}`));
  }
});

test('in another mood somebody keeps hair, clothes and the colour of his eyes', () => {
  const colours = (svg) => new Set(svg.match(/fill="#[0-9a-f]{6}"/g));
  const [calm, loud] = [
    { eyes: 4, brows: 10, mouth: 9 },
    { eyes: 5, brows: 13, mouth: 9 },
  ].map((felt) => colours(drawn(felt)));
  assert.deepEqual(loud, calm);
  assert.notDeepEqual(colours(drawn({ seed: 'b', eyes: 4, brows: 10, mouth: 9 })), calm);
});

test('a manner of clothes that does not exist is told', () => {
  assert.throws(() => drawn({ garb: 7 }), /garb is 0 to 3; not "7"/);
});
