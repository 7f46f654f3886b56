import { app, BlockInput, Button, input, type Node, type Point, pace } from '#engine';
import { PointingHand } from '#game/kit/PointingHand';
import { pathOf } from './visibleNodes.ts';

/** Seconds that a hand may point before its target reacts. */
const GRACE = 0.5;
/** Seconds between two checks. */
const INTERVAL = 0.1;

function answers(point: Point): boolean {
  for (let one: Node | null = input.nodeAt(point); one; one = one.parent) {
    if (one.tryGet(BlockInput)) return false;
    const button = one.tryGet(Button);
    if (button) return button.interactable;
    if (one.has('touch-start') || one.has('touch-end')) return true;
  }
  return false;
}

/** Finds hands that point to a place where a tap does nothing. Moving hands show what to drag, and don't count. */
export class HandCheck {
  #hand: Node | null = null;
  #tip: Point = { x: 0, y: 0 };
  #since: number | null = null;
  #looked = -INTERVAL;

  /** Describes the fault; null: there is none. */
  look(): string | null {
    if (app.time - this.#looked < INTERVAL) return null;
    this.#looked = app.time;
    const hand = PointingHand.first?.node ?? null;
    const tip = hand?.toWorld() ?? this.#tip;
    const rests = hand === this.#hand && Math.hypot(tip.x - this.#tip.x, tip.y - this.#tip.y) < 1;
    // after a video nothing answers until the player's fingers have rested
    if (!hand || !rests || pace.blocks(app.screen) || answers(tip)) this.#since = null;
    else this.#since ??= app.time;
    this.#hand = hand;
    this.#tip = tip;
    if (this.#since === null || app.time - this.#since < GRACE) return null;
    const there = input.nodeAt(tip);
    return `"${pathOf(hand!)}" points at ${there ? `"${pathOf(there)}", which doesn't answer` : 'nothing'}`;
  }
}
