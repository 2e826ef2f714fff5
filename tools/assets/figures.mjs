// Poses of the small figures, turned into the clips of assets/theme/figures.yaml:
//
//   node tools/assets/figures.mjs > assets/theme/figures.yaml
import { breathe, joint, moved, names, ready, short, spot, tracks, walk } from './poses.mjs';

const struck = { ...ready, lean: -20, head: -14, armL: [-20, -20], armR: [10, -20], x: -8 };
const clips = {
  Idle_Normal: breathe(2, {}, { up: 1, lean: 0, armL: [4, -6], armR: [-4, -6], head: 2 }),
  Idle_Happy: breathe(
    1,
    { armL: [-10, -30], armR: [10, -30] },
    { up: 5, armL: [-24, -50], armR: [-6, -50], head: -6 },
  ),
  Idle_Sad: breathe(
    3,
    { lean: 8, head: 12, armL: [-4, 0], armR: [-8, 0] },
    { lean: 10, up: -1, head: 16, armL: [-8, 0], armR: [-12, 0] },
  ),
  Walk_Normal: walk(0.9, 22, 18, 20),
  Walk_Happy: walk(0.75, 28, 26, 38, { head: -4, up: 1 }),
  Walk_Sad: walk(1.3, 15, 10, 8, { lean: 9, head: 14, up: -1 }),
  Idle_Special: [3, false, {
    0: {},
    0.4: { armL: [-150, -16], head: -8 },
    0.7: { armL: [-168, 18], head: -8 },
    1: { armL: [-150, -16], head: -8 },
    1.3: { armL: [-168, 18], head: -8 },
    1.6: { armL: [-150, -16], head: -6 },
    2.1: { armL: [-10, -10], lean: -6, head: -10, armR: [20, -10] },
    3: {},
  }],
  Interaction: [1.2, false, {
    0: {},
    0.2: { up: 7, armL: [-70, -40], armR: [-50, -40], head: -8 },
    0.4: { up: 0, armL: [-60, -70], armR: [-40, -70] },
    0.6: { up: 5, armL: [-70, -40], armR: [-50, -40], head: -8 },
    0.85: { armL: [-40, -50] },
    1.2: {},
  }],
  Training: [2.4, true, {
    0: {},
    0.3: { lean: -10, armL: [-120, -20], armR: [-100, -20], legL: [-14, 12], legR: [12, 6] },
    0.5: { lean: 18, armL: [-50, -6], armR: [-40, -6], legL: [-20, 16], legR: [16, 4] },
    0.9: { lean: -10, armL: [-120, -20], armR: [-100, -20], legL: [-14, 12], legR: [12, 6] },
    1.1: { lean: 18, armL: [-50, -6], armR: [-40, -6], legL: [-20, 16], legR: [16, 4] },
    1.5: { lean: -10, armL: [-120, -20], armR: [-100, -20], legL: [-14, 12], legR: [12, 6] },
    1.7: { lean: 18, armL: [-50, -6], armR: [-40, -6], legL: [-20, 16], legR: [16, 4] },
    2.4: {},
  }],
  Kitchen: [0.8, true, {
    0: { lean: 5, armL: [-48, -50], armR: [-20, -60], head: 6 },
    0.2: { lean: 5, armL: [-58, -36], armR: [-22, -62], head: 6 },
    0.4: { lean: 6, armL: [-40, -40], armR: [-24, -64], head: 7 },
    0.6: { lean: 5, armL: [-34, -56], armR: [-22, -62], head: 6 },
    0.8: { lean: 5, armL: [-48, -50], armR: [-20, -60], head: 6 },
  }],
  // At ease on a bench: a throw of the dice, and what one thinks of it.
  Sailor: [
    3.2,
    true,
    Object.fromEntries(
      [
        [0, {}],
        [0.5, { armL: [-70, -70] }],
        [0.7, { armL: [-60, -90] }],
        [0.9, { armL: [-72, -66] }],
        [1.2, { lean: 12, armL: [-78, -4] }],
        [1.9, { lean: 14, head: 10 }],
        [2.3, { lean: -10, head: -14, armL: [-150, -10], armR: [-140, -20] }],
        [3.2, {}],
      ].map(([time, pose]) => [time, {
        up: -13,
        legL: [-80, 78],
        legR: [-72, 74],
        armL: [-30, -40],
        armR: [-20, -44],
        ...pose,
      }]),
    ),
  ],
  // Turning a crank, beating time for those who tread, and pumping.
  EngineA: [
    1.2,
    true,
    Object.fromEntries(
      [[0, 6, -50, -50], [0.3, 2, -84, -30], [0.6, 14, -92, -2], [0.9, 18, -56, -14], [1.2, 6, -50, -50]].map(
        ([time, lean, upper, lower]) => [time, {
          lean,
          legL: [-16, 14],
          legR: [14, 6],
          armL: [upper, lower],
          armR: [upper - 6, lower],
        }],
      ),
    ),
  ],
  EngineB: breathe(
    0.8,
    { armL: [-140, -20], armR: [16, -50], head: -6 },
    { up: 3, lean: 6, armL: [-80, -10], armR: [16, -50] },
  ),
  EngineC: breathe(
    1.2,
    { lean: -2, armL: [-96, -14], armR: [-100, -14], legL: [-12, 6], legR: [12, 4] },
    { lean: 22, up: -6, armL: [-66, -8], armR: [-72, -8], legL: [-34, 44], legR: [-8, 36] },
  ),
  Ready: breathe(0.9, ready, { ...ready, up: -1, armL: [-66, -34] }),
  AttackA: [0.5, false, {
    0: ready,
    0.12: { ...ready, lean: -6, armL: [-130, -30] },
    0.24: { ...ready, lean: 14, armL: [-58, 4], x: -4 },
    0.5: ready,
  }],
  AttackB: [0.7, false, {
    0: ready,
    0.18: { ...ready, lean: -14, armL: [60, -70], x: 3 },
    0.34: { ...ready, lean: 16, armL: [-88, 4], legL: [-34, 26], legR: [26, 8], x: -8 },
    0.7: ready,
  }],
  AttackC: [0.9, false, {
    0: ready,
    0.2: { ...ready, up: 2, lean: -16, armL: [-170, -10], armR: [-165, -10] },
    0.36: {
      ...ready,
      up: 18,
      lean: -10,
      armL: [-175, -10],
      armR: [-170, -10],
      legL: [-40, 60],
      legR: [-10, 50],
    },
    0.5: {
      ...ready,
      up: -8,
      lean: 26,
      armL: [-40, -4],
      armR: [-36, -4],
      legL: [-40, 40],
      legR: [30, 20],
      x: -8,
    },
    0.9: ready,
  }],
  Hit: [0.4, false, { 0: ready, 0.08: struck, 0.26: struck, 0.4: ready }],
  Die: [0.9, false, {
    0: { lean: -10 },
    0.25: { lean: -26, head: -20, up: -2, armL: [-70, 0], armR: [-60, 0], legL: [-20, 20], legR: [-10, 20] },
    0.6: {
      lean: -84,
      up: -36,
      x: 8,
      head: -6,
      armL: [-70, 0],
      armR: [-50, 0],
      legL: [-80, 6],
      legR: [-84, 0],
    },
    0.9: {
      lean: -88,
      up: -36,
      x: 8,
      head: -2,
      armL: [-90, 0],
      armR: [-84, 0],
      legL: [-84, 0],
      legR: [-88, 0],
    },
  }],
};

