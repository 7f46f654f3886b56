import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { answer } from '../kinds/quiz/testing.ts';
import type { level_guhuazhaocha_font_bJiZhiJiuYuan2314 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_bJiZhiJiuYuan2314>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_font_bJiZhiJiuYuan2314');
};

test('six harmless answers and a tap on the driver win', async () => {
  await open();
  const { player, level, ends } = game;
  for (let question = 0; question < 6; question++) await answer(game, 'btn1');
  await player.until(() => player.sees('siJiClick'));
  await player.until(() => !level.isCanMove);
  await player.wait(1);
  await player.tap('siJiClick'); // ends the question
  expect(player.sees('btn1')).toBe(true);
  await player.tap('siJiClick');
  expect(level.timeFrm / 7).toBeGreaterThan(10); // left to read and choose, for each question
  await player.until(() => ends.length);
  await player.wait(3);
  expect(ends).toEqual(['level_game_win']);
  expect(level.getAnswer().str).toBe('别再回答啦，直接点一点司机！');
});

test('a tap that comes too late to end the question gives no answer', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => player.sees('btn1'));
  await player.wait(0.4);
  await player.hold('btn1', 0.4);
  expect(level.isCanMove).toBe(true);
  await player.tap('btn1');
  expect(level.isCanMove).toBe(false);
});

test('a wrong answer loses, and the level begins again', async () => {
  await open();
  const { player, ends } = game;
  await answer(game, 'btn1');
  await answer(game, 'btn3');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
  await player.wait(3);
  expect(game.level.gameType).toBe(0);
  await answer(game, 'btn2');
});
