// While one screen makes way for another the network goes away, or the server fails, and comes back.
import { browse } from './chromium.ts';
import { drawSeldom, hasBegun, PHONE } from './page.ts';

declare const game: { state(): { panels: string[] } };

const GAP = 4000;
/** Taps in CSS pixels, and the panels that then open. */
const WAYS = {
  newcomer: { tap: { x: 48, y: 28 }, opens: ['P_plotGame_PoWu', 'P_PlotInteract'] },
  returning: { tap: { x: 30, y: 35 }, opens: ['P_Setting'] },
};

/** Where the game didn't go on by itself. `save`: stored texts by key of somebody who stands in the hall. */
export async function crossGaps(folder: string, save: Record<string, string>): Promise<string[]> {
  const problems: string[] = [];
  await browse(folder, async (browser, server) => {
    for (const [who, { tap, opens }] of Object.entries(WAYS)) {
      const context = await browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
      await drawSeldom(context);
      const entries = who === 'returning' ? Object.entries(save) : [];
      await context.addInitScript((all) => {
        for (const [key, text] of all) localStorage.setItem(key, text);
      }, entries);
      const page = await context.newPage();
      await page.goto(server.address);
      await page.waitForFunction(hasBegun);
      const isServer = who === 'returning';
      const setGap = (isGap: boolean) => (isServer ? (server.isBusy = isGap) : context.setOffline(isGap));
      await setGap(true);
      await page.touchscreen.tap(tap.x, tap.y);
      await page.waitForTimeout(GAP);
      await setGap(false);
      const areOpen = (panels: string[]) => panels.every((panel) => game.state().panels.includes(panel));
      await page.waitForFunction(areOpen, opens).catch(async () => {
        const { panels } = await page.evaluate(() => game.state());
        problems.push(`after a gap in the ${isServer ? 'service' : 'network'} a ${who} sees ${panels}, not ${opens}`);
        await page.screenshot({ path: `shots/gap-${who}.png` });
      });
      await context.close();
    }
  });
  return problems;
}