const lines = ['# Small people made of parts. Written by tools/assets/figures.mjs: change the poses there.'];
// Eyes shut for a moment, at no even pace, and for as long as a pose says.
function lids([length, , poses]) {
  const naps = Object.entries(poses).flatMap(([at, { shut }]) => (shut ? [[+at, +at + shut]] : []));
  const shut = [...naps];
  for (let at = 1.3, i = 0; at < length - 0.2; at += 2.1 + ((i += 2) % 5) * 0.8) {
    if (!naps.some(([from, to]) => at > from - 0.3 && at < to + 0.3)) shut.push([at, at + 0.12]);
  }
  const keys = shut
    .sort((a, b) => a[0] - b[0])
    .map(([from, to]) => `, ${short(from)}: true, ${short(to)}: false`);
  return `{0: false${keys.join('')}}`;
}
// The parts hang under `root`. Who `turns` shows a head from before or from behind, and mirrors when he goes
// down. What does not move stands on one line.
function writeClip(clip, [length, loop, poses], root, turns) {
  const away = clip.endsWith('Up');
  const moves = tracks([length, loop, poses]);
  const parts = Object.entries(names).map(([part, child]) => [`${root}/${child}`, moves[part]]);
  if (turns) {
    const looks = moved(Object.entries(poses).map(([time, pose]) => [time, `[${pose.looks ?? 1}, 1]`]));
    parts.find(([place]) => place === `${root}/head`)[1] += `, scale: ${looks}, on: ${!away}`;
    parts.push(
      [root, `scale: [${away || poses[0].left ? 1 : -1}, 1]`],
      [`${root}/back`, `${away ? `${moves.head}, ` : ''}on: ${away}`],
      [`${root}/head/lids`, `on: ${clip === 'IdleDown' ? lids([length, loop, poses]) : false}`],
    );
  }
  const isCalm = /^Idle(Down|_Normal)$/.test(clip) && length >= 2; // unlike who saws
  const told = (some) => some.map(([place, track]) => `${place}: {${track}}`);
  const moving = parts.filter(([, track]) => track.includes('{'));
  const still = parts.filter(([, track]) => !track.includes('{'));
  const rows = [...(still.length ? [told(still).join(', ')] : []), ...told(moving)];
  lines.push(
    `    ${clip}: {length: ${length}, ${loop ? 'loop: true, ' : ''}ease: smooth${isCalm ? ', anywhere: true' : ''},`,
    `${rows.map((line) => `      ${line}`).join(',\n')}}`,
  );
}
function write(name, about, clips, root, turns = false) {
  lines.push(`# ${about}`, `${name}:`, '  clips:');
  for (const [clip, motion] of Object.entries(clips)) writeClip(clip, motion, root, turns);
  lines.push(
    '  /shadow: {picture: {sprite: Sprite/UI/theme/ground-shadow, size: [0.62, 0.2], order: -1}}',
    `  ${root}: {}`,
  );
  Object.entries(names).forEach(([part, child], order) => {
    const sprite = part === 'head' ? 'hat/head/hat_head_brown' : `shirt/${part}/shirt_${part}_white`;
    const wears = (picture) =>
      `at: ${spot(joint(part))}, picture: {sprite: Sprite/FleetView/Role/${picture}, order: ${order}}`;
    lines.push(`  ${root}/${child}: {${wears(sprite)}}`);
    if (turns && part === 'head') {
      lines.push(`  ${root}/back: {off: true, ${wears('hat/back/hat_back_brown')}}`);
      lines.push(
        `  ${root}/head/lids: {off: true, picture: {sprite: Sprite/FleetView/Role/lids, order: ${order}}}`,
      );
    }
  });
}
write(
  'figure',
  'They look to the left and stand on their own place. A template of one body type takes this over; ' +
    'the game dresses it.',
  clips,
  '/body',
);
lines.push(`  # What hears a tap on the figure.
  /UI: {canvas: Role Layer, layer: Default}
  /UI/RoleBtn: {color: '#00000000', size: [90, 170], at: [0, 85], button: {bounce: false, sound: ''}}`);

