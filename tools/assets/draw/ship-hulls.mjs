// The wooden part of a ship that is seen from above at a slant: hull, castles and decks. One small model in three
// dimensions gives all eight directions, so masts stand upright and sails swell the right way wherever the ship heads.
// Places are counted forward, to starboard and up, or along the ship by t from -1 (stern) to 1 (bow).
import { ink, mix } from './kit.mjs';

const tilt = 0.74; // how much of the ground's depth one sees
const rise = 0.72; // and of a thing's height
const light = [-0.5, 0.45, 0.74]; // from the upper left of the screen: right, away, up

export const shade = (c, by) => (by >= 0 ? mix(c, '#fffdf0', by) : mix(c, '#24101a', -by));
export const f = (n) => Math.round(n * 100) / 100;
export const path = (points, close = true) =>
  `M${points.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}${close ? 'Z' : ''}`;
export const stroke = (points, colour, width, alpha = 1, close = false) =>
  `<path d="${path(points, close)}" fill="none" stroke="${colour}" stroke-width="${width}" ` +
  `stroke-linecap="round" stroke-linejoin="round"${alpha < 1 ? ` stroke-opacity="${alpha}"` : ''}/>`;
// A line that gets thinner from its first point to its second.
export const spar = (wood, from, to, width, tip = width, light = 0.12) => {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const len = Math.hypot(dx, dy) || 1;
  const out = (more) =>
    [[from, 1, width], [to, 1, tip], [to, -1, tip], [from, -1, width]].map(([p, s, w]) => [
      p[0] - (s * dy * (w / 2 + more)) / len,
      p[1] + (s * dx * (w / 2 + more)) / len,
    ]);
  const lit = out(-0.25 * width).slice(dx > 0 && Math.abs(dx) > Math.abs(dy) ? 2 : 0);
  return (
    `<path d="${path(out(0))}" fill="${shade(wood, -0.12)}" stroke="${ink}" ` +
    'stroke-width="1.8" stroke-linejoin="round" paint-order="stroke"/>' +
    stroke(lit.slice(0, 2), shade(wood, light + 0.16), width * 0.4)
  );
};

// Where the bow points, for the game's numbers 1 (up right) clockwise to 8 (up).
export const headings = { 1: 45, 2: 0, 3: -45, 4: -90, 5: -135, 6: 180, 7: 135, 8: 90 };

// Half length, half beam, height; castles from t to t and so much higher than the rail; what else tells a class.
export const hulls = {
  boat: { l: 30, b: 11, h: 10, castles: [], open: true },
  sloop: { l: 38, b: 13, h: 13, castles: [[-1, -0.56, 4.5]], hatch: -0.3 },
  caravel: { l: 46, b: 15, h: 14, castles: [[-1, -0.72, 11], [-0.72, -0.44, 5], [0.6, 0.93, 4]] },
  trader: { l: 47, b: 19, h: 18, castles: [[-1, -0.55, 8], [0.62, 0.93, 5]], cargo: true },
  galleon: { l: 56, b: 18, h: 17, castles: [[-1, -0.7, 16], [-0.7, -0.38, 8], [0.58, 0.93, 6]] },
  frigate: { l: 62, b: 15.5, h: 17, castles: [[-1, -0.52, 5], [0.62, 0.94, 3]] },
  liner: { l: 66, b: 19, h: 25, castles: [[-1, -0.7, 11], [-0.7, -0.4, 5], [0.62, 0.94, 4]], tiers: 2 },
  longship: { l: 54, b: 12, h: 10, castles: [], open: true, ends: 17 },
  junk: { l: 52, b: 19, h: 16, castles: [[-1, -0.7, 15], [-0.7, -0.42, 7], [0.64, 1, 7]], blunt: true },
};

const foot = 0.8; // a hull's width at the water against that at its rail
export const steps = Array.from({ length: 19 }, (_, i) => -1 + i / 9);

