import { afterEach, expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/actions/DataCtrl';
import { eRedDotType } from '#game/data/eRedDotType';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import type { RedDotNotice } from '#game/data/RedDotManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player, PlayerOptions } from '#play/Player';
import { REWARDS } from './rewards.ts';

let player: Player;
afterEach(() => player.close());

/** On that day, with the days before it claimed. */
async function open(day: number, state: number, options: PlayerOptions = {}): Promise<void> {
  const claims = Array.from({ length: day }, (_, i) => (i + 1 === day ? state : 1));
  const records = { signDays: day, signInCount: listed(...claims), playerLv: 100 };
  player = await openPanel('P_SignIn', records, { now: new Date(2026, 4, 8, 8).getTime(), ...options });
}
/** What the fourth day promises: "等级角色+10". */
const LEVELS = Number(REWARDS[4].text.split('+')[1]);
const level = () => PlayerDataMgr.Instance.getPlayerLv();
const claims = (day: number) => PlayerDataMgr.Instance.getSignInCountStateByDay(day);
/** A press that may be refused. */
const press = async (button: string) => {
  await player.tap(button);
  await player.wait(0.8);
};
/** No new date has begun since the last start. */
const SAME_DAY: PlayerOptions = { save: { lastLaunchDate: '2026/5/8' } };

test('a day pays once for free and once more for a video', async () => {
  await open(4, 0, { ...SAME_DAY, ad: 'watched' });
  await press('signInBtn');
  expect(level()).toBe(100 + LEVELS);
  expect(claims(4)).toBe(1);
  expect(player.sees('signInBtn')).toBe(false);
  await press('reSignInBtn');
  expect(level()).toBe(100 + 2 * LEVELS);
  expect(claims(4)).toBe(2);
  await press('reSignInBtn');
  expect(level()).toBe(100 + 2 * LEVELS);
});

test('today’s cell claims the reward, too; the others do not', async () => {
  await open(4, 0, SAME_DAY);
  await press('day5/card');
  expect(level()).toBe(100);
  expect(claims(4)).toBe(0);
  await press('day4/card');
  await press('day4/card');
  expect(level()).toBe(100 + LEVELS);
  expect(claims(4)).toBe(1);
});

test('a closed video changes nothing', async () => {
  await open(4, 1, { ...SAME_DAY, ad: 'closed' });
  await press('reSignInBtn');
  expect(level()).toBe(100);
  expect(claims(4)).toBe(1);
});

test('a video that runs past midnight pays for the day it was asked for', async () => {
  await open(4, 1, SAME_DAY);
  let answer = (_watched: boolean) => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void (answer = done));
  await press('reSignInBtn');
  await player.sleep(16 * 3600);
  answer(true);
  expect(PlayerDataMgr.Instance.getSignDaysState()).toBe(5);
  expect(claims(4)).toBe(2);
  expect(level()).toBe(100 + LEVELS);
});

test.each([
  [2, 15],
  [7, 16],
])('day %i brings lady %i, who cannot come twice', async (day, lady) => {
  await open(day, 0, SAME_DAY);
  await press('signInBtn');
  expect(HaremDataMgr.Instance.getSecretaryListStateById(lady)).toBe(1);
  await player.until(() => UIManager.Instance.showingUIByName(PanelDef.P_LadyReward));
  await player.wait(1);
  await press('unlockBtn');
  expect(player.sees('reSignInBtn')).toBe(false);
  await press('signInBtn');
  expect(UIManager.Instance.showingUIByName(PanelDef.P_LadyReward)).toBe(false);
});

test('a phone that slept into the next day has a new reward, and the badge says so', async () => {
  await open(4, 2, SAME_DAY);
  const badge: boolean[] = [];
  const hear = ({ type, display }: RedDotNotice) => type === eRedDotType.SignIn && badge.push(display);
  EventCenter.regisEvent(EventController.GAME_RED_DOT_NOTIFY, hear, badge);
  await player.sleep(24 * 3600);
  // the popup has closed: it showed the day before
  expect(player.sees('UIPopupSignIn')).toBe(false);
  expect(badge).toEqual([true]);
});

test('a page that was hidden past midnight has a new reward', async () => {
  await open(4, 2, { now: new Date(2026, 4, 8, 23, 55).getTime(), save: { lastLaunchDate: '2026/5/8' } });
  const { clock, events } = player.host;
  events!.hide();
  for (let second = 0; second < 660; second++) {
    clock.skip(1);
    await clock.pass(0);
  }
  events!.show();
  expect(PlayerDataMgr.Instance.getSignDaysState()).toBe(5);
});

test('after the last day there is nothing to press', async () => {
  await open(8, 0, SAME_DAY);
  expect(player.sees('signInBtn')).toBe(false);
  expect(player.sees('reSignInBtn')).toBe(false);
});
