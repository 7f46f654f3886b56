import type { Point } from '#engine';
import { drag_line } from '#game/touch/drag_line';

/** Where something opens to. */
export type Direction = 'left' | 'right' | 'up' | 'down';
const ALONG: Record<Direction, Point> = {
  left: { x: -1, y: 0 },
  right: { x: 1, y: 0 },
  up: { x: 0, y: 1 },
  down: { x: 0, y: -1 },
};
const START = 30;

/** A door or curtain that moves along a line. A tap opens it a little, to show that it can be pulled. */
export class SlidingDoor extends drag_line {
  way: Direction = 'right';
  /** 1: moves as far as the finger, 2: twice as far. */
  pace = 1;

  override onLoad(): void {
    const { x, y } = ALONG[this.way];
    this.xscale = Math.abs(x) * this.pace;
    this.yscale = Math.abs(y) * this.pace;
    super.onLoad();
  }
  override back(): void {
    if (this.moveDistance() > 0) return super.back();
    const { initpos } = this;
    const { x, y } = ALONG[this.way];
    this.goHome((way) =>
      way.to(0.14, { x: initpos.x + x * START, y: initpos.y + y * START }, 'quadOut').to(0.26, initpos, 'bounceOut'),
    );
  }
}
