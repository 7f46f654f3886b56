import type { Node, Point } from '../scene/Node.ts';
import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';

/** Seconds without a tap after which `pauseUntilCalm` ends, and seconds after which it ends in any case. */
const CALM_SECONDS = { rest: 0.35, most: 2 };
/** Taps nearer than this are in the same place. */
const SAME_PLACE_DISTANCE = 70;
const NO_TAP = { x: 0, y: 0, time: -Infinity, isHasty: false };

/** Measures how quickly the player taps: a quick tap may have been meant for what was there before. */
class Pace {
  /**
   * Time as the player sees it. A long frame counts as a short one: on a slow phone he sees changes later, and his taps
   * arrive in batches.
   */
  #now = 0;
  /** The last tap. */
  #last = NO_TAP;
  /** When the quick taps began that the last one belongs to. */
  #quickSince = -Infinity;
  /** Nodes that `pauseUntilCalm` blocks, and since when. */
  #blocked = new WeakMap<Node, number>();

  // ------------------------------------------------------------ for controls and screens

  /** Seconds since the last tap. */
  get rest(): number {
    return this.#now - this.#last.time;
  }
  /** The last tap followed quickly on another one in the same place. */
  get isHasty(): boolean {
    return this.#last.isHasty;
  }
  /**
   * Blocks touches on this node and all below it until the player has stopped tapping for a moment. For nodes that
   * appear while he taps quickly.
   */
  pauseUntilCalm(node: Node): void {
    this.#blocked.set(node, this.#now);
  }

  // ------------------------------------------------------------ for the input

  frame(dt: number): void {
    this.#now += dt;
  }
  tap(place: Point): void {
    const { x, y } = this.#last;
    const isQuick = this.rest < CALM_SECONDS.rest;
    if (!isQuick) this.#quickSince = this.#now;
    const isHasty = isQuick && Math.hypot(place.x - x, place.y - y) < SAME_PLACE_DISTANCE;
    this.#last = { ...place, time: this.#now, isHasty };
  }
  /** Is the node blocked by `pauseUntilCalm`? */
  blocks(node: Node): boolean {
    const came = this.#blocked.get(node);
    if (came === undefined) return false;
    const passed = this.#now - came;
    // a node that has only just appeared can't be what the player aimed at, nor can one that came amid his quick taps
    const cameAmidTaps = this.rest < CALM_SECONDS.rest && this.#quickSince <= came && passed < CALM_SECONDS.most;
    if (passed < CALM_SECONDS.rest || cameAmidTaps) return true;
    this.#blocked.delete(node);
    return false;
  }
}

export let pace = new Pace();
everyFrame('input', (dt) => pace.frame(dt));
onClose(() => {
  pace = new Pace();
});
