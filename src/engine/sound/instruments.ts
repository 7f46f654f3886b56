import { seededRandom } from './random.ts';

export const MUSIC_RATE = 32000;
const RATE = MUSIC_RATE;

/** Renders one note, held for so many seconds. Its release is added. */
type Render = (hertz: number, seconds: number) => Float32Array;

const TABLE_SIZE = 2048;
/** One period of a wave, from its overtones. */
function waveOf(...overtones: number[]): Float32Array {
  const wave = new Float32Array(TABLE_SIZE + 1);
  for (let i = 0; i <= TABLE_SIZE; i++)
    overtones.forEach((weight, k) => {
      wave[i] += weight * Math.sin((2 * Math.PI * (k + 1) * i) / TABLE_SIZE);
    });
  return wave;
}

interface Envelope {
  attack: number;
  /** Seconds in which a struck note falls to a third; absent: it doesn't fall. */
  decay?: number;
  release: number;
  vibrato?: number;
  /** Adds a second voice, higher by this share, for a wider sound. */
  detune?: number;
}
/** Adds a voice to a note; `turn`: phase at its beginning. */
function addVoice(samples: Float32Array, wave: Float32Array, hertz: number, turn: number, vibrato: number): void {
  for (let i = 0; i < samples.length; i++) {
    const now = i / RATE;
    const sway = vibrato && now > 0.15 ? 1 + vibrato * Math.sin(now * 34) * Math.min(1, (now - 0.15) * 4) : 1;
    turn += (hertz * sway) / RATE;
    if (turn >= 1) turn -= 1;
    const place = turn * TABLE_SIZE;
    const a = place | 0;
    samples[i] += wave[a] + (wave[a + 1] - wave[a]) * (place - a);
  }
}
/** Lets a note begin and end softly; both times in seconds. */
function soften(samples: Float32Array, attack: number, release: number): void {
  const { length } = samples;
  const first = Math.min(length, attack * RATE);
  const last = Math.min(length, release * RATE);
  for (let i = 0; i < first; i++) samples[i] *= i / (attack * RATE);
  for (let i = 0; i < last; i++) samples[length - 1 - i] *= i / (release * RATE);
}
function sustained(wave: Float32Array, { attack, decay, release, vibrato = 0, detune = 0 }: Envelope): Render {
  return (hertz, seconds) => {
    const ring = decay ? Math.max(seconds, decay * 2.5) : seconds;
    const samples = new Float32Array(Math.round((ring + release) * RATE));
    if (detune) {
      addVoice(samples, wave, hertz * (1 - detune), 0.3, vibrato);
      addVoice(samples, wave, hertz * (1 + detune), 0.8, vibrato);
    } else addVoice(samples, wave, hertz, 0, vibrato);
    let size = detune ? 0.6 : 1;
    const fall = decay ? Math.exp(-1 / (decay * RATE)) : 1;
    for (let i = 0; i < samples.length; i++) {
      samples[i] *= size;
      size *= fall;
    }
    soften(samples, attack, release);
    return samples;
  };
}

/** A plucked string: noise in a delay line that loses its high tones. `soft`: a finger, not a nail. */
function plucked(decay: number, soft: number): Render {
  return (hertz, seconds) => {
    const time = Math.min(decay * 2, seconds + decay * 0.6);
    const samples = new Float32Array(Math.round(time * RATE));
    const period = RATE / hertz - 0.5;
    const size = Math.floor(period);
    const between = period - size;
    const random = seededRandom(Math.round(hertz * 8));
    const string = new Float32Array(size + 1);
    for (let i = 0; i <= size; i++) string[i] = random() * 2 - 1;
    for (let pass = 0; pass < soft; pass++)
      for (let i = 0; i <= size; i++) string[i] = (string[i] + string[(i + 1) % (size + 1)]) * 0.58;
    const loss = 0.001 ** (1 / (hertz * decay * 1.6));
    let at = 0;
    let last = 0;
    for (let i = 0; i < samples.length; i++) {
      const next = (at + 1) % (size + 1);
      const value = string[at] * between + string[next] * (1 - between);
      samples[i] = value;
      string[at] = loss * 0.5 * (value + last);
      last = value;
      at = next;
    }
    soften(samples, 0, 0.06);
    return samples;
  };
}

/** Bars and bells: several tones of different pitch and length. */
function struck(parts: [times: number, weight: number, decay: number][]): Render {
  return (hertz) => {
    const longest = Math.max(...parts.map(([, , decay]) => decay)) * 4;
    const samples = new Float32Array(Math.round(longest * RATE));
    for (const [times, weight, decay] of parts) {
      if (hertz * times > RATE * 0.4) continue;
      const step = (2 * Math.PI * hertz * times) / RATE;
      const fall = Math.exp(-1 / (decay * RATE));
      const end = Math.min(samples.length, decay * RATE * Math.log(weight / 0.0005));
      // a sine wave that fades, each value from the two before: much quicker than `Math.sin`
      const turn = 2 * fall * Math.cos(step);
      const loss = fall * fall;
      let value = 0;
      let before = (-weight * Math.sin(step)) / fall;
      for (let i = 0; i < end; i++) {
        samples[i] += value;
        const next = turn * value - loss * before;
        before = value;
        value = next;
      }
    }
    soften(samples, 0.002, 0);
    return samples;
  };
}

