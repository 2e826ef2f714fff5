// Ships, seen from above at a slant. One small model in three dimensions gives all eight directions,
// so masts stand upright and sails swell the right way wherever the ship heads.
import { ink, mix, smooth } from './kit.mjs';

const tilt = 0.74; // how much of the ground's depth one sees
const rise = 0.72; // and of a thing's height

export const shade = (c, by) => (by >= 0 ? mix(c, '#ffffff', by) : mix(c, '#1a0f0a', -by));
const f = (n) => +n.toFixed(2);
const path = (points, close = true) =>
  `M${points.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}${close ? 'Z' : ''}`;

// Where the bow points, for the game's numbers 1 (up right) clockwise to 8 (up).
const headings = { 1: 45, 2: 0, 3: -45, 4: -90, 5: -135, 6: 180, 7: 135, 8: 90 };

export const hulls = {
  //       half length, half beam, height, stern castle, bow castle
  boat: { l: 30, b: 11, h: 8, stern: 0, bow: 0 },
  sloop: { l: 38, b: 13, h: 10, stern: 5, bow: 0 },
  caravel: { l: 46, b: 15.5, h: 12, stern: 9, bow: 3 },
  trader: { l: 47, b: 19, h: 14, stern: 8, bow: 5 },
  galleon: { l: 56, b: 19, h: 14, stern: 13, bow: 5 },
  frigate: { l: 62, b: 17, h: 14, stern: 6, bow: 2 },
  liner: { l: 66, b: 21, h: 18, stern: 11, bow: 4 },
  longship: { l: 54, b: 12, h: 8, stern: 0, bow: 0, ends: 20 },
  junk: { l: 52, b: 19, h: 13, stern: 13, bow: 7, blunt: true },
};

// Masts: [place along the ship -1..1, height, width of the yards, number of sails on it, kind]
const rigs = {
  boat: [[0.05, 52, 21, 1, 'lateen']],
  sloop: [[0.12, 62, 21, 1, 'gaff']],
  caravel: [[0.38, 62, 22, 1, 'square'], [-0.2, 72, 24, 2, 'square'], [-0.74, 46, 13, 1, 'lateen']],
  trader: [[0.4, 60, 22, 1, 'square'], [-0.2, 68, 25, 2, 'square']],
  galleon: [[0.46, 70, 23, 2, 'square'], [-0.08, 84, 27, 2, 'square'], [-0.66, 58, 14, 1, 'lateen']],
  frigate: [[0.5, 76, 22, 2, 'square'], [-0.04, 90, 26, 3, 'square'], [-0.6, 70, 18, 2, 'square']],
  liner: [[0.52, 84, 25, 2, 'square'], [-0.02, 98, 30, 3, 'square'], [-0.58, 78, 22, 2, 'square']],
  longship: [[0.0, 60, 27, 1, 'square']],
  junk: [[0.5, 54, 17, 1, 'junk'], [-0.05, 74, 24, 1, 'junk'], [-0.68, 48, 14, 1, 'junk']],
  dhow: [[0.25, 62, 18, 1, 'lateen'], [-0.4, 50, 15, 1, 'lateen']],
};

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
    glow: '',
    look: '',
    named: '',
    even: false,
    crewed: false,
  },
};

