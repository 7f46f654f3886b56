import { afterEach, describe, expect, test } from 'vitest';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { RemakeConfig } from '#game/data/RemakeConfig';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { unitConversionReverse } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import type { UIPopupRemake } from './UIPopupRemake.ts';

let player: Player;
afterEach(() => player.close());

let shows = 0;
async function open(remakeType: number, records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('P_Remake', { remakeType, usingRemakeType: remakeType, ...records }, options);
  shows = 0;
  EventCenter.regisEvent(EventController.GAME_HOME_HOUSE_UPDATE, () => shows++, player);
}
const build = () => BuildDataMgr.Instance;
const reached = () => ({ remakeType: build().getRemakeType(), remakeUsingType: build().getRemakeUsingType() });
const isOpen = () => UIManager.Instance.showingUIByName(PanelDef.P_Remake);
const panel = (): UIPopupRemake => UIManager.Instance.getUIByName(PanelDef.P_Remake)!;

describe('cash', () => {
  const price = (level: number) => unitConversionReverse(RemakeConfig[level].price);
  test('exactly the price builds the next level, puts it to use and closes the popup', async () => {
    await open(1, { usingRemakeType: 0, GemCount: price(1) });
    await player.tap('normalUpgradeBtn');
    expect(reached()).toEqual({ remakeType: 2, remakeUsingType: 2 });
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(0);
    expect(isOpen()).toBe(false);
    expect(shows).toBe(1);
  });
  test('too little changes nothing', async () => {
    const cash = price(0) - 1;
    await open(0, { GemCount: cash });
    await player.tap('normalUpgradeBtn');
    expect(reached()).toEqual({ remakeType: 0, remakeUsingType: 0 });
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(cash);
    expect(isOpen()).toBe(true);
    expect(shows).toBe(0);
  });
});

describe('videos', () => {
  test('the last three levels take three each, and nothing follows the sixth', async () => {
    await open(4, {}, { ad: 'watched' });
    expect(player.sees('normalUpgradeBtn')).toBe(false);
    for (const count of [1, 2]) {
      await player.tap('videoUpgradeBtn');
      await player.wait(1);
      expect(panel().upgradeVideoLabel.note!.text).toBe(`(${count}/3)`);
      expect(reached()).toEqual({ remakeType: 4, remakeUsingType: 4 });
    }
    await player.tap('videoUpgradeBtn');
    await player.wait(1);
    expect(reached()).toEqual({ remakeType: 5, remakeUsingType: 5 });
    expect(isOpen()).toBe(false);
    expect(shows).toBe(1);

    await UIManager.Instance.showUI(PanelDef.P_Remake);
    await player.wait(0.7);
    await player.tap('videoUpgradeBtn');
    await player.wait(1);
    expect(reached()).toEqual({ remakeType: 5, remakeUsingType: 5 });
    expect(build().getRemakeUnlockCountById(5)).toBe(0);
  });
  test('a video that was not watched does not count', async () => {
    await open(2);
    await player.tap('videoUpgradeBtn');
    await player.wait(1);
    expect(build().getRemakeUnlockCountById(2)).toBe(0);
    expect(reached()).toEqual({ remakeType: 2, remakeUsingType: 2 });
  });
});

test('a lower level can be shown; the highest one reached stays', async () => {
  await open(2);
  let changes = 0;
  EventCenter.regisEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE, () => changes++, player);
  await player.slide('window', 0, 340);
  await player.wait(0.5);
  expect(panel().itemList.y).toBe(400);
  await player.tap('level2/changeBtn');
  expect(reached()).toEqual({ remakeType: 2, remakeUsingType: 1 });
  expect(changes).toBe(1);
  expect(player.sees('level2/usingBtn')).toBe(true);
  expect(player.sees('level3/usingBtn')).toBe(false);
  await player.tap('level3/changeBtn');
  expect(reached()).toEqual({ remakeType: 2, remakeUsingType: 2 });
});

test.each([
  ['at the first level the pages stand still', 0, 400, 0],
  ['a short pull falls back', 3, 140, 1200],
  ['the pages end at the next level', 3, -500, 1200],
  ['from the sixth level all pages can be reached', 5, 300, 1200],
])('%s', async (_, level, pull, place) => {
  await open(level);
  await player.slide('window', 0, pull);
  await player.wait(0.5);
  expect(panel().itemList.y).toBe(place);
});
