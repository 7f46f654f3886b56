import type { Node, Point, Skeleton } from '#engine';
import { drag } from '#game/touch/drag';
import { Speech } from '../common/Speech.ts';
import { paused, ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { DOOR, HINTS, LINES, THINGS } from './lines.ts';

/** A cloth that is dragged less doesn't count. */
const MIN_DRAG = 25;
const MIN_SWIPE = 30;
const LIFTED_ABOVE = -230;
const KNOCKS = 5;
/** Television, phone and scooter. */
const OVER_HER = ['4', '7', '8'];

/** A girl from the future lives in the eighties, and an inspector is at the door. */
export class level_guhuazhaocha_huaijiuchuanyue extends ToolLevel {
  override speech = new Speech(this, paused(0.5));
  override lines = LINES;
  override won = { toast: '游戏胜利', after: 1.5, cheers: true };
  override daans = Object.values(HINTS);
  override max_lv = 14;
  override lost = { toast: '游戏失败', after: 1.5 };
  protected override music = '2611bgm' as const;
  protected override anytime = ['drag_window', 'drag_door', 'drag_ditan'];

  spine_boy!: Skeleton;
  spine_girl1!: Skeleton;
  /** The girl under arrest. */
  spine_girl2!: Skeleton;
  /** Pictures of the room: as things are ("a"), and as they look afterwards ("b"). */
  root1!: Node;
  /** The inspector's reward, and where she wears it. */
  flower!: Node;
  chest: Point = { x: 0, y: 0 };
  /** Zones that have been covered. */
  answer: string[] = [];
  click_num = 0;
  /** True when the door bursts open at the next knock. */
  is_flydoor = false;

  protected override async opening(): Promise<void> {
    const { stage: s, spine_boy: boy } = this;
    this.spine_girl1.wear([], ['nv1_xt', 'nv1_tou2', '1b']);
    this.spine_girl2.wear([], ['nv2_tou2', 'nv2_xt']);
    s.loop(boy, 'idle');
    await s.wait(1);
    await this.tell('3');
    await this.#remark; // she may have got her haircut already
    s.loop(boy, 'qiao');
    boy.onEvent((name) => name === 'attack' && this.knock());
    await this.tell('4', this.#overHer);
    await this.revealTools();
    this.cantouch = true;
  }
  knock(): void {
    if (this.click_num < KNOCKS) {
      this.click_num++;
      this.sharedSound('锤子');
    }
    if (!this.is_flydoor) return;
    this.is_flydoor = false;
    this.sharedSound('飞出');
    this.spine_boy.setSlot('men', 0);
    void this.stage.play(this.at('door2'), 'fly');
    this.nextFrame(() => this.stage.loop(this.spine_boy, 'idle'));
  }
  #swap(hide?: string, show?: string): void {
    if (hide) this.root1.child(hide).active = false;
    if (show) this.root1.child(show).active = true;
  }

  protected override released(thing: Node): void {
    const { name } = thing;
    const moved = thing.get(drag).moveDistance();
    const isOnHer = this.isOn(thing, 'contact2');
    if (name === 'drag_1' && this.cantouch && moved > MIN_DRAG) this.cover(thing);
    else if (name === 'drag_window' && moved > MIN_SWIPE) this.slide(thing, 'contact/10', '14a', '14b');
    else if (name === 'drag_door' && moved > MIN_SWIPE) this.slide(thing, 'contact/11', '13');
    else if (name === 'drag_ditan' && thing.y > LIFTED_ABOVE) this.slide(thing, '16', '12b', '12c');
    else if (name === '16' && isOnHer) this.sleeves(thing);
    else if (name === '15' && isOnHer) void this.cut(thing);
  }

  // ------------------------------------------------------------ hiding

  cover(cloth: Node): void {
    const zone = this.zonesExcept(this.answer).findLast((place) => this.isOn(cloth, place));
    if (!zone) return;
    const { name } = zone;
    this.answer.push(name);
    this.sharedSound('正确2131');
    this.useUp(cloth);
    if (name === DOOR) return this.jiesuan();
    const { says, hide, show } = THINGS[name];
    this.#swap(hide, show);
    if (name === '1') this.spine_girl1.wear(['1b'], ['1a']);
    if (name === '12') this.view_target('drag_ditan');
    void this.#done(HINTS[name], says);
  }
  /** What she says about the latest change. */
  #remark: Promise<void> | null = null;
  async #done(hint: string, says: keyof typeof LINES): Promise<void> {
    this.addShangYeHuaId(hint);
    this.stepDone();
    const isLast = this.comp_num >= this.max_lv;
    this.#remark = this.tell(says, this.#overHer);
    await this.#remark;
    if (isLast) void this.say('ready');
  }
  /** Things behind her head that are still to be hidden: her words must not cover them. */
  get #overHer(): Node | undefined {
    return OVER_HER.every((zone) => this.answer.includes(zone)) ? undefined : this.at('overHer');
  }
  slide(handle: Node, frees: string, hide: string, show?: string): void {
    this.useUp(handle);
    this.sharedSound('fanye');
    this.#swap(hide, show);
    this.view_target(frees);
  }
  sleeves(pair: Node): void {
    this.useUp(pair);
    this.spine_girl1.setSlot('nv1_xt', 1);
    this.spine_girl2.setSlot('nv2_xt', 1);
    void this.#done(HINTS.sleeves, '18');
  }
  async cut(scissors: Node): Promise<void> {
    this.settle(scissors);
    void this.stage.play(scissors, 'snip');
    this.effect('jiandao');
    for (const [girl, nv] of [
      [this.spine_girl1, 'nv1'],
      [this.spine_girl2, 'nv2'],
    ] as const)
      girl.wear([`${nv}_tou2`], [`${nv}_tou1`]);
    void this.#done(HINTS.scissors, '17');
    await this.stage.wait(1);
    scissors.active = false;
  }

  // ------------------------------------------------------------ the verdict

  jiesuan(): void {
    const won = this.comp_num >= this.max_lv;
    this.end(won, async () => {
      this.is_flydoor = true;
      this.cantouch = false;
      await this.stage.wait(1);
      await (won ? this.#honoured() : this.#arrested());
    });
  }
  async #arrested(): Promise<void> {
    const { stage: s, spine_boy: boy, spine_girl1: girl, spine_girl2: arrested } = this;
    void this.sparkleUnused(this.#overlooked, 3);
    await this.say('1');
    void s.play(boy, 'diu');
    await s.wait(0.3);
    this.effect('shoukao');
    await s.wait(1);
    this.effect('ku');
    girl.node.opacity = 0;
    arrested.node.opacity = 255;
    await s.wait(1);
  }
  async #honoured(): Promise<void> {
    const { stage: s, flower, spine_boy: boy } = this;
    const said = this.say('2');
    await s.wait(1.6);
    s.show(flower);
    this.sharedSound('right');
    await s.move(flower, { x: this.chest.x, y: this.chest.y, scale: 1, angle: 360 }, 0.7, 'backOut');
    s.loop(boy, 'salute');
    await said;
  }
  /** Also what still hides something. */
  get #overlooked(): Node[] {
    const zones = this.zonesExcept([...this.answer, DOOR]);
    return [...zones, ...['15', '16', ...this.anytime].map((name) => this.at(name)).filter((thing) => thing.active)];
  }
}
