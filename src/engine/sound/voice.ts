import { normalized } from './loudness.ts';
import { seededRandom, seedOf } from './random.ts';
import type { SoundClip } from './SoundClip.ts';

export interface Voice {
  /** Frequency in hertz. */
  pitch: number;
  /** Size of the head: 1 a man, 1.2 a woman, 1.4 a child. */
  tone: number;
  /** Range of the melody: 1 is lively. */
  melody?: number;
}

/** A voice for a name: always the same one. */
function voiceOf(name: string): Voice {
  const random = seededRandom(seedOf(name));
  return { pitch: 170 + random() * 110, tone: 1.05 + random() * 0.15 };
}

const RATE = 22050;
const SYLLABLE_SECONDS = 0.16;
const MIN_SECONDS = 0.6;
const LOUDNESS = 0.17;
/** Formants of each vowel, in hertz, for a man. */
const VOWELS = [
  [730, 1150],
  [320, 2100],
  [400, 850],
  [500, 1750],
  [560, 950],
  [300, 1500],
];
const PERIOD = 256;

/** One period of a vowel. */
function vowel([first, second]: number[], { tone, pitch }: Voice): Float32Array {
  const wave = new Float32Array(PERIOD);
  for (let k = 1; k * pitch < 4200 && k < PERIOD / 3; k++) {
    const ring = (at: number, width: number) => 1 / (1 + ((k * pitch - at * tone) / width) ** 2);
    const weight = (ring(first, 130) + 0.45 * ring(second, 190) + 0.08) / k ** 0.35;
    for (let i = 0; i < PERIOD; i++) wave[i] += weight * Math.sin((2 * Math.PI * k * i) / PERIOD + k * k * 0.7);
  }
  return wave;
}

const isSpoken = (letter: string) => /[\p{L}\p{N}]/u.test(letter);

/** Length of each syllable, or -1 for a pause. Latin letters go faster. */
function syllables(text: string): number[] {
  const beats: number[] = [];
  for (const letter of text) {
    if (isSpoken(letter)) beats.push(/[a-z0-9]/i.test(letter) ? 0.6 : 1);
    else if (/[，。！？、；：…,.!?]/.test(letter)) beats.push(-1);
  }
  while (beats.length && beats[beats.length - 1] < 0) beats.pop();
  return beats.length ? beats : [1, 1, 1];
}

interface Syllable {
  /** Waves of the vowels at the beginning and the end. */
  open: Float32Array;
  close: Float32Array;
  hertz: number;
  /** Pitch at the end, relative to the beginning. */
  bend: number;
  /** Volume of the breath before the vowel. */
  breath: number;
  volume: number;
}
/** `height`: of the sentence's melody, as a share of the voice's pitch. */
function syllable({ pitch, melody = 1 }: Voice, height: number, waves: Float32Array[], random: () => number): Syllable {
  return {
    hertz: pitch * (1 + melody * (height + (random() - 0.5) * 0.24)),
    bend: 1 + melody * (random() - 0.5) * 0.2,
    open: waves[Math.floor(random() * waves.length)],
    close: waves[Math.floor(random() * waves.length)],
    breath: random() < 0.35 ? 0.12 + random() * 0.12 : 0,
    volume: 0.75 + random() * 0.35,
  };
}

/** Computes the samples of a syllable; `cords`: phase and last sample of the one before. */
function speak(samples: Float32Array, said: Syllable, cords: { turn: number; last: number }, random: () => number) {
  const { open, close, hertz, bend, breath, volume } = said;
  const slide = bend ** (1 / samples.length);
  let step = hertz / RATE;
  let { turn, last } = cords;
  for (let i = 0; i < samples.length; i++) {
    const part = i / samples.length;
    turn += step;
    step *= slide;
    if (turn >= 1) turn -= 1;
    const place = turn * PERIOD;
    const at = place | 0;
    const next = (at + 1) % PERIOD;
    const between = place - at;
    const first = open[at] + (open[next] - open[at]) * between;
    const second = close[at] + (close[next] - close[at]) * between;
    const sung = first + (second - first) * part;
    const envelope = Math.min(1, part / 0.16) * Math.min(1, (1 - part) / 0.4);
    const noise = breath && part < 0.2 ? breath * (1 - part / 0.2) * (random() * 2 - 1) * 6 : 0;
    // a lowpass: the voice must stay pleasant
    last += (sung * envelope * volume + noise - last) * 0.62;
    samples[i] = last;
  }
  cords.turn = turn;
  cords.last = last;
}

/** Speech without words, for a line of text. It takes exactly `seconds`. */
export function voice(speaker: string | Voice, text: string, seconds?: number): SoundClip {
  const letters = [...text].filter(isSpoken).length;
  const count = Math.round((seconds ?? Math.max(MIN_SECONDS, letters * SYLLABLE_SECONDS)) * RATE);
  return {
    seconds: count / RATE,
    rate: RATE,
    *render() {
      const who = typeof speaker === 'string' ? voiceOf(speaker) : speaker;
      const random = seededRandom(seedOf(text) ^ 0x5bd1e995);
      const samples = new Float32Array(count);
      const beats = syllables(text);
      const total = beats.reduce((sum, beat) => sum + Math.abs(beat), 0);
      // long times get more syllables, not slower ones
      const rounds = Math.max(1, Math.round(count / RATE / (total * SYLLABLE_SECONDS * 1.25)));
      const beat = count / (total * rounds);
      const isQuestion = /[？?]/.test(text);
      const melody = (share: number) => (isQuestion ? Math.max(0, share - 0.7) * 1.1 : 0.08 - share * 0.2);
      const waves = VOWELS.map((places) => vowel(places, who));
      const cords = { turn: 0, last: 0 };
      let from = 0;
      for (let n = 0; n < beats.length * rounds; n++) {
        const size = beats[n % beats.length];
        const start = Math.round(from);
        from += Math.abs(size) * beat;
        if (size < 0) continue;
        const end = start + Math.round((Math.min(count, Math.round(from)) - start) * 0.92);
        speak(samples.subarray(start, end), syllable(who, melody(start / count), waves, random), cords, random);
        if (n % 2) yield;
      }
      const soft = Math.min(count, 200);
      for (let i = 0; i < soft; i++) {
        samples[i] *= i / soft;
        samples[count - 1 - i] *= i / soft;
      }
      return yield* normalized(samples, RATE, LOUDNESS);
    },
  };
}
