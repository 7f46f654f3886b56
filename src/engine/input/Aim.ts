import type { Node, Point } from '../scene/Node.ts';
import { needsAim } from './hitTest.ts';
import { isSamePlace, pace } from './Pace.ts';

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
    if (pace.isUnseen(this.#came) && this.#hasCome(place, node)) return false;
    this.#place = place;
    this.#met = node;
    this.#metButton = needsAim(node);
    this.#there = this.nodeAt(place);
    this.#came = -Infinity;
    return true;
  }
  #hasCome(place: Point, node: Node | undefined): boolean {
    const isNew = node !== this.#met && node === this.#there && isSamePlace(place, this.#place);
    return isNew && (this.#metButton || needsAim(node));
  }
}
