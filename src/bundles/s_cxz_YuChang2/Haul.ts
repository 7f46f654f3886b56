import { BackpackDataMgr } from '#game/data/BackpackDataMgr';

export interface Caught {
  id: number;
  count: number;
}

/**
 * A catch. It is in the bag from the start: a player who closes the game before he has claimed it keeps it as it is. The
 * reward dialog may still double it.
 */
export class Haul {
  #stored = 0;

  constructor(readonly rewards: Caught[]) {
    this.store();
  }
  /** Puts new things into the bag. */
  store(): void {
    const { count } = this.rewards[0];
    const missing = count - this.#stored;
    this.#stored = count;
    if (missing > 0) for (const { id } of this.rewards) BackpackDataMgr.Instance.setBackpackList(id, missing);
  }
}
