import { warn } from '#engine';
import type { Storage as GameStorage } from '#engine/host/Host';

/** Which page saves: the one opened last. */
const SAVING = 'savingPage';

/**
 * The page's own storage; where the browser refuses it, the game goes on, remembers until there is room or it is closed,
 * and is told each time (`unsaved`). An older page, forgotten in another tab, would write its own past over what the
 * player has earned since: it is told that it is over.
 */
export function pageStorage(over: () => void, unsaved: () => void): GameStorage {
  /** What the browser has refused so far. */
  const kept = new Map<string, string>();
  let refused = false;
  const attempt = <T>(run: () => T, otherwise: T): T => {
    try {
      return run();
    } catch (error) {
      if (!refused) warn('the browser does not save', error);
      refused = true;
      return otherwise;
    }
  };
  const read = (key: string) => attempt(() => localStorage.getItem(key), null);

  // marks are of one length: even a full storage takes this one in place of the last page's
  const own = Math.random().toFixed(16);
  const last = read(SAVING);
  let isOver = false;
  const saves = () => {
    const page = read(SAVING);
    // none: the storage has been cleared; still the last page's: it has refused this one's
    isOver ||= page !== null && page !== last && page !== own;
    if (isOver) over();
    else if (page !== own) attempt(() => localStorage.setItem(SAVING, own), undefined);
    return !isOver;
  };
  saves();
  window.addEventListener('storage', ({ key }) => key === SAVING && saves());
  // a page revived by the back button has missed events
  window.addEventListener('pageshow', saves);

  const write = (key: string) =>
    attempt(() => {
      localStorage.setItem(key, kept.get(key)!);
      return kept.delete(key);
    }, false);

  return {
    get: (key) => kept.get(key) ?? read(key),
    set: (key, value) => {
      if (!saves()) return;
      kept.set(key, value);
      // then there may be room again for what was refused before
      if (write(key)) [...kept.keys()].every(write);
      if (kept.size) unsaved();
    },
    remove: (key) => {
      if (!saves()) return;
      kept.delete(key);
      attempt(() => localStorage.removeItem(key), undefined);
    },
    clear: () => {
      if (!saves()) return;
      kept.clear();
      attempt(() => localStorage.clear(), undefined);
      saves();
    },
    keys: () => {
      const stored = attempt(() => Object.keys(localStorage), []).filter((key) => key !== SAVING);
      return [...new Set([...stored, ...kept.keys()])];
    },
  };
}
