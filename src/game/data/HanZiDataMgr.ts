import { listOf } from '../common/collections.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

/** Options of the puzzle levels. No screen offers them; they are read from the save. */
export class HanZiData {
  /** In some levels somebody knocks at a door again and again, not once. */
  IsQiaoMen = false;
  IsWuPinXiaLuoSudu = 1;
  IsWuPinXiaLuoSuiJi = false;
  /** A wrong answer does not end the level. */
  IsShiBaiJiXu = false;
  /** The match-three levels keep their boards. */
  Is_freeze_map = false;
  map_3xiao_0 = listOf(0);
  Is_bianhao = false;
  map_3xiao_2 = listOf(0);
  IsRandomChoose = false;
  isShowGameWin = false;
  isPlayWinVoice = true;
}
type Switches = Omit<HanZiData, 'isShowGameWin' | 'isPlayWinVoice'> & {
  IsShowGameWin: boolean;
  IsPlayWinVoice: boolean;
};

export class HanZiDataMgr extends DataManagerBase<HanZiData> {
  static get Instance(): HanZiDataMgr & Switches {
    return managerOf(HanZiDataMgr) as HanZiDataMgr & Switches;
  }
  constructor() {
    super(HanZiData);
  }
}

const forThisRun = ['IsWuPinXiaLuoSudu', 'IsWuPinXiaLuoSuiJi'];
for (const field of Object.keys(new HanZiData()) as (keyof HanZiData)[])
  Object.defineProperty(HanZiDataMgr.prototype, field.replace(/^is/, 'Is'), {
    get(this: HanZiDataMgr) {
      return this.data[field];
    },
    set(this: HanZiDataMgr, value: never) {
      this.data[field] = value;
      if (!forThisRun.includes(field)) this.saveData(field, value);
    },
  });
