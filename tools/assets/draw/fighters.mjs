// Soldiers on land, in few pieces so that hundreds can march: a trunk with its head, the arm that holds the
// weapon, and one leg. They look to the left. Every piece is drawn round its joint, which lies in the middle
// of the picture's width and at `foot` of its height; assets/theme/troops.yaml hangs them together.
import { sticker } from '../palette.mjs';
import { expression, traits } from './faces.mjs';
import { beards, onHead } from './heads.mjs';
import { chance, darker, disc, ink, lighter } from './kit.mjs';
import { line, mounts, patch, rod, shapes } from './mounts.mjs';
import { gear, weapon } from './people.mjs';
import { duck } from './things.mjs';

const steel = '#cfd8de';
const brass = '#ffcf4d';
const white = '#fbf3e0';
const straw = '#d9b65a';
const Hip = 26; // above the ground
const Shoulder = [-12, -30]; // from the hip
const place = (x, y, svg, more = '') => `<g transform="translate(${x} ${y}) ${more}">${svg}</g>`;

// On a head of radius 31 round 0, 0.
const feather = (turn, c) =>
  `<g transform="rotate(${turn})">` +
  shapes(['M0 -24Q-11 -44 0 -62Q11 -44 0 -24Z', c]) +
  `${line('M0 -28V-52', darker(c, 0.3), 1.6)}</g>`;
const helm = (c) =>
  shapes(['M-32 -9Q-32 -42 0 -42Q32 -42 33 -7Q0 -20 -32 -9Z', c]) +
  line('M-22 -24Q-16 -35 -4 -36', '#fff', 3.4);
const plume = (c) => shapes(['M-4 -40Q-6 -64 18 -62Q38 -58 38 -36Q24 -50 8 -40Z', c]);
const hats = {
  helm: (c) => plume(c) + helm(steel) + shapes(['M22 -12L34 -8L32 16L22 10Z', steel]),
  morion: (c) =>
    shapes(['M-18 -34Q0 -64 20 -34Z', c]) +
    helm(steel) +
    shapes(['M-46 -22Q-30 -14 0 -19Q30 -14 47 -20Q36 -2 0 -11Q-34 -4 -46 -22Z', brass]),
  kettle: () => helm('#9aa4ac') + shapes(['M-42 -8Q0 -26 43 -6L41 -1Q0 -17 -40 -3Z', '#b9c3ca']),
  shako: (c) =>
    shapes(
      [disc(-10, -58, 6, 10), white],
      ['M-27 -14L-30 -50Q0 -58 30 -50L29 -12Q0 -22 -27 -14Z', c],
      ['M-42 -8Q-26 -22 2 -18L0 -13Z', '#2b2420'],
    ) +
    line('M-28 -44Q0 -52 29 -44', brass, 3.4) +
    patch(disc(-8, -32, 6), brass),
  toque: () =>
    shapes(
      [disc(-19, -46, 15), '#fff'],
      [disc(1, -53, 16), '#fff'],
      [disc(21, -45, 15), '#fff'],
      ['M-27 -14V-38H28V-12Q0 -22 -27 -14Z', '#fff'],
    ) + line('M-26 -27Q0 -34 27 -26', '#cfc6b4', 2.4),
  wizard: (c) =>
    shapes(
      ['M-26 -20Q-12 -58 26 -66Q16 -46 28 -18Z', c],
      ['M-46 -10Q0 -36 47 -8Q0 -18 -46 -10Z', darker(c, 0.15)],
    ) + line('M-21 -27Q0 -33 24 -26', white, 3.6),
  quill: (c) => feather(34, white) + shapes(['M-40 -8Q-30 -40 4 -42Q34 -42 34 -10Q2 -24 -40 -8Z', c]),
  sunhat: (c) =>
    shapes(
      ['M-27 -20Q-25 -54 2 -54Q28 -54 29 -18Q0 -30 -27 -20Z', straw],
      ['M-56 -6Q-34 -28 0 -30Q36 -28 58 -4Q30 0 0 -13Q-30 -2 -56 -6Z', straw],
    ) +
    line('M-25 -27Q0 -37 27 -25', c, 6) +
    line('M-40 -13L-24 -18M42 -11L26 -17', darker(straw, 0.3), 2),
  kerchief: (c) =>
    shapes(
      ['M-6 -38L-26 -62L-2 -56ZM6 -38L28 -60L2 -56Z', darker(c, 0.12)],
      ['M-33 -6Q-34 -43 1 -43Q35 -43 34 -4Q2 -24 -33 -6Z', c],
    ) + patch(disc(-17, -25, 3.4) + disc(2, -33, 3.4) + disc(20, -23, 3.4), white),
  coconut: () =>
    shapes(
      ['M0 -42Q-14 -74 -36 -62Q-16 -60 0 -42Q6 -74 34 -66Q12 -60 0 -42Z', '#7fb84a'],
      ['M-33 -8Q-36 -46 0 -47Q37 -46 34 -6Q0 -22 -33 -8Z', '#a06c42'],
    ) +
    line('M-31 -11Q0 -25 32 -9', white, 6) +
    line('M-20 -34l4 6M-1 -40l1 7M18 -36l-3 6', '#6f4628', 2.6),
  saucepan: () =>
    rod('M28 -30L62 -40', '#6a4428', 6) +
    shapes(['M-34 -8L-31 -44H30L35 -6Q0 -20 -34 -8Z', '#9aa4ac']) +
    line('M-24 -37L-26 -22', '#fff', 3.6),
  horns: (c) =>
    shapes(['M-26 -22Q-52 -26 -46 -54Q-38 -38 -20 -36ZM26 -22Q52 -26 46 -54Q38 -38 20 -36Z', white]) +
    helm(c),
  duck: (c) =>
    inFaceSet(gear.hat(c)) +
    `<g transform="translate(-11 -48) scale(.24)" color="${white}">${duck(brass)}</g>`,
};
const inFaceSet = (svg) => `<g transform="scale(.138) translate(-367 -386)">${svg}</g>`;
const marks = {
  patch: line('M-30 -12L31 -3', ink, 2.2) + patch(disc(-13, 0, 8.5), '#2b2420'),
  mask: shapes(['M-31 8Q0 14 31 6Q28 28 -4 38Q-28 28 -31 8Z', '#8f2a24']),
};

