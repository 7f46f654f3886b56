import type { Label, Sprite } from '#engine';
import { videoComesFirst } from '#game/actions/videos';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { art } from './places.ts';
import { earnTool, type ToolName } from './tools.ts';

/** The part that the level asked for is made. */
export class APFPopupGameWin extends BaseUIPopup {
  level!: Label;
  score!: Label;
  made!: Sprite;
  #callback: () => void = () => {};

  setData(level: number, score: number, tier: number, nextLevel: () => void): void {
    this.level.text = `关卡：${level}`;
    this.made.picture = art(`part/${tier}`);
    this.showScore(score);
    this.#callback = nextLevel;
    void this.playSound('造好');
  }

  /** Parts go on merging behind the popup. */
  showScore(score: number): void {
    this.score.text = `分数：${score}`;
  }

  @clickSound()
  override click(_event: unknown, choice: ToolName | 'nextLevel'): void {
    if (videoComesFirst()) return;
    if (choice !== 'nextLevel') return earnTool(choice);
    this.close();
    this.#callback();
  }
}
