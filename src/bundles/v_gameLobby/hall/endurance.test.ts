import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { tweenCount } from '#engine/motion/Tween';
import { scheduledCount } from '#engine/scene/clock';
import { PanelDef } from '#game/PanelDef';
import { listed } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import { openLobby } from '../menu/testing.ts';

/** Most objects at a time. The speed is measured by the benchmarks, since it differs between machines. */
const BUDGET = { nodes: 500, tweens: 90, timers: 40 };
const KINDS = ['nodes', 'tweens', 'timers'] as const;

let player: Player;
afterEach(() => player.close());

const count = () => ({ nodes: [...app.scene.walk()].length, tweens: tweenCount(), timers: scheduledCount() });
/** Taps three times a second for a minute, and opens chests. Returns the highest counts. */
async function playMinute() {
  const most = count();
  for (let i = 0; i < 180; i++) {
    await player.tap({ x: 250 + (i % 7) * 30, y: 850 });
    await player.wait(0.23);
    const now = count();
    for (const kind of KINDS) most[kind] = Math.max(most[kind], now[kind]);
    // the mascot sometimes gets in the way
    UIManager.Instance.closeAllPop();
    if (i % 60 === 0 && player.sees('treasureChests')) await player.tap('treasureChests').catch(() => {});
  }
  await player.wait(4);
  return most;
}

test('a crowded hall stays quick and leaves nothing behind', { tags: 'long' }, async () => {
  player = await openLobby({
    secretaryList: listed(...Array(16).fill(5)),
    autoClickTime: 1e5,
    playerLv: 500,
    usingRemakeType: 4,
  });
  await playMinute();
  const before = count();
  const most = await playMinute();
  const after = count();
  for (const kind of KINDS) expect(most[kind]).toBeLessThan(BUDGET[kind]);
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

test('nothing piles up in a hidden page, where timers go on without frames', async () => {
  player = await openLobby({ secretaryList: listed(5, 5, 5, 5) });
  const before = count();
  player.host.clock.frame = Number.POSITIVE_INFINITY;
  await player.wait(60);
  expect(count().nodes - before.nodes).toBeLessThan(20);
});
