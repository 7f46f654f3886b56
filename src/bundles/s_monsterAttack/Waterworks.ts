import { app, clamp, type Node, type Point, type Prefab, stopTweens, type TouchEvent, tween } from '#engine';
import { BaseUIView } from '#game/panels/BaseUIView';
import { pulse } from '#game/widgets/pulse';
import { ItemPool } from './ItemPool.ts';
import { eItem, play } from './kinds.ts';
import type { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import { Sway } from './pieces/Sway.ts';
import { WaterCollider_MonsterAttack } from './pieces/WaterCollider_MonsterAttack.ts';

const CUP = 100;
/** How far the cup goes to either side, and how fast, in a second. */
const REACH = 285;
const CUP_SPEED = 1500;
const MOST_DROPS = 200;
const RELEASE_EVERY = 0.1;
/** Drops of a group start side by side, or they would push each other up. */
const FAN = [0, 0.6, -0.6, 1.2];
/** Seconds between two drop sounds. */
const PLOP = 0.11;

interface DropGroup {
  tag: number;
  worldPos: Point;
  count: number;
  split: boolean;
}

/** The cup that the player moves, and its drops: what reaches the pool is ammunition. */
export abstract class Waterworks extends BaseUIView {
  moveController!: Node;
  dragHint!: Node;
  itemParentList: Node[] = [];
  itemPrefabList: Prefab[] = [];

  /** Null until the layout is there. */
  level: MonsterAttack_levelBase | null = null;
  declare waters: ItemPool<WaterCollider_MonsterAttack>;
  /** Drops left in the cup. */
  createWaterCount = CUP;
  /** Drops on their way. */
  waterMax = 0;
  bulletCount = 0;
  moveDicX = 0;
  createWaterList: DropGroup[] = [];
  maxCount = 4;
  newWater = 150;
  protected dripEvery = 1;
  protected hasDragged = false;
  #since = { drip: 0, release: 0 };
  #id = 0;
  #plop = 0;

  override onLoad(): void {
    super.onLoad();
    const { water } = eItem;
    this.waters = new ItemPool(this.itemParentList[water], this.itemPrefabList[water], WaterCollider_MonsterAttack);
    this.moveController.on('touch-start', this.#press, this);
    this.moveController.on('touch-move', this.#drag, this);
  }

  // ------------------------------------------------------------ the player's hand

  #press(): void {
    play('拿起水杯');
    this.dragHint.active = false;
    this.hasDragged = true;
    const cup = this.level?.role.child('cup');
    if (!cup) return;
    stopTweens(cup);
    tween(cup).to(0.06, { scaleX: 1.12, scaleY: 0.9 }).to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut').start();
  }
  #drag({ delta }: TouchEvent): void {
    this.level?.role.getBelow(Sway)?.push(delta.x);
    this.moveDicX = clamp(this.moveDicX + delta.x, -REACH, REACH);
  }

  // ------------------------------------------------------------ drops

  /** A new cup, in the middle. */
  protected fillCup(): void {
    this.createWaterList = [];
    this.waterMax = this.bulletCount = this.moveDicX = 0;
    this.createWaterCount = CUP;
    this.level!.bulletCountLabel.text = '0';
    this.#showCup();
  }
  protected drip(dt: number): void {
    this.#since.drip += dt;
    if (this.#since.drip < this.dripEvery) return;
    this.#since.drip = 0;
    if (this.createWaterCount <= 0) return;
    this.createWaterCount--;
    this.#showCup();
    this.doCreaterWater(0, this.level!.itemStartList[eItem.water].toWorld(), 1, false);
  }
  #showCup(): void {
    this.level!.waterCountLabel.text = String(this.createWaterCount);
    this.level!.cupWater.fillRange = this.createWaterCount / CUP;
  }
  protected moveCup(dt: number): void {
    const { role } = this.level!;
    const way = this.moveDicX - role.x;
    role.x += Math.sign(way) * Math.min(Math.abs(way), CUP_SPEED * dt);
  }

  createWater(tag: number, worldPos: Point, count: number, split: boolean): void {
    for (let left = count; left > 0; left -= this.maxCount)
      this.createWaterList.push({ tag, worldPos, count: Math.min(left, this.maxCount), split });
  }
  protected releaseDrops(dt: number): void {
    this.#since.release += dt;
    if (this.#since.release <= RELEASE_EVERY) return;
    this.#since.release = 0;
    const group = this.waterMax < MOST_DROPS && this.createWaterList.pop();
    if (group) this.doCreaterWater(group.tag, group.worldPos, group.count, group.split);
    else if (this.newWater > 0) {
      this.newWater--;
      this.waters.add();
    }
  }
  doCreaterWater(tag: number, worldPos: Point, count: number, split: boolean): void {
    if (split) play('水分裂播放');
    const place = this.itemParentList[eItem.water].toLocal(worldPos);
    for (let i = 0; i < count; i++) {
      const drop = this.waters.take();
      drop.node.setPosition(place.x + FAN[i % FAN.length], place.y);
      drop.setData(tag, ++this.#id);
      this.waters.live.set(drop.ID, drop);
      this.waterMax++;
    }
  }
  /** The drop has become ammunition. */
  destroyWater(drop: Node): void {
    this.bulletCount++;
    this.waterMax--;
    const { bulletCountLabel } = this.level!;
    bulletCountLabel.text = String(this.bulletCount);
    if (app.time - this.#plop > PLOP) {
      this.#plop = app.time;
      play('进池');
    }
    pulse(bulletCountLabel.node, 1.2, 0.05);
    this.waters.park(drop.get(WaterCollider_MonsterAttack)!);
  }
}
