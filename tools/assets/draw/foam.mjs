// What a ship leaves on the water: the wave that her bow throws up, and the water that she has churned.
import { chance, disc, f, smooth } from './kit.mjs';

const white = (d, alpha) => `<path d="${d}" fill="#fff" fill-opacity="${f(alpha * 100) / 100}"/>`;

export const drawings = {
  // Two curling crests that run down from the middle of the upper edge, and flakes beside them.
  bowwave: {
    defaults: { seed: 1 },
    make({ seed }, w, h, { id }) {
      const luck = chance(`bow${seed}`);
      const [fading, torn] = [id(), id()];
      const arm = (side) => {
        const at = (k, out) => [
          w / 2 + side * (w * (0.03 + 0.4 * Math.pow(k, 1.25)) + out),
          h * (0.04 + 0.8 * k),
        ];
        const ks = Array.from({ length: 12 }, (_, i) => i / 11);
        const thick = (k) => w * 0.075 * Math.pow(Math.sin(Math.PI * Math.min(1, 0.12 + k * 0.88)), 0.8);
        const crest = smooth([
          ...ks.map((k) => at(k, thick(k) * (1 + 0.35 * Math.sin(k * 21)))),
          ...[...ks].reverse().map((k) => at(k, -thick(k) * 0.35)),
        ]);
        const flakes = Array.from({ length: 26 }, (_, i) => {
          const k = 0.12 + i * 0.033;
          const [x, y] = at(k, luck.from(-0.1, 0.08) * w);
          return white(disc(x, y, luck.from(0.6, 1.9) * (1.25 - k)), 0.9 - 0.6 * k);
        });
        return (
          `<path d="${crest}" fill="url(#${fading})" filter="url(#${torn})" ` +
          `transform="translate(${f(w * 0.035)} ${f(w * 0.035)})"/>${flakes.join('')}`
        );
      };
      return (
        `<defs><linearGradient id="${fading}" x1="0" y1="0" x2="0" y2="1">` +
        '<stop offset="0" stop-color="#fff" stop-opacity=".75"/>' +
        '<stop offset=".9" stop-color="#fff" stop-opacity="0"/></linearGradient>' +
        `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
        `<feTurbulence type="fractalNoise" baseFrequency=".09" numOctaves="3" seed="${seed}"/>` +
        `<feDisplacementMap in="SourceGraphic" scale="${f(w * 0.16)}" ` +
        'xChannelSelector="R" yChannelSelector="G"/>' +
        `<feGaussianBlur stdDeviation="${f(w * 0.008)}"/></filter></defs>${arm(1)}${arm(-1)}`
      );
    },
  },
  // From her stern on the left; it is laid along the way that she came, and widens there.
  churn: {
    defaults: { seed: 1 },
    make({ seed }, w, h, { id }) {
      const luck = chance(`churn${seed}`);
      const [soft, torn] = [id(), id()];
      const fade = (k) => Math.max(0, 1 - k * 1.25);
      const ks = Array.from({ length: 16 }, (_, i) => i / 15);
      // the two edges break into curls
      const edges = [-1, 1].flatMap((side) =>
        Array.from({ length: 15 }, (_, i) => {
          const k = i / 19 + luck.from(0, 0.02);
          const long = w * luck.from(0.045, 0.075);
          const x = w * k;
          const y = h / 2 + side * h * (0.24 + 0.14 * k) + luck.from(-2, 2);
          const fat = h * 0.055 * luck.from(0.7, 1.2);
          return white(
            `M${f(x)} ${f(y)}q${f(long * 0.5)} ${f(side * fat * 2.4)} ${f(long)} ${f(side * fat * 0.4)}` +
              `q${f(-long * 0.5)} ${f(side * fat * 0.6)} ${f(-long)} ${f(-side * fat * 0.4)}Z`,
            0.95 * fade(k),
          );
        }),
      );
      const flakes = Array.from({ length: 90 }, () => {
        const k = luck() ** 1.5 * 0.82;
        const y = h / 2 + luck.from(-1, 1) * h * (0.2 + 0.12 * k);
        return white(
          disc(w * k, y, luck.from(1.6, 5.5), luck.from(0.9, 2.2)),
          luck.from(0.35, 0.85) * fade(k),
        );
      });
      const band = smooth([
        ...ks.map((k) => [w * k * 0.8, h * (0.3 - 0.03 * Math.sin(k * 14))]),
        ...[...ks].reverse().map((k) => [w * k * 0.8, h * (0.7 + 0.03 * Math.sin(k * 12))]),
      ]);
      return (
        `<defs><linearGradient id="${soft}"><stop offset="0" stop-color="#f0fdff" stop-opacity=".66"/>` +
        '<stop offset=".45" stop-color="#d4f6fb" stop-opacity=".28"/>' +
        '<stop offset="1" stop-color="#d4f6fb" stop-opacity="0"/></linearGradient>' +
        `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
        `<feTurbulence type="fractalNoise" baseFrequency=".08" numOctaves="3" seed="${seed}"/>` +
        `<feDisplacementMap in="SourceGraphic" scale="${f(h * 0.16)}" ` +
        'xChannelSelector="R" yChannelSelector="G"/>' +
        '<feGaussianBlur stdDeviation=".6"/></filter></defs>' +
        `<g filter="url(#${torn})" transform="translate(0 ${f(h * 0.03)})">` +
        `<path d="${band}" fill="url(#${soft})"/>${flakes.join('')}${edges.join('')}</g>`
      );
    },
  },
};
