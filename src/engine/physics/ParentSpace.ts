import { Matrix } from 'pixi.js';
import type { Node } from '../scene/Node.ts';

const spaces = new WeakMap<Node, ParentSpace>();
let round = 0;

/** World transform of a node's children. They share it, so that it is computed once per step. */
export class ParentSpace {
  matrix = new Matrix();
  /** Radians. */
  angle = 0;
  scaleX = 1;
  scaleY = 1;
  /** -1 if mirrored. */
  mirror = 1;
  /** Changes when the node or one above it has moved. */
  version = 0;
  #node: Node;
  #round = -1;

  /** Recomputes transforms from here on. */
  static refresh(): void {
    round++;
  }
  /** `last`: the result of the last call, which saves a look-up. */
  static of(node: Node, last?: ParentSpace | null): ParentSpace {
    const space = last && last.#node === node ? last : (spaces.get(node) ?? new ParentSpace(node));
    if (space.#round !== round) space.#read(node);
    return space;
  }

  private constructor(node: Node) {
    this.#node = node;
    spaces.set(node, this);
  }
  #read(node: Node): void {
    this.#round = round;
    const matrix = node.worldMatrix();
    if (matrix.equals(this.matrix)) return;
    this.matrix = matrix;
    const { a, b, c, d } = matrix;
    this.angle = Math.atan2(b, a);
    this.scaleX = Math.hypot(a, b);
    this.scaleY = Math.hypot(c, d);
    this.mirror = a * d - b * c < 0 ? -1 : 1;
    this.version++;
  }
}
