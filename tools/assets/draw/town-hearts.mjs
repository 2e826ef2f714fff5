// What a town of the second mode is known by: it stands on the square in its middle, one for each land and plan, and
// what a village gathers round. Drawn 100 units wide and 120 high, the foot at 108.
import { shade, sunned } from './daylight.mjs';
import { darker, disc, ink, inked, lighter, poly } from './kit.mjs';
import { bar, homeLamp, line } from './landmarks.mjs';

// A round step or basin with its foot at `y`, and its top `h` above.
const drum = (x, y, r, h, fill, top = lighter(fill, 0.3)) =>
  inked([{ d: `M${x - r} ${y - h}V${y}A${r} ${r * 0.32} 0 0 0 ${x + r} ${y}V${y - h}Z`, fill }], 1.7) +
  shade(`M${x + r * 0.2} ${y - h}V${y + r * 0.31}A${r} ${r * 0.32} 0 0 0 ${x + r} ${y}V${y - h}Z`) +
  inked([{ d: disc(x, y - h, r, r * 0.32), fill: top }], 1.2) +
  line(
    `M${x - r * 0.86} ${y - h - r * 0.1}A${r * 0.9} ${r * 0.28} 0 0 1 ${x - r * 0.1} ${y - h - r * 0.28}`,
    '#fffbe8',
    1.4,
    'opacity=".8"',
  );
const pool = (x, y, r, fill = '#5fbdd6') =>
  `<path d="${disc(x, y, r, r * 0.3)}" fill="${darker(fill, 0.25)}"/>` +
  `<path d="${disc(x, y + 0.7, r - 0.8, r * 0.3 - 1)}" fill="${fill}"/>` +
  line(
    `M${x - r * 0.6} ${y}q${r * 0.14} -1.6 ${r * 0.28} 0` +
      `M${x + r * 0.15} ${y + r * 0.14}q${r * 0.14} -1.6 ${r * 0.28} 0`,
    '#e9fbff',
    1.1,
  );
