import { app, perRun } from '#engine';
import { showToHost } from '../../platform/hostObject.ts';
import { type AdAnswer, MiniBase, NO_AD } from '../../platform/MiniBase.ts';
import { Tool } from '../../platform/Tool.ts';
import { ApplovinSdkSdk } from './ApplovinSdkSdk.ts';
import type { InnerAdapter } from './InnerAdapter.ts';
import { throwOnMissing } from './missing.ts';
import { RewardApplovin } from './RewardApplovin.ts';

/** The Android shell, which only offers ads. */
export class AndroidPlatform extends MiniBase {
  static #instance = perRun(() => new AndroidPlatform());
  static Instance(): AndroidPlatform {
    return AndroidPlatform.#instance.get();
  }
  override active = true;
  currPlatform: InnerAdapter | null = null;

  override init(): void {
    Tool.log('向java发送请求平台');
    showToHost({ onAndroidMsg: (message: unknown) => this.onAndroidMsg(message) });
    this.currPlatform = new ApplovinSdkSdk();
  }
  onAndroidMsg(message: unknown): void {
    this.currPlatform?.onAndroidMsg(message);
  }

  /** The game isn't paused during the shell's ads: one that was ready is playing, and may be long. */
  override longestVideo(): number {
    return RewardApplovin.Instance().IsReady ? 300 : super.longestVideo();
  }
  override play_AD(answer: AdAnswer, extra?: object): void {
    this.#giveUpOnTouch(answer);
    if (this.currPlatform) this.currPlatform.play_AD(answer, extra);
    else answer(NO_AD);
  }
  /** Gives an ad up when the game is touched: then no ad covers it, and the close event was lost. */
  #giveUpOnTouch(answer: AdAnswer): void {
    const asked = app.host.now();
    const touched = () => {
      if (app.since(asked) > super.longestVideo()) answer(NO_AD);
    };
    app.screen.offTarget(this);
    app.screen.onCapture('touch-start', touched, this);
  }
  override interstitialShow(index: number): void {
    this.currPlatform?.interstitialShow(index);
  }
  /** The shell has one banner, whatever the index. */
  override bannerShow(): void {
    this.currPlatform?.bannerShow(0);
  }
  override bannerHide(): void {
    this.currPlatform?.bannerHide(0);
  }
  override showNativeAD(...args: unknown[]): void {
    this.currPlatform?.showNativeAD(...args);
  }
  override destroyNativeAD(): void {
    this.currPlatform?.destroyNativeAD();
  }
  override clickNativeAD(id: number): void {
    this.currPlatform?.clickNativeAD(id);
  }
  override showGamePortalAd(): void {
    this.currPlatform?.showGamePortalAd();
  }
  override endGame(): void {
    this.currPlatform?.endGame();
  }

  // ------------------------------------------------------------ no screen uses these at present

  interstitialHide(): void {
    this.currPlatform?.interstitialHide();
  }
}
throwOnMissing(AndroidPlatform);
