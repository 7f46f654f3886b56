import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel, readHint } from '../common/testing.ts';
import { choose } from '../kinds/choice/testing.ts';
import type { level_guhuazhaocha_b_hTaoLiWanJu2487 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_hTaoLiWanJu2487>;
afterEach(() => game.player.close());

async function closeCard() {
  game = await playLevel('guhuazhaocha_b_hTaoLiWanJu2487');
  await game.player.until(() => game.level.canDisTishi);
  await game.player.tap('tishiTu');
}
async function arrive() {
  await closeCard();
  await game.player.until(() => game.level.can_click);
}
/** Waits until the clown looks away. */
const free = () => game.player.until(() => game.level.can_click && !game.level.xiaoChouOnSeeFlag, 40);

async function dress(letters: string, balloons: number) {
  await closeCard();
  const { player } = game;
  await player.wait(1); // he has read her line
  await player.drag('chuiDrag', 'girlNode');
  for (let i = 1; i <= balloons; i++) await player.drag(`qiQiu${i}`, `npc${i}`); // while she changes and talks
  for (const letter of letters) {
    await free();
    await choose(game, letter);
  }
  await free();
  await player.tap('boxClick');
  await free();
  await player.drag('boxQiQiu', 'girlNode');
  await player.until(() => game.ends.length, 40);
  return game.ends[0];
}

test.each([
  ['three right things and a balloon for each toy win', 'aaa', 3, 'level_game_win'],
  ['one wrong thing loses', 'aab', 3, 'level_game_fail'],
  ['a toy without a balloon loses', 'aaa', 2, 'level_game_fail'],
])('%s', async (_, letters, balloons, end) => {
  expect(await dress(letters, balloons)).toBe(end);
});

test('the clown looks from second 15 on, and whoever still moves half a second later loses', async () => {
  await arrive();
  const { player, level } = game;
  await player.until(() => level.xiaoChouOnSeeFlag);
  expect(level.now_Jishi).toBeCloseTo(15, 1);
  await player.drag('qiQiu1', 'npc1'); // too early for the player to react to the look
  expect(level.IsEnding).toBe(false);
  expect(level.given).toEqual([true, false, false]);
  await player.wait(0.2);
  await player.drag('qiQiu2', 'npc2');
  expect(level.IsEnding).toBe(true);
  expect(level.given).toEqual([true, false, false]);
  await player.until(() => game.ends.length);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('a drag on the clown’s card doesn’t move the balloons behind it out of the screen', async () => {
  game = await playLevel('guhuazhaocha_b_hTaoLiWanJu2487');
  const { player, level } = game;
  await player.until(() => player.sees('tishiTu'));
  await player.drag('tishiTu', 'npc1');
  expect(level.bg.x).toBe(0);
});

test('a tap on the shut box doesn’t leave it crooked', async () => {
  await arrive();
  const box = game.level.bg.child('box');
  await game.player.tap(box);
  await game.player.wait(1);
  expect(box.angle).toBe(0);
});

test.each([
  ['before the look', -1],
  ['before he can have noticed it', 0.3],
])('who took up a balloon %s and lets it go isn’t caught', async (_, at) => {
  await arrive();
  const { player, level } = game;
  await player.until(() => level.now_Jishi > level.biaoJiTime + at);
  const letGo = player.press('qiQiu1');
  await player.until(() => level.now_Jishi > level.biaoJiTime + 1);
  letGo();
  await player.wait(0.2);
  expect(level.IsEnding).toBe(false);
});

test('a hint tells what to choose, and can be followed though the clown looked when it was asked for', async () => {
  await closeCard();
  const { player, level } = game;
  await player.wait(1);
  await player.drag('chuiDrag', 'girlNode');
  await player.until(() => level.can_click);
  expect(level.getAnswer().str).toBe('选染发剂');
  await player.until(() => level.xiaoChouOnSeeFlag);
  await readHint(game);
  await player.wait(0.5);
  await player.tap('root1/a');
  expect(level.IsEnding).toBe(false);
  expect(level.comp_num).toBe(1);
});

test('a phone call doesn’t betray a player who holds a balloon still', async () => {
  await arrive();
  const { player, level } = game;
  player.press('qiQiu1');
  await player.until(() => level.xiaoChouOnSeeFlag);
  await player.wait(1);
  await player.sleep(20);
  expect(level.xiaoChouOnSeeFlag).toBe(true);
  expect(level.IsEnding).toBe(false);
});

test('the clown’s look also ends while the countdown stands still', async () => {
  await arrive();
  const { player, level } = game;
  await player.until(() => level.xiaoChouOnSeeFlag);
  level.hanziGamePause = true;
  await player.until(() => !level.xiaoChouOnSeeFlag, 6);
});
