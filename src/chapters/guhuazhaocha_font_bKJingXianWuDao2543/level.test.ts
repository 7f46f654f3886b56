import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import { answer } from '../kinds/quiz/testing.ts';
import type { level_guhuazhaocha_font_bKJingXianWuDao2543 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_bKJingXianWuDao2543>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_font_bKJingXianWuDao2543');
};
/** As if the first seven questions were answered well. */
const skipToLast = () => {
  for (let step = 0; step < 7; step++) game.level.addShangYeHuaId(step);
  game.level.gameType = 7;
};
const dressHer = async () => {
  await game.player.until(() => game.level.isCanMove && game.player.sees('btn1'));
  await game.player.drag('jingFuDrag', 'girlSc');
  await game.player.wait(0.5);
};

test('the uniform wins, but only at the end', async () => {
  await open();
  const { player, ends } = game;
  const said = linesFromNow(game.level);
  await dressHer();
  expect(player.sees('jingFuDrag')).toBe(true);
  expect(said.at(-1)).toBe('early');
  for (let question = 0; question < 7; question++) await answer(game, 'btn1');
  await player.until(() => player.sees('xiaoChouNv') && game.level.gameType === 7);
  await dressHer();
  expect(player.sees('jingFuDrag')).toBe(false);
  expect(player.sees('yanZhao')).toBe(false);
  expect(game.level.timeFrm / 8).toBeGreaterThan(10); // left to read and choose, for each question
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});

test('each answer to the last question loses', async () => {
  await open();
  const { player, level, ends } = game;
  skipToLast();
  await answer(game, 'btn2');
  await player.until(() => player.sees('yan'));
  expect(level.isClosing).toBe(true);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});

test('while mistakes are only counted, one of them loses at the end', async () => {
  await open();
  const { player, level, ends } = game;
  level.wrongType = true;
  await answer(game, 'btn3');
  await player.until(() => level.gameType === 1);
  skipToLast();
  await dressHer();
  expect(player.sees('yanZhao')).toBe(true);
  expect(player.sees('yan')).toBe(false);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});

test('autoplay wins on streamers’ screens', async () => {
  await open();
  HanZiDataMgr.Instance.IsRandomChoose = true;
  PlatformConfig.PlatformType = ePlatformType.Pc_ZhiBo;
  skipToLast();
  await game.player.until(() => game.ends.length, 60);
  expect(game.ends).toEqual(['level_game_win']);
});
