// A reward popup that loads slowly doesn't open over the screen to which the player has gone. The reward itself is kept.
import { afterEach, expect, test, vi } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle, listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => {
  vi.restoreAllMocks();
  player.close();
});

const RICH = { GemCount: 1e12 };
test.each<[panel: 'P_Upgrade' | 'P_Lady' | 'P_SignIn' | 'P_Ranking', button: string, news: string, records: Saved]>([
  ['P_Upgrade', 'normalUpBtn', PanelDef.P_CarReward, { ...RICH, playerLv: 49 }],
  ['P_Lady', 'get', PanelDef.P_LadyReward, { ...RICH, secretaryList: listed(20) }],
  ['P_Lady', 'upLevel', PanelDef.P_LadyReward, { ...RICH, secretaryList: listed(19) }],
  ['P_SignIn', 'signInBtn', PanelDef.P_LadyReward, { signDays: 2 }],
  ['P_Ranking', 'RankingItem', PanelDef.P_RankingReward, { newRankingBoardList: listed(300, 200, 100) }],
])('%s, %s: the late popup stays away', async (panel, button, news, records) => {
  player = await openPanel(panel, records);
  await player.wait(1);
  delayNextBundle(2);
  await player.tap(button);
  expect(UIManager.Instance.requests.isAsked(news)).toBe(true);
  UIManager.Instance.closeUI(PanelDef[panel]);
  void UIManager.Instance.showUI(PanelDef.V_GameCity);
  await player.wait(5);
  expect(UIManager.Instance.showingUIByName(news)).toBe(false);
  expect(PlayerDataMgr.Instance.data.cashOnItsWay).toBe(0);
});
