import { Component } from '#engine';
import { RigidBody } from '#engine/physics';

/** Walks to and fro between two places, and takes others along. */
export class moveItem_MonsterAttack extends Component {
  moveSpeed = 50;
  dicRight = true;
  minX = 0;
  maxX = 0;
  moveNodeList: RigidBody[] = [];
  #direction = 1;
  #speed = 0;

  override start(): void {
    this.#direction = this.dicRight ? 1 : -1;
    this.moveSpeed *= this.#direction;
    this.#speed = this.moveSpeed;
  }
  override update(): void {
    const { x } = this.node;
    if (x < this.minX) this.#speed = this.moveSpeed * this.#direction;
    else if (x > this.maxX) this.#speed = -this.moveSpeed * this.#direction;
    for (const body of [this.node.get(RigidBody)!, ...this.moveNodeList]) body.velocity = { x: this.#speed, y: 0 };
  }
}
