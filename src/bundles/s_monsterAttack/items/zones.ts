// Areas of a level that react to what enters them.
import { Component, type Label, type Node } from '#engine';
import { RigidBody, type Trigger } from '#engine/physics';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { eSkillType_MonsterAttack, play } from '../kinds.ts';
import { gameNow } from './game.ts';
import { monsterCollider_MonsterAttack } from './monsterCollider_MonsterAttack.ts';

abstract class Zone extends Component {
  protected readonly game = gameNow();

  override onLoad(): void {
    this.node.on('collision-enter', this.entered, this);
  }
  protected abstract entered(other: Trigger, own: Trigger): void;
}

/** From here on the hero aims at a monster. */
export class attackRange_MonsterAttack extends Zone {
  protected entered({ tag, node }: Trigger): void {
    this.game.guns.intoAttackRange(tag, node);
  }
}
/** From here on a monster reaches the hero. */
export class hitRange_MonsterAttack extends Zone {
  protected entered({ node }: Trigger): void {
    node.get(monsterCollider_MonsterAttack).showAttack();
  }
}
/** A gate makes more of every drop that it hasn't multiplied yet. */
export class addRang_MonsterAttack extends Zone {
  addCount = 0;
  sign: Node | null = null;

  protected entered(drop: Trigger, { tag }: Trigger): void {
    if (drop.tag === tag) return;
    drop.tag = tag;
    this.game.water.createWater(tag, drop.node.toWorld(), this.addCount, true);
    if (this.sign) pulse(this.sign, 1.25, 0.07);
  }
}
/** A lock opens after a number of drops. */
export class countRang_MonsterAttack extends Zone {
  count = 0;
  label!: Label;
  suo!: Node;

  protected entered(): void {
    this.count--;
    this.label.text = String(this.count);
    if (this.count !== 0) return;
    this.suo.active = false;
    play('开锁');
    sparkle(this.node);
  }
}
/** Water that arrives here can be shot. */
export class waterPoolCollider_MonsterAttack extends Zone {
  protected entered({ node }: Trigger): void {
    this.game.water.destroyWater(node);
  }
}
/** Calls the mecha. */
export class skillRang_MonstAttack extends Zone {
  skillType = eSkillType_MonsterAttack.jiabot;
  icon!: Node;

  protected entered(): void {
    if (!this.node.active) return;
    this.node.active = false;
    this.game.addSkill(this.skillType, this.icon);
  }
}
/** Blows to the left. */
export class addForceZone_MonsterAttack extends Zone {
  readonly linear = -100000;

  protected entered({ node }: Trigger): void {
    node.get(RigidBody).velocity = { x: this.linear, y: 0 };
  }
}

// ------------------------------------------------------------ no screen uses these at present

export class destroyCollider_MonsterAttack extends Zone {
  protected entered({ tag }: Trigger): void {
    this.game.guns.destroyBullet(tag);
  }
}
