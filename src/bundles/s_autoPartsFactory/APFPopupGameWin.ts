import type { Label } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { earnTool, type ToolName } from './tools.ts';

/** A whole car has been put together. */
export class APFPopupGameWin extends BaseUIPopup {
  static getUrl = () => PanelDef.P_APFGameWin;

  level!: Label;
  score!: Label;
  #callback: () => void = () => {};
  #asking = false;

  setData(level: number, score: number, nextLevel: () => void): void {
    this.level.text = `关卡：${level}`;
    this.score.text = `分数：${score}`;
    this.#callback = nextLevel;
    void this.playSound('造好');
  }

  @clickSound()
  override click(_event: unknown, choice: ToolName | 'nextLevel'): void {
    if (this.#asking) return;
    if (choice === 'nextLevel') {
      this.close();
      return this.#callback();
    }
    this.#asking = true;
    earnTool(choice, () => (this.#asking = false));
  }
}
