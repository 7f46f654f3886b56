import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

/** Out of a level, whatever lay below it. */
export function backToList(): void {
  UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
  void UIManager.Instance.showUI(PanelDef.V_ChapterList, false);
}

/** To the view below, which is the list where there is none. */
export function leaveLevel(): void {
  UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
  if (!UIManager.Instance.perViewList.length) void UIManager.Instance.showUI(PanelDef.V_ChapterList, false);
}
