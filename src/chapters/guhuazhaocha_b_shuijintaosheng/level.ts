import { ClipPlayer, type Node, type Skeleton } from '#engine';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { HINTS, LINES, TOOLS, type Tool } from './lines.ts';

/** Where the cook stands: on the bank, and out of sight. */
const BANK = 181;
const AWAY = 800;
/** Height at which her head is out of the water. */
const SURFACE = 160;
const PULLED_BELOW = 50;
const LAST_CHANCE = 5;

/** A girl hides from a cook at the bottom of a pond. The player gives her things to breathe from. */
export class level_guhuazhaocha_b_shuijintaosheng extends ToolLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 9;
  protected override music = '2547bgm' as const;

  spine_girl!: Skeleton;
  /** Moves the girl up and down. */
  girl!: Node;
  /** Her speech bubble, over her head. */
  words!: Node;
  /** The cook, with all that he carries. */
  xiongshou!: Node;
  single!: Node;
  /** True once the balloon has a hole. */
  is_do11 = false;

  protected override async opening(): Promise<void> {
    this.stage.loop(this.spine_girl, 'idle');
    await this.stage.wait(1);
    await this.say('1');
    await this.say('2');
    this.cantouch = true;
  }

  // ------------------------------------------------------------ things that look different in the hand

  protected override lifted(thing: Node): void {
    this.#inHand(thing, true);
  }
  #inHand(thing: Node, held: boolean): void {
    const { name } = thing;
    if (name === '1') this.#drifts(thing, !held);
    if (name === '8') thing.child('2').active = held;
    if (name !== '9' && name !== '10') return;
    thing.opacity = held ? 255 : 0;
    const resting = name === '9' ? this.at('png9') : this.xiongshou.child('10');
    resting.active = !held;
  }
  #drifts(fish: Node, drifts: boolean): void {
    const clips = fish.child('look').get(ClipPlayer);
    if (drifts) clips.play();
    else clips.stop();
  }

  protected override released(thing: Node): void {
    if (this.cantouch) this.#use(thing);
    this.#inHand(thing, !thing.active); // what was used up leaves its place empty
  }
  #use(thing: Node): void {
    const { name } = thing;
    const isOnHer = this.isOn(thing, 'contact/1');
    if (name in TOOLS && isOnHer) void this.breathe(thing, TOOLS[name]);
    else if (name === '10' && isOnHer) void this.inhale(thing);
    else if (name === '8' && isOnHer) this.end(false, () => this.answer(thing));
    else if (name === '11' && this.isOn(thing, '10')) void this.pierce(thing);
    else if (name === 'drag_down' && this.hasChance && thing.y < PULLED_BELOW) this.end(true, () => this.dive(thing));
  }

  // ------------------------------------------------------------ a step

  async breathe(thing: Node, tool: Tool): Promise<void> {
    const { stage: s, spine_girl: girl } = this;
    this.cantouch = false;
    this.effect('right');
    this.useUp(thing);
    this.addShangYeHuaId(HINTS[thing.name]);
    this.comp_num++;
    s.loop(girl, tool.breathes);
    if (tool.help) this.view_target(tool.help);
    this.effect(tool.sound);
    await this.tell(tool.says);
    if (tool.help) this.view_target(tool.help, false);
    s.loop(girl, 'idle');
    this.checkend();
  }
  async pierce(shoot: Node): Promise<void> {
    const { stage: s } = this;
    this.settle(shoot);
    void s.play(shoot, 'prick');
    await s.wait(0.5);
    this.effect('yin2');
    for (const balloon of [this.at('10'), this.xiongshou.child('10')]) balloon.child('hole').active = true;
    this.is_do11 = true;
    await s.wait(0.5);
    s.hide(shoot);
  }
  async inhale(balloon: Node): Promise<void> {
    const { stage: s, spine_girl: girl } = this;
    this.useUp(balloon);
    if (!this.is_do11) return this.end(false, () => this.betrayed('10a', 'yin1', '15'));
    s.loop(girl, 'win');
    await this.tell('16');
    this.addShangYeHuaId(HINTS[balloon.name]);
    this.comp_num++;
    if (!this.cantouch) return; // she has been given something else meanwhile
    s.loop(girl, 'idle');
    this.checkend();
  }
  /** During the balloon's line other things can be used. A tap skips it all the same. */
  protected override get canSkipLine(): boolean {
    return super.canSkipLine || this.spine_girl.current === 'win';
  }
  checkend(): void {
    this.cantouch = true;
    this.loading?.show(this.comp_num);
    if (this.comp_num >= this.max_lv) void this.surface();
  }

  // ------------------------------------------------------------ the last moment

  async #rise(): Promise<void> {
    this.stage.loop(this.spine_girl, 'idle2');
    await this.#swim(SURFACE);
  }
  async #swim(y: number): Promise<void> {
    const { stage: s, words } = this;
    this.effect('chushui');
    void s.move(words, { y: words.y + y - this.girl.y }, 1, 'sineInOut');
    await s.move(this.girl, { y }, 1, 'sineInOut');
  }
  async surface(): Promise<void> {
    const { stage: s } = this;
    await s.move(this.xiongshou, { x: AWAY }, 1, 'sineIn');
    if (this.isClosing) return;
    await this.#rise();
    if (this.isClosing) return;
    this.openChance(LAST_CHANCE, this.at('drag_down'), () => this.end(false, () => this.surprised()));
  }
  async dive(hand: Node): Promise<void> {
    const { stage: s } = this;
    this.useUp(hand);
    s.loop(this.spine_girl, 'idle');
    await this.#swim(0);
    await s.move(this.xiongshou, { x: BANK }, 1, 'sineOut');
    await this.say('4');
    await s.move(this.xiongshou, { x: AWAY }, 1, 'sineIn');
    await this.#rise();
    await this.say('5');
    await s.wait(1.5);
  }

  // ------------------------------------------------------------ endings

  async surprised(): Promise<void> {
    this.stage.hide(this.at('drag_down'));
    await this.stage.move(this.xiongshou, { x: BANK }, 1, 'sineOut');
    await this.caught();
  }
  async answer(phone: Node): Promise<void> {
    this.useUp(phone);
    await this.betrayed('8a', 'yin3', '13');
  }
  /** The wrong thing brings her up, right in front of the cook. */
  async betrayed(does: string, sound: string, says: keyof typeof LINES): Promise<void> {
    const { stage: s } = this;
    this.cantouch = false;
    s.hide(this.at('drag_down'));
    s.loop(this.spine_girl, does);
    this.effect(sound);
    await this.say(says);
    if (this.xiongshou.x !== BANK) await s.move(this.xiongshou, { x: BANK }, 1, 'sineOut');
    // the balloon lifts her, and she holds on to it
    if (this.girl.y < SURFACE) await (does === '10a' ? this.#swim(SURFACE) : this.#rise());
    await this.caught();
  }
  /** The cook catches the girl. */
  async caught(): Promise<void> {
    const { stage: s, xiongshou: cook } = this;
    this.effect('shibai');
    s.show(cook.child('2'));
    s.loop(this.spine_girl, 'idle3');
    await this.say('3');
    s.hide(cook.child('shou1'));
    s.show(this.at('xiongshou_2'), this.at('xiongshou_3'));
    await s.wait(0.3);
    s.hide(this.at('xiongshou_3'));
    s.show(this.at('xiongshou_4'));
    this.sharedSound('jianJiao');
    await s.move(this.single, { opacity: 200 }, 0.5);
    s.loop(this.at('yin'), 'shake');
    await s.wait(1);
  }
}
