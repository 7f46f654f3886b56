import { Component, type Label, type Node, Sprite } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { RANK_TONES, type Tone } from '#game/kit/style';
import { PanelDef } from '#game/PanelDef';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { percent } from './bonus.ts';

const LONGEST_NAME = 3;

/** One assistant or piece of equipment, and how much more a tap earns with it. */
abstract class BonusItem extends Component {
  /** Tells how to unlock it. */
  abstract readonly missing: string;
  nameLabel!: Label;
  countLabel!: Label;
  iconSprite!: Sprite;
  unlockframe!: Node;
  lockframe!: Node;

  protected show(name: string, overshoot: string, picture: string, unlocked: boolean, tone: Tone): void {
    this.nameLabel.text = name;
    this.countLabel.text = `+${percent(Number(overshoot))}`;
    this.iconSprite.picture = picture;
    this.iconSprite.grey = !unlocked;
    this.iconSprite.node.parent!.get(Sprite).picture = `communal2/texture/tile/${unlocked ? tone : 'grey'}`;
    this.unlockframe.active = unlocked;
    this.lockframe.active = !unlocked;
  }
}

export class UpgradeItem extends BonusItem {
  readonly missing = `助理升到${LADY_BONUS_LEVEL}级后解锁`;
  setData(group: number): void {
    const lady = ConfigMgr.Instance.getLadyInfoById(group)!;
    const counts = HaremDataMgr.Instance.getSecretaryListStateById(group) >= LADY_BONUS_LEVEL;
    this.show(lady.name, lady.overshoot, PanelDef.R_GameHead + lady.head, counts, RANK_TONES[lady.rank]);
  }
}

export class UpgradeItem2 extends BonusItem {
  readonly missing = '在产业里购买设备';
  setData(id: number): void {
    const { name, overshoot, png } = ConfigMgr.Instance.getInvestInfoById(id)!;
    const short = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
    const owned = PropertyDataMgr.Instance.getInvestListStateById(id)?.lock ?? false;
    this.show(short, overshoot, `r_gameHead/trade/${png}`, owned, 'blue');
  }
}
