// Effects, one picture a moment: `t` runs from 0 to 1 over an effect's life. Rest direction is right.
import { chance, darker, disc, f, ink, inked, mix, poly } from './kit.mjs';

const ease = (t) => 1 - (1 - t) * (1 - t);
const heats = {
  fire: ['#fffbe0', '#ffe14d', '#ff9a2e', '#d9502a', '#6f5a52', '#8f867f'],
  blue: ['#ffffff', '#c9f4ff', '#7fd0ff', '#4f8fe0', '#5f7fb0', '#9fb6cf'],
  holy: ['#ffffff', '#fff6c0', '#ffe07a', '#e8b03a', '#d8bd7a', '#efe3c0'],
  green: ['#fbffe8', '#d8f7a0', '#9fdc6a', '#4f9f58', '#5f8a68', '#a0bfa4'],
  purple: ['#ffffff', '#ecd0ff', '#c08af0', '#7f4fc0', '#6a5a80', '#a89ab8'],
  dust: ['#fff6e0', '#f0dcae', '#d9b981', '#b3925f', '#9a8568', '#b5a58c'],
};
const ramp = (heat, t) => {
  const c = heats[heat];
  const x = Math.min(0.9999, Math.max(0, t)) * (c.length - 1);
  const i = Math.floor(x);
  return mix(c[i], c[i + 1], x - i);
};
const star = (x, y, r, n, inner = 0.45, turn = 0) =>
  poly(
    Array.from({ length: n * 2 }, (_, i) => {
      const a = turn + (i * Math.PI) / n;
      const q = i % 2 ? r * inner : r;
      return [x + Math.cos(a) * q, y + Math.sin(a) * q];
    }),
  );
