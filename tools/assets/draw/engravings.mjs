// What a mapmaker cuts into copper: signs hatched from one side, the heads that blow the winds, what he has heard
// of seas that he has not seen, and the frame round it all. And what he leaves lying on his charts.
import { chance, disc, f, mix, poly } from './kit.mjs';

export const sepia = '#6a4424';
export const paper = '#ecd8a6';

// Lines that lean as a right hand draws them.
const strokes = (w, h, apart, lean = 1) =>
  Array.from({ length: Math.ceil((w + h) / apart) }, (_, i) => {
    const x = i * apart;
    return lean > 0 ? `M${f(x)} 0l${-h} ${h}` : `M${f(x - h)} 0l${h} ${h}`;
  }).join('');

// Any sign in one colour, as if printed: light falls from the upper left.
// `bare` it lets the ground through, as on water.
function engraved(of, w, h, { element, id }, ink = sepia, bare = false) {
  const side = Math.min(w, h);
  const whole = (colour) => element({ glyph: of, colour }, w, h);
  const line = (colour, wide) =>
    whole(colour).replaceAll(
      'fill="currentColor"',
      `fill="none" stroke="currentColor" stroke-width="${f((wide * 512) / side)}" stroke-linejoin="round"`,
    );
  const [body, dark] = [id(), id()];
  const away = side * 0.045;
  return (
    `<mask id="${body}">${whole('#ffffff')}</mask>` +
    `<mask id="${dark}">${whole('#ffffff')}<g transform="translate(${f(-away)} ${f(-away)})">` +
    `${whole('#000000')}</g></mask>` +
    `${bare ? '' : line(paper, side * 0.07) + whole(mix(paper, ink, 0.16))}` +
    `<g mask="url(#${body})"><path d="${strokes(w, h, side / 26)}" stroke="${ink}" ` +
    `stroke-width="${f(side / 80)}" stroke-opacity=".75"/></g>` +
    `<g mask="url(#${dark})"><rect width="${w}" height="${h}" fill="${ink}" fill-opacity=".75"/></g>` +
    line(ink, Math.max(1.3, side / 90))
  );
}

// Of what stands in water, only what is `above` that is printed: a path. The chart goes on round it.
function engraving({ of, ink, bare, above }, w, h, tools) {
  const print = engraved(of, w, h, tools, ink, bare);
  if (!above) return print;
  const clip = tools.id();
  return `<clipPath id="${clip}"><path d="${above}"/></clipPath><g clip-path="url(#${clip})">${print}</g>`;
}

const waves = (w, h, rows) =>
  Array.from({ length: rows }, (_, i) => {
    const step = (2 * w) / rows;
    const swell = `q${f(step / 4)} ${f(-h / rows / 4)} ${f(step / 2)} 0t${f(step / 2)} 0`;
    return `M${f(-step / 2)} ${f(((i + 0.5) * h) / rows)}${swell.repeat(rows / 2 + 1)}`;
  }).join('');

