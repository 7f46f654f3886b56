import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

/** Out of a level, whatever lay below it. */
export function backToList(): void {
  UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
  void UIManager.Instance.showUI(PanelDef.V_ChapterList, false);
}
