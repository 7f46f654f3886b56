import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { assets, gameClock } from '#engine';
import { eSSRPlot, PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle, openPanel, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { ServerConfig } from '#game/platform/ServerConfig';
import type { Player } from '#play/Player';
import levels from '../res/json/hanzi_levelconfig.json';
import type { GameCity } from './GameCity.ts';
import { HanziEnterItem } from './HanziEnterItem.ts';

let player: Player;
let tips: string[];
beforeEach(async () => {
  player = await openPanel('V_GameLobby', { playerLv: 300, plotTask: 4, currEvent: 18 });
  tips = tipsFromNow();
});
afterEach(() => player.close());

const ui = () => UIManager.Instance;
const city = (): GameCity => ui().getUIByName(PanelDef.V_GameCity)!;
const enter = async (panel: string = PanelDef.V_GameCity) => {
  void ui().showUI(panel);
  await player.until(() => ui().showingUIByName(panel));
  await player.wait(0.1);
};
const leave = async (panel: string) => {
  ui().closeUI(panel);
  await player.until(() => ui().showingUIByName(PanelDef.V_GameCity));
};
const strip = () => city().quickEnter.children;

describe('the strip of levels', () => {
  test('has each allowed level once, however often the city is shown', async () => {
    const [banned, ...allowed] = levels;
    ServerConfig.Instance.gameconfig.config.banlist = [banned.prefab];
    await enter();
    for (let i = 0; i < 2; i++) {
      await enter(PanelDef.V_ChangLeFang);
      await leave(PanelDef.V_ChangLeFang);
    }
    expect(strip().map(({ x }) => x)).toEqual(allowed.map((_, i) => 96 * i));
    expect(strip().map((item) => item.get(HanziEnterItem).curId)).toEqual(allowed.map(({ id }) => id));
  });

  test('waits for three seconds, then scrolls endlessly with even spacing', async () => {
    await enter();
    await player.until(() => city().deltaTime > 2.9);
    expect(strip()[0].x).toBe(0);
    await player.wait(0.6);
    expect(strip()[0].x).toBeCloseTo(-50, -1);
    const [, second] = strip();
    const place = second.x;
    await player.hold('hanziItem', 0.5);
    expect(place - second.x).toBeLessThan(20);
    await leave(PanelDef.V_ChapterList);
    await player.wait(60);
    const places = strip().map(({ x }) => x);
    const sorted = places.sort((a, b) => a - b);
    expect(sorted[0]).toBeGreaterThan(-96);
    for (const [i, x] of sorted.slice(1).entries()) expect(x - sorted[i]).toBeCloseTo(96, 3);
  });
});

test('places that the story has to open say so; the others open their screens', async () => {
  await enter();
  const sent = vi.spyOn(GameEvent, 'sendEvent');
  for (const place of ['mountain', 'racetrack', 'estate', 'group', 'mall']) {
    await player.tap(`buttons/${place}`);
    await player.wait(0.6);
  }
  expect(tips).toEqual(Array(5).fill('根据主线剧情开启'));
  expect(sent.mock.calls.map(([event]) => event)).toEqual([
    'click_daheishanCount',
    'click_saichechangCount',
    'click_xingheyuanCount',
    'click_wangshiCount',
    'click_tianshengCount',
  ]);
  for (const [place, panel] of [
    ['fair', PanelDef.V_ChangLeFang],
    ['fishing', PanelDef.S_Cxz_YuChang2],
    ['grocery', PanelDef.V_ZhaHuoPo],
    ['hanzi', PanelDef.V_ChapterList],
  ]) {
    await player.tap(place === 'hanzi' ? place : `buttons/${place}`);
    await player.until(() => ui().showingUIByName(panel) && !player.sees('UILoading'));
    expect(ui().showingUIByName(PanelDef.V_GameCity)).toBe(false);
    await leave(panel);
    await player.wait(0.6);
  }
});

test.each(['backBtn', 'buttons/carwash'])('%s leads back to the lobby', async (button) => {
  await enter();
  let told = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => told++, player);
  await player.tap(button);
  await player.until(() => ui().showingUIByName(PanelDef.V_GameLobby));
  expect(city()).toBeNull();
  expect(told).toBe(1);
});

test('the scene of the storyteller stays away if the player opens another place while it loads', async () => {
  PlotDataMgr.Instance.setSSRPlotFinishList(eSSRPlot.one, true);
  await enter();
  delayNextBundle(2);
  city().click(null, 'ssr');
  await player.wait(0.6);
  city().click(null, 'youlechang');
  await player.wait(4);
  expect([PanelDef.V_ChangLeFang, PanelDef.V_HanZiEnter].map((path) => ui().showingUIByName(path))).toEqual([
    true,
    false,
  ]);
});

test('the storyteller does not talk over the list of levels that was opened while he came', async () => {
  await enter();
  const load = assets.load.bind(assets);
  vi.spyOn(assets, 'load').mockImplementation(async (name) => {
    await gameClock.wait(0.3);
    return load(name);
  });
  await player.tap('buttons/storyteller');
  await player.tap(player.find('quickEnter')[0].children[2]);
  await player.wait(4);
  expect(ui().showingUIByName(PanelDef.V_ChapterList)).toBe(true);
  expect(player.sees('p_PlotInteract')).toBe(false);
});

test('a place that is still pressed as the storyteller begins does not interrupt him', async () => {
  await enter();
  const lifts = ['buttons/storyteller', 'buttons/fishing'].map((place, thumb) => player.press(place, thumb));
  for (const lift of lifts) {
    lift();
    await player.wait(0.6);
  }
  await player.wait(2);
  expect(ui().showingUIByName(PanelDef.V_GameCity)).toBe(true);
});

test('the storyteller has a mark until his talk is over, and then leads to the levels', async () => {
  await enter();
  expect(player.sees('ssrjth')).toBe(true);
  await player.tap('buttons/storyteller');
  void city().loadPrefab();
  await player.wait(0.5);
  void city().loadPrefab();
  await player.wait(0.5);
  expect(city().node.children.filter(({ name }) => name === 'plotGame_Talk1')).toHaveLength(1);
  expect(player.sees('ssrjth')).toBe(false);
  expect(city().hudBack.active).toBe(false);

  ui().closeAllPop();
  city().node.child('plotGame_Talk1').destroy();
  EventCenter.postEvent(EventController.GAME_HIDE_BACK_STATE, true);
  await enter(PanelDef.V_ChangLeFang);
  await leave(PanelDef.V_ChangLeFang);
  expect(player.sees('ssrjth')).toBe(true);
  expect(city().hudBack.active).toBe(true);

  PlotDataMgr.Instance.setSSRPlotFinishList(eSSRPlot.one, true);
  await player.tap('buttons/storyteller');
  await player.until(() => ui().showingUIByName(PanelDef.V_HanZiEnter));
  expect(ui().showingUIByName(PanelDef.V_GameCity)).toBe(true);
});