// A sea from hearsay: waves that go on in its neighbours, and in their midst the one thing that is told of it. Below
// that there is room for its name.
function hearsay({ of, seed }, w, h, tools) {
  const random = chance(`${of}${seed}`);
  const [still, clear] = [tools.id(), tools.id()];
  const side = h * 0.56;
  const line = w / 120; // of a pen
  const picture =
    of === 'seed'
      ? `<path transform="translate(${w * 0.5} ${h * 0.36}) rotate(38) scale(${w / 190})" ` +
        'd="M0 -13Q9 -2 7 6Q4 12 0 12Q-4 12 -7 6Q-9 -2 0 -13Z" ' +
        `fill="#f8ecc8" stroke="${sepia}" stroke-width="2"/>` +
        `<path d="M${w * 0.53} ${h * 0.43}q${w * 0.04} ${h * 0.02} ${w * 0.08} 0" stroke="${sepia}" ` +
        `stroke-opacity=".5" stroke-width="${f(line)}" fill="none"/>`
      : `<g transform="translate(${f((w - side) / 2)} ${f(h * 0.07)})">` +
        `${of === 'blower' ? blower({}, side * 1.25, side) : engraved(of, side, side, tools, '#7d5733')}</g>`;
  const foot = Array.from({ length: 4 }, (_, i) => {
    const x = w * (0.2 + i * 0.17) + random.from(-4, 4);
    const y = h * (0.62 + random.from(0, 0.05));
    return `M${f(x)} ${f(y)}q${f(w * 0.025)} ${f(-h * 0.025)} ${f(w * 0.05)} 0t${f(w * 0.05)} 0`;
  }).join('');
  return (
    `<radialGradient id="${clear}" cx=".5" cy=".5" r=".62"><stop offset=".5" stop-color="#000"/>` +
    '<stop offset="1" stop-color="#fff"/></radialGradient>' +
    `<mask id="${still}"><rect width="${w}" height="${h}" fill="url(#${clear})"/></mask>` +
    `<rect width="${w}" height="${h}" fill="#f0deb0" fill-opacity=".55"/>` +
    `<g mask="url(#${still})">` +
    `<path d="${waves(w, h, 16)}" ` +
    `fill="none" stroke="${sepia}" stroke-opacity=".5" stroke-width="${f(line * 0.8)}"/></g>${picture}` +
    `<path d="${of === 'seed' ? '' : foot}" fill="none" stroke="${sepia}" stroke-opacity=".7" ` +
    `stroke-width="${f(line)}" stroke-linecap="round"/>`
  );
}

// The engraved sea alone, without a seam.
const engravedsea = (_, w, h) =>
  `<rect width="${w}" height="${h}" fill="#f0deb0" fill-opacity=".55"/>` +
  `<path d="${waves(w, h, 8)}" fill="none" stroke="${sepia}" stroke-opacity=".45" stroke-width="1.2"/>`;

// One of the four who blow: a round face in its curls, and what comes out of it.
function blower(_, w, h) {
  const q = Math.min(w / 260, h / 180);
  const curl = (x, y, r) =>
    `<path d="${disc(x, y, r)}" fill="${paper}"/>` +
    `<path d="M${f(x + r * 0.2)} ${f(y + r * 0.92)}A${r} ${r} 0 0 0 ${f(x + r * 0.95)} ${f(y - r * 0.1)}` +
    `A${f(r * 1.9)} ${f(r * 1.9)} 0 0 1 ${f(x + r * 0.2)} ${f(y + r * 0.92)}Z" ` +
    `fill="${sepia}" fill-opacity=".7" stroke="none"/>` +
    `<path d="M${x + r * 0.1} ${y}q${r * 0.3} ${-r * 0.4} ${-r * 0.2} ${-r * 0.4}t${-r * 0.3} ${r * 0.5}` +
    `t${r * 0.6} ${r * 0.4}" fill="none" stroke-width="2.2"/>`;
  const curls = [
    [52, 54, 19], [74, 34, 19], [102, 28, 18], [128, 38, 14], [38, 80, 19], [36, 108, 18], [50, 132, 17],
  ];
  const breath = Array.from({ length: 9 }, (_, i) => {
    const a = (i - 4) * 0.13;
    const long = 92 - Math.abs(i - 4) * 7 - (i % 2) * 14;
    const [x, y] = [156 + Math.cos(a) * 8, 112 + Math.sin(a) * 14];
    const [u, v] = [x + Math.cos(a) * long, y + Math.sin(a) * long];
    return `M${f(x)} ${f(y)}Q${f((x + u) / 2)} ${f((y + v) / 2 - 5)} ${f(u)} ${f(v)}`;
  }).join('');
  return (
    `<g transform="scale(${f(q * 100) / 100})" ` +
    `stroke="${sepia}" stroke-width="3.2" stroke-linejoin="round" stroke-linecap="round" fill="none">` +
    // the cloud that bears it
    '<path d="M20 158Q8 140 26 134Q34 116 56 126Q76 112 96 132Q120 124 126 142Q144 144 138 160Z" ' +
    `fill="${paper}"/>` +
    '<path d="M34 150q8 -10 18 -2M66 146q12 -12 24 0M104 150q8 -8 16 0" stroke-width="1.6"/>' +
    `${curls.map((c) => curl(...c)).join('')}` +
    // face, cheek, nose and lips
    '<path d="M60 92Q58 50 100 46Q132 46 136 80Q148 88 140 96Q152 104 154 108' +
    `Q158 113 153 118Q148 126 138 128Q122 150 94 144Q62 136 60 92Z" fill="${paper}"/>` +
    '<path d="M100 106Q104 92 120 96Q136 102 132 118Q126 132 112 128" stroke-width="2"/>' +
    '<path d="M106 112q4 -6 10 -5M106 118q6 -7 14 -5M109 124q6 -6 13 -4" stroke-width="1.4"/>' +
    '<path d="M112 78Q120 72 128 78M110 68Q119 60 130 66M146 108q-5 4 0 8" />' +
    '<path d="M66 96q-2 20 10 34M71 92q-2 20 10 38M77 92q-1 20 9 38" stroke-width="1.8"/>' +
    // where no light falls: below the chin and the cloud
    '<path d="M84 142Q112 152 134 130M88 138q22 6 40 -8M44 156H124M60 152H108" stroke-width="1.8"/>' +
    `<path d="${breath}" stroke-width="2.6"/></g>`
  );
}

