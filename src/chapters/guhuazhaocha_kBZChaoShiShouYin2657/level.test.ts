import { afterEach, expect, test, vi } from 'vitest';
import { type Node, touchEndOf } from '#engine';
import { SceneUtil } from '#game/touch/SceneUtil';
import { toPicture } from '#play/visibleNodes';
import { onScene, type Playthrough, playLevel, skipSteps } from '../common/testing.ts';
import { LEFTOVERS } from './goods.ts';
import type { level_guhuazhaocha_kBZChaoShiShouYin2657 as Level } from './level.ts';

let game: Playthrough<Level>;
afterEach(() => game.player.close());

const CASH = 0;
const PHONE = 1;
async function open(paysBy: number): Promise<Level> {
  const draw = SceneUtil.Random;
  vi.spyOn(SceneUtil, 'Random').mockImplementation((from, to) => (from === 0 && to === 1 ? paysBy : draw(from, to)));
  game = await playLevel('guhuazhaocha_kBZChaoShiShouYin2657');
  await scanning();
  await game.player.wait(0.6); // taps may still be meant for the greeting
  return game.level;
}
const scanning = () => game.player.until(() => game.level.can_click, 40);
const touch = (piece: Node) => game.level.onTouchEnd(touchEndOf(piece));
const leftovers = () => game.level.shouYinBg.child('wan').children.filter((_, i) => !game.level.zhiXiaoComp_itemArr[i]);
/** Sells some leftovers while the customer looks away, then scans everything. */
async function serve(sneaked = 0): Promise<void> {
  const { level, player } = game;
  for (let left = Math.min(sneaked, leftovers().length); left > 0; ) {
    await player.wait(0.1);
    if (!level.yongHuOnZuoYouKanFlag) continue;
    touch(leftovers().at(-1)!);
    left--;
  }
  for (const piece of [...level.allWuPin.children]) touch(piece);
  await player.until(() => level.onClickZhiFuFlag, 5);
}
/** Gives change before the drawer has faded in fully, with taps that don't wait for the money to land. */
async function payWith(coins: number[]): Promise<void> {
  const { player } = game;
  await player.until(() => player.sees('queRen'), 4);
  for (const kind of coins) await player.tap(`money${kind}`);
  await player.tap('queRen');
}
async function payByPhone(amount: string): Promise<void> {
  for (const sign of amount) await game.player.tap(`key${sign === '.' ? 10 : sign === '<' ? 11 : sign}`);
  await game.player.tap('saoMaZhi');
}
const afterPaying = async () => {
  await game.player.until(() => game.level.current_renWuIndex === 1, 12);
  return game.level.qian_num;
};

test('selling everything and charging everybody in full makes exactly ten thousand', async () => {
  const level = await open(PHONE);
  const { player, ends } = game;
  for (let turn = 0; turn < 7; turn++) {
    await scanning();
    if (turn === 5) await player.drag('ganOnShou', onScene(300, 780), 0.4);
    if (turn === 6) await player.drag('huoTuiChangDrag', level.ren.node, 0.4);
    await serve(turn < 6 ? 8 : 118);
    await payByPhone(`${level.eachQian_num}`);
    await player.wait(1);
  }
  // saved before the last customer has left, and nobody needs more cash then
  expect(game.isSaved).toBe(true);
  expect(player.sees('anniu_jiaQian')).toBe(false);
  await player.until(() => ends.length, 20);
  expect(ends).toEqual(['level_game_win']);
  expect(level.qian_num).toBe(10000);
});

test.each<[string, number[], number]>([
  ['exact', [1, 1, 1, 1, 1, 0], 694.5],
  ['too little', [2], 0],
  ['too much', [3], 690],
])('change that is %s earns the right sum', async (_, coins, earned) => {
  const level = await open(CASH);
  await serve();
  await payWith(coins);
  expect(level.shouQianNum).toBe(700);
  expect(await afterPaying()).toBe(earned);
});

test('skipping greetings saves time, and the same taps sell no leftovers', async () => {
  game = await playLevel('guhuazhaocha_kBZChaoShiShouYin2657');
  const { level, player } = game;
  const bin = toPicture(leftovers().at(-1)!.toWorld());
  const tap = async () => {
    await player.tap(bin);
    await player.wait(0.1);
  };
  const begin = player.host.now();
  while (!level.can_click) await tap();
  expect(player.host.now() - begin).toBeLessThan(5000);
  for (let i = 0; i < 5; i++) await tap();
  expect(level.can_click).toBe(true);
  expect(level.eachQian_num).toBe(0);
});

test('a tap for a greeting that has just ended by itself sells no leftover', async () => {
  game = await playLevel('guhuazhaocha_kBZChaoShiShouYin2657');
  const { level, player } = game;
  await scanning();
  await player.tap(toPicture(leftovers().at(-1)!.toWorld()));
  expect([level.eachQian_num, level.can_click]).toEqual([0, true]);
});

