import { type Node, type Point, Skeleton } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { drag } from '#game/touch/drag';
import { Speech } from '../common/Speech.ts';
import { paused, ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { CLOTHES, DOOR, HINTS, LINES, LUXURIES } from './lines.ts';

/** A rag that is dragged less doesn't count. */
const MIN_DRAG = 50;
/** How far each swipe has to go. The two at her waist need 160, of which the finger goes half. */
const SWIPES: Record<string, (at: Point) => boolean> = {
  drag_yao1: ({ y }) => y > 220,
  drag_yao2: ({ y }) => y > 40,
  drag_box: ({ x }) => x > 55,
};
const KNOCKS = 6;

/** The emperor is at the door, and a lady must look poor. */
export class level_guhuazhaocha_zhongjiucuofu extends ToolLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override speech = new Speech(this, paused(0.5));
  override lost = { toast: '游戏失败', after: 1.5 };
  override lines = LINES;
  override daans = Object.values(HINTS);
  /** Luxuries to hide. */
  override max_lv = 11;
  protected override music = '2483bgm' as const;

  root1!: Node;
  spine_boy!: Skeleton;
  yan1!: Skeleton;
  yan2!: Skeleton;
  /** The lady at first, on the bed, and there in plain clothes. Each has two moods. */
  girl_1!: Node;
  girl_2!: Node;
  girl_3!: Node;
  single!: Node;

  click_num = 0;
  is_drag_gril = false;
  is_drag_11 = false;
  /** Places that are done. */
  answer: string[] = [];

  protected override async opening(): Promise<void> {
    const { stage: s, spine_boy: emperor } = this;
    const alarm = this.girl_1.child('alarm');
    s.loop(emperor, 'idle0');
    await s.wait(1);
    await this.tell('tc_1');
    s.loop(emperor, 'idle1');
    emperor.onEvent((event) => event === 'attack' && this.#knock());
    s.show(alarm);
    await this.tell('tc_2');
    await this.tell('tc_23');
    s.hide(alarm);
    await this.revealTools();
    this.cantouch = true;
  }
  #knock(): void {
    if (!HanZiDataMgr.Instance.IsQiaoMen && this.click_num++ >= KNOCKS) return;
    this.sharedSound('锤子');
  }
  view_root1(name: string, show = true): void {
    this.view_target(`root1/${name}`, show);
  }
  #puff(smoke: Skeleton): void {
    void this.stage.play(smoke, 'go').then(() => this.stage.hide(smoke));
    this.sharedSound('烟雾');
  }

  // ------------------------------------------------------------ hiding

  /** The paper-cut at her waist, as she stands and as she lies. */
  get #waists(): Node[] {
    return [this.girl_1.child('drag_yao1'), this.at('drag_yao2')];
  }
  /** Clothes have to wait until she lies down, rags until the paper-cut has fallen. */
  protected override isEarly(thing: Node): boolean {
    const isEarly = thing.name === 'drag11' ? !this.is_drag_gril : this.#waists.some((at) => this.isOn(thing, at));
    return super.isEarly(thing) || isEarly;
  }
  protected override released(thing: Node): void {
    if (!this.cantouch) return;
    const { name } = thing;
    if (name === 'drag_1') this.cover(thing);
    else if (SWIPES[name]) {
      if (SWIPES[name](thing.placeUnder(this.target))) this.swiped(thing);
    } else if (thing === this.girl_1) {
      if (this.isOn(thing, 'contact2')) this.toBed();
    } else if (name === 'drag11' && this.isOn(thing, this.girl_2)) this.change(thing);
  }
  cover(rag: Node): void {
    if (rag.get(drag).moveDistance() <= MIN_DRAG) return;
    const place = this.zonesExcept(this.answer).findLast((zone) => this.isOn(rag, zone))?.name;
    if (!place) return;
    const { says, hide = [], view } = LUXURIES[place];
    this.answer.push(place);
    this.addShangYeHuaId(HINTS[place]);
    this.sharedSound('正确2131');
    this.useUp(rag);
    if (place === DOOR) return this.end(this.#isPoor, () => this.open());
    this.comp_num++;
    if (place === '1') this.#puff(this.yan1);
    for (const name of hide) this.view_root1(name, false);
    if (view) this.view_root1(view);
    void this.#done(says);
  }
  get #isPoor(): boolean {
    return this.comp_num >= this.max_lv && this.is_drag_11;
  }
  async #done(says: keyof typeof LINES): Promise<void> {
    const isLast = this.#isPoor;
    await this.tell(says);
    if (isLast) void this.say('ready');
  }
  swiped(thing: Node): void {
    this.sharedSound('right');
    this.useUp(thing);
    if (thing.name === 'drag_box') {
      for (const cabinet of ['4a', '4b']) this.root1.child(cabinet).child('open').active = true;
      this.view_target('drag11');
      return;
    }
    this.view_root1(thing.name === 'drag_yao1' ? '9a1' : '9a2');
    this.view_target('contact/9');
  }
  toBed(): void {
    this.useUp(this.girl_1);
    this.#lies(this.girl_2);
    this.is_drag_gril = true;
    this.view_target('drag_yao2', !this.at('contact/9').active); // the paper-cut can fall off only once
    void this.tell('tc_24');
  }
  #lies(lady: Node): void {
    this.stage.show(lady);
    this.speakers.girl.figure = lady.getBelow(Skeleton);
  }
  change(clothes: Node): void {
    this.useUp(clothes);
    this.is_drag_11 = true;
    this.stage.hide(this.girl_2);
    this.#lies(this.girl_3);
    this.addShangYeHuaId(HINTS[CLOTHES]);
    void this.#done('tc_20');
  }

  // ------------------------------------------------------------ at the door

  async open(): Promise<void> {
    const { stage: s, spine_boy: emperor } = this;
    this.cantouch = false;
    emperor.setSlot('men', 0);
    s.loop(emperor, 'idle0');
    s.show(this.girl_1.child('alarm'));
    await this.say('tc_22');
    await this.jiesuan();
  }
  jiesuan(): Promise<void> {
    if (this.#isPoor) return this.pitied();
    return this.is_drag_gril ? this.gamefail_2() : this.gamefail_1();
  }
  async pitied(): Promise<void> {
    const { stage: s, spine_boy: emperor, girl_2: rich, girl_3: poor } = this;
    s.show(poor.child('tears'));
    await this.say('tc_6');
    await this.say('tc_7');
    this.#puff(this.yan2);
    s.loop(emperor, 'idle3');
    s.hide(poor, rich.child('alarm'));
    this.#lies(rich);
    s.show(rich.child('anger'));
    await this.say('tc_8');
    await this.say('tc_9');
    await this.say('tc_10');
    void this.#kicked(emperor.node.parent!);
    for (const [by, seconds] of [
      [20, 0.1],
      [-300, 0.1],
      [300, 0.2],
      [-20, 0.05],
    ])
      await s.move(rich, { x: rich.x + by }, seconds);
    await s.wait(0.85);
  }
  async #kicked(emperor: Node): Promise<void> {
    const { stage: s } = this;
    await s.wait(0.2);
    this.sharedSound('锤子');
    await s.wait(0.1);
    this.sharedSound('飞出');
    await s.move(emperor, { x: -1200, y: 1200, angle: 720, scale: 0 }, 1);
  }
  async gamefail_1(): Promise<void> {
    this.stage.hide(this.girl_1.child('alarm'));
    this.stage.show(this.girl_1.child('sweat'));
    await this.#caught('tc_3');
  }
  async gamefail_2(): Promise<void> {
    this.stage.show(this.girl_2.child('alarm'), this.girl_3.child('alarm'));
    await this.#caught('tc_5');
  }
  get #overlooked(): Node[] {
    const zones = [...this.zonesExcept([...this.answer, DOOR]), ...this.#waists]; // nothing glitters on hidden ones
    return this.is_drag_11 ? zones : [...zones, this.contact.child('4')];
  }
  async #caught(says: keyof typeof LINES): Promise<void> {
    const { stage: s, single } = this;
    s.loop(this.spine_boy, 'idle2');
    void this.sparkleUnused(this.#overlooked, 3);
    await this.say(says);
    await s.move(single, { opacity: 255 }, 1);
    await s.move(single.child('hand'), { scale: 1 }, 0.5, 'backOut');
    s.show(single.child('boli'));
    this.sharedSound('花瓶碎');
    await this.say('tc_4');
    await s.wait(1);
  }
}
