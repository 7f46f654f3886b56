import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { PlotManager } from '#game/plot/PlotManager';
import { eEventNum, eImportantEventId } from '#game/tables/PlotTask';

/** Numbers of the two rivals who belong to the main story. */
export const WFG = 6;
export const LFC = 11;

/** Saves the progress of the story at once, in case the game ends while the win is celebrated. */
export function reportWin(bossId: number): void {
  if (bossId === WFG) PlotManager.Instance.completeActivity(eImportantEventId.fightWFG);
  const story = PlotDataMgr.Instance;
  if (bossId === LFC && story.CurrEvent === eEventNum.Task7_1) story.saveData('currEvent', eEventNum.Task7_2);
}
/** Runs when the reward is taken: opens the next story scene, or announces the end of the story. */
export function tellStory(bossId: number): void {
  if (bossId === LFC) PlotManager.Instance.completeActivity(eImportantEventId.fightLFC);
  if (bossId !== WFG || PlotDataMgr.Instance.CurrEvent !== eEventNum.Task5_2) return;
  UIManager.Instance.closeUI(PanelDef.P_Challenge);
  EventCenter.postEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE);
  void UIManager.Instance.showUI(PanelDef.V_plotGame_DefeatWFG, false);
}
