import { app, type Node, type Point, stopTweensByTag, type TouchEvent, type Tween, tween } from '#engine';
import { type RelayedTouch, relay } from './relay.ts';
import { SceneUtil } from './SceneUtil.ts';
import { TouchRelay } from './TouchRelay.ts';

/** Returns of dragged pieces: a press on any piece stops them all while it lasts. */
const RETURN = 10;
/** Longer when the piece is hidden for a moment, while it strikes or cuts. */
const HOMEWARD = 1;
/** A trembling finger moves nothing. */
const SLACK = 5;

/** Makes its node, or `moveNode`, follow the finger, and tells press, moves and release. */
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
  #finger: number | null = null;
  /** One piece is dragged at a time, whatever other fingers do. */
  static #held: drag | null = null;
  /** When those were sent back that are still on their way, and where this press has stopped them. */
  static #sent = new Map<drag, number>();
  static #stopped = new Map<drag, Point>();

  get #piece(): Node {
    return this.moveNode ?? this.node;
  }
  override onLoad(): void {
    this.init();
    this.#initZindex = this.node.zIndex;
    super.onLoad();
  }
  override onDisable(): void {
    this.#finger = null; // a hidden node never hears the end
  }
  init(): void {
    this.initpos = this.#piece.position;
  }

  ontouchStart(event: TouchEvent): void {
    event.stop();
    const held = drag.#held?.running ? drag.#held.#finger : null;
    if (held !== null && held !== event.id) return;
    drag.#held = this;
    this.#finger = event.id;
    this.#moved = 0;
    this.#stopReturns();
    this.node.zIndex = this.zindex;
    relay(this.clickEvents, event);
  }
  override ontouchMove(event: TouchEvent): void {
    event.stop();
    if (this.#isOther(event)) return;
    this.#moved += Math.hypot(event.delta.x, event.delta.y);
    if (this.#moved > SLACK) this.follow(event.delta);
    relay(this.clickEvents, event);
  }
  protected follow({ x, y }: Point): void {
    this.#piece.setPosition(this.#piece.x + x, this.#piece.y + y);
  }
  ontouchEnd(event: RelayedTouch): void {
    event.stop();
    if (this.#isOther(event)) return;
    this.#finger = null;
    this.node.zIndex = this.#initZindex;
    event.isclick = this.onclick && this.#moved < SLACK;
    if (event.isclick) this.clicknum++;
    relay(this.clickEvents, event);
    if (this.isback) this.back();
    for (const [piece, { x, y }] of drag.#stopped)
      if (piece.isValid && piece.#piece.x === x && piece.#piece.y === y) piece.back();
    drag.#stopped.clear();
  }
  #stopReturns(): void {
    stopTweensByTag(RETURN);
    for (const [piece, since] of drag.#sent)
      if (piece !== this && app.time - since < HOMEWARD) drag.#stopped.set(piece, piece.#piece.position);
    drag.#sent.clear();
  }
  /** A finger that doesn't hold this piece. */
  #isOther({ id }: TouchEvent): boolean {
    return id >= 0 && id !== this.#finger;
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
    drag.#sent.set(this, app.time);
    by(tween(this.#piece, { tag: RETURN }))
      .call(() => drag.#sent.delete(this))
      .start();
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
