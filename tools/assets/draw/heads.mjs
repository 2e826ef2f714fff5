// Heads: the face set has one ball for everybody; here it gets a shape, a nose, years and a beard. All is drawn
// on the ball (radius 224 round 367, 386 of 762 units) and bent with it.
import { bend } from './bend.mjs';
import { chance, darker, f, ink, inked, lighter, mix } from './kit.mjs';

// How far a head reaches from its middle, in parts of the ball: up, to the temples, sideways, to the corners of
// the jaw, and down.
const skulls = {
  round: [1, 1, 1, 1, 1],
  child: [1.06, 1.07, 1.05, 0.99, 0.92],
  egg: [1.06, 1.05, 0.98, 0.92, 1.02],
  heart: [1, 1.05, 1.01, 0.88, 1.06],
  long: [1.07, 1, 0.9, 0.96, 1.13],
  lean: [1.05, 0.97, 0.86, 0.87, 1.09],
  square: [0.97, 1.05, 0.95, 1.15, 1.02],
  jaw: [0.95, 0.93, 0.93, 1.2, 1.1],
  pear: [0.94, 0.94, 1.03, 1.18, 1.05],
  broad: [0.92, 1, 1.1, 1.07, 0.92],
};

const line = (d, colour = ink, width = 9) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  'stroke-linejoin="round"/>';
const bridge = '#5a2a1a';
const open = (skin, d) =>
  `<path d="${d}" fill="${mix(skin, '#e2503c', 0.24)}" opacity=".6"/>` +
  '<path d="M286 484Q306 506 332 488Q322 474 286 484Z" fill="#5a1c20" opacity=".22"/>' +
  line(d, bridge, 8);

// A nose points where the eyes look.
const noses = {
  none: () => '',
  button: (skin) => open(skin, 'M298 456Q280 476 306 486Q320 486 324 478'),
  snub: (skin) => open(skin, 'M320 450Q290 444 286 466Q290 487 324 483'),
  straight: (skin) => open(skin, 'M316 404Q312 440 284 474Q288 489 322 484'),
  hooked: (skin) => open(skin, 'M314 396Q284 412 280 450Q274 478 284 494Q298 480 326 484'),
  broad: (skin) => open(skin, 'M302 442Q274 450 272 472Q276 496 304 488Q338 496 342 472Q340 460 332 454'),
  pointed: (skin) => open(skin, 'M316 420Q294 446 250 472Q276 494 326 486'),
  potato: (skin) =>
    '<path d="M312 432Q272 430 268 464Q272 496 308 496Q344 492 342 460Z" ' +
    `fill="${mix(skin, '#d8564a', 0.3)}"/>` +
    open(skin, 'M312 432Q272 430 268 464Q272 496 308 496Q344 492 342 460') +
    '<path d="M284 452Q286 442 298 442" ' +
    'fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".6"/>',
};

// What years and meals leave, in a darker tone of the skin.
const lines = (d) => (skin) => line(d, mix(skin, '#7a3f22', 0.42), 7);
export const years = {
  young: () => '', // for white hair that is no sign of age
  wrinkles: lines('M478 432q24 4 40 -8M478 452q22 14 42 12M420 500q20 26 8 58'),
  furrows: lines('M264 262Q340 246 420 266M288 234Q344 222 400 236M478 432q24 4 40 -8M478 452q22 14 42 12'),
  bags: lines('M184 482Q224 506 264 480M350 482Q400 506 450 476'),
  chin: lines('M246 572Q330 612 424 566'),
  cheekbones: lines('M470 492Q446 530 452 566M190 494Q206 520 206 548'),
};

// Beards lie below eyes and mouth, so that an open mouth shows.
const full = (low, side, deep) =>
  'M160 478Q196 560 262 566Q320 552 384 564Q490 556 528 430L560 440' +
  `Q570 560 480 ${side + 22}Q410 ${low - 46} 318 ${low}Q236 ${low - 60} 196 ${side}Q156 548 160 478Z${deep}`;
