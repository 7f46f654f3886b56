import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { ButtonFace } from '#game/kit/ButtonFace';
import { linesFromNow, type Playthrough, playLevel, skipSteps, waitForEnd } from '../common/testing.ts';
import { press, question } from '../kinds/quiz/testing.ts';
import type { level_guhuazhaocha_mangnvqiuyi } from './level.ts';
import { LINES, SAFE } from './lines.ts';

let game: Playthrough<level_guhuazhaocha_mangnvqiuyi>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_mangnvqiuyi');
};

test('after seven right answers and coffee on the paper every answer wins', async () => {
  await open();
  for (let i = 0; i < 7; i++) await press(game, 0);
  await question(game);
  expect(game.level.getAnswer().str).toContain('咖啡');
  await game.player.drag('drag_cup', 'contact_1');
  expect(game.level.getAnswer().str).toContain('递给他'); // not what he has just done
  await press(game, 2);
  expect(game.isSaved).toBe(true);
  expect(await waitForEnd(game)).toEqual(['level_game_win']);
  expect(game.level.comp_num).toBe(8);
});

test('without coffee on the paper the last answer loses', async () => {
  await open();
  await question(game);
  game.level.curr_level = 7;
  const said = linesFromNow(game.level);
  await press(game, 0);
  expect(await waitForEnd(game)).toEqual(['level_game_fail']);
  expect(said).toContain('clean'); // no other answer would have been better
});

test('coffee that is spilt during the last question changes the answers', async () => {
  await open();
  await question(game);
  const { player, level } = game;
  level.hidebtn();
  level.is_clickbtn = true;
  skipSteps(level);
  level.set({ curr_level: 7, comp_num: 7 });
  void level.init(7);
  await player.wait(0.2); // later a touch would end the question
  await player.drag('drag_cup', 'contact_1');
  await player.wait(0.5);
  expect(player.sees('btnbase/0')).toBe(false);
  await question(game);
  expect(level.btnbase.getAllBelow(ButtonFace).map(({ text }) => text)).toEqual(Array(3).fill(LINES[SAFE][1]));
  await press(game, 1);
  expect(await waitForEnd(game)).toEqual(['level_game_win']);
});

test('while mistakes are only counted, one of them loses at the end', async () => {
  await open();
  HanZiDataMgr.Instance.IsShiBaiJiXu = true;
  await press(game, 1);
  await game.player.until(() => game.level.curr_level === 1);
  await question(game);
  game.level.set({ curr_level: 7, comp_num: 6 });
  await game.player.drag('drag_cup', 'contact_1');
  await press(game, 0);
  expect(await waitForEnd(game)).toEqual(['level_game_fail']);
});
