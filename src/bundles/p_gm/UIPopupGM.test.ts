import { afterEach, beforeEach, expect, test } from 'vitest';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import type { UIPopupGM } from './UIPopupGM.ts';

let player: Player;
let panel: UIPopupGM;
const cells = () => panel.itemContent.children;
const titles = () => cells().map((cell) => cell.get<any>('GmItem').curTitle);
beforeEach(async () => {
  player = await openPanel('P_GM');
  panel = UIManager.Instance.getUIByName(PanelDef.P_GM)!;
});
afterEach(() => player.close());

test('the first tab fills by itself, and a fast change of tabs never mixes them', async () => {
  expect(titles()).toHaveLength(13);
  await player.tap('toggle2');
  await player.tap('toggle1');
  expect(titles().length).toBeLessThan(13);
  await player.tap('toggle3');
  await player.wait(1);
  expect(titles()).toHaveLength(12);
  expect(titles()[0]).toBe('归零2000元');
});

test('cash entries add their amount; the first one brings 2000', async () => {
  await player.tap('toggle3');
  await player.wait(1);
  await player.tap(cells()[4]);
  expect(PlayerDataMgr.Instance.getGemCount()).toBeGreaterThanOrEqual(1e8);
  await player.wait(0.6);
  await player.tap(cells()[0]);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(2000);
});

test('a typed number sets the levels per upgrade, and one button hires all ladies', async () => {
  let told = 0;
  EventCenter.regisEvent(EventController.GAME_LADY_UNLOCK_UPDATE, () => told++, player);
  for (const [typed, speed] of [
    ['-3', 3],
    ['abc', 1],
    ['0', 1],
    ['2.5', 2.5],
  ] as const) {
    await player.tap('toggle4');
    await player.wait(0.5);
    await player.tap('editBox');
    await player.type(typed);
    expect(PropertyDataMgr.Instance.getUpgradeSpeed()).toBe(speed);
    await player.tap('toggle2');
  }
  await player.tap('toggle4');
  await player.wait(0.5);
  await player.tap(cells()[1]);
  expect(told).toBe(0);
  await player.tap('upNode');
  expect(told).toBe(1);
  const level = HaremDataMgr.Instance.getSecretaryListStateById;
  expect([1, 10, 19, 20].map(level)).toEqual([100, 100, 100, 0]);
});

test('a jump opens the scene and leaves the panel behind', async () => {
  await player.tap('toggle2');
  await player.wait(0.5);
  await player.tap(cells()[0]);
  await player.until(() => UIManager.Instance.showingUIByName(PanelDef.V_GameLobby));
  expect(UIManager.Instance.getUIByName(PanelDef.P_GM)).toBeNull();
});
