import { app } from '../scene/app.ts';
import type { Node, Point } from '../scene/Node.ts';
import { blocks, isOn } from './hitTest.ts';
import type { Finger } from './TouchEvent.ts';

/** Somebody who watches a finger from its start, whatever becomes of the nodes under it: a list that may scroll. */
export interface Follower {
  fingerMoved(finger: Finger): void;
  fingerLeft(finger: Finger): void;
}

/**
 * Some hosts never tell the end of a finger that was down while an ad or a window of theirs came up: one that has been
 * silent for so many seconds, with pictures or without, doesn't keep the next one from the game. Whoever holds
 * something moves a little.
 */
const SILENT = 5;
/** So near to the side of the screen lies the hand that holds the phone. It may tremble without end. */
const SIDE = 30;
const isAtSide = ({ x }: Point) => Math.min(x, app.visibleWidth - x) < SIDE;

/** A finger that is down, and who hears of it. */
export class Touch implements Finger {
  location: Point;
  delta: Point = { x: 0, y: 0 };
  /** Nodes that hear of it, and their sizes as it came down. */
  targets = new Map<Node, Pick<Node, 'scaleX' | 'scaleY'>>();
  followers: Follower[] = [];
  /** When the host last spoke of it. */
  heard = app.host.now();

  constructor(
    readonly id: number,
    readonly startLocation: Point,
  ) {
    this.location = startLocation;
  }

  /** Its end was never told. */
  get isLost(): boolean {
    return app.since(this.heard) >= SILENT;
  }
  /** It only lies there: a palm at the side, or a thumb where nothing answers, or where a popup was that has closed. */
  get isResting(): boolean {
    const answers = (one: Node) => one.activeInHierarchy && !blocks(one);
    const isUsed = this.followers.length > 0 || [...this.targets.keys()].some(answers);
    return !isUsed || (isAtSide(this.startLocation) && isAtSide(this.location));
  }
  /** A button that shrinks under the finger is still hit at its edge. */
  isOn(target: Node): boolean {
    if (isOn(target, this.location)) return true;
    const { scaleX, scaleY } = target;
    target.set(this.targets.get(target) ?? {});
    const wasHit = isOn(target, this.location);
    target.set({ scaleX, scaleY });
    return wasHit;
  }
}
