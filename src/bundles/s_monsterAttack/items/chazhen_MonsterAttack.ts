import { Component, type Node, ticks } from '#engine';
import type { BoxCollider } from '#engine/physics';

const STEP = 5;

/** A pin that holds drops until it is pulled out. */
export class chazhen_MonsterAttack extends Component {
  startPointNode!: Node;
  longPhysicsCollider!: BoxCollider;
  #pulled = false;

  override onLoad(): void {
    this.#measure();
  }
  startActivity(): void {
    this.#pulled = true;
  }
  override update(): void {
    if (!this.#pulled) return;
    this.startPointNode.angle += ticks();
    const box = this.longPhysicsCollider;
    if (box.node.width > 0) {
      box.enabled = false;
      box.node.width = Math.max(0, box.node.width - STEP * ticks());
      this.#measure();
      box.enabled = true;
    }
    if (box.node.width > 0) return;
    box.enabled = false;
    this.#pulled = false;
  }
  #measure(): void {
    const { node } = this.longPhysicsCollider;
    this.longPhysicsCollider.width = Math.max(0, node.width);
    this.longPhysicsCollider.offset = { x: node.width / 2, y: 0 };
  }
}
