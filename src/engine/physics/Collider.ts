import { type Shape, Vec2 } from 'planck';
import { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';
import { METRE, scaleToday } from './scale.ts';

/**
 * A solid outline of its node's `RigidBody`; it grows with the node's scale. Node events of both nodes: 'contact-begin',
 * 'contact-before' (each step, before it is solved), 'contact-end', with (contact, own collider, other collider).
 */
export abstract class Collider extends Component {
  static override copied: readonly string[] = ['offset', 'sensor'];

  density = 1;
  friction = 0.2;
  /** 0 stays down, 1 comes back as fast. */
  bounce = 0;
  /** Scale of the node for which the size was set. */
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
  /** Tells contacts and stops nothing. */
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
  /** The body of the node takes the outline anew. */
  protected reshape(): void {
    if (this.state.loaded) this.node.emit('collider-changed', this);
  }
  protected resized(): void {
    this.sizedFor = scaleToday(this);
    this.reshape();
  }

  /** @internal */
  abstract shapes(scale: Point): Shape[];
  /** A point of the outline in the solver's measure. */
  protected point({ x, y }: Point, scale: Point): Vec2 {
    return new Vec2(((x + this.#offset.x) * scale.x) / METRE, ((y + this.#offset.y) * scale.y) / METRE);
  }
}
