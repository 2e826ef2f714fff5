// What is ridden on land, and the beasts that come alone. They look to the left; pixels count from the ground
// below their middle, y down. Each has a trunk and one leg, which the figure shows twice: at the two `hips`.
import { darker, disc, ink, inked, lighter } from './kit.mjs';

export const line = (d, colour, width) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" ` +
  'stroke-linecap="round" stroke-linejoin="round"/>';
export const rod = (d, colour, width) => line(d, ink, width + 4) + line(d, colour, width);
export const shapes = (...list) =>
  inked(
    list.map(([d, fill]) => ({ d, fill })),
    2.2,
  );
export const patch = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
const eye = (x, y, r = 4.4, angry = true) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#fffdf2" stroke="${ink}" stroke-width="1.6"/>` +
  `<circle cx="${x - r * 0.3}" cy="${y}" r="${r * 0.52}" fill="${ink}"/>` +
  (angry ? line(`M${x - r * 1.3} ${y - r * 0.6}L${x + r * 1.2} ${y - r * 1.5}`, ink, 2.8) : '');
const saddle = (cloth, top = -64) =>
  shapes([`M-14 ${top}H28L30 ${top + 30}Q8 ${top + 38} -16 ${top + 30}Z`, cloth]) +
  line(`M-14 ${top + 27}Q8 ${top + 34} 28 ${top + 27}`, '#ffd766', 3);

// Legs hang from 0, 0 and reach 34 down.
const paws = (c, foot, thick) =>
  [[10, darker(c, 0.25)], [-2, c]]
    .map(([x, fill]) =>
      shapes(
        [`M${x - thick} -4H${x + thick}L${x + thick * 0.6} 32H${x - thick * 0.7}Z`, fill],
        [`M${x - thick - 2} 33Q${x - thick} 25 ${x + thick * 0.6} 26V33Z`, foot],
      ),
    )
    .join('');
const shank = (c) => rod('M0 0L4 14L0 31M0 31H-11M0 31H6', c, 4.4);
const pincerLegs = (c) =>
  [-10, 0, 10].map((x) => rod(`M${x} 2L${x * 1.7 - 4} 17L${x * 1.5} 31`, darker(c, 0.12), 4.6)).join('');
const claw = (x, y, c, k = 1) =>
  `<g transform="translate(${x} ${y}) scale(${k})">` +
  shapes(['M14 8Q-4 20 -24 6L-6 0L-26 -8Q-12 -26 8 -14Q20 -4 14 8Z', c]) +
  `${line('M-12 -13Q-2 -17 6 -10', lighter(c, 0.5), 3)}</g>`;

