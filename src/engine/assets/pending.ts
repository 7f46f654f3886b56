const pending = new Set<Promise<unknown>>();

/** Lets `settled` wait for this work. */
export function tracked<T>(work: Promise<T>): Promise<T> {
  pending.add(work);
  const end = () => void pending.delete(work);
  work.then(end, end);
  return work;
}

/** Forgets all unfinished work. */
export const forgetPending = (): void => pending.clear();

/** Resolves when all tracked work has ended, and the work that it has started. */
export async function settled(): Promise<void> {
  while (pending.size) {
    await Promise.allSettled([...pending]);
    await null; // finished work may have started more
  }
}
