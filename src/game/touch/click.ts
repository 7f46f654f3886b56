import { stopTweens, type TouchEvent } from '#engine';
import { relay } from './relay.ts';
import { TouchRelay } from './TouchRelay.ts';

/** Calls handlers when its node is pressed and released. The touch also reaches the parents. */
export class click extends TouchRelay {
  ontouchStart(event: TouchEvent): void {
    this.clicknum++;
    stopTweens(this.node);
    relay(this.clickEvents, event);
  }
  ontouchEnd(event: TouchEvent): void {
    relay(this.clickEvents, event);
  }
}
