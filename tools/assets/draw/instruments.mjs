// What a captain reads a battle from: a board of dark wood and brass, glass tubes for what is left of a side,
// and charts under glass.
import { chance, f } from './kit.mjs';

const dark = '#2a1710';
const brass = (id) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="#ffeeb4"/>` +
  '<stop offset=".45" stop-color="#d9a74c"/>' +
  '<stop offset="1" stop-color="#8a5a22"/></linearGradient>';
const screw = (x, y) =>
  `<circle cx="${x}" cy="${y}" r="5" fill="#e2b45a" stroke="${dark}" stroke-width="1.6"/>` +
  `<path d="M${x - 3} ${y + 1.6}L${x + 3} ${y - 1.6}" stroke="${dark}" stroke-width="1.6"/>`;

// The upper board: two panels let into it, `gap` apart.
function board({ gap }, w, h, { id }) {
  const [wood, metal] = [id(), id()];
  const random = chance('board');
  const grain = Array.from({ length: 26 }, () => {
    const [x, y] = [random.from(-60, w), random.from(4, h - 14)];
    const long = random.from(80, 260);
    return `M${f(x)} ${f(y)}q${f(long / 2)} ${f(random.from(-4, 4))} ${f(long)} 0`;
  }).join('');
  const panel = (x, wide) =>
    `<rect x="${x}" y="46" width="${wide}" height="${h - 56}" rx="12" fill="#1d0f0a" fill-opacity=".42" ` +
    'stroke="#e2b45a" stroke-opacity=".45" stroke-width="1.6"/>';
  const half = (w - gap) / 2 - 6;
  return (
    `<linearGradient id="${wood}" x2="0" y2="1"><stop stop-color="#4a2818"/>` +
    '<stop offset=".4" stop-color="#6d3d24"/>' +
    `<stop offset="1" stop-color="#43241a"/></linearGradient>${brass(metal)}` +
    `<rect width="${w}" height="${h}" fill="url(#${wood})"/>` +
    `<path d="${grain}" fill="none" stroke="#24110b" stroke-opacity=".3" stroke-width="1.6"/>` +
    panel(6, half) +
    panel(w - 6 - half, half) +
    `<rect y="${h - 9}" width="${w}" height="9" fill="${dark}"/>` +
    `<rect y="${h - 7.5}" width="${w}" height="5" fill="url(#${metal})"/>`
  );
}

const tube = (values, w, h, { id }) => {
  const metal = id();
  return (
    `${brass(metal)}<rect width="${w}" height="${h}" rx="10" fill="${dark}"/>` +
    `<rect x="1" y="1" width="${w - 2}" height="${h - 2}" rx="9" fill="url(#${metal})"/>` +
    `<rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="7.4" fill="#170d0b"/>` +
    `<path d="M10 5.4H${w - 10}" stroke="#000" stroke-width="3" stroke-linecap="round" opacity=".5"/>`
  );
};
const fluid = (values, w, h, { id }) => {
  const shade = id();
  return (
    `<linearGradient id="${shade}" x2="0" y2="1"><stop stop-color="#fff"/>` +
    '<stop offset=".48" stop-color="#dcdcdc"/>' +
    '<stop offset=".52" stop-color="#c2c2c2"/><stop offset="1" stop-color="#8e8e8e"/></linearGradient>' +
    `<rect width="${w}" height="${h}" rx="6.4" fill="url(#${shade})"/>`
  );
};

// A case with glass over it, and what lies under the glass.
const cased = (w, h, rim, ground, { id }) => {
  const [metal, glass, wood] = [id(), id(), id()];
  return (
    `${brass(metal)}<linearGradient id="${wood}" x2="0" y2="1"><stop stop-color="#8a5530"/>` +
    '<stop offset="1" stop-color="#4b2a19"/></linearGradient>' +
    `<radialGradient id="${glass}" cx=".35" cy=".25" r=".95">` +
    ground.map((c, i) => `<stop offset="${i / (ground.length - 1)}" stop-color="${c}"/>`).join('') +
    '</radialGradient>' +
    `<rect width="${w}" height="${h}" rx="12" fill="${dark}"/>` +
    `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="10.4" fill="url(#${wood})"/>` +
    `<rect x="${rim - 4}" y="${rim - 4}" width="${w - 2 * rim + 8}" height="${h - 2 * rim + 8}" rx="7" ` +
    `fill="url(#${metal})" stroke="${dark}" stroke-width="1.4"/>` +
    `<rect x="${rim}" y="${rim}" width="${w - 2 * rim}" height="${h - 2 * rim}" rx="4" ` +
    `fill="url(#${glass})"/>`
  );
};

// The sea of a battle from above, as the lid of a boxed compass shows it.
function seachart(values, w, h, tools) {
  const [rim, c] = [12, w / 2];
  const spokes = Array.from({ length: 16 }, (_, i) => {
    const a = (i * Math.PI) / 8;
    return (
      `M${f(c + Math.cos(a) * 20)} ${f(c + Math.sin(a) * 20)}` +
      `L${f(c + Math.cos(a) * 62)} ${f(c + Math.sin(a) * 62)}`
    );
  }).join('');
  const needle = (turn, long, wide, light, shade) =>
    `<g transform="rotate(${turn} ${c} ${c})">` +
    `<path d="M${c} ${c - long}L${c + wide} ${c - wide}L${c} ${c}Z" fill="${shade}"/>` +
    `<path d="M${c} ${c - long}L${c - wide} ${c - wide}L${c} ${c}Z" fill="${light}"/></g>`;
  return (
    cased(w, h, rim, ['#3d7f92', '#1f4f63', '#12303f'], tools) +
    '<g fill="none" stroke="#ffe2a0">' +
    `<circle cx="${c}" cy="${c}" r="66" stroke-opacity=".5" stroke-width="2"/>` +
    `<circle cx="${c}" cy="${c}" r="60" stroke-opacity=".32" stroke-width="5" stroke-dasharray="1.6 6.25"/>` +
    `<path d="${spokes}" stroke-opacity=".16" stroke-width="1.4"/></g><g opacity=".62">` +
    [45, 135, 225, 315].map((a) => needle(a, 30, 6, '#d9b56a', '#7d5a2a')).join('') +
    [90, 180, 270].map((a) => needle(a, 48, 8, '#ffe9b0', '#a87a38')).join('') +
    `${needle(0, 52, 8, '#ff9a7a', '#b8402f')}</g>` +
    `<path d="M${rim + 6} ${h * 0.52}V${rim + 12}Q${rim + 6} ${rim + 6} ${rim + 12} ${rim + 6}H${w * 0.5}" ` +
    'fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="3.4" stroke-linecap="round"/>' +
    [[7, 7], [w - 7, 7], [7, h - 7], [w - 7, h - 7]].map(([x, y]) => screw(x, y)).join('')
  );
}

// A field of battle from above, drawn in ink on a strip of paper that is rolled up at both ends: water, beach, woods
// and the road on which they meet.
function fieldchart(values, w, h, { id }) {
  const random = chance('fieldchart');
  const [paper, roll, rim] = [id(), id(), 14];
  const line = (y, swing) =>
    `M${rim} ${y}` +
    Array.from(
      { length: 16 },
      () => `q${f((w - 2 * rim) / 32)} ${f(random.from(-swing, swing))} ${f((w - 2 * rim) / 16)} 0`,
    ).join('');
  const beach = line(17, 4);
  const trees = Array.from({ length: 34 }, (_, i) => {
    const [x, y] = [
      random.from(rim + 8, w - rim - 8),
      i % 3 ? random.from(25, 29) : random.from(h - 13, h - 9),
    ];
    return `M${f(x)} ${f(y)}l-3.4 0l3.4 -8l3.4 8ZM${f(x)} ${f(y)}v2.6`;
  }).join('');
  const waves = Array.from(
    { length: 22 },
    () => `M${f(random.from(rim + 8, w - rim - 16))} ${f(random.from(7, 12))}q3 -3 6 0q3 -3 6 0`,
  ).join('');
  const end = (x) =>
    `<rect x="${x}" y="1" width="13" height="${h - 2}" rx="5" ` +
    `fill="url(#${roll})" stroke="${dark}" stroke-width="2"/>`;
  return (
    `<linearGradient id="${paper}" x2="0" y2="1"><stop stop-color="#f0dcae"/>` +
    '<stop offset="1" stop-color="#dcbf86"/></linearGradient>' +
    `<linearGradient id="${roll}"><stop stop-color="#b98d56"/>` +
    '<stop offset=".4" stop-color="#f3dfb2"/><stop offset="1" stop-color="#a87a48"/></linearGradient>' +
    `<rect x="8" y="4" width="${w - 16}" height="${h - 8}" ` +
    `fill="url(#${paper})" stroke="${dark}" stroke-width="2"/>` +
    `<path d="${beach}V5H${rim}Z" fill="#6fb0ba" opacity=".6"/>` +
    `<path d="${line(24, 3)}V${h - 5}H${rim}Z" fill="#8fae62" opacity=".5"/>` +
    `<path d="${line(h / 2 + 6, 5)}" fill="none" stroke="#e6cf98" stroke-width="13" opacity=".8"/>` +
    '<g fill="none" stroke="#5a3d24" stroke-linecap="round">' +
    `<path d="${beach}" stroke-width="1.8" opacity=".7"/>` +
    `<path d="${waves}" stroke-width="1.3" opacity=".45"/></g>` +
    `<path d="${trees}" ` +
    'fill="#5f7f48" stroke="#3f4a2a" stroke-width="1" stroke-linejoin="round" opacity=".6"/>' +
    end(1) +
    end(w - 14)
  );
}

const dot = (values, w) =>
  `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 1}" fill="#10171a"/>` +
  `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 3}" fill="#fff"/>`;

