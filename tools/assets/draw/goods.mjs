// Goods, guns and soldiers as list pictures.
import { chance, darker, disc, f, ink, inked, lighter, poly } from './kit.mjs';
import { rarity } from './emblems.mjs';

const box = (w, h, body) => {
  const s = Math.min(w, h) / 112;
  return (
    `<g transform="translate(${f((w - 112 * s) / 2)} ${f((h - 112 * s) / 2)}) scale(${+s.toFixed(4)})">` +
    `${body}</g>`
  );
};

const bar = (x, y, c) =>
  inked([{ d: poly([[x - 27, y + 12], [x - 19, y - 9], [x + 19, y - 9], [x + 27, y + 12]]), fill: c }], 2.4) +
  `<path d="${poly([[x - 19, y - 9], [x + 19, y - 9], [x + 14, y - 2], [x - 14, y - 2]])}" ` +
  `fill="${lighter(c, 0.5)}"/>` +
  `<path d="${poly([[x + 19, y - 9], [x + 27, y + 12], [x + 17, y + 12], [x + 14, y - 2]])}" ` +
  `fill="${darker(c, 0.28)}"/>`;

// The drop of light that sailors of a rarity grow by.
// Its letter tells it from the others also to those who see no red or green.
const essence = ({ rare }, w, h, { id }) => {
  const c = rarity[rare];
  const g = id();
  return box(
    w,
    h,
    `<radialGradient id="${g}" cx=".38" cy=".55" r=".7">` +
      `<stop offset="0" stop-color="${lighter(c, 0.8)}"/>` +
      `<stop offset=".5" stop-color="${c}"/>` +
      `<stop offset="1" stop-color="${darker(c, 0.4)}"/></radialGradient>` +
      `<path d="M56 8Q92 50 88 74A33 33 0 0 1 24 74Q20 50 56 8Z" fill="url(#${g})" stroke="${ink}" ` +
      'stroke-width="4.4" stroke-linejoin="round"/>' +
      '<text x="56" y="86" font-family="LXGW WenKai" font-weight="bold" ' +
      `font-size="${rare === 'SS' ? 42 : 50}" fill="#fff" stroke="${ink}" stroke-width="9" ` +
      `stroke-linejoin="round" paint-order="stroke" text-anchor="middle">${rare}</text>` +
      `<path d="M92 18l4 9l9 4l-9 4l-4 9l-4 -9l-9 -4l9 -4Z" fill="#fff6c8" stroke="${ink}" ` +
      'stroke-width="2"/>',
  );
};

