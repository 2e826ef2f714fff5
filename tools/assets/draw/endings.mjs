// How a venture ended, as its crew will tell it: pictures that lie at the head of a sheet, wide and without a frame.
import { blend } from './air.mjs';
import { chance, darker, disc, f, ink, inked, lighter, mix } from './kit.mjs';
import { framed, hours, openSky, openWater, underSail } from './open-sea.mjs';
import { flipped, glow, hat, heroes, lit, posed, put, strokes, thing } from './staging.mjs';

const ship = (look, direction, x, y, s, time, element, id) =>
  underSail(time, look, direction === 6, x, y, s, { element, id });
const cheers = { armL: [-114, -14], armR: [116, 16], legL: [-14, 16], legR: [12, 20] };
const weapon = (kind, element, x, y, turn = 0, scale = 0.8) =>
  put(x, y, scale, element({ draw: 'weapon', kind }, 60, 120), turn);
const puff = (x, y, s, colour, alpha) =>
  `<path d="${disc(x, y, s)}${disc(x + s * 0.9, y - s * 0.5, s * 0.8)}` +
  `${disc(x - s * 0.8, y - s * 0.6, s * 0.7)}${disc(x + s * 0.2, y - s * 1.2, s * 0.7)}" ` +
  `fill="${colour}" fill-opacity="${alpha}"/>`;

// --- A port is taken ----------------------------------------------------------------------------------------------

// Walls with their teeth, lit from the left.
const battlements = (x, y, wide, tooth, high) =>
  `M${x} ${y + high}V${y}` +
  `h${tooth}v${tooth * 0.8}h${tooth}v${-tooth * 0.8}`.repeat(Math.round(wide / tooth / 2)) +
  `h${tooth}V${y + high}Z`;
const bricks = (x, y, wide, high, n, luck) => {
  const one = () =>
    `M${f(x + luck() * (wide - 18))} ${f(y + Math.round((luck() * high) / 11) * 11)}h${f(luck.from(9, 17))}`;
  return (
    `<path d="${Array.from({ length: n }, one).join('')}" ` +
    'stroke="#a58a6c" stroke-width="3" stroke-linecap="round" stroke-opacity=".6"/>'
  );
};
const hole = (x, y, r) =>
  strokes(
    `M${x - r * 1.5} ${y - r * 0.4}L${x} ${y}L${x + r * 1.6} ${y - r * 0.8}` +
      `M${x} ${y}L${x + r * 0.7} ${y + r * 1.5}`,
    '#8a6f56',
    2.4,
  ) +
  inked(
    [
      {
        d:
          `M${x - r} ${y}L${x - r * 0.5} ${y - r * 0.9}L${x + r * 0.3} ${y - r * 0.7}` +
          `L${x + r} ${y - r * 0.1}L${x + r * 0.5} ${y + r * 0.8}L${x - r * 0.4} ${y + r * 0.7}Z`,
        fill: '#4a3328',
      },
    ],
    1.6,
  );
const tower = (x, y, wide, high, fill, luck) => {
  const slit = `M${x + wide / 2 - 4} ${y + 44}v-12q4 -7 8 0v12Z`;
  return (
    inked(
      [{ d: `M${x} ${y + high}L${x + 5} ${y + 16}H${x + wide - 5}L${x + wide} ${y + high}Z`, fill }],
      2.6,
    ) +
    `<path d="M${x + wide * 0.66} ${y + high}L${x + wide * 0.66} ${y + 16}` +
    `H${x + wide - 5}L${x + wide} ${y + high}Z" fill="#6f5a60" fill-opacity=".32"/>` +
    bricks(x + 10, y + 30, wide - 22, high - 40, Math.round((wide * high) / 520), luck) +
    inked([{ d: battlements(x - 5, y, wide + 2, 9, 19), fill: lighter(fill, 0.3) }], 2.4) +
    `<path d="${slit}" fill="#3b2a28"/>`
  );
};

// The fortress has changed hands, and the crew cheers, whoever leads it. What goes up on the staff, at 424 of 640 from
// the left, is the game's affair.
function taken(w, h, { id, element }) {
  const level = h * 0.6;
  const luck = chance('bricks');
  const { light } = hours.day;
  const stone = '#dcc7a2';
  const small = (look, x, foot, pose, back) =>
    put(x, foot, 0.42, (back ? flipped : String)(posed(look, { ...cheers, ...pose }, element)));
  const house = (kind, x, foot, s) => thing({ draw: 'building', kind, style: 'fre' }, x, foot, s, element);
  return (
    openSky('day', w, level, id, 'taken', [0.2, 0.6]) +
    openWater('day', w, level, h, id, 'taken', 0.2) +
    ship('galleon_green', 6, 262, level - 2, 70, 'day', element, id) +
    `<path d="M262 ${h + 9}Q262 ${f(level + 40)} 306 ${f(level + 20)}` +
    `Q350 ${f(level - 34)} 440 ${f(level - 40)}T${w + 9} ${f(level - 62)}V${h + 9}Z" ` +
    `fill="#8fae62" stroke="${ink}" stroke-width="2.6"/>` +
    house('house', 590, 112, 74) +
    house('cottage', 632, 122, 64) +
    `<path d="M262 ${h + 9}Q262 ${f(level + 44)} 320 ${f(level + 46)}` +
    `T470 ${f(level + 66)}T${w + 9} ${f(level + 58)}V${h + 9}Z" fill="#e9d29a"/>` +
    lit(
      tower(528, 92, 66, 110, mix(stone, '#a58a6c', 0.2), luck) +
        tower(384, 96, 80, 124, stone, luck) +
        inked([{ d: battlements(318, 152, 330, 11, 70), fill: lighter(stone, 0.2) }], 2.6) +
        '<path d="M322 212H660V224H322Z" fill="#6f5a60" fill-opacity=".26"/>' +
        bricks(326, 172, 316, 40, 40, luck) +
        inked([{ d: 'M478 223V192Q482 172 508 172Q534 172 538 192V223Z', fill: '#3b2a28' }], 2.6) +
        put(
          546,
          226,
          1,
          inked([{ d: 'M-10 0V-44Q6 -50 18 -50V0Z', fill: '#a06a3c' }], 2) +
            strokes('M-4 -8V-40M6 -6V-44', '#6f4526', 2),
          17,
        ) +
        tower(296, 136, 46, 94, mix(stone, '#fff3d8', 0.3), luck),
      { id, light, from: [-1, -0.5], shade: '#6a5a6c', dark: 0.1 },
    ) +
    hole(366, 190, 12) +
    hole(452, 150, 10) +
    hole(604, 190, 14) +
    puff(560, 78, 13, '#fffaf0', 0.7) +
    puff(574, 52, 8, '#fffaf0', 0.45) +
    puff(372, 142, 9, '#fffaf0', 0.6) +
    strokes('M424 108V14', ink, 7.4) +
    strokes('M424 108V15', '#c98f56', 4) +
    `<path d="${disc(424, 15, 5)}" fill="#ffcf4d" stroke="${ink}" stroke-width="1.6"/>` +
    small('soldier_cap-red_shirt-white', 354, 160, {}) +
    small('soldier_beard-gray_shirt-blue', 500, 160, {}, true) +
    small('short_cap-red_shirt-white', 618, 160, { armL: [-130, -10] }) +
    // a goat that has lived here under every flag
    thing({ icon: 'goat', sticker: 1.4 }, 430, h - 10, 46, element) +
    lit(
      put(
        70,
        h + 2,
        1.04,
        flipped(
          posed('soldier_beard-brown_shirt-red', { ...cheers, head: -6 }, element, {
            holds: weapon('sabre', element, -24, -76),
            tilt: -28,
          }),
        ),
      ) +
        put(
          174,
          h + 14,
          0.96,
          flipped(
            posed('fat_bald-brown_apron-blue', { ...cheers, armL: [-128, -16], head: 4 }, element, {
              holds: weapon('pot', element, -14, -78, 24),
              tilt: -28,
            }),
          ),
        ),
      { id, light, from: [0.2, -1], dark: 0.06 },
    ) +
    inked(
      [
        { d: `M-9 ${h - 34}H268L250 ${h - 20}H-9Z`, fill: '#c98f56' },
        { d: `M-9 ${h - 20}H250L236 ${h + 9}H-9Z`, fill: '#8a5a38' },
      ],
      2.6,
    ) +
    strokes(`M0 ${h - 30}H258`, '#ffe2a0', 2.6) +
    thing({ icon: 'cat', sticker: 1.6 }, 232, h - 31, 44, element)
  );
}

