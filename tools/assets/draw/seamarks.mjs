// What lies on the water of a battle and says whose ship this is. It lies flat, as the sea does.
import { chance, disc, f } from './kit.mjs';

const torn = (id, scale, soft) =>
  `<filter id="${id}" x="-.2" y="-.2" width="1.4" height="1.4">` +
  '<feTurbulence type="fractalNoise" baseFrequency=".05" numOctaves="2" seed="4"/>' +
  `<feDisplacementMap in="SourceGraphic" scale="${scale}" xChannelSelector="R" yChannelSelector="G"/>` +
  `<feGaussianBlur stdDeviation="${soft}"/></filter>`;

// Foam that keeps round a hull, white, to be tinted.
function foamring(values, w, h, { id }) {
  const edge = id();
  const ring = (by, wide, o) =>
    `<path d="${disc(w / 2, h / 2, w * 0.43 * by, h * 0.42 * by)}" ` +
    `fill="none" stroke="#fff" stroke-width="${f(wide)}" opacity="${o}"/>`;
  return (
    torn(edge, f(w * 0.05), f(w * 0.006)) +
    `<g filter="url(#${edge})" transform="translate(${f(w * 0.012)} ${f(w * 0.012)})">` +
    `${ring(1, w * 0.05, 0.55)}${ring(0.99, w * 0.022, 1)}${ring(0.86, w * 0.014, 0.5)}</g>`
  );
}

// The floats of a net that has been laid round somebody.
function netfloats(values, w, h) {
  const [x, y, rx, ry] = [w / 2, h * 0.52, w * 0.44, h * 0.4];
  const n = 16;
  const floats = Array.from({ length: n }, (_, i) => {
    const a = ((i + 0.5) / n) * Math.PI * 2;
    return { x: x + Math.cos(a) * rx, y: y + Math.sin(a) * ry, red: i % 2 };
  }).sort((a, b) => a.y - b.y);
  const q = w * 0.024;
  return (
    `<path d="${disc(x, y, rx, ry)}" fill="none" stroke="#e8cf9a" stroke-width="1.8" opacity=".75"/>` +
    floats
      .map(
        (one) =>
          `<path d="${disc(one.x, one.y + q * 0.9, q * 1.6, q * 0.6)}" fill="#fff" opacity=".55"/>` +
          `<path d="${disc(one.x, one.y, q, q * 0.95)}" ` +
          `fill="${one.red ? '#e8402a' : '#fff6e0'}" stroke="#5a3a34" stroke-width="1.3"/>` +
          `<path d="${disc(one.x - q * 0.3, one.y - q * 0.35, q * 0.28)}" fill="#fff" opacity=".85"/>`,
      )
      .join('')
  );
}

// A shell's shadow on the water, which grows restless where it is going to fall. White and red, all round.
function shellshadow(values, w, h, { id }) {
  const random = chance('shellshadow');
  const [edge, dark] = [id(), id()];
  const r = w * 0.43;
  const ring = (by, colour, wide, o) =>
    `<circle cx="${w / 2}" cy="${h / 2}" r="${f(r * by)}" ` +
    `fill="none" stroke="${colour}" stroke-width="${f(w * wide)}" opacity="${o}"/>`;
  const drops = Array.from({ length: 34 }, () => {
    const a = random.from(0, Math.PI * 2);
    const d = r * random.from(0.78, 1.06);
    return (
      `<path d="${disc(w / 2 + Math.cos(a) * d, h / 2 + Math.sin(a) * d, w * random.from(0.008, 0.02))}" ` +
      `fill="#fff" opacity="${f(random.from(0.5, 1))}"/>`
    );
  });
  return (
    `<radialGradient id="${dark}"><stop stop-color="#0a1a30" stop-opacity=".7"/>` +
    '<stop offset=".45" stop-color="#2a1830" stop-opacity=".5"/>' +
    '<stop offset="1" stop-color="#7a2028" stop-opacity=".28"/></radialGradient>' +
    torn(edge, f(w * 0.06), 0.8) +
    `<circle cx="${w / 2}" cy="${h / 2}" r="${f(r)}" fill="url(#${dark})"/>` +
    `<g filter="url(#${edge})" transform="translate(${f(w * 0.015)} ${f(w * 0.015)})">` +
    `${ring(0.99, '#b8392c', 0.034, 0.85)}${ring(0.62, '#b8392c', 0.016, 0.7)}</g>${drops.join('')}`
  );
}

// A shark that follows whoever is going to sink. It swims to the right.
function fin(values, w, h, { id }) {
  const random = chance('fin');
  const [edge, skin] = [id(), id()];
  const foot = h * 0.78;
  const wake = Array.from({ length: 7 }, (_, i) => {
    const back = i / 6;
    const [x, y] = [w * (0.74 - 0.62 * back), foot + random.from(-1, 1) * h * 0.05];
    return (
      `<path d="${disc(x, y, w * 0.1 * (1.2 - back * 0.6), h * 0.06)}" ` +
      `fill="#fff" opacity="${f(0.95 - 0.7 * back)}"/>`
    );
  });
  return (
    torn(edge, f(w * 0.06), 0.5) +
    `<linearGradient id="${skin}" x2=".6" y2="1"><stop stop-color="#8fa6b4"/>` +
    '<stop offset=".5" stop-color="#53687a"/><stop offset="1" stop-color="#2f4152"/></linearGradient>' +
    `<path d="M${f(w * 0.26)} ${f(foot)}Q${f(w * 0.44)} ${f(h * 0.6)} ${f(w * 0.38)} ${f(h * 0.1)}` +
    `Q${f(w * 0.68)} ${f(h * 0.3)} ${f(w * 0.76)} ${f(foot)}Z" ` +
    `fill="url(#${skin})" stroke="#22384a" stroke-width="1.8" stroke-linejoin="round"/>` +
    `<path d="M${f(w * 0.44)} ${f(h * 0.2)}Q${f(w * 0.6)} ${f(h * 0.34)} ${f(w * 0.68)} ${f(h * 0.62)}" ` +
    'fill="none" stroke="#d8e6ee" stroke-width="2.2" stroke-linecap="round" opacity=".8"/>' +
    `<g filter="url(#${edge})">${wake.join('')}</g>`
  );
}

export const drawings = {
  fin: { defaults: {}, make: fin },
  foamring: { defaults: {}, make: foamring },
  netfloats: { defaults: {}, make: netfloats },
  shellshadow: { defaults: {}, make: shellshadow },
};
