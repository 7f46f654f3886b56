/** One line for the developer; the game goes on. */
export function warn(text: string, error?: unknown): void {
  if (error === undefined) console.warn(text);
  else console.warn(text, written(error));
}
const written = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : error);

/** Told of each failure: the headless player ends with an error when there was one. */
export const failureWatchers = new Set<(what: string) => void>();

/** Code names a node, slot or animation that isn't there, so mostly misspelt it. The game goes on; tests have to fail. */
export function misnamed(text: string): void {
  warn(text);
  for (const tell of failureWatchers) tell(text);
}
/** Game code threw: a red line of the log. */
export function failed(what: string, error: unknown): void {
  console.error(`${what} failed`, written(error));
  for (const tell of failureWatchers) tell(`${what}: ${error instanceof Error ? error.message : error}`);
}
/** Runs game code that must not stop the frame. */
export function guarded<T>(what: string, run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    failed(what, error);
    return undefined;
  }
}
