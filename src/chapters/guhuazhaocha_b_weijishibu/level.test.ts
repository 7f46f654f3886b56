import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_weijishibu } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_weijishibu>;
afterEach(() => game.player.close());

async function eat(letters: string) {
  game = await playLevel('guhuazhaocha_b_weijishibu');
  const { player, level } = game;
  await choose(game, letters);
  const { isSaved } = game;
  await player.until(() => game.ends.length, 30);
  expect(game.ends).toEqual([isSaved ? 'level_game_win' : 'level_game_fail']);
  return { end: game.ends[0], worn: level.all_slot.filter((slot) => level.spine_boy.slot(slot)).sort() };
}

test('six right meals win', async () => {
  const { end, worn } = await eat('caaaaa');
  expect(end).toBe('level_game_win');
  expect(worn).toEqual(['body7', 'face7', 'leg10', 'o4']);
  expect(game.level.scale_6).toBe(1.4);
});

test('wrong meals lose, and the colour of the first one stays', async () => {
  const { end, worn } = await eat('bcbbca');
  expect(end).toBe('level_game_fail');
  expect(worn).toEqual(['body5', 'face2', 'j', 'leg9', 'o7']);
  expect(game.level.scale_6).toBe(1);
  expect(game.level.is_end_door).toBe(false);
});

test('fast food in the last turn loses', async () => {
  const { end } = await eat('caaaab');
  expect(end).toBe('level_game_fail');
  expect(game.level.is_end_door).toBe(true);
});

test('a tap meant for a line chooses no meal that has only just come', async () => {
  game = await playLevel('guhuazhaocha_b_weijishibu');
  const { player, level } = game;
  await player.until(() => level.root1.y === -530);
  await player.hold('root1/a', 0.5);
  expect(level.booarr).toEqual({});
  await player.tap('root1/a');
  expect(level.booarr).toEqual({ '1a': true });
});
