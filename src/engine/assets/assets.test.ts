import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../scene/Node.ts';
import { assets } from './assets.ts';
import { bundle } from './bundle.ts';
import { openWith } from './fakeAssets.ts';
import { imageCount, loadImage } from './images.ts';

const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => log.mockClear());
afterEach(() => assets.reset());

const coin = { image: 'red 20x10', w: 20, h: 10 };

test('a bundle is read once, after the call, with its code and its pictures', async () => {
  await openWith({ shop: { pictures: { 'texture/coin': coin } } });
  const read = vi.fn(async () => ({
    default: bundle({ name: 'shop', prefabs: { Row: () => new Node('Row') }, json: { 'json/prices': [1, 2] } }),
  }));
  assets.register({ shop: read });
  let arrived = false;
  const both = Promise.all([assets.load('shop'), assets.load('shop')]).then(() => (arrived = true));
  expect([arrived, assets.loaded('shop')]).toEqual([false, null]);
  await both;
  expect(read).toHaveBeenCalledTimes(1);
  expect(assets.picture('shop/texture/coin')).toEqual(coin);
  expect((await assets.prefab('shop/prefab/Row'))().name).toBe('Row');
  expect(await assets.json('shop/json/prices')).toEqual([1, 2]);
  const later = assets.load('shop').then(() => (arrived = false));
  expect(arrived).toBe(true);
  await later;
});

test('what is missing costs one log line and settles', async () => {
  await openWith({ shop: {}, broken: {} });
  assets.register({
    broken: async () => {
      throw new Error('no network');
    },
  });
  const cases: [() => unknown, unknown][] = [
    [() => assets.load('nowhere'), null],
    [() => assets.load('broken'), null],
    [() => loadImage('lost.webp'), null],
    [() => assets.preload('nowhere/texture/'), undefined],
    [() => assets.load('shop').then(() => assets.picture('shop/Coin')), null],
  ];
  for (const [ask, answer] of cases) {
    log.mockClear();
    expect(await ask()).toBe(answer);
    expect(log).toHaveBeenCalledTimes(1);
  }
  log.mockClear();
  await expect(assets.prefab('shop/prefab/None')).rejects.toThrow('shop/prefab/None');
  expect(log).toHaveBeenCalledTimes(1);
  assets.picture('shop/toString');
  assets.picture('shop/toString');
  expect(log).toHaveBeenCalledTimes(2);
});

test('a bundle is never kept without its list of pictures', async () => {
  const host = await openWith({ shop: { pictures: { coin } } });
  const { readJson } = host;
  let drops = 1;
  host.readJson = async (path) => {
    if (path === 'shop/manifest.json' && drops-- > 0) throw new Error('offline');
    return readJson(path);
  };
  assets.register({ shop: async () => ({ default: bundle({ name: 'shop' }) }) });
  expect((await assets.load('shop'))?.manifest.pictures).toEqual({ coin });
  assets.reset();
  drops = 2;
  expect(await assets.load('shop')).toBeNull();
  expect((await assets.load('shop'))?.manifest.pictures).toEqual({ coin });
});

test('a bundle that failed is tried again', async () => {
  await openWith({});
  let online = false;
  assets.register({
    far: async () => {
      if (!online) throw new Error('offline');
      return { default: bundle({ name: 'far' }) };
    },
  });
  expect(await assets.load('far')).toBeNull();
  online = true;
  expect((await assets.load('far'))?.name).toBe('far');
});

test('pictures come with their bundle, large ones when asked for; files are shared between bundles', async () => {
  const wall = { image: 'blue 9x9', w: 2000, h: 1300 };
  const host = await openWith({
    a: { pictures: { 'texture/coin': coin, 'big/wall': wall } },
    b: { pictures: { 'texture/coin': coin } },
  });
  const load = vi.spyOn(host, 'loadImage');
  await assets.load('a');
  await assets.load('b');
  expect(load.mock.calls).toEqual([['red 20x10']]);
  expect(assets.texture(coin)).toBe(assets.texture(assets.picture('b/texture/coin')!));
  expect(assets.texture(wall)).toBeNull();
  assets.preload('a/big/');
  await assets.settled();
  expect(assets.texture(wall)).not.toBeNull();
  expect(imageCount()).toBe(2);
});

test('images that never arrive do not keep a bundle closed', async () => {
  const host = await openWith({ a: { pictures: { coin } } });
  host.loadImage = () => new Promise(() => {});
  host.loading = (work) => work; // so that time passes meanwhile
  const loading = assets.load('a');
  for (let i = 0; i < 20; i++) await Promise.resolve();
  await host.clock.pass(2000);
  expect((await loading)?.name).toBe('a');
});
