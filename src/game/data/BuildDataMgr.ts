import { clamp } from '#engine';
import { mapOf } from '../common/collections.ts';
import { eRemakeType } from '../TypeManager.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

export class BuildData {
  boardList = mapOf(false);
  imperialOpened = false;
  /** By shop level: videos watched for the next one. */
  remakeUnlockCountList = mapOf(0);
  /** The highest shop level reached, and the one that is shown. */
  remakeType = eRemakeType.LV1 as eRemakeType;
  usingRemakeType = eRemakeType.LV1 as eRemakeType;
}

export class BuildDataMgr extends DataManagerBase<BuildData> {
  static get Instance(): BuildDataMgr {
    return managerOf(BuildDataMgr);
  }
  constructor() {
    super(BuildData);
  }
  override init(): void {
    super.init();
    const { data } = this;
    data.remakeType = clamp(Math.floor(data.remakeType), eRemakeType.LV1, eRemakeType.LV6);
    data.usingRemakeType = clamp(Math.floor(data.usingRemakeType), eRemakeType.LV1, data.remakeType);
  }

  getRemakeUnlockCountById = this.entryGetter('remakeUnlockCountList', 0);
  setRemakeUnlockCountById = this.entrySetter('remakeUnlockCountList');
  getRemakeType = this.getter('remakeType');
  setRemakeType = this.setter('remakeType');
  getRemakeUsingType = this.getter('usingRemakeType');
  setRemakeUsingType = this.setter('usingRemakeType');

  // ------------------------------------------------------------ no screen uses these at present

  getBoardUnlockedStateById = this.entryGetter('boardList', false);
  setBoardUnlockedState = this.entrySetter('boardList');
  getUICityImperialState = this.getter('imperialOpened');
  setUICityImperialState = this.setter('imperialOpened');
}
