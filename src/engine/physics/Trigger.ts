import { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';
import { ParentSpace } from './ParentSpace.ts';
import { currentScale } from './scale.ts';

/** x, y: the middle, seen from the node's anchor point. */
export type TriggerShape = { x?: number; y?: number } & ({ radius: number } | { w: number; h: number });

const triggers = new Set<Trigger>();

/**
 * Detects other triggers that overlap it, without physics. Emits 'collision-enter' (other, own) on both nodes, once
 * each time they meet. It is enough if one has the other's group in `detects`.
 */
export class Trigger extends Component {
  static override copied = ['shape'];

  group = '';
  detects: string[] = [];
  /** Any number, for game code. */
  tag = 0;
  sizedFor: Point = { x: 1, y: 1 };
  #shape: TriggerShape | null = null;
  #met = new Set<Trigger>();
  // in the world, computed for each test; a circle is a box without size, with a radius
  #x = 0;
  #y = 0;
  #cos = 1;
  #sin = 0;
  #halfWidth = 0;
  #halfHeight = 0;
  #radius = 0;
  #reach = 0;

  /** null: the node's rectangle. */
  get shape(): TriggerShape | null {
    return this.#shape;
  }
  set shape(shape: TriggerShape | null) {
    this.#shape = shape;
    this.sizedFor = currentScale(this);
  }

  override onEnable(): void {
    triggers.add(this);
  }
  override onDisable(): void {
    triggers.delete(this);
    this.#met.clear();
    for (const other of triggers) other.#met.delete(this);
  }

  #measure(): void {
    const { node, sizedFor } = this;
    const space = ParentSpace.of(node);
    const shape = this.#shape ?? { w: node.width, h: node.height, ...middleOf(node) };
    const middle = space.matrix.apply({ x: shape.x ?? 0, y: shape.y ?? 0 });
    this.#x = middle.x;
    this.#y = middle.y;
    this.#cos = Math.cos(space.angle);
    this.#sin = Math.sin(space.angle);
    const round = 'radius' in shape;
    this.#radius = round ? (shape.radius * space.scaleX) / Math.abs(sizedFor.x) : 0;
    this.#halfWidth = round ? 0 : (shape.w * space.scaleX) / Math.abs(sizedFor.x) / 2;
    this.#halfHeight = round ? 0 : (shape.h * space.scaleY) / Math.abs(sizedFor.y) / 2;
    this.#reach = this.#radius + Math.hypot(this.#halfWidth, this.#halfHeight);
  }
  #hits(other: Trigger): boolean {
    const dx = other.#x - this.#x;
    const dy = other.#y - this.#y;
    if (dx * dx + dy * dy >= (this.#reach + other.#reach) ** 2) return false;
    if (other.#radius) return this.#isNear(other);
    if (this.#radius) return other.#isNear(this);
    return !this.#isBeside(other) && !other.#isBeside(this);
  }
  /** Does a circle reach this box or circle? */
  #isNear(circle: Trigger): boolean {
    const dx = circle.#x - this.#x;
    const dy = circle.#y - this.#y;
    const right = Math.max(0, Math.abs(dx * this.#cos + dy * this.#sin) - this.#halfWidth);
    const up = Math.max(0, Math.abs(dy * this.#cos - dx * this.#sin) - this.#halfHeight);
    return right * right + up * up < (circle.#radius + this.#radius) ** 2;
  }
  /** Do the boxes lie apart along one of this box's axes? */
  #isBeside(other: Trigger): boolean {
    const dx = other.#x - this.#x;
    const dy = other.#y - this.#y;
    const cos = Math.abs(this.#cos * other.#cos + this.#sin * other.#sin);
    const sin = Math.abs(this.#cos * other.#sin - this.#sin * other.#cos);
    const right = Math.abs(dx * this.#cos + dy * this.#sin);
    const up = Math.abs(dy * this.#cos - dx * this.#sin);
    return (
      right >= this.#halfWidth + other.#halfWidth * cos + other.#halfHeight * sin ||
      up >= this.#halfHeight + other.#halfWidth * sin + other.#halfHeight * cos
    );
  }

  /** @internal after each step of the physics, and at least once a frame */
  static test(): void {
    if (!triggers.size) return;
    ParentSpace.refresh();
    for (const one of triggers) one.#measure();
    const entered: [Trigger, Trigger][] = [];
    for (const one of triggers) {
      if (!one.detects.length) continue;
      for (const other of triggers) if (one.#enters(other)) entered.push([one, other]);
    }
    // emitted when all are known: a bullet that its first hit removes still makes the second
    for (const [one, other] of entered) {
      if (!one.isValid || !other.isValid) continue;
      one.node.emit('collision-enter', other, one);
      other.node.emit('collision-enter', one, other);
    }
  }
  /** Have the two triggers come together since the last test? */
  #enters(other: Trigger): boolean {
    if (other === this || !this.detects.includes(other.group) || other.#met.has(this)) return false;
    const knew = this.#met.has(other);
    const hits = this.#hits(other);
    if (hits) this.#met.add(other);
    else this.#met.delete(other);
    return hits && !knew;
  }
}

function middleOf({ localBox: { x, y, width, height } }: Component['node']): Point {
  return { x: x + width / 2, y: y + height / 2 };
}
