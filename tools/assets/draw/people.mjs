// People: portraits with headgear and clothes, and the parts that moving figures are put together from.
// A look is written body_hair-colour_clothes-colour, as the figure tables do: girl_tail-red_coat-blue.
import path from 'node:path';
import { expression, traits } from './faces.mjs';
import { torso } from './clothes.mjs';
import { beards, inShape, moustaches, onEyes, onHead, years } from './heads.mjs';
import { chance, darker, disc, f, fail, ink, inked, lighter } from './kit.mjs';

const hairColours = {
  black: '#2b2420',
  brown: '#6a4428',
  red: '#b5452a',
  gold: '#dcae4f',
  white: '#efe9dc',
  gray: '#a5a09a',
  blue: '#4f7fa8',
  green: '#5f8f5a',
};
const clothColours = {
  black: '#3f3a45',
  brown: '#96663c',
  red: '#b8402f',
  gold: '#dfa63a',
  white: '#f5ecd8',
  gray: '#8c8f96',
  blue: '#3f7fb0',
  green: '#5f8f46',
};
// Furs come from the ice, robes from the east and from quiet rooms, and whoever wears rags is out in the sun.
const skins = {
  fur: ['#f9e0cd', '#f6d7b5', '#f3cdb0', '#eec3a0', '#f9dcc8'],
  robe: ['#f6dcb4', '#f0cd9c', '#e9c08a', '#d9a672', '#f2caa0'],
  rags: ['#ecb98c', '#c98a58', '#9c6238', '#b97a4c', '#dba06c'],
  usual: ['#f6d7b5', '#ecb98c', '#c98a58', '#9c6238', '#f2caa0'],
};
const shoulders = { soldier: 272, girl: 230, short: 208, fat: 306 }; // of each body, half their width

// What the face set calls them: for women and children, for men.
const hairs = {
  tail: [['long19', 'long14', 'long16', 'long12'], ['short05', 'long19']],
  bun: [['long10', 'long11', 'long13', 'long23'], ['short05', 'short12']],
  long: [['long01', 'long05', 'long07', 'long09', 'long04', 'long25'], ['long05', 'long21', 'long26']],
  curl: [['long24', 'long02', 'short03', 'short07'], ['short03', 'short17', 'short18', 'short07']],
  bald: [['short19'], ['short19', 'short13']],
  beard: [['short04'], ['short01', 'short04', 'short08', 'short14', 'short10']],
  cap: [['long21', 'long02'], ['short04', 'short14']],
  hat: [['long14', 'long21'], ['short04']],
  band: [['long14', 'long12'], ['short04', 'short09']],
  hood: [['long21', 'long25'], ['short04']],
  crown: [['long09', 'long07', 'long24'], ['short14', 'long21']],
  king: [['short14'], ['short14']],
  prince: [['short02'], ['short02']],
  captain: [['long14', 'long21'], ['short04']],
  fish: [['short19'], ['short19']],
};
// Eyes, brows, mouths.
const moods = {
  calm: [['05', '11', '12', '25'], ['12', '13', '10'], ['02', '02', '09']],
  merry: [['23', '19', '11', '25'], ['12', '11', '13'], ['01', '25', '26', '02', '27']],
  angry: [['04', '10', '12'], ['01', '02'], ['09', '14', '22']],
  sly: [['12', '13', '21', '14'], ['09', '08', '02'], ['02', '22', '23']],
  dry: [['04', '18'], ['10', '09'], ['09']],
  tired: [['16', '17', '18'], ['07', '03', '14'], ['04', '09', '10']],
  sad: [['15', '17'], ['07', '03'], ['04', '03']],
  closed: [['20', '19'], ['12', '14'], ['02']],
  shout: [['26', '10'], ['13', '02'], ['15', '28']],
};
// The heads of moving figures: all have one skin, and one hair for each word of a look.
const flesh = '#f2cda4';
// Eyes, brows, mouth: each head has one of these.
const figureFaces = [[11, 12, 2], [5, 13, 2], [25, 12, 2], [12, 13, 1], [13, 10, 9], [18, 10, 9]];
const underHat = '#5a4030';
const figureHair = {
  tail: 'long19',
  bun: 'long11',
  long: 'long07',
  curl: 'short03',
  bald: 'short19',
  beard: 'short14',
  cap: 'short04',
  hat: 'short04',
  band: 'short04',
  hood: 'short04',
  crown: 'long09',
  king: 'short14',
  prince: 'short02',
  captain: 'short04',
  fish: 'short19',
};

// Where the head lies in the face set's own 762 units: a ball of radius 224 round 367, 386.
const seam = (d, colour, width = 7) =>
  `<path d="${d}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round"/>`;
