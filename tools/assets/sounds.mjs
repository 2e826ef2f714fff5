// Scores and noises to ogg files of even loudness. Music loops without a gap: its last
// echo is laid under its beginning.
import { execFile } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import { hash, writeIfNew } from './files.mjs';
import { readYaml } from './recipes.mjs';
import { readScore, ScoreError, toMidi } from './score.mjs';
import { makeNoise, rate, SynthError } from './synth.mjs';

// What a program makes comes through a pipe: on a full disk these would write half a file and call it done.
const make = async (program, words) =>
  (await promisify(execFile)(program, words, { encoding: 'buffer', maxBuffer: Infinity })).stdout;
const soundfont = '/usr/share/sounds/sf2/TimGM6mb.sf2';

const readSamples = (bytes) => {
  const n = Math.floor(bytes.length / 4);
  const left = new Float32Array(n);
  const right = new Float32Array(n);
  const both = new Int16Array(bytes.buffer, bytes.byteOffset, n * 2);
  for (let i = 0; i < n; i++) {
    left[i] = both[i * 2] / 32768;
    right[i] = both[i * 2 + 1] / 32768;
  }
  return { left, right };
};
const writeWav = ({ left, right }) => {
  const out = Buffer.alloc(44 + left.length * 4);
  out.write('RIFF', 0, 'latin1');
  out.writeUInt32LE(out.length - 8, 4);
  out.write('WAVEfmt ', 8, 'latin1');
  out.writeUInt32LE(16, 16);
  out.writeUInt16LE(1, 20);
  out.writeUInt16LE(2, 22);
  out.writeUInt32LE(rate, 24);
  out.writeUInt32LE(rate * 4, 28);
  out.writeUInt16LE(4, 32);
  out.writeUInt16LE(16, 34);
  out.write('data', 36, 'latin1');
  out.writeUInt32LE(left.length * 4, 40);
  const both = new Int16Array(out.buffer, out.byteOffset + 44);
  const whole = (v) => Math.round(Math.max(-1, Math.min(1, v)) * 32767);
  for (let i = 0; i < left.length; i++) {
    both[i * 2] = whole(left[i]);
    both[i * 2 + 1] = whole(right[i]);
  }
  return out;
};

// Loudness in LUFS, as broadcasters weigh it: treble counts more, the deepest bass less. Of a sound the
// loudest fifth of a second counts, of music the louder half.
function loudness({ left, right }, music) {
  const block = Math.round(rate * 0.1);
  const levels = new Float64Array(Math.ceil(left.length / block));
  for (const side of [left, right]) {
    let [a, b, c, d] = [0, 0, 0, 0];
    for (let i = 0; i < side.length; i++) {
      const x = side[i];
      const y = 1.53084123 * x + a;
      const z = y + c;
      a = -2.65097999 * x + 1.66365511 * y + b;
      b = 1.16907908 * x - 0.71259543 * y;
      c = -2 * y + 1.98916967 * z + d;
      d = y - 0.98919904 * z;
      levels[Math.floor(i / block)] += (z * z) / block;
    }
  }
  const fifths = levels
    .map((v, i) => (v + (levels[i + 1] ?? 0)) / 2)
    .sort()
    .reverse();
  const loud = fifths.subarray(0, music ? Math.ceil(fifths.length / 2) : 1);
  return 10 * Math.log10(loud.reduce((p, q) => p + q, 0) / loud.length + 1e-12) - 0.691;
}
const level = (sound, to, music) => {
  const gain = Math.pow(10, (to - loudness(sound, music)) / 20);
  for (const side of [sound.left, sound.right]) {
    for (let i = 0; i < side.length; i++) {
      const v = side[i] * gain;
      side[i] = Math.abs(v) < 0.7 ? v : Math.sign(v) * (0.7 + 0.28 * Math.tanh((Math.abs(v) - 0.7) / 0.28));
    }
  }
  return sound;
};

async function playScore(score, temporary) {
  const read = readScore(score);
  const midi = `${temporary}.mid`;
  fs.writeFileSync(midi, toMidi(read));
  try {
    const hall = ['reverb.room-size=0.35', 'reverb.damp=0.4', 'reverb.width=0.8', 'reverb.level=0.5'];
    const settings = [...hall, 'chorus.active=0'].flatMap((one) => ['-o', `synth.${one}`]);
    const quiet = ['-ni', '-q', '-z', '1024', '-g', '0.5', '-r', String(rate)];
    const all = readSamples(
      await make('fluidsynth', [...quiet, ...settings, '-F', '-', '-T', 'raw', soundfont, midi]),
    );
    const length = Math.round((read.beats * 60 * rate) / read.tempo);
    // What still sounds at the end goes on under the beginning.
    const looped = (side) => {
      const cut = new Float32Array(length);
      cut.set(side.subarray(0, length));
      for (let i = length; i < Math.min(side.length, 2 * length); i++) cut[i - length] += side[i];
      return cut;
    };
    if (score.loop !== false) return { left: looped(all.left), right: looped(all.right) };
    let end = all.left.length; // a short piece ends when its echo has died away
    while (end > 1 && Math.abs(all.left[end - 1]) < 0.0015 && Math.abs(all.right[end - 1]) < 0.0015) end--;
    const fade = Math.min(end, 2000);
    for (let i = 0; i < fade; i++) {
      all.left[end - fade + i] *= 1 - i / fade;
      all.right[end - fade + i] *= 1 - i / fade;
    }
    return { left: all.left.slice(0, end), right: all.right.slice(0, end) };
  } finally {
    fs.rmSync(midi, { force: true });
  }
}

