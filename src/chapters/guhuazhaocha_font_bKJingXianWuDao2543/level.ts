import { type Node, type Skeleton, type TouchEvent, tween } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { AudioManager } from '#game/sound/AudioManager';
import { fidgeting } from '../common/clips.ts';
import { Speech } from '../common/Speech.ts';
import { fadeThroughBlack } from '../common/transitions.ts';
import { zidonghua } from '../common/zidonghua.ts';
import { QuizLevel } from '../kinds/quiz/QuizLevel.ts';
import { HINTS, LINES, QUESTIONS } from './lines.ts';

const LAST = QUESTIONS.length - 1;
/** Questions during which something happens. */
const DRESS = 1;
const MIRROR = 3;
const PURSE = 4;
const LIGHT = 5;
const POSTER = 6;
const PULSE = 0.25;
enum Result {
  Won,
  /** The teacher found out that she can see. */
  Seen,
  /** She gave herself away when both villains were there. */
  Caught,
}

/** A policewoman pretends to be blind until she can arrest both villains. */
export class level_guhuazhaocha_font_bKJingXianWuDao2543 extends QuizLevel {
  override timus = QUESTIONS;
  override lines = LINES;
  override daans = HINTS;
  /** The lines take eighty seconds. The rest is for reading answers. */
  override timeFrm = 180;
  override speech = new Speech(this, { tail: 2.3 });
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;

  wrongNum = 0;
  /** Question of the first wrong answer. */
  firstCuoNum = -1;

  spine_girl!: Skeleton;
  spine_teacher!: Skeleton;
  yanZhao!: Node;
  heiTu!: Node;
  girlSc!: Node;
  jingFuDrag!: Node;
  xiaoChouNv!: Node;
  yan!: Node;
  shiBaiBg!: Node;
  shiBaiShou!: Node;
  shiBaiBoLi!: Node;
  jieSuanBg!: Node;
  failJS!: Node;
  zheZhao!: Node;
  wanted!: Node;
  /** The mirror. */
  glass!: Node;
  /** The lamp is out: only her crown can be seen. */
  unlit!: Node;

  override onLoad(): void {
    super.onLoad();
    this.wrongType = HanZiDataMgr.Instance.IsShiBaiJiXu;
    this.spine_girl.setSlot('uniform', 0);
  }
  override start(): void {
    AudioManager.Instance.playBGM('2543bgm');
    // so that a tap can skip his greeting, too
    this.isCanMove = false;
    this.stage.run(async () => {
      await this.stage.wait(0.5);
      await this.say('1');
      await this.stage.wait(0.5);
      this.isCanMove = true;
      await this.sayAgain();
    });
  }

  // ------------------------------------------------------------ questions

