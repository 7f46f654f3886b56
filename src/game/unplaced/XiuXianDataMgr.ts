import { DataManagerBase, managerOf } from '../data/DataManagerBase.ts';

export enum ePowerType {
  lianQi = 0,
  zhuJi = 1,
  jieDan = 2,
  yuanYing = 3,
  huaShen = 4,
}

/** Cultivation: power, brewing and the farm. */
export class XiuXianData {
  playerXiuWei = ePowerType.lianQi as ePowerType;
  xiuweiValue = 0;
  liandanTopMatId = 0;
  liandanRightMatId = 0;
  liandanLeftMatId = 0;
  stealDay = 0;
  unLockFarmLandCount = 1;
  plantList: Record<string, unknown> = {};
  seedVideoCount: Record<string, unknown> = {};
  seedUnLock = 1;
  ajieTransState = false;
  foxAcceptState = false;
  snakeAcceptState = false;
}

/** Not among the records that the data manager builds: no screen uses it yet, and its keys stay unwritten. */
export class XiuXianDataMgr extends DataManagerBase<XiuXianData> {
  static get Instance(): XiuXianDataMgr {
    return managerOf(XiuXianDataMgr);
  }
  constructor() {
    super(XiuXianData);
  }
}
