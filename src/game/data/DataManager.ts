import { perRun } from '#engine';
import { BaseManager } from '../BaseManager.ts';
import { BackpackDataMgr } from './BackpackDataMgr.ts';
import { BuildDataMgr } from './BuildDataMgr.ts';
import { FightDataMgr } from './FightDataMgr.ts';
import { GameDataMgr } from './GameDataMgr.ts';
import { HanZiDataMgr } from './HanZiDataMgr.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { MailDataMgr } from './MailDataMgr.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';
import { PropertyDataMgr } from './PropertyDataMgr.ts';

const instance = perRun(() => new DataManager());

/** Creates the managers of the saved records, in this order, and passes every call on to them. */
export class DataManager extends BaseManager {
  static get Instance(): DataManager | null {
    return instance.made();
  }
  readonly dataMgrList = [
    PlayerDataMgr,
    PropertyDataMgr,
    MailDataMgr,
    BackpackDataMgr,
    HaremDataMgr,
    PlotDataMgr,
    BuildDataMgr,
    GameDataMgr,
    FightDataMgr,
    HanZiDataMgr,
  ];
  readonly allDataManager: BaseManager[] = this.dataMgrList.map((Manager) => new Manager());

  constructor() {
    super();
    instance.set(this);
  }
  override init(): void {
    for (const manager of this.allDataManager) manager.init();
  }
  override update(dt: number): void {
    for (const manager of this.allDataManager) manager.update(dt);
  }
  override reSetGame(): void {
    for (const manager of this.allDataManager) manager.reSetGame();
  }

  // ------------------------------------------------------------ no screen uses these at present

  readonly allDataMax = this.dataMgrList.length;
}
