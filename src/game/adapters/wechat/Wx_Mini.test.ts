import { afterEach, expect, test } from 'vitest';
import { MiniPlatform } from '../../platform/MiniPlatform.ts';
import { PlatformMgr } from '../../platform/PlatformMgr.ts';
import { openOn } from '../testing.ts';

let run: ReturnType<typeof openOn>;
afterEach(() => run.close());

test('banners stay at the lower edge in the requested width', () => {
  run = openOn('wx');
  const front = PlatformMgr.Instance();
  front.bannerShow(0);
  expect(run.fake.ads).toEqual([]);
  front.bannerShow(0, { width: 300 });
  const [banner] = run.fake.ads;
  expect(banner.visible).toBe(true);
  expect(banner.style).toEqual({ width: 300, left: 50, top: 631.25 });
  banner.resize(300, 100);
  expect(banner.style.top).toBe(700);
  front.bannerHide(0);
  front.bannertempShow();
  expect(banner.visible).toBe(false);
});

test('an ad that is hidden while it is still being shown disappears', async () => {
  run = openOn('wx');
  const front = PlatformMgr.Instance();
  front.showCustomAd(0, { left: 1, top: 2, width: 3 });
  front.hideCustomAd(0);
  await run.pass(0.1);
  const [ad] = run.fake.ads;
  expect(ad.visible).toBe(false);
  front.showCustomAd(0);
  front.showCustomAd(0);
  await run.pass(0.1);
  expect(ad.visible).toBe(true);
  expect(ad.shows).toBe(2);
  expect(run.fake.ads).toHaveLength(1);
});

test('a grid ad that the host has hidden can be shown again', async () => {
  run = openOn('wx');
  const front = PlatformMgr.Instance();
  front.showGridAd(0, {}, 5);
  await run.pass(0.1);
  const [ad] = run.fake.ads;
  ad.hide();
  front.showGridAd(0, {}, 5);
  await run.pass(0.1);
  expect(ad.visible).toBe(true);
  expect(run.fake.ads).toHaveLength(1);
});

test('a refused share is answered once', async () => {
  run = openOn('wx', { agrees: false });
  await run.pass(1);
  const answers: boolean[] = [];
  MiniPlatform.Instance.shareAppMessage((ok) => answers.push(ok));
  await run.pass(1);
  run.fake.tell('hide');
  await run.pass(3);
  run.fake.tell('show');
  expect(answers).toEqual([false]);
});
