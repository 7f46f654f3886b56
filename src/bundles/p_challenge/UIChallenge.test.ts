import { createCanvas, loadImage } from '@napi-rs/canvas';
import { afterEach, expect, test } from 'vitest';
import { Button } from '#engine';
import { FightDataMgr } from '#game/data/FightDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import type { Player } from '#play/Player';
import rivals from '../res/json/challenge.json';
import type { ChallengeItem } from './ChallengeItem.ts';
import type { UIChallenge } from './UIChallenge.ts';

/** The last rival is not in the list. */
const LAST = rivals.length;
let player: Player;
afterEach(() => player.close());

const open = async (challengeLevel: number, records: Saved = {}) => {
  player = await openPanel('P_Challenge', { challengeLevel, ...records });
  await player.wait(1);
};
const panel = (): UIChallenge => UIManager.Instance.getUIByName(PanelDef.P_Challenge)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const look = (item: ChallengeItem) => {
  if (item.lockBtn.active && !item.gotoBtn.get(Button).interactable) return 'locked';
  return item.challengeTipNode.active && item.challengeFrame.scale === 1.2 ? 'current' : 'beaten';
};
const looks = () => panel().challengeItemList.map(look);
const cards = (beaten: number, current = 1) =>
  Array.from({ length: LAST - 1 }, (_, i) => (i < beaten ? 'beaten' : i < beaten + current ? 'current' : 'locked'));

test.each([
  ['for a new player', 1, cards(0), false],
  ['in the middle', 5, cards(4), false],
  ['before the last rival', LAST, cards(LAST - 1), true],
  ['after the last rival', LAST + 1, cards(LAST - 1), true],
])('which rivals are beaten, next and locked %s', async (_, level, expected, boss) => {
  await open(level);
  expect(looks()).toEqual(expected);
  expect(player.sees('bossBtn')).toBe(boss);
  expect(player.sees('bossGrayBtn')).toBe(!boss);
});

test('a rival is fought, and the next one shows himself after the win', async () => {
  await open(1);
  await player.tap('rival2/gotoBtn');
  await player.wait(0.6);
  expect(isOpen(PanelDef.P_Fight)).toBe(false);

  await player.tap('rival1/gotoBtn');
  await player.until(() => isOpen(PanelDef.P_Fight), 5);
  FightDataMgr.Instance.ChallengeLevel = 2;
  UIManager.Instance.closeUI(PanelDef.P_Fight);
  EventCenter.postEvent(EventController.GAME_CHALLENGE_INFO_UPDATE);
  const [first, second, third] = panel().challengeItemList;
  const questionMarks = () => [first, second, third].map((item) => item.lockHeadQMark.active);
  expect(questionMarks()).toEqual([false, true, true]);
  expect(second.changeEffect.active).toBe(true);
  await player.wait(0.6);
  expect(questionMarks()).toEqual([false, false, true]);
  expect(second.changeEffect.active).toBe(true);
  await player.wait(0.5);
  expect(looks()).toEqual(cards(1));
  expect(second.changeEffect.active).toBe(false);
  // another win against the first one brings nobody new
  EventCenter.postEvent(EventController.GAME_CHALLENGE_INFO_UPDATE);
  expect(questionMarks()).toEqual([false, false, true]);
  expect(second.changeEffect.active).toBe(false);
});

test('a fight fades in over the list, not over the hall behind it', async () => {
  player = await openPanel('V_GameLobby');
  await player.tap('challengeBtn');
  await player.wait(2);
  const rim = async () => {
    const pen = createCanvas(1, 1).getContext('2d');
    pen.drawImage(await loadImage(await player.picture()), -48, -700);
    return [...pen.getImageData(0, 0, 1, 1).data];
  };
  const before = await rim();
  await player.tap('rival1/gotoBtn');
  await player.until(() => isOpen(PanelDef.P_Fight), 5);
  const after = await rim();
  expect(after.every((part, i) => Math.abs(part - before[i]) < 20)).toBe(true);
});

test('the last rival is fought from his own button', async () => {
  await open(LAST);
  await player.tap('bossBtn');
  await player.until(() => isOpen(PanelDef.P_Fight), 5);
});

test('the first visit ends the guide and names the first task, once', async () => {
  await open(1, { plotTask: 1, currEvent: 9, playerLobbyGuideState: listed(true, true) });
  const told: unknown[] = [];
  const back: unknown[] = [];
  EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, (task: unknown) => told.push(task), player);
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => back.push(1), player);
  await player.tap('closeBtn');
  await UIManager.Instance.showUI(PanelDef.P_Challenge);
  expect(panel().challengeItemList).toHaveLength(LAST - 1);
  await player.wait(0.7);
  await player.tap('closeBtn');
  expect(told).toEqual([{ title: '任务1', des: '赚取50万后后点击主线剧情' }]);
  expect(back).toHaveLength(2);
  const done = PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep;
  expect([done(3), done(4)]).toEqual([true, true]);
  expect(GameEvent.recorded.filter(({ key }) => key === 'open_challengeView')).toHaveLength(1);
});
