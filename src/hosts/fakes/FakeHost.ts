import { app } from '#engine';
import type { HostId } from '#game/platform/PlatformConfig';
import { type Edition, PTConfig } from '#game/platform/PTConfig';
import { servers } from '#game/platform/servers';
import { type Answers, DEFAULT_ANSWERS } from './answers.ts';
import { backEnd } from './backEnd.ts';
import { FakeAd } from './FakeAd.ts';

type Options = Record<string, any> & { success?: (answer?: any) => void; fail?: (error?: any) => void };
const DELAY = 0.05;

/** Functions that call `success` or `fail`. */
const CALLBACK_FUNCTIONS = [
  ...['addShortcut', 'navigateToScene', 'navigateToMiniProgram', 'shareAppMessage', 'shareVideo', 'authorize'],
  ...['setKeepScreenOn', 'setClipboardData', 'showLoading', 'hideLoading', 'showToast', 'navigateToVideoView'],
  ...['vibrateShort', 'vibrateLong', 'addCommonUse', 'showShareMenu', 'setUserCloudStorage', 'init'],
];

/** Stands in for the global object of a mini-game host in tests and the headless player. */
export class FakeHost {
  readonly answers: Answers;
  /** Calls of the game, oldest first. */
  readonly calls: { name: string; options: any }[] = [];
  readonly stored = new Map<string, unknown>();
  /** Created ads. */
  readonly ads: FakeAd[] = [];
  readonly #listeners = new Map<string, ((told: any) => void)[]>();
  readonly #edition: Edition;
  readonly #originalEdition: Edition;
  readonly services: Record<string, any>;

  constructor(
    readonly id: HostId,
    answers: Partial<Answers> = {},
  ) {
    this.answers = { ...DEFAULT_ANSWERS, ...answers };
    this.services = this.#make();
    this.#edition = PTConfig.editions.find(({ PlATFORM }) => PlATFORM === id)!;
    this.#originalEdition = { ...this.#edition };
    const ads = {
      banner: ['banner'],
      video: ['video'],
      Interstitial: ['between'],
      Custom: ['custom'],
      GridAd: ['grid'],
    };
    Object.assign(this.#edition, { FENXAPPKEY: 'app-key', VANDU_APPKEY: 'ad-key', ads });
    PTConfig.GameAppId = this.#edition.APPID;
    Object.assign(globalThis, { [id]: this.services, appId: this.#edition.APPID });
    for (const name of Object.keys(servers)) servers[name as keyof typeof servers] = `https://${name}.test`;
  }
  remove(): void {
    Object.assign(this.#edition, this.#originalEdition);
    for (const name of [this.id, 'appId']) delete (globalThis as any)[name];
    for (const name of Object.keys(servers)) servers[name as keyof typeof servers] = '';
  }

  /** Calls the game's listeners: "show", "hide", "error" … */
  tell(event: string, told?: unknown): void {
    for (const hear of this.#listeners.get(event) ?? []) hear(told);
  }
  asked = (name: string) => this.calls.filter((call) => call.name === name).map(({ options }) => options);
  /** Bodies of the requests to addresses with this end. */
  sent = (end: string) =>
    this.asked('request')
      .filter(({ url }) => url.endsWith(end))
      .map(({ data }) => data);
  events = () => this.sent('/api').flatMap(({ event }) => event ?? []);

  #later = (call?: () => void): void => void app.host.setTimer(() => call?.(), DELAY);
  #log = (name: string, options: unknown) => void this.calls.push({ name, options });
  #listen = (event: string) => (hear: (told: any) => void) =>
    void this.#listeners.set(event, [...(this.#listeners.get(event) ?? []), hear]);

  #make(): Record<string, any> {
    const { answers, stored } = this;
    const yesOrNo =
      (name: string) =>
      (options: Options = {}) => {
        this.#log(name, options);
        this.#later(() => (answers.agrees ? options.success?.({ confirm: true }) : options.fail?.({ errMsg: 'no' })));
      };
    const tells =
      (name: string, answer: () => unknown) =>
      (options: Options = {}) => {
        this.#log(name, options);
        this.#later(() => options.success?.(answer()));
      };
    const ad = (kind: string) => (options: any) => {
      const made = new FakeAd(kind, options, answers);
      this.#log(kind, options);
      this.ads.push(made);
      return made;
    };
    return {
      ...Object.fromEntries(CALLBACK_FUNCTIONS.map((name) => [name, yesOrNo(name)])),
      getSystemInfoSync: () => answers.system,
      getSystemInfoAsync: ({ response, success }: any) => this.#later(() => (response ?? success)?.(answers.system)),
      getLaunchOptionsSync: () => answers.launch,
      onShow: this.#listen('show'),
      onHide: this.#listen('hide'),
      onError: this.#listen('error'),

      getStorageSync: (key: string) => stored.get(key) ?? '',
      setStorageSync: (key: string, value: unknown) => void stored.set(key, structuredClone(value)),
      getStorage: ({ key, success, fail }: Options) =>
        this.#later(() => (stored.has(key) ? success?.({ data: stored.get(key) }) : fail?.({ errMsg: 'no data' }))),
      setStorage: ({ key, data, success }: Options) => {
        stored.set(key, structuredClone(data));
        this.#later(success);
      },

      login: tells('login', () => ({ code: 'once' })),
      checkSession: (options: Options) => this.#later(answers.login === 'ok' ? options.success : options.fail),
      getSetting: tells('getSetting', () => ({ authSetting: { 'scope.userInfo': true } })),
      getUserInfo: tells('getUserInfo', () => {
        const profile = { nickName: '小明', avatarUrl: 'a.png', userName: '小明', userHead: 'a.png' };
        return this.id === 'ks' ? profile : { userInfo: profile };
      }),
      request: (options: Options) => {
        this.#log('request', structuredClone({ url: options.url, data: options.data }));
        const answer = backEnd(options.url, options.data, answers);
        this.#later(() => (answer ? options.success?.({ statusCode: 200, data: answer }) : options.fail?.('offline')));
      },
      checkShortcut: tells('checkShortcut', () => ({ status: { exist: false }, installed: false })),
      showModal: yesOrNo('showModal'),

      createRewardedVideoAd: ad('video'),
      createBannerAd: ad('banner'),
      createInterstitialAd: ad('interstitial'),
      createCustomAd: ad('custom'),
      createGridAd: ad('grid'),
      getGameRecorderManager: () => this.#recorder(),
    };
  }
  #recorder() {
    const said = (name: string) => (options?: unknown) => this.#log(`recorder.${name}`, options);
    return {
      start: said('start'),
      pause: said('pause'),
      resume: said('resume'),
      recordClip: said('recordClip'),
      onStop: this.#listen('recorded'),
      stop: () => this.tell('recorded', { videoPath: 'whole.mp4' }),
      clipVideo: (options: Options) => {
        this.#log('recorder.clipVideo', options);
        this.#later(() => options.success?.({ videoPath: 'clip.mp4' }));
      },
    };
  }
}
