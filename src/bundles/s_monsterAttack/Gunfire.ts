import type { Node, Point } from '#engine';
import type { Level } from '#game/tables/rows';
import { ItemPool } from './ItemPool.ts';
import { boomEffect_MonsterAttack } from './items/boomEffect_MonsterAttack.ts';
import { bullet_MonsterAttack } from './items/bullet_MonsterAttack.ts';
import type { jiabot_Skill_MonsterAttack } from './items/jiabot_Skill_MonsterAttack.ts';
import type { monsterCollider_MonsterAttack } from './items/monsterCollider_MonsterAttack.ts';
import { eBulletType_MonsterAttack, eItem, play } from './kinds.ts';
import type { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import type { MonsterWaves } from './MonsterWaves.ts';
import type { Game } from './UIMonsterAttack.ts';
import type { Waterworks } from './Waterworks.ts';

const BULLETS_END = 1000;
const DEADLY = 100;

/** The hero or the mecha shoots at the first monster in range. */
export class Gunfire {
  readonly bullets: ItemPool<bullet_MonsterAttack>[];
  attackRange = new Map<number, Node>();
  bulletStartPos: Point = { x: 0, y: 0 };
  currSkill: jiabot_Skill_MonsterAttack | null = null;
  killCount = 0;
  declare level: MonsterAttack_levelBase;
  /** Seconds between two shots, and their speed. */
  #shots = { every: 0.07, speed: 800 };
  #booms: Node[] = [];
  #since = 0;
  #ids = { bullet: 0, boom: 0 };

  constructor(
    readonly game: Game<'itemParentList' | 'bulletPrefab' | 'boomPrefab' | 'gameWinOver'>,
    readonly water: Waterworks,
    readonly waves: MonsterWaves,
  ) {
    this.bullets = game.bulletPrefab.map((made) => new ItemPool(this.#layer, made, bullet_MonsterAttack));
  }
  get #layer(): Node {
    return this.game.itemParentList[eItem.bullet];
  }
  begin(level: MonsterAttack_levelBase, { bulletShoot, bulletSpeed }: Level): void {
    this.level = level;
    this.bulletStartPos = level.itemStartList[eItem.bullet].placeUnder(this.#layer);
    this.#shots = { every: bulletShoot / 1000, speed: bulletSpeed };
    this.currSkill = null;
    this.killCount = 0;
  }

  // ------------------------------------------------------------ shooting

  intoAttackRange(id: number, monster: Node): void {
    this.attackRange.set(id, monster);
  }
  update(dt: number): void {
    this.#since += dt;
    if (this.#since <= this.#shots.every) return;
    this.#since = 0;
    if (!this.attackRange.size || this.water.bulletCount <= 0) this.#animate(this.waves.areBeaten ? 'win' : 'idle');
    else if (this.currSkill) this.currSkill.startAttack();
    else this.createBullet(this.bulletStartPos, eBulletType_MonsterAttack.default);
  }
  /** Starts an action unless it is running. */
  #animate(name: 'idle' | 'attack' | 'win'): void {
    const { playerSp } = this.level;
    if (playerSp.current !== name) playerSp.play(name);
  }
  /** Missiles start from the given place in the world, water from the muzzle. */
  createBullet(worldPos: Point, kind: eBulletType_MonsterAttack): void {
    if (this.water.bulletCount <= 0) return;
    this.#animate('attack');
    this.water.bulletCount--;
    const target = this.getTarget();
    if (!target) return;
    const pool = this.bullets[kind];
    const bullet = pool.take();
    let direction = { x: 1, y: 0 };
    if (kind === eBulletType_MonsterAttack.default) {
      play('开水枪音效');
      bullet.node.position = this.bulletStartPos;
      const [dx, dy] = [target.x - this.bulletStartPos.x, target.y - this.bulletStartPos.y];
      const distance = Math.hypot(dx, dy) || 1;
      direction = { x: dx / distance, y: dy / distance };
    } else {
      play('导弹发射');
      bullet.node.position = this.#layer.toLocal(worldPos);
    }
    bullet.setData(direction, ++this.#ids.bullet, this.level.monsterScale);
    pool.live.set(bullet.ID, bullet);
  }
  /** The first monster in range. */
  getTarget(): Node | null {
    const [first] = this.attackRange;
    if (!first) return null;
    const [id, monster] = first;
    if (this.waves.monsters.live.has(id)) return monster;
    this.attackRange.delete(id);
    return null;
  }
  lateUpdate(dt: number): void {
    const distance = this.#shots.speed * dt;
    for (const pool of this.bullets)
      for (const { node, NormalizeVec, ID } of [...pool.live.values()]) {
        node.setPosition(node.x + NormalizeVec.x * distance, node.y + NormalizeVec.y * distance);
        if (node.x > BULLETS_END) this.destroyBullet(ID);
      }
  }
  destroyBullet(id: number): void {
    for (const pool of this.bullets) {
      const bullet = pool.live.get(id);
      if (bullet) pool.park(bullet);
    }
  }

  // ------------------------------------------------------------ hitting

  hitMonster(id: number, kind: eBulletType_MonsterAttack): void {
    const monster = this.waves.monsters.live.get(id);
    if (!monster) return;
    const place = monster.node.position;
    const missile = kind === eBulletType_MonsterAttack.daodan;
    monster.Hit = missile ? DEADLY : 1;
    if (missile) this.createBoomEffect(place);
  }
  boomMonster(id: number): void {
    const monster = this.waves.monsters.live.get(id);
    if (monster) monster.Hit = DEADLY;
  }
  createBoomEffect(place: Point): void {
    play('baozha');
    const boom = this.#booms.pop() ?? this.game.boomPrefab();
    this.#layer.addChild(boom);
    boom.position = place;
    boom.get(boomEffect_MonsterAttack).init(++this.#ids.boom);
  }
  destroyEffect({ node }: boomEffect_MonsterAttack): void {
    node.removeFromParent();
    this.#booms.push(node);
  }
  destroyMonster(monster: monsterCollider_MonsterAttack): void {
    play('怪物死亡');
    this.killCount++;
    monster.showDeath();
    this.attackRange.delete(monster.ID);
    this.waves.monsters.live.delete(monster.ID);
    this.game.gameWinOver();
  }
}
