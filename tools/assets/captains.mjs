// Poses of captains and elites on land, turned into the clips of assets/theme/captains.yaml:
//
//   node tools/assets/captains.mjs > assets/theme/captains.yaml
//
// Skills wait for these clips and strike at fixed times within them, so their lengths are rules of the
// battle.
import { breathe, heading, joint, names, ready, short, spot, tracks, walk } from './poses.mjs';

const Size = 0.6; // of the small people's own
const wide = { legL: [-26, 16], legR: [24, 10], up: -5 };
const raised = { ...wide, lean: -8, head: -12, armL: [-112, 0], armR: [120, 20] };
const drawn = { ...wide, lean: -14, armL: [-124, -14], armR: [30, -40], x: 5 };
const struck = { legL: [-40, 30], legR: [34, 8], up: -8, lean: 22, armL: [-44, 6], armR: [50, -20], x: -22 };
const crouch = { legL: [-50, 80], legR: [-10, 70], up: -14, lean: 18, armL: [-20, -70], armR: [-30, -80] };
const point = { ...wide, lean: 10, armL: [-70, 30], armR: [60, -30], x: -6 };
const once = (length, poses) => [length, false, { 0: ready, ...poses, [length]: ready }];
const flurry = (count, beat) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [(i + 1) * beat, i % 2 ? struck : drawn]));
const run = walk(0.48, 34, 40, 40, { lean: 9, up: 1 });
run[2] = Object.fromEntries(
  Object.entries(run[2]).map(([time, pose]) => [time, { ...pose, armL: [-60 + pose.armL[0] / 4, -38] }]),
);

const clips = {
  idle: breathe(1.1, ready, { ...ready, up: -1, armL: [-66, -34] }),
  run,
  atk: once(0.5, { 0.15: drawn, 0.25: struck, 0.33: struck }),
  die: [1, false, {
    0: { lean: -10 },
    0.2: {
      lean: -30,
      head: -20,
      up: 8,
      x: 8,
      armL: [-70, 0],
      armR: [-60, 0],
      legL: [-30, 20],
      legR: [-10, 20],
    },
    0.45: { lean: -86, up: -32, x: 16, armL: [-20, 0], armR: [-50, 0], legL: [-84, 6], legR: [-88, 0] },
  }],
  cast1: once(1, { 0.2: crouch, 0.45: { ...raised, up: 6 }, 0.8: raised }),
  cast2: once(1.25, { 0.25: crouch, 0.5: drawn, 0.9: { ...drawn, lean: -20 }, 1: struck, 1.1: struck }),
  cast_3: once(0.4, {
    0.15: { ...ready, lean: -14, armL: [50, -70], x: 8 },
    0.26: { ...struck, x: -24, armL: [-60, 40] },
    0.34: struck,
  }),
  cast_egg: once(2.8, {
    0.3: crouch,
    1.4: { ...crouch, up: -18 },
    1.8: { ...crouch, x: 3 },
    2: { ...crouch, x: -3 },
    2.3: { ...crouch, up: -20 },
    2.5: { ...raised, up: 14 },
  }),
  cast_jump: [0.25, false, { 0: crouch, 0.15: { ...drawn, legL: [-50, 80], legR: [10, 60] } }],
  cast_jump2: [0.4, false, { 0: struck, 0.2: { ...struck, up: -14 }, 0.4: ready }],
  cast_storm: once(1.3, { 0.3: raised, 0.85: { ...raised, up: 10 }, 1: struck, 1.15: struck }),
  cast_dropbomb: once(0.8, { 0.28: drawn, 0.4: point, 0.6: point }),
  cast_lasting: once(1.4, {
    0.15: { ...raised, lean: -22, head: -24 },
    0.3: { ...struck, head: 14 },
    0.6: raised,
    1.15: raised,
  }),
  special: [0.6, true, { 0: struck, ...flurry(4, 0.15) }],
  atk_2: once(0.6, { 0.03: drawn, 0.1: struck, 0.18: drawn, 0.25: struck, 0.4: struck }),
};

const lines = [
  '# Captains and elites on land. Written by tools/assets/captains.mjs: change the poses there.',
  'land-captain:\n  like: land-figure\n  clips:',
];
for (const [clip, motion] of Object.entries(clips)) {
  lines.push(...heading(clip, motion));
  const moves = tracks(motion, Size);
  for (const part in names) lines.push(`      /body/${names[part]}: {${moves[part]}}`);
}
Object.entries(names).forEach(([part, child], i) => {
  const sprite = part === 'head' ? 'hat/head/hat_head_brown' : `coat/${part}/coat_${part}_blue`;
  const size = part === 'head' ? Size * 1.2 : Size;
  lines.push(
    `  /body/${child}: {at: ${spot(joint(part), Size)}, scale: ${short(size)}, ` +
      `picture: {sprite: Sprite/FleetView/Role/${sprite}, order: ${2 * i - 40}}}`,
  );
});
lines.push(`  /body/hand_l/weapon: {turn: 128, picture: {sprite: Sprite/Battle/Weapon/sabre, order: -15}}
  /body/body/pennant: {at: [0.14, 0.2], turn: -14, picture: {sprite: Sprite/Land/pennant-friend, order: -41}}
  /body/body/cape: {at: [0.04, 0.38], picture: {sprite: Sprite/Land/cape-friend, order: -42}}
  /HpBarPos: {at: [0, 0.72]}
  /BuffIconPos: {at: [0, 0.84]}`);
console.log(lines.join('\n'));
