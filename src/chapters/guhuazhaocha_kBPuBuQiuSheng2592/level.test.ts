import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_kBPuBuQiuSheng2592 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_kBPuBuQiuSheng2592>;
afterEach(() => game.player.close());

const HER = 'girlSc';
/** A place beside the woman, where only water falls. */
const WATER = onScene(240, 380);
const open = async () => {
  game = await playLevel('guhuazhaocha_kBPuBuQiuSheng2592');
};
const free = () =>
  game.player.until(() => game.level.can_click && game.level.hiddenTools.every(({ scaleX }) => scaleX === 1), 30);
async function drop(thing: string, to: string | { x: number; y: number }) {
  await free();
  await game.player.drag(thing, to);
}
const pushBoat = async (far: number) => {
  await free();
  await game.player.slide('huaDongChuan', -far, 0);
};

test('five things for the girl and three for the water win', async () => {
  await open();
  const { player, level, ends } = game;
  for (const thing of ['qiqiu', 'danBaiFen', 'zhiZhuWang', 'tengMan', 'siWa']) await drop(thing, HER);
  for (const thing of ['jiaFa', 'laJi']) await drop(thing, WATER);
  await pushBoat(40);
  expect(level.mainBg.child('siYu').active).toBe(false);
  await pushBoat(120);
  expect(level.comp_num).toBe(7);
  await drop('siYu', WATER);
  await player.until(() => ends.length, 30);
  expect(ends).toEqual(['level_game_win']);
  expect(level.comp_num).toBe(8);
});

test.each([
  ['a plug that is dropped on the girl loses', 'jiaFa'],
  ['a stone that is dropped on the girl loses', 'shiKuai'],
  ['the crow that is dropped on the girl loses', 'wuYa'],
])('%s', async (_, thing) => {
  await open();
  await drop(thing, HER);
  await game.player.until(() => game.ends.length, 30);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('a thing that is dropped elsewhere, or during a line, goes back to its place', async () => {
  await open();
  const { player, level } = game;
  const stays = async (to: string | { x: number; y: number }) => {
    await player.drag('danBaiFen', to);
    await player.wait(0.3);
    const tub = level.mainBg.child('danBaiFen');
    expect(tub.active).toBe(true);
    expect(tub.x).toBe(-285);
    expect(level.mainBg.child('dBaiFenOn').active).toBe(true);
    expect(level.comp_num).toBe(0);
  };
  await player.until(() => level.mainBg.active);
  await stays(HER);
  await player.until(() => level.can_click, 30);
  await stays(onScene(225, 380));
});
