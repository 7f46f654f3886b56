import { afterEach, expect, test, vi } from 'vitest';
import { assets, gameClock } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { PanelDef } from '#game/PanelDef';
import { delayPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { Player, type PlayerOptions } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const open = async (options: PlayerOptions = {}) => {
  player = await Player.open({ ad: 'watched', ...options });
  await player.until(() => player.sees('GamePrologue'), 20);
};
const tapWhenThere = async (target: string) => {
  await player.until(() => player.sees(target));
  await player.wait(0.3);
  await player.tap(target);
};
const toTheChoice = async () => {
  for (const target of ['carClick', 'boyClick', 'set/enemy']) await tapWhenThere(`${target}/fangkuai`);
  await player.until(() => player.sees('selectPanel'));
  await player.wait(0.8);
};
const secondPart = async () => {
  await player.until(() => player.sees('GamePrologueNext'));
  for (const target of ['boyClick', 'man']) await tapWhenThere(`${target}/fangkuai`);
};
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);

test.each([true, false])('a new player taps through to the house, sound on: %s', async (soundOn) => {
  await open({ save: { KOWLsoundSwitchState: String(soundOn) } });
  await toTheChoice();
  const { roleList } = UIManager.Instance.getUIByName(PanelDef.V_GamePrologue)!;
  const speaks = () => roleList.some((role) => role.slot('zui'));
  await expect(player.until(speaks, 1.2), 'a mouth after the last line').rejects.toThrow();
  await player.tap('fightBtn');
  await player.wait(2.8);
  expect(player.sees('fightBtn')).toBe(false);
  await player.tap('loseBtn');
  await player.until(() => player.sees('huaNode'));
  await expect(player.tap('jumpBtn'), 'skipping under the comic').rejects.toThrow('cannot be touched');
  await secondPart();
  await player.until(() => isOpen(PanelDef.P_plotGame_PoWu));
  expect(isOpen(PanelDef.V_GamePrologueNext)).toBe(false);
  expect(GameStorage.Instance.getGameStep()).toBeLessThan(3);
});

test('a touch ends a line, but not one that has only just appeared', async () => {
  await open();
  await player.until(() => player.sees('BoySay1'));
  const street = { x: 375, y: 1250 };
  await player.tap(street);
  expect(player.sees('BoySay1')).toBe(true);
  await player.wait(0.8);
  await player.tap(street);
  await player.wait(0.1);
  expect(player.sees('BoySay1')).toBe(false);
  expect(player.sees('carClick')).toBe(true);
});

test('who taps the last lines away sees the choice before he makes it', async () => {
  await open();
  for (const target of ['carClick', 'boyClick', 'set/enemy']) await tapWhenThere(`${target}/fangkuai`);
  const girl = { x: 350, y: 780 };
  for (let i = 0; !player.sees('selectPanel') && i < 30; i++) await player.tapQuickly(girl, 1, 0.45);
  await player.tap(girl);
  expect(player.sees('selectPanel')).toBe(true);
  await player.wait(0.5);
  await player.tap(girl);
  expect(player.sees('selectPanel')).toBe(false);
});

test('a touch also ends the last line before the night', async () => {
  player = await Player.open({ panel: 'V_GamePrologueNext' });
  await secondPart();
  await player.until(() => player.sees('manSay') && !player.sees('ni'));
  await player.wait(1);
  await player.tap({ x: 375, y: 1250 });
  await player.wait(0.1);
  expect(player.sees('manSay')).toBe(false);
});

test('a watched video brings the kick, one that was closed changes nothing', async () => {
  await open({ ad: 'closed' });
  await toTheChoice();
  await player.tap('videoFightBtn');
  await player.wait(1);
  expect(player.sees('selectPanel')).toBe(true);
  player.close();

  await open();
  await toTheChoice();
  await player.tap('videoFightBtn');
  await player.until(() => player.sees('bg3'));
  await player.until(() => player.sees('GamePrologueNext'));
  expect(player.sees('huaNode')).toBe(false);
});

test('a watched video skips to the house', async () => {
  await open();
  await player.wait(2);
  await player.tap('jumpBtn');
  await player.until(() => isOpen(PanelDef.P_plotGame_PoWu));
  expect(isOpen(PanelDef.V_GamePrologue)).toBe(false);
});

test('who closes the game while the house loads comes back to the house', async () => {
  await open();
  await player.wait(2);
  delayPanel(PanelDef.P_plotGame_PoWu, 9);
  await player.tap('jumpBtn');
  await player.wait(3);
  const { saved } = player;
  player.close();
  vi.restoreAllMocks();
  player = await Player.open({ save: saved });
  await player.until(() => isOpen(PanelDef.P_plotGame_PoWu));
});

test('skipping the scene while its pictures load causes no errors later', async () => {
  const warned = vi.spyOn(console, 'warn');
  await open();
  vi.spyOn(assets, 'preload').mockImplementation(() => gameClock.wait(9));
  await player.wait(5);
  await player.tap('jumpBtn');
  await player.wait(12);
  expect(isOpen(PanelDef.V_GamePrologue)).toBe(false);
  expect(warned).not.toHaveBeenCalled();
});

test('a replay ends in the lobby, where it was opened, and keeps the game step', async () => {
  player = await Player.open({ panel: 'V_GameLobby', save: { KOWLgameStep: '3' } });
  await player.until(() => isOpen(PanelDef.V_GameLobby));
  void UIManager.Instance.showUI(PanelDef.V_GamePrologue, true, (scene) => scene.setOpenTypeIsTrue());
  await player.until(() => player.sees('GamePrologue'));
  await toTheChoice();
  expect(player.sees('jumpBtn')).toBe(false);
  await player.tap('loseBtn');
  await secondPart();
  expect(AudioManager.Instance.bgmName).toBe('开场bgm');
  await player.until(() => isOpen(PanelDef.V_GameLobby));
  await player.wait(2);
  expect(isOpen(PanelDef.P_plotGame_PoWu)).toBe(false);
  expect(GameStorage.Instance.getGameStep()).toBe(3);
});

test('nothing goes on after the scene is closed, at any moment', async () => {
  await open();
  for (const seconds of [0.3, 1.2, 2.4, 4, 6]) {
    await player.wait(seconds);
    if (player.sees('carClick/fangkuai')) await player.tap('carClick/fangkuai');
    await player.wait(seconds / 3);
    UIManager.Instance.closeUI(PanelDef.V_GamePrologue);
    await player.wait(7);
    expect(player.sees('GamePrologueNext')).toBe(false);
    void UIManager.Instance.showUI(PanelDef.V_GamePrologue, false);
    await player.until(() => player.sees('GamePrologue'));
  }
});
