// Monsters of the sea. Those that swim look to the right; the others rise from the water.
import { darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';

const eye = (x, y, r, look = 0.25, lid = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#fffdf2" stroke="${ink}" stroke-width="${f(r * 0.24)}"/>` +
  `<circle cx="${f(x + r * look)}" cy="${f(y + r * 0.08)}" r="${f(r * 0.5)}" fill="${ink}"/>` +
  `<circle cx="${f(x + r * (look - 0.18))}" cy="${f(y - r * 0.16)}" r="${f(r * 0.16)}" fill="#fff"/>` +
  (lid
    ? `<path d="M${f(x - r * 1.15)} ${f(y - r * 0.35)}` +
      `Q${x} ${f(y - r * 1.5)} ${f(x + r * 1.15)} ${f(y - r * 0.1)}L${f(x + r * 1.05)} ${f(y - r * 0.55)}` +
      `Q${x} ${f(y - r * 1.5)} ${f(x - r * 1.1)} ${f(y - r * 0.7)}Z" fill="${lid}" stroke="${ink}" ` +
      `stroke-width="${f(r * 0.2)}" stroke-linejoin="round"/>`
    : '');
const foam = (x, y, rx) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${f(rx * 0.26)}" fill="#bfe9f2" opacity=".55"/>` +
  `<path d="M${f(x - rx * 0.9)} ${y}q${f(rx * 0.3)} ${f(-rx * 0.16)} ${f(rx * 0.6)} 0` +
  `t${f(rx * 0.6)} 0t${f(rx * 0.6)} 0" stroke="#f4feff" stroke-width="7" fill="none" ` +
  'stroke-linecap="round"/>';
const spots = (list, c) =>
  list.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`).join('');

// On a square of 300.
const beasts = {
  octopus: (c) =>
    inked(
      [[-1, 26, 150], [1, 26, 150], [-1, 62, 120], [1, 62, 120]].map(([k, lift, out]) => ({
        d:
          `M${150 + k * 40} 190Q${150 + k * out * 0.8} 250 ${150 + k * out * 0.86} ${222 - lift}` +
          `Q${150 + k * out * 0.84} ${186 - lift} ${150 + k * (out * 0.66)} ${196 - lift}` +
          `Q${150 + k * (out * 0.74)} ${222 - lift} ${150 + k * out * 0.5} 226Q${150 + k * 60} 228 ` +
          `${150 + k * 20} 236Z`,
        fill: darker(c, 0.08),
      })),
      4,
    ) +
    inked([{ d: 'M150 22Q238 24 236 116Q234 176 206 226H94Q66 176 64 116Q62 24 150 22Z', fill: c }], 4.4) +
    '<path d="M196 42Q232 72 230 124Q228 176 200 222H182Q214 160 206 100Q204 66 196 42Z" ' +
    `fill="${darker(c, 0.16)}"/>` +
    `<path d="M92 78Q104 46 138 40" stroke="${lighter(c, 0.5)}" stroke-width="13" fill="none" ` +
    'stroke-linecap="round"/>' +
    spots([[120, 70, 9], [176, 58, 12], [190, 92, 7]], lighter(c, 0.22)) +
    eye(116, 138, 21, 0.2, darker(c, 0.2)) +
    eye(184, 138, 21, -0.2, darker(c, 0.2)) +
    `<path d="M132 184Q150 198 168 184" stroke="${ink}" stroke-width="6" fill="none" ` +
    'stroke-linecap="round"/>' +
    foam(150, 238, 118),
  tentacle: (c) =>
    inked(
      [
        {
          d:
            'M116 246Q96 160 130 104Q160 54 210 70Q244 84 232 120Q218 146 194 132Q208 112 188 104' +
            'Q160 104 158 150Q156 200 184 246Z',
          fill: c,
        },
      ],
      4.4,
    ) +
    `<path d="M184 246Q156 200 158 146Q142 202 170 246Z" fill="${darker(c, 0.2)}"/>` +
    [
      [134, 214, 9], [128, 182, 9], [132, 150, 8], [146, 120, 8], [168, 96, 7], [196, 88, 6.5],
      [216, 100, 5.5],
    ]
      .map(
        ([x, y, r]) =>
          `<circle cx="${x}" cy="${y}" r="${r}" fill="${lighter(c, 0.6)}" stroke="${darker(c, 0.3)}" ` +
          'stroke-width="2.4"/>',
      )
      .join('') +
    foam(150, 246, 62),
  serpent: (c) =>
    inked(
      [
        {
          d:
            'M30 200Q40 110 110 78Q180 48 240 88Q286 116 270 146Q250 170 206 160Q160 150 148 180' +
            'Q140 216 112 246H40Q26 226 30 200Z',
          fill: c,
        },
        { d: 'M70 96L52 46L96 76L98 24L134 62L152 14L176 58Z', fill: '#f0a03a' },
      ],
      4.4,
    ) +
    `<path d="M44 240Q44 150 110 104Q90 160 96 244Z" fill="${darker(c, 0.16)}"/>` +
    `<path d="M112 246Q140 216 148 180L134 170Q120 200 92 246Z" fill="${lighter(c, 0.55)}"/>` +
    eye(190, 100, 16, 0.3, darker(c, 0.25)) +
    `<path d="M200 140Q236 150 266 136" stroke="${ink}" stroke-width="5.4" fill="none" ` +
    'stroke-linecap="round"/>' +
    `<path d="M226 146l6 14l8 -13M250 142l6 12l7 -13" fill="#fff" stroke="${ink}" stroke-width="3" ` +
    'stroke-linejoin="round"/>' +
    `<circle cx="256" cy="110" r="4" fill="${ink}"/>` +
    `${spots([[86, 140, 8], [70, 176, 9], [118, 112, 7]], lighter(c, 0.25))}${foam(78, 248, 62)}`,
  coil: (c) =>
    inked(
      [
        { d: 'M40 240Q50 110 150 108Q250 110 260 240H200Q196 168 150 166Q104 168 100 240Z', fill: c },
        { d: 'M84 130L74 92L112 112L122 70L150 106L180 70L190 112L226 92L216 130Z', fill: '#f0a03a' },
      ],
      4.4,
    ) +
    '<path d="M100 240Q104 168 150 166Q196 168 200 240L186 240Q180 184 150 182Q120 184 114 240Z" ' +
    `fill="${lighter(c, 0.5)}"/>` +
    spots([[76, 190, 9], [100, 144, 8], [206, 150, 9], [230, 200, 8]], lighter(c, 0.25)) +
    `${foam(72, 244, 52)}${foam(228, 244, 52)}`,
  puffer: (c) =>
    inked(
      [
        ...Array.from({ length: 16 }, (_, i) => {
          const a = (i / 16) * 6.283;
          const b = 0.11;
          const R = 96;
          const T = 126;
          return {
            d: poly([
              [150 + Math.cos(a - b) * R, 152 + Math.sin(a - b) * R * 0.94],
              [150 + Math.cos(a) * T, 152 + Math.sin(a) * T * 0.94],
              [150 + Math.cos(a + b) * R, 152 + Math.sin(a + b) * R * 0.94],
            ]),
            fill: lighter(c, 0.45),
          };
        }),
        { d: disc(150, 152, 100, 94), fill: c },
        { d: 'M44 140L10 108L18 152L6 196L46 166Z', fill: '#f0a03a' },
      ],
      4.4,
    ) +
    '<path d="M66 186Q150 270 236 184Q214 240 150 244Q88 242 66 186Z" fill="#fff6dc"/>' +
    eye(186, 122, 25, 0.25) +
    eye(112, 122, 25, 0.25) +
    `<ellipse cx="160" cy="180" rx="17" ry="12" fill="#b8453a" stroke="${ink}" stroke-width="5"/>` +
    spots([[90, 170, 8], [220, 166, 8]], '#f2a08a') +
    `<path d="M150 84L168 52L186 90Z" fill="#f0a03a" stroke="${ink}" stroke-width="4.4" ` +
    'stroke-linejoin="round"/>',
  whale: (c) =>
    inked(
      [
        { d: 'M22 168Q22 96 110 78Q220 60 262 128Q282 168 262 208Q230 240 130 236Q34 232 22 168Z', fill: c },
        { d: 'M60 108Q26 84 24 46Q48 46 62 64Q70 40 96 36Q98 76 76 108Z', fill: darker(c, 0.06) },
      ],
      4.6,
    ) +
    '<path d="M50 210Q140 214 266 184Q252 232 130 236Q72 236 50 210Z" fill="#eaf6fa"/>' +
    [0, 1, 2, 3]
      .map(
        (i) =>
          `<path d="M${96 + i * 38} ${214 - i * 3}Q${110 + i * 38} 226 ${104 + i * 38} 234" ` +
          `stroke="${darker('#eaf6fa', 0.25)}" stroke-width="4" fill="none"/>`,
      )
      .join('') +
    `<path d="M76 112Q130 86 200 98" stroke="${lighter(c, 0.4)}" stroke-width="12" fill="none" ` +
    'stroke-linecap="round"/>' +
    eye(216, 158, 13, 0.2) +
    `<path d="M234 182Q254 184 266 172" stroke="${ink}" stroke-width="5" fill="none" ` +
    'stroke-linecap="round"/>' +
    inked([{ d: 'M118 196Q124 250 164 262Q172 224 154 194Z', fill: darker(c, 0.1) }], 4) +
    '<path d="M186 76Q180 40 150 36M190 76Q194 34 226 34M188 74V28" stroke="#e9fbfd" ' +
    'stroke-width="11" fill="none" stroke-linecap="round"/>' +
    foam(146, 246, 130),
  goldfish: (c) =>
    inked(
      [
        { d: 'M96 150Q50 60 8 70Q28 112 22 150Q28 188 8 232Q52 240 96 150Z', fill: lighter(c, 0.3) },
        { d: 'M120 100Q140 40 200 44Q196 76 212 108Z', fill: lighter(c, 0.3) },
        { d: 'M130 198Q136 246 184 254Q186 220 196 190Z', fill: lighter(c, 0.3) },
        { d: 'M80 150Q120 78 206 90Q284 108 286 152Q282 196 206 210Q120 220 80 150Z', fill: c },
      ],
      4.6,
    ) +
    '<path d="M112 176Q180 214 262 182Q240 204 204 208Q146 212 112 176Z" fill="#fff3cf"/>' +
    [[140, 130], [168, 124], [196, 128], [152, 154], [180, 150], [126, 152]]
      .map(
        ([x, y]) =>
          `<path d="M${x - 12} ${y}q12 18 24 0" stroke="${darker(c, 0.22)}" stroke-width="4.4" ` +
          'fill="none" stroke-linecap="round"/>',
      )
      .join('') +
    eye(242, 138, 15, 0.25) +
    `<path d="M272 164Q262 172 252 168" stroke="${ink}" stroke-width="5" fill="none" ` +
    'stroke-linecap="round"/>' +
    `<path d="M264 152Q286 170 294 158M256 176Q272 200 286 192" stroke="${ink}" stroke-width="4" ` +
    'fill="none" stroke-linecap="round"/>' +
    `<path d="M34 96Q60 120 84 146M30 204Q58 180 84 154" stroke="${c}" stroke-width="5" fill="none" ` +
    'stroke-linecap="round"/>',
  dragon: (c) =>
    inked(
      [
        { d: 'M120 130Q70 30 8 40Q32 66 28 92Q52 96 56 120Q80 118 96 146Z', fill: '#e88a4a' },
        { d: 'M120 170Q70 270 8 260Q32 234 28 208Q52 204 56 180Q80 182 96 154Z', fill: '#e88a4a' },
        {
          d:
            'M16 150Q60 128 90 134Q140 104 188 118Q220 92 262 112Q296 132 290 152Q292 170 260 186' +
            'Q220 206 188 182Q140 196 90 166Q60 172 16 150Z',
          fill: c,
        },
        { d: 'M206 110L178 72L226 98ZM206 190L178 228L226 202Z', fill: '#fbe6b8' },
      ],
      4.6,
    ) +
    [96, 118, 140, 162]
      .map(
        (x) =>
          `<path d="${poly([[x - 9, 144], [x + 11, 150], [x - 9, 156]])}" fill="#f0a03a" ` +
          `stroke="${ink}" stroke-width="3"/>`,
      )
      .join('') +
    eye(234, 132, 11, 0.25, darker(c, 0.25)) +
    eye(234, 168, 11, 0.25) +
    `<circle cx="276" cy="143" r="3.6" fill="${ink}"/>` +
    `<circle cx="276" cy="158" r="3.6" fill="${ink}"/>` +
    `<path d="M268 128Q292 108 298 118M268 174Q292 194 298 184" stroke="${ink}" stroke-width="4.4" ` +
    'fill="none" stroke-linecap="round"/>',
  ghost: () =>
    inked(
      [{ d: 'M70 250Q56 60 150 48Q244 60 230 250L204 226L178 252L150 226L122 252L96 226Z', fill: '#d4f2e4' }],
      4.4,
    ) +
    `<ellipse cx="122" cy="128" rx="15" ry="21" fill="${ink}"/>` +
    `<ellipse cx="180" cy="128" rx="15" ry="21" fill="${ink}"/>` +
    `<ellipse cx="151" cy="178" rx="17" ry="22" fill="${ink}"/>` +
    '<path d="M92 110Q98 78 126 68" stroke="#fff" stroke-width="11" fill="none" stroke-linecap="round"/>',
};
export const drawings = {
  beast: {
    defaults: { kind: 'octopus', skin: '#d9694f' },
    make: ({ kind, skin }, w, h, { fail }) => {
      const s = Math.min(w, h) / 300;
      return (
        `<g transform="translate(${f((w - 300 * s) / 2)} ${f((h - 300 * s) / 2)}) scale(${+s.toFixed(4)})">` +
        (beasts[kind] ?? fail(`a beast is one of ${Object.keys(beasts).join(', ')}; not "${kind}"`))(skin) +
        '</g>'
      );
    },
  },
};
