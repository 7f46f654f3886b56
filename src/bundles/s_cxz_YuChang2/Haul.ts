import { BackpackDataMgr } from '#game/data/BackpackDataMgr';

export interface Caught {
  id: number;
  count: number;
}

/** A catch. It goes into the bag at once, so that nobody loses it by leaving. The reward dialog may still double it. */
export class Haul {
  #stored = 0;

  constructor(readonly rewards: Caught[]) {
    this.store();
  }
  /** Puts into the bag what isn't in it yet: the catch, later its doubled part. */
  store(): void {
    const { count } = this.rewards[0];
    const missing = count - this.#stored;
    this.#stored = count;
    if (missing > 0) for (const { id } of this.rewards) BackpackDataMgr.Instance.setBackpackList(id, missing);
  }
}
