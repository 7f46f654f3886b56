import { input } from '../input/Input.ts';
import type { Follower } from '../input/Touch.ts';
import type { Finger, TouchEvent, WheelEvent } from '../input/TouchEvent.ts';
import { app } from '../scene/app.ts';
import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import { RectMask } from '../view/masks/RectMask.ts';
import { Arranger, layoutNow, settleLayouts } from './Arranger.ts';
import { Layout, type LayoutFields } from './Layout.ts';
import { easeTo, elastic, glide, type Limits, type Motion, within } from './scrollMotion.ts';

export type Axis = 'x' | 'y';
/** Travel after which a finger scrolls and no longer presses. */
const SLOP = 18;
/** Above it a touch stops the content and presses nothing. */
const MOVING = 150;
/** Seconds of the drag that count for its speed, and of rest that end it. */
const MEMORY = 0.1;
const REST = 0.05;

interface Drag {
  finger: Finger;
  /** Where the finger and the content were as the content began to follow; none before. */
  from: { finger: Point; content: Point } | null;
  trail: { time: number; place: Point }[];
}

const views = new Set<ScrollView>();

/** The middle of a node in the space of one above it, found without the world: a popup begins to open at scale 0. */
function middleIn(above: Node, node: Node): Point {
  const box = node.localBox;
  let [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  for (let one: Node | null = node; one && one !== above; one = one.parent)
    [x, y] = [one.x + x * one.scaleX, one.y + y * one.scaleY];
  return { x, y };
}

/** A window on a larger content: the content's parent, which is mostly this node, is the window. */
export class ScrollView extends Arranger implements Follower {
  readonly order: Arranger['order'] = 'inner first';
  content!: Node;
  horizontal = false;
  vertical = true;
  /** Off, what lies under the finger keeps its touch while the content scrolls. */
  takesTouches = true;
  /** Off, no finger moves the content: only code does, and the wheel. */
  draggable = true;

  #drag: Drag | null = null;
  #motions: Partial<Record<Axis, Motion>> = {};
  #speed: Point = { x: 0, y: 0 };
  #busy = false;
  /** Code may have put the content somewhere before the first layout: it stays there. */
  #placed = false;
  #told: Point = { x: 0, y: 0 };
  #size = { width: 0, height: 0 };

  // ------------------------------------------------------------ life

  override onLoad(): void {
    views.add(this);
    this.#told = this.content.position;
    this.#size = { width: this.content.width, height: this.content.height };
    this.content.on('size-changed', this.#resized, this);
    this.node.on('size-changed', this.refresh, this);
  }
  override onEnable(): void {
    super.onEnable();
    this.node.onCapture('touch-start', this.#down, this);
    this.node.on('touch-start', this.#down, this);
    this.node.on('wheel', this.onWheel, this);
  }
  override onDisable(): void {
    const isHeld = this.#drag && this.#busy;
    this.#drag = null;
    if (isHeld) for (const axis of this.axes) this.release(axis, 0); // not left over an edge or between two pages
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
  /** Between which places the content may stand: a short one lies at the upper left. */
  limits(axis: Axis): Limits {
    const { content } = this;
    const [box, own] = [this.window.localBox, content.localBox];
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
    this.refresh();
  }
  arrange(): void {
    const { x, y } = this.content;
    this.#placed ||= x !== this.#told.x || y !== this.#told.y;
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
  /** Brings a node of the content to the middle, as far as the content reaches. */
  scrollToChild(child: Node, seconds = 0): void {
    const aim = (axis: Axis) => () => {
      const { window, content } = this;
      const own = window.localBox;
      const centre = axis === 'x' ? own.x + own.width / 2 : own.y + own.height / 2;
      return within(content[axis] + centre - middleIn(window, child)[axis], this.limits(axis));
    };
    this.scrollTo({ x: aim('x'), y: aim('y') }, seconds);
  }
  /** The aims are asked again while it moves: rows may still come. */
  protected scrollTo(aims: Partial<Record<Axis, () => number>>, seconds: number): void {
    layoutNow(this.node);
    this.#placed = true;
    for (const axis of this.axes) {
      const aim = aims[axis];
      if (!aim) continue;
      if (seconds > 0) this.move(axis, easeTo(aim, seconds));
      else {
        delete this.#motions[axis];
        this.#speed[axis] = 0; // or the next touch would only stop it
        this.content[axis] = aim();
      }
    }
  }
  protected move(axis: Axis, motion: Motion, speed = 0): void {
    this.#motions[axis] = motion;
    this.#speed[axis] = speed;
    this.#busy = true;
  }
  stop(): void {
    this.#motions = {};
    this.#speed = { x: 0, y: 0 };
  }
  get moving(): boolean {
    return this.#busy;
  }

  // ------------------------------------------------------------ the player's hand

  #down(event: TouchEvent): void {
    if (this.#drag || !this.draggable) return;
    this.#drag = {
      finger: event,
      from: null,
      trail: [{ time: app.host.now(), place: this.window.toLocal(event.location) }],
    };
    input.follow(event, this);
    const fast = this.axes.some((axis) => Math.abs(this.#speed[axis]) > MOVING);
    if (Object.keys(this.#motions).length) this.stop();
    if (!fast || !this.takesTouches) return;
    event.stop();
    this.#begin(event);
  }

  fingerMoved(finger: Finger): void {
    const drag = this.#drag;
    if (!drag || drag.finger.id !== finger.id) return;
    const place = this.window.toLocal(finger.location);
    drag.trail.push({ time: app.host.now(), place });
    if (!drag.from && this.#pulls(finger)) this.#begin(finger);
    if (!drag.from) return;
    for (const axis of this.axes) {
      const pulled = drag.from.content[axis] + place[axis] - drag.from.finger[axis];
      const { width, height } = this.window;
      this.content[axis] = elastic(pulled, this.limits(axis), axis === 'x' ? width : height);
    }
  }
  /** Has the finger travelled far enough, and in this view's direction where another one could take it? */
  #pulls(finger: Finger): boolean {
    const way = { x: finger.location.x - finger.startLocation.x, y: finger.location.y - finger.startLocation.y };
    const shared = input.followers(finger) > 1;
    return this.axes.some((axis) => {
      const across = Math.abs(way[axis === 'x' ? 'y' : 'x']);
      const far = Math.abs(way[axis]) > SLOP && (!shared || Math.abs(way[axis]) > across);
      return far && this.#canMove(axis);
    });
  }
  #begin(finger: Finger): void {
    const drag = this.#drag!;
    this.stop();
    drag.from = { finger: this.window.toLocal(finger.location), content: this.content.position };
    this.#busy = true;
    this.began();
    if (this.takesTouches) input.takeOver(finger, this);
    this.node.emit('scroll-began', this);
  }

  protected began(): void {}

  fingerLeft(finger: Finger): void {
    const drag = this.#drag;
    if (!drag || drag.finger.id !== finger.id) return;
    this.#drag = null;
    if (!drag.from && !this.#busy) return;
    const trail = drag.trail.filter(({ time }) => app.since(time) <= MEMORY);
    const [first, last] = [trail[0], trail.at(-1)];
    const seconds = last && app.since(last.time) < REST ? (last.time - first.time) / 1000 : 0;
    for (const axis of this.axes)
      this.release(axis, seconds > 0 ? (last!.place[axis] - first.place[axis]) / seconds : 0);
  }
  /** What happens once the finger is off. */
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
    if (!this.#busy || this.#drag) return;
    for (const axis of this.axes) {
      const motion = this.#motions[axis];
      if (!motion) continue;
      const { at, speed, done } = motion(this.content[axis], this.#speed[axis], dt);
      this.content[axis] = at;
      this.#speed[axis] = done ? 0 : speed;
      if (done) delete this.#motions[axis];
    }
    if (Object.keys(this.#motions).length) return;
    this.#busy = false;
    this.tellMoved();
    this.ended();
  }
  protected ended(): void {
    this.node.emit('scroll-ended', this);
  }
  /** @internal Tells that the content has moved, by a finger or by code: lists show and hide rows by it. */
  tellMoved(): void {
    const { x, y } = this.content;
    if (x === this.#told.x && y === this.#told.y) return;
    this.#told = { x, y };
    this.node.emit('scrolling', this);
  }
}

everyFrame('afterUpdate', (dt) => {
  for (const view of [...views]) if (view.node.activeInHierarchy) view.step(dt);
});
everyFrame('layout', () => {
  for (const view of [...views]) if (view.node.activeInHierarchy) view.tellMoved();
  settleLayouts();
});

export interface ScrollViewOptions extends NodeOptions {
  horizontal?: boolean;
  vertical?: boolean;
  /** How the rows are placed; a column unless told otherwise, false for none. */
  layout?: Partial<LayoutFields> | false;
}

/** The rows go into the child "content", which grows with them. */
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
