import { input, type TouchEvent } from '#engine';
import { relay } from '#game/touch/relay';
import { TouchRelay } from '#game/touch/TouchRelay';

/** Where thumbs steer the heroine in turn, and overlap. The other hand takes things meanwhile, or asks for a hint. */
export class Steering extends TouchRelay {
  override onLoad(): void {
    super.onLoad();
    input.allowMultiTouch(this.node);
  }
  #tell = (event: TouchEvent): void => {
    event.stop();
    relay(this.clickEvents, event);
  };
  override ontouchStart = this.#tell;
  override ontouchMove = this.#tell;
  override ontouchEnd = this.#tell;
}