export const mounts = {
  horse: {
    hips: [-24, 28],
    leg: paws('#f1e8d8', '#5a4030', 6.5),
    trunk: (cloth) =>
      shapes(
        ['M46 -54Q74 -58 68 -18Q56 -26 48 -42Z', '#8a5a33'],
        ['M-34 -100Q-8 -92 -6 -58L-26 -58Z', '#8a5a33'],
        [disc(6, -45, 46, 21), '#f1e8d8'],
        ['M-40 -44L-50 -82L-26 -90L-12 -54Z', '#f1e8d8'],
        ['M-42 -96L-38 -112L-29 -95Z', '#f1e8d8'],
        ['M-26 -90Q-46 -106 -60 -90L-79 -68Q-82 -54 -66 -56L-38 -68Z', '#f1e8d8'],
      ) +
      patch(disc(-72, -63, 7.5, 7), '#d8b8a4') +
      line('M-68 -78L-58 -61M-60 -64L-16 -66', cloth, 3) +
      eye(-50, -84, 4.2, false) +
      saddle(cloth, -66),
  },
  bear: {
    hips: [-22, 28],
    leg: paws('#8a5a38', '#5f3d26', 10),
    trunk: (cloth) =>
      shapes([disc(56, -52, 8), '#8a5a38'], [disc(6, -45, 50, 27), '#8a5a38']) +
      shapes(
        [disc(-56, -78, 8), '#744a2e'],
        [disc(-34, -78, 8.5), '#8a5a38'],
        [disc(-48, -57, 24, 22), '#8a5a38'],
        [disc(-69, -50, 13, 10), '#dcb88c'],
      ) +
      patch(disc(-34, -78, 4), '#dcb88c') +
      patch(disc(-78, -54, 5, 4), ink) +
      line('M-76 -44Q-66 -41 -60 -47', ink, 2.2) +
      eye(-54, -63) +
      saddle(cloth, -70),
  },
  wolf: {
    hips: [-22, 26],
    leg: paws('#858b96', '#d9dde2', 6),
    trunk: (cloth) =>
      shapes(
        ['M40 -50Q62 -52 70 -78Q84 -44 44 -34Z', '#6f7580'],
        [disc(4, -43, 43, 18), '#858b96'],
        ['M-44 -62L-14 -68L-18 -58L-6 -52L-16 -44L-12 -32L-26 -34L-32 -22L-46 -40Z', '#a9afb8'],
      ) +
      shapes(
        ['M-52 -72L-52 -92L-38 -76Z', '#6f7580'],
        ['M-40 -74L-30 -93L-25 -68Z', '#858b96'],
        ['M-48 -48L-74 -44Q-72 -35 -44 -38Z', '#d9dde2'],
        ['M-24 -62Q-30 -80 -52 -74L-62 -64L-82 -60Q-84 -50 -72 -50L-46 -46Q-26 -42 -24 -62Z', '#858b96'],
      ) +
      patch('M-72 -50l3 7l3 -7ZM-62 -49l3 7l3 -6Z', '#fff') +
      patch(disc(-81, -59, 4.4, 3.8), ink) +
      eye(-51, -64).replace('#fffdf2', '#ffd84a') +
      (cloth ? saddle(cloth, -61) : ''),
  },
  boar: {
    hips: [-20, 24],
    leg: paws('#6b4a36', '#2f231c', 7),
    trunk: () =>
      rod('M48 -50q14 -4 10 -14q-8 0 2 -8', '#6b4a36', 3) +
      shapes(
        ['M-40 -66L-36 -86L-24 -74L-16 -90L-6 -76L4 -88L12 -73L24 -80L28 -64Z', '#b8402f'],
        [disc(2, -46, 48, 29), '#6b4a36'],
        ['M-24 -70Q-52 -72 -72 -48L-70 -28Q-40 -20 -22 -28Z', '#7d5840'],
      ) +
      shapes(['M-38 -66L-26 -84L-22 -60Z', '#5a3c2b']) +
      shapes([disc(-73, -39, 7, 11), '#e8a08c']) +
      shapes(['M-54 -30Q-72 -34 -66 -60Q-60 -42 -48 -38Z', '#fff6e0']) +
      eye(-47, -55) +
      line('M2 -58l6 12M14 -56l6 12M26 -52l5 10', '#4f3526', 3),
  },
  rooster: {
    hips: [-6, 12],
    leg: shank('#f0b03a'),
    trunk: (cloth) =>
      shapes(
        ['M26 -54Q40 -104 72 -86Q52 -80 40 -46Z', '#2f6f62'],
        ['M30 -48Q60 -84 80 -58Q56 -62 40 -36Z', '#3f8f7a'],
        ['M30 -40Q62 -56 72 -30Q54 -40 34 -30Z', '#2f6f62'],
      ) +
      shapes(
        [disc(-46, -100, 7), '#e0402f'],
        [disc(-37, -103, 7.5), '#e0402f'],
        [disc(-28, -97, 6.5), '#e0402f'],
        [disc(-50, -69, 5, 8), '#e0402f'],
        ['M-52 -88L-70 -80L-52 -74Z', '#f0b03a'],
        [disc(4, -46, 38, 23), '#fbf3e0'],
        ['M-34 -40Q-50 -60 -54 -82Q-48 -100 -30 -94Q-20 -80 -10 -60Z', '#fbf3e0'],
      ) +
      eye(-42, -84) +
      saddle(cloth, -66),
  },
  ostrich: {
    hips: [-4, 14],
    leg: shank('#e8a08c'),
    trunk: (cloth) =>
      shapes([disc(48, -64, 15, 10), '#fbf3e0'], [disc(52, -50, 15, 9), '#fbf3e0']) +
      rod('M-22 -48Q-52 -50 -48 -100', '#e8a08c', 9) +
      shapes([disc(6, -48, 38, 22), '#3f3a45'], [disc(-30, -52, 10, 11), '#fbf3e0']) +
      shapes(['M-58 -110L-78 -102L-58 -98Z', '#f0b03a'], [disc(-50, -105, 12, 10), '#e8a08c']) +
      eye(-52, -107) +
      saddle(cloth, -68),
  },
  crab: {
    hips: [-16, 28],
    leg: pincerLegs('#e0603a'),
    trunk: () =>
      claw(-52, -70, '#c9502f', 0.9) +
      rod('M-28 -54V-72M-16 -58V-76', '#e0603a', 4) +
      shapes(['M-44 -40Q-42 -66 4 -66Q52 -66 54 -40Q46 -20 4 -20Q-38 -20 -44 -40Z', '#e0603a']) +
      patch('M-40 -34Q4 -24 50 -34Q40 -21 4 -21Q-32 -21 -40 -34Z', '#fbd9b0') +
      line('M-34 -42q7 5 14 0', ink, 2.4) +
      eye(-28, -76, 6) +
      eye(-15, -80, 6) +
      claw(-60, -36, '#e0603a', 1.15),
  },
  lobster: {
    hips: [-14, 20],
    leg: pincerLegs('#c8323f'),
    trunk: () =>
      line('M-42 -58Q-66 -104 -30 -116M-46 -56Q-86 -84 -72 -108', ink, 2.6) +
      claw(-64, -62, '#a82836', 0.85) +
      shapes(['M58 -48L66 -82L76 -70L86 -72L84 -56Z', '#e8695a']) +
      [[56, -46, 12], [43, -41, 15], [27, -42, 18]]
        .map(([x, y, r]) => shapes([disc(x, y, r), '#c8323f']))
        .join('') +
      shapes(['M-56 -46Q-36 -68 -4 -64Q20 -62 20 -42Q18 -22 -8 -22Q-40 -22 -56 -46Z', '#c8323f']) +
      line('M-34 -56Q-22 -62 -8 -59', '#f09080', 3.4) +
      eye(-38, -50, 5.4) +
      claw(-62, -28, '#d9434a', 1.05),
  },
};
