import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { PanelDef } from '../PanelDef.ts';
import { eGotoType, eOtherPlot, PlotTaskInfo } from '../tables/PlotTask.ts';

/** Scenes that open the next one by themselves. */
const NEXT_SCENE: Record<string, string> = {
  [PanelDef.V_GamePrologue]: PanelDef.V_GamePrologueNext,
  [PanelDef.V_GamePrologueNext]: PanelDef.P_plotGame_PoWu,
  [PanelDef.P_plotGame_PoWu]: PanelDef.V_GameLobby,
  [PanelDef.V_plotGame_ZhuangXiu]: PanelDef.V_plotGame_chezheng,
  [PanelDef.V_plotGame_chezheng]: PanelDef.V_plotGame_chezhengNext,
  [PanelDef.V_plotGame_chezhengNext]: PanelDef.V_plotGame_YueDing,
  [PanelDef.V_plotGame_OtherStory]: PanelDef.V_GameCity,
  // preloaded because the countdown runs on until this popup opens
  [PanelDef.V_ChapterMain]: PanelDef.P_ChapterAddtime,
};

/** Player's level at which the visitor of the side story comes. */
export const SIDE_STORY_LEVEL = 255;
const NEARLY = SIDE_STORY_LEVEL - 25;

/** The panels that will most likely follow this one, the next one last. */
export function scenesAfter(panel: string): string[] {
  if (panel !== PanelDef.V_GameLobby) return panel in NEXT_SCENE ? [NEXT_SCENE[panel]] : [];
  const visitor = visitorIsDue() ? [PanelDef.V_plotGame_OtherStory] : [];
  return [PanelDef.P_Fight, ...visitor, nextOfStory()];
}
const visitorIsDue = () =>
  PlayerDataMgr.Instance?.getPlayerLv() > NEARLY &&
  !PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_1);
function nextOfStory(): string {
  const now = PlotDataMgr.Instance?.CurrEvent ?? Number.POSITIVE_INFINITY;
  const events = PlotTaskInfo.flatMap(({ activityEvent }) => activityEvent).filter(({ id }) => id >= now);
  for (const { startType, startId, gotoType, gotoId } of events) {
    if (startType === eGotoType.toPanel) return startId as string;
    if (gotoType === eGotoType.toPanel) return gotoId as string;
  }
  return PanelDef.V_plotGame_ZhuangXiu2;
}
