import { beforeEach, expect, test, vi } from 'vitest';
import { app } from '../scene/app.ts';
import { node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { clip } from './Clip.ts';
import { ClipPlayer } from './ClipPlayer.ts';
import { emptyScene, frames } from './stage.fixture.ts';

class Sprite extends Component {
  picture = '';
}
class Monster extends Component {
  strikes = 0;
  bury?: () => void;
  strike() {
    this.strikes++;
  }
}

function monster(fields: Partial<ClipPlayer> = {}) {
  const player = new ClipPlayer().set({
    clips: {
      walk: clip({ loop: true, tracks: { '': { x: [0, 0, 0.2, 20] } } }),
      attack: clip({
        tracks: { arm: { angle: [0, 0, 0.1, 90, 0.3, 0], picture: [0, 'open', 0.15, 'fist'] } },
        events: [[0.1, 'strike']],
      }),
      death: clip({ length: 0.5, tracks: { '': { opacity: [0, 255, 0.5, 0] } }, events: [[0.5, 'bury']] }),
    },
    ...fields,
  });
  const notices: string[] = [];
  const root = node('monster', { use: [player, new Monster()] }, [node('arm', { use: [new Sprite()] })]);
  root.on('finished', (name) => notices.push(name));
  root.on('last-frame', (name) => notices.push(`${name}…`));
  return { root, player, notices, arm: root.child('arm'), body: root.get(Monster) };
}

beforeEach(emptyScene);

test('moves what it keys, calls methods of its node and tells its end once', () => {
  const { root, player, notices, arm, body } = monster();
  app.scene.addChild(root);
  arm.x = 7;
  player.play('attack');
  expect(arm.get(Sprite).picture).toBe('open');
  frames(0.1);
  expect(arm.angle).toBeCloseTo(90);
  expect(body.strikes).toBe(1);
  frames(0.1);
  expect(arm.angle).toBeCloseTo(45);
  expect(arm.get(Sprite).picture).toBe('fist');
  frames(0.3);
  expect(arm.angle).toBe(0);
  expect(arm.x).toBe(7);
  expect(notices).toEqual(['attack']);
  expect(body.strikes).toBe(1);
});

test('replaced, restarted and stopped clips give no notice', () => {
  const { root, player, notices } = monster();
  app.scene.addChild(root);
  player.play('attack');
  frames(0.2);
  player.play('attack');
  frames(0.2);
  expect(notices).toEqual([]);
  player.play('death');
  frames(0.4);
  expect(notices).toEqual([]);
  player.stop();
  frames(0.4);
  expect(notices).toEqual([]);
  expect(root.opacity).toBeCloseTo(51);
});

test('loops keep time at any speed, in any long frame, and clips run side by side', () => {
  const { root, player, notices } = monster();
  app.scene.addChild(root);
  player.play('walk', { speed: 2 });
  player.play('death', { beside: true });
  for (let i = 0; i < 3; i++) app.frame(0.09); // 0.54 s of the walk
  expect(notices).toEqual(['walk…', 'walk…']);
  expect(root.x).toBeCloseTo(14);
  expect(root.opacity).toBeCloseTo(255 * (1 - 0.27 / 0.5));
  player.stop('walk');
  frames(0.3);
  expect(root.x).toBeCloseTo(14);
  expect(notices.at(-1)).toBe('death');
});

test('in reverse it ends at its beginning with the same notice', () => {
  const { root, player, notices } = monster();
  app.scene.addChild(root);
  player.play('death', { reverse: true });
  expect(root.opacity).toBe(0);
  frames(0.5);
  expect(root.opacity).toBe(255);
  expect(notices).toEqual(['death']);
});

test('a hidden one stands still; the default clip starts at each showing unless one was cut off', () => {
  const { root, player, notices } = monster({ auto: 'attack' });
  app.scene.addChild(root);
  frames(0.2);
  root.active = false;
  frames(1);
  root.active = true;
  frames(0.1);
  expect(notices).toEqual(['attack']);
  root.active = false;
  root.active = true;
  expect(player.isPlaying('attack')).toBe(true);
  player.pause();
  frames(1);
  expect(notices).toHaveLength(1);
  root.active = false;
  player.play('death'); // asked for while hidden
  frames(1);
  root.active = true;
  frames(0.5);
  expect(notices).toEqual(['attack', 'death']);
});

test('a clip whose event destroys its node ends there', () => {
  const { root, player, notices } = monster();
  app.scene.addChild(root);
  const bury = vi.fn(() => root.destroy());
  root.get(Monster).set({ bury });
  player.play('death');
  frames(1);
  expect(notices).toEqual([]);
  expect(bury).toHaveBeenCalledTimes(1);
});

test('clips are found by name or place; a missing one changes nothing', () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { root, player } = monster();
  app.scene.addChild(root);
  expect([player.length(), player.length(1), player.length('death'), player.length('fly')]).toEqual([0.2, 0.3, 0.5, 0]);
  player.play();
  player.play('fly');
  expect(player.isPlaying('walk')).toBe(true);
  expect(warned).toHaveBeenCalledTimes(1);
});
