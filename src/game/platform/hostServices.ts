// Types of the mini-game hosts' global objects. Few people can try out a call on each host, so the compiler checks its
// name, options and answers. What some apps of a host lack is optional.

import type { Style } from '../adapters/ads/BannerAds.ts';
import type { VanduSdk } from '../adapters/sdk/Attribution.ts';
import type { Config, Done, FenxSdk, Jump, LoginOptions, User } from '../adapters/sdk/FenxSdk.ts';
import type { fenx_wx } from '../adapters/sdk/fenx_wx.ts';

/** One host publishes its types. Their type parameters would let misspelt options pass. */
type Published = {
  [Name in keyof WechatMinigame.Wx]: WechatMinigame.Wx[Name] extends (...options: infer Options) => infer Answer
    ? (...options: Options) => Answer
    : WechatMinigame.Wx[Name];
};

/** How a request may end. */
interface Ends<Answer = unknown> {
  success?: (answer: Answer) => void;
  fail?: (error: Refusal) => void;
}
/** Each host fills in some of the fields. */
export interface Refusal {
  errMsg?: string;
  msg?: string;
  errCode?: number;
  errNo?: number | string;
  code?: number;
}
/** How the game was entered. */
export interface Launch {
  scene?: number | string;
  query?: Record<string, string>;
  referrerInfo?: { appId?: string };
  group_id?: string;
  launch_from?: string;
  location?: string;
}
export type SystemInfo = WechatMinigame.SystemInfo & { appName: string; environment?: string };
interface Card extends WechatMinigame.ShareAppMessageOption, Ends {
  channel?: 'video';
  templateId?: string;
  extra?: { videoPath: string; videoTopics: string[]; withVideoId: boolean; videoTag?: string; defaultBgm?: string };
}

interface AdOptions {
  adUnitId: string;
  adIntervals: number;
  style: Style & { opacity?: number };
}

type Certain =
  | ('authorize' | 'checkSession' | 'createImage' | 'createInterstitialAd' | 'createRewardedVideoAd' | 'getSetting')
  | ('getStorage' | 'getStorageSync' | 'request' | 'setStorage' | 'setStorageSync' | 'showModal');
/** On all hosts; what is written out differs from the published form, or isn't published. */
interface Common extends Pick<Published, Certain> {
  createBannerAd(options: AdOptions): WechatMinigame.BannerAd;
  createCustomAd?(options: AdOptions): WechatMinigame.CustomAd;
  createGridAd?(options: AdOptions & { adTheme: string; gridCount: number }): WechatMinigame.GridAd;
  getLaunchOptionsSync?(): Launch;
  getSystemInfoSync?(): SystemInfo;
  /** One host tells the profile itself. */
  getUserInfo(options: Ends<User & { userInfo?: User }> & { withCredentials?: boolean }): void;
  login(options: Ends & { force?: boolean }): void;
  onAppHide?(hears: (told: unknown) => void): void;
  onAppShow?(hears: (told: Launch) => void): void;
  onNavigateToMiniProgram?(hears: (told: { errCode: number }) => void): void;
  onShow?(hears: (told: Launch) => void): void;
  shareAppMessage(card: Card): void;
}
/** What the client of our back end (`game/adapters/sdk`), or another one in the package, adds to the host's object. */
interface BackEnd {
  fenxapi?: Pick<FenxSdk, 'data' | 'getToken' | 'init' | 'setuserinfo'> &
    Partial<Pick<fenx_wx, 'getUserInfo' | 'sendCpUseInfo' | 'sendSaveUserInfo'>> & {
      sendgameInfo?(event: string, ...more: string[]): void;
    };
  fenxSendEvent?(key: string, payload?: unknown, done?: Done): void;
  fenxLogin?(options: LoginOptions<User>): void;
  fenxGetConfig?(): Config;
  fenxRegisterHandler?(handler: Done): void;
  fenxTouch?(options: Jump): void;
  fenxIsAuthoried?(): boolean;
  fenxSaveData?(game: object, done?: Done): void;
  fenxGetData?(request?: object, done?: Done): void;
  clickedApp?(appId: string): boolean;
  addclickApp?(appId: string): void;
}
/** One host has these in a form of its own. */
type Foreign = 'getSystemInfoAsync' | 'loadSubpackage';
/** What the game may use on any host. The rest of the published types is optional. */
export type Services = Common & BackEnd & Partial<Omit<Published, keyof Common | Foreign>>;
/** A host that certainly has these. */
type Having<Name extends keyof Services> = Services & Required<Pick<Services, Name>>;

