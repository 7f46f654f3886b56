import { afterEach, expect, test } from 'vitest';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player } from '#play/Player';
import { eLadyPopType, type UIPopupLadyReward } from './UIPopupLadyReward.ts';

let player: Player;
afterEach(() => player.close());

const open = async (): Promise<UIPopupLadyReward> => {
  player = await openPanel('P_LadyReward', { playerLobbyGuideState: listed(true, true) });
  return UIManager.Instance.getUIByName(PanelDef.P_LadyReward)!;
};

test('confirming a new lady tells the caller and continues the guide; a tap beside her does neither', async () => {
  for (const [button, told] of [
    ['unlockBtn', ['caller', 'guide']],
    ['closeRange', []],
  ] as const) {
    const heard: string[] = [];
    const popup = await open();
    EventCenter.regisEvent(EventController.GAME_EVENT_GUIDE_TWO_FINISHED_STATE, () => heard.push('guide'), player);
    popup.setData(1, eLadyPopType.Unlock, () => heard.push('caller'));
    await player.wait(0.6);
    await player.tap(button);
    expect(heard).toEqual(told);
    expect(UIManager.Instance.getUIByName(PanelDef.P_LadyReward)).toBeNull();
    if (button === 'unlockBtn') player.close();
  }
});

test('the popup for level 20 names the bonus, and taps for the next level do not close it unread', async () => {
  const popup = await open();
  for (const { group, overshoot } of ConfigMgr.Instance.LadyList.values()) {
    popup.setData(group, eLadyPopType.Break);
    expect(popup.breakDes.text).toContain(`>${Math.round(100 * Number(overshoot))}%<`);
  }
  await player.wait(0.6);
  await player.tap('closeRange');
  expect(popup.isValid).toBe(true);
  await player.wait(0.5);
  await player.tap('breakBtn');
  expect(popup.isValid).toBe(true);
  await player.wait(0.5);
  await player.tap('breakBtn');
  expect(popup.isValid).toBe(false);
});
