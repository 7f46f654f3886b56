import { instantiate, type Node, type Prefab, type Skeleton } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo } from '#game/actions/videos';
import { BackpackDataMgr, type ZhaHuoPoStock } from '#game/data/BackpackDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { sparkle } from '#game/kit/sparkle';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Item } from '#game/tables/rows';
import { unitConversionReverse } from '#game/tables/units';
import { pickGoods } from './restock.ts';
import type { ZhaHuoPuBuyPanel } from './ZhaHuoPuBuyPanel.ts';
import { zhahuopuItem } from './zhahuopuItem.ts';

const SLOTS = 9;
/** The column `from` of all items that are sold here. */
const GROCERIES = 3;

/** The grocery sells nine items, one of each. A video brings new ones. */
export class UIZhaHuoPu extends BaseUIView {
  layout!: Node;
  zhahuopuItemPrefab!: Prefab;
  /** Points at the button that restocks, until the player has pressed a button here. */
  hand!: Node;
  buyPanel!: ZhaHuoPuBuyPanel;
  keeper!: Skeleton;
  itemList: zhahuopuItem[] = [];
  zhahuopoAllItem: Item[] = [];

  override onLoad(): void {
    super.onLoad();
    for (let i = 0; i < SLOTS; i++) {
      const slot = this.layout.addChild(instantiate(this.zhahuopuItemPrefab)).get(zhahuopuItem);
      slot.init((stock) => this.clickItem(stock));
      this.itemList.push(slot);
    }
    this.zhahuopoAllItem = [...ConfigMgr.Instance.GetAllItemData().values()].filter(({ from }) => from === GROCERIES);
    this.hand.active = !PlayerDataMgr.Instance.getZhaHuoPuShouZhiState();
  }
  override onEnable(): void {
    this.refreshInfo();
  }
  refreshInfo(): void {
    for (const [i, stock] of BackpackDataMgr.Instance.ZhaHuoPoList.entries()) this.itemList[i]?.setData(stock);
  }

  clickItem(stock: ZhaHuoPoStock): void {
    const item = ConfigMgr.Instance.GetItemDataByID(stock.id);
    if (!item || !DataCtrl.useGemGetClaim(unitConversionReverse(item.value))) return;
    const bag = BackpackDataMgr.Instance;
    bag.setBackpackList(stock.id, 1);
    bag.setZhaHuoPoListState(stock.id, 1);
    UIHelp.showTip(`获得:${item.name}`);
    void this.playSound('杂货铺购买');
    this.refreshInfo();
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type15);
    this.#celebrate(stock);
  }
  #celebrate(stock: ZhaHuoPoStock): void {
    const slot = this.itemList.find((one) => one.stock === stock);
    if (slot) sparkle(slot.icon.node.parent!);
    this.#cheer();
  }
  #cheer(): void {
    this.keeper.play('win', false);
    this.keeper.queue('idle', true);
  }

  @clickSound()
  override click(_event: unknown, name: 'refresh' | 'close'): void {
    if (!PlayerDataMgr.Instance.getZhaHuoPuShouZhiState()) {
      PlayerDataMgr.Instance.setZhaHuoPuShouZhiState(true);
      this.hand.active = false;
    }
    if (name === 'refresh') this.#restock();
    else if (name === 'close') this.close();
  }
  #restock(): void {
    askForVideo('video_Restocking', () => this.refreshAll());
  }
  refreshAll(): void {
    const bag = BackpackDataMgr.Instance;
    const ids = pickGoods(this.zhahuopoAllItem, (id) => bag.getBackpackPropCountById(id) > 0);
    if (ids) bag.refreshZhaHuoPoList(ids);
    // the player may have left during the video
    if (!this.isValid) return;
    this.refreshInfo();
    for (const [i, slot] of this.itemList.entries()) slot.unpack(i * 0.05);
    this.#cheer();
  }
}
