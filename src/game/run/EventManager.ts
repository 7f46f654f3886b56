import { perRun } from '#engine';
import { GameUtils } from '../actions/GameUtils.ts';
import { BaseManager } from '../BaseManager.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { TaskLoopManager } from '../data/TaskLoopManager.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { eHpriceRiseFall } from '../TypeManager.ts';

const instance = perRun(() => new EventManager());
const POPUPS_OF_THE_DAY = [2, 3];

/** The game's own clock: ten game minutes pass every two seconds. Also detects a new real day. */
export class EventManager extends BaseManager {
  static get Instance(): EventManager {
    return instance.get();
  }
  /** Real seconds since the last step. */
  timeCount = 0;
  /** Game seconds of a step. */
  perSecondData = 600;

  constructor() {
    super();
    instance.set(this);
  }

  override init(): void {
    GlobalData.IsNewDay = GameUtils.isNewDay();
    if (!GlobalData.IsNewDay) return;
    this.#renewDailyOffers();
    // the date is saved last: if the program ends before that, the next start renews the offers again
    GameStorage.Instance.save();
    GameUtils.updateLastLaunchDate();
  }
  #renewDailyOffers(): void {
    const settings = GameStorage.Instance;
    const player = PlayerDataMgr.Instance;
    settings.setGamePlayDay();
    player.clearOnlineReward();
    settings.setDesktopDailyRewardClaimState(false);
    settings.setSidebarRewardClaimState(false);
    for (const popup of POPUPS_OF_THE_DAY) player.setPlayerPopupState(popup, false);
    for (const place of [1, 2, 3]) {
      player.setNewRankOrderWorship(place, false);
      player.setLevelRankOrderWorship(place, false);
    }
    TaskLoopManager.Instance.renewDaily();
    if (player.getSignInCountStateByDay(player.getSignDaysState()) >= 1) player.setSignDaysState(1);
  }

  override update(dt: number): void {
    this.timeCount += dt;
    if (this.timeCount <= GlobalData.GameSpeed) return;
    this.timeCount = 0;
    this.#step();
  }
  #step(): void {
    const settings = GameStorage.Instance;
    const { OneDayTime, SixAM, SevenPM } = GlobalData;
    const time = settings.getGameTimes() + this.perSecondData;
    settings.setGameTimes(time);
    const day = Math.ceil(time / OneDayTime);
    if (day !== settings.getGameDays()) {
      settings.setGameDays(day);
      this.#renewGameDayOffers();
    }
    const timeOfDay = time % OneDayTime;
    GlobalData.CurIsNight = timeOfDay < SixAM || timeOfDay >= SevenPM;
    if (timeOfDay === SixAM) EventCenter.postEvent(EventController.GAME_MAIN_SEVEN_AM_UPDATE);
    if (timeOfDay === SevenPM) EventCenter.postEvent(EventController.GAME_MAIN_SEVEN_PM_UPDATE);
    if (timeOfDay === SixAM || timeOfDay === SevenPM)
      EventCenter.postEvent(EventController.GAME_MAIN_YIZHAN_GTH_UPDATE);
  }
  #renewGameDayOffers(): void {
    const player = PlayerDataMgr.Instance;
    player.setHousePriceRatio(eHpriceRiseFall.dailyClaimed);
    player.setTJGDailyGiftBagState(false);
    if (!player.getWeeklyPassUnlockState()) return;
    if (!player.getTJGWeeklyGiftBagState()) player.setTJGWeekyRemainingDays();
    player.setTJGWeeklyGiftBagState(false);
  }
}
