import { app } from '../scene/app.ts';
import { warn } from '../scene/log.ts';
import { perRun } from '../scene/perRun.ts';
import { wallClock } from '../scene/wallClock.ts';

/** Seconds before each retry. The last delay repeats. */
const RETRY_DELAYS = [0.3, 1, 2, 3, 5];
/**
 * Seconds without an answer after which a request is sent again, beside the first one. Each retry waits longer, as the
 * network may only be slow.
 */
const ANSWER_TIMEOUT = 15;

/** Retries of all requests that have failed so far. */
const failedRequests = perRun(() => new Set<() => void>());

export const network = {
  /** A request has failed, and not succeeded since. */
  get isDown(): boolean {
    return failedRequests.get().size > 0;
  },
  /** Retries all failed requests now, since the network may be back. */
  retryNow(): void {
    for (const ask of [...failedRequests.get()]) ask();
  },
};

/**
 * Calls `load` again and again, with growing pauses, until it succeeds. Use it for everything that is fetched. `load`
 * rejects when something can't be had now, and gives null when there is no such thing. With `tries` it gives up after
 * so many, and gives null.
 */
export function retry<T>(load: (tries: number) => Promise<T>): Promise<T>;
export function retry<T>(load: (tries: number) => Promise<T>, tries: number): Promise<T | null>;
export function retry<T>(load: (tries: number) => Promise<T>, maxTries = Infinity): Promise<T | null> {
  return new Promise((resolve) => {
    let tries = 0;
    let stopTimer = () => {};
    const end = (answer: T | null) => {
      stopTimer();
      failedRequests.get().delete(send);
      tries = Infinity;
      resolve(answer);
    };
    const failed = (attempt: number, error: unknown) => {
      if (attempt !== tries) return;
      if (attempt === 1) warn("something can't be had now; asked for again", error);
      if (attempt >= maxTries) return end(null);
      if (maxTries === Infinity) failedRequests.get().add(send);
      stopTimer();
      stopTimer = wallClock.after(RETRY_DELAYS[Math.min(attempt, RETRY_DELAYS.length) - 1], send);
    };
    const send = () => {
      const attempt = ++tries;
      stopTimer();
      stopTimer = wallClock.after(ANSWER_TIMEOUT * attempt, () => failed(attempt, 'no answer'));
      const work = load(attempt);
      (app.host.trackWork?.(work) ?? work).then(end, (error) => failed(attempt, error));
    };
    send();
  });
}
