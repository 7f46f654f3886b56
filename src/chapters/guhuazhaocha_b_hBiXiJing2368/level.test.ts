import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_hBiXiJing2368 } from './level.ts';
import { LINES } from './lines.ts';

let game: Playthrough<level_guhuazhaocha_b_hBiXiJing2368>;
afterEach(() => game.player.close());

/** Plays the whole level, with these tools in the turns. */
async function swallow(letters: string) {
  game = await playLevel('guhuazhaocha_b_hBiXiJing2368');
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC'); // the old fridge isn't awake yet
  expect(player.sees('saoDiRobDrag')).toBe(true);
  await player.drag('uPanDrag', 'bg2/biXiang');
  await choose(game, letters);
  await player.until(() => level.cantouch);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC');
  await player.until(() => game.ends.length, 40);
  return level.all_slot.filter((slot) => level.spine_bingXiang.slot(slot)).sort();
}

test('five right things turn the old fridge into a lady and win', async () => {
  expect(await swallow('aaaac')).toEqual(['arm5', 'arm5_1', 'body3', 'dress10', 'head2', 'leg2']);
  expect(game.ends).toEqual(['level_game_win']);
});

test('a wrong thing loses, and the last one depends on the body of the fourth turn', async () => {
  expect(await swallow('abcbc')).toEqual(['arm7', 'arm7_1', 'body4', 'dress11', 'head3', 'leg2']);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('a repeated line shows its bubble again, and a robot that comes too early gets no error sound', async () => {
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

test('her wish can be read until the player has chosen, even if she said something else meanwhile', async () => {
  game = await playLevel('guhuazhaocha_b_hBiXiJing2368');
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.drag('uPanDrag', 'bg2/biXiang');
  await player.until(() => level.can_click);
  await player.drag('saoDiRobDrag', 'bg2/biXiangSC');
  expect(level.speakers.spirit.bubble.text).toBe(LINES.early[1]);
  await player.wait(8);
  expect(player.sees('qipao')).toBe(true);
  expect(level.speakers.spirit.bubble.text).toBe(LINES['4'][1]);
  await player.tap('root1/a');
  expect(player.sees('qipao')).toBe(false);
});
