import { Component, type Node, type Point, type Prefab, ticks, tween } from '#engine';
import { random } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eWashCardType, TIERS } from './cards.ts';
import { RewardTip } from './RewardTip.ts';

/** Share of the remaining way that a flyer covers in a frame, and the distance at which it has arrived. */
const SHARE = 0.3;
const NEAR = 30;
/** Degrees a frame. */
const SPIN = 24;
/** Scale of a flyer on a car. */
const FAR_SIZE = 0.42;
/** Flyers that a car can carry; the oldest fall off. */
const ROOM = 60;

/** A flyer on its way to a point on a car, wherever that drives. */
export class DealerCard extends Component {
  basicCardPref!: Prefab;
  eliteCardPref!: Prefab;
  legendaryCardPref!: Prefab;

  targetNode: Node | null = null;
  cardType = eWashCardType.BasicCard;
  startMove = false;
  attainCb: ((target: Node) => void) | null = null;
  #goal: Point = { x: 0, y: 0 };

  initTargetNodeAndType(target: Node, type: eWashCardType, landed: ((target: Node) => void) | null = null): void {
    this.targetNode = target;
    this.cardType = type;
    this.attainCb = landed;
    this.startMove = true;
  }
  getRewardCardPath(type: eWashCardType): number {
    return TIERS[type].pay;
  }
  getCardPath(type: eWashCardType): string {
    return TIERS[type].card;
  }
  getSmallCardPrefab(type: eWashCardType): Prefab {
    return [this.basicCardPref, this.eliteCardPref, this.legendaryCardPref][type];
  }
  getSmallCardRewardTipPath(type: eWashCardType): string {
    return TIERS[type].tip;
  }

  override update(): void {
    for (let i = ticks(); i > 0 && this.startMove; i--) this.#fly();
  }
  #fly(): void {
    const { node, targetNode } = this;
    const parent = node.parent!;
    // if the car has gone, the flyer goes on to the last known place
    if (targetNode?.isValid) this.#goal = targetNode.toWorld();
    const from = node.toWorld();
    const [dx, dy] = [this.#goal.x - from.x, this.#goal.y - from.y];
    node.position = parent.toLocal({ x: from.x + dx * SHARE, y: from.y + dy * SHARE });
    node.angle += SPIN;
    node.scale += (FAR_SIZE / parent.scale - node.scale) * SHARE;
    if (Math.hypot(dx, dy) < NEAR) this.#land();
  }

  #land(): void {
    const { cardType, targetNode: target, attainCb } = this;
    this.startMove = false;
    this.targetNode = this.attainCb = null;
    PlayerDataMgr.Instance.setGemCount(this.getRewardCardPath(cardType));
    Pool.put(this.getCardPath(cardType), this.node);
    if (!target?.isValid) return;
    target.addChild(this.getSmallCardPrefab(cardType)()).angle = random(0, 360);
    const box = target.parent!;
    while (box.children.length > ROOM) box.children[0].destroy();
    jolt(box.parent!);
    void this.#showPay(cardType, target);
    attainCb?.(target);
  }
  async #showPay(type: eWashCardType, target: Node): Promise<void> {
    const path = this.getSmallCardRewardTipPath(type);
    const tip = await fromPool(path, target);
    if (!tip) return;
    target.addChild(tip).setPosition(0, 0);
    tip.get(RewardTip).rise(this.getRewardCardPath(type), path);
  }

  // ------------------------------------------------------------ no screen uses these at present

  getSmallCardPath(type: eWashCardType): string {
    return TIERS[type].tag;
  }
}

/** The car rocks under the flyer. */
function jolt(car: Node): void {
  car.scaleY = 0.96;
  tween(car).to(0.16, { scaleY: 1 }, 'backOut').start();
}
