import { eScene } from '#game/gems/GemRescue';
import { GemLevel } from '../kinds/gems/GemLevel.ts';

const TOO_FAR = -286;

/** A gem level in a treasure chamber, which opens with four clicks of a hidden mechanism. */
export class level_guhuazhaocha_font_zhenjiuminglan_2 extends GemLevel {
  protected override readonly keptAs = 'map_3xiao_2';

  protected override opening(): void {
    this.heap.firstSizes = [9, 15];
    this.every(0.4, () => void this.playSound('anqi'), { times: 4 });
  }
  override changepos(): void {
    super.changepos();
    if (this.SceneArrs[eScene.qiang2].x <= TOO_FAR) this.setGameOver(false);
  }
}
