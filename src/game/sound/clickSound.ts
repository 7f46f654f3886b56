import { app } from '#engine';
import { AudioManager } from './AudioManager.ts';

/** Plays the click of a button, unless sound is off. */
export const playClick = (): void => void AudioManager.Instance.playCommunalSound('通用点击音效');

/**
 * For methods that handle a tap: plays the click. For `ms` milliseconds further calls on the same object are ignored and
 * return the last result. Other rows of a list answer at once.
 */
export function clickSound(ms = 500) {
  return <This extends object, Args extends unknown[], Result>(
    method: (this: This, ...args: Args) => Result,
    _context: unknown,
  ) => {
    const last = new WeakMap<This, { ended: number; result: Result }>();
    return function (this: This, ...args: Args): Result {
      const call = last.get(this);
      if (call && app.since(call.ended) < ms / 1000) return call.result;
      playClick();
      const result = method.apply(this, args);
      last.set(this, { ended: app.host.now(), result });
      return result;
    };
  };
}
