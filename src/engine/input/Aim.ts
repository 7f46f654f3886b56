import type { Node, Point } from '../scene/Node.ts';
import { needsAim } from './hitTest.ts';
import { isSamePlace, pace, TO_SEE } from './Pace.ts';

/** So many taps on a thing may still be meant for what was there before. Who goes on after them means the thing. */
const MOST_EARLY_TAPS = 5;

/**
 * Nobody aims at what he hasn't seen yet. Once something else has come to lie under the last tap, taps there count only
 * after a moment: they would press a new button unseen, or what lay under one that has gone.
 */
export class Aim {
  #place: Point = { x: 0, y: 0 };
  /** What the last tap that counted has met there. */
  #met: Node | undefined;
  #metButton = false;
  /** What lies there now, and since when. */
  #there: Node | undefined;
  #came = -Infinity;
  /** The last taps that came too early, and for what. After them the finger has to rest. */
  #early = { taps: 0, node: undefined as Node | undefined };

  constructor(private readonly nodeAt: (place: Point) => Node | undefined) {}

  look(): void {
    const there = this.nodeAt(this.#place);
    if (there === this.#there) return;
    this.#there = there;
    this.#came = pace.now;
  }

  /** Does a tap on this node count? */
  counts(place: Point, node: Node | undefined): boolean {
    this.look();
    const taps = this.#early.node === node ? this.#early.taps : 0;
    const isSeen = pace.now - this.#came >= TO_SEE && (!taps || pace.rest >= TO_SEE);
    if (!isSeen && taps < MOST_EARLY_TAPS && this.#hasCome(place, node)) {
      this.#early = { taps: taps + 1, node };
      return false;
    }
    this.#place = place;
    this.#met = node;
    this.#metButton = needsAim(node);
    this.look();
    this.#came = -Infinity;
    this.#early.taps = 0;
    return true;
  }
  #hasCome(place: Point, node: Node | undefined): boolean {
    const isNew = node !== this.#met && node === this.#there && isSamePlace(place, this.#place);
    return isNew && (this.#metButton || needsAim(node));
  }
}
