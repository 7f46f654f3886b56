import type { Node } from '#engine';
import { drag } from '#game/touch/drag';

/**
 * Right things that come before anybody can take them. They would seem wrong if they went back, so each lies where it was
 * dropped until its turn comes, or until the player takes it up again.
 */
export class EarlyThings {
  #lying: Node[] = [];

  keep(thing: Node): void {
    const piece = thing.get(drag);
    piece.isback = false;
    thing.zIndex = piece.zindex;
    this.#lying.push(thing);
  }
  takenUp(thing: Node): void {
    if (!this.#lying.includes(thing)) return;
    this.#lying = this.#lying.filter((one) => one !== thing);
    thing.get(drag).isback = true;
  }
  /** The first of them, as if it were dropped now. */
  next(): Node | undefined {
    const [thing] = this.#lying;
    if (thing) this.takenUp(thing);
    return thing;
  }
}
