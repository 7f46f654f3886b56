import { RigidBody } from '#engine/physics';
import { baseItem_MonsterAttack } from './baseItem_MonsterAttack.ts';

/** A drop of water. Its tag is that of the gate which multiplied it last. */
export class WaterCollider_MonsterAttack extends baseItem_MonsterAttack {
  get body(): RigidBody {
    return this.node.get(RigidBody);
  }
  setData(tag: number, id: number): void {
    this.id = id;
    this.body.type = 'dynamic';
    this.body.velocity = { x: 0, y: 0 };
    this.touch.enabled = true;
    this.touch.tag = tag;
  }
  override stop(): number {
    this.body.type = 'static';
    return this.id;
  }
  override resume(): void {
    this.body.type = 'dynamic';
  }
}