function worn(hat, trim, fail) {
  if (hats[hat]) return hats[hat](trim);
  if (gear[hat]) return inFaceSet(gear[hat](trim));
  return fail(`a hat is one of ${[...Object.keys(hats), ...Object.keys(gear)].join(', ')}; not "${hat}"`);
}
function head({ hair, locks, skin, hat, trimming, mark, foe }, { face, id, fail }) {
  const own = face({
    seed: 'fighter',
    hair: [hair],
    hairColor: [locks.slice(1)],
    skinColor: [skin.slice(1)],
    earringsProbability: 0,
    featuresProbability: 0,
  });
  // A troop is one family. Their hats fit these heads.
  const family = `${hair} ${hat} ${locks} ${skin}`;
  const born = chance(family);
  const felt = { eyes: 10, brows: foe ? 2 : 9, mouth: mark === 'grin' ? 28 : foe ? 14 : 2 };
  const built = onHead(own, {
    skull: born.of(['round', 'square', 'pear', 'jaw']),
    nose: hat === 'fish' ? 'none' : born.of(['button', 'snub', 'straight', 'broad']),
    skin,
    hair: locks,
    id,
    drawn: expression(felt, traits({ seed: family, skin, hair: locks }), { skin, id }),
    beard: mark === 'beard' ? beards.beard(locks) : '',
  });
  return inFaceSet(built.svg) + (marks[mark] ?? '') + (hat ? worn(hat, trimming, fail) : '');
}

