import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { listed } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import { tweenCount } from '../../../engine/motion/Tween.ts';
import { scheduledCount } from '../../../engine/scene/clock.ts';
import { openLobby } from '../menu/testing.ts';

/** Milliseconds that a frame may take without drawing. */
const BUDGET = 4;

let player: Player;
afterEach(() => player.close());

const count = () => ({ nodes: [...app.scene.walk()].length, tweens: tweenCount(), timers: scheduledCount() });
/** Three taps a second for a minute; chests are opened as they come. */
async function playMinute() {
  for (let i = 0; i < 180; i++) {
    await player.tap({ x: 250 + (i % 7) * 30, y: 850 });
    await player.wait(0.23);
    // the mascot sometimes gets in the way
    UIManager.Instance.closeAllPop();
    if (i % 60 === 0 && player.sees('treasureChests')) await player.tap('treasureChests').catch(() => {});
  }
  await player.wait(4);
}

test('a crowded hall stays quick and leaves nothing behind', async () => {
  player = await openLobby({
    secretaryList: listed(...Array(16).fill(5)),
    autoClickTime: 1e5,
    playerLv: 500,
    usingRemakeType: 4,
  });
  await playMinute();
  const times: number[] = [];
  const frame = app.frame.bind(app);
  app.frame = (dt) => {
    const from = performance.now();
    frame(dt);
    times.push(performance.now() - from);
  };
  const before = count();
  for (let minute = 0; minute < 3; minute++) await playMinute();
  app.frame = frame;
  const after = count();
  times.sort((a, b) => a - b);
  expect(times[Math.floor(times.length * 0.95)]).toBeLessThan(BUDGET);
  expect(after.nodes - before.nodes).toBeLessThan(20);
  expect(after.tweens - before.tweens).toBeLessThan(15);
  expect(after.timers - before.timers).toBeLessThan(10);
});

test('nothing piles up in the hall while the player is elsewhere', async () => {
  player = await openLobby({ secretaryList: listed(...Array(16).fill(5)), playerLv: 300 });
  await UIManager.Instance.showUI(PanelDef.V_GameCity, false);
  await player.wait(10);
  const before = count();
  await player.wait(120);
  expect(count().nodes - before.nodes).toBeLessThan(20);
});
