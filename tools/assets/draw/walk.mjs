// The land that a landing party walks through, from back to front: sky, far coasts, and the way itself.
// Coasts and way go on to the left and right without a seam.
import { floors } from './battlefield.mjs';
import { drawings as buildings } from './buildings.mjs';
import { chance, darker, disc, f, ink, lighter, mix } from './kit.mjs';
import { climates, mountain, rock, trees } from './nature.mjs';

const lands = {
  fre: {
    sky: ['#5fb4de', '#a9dcec', '#fdf3d8'],
    peaks: '#8fa9a0',
    cap: '',
    tall: 0.55,
    way: '#e6cf94',
    flowers: ['#fffbe8', '#ffd94d', '#f08a8a'],
    sights: ['house', 'lighthouse', 'well', 'hut'],
    bush: '#6fa03c',
  },
  wld: {
    sky: ['#3fb0cf', '#9fe0dc', '#fff0c0'],
    peaks: '#6f9a7c',
    cap: '',
    fire: true,
    tall: 0.8,
    way: '#d9b676',
    flowers: ['#ff6a4d', '#ffd94d', '#ff9ad0'],
    sights: ['hut', 'ruin', 'tent', 'hut'],
    bush: '#3f8f4a',
  },
  god: {
    sky: ['#6fa8e0', '#cfe0f0', '#ffe6b0'],
    peaks: '#d2c3a4',
    cap: '#fffaf0',
    tall: 0.7,
    way: '#f1e6cc',
    paved: true,
    flowers: ['#b58ae0', '#fffbe8', '#e2574a'],
    sights: ['ruin', 'house', 'ruin', 'tower'],
    bush: '#8fa85a',
  },
  ice: {
    sky: ['#4f6fb0', '#a9c4e6', '#ffe0d8'],
    peaks: '#9fb8d0',
    cap: '#ffffff',
    tall: 0.9,
    way: '#c9dce8',
    flowers: [],
    sights: ['hut', 'tower', 'tent', 'house'],
    bush: '#e6f1f6',
    lights: true,
  },
  jpn: {
    sky: ['#86b8dc', '#f3dfe2', '#ffeccb'],
    peaks: '#8f9cb8',
    cap: '#ffffff',
    tall: 0.85,
    way: '#dcd0b0',
    paved: true,
    flowers: ['#f7b8cc', '#fffbe8', '#f7b8cc'],
    sights: ['house', 'gate', 'tower', 'well'],
    bush: '#6f9f5a',
  },
  reef: {
    sky: ['#3f9fb8', '#a9e0dc', '#fdf3d8'],
    peaks: '#7fa9a8',
    cap: '',
    tall: 0.5,
    way: '#d9d3ae',
    flowers: ['#ef8f86', '#f2b05e', '#fbe6dc'],
    sights: ['cottage', 'ruin', 'house', 'church'],
    bush: '#e58fa0',
  },
  roof: {
    sky: ['#5f7688', '#a9b9c0', '#d9d6c8'],
    peaks: '#8c9aa4',
    cap: '',
    tall: 0.45,
    way: '#a3a9a8',
    paved: true,
    flowers: [],
    sights: ['house', 'attic', 'tower', 'spire'],
  },
  hull: {
    sky: ['#3f4a68', '#8f96a8', '#e0b898'],
    peaks: '#6f7484',
    cap: '',
    tall: 0.7,
    way: '#846a56',
    flowers: [],
    sights: ['hut', 'warehouse', 'tent', 'house'],
  },
  court: {
    sky: ['#86b8dc', '#f3dfe2', '#ffeccb'],
    peaks: '#8f9cb8',
    cap: '#ffffff',
    tall: 0.85,
    way: '#e6dfca',
    paved: true,
    flowers: ['#f7b8cc', '#fffbe8'],
    sights: ['gate', 'well', 'tower', 'temple'],
    bush: '#6f9f5a',
  },
  vault: {
    sky: ['#7f93ac', '#cbc9bc', '#ecd6a8'],
    peaks: '#b8aa8e',
    cap: '',
    tall: 0.6,
    way: '#c2b496',
    paved: true,
    flowers: [],
    sights: ['gate', 'ruin', 'tower', 'ruin'],
  },
};

