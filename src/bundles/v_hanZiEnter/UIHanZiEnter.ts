import { chapterModel } from '#chapters/common/chapterModel';
import { instantiate, type Label, type Node, type ProgressBar, type Skeleton, tween } from '#engine';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { BaseUIFreeView } from '#game/panels/BaseUIFreeView';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';

const MOST_BOWLS = 66;

/** The storyteller eats before the show; his empty bowls pile up. */
export class UIHanZiEnter extends BaseUIFreeView {
  ssr!: Skeleton;
  /** The bowl that the others are copies of. */
  wan!: Node;
  layout!: Node;
  progress!: ProgressBar;
  progressText!: Label;
  wanCount = 0;

  override start(): void {
    this.ssr
      .play('go', true)
      .on('attack', () => this.#addBowl())
      .on('eat', () => void this.playSound('吃东西'));
    const won = chapterModel.Instance.completeLevels();
    const all = ConfigMgr.Instance.getHanziLevelConfig().size;
    this.progress.progress = 0;
    tween(this.progress)
      .to(0.6, { progress: won / all }, 'quadOut')
      .start();
    this.progressText.text = `已演完 ${won}/${all}`;
  }
  #addBowl(): void {
    void this.playSound('扣碗');
    const bowl = this.layout.addChild(instantiate(this.wan));
    bowl.setPosition(0, 0);
    appear(bowl, { from: 1.4, seconds: 0.15 });
    if (++this.wanCount > MOST_BOWLS) this.layout.destroyChildren();
  }

  @clickSound()
  override click(_event: unknown, name: 'enterBtn' | 'close'): void {
    if (name === 'enterBtn') void UIManager.Instance.showUI(PanelDef.V_ChapterList, true);
    this.close();
  }
}
