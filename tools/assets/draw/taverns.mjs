// The taverns: in each land one large thing that one remembers, and a counter that goes with it. People stand
// before the counter, the innkeeper at 580; what should be seen hangs above their heads, at 300 to 620.
import { chance, darker, disc, f, ink, inked, lighter, poly, smooth } from './kit.mjs';
import { floor, lines, list, piece, plain, rod } from './room-lands.mjs';

// A counter along a line on the floor, from left to right; whoever serves has the far side.
export const bar = (line, wood, lamp, high = 142) => {
  const up = ([x, y]) => [x, y - high * (1 + (y - 850) / 600)];
  const far = line.map((_, i) => {
    const [a, b] = [line[Math.max(0, i - 1)], line[Math.min(line.length - 1, i + 1)]];
    const [dx, dy] = [b[0] - a[0], (b[1] - a[1]) * 2.5];
    const long = Math.hypot(dx, dy);
    return [(dy / long) * 60, (-dx / long) * 26];
  });
  const edge = line.map(up).map(([x, y], i) => [x - far[i][0] * 0.12, y - far[i][1] * 0.3]);
  const back = line.map(up).map(([x, y], i) => [x + far[i][0], y + far[i][1]]);
  const front = line.slice(1).map((b, i) => {
    const a = line[i];
    const steep = Math.min(1, Math.abs((b[1] - a[1]) / (b[0] - a[0] || 1)));
    const at = (t, v) => [
      a[0] + (b[0] - a[0]) * t,
      (a[1] + (b[1] - a[1]) * t) * (1 - v) + (up(a)[1] + (up(b)[1] - up(a)[1]) * t) * v,
    ];
    const frame = (t, v) => poly([at(t, v), at(1 - t, v), at(1 - t, 1 - v), at(t, 1 - v)]);
    const long = Math.abs(b[0] - a[0]) + Math.abs(b[1] - a[1]);
    return (
      piece(frame(0, 0), darker(wood, 0.12 + steep * 0.16)) +
      (long > 90 ? lines(frame(16 / long, 0.14), darker(wood, 0.36), 3.6) : '')
    );
  });
  const lip = edge.map(([x, y]) => [x, y + 15]);
  const aside = line[0][0] + line.at(-1)[0] < 2 * lamp[0] ? -24 : 24;
  return (
    plain(poly([...line, ...line.map(([x, y]) => [x + aside, y + 24]).reverse()]), '#1d1208', 0.3) +
    front.join('') +
    piece(poly([...edge, ...lip.reverse()]), darker(wood, 0.1)) +
    piece(poly([...edge, ...back.reverse()]), lighter(wood, 0.24))
  );
};

// An open door, and what stands in the light of the room behind it.
const doorway = ({ near, wood, night }, x, top, a, behind, day = '#f0a95a') => {
  const glow = night ? darker(day, 0.6) : day;
  const foot = floor + 8;
  const [l, r] = [x - a / 2, x + a / 2];
  return (
    piece(`M${l - 13} ${foot}V${top - 14}H${r + 13}V${foot}Z`, wood) +
    piece(`M${l} ${foot}V${top}H${r}V${foot}Z`, glow) +
    plain(`M${l + 2} ${foot - 2}L${l + 16} ${foot - 62}H${r - 16}L${r - 2} ${foot - 2}Z`, darker(glow, 0.4)) +
    plain(
      `M${l + 2} ${top + 2}L${l + 16} ${top + 22}V${foot - 62}L${l + 2} ${foot - 2}Z`,
      darker(glow, 0.5),
    ) +
    lines(`M${l + 18} ${top + 118}H${r - 2}M${x} ${top}V${top + 30}`, darker(glow, 0.6), 6) +
    [0.36, 0.56, 0.8]
      .map((t, i) =>
        plain(`M${f(l + a * t)} ${top + 116}v${-22 - i * 5}h13v${22 + i * 5}Z`, darker(glow, 0.6)),
      )
      .join('') +
    `<circle cx="${x}" cy="${top + 42}" r="26" fill="#fff0b8" opacity=".35"/>` +
    `<circle cx="${x}" cy="${top + 42}" r="12" fill="#fff6d8"/>` +
    near(behind, x, foot - 12, a * 0.86)
  );
};

