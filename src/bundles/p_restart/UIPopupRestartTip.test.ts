import { afterEach, expect, test, vi } from 'vitest';
import { app } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { openPanel } from '#game/panels/testing';
import type { Player } from '#play/Player';
import { toPicture } from '#play/visibleNodes';

let player: Player;
afterEach(() => player.close());

test.each([
  ['Pc', 1, []],
  ['TTGame', 0, ['V_GamePrologue']],
])('on %s a restart clears the save', async (host, reloads, panels) => {
  player = await openPanel('P_Restart', { playerLv: 80 }, { host, save: { KOWLmusicSwitchState: 'false' } });
  const reload = vi.spyOn(app.host, 'reload').mockReturnValue();
  await player.tap('restartBtn');
  // what a page that reloads at once would find
  expect(player.saved.KOWLmusicSwitchState).toBe('true');
  expect(PlayerDataMgr.Instance.getPlayerLv()).toBe(1);
  expect(reload).toHaveBeenCalledTimes(reloads);
  await player.wait(3);
  const open = (await player.state()).panels as string[];
  expect(open.filter((panel) => panel.startsWith('V_') || panel === 'P_Restart')).toEqual(panels);
});

test('cancelling changes nothing', async () => {
  player = await openPanel('P_Restart', { playerLv: 80 });
  await player.tap('cancelBtn');
  expect(PlayerDataMgr.Instance.getPlayerLv()).toBe(80);
  expect(player.sees('UIPopupRestartTip')).toBe(false);
});

test('quick taps on the restart button of the settings open the question, but do not answer it', async () => {
  player = await openPanel('P_Setting', { playerLv: 80 });
  const { x, y, width, height } = player.find('restartBtn')[0].worldBox();
  const edge = toPicture({ x: x + width / 2, y: y + height });
  for (const slip of [12, -12, -12, -12]) {
    await player.tap({ ...edge, y: edge.y + slip });
    await player.wait(0.15);
  }
  expect(player.sees('UIPopupRestartTip')).toBe(true);
  expect(PlayerDataMgr.Instance.getPlayerLv()).toBe(80);
});