// All that the recipes name: [{ key, recipe, file, line(...) }], and `same` for another name of a sound.
function readSounds(folder, complain) {
  const wanted = [];
  const music = path.join(folder, 'music');
  const scores = fs.existsSync(music) ? fs.readdirSync(music).filter((name) => name.endsWith('.yaml')) : [];
  for (const name of scores.sort()) {
    const file = path.join(music, name);
    const yaml = readYaml(file, complain);
    const key = `Music/Music/${name.replace(/\.yaml$/, '')}`;
    if (yaml) wanted.push({ key, recipe: yaml.data, file, line: yaml.line, music: true });
  }
  const file = path.join(folder, 'sounds.yaml');
  const yaml = fs.existsSync(file) ? readYaml(file, complain) : undefined;
  for (const [name, recipe] of Object.entries(yaml?.data ?? {})) {
    wanted.push({ key: `Music/Sound/${name}`, recipe, file, line: (...keys) => yaml.line(name, ...keys) });
  }
  for (const one of wanted) {
    if (typeof one.recipe !== 'string') continue;
    const same = wanted.find((other) => other.key === `Music/Sound/${one.recipe}`);
    if (same && typeof same.recipe !== 'string') one.same = same;
    else complain(one.file, one.line(), `there is no sound "${one.recipe}"`);
  }
  return wanted;
}

export async function buildSounds({ assets, out, cache, jobs, complain }) {
  const store = path.join(cache, 'sounds');
  fs.mkdirSync(store, { recursive: true });
  if (!fs.existsSync(soundfont)) {
    complain(soundfont, 1, 'the instruments are missing; install the Debian package timgm6mb-soundfont');
    return;
  }
  const code = ['score.mjs', 'synth.mjs', 'sounds.mjs'].map((name) => new URL(name, import.meta.url));
  const rules = hash(...code.map((file) => fs.readFileSync(file)));
  const wanted = readSounds(path.join(assets, 'sound'), complain);

  const makeSound = async (one) => {
    const key = hash(rules, JSON.stringify(one.recipe));
    const file = path.join(store, `${key}.ogg`);
    const about = path.join(store, `${key}.txt`);
    if (!fs.existsSync(file) || !fs.existsSync(about)) {
      const temporary = path.join(store, `${key}-new`);
      const layers = Array.isArray(one.recipe) ? one.recipe : one.recipe.layers;
      const sound = layers ? makeNoise(layers) : await playScore(one.recipe, temporary);
      level(sound, (one.music ? -16.5 : -15.5) + Number(one.recipe.loud ?? 0), one.music);
      fs.writeFileSync(`${temporary}.wav`, writeWav(sound));
      const ogg = ['-C', one.music ? '2' : '3', '-t', 'ogg', '-'];
      writeIfNew(file, await make('sox', ['-R', '-D', `${temporary}.wav`, ...ogg]));
      fs.rmSync(`${temporary}.wav`);
      writeIfNew(about, (sound.left.length / rate).toFixed(3));
    }
    one.seconds = fs.readFileSync(about, 'utf8');
    one.made = file;
  };
  const queue = wanted.filter((w) => typeof w.recipe !== 'string');
  await Promise.all(
    Array.from({ length: jobs }, async () => {
      for (let one = queue.shift(); one; one = queue.shift()) {
        try {
          await makeSound(one);
        } catch (error) {
          if (error.syscall) throw error;
          const known = error instanceof ScoreError || error instanceof SynthError;
          complain(
            one.file,
            known ? one.line(...(one.recipe.layers ? ['layers'] : []), ...error.path) : one.line(),
            `${one.key}: ${known ? error.message : error.stack}`,
          );
        }
      }
    }),
  );

  const rows = [];
  const kept = new Set();
  for (const one of wanted) {
    const source = one.same ?? one;
    if (!source.made) continue;
    const ascii = /^[\w/-]+$/.test(source.key) ? source.key : `Music/Sound/${hash(source.key).slice(0, 10)}`;
    const file = `sound/${ascii}.ogg`; // no blanks in file names
    if (!kept.has(file)) {
      kept.add(file);
      writeIfNew(path.join(out, file), fs.readFileSync(source.made));
    }
    rows.push([one.key, file, source.seconds].join('\t'));
  }
  writeIfNew(path.join(out, 'sounds.txt'), rows.sort().join('\n') + '\n');
}
