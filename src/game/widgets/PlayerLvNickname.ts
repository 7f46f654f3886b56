import { Label, type Node } from '#engine';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import { pulse } from '../motion/pulse.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { LiveWidget } from './LiveWidget.ts';

/** Level and title of the player. */
export class PlayerLvNickname extends LiveWidget {
  playerLv!: Label;
  playerNickname!: Label;

  protected listeners() {
    return { [EventController.GAME_DATA_LV_NICKNAME_UPDATE]: this.syncLvNickname };
  }
  override onLoad(): void {
    super.onLoad();
    this.syncLvNickname();
  }
  syncLvNickname(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    this.playerLv.text = `Lv.${level}`;
    this.playerNickname.text = ConfigMgr.Instance.getAppellationInfoByPlayerLv(level)?.title ?? '';
    pulse(this.playerLv.node, 1.2);
  }
}

/** Puts the widget on the node that holds both labels. */
export function showLevelOn(holder: Node, playerLv: Node, playerNickname: Node): Node {
  holder.add(
    new PlayerLvNickname().fillWith({
      playerLv: playerLv.get(Label),
      playerNickname: playerNickname.get(Label),
    }),
  );
  return holder;
}