// --- Somebody comes aboard ----------------------------------------------------------------------------------------

// The harbour by night, from our deck: the taverns are still open, and a plank leads over. Above it goes on in the
// colour of the curtain, however high the screen is.
function gangway(w, h, { id, element }) {
  const level = h * 0.56;
  const [air, warm, fade] = [id(), id(), id()];
  const luck = chance('gangway');
  const quay = h * 0.74;
  const lamps = (x, y, tx, ty, sag, n) => {
    const at = (t) => [x + (tx - x) * t, y + (ty - y) * t + sag * 4 * t * (1 - t)];
    return (
      strokes(
        `M${f(x)} ${f(y)}Q${f((x + tx) / 2)} ${f((y + ty) / 2 + sag * 2)} ${f(tx)} ${f(ty)}`,
        '#1a1826',
        3,
      ) +
      Array.from({ length: n }, (_, i) => {
        const [lx, ly] = at((i + 0.5) / n);
        return (
          `<circle cx="${f(lx)}" cy="${f(ly + 11)}" r="34" fill="url(#${warm})"/>` +
          inked(
            [{ d: disc(lx, ly + 12, 7.5, 9), fill: ['#ffd27a', '#ffb35c', '#ffe7a8'][i % 3] }],
            1.8,
            '#3a2230',
          )
        );
      }).join('')
    );
  };
  const house = (kind, x, foot, s) => thing({ draw: 'building', kind, style: 'fre' }, x, foot, s, element);
  const shine = (x, y, r) => `<circle cx="${f(x)}" cy="${f(y)}" r="${r}" fill="url(#${warm})"/>`;
  const glitter = Array.from({ length: 70 }, () => {
    const x = luck.of([0.08, 0.22, 0.36, 0.62, 0.78, 0.94]) * w + luck.from(-26, 26);
    return disc(x, quay + 26 + luck() * (h - quay - 20), luck.from(5, 20), 1.7);
  }).join('');
  const stars = Array.from({ length: 46 }, () =>
    disc(luck() * w, h * 0.06 + luck() * level * 0.6, luck.from(0.8, 2)),
  );
  return (
    `<linearGradient id="${air}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#10222c"/>` +
    '<stop offset=".45" stop-color="#24406a"/><stop offset=".8" stop-color="#7a5a86"/>' +
    '<stop offset="1" stop-color="#e89a70"/></linearGradient>' +
    `<linearGradient id="${fade}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#10222c"/>` +
    '<stop offset="1" stop-color="#10222c" stop-opacity="0"/></linearGradient>' +
    `${glow(warm, '#ffc46a', [[0, 0.8], [0.3, 0.36], [1, 0]])}` +
    `<rect width="${w}" height="${f(level + 40)}" fill="url(#${air})"/>` +
    `<path d="${stars.join('')}" fill="#eef4ff" fill-opacity=".8"/>` +
    // other people's ships, and the town up the hill
    `<path d="M-9 ${h}V${f(level - 30)}Q${f(w * 0.14)} ${f(level - 120)} ${f(w * 0.3)} ${f(level - 50)}` +
    `T${f(w * 0.62)} ${f(level - 12)}T${w + 9} ${f(level - 74)}V${h}Z" fill="#2b3560"/>` +
    lit(
      house('lighthouse', w * 0.63, level + 2, 118) +
        house('houses', w * 0.06, level + 12, 150) +
        house('church', w * 0.24, level + 6, 168) +
        house('houses', w * 0.94, level + 8, 170) +
        house('house', w * 0.78, level + 16, 140) +
        house('cottage', w * 0.4, level + 20, 112) +
        house('tavern', w * 0.12, quay + 4, 216) +
        house('market', w * 0.36, quay + 6, 160) +
        house('house', w * 0.9, quay + 4, 196) +
        house('wharf', w * 0.68, quay + 6, 180),
      { id, light: '#ffd29a', from: [0.2, -1], deep: 1.6, shade: '#2c3c74', dark: 0.5, grey: 0.06 },
    ) +
    [[0.06, -60], [0.13, -40], [0.2, -66], [0.36, -34], [0.64, -40], [0.72, -52], [0.86, -60], [0.94, -46]]
      .map(([x, y]) => shine(w * x, quay + y, 44))
      .join('') +
    `<path d="M-9 ${f(quay - 2)}H${w + 9}V${f(quay + 22)}H-9Z" ` +
    'fill="#5a4a60" stroke="#1a1826" stroke-width="3"/>' +
    `<path d="M0 ${f(quay + 2)}H${w}" stroke="#e8b088" stroke-opacity=".6" stroke-width="3"/>` +
    `<rect y="${f(quay + 22)}" width="${w}" height="${f(h - quay)}" fill="#1c2c54"/>` +
    `<path d="${glitter}" fill="#ffc88a" fill-opacity=".6"/>` +
    lamps(-10, h * 0.2, w * 0.52, h * 0.3, 26, 6) +
    lamps(w * 0.52, h * 0.3, w + 10, h * 0.18, 26, 6) +
    // the plank
    inked(
      [
        {
          d:
            `M${f(w * 0.06)} ${f(quay + 4)}L${f(w * 0.17)} ${f(quay - 4)}` +
            `L${f(w * 0.62)} ${h + 9}H${f(w * 0.36)}Z`,
          fill: '#a9713f',
        },
      ],
      2.6,
      '#1a1826',
    ) +
    strokes(
      [0.14, 0.28, 0.44, 0.62, 0.82]
        .map(
          (t) =>
            `M${f(w * (0.06 + 0.3 * t))} ${f(quay + 4 + (h - quay) * t)}` +
            `L${f(w * (0.17 + 0.45 * t))} ${f(quay - 4 + (h - quay) * t)}`,
        )
        .join(''),
      '#5f3c2a',
      4,
    ) +
    `<rect width="${w}" height="${f(h * 0.14)}" fill="url(#${fade})"/>`
  );
}

