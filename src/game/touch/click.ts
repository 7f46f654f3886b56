import { stopTweens, type TouchEvent } from '#engine';
import { relay } from './relay.ts';
import { TouchRelay } from './TouchRelay.ts';

/**
 * Calls handlers when its node is pressed and released, but not if a popup or a phone call ends the touch. The touch also
 * reaches the parents.
 */
export class click extends TouchRelay {
  ontouchStart(event: TouchEvent): void {
    this.clicknum++;
    stopTweens(this.node);
    relay(this.clickEvents, event);
  }
  ontouchEnd(event: TouchEvent): void {
    if (!event.interrupted) relay(this.clickEvents, event);
  }
}
