import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pageStorage } from './storage.ts';

/** Characters that the browser's storage still takes; below zero it refuses every change. */
let room = Infinity;
const browser = {
  getItem(this: Record<string, string>, key: string) {
    return this[key] ?? null;
  },
  setItem(this: Record<string, string>, key: string, text: string) {
    const more = text.length - (this[key]?.length ?? 0);
    if (more > room) throw new Error('the quota has been exceeded');
    room -= more;
    this[key] = text;
    window.dispatchEvent(Object.assign(new Event('storage'), { key }));
  },
  clear(this: Record<string, string>) {
    for (const key of Object.keys(this)) {
      room += this[key].length;
      delete this[key];
    }
  },
};
const openPage = () => {
  const over = vi.fn();
  return { over, storage: pageStorage(over) };
};

beforeEach(() => {
  room = Infinity;
  vi.stubGlobal('localStorage', Object.create(browser));
  vi.stubGlobal('window', new EventTarget());
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => void vi.unstubAllGlobals());

test.each([0, -1])(
  'with room for %i characters a new page still owns the save, and writes once there is more room',
  (left) => {
    openPage().storage.set('cash', '5');
    room = left;
    const { storage, over } = openPage();
    storage.set('cash', '500');
    room = Infinity;
    storage.set('days', '1');
    expect({ ...localStorage }).toMatchObject({ cash: '500', days: '1' });
    expect(over).not.toHaveBeenCalled();
  },
);

test('if every access to the storage fails, the save is kept in memory', () => {
  vi.stubGlobal('localStorage', null);
  const { storage, over } = openPage();
  storage.set('cash', '5');
  expect(storage.get('cash')).toBe('5');
  expect(storage.get('level')).toBeNull();
  expect(storage.keys()).toEqual(['cash']);
  expect(over).not.toHaveBeenCalled();
});

test.each([Infinity, 0])('a newer page ends the older one for good, with room for %d characters', (left) => {
  openPage();
  const older = openPage();
  older.storage.set('cash', '5');
  room = left;
  const newer = openPage();
  expect(older.over).toHaveBeenCalled();
  newer.storage.set('cash', '9');
  older.storage.set('cash', '6');
  expect(localStorage.getItem('cash')).toBe('9');
  // also after the player has cleared the storage
  localStorage.clear();
  older.storage.set('cash', '6');
  newer.storage.set('cash', '7');
  expect(localStorage.getItem('cash')).toBe('7');
  expect(newer.over).not.toHaveBeenCalled();
});

test('a page that could not write loses the save to a newer one that can', () => {
  openPage();
  room = -1;
  const older = openPage();
  older.storage.set('cash', '5');
  room = Infinity;
  const newer = openPage();
  newer.storage.set('cash', '9');
  older.storage.set('cash', '6');
  expect(localStorage.getItem('cash')).toBe('9');
  expect(older.over).toHaveBeenCalled();
  expect(newer.over).not.toHaveBeenCalled();
});
