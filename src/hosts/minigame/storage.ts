import { guarded } from '#engine';
import type { Storage } from '#engine/host/Host';
import { attempt, hostStorage } from '../storage.ts';
import { runtime } from './globals.ts';

/** A key that every save has. */
const KEY_OF_EVERY_SAVE = 'KOWLgameStep';
/** Tenths of a second: nobody begins a new game over his old one because the phone is busy. */
const TRIES = 300;

/** The storage can be read. At the start it may fail, or seem empty though it lists a save. */
let isReady = false;
function checkReady(): void {
  const isListed = () => runtime.getStorageInfoSync().keys.includes(KEY_OF_EVERY_SAVE);
  isReady = !!runtime.getStorageSync(KEY_OF_EVERY_SAVE) || !guarded('saved keys', isListed);
  if (!isReady) throw new Error('the save is not told');
}

/** Waits for the save, and says so. Where the storage never works, the game starts all the same. */
export async function storageReady(): Promise<void> {
  attempt(checkReady, undefined);
  if (isReady) return;
  guarded('waiting sign', () => runtime.showLoading({ title: '正在读取存档' }));
  for (let i = 0; i < TRIES && !isReady; i++) {
    await new Promise((resolve) => setTimeout(resolve, 100));
    attempt(checkReady, undefined);
  }
  guarded('waiting sign', () => runtime.hideLoading({}));
}

export const runtimeStorage = (): Storage =>
  hostStorage({
    get(key) {
      const kept: unknown = runtime.getStorageSync(key) ?? '';
      // a host may return "5" as a number
      const text = typeof kept === 'string' ? kept : JSON.stringify(kept);
      if (text) isReady = true;
      else if (!isReady) checkReady();
      return text || null;
    },
    set: (key, value) => runtime.setStorageSync(key, value),
    remove: (key) => runtime.removeStorageSync(key),
    clear: () => runtime.clearStorageSync(),
    keys: () => runtime.getStorageInfoSync().keys,
  });
