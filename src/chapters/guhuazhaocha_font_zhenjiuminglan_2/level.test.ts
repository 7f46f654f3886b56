import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { GemLevel } from '../kinds/gems/GemLevel.ts';
import { digDown } from '../kinds/gems/testing.ts';

let game: Playthrough<GemLevel>;
afterEach(() => game.player.close());

// on the second board many balls lie in hollows when no swap is left
test.each([2, 12])('the best swaps let the balls out in time and win, board %i', { tags: 'long' }, async (seed) => {
  game = await playLevel('guhuazhaocha_font_zhenjiuminglan_2', { seed });
  await digDown(game);
  expect(game.ends).toEqual(['level_game_win']);
});

test('a closed wall loses even after the last ball, and more time moves the wall back', async () => {
  game = await playLevel('guhuazhaocha_font_zhenjiuminglan_2');
  const { level, player, ends } = game;
  await player.until(() => level.isStartChange);
  const wall = level.SceneArrs[4];
  wall.x = -285;
  level.addTimeByAd();
  await player.wait(2);
  expect(wall.x).toBeGreaterThan(-210);
  expect(level.IsGameOver).toBe(false);
  wall.x = -285.99;
  for (const ball of level.heap.qius) ball.y = -800;
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
  expect(level.qiuNum.text).toBe('0');
});
