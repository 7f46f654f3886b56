// Opens the game in two pages of one browser, as when a tab was forgotten.
import type { BrowserContext, Page } from 'playwright-core';
import { browse } from './chromium.ts';
import { hasBegun, limitFrames, PHONE } from './page.ts';

declare const game: { state(): { cash: number } };

const TAPS = 8;

const cashOf = (page: Page) => page.evaluate(() => game.state().cash);
const ready = (page: Page) => page.waitForFunction(hasBegun);
const succeeds = (wait: Promise<unknown>) =>
  wait.then(
    () => true,
    () => false,
  );
const isSaved = (page: Page, cash: number) =>
  succeeds(page.waitForFunction((least) => Number(localStorage.getItem('青禾物语GemCount')) >= least, cash));

async function open(context: BrowserContext, address: string): Promise<Page> {
  const page = await context.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  await ready(page);
  return page;
}
/** Washes until cash has come, and returns the cash. */
async function wash(page: Page): Promise<number> {
  await page.bringToFront();
  const before = await cashOf(page);
  for (let i = 0; i < TAPS; i++) {
    await page.touchscreen.tap(PHONE.width / 2, PHONE.height * 0.6);
    await page.waitForTimeout(100);
  }
  await succeeds(page.waitForFunction((cash) => game.state().cash > cash, before));
  return cashOf(page);
}

/** Reports what goes wrong. `save`: stored texts by key, of a player in the hall. */
export async function openTwice(folder: string, save: Record<string, string>): Promise<string[]> {
  const problems: string[] = [];
  const expect = (isSo: boolean, what: string) => isSo || problems.push(`two pages on one save: ${what}`);
  const cover = (page: Page) => page.locator('#splash.failed', { hasText: '点一下回到这里' });
  const isCovered = (page: Page) => succeeds(cover(page).waitFor());
  await browse(folder, async (browser, server) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
    await limitFrames(context);
    await context.addInitScript((entries) => {
      if (!localStorage.getItem('KOWLgameStep')) for (const [key, text] of entries) localStorage.setItem(key, text);
    }, Object.entries(save));

    const first = await open(context, server.address);
    const before = await cashOf(first);
    const earned = await wash(first);
    expect(earned > before, 'the first earns nothing');
    // browsers that translate a page replace its texts by elements
    await first.evaluate(() =>
      document.querySelector('#splash')?.lastChild?.replaceWith(document.createElement('font')),
    );
    const second = await open(context, server.address);
    expect((await cashOf(second)) >= earned, 'the second begins without what the first has earned');
    expect(await isCovered(first), 'the first does not say that it is over');
    const more = await wash(second);
    expect(more > earned, 'the second earns nothing');
    expect(await isSaved(second, more), 'what the second earns is not saved');

    await first.bringToFront();
    await Promise.all([first.waitForEvent('load'), cover(first).click()]);
    await ready(first);
    expect((await cashOf(first)) >= more, 'the first comes back without what the second has earned');
    expect(await isCovered(second), 'the second goes on');
    expect(await isSaved(first, await wash(first)), 'what the first earns afterwards is not saved');

    const guess = await context.newPage();
    await guess.addInitScript(() => Object.defineProperty(document, 'hidden', { value: true }));
    await guess.goto(server.address);
    await guess.waitForFunction(() => typeof game !== 'undefined');
    await guess.waitForTimeout(500);
    expect(!(await cover(first).isVisible()), 'one that the browser has opened on a guess ends the first');
  });
  return problems;
}
