import { eScene } from '#game/gems/GemRescue';
import { CLOSED, GemLevel } from '../kinds/gems/GemLevel.ts';

/** A gem level in a study, with bookcases for walls. */
export class level_guhuazhaocha_font_zhenjiuminglan extends GemLevel {
  protected override readonly keptAs = 'map_3xiao_0';

  protected override opening(): void {
    void this.playSound('shitou');
  }
  override changepos(): void {
    if (this.SceneArrs[eScene.qiang2].x < CLOSED) this.setGameOver(false);
    else super.changepos();
  }
}
