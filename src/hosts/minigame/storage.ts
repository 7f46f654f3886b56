import { guarded } from '#engine';
import type { Storage } from '#engine/host/Host';
import { attempt, hostStorage } from '../storage.ts';
import { runtime } from './globals.ts';

/** Every save has it. */
const SAVED = 'KOWLgameStep';
/** Tenths of a second: nobody begins a new game over his old one because the phone is busy. */
const PATIENCE = 300;

/** The storage tells what it holds. As the game starts it may fail, or list a save and seem empty. */
let isAwake = false;
function wake(): void {
  const isListed = () => runtime.getStorageInfoSync().keys.includes(SAVED);
  isAwake = !!runtime.getStorageSync(SAVED) || !guarded('saved keys', isListed);
  if (!isAwake) throw new Error('the save is not told');
}

/** Waits for the save, and says so. Where the storage never works, the game starts all the same. */
export async function storageAwake(): Promise<void> {
  attempt(wake, undefined);
  if (isAwake) return;
  guarded('waiting sign', () => runtime.showLoading({ title: '正在读取存档' }));
  for (let i = 0; i < PATIENCE && !isAwake; i++) {
    await new Promise((resolve) => setTimeout(resolve, 100));
    attempt(wake, undefined);
  }
  guarded('waiting sign', () => runtime.hideLoading({}));
}

export const runtimeStorage = (): Storage =>
  hostStorage({
    get(key) {
      const kept: unknown = runtime.getStorageSync(key) ?? '';
      // a host may give back "5" as a number
      const text = typeof kept === 'string' ? kept : JSON.stringify(kept);
      if (text) isAwake = true;
      else if (!isAwake) wake();
      return text || null;
    },
    set: (key, value) => runtime.setStorageSync(key, value),
    remove: (key) => runtime.removeStorageSync(key),
    clear: () => runtime.clearStorageSync(),
    keys: () => runtime.getStorageInfoSync().keys,
  });
