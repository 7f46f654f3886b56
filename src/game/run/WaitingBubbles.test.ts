import { expect, test } from 'vitest';
import { Player } from '#play/Player';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { hasBegun } from './state.ts';

test('a popup that loads slowly shows a waiting sign until it opens', async () => {
  const player = await Player.open({ save: { KOWLisNewPlayer: 'false', KOWLgameStep: '3' } });
  await player.until(hasBegun);
  const { host } = player;
  host.fontsFor = () => new Promise((resolve) => void host.setTimer(resolve, 1.5));
  void UIManager.Instance.showUI(PanelDef.P_Setting);
  const seen: boolean[] = [];
  for (const seconds of [0.5, 0.4, 0.8]) {
    await player.wait(seconds);
    seen.push(player.sees('WaitingBubbles/sign'));
  }
  expect(seen).toEqual([false, true, false]);
  expect(UIManager.Instance.showingUIByName(PanelDef.P_Setting)).toBe(true);
  player.close();
});
