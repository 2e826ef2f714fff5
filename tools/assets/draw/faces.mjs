// Eyes, brows and mouths: what a face feels, and whose it is. Their numbers are those that recipes name. All lie on
// the ball of heads.mjs and look to the left.
import { chance, darker, f, ink, lighter, mix } from './kit.mjs';

const line = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${f(width)}" stroke-linecap="round" ` +
  `stroke-linejoin="round"${more}/>`;
const fill = (d, colour, more = '') => `<path d="${d}" fill="${colour}"${more}/>`;

// --- Eyes ---------------------------------------------------------------------------------------------

// How far the lids are open (up, low), where it looks (x, y), whether the lids sink towards the nose (slant: angry)
// or away from it (sad), and how large the iris is. `far` and `near` are what one eye has otherwise.
const gazes = {
  1: { x: 0.3, y: 0, lash: 1 },
  2: { x: -0.42, y: 0.04, lash: 1 },
  3: { x: -0.2, y: 0, lash: 1 },
  4: { up: 0.62, x: -0.24, y: -0.04, lash: 1 },
  5: { up: 0.94, low: 0.55, x: -0.22, y: 0.1, lash: 1 },
  6: { up: 0.6, low: 0.75, x: 0.3, lash: 1 },
  7: { up: 0.6, low: 0.75, x: 0.34 },
  8: { up: 1.1, low: 1.1, x: 0, iris: 0.62 },
  9: { up: 0.86, low: 0.9, x: -0.36, y: 0.04, iris: 0.86, near: { low: 0.4 }, slant: 0.2 },
  10: { up: 0.84, low: 0.9, x: -0.34, y: 0.02, iris: 0.88, near: { low: 0.42 }, slant: 0.26 },
  11: { up: 0.94, low: 0.42, x: -0.2, y: 0.06 },
  12: { up: 0.88, low: 0.6, x: -0.1, y: 0.16 },
  13: { up: 0.78, low: 0.36, x: -0.36, y: 0.04, slant: 0.1 },
  14: { up: 0.5, low: 0.36, x: -0.24, y: 0 },
  15: { up: 0.78, low: 0.95, x: -0.1, y: 0.2, slant: -0.34 },
  16: { up: 0.46, low: 0.9, x: -0.1, y: 0.12, slant: -0.26 },
  17: { up: 0.42, low: 0.85, x: -0.16, y: 0.1, slant: -0.08 },
  18: { up: 0.5, low: 0.85, x: -0.1, y: -0.02, slant: 0.06 },
  19: { shut: 'merry' },
  20: { shut: 'still' },
  21: { x: -0.2, y: 0.04, near: { shut: 'wink' } },
  22: { x: -0.2, y: 0.04, far: { shut: 'wink' } },
  23: { up: 1.06, low: 0.92, x: -0.16, y: 0.04, iris: 1.24, stars: true },
  24: { up: 1.04, x: -0.2, y: 0, iris: 0.96 },
  25: { up: 0.98, x: -0.36, y: 0.04 },
  26: { up: 1.14, low: 1.05, x: -0.12, y: 0, iris: 0.84 },
};

// The lasting form of somebody's eyes.
const eyeForms = {
  round: { w: 0.95, h: 1.08, tilt: 0 },
  almond: { w: 1.08, h: 0.92, tilt: -7 },
  hooded: { w: 1.02, h: 0.86, tilt: 3, fold: 2 },
  drooping: { w: 1, h: 0.96, tilt: 9 },
  narrow: { w: 1.06, h: 0.76, tilt: -8 },
  small: { w: 0.82, h: 0.88, tilt: 0 },
  wide: { w: 1.1, h: 1.06, tilt: -2 },
};
const irises = {
  fur: ['#4f8fb8', '#6b93a3', '#5f9470', '#4f8fb8', '#8a6a36'],
  robe: ['#5a351c', '#3f281c', '#7a4a22', '#5a351c', '#8f6426'],
  scale: ['#d99a2b', '#3f9a8a', '#c8742a'],
  usual: ['#6f4420', '#4a2c1a', '#8a6a30', '#5f8a4c', '#4a84a8', '#7a8a90', '#a8702a'],
  dark: ['#5a351c', '#3f281c', '#7a4a22', '#4a2c1a', '#8f6426'],
};