// Our rail, which whoever arrives stands behind.
function rail(w, h) {
  const posts = Array.from({ length: 10 }, (_, i) => {
    const x = (i + 0.5) * (w / 10);
    return (
      `M${f(x - 9)} 24q-7 ${f(h * 0.24)} 3 ${f(h * 0.4)}L${f(x - 10)} ${h}H${f(x + 10)}` +
      `L${f(x + 6)} ${f(24 + h * 0.4)}q10 ${f(-h * 0.16)} 3 ${f(-h * 0.4)}Z`
    );
  }).join('');
  return (
    `<rect y="20" width="${w}" height="${h - 20}" fill="#2a1a18"/>` +
    inked([{ d: posts, fill: '#a9713f' }], 2.4) +
    inked(
      [
        { d: `M-9 4H${w + 9}V30H-9Z`, fill: '#c98f56' },
        { d: `M-9 ${h - 18}H${w + 9}V${h + 9}H-9Z`, fill: '#7a4d2b' },
      ],
      2.8,
    ) +
    strokes(`M0 10H${w}`, '#ffe2a0', 3.4) +
    strokes(`M0 ${h - 14}H${w}`, '#c98f56', 2.4)
  );
}

// The field is ours, and each of us does with it what he likes best. The others have left a cloud of dust, and a boot.
function field(w, h, { id, element }) {
  const level = h * 0.6;
  const { light, sky } = hours.gold;
  const hill = (d, top, low) => {
    const tone = id();
    const ridge = d.split('V')[0] + d.slice(d.indexOf('Q'), d.lastIndexOf('V'));
    return (
      `${blend(tone, [top, low])}<path d="${d}" fill="url(#${tone})"/>` +
      strokes(ridge, light, 2.4, ' stroke-opacity=".7"')
    );
  };
  const luck = chance('field');
  const ground = (x) => h * (0.9 - 0.32 * Math.exp(-(((x - 400) / 130) ** 2)));
  const grass = Array.from({ length: 90 }, () => {
    const x = luck() * w;
    const y = ground(x) + 12 + luck() * 60;
    return `M${f(x)} ${f(y)}l-3 -8m3 8v-12m0 12l4 -8`;
  }).join('');
  const slope = Array.from({ length: 33 }, (_, i) => `${i * 20} ${f(ground(i * 20))}`).join('L');
  const dust = [[18, 0.66, 7], [44, 0.665, 10], [78, 0.675, 15], [120, 0.69, 21], [170, 0.72, 25]];
  const on = (x, k, look, pose, extra, back) =>
    `<ellipse cx="${x}" cy="${f(ground(x) + 5)}" rx="${f(26 * k)}" ry="${f(6 * k)}" ` +
    'fill="#2a3a18" fill-opacity=".4"/>' +
    put(x, ground(x) + 5, k, (back ? flipped : String)(posed(look, pose, element, extra)));
  const seat = { legL: [-84, 50], legR: [-70, 44], up: -32 };
  return (
    openSky('gold', w, level + 30, id, 'field', [0.63, 0.56]) +
    hill(
      `M-9 ${h}V${f(level)}Q120 ${f(level - 40)} 250 ${f(level - 2)}` +
        `T480 ${f(level - 12)}T${w + 9} ${f(level - 34)}V${h}Z`,
      mix('#a8b878', sky[3], 0.5),
      '#8faf68',
    ) +
    thing({ draw: 'tree', kind: 'round' }, 258, level + 12, 46, element) +
    // their road home
    `<path d="M-9 ${f(h * 0.665)}Q90 ${f(h * 0.66)} 190 ${f(h * 0.76)}T330 ${h + 9}` +
    `H210Q160 ${f(h * 0.84)} 90 ${f(h * 0.74)}T-9 ${f(h * 0.69)}Z" fill="#e6c890"/>` +
    dust
      .map(([x, y, s]) => puff(x, h * y + 4, s, '#b08a5a', 0.4) + puff(x, h * y, s, '#fbe6ba', 0.92))
      .join('') +
    put(112, h * 0.42, 0.72, hat('#4a3a5a'), 24) +
    put(66, h * 0.47, 0.5, hat('#8a4a3a'), -30) +
    put(
      176,
      h * 0.5,
      0.86,
      inked([{ d: 'M-9 -16H6V4Q20 4 21 14H-9Z', fill: '#8a5a38' }], 2) + strokes('M-8 -10H5', '#ffe2a0', 3),
      -28,
    ) +
    strokes('M204 124l9 9M196 146l13 3', ink, 2.6) +
    `<path d="M0 ${h + 9}L${slope}L${w + 9} ${h + 9}Z" fill="#7da452"/>` +
    strokes(`M${slope}`, light, 4) +
    `<path d="${grass}" stroke="#55803a" stroke-width="2" stroke-linecap="round" fill="none"/>` +
    // the flag stands where everybody can see it
    strokes(`M372 ${f(ground(372) + 2)}V14`, ink, 7) +
    strokes(`M372 ${f(ground(372))}V15`, '#c98f56', 3.8) +
    put(374, 14, 0.94, flag(92, 62, { element })) +
    lit(
      on(338, 0.92, heroes.bells, {
        armL: [-96, -78],
        armR: [62, 26],
        legL: [-12, 4],
        legR: [16, 6],
        head: -4,
      }) +
        put(
          522,
          ground(522) + 10,
          0.84,
          posed(
            'soldier_cap-red_shirt-white',
            { ...seat, armL: [-96, -50], armR: [30, 20], head: -10 },
            element,
            { holds: put(-14, -24, 1, element({ icon: 'beer-mug', sticker: 1.2 }, 30, 30)) },
          ),
        ) +
        on(
          588,
          0.86,
          'fat_bald-brown_apron-blue',
          { armL: [-62, -30], armR: [-50, -30], head: 6 },
          { holds: put(-12, -34, 0.8, element({ draw: 'weapon', kind: 'pot' }, 60, 120)), tilt: 0 },
        ) +
        put(
          192,
          h * 0.905,
          0.84,
          posed(
            'soldier_beard-gray_shirt-red',
            { armL: [-150, 60], armR: [150, -60], legL: [-10, 6], legR: [12, -30] },
            element,
          ),
          84,
        ),
      { id, light, from: [0, -1], deep: 2.8, shade: '#5a3a4c', dark: 0.14 },
    ) +
    thing({ icon: 'cat', sticker: 1.4 }, 244, h * 0.825, 40, element)
  );
}

