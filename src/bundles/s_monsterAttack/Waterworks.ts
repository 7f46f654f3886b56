import { app, clamp, input, type Node, type Point, stopTweens, type TouchEvent, tween } from '#engine';
import { pulse } from '#game/motion/pulse';
import type { Level } from '#game/tables/rows';
import { ItemPool } from './ItemPool.ts';
import { Sway } from './items/Sway.ts';
import { WaterCollider_MonsterAttack } from './items/WaterCollider_MonsterAttack.ts';
import { eItem, play } from './kinds.ts';
import type { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import type { Game } from './UIMonsterAttack.ts';

const CUP = 100;
/** How far the cup goes to either side, and how fast, in a second. */
const REACH = 285;
const CUP_SPEED = 1500;
/** From so far on the cup was dragged: a finger that taps moves a little, too. */
const DRAGGED = 30;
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
export class Waterworks {
  readonly waters: ItemPool<WaterCollider_MonsterAttack>;
  /** Drops left in the cup. */
  createWaterCount = CUP;
  /** Where the player wants the cup. */
  moveDicX = 0;
  /** Drops that gates have added, waiting for their release. */
  createWaterList: DropGroup[] = [];
  /** Drops of one group. */
  maxCount = 4;
  /** Drops that are still to be made in advance, while there is time for it. */
  newWater = 150;
  hasDragged = false;
  #bulletCount = 0;
  /** Null until the first layout is there. */
  #level: MonsterAttack_levelBase | null = null;
  #dripEvery = 1;
  #since = { drip: 0, release: 0 };
  #id = 0;
  #plop = 0;

  constructor(readonly game: Game<'moveController' | 'dragHint' | 'itemParentList' | 'itemPrefabList'>) {
    const { moveController, itemParentList: layers, itemPrefabList: prefabs } = game;
    this.waters = new ItemPool(layers[eItem.water], prefabs[eItem.water], WaterCollider_MonsterAttack);
    moveController.on('touch-start', this.#press, this);
    moveController.on('touch-move', this.#drag, this);
    input.allowMultiTouch(moveController); // both thumbs move the cup, also when neither is lifted
  }
  /** A new cup, in the middle. */
  begin(level: MonsterAttack_levelBase, { waterDownTime }: Level): void {
    this.#level = level;
    this.#dripEvery = waterDownTime;
    this.createWaterList = [];
    this.bulletCount = this.moveDicX = 0;
    this.createWaterCount = CUP;
    this.#showCup();
  }

  get bulletCount(): number {
    return this.#bulletCount;
  }
  set bulletCount(count: number) {
    this.#bulletCount = count;
    this.#level!.bulletCountLabel.text = String(count);
  }
  /** Drops on their way. */
  get waterMax(): number {
    return this.waters.live.size;
  }

  // ------------------------------------------------------------ moving the cup

  #press(): void {
    play('拿起水杯');
    const cup = this.#level?.role.child('cup');
    if (!cup) return;
    stopTweens(cup);
    tween(cup).to(0.06, { scaleX: 1.12, scaleY: 0.9 }).to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut').start();
  }
  #drag({ delta }: TouchEvent): void {
    this.#level?.role.tryGetBelow(Sway)?.push(delta.x);
    this.moveDicX = clamp(this.moveDicX + delta.x, -REACH, REACH);
    if (Math.abs(this.moveDicX) < DRAGGED) return;
    // who only taps still has to learn it: with the cup in the middle he would lose
    this.game.dragHint.active = false;
    this.hasDragged = true;
  }

  // ------------------------------------------------------------ drops

  update(dt: number): void {
    this.#drip(dt);
    const { role } = this.#level!;
    const distance = this.moveDicX - role.x;
    role.x += Math.sign(distance) * Math.min(Math.abs(distance), CUP_SPEED * dt);
  }
  #drip(dt: number): void {
    this.#since.drip += dt;
    if (this.#since.drip < this.#dripEvery) return;
    this.#since.drip = 0;
    if (this.createWaterCount <= 0) return;
    this.createWaterCount--;
    this.#showCup();
    this.doCreaterWater(0, this.#level!.itemStartList[eItem.water].toWorld(), 1, false);
  }
  #showCup(): void {
    const { waterCountLabel, cupWater } = this.#level!;
    waterCountLabel.text = String(this.createWaterCount);
    cupWater.fillRange = this.createWaterCount / CUP;
  }

  createWater(tag: number, worldPos: Point, count: number, split: boolean): void {
    for (let left = count; left > 0; left -= this.maxCount)
      this.createWaterList.push({ tag, worldPos, count: Math.min(left, this.maxCount), split });
  }
  /** Releases the drops that gates have added. */
  lateUpdate(dt: number): void {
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
    const place = this.waters.layer.toLocal(worldPos);
    for (let i = 0; i < count; i++) {
      const drop = this.waters.take();
      drop.node.setPosition(place.x + FAN[i % FAN.length], place.y);
      drop.setData(tag, ++this.#id);
      this.waters.live.set(drop.ID, drop);
    }
  }
  /** The drop has become ammunition. */
  destroyWater(drop: Node): void {
    this.bulletCount++;
    if (app.time - this.#plop > PLOP) {
      this.#plop = app.time;
      play('进池');
    }
    pulse(this.#level!.bulletCountLabel.node, 1.2, 0.05);
    this.waters.park(drop.get(WaterCollider_MonsterAttack));
  }
}
