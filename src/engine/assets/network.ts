import { app } from '../scene/app.ts';
import { warn } from '../scene/log.ts';

/** Seconds before the second try, the third …; the last one stays. */
const PAUSES = [0.3, 1, 2, 3, 5];
/**
 * An answer may get lost on its way: after so many seconds it is asked for anew, beside the first one; then after
 * twice as many, as the network may only be slow.
 */
const PATIENCE = 15;

/** What can't be had now: each call asks for one thing again. */
const missed = new Set<() => void>();

export const network = {
  /** Something that was asked for can't be had at the moment. */
  get isDown(): boolean {
    return missed.size > 0;
  },
  /** The network may be back: whatever waits is asked for at once. */
  tryAgain(): void {
    for (const ask of [...missed]) ask();
  },
  /** Gives up all that is missing: the game has ended. */
  forget(): void {
    missed.clear();
  },
};

/**
 * The rule for everything that is fetched. `load` answers null when there is no such thing, and that is final. When it
 * rejects, the thing can't be had now: it is asked for again with growing pauses until it is there. With `tries`, for
 * what nobody would wait for, it is given up after so many, and null too.
 */
export function insisting<T>(load: (tries: number) => Promise<T>): Promise<T>;
export function insisting<T>(load: (tries: number) => Promise<T>, tries: number): Promise<T | null>;
export function insisting<T>(load: (tries: number) => Promise<T>, most = Infinity): Promise<T | null> {
  return new Promise((resolve) => {
    let tries = 0;
    let stopTimer = () => {};
    const end = (answer: T | null) => {
      stopTimer();
      missed.delete(ask);
      tries = Infinity;
      resolve(answer);
    };
    const failed = (mine: number, error: unknown) => {
      if (mine !== tries) return;
      if (mine === 1) warn('the network fails; asked for again', error);
      if (mine >= most) return end(null);
      if (most === Infinity) missed.add(ask);
      stopTimer();
      stopTimer = timer(ask, PAUSES[Math.min(mine, PAUSES.length) - 1]);
    };
    const ask = () => {
      const mine = ++tries;
      stopTimer();
      stopTimer = timer(() => failed(mine, 'no answer'), PATIENCE * mine);
      const work = load(mine);
      (app.host.loading?.(work) ?? work).then(end, (error) => failed(mine, error));
    };
    ask();
  });
}

function timer(call: () => void, seconds: number): () => void {
  const { host } = app;
  const id = host.setTimer(call, seconds);
  return () => host.clearTimer(id);
}
