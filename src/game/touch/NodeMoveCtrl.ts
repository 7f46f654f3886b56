import { input, type Listener, type Node, type TouchEvent } from '#engine';
import { type GestureParams, TouchGestures } from './TouchGestures.ts';

/** Lets a node follow the finger, and sends an event for every part of the touch. */
export class NodeMoveCtrl extends TouchGestures<GestureParams> {
  static readonly EventType = {
    MOVE_UP: 'move_up',
    MOVE_DOWN: 'move_down',
    MOVE_RIGHT: 'mode_right',
    MOVE_LEFT: 'move_left',
    CLICK: 'click',
    LONG_TOUCH: 'long_touch',
    TOUCH_START: 'touch_start',
    TOUCH_MOVE: 'touch_move',
    TOUCH_END: 'touch_end',
  } as const;
  protected readonly names = NodeMoveCtrl.EventType;

  constructor(node: Node, params: Partial<GestureParams> = {}) {
    super(node, { canx: true, cany: true, needx: 80, needy: 80, autodestroy: false, longTouchTime: 1500, ...params });
  }

  on(type: string, callback: Listener, target?: unknown): this {
    this.node.on(type, callback, target);
    return this;
  }
  off(type: string, callback?: Listener, target?: unknown): this {
    this.node.off(type, callback, target);
    return this;
  }
  override stop(): void {
    super.stop();
    this.node.offTarget(this.node);
  }

  protected override pressed(event: TouchEvent): void {
    input.hold(event);
    this.emit(this.names.TOUCH_START, event);
  }
  protected override moved(event: TouchEvent): void {
    this.emit(this.names.TOUCH_MOVE, event);
  }
  protected override tapped(event: TouchEvent): void {
    this.emit(this.names.CLICK, event);
  }
  protected override ended(): void {
    if (this.params.autodestroy) this.stop();
  }

  // ------------------------------------------------------------ no screen uses these at present

  once(type: string, callback: Listener, target?: unknown): this {
    this.node.once(type, callback, target);
    return this;
  }
  destroy(): void {
    this.stop();
  }
}
