import { beforeEach, describe, expect, test, vi } from 'vitest';
import { RedDotListReceiving } from '#bundles/v_gameLobby/menu/RedDotListReceiving';
import { app, node } from '#engine';
import { DataCtrl } from '../actions/DataCtrl.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { ComWobble } from '../motion/ComWobble.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { ServerConfig } from '../platform/ServerConfig.ts';
import { TimeManager } from '../run/TimeManager.ts';
import { eRemakeType } from '../TypeManager.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { unitConversionReverse } from '../tables/units.ts';
import { RedDotReceiving } from '../widgets/RedDotReceiving.ts';
import { BuildDataMgr } from './BuildDataMgr.ts';
import { eRedDotType } from './eRedDotType.ts';
import { GameDataMgr } from './GameDataMgr.ts';
import { GameStorage } from './GameStorage.ts';
import { GlobalData } from './GlobalData.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { IncomeSecondManager } from './IncomeSecondManager.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlayerFormula } from './PlayerFormula.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';
import { RedDotManager, type RedDotNotice } from './RedDotManager.ts';
import { TaskLoopManager } from './TaskLoopManager.ts';
import { openRecords, readTables } from './testing.ts';

const KEY = '青禾物语';
const NOW = new Date(2024, 4, 8, 8).getTime();
let tips: string[] = [];

readTables();
const tables = ConfigMgr.Instance;
/** An amount in the table's row of that key. */
const amount = <C extends string>(rows: Map<number, Record<C, string>>, key: number, column: C) =>
  unitConversionReverse(rows.get(key)![column]);
/** What the first lady earns at her first level, and what her next one costs. */
const [LADY, LADY_PRICE] = (['afk', 'coin'] as const).map((column) => amount(tables.Lady_AttributeList, 2, column));

beforeEach(() => {
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  tips = [];
  const tip = { showTip: (text: string) => tips.push(text) };
  vi.spyOn(UIManager.prototype, 'getUIByName').mockImplementation(
    (path) => (path === PanelDef.TP_Tip ? tip : null) as any,
  );
  vi.spyOn(UIManager.prototype, 'showUI').mockResolvedValue(true);
});

describe('formulas', () => {
  test.each([
    [1, 5],
    [2, 20],
    [3, 114],
    [4, 119],
    [5, 125],
    [10, 155],
    [100, 8950],
    [200, 847294],
  ])('level %i costs %i', (level, cost) => {
    expect(PlayerFormula.upgradeConsumptionByLv(level)).toBe(cost);
  });
  test.each([
    [99, 0.046],
    [100, 0.04655],
    [900, 0.05095],
    [1000, 0.0535],
    [2000, 0.065],
    [3000, 0.0805],
    [4000, 0.1],
  ])('prices grow at level %i by %d', (level, rate) => {
    expect(PlayerFormula.consumesBaseCoefficients(level)).toBeCloseTo(rate, 10);
  });
  test.each([
    [1, 8],
    [2, 200],
    [3, 209],
    [4, 213],
    [10, 240],
    [100, 1417],
  ])('a tap at level %i earns %i', (level, coins) => {
    expect(PlayerFormula.baseEarningByLv(level)).toBe(coins);
  });
  test.each([
    [eRemakeType.LV1, 1, 1],
    [eRemakeType.LV2, 1.5, 1],
    [eRemakeType.LV3, 1.5, 1.5],
    [eRemakeType.LV4, 2, 1.5],
    [eRemakeType.LV5, 2, 2],
    [eRemakeType.LV6, 5, 2],
  ])('shop level %i: taps × %d, seconds × %d', (level, taps, seconds) => {
    openRecords();
    BuildDataMgr.Instance.setRemakeType(level);
    expect(PlayerFormula.houseEarnings('CAddition')).toBe(taps);
    expect(PlayerFormula.houseEarnings('CPerSecAddition')).toBe(seconds);
    expect(PlayerFormula.houseEarnings('other')).toBe(1);
  });

  test('all bonuses of a tap are multiplied', () => {
    openRecords();
    expect(PlayerFormula.getClickOnceEarnings()).toBe(8);
    expect(PlayerFormula.getNextLvClickEarnings()).toBe(8);
    HaremDataMgr.Instance.setSecretaryListState(1, 20);
    HaremDataMgr.Instance.setSecretaryListState(2, 19);
    PropertyDataMgr.Instance.setInvestListState(1, { lock: true, income: 0 });
    PropertyDataMgr.Instance.setInvestListState(2, { lock: false, income: 0 });
    PlayerDataMgr.Instance.setPlayerDotterEarnings(3);
    PlayerDataMgr.Instance.setPlayerMulitipleEarnings(5);
    BuildDataMgr.Instance.setRemakeType(eRemakeType.LV2);
    const [lady, tool] = [tables.LadyList, tables.InvestList].map((rows) => 1 + Number(rows.get(1)!.overshoot));
    expect(PlayerFormula.getClickOnceEarnings()).toBeCloseTo(8 * lady * tool * 3 * 5 * 1.5);
    PlayerDataMgr.Instance.setPlayerLv(2);
    expect(PlayerFormula.getNextLvClickEarnings()).toBe(9);
  });
});

