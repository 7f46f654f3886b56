/** The bar slows down from each of these shares on, so that it never stops and never ends too early. */
const SLOWER = [
  { from: 0.5, rate: 0.1, next: 0.05 },
  { from: 0.7, rate: 0.05, next: 0.01 },
  { from: 0.9, rate: 0.01, next: 0.0001 },
];

/** Progress of a loading bar while the real duration is unknown. */
export class LoadingProgress {
  /** 0 to 1. */
  value = 0;
  /** Per second. */
  rate = 0.1;

  /** Once it is finished the bar runs to its end within a second. */
  advance(dt: number, finished: boolean): number {
    this.value = Math.min(1, this.value + dt * this.rate);
    const slower = SLOWER.find(({ from, rate }) => this.value > from && this.rate === rate);
    if (finished) this.rate = 1;
    else if (slower) this.rate = slower.next;
    return this.value;
  }
}