// The dress of a ship. A look is written hull_livery, as in the ship tables: galleon_green. A livery that
// is not listed gets colours of its own, always the same for the same word.
export const liveries = {
  white: { sail: '#fffaf0', wood: '#a9713f' },
  green: { sail: '#fbf3da', stripe: '#7fae5a', flag: '#5f8f46' },
  blue: { sail: '#fbf3da', stripe: '#5f9fc4', flag: '#3f7fb0' },
  red: { sail: '#fbeeda', stripe: '#cf5a45', flag: '#b8402f' },
  tan: { sail: '#f0dcae', wood: '#a9793f' },
  amber: { sail: '#f6c766', wood: '#8a5a33', flag: '#dfa63a' },
  moss: { sail: '#c9d2a0', wood: '#6f6a45', flag: '#5f8f46' },
  coral: { sail: '#ffd9cc', wood: '#c07a6a', trim: '#fff0e6', emblem: '#4f9f9a' },
  copper: { sail: '#f2d2a8', wood: '#b0663a', trim: '#ffcf8a' },
  gold: { sail: '#fff1c2', wood: '#8a5226', trim: '#ffcf4d', emblem: '#dfa63a', flag: '#ffb52e' },
  iron: { sail: '#d9dcdf', wood: '#5f6670', trim: '#aab6be', deck: '#a3937f', flag: '#8c3a2f' },
  night: { sail: '#3f4f86', wood: '#4a3a55', trim: '#ffd766', emblem: '#ffe27a', flag: '#ffd766' },
  black: { sail: '#4a4350', wood: '#3f332f', trim: '#8a7a66', flag: '#1d1d1d' },
  patch: {
    sail: '#f4e4c4',
    patches: ['#e0705f', '#5f9fc4', '#ffd24d', '#7fb05a', '#fbeed0', '#a97fc0'],
    flag: '#e2745f',
  },
  stone: { sail: '#fdf6e2', wood: '#a39a88', trim: '#ffe08a', deck: '#cfc4a8' },
  lantern: { sail: '#ffdf9a', wood: '#7a3b2a', trim: '#ffcf4d', emblem: '#e8793a', flag: '#e8793a' },
  storm: { sail: '#7f8ca3', wood: '#4f5668', trim: '#ffe14d', emblem: '#ffe14d', flag: '#ffe14d' },
  sky: { sail: '#bfe3f2', wood: '#8a5a43', trim: '#fff0d0', flag: '#5f9fc4' },
  dawn: { sail: '#ffd0b0', stripe: '#f4a48a', wood: '#8a4f3f', trim: '#ffe08a', flag: '#ff9f5a' },
  lamp: { sail: '#fff6dc', wood: '#6f4a2f', trim: '#ffd24d', emblem: '#ffb52e', flag: '#5f8f46' },
  city: { sail: '#fbe6c2', patches: ['#fbe6c2', '#e8937a', '#fbe6c2', '#6fb0c4'], wood: '#9a5f43' },
  barge: { sail: '#e0cf9f', wood: '#7a5f3f', stripe: '#b99a5f' },
  bell: { sail: '#f0e2bf', wood: '#8a6a35', trim: '#e0b04d', emblem: '#b8862f', flag: '#b8862f' },
  free: { sail: '#fdf3da', emblem: '#3f8fb5', flag: '#3f8fb5' },
  freegoods: { sail: '#f3e6c6', stripe: '#9fc6d4', flag: '#3f8fb5' },
  east: { sail: '#c9563f', wood: '#6b3a2a', trim: '#e8b45a', flag: '#ffd766' },
  eastgoods: { sail: '#e6a35f', wood: '#7a4a33', trim: '#e8c07a', flag: '#c9563f' },
  ice: { sail: '#eef6fa', stripe: '#7fa9c9', wood: '#6f7f8f', shields: '#4f7fa8', flag: '#4f7fa8' },
  icegoods: { sail: '#e6eef2', wood: '#7f8a92', emblem: '#7fa9c9', flag: '#4f7fa8' },
  holy: {
    sail: '#fffdf2',
    wood: '#d8c49a',
    trim: '#ffcf4d',
    deck: '#f0deb4',
    emblem: '#ffc23a',
    flag: '#ffc23a',
  },
  holygoods: { sail: '#fbf3dc', wood: '#c4ab7a', trim: '#e6bd5a', flag: '#ffc23a' },
  pirate: { sail: '#5a3f4a', wood: '#5a3d2c', emblem: '#f2e8d2', flag: '#1d1d1d', torn: true },
  fish: {
    sail: '#6fc2b4',
    wood: '#3f7a7f',
    trim: '#f08f7a',
    deck: '#7fb0a0',
    emblem: '#f08f7a',
    flag: '#f08f7a',
  },
  ghost: { sail: '#c9ead8', wood: '#5f7a72', trim: '#a9d8c4', deck: '#8aa89a', flag: '#8fd0b8', torn: true },
};
const dress = (name) => {
  let n = 0;
  for (const c of name) n = (n * 31 + c.charCodeAt(0)) % 9973;
  const pick = (list, k) => list[Math.floor(n / k) % list.length];
  return {
    sail: pick(['#fdf3da', '#fbe6c2', '#f2e8d2', '#e6eef2'], 1),
    stripe: pick(['', '#cf5a45', '#5f9fc4', '', '#7fae5a', '#dfa63a'], 4),
    wood: pick(['#8d5a33', '#6b3a2a', '#7a4a33', '#a9713f'], 24),
    flag: pick(['#c43b2f', '#3f7fb0', '#5f8f46', '#dfa63a'], 96),
  };
};
const gunsOf = { frigate: 8, galleon: 5, liner: 9, caravel: 3 };

