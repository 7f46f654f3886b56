import { listOf, mapOf } from '../common/collections.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

/** One asset that can be bought and sold: owned or not, and the income not yet collected. */
export interface PropertyState {
  lock: boolean;
  income: number;
}
const PROPERTY: PropertyState = { lock: false, income: 0 };

export class PropertyData {
  investList = mapOf(PROPERTY);
  acquisitionList = mapOf(0);
  industryList = mapOf(PROPERTY);
  houseRenovation = listOf(0);
  upgradeSpeed = 1;
  ladyTrainLevel = 1;
  mysteriousManTableNumber = 0;
}

export class PropertyDataMgr extends DataManagerBase<PropertyData> {
  static get Instance(): PropertyDataMgr {
    return managerOf(PropertyDataMgr);
  }
  constructor() {
    super(PropertyData);
  }

  getInvestListStateById = this.entryGetter('investList', null);
  setInvestListState = this.entrySetter('investList');
  changeInvestList = this.entryChanger('investList');
  getIndustryListStateById = this.entryGetter('industryList', null);
  setIndustryListState = this.entrySetter('industryList');
  changeIndustryList = this.entryChanger('industryList');
  getAcquisitionListLevelById = this.entryGetter('acquisitionList', 0);
  setAcquisitionListLevel = this.entrySetter('acquisitionList');

  getHouseRenovation = (id: number) => this.data.houseRenovation.indexOf(id);
  setHouseRenovation(id: number): void {
    if (!this.data.houseRenovation.includes(id)) this.store('houseRenovation', [...this.data.houseRenovation, id]);
  }

  getUpgradeSpeed = this.getter('upgradeSpeed');
  setUpgradeSpeed = this.setter('upgradeSpeed');
  getLadyTrainLevel = this.getter('ladyTrainLevel');
  setLadyTrainLevel = this.setter('ladyTrainLevel');
  setMysteriousManTableNumber = this.setter('mysteriousManTableNumber');

  // ------------------------------------------------------------ no screen uses these at present

  get MysteriousManTableNumber(): number {
    return this.data.mysteriousManTableNumber;
  }
}
