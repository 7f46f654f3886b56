<<<<<<< HEAD
import type { TouchEvent } from '#engine';
import { relay } from '#game/touch/relay';
import { TouchRelay } from '#game/touch/TouchRelay';

/** Where fingers steer the heroine. Unlike with things that are dragged every finger counts: swipes of two thumbs overlap. */
export class Steering extends TouchRelay {
  #tell = (event: TouchEvent): void => {
    event.stop();
    relay(this.clickEvents, event);
  };
  override ontouchStart = this.#tell;
  override ontouchMove = this.#tell;
  override ontouchEnd = this.#tell;
=======
import type { Node, TouchEvent } from '#engine';
import { relay } from '#game/touch/relay';
import { TouchRelay } from '#game/touch/TouchRelay';

/** A strip on which thumbs steer a node sideways, also while another finger drags a thing. */
export class Steering extends TouchRelay {
  steered!: Node;

  ontouchStart(event: TouchEvent): void {
    event.stop();
    relay(this.clickEvents, event);
  }
  override ontouchMove(event: TouchEvent): void {
    event.stop();
    this.steered.x += event.delta.x;
    relay(this.clickEvents, event);
  }
  ontouchEnd(event: TouchEvent): void {
    event.stop();
    relay(this.clickEvents, event);
  }
>>>>>>> 16e69569 (On the road one hand can steer while the other one takes things)
}
