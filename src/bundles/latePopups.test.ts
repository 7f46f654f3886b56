// Over a slow network a popup takes a moment: whoever has gone elsewhere by then isn't bothered with it, and loses nothing.
import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

type Key = keyof typeof PanelDef & string;
const ui = () => UIManager.Instance;
const open = () => ui().inSight.map(({ PanelName }) => PanelName);
const RICH = { GemCount: 1e12 };

test.each<[screen: Key, button: string, popup: Key, records?: Saved]>([
  ['P_Upgrade', 'normalUpBtn', 'P_CarReward', { ...RICH, playerLv: 49 }],
  ['P_Lady', 'get', 'P_LadyReward', { ...RICH, secretaryList: listed(20) }],
  ['P_Lady', 'upLevel', 'P_LadyReward', { ...RICH, secretaryList: listed(19) }],
  ['P_Lady', 'yuehui', 'P_LadyInteract', { secretaryList: listed(60) }],
  ['P_LadyInteract_Live', 'guanzhuBtn', 'P_Desktop'],
  ['P_SignIn', 'signInBtn', 'P_LadyReward', { signDays: 2 }],
  ['P_Ranking', 'RankingItem', 'P_RankingReward', { newRankingBoardList: listed(300, 200, 100) }],
  ['P_Setting', 'restartBtn', 'P_Restart'],
  ['P_FightFailPopup', 'toUpgradeBtn', 'P_Upgrade'],
  ['V_GameLobby', 'upgradeBtn', 'P_Upgrade'],
  ['V_MainSceneHome', 'jqhg', 'P_PlotRoute'],
  ['S_MiniGameAPF', 'pause', 'P_APFGamePause'],
  ['S_GuaGuaGun', 'guaguaNode', 'P_GameRestock', { remainGuaCount: 0 }],
])('%s, %s: %s stays away', { tags: 'long' }, async (screen, button, popup, records) => {
  const [left, late] = [PanelDef[screen], PanelDef[popup]] as string[];
  player = await openPanel('V_GameLobby', records);
  await ui().showUI(left);
  await player.wait(1);
  delayPanel(late);
  await player.tap(button);
  expect(ui().requests.isAsked(late)).toBe(true);
  ui().closeUI(left);
  void ui().showUI(PanelDef.V_GameCity);
  await player.wait(5);
  expect(open()).toEqual([PanelDef.V_GameCity]);
  expect(PlayerDataMgr.Instance.data.cashOnItsWay).toBe(0);
});
