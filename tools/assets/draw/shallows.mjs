// What lies in the water of each sea, below the keels: patches on the ground, and small things afloat.
import { chance, disc, f, poly, smooth } from './kit.mjs';

const around = (luck, x, y, r, ry, n = 9) =>
  smooth(
    Array.from({ length: n }, (_, i) => {
      const a = (i / n) * Math.PI * 2;
      const far = luck.from(0.72, 1.08);
      return [x + Math.cos(a) * r * far, y + Math.sin(a) * ry * far];
    }),
  );
const many = (n, make) => Array.from({ length: n }, (_, i) => make(i, n)).join('');
const soft = (d, fill, alpha) => `<path d="${d}" fill="${fill}" opacity="${alpha}" filter="url(#soft)"/>`;
const spread = (luck, w, h, edge = 0.16) => {
  const a = luck.from(0, Math.PI * 2);
  const r = Math.sqrt(luck.from(0, 1)) * (0.5 - edge);
  return [w * (0.5 + Math.cos(a) * r), h * (0.5 + Math.sin(a) * r)];
};
const star = (x, y, r, fill) =>
  '<path d="' +
  poly(
    Array.from({ length: 10 }, (_, i) => [
      x + Math.sin(i * 0.628) * (i % 2 ? r * 0.45 : r),
      y - Math.cos(i * 0.628) * (i % 2 ? r * 0.45 : r) * 0.8,
    ]),
  ) +
  `" fill="${fill}" stroke="${fill}" stroke-width="3" stroke-linejoin="round" opacity=".62"/>`;

// Points beside a curved back, given by how far along it and how far aside (in shares of h) they lie.
const beside =
  (spine, h) =>
  ([t, aside]) => {
    const [x, y] = spine(t);
    const [x2, y2] = spine(t + 0.01);
    const far = Math.hypot(x2 - x, y2 - y);
    return [x - ((y2 - y) / far) * aside * h, y + ((x2 - x) / far) * aside * h];
  };
const bothSides = (points) => [...points, ...points.map(([t, aside]) => [t, -aside]).reverse()];
const steps = (n, from, to) => Array.from({ length: n }, (_, i) => from + ((to - from) * i) / (n - 1));

