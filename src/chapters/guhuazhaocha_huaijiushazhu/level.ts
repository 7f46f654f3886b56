import { ClipPlayer, type Node, Skeleton } from '#engine';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { DECOYS, DISGUISES, HINTS, LINES } from './lines.ts';

const STEP = 147;
/** Tools that need another tool first. */
const UNREADY = ['4', '5a', '6', '8a'];
const USUAL = 'nan_1';
const GLEEFUL = 'nan_2';
const BEATEN = 'nan_3';
const BLIND = 'nan_4';
const PUZZLED = 'nan_5';

/** Eight pigs walk past the butcher, each disguised as something else. */
export class level_guhuazhaocha_huaijiushazhu extends ToolLevel {
  override lost = { toast: '游戏失败', after: 1.5 };
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 8;
  /** The lines and the pigs' walks alone take sixty seconds. */
  override timeFrm = 150;
  protected override music = '2611bgm' as const;
  protected override anytime = ['4', '5a', '8a', ...Object.keys(DECOYS)];

  /** The pigs, the front one first. */
  root1!: Node;
  /** All eight pigs on the other side of the fence. */
  escaped!: Node;
  spine_boy!: Skeleton;
  yan!: Skeleton;
  single!: Node;
  curr_lv = 0;
  /** The gate is on the pig, and straw can follow. */
  can_6 = false;

