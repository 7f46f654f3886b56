import { afterEach, expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eGameRestockType } from '#game/TypeManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

test('five more tries for a whole video; the offer stands until it is refused', async () => {
  const answers: boolean[] = [];
  const open = async () => {
    if (!UIManager.Instance.getUIByName(PanelDef.P_GameRestock))
      await UIManager.Instance.showUI(PanelDef.P_GameRestock);
    const popup = UIManager.Instance.getUIByName(PanelDef.P_GameRestock)!;
    popup.setData((restocked: boolean) => answers.push(restocked), eGameRestockType.GuaGuaGun);
    await player.wait(0.6);
  };
  const isOpen = () => UIManager.Instance.showingUIByName(PanelDef.P_GameRestock);
  player = await openPanel('P_GameRestock');
  await open();
  const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => answer(false));
  await player.tap('sureBtn');
  await player.wait(0.5);
  expect(answers).toEqual([]);
  expect(isOpen()).toBe(true);
  expect(video.mock.calls[0][1]).toBe('video_guaguaRepurchase');
  video.mockImplementation((answer) => answer(true));
  await player.tap('sureBtn');
  expect(answers).toEqual([true]);
  expect(isOpen()).toBe(false);
  await open();
  await player.tap('rejectBtn');
  expect(answers).toEqual([true, false]);
  expect(isOpen()).toBe(false);
});
