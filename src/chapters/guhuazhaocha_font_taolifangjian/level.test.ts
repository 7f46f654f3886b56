import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { type level_guhuazhaocha_font_taolifangjian, Who } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_taolifangjian>;
afterEach(() => game.player.close());

/** Waits until the player can act and nobody looks. */
async function free(turn = 0) {
  await game.player.until(
    () => game.level.isFree && !game.level.isjiangshisee && game.level.gameType >= turn && !game.level.Qipao.active,
    60,
  );
}
async function dress(...choices: number[]) {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player } = game;
  await free();
  await player.tap('tanchuang');
  await free();
  await player.drag('bi', 'hua1');
  await player.drag('tanhuang', 'girl'); // too early
  await player.drag('hua', 'girl');
  const places = new Set<number>();
  for (const [turn, choice] of choices.entries()) {
    await player.until(() => player.sees(`btn${choice}`));
    await free(turn);
    await player.wait(0.8);
    places.add(game.level.ArrBtns[0].x);
    await player.tap(`btn${choice}`);
  }
  expect(places.size).toBeGreaterThan(1); // the right card doesn't always lie in the same place
  await free(3);
  await player.drag('tanhuang', 'girl');
  await free();
  await player.tap('guimen');
  await player.drag('ya', 'girl');
  const { isSaved } = game;
  await player.until(() => game.ends.length, 60);
  expect(game.ends).toEqual([isSaved ? 'level_game_win' : 'level_game_fail']);
  return game.ends[0];
}
const worn = () => game.level.chaoChaoShowNames.filter((slot) => game.level.girl.slot(slot));

test('the right costume wins', async () => {
  expect(await dress(0, 0, 0)).toBe('level_game_win');
  expect(worn()).toEqual(['lian2', 'lian5', 'shou2', 'ti2', 'ti5']);
});

test('one wrong thing loses at the end', async () => {
  expect(await dress(0, 2, 0)).toBe('level_game_fail');
  expect(worn()).toContain('lian4');
});

test('a tap that skips her first line doesn’t close the note that appears there', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player, level } = game;
  await player.wait(1.2);
  expect(level.isFree).toBe(false);
  await player.tap(onScene(375, 900));
  expect(level.isFree).toBe(true);
  expect(player.sees('tanchuang/shu2')).toBe(true);
});

test('tapping her words away isn’t a movement that a monster could see', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player, level } = game;
  const began = player.host.now();
  await free();
  await player.tap('tanchuang');
  await player.until(() => player.host.now() - began > 12_000);
  await player.drag('hua', 'girl');
  await player.until(() => level.isjiangshisee); // while she still speaks
  expect(level.isFree).toBe(false);
  await player.tapQuickly('tanhuang', 2, 0.3);
  expect(level.isFree).toBe(true);
  await player.wait(1);
  await player.tap('tanhuang');
  expect(level.isClosing).toBe(true);
});

test('a phone call doesn’t close the note under the player’s finger', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player } = game;
  await free();
  player.press('tanchuang');
  await player.sleep(5);
  expect(player.sees('tanchuang')).toBe(true);
  await player.tap('tanchuang');
  expect(player.sees('tanchuang')).toBe(false);
});

test('whoever still moves half a second after the monster has turned round loses', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player, level } = game;
  await free();
  await player.wait(12);
  await player.tap('tanchuang'); // nobody looks while the player reads
  expect(level.isClosing).toBe(false);
  await player.until(() => level.SpineArrs[Who.jiangshi].slot('tou2'));
  await player.tap('tanhuang'); // nobody stops as quickly as it turns round
  expect(level.isClosing).toBe(false);
  await player.until(() => level.isjiangshisee);
  player.press('bi');
  await player.sleep(5); // the phone rings while the player holds still
  expect(level.isClosing).toBe(false);
  await player.tap('shu');
  expect(level.isClosing).toBe(true);
  await player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('a hint that was asked for while the monster looks can be followed at once', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const { player, level } = game;
  await free();
  await player.tap('tanchuang');
  await player.until(() => level.isjiangshisee);
  await player.tap('tipBtn');
  await player.until(() => player.sees('ChapterTipPopup'));
  await player.wait(3);
  await player.tap('closeBtn');
  await player.wait(0.5);
  await player.drag('bi', 'hua1');
  expect(level.isClosing).toBe(false);
  expect(level._successType).toEqual([0]);
  await player.until(() => level.isjiangshisee, 20);
});

test('autoplay ends the level on a streamer’s screen, though it may move when the monster looks', async () => {
  game = await playLevel('guhuazhaocha_font_taolifangjian');
  const kind = PlatformConfig.PlatformType;
  PlatformConfig.PlatformType = ePlatformType.Pc_ZhiBo;
  HanZiDataMgr.Instance.IsRandomChoose = true;
  await game.player.until(() => game.ends.length, 240);
  PlatformConfig.PlatformType = kind;
  const { ends, level } = game;
  expect(ends).toEqual([level._successType.length < 7 ? 'level_game_fail' : 'level_game_win']);
  expect(level._successType.slice(0, 2)).toEqual([0, 1]);
});
