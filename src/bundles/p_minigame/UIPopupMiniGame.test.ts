import { afterEach, expect, test, vi } from 'vitest';
import { Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import games from '../res/json/game.json';
import { MiniGameItem } from './MiniGameItem.ts';

let player: Player;
let videos: string[];
afterEach(() => player.close());
const open = async (records: Saved = {}, watched = true) => {
  player = await openPanel('P_MiniGame', { GemCount: 0, ...records });
  videos = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer, key) => {
    videos.push(key!);
    answer(watched);
  });
};
const cards = () =>
  player
    .find('MiniGameItem')
    .map((card) => card.get(MiniGameItem))
    .sort((a, b) => a.curGameId - b.curGameId);
/** Presses the visible button of that game. */
const press = async (id: number) => {
  const card = cards()[id - 1];
  await player.tap(card.startBtn.active ? card.startBtn : card.unlockBtn);
  await player.wait(0.5);
};
const cash = () => PlayerDataMgr.Instance.getGemCount();
const progress = (id: number) => {
  const { normalCountNode, moreCountNode } = cards()[id - 1];
  const face = normalCountNode.active ? normalCountNode : moreCountNode;
  return face
    .getAllBelow(Label)
    .map(({ text }) => text)
    .join('');
};

test('a few videos unlock the first game, each with a bonus; it stays unlocked', async () => {
  const videosOf = games[0].unlock_count;
  await open();
  const seen = [progress(1)];
  for (let i = 0; i < videosOf; i++) {
    await press(1);
    seen.push(cards()[0].startBtn.active ? 'start' : progress(1));
  }
  expect(seen).toEqual([...Array.from({ length: videosOf }, (_, i) => `解锁(${i}/${videosOf})`), 'start']);
  expect(cash()).toBe(10000 * videosOf);
  expect(new Set(videos)).toEqual(new Set(['video_minigameUnlock']));
  expect(GameDataMgr.Instance.getMiniGameUnlockById(1)).toBe(true);
});

test('one video unlocks the third; games to come never ask for one', async () => {
  await open();
  const tip = vi.spyOn(UIHelp, 'showTip');
  expect(progress(3)).toBe('解锁');
  for (const id of [3, 4, 5]) await press(id);
  const ready = cards().filter(({ startBtn }) => startBtn.active);
  expect(ready.map(({ curGameId }) => curGameId)).toEqual([3]);
  expect(videos).toHaveLength(1);
  expect(tip.mock.calls.filter(([text]) => text === '敬请期待')).toHaveLength(2);
});

test('without a whole video nothing changes; one that ends after the list was closed still counts', async () => {
  await open({}, false);
  await press(2);
  expect(progress(2)).toBe(`解锁(0/${games[1].unlock_count})`);
  expect(cash()).toBe(0);
  const answers: ((watched: boolean) => void)[] = [];
  vi.mocked(DataCtrl.watchVideo).mockImplementation((answer) => void answers.push(answer));
  await press(2);
  await press(2);
  await player.tap('closeBtn');
  expect(answers).toHaveLength(1);
  expect(UIManager.Instance.getUIByName(PanelDef.P_MiniGame)).toBeNull();
  answers[0](true);
  expect(GameDataMgr.Instance.getMiniGameDemandWatchCountById(2)).toBe(games[1].unlock_count - 1);
  expect(cash()).toBe(10000);
});

test('starting a game leaves the lobby, closes the list and opens the game', async () => {
  await open({ minigameUnlock: listed({ count: 3, unlock: true }) });
  const order: string[] = [];
  EventCenter.regisEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE, () => order.push('leave'), player);
  const show = UIManager.Instance.showUI.bind(UIManager.Instance);
  vi.spyOn(UIManager.Instance, 'showUI').mockImplementation((...request) => {
    order.push(request[0]);
    return show(...request);
  });
  await press(1);
  expect(order.slice(0, 2)).toEqual(['leave', PanelDef.S_Zhengjiuruyan]);
  expect(UIManager.Instance.getUIByName(PanelDef.P_MiniGame)).toBe(null);
  await player.until(() => UIManager.Instance.showingUIByName(PanelDef.S_Zhengjiuruyan));
});
