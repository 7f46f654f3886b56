import { app, type Label, type Node, type Skeleton, tween, wallClock } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { FightDataMgr } from '#game/data/FightDataMgr';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { NodeManager } from '#game/panels/NodeManager';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversionReverse } from '#game/tables/units';
import { Arena } from './Arena.ts';
import { showHarm } from './hits.ts';
import { takeTwins, wearLook } from './looks.ts';
import type { Spray } from './Spray.ts';
import { MUZZLES, SIDES, type Side } from './sides.ts';
import { reportWin, tellStory } from './story.ts';
import type { UpgradeShow } from './UpgradeShow.ts';

const SOUNDS = `bundle/${BundleDef.P_Fight}/audio/`;
/** What each hired lady adds to a blow. */
export const LADY_BONUS = 0.1;
const HIT_EVERY = 0.3;
/** Seconds of the ready figure's countdown. */
const COUNTDOWN = 1.77;
/** Seconds until the water hits. */
const SHOT = 0.15;
/** Seconds until the player's thumbs are back after a phone call. */
const THUMBS_BACK = 1;
/** Seconds that the fight waits for its rival's pictures. */
const PATIENCE = 1.5;
/** A tap is quick within `gap` seconds of the last release. After `fade` seconds without a tap the effect ends. */
const QUICK = { gap: 0.3, fade: 0.5, taps: 2 };
/** Only the first three rivals bring a better weapon. */
const UPGRADES = 3;

/** A duel with water guns: the rival hits steadily, the player as fast as he can tap. */
export class GameFighting extends Arena {
  override selfmask = false;
  override openType = OpenType.None;

  touchBg!: Node;
  shieldMask!: Node;
  gameOver!: Node;
  winfail!: Skeleton;
  confetti!: Node;
  playerUpgradeSpine!: Skeleton;
  quickAttackSpine!: Skeleton;
  readySpine!: Skeleton;
  upgradeView!: Node;
  upgradeShow!: UpgradeShow;
  backBtn!: Node;
  surrenderBtn!: Node;
  fightBtn!: Node;
  guideFinger!: Node;
  ladyCount!: Label;
  ladyFighting!: Label;
  spray!: Spray;

  bossHarm = 1;
  playerHarm = 1;
  reward = 1;
  curFightBouns = 1;
  alreadyDefeated = false;
  /** 1 normal, 2 quick attack. */
  mulripleSpeed = 1;
  /** True between two taps, while `pressTime` counts. */
  onPressing = false;
  pressTime = 0;
  longTouchCount = 0;
  playingQuickAttack = false;
  curTimer: (() => void) | null = null;

  /** Game time from which the player can defend himself. */
  #readyFrom = 0;
  /** Won, lost or given up: nothing counts any more. */
  #over = false;
  #taps = 0;

  // ------------------------------------------------------------ opening and closing

