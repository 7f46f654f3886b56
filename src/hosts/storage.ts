import { warn } from '#engine';
import type { Storage } from '#engine/host/Host';
import { UIHelp } from '#game/panels/UIHelp';
import { hasBegun } from '#game/run/state';

let isLogged = false;
/** Runs what a full or locked storage may refuse. */
export function attempt<T, U>(run: () => T, otherwise: U): T | U {
  try {
    return run();
  } catch (error) {
    if (!isLogged) warn('the host does not save', error);
    isLogged = true;
    return otherwise;
  }
}

const told = new Set<string>();
function tellPlayer(text: string): void {
  if (told.has(text) || !hasBegun()) return;
  told.add(text);
  UIHelp.showTip(text);
}

/**
 * Wraps a host's storage, which may throw, or not return what it holds. Refused changes are kept, and written when
 * there is room. Values that couldn't be read aren't overwritten: the next start may find them. Calls `onUnsaved` when
 * something isn't written.
 */
export function hostStorage(own: Storage, onUnsaved = tellPlayer): Storage {
  /** Changes that the host has refused. Null: removed. */
  const unwritten = new Map<string, string | null>();
  /** Keys that read as empty, and those of them that hold a value all the same. */
  const unread = new Set<string>();
  const protectedKeys = new Set<string>();

  /** False: the host refuses. */
  const write = (key: string) =>
    attempt(() => {
      if (unread.has(key) && own.get(key) !== null) protectedKeys.add(key);
      unread.delete(key);
      if (protectedKeys.has(key)) return true;
      const value = unwritten.get(key)!;
      if (value === null) own.remove(key);
      else own.set(key, value);
      return unwritten.delete(key);
    }, false);
  const problem = () => {
    if (protectedKeys.size) return '这次没读到你的存档，重开游戏就能找回';
    return unwritten.size ? '进度存不下，关掉游戏就没了' : null;
  };
  const change = (key: string, value: string | null) => {
    unwritten.set(key, value);
    if (write(key)) [...unwritten.keys()].every(write);
    const text = problem();
    if (text) onUnsaved(text);
  };
  /** Reads again after a failure. */
  const read = (key: string, tries = 3): string | null => {
    const value = attempt(() => own.get(key), undefined);
    if (value === undefined && tries > 1) return read(key, tries - 1);
    if (value === undefined || value === null) unread.add(key);
    else unread.delete(key);
    return value ?? null;
  };
  return {
    get: (key) => (unwritten.has(key) ? unwritten.get(key)! : read(key)),
    set: change,
    remove: (key) => change(key, null),
    clear() {
      for (const keys of [unwritten, unread, protectedKeys]) keys.clear();
      attempt(() => own.clear(), undefined);
    },
    keys() {
      const keys = new Set(attempt(() => own.keys(), []));
      for (const [key, value] of unwritten) value === null ? keys.delete(key) : keys.add(key);
      return [...keys];
    },
    problem,
  };
}
