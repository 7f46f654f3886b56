import { afterEach, expect, test } from 'vitest';
import { START_AGAIN } from '../common/levelbase.ts';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_b_guiyilaixi } from './level.ts';
import { HINTS } from './lines.ts';

let game: Playthrough<level_guhuazhaocha_b_guiyilaixi>;
afterEach(() => game.player.close());
async function open() {
  game = await playLevel('guhuazhaocha_b_guiyilaixi');
  await game.player.until(() => !game.player.sees('single'));
}
async function payFor(...parts: string[]) {
  for (const part of parts) await game.player.drag('drag_1', `target/${part}`);
}

test('eight repairs win if the five weak points are among them', async () => {
  await open();
  const { player, level, ends } = game;
  // a short drag pays for nothing
  await player.drag('drag_1', onScene(130, 1090));
  await payFor('1', '2');
  await player.drag('drag_chui', 'root2/3a');
  await player.until(() => player.sees('target/4'));
  await payFor('4', '8', '13', '5', '7');
  expect(level.comp_num).toBe(7);
  expect(level.key_arr).toEqual([]);
  await player.wait(6);
  expect(level.isClosing).toBe(false);
  await payFor('9');
  expect(game.isSaved).toBe(true); // saved before the last line ends
  await player.until(() => ends.length, 12);
  expect(ends).toEqual(['level_game_win']);
});

test('a poster over the crack hides the meter for good, and the monster breaks in there', async () => {
  await open();
  const { player, level, ends } = game;
  expect(level.getAnswer().str).toBe(HINTS[1]);
  await payFor('3');
  await player.drag('drag_chui', 'target/3');
  await player.wait(1.5);
  expect(player.sees('target/4')).toBe(false);
  expect(level.getAnswer().str).toBe(START_AGAIN + HINTS[1]); // nobody follows a bought hint in vain
  await payFor('1', '2', '8', '13', '5', '6', '7');
  await player.until(() => level.isBreakingIn, 12);
  await player.until(() => player.sees('root2/fail_4'));
  expect(player.sees('root2/fail_2')).toBe(false);
  expect(player.sees('root2/fail_8')).toBe(false);
  expect(player.sees('door')).toBe(true);
  await player.until(() => ends.length, 12);
  expect(ends).toEqual(['level_game_fail']);
});
