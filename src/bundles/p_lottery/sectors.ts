import { randomInt } from '#game/common/chance';

export interface Sector {
  type: number;
  multiple: number;
  weight: number;
}
const sectors = (weights: number[]): Sector[] =>
  [2, 3, 4, 5, 10].map((multiple, i) => ({ type: i + 1, multiple, weight: weights[i] }));

export const DropLibs = sectors([100, 80, 60, 40, 20]);
/** The first turn always brings the same. */
export const FirstDropLibs = sectors([0, 0, 0, 300, 0]);
/** Where the wheel stands with each sector under the pointer. */
export const fixedAngles = [0, -72, -144, -216, -288];

export function pickByWeight(table: Sector[]): number {
  const total = table.reduce((sum, { weight }) => sum + weight, 0);
  const drawn = randomInt(0, total - 1);
  let sum = 0;
  return table.findIndex(({ weight }) => (sum += weight) > drawn);
}