// What is worn over a torso of half width `a`, from the hip (0) up to the neck (-38).
const belt = (a, c = '#6a4428') => rod(`M${-a + 1} -6H${a - 1}`, c, 4) + shapes(['M-7 -9h6v6h-6Z', brass]);
const cuts = {
  shirt: (a) => line('M-12 -35L-4 -22L7 -35', white, 4) + belt(a, white),
  coat: (a) => line(`M${-a + 7} -33L${a - 4} -8M${a - 8} -33L${-a + 4} -8`, white, 4.4) + belt(a, brass),
  plate: (a) => shapes([`M${-a + 6} -34H${a - 7}L${a - 6} -20Q-2 -10 ${-a + 5} -20Z`, steel]) + belt(a),
  // Robes close to the wearer's right; the player's people are shown turned round.
  robe: (a, trim, side) =>
    line(`M${8 * side} -36L${-9 * side} -12V8`, white, 4) + rod(`M${-a + 1} -9H${a - 1}`, trim, 5),
  apron: (a) => shapes([`M${-a + 12} -26H${a - 16}L${a - 11} 4H${-a + 7}Z`, white]),
  stripes: (a) =>
    [-29, -20, -11].map((y) => line(`M${-a + 4} ${y}H${a - 4}`, white, 4)).join('') +
    rod(`M${-a + 1} -3H${a - 1}`, '#2b2420', 4),
  fur: (a) =>
    belt(a) +
    shapes(
      ...[-1, -0.35, 0.35, 1].map((k) => [disc(k * (a - 7), -31 + 3 * (1 - Math.abs(k)), 7), '#cbb89a']),
    ),
  patched: (a, trim) =>
    line('M-12 -36L-5 -25L6 -36', white, 4) +
    shapes([`M${-a + 4} -18l12 -2l2 12l-12 2Z`, trim], [`M${a - 12} -10l9 1v9l-9 -1Z`, white]),
  scales: (a, trim) =>
    patch(disc(-4, -16, a * 0.55, 15), '#f3f0c8') + rod(`M${a - 7} -33L${-a + 3} -7H${a - 1}`, trim, 4.6),
};

// What the islanders take along from home, as upright as what weapon() draws.
const pole = 'M27.6 36h4.8V108h-4.8Z';
const pale = '#f0cf98';
const household = {
  pin:
    shapes(
      ['M26.6 10h6.8v96h-6.8Z', '#a9713f'],
      ['M18 30Q18 24 24 24H36Q42 24 42 30V82Q42 88 36 88H24Q18 88 18 82Z', pale],
    ) + line('M24 32V78', white, 3.4),
  fish:
    shapes(
      ['M30 88L14 106Q30 100 46 106Z', '#7f9aa8'],
      ['M44 36L56 56L42 62Z', '#7f9aa8'],
      ['M30 2Q50 18 46 50Q42 78 32 94H28Q18 78 14 50Q10 18 30 2Z', '#9db8c4'],
    ) +
    patch('M27 8Q13 24 17 50Q20 74 28 90Q28 60 27 8Z', white) +
    line('M18 30Q30 36 42 28', ink, 2) +
    patch(disc(34, 18, 4.6), '#fff') +
    patch(disc(34.6, 17, 2.4), ink),
  oar: shapes(
    [pole, '#a9713f'],
    ['M30 0Q41 2 41 12L37 36Q30 44 23 36L19 12Q19 2 30 0Z', pale],
    ['M20 16H40L39 24H21Z', '#e8703a'],
  ),
  broom:
    shapes([pole, '#a9713f'], ['M26 40L14 4Q30 -2 46 4L34 40Z', '#e8c45a'], ['M25 34H35V42H25Z', '#e8703a']) +
    line('M24 30L20 8M30 30V6M36 30L40 8', '#a97f34', 2),
  coconut: shapes([disc(30, 84, 15), '#8a5a38']) + line('M22 80h.1M28 77h.1M26 84h.1', ink, 4),
};

const girth = (man) => (man.build === 'fat' ? 28 : 19);
const sleeve = (man) => (man.cut === 'scales' ? man.skin : man.cloth);
const limb = (man, [x, y], [hx, hy]) =>
  rod(`M${x} ${y}L${hx} ${hy}`, sleeve(man), man.build === 'fat' ? 12 : 9);