// The wheel: turned spokes, and a rim of two woods with brass between them. It is lit alike however it stands.
function helm(values, w) {
  const c = w / 2;
  const spoke =
    `M${c - 4.6} ${c}V${c - 58}Q${c - 8} ${c - 64} ${c - 6} ${c - 70}` +
    `H${c + 6}Q${c + 8} ${c - 64} ${c + 4.6} ${c - 58}V${c}Z` +
    `M${c - 4} ${c - 78}Q${c - 10} ${c - 88} ${c - 6.4} ${c - 98}` +
    `Q${c} ${c - 106} ${c + 6.4} ${c - 98}Q${c + 10} ${c - 88} ${c + 4} ${c - 78}Z`;
  const spokes = Array.from(
    { length: 8 },
    (_, i) => `<path d="${spoke}" transform="rotate(${i * 45} ${c} ${c})"/>`,
  ).join('');
  const shine = Array.from(
    { length: 8 },
    (_, i) =>
      `<path d="M${c} ${c - 24}V${c - 56}M${c} ${c - 84}V${c - 96}" ` +
      `transform="rotate(${i * 45} ${c} ${c})"/>`,
  ).join('');
  const ring = (r, colour, wide, more = '') =>
    `<circle cx="${c}" cy="${c}" r="${r}" fill="none" stroke="${colour}" stroke-width="${wide}" ${more}/>`;
  const studs = Array.from({ length: 16 }, (_, i) => {
    const a = ((i + 0.5) * Math.PI) / 8;
    return `<circle cx="${f(c + Math.cos(a) * 70)}" cy="${f(c + Math.sin(a) * 70)}" r="2.6"/>`;
  }).join('');
  return (
    `<g fill="#a3673a" stroke="${dark}" stroke-width="3.4" stroke-linejoin="round">${spokes}</g>` +
    `<g stroke="#e0ae72" stroke-width="2.6" stroke-linecap="round">${shine}</g>` +
    ring(70, dark, 29) +
    ring(70, '#6b3b22', 23) +
    ring(76, '#9a5f36', 9) +
    ring(64, '#8a5230', 8) +
    ring(79.4, '#d39a62', 2) +
    ring(70, dark, 6) +
    ring(70, '#e9bd62', 3.4) +
    `<g fill="#ffe7a6" stroke="${dark}" stroke-width="1">${studs}</g>`
  );
}