// A strip of degrees, dark and light by turns, round a chart. Its sides repeat, and so does
// the clear middle: its neighbours end a pixel before it.
function degrees(_, w, h) {
  const band = (x, y, u, v, fill) => `<rect x="${x}" y="${y}" width="${u}" height="${v}" fill="${fill}"/>`;
  const corner = (x, y) =>
    `<g transform="translate(${x} ${y})">${band(1, 1, 22, 22, sepia)}${band(3, 3, 18, 18, '#b8372c')}` +
    '<path d="M12 4L14.4 9.6L20 12L14.4 14.4L12 20L9.6 14.4L4 12L9.6 9.6Z" fill="#f6e2ac"/></g>';
  const long = w - 48;
  // Each reaches a pixel into its neighbours, so that no seam shows where it repeats.
  const row = (y, high, fill) => band(23, y, long + 2, high, fill);
  const side = (turn) =>
    `<g transform="rotate(${turn} ${w / 2} ${h / 2})">${row(0, 23, '#e9cf94')}${row(1, 2.6, sepia)}` +
    `${row(6, 1.2, sepia)}${row(7, 8, '#f6e6ba')}${band(23, 7, long / 2 + 1, 8, '#7a4d2b')}` +
    `${row(15, 1.2, sepia)}${row(20, 2.4, sepia)}</g>`;
  return (
    [0, 90, 180, 270].map(side).join('') +
    [[0, 0], [w - 24, 0], [0, h - 24], [w - 24, h - 24]].map((c) => corner(...c)).join('')
  );
}

// --- What lies on a chart ---------------------------------------------------------------------------------

// Where a cup stood twice.
function cup({ seed }, w, h) {
  const random = chance(seed);
  const ring = (x, y, r) =>
    Array.from({ length: 5 }, () => {
      const a = random() * 360;
      const [u, v] = [x + random.from(-1, 1), y + random.from(-1, 1)];
      const part = random.from(0.35, 0.95) * 6.283 * r;
      return (
        `<path d="${disc(u, v, r + random.from(-1.5, 1.5))}" fill="none" stroke="#8a5a2a" ` +
        `stroke-opacity=".2" stroke-width="${f(random.from(1.5, 5))}" stroke-linecap="round" ` +
        `transform="rotate(${f(a)} ${x} ${y})" stroke-dasharray="${f(part)} ${f(7 * r)}"/>`
      );
    }).join('');
  const r = Math.min(w, h) * 0.36;
  return (
    `<path d="${disc(w * 0.44, h * 0.45, r)}" fill="#8a5a2a" fill-opacity=".05"/>` +
    ring(w * 0.44, h * 0.45, r) +
    ring(w * 0.56, h * 0.57, r) +
    `<path d="${disc(w * 0.9, h * 0.2, w * 0.02)}${disc(w * 0.95, h * 0.28, w * 0.012)}" fill="#8a5a2a" ` +
    'fill-opacity=".3"/>'
  );
}

