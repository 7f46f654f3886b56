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
/** Seconds that most taps take at most. */
const USUAL_TAP = 0.25;
/** The same for slow ones. */
const LONGEST_TAP = 1.2;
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
  /** It touches what can't have been seen yet: a tap doesn't count. */
  isTooEarly = false;
  /** Also true when a stroke has come back to its start. */
  wasDragged = false;
  /** Where it lies, and since when. */
  #place: Point;
  #restsSince: number;
  /** What it touches is meant to be held still. */
  isHolding = false;
  /** Time of the host's last event. */
  lastEvent = app.host.now();

  constructor(
    readonly id: number,
    readonly startLocation: Point,
    came: number,
  ) {
    this.location = this.#place = startLocation;
    this.#restsSince = came;
  }

  moveTo(location: Point): void {
    this.lastEvent = app.host.now();
    this.delta = { x: location.x - this.location.x, y: location.y - this.location.y };
    this.location = location;
    if (!isDrag(this.#place, location)) return;
    this.wasDragged = true;
    this.#place = location;
    this.#restsSince = this.lastEvent;
  }

  /** The host has lost the finger's end. */
  get isLost(): boolean {
    return app.since(this.lastEvent) >= LOST_AFTER;
  }
  /** It lies at the very side or where nothing answers: this was no tap. */
  get #isPalm(): boolean {
    const answers = (one: Node) => one.activeInHierarchy && !blocks(one);
    const isUsed = this.followers.length > 0 || [...this.targets.keys()].some(answers);
    return !isUsed || (isAtSide(this.startLocation) && isAtSide(this.location));
  }
  /**
   * The hand that holds the phone often rests on the screen, and slips a little now and then. So a finger that lies still
   * gives way as soon as it can't be a tap any more, and sooner to one that drags. A palm does at once.
   */
  givesWay(nextDrags: boolean): boolean {
    const longestTap = nextDrags && !this.wasDragged ? USUAL_TAP : LONGEST_TAP;
    return this.#isPalm || (!this.isHolding && app.since(this.#restsSince) >= longestTap);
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
