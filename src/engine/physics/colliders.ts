import { earcut } from 'pixi.js';
import { ChainShape, CircleShape, PolygonShape, Settings, type Shape } from 'planck';
import type { Point } from '../scene/Node.ts';
import { Collider } from './Collider.ts';
import { isConvex, isInPolygon } from './polygon.ts';
import { UNITS_PER_METRE } from './scale.ts';

export class BoxCollider extends Collider {
  static override copied = [...Collider.copied, 'width', 'height'];
  #width: number | null = null;
  #height: number | null = null;

  override onLoad(): void {
    this.node.on('size-changed', () => this.reshape(), this);
  }
  /** null: as wide as the node. */
  get width(): number | null {
    return this.#width;
  }
  set width(width: number | null) {
    this.#width = width;
    this.resized();
  }
  get height(): number | null {
    return this.#height;
  }
  set height(height: number | null) {
    this.#height = height;
    this.resized();
  }
  shapes(scale: Point): Shape[] {
    const box = this.node.localBox;
    const width = this.#width ?? box.width;
    const height = this.#height ?? box.height;
    const left = this.#width === null ? box.x : -width / 2;
    const bottom = this.#height === null ? box.y : -height / 2;
    const corners = [
      { x: left, y: bottom },
      { x: left + width, y: bottom },
      { x: left + width, y: bottom + height },
      { x: left, y: bottom + height },
    ];
    return width && height ? [new PolygonShape(corners.map((corner) => this.point(corner, scale)))] : [];
  }
}

export class CircleCollider extends Collider {
  static override copied = [...Collider.copied, 'radius'];
  #radius = 0;

  get radius(): number {
    return this.#radius;
  }
  set radius(radius: number) {
    this.#radius = radius;
    this.resized();
  }
  shapes(scale: Point): Shape[] {
    const radius = (this.#radius * Math.abs(scale.x)) / UNITS_PER_METRE;
    return radius ? [new CircleShape(this.point({ x: 0, y: 0 }, scale), radius)] : [];
  }
}

/** A shape given by points. Touch areas use the points without any body. */
abstract class OutlineCollider extends Collider {
  static override copied = [...Collider.copied, 'points'];
  #points: Point[] = [];

  get points(): Point[] {
    return this.#points;
  }
  set points(points: Point[]) {
    this.#points = points;
    this.resized();
  }
}

export class PolygonCollider extends OutlineCollider {
  /** A point of the world, as a finger touches it. */
  contains(worldPoint: Point): boolean {
    const { x, y } = this.node.toLocal(worldPoint);
    return isInPolygon({ x: x - this.offset.x, y: y - this.offset.y }, this.points);
  }
  shapes(scale: Point): Shape[] {
    const outline = this.points.map((point) => this.point(point, scale));
    if (isConvex(outline) && outline.length <= Settings.maxPolygonVertices) return [new PolygonShape(outline)];
    const corners = earcut(outline.flatMap(({ x, y }) => [x, y]));
    const triangles: Shape[] = [];
    for (let i = 0; i < corners.length; i += 3)
      triangles.push(new PolygonShape(corners.slice(i, i + 3).map((corner) => outline[corner])));
    return triangles;
  }
}

/** A line on which other bodies roll. */
export class ChainCollider extends OutlineCollider {
  closed = false;
  shapes(scale: Point): Shape[] {
    const line = this.points.map((point) => this.point(point, scale));
    return line.length > 1 ? [new ChainShape(line, this.closed)] : [];
  }
}
