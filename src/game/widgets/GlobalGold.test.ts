import { afterEach, expect, test } from 'vitest';
import { bundles } from '#bundles/index';
import { app, assets, node } from '#engine';
import { Player } from '#play/Player';
import { GlobalGold } from './GlobalGold.ts';

let player: Player;
afterEach(() => player.close());

test('the promise of flying coins resolves when they arrive or their node is destroyed', async () => {
  assets.register({ communal2: bundles.communal2 });
  player = await Player.open({ start: () => {} });
  const from = app.screen.addChild(node('from'));
  const burst = () => from.add(new GlobalGold()).goldCoinFlying({ x: 10, y: 10 }, { x: 300, y: 600 });
  let ended = 0;
  void burst().then(() => ended++);
  await player.until(() => app.screen.children.filter(({ name }) => name === 'GlobalGold').length === 7);
  await player.wait(0.7);
  expect(ended).toBe(0);
  await player.wait(0.3);
  expect(ended).toBe(1);
  void burst().then(() => ended++);
  await player.wait(0.2);
  from.destroy();
  await player.wait(0);
  expect(ended).toBe(2);
  expect(app.screen.find('GlobalGold')).toBeNull();
});
