import { ClipPlayer, type Node, type Skeleton, stopTweens, type TouchEvent } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { appear } from '#game/motion/appear';
import { AudioManager } from '#game/sound/AudioManager';
import { drag } from '#game/touch/drag';
import { Globe } from '../common/Globe.ts';
import { Speech } from '../common/Speech.ts';
import { ButtonQuiz } from '../kinds/quiz/ButtonQuiz.ts';
import { ask_man, btn_str, HINTS, LINES, view_word } from './lines.ts';

const LAST = btn_str.length - 1;
const MIN_SWIPE = 50;
/** The blanket is off her knees above this line. */
const LIFTED = -256;
const PAUSE = 1.5;
const RINGS = 2.2;
const SLIPS = 12;

/** A night ride with a man from a wanted poster. She must hide that she knows him. */
export class level_guhuazhaocha_gyczc extends ButtonQuiz {
  override won = { toast: '游戏成功', after: PAUSE };
  override lost = { toast: '游戏失败', sound: '失败', after: PAUSE } as const;
  override lines = LINES;
  override daans = HINTS;
  override speech = new Speech(this, { tail: 2.5, muted: 2.5, ends: 'own' });
  override questions = ask_man.map(([question]) => question);
  override btn_str = btn_str;
  override view_word = view_word;
  override true_ans = [0, 0, 0, 0, 0, 0, 0, -1];

  max = btn_str.length;
  /** True from the last question on: the player can win with her phone or blanket. */
  can7 = false;

  bg3!: Node;
  /** The street, which passes by while they drive. */
  street!: Node;
  chuang!: Node;
  body1!: Node;
  yin!: Node;
  single!: Node;
  fail!: Node;
  /** The car, which jolts with everything in it. */
  car!: Node;
  /** The back seat, in which somebody hides. */
  seat!: Node;
  police!: Node;
  siren!: Node;
  phone!: Node;
  /** The last caller, and the swipe's arrow. */
  caller!: Node;
  upwards!: Node;
  /** The light below her blanket. */
  gleam!: Node;
  qunzi!: Node;
  spine_girl1!: Skeleton;
  spine_killer!: Skeleton;

  override onLoad(): void {
    super.onLoad();
    for (const face of ['ganga', 'pa', 'yihuo']) this.spine_killer.setSlot(face, 0);
    this.hidebtn();
    this.stage.run(() => this.#getIn());
  }
  async #getIn(): Promise<void> {
    const { stage: s } = this;
    await s.wait(1);
    AudioManager.Instance.playBGM('2504bgm');
    await this.say('tc_1');
    await this.say('tc_2');
    this.bg3.get(ClipPlayer).play('drive');
    await s.wait(0.3);
    s.hide(this.chuang);
    s.show(this.street);
    for (const thing of [this.spine_girl1.node, this.phone, this.qunzi]) thing.opacity = 255;
    await this.say('tc_3');
    await this.say('tc_4');
    await this.init(0);
  }

  // ------------------------------------------------------------ questions

