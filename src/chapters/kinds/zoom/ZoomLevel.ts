import { input, type Node, type Point, type Skeleton, type TouchEvent, type Tween, tween } from '#engine';
import type { SharedSound } from '#game/sound/AudioManager';
import { Globe } from '../../common/Globe.ts';
import { guhuaBg } from '../../common/guhuaBg.ts';
import { levelbase } from '../../common/levelbase.ts';
import type { LineOf } from '../../common/lines.ts';
import { isTap } from '../../common/touchFeedback.ts';

/** Added to the draw order of a dragged thing. */
const HELD = 100;
const GLIDE = 0.12;

/** A zoomable scene with things to tap and drag. Each task counts once. */
export abstract class ZoomLevel extends levelbase {
  get bg(): guhuaBg {
    return this.node.child('scene/bg').get(guhuaBg);
  }
  /** The speech bubble of all figures. */
  get Qipao(): Node {
    return this.bg.node.child('Qipao');
  }
  talkers: Record<string, Skeleton> = {};
  CanMoveNodeArrs: Node[] = [];
  SpineArrs: Skeleton[] = [];

  /** Finished tasks in order. */
  _successType: number[] = [];
  /** By task: the number of its hint. */
  daanshunxu = Array.from({ length: 15 }, (_, i) => i);
  /** The voice of the line that follows a task; '' for none. */
  remarks: readonly (LineOf<this> | '')[] = [];
  protected rightSound: SharedSound | '' = 'right';

  /** The player may act. */
  isCanMove = true;
  IsStartClick = false;
  /** Where the dragged thing goes back to. */
  initPos: Point = { x: 0, y: 0 };
  startClickPos: Point = { x: 0, y: 0 };
  /** From the finger to the thing in the hand. */
  #grip: Point = { x: 0, y: 0 };
  #homes = new Map<Node, Point>();
  #returns = new Map<Node, Tween<Node>>();

  /** Makes the scene as wide as the screen, and never smaller. */
  protected fitScene(): void {
    this.bg.fill();
  }

  // ------------------------------------------------------------ touches

  protected addTouch(...nodes: Node[]): void {
    for (const node of nodes) {
      this.#homes.set(node, { ...node.position });
      Globe.getInstance().addTouch(this, node);
    }
  }
  /** Ignores touches of a thing that has done its work. */
  protected deleteTouch(node: Node): void {
    this.#homes.delete(node);
    Globe.getInstance().deleteTouch(this, node);
  }
  /** Whether the node follows the finger. */
  protected abstract canDrag(node: Node): boolean;
  protected lifted(_node: Node): void {}
  /** The finger has left what it had lifted. */
  protected putDown(_node: Node): void {}
  /** The node was let go, `carried` away from where it was touched. Unless it stays, it goes back to its place. */
  protected abstract released(node: Node, carried: Point): 'stays' | void;

  protected override get acceptsTools(): boolean {
    return this.isCanMove;
  }
  get isFree(): boolean {
    return this.isCanMove && !this.isClosing;
  }
  onTouchStart(event: TouchEvent): void {
    event.stop();
    this.IsStartClick = this.isFree;
    if (!this.IsStartClick) return;
    const node = event.currentTarget!;
    input.hold(event);
    this.startClickPos = event.startLocation;
    this.initPos = this.#homes.get(node) ?? { ...node.position };
    this.#returns.get(node)?.stop(); // it may still be moving back
    const { x, y } = node.parent!.toLocal(event.startLocation);
    this.#grip = { x: node.x - x, y: node.y - y };
    if (node.zIndex < HELD) node.zIndex += HELD;
    if (this.canDrag(node)) this.sharedSound('物品拖动音效');
    this.lifted(node);
  }
  onTouchMove(event: TouchEvent): void {
    event.stop();
    const node = event.currentTarget!;
    // when the finger came, the drop before may still have taken effect
    if (!this.IsStartClick && !isTap(event)) this.onTouchStart(event);
    if (!this.IsStartClick || !this.isFree || !this.canDrag(node)) return;
    const { x, y } = node.parent!.toLocal(event.location);
    node.setPosition(x + this.#grip.x, y + this.#grip.y);
  }
  onTouchEnd(event: TouchEvent): void {
    if (!this.IsStartClick) return; // not stopped: the level may skip a line with this touch
    event.stop();
    const node = event.currentTarget!;
    const { x, y } = event.location;
    this.IsStartClick = false;
    if (node.zIndex >= HELD) node.zIndex -= HELD;
    this.putDown(node);
    // who is called away has neither tapped nor dropped it
    if (event.interrupted) node.position = this.initPos;
    else this.judge(node, { x: x - this.startClickPos.x, y: y - this.startClickPos.y });
  }
  /** Judges a drop at this place. */
  protected judge(node: Node, carried: Point): void {
    if (this.isFree && this.released(node, carried) === 'stays') return;
    const home = this.#homes.get(node) ?? this.initPos;
    // a figure that starts to work begins at its own place, not under the finger
    if (!node.active || !this.#homes.has(node)) {
      node.position = home;
      return;
    }
    this.#returns.set(node, tween(node).to(GLIDE, home, 'quadOut').start());
    if (this.canDrag(node)) this.decline(node, Math.hypot(carried.x, carried.y));
  }

  // ------------------------------------------------------------ tasks

  /** Counts a task. Resolves after its line. */
  async addsuccessType(task: number): Promise<void> {
    if (!this._successType.includes(task)) this._successType.push(task);
    this.addShangYeHuaId(this.daanshunxu[task]);
    if (this.rightSound) this.sharedSound(this.rightSound);
    if (this.remarks[task]) await this.say(this.remarks[task]);
  }

  /** The first task from there on that is still open. */
  getFirstId(from: number): number {
    let task = from;
    while (this._successType.includes(task)) task++;
    return task;
  }
}
