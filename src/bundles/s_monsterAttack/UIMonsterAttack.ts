import {
  assets,
  beats,
  type EditBox,
  type Label,
  layoutNow,
  type Node,
  type Point,
  type Prefab,
  stopTweens,
  type Toggle,
  tween,
} from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import { eMiniGameEndType, type MiniGameEndStats } from '#game/data/miniGameEnd';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { endRound, leaveMiniGame } from '#game/panels/miniGameRound';
import { NodeManager } from '#game/panels/NodeManager';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { SceneUtil } from '#game/touch/SceneUtil';
import { Gunfire } from './Gunfire.ts';
import { BUNDLE, eItem, type eSkillType_MonsterAttack, play } from './kinds.ts';
import { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import { jiabot_Skill_MonsterAttack } from './pieces/jiabot_Skill_MonsterAttack.ts';
import { type Wave, wavesOf } from './waves.ts';

export { eBulletType_MonsterAttack, eMonsterType_MonsterAttack, eSkillType_MonsterAttack } from './kinds.ts';

const BEAT = 1 / 60;
const WALK = 100;
/** How far a monster moves up or down in a beat until it stands at the hero's height. */
const STEER = 5;
const BANNER_OUT = 1500;
const PRIZE = 1000;
/** Seconds before the popup, in which the hero is seen to have won or lost. */
const ENDING = { win: 1, lose: 0.9 };
const OFFSETS = [-10, 0, 10];
const LANES = 6;

const { Random } = SceneUtil;

/** Drops fall through gates (`Waterworks`) and load a gun (`Gunfire`) that shoots at monsters. */
export class UIMonsterAttack extends Gunfire {
  startGameNode!: Node;
  startGameTip!: Node;
  BossShowTip!: Node;
  skill: Prefab[] = [];
  gameMap!: Node;
  gameTimeLabel!: Label;
  killCountLabel!: Label;
  openLevelButton!: Node;
  levelEditBox!: EditBox;
  wudiToggle!: Toggle;
  pain!: Node;

  setLevel = 1;
  /** Entered at the first start of a new player. */
  directAccess = false;
  playerHp = 0;
  playerHpMax = 0;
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
  monsterStartPos: Point[] = [];
  playWorldPointMin = 0;
  playWorldPointMax = 0;
  #waves: Wave[] = [];
  #id = 0;
  #groupEvery = 0.3;
  #since = { second: 0, group: 0, rest: 0 };
  /** Counts games. Delayed steps of an older one are dropped. */
  #round = 0;
  #ended = false;

  // ------------------------------------------------------------ coming and going

  setData(directAccess: boolean): void {
    this.directAccess = directAccess;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type5);
  }
  override onLoad(): void {
    super.onLoad();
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
    this.dripEvery = info.waterDownTime;
    this.shots = { every: info.bulletShoot / 1000, speed: info.bulletSpeed };
    this.#groupEvery = info.createMonsterTime / 1000;
    this.playerHpMax = info.playerHp;
    this.initGameSetting();
  }
  initGameSetting(): void {
    const level = this.level!;
    this.bulletStartPos = level.itemStartList[eItem.bullet].placeUnder(this.itemParentList[eItem.bullet]);
    this.currSkill = null;
    for (const weapon of [1, 2, 3, 4]) level.playerSp.setSlot(`wuqi${weapon}`, weapon === 1 ? 1 : 0);
    this.killCount = this.gameTime = this.gameBatch = 0;
    this.playerHp = this.playerHpMax;
    this.fillCup();
    this.#showHp();
    this.#note(this.gameTimeLabel, '');
    this.#note(this.killCountLabel, '');
    this.monsterStart = this.gameBatchStart = this.isReadyOver = this.#ended = false;
    this.startGameTip.active = true;
    this.BossShowTip.active = false;
    this.clearAllMonster();
    const begin = () => {
      this.gameMove = true;
      this.dragHint.active = !this.hasDragged;
      this.#later(4, () => this.attackBatch());
    };
    const round = this.#round;
    NodeManager.Instance.whenSeen(this, () => round === this.#round && this.#slideBanner(begin));
  }
  /** Hides a plate without text. */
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
  get #pools() {
    return [this.waters, this.monsters, ...this.bullets];
  }
  clearAllMonster(): void {
    for (const pool of this.#pools) pool.parkAll();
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
    for (const pool of this.#pools) for (const one of pool.live.values()) one.stop();
  }
  gameResume(): void {
    this.gameMove = true;
    for (const pool of this.#pools) for (const one of pool.live.values()) one.resume();
  }

  // ------------------------------------------------------------ frames

  /** Fixed steps, so that slow phones get equally many hits. */
  override update(): void {
    for (let i = beats(); i > 0 && this.gameMove && this.level; i--) {
      this.#survive(BEAT);
      this.drip(BEAT);
      this.moveCup(BEAT);
      this.shoot(BEAT);
      this.#sendGroups(BEAT);
      this.#rest(BEAT);
    }
  }
  override lateUpdate(): void {
    for (let i = beats(); i > 0 && this.gameMove; i--) {
      this.moveBullets(BEAT);
      this.#moveMonsters(BEAT);
      this.releaseDrops(BEAT);
    }
  }
  #survive(dt: number): void {
    this.#since.second += dt;
    if (this.#since.second < 1) return;
    this.#since.second = 0;
    this.gameTime++;
    this.#note(this.gameTimeLabel, `生存时间:${this.gameTime}秒`);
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
    if (this.#since.group <= this.#groupEvery) return;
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
      monster.setData(this.#waves[this.gameBatch].kind - 1, ++this.#id, this.level!.monsterScale);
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

  // ------------------------------------------------------------ the hero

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

  protected override get isWon(): boolean {
    return this.isReadyOver && !this.monsters.live.size;
  }
  override gameWinOver(): void {
    if (!this.isWon || this.#ended) return;
    const won = this.setLevel;
    this.setLevel = Math.min(won + 1, ConfigMgr.Instance.GetAllLevelCount());
    // the water goes on while he rejoices
    this.#later(ENDING.win, () => {
      GameEvent.sendEvent(`MonsterAttack_Win_${won}`);
      this.gameStop();
    });
    this.#end('win');
  }
  #lose(): void {
    const { gameTime: time, killCount: kill, directAccess: isNew } = this;
    this.gameStop();
    GameEvent.sendEvent(`MonsterAttack_lose_${this.setLevel}`);
    this.level!.playerSp.play('fail');
    this.#end('lose', { time, kill, progress: this.#progress, isNew });
  }
  /** The prize is the player's from here on, even if he leaves before the popup. */
  #end(result: 'win' | 'lose', stats?: MiniGameEndStats): void {
    this.#ended = true;
    this.dragHint.active = false;
    const reward = PRIZE * this.killCount * this.setLevel;
    const kind = eMiniGameEndType.TianJiangShuiQiang;
    endRound(this, { kind, reward, result, stats, ending: ENDING[result] }, () => this.gameReset());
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