const light = [-0.5, 0.45, 0.74]; // from the upper left of the screen: right, away, up
const foot = 0.66; // a hull's width at the water against that at its rail
const steps = Array.from({ length: 15 }, (_, i) => -1 + i / 7); // along the ship, from stern to bow

// What the parts of one ship are drawn with, beside the words of its look. Places are counted forward, to
// starboard and up, or along the ship by t from -1 (stern) to 1 (bow).
function keel(look) {
  const form = hulls[look.hull];
  const angle = (headings[look.direction] * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  // The side that faces the viewer: its outward normal points down the screen.
  const visible = (side) => (-side * cos < 0.02 ? 1 : 0);
  return {
    ...look,
    form,
    cos,
    sin,
    at: (x, y, z) => [x * cos + y * sin, -(x * sin - y * cos) * tilt - z * rise],
    // How much light falls on a face with this normal.
    lit: (nx, ny, nz) => {
      const wx = nx * cos + ny * sin;
      const wy = nx * sin - ny * cos;
      const len = Math.hypot(nx, ny, nz) || 1;
      return (wx * light[0] + wy * light[1] + nz * light[2]) / len;
    },
    beam: (t) =>
      form.b *
      (t > 0
        ? Math.pow(1 - Math.pow(t, form.blunt ? 4 : 2.3), 0.85) + (form.blunt ? 0.12 : 0)
        : 1 - (form.ends ? Math.pow(-t, 2.3) : 0.3 * Math.pow(-t, 2.2))),
    rail: (t) => form.h * (1 + 0.28 * t * t) + (form.ends ? form.ends * Math.pow(Math.abs(t), 5) : 0),
    sides: [1, -1].sort((a, b) => visible(a) - visible(b)), // the far one first
  };
}

// Faces { p, colour } with one common ink line round them.
const solid = (faces, width = 2.6) =>
  `<g stroke="${ink}" stroke-width="${width * 2}" stroke-linejoin="round" fill="${ink}">` +
  `${faces.map((q) => `<path d="${path(q.p)}"/>`).join('')}</g>` +
  faces
    .map(
      (q) =>
        `<path d="${path(q.p)}" fill="${q.colour}" stroke="${q.colour}" stroke-width=".7" ` +
        'stroke-linejoin="round"/>',
    )
    .join('');
const spar = (wood, [x0, y0], [x1, y1], outside, inside, light = 0.15) =>
  [[ink, outside], [shade(wood, light), inside]]
    .map(
      ([colour, width]) =>
        `<path d="M${f(x0)} ${f(y0)}L${f(x1)} ${f(y1)}" stroke="${colour}" stroke-width="${width}" ` +
        'stroke-linecap="round"/>',
    )
    .join('');

// A piece of the ship's side from t0 to t1, between two heights at each end.
function wall({ form, at, lit, beam }, t0, t1, side, z0, z1, colour) {
  const p = [[t0, z0[0], z0[2] ?? 1], [t1, z0[1], z0[3] ?? 1], [t1, z1[1], 1], [t0, z1[0], 1]].map(
    ([t, z, k]) => at(t * form.l * (k < 1 ? 0.93 : 1), side * beam(t) * k, z),
  );
  const dx = (t1 - t0) * form.l;
  const dy = (beam(t1) - beam(t0)) * side;
  const lum = lit(-dy * side, side * dx, 0.25 * dx);
  return { p, colour: shade(colour, lum > 0 ? lum * 0.26 : lum * 0.34) };
}

function body(e) {
  const { form, wood, sin, at, lit, beam, rail, sides } = e;
  const faces = sides.flatMap((side) =>
    steps
      .slice(1)
      .map((t, i) => wall(e, steps[i], t, side, [0, 0, foot, foot], [rail(steps[i]), rail(t)], wood)),
  );
  const end = (t) => ({
    p: [
      at(t * form.l * 0.93, -beam(t) * foot, 0),
      at(t * form.l * 0.93, beam(t) * foot, 0),
      at(t * form.l, beam(t), rail(t)),
      at(t * form.l, -beam(t), rail(t)),
    ],
    colour: shade(wood, lit(t, 0, 0) * 0.3),
  });
  if (!form.ends && sin > -0.05) faces.push(end(-1));
  if (form.blunt && sin < 0.05) faces.push(end(1));
  const edge = [
    ...steps.map((t) => at(t * form.l, beam(t), rail(t))),
    ...[...steps].reverse().map((t) => at(t * form.l, -beam(t), rail(t))),
  ];
  return solid([...faces, { p: edge, colour: wood }]);
}

// Wale, gun ports and shields on the side that one sees.
function broadside({ form, hull, trim, guns, shields, crewed, cos, at, beam, rail, sides }) {
  if (Math.abs(cos) <= 0.05) return '';
  const side = sides[1];
  const wale = (k) =>
    path(
      steps.map((t) =>
        at(t * form.l * (0.93 + 0.07 * k), side * beam(t) * (foot + (1 - foot) * k), rail(t) * k),
      ),
      false,
    );
  const ports = Array.from({ length: guns }, (_, i) => {
    const t = -0.62 + (1.16 * i) / Math.max(1, guns - 1);
    const [x, y] = at(t * form.l, side * beam(t) * (foot + (1 - foot) * 0.55), rail(t) * 0.55);
    return (
      `<rect x="${f(x - 2)}" y="${f(y - 2)}" width="4" height="3.8" fill="#20120a" ` +
      `stroke="${shade(trim, -0.1)}" stroke-width=".9"/>`
    );
  });
  const row = Array.from({ length: shields && hull === 'longship' ? 7 : 0 }, (_, i) => {
    const t = -0.6 + 0.2 * i;
    const [x, y] = at(t * form.l, side * beam(t) * 1.03, rail(t) * 0.8);
    return (
      `<circle cx="${f(x)}" cy="${f(y)}" r="4" fill="${i % 2 ? shields : '#f0e2bf'}" ` +
      `stroke="${ink}" stroke-width="1.4"/>` +
      `<circle cx="${f(x)}" cy="${f(y)}" r="1.1" fill="${ink}"/>`
    );
  });
  return (
    `<path d="${wale(0.8)}" fill="none" stroke="${trim}" stroke-width="2.1"/>` +
    `<path d="${wale(0.42)}" fill="none" stroke="${ink}" stroke-opacity=".35" stroke-width="1.2"/>` +
    (crewed
      ? `<path d="${wale(0.2)}${wale(0.62)}" fill="none" stroke="${ink}" stroke-opacity=".3" stroke-width=".7"/>`
      : '') +
    ports.join('') +
    row.join('')
  );
}

// A little below its rail.
function planking({ form, wood, deck, at, beam, rail }) {
  const inside = steps.slice(0, -1);
  const edge = [
    ...inside.map((t) => at(t * form.l * 0.94, beam(t) * 0.94 * 0.9, rail(t) - 1.5)),
    ...inside.reverse().map((t) => at(t * form.l * 0.94, -beam(t) * 0.94 * 0.9, rail(t) - 1.5)),
  ];
  const seams = [-0.45, 0, 0.45].map((y) => {
    const seam = steps.slice(1, 13).map((t) => at(t * form.l * 0.92, beam(t) * y, rail(t) - 1.5));
    return (
      `<path d="${path(seam, false)}" fill="none" stroke="${shade(deck, -0.3)}" ` +
      'stroke-width=".9" stroke-opacity=".7"/>'
    );
  });
  return (
    `<path d="${path(edge)}" fill="${deck}" stroke="${shade(wood, -0.35)}" stroke-width="1.6"/>` +
    seams.join('')
  );
}

// --- What stands on the deck: { x, svg }, x along the ship ------------------------------------------

// What only a large picture has room for: seams, a grating, and people who have something to do.
const seam = (points, colour, width = 0.7) =>
  `<path d="${path(points, false)}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity=".75" stroke-linecap="round"/>`;
const sailor = ([x, y], shirt, hat) =>
  `<ellipse cx="${f(x + 1)}" cy="${f(y)}" rx="3.4" ry="1.3" fill="#2a1a10" fill-opacity=".35"/>` +
  `<path d="M${f(x - 2.5)} ${f(y)}v-5.4q2.5 -2.6 5 0v5.4Z" fill="${shirt}" stroke="${ink}" stroke-width=".9" stroke-linejoin="round"/>` +
  `<circle cx="${f(x)}" cy="${f(y - 8.6)}" r="2.7" fill="#efc39a" stroke="${ink}" stroke-width=".9"/>` +
  `<path d="M${f(x - 3.1)} ${f(y - 9.2)}q3.1 -5 6.2 0Z" fill="${hat}" stroke="${ink}" stroke-width=".8" stroke-linejoin="round"/>`;
function aloft({ form, deck, trim, at, beam, rail, sides }, ts, up) {
  const dark = shade(deck, -0.32);
  const edge = ts.map((t) => at(t * form.l, sides[1] * beam(t) * 0.96, rail(t) + up + 4.6));
  const feet = ts.map((t) => at(t * form.l, sides[1] * beam(t) * 0.96, rail(t) + up));
  const middle = (ts[0] + ts.at(-1)) / 2;
  return (
    [-0.6, -0.2, 0.2, 0.6]
      .map((y) =>
        seam(
          ts.map((t) => at(t * form.l, beam(t) * y, rail(t) + up)),
          dark,
        ),
      )
      .join('') +
    (middle < 0 ? sailor(at(middle * form.l, -3 * sides[1], rail(middle) + up), '#3f6f9c', '#3b3048') : '') +
    feet.map((p, i) => seam([p, edge[i]], ink, 1.5)).join('') +
    seam(edge, ink, 2.6) +
    seam(edge, trim, 1.3)
  );
}
function onDeck({ form, at, beam, rail, sides }) {
  const near = sides[1];
  const spot = (t, y) => at(t * form.l, near * beam(t) * y, rail(t) - 1.5);
  const hatch = [spot(0.06, -0.3), spot(0.24, -0.3), spot(0.24, 0.34), spot(0.06, 0.34)];
  return (
    `<path d="${path(hatch)}" fill="#4a2f1b" stroke="${ink}" stroke-width="1.2"/>` +
    [0.1, 0.15, 0.2].map((t) => seam([spot(t, -0.3), spot(t, 0.34)], '#c99a63', 1)).join('') +
    sailor(spot(-0.34, 0.5), '#c8604a', '#fbf0d6') +
    sailor(spot(0.38, 0.42), '#e6d2a4', '#c8604a')
  );
}

// A raised deck from t0 to t1, with windows at the end that one sees.
function castle(e, t0, t1, up) {
  const { form, wood, deck, trim, sin, at, lit, beam, rail, sides } = e;
  const ts = Array.from({ length: 5 }, (_, i) => t0 + ((t1 - t0) * i) / 4);
  const faces = sides.flatMap((side) =>
    ts
      .slice(1)
      .map((t, i) =>
        wall(
          e,
          ts[i],
          t,
          side,
          [rail(ts[i]) - 1, rail(t) - 1],
          [rail(ts[i]) + up, rail(t) + up],
          shade(wood, 0.1),
        ),
      ),
  );
  const [t, ahead] = sin > 0 ? [t0, -1] : [t1, 1];
  const isSeen = Math.abs(sin) > 0.05;
  if (isSeen) {
    faces.push({
      p: [
        at(t * form.l, -beam(t), rail(t) - 1),
        at(t * form.l, beam(t), rail(t) - 1),
        at(t * form.l, beam(t), rail(t) + up),
        at(t * form.l, -beam(t), rail(t) + up),
      ],
      colour: shade(wood, 0.08 + lit(ahead, 0, 0) * 0.28),
    });
  }
  const top = [
    ...ts.map((q) => at(q * form.l, beam(q) * 0.98, rail(q) + up)),
    ...[...ts].reverse().map((q) => at(q * form.l, -beam(q) * 0.98, rail(q) + up)),
  ];
  const windows = (isSeen && up > 6 ? [-0.55, 0, 0.55] : []).map((side) => {
    const [x, y] = at(t * form.l, beam(t) * side, rail(t) + up * 0.45);
    return (
      `<rect x="${f(x - 1.7)}" y="${f(y - 2)}" width="3.4" height="4" rx=".8" fill="#ffe08a" ` +
      `stroke="${ink}" stroke-width="1"/>`
    );
  });
  return {
    x: ((t0 + t1) / 2) * form.l,
    svg:
      solid([...faces, { p: top, colour: deck }], 1.5) +
      `<path d="${path(top)}" fill="${shade(deck, 0.12)}" stroke="${trim}" stroke-width="1.7" ` +
      'stroke-linejoin="round"/>' +
      windows.join('') +
      (e.crewed ? aloft(e, ts, up) : ''),
  };
}

// The curled end of a longship.
function curl({ form, trim, at, rail }, end) {
  const [x0, y0] = at(end * form.l, 0, rail(1) - 3);
  const [x1, y1] = at(end * (form.l + 5), 0, rail(1) + 9);
  const [x2, y2] = at(end * (form.l - 3), 0, rail(1) + 13);
  const line = (colour, width) =>
    `<path d="M${f(x0)} ${f(y0)}Q${f(x1)} ${f(y1)} ${f(x2)} ${f(y2)}" fill="none" ` +
    `stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  return { x: end * form.l, svg: line(ink, 7.4) + line(trim, 3.4) };
}

// A sail as a swelling sheet: `place` tells where u across, -1 to 1, and v down, 0 to 1, lie.
function sheet(e, place, nu = 8, mark = '') {
  const { sail, stripe, patches, torn, cos, sin, at, lit } = e;
  const nv = 6;
  const faces = [];
  for (let j = 0; j < nv; j++) {
    for (let i = 0; i < nu; i++) {
      if (torn && ((i * 7 + j * 5) % 11 === 3 || (j === nv - 1 && i % 2))) continue;
      const [u0, u1] = [i, i + 1].map((n) => -1 + (2 * n) / nu);
      const [v0, v1] = [j / nv, (j + 1) / nv];
      const [a, b, c, d] = [place(u0, v0), place(u1, v0), place(u1, v1), place(u0, v1)];
      const p = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
      const q = [d[0] - a[0], d[1] - a[1], d[2] - a[2]];
      let n = [p[1] * q[2] - p[2] * q[1], p[2] * q[0] - p[0] * q[2], p[0] * q[1] - p[1] * q[0]];
      const towards = -(n[0] * sin - n[1] * cos) * 0.7 + n[2] * 0.7;
      if (towards < 0) n = n.map((v) => -v);
      const lum = lit(...n);
      const own = patches
        ? patches[(Math.floor(i / 2) * 2 + Math.floor(j / 2) * 3) % patches.length]
        : stripe && i % 2 === 1
          ? stripe
          : sail;
      faces.push({
        p: [a, b, c, d].map((r) => at(...r)),
        colour:
          lum > 0.35 ? mix(own, '#ffffff', (lum - 0.35) * 0.4) : mix(own, '#7a5230', (0.35 - lum) * 0.3),
        depth: a[0] * sin - a[1] * cos,
      });
    }
  }
  const canvas = solid(
    faces.sort((a, b) => b.depth - a.depth),
    1.5,
  );
  if (!mark || Math.abs(sin) <= 0.3) return canvas;
  const [x, y] = at(...place(0, 0.5));
  return (
    canvas +
    `<circle cx="${f(x)}" cy="${f(y)}" r="5" fill="${mark}" stroke="${ink}" stroke-width="1" ` +
    'stroke-opacity=".5"/>'
  );
}

// Where a yard's parts lie when it is braced about the mast at x.
function braced({ cos, sin }, x) {
  const brace = 0.86 * Math.sign(cos) * (sin > 0.1 ? -0.5 : 1) * Math.pow(Math.abs(cos), 1.5);
  const bc = Math.cos(brace);
  const bs = Math.sin(brace);
  return (fwd, side, up) => [x + fwd * bc - side * bs, fwd * bs + side * bc, up];
}

// Sails by their kinds, on a mast that stands at x on the deck's height `base`.
const sails = {
  square(e, { x, base, tall, wide, count }) {
    const { wood, emblem, at } = e;
    const yard = braced(e, x);
    const room = (tall - 14) / count;
    return Array.from({ length: count }, (_, n) => {
      const low = base + 9 + room * n;
      const high = low + room - 2.2;
      const w = wide * (1 - 0.2 * n);
      const swell = 7 - n * 1.2;
      const place = (u, v) =>
        yard(
          2 + swell * Math.sin(Math.PI * Math.min(1, 0.12 + v * 0.86)) * (1 - 0.45 * u * u),
          u * w * (0.88 + 0.12 * v),
          high - (high - low) * v * (1 - 0.1 * (1 - u * u)),
        );
      const [from, to] = [-0.96, 0.96].map((side) => at(...yard(1.5, w * side, high + 0.6)));
      return sheet(e, place, 8, n ? '' : emblem) + spar(wood, from, to, 3.4, 1.3, 0.1);
    }).join('');
  },
  junk(e, { x, base, tall, wide }) {
    const yard = braced(e, x);
    const place = (u, v) =>
      yard(
        3 + 5 * Math.sin(Math.PI * v),
        (u * 0.95 + 0.12 * (1 - v)) * wide * (0.72 + 0.28 * Math.sin(Math.PI * (0.25 + 0.6 * v))),
        base + tall - 4 - (tall - 14) * v + u * 3,
      );
    const battens = Array.from({ length: 6 }, (_, n) => {
      const ends = [-1.04, 1.04].map((u) => e.at(...place(u, n / 5)));
      return (
        `<path d="${path(ends, false)}" stroke="${shade(e.sail, -0.5)}" ` +
        'stroke-width="1.7" stroke-linecap="round"/>'
      );
    });
    return sheet(e, place, 6) + battens.join('');
  },
  gaff: (e, { x, base, tall, wide }) =>
    alongside(e, x, (along, v) => {
      const top = tall * (0.94 - 0.06 * along) + 6 * along;
      return [x - along * wide * 1.75 * (0.62 + 0.38 * v), base + (8 + (top - 8) * (1 - v))];
    }),
  lateen: (e, { x, base, tall, wide }) =>
    alongside(e, x, (along, v) => {
      const top = tall * (1.0 - 0.74 * (1 - along) - 0.02);
      return [x + wide * 1.05 - along * wide * 2.2, base + (8 + Math.max(0, top - 8) * (1 - v) + 2 * along)];
    }),
};
// A sail that lies along the ship, blown to leeward. The boom swings out when the ship heads up or down the
// screen, where the sail would be a line. `shape` answers where along the ship and how high a place of it lies.
function alongside(e, x, shape) {
  const { cos, sin } = e;
  const swing = (sin * cos < -0.01 ? -1 : 1) * 1.05 * sin ** 4;
  return sheet(e, (u, v) => {
    const along = (u + 1) / 2;
    const [place, up] = shape(along, v);
    const fwd = place - x;
    const side = 5.5 * Math.sin(Math.PI * along) * Math.sin(Math.PI * (0.15 + 0.75 * v));
    return [
      x + fwd * Math.cos(swing) - side * Math.sin(swing),
      fwd * Math.sin(swing) + side * Math.cos(swing),
      up,
    ];
  });
}

function pennant({ flag, cos, sin }, [x, y]) {
  if (!flag) return '';
  const back = [x - 11 * cos, y + 11 * sin * tilt];
  return (
    `<path d="M${f(x)} ${f(y - 1)}` +
    `Q${f((x + back[0]) / 2)} ${f((y + back[1]) / 2 - 3)} ${f(back[0])} ${f(back[1] + 1)}` +
    `L${f((x + back[0]) / 2)} ${f((y + back[1]) / 2 + 5)}L${f(x)} ${f(y + 6)}Z" ` +
    `fill="${flag}" stroke="${ink}" stroke-width="1.6" stroke-linejoin="round"/>`
  );
}

