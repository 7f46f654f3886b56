interface Timer {
  at: number;
  order: number;
  call: () => void;
}

/** Wall clock and frames that pass only when told to: an hour takes seconds, and every run is the same. */
export class SimulatedClock {
  /** Milliseconds since 1970. */
  now: number;
  /** Seconds between two pictures: more on a slow phone. */
  frame = 1 / 60;
  #timers = new Map<number, Timer>();
  #lastId = 0;
  #pictures = new Set<() => void>();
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
  everyPicture(call: () => void): () => void {
    this.#pictures.add(call);
    return () => void this.#pictures.delete(call);
  }
  /** Time stands still while something real, like a file, is being read. */
  loading<T>(work: Promise<T>): Promise<T> {
    const settled = work.then(
      () => {},
      () => {},
    );
    this.#loads.add(settled);
    void settled.then(() => this.#loads.delete(settled));
    return work;
  }

  /** Nothing runs meanwhile, as on a phone that sleeps; what was due comes right afterwards. */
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
      for (const call of [...this.#pictures]) call();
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
