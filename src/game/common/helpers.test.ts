import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bundles } from '#bundles/index';
import { app, assets, Component, Label, node, RichText, sound } from '#engine';
import { Player } from '#play/Player';
import { GameUtils } from '../actions/GameUtils.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { LoadingProgress } from '../kit/LoadingProgress.ts';
import { NodeManager } from '../panels/NodeManager.ts';
import { delayNextBundle } from '../panels/testing.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { clickSound } from '../sound/clickSound.ts';
import { FontUtils } from '../unplaced/FontUtils.ts';
import { GlobalGold } from '../widgets/GlobalGold.ts';
import { NodeUtil } from './NodeUtil.ts';

let player: Player;
beforeEach(async () => {
  assets.register({ communal2: bundles.communal2 });
  player = await Player.open({ start: () => NodeManager.Instance.setCanvasNode(app.screen) });
});
afterEach(() => {
  player.close();
  vi.restoreAllMocks();
});

test('helpers for lists, numbers and texts', () => {
  expect(GameUtils.arrayDifference([1, 2, 2], [2, 3])).toEqual([1, 3]);
  expect([-1, 0, 1].map((value) => GameUtils.mapValue(value, -1, 1, -2.5, 2.5))).toEqual([-3, 0, 3]);
  expect(GameUtils.timeConversion(90000)).toBe('25:00');
  expect(GameUtils.timeMinuteConversion(65)).toBe('01:05');
  expect([GameUtils.compareVersions('1.10', '1.9'), GameUtils.compareVersions('2', '2.0.0')]).toEqual([1, 0]);
  expect(GameUtils.getContentById('1:红|12: 绿 |3:蓝', 12)).toBe('绿');
  expect(GameUtils.transformArray([3, 1, 3])).toEqual([
    { id: 1, count: 1 },
    { id: 3, count: 2 },
  ]);
  const drawn = Array.from({ length: 300 }, () => GameUtils.getRanNumber(1, 5));
  expect(new Set(drawn)).toEqual(new Set([1, 2, 3, 4]));
  const label = new Label();
  node('n', { use: [label] });
  NodeUtil.truncateLabel(label, '一二三四五六七八九十', 10);
  expect(label.text).toBe('一二三四五六七八九十');
  NodeUtil.truncateLabel(label, '<color=#fff>一二三四五六七八九十百</color>', 10);
  expect(label.text).toBe('一二三四五六七八九十...');
});

test('a loading bar slows down until loading has finished', () => {
  const bar = new LoadingProgress();
  const after = (seconds: number, finished = false) => {
    for (let i = 0; i < seconds * 60; i++) bar.advance(1 / 60, finished);
    return bar.value;
  };
  expect(after(5)).toBeCloseTo(0.5, 1);
  expect(after(4)).toBeCloseTo(0.7, 1);
  expect(after(20)).toBeCloseTo(0.9, 1);
  expect(after(60)).toBeLessThan(0.92);
  expect(after(0.2, true)).toBe(1);
});

test('the promise of flying coins resolves when they arrive or their node is destroyed', async () => {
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

test('clickSound ignores further calls on any object of the class for a moment', async () => {
  const calls: string[] = [];
  class Shop extends Component {
    @clickSound(500)
    buy(what: string): number {
      return calls.push(what);
    }
  }
  const [one, other] = [new Shop(), new Shop()];
  expect(one.buy('a')).toBe(1);
  expect(other.buy('b')).toBe(1);
  await player.wait(0.6);
  other.buy('c');
  expect(calls).toEqual(['a', 'c']);
  player.host.clock.now -= 3_600_000; // the player sets the clock back
  one.buy('d');
  expect(calls).toEqual(['a', 'c', 'd']);
});

test('a text is typed letter by letter, with all colour tags closed', async () => {
  const text = new RichText();
  app.screen.addChild(node('n', { use: [text] }));
  const done = FontUtils.typewriterOutput('你<color=#f00>好啊</color>！', text);
  await player.wait(0.12);
  expect(text.text).toBe('你<color=#f00>好</color>');
  await player.wait(0.2);
  await done;
  expect(text.text).toBe('你<color=#f00>好啊</color>！');
});
