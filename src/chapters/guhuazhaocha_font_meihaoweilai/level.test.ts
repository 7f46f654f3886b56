import { afterEach, expect, test } from 'vitest';
import { middleInPicture } from '#play/visibleNodes';
import { START_AGAIN } from '../common/levelbase.ts';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_font_meihaoweilai } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_meihaoweilai>;
afterEach(() => game.player.close());
const open = async () => {
  game = await playLevel('guhuazhaocha_font_meihaoweilai');
};
const HOME = ['chuanghu', 'dong', 'chuang', 'mao', 'shu', 'gou', 'mama', 'nver'];

/** One note each. */
async function spend(...places: string[]) {
  const notes = game.level.qianNodeArrs;
  for (const place of places) {
    await game.player.drag(notes.find(({ active }) => active)!.name, place);
    await game.player.wait(0.2);
  }
}

test('sending the father away and spending every note at home wins', async () => {
  await open();
  const { player, level } = game;
  await spend('men');
  await player.tap('men'); // the father still stands there
  expect(player.sees('men')).toBe(true);
  const said = linesFromNow(level);
  await player.drag('baba', 'men');
  await spend('xiaosan1');
  expect(said).toEqual(['tc_12', 'tc_12']); // he leaves with the guide, and nobody has to pay her
  await player.wait(0.2);
  await player.drag('baba', 'xiaosan1');
  await player.wait(0.5);
  await player.tap('men');
  await spend(...HOME, 'bg');
  expect(level.qianusedNum).toBe(10);
  expect(game.isSaved).toBe(false);
  await spend('laowang');
  expect(game.isSaved).toBe(true); // saved before the butcher's line ends
  await player.until(() => game.ends.length, 10);
  expect(game.ends).toEqual(['level_game_win']);
  expect(level._successType).toHaveLength(12);
});

test('two thumbs that take turns lose no note, though they overlap a little', async () => {
  await open();
  const { player, level } = game;
  const { events } = player.host;
  const [bed, hole] = ['chuang', 'dong'].map((place) => middleInPicture(player.find(place)[0].worldBox()));
  player.press(level.qianNodeArrs[0], 0);
  events?.move({ id: 0, ...bed });
  await player.wait(0.05);
  player.press(level.qianNodeArrs[1], 1);
  events?.move({ id: 1, ...bed });
  await player.wait(0.05);
  events?.up({ id: 0, ...bed });
  events?.up({ id: 1, ...hole });
  expect(level.qianusedNum).toBe(2);
});

test('throwing the cat out of the window costs two notes and loses', async () => {
  await open();
  const { player, level } = game;
  await spend(...HOME.filter((place) => place !== 'mao'), 'men', 'bg');
  await spend('men'); // paid already
  expect(level.qianusedNum).toBe(9);
  await player.drag('baba', 'xiaosan1');
  await player.wait(0.5);
  await player.tap('men');
  await spend('laowang');
  const said = linesFromNow(level);
  await player.drag('maoBody', 'chuanghu');
  await player.until(() => game.ends.length, 10);
  expect(game.ends).toEqual(['level_game_fail']);
  expect(level.qianusedNum).toBe(12);
  expect(said).toEqual(['tc_11']);
});

test('after a throw hints advise to start again, no time is sold, and the last line tells the reason', async () => {
  await open();
  const { player, level } = game;
  await player.drag('maoBody', 'chuanghu');
  await player.wait(0.5);
  expect(level.getAnswer().str).toContain(START_AGAIN);
  expect(level.LevelAddTime).toBe(0);
  const said = linesFromNow(level);
  await spend('men', 'bg', ...HOME.filter((place) => place !== 'mao'));
  expect(level.isDecided).toBe(true); // no clock runs on while the daughter still speaks
  await player.until(() => game.ends.length, 10);
  expect(game.ends).toEqual(['level_game_fail']);
  expect(said.at(-1)).toBe('tc_11');
});
