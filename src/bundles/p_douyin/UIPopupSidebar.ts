import type { Label, Node } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { GameStorage } from '#game/data/GameStorage';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { RedDotManager } from '#game/data/RedDotManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventDefine } from '#game/events/EventDefine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { hostObject } from '#game/platform/hostObject';
import { inDouyin, SIDEBAR_SINCE } from '#game/platform/inDouyin';
import { Tool } from '#game/platform/Tool';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

const TAPS = 4;
const MIN_CASH = 20000;

/** A reward each day for coming into the game through the host's sidebar. */
export class UIPopupSidebar extends BaseUIPopup {
  enterBtn!: Node;
  rewardBtn!: Node;
  tipBtn!: Node;
  rewardLabel!: Label;
  #reward = 0;

  override onLoad(): void {
    super.onLoad();
    // the player may go to the sidebar and back while the popup is open
    EventCenter.regisEvent(EventDefine.EVENT_ONSHOW, this.onEnable, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  override onEnable(): void {
    const entered = GlobalData.SidebarEnterGame;
    const claimed = GameStorage.Instance.getSidebarRewardClaimState();
    Tool.log(entered ? '是侧边栏进入！' : '不是侧边栏进入！');
    if (entered) Tool.log(claimed ? '已经领取了奖励' : '没有领取奖励');
    // nobody is sent for a reward that he already has
    this.tipBtn.active = claimed;
    this.enterBtn.active = !claimed && !entered;
    this.rewardBtn.active = !claimed && entered;
    this.#reward = Math.max(TAPS * PlayerFormula.getClickOnceEarnings(), MIN_CASH);
    this.rewardLabel.text = `x${unitConversion(this.#reward)}`;
  }

  @clickSound()
  override click(_event: unknown, name: 'enter' | 'reward' | 'tip' | 'close'): void {
    if (name === 'enter') this.#goToSidebar();
    else if (name === 'reward') this.#claim();
    else if (name === 'tip') UIHelp.showTip('今日已领取');
    else if (name === 'close') this.close();
  }
  #goToSidebar(): void {
    if (inDouyin(SIDEBAR_SINCE))
      hostObject('tt')?.navigateToScene?.({
        scene: 'sidebar',
        success: () => Tool.log('跳转侧边栏成功'),
        fail: (error) => Tool.log('跳转侧边栏失败', error),
      });
    GameEvent.sendEvent('sidebar_clicked');
    this.close();
  }
  #claim(): void {
    const settings = GameStorage.Instance;
    if (settings.getSidebarRewardClaimState()) return;
    PlayerDataMgr.Instance.setGemCount(this.#reward);
    settings.setSidebarRewardClaimState(true);
    coinsInto(null, this.rewardBtn);
    UIHelp.showTip(`获得${unitConversion(this.#reward)}元`);
    GameEvent.sendEvent('sidebar_claimReward');
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.Sidebar);
    this.close();
  }
}
