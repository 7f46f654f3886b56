import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_xiyucuozao2 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_xiyucuozao2>;
afterEach(() => game.player.close());

test('eight tools win after the crust is broken', async () => {
  game = await playLevel('guhuazhaocha_xiyucuozao2');
  const { player, level, ends } = game;
  const use = async (tool: string) => {
    await player.until(() => level.cantouch);
    await player.drag(`target/${tool}`, level.contact_2.active ? 'contact_2' : 'contact_1');
  };
  await player.until(() => player.sees('tip1'));

  await use('3');
  expect(level.comp_num).toBe(0);
  await player.wait(0.2);
  await use('7');
  await use('3');
  // one tool at a time: the next one waits for its turn
  await player.drag('target/4', 'contact_2');
  expect(level.comp_num).toBe(1);
  await player.until(() => level.comp_num === 2);

  await player.until(() => level.cantouch);
  await player.slide('target/8', 35, 0);
  expect(player.sees('target/5')).toBe(false);
  await player.wait(0.2);
  await player.slide('target/8', 115, 0);
  await player.slide('target/10', 0, -60);
  for (const tool of ['5', '6']) await use(tool);
  expect(player.sees('target/12')).toBe(false);
  await use('9');

  // away from the guest, the bottle goes back to its owner
  await player.until(() => level.cantouch);
  await player.drag('target/12', onScene(600, 900));
  expect(level.comp_num).toBe(5);
  expect(level.target.child('12').opacity).toBe(0);
  await player.wait(0.2);
  for (const tool of ['12', '11']) await use(tool);
  await player.wait(6);
  expect(level.isClosing).toBe(false);
  await use('13');
  expect(level.comp_num).toBe(8);
  // only the last line keeps the player waiting, so he may end it
  await player.wait(1);
  await player.tap(onScene(600, 300));
  expect(level.isClosing).toBe(true);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});