const isDark = (skin) => parseInt(skin.slice(3, 5), 16) < 0x92;

// What lasts in a face, from the chance of its owner.
export function traits({ seed, cut, skin, isWoman = false, isYoung = false, isOld = false, hair, body }) {
  const random = chance(`eyes ${seed}`);
  const forms = isYoung
    ? ['round', 'wide']
    : isWoman
      ? ['almond', 'wide', 'almond', 'round', isOld ? 'drooping' : 'almond']
      : isOld
        ? ['hooded', 'drooping', 'small', 'hooded']
        : body === 'fat'
          ? ['small', 'round', 'hooded', 'narrow']
          : ['almond', 'hooded', 'narrow', 'small', 'round', 'drooping', 'wide'];
  return {
    form: eyeForms[random.of(forms)],
    size: (isYoung ? 1.16 : isWoman ? 1.06 : 0.96) * random.from(0.95, 1.05),
    apart: random.from(-5, 6),
    iris: random.of(irises[isDark(skin) ? 'dark' : cut] ?? irises.usual),
    brow: mix(hair, '#5a4636', ['#efe9dc', '#a5a09a'].includes(hair) ? 0.32 : 0.1),
    bushy: (isWoman ? 0.68 : isYoung ? 0.74 : isOld ? 1.3 : 1) * random.from(0.88, 1.16),
    isWoman,
    isOld,
    isYoung,
  };
}