test('one second of income: ladies and acquisitions pay at once, industries and equipment pile up', () => {
  openRecords();
  const harem = HaremDataMgr.Instance;
  const property = PropertyDataMgr.Instance;
  harem.setSecretaryListState(1, 1);
  harem.setSecretaryListState(2, 777);
  harem.setLiveSecondListState(1, 4);
  property.setLadyTrainLevel(2);
  property.setAcquisitionListLevel(1, 3);
  property.setIndustryListState(1, { lock: true, income: 5 });
  property.setIndustryListState(2, { lock: false, income: 0 });
  property.setInvestListState(1, { lock: true, income: 0 });
  GlobalData.AcIncomeMultiple = 2;
  PlayerDataMgr.Instance.setPlayerMulitipleEarnings(3);
  BuildDataMgr.Instance.setRemakeType(eRemakeType.LV3);
  const heard: number[] = [];
  EventCenter.regisEvent('GAME_DATA_PER_SECOND_EARNINGS', (sum) => heard.push(sum), heard);

  IncomeSecondManager.Instance.statisticalIncome();
  const sum = amount(tables.TakeoverList, 1, 'income') * 1.4 * 2 + LADY * 2;
  expect(heard).toEqual([sum]);
  expect(PlayerDataMgr.Instance.getGemCount()).toBeCloseTo(sum * 3 * 1.5);
  expect(property.getIndustryListStateById(1)).toEqual({
    lock: true,
    income: 5 + amount(tables.IndustryList, 1, 'income'),
  });
  expect(property.getIndustryListStateById(2)).toEqual({ lock: false, income: 0 });
  expect(property.getInvestListStateById(1)).toEqual({ lock: true, income: amount(tables.InvestList, 1, 'income') });
  expect([harem.getLiveSecondListStateById(1), harem.getLiveSecondListStateById(2)]).toEqual([5, 0]);
});

