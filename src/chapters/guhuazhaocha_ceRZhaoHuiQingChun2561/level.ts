import { type Node, type Skeleton, tween } from '#engine';
import { COLOR } from '#game/kit/style';
import { AudioManager } from '#game/sound/AudioManager';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { SumLevel, sumBoards } from '../kinds/runner/SumLevel.ts';
import { HINTS, LINES, NEITHER, SUMS } from './lines.ts';

const RIGHT_AGE = 18;
/** The turn whose board makes her at least twice as old. */
const DOUBLING = 4;
/** By turn, the ages at which the hinted half of the board helps. At others she had better stay in the middle. */
const HELPS: Record<number, [youngest: number, oldest: number]> = {
  [DOUBLING]: [0, RIGHT_AGE],
  5: [RIGHT_AGE + 3, Number.POSITIVE_INFINITY],
};
/** By turn, the years that its board and all later things can take off her. */
const STILL_YOUNGER: Record<number, number> = { [DOUBLING]: 18, 5: 11, 6: 0 };
const TOO_YOUNG = 0xff6a5a;
const SMOKE = 1.3333;
/** Youngest age of each figure, from the oldest on; below them are the girl of eighteen, the child and the baby. */
const AGES = [120, 100, 90, 70, 60, 50, 40, 30, 25];
/** The two oldest figures don't cry. */
const DRY = 2;
const CATCHES: Record<number, string> = { 1: 'shizhong', 2: 'gouqi', 3: 'cuowu', 4: 'cuowu' };

/** A grandmother of seventy wants to be eighteen again: neither more nor less. */
export class level_guhuazhaocha_ceRZhaoHuiQingChun2561 extends SumLevel {
  override sums = SUMS;
  override boards = sumBoards(SUMS);
  override lines = LINES;
  override daans = [...HINTS];
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;

  spine_preGirl!: Skeleton;
  nanNode!: Skeleton;
  shuaiNan!: Skeleton;
  spine_yanWu!: Node;

  protected override lookOf(age: number): number {
    const older = AGES.findIndex((from) => age >= from);
    if (older >= 0) return older + 1;
    if (age > RIGHT_AGE) return 10;
    if (age === RIGHT_AGE) return 11;
    return age > 0 ? 12 : 13;
  }
  /** The score turns red below eighteen, since younger is better only down to there. */
  protected override showScore(): void {
    super.showScore();
    const { gongJin_num: age, scoreLabel, spine_girl: girl } = this;
    scoreLabel.node.color = age > RIGHT_AGE ? COLOR.white : age < RIGHT_AGE ? TOO_YOUNG : COLOR.gold;
    if (age !== RIGHT_AGE) return;
    tween(girl.node).by(0.14, { y: 50 }, 'quadOut').by(0.14, { y: -50 }, 'quadIn').repeat(2).start();
  }
  protected override itemsOf(turn: number): number {
    return 2 * turn + 4;
  }
  override caught({ good, kind }: RunnerItem): void {
    this.gongJin_num += good ? -1 : 1;
    void this.playSound(CATCHES[kind]);
  }
  protected override pause(): number {
    return 0;
  }
  /** Her age at the next board if she catches all that makes her younger. */
  get #ageAtBoard(): number {
    const { items, bg2GirlNode: girl, gongJin_num: age } = this;
    return age - items.filter(({ good, node }) => good && node.active && node.y > girl.y).length;
  }
  protected override get isSpoilt(): boolean {
    const years = STILL_YOUNGER[this.huaBanMoveIndex];
    return years !== undefined && (this.gongJin_num % 1 > 0 || this.#ageAtBoard - years > RIGHT_AGE);
  }
  /** The hints are those of a run without a mistake. To others the hinted half can cost the win. */
  override getAnswer(): ReturnType<SumLevel['getAnswer']> {
    const hint = super.getAnswer();
    const [youngest, oldest] = HELPS[HINTS.indexOf(`${hint.str}`)] ?? [0, Number.POSITIVE_INFINITY];
    const age = Math.max(RIGHT_AGE, this.#ageAtBoard);
    return age < youngest || age > oldest ? { ...hint, str: NEITHER } : hint;
  }

  override start(): void {
    this.begin(70);
    AudioManager.Instance.playBGM('2550bgm');
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage, spine_preGirl: girl } = this;
    await stage.wait(0.5);
    await this.say('1');
    stage.loop(girl, 'angry');
    await this.say('2');
    stage.loop(girl, 'idle');
    await this.showHeiTu(this.preBg, this.mainBg, () => this.firstStartInitEachAndHuaBanLoc());
    this.startRun();
  }

  protected override wins(age: number): boolean {
    return age === RIGHT_AGE;
  }
  protected override async finish(): Promise<void> {
    await this.stage.wait(0.8);
    const { stage, spine_preGirl: girl, hasWon } = this;
    await this.showHeiTu(this.mainBg, this.preBg, () => {
      this.wearLook(girl);
      stage.loop(girl, hasWon ? 'win' : 'idle');
      stage.loop(this.nanNode, hasWon ? 'gasp' : 'point');
    });
    await (hasWon ? this.young() : this.wrongAge());
  }
  async young(): Promise<void> {
    const { stage, nanNode, shuaiNan, spine_yanWu: smoke } = this;
    await this.say('3');
    this.sharedSound('烟雾');
    stage.show(smoke);
    await stage.wait(SMOKE / 2);
    stage.hide(nanNode);
    stage.show(shuaiNan);
    await stage.wait(SMOKE / 2);
    stage.hide(smoke);
    await this.say('4');
    await stage.wait(0.3);
  }
  get #mistake(): keyof typeof LINES {
    const { gongJin_num: age } = this;
    if (age % 1) return 'half';
    if (age < RIGHT_AGE) return '7';
    return this.complete_itemArr[DOUBLING] ? 'doubled' : '6';
  }
  async wrongAge(): Promise<void> {
    const { stage } = this;
    await this.say('5');
    await this.say(this.#mistake);
    const cries = this.look > DRY;
    if (cries) {
      stage.loop(this.spine_preGirl, 'cry');
      void this.playSound('shibai');
    }
    await stage.wait(cries ? 1.2 : 0.5);
  }
}