// --- A party comes home -------------------------------------------------------------------------------------------

// The beach below the path, where the ship waits with a light.
const beach = (time, w, h, id, sun, seed) => {
  const level = h * 0.46;
  const [far, near] = { dusk: ['#7a7a58', '#d9b27a'], storm: ['#4f5f50', '#a39a78'] }[time];
  return (
    openSky(time, w, level, id, seed, sun) +
    openWater(time, w, level, h, id, seed, sun[0]) +
    `<path d="M${w + 9} ${f(level - 34)}Q${f(w * 0.9)} ${f(level - 46)} ${f(w * 0.8)} ${f(level - 12)}` +
    `T${f(w * 0.62)} ${f(level + 6)}Q${f(w * 0.7)} ${f(level + 30)} ${w + 9} ${f(level + 50)}Z" ` +
    `fill="${far}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-9 ${f(h * 0.8)}Q${f(w * 0.22)} ${f(h * 0.68)} ${f(w * 0.46)} ${f(h * 0.7)}` +
    `T${w + 9} ${f(h * 0.56)}V${h + 9}H-9Z" ` +
    `fill="none" stroke="${lighter(hours[time].sea[0], 0.5)}" stroke-width="9" stroke-opacity=".6"/>` +
    `<path d="M-9 ${f(h * 0.83)}Q${f(w * 0.22)} ${f(h * 0.71)} ${f(w * 0.46)} ${f(h * 0.73)}` +
    `T${w + 9} ${f(h * 0.59)}V${h + 9}H-9Z" fill="${near}" stroke="${darker(near, 0.3)}" stroke-width="2"/>`
  );
};
const palm = (x, foot, s, colour) =>
  put(
    x,
    foot,
    s,
    strokes('M0 0Q-8 -50 12 -104', ink, 13) +
      strokes('M0 0Q-8 -50 12 -104', '#8a623c', 8) +
      inked(
        [[-60, 20], [-44, -22], [-6, -46], [46, -30], [62, 12], [30, 34]].map(([x1, y1]) => ({
          d:
            `M12 -104Q${12 + x1 * 0.5} ${-122 + y1 * 0.5} ${12 + x1} ${-100 + y1}` +
            `Q${12 + x1 * 0.6} ${-102 + y1 * 0.5} 12 -104Z`,
          fill: colour,
        })),
        2,
      ),
  );
const sack = (x, y, s, colour = '#d9b27a') =>
  put(
    x,
    y,
    s,
    inked([{ d: 'M-24 0Q-34 -26 -12 -40L-16 -52Q0 -46 16 -52L12 -40Q34 -26 24 0Z', fill: colour }], 2.2) +
      strokes('M-12 -40Q0 -35 12 -40', '#8a4b2c', 4),
  );
const gold = (places) =>
  inked(
    places.map(([x, y, r]) => ({ d: disc(x, y, r, r * 0.8), fill: '#ffd24d' })),
    1.6,
  ) +
  `<path d="${places.map(([x, y, r]) => disc(x - r * 0.3, y - r * 0.3, r * 0.3)).join('')}" fill="#fff6c0"/>`;

// More than they can carry. The cat has kept the best place for herself.
function laden(w, h, { id, element }, found = true) {
  const sun = [0.24, 0.66];
  const foot = h * 0.94;
  const shine = id();
  const cart = put(
    408,
    foot,
    1,
    (found
      ? glow(shine, '#fff0a0', [[0, 0.9], [0.4, 0.4], [1, 0]]) +
        `<ellipse cx="6" cy="-84" rx="96" ry="66" fill="url(#${shine})"/>` +
        sack(-34, -48, 0.9) +
        sack(44, -48, 0.94, '#c98f6a') +
        gold([[-6, -64, 10], [14, -70, 11], [4, -80, 10], [-16, -54, 10], [24, -56, 10], [4, -58, 11]]) +
        inked([{ d: 'M-12 -88L0 -100L12 -88L0 -70Z', fill: '#6fd0e8' }], 1.8)
      : thing({ icon: 'spiral-shell', sticker: 1.4 }, -26, -44, 38, element)) +
      strokes('M-58 -42L-112 -56', ink, 8) +
      strokes('M-58 -42L-112 -56', '#c98f56', 4.6) +
      inked([{ d: 'M-64 -52H74L64 -18H-54Z', fill: '#a06a3c' }], 2.6) +
      strokes('M-58 -40H68M-55 -29H65', '#7a4d2b', 2.4) +
      inked(
        [
          { d: disc(6, -12, 22), fill: '#7a4d2b' },
          { d: disc(6, -12, 14), fill: '#d9b27a' },
          { d: disc(6, -12, 5), fill: '#ffcf4d' },
        ],
        2.2,
      ) +
      strokes('M6 -26V2M-8 -12H20', '#7a4d2b', 4),
  );
  const shadow = (x, r) =>
    `<ellipse cx="${x}" cy="${f(foot)}" rx="${r}" ry="7" fill="#4a2a28" fill-opacity=".35"/>`;
  return (
    beach('dusk', w, h, id, sun, 'laden') +
    ship('caravel_free', 6, w * 0.13, h * 0.47, 128, 'dusk', element, id) +
    palm(608, h * 0.7, 0.94, '#5f7a48') +
    [[226, 34], [296, 30], [412, 84], [520, 34], [584, 30]].map((s) => shadow(...s)).join('') +
    lit(
      put(
        222,
        foot,
        0.92,
        posed(
          heroes.bells,
          { lean: 2, armL: [-112, -10], armR: [24, 10], legL: [-20, 8], legR: [18, 16] },
          element,
          { holds: put(-27, -8, 1, element({ icon: 'lamp' }, 46, 46)) },
        ),
      ) +
        put(
          298,
          foot,
          0.9,
          posed(
            'soldier_cap-red_shirt-white',
            { lean: 12, armL: [20, -10], armR: [36, -8], legL: [-24, 8], legR: [24, 22] },
            element,
          ),
        ) +
        cart +
        put(
          520,
          foot,
          0.9,
          posed(
            'fat_bald-brown_apron-blue',
            { lean: 10, armL: [-84, -6], armR: [-76, -8], legL: [-22, 10], legR: [24, 18] },
            element,
          ),
        ) +
        put(
          588,
          foot,
          0.88,
          posed(
            'soldier_beard-gray_shirt-red',
            { armL: [found ? -128 : -24, -44], armR: [found ? 128 : 24, 44], legL: [-18, 8], legR: [18, 16] },
            element,
          ),
        ) +
        (found
          ? put(
              588,
              foot - 138,
              0.92,
              inked(
                [
                  { d: 'M-38 0V-26Q-36 -44 0 -44Q36 -44 38 -26V0Z', fill: '#a06a3c' },
                  { d: 'M-28 -42h8v42h-8ZM20 -42h8v42h-8ZM-6 -26H6V-12H-6Z', fill: '#ffcf4d' },
                ],
                2.4,
              ) + strokes('M-36 -24H36', '#6f4526', 3),
            )
          : '') +
        thing({ icon: 'cat', sticker: 1.4 }, 448, foot - (found ? 84 : 46), 46, element),
      { id, light: '#fff0b8', from: [-1, -0.3], shade: '#7a4a5c', dark: 0.14 },
    )
  );
}

