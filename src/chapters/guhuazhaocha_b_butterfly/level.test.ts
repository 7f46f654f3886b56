import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_butterfly } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_butterfly>;
afterEach(() => game.player.close());

/** Plays the whole level, with these tools in the turns. */
async function play(letters: string) {
  game = await playLevel('guhuazhaocha_b_butterfly');
  const { player, level } = game;
  await player.drag('drag_book', 'contact_1'); // she can't read in the dark
  await player.slide('sun', 590, 0);
  expect(level.target.child('sun').x).toBe(10);
  expect(level.can_drag_book).toBe(false);
  await player.wait(1.5);
  await player.slide('sun', -145, 0);
  await player.until(() => level.can_drag_book);
  await player.drag('drag_book', 'contact_1');
  await choose(game, letters);
  await player.until(() => level.can_click_kongtou, 40);
  await player.tap('kongtou');
  await player.until(() => player.sees('drag_coat'));
  await player.drag('drag_coat', 'contact_2');
  await player.until(() => game.ends.length, 60);
  return level.all_slot.filter((slot) => level.spine_girl.slot(slot)).sort();
}

test('six right tools and the gown win', async () => {
  expect(await play('aaaaaa')).toEqual(['body8', 'chi3', 'dress5', 'hair13', 'head4']);
  expect(game.ends).toEqual(['level_game_win']);
});

test('wrong tools lose, and later ones change what earlier ones left', async () => {
  expect(await play('cacaab')).toEqual(['body7', 'chi2', 'dress4', 'hair11', 'head2']);
  expect(game.ends).toEqual(['level_game_fail']);
});
