import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import type { Player } from '#play/Player';
import { middleInPicture } from '#play/visibleNodes';
import { lobby, openLobby } from '../menu/testing.ts';
import { SLOTS } from './ChestHall.ts';

let player: Player;
afterEach(() => player.close());

const tap = () => player.tap('touchBg');
const fill = () => EventCenter.postEvent(EventController.GAME_DATA_FULL_SCREEN_INFORM);
const slots = () =>
  lobby()
    .treaboxHall.children.map((chest) => SLOTS.findIndex(({ x, y }) => x === chest.x && y === chest.y))
    .sort();

test('the fiftieth tap brings a chest; taps during its flight are lost', async () => {
  player = await openLobby();
  lobby().chests.clickCount = 24;
  await tap();
  expect(lobby().progressBar.width).toBe(112);
  expect(slots()).toEqual([]);
  lobby().chests.clickCount = 49;
  await tap();
  await tap();
  expect(lobby().progressBar.width).toBe(224);
  expect(lobby().treasureChestsGray.active).toBe(false);
  const { chests, chestTaps } = PlayerDataMgr.Instance.data;
  expect({ chests, chestTaps }, 'saved while it flies').toEqual({ chests: 1, chestTaps: 0 });
  await player.wait(1);
  expect(slots()).toEqual([0]);
  expect(lobby().chests.clickCount).toBe(0);
  expect(lobby().progressBar.width).toBe(0);
  expect(lobby().treasureChestsGray.active).toBe(true);
});

test('chests and the taps towards the next one are there again at the next start', async () => {
  player = await openLobby();
  for (let times = 0; times < 2; times++) fill();
  await player.wait(0.5);
  lobby().treaboxHall.children[0].get<any>('TreasureChestsGray').clickTreaBox();
  await player.wait(2);
  lobby().chests.clickCount = 24;
  await tap();
  const { saved } = player;
  player.close();
  player = await openLobby({}, { save: saved });
  expect(slots()).toEqual([0, 1, 2, 3, 4]);
  expect(lobby().chests.clickCount).toBe(25);
  expect(lobby().progressBar.width).toBe(112);
  expect(PlayerDataMgr.Instance.getChests()).toBe(9);
});

test('taps beyond a full bar bring a chest, too, if a damaged save has lost the others', async () => {
  player = await openLobby({ chestTaps: 73 });
  await player.wait(1.5);
  expect(slots()).toEqual([0]);
  expect(lobby().chests.clickCount).toBe(0);
});

test('a chest pays four taps once; another one opened right after it stays closed', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  const before = PlayerDataMgr.Instance.getGemCount();
  const [one, two] = lobby().treaboxHall.children;
  for (const chest of [one, one, two]) chest.get<any>('TreasureChestsGray').clickTreaBox();
  await player.wait(0.6);
  one.get<any>('TreasureChestsGray').clickTreaBox();
  await player.wait(1.4);
  expect(one.isValid).toBe(false);
  expect(two.isValid).toBe(true);
  expect(lobby().treaboxHall.children).toHaveLength(4);
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBe(4 * PlayerFormula.getClickOnceEarnings());
  expect(lobby().chests.clickCount).toBe(0);
});

test('a chest whose car wash closes while its coins fly pays nothing, and is kept', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  lobby().treaboxHall.children[0].get<any>('TreasureChestsGray').clickTreaBox();
  await player.wait(0.8);
  const before = PlayerDataMgr.Instance.getGemCount();
  lobby().close();
  await player.wait(0.1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(before);
  expect(PlayerDataMgr.Instance.getChests()).toBe(5);
});

test('with five chests the bar stays full, and an opened one makes way for the next', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  expect(slots()).toEqual([0, 1, 2, 3, 4]);
  lobby().chests.clickCount = 49;
  for (let i = 0; i < 3; i++) await tap();
  await player.wait(1);
  expect(lobby().progressBar.width).toBe(224);
  expect(lobby().chests.clickCount).toBe(52);
  expect(slots()).toHaveLength(5);
  const opened = lobby().treaboxHall.children.find(({ x }) => x === SLOTS[2].x)!;
  opened.get<any>('TreasureChestsGray').clickTreaBox();
  await player.until(() => !opened.isValid, 4);
  await player.wait(1);
  expect(slots()).toEqual([0, 1, 2, 3, 4]);
  expect(lobby().chests.clickCount).toBe(0);
});

test('the next chest can be opened as soon as the last one has gone', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  const [first, second] = lobby().treaboxHall.children;
  await player.tap(first);
  await player.until(() => !first.isValid, 4);
  await player.wait(0.1);
  await player.tap(second);
  await player.until(() => !second.isValid, 4);
});

test('a chest can be opened while another one flies over it', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  lobby().chests.clickCount = 50;
  const [first, second] = lobby().treaboxHall.children;
  await player.tap(first);
  await player.until(() => !first.isValid, 4);
  const flying = lobby().treaboxHall.children.at(-1)!;
  await player.until(() => flying.x < second.x + 20);
  await player.tap(middleInPicture(second.worldBox()));
  await player.until(() => !second.isValid, 4);
});

test('a chest that is opened while another one flies in brings no second one', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  const [one, two] = lobby().treaboxHall.children;
  two.destroy();
  PlayerDataMgr.Instance.setChests(-1);
  lobby().chests.occupiedSlots[1] = false;
  one.get<any>('TreasureChestsGray').clickTreaBox();
  await player.wait(0.9);
  lobby().chests.clickCount = 50;
  lobby().chests.syncProgressReward();
  await player.until(() => !one.isValid, 4);
  expect(lobby().treasureChestsGray.active).toBe(false);
  await player.wait(2);
  expect(slots()).toHaveLength(4);
  expect(lobby().chests.clickCount).toBe(0);
});

test('several chests that come at once leave the slot of a flying one free', async () => {
  player = await openLobby();
  lobby().chests.clickCount = 49;
  await tap();
  fill();
  fill();
  await player.wait(1.5);
  expect(slots()).toEqual([0, 1, 2, 3, 4]);
});

test('chests won while the shelf is full come as others are opened', async () => {
  player = await openLobby();
  fill();
  await player.wait(0.5);
  fill();
  const opened = new Set();
  while (slots().length) {
    const [chest] = lobby().treaboxHall.children;
    opened.add(chest);
    chest.get<any>('TreasureChestsGray').clickTreaBox();
    await player.until(() => !chest.isValid, 4);
    await player.wait(0.1);
  }
  expect(opened.size).toBe(10);
});
