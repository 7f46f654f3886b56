import { afterEach, expect, test } from 'vitest';
import { middleInPicture } from '#play/visibleNodes';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_zhongjiucuofu } from './level.ts';

let game: Playthrough<level_guhuazhaocha_zhongjiucuofu>;
const open = async () => {
  game = await playLevel('guhuazhaocha_zhongjiucuofu');
  await game.player.until(() => game.level.cantouch, 40);
};
afterEach(() => game.player.close());
const hide = async (...zones: string[]) => {
  for (const zone of zones) {
    await game.player.drag('target/drag_1', `contact/${zone}`);
    await game.player.wait(0.3);
    expect(game.level.answer.at(-1)).toBe(zone);
  }
};
const ends = async () => {
  await game.player.until(() => game.ends.length, 80);
  return game.ends;
};

test('hiding all luxuries wins', async () => {
  await open();
  const { player, level } = game;
  const neckOfPipa = onScene(522, 732);
  const smokeOfBurner = onScene(668, 762);
  const floor = onScene(690, 1020);
  for (const place of [neckOfPipa, smokeOfBurner, floor]) {
    const { x, y } = middleInPicture(player.find('target/drag_1')[0].worldBox());
    await player.drag({ x: x - 28, y: y + 34 }, place); // held by its edge, the rag also touches the door
    await player.wait(0.3);
  }
  expect(level.answer).toEqual(['10', '5', '3']);
  await hide('1', '2', '4', '6', '7', '8', '12');
  expect(level.contact.child('9').active).toBe(false);
  await player.slide('drag_yao1', 0, -165);
  await player.wait(0.2);
  await hide('9');
  await player.drag('girl_1', 'contact2');
  await player.drag('drag_box', 'contact/13');
  await player.wait(0.2);
  await player.drag('drag11', 'girl_2');
  expect(level.comp_num).toBe(11);
  expect(level.is_drag_11).toBe(true);
  await hide('13');
  expect(await ends()).toEqual(['level_game_win']);
});
test.each([
  ['standing', 'tc_3'],
  ['on the bed', 'tc_5'],
])('opening the door too early loses, and the emperor scolds the lady %s', async (where, reproach) => {
  await open();
  const { player, level } = game;
  const said = linesFromNow(level);
  if (where === 'on the bed') await player.drag('girl_1', 'contact2'); // by her middle, above the paper-cut
  await player.wait(0.2);
  await hide('13');
  expect(await ends()).toEqual(['level_game_fail']);
  expect(said).toContain(reproach);
});
test('taps skip the opening lines, but not before they can be read', async () => {
  game = await playLevel('guhuazhaocha_zhongjiucuofu');
  const { player, level } = game;
  const said = linesFromNow(level);
  await player.until(() => said.length);
  for (const line of ['tc_2', 'tc_23']) {
    await player.tap(onScene(260, 1000)); // nobody has read it yet
    await player.wait(1);
    expect(said).not.toContain(line);
    await player.tap(onScene(260, 1000));
    expect(said.at(-1)).toBe(line);
  }
  await player.wait(1);
  await player.tap(onScene(260, 1000));
  await player.until(() => level.cantouch, 1);
});
