import { Button, Component, EditBox, Label, type Node } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { eGmType } from '#game/TypeManager';
import { CASH, hireAll, SCENES } from './entries.ts';

export interface GmItemData {
  gmType: eGmType;
  title: string;
}

/** One entry of the debug panel. */
export class GmItem extends Component {
  itemContent!: Label;
  editBox!: Node;
  switchNode!: Node;
  gradeNode!: Node;
  upNode!: Node;
  downNode!: Node;
  curGmType = eGmType.MiniGame;
  curTitle = '';

  setData({ gmType, title }: GmItemData): void {
    this.curGmType = gmType;
    this.curTitle = title;
    this.itemContent.text = title;
    this.node.get(Button).interactable = gmType !== eGmType.Switch;
    for (const part of [this.switchNode, this.gradeNode, this.upNode, this.downNode, this.editBox]) part.active = false;
    if (title === '升级倍速') {
      this.editBox.active = true;
      this.editBox.get(EditBox).placeholder = `当前${PropertyDataMgr.Instance.getUpgradeSpeed()}倍`;
    }
    if (title === '雇佣所有') {
      this.gradeNode.active = this.upNode.active = true;
      this.upNode.child('text').get(Label).text = '+19';
    }
  }

  @clickSound()
  clickItem(): void {
    const scene = SCENES[this.curTitle];
    if (scene) void UIManager.Instance.showUI(scene, true, () => UIManager.Instance.closeUI(PanelDef.P_GM));
    const cash = CASH[this.curTitle];
    if (cash) PlayerDataMgr.Instance.setGemCount(cash());
  }
  @clickSound()
  clickSwitch(): void {
    if (this.curTitle === '雇佣所有') hireAll();
  }
  editEnded(): void {
    const speed = Math.abs(Number(this.editBox.get(EditBox).text));
    PropertyDataMgr.Instance.setUpgradeSpeed(Number.isFinite(speed) && speed > 0 ? speed : 1);
  }
}