const metals = ['#7f7468', '#8f8a84', '#b07a45', '#8fa0ae', '#d9a63f', '#e9c65a'];
// A ship's gun. A look is written kind_step: cannon_3, mortar_2, armour_5 …
const gun = ({ look }, w, h) => {
  const [kind, step = '1'] = look.split('_');
  const level = Math.min(5, Math.max(0, parseInt(step) || 0));
  const metal = metals[level];
  const gold = level >= 4 ? '#fff0b0' : '#e0b25a';
  if (kind === 'armour') {
    const plates = [0, 1, 2].flatMap((row) =>
      [0, 1, 2].map((col) => {
        const x = 22 + col * 24 - (row % 2) * 8;
        const y = 18 + row * 22;
        return {
          d: `M${x} ${y}h26v18q-13 13 -26 0Z`,
          fill: col % 2 === row % 2 ? metal : lighter(metal, 0.16),
        };
      }),
    );
    return box(
      w,
      h,
      inked([...plates].reverse(), 2.2) +
        plates
          .map((p) => {
            const [, x, y] = /M([\d.-]+) ([\d.-]+)/.exec(p.d).map(Number);
            return (
              `<circle cx="${x + 13}" cy="${y + 7}" r="2.7" fill="${gold}" stroke="${ink}" ` +
              'stroke-width="1.3"/>'
            );
          })
          .join('') +
        `<path d="M14 14H98" stroke="${ink}" stroke-width="9" stroke-linecap="round"/>` +
        '<path d="M14 14H98" stroke="#a9713f" stroke-width="4.6" stroke-linecap="round"/>',
    );
  }
  const wheels =
    inked([{ d: 'M20 84L30 64H82L94 84Z', fill: '#a9713f' }], 2.4) +
    [34, 78]
      .map(
        (x) =>
          `<circle cx="${x}" cy="88" r="12.5" fill="${ink}"/>` +
          `<circle cx="${x}" cy="88" r="10" fill="#8a5a33"/>` +
          `<path d="M${x - 8} 88h16M${x} 80v16" stroke="${ink}" stroke-width="2.2"/>` +
          `<circle cx="${x}" cy="88" r="3.2" fill="${gold}"/>`,
      )
      .join('');
  const barrel =
    kind === 'mortar'
      ? '<g transform="rotate(-58 50 60)">' +
        inked(
          [
            { d: 'M22 40H82V82H22Q12 61 22 40Z', fill: metal },
            { d: 'M74 35H86V87H74Z', fill: lighter(metal, 0.14) },
            { d: disc(87, 61, 10, 27), fill: lighter(metal, 0.34) },
          ],
          2.4,
        ) +
        `<path d="${disc(88, 61, 6.5, 19)}" fill="#241a1e"/>` +
        `<path d="M40 40V82M60 40V82" stroke="${gold}" stroke-width="4.4"/>` +
        `<path d="M26 46H74" stroke="${lighter(metal, 0.5)}" stroke-width="5" stroke-linecap="round"/></g>`
      : '<g transform="rotate(-12 50 56)">' +
        inked(
          [
            {
              d: `M14 46Q6 56 14 66L84 ${kind === 'scatter' ? 63 : 65}V${kind === 'scatter' ? 49 : 47}Z`,
              fill: metal,
            },
            { d: disc(9, 56, 5), fill: metal },
            kind === 'scatter'
              ? { d: 'M80 49L104 36V76L80 63Z', fill: lighter(metal, 0.12) }
              : { d: 'M84 43H98V69H84Z', fill: lighter(metal, 0.14) },
          ],
          2.4,
        ) +
        `<path d="M30 46V66M52 46.4V65.6" stroke="${gold}" stroke-width="4.4"/>` +
        `<path d="M20 50L78 51" stroke="${lighter(metal, 0.5)}" stroke-width="3.6" stroke-linecap="round"/>` +
        '</g>';
  const ball = (x, y, r = 6.5) =>
    `<circle cx="${x}" cy="${y}" r="${r}" fill="#4a4350" stroke="${ink}" stroke-width="2.4"/>` +
    `<circle cx="${x - r * 0.3}" cy="${y - r * 0.3}" r="${r * 0.28}" fill="#fff" opacity=".7"/>`;
  const more =
    {
      chain:
        ball(66, 20) +
        `<path d="M73 21q5 6 9 0t9 2" stroke="${ink}" stroke-width="5" fill="none" ` +
        'stroke-dasharray="5 2.6"/>' +
        ball(98, 24),
      scatter: ball(92, 14, 4.4) + ball(104, 24, 4.4) + ball(82, 24, 4.4),
      fire:
        '<path d="M92 2Q108 18 103 30A13 13 0 0 1 78 28Q76 18 86 12Q87 18 91 18Q95 12 92 2Z" ' +
        `fill="#f0742a" stroke="${ink}" stroke-width="2.6" stroke-linejoin="round"/>` +
        '<path d="M91 20Q98 26 95 32A7 7 0 0 1 84 30Q84 24 91 20Z" fill="#ffd24d"/>',
      seeker:
        `<path d="M74 22Q90 6 106 22Q90 38 74 22Z" fill="#fffdf2" stroke="${ink}" stroke-width="2.8"/>` +
        `<circle cx="90" cy="22" r="6.4" fill="#3f8fb5" stroke="${ink}" stroke-width="2"/>`,
      mortar: ball(98, 30),
    }[kind] ?? '';
  return box(
    w,
    h,
    `<g transform="translate(0 4)">${wheels}${barrel}</g>${more}` +
      (level >= 5
        ? '<path d="M22 12l3.4 8l8 3.4l-8 3.4l-3.4 8l-3.4 -8l-8 -3.4l8 -3.4Z" fill="#fff6c8" ' +
          `stroke="${ink}" stroke-width="2"/>`
        : ''),
  );
};

