// Clouds over the sea, heaped up like wool in one light from the upper left. One alone drifts over the water; many
// together are a bank that hides where a sea ends, and what nobody has seen.
import { chance, disc, f, mix } from './kit.mjs';

// Of the light, of the shade, and the line round it.
const tones = { light: '#fffdf4', shade: '#a9c2dc', line: '#5f83a6' };

const paints = (id, { light, shade, line }, foot) => {
  const stops = (list) =>
    list.map(([at, c, a = 1]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${a}"/>`).join('');
  const [body, rim, billow] = [id(), id(), id()];
  return {
    body,
    rim,
    billow,
    defs:
      `<linearGradient id="${body}" x1=".3" y1="0" x2=".5" y2="1">` +
      `${stops([[0, light], [0.34, mix(light, shade, 0.16)], [0.72, mix(light, shade, 0.72)], [1, shade, foot]])}</linearGradient>` +
      `<linearGradient id="${rim}" x1="0" y1="0" x2="0" y2="1">${stops([[0, line, 0.6], [0.5, line, 0.45], [0.9, line, foot ? 0.5 : 0]])}</linearGradient>` +
      `<radialGradient id="${billow}" cx=".34" cy=".26" r=".74">` +
      `${stops([[0, light, 0.95], [0.45, light, 0.5], [0.8, shade, 0.12], [0.94, shade, 0.2], [1, shade, 0]])}</radialGradient>`,
  };
};

// One heap whose foot is at (x, y): a dome of balls, and others on the side that one sees.
function billows(x, y, w, h, luck, { body, rim, billow }, width = 3) {
  const dome = Array.from({ length: 9 }, (_, i) => {
    const a = Math.PI * (0.05 + 0.9 * (i / 8));
    const r = w * luck.from(0.12, 0.19) * (0.75 + 0.5 * Math.sin(a));
    return [x - Math.cos(a) * (w / 2 - r), y - h * 0.16 - Math.sin(a) * (h * 0.84 - r), r];
  });
  const inner = Array.from({ length: 5 }, (_, i) => {
    const k = (i + 0.5) / 5 - 0.5;
    return [
      x + k * w * 0.66,
      y - h * luck.from(0.2, 0.5) - h * 0.12 * Math.cos(k * 3),
      w * luck.from(0.13, 0.2),
    ];
  });
  const middle = disc(x, y - h * 0.36, w * 0.38, h * 0.36);
  const d = dome.map((b) => disc(...b)).join('') + middle;
  const lit = [...dome.slice(1, 8), ...inner].sort((a, b) => a[1] - b[1]);
  return (
    `<path d="${d}" fill="none" stroke="url(#${rim})" stroke-width="${width * 2}"/><path d="${d}" fill="url(#${body})"/>` +
    lit.map(([bx, by, r]) => `<path d="${disc(bx, by, r * 0.97)}" fill="url(#${billow})"/>`).join('')
  );
}

function cumulus({ seed, shadow, light, shade }, w, h, { id }) {
  const luck = chance(`cumulus${seed}`);
  const parts = [
    [0.25, 0.78, 0.44, 0.42], [0.76, 0.8, 0.42, 0.36], [0.5, 0.82, 0.58, 0.66], [0.36, 0.88, 0.4, 0.34],
    [0.66, 0.88, 0.44, 0.36],
  ];
  const at = ([x, y, pw, ph]) => [
    w * (x + luck.from(-0.03, 0.03)),
    h * y,
    w * pw * luck.from(0.9, 1.06),
    h * ph * luck.from(0.86, 1.06),
  ];
  const foot = id();
  const soft = id();
  if (shadow) {
    return (
      `<filter id="${soft}"><feGaussianBlur stdDeviation="${f(w * 0.02)}"/></filter>` +
      `<g filter="url(#${soft})" fill="#123a52" fill-opacity=".5">${parts
        .map(at)
        .map(([x, y, pw, ph]) => `<path d="${disc(x, y - ph * 0.45, pw * 0.46, ph * 0.42)}"/>`)
        .join('')}</g>`
    );
  }
  const paint = paints(id, { ...tones, light, shade }, 0.8);
  return (
    `<defs>${paint.defs}<linearGradient id="${foot}" x1="0" y1="0" x2="0" y2="1"><stop offset=".7" stop-color="#fff"/>` +
    `<stop offset=".9" stop-color="#fff" stop-opacity="0"/></linearGradient>` +
    `<mask id="${soft}"><rect width="${w}" height="${h}" fill="url(#${foot})"/></mask></defs>` +
    `<g mask="url(#${soft})">${parts.map((one) => billows(...at(one), luck, paint, w * 0.007)).join('')}</g>`
  );
}

// A sea of clouds that repeats without a seam. `open` says on which side the sea lies, `above`, `below` or `right`: there
// the heaps stand highest and whitest, and behind them the bank grows blue with distance. Banks with one seed fit each
// other, as they differ only by the heaps of `part`, which do not reach the next one.
function bank({ open, seed, part, light, shade, heap: s }, w, h, { id }) {
  const rows = Math.round((h / s) * 2.6);
  const columns = Math.max(2, Math.round((w / s) * 1.25));
  const shared = chance(`bank${seed}`);
  const own = chance(`bank${seed}-${part}`);
  const far = mix(shade, '#6f8fb4', 0.4);
  const kinds = [0, 0.25, 0.5, 0.75, 1].map((k) =>
    paints(
      id,
      {
        light: mix(light, far, k * 0.62),
        shade: mix(shade, far, k * 0.85),
        line: mix(tones.line, far, k * 0.8),
      },
      0,
    ),
  );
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
  // The front row has no gaps.
  const front = open ? Math.round((open === 'right' ? h : w) / (s * (open === 'right' ? 0.36 : 0.5))) : 0;
  for (let i = 0; i < front; i++) {
    places.push(([a, b, c]) => {
      const along = (i + 0.3 + 0.4 * a) / front;
      const wide = s * (0.7 + 0.55 * c);
      if (open === 'right') return [w * (0.84 - 0.12 * b) - wide / 2, h * along, wide, 0];
      return [
        w * along,
        open === 'below' ? h * (0.86 - 0.1 * b) : h * (0.14 + 0.1 * b) + wide * 0.74,
        wide,
        0,
      ];
    });
  }
  const reaches = ([x, y, r]) => (acrossX ? Math.min(x, w - x) < r * 0.62 : Math.min(y, h - y) < r * 0.95);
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
  const [thick, soft] = [id(), id()];
  const [x2, y2] = open === 'right' ? [1, 0] : [0, 1];
  const stops = [[0, 1], [0.56, 1], [0.8, 0]]
    .map(([k, a]) => [open === 'above' ? 1 - k : k, a])
    .sort((a, b) => a[0] - b[0]);
  const fill = !open ? mix(light, shade, 0.6) : `url(#${thick})`;
  return (
    `<defs>${kinds.map(({ defs }) => defs).join('')}<linearGradient id="${thick}" x1="0" y1="0" x2="${x2}" y2="${y2}">` +
    `${stops.map(([k, a]) => `<stop offset="${k}" stop-color="${far}" stop-opacity="${a}"/>`).join('')}</linearGradient></defs>` +
    `<rect width="${w}" height="${h}" fill="${fill}"/>` +
    (open
      ? `<filter id="${soft}" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="9"/></filter>` +
        `<path filter="url(#${soft})" fill="#0f3a54" fill-opacity=".34" d="${copies
          .filter(([, , , tone]) => !tone)
          .map(([x, y, r]) => disc(x + r * (open === 'right' ? 0.2 : 0.05), y - r * 0.04, r * 0.5, r * 0.24))
          .join('')}"/>`
      : '') +
    copies
      .filter(([x, y, r]) => x > -r && x < w + r && y > -r * 0.2 && y < h + r)
      .sort((a, b) => a[1] - b[1])
      .map(([x, y, r, tone, own]) => billows(x, y, r, r * 0.74, chance(own), kinds[tone], 2.2))
      .join('')
  );
}

export const drawings = {
  // One heap, whose foot fades into what it stands in.
  puff: {
    defaults: { seed: 1, light: tones.light, shade: tones.shade },
    make: ({ seed, light, shade }, w, h, { id }) => {
      const paint = paints(id, { ...tones, light, shade }, 0);
      return (
        `<defs>${paint.defs}</defs>` +
        billows(w / 2, h * 0.97, w * 0.94, h * 0.92, chance(`puff${seed}`), paint, 2.2)
      );
    },
  },
  cumulus: { defaults: { seed: 1, shadow: false, light: tones.light, shade: tones.shade }, make: cumulus },
  cloudbank: {
    defaults: { open: '', seed: 1, part: 0, heap: 190, light: tones.light, shade: tones.shade },
    make: bank,
  },
};
