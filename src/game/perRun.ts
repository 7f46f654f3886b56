import { app } from '#engine';

/** Something that exists once in a run of the game, made on first use. Opening the game anew begins with a fresh one. */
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
