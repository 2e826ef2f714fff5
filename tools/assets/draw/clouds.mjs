// Clouds over the sea, heaped up like wool in one light from the upper left. One alone drifts over the water; many
// together are a bank that hides where a sea ends, and what nobody has seen.
import { chance, disc, f, mix } from './kit.mjs';

const tones = { light: '#fffdf4', shade: '#a9c2dc' };

// One closed heap: a fine line round the whole of it, and within a few balls that catch the light on the side
// of the sun.
function wool(
  balls,
  [left, top, right, foot],
  { light, shade, line = mix(shade, '#3f6388', 0.45), edge = 0.011 },
  id,
) {
  const [body, lamp] = [id(), id()];
  const blend = (name, stops) =>
    `<linearGradient id="${name}" gradientUnits="userSpaceOnUse" ` +
    `x1="0" y1="${f(top)}" x2="0" y2="${f(foot)}">` +
    stops.map(([at, colour]) => `<stop offset="${at}" stop-color="${colour}"/>`).join('') +
    '</linearGradient>';
  const outline = balls.map((ball) => disc(...ball)).join('');
  const thick = Math.max(1.2, (right - left) * edge);
  return (
    '<defs>' +
    blend(body, [
      [0, mix(light, shade, 0.14)],
      [0.45, mix(light, shade, 0.3)],
      [0.8, mix(light, shade, 0.7)],
      [1, shade],
    ]) +
    `${blend(lamp, [[0, light], [0.5, light], [0.85, mix(light, shade, 0.5)], [1, shade]])}</defs>` +
    `<path d="${outline}" fill="none" stroke="${line}" stroke-width="${f(thick * 2)}"/>` +
    `<path d="${outline}" fill="url(#${body})"/>` +
    [...balls]
      .sort((a, b) => a[1] - b[1])
      .map(
        ([x, y, r, ry = r]) =>
          `<path d="${disc(x, y, r, ry)}" fill="url(#${lamp})"/>` +
          `<path d="${disc(x + r * 0.09, y + ry * 0.12, r * 0.96, ry * 0.96)}" fill="url(#${body})"/>`,
      )
      .join('')
  );
}

// The balls of a heap that is about as high as wide, with its foot at (x, y).
function dome(x, y, w, h, luck) {
  const lean = luck.from(-0.12, 0.12);
  const upper = Array.from({ length: 6 }, (_, i) => {
    const a = Math.PI * (0.02 + 0.96 * ((i + luck.from(-0.25, 0.25)) / 5));
    const r = w * luck.from(0.1, 0.2) * (0.92 + 0.34 * Math.sin(a));
    return [
      Math.min(
        Math.max(x - Math.cos(a) * (w / 2 - r) + lean * w * Math.sin(a), x - w / 2 + r),
        x + w / 2 - r,
      ),
      Math.min(y - h * 0.2 - Math.sin(a) * (h * 0.8 - r), y - r),
      r,
    ];
  });
  const middle = Array.from({ length: 3 }, (_, i) => [
    x + ((i + luck.from(0.3, 0.7)) / 3 - 0.5) * w * 0.7,
    y - h * luck.from(0.16, 0.36),
    w * luck.from(0.15, 0.21),
  ]);
  return [...upper, ...middle, [x, y - h * 0.42, w * 0.34, h * 0.36]];
}

// Balls along a ridge with a high and a lower top, and a few on the side that one sees.
function ridge(x, foot, w, h, luck) {
  const [peak, second] = luck() < 0.5 ? [0.36, 0.7] : [0.62, 0.28];
  const height = (k) =>
    0.36 * Math.sin(Math.PI * k) ** 0.6 +
    0.64 * Math.exp(-(((k - peak - 0.02) / 0.17) ** 2)) +
    0.3 * Math.exp(-(((k - second) / 0.12) ** 2));
  const count = 11;
  const balls = Array.from({ length: count }, (_, i) => {
    const k = (i + 0.5 + luck.from(-0.2, 0.2)) / count;
    const r = w * luck.from(0.07, 0.1) * (0.7 + 0.6 * Math.sin(Math.PI * k));
    const up = Math.max(h * Math.min(height(k), 1) * luck.from(0.9, 1), r * 1.7);
    return [Math.min(Math.max(x + (k - 0.5) * w, x - w / 2 + r), x + w / 2 - r), foot - up + r, r];
  });
  // What fills them up to the foot.
  const filling = balls.flatMap(([bx, by, r]) => {
    const steps = Math.floor((foot - by) / (r * 0.9));
    return Array.from({ length: steps }, (_, i) => [
      bx + luck.from(-0.2, 0.2) * r,
      by + (i + 1) * r * 0.9,
      r * luck.from(1, 1.25),
    ]).filter(([, fy, fr]) => fy + fr < foot + fr * 0.5);
  });
  return [...balls, ...filling];
}

