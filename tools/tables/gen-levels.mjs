// Writes the tables that are nothing but levels or places: landdiff, kxlevel, kxlevelup, kxfleetlv and
// the formations of land troops. Run it after changing a curve; the numbers are explained where they stand.
import { write } from './write.mjs';

const levels = (first, last) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const round = (value, step = 1) => Math.round(value / step) * step;

// Life and attack on land, for both sides. A plain soldier falls after ten plain blows at every level; two
// levels more are about a third more strength, so the level shown on a village means something.
write('landdiff', levels(1, 50).map((level) => [level, { hp: round(200 * 1.075 ** (level - 1)), atk: round(20 * 1.075 ** (level - 1)) }]));

// Price of ship levels, the same for all ships: gold and wood, then copper, iron and silver join in.
write(
  'kxlevel',
  levels(2, 30).map((level) => {
    const price = [`6601,${round(4000 * 1.148 ** (level - 2), 100)}`, `6101,${round(70 * 1.16 ** (level - 2), 5)}`];
    if (level > 5) price.push(`6102,${round(60 * 1.16 ** (level - 6), 5)}`);
    if (level > 10) price.push(`6103,${round(160 * 1.16 ** (level - 11), 5)}`);
    if (level > 18) price.push(`6104,${round(400 * 1.16 ** (level - 19), 5)}`);
    return [level, price.join(';')];
  }),
);

// Price of sailor levels: 120 books lead to level 20, 675 to level 50.
write(
  'kxlevelup',
  levels(1, 49).map((level) => [
    level,
    { gold: 200 + round(300 * 1.13 ** (level - 1), 50), book: round(1 + level / 2), water: level < 20 ? 'null' : level < 45 ? 1 : 2 },
  ]),
);

// Strength of computer fleets. The ships of kxnpcship are factors on it.
write(
  'kxfleetlv',
  levels(1, 40).map((level) => [
    level,
    {
      end: round(165 * 1.121 ** (level - 1)),
      sn: round(20 * 1.055 ** (level - 1)),
      fp: round(4.2 * 1.106 ** (level - 1)),
      fprange: 1,
      fpsp: 1,
      kper: (0.075 * 0.955 ** (level - 1)).toFixed(4),
      deck: round(9.5 * 1.106 ** (level - 1)),
    },
  ]),
);

// Soldiers stand in ranks around the middle of their troop, the front filled first; x points to the enemy.
const ranks = { small: [3, 4], middle: [4, 5, 4], large: [5, 5, 5, 5] };
write(
  'GameData/TroopFormData',
  Object.entries(ranks).map(([size, counts]) => {
    const places = [];
    counts.forEach((count, rank) => {
      const x = (counts.length - 1) / 2 - rank;
      const order = levels(0, count - 1).sort((a, b) => Math.abs(a - (count - 1) / 2) - Math.abs(b - (count - 1) / 2));
      for (const place of order) places.push([(x * 0.42).toFixed(2), (((count - 1) / 2 - place) * 0.36 - (rank % 2) * 0.06).toFixed(2), places.length].join(','));
    });
    return [size, JSON.stringify(places)];
  }),
);
