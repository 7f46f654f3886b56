import type { Node, Skeleton } from '#engine';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { BETRAYERS, DISGUISES, type Disguise, GIRL_SLOTS, HINTS, LINES, PLAIN } from './lines.ts';
import type { Patrol } from './Patrol.ts';

const FAR_OFF = { x: 408, y: 200, scale: 0.8 };
const HILLTOP = { x: 93, y: 283 };
const LAST_CHANCE = 5;
const OUT_ABOVE = 240;

/** A woman saw what a killer buries. She hides in a hole, and the player disguises her. */
export class level_guhuazhaocha_weizhuangqiusheng extends ToolLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 8;
  protected override music = '2572bgm' as const;

  spine_girl!: Skeleton;
  /** The killer while he digs. */
  spine_boy1!: Skeleton;
  spine_boy2!: Skeleton;
  boy2!: Node;
  patrol!: Patrol;
  /** Holds what is in the hole, behind its rim. */
  pit!: Node;
  /** The scene of a lost level. */
  fail!: Node;
  yin!: Node;
  single!: Node;

  protected override async opening(): Promise<void> {
    const { stage: s } = this;
    this.init_girl();
    await s.wait(1);
    await this.tell('1');
    await this.tell('2');
    this.#comesOut();
    this.patrol.begin();
    this.cantouch = true;
  }
  #comesOut(): void {
    this.stage.hide(this.spine_boy1);
    this.stage.show(this.boy2);
    this.speakers.killer.figure = this.spine_boy2;
  }
  init_girl(): void {
    this.spine_girl.wear(PLAIN, GIRL_SLOTS);
  }
  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    if (!this.isClosing) this.patrol.step(dt);
  }
  /** The hint covers the killer, and who has read it follows it at once. */
  override getAnswer(): ReturnType<ToolLevel['getAnswer']> {
    this.patrol.calm();
    return super.getAnswer();
  }

  // ------------------------------------------------------------ things in the player's hand

  protected override lifted(thing: Node): void {
    this.#inHand(thing, true);
  }
  #inHand(thing: Node, held: boolean): void {
    if (thing.name === '2') thing.child('1').active = held;
    if (thing.name !== '10') return;
    thing.opacity = held ? 255 : 0;
    this.view_target('png10', !held);
  }
  protected override released(thing: Node): void {
    this.#use(thing);
    this.#inHand(thing, !thing.active); // what was used up leaves its place empty
  }
  #use(thing: Node): void {
    const { name } = thing;
    const isOnHer = this.isOn(thing, 'contact/1');
    if (name in BETRAYERS && isOnHer) this.end(false, () => this.betrayed(thing));
    else if (name === 'phone' && isOnHer) this.end(false, () => this.rings(thing));
    else if (name in DISGUISES && isOnHer && this.cantouch) void this.disguise(thing, DISGUISES[name]);
    else if (name === '9' && this.isOn(thing, 'contact/2')) void this.dig(thing);
    else if (name === '9' && isOnHer && this.cantouch) void this.say('shovel');
    else if (name === 'drag_up' && this.hasChance && thing.y > OUT_ABOVE) this.end(true, () => this.leave(thing));
  }

  // ------------------------------------------------------------ a step

  async disguise(thing: Node, { says, remark, hide, view }: Disguise): Promise<void> {
    this.cantouch = false;
    this.effect('right');
    this.useUp(thing);
    if (thing.name === '3') this.view_target('7');
    this.addShangYeHuaId(HINTS[thing.name]);
    this.init_girl();
    this.spine_girl.wear(view, hide);
    if (this.patrol.watching) {
      this.comp_num++;
      return this.end(false, () => this.found());
    }
    this.stepDone();
    await this.tell(says);
    this.patrol.halt('idle3');
    await this.tell(remark);
    this.init_girl();
    this.checkend();
  }
  async dig(shovel: Node): Promise<void> {
    const { stage: s } = this;
    this.settle(shovel);
    void s.play(shovel, 'dig');
    for (const at of [0, 0.3, 0.6]) this.after(at, () => this.effect('铲子'));
    await s.wait(1.1);
    s.hide(shovel, this.at('8_2'));
    this.view_target('8');
  }
  checkend(): void {
    if (this.comp_num === this.max_lv) return void this.walksOff();
    this.cantouch = true;
    this.patrol.walk();
  }

  // ------------------------------------------------------------ the last moment

  async walksOff(): Promise<void> {
    const { stage: s, boy2: he, patrol } = this;
    for (const gone of ['1_shiti', 'png10', '10']) this.view_target(gone, false);
    await this.tell('23');
    if (this.loading) s.hide(this.loading); // the killer passes there
    this.openChance(LAST_CHANCE, this.at('drag_up'), () => this.end(false, () => this.missed()));
    patrol.halt('move');
    patrol.face(true);
    await s.move(he, FAR_OFF, 2.5);
    patrol.face(false);
    await s.move(he, HILLTOP, 2.5);
    s.loop(this.spine_boy2, 'idle2');
  }
  async leave(hand: Node): Promise<void> {
    const { stage: s } = this;
    this.useUp(hand);
    this.init_girl();
    this.spine_girl.wear(['2_body'], PLAIN);
    await this.say('4');
    void s.play(this.spine_girl.node.parent!, 'out');
    this.sharedSound('飞出');
    s.run(() => this.#fallsIn());
    await s.wait(2.5);
  }
  /** The killer comes back to look and falls into the hole. */
  async #fallsIn(): Promise<void> {
    const { stage: s, boy2: he, patrol, pit } = this;
    patrol.halt('move');
    patrol.face(he.x < pit.x);
    he.moveTo(pit);
    await s.move(he, { x: 40, y: 26, scale: 0.9 }, 0.8);
    patrol.halt('idle6');
    await s.wait(0.5);
    await s.move(he, { x: 84, y: 190, angle: 120 }, 0.2, 'quadOut');
    await s.move(he, { x: 0, y: 60, angle: 180, scale: 0.5 }, 0.15, 'quadIn');
    s.hide(he);
    this.effect('铲子');
    s.loop(pit.child('legs'), 'kick');
  }

  // ------------------------------------------------------------ endings

  async betrayed(thing: Node): Promise<void> {
    const { says, view } = BETRAYERS[thing.name];
    this.useUp(thing);
    this.view_target('drag_up', false);
    this.patrol.halt();
    this.init_girl();
    this.spine_girl.wear([view]);
    await this.say(says);
    await this.#caught('idle4');
  }
  async rings(phone: Node): Promise<void> {
    this.useUp(phone);
    this.view_target('drag_up', false);
    this.patrol.halt();
    this.init_girl();
    this.view_target('phone2');
    this.effect('shouji');
    await this.stage.wait(1);
    await this.#caught('idle4');
  }
  /** The disguise was right, only the moment wasn't. */
  async found(): Promise<void> {
    this.patrol.halt();
    await this.#caught('idle4', 'moved');
  }
  async missed(): Promise<void> {
    this.view_target('drag_up', false);
    await this.#caught('idle2', 'missed');
  }
  async #caught(does: string, says: keyof typeof LINES = '5'): Promise<void> {
    const { stage: s, single, fail, yin } = this;
    if (does === 'idle4') this.effect('zhushi');
    this.#comesOut();
    s.loop(this.spine_boy2, does);
    this.spine_girl.wear(['11_1']);
    await this.say(says);
    this.effect('shibai');
    await s.move(single, { opacity: 255 }, 0.75);
    s.show(fail);
    void s.move(single, { opacity: 0 }, 0.75);
    await this.say('3');
    await s.move(fail.child('shou'), { scale: 1 }, 0.3, 'backOut');
    await s.move(single, { opacity: 255 }, 0.3);
    this.effect('铲子');
    s.loop(yin, 'shake');
    await s.wait(0.3);
    this.effect('jianJiao');
    await s.wait(1.5);
  }
}
