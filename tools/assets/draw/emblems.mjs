// Badges that carry a glyph: skills, ranks, flags, seals.
import { darker, f, ink, inked, lighter, poly } from './kit.mjs';

const glyph = (name, colour, x, y, size, element, line = 1.6) =>
  `<g transform="translate(${f(x - size / 2)} ${f(y - size / 2)})">` +
  `${element({ glyph: name, colour, ...(line ? { sticker: line, fit: 1 } : {}) }, size, size)}</g>`;

const thing = (what, x, y, size, element) =>
  `<g transform="translate(${f(x - size / 2)} ${f(y - size / 2)})">` +
  `${element(typeof what === 'string' ? { icon: what, inked: true } : what, size, size)}</g>`;

// A round or square coloured plate in a brass rim, with a light sign on it or `what` in its own colours, and
// small at its edge what that is good for.
function medal({ sign, what, gain, ground, form, tint, rim }, w, h, { element, id }) {
  const s = Math.min(w, h);
  const m = s / 2;
  const g = id();
  const r = m - 3;
  const shape = (q, rest) =>
    form === 'square'
      ? `<rect x="${f(m - q)}" y="${f(m - q)}" width="${f(q * 2)}" height="${f(q * 2)}" ` +
        `rx="${f(q * 0.3)}" ${rest}/>`
      : `<circle cx="${m}" cy="${m}" r="${f(q)}" ${rest}/>`;
  return (
    `<radialGradient id="${g}" cx=".38" cy=".3" r=".85">` +
    `<stop offset="0" stop-color="${lighter(ground, 0.3)}"/>` +
    `<stop offset=".55" stop-color="${ground}"/>` +
    `<stop offset="1" stop-color="${darker(ground, 0.38)}"/></radialGradient>` +
    shape(r, `fill="${ink}"`) +
    shape(r - s * 0.018, `fill="${rim || 'url(#brass)'}"`) +
    shape(r - s * 0.066, `fill="${ink}"`) +
    shape(r - s * 0.082, `fill="url(#${g})"`) +
    (sign ? glyph(sign, tint, m, m, s * 0.6, element, s * 0.016) : '') +
    `<path d="M${f(m - r * 0.66)} ${f(m - r * 0.34)}Q${f(m - r * 0.42)} ${f(m - r * 0.72)} ` +
    `${f(m - r * 0.02)} ${f(m - r * 0.74)}" stroke="#fff" stroke-opacity=".45" ` +
    `stroke-width="${f(s * 0.03)}" fill="none" stroke-linecap="round"/>` +
    (what
      ? thing(what, m - (gain ? s * 0.04 : 0), m - (gain ? s * 0.05 : 0), s * (gain ? 0.6 : 0.72), element)
      : '') +
    (gain ? thing(gain, m + s * 0.25, m + s * 0.25, s * 0.36, element) : '')
  );
}

// A cloth with a sign, hanging from a pole.
function banner({ sign, cloth, tint, trim }, w, h, { element }) {
  const s = Math.min(w, h) / 100;
  const dark = darker(cloth, 0.22);
  return (
    `<g transform="translate(${f(w / 2 - 50 * s)} ${f(h / 2 - 50 * s)}) scale(${s})">` +
    inked([{ d: 'M16 14H84V78L67 92L50 80L33 92L16 78Z', fill: cloth }], 2.4) +
    `<path d="M70 14H84V78L70 89.5Z" fill="${dark}"/>` +
    `<path d="M22 18H78V75L67 84.5L50 72.6L33 84.5L22 75Z" fill="none" stroke="${trim}" ` +
    'stroke-width="2.6"/>' +
    inked([{ d: 'M8 8H92V16H8Z', fill: '#a9713f' }], 2.2) +
    `<circle cx="8" cy="12" r="5.6" fill="url(#brass)" stroke="${ink}" stroke-width="2"/>` +
    `<circle cx="92" cy="12" r="5.6" fill="url(#brass)" stroke="${ink}" stroke-width="2"/>` +
    `${sign ? glyph(sign, tint, 50, 46, 46, element, 1.3) : ''}</g>`
  );
}

