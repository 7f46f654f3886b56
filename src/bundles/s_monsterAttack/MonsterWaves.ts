import type { Point } from '#engine';
import type { Level } from '#game/tables/rows';
import { SceneUtil } from '#game/touch/SceneUtil';
import { ItemPool } from './ItemPool.ts';
import { monsterCollider_MonsterAttack } from './items/monsterCollider_MonsterAttack.ts';
import { eItem } from './kinds.ts';
import type { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import type { Game } from './UIMonsterAttack.ts';
import { type Wave, wavesOf } from './waves.ts';

const WALK = 100;
/** How far a monster moves up or down in a frame until it stands at the hero's height. */
const STEER = 5;
const OFFSETS = [-10, 0, 10];
const LANES = 6;

const { Random } = SceneUtil;

/** The monsters: they come in groups, wave after wave, and walk to the hero. */
export class MonsterWaves {
  readonly monsters: ItemPool<monsterCollider_MonsterAttack>;
  /** Index of the current wave. */
  gameBatch = 0;
  /** Monsters still to come in this wave. */
  monsterCount = 0;
  /** Fewest and most in a group. */
  everyCount: [number, number] = [1, 1];
  /** The groups of this wave are coming. */
  monsterStart = false;
  /** All groups have come: the pause before the next wave. */
  gameBatchStart = false;
  /** The last wave has come. */
  isReadyOver = false;
  monsterStartPos: Point[] = [];
  playWorldPointMin = 0;
  playWorldPointMax = 0;
  #waves: Wave[] = [];
  #scale = 1;
  #groupEvery = 0.3;
  #since = { group: 0, pause: 0 };
  #id = 0;

  constructor(readonly game: Game<'itemParentList' | 'itemPrefabList' | 'announceWave' | 'gameWinOver'>) {
    const { itemParentList: layers, itemPrefabList: prefabs } = game;
    this.monsters = new ItemPool(layers[eItem.monster], prefabs[eItem.monster], monsterCollider_MonsterAttack);
  }
  begin({ itemStartList, monsterScale, playerSp }: MonsterAttack_levelBase, info: Level): void {
    const { layer } = this.monsters;
    const { y } = playerSp.node.parent!.placeUnder(layer);
    this.monsterStartPos = itemStartList[eItem.monster].children.map((lane) => lane.placeUnder(layer));
    this.playWorldPointMin = y - 50 * monsterScale;
    this.playWorldPointMax = y + 50 * monsterScale;
    this.#scale = monsterScale;
    this.#waves = wavesOf(info);
    this.#groupEvery = info.createMonsterTime / 1000;
    this.gameBatch = 0;
    this.monsterStart = this.gameBatchStart = this.isReadyOver = false;
  }

  /** In per cent. */
  get progress(): number {
    return Math.ceil((this.gameBatch / this.#waves.length) * 100);
  }
  /** All waves have come, and all monsters are gone. */
  get areBeaten(): boolean {
    return this.isReadyOver && !this.monsters.live.size;
  }

  // ------------------------------------------------------------ coming

  attackBatch(): void {
    const { count, from, to, kind } = this.#waves[this.gameBatch];
    this.monsterCount = count;
    this.everyCount = [from, to];
    this.monsterStart = true;
    this.game.announceWave(kind === 2);
  }
  update(dt: number): void {
    this.#sendGroups(dt);
    this.#awaitNextWave(dt);
  }
  #sendGroups(dt: number): void {
    if (!this.monsterStart) return;
    this.#since.group += dt;
    if (this.#since.group <= this.#groupEvery) return;
    if (this.monsterCount > 0) {
      this.#since.group = 0;
      this.createMonster();
    } else {
      this.monsterStart = false;
      this.gameBatchStart = true;
    }
  }
  #awaitNextWave(dt: number): void {
    if (!this.gameBatchStart) return;
    this.#since.pause += dt;
    if (this.#since.pause <= this.#waves[this.gameBatch].pause) return;
    this.#since.pause = 0;
    this.gameBatchStart = false;
    this.gameBatch++;
    if (this.gameBatch < this.#waves.length) return this.attackBatch();
    this.isReadyOver = true;
    this.game.gameWinOver();
  }
  createMonster(): void {
    const [from, to] = this.everyCount;
    const size = to > 1 ? Random(from, to) : 1;
    this.monsterCount -= size;
    const taken = new Set<number>();
    for (let i = 0; i < size; i++) {
      let lane = Random(0, LANES - 1);
      while (taken.has(lane)) lane = Random(0, LANES - 1);
      taken.add(lane);
      const shift = OFFSETS[Random(0, OFFSETS.length - 1)];
      const { x, y } = this.monsterStartPos[lane];
      const monster = this.monsters.take();
      monster.node.setPosition(x + shift, y + shift);
      // the nearer ones in front
      monster.node.zIndex = -Math.round(y);
      monster.setData(this.#waves[this.gameBatch].kind - 1, ++this.#id, this.#scale);
      this.monsters.live.set(monster.ID, monster);
    }
  }

  // ------------------------------------------------------------ walking

  lateUpdate(dt: number): void {
    for (const { IsMove, node } of this.monsters.live.values()) {
      if (!IsMove) continue;
      node.x -= WALK * dt;
      if (node.x >= 0) continue;
      if (node.y < this.playWorldPointMin) node.y += STEER;
      else if (node.y > this.playWorldPointMax) node.y -= STEER;
    }
  }
  /** Runs when the death animation has ended. */
  putMonsterPool(monster: monsterCollider_MonsterAttack): void {
    this.monsters.park(monster);
  }
}
