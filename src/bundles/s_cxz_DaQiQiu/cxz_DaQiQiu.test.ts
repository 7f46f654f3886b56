import { afterEach, expect, test } from 'vitest';
import { app, Label, type Node, touchEndOf } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player, PlayerOptions } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import { type cxz_DaQiQiu, eScene } from './cxz_DaQiQiu.ts';
import { ringsOf } from './rings.ts';

let player: Player;
let view: cxz_DaQiQiu;
afterEach(() => player?.close());

async function open(options: PlayerOptions = {}) {
  player = await openPanel('S_Cxz_DaQiQiu', {}, { ad: 'watched', ...options });
  view = UIManager.Instance.getUIByName(PanelDef.S_Cxz_DaQiQiu)!;
}
const scene = (which: eScene) => view.SceneArrs[which];
const cash = () => PlayerDataMgr.Instance.getGemCount();

/** Shoots at where the target will be when the bullet lands, `x` to the right of its middle. */
async function shoot(target?: Node, x = 0) {
  const sight = scene(eScene.juji);
  scene(eScene.BigBall).angle += 0.18 * 36;
  sight.position = target ? sight.parent!.toLocal(target.toWorld({ x, y: 0 })) : { x: -340, y: -600 };
  scene(eScene.BigBall).angle -= 0.18 * 36;
  view.onTouchEnd(touchEndOf(view.CanMoveNodeArrs[0]));
  await player.wait(0.2);
}

test.each([
  [154, [[225, 9]]],
  [
    88,
    [
      [270, 20],
      [150, 12],
    ],
  ],
  [
    66,
    [
      [285, 30],
      [195, 18],
      [105, 10],
    ],
  ],
])('balloons %i wide stand in even rings', (width, rings) => {
  const spots = ringsOf(width, (width * 60) / 44, 330);
  const counted = [...new Set(spots.map(({ radius }) => radius))].map((radius) => [
    Math.round(radius),
    spots.filter((spot) => spot.radius === radius).length,
  ]);
  expect(counted).toEqual(rings);
});

test('each balloon of a level is worth a tenth more; the next level has smaller and dearer ones', async () => {
  await open();
  const rewards: string[] = [];
  const popFirst = async () => {
    const [target] = view.ArrQiQiuNodes;
    await shoot(target);
    expect(view.ArrQiQiuNodes).not.toContain(target);
    const labels = scene(eScene.content).children.filter(({ name }) => name === 'jiangli');
    rewards.push(labels.at(-1)!.children[1].get(Label).text);
  };
  while (view.ArrQiQiuNodes.length) await popFirst();
  expect(rewards).toHaveLength(9);
  expect(rewards[0]).toBe('+50万');
  expect(rewards[3]).toBe('+65万');
  expect(rewards[8]).toBe('+90万');
  expect(cash()).toBe(6_300_000);
  expect(view.maxscore).toBe(6_300_000);
  await player.until(() => scene(eScene.ndbs).active, 1);
  await player.tapQuickly('qiang', 3);
  expect(view.zidanNum).toBe(11); // the wheel is empty: nothing was shot in vain
  await player.until(() => !scene(eScene.ndbs).active, 2);
  expect(view.guanqiaid).toBe(2);
  expect(view.ArrQiQiuNodes).toHaveLength(32);
  expect(view.qiqiujiazhi).toBe(1_000_000);
  expect(view.nowNum).toBe(4);
  view.qiqiujishashu = 31;
  await popFirst();
  expect(rewards.at(-1)).toBe('+410万');
});

test('a miss costs its bullet; a hit on the face of the hostess makes her pull a face', async () => {
  await open();
  await shoot();
  await shoot(scene(eScene.npc));
  expect(view.zidanNum).toBe(18);
  expect(cash()).toBe(0);
  expect(view.face.current).toBe('touch');
  await player.until(() => view.face.current === 'idle', 3);
});

test('of two balloons that are close, the one in the crosshair bursts', async () => {
  await open();
  const [first, second] = view.ArrQiQiuNodes;
  await shoot(second, 60);
  expect([first, second].map((one) => view.ArrQiQiuNodes.includes(one))).toEqual([true, false]);
});

test('a crosshair that was dragged off the screen is back with the next touch', async () => {
  await open();
  const sight = scene(eScene.juji);
  const home = sight.y;
  await player.slide('qiang', 0, -600);
  await player.slide('qiang', 0, -600);
  expect(sight.y).toBeGreaterThan(667);
  await player.slide('qiang', 0, -100);
  expect(sight.y).toBeCloseTo(home + 100);
});

test('the words that say how to aim stay until the crosshair was dragged', async () => {
  await open();
  await player.tap('qiang');
  expect(player.sees('hint')).toBe(true);
  await player.slide('qiang', 0, -200);
  expect(player.sees('hint')).toBe(false);
});

test('a phone call while the player aims costs no bullet', async () => {
  await open();
  player.press({ x: 375, y: 900 });
  await player.wait(0.5);
  await player.sleep(20);
  expect(view.zidanNum).toBe(20);
});

test('a palm that touches the screen while the player waits for a balloon shoots nothing', async () => {
  await open();
  const shootNow = player.press({ x: 375, y: 900 });
  player.host.events!.move({ id: 0, x: 375, y: 800 });
  await player.wait(1.5);
  player.press({ x: 740, y: 1100 }, 1)();
  await player.wait(0.1);
  expect(view.zidanNum).toBe(20);
  shootNow();
  expect(view.zidanNum).toBe(19);
});

test('after the last bullet a video offers twenty more, and taps meant as shots do not start it', async () => {
  await open();
  view.zidanNum = 1;
  await shoot();
  await player.until(() => scene(eScene.tanchuang1).active, 1);
  const button = toPicture(app.screen.childDeep('addBtn').toWorld());
  await player.tapQuickly(button, 3);
  view.onTouchEnd(touchEndOf(view.CanMoveNodeArrs[0]));
  await player.wait(0.6);
  expect(view.zidanNum).toBe(0);
  expect(scene(eScene.tanchuang1).active).toBe(true);
  await player.tap('addBtn');
  await player.wait(0.6);
  expect(view.zidanNum).toBe(20);
  expect(scene(eScene.tanchuang1).active).toBe(false);
});

test('a video that was not watched changes nothing', async () => {
  await open({ ad: 'closed' });
  view.zidanNum = 0;
  view.onTouchEnd(touchEndOf(view.CanMoveNodeArrs[0]));
  await player.wait(0.5);
  await player.tap('addBtn');
  await player.wait(0.6);
  expect(view.zidanNum).toBe(0);
  expect(scene(eScene.tanchuang1).active).toBe(true);
});

test('the back button asks once before it leaves, and the player may stay', async () => {
  await open();
  await player.tap('backBtn');
  await player.wait(0.3);
  expect(scene(eScene.tanchuang2).active).toBe(true);
  expect(scene(eScene.back).active).toBe(false);
  await player.tap('stayBtn');
  await player.wait(0.6);
  expect(scene(eScene.tanchuang2).active).toBe(false);
  expect(scene(eScene.back).active).toBe(true);
  await player.tap('backBtn');
  await player.wait(0.6);
  await player.tap('leaveBtn');
  await player.wait(0.6);
  expect(UIManager.Instance.getUIByName(PanelDef.S_Cxz_DaQiQiu)).toBe(null);
});
