import { afterEach, expect, test } from 'vitest';
import { app, Label, type Node } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import type { PlayerOptions } from '#play/Player';
import { type Played, playLevel } from '../../common/testing.ts';
import type { GemLevel } from './GemLevel.ts';

const PALACE = 'guhuazhaocha_font_zhenjiuminglan_2';
const STUDY = 'guhuazhaocha_font_zhenjiuminglan';
let game: Played<GemLevel>;
afterEach(() => game.player.close());

async function open(name: string, options?: PlayerOptions): Promise<GemLevel> {
  game = await playLevel(name, options);
  return game.level;
}
const onPicture = (gem: Node) => {
  const { x, y } = gem.toWorld({ x: 0, y: 0 });
  return { x, y: app.visibleHeight - y };
};
const colors = (level: GemLevel) => level.board.grid.geziszs.flat().map(([color]) => color);

test.each([PALACE, STUDY])('who opens a way down lets the balls out in time: %s', async (name) => {
  const level = await open(name, { seed: 2 });
  const { player, ends } = game;
  while (!ends.length) {
    const [one, other] = level.board.hint?.map(onPicture) ?? [];
    if (one && !level.IsGameOver) await player.drag(one, other, 0.25);
    await player.wait(0.6);
  }
  expect(ends).toEqual(['level_game_win']);
});

test('who only taps is shown what to drag, and how far it is to the balls', async () => {
  const level = await open(PALACE, { seed: 2 });
  const { player } = game;
  const depth = () => level.dig.child('depth')!.getBelow(Label)!.text;
  await player.tap('gezi');
  expect([level.hand.node.active, depth()]).toEqual([true, '再打通10层，球就掉下去！']);
  await player.wait(0.2);
  const [from, to] = level.board.hint!.map(onPicture);
  await player.drag(from, to);
  expect([level.hand.node.active, Number(depth().match(/\d+/)) < 10]).toEqual([false, true]);
});

test('on Douyin 120 balls come, and there is no tool', async () => {
  const level = await open(PALACE, { host: 'TTGame' });
  await game.player.until(() => level.isStartChange);
  expect([level.heap.qius.length, level.qiuNum.text, game.player.sees('button1')]).toEqual([120, '81', false]);
});

test('the wall comes before the last ball; time that was bought pushes it back', async () => {
  const level = await open(PALACE);
  const { player, ends } = game;
  await player.until(() => level.isStartChange);
  const wall = level.SceneArrs[4];
  wall.x = -285;
  level.addTimeByAd();
  await player.wait(2);
  expect([wall.x > -210, level.IsGameOver]).toEqual([true, false]);
  wall.x = -285.99;
  for (const ball of level.heap.qius) ball.y = -800;
  await player.until(() => ends.length);
  expect([ends, level.qiuNum.text]).toEqual([['level_game_fail'], '0']);
});

test('in the study the bookcases crush one step after they have stopped', async () => {
  const level = await open(STUDY);
  await game.player.until(() => level.isStartChange);
  const wall = level.SceneArrs[4];
  wall.x = -329.97;
  level.changepos();
  const { x } = wall;
  expect([x < -330, level.IsGameOver]).toEqual([true, false]);
  level.changepos();
  expect([wall.x, level.IsGameOver]).toEqual([x, true]);
});

test('the tool takes out one gem at a time', async () => {
  const level = await open(PALACE);
  const { player } = game;
  await player.until(() => level.isStartChange);
  for (const left of [109, 108]) {
    await player.tap('button1');
    expect(level.button1.interactable).toBe(false);
    await player.tap('gezi');
    expect([colors(level).filter((color) => color >= 0).length, level.button1.interactable]).toEqual([left, true]);
    await player.wait(0.6);
  }
});

test('a kept board is the same each time, and a damaged one is dealt anew', async () => {
  await open(PALACE);
  const keep = async (kept: number[]) => {
    Object.assign(HanZiDataMgr.Instance, { Is_freeze_map: true, map_3xiao_2: kept });
    const save = game.player.saved;
    game.player.close();
    return colors(await open(PALACE, { save }));
  };
  const board = await keep([1, 2, 3]);
  expect([...HanZiDataMgr.Instance.map_3xiao_2]).toEqual(board);
  expect(await keep(board)).toEqual(board);
  expect(await keep(board.with(5, 9))).not.toContain(9);
});
