import { hostObject } from '../../platform/hostObject.ts';
import type { HostObjects } from '../../platform/hostServices.ts';
import { type AdAnswer, type MiniBase, NO_AD } from '../../platform/MiniBase.ts';
import { Tool } from '../../platform/Tool.ts';
import { adUnit } from '../ads/adUnit.ts';
import { HostAdapter } from '../HostAdapter.ts';
import type { User } from '../sdk/FenxSdk.ts';
import { KS_RecorderManager } from './KS_RecorderManager.ts';
import { KS_VideoMgr } from './KS_VideoMgr.ts';

type Done<T> = (value: T) => void;
const UNSUPPORTED = -10005;
const ACCOUNT = { accountType: 'CPServiceAccount' };

export class KS_Mini extends HostAdapter<HostObjects['ks']> {
  constructor() {
    super(hostObject('ks')!);
    Tool.log('快手小游戏1');
  }

  override init(_options: Parameters<MiniBase['init']>[0]): void {
    this.startServices(
      () => this.watchLifecycle(),
      () => this.fenxInit(),
    );
  }
  fenxInit(): void {
    this.watchRemoteConfig();
  }

  override login(done: (ok: boolean, user: unknown) => void): void {
    this.host.fenxLogin?.({
      success: ({ id, openId, userName, userHead }) => {
        Tool.log('fenx login success ');
        done(true, { id, openid: openId, nickName: userName, avatarUrl: userHead });
      },
      fail: () => {
        Tool.log('fenx login fail ');
        const { id, openId, userinfo }: User = this.host.fenxGetConfig?.().userinfo ?? {};
        const { userName = '', userHead = '' } = userinfo ?? {};
        done(false, { userinfo: { id, openid: openId, nickName: userName, avatarUrl: userHead } });
      },
    });
  }

  override addShortcut(done: (ok: boolean, message?: string) => void): void {
    // whoever has an app without shortcuts would never get the reward
    if (!this.host.addShortcut) return done(true);
    this.host.addShortcut({
      success: () => done(true, '添加桌面成功'),
      fail: ({ code, msg } = {}) => {
        if (code === UNSUPPORTED) return done(false, '暂不支持该功能');
        Tool.log('添加桌面失败', msg);
        done(false, '添加桌面失败');
      },
    });
  }

  override play_AD(answer: AdAnswer, extra?: object): void {
    Tool.log('进入快手激励视频广告');
    const unit = adUnit('video');
    if (unit) KS_VideoMgr.Instance.playvideo(unit, extra, answer);
    else answer(NO_AD);
  }
  override loadSubpackage(...[name, options]: Parameters<MiniBase['loadSubpackage']>): void {
    if (!this.host.loadSubpackage) return options?.success?.();
    const ended = (text: string) => (result: unknown) => {
      Tool.log(text, result);
      options?.success?.();
    };
    const task = this.host.loadSubpackage({ name, success: ended('分包加载成功：'), fail: ended('分包加载失败：') });
    task?.onProgressUpdate?.((progress) => options?.onProgressUpdate?.(progress));
  }

  // ------------------------------------------------------------ recording

  override shareAppMessage(done: Done<boolean>): void {
    KS_RecorderManager.Instance.shareAppMessage(done);
  }

  // ------------------------------------------------------------ no screen uses these at present

  override getAppName(done: Done<string>): void {
    this.host.getSystemInfoAsync?.({ response: (info) => done(info?.appName || info?.environment || '') });
  }

  override recorderStart(): void {
    KS_RecorderManager.Instance.start();
  }
  override recorderStop(): void {
    KS_RecorderManager.Instance.stop();
  }
  override recorderPause(): void {
    KS_RecorderManager.Instance.pause();
  }
  override recorderResume(): void {
    KS_RecorderManager.Instance.resume();
  }
  override requestVideos(ids: string[], done: Done<unknown>): void {
    KS_RecorderManager.Instance.request(ids, done);
  }
  override checkSession(done: Done<boolean>): void {
    done(true);
  }
  override checkFollowAwemeState(done: Done<boolean>): void {
    if (!this.host.checkFollowState) return done(true);
    this.host.checkFollowState({
      ...ACCOUNT,
      success: ({ hasFollow }) => done(hasFollow === 1),
      fail: () => done(false),
    });
  }
  override openAwemeUserProfile(done: Done<boolean>): void {
    if (!this.host.openUserProfile) return done(true);
    Tool.log('注册EVENT_CHECKFOLLOW');
    this.host.openUserProfile({ ...ACCOUNT });
  }
  override checkShortcut(): void {
    Tool.log('快手 checkShortcut');
  }
  override vibrate(): void {}
  override shareVideo(done: Done<boolean>): void {
    KS_RecorderManager.Instance.shareVideo(done);
  }
  override navigateToVideoView(id: string): void {
    KS_RecorderManager.Instance.navigateToVideoView(id);
  }
}
