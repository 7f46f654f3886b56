import { type Label, type Node, type Particles, type ProgressBar, type Skeleton, ticks, tween } from '#engine';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { HintHand } from '#game/plot/HintHand';
import { PlotManager } from '#game/plot/PlotManager';
import { Stage } from '#game/plot/Stage';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { LINES, SHOUTS } from './lines.ts';

/** Earned by shaking the car, 60 frames a second. */
const POINTS_TO_FREE = 607;
const POINTS_PER_FRAME = 2;
const LINE_TIME = 5;
const QUICKLY = { from: 0.5, seconds: 0.22 };
const NEXT = PanelDef.V_plotGame_chezhengNext;

/** A roadster stops, and its driver cannot get out: her goose has the seat belt. */
export class plotGame_chezheng extends BaseUIPlotView {
  bg!: Node;
  car!: Node;
  /** 慕清雪 in her car, waving. */
  girlHand!: Node;
  qipaoNode!: Node;
  /** The driver from close by, in the cockpit. */
  girlcar!: Skeleton;
  cockpit!: Node;
  helpBtn!: Node;
  chezhengAni!: Node;
  /** The window that shows the scuffle. */
  window!: Node;
  chezhengProgress!: ProgressBar;
  boy!: Skeleton;
  gir!: Skeleton;
  qipaoList!: Node;
  goose!: Node;
  rescuer!: Node;
  feathers!: Particles;
  shout!: Label;
  hand!: Node;

  clickQipao = false;
  intoCar = false;
  isChezheng = false;
  isStop = false;
  isShowQipao = true;
  showQiPaoListIndex = 0;
  chezhengprogress = 0;
  #tries = 0;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand), [
      [eRole.me, this.boy],
      [eRole.mqx, this.gir],
      [eRole.mqx, this.girlcar],
    ]);
    this.stage.run(() => this.#arrive());
  }
  override start(): void {
    this.stage.music('暧昧bgm');
    // in a replay the current task is another one
    if (!this.openType) PlotManager.Instance.showCurrTaskInfo();
  }

  // ------------------------------------------------------------ she needs help

  async #arrive(): Promise<void> {
    const s = this.stage;
    await s.untilVisible();
    await s.wait(1);
    s.sound('跑车驶入');
    await s.move(this.car, { x: 0 }, 1, 'quadOut');
    s.sound('刹车');
    await s.untilBannerGone();
    s.sound('1');
    appear(this.qipaoNode, QUICKLY);
    await s.read(s.wait(LINE_TIME), '1');
    this.clickQipao = true;
    s.point({ x: 130, y: 110 });
  }
  /** A tap on her words skips them. */
  #hurry(): void {
    appear(this.qipaoNode, QUICKLY);
    this.stage.goOn();
  }

  async #answer(): Promise<void> {
    const s = this.stage;
    this.clickQipao = false;
    s.hide(this.qipaoNode, this.hand);
    await s.talk(LINES[2][1], eRole.me, '2');
    appear(this.helpBtn, QUICKLY);
    this.#cry();
  }
  /** One cry after another, until somebody gets in. */
  #cry(): void {
    this.qipaoList.active = true;
    const cries = this.qipaoList.children;
    for (const [i, cry] of cries.entries()) cry.active = i === this.showQiPaoListIndex;
    this.after(1, () => {
      if (!this.isShowQipao) return;
      this.showQiPaoListIndex = (this.showQiPaoListIndex + 1) % cries.length;
      this.#cry();
    });
  }

  // ------------------------------------------------------------ in the car

  async #getIn(): Promise<void> {
    const s = this.stage;
    this.isShowQipao = false;
    this.intoCar = true;
    s.hide(this.qipaoList, this.helpBtn);
    await s.move(this.bg, { scale: 4 }, 1, 'quadIn');
    s.show(this.cockpit);
    await s.play(this.girlcar, 'appear');
    s.loop(this.girlcar, 'idle1');
    await s.talk(LINES[3][1], eRole.me, '3');
    s.sound('嘎');
    await s.talk(LINES[4][1], eRole.mqx, '4');
    s.hide(this.cockpit);
    s.show(this.rescuer);
    await s.move(this.bg, { scale: 1 }, 1, 'quadOut');
    s.show(this.chezhengProgress);
    appear(this.helpBtn, QUICKLY);
  }

  async #shake(): Promise<void> {
    const s = this.stage;
    s.sound('车震动音效');
    s.show(this.window);
    this.isChezheng = true;
    this.#cheer();
    await s.play(this.chezhengAni, 'chezheng');
    this.isChezheng = false;
    if (!this.isStop && this.chezhengProgress.progress >= 1) await this.#getOut();
  }
  #cheer(): void {
    this.feathers.restart();
    const { node: words } = this.shout;
    this.shout.text = SHOUTS[this.#tries++ % SHOUTS.length];
    const side = this.#tries % 2 ? -1 : 1;
    words.set({ x: side * 110, y: 230, opacity: 255, angle: side * 7 });
    appear(words, { from: 0.4, to: 1.1, seconds: 0.2 }).to(0.4, { y: 270 }).to(0.2, { opacity: 0 });
  }
  override update(): void {
    if (!this.isChezheng) return;
    this.chezhengprogress += POINTS_PER_FRAME * ticks();
    this.chezhengProgress.progress = this.chezhengprogress / POINTS_TO_FREE;
  }

  // ------------------------------------------------------------ out of the car

  async #getOut(): Promise<void> {
    const s = this.stage;
    const { boy, gir } = this;
    this.isStop = true;
    s.sound('下车');
    s.hide(this.girlHand, this.rescuer, this.window, this.chezhengProgress, this.helpBtn);
    s.loop(this.goose, 'honk');
    tween(this.goose).to(0.4, { x: 40 }, 'quadOut').start();
    await this.#stepOut(gir, { x: 137.428, y: -62 });
    await this.#stepOut(boy, { x: -116, y: -49 });
    await s.talk(LINES[5][1], eRole.mqx, '5');
    await s.talk(LINES[6][1], eRole.me, '6');
    s.loop(boy, 'idle2');
    await s.play(gir, 'leave');
    AudioManager.Instance.stopBgm();
    void UIManager.Instance.showUI(NEXT, false, (next) => {
      if (this.openType) next.setOpenTypeIsTrue();
      this.close();
    });
  }
  #stepOut(who: Skeleton, place: { x: number; y: number }): Promise<void> {
    who.node.set({ active: true, x: 0, y: 0, scale: 0 });
    who.setSlot('zui', 0);
    return this.stage.move(who, { ...place, scale: 1 }, 0.5, 'backOut');
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'clickQipao' | 'help'): void {
    if (name === 'clickQipao') this.clickQipao ? this.stage.run(() => this.#answer()) : this.#hurry();
    else if (name === 'help' && !this.intoCar) this.stage.run(() => this.#getIn());
    else if (name === 'help' && !this.isChezheng && !this.isStop) this.stage.run(() => this.#shake());
  }
}