function cumulus({ seed, shadow, light, shade }, w, h, { id }) {
  const luck = chance(`cumulus${seed}`);
  if (!shadow)
    return wool(
      ridge(w / 2, h * 0.82, w * 0.94, h * 0.78, luck),
      [0, h * 0.04, w, h * 0.92],
      { light, shade },
      id,
    );
  // Its shade ends in nothing before the picture does.
  const soft = id();
  const balls = ridge(w / 2, h * 0.78, w * 0.8, h * 0.6, luck);
  return (
    `<filter id="${soft}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    `<feGaussianBlur stdDeviation="${f(w * 0.032)}"/></filter>` +
    `<path filter="url(#${soft})" ` +
    `fill="#123a52" fill-opacity=".42" d="${balls.map(([x, y, r]) => disc(x, y, r * 0.9)).join('')}"/>`
  );
}

// A sea of clouds that repeats without a seam. `open` says on which side the sea lies, `above`, `below` or
// `right`: there the heaps stand highest and whitest, and behind them the bank grows blue with distance. Banks
// with one seed fit each other, as they differ only by the heaps of `part`, which do not reach the next one.
function bank({ open, seed, part, light, shade, heap: s }, w, h, { id }) {
  const rows = Math.round((h / s) * 2.6);
  const columns = Math.max(2, Math.round((w / s) * 1.25));
  const shared = chance(`bank${seed}`);
  const own = chance(`bank${seed}-${part}`);
  const far = mix(shade, '#6f8fb4', 0.4);
  const kinds = [0, 0.25, 0.5, 0.75, 1].map((k) => ({
    light: mix(light, far, k * 0.62),
    shade: mix(shade, far, k * 0.85),
  }));
  const [acrossX, acrossY] = [open !== 'right', !open || open === 'right'];
  // Places of heaps by four lots: [x, y of the foot, width, tone].
  const places = Array.from({ length: rows * columns }, (_, n) => {
    const [row, column] = [Math.floor(n / columns), n % columns];
    return ([a, b, c, d]) => {
      const x = (column + 0.5 * (row % 2) + 0.25 + 0.4 * a) / columns;
      const y = (row + 0.3 + 0.5 * b) / rows;
      const wide = s * (0.72 + 0.8 * c * c);
      if (!open) return [x * w, y * h, wide, Math.floor(d * 3)];
      const away = { right: 0.62 - x - wide / w / 4, below: 0.74 - y, above: y - 0.5 }[open];
      return away < 0 ? null : [x * w, y * h, wide, Math.min(4, 1 + Math.round(away * 8))];
    };
  });
  // In the front row small heaps stand beside great ones, and now and then there is a bay.
  const front = open ? Math.round((open === 'right' ? h : w) / (s * (open === 'right' ? 0.36 : 0.5))) : 0;
  for (let i = 0; i < front; i++) {
    places.push(([a, b, c, d]) => {
      const along = (i + 0.3 + 0.4 * a) / front;
      const wide = s * (0.5 + 0.85 * c);
      const bay = d > 0.74;
      if (open === 'right') {
        return [w * (0.84 - 0.14 * b - (bay ? 0.2 : 0)) - wide / 2, h * along, wide, bay ? 1 : 0];
      }
      return [
        w * along,
        open === 'below' ? h * (0.86 - 0.1 * b) : h * (0.14 + 0.1 * b) + wide * 0.74,
        wide,
        0,
      ];
    });
  }
  const reaches = ([x, y, r]) =>
    acrossX ? Math.min(x, w - x) < r * 0.62 : y < r * 0.78 || h - y < r * 0.2 + 20;
  const heaps = places.flatMap((place) => {
    const [common, other] = [shared, own].map((luck) => place([luck(), luck(), luck(), luck()]));
    const one = part && !(common && reaches(common)) && !(other && reaches(other)) ? other : common;
    return one ? [[...one, `${seed}${one}`]] : [];
  });
  const copies = heaps.flatMap(([x, y, ...rest]) =>
    (acrossX ? [-w, 0, w] : [0]).flatMap((dx) =>
      (acrossY ? [-h, 0, h] : [0]).map((dy) => [x + dx, y + dy, ...rest]),
    ),
  );
  // Behind the gaps it is thick, and thins out over the sea.
  const thick = id();
  const [x2, y2] = open === 'right' ? [1, 0] : [0, 1];
  const stops = [[0, 1], [0.4, 1], [0.66, 0]]
    .map(([k, a]) => [open === 'above' ? 1 - k : k, a])
    .sort((a, b) => a[0] - b[0]);
  const fill = !open ? mix(light, shade, 0.6) : `url(#${thick})`;
  return (
    `<defs><linearGradient id="${thick}" x1="0" y1="0" x2="${x2}" y2="${y2}">` +
    stops.map(([k, a]) => `<stop offset="${k}" stop-color="${far}" stop-opacity="${a}"/>`).join('') +
    '</linearGradient></defs>' +
    `<rect width="${w}" height="${h}" fill="${fill}"/>` +
    copies
      .filter(([x, y, r]) => x > 2 - r / 2 && x < w + r / 2 - 2 && y > 4 - r * 0.1 && y < h + r * 0.74 - 4)
      .sort((a, b) => a[1] - b[1])
      .map(([x, y, r, tone, own]) =>
        wool(dome(x, y, r, r * 0.74, chance(own)), [x - r / 2, y - r * 0.74, x + r / 2, y], kinds[tone], id),
      )
      .join('')
  );
}

export const drawings = {
  // One heap by itself.
  puff: {
    defaults: { seed: 1, edge: 0.011, light: tones.light, shade: tones.shade },
    // It stands before blue water, where a pale line would be lost.
    make: ({ seed, edge, light, shade }, w, h, { id }) =>
      wool(
        dome(w / 2, h * 0.84, w * 0.92, h * 0.8, chance(`puff${seed}`)),
        [0, h * 0.04, w, h * 0.96],
        { light, shade, line: '#3a5a80', edge },
        id,
      ),
  },
  cumulus: { defaults: { seed: 1, shadow: false, light: tones.light, shade: tones.shade }, make: cumulus },
  cloudbank: {
    defaults: { open: '', seed: 1, part: 0, heap: 190, light: tones.light, shade: tones.shade },
    make: bank,
  },
};
