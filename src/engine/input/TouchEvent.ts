import type { BubblingEvent, Node, Point } from '../scene/Node.ts';

export type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

/** A finger on the screen, in world coordinates. */
export interface Finger {
  readonly id: number;
  readonly location: Point;
  readonly startLocation: Point;
  /** Movement since the last event. */
  readonly delta: Point;
}

/** A finger's event. It bubbles from the touched node to the root. */
export class TouchEvent implements BubblingEvent, Finger {
  readonly type: TouchType;
  readonly id: number;
  readonly location: Point;
  readonly startLocation: Point;
  readonly delta: Point;
  target: Node | null = null;
  currentTarget: Node | null = null;
  stopped = false;
  /** For a cancel: a list or slider has taken the finger over, which is still down. */
  readonly takenOver: boolean;
  /**
   * For a cancel: the player hasn't let go. A popup or a video has come up, the phone was put away, or a resting finger
   * has given way to the other hand.
   */
  readonly interrupted: boolean;
  readonly #fingersOn: (node: Node) => Finger[];

  constructor(
    type: TouchType,
    finger: Finger,
    fingersOn: (node: Node) => Finger[] = () => [],
    { takenOver = false, interrupted = false } = {},
  ) {
    this.type = type;
    this.id = finger.id;
    this.location = { ...finger.location };
    this.startLocation = { ...finger.startLocation };
    this.delta = { ...finger.delta };
    this.takenOver = takenOver;
    this.interrupted = interrupted;
    this.#fingersOn = fingersOn;
  }

  /** All fingers on the current target and below it; at an end only the one that left. */
  get touches(): Finger[] {
    if (this.type === 'touch-end' || this.type === 'touch-cancel') return [this];
    const others = this.currentTarget ? this.#fingersOn(this.currentTarget).filter(({ id }) => id !== this.id) : [];
    return [this, ...others.map((finger) => ({ ...finger, delta: { x: 0, y: 0 } }))].sort((a, b) => a.id - b.id);
  }

  /** Stops bubbling. Other listeners of this node still get the event. */
  stop(): void {
    this.stopped = true;
  }
}

/** A made-up release, for code that presses a button by itself. */
export function touchEndOf(node: Node): TouchEvent {
  const location = node.toWorld();
  const event = new TouchEvent('touch-end', { id: -1, location, startLocation: location, delta: { x: 0, y: 0 } });
  event.target = event.currentTarget = node;
  return event;
}

/** The player's wheel over a node. */
export interface WheelEvent extends BubblingEvent {
  type: 'wheel';
  location: Point;
  /** In the world's units, positive when turned away from the player: about 100 for one notch. */
  amount: number;
  stop(): void;
}
