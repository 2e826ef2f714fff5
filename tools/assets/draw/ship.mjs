// Ships, seen from above at a slant: their dress, and how one is put together of its hull and its rig.
import { smooth } from './kit.mjs';
import {
  body,
  castle,
  curl,
  f,
  headings,
  hulls,
  keel,
  steps,
  sternLights,
  waterline,
} from './ship-hulls.mjs';
import { bowsprit, ensign, mast, rigs } from './ship-rigs.mjs';

const look = {
  defaults: {
    hull: 'caravel',
    rig: '',
    wood: '#8d5a33',
    trim: '#d9a24a',
    deck: '#d3a068',
    sail: '#fdf3da',
    stripe: '',
    emblem: '',
    flag: '#c43b2f',
    direction: 3,
    guns: 0,
    torn: false,
    shields: '',
    scale: 1,
    lantern: true,
    look: '',
    sign: '',
    even: false,
  },
};

// The dress of a ship. A look is written hull_livery, as in the ship tables: galleon_green.
export const liveries = {
  white: { sign: 'quill-ink', sail: '#fffaf0', wood: '#a9713f' },
  green: { sign: 'lantern-flame', sail: '#fbf3da', stripe: '#7fae5a', flag: '#5f8f46' },
  blue: { sign: 'seagull', sail: '#fbf3da', stripe: '#5f9fc4', flag: '#3f7fb0' },
  red: { sign: 'rooster', sail: '#fbeeda', stripe: '#cf5a45', flag: '#b8402f' },
  tan: { sign: 'double-fish', sail: '#f0dcae', wood: '#a9793f' },
  amber: { sign: 'honeypot', sail: '#f6c766', wood: '#8a5a33', flag: '#dfa63a' },
  moss: { sign: 'snail', sail: '#c9d2a0', wood: '#6f6a45', flag: '#5f8f46' },
  coral: { sign: 'spiral-shell', sail: '#ffd9cc', wood: '#c07a6a', trim: '#fff0e6', emblem: '#4f9f9a' },
  copper: { sign: 'teapot', sail: '#f2d2a8', wood: '#b0663a', trim: '#ffcf8a' },
  gold: {
    sign: 'crown',
    sail: '#fff1c2',
    wood: '#8a5226',
    trim: '#ffcf4d',
    emblem: '#dfa63a',
    flag: '#ffb52e',
  },
  iron: {
    sign: 'anvil',
    sail: '#d9dcdf',
    wood: '#5f6670',
    trim: '#aab6be',
    deck: '#a3937f',
    flag: '#8c3a2f',
  },
  night: {
    sign: 'polar-star',
    sail: '#3f4f86',
    wood: '#4a3a55',
    trim: '#ffd766',
    emblem: '#ffe27a',
    flag: '#ffd766',
  },
  black: { sign: 'gavel', sail: '#4a4350', wood: '#3f332f', trim: '#8a7a66', flag: '#1d1d1d' },
  patch: {
    sign: 'sewing-needle',
    sail: '#f4e4c4',
    patches: ['#e0705f', '#5f9fc4', '#ffd24d', '#7fb05a', '#fbeed0', '#a97fc0'],
    flag: '#e2745f',
  },
  stone: { sign: 'stone-tower', sail: '#fdf6e2', wood: '#a39a88', trim: '#ffe08a', deck: '#cfc4a8' },
  lantern: {
    sign: 'lantern',
    sail: '#ffdf9a',
    wood: '#7a3b2a',
    trim: '#ffcf4d',
    emblem: '#e8793a',
    flag: '#e8793a',
  },
  storm: {
    sign: 'lightning-trio',
    sail: '#7f8ca3',
    wood: '#4f5668',
    trim: '#ffe14d',
    emblem: '#ffe14d',
    flag: '#ffe14d',
  },
  sky: { sign: 'heron', sail: '#bfe3f2', wood: '#8a5a43', trim: '#fff0d0', flag: '#5f9fc4' },
  dawn: {
    sign: 'kite',
    sail: '#ffd0b0',
    stripe: '#f4a48a',
    wood: '#8a4f3f',
    trim: '#ffe08a',
    flag: '#ff9f5a',
  },
  lamp: {
    sign: 'candle-light',
    sail: '#fff6dc',
    wood: '#6f4a2f',
    trim: '#ffd24d',
    emblem: '#ffb52e',
    flag: '#5f8f46',
  },
  city: {
    sign: 'coins',
    sail: '#fbe6c2',
    patches: ['#fbe6c2', '#e8937a', '#fbe6c2', '#6fb0c4'],
    wood: '#9a5f43',
  },
  barge: { sign: 'mountains', sail: '#e0cf9f', wood: '#7a5f3f', stripe: '#b99a5f' },
  bell: {
    sign: 'ringing-bell',
    sail: '#f0e2bf',
    wood: '#8a6a35',
    trim: '#e0b04d',
    emblem: '#b8862f',
    flag: '#b8862f',
  },
  free: { sign: 'anchor', sail: '#fdf3da', emblem: '#3f8fb5', flag: '#3f8fb5' },
  freegoods: { sign: 'anchor', sail: '#f3e6c6', stripe: '#9fc6d4', flag: '#3f8fb5' },
  east: { sign: 'dragon-head', sail: '#c9563f', wood: '#6b3a2a', trim: '#e8b45a', flag: '#ffd766' },
  eastgoods: { sign: 'teapot', sail: '#e6a35f', wood: '#7a4a33', trim: '#e8c07a', flag: '#c9563f' },
  ice: {
    sign: 'snowflake-1',
    sail: '#eef6fa',
    stripe: '#7fa9c9',
    wood: '#6f7f8f',
    shields: '#4f7fa8',
    flag: '#4f7fa8',
  },
  icegoods: { sign: 'snowflake-1', sail: '#e6eef2', wood: '#7f8a92', emblem: '#7fa9c9', flag: '#4f7fa8' },
  holy: {
    sign: 'sun',
    sail: '#fffdf2',
    wood: '#d8c49a',
    trim: '#ffcf4d',
    deck: '#f0deb4',
    emblem: '#ffc23a',
    flag: '#ffc23a',
  },
  holygoods: { sign: 'sun', sail: '#fbf3dc', wood: '#c4ab7a', trim: '#e6bd5a', flag: '#ffc23a' },
  pirate: {
    sign: 'pirate-duck',
    sail: '#874860',
    wood: '#5f4444',
    deck: '#c09a80',
    emblem: '#fff6e2',
    flag: '#1d1d1d',
    torn: true,
  },
  fish: {
    sign: 'double-fish',
    sail: '#6fc2b4',
    wood: '#3f7a7f',
    trim: '#f08f7a',
    deck: '#7fb0a0',
    emblem: '#f08f7a',
    flag: '#f08f7a',
  },
  ghost: {
    sign: 'candle-light',
    sail: '#c9ead8',
    wood: '#5f7a72',
    trim: '#a9d8c4',
    deck: '#8aa89a',
    flag: '#8fd0b8',
    torn: true,
  },
};
const gunsOf = { frigate: 8, galleon: 5, liner: 9, caravel: 3 };

