import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { HIGHEST_LEVEL, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';

/** The level-up button's price, and the progress to the next title. */
export class LevelSign extends Component {
  button!: Node;
  bar!: ProgressBar;
  text!: Label;
  #price = 0;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.redraw, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.checkPrice, this);
    this.redraw();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.redraw, this);
    EventCenter.removeEvent(EventController.GAME_MAIN_GEM_UPDATE, this.checkPrice, this);
  }
  redraw(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const next = ConfigMgr.Instance.wayToNextTitle(level);
    this.text.text = next ? `还差${next.levels}级` : '已是最高称号';
    this.bar.progress = next?.part ?? 1;
    const face = this.button.get(ButtonFace);
    const full = level >= HIGHEST_LEVEL;
    this.#price = full ? 0 : PlayerFormula.upgradeConsumptionByLv(level);
    face.noteText = full ? '已满级' : unitConversion(this.#price, 1);
    this.checkPrice();
  }
  checkPrice(): void {
    this.button.get(ButtonFace).tooDear = this.#price > PlayerDataMgr.Instance.getGemCount();
  }
}