// --- What one remembers ---------------------------------------------------------------------------------

// A whole boat under the ceiling, with its oars, its net and the cat.
const boat = ({ on }) => {
  const edge = 'M70 284Q350 354 656 254';
  const hull = `${edge}Q650 360 566 408Q470 442 330 440Q172 440 112 396Q80 362 70 284Z`;
  const net =
    'M150 300Q170 372 200 394Q226 374 262 410Q300 372 322 320M180 304Q196 352 232 386' +
    'M226 310Q236 352 284 388M276 316Q256 362 204 390M232 312Q212 348 174 354M318 324Q300 344 262 410';
  const ropes = 'M196 0L150 322M196 0L246 322M540 0L488 318M540 0L590 302';
  return (
    rod(ropes, '#cdb083', 3) +
    rod('M40 338L690 218', '#c99a5c', 10) +
    on({ icon: 'cat', sticker: 2.4 }, 566, 306, 92) +
    piece(hull, '#4f8a7c') +
    plain('M78 328Q350 394 650 304Q640 332 624 352Q350 424 96 376Q84 352 78 328Z', '#f0dfb4') +
    plain('M112 396Q330 442 566 408Q470 442 330 440Q172 440 112 396Z', '#a8483a') +
    lines('M78 328Q350 394 650 304M96 376Q350 424 624 352M112 396Q330 438 566 408', '#33584c', 3.4) +
    lines(hull, ink, 5) +
    rod(edge, '#c08a4e', 12) +
    lines(net, '#7a6a4a', 5) +
    lines(net, '#f4e3b8', 2.6)
  );
};

const leaves = (x, y, r, colour, random) =>
  inked(
    [
      {
        d: smooth(
          list(11, (i) => {
            const t = (i * Math.PI * 2) / 11;
            const far = r * (i % 2 ? 1 : 0.8) * random.from(0.9, 1.1);
            return [x + far * 1.5 * Math.cos(t), y + far * 0.72 * Math.sin(t)];
          }),
        ),
        fill: colour,
      },
    ],
    3.4,
  );
// Older than the house, and nobody asked it.
const tree = () => {
  const random = chance('tree');
  const bark = '#8f6440';
  const trunk =
    'M-40 836Q70 800 96 640Q116 470 70 330Q40 240 -30 180V90Q90 130 150 240Q170 160 150 40' +
    'H270Q250 150 286 236Q420 150 740 150V196Q470 206 372 300Q300 380 316 560Q326 760 470 836Z';
  return (
    piece(trunk, bark) +
    plain(
      'M250 300Q214 460 240 640Q256 780 330 836H470Q326 760 316 560' +
        'Q300 380 372 300Q470 206 740 196V180Q420 184 250 300Z',
      darker(bark, 0.22),
    ) +
    lines(
      'M130 836Q160 740 152 600M196 300Q176 380 190 420M112 820Q136 760 134 700M226 836Q216 800 214 720' +
        'M290 420Q282 520 292 600M330 836Q296 800 280 720M420 214Q360 240 322 290M560 180Q480 186 440 206',
      darker(bark, 0.45),
      5,
    ) +
    lines(trunk, ink, 5) +
    [
      [30, 150, 74], [690, 150, 84], [560, 120, 78], [420, 110, 70], [150, 84, 74], [300, 70, 70],
      [650, 222, 62],
    ]
      .map(([x, y, r], i) => leaves(x, y, r, i % 2 ? '#7aa548' : '#5f8f3f', random))
      .join('') +
    lines('M470 190Q476 260 462 318M628 220Q640 300 622 372', '#5f8f3f', 6)
  );
};
// Somebody lives in it: bottles, mostly.
const hollow = ({ shelf, stock }) =>
  piece('M140 590Q128 420 206 412Q286 420 276 590Z', '#4a2c1e') +
  plain('M156 584Q150 440 206 432Q262 440 260 584Z', '#ffb85a', 0.5) +
  shelf(208, 506, 112, stock.slice(0, 2)) +
  shelf(208, 588, 128, stock.slice(2, 5));

