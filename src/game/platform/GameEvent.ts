import { warn } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { perRun } from '../perRun.ts';
import { ePlatformType } from '../TypeManager.ts';
import { hostObject } from './hostObject.ts';
import { PlatformConfig } from './PlatformConfig.ts';

type Payload = Record<string, unknown>;
type Reply = (answer: any) => void;
const MEMORY = 500;
const SERVICES: Partial<Record<ePlatformType, Parameters<typeof hostObject>[0]>> = {
  [ePlatformType.KWaiGame]: 'kwaigame',
  [ePlatformType.TTGame]: 'tt',
  [ePlatformType.WXGame]: 'wx',
  [ePlatformType.OPPOGame]: 'qg',
};

const run = perRun((): { key: string; payload?: Payload }[] => []);

/** Analytics: what the player does, sent to the maker's back end through the services of the host. */
export class GameEvent {
  /** The latest events of this run, oldest first, sent or not. */
  static get recorded(): readonly { key: string; payload?: Payload }[] {
    return run.get();
  }

  static sendEvent(key: string, payload?: Payload, reply?: Reply): void {
    const events = run.get();
    events.push({ key, payload });
    if (events.length > MEMORY) events.shift();

    const answered: Reply = (answer) => {
      if (answer) reply?.(answer);
      else warn('请求服务器数据失败');
    };
    const { PlatformType } = PlatformConfig;
    if (PlatformType === ePlatformType.TTGame) {
      const tt = hostObject('tt');
      const all = { listab: GameStorage.Instance.getTwoSidesConfig(), ...payload };
      tt?.fenxSendEvent?.(key, all, answered);
      if (payload) tt?.reportAnalytics?.(key, all);
    } else if (PlatformType === ePlatformType.KWaiGame) hostObject('ks')?.fenxSendEvent?.(key, payload);
    else if (PlatformType === ePlatformType.WXGame) {
      const wx = hostObject('wx');
      if (wx?.fenxSendEvent) console.log('微信打点逻辑运行：', key);
      wx?.fenxSendEvent?.(key, payload, answered);
    }
  }

  /** What the host's back-end services know of the player. */
  static setuserinfo(info: Payload): void {
    const name = SERVICES[PlatformConfig.PlatformType];
    if (name) hostObject(name)?.fenxapi?.setuserinfo?.(info);
  }
  /** The back end answers by calling the hook that it is given here. */
  static fenxGetToken(done: (token: string) => void): void {
    const tt = PlatformConfig.PlatformType === ePlatformType.TTGame ? hostObject('tt') : null;
    if (!tt?.fenxapi) return;
    tt.fenxSendEvent?.('getToken');
    tt.fenxapi.getToken = done;
  }
  /** For adapters, once the player is logged in. */
  static userLogin(): void {}
}
