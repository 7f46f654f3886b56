import { expect, test, vi } from 'vitest';
import { simulate } from './simulate.ts';

test('four hours: always something to buy, and something new every while', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { log, wait, dull } = simulate(4 * 3600);
  expect(wait.seconds).toBeLessThan(300);
  // later on the prices of the equipment set the pace
  expect(dull.seconds).toBeLessThan(25 * 60);
  const news = log.filter((entry) => entry.fresh).map((entry) => entry.minute);
  const gaps = news.filter((minute) => minute < 90).map((minute, i) => minute - (news[i - 1] ?? 0));
  expect(Math.max(...gaps)).toBeLessThan(12);
});
