import {
  app,
  clone,
  input,
  type Node,
  type Point,
  ScrollView,
  type TouchEvent,
  type Tween,
  tween,
  wallClock,
} from '#engine';
import { fingerHits } from './fingerHits.ts';
import type { MapMoveContainerCtrl } from './MapMoveContainerCtrl.ts';

/** A level or scene that decides what a drop means. One of the first three nodes holds the pieces that move. */
export interface DragDropOwner {
  target?: Node | null;
  dropRoot?: Node | null;
  mapRoot?: Node | null;
  /** Parent of copies. */
  node?: Node;
  mapMoveContainerCtrl?: MapMoveContainerCtrl;
  checkUseCopy?(piece: Node): boolean;
  startDrag?(controller: DragDropCtrl): void;
  /** True: the drop was accepted. */
  dropTarget(controller: DragDropCtrl): unknown;
  /** In place of the piece's own way back. */
  resetPosition?(controller: DragDropCtrl): void;
  stopDrag?(controller: DragDropCtrl): void;
}
export interface DragDropOptions {
  /** Drops that are still accepted; above 1 a copy is dragged. */
  count?: number;
  usetempcopy?: boolean;
  /** false: the copy stays beside the piece instead of under the owner's node. */
  deltaneedscale?: boolean;
  /** The piece is invisible while its copy moves. */
  movehidenode?: boolean;
  /** A drag near the screen's edge scrolls the map. */
  needBgMove?: boolean;
  speed?: number;
  /** Never returns by itself. */
  isBottom?: boolean;
  dropfun?: unknown;
}
const TAP_TIME = 0.3;
const SCROLL_STEP = 0.05;

/** Lets the player drag a piece, or copies of it, onto something. */
export class DragDropCtrl {
  node: Node | null;
  owner: DragDropOwner | null;
  count: number;
  initPosition: Point | null = null;
  localPosition: Point | null = null;
  /** The copy that is dragged. */
  cnode: Node | null = null;
  usecopy = false;
  isDowning = false;
  moving = false;
  moveXDir = 0;
  _dragstate = -1;

  readonly #options: DragDropOptions;
  #targets: unknown = null;
  #initIndex: number;
  #downTime = 0;
  #stopScrolling: (() => void) | null = null;
  #return: { motion: Tween; done?: () => void } | null = null;

  constructor(node: Node, owner: DragDropOwner, options: DragDropOptions = {}) {
    this.node = node;
    this.owner = owner;
    this.#options = options;
    this.count = options.count ?? 1;
    this.#initIndex = node.siblingIndex;
  }
  setTargets(targets: unknown): void {
    this.#targets = targets;
  }
  initLocalPosition(): void {
    this.localPosition = this.node?.position ?? null;
  }

  get dropRoot(): Node | null {
    const { target, dropRoot, mapRoot } = this.owner ?? {};
    return target ?? dropRoot ?? mapRoot ?? null;
  }
  get scrollView(): ScrollView | null {
    let above = this.node?.parent;
    for (let level = 0; above && level < 5; level++, above = above.parent) {
      const found = above.tryGet(ScrollView);
      if (found) return found;
    }
    return null;
  }

