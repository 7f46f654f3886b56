import { afterEach, beforeEach, expect, test } from 'vitest';
import { app, assets, button, Label, node, RichText, tween } from '#engine';
import { Player } from '#play/Player';
import { Pool } from '../common/Pool.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';
import { EngineHelper } from './EngineHelper.ts';
import { FontUtils } from './FontUtils.ts';
import { mylabel } from './mylabel.ts';
import { PoolManager } from './PoolManager.ts';
import { RandomNum } from './RandomNum.ts';
import { TouchBlocker } from './TouchBlocker.ts';
import { tilitime } from './tilitime.ts';

let player: Player;
beforeEach(async () => {
  player = await Player.open({ start: () => {} });
});
afterEach(() => player.close());

test('a label made of pictures reuses pooled nodes', () => {
  let made = 0;
  const piece = () => node('digit', { w: 10, h: 20, tag: made++ });
  const line = new mylabel().set({ type: piece, num: '123', size: 40, regisEvent: true });
  const row = app.screen.addChild(node('score', { use: [line] }));
  expect(row.children.map(({ width, height }) => [width, height])).toEqual(Array(3).fill([40, 80]));
  EventCenter.postEvent(row.name, 7);
  expect(row.children).toHaveLength(1);
  expect(line.string).toBe('7');
  line.string = '4567';
  expect(row.children).toHaveLength(4);
  expect(made).toBe(4);
  row.destroy();
  expect(EventCenter.hasEvent('score')).toBe(false);

  PoolManager.Instance.put(node('card', { w: 5 }));
  const [first, second] = [1, 2].map(() => PoolManager.Instance.getByName('card'));
  expect(first?.width).toBe(5);
  expect(second?.width).toBe(5);
  expect(first).not.toBe(second);

  const spare = node('coin');
  Pool.put('purse/coin', spare);
  spare.destroy();
  expect(Pool.take('purse/coin')).toBe(null);
});

test('a touch blocker passes only touches on its target', async () => {
  const heard: string[] = [];
  const place = (name: string, y: number) =>
    app.screen.addChild(button(name, { y, w: 200, h: 100, click: () => heard.push(name) }));
  const yes = place('yes', 200);
  const no = place('no', -200);
  const blocker = new TouchBlocker();
  app.screen.addChild(node('blocker', { w: 750, h: 1334, use: [blocker] }));
  const tapBoth = async () => {
    for (const { y } of [yes, no]) await player.tap({ x: 375, y: 667 - y });
    return heard.splice(0);
  };
  expect(await tapBoth()).toEqual([]);
  blocker.setTarget(yes);
  expect(await tapBoth()).toEqual(['yes']);
  blocker.passAll();
  expect(await tapBoth()).toEqual(['yes', 'no']);
});

test('countdowns, random draws and repeated tweens end', async () => {
  const label = new Label();
  app.screen.addChild(node('time', { use: [label, new tilitime().set({ label })] }));
  EventCenter.postEvent(EventDefine.EVENT_TILITIME, app.host.now() + 65_000);
  EventCenter.postEvent(EventDefine.EVENT_UPDATE, 0.016);
  expect(label.text).toBe('01:05');

  const draw = new RandomNum();
  const drawn = Array.from({ length: 16 }, () => draw.getRandomNumber());
  expect(new Set(drawn).size).toBe(16);
  expect(drawn.at(-1)).toBeUndefined();

  const box = app.screen.addChild(node('box'));
  const steps = [tween(box).by(0.1, { x: 10 }), tween(box).by(0.1, { y: 5 })];
  let ended: unknown = null;
  void EngineHelper.runRepeatTweenSync(box, 3, ...steps).then((end) => (ended = end));
  await player.wait(0.7);
  expect(Math.round(box.x)).toBe(30);
  expect(Math.round(box.y)).toBe(15);
  expect(ended).toBe(true);
});

test('simultaneous requests for a resource load it once', async () => {
  assets.register({ resources: async () => ({ default: { name: 'resources', json: { 'json/a': { a: 1 } } } }) });
  assets.reset();
  const got: unknown[] = [];
  for (let i = 0; i < 3; i++) EngineHelper.loadRes('json/a', 'json', (asset) => got.push(asset));
  expect(EngineHelper._loadingMap.get('json/a')).toHaveLength(3);
  await player.until(() => got.length);
  expect(got).toEqual([{ a: 1 }, { a: 1 }, { a: 1 }]);
  expect(EngineHelper._loadingMap.size).toBe(0);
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
