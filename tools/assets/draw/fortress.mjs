// What a port puts between itself and a fleet: a wall along its shore, from tower to tower, with a gate to the
// water. Guns stand before its towers, on bastions of their own.
import { cool, warm } from './daylight.mjs';
import { chance, darker, disc, f, inked, lighter, poly } from './kit.mjs';

// What each land builds walls of, and what covers its towers: `cone`, `eaves`, `snow`, or merlons alone.
const lands = {
  fre: { stone: '#cdbd9f', roof: '#c9573b', top: 'cone', flag: '#d8402e' },
  wld: { stone: '#b98c58', roof: '#caa052', top: 'cone', flag: '#e0a02c', stakes: true },
  god: { stone: '#e3dccb', roof: '#5b8fb5', top: 'dome', flag: '#f0c64a' },
  ice: { stone: '#b3c1cb', roof: '#f4fafc', top: 'cone', flag: '#4f7fae' },
  jpn: { stone: '#ece4d4', roof: '#4d5b69', top: 'eaves', flag: '#c8402e' },
  reef: { stone: '#b7b59a', roof: '#e08b74', top: 'dome', flag: '#3f9fa0' },
  roof: { stone: '#b9886a', roof: '#75808c', top: 'cone', flag: '#e0c04a' },
  hull: { stone: '#9a7350', roof: '#6b4b38', top: 'none', flag: '#2f2a2a', stakes: true },
  village: { stone: '#b08552', roof: '#cfa75c', top: 'none', flag: '#d8402e', stakes: true },
};

// Feet of its towers, in pixels from the port's own place, y down: from the far end of the shore round the corner.
const Feet = [
  [-222, -250], [-308, -150], [-282, 6], [-188, 122], [-54, 170], [92, 170], [212, 160], [316, 128],
];
const Gate = 5; // the stretch with the gate, by the tower that ends it
const [FirstGun, LastGun] = [1, 5]; // here the wall has room for a gun: no roof hides it
const High = 44;
const Above = 430; // the port's place, from the picture's upper edge
const Tower = { wide: 27, high: 82 };

// Joints or stakes of what stands between two points of the ground.
function masonry(random, [ax, ay], [bx, by], high, { stone, stakes }) {
  const [wide, slope] = [bx - ax, (by - ay) / (bx - ax)];
  const marks = Array.from({ length: Math.floor(stakes ? wide / 9 : (wide * high) / 330) }, (_, i) => {
    const x = stakes ? 9 * (i + 0.5) : random.from(3, wide - 14);
    const [y, long] = [ay + x * slope, random.from(6, 12)];
    return stakes
      ? `M${f(ax + x)} ${f(y - high + long)}V${f(y - 2)}`
      : `M${f(ax + x)} ${f(y - random.from(5, high - 5))}l${f(long)} ${f(long * slope)}`;
  });
  return `<path d="${marks.join('')}" stroke="${darker(stone, 0.3)}" stroke-width="2.3"/>`;
}

