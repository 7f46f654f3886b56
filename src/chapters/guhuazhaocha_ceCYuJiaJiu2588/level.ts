import { type Node, type Skeleton, stopTweens, type TouchEvent, tween } from '#engine';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager } from '#game/sound/AudioManager';
import { drag } from '#game/touch/drag';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { RunnerLevel } from '../kinds/runner/RunnerLevel.ts';
import { BOARDS, HINTS, LINES } from './lines.ts';
import { type Arm, looks, SLOTS, STANDING } from './looks.ts';

const PERFECT = 16;
const STRETCH = 2;
const GLINTS = 3;
/** The turn in which her arm is treated. */
const SPLINT_OR_NOT = 3;
/** Height of the bar over the heroine, by pose. */
const BAR = [420, 420, 460, 520];
/** Where the splint can be taken hold of, by pose. */
const LYING = { x: -86, y: 150 };
const SPLINT = [LYING, LYING, { x: -77, y: 208 }, { x: -108, y: 204 }];
/** The picture of a treatment: a child node of the heroine, or a slot of her figure. */
const SHOWN: Record<string, { child?: string; slot?: string; seconds: number }> = {
  girl9: { slot: 'nv_9', seconds: 1 },
  girl11: { child: '11aAni', seconds: 0.6 },
  girl12: { slot: 'nv_11', seconds: 1 },
  girl13: { child: '13aAni', seconds: 0.6 },
  girl14: { child: '14aAni', seconds: 0.6 },
};
/** Her arm after a choice: a splint or a sling. */
const TREATED: Record<string, Arm> = { girl7: 'jiaban', girl8: 'dai' };
/** Choices after which she looks different. */
const CHANGES = ['girl1', 'girl2', 'girl5', 'girl6', 'girl7', 'girl8', 'girl15', 'girl16'];

/** A yoga lesson ends with a broken arm: the player treats the patient while she is wheeled through the hospital. */
export class level_guhuazhaocha_ceCYuJiaJiu2588 extends RunnerLevel {
  override boards = BOARDS;
  override lines = LINES;
  override daans = [...HINTS];
  override rightAnswerArr = BOARDS.map(([{ picture }]) => `girl${picture}`);
  override middleIsWrong = true;
  override needed = [0, 2, 4, 6, 8, 10, 12, 14];
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;
  override allBuZouNum = 8;

  mainBg!: Node;
  spine_girl!: Skeleton;
  woman!: Skeleton;
  coach!: Skeleton;
  spine_cGongGirl!: Skeleton;
  cgJieSuan!: Node;
  girlJinDuTiao!: Node;
  jiaBanDrag!: Node;
  jiaBanWai!: Node;
  waiSc!: Node;
  shouDaoDrag!: Node;

  /** Good catches of this turn, less the bad ones. */
  currLunWuPinNum = 0;
  currentGirlShowType = 0;
  /** The pose that is seen. */
  preGirlShowType = 0;
  hasThrowBJiaBanFlag = false;
  hasDragShouShuDao = false;
  arm: Arm = 'chushi';
  isGhost = false;
  #worn: string[] = [];

  // ------------------------------------------------------------ how she is

