import { guarded } from '../scene/log.ts';
import { everyFrame } from '../scene/phases.ts';
import { renderNow, type SoundClip } from './SoundClip.ts';

/** Numbers kept at a time, four bytes each; what was heard longest ago goes first. */
const MOST = 8_000_000;
/** Share of the time that may go into making sounds ahead; where frames are long, music would else be late by many. */
const SHARE = 0.24;
/** Seconds of a frame at most, or one long frame would be followed by the next. */
const LONGEST = 0.008;

const kept = new Map<SoundClip, Float32Array>();
const making = new Map<SoundClip, Generator<void, Float32Array>>();
/** The sound that is waited for: it is made before the others. */
let awaited: SoundClip | null = null;

function keep(clip: SoundClip, samples: Float32Array): void {
  kept.delete(clip);
  kept.set(clip, samples);
  let sum = 0;
  for (const one of kept.values()) sum += one.length;
  for (const [old, one] of kept) {
    if (sum <= MOST || old === clip) break;
    kept.delete(old);
    sum -= one.length;
  }
}

/** The samples, made now if need be. For short sounds. */
export function samplesOf(clip: SoundClip): Float32Array {
  const samples = kept.get(clip) ?? renderNow(clip);
  making.delete(clip);
  keep(clip, samples);
  return samples;
}
/** The samples if they are ready; if not they are made bit by bit in the next frames. */
export function samplesSoon(clip: SoundClip): Float32Array | null {
  const samples = kept.get(clip);
  if (samples) keep(clip, samples);
  else samplesLater((awaited = clip));
  return samples ?? null;
}
/** Makes the samples when there is nothing more urgent. */
export function samplesLater(clip: SoundClip): void {
  if (!kept.has(clip) && !making.has(clip)) making.set(clip, clip.render());
}

everyFrame('afterUpdate', (dt) => {
  if (!making.size) return;
  const end = performance.now() + 1000 * Math.min(SHARE * dt, LONGEST);
  while (making.size && performance.now() < end) {
    const clip = awaited && making.has(awaited) ? awaited : making.keys().next().value!;
    const step = guarded('making a sound', () => making.get(clip)!.next());
    if (step && !step.done) continue;
    making.delete(clip);
    keep(clip, step?.value ?? new Float32Array(1));
  }
});
