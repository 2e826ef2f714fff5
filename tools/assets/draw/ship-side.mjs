// Ships seen from the side: planks, paint, carving and copper, masts and sails. One side is sawn open, so that one
// looks between the ribs; the cabins are laid over that. Light falls from the upper left. Everything is drawn in
// hundredths of a world unit and stretched to the sprite's size.
import { barrel, fade, halo, lantern, line, rect, shape, spar, times, tint, within } from './cutaway.mjs';
import { cuts, plan, room } from './hull-plans.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix } from './kit.mjs';
import { liveries } from './ship.mjs';

const brass = '#e6b650';
const iron = '#4a4650';
const rope = '#d9c08a';
const tarred = '#5a4129';
const timber = '#8a5a33';

export const soft = (id, by) =>
  `<filter id="${id}" x="-.3" y="-.3" width="1.6" height="1.6">` +
  `<feGaussianBlur stdDeviation="${by}"/></filter>`;
const put = (x, y, turn, svg) => `<g transform="translate(${f(x)} ${f(y)}) rotate(${turn})">${svg}</g>`;
const lit = (d, width, alpha = 0.5) => line(d, '#fff3cf', width, `opacity="${alpha}"`);

// The ship's colours, as it wears them at sea.
export const colours = (look) => {
  const { wood = '#8d5a33', stripe, emblem, flag = '#c43b2f', sail, trim } = liveries[look.split('_')[1]];
  return { wood, trim, flag, paint: stripe ?? emblem ?? flag, cloth: sail, jib: stripe ?? sail };
};

// --- Who leans from the bow, carved and gilded, the place on the stem as 0, 0.
const gilt = '#f0c45a';
const scroll = 'q10 -15 21 -5q8 10 -2 15q-9 2 -9 -6';
const figureheads = {
  siren: () =>
    shape('M-34 78Q-4 66 6 34L22 6Q34 10 40 24Q38 62 -8 92Q-26 98 -34 78Z', '#5f9f8f', 2.8) +
    line('M-18 80Q10 66 20 34M2 80q22 -18 28 -42', '#3c7468', 2.4) +
    times(5, (i) => tint(disc(-14 + i * 9, 80 - i * 11 - i * i * 0.4, 3), '#9fd0b6', 0.8)) +
    shape('M18 12Q-12 4 -30 22Q-12 20 0 30Q12 34 24 22Z', '#f2cfa4', 2.4) +
    shape('M10 14Q22 -6 42 -14L56 2Q50 22 36 28Q20 30 10 14Z', '#f2cfa4', 2.6) +
    shape('M16 22Q26 6 52 4Q50 22 36 28Q24 32 16 22Z', gilt, 1.6) +
    shape('M46 -48Q14 -56 12 -26Q10 -6 -22 -4Q-4 10 18 2Q36 -6 40 -18Z', '#b4552f', 2.6) +
    line('M36 -44Q20 -40 22 -20Q18 -4 0 0', '#7f3420', 2) +
    shape('M44 -46Q62 -46 62 -31L67 -26L62 -23Q62 -12 50 -12Q38 -14 38 -28Q36 -42 44 -46Z', '#f7d9b2', 2.4) +
    shape('M34 -38Q42 -56 60 -46Q62 -41 60 -38Q48 -44 40 -26Z', '#b4552f', 2) +
    line('M53 -31q3 -3 5 0M55 -18q4 1 6 -1', ink, 1.8) +
    shape('M36 -46l4 -13l6 8l6 -11l5 10l7 -6l-2 13Q48 -52 36 -46Z', gilt, 1.8),
  dragon: (hide = '#c0493a', mane = gilt) =>
    shape('M-30 84Q14 60 6 18Q0 -18 26 -34Q36 -12 34 10Q36 64 -12 96Z', hide, 2.8) +
    times(6, (i) => line(`M${f(9 + i * 1.4 - i * i * 1.6)} ${-14 + i * 15}q14 6 22 -2`, mane, 4)) +
    times(5, (i) => shape(`M${9 - i * i * 0.6} ${-22 + i * 17}l-16 -3l11 14Z`, mane, 1.7)) +
    shape(
      'M12 -34Q10 -62 40 -62Q54 -60 62 -50L88 -48Q94 -36 82 -33L60 -30L84 -22Q80 -13 64 -14Q36 -14 26 -22Z',
      hide,
      2.8,
    ) +
    shape('M64 -32l5 8l5 -8ZM76 -34l4 7l4 -7Z', '#fff6dc', 1) +
    shape('M24 -58Q6 -70 -10 -58Q4 -56 14 -44Z', mane, 2) +
    shape(disc(47, -47, 6), '#fff1c0', 1.6) +
    tint(disc(49, -47, 2.6), ink, 1) +
    tint(disc(84, -43, 2), ink, 1),
  beast: () => figureheads.dragon(brass, '#b8702e'),
  swan: () =>
    shape('M-34 84Q-40 30 4 26Q40 30 34 58Q20 92 -20 96Z', '#fff8e6', 2.8) +
    line('M-26 82Q-16 46 14 46M-10 86Q2 60 24 58', '#c9b58a', 2.6) +
    shape('M4 34Q26 20 20 -4Q12 -34 36 -46Q58 -48 60 -32Q44 -32 40 -20Q44 14 26 44Z', '#fff8e6', 2.8) +
    shape('M56 -42L86 -30Q74 -22 57 -27Z', '#ef9a3c', 2) +
    tint(disc(50, -37, 2.8), ink, 1) +
    shape('M32 -46l2 -13l7 7l6 -10l5 9l7 -4l-3 12Z', gilt, 1.7),
  lion: () =>
    shape('M-34 84Q-12 40 12 26L40 40Q34 80 -12 96Z', gilt, 2.8) +
    shape('M20 34L54 22Q62 26 58 34L28 52Z', gilt, 2.4) +
    shape('M34 -56Q6 -66 0 -38Q-18 -30 -8 -10Q-16 10 6 16Q16 34 34 22Q46 20 46 6L50 -40Z', '#b8702e', 2.8) +
    line('M12 -46Q6 -36 12 -28M0 -26Q-2 -16 6 -12M0 4Q8 8 14 2M16 20Q20 12 28 12', '#7f4620', 2.6) +
    shape('M30 -44Q50 -50 56 -32L70 -24Q76 -12 64 -4Q56 8 40 6Q24 2 24 -20Q24 -38 30 -44Z', gilt, 2.6) +
    shape('M62 -26l10 2q0 8 -7 8Z', ink, 1) +
    line('M66 -15q-2 9 -14 7', ink, 2.2) +
    line('M43 -30q4 -4 8 0', ink, 2.8) +
    shape('M22 -48q-2 -13 9 -11q8 4 3 14Z', gilt, 2),
};
const bowOf = {
  boat: 'swan',
  sloop: 'swan',
  longship: 'beast',
  junk: 'dragon',
  frigate: 'lion',
  liner: 'lion',
};

