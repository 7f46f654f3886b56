import { app } from '#engine';

/** A value that exists once per run of the game, created on first use. A new run in the same process gets a new one. */
export function perRun<T>(make: () => T): { get(): T; set(value: T): void; made: () => T | null } {
  let run: unknown = null;
  let value: T | null = null;
  const current = () => (run === app.scene ? value : null);
  const set = (fresh: T) => {
    run = app.scene;
    value = fresh;
  };
  return {
    get() {
      if (run !== app.scene) set(make());
      return value as T;
    },
    set,
    made: current,
  };
}
