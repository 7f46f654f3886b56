import { afterEach, expect, test, vi } from 'vitest';
import { chapterModel } from '#chapters/common/chapterModel';
import { levels } from '#chapters/index';
import { app, assets, gameClock, input, Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player } from '#play/Player';
import table from '../res/json/hanzi_levelconfig.json';
import { ChapterItem } from './ChapterItem.ts';
import type { ChapterMainView } from './ChapterMainView.ts';
import { PRIZE } from './prize.ts';

/** A level between two others on its page. */
const LEVEL = 26;
const BEFORE_SCARY = 8;
const CARDS = 6;
const PAGES = Math.ceil(table.length / CARDS);
let player: Player;
let videos: string[];
const made = { ...levels };
/** As if this level were still being made. */
const unmake = (id: number) => Reflect.deleteProperty(levels, ConfigMgr.Instance.getHanziInfoById(id)!.prefab);
afterEach(() => {
  Object.assign(levels, made);
  player.close();
});
async function open(progress: object = { lastIndex: LEVEL - 1 }, watched = true) {
  player = await openPanel('V_ChapterList', { GemCount: 0 }, { save: { hanzi_chapter: JSON.stringify(progress) } });
  videos = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer, key) => {
    videos.push(key!);
    answer(watched);
  });
}
const mainView = (): ChapterMainView => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain)!;
const sees = (panel: string) => UIManager.Instance.showingUIByName(panel);
const page = () => player.find('pageLbl')[0].get(Label).text;
const card = (id: number) => player.find('ChapterItem').find((one) => one.get(ChapterItem).data?.id === id)!;
async function enter(id = LEVEL) {
  await player.tap(card(id));
  await player.until(() => mainView()?.curLevel);
  await player.wait(1.5);
}

test('the page before the first is the last, and only the visible page holds cards', async () => {
  await open({ lastIndex: 13 });
  expect(page()).toBe(`3/${PAGES}`);
  for (const [button, shown] of [
    ['preBtn', 2],
    ['preBtn', 1],
    ['preBtn', PAGES],
    ['nextBtn', 1],
  ] as const) {
    await player.tap(button);
    await player.wait(0.6);
    const cards = Math.min(CARDS, table.length - CARDS * (shown - 1));
    expect(page()).toBe(`${shown}/${PAGES}`);
    expect(player.find('ChapterItem')).toHaveLength(cards);
    const dots = player.find('indicatorNode')[0].children;
    expect(dots.findIndex(({ opacity }) => opacity === 255) + 1).toBe(shown);
    expect(dots).toHaveLength(PAGES);
  }
  input.wheel({ id: 0, x: 300, y: 700 }, 120);
  await player.wait(0.1);
  expect(player.find('ChapterItem')).toHaveLength(2 * CARDS); // the next page doesn't come empty
});

test('a locked level opens after a whole video, and one that is still being made asks for none', async () => {
  await open(undefined, false);
  unmake(LEVEL + 1);
  await player.tap(card(LEVEL));
  await player.wait(1);
  await player.tap(card(LEVEL + 1));
  await player.wait(1);
  expect(videos).toEqual(['video_hanziUnlock']);
  expect(mainView()).toBeNull();
  expect(chapterModel.Instance.checkLock(LEVEL)).toBe(true);
  vi.mocked(DataCtrl.watchVideo).mockImplementation((answer) => answer(true));
  await enter();
  expect(chapterModel.Instance.checkLock(LEVEL)).toBe(false);
});

test('no level opens while the video for another one loads', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  let watched = () => {};
  vi.mocked(DataCtrl.watchVideo).mockImplementation((answer) => void (watched = () => answer(true)));
  await player.tap(card(LEVEL - 1));
  await player.wait(0.6);
  await player.tap(card(LEVEL));
  await player.wait(2);
  expect(mainView()).toBe(null);
  watched();
  await player.until(() => mainView()?.data);
  expect(mainView().data!.id).toBe(LEVEL - 1);
});

