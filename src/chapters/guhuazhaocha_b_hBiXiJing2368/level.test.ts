import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/common/AudioManager';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_hBiXiJing2368 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_hBiXiJing2368>;
afterEach(() => {
  vi.restoreAllMocks();
  game.player.close();
});

/** From the street back to the kitchen. */
async function swallow(letters: string) {
  game = await playLevel('guhuazhaocha_b_hBiXiJing2368');
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC'); // she isn't awake
  expect(player.sees('saoDiRobDrag')).toBe(true);
  await player.drag('uPanDrag', 'bg2/biXiang');
  await choose(game, letters);
  await player.until(() => level.cantouch);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC');
  await player.until(() => game.ends.length, 40);
  return level.all_slot.filter((slot) => level.spine_bingXiang.slot(slot)).sort();
}

test('a fridge with five right things inside becomes a lady and takes the new one along', async () => {
  expect(await swallow('aaaac')).toEqual(['arm5', 'arm5_1', 'body3', 'dress10', 'head2', 'leg2']);
  expect(game.ends).toEqual(['level_game_win']);
});

test('the last thing suits the body she has; the new fridge gives the alarm', async () => {
  expect(await swallow('abcbc')).toEqual(['arm7', 'arm7_1', 'body4', 'dress11', 'head3', 'leg2']);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('what the old fridge says again can be read again; a robot that comes too early isn’t called unwanted', async () => {
  game = await playLevel('guhuazhaocha_b_hBiXiJing2368');
  const { player, level } = game;
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await player.until(() => level.cantouch);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC');
  expect(heard).not.toHaveBeenCalledWith('没人要');
  await player.tap('bingXiangClick');
  await player.wait(3);
  await player.tap('bingXiangClick');
  await player.wait(1.5);
  expect(player.sees('oldSays')).toBe(true);
});