// What lies at x, and once more beyond the edge that it crosses.
const wrapped = (w, x, wide, draw) =>
  [0, -w, w]
    .filter((k) => x + k > -wide && x + k < w + wide)
    .map((k) => draw(x + k))
    .join('');
const wavy = (w, base, amp, seed) => {
  const random = chance(seed);
  const waves = [2, 3, 5, 9].map((n) => [n, random() * 6.28, (amp * random.from(1, 2)) / n]);
  return (x) => base + waves.reduce((sum, [n, p, a]) => sum + a * Math.sin((x / w) * Math.PI * 2 * n + p), 0);
};
const along = (w, edge, dy = 0) =>
  Array.from({ length: w / 16 + 3 }, (_, i) => `${(i - 1) * 16} ${f(edge((i - 1) * 16) + dy)}`);
const backToFront = (things) =>
  things
    .sort((a, b) => a[0] - b[0])
    .map(([, t]) => t)
    .join('');

function sky({ climate }, w, h, { id }) {
  const land = lands[climate];
  const g = id();
  const soft = id();
  const lights = !land.lights
    ? ''
    : `<filter id="${soft}" x="-20%" y="-80%" width="140%" height="260%">` +
      `<feGaussianBlur stdDeviation="${h * 0.025}"/></filter>` +
      [['#8ff0c8', 0.62], ['#c8a8f0', 0.5]]
        .map(
          ([c, y]) =>
            `<path d="M0 ${h * y}Q${w * 0.25} ${h * (y + 0.22)} ${w * 0.5} ${h * (y + 0.06)}` +
            `T${w} ${h * (y + 0.08)}" fill="none" stroke="${c}" stroke-width="${h * 0.08}" ` +
            `opacity=".6" filter="url(#${soft})"/>`,
        )
        .join('');
  return (
    `<linearGradient id="${g}" x1="0" y1="0" x2="0" y2="1">` +
    `<stop offset=".2" stop-color="${land.sky[0]}"/>` +
    `<stop offset=".74" stop-color="${land.sky[1]}"/>` +
    `<stop offset="1" stop-color="${land.sky[2]}"/></linearGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#${g})"/>${lights}`
  );
}

function coasts({ climate }, w, h) {
  const land = lands[climate];
  const tones = climates[climate];
  const random = chance(`coasts${climate}`);
  const haze = land.sky[1];
  const foot = h - 12;
  const out = [];
  for (const [share, far, size] of [
    [0.1, 0.55, 0.6], [0.5, 0.55, 0.7], [0.78, 0.55, 0.55], [0.2, 0.2, 1], [0.29, 0.2, 0.62],
    [0.66, 0.25, 0.8],
  ]) {
    const seed = random();
    const tall = h * land.tall * size;
    out.push(
      wrapped(w, share * w, w * 0.2, (x) =>
        mountain(
          x,
          foot - 4,
          w * 0.2 * (0.5 + size),
          tall,
          chance(seed),
          mix(land.peaks, haze, far),
          land.cap,
          land.fire && size === 1,
        ).replaceAll(ink, mix(ink, haze, 0.5 + far * 0.5)),
      ),
    );
  }
  for (const [share, wide] of [[0.22, 0.25], [0.68, 0.2]]) {
    out.push(
      wrapped(
        w,
        share * w,
        w * wide,
        (x) =>
          `<path d="M${f(x - w * wide)} ${foot + 6}` +
          `Q${f(x - w * wide * 0.5)} ${foot - 26} ${f(x)} ${foot - 12}T${f(x + w * wide)} ${foot + 6}Z" ` +
          `fill="${mix(tones.grass, haze, 0.4)}" stroke="${mix(ink, haze, 0.55)}" stroke-width="2"/>`,
      ),
    );
  }
  return out.join('');
}