// One eye round 0, 0 with its inner corner on the left; the far one is turned round.
function eye(gaze, { form, size, iris: colour, isWoman }, skin, toNose, id, fine) {
  const w = 55 * form.w * size;
  const tall = form.h * size;
  const lidLine = darker(mix(skin, '#7a2f1c', 0.3), 0.62);
  const outer = form.tilt;
  if (gaze.shut) {
    const bow = { merry: -40, still: 26, wink: 12 }[gaze.shut];
    const y = gaze.shut === 'merry' ? 16 : 4;
    const lashes =
      isWoman || gaze.shut === 'still'
        ? line(
            `M${f(w * 0.7)} ${y + bow * 0.28}l15 ${bow > 0 ? 12 : -3}` +
              `M${f(w * 0.96)} ${y}l15 ${bow > 0 ? 5 : -8}`,
            ink,
            6,
          )
        : '';
    return (
      fill(
        `M${f(-w)} ${y}Q0 ${y + bow * 1.7} ${f(w)} ${y + outer * 0.5}` +
          `Q0 ${y + bow * 1.7 + (bow < 0 ? 24 : 17)} ${f(-w)} ${y}Z`,
        ink,
        ` stroke="${ink}" stroke-width="5" stroke-linejoin="round"`,
      ) +
      lashes +
      (fine && gaze.shut === 'still'
        ? line(`M${f(-w * 0.7)} -20Q0 -36 ${f(w * 0.86)} -16`, lidLine, 4, ' opacity=".5"')
        : '')
    );
  }
  const { up = 1, low = 1, x = 0, y = 0, slant = 0, iris: large = 1, stars } = gaze;
  const top = -62 * up * tall;
  const deep = 44 * low * tall;
  const [inY, outY] = [7 + slant * 12, outer - slant * 12];
  const [inTop, outTop] = [top * (1 - slant * 1.1), top * (1 + slant * 0.9)];
  const lid = `C${f(-w * 0.62)} ${f(inTop)} ${f(w * 0.48)} ${f(outTop)} ${f(w)} ${f(outY)}`;
  const under = `C${f(w * 0.62)} ${f(deep)} ${f(-w * 0.5)} ${f(deep + 3)} ${f(-w)} ${f(inY)}Z`;
  const shape = `M${f(-w)} ${f(inY)}${lid}${under}`;
  const r = 30 * large * size ** 0.5;
  const ix = f(x * w * toNose);
  const iy = f((top * 0.75 + deep * 0.75) * 0.28 + y * 26 - 2);
  const light = lighter(colour, 0.42);
  const glint = f(-9 * toNose);
  const thick = isWoman ? 15 : 12;
  return (
    fill(shape, '#fffaf1') +
    `<clipPath id="${id}"><path d="${shape}"/></clipPath><g clip-path="url(#${id})">` +
    `<circle cx="${ix}" cy="${iy}" r="${f(r)}" ` +
    `fill="${colour}" stroke="${darker(colour, 0.72)}" stroke-width="6"/>` +
    `<path d="M${f(ix - r * 0.72)} ${f(iy + r * 0.3)}` +
    `Q${ix} ${f(iy + r * 1.25)} ${f(ix + r * 0.72)} ${f(iy + r * 0.3)}` +
    `Q${ix} ${f(iy + r * 0.62)} ${f(ix - r * 0.72)} ${f(iy + r * 0.3)}Z" fill="${light}"/>` +
    `<circle cx="${ix}" cy="${iy}" r="${f(r * 0.5)}" fill="#1c100b"/>` +
    line(`M${f(-w)} ${f(inY)}${lid}`, '#6a4a58', 26, ' opacity=".3"') +
    '</g>' +
    `<circle cx="${f(ix + glint)}" cy="${f(iy - r * 0.36)}" r="${f(stars ? 10 : 7.5)}" fill="#fff"/>` +
    (stars ? `<circle cx="${f(ix - glint)}" cy="${f(iy + r * 0.42)}" r="5" fill="#fff"/>` : '') +
    // the upper lid grows wider towards the temple
    fill(
      `M${f(-w - 2)} ${f(inY + 3)}` +
        `C${f(-w * 0.66)} ${f(inTop - 7)} ${f(w * 0.46)} ${f(outTop - thick * 1.4)} ` +
        `${f(w + (isWoman || gaze.lash ? 17 : 6))} ${f(outY - (isWoman || gaze.lash ? 13 : 1))}` +
        `Q${f(w + 5)} ${f(outY + 5)} ${f(w - 2)} ${f(outY + 4)}` +
        `C${f(w * 0.46)} ${f(outTop + 4)} ${f(-w * 0.6)} ${f(inTop + 4)} ${f(-w - 2)} ${f(inY + 3)}Z`,
      ink,
    ) +
    (isWoman || gaze.lash ? line(`M${f(w * 0.72)} ${f(outTop * 0.5)}l15 -15`, ink, 6) : '') +
    line(
      `M${f(w)} ${f(outY)}` +
        `C${f(w * 0.62)} ${f(deep)} ${f(-w * 0.1)} ${f(deep + 5)} ${f(-w * 0.42)} ${f(deep * 0.7)}`,
      lidLine,
      fine ? 5 : 6,
    ) +
    (fine
      ? line(
          `M${f(-w * 0.78)} ${f(inTop * 0.62 - 13)}C${f(-w * 0.4)} ${f(inTop * 0.9 - 17)} ` +
            `${f(w * 0.44)} ${f(outTop * 0.9 - 18)} ${f(w * 0.98)} ${f(outY - 20)}`,
          lidLine,
          form.fold ? 7 : 4,
          ' opacity=".55"',
        )
      : '')
  );
}

const places = { far: [226, 424, 0.84], near: [400, 411, 1] };
const eyePlace = (which, who) => {
  const [x, y, wide] = places[which];
  return [x + (which === 'far' ? -who.apart : who.apart), y, wide];
};
function eyes(number, who, skin, id, fine) {
  const gaze = gazes[number];
  return ['far', 'near']
    .map((which) => {
      const [x, y, wide] = eyePlace(which, who);
      const turned = which === 'far' ? -1 : 1;
      return (
        `<g transform="translate(${f(x)} ${y}) scale(${wide * turned} 1)">` +
        `${eye({ ...gaze, ...gaze[which] }, who, skin, turned, id(), fine)}</g>`
      );
    })
    .join('');
}

