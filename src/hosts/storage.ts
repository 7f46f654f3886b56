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

const told = new Set<string>();
function tellPlayer(text: string): void {
  if (told.has(text) || !hasBegun()) return;
  told.add(text);
  UIHelp.showTip(text);
}

/**
 * A host's own storage, which may throw, or keep to itself for a while what it holds. What it refuses is remembered, and
 * written as soon as there is room. What it holds but didn't tell is not written over: the game began without it, and finds
 * it at its next start. `unsaved` is told each time that something is left.
 */
export function hostStorage(own: Storage, unsaved = tellPlayer): Storage {
  /** Changes that the host hasn't got. Null: removed. */
  const left = new Map<string, string | null>();
  /** Keys of which it told nothing, and those of them under which it holds something all the same. */
  const untold = new Set<string>();
  const kept = new Set<string>();

  /** False if the host refuses. */
  const write = (key: string) =>
    attempt(() => {
      if (untold.has(key) && own.get(key) !== null) kept.add(key);
      untold.delete(key);
      if (kept.has(key)) return true;
      const value = left.get(key)!;
      if (value === null) own.remove(key);
      else own.set(key, value);
      return left.delete(key);
    }, false);
  const change = (key: string, value: string | null) => {
    left.set(key, value);
    if (write(key)) [...left.keys()].every(write);
    if (kept.size) unsaved('这次没读到你的存档，重开游戏就能找回');
    else if (left.size) unsaved('进度存不下，关掉游戏就没了');
  };
  /** A failure may be over at once. */
  const read = (key: string, tries = 3): string | null => {
    const value = attempt(() => own.get(key), undefined);
    if (value === undefined && tries > 1) return read(key, tries - 1);
    if (value === undefined || value === null) untold.add(key);
    else untold.delete(key);
    return value ?? null;
  };
  return {
    get: (key) => (left.has(key) ? left.get(key)! : read(key)),
    set: change,
    remove: (key) => change(key, null),
    clear() {
      for (const keys of [left, untold, kept]) keys.clear();
      attempt(() => own.clear(), undefined);
    },
    keys() {
      const keys = new Set(attempt(() => own.keys(), []));
      for (const [key, value] of left) value === null ? keys.delete(key) : keys.add(key);
      return [...keys];
    },
  };
}
