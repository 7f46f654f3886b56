import { type Node, nextFrame, type Point, type Skeleton, Sprite, type TouchEvent, tween } from '#engine';
import { appear } from '#game/motion/appear';
import { Speech } from '../common/Speech.ts';
import { QuizLevel } from '../kinds/quiz/QuizLevel.ts';
import { type Fault, HINTS, LINES, QUESTIONS } from './lines.ts';
import { MOUTHS } from './places.ts';

const OUTSIDE = { x: -650, y: -373 };
const BEFORE_TABLE = { x: -222.5, y: -373 };
const STEP = 0.5;
const LAST = QUESTIONS.length - 1;
const CHEW = 0.2;
/** Height above which the cloth is off the table. */
const CLOTH_OFF = -182;
const STRUCK = 15;

/** What a wish turns the visitor into, where that goes, and whether it stays there. */
interface Change {
  becomes: 'shaoJi' | 'spine_suLiaoDai' | 'moTuoChe' | 'tangPing' | number;
  leaves: Point;
  stays?: boolean;
  moves?: boolean;
}
const CHANGES: Change[] = [
  { becomes: 'shaoJi', leaves: { x: 26.649, y: -48.099 }, stays: true },
  { becomes: 'spine_suLiaoDai', leaves: { x: -500, y: -318.666 }, moves: true },
  { becomes: 'moTuoChe', leaves: { x: -637, y: -196.5 } },
  { becomes: 8, leaves: OUTSIDE, moves: true },
  { becomes: 9, leaves: OUTSIDE },
  { becomes: 'tangPing', leaves: { x: -750, y: -375.17 }, moves: true },
  { becomes: 10, leaves: OUTSIDE },
  { becomes: 11, leaves: OUTSIDE },
];

/** A deity hears visitors' wishes. The right answer is always the one that mishears the wish. */
export class level_guhuazhaocha_font_bFanXiangXuYuan2330 extends QuizLevel {
  override timus = QUESTIONS;
  override lines = LINES;
  override daans = HINTS;
  /** The wishes alone take eighty seconds. The rest is for reading answers. */
  override timeFrm = 180;
  override speech = new Speech(this, { ends: 'own' });
  override won = { after: 0.5, cheers: true };
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;

  spine_boy!: Skeleton;
  renWuNode!: Node;
  zui!: Node;
  perSon_dl: string[] = [];
  spine_suLiaoDai!: Node;
  shaoJi!: Node;
  moTuoChe!: Node;
  tangPing!: Node;
  yanWu: Node[] = [];
  leiJi: Node[] = [];
  zhuoZi!: Sprite;
  zhuoZiNew_dl = '';
  shangHuaZhuo!: Node;
  bianShenQi!: Node;

  override start(): void {
    this.after(1.2, () => this.renWuMoveOn());
  }

