import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import { isOpen, lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const NEWCOMER = { firstPlotLadyCompleted: true, finishShowLeftRightUI: false, playerLv: 1, plotTask: 1, currEvent: 1 };
const first = () => PlayerDataMgr.Instance.getFirstPlotLadyCompleted();
const taps = async (count: number) => {
  for (let i = 0; i < count; i++) await player.tap({ x: 300, y: 850 });
};

test('taps before the customer has spoken do not end the first visit; five washes do', async () => {
  player = await openLobby(NEWCOMER);
  await player.until(() => isOpen(PanelDef.P_PlotInteract), 5);
  expect(lobby().plotLady.active).toBe(true);
  expect(lobby().uiList.active).toBe(false);
  expect(lobby().garage.washingCar).toBeNull();
  for (let i = 0; i < 8; i++) lobby().wash.onTouchStart({ location: { x: 300, y: 500 } } as never);
  expect(first()).toBe(true);
  while (PlotDataMgr.Instance.CurrEvent < eEventNum.Task1_3) {
    await player.tap({ x: 375, y: 1150 });
    await player.wait(0.3);
  }
  await player.until(() => lobby().garage.washingCar, 3);
  await player.wait(0.5);
  expect(player.sees('guideSpine')).toBe(true);
  await taps(1);
  await player.wait(1);
  expect(player.sees('guideSpine')).toBe(false);
  expect(first()).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task1_4);
});

test.each([
  ['between the talk and the wash', { currEvent: eEventNum.Task1_3 }],
  ['as the talk ended', { currEvent: eEventNum.Task1_2 }],
  ['after washes that came too early for the story', { currEvent: eEventNum.Task1_3, firstPlotLadyCompleted: false }],
])('a game closed %s goes on with the car', async (_, records) => {
  player = await openLobby({ ...NEWCOMER, ...records });
  expect(!!lobby().garage.washingCar).toBe(true);
  expect(lobby().uiList.active).toBe(false);
  await taps(4);
  expect(first()).toBe(true);
  expect(player.sees('guideSpine')).toBe(false);
  await player.wait(4);
  expect(player.sees('guideSpine')).toBe(true);
  await taps(1);
  await player.wait(1);
  expect(first()).toBe(false);
});

test('who has tapped fifty times before the first car was there can still wash it', async () => {
  player = await openLobby({ ...NEWCOMER, currEvent: eEventNum.Task1_3, chestTaps: 49 });
  await taps(6);
  expect(first()).toBe(false);
});

test('taps that go on after the fifth wash do not skip the next line', async () => {
  player = await openLobby({ ...NEWCOMER, currEvent: eEventNum.Task1_3 });
  await taps(5);
  await player.until(() => isOpen(PanelDef.P_PlotInteract), 1);
  await taps(17);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task1_4);
  await player.wait(0.5);
  await taps(1);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task1_5);
});

test('the menu appears even if no event calls the player back to the lobby', async () => {
  player = await openLobby({ ...NEWCOMER, currEvent: eEventNum.Task1_3 });
  await taps(5);
  await player.wait(1);
  PlotDataMgr.Instance.setCurrEvent(eEventNum.Task1_9);
  await player.until(() => isOpen(PanelDef.P_PlotInteract), 5);
  await player.wait(4);
  expect(lobby().uiList.active).toBe(false);
  UIManager.Instance.closeAllPop();
  await player.wait(3);
  expect(lobby().uiList.active).toBe(true);
});
