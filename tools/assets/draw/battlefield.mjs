// The ground of a land battle: a meadow behind a beach, going on to the left and right without a seam. It is
// the stage of those who fight: woods and houses stand on the far edge, in the haze of the distance, and
// before them there is only grass. The sun stands low behind the far bank, on the left.
import { chance, darker, disc, f, lighter, mix, smooth } from './kit.mjs';
import { climates, rock, trees } from './nature.mjs';
import { drawings as buildings } from './buildings.mjs';
import { tallTree } from './tall-trees.mjs';

// What is laid where no grass grows: its pattern repeats along the whole ground.
export const floors = {
  slabs: (c) => [
    128,
    72,
    `<path d="M0 1H128M0 37H128M2 0V36M66 0V36M34 36V72M98 36V72" stroke="${darker(c, 0.28)}" ` +
      'stroke-width="2.4"/>' +
      `<path d="M4 4H62M36 40H94" stroke="${lighter(c, 0.35)}" stroke-width="2"/>`,
  ],
  tiles: (c) => [
    64,
    44,
    '<path d="M0 20Q16 28 32 20T64 20M-32 42Q-16 50 0 42T32 42T64 42T96 42" fill="none" ' +
      `stroke="${darker(c, 0.34)}" stroke-width="2.6"/>` +
      `<path d="M0 0V20M32 0V20M64 0V20M16 22V44M48 22V44" stroke="${darker(c, 0.2)}" stroke-width="2"/>` +
      `<path d="M5 3V15M21 25V37" stroke="${lighter(c, 0.3)}" stroke-width="2.4" stroke-linecap="round"/>`,
  ],
  planks: (c) => [
    256,
    68,
    `<path d="M0 1H256M0 35H256" stroke="${darker(c, 0.45)}" stroke-width="3"/>` +
      `<path d="M70 0V34M196 34V68" stroke="${darker(c, 0.4)}" stroke-width="2.4"/>` +
      `<path d="M8 12H52M90 22H170M20 50H120M206 56H244" stroke="${lighter(c, 0.16)}" ` +
      'stroke-width="1.8" stroke-linecap="round"/>' +
      `<path d="${disc(62, 9, 2.4)}${disc(78, 9, 2.4)}${disc(62, 27, 2.4)}${disc(78, 27, 2.4)}` +
      `${disc(188, 43, 2.4)}${disc(204, 43, 2.4)}" fill="${darker(c, 0.6)}"/>`,
  ],
  bed: (c) => [
    256,
    90,
    '<path d="M0 20Q32 10 64 20T128 20T192 20T256 20M-32 64Q0 54 32 64T96 64T160 64T224 64T288 64" ' +
      `fill="none" stroke="${darker(c, 0.14)}" stroke-width="3" stroke-linecap="round"/>` +
      '<path d="M0 25Q32 15 64 25T128 25T192 25T256 25" ' +
      `fill="none" stroke="${lighter(c, 0.3)}" stroke-width="2"/>`,
  ],
};
// What lies about there: shells and stars, puddles, iron grates, or moss in the joints.
const strewn = {
  reef: (y, random, i) =>
    i % 3 === 0
      ? '<path d="' +
        [0, 1, 2, 3, 4]
          .map((n) => `M0 ${f(y)}L${f(Math.sin(n * 1.257) * 9)} ${f(y - Math.cos(n * 1.257) * 6)}`)
          .join('') +
        '" stroke="#e98a6a" stroke-width="5" stroke-linecap="round"/>'
      : i % 3 === 1
        ? `<ellipse cx="0" cy="${f(y)}" rx="${f(random.from(26, 60))}" ry="${f(random.from(7, 13))}" ` +
          'fill="#74cfd0" stroke="#e6fbf6" stroke-width="2" opacity=".75"/>'
        : `<path d="M-8 ${f(y + 4)}Q-9 ${f(y - 6)} 0 ${f(y - 7)}Q9 ${f(y - 6)} 8 ${f(y + 4)}Z" ` +
          'fill="#fbe6dc" stroke="#c48f86" stroke-width="1.6"/>' +
          `<path d="M-3 ${f(y + 3)}L-4 ${f(y - 4)}M0 ${f(y + 3)}V${f(y - 6)}M3 ${f(y + 3)}` +
          `L4 ${f(y - 4)}" stroke="#c48f86" stroke-width="1.2"/>`,
  roof: (y, random) =>
    `<ellipse cx="0" cy="${f(y)}" rx="${f(random.from(24, 66))}" ry="${f(random.from(6, 13))}" ` +
    'fill="#5f8ca0" opacity=".6"/>' +
    `<path d="M-14 ${f(y - 1)}h18" stroke="#d6e8ec" stroke-width="2" stroke-linecap="round" opacity=".8"/>`,
  hull: (y, random) =>
    Array.from(
      { length: 4 },
      () =>
        `<path d="${disc(random.from(-16, 16), y + random.from(-6, 6), random.from(2.6, 5))}" ` +
        'fill="#b9b0a2" stroke="#4a3b34" stroke-width="1.4"/>',
    ).join(''),
  vault: (y, r, i) =>
    i % 2
      ? `<path d="M-30 ${f(y)}q14 -7 30 -2t30 2" stroke="#7d8a5a" stroke-width="4" fill="none" ` +
        'opacity=".55" stroke-linecap="round"/>'
      : `<path d="M-32 ${f(y - 12)}H32V${f(y + 12)}H-32Z" ` +
        'fill="#2b2320" stroke="#5f564c" stroke-width="4"/>' +
        `<path d="M-20 ${f(y - 12)}v24M-7 ${f(y - 12)}v24M7 ${f(y - 12)}v24M20 ${f(y - 12)}v24` +
        `M-32 ${f(y)}H32" stroke="#8f8678" stroke-width="3"/>`,
  court: (y, random, i) =>
    i % 2
      ? `<path d="M-40 ${f(y)}q18 -6 40 0t40 0" stroke="#8ba35c" stroke-width="5" fill="none" ` +
        'opacity=".5" stroke-linecap="round"/>'
      : Array.from(
          { length: 4 },
          () => `<path d="${disc(random.from(-26, 26), y + random.from(-9, 9), 3, 2)}" fill="#f4b3c4"/>`,
        ).join(''),
};
const blooms = {
  fre: ['#fffbe8', '#ffd95a'],
  wld: ['#ff8a6a', '#ffe27a'],
  god: ['#b79ad9', '#fffbe8'],
  jpn: ['#f7b9cb', '#fde6ec'],
  ice: [],
};

