import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { PanelDef } from '../PanelDef.ts';
import { eGotoType, PlotTaskInfo } from './PlotTask.ts';

/** Scenes that lead on by themselves. */
const FOLLOWERS: Record<string, string> = {
  [PanelDef.V_GamePrologue]: PanelDef.V_GamePrologueNext,
  [PanelDef.V_GamePrologueNext]: PanelDef.P_plotGame_PoWu,
  [PanelDef.P_plotGame_PoWu]: PanelDef.V_GameLobby,
  [PanelDef.V_plotGame_ZhuangXiu]: PanelDef.V_plotGame_chezheng,
  [PanelDef.V_plotGame_chezheng]: PanelDef.V_plotGame_chezhengNext,
  [PanelDef.V_plotGame_chezhengNext]: PanelDef.V_plotGame_YueDing,
  [PanelDef.P_Challenge]: PanelDef.P_Fight,
};

/** What the player will most likely see after this panel; from the hall the story leads on. */
export function sceneAfter(panel: string): string | undefined {
  return panel === PanelDef.V_GameLobby ? nextOfStory() : FOLLOWERS[panel];
}
function nextOfStory(): string {
  const now = PlotDataMgr.Instance?.CurrEvent ?? Number.POSITIVE_INFINITY;
  for (const { id, startType, startId, gotoType, gotoId } of PlotTaskInfo.flatMap(
    ({ activityEvent }) => activityEvent,
  )) {
    if (id < now) continue;
    if (startType === eGotoType.toPanel) return startId as string;
    if (gotoType === eGotoType.toPanel) return gotoId as string;
  }
  return PanelDef.V_plotGame_ZhuangXiu2;
}
