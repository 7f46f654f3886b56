import { afterEach, expect, test } from 'vitest';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle, openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import type { plotGame_DestroyHome } from './plotGame_DestroyHome.ts';

let player: Player;
let backInLobby: number;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_DestroyHome;
const scene = (): plotGame_DestroyHome => UIManager.Instance.getUIByName(HERE)!;
const isOpen = () => UIManager.Instance.showingUIByName(HERE);
const read = async (lines = 1) => {
  for (let i = 0; i < lines; i++) {
    await player.until(() => player.sees('goonBtn'));
    await player.wait(3.5);
    await player.tap('goonBtn');
    await player.wait(0.6);
  }
};
const open = async (replay = false) => {
  const story = { plotTask: 4, currEvent: eEventNum.Task4_2 };
  player = await openPanel('V_GameLobby', story);
  backInLobby = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => backInLobby++, story);
  if (replay) void UIManager.Instance.showUI(HERE, true, (panel) => panel.setOpenTypeIsTrue());
  else await player.tap('mainLineBtn');
  await player.until(isOpen);
};
const enter = async (replay = false) => {
  await open(replay);
  await read(2);
};
const lift = async (distance: number) => {
  await player.slide(scene().kongtiaoNode, 0, -distance);
  await player.wait(0.5);
};
const find = async (clue: number) => {
  await player.tap(`itemListNode/${clue}`);
  await player.wait(0.6);
  await read();
};
const captions = () => scene().answerLabelList.map(({ text }) => text);

test.each([false, true])('all five clues end the scene; replay: %s', async (replay) => {
  await enter(replay);
  await lift(30);
  expect(player.sees('kongtiaozhengNode')).toBe(false);
  expect(player.tree()).toContain('往上划');
  await lift(31);
  expect(player.sees('kongtiaoNode')).toBe(false);
  expect(player.sees('yun')).toBe(true);

  await find(5);
  await player.until(() => player.sees('closeUiBtn'));
  const { manhua, donghuaPos } = scene();
  expect(manhua.map(({ position }) => position)).toEqual(donghuaPos);
  await player.wait(0.5);
  await player.tap('closeUiBtn');
  await player.wait(1);
  expect(player.sees('uiNode')).toBe(false);
  expect(player.sees('goonBtn')).toBe(false);
  expect(captions()[0]).toBe('地上的相机');
  for (const clue of [3, 1, 4, 2]) await find(clue);
  expect(captions()).toEqual(['地上的相机', '凌乱的脚印', '破碎的床板', '墙上的鼠洞', '墙上的喷漆']);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task4_2);
  await read(3);
  expect(isOpen()).toBe(false);
  expect(backInLobby).toBe(replay ? 0 : 1);
  expect(AudioManager.Instance.bgmName).toBe('bgm');
  expect(PlotDataMgr.Instance.CurrEvent > eEventNum.Task4_2).toBe(!replay);
});

test('two quick taps find one clue; leaving returns to the lobby, and the scene can be entered again', async () => {
  await enter();
  await player.tap('itemListNode/1');
  await player.tap('itemListNode/2');
  await player.wait(0.6);
  expect(scene().getziIndex).toBe(1);
  expect(player.sees('itemListNode/2')).toBe(true);
  await read();
  await player.tap('itemListNode/2');
  await player.until(() => player.sees('goonBtn'));
  await player.wait(3.5);
  await player.tap('backBtn');
  await player.wait(0.5);
  expect(player.sees('goonBtn'), 'the hero still speaks in the lobby').toBe(false);
  expect(isOpen()).toBe(false);
  expect(backInLobby).toBe(1);
  expect(AudioManager.Instance.bgmName).toBe('bgm');
  await player.wait(1.5);
  await player.tap('mainLineBtn');
  await player.until(isOpen);
  expect(scene().getziIndex).toBe(0);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task4_2);
});

test('no clue can be found before the hero has spoken, even on a slow network', async () => {
  await open();
  delayNextBundle(4);
  await lift(60);
  expect(player.sees('itemListNode/5')).toBe(false);
  await read(2);
  expect([scene().getziIndex, ...scene().itemList.map(({ active }) => active)]).toEqual([0, ...Array(5).fill(true)]);
});
