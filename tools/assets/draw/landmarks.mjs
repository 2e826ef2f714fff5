// What one remembers a land's towns by: their lights, bell towers, mills and houses of prayer, each land's own.
// An entry is a list of blocks as in buildings.mjs, or a drawing on the same square of 100 units, its foot at 92.
import { shade } from './daylight.mjs';
import { disc, ink, inked, poly } from './kit.mjs';

export const line = (d, colour, wide, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round" ` +
  `stroke-linejoin="round" ${more}/>`;
export const bar = (d, colour, wide) => line(d, ink, wide + 3) + line(d, colour, wide);
const glow = (x, y, r) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffcf5e" opacity=".38"/>`;
const flame = (x, y, s, fill = '#f5993a', heart = '#ffe27a') =>
  inked(
    [
      {
        d:
          `M${x - s} ${y}Q${x - s * 1.3} ${y - s * 1.2} ${x} ${y - s * 3}` +
          `Q${x + s * 1.3} ${y - s * 1.2} ${x + s} ${y}Z`,
        fill,
      },
    ],
    1.3,
  ) +
  `<path d="M${x - s * 0.5} ${y}Q${x - s * 0.6} ${y - s * 0.8} ${x} ${y - s * 1.7}` +
  `Q${x + s * 0.6} ${y - s * 0.8} ${x + s * 0.5} ${y}Z" fill="${heart}"/>`;

// Storeys that grow smaller, each with a roof of its own; the highest is drawn first.
const storeys = (list, more) => {
  let y = 91;
  return list
    .map(([w, h, up], i) => {
      const block = [50, y, w, h, { up, ...more(i, list.length) }];
      y -= h + up * 0.72;
      return block;
    })
    .reverse();
};

export const landmarks = {
  wld: {
    office: () => [
      [24, 88, 24, 26, { windows: [[-0.1, 0.55]], pane: 6, up: 15, colour: '#8d6b3f' }],
      [76, 88, 24, 26, { windows: [[0.1, 0.55]], pane: 6, up: 15, colour: '#8d6b3f' }],
      [50, 91, 42, 40, {
        door: true,
        windows: [[-0.3, 0.66], [0, 0.72], [0.3, 0.66]],
        pane: 7,
        up: 26,
        flag: '#c43b2f',
      }],
    ],
    // A tree as old as the town, with the harbour's fire in its crown.
    lighthouse: () =>
      glow(50, 15, 15) +
      inked(
        [
          {
            d:
              'M34 92Q41 84 39 62Q30 52 22 46L25 42Q36 47 41 50Q42 42 38 32L43 30Q48 40 49 47Q54 40 60 30' +
              'L65 33Q60 44 59 51Q68 47 78 42L80 46Q68 54 61 62Q59 84 67 92Q58 89 51 92Q43 89 34 92Z',
            fill: '#a97f58',
          },
          {
            d: `${disc(22, 41, 15, 10)}${disc(78, 40, 16, 10)}${disc(37, 30, 13, 9)}${disc(64, 29, 14, 9)}`,
            fill: '#5f9a3c',
          },
        ],
        1.7,
      ) +
      `<path d="${disc(18, 38, 8, 4)}${disc(33, 27, 7, 4)}${disc(59, 26, 7, 4)}${disc(73, 37, 8, 4)}" ` +
      'fill="#8cc25a"/>' +
      shade('M53 92Q58 89 67 92Q59 84 61 62L57 60Q56 80 53 92Z') +
      line('M45 88V60M51 88V58M45 82H51M45 76H51M45 70H51M45 64H51', '#f2dca8', 1.4) +
      inked([{ d: 'M41 22H60L57 30H44Z', fill: '#7a4d2b' }], 1.5) +
      flame(50.5, 22, 5),
    // Carved faces that look out for ships, and wings for the wind.
    windmill: () =>
      inked(
        [
          { d: 'M39 30L6 22Q12 36 28 40L39 42ZM61 30L94 22Q88 36 72 40L61 42Z', fill: '#3f9a8e' },
          { d: 'M38 92V66H62V92Z', fill: '#c8563f' },
          { d: 'M36 67V42H64V67Z', fill: '#e0a63c' },
          { d: 'M38 43V20Q50 8 62 20V43Z', fill: '#b9804a' },
        ],
        1.8,
      ) +
      line('M14 27L34 38M86 27L66 38', '#f2dca8', 2) +
      [[29, '#fff6e0'], [53, '#fff6e0'], [78, '#fff6e0']]
        .map(
          ([y, white], i) =>
            inked([{ d: `${disc(44.5, y - 1, 4)}${disc(55.5, y - 1, 4)}`, fill: white }], 1.2) +
            `<path d="${disc(45, y - 0.6, 1.7)}${disc(55, y - 0.6, 1.7)}" fill="${ink}"/>` +
            (i === 1
              ? inked([{ d: `M46 ${y + 5}h8l-4 7Z`, fill: '#c8563f' }], 1.2)
              : line(`M43 ${y + 8}q3.5 3 7 0t7 0`, ink, 2)),
        )
        .join('') +
      shade('M58 92V66H62V92ZM59 67V42H64V67ZM57 43V14Q62 18 62 20V43Z'),
    // The first chief, who still keeps an eye on the harbour.
    church: () =>
      inked(
        [
          { d: 'M24 92V84H76V92Z', fill: '#8d8672' },
          { d: 'M30 85Q26 60 31 34Q33 12 50 10Q67 12 69 34Q74 60 70 85Z', fill: '#a59c86' },
          { d: 'M46 38H54L58 62H42Z', fill: '#b9b09a' },
          { d: 'M30 36Q50 28 70 36V42Q50 35 30 42Z', fill: '#968d78' },
        ],
        1.8,
      ) +
      shade('M58 85Q66 50 58 11Q68 16 69 34Q74 60 70 85Z') +
      `<path d="M34 44Q40 41 44 45L43 51Q37 52 34 49ZM66 44Q60 41 56 45L57 51Q63 52 66 49Z" fill="${ink}"/>` +
      line('M40 72Q50 69 60 72', ink, 3) +
      line('M31 24Q50 14 69 24M31 66q2 8 0 16', '#6f9a45', 4) +
      line('M36 84Q33 70 36 58', '#6f9a45', 2.4),
  },
  jpn: {
    office: () =>
      storeys([[62, 24, 17], [42, 13, 19]], (i) => ({
        door: i === 0,
        windows: i ? [[-0.28, 0.5], [0, 0.5], [0.28, 0.5]] : [[-0.34, 0.6], [0.34, 0.6]],
        pane: 6.4,
        flag: i ? '#c43b2f' : undefined,
      })),
    belfry: () =>
      storeys([[46, 13, 11], [38, 9, 10], [30, 8, 9], [22, 7, 12]], (i, last) => ({
        door: i === 0,
        windows: i ? [[-0.26, 0.5], [0.26, 0.5]] : [[-0.34, 0.6], [0.34, 0.6]],
        pane: 4.6,
        colour: i % 2 ? '#a84434' : undefined,
        flag: i === last - 1 ? '#ffb52e' : undefined,
      })),
    // Carp that swim in the wind, a large one for each who is at sea.
    windmill: () =>
      bar('M24 92V10', '#a9713f', 3.4) +
      inked(
        [
          { d: disc(24, 7, 4), fill: '#ffd34d' },
          { d: 'M14 94V88H34V94Z', fill: '#9a958a' },
        ],
        1.4,
      ) +
      [[15, 1, '#d9433a'], [38, 0.88, '#46639c'], [58, 0.72, '#3f3a40']]
        .map(([y, k, colour]) => {
          const scales = [34, 44, 54].map((x) => `M${x} 4Q${x + 6} 10 ${x} 17`).join('');
          return (
            `<g transform="translate(25 ${y}) scale(${k})">` +
            inked(
              [
                { d: 'M2 2Q30 -3 52 5Q60 8 70 1Q66 10 71 20Q60 13 52 16Q30 24 2 19Z', fill: colour },
                { d: 'M2 2Q12 0 20 1Q24 10 20 20Q10 20 2 19Q5 10 2 2Z', fill: '#fff6e0' },
              ],
              1.6,
            ) +
            `<path d="${disc(12, 8, 3)}" fill="${ink}"/>` +
            `<path d="${scales}" transform="translate(-6 0)" ` +
            'fill="none" stroke="#fff6e0" stroke-width="1.8" opacity=".7"/></g>'
          );
        })
        .join(''),
    // The gate through which the moon comes in.
    church: () =>
      bar('M27 90L31 26M73 90L69 26', '#c8402f', 8) +
      bar('M22 45H78', '#c8402f', 6) +
      inked([{ d: 'M45 30H55V45H45Z', fill: '#3f3a40' }], 1.4) +
      `<path d="${disc(50, 37.5, 3)}" fill="#ffd766"/>` +
      inked(
        [
          { d: 'M14 30H86L83 24H17Z', fill: '#c8402f' },
          { d: 'M7 16Q50 25 93 16L90 25Q50 30 10 25Z', fill: '#4f6475' },
        ],
        1.8,
      ) +
      line('M12 17.6Q50 26 88 17.6', '#8fa3b2', 1.6) +
      bar('M24 91H32M68 91H76', '#6f6a70', 5) +
      line('M26 52Q50 66 74 52', '#f2e4c2', 4.4) +
      line('M26 52Q50 66 74 52', '#b99a5a', 1, 'stroke-dasharray="3 3"') +
      [38, 50, 62]
        .map(
          (x) =>
            `<path d="M${x - 2} ${x === 50 ? 59 : 57}h4l-1 4l2 3l-3 5l-1 -5l-2 -3Z" ` +
            `fill="#fffdf4" stroke="${ink}" stroke-width="1"/>`,
        )
        .join(''),
    // A lantern of stone, lit by whoever comes home last.
    lighthouse: () =>
      glow(50, 34, 24) +
      inked(
        [
          { d: 'M28 92L32 84H68L72 92Z', fill: '#9a958a' },
          { d: 'M43 85L45 50H55L57 85Z', fill: '#b3ada0' },
          { d: 'M32 52L36 44H64L68 52Z', fill: '#9a958a' },
          { d: 'M37 44V25H63V44Z', fill: '#b3ada0' },
          { d: 'M43 42V28H57V42Z', fill: '#ffd45e' },
          { d: 'M22 27Q40 22 45 10H55Q60 22 78 27Q50 31 22 27Z', fill: '#7f7b74' },
          { d: disc(50, 7.5, 4), fill: '#b3ada0' },
        ],
        1.7,
      ) +
      line('M50 28V42M43 35H57', ink, 1.4) +
      shade('M52 85V50H55L57 85ZM59 44V25H63V44ZM60 92V84H68L72 92Z'),
  },
  god: {
    office: () => [
      [50, 70, 26, 30, {
        windows: [[0, 0.62]],
        pane: 7,
        roof: 'dome',
        up: 15,
        colour: '#e6b548',
        flag: '#c43b2f',
      }],
      [50, 91, 62, 36, {
        door: true,
        windows: [[-0.34, 0.66], [0.34, 0.66], [-0.34, 0.28], [0.34, 0.28]],
        pane: 7,
        up: 13,
      }],
    ],
    // She holds the light up herself.
    lighthouse: () =>
      glow(67, 12, 14) +
      inked(
        [
          { d: 'M28 92V82H72V92ZM34 82V74H66V82Z', fill: '#d8ceb6' },
          {
            d:
              'M40 44Q26 22 9 20Q8 30 14 36Q11 41 18 46Q17 52 25 55Q28 61 40 58Z' +
              'M60 46Q72 38 88 36Q89 44 83 48Q85 54 77 57Q75 63 60 59Z',
            fill: '#f4eede',
          },
          { d: 'M36 74Q42 58 38 42Q42 34 50 34Q58 34 60 42Q58 58 64 74Z', fill: '#fffdf4' },
          { d: 'M56 40L62 20L67 21L63 44Z', fill: '#fffdf4' },
          { d: disc(49, 27, 7), fill: '#fffdf4' },
          { d: 'M60 20H74L71 14H63Z', fill: '#e6b548' },
        ],
        1.7,
      ) +
      flame(67, 14, 4) +
      line('M46 74Q50 58 47 46M54 74Q56 60 53 50', '#cfc6ae', 1.6) +
      line('M42 22Q49 17 56 22', '#e6b548', 3) +
      line('M14 36L30 42M18 46L32 49M83 48L70 50', '#cfc6ae', 1.6) +
      shade('M56 74Q58 56 56 36Q60 38 60 42Q58 58 64 74ZM58 92V82H72V92Z', 0.14),
    belfry: () => [
      [50, 88, 66, 20, { windows: [[-0.38, 0.5], [0.38, 0.5]], up: 12 }],
      [50, 91, 26, 56, {
        door: true,
        windows: [[0, 0.42]],
        pane: 7,
        roof: 'dome',
        up: 17,
        colour: '#e6b548',
        flag: '#ffffff',
      }],
      ['bell', 50, 46],
    ],
    // Everybody sees its dome first.
    church: () => [
      [16, 88, 14, 40, { windows: [[0, 0.7]], roof: 'dome', up: 9, colour: '#e6b548' }],
      [84, 88, 14, 40, { windows: [[0, 0.7]], roof: 'dome', up: 9, colour: '#e6b548' }],
      [50, 74, 42, 22, {
        windows: [[-0.3, 0.4], [0, 0.4], [0.3, 0.4]],
        pane: 6,
        roof: 'dome',
        up: 30,
        colour: '#5f9fc4',
      }],
      [50, 91, 58, 24, { columns: 6, roof: 'gable', up: 12, plain: true, colour: '#e6b548' }],
    ],
  },
  ice: {
    office: () =>
      storeys([[62, 24, 25], [34, 10, 20]], (i) => ({
        door: i === 0,
        windows: i ? [[0, 0.5]] : [[-0.34, 0.6], [0.34, 0.6]],
        pane: 7,
        flag: i ? '#c43b2f' : undefined,
      })),
    // Ice that never melts round a fire that never goes out.
    lighthouse: () =>
      '<circle cx="50" cy="24" r="22" fill="#8ff0c8" opacity=".35"/>' +
      inked(
        [
          { d: poly([[24, 92], [20, 70], [30, 58], [40, 92]]), fill: '#a8dcee' },
          { d: poly([[60, 92], [72, 62], [82, 74], [78, 92]]), fill: '#8fc9e2' },
          { d: poly([[32, 92], [35, 44], [43, 32], [57, 32], [65, 44], [68, 92]]), fill: '#c6ebf7' },
          { d: 'M38 33H62L58 26H42Z', fill: '#7a5640' },
        ],
        1.7,
      ) +
      `<path d="${poly([[35, 90], [38, 46], [44, 35], [46, 60], [42, 90]])}" fill="#f4fdff"/>` +
      shade(poly([[56, 92], [55, 33], [57, 33], [65, 44], [68, 92]]), 0.13) +
      line('M46 60L55 70M42 90L50 76L60 84', '#8fc9e2', 1.8) +
      flame(50, 26, 6, '#3fc99a', '#d9fff0'),
    // Roof upon roof, so that the snow slides down all of them.
    church: () =>
      storeys([[62, 14, 24], [40, 7, 19], [22, 7, 22]], (i, last) => ({
        door: i === 0,
        windows: i ? [[0, 0.5]] : [[-0.36, 0.55], [0.36, 0.55]],
        pane: 5,
        flag: i === last - 1 ? '#4f8cc0' : undefined,
      })),
    // The clock stopped when its hands froze.
    belfry: () => [
      [50, 88, 60, 18, { windows: [[-0.36, 0.55], [0.36, 0.55]], up: 16 }],
      [50, 91, 28, 56, { door: true, roof: 'cone', up: 24, colour: '#5f7f9c' }],
      ['clock', 50, 48],
    ],
  },
  hull: {
    ruin: () => [['frame', 50, 90], ['barrel', 86, 93]],
    // Whoever holds the black sails sits here: a ship's wheel for a back, and a crown that nobody else may touch.
    monument: () =>
      inked(
        [
          { d: 'M16 92V84H84V92ZM24 84V77H76V84Z', fill: '#5d4a3f' },
          { d: 'M30 77L26 22Q50 8 74 22L70 77Z', fill: '#33323b' },
        ],
        1.8,
      ) +
      Array.from(
        { length: 8 },
        (_, i) => `<g transform="rotate(${i * 45} 50 34)">${bar('M50 34V11', '#e0a63c', 2.6)}</g>`,
      ).join('') +
      `<path d="${disc(50, 34, 14)}" fill="none" stroke="${ink}" stroke-width="7"/>` +
      `<path d="${disc(50, 34, 14)}" fill="none" stroke="#c9853a" stroke-width="3.6"/>` +
      inked(
        [
          { d: disc(50, 34, 5), fill: '#ffd34d' },
          { d: 'M31 66V54H69V66Z', fill: '#8f2a26' },
          { d: 'M29 77V64H71V77Z', fill: '#c43b2f' },
          { d: 'M20 78V56Q20 50 27 50H33V58H29V78ZM80 78V56Q80 50 73 50H67V58H71V78Z', fill: '#c9853a' },
          { d: 'M38 20L36 6L44 12L50 3L56 12L64 6L62 20Z', fill: '#ffd34d' },
        ],
        1.6,
      ) +
      shade('M60 77V66H69L71 77ZM66 92V84H84V92Z') +
      `<path d="${disc(24, 89, 3)}${disc(30, 90.6, 3)}${disc(76, 90, 3)}" ` +
      `fill="#ffd34d" stroke="${ink}" stroke-width="1.2"/>`,
  },
  roof: {
    // The old city's bell has not rung since the water came.
    monument: () =>
      '<g transform="rotate(-7 50 92)">' +
      inked(
        [
          { d: 'M24 96V40H36V96ZM64 96V40H76V96Z', fill: '#a9afa8' },
          { d: 'M20 42V34H80V42Z', fill: '#8d9690' },
          { d: 'M16 34L50 8L84 34Z', fill: '#5d7182' },
        ],
        1.7,
      ) +
      bar('M50 42V47', '#7d6a4a', 3) +
      inked([{ d: 'M37 82Q41 76 41 62Q41 48 50 48Q59 48 59 62Q59 76 63 82Z', fill: '#6f9a86' }], 1.7) +
      line('M45 56Q44 66 43 74', '#a9cdb6', 2.2) +
      shade('M56 50Q59 53 59 62Q59 76 63 82H54ZM71 96V40H76V96ZM60 16L84 34H66Z') +
      line('M30 42Q28 52 31 60M69 42Q72 48 70 55', '#5f8a52', 3) +
      '</g><path d="M6 88Q28 80 50 87T94 86V100H6Z" fill="#2c5f80" opacity=".8"/>' +
      line('M8 88q9 -5 19 0t19 0t19 0t19 0M22 94h14M56 95h20', '#e9f6f8', 2),
  },
  fre: {
    belfry: () => [
      [50, 88, 60, 24, { windows: [[-0.36, 0.55], [0.36, 0.55]], up: 15 }],
      [50, 91, 24, 58, { door: true, roof: 'cone', up: 20, colour: '#c98a3a', flag: '#ffb52e' }],
      ['clock', 50, 47],
    ],
  },
};

// What each land has made of the mouth of its cave, which is drawn below: its rock reaches from 8 to 92, its
// mouth from 31 to 69 and up to 56.
export const portals = {
  // A beast that lets in whoever brings something.
  wld: () =>
    inked(
      [
        { d: 'M18 46L14 28L32 36ZM82 46L86 28L68 36Z', fill: '#8f8672' },
        { d: 'M24 62Q24 34 50 30Q76 34 76 62Q64 52 50 53Q36 52 24 62Z', fill: '#b5a98c' },
        { d: 'M44 50L50 40L56 50Z', fill: '#6f6552' },
      ],
      1.7,
    ) +
    inked([{ d: `${disc(35, 45, 6, 4.6)}${disc(65, 45, 6, 4.6)}`, fill: '#ffd45e' }], 1.4) +
    `<path d="${disc(36.5, 45, 1.8, 3.8)}${disc(63.5, 45, 1.8, 3.8)}" fill="${ink}"/>` +
    inked(
      [
        {
          d:
            'M33 57L36 70L40 56ZM43 55L45.5 63L48 55ZM52 55L54.5 63L57 55Z' +
            'M60 56L64 70L67 57ZM35 92L38 82L41 92ZM59 92L62 82L65 92Z',
          fill: '#fff6e0',
        },
      ],
      1.2,
    ) +
    line('M24 52L14 50M25 57L14 59M76 52L86 50M75 57L86 59', '#6f6552', 2),
  god: () =>
    inked(
      [
        { d: 'M22 92V60H31V92ZM69 92V60H78V92Z', fill: '#fdf8ea' },
        { d: 'M19 92V87H34V92ZM66 92V87H81V92ZM19 62V57H81V62Z', fill: '#e8dcc0' },
        { d: 'M17 57L50 38L83 57Z', fill: '#fdf8ea' },
        { d: disc(50, 50, 4.6), fill: '#e6b548' },
      ],
      1.7,
    ) +
    line('M25 66V84M28 66V84M72 66V84M75 66V84', '#d5c9ac', 1.5) +
    shade('M30 60h1V92H28ZM77 60h1V92H75Z', 0.16),
  ice: () =>
    inked(
      [
        {
          d:
            'M9 74Q12 52 30 44Q46 25 64 39Q84 46 90 72Q82 62 76 66' +
            'Q70 54 62 58Q52 46 42 54Q32 50 28 62Q18 60 9 74Z',
          fill: '#f7fcff',
        },
        {
          d: 'M30 60h5l-2.5 16ZM38 59h5l-2.5 11ZM47 58h5l-2.5 18ZM56 59h5l-2.5 12ZM64 60h5l-2.5 17Z',
          fill: '#bfe6f5',
        },
        { d: poly([[6, 92], [9, 70], [17, 64], [22, 92]]), fill: '#a8dcee' },
        { d: poly([[78, 92], [84, 60], [92, 72], [95, 92]]), fill: '#c6ebf7' },
      ],
      1.5,
    ) + line('M18 60Q26 50 34 46M54 36Q62 38 68 44', '#d5ecf5', 2.4),
  jpn: () =>
    bar('M26 91L28 50M74 91L72 50', '#c8402f', 5.4) +
    bar('M22 62H78', '#c8402f', 4) +
    inked([{ d: 'M13 47Q50 54 87 47L84 39Q50 46 16 39Z', fill: '#4f6475' }], 1.7) +
    line('M29 66Q50 76 71 66', '#f2e4c2', 4) +
    line('M29 66Q50 76 71 66', '#b99a5a', 1, 'stroke-dasharray="3 3"') +
    [38, 50, 62]
      .map(
        (x) =>
          `<path d="M${x - 2} ${x === 50 ? 72 : 70.5}h4l-1 4l2 3l-3 4l-1 -4l-2 -3Z" ` +
          `fill="#fffdf4" stroke="${ink}" stroke-width=".9"/>`,
      )
      .join(''),
};

// Grandmother's lamp, which burns for those who are still on their way, and a jar of her pickles.
export const homeLamp = () =>
  '<circle cx="67" cy="45" r="31" fill="#ffb84a" opacity=".22"/>' +
  '<circle cx="67" cy="45" r="20" fill="#ffcf5e" opacity=".34"/>' +
  '<path d="M34 92Q50 86 62 88L84 82Q92 86 88 92Q60 99 34 92Z" fill="#1d2a10" opacity=".26"/>' +
  bar('M44 90Q40 60 44 40Q46 20 60 17Q67 16 67 24', '#8a6243', 5.4) +
  line('M43 84Q40 60 44 42', '#b98a5c', 1.6) +
  bar('M45 52Q52 42 57 20', '#8a6243', 2.4) +
  inked(
    [
      { d: 'M65.5 22h3v7h-3Z', fill: '#e0a63c' },
      { d: 'M55 37Q57 28 67 27Q77 28 79 37Z', fill: '#c43b2f' },
      { d: 'M57 37H77L75 59H59Z', fill: '#ffe27a' },
      { d: 'M56 59H78V64H56Z', fill: '#8a5a33' },
    ],
    1.8,
  ) +
  flame(67, 57, 4.2, '#f08a2e', '#fffbe0') +
  line('M62.5 38L63.5 58M71.5 38L70.5 58', '#a97a2c', 1.6) +
  inked([{ d: 'M36 93Q34 86 41 86Q43 81 49 85Q55 85 54 93Z', fill: '#a39a8a' }], 1.5) +
  inked(
    [
      { d: 'M65 94Q60 84 65 78H77Q82 84 77 94Z', fill: '#9a5a34' },
      { d: 'M62 79Q71 71 80 79L78 82H64Z', fill: '#d9433a' },
    ],
    1.5,
  ) +
  line('M66 83Q64 87 66 91', '#c98a5c', 1.6);

// What hangs in towers.
export const hung = {
  bell: (x, y) =>
    inked(
      [{ d: `M${x - 8} ${y + 8}V${y - 4}Q${x} ${y - 13} ${x + 8} ${y - 4}V${y + 8}Z`, fill: '#5a4a3a' }],
      1.3,
    ) +
    inked(
      [
        {
          d:
            `M${x - 6} ${y + 5}Q${x - 4} ${y + 2} ${x - 4} ${y - 2}` +
            `Q${x} ${y - 8} ${x + 4} ${y - 2}Q${x + 4} ${y + 2} ${x + 6} ${y + 5}Z`,
          fill: '#ffd34d',
        },
      ],
      1.1,
    ) +
    `<circle cx="${x}" cy="${y + 6.4}" r="1.7" fill="${ink}"/>`,
  clock: (x, y) =>
    inked([{ d: disc(x, y, 8.4), fill: '#fff6e0' }], 1.6) +
    line(`M${x} ${y - 5.4}V${y}L${x + 4} ${y + 2}`, ink, 1.9),
};
