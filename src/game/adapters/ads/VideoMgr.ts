import { app, guarded, input, pace } from '#engine';
import { UIHelp } from '../../panels/UIHelp.ts';
import { GameEvent } from '../../platform/GameEvent.ts';
import { type AdAnswer, type AdResult, NO_AD } from '../../platform/MiniBase.ts';
import { PlatformMgr } from '../../platform/PlatformMgr.ts';
import { AudioManager } from '../../sound/AudioManager.ts';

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
 * Rewarded videos: one ad object per ad unit, one result per request. The game is paused while a video covers the
 * screen. Subclasses create, show and keep the ad object.
 */
export abstract class VideoMgr {
  protected readonly _rewardVideoAd = new Map<string, HostVideo>();
  protected readonly _rewardcomplat = new Map<string, AdAnswer>();
  /** A video covers the game, which is paused. */
  protected _showing = false;
  /** Whether a close event without `isEnded` counts as watched. */
  protected readonly silentEnd: boolean = false;
  /** Does an ad object serve for one video only? */
  protected readonly singleUse: boolean = false;
  /** Additional data for the reports of the current request. */
  readonly #extras = new Map<string, object>();

  /** Throws in apps that have no videos. */
  protected abstract make(unit: string): HostVideo | null;
  protected abstract show(unit: string, ad: HostVideo, answer: AdAnswer): Promise<void>;
  /** Called after the result of a closed video was passed on. */
  protected answered(_unit: string, _watched: boolean): void {}

  /** Replaces a request that is still open. */
  playvideo(unit: string, extra: object | undefined, answer: AdAnswer): void {
    this._rewardcomplat.set(unit, answer);
    this.#extras.set(unit, extra ?? {});
    const ad = this.Create(unit);
    if (!ad) {
      this.backToGame();
      return this.answer(unit, false);
    }
    this.show(unit, ad, answer).catch(() => {
      // the request stays open, because the video may still play
      if (this._rewardcomplat.get(unit) === answer) answer(NO_AD);
    });
  }
  Create(unit: string): HostVideo | null {
    const known = this._rewardVideoAd.get(unit);
    if (known) return known;
    const ad = this.make(unit);
    if (!ad) return null;
    ad.onError?.((error) => this.failed(unit, error?.errCode ?? error?.code ?? NO_AD));
    ad.onClose((end) => this.#closed(unit, end?.isEnded ?? this.silentEnd));
    this._rewardVideoAd.set(unit, ad);
    return ad;
  }
  destroy(unit: string): void {
    const ad = this._rewardVideoAd.get(unit);
    this._rewardVideoAd.delete(unit);
    // an error here must not keep the player from his reward
    guarded('removing a video', () => {
      ad?.offError?.();
      ad?.offClose?.();
      ad?.destroy?.();
    });
  }

  /** False once the player was told that there is no video, or has asked for another one. */
  protected isAwaited(unit: string, answer: AdAnswer): boolean {
    return PlatformMgr.Instance().videoRunning && this._rewardcomplat.get(unit) === answer;
  }
  /** Throws when the host cannot show it. */
  protected async present(unit: string, ad: HostVideo): Promise<void> {
    await ad.show();
    this.report(unit, 'show', true);
    // its close or error event may have come before `show` resolved
    if (!this._rewardcomplat.has(unit)) return;
    this._showing = true;
    app.pause(this);
    input.cancelAll(); // the video gets the ends of all touches
    AudioManager.Instance.pauseAll();
    this.#resumeOnTouch();
  }
  /**
   * Resumes the game when it is touched: then no video covers it, and the close event was lost. The request can time
   * out, and a late result still counts.
   */
  #resumeOnTouch(): void {
    const covered = app.host.now();
    const touched = () => {
      if (app.since(covered) > FINGER) this.backToGame();
    };
    app.screen.onCapture('touch-start', touched, this);
  }
  protected failed(unit: string, code: number): void {
    this.report(unit, 'get', false);
    // a host may also fail to fetch the next video, which nobody has asked for yet
    if (this._rewardcomplat.has(unit)) UIHelp.showTip('广告拉取失败');
    this.backToGame();
    // before the answer, which may ask for the next video
    this.destroy(unit);
    this.answer(unit, code);
  }
  #closed(unit: string, watched: boolean): void {
    this.backToGame();
    // the last taps were meant for the video's own buttons
    pace.pauseUntilCalm(app.screen);
    this.report(unit, 'finish', watched);
    this.#extras.delete(unit);
    if (this.singleUse) this.destroy(unit);
    this.answer(unit, watched);
    this.answered(unit, watched);
  }

  protected backToGame(): void {
    this._showing = false;
    app.resume(this);
    app.screen.offTarget(this);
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