  protected override async opening(): Promise<void> {
    this.#looks(USUAL);
    await this.stage.wait(1);
    await this.tell('1');
    await this.tell('2');
    await this.revealTools();
    this.cantouch = true;
  }
  /** Shows one of the butcher's faces. */
  #looks(face: string): void {
    this.spine_boy.wear(face === BLIND ? [USUAL, BLIND] : [face], [USUAL, GLEEFUL, BEATEN, BLIND, PUZZLED]);
  }
  get #pig(): Node {
    return this.root1.children[this.curr_lv];
  }
  #poses(pose: string): void {
    this.stage.loop(this.#pig.getBelow(Skeleton), pose);
  }
  #puff(): void {
    void this.stage.play(this.yan, 'go').then(() => this.stage.hide(this.yan));
    this.sharedSound('烟雾');
  }

  /** Under the gate nothing but straw helps. */
  get #lacksStraw(): boolean {
    return this.can_6 && this.at('6').active;
  }
  override getAnswer(): ReturnType<ToolLevel['getAnswer']> {
    const hint = super.getAnswer();
    return this.#lacksStraw ? { ...hint, str: HINTS.straw } : hint;
  }

  // ------------------------------------------------------------ things of the yard

  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || UNREADY.includes(thing.name);
  }
  protected override released(thing: Node): void {
    const isOffered = this.isOn(thing, thing.name === '8' ? 'contact/2' : 'contact/1');
    this.#use(thing, isOffered);
    if (thing.active) this.explain(thing, isOffered);
  }
  #use(thing: Node, isOffered: boolean): void {
    const { name } = thing;
    if (name === '4' || name === '5a') return this.dye(thing, this.at(name === '4' ? '5a' : '4'));
    if (name === '8a') return void this.pour(thing);
    if (!isOffered) return;
    const isItsTurn = name === '6' ? this.can_6 : this.cantouch;
    if (DECOYS[name]) this.gamefail_n(thing);
    else if (!isItsTurn) return;
    else if (name === '7') this.gate(thing);
    else if (name === '8') void this.blind(thing);
    else void this.disguise(thing);
  }
  /** A thing that is only too early would seem useless. */
  explain(thing: Node, isOffered: boolean): void {
    const { name } = thing;
    if (isOffered && this.#lacksStraw) void this.tell('halfDone');
    else if (UNREADY.includes(name)) {
      if (isOffered && this.cantouch) void this.tell('alone');
    } else if (isOffered || name === '7' || name in DISGUISES) this.keepOrder(thing, isOffered);
  }
  protected override get others(): Node[] {
    return this.root1.children.slice(this.curr_lv + 1).map((pig) => pig.child('pig'));
  }
  protected override meFirst(): void {
    void this.tell('meFirst');
  }
  dye(thing: Node, other: Node): void {
    if (!this.isOn(thing, other)) return;
    this.useUp(thing);
    other.active = false;
    this.view_target('5');
    this.sharedSound('嘟嘟');
  }
  async pour(basin: Node): Promise<void> {
    const ground = this.at('9a');
    if (!this.isOn(basin, ground)) return;
    this.useUp(basin);
    this.sharedSound('嘟嘟');
    void this.stage.play(basin, 'pour');
    await this.stage.wait(1.1);
    this.stage.hide(basin, ground);
    this.view_target('8');
    this.view_target('9');
  }
  gate(thing: Node): void {
    this.useUp(thing);
    this.can_6 = true;
    this.cantouch = false;
    this.sharedSound('嘟嘟');
    this.#poses('idle7_1');
    this.#puff();
  }

  // ------------------------------------------------------------ one after the other

  async disguise(tool: Node): Promise<void> {
    const { hint, says, poses } = DISGUISES[tool.name];
    this.#begin(tool, hint);
    this.#looks(PUZZLED);
    this.effect('yiwen');
    this.#puff();
    if (tool.name === '2') {
      void this.stage.play(this.#pig.getBelow(Skeleton), 'change2');
      await this.stage.wait(1.2);
      if (this.isClosing) return;
    }
    this.#poses(poses[0]);
    await this.tell(says, this.at('headdress'));
    this.#poses(poses[1]);
    await this.#leave();
  }
  /** The butcher is blinded and lets the pig pass. */
  async blind(basin: Node): Promise<void> {
    this.#begin(basin, HINTS.basin);
    this.sharedSound('嘟嘟');
    this.#looks(BLIND);
    await this.tell('12');
    this.#poses('go');
    await this.#leave();
  }
  #begin(tool: Node, hint: string): void {
    this.cantouch = false;
    this.useUp(tool);
    this.completeStep(hint);
    this.comp_num++;
  }
  async #leave(): Promise<void> {
    this.leaves();
    void this.stage.play(this.#pig, 'leave');
    await this.stage.wait(1);
    if (this.isClosing) return;
    this.#pig.active = false;
    this.#looks(USUAL);
    if (this.comp_num < this.max_lv) await this.next();
    else this.end(true, () => this.allGone());
  }
  async next(): Promise<void> {
    const { stage: s } = this;
    this.curr_lv++;
    this.speakers.pig.figure = this.#pig.getBelow(Skeleton);
    for (const pig of this.root1.children.slice(this.curr_lv)) void s.move(pig, { x: pig.x - STEP }, 0.5, 'sineInOut');
    await s.wait(0.5);
    if (this.isClosing) return;
    this.cantouch = true;
    const tool = this.comes();
    if (tool) this.#use(tool, true);
  }

  // ------------------------------------------------------------ endings

  async allGone(): Promise<void> {
    this.#looks(BEATEN);
    void this.#lastLaugh();
    await this.say('6');
  }
  /** The pigs come up behind the fence in their disguises while the butcher still weeps. */
  async #lastLaugh(): Promise<void> {
    const { stage: s, escaped } = this;
    await s.wait(1.6);
    for (const pig of escaped.children) {
      s.show(pig);
      void s.move(pig, { y: pig.y + 110 }, 0.35, 'backOut');
      this.sharedSound('点击');
      await s.wait(0.12);
    }
  }
  gamefail_n(decoy: Node): void {
    if (this.isDone) return; // the last pig is safe
    const { stage: s } = this;
    const { pose, says } = DECOYS[decoy.name];
    this.useUp(decoy);
    this.cantouch = false;
    this.#poses(pose);
    const exit = this.#pig.get(ClipPlayer);
    if (exit.isPlaying()) {
      exit.stop(); // the pig isn't gone yet, and has to come back
      void s.move(this.#pig, { x: this.contact.child('1').x }, 0.2);
    }
    this.end(false, async () => {
      this.#looks(GLEEFUL);
      this.sharedSound('shibai');
      await this.say(says);
      this.single.opacity = 255;
      s.loop(this.at('yin'), 'shake');
      this.effect('shazhu');
      await s.wait(3.5);
    });
  }
}
