import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import type { plotGame_ZhuangXiu } from './plotGame_ZhuangXiu.ts';
import { PRICES } from './renovation.ts';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_ZhuangXiu;
const scene = (): plotGame_ZhuangXiu => UIManager.Instance.getUIByName(HERE)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const cash = () => PlayerDataMgr.Instance.getGemCount();
const REPAIR = 1.7;

const enter = async (records: Saved) => {
  player = await openPanel('V_GameLobby', { plotTask: 2, currEvent: eEventNum.Task2_4, ...records });
  void UIManager.Instance.showUI(HERE);
  await player.until(() => isOpen(HERE));
  await player.wait(0.8);
};
const talk = async (lines: number) => {
  for (let i = 0; i < lines; i++) {
    await player.until(() => player.sees('goonBtn'));
    await player.wait(3);
    await player.tap('goonBtn');
  }
  await player.wait(0.9);
};
const looksNew = () => scene().new.flatMap((node, part) => (node.active && !scene().old[part].active ? [part] : []));

test('who has tapped through the first talk and taps once more does not leave', async () => {
  await enter({});
  const place = { x: 375, y: 1227 };
  await player.until(() => player.sees('goonBtn'));
  while (player.sees('goonBtn')) await player.tapQuickly(place, 1, 0.5);
  await player.tap(place);
  expect(isOpen(HERE)).toBe(true);
  await player.wait(1);
  await player.tap(place);
  expect(isOpen(HERE)).toBe(false);
});

test('a part needs more cash than its price, and stays renovated', async () => {
  const price = PRICES[4];
  await enter({ GemCount: price });
  expect(player.sees('uiNode')).toBe(false);
  await talk(3);
  await player.tap('4');
  expect(cash()).toBe(price);
  // the first talk is not repeated
  await player.wait(0.6);
  await player.tap('levelHomeBtn');
  await player.wait(0.5);
  void UIManager.Instance.showUI(HERE);
  await player.until(() => isOpen(HERE) && player.sees('uiNode'), 2);
  await player.wait(0.8);

  PlayerDataMgr.Instance.setGemCount(5e6);
  await player.wait(0.6);
  await player.tap('4');
  expect(cash()).toBe(5e6);
  // nobody leaves or buys while somebody works
  await player.wait(0.6);
  await player.tap('levelHomeBtn');
  await player.tap('5');
  expect(isOpen(HERE)).toBe(true);
  expect(cash()).toBe(5e6);
  expect(player.tree()).toContain('正在装修');
  await player.wait(REPAIR);
  expect(looksNew()).toEqual([4]);
  await player.tap('levelHomeBtn');
  await player.wait(0.5);
  expect(isOpen(HERE)).toBe(false);
  expect(isOpen(PanelDef.V_GameLobby)).toBe(true);

  void UIManager.Instance.showUI(HERE);
  await player.until(() => isOpen(HERE));
  await player.wait(0.8);
  expect(looksNew()).toEqual([4]);
  expect(player.sees('goonBtn')).toBe(false);
  expect(player.sees('3')).toBe(true);
  expect(player.sees('4')).toBe(false);
});

test('the last part ends the task, once', async () => {
  await enter({ GemCount: 2e7, houseRenovation: [1, 2, 3, 4, 5, 6, 7] });
  expect(player.sees('kongtiao')).toBe(false);
  await player.tap('0');
  await player.wait(REPAIR);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_1);
  expect(player.sees('kongtiao')).toBe(true);
  await talk(5);
  expect(player.sees('hand')).toBe(true);
  await player.tap('levelHomeBtn');
  await player.until(() => isOpen(PanelDef.V_plotGame_chezheng) && !isOpen(HERE));

  UIManager.Instance.closeUI(PanelDef.V_plotGame_chezheng);
  void UIManager.Instance.showUI(HERE);
  await player.until(() => isOpen(HERE));
  await player.wait(0.8);
  expect(player.sees('goonBtn')).toBe(false);
  await player.tap('levelHomeBtn');
  await player.wait(0.5);
  expect(isOpen(HERE)).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_1);
});

test('if the game was closed during the last renovation, the task ends at the next visit', async () => {
  await enter({ houseRenovation: [0, 1, 2, 3, 4, 5, 6, 7] });
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_1);
  await talk(5);
  await player.tap('levelHomeBtn');
  await player.until(() => !isOpen(HERE));
});
