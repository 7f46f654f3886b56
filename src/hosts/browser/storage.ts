import { warn } from '#engine';
import type { Storage as GameStorage } from '#engine/host/Host';

/** The page's own storage; where the browser refuses it, the game goes on and remembers until it is closed. */
export function pageStorage(): GameStorage {
  const unsaved = new Map<string, string>();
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
  return {
    get: (key) => unsaved.get(key) ?? attempt(() => localStorage.getItem(key), null),
    set: (key, value) => {
      const saved = attempt(() => {
        localStorage.setItem(key, value);
        return true;
      }, false);
      if (saved) unsaved.delete(key);
      else unsaved.set(key, value);
    },
    remove: (key) => {
      unsaved.delete(key);
      attempt(() => localStorage.removeItem(key), undefined);
    },
    clear: () => {
      unsaved.clear();
      attempt(() => localStorage.clear(), undefined);
    },
    keys: () => [...new Set([...attempt(() => Object.keys(localStorage), []), ...unsaved.keys()])],
  };
}
