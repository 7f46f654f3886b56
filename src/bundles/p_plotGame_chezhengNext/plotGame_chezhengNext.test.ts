import { afterEach, expect, test } from 'vitest';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, readOn } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player, PlayerOptions } from '#play/Player';
import { KEYS } from './keys.ts';
import type { plotGame_chezhengNext } from './plotGame_chezhengNext.ts';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_chezhengNext;
const scene = (): plotGame_chezhengNext => UIManager.Instance.getUIByName(HERE)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const lights = () => scene().trueList.map((key) => scene().selectList[key].child('light').active);

const enter = async (ad: PlayerOptions['ad'], replay = false) => {
  const story = { plotTask: 3, currEvent: eEventNum.Task3_1 };
  player = await openPanel('V_GameLobby', story, { ad });
  void UIManager.Instance.showUI(HERE, false, (panel) => replay && panel.setOpenTypeIsTrue());
  await player.until(() => isOpen(HERE));
  await player.wait(0.6);
};
const press = async (key: number, rest = 0.55) => {
  await player.tap(KEYS[key]);
  await player.wait(rest);
};

test('four different keys wash the car, and the story goes on', async () => {
  await enter('none');
  await player.tap('nomal');
  await player.wait(0.6);
  const { trueList } = scene();
  expect(trueList).toHaveLength(4);
  expect(new Set(trueList).size).toBe(4);
  expect(scene().layout.children).toHaveLength(4);
  await press(trueList[0]);
  await press(trueList[2]);
  expect(lights()).toEqual([true, false, false, false]);
  await press(trueList[1], 0.2);
  await press(trueList[2]); // too soon
  expect(lights()).toEqual([true, true, false, false]);
  await press(trueList[2]);
  await press(trueList[3]);
  expect(player.sees('cheNi')).toBe(true);
  await player.until(() => !player.sees('cheNi'), 8);
  expect(scene().bg1Sp.current).toBe('big1');
  await readOn(player, 3);
  await player.until(() => isOpen(PanelDef.V_plotGame_YueDing) && !isOpen(HERE));
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_2);
});

test('a watched video gives all six keys and the big move; a replay does not advance the story', async () => {
  await enter('watched', true);
  AudioManager.Instance.stopBgm(); // as the scene before does
  await player.tap('good');
  await player.wait(1);
  expect([...scene().trueList].sort()).toEqual([0, 1, 2, 3, 4, 5]);
  for (const key of scene().trueList) await press(key);
  await player.until(() => !player.sees('cheNi'), 8);
  expect(scene().bg2Sp.current).toBe('big2');
  await readOn(player, 3);
  await player.until(() => !isOpen(HERE));
  await player.wait(1);
  expect(isOpen(PanelDef.V_plotGame_YueDing)).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_1);
  expect(isOpen(PanelDef.V_GameLobby)).toBe(true);
  expect(AudioManager.Instance.musicPlaying()).toBe(true);
});

test('a closed video leaves the choice open', async () => {
  await enter('closed');
  await player.tap('good');
  await player.wait(1);
  expect(player.sees('uiNode')).toBe(true);
  expect(player.sees('joyStickNode')).toBe(false);
  expect(scene().readyBig).toBe(false);
  await player.tap('nomal');
  expect(scene().trueList).toHaveLength(4);
});
