// Sky and sea behind a picture, in one light: it stands low over the water, edges the clouds and lies on the waves.
import { blend, lens, streak, tower } from './air.mjs';
import { cabinLights, foam, galleon, rigged } from './galleon.mjs';
import { chance, darker, disc, f, ink, lighter, mix } from './kit.mjs';
import { climates } from './nature.mjs';
import { glow, lit, strokes } from './staging.mjs';

export const hours = {
  day: {
    sky: ['#3f9cc4', '#8fcbd4', '#dcebd8', '#fff0c4'],
    sea: ['#cfe8d4', '#5fb4c4', '#2f86a8', '#1f6488'],
    cloud: ['#c4dde0', '#fffaea'],
    light: '#fff8d8',
  },
  gold: {
    sky: ['#2f7ea8', '#86bfbe', '#f4dca4', '#ffc67c'],
    sea: ['#ffd898', '#8cc0b4', '#3a8fa8', '#1f6488'],
    cloud: ['#9ab0b4', '#fff0c8'],
    light: '#fff2b8',
  },
  dusk: {
    sky: ['#3f3f78', '#8a5a88', '#e08a6c', '#ffd08a'],
    sea: ['#ffc890', '#b8707c', '#5f4a80', '#33305f'],
    cloud: ['#8a5680', '#ffc08a'],
    light: '#fff0b8',
  },
  night: {
    sky: ['#101a40', '#22386c', '#42648f', '#7d9fb0'],
    sea: ['#8fb0bc', '#3f6490', '#23406e', '#13244c'],
    cloud: ['#2b4272', '#9db8cc'],
    light: '#fff4cc',
  },
  storm: {
    sky: ['#222d40', '#3d4c60', '#677a84', '#b4b8a4'],
    sea: ['#a9b4a8', '#5a707a', '#344a5c', '#1f2f40'],
    cloud: ['#2c394c', '#8f9c9c'],
    light: '#f6efcc',
  },
  red: {
    sky: ['#4a1f3c', '#9a3a44', '#e4704c', '#ffc47c'],
    sea: ['#ffb478', '#c05a54', '#6a3050', '#381c3c'],
    cloud: ['#6f2c44', '#ff9a64'],
    light: '#ffe9a8',
  },
};

