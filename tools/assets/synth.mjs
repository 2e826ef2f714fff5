// Noises: a recipe of a few layers becomes samples. Each layer is a tone or a hiss with a course of
// pitch, loudness and brightness; times are seconds, a list is a course from first to last value.
export const rate = 44100;

const layerWords = { tone: ['wave', 'pitch', 'bend', 'shake', 'fm', 'detune'], noise: ['colour'] };
const shared = ['at', 'length', 'rise', 'fall', 'loud', 'low', 'high', 'side', 'again', 'every', 'drive'];
export class SynthError extends Error {
  constructor(path, text) {
    super(text);
    this.path = path;
  }
}

const course = (value, t) => {
  // along a list of values, in equal ratios when all are above zero
  if (!Array.isArray(value)) return value;
  const x = Math.min(0.99999, Math.max(0, t)) * (value.length - 1);
  const i = Math.floor(x);
  const a = value[i];
  const b = value[i + 1] ?? a;
  const k = x - i;
  return a > 0 && b > 0 ? a * Math.pow(b / a, k) : a + (b - a) * k;
};
const waves = {
  sine: (p) => Math.sin(p * 2 * Math.PI),
  triangle: (p) => 1 - 4 * Math.abs(Math.round(p) - p),
  square: (p) => (p % 1 < 0.5 ? 0.7 : -0.7),
  saw: (p) => 2 * (p % 1) - 1,
  soft: (p) =>
    Math.sin(p * 2 * Math.PI) * 0.8 + Math.sin(p * 4 * Math.PI) * 0.25 + Math.sin(p * 6 * Math.PI) * 0.1,
  bell: (p) =>
    Math.sin(p * 2 * Math.PI) * 0.6 +
    Math.sin(p * 5.52 * Math.PI) * 0.3 +
    Math.sin(p * 10.8 * Math.PI) * 0.14,
};

export function makeNoise(layers) {
  if (!Array.isArray(layers)) throw new SynthError([], 'a sound is a list of layers');
  const total =
    Math.max(
      ...layers.map((l) => (l.at ?? 0) + (l.length ?? 0.3) + ((l.again ?? 1) - 1) * (l.every ?? 0.1)),
    ) + 0.03;
  const n = Math.ceil(total * rate);
  const left = new Float32Array(n);
  const right = new Float32Array(n);
  layers.forEach((layer, index) => {
    const kind = 'tone' in layer ? 'tone' : 'noise' in layer ? 'noise' : undefined;
    if (!kind) {
      throw new SynthError([index], 'expected a layer with tone: (pitch in hertz) or noise: (white, brown)');
    }
    for (const key of Object.keys(layer)) {
      if (![kind, ...layerWords[kind], ...shared].includes(key)) {
        throw new SynthError(
          [index, key],
          `unknown word "${key}" beside ${kind}; expected ${[...layerWords[kind], ...shared].join(', ')}`,
        );
      }
    }
    const {
      at = 0,
      length = 0.3,
      rise = 0.002,
      fall = length,
      loud = 0.6,
      low,
      high,
      side = 0,
      again = 1,
      every = 0.1,
      drive = 0,
    } = layer;
    const wave = waves[layer.wave ?? 'sine'];
    if (kind === 'tone' && !wave) {
      throw new SynthError(
        [index, 'wave'],
        `a wave is one of ${Object.keys(waves).join(', ')}; not "${layer.wave}"`,
      );
    }
    let seed = 12345 + index * 777;
    const hiss = () => {
      seed = (seed * 1103515245 + 12345) & 0x7fffffff;
      return seed / 0x3fffffff - 1;
    };
    for (let turn = 0; turn < again; turn++) {
      const start = Math.round((at + turn * every) * rate);
      const count = Math.round(length * rate);
      const soft = Math.pow(0.9, turn);
      let phase = 0;
      let brown = 0;
      let l1 = 0;
      let l2 = 0;
      let h1 = 0;
      let hx = 0;
      for (let i = 0; i < count && start + i < n; i++) {
        const t = i / count;
        const s = i / rate;
        let v;
        if (kind === 'tone') {
          const pitch =
            course(layer.tone, t) *
            (1 + (layer.shake ? Math.sin(s * 2 * Math.PI * 6.2) * layer.shake : 0)) *
            (layer.fm ? 1 + Math.sin(phase * 2 * Math.PI * 1.41) * layer.fm * (1 - t) : 1);
          phase += pitch / rate;
          v = wave(phase);
          if (layer.detune) v = (v + wave(phase * (1 + layer.detune))) / 2;
        } else {
          const w = hiss();
          if (layer.noise === 'brown') {
            brown = brown * 0.985 + w * 0.12;
            v = brown * 1.6;
          } else {
            v = w;
          }
        }
        if (low) {
          const k = 1 - Math.exp((-2 * Math.PI * course(low, t)) / rate);
          l1 += k * (v - l1);
          l2 += k * (l1 - l2);
          v = l2;
        }
        if (high) {
          const k = Math.exp((-2 * Math.PI * course(high, t)) / rate);
          h1 = k * (h1 + v - hx);
          hx = v;
          v = h1;
        }
        if (drive) v = Math.tanh(v * (1 + drive * 4));
        const gain =
          Math.min(1, s / rise) *
          Math.exp((-4.6 * Math.max(0, s - rise)) / fall) *
          Math.min(1, (count - i) / 200) *
          course(loud, t) *
          soft;
        left[start + i] += v * gain * (1 - Math.max(0, side));
        right[start + i] += v * gain * (1 + Math.min(0, side));
      }
    }
  });
  return { left, right };
}
