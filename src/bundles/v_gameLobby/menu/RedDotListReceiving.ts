import { Component } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import type { RedDotNotice } from '#game/data/RedDotManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';

/** One badge for all that can be traded. */
export class RedDotListReceiving extends Component {
  industryInfo = false;
  investmentInfo = false;
  acquisitionInfo = false;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_RED_DOT_NOTIFY, this.notifyRedDot, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_RED_DOT_NOTIFY, this.notifyRedDot, this);
  }
  notifyRedDot(notice?: RedDotNotice): void {
    if (!notice) return;
    if (notice.type === eRedDotType.Industry) this.industryInfo = notice.display;
    if (notice.type === eRedDotType.Investment) this.investmentInfo = notice.display;
    if (notice.type === eRedDotType.Acquisition) this.acquisitionInfo = notice.display;
    this.node.active = this.industryInfo || this.investmentInfo || this.acquisitionInfo;
  }
}
