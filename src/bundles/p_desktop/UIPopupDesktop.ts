import { gameClock, type Label, type Node, type Sprite } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { GameStorage } from '#game/data/GameStorage';
import { AUTO_WASH_TIME, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { RedDotManager } from '#game/data/RedDotManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { MiniPlatform } from '#game/platform/MiniPlatform';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { clickSound } from '#game/sound/clickSound';
import { ePlatformType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion, unitConversionReverse } from '#game/tables/units';

/** What starting from the desktop brings at least. */
const MIN_CASH = 20000;
/** Seconds between two messages. */
const PAUSE = 0.3;
/** Seconds after which the player may ask again: some phones don't tell that he has refused. */
const PATIENCE = 3;
enum RewardRow {
  Cash = 4,
  ManyCoins = 8,
  Levels = 9,
  AutoWash = 14,
}
const row = (id: RewardRow) => ConfigMgr.Instance.GetRewardById(id)!;

/** Rewards for putting the game on the phone's desktop, and then each day for starting it from there. */
export class UIPopupDesktop extends BaseUIPopup {
  rewardIcon1!: Sprite;
  rewardIcon2!: Sprite;
  rewardLabel1!: Label;
  rewardLabel2!: Label;
  invitation!: Label;
  firstRewardBtn!: Node;
  dailyRewardBtn!: Node;
  claimTip!: Node;

  /** The host has just been asked. */
  addShort = false;
  callback: (added: boolean) => void = () => {};
  isDailyReward = false;
  isDesktopEnter = false;

  override onLoad(): void {
    super.onLoad();
    this.#draw();
  }
  setData(callback: (added: boolean) => void, desktopEnter = false): void {
    this.callback = callback;
    this.isDesktopEnter = desktopEnter;
    this.#draw();
  }

  get #amount(): number {
    return Math.max(Number(row(RewardRow.ManyCoins).value) * PlayerFormula.getClickOnceEarnings(), MIN_CASH);
  }
  #draw(): void {
    this.isDailyReward = this.isDesktopEnter || GameStorage.Instance.getAddDesktopState();
    const show = (icon: Sprite, label: Label, id: RewardRow, text: string) => {
      icon.picture = PanelDef.R_GameIcon + row(id).png;
      label.text = text;
    };
    if (this.isDailyReward) {
      const washes = `自动洗车机会+${row(RewardRow.AutoWash).value}`;
      show(this.rewardIcon1, this.rewardLabel1, RewardRow.AutoWash, washes);
      show(this.rewardIcon2, this.rewardLabel2, RewardRow.ManyCoins, unitConversion(this.#amount));
    } else {
      show(this.rewardIcon1, this.rewardLabel1, RewardRow.Cash, row(RewardRow.Cash).value);
      show(this.rewardIcon2, this.rewardLabel2, RewardRow.Levels, `等级提升+${row(RewardRow.Levels).value}`);
    }
    this.invitation.text = this.isDailyReward ? '从桌面回家，每天都有好礼' : '把洗车行搬上桌面，好礼马上到手';
    this.#drawButtons();
  }
  #drawButtons(): void {
    const claimed = GameStorage.Instance.getDesktopDailyRewardClaimState();
    this.firstRewardBtn.active = !this.isDailyReward;
    this.dailyRewardBtn.active = this.isDailyReward && !claimed;
    this.claimTip.active = this.isDailyReward && claimed;
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.Desktop);
  }

  @clickSound()
  override click(_event: unknown, name: 'add' | 'dailyRewards' | 'close'): void {
    if (name === 'add') this.#add();
    else if (name === 'dailyRewards') this.#claimDaily();
    else if (name === 'close') this.close();
  }

  #add(): void {
    if (this.addShort) return;
    this.addShort = true;
    GameEvent.sendEvent('add_desktopCount');
    if (PlatformConfig.PlatformType === ePlatformType.Pc) return this.#added();
    const askAgain = () => {
      this.addShort = false;
    };
    this.after(PATIENCE, askAgain);
    MiniPlatform.Instance.addShortcut((ok) => {
      askAgain();
      if (!ok) UIHelp.showTip('添加桌面失败');
      // an earlier request may have been answered, too
      else if (!GameStorage.Instance.getAddDesktopState()) this.#added();
    });
  }
  #added(): void {
    UIHelp.showTip('添加桌面完成');
    if (this.isDailyReward) this.#grantDaily();
    else this.#grantFirst();
    GameStorage.Instance.setAddDesktopState(true);
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.Desktop);
    this.callback(true);
    this.close();
  }
  #claimDaily(): void {
    GameEvent.sendEvent('desktop_dailyReward');
    const settings = GameStorage.Instance;
    if (settings.getDesktopDailyRewardClaimState()) return UIHelp.showTip('今日已领取');
    this.#grantDaily();
    settings.setDesktopDailyRewardClaimState(true);
    this.#drawButtons();
  }

  /** Pays all rewards at once, then shows them singly. */
  #grantFirst(): void {
    const cash = row(RewardRow.Cash).value;
    const levels = row(RewardRow.Levels).value;
    PlayerDataMgr.Instance.setGemCount(unitConversionReverse(cash));
    PlayerDataMgr.Instance.setPlayerLv(Number(levels));
    showTips(`恭喜等级提升${levels}级`, `恭喜获得${cash}`);
  }
  #grantDaily(): void {
    const amount = this.#amount;
    PlayerDataMgr.Instance.setGemCount(amount);
    EventCenter.postEvent(EventController.GAME_AUTO_WASHING_STATE);
    showTips(`获取自动挂机${AUTO_WASH_TIME / 60}分钟`, `恭喜获得${unitConversion(amount)}`);
  }
}
const showTips = (...lines: string[]) =>
  lines.forEach((line, i) => {
    gameClock.after(PAUSE * (i + 1), () => UIHelp.showTip(line));
  });
