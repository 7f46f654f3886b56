import { afterEach, expect, test } from 'vitest';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_b_morebaby } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_morebaby>;
afterEach(() => game.player.close());

test('a carer for each of the thirteen babies wins', async () => {
  game = await playLevel('guhuazhaocha_b_morebaby');
  const { player, level, ends } = game;
  const give = (baby: number, place: string) => player.drag(`target/${baby}`, `contact/${place}`);
  await player.until(() => player.sees('target/13'));

  await give(1, '2');
  await give(2, '5');
  await give(3, '5');
  expect(level.comp_num).toBe(2);
  expect(player.sees('target/3')).toBe(true);
  // grandfather would rather dance, until he sees with whom: her mask slips now and then
  await player.until(() => player.find('drag_8')[0].child('look').y > 20, 5);
  await player.wait(0.2);
  const said = linesFromNow(level);
  await player.drag('target/3', '8a2');
  expect(said).toEqual(['8']);
  await player.slide('drag_8', 0, -40);
  expect(level.comp_num).toBe(2);
  expect(player.sees('drag_8')).toBe(true);
  expect(player.sees('contact/8')).toBe(false);
  await player.wait(0.2);
  await player.slide('drag_8', 0, -85);
  await player.until(() => player.sees('contact/8'));
  await player.wait(0.5);
  expect(player.sees('tip1')).toBe(true); // he finishes his sentence inside

  // grandmother takes a baby that comes to the closed door
  await player.drag('target/3', 'door');
  expect(level.answer).toContain('11');
  await give(4, '3');
  await player.drag('target/5', onScene(222, 533)); // above father's helmet, where this one will sit
  expect(level.man_getbaby).toBe(3);
  const places = ['6', '7', '8', '9', '10', '12', '14'];
  for (const [i, place] of places.entries()) await give(i + 6, place);
  // the gourd answers once its baby has settled
  await player.until(() => level.can_click);
  await player.tap('click_10');
  await player.until(() => level.can_click);
  expect(level.is_10).toBe(false);

  // the hen says nothing that could be waited for
  await give(13, '13');
  await player.until(() => ends.length, 12);
  expect(ends).toEqual(['level_game_win']);
});