// What lies in a mine: `front` is the part before the digger.
const heap = ({ ore, front }, w, h) => {
  const metal = { wood: '#a9713f', copper: '#c9794a', iron: '#7f8a96', silver: '#cfd9e0' }[ore] ?? '#a8a092';
  const random = chance(ore + front);
  const n = front ? 7 : 12;
  return Array.from({ length: n }, (_, i) => {
    const t = (i + 0.5) / n;
    const x = w * (0.08 + 0.84 * t);
    const up = front ? 0 : Math.sin(Math.PI * t) * h * 0.42;
    const s = h * (front ? 0.46 : 0.34) * random.from(0.8, 1.15);
    const y = h - 6 - up * random.from(0.4, 1);
    if (ore === 'wood') {
      return (
        inked([{ d: disc(x, y - s * 0.5, s * 0.52), fill: '#d3a068' }], 2.2) +
        `<circle cx="${f(x)}" cy="${f(y - s * 0.5)}" r="${f(s * 0.28)}" fill="none" stroke="#8a5a33" ` +
        'stroke-width="2"/>'
      );
    }
    const p = Array.from({ length: 6 }, (_, k) => {
      const a = (k / 6) * 6.28 + random();
      const q = s * random.from(0.46, 0.62);
      return [x + Math.cos(a) * q, y - s * 0.4 + Math.sin(a) * q * 0.85];
    });
    return (
      inked([{ d: poly(p), fill: i % 3 ? '#8d8273' : metal }], 2.2) +
      `<path d="${poly([p[0], p[1], [x, y - s * 0.4]])}" fill="${lighter(metal, 0.45)}"/>` +
      `<circle cx="${f(x + s * 0.1)}" cy="${f(y - s * 0.3)}" r="${f(s * 0.13)}" ` +
      `fill="${lighter(metal, 0.25)}"/>`
    );
  }).join('');
};

const ribbon = ({ cloth }, w, h) =>
  inked(
    [
      { d: `M6 ${h * 0.28}L40 ${h * 0.28}V${h - 6}L6 ${h - 6}L20 ${h * 0.62}Z`, fill: darker(cloth, 0.3) },
      {
        d: `M${w - 6} ${h * 0.28}L${w - 40} ${h * 0.28}V${h - 6}L${w - 6} ${h - 6}L${w - 20} ${h * 0.62}Z`,
        fill: darker(cloth, 0.3),
      },
      { d: `M28 6H${w - 28}V${h - 20}H28Z`, fill: cloth },
    ],
    2.2,
  ) +
  `<path d="M32 14H${w - 32}M32 ${h - 28}H${w - 32}" stroke="#fff3d0" stroke-opacity=".75" ` +
  'stroke-width="2.4"/>';

export const drawings = {
  ingot: {
    defaults: { metal: '#e3ebf0' },
    make: ({ metal }, w, h) => box(w, h, bar(31, 82, metal) + bar(81, 82, metal) + bar(56, 54, metal)),
  },
  essence: { defaults: { rare: 'B' }, make: essence },
  gun: { defaults: { look: 'cannon_1' }, make: gun },
  heap: { defaults: { ore: 'iron', front: false }, make: heap },
  ribbon: { defaults: { cloth: '#3f8fb5' }, make: ribbon },
};
