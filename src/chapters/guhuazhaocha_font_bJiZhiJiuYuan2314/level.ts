import { type Label, type Node, type Skeleton, tween } from '#engine';
import { QuizLevel } from '../kinds/quiz/QuizLevel.ts';
import { HINTS, LINES, QUESTIONS } from './lines.ts';

const BETWEEN = 1.5;
const LAST = QUESTIONS.length - 1;

/** A passenger distrusts her driver. She calls the police and must sound as if she spoke with her husband. */
export class level_guhuazhaocha_font_bJiZhiJiuYuan2314 extends QuizLevel {
  override timus = QUESTIONS;
  override lines = LINES;
  override daans = HINTS;
  /** The lines take a minute. The rest is for reading answers, and for finding out that the last ones don't help. */
  override timeFrm = 150;

  spine_girl!: Skeleton;
  spine_police!: Skeleton;
  spine_siji!: Skeleton;
  lastLabel!: Label;
  siJiClick!: Node;
  wheel!: Node;
  daLou!: Node;
  leftHeiPing!: Node;
  lastSiJI!: Node;
  jingCha!: Node;

  override start(): void {
    this.after(1.2, () => this.sayAgain());
  }

  async sayAgain(): Promise<void> {
    const { stage: s, spine_girl: girl, spine_police: operator } = this;
    if (!this.isFree) return;
    this.isCanMove = false;
    s.loop(operator, 'talk');
    s.loop(girl, 'idle');
    await this.say(QUESTIONS[this.gameType].ask);
    s.loop(operator, 'idle');
    s.loop(girl, 'idle2');
    this.offerAnswers();
  }

  protected async answer(choice: number, right: boolean): Promise<void> {
    const { stage: s, spine_girl: girl } = this;
    this.siJiClick.active = false;
    s.loop(this.spine_police, 'idle');
    s.loop(girl, choice === 0 ? 'talk2' : 'talk');
    await this.say(QUESTIONS[this.gameType].answers[choice]);
    s.loop(girl, 'idle2');
    this.isCanMove = true;
    this.kouxue(right, choice);
  }
  kouxue(right: boolean, choice = 0): void {
    this.hideAnswers();
    const why = this.gameType === LAST ? 'useless' : choice === 1 ? 'betrayed' : 'unclear';
    if (!right) return this.end(false, () => this.failToDo(why));
    this.addShangYeHuaId(this.gameType++);
    if (this.gameType > LAST) return this.end(true, () => this.successToDo());
    this.lastLabel.text = `${this.gameType + 1}/${QUESTIONS.length}`;
    this.daLou.active = this.gameType === LAST - 1;
    this.siJiClick.active = this.gameType === LAST;
    if (this.siJiClick.active) {
      this.stage.loop(this.spine_siji, 'leans');
      void this.offer([this.siJiClick]);
    }
    this.after(BETWEEN, () => this.sayAgain());
  }
  /** The driver was tapped, which is the last right answer. */
  readToSiJiClickOn(): void {
    // a driver who doesn't react would seem to be the wrong answer
    if (!this.isCanMove) return this.skipLine();
    if (this.isClosing || this.gameType !== LAST) return;
    this.siJiClick.active = false;
    this.stage.run(() => this.#startled());
    this.kouxue(true);
  }
  /** A poke from behind: he tears the wheel round, and somebody sees it. */
  async #startled(): Promise<void> {
    const { stage: s, wheel } = this;
    const view = wheel.parent!;
    const { x } = view;
    void this.playSound('刹车');
    s.loop(this.spine_siji, 'idle2');
    for (const side of [1, -1, 0.6, 0]) {
      void s.move(view, { x: x + 14 * side }, 0.14, 'sineInOut');
      await s.move(wheel, { angle: 40 * side }, 0.14, 'sineInOut');
    }
  }

  async successToDo(): Promise<void> {
    const { stage: s } = this;
    this.hideAnswers();
    s.loop(this.spine_girl, 'idle2');
    s.show(this.jingCha);
    await this.say('tc_28');
    s.loop(this.spine_police, 'win');
    s.loop(this.spine_siji, 'idle2');
    await this.say('tc_27');
  }
  async failToDo(why: string): Promise<void> {
    const { stage: s, leftHeiPing: dark, lastSiJI: face } = this;
    this.hideAnswers();
    s.loop(this.spine_girl, 'idle2');
    s.loop(this.spine_police, 'idle2');
    await this.say(why);
    s.show(dark);
    tween(dark).to(0.5, { opacity: 255 }).start();
    await s.wait(1);
    await s.move(dark, { opacity: 150 }, 0.4);
    s.show(face);
    await s.move(face, { scale: 1 }, 0.3, 'backOut');
  }
}
