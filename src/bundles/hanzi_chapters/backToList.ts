import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

/** Leaves a level for the list. */
export function backToList(): void {
  UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
  void UIManager.Instance.showUI(PanelDef.V_ChapterList, false);
}

/** Leaves a level for the view below it, else for the list. */
export function leaveLevel(): void {
  UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
  if (!UIManager.Instance.perViewList.length) void UIManager.Instance.showUI(PanelDef.V_ChapterList, false);
}
