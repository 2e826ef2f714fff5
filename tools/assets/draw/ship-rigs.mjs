// Masts of the ships that are seen from above, what holds them, and their sails, full of a wind from astern.
import { ink, mix } from './kit.mjs';
import { f, path, shade, spar, stroke } from './ship-hulls.mjs';

// Masts: [place along the ship -1..1, height, width of the yards, number of sails on it, kind]
export const rigs = {
  boat: [[0.05, 54, 22, 1, 'lateen']],
  sloop: [[0.14, 64, 22, 1, 'gaff']],
  caravel: [[0.4, 62, 21, 1, 'square'], [-0.16, 74, 24, 2, 'square'], [-0.72, 46, 15, 1, 'lateen']],
  trader: [[0.44, 60, 23, 1, 'square'], [-0.2, 70, 27, 2, 'square']],
  galleon: [[0.48, 72, 23, 2, 'square'], [-0.08, 86, 27, 2, 'square'], [-0.68, 52, 16, 1, 'lateen']],
  frigate: [[0.5, 78, 21, 2, 'square'], [-0.04, 92, 25, 3, 'square'], [-0.58, 70, 18, 2, 'square']],
  liner: [[0.52, 84, 25, 2, 'square'], [-0.02, 98, 30, 3, 'square'], [-0.58, 78, 22, 2, 'square']],
  longship: [[0.0, 62, 28, 1, 'square']],
  junk: [[0.5, 54, 17, 1, 'junk'], [-0.04, 76, 24, 1, 'junk'], [-0.7, 48, 14, 1, 'junk']],
};

// Holes that shots and weather leave: which cells of a sail are gone.
const holes = [
  [2, 1], [3, 1], [2, 2], [3, 2], [3, 3], [8, 3], [9, 3], [9, 4], [8, 4], [10, 4], [1, 5], [2, 5], [7, 1],
];

const sunny = [-0.62, -0.42, 0.66]; // sails turn a bright side to the viewer: their light comes over his shoulder
// Two broad stripes, with room for a sign between them.
const isStriped = (k) => Math.abs(Math.abs(k - 0.5) - 0.333) < 0.084;

// A sail as a swelling sheet: `place` tells where u across, -1 to 1, and v down, 0 to 1, lie. `reefs` are
// rows of short ends; `sign` tells whether the ship's is painted on it.
function sheet(e, place, { reefs = [], sign = false } = {}) {
  const { sail, stripe, patches, torn, cos, sin, at, lit } = e;
  const [nu, nv] = [12, 7];
  const ragged = torn ? (u) => 1 - 0.13 * (Math.round((u + 1) * 6) % 3) : () => 1;
  const point = (u, v) => place(u, v * ragged(u));
  const on = (u, v) => at(...point(u, v));
  const faces = [];
  for (let j = 0; j < nv; j++) {
    for (let i = 0; i < nu; i++) {
      if (torn && holes.some(([x, y]) => x === Math.floor((i * 12) / nu) && y === Math.floor((j * 7) / nv)))
        continue;
      const [u0, u1] = [i, i + 1].map((n) => -1 + (2 * n) / nu);
      const [v0, v1] = [j / nv, (j + 1) / nv];
      const [a, b, c, d] = [point(u0, v0), point(u1, v0), point(u1, v1), point(u0, v1)];
      const p = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
      const q = [d[0] - a[0], d[1] - a[1], d[2] - a[2]];
      let n = [p[1] * q[2] - p[2] * q[1], p[2] * q[0] - p[0] * q[2], p[0] * q[1] - p[1] * q[0]];
      const towards = -(n[0] * sin - n[1] * cos) * 0.7 + n[2] * 0.7;
      if (towards < 0) n = n.map((w) => -w);
      const lum = lit(n, sunny) - 0.6;
      const own = patches
        ? patches[(Math.floor((i * 5) / nu) * 2 + Math.floor((j * 3) / nv) * 3) % patches.length]
        : stripe && isStriped((i + 0.5) / nu)
          ? stripe
          : sail;
      faces.push({
        p: [a, b, c, d].map((r) => at(...r)),
        colour:
          lum > 0
            ? mix(own, '#fffef6', Math.min(0.4, lum * 1.1))
            : mix(own, '#7a4a3c', Math.min(0.5, -lum * 0.62)),
        depth: a[0] * sin - a[1] * cos,
      });
    }
  }
  faces.sort((a, b) => b.depth - a.depth);
  const across = (v) => Array.from({ length: 9 }, (_, i) => on(-1 + i / 4, v));
  const down = (u) => Array.from({ length: 6 }, (_, i) => on(u, i / 5));
  const dark = mix(sail, '#4a2a2a', 0.62);
  const seams = torn ? [] : [-0.667, -0.333, 0, 0.333, 0.667];
  return (
    `<path d="${faces.map(({ p }) => path(p)).join('')}" fill="${ink}" stroke="${ink}" stroke-width="2.5" ` +
    'stroke-linejoin="round"/>' +
    faces
      .map(({ p, colour }) => `<path d="${path(p)}" fill="${colour}" stroke="${colour}" stroke-width=".7"/>`)
      .join('') +
    seams.map((u) => stroke(down(u), dark, 0.6, 0.3)).join('') +
    (torn ? [] : reefs)
      .map(
        (v) =>
          stroke(across(v), dark, 0.6, 0.35) +
          [-0.8, -0.4, 0, 0.4, 0.8].map((u) => stroke([on(u, v), on(u, v + 0.09)], dark, 0.8, 0.45)).join(''),
      )
      .join('') +
    (sign ? painted(e, on) : '')
  );
}

