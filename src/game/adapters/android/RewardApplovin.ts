import { gameClock, perRun } from '#engine';
import { showToHost } from '../../platform/hostObject.ts';
import type { AdAnswer } from '../../platform/MiniBase.ts';
import { callJava } from './callJava.ts';

/** The shell may report that a video was closed before it reports that it was watched. */
const PATIENCE = 1.5;

/** Rewarded videos; the shell tells how they end through the global object `RewardApplovinjs`. */
export class RewardApplovin {
  static #instance = perRun(() => new RewardApplovin());
  static Instance(): RewardApplovin {
    return RewardApplovin.#instance.get();
  }
  readonly classJavaName = 'applovin/RewardedAds/RewardActivity';
  IsReady = false;
  call: AdAnswer | null = null;

  init(): void {
    const RewardApplovinjs = {
      RewardApplovin: this as RewardApplovin | null,
      setRewardApplovin: (wrapper: RewardApplovin | null) => void (RewardApplovinjs.RewardApplovin = wrapper),
      showSuccess: () => RewardApplovinjs.RewardApplovin?.showSuccess(),
      showFail: () => RewardApplovinjs.RewardApplovin?.showFail(),
    };
    showToHost({ RewardApplovinjs });
    gameClock.every(1, () => this.Ready());
  }
  Ready(): void {
    this.IsReady = callJava(this.classJavaName, 'IsReady', '()Ljava/lang/String;') === 'true';
  }
  setCall(answer: AdAnswer): void {
    this.call = answer;
  }
  show(): void {
    callJava(this.classJavaName, 'ShowAd', '(I)V', 500);
  }

  showSuccess(): void {
    this.#answer(true);
  }
  showFail(): void {
    const { call } = this;
    gameClock.after(PATIENCE, () => {
      if (call && call === this.call) this.#answer(false);
    });
  }
  #answer(watched: boolean): void {
    const { call } = this;
    this.call = null;
    call?.(watched);
  }

  // ------------------------------------------------------------ no screen uses these at present

  showAdWithGameNameAndAdType(game: string, type: number): void {
    callJava(this.classJavaName, 'ShowAdWithGameNameAndType', '(Ljava/lang/String;I)V', game, type);
  }
}
