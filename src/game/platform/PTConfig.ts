import settings from './editions.json';

export interface Edition {
  NAME: string;
  PlATFORM: string;
  APPID: string;
  /** Key of the back end; without one the edition runs unlogged. */
  FENXAPPKEY: string;
  /** Key of the ad attribution, where the edition has one. */
  VANDU_APPKEY: string;
  FENXVERSION: string;
  FENXAUTH: number;
  /** Ad units by kind; the place in a list is the ad's index. */
  ads: { banner: string[]; video: string[]; Interstitial: string[]; Custom?: string[]; GridAd?: string[] };
  /** Legal line of the loading screen. */
  softInfo?: string;
}

/** The game appears under several titles; keys, ids and ad units of each stand in editions.json. */
export class PTConfig {
  static readonly editions: Edition[] = settings.editions.map((row) => ({ FENXVERSION: '1.0.0', FENXAUTH: 1, ...row }));
  static readonly pictureServer: string = settings.pictureServer;
  /** Application id of the running edition. */
  static GameAppId = PTConfig.editions[4].APPID;

  /** The application id that a desktop browser uses. */
  static readonly desktopAppId = PTConfig.editions[1].APPID;

  static getPTInfoByName(): Edition | undefined {
    return PTConfig.editions.find(({ APPID }) => APPID === PTConfig.GameAppId);
  }
}