export const gear = {
  cap: (c) =>
    inked(
      [
        { d: 'M112 296Q126 116 370 100Q612 108 634 286Q380 206 112 296Z', fill: c },
        { d: 'M112 318Q370 196 630 306L622 262Q370 158 118 272Z', fill: darker(c, 0.25) },
      ],
      7,
    ) +
    seam('M262 146Q296 180 290 206M402 118Q432 152 436 190M528 146Q552 184 556 214', darker(c, 0.3)) +
    seam('M140 292Q370 190 606 282', lighter(c, 0.3), 5) +
    seam('M186 214Q246 138 352 126', lighter(c, 0.35), 14) +
    '<path d="M352 100q16 -22 34 0Z" ' +
    `fill="${darker(c, 0.2)}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"/>`,
  hat: (c) =>
    inked(
      [
        { d: 'M196 246Q200 78 316 70Q372 92 436 66Q548 74 556 246Z', fill: c },
        {
          d:
            'M30 258Q90 172 196 214Q370 150 556 214Q664 172 728 258Q660 306 556 262Q370 216 196 262' +
            'Q96 306 30 258Z',
          fill: darker(c, 0.12),
        },
      ],
      7,
    ) +
    seam('M318 74Q366 120 360 156M436 70Q400 100 392 132', darker(c, 0.34)) +
    seam('M64 256Q112 204 192 236Q370 180 560 236Q644 204 694 254', lighter(c, 0.2), 5) +
    seam('M204 202Q370 146 550 200', ink, 34) +
    seam('M206 202Q370 146 548 200', '#e7b646', 21) +
    seam('M214 206Q370 154 540 204', '#a06a24', 4) +
    '<path d="M262 160l40 -9l4 37l-40 9Z" ' +
    'fill="none" stroke="#fff0b8" stroke-width="9" stroke-linejoin="round"/>' +
    seam('M238 132Q256 98 300 90', lighter(c, 0.3), 13),
  // Turned up on all sides, with a cockade.
  captain: (c) =>
    inked(
      [
        { d: 'M470 150Q560 20 690 44Q700 84 650 108Q690 120 664 150Q590 190 492 190Z', fill: '#f6efe0' },
        { d: 'M190 246Q210 92 372 84Q540 92 560 246Z', fill: darker(c, 0.3) },
        {
          d:
            'M26 272Q52 104 236 150Q366 84 500 150Q690 104 722 272' +
            'Q640 248 560 256Q370 206 190 258Q104 250 26 272Z',
          fill: c,
        },
      ],
      7,
    ) +
    seam('M500 168Q580 84 674 62M560 140Q610 120 646 112', '#c9b694', 6) +
    seam('M46 248Q80 128 238 168Q366 104 500 168Q670 128 702 248', '#f2bd45', 13) +
    seam('M96 232Q150 176 232 196', lighter(c, 0.3), 9) +
    [[30, '#b8402f'], [19, '#fff6e0'], [9, '#3f7fb0']]
      .map(
        ([r, fill]) => `<circle cx="270" cy="204" r="${r}" fill="${fill}" stroke="${ink}" stroke-width="4"/>`,
      )
      .join(''),
  band: (c) =>
    inked(
      [
        { d: 'M584 280L690 250L668 300L716 330L588 322Z', fill: darker(c, 0.18) },
        { d: 'M146 330Q150 160 368 150Q586 160 592 326Q370 222 146 330Z', fill: c },
        { d: 'M566 276Q592 258 612 284Q616 318 588 332Q562 320 566 276Z', fill: lighter(c, 0.1) },
      ],
      7,
    ) +
    seam('M566 290Q500 214 392 190M572 306Q520 262 452 240M606 296L668 284', darker(c, 0.32), 6) +
    seam('M158 312Q370 200 566 300', darker(c, 0.26), 5) +
    [[206, 262], [250, 222], [300, 246], [340, 190], [392, 222], [440, 190], [486, 238], [520, 226]]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="10" fill="${lighter(c, 0.68)}"/>`)
      .join(''),
  crown: () =>
    inked(
      [
        { d: 'M216 236L196 92L282 150L368 62L456 150L544 92L522 236Q368 182 216 236Z', fill: '#ffcf4d' },
        ...[[196, 88], [368, 56], [544, 88]].map(([x, y]) => ({ d: disc(x, y, 13), fill: '#fff1c4' })),
      ],
      7,
    ) +
    seam('M222 214Q368 162 516 214', '#c9862a', 14) +
    seam('M218 190Q368 138 520 190', '#fff1c4', 5) +
    seam('M212 124L224 176M368 84V108M528 124L514 176', '#fff1c4', 7) +
    [[286, 172, '#c43b2f'], [368, 138, '#3f8fb5'], [452, 172, '#c43b2f']]
      .map(
        ([x, y, c]) =>
          `<circle cx="${x}" cy="${y}" r="16" fill="${c}" stroke="${ink}" stroke-width="5"/>` +
          `<circle cx="${x - 5}" cy="${y - 5}" r="5" fill="#fff" opacity=".8"/>`,
      )
      .join(''),
  hood: (c) =>
    inked(
      [
        {
          d:
            'M140 600Q70 400 116 260Q190 90 372 80Q498 78 572 150Q632 196 716 186Q648 234 636 296' +
            'Q668 430 634 606L556 520Q572 400 552 300Q490 200 368 200Q226 204 172 310Q128 420 184 520Z',
          fill: c,
        },
      ],
      7,
    ) +
    seam('M162 520Q112 410 158 300Q222 184 368 180Q500 180 566 290Q590 400 574 524', lighter(c, 0.42), 9) +
    seam(
      'M470 116Q560 190 590 300M540 150Q600 220 612 330M600 400Q616 480 608 560M150 200Q116 260 116 340',
      darker(c, 0.34),
    ) +
    seam('M182 210Q240 136 352 122', lighter(c, 0.28), 14),
  straw: () =>
    inked([{ d: 'M20 290L368 60L720 290Q370 200 20 290Z', fill: '#e3c06a' }], 7) +
    '<path d="M150 240Q368 170 590 240M250 170Q368 130 490 170M368 70V200M368 70L200 240M368 70' +
    'L540 240" stroke="#a97f34" stroke-width="7" fill="none"/>',
  fish: (c) =>
    inked(
      [
        { d: 'M330 170Q350 40 420 56Q404 110 470 90Q452 150 520 160Q440 150 410 190Z', fill: c },
        { d: 'M566 330Q690 250 724 300Q668 330 720 372Q656 376 690 440Q610 440 572 420Z', fill: c },
        { d: 'M160 340Q60 270 34 320Q90 346 44 390Q100 388 82 440Q140 430 160 420Z', fill: c },
      ],
      7,
    ) +
    [[240, 470], [500, 500], [210, 330], [470, 250]]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="11" fill="${darker(c, 0.15)}" opacity=".6"/>`)
      .join(''),
};
// A hood from behind, and how it falls round the neck.
const cowl = 'M150 620Q80 420 130 280Q200 120 370 116Q540 120 612 280Q650 430 588 620Z';
const hoodBehind = (c) =>
  inked(
    [
      { d: cowl, fill: darker(c, 0.35) },
      {
        d: 'M140 580Q96 656 196 686Q366 734 540 688Q652 656 606 580Q500 610 368 604Q240 610 140 580Z',
        fill: c,
      },
    ],
    7,
  ) + seam('M180 640Q240 676 330 684M420 690Q520 682 580 634M250 692Q300 702 340 702', darker(c, 0.34), 6);
// A crown over a beard, and over a boy's hair.
Object.assign(gear, { king: gear.crown, prince: gear.crown });
const isBearded = (head) => ['beard', 'king', 'captain'].includes(head);

// The words of a look; none if it is written otherwise.
export const wordsOf = (look) => {
  const [body, head = '', rest = ''] = look.split('_');
  const [hair, hairColour] = head.split('-');
  const [cut, colour] = rest.split('-');
  const known = shoulders[body] && hairs[hair] && hairColours[hairColour] && clothColours[colour];
  return known ? { body, hair, hairColour, cut, colour } : undefined;
};
const readLook = (look, fail) =>
  wordsOf(look) ??
  fail(
    'a look is written body_hair-colour_clothes-colour such as girl_tail-red_coat-blue (hair: ' +
      `${Object.keys(hairs).join(', ')}); not "${look}"`,
  );

const anyLook = (random) =>
  `${random.of(['soldier', 'girl', 'short', 'fat', 'soldier', 'girl'])}_` +
  random.of(['tail', 'bun', 'long', 'curl', 'bald', 'beard', 'cap', 'hat', 'band', 'curl', 'beard']) +
  `-${random.of(['black', 'brown', 'red', 'gold', 'gray', 'white'])}_` +
  random.of(['shirt', 'coat', 'robe', 'apron', 'rags', 'shirt']) +
  `-${random.of(Object.keys(clothColours))}`;