// What the parts of one ship are drawn with, beside the words of its look.
export function keel(look) {
  const form = hulls[look.hull];
  const angle = (headings[look.direction] * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  const rail = (t) => form.h * (1 + 0.3 * t * t) + (form.ends ? form.ends * Math.pow(Math.abs(t), 5) : 0);
  return {
    ...look,
    form,
    cos,
    sin,
    at: (x, y, z) => [x * cos + y * sin, -(x * sin - y * cos) * tilt - z * rise],
    // How much light falls on a face with this normal.
    lit: ([nx, ny, nz], from = light) => {
      const wx = nx * cos + ny * sin;
      const wy = nx * sin - ny * cos;
      const len = Math.hypot(nx, ny, nz) || 1;
      return (wx * from[0] + wy * from[1] + nz * from[2]) / len;
    },
    beam: (t) =>
      form.b *
      (t > 0
        ? form.blunt
          ? 1 - 0.5 * Math.pow(t, 4)
          : Math.pow(1 - Math.pow(t, 2.3), 0.85)
        : 1 - (form.ends ? Math.pow(-t, 2.3) : 0.3 * Math.pow(-t, 2.2))),
    rail,
    // The deck that one stands on.
    floor: (t) => rail(t) + (form.castles.find(([from, to]) => t >= from && t <= to)?.[2] ?? 0) - 2.5,
    near: cos > 0 ? 1 : -1, // the side that faces the viewer
  };
}
// The hull's edge at the water, `out` pixels away from it.
export const waterline = ({ form, at, beam }, t, s, out = 0) =>
  at(form.l * 0.93 * t + out * 0.7 * t, s * (beam(t) * foot + out), 0);

const area = (p) =>
  p.reduce((sum, [x, y], i) => {
    const [nx, ny] = p[(i + 1) % p.length];
    return sum + x * ny - nx * y;
  }, 0);

// A hull or a castle: walls in strakes [from, to, colour], shares of their height, round a deck that lies a little
// below the rail. `lines` [share, colour, width] run along the walls, `pieces` stand on them.
function tub(
  e,
  {
    from,
    to,
    low,
    high,
    flare,
    sunk,
    strakes,
    lines,
    floor,
    onDeck = '',
    pieces = () => '',
    cap = shade(e.wood, 0.3),
  },
) {
  const { form, wood, deck, at, lit, beam } = e;
  const ts = [from, ...steps.filter((t) => t > from + 0.02 && t < to - 0.02), to];
  const wide = (k) => 1 - flare * Math.pow(1 - k, 2.4);
  const spot = (t, s, k) =>
    at(t * form.l * (1 - 0.07 * flare * 3 * (1 - k)), s * beam(t) * wide(k), low(t) + (high(t) - low(t)) * k);
  const seen = (corners) => area(corners) < 0;
  // Every stretch of wall that faces the viewer: its place by k and by u along it, and how light it is.
  const stretches = [
    ...[1, -1].flatMap((s) =>
      ts.slice(1).map((t, i) => {
        const [a, b] = s > 0 ? [ts[i], t] : [t, ts[i]];
        return {
          place: (u, k) => spot(a + (b - a) * u, s, k),
          lum: lit([-(beam(t) - beam(ts[i])) * s, s * (t - ts[i]) * form.l, 0.2 * (t - ts[i]) * form.l]),
          t: (a + b) / 2,
        };
      }),
    ),
    { place: (u, k) => spot(from, 2 * u - 1, k), lum: lit([-1, 0, 0.2]), end: true },
    { place: (u, k) => spot(to, 1 - 2 * u, k), lum: lit([1, 0, 0.2]), end: true },
  ].filter(({ place }) => seen([place(0, 0), place(1, 0), place(1, 1), place(0, 1)]));
  const quad = (place, k0, k1) => [place(0, k0), place(1, k0), place(1, k1), place(0, k1)];
  const edge = (k, drop = 0, inner = 1) => [
    ...ts.map((t) => at(t * form.l * inner, beam(t) * wide(k) * inner, high(t) - drop)),
    ...[...ts].reverse().map((t) => at(t * form.l * inner, -beam(t) * wide(k) * inner, high(t) - drop)),
  ];
  const walls = stretches.flatMap(({ place, lum }) =>
    strakes.map(([k0, k1, colour]) => {
      const tone = shade(colour, lum > 0 ? lum * 0.22 : lum * 0.42);
      return (
        `<path d="${path(quad(place, k0, k1))}" fill="${tone}" stroke="${tone}" stroke-width=".6" ` +
        'stroke-linejoin="round"/>'
      );
    }),
  );
  const all = [...stretches.map(({ place }) => quad(place, 0, 1)), edge(1)];
  return (
    `<path d="${all.map((p) => path(p)).join('')}" fill="${ink}" stroke="${ink}" stroke-width="2.6" ` +
    'stroke-linejoin="round"/>' +
    `<path d="${path(edge(1))}" fill="${shade(wood, -0.3)}"/>` +
    `<path d="${path(edge(1, sunk, 0.95))}" fill="${deck}"/>${floor(edge, ts)}${onDeck}${walls.join('')}` +
    lines
      .map(([k, colour, width, alpha]) =>
        stretches.map(({ place }) => stroke([place(0, k), place(1, k)], colour, width, alpha)).join(''),
      )
      .join('') +
    pieces(stretches) +
    stroke(edge(1), ink, 2.7, 0.75, true) +
    stroke(edge(1), cap, 1.35, 1, true)
  );
}
// Planks from end to end of a deck.
const planks =
  ({ form, deck, at, beam }, height, rows) =>
  (_, ts) =>
    rows
      .map((y) =>
        stroke(
          ts.map((t) => at(t * form.l * 0.94, beam(t) * 0.94 * y, height(t))),
          shade(deck, -0.34),
          0.75,
          0.6,
        ),
      )
      .join('');

// Colour on the strake of the guns: the flag's, as if mixed with tar.
const strake = ({ wood, stripe, flag }) => mix(stripe || flag || wood, wood, 0.28);

export function body(e) {
  const { form, hull, wood, trim, guns, shields, at, beam, rail, near, cos } = e;
  const sunk = form.open ? 5 : 4.4;
  const paint = strake(e);
  const strakes = form.open
    ? [[0, 0.7, wood], [0.7, 1, paint]]
    : [[0, 0.2, shade(wood, -0.3)], [0.2, 0.5, wood], [0.5, 0.86, paint], [0.86, 1, shade(wood, 0.14)]];
  // Gun ports with their lids up, between two shares of the wall's height.
  const ports = (k0, k1) => (stretches) => {
    const along = stretches.filter(({ end }) => !end);
    return Array.from({ length: guns }, (_, i) => {
      const t = -0.6 + (1.14 * i) / Math.max(1, guns - 1);
      const one = along.find(({ t: at }) => Math.abs(at - t) <= 0.056);
      if (!one || Math.abs(cos) < 0.3) return '';
      const [a, b, c, d] = [[0.14, k0], [0.86, k0], [0.86, k1], [0.14, k1]].map(([u, k]) => one.place(u, k));
      return (
        `<path d="${path([a, b, c, d])}" fill="#1d0f0a" stroke="${shade(trim, 0.1)}" stroke-width=".7"/>` +
        stroke([c, d], shade(paint, 0.42), 1.3)
      );
    }).join('');
  };
  const row = Array.from(
    { length: shields && hull === 'longship' && Math.abs(cos) > 0.05 ? 8 : 0 },
    (_, i) => {
      const t = -0.63 + 0.18 * i;
      const [x, y] = at(t * form.l, near * beam(t) * 1.04, rail(t) * 0.74);
      const [field, cross] = i % 2 ? [shields, '#f0e2bf'] : ['#f0e2bf', shields];
      return (
        `<circle cx="${f(x)}" cy="${f(y)}" r="4" fill="${field}" stroke="${ink}" stroke-width="1.2"/>` +
        `<path d="M${f(x - 2.6)} ${f(y)}h5.2M${f(x)} ${f(y - 2.6)}v5.2" ` +
        `stroke="${cross}" stroke-width="1"/>` +
        `<circle cx="${f(x)}" cy="${f(y)}" r="1.2" fill="${trim}" stroke="${ink}" stroke-width=".6"/>`
      );
    },
  );
  return (
    tub(e, {
      from: -1,
      to: 1,
      low: () => 0,
      high: rail,
      flare: 1 - foot,
      sunk,
      strakes,
      cap: shade(trim, 0.12),
      lines: form.open
        ? [[0.36, ink, 0.8, 0.4], [0.7, trim, 1.3]]
        : [[0.2, ink, 0.7, 0.45], [0.5, trim, 1.5], [0.86, trim, 1.2]],
      floor: planks(e, (t) => rail(t) - sunk, [-0.5, 0, 0.5]),
      onDeck: fittings(e, sunk),
      pieces: (stretches) =>
        (form.tiers === 2 ? ports(0.24, 0.42)(stretches) : '') + ports(0.58, 0.8)(stretches) + eye(e),
    }) + row.join('')
  );
}

// A painted eye, with which some ships look where they are going.
function eye({ form, cos, sin, at, beam, rail, near }) {
  if (!form.blunt || sin > 0.5 || Math.abs(cos) < 0.1) return '';
  const [x, y] = at(form.l * 0.86, near * beam(0.86) * 0.98, rail(0.86) * 0.62);
  return (
    `<circle cx="${f(x)}" cy="${f(y)}" r="3" fill="#fffaf0" stroke="${ink}" stroke-width="1"/>` +
    `<circle cx="${f(x + cos)}" cy="${f(y)}" r="1.4" fill="${ink}"/>`
  );
}

// What stands about on the main deck.
function fittings(e, sunk) {
  const { form, deck, wood, at, beam, rail } = e;
  const spot = (t, y) => at(t * form.l, beam(t) * y, rail(t) - sunk);
  if (form.open) {
    // benches
    return [-0.62, -0.36, 0.3, 0.54]
      .map(
        (t) =>
          stroke([spot(t, -0.86), spot(t, 0.86)], ink, 4, 0.8) +
          stroke([spot(t, -0.84), spot(t, 0.84)], shade(deck, 0.22), 2.2),
      )
      .join('');
  }
  const grating = (t0, t1) => {
    const corners = [spot(t0, -0.34), spot(t1, -0.34), spot(t1, 0.34), spot(t0, 0.34)];
    const bars = [0.2, 0.5, 0.8];
    return (
      `<path d="${path(corners)}" ` +
      `fill="#4a2d1b" stroke="${shade(wood, 0.16)}" stroke-width="1.7" stroke-linejoin="round"/>` +
      bars
        .map(
          (k) =>
            stroke([spot(t0 + (t1 - t0) * k, -0.3), spot(t0 + (t1 - t0) * k, 0.3)], shade(deck, -0.16), 0.8) +
            stroke([spot(t0, 0.68 * k - 0.34), spot(t1, 0.68 * k - 0.34)], shade(deck, -0.16), 0.8),
        )
        .join('')
    );
  };
  const bale = (t, y, colour) => {
    const [x, y0] = spot(t, y);
    return (
      `<path d="M${f(x - 4)} ${f(y0)}v-6l4 -2.4l4 2.4v6l-4 2.2Z" ` +
      `fill="${shade(colour, -0.14)}" stroke="${ink}" stroke-width="1.2" stroke-linejoin="round"/>` +
      `<path d="M${f(x - 4)} ${f(y0 - 6)}l4 -2.4l4 2.4l-4 2.2Z" fill="${shade(colour, 0.2)}"/>`
    );
  };
  const cask = (t, y) => {
    const [x, y0] = spot(t, y);
    return (
      `<path d="M${f(x - 2.4)} ${f(y0)}q-1 -3 0 -6h4.8q1 3 0 6Z" ` +
      `fill="${shade(wood, 0.1)}" stroke="${ink}" stroke-width="1.1" stroke-linejoin="round"/>` +
      `<path d="M${f(x - 2.6)} ${f(y0 - 1.8)}h5.2M${f(x - 2.6)} ${f(y0 - 4.2)}h5.2" ` +
      `stroke="${ink}" stroke-opacity=".6" stroke-width=".7"/>` +
      `<ellipse cx="${f(x)}" cy="${f(y0 - 6)}" rx="2.4" ry="1.1" fill="${shade(deck, 0.2)}"/>`
    );
  };
  return (
    cask(0.44, -0.36) +
    cask(0.36, -0.5) +
    grating((form.hatch ?? 0.2) - 0.09, (form.hatch ?? 0.2) + 0.09) +
    (form.cargo
      ? [[-0.3, -0.5, '#c98f4e'], [-0.36, 0.45, '#d9694f'], [0.42, 0.4, '#e0b45a'], [-0.14, 0.55, '#7f9f5a']]
          .sort(([a, b], [c, d]) => spot(a, b)[1] - spot(c, d)[1])
          .map((one) => bale(...one))
          .join('')
      : '')
  );
}

// --- What stands on the deck: { x, svg }, x along the ship ------------------------------------------

// A raised deck, with windows in the wall that faces astern.
export function castle(e, [from, to, up]) {
  const { form, wood, trim, deck, sin, rail } = e;
  const isStern = from < -0.9;
  const paint = strake(e);
  const high = (t) => rail(t) + up;
  const glass = (stretches) => {
    const back = stretches.find(({ end }) => end);
    if (!back || up < 4 || (sin < 0 && !isStern && up < 7)) return '';
    const rows = up > 12 ? [[0.12, 0.4], [0.54, 0.82]] : [[0.24, 0.74]];
    const across = form.b > 17 && isStern ? 4 : 3;
    return rows
      .map(([k0, k1]) =>
        Array.from({ length: across }, (_, i) => {
          const u = (i + 0.5) / across;
          const half = 0.3 / across;
          const p = [[-half, k0], [half, k0], [half, k1], [-half, k1]].map(([d, k]) => back.place(u + d, k));
          return (
            `<path d="${path(p)}" fill="${sin > 0 ? '#ffdf85' : '#4a2f1b'}" ` +
            `stroke="${sin > 0 ? ink : trim}" stroke-width=".9" stroke-linejoin="round"/>`
          );
        }).join(''),
      )
      .join('');
  };
  return {
    // whoever stands on it comes after it
    x: (sin > 0 ? to : from) * form.l,
    svg: tub(e, {
      from,
      to,
      low: (t) => rail(t) - 0.5,
      high,
      flare: 0.04,
      sunk: 2.4,
      strakes: [[0, up > 6 ? 0.7 : 1, shade(wood, 0.08)], ...(up > 6 ? [[0.7, 1, paint]] : [])],
      lines: [[0, trim, 1.1], ...(up > 6 ? [[0.68, trim, 1]] : [])],
      floor: planks({ ...e, deck }, (t) => high(t) - 2.4, [-0.4, 0.4]),
      pieces: glass,
    }),
  };
}

// The ends of a longship: a neck with a beast's head, and its tail.
export function curl({ form, trim, flag, at, rail }, end) {
  const { l } = form;
  const place = ([x, z]) => at(end * (l + x), 0, rail(1) + z);
  const neck = [[-5, -5], [0, 0], [2.5, 6], [1.5, 11], [-1, 14]];
  const head = end > 0 ? [[-1, 14], [2, 17], [8, 15]] : [[-1, 14], [-5, 15.5], [-7, 12], [-4.5, 9.5]];
  const line = (points, colour, width) => stroke(points.map(place), colour, width);
  const [x, y] = place([2, 17.2]);
  return {
    x: end * l,
    svg:
      line(neck, ink, 7) +
      line(head, ink, 7) +
      line(neck, trim, 3.8) +
      line(head, trim, 4) +
      [1, 2, 3].map((i) => stroke([place(neck[i])], shade(flag || trim, -0.1), 2.4)).join('') +
      (end > 0 ? `<circle cx="${f(x)}" cy="${f(y)}" r="1.1" fill="${ink}"/>` : ''),
  };
}

export function sternLights({ form, at, floor }) {
  const high = Math.max(...form.castles.map(([, , up]) => up));
  const places = high > 9 && form.b > 17 ? [-0.55, 0, 0.55] : [0];
  return {
    x: -form.l * 1.01,
    svg: places
      .map((y) => {
        const [x, y0] = at(-form.l * 1.01, y * form.b * 0.7, floor(-1) + 2);
        const r = y ? 2 : 2.8;
        return (
          stroke([[x, y0], [x, y0 - 5]], ink, 1.6) +
          `<circle cx="${f(x)}" cy="${f(y0 - 5 - r)}" r="${r + 1.8}" fill="#ffe48a" fill-opacity=".3"/>` +
          `<circle cx="${f(x)}" cy="${f(y0 - 5 - r)}" r="${r}" ` +
          `fill="#ffe27a" stroke="${ink}" stroke-width="1.1"/>` +
          `<circle cx="${f(x - 0.5)}" cy="${f(y0 - 5.6 - r)}" r="${f(r * 0.4)}" fill="#fffdf0"/>`
        );
      })
      .join(''),
  };
}
