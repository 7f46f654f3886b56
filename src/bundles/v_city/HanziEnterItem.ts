import { Component, type Node, type Sprite } from '#engine';
import type { Tone } from '#game/kit/style';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { Tool } from '#game/platform/Tool';
import { clickSound } from '#game/sound/clickSound';

const TONES: Tone[] = ['coral', 'green', 'blue', 'purple', 'yellow'];

/** A puzzle level in the strip of pictures. A tap opens the list of all levels. */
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
