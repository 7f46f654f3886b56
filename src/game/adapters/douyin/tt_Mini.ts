import { GameStorage } from '../../data/GameStorage.ts';
import { GameEvent } from '../../platform/GameEvent.ts';
import { hostObject, launchOptions } from '../../platform/hostObject.ts';
import type { HostObjects, SystemInfo } from '../../platform/hostServices.ts';
import { type AdAnswer, type MiniBase, NO_AD } from '../../platform/MiniBase.ts';
import { PlatformConfig } from '../../platform/PlatformConfig.ts';
import { Tool } from '../../platform/Tool.ts';
import { adUnit } from '../ads/adUnit.ts';
import { HostAdapter } from '../HostAdapter.ts';
import type { User } from '../sdk/FenxSdk.ts';
import { TT_BannerMgr } from './TT_BannerMgr.ts';
import { TT_InterstitialMgr } from './TT_InterstitialMgr.ts';
import { TT_RecorderManager } from './TT_RecorderManager.ts';
import { TT_VideoMgr } from './TT_VideoMgr.ts';

type Done<T> = (value: T) => void;
/** Apps of this host that know no shortcuts. */
const NO_SHORTCUTS = ['XiGua', 'live_stream', 'live_stream_lite'];

export class tt_Mini extends HostAdapter<HostObjects['tt']> {
  #isConfigured = false;

  constructor() {
    super(hostObject('tt')!);
  }

  // ------------------------------------------------------------ starting

