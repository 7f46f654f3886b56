import { expect, test, vi } from 'vitest';
import { hostStorage } from './storage.ts';

test('what a full phone refuses is saved once there is room, not only what changes again', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const stored = new Map<string, string>();
  let isFull = false;
  const own = {
    get: (key: string) => stored.get(key) ?? null,
    set(key: string, text: string) {
      if (isFull) throw new Error('exceed storage max size');
      stored.set(key, text);
    },
    remove: (key: string) => void stored.delete(key),
    clear: () => stored.clear(),
    keys: () => [...stored.keys()],
  };
  const unsaved = vi.fn();
  const storage = hostStorage(own, unsaved);
  storage.set('cash', '500');
  expect(unsaved).not.toHaveBeenCalled();
  isFull = true;
  storage.set('cash', '20');
  storage.set('level', '2');
  storage.set('title', 'x');
  storage.remove('title');
  expect([storage.get('cash'), storage.keys()]).toEqual(['20', ['cash', 'level']]);
  expect(unsaved).toHaveBeenCalledTimes(3);
  isFull = false;
  storage.set('days', '1');
  expect(Object.fromEntries(stored)).toEqual({ cash: '20', level: '2', days: '1' });
  expect(unsaved).toHaveBeenCalledTimes(3);
});

test('a single failure to read loses nothing', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let calls = 0;
  const get = () => {
    if (calls++) return '500';
    throw new Error('busy');
  };
  const storage = hostStorage({ get, set: () => {}, remove: () => {}, clear: () => {}, keys: () => ['cash'] });
  expect(storage.get('cash')).toBe('500');
});