// A mask through which one looks.
const vizard = 'M140 330Q360 250 594 330L580 450Q470 500 410 430H330Q260 500 156 450Z';
const holes = disc(226, 423, 52, 37) + disc(402, 410, 64, 41);
// What a face may have besides, the lower before the upper.
const extras = {
  patch: () =>
    `<path d="M150 330L232 384L600 292" stroke="${ink}" stroke-width="12" fill="none"/>` +
    '<path d="M168 366Q230 344 296 362Q304 470 236 478Q166 474 168 366Z" fill="#2b2420" ' +
    `stroke="${ink}" stroke-width="6"/>`,
  scar: () =>
    '<path d="M470 440L540 540M474 486l34 -16M498 520l34 -16" stroke="#a8503f" stroke-width="10" ' +
    'stroke-linecap="round" fill="none"/>',
  catscratch: () =>
    '<path d="M214 452L198 526M242 460L224 544M270 466L254 538" stroke="#a8503f" stroke-width="9" ' +
    'stroke-linecap="round" fill="none"/>',
  monocle: () =>
    '<circle cx="402" cy="404" r="66" fill="#fff" fill-opacity=".16" stroke="#dfa63a" stroke-width="13"/>' +
    '<path d="M450 450Q492 540 462 640" stroke="#dfa63a" stroke-width="7" fill="none"/>',
  mask: () =>
    `<path d="${vizard}${holes}" fill="#2f2936" fill-rule="evenodd" stroke="${ink}" stroke-width="8"/>` +
    seam('M160 342Q362 272 578 340', '#6a5f78', 8) +
    seam('M586 352L618 366M586 400L612 396', ink, 9),
  demon: () =>
    inked(
      [
        { d: 'M178 286L118 116Q214 150 264 236ZM562 286L622 116Q526 150 476 236Z', fill: '#f0dcb0' },
        {
          d:
            'M146 290Q140 420 186 520Q250 640 367 640Q486 640 554 520' +
            'Q600 420 592 290Q470 206 367 282Q262 206 146 290Z',
          fill: '#c43b2f',
        },
      ],
      7,
    ) +
    '<path d="M592 290Q600 420 554 520Q486 640 367 640Q470 590 500 470Q530 380 520 250Q560 262 592 290Z" ' +
    'fill="#5a1020" opacity=".42"/>' +
    seam('M168 316Q180 270 250 262M384 300Q470 238 566 300', '#ee7a5e', 13) +
    inked(
      [
        {
          d:
            'M184 336Q260 330 334 392L322 356Q258 296 184 336Z' +
            'M562 328Q474 320 396 388L410 350Q480 286 562 328Z',
          fill: '#2b2420',
        },
        {
          d: 'M204 376Q266 366 318 412Q258 436 204 376ZM540 366Q470 360 414 408Q478 430 540 366Z',
          fill: '#ffd766',
        },
        { d: 'M340 420Q366 404 392 420L408 470Q366 490 324 470Z', fill: '#a92c24' },
        { d: 'M226 508Q366 548 510 500Q500 590 366 598Q240 594 226 508Z', fill: '#4a1018' },
      ],
      5,
    ) +
    '<path d="M238 516L262 570L286 526ZM306 532L324 560L342 534ZM390 534L408 560L428 530Z' +
    `M450 522L474 568L498 506Z" fill="#fff6e0" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>` +
    '<circle cx="276" cy="402" r="11" fill="#1c100b"/><circle cx="466" cy="396" r="12" fill="#1c100b"/>' +
    seam('M216 470Q246 452 292 470M442 466Q490 446 530 462', '#7a1a1c', 8),
  halves: () =>
    `<path d="${vizard}${holes}" fill="#fffaf0" fill-rule="evenodd" stroke="${ink}" stroke-width="8"/>` +
    `<path d="M350 288Q480 282 594 330L580 450Q470 500 410 430H350Z${disc(402, 410, 64, 41)}" ` +
    'fill="#2f2936" fill-rule="evenodd"/>' +
    seam('M196 356q-8 -16 4 -26M232 346q-4 -18 8 -26', '#b8402f', 8) +
    seam('M500 326q10 -8 6 -22M536 340q14 -6 14 -20', '#f2bd45', 8),
  ink: () =>
    inked([{ d: 'M566 430Q560 250 700 96Q724 210 640 330Q606 380 582 436Z', fill: '#fffaf0' }], 7) +
    `<path d="M556 470Q580 330 684 130" fill="none" stroke="${ink}" stroke-width="7" ` +
    'stroke-linecap="round"/>' +
    '<path d="M474 486q30 -20 62 -6q-4 20 -34 24q-36 4 -28 -18Z" fill="#2b2a44" opacity=".6"/>' +
    '<circle cx="452" cy="518" r="8" fill="#2b2a44" opacity=".7"/>',
  flower: () =>
    inked(
      [
        {
          d: 'M572 290Q620 300 640 346Q588 350 560 306ZM548 292Q520 318 524 356Q560 340 568 300Z',
          fill: '#5f8f46',
        },
      ],
      5,
    ) +
    inked(
      [0, 72, 144, 216, 288].map((a) => ({
        d: disc(560 + Math.cos(a / 57.3) * 33, 256 + Math.sin(a / 57.3) * 33, 28),
        fill: a % 144 ? '#f2a0b4' : '#f6b3c3',
      })),
      5,
    ) +
    '<circle cx="560" cy="256" r="17" fill="#ffd766" stroke="#c9862a" stroke-width="5"/>',
  // Washed over the head, and left there.
  kelp: () =>
    inked(
      [
        {
          d:
            'M372 150Q250 130 186 214Q138 280 152 372Q118 420 140 486' +
            'Q176 452 176 404Q212 360 192 308Q236 236 372 206Z',
          fill: '#4f8f52',
        },
        {
          d:
            'M360 148Q500 120 580 214Q640 300 610 386Q650 452 614 536' +
            'Q586 486 588 430Q552 372 572 316Q510 222 366 206Z',
          fill: '#437f4c',
        },
        { d: 'M330 140Q290 190 300 246Q262 286 278 338Q312 312 318 268Q352 220 346 160Z', fill: '#63a35a' },
        { d: 'M400 140Q450 180 440 232Q474 262 462 306Q428 290 418 250Q384 208 388 160Z', fill: '#569750' },
        { d: 'M366 168Q330 90 392 44Q436 60 420 104Q440 130 400 166Z', fill: '#4f8f52' },
      ],
      6,
    ) +
    seam(
      'M350 178Q220 176 174 300Q156 370 148 462' +
        'M386 176Q520 172 590 310Q588 400 612 510M336 168Q300 220 284 320',
      '#2f6a3c',
      6,
    ) +
    `<circle cx="372" cy="176" r="17" fill="#ef9a7a" stroke="${ink}" stroke-width="6"/>`,
  scarf(hair, tint) {
    const wool = tint || '#c43b2f';
    return (
      inked(
        [
          { d: 'M470 600L560 590Q590 690 574 790L484 800Q496 700 470 600Z', fill: darker(wool, 0.1) },
          {
            d:
              'M118 476Q240 560 370 552Q520 546 622 462Q650 560 634 634' +
              'Q500 716 368 716Q210 716 112 640Q92 560 118 476Z',
            fill: wool,
          },
        ],
        7,
      ) +
      seam('M140 520Q370 616 616 510M124 580Q370 676 632 566', '#fff6e0', 13) +
      seam('M500 730Q540 736 574 726', '#fff6e0', 12) +
      seam('M116 548Q366 650 634 536M130 620Q370 704 622 604', darker(wool, 0.35), 6) +
      seam('M160 500q14 60 -6 130M560 520q30 50 16 116M230 536q16 26 6 60', darker(wool, 0.3), 5)
    );
  },
};
const features = ['freckles', 'blush', 'birthmark']; // the face set's own
const otherExtras = ['ghost', 'glasses', ...features];

// Heads and noses that go with a body.
const usual = {
  soldier: [
    ['round', 'egg', 'long', 'lean', 'square', 'jaw', 'broad'],
    ['snub', 'straight', 'hooked', 'broad', 'pointed', 'button'],
  ],
  girl: [['round', 'egg', 'heart', 'long', 'broad'], ['button', 'none', 'snub', 'button', 'straight']],
  short: [['child', 'round', 'broad'], ['button', 'none', 'snub']],
  fat: [['pear', 'broad', 'round', 'square'], ['potato', 'broad', 'snub', 'button']],
};

