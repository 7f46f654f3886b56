import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { toPicture } from '#play/visibleNodes';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_font_nannvxiangqing } from './level.ts';

let game: Playthrough<level_guhuazhaocha_font_nannvxiangqing>;
afterEach(() => game.player.close());
const VALUABLES = ['nd1_1', 'nd2_1', 'nd4_1', 'nd5_1', 'nd7_1', 'nd8_1', 'nd9_1', 'nd10_1'];

/** With quick thumbs: the next sack is taken before the last one has done its work. */
async function hide(...spots: string[]) {
  for (const spot of spots) await game.player.drag('fangdajing', spot);
  await game.player.wait(0.3);
}

test('hiding everything that looks rich wins', async () => {
  game = await playLevel('guhuazhaocha_font_nannvxiangqing');
  const { player, level } = game;
  await player.wait(1);
  const said = linesFromNow(level);
  await player.drag('fangdajing', 'baoxianxiang');
  expect(said).toEqual(['18']); // it has to be opened first
  await player.hold('baoxianxiang', 0.9); // too short
  expect(player.sees('nd8_1')).toBe(false);
  await player.hold(onScene(653, 950), 1.1); // above its dial
  await player.drag('fangdajing', onScene(400, 245)); // on the chandelier, not on the wall behind it
  await player.wait(0.3);
  await hide(...VALUABLES);
  expect(level._successType).toEqual([2, 0, 1, 3, 4, 6, 7, 8, 9]);
  const sounds = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await player.drag('maojing', 'girl');
  expect(sounds).not.toHaveBeenCalledWith('没人要');
  await player.drag('fangdajing', toPicture(level.bg.node.toWorld({ x: -75, y: 217 }))); // on the wall, beside the door
  await player.wait(1);
  expect([...level._successType].sort((a, b) => a - b)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  expect(level.girl.slot('face2')).toBe(1);
  expect(level.getAnswer().str).toBe('都藏好了，再拖动麻袋到大门');
  await hide('nd12_1');
  await player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_win']);
});

test('opening the door too early loses, and the mother names the first forgotten thing', async () => {
  game = await playLevel('guhuazhaocha_font_nannvxiangqing');
  const { player, level } = game;
  const said = linesFromNow(level);
  await hide('nd1_1', 'nd12_1');
  await player.drag('maojing', 'girl');
  expect(level._successType).toEqual([0, 11]);
  await player.until(() => game.ends.length, 40);
  expect(game.ends).toEqual(['level_game_fail']);
  expect(said.at(-1)).toBe('4');
});
