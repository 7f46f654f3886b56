import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';

/** How far it is to the next title, and what the next level costs. */
export class LevelSign extends Component {
  button!: Node;
  bar!: ProgressBar;
  text!: Label;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.redraw, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.weigh, this);
    this.redraw();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.redraw, this);
    EventCenter.removeEvent(EventController.GAME_MAIN_GEM_UPDATE, this.weigh, this);
  }
  redraw(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const title = ConfigMgr.Instance.getAppellationIdByLv(level);
    let [from, to] = [level, level];
    while (from > 1 && ConfigMgr.Instance.getAppellationIdByLv(from - 1) === title) from--;
    while (ConfigMgr.Instance.getAppellationIdByLv(to) === title) to++;
    this.text.text = `等级 ${level}/${to}`;
    this.bar.progress = (level - from) / (to - from);
    this.button.get(ButtonFace)!.noteText = unitConversion(PlayerFormula.upgradeConsumptionByLv(level), 1);
    this.weigh();
  }
  weigh(): void {
    const price = PlayerFormula.upgradeConsumptionByLv(PlayerDataMgr.Instance.getPlayerLv());
    this.button.get(ButtonFace)!.tooDear = price > PlayerDataMgr.Instance.getGemCount();
  }
}
