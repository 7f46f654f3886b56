import { ClipPlayer, type Node, type Point, type Skeleton, warn } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { BundleManager } from '#game/common/BundleManager';
import { appear } from '#game/motion/appear';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import type { Camera } from '#game/plot/Camera';
import { eRole } from '#game/plot/eRole';
import { HintHand } from '#game/plot/HintHand';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { eImportantEventId } from '#game/tables/PlotTask';
import { CHALLENGE_LINE, FATHER_LINE, HERO_LINE, LINES } from './lines.ts';
import * as places from './places.ts';

export enum eWeddingRole {
  boy = 0,
  xia = 1,
  old = 2,
  enemy = 3,
  liu = 4,
}
export enum eWeddingTarget {
  enemy = 0,
  boy = 1,
  car = 2,
  xia = 3,
}
const { boy, xia, old, enemy, liu } = eWeddingRole;
/** The father's row of the challenge table. */
const FATHER = 11;
const SUCTION = '吸收';
/** Views of the camera: x and zoom. */
const ALL = [0, 1] as const;
const LEFT = [-160, 1.16] as const;
const RIGHT = [160, 1.16] as const;

/** What the player can tap; the targets by `eWeddingTarget`. */
const TARGETS = ['enemyClick', 'boyClick', 'carClick', 'xiaClick'] as const;
const ATTACKS = ['attackXia', 'attackOld'] as const;
type Tap = (typeof TARGETS | typeof ATTACKS)[number];

