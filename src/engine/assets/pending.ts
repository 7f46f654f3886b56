import { perRun } from '../scene/perRun.ts';

const pending = perRun(() => new Set<Promise<unknown>>());

/** Lets `settled` wait for this work. */
export function tracked<T>(work: Promise<T>): Promise<T> {
  pending.get().add(work);
  const end = () => void pending.get().delete(work);
  work.then(end, end);
  return work;
}

/** Resolves when all tracked work has ended, and the work that it has started. */
export async function settled(): Promise<void> {
  while (pending.get().size) {
    await Promise.allSettled([...pending.get()]);
    await null; // finished work may have started more
  }
}
