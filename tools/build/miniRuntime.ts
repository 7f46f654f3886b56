// Starts the packaged game as a mini-game runtime would: without a page, with one canvas.
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { type Canvas, createCanvas, GlobalFonts, Image } from '@napi-rs/canvas';

const SECONDS = 15;
const PHONE = {
  windowWidth: 375,
  windowHeight: 667,
  pixelRatio: 2,
  platform: 'android',
  appName: 'Douyin',
  version: '30.0.0',
};

export async function tryOut(folder: string, word: string, picture: string): Promise<string[]> {
  const problems: string[] = [];
  const stored = new Map<string, unknown>();
  let screen: Canvas | null = null;
  const nothing = () => {};
  const host = {
    createCanvas: () => {
      const canvas = createCanvas(1, 1);
      screen ??= canvas;
      return canvas;
    },
    createImage: () => {
      const image = new Image();
      const load = (path: string) =>
        readFile(join(folder, path)).then(
          (bytes) => Reflect.set(Image.prototype, 'src', bytes, image),
          () => image.onerror?.('missing' as never),
        );
      return Object.defineProperty(image, 'src', { set: (path: string) => void load(path) });
    },
    loadFont: (path: string) => GlobalFonts.registerFromPath(join(folder, path), path) && path,
    getSystemInfoSync: () => PHONE,
    getFileSystemManager: () => ({
      readFile: ({ filePath, success, fail }: any) =>
        void readFile(join(folder, filePath), 'utf8').then((data) => success({ data }), fail),
    }),
    getStorageSync: (key: string) => stored.get(key) ?? '',
    setStorageSync: (key: string, value: unknown) => void stored.set(key, value),
    removeStorageSync: (key: string) => void stored.delete(key),
    getLaunchOptionsSync: () => ({ query: {} }),
    ...Object.fromEntries(
      ['onTouchStart', 'onTouchMove', 'onTouchEnd', 'onTouchCancel', 'onShow', 'onHide'].map((name) => [name, nothing]),
    ),
  };
  const log = (...what: unknown[]) =>
    problems.push(what.map((part) => (part instanceof Error ? part.stack : part)).join(' '));
  const world = createContext({
    ...{ [word]: host, setTimeout, clearTimeout, setInterval, clearInterval },
    requestAnimationFrame: (call: () => void) => setTimeout(call, 16),
    cancelAnimationFrame: clearTimeout,
    console: { log: nothing, info: nothing, debug: nothing, warn: nothing, error: log },
  });
  process.on('unhandledRejection', (error) => log(error));
  runInContext(await readFile(join(folder, 'game.js'), 'utf8'), world, { filename: 'game.js' });
  await new Promise((resolve) => setTimeout(resolve, SECONDS * 1000));
  if (screen) await writeFile(picture, await (screen as Canvas).encode('png'));
  if (!stored.size) problems.push('the game saves nothing');
  return problems;
}