// --- The way, from above: surf, beach, a wood with a few houses, the way itself, and a meadow ------------

// What its parts are drawn with.
function easel(climate, w, h) {
  const random = chance(`way${climate}`);
  return {
    climate,
    land: lands[climate],
    tones: climates[climate],
    w,
    h,
    random,
    shore: wavy(w, 84, 12, `s${climate}`),
    grass: wavy(w, 116, 12, `g${climate}`),
    top: wavy(w, 246, 8, `t${climate}`),
    low: wavy(w, 486, 9, `l${climate}`),
    bottom: along(w, () => h + 4),
    band: (from, to, fill, more = '') =>
      `<path d="M${from.join('L')}L${[...to].reverse().join('L')}Z" fill="${fill}" ${more}/>`,
    rim: (edge, colour, width, more = '') =>
      `<path d="M${edge.join('L')}" stroke="${colour}" stroke-width="${width}" fill="none" ` +
      `stroke-linecap="round" ${more}/>`,
    scatter: (count, y0, y1, wide, draw) =>
      Array.from({ length: count }, (_, i) => {
        const y = random.from(y0, y1);
        const seed = random();
        return wrapped(w, random() * w, wide, (x) => draw(x, y, chance(seed), i));
      }).join(''),
  };
}
const spot = (x, y, a, b, fill, more = '') =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(a)}" ry="${f(b)}" fill="${fill}" ${more}/>`;

function ground({ climate, tones, w, h, shore, grass, bottom, band, rim, scatter }) {
  const [pw, ph, joints] = tones.floor ? floors[tones.floor](tones.grass) : [];
  const shade = climate === 'ice' ? '#d9e9f3' : darker(tones.grass, 0.1);
  const patch = (x, y, q, i) =>
    spot(x, y, q.from(70, 180), q.from(8, 20), i % 2 ? lighter(tones.grass, 0.18) : shade, 'opacity=".6"');
  return (
    band(along(w, shore, -26), bottom, tones.shallow, 'opacity=".5"') +
    rim(along(w, shore, -9), '#f4ffff', 4, 'stroke-dasharray="70 20 26 12" opacity=".85"') +
    band(along(w, shore), bottom, tones.sand) +
    rim(along(w, shore), darker(tones.sand, 0.45), 2.4) +
    band(along(w, grass), bottom, tones.grass) +
    rim(along(w, grass), darker(tones.grass, 0.35), 2.6) +
    (joints
      ? `<pattern id="floor" width="${pw}" height="${ph}" patternUnits="userSpaceOnUse">${joints}</pattern>` +
        band(along(w, grass, 2), bottom, 'url(#floor)', 'opacity=".55"')
      : '') +
    scatter(26, 140, 230, 200, patch) +
    scatter(26, 520, h, 200, patch)
  );
}

// Paved, or trodden with ruts and pebbles.
function road({ land: { way, paved }, w, top, low, band, rim, scatter }) {
  const patch = (x, y, q, i) =>
    spot(x, y, q.from(60, 160), q.from(6, 14), i % 2 ? lighter(way, 0.3) : darker(way, 0.07), 'opacity=".7"');
  const slab = (x, y, q) =>
    `<rect x="${f(x)}" y="${f(y)}" width="${f(q.from(30, 48))}" height="${f(q.from(11, 16))}" ` +
    `rx="5" fill="${lighter(way, 0.3)}" stroke="${darker(way, 0.17)}" stroke-width="1.8"/>`;
  const rut = (dy) =>
    rim(along(w, top, dy), darker(way, 0.12), 5, 'stroke-dasharray="150 40 70 60" opacity=".6"');
  const pebble = (x, y, q) => spot(x, y, q.from(3, 8), q.from(2, 4), darker(way, 0.22));
  return (
    band(along(w, top, -7), along(w, low, 9), darker(way, 0.2), 'opacity=".5"') +
    band(along(w, top), along(w, low), way) +
    scatter(22, 275, 460, 170, patch) +
    (paved ? scatter(70, 268, 468, 50, slab) : rut(70) + rut(170) + scatter(60, 262, 474, 12, pebble))
  );
}

