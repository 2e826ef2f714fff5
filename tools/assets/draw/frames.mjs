// Frames, plates, buttons: what every screen is built of. All are drawn pixel for pixel, so that
// nine-slice corners stay crisp, and carry their gradients only between the borders.

const rect = (x, y, w, h, r, rest) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" ${rest}/>`;

// Long, quiet grain lines. They run lengthwise, so stretching them looks like longer planks.
const grain = (x, y, w, h, upright, n, seed) => {
  let out = '';
  let s = seed;
  const rnd = () => (s = (s * 16807 + 7) % 2147483647) / 2147483647;
  for (let i = 0; i < n; i++) {
    const at = (i + 0.2 + rnd() * 0.6) / n;
    const bend = (rnd() - 0.5) * 2.4;
    out += upright
      ? `<path d="M${x + at * w} ${y}q${bend} ${h / 2} 0 ${h}"/>`
      : `<path d="M${x} ${y + at * h}q${w / 2} ${bend} ${w} 0"/>`;
  }
  return `<g stroke="#3b2413" stroke-opacity=".28" stroke-width="1.1" fill="none">${out}</g>`;
};

const brassCorner = (size) =>
  `<path d="M2 ${size}V12Q2 2 12 2H${size}L${size - 7} 11H18Q11 11 11 18V${size - 7}Z" ` +
  'fill="url(#brass)" stroke="#3b2413" stroke-width="1.6" stroke-linejoin="round"/>' +
  '<circle cx="12.2" cy="12.2" r="3" fill="#fff0bf" stroke="#7a4a17" stroke-width="1.2"/>';

