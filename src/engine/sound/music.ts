import { DRUMS, INSTRUMENTS, type Instrument, MUSIC_RATE } from './instruments.ts';
import { normalized } from './loudness.ts';
import { inChunks, type SoundClip } from './SoundClip.ts';

/**
 * The notes of one instrument. Each word is a step, and a short line repeats: `c5` `f#4` `bb3` notes · `1` `2` `3` …
 * tones of the chord from below · `x` the whole chord · `.` holds on · `-` rests. Drums have letters of their own: k
 * kick, s snare, h hat, o open hat, c clap, a shaker, w W wood blocks, t T toms, g gong.
 */
export interface Part {
  by: Instrument | 'drums';
  play: string;
  volume?: number;
  /** Octaves up or down, for chord tones. */
  octave?: number;
  /** Steps in a beat, 2 unless given. */
  steps?: number;
}
export interface Section {
  /** One per bar: `C`, `Am`, `G7`, `Fmaj7`, `Dsus4`; two in a bar: `F,G`. */
  chords: string;
  parts: Part[];
}
export interface Score {
  /** Beats per minute. */
  tempo: number;
  /** Beats per bar. */
  meter?: number;
  /** Delay of every second step, as a share of a step. */
  swing?: number;
  /** Volume of the reverb, 0 to 1. */
  reverb?: number;
  volume?: number;
  sections: Record<string, Section>;
  /** Names of sections in their order, with spaces. The music loops, so `a b a b` is the same as `a b`. */
  form: string;
}

interface Note {
  /** Position in samples. */
  at: number;
  key: string;
  volume: number;
  make: () => Float32Array;
}

/** Well below voices and effects. */
const LOUDNESS = 0.06;
const STEPS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const CHORDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  6: [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  dim: [0, 3, 6],
};
const words = (text: string) => text.split(/[\s|]+/).filter(Boolean);
const hertz = (key: number) => 440 * 2 ** ((key - 69) / 12);