// Steps of fame: an anchor badge that gains stars, wings and a crown.
function rank({ level }, w, h, { element }) {
  const s = Math.min(w, h) / 100;
  const metal = level < 3 ? '#c98f56' : level < 6 ? '#c3cdd3' : '#ffcf4d';
  const cloth = ['#5f8f46', '#3f8fb5', '#3f6fb0', '#7a52a8', '#b8402f'][Math.min(4, Math.floor(level / 2.2))];
  const star = (x, y, r) =>
    '<path d="' +
    poly(
      Array.from({ length: 10 }, (_, i) => {
        const a = -Math.PI / 2 + (i * Math.PI) / 5;
        const q = i % 2 ? r * 0.46 : r;
        return [x + Math.cos(a) * q, y + Math.sin(a) * q];
      }),
    ) +
    `" fill="#ffe27a" stroke="${ink}" stroke-width="1.6" stroke-linejoin="round"/>`;
  const wings =
    level < 4
      ? ''
      : inked(
          [-1, 1].map((k) => ({
            d:
              `M${50 + k * 26} 38Q${50 + k * 44} 20 ${50 + k * 48} 26` +
              `Q${50 + k * 49} 34 ${50 + k * 44} 38` +
              `Q${50 + k * 47} 44 ${50 + k * 41} 48Q${50 + k * 42} 56 ${50 + k * 28} 60Z`,
            fill: '#fbf3e0',
          })),
          2,
        );
  const stars = ((level - 1) % 3) + 1;
  return (
    `<g transform="translate(${f(w / 2 - 46.5 * s)} ${f(h / 2 - 43 * s)}) scale(${s * 0.93})">${wings}` +
    inked([{ d: 'M34 66L26 94L38 88L46 97L50 72ZM66 66L74 94L62 88L54 97L50 72Z', fill: cloth }], 2) +
    `<circle cx="50" cy="46" r="31" fill="${ink}"/>` +
    `<circle cx="50" cy="46" r="28.6" fill="${metal}"/>` +
    `<circle cx="50" cy="46" r="22.4" fill="${ink}"/>` +
    `<circle cx="50" cy="46" r="20.8" fill="${cloth}"/>` +
    glyph(
      level >= 9 ? 'lantern-flame' : level >= 6 ? 'ship-wheel' : level >= 3 ? 'sailboat' : 'anchor',
      '#fff3d0',
      50,
      46,
      30,
      element,
      1,
    ) +
    (level
      ? Array.from({ length: stars }, (_, i) => star(50 + (i - (stars - 1) / 2) * 17, 75, 9)).join('')
      : '') +
    (level >= 8 ? `${inked([{ d: 'M34 18L30 2L41 9L50 -2L59 9L70 2L66 18Z', fill: '#ffcf4d' }], 1.8)}` : '') +
    '</g>'
  );
}

// Letters and frames of rarity.
export const rarity = { C: '#7f8c86', B: '#5fcd3c', A: '#2f86ff', S: '#b640ea', SS: '#f29b02' };
const letter = ({ rare }, w, h) => {
  const s = Math.min(w, h);
  const c = rarity[rare] ?? '#8c8f96';
  const size = s * (rare.length > 1 ? 0.62 : 0.78);
  const line =
    `x="${w / 2}" y="${h / 2 + size * 0.35}" font-family="LXGW WenKai" font-weight="bold" ` +
    `font-size="${f(size)}" text-anchor="middle" letter-spacing="${rare.length > 1 ? f(-size * 0.06) : 0}"`;
  return (
    `<text ${line} fill="${ink}" stroke="${ink}" stroke-width="${f(s * 0.17)}" ` +
    `stroke-linejoin="round">${rare}</text>` +
    `<text ${line} fill="${lighter(c, 0.25)}" stroke="${lighter(c, 0.25)}" ` +
    `stroke-width="${f(s * 0.02)}">${rare}</text>`
  );
};

