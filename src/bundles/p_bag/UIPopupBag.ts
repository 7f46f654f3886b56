import { type Node, type Prefab, type ScrollView, warn } from '#engine';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { appear } from '#game/motion/appear';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { BagItem } from './BagItem.ts';
import { BagPopupInfo, NOTHING } from './BagPopupInfo.ts';

const ENTRY_TIME = 0.02;

/** Everything that the player has collected. */
export class UIPopupBag extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  bagItemPrefab!: Prefab;
  /** The detail panel; its child "content" grows when it opens. */
  propsInfo!: Node;
  scrollView!: ScrollView;
  /** Seen while nothing is in the bag. */
  emptyTip!: Node;

  /** The item that may be handed in. */
  specialId = NOTHING;

  override onLoad(specialId = NOTHING): void {
    super.onLoad();
    this.propsInfo.active = false;
    this.specialId = specialId;
  }
  override onShow(): void {
    super.onShow();
    this.fillList();
  }

  /** Adds items one by one. A full list scrolls to its top. */
  fillList(): void {
    if (this.scrollView.content.children.length) return this.nextFrame(() => this.scrollView.scrollToTop(0.5));
    this.endTimers(); // the bag was asked for twice at once
    const items = [...BackpackDataMgr.Instance.getBackpackList()];
    this.emptyTip.active = !items.length;
    items.forEach(([id, count], i) => {
      this.after(ENTRY_TIME * i, () => this.#addItem(id, count));
    });
  }
  #addItem(id: number, count: number): void {
    const item = ConfigMgr.Instance.GetItemDataByID(id);
    if (!item) return warn(`背包id报错：${id}`);
    const { name, icon, rank } = item;
    const cell = this.bagItemPrefab();
    this.scrollView.content.addChild(cell);
    cell.get(BagItem).setData({ id, name, count, icon, rank, callback: (picture) => this.#showInfo(picture, id) });
    appear(cell, { from: 0.6, seconds: 0.16 });
  }

  #showInfo(sprite: string, id: number): void {
    const { name, text: des } = ConfigMgr.Instance.GetItemDataByID(id)!;
    const count = BackpackDataMgr.Instance.getBackpackPropCountById(id);
    const callback = () => {
      if (this.specialId !== NOTHING) this.close();
    };
    this.propsInfo.active = true;
    this.propsInfo.get(BagPopupInfo).setData({ id, name, des, count, sprite, callback }, this.specialId);
    appear(this.propsInfo.child('content'));
  }

  @clickSound()
  override click(_event: unknown, name: 'close'): void {
    if (name === 'close') this.close();
  }
}
