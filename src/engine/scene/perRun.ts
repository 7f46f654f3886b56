const closeListeners: (() => void)[] = [];

/** Calls back whenever a game has closed. Tests open many in one process. */
export function onClose(call: () => void): void {
  closeListeners.push(call);
}
export function runCloseListeners(): void {
  for (const call of closeListeners) call();
}

interface PerRun<T> {
  get(): T;
  set(value: T): void;
  /** The value, or null if nobody has used it yet. */
  made(): T | null;
}

/** A value that exists once per run of the game, created on first use. A new run in the same process gets a new one. */
export function perRun<T>(make: () => T): PerRun<T> {
  let value: T | null = null;
  onClose(() => {
    value = null;
  });
  return {
    get: () => (value ??= make()),
    set(fresh) {
      value = fresh;
    },
    made: () => value,
  };
}
