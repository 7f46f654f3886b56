import { afterEach, beforeEach, expect, test, vi } from 'vitest';

/** What the phone holds, and what keeps it from telling that. */
const stored = new Map<string, unknown>();
let trouble: 'fails' | 'seems empty' | null = null;
/** The phone tells the player that he has to wait. */
let sign = false;
const tt = {
  createCanvas: () => ({}),
  getStorageSync(key: string) {
    if (trouble === 'fails') throw new Error('getStorageSync:fail');
    return trouble ? '' : (stored.get(key) ?? '');
  },
  setStorageSync: (key: string, text: string) => void stored.set(key, text),
  removeStorageSync: (key: string) => void stored.delete(key),
  getStorageInfoSync: () => ({ keys: [...stored.keys()] }),
  showLoading: () => void (sign = true),
  hideLoading: () => void (sign = false),
};
/** The game starts, after it has waited for its save as long as it does. */
async function start() {
  vi.resetModules();
  const { storageReady, runtimeStorage } = await import('./storage.ts');
  void storageReady();
  await vi.advanceTimersByTimeAsync(31_000);
  return runtimeStorage();
}
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('tt', tt);
  vi.spyOn(console, 'warn').mockReturnValue();
  stored.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each(['fails', 'seems empty'] as const)('a storage that %s for long does not lose the save', async (what) => {
  const save = { KOWLgameStep: '3', cash: '500', ladies: '7' };
  for (const [key, text] of Object.entries(save)) stored.set(key, text);
  trouble = what;
  const storage = await start();
  expect(['cash', 'level', 'ladies'].map(storage.get)).toEqual([null, null, null]);
  storage.set('cash', '5');
  trouble = null;
  storage.set('level', '2');
  storage.set('cash', '8');
  storage.remove('ladies');
  expect(['cash', 'level', 'ladies'].map(storage.get)).toEqual(['8', '2', null]);
  expect(Object.fromEntries(stored)).toEqual({ ...save, level: '2' });
  expect((await start()).get('cash')).toBe('500');
});

test('the game waits for a save that can only be read later', async () => {
  stored.set('KOWLgameStep', '3');
  trouble = 'fails';
  vi.resetModules();
  const { storageReady } = await import('./storage.ts');
  const begin = vi.fn();
  void storageReady().then(begin);
  for (const isWaiting of [true, false]) {
    await vi.advanceTimersByTimeAsync(20_000);
    expect(sign).toBe(isWaiting);
    expect(begin).toHaveBeenCalledTimes(isWaiting ? 0 : 1);
    trouble = null;
  }
});
