// Writes the tables that are nothing but levels or places: landdiff, kxlevel, kxlevelup, kxfleetlv and
// the formations of land troops. Run it after changing a curve; the numbers are explained where they stand.
import { write } from './write.mjs';

const levels = (first, last) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const round = (value, step = 1) => Math.round(value / step) * step;

// Life and attack on land, for both sides. A plain soldier falls after two dozen plain blows at every level,
// which makes a fight last about half a minute; two levels more are about a third more strength, so the level
// shown on a village means something.
write(
  'landdiff',
  levels(1, 50).map((level) => [level, {
    hp: round(480 * 1.075 ** (level - 1)),
    atk: round(20 * 1.075 ** (level - 1)),
  }]),
);

// Price of ship levels, the same for all ships: gold and wood, then copper, iron and silver join in.
write(
  'kxlevel',
  levels(2, 30).map((level) => {
    const price = [
      `6601,${round(4000 * 1.148 ** (level - 2), 100)}`,
      `6101,${round(70 * 1.16 ** (level - 2), 5)}`,
    ];
    if (level > 5) price.push(`6102,${round(60 * 1.16 ** (level - 6), 5)}`);
    if (level > 10) price.push(`6103,${round(160 * 1.16 ** (level - 11), 5)}`);
    if (level > 18) price.push(`6104,${round(400 * 1.16 ** (level - 19), 5)}`);
    return [level, price.join(';')];
  }),
);

// Price of sailor levels: 120 books lead to level 20, 675 to level 50.
write(
  'kxlevelup',
  levels(1, 49).map((level) => [level, {
    gold: 200 + round(300 * 1.13 ** (level - 1), 50),
    book: round(1 + level / 2),
    water: level < 20 ? 'null' : level < 45 ? 1 : 2,
  }]),
);

// Strength of computer fleets. The ships of kxnpcship are factors on it.
write(
  'kxfleetlv',
  levels(1, 40).map((level) => [level, {
    end: round(165 * 1.121 ** (level - 1)),
    sn: round(20 * 1.055 ** (level - 1)),
    fp: round(4.2 * 1.106 ** (level - 1)),
    fprange: 1,
    fpsp: 1,
    kper: (0.075 * 0.955 ** (level - 1)).toFixed(4),
    deck: round(9.5 * 1.106 ** (level - 1)),
  }]),
);

// Soldiers stand three abreast around their leader, whose place in the middle stays free; x points to the
// enemy. Ranks lean a little, so that nobody hides the one above him, and three troops fit above each other
// with ground between them.
const ranks = [1, 0, -1, -2, 2, -3, 3];
write(
  'GameData/TroopFormData',
  Object.entries({ small: 7, middle: 13, large: 20 }).map(([size, count]) => {
    const places = [];
    for (const rank of ranks) {
      for (const file of rank ? [0, 1, -1] : [1, -1]) {
        places.push(
          [(rank * 0.42 - file * 0.12).toFixed(2), (file * 0.42).toFixed(2), places.length].join(','),
        );
      }
    }
    return [size, JSON.stringify(places.slice(0, count))];
  }),
);