  async renWuMoveOn(): Promise<void> {
    const { renWuNode: visitor } = this;
    visitor.position = OUTSIDE;
    this.zui.position = MOUTHS[this.gameType];
    this.#show(this.gameType);
    await this.#walk(visitor, BEFORE_TABLE);
    await this.sayAgain();
  }
  #show(picture: number): void {
    this.renWuNode.get(Sprite).picture = this.perSon_dl[picture];
    this.renWuNode.active = true;
  }
  #walk(who: Node, to: Point): Promise<void> {
    const sway = STEP / 4;
    tween(who).to(sway, { angle: 4 }).to(sway, { angle: -4 }).to(sway, { angle: 4 }).to(sway, { angle: 0 }).start();
    return this.stage.move(who, to, STEP);
  }

  async sayAgain(): Promise<void> {
    if (!this.isFree) return;
    this.isCanMove = false;
    this.stage.loop(this.spine_boy, 'idle1');
    this.every(CHEW, this.renWuSay);
    await this.say(QUESTIONS[this.gameType].ask);
    this.endTimer(this.renWuSay);
    this.zui.active = false;
    this.offerAnswers();
  }
  renWuSay = (): void => {
    this.zui.active = !this.zui.active;
  };

  protected async answer(choice: number, right: boolean): Promise<void> {
    const { stage: s, spine_boy: deity } = this;
    const { answers, faults } = QUESTIONS[this.gameType];
    const isLast = this.gameType === LAST;
    s.loop(deity, isLast ? 'ku' : 'talk1');
    await this.say(answers[choice]);
    if (right) return this.#grant();
    this.hideAnswers();
    s.loop(deity, isLast ? 'ku' : 'idle1');
    this.end(false, () => this.failToDo(faults[choice === 2 ? 1 : 0]));
  }
  async #grant(): Promise<void> {
    const { stage: s, spine_boy: deity } = this;
    this.renWuNode.active = false;
    s.loop(deity, 'idle2');
    void this.playSound('Z');
    for (const puff of this.yanWu) s.loop(puff, 'yan2');
    await s.wait(0.3);
    this.checkEachManRightDo();
    await s.wait(0.3);
    s.loop(deity, 'idle1');
    s.hide(...this.yanWu);
    this.hideAnswers();
    await s.wait(1.3);
    await this.afterEachManDo();
  }

  /** The visitor after the wish. */
  get #changed(): Node {
    const { becomes } = CHANGES[this.gameType];
    return typeof becomes === 'number' ? this.renWuNode : this[becomes];
  }
  checkEachManRightDo(): void {
    const { becomes } = CHANGES[this.gameType];
    if (typeof becomes === 'number') this.#show(becomes);
    else this.stage.show(this.#changed);
  }
  async afterEachManDo(): Promise<void> {
    const { leaves, moves, stays } = CHANGES[this.gameType];
    const who = this.#changed;
    if (moves) void this.playSound('move');
    if (who === this.spine_suLiaoDai) this.stage.loop(who, 'move');
    if (who === this.renWuNode) await this.#walk(who, leaves);
    else await this.stage.move(who, leaves, STEP);
    if (!stays) who.active = false;
    this.nextTiMu();
  }
  nextTiMu(): void {
    this.addShangYeHuaId(this.gameType++);
    if (this.gameType > LAST) return this.setGameOver(true);
    this.isCanMove = true;
    if (this.gameType === LAST) this.#layCloth();
    this.after(1, () => this.renWuMoveOn());
  }

  // ------------------------------------------------------------ the last wish

  #layCloth(): void {
    this.zhuoZi.picture = this.zhuoZiNew_dl;
    this.shangHuaZhuo.active = true;
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || !this.isFree) return;
    if (thing === this.shangHuaZhuo) this.#takeClothOff();
    else if (this.isOn(thing, this.renWuNode)) void this.#handOver();
  }
  /** The cloth is never useless: it was only pulled the wrong way, or not far enough. */
  protected override isEarly(thing: Node): boolean {
    return thing === this.shangHuaZhuo || super.isEarly(thing);
  }
  /** Lifts the cloth for a moment after a mere tap. */
  #peek(): void {
    tween(this.shangHuaZhuo).to(0.12, { scaleY: 0.78 }, 'quadOut').to(0.2, { scaleY: 1 }, 'bounceOut').start();
  }
  #takeClothOff(): void {
    if (this.shangHuaZhuo.y <= CLOTH_OFF) return this.#peek();
    void this.playSound('ZX');
    this.shangHuaZhuo.active = false;
    appear(this.bianShenQi);
  }
  async #handOver(): Promise<void> {
    const { stage: s, spine_boy: deity } = this;
    this.isCanMove = false;
    this.completeStep(LAST);
    this.bianShenQi.active = false;
    this.hideAnswers();
    this.checkEachManRightDo();
    s.loop(deity, 'talk1');
    await this.say('82');
    s.loop(deity, 'idle1');
    await this.afterEachManDo();
  }

  // ------------------------------------------------------------ heaven

  async failToDo(fault: Fault): Promise<void> {
    const { stage: s, spine_boy: deity } = this;
    void this.#walk(this.renWuNode, OUTSIDE);
    await s.wait(1);
    if (fault !== 'shi3') {
      s.show(...this.leiJi);
      nextFrame(() => {
        deity.speed = STRUCK;
        s.loop(deity, 'pi');
        deity.setSlot('soot', 1);
      });
      await this.say(fault === 'shi1' ? 'A' : 'B');
    }
  }
}
