import type { Point } from '#engine';
import type { Trigger } from '#engine/physics';
import { baseItem_MonsterAttack } from './baseItem_MonsterAttack.ts';
import { gameNow } from './game.ts';

const RADIUS = 10;

/** A jet of water or a missile. The scene moves it. */
export class bullet_MonsterAttack extends baseItem_MonsterAttack {
  #direction: Point = { x: 1, y: 0 };

  get NormalizeVec(): Point {
    return this.#direction;
  }
  override onLoad(): void {
    const { guns } = gameNow();
    this.node.on('collision-enter', (other: Trigger) => {
      guns.destroyBullet(this.id);
      guns.hitMonster(other.tag, this.type);
    });
  }
  setData(direction: Point, id: number, scale = 1): void {
    this.id = id;
    this.node.scale = scale;
    this.node.angle = (Math.atan2(direction.y, direction.x) * 180) / Math.PI;
    this.touch.enabled = true;
    this.touch.shape = { radius: RADIUS * scale };
    this.touch.tag = id;
    this.#direction = direction;
  }
}
