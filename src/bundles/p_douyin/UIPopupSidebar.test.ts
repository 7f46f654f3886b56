import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());
const BUTTONS = ['enterBtn', 'rewardBtn', 'tipBtn'];
const shown = () => BUTTONS.filter((name) => player.sees(name));
const reopen = async () => {
  await UIManager.Instance.showUI(PanelDef.P_Douyin, false);
  await player.wait(1);
};

test('who comes through the sidebar can claim the reward once a day', async () => {
  player = await openPanel('P_Douyin');
  expect(shown()).toEqual(['enterBtn']);
  await player.tap('enterBtn');
  await player.wait(0.6);

  GlobalData.SidebarEnterGame = true;
  await reopen();
  expect(shown()).toEqual(['rewardBtn']);
  await player.tap('rewardBtn');
  await player.wait(0.6);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(20000);

  await reopen();
  expect(shown()).toEqual(['tipBtn']);
});
