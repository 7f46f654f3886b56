import { afterEach, expect, test, vi } from 'vitest';
import { Button, Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { unitConversion } from '#game/tables/units';
import type { Player } from '#play/Player';
import places from '../res/json/online.json';
import rewards from '../res/json/reward.json';

let player: Player;
afterEach(() => player.close());

/** Today, after so many seconds of play. */
const open = async (onlineTime: number, records: Saved = {}) => {
  player = await openPanel(
    'P_OnlineReward',
    { onlineTime, ...records },
    { now: new Date(2024, 4, 8, 9).getTime(), save: { lastLaunchDate: '2024/5/8' } },
  );
};
/** Taps or levels, as the table of rewards has it. */
const worth = (id: number) => Number(rewards[Number(places[id - 1].reward) - 1].value);
const claimed = (id: number) => PlayerDataMgr.Instance.getOnlineRewardById(id);
const text = (path: string) => player.find(path)[0].getBelow(Label).text;

test('a reward can be claimed once its time has come; it pays what taps earn then, and only once', async () => {
  await open(places[0].time - 10);
  expect(text('item1/card/countdown')).toMatch(/^00:0\d$/);
  await player.tap('item1/card/claimBtn');
  expect(claimed(1)).toBe(false);
  await player.until(() => !player.sees('item1/card/countdown'), 12);
  PlayerDataMgr.Instance.setPlayerLv(49);
  const before = PlayerDataMgr.Instance.getGemCount();
  await player.tapQuickly('item1/card/claimBtn', 2);
  const reward = PlayerFormula.getClickOnceEarnings() * worth(1);
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBeCloseTo(reward);
  expect(claimed(1)).toBe(true);
  expect(player.sees('item1/card/claimed')).toBe(true);
  expect(player.sees('item1/card/claimBtn')).toBe(false);
});

test('the amount grows with what taps earn, also while the popup is closed', async () => {
  await open(places[0].time);
  await player.tap('closeBtn');
  PlayerDataMgr.Instance.setPlayerLv(200);
  await player.wait(1.1);
  await UIManager.Instance.showUI(PanelDef.P_OnlineReward);
  await player.wait(0.7);
  expect(text('item1/card/reward1')).toBe(unitConversion(PlayerFormula.getClickOnceEarnings() * worth(1)));
});

test('the popup closes for a reward of chests, which appear in the lobby', async () => {
  await open(places[1].time);
  let chests = 0;
  EventCenter.regisEvent(EventController.GAME_DATA_FULL_SCREEN_INFORM, () => chests++, player);
  const visits = HaremDataMgr.Instance.getAssistantInterState();
  await player.tap('item2/card/claimBtn');
  expect(chests).toBe(1);
  expect(HaremDataMgr.Instance.getAssistantInterState()).toBe(visits + 1);
  expect(player.sees('UIOnlineReward')).toBe(false);
  expect(GameEvent.recorded.filter(({ key }) => key === 'onlineReward_2')).toHaveLength(2);
});

test('each of the last two rewards costs one video', async () => {
  await open(places[3].time, { onlineReward: listed(true, true, true), playerLv: 20 });
  const asked: [answer: (watched: boolean) => void, key?: string, late?: () => void][] = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((...request) => void asked.push(request));
  const level = () => PlayerDataMgr.Instance.getPlayerLv();
  expect(player.find('item5/card/videoBtn')[0].get(Button).interactable).toBe(false);

  await player.tap('item4/card/videoBtn');
  await player.wait(0.6);
  await player.tap('item4/card/videoBtn');
  expect(asked).toHaveLength(1);
  asked[0][0](false);
  expect(level()).toBe(20);
  expect(claimed(4)).toBe(false);
  await player.wait(0.6);
  await player.tap('item4/card/videoBtn');
  asked[1][0](true);
  expect(asked[1][1]).toBe('onlineReward_4');
  expect(level()).toBe(20 + worth(4));
  expect(claimed(4)).toBe(true);

  // a video over midnight is paid, and the new day keeps its own reward
  PlayerDataMgr.Instance.setOnlineRewardState(4, false);
  await player.wait(1.1);
  await player.tap('item4/card/videoBtn');
  PlayerDataMgr.Instance.clearOnlineReward();
  asked[2][0](true);
  expect(level()).toBe(20 + 2 * worth(4));
  expect(claimed(4)).toBe(false);
});
