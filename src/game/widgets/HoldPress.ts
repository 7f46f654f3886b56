import { input, type TouchEvent } from '#engine';
import { RisingSound } from '../sound/RisingSound.ts';

const DELAY = 0.7;
const INTERVAL = 0.1;
const LONG = 2;

/** A button that acts once for a tap and repeatedly while it is held. */
export class HoldPress {
  checkTouching = false;
  touchTime = 0;
  #sinceRepeat = 0;
  #sound = new RisingSound();

  /** `act` is told whether it is one of the repeats. */
  constructor(readonly act: (repeated: boolean) => void) {}

  press(event: TouchEvent): void {
    input.hold(event);
    this.checkTouching = true;
    this.touchTime = 0;
    this.#sound.restart();
  }
  update(dt: number): void {
    if (!this.checkTouching) return;
    this.touchTime += dt;
    if (this.touchTime < DELAY) return;
    this.#sinceRepeat += dt;
    if (this.#sinceRepeat < INTERVAL) return;
    this.#sinceRepeat = 0;
    this.#sound.climb();
    this.act(true);
  }
  /** Ends the repeats. `release` still follows when the finger is lifted. */
  stop(): void {
    this.checkTouching = false;
  }
  /**
   * Acts once more after a tap or a short hold, but not after a long hold, a swipe or a phone call. After `stop` it is the
   * popup in front that ends the touch, which counts as lifting the finger.
   */
  release({ takenOver, interrupted }: TouchEvent): void {
    const isCalledAway = interrupted && this.checkTouching;
    this.checkTouching = false;
    if (!takenOver && !isCalledAway && this.touchTime < LONG) this.act(false);
  }
}
