import { afterEach, expect, test, vi } from 'vitest';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { AudioManager } from '#game/sound/AudioManager';
import { ePlatformType } from '#game/TypeManager';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => {
  player.close();
  PlatformConfig.PlatformType = ePlatformType.Pc;
});

const ui = () => UIManager.Instance;
const music = () => AudioManager.Instance.bgmName;
const enter = async () => {
  player = await openPanel('V_ChangLeFang');
  return vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState').mockImplementation(() => undefined);
};

test('each game counts when it opens, and the music is back after it', async () => {
  const counted = await enter();
  const games = { qiqiu: PanelDef.S_Cxz_DaQiQiu, xigua: PanelDef.S_GuaGuaGun, danzhu: PanelDef.S_FuGuTanQiu };
  for (const [i, [stall, panel]] of Object.entries(games).entries()) {
    expect(music()).toBe('游乐场bgm');
    await player.tap(stall);
    await player.until(() => ui().showingUIByName(panel) && !player.sees('UILoading'));
    expect(counted.mock.calls).toEqual(Array(i + 1).fill([eTaskLoopType.Type13]));
    ui().closeUI(panel);
    await player.until(() => ui().showingUIByName(PanelDef.V_ChangLeFang));
    await player.wait(0.6);
  }
});

test('scratch cards are sold in the app only; elsewhere the stall is being rebuilt, in silence', async () => {
  const counted = await enter();
  const tip = vi.spyOn(UIHelp, 'showTip');
  await player.tap('guaguale');
  await player.wait(0.6);
  expect(tip.mock.calls).toEqual([['店铺装修中...']]);
  expect(music()).toBe('');
  expect(counted.mock.calls).toEqual([]);

  PlatformConfig.PlatformType = ePlatformType.Android;
  await player.tap('guaguale');
  await player.until(() => ui().showingUIByName(PanelDef.S_Guaguale));
  expect(counted).toHaveBeenCalledOnce();
});