// Somebody's head, in the units of the face set, and what else of him follows from it.
function person(
  {
    look,
    avatar,
    seed,
    skin,
    mood,
    extra,
    wear,
    hair: style,
    tint,
    woman,
    locks,
    eyes,
    brows,
    mouth,
    fine,
    forPortrait,
    ...own
  },
  { fail, face, id },
) {
  const random = chance(seed);
  const any = anyLook(random); // asked for by everybody, so that the chance after it stays theirs
  const p = look ? readLook(look, fail) : avatar ? readLook(String(avatar), fail) : wordsOf(any);
  const isGirl =
    woman || p.body === 'girl' || (p.body === 'short' && ['tail', 'bun', 'curl'].includes(p.hair));
  const ownHair = hairColours[p.hairColour];
  const isCovered = gear[p.hair] && !['crown', 'king', 'prince', 'fish'].includes(p.hair);
  const hair = hairColours[locks] ?? (isCovered ? random.of(['#2b2420', '#6a4428', '#8a5a33']) : ownHair);
  const tone = skin || (p.hair === 'fish' ? lighter(ownHair, 0.45) : random.of(skins[p.cut] ?? skins.usual));
  const feel =
    moods[mood || random.of(['calm', 'calm', 'merry', 'merry', 'sly', 'angry', 'tired'])] ??
    fail(`a mood is one of ${Object.keys(moods).join(', ')}; not "${mood}"`);
  if (wear && !gear[wear]) fail(`wear is one of ${Object.keys(gear).join(', ')}; not "${wear}"`);

  const has = String(extra).split(' ').filter(Boolean);
  const known = [extras, beards, moustaches, years].flatMap(Object.keys).concat(otherExtras);
  for (const e of has) if (!known.includes(e)) fail(`extra is made of ${known.join(', ')}; not "${e}"`);
  const feature = has.find((e) => features.includes(e));
  const isYoung = p.body === 'short';
  const styles = style ? [style] : hairs[p.hair][isGirl ? 0 : 1];
  // The face set gets all the same: its chance picks what is left open.
  const felt = {};
  const variant = (what, chosen, usually) => {
    const number = String(chosen || random.of(usually)).padStart(2, '0');
    felt[what] = Number(number);
    return [`variant${number}`];
  };
  const combed = random.of(styles);
  const bare = face({
    seed: String(seed),
    hair: [combed],
    hairColor: [hair.slice(1)],
    skinColor: [tone.slice(1)],
    eyes: variant('eyes', eyes, feel[0]),
    eyebrows: variant('brows', brows, feel[1]),
    mouth: variant('mouth', mouth, feel[2]),
    earringsProbability: isGirl ? 40 : 0,
    glassesProbability: has.includes('glasses') ? 100 : 0,
    glasses: [`variant${random.of(['04', '04', '05'])}`],
    features: [feature && feature !== 'blush' ? feature : 'freckles'],
    featuresProbability: feature ? (feature === 'blush' ? 0 : 100) : isYoung ? 60 : 0,
  });

  const born = chance(`head ${seed}`);
  const [shapes, points] = usual[p.body];
  const [skull, nose] = [born.of(shapes), born.of(points)];
  const aged = born.of(['wrinkles', 'bags', 'wrinkles', 'cheekbones']);
  const cut = born.of(['beard', 'beard', 'curtain', 'forked', 'chops', 'goatee']);
  const lip = born.of(['mustache', 'walrus', 'mustache', 'droop']);
  const build = born.of(usualBuilds[p.body]);
  const among = (table) => has.filter((e) => table[e]);
  if (isBearded(p.hair) && !isGirl && !among(beards).length) has.push(cut);
  if (among(beards).length && !among(moustaches).length && !has.includes('stubble')) has.push(lip);
  const isOld = !isCovered && !isYoung && p.hair !== 'fish' && ['gray', 'white'].includes(p.hairColour);
  if (isOld && !among(years).length) has.push(p.hair === 'bald' ? 'furrows' : aged);

  const worn = wear || (gear[p.hair] ? p.hair : '');
  const cloth = clothColours[p.hairColour];
  const drawn = (table, ...colours) =>
    Object.keys(table)
      .filter((e) => has.includes(e))
      .map((e) => table[e](...colours))
      .join('');
  const { teeth, ...shaped } = Object.fromEntries(Object.entries(own).filter(([, value]) => value));
  const lasting = traits({
    seed,
    cut: p.cut,
    skin: tone,
    isWoman: isGirl,
    isYoung,
    isOld,
    hair,
    body: p.body,
  });
  const head = onHead(bare, {
    skull,
    nose: p.hair === 'fish' ? 'none' : nose,
    ...shaped,
    skin: tone,
    hair,
    style: forPortrait ? combed : '',
    id,
    fine,
    blush: feature === 'blush',
    pale: has.includes('ghost') || p.hair === 'fish',
    drawn: expression(felt, lasting, { skin: tone, id, fine, teeth }),
    behind: worn === 'hood' ? hoodBehind(cloth) : '',
    under: drawn(years, tone),
    beard: drawn(beards, hair),
    moustache: drawn(moustaches, hair),
    over: drawn(extras, hair, tint),
    hat: worn ? gear[worn](worn === 'fish' ? ownHair : tint || cloth) : '',
  });
  return {
    ...p,
    tone,
    locks: hair,
    skull: own.skull || skull,
    build,
    head: head.svg,
    fall: head.fall,
    isYoung,
    isWoman: isGirl && !isYoung,
    isGhost: has.includes('ghost'),
  };
}

function portrait({ part: place, big, talks, ...values }, w, h, tools) {
  if (!['', 0, 1, 2, 3].includes(values.garb)) tools.fail(`garb is 0 to 3; not "${values.garb}"`);
  const who = person({ ...values, fine: talks, forPortrait: !place }, tools);
  if (place) return partOf(who, place, w);
  const { body, cut, colour, tone, head, fall, isYoung, isWoman, isGhost } = who;
  const s = Math.min(w, h) / (talks ? 824 : 800);
  // Small pictures are all face; a talk has room for shoulders.
  const broad = talks ? 1.13 : 1;
  const large = ({ fat: 1.04, short: 0.97 }[body] ?? 1) * (talks ? 0.92 : 1);
  const chin = (talks ? 562 : 602) + (isYoung ? 22 : 0);
  // Some hold their head high, some to the side.
  const held = chance(`held ${values.seed}`).from(-6, 5);
  const neck = `translate(367 ${chin}) rotate(${f(held)}) scale(${f(large * 100) / 100}) translate(-367 -606)`;
  return (
    `<g transform="translate(${f((w - 800 * s) / 2)} ${f(h - 800 * s)}) scale(${+s.toFixed(5)}) ` +
    'translate(33 6)">' +
    `<g opacity="${isGhost ? 0.72 : 1}" transform="translate(367 ${800 + 340 * (big - 1)}) scale(${big}) ` +
    'translate(-367 -800)">' +
    (fall && `<g transform="${neck}" fill="none">${fall}</g>`) +
    `<g transform="translate(367 ${talks ? 802 : 800}) scale(${broad}) translate(-367 -800)">` +
    torso({
      cut,
      colour: clothColours[colour],
      skin: tone,
      wide: talks ? Math.min(shoulders[body], 272 / big) : shoulders[body], // a talk's frame is no broader
      seed: values.seed,
      garb: values.garb,
      isRoyal: ['crown', 'king', 'prince'].includes(who.hair),
      isWoman,
      id: tools.id,
      fine: talks,
    }) +
    '</g>' +
    `<g transform="${neck}">${head}</g></g></g>`
  );
}

// --- Moving figures ----------------------------------------------------------------------------------

const belt = (x, y, half) =>
  `<path d="M${x - half} ${y}H${x + half}" stroke="${ink}" stroke-width="5.8"/>` +
  `<path d="M${x - half} ${y}H${x + half}" stroke="#7a4d2b" stroke-width="3.6"/>` +
  `<rect x="${x - 6}" y="${y - 2.8}" width="6.4" height="5.6" rx="1" fill="#ffcf4d" stroke="${ink}" ` +
  'stroke-width="1.1"/>';
const fold = (d, cloth) =>
  `<path d="${d}" fill="none" stroke="${darker(cloth, 0.42)}" stroke-width="1.3" stroke-linecap="round"/>`;