test('the goods behind a scanned one move up', async () => {
  const level = await open(CASH);
  const [first, next] = level.allWuPin.children;
  const { x } = first;
  touch(first);
  await game.player.wait(0.3);
  expect(next.x).toBeCloseTo(x);
});

test('change can be put back into the drawer, and a video adds its money meanwhile', async () => {
  const level = await open(CASH);
  await serve();
  await game.player.until(() => game.player.sees('queRen') && !game.player.sees('heiTu'), 4);
  for (const touched of ['money6', 'money0', 'lingQian', 'lingQian', 'lingQian']) {
    await game.player.tap(touched);
    await game.player.wait(0.35);
  }
  expect(level.zhaoLingEachQian_num).toBe(0);
  expect(level.lingQianOnIndex).toBe(0);
  expect(level.lingYingBiIndex).toBe(0);
  await game.player.tap('anniu_jiaQian');
  await game.player.until(() => level.qian_num === 500);
});

test.each<[string, string, number]>([
  ['exact, after a slip', '69<<<694..5', 694.5],
  ['too low', '694.', 694],
  ['too high', '695', 0],
])('a typed sum that is %s earns the right sum', async (_, typed, earned) => {
  await open(PHONE);
  await serve();
  await payByPhone(typed);
  expect(await afterPaying()).toBe(earned);
});

test('a digit counts even if the other thumb has not left its key yet', async () => {
  const level = await open(PHONE);
  await serve();
  const thumbs = [6, 9].map((key, id) => game.player.press(level.shouJiZhiNodeArrs[key], id));
  for (const lift of thumbs) lift();
  expect(level.saoMaZhiFuStr).toBe('69');
});

test.each([
  ['any change', CASH, 'queRen'],
  ['an amount', PHONE, 'saoMaZhi'],
])('a late tap for a leftover settles no bill without %s', async (_, paysBy, button) => {
  const level = await open(paysBy);
  await serve();
  await game.player.until(() => game.player.sees(button), 4);
  await game.player.tap(toPicture(leftovers().at(-1)!.toWorld()));
  expect(level.onClickZhiFuFlag).toBe(true);
});

test('a customer who sees a leftover in the bill pays nothing, and the leftover is gone', async () => {
  const level = await open(CASH);
  const all = leftovers().length;
  touch(leftovers().at(-1)!);
  expect(level.eachQian_num).toBe(LEFTOVERS[2].price);
  expect(level.can_click).toBe(false);
  expect(await afterPaying()).toBe(0);
  expect(leftovers()).toHaveLength(all - 1);
});

test('a phone call sells no leftover on which a finger waits', async () => {
  const level = await open(CASH);
  game.player.press(toPicture(leftovers().at(-1)!.toWorld()));
  await game.player.sleep(5);
  expect(level.can_click).toBe(true);
});

test('leftovers can be tapped until the player sees that the customer looks again', async () => {
  const level = await open(CASH);
  const { player } = game;
  await player.until(() => level.yongHuOnZuoYouKanFlag);
  await player.until(() => !level.yongHuOnZuoYouKanFlag);
  await player.wait(0.4);
  touch(leftovers()[0]);
  expect([level.eachQian_num, level.can_click]).toEqual([0, true]);
  await player.wait(0.2);
  touch(leftovers()[0]);
  expect(level.can_click).toBe(false);
});

test('too little money after seven customers loses', async () => {
  const level = await open(PHONE);
  level.current_renWuIndex = 6;
  level.qian_num = 743.41; // any amount can be typed
  level.jiaQianClick();
  touch(leftovers()[0]);
  await game.player.until(() => game.ends.length, 20);
  expect(game.ends).toEqual(['level_game_fail']);
  expect(level.qian_num).toBe(1243.41);
});

test('the money of a video that was asked for just before the end counts', async () => {
  const level = await open(PHONE);
  skipSteps(level);
  level.qian_num = 9500;
  level.current_renWuIndex = 7;
  level.jiaQianClick();
  void level.renWuJinLai();
  await game.player.until(() => game.ends.length, 20);
  expect(game.ends).toEqual(['level_game_win']);
});

test('who sees in the end that a little is missing can still bring it', async () => {
  const level = await open(PHONE);
  const { player } = game;
  skipSteps(level);
  level.qian_num = 9100;
  level.current_renWuIndex = 7;
  void level.renWuJinLai();
  for (const turnover of [9600, 10100]) {
    await player.wait(2.5);
    await player.tap('anniu_jiaQian');
    await player.until(() => level.qian_num === turnover);
  }
  await player.wait(0.1);
  expect([game.isSaved, player.sees('poChanFeng')]).toEqual([true, false]);
  await player.until(() => game.ends.length, 20);
  expect(game.ends).toEqual(['level_game_win']);
});
