import { Component, clamp, type Point } from '#engine';
import { type Collider, RigidBody } from '#engine/physics';
import { random } from '#game/common/chance';

const START = { x: -100, y: 100 };
const SLOWEST = 100;
const FASTEST = 150;
/** The component of the velocity that each wall reflects, and its new sign. */
const WALLS: Record<string, { turns: keyof Point; sign: 1 | -1 }> = {
  topwall: { turns: 'y', sign: -1 },
  bottomwall: { turns: 'y', sign: 1 },
  leftwall: { turns: 'x', sign: 1 },
  rightwall: { turns: 'x', sign: -1 },
};
const limited = (speed: number) => Math.sign(speed) * clamp(Math.abs(speed), SLOWEST, FASTEST);

/** Bounces from wall to wall, each time at a new angle. */
export class DaWuWuMove extends Component {
  #body!: RigidBody;

  override onLoad(): void {
    this.#body = this.node.get(RigidBody);
    this.node.on('contact-begin', this.#touched, this);
    // the mascot would fly away under the finger, and the tap would be lost
    this.node.on('touch-start', this.stopMove, this);
    this.node.on('touch-end', this.startMove, this);
    this.node.on('touch-cancel', this.startMove, this);
  }
  /** When the mascot is shown again, it grows first and then sets off anew: see `SideColumns`. */
  override onDisable(): void {
    this.stopMove();
  }
  startMove(): void {
    this.#body.velocity = START;
  }
  stopMove(): void {
    this.#body.velocity = { x: 0, y: 0 };
  }
  #touched(_contact: unknown, _own: Collider, other: Collider): void {
    const wall = WALLS[other.node.name];
    if (!wall) return;
    const speed = { ...this.#body.velocity };
    const along = wall.turns === 'x' ? 'y' : 'x';
    speed[wall.turns] = wall.sign * Math.abs(speed[wall.turns]);
    speed[along] += random(-25, 25);
    this.#body.velocity = { x: limited(speed.x), y: limited(speed.y) };
  }
}