// They are all back, and so is some of the river. The kettle is on.
function soaked(w, h, { id, element }) {
  const foot = h * 0.93;
  const [warm, luck] = [id(), chance('drops')];
  const fire = [318, foot - 2];
  const rain = Array.from({ length: 46 }, () => `M${f(luck() * w * 1.1)} ${f(luck() * h * 0.6)}l-4 13`).join(
    '',
  );
  const drips = (x, y, n) =>
    Array.from({ length: n }, () => {
      const [dx, dy] = [luck.from(-34, 34), luck.from(-60, 40)];
      return `M${f(x + dx)} ${f(y + dy)}q5 8 0 12q-5 -4 0 -12Z`;
    }).join('');
  const puddle = (x, r) =>
    `<ellipse cx="${x}" cy="${f(foot + 3)}" rx="${r}" ry="8" fill="#7fa6b4" fill-opacity=".8"/>` +
    `<path d="M${x - r * 0.6} ${f(foot + 1)}q${r * 0.3} -4 ${r * 0.6} 0" ` +
    'stroke="#dff0f0" stroke-width="2" fill="none"/>';
  const seat = { legL: [-80, 60], legR: [-66, 60] };
  const sock = (x, colour) =>
    put(
      x,
      72,
      1,
      inked([{ d: 'M-7 0H7V22L20 30Q20 38 10 37L-7 32Z', fill: colour }], 2) +
        strokes('M-6 6H6', '#fffaf0', 3),
    );
  return (
    beach('storm', w, h, id, [0.2, 0.6], 'soaked') +
    ship('caravel_free', 6, w * 0.13, h * 0.48, 124, 'storm', element, id) +
    `<path d="${rain}" stroke="#dce8ea" stroke-width="1.6" stroke-opacity=".5"/>` +
    // the line with what must dry
    strokes(`M432 ${f(foot)}V52M626 ${f(foot - 8)}V46`, ink, 9) +
    strokes(`M432 ${f(foot)}V52M626 ${f(foot - 8)}V46`, '#a9713f', 5) +
    strokes('M432 60Q530 82 626 56', ink, 3) +
    sock(462, '#c43b2f') +
    sock(492, '#3f7fb5') +
    put(
      548,
      74,
      1,
      inked([{ d: 'M-20 0H20L24 40H6L0 14L-6 40H-24Z', fill: '#fffaf0' }], 2) +
        '<path d="M6 16h9v9h-9Z" fill="#e8695a"/>',
    ) +
    sock(598, '#6fae5a') +
    glow(warm, '#ffb85a', [[0, 0.85], [0.35, 0.42], [1, 0]]) +
    `<ellipse cx="${fire[0]}" cy="${f(fire[1] - 30)}" rx="210" ry="120" fill="url(#${warm})"/>` +
    [[206, 40], [424, 42], [530, 36]].map((p) => puddle(...p)).join('') +
    lit(
      put(
        212,
        foot + 2,
        0.92,
        flipped(
          posed(
            'soldier_bald-black_shirt-white',
            { ...seat, up: -26, armL: [-66, -30], armR: [-40, -50], head: 10 },
            element,
          ),
        ),
      ) +
        put(
          206,
          foot - 112,
          0.9,
          inked([{ d: 'M-27 6L-22 -30H22L27 6Q0 14 -27 6Z', fill: '#9fb0b8' }], 2.4) +
            strokes('M-25 -4H25M-23 -20H23', '#6f8088', 2.6),
          -7,
        ) +
        put(
          424,
          foot + 2,
          0.92,
          posed(heroes.bells, { ...seat, up: -26, armL: [-112, -40], armR: [-20, -60], head: -10 }, element, {
            holds: put(-20, -26, 1, element({ icon: 'fish', sticker: 1.4 }, 42, 42)),
          }),
        ) +
        put(
          532,
          foot,
          0.92,
          posed(
            'fat_bald-brown_apron-blue',
            { lean: -4, armL: [-56, -70], armR: [40, 70], head: 8, legL: [-8, 6], legR: [8, 6] },
            element,
          ),
        ),
      { id, light: '#ffd890', from: [-0.2, -0.6], shade: '#2f4a5c', dark: 0.14 },
    ) +
    `<path d="${drips(206, foot - 50, 9)}${drips(424, foot - 50, 9)}${drips(532, foot - 60, 9)}" ` +
    'fill="#bfe4ee" stroke="#3f6f84" stroke-width="1.2"/>' +
    // the fire and its kettle
    strokes(`M${fire[0] - 50} ${foot}L${fire[0]} ${f(foot - 92)}L${fire[0] + 50} ${foot}`, ink, 8) +
    strokes(`M${fire[0] - 50} ${foot}L${fire[0]} ${f(foot - 92)}L${fire[0] + 50} ${foot}`, '#a9713f', 4.4) +
    inked(
      [
        {
          d:
            `M${fire[0] - 30} ${foot}Q${fire[0] - 34} ${f(foot - 24)} ${fire[0] - 12} ${f(foot - 40)}` +
            `Q${fire[0] - 8} ${f(foot - 26)} ${fire[0]} ${f(foot - 46)}` +
            `Q${fire[0] + 12} ${f(foot - 30)} ${fire[0] + 18} ${f(foot - 38)}` +
            `Q${fire[0] + 34} ${f(foot - 20)} ${fire[0] + 28} ${foot}Z`,
          fill: '#ff9a3c',
        },
      ],
      2,
    ) +
    `<path d="M${fire[0] - 14} ${foot}Q${fire[0] - 14} ${f(foot - 14)} ${fire[0]} ${f(foot - 26)}` +
    `Q${fire[0] + 14} ${f(foot - 12)} ${fire[0] + 12} ${foot}Z" fill="#ffe680"/>` +
    inked(
      [
        {
          d:
            `M${fire[0] - 26} ${f(foot - 66)}H${fire[0] + 26}` +
            `Q${fire[0] + 28} ${f(foot - 36)} ${fire[0]} ${f(foot - 36)}` +
            `Q${fire[0] - 28} ${f(foot - 36)} ${fire[0] - 26} ${f(foot - 66)}Z`,
          fill: '#4a4a56',
        },
      ],
      2.2,
    ) +
    strokes(
      `M${fire[0] - 8} ${f(foot - 76)}q-7 -9 0 -18t0 -18M${fire[0] + 10} ${f(foot - 76)}q-7 -9 0 -18`,
      '#fffbe8',
      4,
      ' stroke-opacity=".6"',
    ) +
    strokes(
      `M${fire[0] - 36} ${f(foot + 3)}L${fire[0] + 34} ${f(foot - 5)}` +
        `M${fire[0] - 32} ${f(foot - 6)}L${fire[0] + 38} ${f(foot + 4)}`,
      '#6f4526',
      8,
    )
  );
}

