import { afterEach, expect, test } from 'vitest';
import type { Playthrough } from '../common/testing.ts';
import { playRun, runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceRTianShengLi2606 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceRTianShengLi2606>;
const open = async () => {
  game = await playRun('guhuazhaocha_ceRTianShengLi2606');
};
afterEach(() => game.player.close());

test('a run without a mistake, and without a choice at the sixth board, wins with the last look', async () => {
  await open();
  const { player, level, ends } = game;
  await runPerfectly(game);
  expect(level.gongJin_num).toBe(100800);
  expect(level.look).toBe(8);
  expect(level.hasCuoWuFlag).toBe(false);
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_win']);
});

test('the score can fall below zero, and the next board waits only for the line about a better look', async () => {
  await open();
  const { player, level } = game;
  level.startToMoveWuPinFlag = false;
  level.caught(level.items[1]);
  expect(level.scoreLabel.text).toBe('-10');
  expect(level.look).toBe(1);
  const choose = async (turn: number, side: 0 | 1, beauty: number) => {
    level.huaBanMoveIndex = turn;
    level.gongJin_num = beauty;
    await player.wait(6);
    level.firstStartInitEachAndHuaBanLoc();
    let time = 0;
    let over = false;
    void level.updateShuZhiChange(side).then(() => {
      over = true;
    });
    for (; !over; time += 0.1) await player.wait(0.1);
    return [level.look, Math.round(time * 2) / 2];
  };
  expect(await choose(3, 1, 1140)).toEqual([5, 4.5]);
  expect(await choose(5, 0, 16720)).toEqual([5, 1.5]);
  // neither half of the sixth board was right
  expect(level.hasCuoWuFlag).toBe(true);
  expect(game.isSaved).toBe(false);
  await choose(6, 1, 16800);
  expect(game.isSaved).toBe(true); // who leaves while she still admires herself has won
});
