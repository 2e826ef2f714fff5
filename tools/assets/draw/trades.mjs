// What tells from afar who works in a house: things too large for their door. On the square of 100 units that
// buildings are drawn on; `x`, `y` is a thing's foot, `s` the land.
import { shade, warm } from './daylight.mjs';
import { darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';
import { bar, line } from './landmarks.mjs';

const from = (x, y, svg, k = 1) => `<g transform="translate(${f(x)} ${f(y)}) scale(${k})">${svg}</g>`;
const foam = inked([{ d: `${disc(-7, -25, 5)}${disc(0, -28, 6)}${disc(7, -25, 5)}`, fill: '#fffdf4' }], 1.5);

// What each land drinks from, as large as a man.
const mug = () =>
  bar('M9 -20Q20 -21 19 -12Q18 -4 9 -5', '#c98f56', 3) +
  inked([{ d: 'M-11 0L-10 -25H10L11 0Z', fill: '#c98f56' }], 1.6) +
  line('M-4 -23V-2M4 -23V-2', '#8a5a33', 1.4) +
  line('M-10 -6H10M-9.6 -18H9.6', '#ffd34d', 2.6) +
  shade('M5 0V-25H10L11 0Z') +
  foam;
const vessels = {
  // A coconut with a straw
  wld: () =>
    bar('M3 -24L12 -42', '#f0c04a', 2.2) +
    inked(
      [
        { d: 'M-14 -20Q-14 0 0 0Q14 0 14 -20Z', fill: '#8a5a33' },
        { d: disc(0, -20, 14, 4.6), fill: '#fffdf4' },
      ],
      1.7,
    ) +
    `<path d="${disc(0, -19.4, 9.5, 2.6)}" fill="#bfe6d8"/>` +
    line('M-8 -11l3 5M-1 -9v5M6 -11l-2 4', '#b98a5c', 1.6) +
    inked([{ d: disc(-11, -25, 4.4), fill: '#e2745f' }], 1.2),
  // A gourd in its cord
  jpn: () =>
    inked(
      [
        { d: 'M-2.4 -33h4.8v6h-4.8Z', fill: '#c43b2f' },
        { d: disc(0, -22, 8), fill: '#e6a94a' },
        { d: disc(0, -9, 12, 10), fill: '#e6a94a' },
      ],
      1.7,
    ) +
    line('M-6 -16Q0 -13 6 -16', '#c43b2f', 3) +
    line('M-7 -12Q-8 -7 -4 -3M-4 -25Q-5 -22 -4 -20', '#ffe3a0', 2) +
    line('M6 -15l4 7', '#c43b2f', 1.8),
  god: () =>
    bar('M-5 -30Q-15 -30 -11 -18M5 -30Q15 -30 11 -18', '#d9a25f', 2.2) +
    inked(
      [
        { d: 'M-5 0Q-15 -14 -10 -22Q-5 -26 -4 -33H4Q5 -26 10 -22Q15 -14 5 0Z', fill: '#d9804a' },
        { d: 'M-6 -36H6V-32H-6Z', fill: '#e6b548' },
      ],
      1.6,
    ) +
    line('M-11 -17H11M-10 -11H10', '#fff1cf', 2) +
    shade('M4 0Q9 -14 5 -24L10 -22Q15 -14 5 0Z'),
  // A horn that never stands, because it is never empty
  ice: () =>
    inked(
      [
        { d: 'M-5 -32Q-3 -8 20 -4Q7 4 -6 -3Q-17 -14 -17 -30Z', fill: '#f2e4c2' },
        { d: disc(-11, -31, 7, 3.6), fill: '#fffdf4' },
      ],
      1.7,
    ) + line('M-16.6 -22Q-10 -18 -4 -21M-9 -6Q-2 -9 2 -13', '#e0a63c', 3),
  reef: () =>
    inked(
      [
        { d: 'M-14 -24Q-13 -6 -3 -5V0H3V-5Q13 -6 14 -24Z', fill: '#f7b3a8' },
        { d: disc(0, -24, 14, 4), fill: '#7fd6cc' },
      ],
      1.7,
    ) + line('M-8 -18L-3 -7M0 -18V-7M8 -18L3 -7', '#d98a86', 1.5),
  hull: () =>
    inked(
      [
        { d: 'M-7 0V-20Q-7 -24 -3 -26V-34H3V-26Q7 -24 7 -20V0Z', fill: '#4f7f5a' },
        { d: 'M-3 -39H3V-33H-3Z', fill: '#c98f56' },
        { d: 'M-7 -17H7V-6H-7Z', fill: '#f2e4c2' },
      ],
      1.7,
    ) + `<path d="${disc(0, -12.4, 3)}M-2 -10h4v3h-4Z" fill="${ink}"/>`,
};

// A row of shelves, full to the last scroll.
function shelf(x, y, wide) {
  const colours = ['#c8563f', '#f2dca8', '#3f8fb5', '#fff6e0', '#6f9a45', '#f2dca8', '#8a5fb0', '#e0a63c'];
  const count = Math.round(wide / 3.4);
  const step = wide / count;
  return (
    Array.from({ length: count }, (_, i) => {
      const high = 7.6 - ((i * 5) % 3);
      const colour = colours[(i + Math.round(y)) % colours.length];
      return (
        `<path d="M${f(x - wide / 2 + i * step + 0.4)} ${f(y)}v${-high}h${f(step - 0.7)}v${high}Z" ` +
        `fill="${colour}" stroke="${ink}" stroke-width=".7"/>`
      );
    }).join('') + bar(`M${f(x - wide / 2)} ${y + 0.6}H${f(x + wide / 2)}`, '#c98f56', 1.2)
  );
}

export const sails = {
  fre: '#e9a13a',
  wld: '#2f9a8a',
  god: '#e6b548',
  ice: '#b0453c',
  ses: '#c8563f',
  jpn: '#a84434',
  reef: '#ee7f7c',
  roof: '#8a5fb0',
  hull: '#b0342b',
};

export const trades = {
  vessel: (x, y, s) => from(x, y, (vessels[s] ?? mug)()),
  // Of rubble, from the ground up; the kitchen never rests.
  chimney: (x, y, high, stone) =>
    [[3, -6, 3.8], [7, -13, 4.8], [3, -21, 4]]
      .map(
        ([dx, dy, r], i) =>
          `<circle cx="${x + dx - 3}" cy="${y - high + dy}" r="${r}" ` +
          `fill="#fffdf4" opacity="${0.8 - i * 0.2}"/>`,
      )
      .join('') +
    inked(
      [
        { d: `M${x - 6} ${y}V${y - high}H${x + 6}V${y}Z`, fill: stone },
        { d: `M${x - 8} ${y - high + 4}V${y - high}H${x + 8}V${y - high + 4}Z`, fill: lighter(stone, 0.25) },
      ],
      1.5,
    ) +
    line(
      Array.from(
        { length: Math.floor(high / 7) },
        (_, i) => `M${x - 5 + (i % 2) * 5} ${y - 5 - i * 7}h4`,
      ).join(''),
      darker(stone, 0.25),
      1.3,
    ) +
    shade(`M${x + 2} ${y}V${y - high + 4}H${x + 6}V${y}Z`),
  // A table before the door, and who sat there is coming back.
  table: (x, y) =>
    bar(`M${x - 9} ${y}V${y - 7}M${x + 9} ${y}V${y - 7}`, '#8a5a33', 2) +
    bar(`M${x - 13} ${y - 8}H${x + 13}`, '#c98f56', 2.6) +
    inked(
      [
        { d: `M${x - 8} ${y - 10}v-6h5v6Z`, fill: '#e0a63c' },
        { d: `M${x + 3} ${y - 10}v-6h5v6Z`, fill: '#e0a63c' },
      ],
      1,
    ) +
    `<path d="M${x - 8} ${y - 16}h5v2h-5ZM${x + 3} ${y - 16}h5v2h-5Z" fill="#fffdf4"/>`,
  // A ship on the stocks, planked and painted up to her waist.
  stocks: (x, y, s) =>
    bar(`M${x - 26} ${y}L${x - 17} ${y - 20}M${x + 27} ${y}L${x + 18} ${y - 20}`, '#8a6243', 2) +
    bar(
      [-21, -13, -5, 3, 11, 19]
        .map(
          (a) =>
            `M${x + a * 0.86} ${y - 10}` +
            `Q${f(x + a * 1.1)} ${y - 24} ${f(x + a)} ${y - 37 - Math.abs(a) * 0.16}`,
        )
        .join(''),
      '#f0d09a',
      2.2,
    ) +
    bar(
      `M${x - 20} ${y - 6}Q${x - 33} ${y - 18} ${x - 32} ${y - 46}` +
        `M${x + 20} ${y - 6}Q${x + 29} ${y - 22} ${x + 28} ${y - 42}`,
      '#dcae70',
      3.4,
    ) +
    inked(
      [
        {
          d:
            `M${x - 31} ${y - 25}Q${x} ${y - 17} ${x + 28} ${y - 25}` +
            `Q${x + 24} ${y - 5} ${x + 12} ${y - 3}H${x - 12}Q${x - 26} ${y - 5} ${x - 31} ${y - 25}Z`,
          fill: '#6fa79e',
        },
      ],
      1.6,
    ) +
    // Her first strake has the land's colour.
    `<path d="M${x - 31} ${y - 25}Q${x} ${y - 17} ${x + 28} ${y - 25}` +
    `L${x + 26.4} ${y - 20}Q${x} ${y - 12.4} ${x - 29.4} ${y - 20}Z" fill="${sails[s]}"/>` +
    line(
      `M${x - 28} ${y - 18}Q${x} ${y - 11} ${x + 25} ${y - 18}` +
        `M${x - 23} ${y - 11}Q${x} ${y - 6} ${x + 21} ${y - 11}`,
      '#3f7672',
      1.4,
    ) +
    shade(
      `M${x + 28} ${y - 25}Q${x + 24} ${y - 5} ${x + 12} ${y - 3}H${x - 12}` +
        `Q${x - 17} ${y - 3.6} ${x - 21} ${y - 7}Q${x + 16} ${y - 4} ${x + 28} ${y - 25}Z`,
      0.2,
    ) +
    bar(`M${x - 18} ${y}H${x + 18}`, '#8a5a33', 3),
  // New and still without wind, over the gate of the loft where it was sewn.
  canvas: (x, y, wide, high, s) => {
    const [left, right, low] = [x - wide / 2, x + wide / 2, y + high];
    const stripe = (a, b) =>
      `M${f(left + wide * a)} ${y}H${f(left + wide * b)}` +
      `L${f(left + wide * b)} ${f(low - 1)}H${f(left + wide * a)}Z`;
    return (
      bar(`M${left - 4} ${y}H${right + 4}`, '#a9713f', 2.6) +
      inked(
        [
          {
            d:
              `M${left} ${y}H${right}Q${right - 2} ${y + high * 0.5} ${right + 1} ${low}` +
              `Q${x} ${low - 7} ${left - 1} ${low}Q${left + 2} ${y + high * 0.5} ${left} ${y}Z`,
            fill: '#fbf0d6',
          },
        ],
        1.5,
      ) +
      `<path d="${stripe(0.2, 0.4)}${stripe(0.6, 0.8)}" fill="${sails[s]}"/>` +
      line(`M${left - 1} ${low}Q${x} ${low - 7} ${right + 1} ${low}`, ink, 1.5) +
      shade(
        `M${right - 5} ${y}H${right}` +
          `Q${right - 2} ${y + high * 0.5} ${right + 1} ${low}L${right - 5} ${low - 2}Z`,
        0.14,
      )
    );
  },
  // Whoever has nothing else to do walks in its wheel. Its jib ends before the neighbour's roof.
  hoist: (x, y) =>
    bar(`M${x + 9} ${y - 57}V${y - 42}`, '#d9c08a', 0.8) +
    bar(
      `M${x - 6} ${y - 31}L${x + 9} ${y - 58}M${x - 9} ${y}L${x - 1} ${y - 42}L${x + 8} ${y}` +
        `M${x - 1} ${y - 42}L${x - 12} ${y - 22}`,
      '#4d8790',
      3.4,
    ) +
    `<circle cx="${x - 1}" cy="${y - 17}" r="11.5" fill="#6a4a33" fill-opacity=".45"/>` +
    line(disc(x - 1, y - 17, 11.5), ink, 5.6) +
    line(disc(x - 1, y - 17, 11.5), '#e9d9b4', 2.8) +
    line(
      `M${x - 1} ${y - 28}v22M${x - 12} ${y - 17}h22M${x - 9} ${y - 25}l16 16M${x - 9} ${y - 9}l16 -16`,
      '#c9b58c',
      1.6,
    ) +
    inked([{ d: `M${x + 4} ${y - 42}h10v9h-10Z`, fill: '#e0a95f' }], 1.4) +
    line(`M${x + 4} ${y - 42}l10 9M${x + 14} ${y - 42}l-10 9`, '#8a5a33', 1.4),
  // Hung over the eaves to dry, with its floats.
  net: (x, y, wide, high) => {
    const d =
      `M${x - wide / 2} ${y}H${x + wide / 2}L${x + wide * 0.42} ${y + high * 0.8}` +
      `Q${x} ${y + high * 1.2} ${x - wide * 0.4} ${y + high * 0.7}Z`;
    const mesh = Array.from({ length: 9 }, (_, i) => {
      const a = x - wide / 2 + ((i - 2) * wide) / 5;
      return `M${f(a)} ${y}l${f(wide * 0.5)} ${high}M${f(a + wide * 0.5)} ${y}l${f(-wide * 0.5)} ${high}`;
    }).join('');
    const id = `net${Math.round(x)}${Math.round(y)}`;
    return (
      `<clipPath id="${id}"><path d="${d}"/></clipPath><path d="${d}" fill="#2f6f78" opacity=".35"/>` +
      `<g clip-path="url(#${id})">${line(mesh, '#e9f2e4', 0.9)}</g>` +
      line(`M${x - wide / 2} ${y}H${x + wide / 2}`, ink, 2.6) +
      inked(
        [-0.4, -0.13, 0.14, 0.42].map((t, i) => ({
          d: disc(x + t * wide, y + high * [0.72, 0.98, 1, 0.8][i], 2.2),
          fill: i % 2 ? '#fff6e0' : '#d9433a',
        })),
        1.1,
      )
    );
  },
  // Open to the street, so that everybody sees how much is written down.
  shelves: (x, y, wide, high) => {
    const [left, right] = [x - wide / 2, x + wide / 2];
    const arch =
      `M${left} ${y}V${y - high + wide * 0.4}Q${left} ${y - high} ${x} ${y - high}` +
      `Q${right} ${y - high} ${right} ${y - high + wide * 0.4}V${y}Z`;
    const rows = Math.floor((high - wide * 0.3) / 9.5);
    return (
      inked([{ d: arch, fill: '#4a2f1b' }], 1.6) +
      `<circle cx="${x}" cy="${y - high + 8}" r="6" fill="#ffb84a" opacity=".35"/>` +
      inked([{ d: disc(x, y - high + 8, 2.6), fill: '#ffd766' }], 1) +
      Array.from({ length: rows }, (_, i) => shelf(x, y - 1.6 - i * 9.5, wide - 2)).join('')
    );
  },
  // In its inkwell
  quill: (x, y, s) => {
    const feather = sails[s];
    return (
      inked(
        [
          {
            d:
              `M${x} ${y - 14}Q${x - 9} ${y - 38} ${x + 4} ${y - 62}` +
              `Q${x + 15} ${y - 52} ${x + 12} ${y - 36}L${x + 8} ${y - 34}` +
              `L${x + 10} ${y - 29}Q${x + 7} ${y - 20} ${x + 2} ${y - 13}Z`,
            fill: '#fffdf4',
          },
        ],
        1.6,
      ) +
      `<path d="M${x + 4} ${y - 61}Q${x + 15} ${y - 52} ${x + 12} ${y - 40}` +
      `Q${x + 5} ${y - 44} ${x - 3} ${y - 42}Q${x - 1} ${y - 53} ${x + 4} ${y - 61}Z" fill="${feather}"/>` +
      line(`M${x + 1} ${y - 12}Q${x} ${y - 36} ${x + 4} ${y - 57}`, '#c9b28a', 1.6) +
      inked(
        [
          {
            d:
              `M${x - 10} ${y}Q${x - 12} ${y - 12} ${x - 5} ${y - 13}` +
              `H${x + 5}Q${x + 12} ${y - 12} ${x + 10} ${y}Z`,
            fill: '#46587f',
          },
          { d: `M${x - 6} ${y - 17}H${x + 6}V${y - 12}H${x - 6}Z`, fill: '#ffd34d' },
        ],
        1.5,
      ) +
      line(`M${x - 7} ${y - 9}v5`, '#9fb3d9', 2)
    );
  },
  // Low and round, for whatever a town is proud of
  pedestal: (x, y, stone) => {
    const drum = (top, low, r) =>
      `M${x - r} ${top}V${low}A${r} ${r * 0.24} 0 0 0 ${x + r} ${low}` +
      `V${top}A${r} ${r * 0.24} 0 0 1 ${x - r} ${top}Z`;
    const [pale, joint] = [lighter(stone, 0.5), darker(stone, 0.3)];
    return (
      inked(
        [
          { d: drum(y - 8, y - 3, 32), fill: stone },
          { d: disc(x, y - 8, 32, 7.7), fill: pale },
          { d: drum(y - 16, y - 9, 24), fill: stone },
          { d: disc(x, y - 16, 24, 5.8), fill: pale },
        ],
        1.6,
      ) +
      line(
        `M${x - 18} ${y - 11.4}v5M${x - 6} ${y - 9.8}v5M${x + 7} ${y - 9.8}v5` +
          `M${x - 23} ${y - 2}v4M${x - 8} ${y + 0.6}v4M${x + 10} ${y + 0.6}v4`,
        joint,
        1,
      ) +
      shade(
        `M${x + 10} ${y - 10.6}V${y - 4}A24 5.8 0 0 0 ${x + 24} ${y - 9}` +
          `V${y - 16}A24 5.8 0 0 1 ${x + 10} ${y - 10.6}Z`,
        0.3,
      ) +
      shade(
        `M${x + 14} ${y - 1}V${y + 3.8}A32 7.7 0 0 0 ${x + 32} ${y - 3}` +
          `V${y - 8}A32 7.7 0 0 1 ${x + 14} ${y - 1}Z`,
        0.3,
      ) +
      shade(disc(x + 5, y - 15.6, 16, 3.6), 0.2)
    );
  },
  steps: (x, y, wide, stone) =>
    inked(
      [0, 1, 2].map((i) => ({
        d: `M${x - wide / 2 + i * 3} ${y - i * 2.6}h${wide - i * 6}v-2.6h${i * 6 - wide}Z`,
        fill: lighter(stone, 0.2 + i * 0.16),
      })),
      1.2,
    ),
  banner: (x, y, high, s) =>
    bar(`M${x} ${y}V${y - high}`, '#a9713f', 1.6) +
    inked(
      [
        { d: disc(x, y - high - 1, 2), fill: '#ffd34d' },
        { d: `M${x + 1} ${y - high + 3}q6 -3 11 0v13q-5 -3 -11 0Z`, fill: sails[s] },
      ],
      1.2,
    ),
  telescope: (x, y) =>
    `<g transform="rotate(-36 ${x} ${y})">` +
    inked(
      [
        { d: `M${x - 6} ${y - 3.6}h15v7.2h-15Z`, fill: '#a9713f' },
        { d: `M${x + 8} ${y - 5}h17v10h-17Z`, fill: '#e0a63c' },
        { d: `M${x + 24} ${y - 6}h4v12h-4Z`, fill: '#ffe08a' },
      ],
      1.5,
    ) +
    line(`M${x + 11} ${y - 2}h11`, '#ffe9b0', 1.8) +
    '</g>',
  globe: (x, y) =>
    bar(`M${x - 5} ${y}H${x + 5}M${x} ${y}V${y - 5}`, '#a9713f', 2) +
    inked([{ d: disc(x, y - 13, 8.4), fill: '#5fb0cf' }], 1.5) +
    `<path d="M${x - 5} ${y - 17}q4 -4 7 0q-1 4 -4 3ZM${x} ${y - 11}q5 -2 6 2q-3 4 -6 2Z" fill="#8cc25a"/>` +
    line(`M${x - 6} ${y - 22}Q${x + 15} ${y - 18} ${x + 6} ${y - 4}`, '#e0a63c', 2),
  // The roof of whoever speaks for a village: it climbs at both ends, and something carved looks out from there.
  ridge: (x, y, wide, s, { roof, second, snow }) => {
    const h = 30;
    const half = wide / 2;
    const light = warm(roof, 0.3);
    const at = (t, k) => [x + t * half * (1 - k * 0.03), y - k * h - k * k * 15 * t * t];
    const edge = (k, back) => {
      const ts = Array.from({ length: 13 }, (_, i) => (i - 6) / 6);
      return (back ? ts.reverse() : ts).map((t) => at(t, k));
    };
    const along = (k) =>
      `M${edge(k)
        .map((p) => p.map(f).join(' '))
        .join('L')}`;
    const courses = [[0.16, 1.6], [0.32, 1.6], [0.48, 1.6], [0.64, 1.5], [0.8, 1.4]];
    // A course ends in scales.
    const hung = (k, deep) => {
      const ts = Array.from({ length: 15 }, (_, i) => (i - 7) / 7);
      return `M${at(-1, k).map(f).join(' ')}${ts
        .slice(1)
        .map((t, i) => {
          const [px, py] = at((t + ts[i]) / 2, k);
          return `Q${f(px)} ${f(py + deep * 2)} ${at(t, k).map(f).join(' ')}`;
        })
        .join('')}`;
    };
    const drifts = edge(0.78, true).map(([a, b], i) => [a, b - (i % 3) * 2]);
    const [tip, eye] = [at(1, 1), s === 'ice' || s === 'wld'];
    const carved = (way) =>
      `<g transform="translate(${f(x + way * (tip[0] - x))} ${f(tip[1])}) scale(${way} 1)">` +
      inked(
        [
          {
            d: eye
              ? 'M-7 5Q-1 2 -1 -6Q-1 -13 6 -13L12 -9L6 -7Q7 0 1 7Z'
              : 'M-7 5Q1 3 2 -5Q2 -11 -3 -12Q6 -15 8 -6Q8 3 1 7Z',
            fill: second,
          },
        ],
        1.5,
      ) +
      (eye ? '<circle cx="4" cy="-9.6" r="1.3" fill="#ffe27a"/>' : '') +
      '</g>';
    return (
      inked([{ d: poly([...edge(0), ...edge(1, true)]), fill: roof }], 1.7) +
      // Courses of straw or tiles, and what the weather has done to them
      courses
        .map(([k, deep]) => line(hung(k, deep), mix(roof, s === 'wld' ? '#7a3a1e' : '#33285c', 0.42), 1.1))
        .join('') +
      line(
        [[-0.7, 0.34], [-0.34, 0.62], [0.1, 0.2], [-0.1, 0.78], [0.34, 0.48], [-0.82, 0.66]]
          .map(([t, k]) => `M${at(t, k).map(f).join(' ')}h5`)
          .join(''),
        light,
        2,
      ) +
      shade(poly([at(0.56, 0), at(1, 0), at(1, 1), at(0.62, 1)]), 0.3) +
      shade(poly([...edge(1), ...edge(0.87, true)]), 0.2) +
      line(along(0.03), warm(roof, 0.5), 1.8) +
      (snow
        ? inked([{ d: poly([...edge(1), ...drifts]), fill: snow }], 1.2) +
          line(
            `M${drifts
              .slice(0, 5)
              .map((p) => p.map(f).join(' '))
              .join('L')}`,
            '#a9c6de',
            1.8,
          )
        : '') +
      bar(along(1), mix(second, light, 0.3), 3) +
      line(along(1.02), warm(second, 0.5), 1) +
      carved(1) +
      carved(-1)
    );
  },
};
