import { app, perRun } from '#engine';
import { AudioManager } from './AudioManager.ts';

/** Plays the click of a button, unless sound is off. */
export const playClick = (): void => void AudioManager.Instance.playCommunalSound('通用点击音效');

/**
 * For methods that handle a tap: plays the click. For `ms` milliseconds further calls, on any object of the class, are
 * ignored and return the last result.
 */
export function clickSound(ms = 500) {
  return <This, Args extends unknown[], Result>(method: (this: This, ...args: Args) => Result, _context: unknown) => {
    const last = perRun(() => ({ ended: Number.NEGATIVE_INFINITY, result: undefined as Result }));
    return function (this: This, ...args: Args): Result {
      const call = last.get();
      if (app.since(call.ended) < ms / 1000) return call.result;
      playClick();
      call.result = method.apply(this, args);
      call.ended = app.host.now();
      return call.result;
    };
  };
}
