import { warn } from '#engine';
import type { Storage as GameStorage } from '#engine/host/Host';

/** Which page saves: the one opened last. */
const SAVING = 'savingPage';

/**
 * The page's own storage; where the browser refuses it, the game goes on, remembers until it is closed and is told each
 * time (`unsaved`). An older page, forgotten in another tab, would write its own past over what the player has earned
 * since: it is told that it is over.
 */
export function pageStorage(over: () => void, unsaved: () => void): GameStorage {
  const own = `${Date.now()} ${Math.random()}`;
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
  const claim = () => attempt(() => localStorage.setItem(SAVING, own), undefined);
  const saves = () => {
    const page = attempt(() => localStorage.getItem(SAVING), null);
    // the storage may have been cleared
    if (page === null) claim();
    else if (page !== own) over();
    return page === null || page === own;
  };
  claim();
  window.addEventListener('storage', ({ key }) => key === SAVING && saves());
  // a page revived by the back button has missed events
  window.addEventListener('pageshow', saves);

  return {
    get: (key) => kept.get(key) ?? attempt(() => localStorage.getItem(key), null),
    set: (key, value) => {
      if (!saves()) return;
      const saved = attempt(() => {
        localStorage.setItem(key, value);
        return true;
      }, false);
      if (saved) return void kept.delete(key);
      kept.set(key, value);
      unsaved();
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
      claim();
    },
    keys: () => {
      const stored = attempt(() => Object.keys(localStorage), []).filter((key) => key !== SAVING);
      return [...new Set([...stored, ...kept.keys()])];
    },
  };
}
