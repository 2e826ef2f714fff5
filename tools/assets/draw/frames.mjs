// Frames, plates, buttons: what every screen is built of. All are drawn pixel for pixel, so that
// nine-slice corners stay crisp, and carry their gradients only between the borders.

import { chance, disc, f, poly, smooth } from './kit.mjs';

const rect = (x, y, w, h, r, rest) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" ${rest}/>`;

// Long, quiet grain lines. They run lengthwise, so stretching them looks like longer planks.
const grain = (x, y, w, h, upright, n, seed) => {
  let out = '';
  let s = seed;
  const rnd = () => (s = (s * 16807 + 7) % 2147483647) / 2147483647;
  for (let i = 0; i < n; i++) {
    const at = (i + 0.2 + rnd() * 0.6) / n;
    const bend = (rnd() - 0.5) * 2.4;
    out += upright
      ? `<path d="M${x + at * w} ${y}q${bend} ${h / 2} 0 ${h}"/>`
      : `<path d="M${x} ${y + at * h}q${w / 2} ${bend} ${w} 0"/>`;
  }
  return `<g stroke="#3b2413" stroke-opacity=".28" stroke-width="1.1" fill="none">${out}</g>`;
};

// A piece at (x, y), which reaches `reach` far, and its neighbours in a picture that repeats after `every` pixels.
const copies = (w, h, every, x, y, reach, piece) => {
  let out = '';
  for (let dx = x - Math.ceil((x + reach) / every) * every; dx < w + reach; dx += every)
    for (let dy = y - Math.ceil((y + reach) / every) * every; dy < h + reach; dy += every)
      if (dx > -reach && dy > -reach) out += piece(f(dx), f(dy));
  return out;
};
const patch = (id, colour, strength) =>
  `<radialGradient id="${id}"><stop offset="0" stop-color="${colour}" stop-opacity="${strength}"/>` +
  `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;

// Paper as it is made by hand, with fibres, and places where it grew thicker. It repeats after `every` pixels, so
// that a tiled frame shows no seam.
const fibres = (w, h, every, seed, clouds = 1) => {
  const random = chance(`paper${seed}`);
  let cloud = '';
  let dark = '';
  let light = '';
  for (let i = 0; i < ((every * every) / 4800) * clouds; i++) {
    const r = random.from(0.14, 0.28) * every;
    const fill = i % 2 ? 'thin' : 'thick';
    cloud += copies(w, h, every, random() * every, random() * every, r, (x, y) => {
      return `<circle cx="${x}" cy="${y}" r="${f(r)}" fill="url(#${fill})"/>`;
    });
  }
  for (let i = 0; i < (every * every) / 230; i++) {
    const [a, b] = [random.from(-6, 6), random.from(-3, 3)];
    const [c, d] = [a + random.from(-6, 6), b + random.from(-4, 4)];
    const line = copies(w, h, every, random() * every, random() * every, 14, (x, y) => {
      return `M${x} ${y}q${f(a)} ${f(b)} ${f(c)} ${f(d)}`;
    });
    if (i % 2) dark += line;
    else light += line;
  }
  return (
    `<defs>${patch('thin', '#fffdf0', 0.36)}${patch('thick', '#cc9a52', 0.085)}</defs>` +
    `${cloud}<g fill="none" stroke-linecap="round">` +
    `<path d="${dark}" stroke="#9a6a34" stroke-opacity=".13" stroke-width=".8"/>` +
    `<path d="${light}" stroke="#fffdf2" stroke-opacity=".5" stroke-width=".9"/></g>`
  );
};

const brassCorner = (size) =>
  `<path d="M2 ${size}V12Q2 2 12 2H${size}L${size - 7} 11H18Q11 11 11 18V${size - 7}Z" ` +
  'fill="url(#worn-brass)" stroke="#3b2413" stroke-width="1.6" stroke-linejoin="round"/>' +
  '<circle cx="12.2" cy="12.2" r="2.6" fill="#f3dca0" stroke="#6a4017" stroke-width="1.2"/>';

// Where the sea of a chart is deep, and where it is not: place and size as shares of the picture.
const depths = [
  [0.52, 0.3, 0.34, true],
  [0.1, 0.72, 0.36, true],
  [0.86, 0.86, 0.28, true],
  [0.4, 0.96, 0.24, true],
  [0.2, 0.22, 0.27, false],
  [0.68, 0.66, 0.21, false],
];

// The lowest part of a chart that others cover: what stands there is seen between the buttons.
const chartFoot = (w, h, line) => {
  const [x, y, r] = [w / 2, h + 12, h * 0.86];
  const to = (turn, q) => [x + Math.sin(turn * Math.PI) * q, y - Math.cos(turn * Math.PI) * q];
  const ray = (turn, length, broad) =>
    [[-1, 0.5], [1, 0.16]]
      .map(([side, opacity]) => {
        return (
          `<path d="${poly([[x, y], to(turn + side * broad, r * 0.2), to(turn, length)])}" fill="${line}" ` +
          `fill-opacity="${opacity}" stroke="${line}" stroke-width="1.2" stroke-linejoin="round"/>`
        );
      })
      .join('');
  const winds = Array.from({ length: 15 }, (_, i) => {
    const [from, end] = [to((i - 7) / 16, r * 0.8), to((i - 7) / 16, w)];
    return `M${from.map(f).join(' ')}L${end.map(f).join(' ')}`;
  }).join('');
  const serpent =
    '<path d="M-76 20C-66 -6 -88 -12 -82 -32M-60 20C-58 -22 -26 -22 -24 20' +
    'M-10 20C-8 -10 16 -10 18 20M32 20C34 3 50 3 52 20M64 20Q68 6 78 2" stroke-width="7"/>' +
    '<path d="M-79 -33Q-80 -46 -94 -46Q-108 -45 -114 -34Q-102 -35 -100 -30T-82 -28Z' +
    `M-84 -44L-80 -58L-92 -46ZM76 6L90 -4L86 10Z" fill="${line}" stroke="none"/>` +
    '<path d="M-112 27q8 -7 16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0t16 0" ' +
    'stroke-width="2"/>';
  return (
    '<defs><linearGradient id="fall" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#0b2438" ' +
    'stop-opacity="0"/><stop offset="1" stop-color="#0b2438" stop-opacity=".62"/></linearGradient>' +
    `<linearGradient id="faint" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${h * 0.6}">` +
    `<stop offset="0" stop-color="${line}" stop-opacity="0"/>` +
    `<stop offset="1" stop-color="${line}" stop-opacity=".26"/></linearGradient></defs>` +
    `<rect width="${w}" height="${h}" fill="url(#fall)"/>` +
    `<path d="${winds}" stroke="url(#faint)" fill="none"/>` +
    `<g opacity=".62"><g fill="none" stroke="${line}"><path d="${disc(x, y, r * 0.8)}" stroke-width="1.6"/>` +
    `<path d="${disc(x, y, r * 0.74)}" stroke-width="6" stroke-dasharray="1.4 8"/>` +
    `<path d="${disc(x, y, r * 0.67)}"/></g>` +
    [-3, -1, 1, 3].map((i) => ray(i / 8, r * 0.62, 0.09)).join('') +
    `${[-2, 0, 2].map((i) => ray(i / 4, r * 0.98, 0.2)).join('')}</g>` +
    `<g opacity=".5" fill="none" stroke="${line}" stroke-linecap="round" ` +
    `transform="translate(128 ${h - 50}) scale(.8)">${serpent}</g>`
  );
};