const glow = (x, y, r, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffcf5e" opacity=".34" ${more}/>`;
const fire = (x, y, s) =>
  inked(
    [
      {
        d:
          `M${x - s} ${y}Q${x - s * 1.5} ${y - s * 1.3} ${x - s * 0.3} ${y - s * 2.1}` +
          `Q${x - s * 0.2} ${y - s * 1.5} ${x + s * 0.1} ${y - s * 3.2}` +
          `Q${x + s * 1.5} ${y - s * 1.5} ${x + s} ${y}Z`,
        fill: '#f08a2e',
      },
    ],
    1.4,
  ) +
  `<path d="M${x - s * 0.6} ${y - 0.4}Q${x - s * 0.7} ${y - s} ${x} ${y - s * 1.9}` +
  `Q${x + s * 0.8} ${y - s} ${x + s * 0.6} ${y - 0.4}Z" fill="#ffe27a"/>`;
const water = (d, wide = 2.4) => line(d, '#7fcbe0', wide + 1.4) + line(d, '#eafaff', wide);
const bones = (d, wide) =>
  line(d, ink, wide + 3.4) +
  line(d, '#d9c9a6', wide) +
  line(d, '#fbf3df', wide * 0.55, 'transform="translate(-1 -.6)"');

const stoneOf = { fre: '#cdb88f', wld: '#a59b84', god: '#efe6d0', ice: '#a9bfcf', jpn: '#9a978a' };

export const hearts = {
  // Grandmother's lamp, on two steps that everybody has sat on.
  home_fre: () =>
    drum(50, 106, 31, 5, '#bfa980') +
    drum(50, 100, 23, 4.6, '#cdb88f') +
    `<g transform="translate(-5.4 5.6) scale(.98)">${homeLamp()}</g>`,
  // Whoever can't swim may at least look at a fish that flies.
  river_fre: () =>
    drum(50, 104, 36, 10, stoneOf.fre) +
    pool(50, 94, 31) +
    inked([{ d: 'M44 96L46 68H54L56 96Z', fill: '#d9c7a0' }], 1.6) +
    shade('M51 96V68H54L56 96Z') +
    inked([{ d: 'M29 64Q34 79 50 80Q66 79 71 64Z', fill: '#cdb88f' }], 1.7) +
    shade('M54 80Q66 78 71 64H58Z') +
    inked([{ d: disc(50, 64, 21, 5.6), fill: '#e9dcb8' }], 1.2) +
    pool(50, 64, 17.5) +
    water('M33 66Q26 76 25 92M67 66Q74 76 75 92M50 70V90', 1.8) +
    inked(
      [
        { d: 'M41 62Q37 55 43 52Q48 56 50 60Q52 56 58 53Q63 57 58 63Z', fill: '#d9913a' },
        { d: 'M46 58Q37 42 48 24Q52 17 56 24Q65 42 55 58Z', fill: '#f0b34a' },
      ],
      1.6,
    ) +
    '<path d="M52 58Q60 42 52 20Q66 38 55 58Z" fill="#b8672c" opacity=".5"/>' +
    `<circle cx="48.6" cy="28" r="1.9" fill="${ink}"/>` +
    line('M44 38q4 3 8 0M43.6 44q4.6 3 9.4 0M45 50q4 2.6 8 0', '#a9641f', 1.2) +
    water('M51 18Q51 8 42 6Q32 8 31 24M53 18Q54 7 62 6Q71 9 71 24', 1.5),
  // A mast that was too good for firewood, dressed for whoever comes in.
  cape_fre: () => {
    const flags = ['#d9433a', '#fff6e0', '#3f8fb5', '#ffcf4d', '#5f9f4a'];
    const row = (side) =>
      Array.from({ length: 7 }, (_, i) => {
        const t = (i + 0.9) / 8;
        const [x, y] = [50 + side * 37 * t * (0.75 + 0.25 * t), 9 + 84 * t];
        return inked(
          [
            {
              d: poly([[x, y], [x + side * 4.6, y + 7.6], [x - side * 5.6, y + 6.4]]),
              fill: flags[(i + (side > 0 ? 2 : 0)) % 5],
            },
          ],
          1.1,
        );
      }).join('');
    return (
      drum(50, 105, 33, 6, stoneOf.fre) +
      line('M50 9Q28 44 13 99M50 9Q72 44 87 99', ink, 1.3) +
      bar('M50 100V8', '#b0763f', 5) +
      line('M48.4 96V12', '#dba66a', 1.3) +
      bar('M31 42H69', '#a9713f', 2.8) +
      inked([{ d: 'M33 44Q50 56 67 44L65 39H35Z', fill: '#fbf0d2' }], 1.5) +
      shade('M54 49Q62 48 67 44L65 39H56Z', 0.14) +
      inked([{ d: 'M42 26H58L56 34H44Z', fill: '#8a5a33' }], 1.5) +
      line('M43 29.6H57', '#c08a52', 1.3) +
      row(-1) +
      row(1) +
      inked(
        [
          { d: 'M50 9V1L64 5Z', fill: '#d9433a' },
          { d: disc(50, 9, 2.6), fill: '#ffcf4d' },
        ],
        1.3,
      ) +
      drum(50, 100, 9, 3, '#8a6243')
    );
  },
  // The jaw of a whale, and the lantern that she is said to have swallowed.
  bay_fre: () =>
    glow(50, 50, 17) +
    drum(50, 106, 35, 5, stoneOf.fre) +
    bones('M21 100Q13 48 45 11M79 100Q87 48 55 11', 8) +
    inked([{ d: 'M41 15Q43 4 50 4Q57 4 59 15Q50 20 41 15Z', fill: '#fbf3df' }], 1.6) +
    line('M50 17V36', ink, 1.6) +
    inked(
      [
        { d: 'M42 42Q44 36 50 35Q56 36 58 42Z', fill: '#3f8fb5' },
        { d: 'M43 42H57L55.4 60H44.6Z', fill: '#ffe27a' },
        { d: 'M42 60H58V64H42Z', fill: '#8a5a33' },
      ],
      1.5,
    ) +
    line('M47 43L47.6 59M53 43L52.4 59', '#a97a2c', 1.4) +
    [18, 82].map((x) => drum(x + (x < 50 ? 3 : -3), 104, 9, 5, '#b3a07a')).join(''),

  // Two tusks of something that nobody wants to meet, and the fire over which it was eaten.
  cape_wld: () =>
    glow(50, 52, 20) +
    bones('M20 100Q4 44 38 10M80 100Q96 44 62 10', 9) +
    line('M13.6 76l11 -3M12.6 68l11 -2M86.4 76l-11 -3M87.4 68l-11 -2', '#c8563f', 3.4) +
    drum(50, 105, 20, 8, stoneOf.wld) +
    inked(
      [
        { d: 'M43 92L45 74H55L57 92Z', fill: '#8d8672' },
        { d: 'M32 66Q36 79 50 79Q64 79 68 66Z', fill: '#6f5a45' },
      ],
      1.7,
    ) +
    shade('M53 79Q64 78 68 66H58Z', 0.3) +
    inked([{ d: disc(50, 66, 18, 4.6), fill: '#4a3626' }], 1.2) +
    fire(43, 66, 5) +
    fire(57, 66, 5) +
    fire(50, 67, 7.6) +
    [18, 82].map((x) => inked([{ d: disc(x, 103, 9, 5.4), fill: '#9c927c' }], 1.6)).join(''),
  // It is beaten once for dinner and twice for enemies.
  river_wld: () =>
    drum(50, 106, 34, 5, '#a97c48', '#c79a62') +
    bar('M24 104L66 74M76 104L34 74', '#7a4d2b', 5.4) +
    inked([{ d: `${disc(55, 51, 33, 33)}`, fill: '#9a4a34' }], 1.8) +
    line('M72 26L78 31M80 40L87 43M83 54H89M78 68L84 73M67 79L70 85', '#e6c257', 2.6) +
    inked([{ d: disc(47, 51, 31, 32), fill: '#f2e0b6' }], 1.8) +
    `<path d="${disc(47, 51, 26, 27)}" fill="#fbf0d2"/>` +
    line('M47 51Q52 46 55 52Q54 61 45 60Q35 56 38 45Q44 34 56 38Q67 45 64 58', '#c8563f', 4) +
    line('M24 51h3M47 22v3M70 51h-3M47 80v-3M30 34l2 2M64 34l-2 2M30 68l2 -2M64 68l-2 -2', '#3f9a8e', 3) +
    line('M24 36Q33 22 47 20', '#fffdf4', 2, 'opacity=".8"') +
    bar('M14 106L27 78', '#c98f56', 2.6) +
    inked([{ d: disc(28.4, 75, 4.4), fill: '#e2745f' }], 1.4) +
    bar('M86 106L78 82', '#c98f56', 2.6) +
    inked([{ d: disc(77, 79, 4.4), fill: '#e2745f' }], 1.4),
  // The boat of the first who came here. She has never been lent.
  bay_wld: () =>
    drum(50, 106, 33, 4, '#a58a5c', '#c4a472') +
    bar('M26 104L60 22M74 104L40 22', '#a9713f', 3) +
    inked(
      [
        { d: 'M57 26Q54 14 62 10Q68 16 63 28Z', fill: '#3f9a8e' },
        { d: 'M43 26Q46 14 38 10Q32 16 37 28Z', fill: '#3f9a8e' },
      ],
      1.4,
    ) +
    inked([{ d: 'M50 3Q70 34 67 62Q65 88 50 104Q35 88 33 62Q30 34 50 3Z', fill: '#c8563f' }], 1.8) +
    '<path d="M34 48Q50 56 66 48L67 60Q50 68 33 60Z" fill="#fbf0d2"/>' +
    '<path d="M36 76Q50 83 64 76L61 86Q50 92 39 86Z" fill="#e6b548"/>' +
    '<path d="M36 51l5 9l5 -7l4 9l5 -9l5 7l4 -9Q50 56 36 51Z" fill="#2f6f78"/>' +
    shade('M53 7Q70 34 67 62Q65 88 50 104Q62 74 53 7Z', 0.24) +
    line('M50 8Q38 30 37 46', '#ffb49a', 1.6) +
    inked(
      [
        { d: disc(43, 32, 4), fill: '#fff6e0' },
        { d: disc(57, 32, 4), fill: '#fff6e0' },
      ],
      1.3,
    ) +
    `<path d="${disc(43.6, 32.6, 1.7)}${disc(57.6, 32.6, 1.7)}" fill="${ink}"/>` +
    [[24, 104, 8], [37, 108, 7], [52, 110, 8], [67, 108, 7], [78, 103, 8]]
      .map(
        ([x, y, r]) =>
          inked([{ d: disc(x, y - 2, r, r * 0.66), fill: '#9c927c' }], 1.5) +
          `<path d="${disc(x - 2, y - 4, r * 0.5, r * 0.25)}" fill="#fff3c4" opacity=".5"/>`,
      )
      .join(''),

  // For those who came too late for the real one.
  terraces_god: () =>
    glow(50, 29, 27) +
    drum(50, 106, 30, 5, stoneOf.god) +
    drum(50, 101, 21, 5, stoneOf.god) +
    inked(
      [
        { d: 'M42 96L44 54H56L58 96Z', fill: '#f7f0de' },
        { d: 'M39 54H61L58 48H42Z', fill: '#e6c05a' },
      ],
      1.7,
    ) +
    line('M47 94L47.6 56M52 94L51.8 56', '#d2c6a8', 1.5) +
    shade('M53 96L52.6 54H56L58 96Z', 0.2) +
    inked(
      [
        {
          d: Array.from({ length: 12 }, (_, i) => {
            const a = (i * Math.PI) / 6;
            const p = (r, b) =>
              `${(50 + Math.cos(a + b) * r).toFixed(1)} ${(29 + Math.sin(a + b) * r).toFixed(1)}`;
            return `M${p(14, -0.2)}L${p(i % 2 ? 22 : 27, 0)}L${p(14, 0.2)}Z`;
          }).join(''),
          fill: '#f0b93a',
        },
        { d: disc(50, 29, 15), fill: '#ffd75e' },
      ],
      1.5,
    ) +
    `<path d="${disc(46, 25, 8, 7)}" fill="#fff1b0" opacity=".8"/>` +
    line('M44 27q2 -2 4 0M52 27q2 -2 4 0M45 33q5 4 10 0', '#9a6a1c', 1.7),
  // The water is free. The cup is a donation.
  bay_god: () =>
    drum(50, 105, 36, 8, stoneOf.god) +
    pool(50, 97, 31, '#7fd0e2') +
    inked(
      [
        {
          d: 'M50 86Q18 76 22 40Q27 24 39 28Q43 14 50 14Q57 14 61 28Q73 24 78 40Q82 76 50 86Z',
          fill: '#fdf8ea',
        },
      ],
      1.8,
    ) +
    line('M50 82Q36 62 30 36M50 82Q44 56 42 26M50 82V20M50 82Q56 56 58 26M50 82Q64 62 70 36', '#d9cbb0', 2) +
    shade('M50 86Q66 60 64 28Q75 25 78 40Q82 76 50 86Z', 0.16) +
    inked([{ d: disc(50, 80, 7, 4.4), fill: '#ffd766' }], 1.4) +
    water('M44 82Q42 88 42 95M50 84V97M56 82Q58 88 58 95', 2) +
    [[17, 92, 1], [84, 94, -1]]
      .map(
        ([x, y, way]) =>
          `<g transform="translate(${x} ${y}) scale(${way} 1)">` +
          inked([{ d: 'M-10 -5L-2 -6Q3 -15 8 -12L11 -10L8 -9Q8 0 0 1Q-5 1 -10 -5Z', fill: '#ffffff' }], 1.3) +
          '<path d="M-6 -4Q-1 -2 4 -6Q2 0 -2 0Z" fill="#c9d6e0"/>' +
          `<circle cx="6.4" cy="-10.4" r=".9" fill="${ink}"/></g>`,
      )
      .join(''),
  // At noon everybody may stand in the colour that he needs.
  cape_god: () => {
    const glass = ['#d9534a', '#f0b93a', '#4f9fd0', '#6fae5a', '#9a6fc4', '#f0b93a', '#4f9fd0', '#d9534a'];
    const petal = (i) => `rotate(${i * 45} 50 45)`;
    return (
      glass
        .slice(0, 5)
        .map((c, i) => `<path d="${disc(74 + i * 5, 104 + (i % 2) * 5, 8, 3.4)}" fill="${c}" opacity=".5"/>`)
        .join('') +
      drum(50, 106, 27, 5, stoneOf.god) +
      inked([{ d: 'M34 101L38 74H62L66 101Z', fill: '#f7f0de' }], 1.7) +
      shade('M54 101V74H62L66 101Z', 0.18) +
      inked(
        [
          { d: disc(52, 45, 36), fill: '#cdbf9f' },
          { d: disc(50, 45, 36), fill: '#fdf8ea' },
        ],
        1.8,
      ) +
      `<path d="${disc(50, 45, 30)}" fill="${ink}"/>` +
      glass
        .map(
          (c, i) =>
            `<path d="M50 35Q41 24 44 17Q50 13 56 17Q59 24 50 35Z" transform="${petal(i)}" fill="${c}"/>` +
            `<path d="M49 31Q44 24 46 19" transform="${petal(i)}" ` +
            'fill="none" stroke="#fff" stroke-width="1.6" opacity=".55"/>',
        )
        .join('') +
      glass
        .map(
          (c, i) =>
            `<path d="${disc(50, 19.4, 2.9)}" transform="rotate(${i * 45 + 22.5} 50 45)" ` +
            `fill="${glass[(i + 3) % 8]}"/>`,
        )
        .join('') +
      inked([{ d: disc(50, 45, 7), fill: '#ffe27a' }], 1.4) +
      line('M22 30Q30 14 48 11', '#fff', 2.4, 'opacity=".9"')
    );
  },

  // To ring it one burns three days' wood and says sorry.
  bay_ice: () =>
    drum(50, 106, 34, 5, stoneOf.ice, '#f4fbff') +
    inked(
      [
        { d: 'M30 56Q40 52 42 34Q44 22 50 22Q56 22 58 34Q60 52 70 56L70 62H30Z', fill: '#d9a43a' },
        { d: disc(50, 66, 5), fill: '#9a6a2c' },
      ],
      1.6,
    ) +
    '<path d="M36 54Q44 48 45 32" fill="none" stroke="#ffe9a0" stroke-width="3" stroke-linecap="round"/>' +
    '<path d="M19 100L23 30L38 10L64 8L80 27L83 99Q50 112 19 100Z" fill="#a9dcf2" fill-opacity=".46"/>' +
    line('M19 100L23 30L38 10L64 8L80 27L83 99Q50 112 19 100Z', ink, 2.6) +
    '<path d="M23 30L38 10L42 26L32 92L20 98Z" fill="#f4fdff" opacity=".62"/>' +
    '<path d="M70 30L80 27L83 99L68 104Z" fill="#3f6fa0" opacity=".34"/>' +
    line('M42 26L70 30M42 26L38 10M70 30L64 8M70 30L67 70M32 92L46 86M60 84l6 8l-5 8', '#f4fdff', 1.5) +
    inked([{ d: 'M35 13Q50 1 67 10L62 16Q58 12 54 18Q49 12 44 17Q40 14 35 13Z', fill: '#ffffff' }], 1.3) +
    glow(24, 101, 13) +
    glow(76, 103, 13) +
    bar('M16 108L32 104M16 104L32 108M68 110L84 106M68 106L84 110', '#7a4d2b', 2.8) +
    fire(24, 105, 4.6) +
    fire(76, 107, 4.6),
  // Carved anew every winter, a little larger each time; he has begun to look at people.
  terraces_ice: () =>
    drum(50, 106, 33, 7, '#9fb9cc', '#f4fbff') +
    inked(
      [
        { d: 'M24 98Q18 64 32 48Q50 38 68 48Q82 64 76 98Q50 106 24 98Z', fill: '#cfeaf6' },
        { d: disc(31, 97, 10, 6), fill: '#e9f7fd' },
        { d: disc(69, 97, 10, 6), fill: '#bfdfee' },
        { d: disc(33, 17, 6.4), fill: '#cfeaf6' },
        { d: disc(67, 17, 6.4), fill: '#bfdfee' },
        { d: 'M27 34Q26 12 50 11Q74 12 73 34Q72 54 50 55Q28 54 27 34Z', fill: '#dff3fb' },
      ],
      1.8,
    ) +
    '<path d="M56 12Q74 14 73 34Q72 54 50 55Q66 44 56 12ZM62 46Q82 64 76 98Q66 102 56 102Q72 72 62 46Z" ' +
    'fill="#6f9fc4" opacity=".42"/>' +
    '<path d="M30 30Q31 16 45 14L38 32ZM27 84Q24 64 35 52L40 70Z" fill="#fff" opacity=".85"/>' +
    inked([{ d: disc(50, 41, 10, 8), fill: '#f4fbff' }], 1.3) +
    `<path d="${disc(50, 37, 4, 2.8)}${disc(40, 29, 2.3)}${disc(60, 29, 2.3)}" fill="${ink}"/>` +
    line('M50 40V44Q46 48 43 45M50 44Q54 48 57 45', ink, 1.6) +
    inked(
      [
        { d: 'M28 56Q50 68 72 56L73 63Q50 75 27 63Z', fill: '#c8402f' },
        { d: 'M60 64L70 62L74 84L63 86Z', fill: '#c8402f' },
      ],
      1.5,
    ) +
    line('M64 80L73 78.6', '#f2dca8', 2.4),
  // It stopped on the coldest evening of the year 271, in the middle of a drop.
  cape_ice: () => {
    const cone = ([x, y, l, w = 2.4]) => ({
      d: `M${x - w} ${y}H${x + w}L${x + 0.4} ${y + l}Z`,
      fill: '#d9f2fc',
    });
    return (
      drum(50, 104, 36, 10, stoneOf.ice, '#f4fbff') +
      `<path d="${disc(50, 94, 30, 8.6)}" fill="#a9dcf0"/>` +
      line('M30 92l14 4l8 -5M56 98l12 -5', '#f4fdff', 1.5) +
      inked([{ d: 'M44 95L46 64H54L56 95Z', fill: '#b9cfdd' }], 1.6) +
      line('M39 34Q24 34 21 88M61 34Q76 34 79 88', ink, 8) +
      line('M39 34Q24 34 21 88M61 34Q76 34 79 88', '#bfe6f6', 5) +
      line('M37 34Q25 37 20.6 84M63 34Q74 36 78 80', '#ffffff', 1.8) +
      inked([[24, 52, 13], [29, 40, 12], [76, 52, 14], [71, 40, 11]].map(cone), 1.1) +
      inked([{ d: 'M27 58Q33 73 50 74Q67 73 73 58Z', fill: '#b9cfdd' }], 1.7) +
      shade('M54 74Q67 72 73 58H60Z', 0.2) +
      inked([{ d: disc(50, 58, 23, 6), fill: '#f7fcff' }], 1.3) +
      inked(
        [[33, 67, 12], [39, 71, 16], [46, 73, 10], [54, 73, 17], [61, 71, 11], [67, 67, 14]].map(cone),
        1.1,
      ) +
      inked(
        [{ d: 'M42 58Q41 40 47 26Q44 14 50 5Q56 14 53 26Q59 40 58 58Q50 62 42 58Z', fill: '#bfe6f6' }],
        1.7,
      ) +
      '<path d="M45 54Q44 40 49 28Q47 16 50 9Q50 30 49 56Z" fill="#fff" opacity=".9"/>' +
      '<path d="M52 56Q54 40 52 30Q57 42 57 57Z" fill="#6f9fc4" opacity=".45"/>'
    );
  },

  // They pull small boats, if they feel like it.
  river_jpn: () =>
    inked(
      [
        {
          d: 'M12 98Q8 88 20 86Q30 78 42 82Q60 76 72 83Q90 84 89 97Q84 110 50 111Q18 110 12 98Z',
          fill: '#8d8a7e',
        },
      ],
      1.8,
    ) +
    '<path d="M18 92Q24 84 40 85Q58 80 70 86" ' +
    'fill="none" stroke="#c9c6b6" stroke-width="2.4" stroke-linecap="round"/>' +
    pool(50, 96, 30, '#4f9fb4') +
    inked([{ d: 'M18 92Q16 74 24 66Q32 62 35 76Q37 88 32 93Z', fill: '#7f7c72' }], 1.6) +
    '<path d="M20 86Q20 74 25 69" fill="none" stroke="#8fb45a" stroke-width="4" stroke-linecap="round"/>' +
    inked(
      [
        {
          d:
            'M42 95Q32 98 28 93Q35 91 39 86Q33 60 48 40Q60 24 74 24' +
            'Q80 30 76 40Q70 60 56 74Q48 84 47 90Q52 96 50 99Q45 99 42 95Z',
          fill: '#fffdf4',
        },
      ],
      1.8,
    ) +
    '<path d="M52 38Q60 27 73 25Q79 30 76 38Q66 46 58 44Q50 50 44 62Q43 48 52 38Z' +
    'M44 78Q54 70 62 64Q56 76 49 83Z" fill="#e2503a"/>' +
    shade('M76 40Q70 60 56 74Q48 84 47 90L44 84Q62 62 72 34Z', 0.16) +
    inked([{ d: 'M48 62Q34 62 32 72Q42 74 49 68ZM64 58Q74 66 70 74Q60 72 58 66Z', fill: '#f0846a' }], 1.3) +
    `<circle cx="69" cy="32" r="2.3" fill="${ink}"/>` +
    line('M76 36Q82 38 84 43M74 41Q78 45 78 50', ink, 1.3) +
    line('M51 52q4 2 6 6M47 62q4 2 6 6M57 44q4 2 6 6', '#c9b8a4', 1.3) +
    water('M35 90Q28 80 22 82M56 92Q64 82 71 85M60 95Q70 91 76 95', 1.7) +
    `<path d="${disc(20, 76, 1.8)}${disc(30, 74, 1.4)}${disc(66, 78, 1.8)}${disc(74, 78, 1.4)}" ` +
    'fill="#eafaff" stroke="#7fcbe0" stroke-width=".6"/>',
  // Forms are handed in folded. This one was approved.
  terraces_jpn: () =>
    inked(
      [{ d: 'M18 104Q14 92 28 88Q36 78 52 80Q70 78 76 90Q88 94 83 105Q50 114 18 104Z', fill: '#8d8a7e' }],
      1.8,
    ) +
    '<path d="M22 98Q22 92 31 90Q38 82 50 83" ' +
    'fill="none" stroke="#c9c6b6" stroke-width="2.6" stroke-linecap="round"/>' +
    shade('M60 80Q72 80 76 90Q88 94 83 105Q72 109 58 109Z', 0.24) +
    '<path d="M30 102q8 3 16 2M62 92q6 1 10 4" ' +
    'fill="none" stroke="#8fb45a" stroke-width="4" stroke-linecap="round"/>' +
    inked(
      [
        { d: 'M52 60L80 16L64 70Z', fill: '#d9cbb2' },
        { d: 'M47 56L2 36L26 62L40 78Z', fill: '#ffffff' },
        { d: 'M53 56L98 36L74 62L60 78Z', fill: '#e6d8c0' },
        { d: 'M42 66L34 18L52 62Z', fill: '#fdf6e6' },
        { d: 'M34 18L18 27L36 30Z', fill: '#d9433a' },
        { d: 'M36 76L50 54L64 76L50 92Z', fill: '#fdf6e6' },
      ],
      1.7,
    ) +
    '<path d="M50 54L64 76L50 92Z" fill="#cbbb9e"/><path d="M2 36L26 62L40 78L36 64Z" fill="#e9dfcc"/>' +
    '<path d="M98 36L74 62L60 78L66 62Z" fill="#c4b496"/>' +
    line('M50 54V92M47 56L26 62M53 56L74 62', '#b8a888', 1.1),
  // One asks, and the wind answers.
  bay_jpn: () =>
    inked([{ d: 'M14 106V100H86V106Q50 112 14 106Z', fill: '#9a978a' }], 1.7) +
    bar('M22 102V30M78 102V30', '#c8402f', 6) +
    line('M20.4 98V32M76.4 98V32', '#f0846a', 1.5) +
    bar('M14 42H86', '#c8402f', 4) +
    inked(
      [
        { d: 'M4 31Q12 30 18 18H82Q88 30 96 31Q50 38 4 31Z', fill: '#4f6475' },
        { d: 'M20 19L26 10H74L80 19Z', fill: '#5f7688' },
      ],
      1.8,
    ) +
    line('M28 20L20 31M38 20L34 33M50 20V34M62 20L66 33M72 20L80 31', '#37495a', 1.6) +
    shade('M60 18H82Q88 30 96 31Q78 35 64 35Z', 0.24) +
    [['#9fd8e6', 33, 50], ['#f2b8c4', 50, 54], ['#c4e0a0', 67, 50]]
      .map(
        ([glass, x, y]) =>
          line(`M${x} 44V${y}`, ink, 1.2) +
          inked(
            [
              {
                d: `M${x - 7} ${y + 10}Q${x - 9} ${y} ${x} ${y - 1}Q${x + 9} ${y} ${x + 7} ${y + 10}Z`,
                fill: glass,
              },
            ],
            1.5,
          ) +
          `<path d="M${x - 5} ${y + 7}Q${x - 6} ${y + 2} ${x - 2} ${y + 1}" ` +
          'fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round"/>' +
          line(`M${x} ${y + 10}V${y + 17}`, ink, 1.1) +
          inked([{ d: `M${x - 3.4} ${y + 17}h7l2 15h-7Z`, fill: '#fffdf4' }], 1.2) +
          line(`M${x + 0.6} ${y + 21}v2M${x + 1.4} ${y + 26}v2`, '#c8402f', 1.5),
      )
      .join('') +
    inked(
      [
        { d: disc(22, 104, 8, 4), fill: '#8d8a7e' },
        { d: disc(78, 104, 8, 4), fill: '#8d8a7e' },
      ],
      1.4,
    ),

  // --- What a village gathers round ---------------------------------------------------------------

  village_fre: () =>
    '<path d="M12 104Q8 92 30 90H72Q92 93 88 105Q50 116 12 104Z" fill="#7a5a3a" opacity=".35"/>' +
    bar('M22 104L52 34M78 104L48 34M54 90L50 34', '#8a6243', 3.6) +
    line('M50 38V54', ink, 1.8) +
    glow(50, 88, 24) +
    fire(40, 100, 6) +
    fire(60, 100, 6) +
    fire(50, 102, 8) +
    bar('M32 106L68 98M32 98L68 106', '#7a4d2b', 4) +
    inked([{ d: 'M27 60Q24 88 50 89Q76 88 73 60Z', fill: '#4f4a4c' }], 1.8) +
    '<path d="M32 64Q31 80 42 85" fill="none" stroke="#9a98a0" stroke-width="3" stroke-linecap="round"/>' +
    inked([{ d: disc(50, 60, 24, 6.6), fill: '#c98a3a' }], 1.5) +
    `<path d="${disc(42, 59, 3.6, 1.8)}${disc(57, 61, 3, 1.5)}" fill="#f0c45a"/>` +
    `<path d="${disc(50, 58, 2.6, 1.3)}${disc(64, 59, 2.4, 1.2)}" fill="#6fae4a"/>` +
    line('M28 58Q50 36 72 58', ink, 1.8) +
    line('M42 46q-5 -8 0 -14t0 -12M58 46q5 -8 0 -14t0 -10', '#fff', 3, 'opacity=".6"'),
  village_wld: () => {
    const fish = ([x, turn, c]) =>
      `<g transform="rotate(${turn} ${x} 106)">${bar(`M${x} 106V44`, '#c98f56', 2)}` +
      inked(
        [
          {
            d: `M${x} 42Q${x - 8} 52 ${x - 3} 68L${x - 6} 76H${x + 6}L${x + 3} 68Q${x + 8} 52 ${x} 42Z`,
            fill: c,
          },
        ],
        1.5,
      ) +
      `<circle cx="${x - 1.6}" cy="49" r="1.3" fill="${ink}"/>` +
      `${line(`M${x - 3} 56q3 2 6 0M${x - 3} 62q3 2 6 0`, '#7a4d2b', 1.1)}</g>`;
    return (
      '<path d="M10 104Q8 92 30 90H72Q92 93 90 105Q50 116 10 104Z" fill="#5a3a20" opacity=".4"/>' +
      glow(50, 88, 30) +
      fire(40, 101, 8) +
      fire(61, 101, 8) +
      fire(50, 102, 12) +
      [[24, 14, '#c98a4a'], [76, -14, '#b8743a'], [38, 5, '#d9a05a'], [62, -5, '#c98a4a']]
        .map(fish)
        .join('') +
      [[14, 105], [27, 110], [42, 112], [58, 112], [73, 110], [86, 105]]
        .map(
          ([x, y]) =>
            inked([{ d: disc(x, y - 3, 7.4, 5), fill: '#9c927c' }], 1.5) +
            `<path d="${disc(x - 2, y - 5, 3.4, 1.7)}" fill="#fff3c4" opacity=".5"/>`,
        )
        .join('')
    );
  },
  village_god: () =>
    glow(50, 58, 26) +
    drum(50, 106, 30, 5, stoneOf.god) +
    inked(
      [
        { d: 'M30 102V48Q30 22 50 18Q70 22 70 48V102Z', fill: '#fdf8ea' },
        { d: 'M26 50Q27 20 50 12Q73 20 74 50L67 48Q66 28 50 23Q34 28 33 48Z', fill: '#5f9fc4' },
      ],
      1.8,
    ) +
    shade('M58 102V26Q70 30 70 48V102Z', 0.16) +
    inked([{ d: 'M37 88V54Q37 40 50 37Q63 40 63 54V88Z', fill: '#c98a3a' }], 1.5) +
    '<path d="M40 88V55Q40 44 50 41Q60 44 60 55V88Z" fill="#ffe08a"/>' +
    [[43, 74], [57, 74], [50, 66]]
      .map(
        ([x, y]) => inked([{ d: `M${x - 2.6} 88V${y}h5.2V88Z`, fill: '#fffdf4' }], 1.1) + fire(x, y - 1, 2),
      )
      .join('') +
    inked([{ d: disc(50, 9, 5), fill: '#ffd34d' }], 1.4) +
    line('M50 1V-2M43 3L41 1M57 3L59 1M41.6 9H39M58.4 9H61', '#e0a63c', 1.8) +
    [[24, '#d9433a'], [33, '#ffcf4d'], [67, '#f6b7c4'], [76, '#d9433a']]
      .map(
        ([x, c], i) =>
          `<path d="M${x} 108v-7" stroke="#5f8f3a" stroke-width="2"/>` +
          inked([{ d: disc(x, 100 - (i % 2) * 2, 4.4, 4), fill: c }], 1.2) +
          `<circle cx="${x}" cy="${100 - (i % 2) * 2}" r="1.4" fill="#fff6c4"/>`,
      )
      .join(''),
  village_ice: () =>
    drum(50, 106, 32, 4, '#b9cfdd', '#f7fcff') +
    glow(50, 58, 32) +
    bar('M34 104L42 76M66 104L58 76M50 106V80', '#4f4a4c', 3.6) +
    inked([{ d: 'M26 60Q28 82 50 83Q72 82 74 60Z', fill: '#5a5558' }], 1.8) +
    line('M32 66H68M36 74H64', '#f08a2e', 2.6) +
    inked([{ d: disc(50, 60, 24, 6.4), fill: '#2f2a2c' }], 1.4) +
    fire(39, 60, 6.6) +
    fire(61, 60, 6.6) +
    fire(50, 62, 10.6) +
    [[16, 106], [84, 106]]
      .map(([x, y]) =>
        inked(
          [
            { d: `M${x - 11} ${y}v-7q11 -4 22 0v7Z`, fill: '#8a5a33' },
            { d: `M${x - 12} ${y - 6}q12 -8 24 0q-12 5 -24 0Z`, fill: '#d9c3a4' },
          ],
          1.5,
        ),
      )
      .join(''),
  village_jpn: () =>
    inked([{ d: 'M8 106V99H92V106Q50 112 8 106Z', fill: '#9a978a' }], 1.6) +
    '<path d="M12 103q10 3 20 2M66 106q10 0 20 -3" ' +
    'fill="none" stroke="#8fb45a" stroke-width="3.4" stroke-linecap="round"/>' +
    [[24, 0.84], [76, 0.78], [50, 1.1]]
      .map(
        ([x, s]) =>
          `<g transform="translate(${x} 101) scale(${s})">` +
          inked(
            [
              { d: 'M-14 0Q-17 -32 -8 -38H8Q17 -32 14 0Z', fill: '#b3ada0' },
              { d: disc(0, -46, 12, 12.6), fill: '#c4beb0' },
            ],
            1.7,
          ) +
          shade('M4 0V-36H8Q17 -32 14 0ZM4 -58Q12 -54 12 -46Q11 -36 3 -34Q9 -46 4 -58Z', 0.2) +
          inked(
            [
              { d: 'M-12 -35Q0 -30 12 -35L9 -17Q0 -11 -9 -17Z', fill: '#d9433a' },
              { d: 'M-12 -49Q-11 -61 0 -61Q11 -61 12 -49Q0 -54 -12 -49Z', fill: '#d9433a' },
            ],
            1.4,
          ) +
          line('M-6 -45q2 2 4 0M2 -45q2 2 4 0M-3 -39.6q3 2.4 6 0', ink, 1.5) +
          '</g>',
      )
      .join('') +
    inked(
      [
        { d: disc(37, 103, 5, 2.8), fill: '#fffdf4' },
        { d: disc(63, 103, 5, 2.8), fill: '#fffdf4' },
      ],
      1.2,
    ) +
    `<path d="${disc(36, 101, 2.4)}${disc(39, 101.4, 2.2)}" fill="#f0a94a"/>` +
    `<path d="${disc(63, 101, 2.6)}" fill="#f6b7c4"/>`,
};

// What shines by itself.
const alight = ['#ffcf5e', '#f08a2e', '#ffe27a', '#ffe08a', '#ffffff'];

export const drawings = {
  heart: {
    defaults: { of: 'home_fre' },
    make: ({ of }, w, h, { fail }) => {
      const heart = hearts[of] ?? fail(`a heart is one of ${Object.keys(hearts).join(', ')}; not "${of}"`);
      return `<g transform="scale(${w / 100} ${h / 120})">${sunned(heart(), [ink, ...alight])}</g>`;
    },
  },
};
