import { afterEach, expect, test } from 'vitest';
import { overlap } from '#game/touch/boxes';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_huaijiuchuanyue } from './level.ts';

let game: Playthrough<level_guhuazhaocha_huaijiuchuanyue>;
const open = async () => {
  game = await playLevel('guhuazhaocha_huaijiuchuanyue');
};
afterEach(() => game.player.close());

test('hiding everything from the future before the door opens wins', async () => {
  await open();
  const { player, level, ends } = game;
  await player.drag('target/15', 'contact2'); // cuts off the opening line
  await player.slide('drag_window', 135, 0);
  await player.slide('drag_door', -120, 0);
  await player.until(() => level.cantouch, 30);
  for (const zone of [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]) {
    await give(game, 'drag_1', `contact/${zone}`);
    expect(level.answer).toHaveLength(zone);
    await player.wait(0.2);
  }
  await player.slide('drag_ditan', 0, -81);
  await player.drag('target/16', 'contact2');
  expect(level.comp_num).toBe(14);
  await player.drag('drag_1', onScene(174, 550)); // on the knob
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
});
test('opening the door too early loses', async () => {
  await open();
  const { player, level, ends } = game;
  await player.until(() => level.cantouch, 30);
  // held by its edge, the cloth on the scooter also touches the door, and that on the television the phone
  await player.drag('drag_1', onScene(155, 667));
  await player.drag('drag_1', onScene(430, 605));
  expect(level.answer).toEqual(['8', '4']);
  // the phone is still to be found behind her words
  const [words, phone] = ['girlTip/box', 'root1/7a'].map((name) => player.find(name)[0].worldBox());
  expect(overlap(words, phone)).toBe(false);
  level.comp_num = level.max_lv - 1; // a single thing is enough
  await give(game, 'drag_1', 'contact/13');
  await player.until(() => player.sees('drag_window/sparkle'), 5); // behind it something is left
  await player.until(() => level.spine_boy.current === 'diu', 30);
  await player.until(() => level.spine_girl2.node.opacity === 255, 30);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_fail']);
});
