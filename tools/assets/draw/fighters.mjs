// Soldiers on land, in few pieces so that hundreds can march: a trunk with its head, the arm that holds the weapon,
// and one leg. They look to the left. Every piece is drawn round its joint, which lies in the middle of the picture's
// width and at `foot` of its height; assets/theme/troops.yaml hangs them together.
import { sticker } from '../palette.mjs';
import { darker, disc, ink, lighter } from './kit.mjs';
import { line, mounts, patch, rod, shapes } from './mounts.mjs';
import { beard, bearded, gear, weapon } from './people.mjs';

const steel = '#cfd8de', brass = '#ffcf4d', white = '#fbf3e0', straw = '#d9b65a';
const Hip = 26, Shoulder = [-12, -30]; // above the ground; from the hip
const place = (x, y, svg, more = '') => `<g transform="translate(${x} ${y}) ${more}">${svg}</g>`;

// On a head of radius 31 round 0, 0.
const feather = (turn, c) => `<g transform="rotate(${turn})">${shapes(['M0 -24Q-11 -44 0 -62Q11 -44 0 -24Z', c])}${line('M0 -28V-52', darker(c, 0.3), 1.6)}</g>`;
const helm = (c) => shapes(['M-32 -9Q-32 -42 0 -42Q32 -42 33 -7Q0 -20 -32 -9Z', c]) + line('M-22 -24Q-16 -35 -4 -36', '#fff', 3.4);
const plume = (c) => shapes(['M-4 -40Q-6 -64 18 -62Q38 -58 38 -36Q24 -50 8 -40Z', c]);
const hats = {
  helm: (c) => plume(c) + helm(steel) + shapes(['M22 -12L34 -8L32 16L22 10Z', steel]),
  morion: (c) => shapes(['M-18 -34Q0 -64 20 -34Z', c]) + helm(steel) + shapes(['M-46 -22Q-30 -14 0 -19Q30 -14 47 -20Q36 -2 0 -11Q-34 -4 -46 -22Z', brass]),
  kettle: () => helm('#9aa4ac') + shapes(['M-42 -8Q0 -26 43 -6L41 -1Q0 -17 -40 -3Z', '#b9c3ca']),
  shako: (c) => shapes([disc(-10, -58, 6, 10), white], ['M-27 -14L-30 -50Q0 -58 30 -50L29 -12Q0 -22 -27 -14Z', c], ['M-42 -8Q-26 -22 2 -18L0 -13Z', '#2b2420']) + line('M-28 -44Q0 -52 29 -44', brass, 3.4) + patch(disc(-8, -32, 6), brass),
  toque: () => shapes([disc(-19, -46, 15), '#fff'], [disc(1, -53, 16), '#fff'], [disc(21, -45, 15), '#fff'], ['M-27 -14V-38H28V-12Q0 -22 -27 -14Z', '#fff']) + line('M-26 -27Q0 -34 27 -26', '#cfc6b4', 2.4),
  wizard: (c) => shapes(['M-26 -20Q-12 -58 26 -66Q16 -46 28 -18Z', c], ['M-46 -10Q0 -36 47 -8Q0 -18 -46 -10Z', darker(c, 0.15)]) + line('M-21 -27Q0 -33 24 -26', white, 3.6),
  feathers: (c) => [-36, 36, -18, 18, 0].map((turn, i) => feather(turn, i < 2 || i > 3 ? c : brass)).join('') + rod('M-29 -15Q0 -29 30 -13', c, 6),
  quill: (c) => feather(24, c) + rod('M-29 -14Q0 -27 30 -12', c, 5),
  horns: (c) => shapes(['M-26 -22Q-52 -26 -46 -54Q-38 -38 -20 -36ZM26 -22Q52 -26 46 -54Q38 -38 20 -36Z', white]) + helm(c),
  skull: (c) => inFaceSet(gear.hat(c)) + patch(disc(0, -34, 6, 5.4) + 'M-3.4 -31h6.8v6h-6.8Z', white) + patch(disc(-2.4, -34, 1.5) + disc(2.4, -34, 1.5), ink),
};
const inFaceSet = (svg) => `<g transform="scale(.138) translate(-367 -386)">${svg}</g>`;
const marks = {
  paint: line('M-26 9l10 2M-25 15l9 1M8 11l13 -2M9 17l11 -2', '#e0402f', 3),
  patch: line('M-30 -12L31 -3', ink, 2.2) + patch(disc(-13, 0, 8.5), '#2b2420'),
  mask: shapes(['M-31 8Q0 14 31 6Q28 28 -4 38Q-28 28 -31 8Z', '#8f2a24']),
};