  override onLoad(): void {
    super.onLoad();
    this.touchBg.on('touch-start', this.onPressStart, this);
    this.touchBg.on('touch-end', this.onPressEnd, this);
    this.touchBg.on('touch-cancel', this.onPressEnd, this);
    app.events.on('hide', () => (this.#readyFrom = Number.POSITIVE_INFINITY), this);
    app.events.on('show', () => (this.#readyFrom = app.time + THUMBS_BACK), this);
    this.#countLadies();
  }
  override onDestroy(): void {
    this.touchBg.offTarget(this);
    app.events.offTarget(this);
    this.#stopBoss();
  }
  #countLadies(): void {
    const level = HaremDataMgr.Instance.getSecretaryListStateById;
    const hired = [...ConfigMgr.Instance.GetLadyAllData().values()].filter(({ group }) => level(group) > 0).length;
    const bonus = LADY_BONUS * hired;
    this.ladyCount.text = String(hired);
    this.ladyFighting.text = `${Math.round(100 * bonus)}%`;
    this.curFightBouns = 1 + bonus;
  }

  // ------------------------------------------------------------ before the fight

  startFighting(bossId: number): void {
    this.bossId = bossId;
    const { hp, atk, reword } = this.boss;
    this.playerFullHp = this.bossFullHp = unitConversionReverse(hp);
    this.bossHarm = unitConversionReverse(atk);
    this.reward = unitConversionReverse(reword);
    this.#setUp();
    this.shieldMask.active = true;
    this.readySpine.node.active = false;
    void this.#intro();
  }
  #setUp(): void {
    const hidden = [this.quickAttackSpine.node, this.bossAttackSpine.node, this.upgradeView, this.gameOver];
    for (const node of [...hidden, this.playerUpgradeSpine.node, this.fightBtn, this.guideFinger]) node.active = false;
    this.playingQuickAttack = false;
    this.backBtn.active = true;
    this.surrenderBtn.active = false;
    this.#over = false;
    this.alreadyDefeated = this.bossId < FightDataMgr.Instance.ChallengeLevel;
    this.playerHarm = PlayerFormula.getClickOnceEarnings() * this.curFightBouns;
    this.lineUp();
  }

  async #intro(): Promise<void> {
    const sides = ['player', 'boss'] as const;
    for (const side of sides) this.figureOf(side).node.x = SIDES[side].from;
    // the fighters wait for their pictures
    await Promise.race([this.pictures, wallClock.wait(PATIENCE)]);
    await new Promise<void>((seen) => NodeManager.Instance.whenSeen(this, seen));
    for (const side of sides) {
      const { x } = SIDES[side].rest;
      tween(this.figureOf(side).node).to(1, { x }, 'backOut').start();
    }
    if (await this.closedAfter(1)) return;
    this.readySpine.node.active = true;
    this.#play('vs');
    this.readySpine.play('vs_go', false);
    if (await this.closedAfter(1.17)) return;
    this.readySpine.play('vs_idle');
    if (await this.closedAfter(1)) return;
    this.fightBtn.active = true;
  }
  async #countDown(): Promise<void> {
    this.fightBtn.active = false;
    this.#play('ready go');
    this.readySpine.play('readygo', false);
    if (await this.closedAfter(COUNTDOWN)) return;
    this.guideFinger.active = !PlayerDataMgr.Instance.getGuideClickState();
    this.shieldMask.active = false;
    this.#startBoss();
  }
  /** Once more against the same rival. */
  reset(): void {
    void this.#restart();
  }
  async #restart(): Promise<void> {
    this.#setUp();
    this.shieldMask.active = false;
    this.readySpine.node.active = true;
    this.readySpine.play('readygo', false);
    if (await this.closedAfter(COUNTDOWN)) return;
    // the rival may have lost already
    if (!this.#over) this.#startBoss();
  }

  // ------------------------------------------------------------ the rival

