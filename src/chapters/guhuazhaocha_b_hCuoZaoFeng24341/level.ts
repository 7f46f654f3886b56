import type { Node, Skeleton } from '#engine';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { AudioManager } from '#game/sound/AudioManager';
import { ePlatformType } from '#game/TypeManager';
import { TrayLevel } from '../kinds/tray/TrayLevel.ts';
import { HINTS, LINES, wish } from './lines.ts';
import { CUPPING, GUN, SECOND_RINSE, STEPS, TOOLS } from './steps.ts';

const GUN_USES = 3;
const FADE = 1.5;
const shouItemArr = [3, 0, 1, 2, 4, 6, 8, 9, 5, 7, 10, 11];
const gunText = (left: number) => `水枪*${left}`;

/** A wife scrubs her husband's back in fourteen steps. One mistake ends the level. */
export class level_guhuazhaocha_b_hCuoZaoFeng24341 extends TrayLevel {
  override lines = LINES;
  override daans = HINTS;
  override won = { after: 0.5 };
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;
  /** The tools take eighty seconds to work. The rest is for reading wishes and finding tools. */
  override timeFrm = 180;
  protected override tools = TOOLS.map(([name, tile], i) => ({
    text: i === GUN ? gunText(GUN_USES) : name,
    tile,
    frame: tile,
  }));

  /** The bathroom and the close-up. */
  firstBg!: Node;
  mainBg!: Node;
  houBeiSc!: Node;
  cuo!: Node;
  succssJs!: Node;
  night!: Node;
  heiTu!: Node;
  tipsTalk!: Node;
  doorClose!: Node;
  doorOpen!: Node;
  girlNode!: Node;
  wife!: Skeleton;
  nanOn!: Skeleton;
  houBei_ske!: Skeleton;
  error_ske!: Skeleton;
  fail_ske!: Skeleton;

  override comp_num = STEPS.length;
  override complete_itemArr: number[] = TOOLS.map(() => 0);
  can_click = false;
  protected override get acceptsTools(): boolean {
    return this.can_click;
  }

  override onLoad(): void {
    super.onLoad();
    this.showTools(false);
    if (this.#isDouyin) this.tipsTalk.active = false;
  }
  get #isDouyin(): boolean {
    return PlatformConfig.PlatformType === ePlatformType.TTGame;
  }
  protected override order(): number[] {
    return this.#isDouyin ? super.order() : shouItemArr;
  }

  override start(): void {
    AudioManager.Instance.playBGM('bgm2434');
    this.stage.run(() => this.#comeIn());
  }
  async #comeIn(): Promise<void> {
    const { stage: s, girlNode, doorClose, doorOpen } = this;
    await s.wait(0.8);
    void this.playSound('开门');
    s.hide(doorClose);
    s.show(doorOpen, girlNode);
    await s.wait(0.5);
    await s.move(girlNode, { x: -80, y: -221, scale: 1 }, 0.7);
    s.show(doorClose);
    s.hide(doorOpen);
    void this.playSound('关门');
    await this.say('tc_1');
    await this.say('tc_2');
    await this.showHeiTu(this.firstBg, this.mainBg);
    this.showTools(true);
    this.#wishes();
  }
  async showHeiTu(from: Node, to: Node): Promise<void> {
    const { stage: s, heiTu } = this;
    heiTu.opacity = 255;
    s.show(heiTu, to);
    s.hide(from);
    await s.move(heiTu, { opacity: 0 }, FADE);
    s.hide(heiTu);
  }

  // ------------------------------------------------------------ scrubbing

  get #step(): number {
    return STEPS.length - this.comp_num;
  }
  get #words(): PrologueChatAdapt {
    return this.speakers.back.bubble.node.parent!.get(PrologueChatAdapt);
  }
  /** The back repeats its wish until the next tool. */
  #wishes(): void {
    const voice = wish(this.#step);
    this.can_click = true;
    this.#words.setChatText(LINES[voice][1], eBubbleType.One, this.speech.speaking(this.speakers.back));
    void this.playSound(voice);
  }

  protected dropped(tool: number): boolean {
    if (!this.can_click || !this.isOn(this.curr_drag, this.houBeiSc)) return false;
    this.can_click = false;
    const step = this.#step;
    this.stopAudio(wish(step));
    this.#words.hideChat();
    const use = this.complete_itemArr[tool];
    const isRight = STEPS[step].tool === tool;
    if (tool !== GUN || use === GUN_USES - 1) this.useUp(this.targetList[tool]);
    else if (isRight) this.relabel(tool, gunText(GUN_USES - use - 1));
    if (!isRight) {
      this.end(false, () => this.#hurt(tool, use));
      return true;
    }
    this.comp_num--;
    this.complete_itemArr[tool]++;
    this.sharedSound('成功');
    this.completeStep(step);
    this.stage.run(() => this.#scrub(step));
    return true;
  }
  async #scrub(step: number): Promise<void> {
    await this.do_tool_ani(this.houBei_ske, step);
    if (step === SECOND_RINSE) await this.say('tc_9');
    await this.stage.wait(0.2);
    if (this.comp_num) this.#wishes();
    else this.end(true, () => this.#shine());
  }
  async do_tool_ani(figure: Skeleton, step: number): Promise<void> {
    const { seconds, sound } = STEPS[step];
    this.stage.show(figure);
    figure.play(`go${step + 1}`, false).on('sing', () => void this.playSound(sound));
    if (step === CUPPING) void this.playSound('烧火罐');
    await this.stage.wait(seconds);
  }

  // ------------------------------------------------------------ endings

  async #shine(): Promise<void> {
    this.showTools(false);
    this.stage.hide(this.girlNode, this.nanOn);
    this.stage.show(this.succssJs);
    await this.showHeiTu(this.mainBg, this.firstBg);
    await this.say('tc_4');
    // the lights go out at once
    this.night.opacity = 0;
    this.stage.show(this.night);
    void this.stage.move(this.night, { opacity: 190 }, 0.15);
    this.sharedSound('点击');
    await this.say('tc_5');
    await this.stage.wait(0.5);
  }
  /** A wrong tool acts as it would at its own step. */
  async #hurt(tool: number, use: number): Promise<void> {
    const { stage: s, cuo } = this;
    const itsTime = STEPS.flatMap((step, i) => (step.tool === tool ? [i] : []))[use];
    await this.do_tool_ani(this.error_ske, itsTime);
    await s.wait(0.2);
    cuo.opacity = 0;
    s.show(cuo);
    await s.move(cuo, { opacity: 255 }, 0.5);
    await s.wait(0.5);
    this.showTools(false);
    await this.showHeiTu(this.mainBg, this.firstBg);
    await this.#shakeOff();
  }
  async #shakeOff(): Promise<void> {
    const { stage: s, fail_ske } = this;
    s.hide(this.nanOn);
    this.speakers.husband.figure = fail_ske;
    fail_ske.speed = 0.7;
    void this.playSound('甩泥巴');
    void s.play(fail_ske, 'idle', { attack: () => void this.wife.play('ani_nvFei', false) });
    await this.say('tc_6');
    await s.wait(0.5);
  }
}
