import type { Node, Point } from '../scene/Node.ts';
import { everyFrame, whenClosed } from '../scene/phases.ts';

/** Seconds without a touch after which the player is calm; and after which one who taps on and on means what he hits. */
const CALM = { rest: 0.35, most: 2 };
/** Taps so near to each other are in one place. */
const NEAR = 70;
const NO_TAP = { x: 0, y: 0, time: -Infinity, isHasty: false };

/** How quickly the player taps: a hasty tap may mean what was there before, not what it hits. */
class Pace {
  /**
   * Seconds that have passed for the player. A long frame counts as a short one: where pictures come slowly, he sees
   * later what has changed, and his taps arrive in bundles.
   */
  #now = 0;
  /** The finger that came down last, and when. */
  #last = NO_TAP;
  /** Until then a hasty tap is the second half of a double tap, whose first half has opened something new. */
  #oneTapUntil = -Infinity;
  /** What waits for calm fingers, and since when. */
  #startling = new WeakMap<Node, number>();

  // ------------------------------------------------------------ for controls and screens

  /** Seconds since a finger last came down. */
  get rest(): number {
    return this.#now - this.#last.time;
  }
  /** The last tap followed quickly on another one in the same place. */
  get isHasty(): boolean {
    return this.#last.isHasty;
  }
  /** Call it when a tap opens something new under the finger: the second half of a double tap is then ignored. */
  oneTapOnly(): void {
    this.#oneTapUntil = this.#last.time + CALM.rest;
  }
  /**
   * For what comes while somebody still taps as fast as he can: no touch for this node and all below it until his fingers
   * have rested for a moment, so that nothing is hit by mistake.
   */
  pauseUntilCalm(node: Node): void {
    this.#startling.set(node, this.#now);
  }

  // ------------------------------------------------------------ for the input

  nextPicture(dt: number): void {
    this.#now += dt;
  }
  reset(): void {
    this.#last = NO_TAP;
    this.#oneTapUntil = -Infinity;
  }
  /** A finger has come down. `false`: ignore it. */
  tap(place: Point): boolean {
    const { x, y } = this.#last;
    const isHasty = this.rest < CALM.rest && Math.hypot(place.x - x, place.y - y) < NEAR;
    this.#last = { ...place, time: this.#now, isHasty };
    return !isHasty || this.#now >= this.#oneTapUntil;
  }
  /** The node still waits for calm fingers. */
  startles(node: Node): boolean {
    const came = this.#startling.get(node);
    if (came === undefined) return false;
    const passed = this.#now - came;
    // a node that has only just appeared can't be what the player aimed at
    if (Math.min(this.rest, passed) < CALM.rest && passed < CALM.most) return true;
    this.#startling.delete(node);
    return false;
  }
}

export const pace = new Pace();
everyFrame('input', (dt) => pace.nextPicture(dt));
whenClosed(() => pace.reset());
