import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_xiangfujiutoushe } from './level.ts';

let game: Playthrough<level_guhuazhaocha_xiangfujiutoushe>;
const open = async () => {
  game = await playLevel('guhuazhaocha_xiangfujiutoushe');
};
afterEach(() => game.player.close());

test('a right thing for each of the eight heads wins', async () => {
  await open();
  const { player, level, ends } = game;
  await give(game, '1', 'contact/5');
  await give(game, '2', 'contact/5');
  await player.wait(0.3);
  expect(level.answer1).toEqual(['5']); // a beaten head takes nothing
  await player.drag('target/11', 'contact_hole');
  await player.wait(1.2);
  const tools = ['2', '3', '4', '5', '6', '7', '8'];
  for (const [i, head] of ['1', '2', '3', '4', '6', '7', '8'].entries()) await give(game, tools[i], `contact/${head}`);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
  expect(level.loadnum.text).toBe('0');
});
test.each(['9', '10', '11'])('thing %s loses', async (thing) => {
  await open();
  const { player, ends } = game;
  await give(game, thing, 'contact/7');
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_fail']);
});