// `sun` is where the light stands, in shares of the width and of the sky's height.
export function openSky(time, w, h, id, seed, sun = [0.72, 0.62]) {
  const { sky, light, cloud: tones } = hours[time];
  const [air, shine, beam, clip] = [id(), id(), id(), id()];
  const luck = chance(`sky${seed}`);
  const at = [w * sun[0], h * sun[1]];
  const r = Math.min(w * 0.075, h * 0.22);
  const isDark = time === 'night';
  const far = w * 0.7;
  const stars = !isDark
    ? ''
    : Array.from(
        { length: 60 },
        () =>
          `<path d="${disc(luck() * w, luck() ** 1.4 * h * 0.8, luck.from(0.6, 1.7))}" ` +
          `fill="#eef4ff" fill-opacity="${f(luck.from(0.3, 0.95))}"/>`,
      ).join('');
  const rays =
    isDark || time === 'storm'
      ? ''
      : Array.from({ length: 13 }, (_, i) => {
          const a = -Math.PI * (0.05 + (0.9 * i) / 12) + luck.from(-0.06, 0.06);
          const half = luck.from(0.02, 0.07);
          // no farther than the picture: what lies outside it costs as much
          const to = (turn, long) => {
            const [x, y] = [Math.cos(turn), Math.sin(turn)];
            const end = Math.min(
              long,
              (at[1] + 4) / Math.max(0.01, -y),
              (x < 0 ? at[0] + 4 : w + 4 - at[0]) / Math.max(0.01, Math.abs(x)),
            );
            return `${f(at[0] + x * end)} ${f(at[1] + y * end)}`;
          };
          return `M${to(a, r)}L${to(a - half, far)}L${to(a + half, far)}Z`;
        }).join('');
  // two heaps of clouds with the light between them; a storm hangs from above
  const size = Math.min(w, h * 2.6);
  const heap = (x, y, wide, high, fresh) =>
    tower(x, y, wide, high, [mix(tones[0], sky[2], fresh), mix(tones[1], sky[1], fresh)], luck, id, at);
  const left = w * Math.min(0.2, sun[0] - 0.26) * luck.from(0.5, 1);
  const right = w * Math.max(0.86, sun[0] + 0.27);
  const clouds =
    time === 'storm'
      ? `<g transform="translate(0 ${f(h * 0.5)}) scale(1 -1)">${[0.1, 0.9, 0.5]
          .map((x, i) =>
            tower(
              w * (x + luck.from(-0.08, 0.08)),
              h * 0.62,
              size * 0.9,
              h * (i < 2 ? 0.5 : 0.34),
              [darker(tones[0], 0.1), mix(tones[0], tones[1], 0.5)],
              luck,
              id,
              [at[0], -at[1]],
            ),
          )
          .join('')}</g>`
      : heap(left, h * 0.98, size * luck.from(0.5, 0.66), h * luck.from(0.46, 0.66), 0.12) +
        heap(right, h * 0.99, size * luck.from(0.4, 0.56), h * luck.from(0.36, 0.52), 0.06);
  const veils = Array.from({ length: 5 }, (_, i) =>
    streak(
      w * luck.from(0, 1),
      h * (0.16 + 0.18 * i),
      size * luck.from(0.4, 0.7),
      h * 0.03,
      tones[1],
      0.24 + i * 0.08,
    ),
  ).join('');
  const moon =
    `<path d="M${f(at[0] + r * 0.1)} ${f(at[1] - r * 0.7)}` +
    `a${f(r * 0.7)} ${f(r * 0.7)} 0 1 0 ${f(r * 0.6)} ${f(r * 0.9)}` +
    `a${f(r * 0.58)} ${f(r * 0.58)} 0 0 1 ${f(-r * 0.6)} ${f(-r * 0.9)}Z" fill="${light}"/>`;
  const disk =
    { night: moon, storm: '' }[time] ?? `<path d="${disc(...at, r)}" fill="${lighter(light, 0.55)}"/>`;
  return (
    `${blend(air, sky)}${glow(shine, light, [[0, 1], [0.2, 0.8], [0.45, 0.3], [1, 0]])}` +
    `<radialGradient id="${beam}" gradientUnits="userSpaceOnUse" ` +
    `cx="${f(at[0])}" cy="${f(at[1])}" r="${f(far)}">` +
    `<stop offset=".05" stop-color="${light}" stop-opacity=".26"/>` +
    `<stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
    `<clipPath id="${clip}"><rect width="${w}" height="${f(h + 1)}"/></clipPath>` +
    `<g clip-path="url(#${clip})"><rect width="${w}" height="${f(h + 2)}" fill="url(#${air})"/>${stars}` +
    `<path d="${rays}" fill="url(#${beam})"/>${clouds}${time === 'storm' ? '' : veils}` +
    `<circle cx="${f(at[0])}" cy="${f(at[1])}" r="${f(r * 5)}" ` +
    `fill="url(#${shine})"${isDark ? ' opacity=".6"' : time === 'storm' ? ' opacity=".5"' : ''}/>${disk}</g>`
  );
}

// From the horizon at y down to h. `x` is where the light stands.
export function openWater(time, w, y, h, id, seed, x = 0.72) {
  const { sea, light } = hours[time];
  const [deep, shine, below] = [id(), id(), id()];
  const luck = chance(`sea${seed}`);
  const high = h - y;
  const size = Math.min(w, 700) / 640;
  // long waves, each with its back in the shade and its crest in the light
  const many = Math.round((w * high) / 900);
  const waves = Array.from({ length: many }, (_, i) => {
    const t = (i / many) ** 1.5;
    const long = size * (12 + 84 * t) * luck.from(0.5, 1.2);
    return [luck.from(-0.05, 1.05) * w, y + 2 + high * t, long, size * (0.8 + 4.4 * t)];
  });
  const way = Array.from({ length: 120 }, (_, i) => {
    const t = (i / 120) ** 1.3;
    const side = luck.from(-1, 1);
    return [
      w * x + side * Math.abs(side) ** 0.3 * size * (18 + 84 * t),
      y + 1.5 + high * t,
      size * (8 + 40 * t) * luck.from(0.4, 1.3) * (1.2 - Math.abs(side) * 0.7),
      size * (1 + 4 * t),
    ];
  });
  return (
    blend(deep, [[sea[0], 1, 0], [sea[1], 1, 0.2], [sea[2], 1, 0.6], [sea[3], 1, 1]]) +
    glow(shine, light, [[0, 0.85], [0.4, 0.3], [1, 0]]) +
    `<rect y="${f(y)}" width="${w}" height="${f(high + 1)}" fill="url(#${deep})"/>` +
    `<clipPath id="${below}"><rect y="${f(y)}" width="${w}" height="${f(high)}"/></clipPath>` +
    `<ellipse cx="${f(w * x)}" cy="${f(y)}" rx="${f(w * 0.3)}" ry="${f(high * 0.2)}" ` +
    `fill="url(#${shine})" clip-path="url(#${below})"/>` +
    `<path d="${waves.map(([a, b, c, d]) => lens([a, b + d, c, d])).join('')}" ` +
    `fill="${sea[3]}" fill-opacity=".28"/>` +
    `<path d="${waves.map(([a, b, c, d]) => lens([a - c * 0.1, b, c * 0.8, d * 0.5])).join('')}" ` +
    `fill="${lighter(sea[1], 0.4)}" fill-opacity=".4"/>` +
    `<path d="${way.map(lens).join('')}" fill="${light}" fill-opacity="${{ storm: 0.4 }[time] ?? 0.78}"/>`
  );
}

// A ship under way, the way she heads: `s` is as wide as the box that `ship` would have there, with x and y its middle.
export function underSail(time, look, headsLeft, x, y, s, tools, { sinks = false, wind = 1 } = {}) {
  const { sea, light, sky } = hours[time];
  const foot = y + s * 0.24;
  const k = s / 300;
  const dark = time === 'night' || time === 'storm';
  const shade = mix(sky[0], sea[3], 0.5);
  const bars = Array.from({ length: 5 }, (_, i) =>
    lens([x + (i % 2) * s * 0.03, foot + s * (0.03 + 0.035 * i), s * (0.8 - 0.12 * i), s * 0.03]),
  ).join('');
  const body = galleon({ ...rigged(look), wind }, { light, shade }, tools) + (sinks ? '' : foam(light));
  return (
    (sinks ? '' : `<path d="${bars}" fill="${sea[3]}" fill-opacity=".5"/>`) +
    `<g transform="translate(${f(x)} ${f(foot)}) ` +
    `scale(${f(headsLeft ? -k * 100 : k * 100) / 100} ${+k.toFixed(3)})">` +
    (dark
      ? lit(body, { id: tools.id, light, from: [0.5, -0.8], deep: 1.4, shade, dark: 0.34, grey: 0.05 }) +
        (sinks ? '' : cabinLights(tools))
      : body) +
    '</g>' +
    (sinks
      ? ''
      : strokes(
          `M${f(x - s * 0.5)} ${f(foot + s * 0.05)}q${f(s * 0.12)} ${f(-s * 0.03)} ${f(s * 0.25)} 0` +
            `t${f(s * 0.25)} 0t${f(s * 0.25)} 0t${f(s * 0.25)} 0`,
          lighter(sea[0], 0.5),
          Math.max(1.2, s * 0.01),
          ' stroke-opacity=".7"',
        ))
  );
}