  #score = 0;
  get gongJin_num(): number {
    return this.#score;
  }
  set gongJin_num(score: number) {
    this.#score = Math.max(0, score);
    for (const [i, part] of this.girlJinDuTiao.children.entries()) {
      const points = this.#score - 2 * i;
      stopTweens(part);
      part.active = points > 0;
      part.opacity = 255;
      if (points === 1) tween(part).to(0.35, { opacity: 70 }).to(0.35, { opacity: 255 }).forever().start();
    }
    this.currentGirlShowType = this.#score >= 14 ? STANDING : this.#score >= 12 ? 2 : this.#score >= 10 ? 1 : 0;
    if (this.currentGirlShowType !== this.preGirlShowType) this.change(() => this.#rise());
  }
  #rise(): void {
    this.preGirlShowType = this.currentGirlShowType;
    if (!TREATED[this.complete_itemArr[3]]) this.arm = 'jiezhi';
    this.girlJinDuTiao.parent!.y = BAR[this.preGirlShowType];
    this.spine_girl.play(this.preGirlShowType === STANDING ? 'stand' : 'idle');
    const { jiaBanDrag: splint } = this;
    splint.get(drag).initpos = SPLINT[this.preGirlShowType];
    if (!splint.child('inHand').active) splint.position = SPLINT[this.preGirlShowType];
  }
  /** Changes her looks inside a flash of light. */
  change(what: () => void, sound = true): void {
    this.stage.run(async () => {
      await this.updateGirlSheng(sound);
      what();
      this.dress();
    });
  }
  dress(figure = this.spine_girl): void {
    const { preGirlShowType: pose, complete_itemArr: choices, arm } = this;
    const shown = this.isGhost ? ['youling2'] : [...looks(pose, choices, arm), ...this.#worn];
    figure.wear(shown, SLOTS);
  }
  /** Shows slots of her figure for a while. */
  async wear(slots: string[], seconds: number): Promise<void> {
    this.#worn.push(...slots);
    this.dress();
    await this.stage.wait(seconds);
    this.#worn = this.#worn.filter((slot) => !slots.includes(slot));
    this.dress();
  }

  // ------------------------------------------------------------ the run

  override start(): void {
    this.gongJin_num = 0;
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage, woman, coach } = this;
    await stage.wait(0.5);
    await this.say('1');
    stage.loop(woman, 'idle1');
    stage.loop(coach, 'idle1');
    const said = this.say('2');
    const stretching = () => void this.playSound('lashen');
    stretching();
    this.every(STRETCH, stretching);
    await said;
    this.endTimer(stretching);
    this.stopAudioAll();
    void this.playSound('guzhe');
    stage.loop(woman, 'idle3');
    stage.loop(coach, 'idle3');
    await stage.wait(1.2);
    void this.playSound('jiao');
    await this.showHeiTu(this.preBg, this.mainBg, () => {
      this.dress();
      this.firstStartInitEachAndHuaBanLoc();
    });
    AudioManager.Instance.playBGM('2558bgm');
    await this.say('3');
    this.startRun();
  }
  protected override itemsOf(turn: number): number {
    return 2 * turn + 2;
  }
  protected override turnBegins(): void {
    this.currLunWuPinNum = 0;
    const isWell = this.currentGirlShowType === STANDING;
    if (this.huaBanMoveIndex === this.allBuZouNum - 1 && isWell && this.jiaBanDrag.active) this.#itches();
  }
  /** Once she is well, the forgotten splint itches. */
  #itches(): void {
    void this.say('8');
    const glint = () => this.jiaBanDrag.active && !this.isClosing && sparkle(this.jiaBanDrag);
    glint();
    this.every(GLINTS, glint);
  }
  protected override caught({ good }: RunnerItem): void {
    this.currLunWuPinNum += good ? 1 : -1;
    if (good) return this.sharedSound('成功');
    this.hasCuoWuFlag = true;
    void this.playSound('cuowu');
    const pose = ['pa', 'pa', 'zuo', 'zhan'][this.preGirlShowType];
    this.stage.run(() => this.wear([`${pose}_baimo`, `${pose}_han`], 0.5));
  }
  protected override boardComes(): void {
    if (this.huaBanMoveIndex === SPLINT_OR_NOT) void this.sayOf(this.movePaiZi.node, '7');
    this.rewardTurn(() => this.currLunWuPinNum === this.huaBanMoveIndex + 1);
  }
  /** In bed she can't use clothes for standing. */
  protected override async boardLeaves(): Promise<void> {
    const { left, right } = this.movePaiZi;
    if (this.huaBanMoveIndex < 7 || this.currentGirlShowType === STANDING) return;
    this.sharedSound('飞出');
    tween(left).to(0.6, { x: -850, angle: 200 }, 'quadIn').start();
    tween(right).to(0.6, { x: 850, angle: -200 }, 'quadIn').start();
    await this.stage.wait(0.7);
  }

  protected override async choose(name: string, right: boolean): Promise<void> {
    const tooWeak = this.huaBanMoveIndex === 7 && this.currentGirlShowType !== STANDING;
    const score = this.gongJin_num + (right && !tooWeak ? 1 : -1);
    this.scores(score);
    if (tooWeak) this.complete_itemArr[7] = '';
    await this.#showTreatment(name);
    if (CHANGES.includes(name) && !tooWeak)
      this.change(() => {
        this.arm = TREATED[name] ?? this.arm;
      });
    else this.dress();
    if (name === 'girl4') this.jianSuScale *= this.jianSuScale > 1 ? 1.3 : 1.5;
    if (name === 'girl2') this.#wobble();
    if (name === 'girl7') this.stage.show(this.jiaBanDrag);
    this.gongJin_num = score;
    await this.stage.wait(1.5);
  }
  async #showTreatment(name: string): Promise<void> {
    const { child, slot, seconds } = SHOWN[name] ?? { seconds: 0 };
    const picture = child && this.bg2GirlNode.child(child);
    if (picture) this.stage.show(picture);
    await (slot ? this.wear([slot], seconds) : this.stage.wait(seconds));
    if (picture) this.stage.hide(picture);
  }
  #wobble(): void {
    tween(this.spine_girl.node).to(0.12, { angle: 6 }).to(0.24, { angle: -6 }).to(0.12, { angle: 0 }).repeat(3).start();
  }

  // ------------------------------------------------------------ splint and scalpel

  protected override get acceptsTools(): boolean {
    return super.acceptsTools && this.huaBanMoveIndex > SPLINT_OR_NOT;
  }
  /** The scalpel is never needed. */
  protected override isEarly(thing: Node): boolean {
    return thing !== this.shouDaoDrag && super.isEarly(thing);
  }
  protected override get isSpoilt(): boolean {
    return this.hasDragShouShuDao;
  }
  override onTouchStartEvent({ currentTarget: piece }: TouchEvent): void {
    if (piece === this.jiaBanDrag && !this.isClosing) this.dragJiaBanOn(true);
  }
  dragJiaBanOn(inHand: boolean): void {
    this.jiaBanDrag.child('inHand').active = inHand;
    this.arm = inHand ? 'chushi' : 'jiaban';
    this.dress();
  }
  override onTouchEndEvent({ currentTarget: piece }: TouchEvent): void {
    if (this.isClosing) return;
    const { jiaBanDrag: splint, shouDaoDrag: scalpel } = this;
    if (piece === splint) {
      const thrown = this.isOn(splint, this.waiSc) && !this.isOn(splint, this.jiaBanWai);
      if (!this.acceptsTools || !thrown) return this.dragJiaBanOn(false);
      splint.active = false;
      this.hasThrowBJiaBanFlag = true;
      this.sharedSound('成功');
    }
    if (piece !== scalpel || !this.acceptsTools) return;
    if (this.isOn(scalpel, this.jiaBanWai)) this.stage.run(() => this.operate());
  }
  /** An unneeded operation makes the arm worse. */
  async operate(): Promise<void> {
    const { stage } = this;
    const knife = this.bg2GirlNode.child('shouShuDaoAni');
    stage.hide(this.shouDaoDrag, this.jiaBanDrag);
    this.sharedSound('成功');
    this.hasThrowBJiaBanFlag = false;
    this.hasDragShouShuDao = true;
    this.complete_itemArr[3] = '';
    stage.show(knife);
    await stage.wait(1);
    stage.hide(knife);
    this.change(() => {
      this.arm = 'jiezhi';
    });
    void this.say('cut');
  }

  // ------------------------------------------------------------ endings

  protected override wins(score: number): boolean {
    return score >= PERFECT && this.hasThrowBJiaBanFlag;
  }
  protected override async finish(): Promise<void> {
    const { stage, gongJin_num: score } = this;
    const plaster = () => {
      this.arm = 'jiezhi';
    };
    if (this.hasWon) {
      await stage.wait(0.8);
      return this.triumph();
    }
    if (score === 0) {
      this.isGhost = true;
      this.change(() => stage.hide(this.girlJinDuTiao.parent!));
      await stage.wait(1.5);
      return this.ghost();
    }
    if (!this.hasDragShouShuDao) this.change(plaster);
    await stage.wait(score >= PERFECT ? 0 : this.hasDragShouShuDao ? 0.8 : 1.5);
    return this.mocked();
  }
  async triumph(): Promise<void> {
    this.arm = 'chushi';
    await this.showHeiTu(this.mainBg, this.cgJieSuan, () => this.dress(this.spine_cGongGirl));
    void this.playSound('huanhu');
    await this.say('6');
    await this.stage.wait(0.5);
  }
  async mocked(): Promise<void> {
    const { stage, woman, coach } = this;
    await this.showHeiTu(this.mainBg, this.preBg, () => {
      stage.loop(woman, 'idle2');
      stage.loop(coach, 'idle2');
      woman.setSlot('plaster', 1);
    });
    await this.say(this.jiaBanDrag.active ? '4' : this.hasThrowBJiaBanFlag ? 'weak' : 'ill');
    void this.playSound('shibai');
    stage.loop(woman, 'ku');
    await stage.wait(2.5);
  }
  async ghost(): Promise<void> {
    await this.say('5');
    await this.stage.wait(0.5);
    await this.dropCurtain();
    await this.stage.wait(0.5);
  }
}
