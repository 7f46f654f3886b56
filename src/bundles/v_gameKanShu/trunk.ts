import type { Point } from '#engine';
import { randomInt } from '#game/common/chance';

/** Where axes hit the trunk. */
const ANCHORS: Point[] = [
  { x: 58, y: 268 },
  { x: 33, y: 170 },
  { x: -23, y: 82 },
  { x: -71, y: -6 },
  { x: -108, y: -90 },
  { x: -130, y: -165 },
  { x: -147, y: -223 },
];
const NEAR = 100;
const TRIES = 10;
const REMEMBERED = 3;

/** A random place that isn't near the last ones, which `previous` keeps. */
export function nextAnchor(previous: number[]): Point {
  const pick = () => randomInt(0, ANCHORS.length - 1);
  const isNear = (index: number) =>
    previous.some((old) => Math.hypot(ANCHORS[old].x - ANCHORS[index].x, ANCHORS[old].y - ANCHORS[index].y) < NEAR);
  let index = pick();
  for (let tries = 1; tries < TRIES && isNear(index); tries++) index = pick();
  previous.push(index);
  if (previous.length > REMEMBERED) previous.shift();
  return ANCHORS[index];
}

/** The edge of the blade, relative to the axe. */
export const BLADE: Point = { x: -138, y: 120 };
