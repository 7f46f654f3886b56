import { type Node, Skeleton } from '#engine';
import { click } from '#game/touch/click';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { HINTS, LINES, PUSH, TOOLS, type Tool } from './lines.ts';

const GIRLS = 8;
/** One colour for each sister. */
const DRESSES = Array.from({ length: GIRLS }, (_, i) => `dress${i + 1}`);
/** Where the next sister stands, in the queue's space. */
const FRONT = { x: 160, y: -260 };
/** Width of two places. */
const STEP = 280;
const FLOOR = -422;
const SKY = 1000;
/** Doors, and the tool that lies behind each. */
const BEHIND: Record<string, string> = { men2: '5', gui2: '8' };
/** Balloon and umbrella lift her while she speaks. */
const FLOATS = ['1', '3'];
const BURGER = '8';
const SWIPE_TIME = 3;

/** Eight sisters leave a monster's cellar through the pipe, one tool each. */
export class level_guhuazhaocha_guandaotaosheng extends ToolLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = GIRLS;
  protected override music = '2596bgm' as const;
  protected override anytime = Object.keys(BEHIND);

  /** The girl who is leaving. */
  spine_girl!: Skeleton;
  spine_boss!: Skeleton;
  /** The queue: "1" to "8". */
  root1!: Node;
  spine_girl_fail2!: Node;
  /** The girl at the pipe, from 0. */
  curr_lv = 0;

  protected override async opening(): Promise<void> {
    this.spine_girl.node.opacity = 0;
    await this.stage.wait(1);
    this.#listenTo(this.#girl);
    await this.sayOf(this.at('flight'), '1');
    this.cantouch = true;
  }
  /** Sets the speaker. */
  #listenTo(girl: Node): void {
    this.speakers.girl.figure = girl.getBelow(Skeleton);
  }
  get #girl(): Node {
    return this.root1.child(`${this.curr_lv + 1}`);
  }

  protected override released(thing: Node): void {
    const { name } = thing;
    const isOnFirst = this.isOn(thing, 'contact/1');
    if (name in BEHIND) this.open(thing);
    else if (name === 'drag_up') this.push(thing);
    else if (this.cantouch && isOnFirst) this.#serve(thing);
    else if (name in HINTS) this.keepOrder(thing, isOnFirst);
  }
  #serve(thing: Node): void {
    const { name } = thing;
    if (name in TOOLS) void this.help(thing, TOOLS[name]);
    else if (name === BURGER) void this.feed(thing);
    else this.end(false, () => this.gamefail1(thing));
  }
  /** Whoever offers a tool to the pipe itself means the sister below it, too. */
  protected override get others(): Node[] {
    const sisters = this.root1.children.filter(({ active }) => active);
    return [this.at('pipe'), ...sisters.map((girl) => girl.getBelow(Skeleton).node)];
  }
  protected override meFirst(): void {
    void this.tell('meFirst', this.at('flight'));
  }
  open(door: Node): void {
    if (!door.tryGet(click)) return;
    this.sharedSound('嘟嘟');
    door.get(click).destroy();
    door.child('shut').active = false;
    door.child('1').active = true;
    this.view_target(BEHIND[door.name]);
  }

  // ------------------------------------------------------------ a step

  async help(thing: Node, tool: Tool): Promise<void> {
    this.cantouch = false;
    this.effect('right');
    this.useUp(thing);
    this.completeStep(HINTS[thing.name]);
    this.view_target(tool.help);
    this.stepDone();
    if (tool.sound) {
      this.effect(tool.sound);
      this.after(2, () => this.effect(tool.sound!));
    }
    if (tool.atOnce) this.#takesOff(tool.leaves);
    else if (FLOATS.includes(thing.name)) this.stage.loop(this.#girl.getBelow(Skeleton), tool.leaves);
    await this.tell(tool.says, this.at('flight')); // the bubble must not cover her flight
    await this.girl_up(tool.leaves, tool.help);
    this.checkend();
  }
  #takesOff(animation: string): void {
    this.#girl.active = false;
    this.spine_girl.wear([DRESSES[this.curr_lv]], DRESSES);
    this.stage.loop(this.spine_girl, animation);
    this.spine_girl.node.opacity = 255;
    this.#listenTo(this.spine_girl.node);
  }
  async girl_up(animation: string, help = ''): Promise<void> {
    const { stage: s, spine_girl: girl, spine_boss: boss } = this;
    this.leaves();
    s.loop(boss, 'wave');
    if (girl.node.opacity < 255 || girl.current !== animation) this.#takesOff(animation);
    await s.move(girl, { y: SKY }, 3, 'quadIn');
    if (help) this.view_target(help, false);
    girl.node.opacity = 0;
    girl.node.y = FLOOR;
    s.loop(boss, 'idle');
  }
  checkend(): void {
    if (this.comp_num >= this.max_lv) this.end(true, () => this.farewell());
    else void this.girl_left();
  }
  /** The next sister comes forward, and after every second one the queue moves up. */
  async girl_left(): Promise<void> {
    const { stage: s } = this;
    this.curr_lv++;
    const girl = this.#girl;
    this.#listenTo(girl);
    girl.zIndex += 10;
    void s.move(girl, FRONT, 1, 'sineInOut');
    void s.move(girl.child('body'), { scale: 1 }, 1, 'sineInOut');
    if (this.curr_lv > 1 && this.curr_lv % 2 === 0)
      for (let i = this.curr_lv + 2; i <= GIRLS; i++) {
        const later = this.root1.child(`${i}`);
        void s.move(later, { x: later.x - STEP }, 1, 'sineInOut');
      }
    await s.wait(1);
    this.cantouch = true;
    const tool = this.comes();
    if (tool) this.#serve(tool);
  }

  // ------------------------------------------------------------ the burger

  /** Who has eaten it only needs a push: nothing else is accepted until then. */
  override getAnswer(): ReturnType<ToolLevel['getAnswer']> {
    const hint = super.getAnswer();
    return this.at('contact/1').active ? hint : { ...hint, str: PUSH };
  }
  /** The line that asks for the push can't be tapped away unread: there would be no time to guess. */
  protected override get canSkipLine(): boolean {
    return super.canSkipLine && this.at('contact/1').active;
  }
  async feed(burger: Node): Promise<void> {
    const { stage: s } = this;
    this.view_target('contact/1', false);
    this.sharedSound('right');
    this.settle(burger);
    void s.play(burger, 'eaten');
    this.effect('yin3');
    this.stepDone();
    this.cantouch = false;
    await s.wait(1);
    s.show(this.at('drag_up')); // who pushes while she still asks needn't do it again
    await this.tell('11', this.at('flight'));
    if (this.at('contact/1').active) return; // she has had her push
    this.cantouch = true;
    s.show(this.at('pi'));
    this.effect('fangpi');
    this.openChance(SWIPE_TIME, this.at('drag_up'), () => this.end(false, () => this.gamefail2()));
  }
  async push(hand: Node): Promise<void> {
    if (hand.y <= 0) return;
    this.takeChance();
    this.view_target('contact/1');
    this.cantouch = false;
    this.sharedSound('嘟嘟');
    this.useUp(hand);
    this.view_target('pi', false);
    this.effect('fangpi');
    this.completeStep(HINTS[BURGER]);
    await this.girl_up('go3');
    this.checkend();
  }

  // ------------------------------------------------------------ endings

  async farewell(): Promise<void> {
    await this.say('2');
    this.stage.loop(this.spine_boss, 'cry');
    this.stage.sound('ku'); // he still sobs under the closing message
    await this.stage.wait(1);
  }
  /** The smell draws the boss. */
  async gamefail1(bait: Node): Promise<void> {
    const { stage: s, spine_boss: boss } = this;
    this.sharedSound('嘟嘟');
    this.useUp(bait);
    this.cantouch = false;
    s.loop(this.at('xiangwei'), 'rise');
    await s.wait(0.5);
    await this.say('3');
    void s.play(boss, 'eat', {
      attack: () => {
        this.effect('chi');
        s.hide(this.#girl, this.at('xiangwei'));
        this.#horrified();
      },
    });
    await s.wait(1.5);
    s.loop(boss, 'idle');
    await s.wait(1.5);
  }
  /** The waiting sisters have seen it. */
  #horrified(): void {
    for (const girl of this.root1.getAllBelow(Skeleton)) this.stage.loop(girl, 'scared');
  }
  /** The sister was too heavy for the pipe. */
  async gamefail2(): Promise<void> {
    const { stage: s, spine_boss: boss, spine_girl_fail2: girl } = this;
    s.hide(this.at('pi'), this.at('drag_up'), this.#girl);
    girl.getBelow(Skeleton).wear([DRESSES[this.curr_lv]], DRESSES);
    s.show(girl);
    this.sharedSound('jianJiao');
    void s.play(boss, 'eat');
    void s.move(girl, { x: 140 }, 0.3).then(() => s.move(girl, { opacity: 0 }, 0.05));
    await s.wait(0.33);
    this.effect('chi');
    this.#horrified();
    await s.wait(1.17);
    s.loop(boss, 'idle');
    await s.wait(0.35);
  }
}
