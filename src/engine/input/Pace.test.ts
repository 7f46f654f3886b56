import { beforeEach, expect, it } from 'vitest';
import { app } from '../scene/app.ts';
import { node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { pace } from './Pace.ts';
import { frames, openGame, tap } from './testTouches.ts';

let box: Node;
let heard = 0;
/** Does the box hear the next tap, so many pictures later? */
const heardAfter = (pictures: number, seconds: number) => {
  frames(pictures, seconds);
  heard = 0;
  tap(100, 100);
  return heard > 0;
};

beforeEach(async () => {
  await openGame();
  box = app.scene.addChild(node('box', { x: 100, y: 100, w: 100, h: 100 }));
  box.on('touch-start', () => heard++);
});

it('knows a quick tap on the same thing, also when a slow phone shows only now what the one before has changed', () => {
  const isHasty = (pictures: number, seconds: number, x = 100) => {
    frames(pictures, seconds);
    tap(x, 100);
    return pace.isHasty;
  };
  expect(isHasty(0, 0)).toBe(false);
  expect(isHasty(10, 0.02)).toBe(true);
  expect(isHasty(10, 0.02, 200)).toBe(false);
  expect(isHasty(10, 0.02)).toBe(false);
  expect(isHasty(20, 0.02)).toBe(false);
  expect(isHasty(1, 0.5)).toBe(true);
});

it('keeps quick taps from what has just come, but not for ever', () => {
  const heardLater = (ms: number) => heardAfter(ms / 20, 0.02);
  heardLater(0);
  pace.pauseUntilCalm(box);
  expect([100, 300, 400, 100].map(heardLater)).toEqual([false, false, true, true]);
  pace.pauseUntilCalm(box);
  const quick = Array.from({ length: 12 }, () => heardLater(220));
  expect(quick.indexOf(true)).toBe(9);
  // who has rested before loses one tap at most
  frames(20, 0.02);
  pace.pauseUntilCalm(box);
  expect([300, 200, 200].map(heardLater)).toEqual([false, true, true]);
  // two taps come with each picture of a very slow phone
  pace.pauseUntilCalm(box);
  heard = 0;
  for (let picture = 0; picture < 8; picture++) {
    frames(1, 0.4);
    for (let i = 0; i < 2; i++) tap(100, 100);
  }
  expect(heard).toBe(0);
});
