import { Matrix } from 'pixi.js';
import type { Node } from '../scene/Node.ts';

const spaces = new WeakMap<Node, Space>();
let round = 0;

/** Where the children of one node lie in the world. Siblings share it, so that it is worked out once per test. */
export class Space {
  matrix = new Matrix();
  /** Radians. */
  angle = 0;
  scaleX = 1;
  scaleY = 1;
  /** -1 where things show mirrored. */
  side = 1;
  /** Grows when the node or one above it has moved. */
  version = 0;
  #node: Node;
  #round = -1;

  /** Places are read anew from here on. */
  static refresh(): void {
    round++;
  }
  /** `last`: the one that was right the last time, which saves looking for it. */
  static below(node: Node, last?: Space | null): Space {
    const space = last && last.#node === node ? last : (spaces.get(node) ?? new Space(node));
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
    this.side = a * d - b * c < 0 ? -1 : 1;
    this.version++;
  }
}
