// Factors that price formulas and the income per second share.
import { BuildDataMgr } from './BuildDataMgr.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { RemakeConfig } from './RemakeConfig.ts';

/** Which shop levels raise which income; the highest one reached counts. */
const HOUSE_BONUS: Record<string, number[]> = { CAddition: [5, 3, 1], CPerSecAddition: [4, 2] };

/** The multiplier that was won on the wheel, as long as it lasts. */
export const multipleFactor = (): number => PlayerDataMgr.Instance.getPlayerMulitipleEarnings() || 1;

export function houseFactor(kind: string): number {
  const reached = BuildDataMgr.Instance.getRemakeType();
  const level = HOUSE_BONUS[kind]?.find((wanted) => reached >= wanted);
  return level ? RemakeConfig[level].addition : 1;
}

/** Everything that multiplies the income of a second. */
export const perSecondFactor = (): number => multipleFactor() * houseFactor('CPerSecAddition');

export const HIGHEST_ACQUISITION_LEVEL = 50;
/** The next level costs a fifth of the first price more; dividing last keeps it exact. */
export const acquisitionPrice = (price: number, level: number): number => (price * (5 + level)) / 5;
/** Each level adds a fifth of what the first one earns. */
export const acquisitionIncomeAtLevel = (income: number, level: number): number => income + income * (level - 1) * 0.2;
