import type { BubblingEvent, Node, Point } from '../scene/Node.ts';

export type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

/** A finger on the screen, in the world. */
export interface Finger {
  readonly id: number;
  readonly location: Point;
  readonly startLocation: Point;
  /** Since the event before; zero for a finger that rests. */
  readonly delta: Point;
}

/** What nodes hear of a finger. One event climbs from the touched node to the root. */
export class TouchEvent implements BubblingEvent, Finger {
  readonly type: TouchType;
  readonly id: number;
  readonly location: Point;
  readonly startLocation: Point;
  readonly delta: Point;
  target: Node | null = null;
  currentTarget: Node | null = null;
  stopped = false;
  /** A cancel because a list or the like follows the finger from now on: no release happened. */
  readonly takenOver: boolean;
  readonly #fingersOn: (node: Node) => Finger[];

  constructor(type: TouchType, finger: Finger, fingersOn: (node: Node) => Finger[] = () => [], takenOver = false) {
    this.type = type;
    this.id = finger.id;
    this.location = { ...finger.location };
    this.startLocation = { ...finger.startLocation };
    this.delta = { ...finger.delta };
    this.takenOver = takenOver;
    this.#fingersOn = fingersOn;
  }

  /** Every finger that is down on the current target or below it; at an end only the one that left. */
  get touches(): Finger[] {
    if (this.type === 'touch-end' || this.type === 'touch-cancel') return [this];
    const others = this.currentTarget ? this.#fingersOn(this.currentTarget).filter(({ id }) => id !== this.id) : [];
    return [this, ...others.map((finger) => ({ ...finger, delta: { x: 0, y: 0 } }))].sort((a, b) => a.id - b.id);
  }

  /** Keeps the event from the nodes above; other listeners of this node still hear it. */
  stop(): void {
    this.stopped = true;
  }
}

/** A release without a finger, for code that presses a button by itself. Only the targets of the event are real. */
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
