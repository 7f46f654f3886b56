import { Component, type Label, type Point, type Sprite, tween } from '#engine';
import { random } from '#game/common/chance';
import { GameDataMgr, type GunGuaStallInfo } from '#game/data/GameDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { AutoResizeCollider } from './AutoResizeCollider.ts';
import { art, PLANK } from './places.ts';

const LOOKS = [
  { plankPic: 'bz1', fontColor: '#FFFFFF' },
  { plankPic: 'hz1', fontColor: '#FFCC00' },
];
const LARGE_AMOUNT = 20000;

/** A plank of the stall with its prize. */
export class GuaguapropItem extends Component {
  plank!: Sprite;
  priceLabel!: Label;
  curId = 1;
  won = false;

  get guaguaPropReward(): string {
    return ConfigMgr.Instance.getMelonPriceById(this.curId);
  }

  /** Shows a new prize. Returns what has to be saved. */
  firstEnter(id: number, pos: Point): GunGuaStallInfo {
    this.#take(id);
    const prize = this.syncPropState(id, pos);
    this.syncPropPhysics();
    return prize;
  }
  /** Shows a prize from the save. */
  repeatEntry(id: number): void {
    this.#take(id);
    this.propActiveState();
    const { fontColor, plankPic } = GameDataMgr.Instance.getGunGuaStallInfoById(id)!;
    this.#dress(plankPic, fontColor);
    this.syncPropPhysics();
  }
  #take(id: number): void {
    this.curId = id;
    this.priceLabel.text = this.guaguaPropReward;
    this.priceState(id);
    const size = ConfigMgr.Instance.getMelonSizeById(id);
    this.plank.node.scale = size;
    this.priceLabel.node.y = -(PLANK.h * size) / 2 - 17;
  }
  priceState(id: number): void {
    this.priceLabel.size = ConfigMgr.Instance.getMelonTransPriceById(id) >= LARGE_AMOUNT ? 30 : 40;
  }
  syncPropState(id: number, { x, y }: Point): GunGuaStallInfo {
    const look = LOOKS[random() > 0.5 ? 0 : 1];
    this.#dress(look.plankPic, look.fontColor);
    return { unlock: true, price: ConfigMgr.Instance.getMelonPriceById(id), ...look, pos: { x, y, z: 0 } };
  }
  #dress(plankPic: string, fontColor: string): void {
    this.priceLabel.node.color = Number.parseInt(fontColor.slice(1), 16);
    this.plank.picture = art(`common/${plankPic}`);
  }
  syncPropPhysics(): void {
    this.plank.node.get(AutoResizeCollider).updateColliderSize();
  }
  propActiveState(): void {
    this.node.active = GameDataMgr.Instance.getGunGuaStallInfoById(this.curId)?.unlock === true;
  }

  /** Drops onto the stall at full size, since the collider copies the size of the node. */
  drop(delay: number): void {
    const { y } = this.node;
    this.node.opacity = 0;
    this.node.y = y + 70;
    tween(this.node).delay(delay).to(0.32, { y, opacity: 255 }, 'backOut').start();
  }
  /** Saved at once: the prize can't be won again if the game ends while the coins fly. */
  win(): void {
    this.won = true;
    GameDataMgr.Instance.setGunGunUnlockStateById(this.curId);
    tween(this.node).to(0.1, { scale: 1.3 }).to(0.25, { scale: 1 }, 'backOut').start();
  }
  /** The coins have landed. */
  refreshGuaGuaItemState(): void {
    if (this.isValid)
      tween(this.node)
        .to(0.2, { scale: 0 }, 'backIn')
        .call(() => this.propActiveState())
        .start();
  }
}
