import type { Node, Skeleton, Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { HIGHEST_QUICK_MONEY as HIGHEST, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import type { ButtonFace } from '#game/kit/ButtonFace';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { eEventNum } from '#game/tables/PlotTask';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

/** The amounts, each paid up to an event of the story. */
const AMOUNTS: [upTo: eEventNum, amount: string][] = [
  [eEventNum.Task1_9, '25万'],
  [eEventNum.Task2_4, '400万'],
  [eEventNum.Task4_1, '1亿'],
  [eEventNum.Task5_1, '20亿'],
  [Number.POSITIVE_INFINITY, '5兆'],
];
const MULTIPLES = [1, 2, 3, 5];

/** Cash for a video; more videos before it multiply the sum. */
export class UIPopupQuickMoney extends BaseUIPopup {
  claimFace!: ButtonFace;
  refreshFace!: ButtonFace;
  multipleSprite!: Sprite;
  treasure!: Node;
  boss!: Skeleton;

  override onShow(): void {
    super.onShow();
    this.syncClaimInfo();
  }
  getClaimInfo(): number {
    const event = PlotDataMgr.Instance.CurrEvent;
    const [, amount] = AMOUNTS.find(([upTo]) => event <= upTo)!;
    return unitConversionReverse(amount) * GlobalData.QuickMoneyMultiple;
  }
  syncClaimInfo(): void {
    const frame = MULTIPLES.indexOf(GlobalData.QuickMoneyMultiple) - 1;
    this.claimFace.text = `获得${unitConversion(this.getClaimInfo())}`;
    this.refreshFace.isEnabled = GlobalData.QuickMoneyMultiple < HIGHEST;
    this.multipleSprite.node.active = frame >= 0;
    if (frame >= 0) this.multipleSprite.picture = `p_quickMoney/texture/multiple/${frame}`;
  }

  @clickSound()
  override click(_event: unknown, name: 'close' | 'refresh' | 'claim'): void {
    if (name === 'close') this.close();
    else if (name === 'refresh') this.#afterVideo('video_quickMoneyRefresh', () => this.#raise());
    else if (name === 'claim') this.#afterVideo('video_quickMoneyClaim', () => this.#pay());
  }
  /** One video at a time. */
  #afterVideo(key: string, then: () => void): void {
    askForVideo(key, () => {
      then();
      if (this.isValid) this.syncClaimInfo();
    });
  }
  #raise(): void {
    const next = MULTIPLES.find((multiple) => multiple > GlobalData.QuickMoneyMultiple) ?? HIGHEST;
    PlayerDataMgr.Instance.setQuickMoneyMultiple(next);
    if (!this.isValid) return;
    this.multipleSprite.node.active = true;
    pulse(this.multipleSprite.node, 1.5, 0.14);
    sparkle(this.multipleSprite.node);
  }
  #pay(): void {
    const amount = this.getClaimInfo();
    PlayerDataMgr.Instance.setGemCount(amount, true);
    UIHelp.showTip(`恭喜您获得${unitConversion(amount)}`);
    PlayerDataMgr.Instance.setQuickMoneyMultiple(1);
    if (!this.isValid) return;
    coinsInto(null, this.treasure);
    this.boss.play('win', false);
    this.boss.queue('idle', true);
  }
}
