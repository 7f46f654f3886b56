import { afterEach, expect, test, vi } from 'vitest';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, listed } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import { isOpen, lobby, openLobby } from './testing.ts';

let player: Player;
afterEach(() => {
  player.close();
  vi.restoreAllMocks();
});

const newcomer = { playerLobbyGuideState: new Map(), finishShowLeftRightUI: false, GemCount: 500 };
const isLed = () => player.sees('GameLobby/ForcedGuide/guideFinger');
const done = (step: number) => PlayerDataMgr.Instance.setSyncLobbyGuideState(step, true);

/** Follows a guide to its panel, and marks the step as done like the panel would. */
async function learn(button: string, panel: string, step: number) {
  await player.until(isLed, 5);
  await player.wait(0.5);
  await player.tap(button);
  await player.until(() => isOpen(panel), 5);
  expect(isLed()).toBe(false);
  done(step);
  UIManager.Instance.closeUI(panel);
}

test('a new player is led to three buttons, and then the rest of the menu comes', async () => {
  player = await openLobby(newcomer);
  await learn('upgradeBtn', PanelDef.P_Upgrade, 1);
  await learn('employBtn', PanelDef.P_Lady, 2);
  expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBe(1);
  expect(player.sees('signInBtn')).toBe(false);
  await learn('challengeBtn', PanelDef.P_Challenge, 3);
  await player.wait(4);
  expect(isLed()).toBe(false);
  expect(lobby().leaveMask.active).toBe(false);
  expect(PlayerDataMgr.Instance.getFinishLRUIState()).toBe(true);
  await player.tap('signInBtn');
});

test('the new columns light up one button after another, but all of them answer at once', async () => {
  const learnt = new Map([1, 2, 3].map((step) => [step, true]));
  player = await openLobby({ ...newcomer, playerLobbyGuideState: learnt });
  await player.until(() => PlayerDataMgr.Instance.getFinishLRUIState(), 5);
  await player.wait(0.5);
  expect(player.find('quickBtn')[0].opacity).toBeLessThan(255);
  await player.tap('quickBtn');
  await player.until(() => isOpen(PanelDef.P_QuickMoney), 1);
});

test('the hint of a task that was announced before the columns came does not blink when they do', async () => {
  player = await openLobby(newcomer);
  EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, { title: '任务1', des: '' });
  await player.wait(3.2);
  for (const step of [1, 2, 3]) done(step);
  lobby().columns.reveal();
  await player.wait(0.4);
  expect(lobby().taskTipNode.activeInHierarchy).toBe(true);
  expect(lobby().taskTipNode.opacity).toBe(0);
});

test('no guide begins while the first visit still hides the buttons', async () => {
  const first = { firstPlotLadyCompleted: true, currEvent: 3, plotTask: 1 };
  player = await openLobby({ ...newcomer, ...first });
  await player.wait(6);
  expect(isLed()).toBe(false);
  await player.tap('touchBg');
  expect(lobby().garage.washCount).toBe(1);
});

test('a guide that loads more slowly than the player presses its button stays away', async () => {
  delayPanel('communal2/prefab/ForcedGuide');
  player = await openLobby(newcomer);
  await player.until(() => lobby().guides.isForcing, 5);
  await player.tap('upgradeBtn');
  await player.until(() => isOpen(PanelDef.P_Upgrade), 5);
  done(1);
  UIManager.Instance.closeUI(PanelDef.P_Upgrade);
  await player.wait(5);
  await player.tap('employBtn');
});

test('a guide blocks everything but its button', async () => {
  player = await openLobby(newcomer);
  await player.until(isLed, 5);
  await player.wait(0.5);
  for (const name of ['employBtn', 'houseBtn', 'touchBg'])
    await expect(player.tap(name)).rejects.toThrow('cannot be touched');
  await player.tap('headView');
  await player.wait(0.3);
  expect(isOpen(PanelDef.P_Setting)).toBe(false);
});

test('a finger that already lies on another button when the guide comes opens nothing', async () => {
  player = await openLobby(newcomer);
  await learn('upgradeBtn', PanelDef.P_Upgrade, 1);
  await player.hold('challengeBtn', 3);
  await player.wait(0.5);
  expect(isLed()).toBe(true);
  expect(isOpen(PanelDef.P_Challenge)).toBe(false);
});

test('the bright spot stays on its button when the window changes', async () => {
  player = await openLobby(newcomer);
  await player.until(isLed, 5);
  player.host.resize(750, 1624);
  await player.wait(0.5);
  await player.tap('upgradeBtn');
  await player.until(() => isOpen(PanelDef.P_Upgrade), 5);
});

test('a guide comes back if the panel, or the game, was closed before its step was done', async () => {
  player = await openLobby({ ...newcomer, playerLobbyGuideState: listed(true) });
  await player.until(isLed, 5);
  await player.wait(0.5);
  await player.tap('employBtn');
  await player.until(() => isOpen(PanelDef.P_Lady), 5);
  PlayerDataMgr.Instance.setSyncLobbyGuideState(2, false);
  UIManager.Instance.closeUI(PanelDef.P_Lady);
  await player.until(isLed, 5);
  const { saved } = player;
  player.close();
  player = await openLobby({}, { save: saved });
  await player.until(isLed, 5);
  await player.wait(0.5);
  await player.tap('employBtn');
});
