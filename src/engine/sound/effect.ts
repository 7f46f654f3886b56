import { clamp } from '../scene/clamp.ts';
import { normalized } from './loudness.ts';
import { seededRandom } from './random.ts';
import type { SoundClip } from './SoundClip.ts';

export type Wave = 'sine' | 'triangle' | 'square' | 'saw' | 'noise';

/** One of the tones or noises that make up an effect. */
export interface Layer {
  wave?: Wave;
  /** Frequency in hertz. Noise has none, but filters. */
  pitch?: number;
  /** Pitch at the end, relative to the beginning: 2 slides up an octave. */
  slide?: number;
  /** Semitones, one after the other, each for `step` seconds. */
  notes?: number[];
  step?: number;
  /** Seconds before the layer begins. */
  at?: number;
  attack?: number;
  hold?: number;
  fade?: number;
  volume?: number;
  /** Share of the pitch, and times per second. */
  vibrato?: [number, number];
  /** Share of the volume, and times per second. */
  tremolo?: [number, number];
  /** Cutoff in hertz; two numbers slide from the first to the second. */
  lowpass?: number | [number, number];
  /** Cutoff in hertz. */
  highpass?: number;
}
export interface EffectOptions {
  volume?: number;
  /** Seconds between echoes, and the volume of each relative to the last. */
  echo?: [number, number];
  /** Can be looped without a gap. */
  endless?: boolean;
}

const RATE = 44100;
const LOUDNESS = 0.25;
const ECHOES = 3;

const length = ({ at = 0, attack = 0.004, hold = 0, fade = 0.1 }: Layer) => at + attack + hold + fade;

const WAVES: Record<Exclude<Wave, 'noise'>, (turn: number) => number> = {
  sine: (turn) => Math.sin(turn * 2 * Math.PI),
  triangle: (turn) => 1 - 4 * Math.abs((turn % 1) - 0.5),
  // rounded, as hard edges hurt in the ear
  square: (turn) => Math.tanh(4 * Math.sin(turn * 2 * Math.PI)),
  saw: (turn) => {
    const place = turn % 1;
    return place < 0.92 ? 1 - (2 * place) / 0.92 : -1 + (2 * (place - 0.92)) / 0.08;
  },
};

/** Small speakers can't play lower tones: these get overtones, from which the ear guesses the tone. */
const LOWEST_PITCH = 320;
const overtones = (hertz: number) => 0.3 * clamp((LOWEST_PITCH - hertz) / 160, 0, 1);

/** Samples between two updates of pitch and filter. */
const CONTROL_STEP = 32;
/** Samples between two yields. */
const CHUNK = 8192;

/** Pitch and filter `now` seconds after a layer's beginning. */
function toneAt(layer: Layer, now: number, time: number) {
  const { wave = 'sine', pitch = 440, slide = 1, notes, step = 0.06, vibrato, lowpass = 0 } = layer;
  const share = now / time;
  let hertz = pitch * slide ** share;
  if (notes) hertz *= 2 ** (notes[Math.min(notes.length - 1, Math.floor(now / step))] / 12);
  if (vibrato) hertz *= 1 + vibrato[0] * Math.sin(now * vibrato[1] * 2 * Math.PI);
  const [from, to] = typeof lowpass === 'number' ? [lowpass, lowpass] : lowpass;
  return {
    /** Periods of the wave per sample. */
    rise: hertz / RATE,
    bend: wave === 'sine' || wave === 'triangle' ? overtones(hertz) : 0,
    /** Coefficient of the lowpass; 0: none. */
    pass: from && 1 - Math.exp((-2 * Math.PI * from * (to / from) ** share) / RATE),
  };
}

function* addLayer(out: Float32Array, layer: Layer, seed: number): Generator<void> {
  const { wave = 'sine', at = 0, attack = 0.004, hold = 0, fade = 0.1 } = layer;
  const { volume = 1, tremolo = [0, 0], highpass = 0 } = layer;
  const random = seededRandom(seed);
  const time = attack + hold + fade;
  const first = Math.round(at * RATE);
  const count = Math.min(out.length - first, Math.round(time * RATE));
  const keepLow = 1 - Math.exp((-2 * Math.PI * highpass) / RATE);
  const shape = wave === 'noise' ? null : WAVES[wave];
  const envelope = (now: number, left: number) => (now < attack ? now / attack : left < fade ? (left / fade) ** 2 : 1);
  const shake = (now: number) => 1 - tremolo[0] * (0.5 + 0.5 * Math.sin(now * tremolo[1] * 2 * Math.PI));
  let rise = 0;
  let bend = 0;
  let pass = 0;
  let turn = 0;
  let low1 = 0;
  let low2 = 0;
  let rumble = 0;
  for (let i = 0; i < count; i++) {
    if (i % CHUNK === 0) yield;
    const now = i / RATE;
    if (i % CONTROL_STEP === 0) ({ rise, bend, pass } = toneAt(layer, now, time));
    turn += rise;
    let value = shape ? shape(bend ? turn + bend * shape(turn) : turn) : random() * 2 - 1;
    if (pass) {
      low1 += (value - low1) * pass;
      low2 += (low1 - low2) * pass;
      value = low2;
    }
    rumble += (value - rumble) * keepLow;
    value -= rumble;
    out[first + i] += value * envelope(now, time - now) * (tremolo[0] ? shake(now) : 1) * volume;
  }
}

/** Crossfades the end into the beginning, for a loop without a gap. */
function loopable(samples: Float32Array): Float32Array {
  const overlap = Math.floor(samples.length / 4);
  const loop = samples.slice(0, samples.length - overlap);
  for (let i = 0; i < overlap; i++) {
    const share = i / overlap;
    loop[i] = samples[i] * Math.sqrt(share) + samples[loop.length + i] * Math.sqrt(1 - share);
  }
  return loop;
}

/** A sound effect. All are equally loud unless `volume` says otherwise. */
export function effect(layers: Layer | Layer[], { volume = 1, echo, endless }: EffectOptions = {}): SoundClip {
  const all = Array.isArray(layers) ? layers : [layers];
  const dry = Math.max(...all.map(length));
  const whole = Math.round((dry + (echo ? echo[0] * ECHOES : 0)) * RATE);
  const count = endless ? whole - Math.floor(whole / 4) : whole;
  return {
    seconds: count / RATE,
    rate: RATE,
    *render() {
      const samples = new Float32Array(whole);
      for (const [i, layer] of all.entries()) {
        yield* addLayer(samples, layer, 7919 * (i + 1));
      }
      if (echo) {
        const shift = Math.round(echo[0] * RATE);
        for (let i = shift; i < whole; i++) samples[i] += samples[i - shift] * echo[1];
        const soft = Math.min(whole, Math.round(0.03 * RATE));
        for (let i = 0; i < soft; i++) samples[whole - 1 - i] *= i / soft;
      }
      return yield* normalized(endless ? loopable(samples) : samples, RATE, LOUDNESS * volume);
    },
  };
}
