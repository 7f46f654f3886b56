import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_zhangyunvyou } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_zhangyunvyou>;
afterEach(() => game.player.close());

/** Plays up to the end of the turns, with these tools. */
async function play(letters: string) {
  game = await playLevel('guhuazhaocha_b_zhangyunvyou');
  const { player, level } = game;
  await player.until(() => player.sees('tip1'));
  await player.drag('drag_shoe', onScene(235, 820)); // she isn't there yet
  expect(level.can_tc_25).toBe(true);
  await player.wait(1);
  await player.drag('drag_1', 'contact_1'); // while her friend still talks
  await player.until(() => player.sees('spine_girl'));
  await player.until(() => player.sees('tip0'));
  await player.drag('drag_book', 'contact_2');
  expect(player.sees('drag_book')).toBe(false);
  await choose(game, letters);
}
const worn = () => game.level.all_slot.filter((slot) => game.level.spine_girl.slot(slot)).sort();

test('five right tools, the golden boots and the coat win', async () => {
  await play('aaaaa');
  const { player, level } = game;
  await player.until(() => level.is_jiesuan);
  await player.drag('drag_shoe', 'matong'); // the toilet is closed
  await player.slide('drag_door', 45, 0); // not far enough
  expect(player.sees('drag_door')).toBe(true);
  await player.slide('drag_door', 70, 0); // half of its width
  await player.drag('drag_shoe', 'matong');
  await player.drag('drag_coat', 'contact_2');
  expect(game.ends).toEqual([]);
  await player.tap('drag_new_shoe');
  expect(worn()).not.toContain('shoe1');
  await player.drag('drag_new_shoe', 'contact_2'); // the middle of her, not her feet
  expect(worn()).toEqual(['body14', 'dress5', 'hair4', 'head4', 'shoe1']);
  await player.until(() => game.ends.length);
  expect(game.ends).toEqual(['level_game_win']);
});

test('one wrong tool loses, whatever she puts on afterwards', async () => {
  await play('aabaa');
  const { player, level } = game;
  await player.until(() => level.IsEnding, 20);
  expect(worn()).toEqual(['body8', 'dress3', 'hair4', 'head4']);
  await player.drag('drag_coat', 'contact_2');
  expect(level.is_get_coat).toBe(false);
  await player.until(() => game.ends.length);
  expect(game.ends).toEqual(['level_game_fail']);
});
