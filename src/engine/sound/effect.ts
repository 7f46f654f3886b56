import { clamp } from '../scene/clamp.ts';
import { chance } from './chance.ts';
import { level } from './loudness.ts';
import type { SoundClip } from './SoundClip.ts';

export type Wave = 'sine' | 'triangle' | 'square' | 'saw' | 'noise';

/** One voice of an effect. Several together make a sound that is hard to get from one. */
export interface Layer {
  wave?: Wave;
  /** Hertz. Noise has none: `below` and `above` make it dark or bright. */
  pitch?: number;
  /** Pitch at the end as a share of the first: 2 slides up an octave. */
  slide?: number;
  /** Steps in half tones, one after the other, each `step` seconds. */
  notes?: number[];
  step?: number;
  /** Seconds before it begins. */
  at?: number;
  attack?: number;
  hold?: number;
  fade?: number;
  volume?: number;
  /** Pitch goes up and down: share of the pitch, times a second. */
  wobble?: [number, number];
  /** Volume goes up and down: share of the volume, times a second. */
  tremble?: [number, number];
  /** Only what lies below passes; two numbers slide from the first to the second. */
  below?: number | [number, number];
  /** Only what lies above passes. */
  above?: number;
}
export interface EffectOptions {
  volume?: number;
  /** Repeats that grow quieter: seconds between them, share that is left each time. */
  echo?: [number, number];
  /** Begins and ends alike, so that it can be heard without a break. */
  endless?: boolean;
}

const RATE = 44100;
const LOUD = 0.25;
const ECHOES = 3;

const length = ({ at = 0, attack = 0.004, hold = 0, fade = 0.1 }: Layer) => at + attack + hold + fade;

const WAVES: Record<Exclude<Wave, 'noise'>, (turn: number) => number> = {
  sine: (turn) => Math.sin(turn * 2 * Math.PI),
  triangle: (turn) => 1 - 4 * Math.abs((turn % 1) - 0.5),
  // rounded corners: hard ones hurt in the ear
  square: (turn) => Math.tanh(4 * Math.sin(turn * 2 * Math.PI)),
  saw: (turn) => {
    const place = turn % 1;
    return place < 0.92 ? 1 - (2 * place) / 0.92 : -1 + (2 * (place - 0.92)) / 0.08;
  },
};

/** Small speakers play nothing below this: lower tones get overtones, from which the ear guesses them. */
const DEEP = 320;
const overtones = (hertz: number) => 0.3 * clamp((DEEP - hertz) / 160, 0, 1);

/** Pitch and brightness are worked out anew after so many samples. */
const GLIDE = 32;
/** Samples between two pauses. */
const PART = 8192;

/** Pitch and brightness `now` seconds after a layer's beginning. */
function toneAt(layer: Layer, now: number, time: number) {
  const { wave = 'sine', pitch = 440, slide = 1, notes, step = 0.06, wobble, below = 0 } = layer;
  const share = now / time;
  let hertz = pitch * slide ** share;
  if (notes) hertz *= 2 ** (notes[Math.min(notes.length - 1, Math.floor(now / step))] / 12);
  if (wobble) hertz *= 1 + wobble[0] * Math.sin(now * wobble[1] * 2 * Math.PI);
  const [from, to] = typeof below === 'number' ? [below, below] : below;
  return {
    /** Turns of the wave in a sample. */
    rise: hertz / RATE,
    bend: wave === 'sine' || wave === 'triangle' ? overtones(hertz) : 0,
    /** How quickly the sound follows the wave; 0: at once. */
    pass: from && 1 - Math.exp((-2 * Math.PI * from * (to / from) ** share) / RATE),
  };
}

function* addLayer(out: Float32Array, layer: Layer, seed: number): Generator<void> {
  const { wave = 'sine', at = 0, attack = 0.004, hold = 0, fade = 0.1 } = layer;
  const { volume = 1, tremble = [0, 0], above = 0 } = layer;
  const random = chance(seed);
  const time = attack + hold + fade;
  const first = Math.round(at * RATE);
  const count = Math.min(out.length - first, Math.round(time * RATE));
  const keepLow = 1 - Math.exp((-2 * Math.PI * above) / RATE);
  const shape = wave === 'noise' ? null : WAVES[wave];
  const envelope = (now: number, left: number) => (now < attack ? now / attack : left < fade ? (left / fade) ** 2 : 1);
  const shake = (now: number) => 1 - tremble[0] * (0.5 + 0.5 * Math.sin(now * tremble[1] * 2 * Math.PI));
  let [rise, bend, pass] = [0, 0, 0];
  let turn = 0;
  let low1 = 0;
  let low2 = 0;
  let rumble = 0;
  for (let i = 0; i < count; i++) {
    if (i % PART === 0) yield;
    const now = i / RATE;
    if (i % GLIDE === 0) ({ rise, bend, pass } = toneAt(layer, now, time));
    turn += rise;
    let value = shape ? shape(bend ? turn + bend * shape(turn) : turn) : random() * 2 - 1;
    if (pass) {
      low1 += (value - low1) * pass;
      low2 += (low1 - low2) * pass;
      value = low2;
    }
    rumble += (value - rumble) * keepLow;
    value -= rumble;
    out[first + i] += value * envelope(now, time - now) * (tremble[0] ? shake(now) : 1) * volume;
  }
}

/** Lays the end over the beginning, so that the loop has no seam. */
function withoutSeam(samples: Float32Array): Float32Array {
  const overlap = Math.floor(samples.length / 4);
  const loop = samples.slice(0, samples.length - overlap);
  for (let i = 0; i < overlap; i++) {
    const share = i / overlap;
    loop[i] = samples[i] * Math.sqrt(share) + samples[loop.length + i] * Math.sqrt(1 - share);
  }
  return loop;
}

/** A sound from a few numbers. All effects are equally loud unless `volume` says otherwise. */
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
      return yield* level(endless ? withoutSeam(samples) : samples, RATE, LOUD * volume);
    },
  };
}