// What lies in the water: a dark reflection below the hull, and foam along it. The box of a ship is `s` wide;
// one that is not seen abeam stands before the foam.
export const afloat = (time, x, y, s, body, abeam = true) => {
  const { sea } = hours[time];
  const foam = (by, dy, alpha) =>
    `<path d="M${f(x - s * by)} ${f(y + s * (0.225 + dy))}` +
    `q${f(s * 0.08)} ${f(-s * 0.03)} ${f(s * by * 0.5)} 0t${f(s * by * 0.5)} 0` +
    `t${f(s * by * 0.5)} 0t${f(s * by * 0.5)} 0" fill="none" stroke="${lighter(sea[0], 0.55)}" ` +
    `stroke-width="${f(Math.max(1.4, s * 0.014))}" stroke-linecap="round" stroke-opacity="${alpha}"/>`;
  return (
    `<ellipse cx="${f(x + s * 0.02)}" cy="${f(y + s * 0.25)}" rx="${f(s * 0.42)}" ry="${f(s * 0.09)}" ` +
    `fill="${sea[3]}" fill-opacity=".5"/>` +
    (abeam ? body : '') +
    foam(0.4, 0.01, 0.95) +
    foam(0.5, 0.06, 0.5) +
    (abeam ? '' : body)
  );
};

