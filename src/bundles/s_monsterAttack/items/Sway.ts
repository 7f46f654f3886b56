import { Component, clamp } from '#engine';

const MOST = 16;

/** Swings and lags behind its parent, so that drops spread out. */
export class Sway extends Component {
  #time = 0;
  #last = 0;
  #lean = 0;

  push(distance: number): void {
    this.#lean = clamp(this.#lean - distance * 0.8, -MOST, MOST);
  }
  override lateUpdate(dt: number): void {
    const { x } = this.node.parent!;
    const pull = clamp((this.#last - x) * 0.8, -MOST, MOST);
    this.#last = x;
    this.#time += dt;
    this.#lean += (pull - this.#lean) * Math.min(1, dt * 9);
    this.node.angle = this.#lean + 3 * Math.sin(this.#time * 2.3) + 1.5 * Math.sin(this.#time * 3.7);
  }
}