  async init(question: number): Promise<void> {
    const { stage: s, spine_killer: driver } = this;
    await s.wait(0.5);
    if (this.isClosing) return;
    if (question === 1) void s.play(this.seat, 'wriggle');
    if (question === 2) this.#jolts();
    if (question === LAST) void this.#slips();
    s.loop(driver, 'talk');
    await this.say(ask_man[question][0]);
    s.loop(driver, 'idle2');
    this.init_button(question);
    this.can7 = question === LAST;
    if (this.can7) this.#rings();
  }
  #jolts(): void {
    void this.stage.play(this.car, 'jolt');
    for (const at of [0, 0.9, 1.8]) this.after(at, () => this.sharedSound('锤子'));
  }
  /** The blanket slips and shows something strange. */
  async #slips(): Promise<void> {
    const { stage: s, qunzi: blanket } = this;
    const { initpos: knees } = blanket.get(drag);
    s.show(this.gleam);
    // the place to which it goes back slips, too: the player may be holding it now
    knees.y -= SLIPS;
    await s.move(blanket, knees, 0.5, 'backOut');
  }
  /** Her father calls. */
  #rings(): void {
    this.stage.show(this.caller);
    this.stage.loop(this.phone, 'ring');
    const ring = () => !this.isClosing && void this.playSound('ling', false, 0.4);
    ring();
    this.every(RINGS, ring);
  }
  /** The last question isn't shown: it would cover the blanket. */
  protected override showQuestion(): void {
    if (this.curr_level !== LAST) super.showQuestion();
  }
  protected async answer(choice: number): Promise<void> {
    const { stage: s, spine_girl1: girl } = this;
    void this.playSound('djfu');
    s.loop(girl, 'talk1');
    await this.say(btn_str[this.curr_level][choice]);
    if (this.isClosing) return;
    s.loop(girl, 'idle1');
    s.loop(this.spine_killer, 'idle');
    await this.checkans(choice);
  }
  async checkans(choice: number): Promise<void> {
    const reply = ask_man[this.curr_level][1];
    if (choice !== this.true_ans[this.curr_level]) {
      if (HanZiDataMgr.Instance.IsShiBaiJiXu) return this.next();
      return this.curr_level === LAST ? this.gamefail2() : this.gamefail1();
    }
    this.sharedSound('right');
    this.comp_num++;
    if (reply) {
      this.spine_killer.setSlot('ganga', 1);
      await this.say(reply);
      this.spine_killer.setSlot('ganga', 0);
    }
    return this.next();
  }
  async next(): Promise<void> {
    this.addShangYeHuaId(this.curr_level++);
    if (this.curr_level < this.max) return this.init(this.curr_level);
    await this.stage.wait(0.5);
    this.gamefail1(); // the last question has no right button
  }

  // ------------------------------------------------------------ the way out

  /** Her phone and her blanket are never useless, only too early or not moved far enough. */
  protected override get acceptsTools(): boolean {
    return false;
  }
  /** While she gives a wrong last answer, a swipe can still save her: no touch ends that answer. */
  protected override get canSkipLine(): boolean {
    return !this.can7 && super.canSkipLine;
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!this.can7 || this.curr_level !== LAST || this.isClosing) return;
    const { stage: s, spine_girl1: girl, spine_killer: driver } = this;
    if (thing === this.phone && thing.get(drag).moveDistance() <= MIN_SWIPE) s.run(() => this.#ringsLouder());
    else if (thing === this.phone) {
      s.loop(girl, 'idle2');
      s.loop(driver, 'idle');
      driver.setSlot('yihuo', 1);
      this.#leave(thing, () => this.complete1());
    } else if (thing === this.qunzi && thing.y > LIFTED) {
      s.loop(girl, 'idle3');
      this.#leave(thing, () => this.complete2());
    }
  }
  async #ringsLouder(): Promise<void> {
    const { stage: s, upwards, phone } = this;
    void this.playSound('ling');
    stopTweens(upwards);
    s.show(upwards);
    upwards.y = phone.get(drag).initpos.y + 90;
    await s.move(upwards, { y: upwards.y + 60 }, 0.9, 'quadOut');
    s.hide(upwards);
  }
  #leave(thing: Node, ending: () => Promise<void>): void {
    const won = ++this.comp_num >= this.max;
    this.end(won, async () => {
      this.stage.hide(thing, this.gleam, this.upwards);
      this.hidebtn();
      await this.stage.wait(1);
      await (won ? ending() : this.#lose('tc_50'));
    });
  }

  /** The ending with the police, who wait with her father. */
  async complete1(): Promise<void> {
    const { stage: s, spine_girl1: girl, spine_killer: driver } = this;
    driver.setSlot('yihuo', 0);
    driver.setSlot('ganga', 1);
    s.loop(girl, 'talk2');
    await this.say('tc_45');
    await this.say('tc_46');
    s.loop(girl, 'idle2');
    s.loop(driver, 'talk');
    await this.say('tc_47');
    s.loop(driver, 'idle');
    driver.setSlot('ganga', 0);
    this.#surrounded();
    await s.wait(PAUSE);
  }
  #surrounded(): void {
    const { stage: s, police, siren } = this;
    s.show(police, siren);
    void this.playSound('jingche');
    s.loop(this.spine_killer, 'shiver');
    for (const [i, car] of police.children.entries()) appear(car, { seconds: 0.8, delay: i * 0.15 });
  }
  /** The ending in which she is a ghost. */
  async complete2(): Promise<void> {
    const { stage: s, spine_girl1: girl, spine_killer: driver } = this;
    s.loop(girl, 'idle3');
    s.loop(driver, 'idle');
    girl.setSlot('shoes', 0);
    s.show(this.body1);
    driver.setSlot('pa', 1);
    await this.say('tc_48');
    await this.say('tc_49');
    this.single.opacity = 0;
    s.show(this.single);
    await s.move(this.single, { opacity: 255 }, 0.3);
    this.#dig('driver', 'jianJiaoNan');
    await s.wait(PAUSE);
  }
  #dig(who: 'girl' | 'driver', scream: string): void {
    this.yin.child(who).active = true;
    void this.playSound('铲子');
    void this.playSound(scream);
    this.stage.loop(this.yin, 'dig');
  }

  gamefail1(): void {
    this.end(false, () => this.#lose('tc_50'));
  }
  gamefail2(): void {
    this.end(false, () => this.#lose('tc_43'));
  }
  async #lose(line: string): Promise<void> {
    const { stage: s, spine_killer: driver, fail } = this;
    driver.setSlot('yihuo', 0);
    s.loop(driver, 'talk');
    await this.say(line);
    s.loop(driver, 'idle2');
    s.show(fail);
    await s.move(fail, { y: 0 }, 0.35, 'quadOut');
    await this.say('tc_44');
    this.single.opacity = 255;
    s.show(this.single);
    this.#dig('girl', 'jianJiao');
    await s.wait(PAUSE);
  }

  // ------------------------------------------------------------ autoplay

  protected chooseByItself(): void {
    const random = Globe.getInstance().random(0, 2);
    if (this.curr_level < LAST) {
      this.addShangYeHuaId(this.curr_level);
      this.btn(null, `${this.curr_level < 5 ? 2 : random}`);
    } else if (Globe.getInstance().random(0, 1)) this.btn(null, `${random}`);
    else {
      this.sharedSound('right');
      this.end(true, async () => {
        this.hidebtn();
        await this.stage.wait(1);
        await this.complete1();
      });
    }
  }
}
