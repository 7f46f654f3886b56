import type { Node } from '../scene/Node.ts';
import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';

/** Seconds that a player needs to see what has come, and to stop what he was doing with his fingers. */
const TO_SEE = 0.35;
/** Seconds after which even quick taps are meant for what is there. */
const LONGEST_PAUSE = 2;

/** Measures how quickly the player taps: a quick tap may have been meant for what was there before. */
class Pace {
  /**
   * Time as the player sees it. A long frame counts as a short one: on a slow phone he sees changes later, and his taps
   * arrive in batches.
   */
  #now = 0;
  /** When a finger last came or left. */
  #touched = -Infinity;
  /** When the quick taps began that the last one belongs to. */
  #quickSince = -Infinity;
  /** What the last tap has pressed. */
  #pressed: Node | undefined;
  #isHasty = false;
  /** Nodes that `pauseUntilCalm` blocks, and since when. */
  #blocked = new WeakMap<Node, number>();

  // ------------------------------------------------------------ for controls and screens

  get now(): number {
    return this.#now;
  }
  /** Seconds since a finger last came or left. */
  get rest(): number {
    return this.#now - this.#touched;
  }
  /** His fingers have rested for a moment. */
  get isCalm(): boolean {
    return this.rest >= TO_SEE;
  }
  /** The last tap followed quickly on another one of the same thing. */
  get isHasty(): boolean {
    return this.#isHasty;
  }
  /**
   * Blocks touches on this node and all below it until the player's fingers have rested for a moment. For nodes that
   * appear while he taps or draws quickly.
   */
  pauseUntilCalm(node: Node): void {
    this.#blocked.set(node, this.#now);
  }

  // ------------------------------------------------------------ for the input

  frame(dt: number): void {
    this.#now += dt;
  }
  /** `pressed`: absent for a tap that doesn't count. */
  fingerCame(pressed?: Node): void {
    this.#isHasty = !this.isCalm && !!pressed && pressed === this.#pressed;
    if (this.isCalm) this.#quickSince = this.#now;
    this.#pressed = pressed;
    this.#touched = this.#now;
  }
  fingerLeft(): void {
    this.#touched = this.#now;
  }
  /** Has the player had no time yet to see what came at this time? */
  isNew(came: number): boolean {
    return this.#now - came < TO_SEE;
  }
  /** The same, or it came amid quick taps that still go on: these may never have been meant for it. */
  isUnseen(came: number): boolean {
    const cameAmidTaps = !this.isCalm && this.#quickSince <= came && this.#now - came < LONGEST_PAUSE;
    return this.isNew(came) || cameAmidTaps;
  }
  /** Is the node blocked by `pauseUntilCalm`? */
  blocks(node: Node): boolean {
    const came = this.#blocked.get(node);
    if (came === undefined) return false;
    if (this.isUnseen(came)) return true;
    this.#blocked.delete(node);
    return false;
  }
  /** Is the node blocked, or anything above it? */
  holdsBack(node: Node): boolean {
    for (let one: Node | null = node; one; one = one.parent) if (this.blocks(one)) return true;
    return false;
  }
}

export let pace = new Pace();
everyFrame('input', (dt) => pace.frame(dt));
onClose(() => {
  pace = new Pace();
});
