import { afterEach, expect, test } from 'vitest';
import { app, assets, Component, node } from '#engine';
import { Player } from './Player.ts';

let player: Player;
afterEach(() => player.close());

const touchable = (name: string, options: object, hear: () => void) => {
  const made = node(name, { w: 100, h: 100, ...options });
  made.on('touch-end', hear);
  return made;
};

test('a tap goes through the road of a finger', async () => {
  const taps: string[] = [];
  player = await Player.open({
    start: () => {
      app.screen.addChild(touchable('buy', { x: 100, y: 200 }, () => taps.push('buy')));
      app.screen.addChild(touchable('covered', { y: -200 }, () => taps.push('covered')));
      app.screen.addChild(touchable('cover', { y: -200, w: 300, h: 300 }, () => taps.push('cover')));
      app.screen.addChild(touchable('far', { x: 900 }, () => taps.push('far')));
    },
  });
  await player.tap('buy');
  await player.tap({ x: 475, y: 467 }); // the same place, as a picture shows it
  await player.tap(app.screen.child('buy'));
  for (const covered of ['covered', app.screen.child('covered')]) {
    await expect(player.tap(covered)).rejects.toThrow('"cover"');
  }
  await expect(player.tap('far')).rejects.toThrow('edge');
  for (const missing of ['nobody', node('loose')]) {
    await expect(player.tap(missing)).rejects.toThrow('not on the screen');
  }
  expect(taps).toEqual(['buy', 'buy', 'buy']);
});

test('time passes for frames and wall clock together, and only when asked', async () => {
  const heard: string[] = [];
  class Waiter extends Component {
    override start(): void {
      this.after(0.5, () => heard.push('game'));
      app.host.setTimer(() => void Promise.resolve().then(() => heard.push('wall')), 0.4);
    }
  }
  player = await Player.open({ start: () => void app.screen.addChild(node('n', { use: [new Waiter()] })) });
  const from = app.host.now();
  await player.wait(1);
  expect(heard).toEqual(['wall', 'game']);
  expect(app.host.now() - from).toBeCloseTo(1000);
  expect((await player.picture()).subarray(1, 4).toString()).toBe('PNG');
});

const broken = () => {
  throw new Error('broken');
};
test.each([
  ['an error', broken, 'broken'],
  ['a name that nobody has', () => app.screen.child('dooor'), 'no child "dooor"'],
  ['a missing picture', () => assets.picture('shop/dooor'), 'no picture "shop/dooor"'],
])('what fails inside the game fails the run: %s', async (_, fail, message) => {
  player = await Player.open({ start: () => app.host.setTimer(() => app.events.emit('x'), 0.1) });
  app.events.on('x', () => void fail());
  await expect(player.wait(1)).rejects.toThrow(message);
});
