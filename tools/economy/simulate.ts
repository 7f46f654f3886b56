// Simulates a player who taps three times a second, buys what helps most and watches no video, in one go or in short
// visits. It uses the game's own formulas, tables and story.
import { PRICES } from '#bundles/p_plotGame_ZhuangXiu/renovation';
import { REWARDS } from '#bundles/p_signin/rewards';
import { LADY_BONUS } from '#bundles/v_fight/GameFighting';
import { LFC, WFG } from '#bundles/v_fight/story';
import { TAPS_A_CHEST } from '#bundles/v_gameLobby/hall/ChestHall';
import { CHEST_WORTH } from '#bundles/v_gameLobby/hall/TreasureChestsGray';
import { GameStorage } from '#game/data/GameStorage';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { IncomeSecondManager } from '#game/data/IncomeSecondManager';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PropertyDataMgr, type PropertyState } from '#game/data/PropertyDataMgr';
import { TaskLoopManager } from '#game/data/TaskLoopManager';
import { openRecords } from '#game/data/testing';
import { SIDE_STORY_LEVEL } from '#game/panels/scenesAfter';
import { UIManager } from '#game/panels/UIManager';
import { followProgress } from '#game/plot/followProgress';
import { PlotManager } from '#game/plot/PlotManager';
import { offlineRewardFor } from '#game/run/TimeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { eActivityEventType, eEventNum, eImportantEventId } from '#game/tables/PlotTask';
import { unitConversionReverse as amount } from '#game/tables/units';
import { ladyIncome, type Purchase, purchases } from './purchases.ts';

const TAPS = 3;
/** Purchases per second, with a finger on the button. */
const PURCHASES_PER_SECOND = 10;
/** Seconds of saving for something big, after which the player buys something small. */
const SAVING_LIMIT = 120;
/** Largest price of something small, as a share of the cash. */
const SMALL_SHARE = 0.15;
/** Something new is bought at once if it costs less than so many seconds of income. */
const NEWS_SECONDS = 60;
const COLLECT_EVERY = 60;
/** Seconds in a story scene, and in one fight with its intro. */
const SCENE = 60;
const FIGHT = 20;
/** Taps in a fight, before the boss wins. */
const FIGHT_TAPS = TAPS * 8;
const RENOVATION = [...PRICES].sort((a, b) => a - b);
const HALF_A_DAY = 43200;
/** Loop tasks for which the player leaves the car wash, and how long they take. */
const TRIPS: Record<number, number> = {
  2: 12,
  3: 20,
  4: 60,
  5: 90,
  6: 20,
  12: 30,
  13: 40,
  14: 40,
  15: 20,
  18: 36,
  20: 90,
};

export interface Entry {
  minute: number;
  /** From 1 on. */
  day: number;
  level: number;
  cash: number;
  income: number;
  what: string;
  /** Something that wasn't there before. */
  fresh: boolean;
}
export interface Report {
  log: Entry[];
  /** The longest time without a purchase, and when it ended. */
  wait: { seconds: number; minute: number };
  /** The longest time without anything new. */
  withoutNews: { seconds: number; minute: number };
}

/** `visit`: seconds of each of two visits a day; absent: the player never leaves. */
export function simulate(seconds: number, visit = Number.POSITIVE_INFINITY): Report {
  const { log } = console;
  console.log = () => {}; // the game logs a lot
  try {
    openRecords();
    followProgress();
    Object.assign(UIManager.Instance, { showUI: async () => true, hideUI: () => {}, closeAllPop: () => {} });
    GameStorage.Instance.setSoundSwitchState(false);
    return new SimulatedPlayer(seconds, visit).report;
  } finally {
    console.log = log;
  }
}

class SimulatedPlayer {
  report: Report = { log: [], wait: { seconds: 0, minute: 0 }, withoutNews: { seconds: 0, minute: 0 } };
  #now = 0;
  #busy = 0;
  #taps = 0;
  #lastPurchase = 0;
  #lastNew = 0;
  #seen = new Set<string>();
  #freeSpin = true;
  #day = 1;

