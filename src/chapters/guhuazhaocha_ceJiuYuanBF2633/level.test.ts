import { afterEach, expect, test } from 'vitest';
import type { Playthrough } from '../common/testing.ts';
import { playRun, runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceJiuYuanBF2633 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceJiuYuanBF2633>;
const open = async () => {
  game = await playRun('guhuazhaocha_ceJiuYuanBF2633');
};
afterEach(() => game.player.close());

test('a faultless run passes every look and ends with just enough power', async () => {
  await open();
  const { player, level, ends } = game;
  const seen: [number, number][] = [];
  for (let turn = 1; turn <= 7; turn++) {
    await runPerfectly(game, { until: turn });
    seen.push([level.gongJin_num, level.look]);
  }
  const powers = [450, 880, 1840, 2090, 4350, 4920, 10000];
  expect(seen).toEqual(powers.map((power, i) => [power, i + 2]));
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});

test('power can be a fraction, never falls below zero, and loses just below the goal', async () => {
  await open();
  const { player, level, ends } = game;
  const choose = async (turn: number, side: 0 | 1, power: number) => {
    level.startToMoveWuPinFlag = false;
    level.huaBanMoveIndex = turn;
    level.firstStartInitEachAndHuaBanLoc();
    level.gongJin_num = power;
    const chosen = level.updateShuZhiChange(side);
    await player.wait(2);
    await chosen;
    return level.scoreLabel.text;
  };
  expect([await choose(0, 1, 300), await choose(2, 1, 15), await choose(6, 0, 4999.75)]).toEqual([
    '0',
    '7.5',
    '9999.5',
  ]);
  level.huaBanMoveIndex = 7;
  level.firstStartInitEachAndHuaBanLoc();
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
