/** One line for the developer; the game goes on. */
export function warn(text: string, error?: unknown): void {
  if (error === undefined) console.warn(text);
  else console.warn(text, written(error));
}
const written = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : error);

/** Told of each failure: the headless player ends with an error when there was one. */
export const failureWatchers = new Set<(what: string, error: unknown) => void>();

/** Runs game code that must not stop the frame: what it throws becomes a red line of the log. */
export function guarded<T>(what: string, run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    console.error(`${what} failed`, written(error));
    for (const tell of failureWatchers) tell(what, error);
    return undefined;
  }
}
