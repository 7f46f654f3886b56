import { afterEach, expect, test } from 'vitest';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { Player } from '#play/Player';
import { SCENES } from './UIPlotRout.ts';

let player: Player;
afterEach(() => player.close());

test.each([
  // saved story event, highlighted step
  [1, 2],
  [5, 2],
  [6, 3],
  [99, SCENES.length],
])('at event %i step %i is the latest; locked ones stay closed, open ones are replayed', async (event, latest) => {
  player = await Player.open({ panel: 'P_PlotRoute', save: { 青禾物语currEvent: String(event) } });
  await player.until(() => player.sees('UIPlotRout') && !player.sees('TransView'));
  await player.wait(0.5);
  for (let step = 1; step <= SCENES.length; step++) {
    expect(player.sees(`Step${step}/select`)).toBe(step === latest);
    expect(player.sees(`Step${step}/suo`)).toBe(step > latest);
  }
  if (latest < SCENES.length) await player.tap(`Step${latest + 1}`);
  await player.wait(0.6);
  expect(player.sees('UIPlotRout')).toBe(true);
  await player.tap('Step1');
  await player.until(() => player.sees('GamePrologue'));
  expect(player.sees('UIPlotRout')).toBe(false);
  expect(UIManager.Instance.getUIByName(PanelDef.V_GamePrologue)!.openType).toBe(true);
});
