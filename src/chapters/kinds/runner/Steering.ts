import type { TouchEvent } from '#engine';
import { relay } from '#game/touch/relay';
import { TouchRelay } from '#game/touch/TouchRelay';

/** Where fingers steer the heroine. Each counts, unlike with things that are dragged. */
export class Steering extends TouchRelay {
  #tell = (event: TouchEvent): void => {
    event.stop();
    relay(this.clickEvents, event);
  };
  override ontouchStart = this.#tell;
  override ontouchMove = this.#tell;
  override ontouchEnd = this.#tell;
}
