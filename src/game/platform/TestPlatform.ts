import { gameClock } from '#engine';
import { type AdAnswer, MiniBase, NO_AD } from './MiniBase.ts';

/** How a rewarded video ends: the three ordinary ways, and faults of a host. */
export type TestAd = 'watched' | 'closed' | 'none' | 'late' | 'twice' | 'never';

/** A host whose ads end as told, for tests and the headless player. */
export class TestPlatform extends MiniBase {
  override active = true;
  readonly asked: object[] = [];
  ad: TestAd;

  constructor(ad: TestAd = 'watched') {
    super();
    this.ad = ad;
  }
  override play_AD(answer: AdAnswer, extra: object = {}): void {
    this.asked.push(extra);
    const { ad } = this;
    if (ad === 'never') return;
    const result = ad === 'none' ? NO_AD : ad !== 'closed';
    gameClock.after(ad === 'late' ? 60 : 0.5, () => {
      answer(result);
      if (ad === 'twice') answer(result);
    });
  }
}
