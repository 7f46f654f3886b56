import type { Node, Prefab } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import type { ButtonFace } from '#game/kit/ButtonFace';
import { pulse } from '#game/motion/pulse';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, eRemakeType, OpenType } from '#game/TypeManager';
import { unitConversionReverse } from '#game/tables/units';
import { fetchHouse } from '#game/widgets/SyncGameLobbyHouse';
import { LevelPager, PAGE } from './LevelPager.ts';
import { RemakeConfig, RemakeItem } from './RemakeItem.ts';

const FIRST_CARD = -210;
const NO_CASH = '-1';

/** The levels of the car wash: builds the next one, and chooses which of them is shown. */
export class UIPopupRemake extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  normalUpgradeBtn!: Node;
  videoUpgradeBtn!: Node;
  /** Moves from page to page. */
  itemList!: Node;
  itemPref!: Prefab;
  upgradePriceLabel!: ButtonFace;
  upgradeVideoLabel!: ButtonFace;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.#syncCashButton, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  override onShow(): void {
    super.onShow();
    for (const old of [...this.itemList.children]) old.destroy();
    for (const { id } of RemakeConfig) {
      const level: eRemakeType = id - 1;
      const card = this.itemPref();
      card.name = `level${id}`;
      card.y = FIRST_CARD - PAGE * level;
      this.itemList.addChild(card);
      card.get(RemakeItem).refreshRemakeSync(level, () => this.#redraw());
    }
    this.#refresh();
    fetchHouse(this.#next);
  }

  get #level(): eRemakeType {
    return BuildDataMgr.Instance.getRemakeType();
  }
  get #next(): eRemakeType {
    return Math.min(this.#level + 1, eRemakeType.LV6);
  }
  #redraw(): void {
    for (const card of this.itemList.children) card.get(RemakeItem).updateItemBtnSync();
  }
  #refresh(): void {
    this.itemList.parent!.get(LevelPager).showReached();
    this.#syncVideoButton();
    this.#syncCashButton();
  }
  #syncVideoButton(): void {
    const level = this.#level;
    const watched = BuildDataMgr.Instance.getRemakeUnlockCountById(level);
    const last = level === eRemakeType.LV6;
    this.upgradeVideoLabel.noteText = `(${watched}/${RemakeConfig[last ? eRemakeType.LV5 : level].video})`;
    this.upgradeVideoLabel.isEnabled = !last;
  }
  #syncCashButton(): void {
    const { price } = RemakeConfig[this.#level];
    const payable = price !== NO_CASH;
    this.normalUpgradeBtn.active = payable;
    this.videoUpgradeBtn.x = payable ? -this.normalUpgradeBtn.x : 0;
    if (payable) {
      this.upgradePriceLabel.noteText = price;
      this.upgradePriceLabel.tooDear = unitConversionReverse(price) > PlayerDataMgr.Instance.getGemCount();
    }
  }

  // ------------------------------------------------------------ building

  #build(): void {
    const next = this.#next;
    BuildDataMgr.Instance.setRemakeType(next);
    BuildDataMgr.Instance.setRemakeUsingType(next);
    void AudioManager.Instance.playCommunalSound('升级音效');
  }
  /** Closes for the lobby, which shows how the new level is built. */
  #showInLobby(): void {
    EventCenter.postEvent(EventController.GAME_HOME_HOUSE_UPDATE);
    this.close();
  }
  #upgrade(): void {
    const { price } = RemakeConfig[this.#level];
    if (price === NO_CASH || videoComesFirst()) return;
    const amount = unitConversionReverse(price);
    if (PlayerDataMgr.Instance.getGemCount() < amount) return UIHelp.showTip('钱不足');
    this.#build();
    PlayerDataMgr.Instance.setGemCount(-amount);
    this.#showInLobby();
  }
  #videoUpgrade(): void {
    if (videoComesFirst() || this.#level === eRemakeType.LV6) return;
    const level = this.#level;
    askForVideo('video_remakeUpgrade', () => {
      const count = BuildDataMgr.Instance.getRemakeUnlockCountById(level) + 1;
      // the level may have been bought for cash meanwhile
      const isLast = count >= RemakeConfig[level].video && level === this.#level;
      if (isLast) this.#build();
      BuildDataMgr.Instance.setRemakeUnlockCountById(level, count);
      if (isLast) return this.#showInLobby();
      if (!this.isValid) return;
      this.#refresh();
      pulse(this.videoUpgradeBtn, 1.08);
    });
  }

  @clickSound()
  override click(_event: unknown, name: 'upgrade' | 'video_upgrade' | 'close'): void {
    if (name === 'upgrade') this.#upgrade();
    else if (name === 'video_upgrade') this.#videoUpgrade();
    else if (name === 'close') this.close();
  }
}
