import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { toPicture } from '#play/visibleNodes';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_b_hCuoZaoFeng24341 } from './level.ts';
import { STEPS, TOOLS } from './steps.ts';

let game: Playthrough<level_guhuazhaocha_b_hCuoZaoFeng24341>;
afterEach(() => game.player.close());
const shot = (name: string) => process.env.SHOTS && game.player.shot(`shots/back-${name}.png`);
const open = async () => {
  game = await playLevel('guhuazhaocha_b_hCuoZaoFeng24341');
};
const ready = () => game.player.until(() => game.level.can_click, 30);
async function use(tool: number): Promise<void> {
  const { level, player } = game;
  const tile = level.targetList[tool];
  await player.wait(0.1);
  level.answers.x = Math.min(0, Math.max(650 - level.answers.width, 325 - tile.x));
  await player.wait(0.4);
  await player.drag(tile, 'houBeiSc');
}
const text = (tool: number) => game.level.targetList[tool].child('name').components;
const end = async () => {
  await game.player.until(() => game.ends.length, 40);
  return game.ends;
};

test('fourteen tools in the right order win, and there is time to read all wishes', async () => {
  await open();
  const { level, player } = game;
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await player.wait(1.5);
  await shot('door');
  await player.wait(1.5);
  await shot('talk');
  for (const [i, { tool }] of STEPS.entries()) {
    await ready();
    await player.wait(4); // the player reads the next wish, and looks for the tool
    expect(player.sees('say2')).toBe(true); // the bubble is open until a tool is used
    await use(tool);
    expect(player.sees('say2')).toBe(false);
    expect(level.comp_num).toBe(STEPS.length - 1 - i);
    await player.wait(0.7);
    await shot(`${i + 1}`);
  }
  await player.until(() => player.sees('succssJs'), 20);
  await player.wait(2);
  await shot('won');
  expect(await end()).toEqual(['level_game_win']);
  expect(heard).not.toHaveBeenCalledWith('没人要'); // the water gun stays in the tray after a right use
});

test('on a phone with a notch the clock doesn’t cover the speech bubble', async () => {
  const size = { width: 750, height: 1624, safeInsets: { top: 100, bottom: 68 } };
  game = await playLevel('guhuazhaocha_b_hCuoZaoFeng24341', { size });
  await ready();
  await game.player.wait(1);
});

test('a tool put back into the tray isn’t used on the scene behind it, and the ending shows the whole scene', async () => {
  await open();
  await ready();
  const { level, player } = game;
  const { bg, curr_drag } = level;
  const { scale } = bg;
  await player.drag(onScene(50, 667), onScene(375, 500)); // the tray must not lie there, not even for a frame
  bg.set({ scale: 1.2, y: -290 }); // as fingers can move it
  await player.wait(0.3);
  const finger = player.host.events!;
  const take = async (tool: number, ...way: number[]) => {
    const { x, y } = toPicture(level.targetList[tool].toWorld());
    finger.down({ id: 0, x, y });
    for (const up of way) {
      await player.wait(0.05);
      finger.move({ id: 0, x, y: y - up });
    }
    return { id: 0, x, y };
  };
  finger.up(await take(1, 200, 0));
  await player.slide(level.targetList[1], -200, 0);
  expect(level.isClosing).toBe(false);
  expect(level.comp_num).toBe(STEPS.length);

  await use(1);
  expect(level.isClosing).toBe(true);
  await take(2, 100, 200); // still held when the tools go
  expect(curr_drag.active).toBe(true);
  await player.until(() => player.sees('shaking'), 10);
  expect(curr_drag.active).toBe(false);
  expect(bg.y).toBe(0);
  expect(bg.scale).toBeCloseTo(scale);
});

test.each([
  ['a slap first', [], TOOLS.length - 1, null],
  ['water too early', [0, 1], 0, '水枪*2'],
])('%s loses', async (_, right, wrong, left) => {
  await open();
  const { level, player } = game;
  for (const tool of right) {
    await ready();
    await use(tool);
  }
  await ready();
  await use(wrong);
  expect(level.targetList[wrong].parent === level.answers).toBe(!!left);
  if (left) expect(text(wrong)).toContainEqual(expect.objectContaining({ text: left }));
  await player.wait(1.4);
  await shot(`wrong${wrong}`);
  await player.until(() => player.sees('cuo'), 10);
  await player.wait(0.6);
  await shot('cross');
  await player.until(() => player.sees('shaking'), 10);
  await player.wait(1.4);
  await shot('shaking');
  await player.wait(0.8);
  await shot('flying');
  expect(await end()).toEqual(['level_game_fail']);
});
