import { assets, type Label, type Node, type Sprite } from '#engine';
import { appear } from '#game/motion/appear';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';

const BOTH_LEVEL = 900;
const SLIM_GUN_LEVEL = 200;
const NONE = '0';
const PICTURES = 'v_gameLobby/texture/washcar/';
/** Distance of a reward from the middle when both show. */
const APART = 178;

/** A new title has brought a new water gun, a new car, or both. */
export class UIPopupCarReward extends BaseUIPopup {
  leftReward!: Node;
  rightReward!: Node;
  closeRange!: Node;
  leftRewardIcon!: Sprite;
  rightRewardIcon!: Sprite;
  titleName!: Label;

  setData(level: number): void {
    this.rewardPropSizeSync(level);
    for (const part of [this.leftReward, this.rightReward, this.closeRange]) part.active = false;
    const title = ConfigMgr.Instance.getAppellationInfoByPlayerLv(level);
    if (title) {
      const both = title.tool !== NONE && title.car !== NONE;
      this.titleName.text = title.title;
      if (title.tool !== NONE)
        void this.#bring(this.leftReward, this.leftRewardIcon, `squirtgun/${title.tool}`, both ? -APART : 0);
      if (title.car !== NONE)
        void this.#bring(this.rightReward, this.rightRewardIcon, `car/${title.car}`, both ? APART : 0);
    }
    AudioManager.Instance.playSound('获得新装备', 'bundle/p_carReward/audio/');
    this.after(0.5, () => (this.closeRange.active = true));
  }
  rewardPropSizeSync(level: number): void {
    const gun = this.leftReward.child('gun');
    if (level === BOTH_LEVEL) {
      for (const side of [this.leftReward, this.rightReward]) side.child('gx').scale = 0.8;
      gun.scale = this.rightReward.child('car').scale = 0.5;
    } else if (level > SLIM_GUN_LEVEL) {
      gun.scale = 0.7;
      gun.angle = -80;
    }
  }
  async #bring(side: Node, icon: Sprite, name: string, x: number): Promise<void> {
    const picture = PICTURES + name;
    await assets.preload(picture);
    if (!this.isValid) return;
    icon.picture = picture;
    side.x = x;
    appear(side, { from: 0.2, seconds: 0.45 });
  }

  @clickSound()
  closeCarReward(): void {
    this.close();
  }
}
