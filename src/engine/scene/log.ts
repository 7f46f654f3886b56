import { perRun } from './perRun.ts';

export function warn(text: string, error?: unknown): void {
  if (error === undefined) console.warn(text);
  else console.warn(text, textOf(error));
}
const textOf = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : error);

/** Called for each error, and without one for each missing name. The headless player then fails. */
export const errorListeners = new Set<(what: string, error?: unknown) => void>();

const loggedMissing = perRun(() => new Set<string>());
/** Reports a name that doesn't exist, mostly a typing error in code. The game goes on, with one log line; tests fail. */
export function reportMissing(text: string): void {
  if (!loggedMissing.get().has(text)) warn(text);
  loggedMissing.get().add(text);
  for (const tell of errorListeners) tell(text);
}
/** Reports an error in game code. */
export function reportError(what: string, error: unknown): void {
  console.error(`${what} failed`, textOf(error));
  for (const tell of errorListeners) tell(`${what}: ${error instanceof Error ? error.message : error}`, error);
}
/** Runs game code, and reports errors instead of stopping the frame. */
export function guarded<T>(what: string, run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    reportError(what, error);
    return undefined;
  }
}
