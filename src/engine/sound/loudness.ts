/** The loudest twentieth of a second, which is how loud a short sound seems. The ear hardly counts low tones. */
function* measure(samples: Float32Array, rate: number): Generator<void, number> {
  const span = Math.max(1, Math.round(rate / 20));
  const pass = 1 - Math.exp((-2 * Math.PI * 250) / rate);
  let loudest = 0;
  let low = 0;
  for (let from = 0, n = 1; from < samples.length; from += span, n++) {
    const end = Math.min(from + span, samples.length);
    let sum = 0;
    for (let i = from; i < end; i++) {
      low += (samples[i] - low) * pass;
      sum += (samples[i] - low) ** 2;
    }
    loudest = Math.max(loudest, sum / span);
    if (n % 100 === 0) yield;
  }
  return Math.sqrt(loudest);
}

/** Brings the samples to a loudness; peaks are rounded off below 1, never cut. */
export function* levelBitByBit(samples: Float32Array, rate: number, wanted: number): Generator<void> {
  const now = yield* measure(samples, rate);
  if (!(now > 0)) return;
  const gain = wanted / now;
  for (let i = 0; i < samples.length; i++) {
    const value = samples[i] * gain;
    const size = Math.abs(value);
    samples[i] = size < 0.6 ? value : Math.sign(value) * (0.6 + 0.36 * Math.tanh((size - 0.6) / 0.36));
    if (i % 50_000 === 0) yield;
  }
}

export function level(samples: Float32Array, rate: number, wanted: number): Float32Array {
  for (const _ of levelBitByBit(samples, rate, wanted));
  return samples;
}

export function loudness(samples: Float32Array, rate: number): number {
  const work = measure(samples, rate);
  for (;;) {
    const { done, value } = work.next();
    if (done) return value;
  }
}