// --- Brows --------------------------------------------------------------------------------------------

// Heights at the nose, in the middle and at the temple, how thick, and what one brow does alone.
const frowns = {
  1: { ends: [26, 2, -10], thick: 1.7, near: 8, far: 8 },
  2: { ends: [26, 0, -14], thick: 1.1, near: 8, far: 8 },
  3: { ends: [2, 0, 4], thick: 0.6 },
  4: { ends: [6, -16, 12], thick: 1.6 },
  5: { ends: [4, -6, 4], thick: 1.5, short: 0.5 },
  6: { ends: [0, -8, 4], thick: 0.9, short: 0.46 },
  7: { ends: [-26, -8, 22], thick: 0.95 },
  8: { ends: [8, -10, 4], near: -24, far: 12 },
  9: { ends: [10, -8, 2], near: 8, far: -20 },
  10: { ends: [2, -14, 8], thick: 0.72, near: -4, far: -4 },
  11: { ends: [4, -20, 10], near: -18, far: -12 },
  12: { ends: [6, -15, 10], thick: 0.95 },
  13: { ends: [4, -16, 10], near: -6, far: -6 },
  14: { ends: [4, -10, 12], thick: 0.8 },
  15: { ends: [2, -12, 4], thick: 1.3, short: 0.56 },
};
function brows(number, who, fine) {
  const { ends, thick = 1, near = 0, far = 0, short = 1 } = frowns[number];
  const [a, b, c] = ends;
  const t = 19 * thick * who.bushy;
  const w = 66 * short;
  const own =
    fill(
      `M${-w} ${f(a - t * 0.42)}Q${f(-w * 0.1)} ${f(2 * b - (a + c) / 2 - t * 0.72)} ${w + 4} ${c}` +
        `Q${f(-w * 0.06)} ${f(2 * b - (a + c) / 2 + t * 0.62)} ${-w + 3} ${f(a + t * 0.58)}` +
        `Q${-w - 8} ${f(a)} ${-w} ${f(a - t * 0.42)}Z`,
      who.brow,
      ` stroke="${darker(who.brow, 0.45)}" stroke-width="4" stroke-linejoin="round"`,
    ) +
    (fine && t > 12
      ? line(
          [-0.7, -0.4, -0.1, 0.22]
            .map((k) => {
              const y = a + (c - a) * (k + 1) * 0.5 + (b - (a + c) / 2) * (1 - k * k);
              return `M${f(w * k)} ${f(y + t * 0.3)}l${f(w * 0.17)} ${f(-t * 0.5)}`;
            })
            .join(''),
          lighter(who.brow, 0.3),
          3.4,
          ' opacity=".7"',
        )
      : '');
  return [['far', far], ['near', near]]
    .map(([which, lift]) => {
      const [x, y, wide] = eyePlace(which, who);
      const turned = which === 'far' ? -1 : 1;
      return (
        `<g transform="translate(${f(x + 2 * turned)} ${f(y - 84 + lift + (who.isYoung ? -8 : 0))}) ` +
        `scale(${wide * turned} 1)">${own}</g>`
      );
    })
    .join('');
}

// --- Mouths -------------------------------------------------------------------------------------------

const throat = '#6e1f2b';
const tongue = '#d9737a';
// Round 0, 0. A closed mouth is a line from corner to corner, an open one shows teeth above and tongue below.
const closed =
  (left, middle, right, width = 52) =>
  ({ lip, shade, isWoman, fine, rouge }) =>
    (isWoman || rouge
      ? fill(
          `M${-width * 0.62} ${f(left * 0.6 + middle * 0.25)}` +
            `Q-22 ${f(middle * 0.6 - 13)} -6 ${f(middle * 0.6 - 7)}` +
            `Q10 ${f(middle * 0.6 - 13)} ${width * 0.66} ${f(right * 0.6 + middle * 0.25)}` +
            `Q4 ${f(middle + 27)} ${-width * 0.62} ${f(left * 0.6 + middle * 0.25)}Z`,
          rouge ? '#c23a3c' : lip,
          rouge ? '' : ' opacity=".72"',
        )
      : '') +
    line(`M${-width} ${left}Q-6 ${middle * 2 - (left + right) / 2} ${width + 8} ${right}`, ink, 8.5) +
    line(`M${width + 17} ${right - 11}q8 10 1 22`, shade, 6) +
    (fine
      ? line(`M-18 ${f(middle + 24)}Q2 ${f(middle + 32)} 22 ${f(middle + 23)}`, shade, 7, ' opacity=".6"')
      : '');
