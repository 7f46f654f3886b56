import { type Label, type Node, Sprite } from '#engine';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { CHEESE, HEADS, HINTS, LINES, RAT, TOOLS, WHIP } from './lines.ts';

/** The head that speaks the opening lines. */
const SPEAKER = '4';

/** A demon has eight heads. Each needs its own thing, and one mistake loses. */
export class level_guhuazhaocha_xiangfujiutoushe extends ToolLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 8;
  protected override music = '2547bgm' as const;

  headbase!: Node;
  loadnum!: Label;
  fail!: Node;
  single!: Node;
  /** Her speech bubble. */
  words!: Node;
  /** Heads that are beaten. */
  answer1: string[] = [];

  protected override async opening(): Promise<void> {
    await this.stage.wait(1);
    this.#speaks(SPEAKER);
    await this.tell('12');
    await this.tell('3');
    this.cantouch = true;
  }
  #speaks(head: string): void {
    const { x, y } = HEADS[head];
    this.words.setPosition(x, y + 58);
  }

  // ------------------------------------------------------------ her heads

  change_one(head: string, picture: string): void {
    this.headbase.child(head).get(Sprite).picture = `${this.bundleName}/texture/head/${picture}`;
  }
  /** Changes all heads that are not beaten yet. */
  change_last(picture: string): void {
    for (const { name } of this.headbase.children) if (!this.answer1.includes(name)) this.change_one(name, picture);
  }

  // ------------------------------------------------------------ things for her

  protected override released(thing: Node): void {
    if (!this.cantouch) return;
    if (thing.name === CHEESE && this.isOn(thing, 'contact_hole')) return void this.bait(thing);
    const head = this.contact.children.find((zone) => !this.answer1.includes(zone.name) && this.isOn(thing, zone));
    if (!head) return;
    this.cantouch = false;
    this.effect('嘟嘟');
    this.useUp(thing);
    this.effect(TOOLS[thing.name].sound);
    this.comp_num++;
    if (!HINTS[thing.name]) this.end(false, () => this.gamefail_1(thing, head.name));
    else void this.treat(thing.name, head.name);
  }
  async bait(cheese: Node): Promise<void> {
    this.effect('嘟嘟');
    this.useUp(cheese);
    this.view_target('food');
    await this.stage.wait(1);
    this.view_target('food', false);
    this.view_target(RAT);
  }
  async treat(tool: string, head: string): Promise<void> {
    this.answer1.push(head);
    this.completeStep(HINTS[tool]);
    this.change_one(head, `${tool}a`);
    this.#speaks(head);
    await this.tell(TOOLS[tool].says);
    this.effect('bianshen');
    this.change_one(head, 'head2');
    this.checkend();
  }
  checkend(): void {
    this.loading?.show(this.comp_num);
    this.loadnum.text = `${this.max_lv - this.comp_num}`;
    if (this.comp_num < this.max_lv) this.cantouch = true;
    else this.end(true, () => this.allBeaten());
  }

  // ------------------------------------------------------------ endings

  async single_black(change: () => void): Promise<void> {
    await this.stage.move(this.single, { opacity: 255 }, 0.75);
    change();
    await this.stage.move(this.single, { opacity: 0 }, 0.75);
  }
  async allBeaten(): Promise<void> {
    await this.single_black(() => this.view_target('win'));
    await this.say('2');
    await this.stage.wait(1);
  }
  async gamefail_1(thing: Node, head: string): Promise<void> {
    const { name } = thing;
    this.change_last(`${name}a`);
    if (name === WHIP) {
      thing.active = true;
      this.after(1, () => void (thing.active = false));
    }
    this.#speaks(head);
    await this.say(TOOLS[name].says);
    await this.stage.wait(1);
    await this.catch_screen();
  }
  async catch_screen(): Promise<void> {
    const { stage: s, fail, single } = this;
    await this.single_black(() => void (fail.active = true));
    this.effect('shayu');
    await s.move(fail.child('she'), { y: -848 }, 0.25, 'quadIn');
    fail.child('suduxian1').opacity = 255;
    await s.wait(2.5);
    single.opacity = 255;
    s.loop(this.at('yin'), 'shake');
    this.effect('jianJiaoNan');
    await s.wait(1);
  }
}
