import { input } from '../input/Input.ts';
import type { Follower } from '../input/Touch.ts';
import type { Finger, TouchEvent, WheelEvent } from '../input/TouchEvent.ts';
import { app } from '../scene/app.ts';
import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import { RectMask } from '../view/masks/RectMask.ts';
import { DeferredLayout, layoutNow, settleLayouts } from './DeferredLayout.ts';
import { Layout, type LayoutFields } from './Layout.ts';
import { easeTo, elastic, glide, type Limits, type ScrollMotion, within } from './scrollMotion.ts';

export type Axis = 'x' | 'y';
/** Distance after which a finger scrolls instead of pressing. */
const DRAG_THRESHOLD = 18;
/** Speed above which a touch stops the content and presses nothing. */
const STOP_SPEED = 150;
/** Last seconds of a drag that count for its speed, and seconds of rest that end it. */
const SPEED_SECONDS = 0.1;
const REST_SECONDS = 0.05;

interface Drag {
  /** Positions of finger and content when scrolling began; null before. */
  from: { finger: Point; content: Point } | null;
  trail: { time: number; place: Point }[];
}

const views = new Set<ScrollView>();

/** Middle of a node as seen from one above it. Without the world's matrices, as a popup opens at scale 0. */
function middleIn(above: Node, node: Node): Point {
  const box = node.localBox;
  let [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  for (let one: Node | null = node; one && one !== above; one = one.parent)
    [x, y] = [one.x + x * one.scaleX, one.y + y * one.scaleY];
  return { x, y };
}

/** Scrolls a content that is larger than its parent, the window, which is mostly this node. */
export class ScrollView extends DeferredLayout implements Follower {
  readonly order: DeferredLayout['order'] = 'inner first';
  content!: Node;
  horizontal = false;
  vertical = true;
  /** Off: touched nodes keep the finger while the content scrolls. */
  takesTouches = true;
  /** Off: only code and the wheel move the content. */
  draggable = true;

  #drag: Drag | null = null;
  #motions: Partial<Record<Axis, ScrollMotion>> = {};
  #speed: Point = { x: 0, y: 0 };
  #isMoving = false;
  /** The content has its first position, from code or the first layout. */
  #placed = false;
  #lastPosition: Point = { x: 0, y: 0 };
  #size = { width: 0, height: 0 };

  // ------------------------------------------------------------ life

  override onLoad(): void {
    views.add(this);
    this.#lastPosition = this.content.position;
    this.#size = { width: this.content.width, height: this.content.height };
    this.content.on('size-changed', this.#resized, this);
    this.node.on('size-changed', this.requestLayout, this);
  }
  override onEnable(): void {
    super.onEnable();
    this.node.onCapture('touch-start', this.#down, this);
    this.node.on('touch-start', this.#down, this);
    this.node.on('wheel', this.onWheel, this);
  }
  override onDisable(): void {
    const isHeld = this.#drag && this.#isMoving;
    this.#drag = null;
    if (isHeld) for (const axis of this.axes) this.release(axis, 0); // or it would stay beyond an edge or between two pages
    this.node.off('touch-start', this.#down, this);
    this.node.off('wheel', this.onWheel, this);
  }
  override onDestroy(): void {
    views.delete(this);
    this.node.offTarget(this);
    this.content.offTarget(this);
  }

  // ------------------------------------------------------------ places

  get window(): Node {
    return this.content.parent ?? this.node;
  }
  get axes(): Axis[] {
    return [...(this.horizontal ? ['x' as const] : []), ...(this.vertical ? ['y' as const] : [])];
  }
  /** Range of the content's position. Short content lies at the upper left. */
  limits(axis: Axis): Limits {
    const { content } = this;
    const box = this.window.localBox;
    const own = content.localBox;
    if (axis === 'x') {
      const max = box.x - own.x * content.scaleX;
      return { max, min: Math.min(max, box.x + box.width - (own.x + own.width) * content.scaleX) };
    }
    const min = box.y + box.height - (own.y + own.height) * content.scaleY;
    return { min, max: Math.max(min, box.y - own.y * content.scaleY) };
  }
  #canMove(axis: Axis): boolean {
    const { min, max } = this.limits(axis);
    return max - min > 0.5;
  }

  /** Growing content keeps its upper left corner in place. */
  #resized(): void {
    const { content } = this;
    const { width, height } = this.#size;
    this.#size = { width: content.width, height: content.height };
    if (this.horizontal) content.x += (content.width - width) * content.anchorX * content.scaleX;
    if (this.vertical) content.y -= (content.height - height) * (1 - content.anchorY) * content.scaleY;
    this.requestLayout();
  }
  updateLayout(): void {
    const { x, y } = this.content;
    this.#placed ||= x !== this.#lastPosition.x || y !== this.#lastPosition.y;
    for (const axis of this.axes) {
      if (!this.#placed) this.content[axis] = axis === 'x' ? this.limits(axis).max : this.limits(axis).min;
      else if (!this.#drag?.from && !this.#motions[axis])
        this.content[axis] = within(this.content[axis], this.limits(axis));
    }
    this.#placed = true;
  }

  // ------------------------------------------------------------ scrolling by code

  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: () => this.limits('y').min }, seconds);
  }
  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: () => this.limits('y').max }, seconds);
  }
  scrollToLeft(seconds = 0): void {
    this.scrollTo({ x: () => this.limits('x').max }, seconds);
  }
  scrollToRight(seconds = 0): void {
    this.scrollTo({ x: () => this.limits('x').min }, seconds);
  }
  /** Scrolls a node of the content to the middle, as far as possible. */
  scrollToChild(child: Node, seconds = 0): void {
    const aim = (axis: Axis) => () => {
      const { window, content } = this;
      const own = window.localBox;
      const centre = axis === 'x' ? own.x + own.width / 2 : own.y + own.height / 2;
      return within(content[axis] + centre - middleIn(window, child)[axis], this.limits(axis));
    };
    this.scrollTo({ x: aim('x'), y: aim('y') }, seconds);
  }
  /** Targets are functions, as rows may still be added. */
  protected scrollTo(aims: Partial<Record<Axis, () => number>>, seconds: number): void {
    layoutNow(this.node);
    this.#placed = true;
    for (const axis of this.axes) {
      const aim = aims[axis];
      if (!aim) continue;
      if (seconds > 0) this.move(axis, easeTo(aim, seconds));
      else {
        delete this.#motions[axis];
        this.#speed[axis] = 0; // or the next touch would only stop the content
        this.content[axis] = aim();
      }
    }
  }
  protected move(axis: Axis, motion: ScrollMotion, speed = 0): void {
    this.#motions[axis] = motion;
    this.#speed[axis] = speed;
    this.#isMoving = true;
  }
  stop(): void {
    this.#motions = {};
    this.#speed = { x: 0, y: 0 };
  }
  get moving(): boolean {
    return this.#isMoving;
  }

  // ------------------------------------------------------------ the player's hand

  #down(event: TouchEvent): void {
    if (this.#drag || !this.draggable) return;
    this.#drag = {
      from: null,
      trail: [{ time: app.host.now(), place: this.window.toLocal(event.location) }],
    };
    input.follow(event, this);
    const fast = this.axes.some((axis) => Math.abs(this.#speed[axis]) > STOP_SPEED);
    if (Object.keys(this.#motions).length) this.stop();
    if (!fast || !this.takesTouches) return;
    event.stop();
    this.#begin(event);
  }

  fingerMoved(finger: Finger): void {
    const drag = this.#drag;
    if (!drag) return;
    const place = this.window.toLocal(finger.location);
    drag.trail.push({ time: app.host.now(), place });
    if (!drag.from && this.#shouldScroll(finger)) this.#begin(finger);
    if (!drag.from) return;
    for (const axis of this.axes) {
      const pulled = drag.from.content[axis] + place[axis] - drag.from.finger[axis];
      const { width, height } = this.window;
      this.content[axis] = elastic(pulled, this.limits(axis), axis === 'x' ? width : height);
    }
  }
  /** Has the finger moved far enough, and mostly in this view's direction if another view could scroll? */
  #shouldScroll(finger: Finger): boolean {
    const way = { x: finger.location.x - finger.startLocation.x, y: finger.location.y - finger.startLocation.y };
    const shared = input.followers(finger) > 1;
    return this.axes.some((axis) => {
      const across = Math.abs(way[axis === 'x' ? 'y' : 'x']);
      const far = Math.abs(way[axis]) > DRAG_THRESHOLD && (!shared || Math.abs(way[axis]) > across);
      return far && this.#canMove(axis);
    });
  }
  #begin(finger: Finger): void {
    const drag = this.#drag!;
    this.stop();
    drag.from = { finger: this.window.toLocal(finger.location), content: this.content.position };
    this.#isMoving = true;
    this.began();
    if (this.takesTouches) input.takeOver(finger, this);
    this.node.emit('scroll-began', this);
  }

  protected began(): void {}

  fingerLeft(): void {
    const drag = this.#drag;
    if (!drag) return;
    this.#drag = null;
    if (!drag.from && !this.#isMoving) return;
    const trail = drag.trail.filter(({ time }) => app.since(time) <= SPEED_SECONDS);
    const first = trail[0];
    const last = trail.at(-1);
    const seconds = last && app.since(last.time) < REST_SECONDS ? (last.time - first.time) / 1000 : 0;
    for (const axis of this.axes)
      this.release(axis, seconds > 0 ? (last!.place[axis] - first.place[axis]) / seconds : 0);
  }
  /** Called when the finger has left. */
  protected release(axis: Axis, speed: number): void {
    this.move(
      axis,
      glide(() => this.limits(axis)),
      speed,
    );
  }

  protected onWheel(event: WheelEvent): void {
    const axis = this.vertical ? 'y' : 'x';
    if (!this.#canMove(axis)) return;
    event.stop();
    this.stop();
    this.content[axis] = within(this.content[axis] + (axis === 'y' ? -event.amount : event.amount), this.limits(axis));
  }

  // ------------------------------------------------------------ each frame

  /** @internal */
  step(dt: number): void {
    if (!this.#isMoving || this.#drag) return;
    for (const axis of this.axes) {
      const motion = this.#motions[axis];
      if (!motion) continue;
      const { at, speed, done } = motion(this.content[axis], this.#speed[axis], dt);
      this.content[axis] = at;
      this.#speed[axis] = done ? 0 : speed;
      if (done) delete this.#motions[axis];
    }
    if (Object.keys(this.#motions).length) return;
    this.#isMoving = false;
    this.emitScrolling();
    this.ended();
  }
  protected ended(): void {
    this.node.emit('scroll-ended', this);
  }
  /** @internal Emits "scrolling" if the content has moved, by a finger or by code. */
  emitScrolling(): void {
    const { x, y } = this.content;
    if (x === this.#lastPosition.x && y === this.#lastPosition.y) return;
    this.#lastPosition = { x, y };
    this.node.emit('scrolling', this);
  }
}

everyFrame('afterUpdate', (dt) => {
  for (const view of [...views]) if (view.node.activeInHierarchy) view.step(dt);
});
everyFrame('layout', () => {
  for (const view of [...views]) if (view.node.activeInHierarchy) view.emitScrolling();
  settleLayouts();
});

export interface ScrollViewOptions extends NodeOptions {
  horizontal?: boolean;
  vertical?: boolean;
  /** Layout of the rows: a column by default, false for none. */
  layout?: Partial<LayoutFields> | false;
}

/** The rows are children of the node "content", which grows with them. */
export function scrollView(name: string, options: ScrollViewOptions, rows: Children = []): Node {
  const { horizontal = false, vertical = !horizontal, layout = {}, use = [], ...rest } = options;
  const view = new ScrollView();
  const type = horizontal && !vertical ? 'row' : 'column';
  const anchor: [number, number] = horizontal ? [0, vertical ? 1 : 0.5] : [0.5, 1];
  const arranged = layout ? [new Layout({ type, fit: true, ...layout })] : [];
  const content = node('content', { w: options.w, h: options.h, anchor, use: arranged }, rows);
  view.set({ content, horizontal, vertical });
  return node(name, { ...rest, use: [new RectMask(), view, ...use] }, [content]);
}
