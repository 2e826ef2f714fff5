// Pictures of ships at rest, seen from the water or the quay: what stands beside lists of fleets and in the yards.
import { rect, shape, spar, times, tint } from './cutaway.mjs';
import { chance, disc, f, ink, inked, mix } from './kit.mjs';
import { hours, openSky, openWater } from './open-sea.mjs';
import { guests } from './berths.mjs';
import { flipped, glow, lit, posed, put, strokes, thing } from './staging.mjs';

// A ship with her waterline at y, `s` wide, in the light of an hour.
function ship(time, look, x, y, s, { id, element }, words = {}) {
  const high = s * 1.02;
  const body = put(x - s / 2, y - high + s * 0.035, 1, element({ draw: 'profile', look, ...words }, s, high));
  const { sea, light } = hours[time];
  const dark = { day: 0, dusk: 0.3, red: 0.34, night: 0.52, storm: 0.3 }[time];
  const shade = { dusk: '#4a2f6a', red: '#5a1f3c', night: '#16264f', storm: '#2c3c50' }[time];
  return (
    `<ellipse cx="${f(x)}" cy="${f(y + s * 0.05)}" rx="${f(s * 0.4)}" ry="${f(s * 0.06)}" ` +
    `fill="${sea[3]}" fill-opacity=".5"/>` +
    times(6, (i) =>
      strokes(
        `M${f(x - s * (0.34 - i * 0.03))} ${f(y + s * (0.05 + i * 0.025))}` +
          `q${f(s * 0.17)} ${f(s * 0.012)} ${f(s * (0.6 - i * 0.06))} 0`,
        sea[3],
        s * 0.008,
        ' opacity=".35"',
      ),
    ) +
    (dark ? lit(body, { id, light, from: [0.7, -0.5], deep: Math.max(1.2, s * 0.008), shade, dark }) : body)
  );
}
const lighthouse = (x, y, s, lamp) =>
  put(
    x,
    y,
    s,
    inked(
      [
        { d: 'M-40 0Q-30 -16 0 -14Q36 -16 46 0Z', fill: '#8f8a94' },
        { d: 'M-14 -12L-9 -96H9L14 -12Z', fill: '#f7ecd6' },
        { d: 'M-11 -96h22v-16h-22Z', fill: '#ffe9a0' },
        { d: 'M-15 -111L0 -127L15 -111Z', fill: '#b8503c' },
      ],
      2,
    ) +
      tint('M-13 -34L-11.500 -58H11.500L13 -34Z', '#c8604a', 1) +
      tint('M2 -12L2 -96H9L14 -12Z', '#2c1a3c', 0.2) +
      `<circle cx="0" cy="-104" r="66" fill="url(#${lamp})"/>`,
  );
const hills = (w, level, colour, luck) => {
  const tops = times(7, (i) => {
    const [top, dip] = [level - luck.from(8, 46), level - luck.from(2, 18)];
    return `Q${f((w * (i + 0.5)) / 7)} ${f(top)} ${f((w * (i + 1)) / 7)} ${f(dip)}`;
  });
  return `<path d="M-9 ${f(level + 2)}${tops}V${f(level + 2)}Z" fill="${colour}"/>`;
};

