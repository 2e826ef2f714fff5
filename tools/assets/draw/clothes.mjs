// What portraits wear: neck, shoulders and clothes, in the units of heads.mjs, 800 high. Each cut has a few manners;
// who was born with which follows from his seed. They close in the middle, as a talk may show them mirrored.
import { chance, darker, disc, f, ink, lighter, mix } from './kit.mjs';

const gold = '#f2bd45';
const brass = '#c98a2c';
const linen = '#fbf1dc';
const line = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round"${more}/>`;
const shape = (d, fill, width = 7) =>
  `<path d="${d}" fill="${fill}" stroke="${ink}" stroke-width="${width}" stroke-linejoin="round"/>`;
const fill = (d, colour, more = '') => `<path d="${d}" fill="${colour}"${more}/>`;
const button = (x, y, r = 10, colour = gold) =>
  `<circle cx="${f(x)}" cy="${f(y)}" r="${r}" fill="${colour}" stroke="${ink}" stroke-width="4.5"/>` +
  `<circle cx="${f(x - r * 0.3)}" cy="${f(y - r * 0.34)}" r="${f(r * 0.3)}" fill="#fff6d8"/>`;
// The same on both sides of the middle.
const Middle = 362;
const both = (draw) => draw + `<g transform="translate(${2 * Middle} 0) scale(-1 1)">${draw}</g>`;
const folds = (list, colour) => line(list, colour, 7, ' opacity=".42"');

