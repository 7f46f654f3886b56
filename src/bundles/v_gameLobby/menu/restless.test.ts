// A monkey test: random taps on all buttons, while the network fails and the phone sleeps now and then.
import { afterEach, expect, test, vi } from 'vitest';
import { Button } from '#engine';
import { PanelDef } from '#game/PanelDef';
import type { Player } from '#play/Player';
import { buttonsInReach } from '#play/visibleNodes';
import { isOpen, openLobby } from './testing.ts';

let player: Player;
afterEach(() => player.close());

/** At most one of them is open at a time. */
const POPUPS = [
  ...[PanelDef.P_Remake, PanelDef.P_Trade, PanelDef.P_SignIn, PanelDef.P_OnlineReward, PanelDef.P_Ranking],
  ...[PanelDef.P_MiniGame, PanelDef.P_Complaint, PanelDef.P_QuickMoney, PanelDef.P_Upgrade, PanelDef.P_Lady],
  ...[PanelDef.P_OfflineReward, PanelDef.P_Desktop, PanelDef.P_Setting, PanelDef.P_DaWuWu, PanelDef.P_Lottery],
];
/** Buttons that lead away from the hall. */
const ASIDE = /^(restartBtn|touchOffGm|moneyTreeBtn|mainLineBtn|cityBtn|phoneBtn|gotoBtn|startBtn)$/;

test.each([2, 3])('popups of the hall never pile up, seed %i', { tags: 'long' }, async (seed) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  let dice = seed * 100_003;
  const random = (most: number) => ((dice = (dice * 16807) % 2147483647) / 2147483647) * most;
  player = await openLobby({ playerLv: 120, GemCount: 5e9, secretaryList: new Map([[1, 60]]) }, { seed });
  const seen = new Set<string>();
  for (let taps = 0; taps < 120; taps++) {
    const buttons = buttonsInReach().filter(({ node }) => !ASIDE.test(node.name) && node.get(Button).interactable);
    if (random(6) < 1) player.cutNetwork(0.5 + random(3));
    if (random(40) < 1) await player.sleep(random(3000));
    if (buttons.length) await player.tap(buttons[Math.floor(random(buttons.length))].at);
    await player.wait(random(0.9));
    const open = POPUPS.filter(isOpen);
    expect(open.length, open.join(' and ')).toBeLessThan(2);
    for (const panel of open) seen.add(panel);
  }
  expect(seen.size).toBeGreaterThan(5);
});
