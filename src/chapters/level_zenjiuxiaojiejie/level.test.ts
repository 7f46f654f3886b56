import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_zenjiuxiaojiejie } from './level.ts';

let game: Playthrough<level_zenjiuxiaojiejie>;
afterEach(() => game.player.close());

const at = (path: string) => game.level.getChild(path)!;
async function give(...things: string[]) {
  const { level, player } = game;
  for (const thing of things) {
    const isLow = at(thing).toWorld().y < 60;
    if (isLow) level.mapCtrl.setResictPos(0, 400);
    await player.drag(at(thing), at(thing === 'st' ? 'gou/gou' : 'girl/shou'));
    await player.wait(thing === 'st' ? 1.5 : 0.7);
  }
}

test('a rope of thirteen things wins', async () => {
  game = await playLevel('level_zenjiuxiaojiejie');
  const { level, player, ends } = game;
  await give('chuanglian', 'girl/sw'); // not while she wears her coat
  expect(level.scopeIndex).toBe(1);
  await give('girl/yp', 'girl/sw', 'girl/ym', 'zhuwang', 'jiafa', 'chunlian', 'yijia');
  expect(level.scopeIndex).toBe(7);
  await give('dk', 'yijia', 'nc', 'gou/gousheng');
  const { x } = level.mapRoot!;
  await player.drag(onScene(500, 200), onScene(200, 200));
  expect(level.mapRoot!.x).toBe(x);
  await give('st');
  expect(level.getAnswer().str).toContain('骨头'); // it still has to be given
  await give('gutou');
  await player.drag(onScene(500, 400), onScene(200, 400));
  expect(level.mapRoot!.x).toBeLessThan(x);
  await player.drag(at('san'), at('girl/shou'));
  expect(game.isSaved).toBe(true); // saved before she has come down
  await player.until(() => ends.length, 20);
  expect(ends).toEqual(['level_game_win']);
  expect(level.scopeIndex).toBe(13);
});

test('a thing that misses her hand goes back to its place', async () => {
  game = await playLevel('level_zenjiuxiaojiejie');
  const { level, player } = game;
  const coat = at('girl/yp');
  const home = { ...coat.position };
  for (const thing of [at('chuanglian'), coat]) await player.tap(thing);
  await player.drag(coat, onScene(650, 700));
  await player.wait(0.5);
  expect(coat.position).toEqual(home);
  expect(coat.opacity).toBe(0);
  expect(level.scopeIndex).toBe(0);
});
