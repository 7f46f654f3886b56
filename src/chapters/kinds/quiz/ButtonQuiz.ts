import type { Node } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { Globe } from '../../common/Globe.ts';
import { zidonghua } from '../../common/zidonghua.ts';
import { showAnswer } from './parts.ts';
import { Quiz } from './Quiz.ts';

/** A quiz with three answer buttons and no countdown. Questions, answers and replies are keys of `lines`. */
export abstract class ButtonQuiz extends Quiz {
  override IsHadTime = false;
  override IsHadAddTime = false;

  btnbase!: Node;
  /** The current question. */
  curr_level = 0;
  /** Number of right answers. */
  comp_num = 0;
  /** An answer was chosen. */
  is_clickbtn = false;
  /** The line of each question, and those of its answers. */
  abstract questions: readonly string[];
  btn_str: readonly (readonly string[])[] = [];
  /** The right button of each question. */
  true_ans: readonly number[] = [];
  /** Shorter texts for buttons, where the line is too long. */
  view_word: Record<string, string> = {};

  /** Speaks the answer and judges it. */
  protected abstract answer(choice: number): Promise<void>;
  protected abstract chooseByItself(): void;

  protected override get turn(): number {
    return this.curr_level;
  }
  protected override get question(): string {
    return this.questions[this.curr_level] ?? '';
  }
  /** Lines can be skipped until the answers are shown. */
  protected override get canSkipLine(): boolean {
    return !this.btnbase.active;
  }
  btn(_event: unknown, choice: `${number}`): void {
    if (this.is_clickbtn || this.isClosing) return;
    this.is_clickbtn = true;
    this.hidebtn();
    const chosen = Number.parseInt(choice, 10);
    // from now on a hint belongs to the next question
    if (chosen === this.true_ans[this.curr_level]) this.addShangYeHuaId(this.curr_level);
    // after a wrong last answer the player can still win with something in the scene
    else if (this.curr_level < this.questions.length - 1 && !HanZiDataMgr.Instance.IsShiBaiJiXu) this.decide(false);
    void this.answer(chosen);
  }
  hidebtn(): void {
    for (const button of [this.btnbase, ...this.btnbase.children]) button.active = false;
    this.hideQuestion();
  }
  init_button(question: number): void {
    const buttons = this.btnbase.children;
    const places = Globe.getInstance().getRandomArray(buttons.length);
    this.is_clickbtn = false;
    this.btnbase.active = true;
    this.showQuestion();
    for (const [i, voice] of this.btn_str[question].entries())
      showAnswer(buttons[i], this.view_word[voice] ?? this.lines[voice][1], places[i]);
    void this.offer(buttons);
    this.randomChoose();
  }

  override autoplay = new zidonghua(this, 'canclickbtn', () => {
    if (!this.is_clickbtn && this.btnbase.children[0].active) this.chooseByItself();
  });
}
