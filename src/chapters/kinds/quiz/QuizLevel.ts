import type { Node } from '#engine';
import { ButtonFace } from '#game/kit/ButtonFace';
import { Globe } from '../../common/Globe.ts';
import { zidonghua } from '../../common/zidonghua.ts';
import { showAnswer } from './parts.ts';
import { Quiz } from './Quiz.ts';

/** A question and its three answers, by their lines; the first answer is the right one. */
export interface Question {
  ask: string;
  answers: readonly [right: string, wrong: string, wrong: string];
  /** Button texts that differ from the spoken ones. */
  labels?: readonly string[];
}

/** A quiz as a dialogue: a figure asks, three answers appear in any order, and the chosen one is spoken and judged. */
export abstract class QuizLevel extends Quiz {
  timus: readonly Question[] = [];
  /** The current question. */
  gameType = 0;
  /** The player may act. */
  isCanMove = true;
  /** Wrong answers are counted, and judged at the end. */
  wrongType = false;
  override lost: Quiz['lost'] = { toast: '游戏失败', sound: '失败', after: 1 };
  override won: Quiz['won'] = { after: 0.5 };
  btns: Node[] = [];

  protected override get turn(): number {
    return this.gameType;
  }
  protected override get question(): string {
    return this.timus[this.gameType]?.ask ?? '';
  }
  protected override get acceptsTools(): boolean {
    return this.isCanMove;
  }
  get isFree(): boolean {
    return this.isCanMove && !this.isClosing;
  }
  /** Asks the current question. */
  abstract sayAgain(): Promise<void>;
  protected abstract answer(choice: number, right: boolean): Promise<void>;

  btn1(): void {
    this.#choose(0);
  }
  btn2(): void {
    this.#choose(1);
  }
  btn3(): void {
    this.#choose(2);
  }
  #choose(choice: number): void {
    if (!this.isFree) return;
    this.isCanMove = false;
    // the last question has no right button
    const right = choice === 0 && this.gameType < this.timus.length - 1;
    // from now on a hint belongs to the next question
    if (right) this.addShangYeHuaId(this.gameType);
    else if (!this.wrongType) this.decide(false);
    this.sharedSound('点击笔画');
    this.btns[choice].get(ButtonFace).setTone('yellow');
    void this.answer(choice, right);
  }

  protected offerAnswers(): void {
    const { answers, labels } = this.timus[this.gameType];
    this.isCanMove = true;
    this.showQuestion();
    for (const [i, button] of this.btns.entries())
      showAnswer(button, labels?.[i] || this.lines[answers[i]][1], Globe.getInstance().random(0, 100));
    void this.offer(this.btns);
    this.randomChoose();
  }
  /** Autoplay answers the first two questions right, the others by chance. */
  override autoplay: zidonghua = new zidonghua(this, 'isCanMove', () => this.guess(), true);
  protected guess(): void {
    if (this.btns[0].active) this.#choose(this.gameType < 2 ? 0 : Globe.getInstance().random(0, 2));
  }
  protected hideAnswers(): void {
    for (const button of this.btns) button.active = false;
    this.hideQuestion();
  }
}