// The ship's sign on its largest sail, as the cloth lies. From behind it shines through.
function painted({ sign, emblem, stripe, flag, sail, sin, element }, on) {
  if (!sign) return '';
  const side = 32;
  const [o, right, left, top, foot] = [on(0, 0.52), on(0.5, 0.52), on(-0.5, 0.52), on(0, 0.14), on(0, 0.9)];
  const flip = right[0] < left[0] ? -1 : 1;
  const m = [
    ((right[0] - left[0]) * flip) / side,
    ((right[1] - left[1]) * flip) / side,
    (foot[0] - top[0]) / side,
    (foot[1] - top[1]) / side,
  ];
  if (Math.abs(m[0] * m[3] - m[1] * m[2]) < 0.06) return '';
  const colour = emblem || mix(stripe || flag, '#2a1a10', 0.25);
  return (
    `<g transform="matrix(${m.map(f).join(' ')} ${f(o[0])} ${f(o[1])})" ` +
    `opacity="${sin > 0.3 ? 0.6 : 0.95}">` +
    `<g transform="translate(${-side / 2} ${-side / 2})">` +
    `${element({ glyph: sign, colour }, side, side)}</g></g>`
  );
}

// Where a yard's parts lie when it is braced about the mast at x. Abeam it is drawn shorter than it is, or else the
// near end of each sail would lie across the next one.
function braced({ cos, sin }, x) {
  const brace = 0.74 * Math.sign(cos) * (sin > 0.1 ? -0.6 : 1) * Math.pow(Math.abs(cos), 1.5);
  const bc = Math.cos(brace) * (1 - 0.42 * cos ** 4);
  const bs = Math.sin(brace);
  return (fwd, side, up) => [x + fwd * Math.cos(brace) - side * bs, fwd * bs + side * bc, up];
}

