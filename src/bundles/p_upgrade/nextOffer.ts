import { GameStorage } from '#game/data/GameStorage';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { hostObject } from '#game/platform/hostObject';
import { inDouyin, SIDEBAR_SINCE } from '#game/platform/inDouyin';

/** Popups that come once each after levelling up, by the number of their "shown" flag. */
const LOTTERY = { flag: 1, panel: PanelDef.P_Lottery } as const;
const SIDEBAR = { flag: 2, panel: PanelDef.P_Douyin } as const;
const DESKTOP = { flag: 3, panel: PanelDef.P_Desktop } as const;
type Offer = typeof LOTTERY | typeof SIDEBAR | typeof DESKTOP;

/** Which one comes now, if any. */
export function nextOffer(): Offer | null {
  const player = PlayerDataMgr.Instance;
  const settings = GameStorage.Instance;
  const level = player.getPlayerLv();
  const shown = ({ flag }: Offer) => player.getPlayerPopupStateById(flag);
  // the wheel would replace a multiple that runs, perhaps by a smaller one
  const isFree = GlobalData.RewardMultiple <= 1;
  const lotteryUpTo = (end: number) => isFree && level >= 20 && level < end && !shown(LOTTERY);
  // other apps of that host, and old ones, have no sidebar to send the player to
  const isWithoutSidebar = hostObject('tt') && !inDouyin(SIDEBAR_SINCE);
  if (!shown(SIDEBAR) && !isWithoutSidebar) {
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
  const shown = () => PlayerDataMgr.Instance.setPlayerPopupState(offer.flag, true);
  if (offer !== DESKTOP) return void UIManager.Instance.offerUI(offer.panel, shown);
  void UIManager.Instance.offerUI(DESKTOP.panel, (popup) => {
    shown();
    popup.setData((added) => console.log('添加桌面：', added));
  });
}
