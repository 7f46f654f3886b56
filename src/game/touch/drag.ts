import { input, type Node, type Point, type TouchEvent, type Tween, tween } from '#engine';
import { type RelayedTouch, relay } from './relay.ts';
import { SceneUtil } from './SceneUtil.ts';
import { TouchRelay } from './TouchRelay.ts';

/** Travel up to which a press still counts as a tap. */
const TAP_TOLERANCE = 5;

/** Makes its node, or `moveNode`, follow the finger, and calls handlers for press, moves and release. */
export class drag extends TouchRelay {
  override event = 'canmove';
  xscale = 1;
  yscale = 1;
  moveNode: Node | null = null;
  /** Goes back to its start when it is let go. */
  isback = false;
  zindex = 2;
  /** A release without travel counts as a tap. */
  onclick = false;
  initpos: Point = { x: 0, y: 0 };
  #initZindex = 0;
  #moved = 0;
  #isHeld = false;
  /** The return motion of each piece. A press on any piece pauses those of all others. */
  static #returns = new Map<drag, Tween<Node>>();

  get #piece(): Node {
    return this.moveNode ?? this.node;
  }
  override onLoad(): void {
    this.init();
    this.#initZindex = this.node.zIndex;
    super.onLoad();
  }
  override onDisable(): void {
    // a hidden node gets no release, and one that comes back under the same finger isn't in the hand any more
    this.#isHeld = false;
    drag.#resumeReturns();
  }
  override onDestroy(): void {
    super.onDestroy();
    drag.#returns.delete(this);
  }
  init(): void {
    this.initpos = this.#piece.position;
  }

  ontouchStart(event: TouchEvent): void {
    event.stop();
    input.hold(event);
    this.#isHeld = true;
    this.#moved = 0;
    drag.#returns.get(this)?.stop();
    for (const way of drag.#returns.values()) way.pause();
    this.node.zIndex = this.zindex;
    relay(this.clickEvents, event);
  }
  override ontouchMove(event: TouchEvent): void {
    event.stop();
    if (!this.#isHeld) return;
    this.#moved += Math.hypot(event.delta.x, event.delta.y);
    if (this.#moved > TAP_TOLERANCE) this.follow(event.delta);
    relay(this.clickEvents, event);
  }
  protected follow({ x, y }: Point): void {
    this.#piece.setPosition(this.#piece.x + x, this.#piece.y + y);
  }
  ontouchEnd(event: RelayedTouch): void {
    event.stop();
    if (!this.#isHeld) return;
    this.#isHeld = false;
    this.node.zIndex = this.#initZindex;
    event.isclick = this.onclick && this.#moved < TAP_TOLERANCE;
    if (event.isclick) this.clicknum++;
    if (event.interrupted && this.isback) this.#piece.position = this.initpos; // it wasn't dropped anywhere
    relay(this.clickEvents, event);
    if (this.isback) this.back();
    drag.#resumeReturns();
  }
  static #resumeReturns(): void {
    for (const way of drag.#returns.values()) way.resume();
  }

  get #travel(): Point {
    return { x: this.#piece.x - this.initpos.x, y: this.#piece.y - this.initpos.y };
  }
  moveDistance(): number {
    return Math.hypot(this.#travel.x, this.#travel.y);
  }
  back(): void {
    this.goHome((way) => way.to(0.1, this.initpos));
  }
  protected goHome(by: (way: Tween<Node>) => Tween<Node>): void {
    drag.#returns.get(this)?.stop();
    drag.#returns.set(this, by(tween(this.#piece)).start());
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Radians; straight up is −π/2. */
  moveAngle(): number {
    return SceneUtil.AngleBetween(this.#travel);
  }
  back2(): void {
    this.#piece.position = this.initpos;
  }
  lockX(): void {
    this.#piece.x = this.initpos.x;
  }
  lockY(): void {
    this.#piece.y = this.initpos.y;
  }
}