const laugh =
  (width, deep, { teeth = 0.34, lick = true, skew = 0 } = {}) =>
  ({ white, fine, shade }) => {
    const top = `M${-width} -8Q0 ${f(12 + skew)} ${width + 8} ${-14 - skew}`;
    const low =
      `Q${f(width * 0.72)} ${deep} ${f(-width * 0.08)} ${deep}` +
      `Q${f(-width * 0.82)} ${f(deep * 0.94)} ${-width} -8Z`;
    return (
      fill(top + low, throat) +
      (lick
        ? fill(
            `M${f(-width * 0.6)} ${f(deep * 0.68)}Q0 ${f(deep * 0.28)} ${f(width * 0.66)} ${f(deep * 0.62)}` +
              `Q${f(width * 0.4)} ${f(deep - 3)} ${f(-width * 0.06)} ${f(deep - 3)}` +
              `Q${f(-width * 0.44)} ${f(deep - 4)} ${f(-width * 0.6)} ${f(deep * 0.68)}Z`,
            tongue,
          )
        : '') +
      (teeth
        ? fill(
            `M${f(-width * 0.93)} -6Q0 ${f(12 + skew)} ${f(width + 1)} ${f(-11 - skew)}` +
              `L${f(width * 0.82)} ${f(deep * teeth - 6)}` +
              `Q0 ${f(deep * teeth + 13)} ${f(-width * 0.78)} ${f(deep * teeth - 4)}Z`,
            white,
          )
        : '') +
      line(top + low, ink, 8) +
      (fine
        ? line(`M-24 ${f(deep + 17)}Q0 ${f(deep + 23)} 26 ${f(deep + 15)}`, shade, 7, ' opacity=".6"')
        : '')
    );
  };
const grin =
  (width, deep, tilt = 0) =>
  ({ white, fine, shade }) => {
    const d =
      `M${-width} ${-6 + tilt}Q0 ${f(13)} ${width + 8} ${-16 - tilt}` +
      `Q${f(width + 2)} ${f(deep * 0.7)} 4 ${deep}` +
      `Q${f(-width * 0.86)} ${f(deep * 0.9)} ${-width} ${-6 + tilt}Z`;
    return (
      fill(d, white) +
      line(
        `M${f(-width * 0.86)} ${f(deep * 0.4)}Q0 ${f(deep * 0.74)} ${f(width * 0.98)} ${f(deep * 0.22)}`,
        '#8a6a58',
        4,
      ) +
      (fine
        ? line(
            [-0.5, -0.16, 0.2, 0.56]
              .map((k) => `M${f(width * k)} ${f(7 - k * k * 14)}v${f(deep * 0.78)}`)
              .join(''),
            '#b39a84',
            3,
          )
        : '') +
      line(d, ink, 8) +
      (fine
        ? line(`M-22 ${f(deep + 15)}Q4 ${f(deep + 21)} 28 ${f(deep + 11)}`, shade, 7, ' opacity=".6"')
        : '')
    );
  };
