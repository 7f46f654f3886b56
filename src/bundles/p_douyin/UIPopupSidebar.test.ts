import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventDefine } from '#game/events/EventDefine';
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
const comeBack = (options = {}) => EventCenter.postWaitEvent(EventDefine.EVENT_ONSHOW, options);
const callAway = () => {
  EventCenter.postWaitEvent(EventDefine.EVENT_ONHIDE, {});
  comeBack();
};
const THROUGH_SIDEBAR = { launch_from: 'homepage', location: 'sidebar_card' };

test('who comes through the sidebar can claim the reward once a day', async () => {
  player = await openPanel('P_Douyin', {}, { host: 'TTGame' });
  callAway();
  expect(shown()).toEqual(['enterBtn']);
  await player.tap('enterBtn');
  await player.wait(0.6);
  await reopen();
  // he went there without the button, so the popup is still open
  comeBack(THROUGH_SIDEBAR);
  expect(shown()).toEqual(['rewardBtn']);
  callAway();
  expect(shown()).toEqual(['rewardBtn']);
  await player.wait(0.5); // he sees it
  await player.tap('rewardBtn');
  await player.wait(0.6);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(20000);

  await reopen();
  expect(shown()).toEqual(['tipBtn']);
  callAway();
  expect(shown()).toEqual(['tipBtn']);
});