// What a figure wears over its plain body, whose middle is x, down to its hem.
export const suits = {
  shirt: (x, hem, cloth, skin) =>
    `<path d="M${x - 9} 6L${x - 3} 19L${x + 5} 6" fill="${skin}" stroke="${ink}" stroke-width="1.3"/>` +
    `<path d="M${x - 10} 6L${x - 4} 20L${x - 9} 18ZM${x + 6} 6L${x - 2} 20L${x + 5} 17Z" ` +
    `fill="${lighter(cloth, 0.3)}" stroke="${ink}" stroke-width="1"/>` +
    fold(
      `M${x - 10} 38Q${x - 8} 32 ${x - 3} 30M${x + 8} 38Q${x + 8} 30 ${x + 3} 26` +
        `M${x - 6} 47V${hem}M${x + 5} 47V${hem}`,
      cloth,
    ) +
    belt(x, 43, 18),
  coat: (x, hem, cloth) =>
    `<path d="M${x - 10} 6L${x - 3} 22L${x + 5} 6Z" fill="#fff6e0" stroke="${ink}" stroke-width="1.1"/>` +
    `<path d="M${x - 11} 6L${x - 13} 17L${x - 8.6} 18L${x - 3} 27L${x - 3} 21Z` +
    `M${x + 6} 6L${x + 9} 17L${x + 4} 18L${x - 3} 27L${x - 3} 21Z" ` +
    `fill="${darker(cloth, 0.3)}" stroke="#ffcf4d" stroke-width="1.2" stroke-linejoin="round"/>` +
    `<path d="M${x - 3} 27L${x - 2} ${hem}" stroke="${ink}" stroke-width="1.3"/>` +
    `<path d="M${x - 4.6} 46L${x - 4} ${hem}" stroke="#ffcf4d" stroke-width="1.6"/>` +
    [25, 32]
      .map(
        (y) =>
          `<circle cx="${x - 9}" cy="${y}" r="1.6" fill="#ffcf4d"/>` +
          `<circle cx="${x + 3}" cy="${y}" r="1.6" fill="#ffcf4d"/>`,
      )
      .join('') +
    fold(`M${x + 9} 47L${x + 13} ${hem}M${x - 12} 47L${x - 15} ${hem}`, cloth) +
    belt(x, 41, 19),
  robe: (x, hem, cloth) =>
    `<path d="M${x - 9} 6L${x - 2} 18L${x + 6} 5" fill="#fff6e0" stroke="${ink}" stroke-width="1"/>` +
    `<path d="M${x + 7} 5L${x - 11} 37M${x - 10} 6L${x - 2} 19" stroke="${ink}" stroke-width="5"/>` +
    `<path d="M${x + 7} 5L${x - 11} 37M${x - 10} 6L${x - 2} 19" ` +
    `stroke="${lighter(cloth, 0.5)}" stroke-width="3"/>` +
    fold(`M${x - 6} 46L${x - 9} ${hem}M${x + 4} 46L${x + 7} ${hem}M${x + 11} 30L${x + 6} 35`, cloth) +
    `<path d="M${x - 20} ${hem - 3}Q${x} ${hem + 1} ${x + 20} ${hem - 3}" ` +
    `fill="none" stroke="${lighter(cloth, 0.4)}" stroke-width="1.6" stroke-dasharray="2.4 2.2"/>` +
    `<path d="M${x - 19} 40H${x + 19}" stroke="${ink}" stroke-width="8"/>` +
    `<path d="M${x - 19} 40H${x + 19}" stroke="${lighter(cloth, 0.55)}" stroke-width="5.6"/>` +
    `<path d="M${x - 19} 40H${x + 19}" stroke="${darker(cloth, 0.2)}" stroke-width="1.4"/>`,
  apron: (x, hem, cloth) =>
    `<path d="M${x - 8} 5L${x - 10} 17M${x + 4} 5L${x + 6} 17" stroke="${cloth}" stroke-width="3"/>` +
    `<path d="M${x - 12} 16H${x + 8}L${x + 13} ${hem}H${x - 17}Z" ` +
    `fill="${cloth}" stroke="${ink}" stroke-width="1.3" stroke-linejoin="round"/>` +
    `<path d="M${x - 16} 35H${x + 11}" stroke="${darker(cloth, 0.35)}" stroke-width="2.2"/>` +
    `<path d="M${x - 8} 38h11v8h-11Z" ` +
    `fill="${lighter(cloth, 0.12)}" stroke="${darker(cloth, 0.4)}" stroke-width="1.2"/>` +
    `<path d="M${x - 10} 18.6H${x + 6}" ` +
    `stroke="${lighter(cloth, 0.4)}" stroke-width="1.2" stroke-dasharray="2 1.6"/>`,
  fur: (x, hem, cloth) =>
    [-12, -4, 4, 12]
      .map((dx) => `<circle cx="${x + dx}" cy="10" r="6" fill="#f3ead8" stroke="${ink}" stroke-width="1.1"/>`)
      .join('') +
    `<path d="M${x - 12} 10H${x + 12}" stroke="#f3ead8" stroke-width="8" stroke-linecap="round"/>` +
    `<path d="M${x - 11} 9l1 4M${x - 5} 10l0 4M${x + 2} 10l0 4M${x + 8} 9l-1 4" ` +
    'stroke="#b7a688" stroke-width="1.2"/>' +
    `<path d="M${x - 2} 18V${hem}" stroke="${ink}" stroke-width="1.2"/>` +
    `<path d="M${x - 7} 24h9M${x - 7} 32h9" stroke="#e9d3a2" stroke-width="2.2" stroke-linecap="round"/>` +
    fold(`M${x + 9} 46L${x + 12} ${hem - 3}`, cloth) +
    belt(x, 41, 20) +
    [-17, -8, 1, 10, 18].map((dx) => `<circle cx="${x + dx}" cy="${hem}" r="4.6" fill="#f3ead8"/>`).join(''),
  mail: (x, hem, cloth) =>
    `<path d="M${x - 16} 12Q${x} 6 ${x + 14} 12L${x + 12} 32Q${x - 2} 40 ${x - 15} 32Z" ` +
    `fill="#c9d2d8" stroke="${ink}" stroke-width="1.4"/>` +
    `<path d="M${x - 2} 9V36M${x - 15} 26Q${x - 2} 33 ${x + 12} 26" ` +
    'stroke="#7f8a96" stroke-width="1.2" fill="none"/>' +
    `<path d="M${x - 11} 15Q${x - 12} 24 ${x - 9} 31" ` +
    'stroke="#fff" stroke-width="2.2" fill="none" stroke-linecap="round"/>' +
    fold(`M${x - 6} 46V${hem}M${x + 5} 46V${hem}`, cloth) +
    belt(x, 42, 18),
  rags: (x, hem, cloth) =>
    `<path d="M${x - 8} 6L${x - 5} 13L${x - 2} 10L${x} 15L${x + 5} 6Z" ` +
    `fill="#d9a672" stroke="${ink}" stroke-width="1"/>` +
    `<path d="M${x - 16} ${hem - 5}l5 8l5 -7l6 8l5 -8l6 7l4 -7" fill="none" stroke="${ink}" ` +
    'stroke-width="1.5"/>' +
    `<path d="M${x - 9} 24h9v9h-9Z" fill="${lighter(cloth, 0.35)}" stroke="${ink}" ` +
    'stroke-width="1.1" stroke-dasharray="2.4 1.8"/>' +
    `<path d="M${x - 18} 41H${x + 17}" stroke="${ink}" stroke-width="4.4"/>` +
    `<path d="M${x - 18} 41H${x + 17}" stroke="#d9c08a" stroke-width="2.6" stroke-dasharray="3.4 0.8"/>`,
  scale: (x, hem, cloth) =>
    Array.from({ length: 16 }, (_, i) => {
      const row = Math.floor(i / 4);
      return (
        `<path d="M${x - 14.6 + (i % 4) * 7 + (row % 2) * 1.6} ${13 + row * 8}q3.5 6 7 0" ` +
        `fill="none" stroke="${i % 3 ? lighter(cloth, 0.4) : darker(cloth, 0.25)}" stroke-width="1.7"/>`
      );
    }).join(''),
};

// Colours of sleeves, legs and boots by the cut of the clothes. Who has scales has a skin to match.
function wardrobe(cut, colour, fail) {
  const cloth =
    clothColours[colour] ??
    fail(`a colour is one of ${Object.keys(clothColours).join(', ')}; not "${colour}"`);
  const skin = cut === 'scale' ? lighter(hairColours[colour], 0.3) : flesh;
  const legs = {
    robe: cloth,
    fur: '#7a5a3f',
    mail: '#8c8f96',
    scale: darker(cloth, 0.15),
    rags: '#8a7358',
    apron: '#5d5348',
    coat: '#f3e8d2',
    shirt: '#5a4a5e',
  };
  return {
    cloth,
    skin,
    sleeve: { mail: '#c9d2d8', apron: '#fbf3e0' }[cut] ?? cloth,
    legs: legs[cut] ?? '#4a4152',
    boot: { rags: '#b9a27c', scale: skin, robe: '#5a4030' }[cut] ?? '#4a2f1b',
  };
}

