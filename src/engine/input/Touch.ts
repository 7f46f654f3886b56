import { app } from '../scene/app.ts';
import type { Node, Point } from '../scene/Node.ts';
import { isOn } from './hitTest.ts';
import type { Finger } from './TouchEvent.ts';

/** Gets all moves of a finger, even if the node under it disappears: for lists that may scroll. */
export interface Follower {
  fingerMoved(finger: Finger): void;
  fingerLeft(finger: Finger): void;
}

/**
 * Seconds without a move after which a touch counts as lost. Some hosts don't report its end if an ad or a window of
 * theirs opens meanwhile. A finger that is really down always moves a little.
 */
const LOST_AFTER = 5;
/** Seconds that even a slow tap takes at most. */
const LONGEST_TAP = 0.8;
/** A finger that taps, or only rests on the screen, moves less. */
const DRAG_DISTANCE = 20;
/** Width of the strips at the sides where the palm of the hand that holds the phone may lie. */
const SIDE_WIDTH = 30;
const isAtSide = ({ x }: Point) => Math.min(x, app.visibleWidth - x) < SIDE_WIDTH;
export const isDrag = (from: Point, to: Point) => Math.hypot(to.x - from.x, to.y - from.y) >= DRAG_DISTANCE;
export const isTooLateToTap = (came: number) => app.since(came) >= LONGEST_TAP;

/** A finger on the screen, and who gets its events. */
export class Touch implements Finger {
  location: Point;
  delta: Point = { x: 0, y: 0 };
  /** Nodes that get the finger's events, with their scales when it came down. */
  targets = new Map<Node, Pick<Node, 'scaleX' | 'scaleY'>>();
  followers: Follower[] = [];
  /** Also true when a stroke has come back to its start. */
  wasDragged = false;
  /** What it touches is meant to be held still. */
  isHolding = false;
  /** Time of the host's last event. */
  lastEvent = app.host.now();

  constructor(
    readonly id: number,
    readonly startLocation: Point,
    readonly came: number,
  ) {
    this.location = startLocation;
  }

  /** The host has lost the finger's end. */
  get isLost(): boolean {
    return app.since(this.lastEvent) >= LOST_AFTER;
  }
  /**
   * The hand that holds the phone often rests on the screen. So a finger that lies still gives way: to one that drags at
   * once, to any other as soon as it can't be a tap any more. What lies at the very side is a palm, which never taps.
   */
  givesWay(nextDrags: boolean): boolean {
    const isPalm = isAtSide(this.startLocation) && isAtSide(this.location);
    const liesStill = !this.wasDragged && !this.isHolding;
    return isPalm || (liesStill && (nextDrags || isTooLateToTap(this.came)));
  }
  /** Is the finger on the node? A button that shrinks under the finger counts with its old size. */
  isOn(target: Node): boolean {
    if (isOn(target, this.location)) return true;
    const { scaleX, scaleY } = target;
    target.set(this.targets.get(target) ?? {});
    const wasHit = isOn(target, this.location);
    target.set({ scaleX, scaleY });
    return wasHit;
  }
}
