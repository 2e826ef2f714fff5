// The bay behind the login screen: between two shores a ship puts to sea, into the light that stands low over the water.
// People walk on its quay (70 to 81 of 100 from above); the sky is left to the title.
import { chance, darker, disc, f, ink, mix, smooth } from './kit.mjs';
import { climates, trees } from './nature.mjs';

const level = 0.36;
const quay = 0.7;
const walk = 0.115;

// Sky, sea and air from above to below, the light, and who sails.
const hours = {
  fre: [['#3f93bd', '#9fd6dc', '#ffeec0'], ['#ffe9b0', '#63b9c4', '#2b7f9f'], '#fff8da', 'galleon_free'],
  wld: [['#4f4478', '#d07a66', '#ffcf8a'], ['#ffc488', '#9f6d86', '#43416f'], '#fff0b8', 'sloop_red'],
  god: [['#5a9fd0', '#c4e2e4', '#fff3cc'], ['#fff0c4', '#7fc6cf', '#3a8fb2'], '#fffdf0', 'galleon_holy'],
  ice: [['#2f4c86', '#86aecb', '#eaf2ea'], ['#e6f0ea', '#7ba4be', '#375f8b'], '#fffdf0', 'longship_ice'],
  jpn: [['#7a72b4', '#eba9ad', '#ffe6c8'], ['#ffdcc2', '#a69cc0', '#4f6c98'], '#fff4e0', 'junk_east'],
};

// [kind, x, y of its foot, size] in the picture's width and height, the farthest first.
const left = [
  ['palace', 0.13, 0.376, 0.27],
  ['house', 0.31, 0.4, 0.13],
  ['cottage', 0.03, 0.418, 0.14],
  ['houses', 0.19, 0.442, 0.17],
  ['tower', 0.35, 0.45, 0.13],
  ['house', 0.05, 0.484, 0.19],
  ['college', 0.25, 0.512, 0.2],
  ['houses', 0.06, 0.562, 0.24],
  ['tavern', 0.24, 0.598, 0.22],
  ['office', 0.04, 0.668, 0.27],
  ['market', 0.22, 0.69, 0.24],
];
const right = [
  ['lighthouse', 0.78, 0.388, 0.2],
  ['cottage', 0.94, 0.412, 0.13],
  ['house', 0.85, 0.45, 0.15],
  ['houses', 0.98, 0.49, 0.2],
  ['church', 0.91, 0.566, 0.23],
  ['shipyard', 0.9, 0.688, 0.3],
];
// The shores, from the open sea down to the quay.
const shores = [
  [
    [-0.06, 0.33], [0.1, 0.326], [0.26, 0.346], [0.41, 0.378], [0.44, 0.42], [0.4, 0.48], [0.38, 0.56],
    [0.35, 0.66], [0.35, 0.76], [-0.06, 0.76],
  ],
  [
    [1.06, 0.338], [0.92, 0.346], [0.76, 0.368], [0.68, 0.394], [0.72, 0.45], [0.76, 0.54], [0.77, 0.64],
    [0.77, 0.76], [1.06, 0.76],
  ],
];

