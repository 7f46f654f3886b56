// A robot plays for ten hours, while the program is killed again and again, mostly around payments.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Player } from '#play/Player';
import { PanelDef } from '../PanelDef.ts';
import { listed, REGULAR, type Saved } from '../panels/testing.ts';
import { UIManager } from '../panels/UIManager.ts';
import { Global } from '../run/Global.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { ConstValue } from './ConstValue.ts';
import { DataManager } from './DataManager.ts';
import { GameDataMgr } from './GameDataMgr.ts';
import { GameStorage } from './GameStorage.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { claimableTier } from './newcomerBoard.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';
import { StorageData } from './StorageData.ts';

const MORNING = new Date(2024, 4, 8, 7).getTime();
const NIGHT = 24 * 3_600_000;
/** Seconds before the night and after it; ten seeds make ten hours. */
const VISIT = 1800;
/** More than the income per second brings between two checks. */
const INCOME = 5000;
const RECORDS: Saved = {
  ...REGULAR,
  playerLv: 120,
  GemCount: 5e6,
  secretaryList: listed(1),
  plotTask: 7,
  mainPlot: 7,
  currEvent: 24,
  industryList: listed({ lock: true, income: 9e7 }),
  newRankingBoardList: listed(90, 60, 10),
};
const texts = Object.entries(RECORDS).map(([name, value]) => [ConstValue.GAME_NAME + name, StorageData.toText(value)]);
const SAVE = { ...Object.fromEntries(texts), KOWLisNewPlayer: 'false', KOWLgameStep: '3', KOWLaddDesktopState: 'true' };

interface Payment {
  panel?: string;
  button: string;
  isDue(): boolean;
}
const me = () => PlayerDataMgr.Instance;
const online = (id: number, button: string): Payment => ({
  panel: PanelDef.P_OnlineReward,
  button: `item${id}/card/${button}`,
  isDue: () => !me().getOnlineRewardById(id) && me().getOnlineTime() >= ConfigMgr.Instance.OnLineList.get(id)!.time,
});
const PAYMENTS: Payment[] = [
  { button: 'claimBtn', isDue: () => GameDataMgr.Instance.getOfflineReward() > 0 },
  online(1, 'claimBtn'),
  online(2, 'claimBtn'),
  online(4, 'videoBtn'),
  {
    panel: PanelDef.P_SignIn,
    button: 'signInBtn',
    isDue: () => me().getSignDaysState() <= 7 && me().getSignInCountStateByDay(me().getSignDaysState()) < 1,
  },
  {
    panel: PanelDef.P_Desktop,
    button: 'dailyRewardBtn',
    isDue: () => !GameStorage.Instance.getDesktopDailyRewardClaimState(),
  },
  { panel: PanelDef.P_Ranking, button: 'rewardBtn', isDue: () => claimableTier() > 0 },
  { panel: PanelDef.P_Lottery, button: 'lotteryBtn', isDue: () => !me().getPlayerFreeLotteryUsed() },
  {
    panel: PanelDef.P_Trade,
    button: 'incomeBtn',
    isDue: () => PropertyDataMgr.Instance.getIndustryListStateById(1)!.income > 5e7,
  },
  {
    button: 'taskClaimTouchNode',
    isDue: () => {
      const task = ConfigMgr.Instance.getCycleInfoById(PlotDataMgr.Instance.getCurTaskLoopId());
      return !!task && PlotDataMgr.Instance.getCurTaskLoopCount() >= task.key;
    },
  },
];

/** Everything that a payment can raise. */
const goods = () => [
  me().getGemCount() + me().data.cashOnItsWay - INCOME,
  me().getPlayerLv(),
  me().getChests(),
  me().getPlayerDotterEarnings(),
  me().getPlayerMulitipleTime(),
  HaremDataMgr.Instance.data.secretaryList.size,
];
/** All saved fields as the game has them in memory. Flying cash counts as paid. */
function owned(): Map<string, string> {
  const records = [...DataManager.Instance!.allDataManager, GameStorage.Instance] as unknown as { data: Saved }[];
  const fields = new Map(records.flatMap(({ data }) => Object.entries(data)));
  const cash = Number(fields.get('GemCount')) + Number(fields.get('cashOnItsWay'));
  fields.set('GemCount', cash).set('cashOnItsWay', 0);
  return new Map([...fields].map(([name, value]) => [name, StorageData.toText(value)]));
}

let player: Player;
/** The fields that a start has loaded, before the first screen changes them. */
let read = new Map<string, string>();
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { initRender } = Global.prototype;
  vi.spyOn(Global.prototype, 'initRender').mockImplementation(function (this: Global) {
    read = owned();
    initRender.call(this);
  });
});
afterEach(() => player.close());

test.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])(
  'each payment counts exactly once, even if the program is killed around it, seed %i',
  { tags: 'long' },
  async (seed) => {
    let dice = seed * 100_003;
    const random = (most: number) => ((dice = (dice * 16807) % 2147483647) / 2147483647) * most;
    /** Snapshots of the last second. */
    let seen: Map<string, string>[] = [];
    const live = async (seconds: number) => {
      player.host.clock.frame = 1;
      await player.wait(Math.max(0, seconds - 1));
      player.host.clock.frame = 1 / 60;
      if (seconds > 1) seen = [];
      seen.push(owned());
      for (let left = Math.min(1, seconds); left > 0; left -= 0.1) {
        await player.wait(Math.min(0.1, left));
        seen.push(owned());
      }
    };
    const start = async (save: Record<string, string>, now: number) => {
      player = await Player.open({ save, now, seed });
      await player.until(() => Global.isReady);
    };
    let played = 0;
    let began = MORNING;
    const kill = async (away = 0) => {
      const { saved, host } = player;
      player.close();
      played += (host.now() - began) / 1000;
      began = host.now() + away;
      await start(saved, began);
      if (away) return;
      const lost = [...read].filter(([name, text]) => !seen.some((one) => one.get(name) === text));
      expect(lost).toEqual([]);
    };

    const claim = async ({ panel, button, isDue }: Payment) => {
      // some panels open by themselves
      if (panel) UIManager.Instance.closeAllPop();
      if (panel) await UIManager.Instance.showUI(panel);
      await player.until(() => player.sees(button));
      await player.wait(0.8);
      const before = goods();
      seen = [owned()];
      await player.tap(button);
      await live(random(2.5) ** 2 / 2.5);
      await kill();
      const came = goods().some((value, i) => value > before[i]);
      expect(came, button).toBe(!isDue());
    };
    const wash = async () => {
      for (let i = 0; i < 5; i++) await player.tap('touchBg');
      await live(300 + random(1500));
      await kill(random(4) < 1 ? 1_500_000 : 0);
    };
    const playUntil = async (end: number) => {
      while (played < end) {
        await player.until(() => player.sees('upgradeBtn') && !player.sees('TransView'));
        await player.wait(2);
        const due = PAYMENTS.filter(({ isDue }) => isDue());
        const payment = due[0] === PAYMENTS[0] ? due[0] : due[Math.floor(random(due.length))];
        await (payment ? claim(payment) : wash());
      }
    };

    await start(SAVE, MORNING);
    await playUntil(VISIT);
    await kill(NIGHT);
    await playUntil(2 * VISIT);
  },
);
