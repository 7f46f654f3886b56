import { GameStorage } from '#game/data/GameStorage';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { hostObject } from '#game/platform/hostObject';

/** Popups that come once each after levelling up, by the number of their "shown" flag. */
const LOTTERY = { flag: 1, panel: PanelDef.P_Lottery };
const SIDEBAR = { flag: 2, panel: PanelDef.P_Douyin };
const DESKTOP = { flag: 3, panel: PanelDef.P_Desktop };

/** Which one comes now, if any. */
export function nextOffer(): typeof LOTTERY | null {
  const player = PlayerDataMgr.Instance;
  const settings = GameStorage.Instance;
  const level = player.getPlayerLv();
  const shown = ({ flag }: typeof LOTTERY) => player.getPlayerPopupStateById(flag);
  const lotteryUpTo = (end: number) => level >= 20 && level < end && !shown(LOTTERY);
  if (!shown(SIDEBAR)) {
    if (lotteryUpTo(50)) return LOTTERY;
    return level >= 50 && !settings.getSidebarRewardClaimState() && hostObject('tt') ? SIDEBAR : null;
  }
  if (!shown(DESKTOP)) {
    if (lotteryUpTo(100)) return LOTTERY;
    return level >= 100 && !settings.getDesktopDailyRewardClaimState() ? DESKTOP : null;
  }
  return lotteryUpTo(Number.POSITIVE_INFINITY) ? LOTTERY : null;
}

export function openNextOffer(): void {
  const offer = nextOffer();
  if (!offer) return;
  PlayerDataMgr.Instance.setPlayerPopupState(offer.flag, true);
  void UIManager.Instance.showUI(offer.panel, false, (popup) => {
    if (offer === DESKTOP) popup.setData((added: unknown) => console.log('添加桌面：', added));
  });
}