// Every pipe is a tap.
const organ = () => {
  const gold = '#e6b548';
  const middle = 292;
  const pipes = list(13, (i) => {
    const x = middle + (i - 6) * 39;
    const off = Math.abs(i - 6);
    return [x, off < 2 ? 548 : 216 + (6 - off) * 44 + (off === 6 ? 50 : 0)];
  });
  return (
    piece(`M${middle - 268} 740V620H${middle + 268}V740Z`, '#fffaf0') +
    pipes
      .map(
        ([x, top]) =>
          piece(`M${f(x - 18)} 664V${top}Q${f(x)} ${top - 20} ${f(x + 18)} ${top}V664L${f(x)} 700Z`, gold) +
          `<path d="M${f(x - 10)} ${top + 6}V640" stroke="#fff3c4" stroke-width="7"/>` +
          `<path d="M${f(x + 12)} ${top + 6}V650" stroke="#b07f2a" stroke-width="6"/>` +
          piece(`M${f(x - 12)} 596Q${f(x)} 572 ${f(x + 12)} 596V616H${f(x - 12)}Z`, '#4a2c1e'),
      )
      .join('') +
    piece(
      `M${middle - 272} 504H${middle - 96}V526H${middle - 272}Z` +
        `M${middle + 96} 504H${middle + 272}V526H${middle + 96}Z`,
      '#fffaf0',
    )
  );
};

// Whoever orders plays it.
const keys = (from, to) =>
  piece(`M${from} 664H${to}L${to + 8} 690H${from - 8}Z`, '#fffdf4') +
  lines(list(22, (i) => `M${f(from + ((to - from) * (i + 1)) / 23)} 665v24`).join(''), '#b9a98a', 3) +
  lines(
    list(22, (i) =>
      i % 7 === 2 || i % 7 === 6 ? '' : `M${f(from + ((to - from) * (i + 1)) / 23)} 666v10`,
    ).join(''),
    ink,
    9,
  );

// She heats, cooks, dries and sleeps nine; the lamp is saved.
const stove = ({ on }) => {
  const tile = '#e9f3f6';
  const body = 'M22 826V560Q22 390 190 390Q358 390 358 560V826Z';
  return (
    piece('M142 0V420H238V0Z', tile) +
    lines(
      'M142 60H238M142 140H238M142 220H238M142 300H238M142 372H238M190 60V140M190 220V300',
      '#7fa8c0',
      4,
    ) +
    piece(body, tile) +
    plain('M250 404Q358 430 358 560V826H290Q316 600 250 404Z', '#a9c4d4') +
    lines(
      'M28 500H352M22 566H358M22 632H358M22 698H358M22 764H358M100 412V500M190 392V500M280 412V500' +
        'M64 500V566M148 500V566M232 500V566M316 500V566M106 566V632M274 566V632M64 632V698M316 632V698',
      '#7fa8c0',
      4,
    ) +
    [[106, 533], [190, 533], [274, 533], [148, 456], [232, 456], [64, 599], [316, 599]]
      .map(([x, y]) => plain(`M${x} ${y - 16}l16 16l-16 16l-16 -16Z`, '#3f78a6'))
      .join('') +
    lines(body, ink, 5) +
    piece('M112 760V640Q112 590 190 590Q268 590 268 640V760Z', '#4f5a66') +
    piece('M130 750V646Q130 608 190 608Q250 608 250 646V750Z', '#5a1f14') +
    plain(
      'M134 750Q136 690 158 660Q162 690 176 694Q176 650 200 622' +
        'Q204 668 222 690Q232 680 230 664Q250 700 246 750Z',
      '#ff9a3c',
    ) +
    plain('M158 750Q160 714 182 698Q200 672 206 700Q222 720 218 750Z', '#ffe08a') +
    piece('M8 420Q190 376 372 420V448Q190 408 8 448Z', '#3f78a6') +
    on({ icon: 'cat', sticker: 2.4 }, 306, 417, 88) +
    lines('M238 290Q470 360 720 276', ink, 4)
  );
};
const drying = ({ up }) =>
  [['socks', 398, 309, 74], ['fish', 464, 304, 66], ['gloves', 528, 307, 70], ['scarf', 596, 297, 80]]
    .map(([icon, x, y, s]) => up({ icon, sticker: 2.2 }, x, y, s))
    .join('');