const strands = (c, d) => line(d, mix(c, '#8a7a66', 0.4), 4.5);
export const beards = {
  beard: (c) =>
    inked([{ d: full(676, 596, ''), fill: c }], 6) +
    strands(c, 'M250 600Q256 628 274 646M400 604Q394 630 376 648M322 610V652'),
  longbeard: (c) =>
    inked([{ d: full(776, 618, ''), fill: c }], 6) +
    strands(c, 'M250 600Q256 628 274 646M400 604Q394 630 376 648M322 610V716'),
  forked: (c) =>
    inked(
      [
        {
          d:
            'M160 478Q196 560 262 566Q320 552 384 564Q490 556 528 430L560 440Q570 560 486 616' +
            'Q452 690 404 722Q372 690 340 646Q300 700 258 722Q214 660 196 596Q156 548 160 478Z',
          fill: c,
        },
      ],
      6,
    ) + strands(c, 'M262 610Q256 650 260 680M410 610Q412 650 404 680'),
  goatee: (c) =>
    inked([{ d: 'M246 566Q318 544 384 562Q392 636 326 692Q254 648 246 566Z', fill: c }], 6) +
    strands(c, 'M300 604Q306 632 322 652M346 604V640'),
  chops: (c) =>
    inked(
      [
        { d: 'M524 416L562 440Q574 540 502 596Q452 622 418 586Q476 566 500 500Z', fill: c },
        { d: 'M158 470Q160 540 210 588Q238 600 244 582Q206 550 194 500Z', fill: c },
      ],
      6,
    ) + strands(c, 'M530 480Q528 530 490 566'),
  curtain: (c) =>
    inked(
      [
        {
          d:
            'M154 470Q176 560 252 590Q340 616 430 580Q510 540 528 430L562 440Q576 560 486 618' +
            'Q410 668 320 660Q220 650 182 580Q152 530 154 470Z',
          fill: c,
        },
      ],
      6,
    ) + strands(c, 'M260 614L268 634M340 624V646M424 608L416 630'),
  stubble: (c) =>
    '<path d="M162 449Q196 556 262 560Q320 546 384 558Q490 550 540 430L572 449A214 214 0 0 1 162 449Z" ' +
    `fill="${c}" opacity=".28"/>`,
};
export const moustaches = {
  mustache: (c) =>
    inked(
      [
        {
          d:
            'M306 470Q262 452 232 482Q214 498 196 494Q232 526 306 492Q388 526 428 490Q406 494 388 480' +
            'Q350 452 306 470Z',
          fill: c,
        },
      ],
      5,
    ),
  walrus: (c) =>
    inked(
      [
        {
          d:
            'M308 472Q244 456 216 506Q206 540 214 562Q252 546 308 520' +
            'Q366 548 410 556Q416 520 398 498Q362 456 308 472Z',
          fill: c,
        },
      ],
      5,
    ) + strands(c, 'M250 508L240 530M282 500L276 516M340 500L348 520M372 510L384 532'),
  pencil: (c) =>
    inked([{ d: 'M306 484Q268 474 232 498Q270 496 306 496Q346 494 384 494Q346 472 306 484Z', fill: c }], 4),
  droop: (c) =>
    inked(
      [
        {
          d:
            'M306 476Q246 462 226 516Q216 580 224 640Q244 600 250 540Q262 504 306 496Q362 502 382 540' +
            'Q394 600 418 640Q420 580 404 516Q372 462 306 476Z',
          fill: c,
        },
      ],
      5,
    ),
};

