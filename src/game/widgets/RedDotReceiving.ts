import { Component } from '#engine';
import { eRedDotType } from '../data/eRedDotType.ts';
import { RedDotManager, type RedDotNotice } from '../data/RedDotManager.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ComWobble } from '../motion/ComWobble.ts';

/** A badge: its node shows while there is something to claim or buy of its kind. */
export class RedDotReceiving extends Component {
  redDotType = eRedDotType.SignIn;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_RED_DOT_NOTIFY, this.notifyRedDot, this);
    RedDotManager.Instance.syncRedDotStateByType(this.redDotType);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_RED_DOT_NOTIFY, this.notifyRedDot, this);
  }
  notifyRedDot(notice?: RedDotNotice): void {
    if (notice?.type !== this.redDotType) return;
    this.node.active = notice.display;
    const wobble = this.redDotType === eRedDotType.Sidebar ? this.node.parent?.tryGet(ComWobble) : null;
    if (wobble) wobble.enabled = notice.display;
  }
}
