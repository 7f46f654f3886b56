import { Component, type Node } from '#engine';
import { random } from '#game/common/chance';

const SLOWEST = 300;
const MORE = 800;
/** Seconds from the muzzle to where it hits. */
export const FLIGHT = 0.27;
/** Length of a jet as it leaves the gun. The jet hits with its tip. */
export const REACH = 270;

/** A jet of water on its way from the muzzle. */
export class WaterCenter extends Component {
  deltaTime = 1;
  starting = false;
  curRadians = 1;
  speed = 1000;
  /** Fills the gap between gun and jet. */
  stream!: Node;

  setCurSpeed(speed: number): void {
    this.speed = speed;
  }
  startMove(): void {
    this.starting = true;
    this.deltaTime = 0;
    this.curRadians = (this.node.angle * Math.PI) / 180;
    this.speed = random(SLOWEST, SLOWEST + MORE);
    this.stream.height = REACH;
  }

  override update(dt: number): void {
    if (!this.starting) return;
    this.node.x -= this.speed * Math.sin(this.curRadians) * dt;
    this.node.y += this.speed * Math.cos(this.curRadians) * dt;
    this.stream.height += this.speed * dt;
    this.deltaTime += dt;
    if (this.deltaTime >= FLIGHT) this.starting = false;
  }

  // ------------------------------------------------------------ no screen uses these at present

  dir = 1;
}
