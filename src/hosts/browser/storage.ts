import type { Storage } from '#engine/host/Host';
import { attempt, hostStorage } from '../storage.ts';

/** Key of the page that may write, which is the last one opened. */
const OWNER_KEY = 'savingPage';

/**
 * The browser's storage. Only the last opened page may write: an older one, forgotten in another tab, would overwrite
 * what the player has earned since. The older page calls `onLost`.
 */
export function pageStorage(onLost: () => void): Storage {
  const readOwner = () => attempt(() => localStorage.getItem(OWNER_KEY), null);
  // all ids are equally long: even a full storage can replace one by another
  const id = Math.random().toFixed(16);
  const lastOwner = readOwner();
  let hasLost = false;
  const checkOwner = () => {
    const owner = readOwner();
    // null: the storage was cleared; `lastOwner`: it has refused this page's id
    hasLost ||= owner !== null && owner !== lastOwner && owner !== id;
    if (hasLost) onLost();
    else if (owner !== id) attempt(() => localStorage.setItem(OWNER_KEY, id), undefined);
    return !hasLost;
  };
  checkOwner();
  window.addEventListener('storage', ({ key }) => key === OWNER_KEY && checkOwner());
  // a page restored by the back button has missed events
  window.addEventListener('pageshow', checkOwner);

  return hostStorage({
    get: (key) => localStorage.getItem(key),
    set: (key, value) => {
      if (checkOwner()) localStorage.setItem(key, value);
    },
    remove: (key) => {
      if (checkOwner()) localStorage.removeItem(key);
    },
    clear: () => {
      if (!checkOwner()) return;
      localStorage.clear();
      checkOwner();
    },
    keys: () => Object.keys(localStorage).filter((key) => key !== OWNER_KEY),
  });
}
