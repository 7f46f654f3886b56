import { afterEach, expect, test } from 'vitest';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_heixiongjing } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_heixiongjing>;
afterEach(() => game.player.close());

/** Plays the whole level, with these tools in the turns. */
async function play(letters: string) {
  game = await playLevel('guhuazhaocha_b_heixiongjing');
  const { player, level } = game;
  await player.tap('huapen'); // too early
  await player.drag('jingzhi', 'contact');
  const said = linesFromNow(level);
  await choose(game, letters);
  await player.until(() => said.includes('17'));
  await player.wait(1); // he has just read where the key is
  await player.tap('huapen');
  await player.wait(0.5);
  await player.drag('yaoshi', 'menzhu');
  await player.until(() => game.ends.length, 40);
  return { end: game.ends[0], worn: level.all_slot.filter((slot) => level.spine_xiong2.slot(slot)) };
}

test('five right tools turn the bear into the husband and win', async () => {
  const { end, worn } = await play('babba');
  expect(end).toBe('level_game_win');
  expect(worn.sort()).toEqual(['body4', 'dress6', 'face3', 'hair8']);
  expect(game.level.getAnswer().str).toBe('拖动钥匙到门');
});

test('one wrong tool loses at the door, and earlier tools decide what a tool does', async () => {
  const { end, worn } = await play('aacba');
  expect(end).toBe('level_game_fail');
  expect(worn.sort()).toEqual(['face4', 'hair1']);
  expect(game.player.sees('caidan')).toBe(false);
});

test('a fat body with the head of a pig gets an ending of its own', async () => {
  const { end } = await play('cacab');
  expect(end).toBe('level_game_fail');
  expect(game.player.sees('caidan')).toBe(true);
});

test('a bear that is tapped again repeats the whole line', async () => {
  game = await playLevel('guhuazhaocha_b_heixiongjing');
  const { player } = game;
  for (let tap = 0; tap < 2; tap++) {
    await player.wait(2);
    await player.tap('contact');
  }
  await player.wait(1.5);
  expect(player.sees('tip1')).toBe(true);
});