// --- A village says thank you -------------------------------------------------------------------------------------

const meadow = (w, h, id, seed, element) => {
  const level = h * 0.5;
  const luck = chance(seed);
  const grass = Array.from(
    { length: 46 },
    () => `M${f(luck() * w)} ${f(h * luck.from(0.72, 0.97))}l-3 -8m3 8v-11m0 11l3 -8`,
  ).join('');
  return (
    openSky('day', w, level + 24, id, seed, [0.5, 0.7]) +
    openWater('day', w, level, h, id, seed, 0.5) +
    `<path d="M-9 ${h + 9}V${f(level + 4)}Q${f(w * 0.2)} ${f(level - 16)} ${f(w * 0.36)} ${f(level + 22)}` +
    `T${f(w * 0.68)} ${f(level + 22)}T${w + 9} ${f(level + 2)}V${h + 9}Z" ` +
    'fill="#e9d29a" stroke="#b98d4f" stroke-width="2"/>' +
    `<path d="M-9 ${h + 9}V${f(level + 16)}Q${f(w * 0.2)} ${f(level)} ${f(w * 0.38)} ${f(level + 38)}` +
    `T${f(w * 0.7)} ${f(level + 36)}T${w + 9} ${f(level + 16)}V${h + 9}Z" fill="#93bd66"/>` +
    `<path d="${grass}" stroke="#6a9446" stroke-width="2" stroke-linecap="round" fill="none"/>` +
    ship('caravel_free', 2, w * 0.52, level + 2, 74, 'day', element, id)
  );
};
const pennants = (x, y, tx, ty, sag) =>
  strokes(`M${x} ${y - 6}V190M${tx} ${ty - 6}V190`, ink, 7) +
  strokes(`M${x} ${y - 6}V190M${tx} ${ty - 6}V190`, '#c98f56', 3.6) +
  strokes(`M${x} ${y}Q${(x + tx) / 2} ${(y + ty) / 2 + sag * 2} ${tx} ${ty}`, ink, 2.4) +
  inked(
    Array.from({ length: 13 }, (_, i) => {
      const t = (i + 0.5) / 13;
      const [px, py] = [x + (tx - x) * t, y + (ty - y) * t + sag * 4 * t * (1 - t)];
      return {
        d: `M${f(px - 9)} ${f(py)}H${f(px + 9)}L${f(px)} ${f(py + 19)}Z`,
        fill: ['#e8695a', '#ffcf4d', '#4fa3b5', '#fffaf0'][i % 4],
      };
    }),
    1.6,
  );
const stands = (element, foot) => (x, k, look, pose, extra, back) =>
  `<ellipse cx="${x}" cy="${f(foot)}" rx="${f(30 * k)}" ry="${f(7 * k)}" ` +
  'fill="#2a4a18" fill-opacity=".35"/>' +
  put(x, foot, k, (back ? flipped : String)(posed(look, pose, element, extra)));

