import { perRun } from '#engine';
import { BaseManager } from '../BaseManager.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';

const BETWEEN_INTERSTITIALS = 100;
const instance = perRun(() => new UpdateManager());

/** Posts an event each frame, for cool-downs, and knows when the next interstitial ad may come. */
export class UpdateManager extends BaseManager {
  static get inst(): UpdateManager {
    return instance.get();
  }
  /** The next popup may show an interstitial ad. */
  isShowInter = false;
  interTime = 0;

  constructor() {
    super();
    instance.set(this);
  }
  override update(dt: number): void {
    EventCenter.postEvent(EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, dt);
    this.interTime += dt;
    if (this.interTime <= BETWEEN_INTERSTITIALS) return;
    this.interTime = 0;
    this.isShowInter = true;
  }
}
