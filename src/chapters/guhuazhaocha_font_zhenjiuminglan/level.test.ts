import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { GemLevel } from '../kinds/gems/GemLevel.ts';
import { digDown } from '../kinds/gems/testing.ts';

let game: Playthrough<GemLevel>;
afterEach(() => game.player.close());

test('the best swaps let the balls out in time and win', { tags: 'long' }, async () => {
  game = await playLevel('guhuazhaocha_font_zhenjiuminglan', { seed: 2 });
  await digDown(game);
  expect(game.ends).toEqual(['level_game_win']);
});

test('the level is lost one step after the bookcases have stopped', async () => {
  game = await playLevel('guhuazhaocha_font_zhenjiuminglan');
  const { level } = game;
  await game.player.until(() => level.isStartChange);
  const wall = level.SceneArrs[4];
  wall.x = -329.97;
  level.changepos();
  const { x } = wall;
  expect(x).toBeLessThan(-330);
  expect(level.IsGameOver).toBe(false);
  level.changepos();
  expect(wall.x).toBe(x);
  expect(level.IsGameOver).toBe(true);
});