const fist = (man, [x, y]) => shapes([disc(x, y, man.build === 'fat' ? 6.4 : 5), man.skin]);

// How a thing is held: where the hand is from the shoulder, the thing's turn and size, and how far up it is
// gripped.
const grips = {
  any: [[-20, 9], -22, 0.85, 0],
  pole: [[-22, 10], -16, 1.15, 22],
  level: [[-15, 9], -66, 0.85, 14],
  flat: [[-17, 11], 0, 1, 6],
  bow: [[-27, 12], -20, 0.8, 30],
  heavy: [[-21, 9], -30, 1, 0],
};
const gripOf = (hold) =>
  grips[
    Object.entries({
      pole: 'spear pike trident hook stick staff flag oar broom',
      level: 'musket crossbow',
      flat: 'lid shell pot',
      bow: 'bow',
      heavy: 'anchor hammer club bone axe pin fish',
    }).find(([, list]) => list.split(' ').includes(hold))?.[0] ?? 'any'
  ];
function held(man, hold, hand, [, turn, size, up], { fail }) {
  const thing =
    hold === 'bow'
      ? rod('M44 16Q4 64 44 112', '#c98f56', 5) + line('M44 16V112', white, 2) + rod('M6 64H48', straw, 2)
      : (household[hold] ?? weapon(hold, fail).replaceAll('#c43b2f', man.foe ? '#c43b2f' : '#58b0f0'));
  return place(
    ...hand,
    thing,
    `rotate(${turn}) scale(${size}) ` +
      (hold === 'anchor' ? 'translate(-30 -100) rotate(180 30 60)' : `translate(-30 ${up - 94})`),
  );
}

function arm(man, tools) {
  if (!man.hold) return '';
  const grip = gripOf(man.hold);
  const out = 19 - girth(man);
  const hand = [grip[0][0] + out, grip[0][1]];
  return (
    limb(man, [out, 0], hand) +
    held(man, man.hold, hand, grip, tools) +
    (grip === grips.flat ? '' : fist(man, hand))
  );
}

function trunk(man, tools) {
  const a = girth(man);
  const low = man.cut === 'robe' ? 14 : 5;
  const c = sleeve(man);
  const hand = [a + 5, -12];
  const belly = man.build === 'fat' ? 8 : 1;
  const body =
    shapes([
      `M${-a + 7} -38H${a - 7}Q${a + belly} -26 ${a} ${low}Q0 ${low + 5} ${-a} ${low}` +
        `Q${-a - belly} -26 ${-a + 7} -38Z`,
      c,
    ]) + patch(`M${a - 10} -36Q${a + belly - 2} -24 ${a - 1} ${low}L${a - 9} ${low + 1}Z`, darker(c, 0.18));
  const cut =
    cuts[man.cut] ?? tools.fail(`a cut is one of ${Object.keys(cuts).join(', ')}; not "${man.cut}"`);
  return (
    (man.mount ? place(-2, 2, leg(man), 'rotate(24)') : '') +
    (man.spare ? held(man, man.spare, hand, [0, 6, 1.1, 10], tools) : '') +
    body +
    cut(a, man.cloth === man.trimming ? white : man.trimming, man.foe ? 1 : -1) +
    limb(man, [a - 4, -29], hand) +
    fist(man, hand) +
    place(-2, -64, head(man, tools))
  );
}

function leg(man) {
  const bare = ['patched', 'scales'].includes(man.cut);
  const shorts = man.cut === 'patched' ? shapes(['M-8.5 -3H8.5L8 12H-8Z', '#8a6a9a']) : '';
  return (
    shapes(
      ['M-6.5 -2H6.5L5.5 20H-5.5Z', bare ? man.skin : man.foe ? '#4a3a3a' : '#f0e6d0'],
      ['M-6 14H6V25H-13Q-13 18 -6 18Z', bare ? darker(man.skin, 0.15) : '#4a2f1b'],
    ) + shorts
  );
}

