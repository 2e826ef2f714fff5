// Pictures that are counted out pixel by pixel: water that repeats without a seam.
import { chance } from './draw/kit.mjs';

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
    defaults: { dark: '#3d96b5', light: '#55b1c7', glint: '#b9e8ec', seed: 1, lines: 1 },
    paint({ dark, light, glint, seed, lines }, width, height) {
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
          const t = 0.35 * lit + (0.65 * (base + soft(0.55, 1, step - base))) / tones;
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

  // Heaps of cloud seen from above, lit from the upper left, in soft tones. `gaps` leaves holes between them;
  // a bank is `open` below or to the right, with an outline there, and repeats only along its other side. Banks with
  // one seed fit each other, since they differ only by the heaps that do not reach the next one: those of `part`.
  mist: {
    defaults: {
      dark: '#a9c4d3',
      light: '#f7fbfd',
      seed: 1,
      heaps: 7,
      gaps: 0,
      blur: 0.35,
      open: '',
      part: 0,
    },
    paint({ dark, light, seed, heaps, gaps, blur, open, part }, width, height) {
      const balls = [];
      const a = rgb(dark);
      const b = rgb(light);
      const out = new Uint8Array(width * height * 4);
      const n1 = noise(seed);
      const heap = (random, reaching) => {
        for (let row = open === 'below' ? -1 : 0; row < heaps; row++) {
          for (let col = open === 'right' ? -1 : 0; col < heaps; col++) {
            for (const big of [1, 0.62, 0.5]) {
              const bx = (col + random()) / heaps;
              const by = (row + random()) / heaps;
              const out = open === 'below' ? by : open === 'right' ? bx : 0;
              const size = (big * random.from(0.8, 1.15)) / heaps;
              if (random() < gaps || (open && out + size > random.from(0.84, 0.98))) continue;
              const along = open === 'below' ? bx : by;
              const near = Math.min(along, 1 - along) < size + 0.03;
              const up = random.from(0, 0.35) / heaps;
              if (reaching === undefined || near === reaching) balls.push([bx, by, size, up]);
            }
          }
        }
      };
      heap(chance(`mist${seed}`), part ? true : undefined);
      if (part) heap(chance(`mist${seed}-${part}`), false);
      const line = rgb('#3f5f78');
      const depth = rgb('#6f93ad');
      for (let y = 0; y < height; y++) {
        for (let x = 0; x < width; x++) {
          const u = x / width + per(n1, x / width, y / height, 9, 9) * 0.012;
          const v = y / height + per(n1, x / width + 0.4, y / height, 9, 9) * 0.012;
          let top = 0;
          let light1 = 0;
          let sum = 0;
          let inside = -1; // how far, from the nearest edge
          for (const [bx, by, q, up] of balls) {
            let dx = u - bx;
            let dy = v - by;
            if (open !== 'right') dx -= Math.round(dx);
            if (open !== 'below') dy -= Math.round(dy);
            const d = dx * dx + dy * dy;
            if (open) inside = Math.max(inside, q - Math.sqrt(d));
            if (d >= q * q) continue;
            const h = Math.sqrt(q * q - d);
            const z = h + up;
            const lit = (-dx * 0.4 - dy * 0.75 + h * 0.55) / q;
            const w = Math.exp((z * heaps - 1) * (4 / blur));
            sum += w;
            light1 += lit * w;
            top = Math.max(top, h / q);
          }
          const lit = sum ? light1 / sum : 0;
          const t =
            0.5 * soft(-0.35, 0.75, lit) +
            (0.5 *
              (Math.floor(soft(-0.4, 0.8, lit) * 3.2) + soft(0.75, 1, (soft(-0.4, 0.8, lit) * 3.2) % 1))) /
              4;
          const i = (y * width + x) * 4;
          for (let c = 0; c < 3; c++) out[i + c] = Math.round(a[c] + (b[c] - a[c]) * Math.min(1, t));
          if (open) {
            const out1 = open === 'below' ? v : u;
            const px = Math.max(inside, (0.6 - out1) * 3) * width;
            const deep = 0.6 * soft(0.75, 0.15, out1);
            const drawn = soft(5.5, 4, px);
            for (let c = 0; c < 3; c++) {
              const k = out[i + c] + (depth[c] - out[i + c]) * deep;
              out[i + c] = Math.round(k + (line[c] - k) * drawn);
            }
            // beyond its edge it darkens the water
            out[i + 3] = Math.round(255 * Math.max(soft(-0.8, 0.8, px), 0.3 * soft(-26, 0, px)));
            continue;
          }
          out[i + 3] = Math.round(255 * (gaps ? soft(0, 0.5, top) : 1));
        }
      }
      return out;
    },
  },
};