const onNeck = (w, head) => {
  const s = w / 800;
  return `<g transform="translate(${f(w / 2 - 367 * s)} ${f(w * 0.075)}) scale(${+s.toFixed(4)})">${head}</g>`;
};
// Only a crown shows the hair's own colour.
const hairUnder = (hair, colour) =>
  gear[hair] && gear[hair] !== gear.crown ? underHat : hairColours[colour];
// A piece of a leg. One that is joined has no line at its upper end, so that the knee looks whole.
const limb = ({ w, h }, fill, top, low, joined = false) => {
  const x = w / 2;
  const [a, b] = [top + 0.7, low + 0.7];
  const side = `L${f(x + b)} ${h - 4}Q${f(x)} ${h - 1} ${f(x - b)} ${h - 4}L${f(x - a)}`;
  const d = joined
    ? `M${f(x + a)} 3.4${side} 3.4`
    : `M${f(x - a)} 5.4Q${f(x - a)} 1.6 ${f(x)} 1.6Q${f(x + a)} 1.6 ${f(x + a)} 5.4${side} 5.4Z`;
  return (
    `<path d="${d}" ` +
    `fill="${fill}" stroke="${ink}" stroke-width="1.9" stroke-linejoin="round" stroke-linecap="round"/>` +
    `<path d="M${f(x + 1.6)} 4H${f(x + a - 1.2)}L${f(x + b - 1.2)} ${h - 4.4}H${f(x + 1.2)}Z" ` +
    'fill="#2a1030" opacity=".2"/>' +
    `<path d="M${f(x - a + 2.4)} 6L${f(x - b + 2.4)} ${h - 7}" ` +
    'stroke="#fff3cf" stroke-width="1.4" opacity=".4" stroke-linecap="round"/>'
  );
};

// A piece of an arm, soft as cloth: it is round above, and its line has its own colour, as it lies on the body. One that
// is joined has no line at the elbow, which is bent a little.
const sleeve = ({ w, h }, fill, top, low, joined = false) => {
  const x = w / 2;
  const bent = joined ? 1 : 0;
  const [left, right] = [x - top + bent, x + top + bent];
  const [from, to] = joined
    ? [`${right - 2} 2.4Q${right} 4 ${right} 9`, `Q${left} 4 ${left + 2} 2.4`]
    : [`${right} 9`, `C${left} 1.4 ${right} 1.4 ${right} 9`];
  return (
    `<path d="M${from}L${x + low} ${h - 4}Q${x} ${h - 1} ${x - low} ${h - 4}L${left} 9${to}" ` +
    `fill="${fill}" stroke="${darker(fill, 0.84)}" stroke-width="1.7" ` +
    'stroke-linejoin="round" stroke-linecap="round"/>' +
    `<path d="M${right - 3} 9H${right - 0.8}L${x + low - 0.8} ${h - 4.4}H${x + low - 3.4}Z" ` +
    'fill="#2a1030" opacity=".16"/>'
  );
};

// How broad a body is, and how far the belly stands out.
const builds = {
  plain: [1, 0],
  lean: [0.86, 0],
  broad: [1.15, -1],
  paunch: [1.04, 6],
  slim: [0.9, -3],
  stout: [1.08, 8],
};
const usualBuilds = {
  soldier: ['plain', 'lean', 'broad', 'paunch', 'plain', 'lean'],
  girl: ['slim', 'slim', 'plain'],
  short: ['plain'],
  fat: ['stout'],
};
// The parts of a moving figure. It looks to the left, as all figures do at first; docs/art.md says where
// each part hangs. Whoever has no portrait wears the same skin, so that every head fits every body. A head's cut
// is its hair.
const parts = {
  head({ cut, colour, cloth, w, face, id, own }) {
    if (own) return onNeck(w, own);
    const hair = hairUnder(cut, colour);
    const random = chance(`${cut}-${colour}`);
    const [eyes, brows, mouth] = random.of(figureFaces);
    const skin = cut === 'fish' ? lighter(hairColours[colour], 0.45) : flesh;
    const bare = face({
      seed: 'figure',
      hair: [figureHair[cut]],
      hairColor: [hair.slice(1)],
      skinColor: [skin.slice(1)],
      earringsProbability: 0,
      featuresProbability: 0,
    });
    return onNeck(
      w,
      onHead(bare, {
        skull: random.of(['round', 'egg', 'square', 'pear']),
        nose: cut === 'fish' ? 'none' : random.of(['button', 'snub', 'straight', 'broad']),
        skin,
        hair,
        id,
        drawn: expression({ eyes, brows, mouth }, traits({ seed: `${cut}-${colour}`, skin, hair }), {
          skin,
          id,
        }),
        behind: cut === 'hood' ? hoodBehind(cloth) : '',
        beard: isBearded(cut) ? beards.beard(hair) : '',
        moustache: isBearded(cut) ? moustaches.mustache(hair) : '',
        hat: gear[cut]?.(cut === 'fish' ? hairColours[colour] : cloth) ?? '',
      }).svg,
    );
  },
  // Of a head: hair, what is worn on it, and ears.
  back({ cut, colour, cloth, skin, locks, skull, w }) {
    const hair = { bald: skin, hood: cloth }[cut] ?? locks ?? hairUnder(cut, colour);
    const low = {
      long: [{ d: 'M140 330Q130 640 250 660H490Q610 640 596 330Z', fill: hair }],
      curl: [{ d: 'M120 330Q90 560 250 590H490Q650 560 616 330Z', fill: hair }],
      tail: [{ d: 'M330 330Q250 520 360 690Q480 540 410 330Z', fill: lighter(hair, 0.08) }],
      bun: [{ d: disc(368, 130, 96), fill: lighter(hair, 0.06) }],
    };
    const shapes = [
      { d: disc(152, 400, 40, 52), fill: skin },
      { d: disc(584, 400, 40, 52), fill: skin },
      { d: disc(368, 370, 226, 244), fill: hair },
      ...(low[cut] ?? []),
    ];
    return onNeck(
      w,
      inShape(
        inked(cut === 'hood' ? [{ d: cowl, fill: hair }] : shapes, 9) +
          '<path d="M230 300Q250 470 300 540M368 270V550M500 300Q490 470 440 540" fill="none" ' +
          `stroke="${darker(hair, 0.18)}" stroke-width="12" stroke-linecap="round" opacity=".6"/>` +
          (cut === 'hood' ? '' : (gear[cut]?.(cloth) ?? '')),
        skull,
      ),
    );
  },
  // Shut eyes, laid over the open ones: a piece of 46 x 22 of the head's 96 x 100.
  lids: ({ skin, skull }) =>
    '<g transform="translate(-20 -46)">' +
    onNeck(
      96,
      onEyes(
        `<path d="${disc(226, 416, 60, 48)}${disc(402, 403, 74, 52)}" fill="${darker(skin, 0.05)}"/>` +
          `<path d="M178 428Q226 458 272 426M338 422Q400 456 460 412" fill="none" stroke="${ink}" ` +
          'stroke-width="11" stroke-linecap="round"/>',
        skull,
      ),
    ) +
    '</g>',
  body({ cut, cloth, skin, build, w, h }) {
    const isLong = ['robe', 'coat', 'fur'].includes(cut);
    const x = w / 2;
    const hem = h - (isLong ? 3 : 12);
    const wide = isLong ? 24 : 18;
    const [broad, belly] = builds[build];
    const fill = cut === 'apron' ? '#fbf3e0' : cloth;
    const front = `Q${x - (15 + wide) / 2 - belly * 1.6} ${hem * 0.62} ${x - 15} 9`;
    const d = `M${x - 15} 9Q${x} 2 ${x + 15} 9L${x + wide} ${hem}Q${x} ${hem + 5} ${x - wide} ${hem}${front}Z`;
    return (
      `<g transform="translate(${f(x * (1 - broad))} 0) scale(${broad} 1)">` +
      inked([{ d, fill }], 1.1) +
      `<path d="M${x + 7} 8L${x + 15} 10L${x + (isLong ? 23 : 17.4)} ${hem}` +
      `L${x + 10} ${hem + 1.6}Q${x + 12} 30 ${x + 7} 8Z" fill="#2a1030" opacity=".24"/>` +
      `<path d="M${x - 13} 14` +
      `Q${x - (15 + wide) / 2 - belly * 0.7 + 3} ${hem * 0.62} ${x - wide + 3.4} ${hem - 4}" ` +
      'fill="none" stroke="#fff3cf" stroke-width="2.2" stroke-linecap="round" opacity=".4"/>' +
      (suits[cut] ?? suits.shirt)(x, hem, cloth, skin) +
      // of the head
      `<path d="M${x - 14} 8.4Q${x} 2 ${x + 14} 8.4L${x + 13} 12Q${x} 18 ${x - 13} 12Z" ` +
      'fill="#3a1420" opacity=".26"/></g>'
    );
  },
  arm(e) {
    const shoulder = { coat: '#ffcf4d', fur: '#f3ead8' }[e.cut];
    return (
      sleeve(e, e.sleeve, 6, 6) +
      (shoulder ? `<circle cx="${e.w / 2}" cy="7.5" r="5" fill="${shoulder}"/>` : '')
    );
  },
  small_arms(e) {
    const { cut, skin, sleeve: cloth, w, h } = e;
    if (cut === 'robe') return sleeve(e, cloth, 6, 7.6, true);
    const cuff = `<path d="M${w / 2 - 4} ${h - 6.4}h8" stroke="#fff6e0" stroke-width="4"/>`;
    const bare = ['rags', 'shirt'].includes(cut);
    return sleeve(e, bare ? skin : cloth, bare ? 4.6 : 5.6, 4.6, true) + (cut === 'coat' ? cuff : '');
  },
  hand: ({ skin, w, h }) =>
    inked([{ d: disc(w / 2, h / 2, Math.min(w, h) / 2 - 2.6), fill: skin }], 1.1) +
    `<path d="M${w / 2 - 3.4} ${h / 2 + 0.6}q1.6 2.6 4 2.4" ` +
    `fill="none" stroke="${darker(skin, 0.4)}" stroke-width="1.1" stroke-linecap="round"/>`,
  thigh: (e) => limb(e, e.legs, 6.8, 6),
  shank: (e) =>
    limb(e, { coat: e.boot, mail: e.boot }[e.cut] ?? e.legs, 5.8, 5, !['coat', 'mail'].includes(e.cut)),
  leg: ({ boot, w, h }) =>
    inked(
      [{ d: `M${w - 6} 4Q${w - 4} ${h - 3} ${w - 6} ${h - 3}H5Q2 ${h - 10} 12 ${h - 11}L13 4Z`, fill: boot }],
      1.1,
    ) +
    `<path d="M6 ${h - 3.6}H${w - 6}" stroke="#1d1208" stroke-width="1.6" opacity=".6"/>` +
    `<path d="M7.4 ${h - 7.4}q2 -2 5 -2" ` +
    'fill="none" stroke="#fff3cf" stroke-width="1.4" stroke-linecap="round" opacity=".5"/>',
};

