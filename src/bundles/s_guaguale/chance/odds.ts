// Random choices for the tickets, and the odds of the multipliers.
import { oneOf, random, randomInt } from '#game/common/chance';

/** Removes a random item and returns it. */
export const takeOut = <T>(list: T[]): T => list.splice(randomInt(0, list.length - 1), 1)[0];

/** How many wins a ticket should hold. */
export const rollWinCount = (): number => oneOf([0, 0, 1, 1, 2]);

/** A winning cell gets the first tier whose share is at least its random number. */
type Tiers = readonly (readonly [share: number, multipliers: readonly number[]])[];

export const NUMBER_TIERS: Tiers = [
  [0.001, [100, 500, 666, 888, 8888]],
  [0.01, [10, 50, 66, 88, 888]],
  [0.05, [3, 5, 8]],
  [0.1, [2, 3, 5]],
  [0.25, [1, 1, 5, 2]],
  [0.5, [0.8, 1.5, 2]],
  [0.8, [0.5, 0.8, 1]],
  [1, [0.2, 0.5, 0.8, 1]],
];
export const POKER_TIERS: Tiers = [
  [0.001, [100, 500, 666, 888, 8888]],
  [0.01, [10, 50, 66, 88, 888]],
  [0.1, [3, 5, 10]],
  [0.25, [1, 2, 3]],
  [0.5, [0.8, 1.5, 2]],
  [0.8, [0.5, 1, 2]],
  [1, [0.2, 0.5, 0.8, 1]],
];

/** A losing cell shows any tier with equal chance, to tease the player. */
export function rollMultiplier(tiers: Tiers, wins: boolean): number {
  const roll = wins ? random() : 0;
  const [, multipliers] = wins ? tiers.find(([share]) => share >= roll)! : oneOf(tiers);
  return oneOf(multipliers);
}
