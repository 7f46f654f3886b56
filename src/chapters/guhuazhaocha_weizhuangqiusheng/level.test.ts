import { afterEach, expect, test } from 'vitest';
import { linesFromNow, onScene, type Playthrough, playLevel, readHint } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_weizhuangqiusheng } from './level.ts';

let game: Playthrough<level_guhuazhaocha_weizhuangqiusheng>;
const open = async () => {
  game = await playLevel('guhuazhaocha_weizhuangqiusheng');
};
afterEach(() => game.player.close());
const whileHeWalks = async (thing: string) => {
  const { player, level } = game;
  await player.until(() => level.cantouch && !level.patrol.watching && level.spine_boy2.current === 'move', 60);
  await give(game, thing);
};
const disguiseHer = async () => {
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.drag(onScene(49, 560), onScene(79, 560)); // a finger that slips on the lantern gives it to nobody
  await give(game, '9', 'contact/2');
  await player.until(() => player.sees('target/8'));
  for (const tool of ['1', '2', '3', '4', '5', '6', '7', '8']) {
    await whileHeWalks(tool);
    await player.until(() => level.spine_boy2.current === 'idle3', 30);
  }
  await player.until(() => player.sees('drag_up'), 40);
};

test('eight disguises and a swipe in time win', async () => {
  await open();
  const { player, ends, level } = game;
  await disguiseHer();
  await player.wait(4.5);
  await readHint(game); // asked for at the last moment, it still leaves time to follow it
  await player.wait(1);
  await player.slide('drag_up', 0, -225);
  await player.until(() => level.IsGameOver, 30);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
});
test('there is time to think before the first disguise, and for the next one after the killer’s remark', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => level.cantouch);
  await player.wait(5);
  await player.drag('target/1', 'contact/1', 1);
  expect(level.isClosing).toBe(false);
  for (const tool of ['2', '3', '4', '5']) {
    await player.until(() => level.cantouch, 20);
    await player.wait(1.5);
    await player.drag(`target/${tool}`, 'contact/1', 1);
    expect(level.isClosing).toBe(false);
  }
});
test('who wants to dig her out hears that the shovel is for something else', async () => {
  await open();
  const said = linesFromNow(game.level);
  await give(game, '9');
  expect(said.at(-1)).toBe('shovel');
});
test('a hint that was asked for while he looks can be followed at once', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => level.patrol.watching, 30);
  await player.tap('tipBtn');
  await player.until(() => player.sees('ChapterTipPopup'));
  await player.wait(3);
  await player.tap('closeBtn');
  await player.wait(0.5);
  await give(game, '1');
  expect(level.isClosing).toBe(false);
  await player.until(() => level.patrol.watching, 30); // he still looks round
});
test.each([
  ['a lantern', () => give(game, '10')],
  ['a lantern while he still digs', () => game.player.drag('target/10', 'contact/1')],
  [
    'a bell while she still speaks',
    async () => {
      await give(game, '1');
      await game.player.drag('target/11', 'contact/1');
    },
  ],
  ['a phone', () => give(game, 'phone')],
  [
    'a disguise while he watches',
    async () => {
      await game.player.until(() => game.level.patrol.watching, 30);
      const said = linesFromNow(game.level);
      await give(game, '2');
      expect(said).toEqual(['moved']); // the disguise isn't to blame
    },
  ],
  [
    'waiting too long',
    async () => {
      await disguiseHer();
      const said = linesFromNow(game.level);
      await game.player.until(() => said.length);
      expect(said).toEqual(['missed']); // no further disguise would have helped
    },
  ],
])('%s loses', async (_, play) => {
  await open();
  const { player, ends, level } = game;
  await play();
  await player.until(() => player.sees('killerTip'), 40);
  await player.until(() => level.fail.child('shou').scaleX === 1, 40);
  expect(level.spine_boy2.current).toMatch('idle'); // he has stopped for her
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
