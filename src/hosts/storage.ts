import { warn } from '#engine';
import type { Storage } from '#engine/host/Host';
import { UIHelp } from '#game/panels/UIHelp';
import { hasBegun } from '#game/state';

let isLogged = false;
/** For everything that a full or locked storage may refuse. */
export function attempt<T, U>(run: () => T, otherwise: U): T | U {
  try {
    return run();
  } catch (error) {
    if (!isLogged) warn('the host does not save', error);
    isLogged = true;
    return otherwise;
  }
}

let isTold = false;
function tellPlayer(): void {
  if (isTold || !hasBegun()) return;
  isTold = true;
  UIHelp.showTip('进度存不下，关掉游戏就没了');
}

/**
 * A host's own storage, which may throw. What it refuses is remembered, and written as soon as there is room; `unsaved` is
 * told each time that something is left.
 */
export function hostStorage(own: Storage, unsaved = tellPlayer): Storage {
  const refused = new Map<string, string>();
  const write = (key: string) =>
    attempt(() => {
      own.set(key, refused.get(key)!);
      return refused.delete(key);
    }, false);
  /** What a single failure hides would begin anew, and be written over. */
  const read = (key: string, tries = 3): string | null => {
    const kept = attempt(() => own.get(key), undefined);
    if (kept !== undefined) return kept;
    return tries > 1 ? read(key, tries - 1) : null;
  };
  return {
    get: (key) => refused.get(key) ?? read(key),
    set: (key, value) => {
      refused.set(key, value);
      if (write(key)) [...refused.keys()].every(write);
      if (refused.size) unsaved();
    },
    remove: (key) => {
      refused.delete(key);
      attempt(() => own.remove(key), undefined);
    },
    clear: () => {
      refused.clear();
      attempt(() => own.clear(), undefined);
    },
    keys: () => [...new Set([...attempt(() => own.keys(), []), ...refused.keys()])],
  };
}
