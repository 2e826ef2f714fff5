// Backdrops: harbours, and the pictures of great events.
import { chance, darker, disc, f, ink, inked, lighter, mix } from './kit.mjs';
import { climates, trees } from './nature.mjs';
import { afloat, framed, grounded, hours, openShore, openSky, openWater } from './open-sea.mjs';

const skies = {
  day: ['#7fcbe4', '#c9ecec', '#fdf3d8'],
  dusk: ['#5b6fa8', '#e59a7a', '#ffd9a0'],
  night: ['#1d2a52', '#35508a', '#6f8fb0'],
  storm: ['#39475e', '#5f7488', '#a3b4b8'],
  red: ['#7a2f3f', '#d9694f', '#ffc98a'],
};

const sky = (name, w, h, id, seed) => {
  const g = id();
  const sky = skies[name];
  const random = chance(`sky${seed}`);
  const dark = name === 'night';
  const lamp =
    name === 'storm'
      ? ''
      : dark
        ? `<circle cx="${w * 0.76}" cy="${h * 0.2}" r="${w * 0.07}" fill="#fff3c8"/>` +
          `<circle cx="${w * 0.79}" cy="${h * 0.185}" r="${w * 0.06}" fill="${mix(sky[0], sky[1], 0.35)}"/>`
        : `<circle cx="${w * 0.74}" cy="${h * 0.34}" r="${w * 0.13}" fill="#fff6cf" opacity=".35"/>` +
          `<circle cx="${w * 0.74}" cy="${h * 0.34}" r="${w * 0.075}" fill="#fff3bf"/>`;
  const stars = dark
    ? Array.from(
        { length: 46 },
        () =>
          `<circle cx="${f(random() * w)}" cy="${f(random() * h * 0.8)}" ` +
          `r="${f(random.from(1, 2.6))}" fill="#fff" opacity="${f(random.from(0.4, 1))}"/>`,
      ).join('')
    : '';
  const clouds = Array.from({ length: 5 }, () => {
    const x = random() * w;
    const y = random.from(0.1, 0.75) * h;
    const s = w * random.from(0.07, 0.13);
    const d = [-1.1, -0.4, 0.35, 1]
      .map((k, i) => disc(x + k * s, y - (i % 3 ? s * 0.28 : 0), s * (i % 3 ? 0.62 : 0.42)))
      .join('');
    return (
      `<path d="${d}M${f(x - s * 1.1)} ${f(y)}h${f(s * 2.1)}v${f(s * 0.42)}h${f(-s * 2.1)}Z" ` +
      `fill="${name === 'storm' ? '#2f3b4d' : dark ? '#5f7fae' : '#fffaf0'}" ` +
      `opacity="${dark ? 0.35 : 0.72}"/>`
    );
  }).join('');
  return (
    `<linearGradient id="${g}" x1="0" y1="0" x2="0" y2="1">` +
    `<stop offset="0" stop-color="${sky[0]}"/>` +
    `<stop offset=".62" stop-color="${sky[1]}"/>` +
    `<stop offset="1" stop-color="${sky[2]}"/></linearGradient>` +
    `<rect width="${w}" height="${f(h + 2)}" fill="url(#${g})"/>${stars}${lamp}${clouds}`
  );
};
const waters = {
  day: ['#6cc4d4', '#2f86a8'],
  dusk: ['#d99a86', '#3f5f8f'],
  night: ['#4f74a0', '#1f3560'],
  storm: ['#6f8a98', '#2f4a60'],
  red: ['#e08a6a', '#5f3048'],
};
const sea = (name, w, y, h, id, seed) => {
  const g = id();
  const random = chance(`sea${seed}`);
  const c = waters[name];
  return (
    `<linearGradient id="${g}" x1="0" y1="0" x2="0" y2="1">` +
    `<stop offset="0" stop-color="${c[0]}"/>` +
    `<stop offset="1" stop-color="${c[1]}"/></linearGradient>` +
    `<rect y="${f(y)}" width="${w}" height="${f(h - y)}" fill="url(#${g})"/>` +
    Array.from({ length: Math.round((w * (h - y)) / 5200) }, () => {
      const t = random();
      const s = 8 + 26 * t;
      const x = random() * w;
      const yy = y + 6 + (h - y) * t;
      return (
        `<path d="M${f(x)} ${f(yy)}q${f(s / 2)} ${f(-s * 0.3)} ${f(s)} 0t${f(s)} 0" stroke="#fff" ` +
        `stroke-opacity=".42" stroke-width="${f(1.6 + 2.4 * t)}" fill="none" stroke-linecap="round"/>`
      );
    }).join('')
  );
};

// --- A harbour town climbing its hill: sky, bay, houses in rows, a quay to walk on, water before it ------

// Shares of the height.
const skyline = 0.36;
const quayEdge = 0.7;

