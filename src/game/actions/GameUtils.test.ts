import { expect, test } from 'vitest';
import { app } from '#engine';
import { HeadlessHost } from '#engine/host/headless';
import { GameUtils } from './GameUtils.ts';

test('helpers for lists, numbers and texts', () => {
  expect(GameUtils.arrayDifference([1, 2, 2], [2, 3])).toEqual([1, 3]);
  expect([-1, 0, 1].map((value) => GameUtils.mapValue(value, -1, 1, -2.5, 2.5))).toEqual([-3, 0, 3]);
  expect(GameUtils.timeConversion(90000)).toBe('25:00');
  expect(GameUtils.timeMinuteConversion(65)).toBe('01:05');
  expect([GameUtils.compareVersions('1.10', '1.9'), GameUtils.compareVersions('2', '2.0.0')]).toEqual([1, 0]);
  expect(GameUtils.getContentById('1:红|12: 绿 |3:蓝', 12)).toBe('绿');
  expect(GameUtils.transformArray([3, 1, 3])).toEqual([
    { id: 1, count: 1 },
    { id: 3, count: 2 },
  ]);
  app.host = new HeadlessHost(); // it rolls the dice
  const drawn = Array.from({ length: 300 }, () => GameUtils.getRanNumber(1, 5));
  expect(new Set(drawn)).toEqual(new Set([1, 2, 3, 4]));
});
