import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets, Label, sound } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { BundleDef } from '#game/BundleDef';
import { GameStorage } from '#game/data/GameStorage';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, openPanel, type Saved, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { unitConversionReverse } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import { Comments } from './Comments.ts';
import { gift_live } from './gifts.ts';
import type { UILadyInteract_live } from './UILadyInteract_live.ts';
import { GREETING, THANKS } from './words.ts';

let player: Player;
let room: UILadyInteract_live;
let tips: string[];
beforeEach(() => {
  tips = tipsFromNow();
});
afterEach(() => player.close());

async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('P_LadyInteract_Live', records, { ad: 'watched', ...options });
  room = UIManager.Instance.getUIByName(PanelDef.P_LadyInteract_Live)!;
}
const harem = () => HaremDataMgr.Instance;
const seconds = () => harem().getLiveSecondListStateById(1);
const multiplier = () => harem().getLiveMultListStateById(1);
const cash = () => PlayerDataMgr.Instance.getGemCount();
const live = (time: number, mult: number): Saved => ({
  liveSecondList: new Map([[1, time]]),
  liveMultList: new Map([[1, mult]]),
});
const cell = (id: number) => room.cells[id - 1];
async function give(id: number) {
  room.selectGift(cell(id));
  await player.wait(0.8);
  await player.tap('giveBtn');
  await player.wait(1);
}
const showIsOver = () => player.until(() => !room.isLock, 25);

test('the first visit starts the stream, which earns by the second and with every gift', async () => {
  await open();
  const start = seconds();
  await player.wait(10);
  expect(seconds()).toBe(start + 10);
  harem().setLiveMultListState(1, 0.5);
  await player.wait(1);
  expect(room.inCome).toBe(10000 * seconds() * 1.5);
});

test('the income of a long absence is paid with one tap, and only once', async () => {
  await open(live(3600, 0.5));
  await player.wait(0.5); // between two seconds of its income
  const due = room.inCome;
  expect(due).toBeGreaterThanOrEqual(10000 * 3600 * 1.5);
  await player.tap('giveInComeBtn');
  expect(cash()).toBe(due);
  expect(seconds()).toBe(1);
  expect(tips).toEqual([`获得:${room.incomeLabel.text}`]);
  expect(room.inCome).toBe(0);
});

test('a gift for cash raises the income, and she sings for it', async () => {
  const price = unitConversionReverse(gift_live[1].cost);
  await open({ GemCount: price });
  await give(2);
  expect(tips).toEqual(['资金不足']);
  expect(multiplier()).toBe(0);
  PlayerDataMgr.Instance.setGemCount(3 * price);
  await AudioManager.Instance.playBgm('房间修好后bgm', BundleDef.V_MainSceneHome);
  for (let i = 0; i < 3; i++) {
    await give(2);
    expect(room.isLock).toBe(true);
    expect(sound.musicPlaying).toBe(true);
    await player.until(() => room.stage!.skeleton.figure === 'r_gameHead/liveBroadcast/1/spine/show2', 10);
    expect(sound.musicPlaying).toBe(false);
    await showIsOver();
    expect(sound.musicPlaying).toBe(true);
    await player.until(() => room.stage!.skeleton.figure === 'r_gameHead/homeSpine/nr1', 1);
  }
  expect(cash()).toBe(price);
  expect(multiplier()).toBeCloseTo(0.9);
  expect(room.multLabel.text).toBe('本日收益<color=#FFDA75>\n+80%</color>');
  expect(GameEvent.recorded.filter(({ key }) => key === 'giveGift_live_2')).toHaveLength(3);
});

test('the next gift may come before she is back from her last show', async () => {
  await open({ GemCount: 9e9 });
  await give(4);
  delayPanel('r_gameHead/homeSpine/nr1');
  await showIsOver();
  await player.tap('giveBtn');
  await player.wait(0.5);
  expect(room.isLock).toBe(true);
});

