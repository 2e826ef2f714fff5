// Noises: a recipe of a few layers becomes samples. Each layer is a tone or a hiss with a course of
// pitch, loudness and brightness; times are seconds, a list is a course from first to last value.
export const rate = 44100;

const layerWords = { tone: ['wave', 'shake', 'fm', 'detune'], noise: [] };
const shared = ['at', 'length', 'rise', 'fall', 'loud', 'low', 'high', 'side', 'again', 'every', 'drive'];
export class SynthError extends Error {
  constructor(path, text) {
    super(text);
    this.path = path;
  }
}

// Along a list of values, in equal ratios when all are above zero.
const course = (value, share) => {
  if (!Array.isArray(value)) return value;
  const place = Math.min(0.99999, Math.max(0, share)) * (value.length - 1);
  const from = value[Math.floor(place)];
  const to = value[Math.floor(place) + 1] ?? from;
  const way = place - Math.floor(place);
  return from > 0 && to > 0 ? from * Math.pow(to / from, way) : from + (to - from) * way;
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

function check(layer, index) {
  const kind = 'tone' in layer ? 'tone' : 'noise' in layer ? 'noise' : undefined;
  if (!kind) {
    throw new SynthError([index], 'expected a layer with tone: (pitch in hertz) or noise: (white, brown)');
  }
  const known = [...layerWords[kind], ...shared];
  for (const key of Object.keys(layer)) {
    if (key !== kind && !known.includes(key)) {
      throw new SynthError(
        [index, key],
        `unknown word "${key}" beside ${kind}; expected ${known.join(', ')}`,
      );
    }
  }
  if (kind === 'tone' && !waves[layer.wave ?? 'sine']) {
    throw new SynthError(
      [index, 'wave'],
      `a wave is one of ${Object.keys(waves).join(', ')}; not "${layer.wave}"`,
    );
  }
}

// What sounds: functions that give one sample after the other. `share` is how much of the layer is over.
function toneOf(layer) {
  const wave = waves[layer.wave ?? 'sine'];
  let phase = 0;
  return (share, seconds) => {
    const shake = 1 + (layer.shake ? Math.sin(seconds * 2 * Math.PI * 6.2) * layer.shake : 0);
    const clang = layer.fm ? 1 + Math.sin(phase * 2 * Math.PI * 1.41) * layer.fm * (1 - share) : 1;
    phase += (course(layer.tone, share) * shake * clang) / rate;
    return layer.detune ? (wave(phase) + wave(phase * (1 + layer.detune))) / 2 : wave(phase);
  };
}
function noiseOf(layer, white) {
  if (layer.noise !== 'brown') return white;
  let brown = 0;
  return () => {
    brown = brown * 0.985 + white() * 0.12;
    return brown * 1.6;
  };
}
const whiteNoise = (seed) => () => {
  seed = (seed * 1103515245 + 12345) & 0x7fffffff;
  return seed / 0x3fffffff - 1;
};

// What is taken away: all above a pitch, or all below it.
function cutAbove(pitch) {
  let once = 0;
  let twice = 0;
  return (sample, share) => {
    const k = 1 - Math.exp((-2 * Math.PI * course(pitch, share)) / rate);
    once += k * (sample - once);
    twice += k * (once - twice);
    return twice;
  };
}
function cutBelow(pitch) {
  let left = 0;
  let before = 0;
  return (sample, share) => {
    const k = Math.exp((-2 * Math.PI * course(pitch, share)) / rate);
    left = k * (left + sample - before);
    before = sample;
    return left;
  };
}

export function makeNoise(layers) {
  if (!Array.isArray(layers)) throw new SynthError([], 'a sound is a list of layers');
  const ends = layers.map((l) => (l.at ?? 0) + (l.length ?? 0.3) + ((l.again ?? 1) - 1) * (l.every ?? 0.1));
  const total = Math.ceil((Math.max(...ends) + 0.03) * rate);
  const left = new Float32Array(total);
  const right = new Float32Array(total);
  layers.forEach((layer, index) => {
    check(layer, index);
    const { at = 0, length = 0.3, again = 1, every = 0.1 } = layer;
    const { rise = 0.002, fall = length, loud = 0.6, side = 0, drive = 0 } = layer;
    const white = whiteNoise(12345 + index * 777);
    for (let turn = 0; turn < again; turn++) {
      const start = Math.round((at + turn * every) * rate);
      const count = Math.round(length * rate);
      const next = 'tone' in layer ? toneOf(layer) : noiseOf(layer, white);
      const filters = [layer.low && cutAbove(layer.low), layer.high && cutBelow(layer.high)].filter(Boolean);
      for (let i = 0; i < count && start + i < total; i++) {
        const share = i / count;
        const seconds = i / rate;
        let sample = next(share, seconds);
        for (const filter of filters) sample = filter(sample, share);
        if (drive) sample = Math.tanh(sample * (1 + drive * 4));
        const gain =
          Math.min(1, seconds / rise) *
          Math.exp((-4.6 * Math.max(0, seconds - rise)) / fall) *
          Math.min(1, (count - i) / 200) *
          course(loud, share) *
          Math.pow(0.9, turn);
        left[start + i] += sample * gain * (1 - Math.max(0, side));
        right[start + i] += sample * gain * (1 + Math.min(0, side));
      }
    }
  });
  return { left, right };
}
