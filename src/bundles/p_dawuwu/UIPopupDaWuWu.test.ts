import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

test.each([
  ['the minimum at low levels', 50, () => 100000],
  ['the price of five levels later on', 200, () => 5 * PlayerFormula.upgradeConsumptionByLv(200)],
])('the cat pays %s', async (_, playerLv, reward) => {
  player = await openPanel('P_DaWuWu', { playerLv, GemCount: 3 }, { ad: 'watched' });
  const told: boolean[] = [];
  UIManager.Instance.getUIByName(PanelDef.P_DaWuWu)!.setData((unclaimed: boolean) => told.push(unclaimed));
  await player.tap('claimBtn');
  await player.wait(1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(3 + reward());
  expect(told).toEqual([false]);
  expect(PlayerDataMgr.Instance.getDawuwuCd()).toBe(30);
  expect(player.sees('UIPopupDaWuWu')).toBe(false);
});

test('closing the popup tells the caller that nothing was claimed', async () => {
  player = await openPanel('P_DaWuWu', { GemCount: 3 });
  const told: boolean[] = [];
  UIManager.Instance.getUIByName(PanelDef.P_DaWuWu)!.setData((unclaimed: boolean) => told.push(unclaimed));
  await player.tap('laterBtn');
  expect(told).toEqual([true]);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(3);
});