function hillside(climate, time, w, h) {
  const horizon = h * skyline;
  const quay = h * quayEdge;
  const { grass } = climates[climate];
  const isle = (x, y, a, b) =>
    `<path d="M${x - a} ${y}Q${x - a * 0.5} ${y - b} ${x} ${y - b * 0.8}` +
    `Q${x + a * 0.6} ${y - b * 1.3} ${x + a} ${y}Z" fill="${mix(grass, skies[time][1], 0.55)}"/>`;
  const hill = (k, dy) =>
    `M${-20} ${f(quay)}V${f(horizon + h * (0.12 + dy))}` +
    `Q${f(w * 0.16)} ${f(horizon - h * (0.03 * k) + h * dy)} ` +
    `${f(w * 0.42)} ${f(horizon - h * (0.075 * k) + h * dy)}` +
    `Q${f(w * 0.72)} ${f(horizon - h * 0.02 * k + h * dy)} ${f(w + 20)} ${f(horizon + h * (0.14 + dy))}` +
    `V${f(quay)}Z`;
  return (
    isle(w * 0.82, horizon + 2, w * 0.16, h * 0.03) +
    isle(w * 0.1, horizon + 2, w * 0.12, h * 0.022) +
    `<path d="${hill(1, 0.02)}" fill="${darker(grass, 0.06)}" stroke="${ink}" stroke-width="3"/>` +
    `<path d="${hill(0.6, 0.07)}" fill="${grass}"/>` +
    `<path d="${hill(0.2, 0.15)}" fill="${lighter(grass, 0.12)}"/>`
  );
}

// The palace, four rows of houses below it, and trees between them.
function townOnHill(climate, w, h, element) {
  const horizon = h * skyline;
  const random = chance(`port${climate}`);
  const things = [];
  const put = (kind, x, y, s) => {
    const building = element({ draw: 'building', style: climate, kind }, s, s);
    things.push([y, `<g transform="translate(${f(x - s / 2)} ${f(y - s * 0.93)})">${building}</g>`]);
  };
  put('palace', w * 0.44, horizon + h * 0.035, w * 0.33);
  const rows = [
    [0.085, ['house', 'church', 'houses', 'cottage'], 0.2],
    [0.15, ['houses', 'college', 'house', 'tower', 'house'], 0.215],
    [0.222, ['office', 'house', 'tavern', 'houses', 'cottage'], 0.235],
    [0.3, ['house', 'market', 'shipyard', 'tavern'], 0.27],
  ];
  rows.forEach(([dy, kinds, s], row) =>
    kinds.forEach((kind, i) => {
      const t = (i + 0.5 + (row % 2 ? 0.12 : -0.1)) / kinds.length;
      const up = Math.sin(Math.PI * t) * h * 0.035 * (3 - row) * 0.4;
      if (row === 0 && Math.abs(t - 0.44) < 0.16) return;
      put(kind, w * t + random.from(-8, 8), horizon + h * dy - up + h * 0.03, w * s);
    }),
  );
  for (let i = 0; i < 20; i++) {
    const x = random() * w;
    const y = horizon + h * random.from(0.06, 0.3);
    const kind = random.of(climates[climate].trees);
    const s = w * random.from(0.075, 0.12) * (kind === 'bush' ? 0.5 : 1);
    const leaf = kind === 'bush' && climate === 'ice' ? '#dfeef2' : undefined;
    things.push([y, trees[kind](x, y, s, chance(random()), leaf)]);
  }
  return things
    .sort((a, b) => a[0] - b[0])
    .map(([, thing]) => thing)
    .join('');
}

function quayside(climate, w, h) {
  const quay = h * quayEdge;
  const stone = mix(climates[climate].stone, '#e9dcc0', 0.55);
  const deep = h * 0.115;
  const joint = (d) => `<path d="${d}" stroke="${darker(stone, 0.2)}" stroke-width="2.4" opacity=".7"/>`;
  const slabs = [0, 1, 2, 3].map((row) => {
    const y = quay + (deep * row) / 4;
    const ends = Array.from({ length: 10 }, (_, i) =>
      joint(`M${f((i - (row % 2) / 2) * (w / 9))} ${f(y)}v${f(deep / 4)}`),
    );
    return ends.join('') + joint(`M0 ${f(y)}H${w}`);
  });
  const bollards = Array.from({ length: 6 }, (_, i) => {
    const x = w * (0.08 + i * 0.17);
    const y = quay + deep;
    return inked(
      [
        { d: `M${f(x - 7)} ${f(y + 3)}v-17h14v17Z`, fill: '#6a4a33' },
        { d: disc(x, y - 15, 9, 5), fill: '#8a6243' },
      ],
      2.2,
    );
  });
  return (
    `<rect x="-6" y="${f(quay)}" width="${w + 12}" height="${f(deep)}" ` +
    `fill="${stone}" stroke="${ink}" stroke-width="3.4"/>` +
    slabs.join('') +
    `<rect x="-6" y="${f(quay + deep)}" width="${w + 12}" height="${f(h * 0.032)}" ` +
    `fill="${darker(stone, 0.32)}" stroke="${ink}" stroke-width="3.4"/>` +
    bollards.join('')
  );
}

