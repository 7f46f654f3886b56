import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel, skipSteps, waitForEnd } from '../common/testing.ts';
import { press, question } from '../kinds/quiz/testing.ts';
import type { level_guhuazhaocha_gyczc } from './level.ts';

let game: Playthrough<level_guhuazhaocha_gyczc>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_gyczc');
};

async function lastQuestion(right: number) {
  await open();
  await question(game);
  game.level.hidebtn();
  skipSteps(game.level);
  game.level.set({ curr_level: 7, comp_num: right });
  void game.level.init(7);
  await game.player.until(() => game.level.can7);
}

test('seven harmless answers, then a swipe at her phone, win', async () => {
  await open();
  const { player } = game;
  await question(game);
  await player.slide('phone', -40, -260);
  await player.wait(0.3);
  expect(player.sees('phone')).toBe(true);
  for (let i = 0; i < 7; i++) await press(game, 0);
  await question(game);
  await player.slide('phone', -40, -260);
  await player.until(() => player.sees('police'));
  expect(await waitForEnd(game)).toEqual(['level_game_win']);
});

test.each([
  ['after seven right answers lifting her blanket wins, too', 7, 'body1', 'level_game_win'],
  ['after a mistake lifting her blanket loses', 6, 'fail', 'level_game_fail'],
])('%s', async (_, right, scene, result) => {
  await lastQuestion(right);
  await game.player.slide('qunzi', 0, -320);
  await game.player.until(() => game.player.sees(scene));
  expect(await waitForEnd(game)).toEqual([result]);
});

test.each([
  ['while she gives it', 1],
  ['at its last word', 3.2],
])('a swipe still wins after a wrong last answer, %s', async (_, seconds) => {
  await lastQuestion(7);
  await press(game, 1);
  await game.player.wait(seconds);
  await game.player.tap('phone'); // shows which way
  await game.player.slide('phone', -40, -260);
  expect(await waitForEnd(game)).toEqual(['level_game_win']);
});

test('a wrong answer loses, and the level restarts', async () => {
  await open();
  await press(game, 2);
  expect(game.level.isDecided).toBe(true); // no hint is sold any more
  await game.player.until(() => game.player.sees('fail'));
  expect(await waitForEnd(game)).toEqual(['level_game_fail']);
  await game.player.wait(3);
  expect(game.level.curr_level).toBe(0);
});

test('the right answer appears in all places equally often', async () => {
  await open();
  await question(game);
  const { btnbase } = game.level;
  const places = [0, 0, 0];
  for (let i = 0; i < 600; i++) {
    game.level.init_button(0);
    places[btnbase.drawOrder.findIndex(({ name }) => name === '0')]++;
  }
  for (const times of places) expect(Math.abs(times - 200)).toBeLessThan(60);
});
