import type { Storage } from '#engine/host/Host';
import { attempt, hostStorage } from '../storage.ts';

/** Which page saves: the one opened last. */
const SAVING = 'savingPage';

/**
 * The page's own storage. An older page, forgotten in another tab, would write its own past over what the player has earned
 * since: it is told that it is over.
 */
export function pageStorage(over: () => void): Storage {
  const saving = () => attempt(() => localStorage.getItem(SAVING), null);
  // marks are of one length: even a full storage takes this one in place of the last page's
  const own = Math.random().toFixed(16);
  const last = saving();
  let isOver = false;
  const saves = () => {
    const page = saving();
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

  return hostStorage({
    get: (key) => localStorage.getItem(key),
    set: (key, value) => {
      if (saves()) localStorage.setItem(key, value);
    },
    remove: (key) => {
      if (saves()) localStorage.removeItem(key);
    },
    clear: () => {
      if (!saves()) return;
      localStorage.clear();
      saves();
    },
    keys: () => Object.keys(localStorage).filter((key) => key !== SAVING),
  });
}
