import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_huLiJing2352 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_huLiJing2352>;
afterEach(() => game.player.close());

/** Plays the whole level, with these tools in the turns. */
async function play(letters: string) {
  game = await playLevel('guhuazhaocha_b_huLiJing2352');
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.drag('shouJiDrag', 'xiaohuLi');
  await player.tap('daShouJiBg'); // too early
  await player.until(() => player.sees('xin1'));
  for (let taps = 0; taps < 4; taps++) {
    await player.wait(0.2);
    await player.tap('daShouJiBg');
  }
  expect(player.sees('xin5')).toBe(true);
  await player.tap('daShouJiBg');
  await player.until(() => level.cantouch && player.sees('girlNode'));
  await player.drag('bookDrag', 'girlNode');
  await choose(game, letters);
  await player.until(() => level.cantouch, 20);
  await player.tap('yiGuiClick');
  await player.drag('yiFuDrag', 'girlNode');
  const { isSaved } = game;
  await player.until(() => game.ends.length, 20);
  expect(game.ends).toEqual([isSaved ? 'level_game_win' : 'level_game_fail']);
  return level.all_slot.filter((slot) => level.spine_girl.slot(slot)).sort();
}

test('five right tools and the dress win', async () => {
  expect(await play('ccccc')).toEqual(['body9', 'dress6', 'face4', 'hair6', 'hair7']);
  expect(game.ends).toEqual(['level_game_win']);
});

test('the mirror turns her back into a fox and loses', async () => {
  expect(await play('ccbcc')).toEqual(['body9', 'dress6']);
  const { spine_girl: girl, spine_door: door } = game.level;
  expect(girl.slot('head1')).toBe(1);
  expect(door.node.active).toBe(false);
  expect(game.ends).toEqual(['level_game_fail']);
});
