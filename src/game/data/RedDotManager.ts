import { perRun } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { unitConversionReverse } from '../tables/units.ts';
import { eRedDotType } from './eRedDotType.ts';
import { GameStorage } from './GameStorage.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { claimableTier } from './newcomerBoard.ts';
import { HIGHEST_LEVEL, PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlayerFormula } from './PlayerFormula.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';

export interface RedDotNotice {
  type: eRedDotType;
  display: boolean;
}
const SIGN_IN_DAYS = 7;
const SIGN_IN_LEVEL = 100;

const canPay = (price: string) => PlayerDataMgr.Instance.getGemCount() >= unitConversionReverse(price);
const instance = perRun(() => new RedDotManager());

/** Notifies the badges of what can be claimed or bought right now. */
export class RedDotManager {
  static get Instance(): RedDotManager {
    return instance.get();
  }

  syncRedDotStateByType(kind: eRedDotType): void {
    const rules: Record<eRedDotType, () => void> = {
      [eRedDotType.SignIn]: this.syncSignInState,
      [eRedDotType.OnLine]: this.syncOnlineState,
      [eRedDotType.Upgrade]: this.syncUpgradeState,
      [eRedDotType.Employ]: this.syncEmployState,
      [eRedDotType.Industry]: this.syncIndustryState,
      [eRedDotType.Investment]: this.syncInvestmentState,
      [eRedDotType.Acquisition]: this.syncAcquisitionState,
      [eRedDotType.Desktop]: this.syncAddDesktopState,
      [eRedDotType.Sidebar]: this.syncSideBarState,
      [eRedDotType.Ranking]: this.syncRankingState,
    };
    rules[kind]();
  }

  syncSignInState = () => {
    const player = PlayerDataMgr.Instance;
    const day = player.getSignDaysState();
    const open = day <= SIGN_IN_DAYS && player.getSignInCountStateByDay(day) < 1;
    notify(eRedDotType.SignIn, player.getPlayerLv() >= SIGN_IN_LEVEL && open);
  };
  syncOnlineState = () => {
    const played = PlayerDataMgr.Instance.getOnlineTime();
    const claimed = PlayerDataMgr.Instance.getOnlineRewardById;
    notify(
      eRedDotType.OnLine,
      some(ConfigMgr.Instance.OnLineList, (id, row) => row.time <= played && !claimed(id)),
    );
  };
  syncUpgradeState = () => {
    const player = PlayerDataMgr.Instance;
    notify(
      eRedDotType.Upgrade,
      player.getPlayerLv() < HIGHEST_LEVEL &&
        player.getGemCount() >= PlayerFormula.upgradeConsumptionByLv(player.getPlayerLv()),
    );
  };
  syncEmployState = () => {
    const affordable = (group: number) => {
      const level = HaremDataMgr.Instance.getSecretaryListStateById(group);
      const row = ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(group, level);
      const next = ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(group, level + 1);
      return level > 0 && row !== null && next !== null && canPay(row.coin);
    };
    notify(eRedDotType.Employ, some(ConfigMgr.Instance.LadyList, affordable));
  };
  syncIndustryState = () => {
    const state = PropertyDataMgr.Instance.getIndustryListStateById;
    const open = some(ConfigMgr.Instance.IndustryList, (id, row) => !state(id)?.lock && canPay(row.value));
    notify(eRedDotType.Industry, open);
  };
  syncInvestmentState = () => {
    const state = PropertyDataMgr.Instance.getInvestListStateById;
    const open = some(ConfigMgr.Instance.InvestList, (id, row) => !state(id)?.lock && canPay(row.value));
    notify(eRedDotType.Investment, open);
  };
  syncAcquisitionState = () => {
    const level = PropertyDataMgr.Instance.getAcquisitionListLevelById;
    const open = some(ConfigMgr.Instance.TakeoverList, (id, row) => level(id) === 0 && canPay(row.value));
    notify(eRedDotType.Acquisition, open);
  };
  syncAddDesktopState = () => {
    const settings = GameStorage.Instance;
    const open = !settings.getAddDesktopState() || !settings.getDesktopDailyRewardClaimState();
    notify(eRedDotType.Desktop, open);
  };
  syncSideBarState = () => {
    notify(eRedDotType.Sidebar, !GameStorage.Instance.getSidebarRewardClaimState());
  };
  syncRankingState = () => {
    notify(eRedDotType.Ranking, claimableTier() > 0);
  };
}

const some = <T>(rows: Map<number, T>, rule: (id: number, row: T) => boolean) =>
  [...rows].some(([id, row]) => rule(id, row));

function notify(type: eRedDotType, display: boolean): void {
  EventCenter.postEvent(EventController.GAME_RED_DOT_NOTIFY, { type, display } satisfies RedDotNotice);
}
