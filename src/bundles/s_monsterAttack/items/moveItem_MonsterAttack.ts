import { Component } from '#engine';
import { RigidBody } from '#engine/physics';

/** Moves to and fro between two places, together with the bodies in `moveNodeList`. */
export class moveItem_MonsterAttack extends Component {
  moveSpeed = 50;
  dicRight = true;
  minX = 0;
  maxX = 0;
  moveNodeList: RigidBody[] = [];
  #speed = 0;

  override start(): void {
    this.#speed = this.dicRight ? this.moveSpeed : -this.moveSpeed;
  }
  override update(): void {
    const { x } = this.node;
    if (x < this.minX) this.#speed = this.moveSpeed;
    else if (x > this.maxX) this.#speed = -this.moveSpeed;
    for (const body of [this.node.get(RigidBody), ...this.moveNodeList]) body.velocity = { x: this.#speed, y: 0 };
  }
}
