// Does the slow work beside the main thread: draws sprites and puts pages together.
import fs from 'node:fs';
import path from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { parentPort, threadId, workerData } from 'node:worker_threads';
import zlib from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import { RecipeError } from './draw/kit.mjs';
import { hash } from './files.mjs';
import { encodePng } from './png.mjs';
import { textures } from './textures.mjs';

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

// resvg ends the whole process where something half clear, blurred or clipped lies two widths or heights away from the
// picture or from what holds it. So a drawing that reaches far gets more room, from which the picture is cut.
function render(svg, width, height, font) {
  const picture = new Resvg(svg, { font });
  const box = picture.getBBox();
  if (!box) return picture.render();
  const room = (side, from, length) =>
    Math.max(side, Math.ceil((Math.max(side, from + length) - Math.min(0, from)) * 0.55));
  const [w, h] = [room(width, box.x, box.width), room(height, box.y, box.height)];
  if (w === width && h === height) return picture.render();
  if (w * h > 1e8) throw new RecipeError('something in this drawing lies far outside its picture');
  const larger = svg.replace(
    / width="\d+" height="\d+" viewBox="(\S+ \S+) [^"]*"/,
    ` width="${w}" height="${h}" viewBox="$1 ${w} ${h}"`,
  );
  return new Resvg(larger, { font, crop: { left: 0, top: 0, right: width, bottom: height } }).render();
}

function pixelsOf(svg, width, height) {
  if (svg.startsWith('{')) {
    const { texture, values } = JSON.parse(svg);
    return textures[texture].paint(values, width, height);
  }
  const fonts = { fontFiles: workerData.fonts, defaultFontFamily: 'LXGW WenKai' };
  const font = { loadSystemFonts: false, ...(svg.includes('<text') && fonts) };
  const image = render(svg, width, height, font);
  if (image.width !== width || image.height !== height) {
    throw new RecipeError(`drawn as ${image.width} x ${image.height} instead of ${width} x ${height}`);
  }
  return plain(image.pixels, width, height);
}

const jobs = {
  async draw(recipe) {
    const { makePicture } = await import('./picture.mjs'); // which pages do without
    const { artFolder, pixels, pixelRules } = workerData;
    try {
      const { svg, width: w, height: h, ...rest } = makePicture(recipe, artFolder);
      const key = hash(pixelRules, svg, `${w} ${h}`);
      const file = path.join(pixels, key);
      if (!fs.existsSync(file)) store(file, zlib.deflateSync(pixelsOf(svg, w, h), { level: 1 }));
      return { about: { w, h, ...rest, key } };
    } catch (error) {
      if (error.syscall) throw error; // a full disk, and no mistake of this picture
      if (error.code === 'GenericFailure') return { mistake: `this cannot be drawn: ${error.message}` };
      return { mistake: error instanceof RecipeError ? error.message : error.stack };
    }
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

const { job, list, next } = workerData;
for (let n; (n = Atomics.add(next, 0, 1)) < list.length;) {
  parentPort.postMessage([n, await jobs[job](list[n])]);
  await setImmediate(); // resvg's pictures are freed only now
}
