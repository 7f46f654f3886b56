import { type Point, stopTweens, tween } from '#engine';
import { PixelMask } from '#engine/view/masks/PixelMask';

export enum HollowOutShape {
  Rect = 1,
  Circle = 2,
}
/** In the node's space; the radius is a circle's, width to round are a rectangle's. */
type Hole = Record<'x' | 'y' | 'width' | 'height' | 'round' | 'radius' | 'feather', number>;
/** Steps from opaque to clear at a soft edge. */
const SOFTNESS = 8;

/** Cuts a rectangle or a circle out of its node, with round corners and a soft edge. */
export class HollowOut extends PixelMask {
  override inverted = true;
  #hole: Hole = { x: 0, y: 0, width: 300, height: 300, round: 1, radius: 200, feather: 0.5 };
  #shape = HollowOutShape.Rect;
  #arrived: (() => void) | null = null;

  get shape(): HollowOutShape {
    return this.#shape;
  }

  rect(center?: Point, width?: number, height?: number, round?: number, feather?: number): void {
    this.#cut(HollowOutShape.Rect, { ...center, width, height, round, feather });
  }
  circle(center?: Point, radius?: number, feather?: number): void {
    this.#cut(HollowOutShape.Circle, { ...center, radius, feather });
  }
  rectTo(seconds: number, center: Point, width: number, height: number, round = 0, feather = 0): Promise<void> {
    const most = Math.min(round, width / 2, height / 2);
    return this.#moveTo(HollowOutShape.Rect, seconds, { ...center, width, height, round: most, feather });
  }
  circleTo(seconds: number, center: Point, radius: number, feather = 0): Promise<void> {
    return this.#moveTo(HollowOutShape.Circle, seconds, { ...center, radius, feather });
  }
  /** No hole. */
  reset(): void {
    this.rect({ x: 0, y: 0 }, 0, 0, 0, 0);
  }
  /** A hole as large as the node. */
  setNodeSize(): void {
    const { width, height } = this.node;
    this.#hole.radius = Math.hypot(width, height) / 2;
    this.rect(this.node.position, width, height, 0, 0);
  }

  #cut(shape: HollowOutShape, hole: Partial<Hole>): void {
    this.#shape = shape;
    const given = Object.entries(hole).filter(([, value]) => value !== undefined);
    Object.assign(this.#hole, Object.fromEntries(given));
    if (this.state.on) this.redraw();
  }
  /** Stops a motion that still runs, and resolves its promise. */
  #moveTo(shape: HollowOutShape, seconds: number, goal: Partial<Hole>): Promise<void> {
    stopTweens(this.#hole);
    this.#arrived?.();
    return new Promise((resolve) => {
      this.#arrived = resolve;
      const motion = tween(this.#hole, { owner: this }).to(seconds, goal);
      const follow = tween(this.#hole, { owner: this }).during(seconds, () => this.#cut(shape, {}));
      tween(this.#hole, { owner: this })
        .together(motion, follow)
        .call(() => this.#cut(shape, goal))
        .call(resolve)
        .start();
    });
  }

  protected draw(context: CanvasRenderingContext2D, width: number, height: number): void {
    const { x, y, radius } = this.#hole;
    const isCircle = this.#shape === HollowOutShape.Circle;
    const [w, h] = isCircle ? [radius * 2, radius * 2] : [this.#hole.width, this.#hole.height];
    const round = isCircle ? radius : Math.max(0, Math.min(this.#hole.round, w / 2, h / 2));
    const feather = Math.max(0, isCircle ? this.#hole.feather : Math.min(this.#hole.feather, round));
    const { x: left, y: bottom } = this.node.localBox;
    const [middleX, middleY] = [x - left, height + bottom - y];
    context.clearRect(0, 0, width, height);
    if (w <= 0 || h <= 0) return;
    // layers add up towards the middle
    context.globalCompositeOperation = 'lighter';
    const layers = feather > 0 ? SOFTNESS : 1;
    context.fillStyle = `rgba(255, 255, 255, ${1 / layers})`;
    for (let layer = 0; layer < layers; layer++) {
      const inset = (feather * layer) / layers;
      context.beginPath();
      context.roundRect(
        middleX - w / 2 + inset,
        middleY - h / 2 + inset,
        Math.max(0, w - inset * 2),
        Math.max(0, h - inset * 2),
        Math.max(0, round - inset),
      );
      context.fill();
    }
    context.globalCompositeOperation = 'source-over';
  }
}
