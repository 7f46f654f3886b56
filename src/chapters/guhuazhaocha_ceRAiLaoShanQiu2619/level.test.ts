import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import { runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceRAiLaoShanQiu2619 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceRAiLaoShanQiu2619>;
const open = async () => {
  game = await playLevel('guhuazhaocha_ceRAiLaoShanQiu2619');
};
afterEach(() => game.player.close());

test('a run without a mistake wins', async () => {
  await open();
  const { player, level, ends } = game;
  const scores: number[] = [];
  app.screen.on('level_save_win', () => scores.push(level.gongJin_num), scores);
  await runPerfectly(game, {
    side: () => -1,
    meanwhile: async (turn) => {
      if (turn < 7) return;
      await player.until(() => level.movePaiZi.node.y < 320); // late, but not too late
      await player.drag('weiXingDrag', 'left', 1);
    },
  });
  expect(level.gongJin_num).toBe(260);
  expect(level.rightNum).toBe(8);
  expect(level.hasCuoWuFlag).toBe(false);
  expect(scores[0]).toBe(255); // won with the last choice: he may leave before the score shows it
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});

test('mistakes lose, and the ending names each kind and shows the boat of the first turn', async () => {
  await open();
  const { player, level, ends } = game;
  await runPerfectly(game, { side: () => 1, until: 1 });
  level.huaBanMoveIndex = 7;
  level.firstStartInitEachAndHuaBanLoc();
  level.startRun();
  await runPerfectly(game, { side: () => -1, meanwhile: () => player.drag('weiXingDrag', 'right', 0.3) });
  expect(level.complete_itemArr[7]).toBe('girl15');
  expect(level.weiXingDrag.active).toBe(true);
  await player.until(() => level.spine_girl.slot('body2') === 1);
  expect(level.spine_girl.slot('chuan2')).toBe(1);
  expect(level.gongJin_num).toBe(0);
  const said = linesFromNow(level);
  await player.until(() => ends.length);
  expect(said).toEqual(['missed', '1']);
  expect(ends).toEqual(['level_game_fail']);
});
