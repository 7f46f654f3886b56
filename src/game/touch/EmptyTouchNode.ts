import { type Listener, type Node, type TouchEvent, wallClock } from '#engine';
import { type GestureParams, TouchGestures } from './TouchGestures.ts';

type TouchCallback = (touch: EmptyTouchNode, event: TouchEvent) => void;
interface Params extends GestureParams {
  /** Jumps back to its start after each release. */
  needreset: boolean;
  /** This many taps within `clickduration` milliseconds send `CLICK_COUNT`. */
  clickcount: number;
  clickduration: number;
  scaleRatio: number;
  /** Whether touches stop here: never, always, or only if the node swipes or moves. */
  needStop?: boolean;
  onTouchStart?: TouchCallback;
  onTouchMove?: TouchCallback;
  onTouchEnd?: TouchCallback;
}

/** Recognises swipes, taps, counted taps and long touches on a node. */
export class EmptyTouchNode extends TouchGestures<Params> {
  static readonly EventType = {
    MOVE_UP: 'dragycomplete',
    MOVE_DOWN: 'drag_ycomplete',
    MOVE_RIGHT: 'dragxcomplete',
    MOVE_LEFT: 'drag_xcomplete',
    CLICK: 'click',
    CLICK_COUNT: 'clickcount',
    LONG_TOUCH: 'long_touch',
    TOUCH_END: 'touch_end',
  } as const;
  protected readonly names = EmptyTouchNode.EventType;

  #mapRoot: Node | null;
  #listeners: [string, Listener][] = [];
  #clickCount = 0;
  #window: (() => void) | null = null;

  constructor(node: Node, params: Partial<Params> = {}, mapRoot: Node | null = null) {
    super(node, {
      canx: false,
      cany: false,
      needx: 80,
      needy: 80,
      needreset: false,
      autodestroy: false,
      longTouchTime: 1500,
      clickcount: 0,
      clickduration: 0,
      scaleRatio: 1,
      ...params,
    });
    this.#mapRoot = mapRoot;
  }

  on(type: string, callback: Listener): this {
    this.node.on(type, callback);
    this.#listeners.push([type, callback]);
    return this;
  }
  override stop(): void {
    super.stop();
    for (const [type, callback] of this.#listeners) this.node.off(type, callback);
    this.#listeners = [];
    this.#closeWindow();
  }

  protected override get factor(): number {
    return this.#mapRoot ? 1 / this.#mapRoot.scale : this.params.scaleRatio || 1;
  }
  /** A node that swipes or moves doesn't pass its touches on. */
  protected override keep(event: TouchEvent): void {
    const { canx, cany, needStop } = this.params;
    if (needStop === false) return;
    const { MOVE_UP, MOVE_DOWN, MOVE_LEFT, MOVE_RIGHT } = this.names;
    const swipes = () => [MOVE_UP, MOVE_DOWN, MOVE_LEFT, MOVE_RIGHT].some((name) => this.node.has(name));
    if (canx || cany || needStop || swipes()) event.stop();
  }
  protected override pressed(event: TouchEvent): void {
    this.params.onTouchStart?.(this, event);
  }
  protected override moved(event: TouchEvent): void {
    if (!this.params.onTouchMove) return;
    event.stop();
    this.params.onTouchMove(this, event);
  }
  protected override tapped(event: TouchEvent): void {
    const { clickcount, clickduration } = this.params;
    if (clickcount && clickduration) {
      this.#clickCount++;
      if (this.#clickCount >= clickcount && this.#window) {
        this.#closeWindow();
        this.emit(this.names.CLICK_COUNT, event);
      }
      this.#window ??= wallClock.after(clickduration / 1000, () => this.#closeWindow());
    }
    this.emit(this.names.CLICK, event);
    if (this.params.autodestroy) this.stop();
  }
  #closeWindow(): void {
    this.#clickCount = 0;
    this.#window?.();
    this.#window = null;
  }
  protected override released(event: TouchEvent): void {
    this.params.onTouchEnd?.(this, event);
  }
  protected override ended(): void {
    if (this.params.needreset && this.node.isValid) this.node.setPosition(this.initx, this.inity);
  }

  // ------------------------------------------------------------ no screen uses these at present

  once(type: string, callback: Listener): this {
    this.node.once(type, callback);
    this.#listeners.push([type, callback]);
    return this;
  }
  destroy(): void {
    this.stop();
  }
}
