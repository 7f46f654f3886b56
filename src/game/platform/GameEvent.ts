import { warn } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { perRun } from '../perRun.ts';
import { ePlatformType } from '../TypeManager.ts';
import { hostObject } from './hostObject.ts';
import { PlatformConfig } from './PlatformConfig.ts';

type Payload = Record<string, unknown>;
type Reply = (answer: any) => void;
const MEMORY = 500;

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
    else if (PlatformType === ePlatformType.WXGame) hostObject('wx')?.fenxSendEvent?.(key, payload, answered);
  }
}
