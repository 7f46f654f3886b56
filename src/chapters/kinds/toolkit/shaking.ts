import { type Node, type Point, tween } from '#engine';
import { SceneUtil } from '#game/touch/SceneUtil';

const STEP = 0.02;

/** Pairs of opposite places. */
export function randomposarr(range: number, count: number): Point[] {
  return Array.from({ length: count }).flatMap(() => {
    const [x, y] = [SceneUtil.Random(0, range - 1), SceneUtil.Random(0, range - 1)];
    return [
      { x, y },
      { x: -x, y: -y },
    ];
  });
}
/** Moves the node quickly from place to place, from the last to the first. */
export function shake_position(places: readonly Point[], node: Node): void {
  const { length } = places;
  const go = (progress: number) => {
    node.position = places[length - Math.floor(progress * length)] ?? node.position;
  };
  tween(node)
    .during(STEP * length, go)
    .start();
}
