import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { answer } from '../kinds/quiz/testing.ts';
import type { level_guhuazhaocha_font_bFanXiangXuYuan2330 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_bFanXiangXuYuan2330>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_font_bFanXiangXuYuan2330');
};

test('seven misheard wishes, then the device from under the table, win', async () => {
  await open();
  const { player, level, ends } = game;
  for (let wish = 0; wish < 7; wish++) await answer(game, 'btn1');
  await player.until(() => player.sees('shangHuaZhuo'));
  await player.until(() => level.isCanMove && player.sees('btn1'));

  await player.slide('shangHuaZhuo', 0, -10);
  await player.wait(0.5);
  expect(player.sees('shangHuaZhuo')).toBe(true);
  expect(player.sees('bianShenQi')).toBe(false);
  await player.slide('shangHuaZhuo', 0, -200);
  await player.wait(0.5);
  expect(player.sees('shangHuaZhuo')).toBe(false);
  expect(player.sees('bianShenQi')).toBe(true);

  await player.drag('bianShenQi', onScene(560, 500));
  await player.wait(0.5);
  expect(player.sees('bianShenQi')).toBe(true);
  await player.drag('bianShenQi', 'renWuNode');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});

test('an answer that grants the wish loses', async () => {
  await open();
  const { player, ends } = game;
  await answer(game, 'btn2');
  await player.until(() => player.sees('leiJi1'));
  expect(player.sees('renWuNode')).toBe(true);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
