import { app } from '#engine';
import { perRun } from '../perRun.ts';
import { AudioManager } from './AudioManager.ts';

/** What a finger on a button sounds like, if the player wants to hear it. */
export const playClick = (): void => void AudioManager.Instance.playCommunalSound('通用点击音效');

/**
 * For methods that answer a tap: plays the click, and for `ms` milliseconds further calls on any object of the class
 * change nothing and get the last result.
 */
export function clickSound(ms = 500) {
  return <This, Args extends unknown[], Result>(method: (this: This, ...args: Args) => Result, _context: unknown) => {
    const last = perRun(() => ({ until: 0, result: undefined as Result, leaves: false }));
    return function (this: This, ...args: Args): Result {
      const lock = last.get();
      const left = lock.until - app.host.now();
      const leaves = LEAVING.includes(args.at(-1));
      // more is left only when the clock was set back
      if (left > 0 && left <= ms && (lock.leaves || !leaves)) return lock.result;
      lock.leaves = leaves;
      playClick();
      lock.result = method.apply(this, args);
      lock.until = app.host.now() + ms;
      return lock.result;
    };
  };
}
