import { eRedDotType } from '../data/eRedDotType.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { RedDotManager } from '../data/RedDotManager.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { SIDE_STORY_LEVEL } from '../panels/scenesAfter.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { UIManager } from '../panels/UIManager.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { eActivityEventType, eOtherPlot } from '../tables/PlotTask.ts';
import { MailManager } from './MailManager.ts';
import { PlotManager } from './PlotManager.ts';

/**
 * Reactions to changes of the saved data and of the scene. The managers of records and panels know nothing of the story:
 * they only post these events.
 */
const LISTENERS = {
  [EventController.GAME_PLOT_LV_UPDATE]: levelReached,
  [EventController.GAME_MAIN_GEM_UPDATE]: () =>
    PlotManager.Instance.completeActivity(PlayerDataMgr.Instance.getGemCount(), eActivityEventType.money),
  [EventController.GAME_CASH_REWARDED]: () => void AudioManager.Instance.playCommunalSound('金钱宝箱'),
  [EventController.GAME_SCENE_ENTERED]: (name: string) => PlotManager.Instance.intoScene(name),
  [EventController.GAME_ADD_ITEM_UPDATE]: () => PlotManager.Instance.completeItem(),
  [EventController.GAME_DOTTER_DATA_SYNCHRO]: (more: number) => UIHelp.showTip(`连点倍数+${more}`),
  [EventController.GAME_MAIN_NEW_DAYS_UPDATE]: closeDailyPanels,
  [EventController.GAME_OFFLINE_REWARD_DUE]: offerOfflineReward,
};

export function followProgress(): void {
  for (const [name, answer] of Object.entries(LISTENERS)) EventCenter.regisEvent(name, answer, LISTENERS);
}

function levelReached(): void {
  MailManager.Instance.sendMailByPlayerLv();
  RedDotManager.Instance.syncRedDotStateByType(eRedDotType.Ranking);
  if (PlayerDataMgr.Instance.getPlayerLv() < SIDE_STORY_LEVEL) return;
  if (PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_1)) return;
  UIManager.Instance.closeAllPop();
  EventCenter.postEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE);
  void UIManager.Instance.showUI(PanelDef.V_plotGame_OtherStory, true);
}
function closeDailyPanels(): void {
  const daily = [PanelDef.P_SignIn, PanelDef.P_Ranking, PanelDef.P_Desktop, PanelDef.P_Douyin];
  for (const panel of daily) UIManager.Instance.closeUI(panel);
}
/** Only in the car wash, never over a fight, a scene or a puzzle level. */
function offerOfflineReward(): void {
  const ui = UIManager.Instance;
  if (ui.showingUIByName(PanelDef.V_GameLobby) && ui.viewIsFree) void ui.offerUI(PanelDef.P_OfflineReward);
}
