import { guarded } from '#engine';

/** Real time, chance and pictures. Each kind of host adds the rest. */
export abstract class LiveHost {
  /** Bytes: the hall with its popups, on a weak phone. */
  memory = 96e6;

  now(): number {
    return Date.now();
  }
  setTimer(call: () => void, seconds: number): number {
    return setTimeout(() => guarded('timer', call), 1000 * seconds) as unknown as number;
  }
  clearTimer(id: number): void {
    clearTimeout(id);
  }
  random(): number {
    return Math.random();
  }
  everyPicture(call: () => void): () => void {
    let request = 0;
    const next = () => {
      request = requestAnimationFrame(next);
      call();
    };
    request = requestAnimationFrame(next);
    return () => cancelAnimationFrame(request);
  }
}
