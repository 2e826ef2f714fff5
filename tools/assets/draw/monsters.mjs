// Monsters in parts, so that they can move: heads, jaws, arms, fins and tails. All look to the right.
import { sunned } from './daylight.mjs';
import { deep, glare, scales, sunk } from './deep.mjs';
import { fishes } from './fishes.mjs';
import { darker, disc, f, ink, inked as outlined, lighter, mix, smooth } from './kit.mjs';

// The line round a body is its own colour in the deepest shade.
const inked = (shapes, width) => outlined(shapes, width * 0.7, mix(shapes.at(-1).fill, '#26102f', 0.78));
const eye = (x, y, r, look = 0.25) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#fffdf2" stroke="${ink}" stroke-width="${f(r * 0.24)}"/>` +
  `<circle cx="${f(x + r * look)}" cy="${f(y + r * 0.08)}" r="${f(r * 0.5)}" fill="${ink}"/>` +
  `<circle cx="${f(x + r * (look - 0.18))}" cy="${f(y - r * 0.16)}" r="${f(r * 0.16)}" fill="#fff"/>`;
const dots = (list, c) =>
  list.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`).join('');
const shine = (d, c, w = 11) =>
  `<path d="${d}" stroke="${lighter(c, 0.5)}" stroke-width="${w}" fill="none" stroke-linecap="round"/>`;
const tooth = (x, y, h) =>
  `<path d="M${x - 7} ${y}L${x} ${y + h}L${x + 7} ${y}Z" fill="#fffdf0" stroke="${ink}" ` +
  'stroke-width="3" stroke-linejoin="round"/>';

// A limb that thins out along its spine: [x, y, half its width], from the root to the tip.
const along = (spine) => {
  const sides = spine.map(([x, y, w], i) => {
    const [ax, ay] = spine[Math.max(0, i - 1)];
    const [bx, by] = spine[Math.min(spine.length - 1, i + 1)];
    const long = Math.hypot(bx - ax, by - ay) || 1;
    const across = [-(by - ay) / long, (bx - ax) / long];
    return (out) => [x + across[0] * w * out, y + across[1] * w * out];
  });
  const ribbon = (from, to) =>
    smooth([...sides.map((at) => at(from)), ...sides.map((at) => at(to)).reverse()]);
  return { outline: ribbon(-1, 1), ribbon, sides };
};
const soft = { ...deep, ...fishes }; // have their own light
const parts = {
  ...soft,
  // The rest of it, as one guesses it in the water.
  below: {
    size: [440, 240],
    make: (c) =>
      Array.from({ length: 9 }, (_, i) => {
        const a = (i / 9) * Math.PI * 2 + 0.3;
        const at = (d, turn, w) => [
          220 + Math.cos(a + turn) * d * 205,
          120 + Math.sin(a + turn) * d * 108,
          w,
        ];
        const { outline } = along([
          at(0.1, 0, 34),
          at(0.4, 0.1, 25),
          at(0.66, 0.36, 17),
          at(0.86, 0.44, 10),
          at(0.97, 0.2, 4),
        ]);
        return `<path d="${outline}" fill="${c}"/>`;
      }).join(''),
  },
  // --- Serpent and dragon: a neck that stands in the water, a head, a jaw, coils behind
  'serpent-neck': {
    size: [150, 230],
    water: [180, 224],
    make: (c, mood, id) =>
      inked(
        [
          { d: 'M18 226Q4 150 34 96Q52 52 92 20L138 60Q108 84 100 126Q94 176 112 226Z', fill: c },
          { d: 'M30 100L4 76L44 72L30 40L66 46L64 14L94 26Z', fill: '#f0a03a' },
        ],
        4.4,
      ) +
      scales('M18 226Q4 150 34 96Q52 52 92 20L138 60Q108 84 100 126Q94 176 112 226Z', c, id, [150, 230], 14) +
      '<path d="M112 226Q94 176 100 126Q108 84 138 60L122 46Q84 76 78 128Q74 180 88 226Z" ' +
      `fill="${lighter(c, 0.55)}"/>` +
      [92, 122, 152, 182]
        .map(
          (y) =>
            `<path d="M${82 + (y < 110 ? 8 : 0)} ${y}Q94 ${y + 6} 102 ${y + 1}" ` +
            `stroke="${darker(lighter(c, 0.5), 0.25)}" stroke-width="4" fill="none" stroke-linecap="round"/>`,
        )
        .join('') +
      dots([[40, 130, 8], [30, 170, 9], [58, 96, 6.5], [50, 200, 7]], lighter(c, 0.25)),
  },
  'serpent-head': {
    size: [190, 130],
    make: (c, mood, id) =>
      inked(
        [
          {
            d: 'M10 76Q6 28 62 16Q116 6 150 40Q182 50 182 74Q176 92 130 90Q70 92 40 112Q12 108 10 76Z',
            fill: c,
          },
          { d: 'M18 44L6 13L46 24Z', fill: '#f0a03a' },
        ],
        4.4,
      ) +
      scales(
        'M10 76Q6 28 62 16Q116 6 150 40Q182 50 182 74Q176 92 130 90Q70 92 40 112Q12 108 10 76Z',
        c,
        id,
        [190, 130],
        10,
      ) +
      '<path d="M12 84Q50 74 96 80Q150 86 180 74Q176 92 130 90Q70 92 40 112Q16 108 12 84Z" ' +
      `fill="${darker(c, 0.14)}"/>` +
      shine('M54 32Q84 20 112 30', c, 8) +
      glare(94, 52, 16, c) +
      `<circle cx="164" cy="60" r="4.4" fill="${ink}"/>${tooth(170, 82, 17)}${tooth(142, 86, 15)}` +
      `${tooth(114, 86, 11)}${dots([[40, 60, 7], [56, 82, 5]], lighter(c, 0.25))}`,
  },
  'serpent-jaw': {
    size: [170, 70],
    make: (c) =>
      inked(
        [
          {
            d: 'M8 14Q60 30 110 20Q140 12 158 18Q162 34 138 44Q90 62 40 56Q8 48 8 14Z',
            fill: lighter(c, 0.4),
          },
          { d: 'M12 12Q60 30 108 20Q140 12 154 18Q120 8 60 8Q30 4 12 12Z', fill: '#a8324a' },
        ],
        4,
      ) +
      `<path d="M136 16l6 -13l7 14M112 19l5 -11l7 10" fill="#fffdf0" stroke="${ink}" ` +
      'stroke-width="3" stroke-linejoin="round"/>',
  },
  coil: {
    size: [200, 130],
    water: [84, 124],
    make: (c, mood, id) =>
      inked(
        [
          { d: 'M8 126Q14 30 100 28Q186 30 192 126H140Q138 78 100 78Q62 78 60 126Z', fill: c },
          { d: 'M46 46L34 16L70 32L80 4L100 28L122 4L130 32L166 16L154 46Z', fill: '#f0a03a' },
        ],
        4.4,
      ) +
      scales('M8 126Q14 30 100 28Q186 30 192 126H140Q138 78 100 78Q62 78 60 126Z', c, id, [200, 130], 14) +
      '<path d="M60 126Q62 78 100 78Q138 78 140 126L128 126Q124 92 100 92Q76 92 72 126Z" ' +
      `fill="${lighter(c, 0.5)}"/>` +
      dots([[36, 86, 8], [60, 58, 7], [142, 60, 8], [164, 94, 7]], lighter(c, 0.25)),
  },
  'tail-tip': {
    size: [110, 130],
    water: [86, 124],
    make: (c, mood, id) =>
      inked(
        [
          { d: 'M20 126Q12 70 50 46L74 60Q52 84 62 126Z', fill: c },
          { d: 'M44 56Q20 34 36 6Q54 20 58 34Q72 8 104 10Q100 44 72 64Z', fill: '#f0a03a' },
        ],
        4.4,
      ) +
      scales('M20 126Q12 70 50 46L74 60Q52 84 62 126Z', c, id, [110, 130], 11) +
      dots([[34, 100, 6], [44, 76, 5]], lighter(c, 0.25)),
  },
  'dragon-neck': {
    size: [190, 250],
    water: [196, 244],
    make: (c, mood, id) =>
      inked(
        [
          { d: 'M30 246Q4 170 48 116Q88 72 96 26L156 40Q162 96 122 136Q92 176 122 246Z', fill: c },
          {
            d: 'M34 132Q-4 118 8 82Q24 90 40 88Q26 56 52 36Q62 52 76 58Q74 22 104 14L96 64Q84 104 34 132Z',
            fill: '#d9502a',
          },
        ],
        4.4,
      ) +
      scales(
        'M30 246Q4 170 48 116Q88 72 96 26L156 40Q162 96 122 136Q92 176 122 246Z',
        c,
        id,
        [190, 250],
        15,
      ) +
      '<path d="M122 246Q92 176 122 136Q162 96 156 40L136 35Q140 92 104 128' +
      'Q72 172 94 246Z" fill="#fbe0a0"/>' +
      [64, 92, 120, 150, 180, 210]
        .map(
          (y, i) =>
            `<path d="M${[142, 134, 112, 92, 86, 90][i]} ${y}` +
            `l${[14, 14, 14, 13, 14, 16][i]} ${[5, 9, 11, 8, 4, 0][i]}" ` +
            'stroke="#c98f3a" stroke-width="4.4" stroke-linecap="round"/>',
        )
        .join('') +
      [[60, 128], [84, 108], [56, 160], [44, 190], [62, 214], [108, 82]]
        .map(
          ([x, y]) =>
            `<path d="M${x - 10} ${y}q10 14 20 0" stroke="${darker(c, 0.25)}" stroke-width="4.4" ` +
            'fill="none" stroke-linecap="round"/>',
        )
        .join(''),
  },
  'dragon-head': {
    size: [250, 190],
    make: (c, mood) =>
      inked(
        [
          {
            d: 'M70 118Q16 150 7 108Q22 104 26 92Q5 82 9 50Q30 62 44 60Q40 32 62 22Q76 44 92 52Z',
            fill: '#d9502a',
          },
          { d: 'M84 50Q78 18 40 11Q52 7 74 10Q72 3 90 8Q114 20 112 48Z', fill: '#fbe6b8' },
          {
            d:
              'M56 108Q52 60 104 46Q146 38 170 66Q196 66 226 76Q246 86 240 106Q236 124 196 124' +
              'Q140 122 104 144Q62 146 56 108Z',
            fill: c,
          },
        ],
        4.6,
      ) +
      '<path d="M60 120Q110 104 160 112Q216 120 240 104Q238 124 196 124Q140 122 104 144Q68 146 60 120' +
      `Z" fill="${darker(c, 0.16)}"/>` +
      shine('M92 66Q116 54 138 62', c, 8) +
      glare(142, 82, 16, c) +
      '<path d="M200 78Q214 62 230 76" ' +
      `fill="${lighter(c, 0.2)}" stroke="${ink}" stroke-width="4.4" stroke-linecap="round"/>` +
      `<circle cx="222" cy="88" r="5" fill="${ink}"/>${tooth(226, 114, 19)}${tooth(196, 119, 15)}` +
      tooth(168, 117, 12) +
      '<path d="M214 100Q250 126 236 160M204 106Q222 140 200 168" stroke="#fbe0a0" stroke-width="5" ' +
      'fill="none" stroke-linecap="round"/>' +
      '<path d="M120 56Q130 44 152 54" ' +
      'stroke="#d9502a" stroke-width="9" fill="none" stroke-linecap="round"/>',
  },
  'dragon-jaw': {
    size: [180, 80],
    make: (c) =>
      inked(
        [
          {
            d:
              'M8 14Q70 26 130 18Q156 12 172 20Q174 38 142 48Q120 54 112 74Q100 58 84 58' +
              'Q76 68 62 72Q58 58 40 54Q8 46 8 14Z',
            fill: lighter(c, 0.18),
          },
          { d: 'M14 12Q70 26 128 18Q154 12 166 19Q130 6 70 6Q34 4 14 12Z', fill: '#a8324a' },
        ],
        4,
      ) +
      `<path d="M148 16l6 -14l8 14M122 19l5 -12l8 11" fill="#fffdf0" stroke="${ink}" ` +
      'stroke-width="3" stroke-linejoin="round"/>',
  },
  'dragon-wing': {
    size: [200, 170],
    make: (c) =>
      inked(
        [
          {
            d:
              'M188 160Q170 90 96 40Q60 16 6 8Q30 40 28 70Q48 66 62 92Q84 84 100 114' +
              'Q122 106 136 140Q160 136 188 160Z',
            fill: '#f0a03a',
          },
          { d: 'M192 166Q180 80 100 32Q60 10 4 6Q60 22 92 48Q160 96 176 166Z', fill: c },
        ],
        4.4,
      ) +
      '<path d="M118 62Q92 62 64 90M142 86Q124 90 102 112M160 110Q150 120 138 138" stroke="#b8662a" ' +
      'stroke-width="4.4" fill="none" stroke-linecap="round"/>',
  },
  // --- Whale
  'whale-tail': {
    size: [150, 150],
    make: (c) =>
      inked(
        [
          {
            d: 'M142 128Q92 132 78 76Q40 84 8 44Q40 28 70 46Q74 12 116 6Q124 44 100 70Q108 100 146 92Z',
            fill: darker(c, 0.05),
          },
        ],
        5,
      ) + shine('M36 48Q52 46 62 56', c, 7),
  },
  'whale-fin': {
    size: [90, 100],
    make: (c) => `${inked([{ d: 'M22 6Q0 50 12 92Q58 82 66 10Q44 18 22 6Z', fill: darker(c, 0.1) }], 4.6)}`,
  },
  // --- Fire with a face, and an eye of light
  'fire-sprite': {
    size: [150, 190],
    make: () =>
      inked(
        [
          {
            d:
              'M76 6Q82 40 110 66Q142 100 132 140Q118 182 74 182Q28 182 18 138Q12 108 34 84' +
              'Q38 100 50 104Q40 50 76 6Z',
            fill: '#f0622e',
          },
          { d: 'M22 120Q2 116 4 94Q20 96 30 106ZM128 120Q148 116 146 94Q130 96 120 106Z', fill: '#f0622e' },
        ],
        4.6,
      ) +
      '<path d="M78 64Q108 98 104 134Q98 168 74 168Q46 168 44 136Q44 116 58 108Q62 118 70 116' +
      'Q66 88 78 64Z" fill="#ffc23d"/>' +
      `${eye(60, 126, 11, 0.2)}${eye(92, 126, 11, 0.2)}<path d="M64 146Q76 162 90 146Z" ` +
      `fill="#7a2436" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`,
  },
  'light-eye': {
    size: [90, 90],
    make: () =>
      inked([{ d: disc(45, 45, 34), fill: '#f5d9a0' }], 4.4) +
      '<circle cx="45" cy="45" r="22" fill="#d93a2a"/>' +
      '<circle cx="45" cy="45" r="22" fill="none" stroke="#7a1f1a" stroke-width="4"/>' +
      `<ellipse cx="45" cy="45" rx="6" ry="15" fill="${ink}"/>` +
      '<circle cx="38" cy="36" r="5" fill="#fff"/>',
  },
};