export interface DouyinRecorder {
  start(options: { duration: number }): void;
  stop(): void;
  pause(): void;
  resume(): void;
  recordClip(options: { timeRange: number[] }): void;
  clipVideo(options: Ends<{ videoPath: string }> & { path: string; timeRange: number[] }): void;
  onStop(hears: (told: { videoPath: string }) => void): void;
}
type Douyin = Having<'getSystemInfoSync'> & {
  addShortcut?(options: Ends): void;
  checkFollowAwemeState?(options: Ends<{ hasFollowed?: boolean }>): void;
  checkShortcut?(options: Ends<{ status?: { exist: boolean } }>): void;
  getAudioContext?(): AudioContext;
  getEnvInfoSync?(): { microapp: { appId: string; envType: string } };
  getGameRecorderManager(): DouyinRecorder;
  getMenuButtonLayout?(): { bottom: number };
  navigateToScene?(options: Ends & { scene: 'sidebar' }): void;
  navigateToVideoView(options: Ends & { videoId: string }): void;
  openAwemeUserProfile?(options: Ends<{ hasFollowed?: boolean }>): void;
  reportAnalytics?(key: string, payload: object): void;
  restartMiniProgramSync?(): void;
  shareVideo(options: Ends & { videoPath: string }): void;
};

type Account = { accountType: string };
type Kuaishou = Services & {
  addCommonUse?(options: Ends): void;
  addShortcut?(options: Ends): void;
  checkCommonUse?(options: Ends<{ isCommonUse: boolean }>): void;
  checkFollowState?(options: Ends<{ hasFollow?: number }> & Account): void;
  checkShortcut?(options: Ends): void;
  getSystemInfoAsync?(options: { response(info?: SystemInfo): void }): void;
  init?(options: { appid?: string; appId?: string }): void;
  loadSubpackage?(options: Ends & { name: string }): WechatMinigame.LoadSubpackageTask | undefined;
  openUserProfile?(options: Account): void;
  restartMiniProgramSync?(): void;
};
interface KuaishouRecorder {
  start(): void;
  stop(): void;
  pause(): void;
  resume(): void;
  publishVideo(options: { video: string; callback(error?: Refusal | null): void }): void;
  onStart?(hears: () => void): void;
  onStop?(hears: (told: { videoID: string }) => void): void;
  onError?(hears: (error: unknown) => void): void;
}
/** Kuaishou's second global object. */
type KuaishouVideo = Partial<Pick<Services, 'fenxapi' | 'request' | 'showToast'>> & {
  getMediaRecorder?(): KuaishouRecorder | null;
  navigateToVideoView?(options: Ends & { videoId: string }): void;
  shareVideo(options: Ends & { videoPath: string }): void;
};

type WeChat = Having<
  'createCustomAd' | 'createGameRecorderShareButton' | 'createGridAd' | 'getSystemInfoSync' | 'setUserCloudStorage'
> & {
  /** Of a statistics kit, where it is installed. */
  aldSendEvent?(key: string, payload: object): void;
  aldSendOpenid?(id?: string): void;
};

/** By the names of their global objects. */
export interface HostObjects {
  tt: Douyin;
  ks: Kuaishou;
  wx: WeChat;
  kwaigame: KuaishouVideo;
  qg: Pick<Services, 'fenxapi'>;
}
/** All that a host, its shell or a partner's script may define. */
export interface HostGlobals extends HostObjects {
  appId: string;
  __wxConfig: { envVersion?: string };
  getPlatformType: unknown;
  AndroidShell: { callStatic(type: string, method: string, signature: string, options: string): string | void };
  wxsdk: PartnerStatistics;
  VanduSdk: new (options: { appKey: string }) => VanduSdk;
}
interface PartnerStatistics {
  onInit: () => void;
  onLoginComplete: () => void;
  getLoginStatus(): string;
  init(options: { version: string; appid: string; secret: string; share: { title: string; image: string } }): void;
  login(): void;
}