// A round window as large as the wall, and a red bridge to lean on.
const moon = ({ id, panes }) => {
  const [X, Y, R] = [262, 462, 196];
  const clip = id();
  const trunk =
    'M60 720Q150 620 130 520Q120 450 210 420Q270 404 300 430M132 540Q190 540 220 520M150 450Q130 400 150 370';
  panes.push({ x: X, y: Y - 100, a: 250, b: 200, round: true });
  return (
    `<circle cx="${X}" cy="${Y}" r="${R + 25}" fill="#a84434" stroke="${ink}" stroke-width="5"/>` +
    `<clipPath id="${clip}"><circle cx="${X}" cy="${Y}" r="${R}"/></clipPath><g clip-path="url(#${clip})">` +
    plain('M0 200H540V700H0Z', '#f8d9b0') +
    '<circle cx="344" cy="372" r="60" fill="#fffae4"/>' +
    plain('M40 540Q140 450 230 540Q300 490 400 540L500 550V700H40Z', '#bda6b6') +
    plain('M40 548H500V700H40Z', '#78b0be') +
    lines('M90 584h70M220 570h110M300 604h90M150 624h90', '#e8f4f0', 5) +
    rod(trunk, '#7a4d34', 15) +
    [[150, 362, 66], [246, 402, 62], [326, 436, 44], [236, 512, 52], [90, 440, 50]]
      .map(([x, y, r]) => {
        const top = f(y - r * 0.6);
        return (
          piece(
            `M${x - r} ${y + 12}Q${x - r} ${top} ${x} ${top}Q${x + r} ${top} ${x + r} ${y + 12}Z`,
            '#4f8058',
          ) +
          lines(
            `M${f(x - r * 0.5)} ${y - 4}h${f(r * 0.4)}M${f(x + r * 0.1)} ${y - 14}h${f(r * 0.4)}`,
            '#9cc484',
            5,
          )
        );
      })
      .join('') +
    `</g><circle cx="${X}" cy="${Y}" r="${R}" fill="none" stroke="${ink}" stroke-width="6"/>`
  );
};
const bridge = () => {
  const red = '#c0402f';
  const arc = (y) => `M-20 ${y + 60}Q220 ${y - 66} 474 ${y + 60}`;
  const posts = [30, 124, 218, 312, 406].map((x) => [x, 716 - 63 * (1 - ((x - 227) / 247) ** 2)]);
  return (
    '<ellipse cx="216" cy="836" rx="276" ry="20" fill="#1d1208" opacity=".3"/>' +
    piece('M-20 836V744Q220 618 474 744V836H400Q220 690 40 836Z', darker(red, 0.3)) +
    plain('M40 834Q220 690 400 834Z', '#3a1c18') +
    rod(arc(710), red, 22) +
    lines(arc(705), lighter(red, 0.3), 5) +
    posts
      .map(
        ([x, y]) =>
          piece(`M${x - 9} ${f(y + 30)}V${f(y - 44)}h18V${f(y + 30)}Z`, red) +
          piece(disc(x, y - 48, 13, 11), '#ffcf4d'),
      )
      .join('') +
    rod(arc(662), '#d85a44', 10)
  );
};
// Short curtains in the door: who bows, may drink.
const curtains = (x, y, a) =>
  rod(`M${x - a / 2 - 12} ${y}H${x + a / 2 + 12}`, '#c99a5c', 6) +
  list(3, (i) => {
    const l = x - a / 2 + (i * a) / 3;
    return (
      piece(`M${f(l + 1)} ${y + 5}h${f(a / 3 - 2)}q5 50 0 ${86 + (i % 2) * 6}h${f(2 - a / 3)}Z`, '#3f4a86') +
      `<circle cx="${f(l + a / 6)}" cy="${y + 48}" r="${f(a / 12)}" fill="#f8eed6"/>`
    );
  }).join('');

