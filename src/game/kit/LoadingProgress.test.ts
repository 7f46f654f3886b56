import { expect, test } from 'vitest';
import { LoadingProgress } from './LoadingProgress.ts';

test('a loading bar slows down until loading has finished', () => {
  const bar = new LoadingProgress();
  const after = (seconds: number, finished = false) => {
    for (let i = 0; i < seconds * 60; i++) bar.advance(1 / 60, finished);
    return bar.value;
  };
  expect(after(5)).toBeCloseTo(0.5, 1);
  expect(after(4)).toBeCloseTo(0.7, 1);
  expect(after(20)).toBeCloseTo(0.9, 1);
  expect(after(60)).toBeLessThan(0.92);
  expect(after(0.2, true)).toBe(1);
});
