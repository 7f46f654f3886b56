import { afterEach, expect, test } from 'vitest';
import { app, assets, Component, figure, node, Skeleton } from '#engine';
import { Player } from '#play/Player';
import { delayNextBundle } from '../panels/testing.ts';
import { Stage } from './Stage.ts';

class Scene extends Component {
  BundleName = '';
  playSound = () => undefined;
}
let player: Player;
afterEach(() => player.close());

test('a script never goes on after cut(), but the next one runs, and ignores taps that it does not wait for', async () => {
  player = await Player.open({ start: () => {} });
  const scene = new Scene();
  app.screen.addChild(node('scene', { use: [scene] }));
  const stage = new Stage<'up' | 'left' | 'right'>(scene);
  const done: string[] = [];
  const play = (name: string) =>
    stage.run(async () => {
      await stage.wait(1);
      done.push(name);
      done.push(await stage.tap('left', 'right'));
    });
  play('first');
  await player.wait(0.5);
  stage.cut();
  play('second');
  await player.wait(1.1);
  expect((['up', 'right', 'left'] as const).map((name) => stage.tapped(name))).toEqual([false, true, false]);
  await player.wait(0.1);
  expect(done).toEqual(['second', 'right']);
});

test('a figure that still loads plays its animation afterwards, and the script waits for that', async () => {
  player = await Player.open({ start: () => {} });
  assets.forget('v_mainHome');
  delayNextBundle(2);
  const scene = new Scene();
  const works = figure('works', 'v_mainHome/spine/repair');
  app.screen.addChild(node('scene', { use: [scene] }, [works]));
  const stage = new Stage(scene);
  let isOver = false;
  stage.run(async () => {
    await stage.play(works, 'go');
    isOver = true;
  });
  await player.wait(2.1);
  expect(works.get(Skeleton).current).toBe('go');
  expect(isOver).toBe(false);
  await player.until(() => isOver, 5);
});
