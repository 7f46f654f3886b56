import { type Shape, Vec2 } from 'planck';
import { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';
import { currentScale, UNITS_PER_METRE } from './scale.ts';

/**
 * Shape of its node's `RigidBody`, scaled with the node. Events on both nodes: 'contact-begin', 'contact-before' (each
 * step, before it is solved), 'contact-end', with (contact, own collider, other collider).
 */
export abstract class Collider extends Component {
  static override copied: readonly string[] = ['offset', 'sensor'];

  density = 1;
  friction = 0.2;
  /** Restitution: 0 doesn't bounce, 1 keeps all speed. */
  bounce = 0;
  /** The node's scale when the size was set. */
  sizedFor: Point = { x: 1, y: 1 };
  #offset: Point = { x: 0, y: 0 };
  #sensor = false;

  get offset(): Point {
    return this.#offset;
  }
  set offset(offset: Point) {
    this.#offset = offset;
    this.reshape();
  }
  /** Reports contacts, but nothing bounces off it. */
  get sensor(): boolean {
    return this.#sensor;
  }
  set sensor(sensor: boolean) {
    this.#sensor = sensor;
    this.reshape();
  }

  override onEnable(): void {
    this.reshape();
  }
  override onDisable(): void {
    this.reshape();
  }
  /** Lets the body rebuild this shape. */
  protected reshape(): void {
    if (this.state.loaded) this.node.emit('collider-changed', this);
  }
  protected resized(): void {
    this.sizedFor = currentScale(this);
    this.reshape();
  }

  /** @internal */
  abstract shapes(scale: Point): Shape[];
  /** Converts a point of the shape to the solver's metres. */
  protected point({ x, y }: Point, scale: Point): Vec2 {
    return new Vec2(
      ((x + this.#offset.x) * scale.x) / UNITS_PER_METRE,
      ((y + this.#offset.y) * scale.y) / UNITS_PER_METRE,
    );
  }
}