  start(): this {
    this.node?.on('touch-start', this.#press, this);
    this.node?.on('touch-move', this.#move, this);
    this.node?.on('touch-end', this.#release, this);
    this.node?.on('touch-cancel', this.#release, this);
    return this;
  }
  stop(): void {
    this.node?.offTarget(this);
    this.#scroll(0);
  }

  // ------------------------------------------------------------ the drag

  #press(event: TouchEvent): void {
    const { node, owner } = this;
    if (!node || !owner) return;
    this.initPosition ??= node.toWorld();
    this.isDowning = fingerHits(node, event);
    if (!this.isDowning) return;
    this.#endReturn(); // the piece was caught while it returned
    this.moving = false;
    this.#downTime = app.host.now();
    this.usecopy = owner.checkUseCopy ? owner.checkUseCopy(node) : this.count > 1;
    event.stop();
    input.hold(event);
    this.#holdScroll(event);
    owner.startDrag?.(this);
    this._dragstate = -1;
  }

  #move(event: TouchEvent): void {
    const { node } = this;
    if (!node || !this.isDowning) return;
    if (!this.moving) {
      this.moving = true;
      node.emit('start_move');
    }
    event.stop();
    if (this.usecopy || this.#options.usetempcopy) this.cnode ??= this.#copy(node);
    else if (node !== node.parent?.children.at(-1)) node.raise();
    const dragged = this.cnode ?? node;
    const space = this.scrollView ? null : this.dropRoot;
    dragged.x += event.delta.x / (space?.scaleX || 1);
    dragged.y += event.delta.y / (space?.scaleY || 1);
    this.#checkEdge(dragged, event.delta.x);
  }
  #copy(node: Node): Node {
    const copy = clone(node);
    const parent = this.#options.deltaneedscale === false ? node.parent : (this.owner?.node ?? node.parent);
    if (parent) copy.position = node.placeUnder(parent);
    parent?.addChild(copy);
    if (this.#options.movehidenode) node.opacity = 0;
    return copy;
  }

  #release(event: TouchEvent): void {
    const { node, owner } = this;
    if (!node || !owner) return;
    this.isDowning = false;
    this.#scroll(0);
    const { moving } = this;
    this.moving = false;
    event.stop();
    const { parent } = node;
    if (!event.interrupted && owner.dropTarget(this)) this.count--;
    else if (owner.resetPosition) owner.resetPosition(this);
    else this.resetPosition();
    owner.stopDrag?.(this);
    if (!node.isValid) return;
    // its owner may have moved it
    if (node.parent === parent && node.siblingIndex !== this.#initIndex) node.siblingIndex = this.#initIndex;
    if (!moving && app.since(this.#downTime) <= TAP_TIME) node.emit('click');
    this._dragstate = -1;
  }
  /** Stops the list from scrolling until the finger is lifted, even if the piece has vanished by then. */
  #holdScroll(event: TouchEvent): void {
    const { scrollView } = this;
    if (!scrollView) return;
    scrollView.enabled = false;
    input.follow(event, { fingerMoved() {}, fingerLeft: () => void (scrollView.enabled = true) });
  }

  // ------------------------------------------------------------ the screen's edge

  #checkEdge(dragged: Node, dx: number): void {
    const map = this.owner?.mapMoveContainerCtrl;
    const view = this.dropRoot?.parent;
    if (!this.#options.needBgMove || !map || !view) return;
    let push = this.moveXDir * dx;
    if (push <= 0) {
      const half = dragged.width / 2;
      const { x } = dragged.toWorld();
      const towards = dx < 0 && x < half ? -1 : dx > 0 && x > view.width - half ? 1 : 0;
      this.#scroll(towards);
      push ||= towards && 1;
    }
    if (push) map.setResictPos(-dx, 0);
  }
  #scroll(direction: number): void {
    this.#stopScrolling?.();
    this.#stopScrolling = null;
    this.moveXDir = direction;
    const map = this.owner?.mapMoveContainerCtrl;
    if (!direction || !map) return;
    this.#stopScrolling = wallClock.every(SCROLL_STEP, () => {
      if (this.node?.activeInHierarchy) map.setResictPos(-direction * (this.#options.speed || 10), 0);
      else this.#scroll(0); // a piece that was hidden while it was held gets no release
    });
  }

  // ------------------------------------------------------------ the way back

  resetPosition(done?: () => void, seconds = 0.2): void {
    const { node, cnode, initPosition } = this;
    if (!node || this._dragstate >= 1 || this.#return || (this.#options.isBottom && !cnode)) return;
    const start = initPosition ?? node.toWorld();
    if (!cnode && !this.localPosition) {
      if (node.parent) node.position = node.parent.toLocal(start);
      return;
    }
    const moved = cnode ?? node;
    const goal = cnode?.parent ? cnode.parent.toLocal(start) : this.localPosition!;
    const motion = tween(moved)
      .to(seconds, { x: goal.x, y: goal.y })
      .call(() => this.#endReturn());
    this.#return = { motion, done };
    motion.start();
  }
  #endReturn(): void {
    if (!this.#return) return;
    const { motion, done } = this.#return;
    this.#return = null;
    motion.stop();
    if (this.node) this.node.opacity = 255;
    this.removeCNode();
    done?.();
  }

  removeCNode(): void {
    this.cnode?.destroy();
    this.cnode = null;
  }

  // ------------------------------------------------------------ no screen uses these at present

  getOption(): DragDropOptions;
  getOption<K extends keyof DragDropOptions>(name: K): DragDropOptions[K];
  getOption(name?: keyof DragDropOptions): unknown {
    return name ? this.#options[name] : this.#options;
  }
  getTargets(): unknown {
    return this.#targets;
  }
  checkComplete(): boolean {
    return this.count <= 0;
  }
  removeNode(): void {
    if (this.cnode) this.removeCNode();
    else this.node?.removeFromParent();
  }
  destroy(): void {
    this.stop();
    this.removeCNode();
    this.node?.destroy();
    this.node = null;
    this.owner = null;
  }
}
