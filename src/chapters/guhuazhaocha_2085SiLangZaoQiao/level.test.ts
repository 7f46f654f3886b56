import { afterEach, expect, test, vi } from 'vitest';
import type { Point } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { middleInPicture, toPicture } from '#play/visibleNodes';
import { START_AGAIN } from '../common/levelbase.ts';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { type level_guhuazhaocha_2085SiLangZaoQiao, QiaoStatus } from './level.ts';

let game: Playthrough<level_guhuazhaocha_2085SiLangZaoQiao>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_2085SiLangZaoQiao');
  await game.player.until(() => game.level.answers.children.length === 11);
};
const tile = (tool: string) => game.level.targetList[game.level.item_name.indexOf(tool)];
/** Scrolls the strip to the tool and drags it out. */
async function use(tool: string, place: string | Point = 'site'): Promise<boolean> {
  const { level, player } = game;
  await player.until(() => level.canTouch, 20);
  const strip = level.answers.parent!;
  level.answers.x = Math.min(0, Math.max(650 - level.answers.width, 325 - tile(tool).x));
  await player.wait(0.4);
  expect(strip.worldBox().x).toBeLessThan(tile(tool).worldBox().x + 60);
  await player.drag(tile(tool), place);
  await player.wait(0.1);
  return tile(tool).parent !== level.answers;
}
const shot = (name: string) => process.env.SHOTS && game.player.shot(`shots/bridge-${name}.png`);
async function prepare(): Promise<void> {
  await use('安全帽', 'emperorPlace');
  await shot('helmet');
  await use('制图工具');
  await game.player.wait(1.5);
  await shot('drawing');
  await use('挖掘机');
  await game.player.wait(1);
  await shot('digging');
  await game.player.wait(2);
  for (const tool of ['桥墩', '钢筋', '电焊枪']) expect(await use(tool)).toBe(true);
  await shot('welding');
  await game.player.wait(2);
}
async function mix(): Promise<void> {
  const { player, level } = game;
  await use('水桶', 'river');
  await use('沙子', 'yard');
  await player.drag('shuiTongShui', 'yard');
  expect(level.item_name).toHaveLength(11);
  await use('水泥', 'yard');
  await shot('yard');
  await player.wait(0.3);
  await player.drag('shuiTongShui', 'yard');
  await player.wait(0.5);
  await shot('pouring');
  await player.until(() => level.item_name.length === 12, 20);
}
const end = async () => {
  await game.player.until(() => game.ends.length, 40);
  await game.player.wait(0.1);
  return game.ends;
};

test('a bridge that is built in the right order wins', async () => {
  await open();
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await shot('start');
  await prepare();
  await mix();
  expect(await use('护栏')).toBe(false);
  expect(await use('混凝土')).toBe(true);
  await use('护栏');
  await use('油漆');
  await shot('done');
  expect(heard).not.toHaveBeenCalledWith('没人要'); // things that are only too early don't get the error sound
  const { level } = game;
  level.comp_num++; // as if any one thing had been forgotten
  expect(level.qiaoStatus).toBe(QiaoStatus.d1QiaoErrorStatus);
  level.comp_num--;
  expect(level.qiaoStatus).toBe(QiaoStatus.rightStatus);
  await game.player.tap('commitBtn');
  await game.player.wait(1);
  await shot('crossing');
  await game.player.tap('commitBtn');
  await game.player.wait(2);
  await shot('won');
  expect(await end()).toEqual(['level_game_win']);
});

test('swipes bring the last tool into full view', async () => {
  await open();
  const { level, player } = game;
  const { x, y } = toPicture(level.answers.parent!.toWorld({ x: 325, y: 0 }));
  for (let swipe = 0; swipe < 3; swipe++) {
    await player.drag({ x: x + 180, y }, { x: x - 180, y });
    await player.wait(1);
  }
  const strip = level.answers.parent!.worldBox();
  const last = level.answers.children.at(-1)!.worldBox();
  expect(last.x + last.width).toBeLessThan(strip.x + strip.width + 1);
});

test('a swipe that ends just above the strip doesn’t send the digger out', async () => {
  await open();
  const { level, player } = game;
  const digger = tile('挖掘机');
  level.answers.x = Math.min(0, Math.max(650 - level.answers.width, 325 - digger.x));
  await player.wait(0.4);
  await player.slide(digger, -220, -110, 0.2);
  expect(digger.parent).toBe(level.answers); // now the emperor could get neither plan nor helmet any more
  await player.wait(0.4);
  await player.slide(digger, 0, -110);
  expect(digger.parent).toBeNull();
});

