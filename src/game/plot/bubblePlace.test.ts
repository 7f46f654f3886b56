import { expect, test } from 'vitest';
import { type Box, DESIGN } from '#engine';
import { commonArea } from '../touch/boxes.ts';
import { bubbleMiddle, bubblePlace, placeOf, type Surroundings, TAIL } from './bubblePlace.ts';

const AREA: Box = { x: 14, y: 14, width: DESIGN.width - 28, height: DESIGN.height - 184 };
const SIZE = { width: 340, height: 100 };
const at = (x: number, y: number, width = 140, height = 140): Box => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});
function stand(head: Box, around: Partial<Surroundings> = {}) {
  const all = { area: AREA, head, free: [], faces: [], bodies: [], ...around };
  const choice = bubblePlace(SIZE, all);
  const place = placeOf(choice, SIZE, all);
  const middle = bubbleMiddle(place, SIZE);
  return { choice, place, box: at(middle.x, middle.y, SIZE.width, SIZE.height) };
}
const inside = ({ x, y, width, height }: Box) =>
  x >= AREA.x && y >= AREA.y && x + width <= AREA.x + AREA.width && y + height <= AREA.y + AREA.height;

test('a bubble stands above its speaker, and beside him where there is no room above', () => {
  expect(stand(at(375, 600)).choice).toEqual({ side: 'above', part: 0, tail: TAIL });
  const high = stand(at(200, 1080));
  expect(high.choice.side).toBe('right');
  expect(inside(high.box)).toBe(true);
  expect(commonArea(high.box, at(200, 1080))).toBe(0);
});

test('it leaves the face of a speaker who has moved, even after it has changed sides before', () => {
  const around = { area: AREA, head: at(200, 1080), free: [], faces: [], bodies: [] };
  expect(bubblePlace(SIZE, around, { side: 'above', part: 0, tail: TAIL }, true).side).toBe('right');
});

test('it leans away from the edge, from buttons, and from other faces where it can', () => {
  const cases = [
    { head: at(60, 500) },
    { head: at(700, 500) },
    { head: at(600, 900), free: [at(690, 1050, 110, 220)] },
    { head: at(300, 600), faces: [at(480, 640)] },
    { head: at(375, 600), free: [at(375, 740, 700, 80)] },
    // near the top, with somebody below, and beside him the thing that he speaks of
    { head: at(125, 997, 170, 170), free: [at(461, 956, 138, 140)], faces: [at(121, 785, 196, 158)] },
  ];
  for (const { head, ...around } of cases) {
    const { box } = stand(head, around);
    expect(inside(box)).toBe(true);
    for (const one of [head, ...Object.values(around).flat()]) expect(commonArea(box, one)).toBe(0);
  }
});

test('the bubble of a speaker outside the screen has its tail at that edge', () => {
  const { choice, place, box } = stand(at(-200, 500));
  expect(choice.side).toBe('right');
  expect(place.tip).toEqual({ x: AREA.x, y: 500 });
  expect(inside(box)).toBe(true);
});
