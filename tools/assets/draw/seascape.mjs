// The weather over a ship that is cut open, and the sea that is cut open with it. What is as wide as the sea repeats
// sideways.
import { fade, line, times, tint } from './cutaway.mjs';
import { chance, disc, f } from './kit.mjs';
import { soft } from './ship-side.mjs';

// --- Clouds stand in ranks, the highest behind. Every rank is lit from the left: shade, cloth and light lie over each
// other, a little further up each time.
const fair = ['#bccbe6', '#e9edf3', '#fffdf4'];
const grave = ['#6d7897', '#8b97b4', '#b4bfd4'];

function heap(random, x, base, w, h, tones, id, peak = 0.45) {
  const flat = id();
  const ranks = times(4, (row) => {
    const tall = h * [1, 0.76, 0.54, 0.32][row];
    const wide = w * [0.4, 0.62, 0.84, 1][row];
    const from = x + (w - wide) * peak;
    const n = Math.round(wide / (h * 0.27)) + 2;
    const puffs = Array.from({ length: n }, (_, i) => {
      const t = (i + random.from(0.3, 0.7)) / n;
      const r = h * random.from(0.11, 0.21) * (0.7 + 0.45 * Math.sin(Math.PI * t));
      return [from + wide * t, base - (tall - r) * Math.sin(Math.PI * (0.06 + t * 0.88)) ** 0.7, r];
    });
    return tones
      .map((tone, k) => {
        const by = k * h * 0.04;
        const body = disc(
          from + wide / 2 - by * 1.4,
          base - by,
          wide * [0.45, 0.4, 0.3][k],
          tall * [0.82, 0.74, 0.52][k],
        );
        const heaps = puffs.map(([px, py, r]) => disc(px - by, py - by * 1.1, r * (1 - k * 0.15)));
        return `<path d="${body}${heaps.join('')}" fill="${tone}"/>`;
      })
      .join('');
  });
  return (
    `<clipPath id="${flat}">` +
    `<path d="M${f(x - w)} ${f(base - 3 * h)}H${f(x + 2 * w)}V${f(base)}H${f(x - w)}Z"/></clipPath>` +
    `<g clip-path="url(#${flat})">${ranks}</g>`
  );
}
const based = (id, w, h, from) =>
  `<linearGradient id="${id}f" x1="0" y1="0" x2="0" y2="1"><stop offset="${from}" stop-color="#fff"/>` +
  '<stop offset="1" stop-color="#000"/></linearGradient>' +
  `<mask id="${id}"><rect width="${w}" height="${h}" fill="url(#${id}f)"/></mask>`;

