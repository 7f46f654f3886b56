import type { Point } from '#engine';
import { drag_line } from '#game/touch/drag_line';

/** Where a door opens to. */
export type Direction = 'left' | 'right' | 'up' | 'down';
const ALONG: Record<Direction, Point> = {
  left: { x: -1, y: 0 },
  right: { x: 1, y: 0 },
  up: { x: 0, y: 1 },
  down: { x: 0, y: -1 },
};
/** How far a tap opens a door. */
const GAP = 30;

/** A door or curtain that moves along a line. A tap opens it a little, to show that it can be pulled. */
export class SlidingDoor extends drag_line {
  direction: Direction = 'right';
  /** 1: moves as far as the finger, 2: twice as far. */
  pace = 1;

  override onLoad(): void {
    const { x, y } = ALONG[this.direction];
    this.xscale = Math.abs(x) * this.pace;
    this.yscale = Math.abs(y) * this.pace;
    super.onLoad();
  }
  override back(): void {
    if (this.moveDistance() > 0) return super.back();
    const { initpos } = this;
    const { x, y } = ALONG[this.direction];
    this.goHome((motion) =>
      motion.to(0.14, { x: initpos.x + x * GAP, y: initpos.y + y * GAP }, 'quadOut').to(0.26, initpos, 'bounceOut'),
    );
  }
}