  constructor(seconds: number, visit: number) {
    PlotManager.Instance.intoScene('GameLobby');
    for (this.#now = 0; this.#now < seconds; this.#now++) {
      if (this.#now && this.#now % visit === 0) this.#comeBack(this.#now / visit);
      this.#second();
    }
    this.#waited();
    this.#note('', false);
  }

  #comeBack(visits: number): void {
    this.#earn(offlineRewardFor(HALF_A_DAY, acquisitions() + ladyIncome()));
    this.#lastPurchase = this.#now;
    if (visits % 2) return;
    this.#day++;
    REWARDS[this.#day]?.grant();
  }
  #second(): void {
    IncomeSecondManager.Instance.statisticalIncome();
    if (this.#now % COLLECT_EVERY === 0) this.#collect();
    if (this.#busy > 0) {
      this.#busy--;
      this.#lastPurchase++; // a player in a story or a game isn't waiting
      return;
    }
    this.#wash();
    this.#story();
    // until the first lady has come there is nothing but the wash
    if (!HaremDataMgr.Instance.getSecretaryListStateById(1)) return;
    this.#fight();
    this.#loopTask();
    for (let i = 0; i < PURCHASES_PER_SECOND && this.#shop(); i++);
  }
  get #cash(): number {
    return PlayerDataMgr.Instance.getGemCount();
  }
  #earn(coins: number): void {
    PlayerDataMgr.Instance.setGemCount(coins);
  }
  get #income(): number {
    return PlayerFormula.getClickOnceEarnings() * TAPS + passive();
  }

  #wash(): void {
    this.#earn(PlayerFormula.getClickOnceEarnings() * TAPS);
    this.#taps += TAPS;
    if (this.#taps % TAPS_A_CHEST < TAPS) this.#earn(PlayerFormula.getClickOnceEarnings() * CHEST_WORTH);
    this.#count([7, 19], TAPS);
  }
  #collect(): void {
    const property = PropertyDataMgr.Instance;
    const empty = (owned: Map<number, PropertyState>, store: (id: number, state: PropertyState) => void) => {
      for (const [id, { lock, income }] of owned) {
        this.#earn(income);
        store(id, { lock, income: 0 });
      }
    };
    empty(property.data.industryList, property.setIndustryListState);
    empty(property.data.investList, property.setInvestListState);
    if (property.data.industryList.size) this.#count([10], 1);
  }

  // ------------------------------------------------------------ story, fights, tasks

  #story(): void {
    const plot = PlotManager.Instance;
    const event = plot.currEvent;
    if (plot.currMsg) return plot.completeSceneMsg();
    if (!event || event.activityType !== eActivityEventType.event) return;
    if (event.activity === eImportantEventId.fightWFG || event.activity === eImportantEventId.fightLFC) return;
    if (event.activity === eImportantEventId.zhuangxiu && !this.#renovated()) return;
    if (event.activity === eImportantEventId.getLady) HaremDataMgr.Instance.setSecretaryListState(1, 1);
    this.#noteNew(`剧情 ${eEventNum[event.id]}`);
    this.#busy = event.activity === eImportantEventId.showLady ? 0 : SCENE;
    plot.completeActivity(event.activity!);
  }
  #renovated(): boolean {
    const property = PropertyDataMgr.Instance;
    const part = property.data.houseRenovation.length;
    const price = RENOVATION[part];
    if (price && this.#cash > price * 2) {
      this.#earn(-price);
      property.setHouseRenovation(part);
      this.#waited();
      this.#note(`装修 ${part + 1}`, false);
    }
    return part === RENOVATION.length;
  }
  #fight(): void {
    const tables = ConfigMgr.Instance;
    const { challengeLevel } = this.#progress;
    const boss = tables.GetChallengeDataById(challengeLevel);
    const ladies = [...tables.LadyList.keys()].filter((group) =>
      HaremDataMgr.Instance.getSecretaryListStateById(group),
    );
    const harm = PlayerFormula.getClickOnceEarnings() * (1 + LADY_BONUS * ladies.length);
    if (!boss || harm * FIGHT_TAPS < amount(boss.hp)) return;
    this.#progress.challengeLevel++;
    this.#busy = FIGHT;
    this.#noteNew(`挑战 ${boss.name}`);
    this.#earn(amount(boss.reword));
    this.#count([9], 1);
    if (boss.id === WFG) PlotManager.Instance.completeActivity(eImportantEventId.fightWFG);
    if (boss.id === LFC) PlotManager.Instance.completeActivity(eImportantEventId.fightLFC);
  }
  #progress = { challengeLevel: 1 };

  #count(types: number[], times: number): void {
    if (types.includes(PlotDataMgr.Instance.getCurTaskLoopId())) PlotDataMgr.Instance.setCurTaskLoopCount(times);
  }
  #loopTask(): void {
    const plot = PlotDataMgr.Instance;
    if (PlayerDataMgr.Instance.getPlayerLv() < ConfigMgr.Instance.getCycleInfoById(1)!.unlock) return;
    if (plot.getCurTaskLoopId() < 0) plot.setCurTaskLoopId(1);
    const task = ConfigMgr.Instance.getCycleInfoById(plot.getCurTaskLoopId())!;
    if (plot.getCurTaskLoopCount() < task.key) {
      // the wheel turns once without a video
      const done = task.id === 11 ? this.#freeSpin : task.id in TRIPS;
      if (task.id === 11) this.#freeSpin = false;
      this.#busy += TRIPS[task.id] ?? 0;
      if (done) plot.setCurTaskLoopCount(task.key);
      return;
    }
    this.#earn(PlayerFormula.getClickOnceEarnings() * amount(ConfigMgr.Instance.GetRewardById(task.reward)!.value));
    TaskLoopManager.Instance.setLoopTaskId();
  }

  // ------------------------------------------------------------ shopping

  /** Buys what pays back first, counting the time to save for it. */
  #shop(): boolean {
    const income = this.#income;
    const score = (wish: Purchase) => Math.max(0, wish.total - this.#cash) / income + wish.total / wish.gain;
    const choose = (list: Purchase[]) => list.reduce((a, b) => (score(b) < score(a) ? b : a), list[0]);
    const all = purchases(TAPS).filter((wish) => wish.gain > 0);
    const news = all.filter((wish) => wish.news && wish.news < income * NEWS_SECONDS);
    let best = choose(news.length ? news : all);
    if (best.price >= this.#cash && this.#now - this.#lastPurchase > SAVING_LIMIT)
      best = choose(all.filter((wish) => wish.price < this.#cash * SMALL_SHARE));
    if (!best || best.price >= this.#cash) return false;
    best.buy();
    this.#waited();
    if (best.kind === 'level') this.#count([1, 16], 1);
    if (best.kind === 'lady level') this.#count([8, 17], 1);
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const title = ConfigMgr.Instance.getAppellationInfoByPlayerLv(level)!;
    if (best.kind === 'level' && title.manLv === level) this.#noteNew(`称号 ${title.title}`);
    if (level >= SIDE_STORY_LEVEL) PlotDataMgr.Instance.setOtherStoryFinishedState(1, true);
    const things = best.at === undefined || best.at === 1;
    if (things) this.#noteNew(best.name);
    else this.#note(`${best.name} ${best.at} 级`, false);
    return true;
  }

  // ------------------------------------------------------------ report

  #waited(): void {
    const seconds = this.#now - this.#lastPurchase;
    if (seconds > this.report.wait.seconds) this.report.wait = { seconds, minute: this.#now / 60 };
    this.#lastPurchase = this.#now;
  }
  #noteNew(what: string): void {
    if (this.#seen.has(what)) return;
    this.#seen.add(what);
    const seconds = this.#now - this.#lastNew;
    if (seconds > this.report.withoutNews.seconds) this.report.withoutNews = { seconds, minute: this.#now / 60 };
    this.#lastNew = this.#now;
    this.#note(what, true);
  }
  #note(what: string, fresh: boolean): void {
    const { log } = this.report;
    const entry = {
      minute: this.#now / 60,
      day: this.#day,
      level: PlayerDataMgr.Instance.getPlayerLv(),
      cash: this.#cash,
      income: this.#income,
      what,
      fresh,
    };
    log.push(entry);
  }
}

function acquisitions(): number {
  let sum = 0;
  for (const row of ConfigMgr.Instance.TakeoverList.values()) {
    const at = PropertyDataMgr.Instance.getAcquisitionListLevelById(row.id);
    if (at) sum += PlayerFormula.acquisitionIncome(amount(row.income), at);
  }
  return sum * PlayerFormula.houseEarnings('CPerSecAddition');
}
/** Income without tapping, with that of assets. */
function passive(): number {
  const property = PropertyDataMgr.Instance;
  const tables = ConfigMgr.Instance;
  let sum = 0;
  for (const row of tables.IndustryList.values())
    if (property.getIndustryListStateById(row.id)?.lock) sum += amount(row.income);
  for (const row of tables.InvestList.values())
    if (property.getInvestListStateById(row.id)?.lock) sum += amount(row.income);
  return sum + acquisitions() + ladyIncome();
}