// One stretch of wall: its face to the sea, and the walk behind its merlons.
function curtain(land, random, [ax, ay], [bx, by]) {
  const { stone, stakes } = land;
  const length = Math.hypot(bx - ax, by - ay);
  const steep = Math.abs(bx - ax) < Math.abs(by - ay); // this side lies in the sun, and one sees who walks there
  const [thick, walk] = steep ? [30, 4] : [4, 13];
  const face = poly([[ax, ay], [bx, by], [bx, by - High], [ax, ay - High]]);
  const back = poly([
    [ax, ay - High], [bx, by - High], [bx + thick, by - High - walk], [ax + thick, ay - High - walk],
  ]);
  const count = Math.round(length / 17);
  const teeth = Array.from({ length: count }, (_, i) => {
    const t = (i + 0.5) / count;
    const [x, y] = [ax + (bx - ax) * t, ay + (by - ay) * t - High];
    const d = stakes
      ? `M${f(x - 6)} ${f(y + 4)}V${f(y - 7)}L${f(x)} ${f(y - 16)}L${f(x + 6)} ${f(y - 7)}V${f(y + 4)}Z`
      : `M${f(x - 5.5)} ${f(y + 4)}V${f(y - 9)}H${f(x + 5.5)}V${f(y + 4)}Z`;
    return { d, fill: lighter(stone, 0.12) };
  });
  return (
    inked(
      [
        { d: back, fill: lighter(stone, 0.35) },
        { d: face, fill: steep ? warm(stone, 0.3) : cool(stone, 0.1) },
        ...teeth,
      ],
      2.4,
    ) +
    `<path d="${poly([[ax, ay], [bx, by], [bx, by - 11], [ax, ay - 11]])}" ` +
    `fill="${darker(stone, 0.34)}" opacity=".7"/>` +
    (steep ? '' : masonry(random, [ax, ay], [bx, by], High - 8, land))
  );
}

const roofs = {
  cone: (x, y, w, c) => [
    {
      d: `M${f(x - w - 7)} ${f(y)}Q${f(x)} ${f(y + 12)} ${f(x + w + 7)} ${f(y)}L${f(x)} ${f(y - 46)}Z`,
      fill: c,
    },
  ],
  dome: (x, y, w, c) => [
    {
      d:
        `M${f(x - w - 2)} ${f(y + 2)}Q${f(x - w)} ${f(y - 34)} ${f(x)} ${f(y - 40)}` +
        `Q${f(x + w)} ${f(y - 34)} ${f(x + w + 2)} ${f(y + 2)}` +
        `Q${f(x)} ${f(y + 11)} ${f(x - w - 2)} ${f(y + 2)}Z`,
      fill: c,
    },
  ],
  eaves: (x, y, w, c) => [
    {
      d:
        `M${f(x - w - 15)} ${f(y - 4)}Q${f(x - w + 2)} ${f(y - 8)} ${f(x - w + 8)} ${f(y - 22)}` +
        `H${f(x + w - 8)}Q${f(x + w - 2)} ${f(y - 8)} ${f(x + w + 15)} ${f(y - 4)}` +
        `Q${f(x)} ${f(y + 10)} ${f(x - w - 15)} ${f(y - 4)}Z`,
      fill: c,
    },
    { d: `M${f(x - 14)} ${f(y - 22)}H${f(x + 14)}L${f(x)} ${f(y - 42)}Z`, fill: darker(c, 0.15) },
  ],
  none: () => [],
};

