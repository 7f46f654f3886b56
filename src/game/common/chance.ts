// Random numbers. All of them come from the host, so that a test can repeat a game.
import { app } from '#engine';

/** Anywhere from `from` up to `to`. */
export const random = (from = 0, to = 1): number => from + (to - from) * app.host.random();
/** A whole number, both ends included. */
export const randomInt = (from: number, to: number): number => Math.floor(random(from, to + 1));
export const oneOf = <T>(list: readonly T[]): T => list[randomInt(0, list.length - 1)];
/** A copy in random order. */
export function shuffled<T>(list: readonly T[]): T[] {
  const mixed = [...list];
  for (let i = mixed.length - 1; i > 0; i--) {
    const j = randomInt(0, i);
    [mixed[i], mixed[j]] = [mixed[j], mixed[i]];
  }
  return mixed;
}
