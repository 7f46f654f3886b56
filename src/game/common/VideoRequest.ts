import { DataCtrl } from '../data/DataCtrl.ts';

/** The videos of one button or popup: one at a time, and the reward comes only for a watched one. */
export class VideoRequest {
  #pending = false;

  get pending(): boolean {
    return this.#pending;
  }
  /** Watched is watched: the reward looks by itself whether its view is still there. */
  ask(key: string, reward: () => void): void {
    if (this.#pending) return;
    this.#pending = true;
    DataCtrl.watchVideo((watched) => {
      this.#pending = false;
      if (watched) reward();
    }, key);
  }
}
