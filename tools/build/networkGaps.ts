// While one screen makes way for another the network goes away, or the server fails, and comes back.
import { browse } from './chromium.ts';
import { drawSeldom, hasBegun, PHONE } from './page.ts';

declare const game: { state(): { panels: string[] } };

const GAP_MS = 4000;
/** Taps in CSS pixels, and the panels that then open. */
const WAYS = {
  newcomer: { tap: { x: 48, y: 28 }, opens: ['P_plotGame_PoWu', 'P_PlotInteract'] },
  returning: { tap: { x: 30, y: 35 }, opens: ['P_Setting'] },
};

/** Where the game didn't go on by itself. `save`: stored texts by key of somebody who stands in the hall. */
export async function crossGaps(folder: string, save: Record<string, string>): Promise<string[]> {
  const ways = [crossGap(folder, 'newcomer', {}), crossGap(folder, 'returning', save)];
  return (await Promise.all(ways)).flat();
}

async function crossGap(folder: string, who: keyof typeof WAYS, save: Record<string, string>): Promise<string[]> {
  const { tap, opens } = WAYS[who];
  return browse(folder, async (browser, server) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
    await drawSeldom(context);
    await context.addInitScript((all) => {
      for (const [key, text] of all) localStorage.setItem(key, text);
    }, Object.entries(save));
    const page = await context.newPage();
    await page.goto(server.address);
    await page.waitForFunction(hasBegun);
    const isServer = who === 'returning';
    const setGap = (isGap: boolean) => (isServer ? (server.isBusy = isGap) : context.setOffline(isGap));
    await setGap(true);
    await page.touchscreen.tap(tap.x, tap.y);
    await page.waitForTimeout(GAP_MS);
    await setGap(false);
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