const glow = (x, y, r, colour, o, id) => {
  const g = id();
  return (
    `<radialGradient id="${g}">` +
    `<stop offset="0" stop-color="${colour}" stop-opacity="${f(o)}"/>` +
    `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
    `<circle cx="${f(x)}" cy="${f(y)}" r="${f(r)}" fill="url(#${g})"/>`
  );
};
const fade = (t, from) => f(t < from ? 1 : Math.max(0, 1 - (t - from) / (1 - from)));

const kinds = {
  // A ball of fire that turns to smoke.
  burst({ t, heat, seed }, s, id) {
    const random = chance(seed);
    const reach = s * 0.46;
    const parts = Array.from({ length: 15 }, (_, i) => {
      const a = (i / 11) * 6.283 + random() * 0.5;
      const d = reach * (i < 11 ? 0.62 : 0.22) * ease(t) * random.from(0.7, 1.1);
      return {
        x: s / 2 + Math.cos(a) * d,
        y: s / 2 + Math.sin(a) * d * 0.9 - t * t * s * 0.06,
        q:
          reach *
          random.from(0.26, 0.4) *
          Math.sin(Math.PI * Math.min(1, 0.22 + t * 0.8)) *
          (t > 0.7 ? 1 - (t - 0.7) * 1.6 : 1),
        k: random() * 0.16,
      };
    }).filter((p) => p.q > 1.5);
    const line = mix(ink, ramp(heat, t), 0.25);
    return (
      `<g opacity="${fade(t, 0.62)}">` +
      (t < 0.6 ? glow(s / 2, s / 2, reach * 1.08, heats[heat][1], 0.75 * (1 - t / 0.6), id) : '') +
      inked(
        parts.map((p) => ({ d: disc(p.x, p.y, p.q), fill: ramp(heat, 0.2 + t * 0.8 + p.k) })),
        s * 0.012,
        line,
      ) +
      parts
        .map(
          (p) =>
            `<path d="${disc(p.x - p.q * 0.2, p.y - p.q * 0.25, p.q * 0.6)}" ` +
            `fill="${ramp(heat, Math.max(0, t * 0.85 - 0.05 + p.k))}"/>`,
        )
        .join('') +
      '</g>' +
      (t < 0.5
        ? `<path d="${star(s / 2, s / 2, reach * (0.5 + t * 1.05), 9, 0.5, random() * 3)}" ` +
          `fill="${ramp(heat, 0.28 + t)}" stroke="${ink}" stroke-width="${f(s * 0.014)}" ` +
          `stroke-linejoin="round" opacity="${f(1 - t * 1.6)}"/>` +
          `<path d="${star(s / 2, s / 2, reach * (0.34 + t * 0.7), 7, 0.55, 1)}" fill="${heats[heat][0]}" ` +
          `opacity="${f(1 - t * 1.7)}"/>`
        : '')
    );
  },
  // A shot into the water.
  splash({ t, seed }, s) {
    const random = chance(seed);
    const y0 = s * 0.8;
    const up = Math.sin(Math.PI * Math.min(1, 0.12 + t)) * s * 0.62;
    const o = fade(t, 0.6);
    const jets = Array.from({ length: 7 }, (_, i) => {
      const k = (i - 3) / 3;
      const x = s / 2 + k * s * (0.13 + 0.12 * t);
      const h = up * (1 - Math.abs(k) * 0.5) * random.from(0.85, 1.08);
      const w = s * 0.055 * (1.25 - t * 0.7);
      return {
        d:
          `M${f(x - w)} ${f(y0)}Q${f(x + k * s * 0.04)} ${f(y0 - h * 0.8)} ` +
          `${f(x + k * s * 0.1)} ${f(y0 - h)}` +
          `Q${f(x + k * s * 0.1 + w)} ${f(y0 - h * 0.6)} ${f(x + w)} ${f(y0)}Z`,
        fill: i % 2 ? '#e9fbfd' : '#bfe9f2',
      };
    });
    const drops = Array.from({ length: 10 }, () => {
      const k = random.from(-1, 1);
      const h = up * random.from(0.5, 1.25) * (1 - t * 0.35);
      return (
        `<circle cx="${f(s / 2 + k * s * 0.34 * ease(t))}" cy="${f(y0 - h)}" ` +
        `r="${f(s * random.from(0.012, 0.026))}" fill="#f4feff"/>`
      );
    }).join('');
    const q = s * (0.16 + 0.26 * ease(t));
    return (
      `<g opacity="${o}">` +
      `<ellipse cx="${s / 2}" cy="${f(y0)}" rx="${f(q)}" ry="${f(q * 0.36)}" fill="none" ` +
      `stroke="#f4feff" stroke-width="${f(s * 0.03 * (1.2 - t))}"/>` +
      `<ellipse cx="${s / 2}" cy="${f(y0)}" rx="${f(q * 0.7)}" ry="${f(q * 0.25)}" ` +
      'fill="#dff6f9" opacity=".7"/>' +
      `${inked(jets, s * 0.009, '#4f9fbc')}${drops}</g>`
    );
  },
  // A flame that goes on: the first moment follows the last.
  flame({ t, heat }, s, id) {
    const w = (k, a) => Math.sin(t * Math.PI * 2 + k) * s * a;
    const c = heats[heat];
    const tongue = (k, colour, o) => ({
      d:
        `M${f(s / 2 - s * 0.26 * k)} ${f(s * (0.88 - 0.02 * k))}` +
        `Q${f(s * (0.5 - 0.42 * k) + w(1, 0.03))} ${f(s * (0.88 - 0.4 * k))} ` +
        `${f(s * (0.5 - 0.16 * k) + w(o, 0.05))} ${f(s * (0.88 - 0.62 * k))}` +
        `Q${f(s * (0.5 - 0.04 * k) + w(2, 0.03))} ${f(s * (0.88 - 0.5 * k))} ` +
        `${f(s / 2 + w(o + 1, 0.05))} ${f(s * (0.88 - 0.84 * k) + w(o + 3, 0.03))}` +
        `Q${f(s * (0.5 + 0.14 * k))} ${f(s * (0.88 - 0.56 * k))} ` +
        `${f(s * (0.5 + 0.2 * k) + w(o + 4, 0.04))} ${f(s * (0.88 - 0.56 * k))}` +
        `Q${f(s * (0.5 + 0.42 * k) + w(3, 0.03))} ${f(s * (0.88 - 0.3 * k))} ` +
        `${f(s / 2 + s * 0.26 * k)} ${f(s * (0.88 - 0.02 * k))}` +
        `Q${s / 2} ${f(s * 0.96)} ${f(s / 2 - s * 0.26 * k)} ${f(s * (0.88 - 0.02 * k))}Z`,
      fill: colour,
    });
    return (
      glow(s / 2, s * 0.62, s * 0.46, c[2], 0.45, id) +
      inked([tongue(1, c[3], 0)], s * 0.018) +
      `<path d="${tongue(0.78, c[2], 1).d}" fill="${c[2]}"/>` +
      `<path d="${tongue(0.54, c[1], 2).d}" fill="${c[1]}"/>` +
      `<path d="${tongue(0.28, c[0], 3).d}" fill="${c[0]}"/>`
    );
  },
  hit({ t, heat }, s) {
    const c = heats[heat];
    const r = s * (0.2 + 0.26 * ease(t));
    return (
      `<g opacity="${fade(t, 0.45)}">` +
      `<path d="${star(s / 2, s / 2, r, 8, 0.42, 0.3)}" fill="${c[1]}" stroke="${ink}" ` +
      `stroke-width="${f(s * 0.018)}" stroke-linejoin="round"/>` +
      `<path d="${star(s / 2, s / 2, r * 0.6, 8, 0.5, 0.3)}" fill="${c[0]}"/>` +
      Array.from({ length: 8 }, (_, i) => {
        const a = i * 0.785 + 0.7;
        const p = r * (0.95 + t * 0.3);
        const q = p + s * 0.07 * (1 - t);
        return (
          `<path d="M${f(s / 2 + Math.cos(a) * p)} ${f(s / 2 + Math.sin(a) * p)}` +
          `L${f(s / 2 + Math.cos(a) * q)} ${f(s / 2 + Math.sin(a) * q)}" stroke="${c[0]}" ` +
          `stroke-width="${f(s * 0.026)}" stroke-linecap="round"/>`
        );
      }).join('') +
      '</g>'
    );
  },
  // Signs that rise: crosses of healing, arrows of a rise, notes.
  rise({ t, heat, seed, sign }, s, id) {
    const c = heats[heat];
    const random = chance(seed);
    const shape = {
      cross: (x, y, q) =>
        `M${f(x - q * 0.34)} ${f(y - q)}h${f(q * 0.68)}v${f(q * 0.66)}h${f(q * 0.66)}v${f(q * 0.68)}` +
        `h${f(-q * 0.66)}v${f(q * 0.66)}h${f(-q * 0.68)}v${f(-q * 0.66)}h${f(-q * 0.66)}` +
        `v${f(-q * 0.68)}h${f(q * 0.66)}Z`,
      arrow: (x, y, q) =>
        `M${f(x)} ${f(y - q)}L${f(x + q)} ${f(y + q * 0.1)}H${f(x + q * 0.4)}V${f(y + q)}` +
        `H${f(x - q * 0.4)}V${f(y + q * 0.1)}H${f(x - q)}Z`,
    }[sign];
    return (
      glow(s / 2, s * 0.66, s * 0.36, c[2], 0.4 * Math.sin(Math.PI * t), id) +
      Array.from({ length: 8 }, (_, i) => {
        const k = (t + i / 8) % 1;
        const x = s * (0.2 + 0.6 * random());
        const y = s * (0.88 - 0.72 * k);
        const q = s * random.from(0.045, 0.075);
        return (
          `<path d="${shape(x, y, q)}" fill="${c[1]}" stroke="${darker(c[3], 0.2)}" ` +
          `stroke-width="${f(s * 0.014)}" stroke-linejoin="round" opacity="${f(Math.sin(Math.PI * k))}"/>`
        );
      }).join('')
    );
  },
  // Lightning from above to the foot of the picture.
  bolt({ t, heat, seed }, s, id, h) {
    const c = heats[heat];
    const random = chance(`${seed}${Math.round(t * 100)}`);
    const n = 8;
    const p = Array.from({ length: n + 1 }, (_, i) => [
      s / 2 + (i === n ? 0 : random.from(-1, 1) * s * 0.2),
      (h * 0.94 * i) / n,
    ]);
    const line = (q) => `M${q.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}`;
    const side = [
      p[3], [p[3][0] + s * 0.16, p[4][1]], [p[3][0] + s * 0.1, p[5][1]], [p[3][0] + s * 0.26, p[6][1]],
    ];
    const o = t > 0.8 ? 0.5 : 1;
    return (
      `<g fill="none" stroke-linejoin="round" stroke-linecap="round" opacity="${o}">` +
      [[c[3], 0.12, 0.35], [c[2], 0.07, 0.8], [c[0], 0.03, 1]]
        .map(
          ([k, w, a]) =>
            `<path d="${line(p)}" stroke="${k}" stroke-width="${f(s * w)}" opacity="${a}"/>` +
            `<path d="${line(side)}" stroke="${k}" stroke-width="${f(s * w * 0.6)}" opacity="${a}"/>`,
        )
        .join('') +
      `</g>${glow(s / 2, h * 0.94, s * 0.3, c[1], 0.8 * o, id)}`
    );
  },
  // A bubble of protection.
  shield({ t, heat }, s, id) {
    const c = heats[heat];
    const g = id();
    const r = s * (0.45 + 0.012 * Math.sin(t * 6.283));
    return (
      `<radialGradient id="${g}">` +
      `<stop offset=".55" stop-color="${c[2]}" stop-opacity=".06"/>` +
      `<stop offset=".9" stop-color="${c[2]}" stop-opacity=".42"/>` +
      `<stop offset="1" stop-color="${c[1]}" stop-opacity=".75"/></radialGradient>` +
      `<circle cx="${s / 2}" cy="${s / 2}" r="${f(r)}" fill="url(#${g})" stroke="${c[0]}" ` +
      `stroke-width="${f(s * 0.014)}"/>` +
      `<path d="M${f(s * 0.2)} ${f(s * 0.4)}Q${f(s * 0.27)} ${f(s * 0.2)} ${f(s * 0.46)} ${f(s * 0.13)}" ` +
      `stroke="#fff" stroke-opacity=".85" stroke-width="${f(s * 0.03)}" fill="none" stroke-linecap="round"/>`
    );
  },
  // Stars that circle over a dizzy head.
  dizzy({ t }, s) {
    return (
      `<ellipse cx="${s / 2}" cy="${s / 2}" rx="${f(s * 0.36)}" ry="${f(s * 0.14)}" fill="none" ` +
      `stroke="#ffe9a0" stroke-opacity=".6" stroke-width="${f(s * 0.022)}"/>` +
      [0, 1, 2]
        .map((i) => {
          const a = t * 2.094 + i * 2.094;
          const d = Math.sin(a);
          return [
            d,
            '<path d="' +
              star(
                s / 2 + Math.cos(a) * s * 0.36,
                s / 2 + d * s * 0.14,
                s * (0.1 + 0.025 * d),
                5,
                0.48,
                -1.57,
              ) +
              `" fill="#ffe14d" stroke="${ink}" stroke-width="${f(s * 0.02)}" stroke-linejoin="round"/>`,
          ];
        })
        .sort((a, b) => a[0] - b[0])
        .map(([, x]) => x)
        .join('')
    );
  },
  ice({ seed }, s) {
    const random = chance(seed);
    return inked(
      Array.from({ length: 7 }, (_, i) => {
        const x = s * (0.2 + 0.1 * i);
        const h = s * (0.42 + 0.24 * Math.sin((i + 0.5) * 0.45)) * random.from(0.8, 1.1);
        const w = s * 0.085;
        const lean = (i - 3) * s * 0.03;
        const foot = s * (0.89 - 0.012 * (i - 3) ** 2); // round, since one looks down on it
        return {
          d: poly([
            [x - w, foot], [x - w * 0.7 + lean, foot - h * 0.7], [x + lean, foot - h],
            [x + w * 0.7 + lean, foot - h * 0.66], [x + w, foot], [x, foot + s * 0.03],
          ]),
          fill: i % 2 ? '#bfeaf8' : '#e6f9ff',
        };
      }),
      s * 0.012,
      '#4f8fb8',
    );
  },
  // A funnel that sways, with winds that run down round it.
  tornado({ t }, s, id, h) {
    const day = id();
    const edge = '#4f7084';
    const random = chance('tornado');
    const y = (k) => h * (0.1 + 0.84 * k);
    const half = (k) => s * (0.035 + 0.33 * (1 - k) ** 1.35);
    const middle = (k) => s / 2 + Math.sin(t * 6.283 + k * 4.4) * s * 0.07 * (0.3 + k);
    const steps = Array.from({ length: 13 }, (_, i) => i / 12);
    const body = poly([
      ...steps.map((k) => [middle(k) - half(k), y(k)]),
      ...steps.toReversed().map((k) => [middle(k) + half(k), y(k)]),
    ]);
    // Each is a sickle, thick in front, whose ends fly off the funnel.
    const winds = Array.from({ length: 8 }, (_, i) => {
      const k = (i + ((t * 1.5) % 1)) / 8.2;
      const w = half(k) * random.from(1.08, 1.3);
      const [x, low, thick, tilt] = [
        middle(k),
        w * 0.5,
        5 + w * random.from(0.2, 0.34),
        w * random.from(0.04, 0.2),
      ];
      const ends = [`${f(x - w)} ${f(y(k) - tilt)}`, `${f(x + w * 1.04)} ${f(y(k) + tilt)}`];
      const sickle = (deep) =>
        `M${ends[0]}Q${f(x - w * 0.1)} ${f(y(k) + low)} ${ends[1]}` +
        `Q${f(x)} ${f(y(k) + low + deep * 2)} ${ends[0]}Z`;
      return (
        `<path d="${sickle(thick)}" fill="#6d93a8" stroke="${edge}" stroke-width="2" ` +
        `stroke-linejoin="round"/><path d="${sickle(thick * 0.62)}" fill="#f2fbff"/>`
      );
    });
    const curl = (k, r) => disc(middle(0) + half(0) * k, y(0) + r * 0.1, half(0) * r, half(0) * r * 0.5);
    return (
      `<linearGradient id="${day}"><stop stop-color="#eef8fc"/><stop offset=".4" stop-color="#b9d2de"/>` +
      '<stop offset="1" stop-color="#7b9db2"/></linearGradient>' +
      `<g opacity=".9">${inked(
        [
          { d: body, fill: `url(#${day})` },
          { d: curl(-0.7, 0.42), fill: '#dcebf2' },
          { d: curl(0.72, 0.4), fill: '#a9c4d2' },
          { d: curl(0, 0.56), fill: '#c6dbe5' },
        ],
        1.6,
        edge,
      )}${winds.join('')}</g>`
    );
  },
  whirl({ t, heat }, s) {
    const c = heats[heat];
    return (
      `<circle cx="${s / 2}" cy="${s / 2}" r="${f(s * 0.46)}" fill="${c[3]}" opacity=".4"/>` +
      `<g fill="none" stroke-linecap="round" transform="rotate(${f(t * 120)} ${s / 2} ${s / 2})">` +
      [0, 120, 240]
        .map(
          (a) =>
            `<path transform="rotate(${a} ${s / 2} ${s / 2})" d="M${s / 2} ${f(s * 0.47)}` +
            `Q${f(s * 0.66)} ${f(s * 0.4)} ${f(s * 0.6)} ${f(s * 0.24)}Q${f(s * 0.5)} ${f(s * 0.05)} ` +
            `${f(s * 0.26)} ${f(s * 0.11)}" stroke="${c[0]}" stroke-width="${f(s * 0.045)}" opacity=".85"/>`,
        )
        .join('') +
      `</g><circle cx="${s / 2}" cy="${s / 2}" r="${f(s * 0.06)}" fill="${darker(c[3], 0.4)}"/>`
    );
  },
  // Water that runs round a hole, from above: bands of foam and of deep water, wide where they begin, that wind inwards.
  maelstrom(_, s) {
    const band = (from, turns, wide, begin = 1) => {
      const sides = [[], []];
      for (let i = 0; i <= 90; i++) {
        const a = from - (turns * Math.PI * 2 * i) / 90;
        const r = s * 0.48 * begin * (1 - i / 92) ** 1.25;
        const half = wide * r * Math.sin((Math.PI * i) / 90) ** 1.1;
        sides.forEach((side, k) => {
          const d = r + (k ? -half : half);
          side.push(`${f(s / 2 + d * Math.cos(a))} ${f(s / 2 + d * Math.sin(a))}`);
        });
      }
      return `M${sides[0].join('L')}L${sides[1].reverse().join('L')}Z`;
    };
    const bands = (n, turns, wide, begin, shift) =>
      Array.from({ length: n }, (_, i) => band(((i + shift) * Math.PI * 2) / n, turns, wide, begin)).join('');
    return (
      '<radialGradient id="hole"><stop stop-color="#04101f"/><stop offset=".1" stop-color="#0a2440"/>' +
      '<stop offset=".42" stop-color="#1c5c8c"/><stop offset=".78" stop-color="#2f86ac"/>' +
      '<stop offset="1" stop-color="#2f86ac" stop-opacity="0"/></radialGradient>' +
      `<circle cx="${s / 2}" cy="${s / 2}" r="${s / 2}" fill="url(#hole)"/>` +
      `<path d="${bands(3, 0.9, 0.24, 0.96, 0.5)}" fill="#0e3a62" opacity=".45"/>` +
      `<path d="${bands(3, 0.95, 0.17, 0.98, 0)}" fill="#6cbcd6" opacity=".5"/>` +
      `<path d="${bands(3, 0.95, 0.06, 0.94, 0.03)}" fill="#f2fcff" opacity=".9"/>` +
      `<path d="${bands(5, 0.45, 0.02, 0.82, 0.3)}" fill="#d8f4fa" opacity=".6"/>`
    );
  },
};

