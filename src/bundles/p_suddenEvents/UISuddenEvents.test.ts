import { expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/actions/DataCtrl';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';

const PATH = 'p_suddenEvents/prefab/UISuddenEvents';

test('one button asks for a video, the others close the popup', async () => {
  const player = await openPanel('P_Setting');
  UIManager.Instance.closeAllPop();
  const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => answer(true));
  for (const way of ['confirmBtn', 'closeBtn']) {
    await UIManager.Instance.showUI(PATH);
    await player.wait(0.6);
    await player.tap('nizhuanBtn');
    expect(video.mock.lastCall![1]).toBe('video_Event_nizhuan');
    expect(player.sees('alarm')).toBe(true);
    await player.wait(0.5);
    await player.tap(way);
    expect(player.sees('alarm')).toBe(false);
  }
  player.close();
});