const scarf = (colour) =>
  shape('M282 622Q362 690 446 620L462 664Q364 742 266 662Z', colour) +
  line('M290 650Q362 708 440 646', darker(colour, 0.3), 6, ' opacity=".7"') +
  shape('M340 690Q320 748 284 780L330 800L364 716L392 800L440 776Q402 742 386 690Z', colour) +
  shape('M340 680Q364 668 390 680Q396 706 364 716Q334 706 340 680Z', lighter(colour, 0.16)) +
  [[304, 770], [322, 742], [410, 744], [420, 774], [306, 654], [350, 684], [418, 654]]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="6" fill="${lighter(colour, 0.72)}"/>`)
    .join('');
const cravat = () =>
  shape('M300 612Q364 664 430 610L444 656Q366 704 286 658Z', linen) +
  shape('M330 672Q318 740 336 800H398Q410 736 396 670Q362 694 330 672Z', linen) +
  line('M346 700Q338 750 350 796M372 704Q376 750 368 796M312 644Q362 678 420 640', '#c9b08a', 5);

const epaulette = (left, colour = gold) =>
  [0, 1, 2, 3, 4, 5, 6]
    .map(
      (i) =>
        line(`M${left + 12 + i * 16} ${706 - i * 7}l${-6 + i} 44`, ink, 15) +
        line(`M${left + 12 + i * 16} ${706 - i * 7}l${-6 + i} 43`, i % 2 ? colour : brass, 8.5),
    )
    .join('') +
  shape(
    `M${left + 2} 704Q${left + 18} 652 ${left + 96} 640Q${left + 128} 642 ${left + 120} 664` +
      `Q${left + 66} 678 ${left + 16} 722Q${left - 4} 722 ${left + 2} 704Z`,
    colour,
  ) +
  line(`M${left + 22} 692Q${left + 50} 664 ${left + 100} 654`, '#fff0b8', 7);

// What is woven into cloth, over the whole width.
const grid = (dx, dy, draw) => {
  let d = '';
  for (let y = 648, row = 0; y < 820; y += dy, row++) {
    for (let x = 20 + (row % 2) * (dx / 2); x < 710; x += dx) d += draw(f(x), y, row);
  }
  return d;
};
const weaves = {
  waves: [grid(56, 19, (x, y) => `M${x - 26} ${y}a26 26 0 0 1 52 0M${x - 15} ${y}a15 15 0 0 1 30 0`), 4],
  lattice: [grid(46, 23, (x, y) => `M${x} ${y - 14}l15 14l-15 14l-15 -14Z`), 4],
  clouds: [grid(92, 34, (x, y) => `M${x - 28} ${y}h40a11 11 0 1 0 -11 -13a13 13 0 0 0 -25 4`), 5],
  leaves: [
    grid(
      62,
      34,
      (x, y, row) =>
        `M${x} ${y}q${row % 2 ? 16 : -16} -10 ${row % 2 ? 20 : -20} -26` +
        `M${x} ${y}q4 -16 -2 -30M${x} ${y}q14 -4 24 -16`,
    ),
    6,
  ],
  plaid: [
    [40, 90, 140, 190, 240, 290, 340, 390, 440, 490, 540, 590, 640, 690]
      .map((x) => `M${x} 640V810`)
      .join('') + [690, 740, 790].map((y) => `M0 ${y}H720`).join(''),
    9,
  ],
  stitches: [grid(40, 26, (x, y) => `M${x - 6} ${y}h12M${x} ${y - 6}v12`), 4.5],
};
const woven = (kind, colour, strength = 0.34) =>
  line(weaves[kind][0], colour, weaves[kind][1], ` opacity="${strength}"`);

// What rulers wear over everything: white fur with black tails, and a chain.
const ermine = (left, right, cloth) => {
  const tails = [
    [250, 676], [300, 704], [428, 704], [478, 676], [206, 712], [522, 712], [262, 738], [466, 738],
  ];
  return (
    cloth +
    shape('M300 602L362 700L424 600Z', linen, 6) +
    shape(
      `M304 592Q250 616 ${left + 60} 672Q${left + 40} 704 ${left + 66} 730` +
        `Q${left + 120} 740 ${left + 140} 762Q250 776 300 786Q336 770 362 786` +
        `Q392 770 426 786Q480 776 ${right - 140} 762Q${right - 120} 740 ${right - 66} 730` +
        `Q${right - 40} 704 ${right - 60} 672Q478 616 420 592Q400 660 362 694Q322 660 304 592Z`,
      '#fbf5e8',
    ) +
    tails
      .map(([x, y]) => fill(`M${x - 5} ${y}Q${x} ${y - 10} ${x + 5} ${y}L${x} ${y + 24}Z`, '#2b2420'))
      .join('') +
    line('M262 640Q300 744 362 748Q426 744 462 640', ink, 15) +
    line('M262 640Q300 744 362 748Q426 744 462 640', gold, 9, ' stroke-dasharray="2 12"') +
    shape(disc(362, 758, 21), gold, 5) +
    `<circle cx="362" cy="758" r="10" fill="#b8402f" stroke="${ink}" stroke-width="4"/>` +
    '<circle cx="358" cy="754" r="3.4" fill="#fff"/>'
  );
};

const cuts = {
  shirt({ colour, light, dark, skin, manner, fine }) {
    const neck = shape('M300 606Q364 664 430 604L446 640L366 776L282 642Z', skin, 6) + collarbones(skin, 0.8);
    const wings = both(shape('M300 600L266 634L300 704L362 668Q312 648 300 600Z', light));
    if (manner === 0) {
      return (
        neck +
        shape('M286 640L362 780L444 640L460 660L372 800H350L268 660Z', light, 6) +
        line('M330 706L392 738M340 740L398 706', linen, 6) +
        wings
      );
    }
    if (manner === 1) {
      const stripes = [676, 716, 756, 796]
        .map((y) => line(`M60 ${y + 34}Q362 ${y - 36} 664 ${y + 34}`, lighter(colour, 0.66), 15))
        .join('');
      return stripes + scarf(colour === '#b8402f' ? '#3f7fb0' : '#b8402f');
    }
    const leather = mix(dark, '#5a3a22', 0.7);
    return (
      (fine ? woven('plaid', light, 0.4) : '') +
      neck +
      both(
        shape('M246 640Q296 680 350 800H196Q214 700 246 640Z', leather) +
          line('M262 664Q304 710 334 800', lighter(leather, 0.3), 5, ' stroke-dasharray="12 9"'),
      ) +
      wings +
      button(318, 762, 9, brass)
    );
  },
  coat({ colour, light, dark, left, right, drop, manner, isWoman }) {
    const lapel = mix(dark, '#1d1a2c', 0.3);
    const lapels = both(
      shape('M296 606L232 640L206 706L250 716L238 744L346 800H362V742Q308 690 296 606Z', lapel) +
        line('M242 650L222 698L264 706L254 738L340 784', gold, 7),
    );
    const collar = both(
      shape('M304 590L262 626L292 690Q318 700 330 676Q304 640 304 590Z', dark) +
        line('M276 630L298 676', gold, 6),
    );
    if (manner === 2) {
      return (
        shape('M296 610L362 790L432 608Z', linen, 6) +
        both(shape('M290 610L226 648L240 724L330 800H362Q300 720 290 610Z', light)) +
        scarf(mix(colour, '#f2bd45', 0.8)) +
        both(line(`M${left + 66} 800Q${left + 60} 742 ${left + 92} 700`, dark, 6))
      );
    }
    if (manner === 3) {
      // a cape with a chain over it
      const lining = mix(lighter(colour, 0.1), '#b8402f', 0.6);
      return (
        shape('M296 610L362 800L432 608Z', linen, 6) +
        cravat() +
        both(
          shape(`M300 602Q236 624 ${left + 40} 690L${left - 20} 810H268Q246 720 316 664Z`, light) +
            shape('M304 586L250 610Q220 660 246 712Q290 700 322 660Q302 630 304 586Z', lining) +
            line('M262 622Q240 660 254 694', lighter(lining, 0.35), 6) +
            line(
              `M${left + 60} 806Q${left + 70} 740 ${left + 112} 700M236 806Q222 764 232 730`,
              dark,
              6,
              ' opacity=".6"',
            ),
        ) +
        line('M262 706Q362 768 462 706', ink, 13) +
        line('M262 706Q362 768 462 706', gold, 7, ' stroke-dasharray="1 11"') +
        both(button(260, 704, 15))
      );
    }
    return (
      shape('M296 610L362 790L432 608Z', linen, 6) +
      (isWoman || manner ? cravat() : line('M362 680V790', '#c9b08a', 5) + button(362, 742, 7, linen)) +
      (manner
        ? both(
            shape(
              'M296 606L226 648Q212 700 244 760L300 800H362V752Q306 690 296 606Z',
              mix(dark, '#5a3a22', 0.4),
            ) +
              line('M242 660Q232 706 258 752L300 786', light, 5, ' stroke-dasharray="10 8"') +
              line(
                `M${left + 40} ${704 + drop}Q${left + 74} ${672 + drop} ${left + 116} ${660 + drop}`,
                dark,
                22,
              ) +
              button(left + 108, 668 + drop, 8, brass),
          )
        : lapels) +
      collar +
      (manner ? '' : `<g transform="translate(0 ${drop})">${both(epaulette(left + 22))}</g>`) +
      both(button(214, 760, 10) + button(268, 788, 9))
    );
  },
  robe({ colour, light, dark, manner, isRoyal, left, right, random, fine }) {
    const trim = mix(light, gold, 0.35);
    const pale = lighter(colour, 0.7);
    if (isRoyal) return ermine(left, right, woven('lattice', gold, 0.45));
    const crests = [[left + 92, 752], [right - 92, 752]]
      .map(([x, y]) =>
        manner === 1
          ? [26, 17, 8]
              .map((r) => line(`M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}`, pale, 5, ' opacity=".75"'))
              .join('')
          : [0, 60, 120, 180, 240, 300]
              .map(
                (a) =>
                  `<ellipse cx="0" cy="-13" rx="6.5" ry="11" transform="translate(${x} ${y}) rotate(${a})" ` +
                  `fill="${pale}" opacity=".75"/>`,
              )
              .join('') + `<circle cx="${x}" cy="${y}" r="5" fill="${gold}"/>`,
      )
      .join('');
    const inner = both(shape('M302 598Q300 660 362 744V712Q326 664 322 604Z', linen, 6));
    const edge = both(
      shape('M300 596Q262 616 252 634Q282 726 340 800H362V744Q306 676 300 596Z', trim) +
        line('M278 634Q300 718 352 776', darker(trim, 0.4), 5, ' stroke-dasharray="3 15"') +
        line('M268 640Q292 726 344 790', darker(trim, 0.3), 4),
    );
    const knot =
      manner === 2
        ? line('M362 752V800', ink, 16) +
          line('M362 752V800', '#b8402f', 8) +
          shape(disc(362, 752, 15), '#6fae8f', 5) +
          '<circle cx="358" cy="748" r="4" fill="#fff"/>'
        : line('M338 776H388', ink, 26) + line('M338 776H388', dark, 14) + line('M340 772H384', light, 4);
    return (
      (fine ? woven(random.of(['waves', 'lattice', 'clouds', 'leaves']), pale, 0.3) : crests) +
      shape('M302 600L362 740L424 600Z', darker(linen, 0.06), 5) +
      inner +
      edge +
      knot
    );
  },
  apron({ colour, light, dark, manner, isWoman, fine }) {
    const bib = '#f4e7cb';
    return (
      (fine && manner ? woven(manner === 1 ? 'plaid' : 'stitches', manner === 1 ? dark : light, 0.4) : '') +
      shape('M300 606Q364 660 430 604L440 640L364 716L288 642Z', 'skin', 6) +
      both(
        shape('M258 634L232 650L262 740L296 736Z', bib) +
          line('M252 656L276 726', '#c9ae80', 4, ' stroke-dasharray="9 8"'),
      ) +
      shape('M252 730Q362 752 472 730L488 800H236Z', bib) +
      line('M264 746Q362 766 462 746', '#c9ae80', 4, ' stroke-dasharray="9 8"') +
      both(button(272, 746, 10, brass)) +
      (manner === 1
        ? shape('M392 800V770H448V800Z', darker(bib, 0.1), 5) +
          line('M408 772L400 720M432 772L440 728', '#8a5a33', 9)
        : fill(
            'M330 776q10 -16 20 0q10 -16 20 0q10 -16 20 0q-4 20 -30 22q-26 -2 -30 -22Z',
            mix(colour, bib, 0.25),
          )) +
      both(
        shape(
          isWoman
            ? 'M302 598Q254 612 250 642Q262 684 306 690Q344 696 362 712Q312 660 302 598Z'
            : 'M302 596L262 632L296 700L362 710Q312 656 302 596Z',
          light,
        ) + (isWoman ? line('M266 646Q278 676 318 682', dark, 4, ' opacity=".6"') : ''),
      )
    );
  },
  fur({ colour, dark, left, right, manner }) {
    const pelt = ['#f1e6d2', '#c9ab82', '#8f7358'][manner];
    const wave = (y, deep, tuft) => {
      const steps = 13;
      const at = (i, out) => {
        const t = i / steps;
        return [left + 62 + t * (right - left - 124), y + Math.sin(Math.PI * t) * deep + out];
      };
      return { at, steps, tuft };
    };
    const edge = ({ at, steps, tuft }, down) =>
      Array.from({ length: steps }, (_, i) => {
        const k = down ? steps - i : i;
        const [x, y] = at(k + (down ? -1 : 1), 0);
        const [mx, my] = at(k + (down ? -0.5 : 0.5), down ? tuft : -tuft);
        return `Q${f(mx)} ${f(my)} ${f(x)} ${f(y)}`;
      }).join('');
    const top = wave(612, 34, 26);
    const low = wave(684, 70, 34);
    const [sx, sy] = top.at(0, 0);
    const [ex, ey] = low.at(low.steps, 0);
    const d =
      `M${f(sx)} ${f(sy)}${edge(top)}Q${f(ex + 44)} ${f((sy + ey) / 2)} ${f(ex)} ${f(ey)}` +
      `${edge(low, true)}Q${f(sx - 44)} ${f((sy + ey) / 2)} ${f(sx)} ${f(sy)}Z`;
    const hairs = Array.from({ length: 26 }, (_, i) => {
      const t = (i + 0.5) / 26;
      const x = left + 70 + t * (right - left - 140);
      const y = 640 + Math.sin(Math.PI * t) * 52 + (i % 3) * 20;
      return `M${f(x)} ${f(y)}l${f((t - 0.5) * 22)} 19`;
    }).join('');
    return (
      line('M362 730V800', dark, 9) +
      both(
        line('M300 776Q332 766 356 776', ink, 19) +
          line('M300 776Q332 766 356 776', '#e9d3a2', 9) +
          line(
            `M${left + 40} 800Q${left + 52} 768 ${left + 74} 752`,
            lighter(colour, 0.6),
            8,
            ' stroke-dasharray="3 15"',
          ),
      ) +
      shape(d, pelt) +
      line(hairs, darker(pelt, 0.34), 5, ' opacity=".75"')
    );
  },
  mail({ colour, dark, left, drop }) {
    const steel = '#c3ced6';
    const rings = Array.from({ length: 5 }, (_, row) =>
      Array.from({ length: 13 }, (_, i) => {
        const x = 218 + i * 24 + (row % 2) * 12;
        return `M${x} ${650 + row * 19 + Math.abs(x - 362) * -0.14}q12 16 24 0`;
      }).join(''),
    ).join('');
    return (
      shape('M262 628Q362 700 462 628Q520 660 506 716Q362 812 218 716Q206 660 262 628Z', '#8f9aa4') +
      `<g>${line(rings, '#d7e0e6', 5)}</g>` +
      shape('M250 742Q362 820 474 742L492 800H232Z', colour, 6) +
      line('M262 764Q362 826 462 764', gold, 6) +
      `<g transform="translate(0 ${drop})">` +
      both(
        shape(
          `M${left + 14} 840V800Q${left + 2} 700 ${left + 72} 662` +
            `Q${left + 132} 642 ${left + 172} 672Q${left + 160} 740 ${left + 120} 800V840Z`,
          steel,
        ) +
          line(`M${left + 34} 770Q${left + 34} 706 ${left + 84} 682`, '#fff', 10, ' opacity=".85"') +
          line(`M${left + 166} 690Q${left + 112} 700 ${left + 92} 800`, dark, 5, ' opacity=".6"') +
          button(left + 146, 690, 7, brass) +
          button(left + 60, 782, 7, brass),
      ) +
      '</g>' +
      shape('M286 606Q364 662 444 604L458 648Q364 714 272 650Z', steel) +
      line('M292 632Q330 658 364 660', '#fff', 8)
    );
  },
  rags({ colour, light, dark, skin, left, manner }) {
    return (
      shape(
        'M296 606Q364 662 434 604L462 640L438 676L424 722L398 716L368 778L342 726L314 732L300 682L264 644Z',
        skin,
        6,
      ) +
      collarbones(skin, 1) +
      line('M290 628Q330 706 364 712Q404 702 438 626', ink, 9) +
      line('M290 628Q330 706 364 712Q404 702 438 626', '#d9bb84', 4) +
      (manner
        ? shape('M352 712Q364 700 378 712L366 750Z', '#f4ead2', 5)
        : shape('M346 716Q364 700 384 716Q382 742 365 746Q348 742 346 716Z', '#e9a58a', 5) +
          line('M365 712V740M356 716L360 738M375 716L370 738', '#a85a48', 3)) +
      shape(`M${left + 92} 716l64 -12l10 62l-66 10Z`, mix(light, '#d9bb84', 0.5), 5) +
      line(
        `M${left + 88} 730l14 -3M${left + 92} 756l14 -3M${left + 158} 720l14 -3` +
          `M${left + 162} 746l14 -3M${left + 112} 704l2 14M${left + 138} 698l2 14`,
        ink,
        4,
      ) +
      line('M508 690l34 44M496 716l22 28', dark, 6) +
      line('M276 662l-10 22M452 656l12 20', dark, 6)
    );
  },
  scale({ colour, light, dark, left, right, skin }) {
    const rows = Array.from({ length: 5 }, (_, row) =>
      Array.from({ length: 12 }, (_, i) => {
        const w = (right - left - 40) / 11;
        const x = left + 10 + i * w + (row % 2) * (w / 2);
        const y = 668 + row * 30 + Math.abs(x - Middle) ** 2 / 1500;
        return [`M${f(x)} ${f(y)}q${f(w / 2)} 38 ${f(w)} 0`, (i + row) % 3];
      }),
    ).flat();
    return (
      [light, dark, mix(light, '#ffe9b0', 0.4)]
        .map((c, n) =>
          line(
            rows
              .filter(([, k]) => k === n)
              .map(([d]) => d)
              .join(''),
            c,
            7,
          ),
        )
        .join('') +
      shape('M292 610Q364 668 438 608L452 640Q364 716 278 644Z', mix(skin, colour, 0.3), 6) +
      [-4, -3, -2, -1, 0, 1, 2, 3, 4]
        .map((i) => {
          const [x, y] = [Middle + 2 + i * 25, 716 - i * i * 4.6];
          return (
            `<circle cx="${x}" cy="${f(y)}" r="${i ? 11 : 17}" ` +
            `fill="${i ? '#f6efe2' : '#ef9a7a'}" stroke="${ink}" stroke-width="5"/>` +
            `<circle cx="${x - 4}" cy="${f(y - 4)}" r="3.4" fill="#fff"/>`
          );
        })
        .join('')
    );
  },
};
function collarbones(skin, strength) {
  const shade = mix(skin, '#7a2c34', 0.5);
  return line('M312 664Q334 676 350 692M420 662Q396 676 380 692', shade, 6, ` opacity="${strength * 0.6}"`);
}

// How far the shoulders hang, and how far the neck's muscle stands out: straight, drooping, hunched, square.
const postures = [[0, 0], [22, 14], [4, -12], [-12, -2], [0, 0], [12, 4]];

// Neck, shoulders and clothes. `wide` is half the width of the shoulders.
export function torso({ cut, colour, skin, wide, seed, garb, isRoyal, isWoman, id, fine }) {
  const [left, right] = [Middle - wide, Middle + wide];
  const [light, dark] = [lighter(colour, 0.24), darker(colour, 0.28)];
  const random = chance(`clothes ${seed}`);
  const born = Math.floor(random() * (cut === 'coat' ? 4 : 3));
  const manner = garb === '' ? born : Number(garb);
  const [drop, rise] = postures[Math.floor(random() * postures.length)];
  const shade = mix(skin, '#7a2c34', 0.5);
  // From the neck the muscle falls to the shoulder, which is round.
  const slope = (wide > 300 ? 626 : isWoman ? 646 : 634) + rise;
  const sides = [
    `M${left} 806Q${left - 4} ${716 + drop} ${left + 58} ${684 + drop}Q${left + 110} ${664 + drop} ` +
      `${f(left + wide * 0.58)} ${slope}Q300 620 304 590`,
    `424 590Q428 620 ${f(right - wide * 0.58)} ${slope}` +
      `Q${right - 110} ${664 + drop} ${right - 58} ${684 + drop}Q${right + 4} ${716 + drop} ${right} 806`,
  ];
  const body = `${sides.join('L')}Z`;
  const drawn =
    cuts[cut]?.({ colour, light, dark, skin, left, right, drop, manner, isRoyal, isWoman, random, fine }) ??
    '';
  const [inside, paint, neck] = [id(), id(), id()];
  return (
    `<clipPath id="${inside}"><path d="${body}"/></clipPath>` +
    `<linearGradient id="${paint}" gradientUnits="userSpaceOnUse" ` +
    `x1="${left}" y1="600" x2="${right}" y2="800">` +
    '<stop offset="0" stop-color="#fff3cf" stop-opacity=".34"/>' +
    '<stop offset=".34" stop-color="#fff3cf" stop-opacity="0"/>' +
    '<stop offset=".55" stop-color="#2a1030" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#2a1030" stop-opacity=".46"/></linearGradient>' +
    shape(body, colour, 9) +
    `<g clip-path="url(#${inside})">` +
    folds(
      `M${left + 66} 806Q${left + 58} 744 ${left + 96} 706M${left + 100} 806` +
        `Q${left + 104} 772 ${left + 122} 752M${right - 66} 806Q${right - 58} 744 ${right - 96} 706` +
        `M${right - 104} 806Q${right - 108} 766 ${right - 130} 742`,
      darker(colour, 0.6),
    ) +
    `</g><clipPath id="${neck}">` +
    '<path d="M304 520H424V596Q426 624 446 640L364 716L284 640Q302 624 304 596Z"/></clipPath>' +
    shape('M304 520H424V600Q428 626 444 640Q364 700 286 640Q302 626 304 600Z', skin, 8) +
    `<g clip-path="url(#${neck})">` +
    fill('M290 500H450V700L392 690Q410 640 290 622Z', shade, ' opacity=".62"') +
    (fine ? line('M404 600Q396 650 376 682M326 622Q336 660 352 682', shade, 6, ' opacity=".7"') : '') +
    '</g>' +
    `<g clip-path="url(#${inside})">${drawn.replaceAll('"skin"', `"${skin}"`)}` +
    `<path d="${body}" fill="url(#${paint})"/>` +
    // of the head
    '<ellipse cx="372" cy="610" rx="150" ry="50" fill="#3a1420" opacity=".26"/></g>' +
    line(sides.join('M'), ink, 9)
  );
}