const effect = ({ kind, t, ...rest }, w, h, { id, fail }) => {
  if (!kinds[kind]) fail(`an effect is one of ${Object.keys(kinds).join(', ')}; not "${kind}"`);
  if (!heats[rest.heat]) fail(`heat is one of ${Object.keys(heats).join(', ')}; not "${rest.heat}"`);
  const [moment, of] = String(t).split('/').map(Number); // "3/8" is the third of eight
  const s = Math.min(w, h);
  const tall = kind === 'bolt' || kind === 'tornado';
  return (
    `<g transform="translate(${f((w - s) / 2)} ${tall ? 0 : f((h - s) / 2)})">` +
    `${kinds[kind]({ t: of ? (moment - 1) / of : moment, ...rest }, s, id, h)}</g>`
  );
};

// The sun's road on the water: a haze of light, and glints that part towards the viewer.
// It leads to the right, to what lies in the middle of the picture.
function glitter(values, w, h, { id }) {
  const random = chance('glitter');
  const haze = id();
  const glints = Array.from({ length: 150 }, (_, i) => {
    const down = (i / 150) ** 0.8;
    const spread = w * (0.16 + 0.16 * down);
    const long = 8 + 22 * down * random.from(0.5, 1.2);
    const x = w * (0.24 + 0.4 * down) + (random() + random() + random() - 1.5) * spread - long / 2;
    const y = h * (0.03 + 0.94 * down);
    const high = 1.6 + 2.6 * down;
    const bright = (1 - down) ** 0.7 * random.from(0.55, 1);
    return (
      `<path d="M${f(x)} ${f(y)}q${f(long / 2)} ${f(-high)} ${f(long)} 0` +
      `q${f(-long / 2)} ${f(high)} ${f(-long)} 0Z" fill="#fff" opacity="${f(bright)}"/>`
    );
  });
  return (
    `<radialGradient id="${haze}"><stop stop-color="#fff" stop-opacity=".24"/>` +
    '<stop offset=".5" stop-color="#fff" stop-opacity=".09"/>' +
    '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' +
    `<ellipse cx="${w * 0.4}" cy="${h * 0.3}" rx="${w * 0.4}" ry="${h * 0.3}" fill="url(#${haze})"/>` +
    glints.join('')
  );
}

export const drawings = {
  glitter: { defaults: {}, make: glitter },
  effect: { defaults: { kind: 'burst', t: 0, heat: 'fire', seed: 1, sign: 'cross' }, make: effect },
};
