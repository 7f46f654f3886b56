import { guarded, warn } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';
import { launchOptions } from '../platform/hostObject.ts';
import type { Launch, Services } from '../platform/hostServices.ts';
import { MiniBase } from '../platform/MiniBase.ts';
import { ServerConfig } from '../platform/ServerConfig.ts';
import { Tool } from '../platform/Tool.ts';

type Done<T> = (value: T) => void;

/** What all mini-game hosts offer under the same names. */
export abstract class HostAdapter<Host extends Services> extends MiniBase {
  getUserInfoCallBack: Done<unknown> | null = null;
  /** The save was requested, which is done once. */
  isSendGet = false;

  constructor(protected readonly host: Host) {
    super();
    this.active = !!host;
  }

  // ------------------------------------------------------------ starting

  /** Starts each service on its own, so that one that fails doesn't stop the others. */
  protected startServices(...services: (() => void)[]): void {
    for (const service of services) guarded('greeting the host', service);
  }
  /** Forwards the show and hide events of the host, beginning with the launch options. */
  protected watchLifecycle(shown?: (options: Launch) => void): void {
    EventCenter.postWaitEvent(EventDefine.EVENT_ONSHOW, launchOptions(this.host));
    this.host.onShow?.((options) => {
      shown?.(options);
      EventCenter.postWaitEvent(EventDefine.EVENT_ONSHOW, options);
    });
    this.host.onHide?.((options) => EventCenter.postWaitEvent(EventDefine.EVENT_ONHIDE, options));
  }
  protected keepScreenOn(): void {
    const success = () => Tool.log('常亮开启');
    const fail = (error: unknown) => Tool.log('常亮开启失败', error);
    this.host.setKeepScreenOn?.({ keepScreenOn: true, success, fail });
  }
  protected watchUpdates(): void {
    const updates = this.host.getUpdateManager?.();
    updates?.onUpdateReady?.(() => this.#offerUpdate('新版本已经准备好，是否重启应用？'));
    // closed, not deleted, because the host deletes the save with the game
    updates?.onUpdateFailed?.(() =>
      this.host.showModal?.({ title: '发现新版本', content: '请关闭当前小程序，重新搜索打开...' }),
    );
  }
  #offerUpdate(content: string): void {
    this.host.showModal?.({
      title: '更新提示',
      content,
      success: ({ confirm }) => {
        if (confirm) this.updateGame();
      },
    });
  }
  /** Applies the remote configuration: at once if it is there already, else each time that it comes. */
  protected watchRemoteConfig(then?: () => void): void {
    this.host.fenxRegisterHandler?.((switches: unknown) => {
      ServerConfig.Instance.init(switches);
      then?.();
    });
  }

  // ------------------------------------------------------------ services

  override updateGame(): void {
    this.host.getUpdateManager?.()?.applyUpdate?.();
  }

  // ------------------------------------------------------------ our back end

  override sendSaveUserInfo(data: unknown): void {
    this.host.fenxapi?.sendSaveUserInfo?.(data);
  }
  override getSaveUserInfo(done: Done<unknown>): void {
    this.getUserInfoCallBack = done;
    this.fetchSave();
  }
  /** Requests the save once the player is logged in. */
  protected fetchSave(): void {
    if (this.isSendGet || !this.getUserInfoCallBack || !GameStorage.Instance.openId) return;
    this.isSendGet = true;
    this.host.fenxapi?.getUserInfo?.(this.getUserInfoCallBack);
  }

  // ------------------------------------------------------------ no screen uses these at present

  override onPostMessage(message: unknown): void {
    this.host.getOpenDataContext?.()?.postMessage?.(message);
  }
  override sendFENXEvent(key: string, payload?: object, done?: Done<unknown>): void {
    if (this.host.fenxSendEvent) this.host.fenxSendEvent(key, payload, done);
    else warn(`the back end is not there: "${key}"`);
  }
  /** The host's own waiting sign is up. */
  loadingShow = false;
  override onUpdateReady(): void {
    const updates = this.host.getUpdateManager?.();
    updates?.onUpdateReady?.(() => this.#offerUpdate('新版本已经准备好，是否立即使用？'));
  }
  override setClipboardData(text: string): void {
    this.host.setClipboardData?.({
      data: text,
      success: () => this.copied(),
      fail: (error) => Tool.log('setClipboardData调用失败', error),
    });
  }
  protected copied(): void {}
  override showLoading(title: string): void {
    if (this.loadingShow) return;
    this.loadingShow = true;
    const fail = (error: unknown) => {
      this.loadingShow = false;
      Tool.log('showLoading调用失败', error);
    };
    this.host.showLoading?.({ title, fail });
  }
  override hideLoading(): void {
    if (!this.loadingShow) return;
    const success = () => {
      this.loadingShow = false;
      Tool.log('hideLoading调用成功');
    };
    this.host.hideLoading?.({ success, fail: (error) => Tool.log('hideLoading调用失败', error) });
  }
  override vibrate(short = true): void {
    if (short) this.host.vibrateShort?.({ type: 'medium' });
    else this.host.vibrateLong?.({});
  }
  override request(url: string, data: unknown, done: Done<unknown>): void {
    this.host.request({ url, data, method: 'POST', success: done, fail: done });
  }

  override fenxIsAuthoried(): boolean | void {
    return this.host.fenxIsAuthoried?.();
  }
}
