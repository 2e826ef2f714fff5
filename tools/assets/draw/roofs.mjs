// Roofs of all coasts: each is drawn over a wall as wide as w, with its foot at y.
import { cool, shade, warm } from './daylight.mjs';
import { chance, disc, f, fail, ink, inked, mix, poly, stroke } from './kit.mjs';

const beam = (left, right, y, colour) =>
  [[ink, 4.4], [colour, 2]]
    .map(
      ([c, wide]) =>
        `<path d="M${f(left)} ${f(y)}H${f(right)}" ` +
        `stroke="${c}" stroke-width="${wide}" stroke-linecap="round"/>`,
    )
    .join('');

// Roofs by their names. The lower edge lies at `y`, `left` and `right` are the ends of the eaves, and `snow`
// is what lies on top in the ice.
const roofs = {
  gable: ({ x, y, w, h, left, right, colour, dark, light, snow }) => {
    const [into, down] = [w * 0.09, 0.22];
    const d = poly([
      [left, y + 1], [x, y - h], [right, y + 1], [right - into, y + 1], [x, y - h * (1 - down)],
      [left + into, y + 1],
    ]);
    // The boards' shade on the gable, their far side, and the light along the near one
    const ticks = [0.16, 0.34, 0.52, 0.7, 0.86]
      .map((t) => `M${f(left + (x - left) * t)} ${f(y + 1 - h * t)}l${f(w * 0.045)} ${f(h * 0.11)}`)
      .join('');
    const icicles = [0.1, 0.2, 0.33, 0.45]
      .flatMap((t, i) =>
        [-1, 1].map((way) => [
          x + way * (x - left) * (1 - t),
          y + 1.6 - h * t + h * 0.14,
          2.2 + (i % 3) * 1.3,
        ]),
      )
      .map(([a, b, c]) => `M${f(a - 1)} ${f(b)}h2l-1 ${f(c)}Z`)
      .join('');
    return (
      shade(
        poly([
          [left + into, y + 1], [x, y - h * (1 - down)], [right - into, y + 1], [right - into * 1.8, y + 1],
          [x + 1, y - h * 0.56], [left + into * 2.4, y + 1],
        ]),
        0.24,
      ) +
      inked([{ d, fill: colour }], 1.5) +
      `<path d="${poly([[x, y - h], [right, y + 1], [right - into, y + 1], [x, y - h * (1 - down)]])}" ` +
      `fill="${dark}"/>` +
      stroke(ticks, dark, 0.9) +
      `<path d="M${f(left + 2)} ${f(y - 1)}L${f(x)} ${f(y - h + 1.5)}" stroke="${snow || light}" ` +
      `stroke-width="${snow ? 4.4 : 1.6}" stroke-linecap="round"/>` +
      (snow
        ? `<path d="M${f(x)} ${f(y - h + 1.5)}L${f(right - 2)} ${f(y - 1)}" stroke="#b9cfe2" ` +
          'stroke-width="4" stroke-linecap="round"/>' +
          `<path d="${icicles}" fill="#e9f7ff" stroke="#7fa6c4" stroke-width=".4"/>`
        : '')
    );
  },
  shell: ({ x, y, w, h, left, right, colour, dark, light }) => {
    const d =
      `M${f(x - w * 0.14)} ${f(y + 1)}L${f(left)} ${f(y - h * 0.3)}` +
      [-0.4, -0.16, 0.08, 0.32, 0.57]
        .map(
          (k, i) =>
            `Q${f(x + (k - 0.2) * w * 1.1)} ${f(y - h * [0.86, 1.24, 1.32, 1.12, 0.6][i])} ` +
            `${f(i === 4 ? right : x + k * w)} ${f(y - h * [0.72, 1.02, 1.06, 0.8, 0.3][i])}`,
        )
        .join('') +
      `L${f(x + w * 0.14)} ${f(y + 1)}Z`;
    return (
      inked([{ d, fill: colour }], 1.5) +
      '<path d="' +
      [-0.36, -0.14, 0.08, 0.3]
        .map(
          (k, i) =>
            `M${f(x + k * w * 0.3)} ${f(y - 1)}L${f(x + k * w)} ${f(y - h * [0.68, 0.96, 0.98, 0.74][i])}`,
        )
        .join('') +
      `" stroke="${dark}" stroke-width="1.5" stroke-linecap="round"/>` +
      `<path d="M${f(x - w * 0.34)} ${f(y - h * 0.34)}L${f(x - w * 0.3)} ${f(y - h * 0.62)}` +
      `M${f(x - w * 0.06)} ${f(y - h * 0.4)}L${f(x - w * 0.05)} ${f(y - h * 0.86)}" stroke="${light}" ` +
      'stroke-width="2.6" stroke-linecap="round"/>'
    );
  },
  dome: ({ x, y, w, h, left, right, eaves, colour, dark, light }) => {
    const half = right - eaves - x;
    const rib = (t) =>
      `M${f(x)} ${f(y - h)}Q${f(x + t * half * 1.04)} ${f(y - h * 0.94)} ${f(x + t * half)} ${f(y)}`;
    return (
      inked(
        [
          {
            d: `${rib(-1)}H${f(x + half)}Q${f(x + half * 1.04)} ${f(y - h * 0.94)} ${f(x)} ${f(y - h)}Z`,
            fill: colour,
          },
          { d: `${disc(x, y - h - 2, 2)}M${f(x - 0.6)} ${f(y - h - 3)}h1.2v-3h-1.2Z`, fill: '#ffd766' },
        ],
        1.5,
      ) +
      `<path d="${rib(0.42)}H${f(x + half)}Q${f(x + half * 1.04)} ${f(y - h * 0.94)} ${f(x)} ${f(y - h)}Z" ` +
      `fill="${dark}"/>` +
      `<path d="${rib(-0.78)}H${f(x - half * 0.38)}` +
      `Q${f(x - half * 0.4)} ${f(y - h * 0.94)} ${f(x)} ${f(y - h)}Z" fill="${light}"/>` +
      stroke([-0.4, 0, 0.42, 0.78].map(rib).join(''), cool(colour, 0.44), 0.9) +
      beam(left, right, y, '#ffe08a')
    );
  },
  cone: ({ x, y, w, h, left, right, colour, dark, light, snow }) => {
    const rows = [0.22, 0.42, 0.6, 0.76]
      .map((t) => {
        const half = ((right - left) / 2) * (1 - t);
        return (
          `M${f(x - half)} ${f(y - h * t)}` +
          `Q${f(x)} ${f(y - h * t + 2.4 * (1 - t))} ${f(x + half)} ${f(y - h * t)}`
        );
      })
      .join('');
    return (
      inked(
        [
          {
            d:
              `M${f(left)} ${f(y)}L${f(x)} ${f(y - h)}L${f(right)} ${f(y)}` +
              `Q${f(x)} ${f(y + 3)} ${f(left)} ${f(y)}Z`,
            fill: colour,
          },
        ],
        1.5,
      ) +
      `<path d="${poly([[left + 1.6, y], [x, y - h + 1], [x - w * 0.16, y + 1]])}" ` +
      `fill="${snow || light}"/>` +
      `<path d="${poly([[right, y], [x, y - h], [x + w * 0.14, y + 1.2]])}" fill="${dark}"/>` +
      stroke(rows, cool(colour, 0.4), 0.9)
    );
  },
  flat: ({ y, h, left, right, colour, dark, light }) => {
    const each = (right - left) / 5;
    return (
      inked(
        Array.from({ length: 5 }, (_, i) => ({
          d: `M${f(left + each * i + 1)} ${f(y + 1)}v${f(-h * 0.62)}h${f(each - 3.4)}v${f(h * 0.62)}Z`,
          fill: colour,
        })),
        1.4,
      ) +
      inked(
        [{ d: `M${f(left)} ${f(y + 1.5)}h${f(right - left)}v${f(-h * 0.3)}H${f(left)}Z`, fill: colour }],
        1.2,
      ) +
      `<path d="M${f(right - (right - left) * 0.25)} ${f(y + 1.5)}H${f(right)}` +
      `v${f(-h * 0.3)}h${f(-(right - left) * 0.25)}Z" fill="${dark}"/>` +
      stroke(
        Array.from(
          { length: 5 },
          (_, i) => `M${f(left + each * i + 1.6)} ${f(y + 1 - h * 0.6)}h${f(each - 4.6)}`,
        ).join('') + `M${f(left + 0.6)} ${f(y + 1 - h * 0.24)}H${f(left + (right - left) * 0.74)}`,
        light,
        1,
      )
    );
  },
  pagoda: ({ x, y, w, h, left, right, eaves, colour, dark, light }) => {
    const [west, east] = [Math.max(left - eaves * 1.4, 3), Math.min(right + eaves * 1.4, 97)];
    const d =
      `M${f(west)} ${f(y - h * 0.1)}Q${f(left + eaves)} ${f(y + 1)} ${f(x)} ${f(y + 1)}` +
      `Q${f(right - eaves)} ${f(y + 1)} ${f(east)} ${f(y - h * 0.1)}` +
      `Q${f(x + w * 0.36)} ${f(y - h * 0.36)} ${f(x + w * 0.27)} ${f(y - h)}H${f(x - w * 0.27)}` +
      `Q${f(x - w * 0.36)} ${f(y - h * 0.36)} ${f(west)} ${f(y - h * 0.1)}Z`;
    const count = Math.max(7, Math.round(w / 4.6));
    const rib = (t) =>
      `M${f(x + t * w * 0.25)} ${f(y - h + 1)}` +
      `Q${f(x + t * w * 0.34)} ${f(y - h * 0.4)} ${f(x + t * w * 0.5)} ${f(y - 1 - t * t * 2.4)}`;
    const ribs = Array.from({ length: count }, (_, i) => (2 * i) / (count - 1) - 1);
    return (
      inked([{ d, fill: colour }], 1.5) +
      `<path d="M${f(x + w * 0.16)} ${f(y - h)}` +
      `Q${f(x + w * 0.2)} ${f(y - h * 0.36)} ${f(x + w * 0.32)} ${f(y + 0.4)}` +
      `Q${f(right - eaves)} ${f(y)} ${f(east)} ${f(y - h * 0.1)}` +
      `Q${f(x + w * 0.36)} ${f(y - h * 0.36)} ${f(x + w * 0.27)} ${f(y - h)}Z" fill="${dark}"/>` +
      stroke(ribs.map(rib).join(''), cool(colour, 0.45), 1) +
      `<g transform="translate(-.8 0)">${stroke(
        ribs
          .filter((t) => t < 0.5)
          .map(rib)
          .join(''),
        light,
        0.6,
      )}</g>` +
      // Each row ends in a round tile.
      `<path d="${ribs.map((t) => disc(x + t * w * 0.5, y - 0.4 - t * t * 2.4, 1.2)).join('')}" ` +
      `fill="${light}" stroke="${ink}" stroke-width=".6"/>` +
      stroke(`M${f(x - w * 0.29)} ${f(y - h)}H${f(x + w * 0.29)}`, ink, 4.8) +
      stroke(`M${f(x - w * 0.29)} ${f(y - h)}H${f(x + w * 0.29)}`, dark, 2.4) +
      stroke(`M${f(x - w * 0.29)} ${f(y - h - 0.5)}H${f(x + w * 0.2)}`, light, 1)
    );
  },
  thatch: ({ x, y, w, h, left, right, colour, dark, light }) => {
    const half = (right - left) / 2;
    const straws = mix(colour, '#7a3a1e', 0.46);
    // From the ridge to the eaves, which hang in the middle
    const at = (t, v) => [
      x + t * (w * 0.2 + (half - w * 0.2) * v ** 0.8 * (0.82 + 0.18 * v)),
      y - h * 1.02 * (1 - v) + (1 - t * t * 0.9) * (2 * v - h * 0.05 * (1 - v)),
    ];
    const hem = Array.from({ length: 25 }, (_, i) => {
      const [a, b] = at(1 - i / 12, 1);
      return [a, b + [0, 1.6, 0.5, 2.2, 0.2, 1.3][i % 6]];
    });
    const side = (t) => [0, 0.15, 0.35, 0.6, 0.8, 1].map((v) => at(t, v));
    const straw = (list, from, to) =>
      list
        .map(
          (t) =>
            `M${at(t, from + ((t * 37) % 1) * 0.06)
              .map(f)
              .join(' ')}L${at(t, (from + to) / 2)
              .map(f)
              .join(' ')} ${at(t, to).map(f).join(' ')}`,
        )
        .join('');
    const many = Array.from({ length: 17 }, (_, i) => i / 8 - 1);
    return (
      inked(
        [{ d: poly([...side(-1), ...[...hem].reverse().slice(1, -1), ...side(1).reverse()]), fill: colour }],
        1.5,
      ) +
      `<path d="${poly([...side(0.46), ...hem.slice(0, 8).reverse(), ...side(1).reverse()])}" ` +
      `fill="${dark}"/>` +
      stroke(straw(many.slice(1, -1), 0.12, 0.5), straws, 0.9) +
      stroke(
        straw(
          many.filter((t) => t < 0.4).map((t) => t + 0.06),
          0.2,
          0.46,
        ),
        light,
        0.8,
      ) +
      // Two layers: the upper one ends in a fringe.
      stroke(
        many
          .slice(1, -1)
          .map(
            (t) =>
              `M${at(t, 0.56).map(f).join(' ')}L${at(t + 0.03, 0.66)
                .map(f)
                .join(' ')}`,
          )
          .join(''),
        straws,
        1.2,
      ) +
      stroke(straw(many.slice(1, -1), 0.72, 0.97), straws, 0.9) +
      stroke(
        straw(
          many.filter((t) => t < 0.4 && t > -0.95).map((t) => t + 0.06),
          0.7,
          0.95,
        ),
        light,
        0.8,
      ) +
      // The ridge is tied down.
      stroke(
        `M${at(-0.9, 0.02).map(f).join(' ')}Q${f(x)} ${f(y - h * 1.1)} ${at(0.9, 0.02).map(f).join(' ')}`,
        ink,
        3.4,
      ) +
      stroke(
        `M${at(-0.9, 0.02).map(f).join(' ')}Q${f(x)} ${f(y - h * 1.1)} ${at(0.9, 0.02).map(f).join(' ')}`,
        light,
        1.5,
      )
    );
  },
  // A sail over a spar, tied down at its corners.
  sail: ({ x, y, w, h, left, right, colour, dark, light }) => {
    const [west, east, top] = [x - w * 0.3, x + w * 0.3, y - h];
    const hem = [0, 1, 2, 3]
      .map((i) => `q${f((left - right) / 8)} ${f(-h * 0.2)} ${f((left - right) / 4)} 0`)
      .join('');
    const seam = (t) =>
      `M${f(x + t * w * 0.6)} ${f(top + h * 0.07)}` +
      `Q${f(x + t * w * 0.72)} ${f(y - h * 0.36)} ${f(x + t * (right - left))} ${f(y + 1)}`;
    return (
      `<path d="M${f(left + 2)} ${f(y + 1)}l-3 7M${f(right - 2)} ${f(y + 1)}l3 7" ` +
      `stroke="${ink}" stroke-width="1.6"/>` +
      `<path d="M${f(west - 5)} ${f(top)}H${f(east + 5)}" ` +
      `stroke="${ink}" stroke-width="5.4" stroke-linecap="round"/>` +
      `<path d="M${f(west - 5)} ${f(top)}H${f(east + 5)}" ` +
      'stroke="#a9713f" stroke-width="2.6" stroke-linecap="round"/>' +
      inked(
        [
          {
            d:
              `M${f(west)} ${f(top)}Q${f(x)} ${f(top + h * 0.16)} ${f(east)} ${f(top)}` +
              `Q${f(east + w * 0.04)} ${f(y - h * 0.34)} ${f(right)} ${f(y + 3)}${hem}` +
              `Q${f(west - w * 0.04)} ${f(y - h * 0.34)} ${f(west)} ${f(top)}Z`,
            fill: colour,
          },
        ],
        1.5,
      ) +
      `<path d="${[-0.25, 0, 0.25].map(seam).join('')}" fill="none" stroke="${light}" stroke-width="1" ` +
      'stroke-dasharray="2.6 2"/>' +
      `<path d="M${f(west + 3)} ${f(top + 4)}Q${f(west)} ${f(y - h * 0.4)} ${f(left + 7)} ${f(y - 2)}" ` +
      `fill="none" stroke="${light}" stroke-width="2.4" stroke-linecap="round"/>` +
      `<path d="M${f(x + w * 0.16)} ${f(y - h * 0.5)}h7v6h-7Z" ` +
      `fill="${dark}" stroke="${light}" stroke-width=".8"/>`
    );
  },
  // A ship turned over: her keel is the ridge, her rail the eaves, and the rudder still points up.
  hull: ({ x, y, w, h, left, right, colour, dark }) => {
    const bow = Math.min(right + w * 0.17, 97);
    const from = (t) =>
      `M${f(left + w * 0.06 * t)} ${f(y - h * 0.82 * t)}` +
      `Q${f(x)} ${f(y - h * 1.06 * t)} ${f(x + w * 0.24)} ${f(y - h * 0.86 * t)}` +
      `Q${f(right + w * 0.03)} ${f(y - h * 0.6 * t)} ${f(bow)} ${f(y + 1)}`;
    const line = (t, c, n) =>
      `<path d="${from(t)}" fill="none" stroke="${c}" stroke-width="${n}" ` +
      'stroke-linecap="round" stroke-linejoin="round"/>';
    return (
      inked(
        [
          {
            d: poly([
              [left + w * 0.03, y - h * 0.7], [left - w * 0.02, y - h * 1.28],
              [left + w * 0.11, y - h * 1.28], [left + w * 0.17, y - h * 0.8],
            ]),
            fill: '#b07a48',
          },
          { d: `${from(1)}L${f(left)} ${f(y + 1)}Z`, fill: colour },
        ],
        1.5,
      ) +
      `${line(0.78, dark, 1.2)}${line(0.5, '#f2e4c2', 2.6)}${line(0.25, dark, 1.2)}${line(1, ink, 5)}` +
      line(1, '#c98f56', 2.4) +
      beam(left, bow - 2, y, '#e9d3a4')
    );
  },
  // A narrow one stands on her stern.
  stern: ({ x, y, w, h, left, right, colour, dark }) =>
    inked(
      [
        {
          d:
            `M${f(left)} ${f(y + 1)}Q${f(left)} ${f(y - h * 0.72)} ${f(x)} ${f(y - h)}` +
            `Q${f(right)} ${f(y - h * 0.72)} ${f(right)} ${f(y + 1)}Z`,
          fill: colour,
        },
      ],
      1.5,
    ) +
    '<path d="' +
    [-0.5, 0, 0.5]
      .map(
        (t) =>
          `M${f(x + t * w * 0.5)} ${f(y)}` +
          `Q${f(x + t * w * 0.46)} ${f(y - h * 0.6)} ${f(x + t * 2)} ${f(y - h * 0.9)}`,
      )
      .join('') +
    `" fill="none" stroke="${dark}" stroke-width="1.2"/>` +
    beam(left, right, y, '#e9d3a4'),
  // Tiled, seen from its long side.
  side: ({ x, y, w, h, left, right, colour, dark, light, snow, near }) => {
    const top = w * 0.36;
    const half = (v) => right - x + (top - (right - x)) * v; // narrower towards the ridge
    const count = Math.max(3, Math.round(h / 4.2));
    const rows = Array.from({ length: count - 1 }, (_, i) => (i + 1) / count);
    const scales = (v, i) => {
      const n = Math.round((half(v) * 2) / 4.4);
      const step = (half(v) * 2 - 1) / n;
      const first = (i % 2) * step * 0.5;
      return (
        `M${f(x - half(v) + 0.5 + first)} ${f(y - h * v)}` +
        Array.from({ length: n - (i % 2) }, () => `q${f(step / 2)} ${f(h / count / 1.9)} ${f(step)} 0`).join(
          '',
        )
      );
    };
    const random = chance(`${x} ${w}`);
    const odd = Array.from({ length: near ? Math.round(w / 7) : 0 }, (_, i) => {
      const v = random.of(rows);
      const px = x + random.from(-0.86, 0.5) * half(v);
      return (
        `<path d="M${f(px)} ${f(y - h * v)}h4q-.4 ${f(h / count / 1.5)} -2 ${f(h / count / 1.5)}` +
        `t-2 ${f(-h / count / 1.5)}Z" fill="${[light, dark, warm(colour, 0.3)][i % 3]}"/>`
      );
    });
    const turn = (v) => x + w * (0.3 - 0.07 * v);
    return (
      inked(
        [{ d: poly([[left, y + 1], [x - top, y - h], [x + top, y - h], [right, y + 1]]), fill: colour }],
        1.5,
      ) +
      odd.join('') +
      `<path d="${poly([[turn(0), y + 1], [turn(1), y - h], [x + top, y - h], [right, y + 1]])}" ` +
      `fill="${dark}"/>` +
      stroke(rows.map(scales).join(''), cool(colour, 0.42), 0.95, 'opacity=".8"') +
      stroke(`M${f(left + 1.4)} ${f(y + 0.2)}H${f(turn(0))}`, light, 1.2) +
      stroke(`M${f(x - top)} ${f(y - h + 0.4)}H${f(x + top)}`, snow || cool(colour, 0.2), snow ? 4.5 : 2.8) +
      stroke(`M${f(x - top)} ${f(y - h - 0.2)}H${f(turn(1))}`, snow || light, snow ? 4.5 : 1.2)
    );
  },
};
roofs.steep = roofs.gable;

// How high a roof rises, against its width.
export const slopes = { steep: 0.62, pagoda: 0.36, flat: 0.2, dome: 0.5, stern: 0.95 };

export function roof(kind, x, y, w, h, colour, snow, near) {
  if (!roofs[kind]) {
    fail(`draw/buildings.mjs names a roof "${kind}"; it has ${Object.keys(roofs).join(', ')}`);
  }
  const eaves = w * 0.07;
  const [left, right] = [x - w / 2 - eaves, x + w / 2 + eaves];
  const [dark, light] = [cool(colour, 0.26), warm(colour, 0.36)];
  return roofs[kind]({ x, y, w, h, eaves, left, right, colour, dark, light, snow, near });
}
