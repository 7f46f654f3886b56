import { clickSound } from '#game/sound/clickSound';
import { EaseType } from '#game/TypeManager';
import { ChapterPopup } from './ChapterPopup.ts';

/** Asks the player before a scary level. */
export class ChapterFriReminderPopup extends ChapterPopup {
  override easeType = EaseType.None;

  #answer: ((yes: boolean) => void) | null = null;

  setData(answer: (yes: boolean) => void): void {
    this.#answer = answer;
  }
  @clickSound()
  override click(_event: unknown, name: 'verify' | 'reject'): void {
    const answer = this.#answer;
    this.#answer = null;
    answer?.(name === 'verify');
    this.close();
  }
}
