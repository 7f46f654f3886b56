import { beforeEach, describe, expect, test, vi } from 'vitest';
import { node } from '#engine';
import { GameUtils } from '../actions/GameUtils.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { UIManager } from '../panels/UIManager.ts';
import { followProgress } from '../plot/followProgress.ts';
import { eHouseStateType } from '../TypeManager.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { BackpackDataMgr } from './BackpackDataMgr.ts';
import { DataManager } from './DataManager.ts';
import { GameDataMgr } from './GameDataMgr.ts';
import { GameStorage } from './GameStorage.ts';
import { GlobalData } from './GlobalData.ts';
import { HanZiDataMgr } from './HanZiDataMgr.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { MailDataMgr } from './MailDataMgr.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';
import { openRecords } from './testing.ts';

const KEY = '青禾物语';
const records = () => DataManager.Instance!.allDataManager as unknown as { data: Record<string, unknown> }[];

/** What was posted, by name. */
function listen(...names: string[]): [string, unknown][] {
  const heard: [string, unknown][] = [];
  for (const name of names) EventCenter.regisEvent(name, (payload) => heard.push([name, payload]), heard);
  return heard;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(UIManager.prototype, 'showUI').mockResolvedValue(true);
});

describe('a saved game', () => {
  test('is empty at first, and written with each change', () => {
    const { saved } = openRecords();
    expect(saved).toEqual({ [`${KEY}homeHouseState`]: '{"_isMap":true,"entries":[[0,true]]}' });

    const player = PlayerDataMgr.Instance;
    player.setGemCount(1500);
    player.setPlayerLv(4);
    player.setOnlineRewardState(2, true);
    HaremDataMgr.Instance.setSecretaryListState(1, 20);
    PropertyDataMgr.Instance.setInvestListState(3, { lock: true, income: 12.5 });
    expect(saved).toMatchObject({ [`${KEY}GemCount`]: '1500', [`${KEY}playerLv`]: '5' });

    openRecords(saved);
    expect(PlayerDataMgr.Instance).not.toBe(player);
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(1500);
    expect(PlayerDataMgr.Instance.getPlayerLv()).toBe(5);
    expect(PlayerDataMgr.Instance.getOnlineRewardById(2)).toBe(true);
    expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBe(20);
    expect(PropertyDataMgr.Instance.getInvestListStateById(3)).toEqual({ lock: true, income: 12.5 });
  });

  test('is reset to the default of every field', () => {
    const { saved } = openRecords({ [`${KEY}playerLv`]: '80', [`${KEY}challengeLevel`]: '7' });
    DataManager.Instance!.reSetGame();
    expect(PlayerDataMgr.Instance.getPlayerLv()).toBe(1);
    expect(saved[`${KEY}playerLv`]).toBe('1');
    const fields = records().flatMap((record) => Object.keys(record.data));
    expect(new Set(fields).size).toBe(fields.length);
    expect(fields.filter((field) => !(KEY + field in saved))).toEqual([]);
  });

  test.each([
    ['a number', 'GemCount', '1500', 1500],
    ['no number', 'playerLv', 'abc', 1],
    ['a number without end', 'GemCount', '1e999', 0],
    ['a level beyond the last', 'playerLv', '99999999999', 4000],
    ['nothing', 'playerName', '', '阿杰'],
    ['null', 'signInCount', 'null', new Map()],
    ['an empty map', 'signInCount', '{"_isMap":true,"entries":[]}', new Map()],
    [
      'a map',
      'signInCount',
      '{"_isMap":true,"entries":[[1,2],[3,1]]}',
      new Map([
        [1, 2],
        [3, 1],
      ]),
    ],
    ['a map cut off', 'signInCount', '{"_isMap":true,"entr', new Map()],
    ['a map without entries', 'signInCount', '{"_isMap":true}', new Map()],
    ['a list in place of a map', 'signInCount', '[1,2]', new Map()],
    ['a map in place of a list', 'unLockBtn', '{"_isMap":true,"entries":[]}', ['tocity', 'messageBtn']],
    ['entries of another kind', 'signInCount', '{"_isMap":true,"entries":[[1,"x"],[2,null],[3,1]]}', new Map([[3, 1]])],
    ['true', 'fixWindowState', 'true', true],
  ])('reads %s', (_, field, text, value) => {
    openRecords({ [KEY + field]: text });
    expect((PlayerDataMgr.Instance.data as unknown as Record<string, unknown>)[field]).toEqual(value);
  });

  test('keeps an entry of which one member is damaged', () => {
    const text = '{"_isMap":true,"entries":[[1,{"lock":true,"income":null}],[2,7],[3,{"income":5}]]}';
    openRecords({ [`${KEY}investList`]: text });
    expect(PropertyDataMgr.Instance.getInvestListStateById(1)).toEqual({ lock: true, income: 0 });
    expect(PropertyDataMgr.Instance.getInvestListStateById(2)).toBeNull();
    expect(PropertyDataMgr.Instance.getInvestListStateById(3)).toEqual({ lock: false, income: 5 });
  });
});