const shadow = (d) => `<path d="${d}" fill="#3b2413" fill-opacity=".22" transform="translate(5 7)"/>`;

// Brass dividers, half open, in 240 x 120.
function dividers(_, w, h) {
  const leg = (x, y) => {
    const [dx, dy] = [x - 34, y - 60];
    const long = Math.hypot(dx, dy);
    const [nx, ny] = [-dy / long, dx / long];
    const at = (t, wide) => [34 + dx * t + nx * wide, 60 + dy * t + ny * wide];
    const brass = poly([at(0, -7), at(0.56, -5), at(0.56, 5), at(0, 7)]);
    const steel = poly([at(0.54, -4), at(1, 0), at(0.54, 4)]);
    return (
      shadow(brass) +
      shadow(steel) +
      `<path d="${steel}" fill="#c9d2d6" stroke="{ink}" stroke-width="2.4" stroke-linejoin="round"/>` +
      `<path d="${brass}" fill="url(#brass)" stroke="{ink}" stroke-width="2.6" stroke-linejoin="round"/>` +
      `<path d="M${at(0.1, -2.4).map(f).join(' ')}L${at(0.5, -1.6).map(f).join(' ')}" ` +
      'stroke="#fff6d0" stroke-width="2"/>'
    );
  };
  return (
    `<g transform="scale(${w / 240} ${h / 120})">${leg(228, 16)}${leg(226, 106)}` +
    `<path d="${disc(34, 60, 17)}" fill="url(#brass)" stroke="{ink}" stroke-width="2.8"/>` +
    `<path d="${disc(34, 60, 7)}" fill="#a86f24" stroke="{ink}" stroke-width="2"/>` +
    '<path d="M30 59h8" stroke="#fff6d0" stroke-width="2"/>' +
    '<path d="M6 60h12" stroke="{ink}" stroke-width="9" stroke-linecap="round"/>' +
    '<path d="M6 60h12" stroke="#e0a63c" stroke-width="4.6" stroke-linecap="round"/></g>'
  );
}

// The red pencil with which grandmother drew her circles, in 200 x 36.
function pencil(_, w, h) {
  const body = 'M14 10H158L190 19L158 28H14Q8 28 8 19T14 10Z';
  return (
    `<g transform="scale(${w / 200} ${h / 36})">${shadow(body)}` +
    `<path d="${body}" fill="#f0cf94" stroke="{ink}" stroke-width="2.6" stroke-linejoin="round"/>` +
    '<path d="M14 11.4H156L160 16L154 19L160 23L156 26.6H14Q9.4 26.6 9.4 19T14 11.4Z" fill="#c0392b"/>' +
    '<path d="M14 15H154" stroke="#e98a76" stroke-width="2.6"/>' +
    '<path d="M14 23.6H154" stroke="#8a2318" stroke-width="2.4"/>' +
    '<path d="M180 16.4L190 19L180 21.6Z" fill="#c0392b" stroke="{ink}" stroke-width="1.6"/>' +
    '<path d="M22 11V27M28 11V27" stroke="#ffd766" stroke-width="2.4"/></g>'
  );
}

export const drawings = {
  engraving: { defaults: { of: 'galleon', ink: sepia, bare: false, above: '' }, make: engraving },
  engravedsea: { defaults: {}, make: engravedsea },
  hearsay: { defaults: { of: 'anchor', seed: 1 }, make: hearsay },
  blower: { defaults: {}, make: blower },
  degrees: { defaults: {}, make: degrees },
  cup: { defaults: { seed: 1 }, make: cup },
  dividers: { defaults: {}, make: dividers },
  pencil: { defaults: {}, make: pencil },
};
