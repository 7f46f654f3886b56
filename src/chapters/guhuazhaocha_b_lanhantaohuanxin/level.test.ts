import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_b_lanhantaohuanxin } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_lanhantaohuanxin>;
afterEach(() => game.player.close());

test('fourteen copies of a man at their places win', async () => {
  game = await playLevel('guhuazhaocha_b_lanhantaohuanxin');
  const { player, level, ends } = game;
  const send = (place: string) => player.drag(`target/${level.curr_man}`, `contact/${place}`);
  await player.until(() => player.sees('tip1'));

  for (const expected of [0, 0, 1]) {
    await send('1');
    expect(level.comp_num).toBe(expected);
  }
  // the door has to be open, and somebody must stand there before he can carry anything; the cat wants a clean bed
  const said = linesFromNow(level);
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await player.drag('drag_lj1', onScene(665, 640));
  await player.drag('target/4', 'drag_lj1');
  await player.slide('drag_guimen', 75, 0);
  await player.drag('drag_cat', 'target/UI_13a');
  expect(level.num_lj1).toBe(0);
  expect(level.curr_man).toBe(4);
  expect(said).toEqual(['tc_6', 'tc_6', 'tc_9']);
  expect(heard).not.toHaveBeenCalledWith('没人要');
  await player.wait(0.2);
  await player.tap('click_door');
  await send('2');
  await player.drag('drag_lj1', 'target/3a');
  expect(level.spine_3a.current).toBe('beiyong2');
  expect(level.comp_num).toBe(2);
  await player.drag('drag_lj1', 'target/3a');
  expect(level.spine_3a.current).toBe('idle');
  expect(level.comp_num).toBe(3);

  await player.drag(`target/${level.curr_man}`, onScene(718, 1000)); // right into the corner
  expect(level.comp_num).toBe(3);
  await player.slide('drag_4a', 0, 105);
  expect(level.comp_num).toBe(4);

  for (const place of ['5', '6', '7', '8', '9', '10', '11', '12', '13']) await send(place);
  expect(level.comp_num).toBe(13);
  expect(level.curr_man).toBe(15);
  await player.drag('drag_cat', 'target/13a');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});