describe('settings', () => {
  test('are written together, every second and when the game is left', async () => {
    const host = openRecords();
    const settings = GameStorage.Instance;
    settings.setMusicVolumeState(1.7);
    settings.setSoundVolumeState(-0.2);
    settings.setGameTimes(22200);
    settings.setGameTimes(22800);
    expect(host.saved.KOWLgameTimes).toBeUndefined();
    await host.clock.pass(1);
    expect(host.saved).toMatchObject({ KOWLmusicVolume: '1', KOWLsoundVolume: '0', KOWLgameTimes: '22800' });
    expect(host.saved.KOWL_haveReadPrivacy).toBe('false');

    settings.setSidebarRewardClaimState(true); // at once, as what it pays
    expect(host.saved.KOWLsidebarReward).toBe('true');
    settings.setGameStep(3);
    const { app } = await import('#engine');
    app.events.emit('hide');
    expect(host.saved.KOWLgameStep).toBe('3');
  });

  test('are reset for a new game, except for the step of the start-up', () => {
    openRecords({ KOWLgameStep: '3', KOWLgameTimes: '999999', KOWLgameDays: '12', KOWLmusicSwitchState: 'false' });
    const settings = GameStorage.Instance;
    const heard = listen('GAME_MAIN_TIME_UPDATE', 'GAME_MAIN_DAYS_UPDATE');
    settings.resetData();
    expect(settings.data).toMatchObject({ gameStep: 3, gameTimes: 21600, gameDays: 1, musicSwitchState: true });
    expect(heard).toEqual([
      ['GAME_MAIN_TIME_UPDATE', undefined],
      ['GAME_MAIN_DAYS_UPDATE', 1],
    ]);
    settings.save();
    settings.openId = '';
    expect(settings.dataList.size).toBe(0);
  });
});

