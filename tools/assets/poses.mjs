// Poses of figures made of parts.
//
// The parts of a figure hang side by side under its body (so that each can wear its own sprite), therefore
// every joint's place is worked out here from the angles of the limb above it. Figures look to the left:
// negative angles swing an arm or a leg forward.
import { skeleton } from './draw/people.mjs';

// Part of the skeleton -> child under "body/", and its order in front of the others.
export const names = {
  arm_r: 'arm_r1',
  Small_arms_r: 'arm_r2',
  hand_r: 'hand_r',
  thigh_r: 'leg_r1',
  shank_r: 'leg_r2',
  leg_r: 'leg_r',
  thigh_l: 'leg_l1',
  shank_l: 'leg_l2',
  leg_l: 'leg_l',
  body: 'body',
  head: 'head',
  arm_l: 'arm_l1',
  Small_arms_l: 'arm_l2',
  hand_l: 'hand_l',
};
const stand = { lean: 0, up: 0, x: 0, head: 0, armL: [0, 0], armR: [0, 0], legL: [0, 0], legR: [0, 0] };

const turned = ([x, y], degrees) => {
  const a = (degrees * Math.PI) / 180;
  return [x * Math.cos(a) - y * Math.sin(a), x * Math.sin(a) + y * Math.cos(a)];
};
const plus = ([a, b], [c, d]) => [a + c, b + d];
const minus = ([a, b], [c, d]) => [a - c, b - d];
export const joint = (name) => skeleton[name].slice(0, 2);

// Places (pixels) and turns of all parts in one pose.
export function place(pose) {
  const p = { ...stand, ...pose };
  const hip = plus(joint('body'), [p.x, p.up]);
  const out = { body: [hip, p.lean] };
  const onBody = (name) => plus(hip, turned(minus(joint(name), joint('body')), p.lean));
  out.head = [onBody('head'), p.lean + p.head];
  const limb = (root, chain, [upper, lower], end) => {
    out[chain[0]] = [root, upper];
    const knee = plus(root, turned(minus(joint(chain[1]), joint(chain[0])), upper));
    out[chain[1]] = [knee, upper + lower];
    out[chain[2]] = [
      plus(knee, turned(minus(joint(chain[2]), joint(chain[1])), upper + lower)),
      end ?? upper + lower,
    ];
  };
  for (const side of ['l', 'r']) {
    limb(
      onBody(`arm_${side}`),
      [`arm_${side}`, `Small_arms_${side}`, `hand_${side}`],
      (side === 'l' ? p.armL : p.armR).map((a, i) => a + (i ? 0 : p.lean)),
      side === 'l' ? p.handL : undefined, // what it holds stays upright
    );
    const legs = side === 'l' ? p.legL : p.legR;
    limb(
      plus(joint(`thigh_${side}`), [p.x, p.up]),
      [`thigh_${side}`, `shank_${side}`, `leg_${side}`],
      legs,
      (legs[0] + legs[1]) * 0.5,
    );
  }
  return out;
}

export const short = (n) => String(Math.round(n * 1000) / 1000 + 0);
// Pixels as a place in a template.
export const spot = (pixels, size = 1) => `[${pixels.map((v) => short((v * size) / 100)).join(', ')}]`;

// A clip in a template: its own lines, and the tracks of each part, `size` times as large and `back` pixels
// behind their places.
export const heading = (clip, [length, loop]) => [
  `    ${clip}:`,
  `      length: ${length}`,
  ...(loop ? ['      loop: true'] : []),
  '      ease: smooth',
];
// Values at their times, without those between two of their like.
export function moved(keys) {
  const told = keys.filter(([, value], i) => value !== keys[i - 1]?.[1] || value !== keys[i + 1]?.[1]);
  if (keys.every(([, value]) => value === keys[0][1])) return keys[0][1];
  return `{${told.map(([time, value]) => `${time}: ${value}`).join(', ')}}`;
}
export function tracks([, , poses], size = 1, back = 0) {
  const keys = Object.entries(poses)
    .sort((a, b) => a[0] - b[0])
    .map(([time, pose]) => [short(Number(time)), place({ ...pose, x: (pose.x ?? 0) + back })]);
  const track = (part) =>
    `at: ${moved(keys.map(([time, all]) => [time, spot(all[part][0], size)]))}, ` +
    `turn: ${moved(keys.map(([time, all]) => [time, `${Math.round(all[part][1]) + 0}`]))}`;
  return Object.fromEntries(Object.keys(names).map((part) => [part, track(part)]));
}

// A clip is [length, loops, {time: pose}]. Of a walk: left leg before, passing, right leg before, passing.
export function walk(length, swing, bend, arm, extra = {}) {
  const left = { legL: [-swing, bend * 0.3], legR: [swing, bend], armL: [arm, -12], armR: [-arm, -12] };
  const right = { legL: left.legR, legR: left.legL, armL: left.armR, armR: left.armL };
  const pass = { up: (extra.up ?? 0) + 2, armL: [0, -10], armR: [0, -10] };
  const bent = [-swing * 0.5, bend * 1.5];
  const onLeft = { ...pass, legL: [0, 0], legR: bent };
  const onRight = { ...pass, legL: bent, legR: [0, 0] };
  const steps = [left, onLeft, right, onRight, left];
  const poses = steps.map((pose, i) => [(length * i) / 4, { ...extra, ...pose }]);
  return [length, true, Object.fromEntries(poses)];
}
export const breathe = (length, rest, full) => [length, true, {
  0: rest,
  [length / 2]: full,
  [length]: rest,
}];
export const ready = { lean: 4, up: -3, legL: [-18, 14], legR: [14, 10], armL: [-62, -38], armR: [-20, -50] };
