import { type Node, type Skeleton, Sprite, type TouchEvent } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { fidgeting } from '../common/clips.ts';
import { Globe } from '../common/Globe.ts';
import { Speech } from '../common/Speech.ts';
import { ButtonQuiz } from '../kinds/quiz/ButtonQuiz.ts';
import { showAnswer } from '../kinds/quiz/parts.ts';
import { btn_str, HINTS, LINES, SAFE } from './lines.ts';

const LAST = btn_str.length - 1;
/** At these questions he counts fingers, the cupboard rattles, the dog leaps. */
const FINGERS = 1;
const CUPBOARD = 2;
const DOG = 4;
/** After these questions her dog has something to say. */
const BARKS = [0, 4];

/** A woman pretends to be blind in front of a false doctor, until the police are there. */
export class level_guhuazhaocha_mangnvqiuyi extends ButtonQuiz {
  override won = { toast: '游戏成功', after: 1 };
  /** Long enough to see them in bandages. */
  override lost = { toast: '游戏失败', sound: '失败', after: 4.6 } as const;
  override lines = LINES;
  override daans = HINTS;
  override speech = new Speech(this, { tail: 0.5, muted: null, linger: 0.5, ends: 'own' });
  override questions = btn_str.map((_, i) => `${i + 1}`);
  override btn_str = btn_str;
  override true_ans = [0, 0, 0, 0, 0, 0, 0, 3];

  /** There is coffee on the paper. */
  is_get_8d = false;

  bg1!: Node;
  bg2!: Node;
  contact_1!: Node;
  drag_cup!: Node;
  steam!: Node;
  cupboard!: Node;
  dog!: Node;
  spine_girl!: Skeleton;
  spine_boy!: Skeleton;
  win!: Skeleton;
  fail!: Skeleton;

  override onLoad(): void {
    super.onLoad();
    this.hidebtn();
    this.#hold('hand1');
    this.stage.run(() => this.init(0));
  }
  #hold(hand: 'hand1' | 'hand2' | 'hand3'): void {
    this.stage.loop(this.spine_girl, hand === 'hand3' ? 'give' : 'idle');
    this.spine_girl.wear([hand], ['hand1', 'hand2', 'hand3']);
  }

  // ------------------------------------------------------------ questions

  async init(question: number): Promise<void> {
    const thing = this.props[question];
    const line = `${question + 1}`;
    this.stage.loop(this.spine_boy, question === FINGERS ? 'count' : 'talk');
    if (question === CUPBOARD) this.stage.run(() => this.#rattle());
    if (question === DOG) this.stage.run(() => this.#leap());
    if (question === LAST && this.drag_cup.active) this.#steam();
    await (thing ? this.sayOf(thing, line) : this.say(line));
    if (question !== FINGERS) this.stage.loop(this.spine_boy, 'idle');
    if (BARKS.includes(question)) void this.playSound('dog');
    this.init_button(question);
  }
  /** A prisoner rattles at the cupboard. */
  async #rattle(): Promise<void> {
    const { stage: s, cupboard } = this;
    const look = cupboard.get(Sprite);
    const calm = look.picture;
    look.picture = `${calm}_stares`;
    for (let knocks = 0; knocks < 3; knocks++) {
      this.sharedSound('敲门声');
      for (const angle of [3, -3, 3, -3, 0]) await s.move(cupboard, { angle }, 0.07);
      await s.wait(0.4);
    }
    look.picture = calm;
  }
  async #leap(): Promise<void> {
    const { stage: s, dog } = this;
    const { x, y } = dog;
    for (let leaps = 0; leaps < 2; leaps++) {
      await s.move(dog, { x: x - 110, y: y + 110, angle: -14 }, 0.25, 'quadOut');
      await s.move(dog, { x, y, angle: 0 }, 0.25, 'quadIn');
      await s.wait(0.4);
    }
  }
  /** Steam points to the cup. */
  #steam(): void {
    this.steam.active = true;
    this.drag_cup.add(fidgeting(3, 3));
  }
  override init_button(question: number): void {
    super.init_button(question);
    if (question !== LAST || !this.is_get_8d) return;
    for (const button of this.btnbase.children) button.active = false;
    void this.#offerPaper();
  }
  async #offerPaper(): Promise<void> {
    await this.stage.wait(0.2);
    this.#hold('hand3');
    // before her answers are there, or while she gives one, nothing has to change on them
    if (this.is_clickbtn) return;
    for (const button of this.btnbase.children) showAnswer(button, LINES[SAFE][1]);
  }
  protected async answer(choice: number): Promise<void> {
    const isSafe = this.curr_level === LAST && this.is_get_8d;
    if (isSafe && this.comp_num === LAST) this.decide(true); // the player may leave while she speaks
    await this.say(isSafe ? SAFE : btn_str[this.curr_level][choice]);
    this.checkans(choice);
  }
  checkans(choice: number): void {
    const isSafe = this.curr_level === LAST && this.is_get_8d;
    if (isSafe || choice === this.true_ans[this.curr_level]) {
      this.comp_num++;
      this.addShangYeHuaId(this.curr_level);
    } else if (!HanZiDataMgr.Instance.IsShiBaiJiXu) return this.#lose();
    this.curr_level++;
    if (this.curr_level <= LAST) this.after(2, () => this.stage.run(() => this.init(this.curr_level)));
    else if (this.comp_num > LAST) this.end(true, () => this.#caught());
    else this.#lose();
  }

  /** With the coffee spilt, the step that is still open is to hand over the paper. */
  override getAnswer(): ReturnType<ButtonQuiz['getAnswer']> {
    const hint = super.getAnswer();
    return this.is_get_8d && hint.str === HINTS[LAST] ? { ...hint, str: HINTS[LAST + 1] } : hint;
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (this.isClosing || thing !== this.drag_cup || !this.isOn(thing, this.contact_1)) return;
    void this.playSound('pour');
    thing.active = false;
    this.#hold('hand2');
    this.is_get_8d = true;
    if (this.curr_level === LAST) void this.#offerPaper();
  }

  // ------------------------------------------------------------ endings

  async #caught(): Promise<void> {
    const { stage: s } = this;
    await this.say('9');
    await s.wait(0.3);
    await this.say('10');
    this.#leaveRoom();
    s.show(this.dog);
    s.run(() => this.#chase());
    void this.say('11');
    void s.play(this.win, 'win', { attack2: () => void this.say('12') });
    await s.wait(5);
  }
  /** The dog chases him up and down the corridor. */
  async #chase(): Promise<void> {
    const { stage: s, dog } = this;
    dog.setPosition(-300, -300);
    for (const [x, seconds] of [
      [80, 1],
      [-60, 1.05],
      [-110, 0.95],
    ]) {
      dog.scaleX = x > dog.x || x === -110 ? -1 : 1;
      void s.move(dog, { x }, seconds);
      for (let t = 0; t < 4; t++) {
        await s.move(dog, { y: -270 }, seconds / 8, 'quadOut');
        await s.move(dog, { y: -300 }, seconds / 8, 'quadIn');
      }
    }
  }
  #lose(): void {
    this.end(false, async () => {
      await this.say(this.curr_level === LAST ? 'clean' : '13');
      this.#leaveRoom();
      void this.stage.play(this.fail, 'fail');
    });
  }
  #leaveRoom(): void {
    this.stage.hide(this.bg1, this.spine_boy, this.spine_girl, this.drag_cup, this.dog);
    this.stage.show(this.bg2);
  }

  protected chooseByItself(): void {
    this.btn(null, `${this.curr_level < 2 ? 0 : Globe.getInstance().random(0, 2)}`);
  }
}
