import type { Node, Point } from '../scene/Node.ts';
import { needsAim } from './hitTest.ts';
import { pace } from './Pace.ts';

const THUMBS = 2;
/** Taps nearer than this are in the same place. */
const SAME_PLACE_DISTANCE = 70;
const isSamePlace = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE_DISTANCE;
/** Where a thumb has tapped. */
interface Spot {
  readonly place: Point;
  /** What its last tap that counted has met. */
  readonly met: Node | undefined;
  readonly metButton: boolean;
  /** What lies there now, and since when. */
  there: Node | undefined;
  came: number;
}

/**
 * Nobody aims at what he hasn't seen yet. Once something else has come to lie under a thumb's last tap, taps there count
 * only after a moment: they would press a new button unseen, or what lay under one that has gone.
 */
export class Aim {
  /** The newest first. Only who taps quickly in two places has both thumbs there. */
  #spots: Spot[] = [];

  constructor(private readonly nodeAt: (place: Point) => Node | undefined) {}

  look(): void {
    for (const spot of this.#spots) {
      const there = this.nodeAt(spot.place);
      if (there === spot.there) continue;
      spot.there = there;
      // what waits for calm fingers needs no other pause, though its buttons may still be on their way
      spot.came = there && pace.holdsBack(there) ? -Infinity : pace.now;
    }
  }

  /** For a finger that moves a list: the player sees what it brings there, and may drag on from the same place. */
  forget(): void {
    this.#spots = [];
  }

  /** Does a tap on this node count? */
  counts(place: Point, node: Node | undefined): boolean {
    this.look();
    if (pace.isCalm) this.#spots.splice(1);
    const last = this.#spots.find((spot) => isSamePlace(place, spot.place));
    const metButton = needsAim(node);
    if (last && node !== last.met) {
      if (metButton && pace.isUnseen(last.came)) return false;
      // who goes on in the scene below a button that has gone means the scene
      if (last.metButton && pace.isNew(last.came)) return false;
    }
    const spot = { place, met: node, metButton, there: this.nodeAt(place), came: -Infinity };
    this.#spots = [spot, ...this.#spots.filter((one) => one !== last)].slice(0, THUMBS);
    return true;
  }
}
