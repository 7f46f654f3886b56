import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_QuanJiaJianFei } from './level.ts';
import { Member } from './lines.ts';

let game: Playthrough<level_QuanJiaJianFei>;
afterEach(() => game.player.close());
const shot = (name: string) => process.env.SHOTS && game.player.shot(`shots/fit-${name}.png`);
const open = async () => {
  game = await playLevel('level_QuanJiaJianFei');
  await game.player.wait(1);
};
const drop = async (thing: string, on: string) => {
  const free = game.level.bg.children.find(({ name, active }) => name === thing && active)!;
  await game.player.drag(free, game.level.bg.child(on));
  await game.player.wait(0.2);
};

test('a barbell for each of the nine family members wins', async () => {
  await open();
  const { level, player, ends } = game;
  await shot('start');
  for (const hidden of ['door', 'window', 'tv', 'guiDoor']) await drop('gang', hidden);
  expect(level.completeCount).toBe(0);
  await drop('nailao', 'fat_bb');
  expect(level.completeCount).toBe(0);
  await player.drag('nailao', onScene(530, 640)); // its right door
  for (const cover of ['door', 'window', 'tv']) await player.tap(level.bg.child(cover));
  await player.wait(0.3);
  await shot('found');
  for (const [i, who] of ['bb', 'mm', 'jj', 'nn', 'bing', 'gui', 'shu', 'niao', 'tv'].entries()) {
    await drop('gang', `fat_${who}`);
    expect(level.completeCount, who).toBe(i + 1);
    await shot(who);
  }
  expect(level.pangList[Member.niao].active).toBe(true);
  await player.until(() => ends.length, 5);
  expect(ends).toEqual(['level_game_win']);
});
