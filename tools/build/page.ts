// Opens the built page like a player's phone, and measures what it loads until the game can be played.
import { mkdir, writeFile } from 'node:fs/promises';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { browse } from './chromium.ts';
import type { Network, Served } from './serve.ts';

/** Set by `src/hosts/browser/main.ts`. */
interface Game {
  app: {
    input: { down(pointer: { x: number; y: number }): void };
    host: { reload(): void };
    renderer: {
      name: string;
      gl?: WebGL2RenderingContext;
      texture: { managedTextures: ({ pixelWidth: number; pixelHeight: number; resource: unknown } | null)[] };
    };
  };
  hasBegun(): boolean;
}
declare const game: Game;
export const hasBegun = () => !!(globalThis as { game?: Game }).game?.hasBegun();

/** Limits the frame rate, as drawing slows down a small machine. */
export const limitFrames = (context: BrowserContext) =>
  context.addInitScript(() => {
    const { requestAnimationFrame } = globalThis;
    globalThis.requestAnimationFrame = (call) => Number(setTimeout(() => requestAnimationFrame(call), 100));
  });

/** Marks the frame after which the game can be played: what is fetched later delays nobody. */
const markBegin = (page: Page) =>
  page.addInitScript(() => {
    const { requestAnimationFrame } = globalThis;
    let begun = false;
    globalThis.requestAnimationFrame = (call) =>
      requestAnimationFrame((time) => {
        call(time);
        if (begun || !(globalThis as { game?: Game }).game?.hasBegun()) return;
        begun = true;
        performance.mark('begun');
      });
  });

export interface PageReport {
  /** Files fetched until the game can be played, the largest first. */
  files: [path: string, bytes: number][];
  bytes: number;
  /** Seconds until then, on a fast and a slow network. */
  seconds: string[];
  renderer: string;
  /** Bytes of textures. */
  textures: number;
  /** Errors that players would notice. */
  problems: string[];
}
export const PHONE = { width: 375, height: 667 };
/** Black pixels that show that something is missing. */
const MISSING_PIXELS = 500;
const NETWORKS = [
  { name: '1 MB/s', speed: 1_000_000, latency: 40 },
  { name: '0.2 MB/s', speed: 200_000, latency: 100 },
];

/** `save`: stored texts by key, of somebody who has played before. */
export async function openPage(
  folder: string,
  picture: string,
  save: Record<string, string> = {},
): Promise<PageReport> {
  return browse(folder, async (browser, server) => {
    const errors: string[] = [];
    // new players also get a slow network
    const networks = Object.keys(save).length ? NETWORKS.slice(0, 1) : NETWORKS;
    const seconds: string[] = [];
    let last: Awaited<ReturnType<typeof start>> | null = null;
    for (const network of networks) {
      await last?.page.context().close();
      last = await start(browser, server, network, save, errors);
      seconds.push(`${last.seconds.toFixed(1)} s at ${network.name}`);
    }
    const { page, files } = last!;
    const problems = errors.map((error) => `the page failed: ${error}`);
    if (server.missing.length) problems.push(`files are missing: ${server.missing.join(', ')}`);
    const [renderer, textures] = await page.evaluate(() => {
      const { name, texture } = game.app.renderer;
      const sizes = (texture?.managedTextures ?? []).map((one) => (one ? one.pixelWidth * one.pixelHeight * 4 : 0));
      return [name, sizes.reduce((sum, size) => sum + size, 0)] as const;
    });
    problems.push(...(await look(page, picture)));
    const bytes = files.reduce((total, [, size]) => total + size, 0);
    return { files, bytes, seconds, renderer, textures, problems };
  });
}

