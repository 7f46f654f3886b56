import { afterEach, beforeEach, expect, test } from 'vitest';
import { app, assets } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eSSRPlot, PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { openPanel, readOn } from '#game/panels/testing';
import type { Player, PlayerOptions } from '#play/Player';
import { middleInPicture } from '#play/visibleNodes';

let player: Player;
let back: boolean[];
beforeEach(() => {
  back = [];
});
afterEach(() => player.close());

const meet = async (ad: PlayerOptions['ad'], rest = 0.4) => {
  player = await openPanel('V_GameCity', { plotTask: 4, currEvent: 18 }, { ad });
  EventCenter.regisEvent(EventController.GAME_HIDE_BACK_STATE, (shown) => back.push(shown), back);
  const prefab = await assets.prefab('v_city/prefab/plotGame_Talk1');
  app.scene.childDeep('GameCity').addChild(prefab());
  await readOn(player, 5);
  await player.until(() => player.sees('allSelect'));
  await player.wait(rest);
};
const ask = async (question: number) => {
  await player.tap(`select${question}`);
  await readOn(player);
  await player.wait(0.4);
};
const isTold = () => [PlotDataMgr.Instance.getSSRPlotFinishList(eSSRPlot.one), player.sees('plotGame_Talk1'), ...back];

test('four answers in any order end the talk; each video pays once more', async () => {
  await meet('watched');
  for (const question of [4, 2, 4, 1]) await ask(question);
  expect([PlayerDataMgr.Instance.getGemCount(), ...isTold()]).toEqual([2 * 6666666, false, true, false]);
  await ask(3);
  await readOn(player, 2);
  expect(isTold()).toEqual([true, false, false, true]);
});

test('without the video nothing is paid, and the talk can be skipped', async () => {
  await meet('closed');
  await player.tap('select4');
  await player.wait(1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(0);
  expect(player.sees('allSelect')).toBe(true);
  await player.tap('jumpBtn');
  await readOn(player, 2);
  expect(isTold()).toEqual([true, false, false, true]);
});

test('who taps on through an answer where he has asked starts no other video', async () => {
  await meet('watched');
  const question = middleInPicture(player.find('select4')[0].worldBox());
  await player.tap(question);
  await player.until(() => player.sees('goonBtn'));
  while (player.sees('goonBtn')) await player.tapQuickly(question, 1, 0.4);
  await player.tap(question);
  await player.wait(3);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(6666666);
});

test('who is still tapping as the questions come does not skip them, and no hand outlasts them', async () => {
  await meet('closed', 0);
  await player.tap('jumpBtn');
  expect(player.sees('allSelect')).toBe(true);
  await player.wait(0.6);
  expect(player.sees('plotGame_Talk1/hand')).toBe(true);
  await player.tap('jumpBtn');
  await player.wait(1);
  expect(player.sees('plotGame_Talk1/hand')).toBe(false);
});