function model(look) {
  const e = keel(look);
  const { form, hull, rig, lantern, sin } = e;
  const masts = rigs[rig || hull];
  // The ship's sign is on the mainsail, or on the foresail where that hides it.
  const tall = Math.max(...masts.map(([, height]) => height));
  const bearer = sin < -0.9 ? masts[0] : masts.find(([, height]) => height === tall);
  const pieces = [
    ...form.castles.map((one) => castle(e, one)),
    form.ends && curl(e, 1),
    form.ends && curl(e, -1),
    ...masts.map((one) => mast(e, one, one === bearer)),
    !form.ends && hull !== 'boat' && !form.blunt && bowsprit(e),
    lantern && form.castles.length > 0 && sternLights(e),
    form.castles.length > 1 && ensign(e),
  ]
    .filter(Boolean)
    .sort((a, b) => b.x * sin - a.x * sin || a.x - b.x);
  return body(e) + pieces.map(({ svg }) => svg).join('');
}

// The look that a recipe's words ask for, in full.
function dressed(v, fail) {
  if (v.look) {
    const [hull, ...rest] = v.look.split('_');
    const livery = rest.join('_') || 'white';
    if (!liveries[livery])
      fail(`a ship's livery is one of ${Object.keys(liveries).join(', ')}; not "${livery}"`);
    v = { ...v, hull, guns: gunsOf[hull] ?? 0, ...liveries[livery] };
  }
  if (!hulls[v.hull]) fail(`a ship's hull is one of ${Object.keys(hulls).join(', ')}; not "${v.hull}"`);
  if (v.rig && !rigs[v.rig]) fail(`a ship's rig is one of ${Object.keys(rigs).join(', ')}; not "${v.rig}"`);
  if (!(v.direction in headings)) fail("a ship's direction is 1 (up right) clockwise to 8 (up)");
  return v;
}
const placed = (v, w, h, body) => {
  const size = (Math.min(w, h) / 176) * v.scale * 1.12 * Math.pow(58 / hulls[v.hull].l, v.even ? 0.7 : 0.45);
  return `<g transform="translate(${w / 2} ${h * 0.66}) scale(${f(size)})">${body}</g>`;
};

