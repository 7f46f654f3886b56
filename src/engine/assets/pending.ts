const pending = new Set<Promise<unknown>>();

/** Counts the work as unfinished until it settles. */
export function tracked<T>(work: Promise<T>): Promise<T> {
  pending.add(work);
  const end = () => void pending.delete(work);
  work.then(end, end);
  return work;
}

/** Forgets all unfinished work. */
export const forgetPending = (): void => pending.clear();

/** Everything asked for so far, and whatever that asked for in turn, has arrived or is known not to exist. */
export async function settled(): Promise<void> {
  while (pending.size) {
    await Promise.allSettled([...pending]);
    await null; // what has arrived may lead to new requests
  }
}
