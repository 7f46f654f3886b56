import {
  assets,
  type EditBox,
  type Label,
  layoutNow,
  type Node,
  type Prefab,
  stopTweens,
  type Toggle,
  ticks,
  tween,
} from '#engine';
import { eMiniGameEndType, type MiniGameEndStats } from '#game/data/miniGameEnd';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { BaseUIView } from '#game/panels/BaseUIView';
import { endRound, leaveMiniGame } from '#game/panels/miniGameRound';
import { NodeManager } from '#game/panels/NodeManager';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Level } from '#game/tables/rows';
import { Gunfire } from './Gunfire.ts';
import { jiabot_Skill_MonsterAttack } from './items/jiabot_Skill_MonsterAttack.ts';
import { BUNDLE, type eSkillType_MonsterAttack, play } from './kinds.ts';
import { MonsterAttack_levelBase } from './level/MonsterAttack_levelBase.ts';
import { MonsterWaves } from './MonsterWaves.ts';
import { Waterworks } from './Waterworks.ts';

export { eBulletType_MonsterAttack, eMonsterType_MonsterAttack, eSkillType_MonsterAttack } from './kinds.ts';

const BEAT = 1 / 60;
const BANNER_OUT = 1500;
const PRIZE = 1000;
/** Seconds before the popup, in which the hero is seen to have won or lost. */
const ENDING = { win: 1, lose: 0.9 };

/** The scene as its parts see it: only the members that a part names. */
export type Game<Names extends keyof UIMonsterAttack> = Pick<UIMonsterAttack, Names>;

/** Drops fall through gates and load a gun that shoots at monsters. */
export class UIMonsterAttack extends BaseUIView {
  // ------------------------------------------------------------ nodes

  startGameNode!: Node;
  startGameTip!: Node;
  BossShowTip!: Node;
  moveController!: Node;
  dragHint!: Node;
  gameMap!: Node;
  gameTimeLabel!: Label;
  killCountLabel!: Label;
  pain!: Node;
  openLevelButton!: Node;
  levelEditBox!: EditBox;
  wudiToggle!: Toggle;
  /** Layers and prefabs, in the order of `eItem`. */
  itemParentList: Node[] = [];
  itemPrefabList: Prefab[] = [];
  bulletPrefab: Prefab[] = [];
  boomPrefab!: Prefab;
  skill: Prefab[] = [];

  // ------------------------------------------------------------ state

  setLevel = 1;
  /** Null until the layout is loaded. Its timers end with it, so what belongs to a single game uses them. */
  level: MonsterAttack_levelBase | null = null;
  /** A new player started the program directly in this game. */
  directAccess = false;
  playerHp = 0;
  playerHpMax = 0;
  gameTime = 0;
  gameMove = false;
  isWudi = false;
  #second = 0;
  #ended = false;

  // ------------------------------------------------------------ the parts, and which others they use

  declare water: Waterworks;
  declare waves: MonsterWaves;
  declare guns: Gunfire;

  override onLoad(): void {
    super.onLoad();
    this.water = new Waterworks(this);
    this.waves = new MonsterWaves(this);
    this.guns = new Gunfire(this, this.water, this.waves);
    this.openLevelButton.active = false;
    void this.loadLevelPrefab(this.setLevel);
  }

  // ------------------------------------------------------------ coming and going

