import { afterEach, expect, test, vi } from 'vitest';
import { app } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { PlotManager } from '#game/plot/PlotManager';
import { eImportantEventId } from '#game/tables/PlotTask';
import type { Player, PlayerOptions } from '#play/Player';
import { DropLibs, pickByWeight } from './sectors.ts';

let player: Player;
afterEach(() => player.close());

const open = async (records: Saved = {}, options: PlayerOptions = {}) => {
  player = await openPanel('P_Lottery', records, options);
};
const multiple = () => PlayerDataMgr.Instance.getPlayerMulitipleEarnings();
/** Some seconds may have passed. */
const time = () => 10 * Math.round(PlayerDataMgr.Instance.getPlayerMulitipleTime() / 10);
const isOpen = () => UIManager.Instance.showingUIByName(PanelDef.P_Lottery);
const wheel = () => UIManager.Instance.getUIByName(PanelDef.P_Lottery)!.wheel;

test.each(['lotteryBtn', 'go'])('the first turn is free and brings five times as much: %s', async (button) => {
  await open();
  await player.tap(button);
  await player.wait(4.1);
  expect(((wheel().angle % 360) + 360) % 360).toBeCloseTo(3 * 72, 3);
  expect(multiple()).toBe(5);
  expect(time()).toBe(300);
  await player.wait(0.6);
  expect(isOpen()).toBe(false);
  expect(PlayerDataMgr.Instance.getPlayerFreeLotteryUsed()).toBe(true);
});

test('no button works while the wheel turns', async () => {
  await open({ freeLotteryUsed: true, multipleTime: 100, multipleEarnings: 2 }, { ad: 'watched' });
  vi.spyOn(app.host, 'random').mockReturnValue(0.999);
  await player.tap('videoLotteryBtn');
  await player.wait(1);
  await player.tap('reject');
  expect(isOpen()).toBe(true);
  UIManager.Instance.closeAllPop();
  expect(multiple()).toBe(10);
  expect(time()).toBe(400);
});

test('the prize is saved as soon as the wheel turns, and counts once', async () => {
  await open({ freeLotteryUsed: false, multipleTime: 0, multipleEarnings: 1 });
  await player.tap('lotteryBtn');
  expect(multiple()).toBe(5);
  expect(time()).toBe(300);
  await player.until(() => !isOpen());
  expect(multiple()).toBe(5);
  expect(time()).toBe(300);
});

test('without a whole video the wheel stands still; refusing it continues the story', async () => {
  await open({ freeLotteryUsed: true }, { ad: 'closed' });
  const told = vi.spyOn(PlotManager.prototype, 'completeActivity');
  await player.tap('go');
  await player.wait(1);
  expect(wheel().angle).toBe(0);
  expect(multiple()).toBe(1);
  await player.tap('reject');
  expect(isOpen()).toBe(false);
  expect(told).toHaveBeenCalledWith(eImportantEventId.choujiang);
});

test('the sectors come up by their weights', async () => {
  await open();
  const counts = DropLibs.map(() => 0);
  for (let i = 0; i < 300; i++) {
    vi.spyOn(app.host, 'random').mockReturnValue((i + 0.5) / 300);
    counts[pickByWeight(DropLibs)]++;
  }
  expect(counts).toEqual([100, 80, 60, 40, 20]);
});