// What looks out of the far woods: the first large, the second small.
const sights = {
  fre: ['windmill', 'tent'],
  wld: ['monument', 'hut'],
  god: ['temple', 'ruin'],
  ice: ['cottage', 'tent'],
  jpn: ['belfry', 'gate'],
  reef: ['church', 'cottage'],
  roof: ['spire', 'attic'],
  hull: ['tavern', 'rack'],
  court: ['palace', 'gate'],
  vault: ['tower', 'ruin'],
};

// What the parts of one ground are drawn with. An edge is a share of the height, and waves; it answers lines
// that lie `dy` below it.
function easel(climate, w, h, tools) {
  const tones = climates[climate];
  const random = chance(`battlefield${climate}`);
  const built = tones.floor && tones.floor !== 'bed';
  const swing = built ? 0.0015 : 0.013; // what was built has straight edges
  const edge = (share, seed) => {
    const q = chance(seed + climate);
    const waves = [1, 2, 3, 5, 9].map((n) => [n, q() * 6.28, (h * swing * q.from(0.5, 1)) / n]);
    return (dy = 0) =>
      (x) =>
        h * share +
        dy +
        waves.reduce((sum, [n, p, a]) => sum + a * Math.sin((x / w) * Math.PI * 2 * n + p), 0);
  };
  const line = (y) => Array.from({ length: w / 8 + 3 }, (_, i) => `${i * 8 - 8} ${f(y(i * 8 - 8))}`);
  // Whatever crosses the left or right end stands at the other one, too.
  const round = (x, reach, svg) =>
    [0, -w, w]
      .filter((k) => x + k > -reach && x + k < w + reach)
      .map((k) => `<g transform="translate(${f(x + k)} 0)">${svg}</g>`)
      .join('');
  return {
    climate,
    tones,
    w,
    h,
    random,
    round,
    far: edge(0.085, 'far'),
    top: edge(0.155, 'top'),
    low: edge(1.03, 'low'), // below the picture: the meadow goes on to where we stand
    way: edge(0.45, 'way'),
    id: tools.id,
    house: (kind, x, y, s) =>
      `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.92)})">` +
      `${buildings.building.make({ kind, style: climate, sign: '' }, s, s, tools)}</g>`,
    band: (top, low, fill, opacity = 1) =>
      `<path d="M${line(top).join('L')}L${line(low).reverse().join('L')}Z" ` +
      `fill="${fill}" opacity="${opacity}"/>`,
    rim: (y, colour, width, more = '') =>
      `<path d="M${line(y).join('L')}" stroke="${colour}" stroke-width="${width}" fill="none" ` +
      `stroke-linecap="round" ${more}/>`,
    scatter: (count, from, to, reach, draw) =>
      Array.from({ length: count }, (_, i) =>
        round(((i + random()) / count) * w, reach, draw(h * random.from(from, to), i)),
      ).join(''),
    // An uneven patch of ground, so many pixels about y.
    patch: (y, wide, high) =>
      smooth(
        Array.from({ length: 10 }, (_, i) => {
          const t = (i / 10) * Math.PI * 2;
          const k = random.from(0.7, 1.1);
          return [Math.cos(t) * wide * k, y + Math.sin(t) * high * k];
        }),
      ),
  };
}

