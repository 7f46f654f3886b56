import { chance, seedOf } from './chance.ts';
import { level } from './loudness.ts';
import type { SoundClip } from './SoundClip.ts';

export interface Speaker {
  /** Hertz of the speaking voice. */
  pitch: number;
  /** Size of the head: 1 a man, 1.2 a woman, 1.4 a child. Higher sounds younger. */
  tone: number;
  /** How far the melody goes: 1 is lively. */
  mood?: number;
}

/** A voice that is worked out from the name. */
function speakerOf(name: string): Speaker {
  const random = chance(seedOf(name));
  return { pitch: 170 + random() * 110, tone: 1.05 + random() * 0.15 };
}

const RATE = 22050;
const SYLLABLE = 0.16;
const SHORTEST = 0.6;
const LOUD = 0.17;
/** Where the mouth makes each vowel ring: hertz of a man's. */
const VOWELS = [
  [730, 1150],
  [320, 2100],
  [400, 850],
  [500, 1750],
  [560, 950],
  [300, 1500],
];
const PERIOD = 256;

/** One turn of the vocal cords, coloured by the mouth. */
function vowel([first, second]: number[], { tone, pitch }: Speaker): Float32Array {
  const wave = new Float32Array(PERIOD);
  for (let k = 1; k * pitch < 4200 && k < PERIOD / 3; k++) {
    const ring = (at: number, width: number) => 1 / (1 + ((k * pitch - at * tone) / width) ** 2);
    const weight = (ring(first, 130) + 0.45 * ring(second, 190) + 0.08) / k ** 0.35;
    for (let i = 0; i < PERIOD; i++) wave[i] += weight * Math.sin((2 * Math.PI * k * i) / PERIOD + k * k * 0.7);
  }
  return wave;
}

const isSpoken = (letter: string) => /[\p{L}\p{N}]/u.test(letter);

/** What the voice does at each character: a syllable, a pause, or nothing. Latin words go faster. */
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
  /** The mouth goes from one vowel to another. */
  open: Float32Array;
  close: Float32Array;
  hertz: number;
  /** Pitch at the end as a share of the first. */
  bend: number;
  /** Breath that is heard before the vowel. */
  breath: number;
  volume: number;
}
/** `height`: where the sentence's melody stands, as a share of the speaker's pitch. */
function syllable({ pitch, mood = 1 }: Speaker, height: number, waves: Float32Array[], random: () => number): Syllable {
  return {
    hertz: pitch * (1 + mood * (height + (random() - 0.5) * 0.24)),
    bend: 1 + mood * (random() - 0.5) * 0.2,
    open: waves[Math.floor(random() * waves.length)],
    close: waves[Math.floor(random() * waves.length)],
    breath: random() < 0.35 ? 0.12 + random() * 0.12 : 0,
    volume: 0.75 + random() * 0.35,
  };
}

/** Makes the samples of a syllable; `cords`: how the one before left the vocal cords. */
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
    // a little less edge: it must be pleasant a hundred times
    last += (sung * envelope * volume + noise - last) * 0.62;
    samples[i] = last;
  }
  cords.turn = turn;
  cords.last = last;
}

/** A line of speech without words: a friendly babble, exactly as long as asked for. */
export function voice(speaker: string | Speaker, text: string, seconds?: number): SoundClip {
  const letters = [...text].filter(isSpoken).length;
  const count = Math.round((seconds ?? Math.max(SHORTEST, letters * SYLLABLE)) * RATE);
  return {
    seconds: count / RATE,
    rate: RATE,
    *render() {
      const who = typeof speaker === 'string' ? speakerOf(speaker) : speaker;
      const random = chance(seedOf(text) ^ 0x5bd1e995);
      const samples = new Float32Array(count);
      const beats = syllables(text);
      const total = beats.reduce((sum, beat) => sum + Math.abs(beat), 0);
      // long lines are not drawn out: the mouth keeps its pace and says more
      const rounds = Math.max(1, Math.round(count / RATE / (total * SYLLABLE * 1.25)));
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
      return yield* level(samples, RATE, LOUD);
    },
  };
}