function part({ place, cut, colour }, w, h, { fail, face, id }) {
  const key = keyOf(place);
  if (!parts[key]) fail(`a part is one of ${Object.keys(parts).join(', ')}; not "${place}"`);
  if (['head', 'back'].includes(key) && !hairs[cut]) {
    fail(`the cut of a head is one of ${Object.keys(hairs).join(', ')}; not "${cut}"`);
  }
  return parts[key]({
    cut,
    colour,
    ...wardrobe(cut, colour, fail),
    w,
    h,
    face,
    id,
    skull: 'round',
    build: 'plain',
  });
}
// The same of somebody who has a portrait; in rooms they stand near, and are drawn twice as `large/`.
const ownMeasure = (place) => {
  const { size, pivot } = measures[path.basename(place)] ?? fail(`a figure has no part "${place}"`);
  return { size: place.startsWith('large/') ? size.map((n) => n * 2) : size, pivot };
};
function partOf(who, place, w) {
  const name = path.basename(place);
  const [cut, colour] = ['head', 'back'].includes(name) ? [who.hair, who.hairColour] : [who.cut, who.colour];
  const { tone: skin, locks, skull, build, head: own } = who;
  const [pw, ph] = measures[name].size;
  const drawn = { ...wardrobe(cut, colour, fail), skin, locks, skull, build, own, w: pw, h: ph };
  return `<g transform="scale(${w / pw})">${parts[name]({ cut, colour, ...drawn })}</g>`;
}
// Size in pixels, and the joint as pivot.
const measures = {
  head: { size: [96, 100], pivot: [0.5, 0.21] },
  back: { size: [96, 100], pivot: [0.5, 0.21] },
  lids: { size: [46, 22], pivot: [0.609, -0.5] },
  body: { size: [60, 60], pivot: [0.5, 0.14] },
  arm: { size: [20, 26], pivot: [0.5, 0.78] },
  small_arms: { size: [20, 24], pivot: [0.5, 0.82] },
  hand: { size: [16, 16], pivot: [0.5, 0.6] },
  thigh: { size: [20, 26], pivot: [0.5, 0.82] },
  shank: { size: [18, 24], pivot: [0.5, 0.82] },
  leg: { size: [24, 18], pivot: [0.72, 0.72] },
};
const keyOf = (place) => place.toLowerCase().replace(/_[lr]$/, '');
// Where the parts hang: joint in pixels from the point between the feet, y up; drawn in this order.
export const skeleton = {
  arm_r: [13, 83, 0],
  Small_arms_r: [15, 66],
  hand_r: [16, 51],
  thigh_r: [8, 47],
  shank_r: [8, 29],
  leg_r: [8, 13],
  thigh_l: [-8, 47],
  shank_l: [-8, 29],
  leg_l: [-8, 13],
  body: [0, 43],
  head: [-1, 88],
  arm_l: [-13, 83],
  Small_arms_l: [-15, 66],
  hand_l: [-16, 51],
};

