import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { app } from '../scene/app.ts';
import { errorListeners } from '../scene/log.ts';
import { Node } from '../scene/Node.ts';
import { sprite } from '../view/Sprite.ts';
import { assets } from './assets.ts';
import { bundle } from './bundle.ts';
import { colorAt, openWith } from './fakeAssets.ts';
import { imageCount, loadImage } from './images.ts';
import { network, retry } from './network.ts';

let log: MockInstance;
beforeEach(() => {
  log = vi.spyOn(console, 'warn').mockImplementation(() => {});
});

const coin = { image: 'red 20x10', w: 20, h: 10 };

test('a bundle is read once, after the call, with its code and its pictures', async () => {
  await openWith({ shop: { pictures: { 'texture/coin': coin } } });
  const read = vi.fn(async () => ({
    default: bundle({ name: 'shop', prefabs: { Row: () => new Node('Row') }, json: { 'json/prices': [1, 2] } }),
  }));
  assets.register({ shop: read });
  let arrived = false;
  const both = Promise.all([assets.load('shop'), assets.load('shop')]).then(() => (arrived = true));
  expect(arrived).toBe(false);
  expect(assets.loaded('shop')).toBeNull();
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
  const host = await openWith({ shop: {} });
  const cases: [() => unknown, unknown][] = [
    [() => assets.load('nowhere'), null],
    [() => loadImage('lost.webp'), null],
    [() => assets.preload('nobody/texture/'), undefined],
    [() => assets.load('shop').then(() => assets.picture('shop/Coin')), null],
  ];
  for (const [ask, answer] of cases) {
    log.mockClear();
    expect(await ask()).toBe(answer);
    expect(log).toHaveBeenCalledTimes(1);
  }
  log.mockClear();
  // the next coin that would show it, and one much later
  const asked = vi.spyOn(host, 'loadImage');
  for (const times of [0, 1]) {
    expect(await loadImage('lost.webp')).toBeNull();
    expect(asked).toHaveBeenCalledTimes(times);
    await host.clock.pass(70);
  }
  expect(log).not.toHaveBeenCalled();
  await expect(assets.prefab('shop/prefab/None')).rejects.toThrow('shop/prefab/None');
  expect(log).toHaveBeenCalledTimes(1);
  assets.picture('shop/toString');
  assets.picture('shop/toString');
  expect(log).toHaveBeenCalledTimes(2);
});

test('what the network drops is asked for again until it is there, or at once when somebody says so', async () => {
  const host = await openWith({ shop: { pictures: { coin } } });
  const dropped = <T extends unknown[], R>(get: (...args: T) => Promise<R>, times: number) => {
    let left = times;
    return async (...args: T) => {
      if (left-- > 0) throw new Error('offline');
      return get(...args);
    };
  };
  host.readJson = dropped(host.readJson, 2);
  host.loadImage = dropped(host.loadImage, 1);
  host.fetchCode = dropped((_, source) => source(), 3);
  assets.register({ shop: async () => ({ default: bundle({ name: 'shop' }) }) });
  const loading = assets.load('shop');
  await host.clock.pass(2);
  expect(assets.loaded('shop')).toBeNull();
  expect(network.isDown).toBe(true);
  network.retryNow();
  await host.clock.pass(0.5);
  expect((await loading)?.manifest.pictures).toEqual({ coin });
  expect(assets.texture(coin)).not.toBeNull();
  expect(network.isDown).toBe(false);
  expect(log).toHaveBeenCalledTimes(4); // once for each thing
});

test('code that throws is an error, not a lost network: the bundle stays away', async () => {
  await openWith({ shop: { pictures: { coin } } });
  const failed = vi.fn();
  errorListeners.add(failed);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const error = new Error('a table without a row');
  assets.register({ shop: () => Promise.reject(error) });
  expect(await assets.load('shop')).toBeNull();
  expect(failed.mock.calls).toEqual([['the code of "shop": a table without a row', error]]);
  expect(network.isDown).toBe(false);
  errorListeners.delete(failed);
});

test('an answer that got lost is asked for anew; strangers are given up', async () => {
  const host = await openWith({});
  host.trackWork = (work) => work; // so that time passes meanwhile
  const answers = [new Promise<string>(() => {}), Promise.resolve('here')];
  const asked = retry((tries) => answers[tries - 1]);
  await host.clock.pass(20);
  expect(await asked).toBe('here');
  host.loadImage = () => Promise.reject(new Error('no such server'));
  const face = assets.fetch('https://else.where/face.png');
  await host.clock.pass(3);
  expect(await face).toBe(false);
  expect(network.isDown).toBe(false);
});

test('pictures come with their bundle, large ones when asked for; files are shared between bundles', async () => {
  const wall = { image: 'blue 9x9', w: 1300, h: 1000 };
  const host = await openWith({
    // wall and floor lie in one file
    a: { pictures: { 'big/wall': wall, 'big/floor': wall, 'texture/coin': coin } },
    b: { pictures: { 'texture/coin': coin } },
  });
  const load = vi.spyOn(host, 'loadImage');
  await assets.load('a');
  expect(load.mock.calls).toEqual([['red 20x10']]);
  await assets.load('b');
  expect(load).toHaveBeenCalledTimes(1);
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
  host.trackWork = (work) => work; // so that time passes meanwhile
  const loading = assets.load('a');
  for (let i = 0; i < 20; i++) await Promise.resolve();
  await host.clock.pass(2);
  expect((await loading)?.name).toBe('a');
});

test('a bundle waits for the fonts of its texts', async () => {
  const host = await openWith({ a: {} });
  let written = () => {};
  host.fontsFor = (name) => new Promise((resolve) => (written = () => resolve(expect(name).toBe('a'))));
  let arrived = false;
  const loading = assets.load('a').then(() => (arrived = true));
  for (let i = 0; i < 20; i++) await Promise.resolve();
  expect(arrived).toBe(false);
  written();
  await loading;
});

test('when memory runs short, pictures of closed screens go and come back as they were', async () => {
  const [kept, waiting, idle, last] = ['red 50x50', 'blue 50x50', 'green 50x50', 'white 50x50'].map((image) => ({
    image,
    w: 50,
    h: 50,
  }));
  const host = await openWith({ a: { pictures: { kept, waiting, idle, last } } });
  host.imageMemory = 50 * 50 * 4 * 2;
  const screen = app.screen.addChild(sprite('kept', 'a/kept'));
  const pooled = app.screen.addChild(sprite('waiting', 'a/waiting'));
  await assets.preload('a/');
  pooled.removeFromParent();
  screen.active = false;
  const before = assets.texture(waiting);
  const there = () => [kept, waiting, idle].map((picture) => !!assets.texture(picture));
  expect(there()).toEqual([true, true, true]);
  await host.clock.pass(15);
  assets.texture(last);
  expect(there()).toEqual([true, true, true]);
  // nothing else is loaded meanwhile
  await host.clock.pass(45);
  expect(there()).toEqual([true, false, false]);
  app.screen.addChild(pooled);
  await assets.preload('a/waiting');
  app.frame(0.1);
  expect(assets.texture(waiting)).toBe(before);
  expect(colorAt(host, 0, 0)).toBe('0,0,255');
});