/** MIDI number of a note: 60 is c4. */
function keyOf(name: string): number | null {
  const found = /^([a-g])([#b]?)(\d)$/.exec(name);
  if (!found) return null;
  const [, letter, sign, octave] = found;
  return STEPS[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + (Number(octave) + 1) * 12;
}
/** MIDI numbers of a chord around c4. */
function chordOf(name: string): number[] {
  const found = /^([A-G])([#b]?)(.*)$/.exec(name);
  const tones = found && CHORDS[found[3]];
  if (!found || !tones) throw new Error(`no chord "${name}"`);
  const root = 48 + STEPS[found[1].toLowerCase()] + (found[2] === '#' ? 1 : found[2] === 'b' ? -1 : 0);
  return tones.map((tone) => (root > 55 ? root - 12 : root) + tone);
}
const toneOf = (chord: number[], number: number) =>
  chord[(number - 1) % chord.length] + 12 * Math.floor((number - 1) / chord.length);

/** MIDI numbers that a word plays. */
function keysOf(word: string, chord: number[], octave: number): number[] {
  const own = keyOf(word);
  if (own !== null) return [own];
  if (word !== 'x' && !/^\d+$/.test(word)) throw new Error(`no note "${word}"`);
  return (word === 'x' ? chord : [toneOf(chord, Number(word))]).map((key) => key + octave * 12);
}

/** Length of a beat in samples. */
const beatOf = ({ tempo }: Score) => (60 / tempo) * MUSIC_RATE;
const barsOf = (section: Section) => words(section.chords).length;
function lengthOf({ form, sections, meter = 4, tempo }: Score): number {
  const bars = words(form).reduce((sum, name) => sum + barsOf(sections[name]), 0);
  return Math.round((bars * meter * 60 * MUSIC_RATE) / tempo);
}

/** A word that starts notes. */
interface Step {
  word: string;
  /** Position in samples. */
  at: number;
  /** Until the next word that isn't `.`. */
  seconds: number;
  volume: number;
  chord: number[];
}

/** `bars`: the chords of each; `start`: where the first one begins, in samples. */
function stepsOf({ play, volume = 1, steps = 2 }: Part, bars: number[][][], score: Score, start: number): Step[] {
  const { tempo, meter = 4, swing = 0 } = score;
  const line = words(play);
  const bar = meter * steps;
  const count = bars.length * bar;
  const found: Step[] = [];
  for (let i = 0; i < count; i++) {
    const word = line[i % line.length];
    if (word === '.' || word === '-') continue;
    let end = i + 1;
    while (end < count && line[end % line.length] === '.') end++;
    const chords = bars[Math.floor(i / bar)];
    found.push({
      word,
      at: start + ((i + (i % 2 ? swing : 0)) / steps) * beatOf(score),
      seconds: ((end - i) / steps) * (60 / tempo),
      // the first beat of a bar is a little stronger, as if played by hand
      volume: volume * (i % bar === 0 ? 1.08 : i % steps === 0 ? 1 : 0.9),
      chord: chords[Math.floor(((i % bar) / bar) * chords.length)],
    });
  }
  return found;
}

const drumNotes = ({ word, at, volume }: Step): Note[] =>
  [...word].map((letter) => {
    if (!DRUMS[letter]) throw new Error(`no drum "${letter}"`);
    return { at, key: letter, volume, make: DRUMS[letter] };
  });

const toneNotes = ({ word, at, seconds, volume, chord }: Step, by: Instrument, octave = 0): Note[] =>
  keysOf(word, chord, octave).map((key, n) => ({
    // the strings of a chord are struck one after the other
    at: at + n * 0.011 * MUSIC_RATE,
    key: `${by} ${key} ${seconds.toFixed(3)}`,
    volume: volume * (word === 'x' ? 0.55 : 1),
    make: () => INSTRUMENTS[by](hertz(key), seconds * 0.96),
  }));

function notesOf(score: Score): Note[] {
  const notes: Note[] = [];
  let start = 0;
  for (const name of words(score.form)) {
    const { chords, parts } = score.sections[name];
    const bars = words(chords).map((bar) => bar.split(',').map(chordOf));
    for (const part of parts)
      for (const step of stepsOf(part, bars, score, start))
        notes.push(...(part.by === 'drums' ? drumNotes(step) : toneNotes(step, part.by, part.octave)));
    start += bars.length * (score.meter ?? 4) * beatOf(score);
  }
  return notes;
}

/** Runs a comb filter once through its buffer. Returns the state of its lowpass. */
function combFilter(
  ring: Float32Array,
  back: number,
  low: number,
  samples: Float32Array,
  from: number,
  wet: Float32Array,
) {
  const { length } = samples;
  const end = Math.min(ring.length, length - from);
  for (let at = 0; at < end; at++) {
    const i = from + at;
    const out = ring[at];
    low = low * 0.55 + out * 0.45;
    ring[at] = samples[i < 0 ? length + i : i] + low * back;
    if (i >= 0) wet[i] += out;
  }
  return low;
}

/** Adds the reverb of a small room. The end of the music rings on into its beginning. */
function* addReverb(samples: Float32Array, share: number): Generator<void> {
  const { length } = samples;
  const wet = new Float32Array(length);
  for (const [time, back] of [
    [0.0297, 0.77],
    [0.0371, 0.75],
    [0.0411, 0.73],
    [0.0437, 0.71],
  ]) {
    const ring = new Float32Array(Math.round(time * MUSIC_RATE));
    const start = Math.min(length, MUSIC_RATE);
    let low = 0;
    const pass = (at: number) => {
      low = combFilter(ring, back, low, samples, at - start, wet);
    };
    yield* inChunks(start + length, pass, ring.length);
  }
  yield* inChunks(length, (from, end) => {
    for (let i = from; i < end; i++) samples[i] += wet[i] * share * 0.25;
  });
}

/** Removes the DC offset that the reverb adds: music that stops would click. */
function* removeOffset(samples: Float32Array): Generator<void> {
  let sum = 0;
  yield* inChunks(samples.length, (from, end) => {
    for (let i = from; i < end; i++) sum += samples[i];
  });
  const middle = sum / samples.length;
  yield* inChunks(samples.length, (from, end) => {
    for (let i = from; i < end; i++) samples[i] -= middle;
  });
}

/** Adds a note. If it is longer than the music, it goes on at the beginning. */
function mix(samples: Float32Array, note: Float32Array, at: number, volume: number): void {
  const start = at % samples.length;
  const end = Math.min(note.length, samples.length - start);
  for (let i = 0; i < end; i++) samples[start + i] += note[i] * volume;
  if (end < note.length) mix(samples, note.subarray(end), 0, volume);
}

/** Music from tables of notes, which loops without a gap. */
export function music(score: Score): SoundClip {
  const length = lengthOf(score);
  return {
    seconds: length / MUSIC_RATE,
    rate: MUSIC_RATE,
    *render() {
      const notes = notesOf(score);
      yield;
      const samples = new Float32Array(length);
      const made = new Map<string, Float32Array>();
      const add = (n: number) => {
        const { at, key, volume, make } = notes[n];
        const note = made.get(key) ?? make();
        made.set(key, note);
        mix(samples, note, Math.round(at), volume);
      };
      yield* inChunks(notes.length, add, 1);
      yield* addReverb(samples, score.reverb ?? 0.5);
      yield* removeOffset(samples);
      return yield* normalized(samples, MUSIC_RATE, LOUDNESS * (score.volume ?? 1), 'whole');
    },
  };
}
