import { Component } from '#engine';
import { random } from '../common/chance.ts';

const STEP = 0.05;

/** Rattles its node and puts it back. */
export class ShakeEffect extends Component {
  shakeRange = 5;
  shakeTime = 0.3;
  autoShake = false;
  #home: { x: number; y: number } | null = null;

  override onLoad(): void {
    if (this.autoShake) this.startShakeEffect();
  }
  startShakeEffect(): void {
    this.#rest();
    const home = this.node.position;
    const away = () => random(-this.shakeRange / 2, this.shakeRange / 2);
    this.#home = home;
    this.every(STEP, () => this.node.setPosition(home.x + away(), home.y + away()));
    this.after(this.shakeTime, () => this.#rest());
  }
  #rest(): void {
    this.endTimers();
    if (this.#home) this.node.position = this.#home;
    this.#home = null;
  }
}