const moored = {
  fre: ['caravel_free', 'sloop_green'],
  wld: ['boat_tan', 'sloop_red'],
  god: ['galleon_holy', 'caravel_white'],
  ice: ['longship_ice', 'trader_icegoods'],
  jpn: ['junk_east', 'junk_sky'],
};

function harbour({ climate, time }, w, h, { id, element }) {
  const horizon = h * skyline;
  const quay = h * quayEdge;
  const ship = (look, x, y, s, direction) =>
    `<g transform="translate(${f(x - s / 2)} ${f(y - s / 2)})">` +
    `${element({ draw: 'ship', look, direction, sticker: 2.4 }, s, s)}</g>`;
  const [left, right] = moored[climate];
  return (
    sky(time, w, horizon, id, climate) +
    sea(time, w, horizon, h, id, climate) +
    hillside(climate, time, w, h) +
    townOnHill(climate, w, h, element) +
    quayside(climate, w, h) +
    ship(left, w * 0.32, quay + h * 0.147, w * 0.38, 2) +
    ship(right, w * 0.76, quay + h * 0.27, w * 0.34, 6)
  );
}

// The picture of an event: sky and sea, and what happens there. `show` lists [recipe, x, y, size] in
// shares of the picture. One that is `bare` gets its frame from the screen, which may show a part of it only.
function tale({ time, land, show, bare }, w, h, { id, element, fail }) {
  if (!hours[time]) fail(`time is one of ${Object.keys(hours).join(', ')}; not "${time}"`);
  const horizon = h * 0.5;
  const things = (Array.isArray(show) ? show : fail('expected show: a list of [recipe, x, y, size]')).map(
    ([recipe, x, y, s]) => {
      const it =
        `<g transform="translate(${f(w * x - (s * h) / 2)} ${f(h * y - (s * h) / 2)})">` +
        `${element(recipe, s * h, s * h)}</g>`;
      if (recipe.draw === 'ship' && y > 0.48 && !recipe.turn)
        return afloat(time, w * x, h * y, s * h, it, recipe.direction % 4 === 2);
      const stands = recipe.icon || ['beast', 'building', 'prop', 'figure'].includes(recipe.draw);
      return stands && y > 0.58 ? grounded(time, land, w * x, h * y, s * h, it) : it;
    },
  );
  const all =
    openSky(time, w, horizon, id, time + w) +
    openWater(time, w, horizon, h, id, time) +
    openShore(land, time, w, h, id) +
    things.join('');
  return bare ? all : framed(all, w, h, id);
}

// A help page: pictures on the left, what they mean on the right.
function page({ title, rows }, w, h, { element, fail }) {
  if (!Array.isArray(rows)) fail('expected rows: a list of [recipe, text, text …]');
  const word = (t, x, y, size, colour, anchor = 'start') =>
    `<text x="${f(x)}" y="${f(y)}" font-family="LXGW WenKai" font-weight="bold" font-size="${size}" ` +
    `fill="${colour}" text-anchor="${anchor}">${t}</text>`;
  const top = title ? 92 : 24;
  const deep = (h - top - 16) / rows.length;
  const s = Math.min(deep - 22, w * 0.27);
  return (
    `<rect x="2" y="4" width="${w - 4}" height="${h - 6}" rx="16" fill="{ink}" opacity=".25"/>` +
    `<rect x="2" y="2" width="${w - 4}" height="${h - 8}" rx="16" ` +
    'fill="#fff8e4" stroke="#c79f62" stroke-width="3"/>' +
    (title
      ? word(title, w / 2, 62, 38, '{ink}', 'middle') +
        `<path d="M${w * 0.2} 82H${w * 0.8}" stroke="#c79f62" stroke-width="3" stroke-linecap="round"/>`
      : '') +
    rows
      .map(([recipe, ...lines], i) => {
        const y = top + deep * i;
        return (
          `<g transform="translate(26 ${f(y + (deep - s) / 2)})">${element(recipe, s, s)}</g>` +
          lines
            .map((l, n) =>
              word(
                l,
                50 + s,
                y + deep / 2 + 11 + (n - (lines.length - 1) / 2) * 40,
                27,
                n ? '{brown}' : '{ink}',
              ),
            )
            .join('') +
          (i
            ? `<path d="M30 ${f(y)}H${w - 30}" stroke="#e2c996" stroke-width="2" stroke-dasharray="8 7"/>`
            : '')
        );
      })
      .join('')
  );
}

export const drawings = {
  page: { defaults: { title: '', rows: [] }, make: page },
  harbour: { defaults: { climate: 'fre', time: 'day' }, make: harbour },
  tale: { defaults: { time: 'day', land: '', show: [], bare: false }, make: tale },
};
