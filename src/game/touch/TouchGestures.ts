import { app, type Node, type Point, type TouchEvent, type Tween, tween, wallClock } from '#engine';
import { fingerHits } from './fingerHits.ts';

export interface GestureParams {
  /** The node follows the finger. */
  canx: boolean;
  cany: boolean;
  /** Travel that makes a swipe. */
  needx: number;
  needy: number;
  /** Milliseconds of a long touch. */
  longTouchTime: number;
  /** Stops listening by itself. */
  autodestroy: boolean;
  needChangeIndex?: boolean;
}
/** Node events of the gestures; the listeners get the gesture object and the touch. */
interface GestureNames {
  MOVE_UP: string;
  MOVE_DOWN: string;
  MOVE_RIGHT: string;
  MOVE_LEFT: string;
  CLICK: string;
  LONG_TOUCH: string;
  TOUCH_END: string;
}
const SWIPE = 80;
const TAP_TIME = 0.3;

/** Turns the touches of one node into swipes, taps, long touches and drags. */
export abstract class TouchGestures<P extends GestureParams> {
  readonly node: Node;
  readonly params: P;
  initx = 0;
  inity = 0;
  isDown = false;
  #down: Point = { x: 0, y: 0 };
  #downTime = -1;
  #endLongTouch = () => {};
  #initIndex: number;
  #glide: Tween | null = null;

  protected constructor(node: Node, params: P) {
    this.node = node;
    this.params = params;
    this.#initIndex = node.siblingIndex;
  }

  protected abstract readonly names: GestureNames;
  /** May stop the touch from reaching the parents. Called first, because a handler may end the listening. */
  protected keep?(event: TouchEvent): void;
  protected pressed?(event: TouchEvent): void;
  protected moved?(event: TouchEvent): void;
  protected tapped?(event: TouchEvent): void;
  /** Called before `TOUCH_END` is sent. */
  protected released?(event: TouchEvent): void;
  /** Called last. */
  protected ended?(event: TouchEvent): void;
  /** Units by which the node moves for each unit of the finger. */
  protected get factor(): number {
    return 1;
  }

  start(): this {
    this.initx = this.node.x;
    this.inity = this.node.y;
    this.node.on('touch-start', this.#press, this);
    this.node.on('touch-move', this.#move, this);
    this.node.on('touch-end', this.#release, this);
    this.node.on('touch-cancel', this.#release, this);
    return this;
  }
  stop(): void {
    this.node.offTarget(this);
    this.#endLongTouch();
  }
  emit(type: string, event: TouchEvent): void {
    if (this.node.isValid) this.node.emit(type, this, event);
  }
  /** Glides to a place, by default the node's start. */
  resetPosition(target: Point = { x: this.initx, y: this.inity }): void {
    this.#glide = tween(this.node).to(0.2, { x: target.x, y: target.y }).start();
  }

  #press(event: TouchEvent): void {
    this.isDown = fingerHits(this.node, event);
    if (!this.isDown) return;
    this.keep?.(event);
    this.#glide?.stop(); // the node was caught while it glides
    this.#down = event.location;
    this.#downTime = app.host.now();
    this.#endLongTouch();
    this.#endLongTouch = wallClock.after(this.params.longTouchTime / 1000, () =>
      this.emit(this.names.LONG_TOUCH, event),
    );
    this.pressed?.(event);
  }
  #move(event: TouchEvent): void {
    this.keep?.(event);
    const { node, params } = this;
    if (params.cany) node.y += event.delta.y * this.factor;
    if (params.canx) node.x += event.delta.x * this.factor;
    if (params.canx && params.cany && params.needChangeIndex !== false && node !== node.parent?.children.at(-1))
      node.raise();
    this.moved?.(event);
  }
  #release(event: TouchEvent): void {
    this.keep?.(event);
    this.#sendGesture(event);
    if (this.node.isValid && this.node.siblingIndex !== this.#initIndex) this.node.siblingIndex = this.#initIndex;
    this.#endLongTouch();
    this.#downTime = -1;
    this.released?.(event);
    this.emit(this.names.TOUCH_END, event);
    this.ended?.(event);
  }
  #sendGesture(event: TouchEvent): void {
    const { names, params } = this;
    const dx = event.location.x - this.#down.x;
    const dy = event.location.y - this.#down.y;
    if (this.isDown && Math.abs(dy) >= (params.needy || SWIPE))
      this.emit(dy > 0 ? names.MOVE_UP : names.MOVE_DOWN, event);
    else if (this.isDown && Math.abs(dx) >= (params.needx || SWIPE))
      this.emit(dx > 0 ? names.MOVE_RIGHT : names.MOVE_LEFT, event);
    else if (this.#downTime >= 0 && app.since(this.#downTime) <= TAP_TIME) this.tapped?.(event);
  }
}