test('during a show the player can neither give nor leave, and is told why', async () => {
  await open();
  let back = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => back++, player);
  await give(5);
  const added = multiplier();
  expect([2, 3, 4]).toContain(added);
  await player.wait(0.6);
  for (const refused of ['giveBtn', 'back']) {
    tips.length = 0;
    await player.tap(refused);
    expect(tips).toEqual(['表演中无法切换']);
    await player.wait(0.6);
  }
  expect(back).toBe(0);
  expect(multiplier()).toBe(added);
  await showIsOver();
  await player.tap('back');
  expect(back).toBe(1);
  expect(UIManager.Instance.showingUIByName(PanelDef.P_LadyInteract_Live)).toBe(false);
});

test('while a video is awaited no other gift can be given: its show would cut off the one that the video pays for', async () => {
  await open({ GemCount: 9e9 });
  let ended = (_: boolean) => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((onResult) => void (ended = onResult));
  await give(4);
  await give(1);
  expect(tips.at(-1)).toBe('广告请求中');
  expect(room.isLock).toBe(false);
  expect(multiplier()).toBe(0);
  expect(cash()).toBe(9e9);
  ended(true);
  expect(room.isLock).toBe(true);
  expect(multiplier()).toBe(2);
});

test('thanks for an early gift end her greeting', async () => {
  await open({ GemCount: 9e9 });
  const { audioIdMap } = AudioManager.Instance;
  const greeting = audioIdMap.get(GREETING)!;
  room.cells[0].giveBtn();
  await player.until(() => audioIdMap.has(THANKS));
  expect(sound.state(greeting)).toBe('stopped');
});

test('leaving for the date room does not tell the lobby that the player is back', async () => {
  await open();
  room.close();
  let back = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => back++, player);
  await UIManager.Instance.showUI(PanelDef.P_LadyInteract);
  await UIManager.Instance.showUI(PanelDef.P_LadyInteract_Live);
  await player.wait(1);
  await player.tap('back');
  expect(back).toBe(0);
  expect(UIManager.Instance.showingUIByName(PanelDef.P_LadyInteract)).toBe(true);
});

test('the carnival takes two videos, even with a restart of the game between them; the multiplier ends at 100', async () => {
  // a sports car, which waits in the date room, has the same number
  await open({ ...live(1, 97), giftItemList: new Map([[6, 1]]) });
  expect(player.sees('stock')).toBe(false);
  expect(cell(6).videoCount.text).toBe('x2');
  await give(6);
  expect(cell(6).videoCount.text).toBe('x1');
  expect(room.isLock).toBe(false);
  expect(multiplier()).toBe(97);
  const { saved: save } = player;
  player.close();
  await open({}, { save });
  await give(6);
  expect(cell(6).videoCount.text).toBe('x2');
  expect(room.isLock).toBe(true);
  expect(multiplier()).toBe(100);
});

test.each([
  ['a gift whose pictures do not arrive ends, too', () => player.cutNetwork(60), 5],
  ['with the sound off the whole show is seen', () => GameStorage.Instance.setSoundSwitchState(false), 4],
  ['a gift without pictures ends, too', () => vi.spyOn(assets, 'figure').mockReturnValue(null), 3],
])('%s', async (_, prepare, atLeast) => {
  await open({ GemCount: 9e9 });
  prepare();
  await give(1);
  await player.wait(atLeast);
  expect(room.isLock).toBe(true);
  await showIsOver();
});

test('a gift that was paid while the room closed still counts', async () => {
  await open({ GemCount: 9e9 });
  const { Data } = cell(4);
  room.close();
  await room.giveGift(Data);
  expect(multiplier()).toBe(2);
});

test('fans write all the time, ten lines at most', async () => {
  await open();
  const list = room.node.getBelow(Comments);
  await player.wait(15);
  expect(list.node.children).toHaveLength(10);
  const oldest = list.node.children[0];
  await player.wait(1.1);
  expect(oldest.isValid).toBe(false);
  expect(list.node.children[0].getAllBelow(Label)[0].text).toMatch(/:$/);
});