const ear = [606, 432];
// Round the head from the ear on: cheek, jaw, chin, jaw, cheek, temple, crown, temple.
function reach([crown, temple, cheek, jaw, chin], angle) {
  const round = [cheek, jaw, chin, jaw, cheek, temple, crown, temple];
  const at = ((angle / Math.PI) * 4 + 8) % 8;
  const i = Math.floor(at);
  const t = at - i;
  const [a, b, c, d] = [round[(i + 7) % 8], round[i % 8], round[(i + 1) % 8], round[(i + 2) % 8]];
  return b + ((c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3) / 2;
}
const shape =
  (skull, ears) =>
  ([x, y]) => {
    const [dx, dy] = [x - 367, y - 386];
    const far = reach(skull, Math.atan2(dy, dx));
    const inEar = Math.min((x - 556) / 36, 2.2 - Math.hypot(x - ear[0], y - ear[1]) / 60, 1);
    const grow = (ears - 1) * Math.max(0, inEar);
    return [367 + dx * far + (x - 566) * grow, 386 + dy * far + (y - ear[1]) * grow];
  };

export const inShape = (svg, skull, ears = 1) => bend(svg, shape(skulls[skull], ears));
// Eyes and mouth keep their form, and are smaller in a narrow face.
const kept = (svg, skull, [x, y], [tx, ty]) =>
  `<g transform="translate(${f(tx)} ${f(ty)}) scale(${Math.min(1.04, skulls[skull][2])}) ` +
  `translate(${-x} ${-y})">${svg}</g>`;
const eyeLevel = [367, 415];
export const onEyes = (svg, skull) => kept(svg, skull, eyeLevel, eyeLevel);

// --- Light --------------------------------------------------------------------------------------------
// It comes from the upper left, where everybody looks to.

const blend = (id, kind, where, stops) =>
  `<${kind}Gradient id="${id}" gradientUnits="userSpaceOnUse" ${where}>` +
  stops
    .map(
      ([at, colour, strength]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${strength}"/>`,
    )
    .join('') +
  `</${kind}Gradient>`;
const clip = (id, paths) => `<clipPath id="${id}">${paths}</clipPath>`;

// Locks from the crown round the head and down beside it: [path, how wide it is].
const flow = (() => {
  const random = chance('locks');
  const locks = [];
  for (let a = -70; a <= 250; a += 7) {
    const angle = ((a + random.from(-3, 3)) * Math.PI) / 180;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const from = [404, 168];
    const to = [367 + 262 * cos, 366 + 250 * sin];
    const over = [(from[0] + to[0]) / 2 + 80 * cos, (from[1] + to[1]) / 2 - 44 + 20 * sin];
    const at = (t) => [0, 1].map((i) => (1 - t) ** 2 * from[i] + 2 * t * (1 - t) * over[i] + t * t * to[i]);
    locks.push({ at, random: random(), angle: a });
  }
  return locks;
})();
// A lock from `a` to `b` of its way, thick in the middle.
const lock = ({ at }, a, b, wide) => {
  const [p, m, q] = [at(a), at((a + b) / 2), at(b)];
  const [dx, dy] = [q[0] - p[0], q[1] - p[1]];
  const long = Math.hypot(dx, dy) || 1;
  const [nx, ny] = [(-dy / long) * wide, (dx / long) * wide];
  const bow = [2 * m[0] - (p[0] + q[0]) / 2, 2 * m[1] - (p[1] + q[1]) / 2];
  return (
    `M${f(p[0])} ${f(p[1])}Q${f(bow[0] + nx)} ${f(bow[1] + ny)} ${f(q[0])} ${f(q[1])}` +
    `Q${f(bow[0] - nx)} ${f(bow[1] - ny)} ${f(p[0])} ${f(p[1])}Z`
  );
};
const shine = (every, from = 70, to = 360) =>
  flow
    .filter((l, i) => i % every === 0 && l.angle > from && l.angle <= to)
    .map((l) => lock(l, 0.3 + l.random * 0.1, 0.56 + l.random * 0.2, 6 + l.random * 7))
    .join('');
const grain = flow
  .filter((l, i) => i % 2)
  .map((l) => lock(l, 0.16 + l.random * 0.3, 1.06, 3.4))
  .join('');
const falling = [128, 156, 184, 470, 506, 540, 574, 604]
  .map((x, i) => `M${x} 470Q${x + (i % 2 ? 16 : -12)} 580 ${x + (i % 2 ? -6 : 8)} ${670 + (i % 3) * 24}`)
  .join('');
const glosses = { fine: shine(1), far: shine(1, -70, 70), plain: shine(3) };

const placed = (paths, x, y) => paths.replaceAll('<path', `<path transform="translate(${x} ${y})"`);

function litHair(hair, colour, { bent, id, fine }) {
  // Its holes stay holes.
  const own = [
    ...[...hair.matchAll(new RegExp(`<g fill="${colour}">(.*?)</g>`, 'g'))].map(([, inner]) => inner),
    ...[...hair.matchAll(new RegExp(`<path[^>]* fill="${colour}"[^>]*/>`, 'g'))].map(([path]) => path),
  ]
    .join('')
    .replaceAll(` fill="${colour}"`, '');
  if (!own) return { own, light: '' };
  const [shape, paint] = [id(), id()];
  const bright = lighter(colour, 0.5);
  return {
    own,
    light:
      clip(shape, placed(own, -161, -83)) +
      blend(paint, 'linear', 'x1="190" y1="90" x2="600" y2="560"', [
        [0, bright, 0.34],
        [0.42, bright, 0],
        [0.5, darker(colour, 0.6), 0],
        [1, darker(colour, 0.7), 0.62],
      ]) +
      `<g clip-path="url(#${shape})"><path d="M-160 -160H900V900H-160Z" fill="url(#${paint})"/>` +
      bent(
        (fine
          ? `<path d="${grain}" fill="${darker(colour, 0.6)}" opacity=".42"/>` +
            `<path d="${glosses.far}" fill="${bright}" opacity=".22"/>` +
            line(falling, darker(colour, 0.55), 5).replace('/>', ' opacity=".45"/>')
          : '') + `<path d="${glosses[fine ? 'fine' : 'plain']}" fill="${bright}" opacity=".5"/>`,
      ) +
      '</g>',
  };
}

// Light on whatever is inked: hats and beards.
function litShape(svg, colour, { bent, id, fine, hairy }) {
  const edge = outlines(svg);
  if (!edge) return '';
  const [inside, paint] = [id(), id()];
  return (
    clip(inside, edge) +
    blend(paint, 'linear', 'x1="170" y1="60" x2="600" y2="420"', [
      [0, '#fff6d8', hairy ? 0.1 : 0.42],
      [0.4, '#fff6d8', 0],
      [0.55, '#2a1024', 0],
      [1, '#2a1024', hairy ? 0.3 : 0.5],
    ]) +
    `<g clip-path="url(#${inside})"><path d="M-160 -160H900V900H-160Z" fill="url(#${paint})"/>` +
    (hairy && fine
      ? bent(
          `<path d="${whiskers[0]}" fill="${darker(colour, 0.6)}" opacity=".5"/>` +
            `<path d="${whiskers[1]}" fill="${lighter(colour, 0.55)}" opacity=".6"/>`,
        )
      : '') +
    '</g>'
  );
}
// What grows on a chin falls away from the mouth and comes together below it.
const whiskers = (() => {
  const random = chance('whiskers');
  const grown = ['', ''];
  for (let x = 150; x < 600; x += 13) {
    for (let y = 440 + random.from(0, 40), n = 0; y < 770; y += random.from(44, 74), n++) {
      const lean = (330 - x) * 0.16;
      const long = random.from(54, 96);
      const [ex, ey] = [x + lean * (0.4 + (y - 440) / 300), y + long];
      const wide = random.from(2, 4.4);
      const [mx, my] = [(x + ex) / 2 - lean * 0.5, (y + ey) / 2];
      grown[n % 2] +=
        `M${f(x)} ${f(y)}Q${f(mx - wide)} ${f(my)} ${f(ex)} ${f(ey)}` +
        `Q${f(mx + wide)} ${f(my)} ${f(x)} ${f(y)}Z`;
    }
  }
  return grown;
})();

const earFolds = [
  'M596 402Q632 396 636 428Q634 452 610 458',
  'M598 406Q626 394 636 418M604 440Q622 436 622 452Q618 464 604 464',
  'M592 410Q622 392 638 416Q642 448 616 464M600 432Q612 430 614 444',
];
// Form and warmth on a face, and the shadows that hair and hat cast on it.
function litFace(ball, casts, { skin, folds, bent, id, fine, blush, pale }) {
  const [shape, cheek, glow] = [id(), id(), id()];
  const shade = mix(skin, '#7a2c34', 0.46);
  const warm = mix(skin, '#e2503c', 0.62);
  return (
    clip(shape, ball.match(/<path[^>]*>/g)[1]) +
    blend(cheek, 'radial', 'cx="0" cy="0" r="1"', [[0, warm, 1], [0.45, warm, 0.62], [1, warm, 0]]) +
    blend(glow, 'radial', 'cx="262" cy="330" r="330"', [
      [0, lighter(skin, 0.62), 0.62],
      [0.5, lighter(skin, 0.3), 0.12],
      [0.62, shade, 0],
      [1, shade, 0.55],
    ]) +
    `<g clip-path="url(#${shape})"><path d="M-60 -60H800V800H-60Z" fill="url(#${glow})"/>` +
    // away from the light: temple, hollow of the cheek, under the chin
    bent(
      '<path d="M556 190Q574 330 538 420Q530 486 470 528Q420 580 330 588Q250 590 190 544' +
        `L160 640L420 700L720 560V190Z" fill="${shade}" opacity="${fine ? 0.32 : 0.26}"/>` +
        '<path d="M566 400Q590 366 632 392Q664 432 640 470Q616 496 582 480Q600 440 566 400Z" ' +
        `fill="${warm}" opacity=".13"/>` +
        line(folds, darker(mix(skin, '#7a2c34', 0.5), 0.25), 8),
    ) +
    (pale
      ? ''
      : [[452, 482, 74, 50], [186, 486, 44, 46]]
          .map(
            ([x, y, rx, ry]) =>
              `<g transform="translate(${x} ${y}) scale(${rx} ${ry})" opacity="${blush ? 0.72 : 0.34}">` +
              `<circle r="1" fill="url(#${cheek})"/></g>`,
          )
          .join('')) +
    `<g fill="${shade}" opacity=".5">${casts}</g></g>`
  );
}

// Long hair falls behind the neck: in front it is left out there, and its cut edges get a line.
const nape = ['M268 540Q262 640 236 900', 'M470 540Q478 640 512 900'];
function parted(hair, own, colour, id) {
  const [free, inside] = [id(), id()];
  return (
    `<clipPath id="${free}">` +
    `<path clip-rule="evenodd" d="M-300 -300H1100V1100H-300Z${nape[0]}H512Q478 640 470 540Z"/></clipPath>` +
    `<g clip-path="url(#${free})">${hair}</g>` +
    clip(inside, placed(own, -161, -83)) +
    `<g clip-path="url(#${inside})">${line(nape.join(''), mix(colour, '#1a0e08', 0.8), 8)}</g>`
  );
}

// The face set's drawing on a head of this shape: `behind` lies below it, `under` below eyes and mouth, `over`
// above the hair, and `hat` above all. `drawn` are the eyes, brows and mouth of faces.mjs. Answers the head, and
// the hair that belongs behind the neck as well.
const layer = '<g transform="translate(-161 -83)">';
const outlines = (svg) => (svg.match(/<path d="[^"]+"\/>/g) ?? []).join('');
export function onHead(
  face,
  {
    skull,
    ears,
    nose,
    skin,
    hair,
    style = '',
    drawn,
    id,
    fine = false,
    blush = false,
    pale = false,
    behind = '',
    under = '',
    beard = '',
    moustache = '',
    over = '',
    hat = '',
  },
) {
  const bent = (svg) => inShape(svg, skull, ears);
  const [ball, , , , marks, glasses, locks, rings] = face.split(layer);
  const moved = (svg) =>
    layer +
    bend(svg, ([x, y]) => {
      const [tx, ty] = shape(skulls[skull], ears ?? 1)([x - 161, y - 83]);
      return [tx + 161, ty + 83];
    });
  const lips = [308, 518];
  const [mx, my] = shape(skulls[skull], 1)(lips);
  // without the set's own folds in the ear
  const round = bent(
    ball.slice(ball.indexOf('<path')).replace(/( d="[^"Z]*Z)m[^"]*"(?=[^>]*>$)/, '$1"'),
  ).replaceAll('#000', ink);
  const combed = moved(locks);
  const lit = litHair(combed, hair, { bent, id, fine });
  const { own } = lit;
  const inked = combed.replaceAll('#000', mix(hair, '#1a0e08', 0.8)) + lit.light;
  const worn = bent(hat);
  const grown = bent(beard);
  const lip = bent(moustache);
  const hairy = { bent, id, fine, hairy: true };
  const casts = placed(own, -168, -61) + placed(outlines(worn), -8, 26);
  const fall = /long(0[1456789]|2[026])/.test(style) ? inked : '';
  const svg =
    bent(behind) +
    '<g fill="none">' +
    round +
    litFace(round, casts, { skin, folds: earFolds[skin.charCodeAt(4) % 3], bent, id, fine, blush, pale }) +
    bent(under) +
    grown +
    litShape(grown, hair, hairy) +
    onEyes(drawn.eyes, skull) +
    onEyes(drawn.brows, skull) +
    kept(drawn.mouth, skull, [0, 0], [mx, my]) +
    moved(marks.replace(/#(000|7A624E)\b/g, mix(skin, '#7a2f18', 0.62))) +
    onEyes(noses[nose](skin), skull) +
    onEyes(layer + glasses.replaceAll('#000', ink), skull) +
    (fall ? parted(inked, own, hair, id) : inked) +
    moved(rings.replace('</g></svg>', '').replaceAll('#000', '#a86f24')) +
    '</g>' +
    lip +
    litShape(lip, hair, hairy) +
    bent(over) +
    worn +
    litShape(worn, hair, { bent, id, fine });
  return { svg, fall };
}