describe('the player', () => {
  test('cash never falls below 0, and only numbers can be added', () => {
    openRecords({ [`${KEY}GemCount`]: '200' });
    const player = PlayerDataMgr.Instance;
    const heard = listen('GAME_MAIN_GEM_UPDATE');
    player.setGemCount(-500);
    expect(player.getGemCount()).toBe(0);
    player.setGemCount(Number.NaN);
    player.setGemCount('5' as unknown as number);
    expect(player.getGemCount()).toBe(0);
    expect(heard).toHaveLength(1);
  });

  test('flying cash is paid once, even if the program ends before, but not after a reset', () => {
    let { saved } = openRecords({ [`${KEY}GemCount`]: '200' });
    const arrive = [50, 30].map((amount) => PlayerDataMgr.Instance.sendCash(amount));
    for (let times = 0; times < 2; times++) arrive[0]();
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(250);
    for (let starts = 0; starts < 2; starts++) {
      ({ saved } = openRecords(saved));
      expect(PlayerDataMgr.Instance.getGemCount()).toBe(280);
    }
    void GameUtils.goldFlyEffect(node('in a popup that has closed'), 20);
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(300);
    const late = PlayerDataMgr.Instance.sendCash(70);
    DataManager.Instance!.reSetGame();
    late();
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(0);
  });

  test('levels end at 4000, and the side story opens from 255 on until it is finished', () => {
    openRecords({ [`${KEY}playerLv`]: '254' });
    followProgress();
    const closed = vi.spyOn(UIManager.prototype, 'closeAllPop').mockImplementation(() => {});
    const player = PlayerDataMgr.Instance;
    player.setPlayerLv(1);
    player.setPlayerLv(1);
    expect(closed).toHaveBeenCalledTimes(2);
    PlotDataMgr.Instance.setOtherStoryFinishedState(1, true);
    player.setPlayerLv(3739);
    player.setPlayerLv(10);
    expect(player.getPlayerLv()).toBe(4000);
    expect(closed).toHaveBeenCalledTimes(2);
  });

  test('boosts run out', () => {
    openRecords({ [`${KEY}multipleTime`]: '4', [`${KEY}multipleEarnings`]: '5', [`${KEY}setAcIncomeCd`]: '1' });
    const player = PlayerDataMgr.Instance;
    const heard = listen('GAME_REWARD_MULTIPLE_OVER_INFO', 'GAME_AUTO_MACHINE_ITEM_OVER');
    player.setPlayerMulitipleTime(-10);
    expect(player.getPlayerMulitipleTime()).toBe(0);
    expect(player.getPlayerMulitipleEarnings()).toBe(1);
    player.setPlayerMulitipleTime(300);
    expect(heard).toHaveLength(2);
    GlobalData.AcIncomeMultiple = 2;
    player.setAcIncomeCdState(-1);
    expect(GlobalData.AcIncomeMultiple).toBe(1);
    player.setPlayerAutoClickTime(5);
    expect(GlobalData.AutoClicking).toBe(true);
    player.setPlayerAutoClickTime(-5);
    expect(GlobalData.AutoClicking).toBe(false);
    player.setEmployUpgradeTimeDalte(500);
    expect(player.getEmployUpgradeTimeDalte()).toBe(180);
    player.setRanking7thState(-1e9);
    expect(player.getRanking7thState()).toBe(0);
  });

  test('the combo ends at 40', () => {
    openRecords({ [`${KEY}dotterEarnings`]: '38' });
    const player = PlayerDataMgr.Instance;
    const heard = listen('GAME_DOTTER_DATA_SYNCHRO');
    player.setPlayerDotterEarnings(5);
    expect(player.getPlayerDotterEarnings()).toBe(40);
    expect(heard).toHaveLength(0);
  });

  test('one head is in use at a time', () => {
    openRecords();
    const player = PlayerDataMgr.Instance;
    expect(player.getProtagonistUsingHeadId()).toBe(1);
    expect(player.getProtagonistUsingHeadById(1)).toBe(true);
    player.setProtagonistHeadById(2, true);
    player.setProtagonistHeadById(3, true);
    player.setProtagonistUsingHeadById(2);
    expect(player.getProtagonistUsingHeadId()).toBe(2);
    expect(player.getProtagonistUsingHeadById(3)).toBe(false);
    expect(player.getProtagonistHeadById(3)).toBe(true);
    expect(player.getHomeHouseUnlockedById(eHouseStateType.HaiBianPoWu)).toBe(true);
  });

  test.each([
    ['none', 0, -0.2, 0.2],
    ['none', 1, -0.5, 0.5],
    ['rising', 0, 0.4, 0.5],
    ['decline', 1, -0.5, -0.4],
  ] as const)('house prices: %s, kind %i', (override, kind, low, high) => {
    openRecords();
    const player = PlayerDataMgr.Instance;
    player.setIsGMHousePrice(override);
    player.setHousePriceRatio(kind);
    expect(player.getHousePriceRatio()).toBeGreaterThanOrEqual(low);
    expect(player.getHousePriceRatio()).toBeLessThanOrEqual(high);
    expect(player.getIsGMHousePrice()).toBe('none');
  });
});

