import { perRun } from '#engine';
import { oneOf } from '../common/chance.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import type { Cycle } from '../tables/rows.ts';
import { BackpackDataMgr } from './BackpackDataMgr.ts';
import { DATE_LEVEL, HaremDataMgr, HIGHEST_LADY_LEVEL } from './HaremDataMgr.ts';
import { HIGHEST_LEVEL, PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';

/** What loop tasks count; each value is the id of its task. */
export enum eTaskLoopType {
  /** Player levels; also 16. */
  Type1 = 1,
  /** Cuts of the money tree; also 18. */
  Type2 = 2,
  /** Time spent with an assistant. */
  Type3 = 3,
  /** The flyer game. */
  Type4 = 4,
  /** The water-gun game. */
  Type5 = 5,
  /** Gifts to an assistant. */
  Type6 = 6,
  /** Taps on the wash; also 19. */
  Type7 = 7,
  /** Assistant levels; also 17. */
  Type8 = 8,
  /** Challenges won. */
  Type9 = 9,
  /** Industry income collected. */
  Type10 = 10,
  /** Turns of the multiplier wheel. */
  Type11 = 11,
  /** Phone chats. */
  Type12 = 12,
  /** Games in the amusement park. */
  Type13 = 13,
  /** Hauls in the fishing village. */
  Type14 = 14,
  /** Purchases in the shop for grown-ups. */
  Type15 = 15,
  Type16 = 16,
  Type17 = 17,
  Type18 = 18,
  Type19 = 19,
  /** The rescue game. */
  Type20 = 20,
}
const instance = perRun(() => new TaskLoopManager());

export class TaskLoopManager {
  static get Instance(): TaskLoopManager {
    return instance.get();
  }

  /** Replaces a task that the player hasn't begun, for a new day. */
  renewDaily(): void {
    const plot = PlotDataMgr.Instance;
    const current = plot.getCurTaskLoopId();
    if (current > 0 && !plot.getCurTaskLoopCount()) this.setLoopTaskId(current);
  }
  /** Draws the next task: each one that is unlocked comes once before any comes again. */
  setLoopTaskId(unwanted?: number): void {
    const plot = PlotDataMgr.Instance;
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const rows = ConfigMgr.Instance.getCycleInfo();
    const ids = [...rows.values()].filter((row) => row.unlock <= level).map((row) => row.id);
    const drawn = plot.getTaskLoopList();
    const possible = (id: number) => id !== unwanted && this.canBeDone(rows.get(id)!);
    const fresh = ids.filter((id) => !drawn.includes(id) && possible(id));
    const choice = fresh.length ? fresh : ids.filter(possible);
    if (!choice.length) return;
    if (!fresh.length) plot.setTaskLoopList();
    const id = oneOf(choice);
    plot.setCurTaskLoopId(id);
    plot.setCurTaskLoopCount(0);
    plot.setTaskLoopList(id);
  }
  /**
   * False for tasks that ask for more levels than are left, for a date when no lady has time for one, or for a purchase
   * in a shop that is sold out: only a video would fill it again.
   */
  canBeDone({ id, key }: Cycle, done = 0): boolean {
    const wanted = key - done;
    if (id === eTaskLoopType.Type1 || id === eTaskLoopType.Type16)
      return PlayerDataMgr.Instance.getPlayerLv() + wanted <= HIGHEST_LEVEL;
    if (id === eTaskLoopType.Type15)
      return BackpackDataMgr.Instance.ZhaHuoPoList.reduce((left, { num }) => left + num, 0) >= wanted;
    const levelOf = HaremDataMgr.Instance.getSecretaryListStateById;
    const hired = [...ConfigMgr.Instance.LadyList.values()].filter(({ group }) => levelOf(group) > 0);
    if (id === eTaskLoopType.Type3 || id === eTaskLoopType.Type6)
      return hired.some(({ group, homeSpine }) => homeSpine && levelOf(group) >= DATE_LEVEL);
    if (hired.length && (id === eTaskLoopType.Type8 || id === eTaskLoopType.Type17))
      return hired.reduce((left, { group }) => left + HIGHEST_LADY_LEVEL - levelOf(group), 0) >= wanted;
    return true;
  }
  /** Reports something that the tasks count. */
  syncLTaskState(type: eTaskLoopType): void {
    EventCenter.postEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, type);
  }
}