describe('the offline reward', () => {
  const oneLady = '{"_isMap":true,"entries":[[1,1]]}';
  test.each([
    ['is 0 at a first start', null, 0, 0],
    ['is 0 for ten minutes', 600, 0, 0],
    ['is a tenth of the income for a second more', 601, 601, LADY * 601 * 0.1],
    ['ends at twelve hours', 100000, 100000, LADY * 43200 * 0.1],
    ['is 0 if the clock was set back', -5000, 0, 0],
  ])('%s', async (_, away, shown, reward) => {
    const stamp = away === null ? '0' : String(NOW / 1000 - away);
    const host = openRecords({ [`${KEY}offlineTime`]: stamp, [`${KEY}secretaryList`]: oneLady }, NOW);
    const time = new TimeManager();
    time.init();
    await host.clock.pass(1.5);
    const games = GameDataMgr.Instance;
    expect(games.getOfflineSeconds()).toBe(shown);
    expect(games.getOfflineReward()).toBe(reward);
    expect(PlayerDataMgr.Instance.getRanking7thState()).toBe(604800 - Math.max(0, away ?? 0) - 1);
  });

  test('is kept until it is claimed, and the next one is added to it', async () => {
    const first = { offlineTime: String(NOW / 1000 - 7200), secretaryList: oneLady, setAcIncomeCd: '1' };
    const fields = Object.entries({ ...first, acquisitionList: '{"_isMap":true,"entries":[[1,1]]}' });
    let save = Object.fromEntries(fields.map(([name, text]) => [KEY + name, text]));
    const seen: number[][] = [];
    for (const now of [NOW, NOW + 3000, NOW + 3_603_000]) {
      const host = openRecords(save, now);
      // a boost that ends within the first second must not count for the whole night
      GlobalData.AcIncomeMultiple = seen.length ? 1 : 2;
      new TimeManager().init();
      await host.clock.pass(1.001);
      const games = GameDataMgr.Instance;
      seen.push([games.getOfflineReward(), games.getOfflineSeconds(), PlayerDataMgr.Instance.getRanking7thState()]);
      save = host.saved;
    }
    const perSecond = amount(tables.TakeoverList, 1, 'income') + LADY;
    expect(seen).toEqual([
      [perSecond * 720, 7200, 604800 - 7200 - 1],
      [perSecond * 720, 7200, 604800 - 7203 - 2],
      [perSecond * 720 + perSecond * 360, 10800, 604800 - 10803 - 3],
    ]);
  });

  test('covers the time in which a hidden game was suspended, while seconds in which it ran are paid at once', async () => {
    const host = openRecords({ [`${KEY}secretaryList`]: oneLady }, NOW);
    new TimeManager();
    app.events.emit('hide');
    for (let minute = 0; minute < 60; minute++) {
      host.clock.skip(60);
      await host.clock.pass(0);
    }
    const games = GameDataMgr.Instance;
    // seconds up to here are paid, so the next start counts from here
    expect(games.getOfflineTime()).toBe(NOW / 1000 + 60);
    app.events.emit('show');
    await host.clock.pass(1.001);
    expect(games.getOfflineSeconds()).toBe(3540);
    expect(games.getOfflineReward()).toBe(LADY * 3540 * 0.1);
  });

  test('does not include seconds of a hidden game that still runs: they use up the multiplier', async () => {
    const boost = { [`${KEY}multipleEarnings`]: '5', [`${KEY}multipleTime`]: '170' };
    const host = openRecords({ [`${KEY}secretaryList`]: oneLady, ...boost }, NOW);
    new TimeManager();
    app.events.emit('hide');
    await host.clock.pass(100);
    expect(PlayerDataMgr.Instance.getPlayerMulitipleTime()).toBe(70);
    await host.clock.pass(268);
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(100 * (5 * 170 + 198));
  });

  test('is measured by the clock of the device, not by the server time', async () => {
    const host = openRecords({}, NOW);
    const time = new TimeManager();
    time.initServerTime(NOW / 1000 - 90000);
    await host.clock.pass(5);
    expect(time.CurrTime).toBe(NOW / 1000 - 90000 + 5);
    expect(GameDataMgr.Instance.getOfflineTime()).toBe(NOW / 1000 + 5);
    expect(PlayerDataMgr.Instance.getOnlineTime()).toBe(5);
  });
});

