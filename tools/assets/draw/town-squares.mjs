// The square in the middle of a town or village, on which stands what the place is known by, in each land's manner;
// and how the sun falls on all of it. `e` is the easel of the ground (towns.mjs).
import { chance, darker, disc, f, ink, inked, lighter, mix, poly } from './kit.mjs';

const shadowTone = '#2a1c48';

// Stones laid in rings round [x, y], seen from above at a slant. `tone` chooses the colour of ring `i`.
function rings(e, [x, y, size], tone, joint) {
  const { k, at } = e;
  const random = chance(`square ${x} ${y}`);
  const [px, py] = at([x, y]);
  const corner = (r, a) => [px + Math.cos(a) * r * k, py + Math.sin(a) * r * 0.6 * k];
  const deep = 0.25;
  const count = Math.round((size - 0.12) / deep);
  const stones = [];
  for (let i = 1; i < count; i++) {
    const [from, to] = [i * deep + 0.025, (i + 1) * deep - 0.025];
    const n = Math.round((to * Math.PI * 2) / 0.36);
    const first = random.from(0, 6);
    for (let s = 0; s < n; s++) {
      const gap = 0.03 / to;
      const [a, b] = [0, 1].map((t) => first + ((s + t) * Math.PI * 2) / n + (t ? -gap : gap));
      // The far left of each ring lies in the sun.
      const sun = -Math.cos((a + b) / 2 - Math.PI / 4) * 0.07;
      const colour = mix(
        tone(i, count, s),
        sun > 0 ? '#fff3c4' : shadowTone,
        Math.abs(sun) + random() * 0.07,
      );
      const arc = (r, c, d) => [0, 0.5, 1].map((t) => corner(r, c + (d - c) * t));
      stones.push(`<path d="${poly([...arc(to, a, b), ...arc(from, b, a)])}" fill="${colour}"/>`);
    }
  }
  const oval = (r, dy, more) =>
    `<ellipse cx="${f(px)}" cy="${f(py + dy * k)}" rx="${f(r * k)}" ry="${f(r * 0.6 * k)}" ${more}/>`;
  const kerb = tone(count, count, 0);
  return (
    oval(size + 0.1, 0.12, `fill="${shadowTone}" opacity=".2"`) +
    oval(size, 0.08, `fill="${darker(kerb, 0.35)}" stroke="${ink}" stroke-width="4"`) +
    oval(size, 0, `fill="${lighter(kerb, 0.3)}"`) +
    oval(size - 0.1, 0, `fill="${joint}"`) +
    stones.join('')
  );
}

// Sand, raked round the middle as water runs round a stone.
function raked(e, [x, y, size]) {
  const { k, at, stone } = e;
  const [px, py] = at([x, y]);
  const sand = '#efe6cf';
  const oval = (r, more) =>
    `<ellipse cx="${f(px)}" cy="${f(py)}" rx="${f(r * k)}" ry="${f(r * 0.6 * k)}" ${more}/>`;
  const random = chance(`sand ${x} ${y}`);
  const rim = Array.from({ length: 30 }, (_, i) => {
    const a = (i * Math.PI * 2) / 30;
    const r = random.from(0.1, 0.15) * k;
    const [cx, cy] = [px + Math.cos(a) * size * k, py + Math.sin(a) * size * 0.6 * k];
    return [
      cy,
      inked([{ d: disc(cx, cy, r, r * 0.72), fill: darker(stone, random.from(0.05, 0.25)) }], 1.6) +
        `<path d="${disc(cx - r * 0.3, cy - r * 0.3, r * 0.45, r * 0.25)}" fill="#fff6dc" opacity=".5"/>`,
    ];
  }).sort((a, b) => a[0] - b[0]);
  return (
    oval(size, `fill="${sand}" stroke="${ink}" stroke-width="3"`) +
    Array.from({ length: Math.floor((size - 0.45) / 0.13) }, (_, i) => 0.45 + i * 0.13)
      .map((r) => oval(r, `fill="none" stroke="${darker(sand, 0.2)}" stroke-width="3"`))
      .join('') +
    rim.map(([, one]) => one).join('')
  );
}

