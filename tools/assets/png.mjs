// Writes RGBA pixels as a PNG. Each row takes the filter whose result has the smallest sum, as every fourth pixel tells
// it. Those that guess from three neighbours save a few per cent of the size, and take the game twice as long to undo.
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

// The four bytes of one pixel less those of another, and how far they are from nought in all.
const less = (a, b) => ((a | 0x80808080) - (b & 0x7f7f7f7f)) ^ ((a ^ ~b) & 0x80808080);
const size = (v) =>
  Math.abs((v << 24) >> 24) + Math.abs((v << 16) >> 24) + Math.abs((v << 8) >> 24) + Math.abs(v >> 24);

export function encodePng(pixels, width, height) {
  const all = new Uint32Array(pixels.buffer, pixels.byteOffset, width * height);
  const out = Buffer.alloc((width * 4 + 1) * height);
  const made = new Uint32Array(width);
  const nothing = new Uint32Array(width);
  const left = new Uint32Array(width);
  let above = nothing;
  for (let y = 0; y < height; y++) {
    const line = all.subarray(y * width, (y + 1) * width);
    left.set(line.subarray(0, -1), 1);
    const guesses = [nothing, left, above];
    const sums = guesses.map((guess) => {
      let sum = 0;
      for (let i = 0; i < width; i += 4) sum += size(less(line[i], guess[i]));
      return sum;
    });
    const filter = sums.indexOf(Math.min(...sums));
    const guess = guesses[filter];
    for (let i = 0; i < width; i++) made[i] = less(line[i], guess[i]);
    const at = y * (width * 4 + 1);
    out[at] = filter;
    out.set(new Uint8Array(made.buffer), at + 1);
    above = line;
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
