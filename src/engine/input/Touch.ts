import { app } from '../scene/app.ts';
import type { Node, Point } from '../scene/Node.ts';
import { blocks, isOn } from './hitTest.ts';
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
/** Width of the strips at the sides where the hand that holds the phone may touch the screen. */
const SIDE_WIDTH = 30;
/** Seconds after which a finger no longer taps. */
const LONGEST_TAP = 0.5;
/** A finger that taps moves less. */
const DRAG_DISTANCE = 20;
/** Nodes that hear moves, but on which only strokes count. */
export const restAreas = new WeakSet<Node>();
const isAtSide = ({ x }: Point) => Math.min(x, app.visibleWidth - x) < SIDE_WIDTH;

/** A finger on the screen, and who gets its events. */
export class Touch implements Finger {
  location: Point;
  delta: Point = { x: 0, y: 0 };
  /** Nodes that get the finger's events, with their scales when it came down. */
  targets = new Map<Node, Pick<Node, 'scaleX' | 'scaleY'>>();
  followers: Follower[] = [];
  /** Also true when a stroke has come back to its start. */
  wasDragged = false;
  readonly #began = app.host.now();
  /** Time of the host's last event. */
  lastEvent = this.#began;

  constructor(
    readonly id: number,
    readonly startLocation: Point,
  ) {
    this.location = startLocation;
  }

  /** The host has lost the finger's end. */
  get isLost(): boolean {
    return app.since(this.lastEvent) >= LOST_AFTER;
  }
  get isDrag(): boolean {
    const { x, y } = this.startLocation;
    return Math.hypot(this.location.x - x, this.location.y - y) >= DRAG_DISTANCE;
  }
  /** Touches nothing useful: a palm at the side, or a thumb where nothing reacts, or only taps or strokes count. */
  get isResting(): boolean {
    const mayTap = app.since(this.#began) < LONGEST_TAP;
    const hears = (one: Node) => mayTap || (one.has('touch-move') && (this.wasDragged || !restAreas.has(one)));
    const answers = (one: Node) => one.activeInHierarchy && !blocks(one) && hears(one);
    // a list or a slider only follows strokes
    const isFollowed = this.followers.length > 0 && (mayTap || this.wasDragged);
    const isUsed = isFollowed || [...this.targets.keys()].some(answers);
    return !isUsed || (isAtSide(this.startLocation) && isAtSide(this.location));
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
