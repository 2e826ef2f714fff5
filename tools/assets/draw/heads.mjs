// Heads: the face set has one ball for everybody; here it gets a shape, a nose, years and a beard. All is drawn
// on the ball (radius 224 round 367, 386 of 762 units) and bent with it.
import { bend } from './bend.mjs';
import { f, inked, mix } from './kit.mjs';

// How far a head reaches from its middle, in parts of the ball: up, to the temples, sideways, to the corners of
// the jaw, and down.
export const skulls = {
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

const line = (d, colour = '#000', width = 9) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  'stroke-linejoin="round"/>';
const open = (fill, d) => `<path d="${d}" fill="${fill}"/>${line(d)}`;

// A nose points where the eyes look.
export const noses = {
  none: () => '',
  button: () => line('M296 462Q284 480 306 484'),
  snub: (skin) => open(skin, 'M318 448Q288 446 286 466Q290 486 322 482'),
  straight: (skin) => open(skin, 'M314 410Q312 440 284 474Q288 488 320 484'),
  hooked: (skin) => open(skin, 'M312 398Q284 412 280 450Q274 478 284 494Q298 480 324 484'),
  broad: (skin) => open(skin, 'M300 446Q274 450 272 472Q276 496 304 488Q338 496 342 472Q340 460 332 454'),
  pointed: (skin) => open(skin, 'M316 424Q294 446 250 472Q276 494 324 486'),
  potato: (skin) =>
    open(mix(skin, '#d8564a', 0.22), 'M312 432Q272 430 268 464Q272 496 308 496Q344 492 342 460'),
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
const strands = (c, d) => line(d, mix(c, '#8a7a66', 0.5), 7);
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
            'M160 478Q196 560 262 566Q320 552 384 564Q490 556 528 430L560 440Q570 560 486 616Q452 690 404 722' +
            'Q372 690 340 646Q300 700 258 722Q214 660 196 596Q156 548 160 478Z',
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
          d: 'M308 472Q244 456 216 506Q206 540 214 562Q252 546 308 520Q366 548 410 556Q416 520 398 498Q362 456 308 472Z',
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
  const [a, b, c, d] = [7, 0, 1, 2].map((n) => round[(i + n) % 8]);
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

// The face set's drawing on a head of this shape: `behind` lies below it, `under` below eyes and mouth, and
// `over` above the hair.
const layer = '<g transform="translate(-161 -83)">';
export function onHead(
  face,
  { skull, ears, nose, skin, teeth = '#fff', behind = '', under = '', over = '' },
) {
  const bent = (svg) => inShape(svg, skull, ears);
  const [ball, eyes, brows, mouth, marks, glasses, hair, rings] = face.split(layer);
  const moved = (svg) =>
    layer +
    bend(svg, ([x, y]) => {
      const [tx, ty] = shape(skulls[skull], ears ?? 1)([x - 161, y - 83]);
      return [tx + 161, ty + 83];
    });
  const isLow = /^[^M]*M[\d.]+ 6\d\d/.test(mouth); // as some sad ones are
  const lips = [315, isLow ? 560 : 505];
  const [mx, my] = shape(skulls[skull], 1)(lips);
  const lower = isLow || nose === 'none' ? 0 : 12;
  return (
    bent(behind) +
    '<g fill="none">' +
    bent(ball.slice(ball.indexOf('<path')) + under) +
    onEyes(layer + eyes, skull) +
    onEyes(layer + brows, skull) +
    kept(layer + mouth.replaceAll('#fff', teeth), skull, lips, [mx, my + lower]) +
    moved(marks) +
    onEyes(noses[nose](skin), skull) +
    onEyes(layer + glasses, skull) +
    moved(hair) +
    moved(rings.replace('</g></svg>', '')) +
    '</g>' +
    bent(over)
  );
}