describe('badges', () => {
  function badge(kind: eRedDotType): boolean {
    let shown = false;
    const hear = (notice: RedDotNotice) => {
      if (notice.type === kind) shown = notice.display;
    };
    EventCenter.regisEvent('GAME_RED_DOT_NOTIFY', hear, tips);
    RedDotManager.Instance.syncRedDotStateByType(kind);
    EventCenter.removeEvent('GAME_RED_DOT_NOTIFY', hear, tips);
    return shown;
  }

  test('show for goods as soon as the player can pay the exact price', () => {
    openRecords();
    const player = PlayerDataMgr.Instance;
    const have = (cash: number) => player.setGemCount(cash - player.getGemCount());
    have(4);
    expect(badge(eRedDotType.Upgrade)).toBe(false);
    have(5);
    expect(badge(eRedDotType.Upgrade)).toBe(true);
    have(LADY_PRICE);
    expect(badge(eRedDotType.Employ)).toBe(false);
    HaremDataMgr.Instance.setSecretaryListState(1, 1);
    expect(badge(eRedDotType.Employ)).toBe(true);
    expect(badge(eRedDotType.Industry)).toBe(false);
    have(amount(tables.IndustryList, 1, 'value'));
    expect(badge(eRedDotType.Industry)).toBe(true);
    expect(badge(eRedDotType.Investment)).toBe(false);
    PropertyDataMgr.Instance.setIndustryListState(1, { lock: true, income: 0 });
    expect(badge(eRedDotType.Industry)).toBe(false);
    PropertyDataMgr.Instance.setIndustryListState(1, { lock: false, income: 0 });
    expect(badge(eRedDotType.Industry)).toBe(true);
    have(amount(tables.TakeoverList, 1, 'value'));
    expect(badge(eRedDotType.Acquisition)).toBe(true);
    expect(badge(eRedDotType.Employ)).toBe(true);
    HaremDataMgr.Instance.setSecretaryListState(1, 100);
    expect(badge(eRedDotType.Employ)).toBe(false);
  });

  test('show for rewards that can be claimed', () => {
    const { time } = tables.OnLineList.get(1)!;
    openRecords({ [`${KEY}playerLv`]: '99', [`${KEY}onlineTime`]: `${time - 1}` });
    expect(badge(eRedDotType.SignIn)).toBe(false);
    expect(badge(eRedDotType.OnLine)).toBe(false);
    PlayerDataMgr.Instance.setOnlineTime(time);
    PlayerDataMgr.Instance.setPlayerLv(1);
    expect(badge(eRedDotType.SignIn)).toBe(true);
    expect(badge(eRedDotType.OnLine)).toBe(true);
    PlayerDataMgr.Instance.setSignInCountState(1, 1);
    PlayerDataMgr.Instance.setOnlineRewardState(1, true);
    expect(badge(eRedDotType.SignIn)).toBe(false);
    expect(badge(eRedDotType.OnLine)).toBe(false);
    expect(badge(eRedDotType.Sidebar)).toBe(true);
    expect(badge(eRedDotType.Desktop)).toBe(true);
    GameStorage.Instance.setSidebarRewardClaimState(true);
    GameStorage.Instance.setAddDesktopState(true);
    expect(badge(eRedDotType.Sidebar)).toBe(false);
    expect(badge(eRedDotType.Desktop)).toBe(true);
  });

  // rivals of base levels 100 … 1, who grow by a fifth of the player's level
  test.each([
    ['below everybody', 11, 100, 0],
    ['21 rivals ahead', 100, 100, 6],
    ['one rival ahead', 126, 100, 8],
    ['first', 127, 100, 9],
    ['nobody on the board', 500, 0, 0],
  ])('ranking: %s', (_, level, rivals, tier) => {
    openRecords({ [`${KEY}playerLv`]: String(level) });
    const player = PlayerDataMgr.Instance;
    for (let i = 0; i < rivals; i++) player.setNewRankingBoardState(1000 + i, 100 - i);
    if (tier === 0) return expect(badge(eRedDotType.Ranking)).toBe(false);
    expect(badge(eRedDotType.Ranking)).toBe(true);
    player.setRankingRewardClaimedState(tier, true);
    expect(badge(eRedDotType.Ranking)).toBe(false);
  });
});

test('nodes of badges are shown and hidden by notices of their kind', () => {
  openRecords();
  const post = (type: eRedDotType, display: boolean) =>
    EventCenter.postEvent('GAME_RED_DOT_NOTIFY', { type, display } satisfies RedDotNotice);
  const wobble = new ComWobble();
  const sidebar = node('dot', { use: [new RedDotReceiving().set({ redDotType: eRedDotType.Sidebar })] });
  const trade = node('dot', { use: [new RedDotListReceiving()] });
  app.screen.addChild(node('button', { use: [wobble] }, [sidebar, trade]));
  expect(sidebar.active).toBe(true);
  expect(wobble.enabled).toBe(true);
  post(eRedDotType.Sidebar, false);
  post(eRedDotType.SignIn, true);
  expect(sidebar.active).toBe(false);
  expect(wobble.enabled).toBe(false);
  expect(trade.active).toBe(false);
  post(eRedDotType.Industry, true);
  post(eRedDotType.Acquisition, false);
  expect(sidebar.active).toBe(false);
  expect(trade.active).toBe(true);
  trade.destroy();
  post(eRedDotType.Industry, false);
});

test('loop tasks: each unlocked one comes once, then a new round begins', () => {
  // an earlier version had more tasks
  openRecords({ [`${KEY}playerLv`]: '19', [`${KEY}loopTaskList`]: '[99]' });
  const plot = PlotDataMgr.Instance;
  const tasks = TaskLoopManager.Instance;
  const draw = () => {
    plot.setCurTaskLoopCount(3);
    tasks.setLoopTaskId();
    return plot.getCurTaskLoopId();
  };
  const upTo = (level: number) =>
    [...tables.CycleList.values()].filter((task) => task.unlock <= level).map(({ id }) => id);
  expect(draw()).toBe(-1);
  PlayerDataMgr.Instance.setPlayerLv(1);
  const round = upTo(20).map(draw);
  expect(round.sort((a, b) => a - b)).toEqual(upTo(20));
  expect(plot.getCurTaskLoopCount()).toBe(0);
  const again = draw();
  expect(round).toContain(again);
  expect(plot.getTaskLoopList()).toHaveLength(1);
  PlayerDataMgr.Instance.setPlayerLv(30);
  const more = upTo(50).slice(1).map(draw);
  expect(new Set([again, ...more])).toEqual(new Set(upTo(50)));
  // a new day only replaces a task that wasn't begun
  const last = plot.getCurTaskLoopId();
  plot.setCurTaskLoopCount(1);
  tasks.renewDaily();
  expect(plot.getCurTaskLoopId()).toBe(last);
  plot.setCurTaskLoopCount(0);
  tasks.renewDaily();
  expect(plot.getCurTaskLoopId()).not.toBe(last);
});

