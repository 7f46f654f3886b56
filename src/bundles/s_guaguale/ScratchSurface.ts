import { Component, type Node, PaintedMask, type Point, type TouchEvent } from '#engine';

/** Turns strokes of the finger into holes in a cover, and notes on a grid what has been scratched. */
export abstract class ScratchSurface extends Component {
  /** Carries the cover and the mask that is painted. */
  maskNode!: Node;
  /** What can be scratched. */
  ticketNode!: Node;

  /** Width of a stroke. */
  protected abstract readonly brush: number;
  /** Keys of the scratched squares of the grid. */
  protected readonly hits = new Set<string>();
  /** Points of the finger's stroke. */
  #stroke: Point[] | null = null;

  protected abstract hitByPoint(point: Point): void;
  protected abstract hitByLine(from: Point, to: Point): void;
  /** Runs when a finger is lifted. */
  abstract calcProgress(): void;

  override onLoad(): void {
    this.reset();
    this.ticketNode.on('touch-start', this.touchStartEvent, this);
    this.ticketNode.on('touch-move', this.touchMoveEvent, this);
    this.ticketNode.on('touch-end', this.touchEndEvent, this);
    this.ticketNode.on('touch-cancel', this.touchEndEvent, this);
  }
  protected get paint(): PaintedMask {
    return this.maskNode.get(PaintedMask);
  }

  reset(): void {
    this.paint.clear();
    this.#stroke = null; // a new ticket under the finger waits for a new one
    this.hits.clear();
  }
  /** Removes the cover. */
  complete(): void {
    this.paint.fill();
  }

  touchStartEvent(event: TouchEvent): void {
    this.#stroke = [];
    this.touchMoveEvent(event);
  }
  touchMoveEvent({ location }: TouchEvent): void {
    if (this.#stroke) this.clearMask(this.ticketNode.toLocal(location), this.#stroke);
  }
  touchEndEvent(): void {
    this.#stroke = null;
    this.calcProgress();
  }
  /** The line runs one point behind the finger. */
  clearMask(point: Point, stroke: Point[]): void {
    stroke.push(point);
    if (stroke.length < 3) {
      this.paint.circle(point.x, point.y, this.brush / 2);
      return this.hitByPoint(point);
    }
    const [from, to] = stroke.slice(-3);
    this.paint.line([from, to], this.brush);
    this.hitByLine(from, to);
  }
}
