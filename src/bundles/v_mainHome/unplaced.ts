// Small components of the home that no room carries at the moment.

import { Component, Skeleton } from '#engine';
import { random, randomInt } from '#game/common/chance';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { eHouseStateType } from '#game/TypeManager';

/** A door that swings now and then. */
export class HomeDoor extends Component {
  override start(): void {
    this.#swing();
    this.#again(5);
  }
  #again(seconds: number): void {
    this.after(seconds, () => {
      this.#swing();
      this.#again(randomInt(3, 7));
    });
  }
  #swing(): void {
    this.node.tryGet(Skeleton)?.play(random() < 0.5 ? 'idle' : 'stop');
  }
}

/** Shows its node while the player lives in that house. */
export class HouseState extends Component {
  houseStage = eHouseStateType.HaiBianPoWu;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_HOME_HOUSE_UPDATE, this.sync, this);
    this.sync();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  sync(): void {
    this.node.opacity = PlayerDataMgr.Instance.getHomeHouseUsing() === this.houseStage ? 255 : 0;
  }
}
