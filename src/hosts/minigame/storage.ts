import { guarded } from '#engine';
import type { Storage } from '#engine/host/Host';
import { runtime } from './globals.ts';

/** The host's own storage. What a full phone refuses is remembered, and written as soon as there is room. */
export function hostStorage(): Storage {
  const refused = new Map<string, string>();
  const write = (key: string) =>
    guarded(`saving "${key}"`, () => {
      runtime.setStorageSync(key, refused.get(key)!);
      return refused.delete(key);
    });
  return {
    get: (key) => {
      const text = refused.get(key) ?? guarded(`reading "${key}"`, () => runtime.getStorageSync(key));
      return typeof text === 'string' && text !== '' ? text : null;
    },
    set: (key, value) => {
      refused.set(key, value);
      if (write(key)) [...refused.keys()].every(write);
    },
    remove: (key) => {
      refused.delete(key);
      guarded(`removing "${key}"`, () => runtime.removeStorageSync(key));
    },
    clear: () => {
      refused.clear();
      guarded('clearing', () => runtime.clearStorageSync());
    },
    keys: () => guarded('what is saved', () => runtime.getStorageInfoSync().keys) ?? [],
  };
}
