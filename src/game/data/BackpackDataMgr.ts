import { listOf, mapOf } from '../common/collections.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

/** Goods of the grocery stall. */
export interface ZhaHuoPoStock {
  id: number;
  num: number;
}
const FIRST_GOODS = [8, 38, 39, 9, 43, 10, 44, 41, 42];
const MONEY_ITEMS = 10;
const inStock = (ids: number[]): ZhaHuoPoStock[] => ids.map((id) => ({ id, num: 1 }));

export class BackpackData {
  jadeList = mapOf(false);
  stallList = mapOf(false);
  backpackList = mapOf(0);
  zhahuopoList = listOf({ id: 0, num: 0 }, inStock(FIRST_GOODS));
}

export class BackpackDataMgr extends DataManagerBase<BackpackData> {
  static get Instance(): BackpackDataMgr {
    return managerOf(BackpackDataMgr);
  }
  constructor() {
    super(BackpackData);
  }

  getBackpackList = this.getter('backpackList');
  getBackpackPropCountById = this.entryGetter('backpackList', 0);
  /** Puts items into the bag. Money is never an item of the bag. */
  setBackpackList(id: number, delta: number): void {
    const item = ConfigMgr.Instance.GetItemDataByID(id);
    if (!item || item.from === MONEY_ITEMS) return;
    this.storeEntry('backpackList', id, this.getBackpackPropCountById(id) + delta);
    EventCenter.postEvent(EventController.GAME_ADD_ITEM_UPDATE);
  }

  get ZhaHuoPoList(): ZhaHuoPoStock[] {
    return this.data.zhahuopoList;
  }
  setZhaHuoPoListState(id: number, sold: number): void {
    for (const goods of this.data.zhahuopoList) if (goods.id === id) goods.num -= sold;
    this.store('zhahuopoList', this.data.zhahuopoList);
  }
  refreshZhaHuoPoList(ids: number[]): void {
    this.store('zhahuopoList', inStock(ids));
  }

  // ------------------------------------------------------------ no screen uses these at present

  delBackpackPropById(id: number): void {
    this.data.backpackList.delete(id);
    this.store('backpackList', this.data.backpackList);
  }

  getJadeUnlockedStateById = this.entryGetter('jadeList', false);
  setJadeUnlockedState = this.entrySetter('jadeList');
  getStallUnlockedStateById = this.entryGetter('stallList', false);
  setStallUnlockedState = this.entrySetter('stallList');
}
