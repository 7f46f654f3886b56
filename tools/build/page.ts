// Opens the built page as a player's phone would, and looks at what it takes until the game can be played.
import { mkdir, writeFile } from 'node:fs/promises';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { openBrowser } from './chromium.ts';
import { serve } from './serve.ts';

/** What `src/hosts/browser/main.ts` shows of the game. */
interface Game {
  app: {
    scene: { findDeep(name: string): { active: boolean } | null };
    hands: { down(pointer: { x: number; y: number }): void };
    renderer: { name: string; texture: { managedTextures: ({ pixelWidth: number; pixelHeight: number } | null)[] } };
  };
  state(): { panels: string[] };
}
declare const game: Game;

export interface PageReport {
  /** Bytes over the network until the first screen stands. */
  all: number;
  code: number;
  /** Seconds until then, in this machine's browser. */
  seconds: number;
  renderer: string;
  /** Bytes of pictures and texts on the graphics card. */
  textures: number;
  files: [path: string, bytes: number][];
  /** What a player would not forgive. */
  problems: string[];
}
export const PHONE = { width: 375, height: 667 };
const LONGEST = 60_000;

/** The first view stands and the loading screen is gone. Runs in the page. */
export const isReady = () =>
  typeof game !== 'undefined' && game.state().panels.length > 0 && !game.app.scene.findDeep('TransView')?.active;

/** `save`: stored texts by key, of somebody who has played before. */
export async function openPage(
  folder: string,
  picture: string,
  save: Record<string, string> = {},
): Promise<PageReport> {
  const server = await serve(folder);
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({ viewport: PHONE, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
    await page.addInitScript((entries) => {
      if (!localStorage.length) for (const [key, text] of entries) localStorage.setItem(key, text);
    }, Object.entries(save));
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    const began = Date.now();
    await page.goto(server.address);
    await page.waitForFunction(isReady, null, { timeout: LONGEST });
    const seconds = (Date.now() - began) / 1000;
    await page.waitForLoadState('networkidle');
    const files = [...server.sent].sort((a, b) => b[1] - a[1]);
    const sum = (list: [string, number][]) => list.reduce((total, [, bytes]) => total + bytes, 0);

    const touch = page.evaluate(() => {
      const { hands } = game.app;
      const { down } = hands;
      return new Promise<boolean>((resolve) => {
        hands.down = (pointer) => {
          down.call(hands, pointer);
          resolve(pointer.x > 0 && pointer.y > 0);
        };
      });
    });
    await page.touchscreen.tap(PHONE.width / 2, PHONE.height / 2);
    const touched = await Promise.race([touch, page.waitForTimeout(5000).then(() => false)]);
    const saved = await page.evaluate(() => localStorage.length);
    const shot = await page.screenshot();
    await mkdir('shots', { recursive: true });
    await writeFile(picture, shot);

    const problems = errors.map((error) => `the page failed: ${error}`);
    // screens that are still to be built have no list of pictures
    const missing = server.missing.filter((path) => !path.endsWith('/manifest.json'));
    if (missing.length) problems.push(`files are missing: ${missing.join(', ')}`);
    if ((await coloursIn(shot)) < 50) problems.push(`the page stays empty, see ${picture}`);
    if (!touched) problems.push('the page takes no touch');
    if (!saved) problems.push('the page saves nothing');
    const [renderer, textures] = await page.evaluate(() => {
      const { name, texture } = game.app.renderer;
      const sizes = (texture?.managedTextures ?? []).map((one) => (one ? one.pixelWidth * one.pixelHeight * 4 : 0));
      return [name, sizes.reduce((sum, size) => sum + size, 0)] as const;
    });
    const code = sum(files.filter(([path]) => path.endsWith('.js')));
    return { all: sum(files), code, seconds, renderer, textures, files, problems };
  } finally {
    await browser.close();
    server.close();
  }
}

async function coloursIn(png: Buffer): Promise<number> {
  const image = await loadImage(png);
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  const pixels = new Uint32Array(context.getImageData(0, 0, image.width, image.height).data.buffer);
  return new Set(pixels.filter((_, i) => i % 97 === 0)).size;
}
