import type { Point } from '#engine';
import { drag } from './drag.ts';

/** A piece that moves along one axis only, or slower or faster than the finger. */
export class drag_line extends drag {
  protected override follow({ x, y }: Point): void {
    super.follow({ x: x * this.xscale, y: y * this.yscale });
  }
}
