import { guarded, perRun, warn } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { ePlatformType } from '../TypeManager.ts';
import { hostObject } from './hostObject.ts';
import type { HostObjects } from './hostServices.ts';
import { PlatformConfig } from './PlatformConfig.ts';

type Payload = Record<string, unknown>;
type Reply = (answer: any) => void;
const MEMORY = 500;
const SERVICES: Partial<Record<ePlatformType, keyof HostObjects>> = {
  [ePlatformType.KWaiGame]: 'kwaigame',
  [ePlatformType.TTGame]: 'tt',
  [ePlatformType.WXGame]: 'wx',
  [ePlatformType.OPPOGame]: 'qg',
};

/** The services of a host, while the game runs in it. */
const here = <Name extends keyof HostObjects>(type: ePlatformType, name: Name) =>
  PlatformConfig.PlatformType === type ? hostObject(name) : undefined;
const tt = () => here(ePlatformType.TTGame, 'tt');
const wx = () => here(ePlatformType.WXGame, 'wx');
const answered =
  (reply?: Reply): Reply =>
  (answer) => {
    if (answer) reply?.(answer);
    else warn('请求服务器数据失败');
  };

/** Events that are sent only once, and the settings that say whether they were. */
const FIRST_STEPS = {
  enter_gameLobby: 'firstEnterGameLobby',
  open_upgradeView: 'firstOpenUpgradeView',
  close_upgradeView: 'firstCloseUpgradeView',
  open_employView: 'firstOpenEmployView',
  employ_SecondLady: 'firstClickSecLady',
  open_challengeView: 'firstOpenChallengeView',
  click_freeLottery: 'firstClickFreeLottery',
} as const;

const recentEvents = perRun((): { key: string; payload?: Payload }[] => []);

/** Analytics: sends events to our back end through the services of the host. */
export class GameEvent {
  /** The latest events of this run, oldest first, sent or not. */
  static get recorded(): readonly { key: string; payload?: Payload }[] {
    return recentEvents.get();
  }

  static sendEvent(key: string, payload?: Payload, reply?: Reply): void {
    const events = recentEvents.get();
    events.push({ key, payload });
    if (events.length > MEMORY) events.shift();
    // an error must not stop the caller, which may be paying a reward or starting the game
    guarded(`telling "${key}"`, () => GameEvent.#send(key, payload, reply));
  }
  /** Sends an event only the first time ever. */
  static sendFirst(key: keyof typeof FIRST_STEPS): void {
    if (GameStorage.Instance.isFirst(FIRST_STEPS[key])) GameEvent.sendEvent(key);
  }
  static #send(key: string, payload?: Payload, reply?: Reply): void {
    if (tt()) {
      const all = { listab: GameStorage.Instance.getTwoSidesConfig(), ...payload };
      GameEvent.posMsg(key, all, reply);
      if (payload) GameEvent.ttReportAnlytics(key, all);
    }
    here(ePlatformType.KWaiGame, 'ks')?.fenxSendEvent?.(key, payload);
    if (wx()?.fenxSendEvent) console.log('微信打点逻辑运行：', key);
    GameEvent.wechatSendEvent(key, payload, reply);
  }
  static posMsg(key: string, payload?: Payload, reply?: Reply): void {
    tt()?.fenxSendEvent?.(key, payload, answered(reply));
  }
  static wechatSendEvent(key: string, payload?: Payload, reply?: Reply): void {
    wx()?.fenxSendEvent?.(key, payload, answered(reply));
  }

  // ------------------------------------------------------------ the hosts' own services

  static ttReportAnlytics(key: string, payload: Payload): void {
    tt()?.reportAnalytics?.(key, payload);
  }

  /** Passes data about the player to the host's client of our back end. */
  static setuserinfo(info: Payload): void {
    const name = SERVICES[PlatformConfig.PlatformType];
    if (name) hostObject(name)?.fenxapi?.setuserinfo?.(info);
  }

  // ------------------------------------------------------------ no screen uses these at present

  static ttRequest(request: Parameters<HostObjects['tt']['request']>[0]): void {
    tt()?.request?.(request);
  }
  static wxSendEvent(branchId: string, branchDim: string): void {
    wx()?.reportUserBehaviorBranchAnalytics?.({ branchId, branchDim, eventType: 2 });
  }
  /** The back end answers by calling `getToken`. */
  static fenxGetToken(done: (token: string) => void): void {
    const host = tt();
    if (!host?.fenxapi) return;
    host.fenxSendEvent?.('getToken');
    host.fenxapi.getToken = done;
  }

  static scene: unknown;
  static query: unknown;
  static msgList: unknown[] = [];
  static urlStrs: string[] = [];
  static ttSystemInfo: unknown;
  static userLogin(): void {}
  static userEvent(): void {}
  static httpPost(): void {}
  static postUrl(): void {}
  static ttgetSystemInfo(): void {}
  static ttGetEvent(): void {}
}