test('without a bridge the car falls, and a new attempt begins', async () => {
  await open();
  const said = linesFromNow(game.level);
  await game.player.tap('commitBtn');
  await game.player.wait(1.2);
  await shot('fall1');
  await game.player.wait(0.5);
  await shot('fall2');
  await game.player.wait(0.7);
  await shot('fall3');
  await game.player.wait(1);
  await shot('fall4');
  expect(said).toEqual(['swim']); // he hasn't interrupted his reason yet
  expect(await end()).toEqual(['level_game_fail']);

  // a hasty finger leaves the button just as the new attempt comes: it hands nothing in
  const { level: lost, player } = game;
  const lift = player.press('commitBtn');
  await player.until(() => game.level && game.level !== lost);
  lift();
  await player.wait(3);
  expect(game.level.comp_num).toBe(12);
  expect(game.level.IsEnding).toBe(false);
});

test('a deck of cement loses, and rails and paint decide how it collapses', async () => {
  await open();
  const { level, player } = game;
  expect(await use('油漆')).toBe(false);
  expect(level.getAnswer().str).not.toContain(START_AGAIN);
  await use('水泥');
  expect(level.getAnswer().str).toContain(START_AGAIN);
  expect(level.qiaoStatus).toBe(QiaoStatus.d4QiaoErrorStatus);
  expect(await use('沙子')).toBe(true);
  expect(await use('挖掘机')).toBe(false); // too late
  expect(level.shaZiAnime.opacity).toBeLessThan(255); // the part that is in the way blinks
  await use('油漆');
  expect(level.qiaoStatus).toBe(QiaoStatus.d3QiaoErrorStatus);
  await use('护栏');
  expect(level.qiaoStatus).toBe(QiaoStatus.d1QiaoErrorStatus);
  await player.tap('commitBtn');
  await player.wait(1.8);
  expect(level.errorQiao_ske.current).toBe('d1');
  await shot('collapse');
  expect(await end()).toEqual(['level_game_fail']);
});

test('after a deck of cement the emperor blames the cement, not the sand that was left over', async () => {
  await open();
  await prepare();
  await use('水泥');
  const said = linesFromNow(game.level);
  await game.player.tap('commitBtn');
  await end();
  expect(said[0]).toBe('cheap');
});

test('a swipe lets the emperor draw the plan, even while water is poured', async () => {
  await open();
  const { level, player } = game;
  expect(await use('水桶', onScene(400, 700))).toBe(false); // on the grass
  expect(await use('水桶', onScene(640, 250))).toBe(true);
  await use('沙子', 'yard');
  await use('水泥', 'yard');
  await player.slide('shangHuaClick', 0, -90);
  expect(tile('制图工具').parent).toBeNull();
  await player.drag('shuiTongShui', 'yard');
  await player.wait(3);
  await shot('coins');
  await player.until(() => level.item_name.length === 12, 20);
  expect(level.canTouch).toBe(true);
});

test('a tool stays in the hand while another finger moves the scene', async () => {
  await open();
  const { player, level } = game;
  const { events } = player.host;
  const [tool] = level.answers.children;
  const { x, y } = toPicture(tool.toWorld());
  events?.down({ id: 0, x, y });
  events?.move({ id: 0, x, y: y - 60 }); // not onto the scene
  await player.wait(0.1);
  player.press('site', 1)();
  await player.wait(0.1);
  expect(tool.active).toBe(false);
  events?.up({ id: 0, x, y });
  expect(tool.active).toBe(true);
});

test('two thumbs that take turns lose no tool, though they overlap a little', async () => {
  await open();
  const { player, level } = game;
  const { events } = player.host;
  const site = middleInPicture(player.find('site')[0].worldBox());
  const dropped = vi.spyOn(level, 'dropped' as never);
  for (let i = 0; i < 4; i++) {
    const { x, y } = middleInPicture(level.answers.children.filter(({ active }) => active)[i % 2].worldBox());
    events?.down({ id: i % 2, x, y });
    await player.wait(0.1);
    if (i) events?.up({ id: (i + 1) % 2, ...site });
    events?.move({ id: i % 2, ...site });
    await player.wait(0.8);
  }
  events?.up({ id: 1, ...site });
  expect(dropped).toHaveBeenCalledTimes(4);
});
