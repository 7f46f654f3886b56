import type { Prefab, ScrollView } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { OnlineRewardItem } from './OnlineRewardItem.ts';

/** Rewards for the minutes played today. */
export class UIOnlineReward extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  itemPref!: Prefab;
  scrollView!: ScrollView;
  items: OnlineRewardItem[] = [];

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.refreshPerSecond, this);
    for (const row of ConfigMgr.Instance.GetOnLineAllData().values()) {
      const made = this.itemPref();
      const item = made.get(OnlineRewardItem);
      made.name = `item${row.id}`;
      this.scrollView.content.addChild(made);
      item.setData(row, () => this.hideUI());
      this.items.push(item);
    }
    this.refreshPerSecond();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  refreshPerSecond(): void {
    for (const item of this.items) item.refreshPerSecond();
    const next = this.items.find((item) => !item.isClaimed);
    for (const item of this.items) item.markNext(item === next);
  }
  hideUI(): void {
    this.hide();
  }
  @clickSound()
  override click(_event: unknown, name: 'close'): void {
    if (name === 'close') this.hide();
  }
}