function mast(e, [where, tall, wide, count, kind]) {
  const { form, wood, sin, at, rail } = e;
  const x = where * form.l;
  const base = rail(where) - 1;
  const top = at(x, 0, base + tall);
  const pole = spar(wood, at(x, 0, base), top, 5.6, 2.6);
  const canvas = sails[kind](e, { x, base, tall, wide, count });
  // Heading away one sees the mast before the sail, heading here the sail before the mast.
  return { x: x + 1, svg: (sin > 0.3 ? canvas + pole : pole + canvas) + pennant(e, top) };
}

// With its jib.
function bowsprit({ form, hull, rig, wood, sail, stripe, torn, cos, at, rail }) {
  const [where, tall] = rigs[rig || hull][0];
  const tip = at(form.l * 1.22, 0, rail(1) + 8);
  const [x2, y2] = at(where * form.l + 2, 0, rail(0) + tall * 0.8);
  const [x3, y3] = at(form.l * 0.72, 5, rail(1) + 5);
  const jib =
    `M${tip.map(f).join(' ')}L${f(x2)} ${f(y2)}` +
    `Q${f((x2 + x3) / 2 + 3 * cos)} ${f((y2 + y3) / 2)} ${f(x3)} ${f(y3)}Z`;
  return {
    x: form.l * 0.95,
    svg:
      spar(wood, at(form.l * 0.86, 0, rail(1)), tip, 5.2, 2.2) +
      (torn || Math.abs(cos) < 0.1
        ? ''
        : `<path d="${jib}" fill="${shade(stripe || sail, -0.05)}" stroke="${ink}" ` +
          'stroke-width="1.9" stroke-linejoin="round"/>'),
  };
}