// The compass in its middle, with room for the little ship that shows the course.
function binnacle(values, w, h, { id }) {
  const [metal, glass, c] = [id(), id(), w / 2];
  const marks = Array.from({ length: 24 }, (_, i) => {
    const long = i % 6 ? 4 : 8;
    return `<path d="M${c} ${c * 0.3}v${long}" transform="rotate(${i * 15} ${c} ${c})"/>`;
  }).join('');
  return (
    `${brass(metal)}<radialGradient id="${glass}" cx=".38" cy=".3" r=".9"><stop stop-color="#4f97a8"/>` +
    '<stop offset="1" stop-color="#12303f"/></radialGradient>' +
    `<circle cx="${c}" cy="${c}" r="${c - 1}" fill="${dark}"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 3}" fill="url(#${metal})"/>` +
    `<circle cx="${c}" cy="${c}" r="${f(c * 0.77)}" ` +
    `fill="url(#${glass})" stroke="${dark}" stroke-width="2"/>` +
    `<g stroke="#ffe2a0" stroke-opacity=".8" stroke-width="1.8">${marks}</g>`
  );
}

// A brass button beside it.
function knob(values, w, h, { id }) {
  const [metal, face, c] = [id(), id(), w / 2];
  return (
    `${brass(metal)}<radialGradient id="${face}" cx=".4" cy=".28" r=".85"><stop stop-color="#fff0b0"/>` +
    '<stop offset=".5" stop-color="#f6c458"/><stop offset="1" stop-color="#c98a2c"/></radialGradient>' +
    `<circle cx="${c}" cy="${c + 2}" r="${c - 2}" fill="#140a06" fill-opacity=".55"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 3}" fill="${dark}"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 5}" fill="url(#${metal})"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 12}" fill="#4b2a19"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 15}" fill="url(#${face})"/>` +
    `<circle cx="${c}" cy="${c}" r="${c - 8.5}" ` +
    'fill="none" stroke="#6b431b" stroke-opacity=".8" stroke-width="3" stroke-dasharray="1.6 5.2"/>'
  );
}

