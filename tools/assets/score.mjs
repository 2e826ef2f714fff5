// Scores: a readable text becomes MIDI. docs/art.md explains the notation; a bar with a wrong number of
// steps is reported with its place.

// The font's own accordions and whistle are out of tune: its reed organ and its recorder play for them.
const voices = {
  piano: 0,
  celesta: 8,
  bells: 9,
  musicbox: 10,
  vibraphone: 11,
  marimba: 12,
  xylophone: 13,
  tubular: 14,
  dulcimer: 15,
  organ: 19,
  accordion: 20,
  harmonica: 22,
  concertina: 20,
  guitar: 24,
  steelguitar: 25,
  bass: 32,
  violin: 40,
  viola: 41,
  cello: 42,
  contrabass: 43,
  tremolo: 44,
  pizzicato: 45,
  harp: 46,
  timpani: 47,
  strings: 48,
  slowstrings: 49,
  choir: 52,
  trumpet: 56,
  trombone: 57,
  tuba: 58,
  horn: 60,
  brass: 61,
  oboe: 68,
  englishhorn: 69,
  bassoon: 70,
  clarinet: 71,
  piccolo: 72,
  flute: 73,
  recorder: 74,
  panflute: 75,
  shakuhachi: 77,
  whistle: 74,
  ocarina: 79,
  sitar: 104,
  banjo: 105,
  shamisen: 106,
  koto: 107,
  kalimba: 108,
  bagpipe: 109,
  fiddle: 110,
  steeldrums: 114,
  woodblock: 115,
  taiko: 116,
  tom: 117,
};
const drumNotes = {
  kick: 36,
  stick: 37,
  snare: 38,
  clap: 39,
  lowtom: 41,
  tom: 45,
  hightom: 50,
  hat: 42,
  openhat: 46,
  crash: 49,
  ride: 51,
  tambourine: 54,
  cowbell: 56,
  hibongo: 60,
  bongo: 61,
  muteconga: 62,
  conga: 63,
  lowconga: 64,
  timbale: 65,
  shaker: 70,
  maracas: 70,
  whistle: 72,
  guiro: 73,
  claves: 75,
  woodblock: 76,
  lowblock: 77,
  triangle: 81,
  jingle: 83,
  bell: 84,
  taiko: 87,
};
const steps = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const modes = {
  major: [0, 2, 4, 5, 7, 9, 11],
  minor: [0, 2, 3, 5, 7, 8, 10],
  dorian: [0, 2, 3, 5, 7, 9, 10],
  mixolydian: [0, 2, 4, 5, 7, 9, 10],
  phrygian: [0, 1, 3, 5, 7, 8, 10],
  harmonic: [0, 2, 3, 5, 7, 8, 11],
};
const chordKinds = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  5: [0, 7, 12],
  dim: [0, 3, 6],
  6: [0, 4, 7, 9],
  add9: [0, 4, 7, 14],
  m6: [0, 3, 7, 9],
};

export class ScoreError extends Error {
  constructor(path, text) {
    super(text);
    this.path = path;
  }
}
const fail = (path, text) => {
  throw new ScoreError(path, text);
};
const oneOf = (all) => `is one of ${Object.keys(all).join(', ')}`;