// What stands on the land throws its shadow away from the light; what stands in the sea has rings round its foot.
export const grounded = (time, land, x, y, s, body) => {
  const foot = y + s * 0.44;
  const ring = (k, alpha) =>
    `<ellipse cx="${f(x)}" cy="${f(foot)}" rx="${f(s * k)}" ry="${f(s * k * 0.17)}" ` +
    `fill="none" stroke-opacity="${alpha}" stroke="${lighter(hours[time].sea[0], 0.55)}" ` +
    `stroke-width="${f(Math.max(1.2, s * 0.016))}"/>`;
  return land
    ? `<ellipse cx="${f(x - s * 0.12)}" cy="${f(foot)}" rx="${f(s * 0.44)}" ry="${f(s * 0.07)}" ` +
        `fill="#1d1208" fill-opacity=".3"/>${body}`
    : `${ring(0.44, 0.8)}${ring(0.62, 0.4)}${body}`;
};

export const framed = (body, w, h, id) => {
  const clip = id();
  return (
    `<clipPath id="${clip}"><rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12"/></clipPath>` +
    `<rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="15" fill="${ink}"/>` +
    `<g clip-path="url(#${clip})">${body}</g>` +
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" ` +
    'fill="none" stroke="#c79f62" stroke-width="3"/>'
  );
};

// Hills behind a beach, the far ones paler.
export function openShore(land, time, w, h, id) {
  const tones = climates[land];
  if (!tones) return '';
  const { light, sky: air } = hours[time];
  const night = { night: 0.42, storm: 0.3 }[time] ?? 0;
  const tone = (c, haze) => mix(mix(c, air[1], night), air[2], haze);
  const [lit, wet] = [id(), id()];
  const luck = chance(`shore${land}${w}`);
  const tufts = Array.from({ length: Math.round(w / 16) }, () => {
    const x = luck() * w;
    const y = h * (0.97 - 0.1 * luck() * (1 - x / w));
    const s = h * luck.from(0.012, 0.03);
    return (
      `M${f(x)} ${f(y)}l${f(-s * 0.6)} ${f(-s)}` +
      `M${f(x)} ${f(y)}v${f(-s * 1.4)}M${f(x)} ${f(y)}l${f(s * 0.6)} ${f(-s)}`
    );
  }).join('');
  return (
    `<linearGradient id="${lit}"><stop offset="0" stop-color="${tone(darker(tones.grass, 0.2), 0)}"/>` +
    `<stop offset="1" stop-color="${tone(mix(tones.grass, light, 0.25), 0)}"/></linearGradient>` +
    `<linearGradient id="${wet}"><stop offset="0" stop-color="${tone(darker(tones.sand, 0.14), 0)}"/>` +
    `<stop offset="1" stop-color="${tone(mix(tones.sand, light, 0.4), 0)}"/></linearGradient>` +
    `<path d="M-10 ${f(h * 0.505)}V${f(h * 0.4)}` +
    `Q${f(w * 0.08)} ${f(h * 0.33)} ${f(w * 0.17)} ${f(h * 0.41)}T${f(w * 0.42)} ${f(h * 0.505)}Z" ` +
    `fill="${tone(tones.grass, 0.62)}"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.71)}Q${f(w * 0.3)} ${f(h * 0.59)} ${f(w * 0.55)} ${f(h * 0.73)}` +
    `T${w + 10} ${f(h * 0.79)}V${h + 10}Z" ` +
    `fill="none" stroke="${lighter(hours[time].sea[0], 0.5)}" stroke-width="${f(h * 0.03)}" opacity=".5"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.72)}Q${f(w * 0.3)} ${f(h * 0.6)} ${f(w * 0.55)} ${f(h * 0.74)}` +
    `T${w + 10} ${f(h * 0.8)}V${h + 10}Z" fill="url(#${wet})" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.8)}Q${f(w * 0.3)} ${f(h * 0.69)} ${f(w * 0.5)} ${f(h * 0.83)}` +
    `T${w + 10} ${f(h * 0.92)}V${h + 10}Z" fill="url(#${lit})"/>` +
    `<path d="${tufts}" ` +
    `stroke="${tone(darker(tones.grass, 0.35), 0)}" stroke-width="1.6" stroke-linecap="round" opacity=".7"/>`
  );
}
