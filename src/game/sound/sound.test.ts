import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bundles } from '#bundles/index';
import { app, assets, Component, sound } from '#engine';
import { Player } from '#play/Player';
import { GameStorage } from '../data/GameStorage.ts';
import { NodeManager } from '../panels/NodeManager.ts';
import { delayNextBundle } from '../panels/testing.ts';
import { AudioManager } from './AudioManager.ts';
import { clickSound } from './clickSound.ts';

let player: Player;
beforeEach(async () => {
  assets.register({ communal2: bundles.communal2 });
  player = await Player.open({ start: () => NodeManager.Instance.setCanvasNode(app.screen) });
});
afterEach(() => player.close());

test('music that comes late does not replace that of the next screen', async () => {
  const heard = vi.spyOn(sound, 'music').mockImplementation(() => {});
  assets.register({ slow: async () => ({ default: { name: 'slow' } }) });
  delayNextBundle(2);
  void AudioManager.Instance.playBgm('before', 'slow');
  void AudioManager.Instance.playBgm('now', 'communal2');
  await player.wait(3);
  expect(heard.mock.calls).toEqual([['communal2/audio/now', true]]);
});

test('a sound that loops is heard once until it is stopped, and nothing with sound off', async () => {
  await assets.load('communal2');
  const heard = vi.spyOn(sound, 'effect');
  const audio = AudioManager.Instance;
  const name = '金钱宝箱';
  const loop = () => audio.playSound(name, 'bundle/communal2/audio/', 1, true);
  const counts = [loop, loop, () => audio.stopSoundByName(name), loop].map((act) => {
    act();
    return heard.mock.calls.length;
  });
  GameStorage.Instance.setSoundSwitchState(false);
  await audio.playCommunalSound(name);
  expect([...counts, heard.mock.calls.length]).toEqual([1, 1, 1, 2, 2]);
});

test('who asks for the length of a sound always gets an answer', async () => {
  await assets.load('communal2');
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const answers: unknown[] = [];
  const ask = (name: string, bundle: string) =>
    AudioManager.Instance.playSoundAsyncDuration(name, `bundle/${bundle}/audio/`, (seconds) => answers.push(seconds));
  ask('金钱宝箱', 'communal2');
  ask('', 'communal2');
  ask('金钱宝箱', 'notLoaded');
  expect(answers).toEqual([expect.any(Number), undefined, undefined]);
});

test('clickSound ignores further calls on any object of the class for a moment', async () => {
  const calls: string[] = [];
  class Shop extends Component {
    @clickSound(500)
    buy(what: string): number {
      return calls.push(what);
    }
  }
  const one = new Shop();
  const other = new Shop();
  expect(one.buy('a')).toBe(1);
  expect(other.buy('b')).toBe(1);
  await player.wait(0.6);
  other.buy('c');
  expect(calls).toEqual(['a', 'c']);
  player.host.clock.now -= 3_600_000; // the player sets the clock back
  one.buy('d');
  expect(calls).toEqual(['a', 'c', 'd']);
});