/** A wedding without a marriage, where everybody gets washed. */
export class plotGame_Wedding extends BaseUIPlotView {
  declare stage: Stage<Tap>;
  /** By `eWeddingRole`. */
  roleSpineList: Skeleton[] = [];
  roleSayList: PrologueChatAdapt[] = [];
  /** By `eWeddingTarget`. */
  roleClickList: Node[] = [];
  handTextList: Node[] = [];
  hand!: Node;
  /** For the bride, then for her mother. */
  attackList: Node[] = [];
  car!: Node;
  oldMove!: Node;
  zhaopian!: Node;
  dazhao!: Skeleton;
  efx!: Skeleton;
  mask!: Node;
  bgNext!: Node;
  fatherSpine!: Skeleton;
  camera!: Camera;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand), [[eRole.lfc, this.fatherSpine]]);
    this.camera.look(...ALL, 0);
    for (const role of this.roleSpineList) role.setSlot('zui', 0);
  }
  override start(): void {
    for (const role of [boy, liu]) this.#role(role).scale = 0;
    void this.syncSpineInfo();
    this.stage.music('bgm1');
    this.stage.run(() => this.#play());
  }
  override onDestroy(): void {
    this.stage.stopSound(SUCTION); // a looping sound
  }
  async #play(): Promise<void> {
    await this.stage.untilVisible();
    await this.stage.wait(3);
    await this.#arrival();
    await this.#bubbles();
    await this.#greatWash();
    await this.#helper();
    await this.#blows();
    await this.#farewell();
    await this.nextScene();
  }
  #role(role: eWeddingRole): Node {
    return this.roleSpineList[role].node;
  }

  // ------------------------------------------------------------ speaking and tapping

  #say(role: eWeddingRole, clip: keyof typeof LINES): Promise<void> {
    return this.stage.say(this.roleSpineList[role], this.roleSayList[role], `${clip}`, LINES[clip][1]);
  }
  async #tapOn(target: eWeddingTarget, drop = 0): Promise<void> {
    const { stage: s, roleClickList } = this;
    const node = roleClickList[target];
    this.camera.look(...ALL, 0.3);
    s.show(node);
    s.point({ x: node.x, y: node.y - drop }, target);
    await s.tap(TARGETS[target]);
    s.hide(node);
  }
  async #tapAttack(index: number): Promise<void> {
    const { stage: s, attackList } = this;
    const button = attackList[index];
    appear(button, { from: 0.4, to: 1.4, seconds: 0.25 });
    await s.tap(ATTACKS[index]);
    s.hide(button);
  }
  #go(role: eWeddingRole, to: Point, scale: number, seconds: number): Promise<void> {
    return this.stage.move(this.#role(role), { ...to, scale }, seconds);
  }
  /** The bride and her mother, who watch. */
  #onlookers(animation: 'idle' | 'gasp'): void {
    for (const role of [xia, old]) this.stage.loop(this.roleSpineList[role], animation);
  }
  async #stepOut(role: eWeddingRole, to: Point): Promise<void> {
    this.#role(role).set({ position: { x: this.car.x, y: this.car.y - 70 }, scale: 0 });
    await this.#go(role, to, 1, 0.5);
  }

  // ------------------------------------------------------------ the wedding

  async #arrival(): Promise<void> {
    const s = this.stage;
    s.sound('急刹车');
    this.#onlookers('gasp');
    await s.play(this.car, 'go');
    s.sound('关车门');
    await this.#stepOut(boy, places.HERO_PLACE);
    this.camera.look(...LEFT);
    await this.#say(boy, 8);
    this.#onlookers('idle');
  }
  async #bubbles(): Promise<void> {
    const s = this.stage;
    await this.#tapOn(eWeddingTarget.enemy);
    this.#role(enemy).zIndex = 6;
    await this.#go(enemy, places.RIVAL_PLACE, 1.2, 0.5);
    s.loop(this.roleSpineList[enemy], 'idle1');
    this.camera.look(...RIGHT);
    const said = this.#say(enemy, 10);
    s.sound('掏出加特林');
    await said;
  }

  async #greatWash(): Promise<void> {
    const { stage: s, roleSpineList, dazhao, efx } = this;
    await this.#tapOn(eWeddingTarget.boy);
    this.camera.look(...LEFT);
    await this.#say(boy, 9);
    s.loop(roleSpineList[boy], 'idle2');
    this.camera.look(...ALL);
    s.sound('横幅');
    await s.play(dazhao, 'go');
    s.hide(dazhao);
    s.sound('洗衣机出场');
    this.#onlookers('gasp');
    await s.play(efx, 'appear');
    await this.#rinse();
    s.loop(roleSpineList[boy], 'idle');
    await Promise.all([this.#say(old, 6), this.#throwPhoto()]);
    s.loop(roleSpineList[xia], 'idle1');
    await this.#say(xia, 1);
  }
  /** The washing machine sucks the rival in and shoots him out. */
  async #rinse(): Promise<void> {
    const { stage: s, efx } = this;
    const rival = this.#role(enemy);
    s.sound(SUCTION, true);
    s.loop(efx, 'idle');
    rival.get(ClipPlayer).play('whirl');
    await this.#go(enemy, places.MACHINE, 0, 4);
    s.stopSound(SUCTION);
    s.loop(efx, 'go');
    s.sound('洗衣机转转转');
    await s.wait(0.9);
    s.sound('水炮');
    rival.get(ClipPlayer).stop();
    rival.angle = 0;
    s.loop(this.roleSpineList[enemy], 'washed');
    await s.move(rival, { x: 0, scale: 1 }, 0.5);
    await s.move(rival, { x: 2000 }, 1);
    s.hide(efx, rival);
  }
  async #throwPhoto(): Promise<void> {
    const { stage: s, roleSpineList, zhaopian } = this;
    s.sound('扔照片');
    await s.play(roleSpineList[old], 'go2');
    s.sound('啪的一声');
    s.show(zhaopian);
    s.loop(roleSpineList[old], 'idle2');
  }

  async #helper(): Promise<void> {
    const s = this.stage;
    await this.#tapOn(eWeddingTarget.car);
    s.sound('开车门');
    await this.#stepOut(liu, places.LADY_PLACE);
    this.camera.look(...LEFT);
    await this.#say(liu, 5);
    this.camera.look(...ALL);
  }
  async #blows(): Promise<void> {
    const { stage: s, roleSpineList } = this;
    const lady = roleSpineList[liu];
    await this.#tapAttack(0);
    await this.#go(liu, places.FIRST_BLOW, 0.75, 0.2);
    await s.play(lady, 'attack', { attack: () => this.#firstBlow() });
    s.loop(lady, 'idle');
    const said = this.#say(liu, 3);
    s.sound('巴掌');
    await said;
    await this.#tapAttack(1);
    await this.#go(liu, places.SECOND_BLOW, 0.75, 0.2);
    let blown = Promise.resolve();
    await s.play(lady, 'attack', { attack: () => (blown = this.#blowAway()) });
    s.loop(lady, 'idle');
    void this.#go(liu, places.FIRST_BLOW, 0.75, 0.5);
    const goodbye = this.#say(liu, 4);
    await blown;
    await this.#tapOn(eWeddingTarget.xia, 150);
    s.goOn(); // she may still be speaking
    await goodbye;
  }
  #firstBlow(): void {
    this.stage.loop(this.roleSpineList[xia], 'idle2');
    this.stage.loop(this.roleSpineList[old], 'gasp');
  }
  async #blowAway(): Promise<void> {
    const { stage: s, oldMove } = this;
    s.sound('巴掌');
    s.hide(this.#role(old));
    s.show(oldMove);
    await s.wait(1);
    s.sound('小龙卷风');
    await s.move(oldMove, { x: 2000 }, 1, 'quadIn');
    s.hide(oldMove);
  }

  async #farewell(): Promise<void> {
    const { stage: s, roleSpineList } = this;
    const { [boy]: hero, [xia]: bride, [liu]: lady } = roleSpineList;
    await this.#say(xia, 2);
    for (const one of [hero, lady]) s.loop(one, 'walk');
    await Promise.all([this.#go(liu, places.LADY_LATER, 0.75, 0.5), this.#go(boy, places.HERO_LATER, 0.75, 0.5)]);
    for (const one of [hero, lady]) s.loop(one, 'idle');
    await this.#say(boy, 7);
    s.sound('丢出');
    s.run(async () => {
      await s.play(hero, 'go1');
      s.loop(hero, 'idle2');
    });
    await s.play(bride, 'go3');
    s.loop(bride, 'idle3');
    await s.wait(1);
  }

  // ------------------------------------------------------------ her father

  async nextScene(): Promise<void> {
    const { stage: s, mask, bgNext } = this;
    mask.opacity = 0;
    s.show(mask);
    await s.move(mask, { opacity: 255 }, 1);
    s.show(bgNext);
    await this.syncSpineInfo();
    await s.move(mask, { opacity: 0 }, 1);
    s.hide(mask);
    await s.talk(FATHER_LINE, eRole.lfc);
    await s.talk(HERO_LINE, eRole.me);
    await s.talk(CHALLENGE_LINE, eRole.lfc);
    s.end(eImportantEventId.WeddingOver);
  }
  /** Loads the father's figure. Without it the scene goes on. */
  async syncSpineInfo(): Promise<void> {
    const { fatherSpine: father } = this;
    try {
      await BundleManager.Instance.loadBundle(BundleDef.P_Fight);
      const name = ConfigMgr.Instance.GetChallengeDataById(FATHER)?.spine;
      const figure = await BundleManager.Instance.loadSpineSync(`${BundleDef.P_Fight}/spine/figure/${name}`);
      if (!this.isValid) return;
      father.figure = figure;
      father.play('idle', true);
      if (father.slot('che01') !== null) father.setSlot('che01', 0);
    } catch (error) {
      warn('the father', error);
    }
  }

  @clickSound()
  override click(_event: unknown, name: Tap): void {
    this.hand.get(HintHand).hide();
    this.stage.tapped(name);
  }
}