function tower(land, random, [x, y], tall, isOpen) {
  const { stone, roof, flag } = land;
  const top = isOpen ? 'none' : land.top;
  const [w, h] = [Tower.wide, Tower.high * tall];
  const head = y - h;
  const trunk =
    `M${f(x - w - 3)} ${f(y)}Q${f(x)} ${f(y + 17)} ${f(x + w + 3)} ${f(y)}` +
    `L${f(x + w)} ${f(head)}H${f(x - w)}Z`;
  const crown =
    `M${f(x - w - 6)} ${f(head - 14)}Q${f(x)} ${f(head - 2)} ${f(x + w + 6)} ${f(head - 14)}V${f(head + 4)}` +
    `Q${f(x)} ${f(head + 17)} ${f(x - w - 6)} ${f(head + 4)}Z`;
  const merlons = [-0.92, -0.45, 0, 0.45, 0.92].map((k) => {
    const [mx, my] = [x + k * w, head - 14 + 7 * (1 - k * k)];
    return {
      d: `M${f(mx - 6)} ${f(my + 4)}V${f(my - 10)}H${f(mx + 6)}V${f(my + 4)}Z`,
      fill: lighter(stone, 0.12),
    };
  });
  const covered = roofs[top](x, head - 15, w, roof);
  const tip = head - (covered.length ? 58 : 22);
  const slit = (dx, dy) => `M${f(x + dx)} ${f(head + dy)}v13`;
  const banner =
    `<path d="M${f(x)} ${f(tip + 8)}V${f(tip - 30)}" ` +
    'stroke="#3b2413" stroke-width="5" stroke-linecap="round"/>' +
    inked([{ d: `M${f(x + 1)} ${f(tip - 29)}q13 -6 18 1t17 0l-4 15q-9 6 -16 0t-15 1Z`, fill: flag }], 2);
  return (
    (isOpen ? '' : banner) +
    inked([{ d: trunk, fill: stone }], 2.6) +
    `<path d="M${f(x + w * 0.25)} ${f(head)}H${f(x + w)}L${f(x + w + 3)} ${f(y)}` +
    `Q${f(x + w * 0.7)} ${f(y + 8)} ${f(x + w * 0.25)} ${f(y + 8)}Z" fill="#3d2a66" opacity=".34"/>` +
    `<path d="M${f(x - w)} ${f(head)}h14L${f(x - w + 12)} ${f(y + 6)}L${f(x - w - 3)} ${f(y)}Z" ` +
    'fill="#ffe6a0" opacity=".55"/>' +
    masonry(random, [x - w + 4, y], [x + w - 4, y], h - 14, land) +
    `<path d="${slit(-9, 24)}${slit(10, 36)}" stroke="#3a2a22" stroke-width="5" stroke-linecap="round"/>` +
    inked([{ d: crown, fill: lighter(stone, 0.12) }, ...merlons, ...covered], 2.4) +
    covered
      .map(
        ({ d, fill }) =>
          `<path d="${d}" fill="${lighter(fill, 0.5)}" opacity=".22" ` +
          `transform="translate(${f(x * 0.45)} ${f((head - 15) * 0.2)}) scale(.55 .8)"/>`,
      )
      .slice(0, 1)
      .join('')
  );
}

// Under a tower, with its portcullis down.
const gate = ({ stone }, [gx, gy]) =>
  `<path d="M${f(gx - 23)} ${f(gy + 2)}V${f(gy - 20)}A23 22 0 0 1 ${f(gx + 23)} ${f(gy - 20)}` +
  `V${f(gy + 2)}Z" fill="#3a2a22" stroke="${lighter(stone, 0.4)}" stroke-width="5"/>` +
  `<path d="M${f(gx - 14)} ${f(gy)}V${f(gy - 32)}M${f(gx)} ${f(gy)}V${f(gy - 38)}M${f(gx + 14)} ${f(gy)}` +
  `V${f(gy - 32)}M${f(gx - 22)} ${f(gy - 12)}H${f(gx + 22)}M${f(gx - 22)} ${f(gy - 25)}H${f(gx + 22)}" ` +
  'stroke="#8d7860" stroke-width="3"/>';

// The sea breaks against its foot.
const surf = ([ax, ay], [bx, by]) =>
  `<path d="M${f(ax)} ${f(ay + 7)}L${f(bx)} ${f(by + 7)}" ` +
  'stroke="#e9fbfb" stroke-width="9" stroke-linecap="round" opacity=".75"/>';

