/** A sound as a recipe: its length is known at once, its samples are made when it is first heard. */
export interface SoundClip {
  readonly seconds: number;
  /** Samples a second. */
  readonly rate: number;
  /** Makes the samples (mono, -1 to 1), pausing wherever the next frame may come in between. */
  render(): Generator<void, Float32Array>;
}

/** Does the work without its pauses. */
export function atOnce<T>(work: Generator<void, T>): T {
  for (;;) {
    const { done, value } = work.next();
    if (done) return value;
  }
}
export const renderNow = (clip: SoundClip): Float32Array => atOnce(clip.render());

/** Samples between two pauses. */
const PART = 20_000;
/** Works on samples with pauses in between. The loop is in `work`: inside a generator it would take twice as long. */
export function* inParts(length: number, work: (from: number, end: number) => void): Generator<void> {
  for (let at = 0; at < length; at += PART) {
    work(at, Math.min(at + PART, length));
    yield;
  }
}
