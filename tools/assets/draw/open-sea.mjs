// Sky and sea behind a picture, in one light: it stands low over the water, edges the clouds and lies on the waves.
import { chance, darker, disc, f, ink, lighter, mix } from './kit.mjs';
import { climates } from './nature.mjs';
import { glow } from './staging.mjs';

export const hours = {
  day: {
    sky: ['#3f9cc4', '#8fcbd4', '#dcebd8', '#fff0c4'],
    sea: ['#cfe8d4', '#5fb4c4', '#2f86a8', '#1f6488'],
    cloud: ['#c4dde0', '#fffaea'],
    light: '#fff8d8',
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

const blend = (id, colours) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${colours
    .map((c, i) => `<stop offset="${f(i / (colours.length - 1))}" stop-color="${c}"/>`)
    .join('')}</linearGradient>`;

// Piled up on a flat foot; the side towards the light is bright.
function cloud(x, y, s, [shade, lit], sun, luck) {
  const away = (Math.sign(x - sun[0]) || 1) * s * 0.07;
  const heap = (cx, r, high) => `M${f(cx - r)} ${f(y)}A${f(r)} ${f(high)} 0 0 1 ${f(cx + r)} ${f(y)}Z`;
  const heaps = Array.from({ length: 7 }, (_, i) => {
    const t = (i - 3) / 3;
    return [x + t * s, s * (0.2 + 0.3 * (1 - t * t)) * luck.from(0.75, 1.2)];
  });
  return (
    `<path d="${heaps.map(([cx, r]) => heap(cx, r, r * 1.15)).join('')}" fill="${lit}"/>` +
    `<path d="${heaps.map(([cx, r]) => heap(cx + away, r * 0.9, r * 0.96)).join('')}" fill="${shade}"/>`
  );
}

// `sun` is where the light stands, in shares of the width and of the sky's height.
export function openSky(time, w, h, id, seed, sun = [0.72, 0.62]) {
  const { sky, light, cloud: tones } = hours[time];
  const [air, shine, low, beam] = [id(), id(), id(), id()];
  const luck = chance(`sky${seed}`);
  const at = [w * sun[0], h * sun[1]];
  const r = Math.min(w * 0.1, h * 0.3);
  const isDark = time === 'night';
  const far = r * 5;
  const stars = !isDark
    ? ''
    : Array.from(
        { length: 60 },
        () =>
          `<path d="${disc(luck() * w, luck() ** 1.4 * h * 0.8, luck.from(0.6, 1.7))}" fill="#eef4ff" fill-opacity="${f(luck.from(0.3, 0.95))}"/>`,
      ).join('');
  const rays =
    isDark || time === 'storm'
      ? ''
      : Array.from({ length: 18 }, (_, i) => {
          const to = (turn, long) => {
            const a = (i / 18) * 6.283 + turn;
            return `${f(at[0] + Math.cos(a) * long)} ${f(at[1] + Math.sin(a) * long)}`;
          };
          return `M${to(0, r)}L${to(-0.07, far)}L${to(0.07, far)}Z`;
        }).join('');
  const clip = id();
  const clouds = Array.from({ length: time === 'storm' ? 9 : 6 }, (_, i) => {
    const deep = time === 'storm' ? luck.from(0.12, 0.8) : i < 2 ? luck.from(0.2, 0.45) : luck.from(0.8, 1);
    const x = luck() * w;
    const s = Math.min(w, h * 2.2) * luck.from(0.08, 0.15) * (time === 'storm' ? 1.7 : 1.25 - deep * 0.4);
    const near = Math.max(0, 1 - Math.hypot(x - at[0], deep * h - at[1]) / (w * 0.5));
    return cloud(
      x,
      deep * h,
      s,
      [mix(tones[0], sky[2], deep * 0.45), mix(tones[0], tones[1], 0.45 + near * 0.55)],
      at,
      luck,
    );
  }).join('');
  const moon =
    `<path d="M${f(at[0] + r * 0.1)} ${f(at[1] - r * 0.7)}a${f(r * 0.7)} ${f(r * 0.7)} 0 1 0 ${f(r * 0.6)} ${f(r * 0.9)}` +
    `a${f(r * 0.58)} ${f(r * 0.58)} 0 0 1 ${f(-r * 0.6)} ${f(-r * 0.9)}Z" fill="${light}"/>`;
  const disk = { night: moon, storm: '' }[time] ?? `<path d="${disc(...at, r)}" fill="url(#${low})"/>`;
  return (
    `${blend(air, sky)}${glow(shine, light, [[0, 0.95], [0.3, 0.5], [0.6, 0.16], [1, 0]])}` +
    `<radialGradient id="${beam}" gradientUnits="userSpaceOnUse" cx="${f(at[0])}" cy="${f(at[1])}" r="${f(far)}">` +
    `<stop offset=".2" stop-color="${light}" stop-opacity=".34"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
    `${blend(low, [light, lighter(sky[3], 0.3)])}<clipPath id="${clip}"><rect width="${w}" height="${f(h + 1)}"/></clipPath>` +
    `<g clip-path="url(#${clip})"><rect width="${w}" height="${f(h + 2)}" fill="url(#${air})"/>${stars}` +
    `<circle cx="${f(at[0])}" cy="${f(at[1])}" r="${f(r * 3.6)}" fill="url(#${shine})"${isDark ? ' opacity=".6"' : ''}/>` +
    `<path d="${rays}" fill="url(#${beam})"/>${disk}${clouds}</g>`
  );
}

// From the horizon at y down to h. `x` is where the light stands.
export function openWater(time, w, y, h, id, seed, x = 0.72) {
  const { sea, light } = hours[time];
  const deep = id();
  const luck = chance(`sea${seed}`);
  const high = h - y;
  const size = Math.min(w, 700) / 420;
  const swell = Array.from({ length: Math.round((w * high) / 1900) }, () => {
    const t = luck();
    const s = size * (4 + 20 * t) * luck.from(0.6, 1.4);
    return `M${f(luck() * w)} ${f(y + 4 + high * t ** 1.3)}q${f(s / 2)} ${f(-s * 0.24)} ${f(s)} 0t${f(s)} 0`;
  }).join('');
  const way = Array.from({ length: 70 }, (_, i) => {
    const t = (i / 70) ** 1.5;
    const half = size * (5 + 30 * t) * luck.from(0.2, 1);
    return disc(
      w * x + luck.from(-1, 1) * size * (18 + 40 * t),
      y + 2 + high * t,
      half,
      size * (0.6 + 1.6 * t),
    );
  }).join('');
  return (
    `${blend(deep, sea)}<rect y="${f(y)}" width="${w}" height="${f(high + 1)}" fill="url(#${deep})"/>` +
    `<path d="${swell}" stroke="${lighter(sea[0], 0.4)}" stroke-opacity=".32" stroke-width="${f(size * 1.5)}" fill="none" stroke-linecap="round"/>` +
    `<path d="${way}" fill="${light}" fill-opacity="${{ day: 0.6, storm: 0.28 }[time] ?? 0.5}"/>`
  );
}

// What lies in the water: a dark reflection below the hull, and foam along it. The box of a ship is `s` wide;
// one that is not seen abeam stands before the foam.
export const afloat = (time, x, y, s, body, abeam = true) => {
  const { sea } = hours[time];
  const foam = (by, dy, alpha) =>
    `<path d="M${f(x - s * by)} ${f(y + s * (0.225 + dy))}q${f(s * 0.08)} ${f(-s * 0.03)} ${f(s * by * 0.5)} 0t${f(s * by * 0.5)} 0t${f(s * by * 0.5)} 0t${f(s * by * 0.5)} 0" ` +
    `fill="none" stroke="${lighter(sea[0], 0.55)}" stroke-width="${f(Math.max(1.4, s * 0.014))}" stroke-linecap="round" stroke-opacity="${alpha}"/>`;
  return (
    `<ellipse cx="${f(x + s * 0.02)}" cy="${f(y + s * 0.25)}" rx="${f(s * 0.42)}" ry="${f(s * 0.09)}" fill="${sea[3]}" fill-opacity=".5"/>` +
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
    `<ellipse cx="${f(x)}" cy="${f(foot)}" rx="${f(s * k)}" ry="${f(s * k * 0.17)}" fill="none" stroke-opacity="${alpha}" ` +
    `stroke="${lighter(hours[time].sea[0], 0.55)}" stroke-width="${f(Math.max(1.2, s * 0.016))}"/>`;
  return land
    ? `<ellipse cx="${f(x - s * 0.12)}" cy="${f(foot)}" rx="${f(s * 0.44)}" ry="${f(s * 0.07)}" fill="#1d1208" fill-opacity=".3"/>${body}`
    : `${ring(0.44, 0.8)}${ring(0.62, 0.4)}${body}`;
};

export const framed = (body, w, h, id) => {
  const clip = id();
  return (
    `<clipPath id="${clip}"><rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12"/></clipPath>` +
    `<rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="15" fill="${ink}"/>` +
    `<g clip-path="url(#${clip})">${body}</g>` +
    `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="12" fill="none" stroke="#c79f62" stroke-width="3"/>`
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
    return `M${f(x)} ${f(y)}l${f(-s * 0.6)} ${f(-s)}M${f(x)} ${f(y)}v${f(-s * 1.4)}M${f(x)} ${f(y)}l${f(s * 0.6)} ${f(-s)}`;
  }).join('');
  return (
    `<linearGradient id="${lit}"><stop offset="0" stop-color="${tone(darker(tones.grass, 0.2), 0)}"/>` +
    `<stop offset="1" stop-color="${tone(mix(tones.grass, light, 0.25), 0)}"/></linearGradient>` +
    `<linearGradient id="${wet}"><stop offset="0" stop-color="${tone(darker(tones.sand, 0.14), 0)}"/>` +
    `<stop offset="1" stop-color="${tone(mix(tones.sand, light, 0.4), 0)}"/></linearGradient>` +
    `<path d="M-10 ${f(h * 0.505)}V${f(h * 0.4)}Q${f(w * 0.08)} ${f(h * 0.33)} ${f(w * 0.17)} ${f(h * 0.41)}T${f(w * 0.42)} ${f(h * 0.505)}Z" ` +
    `fill="${tone(tones.grass, 0.62)}"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.71)}Q${f(w * 0.3)} ${f(h * 0.59)} ${f(w * 0.55)} ${f(h * 0.73)}` +
    `T${w + 10} ${f(h * 0.79)}V${h + 10}Z" fill="none" stroke="${lighter(hours[time].sea[0], 0.5)}" stroke-width="${f(h * 0.03)}" opacity=".5"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.72)}Q${f(w * 0.3)} ${f(h * 0.6)} ${f(w * 0.55)} ${f(h * 0.74)}` +
    `T${w + 10} ${f(h * 0.8)}V${h + 10}Z" fill="url(#${wet})" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-10 ${h + 10}V${f(h * 0.8)}Q${f(w * 0.3)} ${f(h * 0.69)} ${f(w * 0.5)} ${f(h * 0.83)}` +
    `T${w + 10} ${f(h * 0.92)}V${h + 10}Z" fill="url(#${lit})"/>` +
    `<path d="${tufts}" stroke="${tone(darker(tones.grass, 0.35), 0)}" stroke-width="1.6" stroke-linecap="round" opacity=".7"/>`
  );
}
