import { Component, type Node, type Sprite } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { Tool } from '#game/common/Tool';
import type { Tone } from '#game/kit/style';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

const TONES: Tone[] = ['coral', 'green', 'blue', 'purple', 'yellow'];

/** One of the small pictures that run past: a level of the chapter mode, whose list it opens. */
export class HanziEnterItem extends Component {
  curId = 0;
  tile!: Sprite;
  icon!: Node;

  setData(id: number): void {
    this.curId = id;
    this.tile.picture = `communal2/texture/tile/${TONES[id % TONES.length]}`;
    Tool.log('当前的id', id);
  }
  @clickSound()
  enterHanzi(): void {
    void UIManager.Instance.showUI(PanelDef.V_ChapterList, true);
  }
}