// Wet skin: round in the light, dark below, with a sheen where it faces the sun.
const wet = (id) =>
  `<filter id="${id}" x="-.05" y="-.05" width="1.1" height="1.1" color-interpolation-filters="sRGB">` +
  '<feGaussianBlur in="SourceAlpha" stdDeviation="10" result="round"/>' +
  '<feDiffuseLighting in="round" surfaceScale="9" ' +
  'diffuseConstant="1.25" lighting-color="#ffffff" result="raw">' +
  '<feDistantLight azimuth="238" elevation="52"/></feDiffuseLighting>' +
  '<feGaussianBlur in="raw" stdDeviation="2.5" result="day"/>' +
  '<feBlend in="SourceGraphic" in2="day" mode="multiply" result="body"/>' +
  '<feSpecularLighting in="round" surfaceScale="9" specularConstant=".75" ' +
  'specularExponent="24" lighting-color="#eafcff" result="spots">' +
  '<feDistantLight azimuth="238" elevation="46"/></feSpecularLighting>' +
  '<feGaussianBlur in="spots" stdDeviation="2" result="sheen"/>' +
  '<feComposite in="body" in2="sheen" operator="arithmetic" k2="1" k3=".5" result="lit"/>' +
  '<feComposite in="lit" in2="SourceAlpha" operator="in"/></filter>';
const dry = ['foam', 'below', 'thunder', 'fire-sprite', 'light-eye'];

const limb = ({ kind, skin, mood }, w, h, { id, fail }) => {
  const part = parts[kind] ?? fail(`a limb is one of ${Object.keys(parts).join(', ')}; not "${kind}"`);
  const s = Math.min(w / part.size[0], h / part.size[1]);
  const skinned = id();
  const drawn = part.make(skin, mood, id);
  const body = kind in soft ? drawn : sunned(drawn);
  const lit = dry.includes(kind) ? body : `${wet(skinned)}<g filter="url(#${skinned})">${body}</g>`;
  return `<g transform="scale(${+s.toFixed(4)})">${part.water ? sunk(lit, part.size, part.water, id) : lit}</g>`;
};

export const drawings = {
  limb: { defaults: { kind: 'octopus-head', skin: '#dc5540', mood: '' }, make: limb },
};
