import { afterEach, expect, test, vi } from 'vitest';
import { sound } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PanelDef } from '#game/PanelDef';
import { listed } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player } from '#play/Player';
import { isOpen, lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const records = () => PlayerDataMgr.Instance;
const cash = () => records().getGemCount();

test('each video adds five minutes of robot, which go on after a restart', async () => {
  player = await openLobby();
  for (let videos = 1; videos <= 2; videos++) {
    await player.tap('autoBtn');
    await player.wait(1);
  }
  expect(records().getPlayerAutoClickTime()).toBeGreaterThan(595);
  expect(lobby().autoMachine.active).toBe(true);
  expect(lobby().robot.playingAutoWashBgm).toBe(true);
  await player.wait(5);
  const { saved } = player;
  player.close();
  player = await openLobby({}, { save: saved });
  await player.wait(1);
  expect(records().getPlayerAutoClickTime()).toBeLessThan(595);
  expect(lobby().autoMachine.active).toBe(true);
  records().setPlayerAutoClickTime(-1000);
  expect(lobby().autoMachine.active).toBe(false);
  expect(lobby().robot.playingAutoWashBgm).toBe(false);
  expect(lobby().acoustics.active).toBe(false);
});

test('behind another view the robot earns, but fills no chest', async () => {
  player = await openLobby({ autoClickTime: 100, playerLv: 300 });
  void UIManager.Instance.showUI(PanelDef.V_GameCity);
  await player.until(() => !lobby().node.active, 5);
  const before = cash();
  const taps = lobby().chests.clickCount;
  await player.wait(8.1);
  const washes = (cash() - before) / PlayerFormula.getClickOnceEarnings();
  expect(washes).toBeGreaterThanOrEqual(9);
  expect(washes).toBeLessThanOrEqual(10);
  expect(lobby().chests.clickCount).toBe(taps);
});

test('in the date room its own music goes on while the robot begins and ends in the hall', async () => {
  player = await openLobby({ secretaryList: listed(60), autoClickTime: 8 });
  const music = () => AudioManager.Instance.bgmName;
  await player.wait(1);
  const heard = [music()];
  await player.tap('AssisInterBtn');
  await player.until(() => isOpen(PanelDef.P_LadyInteract));
  await player.wait(1);
  heard.push(music());
  await player.until(() => !lobby().robot.playingAutoWashBgm);
  heard.push(music());
  records().setPlayerAutoClickTime(100);
  await player.wait(2);
  heard.push(music());
  await player.tap('UILadyInteract/top/closeBtn');
  await player.wait(1);
  const robots = '欢快舞曲';
  const rooms = '房间修好后bgm';
  expect([...heard, music()]).toEqual([robots, rooms, rooms, rooms, robots]);
});

test.each(['moneyTreeBtn', 'AssisInterBtn', 'challengeBtn'])('behind %s the robot makes no sound', async (button) => {
  player = await openLobby({ secretaryList: listed(60), autoClickTime: 100 });
  await player.tap(button);
  await player.wait(2);
  const effects = vi.spyOn(sound, 'effect').mockClear();
  await player.until(() => lobby().garage.afterWashing, 6);
  await player.until(() => !lobby().garage.afterWashing, 4);
  expect(effects.mock.calls.filter(([path]) => path.startsWith('v_gameLobby/'))).toEqual([]);
});
