import { expect, onTestFinished, test } from 'vitest';
import type { Point, TouchEvent } from '#engine';
import { playLevel } from '../../common/testing.ts';
import type { MapChoiceLevel } from './MapChoiceLevel.ts';

test('on the longest phones a map covers the screen, and what is dragged stays under the finger', async () => {
  const size = { width: 750, height: 1750 };
  const { player, level } = await playLevel<MapChoiceLevel>('guhuazhaocha_b_huLiJing2352', { size });
  onTestFinished(() => player.close());
  const { y, height } = level.bg.worldBox();
  expect(y).toBeLessThan(0.01);
  expect(y + height).toBeGreaterThan(size.height - 0.01);

  const phone = level.bg.child('shouJiDrag');
  const from = phone.toWorld();
  const dropped: Point[] = [];
  level.onTouchEndEvent = ({ currentTarget }: TouchEvent) => void dropped.push(currentTarget!.toWorld());
  await player.slide(phone, -400, -500);
  expect(dropped[0].x).toBeCloseTo(from.x - 400);
  expect(dropped[0].y).toBeCloseTo(from.y + 500);
});
