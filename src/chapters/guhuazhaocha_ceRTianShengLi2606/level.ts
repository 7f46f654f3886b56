import { type Node, type Skeleton, Sprite, tween } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { SumLevel, sumBoards } from '../kinds/runner/SumLevel.ts';
import { HINTS, LINES, SUMS } from './lines.ts';

/** Beauty from which the heroine gets her next figure: that of a run without a mistake after each board. */
const LOOKS = [80, 220, 1080, 4090, 16640, 16720, 100800];
const BEAUTY = LOOKS.length + 1;
/** From this look on she has a line about each new look. */
const TALKS = 5;
const PAUSE = 1.2;
/** The turn whose board has nothing good: the right place is the middle. */
const NOTHING_GOOD = 5;

/** A woman is left for being bald, and runs to become the beauty of the evening. */
export class level_guhuazhaocha_ceRTianShengLi2606 extends SumLevel {
  override sums = SUMS;
  override boards = sumBoards(SUMS);
  override lines = LINES;
  override daans = [...HINTS];
  override rightAnswerArr = ['girl1', 'girl3', 'girl6', 'girl8', 'girl10', '', 'girl14'];
  override needed = [0, ...LOOKS];
  protected override lowest = Number.NEGATIVE_INFINITY;

  override startYloc = 1080;
  override xiangYuYloc = -120;
  override lastXiaoYloc = -970;
  override firstMovet = 3;

  girl!: Skeleton;
  boy!: Skeleton;
  cgJieSuanBg!: Node;
  beauty!: Skeleton;
  beau!: Skeleton;
  wig!: Node;
  /** Her wig as it falls. */
  fallen!: Node;
  /** The look changed in this turn, and the next board waits for the line about it. */
  nowUpdateFlag = false;
  paiZiShengFlag = false;

  protected override lookOf(beauty: number): number {
    return 1 + LOOKS.filter((from) => beauty >= from).length;
  }
  protected override itemsOf(turn: number): number {
    return Math.min(2 * turn + 6, 16);
  }
  protected override turnBegins(): void {
    this.nowUpdateFlag = false;
    this.paiZiShengFlag = false;
  }
  override caught({ good, kind }: RunnerItem): void {
    this.gongJin_num += good ? 10 : -10;
    this.paiZiShengFlag = false;
    void this.playSound(good ? (kind === 3 ? 'yin4' : 'yin3') : 'yin5');
  }

  /** What she says about her look. */
  get #remark() {
    return `tc_${this.look}` as keyof typeof LINES;
  }
  protected override async becomes(before: number): Promise<void> {
    const fell = this.look >= TALKS && before > this.look;
    this.nowUpdateFlag = true;
    if (fell) this.paiZiShengFlag = false;
    void this.playSound('yin6');
    await this.updateGirlSheng(false);
    this.wearLook();
    if (!fell && this.look >= TALKS) void this.say(this.#remark);
  }
  protected override async choose(name: string): Promise<void> {
    this.paiZiShengFlag = true;
    await super.choose(name);
  }
  protected override pause(): number {
    if (!this.nowUpdateFlag || !this.paiZiShengFlag || this.look < TALKS) return PAUSE;
    return this.soundLength(this.#remark) + 0.5;
  }

  // ------------------------------------------------------------ the story

  override start(): void {
    this.begin(0);
    AudioManager.Instance.playBGM('2550bgm');
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage, girl, boy } = this;
    await stage.wait(0.5);
    await this.say('tc_1');
    await this.say('tc_2');
    void this.playSound('yin1');
    void stage.play(boy, 'kick');
    await stage.wait(0.3);
    void this.playSound('yin2');
    tween(girl.node).to(0.5, { x: -620, y: 380, angle: 400 }, 'quadOut').start();
    await stage.wait(0.5);
    await this.showHeiTu(this.preBg, this.mainBg, () => this.firstStartInitEachAndHuaBanLoc());
    await this.say('tc_3');
    await this.say('tc_4');
    this.startRun();
  }
  protected override wins(beauty: number): boolean {
    return this.lookOf(beauty) === BEAUTY;
  }
  protected override async finish(): Promise<void> {
    await this.say('tc_9');
    await (this.hasWon ? this.shines() : this.stillBald());
  }
  async shines(): Promise<void> {
    const { stage, beauty, beau, wig } = this;
    await this.showHeiTu(this.mainBg, this.cgJieSuanBg);
    await this.say('tc_10');
    stage.show(beau);
    await stage.move(beau, { x: 190 }, 0.5, 'quadOut');
    await this.say('tc_11');
    beau.setSlot('hair', 0);
    stage.show(wig);
    await stage.move(wig, { y: -100 }, 0.5);
    AudioManager.Instance.stopAll();
    void this.playSound('yin8');
    stage.loop(beau, 'cry');
    tween(wig).to(1, { x: -250, y: 1000, angle: 500 }, 'quadOut').start();
    await stage.wait(1);
    void this.playSound('yin9');
    stage.loop(beauty, 'win');
    await stage.wait(0.5);
    await this.say('tc_14');
    await stage.wait(0.5);
  }
  /** Her wig falls off. */
  #losesHair(): void {
    const { girl, fallen } = this;
    fallen.get(Sprite).picture = `${this.bundleName}/texture/hair/${this.look}`;
    girl.setSlot('hair', 0);
    this.stage.show(fallen);
    void this.stage.move(fallen, { x: fallen.x - 70, y: fallen.y - 330, angle: 160 }, 1.1, 'quadIn');
  }
  /** A run takes minutes: whoever hears half the reason would lose the next one, too. */
  async #regrets(): Promise<void> {
    const { complete_itemArr: chosen, rightAnswerArr: right } = this;
    if (this.hasMissed) await this.say('missed');
    if (chosen[NOTHING_GOOD]) await this.say('middle');
    else if (chosen.some((name, turn) => name !== right[turn])) await this.say('tc_13');
  }
  async stillBald(): Promise<void> {
    const { stage, girl, boy } = this;
    await this.showHeiTu(this.mainBg, this.preBg, () => {
      girl.node.setPosition(-130, -330);
      girl.node.angle = 0;
      this.wearLook(girl);
      stage.loop(girl, 'shiver');
      stage.loop(boy, 'laugh');
    });
    const said = this.say('tc_12');
    await stage.wait(1.5);
    if (this.look > 1) this.#losesHair();
    await said;
    void this.playSound('yin7');
    stage.loop(girl, 'cry');
    await this.#regrets();
    await stage.wait(1);
  }
}