  override init(options: Parameters<MiniBase['init']>[0]): void {
    Tool.log('抖音小游戏-------> 初始化');
    this.startServices(
      () => this.#openBackEnd(options),
      () => TT_InterstitialMgr.Instance.init(),
      () => this.#reportGroup(),
      () => this.watchLifecycle(),
      () => this.keepScreenOn(),
      () => this.watchUpdates(),
      () =>
        this.watchRemoteConfig(() => {
          this.#isConfigured = true;
          this.#finishLogin();
        }),
    );
  }
  #openBackEnd({ onLoginned }: Parameters<MiniBase['init']>[0]): void {
    const edition = PlatformConfig.fenxconfig();
    if (!edition.FENXAPPKEY) return;
    this.host.fenxapi?.init({
      ...edition,
      getToken: 'getToken',
      onLoginned: (user) => {
        if (GameStorage.Instance.openId) return;
        GameStorage.Instance.openId = user.uid ?? '';
        onLoginned?.(user);
        this.#finishLogin();
      },
    });
  }
  /** The player came through a group chat. */
  #reportGroup(): void {
    const id = launchOptions(this.host)?.group_id;
    if (!id) return;
    GameStorage.Instance.user_group_id = id;
    GameEvent.sendEvent('groupid', { id });
    GameEvent.sendEvent('groupid_new', { id, appname: this.#system.appName });
  }
  #finishLogin(): void {
    if (!this.#isConfigured || !GameStorage.Instance.openId) return;
    GameEvent.userLogin();
    this.fetchSave();
  }
  get #system(): Partial<SystemInfo> {
    return this.host.getSystemInfoSync?.() ?? {};
  }

  // ------------------------------------------------------------ the player

  override login(done: (ok: boolean, user: unknown) => void): void {
    this.host.fenxLogin?.({
      success: (user) => done(true, user),
      fail: () => done(false, this.host.fenxGetConfig?.()),
    });
  }

  // ------------------------------------------------------------ ads

  override play_AD(answer: AdAnswer, extra?: object, index?: number): void {
    const unit = adUnit('video', index);
    if (unit) TT_VideoMgr.Instance.playvideo(unit, extra, answer);
    else answer(NO_AD);
  }
  override interstitialShow(index: number): void {
    const unit = adUnit('Interstitial', index);
    if (unit) void TT_InterstitialMgr.Instance.show(unit);
  }
  #banner(index: number, act: (unit: string) => void): void {
    const unit = adUnit('banner', index);
    if (unit) act(unit);
  }
  override bannerCreate(index: number, style?: object): void {
    this.#banner(index, (unit) => TT_BannerMgr.Instance.Create(unit, style));
  }
  override bannerShow(index: number, style?: object): void {
    this.#banner(index, (unit) => TT_BannerMgr.Instance.Show(unit, style));
  }
  override bannerrefreshAD(index: number, style?: object): void {
    this.#banner(index, (unit) => TT_BannerMgr.Instance.refreshAD(unit, style));
  }
  override bannerHide(index: number): void {
    this.#banner(index, (unit) => TT_BannerMgr.Instance.Hide(unit));
  }
  override bannerDestroy(index: number): void {
    this.#banner(index, (unit) => TT_BannerMgr.Instance.Destroy(unit));
  }
  override bannertempHide(): void {
    TT_BannerMgr.Instance.tempHide();
  }
  override bannertempShow(): void {
    TT_BannerMgr.Instance.tempShow();
  }

  // ------------------------------------------------------------ recording and sharing

  override shareAppMessage(done: Done<boolean>, options?: { videoPath?: string }): void {
    TT_RecorderManager.Instance.shareAppMessage(done, options);
  }

  // ------------------------------------------------------------ the device

  override addShortcut(done: Done<boolean>): void {
    if (!this.host.addShortcut) return done(false);
    this.host.addShortcut({ success: () => done(true), fail: () => done(false) });
  }

  // ------------------------------------------------------------ no screen uses these at present

  override getSystemInfo(done: Done<unknown>): void {
    this.host.getUserInfo({
      withCredentials: false,
      success: ({ userInfo }) => done(userInfo),
      fail: () => done(false),
    });
  }

  override recorderStart(seconds = 280): void {
    TT_RecorderManager.Instance.start(seconds);
  }
  override recorderStop(): void {
    TT_RecorderManager.Instance.stop();
  }
  override recorderPause(): void {
    TT_RecorderManager.Instance.pause();
  }
  override recorderResume(): void {
    TT_RecorderManager.Instance.resume();
  }
  override requestVideos(ids: string[], done: Done<unknown>): void {
    TT_RecorderManager.Instance.request(ids, done);
  }
  override shareDiyMap(info: { nickname: string; mapid: string; mapUrl: string }, done: Done<boolean>): void {
    const query = `_nickname=${info.nickname}&mapid=${info.mapid}&mapUrl=${info.mapUrl}`;
    this.host.shareAppMessage({ query, success: () => done(true), fail: () => done(false) });
  }
  override getAppName(done: Done<string>): void {
    done(this.#system.appName ?? '');
  }
  override checkSession(done: Done<boolean>): void {
    const renewed = ({ id, openid, nickName, avatarUrl }: User) => {
      Object.assign(GameStorage.Instance, { id, openid, name: nickName, icon: avatarUrl });
      done(true);
    };
    this.host.checkSession({
      success: () => {
        Tool.log('session 未过期');
        done(true);
      },
      fail: () => {
        Tool.log('session 已过期，需要重新登录');
        if (this.host.fenxLogin) this.host.fenxLogin({ success: renewed, fail: () => done(false) });
        else done(false);
      },
    });
  }
  override checkFollowAwemeState(done: Done<boolean>): void {
    if (!this.host.checkFollowAwemeState) return done(true);
    this.host.checkFollowAwemeState({
      success: ({ hasFollowed = true }) => done(hasFollowed),
      fail: () => done(false),
    });
  }
  override openAwemeUserProfile(done: Done<boolean>): void {
    if (!this.host.openAwemeUserProfile) return done(true);
    this.host.openAwemeUserProfile({
      success: ({ hasFollowed = true }) => done(hasFollowed),
      fail: (error) => Tool.log('openAwemeUserProfile', error),
    });
  }

  override recordClip(range: [before: number, after: number]): void {
    TT_RecorderManager.Instance.recordClip(range);
  }
  override shareVideo(done: Done<boolean>): void {
    TT_RecorderManager.Instance.shareVideo(done);
  }
  override navigateToVideoView(id: string): void {
    TT_RecorderManager.Instance.navigateToVideoView(id);
  }
  override checkShortcut(done: Done<boolean | 'hide'>): void {
    const { appName = '', platform } = this.#system;
    if (platform === 'ios' || NO_SHORTCUTS.includes(appName) || !this.host.checkShortcut) return done('hide');
    this.host.checkShortcut({
      success: ({ status }) => {
        if (status) done(status.exist);
      },
      fail: (error) => Tool.log('检查快捷方式失败', error),
    });
  }
  override createImage(source: string, done: Done<unknown>): void {
    const image = this.host.createImage();
    Object.assign(image, { width: 100, height: 100, onload: done, onerror: (error: unknown) => Tool.log(error) });
    image.src = source;
  }
}
