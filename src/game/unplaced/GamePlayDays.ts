import { Component, Label } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';

/** "第3天" */
export class GamePlayDays extends Component {
  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_MAIN_DAYS_UPDATE, this.#show, this);
    this.#show(GameStorage.Instance.getGameDays());
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  #show(day: number): void {
    this.node.get(Label).text = `第${day}天`;
  }
}