// It hangs from the hawse at 0, 0.
const anchor =
  spar('M0 0Q4 12 0 20', rope, 4, 1.4) +
  spar(disc(0, 27, 6), '#6d6a78', 3.4, 1.6) +
  spar('M0 34V84M-15 42H15', '#6d6a78', 6, 2) +
  shape(
    'M-34 62L-16 62L-24 68Q-16 80 0 80Q16 80 24 68L16 62L34 62L32 78Q18 94 0 94Q-18 94 -32 78Z',
    '#6d6a78',
    2.2,
  ) +
  line('M-2.4 36V78M-28 72Q-16 88 -4 89', '#c9c6d2', 2);

const bowsprit = ({ right, deck }, wood) =>
  spar(`M${right + 30} ${deck - 46}L${right + 268} ${deck - 166}`, lighter(wood, 0.1), 15, 3.5) +
  lit(`M${right + 30} ${deck - 51}L${right + 266} ${deck - 170}`, 3) +
  spar(`M${right + 170} ${deck - 124}l8 14M${right + 178} ${deck - 128}l8 14`, rope, 4, 1.2) +
  line(`M${right + 258} ${deck - 158}L${right + 80} ${deck + 46}`, ink, 2.4);

// --- The hull
function hull({ model, look }, w, h, { id }) {
  const { left, right, deck, floor, keel, depth, bottom, clew, hullBox } = plan(model, look);
  const { wood, paint, trim } = colours(look);
  const gold = trim ?? brass;
  const low = floor + 52;
  const castle = left + room.w;
  const roof = deck - room.h;
  const random = chance(look);
  const stem = `C${right + 140} ${f(deck + depth * 0.45)} ${right + 70} ${low} ${keel - 60} ${low}`;
  const stern = `C${left - 70} ${floor + 50} ${left - 44} ${f(deck + depth * 0.6)} ${left - 46} ${deck + 34}`;
  const sheer =
    `M${left - 92} ${roof - 40}Q${left + 40} ${roof - 18} ${castle + 22} ${roof - 20}V${deck - 70}` +
    `Q${castle + 24} ${deck - 46} ${castle + 70} ${deck - 44}H${right - 70}Q${right - 36} ${deck - 46} ` +
    `${right - 28} ${deck - 66}Q${right + 70} ${deck - 68} ${right + 150} ${deck - 92}`;
  const body = `${sheer}${stem}H${-keel + 40}${stern}Q${left - 78} ${deck + 16} ${left - 80} ${deck - 20}Z`;
  const [inside, dry, wet, wave, round, glow, end, plates] = Array.from({ length: 8 }, id);
  const [from, to] = [left - 130, right + 190];
  const strake = (y) =>
    `M${from} ${f(y - 26)}Q${from / 2} ${f(y)} 0 ${f(y)}Q${to / 2} ${f(y)} ${to} ${f(y - 50)}`;
  const wale = (y, c) =>
    line(strake(y + 8), '#1d0f08', 14, 'opacity=".3"') +
    line(strake(y), ink, 16) +
    line(strake(y), c, 12) +
    lit(strake(y - 4), 2.6, 0.45);
  const rail = (x0, y0, x1, y1, n) =>
    times(n + 1, (i) => {
      const [x, y] = [x0 + ((x1 - x0) * i) / n, y0 + ((y1 - y0) * i) / n];
      return (
        spar(`M${f(x)} ${f(y)}v34`, lighter(wood, 0.34), 4, 2) +
        spar(`M${f(x)} ${f(y + 15)}v5`, lighter(wood, 0.34), 8, 2)
      );
    }) +
    spar(`M${x0 - 4} ${y0}L${x1 + 4} ${y1}`, lighter(wood, 0.12), 8) +
    lit(`M${x0 - 4} ${y0 - 2.4}L${x1 + 4} ${y1 - 2.4}`, 2);
  const wheel = put(
    castle - 50,
    roof - 62,
    0,
    shape('M-9 44L-6 0H6L9 44Z', timber, 2.4) +
      times(4, (i) => put(0, 0, i * 45 + 10, spar('M-33 0H33', '#d39a58', 3.4, 1.8))) +
      spar(disc(0, 0, 23), '#c98a48', 6, 1.8) +
      line('M-19 -13A23 23 0 0 1 8 -21', '#fff3cf', 2, 'opacity=".7"') +
      shape(disc(0, 0, 5), brass, 1.8),
  );
  // Lit windows of the great cabin, between carved posts
  const gallery =
    shape(`M${left - 84} ${roof + 12}H${left - 16}V${roof + 112}H${left - 80}Z`, darker(paint, 0.18), 2.6) +
    times(2, (i) => {
      const x = left - 78 + i * 25;
      const d = `M${x} ${roof + 96}V${roof + 42}q9 -18 18 0V${roof + 96}Z`;
      return (
        shape(d, '#ffd978', 2.4) +
        tint(`M${x} ${roof + 96}V${roof + 66}L${x + 18} ${roof + 46}V${roof + 96}Z`, '#f29a3c', 0.35) +
        line(`M${x} ${roof + 58}h18M${x} ${roof + 76}h18M${x + 9} ${roof + 34}v62`, '#8a5520', 1.7)
      );
    }) +
    spar(`M${left - 88} ${roof + 112}H${left - 12}M${left - 90} ${roof + 14}H${left - 12}`, gold, 6, 2) +
    lit(`M${left - 88} ${roof + 110}h70M${left - 90} ${roof + 12}h74`, 1.6, 0.8) +
    shape(
      `M${left - 86} ${roof + 120}Q${left - 50} ${roof + 150} ${left - 14} ${roof + 120}Z`,
      darker(wood, 0.1),
      2.6,
    ) +
    line(`M${left - 70} ${roof + 128}${scroll}`, gold, 3.4);
  const carving = times(Math.floor((castle - left + 60) / 38), (i) =>
    put(
      left - 64 + i * 38,
      roof + 2 - Math.max(0, 1 - i / 3) * 9,
      2,
      line(`M0 0${scroll}`, darker(gold, 0.5), 5.4) + line(`M0 0${scroll}`, gold, 3),
    ),
  );
  const garland = times(Math.floor((right - castle - 120) / 40), (i) => {
    const x = castle + 86 + i * 40;
    return (
      shape(`M${x - 7} ${deck - 31}l7 -5l7 5l-7 5Z`, gold, 1.2) + tint(disc(x + 20, deck - 31, 2.2), gold, 1)
    );
  });
  const bow = put(
    right + 146,
    deck - 44,
    8,
    `<g transform="scale(1.22)">${spar('M-8 60Q26 44 34 8', darker(wood, 0.1), 14, 3)}` +
      `${figureheads[bowOf[look.split('_')[0]] ?? 'siren']()}</g>`,
  );
  const trail = put(
    right + 62,
    deck - 10,
    -14,
    line('M0 0q26 -20 52 -8q18 12 -2 18q-14 2 -13 -8M8 2q16 16 34 14', darker(gold, 0.5), 7) +
      line('M0 0q26 -20 52 -8q18 12 -2 18q-14 2 -13 -8M8 2q16 16 34 14', gold, 4),
  );
  const copper = model > 2;
  const under =
    // rudder and keel
    shape(
      `M${left - 40} ${deck + 60}H${left - 68}L${left - 72} ${f(floor * 0.2)}` +
        `Q${left - 122} ${f(floor * 0.5)} ${left - 108} ${low + 10}H${left - 40}Z`,
      darker(wood, 0.2),
      4,
    ) +
    line(
      `M${left - 60} ${deck + 70}L${left - 66} ${low + 4}M${left - 84} ${f(floor * 0.5)}V${low + 4}`,
      darker(wood, 0.5),
      2.4,
    ) +
    shape(
      `M${left - 44} 0H0V${low - 20}H${keel}L${keel - 50} ${low + 16}H${left - 40}Z`,
      mix(bottom, '#23506a', 0.5),
      4,
    ) +
    spar(`M${left - 96} ${f(floor * 0.55)}h70M${left - 104} ${low - 20}h80`, '#7d7f8a', 6, 2) +
    shape(body, wood, 4.5) +
    `<g clip-path="url(#${inside})">` +
    times(Math.ceil((depth + 330) / 24), (i) => {
      const y = roof - 8 + i * 24;
      return (
        line(
          strake(y),
          random() < 0.5 ? lighter(wood, random.from(0, 0.13)) : darker(wood, random.from(0, 0.13)),
          25,
        ) +
        line(strake(y - 12), darker(wood, 0.5), 2.4) +
        lit(strake(y - 9.6), 1.4, 0.2) +
        times(5, (n) => {
          const x = from + ((n + random.from(0.1, 0.9)) / 5) * (to - from);
          const at = y - (x < 0 ? 26 * (x / from) ** 2 : 50 * (x / to) ** 2);
          return (
            line(`M${f(x)} ${f(at - 11)}v22`, darker(wood, 0.5), 1.8) +
            tint(
              `${disc(x - 6, at - 5, 1.3)}${disc(x - 6, at + 5, 1.3)}` +
                `${disc(x + 6, at - 5, 1.3)}${disc(x + 6, at + 5, 1.3)}`,
              ink,
              0.5,
            )
          );
        })
      );
    }) +
    // the ship's bottom
    `<path d="${rect(from, 8, to - from, 460)}" fill="${bottom}" opacity="${copper ? 1 : 0.9}"/>` +
    (copper ? `<path d="${rect(from, 8, to - from, 460)}" fill="url(#${plates})"/>` : '') +
    `<path d="${rect(from, 8, to - from, 30)}" fill="#4f9f7a" opacity=".28"/>` +
    spar(`M${from} 7H${to}`, '#f7efd8', 8, 1.6) +
    line(sheer, paint, 60) +
    `${wale(deck + 54, darker(wood, 0.42))}${wale(deck + 30, paint)}` +
    line(strake(deck + 18), gold, 3.4) +
    `<path d="${body}" fill="url(#${round})"/><path d="${body}" fill="url(#${end})"/></g>`;
  return within(
    hullBox,
    w,
    h,
    `<clipPath id="${inside}"><path d="${body}"/></clipPath>` +
      `<clipPath id="${dry}"><path d="${rect(from - 60, -900, 2400, 908)}"/></clipPath>` +
      `<clipPath id="${wet}"><path d="${rect(from - 60, 8, 2400, 900)}"/></clipPath>` +
      // under water everything sways a little from where it is
      `<filter id="${wave}" filterUnits="userSpaceOnUse" x="${from - 60}" y="-20" ` +
      `width="${to - from + 160}" height="${low + 60}" color-interpolation-filters="sRGB">` +
      '<feTurbulence type="fractalNoise" baseFrequency=".003 .016" seed="4"/>' +
      '<feDisplacementMap in="SourceGraphic" scale="16" xChannelSelector="R" yChannelSelector="A"/>' +
      '</filter>' +
      fade(round, [
        [0, '#fff0c4', 0.3],
        [0.3, '#fff0c4', 0.05],
        [0.6, '#3a160c', 0.04],
        [1, '#123a58', 0.5],
      ]) +
      fade(
        end,
        [[0, '#fff0c4', 0.16], [0.2, '#fff0c4', 0], [0.8, '#3a160c', 0], [1, '#3a160c', 0.42]],
        'x2="1" y2="0"',
      ) +
      halo(glow, '#fff0a8', 0.85) +
      `<pattern id="${plates}" width="92" height="40" patternUnits="userSpaceOnUse">` +
      [[0, 0], [46, 0], [-23, 20], [23, 20], [69, 20]]
        .map(
          ([x, y], i) =>
            `<path d="${rect(x, y, 46, 20)}" ` +
            `fill="${['#fff3d0', '#7a2f1a', '#3f8a78', '#fff3d0', '#7a2f1a'][i]}" ` +
            `fill-opacity="${[0.14, 0.1, 0.16, 0.05, 0.04][i]}" ` +
            'stroke="#5f2a18" stroke-opacity=".55" stroke-width="1.6"/>' +
            line(`M${x + 2} ${y + 2.6}h42`, '#fff3d0', 1.2, 'opacity=".4"') +
            tint(disc(x + 5, y + 14, 1.1), '#4a1f14', 0.7) +
            tint(disc(x + 41, y + 14, 1.1), '#4a1f14', 0.7),
        )
        .join('') +
      '</pattern>' +
      // bowsprit, stern lantern, what stands on the castle
      (clew ? bowsprit({ right, deck }, wood) : '') +
      barrel(castle + 46, deck - 30, 1.15) +
      `${wheel}${rail(left - 82, roof - 66, castle + 14, roof - 48, 12)}` +
      rail(right - 20, deck - 94, right + 132, deck - 114, 6) +
      `<circle cx="${left - 108}" cy="${roof - 84}" r="32" fill="url(#${glow})"/>` +
      spar(`M${left - 84} ${roof - 20}Q${left - 110} ${roof - 24} ${left - 108} ${roof - 60}`, gold, 4, 1.6) +
      `${lantern(left - 108, roof - 112, 2.1)}${bow}` +
      `<g clip-path="url(#${wet})"><g filter="url(#${wave})">${under}</g></g>` +
      `<g clip-path="url(#${dry})">${under}</g>` +
      `${spar(sheer, gold, 7, 2.6)}${lit(sheer, 1.8, 0.8)}${carving}${garland}${gallery}${trail}` +
      shape(disc(right + 62, deck + 28, 11), '#2a160c', 2) +
      spar(disc(right + 62, deck + 28, 12), gold, 3.4, 1.4) +
      put(right + 62, deck + 30, 0, anchor),
  );
}

