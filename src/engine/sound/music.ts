import { DRUMS, INSTRUMENTS, type Instrument, MUSIC_RATE } from './instruments.ts';
import { level } from './loudness.ts';
import { inParts, type SoundClip } from './SoundClip.ts';

/**
 * What one player does, step by step; a short line is repeated. Each word is a step:
 * `c5` `f#4` `bb3` notes · `1` `2` `3` … tones of the chord from below · `x` the whole chord · `.` holds on · `-` rests.
 * Drums have letters of their own: k kick, s snare, h hat, o open hat, c clap, a shaker, w W wood blocks, t T toms, g gong.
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
  /** One a bar: `C`, `Am`, `G7`, `Fmaj7`, `Dsus4`; two in a bar: `F,G`. */
  chords: string;
  parts: Part[];
}
export interface Score {
  /** Beats a minute. */
  tempo: number;
  /** Beats a bar. */
  meter?: number;
  /** Every second step comes later, by this share of a step. */
  swing?: number;
  /** Share of the room that is heard. */
  room?: number;
  volume?: number;
  sections: Record<string, Section>;
  /** Names of sections in their order, parted by spaces. The music runs round: `a b a b` sounds like `a b`, made twice. */
  form: string;
}

interface Note {
  /** Place in the music, in samples. */
  at: number;
  key: string;
  volume: number;
  make: () => Float32Array;
}

/** Well below voices and effects. */
const LOUD = 0.06;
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

/** Number of a note: 60 is c4. */
function keyOf(name: string): number | null {
  const found = /^([a-g])([#b]?)(\d)$/.exec(name);
  if (!found) return null;
  const [, letter, sign, octave] = found;
  return STEPS[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + (Number(octave) + 1) * 12;
}
/** Tones of a chord around c4, the first one below. */
function chordOf(name: string): number[] {
  const found = /^([A-G])([#b]?)(.*)$/.exec(name);
  const tones = found && CHORDS[found[3]];
  if (!found || !tones) throw new Error(`no chord "${name}"`);
  const root = 48 + STEPS[found[1].toLowerCase()] + (found[2] === '#' ? 1 : found[2] === 'b' ? -1 : 0);
  return tones.map((tone) => (root > 55 ? root - 12 : root) + tone);
}
const toneOf = (chord: number[], number: number) =>
  chord[(number - 1) % chord.length] + 12 * Math.floor((number - 1) / chord.length);

/** The keys that a word strikes. */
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

/** A word of a part that begins to sound. */
interface Step {
  word: string;
  /** Place in the music, in samples. */
  at: number;
  /** Until the next word that doesn't hold on. */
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
      // a human hand: the first beat of a bar is a little stronger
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

/** An echo goes round once, from a place in the music on. Returns what is left of its low tones for the next round. */
function goRound(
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
    low += (out - low) * 0.45;
    ring[at] = samples[i < 0 ? length + i : i] + low * back;
    if (i >= 0) wet[i] += out;
  }
  return low;
}

/** A small room: a few echoes that run round. The end rings on into the beginning. */
function* addRoom(samples: Float32Array, share: number): Generator<void> {
  const { length } = samples;
  const wet = new Float32Array(length);
  for (const [time, back] of [
    [0.0297, 0.77],
    [0.0371, 0.75],
    [0.0411, 0.73],
    [0.0437, 0.71],
  ]) {
    const ring = new Float32Array(Math.round(time * MUSIC_RATE));
    let low = 0;
    for (let from = -Math.min(length, MUSIC_RATE); from < length; from += ring.length) {
      low = goRound(ring, back, low, samples, from, wet);
      yield;
    }
  }
  yield* inParts(length, (from, end) => {
    for (let i = from; i < end; i++) samples[i] += wet[i] * share * 0.25;
  });
}

/** The room's echoes push everything to one side, and a stop would knock. */
function* centre(samples: Float32Array): Generator<void> {
  let sum = 0;
  yield* inParts(samples.length, (from, end) => {
    for (let i = from; i < end; i++) sum += samples[i];
  });
  const middle = sum / samples.length;
  yield* inParts(samples.length, (from, end) => {
    for (let i = from; i < end; i++) samples[i] -= middle;
  });
}

/** Adds a note; what is longer than the music rings on into its beginning. */
function mix(samples: Float32Array, note: Float32Array, at: number, volume: number): void {
  let place = at % samples.length;
  for (let i = 0; i < note.length; i++) {
    samples[place] += note[i] * volume;
    if (++place === samples.length) place = 0;
  }
}

/** A piece from small tables of notes, which runs round without a seam. */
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
      for (const { at, key, volume, make } of notes) {
        let note = made.get(key);
        if (!note) {
          made.set(key, (note = make()));
          yield;
        }
        mix(samples, note, Math.round(at), volume);
        yield;
      }
      yield* addRoom(samples, score.room ?? 0.5);
      yield* centre(samples);
      return yield* level(samples, MUSIC_RATE, LOUD * (score.volume ?? 1), 'whole');
    },
  };
}
