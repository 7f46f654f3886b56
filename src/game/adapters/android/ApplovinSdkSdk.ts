import type { AdAnswer } from '../../platform/MiniBase.ts';
import { BannerApplovin } from './BannerApplovin.ts';
import { callJava } from './callJava.ts';
import { InnerAdapter } from './InnerAdapter.ts';
import { InterstitialApplovin } from './InterstitialApplovin.ts';
import { RewardApplovin } from './RewardApplovin.ts';

/** Ads of the network whose client the shell brings. */
export class ApplovinSdkSdk extends InnerAdapter {
  constructor() {
    super();
    callJava('AppActivity', 'startInitAppLovinSdk', '(I)V', 1);
    RewardApplovin.Instance().init();
  }
  override play_AD(answer: AdAnswer): void {
    RewardApplovin.Instance().setCall(answer);
    RewardApplovin.Instance().show();
  }
  override interstitialShow(): void {
    InterstitialApplovin.Instance().show();
  }
  override bannerShow(): void {
    BannerApplovin.Instance().show();
  }
  override bannerHide(): void {
    BannerApplovin.Instance().hide();
  }

  // ------------------------------------------------------------ no screen uses these at present

  play_AD_WithGameAndAdType(game: string, type: number, answer: AdAnswer): void {
    RewardApplovin.Instance().setCall(answer);
    RewardApplovin.Instance().showAdWithGameNameAndAdType(game, type);
  }
  interstitialShow_WithGameName(game: string): void {
    InterstitialApplovin.Instance().showWithGameName(game);
  }
}
