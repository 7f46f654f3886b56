import { afterEach, expect, test } from 'vitest';
import { app, Component, node } from '#engine';
import { Player } from '#play/Player';
import { Stage } from './Stage.ts';

class Scene extends Component {
  BundleName = '';
  playSound = () => undefined;
}
let player: Player;
afterEach(() => player.close());

test('a script that was cut off never goes on; the next one does, and only a tap that it waits for counts', async () => {
  player = await Player.open({ start: () => {} });
  const scene = new Scene();
  app.canvas.addChild(node('scene', { use: [scene] }));
  const stage = new Stage(scene);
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
  expect(['up', 'right', 'left'].map((name) => stage.tapped(name))).toEqual([false, true, false]);
  await player.wait(0.1);
  expect(done).toEqual(['second', 'right']);
});