const kinds = {
  // A bank of sand: the water over it is green, then pale, and a starfish lies on its back.
  sand: (luck, w, h) =>
    soft(around(luck, w / 2, h / 2, w * 0.4, h * 0.35, 11), '#7fe0d4', 0.3) +
    soft(around(luck, w * 0.49, h * 0.51, w * 0.28, h * 0.23), '#c8f2d4', 0.26) +
    soft(around(luck, w * 0.48, h * 0.52, w * 0.16, h * 0.12), '#f6f0c6', 0.34) +
    many(5, () => {
      const [x, y] = spread(luck, w, h, 0.3);
      const far = luck.from(10, 20);
      return (
        `<path d="M${f(x - far)} ${f(y)}q${f(far)} ${f(-luck.from(4, 7))} ${f(far * 2)} 0" fill="none" ` +
        'stroke="#fdf9dc" stroke-width="2.4" stroke-linecap="round" opacity=".3"/>'
      );
    }) +
    `<g opacity=".62">${star(...spread(luck, w, h, 0.34), 8, '#e9805a')}</g>`,
  weed: (luck, w, h) =>
    soft(around(luck, w / 2, h * 0.56, w * 0.42, h * 0.36), '#0e5560', 0.2) +
    many(11, () => {
      const [x, y] = spread(luck, w, h, 0.2);
      const up = luck.from(18, 34);
      const lean = luck.from(-9, 9);
      return (
        `<path d="M${f(x)} ${f(y + 12)}q${f(lean)} ${f(-up / 2)} 0 ${f(-up * 0.7)}` +
        `t${f(lean)} ${f(-up * 0.6)}" fill="none" ` +
        `stroke="${luck.of(['#16645c', '#237a5c', '#0f5a66'])}" stroke-width="${f(luck.from(4, 6.4))}" ` +
        'stroke-linecap="round" opacity=".5"/>'
      );
    }),
  coral: (luck, w, h) =>
    soft(around(luck, w / 2, h * 0.58, w * 0.43, h * 0.36), '#ffe0c4', 0.22) +
    many(6, () => {
      const [x, y] = spread(luck, w, h, 0.18);
      const s = luck.from(0.7, 1.2);
      const colour = luck.of(['#ff8f9c', '#ffb072', '#f477a8', '#ffd28a']);
      return (
        `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s)})" opacity=".68">` +
        '<path d="M0 12V-6M0 4L-10 -6V-14M0 0L9 -9V-17M-10 -4L-17 -9M9 -6L16 -8" fill="none" ' +
        `stroke="${colour}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>` +
        '</g>'
      );
    }),
  ice: (luck, w, h) =>
    many(7, (i) => {
      const [x, y] = spread(luck, w, h, 0.2);
      const r = i ? luck.from(6, 15) : luck.from(20, 26);
      const n = 6;
      const top = Array.from({ length: n }, (_, k) => {
        const a = (k / n) * 6.283 + luck.from(-0.3, 0.3);
        return [x + Math.cos(a) * r, y + Math.sin(a) * r * 0.6];
      });
      return (
        `<path d="${poly(top)}" transform="translate(0 ${f(r * 0.26)})" fill="#7fb4cc" ` +
        'stroke="#7fb4cc" stroke-width="4" stroke-linejoin="round"/>' +
        `<path d="${poly(top)}" fill="#f4fbff" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>`
      );
    }),
  petals: (luck, w, h) =>
    many(22, () => {
      const [x, y] = spread(luck, w, h, 0.06);
      const s = luck.from(0.7, 1.25);
      return (
        '<path d="M0 -6Q7 -4 5 3Q2 7 0 5Q-2 7 -5 3Q-7 -4 0 -6Z" ' +
        `transform="translate(${f(x)} ${f(y)}) rotate(${f(luck.from(0, 360))}) ` +
        `scale(${f(s)} ${f(s * 0.8)})" fill="${luck.of(['#ffc2d6', '#ffd7e4', '#ffb0c8', '#fff0f4'])}"/>`
      );
    }),
  // A light that somebody has set afloat.
  lantern: (luck, w, h) =>
    `<g transform="translate(${w / 2} ${h / 2})">` +
    `<ellipse cy="14" rx="${f(w * 0.46)}" ry="${f(h * 0.3)}" fill="#ffd98a" opacity=".22"/>` +
    `<ellipse cy="14" rx="${f(w * 0.28)}" ry="${f(h * 0.2)}" fill="#ffe9b0" opacity=".34"/>` +
    '<g transform="scale(.86)">' +
    '<path d="M-20 12H20L14 22H-14Z" fill="#b07a4c"/>' +
    '<path d="M-12 -14H12L14 12H-14Z" fill="#ffe9a0"/>' +
    '<path d="M-15 -19H15V-13H-15Z" fill="#d0604c"/></g>' +
    `<path d="${disc(0, 3, 5, 7)}" fill="#f0842a" opacity=".75"/></g>`,
  // A great carp, seen from above. Its scales are lamps, of which each seed lights a third.
  carp: (luck, w, h, seed) => {
    const spine = (t) => [
      w * (0.47 - 0.36 * Math.cos(t * 2.4 + 0.3)),
      h * (0.32 + 0.34 * Math.sin(t * 2.4 + 0.3)),
    ];
    const at = beside(spine, h);
    const half = (t) => 0.17 * Math.sin(Math.PI * Math.min(1, t * 0.8 + 0.16)) ** 0.75;
    const shape = (...points) => smooth(points.map(at));
    const body = bothSides([[-0.04, 0], ...steps(14, 0, 1).map((t) => [t, half(t)])]);
    const fins = [-1, 1].flatMap((side) => [
      shape(
        [0.2, side * 0.12],
        [0.23, side * 0.27],
        [0.31, side * 0.33],
        [0.38, side * 0.27],
        [0.34, side * 0.12],
      ),
      shape([0.6, side * 0.09], [0.66, side * 0.22], [0.74, side * 0.22], [0.72, side * 0.07]),
      shape(
        [0.95, 0],
        [1.04, side * 0.1],
        [1.13, side * 0.23],
        [1.2, side * 0.17],
        [1.12, side * 0.03],
        [1.02, 0],
      ),
    ]);
    const lamps = many(20, (row) => {
      const t = 0.16 + row * 0.042;
      return many(row % 2 ? 6 : 5, (k, all) => {
        if ((row + k * 2) % 3 !== seed - 1) return '';
        const [x, y] = at([t, ((k + 0.5 - all / 2) / 3) * half(t)]);
        return `<circle cx="${f(x)}" cy="${f(y)}" r="${f(17 - t * 6)}" fill="url(#lamp)"/>`;
      });
    });
    const face = [-1, 1].map((side) => {
      const [x, y] = at([0.075, side * 0.075]);
      const whisker = [[0.01, side * 0.05], [-0.05, side * 0.1], [-0.07, side * 0.19]].map((p) =>
        at(p).map(f),
      );
      return (
        `<circle cx="${f(x)}" cy="${f(y)}" r="13" fill="url(#lamp)"/>` +
        `<circle cx="${f(x)}" cy="${f(y)}" r="4" fill="#fffbe6"/>` +
        `<path d="M${whisker[0]}Q${whisker[1]} ${whisker[2]}" ` +
        'fill="none" stroke="#ffd98a" stroke-width="4" stroke-linecap="round" opacity=".6"/>'
      );
    });
    return (
      '<defs><radialGradient id="lamp"><stop offset="0" stop-color="#fff3c4"/>' +
      '<stop offset=".22" stop-color="#ffcf6a" stop-opacity=".75"/>' +
      '<stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient></defs>' +
      (seed === 1
        ? fins.map((d) => soft(d, '#ffa640', 0.56)).join('') +
          soft(shape(...body), '#f5872a', 0.72) +
          face.join('')
        : '') +
      lamps
    );
  },
  // Lightning far below, and the shadow of a great snake before it.
  bolts: (luck, w, h) => {
    const arm = (x, y, a, long, wide) => {
      let d = `M${f(x)} ${f(y)}`;
      let more = '';
      for (let i = 0; i < 4; i++) {
        const to = a + luck.from(-0.75, 0.75);
        x += (Math.cos(to) * long) / 4;
        y += (Math.sin(to) * long * 0.62) / 4;
        d += `L${f(x)} ${f(y)}`;
        if (wide > 3 && i > 0 && i < 3) more += arm(x, y, a + luck.of([-0.9, 0.9]), long * 0.5, wide * 0.55);
      }
      const line = (width, alpha) =>
        `<path d="${d}" fill="none" stroke="#d4f0ff" stroke-width="${f(width)}" stroke-linejoin="round" ` +
        `stroke-linecap="round" opacity="${alpha}"/>`;
      return line(wide * 4.6, 0.1) + line(wide * 2.6, 0.18) + line(wide, 0.85) + more;
    };
    const lean = luck.from(-0.2, 0.2);
    const turns = luck.from(10, 13);
    const at = beside(
      (t) => [w * (0.15 + 0.7 * t), h * (0.5 + lean * (t - 0.5) + 0.1 * Math.sin(t * turns + lean * 9))],
      h,
    );
    const half = (t) => 0.036 * Math.sin(Math.PI * (0.36 + 0.64 * t));
    const snake = bothSides([
      [-0.03, 0.012],
      [0, 0.035],
      [0.05, 0.055],
      [0.08, 0.04],
      ...steps(40, 0.08, 1).map((t) => [t, half(t)]),
    ]);
    const crest = many(13, (i) => {
      const t = 0.07 + i * 0.062;
      const high = -half(t);
      return `<path d="${poly([[t, high * 0.6], [t + 0.05, high * 2.1], [t + 0.045, high * 0.6]].map(at))}"/>`;
    });
    return (
      '<defs><radialGradient id="deep"><stop offset="0" stop-color="#bfe8ff" stop-opacity=".8"/>' +
      '<stop offset=".4" stop-color="#7cc4f4" stop-opacity=".34"/>' +
      '<stop offset="1" stop-color="#5aa4e8" stop-opacity="0"/></radialGradient></defs>' +
      `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w * 0.49}" ry="${h * 0.49}" fill="url(#deep)"/>` +
      many(5, (i) => arm(w / 2, h / 2, i * 1.257 + luck.from(-0.3, 0.3), w * 0.42, 5)) +
      `<g fill="#0b2a3c"><path d="${smooth(snake.map(at))}"/>${crest}</g>`
    );
  },
  // A palm's leaf that a storm has torn off, and what was lying under the tree.
  fronds: (luck, w, h) => {
    const greens = ['#74b060', '#5fa05a', '#4f9060'];
    const leaf = (x, y, turn, long, fill = luck.of(greens)) =>
      `<path transform="translate(${f(x)} ${f(y)}) rotate(${f(turn)})" fill="${fill}" ` +
      `d="M0 0Q${f(long * 0.4)} ${f(-long * 0.26)} ${f(long)} 0Q${f(long * 0.4)} ${f(long * 0.2)} 0 0Z"/>`;
    const long = luck.from(30, 36);
    const bend = luck.from(-0.006, 0.006);
    const frond = many(9, (i) => {
      const x = -long + (i * long) / 4.5;
      const wide = 22 * Math.sin(0.5 + i * 0.27);
      return leaf(x, bend * x * x, 48, wide) + leaf(x, bend * x * x, -48, wide);
    });
    return (
      soft(disc(w / 2, h / 2 + 8, w * 0.3, h * 0.2), '#0e5560', 0.2) +
      '<g stroke="#2f6a50" stroke-width="1.6" stroke-linejoin="round">' +
      `<g transform="translate(${f(w / 2)} ${f(h / 2)}) scale(1 .8) rotate(${f(luck.from(-40, 40))})">` +
      frond +
      `<path d="M${f(-long - 12)} ${f(bend * long * long)}` +
      `Q0 ${f(-bend * long * long)} ${f(long)} ${f(bend * long * long)}" ` +
      'fill="none" stroke-width="2.6" stroke-linecap="round"/></g>' +
      `${many(4, () => leaf(...spread(luck, w, h, 0.1), luck.from(0, 360), 13))}</g>` +
      many(2, () => {
        const [x, y] = spread(luck, w, h, 0.12);
        return (
          many(5, (i) => leaf(x, y, i * 72, 8, '#f08a5a')) + `<path d="${disc(x, y, 2)}" fill="#ffe27a"/>`
        );
      })
    );
  },
  jelly: (luck, w, h) =>
    many(3, (i) => {
      const [x, y] = spread(luck, w, h, 0.26);
      const s = i ? luck.from(0.5, 0.8) : 1.15;
      return (
        `<g transform="translate(${f(x)} ${f(y)}) scale(${f(s)})">` +
        '<circle r="30" fill="#9fe8ff" opacity=".13"/>' +
        '<path d="M-15 2Q-15 -17 0 -17T15 2Q8 6 0 3T-15 2Z" fill="#b8f0ff" opacity=".62"/>' +
        '<path d="M-9 6q-4 8 0 14t-2 10M0 6q4 9 0 15t2 11M9 6q4 8 0 14t3 9" fill="none" ' +
        'stroke="#b8f0ff" stroke-width="2.6" stroke-linecap="round" opacity=".5"/>' +
        '</g>'
      );
    }),
  // Light that falls through the clouds, and a feather from who knows what.
  light: (luck, w, h) =>
    soft(around(luck, w / 2, h / 2, w * 0.44, h * 0.4, 12), '#fff3b8', 0.16) +
    soft(around(luck, w / 2, h / 2, w * 0.28, h * 0.24), '#fff8d8', 0.24) +
    `<g transform="translate(${f(w / 2)} ${f(h / 2)}) rotate(${f(luck.from(-50, 50))})">` +
    '<path d="M-24 3Q-10 -13 22 -8Q14 8 -8 8Z" ' +
    'fill="#fffdf0" stroke="#d9c48a" stroke-width="2" stroke-linejoin="round"/>' +
    '<path d="M-34 8Q-10 2 16 -6" fill="none" stroke="#c9a45a" stroke-width="2.2" stroke-linecap="round"/>' +
    '</g>',
};

export const drawings = {
  shallows: {
    defaults: { kind: 'sand', seed: 1 },
    make: ({ kind, seed }, w, h, { fail, id }) => {
      const make =
        kinds[kind] ??
        fail(`what lies in the water is one of ${Object.keys(kinds).join(', ')}; not "${kind}"`);
      const soft = id();
      return (
        `<filter id="${soft}" x="-20%" y="-20%" width="140%" height="140%">` +
        '<feGaussianBlur stdDeviation="5"/></filter>' +
        make(chance(`${kind}${seed}`), w, h, Number(seed)).replaceAll('url(#soft)', `url(#${soft})`)
      );
    },
  },
};
