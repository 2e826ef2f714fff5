// Who keeps a ship company, seen from above with the head up.
import { disc, f, smooth } from './kit.mjs';

const Line = '#1d5068';
const mirrored = ([x, y]) => [-x, y];
// A shape that is alike on both sides, by its right half from the head down; and a fin on each side.
const whole = (half) => smooth([...half, ...half.map(mirrored).reverse()]);
const fins = (points) => smooth(points) + smooth(points.map(mirrored));
const drawn = (d, fill, line = Line) =>
  `<path d="${d}" fill="${fill}" stroke="${line}" stroke-width="2.2" stroke-linejoin="round"/>`;
const mark = (d, fill, alpha = 1) => `<path d="${d}" fill="${fill}" opacity="${alpha}"/>`;

const kinds = {
  dolphin: () =>
    drawn(fins([[11, -20], [24, -10], [30, 5], [22, 2], [10, -4]]), '#3f7191', '#2c5c7c') +
    drawn(
      whole([[3, -58], [5, -47], [13, -38], [18, -16], [14, 14], [5, 40], [14, 49], [22, 60], [8, 56]]),
      '#5088a8',
      '#2c5c7c',
    ) +
    mark(whole([[3, -44], [9, -30], [10, -10], [6, 16], [2, 34]]), '#8fbfd4', 0.55) +
    mark('M0 -14Q4 4 0 17Q-4 4 0 -14Z', '#1f4c6a') +
    mark(disc(0, -34, 1.6), '#1f4c6a'),
  narwhal: () =>
    `<path d="M0 -52V-96" stroke="${Line}" stroke-width="7" stroke-linecap="round"/>` +
    '<path d="M0 -52V-95" stroke="#fff4d8" stroke-width="3.4" stroke-linecap="round"/>' +
    drawn(fins([[13, -26], [24, -20], [27, -8], [20, -8], [12, -12]]), '#a9c0cc') +
    drawn(
      whole([[7, -54], [14, -42], [17, -16], [13, 16], [5, 40], [15, 48], [20, 58], [6, 55]]),
      '#c3d5dd',
    ) +
    [[-5, -34, 4], [6, -26, 3], [-7, -14, 3.4], [3, -8, 4.4], [-3, 6, 4], [6, 12, 3], [-1, 24, 3]]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#6f8d9e"/>`)
      .join(''),
  manta: () =>
    `<path d="M0 30Q4 52 -3 70" fill="none" stroke="${Line}" stroke-width="4" stroke-linecap="round"/>` +
    drawn(
      whole([[5, -26], [10, -38], [15, -30], [34, -20], [66, 4], [36, 8], [16, 28], [5, 34]]),
      '#35617c',
    ) +
    mark(fins([[12, -18], [32, -10], [24, -2], [12, -6]]), '#e2f4f4', 0.85),
  turtle: () =>
    drawn(fins([[16, -24], [38, -34], [50, -16], [40, -18], [20, -8]]), '#8fbf74') +
    drawn(fins([[16, 22], [30, 34], [28, 44], [12, 32]]), '#8fbf74') +
    drawn(whole([[7, -50], [9, -40], [6, -28]]), '#a8cf84') +
    drawn(whole([[12, -34], [28, -14], [27, 14], [10, 36]]), '#4f8a5c') +
    '<path d="M0 -24L13 -14V6L0 18L-13 6V-14ZM13 -14L24 -20M13 6L25 12M-13 -14L-24 -20M-13 6L-25 12' +
    'M0 18V34" fill="#7fb069" stroke="#2c5a40" stroke-width="3" stroke-linejoin="round"/>',
  // A street lamp of the fishmen: it walks by itself.
  jelly: () =>
    mark(disc(0, -14, 38), '#ffe9a0', 0.2) +
    '<path d="M-12 4q-8 16 0 28t-4 24M-4 6q-5 18 1 32t-3 26M5 6q6 16 0 30t3 24M13 3q8 16 1 28t5 20" ' +
    'fill="none" stroke="#c4f2ff" stroke-width="4" stroke-linecap="round" opacity="0.7"/>' +
    drawn('M-22 2Q-26 -40 0 -40T22 2Q15 8 8 3Q0 9 -8 3Q-15 8 -22 2Z', '#b4ecfb') +
    mark(disc(0, -15, 11), '#ffe9a0') +
    mark(disc(0, -15, 5), '#fffbe6'),
  carp: () =>
    drawn(fins([[11, -22], [26, -16], [30, -2], [12, -8]]), '#fff2e2') +
    drawn(smooth([[0, 34], [12, 50], [18, 68], [4, 58], [-8, 70], [-14, 54]]), '#fff2e2') +
    drawn(whole([[6, -50], [13, -36], [14, -10], [8, 18], [3, 40]]), '#fffaf0') +
    mark(smooth([[-6, -48], [7, -46], [10, -32], [-2, -26], [-11, -34]]), '#f0642c') +
    mark(smooth([[2, -18], [12, -10], [8, 8], [-4, 10], [-10, -4]]), '#f0642c') +
    mark(smooth([[-4, 20], [5, 20], [2, 36], [-3, 34]]), '#f0642c'),
  dove: () =>
    drawn(whole([[5, 14], [14, 34], [5, 36]]), '#f4f8fa') +
    drawn(fins([[5, -14], [26, -28], [58, -14], [66, 6], [44, -2], [22, 4], [6, 8]]), '#ffffff') +
    drawn(whole([[6, -24], [9, -6], [6, 18]]), '#ffffff') +
    mark('M-4 -27H4L0 -35Z', '#f0a92f'),
  // It has lost its string.
  kite: () =>
    '<path d="M0 26Q12 36 0 46T0 64T4 82" ' +
    `fill="none" stroke="${Line}" stroke-width="3" stroke-linecap="round"/>` +
    mark('M0 46L-10 40V52ZM0 46L10 40V52ZM0 66L-10 60V72ZM0 66L10 60V72Z', '#f6c445') +
    drawn('M0 -46L34 -10L0 28L-34 -10Z', '#e4573d') +
    mark('M0 -43V25L-31 -10Z', '#f6c445') +
    `<path d="M0 -46V28M-34 -10H34" stroke="${Line}" stroke-width="2.4"/>`,
};

export const drawings = {
  company: {
    defaults: { kind: 'dolphin' },
    make: ({ kind }, w, h, { fail }) =>
      `<g transform="translate(${f(w / 2)} ${f(h / 2)})">` +
      (kinds[kind] ?? fail(`who keeps company is one of ${Object.keys(kinds).join(', ')}; not "${kind}"`))() +
      '</g>',
  },
};