// --- A low hull, planks over planks: its rail runs from `stern` to `bow` and sags between them.
function clinker({ stern: [ax, ay], bow: [bx, by], sag, low, wood, paint }, { id }) {
  const [inside, light, shade] = [id(), id(), id()];
  // The share `k` of the way from the rail to the keel
  const strake = (k) => {
    const [aft, middle, fore] = [ay, sag, by].map((y) => f(y + (low - y) * k));
    return `M${ax} ${aft}Q0 ${middle} ${bx} ${fore}`;
  };
  const body =
    `${strake(0)}A${bx * 0.5} ${low - by} 0 0 1 ${bx * 0.5} ${low}H${ax * 0.74}` +
    `A${-ax * 0.26} ${low - ay} 0 0 1 ${ax} ${ay}Z`;
  const planks = Math.round((low - sag) / 15);
  return (
    `<clipPath id="${inside}"><path d="${body}"/></clipPath>` +
    fade(light, [[0, '#fff0c4', 0.3], [0.4, '#fff0c4', 0], [1, '#123a58', 0.5]]) +
    fade(
      shade,
      [[0, '#fff0c4', 0.2], [0.2, '#fff0c4', 0], [0.7, '#3a160c', 0], [1, '#3a160c', 0.42]],
      'x2="1" y2="0"',
    ) +
    `<g clip-path="url(#${inside})">` +
    times(planks, (i) => {
      const c = !i && paint ? paint : i % 2 ? darker(wood, 0.07) : lighter(wood, 0.06);
      return (
        tint(`${strake(i / planks)}V${low}H${ax}Z`, c, 1) +
        line(strake(i / planks), darker(wood, 0.5), 2.6) +
        lit(strake((i + 0.16) / planks), 1.8, 0.3)
      );
    }) +
    `<path d="${body}" fill="url(#${light})"/><path d="${body}" fill="url(#${shade})"/></g>` +
    `${line(body, ink, 3.6)}${spar(strake(0), lighter(wood, 0.3), 8, 2.8)}${lit(strake(0), 2, 0.8)}`
  );
}