test('declining a scary level leads back to its page of the list', async () => {
  await open({ unlockMap: { 7: 1 }, lastIndex: 0 });
  await player.tap('nextBtn');
  await player.wait(0.6);
  await player.tap(card(7));
  await player.until(() => sees(PanelDef.P_ChapterFriReminder));
  await player.wait(1);
  await player.tap('rejectBtn');
  await player.wait(0.5);
  expect(page()).toBe(`2/${PAGES}`);
  expect(mainView()).toBeNull();
});

test.each([
  ['the city', () => 'backBtn'],
  ['another level', () => card(BEFORE_SCARY)],
])('after turning to %s the player is not asked about a scary level any more', async (_, way) => {
  await open({ unlockMap: { 7: 1, [BEFORE_SCARY]: 1 }, lastIndex: 6 });
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(1));
  await player.tap(card(7));
  await player.wait(0.5);
  await player.tap(way());
  await player.wait(3);
  expect(sees(PanelDef.V_ChapterList)).toBe(false);
  expect(sees(PanelDef.P_ChapterFriReminder)).toBe(false);
});

test('a win pays once, and more after more wins; closing its popup leads to the list', async () => {
  await open({ completeMap: { 1: 1, 2: 1 }, unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const { curLevel } = mainView();
  curLevel!.gamevictory();
  curLevel!.gamevictory();
  curLevel!.gamefail();
  await player.until(() => sees(PanelDef.P_ChapterWin));
  await player.wait(1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(3 * PRIZE);
  expect(app.paused).toBe(true);
  expect(chapterModel.Instance.getLevelCompletedById(LEVEL)).toBe(true);
  await player.tap('closeBtn');
  await player.until(() => sees(PanelDef.V_ChapterList));
  expect(app.paused).toBe(false);
  expect(mainView()).toBeNull();
});

test('a win counts even if the player leaves before its popup', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const { curLevel } = mainView();
  curLevel!.setGameOver(true);
  const won = () => [PlayerDataMgr.Instance.getGemCount(), chapterModel.Instance.getLevelCompletedById(LEVEL)];
  expect(won()).toEqual([PRIZE, true]);
  mainView().resetBtn.emit('click');
  expect(mainView().curLevel).toBe(curLevel);
  await player.until(() => sees(PanelDef.P_ChapterWin));
  expect(won()).toEqual([PRIZE, true]);
});

/** Enters a level and waits until more time is offered. */
async function runShort() {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const level = mainView().curLevel!;
  level.timeFrm = 2.2;
  await player.until(() => sees(PanelDef.P_ChapterAddtime));
  await player.wait(1);
  return level;
}
test('when time runs out more is offered; giving up leads back to the list', async () => {
  const level = await runShort();
  expect(app.paused).toBe(true);
  // a video that never comes must not hold the game for ever
  vi.mocked(DataCtrl.watchVideo).mockImplementationOnce((answer) => answer(!app.paused));
  await player.tap('addtimeBtn');
  await player.wait(0.6);
  expect(app.paused).toBe(false);
  expect(sees(PanelDef.P_ChapterAddtime)).toBe(false);
  expect(Math.floor(level.timeFrm)).toBe(121);
  level.timeFrm = 1;
  await player.until(() => sees(PanelDef.P_ChapterAddtime));
  await player.wait(1);
  await player.tap('giveupBtn');
  await player.until(() => sees(PanelDef.V_ChapterList));
  expect(app.paused).toBe(false);
  expect(mainView()).toBeNull();
});

test('a tap still meant for the level, as the offer of more time comes, doesn’t give it up', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const level = mainView().curLevel!;
  level.timeFrm = 2.2;
  await player.until(() => sees(PanelDef.P_ChapterAddtime));
  await player.wait(0.45); // the popup has just reached its size
  await player.tap('giveupBtn');
  await player.wait(1);
  expect(mainView().curLevel).toBe(level);
  await player.tap('giveupBtn');
  await player.until(() => sees(PanelDef.V_ChapterList));
});

test.each([true, false])('a thing dropped after the offer of more time ends the level: won %s', async (won) => {
  const level = await runShort();
  level.end(won, () => level.stage.wait(1));
  await player.until(() => sees(PanelDef.P_ChapterWin) || mainView().curLevel !== level);
  expect(sees(PanelDef.P_ChapterWin)).toBe(won);
});

test('the offer of more time closes when a held thing has done the last step', async () => {
  const level = await runShort();
  for (const hint of level.daans) level.addShangYeHuaId(hint);
  expect(sees(PanelDef.P_ChapterAddtime)).toBe(false);
});

test('a loss while the offer of more time loads doesn’t suppress the offer in the next attempt', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const first = mainView().curLevel!;
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(2));
  first.timeFrm = 2.1;
  await player.until(() => UIManager.Instance.readyUI === PanelDef.P_ChapterAddtime);
  first.setGameOver(false);
  await player.until(() => mainView().curLevel !== first && mainView().isPlaying);
  mainView().curLevel!.timeFrm = 2.1;
  await player.until(() => sees(PanelDef.P_ChapterAddtime), 5);
});