const cry =
  (width, deep, teeth = true) =>
  ({ white }) => {
    const d =
      `M${-width} ${f(deep * 0.8)}Q${f(-width * 0.9)} ${-deep * 0.3} 0 ${f(-deep * 0.36)}` +
      `Q${f(width)} ${f(-deep * 0.36)} ${width + 4} ${f(deep * 0.7)}` +
      `Q${f(width * 0.4)} ${f(deep * 0.42)} 0 ${f(deep * 0.46)}` +
      `Q${f(-width * 0.5)} ${f(deep * 0.5)} ${-width} ${f(deep * 0.8)}Z`;
    return (
      fill(d, throat) +
      (teeth
        ? fill(
            `M${f(-width * 0.66)} ${f(-deep * 0.04)}` +
              `Q0 ${f(-deep * 0.5)} ${f(width * 0.74)} ${f(-deep * 0.08)}` +
              `Q0 ${f(deep * 0.16)} ${f(-width * 0.66)} ${f(-deep * 0.04)}Z`,
            white,
          )
        : '') +
      line(d, ink, 8)
    );
  };
const oval =
  (rx, ry, lick) =>
  ({ white }) =>
    `<ellipse cx="0" cy="${f(ry * 0.4)}" rx="${rx}" ry="${ry}" fill="${throat}"/>` +
    (lick
      ? fill(
          `M${f(-rx * 0.7)} ${f(ry * 1.05)}Q0 ${f(ry * 0.5)} ${f(rx * 0.7)} ${f(ry * 1.05)}` +
            `Q0 ${f(ry * 1.66)} ${f(-rx * 0.7)} ${f(ry * 1.05)}Z`,
          tongue,
        ) +
        fill(
          `M${f(-rx * 0.74)} ${f(-ry * 0.2)}Q0 ${f(-ry * 1.04)} ${f(rx * 0.74)} ${f(-ry * 0.2)}` +
            `Q0 ${f(ry * 0.04)} ${f(-rx * 0.74)} ${f(-ry * 0.2)}Z`,
          white,
        )
      : '') +
    `<ellipse cx="0" cy="${f(ry * 0.4)}" rx="${rx}" ry="${ry}" ` +
    `fill="none" stroke="${ink}" stroke-width="8"/>`;
const rouged = (draw) => (tones) => draw({ ...tones, rouge: true });

const lips = {
  1: laugh(54, 46, { lick: false, teeth: 0.4 }),
  2: closed(-4, 10, -14),
  3: cry(28, 30, false),
  4: closed(12, -6, 14, 36),
  5: laugh(58, 40, { lick: false, teeth: 0.9 }),
  6: rouged(closed(-4, 6, -10, 40)),
  7: cry(26, 30),
  8: rouged(closed(2, 4, 0, 32)),
  9: closed(4, 1, 2, 44),
  10: closed(5, 2, -6, 40),
  11: grin(44, 26),
  12: closed(6, 6, -12, 40),
  13: cry(48, 34, false),
  14: cry(52, 44),
  15: oval(36, 52, true),
  16: closed(-4, 10, -12),
  17: closed(0, -3, 2, 20),
  18: oval(12, 15),
  19: closed(5, -3, 4, 42),
  20: oval(18, 15),
  21: oval(20, 19),
  22: grin(54, 32, 5),
  23: grin(60, 42, 2),
  24: laugh(62, 74),
  25: laugh(62, 62, { teeth: 0.38 }),
  26: laugh(66, 70, { teeth: 0.3, skew: 4 }),
  27: laugh(50, 78, { teeth: 0.2 }),
  28: laugh(52, 84, { teeth: 0.3 }),
  29: closed(-8, 16, -14, 40),
  30: laugh(44, 50, { teeth: 0 }),
};
const mouth = (number, who, skin, white, fine) =>
  lips[number]({
    white: white === '#fff' ? '#fffaf0' : white,
    lip: mix(skin, '#b8383a', 0.5),
    shade: darker(mix(skin, '#a83a2a', 0.3), 0.16),
    isWoman: who.isWoman && !who.isYoung,
    fine,
  });

// What somebody's face does, by the three numbers; ready for a head.
export const expression = (felt, who, { skin, id, fine = false, teeth = '#fff' }) => ({
  eyes: eyes(felt.eyes, who, skin, id, fine),
  brows: brows(felt.brows, who, fine),
  mouth: mouth(felt.mouth, who, skin, teeth, fine),
});
