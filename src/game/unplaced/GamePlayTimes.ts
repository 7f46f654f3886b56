import { Component, Label } from '#engine';
import { GameUtils } from '../actions/GameUtils.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';

/** The time of the game's day; midnight is 24:00. */
export class GamePlayTimes extends Component {
  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_MAIN_TIME_UPDATE, this.#show, this);
    this.#show();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  #show(): void {
    const { OneDayTime } = GlobalData;
    const time = GameStorage.Instance.getGameTimes() % OneDayTime || OneDayTime;
    this.node.get(Label).text = GameUtils.timeConversion(time);
  }
}