// Tufts and flowers on both sides of the way.
function growth({ climate, land, tones, h, scatter }) {
  if (!land.bush) return '';
  const tuft = (x, y, q) => {
    const s = q.from(7, 13);
    return (
      `<path d="M${f(x - s)} ${f(y)}q${f(s * 0.5)} ${f(-s)} ${f(s * 0.7)} 0` +
      `q${f(s * 0.3)} ${f(-s * 1.6)} ${f(s * 0.5)} 0q${f(s * 0.5)} ${f(-s)} ${f(s * 0.8)} 0" ` +
      `stroke="${darker(climate === 'ice' ? '#b9d2e2' : tones.grass, 0.26)}" stroke-width="2.4" ` +
      'fill="none" stroke-linecap="round"/>'
    );
  };
  const flower = (x, y, q) => {
    const s = q.from(3, 4.6);
    const petals = [0, 1, 2, 3, 4].map((n) =>
      disc(x + Math.sin(n * 1.257) * s * 1.2, y - Math.cos(n * 1.257) * s, s),
    );
    return (
      `<path d="${petals.join('')}" fill="${q.of(land.flowers)}"/>` +
      `<path d="${disc(x, y, s * 0.7)}" fill="#e0a030"/>`
    );
  };
  return [[140, 232, 40], [508, h, 90]]
    .map(
      ([y0, y1, count]) =>
        scatter(count, y0, y1, 20, tuft) +
        (land.flowers.length ? scatter(count * 0.7, y0, y1, 12, flower) : ''),
    )
    .join('');
}

// What stands there: clearings with a sight, each followed by a grove; bushes and rocks in the meadow.
function scenery({ climate, land, tones, w, h, random }, tools) {
  const things = [];
  const stand = (x, y, wide, draw) => {
    const seed = random();
    things.push([y, wrapped(w, x, wide, (at) => draw(at, chance(seed)))]);
  };
  const plant = (kind, x, y, s) =>
    stand(x, y, s, (at, q) =>
      kind === 'bush' ? trees.bush(at, y, s * 0.42, q, land.bush) : trees[kind](at, y, s, q),
    );
  const part = w / land.sights.length;
  land.sights.forEach((kind, i) => {
    const size = 170;
    const picture = buildings.building.make({ kind, style: climate, sign: '' }, size, size, tools);
    stand(
      (i + 0.2) * part,
      212,
      size,
      (x) => `<g transform="translate(${f(x - size / 2)} ${222 - size})">${picture}</g>`,
    );
    for (let n = 0; n < 7; n++) {
      plant(
        random.of(tones.trees),
        (i + 0.44 + (n + random.from(-0.3, 0.3)) * 0.08) * part,
        n % 2 ? random.from(150, 170) : random.from(198, 226),
        random.from(112, 146),
      );
    }
  });
  for (let i = 0; i < 16; i++) {
    const x = ((i + random()) * w) / 16;
    const y = random.from(540, h - 20);
    const size = random.from(34, 58);
    if (i % 3 && land.bush) plant('bush', x, y, size * 3);
    else stand(x, y, size, (at, q) => rock(at, y, size, q, tones.stone, tones.snow));
  }
  return backToFront(things);
}

function way({ climate }, w, h, tools) {
  const e = easel(climate, w, h);
  return ground(e) + road(e) + growth(e) + scenery(e, tools);
}

export const drawings = {
  walksky: { defaults: { climate: 'fre' }, make: sky },
  walkcoasts: { defaults: { climate: 'fre' }, make: coasts },
  walkway: { defaults: { climate: 'fre' }, make: way },
};