// Supper for everybody, under every lamp that the village has. The cat has been seated beside the fish.
function thanks(w, h, { id, element }) {
  const level = h * 0.48;
  const { light } = hours.dusk;
  const [warm, top] = [id(), h * 0.79];
  const glowing = { id, light: '#ffe0a0', from: [0, -1], deep: 2.8, shade: '#5a2f5c', dark: 0.16 };
  const lamps = (x, y, tx, ty, sag, n) => {
    const at = (t) => [x + (tx - x) * t, y + (ty - y) * t + sag * 4 * t * (1 - t)];
    return (
      strokes(`M${x} ${y}Q${f((x + tx) / 2)} ${f((y + ty) / 2 + sag * 2)} ${tx} ${ty}`, '#3a2440', 2.4) +
      Array.from({ length: n }, (_, i) => {
        const [lx, ly] = at((i + 0.5) / n);
        return (
          `<circle cx="${f(lx)}" cy="${f(ly + 10)}" r="26" fill="url(#${warm})"/>` +
          inked(
            [{ d: disc(lx, ly + 10, 7, 8.6), fill: ['#ffd27a', '#ff9c6a', '#fff0b8', '#8fd0c4'][i % 4] }],
            1.6,
          )
        );
      }).join('')
    );
  };
  const bowl = (x, fill) =>
    inked(
      [
        {
          d:
            `M${x - 17} ${top - 12}H${x + 17}Q${x + 15} ${top + 3} ${x} ${top + 3}` +
            `Q${x - 15} ${top + 3} ${x - 17} ${top - 12}Z`,
          fill: '#c98f56',
        },
        { d: disc(x, top - 12, 16, 4.6), fill },
      ],
      1.8,
    ) +
    strokes(
      `M${x - 4} ${top - 20}q-5 -6 0 -12M${x + 5} ${top - 20}q-5 -6 0 -12`,
      '#fff6dc',
      2.4,
      ' stroke-opacity=".6"',
    );
  const mug = { holds: put(-15, -24, 1, element({ icon: 'beer-mug', sticker: 1.2 }, 32, 32)) };
  const sits = (x, k, look, pose, extra, back) =>
    put(x, top + 56 * k, k, (back ? flipped : String)(posed(look, pose, element, extra)));
  const house = (kind, x, s) =>
    `<circle cx="${f(x)}" cy="${f(h * 0.6)}" r="80" fill="url(#${warm})" opacity=".6"/>` +
    thing({ draw: 'building', kind, style: 'wld' }, x, h * 0.76, s, element);
  const fringe = Array.from({ length: 16 }, (_, i) => `M${12 + i * 38.5} ${f(top + 16)}l19 17l19 -17Z`);
  return (
    openSky('dusk', w, level, id, 'thanks', [0.56, 0.66]) +
    openWater('dusk', w, level, h, id, 'thanks', 0.56) +
    ship('caravel_free', 6, w * 0.43, level - 8, 92, 'dusk', element, id) +
    `${glow(warm, '#ffc46a', [[0, 0.85], [0.35, 0.34], [1, 0]])}` +
    `<path d="M-9 ${h + 9}V${f(level + 2)}Q${f(w * 0.16)} ${f(level - 8)} ${f(w * 0.3)} ${f(level + 34)}` +
    `T${f(w * 0.66)} ${f(level + 36)}T${w + 9} ${f(level - 4)}V${h + 9}Z" fill="#7a6a5c"/>` +
    strokes(
      `M-9 ${f(level + 2)}Q${f(w * 0.16)} ${f(level - 8)} ${f(w * 0.3)} ${f(level + 34)}` +
        `T${f(w * 0.66)} ${f(level + 36)}T${w + 9} ${f(level - 4)}`,
      '#ffd8a0',
      3,
    ) +
    lit(house('cottage', 48, 150) + house('house', w - 44, 158), {
      id,
      light: '#ffd8a0',
      from: [0, -1],
      shade: '#4a2f5c',
      dark: 0.3,
    }) +
    lamps(-6, 34, w * 0.5, 16, 22, 6) +
    lamps(w * 0.5, 16, w + 6, 38, 22, 6) +
    `<ellipse cx="${w / 2}" cy="${f(top - 10)}" rx="${f(w * 0.46)}" ry="90" ` +
    `fill="url(#${warm})" opacity=".75"/>` +
    lit(
      sits(112, 0.84, 'girl_bun-gray_robe-blue', { armL: [-70, -40], armR: [-40, -50], head: 4 }, {}, true) +
        sits(
          198,
          0.94,
          'soldier_beard-white_robe-red',
          { armL: [-94, -12], armR: [30, -60], head: -6 },
          mug,
          true,
        ) +
        sits(394, 0.98, heroes.bells, { armL: [-98, -10], armR: [30, -60], head: 5 }, mug) +
        sits(482, 0.88, 'fat_bald-brown_apron-blue', {
          armL: [-60, -50],
          armR: [-44, -60],
          head: 9,
          lean: -4,
        }) +
        sits(560, 0.84, 'girl_tail-black_robe-gold', {
          armL: [-40, -80],
          armR: [-30, -80],
          lean: -6,
          head: -4,
        }),
      glowing,
    ) +
    // the table, and a child that dances on it
    inked(
      [
        { d: `M28 ${f(top)}H${w - 28}L${w - 12} ${f(top + 15)}H12Z`, fill: '#f6e0b4' },
        { d: `M12 ${f(top + 15)}H${w - 12}V${h + 9}H12Z`, fill: '#c8604a' },
      ],
      2.4,
    ) +
    `<path d="${fringe.join('')}" fill="#ffe0a0"/>` +
    strokes(`M30 ${f(top + 1.5)}H${w - 30}`, light, 3) +
    `<ellipse cx="298" cy="${f(top + 10)}" rx="22" ry="4" fill="#5a2f1c" fill-opacity=".35"/>` +
    lit(
      put(
        296,
        top + 10,
        0.5,
        posed(
          'short_cap-red_shirt-white',
          { armL: [-150, -10], armR: [140, 10], legL: [-6, 4], legR: [40, 30] },
          element,
        ),
      ),
      glowing,
    ) +
    bowl(150, '#f2cf6b') +
    bowl(246, '#e89a5a') +
    bowl(428, '#9cc46a') +
    thing({ icon: 'fish', sticker: 1.4 }, 514, top + 8, 44, element) +
    thing({ icon: 'cat', sticker: 1.4 }, 594, top + 6, 52, element) +
    thing({ icon: 'bread', sticker: 1.2 }, 76, top + 8, 34, element)
  );
}

// The first beams of a port stand. The ribbon would have been cut, too, but for the goat.
function founding(w, h, { id, element }) {
  const foot = h * 0.94;
  const who = stands(element, foot);
  const hammer = {
    holds: put(-16, -48, 0.52, element({ draw: 'weapon', kind: 'hammer' }, 60, 120)),
    tilt: 20,
  };
  const ribbon = (d) => strokes(d, ink, 13) + strokes(d, '#d8443c', 8.6) + strokes(d, '#f08a7a', 2);
  return (
    meadow(w, h, id, 'founding', element) +
    thing({ draw: 'building', kind: 'site', style: 'fre' }, 118, h * 0.84, 196, element) +
    thing({ draw: 'building', kind: 'site', style: 'fre' }, w - 76, h * 0.76, 150, element) +
    pennants(150, 26, w - 70, 30, 18) +
    lit(
      who(54, 0.82, 'soldier_cap-red_shirt-white', cheers, hammer, true) +
        who(
          238,
          0.9,
          'soldier_beard-white_robe-red',
          { armL: [-64, -24], armR: [50, 60], head: 8 },
          {},
          true,
        ) +
        who(508, 0.9, heroes.bells, { ...cheers, head: 4 }) +
        who(578, 0.82, 'fat_bald-brown_apron-blue', { armL: [-112, -20], armR: [30, 20] }, hammer),
      { id, light: hours.day.light, from: [0, -1], dark: 0.06 },
    ) +
    strokes(`M300 ${f(foot + 2)}V${f(h * 0.6)}M456 ${f(foot + 2)}V${f(h * 0.6)}`, ink, 10) +
    strokes(`M300 ${f(foot)}V${f(h * 0.61)}M456 ${f(foot)}V${f(h * 0.61)}`, '#c98f56', 6) +
    ribbon(`M300 ${f(h * 0.66)}Q336 ${f(h * 0.72)} 352 ${f(h * 0.8)}`) +
    ribbon(`M456 ${f(h * 0.66)}Q440 ${f(h * 0.84)} 420 ${f(h * 0.93)}`) +
    thing({ icon: 'goat', sticker: 1.6 }, 384, foot + 6, 84, element)
  );
}

// --- The news -----------------------------------------------------------------------------------------------------

