import { type Node, type Skeleton, tween } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { SumLevel, sumBoards } from '../kinds/runner/SumLevel.ts';
import { HINTS, LINES, SUMS } from './lines.ts';

const ENOUGH = 10000;
/** Power from which the heroine gets her next figure: that of a run without a mistake after each board. */
const LOOKS = [450, 880, 1840, 2090, 4350, 4920, ENOUGH];

/** A girl runs to get strong enough to save her boyfriend from two monsters. */
export class level_guhuazhaocha_ceJiuYuanBF2633 extends SumLevel {
  override sums = SUMS;
  override boards = sumBoards(SUMS);
  override lines = LINES;
  override daans = [...HINTS];
  override rightAnswerArr = ['girl1', 'girl3', 'girl5', 'girl7', 'girl9', 'girl11', 'girl13'];
  override middleIsWrong = true;
  override needed = [0, ...LOOKS];

  override startYloc = 1180;
  override xiangYuYloc = 180;
  override lastXiaoYloc = -970;
  override lastMovet = 1.25;
  override firstStartScale = 0.4;
  override firstEndScale = 0.9;
  override jianSuScale = 1.1;

  girl!: Skeleton;
  boy!: Skeleton;
  guai1!: Node;
  guai2!: Node;
  shiBaiJs!: Node;

  protected override lookOf(power: number): number {
    return 1 + LOOKS.filter((from) => power >= from).length;
  }
  protected override itemsOf(turn: number): number {
    return 2 * turn + 4;
  }
  protected override caught({ good }: RunnerItem): void {
    this.gongJin_num += good ? 10 : -10;
    if (good) this.sharedSound('成功');
    else void this.playSound('cuowu');
  }

  override start(): void {
    this.begin(0);
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage, guai1, guai2 } = this;
    await stage.wait(0.5);
    AudioManager.Instance.playBGM('2633bgm');
    await this.say('1');
    await this.say('2');
    void this.playSound('guaiwu');
    void stage.move(guai1, { x: 113, y: -371, scale: 1.1 }, 0.7);
    await stage.move(guai2, { x: -181, y: -454, scale: 1.1 }, 0.7);
    await this.showHeiTu(this.preBg, this.mainBg, () => this.firstStartInitEachAndHuaBanLoc());
    await stage.wait(0.5);
    this.startRun();
  }

  protected override wins(power: number): boolean {
    return power >= ENOUGH;
  }
  protected override async finish(): Promise<void> {
    await this.stage.wait(0.8);
    await (this.hasWon ? this.comesBack() : this.laughedAt());
  }
  async comesBack(): Promise<void> {
    const { stage, girl, boy, guai1, guai2 } = this;
    await this.showHeiTu(this.mainBg, this.preBg, () => {
      this.wearLook(girl);
      guai1.x = 250;
      guai2.x = -250;
      girl.node.zIndex = 1;
      girl.node.setPosition(-140, -420);
      girl.node.scale = 1.45;
      stage.loop(girl, 'idle');
      stage.loop(boy, 'cry');
    });
    await this.say('4');
    void stage.play(girl, 'strike').then(() => stage.loop(girl, 'win'));
    await stage.wait(1.2);
    void this.playSound('pifei');
    tween(guai1).to(0.7, { x: 900, y: 500, angle: -720 }).start();
    tween(guai2).to(0.7, { x: -900, y: 500, angle: 720 }).start();
    stage.loop(boy, 'win');
    await stage.wait(2.3);
  }
  async laughedAt(): Promise<void> {
    const { stage } = this;
    await this.showHeiTu(null, this.shiBaiJs);
    await this.say('3');
    await stage.wait(0.5);
    await this.dropCurtain('jianJiaoNan');
    await stage.wait(0.8);
  }
}
