import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { app, input, node } from '#engine';
import type { HeadlessHost } from '#engine/host/headless';
import { toPicture } from '#play/visibleNodes';
import { openRecords } from '../../data/testing.ts';
import type { AdResult } from '../../platform/MiniBase.ts';
import { PlatformConfig } from '../../platform/PlatformConfig.ts';
import { PlatformMgr } from '../../platform/PlatformMgr.ts';
import { connectHost } from '../connectHost.ts';
import { AndroidBase } from './AndroidBase.ts';
import { AndroidPlatform } from './AndroidPlatform.ts';

// biome-ignore lint/style/noRestrictedGlobals: this is where the shell lies
const shell = globalThis as any;
let host: HeadlessHost;
let ready: string;
let calls: string[];
let answers: AdResult[];
beforeEach(() => {
  host = openRecords();
  [calls, answers, ready] = [[], [], 'false'];
  shell.AndroidShell = {
    callStatic: (type: string, method: string, _signature: string, args: string) => {
      if (method === 'IsReady') return ready;
      calls.push(`${type} ${method} ${args}`);
    },
  };
  connectHost();
  PlatformConfig.Instance;
  PlatformMgr.Instance().init({ title: '', onLoginned: () => {} });
});
afterEach(() => {
  for (const name of ['AndroidShell', 'RewardApplovinjs', 'onAndroidMsg']) delete shell[name];
});
const pass = (seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) app.frame(0.1);
};
const ask = () => PlatformMgr.Instance().play_AD((answer) => answers.push(answer));

test.each([
  ['showSuccess showFail', [true]],
  ['showFail showSuccess', [true]],
  ['showFail showFail', [false]],
  ['showSuccess showSuccess', [true]],
  ['', [1004]],
])('a video that the shell ends with "%s" is answered %s', (reports, result) => {
  ask();
  for (const report of reports.split(' ').filter(Boolean)) shell.RewardApplovinjs[report]();
  pass(40);
  expect(answers).toEqual(result);
  ask();
  shell.RewardApplovinjs.showFail();
  pass(2);
  expect(answers).toEqual([...result, false]);
});

test('a late result of one video does not count for the next', () => {
  ask();
  shell.RewardApplovinjs.showFail();
  shell.RewardApplovinjs.showSuccess();
  ask();
  pass(2);
  expect(answers).toEqual([true]);
  shell.RewardApplovinjs.showSuccess();
  expect(answers).toEqual([true, true]);
});

test('a long ad that was ready is not given up early', () => {
  ready = 'true';
  pass(2);
  ask();
  pass(45);
  shell.RewardApplovinjs.showSuccess();
  expect(answers).toEqual([true]);
  ask();
  pass(301);
  expect(answers).toEqual([true, 1004]);
});

test('a touch gives up an ad whose close event was lost, and a late reward still counts', () => {
  ready = 'true';
  pass(2);
  const button = app.screen.addChild(node('button', { w: 200, h: 200 }));
  button.on('touch-start', () => {});
  const late = vi.fn();
  PlatformMgr.Instance().play_AD((answer) => answers.push(answer), {}, late);
  for (const [seconds, result] of [
    [5, []],
    [30, [1004]],
  ] as const) {
    host.clock.skip(seconds);
    const finger = { id: 0, ...toPicture(button.toWorld()) };
    input.down(finger);
    input.up(finger);
    expect(answers).toEqual(result);
  }
  shell.RewardApplovinjs.showSuccess();
  expect(answers).toEqual([1004]);
  expect(late).toHaveBeenCalledTimes(1);
});

test('there is one banner, and calls that the shell does not support throw', () => {
  const front = PlatformMgr.Instance();
  front.bannerShow(3, {});
  front.interstitialShow(1);
  expect(calls).toEqual([
    'AppActivity startInitAppLovinSdk [1]',
    'applovin/Banners/BanActivity ShowAd [500]',
    'applovin/Interstitials/IntersActivity ShowAd [500]',
  ]);
  for (const adapter of [front, new AndroidBase()])
    expect(() => adapter.loadSubpackage('x')).toThrow('Method not implemented.');
});

test('a failing banner keeps no popup from closing', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  shell.AndroidShell.callStatic = () => {
    throw new Error('Java exception was raised during method invocation');
  };
  expect(() => PlatformMgr.Instance().bannerHide(0)).not.toThrow();
});

test('with the JSON shell an ad is requested again when it is ready, and answered once', () => {
  const inner = new AndroidBase();
  AndroidPlatform.Instance().currPlatform = inner;
  const tell = (message: object) => shell.onAndroidMsg(message);
  const video = (ret: number, event?: string) => tell({ type: 'video', ret, event });
  const wish =
    'AppActivity sdk_req ["{\\"method\\":\\"get_ad\\",\\"type\\":\\"video\\",\\"action\\":\\"111\\",\\"code\\":\\"2\\"}"]';
  calls.length = 0;
  ask();
  video(0, 'ready');
  expect(calls).toEqual([wish, wish]);
  for (const event of ['show', 'reward', 'close']) video(0, event);
  ask();
  video(5);
  video(0, 'ready');
  expect(answers).toEqual([true, 1004]);
  expect(calls).toHaveLength(3);

  const shown: unknown[] = [];
  inner.showNativeAD(null, (ad) => shown.push(ad));
  tell({ type: 'native', ret: 0, event: 'ready', data: [{ adId: 1 }] });
  tell({ type: 'interstitial', ret: 0, event: 'show' });
  tell({ type: 'interstitial', ret: 0, event: 'close' });
  expect(shown).toEqual([false, { adId: 1 }, false, true]);
});