// A page of the gazette, with a picture for those who can't read.
const page = (wide, high) =>
  inked([{ d: `M0 ${-high / 2}H${wide}V${high / 2}H0Z`, fill: '#fffaf0' }], 2) +
  `<path d="M5 ${f(5 - high / 2)}H${wide - 5}" stroke="#5a371d" stroke-width="4"/>` +
  `<path d="M5 ${f(-high * 0.24)}h${f(wide * 0.36)}v${f(high * 0.34)}h${f(-wide * 0.36)}Z" fill="#8fbfc4"/>` +
  strokes(
    [-0.18, -0.04, 0.1].map((y) => `M${f(wide * 0.56)} ${f(high * y)}H${wide - 6}`).join('') +
      [0.24, 0.36].map((y) => `M6 ${f(high * y)}H${wide - 6}`).join(''),
    '#a58a6c',
    2,
  );

// The gazette has come. Everybody reads what the others have got, and somebody reads over a shoulder.
function gazette(w, h, { id, element }) {
  const level = h * 0.52;
  const foot = h * 0.95;
  const who = stands(element, foot);
  const spread = (x, y, turn) =>
    put(x, y, 1, put(0, 0, 1, page(44, 54), 4) + put(-44, 3, 1, page(44, 54), -4), turn);
  const sells = { holds: put(-22, -24, 0.8, page(44, 54), -8), tilt: 0 };
  const reads = { armL: [-58, -44], armR: [-52, -44] };
  return (
    openSky('day', w, level, id, 'gazette', [0.5, 0.7]) +
    openWater('day', w, level, h, id, 'gazette', 0.5) +
    ['galleon_white', 'galleon_blue', 'galleon_red', 'galleon_green']
      .map((look, i) => ship(look, i < 2 ? 2 : 6, [206, 302, 526, 604][i], level - 4, 68, 'day', element, id))
      .join('') +
    inked([{ d: `M-9 ${f(h * 0.8)}H${w + 9}V${h + 9}H-9Z`, fill: '#d9c49c' }], 2.6) +
    strokes(`M0 ${f(h * 0.83)}H${w}`, '#fff3d8', 3) +
    lit(
      who(96, 0.82, 'fat_bald-brown_apron-blue', { ...reads, head: 8 }, {}, true) +
        who(250, 0.66, 'short_cap-red_shirt-white', { armL: [-150, -10], armR: [100, 30], head: -6 }, sells) +
        who(396, 0.84, 'soldier_beard-gray_shirt-red', { ...reads, head: 6 }) +
        who(470, 0.86, heroes.bells, { lean: 12, armL: [-20, -60], armR: [24, 40], head: 6 }) +
        spread(128, foot - 66, 0) +
        spread(362, foot - 68, 0),
      { id, light: hours.day.light, from: [0, -1], dark: 0.06 },
    ) +
    [0, 7, 14, 21]
      .map((y) => put(552, foot - 6 - y, 1, inked([{ d: 'M0 -4H56V4H0Z', fill: '#fffaf0' }], 1.8), y / 9))
      .join('') +
    thing({ icon: 'cat', sticker: 1.5 }, 582, foot - 28, 48, element)
  );
}

// --- Our flag -----------------------------------------------------------------------------------------------------

// From its staff to the right.
function flag(w, h, { element }) {
  const cloth = (dy) => `M3 ${4 + dy}Q${f(w * 0.3)} ${-4 + dy} ${f(w * 0.55)} ${5 + dy}T${w - 4} ${4 + dy}`;
  return (
    inked(
      [
        {
          d:
            `${cloth(0)}L${w - 12} ${f(h / 2)}L${w - 4} ${h - 6}` +
            `Q${f(w * 0.76)} ${h - 14} ${f(w * 0.55)} ${h - 5}T3 ${h - 6}Z`,
          fill: '#3f8a5c',
        },
      ],
      2.2,
    ) +
    strokes(
      `${cloth(6)}M4 ${h - 12}Q${f(w * 0.3)} ${h - 20} ${f(w * 0.55)} ${h - 11}T${w - 6} ${h - 13}`,
      '#ffcf4d',
      3,
    ) +
    thing({ icon: 'lamp' }, w * 0.42, h - 13, h * 0.6, element)
  );
}

// Whole pictures have a frame; the others are parts of something larger.
const inFrame = (story) => (w, h, tools) => framed(story(w, h, tools), w, h, tools.id);
const endings = {
  thanks: inFrame(thanks),
  founding: inFrame(founding),
  taken: inFrame(taken),
  field: inFrame(field),
  laden: inFrame(laden),
  strolled: inFrame((w, h, tools) => laden(w, h, tools, false)),
  soaked: inFrame(soaked),
  gazette: inFrame(gazette),
  gangway,
  rail,
  flag,
};

// A cloth laid out on the sheet, to be drawn in nine pieces: it hangs a little between its corners, each with a tassel.
function velvet(_, w, h) {
  const edge = (by, soft) =>
    `M${by} ${by + soft}Q${by} ${by} ${by + soft} ${by}H${w - by - soft}` +
    `Q${w - by} ${by} ${w - by} ${by + soft}V${h - by - soft}` +
    `Q${w - by} ${h - by} ${w - by - soft} ${h - by}H${by + soft}Q${by} ${h - by} ${by} ${h - by - soft}Z`;
  const tassel = (x, y, turn) =>
    put(
      x,
      y,
      1,
      inked(
        [
          { d: 'M-4 2L-7 15H7L4 2Z', fill: '#f0b43c' },
          { d: disc(0, 2, 5), fill: '#ffd978' },
        ],
        1.6,
      ) + strokes('M-2 8V14M2 8V14', '#a8681c', 1.4),
      turn,
    );
  return (
    `<path d="${edge(9, 12)}" transform="translate(0 5)" fill="#3b2413" fill-opacity=".4"/>` +
    tassel(13, 13, 135) +
    tassel(w - 13, 13, -135) +
    tassel(13, h - 13, 45) +
    tassel(w - 13, h - 13, -45) +
    `<path d="${edge(9, 12)}" fill="#e0a63c" stroke="${ink}" stroke-width="2.6"/>` +
    `<path d="${edge(14, 9)}" fill="#6f2a36"/>` +
    `<path d="${edge(14, 9)}" fill="none" stroke="#4a1826" stroke-width="3" stroke-opacity=".7"/>` +
    `<path d="${edge(20, 7)}" fill="none" stroke="#e0a63c" stroke-width="1.6" stroke-opacity=".55"/>`
  );
}

export const drawings = {
  velvet: { defaults: {}, make: velvet },
  ending: {
    defaults: { story: 'taken' },
    make: ({ story }, w, h, tools) =>
      (
        endings[story] ?? tools.fail(`an ending is one of ${Object.keys(endings).join(', ')}; not "${story}"`)
      )(w, h, tools),
  },
};