const handle = (values, w, h, { id }) => {
  const metal = id();
  return (
    brass(metal) +
    `<path d="M${w} 3H16Q3 3 3 18V${h - 18}Q3 ${h - 3} 16 ${h - 3}H${w}Z" ` +
    `fill="url(#${metal})" stroke="${dark}" stroke-width="3"/>` +
    `<path d="M${w} 11H20Q11 11 11 21V${h - 21}Q11 ${h - 11} 20 ${h - 11}H${w}Z" ` +
    `fill="#4b2a19" stroke="${dark}" stroke-width="1.6"/>`
  );
};

// Whoever uses a skill flies it: rays behind his head, and the sea under them. It is tinted.
function streamer(values, w, h, { id }) {
  const [sky, fade] = [id(), id()];
  const random = chance('streamer');
  const [x, y] = [w * 0.24, h * 0.62];
  const rays = Array.from({ length: 26 }, (_, i) => {
    const a = (i / 26) * 6.283;
    const far = w;
    return (
      `M${f(x)} ${f(y)}L${f(x + Math.cos(a) * far)} ${f(y + Math.sin(a) * far)}` +
      `L${f(x + Math.cos(a + 0.12) * far)} ${f(y + Math.sin(a + 0.12) * far)}Z`
    );
  }).join('');
  const swell = (at, high, colour) => {
    let d = `M-4 ${h + 6}V${f(at)}`;
    for (let px = 0; px < w;) {
      const long = random.from(58, 96);
      d +=
        `q${f(long * 0.3)} ${f(-high * 1.5)} ${f(long * 0.62)} ${f(-high)}` +
        `q${f(long * 0.06)} ${f(high * 0.7)} ${f(-long * 0.08)} ${f(high * 0.72)}` +
        `q${f(long * 0.2)} ${f(high * 0.5)} ${f(long * 0.46)} ${f(high * 0.28)}`;
      px += long;
    }
    return (
      `<path d="${d}V${h + 6}Z" ` +
      `fill="${colour}" stroke="#fff" stroke-opacity=".75" stroke-width="2.6" stroke-linejoin="round"/>`
    );
  };
  return (
    `<linearGradient id="${sky}" x2="0" y2="1"><stop stop-color="#8c8c8c"/>` +
    '<stop offset="1" stop-color="#d6d6d6"/></linearGradient>' +
    `<radialGradient id="${fade}" gradientUnits="userSpaceOnUse" ` +
    `cx="${f(x)}" cy="${f(y)}" r="${f(w * 0.6)}"><stop stop-color="#fff" stop-opacity=".95"/>` +
    '<stop offset=".25" stop-color="#fff" stop-opacity=".5"/>' +
    '<stop offset="1" stop-color="#fff" stop-opacity=".06"/></radialGradient>' +
    `<rect width="${w}" height="${h}" fill="url(#${sky})"/><path d="${rays}" fill="url(#${fade})"/>` +
    `<circle cx="${f(x)}" cy="${f(y)}" r="${f(h * 0.52)}" fill="url(#${fade})"/>` +
    swell(h * 0.82, 17, '#777') +
    swell(h * 0.96, 20, '#565656')
  );
}
// Its two edges.
const rope = (values, w, h) => {
  const turns = Array.from({ length: Math.ceil(w / 15) }, (_, i) => `M${i * 15} 12q4 -8.4 12 -12`).join('');
  const one =
    `<rect width="${w}" height="12" fill="${dark}"/><rect y="2" width="${w}" height="8" fill="#fff"/>` +
    `<path d="${turns}" fill="none" stroke="#7a6a58" stroke-width="3.4"/>`;
  return h > 24 ? `${one}<g transform="translate(0 ${h - 12})">${one}</g>` : one;
};

export const drawings = {
  board: { defaults: { gap: 100 }, make: board },
  tube: { defaults: {}, make: tube },
  fluid: { defaults: {}, make: fluid },
  seachart: { defaults: {}, make: seachart },
  fieldchart: { defaults: {}, make: fieldchart },
  dot: { defaults: {}, make: dot },
  helm: { defaults: {}, make: helm },
  binnacle: { defaults: {}, make: binnacle },
  knob: { defaults: {}, make: knob },
  handle: { defaults: {}, make: handle },
  streamer: { defaults: {}, make: streamer },
  rope: { defaults: {}, make: rope },
};
