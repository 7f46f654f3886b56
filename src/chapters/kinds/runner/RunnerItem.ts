import type { Node } from '#engine';
import type { RunnerLevel } from './RunnerLevel.ts';

/** A thing that slides down one of the lanes. */
export class RunnerItem {
  /** -1, 0, 1: left, middle, right. */
  lane = 0;
  constructor(
    readonly node: Node,
    readonly kind: number,
    readonly good: boolean,
  ) {}

  start(lane: number, { moveStartXLocArrs, startYloc, firstStartScale }: RunnerLevel): void {
    this.lane = lane;
    this.node.setPosition(moveStartXLocArrs[lane + 1], startYloc);
    this.node.scale = firstStartScale;
    this.node.active = true;
  }
}
