import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_font_shuitun } from './level.ts';
import { HINTS } from './lines.ts';

let game: Playthrough<level_guhuazhaocha_font_shuitun>;
afterEach(() => game.player.close());

async function makeOver(...choices: number[]) {
  game = await playLevel('guhuazhaocha_font_shuitun');
  const { player, level } = game;
  await player.tap('wxnd');
  await player.until(() => level.isFree, 60);
  await player.tap('luyinji'); // touched, not carried
  expect(player.sees('luyinji')).toBe(true);
  await player.drag('luyinji', 'dongwu');
  for (const [turn, choice] of choices.entries()) {
    await player.until(() => level.isFree && level.gameType === turn && player.sees(`btn${choice}`), 30);
    await player.wait(0.8);
    await player.tap(`btn${choice}`);
    await player.tap(`btn${(choice + 1) % 3}`); // too late
    expect(level.getAnswer().str).toContain(HINTS[turn + 2]); // what was just chosen is no hint any more
  }
  await player.until(() => game.ends.length, 60);
  await player.wait(0.1);
  return { end: game.ends, worn: level.chaoChaoShowNames.filter((_, i) => level.chaoChaoShowShows[i]) };
}

test.each([
  ['five right things win', [0, 2, 2, 2, 1], 'level_game_win', ['face3', 'hair4', 'body2', 'dress3']],
  [
    'a bath turns her back into a capybara and loses',
    [1, 2, 1, 0, 1],
    'level_game_fail',
    ['head1', 'mao2', 'body2', 'dress3'],
  ],
  [
    'plasters stay on her new legs and lose',
    [2, 1, 0, 1, 1],
    'level_game_fail',
    ['face2', 'dirt', 'hair3', 'body2', 'hurt2', 'dress3'],
  ],
  ['one wrong thing loses', [0, 2, 2, 2, 0], 'level_game_fail', ['face3', 'hair4', 'body5', 'dress4']],
])('%s', async (_, choices, end, worn) => {
  expect(await makeOver(...choices)).toEqual({ end: [end], worn });
});

test('the melon loses, and the level ends once', async () => {
  const { end } = await makeOver(0, 2, 2, 2, 2);
  await game.player.wait(6);
  expect(end).toEqual(['level_game_fail']);
});

test('autoplay ends the level on a streamer’s screen', async () => {
  game = await playLevel('guhuazhaocha_font_shuitun');
  const kind = PlatformConfig.PlatformType;
  PlatformConfig.PlatformType = ePlatformType.Pc_ZhiBo;
  HanZiDataMgr.Instance.IsRandomChoose = true;
  game.level.randomChoose();
  const { level } = game;
  await game.player.until(() => game.ends.length, 240);
  PlatformConfig.PlatformType = kind;
  expect(level.chooseNow.slice(0, 2)).toEqual([0, 2]);
});