// What a hand can hold: upright on 60 x 120, the grip at 30, 94.
const steel = '#dfe6ea';
const haft = '#a9713f';
const gold = '#ffcf4d';
const pole = (top, low = 116) => ({ d: `M27.6 ${top}h4.8V${low}h-4.8Z`, fill: haft });
const weapons = {
  sword: () =>
    inked(
      [
        { d: 'M26 84V30L30 16L34 30V84Z', fill: steel },
        { d: 'M18 82H42V88H18Z', fill: gold },
        { d: 'M27.4 88h5.2v13h-5.2Z', fill: haft },
        { d: disc(30, 104, 3.6), fill: gold },
      ],
      2,
    ) + '<path d="M30 22V80" stroke="#9fb0ba" stroke-width="1.6"/>',
  sabre: () =>
    inked(
      [
        { d: 'M27 86Q22 50 42 18Q44 52 34 86Z', fill: steel },
        { d: 'M20 84H40V89H20Z', fill: gold },
        { d: 'M27.4 88h5.2v13h-5.2Z', fill: haft },
        { d: 'M40 87Q46 100 32 104L32 100Q40 98 36 87Z', fill: gold },
      ],
      2,
    ),
  spear: () => inked([pole(26), { d: 'M30 4L38 22L30 34L22 22Z', fill: steel }], 2),
  pike: () =>
    inked([pole(30), { d: 'M30 2L35 30H25Z', fill: steel }, { d: 'M18 30H42V35H18Z', fill: '#c43b2f' }], 2),
  trident: () =>
    inked(
      [
        pole(34),
        {
          d: 'M28 34V6L30 2L32 6V26H40V12L43 7L45 12V32Q38 38 30 38Q22 38 15 32V12L17 7L20 12V26H28Z',
          fill: steel,
        },
      ],
      2,
    ),
  hook: () => inked([pole(34), { d: 'M27 36V14L30 8L33 14V22Q44 22 44 10Q50 28 33 32V36Z', fill: steel }], 2),
  stick: () => inked([pole(14)], 2.2),
  staff: () =>
    inked(
      [pole(30), { d: disc(30, 20, 10), fill: '#7fd0ff' }, { d: 'M20 28Q30 40 40 28L38 36H22Z', fill: gold }],
      2,
    ) + '<circle cx="27" cy="17" r="3" fill="#fff"/>',
  fan: () =>
    inked([{ d: 'M30 98L4 52Q30 30 56 52Z', fill: '#f2a0b4' }], 2) +
    `<path d="M30 98L12 48M30 98L22 42M30 98V40M30 98L38 42M30 98L48 48" stroke="${ink}" ` +
    'stroke-width="1.6" stroke-opacity=".6"/>',
  flag: () => inked([pole(6), { d: 'M32 8Q44 4 58 11L54 22L58 32Q44 28 32 34Z', fill: '#c43b2f' }], 2),
  axe: () =>
    inked(
      [
        pole(26, 110),
        { d: 'M27 28Q10 22 6 40Q12 54 27 48Z', fill: steel },
        { d: 'M33 30h6v16h-6Z', fill: '#aab6be' },
      ],
      2,
    ),
  hammer: () =>
    inked([pole(38, 112), { d: 'M8 18H52V42H8Z', fill: '#9aa4ac' }], 2.2) +
    '<path d="M12 23H48" stroke="#dfe6ea" stroke-width="3"/>',
  club: () =>
    inked([{ d: 'M26 104L20 40Q20 14 30 14Q40 14 40 40L34 104Z', fill: haft }], 2) +
    '<path d="M25 36l4 4M34 30l-4 4M27 54l5 3" stroke="#6a3f28" stroke-width="2.4"/>',
  crossbow: () =>
    inked(
      [
        { d: 'M27 50h6v60h-6Z', fill: haft },
        { d: 'M4 58Q30 34 56 58L53 61Q30 44 7 61Z', fill: '#8a5a33' },
      ],
      1.8,
    ) +
    '<path d="M6 60L30 78L54 60" stroke="#fff6e0" stroke-width="1.6" fill="none"/>' +
    `<path d="M30 78V40" stroke="${steel}" stroke-width="2.6"/>`,
  musket: () =>
    inked(
      [
        { d: 'M27.6 6h4.8v66h-4.8Z', fill: '#7f8a96' },
        { d: 'M25.6 40h8.8v44l6 26h-10l-6 -26Z', fill: haft },
      ],
      2,
    ) + `<path d="M24 52H36M24 66H36" stroke="${gold}" stroke-width="2.6"/>`,
  lid: () =>
    inked(
      [
        { d: disc(30, 88, 26), fill: '#aab6be' },
        { d: disc(30, 88, 5), fill: '#3b2413' },
      ],
      2.4,
    ) + '<path d="M12 80Q16 68 28 66" stroke="#fff" stroke-width="4" fill="none" stroke-linecap="round"/>',
  shell: () =>
    inked([{ d: 'M30 60Q60 70 54 100L30 112L6 100Q0 70 30 60Z', fill: '#5f9f8a' }], 2.4) +
    `<path d="M30 62V110M16 68L18 106M44 68L42 106" stroke="${ink}" stroke-width="1.8" stroke-opacity=".5"/>`,
  anchor: () =>
    '<g fill="none" stroke-linecap="round">' +
    [[ink, 12], ['#9fabb5', 7]]
      .map(
        ([c, n]) =>
          `<path d="M30 100V26M14 36H46M4 82Q10 108 30 108Q50 108 56 82" stroke="${c}" ` +
          `stroke-width="${n}"/>` +
          `<circle cx="30" cy="17" r="8" stroke="${c}" stroke-width="${n * 0.7}"/>`,
      )
      .join('') +
    '</g>',
  torch: () =>
    inked(
      [
        { d: 'M26 50h8l-2 56h-4Z', fill: haft },
        {
          d: 'M30 8Q44 30 41 42Q38 54 30 54Q22 54 19 42Q17 34 24 26Q26 32 28 32Q32 22 30 8Z',
          fill: '#f0742a',
        },
      ],
      2,
    ) + '<path d="M30 30Q37 40 34 46Q30 52 26 46Q25 40 30 30Z" fill="#ffe27a"/>',
  pot: () =>
    inked(
      [
        { d: 'M8 74H52L46 104H14Z', fill: '#5f6670' },
        { d: 'M4 70H56V78H4Z', fill: '#7f8a96' },
      ],
      2.2,
    ) +
    '<path d="M20 66q-4 -10 2 -16M32 66q-4 -10 2 -18M42 66q-4 -10 2 -14" stroke="#ff9a2e" ' +
    'stroke-width="5" fill="none" stroke-linecap="round"/>',
};
export const weapon = (kind, fail) =>
  (weapons[kind] ?? fail(`what a hand holds is one of ${Object.keys(weapons).join(', ')}; not "${kind}"`))();

// A whole figure standing still, for lists and pictures. It takes all the words of a portrait.
const man = ({ big, shadow, ...values }, w, h, tools) => {
  const who = person({ ...values, seed: values.seed || values.look }, tools);
  const k = Math.min(w / 120, h / 168) * ({ short: 0.84 }[who.body] ?? 1) * big;
  const fat = { fat: 1.24, girl: 0.92 }[who.body] ?? 1;
  return (
    `<g transform="translate(${f(w / 2)} ${f(h - 5)}) scale(${f(k * 100) / 100})">` +
    (shadow ? '<ellipse cx="0" cy="0" rx="26" ry="6" fill="#1d1208" opacity=".25"/>' : '') +
    Object.entries(skeleton)
      .map(([place, [x, y]]) => {
        const key = keyOf(place);
        const { size, pivot } = measures[key];
        const wide = key === 'head' ? 1 : fat;
        return (
          `<g transform="translate(${f(x * fat - size[0] * pivot[0] * wide)} ` +
          `${f(-y - size[1] * (1 - pivot[1]))}) scale(${wide} 1)">${partOf(who, key, size[0])}</g>`
        );
      })
      .join('') +
    '</g>'
  );
};

const somebody = {
  look: '',
  avatar: '',
  seed: '',
  skin: '',
  mood: '',
  extra: '',
  wear: '',
  hair: '',
  tint: '',
  woman: false,
  locks: '',
  eyes: 0,
  brows: 0,
  mouth: 0,
  teeth: '',
  skull: '',
  nose: '',
  ears: 0,
  garb: '',
};
export const drawings = {
  part: {
    defaults: { place: 'body', cut: 'shirt', colour: 'red' },
    make: part,
    measure: ({ place }) => measures[keyOf(place)] ?? {},
  },
  weapon: {
    defaults: { kind: 'sword' },
    make: ({ kind }, w, h, { fail }) => {
      const s = Math.min(w / 60, h / 120);
      return (
        `<g transform="translate(${f((w - 60 * s) / 2)} ${f((h - 120 * s) / 2)}) scale(${s})">` +
        `${weapon(kind, fail)}</g>`
      );
    },
  },
  figure: {
    defaults: { ...somebody, look: 'soldier_cap-blue_shirt-white', big: 1, shadow: true },
    make: man,
  },
  portrait: {
    defaults: {
      ...somebody,
      seed: 1,
      big: 1, // 1.15: a giant, who hardly fits in
      talks: false, // a bust for a talk: with air for hats, and clothes that may be mirrored
      part: '', // of his figure, in place of the portrait
    },
    make: portrait,
    measure: ({ part: place }) => (place ? ownMeasure(place) : {}),
  },
};
