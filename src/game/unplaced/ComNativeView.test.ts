import { beforeEach, expect, test, vi } from 'vitest';
import { app, assets, Label, label, node, Sprite, sprite } from '#engine';
import { openRecords } from '../data/testing.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { ComNativeView } from './ComNativeView.ts';

let view: ComNativeView;
beforeEach(() => {
  openRecords();
  vi.spyOn(assets, 'fetch').mockResolvedValue(true);
  view = new ComNativeView();
  const picture = sprite('picture', '');
  const sign = sprite('sign', '');
  const text = label('text', '');
  const caption = label('go', '');
  view.set({
    quit: node('quit'),
    bg: node('bg'),
    other: node('other'),
    nativeId: 4,
    logoUrl: picture.get(Sprite),
    sign: sign.get(Sprite),
    text: text.get(Label),
    click_text: caption.get(Label),
  });
  const button = node('gobutton', {}, [caption]);
  app.screen.addChild(node('ad', { use: [view] }, [picture, sign, text, button, view.quit, view.bg, view.other]));
});
const settled = () => new Promise(setImmediate);
const ad = { desc: '好玩', clickBtnTxt: '去看看', imgUrlList: ['a.png', 'b.png'], icon: 'c.png' };

test.each([
  [1, 'a.png', true],
  [3, 'c.png', true],
  [2, null, false],
])('an ad of kind %i shows the picture %s', async (creativeType, url, framed) => {
  view.init({ ...ad, adId: 1, creativeType });
  await settled();
  expect(view.logoUrl.url).toBe(url);
  expect(view.quit.active).toBe(framed);
  expect(view.text.text).toBe('好玩');
});

test("the last ad's pictures go when the next one comes", async () => {
  view.init({ ...ad, adId: 1, logoUrl: 'sign.png' });
  await settled();
  expect(view.adres).toEqual(['a.png', 'sign.png']);
  view.init({ ...ad, adId: 2, creativeType: 2 });
  await settled();
  expect(view.adres).toEqual([]);
  expect(view.logoUrl.url).toBeNull();
  expect(view.sign.url).toBeNull();
});

test('taps are reported while the ad can be seen', () => {
  const click = vi.spyOn(PlatformMgr.Instance(), 'clickNativeAD').mockImplementation(() => {});
  view.clickAd();
  view.node.opacity = 0;
  view.clickAd();
  expect(click).toHaveBeenCalledExactlyOnceWith(4);
  view.init(false);
  expect(view.node.active).toBe(true);
  view.init();
  expect(view.node.active).toBe(false);
});
