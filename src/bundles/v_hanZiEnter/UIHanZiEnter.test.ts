import { afterEach, expect, test } from 'vitest';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { Player } from '#play/Player';
import type { UIHanZiEnter } from './UIHanZiEnter.ts';

let player: Player;
afterEach(() => player.close());

test('bowls pile up to a certain height, and the button leads to the list of levels', async () => {
  player = await Player.open({ panel: 'V_HanZiEnter' });
  const view = (): UIHanZiEnter => UIManager.Instance.getUIByName(PanelDef.V_HanZiEnter)!;
  await player.until(() => view()?.wanCount === 66, 200);
  expect(view().layout.children).toHaveLength(66);
  await player.wait(4);
  expect(view().layout.children).toHaveLength(0);
  await player.tap('enterBtn');
  await player.until(() => UIManager.Instance.showingUIByName(PanelDef.V_ChapterList));
  expect(view()).toBe(null);
});
