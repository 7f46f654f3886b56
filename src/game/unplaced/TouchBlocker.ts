import { Component, input, type Node, type TouchEvent } from '#engine';

const TOUCHES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'];

/** Passes only touches on one node. */
export class TouchBlocker extends Component {
  isBlockAll = false;
  isPassAll = false;
  target: Node | null = null;

  override onLoad(): void {
    for (const touch of TOUCHES) this.node.on(touch, this.#filter, this);
    input.passThrough(this.node);
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    input.passThrough(this.node, false);
  }
  blockAll(): void {
    this.isBlockAll = true;
    this.isPassAll = false;
  }
  passAll(): void {
    this.isPassAll = true;
    this.isBlockAll = false;
  }
  setTarget(node: Node): void {
    this.target = node;
    this.isBlockAll = false;
    this.isPassAll = false;
  }
  #filter(event: TouchEvent): void {
    const target = this.isBlockAll || !this.target?.isValid ? null : this.target;
    if (!this.isPassAll && !(target && isInBox(target, event))) event.stop();
  }
}

function isInBox(node: Node, { location }: TouchEvent): boolean {
  const { x, y, width, height } = node.worldBox();
  return location.x >= x && location.x <= x + width && location.y >= y && location.y <= y + height;
}