// The ground of a card, by rarity, in the colour of its cloth: a glow behind whoever stands on it.
const cloths = { C: '#86918a', B: '#5f9f52', A: '#4482c0', S: '#9256ba', SS: '#d8922c' };
const ground = ({ rare, mask }, w, h, { id }) => {
  const hue = cloths[rare] ?? '#a79a80';
  const g = id();
  if (mask) {
    return (
      `<linearGradient id="${g}" x1="0" y1="0" x2="0" y2="1">` +
      `<stop offset=".55" stop-color="${darker(hue, 0.35)}" stop-opacity="0"/>` +
      `<stop offset="1" stop-color="${darker(hue, 0.45)}" stop-opacity=".9"/></linearGradient>` +
      `<rect x="6" y="6" width="${w - 12}" height="${h - 12}" rx="10" fill="url(#${g})"/>` +
      `<rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="13" fill="none" stroke="${ink}" ` +
      'stroke-width="6"/>' +
      `<rect x="3.6" y="3.6" width="${w - 7.2}" height="${h - 7.2}" rx="12.4" fill="none" ` +
      `stroke="${hue}" stroke-width="3.6"/>` +
      `<rect x="7" y="7" width="${w - 14}" height="${h - 14}" rx="9" fill="none" stroke="#fff" ` +
      'stroke-opacity=".5" stroke-width="1.4"/>'
    );
  }
  const rays = Array.from({ length: 12 }, (_, i) => {
    const a = (i / 12) * Math.PI * 2;
    const b = a + 0.14;
    const q = w + h;
    return (
      '<path d="' +
      poly([
        [w / 2, h * 0.52], [w / 2 + Math.cos(a) * q, h * 0.52 + Math.sin(a) * q],
        [w / 2 + Math.cos(b) * q, h * 0.52 + Math.sin(b) * q],
      ]) +
      '"/>'
    );
  }).join('');
  const k = id();
  return (
    `<radialGradient id="${g}" cx=".5" cy=".52" r=".72">` +
    `<stop offset="0" stop-color="${lighter(hue, 0.82)}"/>` +
    `<stop offset="1" stop-color="${lighter(hue, 0.3)}"/></radialGradient><clipPath id="${k}">` +
    `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="13"/></clipPath>` +
    `<rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="14" fill="${darker(hue, 0.4)}"/>` +
    `<rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="11.5" fill="url(#${g})"/>` +
    `<g clip-path="url(#${k})" fill="#fff" opacity=".22">${rays}</g>`
  );
};

const rays = ({ hue }, w, h, { id }) => {
  const a = id();
  const b = id();
  const m = w / 2;
  const r = Math.min(w, h) / 2;
  return (
    `<radialGradient id="${a}">` +
    '<stop offset="0" stop-color="#fff"/>' +
    `<stop offset=".3" stop-color="${lighter(hue, 0.45)}" stop-opacity=".85"/>` +
    `<stop offset="1" stop-color="${hue}" stop-opacity="0"/></radialGradient>` +
    `<radialGradient id="${b}" gradientUnits="userSpaceOnUse" cx="${m}" cy="${h / 2}" r="${r}">` +
    '<stop offset="0" stop-color="#fff" stop-opacity=".9"/>' +
    `<stop offset="1" stop-color="${lighter(hue, 0.3)}" stop-opacity="0"/></radialGradient>` +
    `<g fill="url(#${b})">` +
    Array.from({ length: 14 }, (_, i) => {
      const t = (i / 14) * 6.283;
      const k = i % 2 ? 0.07 : 0.12;
      const q = r * (i % 2 ? 0.86 : 1);
      return (
        '<path d="' +
        poly([
          [m, h / 2], [m + Math.cos(t - k) * q, h / 2 + Math.sin(t - k) * q],
          [m + Math.cos(t + k) * q, h / 2 + Math.sin(t + k) * q],
        ]) +
        '"/>'
      );
    }).join('') +
    `</g><circle cx="${m}" cy="${h / 2}" r="${f(r * 0.62)}" fill="url(#${a})"/>`
  );
};

export const drawings = {
  rays: { defaults: { hue: '#ffd766' }, make: rays },
  medal: {
    defaults: { sign: '', what: '', gain: '', ground: '#b0641c', form: 'round', tint: '#fff3d0', rim: '' },
    make: medal,
  },
  banner: { defaults: { sign: '', cloth: '#5f8f46', tint: '#fff3d0', trim: '#ffd766' }, make: banner },
  rank: { defaults: { level: 0 }, make: rank },
  letter: { defaults: { rare: 'C' }, make: letter },
  ground: { defaults: { rare: 'C', mask: false }, make: ground },
};