// Shallows, surf, sand, and the turf on its low bank.
function shores({ tones, random, far, top, low, band, rim, scatter }) {
  const shell = (y, i) =>
    `<path d="${disc(0, y, random.from(1.2, 3), 1.3)}" ` +
    `fill="${i % 3 ? darker(tones.sand, 0.22) : '#fffbe8'}"/>`;
  return (
    band(far(-48), far(), tones.shallow, 0.3) +
    band(far(-26), far(), tones.shallow, 0.6) +
    rim(far(-22), '#f4ffff', 3, 'stroke-dasharray="52 34 18 24" opacity=".65"') +
    rim(far(-3), '#f4ffff', 9) +
    band(far(), low(), darker(tones.sand, 0.12)) +
    band(far(12), low(), tones.sand) +
    scatter(40, 0.105, 0.135, 8, shell) +
    band(top(), low(), tones.grass) +
    rim(top(), darker(tones.grass, 0.45), 2.6)
  );
}

// Where the lines meet nothing grows any more: trodden earth along the road by which both sides came, with the
// ruts of its carts.
function trodden({ tones, w, id, random, way, rim, scatter, patch }) {
  const soft = id();
  const bare = tones.snow ? '#c9dbe6' : mix(tones.sand, tones.grass, tones.floor ? 0.5 : 0.12);
  const dug = tones.snow ? '#a9c3d3' : darker(bare, 0.17);
  const spread = (count, from, to, wide, high, fill) =>
    scatter(count, from, to, 240, (y) => {
      const shape = patch(y, random.from(wide * 0.6, wide), random.from(high * 0.6, high));
      return `<path d="${shape}" fill="${fill}"/>`;
    });
  const track = (dy, width, colour, opacity) =>
    rim(way(dy), colour, width, `stroke-dasharray="190 16 84 30 260 12" opacity="${opacity}"`);
  const step = (y, i) => {
    const [dx, s] = [random.from(-9, 9), i % 2 ? 1 : -1];
    return (
      `<path d="M${f(dx)} ${f(y)}l${6 * s} -2M${f(dx + 9 * s)} ${f(y + 6)}l${6 * s} -2" ` +
      `stroke="${darker(bare, 0.4)}" stroke-width="3" stroke-linecap="round" opacity=".3"/>`
    );
  };
  return (
    `<filter id="${soft}" x="-30%" y="-60%" width="160%" height="220%">` +
    '<feGaussianBlur stdDeviation="20 9"/></filter>' +
    `<g filter="url(#${soft})" opacity=".75">${spread(12, 0.39, 0.57, 200, 48, bare)}</g>` +
    `<g opacity=".75">${spread(34, 0.42, 0.54, 120, 19, bare)}</g>` +
    `<g opacity=".5">${spread(9, 0.42, 0.54, 90, 15, dug)}</g>` +
    `<g opacity=".5">${spread(9, 0.4, 0.55, 80, 10, lighter(bare, 0.5))}</g>` +
    [-26, 20].map((dy) => track(dy, 8, dug, 0.65) + track(dy + 4, 2.4, lighter(bare, 0.45), 0.7)).join('') +
    scatter(Math.round(w / 14), 0.37, 0.6, 20, step)
  );
}

