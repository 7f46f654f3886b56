import { wallClock } from '#engine';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { unitConversionReverse } from '../tables/units.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { IncomeSecondManager } from './IncomeSecondManager.ts';
import { acquisitionIncomeAtLevel, houseFactor, multipleFactor } from './incomeFactors.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';

/** From these levels on each level costs this much more than the last, and a little more with every hundred levels. */
const GROWTH = [
  { from: 4000, base: 0.1, step: 0.00135 },
  { from: 3000, base: 0.0805, step: 0.00115 },
  { from: 2000, base: 0.065, step: 0.00095 },
  { from: 1000, base: 0.0535, step: 0.00075 },
  { from: 0, base: 0.046, step: 0.00055 },
];
/** From that level on a lady adds to what a tap earns. */
export const LADY_BONUS_LEVEL = 20;

/** Multiplies a value level by level; rounds down at even levels, up at odd ones. */
function grow(start: number, from: number, to: number, factor: (level: number) => number): number {
  let value = start;
  for (let level = from; level <= to; level++)
    value = level % 2 ? Math.ceil(value * factor(level)) : Math.floor(value * factor(level));
  return value;
}

/** Formulas of prices and earnings. */
export class PlayerFormula {
  /** The price of the next player level. */
  static upgradeConsumptionByLv(level: number): number {
    if (level <= 1) return 5;
    if (level === 2) return 20;
    return grow(114, 4, level, (at) => 1 + PlayerFormula.consumesBaseCoefficients(at));
  }
  static consumesBaseCoefficients(level: number): number {
    const { from, base, step } = GROWTH.find((stage) => level >= stage.from)!;
    return base + step * Math.floor((level - from) / 100);
  }

  static baseEarningByLv(level: number): number {
    if (level === 1) return 8;
    if (level === 2) return 200;
    return grow(204, 3, level, () => 1.02);
  }
  /** What one tap on the wash earns now. */
  static getClickOnceEarnings(): number {
    return (
      PlayerFormula.baseEarningByLv(PlayerDataMgr.Instance.getPlayerLv()) *
      PlayerFormula.secretaryEarnings() *
      PlayerFormula.investEarnings() *
      PlayerFormula.dotterEarnings() *
      PlayerFormula.mulitipleEarnings() *
      PlayerFormula.houseEarnings('CAddition')
    );
  }
  /** How much more a tap earns since the last level. */
  static getNextLvClickEarnings(): number {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    return PlayerFormula.baseEarningByLv(level) - (level > 1 ? PlayerFormula.baseEarningByLv(level - 1) : 0);
  }

  static secretaryEarnings(): number {
    const level = HaremDataMgr.Instance.getSecretaryListStateById;
    return bonus(ConfigMgr.Instance.LadyList, (group) => level(group) >= LADY_BONUS_LEVEL);
  }
  static investEarnings(): number {
    const state = PropertyDataMgr.Instance.getInvestListStateById;
    return bonus(ConfigMgr.Instance.InvestList, (id) => state(id)?.lock ?? false);
  }
  static dotterEarnings(): number {
    return PlayerDataMgr.Instance.getPlayerDotterEarnings();
  }
  static mulitipleEarnings = multipleFactor;
  static houseEarnings = houseFactor;

  /** The income per second, after waiting for one second of it. Without `withMultiple` temporary boosts don't count. */
  static async getPerSecondReward(withMultiple = true): Promise<number> {
    await wallClock.wait(1);
    const { AllSecondCount, LastingIncome } = IncomeSecondManager.Instance;
    const income = withMultiple ? AllSecondCount * PlayerFormula.mulitipleEarnings() : LastingIncome;
    return income * PlayerFormula.houseEarnings('CPerSecAddition');
  }

  static acquisitionIncome = acquisitionIncomeAtLevel;

  // ------------------------------------------------------------ no screen uses these at present

  static acquisitionIncomeCount = 0;
  static allAcquisitionIncome(): void {
    const level = PropertyDataMgr.Instance.getAcquisitionListLevelById;
    PlayerFormula.acquisitionIncomeCount = 0;
    for (const [id, row] of ConfigMgr.Instance.TakeoverList)
      PlayerFormula.acquisitionIncomeCount += PlayerFormula.acquisitionIncome(
        unitConversionReverse(row.income),
        level(id),
      );
  }
}

/** 1 plus the bonus of each row for which `counts` is true. */
function bonus(rows: Map<number, { overshoot: string }>, counts: (id: number) => boolean): number {
  let sum = 1;
  for (const [id, row] of rows) if (counts(id)) sum += Number.parseFloat(row.overshoot);
  return sum;
}