const scenery = {
  sky: (w, h, id) => {
    const it = id();
    return (
      fade(it, [[0, '#2a6fb4'], [0.3, '#4f9fd6'], [0.6, '#93cfe8'], [0.84, '#d9eee6'], [1, '#fdebc8']]) +
      `<rect width="${w}" height="${h}" fill="url(#${it})"/>`
    );
  },
  // Towers of cloud far away; under the dark one it rains, and beside the rain stands a piece of rainbow.
  bank: (w, h, id) => {
    const [mask, rain] = [id(), id()];
    const random = chance('bank');
    const bows = ['#f2b6a0', '#f7dc9a', '#a9d9a4', '#93c0e6', '#b9a3dc'];
    return (
      `<defs>${based(mask, w, h, 0.72)}` +
      `${fade(rain, [[0, '#74819f', 0.62], [0.75, '#8f9fba', 0.34], [1, '#8f9fba', 0]])}</defs>` +
      `<g mask="url(#${mask})">` +
      heap(random, w * 0.52, h * 0.86, w * 0.34, h * 0.34, fair, id, 0.3) +
      heap(random, w * 0.05, h * 0.9, w * 0.33, h * 0.82, fair, id, 0.55) +
      bows
        .map(
          (c, i) =>
            `<path d="M${f(w * 0.6 + i * 5)} ${h}` +
            `A${f(w * 0.3)} ${f(w * 0.3)} 0 0 1 ${f(w * 0.74)} ${f(h * 0.28 + i * 6)}" ` +
            `fill="none" stroke="${c}" stroke-width="6" opacity=".55"/>`,
        )
        .join('') +
      `<path d="M${f(w * 0.68)} ${f(h * 0.5)}H${f(w * 0.92)}L${f(w * 0.88)} ${h}H${f(w * 0.62)}Z" ` +
      `fill="url(#${rain})"/>` +
      times(26, (i) =>
        line(
          `M${f(w * (0.685 + i * 0.009))} ${f(h * 0.5)}l${f(-w * 0.05)} ${f(h * 0.5)}`,
          '#dfe8f4',
          1.4,
          'opacity=".28"',
        ),
      ) +
      heap(random, w * 0.66, h * 0.58, w * 0.28, h * 0.44, grave, id, 0.4) +
      heap(random, w * 0.3, h * 0.94, w * 0.3, h * 0.3, fair, id, 0.6) +
      '</g>'
    );
  },
  cloud: (w, h, id) => {
    const mask = id();
    return (
      `<defs>${based(mask, w, h, 0.7)}</defs><g mask="url(#${mask})">` +
      `${heap(chance('cloud'), w * 0.1, h * 0.94, w * 0.8, h * 0.86, fair, id, 0.42)}</g>`
    );
  },
  // High ice clouds, combed by the wind
  wisps: (w, h, id) => {
    const blur = id();
    const random = chance('wisps');
    return (
      `<defs>${soft(blur, 3)}</defs><g filter="url(#${blur})">` +
      times(16, (i) => {
        const [x, y] = [random.from(w * 0.05, w * 0.6), h * 0.2 + (i / 16) * h * 0.6];
        return line(
          `M${f(x)} ${f(y)}q${f(w * 0.16)} ${f(-h * 0.12)} ${f(random.from(0.2, 0.36) * w)} ${f(-h * 0.1)}`,
          '#fff',
          random.from(1.5, 5),
          `opacity="${f(random.from(0.2, 0.6))}"`,
        );
      }) +
      '</g>'
    );
  },
  coast: (w, h, id) => {
    const [hill, near] = [id(), id()];
    return (
      `<defs>${fade(hill, [[0, '#8fb4c8'], [1, '#c3dcdc']])}` +
      `${fade(near, [[0, '#5f9f9a'], [1, '#9cc9bc']])}</defs>` +
      `<g transform="scale(${w / 400} ${h / 100})">` +
      '<path d="M0 100Q40 86 70 58Q88 40 104 46Q130 8 156 16Q176 22 190 46' +
      `Q216 40 240 62Q280 46 318 74Q350 92 400 100Z" fill="url(#${hill})"/>` +
      tint('M104 46Q130 8 156 16Q140 30 142 56Q120 60 112 92H30Q66 70 104 46Z', '#e9f3ea', 0.5) +
      `<path d="M60 100Q110 66 160 76Q214 88 256 72Q306 62 376 100Z" fill="url(#${near})"/>` +
      times(9, (i) =>
        tint(disc(112 + i * 13, 82 - Math.sin(i) * 3, 7, 6), i % 2 ? '#4f8f80' : '#6aa892', 0.9),
      ) +
      '<path d="M286 75l3 -38h9l3 38Z" fill="#fbf3e0"/>' +
      '<path d="M287 58h13l.6 8h-14.2ZM288 44h11l.5 7h-12Z" fill="#d9705a"/>' +
      '<path d="M285 38l7.500 -10l7.500 10Z" fill="#a8483a"/><path d="M290 33h5v4h-5Z" fill="#fff1a8"/>' +
      times(
        4,
        (i) =>
          `<path d="M${214 + i * 13} ${78 - (i % 2) * 3}v-8l5 -5l5 5v8Z" fill="#f3e2c4"/>` +
          `<path d="M${213 + i * 13} ${70 - (i % 2) * 3}l6 -6l6 6Z" fill="#cf7a5f"/>`,
      ) +
      '</g>'
    );
  },
  deep: (w, h, id) => {
    const it = id();
    return (
      fade(it, [[0, '#55c3cf'], [0.05, '#3fb0c6'], [0.18, '#2487ad'], [0.42, '#175d8a'], [1, '#0c2f55']]) +
      `<rect width="${w}" height="${h}" fill="url(#${it})"/>`
    );
  },
  // One wave after the other, the sun on their left sides; filled down to nothing
  swell: (w, h, id) => {
    const it = id();
    const crest = `M${-w / 2} 16${times(4, () => `q${w / 8} 14 ${w / 4} 5t${w / 4} -5`)}`;
    return (
      fade(it, [[0, '#fff', 1], [0.4, '#fff', 1], [1, '#fff', 0]]) +
      `<path d="${crest}V${h}H${-w / 2}Z" fill="url(#${it})"/>`
    );
  },
  foam: (w) =>
    line(`M${-w / 2} 16${times(4, () => `q${w / 8} 14 ${w / 4} 5t${w / 4} -5`)}`, '#fff', 4.4) +
    line(
      `M${-w / 2} 21${times(4, () => `q${w / 8} 14 ${w / 4} 5t${w / 4} -5`)}`,
      '#e6fbf6',
      2,
      'opacity=".6" stroke-dasharray="34 16 12 20 26 12"',
    ) +
    times(3, (i) =>
      line(
        `M${f(w * (0.08 + i * 0.34))} ${34 + (i % 2) * 8}q12 4 ${24 - i * 4} 0`,
        '#fff',
        2.4,
        'opacity=".55" stroke-linecap="round"',
      ),
    ) +
    times(7, (i) => tint(disc(w * ((i * 0.37) % 1), 28 + ((i * 7) % 12), 1.8, 1.3), '#fff', 0.8)),
  // The net that the sun throws through waves
  net: (w, h, id) => {
    const random = chance('net');
    const [columns, rows] = [6, 4];
    const [cw, ch] = [w / columns, h / rows];
    const knots = Array.from({ length: rows }, () =>
      Array.from({ length: columns }, () => [random.from(0.15, 0.85), random.from(0.15, 0.85)]),
    );
    const at = (i, j) => {
      const [dx, dy] = knots[((j % rows) + rows) % rows][((i % columns) + columns) % columns];
      return [(i + dx + (((j % 2) + 2) % 2) / 2) * cw, (j + dy) * ch];
    };
    const strands = [];
    for (let j = -1; j <= rows; j++) {
      for (let i = -2; i <= columns + 1; i++) {
        const odd = ((j % 2) + 2) % 2;
        const [x, y] = at(i, j);
        for (const [tx, ty] of [at(i + 1, j), at(i + odd, j + 1)]) {
          const [mx, my] = [(x + tx) / 2 + (ty - y) * 0.16, (y + ty) / 2 - (tx - x) * 0.1];
          strands.push(`M${f(x)} ${f(y)}Q${f(mx)} ${f(my)} ${f(tx)} ${f(ty)}`);
        }
      }
    }
    const blur = id();
    return (
      soft(blur, 2) +
      `<g filter="url(#${blur})">${line(strands.join(''), '#fff', 6, 'opacity=".5"')}</g>` +
      line(strands.join(''), '#fff', 2, 'opacity=".9" stroke-linejoin="round"')
    );
  },
  rays: (w, h, id) => {
    const [it, blur] = [id(), id()];
    return (
      fade(it, [[0, '#e9fff4', 0.5], [0.3, '#dff6f5', 0.24], [1, '#dff6f5', 0]]) +
      soft(blur, 4) +
      `<g filter="url(#${blur})">` +
      [[0.06, 22], [0.16, 9], [0.28, 34], [0.42, 12], [0.52, 26], [0.68, 10], [0.76, 20]]
        .map(
          ([x, a]) =>
            `<path d="M${f(w * x)} 0h${a}l${f(w * 0.16 + a)} ${h}h${-a * 2.2}Z" fill="url(#${it})"/>`,
        )
        .join('') +
      '</g>'
    );
  },
  whale: (w, h) =>
    `<g transform="scale(${w / 300} ${h / 90})">` +
    '<path d="M296 46Q284 14 214 12Q130 12 78 36Q46 50 30 44Q14 38 8 14Q2 34 14 50Q2 62 0 80' +
    'Q18 66 34 62Q90 74 140 78l-18 12q34 2 50 -12Q270 82 296 46Z" fill="#fff"/></g>',
};
const seascape = ({ kind }, w, h, { id, fail }) =>
  (scenery[kind] ?? fail(`a seascape is one of ${Object.keys(scenery).join(', ')}; not "${kind}"`))(w, h, id);

export const drawings = { seascape: { defaults: { kind: 'sky' }, make: seascape } };