// Trodden earth inside a ring of boulders, open towards the houses.
function trodden(e, [x, y, size]) {
  const { k, at, road, tones } = e;
  const [px, py] = at([x, y]);
  const random = chance(`earth ${x} ${y}`);
  const oval = (r, fill, more = '') =>
    `<ellipse cx="${f(px)}" cy="${f(py)}" rx="${f(r * k)}" ry="${f(r * 0.6 * k)}" fill="${fill}" ${more}/>`;
  const stones = Array.from({ length: 18 }, (_, i) => {
    const a = (i * Math.PI * 2) / 18 + 0.17;
    const r = random.from(0.13, 0.2) * k;
    const [cx, cy] = [px + Math.cos(a) * size * k, py + Math.sin(a) * size * 0.6 * k];
    return i % 9 < 2
      ? ''
      : `<path d="${disc(cx + r * 0.5, cy + r * 0.3, r * 1.1, r * 0.6)}" ` +
          `fill="${shadowTone}" opacity=".2"/>` +
          inked([{ d: disc(cx, cy - r * 0.3, r, r * 0.8), fill: tones.stone }], 2) +
          `<path d="${disc(cx - r * 0.3, cy - r * 0.62, r * 0.5, r * 0.3)}" fill="#fff3c4" opacity=".45"/>`;
  });
  return (
    oval(size, darker(road, 0.12)) +
    oval(size * 0.86, lighter(road, 0.12)) +
    oval(size * 0.6, lighter(road, 0.26)) +
    stones.join('')
  );
}

const squares = {
  fre: (e, place) =>
    rings(
      e,
      place,
      (i, n) => (i === n - 2 ? '#cf8a5e' : mix(e.stone, '#e9cf9f', 0.5)),
      darker(e.stone, 0.22),
    ),
  wld: trodden,
  god: (e, place) =>
    rings(e, place, (i, n, s) => (i === n - 2 ? (s % 2 ? '#e9c25c' : '#7fb2d0') : '#f7f0de'), '#cfc3a4'),
  ice: (e, place) =>
    rings(e, place, (i, n) => (i === n - 1 ? '#f4fbff' : i % 3 ? '#b4c9d8' : '#9db7ca'), '#dfeef6'),
  jpn: raked,
};
export const square = (e, place) => squares[e.climate](e, place);