// Those too low for cabins: an open boat, a sloop with lit windows astern, a longship with a beast at her bow.
function skiff({ look }, w, h, tools) {
  const { left, right, deck, floor, clew, hullBox } = plan(0, look);
  const { wood, paint, trim } = colours(look);
  const { shields = paint } = liveries[look.split('_')[1]];
  const isLong = look.startsWith('longship');
  const rise = isLong ? 28 : 0;
  const [stern, bow, sag] = [[left - 70, deck - 44 - rise], [right + 130, deck - 88 - rise], deck + 48];
  const gold = trim ?? brass;
  const rail = (t) => [
    stern[0] * (1 - t) ** 2 + bow[0] * t * t,
    stern[1] * (1 - t) ** 2 + 2 * sag * t * (1 - t) + bow[1] * t * t,
  ];
  const shield = (i) => {
    const [field, cross] = i % 2 ? [shields, '#f0e2bf'] : ['#f0e2bf', shields];
    return put(
      ...rail(0.2 + i * 0.082),
      0,
      shape(disc(0, 20, 23), field, 3) + line('M-15 20H15M0 5V35', cross, 6) + shape(disc(0, 20, 6), gold, 2),
    );
  };
  const window = (i) =>
    put(
      ...rail(0.08 + i * 0.07),
      8,
      shape(rect(0, 34, 28, 26), '#ffd978', 2.6) + line('M14 34v26M0 47h28', '#8a5520', 2),
    );
  return within(
    hullBox,
    w,
    h,
    // rudder and tiller
    shape(
      `M${left - 60} ${deck - 30}l-22 -4Q${left - 84} ${floor - 60} ${left - 106} ${floor}H${left - 20}Z`,
      darker(wood, 0.2),
      3.4,
    ) +
      spar(`M${left - 76} ${deck - 46 - rise}L${left + 40} ${deck - 40 - rise / 2}`, timber, 7, 2.4) +
      (clew
        ? bowsprit({ right, deck }, wood) +
          spar(`M${left - 68} ${deck - 46}q-30 -4 -28 -30`, gold, 4, 1.6) +
          lantern(left - 96, deck - 122, 1.9)
        : '') +
      (isLong
        ? spar(`M${stern[0] + 8} ${stern[1] + 8}c-52 -80 -42 -150 -4 -152s34 42 10 42`, gold, 13, 3.4) +
          put(bow[0] - 12, bow[1] - 66, 4, figureheads.beast())
        : '') +
      clinker({ stern, bow, sag, low: floor, wood, paint }, tools) +
      (isLong ? times(8, shield) : clew ? times(3, window) : ''),
  );
}

