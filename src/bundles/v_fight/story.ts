import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { PlotManager } from '#game/plot/PlotManager';
import { eEventNum, eImportantEventId } from '#game/plot/PlotTask';

const [WFG, LFC] = [6, 11];

/** Two rivals belong to the main story. True when it has ended with this win, which is announced. */
export function reportWin(bossId: number): boolean {
  const before = PlotDataMgr.Instance.CurrEvent;
  if (bossId === LFC) PlotManager.Instance.completeActivity(eImportantEventId.fightLFC);
  if (bossId === WFG) PlotManager.Instance.completeActivity(eImportantEventId.fightWFG);
  return bossId === LFC && PlotDataMgr.Instance.CurrEvent > before;
}
/** A win over the first of them leads on to its scene. */
export function tellStory(bossId: number): void {
  if (bossId !== WFG || PlotDataMgr.Instance.CurrEvent !== eEventNum.Task5_2) return;
  UIManager.Instance.closeUI(PanelDef.P_Challenge);
  EventCenter.postEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE);
  void UIManager.Instance.showUI(PanelDef.V_plotGame_DefeatWFG, false);
}
