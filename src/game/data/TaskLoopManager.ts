import { app } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { perRun } from '../perRun.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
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
const one = perRun(() => new TaskLoopManager());

export class TaskLoopManager {
  static get Instance(): TaskLoopManager {
    return one.get();
  }

  /** Draws the next task: each one that is unlocked comes once before any comes again. */
  setLoopTaskId(): void {
    const plot = PlotDataMgr.Instance;
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const open = [...ConfigMgr.Instance.getCycleInfo().values()].filter((row) => row.unlock <= level);
    const ids = open.map((row) => row.id);
    if (!ids.length) return;
    const drawn = plot.getTaskLoopList();
    const fresh = [...ids.filter((id) => !drawn.includes(id)), ...drawn.filter((id) => !ids.includes(id))];
    if (!fresh.length) plot.setTaskLoopList();
    const choice = fresh.length ? fresh : ids;
    const id = choice[Math.floor(app.host.random() * choice.length)];
    plot.setCurTaskLoopId(id);
    plot.setCurTaskLoopCount(0);
    plot.setTaskLoopList(id);
  }
  /** Something that tasks count has been done. */
  syncLTaskState(type: eTaskLoopType): void {
    EventCenter.postEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, type);
  }
}
