import { app } from '../scene/app.ts';

const pending = new Set<Promise<unknown>>();

/** Counts the work as unfinished until it settles; a simulated clock waits for it. */
export function tracked<T>(work: Promise<T>): Promise<T> {
  const seen = app.host.loading?.(work) ?? work;
  pending.add(seen);
  const end = () => void pending.delete(seen);
  seen.then(end, end);
  return seen;
}

/** A phone's network drops something now and then: what fails is asked for once more. */
export const insisting = <T>(load: () => Promise<T>): Promise<T> => load().catch(load);

/** Everything asked for so far, and whatever that asked for in turn, has arrived or failed. */
export async function settled(): Promise<void> {
  while (pending.size) {
    await Promise.allSettled([...pending]);
    await new Promise<void>((resolve) => queueMicrotask(resolve));
  }
}
