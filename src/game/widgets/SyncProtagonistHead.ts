import { Sprite } from '#engine';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { LiveWidget } from './LiveWidget.ts';

/** The picture of one of the hero's heads. */
export const heroHead = (id: number): string => `${PanelDef.R_GameHead}nz${String(id).padStart(2, '0')}`;
/** The picture of the head that the player has chosen. */
export const ownHead = (): string => heroHead(PlayerDataMgr.Instance.getProtagonistUsingHeadId());

/** Shows the chosen head in the sprite of its node. */
export class SyncProtagonistHead extends LiveWidget {
  protected listeners() {
    return { [EventController.GAME_UI_PROTAGONIST_HEAD_UPDATE]: this.syncHead };
  }
  override onLoad(): void {
    super.onLoad();
    this.syncHead();
  }
  syncHead(): void {
    this.node.get(Sprite).picture = ownHead();
  }
}
