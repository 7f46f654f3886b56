import { app, perRun, wallClock } from '#engine';
import { BaseManager } from '../BaseManager.ts';
import { eRedDotType } from '../data/eRedDotType.ts';
import { GameDataMgr } from '../data/GameDataMgr.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { IncomeSecondManager } from '../data/IncomeSecondManager.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlayerFormula } from '../data/PlayerFormula.ts';
import { RedDotManager } from '../data/RedDotManager.ts';
import { StorageData } from '../data/StorageData.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { GameEvent } from '../platform/GameEvent.ts';
import { EventManager } from './EventManager.ts';

const SAVE_TIME_EVERY = 5;
const BADGES_EVERY = 2;
/** Offline time pays a tenth of the income, from ten minutes on and for at most twelve hours. */
const SHORTEST_OFFLINE = 600;
const LONGEST_OFFLINE = 43200;
const OFFLINE_RATE = 0.1;

/** The reward for offline seconds at this income per second. */
export const offlineRewardFor = (seconds: number, perSecond: number): number =>
  seconds > SHORTEST_OFFLINE ? perSecond * Math.min(seconds, LONGEST_OFFLINE) * OFFLINE_RATE : 0;

const deviceTime = () => Math.floor(app.host.now() / 1000);
/** None if the player has set the clock back. */
const secondsSince = (moment: number) => Math.max(0, deviceTime() - moment);
const secondsOffline = () => {
  const last = GameDataMgr.Instance.getOfflineTime();
  return last ? secondsSince(last) : 0;
};
const instance = perRun(() => new TimeManager());

/** Runs once a second: pays the income, counts down, refreshes badges. Times are whole seconds. */
export class TimeManager extends BaseManager {
  static get Instance(): TimeManager {
    return instance.get();
  }
  /** Seconds since 1970, from the back end once it has told them. */
  currTime = deviceTime();
  heartTime = 0;
  twoSecondTime = 0;
  offlineTime = StorageData.getLocalItem('OfflineTime', this.currTime);
  #isHidden = false;
  /** Until when income is paid, in the device's time. */
  #paidUntil = deviceTime();

  constructor() {
    super();
    instance.set(this);
    wallClock.every(1, () => this.perSecondUpdate());
    app.events.on('hide', this.#onHide, this);
    app.events.on('show', this.#onShow, this);
  }
  /** Seconds played today. */
  get OnlineTime(): number {
    return PlayerDataMgr.Instance.getOnlineTime();
  }

  override init(): void {
    GameEvent.sendEvent('loginOK', {}, (reply: { curtime: number }) => {
      console.log('当前时间:', reply.curtime);
      this.initServerTime(reply.curtime);
    });
    void this.checkOfflineLogic();
  }
  initServerTime(seconds: number): void {
    if (Number.isFinite(seconds)) this.currTime = seconds;
  }
  override reSetGame(): void {
    app.host.storage.remove('OfflineTime');
  }

  #onHide(): void {
    this.#isHidden = true;
  }
  /** The game is visible again: the time since then counts like offline time at a start. */
  #onShow(): void {
    if (!this.#isHidden) return;
    const away = secondsSince(this.#paidUntil);
    this.#isHidden = false;
    this.#paidUntil = deviceTime();
    this.#checkNewDay();
    this.heartTime = 0;
    void this.checkOfflineLogic(away);
  }

  #checkNewDay(): void {
    EventManager.Instance.init();
    if (!GlobalData.IsNewDay) return;
    EventCenter.postEvent(EventController.GAME_MAIN_NEW_DAYS_UPDATE);
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.SignIn);
  }

  perSecondUpdate(): void {
    // a computer that slept while the game was visible sent no "hide"
    if (!this.#isHidden && secondsSince(this.#paidUntil) > SHORTEST_OFFLINE) {
      this.#onHide();
      this.#onShow();
    }
    // a hidden game's timer may be suspended: only its own seconds are paid
    this.#paidUntil = this.#isHidden ? this.#paidUntil + 1 : deviceTime();
    this.currTime++;
    this.heartTime++;
    this.twoSecondTime++;
    if (this.heartTime >= SAVE_TIME_EVERY) {
      this.heartTime = 0;
      // the next start pays from there on
      GameDataMgr.Instance.setOfflineTime(this.#paidUntil);
    }
    const player = PlayerDataMgr.Instance;
    player.setOnlineTime(this.OnlineTime + 1);
    if (this.twoSecondTime >= BADGES_EVERY) {
      this.twoSecondTime = 0;
      // the badge of the sign-in, the first kind, only changes with the date
      for (let kind = eRedDotType.OnLine; eRedDotType[kind]; kind++) RedDotManager.Instance.syncRedDotStateByType(kind);
    }
    IncomeSecondManager.Instance.statisticalIncome();
    // the multiplier also runs out while the game is hidden, because it counts there
    if (player.getPlayerMulitipleEarnings() > 1) player.setPlayerMulitipleTime(-1);
    EventCenter.postEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS);
    player.setRanking7thState(-1);
    player.setEmployUpgradeTimeDalte(-1);
    player.setAcIncomeCdState(-1);
    if (GameDataMgr.Instance.getOfflineReward()) EventCenter.postEvent(EventController.GAME_OFFLINE_REWARD_DUE);
  }

  /** Saves the reward for offline time and announces it. */
  async checkOfflineLogic(away = secondsOffline()): Promise<void> {
    const until = deviceTime();
    const perSecond = await PlayerFormula.getPerSecondReward(false);
    console.log('进入离线判断：', '离线时长：', away, '离线单位奖励：', perSecond);
    // saved without an `await` in between, the reward first: the program may end at any moment
    const games = GameDataMgr.Instance;
    const reward = offlineRewardFor(away, perSecond);
    if (reward > 0) games.setOfflineReward(games.getOfflineReward() + reward, games.getOfflineSeconds() + away);
    games.setOfflineTime(until);
    PlayerDataMgr.Instance.setRanking7thState(-away);
    if (reward <= 0) return;
    console.log('本次的离线收益：', reward);
    EventCenter.postEvent(EventController.GAME_OFFLINE_REWARD_DUE);
  }

  // ------------------------------------------------------------ no screen uses these at present

  get CurrTime(): number {
    return this.currTime;
  }
  get CurrTimeDate(): Date {
    return new Date(this.currTime * 1000);
  }
  get OnlineDeltaTime(): number {
    return this.OnlineTime - this.offlineTime;
  }
}
