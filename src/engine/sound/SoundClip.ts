/** A sound whose samples are computed when it is first played. Its length is known before. */
export interface SoundClip {
  readonly seconds: number;
  /** Samples per second. */
  readonly rate: number;
  /** Computes the samples (mono, -1 to 1). It yields often, so that frames can run in between. */
  render(): Generator<void, Float32Array>;
}

/** Runs a generator to its end. */
export function atOnce<T>(work: Generator<void, T>): T {
  for (;;) {
    const { done, value } = work.next();
    if (done) return value;
  }
}
export const renderNow = (clip: SoundClip): Float32Array => atOnce(clip.render());

/** Samples between two yields. */
const CHUNK = 20_000;
/** Works on samples in chunks. The loop is in `work`: inside a generator it would take twice as long. */
export function* inChunks(length: number, work: (from: number, end: number) => void, chunk = CHUNK): Generator<void> {
  for (let at = 0; at < length; at += chunk) {
    work(at, Math.min(at + chunk, length));
    yield;
  }
}
