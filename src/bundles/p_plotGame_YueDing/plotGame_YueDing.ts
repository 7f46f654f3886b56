import { type Node, type Particles, type Skeleton, tween } from '#engine';
import { appear } from '#game/motion/appear';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { Stage } from '#game/plot/Stage';
import { eImportantEventId } from '#game/tables/PlotTask';
import { LINES, withPrice } from './lines.ts';

const OFFSCREEN_X = 2000;

/** His girlfriend's mother names her price, and the rival shows that he could pay it. */
export class plotGame_YueDing extends BaseUIPlotView {
  boy!: Skeleton;
  old!: Skeleton;
  emeny!: Skeleton;
  /** Excavators, with a ring and with money. */
  kache1!: Skeleton;
  kache2!: Skeleton;
  money!: Particles;
  heap!: Node;
  puddle!: Node;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, null, [
      [eRole.me, this.boy],
      [eRole.xm, this.old],
      [eRole.wfg, this.emeny],
    ]);
    this.stage.music('逆袭bgm3');
    for (const who of [this.boy, this.old, this.emeny]) who.setSlot('zui', 0);
  }
  override start(): void {
    this.stage.run(() => this.#arrive());
  }

  async #arrive(): Promise<void> {
    const s = this.stage;
    const { boy, old, emeny } = this;
    await s.untilVisible();
    s.loop(old, 'walk');
    s.loop(emeny, 'walk');
    void s.move(emeny, { x: 244 }, 1).then(() => s.loop(emeny, 'idle'));
    await s.move(old, { x: 31 }, 1);
    s.loop(old, 'idle');
    await this.#line(1, eRole.xm);
    s.sound('泼水');
    await s.play(old, 'go', { attack: () => s.run(() => this.#soak()) });
    s.loop(old, 'idle1');
    s.loop(emeny, 'laugh');
    await this.next1();
    s.loop(boy, 'idle2');
    await this.#line(5, eRole.me);
    this.stage.end(eImportantEventId.yueding);
  }
  async #soak(): Promise<void> {
    const s = this.stage;
    appear(this.puddle, { seconds: 0.4, delay: 0.1 });
    await s.play(this.boy, 'go');
    s.loop(this.boy, 'idle1');
  }

  /** The second half. */
  async next1(): Promise<void> {
    const s = this.stage;
    const { old, kache1, kache2 } = this;
    await this.#line(2, eRole.wfg);
    s.sound('挖掘机');
    void s.play(kache1, 'go');
    s.sound('挖掘机丢钱', true);
    await s.play(kache2, 'go', { pour: () => this.#pour() });
    s.stopSound('挖掘机丢钱');
    this.money.emitting = false;
    await this.#line(3, eRole.me);
    s.sound('沙子', true);
    this.after(3, () => s.stopSound('沙子'));
    s.loop(old, 'idle2');
    await this.#line(4, eRole.xm);
    s.loop(old, 'idle');
    s.stopSound('沙子');
    await this.#leave();
  }
  #pour(): void {
    this.money.emitting = true;
    this.heap.active = true;
    this.heap.scale = 0;
    tween(this.heap).delay(0.3).to(1.1, { scale: 1 }, 'quadOut').start();
  }
  /**
   * Mother and rival leave with everything that they brought. The hero steps forward, so that one sees the duck that he
   * then calls as his witness.
   */
  async #leave(): Promise<void> {
    const s = this.stage;
    s.loop(this.boy, 'walk');
    void s.move(this.boy, { x: 40 }, 1);
    for (const one of [this.old, this.emeny]) {
      one.node.scaleX *= -1;
      s.loop(one, 'walk');
    }
    for (const one of [this.kache1, this.kache2, this.heap]) void s.move(one, { x: OFFSCREEN_X }, 1, 'quadIn');
    void s.move(this.emeny, { x: OFFSCREEN_X }, 1, 'quadIn');
    await s.move(this.old, { x: OFFSCREEN_X }, 1, 'quadIn');
  }

  #line(number: keyof typeof LINES, speaker: eRole): Promise<void> {
    return this.stage.talk(withPrice(LINES[number][1]), speaker, String(number));
  }
}
