import { warn } from '#engine';
import type { Storage as GameStorage } from '#engine/host/Host';

/** Which page saves: the one opened last. */
const SAVING = 'savingPage';

/**
 * The page's own storage; where the browser refuses it, the game goes on and remembers until it is closed. An older page,
 * forgotten in another tab, would write its own past over what the player has earned since: it is told that it is over.
 */
export function pageStorage(over: () => void): GameStorage {
  const own = `${Date.now()} ${Math.random()}`;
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
  const claim = () => attempt(() => localStorage.setItem(SAVING, own), undefined);
  const saves = () => {
    const page = attempt(() => localStorage.getItem(SAVING), null);
    // the player may have cleared everything
    if (page === null) claim();
    else if (page !== own) over();
    return page === null || page === own;
  };
  claim();
  window.addEventListener('storage', ({ key }) => key === SAVING && saves());
  // a page that the way back brings to life again has heard nothing
  window.addEventListener('pageshow', saves);

  return {
    get: (key) => unsaved.get(key) ?? attempt(() => localStorage.getItem(key), null),
    set: (key, value) => {
      if (!saves()) return;
      const saved = attempt(() => {
        localStorage.setItem(key, value);
        return true;
      }, false);
      if (saved) unsaved.delete(key);
      else unsaved.set(key, value);
    },
    remove: (key) => {
      if (!saves()) return;
      unsaved.delete(key);
      attempt(() => localStorage.removeItem(key), undefined);
    },
    clear: () => {
      if (!saves()) return;
      unsaved.clear();
      attempt(() => localStorage.clear(), undefined);
      claim();
    },
    keys: () => {
      const stored = attempt(() => Object.keys(localStorage), []).filter((key) => key !== SAVING);
      return [...new Set([...stored, ...unsaved.keys()])];
    },
  };
}
