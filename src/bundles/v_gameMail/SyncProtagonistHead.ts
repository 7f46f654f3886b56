import { Component, Sprite } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';

/** The head that the player has chosen, in its node's own sprite. */
export class SyncProtagonistHead extends Component {
  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_UI_PROTAGONIST_HEAD_UPDATE, this.syncHead, this);
    this.syncHead();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  syncHead(): void {
    const id = String(PlayerDataMgr.Instance.getProtagonistUsingHeadId()).padStart(2, '0');
    this.node.get(Sprite)!.picture = `${PanelDef.R_GameHead}nz${id}`;
  }
}
