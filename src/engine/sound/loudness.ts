import { atOnce, inChunks } from './SoundClip.ts';

/** Part of a sound that is measured: the loudest twentieth of a second for short ones, all of a long one. */
export type Span = 'moment' | 'whole';

/** Loudness without low tones, which the ear hardly notices. */
function* measure(samples: Float32Array, rate: number, by: Span): Generator<void, number> {
  const span = Math.max(1, Math.round(rate / 20));
  const pass = 1 - Math.exp((-2 * Math.PI * 250) / rate);
  let loudest = 0;
  let all = 0;
  let low = 0;
  for (let from = 0, n = 1; from < samples.length; from += span, n++) {
    const end = Math.min(from + span, samples.length);
    let sum = 0;
    for (let i = from; i < end; i++) {
      low += (samples[i] - low) * pass;
      sum += (samples[i] - low) ** 2;
    }
    loudest = Math.max(loudest, sum / span);
    all += sum;
    if (n % 20 === 0) yield;
  }
  return Math.sqrt(by === 'whole' ? all / samples.length : loudest);
}

/** Brings samples to a loudness. Peaks are rounded off below 1, not clipped. */
export function* normalized(
  samples: Float32Array,
  rate: number,
  wanted: number,
  by: Span = 'moment',
): Generator<void, Float32Array> {
  const now = yield* measure(samples, rate, by);
  const gain = now > 0 ? wanted / now : 1;
  yield* inChunks(samples.length, (from, end) => {
    for (let i = from; i < end; i++) {
      const value = samples[i] * gain;
      const size = Math.abs(value);
      samples[i] = size < 0.6 ? value : Math.sign(value) * (0.6 + 0.36 * Math.tanh((size - 0.6) / 0.36));
    }
  });
  return samples;
}

export const loudness = (samples: Float32Array, rate: number): number => atOnce(measure(samples, rate, 'moment'));
