// Starts the game while its code comes in an unusual order. Then the network or the server fails while a screen opens,
// and comes back.
import type { ConsoleMessage, Page, Route } from 'playwright-core';
import { browse } from './chromium.ts';
import { hasBegun, limitFrames, PHONE } from './page.ts';

declare const game: { state(): { panels: string[] } };

const OUTAGE_MS = 4000;
const CODE = '**/code/*';
const CODE_INTERVAL_MS = 100;
/** Taps in CSS pixels, and the panels that then open. */
const PLAYERS = {
  newcomer: { tap: { x: 48, y: 28 }, opens: ['P_plotGame_PoWu', 'P_PlotInteract'] },
  returning: { tap: { x: 30, y: 35 }, opens: ['P_Setting'] },
};

/** Reports where the game didn't go on by itself. `save`: stored texts by key, of a player in the hall. */
export async function playThroughOutages(folder: string, save: Record<string, string>): Promise<string[]> {
  const ways = [playThroughOutage(folder, 'newcomer', {}), playThroughOutage(folder, 'returning', save)];
  return (await Promise.all(ways)).flat();
}

async function playThroughOutage(
  folder: string,
  who: keyof typeof PLAYERS,
  save: Record<string, string>,
): Promise<string[]> {
  const { tap, opens } = PLAYERS[who];
  return browse(folder, async (browser, server) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
    await limitFrames(context);
    await context.addInitScript((all) => {
      for (const [key, text] of all) localStorage.setItem(key, text);
    }, Object.entries(save));
    const page = await context.newPage();
    const errors = await startWithLateCode(page, server.address);
    if (errors.length) return errors;
    const isServer = who === 'returning';
    const setOutage = (isDown: boolean) => (isServer ? (server.isBusy = isDown) : context.setOffline(isDown));
    await setOutage(true);
    await page.touchscreen.tap(tap.x, tap.y);
    await page.waitForTimeout(OUTAGE_MS);
    await setOutage(false);
    const areOpen = (panels: string[]) => panels.every((panel) => game.state().panels.includes(panel));
    try {
      await page.waitForFunction(areOpen, opens);
      return [];
    } catch {
      const { panels } = await page.evaluate(() => game.state());
      await page.screenshot({ path: `shots/gap-${who}.png` });
      return [`after a gap in the ${isServer ? 'service' : 'network'} a ${who} sees ${panels}, not ${opens}`];
    }
  });
}

/**
 * Starts the game with code files that come one by one, the last requested first: each is late for those that usually
 * follow it. Returns the page's errors.
 */
async function startWithLateCode(page: Page, address: string): Promise<string[]> {
  const errors: string[] = [];
  const add = (text: string) => void errors.push(`with late code the page fails: ${text}`);
  const hear = (line: ConsoleMessage) => line.type() === 'error' && add(line.text());
  page.on('console', hear).on('pageerror', (error) => add(error.stack ?? error.message));
  const requests: Route[] = [];
  await page.route(CODE, (request) => void requests.push(request));
  const timer = setInterval(() => void requests.pop()?.continue(), CODE_INTERVAL_MS);
  await page.goto(address);
  await page.waitForFunction(hasBegun).catch(() => add('it has not begun'));
  page.off('console', hear); // the browser reports each request of an outage
  clearInterval(timer);
  for (const request of requests) void request.continue();
  await page.unroute(CODE);
  return errors;
}