// What one sees where the side is sawn open: how a ship is built, and the stones that keep it upright. No water gets
// in here, so it has a picture of its own.
function hold({ model }, w, h, { element, id }) {
  const { left, right, deck, floor, keel, decks, cabins, holdBox } = plan(model, 'sloop_green');
  const castle = left + room.w;
  const roof = deck - room.h;
  const random = chance(`hold ${model}`);
  // The opening follows the cabins above and the hull below.
  const step = decks.at(-1) < decks[0] ? floor - room.h : floor - 46;
  const bilge = Math.min(keel + 74, right + 14);
  const open =
    `M${left - 15} ${roof - 9}H${castle + 13}V${deck - 8}H${right + 15}V${step}` +
    `C${right + 13} ${f(step + (floor - step) * 0.62)} ${bilge} ${floor + 15} ${keel + 8} ${floor + 15}` +
    `H${-keel - 8}` +
    `C${-bilge} ${floor + 15} ${left - 13} ${f(step + (floor - step) * 0.62)} ${left - 15} ${step}Z`;
  const [hole, beam, gloom, blur] = [id(), id(), id(), id()];
  const ribs = times(Math.ceil((right - left) / 40) + 1, (i) => {
    const x = left + i * 40;
    const k = x / right;
    const d = `M${f(x)} ${deck}V${f(step - 30)}Q${f(x)} ${f(floor - 20)} ${f(x * 0.62)} ${floor + 30}`;
    return (
      line(d, '#1d0f08', 19) +
      line(d, mix('#b57d45', '#6f4526', Math.abs(k) * 0.4), 14) +
      lit(
        d.replace(/^M(\S+)/, (_, n) => `M${f(n - 5)}`),
        2,
        0.3,
      )
    );
  });
  const stones = times(Math.ceil((2 * right) / 25), (i) => {
    const x = left + i * 25 + random.from(-4, 4);
    const rise = Math.max(0, Math.abs(x) - keel + 20) * 0.62;
    const r = random.from(11, 16);
    const y = floor + 10 - rise - r * 0.5;
    return (
      shape(disc(x, y, r, r * 0.72), mix('#9a9188', '#6d6a70', random()), 2) +
      tint(disc(x - r * 0.3, y - r * 0.3, r * 0.4, r * 0.2), '#fff', 0.25)
    );
  });
  const stowed =
    right > keel
      ? [-1, 1]
          .map((side) => spar(`M${side * keel} ${floor - 52}H${side * (keel + 92)}`, '#c08a50', 8, 2))
          .join('') +
        barrel(-keel - 34, floor - 58, 1.35) +
        barrel(keel + 34, floor - 58, 1.35) +
        barrel(-keel - 74, floor - 58, 0.9) +
        put(keel + 56, floor - 102, 0, element({ icon: 'cat' }, 44, 44))
      : '';
  return within(
    holdBox,
    w,
    h,
    `<clipPath id="${hole}"><path d="${open}"/></clipPath>` +
      fade(beam, [[0, '#f3cf92'], [0.4, '#d9a765'], [1, '#a8743f']]) +
      fade(gloom, [[0, '#2a160c', 0.15], [1, '#120a10', 0.35]]) +
      soft(blur, 9) +
      `<path d="${open}" fill="none" stroke="${ink}" stroke-width="26"/>` +
      `<path d="${open}" fill="none" stroke="url(#${beam})" stroke-width="18"/>` +
      `<g clip-path="url(#${hole})"><path d="${open}" fill="#4a2c18"/>${ribs}` +
      `<path d="${open}" fill="url(#${gloom})"/>${stowed}${stones}` +
      `<path d="${open}" ` +
      `fill="none" stroke="#120a08" stroke-width="26" opacity=".6" filter="url(#${blur})"/></g>` +
      line(open, ink, 2.6) +
      inked(
        cabins.map(([x, y]) => ({
          d: rect(x - room.w / 2 - 4, y - room.h / 2 - 3, room.w + 8, room.h + 6),
          fill: '#d9a765',
        })),
        3,
      ) +
      cabins
        .map(([x, y]) =>
          tint(rect(x - room.w / 2 + 5, y - room.h / 2 + 7, room.w - 10, room.h - 15), '#4a2f1b', 1),
        )
        .join(''),
  );
}

