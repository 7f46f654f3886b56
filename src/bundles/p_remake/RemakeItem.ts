import { Button, Component, type Label, type Node, type Sprite } from '#engine';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { RemakeConfig } from '#game/data/RemakeConfig';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager } from '#game/sound/AudioManager';
import { eRemakeType } from '#game/TypeManager';

export { RemakeConfig };

/** One level of the car wash: what it looks like, what it brings, and whether it is the one that is shown. */
export class RemakeItem extends Component {
  frame!: Sprite;
  nameLabel!: Label;
  houseIcon!: Sprite;
  /** By level. */
  houseFrames: string[] = [];
  lockFrame!: Node;
  lockTitle!: Label;
  unlockFrame!: Node;
  unlockTitle!: Label;
  changeBtn!: Node;
  usingBtn!: Node;

  curType = eRemakeType.LV1;
  callback: () => void = () => {};

  refreshRemakeSync(level: eRemakeType, callback: () => void): void {
    this.curType = level;
    this.callback = callback;
    const { name, type } = RemakeConfig[level];
    this.nameLabel.text = name;
    this.houseIcon.picture = this.houseFrames[level];
    this.lockTitle.text = this.unlockTitle.text = type;
    this.updateItemBtnSync();
  }
  updateItemBtnSync(): void {
    const reached = this.curType <= BuildDataMgr.Instance.getRemakeType();
    this.unlockFrame.active = reached;
    this.lockFrame.active = !reached;
    for (const button of [this.changeBtn, this.usingBtn]) button.get(Button).interactable = reached;
    this.#showUse(this.curType === BuildDataMgr.Instance.getRemakeUsingType());
    if (!reached) this.frame.picture = 'communal2/texture/cardLocked';
  }
  #showUse(used: boolean): void {
    this.frame.picture = `communal2/texture/card${used ? 'Chosen' : ''}`;
    this.usingBtn.active = used;
    this.changeBtn.active = !used;
  }

  click(_event: unknown, name: 'change'): void {
    if (name !== 'change') return;
    void AudioManager.Instance.playCommunalSound('通用点击音效');
    BuildDataMgr.Instance.setRemakeUsingType(this.curType);
    this.#showUse(true);
    sparkle(this.usingBtn);
    this.callback();
    EventCenter.postEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE);
  }
}
