import { expect, test } from 'vitest';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';

test.each(['V_GameKanShu', 'V_ZhaHuoPo'] as const)('the button leads from %s to the lobby', async (scene) => {
  const player = await openPanel('V_GameLobby');
  const isOpen = () => UIManager.Instance.showingUIByName(PanelDef[scene]);
  void UIManager.Instance.showUI(PanelDef[scene], false);
  await player.until(isOpen);
  void UIManager.Instance.showUI(PanelDef.P_PlotTip, false);
  await player.until(() => player.sees('backHomeBtn'));
  await player.wait(0.7);
  await player.tap('backHomeBtn');
  await player.wait(0.5);
  expect(isOpen()).toBe(false);
  expect(player.sees('UIPlotTip')).toBe(false);
  expect(player.sees('upgradeBtn')).toBe(true);
  player.close();
});
