const LEVELS = [
  ...['log', 'logInfo', 'logWarning', 'logError', 'logDebug'],
  ...['logMsg', 'logTip', 'logData', 'logOption', 'logSpecial'],
];

/** Scripts of partners log through this; the game keeps them silent. */
export const murl: Record<string, (...what: unknown[]) => void> = Object.fromEntries(
  LEVELS.map((level) => [level, () => {}]),
);
Object.assign(globalThis, { murl });