const mountOf = ({ mount }, { fail }) =>
  mounts[mount] ?? fail(`a mount is one of ${Object.keys(mounts).join(', ')}; not "${mount}"`);
const pieces = {
  trunk,
  arm,
  leg: (man, tools) => (man.mount ? mountOf(man, tools).leg : leg(man)),
  beast: (man, tools) =>
    mountOf(man, tools).trunk(man.saddle || (man.hold && (man.foe ? '#c43b2f' : man.cloth))),
  // Standing, for lists.
  whole(man, tools) {
    const upper = man.hold ? trunk(man, tools) + place(...Shoulder, arm(man, tools)) : '';
    if (!man.mount) {
      return place(
        ['anchor', 'hammer'].includes(man.hold) ? 18 : 8,
        0,
        [9, -8].map((x) => place(x, -Hip, leg(man))).join('') + place(0, -Hip, upper),
        'scale(.76)',
      );
    }
    const { hips, leg: paw } = mountOf(man, tools);
    return place(
      0,
      upper ? 0 : -20,
      hips.map((x) => place(x, -34, paw)).join('') +
        pieces.beast(man, tools) +
        place(8, -62, upper, 'scale(.85)'),
      `scale(${upper ? 0.69 : 0.72})`,
    );
  },
};

function fighter(man, w, h, tools) {
  const piece =
    pieces[man.piece] ??
    tools.fail(`a piece is one of ${Object.keys(pieces).join(', ')}; not "${man.piece}"`);
  const id = tools.id();
  return (
    `<defs>${sticker(id, 1.2, [0, 0, w, h], { shadow: 0 })}</defs><g filter="url(#${id})">` +
    place(
      w / 2,
      h * (1 - man.foot),
      piece({ ...man, trimming: man.trimming || (man.foe ? '#c43b2f' : lighter(man.cloth, 0.05)) }, tools),
      man.piece === 'whole' ? `scale(${w / 128})` : '',
    ) +
    '</g>'
  );
}

const pennant = ({ cloth }) =>
  rod('M8 124V10', '#c98f56', 3) +
  shapes(['M10 13Q31 7 54 15L42 26L54 41Q31 33 10 42Z', cloth], [disc(8, 8, 4.4), brass]) +
  patch('M15 25q6 -7 12 -1t12 -1v6q-6 7 -12 1t-12 1Z', '#ffe27a');

// A leader's, hanging from his shoulders and blown back.
const cape = ({ cloth }) =>
  shapes(['M12 8Q26 2 38 8Q62 34 74 74Q64 72 58 80Q46 74 38 82Q26 76 14 80Q8 40 12 8Z', cloth]) +
  patch('M30 12Q48 40 54 76Q46 74 38 80Q36 40 26 12Z', darker(cloth, 0.25));

// An arrow in the ground, shot from the right.
const stuck = ({ slant, feather: c }, w, h) =>
  place(
    w * 0.15,
    h * 0.88,
    patch(disc(0, 1, 8, 3.4), '#5a4030') +
      place(
        0,
        0,
        rod(`M0 0H${w * 0.7}`, '#d9a868', 3) + shapes([`M${w * 0.55} 0l8 -6h10l-5 6l5 6h-10Z`, c]),
        `rotate(${-26 - 14 * slant})`,
      ),
  );

export const drawings = {
  pennant: { defaults: { cloth: '#2f86e8' }, make: pennant },
  cape: { defaults: { cloth: '#2f86e8' }, make: cape },
  stuck: { defaults: { slant: 1, feather: white }, make: stuck },
  fighter: {
    defaults: {
      piece: 'whole',
      foot: 0.03,
      foe: false,
      build: '',
      cut: 'shirt',
      cloth: '#2f74c8',
      trimming: '',
      skin: '#f2cda4',
      hair: 'short04',
      locks: '#4a3222',
      hat: '',
      mark: '',
      hold: '',
      spare: '',
      mount: '',
      saddle: '',
    },
    make: fighter,
  },
};
