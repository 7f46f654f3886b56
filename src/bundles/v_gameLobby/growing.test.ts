import { afterEach, expect, test } from 'vitest';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PanelDef } from '#game/PanelDef';
import { listed } from '#game/panels/testing';
import type { Player } from '#play/Player';
import tasks from '../res/json/cycle.json';
import rewards from '../res/json/reward.json';
import { isOpen, openLobby } from './menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const cash = () => PlayerDataMgr.Instance.getGemCount();
const level = () => PlayerDataMgr.Instance.getPlayerLv();
const price = () => PlayerFormula.upgradeConsumptionByLv(level());

async function press(button: string, rest = 0.6) {
  await player.until(() => player.sees(button), 20);
  await player.wait(rest);
  await player.tap(button);
  await player.wait(rest);
}
async function washUntil(isSo: () => boolean) {
  for (let taps = 0; !isSo(); taps++) {
    expect(taps).toBeLessThan(600);
    await player.tap('touchBg');
    await player.wait(0.12);
  }
}
/** Closes all popups that have opened meanwhile, with their own buttons. */
async function clear() {
  for (let rest = 0; rest < 3; rest += 0.25) {
    const button = ['closeRange', 'unlockBtn', 'breakBtn', 'reject', 'closeBtn'].find((name) => player.sees(name));
    if (button) await player.tap(button).catch(() => {});
    if (button) rest = 0;
    await player.wait(0.25);
  }
}
/** Wash, then buy levels, until the level is reached. */
async function growTo(goal: number) {
  while (level() < goal) {
    await washUntil(() => cash() > 3 * price());
    await press('upgradeBtn');
    while (level() < goal && cash() >= 2 * price()) await player.tap('normalUpBtn');
    await clear();
  }
}

test('from a new hall to level 10, two ladies and the first task, by taps alone', { tags: 'long' }, async () => {
  const first = { playerLv: 1, currEvent: 9, plotTask: 1, secretaryList: listed(1) };
  player = await openLobby({ ...first, playerLobbyGuideState: new Map(), finishShowLeftRightUI: false });
  await press('upgradeBtn');
  await press('normalUpBtn');
  await press('closeBtn');
  await press('employBtn');
  await press('upLevel');
  await press('get');
  await press('unlockBtn');
  expect([1, 2].map((lady) => HaremDataMgr.Instance.getSecretaryListStateById(lady) > 0)).toEqual([true, true]);
  await press('challengeBtn');
  await player.until(() => isOpen(PanelDef.P_Challenge), 5);
  await press('closeBtn');
  await player.until(() => player.sees('leftUI'), 5);
  await growTo(10);
  expect(player.sees('taskLoop')).toBe(true);
  // tasks come from level 20 on; the first one asks for a few more
  const [{ key, reward }] = tasks;
  await growTo(20);
  await player.wait(1);
  await growTo(20 + key);
  const before = cash();
  await press('taskClaimTouchNode');
  expect(cash() - before).toBeGreaterThanOrEqual(
    Number(rewards[reward - 1].value) * PlayerFormula.getClickOnceEarnings(),
  );
});