function sternLight({ form, at, rail }) {
  const [x, y] = at(-form.l * 0.98, 0, rail(-1) + form.stern + 5);
  return {
    x: -form.l,
    svg: `<circle cx="${f(x)}" cy="${f(y)}" r="3.1" fill="#ffd766" stroke="${ink}" stroke-width="1.5"/>`,
  };
}

function model(look) {
  const e = keel(look);
  const { form, hull, rig, lantern, sin } = e;
  const pieces = [
    form.stern && castle(e, -1, -0.52, form.stern),
    form.bow && castle(e, 0.58, 0.9, form.bow),
    form.ends && curl(e, 1),
    form.ends && curl(e, -1),
    ...rigs[rig || hull].map((one) => mast(e, one)),
    !form.ends && hull !== 'boat' && !form.blunt && bowsprit(e),
    lantern && form.stern > 4 && sternLight(e),
  ]
    .filter(Boolean)
    .sort((a, b) => b.x * sin - a.x * sin || a.x - b.x);
  return (
    body(e) + broadside(e) + planking(e) + (e.crewed ? onDeck(e) : '') + pieces.map(({ svg }) => svg).join('')
  );
}

// The look that a recipe's words ask for, in full.
function dressed(v, fail) {
  if (v.named) {
    // a word of a table: a look, or else some ship that always goes with this word
    const n = [...v.named].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) % 9973, 7);
    const known = Object.keys(hulls).filter((k) => k !== 'boat');
    v = { ...v, look: hulls[v.named.split('_')[0]] ? v.named : `${known[n % known.length]}_${v.named}` };
  }
  if (v.look) {
    const [hull, ...rest] = v.look.split('_');
    const livery = rest.join('_') || 'white';
    v = { ...v, hull, guns: gunsOf[hull] ?? 0, ...(liveries[livery] ?? dress(livery)) };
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
  const { form, at, beam } = keel(look);
  const edge = (t, out, s) => at(form.l * 0.93 * t + out * 0.7 * t, s * (beam(t) * foot + out), 0);
  const line = (out) =>
    smooth([...steps.map((t) => edge(t, out, 1)), ...[...steps].reverse().map((t) => edge(t, out, -1))]);
  const ring = (out, width, alpha, dashes = '') =>
    `<path d="${line(out)}" fill="none" stroke="${foam}" stroke-width="${width}" ` +
    `stroke-opacity="${alpha}" stroke-linecap="round"${dashes && ` stroke-dasharray="${dashes}"`}/>`;
  const ahead = steps.filter((t) => t > -0.2).reverse();
  const crest = (s) =>
    `<path d="${smooth([edge(1, 11, 0), ...ahead.map((t) => edge(t, 5 + 11 * Math.sin(Math.min(1, (1 - t) / 1.2) * Math.PI), s)), ...[...ahead].reverse().map((t) => edge(t, 3, s))])}" fill="${foam}" fill-opacity=".9"/>` +
    `<path d="${path(
      [...steps].reverse().map((t) => edge(t, 15 + 11 * (1 - t), s)),
      false,
    )}" fill="none" stroke="${foam}" ` +
    'stroke-width="2.2" stroke-opacity=".6" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="30 8 12 10"/>';
  const astern = [-1, -1.16, -1.32, -1.46];
  const wide = (t, s) => at(form.l * t, s * form.b * (0.5 + (-1 - t) * 0.8), 0);
  const trail =
    `<path d="${path([...astern.map((t) => wide(t, 1)), ...[...astern].reverse().map((t) => wide(t, -1))])}" fill="${foam}" fill-opacity=".24"/>` +
    astern
      .slice(1)
      .map((t, i) => {
        const [a, b, c] = [wide(t, -0.8), at(form.l * (t + 0.1), 0, 0), wide(t, 0.8)].map((p) =>
          p.map(f).join(' '),
        );
        return `<path d="M${a}Q${b} ${c}" fill="none" stroke="${foam}" stroke-width="${3 - i * 0.7}" stroke-opacity="${0.8 - i * 0.2}" stroke-linecap="round"/>`;
      })
      .join('');
  return (
    (underway ? trail : '') +
    `<path d="${line(11)}" transform="translate(6 6)" fill="#0c4258" fill-opacity=".36"/>` +
    (underway ? '' : ring(15, 1.8, 0.55, '16 9 5 13')) +
    `<path d="${line(6)}" fill="#1d6f86"/>${ring(7, 3.6, 0.95)}` +
    (underway ? crest(1) + crest(-1) : '')
  );
}

export const drawings = {
  ship: {
    ...look,
    make: (v, w, h, { fail }) => {
      const ship = dressed(v, fail);
      const shine = ship.glow ? `<ellipse rx="70" ry="46" fill="${ship.glow}" opacity=".25"/>` : '';
      return placed(ship, w, h, shine + model(ship));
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
      element({ draw: 'ship', ...ship, crewed: w > 300, sticker: line, fit: 1 }, w, h),
  },
};