test('a video that ends when the level has moved on pays once and skips nothing', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  let watched = () => {};
  vi.mocked(DataCtrl.watchVideo).mockImplementation((answer) => void (watched = () => answer(true)));
  const level = mainView().curLevel!;
  level.timeFrm = 2.2;
  await player.tap('timeBtn');
  await player.until(() => sees(PanelDef.P_ChapterAddtime));
  await player.wait(1);
  watched();
  await player.wait(0.1);
  expect(sees(PanelDef.P_ChapterAddtime)).toBe(false);
  expect(app.paused).toBe(false);
  expect(level.timeFrm).toBeGreaterThan(100);
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.P_ChapterPause));
  await player.wait(1);
  await player.tap('skipBtn');
  level.gamevictory();
  await player.until(() => sees(PanelDef.P_ChapterWin));
  watched();
  await player.wait(1);
  expect(mainView().data!.id).toBe(LEVEL);
});

test('a closing scene sells nothing and stops the clock, and a lost level restarts once', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const first = mainView().curLevel!;
  first.timeFrm = 1.5;
  first.daans.forEach((_, step) => void first.addShangYeHuaId(step));
  for (const button of ['tipBtn', 'timeBtn', 'backBtn', 'skipBtn']) {
    await player.until(() => player.sees(button));
    await player.tap(button);
    await player.wait(0.7);
    first.end(false, () => new Promise(() => {}));
  }
  expect(videos).toEqual([]);
  expect(sees(PanelDef.P_ChapterAddtime)).toBe(false);
  first.gamefail();
  await player.wait(1);
  for (let finger = 0; finger < 2; finger++) void mainView().startGame();
  await player.wait(3);
  expect(first.isValid).toBe(false);
  expect(mainView().curLevel).not.toBe(first);
  expect(mainView().node.children.filter(({ name }) => name === first.node.name)).toHaveLength(1);
});

test('the pause popup stops the level, and a hint stops the clock until it is closed', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  const level = mainView().curLevel!;
  vi.mocked(DataCtrl.watchVideo).mockImplementationOnce((answer) => answer(false));
  await player.tap('tipBtn');
  await player.wait(0.6);
  expect(sees(PanelDef.P_ChapterTip)).toBe(false);
  expect(level.hanziGamePause).toBe(true);
  await player.tap('tipBtn');
  await player.until(() => sees(PanelDef.P_ChapterTip));
  await player.wait(0.7);
  expect(player.find('answerLbl')[0].get(Label).text).toBe(level.daans[0]);
  expect(level.hanziGamePause).toBe(true);
  await player.tap('closeBtn');
  expect(level.hanziGamePause).toBe(false);
  expect(app.paused).toBe(false);
  await player.wait(0.5);
  const time = level.timeFrm;
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.P_ChapterPause));
  await player.wait(5);
  expect(time - level.timeFrm).toBeLessThan(0.2);
  await player.tap('goOnBtn');
  await player.wait(1);
  expect(app.paused).toBe(false);
  expect(time - level.timeFrm).toBeGreaterThan(0.8);
});

