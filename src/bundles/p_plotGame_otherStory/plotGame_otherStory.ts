import type { Node, Skeleton } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { appear } from '#game/motion/appear';
import { UIHelp } from '#game/panels/UIHelp';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { MailManager } from '#game/plot/MailManager';
import { Stage } from '#game/plot/Stage';
import { eOtherPlot } from '#game/tables/PlotTask';
import { ARRIVAL, DEPARTURE, MEMORY } from './lines.ts';

const BLINK = 0.2;
/** Mail from the visitor, after the scene. */
const MAIL_THREAD = 6;

/** Somebody from another channel brings the hero a pearl and a memory, and goes home through a television. */
export class plotGame_otherStory extends BaseUIPlotView {
  lady!: Skeleton;
  /** The gate through which she comes. */
  appearefx!: Skeleton;
  upefx!: Skeleton;
  downefx!: Skeleton;
  /** The hero's eyelids close over the screen. */
  eyes!: Skeleton;
  zhuzi!: Node;
  memory!: Node;
  maskList: Node[] = [];

  flashRed = false;
  flashTime = 0;
  isFlash = false;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, null, [[eRole.ldy, this.lady]]);
  }
  override start(): void {
    this.stage.run(() => this.#arrive());
  }
  override update(dt: number): void {
    if (!this.isFlash) return;
    this.flashTime += dt;
    if (this.flashTime <= BLINK) return;
    this.flashTime = 0;
    this.flashRed = !this.flashRed;
    this.lady.setSlot('d2', this.flashRed ? 1 : 0);
  }

  async #say(...lines: (readonly [eRole, string])[]): Promise<void> {
    for (const [speaker, text] of lines) await this.stage.talk(text, speaker);
  }
  /** Plays an effect, then hides it. */
  async #playOnce(effect: Skeleton, on: Record<string, () => void> = {}): Promise<void> {
    await this.stage.play(effect, 'go', on);
    this.stage.hide(effect);
  }

  async #arrive(): Promise<void> {
    const s = this.stage;
    await s.untilVisible();
    s.sound('传送门');
    await new Promise<void>((appeared) => void this.#playOnce(this.appearefx, { attack: appeared }));
    const { node } = this.lady;
    s.loop(this.lady, 'idle');
    this.lady.setSlot('tv', 0);
    this.lady.setSlot('d2', 0);
    appear(node, { from: 0.2, seconds: 0.35 });
    await this.#say(...ARRIVAL);
    await this.showMemory();
  }

  async showMemory(): Promise<void> {
    const s = this.stage;
    s.show(this.zhuzi);
    s.sound('水灵珠出现');
    await s.move(this.zhuzi, { scale: 0.5 }, 1, 'quadOut');
    s.sound('头晕');
    await s.play(this.eyes, 'close');
    s.show(this.memory);
    for (const mist of this.maskList) await s.move(mist, { opacity: 0 }, 1);
    await this.#say(MEMORY);
    s.hide(this.memory);
    await this.#playOnce(this.eyes);
    await this.nextStory();
  }

  async nextStory(): Promise<void> {
    const s = this.stage;
    const { lady } = this;
    const [farewell, ...last] = DEPARTURE;
    s.hide(this.zhuzi);
    this.isFlash = true;
    await this.#say(farewell);
    lady.setSlot('tv', 1);
    s.sound('丢出');
    this.after(1, () => s.sound('落地'));
    await s.play(lady, 'go');
    s.loop(lady, 'idle');
    await this.#say(...last);
    s.sound('火飞天');
    s.run(() => this.#playOnce(this.upefx));
    await s.play(lady, 'up');
    await s.wait(1);
    s.run(() => this.#playOnce(this.downefx));
    this.after(1, () => s.sound('火落地'));
    this.after(1.5, () => s.sound('钻进'));
    await s.play(lady, 'down');
    s.loop(lady, 'idle2');
    await s.move(lady, { x: -208, y: 368, scale: 0.5 }, 1, 'sineInOut');
    this.#end();
  }

  #end(): void {
    MailManager.Instance.sendMail(MAIL_THREAD);
    PlotDataMgr.Instance.setOtherStoryFinishedState(eOtherPlot.other_1, true);
    UIHelp.showTip('获得水灵珠，去惊海功能已解锁');
    this.stage.end();
  }
}