describe('what the player has', () => {
  test('the bag takes everything but money', () => {
    const { saved } = openRecords();
    const bag = BackpackDataMgr.Instance;
    const heard = listen('GAME_ADD_ITEM_UPDATE');
    bag.setBackpackList(119, 1);
    bag.setBackpackList(9999, 1);
    expect(heard).toHaveLength(0);
    bag.setBackpackList(16, 1);
    bag.setBackpackList(16, 2);
    expect(bag.getBackpackPropCountById(16)).toBe(3);
    expect(heard).toHaveLength(2);
    bag.delBackpackPropById(16);
    expect(saved[`${KEY}backpackList`]).toBe('{"_isMap":true,"entries":[]}');
    bag.setZhaHuoPoListState(38, 1);
    expect(bag.ZhaHuoPoList.slice(0, 3)).toEqual([
      { id: 8, num: 1 },
      { id: 38, num: 0 },
      { id: 39, num: 1 },
    ]);
  });

  test('one thread of each sender is in the inbox, the newest first', () => {
    openRecords();
    const mail = MailDataMgr.Instance;
    const entry = (id: number) => ({ id, isRead: false, finalCode: '', clickIndex: [] });
    for (const id of [1, 2, 1]) mail.setMailList(entry(id));
    expect(mail.getMailList().map(({ id }) => id)).toEqual([1, 2]);
    mail.deleteMailById(77);
    mail.deleteMailById(1);
    expect(mail.getMailList().map(({ id }) => id)).toEqual([2]);
  });

  test('counters stay between their limits', () => {
    openRecords();
    const harem = HaremDataMgr.Instance;
    const games = GameDataMgr.Instance;
    const plot = PlotDataMgr.Instance;
    harem.setAssistantInterState(20);
    expect(harem.getAssistantInterState()).toBe(9);
    harem.setAssistantInterState(-50);
    expect(harem.getAssistantInterState()).toBe(0);
    games.setAPFStaminaState(2);
    expect(games.getAPFStaminaState()).toBe(6);
    const heard = listen('GAME_TOOL_ZD_COUNT_UPDATE');
    games.setToolZDCountState(-3);
    expect(games.getToolZDCountState()).toBe(0);
    expect(heard).toHaveLength(1);
    const videos = ConfigMgr.Instance.getGameInfoById(1)!.unlockCount;
    for (let seen = 1; seen < videos; seen++) games.setMiniGameUnlockById(1);
    expect(games.getMiniGameUnlockById(1)).toBe(false);
    expect(games.getMiniGameDemandWatchCountById(1)).toBe(1);
    games.setMiniGameUnlockById(1);
    expect(games.getMiniGameUnlockById(1)).toBe(true);
    expect(games.getMiniGameDemandWatchCountById(1)).toBe(0);
    plot.setCompleteEvent(4);
    plot.setCompleteEvent(4);
    expect(plot.data.completeEvent).toEqual([4]);
    plot.setCurTaskLoopCount();
    expect(plot.getCurTaskLoopCount()).toBe(1);
    plot.setCurTaskLoopCount(0);
    expect(plot.getCurTaskLoopCount()).toBe(0);
  });

  test('two options of the puzzle levels are not saved', () => {
    const { saved } = openRecords();
    const switches = HanZiDataMgr.Instance;
    expect(switches.IsPlayWinVoice).toBe(true);
    expect(switches.IsRandomChoose).toBe(false);
    switches.IsWuPinXiaLuoSudu = 2;
    switches.IsRandomChoose = true;
    switches.map_3xiao_0 = [1, 2];
    expect(switches.IsWuPinXiaLuoSudu).toBe(2);
    openRecords(saved);
    const later = HanZiDataMgr.Instance;
    expect(later.IsWuPinXiaLuoSudu).toBe(1);
    expect(later.IsRandomChoose).toBe(true);
    expect(later.map_3xiao_0).toEqual([1, 2]);
  });
});