function head({ hair, locks, skin, hat, trim, mark, foe }, { face, fail }) {
  let own = face({ seed: 'fighter', hair: [hair], hairColor: [locks.slice(1)], skinColor: [skin.slice(1)], eyes: ['variant10'], eyebrows: [foe ? 'variant02' : 'variant09'], mouth: [foe ? 'variant14' : 'variant02'], earringsProbability: 0, featuresProbability: 0 });
  if (mark === 'beard') own = bearded(own, beard(locks, false));
  const worn = !hat ? '' : hats[hat] ? hats[hat](trim) : gear[hat] ? inFaceSet(gear[hat](trim)) : fail(`a hat is one of ${[...Object.keys(hats), ...Object.keys(gear)].join(', ')}; not "${hat}"`);
  return inFaceSet(own) + (marks[mark] ?? '') + worn;
}

// What is worn over a torso of half width `a`, from the hip (0) up to the neck (-38).
const belt = (a, c = '#6a4428') => rod(`M${-a + 1} -6H${a - 1}`, c, 4) + shapes(['M-7 -9h6v6h-6Z', brass]);
const cuts = {
  shirt: (a) => line('M-12 -35L-4 -22L7 -35', white, 4) + belt(a, white),
  coat: (a) => line(`M${-a + 7} -33L${a - 4} -8M${a - 8} -33L${-a + 4} -8`, white, 4.4) + belt(a, brass),
  plate: (a) => shapes([`M${-a + 6} -34H${a - 7}L${a - 6} -20Q-2 -10 ${-a + 5} -20Z`, steel]) + belt(a),
  robe: (a, trim) => line('M8 -36L-9 -12V8', white, 4) + rod(`M${-a + 1} -9H${a - 1}`, trim, 5),
  apron: (a) => shapes([`M${-a + 12} -26H${a - 16}L${a - 11} 4H${-a + 7}Z`, white]),
  stripes: (a) => [-29, -20, -11].map((y) => line(`M${-a + 4} ${y}H${a - 4}`, white, 4)).join('') + rod(`M${-a + 1} -3H${a - 1}`, '#2b2420', 4),
  fur: (a) => belt(a) + shapes(...[-1, -0.35, 0.35, 1].map((k) => [disc(k * (a - 7), -31 + 3 * (1 - Math.abs(k)), 7), '#cbb89a'])),
  grass: (a, trim) => shapes([`M${-a} -10H${a}L${a + 4} 10L${a * 0.6} 4L${a * 0.35} 12L0 5L${-a * 0.35} 12L${-a * 0.6} 4L${-a - 4} 10Z`, trim]) + line(`M${-a + 1} -9H${a - 1}`, straw, 3.4) + patch([-10, -2, 6].map((x) => `M${x - 3} -29h6l-3 9Z`).join(''), white),
  scales: (a, trim) => patch(disc(-4, -16, a * 0.55, 15), '#f3f0c8') + rod(`M${a - 7} -33L${-a + 3} -7H${a - 1}`, trim, 4.6),
};

const girth = (man) => (man.build === 'fat' ? 28 : 19);
const sleeve = (man) => (['grass', 'scales'].includes(man.cut) ? man.skin : man.cloth);
const limb = (man, [x, y], [hx, hy]) => rod(`M${x} ${y}L${hx} ${hy}`, sleeve(man), man.build === 'fat' ? 12 : 9);
const fist = (man, [x, y]) => shapes([disc(x, y, man.build === 'fat' ? 6.4 : 5), man.skin]);

// How a thing is held: where the hand is from the shoulder, the thing's turn and size, and how far up it is gripped.
const grips = {
  any: [[-20, 9], -22, 0.85, 0], pole: [[-22, 10], -16, 1.15, 22], level: [[-15, 9], -66, 0.85, 14], flat: [[-17, 11], 0, 1, 6], bow: [[-27, 12], -20, 0.8, 30],
  heavy: [[-21, 9], -30, 1, 0],
};
const gripOf = (hold) => grips[Object.entries({ pole: 'spear pike trident hook stick staff flag', level: 'musket crossbow', flat: 'lid shield shell pot', bow: 'bow', heavy: 'anchor hammer club bone axe' }).find(([, list]) => list.split(' ').includes(hold))?.[0] ?? 'any'];
function held(man, hold, hand, [, turn, size, up], { fail }) {
  const thing = hold === 'bow' ? rod('M44 16Q4 64 44 112', '#c98f56', 5) + line('M44 16V112', white, 2) + rod('M6 64H48', straw, 2) : weapon(hold, fail).replaceAll('#c43b2f', man.foe ? '#c43b2f' : '#58b0f0');
  return place(...hand, thing, `rotate(${turn}) scale(${size}) ${hold === 'anchor' ? 'translate(-30 -100) rotate(180 30 60)' : `translate(-30 ${up - 94})`}`);
}

function arm(man, tools) {
  if (!man.hold) return '';
  const grip = gripOf(man.hold), out = 19 - girth(man), hand = [grip[0][0] + out, grip[0][1]];
  return limb(man, [out, 0], hand) + held(man, man.hold, hand, grip, tools) + (grip === grips.flat ? '' : fist(man, hand));
}