// How people stand about: quite still, since only what moves is painted again, and now and then they do
// something. An act begins so many seconds after the last; its poses take so many seconds each.
const beats = (count, seconds, a, b) => Array.from({ length: count }, (_, i) => [seconds, i % 2 ? b : a]);
const scratching = { armL: [-118, -92], handL: 0, head: 8 };
const acts = {
  look: [[0.001, { looks: -1 }], [1.8, 'still'], [0.001, {}]], // no frame falls in between
  nod: beats(3, 0.25, { head: 9 }, {}),
  sigh: [[0.8, { head: -9 }], [0.9, 'still'], [0.5, { head: 7 }]],
  scratch: [[0.4, scratching], ...beats(4, 0.16, { ...scratching, armL: [-112, -104] }, scratching)],
  read: [[0.6, { armL: [-14, -112], head: 12 }], [3.2, 'still']],
  show: [[0.5, { armL: [-62, -34], lean: 4, head: 5 }], [1.3, 'still']],
  drink: [[0.6, { armL: [-70, -130], handL: -42, head: -8 }], [1.4, 'still']],
  weigh: beats(4, 0.24, { armL: [-2, -62], handL: -12, head: 5 }, { head: 5 }),
  write: beats(7, 0.2, { head: 12 }, { armL: [-52, -26], head: 12 }),
  strum: beats(8, 0.2, { armL: [24, -92], head: -4 }, { armL: [16, -104], head: -4 }),
  doze: [
    [0.01, { shut: 5.9 }],
    [1.8, { head: 22, lean: 4 }],
    [4, 'still'],
    [0.14, { head: -6 }],
    [0.7, 'still'],
  ],
  dangle: beats(3, 0.5, { legL: [-62, 34] }, {}),
};
function calm(rest, ...plan) {
  const poses = { 0: rest };
  let now = 0;
  const add = (seconds, pose) => (poses[short((now += seconds))] = pose);
  for (const [after, act] of plan) {
    let pose = add(after, rest);
    for (const [seconds, next] of acts[act])
      pose = add(seconds, next === 'still' ? pose : { ...rest, ...next });
    add(0.45, rest);
  }
  return [short(now), true, poses];
}
const holds = { armL: [20, -96], handL: 0, armR: [6, -8] };
const bowed = { lean: 12, head: -7, legL: [-8, 12], legR: [6, 8] };
const hobble = walk(1.1, 15, 12, 8, { ...bowed, handL: 0 });
const hips = { armL: [36, -78], armR: [38, -84] };
const straight = { armR: [16, 10], lean: -3, head: -2 };
const sits = { up: 9, legL: [-84, 88], legR: [-76, 70], armR: [10, -30] };
const saws = [[2, -58, -60], [12, -80, -8]].map(([lean, upper, lower]) => ({
  lean,
  armL: [upper, lower],
  armR: [upper + 6, lower],
  legL: [-16, 14],
  legR: [14, 6],
}));
const manners = {
  reader: calm(holds, [5.0, 'read'], [6.9, 'look'], [5.9, 'nod']),
  seller: calm(holds, [4.2, 'show'], [7.8, 'nod'], [5.4, 'look'], [3.5, 'show']),
  drinker: calm(holds, [5.9, 'drink'], [6.6, 'nod'], [8.5, 'drink'], [5.0, 'look']),
  sitter: calm({ ...holds, ...sits }, [4.6, 'drink'], [5.8, 'dangle'], [7.5, 'look'], [5.3, 'nod']),
  sleeper: calm(holds, [4.6, 'doze'], [6.1, 'read'], [7.0, 'sigh']),
  bard: calm(holds, [2.6, 'strum'], [4.3, 'strum'], [5.1, 'nod'], [3.0, 'strum'], [5.8, 'look']),
  writer: calm(
    { armL: [-46, -38], head: 8, left: true },
    [3.0, 'write'],
    [4.5, 'write'],
    [5.4, 'look'],
    [3.4, 'write'],
  ),
  smith: calm({ ...hips, armL: [-6, -46], handL: 14 }, [5.4, 'weigh'], [6.7, 'look']),
  guard: calm({ ...straight, armL: [-24, -34], handL: -30 }, [7.8, 'look'], [8.3, 'sigh']),
  dozer: calm({ ...straight, armL: [-24, -34], handL: -30, head: 4 }, [1.2, 'doze'], [0.4, 'doze']),
  sawyer: breathe(0.9, ...saws),
  master: calm(hips, [5.3, 'look'], [6.2, 'nod'], [5.1, 'scratch']),
  elder: {
    IdleDown: calm({ ...holds, ...bowed }, [6.1, 'nod'], [5.8, 'sigh'], [7.3, 'look'], [4.6, 'nod']),
    MoveDown: hobble,
    MoveUp: hobble,
  },
  ruler: calm(
    { ...straight, armL: [18, -72], armR: [-8, -62] },
    [6.7, 'nod'],
    [9.4, 'look'],
    [7.4, 'scratch'],
  ),
};

const stroll = walk(0.8, 24, 20, 24, { handL: 0 });
write(
  'townsman',
  'Somebody in the streets of a town: goes down to the right, and up to the left, seen from behind.',
  {
    IdleDown: calm({ armR: [4, -8] }, [5.1, 'look'], [6.6, 'scratch'], [7.5, 'sigh']),
    IdleUp: [1, true, { 0: {} }],
    MoveDown: stroll,
    MoveUp: stroll,
  },
  '/body/body1',
  true,
);
lines.push(`  /Canvas: {canvas: Role Layer, layer: Default}
  /Canvas/Button: {color: '#00000000', size: [120, 190], at: [0, 90]}
  /Canvas/BubbleSpot: {at: [0, 190], size: 1, touch: false}
# What townspeople do while they stand: \`like: [townsman, drinker]\`.`);
for (const [name, manner] of Object.entries(manners)) {
  lines.push(`${name}:`, '  clips:');
  for (const [clip, motion] of Object.entries(Array.isArray(manner) ? { IdleDown: manner } : manner))
    writeClip(clip, motion, '/body/body1', true);
}
console.log(lines.join('\n'));
