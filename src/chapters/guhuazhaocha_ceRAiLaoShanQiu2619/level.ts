import { input, type Node, type Skeleton, type TouchEvent } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { type Half, RunnerLevel } from '../kinds/runner/RunnerLevel.ts';
import { BOARDS, GEAR, HINTS, LINES, PHONE, SATELLITE_PHONE } from './lines.ts';

const PERFECT = 260;
const STEP = 5;
const WIDTH_OF_POINT = 2;
/** Seconds that the last board leaves at least once the satellite is taken, and again once it is used. */
const TO_CALL = 2;
const GEAR_SLOTS =
  'chuan1 chuan2 chuan3 shuo1 shou2 shou3 shou4 shou5 yi1 yi2 yi3 yi4 yi5_1 yi5_2 yi6 yi7 yi8 tou1 tou2 dou'.split(' ');

/** A detective is lost on a mountain river. Only a run without a mistake brings her home. */
export class level_guhuazhaocha_ceRAiLaoShanQiu2619 extends RunnerLevel {
  override boards = BOARDS;
  override lines = LINES;
  override daans = [...HINTS];
  override rightAnswerArr = ['girl1', 'girl3', 'girl5', 'girl7', 'girl9', 'girl11', 'girl13', 'girl17'];
  override middleIsWrong = true;
  override needed = [0, 15, 35, 60, 90, 125, 165, 210];

  override allBuZouNum = 8;
  override startYloc = 1010;
  override xiangYuYloc = 50;
  override lastXiaoYloc = -910;
  override firstMovet = 3;
  override midTingTime = 2;
  override lastMovet = 1.25;
  override firstStartScale = 0.4;
  override firstEndScale = 0.9;
  override jianSuScale = 1.1;

  spine_girl!: Skeleton;
  girlJinDuTiao!: Node;
  jindu!: Node;
  weiXingDrag!: Node;
  lab1!: Node;
  cgJieSuan!: Node;
  hasDragWeiXingIndex7 = false;

  #score = 0;
  get gongJin_num(): number {
    return this.#score;
  }
  set gongJin_num(score: number) {
    this.#score = Math.max(0, score);
    this.jindu.width = this.#score * WIDTH_OF_POINT;
  }

  override start(): void {
    this.gongJin_num = 0;
    input.pause(this.weiXingDrag); // it lies where a thumb steers her
    this.firstStartInitEachAndHuaBanLoc();
    this.stage.run(async () => {
      await this.stage.wait(0.5);
      AudioManager.Instance.playBGM('2619bgm');
      await this.say('2');
      this.startRun();
    });
  }
  protected override itemsOf(turn: number): number {
    return 2 * turn + 4;
  }
  protected override caught({ good }: RunnerItem): void {
    this.gongJin_num += good ? STEP : -STEP;
    if (good) this.sharedSound('成功');
    else void this.playSound('cuowu');
  }

  /** The last right thing lies on the islet and draws attention to itself. */
  protected override boardComes(): void {
    if (this.huaBanMoveIndex !== 7) return;
    input.resume(this.weiXingDrag);
    this.weiXingDrag.child('calls').active = true;
    this.weiXingDrag.child('look').active = false;
  }
  protected override nameOf(half: Half): string {
    return super.nameOf(half.picture === PHONE && this.hasDragWeiXingIndex7 ? SATELLITE_PHONE : half);
  }
  protected override async choose(name: string, right: boolean): Promise<void> {
    const { line, show, hide } = GEAR[name];
    const score = this.gongJin_num + (right ? STEP : -STEP);
    this.scores(score);
    const changed = this.stage.wait(1.2);
    await this.updateGirlSheng();
    this.updateBoyAndGirlSlots(this.spine_girl, show, hide);
    await changed;
    this.gongJin_num = score;
    await this.say(line);
  }

  protected override get acceptsTools(): boolean {
    return super.acceptsTools && this.huaBanMoveIndex === 7 && this.movePaiZi.moving;
  }
  /** Whoever has the right idea late can still carry it out. */
  override onTouchStartEvent({ currentTarget: piece }: TouchEvent): void {
    if (piece === this.weiXingDrag) this.movePaiZi.leaveTime(TO_CALL);
  }
  override onTouchEndEvent({ currentTarget: piece }: TouchEvent): void {
    const { movePaiZi: board, weiXingDrag: satellite } = this;
    if (piece !== satellite || !this.acceptsTools) return;
    const side = board.shown[0].picture === PHONE ? 0 : 1;
    if (!this.isOn(satellite, [board.left, board.right][side])) return;
    satellite.active = false;
    this.hasDragWeiXingIndex7 = true;
    this.sharedSound('成功');
    board.show(side, SATELLITE_PHONE);
    board.leaveTime(TO_CALL); // she has to come under it
  }

  // ------------------------------------------------------------ endings

  protected override wins(score: number): boolean {
    return score >= PERFECT;
  }
  protected override async finish(): Promise<void> {
    const { stage } = this;
    if (this.hasWon) {
      await stage.wait(0.8);
      return this.rescued();
    }
    await stage.wait(0.5);
    await this.updateGirlSheng(false);
    void this.playSound('shibai');
    const [boat] = this.complete_itemArr;
    this.spine_girl.wear(['body2', ...(boat ? GEAR[boat].show : ['chuan3'])], ['body1', ...GEAR_SLOTS]);
    this.gongJin_num = 0;
    await stage.wait(0.6);
    return this.soaked();
  }
  async rescued(): Promise<void> {
    const { stage, heiTu, lab1 } = this;
    stage.hide(this.girlJinDuTiao);
    lab1.opacity = 0;
    heiTu.opacity = 255;
    stage.show(heiTu, this.cgJieSuan);
    await stage.move(lab1, { opacity: 255 }, 1);
    await stage.wait(0.2);
    await this.showHeiTu(null, null);
    await this.say('3');
    await stage.wait(0.5);
  }
  async soaked(): Promise<void> {
    const { stage } = this;
    const lacksSignal = this.rightNum === this.allBuZouNum - 1 && !this.hasDragWeiXingIndex7;
    // a run takes minutes: whoever hears half the reason would lose the next one, too
    if (this.hasMissed) await this.say('missed');
    if (lacksSignal) await this.say('alone');
    else if (this.hasCuoWuFlag) await this.say('1');
    await stage.wait(0.5);
    stage.hide(this.girlJinDuTiao);
    await this.dropCurtain();
    await stage.wait(0.8);
  }
}
