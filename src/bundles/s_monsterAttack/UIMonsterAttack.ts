import {
  app,
  assets,
  beats,
  clamp,
  type EditBox,
  type Label,
  layoutNow,
  type Node,
  type Point,
  type Prefab,
  stopTweens,
  type Toggle,
  type TouchEvent,
  tween,
} from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import { eMiniGameEndType, type MiniGameEndStats } from '#game/data/miniGameEnd';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { endRound, leaveMiniGame } from '#game/panels/miniGameRound';
import { NodeManager } from '#game/panels/NodeManager';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { SceneUtil } from '#game/touch/SceneUtil';
import { pulse } from '#game/widgets/pulse';
import { ItemPool } from './ItemPool.ts';
import { BUNDLE, eBulletType_MonsterAttack, eItem, type eSkillType_MonsterAttack, SOUNDS } from './kinds.ts';
import { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import { boomEffect_MonsterAttack } from './pieces/boomEffect_MonsterAttack.ts';
import { bullet_MonsterAttack } from './pieces/bullet_MonsterAttack.ts';
import { jiabot_Skill_MonsterAttack } from './pieces/jiabot_Skill_MonsterAttack.ts';
import { monsterCollider_MonsterAttack } from './pieces/monsterCollider_MonsterAttack.ts';
import { Sway } from './pieces/Sway.ts';
import { WaterCollider_MonsterAttack } from './pieces/WaterCollider_MonsterAttack.ts';
import { type Wave, wavesOf } from './waves.ts';

export { eBulletType_MonsterAttack, eMonsterType_MonsterAttack, eSkillType_MonsterAttack } from './kinds.ts';

const BEAT = 1 / 60;
const CUP = 100;
/** How far the cup goes to either side, and how fast, in a second. */
const REACH = 285;
const CUP_SPEED = 1500;
const MOST_DROPS = 200;
const RELEASE_EVERY = 0.1;
const WALK = 100;
/** How far a monster moves up or down in a beat until it stands at the hero's height. */
const STEER = 5;
const BULLETS_END = 1000;
const DEADLY = 100;
const BANNER_OUT = 1500;
const PRIZE = 1000;
/** Seconds in which the hero is seen to have lost. */
const DEFEAT = 0.9;
const OFFSETS = [-10, 0, 10];
const LANES = 6;
/** Drops of a group begin a hair beside each other, else they would only push each other up and down. */
const FAN = [0, 0.6, -0.6, 1.2];
/** Seconds between two drops that are heard. */
const PLOP = 0.11;

interface DropGroup {
  tag: number;
  worldPos: Point;
  count: number;
  split: boolean;
}

const { Random } = SceneUtil;
const play = (name: string) => AudioManager.Instance.playSound(name, SOUNDS);

/** Drops fall through gates that multiply them; what arrives is shot at the monsters. The player moves the cup. */
export class UIMonsterAttack extends BaseUIView {
  static getUrl = () => PanelDef.S_MonstAttack;

  startGameNode!: Node;
  startGameTip!: Node;
  BossShowTip!: Node;
  skill: Prefab[] = [];
  bulletPrefab: Prefab[] = [];
  boomPrefab!: Prefab;
  moveController!: Node;
  itemParentList: Node[] = [];
  itemPrefabList: Prefab[] = [];
  gameMap!: Node;
  gameTimeLabel!: Label;
  killCountLabel!: Label;
  openLevelButton!: Node;
  levelEditBox!: EditBox;
  wudiToggle!: Toggle;
  dragHint!: Node;
  pain!: Node;

  setLevel = 1;
  /** Entered at the first start of a new player. */
  directAccess = false;
  playerHp = 0;
  playerHpMax = 0;
  /** Drops left in the cup. */
  createWaterCount = CUP;
  bulletCount = 0;
  /** Drops on their way. */
  waterMax = 0;
  killCount = 0;
  gameTime = 0;
  /** Which wave it is. */
  gameBatch = 0;
  monsterCount = 0;
  everyCount: [number, number] = [1, 1];
  isReadyOver = false;
  monsterStart = false;
  gameBatchStart = false;
  gameMove = false;
  isWudi = false;
  currSkill: jiabot_Skill_MonsterAttack | null = null;
  moveDicX = 0;
  createWaterList: DropGroup[] = [];
  maxCount = 4;
  newWater = 150;
  attackRange = new Map<number, Node>();
  monsterStartPos: Point[] = [];
  playWorldPointMin = 0;
  playWorldPointMax = 0;
  bulletStartPos: Point = { x: 0, y: 0 };

  waters!: ItemPool<WaterCollider_MonsterAttack>;
  monsters!: ItemPool<monsterCollider_MonsterAttack>;
  bullets: ItemPool<bullet_MonsterAttack>[] = [];
  /** Null until the layout is there. */
  level: MonsterAttack_levelBase | null = null;
  #booms: Node[] = [];
  #waves: Wave[] = [];
  #ids = { water: 0, monster: 0, bullet: 0, boom: 0 };
  #pace = { drip: 1, shot: 0.07, group: 0.3, bullet: 800 };
  #since = { second: 0, drip: 0, shot: 0, group: 0, rest: 0, release: 0 };
  /** Steps that were put off belong to the game in which they were. */
  #round = 0;
  #ended = false;
  #plop = 0;
  #dragged = false;

  // ------------------------------------------------------------ coming and going

  setData(directAccess: boolean): void {
    this.directAccess = directAccess;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type5);
  }
  override onLoad(): void {
    super.onLoad();
    const { itemParentList: layers, itemPrefabList: prefabs } = this;
    this.waters = new ItemPool(layers[eItem.water], prefabs[eItem.water], WaterCollider_MonsterAttack);
    this.monsters = new ItemPool(layers[eItem.monster], prefabs[eItem.monster], monsterCollider_MonsterAttack);
    this.bullets = this.bulletPrefab.map((made) => new ItemPool(layers[eItem.bullet], made, bullet_MonsterAttack));
    this.moveController.on('touch-start', this.#press, this);
    this.moveController.on('touch-move', this.#drag, this);
    this.openLevelButton.active = false;
    void this.loadLevelPrefab(this.setLevel);
  }
  override onEnable(): void {
    void AudioManager.Instance.playBgm('怪物突袭bgm', BUNDLE);
  }

  @clickSound(500)
  clickBack(): void {
    this.closeAttackGame();
  }
  closeAttackGame(): void {
    leaveMiniGame(this);
  }

  // ------------------------------------------------------------ setting up

  async loadLevelPrefab(number: number): Promise<void> {
    const round = ++this.#round;
    const prefab = await assets.prefab(`${BUNDLE}/level/level${number}`).catch(() => null);
    if (!this.isValid || round !== this.#round) return;
    const info = ConfigMgr.Instance.GetLevelByLevelId(number);
    if (!prefab || !info) return;
    const level = this.gameMap.addChild(prefab()).get(MonsterAttack_levelBase)!;
    layoutNow(level.node);
    this.level = level;
    const layer = this.itemParentList[eItem.monster];
    this.monsterStartPos = level.itemStartList[eItem.monster].children.map((lane) => lane.placeUnder(layer));
    const { y } = level.playerSp.node.parent!.placeUnder(layer);
    this.playWorldPointMin = y - 50 * level.monsterScale;
    this.playWorldPointMax = y + 50 * level.monsterScale;
    this.#waves = wavesOf(info);
    this.#pace = {
      drip: info.waterDownTime,
      shot: info.bulletShoot / 1000,
      group: info.createMonsterTime / 1000,
      bullet: info.bulletSpeed,
    };
    this.playerHpMax = info.playerHp;
    this.initGameSetting();
  }
  initGameSetting(): void {
    const level = this.level!;
    this.bulletStartPos = level.itemStartList[eItem.bullet].placeUnder(this.itemParentList[eItem.bullet]);
    this.currSkill = null;
    this.createWaterList = [];
    for (const weapon of [1, 2, 3, 4]) level.playerSp.setSlot(`wuqi${weapon}`, weapon === 1 ? 1 : 0);
    this.waterMax = this.bulletCount = this.killCount = this.gameTime = this.gameBatch = 0;
    this.moveDicX = 0; // the new cup stands in the middle
    this.createWaterCount = CUP;
    this.playerHp = this.playerHpMax;
    this.#showCup();
    this.#showHp();
    level.bulletCountLabel.text = '0';
    this.#note(this.gameTimeLabel, '');
    this.#note(this.killCountLabel, '');
    this.monsterStart = this.gameBatchStart = this.isReadyOver = this.#ended = false;
    this.startGameTip.active = true;
    this.BossShowTip.active = false;
    this.clearAllMonster();
    const begin = () => {
      this.gameMove = true;
      this.dragHint.active = !this.#dragged;
      this.#later(4, () => this.attackBatch());
    };
    const round = this.#round;
    NodeManager.Instance.whenSeen(this, () => round === this.#round && this.#slideBanner(begin));
  }
  /** An empty plate isn't shown. */
  #note(label: Label, text: string): void {
    label.text = text;
    label.node.parent!.active = text !== '';
  }
  #slideBanner(done = () => {}): void {
    const banner = this.startGameNode;
    stopTweens(banner);
    banner.x = BANNER_OUT;
    tween(banner).to(0.5, { x: 0 }, 'backOut').delay(1.5).to(0.5, { x: -BANNER_OUT }, 'quadIn').call(done).start();
  }
  #later(seconds: number, run: () => void): void {
    const round = this.#round;
    this.scheduleOnce(() => round === this.#round && run(), seconds);
  }
  clearAllMonster(): void {
    for (const pool of [this.monsters, this.waters, ...this.bullets]) pool.parkAll();
    this.attackRange.clear();
  }
  gameReset(): void {
    this.gameMove = false;
    this.level?.node.destroy();
    this.level = null;
    void this.loadLevelPrefab(this.setLevel);
  }

  gameStop(): void {
    this.gameMove = false;
    for (const pool of [this.waters, this.monsters, ...this.bullets]) for (const one of pool.live.values()) one.stop();
  }
  gameResume(): void {
    this.gameMove = true;
    for (const pool of [this.waters, this.monsters, ...this.bullets])
      for (const one of pool.live.values()) one.resume();
  }

  // ------------------------------------------------------------ the player's hand

  #press(): void {
    play('拿起水杯');
    this.dragHint.active = false;
    this.#dragged = true;
    const cup = this.level?.role.child('cup');
    if (!cup) return;
    stopTweens(cup);
    tween(cup).to(0.06, { scaleX: 1.12, scaleY: 0.9 }).to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut').start();
  }
  #drag({ delta }: TouchEvent): void {
    this.level?.role.getBelow(Sway)?.push(delta.x);
    this.moveDicX = clamp(this.moveDicX + delta.x, -REACH, REACH);
  }

  // ------------------------------------------------------------ frames

  /** In whole beats: on a slow phone, too, as many shots meet the monsters. */
  override update(): void {
    for (let i = beats(); i > 0; i--) this.#play(BEAT);
  }
  override lateUpdate(): void {
    for (let i = beats(); i > 0; i--) this.#move(BEAT);
  }
  #play(dt: number): void {
    if (!this.gameMove || !this.level) return;
    this.#survive(dt);
    this.#drip(dt);
    this.#moveCup(dt);
    this.#shoot(dt);
    this.#sendGroups(dt);
    this.#rest(dt);
  }
  #move(dt: number): void {
    if (!this.gameMove) return;
    this.#moveBullets(dt);
    this.#moveMonsters(dt);
    this.#releaseDrops(dt);
  }

  #survive(dt: number): void {
    this.#since.second += dt;
    if (this.#since.second < 1) return;
    this.#since.second = 0;
    this.gameTime++;
    this.#note(this.gameTimeLabel, `生存时间:${this.gameTime}秒`);
  }
  #drip(dt: number): void {
    this.#since.drip += dt;
    if (this.#since.drip < this.#pace.drip) return;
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
  #moveCup(dt: number): void {
    const { role } = this.level!;
    const way = this.moveDicX - role.x;
    role.x += Math.sign(way) * Math.min(Math.abs(way), CUP_SPEED * dt);
  }

  // ------------------------------------------------------------ water

  createWater(tag: number, worldPos: Point, count: number, split: boolean): void {
    for (let left = count; left > 0; left -= this.maxCount)
      this.createWaterList.push({ tag, worldPos, count: Math.min(left, this.maxCount), split });
  }
  #releaseDrops(dt: number): void {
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
      drop.setData(tag, ++this.#ids.water);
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
    stopTweens(bulletCountLabel.node);
    pulse(bulletCountLabel.node, 1.2, 0.05);
    this.waters.park(drop.get(WaterCollider_MonsterAttack)!);
  }

  // ------------------------------------------------------------ waves

  attackBatch(): void {
    const wave = this.#waves[this.gameBatch];
    this.monsterCount = wave.count;
    this.everyCount = [wave.from, wave.to];
    if (wave.kind === 2 && !this.BossShowTip.active) {
      this.startGameTip.active = false;
      this.BossShowTip.active = true;
      this.#slideBanner();
    }
    play('波数刷新时播放');
    this.#note(this.killCountLabel, `进度：${this.#progress}%`);
    this.monsterStart = true;
  }
  get #progress(): number {
    return Math.ceil((this.gameBatch / this.#waves.length) * 100);
  }
  #sendGroups(dt: number): void {
    if (!this.monsterStart) return;
    this.#since.group += dt;
    if (this.#since.group <= this.#pace.group) return;
    if (this.monsterCount > 0) {
      this.#since.group = 0;
      this.createMonster();
    } else {
      this.monsterStart = false;
      this.gameBatchStart = true;
    }
  }
  #rest(dt: number): void {
    if (!this.gameBatchStart) return;
    this.#since.rest += dt;
    if (this.#since.rest <= this.#waves[this.gameBatch].rest) return;
    this.#since.rest = 0;
    this.gameBatchStart = false;
    this.gameBatch++;
    if (this.gameBatch < this.#waves.length) return this.attackBatch();
    this.isReadyOver = true;
    this.gameWinOver();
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
      monster.setData(this.#waves[this.gameBatch].kind - 1, ++this.#ids.monster, this.level!.monsterScale);
      this.monsters.live.set(monster.ID, monster);
    }
  }
  #moveMonsters(dt: number): void {
    for (const monster of this.monsters.live.values()) {
      if (!monster.IsMove) continue;
      const { node } = monster;
      node.x -= WALK * dt;
      if (node.x >= 0) continue;
      if (node.y < this.playWorldPointMin) node.y += STEER;
      else if (node.y > this.playWorldPointMax) node.y -= STEER;
    }
  }

  // ------------------------------------------------------------ shooting

  intoAttackRange(id: number, monster: Node): void {
    if (!this.attackRange.has(id)) this.attackRange.set(id, monster);
  }
  #shoot(dt: number): void {
    this.#since.shot += dt;
    if (this.#since.shot <= this.#pace.shot) return;
    this.#since.shot = 0;
    if (!this.attackRange.size || this.bulletCount <= 0) this.#act(this.#isWon ? 'win' : 'idle');
    else if (this.currSkill) this.currSkill.startAttack();
    else this.createBullet(this.bulletStartPos, eBulletType_MonsterAttack.default);
  }
  /** An action that runs already isn't begun anew. */
  #act(name: 'idle' | 'attack' | 'win'): void {
    const { playerSp } = this.level!;
    if (playerSp.current !== name) playerSp.play(name);
  }
  /** Missiles start from the given place in the world, water from the muzzle. */
  createBullet(worldPos: Point, kind: eBulletType_MonsterAttack): void {
    if (this.bulletCount <= 0 || !this.level) return;
    this.#act('attack');
    this.bulletCount--;
    this.level.bulletCountLabel.text = String(this.bulletCount);
    const target = this.getTarget();
    if (!target) return;
    const pool = this.bullets[kind];
    const bullet = pool.take();
    let direction = { x: 1, y: 0 };
    if (kind === eBulletType_MonsterAttack.default) {
      play('开水枪音效');
      bullet.node.position = this.bulletStartPos;
      const [dx, dy] = [target.x - this.bulletStartPos.x, target.y - this.bulletStartPos.y];
      const far = Math.hypot(dx, dy) || 1;
      direction = { x: dx / far, y: dy / far };
    } else {
      play('导弹发射');
      bullet.node.position = this.itemParentList[eItem.bullet].toLocal(worldPos);
    }
    bullet.setData(direction, ++this.#ids.bullet, this.level.monsterScale);
    pool.live.set(bullet.ID, bullet);
  }
  /** Whoever came into range first. */
  getTarget(): Node | null {
    const [first] = this.attackRange;
    if (!first) return null;
    const [id, monster] = first;
    if (this.monsters.live.has(id)) return monster;
    this.attackRange.delete(id);
    return null;
  }
  #moveBullets(dt: number): void {
    const far = this.#pace.bullet * dt;
    for (const pool of this.bullets)
      for (const { node, NormalizeVec, ID } of [...pool.live.values()]) {
        node.setPosition(node.x + NormalizeVec.x * far, node.y + NormalizeVec.y * far);
        if (node.x > BULLETS_END) this.destroyBullet(ID);
      }
  }
  destroyBullet(id: number): void {
    for (const pool of this.bullets) {
      const bullet = pool.live.get(id);
      if (bullet) pool.park(bullet);
    }
  }

  // ------------------------------------------------------------ hits

  hitMonster(id: number, kind: eBulletType_MonsterAttack): void {
    const monster = this.monsters.live.get(id);
    if (!monster) return;
    const place = monster.node.position;
    const missile = kind === eBulletType_MonsterAttack.daodan;
    monster.Hit = missile ? DEADLY : 1;
    if (missile) this.createBoomEffect(place);
  }
  boomMonster(id: number): void {
    const monster = this.monsters.live.get(id);
    if (monster) monster.Hit = DEADLY;
  }
  createBoomEffect(place: Point): void {
    play('baozha');
    const boom = this.#booms.pop() ?? this.boomPrefab();
    this.itemParentList[eItem.bullet].addChild(boom);
    boom.position = place;
    boom.get(boomEffect_MonsterAttack)!.init(++this.#ids.boom);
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
    this.monsters.live.delete(monster.ID);
    this.gameWinOver();
  }
  putMonsterPool(monster: monsterCollider_MonsterAttack): void {
    this.monsters.park(monster);
  }
  hitPlayer(): void {
    if (this.#ended) return;
    if (!this.isWudi) this.playerHp--;
    play('男主受击');
    this.#showHp();
    this.#showPain();
    if (this.playerHp === 0) this.#lose();
  }
  #showHp(): void {
    const { hpProgress, hpLabel } = this.level!;
    hpProgress.progress = this.playerHp / this.playerHpMax;
    hpLabel.text = String(this.playerHp);
  }
  #showPain(): void {
    const { pain } = this;
    const hero = this.level!.playerSp.node;
    for (const one of [pain, hero]) stopTweens(one);
    pain.opacity = 110;
    tween(pain).to(0.4, { opacity: 0 }).start();
    tween(hero).to(0.05, { x: -9 }).to(0.15, { x: 0 }, 'backOut').start();
  }

  // ------------------------------------------------------------ the mecha

  addSkill(skillType: eSkillType_MonsterAttack, iconNode: Node): void {
    const level = this.level!;
    const hero = level.playerSp.node;
    const round = this.#round;
    this.gameStop();
    hero.active = false;
    this.playerHp = this.playerHpMax;
    this.#showHp();
    iconNode.moveTo(this.node);
    tween(iconNode)
      .to(1, { ...hero.parent!.placeUnder(this.node), scale: 1.6 }, 'sineInOut')
      .call(() => {
        iconNode.destroy();
        if (round !== this.#round) return;
        play('铁甲出现');
        const mecha = level.skillPosNode.addChild(this.skill[skillType]());
        this.currSkill = mecha.get(jiabot_Skill_MonsterAttack)!;
        this.currSkill.startSkill(() => !this.#ended && this.gameResume());
      })
      .start();
  }

  // ------------------------------------------------------------ the end of a game

  get #isWon(): boolean {
    return this.isReadyOver && !this.monsters.live.size;
  }
  gameWinOver(): void {
    if (this.#isWon) this.#later(1, () => this.#win());
  }
  #win(): void {
    if (this.#ended) return;
    GameEvent.sendEvent(`MonsterAttack_Win_${this.setLevel}`);
    this.setLevel = Math.min(this.setLevel + 1, ConfigMgr.Instance.GetAllLevelCount());
    this.#end('win');
  }
  #lose(): void {
    const { gameTime: time, killCount: kill, directAccess: isNew } = this;
    GameEvent.sendEvent(`MonsterAttack_lose_${this.setLevel}`);
    this.level!.playerSp.play('fail');
    this.#end('lose', { time, kill, progress: this.#progress, isNew });
  }
  #end(result: 'win' | 'lose', stats?: MiniGameEndStats): void {
    this.#ended = true;
    this.dragHint.active = false;
    this.gameStop();
    const reward = PRIZE * this.killCount * this.setLevel;
    const [kind, ending] = [eMiniGameEndType.TianJiangShuiQiang, result === 'lose' ? DEFEAT : 0];
    endRound(this, { kind, reward, result, stats, ending }, () => this.gameReset());
  }

  // ------------------------------------------------------------ for trying things out

  override click(_event: unknown, name: string): void {
    const box = this.levelEditBox.node.parent!;
    if (name === 'openLevel') box.active = !box.active;
    else if (name === 'checked') this.isWudi = this.wudiToggle.checked;
    else if (name === 'queding') {
      this.gameStop();
      box.active = false;
      const level = Number(this.levelEditBox.text);
      if (ConfigMgr.Instance.GetLevelByLevelId(level)) {
        this.setLevel = level;
        this.gameReset();
      } else {
        UIHelp.showTip('关卡不存在');
        this.gameResume();
      }
    }
  }
}