  #startBoss(): void {
    this.readySpine.node.active = false;
    this.bossAttackSpine.node.active = true;
    AudioManager.Instance.playSound(this.boss.sound, SOUNDS, 1, true);
    this.bossSpine.play('attack');
    this.bossAttackSpine.play('attack');
    this.curTimer = wallClock.every(HIT_EVERY, () => {
      // a video that was asked for in the hall may come late and cover the fight
      if (!app.paused && app.time >= this.#readyFrom) this.#hitPlayer();
    });
  }
  #stopBoss(): void {
    this.curTimer?.();
    this.curTimer = null;
    AudioManager.Instance.stopSoundByName(this.boss.sound);
  }
  #hitPlayer(): void {
    void showHarm(this.content, 'player', this.bossHarm);
    this.spray.burst(SIDES.player.hit);
    this.#hit('player', this.bossHarm);
  }

  // ------------------------------------------------------------ the player

  onPressStart(): void {
    this.#timeTap();
    if (!PlayerDataMgr.Instance.getGuideClickState()) {
      PlayerDataMgr.Instance.setGuideClickState(true);
      this.guideFinger.active = false;
    }
    if (!this.surrenderBtn.active) {
      this.surrenderBtn.active = true;
      this.backBtn.active = false;
    }
    void this.#shoot();
  }
  onPressEnd(): void {
    this.onPressing = true;
    this.pressTime = 0;
  }
  override update(dt: number): void {
    if (!this.onPressing) return;
    this.pressTime += dt;
    if (this.pressTime > QUICK.fade) this.#calmDown();
  }
  #timeTap(): void {
    if (!this.onPressing) return;
    this.onPressing = false;
    if (this.pressTime > QUICK.gap) {
      this.longTouchCount = 0;
      this.mulripleSpeed = 1;
      return this.#calmDown();
    }
    this.mulripleSpeed = ++this.longTouchCount > QUICK.taps ? 2 : 1;
    if (this.mulripleSpeed === 1 || this.playingQuickAttack) return;
    this.playingQuickAttack = true;
    this.quickAttackSpine.node.active = true;
    this.quickAttackSpine.play('idle');
  }
  #calmDown(): void {
    this.quickAttackSpine.node.active = false;
    this.playingQuickAttack = false;
  }

  async #shoot(): Promise<void> {
    const tap = ++this.#taps;
    const quick = this.mulripleSpeed === 2;
    this.#play('我方水枪');
    this.playerSpine.play(quick ? 'attack2' : 'attack', false);
    if (quick) takeTwins(this.playerSpine, this.bossId);
    for (const muzzle of MUZZLES.slice(0, quick ? 2 : 1)) this.spray.shoot(muzzle, SIDES.boss.hit, SHOT);
    if (await this.closedAfter(SHOT)) return;
    void showHarm(this.content, 'boss', this.playerHarm);
    if (!this.#hit('boss', this.playerHarm)) return;
    if (await this.closedAfter(0.1)) return;
    // a newer shot keeps its own animation
    if (tap === this.#taps && !this.#over) this.playerSpine.play('idle');
  }

  #hit(side: Side, harm: number): boolean {
    if (this.#over) return false;
    this.hurt(side, harm);
    if (this.bossRemHp <= 0) void this.#win();
    else if (this.playerRemHp <= 0) void this.#lose();
    return true;
  }

  // ------------------------------------------------------------ the end

  /** Ends the fight. False if it was over already. */
  #finish(): boolean {
    if (this.#over) return false;
    this.#over = true;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type9);
    this.shieldMask.active = true;
    this.guideFinger.active = this.readySpine.node.active = false;
    this.playerSpine.play('idle');
    this.bossSpine.play('idle');
    this.bossAttackSpine.node.active = false;
    this.#stopBoss();
    this.#calmDown();
    this.onPressing = false;
    return true;
  }
  /** True when the panel was closed meanwhile. */
  async #showVerdict(verdict: 'win' | 'fail', seconds: number): Promise<boolean> {
    this.gameOver.active = true;
    this.confetti.active = verdict === 'win';
    this.#play(verdict === 'win' ? '胜利' : '失败');
    this.playerSpine.play(verdict);
    this.winfail.play(verdict, false);
    if (await this.closedAfter(seconds)) return true;
    this.winfail.play(`${verdict}_idle`);
    return this.closedAfter(1);
  }

  async #win(): Promise<void> {
    if (!this.#finish()) return;
    const { bossId, reward, alreadyDefeated } = this;
    // saved at once; the popup pays it
    const pay = PlayerDataMgr.Instance.sendCash(reward);
    if (bossId === FightDataMgr.Instance.ChallengeLevel) FightDataMgr.Instance.ChallengeLevel++;
    reportWin(bossId);
    this.bossSpine.play('fail');
    // a story scene has closed the fight: pays without the popup
    if (await this.closedAfter(1)) return pay();
    if (await this.#showVerdict('win', 1.27)) return pay();
    this.gameOver.active = false;
    const getsWeapon = bossId <= UPGRADES && !alreadyDefeated;
    if (getsWeapon && (await this.#showUpgrade())) return pay();
    const { name } = this.boss;
    const hasCome = await UIManager.Instance.announce(PanelDef.P_FightWinPopup, (popup) => {
      wearLook(popup.hero, getsWeapon ? bossId + 1 : bossId);
      popup.setData(reward, name, alreadyDefeated ? 'repeat' : 'first', () => tellStory(bossId), pay);
    });
    if (!hasCome) pay();
  }
  /** True when the panel was closed meanwhile. */
  async #showUpgrade(): Promise<boolean> {
    const look = this.bossId + 1;
    this.upgradeView.active = true;
    this.upgradeShow.begin(this.playerSpine.node, look);
    if (await this.closedAfter(0.5)) return true;
    this.#play('挑战升级');
    this.playerUpgradeSpine.node.active = true;
    this.playerUpgradeSpine.play('go', false);
    if (await this.closedAfter(0.5)) return true;
    wearLook(this.playerSpine, look);
    return this.closedAfter(0.7);
  }

  async #lose(): Promise<void> {
    if (!this.#finish()) return;
    this.bossSpine.play('win');
    if (await this.#showVerdict('fail', 1.6)) return;
    void UIManager.Instance.announce(PanelDef.P_FightFailPopup, (popup) => popup.setData(() => this.reset()));
  }

  // ------------------------------------------------------------ buttons

  @clickSound(100)
  override click(_event: unknown, name: 'fight' | 'surrender' | 'back'): void {
    if (name === 'fight') void this.#countDown();
    else if (name === 'surrender') void this.#lose();
    else if (name === 'back') this.close();
  }
  #play(name: string): void {
    AudioManager.Instance.playSound(name, SOUNDS);
  }
}