// The water at its foot is a drawing of its own: whatever floats there lies between the two.
function fortress({ climate, surf: isSurf }, w) {
  const land = lands[climate];
  const random = chance(`fortress${climate}`);
  const feet = Feet.map(([x, y]) => [x + w / 2, y + Above]);
  const hasGun = (i) => i >= FirstGun && i <= LastGun;
  const [gx, gy] = [0, 1].map((k) => (feet[Gate - 1][k] + feet[Gate][k]) / 2);
  const gatehouse = [gy + 2, tower(land, random, [gx, gy], 1.3) + gate(land, [gx, gy + 8])];
  const parts = feet.flatMap((foot, i) => [
    [foot[1] + 1, tower(land, random, foot, hasGun(i) ? 0.55 : 0.88 + 0.14 * (i % 2), hasGun(i))],
    ...(i ? [[Math.min(foot[1], feet[i - 1][1]) + 0.5, curtain(land, random, feet[i - 1], foot)]] : []),
  ]);
  const shore = `M${feet.map(([x, y]) => `${f(x + 6)} ${f(y + 22)}`).join('L')}`;
  if (isSurf)
    return (
      `<path d="${shore}" fill="none" stroke="#0b2a48" stroke-width="40" ` +
      'stroke-linejoin="round" stroke-linecap="round" opacity=".28"/>' +
      feet
        .slice(1)
        .map((foot, i) => surf(feet[i], foot))
        .join('') +
      feet.map(([x, y]) => `<path d="${disc(x, y + 7, 36, 12)}" fill="#e9fbfb" opacity=".6"/>`).join('')
    );
  return [...parts, gatehouse]
    .sort((a, b) => a[0] - b[0])
    .map(([, svg]) => svg)
    .join('');
}

// A round work as high as the wall, which juts out into the water. A gun stands on its floor, in the middle of the
// picture's upper edge, and its merlons hide the wheels: they are a drawing of their own.
function bastion({ climate, merlons, surf: isSurf }, w) {
  const land = lands[climate];
  const { stone, stakes } = land;
  const [x, y, rx, ry, high] = [w / 2, 24, 43, 13, 40];
  if (isSurf) return `<path d="${disc(x, y + high + 6, rx + 10, ry + 6)}" fill="#e9fbfb" opacity=".7"/>`;
  const teeth = [-36, -13, 13, 36].map((dx) => {
    const [mx, my] = [x + dx, y + ry * Math.sqrt(1 - (dx / rx) ** 2)];
    return {
      d: stakes
        ? `M${f(mx - 6)} ${f(my + 4)}V${f(my - 8)}L${f(mx)} ${f(my - 16)}` +
          `L${f(mx + 6)} ${f(my - 8)}V${f(my + 4)}Z`
        : `M${f(mx - 6.5)} ${f(my + 4)}V${f(my - 10)}H${f(mx + 6.5)}V${f(my + 4)}Z`,
      fill: lighter(stone, 0.16),
    };
  });
  if (merlons) return inked(teeth, 2.4);
  const face =
    `M${x - rx} ${y}L${x - rx - 3} ${y + high}A${rx + 3} ${ry + 2} 0 0 0 ${x + rx + 3} ${y + high}` +
    `L${x + rx} ${y}Z`;
  return (
    inked(
      [
        { d: face, fill: stone },
        { d: disc(x, y, rx, ry), fill: lighter(stone, 0.35) },
      ],
      2.6,
    ) +
    masonry(
      chance(`bastion${climate}`),
      [x - rx + 4, y + high + 6],
      [x + rx - 6, y + high + 6],
      high - 12,
      land,
    ) +
    `<path d="M${x + 12} ${y + ry}L${x + 13} ${y + high + ry + 1}` +
    `Q${x + rx - 4} ${y + high + ry - 4} ${x + rx + 3} ${y + high}L${x + rx} ${y}` +
    `Q${x + rx - 6} ${y + ry - 3} ${x + 12} ${y + ry}Z" fill="#3d2a66" opacity=".34"/>` +
    `<path d="M${x - rx} ${y}Q${x - rx + 6} ${y + 8} ${x - rx + 16} ${y + 11}` +
    `L${x - rx + 14} ${y + high + 11}Q${x - rx + 3} ${y + high + 7} ${x - rx - 3} ${y + high}Z" ` +
    'fill="#ffe6a0" opacity=".55"/>'
  );
}

export const drawings = {
  fortress: { defaults: { climate: 'fre', surf: false }, make: fortress },
  bastion: { defaults: { climate: 'fre', merlons: false, surf: false }, make: bastion },
};
