// ------------------------------------------------------------ no screen uses these at present

import { gameClock } from '#engine';
import { isPlain } from '../../common/collections.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { type AdAnswer, type AdResult, NO_AD } from '../../platform/MiniBase.ts';
import { Tool } from '../../platform/Tool.ts';
import { ADType } from './ADType.ts';
import { callJava } from './callJava.ts';
import { InnerAdapter } from './InnerAdapter.ts';
import { throwOnMissing } from './missing.ts';

/** What a native ad shows itself in: an ad to draw, false to hide, true to show again. */
type AdView = (ad: unknown) => void;
const RETRY = 15;
const REFRESH = 30;

/** An Android shell that takes requests as JSON and answers with messages. */
export class AndroidBase extends InnerAdapter {
  videoCallback: AdAnswer | null = null;
  videoshowing = false;
  /** The last interstitial that was requested has been shown, or none is wanted. */
  interstitialShowed = true;
  nativeNodes: AdView[] = [];
  cur_native: unknown[] | null = null;
  /** The current native ad hasn't been reported as shown. */
  new_native = true;

  override init(): void {
    Tool.log('安卓');
    this.getNative();
  }
  #send(request: object): void {
    callJava('AppActivity', 'sdk_req', '(Ljava/lang/String;)V', JSON.stringify(request));
  }
  #getAd(type: ADType, action: string, code: string, more: object = {}): void {
    this.#send({ method: 'get_ad', type: ADType[type], action, code, ...more });
  }

  // ------------------------------------------------------------ wishes

  override play_AD(answer: AdAnswer): void {
    Tool.log('播放视频广告');
    this.videoCallback = answer;
    this.#getAd(ADType.video, '111', '2');
  }
  override interstitialShow(): void {
    Tool.log('唤起插屏广告');
    this.interstitialShowed = false;
    this.#getAd(ADType.interstitial, '', '1');
  }
  override showGamePortalAd(): void {
    Tool.log('更多游戏');
    this.#send({ method: 'more_game', action: '111' });
  }
  override endGame(): void {
    Tool.log('退出游戏');
    this.#send({ method: 'exit_game', action: '111' });
  }

  // ------------------------------------------------------------ messages

  override onAndroidMsg(message: unknown): void {
    if (!isPlain(message)) return;
    const { type, ret, event, data } = message as { type?: string; ret?: number; event?: string; data?: unknown[] };
    const ok = ret === 0;
    if (type === 'video') this.#onVideoMessage(ok, event);
    else if (type === 'interstitial' && ok) this.#onInterstitialMessage(event);
    else if (type === 'native' && ok && event === 'ready') {
      Tool.log('收到原生广告，刷新原生广告');
      this.new_native = true;
      this.cur_native = data ?? null;
      this.resetNative();
    }
  }
  #onVideoMessage(ok: boolean, event?: string): void {
    if (ok && event === 'reward') this.#answer(true);
    else if (ok && event === 'show') this.videoshowing = true;
    else if (ok && event === 'close') this.#answer(false);
    else if (this.videoshowing) return;
    else if (ok && event === 'ready' && this.videoCallback) {
      Tool.log('二次拉去播放广告');
      this.play_AD(this.videoCallback);
    } else if (ok) return;
    else if (this.videoCallback) this.#answer(NO_AD);
    else UIHelp.showTip('广告获取失败！');
  }
  #answer(result: AdResult): void {
    const answer = this.videoCallback;
    this.videoCallback = null;
    this.videoshowing = false;
    answer?.(result);
  }
  #onInterstitialMessage(event?: string): void {
    if (event === 'ready' && !this.interstitialShowed) this.interstitialShow();
    else if (event === 'show') {
      this.interstitialShowed = true;
      this.hideNativeAD();
    } else if (event === 'close') this.resumNativeAD();
  }

  // ------------------------------------------------------------ native ads

  /** Repeats the request until there is a first native ad. */
  getNative(): void {
    if (this.cur_native) return;
    this.#reloadNative();
    gameClock.after(RETRY, () => this.getNative());
  }
  #reloadNative(): void {
    this.#getAd(ADType.native, '111', '3', { event: 'reload' });
  }
  override showNativeAD(_place: unknown, view: AdView): void {
    Tool.log('添加原生节点');
    if (!this.nativeNodes.includes(view)) this.nativeNodes.push(view);
    this.resetNative();
  }
  resetNative(): void {
    const ad = this.cur_native?.[0] ?? false;
    this.#updateViews(ad);
  }
  hideNativeAD(): void {
    if (this.cur_native) this.#updateViews(false);
  }
  resumNativeAD(): void {
    if (this.cur_native) this.#updateViews(true);
  }
  #updateViews(ad: unknown): void {
    this.nativeNodes = this.nativeNodes.filter(Boolean);
    for (const view of this.nativeNodes) view(ad);
  }
  override clickNativeAD(title: unknown): void {
    this.#getAd(ADType.native, '', '3', { event: 'click', title });
    Tool.log('上报原生点击', title);
  }

  override interstitialHide(): void {
    this.interstitialShowed = true;
  }
  override reportAdShow(title: unknown): void {
    if (!this.new_native) return Tool.log('重复上报：', title);
    this.new_native = false;
    Tool.log('上报原生展示：');
    this.#getAd(ADType.native, '', '3', { event: 'show', title });
    gameClock.after(REFRESH, () => this.#reloadNative());
  }
  usercheck(): void {
    Tool.log('实名');
    this.#send({ method: 'usercheck', action: '', id: '', name: '' });
  }
}
throwOnMissing(AndroidBase);