// --- Masts with their shrouds and stays, and the jib.
function rig({ model, look, furled }, w, h, { id }) {
  const { deck, masts, stays, clew, rigBox } = plan(model, look);
  const { wood, jib } = colours(look);
  const fore = masts.at(-1);
  const [pole, belly, glint, inside] = [id(), id(), id(), id()];
  const shrouds = (x, top, foot, spread) =>
    times(5, (i) => line(`M${f(x)} ${f(top)}L${f(x - spread + (i * spread) / 4.4)} ${foot}`, tarred, 2.4)) +
    times(Math.floor((foot - top) / 22), (i) => {
      const y = foot - i * 22;
      const k = (y - top) / (foot - top);
      return line(
        `M${f(x - spread * k)} ${f(y)}q${f(spread * k * 0.45)} 3 ${f(spread * k * 0.91)} 0`,
        tarred,
        1.5,
      );
    }) +
    times(5, (i) => shape(disc(x - spread + (i * spread) / 4.4, foot - 9, 5), '#8a5f38', 1.6));
  const mast = (x, top) =>
    shape(`M${f(x - 9)} ${deck}L${f(x - 6)} ${f(top)}h12L${f(x + 9)} ${deck}Z`, `url(#${pole})`, 3) +
    times(Math.floor((deck - top) / 95), (i) =>
      spar(`M${f(x - 7.5)} ${f(deck - 60 - i * 95)}h15`, iron, 5, 1),
    ) +
    shape(disc(x, top - 4, 8), brass, 2.4) +
    tint(disc(x - 2.6, top - 7, 2.4), '#fff', 0.8);
  const nest = (x, y) =>
    shape(`M${f(x - 30)} ${y}h60l-8 30h-44Z`, wood, 3) +
    line(
      `M${f(x - 18)} ${y + 4}l3 24M${f(x)} ${y + 4}v25M${f(x + 18)} ${y + 4}l-3 24`,
      darker(wood, 0.45),
      1.8,
    ) +
    tint(`M${f(x + 8)} ${y}h22l-8 30h-16Z`, '#2a1220', 0.28) +
    spar(`M${f(x - 32)} ${y}h64`, lighter(wood, 0.3), 6, 2.4) +
    lit(`M${f(x - 32)} ${y - 2}h40`, 1.8, 0.8);
  const [aft, tip] = stays;
  const [cx, cy] = clew || [];
  const [jx, jy] = [fore.x + 40, fore.top + 96];
  const sheet =
    `M${f(jx)} ${f(jy)}L${tip[0] - 14} ${tip[1] - 16}Q${f(cx + 100)} ${cy - 24} ${f(cx)} ${cy}` +
    `Q${f(cx)} ${f((jy + cy) / 2)} ${f(jx)} ${f(jy)}Z`;
  const seams = times(4, (i) => {
    const k = 0.3 + i * 0.18;
    return `M${f(jx + (tip[0] - 14 - jx) * k)} ${f(jy + (tip[1] - 16 - jy) * k)}l${f(-50 - 60 * k)} ${f(10 + 60 * k)}`;
  });
  return within(
    rigBox,
    w,
    h,
    fade(
      pole,
      [[0, lighter(wood, 0.5)], [0.35, lighter(wood, 0.2)], [1, darker(wood, 0.42)]],
      'x2="1" y2="0"',
    ) +
      fade(belly, [[0, '#5a3f58', 0.02], [0.55, '#5a3f58', 0.04], [1, '#5a3f58', 0.28]], 'x2="1" y2=".55"') +
      fade(glint, [[0, '#fff', 0.4], [0.4, '#fff', 0]], 'x2=".8" y2=".5"') +
      line(
        `M${aft.join(' ')}${masts.map((m) => `L${f(m.x)} ${f(m.top + 30)}`).join('')}L${tip.join(' ')}`,
        tarred,
        2.6,
      ) +
      (clew
        ? line(`M${f(fore.x)} ${f(fore.top + 120)}L${tip[0] - 82} ${tip[1] + 42}`, tarred, 2.4) +
          (furled
            ? spar(`M${tip[0] - 120} ${tip[1] + 44}L${tip[0] - 20} ${tip[1] - 6}`, jib, 12)
            : `<clipPath id="${inside}"><path d="${sheet}"/></clipPath>${shape(sheet, jib, 2.8)}` +
              line(seams, '#a98a5c', 1.4, `opacity=".55" clip-path="url(#${inside})"`) +
              `<path d="${sheet}" fill="url(#${belly})"/><path d="${sheet}" fill="url(#${glint})"/>`)
        : '') +
      masts
        .map(
          (m) =>
            shrouds(m.x, m.top + 110, deck - 20, 108) +
            mast(m.x, m.top) +
            (m.sails > 1 || (model && m.isMain) ? nest(m.x, m.top + 48) : ''),
        )
        .join(''),
  );
}

// A sail full of wind, in a livery of ship.mjs: stripes or patches, and between them the ship's sign if it is `signed`.
function sail({ signed, livery, cut }, w, h, { element, id, fail }) {
  const dress = liveries[livery] ?? fail(`there is no livery "${livery}"`);
  const { high, cloth, wood, sign } = cuts[cut] ?? fail(`there is no sail cut "${cut}"`);
  const [x, y, side] = sign;
  const paint = dress.emblem ?? mix(dress.stripe ?? dress.flag ?? '#c43b2f', '#2a1a10', 0.25);
  const [inside, light, shade, over, blur] = [id(), id(), id(), id(), id()];
  const seam = (k) =>
    `M${f(-132 + 260 * k)} 6Q${f(-92 + 268 * k)} ${high / 2 - 4} ${f(-128 + 278 * k)} ${high - 6}`;
  return within(
    [-160, 0, 330, high],
    w,
    h,
    `<clipPath id="${inside}"><path d="${cloth}"/></clipPath>${soft(blur, 5)}` +
      `<radialGradient id="${light}" gradientUnits="userSpaceOnUse" cx="-30" cy="${high / 2 - 28}" r="150">` +
      `<stop offset="0" stop-color="${lighter(dress.sail, 0.4)}" stop-opacity=".85"/>` +
      `<stop offset="1" stop-color="${lighter(dress.sail, 0.4)}" stop-opacity="0"/></radialGradient>` +
      fade(
        shade,
        [[0, '#8a5f48', 0.14], [0.2, '#8a5f48', 0], [0.6, '#8a5f48', 0.03], [1, '#6a4a60', 0.34]],
        'x2="1" y2="0.3"',
      ) +
      fade(over, [
        [0, '#5a3a48', 0.34],
        [0.14, '#5a3a48', 0.08],
        [0.3, '#5a3a48', 0],
        [0.85, '#5a3a48', 0],
        [1, '#5a3a48', 0.14],
      ]) +
      shape(cloth, dress.sail, 2.8) +
      `<g clip-path="url(#${inside})"><path d="${cloth}" fill="url(#${light})"/>` +
      (dress.patches
        ? times(15, (i) => {
            const [column, row] = [i % 5, Math.floor(i / 5)];
            const patch = dress.patches[(column * 2 + row * 3) % dress.patches.length];
            return tint(rect(-160 + column * 66, (row * high) / 3, 66, high / 3), patch, 0.85);
          })
        : dress.stripe
          ? line(seam(0.14) + seam(0.86), dress.stripe, 46, 'opacity=".9"')
          : '') +
      (signed
        ? `<g transform="translate(${x} ${y})" opacity=".92">` +
          `${element({ glyph: dress.sign, colour: paint }, side, side)}</g>`
        : '') +
      times(6, (i) => line(seam((i + 1) / 7), '#8f7048', 1.3, 'opacity=".5"')) +
      // folds that hang from the yard and pull from the lower corners
      `<g filter="url(#${blur})" opacity=".2" transform="scale(1 ${f(high / 196)})">` +
      line(
        'M-96 12Q-70 60 -84 120M-40 12Q-18 44 -24 80M30 12Q50 50 48 84M92 12Q116 60 112 116',
        '#4a3358',
        7,
      ) +
      `${line('M-124 182Q-60 130 -40 70M146 182Q110 130 96 70', '#4a3358', 8)}</g>` +
      `<path d="${cloth}" fill="url(#${shade})"/><path d="${cloth}" fill="url(#${over})"/>` +
      '</g>' +
      spar(wood, timber, cut === 'junk' ? 5 : 10, 3) +
      // reef points, the lit foot, what ties it to the yard
      (cut === 'square'
        ? line('M-114 58Q14 46 142 58', '#8f7048', 1.6, 'opacity=".6"') +
          times(11, (i) => line(`M${-104 + i * 24} ${f(52 + Math.abs(i - 5) * 0.7)}v13`, rope, 2.2)) +
          line('M-128 186Q20 140 150 186', '#fff6dc', 2, 'opacity=".7"') +
          line('M-148 6H146', '#e8bd84', 2.4, 'opacity=".8"') +
          times(9, (i) => spar(`M${-124 + i * 31} 3v13`, rope, 2.6, 0.8))
        : ''),
  );
}