// A dry dock before its houses, with its floor 158 below the middle.
function basin(w, h, { element, id }) {
  const [mid, floor] = [h / 2, h / 2 + 158];
  const level = mid - 6;
  const luck = chance('drydock');
  const [stone, gloom] = [id(), id()];
  const block = (x, y, bw, bh, tone) =>
    `<path d="${rect(x, y, bw - 3, bh - 3)}" fill="${tone}"/>` +
    `<path d="${rect(x, y, bw - 3, 2.4)}" fill="#fff3d6" opacity=".35"/>`;
  const wall = times(4, (row) =>
    times(9, (i) =>
      block(
        (i - (row % 2) / 2) * 80,
        level + 4 + row * 40,
        80,
        40,
        mix('#b5a68e', '#5a5068', row * 0.16 + luck.from(0, 0.1)),
      ),
    ),
  );
  const house = (x, wide, high, c) =>
    `<path d="${rect(x, level - high, wide, high)}" fill="${mix(c, '#b8dce0', 0.5)}"/>` +
    `<path d="M${x - 6} ${level - high}l${wide / 2 + 6} -26l${wide / 2 + 6} 26Z" ` +
    `fill="${mix('#b8604a', '#b8dce0', 0.45)}"/>` +
    times(
      2,
      (i) => `<path d="${rect(x + 10 + i * (wide - 32), level - high + 14, 11, 15)}" fill="#fff3cc"/>`,
    );
  return (
    `<defs><linearGradient id="${stone}" x1="0" y1="0" x2="0" y2="1">` +
    '<stop offset="0" stop-color="#b8a488"/><stop offset="1" stop-color="#6f6068"/></linearGradient>' +
    `<linearGradient id="${gloom}" x1="0" y1="0" x2="1" y2="0">` +
    '<stop offset=".3" stop-color="#2c1a44" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#2c1a44" stop-opacity=".4"/></linearGradient></defs>' +
    put(0, 0, 1, element({ draw: 'seascape', kind: 'sky' }, w, level + 2)) +
    put(-w * 0.1, level - 250, 1, element({ draw: 'seascape', kind: 'bank' }, w * 1.3, 280)) +
    house(8, 74, 62, '#e6c9a4') +
    house(90, 58, 44, '#d9a27c') +
    house(500, 64, 54, '#d9c8a8') +
    house(572, 70, 74, '#e0a98a') +
    `<path d="${rect(-4, level - 6, w + 8, 12)}" fill="#e9dabb" stroke="${ink}" stroke-width="2"/>` +
    `<path d="${rect(-4, level, w + 8, 180)}" fill="#6f6470"/>${wall}` +
    `<path d="${rect(-4, floor - 6, w + 8, h)}" fill="url(#${stone})"/>` +
    `<path d="${rect(-4, level, w + 8, h)}" fill="url(#${gloom})"/>` +
    `<ellipse cx="${w * 0.53}" cy="${floor + 8}" rx="230" ry="18" fill="#2a1a34" fill-opacity=".5"/>` +
    times(5, (i) => shape(rect(w * 0.3 + i * 62, floor - 10, 30, 16), '#a8743f', 2))
  );
}

