import { beforeEach, expect, test } from 'vitest';
import { app } from '#engine';
import { openOn } from '../adapters/testing.ts';
import { openRecords } from '../data/testing.ts';
import { ePlatformType } from '../TypeManager.ts';
import type { AdResult } from './MiniBase.ts';
import { MiniBase } from './MiniBase.ts';
import { MiniPlatform } from './MiniPlatform.ts';
import { PlatformConfig } from './PlatformConfig.ts';
import { PlatformMgr } from './PlatformMgr.ts';
import { type TestAd, TestPlatform } from './TestPlatform.ts';

beforeEach(() => void openRecords());
const pass = (seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) app.frame(0.1);
};

test.each<[TestAd, AdResult]>([
  ['watched', true],
  ['closed', false],
  ['none', 1004],
  ['late', 1004],
  ['twice', true],
  ['never', 1004],
])('a rewarded video that ends as "%s" is answered once', (ad, result) => {
  const front = PlatformMgr.Instance();
  front.platform = new TestPlatform(ad);
  const answers: AdResult[] = [];
  let late = 0;
  front.play_AD(
    (answer) => answers.push(answer),
    {},
    () => late++,
  );
  pass(90);
  expect(answers).toEqual([result]);
  expect(late).toBe(ad === 'late' ? 1 : 0);
  // and the next one is possible
  front.play_AD((answer) => answers.push(answer));
  pass(90);
  expect(answers).toEqual([result, result]);
});

test('there is no ad while another video runs, if the adapter throws, or if it has no videos', () => {
  const front = PlatformMgr.Instance();
  const answers: AdResult[] = [];
  const ask = () => front.play_AD((answer) => answers.push(answer));
  front.platform = new TestPlatform('watched');
  ask();
  ask();
  pass(1);
  expect(answers).toEqual([1004, true]);
  front.platform = new MiniBase();
  ask();
  front.platform = new (class extends MiniBase {
    override play_AD(): void {
      throw new Error('no such service');
    }
  })();
  ask();
  expect(answers).toEqual([1004, true, 1004, 1004]);
});

test('a mini-game host without its services gives no rewards', () => {
  PlatformConfig.PlatformType = ePlatformType.WXGame;
  const answers: AdResult[] = [];
  PlatformMgr.Instance().init({ title: '', onLoginned: () => {} });
  PlatformMgr.Instance().play_AD((answer) => answers.push(answer));
  PlatformConfig.PlatformType = ePlatformType.Pc;
  expect(answers).toEqual([1004]);
});

test('a mini-game host is reached through its adapter', () => {
  const heard: unknown[] = [];
  class Adapter extends MiniBase {
    override active = true;
    override addShortcut(done: (ok: boolean) => void): void {
      done(true);
    }
    override interstitialShow(index: number): void {
      heard.push(index);
    }
    override logOut(): void {
      heard.push('logged out');
    }
  }
  PlatformConfig.PlatformType = ePlatformType.OPPOGame;
  MiniPlatform.adapters[ePlatformType.OPPOGame] = () => new Adapter();
  const front = PlatformMgr.Instance();
  front.init({ title: '', onLoginned: () => {} });
  front.interstitialShow(3);
  front.logout();
  MiniPlatform.Instance.addShortcut((ok) => heard.push(ok));
  delete MiniPlatform.adapters[ePlatformType.OPPOGame];
  PlatformConfig.PlatformType = ePlatformType.Pc;
  expect(heard).toEqual([3, true]);
});

test('without an adapter videos count as watched and everything else does nothing', () => {
  const answers: unknown[] = [];
  const front = PlatformMgr.Instance();
  front.play_AD((answer) => answers.push(answer));
  front.loadSubpackage('x', { success: () => answers.push('loaded') });
  front.bannerShow(0);
  expect(answers).toEqual([true, 'loaded']);
});

test.each([
  ['tt', true],
  ['tt', false],
  ['ks', true],
  ['ks', false],
] as const)('%s says whether the shortcut was made: %s', async (hostId, agrees) => {
  const run = openOn(hostId, { agrees });
  const made: boolean[] = [];
  MiniPlatform.Instance.addShortcut((ok) => made.push(ok));
  await run.pass(1);
  run.close();
  expect(made).toEqual([agrees]);
});

test('a Kuaishou app without shortcuts still gives the reward for one', () => {
  const run = openOn('ks');
  delete run.fake.services.addShortcut;
  const made: boolean[] = [];
  MiniPlatform.Instance.addShortcut((ok) => made.push(ok));
  run.close();
  expect(made).toEqual([true]);
});
