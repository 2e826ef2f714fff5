// Writes the figures (KXsoldier, KXskin, KXgirl, KXshort, KXfat) of everybody who is named as one: sailors,
// leaders on land and governors. The id says what a figure looks like, body_hair-colour_clothes-colour:
// girl_tail-red_coat-blue is a woman with a red ponytail and a blue coat.
import { suits, wordsOf } from '../assets/draw/people.mjs';
import { read, write } from './write.mjs';

const places = [
  'body', 'arm_l', 'Small_arms_l', 'hand_l', 'arm_r', 'Small_arms_r', 'hand_r', 'thigh_l', 'shank_l', 'leg_l',
  'thigh_r', 'shank_r', 'leg_r',
];
const files = { soldier: 'KXsoldier', girl: 'KXgirl', short: 'KXshort', fat: 'KXfat' };

const used = new Set();
for (const [table, column] of [['kxsailor', 'avatar'], ['landelite', 'avatar'], ['kxindoornpc', 'anime']]) {
  try {
    for (const row of Object.values(read(table))) used.add(row[column]);
  } catch (error) {
    if (error.code !== 'ENOENT') throw error;
  }
}

const tables = { KXsoldier: [], KXskin: [], KXgirl: [], KXshort: [], KXfat: [] };
for (const id of [...used].sort()) {
  const look = wordsOf(id);
  if (!look || !suits[look.cut]) {
    console.error(`"${id}" is no body_hair-colour_clothes-colour in words of tools/assets/draw/people.mjs`);
    process.exitCode = 1;
    continue;
  }
  const { body, hair, hairColour, cut, colour } = look;
  // Crowned heads and fishmen are the special looks.
  const table = ['crown', 'king', 'prince', 'fish'].includes(hair) ? 'KXskin' : files[body];
  tables[table].push([id, {
    part: [`${hair}_head_${hairColour}`, ...places.map((place) => `${cut}_${place}_${colour}`)],
  }]);
}
for (const [name, rows] of Object.entries(tables)) write(name, rows);
