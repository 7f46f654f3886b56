import { type ClipPlayer, type ProgressBar, tween } from '#engine';
import { eMonsterType_MonsterAttack } from '../kinds.ts';
import { baseItem_MonsterAttack } from './baseItem_MonsterAttack.ts';
import { gameNow } from './game.ts';

const HIT_POINTS = { [eMonsterType_MonsterAttack.monster1]: 1, [eMonsterType_MonsterAttack.monster2]: 3 };
const SORE = 0xff9a8a;

/** Walks to the hero, then hits him until it dies. */
export class monsterCollider_MonsterAttack extends baseItem_MonsterAttack {
  hpProgress!: ProgressBar;
  /** One for each kind. */
  monsterList: ClipPlayer[] = [];
  #hp = 0;
  #hpMax = 0;
  get #now(): ClipPlayer {
    return this.monsterList[this.type];
  }

  setData(kind: eMonsterType_MonsterAttack, id: number, scale = 1): void {
    this.node.scale = scale;
    this.node.opacity = 255;
    this.id = id;
    this.touch.tag = id;
    this.touch.enabled = true;
    this.type = kind;
    this.isStop = false;
    this.#hp = this.#hpMax = HIT_POINTS[kind];
    this.hpProgress.node.active = this.#hpMax > 1;
    this.hpProgress.progress = 1;
    for (const [i, player] of this.monsterList.entries()) {
      player.node.active = i === kind;
      player.node.offTarget(this);
    }
    this.#now.node.on('finished', this.#clipEnded, this);
    this.#now.node.opacity = 255;
    this.showMove();
  }
  #clipEnded(clip: string): void {
    const name = `monster_${this.type}_`;
    if (clip === `${name}death`) {
      this.#now.node.offTarget(this);
      gameNow().waves.putMonsterPool(this);
    } else if (clip === `${name}attack` && !this.isStop) {
      gameNow().hitPlayer();
      // the strike may have ended the game
      if (!this.isStop) this.showAttack();
    }
  }

  set Hit(damage: number) {
    this.#hp -= damage;
    if (this.#hpMax > 1) this.hpProgress.progress = this.#hp / this.#hpMax;
    if (this.#hp > 0) {
      const body = this.#now.node.child('body');
      body.color = SORE;
      tween(body).to(0.2, { color: 0xffffff }).start();
      return;
    }
    this.hpProgress.node.active = false;
    this.touch.enabled = false;
    gameNow().guns.destroyMonster(this);
  }

  showMove(): void {
    this.isMove = true;
    this.#play('move');
  }
  showAttack(): void {
    this.isMove = false;
    this.#play('attack');
  }
  showDeath(): void {
    this.isMove = false;
    this.#play('death');
  }
  #play(motion: string): void {
    this.#now.play(`monster_${this.type}_${motion}`);
  }

  override stop(): void {
    this.isStop = true;
    this.#now?.pause();
  }
  override resume(): void {
    this.isStop = false;
    this.#now.resume();
  }

  // ------------------------------------------------------------ no screen uses these at present

  get HP(): number {
    return this.#hp;
  }
}
