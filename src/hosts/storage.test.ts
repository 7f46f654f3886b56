import { expect, test, vi } from 'vitest';
import { hostStorage } from './storage.ts';

test('all changes that a full phone has refused are written once there is room', () => {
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
  expect(storage.get('cash')).toBe('20');
  expect(storage.keys()).toEqual(['cash', 'level']);
  expect(unsaved).toHaveBeenCalledTimes(4);
  expect(storage.problem!()).toBe('进度存不下，关掉游戏就没了');
  isFull = false;
  storage.set('days', '1');
  expect(storage.problem!()).toBeNull();
  expect(Object.fromEntries(stored)).toEqual({ cash: '20', level: '2', days: '1' });
  expect(unsaved).toHaveBeenCalledTimes(4);
});

test('a value that could not be read is not overwritten, unless it can be read later', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const stored = new Map([['cash', '500']]);
  let failures = 0;
  const get = (key: string) => {
    if (failures-- > 0) throw new Error('busy');
    return stored.get(key) ?? null;
  };
  const set = (key: string, text: string) => void stored.set(key, text);
  const open = () => hostStorage({ get, set, remove: () => {}, clear: () => {}, keys: () => ['cash'] }, () => {});
  const play = (failed: number) => {
    failures = failed;
    const storage = open();
    const cash = Number(storage.get('cash')) + 1;
    storage.set('cash', `${cash}`);
    return [cash, stored.get('cash')];
  };
  expect(play(1)).toEqual([501, '501']);
  expect(play(3)).toEqual([1, '501']);
  expect(play(0)).toEqual([502, '502']);
});