// Sails by their kinds, on a mast that stands at x on the deck's height `base`.
const sails = {
  square(e, { x, base, tall, wide, count, main }) {
    const { wood, at } = e;
    const yard = braced(e, x);
    const room = (tall - 13) / (count === 1 ? 1 : count - 0.2 * (count - 1));
    let foot = base + 8;
    return Array.from({ length: count }, (_, n) => {
      const low = foot;
      const high = low + room * (n ? 0.8 : 1) - 2;
      foot = high + 2;
      const w = wide * (1 - 0.2 * n);
      const deep = Math.min(12, (high - low) * 0.42);
      const place = (u, v) =>
        yard(
          2 + deep * Math.pow(Math.sin(Math.PI * Math.min(1, 0.06 + v * 0.84)), 0.8) * (1 - 0.62 * u * u),
          u * w * (0.86 + 0.14 * v) * (1 - 0.06 * Math.sin(Math.PI * v)),
          high - (high - low) * v * (1 - 0.17 * (1 - u * u)),
        );
      const [from, to] = [-0.98, 0.98].map((side) => at(...yard(1.5, w * side, high + 0.8)));
      const middle = at(...yard(1.5, 0, high + 0.8));
      return (
        sheet(e, place, { reefs: high - low > 19 ? [0.2] : [], sign: main && !n }) +
        spar(wood, middle, from, 2.6, 1.5) +
        spar(wood, middle, to, 2.6, 1.5)
      );
    }).join('');
  },
  // Stiff with battens, like a fan.
  junk(e, { x, base, tall, wide, main }) {
    const yard = braced(e, x);
    const place = (u, v) =>
      yard(
        3 + 6 * Math.sin(Math.PI * v) * (1 - 0.5 * u * u),
        (u * 0.95 + 0.16 * (1 - v)) * wide * (0.66 + 0.36 * Math.sin(Math.PI * (0.22 + 0.6 * v))),
        base + tall - 5 - (tall - 15) * v + u * (5 - 6 * v),
      );
    const battens = Array.from({ length: 6 }, (_, n) => {
      const line = [-1.05, -0.5, 0, 0.5, 1.05].map((u) => e.at(...place(u, n / 5)));
      return stroke(line, ink, 2.3, 0.85) + stroke(line, mix(e.trim, e.sail, 0.2), 1);
    });
    return (
      sheet(e, place, { sign: false }) +
      battens.join('') +
      (main ? painted(e, (u, v) => e.at(...place(u, v))) : '')
    );
  },
  gaff(e, { x, base, tall, wide, main }) {
    const corner = [[0, 0], [1, 0], [0, 1], [1, 1]];
    const shape = (along, v) => {
      const top = tall * 0.8 + 11 * along;
      const foot = 8 + 2 * along;
      const reach = wide * (1.35 + 0.5 * v);
      return [x - 1 - along * reach, base + foot + (top - foot) * (1 - v)];
    };
    const canvas = alongside(e, x, shape, { reefs: [0.72], sign: main });
    const [throat, peak, tack, clew] = corner.map(([u, v]) => canvas.on(u, v));
    return canvas.svg + spar(e.wood, throat, peak, 2.6, 1.5) + spar(e.wood, tack, clew, 2.8, 1.7);
  },
  lateen(e, { x, base, tall, wide, main }) {
    const shape = (along, v) => {
      const top = 10 + (tall * 1.02 - 10) * Math.pow(Math.max(0, along), 0.9);
      const foot = 9 + 3 * along;
      return [
        x + wide * 1.05 - along * wide * (1.75 + 0.35 * v),
        base + foot + Math.max(0, top - foot) * (1 - v),
      ];
    };
    const canvas = alongside(e, x, shape, { sign: main });
    return (
      canvas.svg +
      spar(e.wood, canvas.on(0.5, 0), canvas.on(-0.03, 0), 2.8, 1.5) +
      spar(e.wood, canvas.on(0.5, 0), canvas.on(1.05, 0), 2.8, 1.3)
    );
  },
};
// A sail that lies along the ship, blown to leeward. The boom swings out when the ship heads up or down the
// screen, where the sail would be a line. `shape` answers where along the ship and how high a place of it lies.
function alongside(e, x, shape, how) {
  const { cos, sin } = e;
  const swing = (sin * cos < -0.01 ? -1 : 1) * 1.05 * sin ** 4;
  const place = (along, v) => {
    const [at, up] = shape(along, v);
    const fwd = at - x;
    const side =
      8 * Math.sin(Math.PI * Math.min(1, Math.max(0, along))) * Math.sin(Math.PI * (0.1 + 0.75 * v));
    return [
      x + fwd * Math.cos(swing) - side * Math.sin(swing),
      fwd * Math.sin(swing) + side * Math.cos(swing),
      up,
    ];
  };
  return { svg: sheet(e, (u, v) => place((u + 1) / 2, v), how), on: (along, v) => e.at(...place(along, v)) };
}

// A flag from its staff's top. Flags blow the way the sails are filled, seen from the side wherever the ship heads.
function streamer({ cos, sin }, [x, y], colour, long, high, split = true) {
  if (!colour) return '';
  const d = cos < -0.05 ? -1 : 1;
  const drop = sin * -0.14 * long;
  const p = (k, v) => {
    const wave = Math.sin(k * 5.2) * high * 0.24 * k;
    return [
      x + d * long * k,
      y + drop * k + wave + v * high * (1 - (split ? 0.45 : 0.08) * k) + high * 0.2 * k,
    ];
  };
  const ks = [0, 0.2, 0.4, 0.6, 0.8, 1];
  const cloth = [
    ...ks.map((k) => p(k, 0)),
    ...(split ? [p(0.72, 0.5)] : []),
    ...[...ks].reverse().map((k) => p(k, 1)),
  ];
  return (
    `<path d="${path(cloth)}" ` +
    `fill="${colour}" stroke="${ink}" stroke-width="2.2" stroke-linejoin="round" paint-order="stroke"/>` +
    `<path d="${path([p(0.22, 0), p(0.5, 0), p(0.5, 1), p(0.22, 1)])}" fill="#fffdf0" fill-opacity=".26"/>`
  );
}