export const drawings = {
  // A wooden frame with parchment in it, lit from above. `frame` is the wood's width, `every` what lies between the
  // borders and is tiled.
  window: {
    defaults: { frame: 15, brass: true, every: 240, light: 60 },
    make: ({ frame, brass, every, light }, w, h, { id }) => {
      const clip = id();
      const sheet = id();
      const inner = frame;
      const pw = w - 2 * inner;
      const ph = h - 2 * inner;
      const corner = 30;
      const at = (x, y, sx, sy) =>
        `<g transform="translate(${x} ${y}) scale(${sx} ${sy})">${brassCorner(corner)}</g>`;
      // A line engraved round the page; before the brass it steps back.
      const e = inner + 7.5;
      const step = 11;
      const engraved = (o) => {
        const [l, t, r, b] = [e + o, e + o, w - e - o, h - e - o];
        return (
          `M${l + step} ${t}H${r - step}V${t + step}H${r}V${b - step}H${r - step}` +
          `V${b}H${l + step}V${b - step}H${l}V${t + step}H${l + step}Z`
        );
      };
      const fade = (name, to, ...stops) =>
        `<linearGradient id="${name}" gradientUnits="userSpaceOnUse" ${to}>${stops
          .map(([o, c, a]) => `<stop offset="${o}" stop-color="${c}" stop-opacity="${a}"/>`)
          .join('')}</linearGradient>`;
      const worn = [
        ['wornL', `x1="${inner}" y1="0" x2="${inner + 24}" y2="0"`],
        ['wornR', `x1="${w - inner}" y1="0" x2="${w - inner - 24}" y2="0"`],
        ['wornB', `x1="0" y1="${h - inner}" x2="0" y2="${h - inner - light}"`],
      ];
      return (
        `<clipPath id="${clip}">${rect(1.5, 1.5, w - 3, h - 3, 20, '')}</clipPath>` +
        `<clipPath id="${sheet}">${rect(inner + 3, inner + 3, pw - 6, ph - 6, 7, '')}</clipPath>` +
        rect(1.5, 1.5, w - 3, h - 3, 20, 'fill="{wood}"') +
        `<g clip-path="url(#${clip})">` +
        `<path d="M0 0H${w}L${w - frame} ${frame}H${frame}Z" fill="#8f5f38"/>` +
        `<path d="M0 ${h}H${w}L${w - frame} ${h - frame}H${frame}Z" fill="#56341b"/>` +
        `<path d="M0 0V${h}L${frame} ${h - frame}V${frame}Z" fill="#7d5030"/>` +
        `<path d="M${w} 0V${h}L${w - frame} ${h - frame}V${frame}Z" fill="#69421f"/>` +
        grain(0, 3, w, frame - 5, false, 3, 11) +
        grain(0, h - frame + 2, w, frame - 5, false, 3, 23) +
        grain(3, 0, frame - 5, h, true, 3, 31) +
        grain(w - frame + 2, 0, frame - 5, h, true, 3, 47) +
        `<path d="M20 3H${w - 20}" stroke="#c99a66" stroke-opacity=".8" stroke-width="2"/></g>` +
        rect(1.5, 1.5, w - 3, h - 3, 20, 'fill="none" stroke="{ink}" stroke-width="3"') +
        rect(inner - 1, inner - 1, pw + 2, ph + 2, 11, 'fill="#3b2413"') +
        rect(inner + 1, inner + 1, pw - 2, ph - 2, 9, 'fill="{paperLine}"') +
        '<defs><linearGradient id="worn-brass" x1="0" y1="0" x2="1" y2="1">' +
        '<stop offset="0" stop-color="#e3bd72"/>' +
        '<stop offset="1" stop-color="#9a6a2c"/></linearGradient></defs>' +
        '<defs>' +
        fade(
          'fall',
          `x1="0" y1="${inner}" x2="0" y2="${inner + light}"`,
          [0, '#fffdf0', 0.95],
          [1, '#fffdf0', 0],
        ) +
        worn
          .map(([name, to]) =>
            fade(name, to, [0, '#a8692a', 0.34], [0.3, '#b87a36', 0.13], [1, '#c08a44', 0]),
          )
          .join('') +
        '</defs>' +
        `<g clip-path="url(#${sheet})">${rect(inner, inner, pw, ph, 0, 'fill="#f7e8c3"')}` +
        fibres(w, h, every, 'window') +
        rect(inner, inner, pw, light, 0, 'fill="url(#fall)"') +
        worn.map(([name]) => rect(inner, inner, pw, ph, 0, `fill="url(#${name})"`)).join('') +
        '</g>' +
        `<path d="${engraved(0)}" fill="none" stroke="#a9793f" stroke-opacity=".62" stroke-width="1.4"/>` +
        `<path d="${engraved(1.4)}" fill="none" stroke="#fffdf0" stroke-opacity=".7" stroke-width="1.2"/>` +
        `<path d="M${inner + 4} ${h - inner - 10}V${inner + 10}` +
        `Q${inner + 4} ${inner + 4} ${inner + 10} ${inner + 4}H${w - inner - 10}" ` +
        'fill="none" stroke="#7a4a1d" stroke-opacity=".3" stroke-width="3"/>' +
        (brass ? at(0, 0, 1, 1) + at(w, 0, -1, 1) + at(0, h, 1, -1) + at(w, h, -1, -1) : '')
      );
    },
  },
  // A sheet that lies on parchment, or a `well` in it.
  sheet: {
    defaults: { fill: '#fff8e4', line: '#c79f62', every: 120, well: false },
    make: ({ fill, line, every, well }, w, h, { id }) => {
      const clip = id();
      // Its corners are cut out round, as on a label of that time.
      const cut = 8;
      const shape = (o) => {
        const [l, t, r, b] = [o, o, w - o, h - o - (well ? 0 : 1.5)];
        const c = cut;
        return (
          `M${l + c} ${t}H${r - c}A${c} ${c} 0 0 0 ${r} ${t + c}V${b - c}A${c} ${c} 0 0 0 ${r - c} ${b}` +
          `H${l + c}A${c} ${c} 0 0 0 ${l} ${b - c}V${t + c}A${c} ${c} 0 0 0 ${l + c} ${t}Z`
        );
      };
      return (
        `<clipPath id="${clip}"><path d="${shape(1.5)}"/></clipPath>` +
        (well
          ? ''
          : `<path d="${shape(1.5)}" transform="translate(0 2)" fill="#7a4a1d" fill-opacity=".34"/>`) +
        `<g clip-path="url(#${clip})">${rect(0, 0, w, h, 0, `fill="${fill}"`)}` +
        `${fibres(w, h, every, fill, 0)}` +
        (well
          ? `<path d="M0 3.5H${w}" stroke="#8a5a2b" stroke-opacity=".2" stroke-width="5"/>`
          : `<path d="M0 ${h - 5}H${w}" stroke="#c08a44" stroke-opacity=".16" stroke-width="6"/>`) +
        `</g><path d="${shape(1.5)}" fill="none" stroke="${line}" stroke-width="2"/>` +
        `<path d="${shape(5)}" fill="none" stroke="${line}" stroke-opacity=".38" stroke-width="1"/>`
      );
    },
  },
  // The chart of a deep sea, in dark wash and thin light lines; it repeats. Its `foot` lies over the lower edge: a
  // compass rose that comes up there, and who lives beyond.
  deepchart: {
    defaults: { foot: false },
    make: ({ foot }, w, h) => {
      const line = '#a9d6dd';
      if (foot) return chartFoot(w, h, line);
      const random = chance('deep');
      let wash = '';
      let shoals = '';
      for (const [u, v, size, deep] of depths) {
        const [x, y, r] = [u * w, v * h, size * w];
        wash += copies(w, h, w, x, y, r, (cx, cy) => {
          return `<circle cx="${cx}" cy="${cy}" r="${f(r)}" fill="url(#${deep ? 'deep' : 'shoal'})"/>`;
        });
        if (deep) continue;
        for (const [share, dots] of [[0.34, '1 5'], [0.56, '7 5']]) {
          const points = Array.from({ length: 9 }, (_, n) => {
            const q = r * share * random.from(0.82, 1.16);
            return [Math.cos(n * 0.698) * q * 1.2, Math.sin(n * 0.698) * q * 0.86];
          });
          shoals += copies(w, h, w, x, y, r, (cx, cy) => {
            return (
              `<path d="${smooth(points.map(([px, py]) => [cx + px, cy + py]))}" ` +
              `stroke-dasharray="${dots}"/>`
            );
          });
        }
      }
      const winds =
        `M0 0V${h}M0 0H${w}M0 0L${w} ${h}M${w} 0L0 ${h}M0 ${h / 2}L${w / 2} 0L${w} ${h / 2}L${w / 2} ${h}Z` +
        `M0 0L${w / 2} ${h}L${w} 0M0 ${h}L${w / 2} 0L${w} ${h}`;
      return (
        `<defs>${patch('deep', '#0f3049', 0.75)}${patch('shoal', '#3f86a0', 0.6)}</defs>` +
        `<rect width="${w}" height="${h}" fill="#21536d"/>${wash}` +
        `<g fill="none" stroke="${line}" stroke-linecap="round"><path d="${winds}" stroke-opacity=".11"/>` +
        `<g stroke-opacity=".3" stroke-width="1.5">${shoals}</g></g>`
      );
    },
  },
  // A carved title sign.
  plate: {
    defaults: {},
    make: (_, w, h) =>
      rect(2, 4, w - 4, h - 5, 15, 'fill="{ink}" fill-opacity=".55"') +
      rect(1.5, 1.5, w - 3, h - 6, 15, 'fill="url(#plank)" stroke="{ink}" stroke-width="3"') +
      grain(10, 10, w - 20, h - 24, false, 6, 5) +
      rect(5, 5, w - 10, h - 13, 11, 'fill="none" stroke="{paperLine}" stroke-width="2.6"') +
      rect(
        7.4,
        7.4,
        w - 14.8,
        h - 17.8,
        9,
        'fill="none" stroke="#2c190c" stroke-opacity=".45" stroke-width="1.6"',
      ) +
      [[15, h / 2 - 2.5], [w - 15, h / 2 - 2.5]]
        .map(
          ([x, y]) =>
            `<circle cx="${x}" cy="${y}" r="3.6" fill="url(#brass)" stroke="{ink}" stroke-width="1.2"/>`,
        )
        .join(''),
  },
  // A button in one of the shared paints; `down` is how it looks under the finger.
  button: {
    defaults: { paint: 'gold', down: false, radius: 15 },
    make: ({ paint, down, radius }, w, h) => {
      const lip = down ? 2 : 6;
      const top = down ? 4 : 0;
      return (
        rect(0, 4, w, h - 4, radius + 1, 'fill="{ink}"') +
        rect(
          1.5,
          top + 1.5,
          w - 3,
          h - top - lip - 1.5,
          radius,
          `fill="url(#${paint})" stroke="{ink}" stroke-width="3"`,
        ) +
        rect(
          4.2,
          top + 4.2,
          w - 8.4,
          h - top - lip - 7,
          radius - 3,
          `fill="none" stroke="#fff" stroke-opacity="${down ? 0.18 : 0.5}" stroke-width="2"`,
        ) +
        `<path d="M${radius} ${h - lip - 5.5}H${w - radius}" stroke="{ink}" ` +
        `stroke-opacity="${down ? 0.05 : 0.18}" stroke-width="4"/>` +
        (down
          ? rect(1.5, top + 1.5, w - 3, h - top - lip - 1.5, radius, 'fill="{ink}" fill-opacity=".16"')
          : '')
      );
    },
  },
  // A tab that stands on the sheet below it.
  tab: {
    defaults: { paint: 'blue', chosen: false },
    make: ({ paint, chosen }, w, h) => {
      const top = chosen ? 1.5 : 7;
      const shape =
        `M1.5 ${h + 4}V${top + 14}Q1.5 ${top} 15.5 ${top}H${w - 15.5}` +
        `Q${w - 1.5} ${top} ${w - 1.5} ${top + 14}V${h + 4}`;
      return (
        `<path d="${shape}Z" fill="url(#${paint})" stroke="{ink}" stroke-width="3"/>` +
        `<path d="M5 ${h}V${top + 15}Q5 ${top + 4} 16 ${top + 4}H${w - 16}" fill="none" stroke="#fff" ` +
        'stroke-opacity=".5" stroke-width="2"/>' +
        (chosen ? '' : `<rect y="${h - 3}" width="${w}" height="3" fill="{ink}"/>`)
      );
    },
  },
  // A dark pill behind values.
  capsule: {
    defaults: {},
    make: (_, w, h) =>
      rect(0, 0, w, h, h / 2, 'fill="{ink}"') +
      rect(
        1.5,
        1.5,
        w - 3,
        h - 3,
        h / 2 - 1.5,
        'fill="none" stroke="#c79f62" stroke-opacity=".45" stroke-width="1.6"',
      ),
  },
  bar: {
    defaults: { fill: '#fff' },
    make: ({ fill }, w, h) =>
      fill === 'back'
        ? rect(0, 0, w, h, h / 2, 'fill="{brown}"') +
          rect(1.6, 1.6, w - 3.2, h - 3.2, h / 2 - 1.6, 'fill="#523420"') +
          rect(2, 3.6, w - 4, h - 5.6, h / 2 - 2.8, 'fill="#7d5b3c"') +
          `<path d="M${h / 2} ${h - 1}H${w - h / 2}" ` +
          'stroke="#fff3d6" stroke-opacity=".4" stroke-width="1.4"/>'
        : rect(0, 0, w, h, h / 2, `fill="${fill}"`) +
          `<path d="M${h / 2} ${h * 0.78}H${w - h / 2}" stroke="#000" stroke-opacity=".16" ` +
          `stroke-width="${h * 0.3}" stroke-linecap="round"/>`,
  },
  // A round edge for a picture. Outside it lies the ground on which the picture hangs, and hides its corners.
  mount: {
    defaults: { ground: '#f7e8c4' },
    make: ({ ground }, w, h) =>
      `<path d="M0 0H${w}V${h}H0ZM16.5 1.5H${w - 16.5}a15 15 0 0 1 15 15V${h - 16.5}a15 15 0 0 1 -15 15` +
      `H16.5a15 15 0 0 1 -15 -15V16.5a15 15 0 0 1 15 -15Z" fill="${ground}" fill-rule="evenodd"/>` +
      rect(3.2, 3.2, w - 6.4, h - 6.4, 13.3, 'fill="none" stroke="{ink}" stroke-width="3.6"') +
      rect(5, 5, w - 10, h - 10, 12, 'fill="none" stroke="{paperLine}" stroke-width="3"'),
  },
  // A white frame with a clear, lightly filled middle: takes the colour of a rank.
  card: {
    defaults: { chosen: false, colour: '#fff', ground: 'none' },
    make: ({ chosen, colour, ground }, w, h) =>
      chosen
        ? rect(4, 4, w - 8, h - 8, 13, 'fill="none" stroke="{ink}" stroke-width="8"') +
          rect(4, 4, w - 8, h - 8, 13, 'fill="none" stroke="{goldDark}" stroke-width="5.4"') +
          rect(3, 3, w - 6, h - 6, 14, 'fill="none" stroke="{gold}" stroke-width="1.8"')
        : rect(2, 2, w - 4, h - 4, 12, `fill="${ground}"`) +
          rect(
            2,
            2,
            w - 4,
            h - 4,
            12,
            `fill="${colour}" fill-opacity=".3" stroke="${colour}" stroke-width="4"`,
          ) +
          rect(
            5.4,
            5.4,
            w - 10.8,
            h - 10.8,
            9,
            'fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="1.6"',
          ),
  },
  // A round piece of parchment in a wooden or brass ring.
  disc: {
    defaults: { ring: 'wood', fill: 'url(#paper)' },
    make: ({ ring, fill }, w, h) => {
      const r = Math.min(w, h) / 2;
      const c = [w / 2, h / 2];
      const circle = (radius, rest) => `<circle cx="${c[0]}" cy="${c[1]}" r="${radius}" ${rest}/>`;
      const band = Math.max(4, r * 0.12);
      return (
        circle(r - 1, 'fill="{ink}"') +
        circle(
          r - 1 - band / 2 - 1.4,
          `fill="${fill}" stroke="${ring === 'brass' ? 'url(#brass)' : 'url(#plank)'}" ` +
            `stroke-width="${band}"`,
        ) +
        circle(r - 2.6, 'fill="none" stroke="#fff" stroke-opacity=".25" stroke-width="1.2"') +
        circle(r - 2.6 - band, 'fill="none" stroke="{ink}" stroke-width="1.8"') +
        circle(r - 4.4 - band, 'fill="none" stroke="{paperLine}" stroke-opacity=".8" stroke-width="1.6"')
      );
    },
  },
  bubble: {
    defaults: { fill: '#fff8e4' },
    make: ({ fill }, w, h) => {
      const b = h - 18;
      return (
        `<path d="M17 2H${w - 17}Q${w - 2} 2 ${w - 2} 17V${b - 15}Q${w - 2} ${b} ${w - 17} ${b}H17Q2 ${b} ` +
        `2 ${b - 15}V17Q2 2 17 2Z" fill="${fill}" stroke="{ink}" stroke-width="3" stroke-linejoin="round"/>`
      );
    },
  },
  // The stand-in for a picture that nobody has made yet.
  missing: {
    defaults: {},
    make: (_, w, h) =>
      rect(
        2,
        2,
        w - 4,
        h - 4,
        Math.min(w, h) * 0.14,
        'fill="{paper}" fill-opacity=".92" stroke="{paperLine}" stroke-width="3" stroke-dasharray="9 6"',
      ) +
      `<g transform="translate(${w / 2} ${h / 2}) scale(${Math.min(w, h) / 96})" fill="none" ` +
      'stroke="#a77b48" stroke-width="7" stroke-linecap="round">' +
      '<path d="M-13 -12Q-12 -27 1 -27Q15 -26 14 -12Q13 -3 1 2V11"/><path d="M1 25V25.5"/></g>',
  },
};