// --- Small boats that keep a ship company, so that there is something to see between her and the next. 0, 0 is the
// middle of their waterline.
const aboard =
  (element) =>
  (x, foot, look, tall = 92, flip = true) =>
    `<g transform="translate(${x - tall * 0.36} ${foot - tall})">` +
    `${element({ draw: 'figure', look, flip }, tall * 0.72, tall)}</g>`;
const boats = {
  // Fishermen with a red sail, the dog on the lookout
  smack: [
    [-160, -330, 330, 370],
    ({ element, id }) => {
      const [belly] = [id()];
      const who = aboard(element);
      const sail = 'M-112 -262L66 -318Q98 -180 106 -92Q0 -74 -96 -92Q-74 -180 -112 -262Z';
      return (
        fade(belly, [[0, '#fff3cf', 0.4], [0.4, '#fff3cf', 0], [1, '#4a1f2a', 0.4]], 'x2="1" y2=".4"') +
        spar('M-2 -20V-318', '#b9804a', 9, 3) +
        line('M-2 -312L150 -60M-2 -300L-146 -50', tarred, 2.4) +
        shape(sail, '#cf6a4a', 3) +
        line(
          'M-60 -278Q-34 -180 -46 -88M-8 -294Q22 -180 12 -84M40 -308Q70 -190 64 -86',
          '#8f3f2c',
          1.8,
          'opacity=".7"',
        ) +
        shape('M-60 -190l34 -8l4 34l-34 6Z', '#f0dcae', 1.6) +
        `<path d="${sail}" fill="url(#${belly})"/>` +
        spar('M-122 -258L78 -322', timber, 8, 2.6) +
        who(-92, -14, 'soldier_beard-gray_coat-blue', 108) +
        who(34, -14, 'short_curl-red_shirt-white', 100) +
        `<g transform="translate(78 -100)">${element({ icon: 'dog', flip: true }, 58, 58)}</g>` +
        clinker({ stern: [-136, -46], bow: [144, -58], sag: -14, low: 26, wood: '#3f7f96' }, { id })
      );
    },
  ],
  // The ship's own boat on its line, with the washing and a family that comes along
  tender: [
    [-250, -150, 490, 190],
    ({ element, id }) => {
      const who = aboard(element);
      const hung = (x, d, c) => `<g transform="translate(${x} -112)">${shape(d, c, 1.8)}</g>`;
      const duck = (x, s, c) =>
        `<g transform="translate(${x} 2) scale(${s})">` +
        shape('M-20 -10Q-26 -22 -30 -20Q-26 4 -4 6Q18 6 16 -10Q8 -16 -2 -12Q-12 -8 -20 -10Z', c, 2) +
        shape(disc(13, -20, 9), c, 2) +
        shape('M20 -22l11 3l-10 4Z', '#ef9a3c', 1.2) +
        `${tint(disc(16, -22, 1.7), ink, 1)}</g>`;
      return (
        line('M92 -34Q170 10 240 -70', ink, 6) +
        line('M92 -34Q170 10 240 -70', rope, 3.4) +
        spar('M-84 -10V-122M66 -10V-122', '#c99a63', 6, 2.2) +
        line('M-84 -116Q-10 -104 66 -116', ink, 2) +
        hung(-62, 'M-12 0H12L16 10L10 14V34H-10V14L-16 10Z', '#fff6dc') +
        hung(-22, 'M-10 2H10V30H3V14H-3V30H-10Z', '#3f7fa8') +
        hung(12, 'M-5 2H5V20L15 26Q14 33 6 32L-5 26Z', '#d9604a') +
        hung(40, 'M-5 1H5V20L15 26Q14 32 6 31L-5 25Z', '#e6b650') +
        who(-48, -6, 'short_cap-brown_shirt-green', 92) +
        clinker({ stern: [-100, -38], bow: [108, -50], sag: -6, low: 26, wood: '#b9804a' }, { id }) +
        duck(-140, 1, '#fff8e6') +
        duck(-184, 0.62, '#ffd86a') +
        duck(-212, 0.62, '#ffd86a') +
        duck(-238, 0.56, '#ffd86a')
      );
    },
  ],
};
const boat = ({ kind }, w, h, tools) => {
  const [box, draw] =
    boats[kind] ?? tools.fail(`a boat is one of ${Object.keys(boats).join(', ')}; not "${kind}"`);
  return within(box, w, h, draw(tools));
};

