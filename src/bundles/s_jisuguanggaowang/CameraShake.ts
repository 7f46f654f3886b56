import { Component, type Point, tween } from '#engine';
import { random } from '#game/common/chance';

const MOVES = 30;

/** Shakes a whole scene for a moment. */
export class CameraShake extends Component {
  duration = 0.2;
  magnitude = 10;
  #home: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.#home = this.node.position;
  }
  shake(): void {
    const quake = tween(this.node);
    const away = () => random(-this.magnitude, this.magnitude);
    for (let i = 0; i < MOVES; i++)
      quake.to(this.duration / MOVES, { x: this.#home.x + away(), y: this.#home.y + away() });
    quake.to(this.duration / MOVES, this.#home).start();
  }
  jump(): void {
    this.shake();
  }
}
