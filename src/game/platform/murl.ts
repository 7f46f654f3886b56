import { showToHost } from './hostObject.ts';

const LEVELS = [
  ...['log', 'logInfo', 'logWarning', 'logError', 'logDebug'],
  ...['logMsg', 'logTip', 'logData', 'logOption', 'logSpecial'],
];

/** Log lines that nobody reads any more, the game's own and those of partners' scripts. */
export const murl: Record<string, (...what: unknown[]) => void> = Object.fromEntries(
  LEVELS.map((level) => [level, () => {}]),
);
showToHost({ murl });