// --- The whole ship as others see her: nothing is open. `furled`, she rests; `dry`, her bottom can be seen.
const ports = ({ left, right, deck, decks }, wood, gun) =>
  times(decks.length - 1, (row) => {
    const y = deck + 92 + row * 92;
    const n = Math.floor((right - left - 70) / 92);
    return times(n, (i) => {
      const x = left + 44 + i * 92 + (row % 2) * 30;
      return (
        shape(rect(x, y, 36, 32), '#2a160c', 2.6) +
        (gun
          ? spar(`M${x + 20} ${y + 20}h17`, '#4a4650', 9, 2.2) +
            tint(disc(x + 39, y + 20, 2.6, 3.6), '#120a08', 1)
          : tint(rect(x + 2, y + 2, 32, 28), '#ffd27a', 0.75) +
            line(`M${x + 18} ${y}v32M${x} ${y + 16}h36`, darker(wood, 0.3), 2.4)) +
        shape(`M${x - 3} ${y}l-4 -19h50l-4 19Z`, gun ? '#b8402f' : lighter(wood, 0.12), 2.2)
      );
    });
  });
// Square sails are furled on their yards, others lowered with them.
const bundle = ({ cut, box: [left, top, w, h] }, cloth) => {
  const [x, y] = [left + w / 2, top + (cut === 'square' ? 0 : h - 20)];
  return (
    spar(`M${f(x - w * 0.47)} ${y + 8}H${f(x + w * 0.47)}`, timber, 9, 3) +
    shape(
      `M${f(x - w * 0.41)} ${y + 12}Q${f(x - w * 0.2)} ${y + 32} ${f(x)} ${y + 27}` +
        `T${f(x + w * 0.41)} ${y + 12}Z`,
      cloth,
      2.6,
    ) +
    tint(
      `M${f(x - w * 0.3)} ${y + 21}Q${f(x)} ${y + 36} ${f(x + w * 0.4)} ${y + 13}` +
        `Q${f(x)} ${y + 26} ${f(x - w * 0.3)} ${y + 21}Z`,
      '#5a3f58',
      0.25,
    ) +
    times(5, (i) => line(`M${f(x - w * 0.3 + i * w * 0.15)} ${y + 6}v24`, rope, 3))
  );
};

const size = { boat: 0, sloop: 0, longship: 0, trader: 2, caravel: 2, liner: 4 };
function profile({ look, model, guns, furled, dry }, w, h, tools) {
  const [kind, livery] = look.split('_');
  const id = model || (size[kind] ?? 3);
  const p = plan(id, look);
  const { wood, cloth, flag } = colours(look);
  const top = Math.min(...p.masts.map((m) => m.top)) - 50;
  const foot = dry ? p.floor + (id ? 72 : 4) : 34;
  const [x0, high] = [p.left - 146, foot - top];
  const wide = p.right + (p.clew ? 286 : 220) - x0;
  const s = Math.min(w / wide, h / high);
  const drawn = ([x, y, bw, bh], make, words) =>
    `<g transform="translate(${f(x)} ${f(y)})">` +
    `${make({ model: id, look, livery, ...words }, bw, bh, tools)}</g>`;
  const spread = p.canvas.flatMap((sheets) =>
    sheets.map((sheet) => (furled ? bundle(sheet, cloth) : drawn(sheet.box, sail, sheet))).reverse(),
  );
  const flags = p.masts.map(({ x, top: at }) =>
    shape(
      `M${f(x + 4)} ${at - 8}Q${f(x + 34)} ${at - 20} ${f(x + 62)} ${at - 6}T${f(x + 124)} ${at - 2}` +
        `L${f(x + 96)} ${at + 8}L${f(x + 118)} ${at + 20}Q${f(x + 60)} ${at + 24} ${f(x + 4)} ${at + 18}Z`,
      flag,
      2.4,
    ),
  );
  const sea = tools.id();
  const steersman = aboard(tools.element)(...p.helm, 'soldier_cap-blue_coat-blue', 88);
  const whole =
    `${drawn(p.rigBox, rig, { furled })}${spread.join('')}${flags.join('')}${steersman}` +
    `${drawn(p.hullBox, id ? hull : skiff)}${ports(p, wood, +guns && kind !== 'trader')}`;
  return (
    `<clipPath id="${sea}">` +
    `<path d="M${f(x0 - 40)} ${top - 60}H${f(x0 + wide + 40)}V10q-60 -9 -120 0t-120 0t-120 0` +
    't-120 0t-120 0t-120 0t-120 0t-120 0t-120 0t-120 0t-120 0t-120 0t-120 0t-120 0Z"/></clipPath>' +
    `<g transform="translate(${f((w - wide * s) / 2)} ${f(h - high * s)}) scale(${s.toFixed(4)}) ` +
    `translate(${f(-x0)} ${f(-top)})" stroke-linejoin="round" stroke-linecap="round">` +
    (dry
      ? whole
      : `<g clip-path="url(#${sea})">${whole}</g>` +
        line(
          `M${p.left - 90} 8q40 -9 80 0t80 0t80 0${'t80 0'.repeat(Math.round((p.right - p.left) / 80))}`,
          '#f4fffb',
          9,
        ) +
        line(`M${p.right + 40} 6q40 -26 70 -4q24 16 52 6`, '#f4fffb', 10) +
        line(
          `M${p.left - 130} 24q60 -7 120 0t120 0M${p.right - 120} 25q60 -7 120 0t90 0`,
          '#f4fffb',
          5,
          'opacity=".6"',
        )) +
    '</g>'
  );
}

export const drawings = {
  boat: { defaults: { kind: 'smack' }, make: boat },
  hull: { defaults: { model: 1, look: 'sloop_green' }, make: hull },
  hold: { defaults: { model: 1 }, make: hold },
  profile: { defaults: { look: 'sloop_green', model: 0, guns: 1, furled: false, dry: false }, make: profile },
  rig: { defaults: { model: 1, look: 'sloop_green', furled: false }, make: rig },
  sail: {
    defaults: { signed: false, livery: 'white', cut: 'square' },
    make: sail,
    measure: ({ cut }) => ({ size: [363, cuts[cut].high * 1.1], pivot: cuts[cut].pivot }),
  },
};