  setData(directAccess: boolean): void {
    this.directAccess = directAccess;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type5);
  }
  override onEnable(): void {
    void AudioManager.Instance.playBgm('怪物突袭bgm', BUNDLE);
  }

  @clickSound()
  clickBack(): void {
    this.closeAttackGame();
  }
  closeAttackGame(): void {
    leaveMiniGame(this);
  }

  // ------------------------------------------------------------ setting up

  async loadLevelPrefab(number: number): Promise<void> {
    const prefab = await assets.prefab(`${BUNDLE}/level/level${number}`).catch(() => null);
    const info = ConfigMgr.Instance.GetLevelByLevelId(number);
    if (!this.isValid || !prefab || !info) return;
    this.level = this.gameMap.addChild(prefab()).get(MonsterAttack_levelBase);
    layoutNow(this.level.node);
    this.initGameSetting(this.level, info);
  }
  initGameSetting(level: MonsterAttack_levelBase, info: Level): void {
    this.clearAllMonster();
    for (const part of [this.water, this.waves, this.guns]) part.begin(level, info);
    for (const weapon of [1, 2, 3, 4]) level.playerSp.setSlot(`wuqi${weapon}`, weapon === 1 ? 1 : 0);
    this.playerHpMax = info.playerHp;
    this.#heal();
    this.gameTime = 0;
    this.#ended = false;
    this.#setText(this.gameTimeLabel, '');
    this.#setText(this.killCountLabel, '');
    this.startGameTip.active = true;
    this.BossShowTip.active = false;
    const begin = () => {
      this.gameMove = true;
      this.dragHint.active = !this.water.hasDragged;
      level.after(4, () => this.waves.attackBatch());
    };
    NodeManager.Instance.whenSeen(level, () => this.#slideBanner(begin));
  }
  /** Shows a text, or hides its plate if it is empty. */
  #setText(label: Label, text: string): void {
    label.text = text;
    label.node.parent!.active = text !== '';
  }
  #slideBanner(done = () => {}): void {
    const banner = this.startGameNode;
    stopTweens(banner);
    banner.x = BANNER_OUT;
    tween(banner).to(0.5, { x: 0 }, 'backOut').delay(1.5).to(0.5, { x: -BANNER_OUT }, 'quadIn').call(done).start();
  }
  get #pools() {
    return [this.water.waters, this.waves.monsters, ...this.guns.bullets];
  }
  clearAllMonster(): void {
    for (const pool of this.#pools) pool.parkAll();
    this.guns.attackRange.clear();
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
    for (let i = ticks(); i > 0 && this.gameMove && this.level; i--) {
      this.#survive(BEAT);
      for (const part of [this.water, this.guns, this.waves]) part.update(BEAT);
    }
  }
  override lateUpdate(): void {
    for (let i = ticks(); i > 0 && this.gameMove; i--)
      for (const part of [this.guns, this.waves, this.water]) part.lateUpdate(BEAT);
  }
  #survive(dt: number): void {
    this.#second += dt;
    if (this.#second < 1) return;
    this.#second = 0;
    this.gameTime++;
    this.#setText(this.gameTimeLabel, `生存时间:${this.gameTime}秒`);
  }
  /** The first wave of big ones has a banner of its own. */
  announceWave(areBig: boolean): void {
    if (areBig && !this.BossShowTip.active) {
      this.startGameTip.active = false;
      this.BossShowTip.active = true;
      this.#slideBanner();
    }
    play('波数刷新时播放');
    this.#setText(this.killCountLabel, `进度：${this.waves.progress}%`);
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
  #heal(): void {
    this.playerHp = this.playerHpMax;
    this.#showHp();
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

  /** The mecha comes, and takes the place of the hero. */
  addSkill(skillType: eSkillType_MonsterAttack, iconNode: Node): void {
    const level = this.level!;
    const hero = level.playerSp.node;
    this.gameStop();
    hero.active = false;
    this.#heal();
    iconNode.moveTo(this.node);
    tween(iconNode)
      .to(1, { ...hero.parent!.placeUnder(this.node), scale: 1.6 }, 'sineInOut')
      .call(() => {
        iconNode.destroy();
        if (!level.isValid) return;
        play('铁甲出现');
        const mecha = level.skillPosNode.addChild(this.skill[skillType]()).get(jiabot_Skill_MonsterAttack);
        this.guns.currSkill = mecha;
        mecha.startSkill(() => !this.#ended && this.gameResume());
      })
      .start();
  }

  // ------------------------------------------------------------ the end of a game

  gameWinOver(): void {
    if (!this.waves.areBeaten || this.#ended) return;
    const won = this.setLevel;
    this.setLevel = Math.min(won + 1, ConfigMgr.Instance.GetAllLevelCount());
    // the water goes on while he rejoices
    this.level!.after(ENDING.win, () => {
      GameEvent.sendEvent(`MonsterAttack_Win_${won}`);
      this.gameStop();
    });
    this.#end('win');
  }
  #lose(): void {
    this.gameStop();
    GameEvent.sendEvent(`MonsterAttack_lose_${this.setLevel}`);
    this.level!.playerSp.play('fail');
    const { gameTime: time, directAccess: isNew, guns, waves } = this;
    this.#end('lose', { time, kill: guns.killCount, progress: waves.progress, isNew });
  }
  /** The prize is the player's from here on, even if he leaves before the popup. */
  #end(result: 'win' | 'lose', stats?: MiniGameEndStats): void {
    this.#ended = true;
    this.dragHint.active = false;
    const reward = PRIZE * this.guns.killCount * this.setLevel;
    const kind = eMiniGameEndType.TianJiangShuiQiang;
    void endRound(this, { kind, reward, result, stats, ending: ENDING[result] }, () => this.gameReset());
  }

  // ------------------------------------------------------------ developers can choose a level

  override click(_event: unknown, name: 'openLevel' | 'checked' | 'queding'): void {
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