// The fore part of a ship stands in the room, and her deck is the counter.
const prow = () => {
  const wood = '#8f5f3c';
  const hull = 'M740 664Q470 690 228 648Q250 780 352 862H740Z';
  return (
    rod('M300 676L70 560', '#c08a4e', 20) +
    lines('M120 574l-14 30M150 590l-14 30', ink, 7) +
    piece(hull, wood) +
    plain('M740 700Q480 724 236 688Q240 706 248 726Q480 760 740 738Z', '#e9d3a6') +
    plain('M330 842Q520 850 740 836V862H352Z', darker(wood, 0.35)) +
    lines(
      'M236 688Q480 724 740 700M248 726Q480 760 740 738M272 776Q500 800 740 784M304 818Q520 838 740 824',
      darker(wood, 0.4),
      3.6,
    ) +
    lines(hull, ink, 5) +
    piece('M740 640Q470 664 214 622L220 656Q470 700 740 676Z', '#c99a5c') +
    plain('M352 862H740V888H378Z', '#1d1208', 0.3)
  );
};

// Nobody steers here any more.
const wheel = (x, y) => {
  const spokes = list(8, (i) => {
    const [a, b] = [Math.cos((i + 0.5) * (Math.PI / 4)), Math.sin((i + 0.5) * (Math.PI / 4))];
    return `M${x} ${y}L${f(x + a * 176)} ${f(y + b * 44)}`;
  }).join('');
  const cords = `M${x} 0L${x - 130} ${y}M${x} 0L${x + 130} ${y}`;
  return (
    lines(cords, ink, 5) +
    [[ink, 19, 28], ['#b9804a', 11, 19]]
      .map(
        ([c, thin, wide]) => lines(spokes, c, thin) + lines(disc(x, y, 140, 34) + disc(x, y, 20, 6), c, wide),
      )
      .join('') +
    lines(disc(x, y - 5, 140, 34), '#dba768', 4)
  );
};

// --- The six ----------------------------------------------------------------------------------------------

// `lamp` is the flame from which the light comes.
export const taverns = {
  fre: {
    lamp: [352, 516],
    draw: (room) =>
      doorway(room, 74, 496, 100, { icon: 'crock' }) +
      room.pane(218, 490, 124, 140) +
      room.shelf(572, 530, 230, room.stock.slice(0, 4)) +
      room.shelf(572, 632, 230, room.stock.slice(5, 9)) +
      boat(room) +
      room.lamp(436) +
      room.counter([[300, 826], [612, 826], [740, 894]]),
  },
  wld: {
    lamp: [468, 390],
    draw: (room) =>
      room.pane(590, 440, 170, 124) +
      room.shelf(590, 650, 200, room.stock.slice(5, 9)) +
      tree() +
      hollow(room) +
      room.lamp(214) +
      room.counter([[-20, 780], [40, 806], [120, 824], [220, 832], [330, 826], [420, 804], [470, 774]]) +
      room.on(room.keg, 680, 850, 130),
  },
  god: {
    lamp: [592, 396],
    draw: (room) =>
      room.pane(292, 340, 120, 170) +
      organ() +
      doorway(room, 640, 500, 92, { icon: 'amphora' }, '#f6d98a') +
      room.lamp() +
      room.counter([[20, 826], [560, 826]]) +
      keys(60, 520),
  },
  ice: {
    lamp: [190, 690],
    draw: (room) =>
      room.pane(466, 440, 130, 120) +
      room.shelf(600, 626, 200, room.stock.slice(0, 4)) +
      stove(room) +
      drying(room) +
      room.counter([[390, 826], [610, 826], [750, 926]]),
  },
  jpn: {
    lamp: [540, 400],
    draw: (room) =>
      moon(room) +
      doorway(room, 632, 470, 124, { icon: 'sake' }) +
      curtains(632, 470, 124) +
      room.lamp() +
      bridge(room),
  },
  ses: {
    lamp: [430, 400],
    draw: (room) =>
      room.pane(150, 410, 130, 130) +
      room.shelf(570, 580, 260, room.stock.slice(0, 5)) +
      wheel(430, 330) +
      room.lamp(330) +
      prow() +
      room.on(room.keg, 100, 850, 130),
  },
};
