import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { openPanel } from '#game/panels/testing';
import { ServerConfig } from '#game/platform/ServerConfig';
import type { Player } from '#play/Player';
import { chapterModel } from './chapterModel.ts';

const KEY = 'hanzi_chapter';
let player: Player;
afterEach(() => player.close());
const open = async (stored?: unknown) => {
  const text = typeof stored === 'string' ? stored : JSON.stringify(stored);
  player = await openPanel('P_Setting', {}, { save: stored === undefined ? {} : { [KEY]: text } });
  return chapterModel.Instance;
};
const stored = () => JSON.parse(app.host.storage.get(KEY)!);

test('at first one level is open, and each win opens the next one and is saved', async () => {
  const model = await open();
  const ids = model.getChapters().map(({ id }) => id);
  const last = ids.at(-1)!;
  expect(ids.filter((id) => !model.checkLock(id))).toEqual([1]);
  model.complete(1);
  model.complete(1);
  expect(model.checkLock(2)).toBe(false);
  expect(model.checkLock(3)).toBe(true);
  expect(model.completeLevels()).toBe(1);
  expect(stored()).toEqual({ completeMap: { 1: 1 }, unlockMap: { 2: 1 }, tipMap: {}, lastIndex: 1 });
  model.setLastIndex(last - 1);
  model.complete(last);
  expect(model.getLastIndex()).toBe(last - 1);
  expect(model.getNextLevel(last)!.id).toBe(1);
  for (const [place, page] of [
    [13, 2],
    [-1, -1],
  ]) {
    model.setLastIndex(place);
    expect(model.getCurrentPage()).toBe(page);
  }
});

test('banned levels are hidden but keep their place, and each A/B group has its own first levels', async () => {
  const model = await open();
  const all = model.getChapters();
  const { config } = ServerConfig.Instance.gameconfig;
  config.banlist = [all[4].prefab];
  config.sceneAlist = [all[9].prefab, 'unknown', all[2].prefab];
  const listed = model.getChapters().map(({ id }) => id);
  expect(listed.slice(0, 7)).toEqual([10, 3, 1, 2, 4, 6, 7]);
  model.complete(4);
  expect(model.checkLock(5)).toBe(false);
  expect(model.getNextLevel(4)!.id).toBe(5);
});

test('a deferred change is saved a second later', async () => {
  const model = await open();
  model.waiting = true;
  model.setLastIndex(4);
  expect(app.host.storage.get(KEY)).toBeNull();
  await player.wait(1.1);
  expect(stored().lastIndex).toBe(4);
});

test('a damaged record loses only its damaged fields, and a new game forgets all progress', async () => {
  const model = await open({ completeMap: [1], unlockMap: { 7: 1 }, lastIndex: 'x', later: 5 });
  model.getChapters();
  expect(model.completeLevels()).toBe(0);
  expect(model.checkLock(7)).toBe(false);
  expect(model.getLastIndex()).toBe(0);
  model.complete(1);
  expect(stored().later).toBe(5);
  DataCtrl.restartGame();
  expect(model.completeLevels()).toBe(0);
  expect(model.checkLock(7)).toBe(true);
  expect(app.host.storage.get(KEY)).toBeNull();
  player.close();
  for (const text of ['{broken', '[1,2]', 'null']) {
    expect((await open(text)).data).toEqual({ completeMap: {}, unlockMap: {}, tipMap: {}, lastIndex: 0 });
    player.close();
  }
});