describe('payments, videos, reset', () => {
  test('a payment must leave some cash, unless `lastCoin` is set', () => {
    openRecords({ [`${KEY}GemCount`]: '100' });
    expect(DataCtrl.useGemGetClaim(100)).toBe(false);
    expect(tips).toEqual(['资金不足']);
    expect(DataCtrl.useGemGetClaim(99)).toBe(true);
    expect(DataCtrl.useGemGetClaim(1, undefined, true)).toBe(true);
    expect(PlayerDataMgr.Instance.getGemCount()).toBe(0);
  });

  test.each([
    [true, true, []],
    [false, false, ['观看完整广告才可以获得奖励！']],
    [1006, false, ['获取广告失败！']],
  ])('a video that ends with %s gives the reward: %s', (answer, reward, said) => {
    openRecords();
    vi.spyOn(PlatformMgr.prototype, 'play_AD').mockImplementation((callback) => void callback(answer as never));
    const results: boolean[] = [];
    DataCtrl.watchVideo((watched) => results.push(watched), 'video_test');
    expect(results).toEqual([reward]);
    expect(tips).toEqual(['广告请求中', ...said]);
  });

  test('restartGame resets the saved progress at once', () => {
    const host = openRecords({ [`${KEY}playerLv`]: '80', KOWLgameDays: '9', KOWLgameStep: '3', hanzi_chapter: '{}' });
    vi.spyOn(UIManager.prototype, 'closeAllUI').mockImplementation(() => {});
    GlobalData.QuickMoneyMultiple = 4;
    PlayerDataMgr.Instance.setOnlineTime(900);
    DataCtrl.restartGame();
    expect(GlobalData.QuickMoneyMultiple).toBe(1);
    expect(TimeManager.Instance.OnlineTime).toBe(0);
    expect(host.saved).toMatchObject({ [`${KEY}playerLv`]: '1', KOWLgameDays: '1', KOWLgameTimes: '21600' });
    expect(host.saved).not.toHaveProperty('hanzi_chapter');
    expect(GameStorage.Instance.getGameStep()).toBe(3);
  });

  test('times as text', () => {
    expect([DataCtrl.formatTime(90061), DataCtrl.formatTime(3725)]).toEqual(['25:01:01', '01:02:05']);
    expect(DataCtrl.formatMinutesAndSeconds(125)).toBe('02:05');
  });
});

describe('the remote configuration', () => {
  test('overwrites the defaults and is kept for the next start', () => {
    const host = openRecords();
    const first = ServerConfig.Instance;
    expect(first.firstgame).toBe(true);
    expect(first.gameconfig.config.enterscene).toBe('序章');
    expect(first.gameconfig.config.gm).toBe(false);
    const heard: unknown[] = [];
    EventCenter.regisEvent('EVENT_SERVERDATAENTER', () => heard.push(1), heard);
    first.init({ gameconfig: { state: false } });
    expect(host.saved.serverdata).toBeUndefined();
    expect(first.gameconfig.state).toBe(true);
    expect(heard).toHaveLength(0);
    const config = '{"gm":true,"banlist":["a"],"sceneAlist":null,"__proto__":{"gm":1}}';
    first.init(JSON.parse(`{"gameconfig":{"state":false,"config":${config}}}`));
    expect(heard).toHaveLength(1);

    openRecords(host.saved);
    const { gameconfig, firstgame } = ServerConfig.Instance;
    expect(firstgame).toBe(false);
    expect(gameconfig).toMatchObject({
      state: false,
      config: { gm: true, banlist: ['a'], sceneAlist: [], showBackBtn: true },
    });
    expect(Object.getPrototypeOf(gameconfig.config)).toBe(Object.prototype);
  });
  test.each(['{"gameconfig":{"con', '5', 'null'])('is the default if the stored text is "%s"', (text) => {
    openRecords({ serverdata: text });
    expect(ServerConfig.Instance.gameconfig.config.enterscene).toBe('序章');
  });
});
