import { app } from '../scene/app.ts';
import { guarded } from '../scene/log.ts';
import { everyFrame } from '../scene/phases.ts';
import { renderNow, type SoundClip } from './SoundClip.ts';

/** Samples kept in memory, four bytes each. What was heard longest ago goes first. */
const MAX_SAMPLES = 10_000_000;
/** Share of a frame for rendering sounds ahead, or music would come many long frames late. */
const FRAME_SHARE = 0.24;
/** Most seconds per frame, or a long frame would lead to the next one. */
const MAX_SECONDS = 0.008;

const cache = new Map<SoundClip, Float32Array>();
const rendering = new Map<SoundClip, Generator<void, Float32Array>>();
/** The sound that is needed next, and rendered before the others. */
let awaited: SoundClip | null = null;

function store(clip: SoundClip, samples: Float32Array): void {
  cache.delete(clip);
  cache.set(clip, samples);
  let sum = 0;
  for (const one of cache.values()) sum += one.length;
  for (const [old, one] of cache) {
    if (sum <= MAX_SAMPLES || old === clip) break;
    cache.delete(old);
    sum -= one.length;
  }
}

/** The samples, rendered now if necessary. For short sounds. */
export function samplesOf(clip: SoundClip): Float32Array {
  const samples = cache.get(clip) ?? renderNow(clip);
  rendering.delete(clip);
  store(clip, samples);
  return samples;
}
/** The samples if they are ready. If not, they are rendered in the next frames. */
export function samplesSoon(clip: SoundClip): Float32Array | null {
  const samples = cache.get(clip);
  if (samples) store(clip, samples);
  else samplesLater((awaited = clip));
  return samples ?? null;
}
/** Music that has played for long is kept as if it had just begun: the player may soon come back to it. */
export function keepSamples(clip: SoundClip): void {
  const samples = cache.get(clip);
  if (samples) store(clip, samples);
}
/** Renders the samples when nothing is more urgent. */
export function samplesLater(clip: SoundClip): void {
  if (!cache.has(clip) && !rendering.has(clip)) rendering.set(clip, clip.render());
}

/** What is needed next, then the shortest: a tap may ask for it at any moment, and would have to wait for it. */
function nextClip(): SoundClip {
  if (awaited && rendering.has(awaited)) return awaited;
  return [...rendering.keys()].reduce((best, clip) => (clip.seconds < best.seconds ? clip : best));
}
everyFrame('afterUpdate', (dt) => {
  if (!rendering.size) return;
  const end = app.host.now() + 1000 * Math.min(FRAME_SHARE * dt, MAX_SECONDS);
  while (rendering.size && app.host.now() < end) {
    const clip = nextClip();
    const step = guarded('making a sound', () => rendering.get(clip)!.next());
    if (step && !step.done) continue;
    rendering.delete(clip);
    store(clip, step?.value ?? new Float32Array(1));
  }
});
