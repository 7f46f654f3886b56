import { guarded } from '#engine';
import { errorListeners } from '#engine/scene/log';

const thrown = new Set<string>();
// The game catches errors and goes on, but what counts a page's or a mini-game's errors sees uncaught ones alone. So each
// is thrown again where it harms nothing, and only once: some return with every frame.
errorListeners.add((what, error) => {
  if (!error || thrown.has(what)) return;
  thrown.add(what);
  setTimeout(() => {
    throw error;
  });
});

/** Real time, random numbers and frames, for all real hosts. */
export abstract class HostBase {
  /** Enough for the hall with its popups, on a weak phone. */
  imageMemory = 96e6;

  now(): number {
    return Date.now();
  }
  setTimer(call: () => void, seconds: number): number {
    return setTimeout(() => guarded('timer', call), 1000 * seconds) as unknown as number;
  }
  clearTimer(id: number): void {
    clearTimeout(id);
  }
  random(): number {
    return Math.random();
  }
  onAnimationFrame(call: () => void): () => void {
    let request = 0;
    const next = () => {
      request = requestAnimationFrame(next);
      call();
    };
    request = requestAnimationFrame(next);
    return () => cancelAnimationFrame(request);
  }
}
