import { afterEach, expect, test } from 'vitest';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_chiyuebing } from './level.ts';

let game: Playthrough<level_guhuazhaocha_chiyuebing>;
const open = async () => {
  game = await playLevel('guhuazhaocha_chiyuebing');
};
afterEach(() => game.player.close());
const feed = async (...zones: string[]) => {
  const { player, level } = game;
  for (const zone of zones) {
    const eaten = level.comp_num;
    await give(game, 'drag1', `contact/${zone}`);
    await player.until(() => level.isClosing || level.comp_num > eaten);
  }
};

test('a piece of cake for each of the eight eaters wins', async () => {
  await open();
  const { player, level, ends } = game;
  const said = linesFromNow(level);
  await feed('7'); // while the wife still speaks
  await player.until(() => level.cantouch, 30);
  expect(said).toEqual(['13']); // his opening line doesn't cut this one off
  await player.tap('click_4a');
  await player.drag('drag_6a', 'target/5a');
  await player.wait(0.5);
  await feed('2', '3');
  await player.until(() => level.cantouch, 30);
  await player.drag('drag1', onScene(545, 665)); // the child's face while he jumps in front of the cupboard
  await feed('4', '5', '6', '9');
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
  expect(level.comp_num).toBe(8);
});
test('a piece can be taken at the rim of the cake, between two pieces', async () => {
  await open();
  const { player, level } = game;
  await player.drag(onScene(432, 994), 'contact/7');
  await player.until(() => level.comp_num === 1);
});
test('a piece that is held by its tip goes to the one under the finger, not to the flower beside her', async () => {
  await open();
  const { player, level } = game;
  await player.drag(onScene(340, 1133), onScene(172, 800));
  await player.until(() => level.woman_get === 1);
});
test.each([
  ['a piece for the flower', ['10']],
  ['a piece for the fish tank', ['11']],
  ['every piece for the wife', ['6', '6', '6', '6', '6', '6', '6', '6']],
])('%s loses', async (_, zones) => {
  await open();
  const { player, level, ends } = game;
  await feed(...zones);
  await player.until(() => level.IsGameOver, 40);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_fail']);
});
