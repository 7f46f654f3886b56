// Starts a packaged game on a simulated phone (sandbox.ts).
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Browser, Page } from 'playwright-core';
import { SERVER } from '../../src/hosts/minigame/server.ts';
import { browse } from './chromium.ts';
import { RETURNING_SAVE } from './firstScreens.ts';
import { coloursIn } from './page.ts';
import { language, runInSandbox, type SandboxLog, type SandboxOptions } from './sandbox.ts';

declare const seen: SandboxLog;

/** In points: a phone with a cut-out above and a bar below; lower edge of the host's button. */
const PHONE = { width: 375, height: 812, top: 44, bottom: 34, button: 80 };

export interface Trial {
  /** Until a new player can play. */
  seconds: number;
  pictures: string[];
  problems: string[];
}

export async function tryOut(folder: string, serverFolder: string, hostId: SandboxOptions['hostId']): Promise<Trial> {
  const problems: string[] = [];
  const nothing = { seconds: 0, pictures: [] };
  const code = await readFile(join(folder, 'game.js'), 'utf8');
  return browse(folder, (browser, { address }) =>
    play(new Phone(browser, address, code, serverFolder, hostId, problems)),
  ).catch((error) => ({ ...nothing, problems: [...problems, `the game does not start: ${error}`] }));
}

async function play(phone: Phone): Promise<Trial> {
  const { hostId, problems } = phone;
  const look = async (page: Page, name: string) => {
    const shot = await page.screenshot();
    const file = `shots/${hostId}-${name}.png`;
    await mkdir('shots', { recursive: true });
    await writeFile(file, await framed(shot));
    if ((await coloursIn(shot)) < 50) problems.push(`the screen stays empty, see ${file}`);
    return file;
  };
  const began = Date.now();
  const first = await phone.start({}, {});
  const seconds = (Date.now() - began) / 1000;
  const awaited = await first.evaluate(() => seen.fetched);
  if (awaited.length)
    problems.push(`the opening scene no longer fits into the package: new players wait for ${awaited.join(', ')}`);
  const pictures = [await look(first, 'first')];
  phone.isOffline = true;
  await first.touchscreen.tap(PHONE.width / 2, PHONE.height / 2);
  await first.waitForTimeout(3000);
  const kept = await first.evaluate(async () => {
    const files = [...seen.files].map(([path, data]) => [path, typeof data === 'string' ? data : new Uint8Array(data)]);
    const { sounds, touches, modals, game } = seen;
    const stored = [...seen.stored].map(([key, text]) => [key, String(text)]);
    return { files, sounds, touches, modals, time: game!.app.time, stored };
  });
  if (!kept.touches) problems.push('the game takes no touch');
  if (!kept.stored.length) problems.push('the game saves nothing');
  if (!kept.sounds) problems.push('the game asks for no sound');
  if (kept.time < 3) problems.push('without a network the game stands still');
  problems.push(...kept.modals.map((text) => `the game gives up: ${text}`));
  await first.close();

  // the second start must work without network
  const again = await phone.start(Object.fromEntries(kept.stored), Object.fromEntries(kept.files));
  const missed = await again.evaluate(() => seen.fetched);
  if (missed.length) problems.push(`a second start asks for ${missed.join(', ')}`);
  await again.close();

  phone.isOffline = false;
  pictures.push(await look(await phone.start(RETURNING_SAVE, {}), 'hall'));
  return { seconds, pictures, problems };
}

class Phone {
  isOffline = false;

  constructor(
    readonly browser: Browser,
    readonly address: string,
    readonly code: string,
    readonly serverFolder: string,
    readonly hostId: SandboxOptions['hostId'],
    readonly problems: string[],
  ) {}

  /** Starts the game, and waits until it can be played. */
  async start(save: SandboxOptions['save'], kept: SandboxOptions['kept']): Promise<Page> {
    const { width, height } = PHONE;
    const viewport = { width, height };
    const page = await this.browser.newPage({ viewport, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
    page.on('pageerror', (error) => this.problems.push(`the game failed: ${error.stack ?? error.message}`));
    page.on('console', (line) => {
      if (line.type() === 'error' && !line.text().startsWith('Failed to load resource'))
        this.problems.push(line.text());
    });
    await page.route('**/blank', (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: '<meta name="viewport" content="width=device-width"><body style="margin:0">',
      }),
    );
    await page.route(`${SERVER}/**`, async (route) => {
      if (this.isOffline) return route.abort();
      const body = await readFile(join(this.serverFolder, route.request().url().slice(SERVER.length)));
      await route.fulfill({ body, headers: { 'access-control-allow-origin': '*' } });
    });
    // the build adds calls of this function
    await page.addInitScript({ content: 'globalThis.__name = (made) => made;' });
    await page.goto(`${this.address}blank`);
    await page.evaluate(runInSandbox, { hostId: this.hostId, phone: PHONE, save, kept, language, code: this.code });
    await page.waitForFunction(() => seen.game?.hasBegun() || seen.modals.length);
    await page.waitForTimeout(500);
    return page;
  }
}

/** Draws the cut-out, the host's button and the bar into a screenshot. */
async function framed(shot: Buffer): Promise<Buffer> {
  const image = await loadImage(shot);
  const canvas = createCanvas(image.width, image.height);
  const pen = canvas.getContext('2d');
  pen.drawImage(image, 0, 0);
  pen.scale(image.width / PHONE.width, image.width / PHONE.width);
  const bar = (x: number, y: number, w: number, h: number, radius: number, color: string) => {
    pen.fillStyle = color;
    pen.beginPath();
    pen.roundRect(x, y, w, h, radius);
    pen.fill();
  };
  bar(PHONE.width / 2 - 104, -20, 208, 50, 20, '#000000');
  bar(PHONE.width - 97, PHONE.button - 32, 87, 32, 16, '#00000066');
  bar(PHONE.width / 2 - 67, PHONE.height - 13, 134, 5, 3, '#000000');
  return canvas.encode('png');
}
