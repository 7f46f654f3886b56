// What all levels share, tested in levels that use it.
import { afterEach, expect, test, vi } from 'vitest';
import { Label, Skeleton, Sprite, sprite } from '#engine';
import type { ButtonQuiz } from '../kinds/quiz/ButtonQuiz.ts';
import { press, question } from '../kinds/quiz/testing.ts';
import type { levelbase } from './levelbase.ts';
import { type Playthrough, playLevel } from './testing.ts';

let game: Playthrough<levelbase>;
afterEach(() => game.player.close());

test('hidden tools appear after the first lines, and figures jump at a win', async () => {
  game = await playLevel('guhuazhaocha_huaijiuchuanyue');
  const { player, level } = game;
  await player.wait(2);
  expect(level.hiddenTools.every(({ scaleX }) => scaleX === 0)).toBe(true);
  await player.until(() => (level as unknown as { cantouch: boolean }).cantouch);
  expect(level.hiddenTools.every(({ scaleX }) => scaleX === 1)).toBe(true);
  const girl = level.node.childDeep('spine_girl1');
  expect(girl.tryGet(Skeleton)).not.toBeNull();
  const { y } = girl;
  level.setGameOver(true);
  let highest = y;
  for (let i = 0; i < 40; i++) {
    await player.wait(1 / 60);
    highest = Math.max(highest, girl.y);
  }
  expect(highest - y).toBeGreaterThan(20);
  expect(girl.y).toBeCloseTo(y);
});

test('a tapped curtain opens a little and closes again', async () => {
  game = await playLevel('guhuazhaocha_xiyucuozao2');
  const { player, level } = game;
  const curtain = level.node.childDeep('8');
  const { x } = curtain;
  await player.tap('target/8');
  await player.wait(0.1);
  expect(curtain.x - x).toBeGreaterThan(20);
  await player.wait(0.5);
  expect(curtain.x).toBeCloseTo(x);
  expect(curtain.active).toBe(true);
});

test.each([
  ['guhuazhaocha_b_zhangyunvyou', 'drag_shoe'],
  ['guhuazhaocha_ceRAiLaoShanQiu2619', 'steer'],
])('in %s a phone call with a finger on %s doesn’t skip what is being said', async (name, thing) => {
  game = await playLevel(name);
  const { player, level } = game;
  await player.until(() => level.speech.spokenAt);
  await player.wait(1);
  const skip = vi.spyOn(level.speech, 'end');
  player.press(thing);
  await player.sleep(5);
  expect(skip).not.toHaveBeenCalled();
  await player.tap(thing);
  expect(skip).toHaveBeenCalled();
});

test('a question stands above its answers, and the thing that it is about appears', async () => {
  game = await playLevel('guhuazhaocha_mangnvqiuyi');
  const { player } = game;
  const level = game.level as ButtonQuiz;
  const clock = level.node.addChild(sprite('wallClock', 'communal2/texture/clock', { active: false }));
  level.props = [null, clock];
  await question(game as Playthrough<ButtonQuiz>);
  expect(level.questionCaption.child('text').get(Label).text).toBe(level.lines[1][1]);
  expect(clock.active).toBe(false);
  await press(game as Playthrough<ButtonQuiz>, 0);
  expect(level.questionCaption.active).toBe(false);
  await player.until(() => clock.active, 20);
});

test('a thing that is tapped again while it shakes ends up straight', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player, level } = game;
  const painting = level.node.childDeep('hua');
  await player.wait(1.2);
  for (let i = 0; i < 2; i++) await player.tap('hua'); // the first tap ends her words
  expect(painting.angle).not.toBe(0);
  await player.wait(0.5);
  expect(painting.angle).toBe(0);
});

test('a map goes back to its middle for the ending, and stays there', async () => {
  // on a tablet the whole map is seen at once, and stays
  game = await playLevel('guhuazhaocha_b_hTaoLiWanJu2487', { size: { width: 750, height: 1334 } });
  const { player, level } = game;
  const map = (level as unknown as { bg: typeof level.node }).bg;
  await player.slide(map, 120, 0);
  expect(map.x).toBeGreaterThan(50);
  level.end(false, () => level.stage.wait(9));
  await player.wait(0.5);
  await player.slide(map, 120, 0);
  expect(map.x).toBeCloseTo(0);
});

const SCREENS = [
  [750, 1750],
  [1111, 1334],
];
test.each(
  [
    'guhuazhaocha_2085SiLangZaoQiao',
    'guhuazhaocha_b_hCuoZaoFeng24341',
    'guhuazhaocha_font_bFanXiangXuYuan2330',
    'guhuazhaocha_font_bJiZhiJiuYuan2314',
    'guhuazhaocha_font_bKJingXianWuDao2543',
    'guhuazhaocha_gyczc',
    'guhuazhaocha_kanjia_xZNaiFang2196',
    'guhuazhaocha_mangnvqiuyi',
    'guhuazhaocha_shitangdage',
    'level_QuanJiaJianFei',
  ].flatMap((name) => SCREENS.map(([width, height]) => ({ name, width, height }))),
)('$name fills a screen of $width × $height, however small the player makes it', async ({ name, width, height }) => {
  game = await playLevel(name, { size: { width, height } });
  const { player, level } = game;
  for (let i = 0; i < 10; i++) player.host.events!.wheel({ id: 0, x: width / 2, y: height / 2 }, 100);
  await player.wait(0.1);
  const pictures = level.node.getAllBelow(Sprite).filter(({ node }) => node.activeInHierarchy && node.opacity);
  for (const x of [1, width - 1])
    for (const y of [1, height - 1]) expect(pictures.some(({ node }) => node.contains({ x, y }))).toBe(true);
});
