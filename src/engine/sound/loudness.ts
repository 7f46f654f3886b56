/** The loudest twentieth of a second, which is how loud a short sound seems. */
export function loudness(samples: Float32Array, rate: number): number {
  const span = Math.max(1, Math.round(rate / 20));
  let loudest = 0;
  for (let from = 0; from < samples.length; from += span) {
    const end = Math.min(from + span, samples.length);
    let sum = 0;
    for (let i = from; i < end; i++) sum += samples[i] * samples[i];
    loudest = Math.max(loudest, sum / span);
  }
  return Math.sqrt(loudest);
}

/** Brings the samples to a loudness; peaks are rounded off below 1, never cut. */
export function level(samples: Float32Array, rate: number, wanted: number): Float32Array {
  const now = loudness(samples, rate);
  if (!(now > 0)) return samples;
  const gain = wanted / now;
  for (let i = 0; i < samples.length; i++) {
    const value = samples[i] * gain;
    const size = Math.abs(value);
    samples[i] = size < 0.6 ? value : Math.sign(value) * (0.6 + 0.36 * Math.tanh((size - 0.6) / 0.36));
  }
  return samples;
}
