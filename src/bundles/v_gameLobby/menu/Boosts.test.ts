import { afterEach, expect, test, vi } from 'vitest';
import { Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PanelDef } from '#game/PanelDef';
import type { Player } from '#play/Player';
import { isOpen, lobby, openLobby } from './testing.ts';

let player: Player;
afterEach(() => player.close());

const records = () => PlayerDataMgr.Instance;
const textOf = (name: string) => lobby().multipleNode.child(name).get(Label).text;

test('the tap multiplier grows by two up to forty', async () => {
  player = await openLobby({ dotterEarnings: 36 });
  const videos = vi.spyOn(DataCtrl, 'watchVideo');
  for (const times of [38, 40, 40]) {
    await player.tap('dotterBtn');
    await player.wait(1);
    expect(lobby().dotterMulitipleLabel.text).toBe(`永久x${times}`);
  }
  expect(lobby().dotterMulitipleVideo.active).toBe(false);
  expect(videos).toHaveBeenCalledTimes(2);
});

test('the badge opens the wheel, then tells the multiple and prolongs it', async () => {
  player = await openLobby({ multipleEarnings: 3, multipleTime: 4 });
  expect(textOf('title')).toBe('3倍收益');
  await player.tap('trebleRewardBtn');
  await player.wait(1);
  expect(records().getPlayerMulitipleTime()).toBeGreaterThan(300);
  records().setPlayerMulitipleTime(-records().getPlayerMulitipleTime() + 2);
  await player.wait(3.2);
  expect(textOf('title')).toBe('多倍收益');
  expect(PlayerFormula.mulitipleEarnings()).toBe(1);
  await player.tap('trebleRewardBtn');
  await player.until(() => isOpen(PanelDef.P_Lottery), 5);
});

test('a video that comes after the multiple has run out brings it back', async () => {
  player = await openLobby({ multipleEarnings: 3, multipleTime: 3 });
  let answer = (_watched: boolean) => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementationOnce((onResult) => void (answer = onResult));
  await player.tap('trebleRewardBtn');
  await player.wait(4);
  expect(textOf('title')).toBe('多倍收益');
  answer(true);
  expect(textOf('title')).toBe('3倍收益');
  expect(records().getPlayerMulitipleTime()).toBe(300);
});
