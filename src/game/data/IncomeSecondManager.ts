import { perRun } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { unitConversionReverse } from '../tables/units.ts';
import { GlobalData } from './GlobalData.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { acquisitionIncomeAtLevel, perSecondFactor } from './incomeFactors.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PropertyDataMgr, type PropertyState } from './PropertyDataMgr.ts';

const instance = perRun(() => new IncomeSecondManager());

/** Pays the income once a second. */
export class IncomeSecondManager {
  static get Instance(): IncomeSecondManager {
    return instance.get();
  }
  /** The last second's income before multiples, and the part of it from acquisitions. */
  allSecondCount = 0;
  incomeCount = 0;
  /** The part of the income that a temporary boost adds. */
  #boosted = 0;
  ladylist = ConfigMgr.Instance.GetLadyAllData();

  get AllSecondCount(): number {
    return this.allSecondCount;
  }
  get AcquisitionIncome(): number {
    return this.incomeCount;
  }
  get LastingIncome(): number {
    return this.allSecondCount - this.#boosted;
  }

  statisticalIncome(): void {
    this.allSecondCount = 0;
    this.incomeCount = 0;
    this.industryIncome();
    this.investIncome();
    this.ladyLiveIncome();
    this.acquisitionIncome();
    this.ladyIncome();
    PlayerDataMgr.Instance.setGemCount(this.allSecondCount * perSecondFactor());
    EventCenter.postEvent(EventController.GAME_DATA_PER_SECOND_EARNINGS, this.allSecondCount);
  }

  /** Industries and equipment pile up their income until the player collects it. */
  industryIncome(): void {
    PropertyDataMgr.Instance.changeIndustryList(piledUp(ConfigMgr.Instance.IndustryList));
  }
  investIncome(): void {
    PropertyDataMgr.Instance.changeInvestList(piledUp(ConfigMgr.Instance.InvestList));
  }
  /** Ladies who are live count their seconds. */
  ladyLiveIncome(): void {
    HaremDataMgr.Instance.changeLiveSecondList((seconds) => (seconds > 0 ? seconds + 1 : seconds));
  }
  acquisitionIncome(): void {
    let sum = 0;
    for (const [id, row] of ConfigMgr.Instance.TakeoverList) {
      const level = PropertyDataMgr.Instance.getAcquisitionListLevelById(id);
      if (level > 0) sum += acquisitionIncomeAtLevel(unitConversionReverse(row.income), level);
    }
    this.incomeCount += sum * GlobalData.AcIncomeMultiple;
    this.#boosted = sum * (GlobalData.AcIncomeMultiple - 1);
  }
  /** What all ladies earn in a second. */
  get LadiesIncome(): number {
    let sum = 0;
    for (const group of this.ladylist.keys()) {
      const level = HaremDataMgr.Instance.getSecretaryListStateById(group);
      const row = level > 0 ? ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(group, level) : null;
      if (row) sum += unitConversionReverse(row.afk);
    }
    return sum * PropertyDataMgr.Instance.getLadyTrainLevel();
  }
  ladyIncome(): void {
    this.allSecondCount = this.incomeCount + this.LadiesIncome;
  }
}

const piledUp =
  (rows: Map<number, { income: string }>) =>
  (asset: PropertyState, id: number): PropertyState =>
    asset.lock ? { lock: true, income: asset.income + unitConversionReverse(rows.get(id)?.income ?? '0') } : asset;