function haven({ climate }, w, h, { element, fail }) {
  const [sky, sea, light, ship] =
    hours[climate] ?? fail(`a haven's climate is one of ${Object.keys(hours).join(', ')}`);
  const luck = chance(`haven${climate}`);
  const tones = climates[climate];
  const [horizon, pier, sun] = [h * level, h * quay, w * 0.57];
  const blend = (id, colours) =>
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
    colours.map(([at, c, a = 1]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${a}"/>`).join('') +
    '</linearGradient>';
  const clouds = Array.from({ length: 7 }, () => {
    const [x, y, s] = [luck() * w, horizon * luck.from(0.14, 0.86), w * luck.from(0.05, 0.12)];
    const puffs = [-1.2, -0.4, 0.4, 1.2].map((k, i) => disc(x + k * s, y, s * (i % 3 ? 0.62 : 0.4))).join('');
    return `<path d="${puffs}" fill="${mix(sky[2], '#ffffff', 0.5)}" opacity=".5"/>`;
  });
  const far = [[0.44, 0.1, 10], [0.62, 0.16, 16], [0.5, 0.3, 8]].map(
    ([x, half, up]) =>
      `<path d="M${f(w * (x - half))} ${f(horizon + 1)}Q${f(w * x)} ${f(horizon - up * 2.2)} ${f(w * (x + half))} ${f(horizon + 1)}Z" ` +
      `fill="${mix(sky[1], sky[2], 0.4)}"/>`,
  );
  const glitter = Array.from({ length: 130 }, (_, i) => {
    const t = (i / 130) ** 1.3;
    const spark = disc(
      sun + luck.from(-1, 1) * w * (0.02 + 0.13 * t),
      horizon + 4 + (pier - horizon) * t,
      luck.from(0.3, 1) * (5 + 22 * t),
      0.8 + 2.2 * t,
    );
    return `<path d="${spark}" fill="${light}" opacity="${f(luck.from(0.35, 0.95) * (1 - t * 0.5))}"/>`;
  });
  const land = shores.map((points) => {
    const shore = smooth(points.map(([x, y]) => [w * x, h * y]));
    return (
      `<path d="${shore}" fill="none" stroke="${mix(light, sea[1], 0.3)}" stroke-width="16" opacity=".6"/>` +
      `<path d="${shore}" fill="${tones.grass}" stroke="${tones.sand}" stroke-width="9"/>` +
      `<path d="${shore}" fill="url(#slope)"/>`
    );
  });
  const stand = (rows, side) => {
    const things = rows.map(([kind, x, y, s]) => {
      const size = s * w;
      const house = element({ draw: 'building', style: climate, kind }, size, size);
      return [y, `<g transform="translate(${f(w * x - size / 2)} ${f(h * y - size * 0.93)})">${house}</g>`];
    });
    for (let i = 0; i < 15; i++) {
      const y = luck.from(0.39, 0.68);
      const x = side ? luck.from(0.8, 1) : luck.from(0, 0.33);
      const kind = luck.of(tones.trees);
      const size = w * (0.05 + (y - level) * 0.3) * (kind === 'bush' ? 0.6 : 1);
      things.push([
        y,
        trees[kind](
          w * x,
          h * y,
          size,
          chance(luck()),
          climate === 'ice' && kind === 'bush' ? '#dfeef2' : undefined,
        ),
      ]);
    }
    return things
      .sort((a, b) => a[0] - b[0])
      .map(([, thing]) => thing)
      .join('');
  };
  const afloat = (look, direction, x, y, size) =>
    `<g transform="translate(${f(w * x - size / 2)} ${f(h * y - size * 0.7)})">` +
    `${element({ draw: 'sailing', look, direction, line: 2, underway: size > w * 0.3 }, size, size)}</g>`;
  const stone = mix(tones.stone, '#ecdcbc', 0.55);
  const slabs = [0, 1, 2, 3].map((row) => {
    const [top, low] = [row, row + 1].map((n) => pier + h * walk * (n / 4) ** 1.25);
    const joints = Array.from({ length: 12 }, (_, i) => {
      const x = (i - 5.5 + (row % 2) / 2) / 5;
      return `M${f(w * (0.5 + x * (0.5 + row * 0.05)))} ${f(top)}L${f(w * (0.5 + x * (0.55 + row * 0.05)))} ${f(low)}`;
    });
    return `${joints.join('')}M0 ${f(top)}H${w}`;
  });
  const waves = Array.from({ length: 22 }, () => {
    const [x, y] = [luck() * w, h * luck.from(0.86, 0.99)];
    return `<path d="M${f(x)} ${f(y)}q11 -8 22 0t22 0" fill="none" stroke="${light}" stroke-width="3.4" stroke-linecap="round" opacity=".45"/>`;
  });
  const brink = pier + h * walk;
  const bollard = (x) =>
    `<path d="M${f(w * x - 9)} ${f(brink + 4)}v-22h18v22Z" fill="#6a4a33" stroke="${ink}" stroke-width="3.4"/>` +
    `<path d="${disc(w * x, brink - 19, 13, 6)}" fill="#8a6243" stroke="${ink}" stroke-width="3.4"/>`;
  return (
    `<defs>${blend('sky', [[0, sky[0]], [0.62, sky[1]], [1, sky[2]]])}` +
    blend('sea', [[0, sea[0]], [0.24, sea[1]], [1, sea[2]]]) +
    blend('air', [[0, sky[2], 0], [0.28, sky[2], 0.6], [1, sky[2], 0]]) +
    blend('slope', [[0, sky[2], 0.25], [1, darker(tones.grass, 0.3), 0.35]]) +
    blend('walk', [[0, mix(stone, light, 0.45)], [1, stone]]) +
    `<radialGradient id="shine"><stop offset="0" stop-color="${light}" stop-opacity=".95"/>` +
    `<stop offset=".3" stop-color="${light}" stop-opacity=".5"/><stop offset="1" stop-color="${light}" stop-opacity="0"/>` +
    '</radialGradient></defs>' +
    `<rect width="${w}" height="${f(horizon + 1)}" fill="url(#sky)"/>${clouds.join('')}` +
    `<path d="${disc(sun, horizon - w * 0.085, w * 0.42)}" fill="url(#shine)"/>` +
    `<path d="${disc(sun, horizon - w * 0.085, w * 0.08)}" fill="${light}"/>${far.join('')}` +
    `<rect y="${f(horizon)}" width="${w}" height="${f(h - horizon)}" fill="url(#sea)"/>${glitter.join('')}` +
    land.join('') +
    stand(left, false) +
    stand(right, true) +
    `<rect y="${f(horizon - h * 0.06)}" width="${w}" height="${f(h * 0.26)}" fill="url(#air)"/>` +
    afloat(ship, 1, 0.57, 0.49, w * 0.34) +
    `<path d="M-9 ${f(pier)}H${w + 9}V${f(brink)}H-9Z" fill="url(#walk)" stroke="${ink}" stroke-width="3.4"/>` +
    `<path d="${slabs.join('')}" stroke="${darker(stone, 0.24)}" stroke-width="2.2" opacity=".5"/>` +
    `<path d="M-9 ${f(brink)}H${w + 9}v${f(h * 0.032)}H-9Z" fill="${darker(stone, 0.36)}" stroke="${ink}" stroke-width="3.4"/>` +
    [0.07, 0.29, 0.71, 0.93].map(bollard).join('') +
    waves.join('') +
    afloat('boat_tan', 2, 0.2, 0.885, w * 0.26) +
    afloat('boat_blue', 6, 0.5, 0.905, w * 0.26)
  );
}

export const drawings = { haven: { defaults: { climate: 'fre' }, make: haven } };
