// Pictures that are counted out pixel by pixel: water that repeats without a seam.

// Smooth noise that repeats after px by py cells.
const noise = (seed) => {
  const table = new Float32Array(65536);
  let s = (seed * 2654435761) >>> 0 || 1;
  for (let i = 0; i < table.length; i++) {
    s ^= s << 13;
    s >>>= 0;
    s ^= s >>> 17;
    s ^= s << 5;
    s >>>= 0;
    table[i] = (s / 4294967296) * Math.PI * 2;
  }
  const fade = (t) => t * t * t * (t * (t * 6 - 15) + 10);
  return (x, y, px, py) => {
    const x0 = Math.floor(x);
    const y0 = Math.floor(y);
    const fx = x - x0;
    const fy = y - y0;
    const dot = (ix, iy) => {
      const a = table[((((ix % px) + px) % px) * 251 + (((iy % py) + py) % py) * 977) & 65535];
      return Math.cos(a) * (x - ix) + Math.sin(a) * (y - iy);
    };
    const u = fade(fx);
    const v = fade(fy);
    const a = dot(x0, y0);
    const b = dot(x0 + 1, y0);
    const c = dot(x0, y0 + 1);
    const d = dot(x0 + 1, y0 + 1);
    return (a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v) * 1.5;
  };
};
const rgb = (c) => [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
const soft = (a, b, x) => {
  const t = Math.min(1, Math.max(0, (x - a) / (b - a)));
  return t * t * (3 - 2 * t);
};

// Noise over the unit square with cx by cy cells that repeats in both directions.
const per = (n, u, v, cx, cy) => n((((u % 1) + 1) % 1) * cx, (((v % 1) + 1) % 1) * cy, cx, cy);

export const textures = {
  // A calm sea as one sees it at a slant: low waves in a few tones, lit on the side that faces the sun, with thin
  // light lines where they fold.
  water: {
    defaults: {
      dark: '#3d96b5',
      light: '#55b1c7',
      glint: '#b9e8ec',
      seed: 1,
      lines: 1,
      flat: 0.65,
      edge: 0.55,
    },
    paint({ dark, light, glint, seed, lines, flat, edge }, width, height) {
      const n1 = noise(seed);
      const n2 = noise(seed + 17);
      const n3 = noise(seed + 41);
      const a = rgb(dark);
      const b = rgb(light);
      const g = rgb(glint);
      const out = new Uint8Array(width * height * 4);
      // how high the water stands, with crests sharper than troughs
      const high = (u, v) => {
        const p = u + per(n2, u, v, 4, 5) * 0.04;
        const q = v + per(n3, u, v, 5, 6) * 0.02;
        const broad = 1 - Math.abs(per(n1, p, q, 4, 12)) * 1.6;
        const small = 1 - Math.abs(per(n2, p, q, 9, 30)) * 1.6;
        return 0.68 * broad + 0.32 * small;
      };
      const heights = new Float32Array(width * height);
      for (let y = 0; y < height; y++)
        for (let x = 0; x < width; x++) heights[y * width + x] = high(x / width, y / height);
      const at = (x, y) => heights[((y + height) % height) * width + ((x + width) % width)];
      const tones = 4;
      for (let y = 0; y < height; y++) {
        for (let x = 0; x < width; x++) {
          const h = at(x, y);
          const slope = (at(x, y + 5) - at(x, y - 5)) * 2.6 + (at(x + 5, y) - at(x - 5, y)) * 1.2;
          const lit = Math.min(0.9999, Math.max(0, 0.46 + 0.5 * slope + 0.22 * (h - 0.6)));
          const step = lit * tones;
          const base = Math.floor(step);
          const t = (1 - flat) * lit + (flat * (base + soft(edge, 1, step - base))) / tones;
          const mask = soft(0.05, 0.5, per(n3, x / width + 0.5, y / height + 0.2, 4, 6));
          const line = lines * 0.6 * mask * soft(0.93, 0.99, h);
          const i = (y * width + x) * 4;
          for (let c = 0; c < 3; c++) {
            let k = (a[c] + (b[c] - a[c]) * (t * 1.5 - 0.2)) * 1.1; // the game only darkens it
            k += (g[c] - k) * line;
            out[i + c] = Math.round(Math.min(255, Math.max(0, k)));
          }
          out[i + 3] = 255;
        }
      }
      return out;
    },
  },
};