export function mast(e, [where, tall, wide, count, kind], main) {
  const { form, wood, sin, at, beam, rail, floor, torn } = e;
  const x = where * form.l;
  const base = floor(where);
  const top = at(x, 0, base + tall + 3);
  const pole = spar(wood, at(x, 0, base), top, 4, 2.2);
  const held = base + tall * (count > 1 ? 0.62 : 0.9);
  // Shrouds with their ratlines on both sides.
  const shrouds = (tall > 52 ? [1, -1] : [])
    .map((s) => {
      const feet = [-7, -3.5, 0].map((d) => at(x + d, s * beam(where) * 1.0, rail(where) + 0.5));
      const head = at(x - 1, s * 1.5, held);
      const rung = (k) =>
        [feet[0], feet[2]].map((p) => [p[0] + (head[0] - p[0]) * k, p[1] + (head[1] - p[1]) * k]);
      return (
        feet.map((p) => stroke([p, head], ink, 0.85, 0.62)).join('') +
        [0.2, 0.38, 0.56].map((k) => stroke(rung(k), ink, 0.6, 0.5)).join('')
      );
    })
    .join('');
  const nest = at(x, 0, held);
  const platform =
    count > 1
      ? `<ellipse cx="${f(nest[0])}" cy="${f(nest[1])}" rx="5" ry="2.9" ` +
        `fill="${shade(wood, 0.2)}" stroke="${ink}" stroke-width="1.1"/>`
      : '';
  const canvas = sails[kind](e, { x, base, tall, wide, count, main });
  // Heading away one sees the mast before the sail, heading here the sail before the mast.
  const isBehind = sin > 0.3;
  return {
    x: x + 1,
    svg:
      (isBehind
        ? (kind === 'square' ? canvas + shrouds : shrouds + canvas) + pole + platform
        : shrouds + pole + platform + canvas) +
      streamer(e, [top[0], top[1] - 1], torn && !e.flag ? '' : e.flag, main ? 17 : 12, main ? 7 : 5.5),
  };
}

// With its jibs, and the beakhead below it.
export function bowsprit(e) {
  const { form, hull, rig, wood, trim, sail, stripe, torn, cos, sin, at, rail } = e;
  const [where, tall] = rigs[rig || hull][0];
  const tip = at(form.l * 1.24, 0, rail(1) + 9);
  const jib = (reach, height, colour) => {
    const tack = at(form.l * reach, 0, rail(1) + 3 + 6 * (reach - 0.94));
    const head = at(where * form.l + 3, 0, rail(0) + tall * height);
    const clew = at(form.l * (reach - 0.42), 6, rail(1) + 6);
    const belly = [(head[0] + clew[0]) / 2 + 4 * cos, (head[1] + clew[1]) / 2 + 2];
    const shape =
      `M${tack.map(f).join(' ')}L${head.map(f).join(' ')}` +
      `Q${belly.map(f).join(' ')} ${clew.map(f).join(' ')}` +
      `Q${f((tack[0] + clew[0]) / 2)} ${f((tack[1] + clew[1]) / 2 - 2)} ${tack.map(f).join(' ')}Z`;
    const fold = [0.34, 0.62].map((k) => [
      [tack[0] + (head[0] - tack[0]) * k, tack[1] + (head[1] - tack[1]) * k],
      [clew[0] + (head[0] - clew[0]) * k * 0.6, clew[1] + (head[1] - clew[1]) * k * 0.6],
    ]);
    return (
      `<path d="${shape}" ` +
      `fill="${colour}" stroke="${ink}" stroke-width="2.3" stroke-linejoin="round" paint-order="stroke"/>` +
      `<path d="M${tack.map(f).join(' ')}L${head.map(f).join(' ')}` +
      `L${f((tack[0] + clew[0] * 2) / 3)} ${f((tack[1] + clew[1] * 2) / 3)}Z" ` +
      'fill="#fffdf4" fill-opacity=".34"/>' +
      fold.map((line) => stroke(line, mix(colour, '#4a2a2a', 0.6), 0.6, 0.35)).join('')
    );
  };
  const cloth = stripe || sail;
  const [x, y] = at(form.l * 1.03, 0, rail(1) - 2.5);
  return {
    x: form.l * 0.95,
    svg:
      (form.l > 50
        ? `<ellipse cx="${f(x)}" cy="${f(y)}" rx="3" ry="3.6" ` +
          `fill="${trim}" stroke="${ink}" stroke-width="1.3"/>`
        : '') +
      spar(wood, at(form.l * 0.84, 0, rail(1)), tip, 3.6, 1.9) +
      (torn || Math.abs(cos) < 0.1
        ? ''
        : (form.l > 44 ? jib(1.2, 0.86, shade(sail, sin < 0 ? -0.03 : -0.12)) : '') +
          jib(form.l > 44 ? 1.02 : 1.18, form.l > 44 ? 0.66 : 0.8, shade(cloth, sin < 0 ? 0 : -0.08))),
  };
}

// At the stern, of those that are large enough for a staff.
export function ensign(e) {
  const { form, flag, at, floor } = e;
  const foot = at(-form.l * 0.97, 0, floor(-1));
  const top = at(-form.l * 1.0, 0, floor(-1) + 21);
  return { x: -form.l, svg: stroke([foot, top], ink, 2) + streamer(e, top, flag, 12, 8, false) };
}
