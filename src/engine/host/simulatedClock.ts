interface Timer {
  at: number;
  order: number;
  call: () => void;
}

/** Time and frames that pass only on request: an hour takes seconds, and every run is the same. */
export class SimulatedClock {
  /** Milliseconds since 1970. */
  now: number;
  /** Seconds between two frames: more on a slow phone. */
  frame = 1 / 60;
  #timers = new Map<number, Timer>();
  #lastId = 0;
  #frameListeners = new Set<() => void>();
  #loads = new Set<Promise<unknown>>();
  #nextFrame: number;

  constructor(now: number) {
    this.now = now;
    this.#nextFrame = now + 1000 * this.frame;
  }

  setTimer(call: () => void, seconds: number): number {
    const id = ++this.#lastId;
    this.#timers.set(id, { at: this.now + 1000 * Math.max(0, seconds), order: id, call });
    return id;
  }
  clearTimer(id: number): void {
    this.#timers.delete(id);
  }
  onAnimationFrame(call: () => void): () => void {
    this.#frameListeners.add(call);
    return () => void this.#frameListeners.delete(call);
  }
  /** Stops the time while real work, like reading a file, goes on. */
  trackWork<T>(work: Promise<T>): Promise<T> {
    const settled = work.then(
      () => {},
      () => {},
    );
    this.#loads.add(settled);
    void settled.then(() => this.#loads.delete(settled));
    return work;
  }

  /** Skips time without running anything, like a phone that sleeps. Due timers run afterwards. */
  skip(seconds: number): void {
    this.now += 1000 * seconds;
    this.#nextFrame += 1000 * seconds;
  }

  /** Lets promises and real loads finish. */
  async settle(): Promise<void> {
    await new Promise(setImmediate);
    while (this.#loads.size) {
      await Promise.all(this.#loads);
      await new Promise(setImmediate);
    }
  }

  /** Lets time pass: due timers in their order, then the frame. */
  async pass(seconds: number, stop: () => boolean = () => false): Promise<void> {
    const end = this.now + 1000 * seconds;
    await this.settle();
    while (this.#nextFrame <= end + 1e-6 && !stop()) {
      await this.#runTimers(this.#nextFrame);
      this.now = this.#nextFrame;
      this.#nextFrame += 1000 * this.frame;
      for (const call of [...this.#frameListeners]) call();
      await this.settle();
    }
    if (stop()) return;
    await this.#runTimers(end);
    this.now = Math.max(this.now, end);
  }

  async #runTimers(until: number): Promise<void> {
    for (;;) {
      let due: [number, Timer] | null = null;
      for (const entry of this.#timers) {
        const [, timer] = entry;
        if (timer.at > until + 1e-6) continue;
        if (!due || timer.at < due[1].at || (timer.at === due[1].at && timer.order < due[1].order)) due = entry;
      }
      if (!due) return;
      this.#timers.delete(due[0]);
      this.now = Math.max(this.now, due[1].at);
      due[1].call();
      await this.settle();
    }
  }
}
