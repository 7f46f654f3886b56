import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { type Played, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_mangnvqiuyi } from './level.ts';

let game: Played<level_guhuazhaocha_mangnvqiuyi>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_mangnvqiuyi');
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

test('seven innocent answers, then coffee on the paper: now each answer is right', async () => {
  await open();
  for (let i = 0; i < 7; i++) await answer(0);
  await question();
  await game.player.drag('drag_cup', 'contact_1');
  await answer(2);
  expect(await end()).toEqual(['level_game_win']);
  expect(game.level.comp_num).toBe(8);
});

test('the paper with its words gives her away', async () => {
  await open();
  await question();
  game.level.curr_level = 7;
  await answer(0);
  expect(await end()).toEqual(['level_game_fail']);
});

test('coffee that comes while he asks is there when the answers are', async () => {
  await open();
  await question();
  const { player, level } = game;
  level.hidebtn();
  level.is_clickbtn = true;
  Object.assign(level, { curr_level: 7, comp_num: 7 });
  void level.init(7);
  await player.wait(1);
  await player.drag('drag_cup', 'contact_1');
  await player.wait(0.5);
  expect(player.sees('btnbase/0')).toBe(false);
  await answer(1);
  expect(await end()).toEqual(['level_game_win']);
});

test('where mistakes are counted, one of them loses at the end', async () => {
  await open();
  HanZiDataMgr.Instance.IsShiBaiJiXu = true;
  await answer(1);
  await game.player.until(() => game.level.curr_level === 1);
  await question();
  game.level.curr_level = 7;
  await game.player.drag('drag_cup', 'contact_1');
  await answer(0);
  expect(await end()).toEqual(['level_game_fail']);
});
