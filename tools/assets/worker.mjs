// Does the slow work beside the main thread: draws sprites and puts pages together.
import fs from 'node:fs';
import zlib from 'node:zlib';
import { parentPort, threadId, workerData } from 'node:worker_threads';
import { Resvg } from '@resvg/resvg-js';
import { textures } from './textures.mjs';
import { encodePng } from './png.mjs';

const fonts = { loadSystemFonts: false, fontFiles: workerData.fonts, defaultFontFamily: 'LXGW WenKai' };

// From premultiplied to plain colour. Clear pixels beside the picture take its colour, so that
// smooth scaling draws no dark rim.
function plain(source, width, height) {
  const pixels = new Uint8Array(source);
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3];
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round((pixels[c] * 255) / alpha));
  }
  let edge = [];
  const filled = new Uint8Array(width * height);
  for (let n = 0; n < filled.length; n++) filled[n] = pixels[n * 4 + 3] ? 1 : 0;
  for (let n = 0; n < filled.length; n++) {
    if (!filled[n]) continue;
    const x = n % width;
    const clearBeside =
      (x > 0 && !filled[n - 1]) ||
      (x < width - 1 && !filled[n + 1]) ||
      (n >= width && !filled[n - width]) ||
      (n + width < filled.length && !filled[n + width]);
    if (clearBeside) edge.push(n);
  }
  for (let pass = 0; pass < 3; pass++) {
    const next = [];
    for (const n of edge) {
      const x = n % width;
      const y = (n / width) | 0;
      for (const [dx, dy] of [[-1, 0], [1, 0], [0, -1], [0, 1]]) {
        const mx = x + dx;
        const my = y + dy;
        const m = my * width + mx;
        if (mx < 0 || my < 0 || mx >= width || my >= height || filled[m]) continue;
        filled[m] = 1;
        pixels[m * 4] = pixels[n * 4];
        pixels[m * 4 + 1] = pixels[n * 4 + 1];
        pixels[m * 4 + 2] = pixels[n * 4 + 2];
        next.push(m);
      }
    }
    edge = next;
  }
  return pixels;
}

// Two workers may make the same picture at once.
function store(file, bytes) {
  const own = `${file}.${threadId}`;
  fs.writeFileSync(own, bytes);
  fs.renameSync(own, file);
}

const jobs = {
  draw({ svg, width, height, file }) {
    if (svg.startsWith('{')) {
      const { texture, values } = JSON.parse(svg);
      store(file, zlib.deflateSync(textures[texture].paint(values, width, height), { level: 1 }));
      return;
    }
    const image = new Resvg(svg, {
      font: svg.includes('<text') ? fonts : { loadSystemFonts: false },
      fitTo: { mode: 'original' },
    }).render();
    if (image.width !== width || image.height !== height) {
      throw new Error(`drawn as ${image.width} x ${image.height} instead of ${width} x ${height}`);
    }
    store(file, zlib.deflateSync(plain(image.pixels, width, height), { level: 1 }));
  },
  page({ width, height, sprites, file }) {
    const page = new Uint8Array(width * height * 4);
    for (const { x, y, w, h, from, extrude } of sprites) {
      const p = zlib.inflateSync(fs.readFileSync(from));
      const pad = extrude ? 2 : 0;
      for (let row = -pad; row < h + pad; row++) {
        const line = Math.min(h - 1, Math.max(0, row)) * w * 4;
        const at = ((y + row) * width + x) * 4;
        page.set(p.subarray(line, line + w * 4), at);
        for (let n = 1; n <= pad; n++) {
          page.set(p.subarray(line, line + 4), at - n * 4);
          page.set(p.subarray(line + w * 4 - 4, line + w * 4), at + (w - 1 + n) * 4);
        }
      }
    }
    store(file, encodePng(page, width, height));
  },
};

parentPort.on('message', ({ id, job, data }) => {
  try {
    jobs[job](data);
    parentPort.postMessage({ id });
  } catch (error) {
    if (error.syscall) throw error; // a full disk, and no mistake of this picture
    parentPort.postMessage({ id, error: error.message });
  }
});
