import { afterEach, expect, test } from 'vitest';
import type { Playthrough } from '../common/testing.ts';
import { playRun, runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceRZhaoHuiQingChun2561 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceRZhaoHuiQingChun2561>;
const open = async () => {
  game = await playRun('guhuazhaocha_ceRZhaoHuiQingChun2561');
};
afterEach(() => game.player.close());

test('following the hints ends at the age of eighteen and wins', async () => {
  await open();
  const { player, level, ends } = game;
  for (const [turn, [{ word }]] of level.boards.entries()) expect(level.daans[turn]).toMatch(`：${word}`);
  await runPerfectly(game);
  expect(level.gongJin_num).toBe(18);
  expect(level.look).toBe(11);
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_win']);
});

test('every age has its figure, and only eighteen wins', async () => {
  await open();
  const { player, level, ends } = game;
  const ages = [120, 119, 90, 89, 60, 24.5, 18, 17.5, 0];
  const looks = ages.map((age) => {
    level.gongJin_num = age;
    return level.look;
  });
  expect(looks).toEqual([1, 2, 3, 4, 5, 10, 11, 12, 13]);
  level.caught(level.items[0]);
  expect(level.scoreLabel.text).toBe('0');
  level.huaBanMoveIndex = 7;
  level.firstStartInitEachAndHuaBanLoc();
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});

test('a hint never doubles the age of who is not young enough for it', async () => {
  await open();
  const { level } = game;
  for (let turn = 0; turn < 4; turn++) level.addShangYeHuaId(turn);
  level.huaBanMoveIndex = 4;
  level.firstStartInitEachAndHuaBanLoc();
  const hintAt = (age: number) => {
    level.gongJin_num = age;
    return level.getAnswer().str;
  };
  expect(hintAt(24)).toMatch('选择：×2'); // six more clocks and berries are to come
  expect(hintAt(25)).toMatch('在中间不做选择');
  expect(hintAt(43)).toMatch('请重新开始');
});