const scenes = {
  // A fleet comes home in line, the flagship ahead of the light. Low pages show its middle, tall ones all of it.
  line(w, h, tools) {
    const level = h / 2 + 12;
    const at = (look, x, y, s, words) => ship('dusk', look, w * x, level + y, s, tools, words);
    const lamp = tools.id();
    return (
      glow(lamp, '#ffe2a0', [[0, 0.9], [0.3, 0.4], [1, 0]]) +
      openSky('dusk', w, level, tools.id, 'line', [0.43, 1 - 44 / level]) +
      openWater('dusk', w, level, h, tools.id, 'line', 0.43) +
      hills(w, level, '#6a4a78', chance('line')) +
      lighthouse(w * 0.955, level + 6, 0.62, lamp) +
      at('sloop_lamp', 0.83, 6, 44) +
      at('caravel_lamp', 0.72, 12, 72) +
      at('trader_amber', 0.12, 14, 84) +
      at('galleon_holy', 0.57, 30, 132) +
      at('galleon_red', 0.31, 44, 178)
    );
  },
  // Where one ship may show herself: the sky has clouds, the rest is hers. Low pages show its middle.
  offing(w, h, { id, element }) {
    const level = h / 2 + 90;
    return (
      element({ draw: 'seascape', kind: 'sky' }, w, level + 2) +
      put(-w * 0.2, level - 235, 1, element({ draw: 'seascape', kind: 'bank' }, w * 1.5, 258)) +
      put(w * 0.5, level - 358, 1, element({ draw: 'seascape', kind: 'wisps' }, w * 0.5, 78)) +
      openWater('day', w, level, h, id, 'offing', 0.2) +
      put(w * 0.02, level - 36, 1, element({ draw: 'seascape', kind: 'coast' }, w * 0.3, 39))
    );
  },
  // The dry dock while nobody lies in it, pale behind what is being built
  slip: (w, h, tools) =>
    put(0, -92, 1, basin(w, h + 12, tools)) +
    `<path d="${rect(0, 0, w, h)}" fill="#ffeec4" fill-opacity=".42"/>`,
  // In the dry dock: she stands on blocks, and where the planks are off one sees her ribs.
  dock(w, h, tools) {
    const { element } = tools;
    const floor = h / 2 + 158;
    const prop = (x, lean) => spar(`M${x} ${floor - 84}L${x + lean} ${floor + 8}`, '#b9804a', 9, 2.6);
    const man = (x, y, s, look, pose, tool, turned) => {
      const body = posed(look, pose, element, tool);
      return put(x, y, s, turned ? flipped(body) : body);
    };
    const hammer = {
      holds: put(-16, -48, 0.52, element({ draw: 'weapon', kind: 'hammer' }, 60, 120)),
      tilt: -26,
    };
    const hole = `M${w * 0.4} ${floor - 68}l34 -6l44 5l30 -5l8 42l-30 8l-52 -4l-30 6Z`;
    return (
      basin(w, h, tools) +
      put(
        w * 0.5 - 250,
        floor - 430,
        1,
        element({ draw: 'profile', look: 'sloop_green', furled: true, dry: true }, 500, 430),
      ) +
      // ribs where planks are missing, and what stands in for them
      inked([{ d: hole, fill: '#3a2013' }], 2.4) +
      times(4, (i) =>
        spar(`M${w * 0.4 + 16 + i * 27} ${floor - 66}q-3 24 2 ${i % 2 ? 42 : 46}`, '#c98f56', 8, 1.4),
      ) +
      put(
        w * 0.4 + 52,
        floor - 46,
        1,
        inked(
          [
            { d: 'M-15 -20H15V20H-15Z', fill: '#5a9a6a' },
            { d: disc(9, 2, 2.6), fill: '#ffcf4d' },
          ],
          2,
        ) + strokes('M-8 -13H8V-3H-8ZM-8 5H8V14H-8Z', '#3f7a4f', 1.8),
      ) +
      prop(w * 0.28, -40) +
      prop(w * 0.7, 46) +
      // scaffold
      spar(
        `M${w * 0.38} ${floor + 26}V${floor - 32}M${w * 0.62} ${floor + 26}V${floor - 32}`,
        '#c99a63',
        7,
        2.2,
      ) +
      inked([{ d: rect(w * 0.35, floor - 20, w * 0.3, 9), fill: '#e6b878' }], 2) +
      man(
        w * 0.43,
        floor - 20,
        0.46,
        'soldier_beard-brown_shirt-red',
        { armL: [-96, -20], armR: [-50, -30] },
        hammer,
        true,
      ) +
      man(
        w * 0.8,
        floor + 34,
        0.6,
        'fat_bald-brown_apron-blue',
        { armL: [-84, -24], armR: [20, -70] },
        hammer,
      ) +
      man(
        w * 0.15,
        floor + 40,
        0.58,
        'girl_tail-black_shirt-gold',
        { armL: [-64, -50], armR: [-60, -44] },
        {},
        true,
      ) +
      inked([{ d: `M${w * 0.08} ${floor - 12}l150 -10l1 10l-150 10Z`, fill: '#e6b878' }], 1.8) +
      thing({ draw: 'prop', kind: 'logs' }, w * 0.93, floor + 46, 74, element) +
      thing({ icon: 'cat', sticker: 1.2 }, w * 0.57, floor - 18, 34, element)
    );
  },
  // The same on the open sea: a raft has to do, and a board on two ropes
  adrift(w, h, tools) {
    const { element, id } = tools;
    const level = h / 2 + 40;
    const water = h / 2 + 128;
    const hammer = {
      holds: put(-16, -48, 0.52, element({ draw: 'weapon', kind: 'hammer' }, 60, 120)),
      tilt: -26,
    };
    const at = [w * 0.5, water - 8];
    return (
      put(0, 0, 1, element({ draw: 'seascape', kind: 'sky' }, w, level + 2)) +
      put(-w * 0.1, level - 252, 1, element({ draw: 'seascape', kind: 'bank' }, w * 1.3, 290)) +
      openWater('day', w, level, h, id, 'adrift', 0.2) +
      ship('day', 'sloop_green', w * 0.53, water, 460, tools, { furled: true }) +
      strokes(`M${at[0] - 50} ${at[1]}V${water - 42}M${at[0] + 50} ${at[1]}V${water - 42}`, ink, 4) +
      strokes(`M${at[0] - 50} ${at[1]}V${water - 42}M${at[0] + 50} ${at[1]}V${water - 42}`, '#ecd09a', 2) +
      inked([{ d: rect(at[0] - 62, at[1], 124, 8), fill: '#e6b878' }], 2) +
      put(
        at[0] - 10,
        at[1],
        0.46,
        flipped(
          posed('soldier_beard-brown_shirt-red', { armL: [-96, -20], armR: [-50, -30] }, element, hammer),
        ),
      ) +
      put(
        at[0] + 34,
        at[1] - 18,
        1,
        inked(
          [
            { d: 'M-13 -17H13V17H-13Z', fill: '#5a9a6a' },
            { d: disc(8, 2, 2.4), fill: '#ffcf4d' },
          ],
          2,
        ),
      ) +
      thing({ draw: 'prop', kind: 'barrel' }, w * 0.09, water + 44, 60, element) +
      thing({ icon: 'cat', sticker: 1.2 }, w * 0.09, water - 4, 40, element) +
      strokes(`M${w * 0.02} ${water + 38}q12 -6 24 0t24 0t24 0t24 0`, '#f4fffb', 3)
    );
  },
  // Room for a fleet: one's own harbour in the morning, and nobody at the buoys
  berth(w, h, tools) {
    const level = h * 0.3;
    const { element, id } = tools;
    const lamp = id();
    const buoy = (x, y, s) =>
      `<ellipse cx="${f(x)}" cy="${f(y + 3 * s)}" rx="${26 * s}" ry="${6 * s}" ` +
      'fill="none" stroke="#f4fffb" stroke-width="2" stroke-opacity=".7"/>' +
      put(
        x,
        y,
        s,
        inked(
          [
            { d: 'M-13 2Q-11 -14 -6 -20H6Q11 -14 13 2Q0 8 -13 2Z', fill: '#d9604a' },
            { d: 'M-11 -9L-8 -16H8L11 -9Z', fill: '#fff3dc' },
            { d: disc(0, -24, 4), fill: '#e6b650' },
          ],
          1.8,
        ),
      );
    return (
      glow(lamp, '#fff6d0', [[0, 0.7], [0.3, 0.2], [1, 0]]) +
      openSky('day', w, level, id, 'berth', [0.24, 0.5]) +
      openWater('day', w, level, h, id, 'berth', 0.24) +
      hills(w, level, '#9cc4bc', chance('berth')) +
      lighthouse(w * 0.91, level + 9, 0.74, lamp) +
      ship('day', 'caravel_white', w * 0.13, level + 34, 128, tools, { furled: true }) +
      ship('day', 'sloop_red', w * 0.66, level + 5, 50, tools, { furled: true }) +
      ship('day', 'trader_green', w * 0.56, level + 4, 42, tools, { furled: true }) +
      buoy(w * 0.1, h * 0.8, 1.25) +
      buoy(w * 0.87, h * 0.7, 1.05) +
      thing({ icon: 'dove', sticker: 1.2 }, w * 0.87, h * 0.7 - 26, 34, element)
    );
  },
};

