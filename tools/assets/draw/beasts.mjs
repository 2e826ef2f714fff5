// Monsters of the sea. Those that swim look to the right; the others rise from the water.
import { darker, f, ink, inked, lighter } from './kit.mjs';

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
