import { afterEach, expect, test } from 'vitest';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { PlotManager } from '#game/plot/PlotManager';
import { eEventNum, eImportantEventId } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import type { MainSceneHome } from './MainSceneHome.ts';

let player: Player;
afterEach(() => player.close());

const HOME = PanelDef.V_MainSceneHome;
const home = (): MainSceneHome => UIManager.Instance.getUIByName(HOME)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const enter = async (plotTask: number, currEvent: number, repaired: boolean) => {
  player = await openPanel('V_GameLobby', { plotTask, currEvent, otherStoryFinished: listed(true, repaired) });
  void UIManager.Instance.showUI(HOME);
  await player.until(() => isOpen(HOME));
};
const room = () => ['oldNode', 'destroyNode', 'newNode'].filter((name) => player.sees(name));

test.each([
  [2, eEventNum.Task2_4, false, 'oldNode', false],
  [3, eEventNum.Task3_1, false, 'newNode', false],
  [5, eEventNum.Task5_1, false, 'destroyNode', false],
  [5, eEventNum.Task5_1, true, 'newNode', false],
  [7, eEventNum.Task7_1, false, 'destroyNode', false],
  [7, eEventNum.Task7_1, true, 'newNode', true],
])('the room at task %i and event %i, repaired again: %s, is %s', async (task, event, repaired, shown, together) => {
  await enter(task, event, repaired);
  expect(room()).toEqual([shown]);
  for (const name of ['girl_liu', 'girl_xia', 'anmoyi']) expect(player.sees(name)).toBe(together);
  expect(player.sees('matong')).toBe(shown === 'newNode' && !together);
});

test('the room follows the story while it is open', async () => {
  await enter(4, eEventNum.Task4_2, false);
  expect(room()).toEqual(['newNode']);
  PlotManager.Instance.completeActivity(eImportantEventId.destroyHome);
  expect(room()).toEqual(['destroyNode']);
});

test('both housemates answer with a line and a face, each for two seconds', async () => {
  await enter(7, eEventNum.Task7_1, true);
  const lines = () => [...home().sayLiuList, ...home().sayXiaList].filter(({ active }) => active).length;
  await player.tap('girl_liuBtn');
  await player.wait(0.6);
  expect(lines()).toBe(1);
  expect(home().girl_liu.current).not.toBe('idle');
  await player.tap('girl_xiaBtn');
  await player.wait(0.6);
  expect(lines()).toBe(2);
  for (let i = 0; i < 4; i++) {
    await player.tap('girl_liuBtn');
    await player.wait(0.6);
  }
  expect(lines()).toBe(1);
  await player.wait(2);
  expect(lines()).toBe(0);
  expect(home().girl_liu.current).toBe('idle');
  expect(home().girl_xia.current).toBe('idle');
});

test.each([
  ['leavehome', null],
  ['jqhg', PanelDef.P_PlotRoute],
])('%s leads back to the lobby', async (button, popup) => {
  await enter(3, eEventNum.Task3_1, false);
  let back = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => back++, player);
  await player.tap(button);
  await player.until(() => !isOpen(HOME));
  await player.wait(0.5);
  expect(isOpen(PanelDef.V_GameLobby)).toBe(true);
  if (popup) expect(isOpen(popup)).toBe(true);
  expect(back).toBe(1);
});