// What grows along the far side of a square, where no way leads from it: leaves and the colours among them.
const borders = {
  fre: ['#5f9a3c', ['#e2503f', '#ffd34d', '#fff6e0', '#e2503f']],
  wld: ['#3f8a48', ['#f29a3a', '#e2604f', '#ffd75e']],
  god: ['#8fae6a', ['#ffffff', '#b99ad9', '#ffffff', '#f2d98a']],
  ice: ['#eaf5fb', ['#ffffff', '#cfe4f0']],
  jpn: ['#7fa653', ['#f2a9bd', '#fff3f6', '#e57f9d']],
};
export function beds(e, [x, y, size], ways) {
  const { k, at, climate } = e;
  const [leaf, colours] = borders[climate];
  const [px, py] = at([x, y]);
  const random = chance(`beds ${x} ${y} ${climate}`);
  const corner = (r, a) => [px + Math.cos(a) * r * k, py + Math.sin(a) * r * 0.62 * k];
  const taken = ways.map(([a, b]) => Math.atan2(a[1] - b[1], b[0] - a[0]));
  return [[-2.75, -1.95], [-1.2, -0.4]]
    .filter(([from, to]) => !taken.some((a) => a > from - 0.25 && a < to + 0.25))
    .map(([from, to]) => {
      const steps = Array.from({ length: 9 }, (_, i) => from + ((to - from) * i) / 8);
      const inner = steps.map((a) => corner(size + 0.06, a));
      const outer = steps
        .map((a, i) => corner(size + 0.2 + 0.24 * Math.sin(((i + 0.6) * Math.PI) / 9.2), a))
        .reverse();
      const plants = Array.from({ length: Math.round(26 * size) }, () => {
        const t = random.from(0.06, 0.94);
        const [cx, cy] = corner(
          size + 0.1 + random.from(0, 0.26) * Math.sin(t * Math.PI),
          from + (to - from) * t,
        );
        return [cx, cy];
      }).sort((a, b) => a[1] - b[1]);
      return (
        `<path d="${poly([...inner, ...outer])}" ` +
        `fill="${darker(leaf, 0.3)}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
        plants
          .map(([cx, cy], i) => {
            const r = random.from(0.05, 0.07) * k;
            return (
              `<path d="${disc(cx, cy, r * 1.5, r * 1.1)}" ` +
              `fill="${mix(leaf, shadowTone, random.from(0, 0.16))}"/>` +
              (i % 3 ? `<path d="${disc(cx - 1, cy - r, r, r * 0.86)}" fill="${random.of(colours)}"/>` : '')
            );
          })
          .join('')
      );
    })
    .join('');
}

// Nine bells are let into the paving round grandmother's lamp.
export function bells({ k, at }, [x, y, size]) {
  const [px, py] = at([x, y]);
  return Array.from({ length: 9 }, (_, i) => {
    const a = ((i + 0.5) * Math.PI * 2) / 9 + Math.PI / 2;
    const [cx, cy] = [px + Math.cos(a) * size * 0.78 * k, py + Math.sin(a) * size * 0.47 * k];
    return (
      `<g transform="translate(${f(cx)} ${f(cy)}) scale(${f(k / 64)} ${f((k / 64) * 0.72)})">` +
      `<path d="${disc(0, 0, 11.5)}" fill="#7a6248" stroke="${ink}" stroke-width="1.6"/>` +
      '<path d="M-7.5 5.5Q-5 3 -5 -1Q-5 -7.5 0 -7.5Q5 -7.5 5 -1Q5 3 7.5 5.5ZM-2 7a2 2 0 0 0 4 0Z" ' +
      'fill="#f0c65a"/></g>'
    );
  }).join('');
}

// The sun stands in the upper left: trees throw their shadows to the lower right, each rim a little paler. Houses bring
// their own.
export function shadows({ plan, k, at }) {
  const trees = plan.growths.filter(({ sprite }) => sprite.startsWith('Tree/'));
  return [0, 0.04, 0.07, 0.1, 0.14]
    .map((rim) => {
      const discs = trees.map(({ at: [x, y], size }) => {
        const [px, py] = at([x + size * 0.5, y - size * 0.16]);
        return disc(px, py, (size * 0.62 + rim) * k, (size * 0.17 + rim) * k);
      });
      return `<path d="${discs.join('')}" fill="${shadowTone}" fill-opacity=".061"/>`;
    })
    .join('');
}

// Clouds pass over the land and leave its middle in the sun.
export function daylight({ plan, k, at, random, climate, shore }) {
  const [w, h] = plan.size;
  const [mx, my] = plan.landmark ?? [0, 0];
  const [cx, cy] = at([mx - 0.8, my + 0.8]);
  const reach = (plan.village ? 6.5 : 8.5) * k;
  const snow = climate === 'ice';
  const clouds = Array.from({ length: plan.village ? 4 : 9 }, () => {
    const p = [random.from(-w / 2, w / 2), random.from(-h / 2, h / 2)];
    if (Math.hypot(p[0] - mx, p[1] - my) < 5.5) return '';
    const [px, py] = at(p);
    const r = random.from(1.6, 2.8) * k;
    return [disc(px, py, r * 1.3, r * 0.7), disc(px + r * 0.8, py + r * 0.2, r, r * 0.6)]
      .map((d) => `<path d="${d}" fill="url(#cloud)"/>`)
      .join('');
  }).join('');
  return (
    `<clipPath id="dry"><path d="${shore}"/></clipPath><g clip-path="url(#dry)">` +
    `<radialGradient id="cloud"><stop offset=".3" stop-color="${shadowTone}" stop-opacity="${snow ? 0.07 : 0.12}"/>` +
    `<stop offset="1" stop-color="${shadowTone}" stop-opacity="0"/></radialGradient>${clouds}` +
    `<radialGradient id="sun" gradientUnits="userSpaceOnUse" cx="${f(cx)}" cy="${f(cy)}" r="${f(reach)}">` +
    `<stop stop-color="#fff0b0" stop-opacity="${snow ? 0.3 : 0.36}"/>` +
    '<stop offset=".42" stop-color="#fff0b0" stop-opacity=".06"/>' +
    `<stop offset=".55" stop-color="${shadowTone}" stop-opacity="0"/>` +
    `<stop offset="1" stop-color="${shadowTone}" stop-opacity="${snow ? 0.1 : 0.17}"/></radialGradient>` +
    '<rect width="100%" height="100%" fill="url(#sun)"/></g>'
  );
}