  async sayAgain(): Promise<void> {
    if (!this.isFree) return;
    this.isCanMove = false;
    if (this.gameType === LAST) await this.stage.move(this.xiaoChouNv, { x: -268 }, 0.5, 'backOut');
    this.#shows(this.gameType);
    await this.#tell(QUESTIONS[this.gameType].ask);
    this.offerAnswers();
  }
  /** The bubble leaves the line's subject free. */
  #tell(line: string): Promise<void> {
    const about = { [MIRROR]: this.glass, [POSTER]: this.wanted }[this.gameType];
    return about ? this.sayOf(about, line) : this.say(line);
  }
  /** Acts out a question. */
  #shows(question: number): void {
    const { spine_teacher: teacher, wanted, unlit } = this;
    const { scaleX } = teacher.node;
    if (question === DRESS)
      tween(teacher.node)
        .to(0.22, { scaleX: -scaleX }, 'sineInOut')
        .to(0.22, { scaleX }, 'sineInOut')
        .repeat(3)
        .start();
    if (question === PURSE) void this.playSound('dingdang');
    if (question === LIGHT) {
      unlit.opacity = 0;
      this.stage.show(unlit);
      void this.stage.move(unlit, { opacity: 255 }, 0.2);
    }
    if (question === POSTER)
      tween(wanted).to(0.25, { angle: 14 }).to(0.25, { angle: -14 }).repeat(4).to(0.2, { angle: 0 }).start();
    if (question === LAST) this.jingFuDrag.add(fidgeting(2, 10));
  }
  protected override hideAnswers(): void {
    super.hideAnswers();
    this.unlit.active = false;
  }
  protected async answer(choice: number, right: boolean): Promise<void> {
    const line = QUESTIONS[this.gameType].answers[choice];
    if (right) this.sharedSound('成功');
    this.#pulse(this.btns[choice]);
    if (line) await this.#tell(line);
    this.kouxue(right);
  }
  #pulse(button: Node): void {
    const motion = tween(button);
    for (const scale of [1.05, 0.95, 1.05, 1]) motion.to(PULSE, { scale });
    motion.start();
  }
  kouxue(right: boolean): void {
    this.hideAnswers();
    if (!right && !this.wrongType) {
      return this.checkLastResult(this.gameType === LAST ? Result.Caught : Result.Seen);
    }
    if (!right && this.wrongNum++ === 0) this.firstCuoNum = this.gameType;
    this.addShangYeHuaId(this.gameType);
    this.nextTiMu();
  }
  nextTiMu(): void {
    this.gameType++;
    if (this.gameType <= LAST) {
      this.after(0.8, () => {
        this.isCanMove = true;
        void this.sayAgain();
      });
      return;
    }
    const lost = this.firstCuoNum === LAST ? Result.Caught : Result.Seen;
    this.checkLastResult(this.wrongNum ? lost : Result.Won);
  }

  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!this.isFree) return;
    if (thing !== this.jingFuDrag || !this.isOn(thing, this.girlSc)) return;
    if (this.gameType !== LAST) return void this.say('early');
    this.isCanMove = false;
    thing.active = false;
    this.sharedSound('成功');
    if (!this.wrongNum) {
      this.spine_girl.setSlot('uniform', 1);
      this.spine_girl.setSlot('dress', 0);
      this.stage.loop(this.spine_girl, 'idle2');
      this.yanZhao.active = false;
    }
    this.kouxue(true);
  }

  // ------------------------------------------------------------ endings

  checkLastResult(result: Result): void {
    if (result === Result.Won) this.end(true, () => this.#arrest());
    else this.end(false, () => this.#unmasked(result));
  }
  async #arrest(): Promise<void> {
    const { stage: s, spine_girl: girl, spine_teacher: teacher } = this;
    s.loop(teacher, 'afraid');
    await this.say('4');
    s.loop(girl, 'attack_ready');
    void this.playSound('xuli');
    await s.wait(1.5);
    void this.playSound('dafei');
    void s.play(girl, 'attack_fly');
    void s.play(this.xiaoChouNv, 'ani_chouFei');
    await s.wait(1.5);
  }
  async #unmasked(result: Result): Promise<void> {
    const { stage: s } = this;
    s.loop(this.spine_girl, 'fail');
    this.yan.active = result === Result.Caught;
    void s.play(this.yanZhao, 'ani_yanZhaoFei');
    await s.wait(2);
    await this.showHeiTu(this.shiBaiBg);
    void this.playSound('shibai');
    await s.wait(0.5);
    await this.say(result === Result.Caught ? '3' : '2');
    s.show(this.shiBaiShou);
    await s.wait(0.6);
    void this.playSound('yin3');
    this.shiBaiBoLi.opacity = 0;
    s.show(this.shiBaiBoLi);
    void s.move(this.shiBaiBoLi, { opacity: 255 }, 0.5);
    await s.wait(0.8);
    s.show(this.jieSuanBg, this.failJS);
    this.sharedSound('jianJiao');
    await s.move(this.zheZhao, { x: 0, y: -960 }, 0.5, 'quadIn');
    await s.wait(0.5);
  }
  showHeiTu(shown: Node): Promise<void> {
    return fadeThroughBlack(this, this.heiTu, null, shown);
  }

  // ------------------------------------------------------------ autoplay

  override autoplay: QuizLevel['autoplay'] = new zidonghua(this, 'isCanMove', () =>
    this.gameType < LAST ? this.guess() : { drag: this.jingFuDrag, to: this.girlSc },
  );
}
