import { afterEach, expect, test } from 'vitest';
import { type Played, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_gyczc } from './level.ts';

let game: Played<level_guhuazhaocha_gyczc>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_gyczc');
};
const question = () => game.player.until(() => !game.level.is_clickbtn && game.player.sees('btnbase/0'), 40);
const answer = async (button: number) => {
  await question();
  await game.player.wait(0.3);
  await game.player.tap(`btnbase/${button}`);
};
const end = async () => {
  await game.player.until(() => game.ends.length, 40);
  return game.ends;
};

test('seven harmless answers, then a swipe at her phone, win', async () => {
  await open();
  const { player } = game;
  await question();
  await player.drag('phone', { x: 600, y: 600 });
  await player.wait(0.3);
  expect(player.sees('phone')).toBe(true);
  for (let i = 0; i < 7; i++) await answer(0);
  await question();
  await player.drag('phone', { x: 600, y: 600 });
  expect(await end()).toEqual(['level_game_win']);
});

test.each([
  ['seven right answers', 7, 'level_game_win'],
  ['a mistake before', 6, 'level_game_fail'],
])('her blanket is the other way out: %s', async (_, right, result) => {
  await open();
  await question();
  game.level.hidebtn();
  Object.assign(game.level, { curr_level: 7, comp_num: right });
  void game.level.init(7);
  await game.player.until(() => game.level.can7);
  await game.player.drag('qunzi', { x: 540, y: 700 });
  expect(await end()).toEqual([result]);
});

test('a wrong answer ends in the potato field, and the ride begins again', async () => {
  await open();
  await answer(2);
  await game.player.until(() => game.player.sees('fail'));
  expect(await end()).toEqual(['level_game_fail']);
  await game.player.wait(3);
  expect(game.level.curr_level).toBe(0);
});
