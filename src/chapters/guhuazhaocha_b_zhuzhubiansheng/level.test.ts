import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_zhuzhubiansheng } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_zhuzhubiansheng>;
afterEach(() => game.player.close());

/** Plays up to the end of the turns, with these tools. */
async function play(letters: string) {
  game = await playLevel('guhuazhaocha_b_zhuzhubiansheng');
  const { player, level } = game;
  await player.drag('dingpa', 'contact'); // too early
  await player.until(() => level.can_jiandao, 40);
  expect(player.sees('dingpa')).toBe(true);
  await player.drag('jiandao', 'contact');
  await choose(game, letters);
}
const worn = () => game.level.all_slot.filter((slot) => game.level.spine_player.slot(slot)).sort();
async function strike() {
  const { player, level, ends } = game;
  await player.until(() => level.can_dingpa, 40);
  await player.wait(8);
  expect(player.sees('tip2')).toBe(true); // she still says what to do
  const look = worn();
  await player.drag('dingpa', 'contact');
  await player.until(() => ends.length, 40);
  return [ends[0], ...look];
}

test('five right tools turn the pig into a warrior and win', async () => {
  await play('aaaaa');
  expect(await strike()).toEqual([
    'level_game_win',
    ...['body2', 'body2_1', 'dress2', 'dress7', 'dress7_1', 'hair2', 'head3'],
  ]);
});

test('wrong tools lose, and braids change the looks of each later tool', async () => {
  await play('cccbc');
  expect(await strike()).toEqual(['level_game_fail', 'body3', 'cong', 'dress5', 'head2']);
});

test('taps skip the opening lines', async () => {
  game = await playLevel('guhuazhaocha_b_zhuzhubiansheng');
  const { player, level } = game;
  const began = player.host.now();
  while (!level.can_jiandao) {
    await player.tap(onScene(375, 1250));
    await player.wait(0.3);
  }
  expect(player.host.now() - began).toBeLessThan(10_000);
});

test('fire in the first turn loses at once', async () => {
  await play('b');
  await game.player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_fail']);
  expect(game.level.currlevel).toBe(0);
});
