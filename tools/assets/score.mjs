// Scores: a readable text becomes MIDI. docs/art.md explains the notation; a bar with a wrong number of
// steps is reported with its place.

export const voices = {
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
  accordion: 21,
  harmonica: 22,
  concertina: 23,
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
const pitchClass = (name) => steps[name[0].toLowerCase()] + (name[1] === '#' ? 1 : name[1] === 'b' ? -1 : 0);
const readNote = (word) => {
  const m = /^([a-g])(#|b)?(\d)$/.exec(word);
  return m ? pitchClass(m[1] + (m[2] ?? '')) + 12 * (Number(m[3]) + 1) : undefined;
};
const readChord = (word, path) => {
  const m = /^([A-G][#b]?)([a-z0-9]*)(?:\/([A-G][#b]?))?$/.exec(word);
  const kind = m && chordKinds[m[2]];
  if (!kind) {
    throw new ScoreError(path, `"${word}" is no chord; expected one such as D, Bm, A7, Gsus4 or D/F#`);
  }
  const root = pitchClass(m[1]);
  return { root, tones: kind, bass: m[3] ? pitchClass(m[3]) : root };
};
const bars = (text) =>
  String(text)
    .split('|')
    .map((bar) => bar.trim().split(/\s+/).filter(Boolean))
    .filter((bar) => bar.length);

// The notes of a score: { notes: [{ part, pitch, at, length, loud }] in beats, beats, parts }.
export function readScore(score) {
  const { tempo = 100, beats = 4, grid = 2, key = 'C major', form, band, sections } = score;
  const perBar = beats * grid;
  for (const name of Object.keys(score)) {
    if (
      ![
        'tempo', 'beats', 'grid', 'key', 'form', 'band', 'sections', 'swing', 'loop', 'loud', 'quality',
      ].includes(name)
    ) {
      throw new ScoreError([name], `unknown key "${name}" in a score`);
    }
  }
  if (!band || !sections) throw new ScoreError([], 'a score needs band and sections');
  const [tonic, mode = 'major'] = key.split(' ');
  const scale =
    modes[mode] ??
    (() => {
      throw new ScoreError(['key'], `a mode is one of ${Object.keys(modes).join(', ')}; not "${mode}"`);
    })();
  const home = pitchClass(tonic);
  const inScale = (pitch, degrees) => {
    // the scale's note so many steps away
    const from = (((pitch - home) % 12) + 12) % 12;
    let i = scale.findIndex((s) => s >= from);
    if (i < 0) i = scale.length;
    const n = i + degrees;
    const octave = Math.floor(n / scale.length);
    return pitch - from + scale[n - octave * scale.length] + 12 * octave;
  };
  const notes = [];
  const parts = Object.keys(band);
  for (const part of parts) {
    if (part !== 'drums' && !(band[part].voice in voices)) {
      throw new ScoreError(
        ['band', part],
        `a voice is one of ${Object.keys(voices).join(', ')}; not "${band[part].voice}"`,
      );
    }
  }
  const order = String(form ?? Object.keys(sections).join(' '))
    .split(/\s+/)
    .filter(Boolean);
  let at = 0;
  order.forEach((name) => {
    const section =
      sections[name] ??
      (() => {
        throw new ScoreError(['form'], `there is no section "${name}"`);
      })();
    const chords = bars(section.chords ?? '').map((bar) =>
      bar.map((word) => readChord(word, ['sections', name, 'chords'])),
    );
    const length = chords.length || Math.max(...parts.map((p) => (section[p] ? bars(section[p]).length : 0)));
    for (const word of Object.keys(section)) {
      if (!['chords', 'rest', ...parts].includes(word)) {
        throw new ScoreError(
          ['sections', name, word],
          `section ${name} has a line for "${word}", which is not in the band`,
        );
      }
    }
    const silent = new Set([section.rest ?? []].flat());
    const play = (part, bar, words, chord, path) => {
      const own = band[part];
      let last;
      words.forEach((word, i) => {
        const t = at + bar * beats + i / (words.length / beats);
        if (word === '.') {
          last = undefined;
          return;
        }
        if (word === '-') {
          const held = last ?? (i === 0 ? tied.get(part) : undefined);
          if (held) for (const n of held) n.length += beats / words.length;
          last = held;
          return;
        }
        const accent = word.endsWith('!') ? 14 : 0;
        const clean = word.replace(/!$/, '');
        last = clean.split('+').map((one) => {
          let pitch = readNote(one);
          if (pitch === undefined && chord && /^\d+$/.test(one)) {
            const tones = chord(i).tones;
            const n = { 1: 0, 3: 1, 5: 2, 7: 3, 8: 7, 10: 8, 12: 9, 15: 14 }[one];
            const root = 48 + chord(i).root - (chord(i).root > 7 ? 12 : 0);
            if (n === undefined) {
              throw new ScoreError(
                path,
                `"${one}" is no step of a chord; expected 1, 3, 5, 7, 8, 10, 12 or 15`,
              );
            }
            pitch =
              one === '1' && own.low
                ? 48 + chord(i).bass - (chord(i).bass > 7 ? 12 : 0)
                : root + 12 * Math.floor(n / 7) + tones[Math.min(n % 7, tones.length - 1)];
          }
          if (pitch === undefined) {
            throw new ScoreError(
              path,
              `bar ${bar + 1} of section ${name}: "${one}" is no note; expected one such as d5, ` +
                'f#4 or bb3, "-" to hold, "." to rest',
            );
          }
          const note = {
            part,
            pitch: pitch + 12 * (own.octave ?? 0),
            at: t,
            length: beats / words.length,
            loud: (own.loud ?? 80) + accent + (i === 0 ? 5 : 0),
            chord: chord?.(i),
          };
          notes.push(note);
          return note;
        });
      });
      tied.set(part, last);
    };
    const tied = new Map();
    for (let bar = 0; bar < length; bar++) {
      const chord = chords[bar] && ((i, n = perBar) => chords[bar][Math.floor((i * chords[bar].length) / n)]);
      for (const part of parts) {
        if (part === 'drums' || silent.has(part)) continue;
        const own = band[part];
        const lines = section[part] && bars(section[part]);
        const path = section[part] ? ['sections', name, part] : ['band', part];
        const words = lines
          ? lines[bar % lines.length]
          : own.pattern
            ? bars(own.pattern)[bar % bars(own.pattern).length]
            : undefined;
        if (!words) continue;
        if (perBar % words.length && words.length % perBar) {
          throw new ScoreError(
            path,
            `bar ${bar + 1} of section ${name} has ${words.length} steps; expected ${perBar}`,
          );
        }
        play(part, bar, words, chord && ((i) => chord(i, words.length)), path);
      }
      if (band.drums && !silent.has('drums')) {
        for (const [drum, text] of Object.entries(band.drums)) {
          if (drum === 'loud' || drum === 'level') continue;
          if (!(drum in drumNotes)) {
            throw new ScoreError(
              ['band', 'drums', drum],
              `a drum is one of ${Object.keys(drumNotes).join(', ')}; not "${drum}"`,
            );
          }
          const all = String(text)
            .split('|')
            .map((b) => b.replace(/\s/g, ''))
            .filter(Boolean);
          const beat = all[bar % all.length];
          if (perBar % beat.length && beat.length % perBar) {
            throw new ScoreError(
              ['band', 'drums', drum],
              `a bar of ${drum} has ${beat.length} steps; expected ${perBar}`,
            );
          }
          [...beat].forEach((hit, i) => {
            if (hit !== '.') {
              notes.push({
                part: 'drums',
                pitch: drumNotes[drum],
                at: at + bar * beats + (i * beats) / beat.length,
                length: 0.2,
                loud: (band.drums.loud ?? 70) + (hit === 'X' ? 18 : hit === 'o' ? -18 : 0),
              });
            }
          });
        }
      }
    }
    for (const part of parts) {
      // voices that go along with another
      const own = band[part];
      if (!own.follows || silent.has(part) || section[part]) continue;
      for (const n of notes.filter((m) => m.part === own.follows && m.at >= at)) {
        let pitch = inScale(n.pitch, own.by ?? -2);
        const fits = (p) => !n.chord || n.chord.tones.some((t) => (t + n.chord.root - p) % 12 === 0);
        if (own.by !== 0 && n.length >= 1 && !fits(pitch)) {
          pitch =
            [1, -1, 2, -2, 3, -3].map((d) => pitch + d).find((p) => fits(p) && Math.abs(p - n.pitch) > 2) ??
            pitch;
        } // long notes stay with the chord
        notes.push({ ...n, part, pitch: pitch + 12 * (own.octave ?? 0), loud: own.loud ?? 60 });
      }
    }
    at += length * beats;
  });
  return { notes, beats: at, parts, tempo, swing: score.swing ?? 0, band };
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
  let s = 7;
  const little = () => {
    s = (s * 16807) % 2147483647;
    return s / 2147483647 - 0.5;
  }; // no player is a machine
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
