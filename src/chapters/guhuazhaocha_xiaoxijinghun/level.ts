import { ClipPlayer, type Node, pace, Skeleton, Sprite } from '#engine';
import { click } from '#game/touch/click';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { HINTS, LINES, lineOf, TOOLS } from './lines.ts';

/** Where the next girl swims off, in the space of the line. */
const START = { x: 206, y: -220 };
const STEP = 105;
const HOSE = 540;
/** Where the water has left the longest screen, too. */
const DRY = -1500;
/** Tools that move by themselves until they are picked up. */
const ALIVE = ['3', '4'];

/** Eight girls hold their breath in the creek while a captain looks for somebody to wash his socks. */
export class level_guhuazhaocha_xiaoxijinghun extends ToolLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 8;
  override cantouch = true;
  protected override music = '2547bgm' as const;

  /** The girl who swims off. */
  spine2!: Skeleton;
  /** The waiting girls. The first one is the last child. */
  root1!: Node;
  spine_girl: Skeleton[] = [];
  xiongshou!: Node;
  xiongshou2!: Node;
  single!: Node;
  curr_lv = 0;
  /** True once the chest is dug out. */
  can_do_9 = false;
  /** Ends when the next girl is in front. She can be given something on her way. */
  #arrival = Promise.resolve();

  protected override async opening(): Promise<void> {
    await this.stage.wait(0.5);
    await this.tell('1');
    if (this.cantouch && this.comp_num === 0) await this.tell('2');
  }
  get #front(): Skeleton {
    return this.spine_girl[this.curr_lv];
  }

  // ------------------------------------------------------------ things

  protected override lifted(thing: Node): void {
    this.#inHand(thing, true);
  }
  #inHand(thing: Node, held: boolean): void {
    if (ALIVE.includes(thing.name)) this.#lively(thing, !held);
    if (thing.name !== '10') return;
    thing.opacity = held ? 255 : 0;
    this.view_target('png10', !held);
  }
  #lively(thing: Node, moves: boolean): void {
    const clips = thing.child('look').get(ClipPlayer);
    if (moves) clips.play('go', { loop: true });
    else clips.stop();
  }
  /** The captain's key has to wait for the chest. */
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing.name === '9' && !this.can_do_9);
  }
  protected override released(thing: Node): void {
    const isOnFirst = this.isOn(thing, 'contact/1');
    const isItsTurn = this.cantouch && isOnFirst;
    if (TOOLS.includes(thing.name) && !isItsTurn) this.keepOrder(thing, isOnFirst);
    else if (this.cantouch) this.#use(thing);
    this.#inHand(thing, !thing.active); // what was used up leaves its place empty
  }
  #use(thing: Node): void {
    const { name } = thing;
    const [onGirl, onCaptain, onHeap, onWater] = this.contact.children.map((place) => this.isOn(thing, place));
    if (TOOLS.includes(name)) void this.girl_go(thing);
    else if (name === '13' && onCaptain) void this.feed(thing);
    else if (name === '13' && onGirl) this.end(false, () => this.gamefail1(thing));
    else if (name === '12' && onWater) this.end(false, () => this.gamefail2(thing));
    else if (name === '14') this.unfold(thing);
    else if (name === '14b') this.fold(thing);
    else if (name === '10' && onHeap) void this.dig(thing);
    else if (name === '9' && onHeap && this.can_do_9) this.unlock(thing);
  }
  protected override get others(): Node[] {
    return this.spine_girl.slice(this.curr_lv + 1).map(({ node }) => node);
  }
  protected override meFirst(): void {
    void this.tell('2');
  }
  /** The potato gives gas. */
  async feed(potato: Node): Promise<void> {
    this.useUp(potato);
    this.view_target('13a');
    await this.stage.wait(0.5);
    this.view_target('13a', false);
    this.effect('yin1');
    this.speakers.killer.figure!.play('full');
    await this.stage.move(this.at('7'), { scale: 1 }, 0.3, 'backOut');
  }
  unfold(map: Node): void {
    if (!map.tryGet(click)) return;
    map.get(click).destroy(); // what was dug out stays so
    map.get(ClipPlayer).stop();
    this.effect('fanye');
    for (const name of ['14b', '11', 'png11']) this.view_target(name);
    pace.pauseUntilCalm(this.at('14b')); // a double tap would fold it before anybody has seen it
  }
  /** The shovel lay below it. */
  fold(map: Node): void {
    this.effect('click');
    map.active = false;
    this.view_target('10');
  }
  async dig(shovel: Node): Promise<void> {
    const { stage: s } = this;
    this.useUp(shovel);
    s.loop(this.at('ani10'), 'go');
    await s.wait(0.3);
    this.effect('铲子');
    await s.wait(0.5);
    this.effect('铲子');
    await s.wait(0.2);
    this.effect('消除');
    s.hide(this.at('ani10'), this.at('png11'));
    this.can_do_9 = true;
  }
  unlock(key: Node): void {
    const chest = this.at('11');
    this.useUp(key);
    this.effect('right');
    chest.get(Sprite).enabled = false;
    chest.child('open').active = true;
    this.view_target('8');
  }

  // ------------------------------------------------------------ one after the other

  async girl_go(tool: Node): Promise<void> {
    const { stage: s, spine2 } = this;
    const { name } = tool;
    this.cantouch = false;
    this.effect('right');
    this.useUp(tool);
    this.completeStep(HINTS[name]);
    this.comp_num++;
    await this.#arrival;
    this.view_target(`${name}a`);
    await this.tell(lineOf(name));
    this.view_target(`${name}a`, false);
    this.#front.node.active = false;
    this.leaves();
    spine2.figure = this.#front.figure;
    spine2.node.opacity = 255;
    s.loop(spine2, `go${name}`);
    this.effect('youzou');
    await s.move(spine2, { x: START.x - 1000, y: START.y - 100 }, 2, 'quadIn');
    await s.move(spine2, { opacity: 0 }, 0.1);
    spine2.node.setPosition(START.x, START.y);
    this.checkend();
  }
  checkend(): void {
    this.loading?.show(this.comp_num);
    this.curr_lv++;
    if (this.#front) this.speakers.girl.figure = this.#front;
    this.cantouch = this.comp_num < this.max_lv;
    if (!this.cantouch) return this.end(true, () => this.allGone());
    this.nextlv();
    const tool = this.comes();
    if (tool) void this.girl_go(tool);
  }
  nextlv(): void {
    this.#arrival = this.stage.move(this.root1, { x: this.root1.x - STEP }, 0.5, 'sineInOut');
  }

  // ------------------------------------------------------------ endings

  async allGone(): Promise<void> {
    const { stage: s, xiongshou, xiongshou2 } = this;
    await this.say('5');
    s.hide(xiongshou, this.at('9'), this.at('png10'));
    s.show(xiongshou2);
    void s.play(xiongshou2, 'slip');
    await s.wait(0.3);
    this.effect('luoshui');
    await s.wait(0.7);
    s.hide(xiongshou2);
    this.view_target('xiongshou3');
    this.view_target('friends');
    this.effect('yihuo');
    await s.wait(1.5);
  }
  /** The potato gives the girl gas, and she rises. */
  async gamefail1(potato: Node): Promise<void> {
    const { stage: s } = this;
    const girl = this.#front;
    const cloud = this.at('13c');
    this.useUp(potato);
    this.view_target('13b');
    await s.wait(0.5);
    this.view_target('13b', false);
    this.effect('yin1');
    s.show(cloud);
    s.loop(girl, 'idle1');
    void s.move(cloud, { scale: 1 }, 0.1);
    await s.wait(0.1);
    void s.move(cloud, { y: cloud.y + 200 }, 1);
    await s.move(girl, { y: girl.node.y + 200 }, 1);
    await this.#caught('3');
  }
  async gamefail2(pump: Node): Promise<void> {
    const { stage: s } = this;
    const hose = pump.child('guan');
    const short = hose.height;
    this.settle(pump);
    this.effect('choushui');
    s.loop(pump, 'go');
    void s.move(hose, { height: HOSE }, 2);
    void s.move(this.at('deep'), { y: DRY }, 2);
    await s.move(this.at('shui'), { y: DRY }, 2);
    pump.get(ClipPlayer).stop();
    hose.height = short;
    for (const girl of this.spine_girl.slice(this.curr_lv)) s.loop(girl, 'idle3');
    await this.#caught('4');
  }
  async #caught(says: keyof typeof LINES): Promise<void> {
    const { stage: s } = this;
    this.effect('shibai');
    s.hide(this.xiongshou);
    s.show(this.xiongshou2);
    this.speakers.killer.figure = this.xiongshou2.getBelow(Skeleton);
    await this.say(says);
    this.sharedSound('jianJiao');
    await s.move(this.single, { opacity: 255 }, 0.5);
    s.loop(this.at('yin'), 'shake');
    await s.wait(1);
  }
}