// A berth that is not the player's yet, at the hour in which its guests come. There is room for a line of text on the
// left.
const comes = ['red', 'day', 'dusk', 'night', 'storm'];
function closed({ n }, w, h, tools) {
  const { id } = tools;
  const time = comes[n % 5];
  const level = h * 0.36;
  const [edge, lamp] = [id(), id()];
  const luck = chance(`closed${n}`);
  const { light } = hours[time];
  const shade = { dusk: '#4a2f6a', red: '#5a1f3c', night: '#16264f', storm: '#2c3c50' }[time];
  const who = put(w - 196, 6, 1, guests[n % guests.length](tools));
  return (
    `<clipPath id="${edge}"><rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="12"/></clipPath>` +
    `<g clip-path="url(#${edge})">` +
    glow(lamp, '#ffe2a0', [[0, 0.9], [0.3, 0.4], [1, 0]]) +
    openSky(time, w, level, id, `closed${n}`, [0.62, 0.7]) +
    openWater(time, w, level, h, id, `closed${n}`, 0.62) +
    hills(w, level, mix(hours[time].sky[1], hours[time].sky[2], 0.3), luck) +
    (shade
      ? lit(who, { id, light, from: [-0.7, -0.5], deep: 1.6, shade, dark: time === 'night' ? 0.34 : 0.2 })
      : who) +
    '</g>' +
    inked([{ d: 'M22 33L336 31L337 82L21 84Z', fill: '#f3dcae' }], 2) +
    tint('M24 35L334 33V36L24 38Z', '#fff', 0.6) +
    `<rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="12" ` +
    `fill="none" stroke="${ink}" stroke-width="3"/>`
  );
}

const scene = ({ of }, w, h, tools) =>
  (scenes[of] ?? tools.fail(`a roadstead is one of ${Object.keys(scenes).join(', ')}; not "${of}"`))(
    w,
    h,
    tools,
  );

export const drawings = {
  closed: { defaults: { n: 0 }, make: closed },
  roadstead: { defaults: { of: 'line' }, make: scene },
};