test('a hint that a video has paid for comes even if the player wants to pause meanwhile', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  delayPanel(PanelDef.P_ChapterTip, 0.3);
  await player.tap('tipBtn');
  await player.tap('backBtn');
  await player.wait(2);
  expect(videos).toEqual(['video_hanziTip']);
  expect(sees(PanelDef.P_ChapterTip)).toBe(true);
});

test('who asks again while his hint still loads watches no second video', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  delayPanel(PanelDef.P_ChapterTip, 1);
  await player.tap('tipBtn');
  await player.wait(0.7);
  await player.tap('tipBtn');
  await player.until(() => sees(PanelDef.P_ChapterTip));
  expect(videos).toEqual(['video_hanziTip']);
});

test.each([
  ['', LEVEL],
  [', even a scary one that the player declines', BEFORE_SCARY],
])('skipping a level unlocks the next one%s', async (_, level) => {
  await open({ unlockMap: { [level]: 1 }, lastIndex: level - 1 });
  await enter(level);
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.P_ChapterPause));
  await player.wait(1);
  await player.tap('skipBtn');
  if (level === BEFORE_SCARY) {
    await player.until(() => player.sees('rejectBtn'));
    await player.wait(1);
    await player.tap('rejectBtn');
  } else await player.until(() => mainView().data!.id === level + 1);
  expect(videos).toEqual(['video_hanziSkip']);
  expect(chapterModel.Instance.checkLock(level + 1)).toBe(false);
});

test('after a skip only the question about the next level is open, even if the level was just lost', async () => {
  await open({ unlockMap: { [BEFORE_SCARY]: 1 }, lastIndex: BEFORE_SCARY - 1 });
  await enter(BEFORE_SCARY);
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.P_ChapterPause));
  await player.wait(1);
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(4));
  mainView().curLevel!.gamefail();
  await player.tap('skipBtn');
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.P_ChapterFriReminder));
  await player.wait(1);
  expect(sees(PanelDef.P_ChapterPause)).toBe(false);
  expect(mainView().isPlaying).toBe(false);
  await player.tap('verifyBtn');
  await player.until(() => mainView().isPlaying);
  expect(mainView().data!.id).toBe(BEFORE_SCARY + 1);
});

test('a hint whose video ended in the list is given at the next request', async () => {
  await open({ unlockMap: { [LEVEL]: 1 }, lastIndex: LEVEL - 1 });
  await enter();
  vi.mocked(DataCtrl.watchVideo).mockImplementationOnce((answer) => {
    UIManager.Instance.closeUI(PanelDef.V_ChapterMain);
    answer(true);
  });
  await player.tap('tipBtn');
  await player.wait(0.6);
  await enter();
  await player.tap('tipBtn');
  await player.until(() => sees(PanelDef.P_ChapterTip));
  expect(videos).toEqual([]);
});

test('a mail leads into a level and back, and tells if the level is still being made', async () => {
  await open();
  const follow = async (id: number) => {
    const level = ConfigMgr.Instance.getHanziInfoById(id);
    const call = () => EventCenter.postEvent(EventController.GAME_MAIL_SEND_HANZI_CHAPTER_STATE, level);
    void UIManager.Instance.showUI(PanelDef.V_ChapterMain, false, call);
    await player.until(() => mainView()?.data);
    await player.wait(2);
  };
  unmake(1);
  await follow(1);
  expect(player.sees('soonNode')).toBe(true);
  expect(player.sees('tipBtn')).toBe(false);
  expect(mainView().curLevel).toBeNull();
  await player.tap('backBtn');
  await player.until(() => sees(PanelDef.V_ChapterList));
  await follow(LEVEL);
  mainView().curLevel!.gamevictory();
  await player.until(() => sees(PanelDef.P_ChapterWin));
  await player.wait(0.6);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(PRIZE);
  expect(player.sees('onNextBtn')).toBe(false);
  await player.tap('onBackBtn');
  await player.until(() => sees(PanelDef.V_ChapterList));
  expect(mainView()).toBe(null);
});