// The sun stands low behind the far bank: there the air is bright, the near ground lies deeper, and clouds pass.
function light({ tones, h, random, top, low, band, id, scatter, patch }) {
  const [shade, soft] = [id(), id()];
  const dark = tones.snow ? '#3f6f96' : mix(darker(tones.grass, 0.6), '#1f4a5a', 0.45);
  const cloud = (y) => `<path d="${patch(y, random.from(130, 210), random.from(24, 40))}" fill="${dark}"/>`;
  return (
    `<filter id="${soft}" x="-30%" y="-60%" width="160%" height="220%">` +
    '<feGaussianBlur stdDeviation="16 9"/></filter>' +
    `<g filter="url(#${soft})" opacity=".2">` +
    `${scatter(3, 0.24, 0.34, 260, cloud)}${scatter(3, 0.64, 0.78, 260, cloud)}</g>` +
    `<linearGradient id="${shade}" gradientUnits="userSpaceOnUse" x1="0" x2="0" ` +
    `y1="${h * 0.14}" y2="${h}">` +
    [
      [0, '#fff1b8', 0.5],
      [0.16, '#fff1b8', 0.24],
      [0.36, '#fff1b8', 0.1],
      [0.55, dark, 0],
      [0.8, dark, 0.24],
      [1, dark, 0.5],
    ]
      .map(([at, colour, alpha]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`)
      .join('') +
    '</linearGradient>' +
    band(top(), low(), `url(#${shade})`)
  );
}

// What was laid there, with what lies about.
function floor({ climate, tones, random, top, low, band, scatter, patch }) {
  const [pw, ph, joints] = floors[tones.floor](tones.grass);
  const stain = (y, i) =>
    `<path d="${patch(y, random.from(90, 170), random.from(20, 42))}" ` +
    `fill="${i % 2 ? lighter(tones.grass, 0.25) : darker(tones.grass, 0.2)}" opacity=".28"/>`;
  return (
    `<pattern id="floor" width="${pw}" height="${ph}" patternUnits="userSpaceOnUse">${joints}</pattern>` +
    band(top(2), low(-2), 'url(#floor)', tones.floor === 'bed' ? 0.8 : 0.55) +
    scatter(16, 0.22, 0.8, 200, stain) +
    scatter(15, 0.2, 0.83, 70, (y, i) => strewn[climate](y, random, i))
  );
}

// Meadows, tufts, flowers and pebbles.
function meadow(e) {
  const { climate, tones, random, scatter, patch } = e;
  const shade = tones.snow ? '#c3dbe8' : darker(tones.grass, 0.16);
  const grass = (y, i) =>
    `<path d="${patch(y, random.from(90, 170), random.from(22, 46))}" ` +
    `fill="${i % 2 ? lighter(tones.grass, 0.2) : shade}" opacity=".36"/>`;
  const tuft = (y, i) => {
    const s = random.from(5, 10);
    const colour = tones.snow ? '#a5c2d3' : i % 4 ? darker(tones.grass, 0.24) : lighter(tones.grass, 0.4);
    return (
      `<path d="M-3 ${f(y)}q-1 ${f(-s * 0.5)} ${f(-s * 0.5)} ${f(-s * 0.7)}M0 ${f(y)}v${f(-s)}` +
      `M3 ${f(y)}q1 ${f(-s * 0.5)} ${f(s * 0.5)} ${f(-s * 0.7)}" stroke="${colour}" ` +
      'stroke-width="1.8" stroke-linecap="round" fill="none" opacity=".8"/>'
    );
  };
  const flowers = (y, i) =>
    Array.from(
      { length: 5 },
      () =>
        `<path d="${disc(random.from(-22, 22), y + random.from(-8, 8), random.from(1.8, 2.8))}" ` +
        `fill="${blooms[climate][i % 2]}"/>`,
    ).join('');
  const pebble = (y) => {
    const s = random.from(3, 6);
    return (
      `<path d="${disc(1, y + 1.5, s, s * 0.55)}" fill="${darker(tones.grass, 0.3)}" opacity=".5"/>` +
      `<path d="${disc(0, y, s, s * 0.6)}" fill="${lighter(tones.stone, 0.15)}"/>`
    );
  };
  return (
    scatter(22, 0.23, 0.79, 190, grass) +
    trodden(e) +
    scatter(tones.snow ? 20 : 60, 0.22, 0.6, 14, tuft) +
    scatter(tones.snow ? 30 : 110, 0.6, 0.84, 14, tuft) +
    (tones.snow ? '' : scatter(9, 0.21, 0.34, 30, flowers)) +
    scatter(18, 0.3, 0.7, 14, pebble)
  );
}

// Whatever is seen through so much air: all of it, its lines too, takes on the sky's colour.
export const throughAir = (id, sky, share) => {
  const row = (n) => {
    const channel = parseInt(sky.slice(1 + 2 * n, 3 + 2 * n), 16) / 255;
    return `${[0, 1, 2].map((k) => (k === n ? f2(1 - share) : 0)).join(' ')} 0 ${f2(channel * share)}`;
  };
  return (
    `<filter id="${id}" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">` +
    `<feColorMatrix values="${[0, 1, 2].map(row).join(' ')} 0 0 0 1 0"/></filter>`
  );
};
const f2 = (n) => +n.toFixed(2);

// The far edge: two woods, a house that looks out of them, something small in the open, and what they throw on the
// grass, towards us and to the right.
function distance({ climate, tones, w, id, random, round, house, top }) {
  const ranks = [[], []];
  const thrown = [];
  const put = (rank, x, y, reach, svg) => {
    ranks[rank].push([y, round(x, reach, svg)]);
    if (!rank) return;
    const flat = `translate(0 ${f(y)}) matrix(1 0 -.95 -.5 0 0) translate(0 ${f(-y)})`;
    thrown.push(round(x, reach + 130, `<g transform="${flat}">${svg}</g>`));
  };
  const grow = (rank, x, dy, s, kind = random.of(tones.trees.filter((one) => one !== 'bush'))) => {
    const y = top(dy)(x);
    put(rank, x, y, s, tallTree(kind, 0, y, s * 1.06, random()) ?? trees[kind](0, y, s * 0.8, random));
  };
  const wood = (from, to, s) => {
    for (let x = from; x < to; x += s * random.from(0.32, 0.5)) {
      const edge = Math.min(1, (Math.min(x - from, to - x) / w) * 14 + 0.62);
      grow(0, x * 1, random.from(0, 8), s * 0.86 * edge);
      grow(1, x + s * 0.2, random.from(16, 34), s * random.from(0.86, 1.06) * edge);
    }
  };
  const built = tones.floor && tones.floor !== 'bed';
  const tall = built ? 92 : 136;
  wood(w * 0.02, w * 0.3, tall);
  wood(w * 0.64, w * 0.82, tall * 0.9);
  grow(1, w * 0.5, 24, tall * 0.8);
  const [large, small] = sights[climate];
  const stand = (kind, x, dy, size, rank) => {
    const y = top(dy)(x);
    put(rank, x, y, size, house(kind, 0, y, size));
  };
  stand(large, w * 0.35, 30, 184, 0);
  stand(small, w * 0.9, 24, 132, 1);
  const [far, near, black, soft] = [id(), id(), id(), id()];
  const sky = tones.snow ? '#cfe0f0' : mix(lighter(tones.grass, 0.4), '#cfe6ee', 0.5);
  const drawn = ranks.map((rank) =>
    rank
      .sort((a, b) => a[0] - b[0])
      .map(([, svg]) => svg)
      .join(''),
  );
  return (
    throughAir(far, sky, 0.42) +
    throughAir(near, sky, 0.16) +
    `<filter id="${black}" y="-20%" height="160%">` +
    '<feColorMatrix values="0 0 0 0 .05 0 0 0 0 .2 0 0 0 0 .24 0 0 0 1 0"/>' +
    '<feGaussianBlur stdDeviation="3 2"/></filter>' +
    `<g filter="url(#${black})" opacity=".3">${thrown.join('')}</g>` +
    `<g filter="url(#${far})">${drawn[0]}</g><g filter="url(#${near})">${drawn[1]}</g>`
  );
}

// The near edge, where faces and buttons lie: high grass in its own shade, and nothing else.
function nearGrass({ climate, tones, h, random, scatter, low, w, round }) {
  if (tones.floor) return '';
  const blade = climate === 'ice' ? '#8fb2c8' : mix(darker(tones.grass, 0.4), '#1f4a4a', 0.35);
  const clump = (y, tall) =>
    Array.from({ length: 7 }, (_, i) => {
      const [x, s, lean] = [(i - 3) * 5 + random.from(-2, 2), tall * random.from(0.6, 1), (i - 3) * 3 + 3];
      return (
        `M${f(x - 2)} ${f(y)}Q${f(x)} ${f(y - s * 0.6)} ${f(x + lean)} ${f(y - s)}` +
        `Q${f(x + 3)} ${f(y - s * 0.5)} ${f(x + 3)} ${f(y)}Z`
      );
    }).join('');
  const rows = scatter(46, 0.74, 0.85, 40, (y) => `<path d="${clump(y, (y / h) * 26)}"/>`);
  const fringe = Array.from({ length: 90 }, () => {
    const x = random() * w;
    return round(x, 40, `<path d="${clump(low(5)(x), random.from(14, 30))}"/>`);
  }).join('');
  return `<g fill="${blade}"><g opacity=".34">${rows}</g><g opacity=".62">${fringe}</g></g>`;
}

// Stones at the waterline.
function stones({ tones, w, random, round, far }) {
  return [0.12, 0.2, 0.71]
    .map((at) => {
      const x = at * w;
      return round(x, 40, rock(0, far(20)(x), random.from(16, 32), random, tones.stone, tones.snow));
    })
    .join('');
}

function battlefield({ climate }, w, h, tools) {
  const e = easel(climate, w, h, tools);
  return (
    shores(e) +
    (e.tones.floor ? floor(e) + trodden(e) : meadow(e)) +
    light(e) +
    stones(e) +
    distance(e) +
    nearGrass(e)
  );
}

export const drawings = { battlefield: { defaults: { climate: 'fre' }, make: battlefield } };