export const INSTRUMENTS = {
  ukulele: plucked(1.1, 2),
  guitar: plucked(2.2, 3),
  pizzicato: plucked(0.45, 5),
  marimba: struck([
    [1, 0.9, 0.22],
    [3.93, 0.22, 0.06],
    [9.2, 0.05, 0.02],
  ]),
  bells: struck([
    [1, 0.6, 0.55],
    [2.76, 0.25, 0.28],
    [5.4, 0.08, 0.12],
  ]),
  musicBox: struck([
    [1, 0.7, 0.45],
    [2, 0.12, 0.3],
    [4.1, 0.14, 0.12],
  ]),
  piano: sustained(waveOf(0.8, 0.32, 0.16, 0.09, 0.05, 0.02), { attack: 0.004, decay: 0.65, release: 0.12 }),
  keys: sustained(waveOf(0.85, 0.08, 0.02, 0.16), { attack: 0.005, decay: 0.9, release: 0.15, detune: 0.0012 }),
  whistle: sustained(waveOf(0.9, 0.06, 0.02), { attack: 0.045, release: 0.09, vibrato: 0.006 }),
  flute: sustained(waveOf(0.75, 0.26, 0.09, 0.03), { attack: 0.05, release: 0.1, vibrato: 0.005 }),
  clarinet: sustained(waveOf(0.7, 0.02, 0.34, 0.02, 0.14, 0.01, 0.05), {
    attack: 0.025,
    release: 0.07,
    vibrato: 0.002,
  }),
  brass: sustained(waveOf(0.5, 0.42, 0.3, 0.2, 0.13, 0.08, 0.04), { attack: 0.035, release: 0.09, detune: 0.0018 }),
  strings: sustained(waveOf(0.55, 0.34, 0.2, 0.13, 0.08, 0.05, 0.03), { attack: 0.12, release: 0.25, detune: 0.0025 }),
  pad: sustained(waveOf(0.7, 0.2, 0.09, 0.03), { attack: 0.35, release: 0.6, detune: 0.003 }),
  // mostly overtones: phones can't play low notes
  bass: sustained(waveOf(0.2, 0.24, 0.17, 0.09, 0.04), { attack: 0.008, decay: 0.9, release: 0.06 }),
} satisfies Record<string, Render>;
export type Instrument = keyof typeof INSTRUMENTS;

/** A drum: a tone whose pitch falls, and filtered noise. */
function drum(
  time: number,
  [from, to, body]: [number, number, number],
  [noise, below, above]: [number, number, number] = [0, 0, 0],
): () => Float32Array {
  return () => {
    const samples = new Float32Array(Math.round(time * RATE));
    const random = seededRandom(Math.round(from + time * 1000 + below));
    let turn = 0;
    let low = 0;
    let rumble = 0;
    const passLow = 1 - Math.exp((-2 * Math.PI * below) / RATE);
    const passHigh = 1 - Math.exp((-2 * Math.PI * above) / RATE);
    for (let i = 0; i < samples.length; i++) {
      const share = i / samples.length;
      const size = (1 - share) ** 2;
      let value = 0;
      if (body) {
        turn += (to + (from - to) * Math.exp(-share * 9)) / RATE;
        value = body * Math.sin(turn * 2 * Math.PI) * size;
      }
      if (noise) {
        low += (random() * 2 - 1 - low) * passLow;
        rumble += (low - rumble) * passHigh;
        value += noise * (low - rumble) * size * (1 - share);
      }
      samples[i] = value * Math.min(1, i / 40);
    }
    return samples;
  };
}

/** Letters of a drum line. */
export const DRUMS: Record<string, () => Float32Array> = {
  k: drum(0.22, [190, 62, 0.62], [0.12, 3000, 400]),
  s: drum(0.17, [210, 170, 0.28], [0.75, 5200, 500]),
  c: drum(0.14, [0, 0, 0], [0.9, 3200, 900]),
  h: drum(0.05, [0, 0, 0], [0.42, 12000, 5000]),
  o: drum(0.22, [0, 0, 0], [0.34, 11000, 4500]),
  a: drum(0.09, [0, 0, 0], [0.3, 8000, 3000]),
  w: drum(0.07, [900, 820, 0.5]),
  W: drum(0.07, [680, 620, 0.5]),
  t: drum(0.32, [230, 120, 0.6]),
  T: drum(0.42, [170, 82, 0.7], [0.15, 1200, 150]),
  g: drum(1.6, [0, 0, 0], [0.4, 9000, 2500]),
};