export const drawings = {
  // A wooden frame with parchment in it. `frame` is the wood's width.
  window: {
    defaults: { frame: 15, brass: true },
    make: ({ frame, brass }, w, h, { id }) => {
      const clip = id();
      const inner = frame;
      const pw = w - 2 * inner;
      const ph = h - 2 * inner;
      const corner = 34;
      const at = (x, y, sx, sy) =>
        `<g transform="translate(${x} ${y}) scale(${sx} ${sy})">${brassCorner(corner)}</g>`;
      return (
        `<clipPath id="${clip}">${rect(1.5, 1.5, w - 3, h - 3, 20, '')}</clipPath>` +
        rect(1.5, 1.5, w - 3, h - 3, 20, 'fill="{wood}"') +
        `<g clip-path="url(#${clip})">` +
        `<path d="M0 0H${w}L${w - frame} ${frame}H${frame}Z" fill="#8f5f38"/>` +
        `<path d="M0 ${h}H${w}L${w - frame} ${h - frame}H${frame}Z" fill="#56341b"/>` +
        `<path d="M0 0V${h}L${frame} ${h - frame}V${frame}Z" fill="#7d5030"/>` +
        `<path d="M${w} 0V${h}L${w - frame} ${h - frame}V${frame}Z" fill="#69421f"/>` +
        grain(0, 3, w, frame - 5, false, 3, 11) +
        grain(0, h - frame + 2, w, frame - 5, false, 3, 23) +
        grain(3, 0, frame - 5, h, true, 3, 31) +
        grain(w - frame + 2, 0, frame - 5, h, true, 3, 47) +
        `<path d="M20 3H${w - 20}" stroke="#c99a66" stroke-opacity=".8" stroke-width="2"/></g>` +
        rect(1.5, 1.5, w - 3, h - 3, 20, 'fill="none" stroke="{ink}" stroke-width="3"') +
        rect(inner - 1, inner - 1, pw + 2, ph + 2, 11, 'fill="#3b2413"') +
        rect(inner + 1, inner + 1, pw - 2, ph - 2, 9, 'fill="{paperLine}"') +
        `${rect(inner + 3, inner + 3, pw - 6, ph - 6, 7, 'fill="url(#sheet)"')}<defs>` +
        '<linearGradient id="sheet" gradientUnits="userSpaceOnUse" x1="0" ' +
        `y1="${h * 0.3}" x2="0" y2="${h * 0.7}">` +
        '<stop offset="0" stop-color="#fbf0d2"/>' +
        '<stop offset="1" stop-color="#f3e2b8"/></linearGradient></defs>' +
        `<path d="M${inner + 4} ${h - inner - 10}V${inner + 10}` +
        `Q${inner + 4} ${inner + 4} ${inner + 10} ${inner + 4}H${w - inner - 10}" ` +
        'fill="none" stroke="#b98d4f" stroke-opacity=".35" stroke-width="3"/>' +
        (brass ? at(0, 0, 1, 1) + at(w, 0, -1, 1) + at(0, h, 1, -1) + at(w, h, -1, -1) : '')
      );
    },
  },
  // A sheet lying on parchment.
  sheet: {
    defaults: { fill: '#fff8e4', line: '#c79f62' },
    make: ({ fill, line }, w, h) =>
      rect(1.5, 2.5, w - 3, h - 3.5, 12, 'fill="#8a5a2b" fill-opacity=".28"') +
      rect(1.5, 1.5, w - 3, h - 4.5, 12, `fill="${fill}" stroke="${line}" stroke-width="2.4"`) +
      `<path d="M13 5H${w - 13}" stroke="#fff" stroke-width="2" stroke-opacity=".9"/>`,
  },
  // A carved title sign.
  plate: {
    defaults: {},
    make: (_, w, h) =>
      rect(2, 4, w - 4, h - 5, 15, 'fill="{ink}" fill-opacity=".55"') +
      rect(1.5, 1.5, w - 3, h - 6, 15, 'fill="url(#plank)" stroke="{ink}" stroke-width="3"') +
      grain(10, 10, w - 20, h - 24, false, 6, 5) +
      rect(5, 5, w - 10, h - 13, 11, 'fill="none" stroke="{paperLine}" stroke-width="2.6"') +
      rect(
        7.4,
        7.4,
        w - 14.8,
        h - 17.8,
        9,
        'fill="none" stroke="#2c190c" stroke-opacity=".45" stroke-width="1.6"',
      ) +
      [[15, h / 2 - 2.5], [w - 15, h / 2 - 2.5]]
        .map(
          ([x, y]) =>
            `<circle cx="${x}" cy="${y}" r="3.6" fill="url(#brass)" stroke="{ink}" stroke-width="1.2"/>`,
        )
        .join(''),
  },
  // A button in one of the shared paints; `down` is how it looks under the finger.
  button: {
    defaults: { paint: 'gold', down: false, radius: 15 },
    make: ({ paint, down, radius }, w, h) => {
      const lip = down ? 2 : 6;
      const top = down ? 4 : 0;
      return (
        rect(0, 4, w, h - 4, radius + 1, 'fill="{ink}"') +
        rect(
          1.5,
          top + 1.5,
          w - 3,
          h - top - lip - 1.5,
          radius,
          `fill="url(#${paint})" stroke="{ink}" stroke-width="3"`,
        ) +
        rect(
          4.2,
          top + 4.2,
          w - 8.4,
          h - top - lip - 7,
          radius - 3,
          `fill="none" stroke="#fff" stroke-opacity="${down ? 0.18 : 0.5}" stroke-width="2"`,
        ) +
        `<path d="M${radius} ${h - lip - 5.5}H${w - radius}" stroke="{ink}" ` +
        `stroke-opacity="${down ? 0.05 : 0.18}" stroke-width="4"/>` +
        (down
          ? rect(1.5, top + 1.5, w - 3, h - top - lip - 1.5, radius, 'fill="{ink}" fill-opacity=".16"')
          : '')
      );
    },
  },
  // A tab that stands on the sheet below it.
  tab: {
    defaults: { paint: 'blue', chosen: false },
    make: ({ paint, chosen }, w, h) => {
      const top = chosen ? 1.5 : 7;
      const shape =
        `M1.5 ${h + 4}V${top + 14}Q1.5 ${top} 15.5 ${top}H${w - 15.5}` +
        `Q${w - 1.5} ${top} ${w - 1.5} ${top + 14}V${h + 4}`;
      return (
        `<path d="${shape}Z" fill="url(#${paint})" stroke="{ink}" stroke-width="3"/>` +
        `<path d="M5 ${h}V${top + 15}Q5 ${top + 4} 16 ${top + 4}H${w - 16}" fill="none" stroke="#fff" ` +
        'stroke-opacity=".5" stroke-width="2"/>' +
        (chosen ? '' : `<rect y="${h - 3}" width="${w}" height="3" fill="{ink}"/>`)
      );
    },
  },
  // A dark pill behind values.
  capsule: {
    defaults: {},
    make: (_, w, h) =>
      rect(0, 0, w, h, h / 2, 'fill="{ink}"') +
      rect(
        1.5,
        1.5,
        w - 3,
        h - 3,
        h / 2 - 1.5,
        'fill="none" stroke="#c79f62" stroke-opacity=".45" stroke-width="1.6"',
      ),
  },
  bar: {
    defaults: { fill: '#fff' },
    make: ({ fill }, w, h) =>
      fill === 'back'
        ? rect(0, 0, w, h, h / 2, 'fill="{ink}"') +
          rect(2, 2, w - 4, h - 4, h / 2 - 2, 'fill="#1f1108"') +
          `<path d="M${h / 2} ${h - 1.6}H${w - h / 2}" ` +
          'stroke="#fff" stroke-opacity=".16" stroke-width="1.4"/>'
        : rect(0, 0, w, h, h / 2, `fill="${fill}"`) +
          `<path d="M${h / 2} ${h * 0.78}H${w - h / 2}" stroke="#000" stroke-opacity=".16" ` +
          `stroke-width="${h * 0.3}" stroke-linecap="round"/>`,
  },
  // A white frame with a clear, lightly filled middle: takes the colour of a rank.
  card: {
    defaults: { chosen: false, colour: '#fff', ground: 'none' },
    make: ({ chosen, colour, ground }, w, h) =>
      chosen
        ? rect(4, 4, w - 8, h - 8, 13, 'fill="none" stroke="{ink}" stroke-width="8"') +
          rect(4, 4, w - 8, h - 8, 13, 'fill="none" stroke="{goldDark}" stroke-width="5.4"') +
          rect(3, 3, w - 6, h - 6, 14, 'fill="none" stroke="{gold}" stroke-width="1.8"')
        : rect(2, 2, w - 4, h - 4, 12, `fill="${ground}"`) +
          rect(
            2,
            2,
            w - 4,
            h - 4,
            12,
            `fill="${colour}" fill-opacity=".3" stroke="${colour}" stroke-width="4"`,
          ) +
          rect(
            5.4,
            5.4,
            w - 10.8,
            h - 10.8,
            9,
            'fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="1.6"',
          ),
  },
  // A round piece of parchment in a wooden or brass ring.
  disc: {
    defaults: { ring: 'wood', fill: 'url(#paper)' },
    make: ({ ring, fill }, w, h) => {
      const r = Math.min(w, h) / 2;
      const c = [w / 2, h / 2];
      const circle = (radius, rest) => `<circle cx="${c[0]}" cy="${c[1]}" r="${radius}" ${rest}/>`;
      const band = Math.max(4, r * 0.12);
      return (
        circle(r - 1, 'fill="{ink}"') +
        circle(
          r - 1 - band / 2 - 1.4,
          `fill="${fill}" stroke="${ring === 'brass' ? 'url(#brass)' : 'url(#plank)'}" ` +
            `stroke-width="${band}"`,
        ) +
        circle(r - 2.6, 'fill="none" stroke="#fff" stroke-opacity=".25" stroke-width="1.2"') +
        circle(r - 2.6 - band, 'fill="none" stroke="{ink}" stroke-width="1.8"') +
        circle(r - 4.4 - band, 'fill="none" stroke="{paperLine}" stroke-opacity=".8" stroke-width="1.6"')
      );
    },
  },
  bubble: {
    defaults: { fill: '#fff8e4' },
    make: ({ fill }, w, h) => {
      const b = h - 18;
      return (
        `<path d="M17 2H${w - 17}Q${w - 2} 2 ${w - 2} 17V${b - 15}Q${w - 2} ${b} ${w - 17} ${b}H17Q2 ${b} ` +
        `2 ${b - 15}V17Q2 2 17 2Z" fill="${fill}" stroke="{ink}" stroke-width="3" stroke-linejoin="round"/>`
      );
    },
  },
  // The stand-in for a picture that nobody has made yet.
  missing: {
    defaults: {},
    make: (_, w, h) =>
      rect(
        2,
        2,
        w - 4,
        h - 4,
        Math.min(w, h) * 0.14,
        'fill="{paper}" fill-opacity=".92" stroke="{paperLine}" stroke-width="3" stroke-dasharray="9 6"',
      ) +
      `<g transform="translate(${w / 2} ${h / 2}) scale(${Math.min(w, h) / 96})" fill="none" ` +
      'stroke="#a77b48" stroke-width="7" stroke-linecap="round">' +
      '<path d="M-13 -12Q-12 -27 1 -27Q15 -26 14 -12Q13 -3 1 2V11"/><path d="M1 25V25.5"/></g>',
  },
};
