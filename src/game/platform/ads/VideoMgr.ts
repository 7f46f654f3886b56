import { app, guarded } from '#engine';
import { AudioManager } from '../../common/AudioManager.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { GameEvent } from '../GameEvent.ts';
import { type AdAnswer, type AdResult, NO_AD } from '../MiniBase.ts';
import { PlatformMgr } from '../PlatformMgr.ts';

/** The ad object of a host. */
export interface HostVideo {
  show(): Promise<unknown> | void;
  load?(): Promise<unknown> | void;
  destroy?(): void;
  onError(heard: (error: { errCode?: number; code?: number }) => void): void;
  onClose(heard: (end?: { isEnded?: boolean }) => void): void;
  offError?(): void;
  offClose?(): void;
}
/** Seconds: until then the finger that asked for a video may still be on the screen. */
const FINGER = 1;

/**
 * Rewarded videos: one ad object a unit, one answer a request. While a video covers the screen the game stands still.
 * Hosts differ in how the ad is made, shown and kept.
 */
export abstract class VideoMgr {
  protected readonly _rewardVideoAd = new Map<string, HostVideo>();
  protected readonly _rewardcomplat = new Map<string, AdAnswer>();
  /** A video covers the game, which stands still. */
  protected _showing = false;
  /** Was a video watched to its end whose close tells nothing about it? */
  protected readonly silentEnd: boolean = false;
  /** Does an ad object serve for one video only? */
  protected readonly singleUse: boolean = false;
  /** What the reports of the current request carry. */
  readonly #extras = new Map<string, object>();

  protected abstract make(unit: string): HostVideo | null | undefined;
  protected abstract show(unit: string, ad: HostVideo, answer: AdAnswer): Promise<void>;
  /** The answer to a close has been given. */
  protected answered(_unit: string, _watched: boolean): void {}

  /** A request that is still open gives way to the new one. */
  playvideo(unit: string, extra: object | undefined, answer: AdAnswer): void {
    this._rewardcomplat.set(unit, answer);
    this.#extras.set(unit, extra ?? {});
    const ad = this.Create(unit);
    if (!ad) {
      this.backToGame();
      return this.answer(unit, false);
    }
    this.show(unit, ad, answer).catch(() => {
      // it stays open: the video may play all the same
      if (this._rewardcomplat.get(unit) === answer) answer(NO_AD);
    });
  }
  Create(unit: string): HostVideo | null {
    const known = this._rewardVideoAd.get(unit);
    if (known) return known;
    const ad = guarded('rewarded video', () => this.make(unit));
    if (!ad) return null;
    ad.onError?.((error) => this.failed(unit, error?.errCode ?? error?.code ?? NO_AD));
    ad.onClose((end) => this.#closed(unit, end?.isEnded ?? this.silentEnd));
    this._rewardVideoAd.set(unit, ad);
    return ad;
  }
  destroy(unit: string): void {
    const ad = this._rewardVideoAd.get(unit);
    this._rewardVideoAd.delete(unit);
    // the answer to its video comes after this
    guarded('removing a video', () => {
      ad?.offError?.();
      ad?.offClose?.();
      ad?.destroy?.();
    });
  }

  /** Once told that there is none, the player does something else, or waits for the next one. */
  protected isAwaited(unit: string, answer: AdAnswer): boolean {
    return PlatformMgr.Instance().videoRunning && this._rewardcomplat.get(unit) === answer;
  }
  /** Throws when the host cannot show it. */
  protected async present(unit: string, ad: HostVideo): Promise<void> {
    await ad.show();
    this.report(unit, 'show', true);
    // it may have been closed or have failed before its showing was told
    if (!this._rewardcomplat.has(unit)) return;
    this._showing = true;
    app.pause(this);
    AudioManager.Instance.pauseAll();
    this.#resumeOnTouch();
  }
  /**
   * No video covers a game that can be touched: the host has forgotten to tell its end. The game goes on, so that the
   * request can be given up; an end that is told after all still counts.
   */
  #resumeOnTouch(): void {
    const covered = app.host.now();
    const touched = () => {
      if (app.since(covered) > FINGER) this.backToGame();
    };
    app.canvas.onCapture('touch-start', touched, this);
  }
  protected failed(unit: string, code: number): void {
    this.report(unit, 'get', false);
    UIHelp.showTip('广告拉取失败');
    this.backToGame();
    // first: the answer may ask for the next video
    this.destroy(unit);
    this.answer(unit, code);
  }
  #closed(unit: string, watched: boolean): void {
    this.backToGame();
    this.report(unit, 'finish', watched);
    this.#extras.delete(unit);
    if (this.singleUse) this.destroy(unit);
    this.answer(unit, watched);
    this.answered(unit, watched);
  }

  protected backToGame(): void {
    this._showing = false;
    app.resume(this);
    app.canvas.offTarget(this);
    AudioManager.Instance.resumeAll();
  }
  protected answer(unit: string, result: AdResult): void {
    const answer = this._rewardcomplat.get(unit);
    this._rewardcomplat.delete(unit);
    answer?.(result);
  }
  protected report(unit: string, action: 'get' | 'show' | 'finish', ok: boolean, more: object = {}): void {
    const what = { type: 'video', action, result: ok ? 'success' : 'fail', adid: unit };
    GameEvent.sendEvent('adevent', { ...what, ...more, ...this.#extras.get(unit) });
  }
  /** Tells the game that the player is back from the video. */
  protected tellEnd(watched: boolean): void {
    app.events.emit('MYSELF_TOUCH_END', watched ? 'playok' : 'playfail');
  }
}
