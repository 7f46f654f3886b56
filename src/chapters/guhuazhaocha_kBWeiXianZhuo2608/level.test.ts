import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_kBWeiXianZhuo2608 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_kBWeiXianZhuo2608>;
afterEach(() => game.player.close());

const HIM = 'xiaoChouSc';
const HER = 'girlSc';
const open = async () => {
  game = await playLevel('guhuazhaocha_kBWeiXianZhuo2608');
};
const free = () => game.player.until(() => game.level.can_click, 30);
async function drop(thing: string, zone: string) {
  await free();
  await game.player.drag(thing, zone);
}

test('eight right things win, two of which have to be found first', async () => {
  await open();
  const { player, level, ends } = game;
  expect(level.comp_num).toBe(8);
  await player.tap('guiMenClick');
  expect(level.mainBg.child('feiZao').active).toBe(false);
  await drop('maBuDrag', HER);
  await free();
  expect(level.comp_num).toBe(8);
  await player.tap('guiMenClick');
  for (const thing of ['youMaBu', 'feiZao', 'zhangLang', 'pingDiGuo', 'siWa', 'fengShan', 'guanDao'])
    await drop(thing, HIM);
  await free();
  expect(level.comp_num).toBe(1);
  await drop('shiWu', HER);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
  expect(level.comp_num).toBe(0);
});

test.each(['shiWu', 'maBuDrag', 'shiKuai', 'zhiZhuWang'])('%s loses if the clown gets it', async (thing) => {
  await open();
  await drop(thing, HIM);
  await game.player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('a thing for the clown goes back if it is dropped on the girl', async () => {
  await open();
  await drop('siWa', HER);
  expect(game.level.can_click).toBe(true);
  expect(game.level.mainBg.child('siWa').active).toBe(true);
});
