import { stopTweens, type TouchEvent } from '#engine';
import { relay } from './relay.ts';
import { TouchRelay } from './TouchRelay.ts';

/** Tells the press and the release of its node. What lies above hears the touch too. */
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
