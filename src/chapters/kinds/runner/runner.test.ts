import { afterEach, expect, test } from 'vitest';
import { middleInPicture } from '#play/visibleNodes';
import { onScene, type Playthrough, playLevel, readHint } from '../../common/testing.ts';
import type { RunnerLevel } from './RunnerLevel.ts';
import { playRun, runPerfectly } from './testing.ts';

let game: Playthrough<RunnerLevel & { gongJin_num: number }>;
const open = async () => {
  game = await playLevel('guhuazhaocha_ceRAiLaoShanQiu2619');
  await game.player.until(() => game.level.startToMoveWuPinFlag);
};
afterEach(() => game.player.close());

test('a heroine who stands in the middle of a board chooses nothing', async () => {
  await open();
  const { level, player } = game;
  const choiceAt = async (x: number) => {
    level.startToMoveWuPinFlag = false;
    level.bg2GirlNode.x = x;
    level.complete_itemArr[0] = '';
    const chosen = level.changeBg2Girl();
    await player.wait(5);
    await chosen;
    return level.complete_itemArr[0];
  };
  expect(await choiceAt(50)).toBe('');
  expect(level.hasCuoWuFlag).toBe(true);
  expect(level.getAnswer().str).toBe(`你已经选错答案，请重新开始\n${level.realDaanS[1]}`); // not about the board that has gone
  expect(await choiceAt(50.1)).toBe('girl2');
  expect(await choiceAt(-50.1)).toBe('girl1');
  // after a mistake every hint advises to start again
  expect(level.getAnswer().str).toBe(`你已经选错答案，请重新开始\n${level.realDaanS[1]}`);
});

test('an item is caught once, below the line, and one of the middle lane only near it', async () => {
  await open();
  const { level } = game;
  const [kit, piranha] = level.items;
  level.now_Jishi = 2;
  for (let i = 0; i < 2; i++) level.levelUpdate(0.001);
  const pass = (item: typeof kit, x: number) => {
    item.node.active = true;
    item.node.scale = 0.9;
    item.node.setPosition(item.lane * 180, 20);
    level.bg2GirlNode.x = x;
    level.levelUpdate(0.001);
    return item.node.active;
  };
  expect(pass(kit, 200)).toBe(true);
  expect(pass(kit, -200)).toBe(false);
  expect(level.gongJin_num).toBe(5);
  expect(pass(piranha, 100.5)).toBe(true);
  expect(pass(piranha, 100)).toBe(false);
  expect(level.gongJin_num).toBe(0);
  pass(piranha, 0);
  expect(level.gongJin_num).toBe(0); // never below
});

test('a phone that stalls for seconds skips no items', async () => {
  await open();
  const { level } = game;
  const out = () => level.items.filter(({ node }) => node.active && node.y < level.startYloc).length;
  level.now_Jishi = 4;
  const seen = Array.from({ length: 5 }, () => {
    level.levelUpdate(30);
    return out();
  });
  expect(seen).toEqual([1, 2, 3, 4, 4]);
  await runPerfectly(game, { until: 1 });
  expect(level.complete_itemArr[0]).toBe('girl1');
});

test('nothing moves while a hint is loaded and read', async () => {
  await open();
  const { level, player } = game;
  player.cutNetwork(4); // the popup's picture comes late
  await player.tap('tipBtn');
  const { now_Jishi } = level;
  await player.until(() => player.sees('ChapterTipPopup'));
  await player.wait(1);
  expect(level.now_Jishi).toBe(now_Jishi);
});

test('a hint says that a thing missed before costs the win', async () => {
  await open();
  const { level } = game;
  const hintAt = (score: number) => {
    level.gongJin_num = score;
    level.huaBanMoveIndex = 1;
    level.firstStartInitEachAndHuaBanLoc();
    return level.getAnswer().str;
  };
  expect(hintAt(15)).toBe(level.realDaanS[0]);
  expect(hintAt(10)).toContain('前面有失误');
});

test('a hint costs no point for what was still on its way', async () => {
  game = await playRun('guhuazhaocha_ceCYuJiaJiu2588');
  const { level, player } = game;
  await player.slide('steer', -180, 0);
  await player.until(() => level.now_Jishi > 3.1); // the bandage is about to reach her
  await readHint(game);
  await player.until(() => level.movePaiZi.moving);
  await player.wait(1);
  expect(level.gongJin_num).toBe(1);
});

test('a hint asked for as a board passes leaves time to follow it', async () => {
  game = await playRun('guhuazhaocha_ceCYuJiaJiu2588');
  const { level, player } = game;
  await player.slide('steer', 180, 0);
  await player.until(() => level.movePaiZi.moving);
  await player.wait(4.3);
  await readHint(game);
  await player.wait(1.5);
  await player.slide('steer', -360, 0);
  await player.until(() => level.complete_itemArr[0]);
  expect(level.complete_itemArr[0]).toBe('girl1');
});

test('after a phone call the road waits for the thumb', async () => {
  await open();
  const { level, player } = game;
  await player.sleep(60);
  const { now_Jishi } = level;
  await player.wait(0.5);
  expect(level.now_Jishi).toBe(now_Jishi);
  await player.slide('steer', -100, 0);
  expect(level.now_Jishi).toBeGreaterThan(now_Jishi + 0.2);
});

test('the hand shows how to steer until the player does, and not merely taps', async () => {
  await open();
  const { level, player } = game;
  await player.slide('steer', 3, 2); // no finger taps without moving a little
  expect(level.hand.node.active).toBe(true);
  await player.slide('steer', 100, 0);
  expect(level.hand.node.active).toBe(false);
  await player.until(() => level.movePaiZi.moving);
  await player.wait(2);
  const { left, right } = level.movePaiZi;
  await player.tap(middleInPicture(right.worldBox())); // she stands there already
  expect(level.hand.node.active).toBe(false);
  await player.tap(middleInPicture(left.worldBox())); // nobody chooses by a tap
  expect(level.hand.node.active).toBe(true);
  const [from, to] = level.hand.dragPath!;
  expect(to.x).toBeLessThan(from.x);
});

test('a thumb steers even if the other one has not left the screen yet', async () => {
  await open();
  const { level, player } = game;
  player.press(onScene(150, 1250), 1);
  await player.slide('steer', 100, 0);
  expect(level.bg2GirlNode.x).toBe(100);
});

test('a drag anywhere steers the heroine up to the edge of the road, and a level ends once', async () => {
  await open();
  const { level, player, ends } = game;
  await player.drag(onScene(500, 1250), onScene(20, 1200));
  expect(level.bg2GirlNode.x).toBe(-250);
  level.setGameOver(false);
  level.setGameOver(true);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});

test.each(['guhuazhaocha_ceRAiLaoShanQiu2619', 'guhuazhaocha_ceCYuJiaJiu2588', 'guhuazhaocha_ceMiaoShouHui2574'])(
  'a thumb in either lower corner steers the heroine: %s',
  async (name) => {
    game = await playRun(name);
    const { level, player } = game;
    await player.drag(onScene(640, 1200), onScene(500, 1210));
    expect(level.bg2GirlNode.x).toBeLessThan(-100);
    await player.drag(onScene(110, 1200), onScene(400, 1210));
    expect(level.bg2GirlNode.x).toBeGreaterThan(100);
  },
);
