// Writes RGBA pixels as a PNG. Each row takes the filter whose result has the smallest sum. Those that guess
// from three neighbours save a few per cent of the size, and take the game twice as long to undo.
import zlib from 'node:zlib';

const chunk = (type, data) => {
  const out = Buffer.alloc(12 + data.length);
  out.writeUInt32BE(data.length, 0);
  out.write(type, 4, 'latin1');
  data.copy(out, 8);
  out.writeUInt32BE(crc(out.subarray(4, 8 + data.length)), 8 + data.length);
  return out;
};
const table = new Uint32Array(256).map((_, n) => {
  for (let k = 0; k < 8; k++) n = n & 1 ? 0xedb88320 ^ (n >>> 1) : n >>> 1;
  return n;
});
const crc = (data) => {
  let c = 0xffffffff;
  for (let i = 0; i < data.length; i++) c = table[(c ^ data[i]) & 255] ^ (c >>> 8);
  return (c ^ 0xffffffff) >>> 0;
};

export function encodePng(pixels, width, height) {
  const row = width * 4;
  const out = Buffer.alloc((row + 1) * height);
  const kinds = [0, 1, 2].map((f) => [f, new Uint8Array(row)]);
  const zero = new Uint8Array(row);
  for (let y = 0; y < height; y++) {
    const cur = pixels.subarray(y * row, y * row + row);
    const up = y ? pixels.subarray((y - 1) * row, y * row) : zero;
    let best;
    let least = Infinity;
    for (const [filter, line] of kinds) {
      let sum = 0;
      for (let i = 0; i < row; i++) {
        const before = i < 4 ? 0 : cur[i - 4];
        const guess = filter === 0 ? 0 : filter === 1 ? before : up[i];
        const v = (cur[i] - guess) & 255;
        line[i] = v;
        sum += v < 128 ? v : 256 - v;
      }
      if (sum < least) {
        least = sum;
        best = [filter, line];
      }
      if (sum === 0) break;
    }
    out[y * (row + 1)] = best[0];
    out.set(best[1], y * (row + 1) + 1);
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 6, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', head),
    chunk('IDAT', zlib.deflateSync(out, { level: 4 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