// The water round a hull: her shadow and the sea's darker green under the planks, and foam where they meet. Under way
// she throws a wave from her bow and leaves a trail.
function lapping(look, { underway, foam }) {
  const e = keel(look);
  const { form, at } = e;
  const edge = (t, out, s) => waterline(e, t, s, out);
  const line = (out) =>
    smooth([...steps.map((t) => edge(t, out, 1)), ...[...steps].reverse().map((t) => edge(t, out, -1))]);
  const ring = (out, width, alpha, dashes = '') =>
    `<path d="${line(out)}" fill="none" stroke="${foam}" stroke-width="${width}" ` +
    `stroke-opacity="${alpha}" stroke-linecap="round"${dashes && ` stroke-dasharray="${dashes}"`}/>`;
  // A bank of foam along both sides, highest where the bow throws it up.
  const bank = (more, alpha) => {
    const out = (t) => 3 + more + 8 * Math.exp(-(((t - 0.5) / 0.36) ** 2)) + 1.3 * Math.sin(t * 11);
    const side = (s) => steps.map((t) => edge(t, out(t), s));
    return `<path d="${smooth([...side(1), ...side(-1).reverse()])}" fill="${foam}" fill-opacity="${alpha}"/>`;
  };
  // A streak on the water that is thin at both ends: `line` tells where k, 0 to 1, lies, forward and to starboard.
  const streak = (line, width, alpha) => {
    const ks = Array.from({ length: 13 }, (_, i) => i / 12);
    const rim = (s) =>
      ks.map((k) => {
        const [x, y] = line(k);
        return at(x, y + s * width * Math.sin(Math.PI * Math.pow(k, 0.7)) * (1 + 0.25 * Math.sin(k * 19)), 0);
      });
    return `<path d="${smooth([...rim(1), ...rim(-1).reverse()])}" fill="${foam}" fill-opacity="${alpha}"/>`;
  };
  const arm = (s, ahead, reach, spread, width, alpha) =>
    streak(
      (k) => [form.l * (ahead - reach * k), s * (form.b * 0.9 + spread * Math.pow(k, 0.85))],
      width,
      alpha,
    );
  const trail = () =>
    streak((k) => [form.l * (-0.8 - 0.72 * k), 0], form.b * 0.9, 0.3) +
    [-0.62, 0.05, 0.58]
      .map((y, i) =>
        streak(
          (k) => [
            form.l * (-0.9 - (0.5 + 0.08 * i) * k),
            form.b * (y * (1 + 0.7 * k) + 0.12 * Math.sin(k * 9 + i * 2)),
          ],
          1.6,
          0.75,
        ),
      )
      .join('') +
    [1, -1]
      .map((s) => arm(s, 0.86, 1.9, form.b * 1.5, 2.6, 0.72) + arm(s, 0.3, 1.5, form.b * 0.75, 1.7, 0.5))
      .join('');
  const shadow = `<path d="${line(11)}" transform="translate(6 6)" fill="#0c4258" fill-opacity=".36"/>`;
  return underway
    ? `${trail()}${shadow}${bank(5, 0.4)}${bank(0, 0.95)}`
    : `${shadow}${ring(15, 1.8, 0.55, '16 9 5 13')}` +
        `<path d="${line(6)}" fill="#1d6f86"/>${ring(7, 3.6, 0.95)}`;
}

// The sun stands at the upper left: what is turned to it has a warm edge, what is turned away lies in violet shade.
function sunlit(id, q, svg) {
  const side = (by, soft, colour, alpha, name) =>
    `<feOffset in="SourceAlpha" dx="${f(by * q)}" dy="${f(by * q)}"/>` +
    `<feComposite in="SourceAlpha" operator="out" result="${name}"/>` +
    (soft ? `<feGaussianBlur in="${name}" stdDeviation="${f(soft * q)}" result="${name}"/>` : '') +
    `<feFlood flood-color="${colour}" flood-opacity="${alpha}"/>` +
    `<feComposite in2="${name}" operator="in"/>` +
    `<feComposite in2="SourceAlpha" operator="in" result="${name}"/>`;
  return (
    `<filter id="${id}" color-interpolation-filters="sRGB">` +
    `${side(-13, 5, '#2a2468', 0.45, 'shade')}${side(1.5, 0, '#ffe2a0', 0.55, 'warm')}` +
    '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/>' +
    '<feMergeNode in="warm"/></feMerge></filter>' +
    `<g filter="url(#${id})">${svg}</g>`
  );
}

export const drawings = {
  ship: {
    defaults: { ...look.defaults, sunlit: false },
    make: (v, w, h, { fail, element, id }) => {
      const ship = { ...dressed(v, fail), element };
      const drawn = placed(ship, w, h, model(ship));
      return v.sunlit ? sunlit(id(), Math.min(w, h) / 176, drawn) : drawn;
    },
  },
  // What a ship with the same words lies in.
  lapping: {
    defaults: { ...look.defaults, underway: false, foam: '#f2fffb' },
    make: (v, w, h, { fail }) => {
      const ship = dressed(v, fail);
      return placed(ship, w, h, lapping(ship, v));
    },
  },
  // Both: a large picture of a ship under way. `foam` is as bright as the hour.
  sailing: {
    defaults: {
      look: 'sloop_green',
      direction: 2,
      scale: 1,
      even: false,
      foam: '#f2fffb',
      line: 2.6,
      underway: true,
    },
    make: ({ foam, line, underway, ...ship }, w, h, { element }) =>
      element({ draw: 'lapping', ...ship, foam, underway }, w, h) +
      element({ draw: 'ship', ...ship, sticker: line, fit: 1 }, w, h),
  },
};
