import { afterEach, expect, test } from 'vitest';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_font_xinghundumen } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_xinghundumen>;
afterEach(() => game.player.close());

const pile = async (...things: string[]) => {
  for (const thing of things) await game.player.drag(thing, 'zuozi');
};

test('thirteen things against the door win, and the last lines are spoken once', async () => {
  game = await playLevel('guhuazhaocha_font_xinghundumen');
  const { player, level } = game;
  const said = linesFromNow(level);
  await pile('kuangquanshui', 'jiazhuang', 'yijia', 'xingniangmama', 'bannuiang2', 'banniang1', 'didi', 'banlang');
  expect(player.sees('stool')).toBe(false);
  await player.slide('chuanglian', -15, 0); // hardly moved
  expect(level.CanMoveNodeArrs[13].child('open').active).toBe(false);
  await player.slide('chuanglian', -125, 0);
  await pile('change');
  for (const hidden of ['liuliang', 'yaling', 'jinggubang']) {
    await player.tap('qunzi');
    expect(player.sees('qunzi')).toBe(false);
    await pile(hidden);
  }
  expect(level.jdLab.text).toBe('12/13');
  await pile('yueliang');
  expect(level.jdLab.text).toBe('13/13');
  expect(level.isClosing).toBe(true);
  await player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_win']);
  expect(said.slice(-3)).toEqual(['tc_8', 'tc_9', 'tc_10']);
});

test('the moon goddess can’t be dragged before her curtain is open', async () => {
  game = await playLevel('guhuazhaocha_font_xinghundumen');
  const { player, level } = game;
  const goddess = level.CanMoveNodeArrs[10];
  expect(player.sees('chuanglian')).toBe(true);
  await expect(player.drag('change', 'zuozi')).rejects.toThrow('cannot be touched');
  expect(goddess.active).toBe(true);
  expect(level._successType).toEqual([]);
});