/** A phone that has never seen the page opens it. */
async function start(
  browser: Browser,
  server: Served,
  network: Network,
  save: Record<string, string>,
  errors: string[],
): Promise<{ page: Page; seconds: number; files: PageReport['files'] }> {
  const context = await browser.newContext({ viewport: PHONE, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
  await limitFrames(context);
  const page = await context.newPage();
  await markBegin(page);
  await page.addInitScript((entries) => {
    if (!localStorage.length) for (const [key, text] of entries) localStorage.setItem(key, text);
  }, Object.entries(save));
  const lines: string[] = [];
  page.on('console', (line) => lines.push(line.text()));
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  server.network = network;
  server.sent.clear();
  await page.goto(server.address, { waitUntil: 'commit' });
  // on a slow network this browser sometimes never loads its first files
  const code = page.waitForFunction(() => typeof game !== 'undefined', null, { timeout: 60_000 });
  await code.catch(() => page.reload({ waitUntil: 'commit' }));
  await page
    .waitForFunction(() => performance.getEntriesByName('begun').length)
    .catch(async () => {
      await page.screenshot({ path: 'shots/page-stuck.png' });
      throw new Error(
        `the game has not begun, see shots/page-stuck.png; ${[...errors, ...lines.slice(-5)].join('; ')}`,
      );
    });
  const { begun, asked } = await page.evaluate(() => {
    const [{ startTime: begun }] = performance.getEntriesByName('begun');
    const before = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < begun);
    return { begun, asked: ['/', ...before.map(({ name }) => new URL(name).pathname)] };
  });
  const files = [...server.sent].filter(([path]) => asked.includes(path)).sort((a, b) => b[1] - a[1]);
  return { page, seconds: begun / 1000, files };
}

/** Does the game draw, take a touch and save? */
async function look(page: Page, picture: string): Promise<string[]> {
  const touch = page.evaluate(() => {
    const { input } = game.app;
    const { down } = input;
    return new Promise<boolean>((resolve) => {
      input.down = (pointer) => {
        down.call(input, pointer);
        resolve(pointer.x > 0 && pointer.y > 0);
      };
    });
  });
  await page.touchscreen.tap(PHONE.width / 2, PHONE.height / 2);
  const touched = await Promise.race([touch, page.waitForTimeout(30_000).then(() => false)]);
  const saved = await page.evaluate(() => localStorage.length);
  const shot = await page.screenshot();
  await mkdir('shots', { recursive: true });
  await writeFile(picture, shot);

  const problems = [];
  if ((await coloursIn(shot)) < 50) problems.push(`the page stays empty, see ${picture}`);
  if (!touched) problems.push('the page takes no touch');
  if (!saved) problems.push('the page saves nothing');
  await crashGpu(page);
  if ((await blackIn(await page.screenshot({ path: picture }))) > (await blackIn(shot)) + MISSING_PIXELS)
    problems.push(`after the graphics card was away some pictures stay black, see ${picture}`);
  if (await isTextGone(page)) problems.push(`after the graphics card was away all texts are gone, see ${picture}`);
  return problems;
}
/** Takes the GPU away, as phones do with hidden pages. Only a real crash also clears the canvases of texts. */
async function crashGpu(page: Page): Promise<void> {
  const session = await page.context().browser()!.newBrowserCDPSession();
  await page.evaluate(() => {
    game.app.host.reload = () => {}; // a slow machine may need longer than the page waits
  });
  await session.send('Browser.crashGpuProcess');
  await page.waitForTimeout(1000);
  await page.waitForFunction(() => !game.app.renderer.gl?.isContextLost());
  await page.waitForTimeout(500);
}
/** Are all canvases of texts empty? */
const isTextGone = (page: Page) =>
  page.evaluate(() =>
    (game.app.renderer.texture?.managedTextures ?? [])
      .flatMap((one) => (one?.resource instanceof HTMLCanvasElement ? [one.resource] : []))
      .every((canvas) => {
        const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
        return data.every((value) => value === 0);
      }),
  );

async function pixelsOf(png: Buffer): Promise<Uint32Array> {
  const image = await loadImage(png);
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  return new Uint32Array(context.getImageData(0, 0, image.width, image.height).data.buffer);
}
export const coloursIn = async (png: Buffer): Promise<number> =>
  new Set((await pixelsOf(png)).filter((_, i) => i % 97 === 0)).size;
const blackIn = async (png: Buffer): Promise<number> =>
  (await pixelsOf(png)).filter((pixel) => pixel === 0xff000000).length;
