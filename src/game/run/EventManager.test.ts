import { expect, test, vi } from 'vitest';
import { GameUtils } from '../actions/GameUtils.ts';
import { ConstValue } from '../data/ConstValue.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { openRecords } from '../data/testing.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { EventManager } from './EventManager.ts';

const DAY = 86_400_000;
const MORNING = new Date(2024, 11, 31, 10).getTime();
const ONLINE = `${ConstValue.GAME_NAME}onlineReward`;
const ONE_CLAIMED = '{"_isMap":true,"entries":[[1,true]]}';

test('ten game minutes pass on the first frame after more than two seconds', () => {
  openRecords();
  const clock = new EventManager();
  for (const dt of [1, 1]) clock.update(dt);
  expect(GameStorage.Instance.getGameTimes()).toBe(21600);
  for (const dt of [0.5, 1.9]) clock.update(dt);
  expect(GameStorage.Instance.getGameTimes()).toBe(22200);
});

test('the game day changes ten minutes after midnight and renews its offers', () => {
  openRecords();
  const clock = new EventManager();
  const player = PlayerDataMgr.Instance;
  player.setTJGDailyGiftBagState(true);
  const days: unknown[] = [];
  const heard: string[] = [];
  EventCenter.regisEvent(EventController.GAME_MAIN_DAYS_UPDATE, (day) => days.push(day), test);
  for (const name of [EventController.GAME_MAIN_SEVEN_AM_UPDATE, EventController.GAME_MAIN_SEVEN_PM_UPDATE])
    EventCenter.regisEvent(name, () => heard.push(`${name} ${GameStorage.Instance.getGameTimes() % 86400}`), test);
  const step = () => clock.update(2.1);
  while (GameStorage.Instance.getGameTimes() < 86400) step();
  expect(GlobalData.CurIsNight).toBe(true);
  expect(days).toEqual([]);
  expect(player.getTJGDailyGiftBagState()).toBe(true);
  step();
  expect(days).toEqual([2]);
  expect(player.getTJGDailyGiftBagState()).toBe(false);
  while (GameStorage.Instance.getGameTimes() < 86400 + 21600) step();
  expect(GlobalData.CurIsNight).toBe(false);
  expect(heard).toEqual(['GAME_MAIN_SEVEN_PM_UPDATE 68400', 'GAME_MAIN_SEVEN_AM_UPDATE 21600']);
});

test.each([
  ['2024/12/31', 0, false],
  ['12/31/2024', 0, false],
  ['2024/12/31', DAY, true],
  ['2023/12/31', 0, true],
  ['', 0, true],
])('after a last start on "%s", %i ms later it is a new day: %s', (lastLaunchDate, later, newDay) => {
  openRecords({ lastLaunchDate }, MORNING + later);
  expect(GameUtils.isNewDay()).toBe(newDay);
  GameUtils.updateLastLaunchDate();
  expect(GameUtils.isNewDay()).toBe(false);
});

test('the date of a new day is saved after all renewed offers', () => {
  const claimed = { KOWLsidebarReward: 'true', KOWLdesktopDailyReward: 'true', [ONLINE]: ONE_CLAIMED };
  const host = openRecords({ lastLaunchDate: '2024/12/30', ...claimed }, MORNING);
  let saved = {};
  vi.spyOn(GameUtils, 'updateLastLaunchDate').mockImplementation(() => {
    saved = { ...host.saved };
  });
  new EventManager().init();
  expect(saved).toMatchObject({ KOWLsidebarReward: 'false', KOWLdesktopDailyReward: 'false', KOWLgamePlayDay: '1' });
  expect(saved).toMatchObject({ [ONLINE]: ONE_CLAIMED.replace('[1,true]', '') });
  // the sign-in reward that wasn't claimed stays
  expect(PlayerDataMgr.Instance.getSignDaysState()).toBe(1);
});

test('a new day renews what a player may claim once a day', () => {
  openRecords({ lastLaunchDate: '2024/12/30' }, MORNING);
  const player = PlayerDataMgr.Instance;
  player.setSignInCountState(player.getSignDaysState(), 1);
  player.setPlayerPopupState(2, true);
  player.setNewRankOrderWorship(1, true);
  const signDay = player.getSignDaysState();
  new EventManager().init();
  expect(GlobalData.IsNewDay).toBe(true);
  expect(player.getPlayerPopupStateById(2)).toBe(false);
  expect(player.getNewRankOrderWorship(1)).toBe(false);
  expect(player.getSignDaysState()).toBe(signDay + 1);
  new EventManager().init();
  expect(GlobalData.IsNewDay).toBe(false);
  expect(player.getSignDaysState()).toBe(signDay + 1);
});
