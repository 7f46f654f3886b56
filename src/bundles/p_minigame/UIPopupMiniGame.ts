import type { Node, Prefab } from '#engine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { MiniGameItem } from './MiniGameItem.ts';

/** The mini-games, one card each. */
export class UIPopupMiniGame extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  itemPref!: Prefab;
  itemContent!: Node;
  purse!: Node;

  override onLoad(): void {
    super.onLoad();
    for (let id = 1; id <= ConfigMgr.Instance.getGameListLen(); id++) {
      const card = this.itemPref();
      this.itemContent.addChild(card);
      const item = card.get(MiniGameItem);
      item.purse = this.purse;
      item.setData(id);
      card.on('close', this.close, this);
    }
  }

  @clickSound()
  override click(_event: unknown, name: 'close'): void {
    if (name === 'close') this.close();
  }
}
