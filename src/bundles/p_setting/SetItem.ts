import { Component } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

/** A button that opens the settings. */
export class SetItem extends Component {
  @clickSound()
  click(_event: unknown, name: string): void {
    if (name === 'toSet') void UIManager.Instance.showUI(PanelDef.P_Setting, false);
  }
}
