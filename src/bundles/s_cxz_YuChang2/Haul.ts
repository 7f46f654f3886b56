import { app } from '#engine';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';

export interface Caught {
  id: number;
  count: number;
}

/**
 * A catch on its way into the bag. The reward dialog may still double it; a player who closes the game before he has
 * claimed it keeps it as it is.
 */
export class Haul {
  #stored = 0;

  constructor(readonly rewards: Caught[]) {
    app.events.on('hide', this.store, this);
  }
  /** Puts what the bag doesn't have yet into it. */
  store(): void {
    const { count } = this.rewards[0];
    const missing = count - this.#stored;
    this.#stored = count;
    if (missing > 0) for (const { id } of this.rewards) BackpackDataMgr.Instance.setBackpackList(id, missing);
  }
  finish(): void {
    app.events.offTarget(this);
    this.store();
  }
}
