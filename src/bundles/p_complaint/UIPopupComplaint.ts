import { type EditBox, type Node, pace, tween } from '#engine';
import { pulse } from '#game/motion/pulse';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { EaseType } from '#game/TypeManager';

export const REASONS = ['falseAdvertising', 'dataLoss', 'gameFreezes', 'unableToWatchAds', 'contentNotMatch'] as const;
export type Reason = (typeof REASONS)[number];

const PLACEHOLDER = '反馈内容';

/** What the player doesn't like: reasons to tick, and a few words of his own. */
export class UIPopupComplaint extends BaseUIPopup {
  override easeType = EaseType.None;

  falseAdvertisingBtn!: Node;
  dataLossBtn!: Node;
  gameFreezesBtn!: Node;
  unableToWatchAdsBtn!: Node;
  contentNotMatchBtn!: Node;
  falseAdvertisingSelected = false;
  dataLossSelected = false;
  gameFreezesSelected = false;
  unableToWatchAdsSelected = false;
  contentNotMatchSelected = false;

  editBox!: EditBox;
  /** The player has typed something. */
  alreadyEntered = false;
  submitBtn!: Node;
  afterCommitedView!: Node;

  override onLoad(): void {
    super.onLoad();
    this.editBox.text = PLACEHOLDER;
    for (const reason of REASONS) this.#select(reason, false);
    this.submitBtn.active = false;
    this.afterCommitedView.active = false;
    this.editBox.node.on('edit-began', this.editBegan, this);
  }

  #select(reason: Reason, selected: boolean): void {
    this[`${reason}Selected`] = selected;
    this[`${reason}Btn`].active = selected;
  }
  #syncSubmit(): void {
    const ready = this.alreadyEntered || REASONS.some((reason) => this[`${reason}Selected`]);
    if (ready === this.submitBtn.active) return;
    this.submitBtn.active = ready;
    if (ready) pulse(this.submitBtn, 1.08);
  }

  editBegan(): void {
    this.editBox.text = '';
  }
  editEnded(): void {
    this.alreadyEntered = this.editBox.text !== '';
    this.#syncSubmit();
  }

  // a short pause: several reasons are ticked quickly, one after the other
  @clickSound(100)
  override click(_event: unknown, name: 'close' | 'submit' | `${Reason}Btn`): void {
    if (name === 'close') return this.close();
    if (name === 'submit') return this.#submit();
    if (pace.isHasty) return; // a double tap would take the tick away again
    const reason = REASONS.find((one) => name === `${one}Btn`)!;
    this.#select(reason, !this[`${reason}Selected`]);
    this.#syncSubmit();
  }
  #submit(): void {
    if (this.afterCommitedView.active) return;
    this.afterCommitedView.active = true;
    this.afterCommitedView.opacity = 0;
    tween(this.afterCommitedView)
      .to(0.5, { opacity: 255 }, 'sineInOut')
      .delay(1)
      .call(() => this.close())
      .start();
  }
}
