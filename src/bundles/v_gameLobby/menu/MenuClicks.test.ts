import { afterEach, expect, test, vi } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { SCENES } from '#game/panels/layers';
import { delayNextBundle } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { PlotManager } from '#game/plot/PlotManager';
import { LayerType } from '#game/TypeManager';
import type { Player } from '#play/Player';
import { DOCK, LEFT, RIGHT } from '../layout/entries.ts';
import { isOpen, lobby, openLobby } from './testing.ts';

let player: Player;
afterEach(() => player.close());

const sent = () => GameEvent.recorded.map(({ key }) => key);

test('the hall can be used again after every panel that a menu button opens', { tags: 'long' }, async () => {
  player = await openLobby({ playerLv: 260, mailList: [] }, { ad: 'closed' });
  const manager = UIManager.Instance;
  const others = () => manager.visible([...SCENES, LayerType.Popup]).filter((panel) => panel !== lobby());
  const led: string[] = [];
  for (const { name } of [...LEFT, ...RIGHT, ...Object.values(DOCK)]) {
    await player.tap(name);
    await player.wait(1);
    if (others().length) led.push(name);
    for (const panel of others()) manager.closeUI(panel.PanelName);
    await player.until(() => lobby().node.active && !lobby().leaveMask.active, 4);
  }
  const stay = ['phoneBtn', 'taskBtn', 'autoBtn', 'dotterBtn'];
  expect(led).toEqual(
    [...LEFT, ...RIGHT, ...Object.values(DOCK)].map(({ name }) => name).filter((name) => !stay.includes(name)),
  );
});

test('the city waits for level 255', async () => {
  player = await openLobby({ playerLv: 254 });
  await player.tap('cityBtn');
  await player.wait(0.3);
  expect(player.tree()).toContain('主角等级未达到255级');
  expect(sent()).toContain('open_toCityCount');
  expect(lobby().leaveMask.active).toBe(false);
  PlayerDataMgr.Instance.setPlayerLv(1);
  await player.wait(0.5);
  await player.tap('cityBtn');
  await player.until(() => isOpen(PanelDef.V_GameCity), 5);
});

test.each(['cityBtn', 'upgradeBtn'])('the story is told once that the player is back from %s', async (name) => {
  player = await openLobby({ playerLv: 260 });
  await player.tap(name);
  await player.wait(3);
  const heard = vi.spyOn(PlotManager.prototype, 'intoScene');
  await player.tap(name === 'cityBtn' ? 'backBtn' : 'closeBtn');
  await player.wait(3);
  expect(heard.mock.calls).toEqual([['GameLobby']]);
});

test('a thumb that rests on the menu lets the other hand wash, and opens nothing when it lifts', async () => {
  player = await openLobby();
  const lift = player.press('rankingBtn', 1);
  await player.wait(1.5);
  await player.tap({ x: 300, y: 850 });
  expect(lobby().chests.clickCount).toBe(1);
  lift();
  await player.wait(1);
  expect(isOpen(PanelDef.P_Ranking)).toBe(false);
});

test('while a panel loads the other buttons open nothing', async () => {
  player = await openLobby();
  delayNextBundle(2);
  for (const button of ['houseBtn', 'workBtn', 'signInBtn']) {
    await player.tap(button);
    await player.wait(0.6);
  }
  await player.wait(3);
  expect([PanelDef.P_Remake, PanelDef.P_Trade, PanelDef.P_SignIn].map(isOpen)).toEqual([true, false, false]);
});

test('a panel that came late does not lie over another one, nor over another scene', async () => {
  player = await openLobby();
  const house = PanelDef.P_Remake;
  const trade = PanelDef.P_Trade;
  const city = PanelDef.V_GameCity;
  delayNextBundle(5);
  await player.tap('houseBtn');
  await player.wait(3.5);
  await player.tap('workBtn');
  await player.wait(3);
  expect([house, trade].map(isOpen)).toEqual([false, true]);
  UIManager.Instance.closeUI(trade);
  await player.wait(1);
  delayNextBundle(5);
  await player.tap('houseBtn');
  void UIManager.Instance.showUI(city);
  await player.wait(6);
  expect([house, city].map(isOpen)).toEqual([false, true]);
});

test('two buttons pressed at once open one panel', async () => {
  player = await openLobby();
  await player.tap('houseBtn');
  lobby().menu.click({ target: lobby().autoBtn }, 'trade');
  await player.wait(1);
  expect(isOpen(PanelDef.P_Remake)).toBe(true);
  expect(isOpen(PanelDef.P_Trade)).toBe(false);
});
