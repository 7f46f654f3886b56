import { clamp, ScrollView, stopTweens, tween } from '#engine';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { eRemakeType } from '#game/TypeManager';

/** Distance from one card to the next. */
export const PAGE = 400;

/** Pages through the levels, no further than to the one that comes next. */
export class LevelPager extends ScrollView {
  override limits(): { min: number; max: number } {
    return { min: 0, max: PAGE * Math.min(BuildDataMgr.Instance.getRemakeType(), eRemakeType.LV5) };
  }
  /** Shows the highest level reached, with the next one below it. */
  showReached(): void {
    stopTweens(this.content);
    this.stop();
    this.content.y = this.limits().max;
  }
  override fingerMoved(finger: Parameters<ScrollView['fingerMoved']>[0]): void {
    super.fingerMoved(finger);
    this.content.y = this.#within(this.content.y);
  }
  protected override began(): void {
    stopTweens(this.content);
  }
  protected override release(): void {
    this.#turnTo(Math.round(this.content.y / PAGE));
  }
  protected override onWheel(event: Parameters<ScrollView['onWheel']>[0]): void {
    event.stop();
    this.#turnTo(Math.round(this.content.y / PAGE) - Math.sign(event.amount));
  }
  #within(y: number): number {
    const { min, max } = this.limits();
    return clamp(y, min, max);
  }
  #turnTo(page: number): void {
    stopTweens(this.content);
    tween(this.content)
      .to(0.3, { y: this.#within(page * PAGE) }, 'sineInOut')
      .start();
  }
}