function trunk(man, tools) {
  const a = girth(man), low = man.cut === 'robe' ? 14 : 5, c = sleeve(man), hand = [a + 5, -12], belly = man.build === 'fat' ? 8 : 1;
  const body = shapes([`M${-a + 7} -38H${a - 7}Q${a + belly} -26 ${a} ${low}Q0 ${low + 5} ${-a} ${low}Q${-a - belly} -26 ${-a + 7} -38Z`, c]) + patch(`M${a - 10} -36Q${a + belly - 2} -24 ${a - 1} ${low}L${a - 9} ${low + 1}Z`, darker(c, 0.18));
  const cut = cuts[man.cut] ?? tools.fail(`a cut is one of ${Object.keys(cuts).join(', ')}; not "${man.cut}"`);
  return (man.mount ? place(-2, 2, leg(man), 'rotate(24)') : '') + (man.spare ? held(man, man.spare, hand, [0, 6, 1.1, 10], tools) : '') + body + cut(a, man.cloth === man.trim ? white : man.trim)
    + limb(man, [a - 4, -29], hand) + fist(man, hand) + place(-2, -64, head(man, tools));
}

function leg(man) {
  const bare = ['grass', 'scales'].includes(man.cut);
  return shapes(['M-6.5 -2H6.5L5.5 20H-5.5Z', bare ? man.skin : man.foe ? '#4a3a3a' : '#f0e6d0'], ['M-6 14H6V25H-13Q-13 18 -6 18Z', bare ? darker(man.skin, 0.15) : '#4a2f1b']);
}

const mountOf = ({ mount }, { fail }) => mounts[mount] ?? fail(`a mount is one of ${Object.keys(mounts).join(', ')}; not "${mount}"`);
const pieces = {
  trunk, arm,
  leg: (man, tools) => (man.mount ? mountOf(man, tools).leg : leg(man)),
  beast: (man, tools) => mountOf(man, tools).trunk(man.saddle || (man.hold && (man.foe ? '#c43b2f' : man.cloth))),
  // Standing, for lists.
  whole(man, tools) {
    const upper = man.hold ? trunk(man, tools) + place(...Shoulder, arm(man, tools)) : '';
    if (!man.mount) return place(['anchor', 'hammer'].includes(man.hold) ? 18 : 8, 0, [9, -8].map((x) => place(x, -Hip, leg(man))).join('') + place(0, -Hip, upper), 'scale(.76)');
    const { hips, leg: paw } = mountOf(man, tools);
    return place(0, upper ? 0 : -20, hips.map((x) => place(x, -34, paw)).join('') + pieces.beast(man, tools) + place(8, -62, upper, 'scale(.85)'), `scale(${upper ? 0.69 : 0.72})`);
  },
};

function fighter(man, w, h, tools) {
  const piece = pieces[man.piece] ?? tools.fail(`a piece is one of ${Object.keys(pieces).join(', ')}; not "${man.piece}"`), id = tools.id();
  return `<defs>${sticker(id, 1.2, [0, 0, w, h], 0)}</defs><g filter="url(#${id})">${place(w / 2, h * (1 - man.foot), piece({ ...man, trim: man.trim || (man.foe ? '#c43b2f' : lighter(man.cloth, 0.05)) }, tools))}</g>`;
}

const pennant = ({ cloth }) => rod('M8 124V10', '#c98f56', 3) + shapes(['M10 14Q40 6 72 18L56 34L72 54Q40 44 10 54Z', cloth], [disc(8, 8, 4.4), brass]) + patch('M32 19l4 8l9 1l-7 6l2 9l-8 -5l-8 5l2 -9l-7 -6l9 -1Z', '#ffe27a');

// An arrow or a javelin in the ground, shot from the right.
const stuck = ({ slant, feather: c }, w, h) => place(w * 0.15, h * 0.88, patch(disc(0, 1, 8, 3.4), '#5a4030') + place(0, 0, rod(`M0 0H${w * 0.7}`, '#d9a868', 3) + (c ? shapes([`M${w * 0.55} 0l8 -6h10l-5 6l5 6h-10Z`, c]) : ''), `rotate(${-26 - 14 * slant})`));

export const drawings = {
  pennant: { defaults: { cloth: '#2f86e8' }, make: pennant },
  stuck: { defaults: { slant: 1, feather: white }, make: stuck },
  fighter: {
    defaults: { piece: 'whole', foot: 0.03, foe: false, build: '', cut: 'shirt', cloth: '#2f74c8', trim: '', skin: '#f2cda4', hair: 'short04', locks: '#4a3222', hat: '', mark: '', hold: '', spare: '', mount: '', saddle: '' },
    make: fighter,
  },
};
