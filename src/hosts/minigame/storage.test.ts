import { beforeEach, expect, test, vi } from 'vitest';

const stored = new Map<string, string>();
let isFull = false;
beforeEach(() => {
  vi.resetModules();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('tt', {
    createCanvas: () => ({}),
    getStorageSync: (key: string) => stored.get(key) ?? '',
    removeStorageSync: (key: string) => stored.delete(key),
    setStorageSync(key: string, text: string) {
      if (isFull) throw new Error('exceed storage max size');
      stored.set(key, text);
    },
  });
  return () => {
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  };
});

test('what a full phone has refused is saved once there is room, not only what changes again', async () => {
  const storage = (await import('./storage.ts')).hostStorage();
  storage.set('cash', '500');
  storage.set('level', '1');
  isFull = true;
  storage.set('cash', '20');
  storage.set('level', '2');
  storage.set('title', 'x');
  storage.remove('title');
  expect(storage.get('level')).toBe('2');
  isFull = false;
  storage.set('cash', '30');
  expect(Object.fromEntries(stored)).toEqual({ cash: '30', level: '2' });
});
