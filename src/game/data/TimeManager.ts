import { app } from '#engine';
import { BaseManager } from '../BaseManager.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { perRun } from '../perRun.ts';
import { GameEvent } from '../platform/GameEvent.ts';
import { eRedDotType } from './eRedDotType.ts';
import { GameDataMgr } from './GameDataMgr.ts';
import { GlobalData } from './GlobalData.ts';
import { IncomeSecondManager } from './IncomeSecondManager.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlayerFormula } from './PlayerFormula.ts';
import { RedDotManager } from './RedDotManager.ts';
import { StorageData } from './StorageData.ts';
import { wallClock } from './wallClock.ts';

const STAMP_EVERY = 5;
const RED_DOTS_EVERY = 2;
const REFRESHED = [
  eRedDotType.OnLine,
  eRedDotType.Upgrade,
  eRedDotType.Employ,
  eRedDotType.Industry,
  eRedDotType.Investment,
  eRedDotType.Acquisition,
  eRedDotType.Desktop,
  eRedDotType.Sidebar,
  eRedDotType.Ranking,
];
/** Time away counts from ten minutes on, up to twelve hours, and pays a tenth. */
const SHORTEST_AWAY = 600;
const LONGEST_AWAY = 43200;
const AWAY_RATE = 0.1;

const deviceTime = () => Math.floor(app.host.now() / 1000);
const one = perRun(() => new TimeManager());

/** The beat of the game: once a second it pays, counts down and refreshes. Times are whole seconds. */
export class TimeManager extends BaseManager {
  static get Instance(): TimeManager {
    return one.get();
  }
  /** Seconds since 1970, from the back end once it has told them. */
  currTime = deviceTime();
  heartTime = 0;
  /** Played today. */
  onlineTime = 0;
  twoSecondTime = 0;
  offlineTime = StorageData.getLocalItem('OfflineTime', this.currTime);

  constructor() {
    super();
    one.set(this);
    wallClock.every(1000, () => this.perSecondUpdate());
  }

  get CurrTime(): number {
    return this.currTime;
  }
  get CurrTimeDate(): Date {
    return new Date(this.currTime * 1000);
  }
  get OnlineTime(): number {
    return this.onlineTime;
  }
  get OnlineDeltaTime(): number {
    return this.onlineTime - this.offlineTime;
  }

  override init(): void {
    this.onlineTime = PlayerDataMgr.Instance.getOnlineTime();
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

  perSecondUpdate(): void {
    this.currTime++;
    this.heartTime++;
    this.onlineTime++;
    this.twoSecondTime++;
    if (this.heartTime >= STAMP_EVERY) {
      this.heartTime = 0;
      this.#stamp();
    }
    if (this.twoSecondTime >= RED_DOTS_EVERY) {
      this.twoSecondTime = 0;
      for (const kind of REFRESHED) RedDotManager.Instance.syncRedDotStateByType(kind);
    }
    const player = PlayerDataMgr.Instance;
    player.setOnlineTime(this.onlineTime);
    IncomeSecondManager.Instance.statisticalIncome();
    EventCenter.postEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS);
    player.setRanking7thState(-1);
    player.setEmployUpgradeTimeDalte(-1);
    player.setAcIncomeCdState(-1);
  }

  #stamp(): void {
    // who leaves again before taking the reward finds it at the next start
    if (UIManager.Instance.showingUIByName(PanelDef.P_OfflineReward)) return;
    // the next start compares it with the device's clock, so it is never the back end's time
    GameDataMgr.Instance.setOfflineTime(deviceTime());
  }

  /** Works out what the time away has earned. */
  async checkOfflineLogic(): Promise<void> {
    const last = GameDataMgr.Instance.getOfflineTime();
    const away = last ? Math.max(0, deviceTime() - last) : 0;
    const perSecond = await PlayerFormula.getPerSecondReward(false);
    console.log('进入离线判断：', '离线时长：', away, '离线单位奖励：', perSecond);
    PlayerDataMgr.Instance.setRanking7thState(-away);
    const paid = away > SHORTEST_AWAY && perSecond > 0;
    GlobalData.OfflineTime = paid ? away : 0;
    GlobalData.OfflineReward = paid ? perSecond * Math.min(away, LONGEST_AWAY) * AWAY_RATE : 0;
    if (!paid) return;
    console.log('本次的离线收益：', GlobalData.OfflineReward);
    void UIManager.Instance.showUI(PanelDef.P_OfflineReward, false);
  }
}
