// No screen uses these at the moment.
import { Component, type Particles, Sprite } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { BaseUIView } from '#game/panels/BaseUIView';

/** One picture by day, another by night. */
export class BgTimeSwitch extends Component {
  daySprite = '';
  nightSprite = '';

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_MAIN_SEVEN_AM_UPDATE, this.initBgDayOrNight, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_SEVEN_PM_UPDATE, this.initBgDayOrNight, this);
  }
  override onEnable(): void {
    this.initBgDayOrNight();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_MAIN_SEVEN_AM_UPDATE, this.initBgDayOrNight, this);
    EventCenter.removeEvent(EventController.GAME_MAIN_SEVEN_PM_UPDATE, this.initBgDayOrNight, this);
  }
  initBgDayOrNight(): void {
    this.node.get(Sprite).picture = GlobalData.CurIsNight ? this.nightSprite : this.daySprite;
  }
}

/** A puff of smoke at each tap. */
export class SmokeController extends BaseUIView {
  smokeParticle!: Particles;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this.showSmoke, this);
    this.node.on('touch-end', this.showSmoke, this);
  }
  showSmoke(): void {
    this.smokeParticle.restart();
  }
}