const pitchClass = (name) => steps[name[0].toLowerCase()] + (name[1] === '#' ? 1 : name[1] === 'b' ? -1 : 0);
const readNote = (word) => {
  const m = /^([a-g])(#|b)?(\d)$/.exec(word);
  return m ? pitchClass(m[1] + (m[2] ?? '')) + 12 * (Number(m[3]) + 1) : undefined;
};
const readChord = (word, path) => {
  const m = /^([A-G][#b]?)([a-z0-9]*)(?:\/([A-G][#b]?))?$/.exec(word);
  const tones = m && chordKinds[m[2]];
  if (!tones) fail(path, `"${word}" is no chord; expected one such as D, Bm, A7, Gsus4 or D/F#`);
  const root = pitchClass(m[1]);
  return { root, tones, bass: m[3] ? pitchClass(m[3]) : root };
};
const bars = (text) =>
  String(text)
    .split('|')
    .map((bar) => bar.trim().split(/\s+/).filter(Boolean))
    .filter((bar) => bar.length);

// In a key, the note so many steps away from another.
function stepsOf(key) {
  const [tonic, mode = 'major'] = key.split(' ');
  const scale = modes[mode] ?? fail(['key'], `a mode ${oneOf(modes)}; not "${mode}"`);
  const home = pitchClass(tonic);
  return (pitch, degrees) => {
    const from = (((pitch - home) % 12) + 12) % 12;
    const found = scale.findIndex((tone) => tone >= from);
    const place = (found < 0 ? scale.length : found) + degrees;
    const octave = Math.floor(place / scale.length);
    return pitch - from + scale[place - octave * scale.length] + 12 * octave;
  };
}

// A note that is named by its step in the chord. For voices marked `low`, 1 is the chord's bass.
const chordSteps = { 1: 0, 3: 1, 5: 2, 7: 3, 8: 7, 10: 8, 12: 9, 15: 14 };
function chordNote(word, { root, tones, bass }, low, path) {
  const step = chordSteps[word];
  if (step === undefined) fail(path, `"${word}" is no step of a chord; expected 1, 3, 5, 7, 8, 10, 12 or 15`);
  const below = (tone) => 48 + tone - (tone > 7 ? 12 : 0);
  if (word === '1' && low) return below(bass);
  return below(root) + 12 * Math.floor(step / 7) + tones[Math.min(step % 7, tones.length - 1)];
}

// Plays one bar of a part. `held` is what still sounds from the bar before; the answer is what does after it.
function playBar(notes, { part, own, words, chord, at, beats, path, place }, held) {
  const length = beats / words.length;
  words.forEach((word, i) => {
    if (word === '.') {
      held = undefined;
      return;
    }
    if (word === '-') {
      for (const note of held ?? []) note.length += length;
      return;
    }
    const accent = word.endsWith('!') ? 14 : 0;
    const pitchOf = (name) =>
      readNote(name) ??
      (chord && /^\d+$/.test(name) ? chordNote(name, chord(i), own.low, path) : undefined) ??
      fail(
        path,
        `${place}: "${name}" is no note; expected one such as d5, f#4 or bb3, "-" to hold, "." to rest`,
      );
    const names = word.replace(/!$/, '').split('+');
    held = names.map((name) => ({
      part,
      pitch: pitchOf(name) + 12 * (own.octave ?? 0),
      at: at + i * length,
      length,
      loud: (own.loud ?? 80) + accent + (i === 0 ? 5 : 0),
      chord: chord?.(i),
    }));
    notes.push(...held);
  });
  return held;
}

function beatDrums(notes, drums, bar, { at, beats, perBar }) {
  for (const [drum, text] of Object.entries(drums)) {
    if (drum === 'loud' || drum === 'level') continue;
    const path = ['band', 'drums', drum];
    if (!(drum in drumNotes)) fail(path, `a drum ${oneOf(drumNotes)}; not "${drum}"`);
    const all = String(text)
      .split('|')
      .map((hits) => hits.replace(/\s/g, ''))
      .filter(Boolean);
    const hits = all[bar % all.length];
    if (perBar % hits.length && hits.length % perBar) {
      fail(path, `a bar of ${drum} has ${hits.length} steps; expected ${perBar}`);
    }
    [...hits].forEach((hit, i) => {
      if (hit === '.') return;
      notes.push({
        part: 'drums',
        pitch: drumNotes[drum],
        at: at + (i * beats) / hits.length,
        length: 0.2,
        loud: (drums.loud ?? 70) + (hit === 'X' ? 18 : hit === 'o' ? -18 : 0),
      });
    });
  }
}

// A voice that goes along with another. Its long notes stay with the chord.
function follow(notes, part, own, inScale, since) {
  for (const note of notes.filter((n) => n.part === own.follows && n.at >= since)) {
    const { chord } = note;
    const fits = (pitch) => !chord || chord.tones.some((tone) => (tone + chord.root - pitch) % 12 === 0);
    let pitch = inScale(note.pitch, own.by ?? -2);
    if (own.by !== 0 && note.length >= 1 && !fits(pitch)) {
      const near = [1, -1, 2, -2, 3, -3].map((by) => pitch + by);
      pitch = near.find((p) => fits(p) && Math.abs(p - note.pitch) > 2) ?? pitch;
    }
    notes.push({ ...note, part, pitch: pitch + 12 * (own.octave ?? 0), loud: own.loud ?? 60 });
  }
}

const scoreWords = ['tempo', 'beats', 'grid', 'key', 'form', 'band', 'sections', 'swing', 'loop', 'loud'];

// The notes of a score: { notes: [{ part, pitch, at, length, loud }] in beats, beats, parts }.
export function readScore(score) {
  const { tempo = 100, beats = 4, grid = 2, key = 'C major', form, band, sections } = score;
  const perBar = beats * grid;
  for (const name of Object.keys(score)) {
    if (!scoreWords.includes(name)) fail([name], `unknown key "${name}" in a score`);
  }
  if (!band || !sections) fail([], 'a score needs band and sections');
  const inScale = stepsOf(key);
  const notes = [];
  const parts = Object.keys(band);
  for (const part of parts) {
    if (part === 'drums' || band[part].voice in voices) continue;
    fail(['band', part], `a voice ${oneOf(voices)}; not "${band[part].voice}"`);
  }
  const order = String(form ?? Object.keys(sections).join(' '))
    .split(/\s+/)
    .filter(Boolean);
  let began = 0;
  for (const name of order) {
    const section = sections[name] ?? fail(['form'], `there is no section "${name}"`);
    const chords = bars(section.chords ?? '').map((bar) =>
      bar.map((word) => readChord(word, ['sections', name, 'chords'])),
    );
    const length = chords.length || Math.max(...parts.map((p) => (section[p] ? bars(section[p]).length : 0)));
    for (const word of Object.keys(section)) {
      if (['chords', 'rest', ...parts].includes(word)) continue;
      fail(['sections', name, word], `section ${name} has a line for "${word}", which is not in the band`);
    }
    for (const part of parts) {
      const own = section[part] ? bars(section[part]).length : 1;
      if (length % own) fail(['sections', name, part], `section ${name} has ${own} bars; expected ${length}`);
    }
    const silent = new Set([section.rest ?? []].flat());
    const held = new Map();
    for (let bar = 0; bar < length; bar++) {
      const at = began + bar * beats;
      const place = `bar ${bar + 1} of section ${name}`;
      for (const part of parts) {
        if (part === 'drums' || silent.has(part)) continue;
        const own = band[part];
        const lines = bars(section[part] || own.pattern || '');
        const words = lines[bar % lines.length];
        if (!words) continue;
        const path = section[part] ? ['sections', name, part] : ['band', part];
        if (perBar % words.length && words.length % perBar) {
          fail(path, `${place} has ${words.length} steps; expected ${perBar}`);
        }
        const now = chords[bar];
        const chord = now && ((i) => now[Math.floor((i * now.length) / words.length)]);
        held.set(part, playBar(notes, { part, own, words, chord, at, beats, path, place }, held.get(part)));
      }
      if (band.drums && !silent.has('drums')) beatDrums(notes, band.drums, bar, { at, beats, perBar });
    }
    for (const part of parts) {
      const own = band[part];
      if (own.follows && !silent.has(part) && !section[part]) follow(notes, part, own, inScale, began);
    }
    began += length * beats;
  }
  return { notes, beats: began, parts, tempo, swing: score.swing ?? 0, band };
}

// A score as a MIDI file, with four seconds of silence after it.
export function toMidi({ notes, parts, tempo, swing, band }) {
  const tick = 480;
  const events = [];
  const channels = new Map();
  let free = 0;
  for (const part of parts) {
    if (part === 'drums') {
      channels.set(part, 9);
    } else {
      if (free === 9) free++;
      channels.set(part, free++);
    }
  }
  if (free > 16) throw new ScoreError(['band'], 'a band has at most 15 voices');
  for (const [part, channel] of channels) {
    const own = band[part];
    if (part !== 'drums') events.push([0, 0, [0xc0 | channel, voices[own.voice]]]);
    events.push(
      [0, 0, [0xb0 | channel, 10, Math.max(0, Math.min(127, 64 + (own.side ?? 0)))]],
      [0, 0, [0xb0 | channel, 7, Math.max(1, Math.min(127, own.level ?? 100))]],
      [0, 0, [0xb0 | channel, 91, own.room ?? 24]],
      [0, 0, [0xb0 | channel, 93, 0]],
    );
  }
  let seed = 7;
  // No player is a machine.
  const little = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647 - 0.5;
  };
  for (const n of notes) {
    const channel = channels.get(n.part);
    const off = swing && Math.abs(((n.at * 2) % 2) - 1) < 0.01 ? swing : 0;
    const drift = n.part === 'drums' ? 2 : 7;
    const start = Math.max(0, Math.round((n.at + off) * tick + little() * drift));
    const end = Math.max(start + 20, Math.round((n.at + n.length * 0.94) * tick));
    const loud = Math.max(1, Math.min(127, Math.round(n.loud + little() * 9)));
    events.push(
      [start, 2, [0x90 | channel, n.pitch & 127, loud]],
      [end, 1, [0x80 | channel, n.pitch & 127, 0]],
    );
  }
  events.sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const out = [];
  const number = (n) => {
    const b = [n & 127];
    while ((n >>= 7)) b.unshift((n & 127) | 128);
    return b;
  };
  const us = Math.round(60000000 / tempo);
  out.push(0, 0xff, 0x51, 3, us >> 16, (us >> 8) & 255, us & 255);
  let now = 0;
  for (const [time, , bytes] of events) {
    out.push(...number(time - now), ...bytes);
    now = time;
  }
  out.push(...number(Math.round((tick * tempo * 4) / 60)), 0xff, 0x2f, 0);
  const head = Buffer.alloc(22);
  head.write('MThd', 0, 'latin1');
  head.writeUInt32BE(6, 4);
  head.writeUInt16BE(0, 8);
  head.writeUInt16BE(1, 10);
  head.writeUInt16BE(tick, 12);
  head.write('MTrk', 14, 'latin1');
  head.writeUInt32BE(out.length, 18);
  return Buffer.concat([head, Buffer.from(out)]);
}
