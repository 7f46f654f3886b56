// Two pages of one browser on one save, as when a tab was forgotten.
import type { BrowserContext, Page } from 'playwright-core';
import { browse } from './chromium.ts';
import { hasBegun, PHONE } from './page.ts';

declare const game: { state(): { cash: number } };

const TAPS = 8;
/** Longer than anything waits before it is written. */
const WRITTEN = 2500;

const cashOf = (page: Page) => page.evaluate(() => game.state().cash);
const ready = (page: Page) => page.waitForFunction(hasBegun, null, { timeout: 120_000 });

async function open(context: BrowserContext, address: string): Promise<Page> {
  const page = await context.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  await ready(page);
  return page;
}
/** Washes for a moment; what is owned then. */
async function wash(page: Page): Promise<number> {
  await page.bringToFront();
  for (let i = 0; i < TAPS; i++) {
    await page.touchscreen.tap(PHONE.width / 2, PHONE.height * 0.6);
    await page.waitForTimeout(100);
  }
  return cashOf(page);
}

/** What gets lost between them. `save`: stored texts by key of somebody who stands in the hall. */
export async function openTwice(folder: string, save: Record<string, string>): Promise<string[]> {
  const problems: string[] = [];
  const expect = (isSo: boolean, what: string) => isSo || problems.push(`two pages on one save: ${what}`);
  const covered = (page: Page) => page.locator('#splash.failed', { hasText: '点一下回到这里' });
  await browse(folder, async (browser, server) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
    await context.addInitScript((entries) => {
      if (!localStorage.getItem('KOWLgameStep')) for (const [key, text] of entries) localStorage.setItem(key, text);
    }, Object.entries(save));

    const first = await open(context, server.address);
    const before = await cashOf(first);
    const earned = await wash(first);
    expect(earned > before, 'the first earns nothing');
    const second = await open(context, server.address);
    expect((await cashOf(second)) >= earned, 'the second begins without what the first has earned');
    expect(await covered(first).isVisible(), 'the first does not say that it is over');
    const more = await wash(second);
    expect(more > earned, 'the second earns nothing');
    await second.waitForTimeout(WRITTEN);

    await first.bringToFront();
    await Promise.all([first.waitForEvent('load'), covered(first).click()]);
    await ready(first);
    expect((await cashOf(first)) >= more, 'the first comes back without what the second has earned');
    expect(await covered(second).isVisible(), 'the second goes on');
    const last = await wash(first);
    await first.waitForTimeout(WRITTEN);
    const saved = await first.evaluate(() => Number(localStorage.getItem('青禾物语GemCount')));
    expect(saved >= last, 'what the first earns afterwards is not saved');
  });
  return problems;
}
