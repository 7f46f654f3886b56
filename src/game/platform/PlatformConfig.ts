import { perRun } from '#engine';
import { ePlatformType } from '../TypeManager.ts';
import { hostObject } from './hostObject.ts';
import { type Edition, PTConfig } from './PTConfig.ts';

/** The mini-game hosts, by the name of their global object. */
export const HOSTS = { tt: ePlatformType.TTGame, ks: ePlatformType.KWaiGame, wx: ePlatformType.WXGame };
export type HostId = keyof typeof HOSTS;
export const HOST_IDS = Object.keys(HOSTS) as HostId[];

/** Which host the game runs on, and what the running edition needs there. */
export class PlatformConfig {
  static readonly #type = perRun(() => ePlatformType.Pc);
  static get PlatformType(): ePlatformType {
    return PlatformConfig.#type.get();
  }
  static set PlatformType(type: ePlatformType) {
    PlatformConfig.#type.set(type);
  }
  static readonly #forced = perRun((): ePlatformType | null => null);
  /** A host to try out in place of the real one. */
  static get forced(): ePlatformType | null {
    return PlatformConfig.#forced.get();
  }
  static set forced(type: ePlatformType | null) {
    PlatformConfig.#forced.set(type);
  }
  static #instance = perRun(() => new PlatformConfig());
  static get Instance(): PlatformConfig {
    return PlatformConfig.#instance.get();
  }

  constructor() {
    this.platformType();
  }
  platformType(): void {
    if (PlatformConfig.forced !== null) PlatformConfig.PlatformType = PlatformConfig.forced;
    else if (hostObject('AndroidShell')) PlatformConfig.PlatformType = ePlatformType.Android;
    else if (hostObject('tt')) PlatformConfig.PlatformType = ePlatformType.TTGame;
    else if (hostObject('ks')?.getSystemInfoAsync) PlatformConfig.PlatformType = ePlatformType.KWaiGame;
    else if (hostObject('wx')) PlatformConfig.PlatformType = ePlatformType.WXGame;
    // an old app of that host, or a page of it without its services
    else if (hostObject('ks') || hostObject('getPlatformType')) PlatformConfig.PlatformType = ePlatformType.KWaiGame;
    else PlatformConfig.PlatformType = ePlatformType.Pc;
  }

  /** Keys and ids of the running edition; empty texts when it is not in the table. */
  static fenxconfig() {
    const row = PTConfig.getPTInfoByName();
    const { FENXAPPKEY = '', FENXAUTH = 1, APPID = '', FENXVERSION = '1.0.0', VANDU_APPKEY = '' } = row ?? {};
    console.log(`游戏平台 - game appId: ${APPID}`);
    console.log(`游戏平台 - game appVersion: ${FENXVERSION}`);
    return { FENXAPPKEY, FENXAUTH, APPID, FENXVERSION, VANDU_APPKEY, VADNU_APPKEY: VANDU_APPKEY };
  }
  /** Ad units of the edition, under the name of the host. */
  getConfig(): Record<string, Edition['ads']> | undefined {
    const row = PTConfig.getPTInfoByName();
    if (!row || HOSTS[row.PlATFORM as HostId] !== PlatformConfig.PlatformType) return undefined;
    return { [ePlatformType[PlatformConfig.PlatformType]]: row.ads };
  }
}
