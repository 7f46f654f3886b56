import { afterEach, expect, test, vi } from 'vitest';
import { GameStorage } from '#game/data/GameStorage';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { MiniPlatform } from '#game/platform/MiniPlatform';
import type { Player, PlayerOptions } from '#play/Player';

let player: Player;
afterEach(() => player.close());
const SAME_DAY = { lastLaunchDate: '2026/5/8' };
const open = async (save: Record<string, string> = {}, options: PlayerOptions = {}) => {
  player = await openPanel(
    'P_Desktop',
    { playerLv: 1 },
    { now: new Date(2026, 4, 8, 8).getTime(), ...options, save: { ...SAME_DAY, ...save } },
  );
};
const owned = () => ({
  playerLv: PlayerDataMgr.Instance.getPlayerLv(),
  gemCount: PlayerDataMgr.Instance.getGemCount(),
});
const shown = () => ['firstRewardBtn', 'dailyRewardBtn', 'claimTip'].filter((name) => player.sees(name));

test('the first reward comes once the game is on the desktop', async () => {
  await open();
  expect(shown()).toEqual(['firstRewardBtn']);
  await player.tap('firstRewardBtn');
  await player.wait(1);
  expect(owned()).toEqual({ playerLv: 6, gemCount: 250000 });
  expect(GameStorage.Instance.getAddDesktopState()).toBe(true);
  expect(UIManager.Instance.showingUIByName(PanelDef.P_Desktop)).toBe(false);
});

test('who has put the game there, or starts it from there, gets a reward each day', async () => {
  await open({ KOWLaddDesktopState: 'true' });
  expect(shown()).toEqual(['dailyRewardBtn']);
  await player.tap('dailyRewardBtn');
  await player.wait(1);
  expect(owned()).toEqual({ playerLv: 1, gemCount: 20000 });
  expect(shown()).toEqual(['claimTip']);
  // the popup closes overnight: "claimed today" would be wrong
  await player.sleep(24 * 3600);
  expect(player.sees('UIPopupDesktop')).toBe(false);
  player.close();

  await open();
  UIManager.Instance.getUIByName(PanelDef.P_Desktop)!.setData(() => {}, true);
  expect(shown()).toEqual(['dailyRewardBtn']);
});

test('when the host refuses, nothing is paid and the player can try again', async () => {
  await open({}, { host: 'TTGame' });
  const ask = vi.spyOn(MiniPlatform.Instance, 'addShortcut').mockImplementation(() => {});
  await player.tap('firstRewardBtn');
  await player.wait(3);
  ask.mockImplementation((done) => done(false));
  await player.tap('firstRewardBtn');
  await player.wait(1);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(owned()).toEqual({ playerLv: 1, gemCount: 0 });
  ask.mockImplementation((done) => done(true));
  await player.tap('firstRewardBtn');
  await player.wait(1);
  expect(owned()).toEqual({ playerLv: 6, gemCount: 250000 });
});
