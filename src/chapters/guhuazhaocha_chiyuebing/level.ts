import { type Node, Skeleton, stopTweens, type TouchEvent, tween } from '#engine';
import { appear } from '#game/motion/appear';
import { click } from '#game/touch/click';
import { ToolLevel } from '../kinds/tool/ToolLevel.ts';
import { EATERS, type Eater, FLOWER, HINTS, LINES, MAN, TANK, WIFE } from './lines.ts';

const EATING = ['a1', 'a2', 'a3'];
const FAMILY = ['girl', 'nan1', 'hai1', ...EATING];
/** With every second piece the wife's belly pulls her in the next direction. */
const PULLS = ['down', 'left', 'right', 'up'];
const TUMBLES = ['down', 'left', 'up', 'right'];

/** A mooncake as large as a table: everybody in the house gets a piece, and the wife just one. */
export class level_guhuazhaocha_chiyuebing extends ToolLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override max_lv = 8;
  override cantouch = true;
  protected override music = '2581bgm' as const;

  spine_flower!: Skeleton;
  /** The wife, from her first piece on. */
  spine_a1!: Skeleton;
  /** The cake that the husband has bought, too. */
  another!: Node;
  sha1!: Node;
  sha2!: Node;
  /** Pieces that the wife has had. */
  woman_get = 0;

  protected override async opening(): Promise<void> {
    await this.tell('1');
    // a figure that is eating already has other lines by now
    if (!this.woman_get && this.contact.child(MAN).active) await this.tell('2');
  }

  /** The wife has had more than her piece. */
  protected override get isUnwinnable(): boolean {
    return this.woman_get > 1;
  }
  /** The empty shrine gets its piece later. */
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing.name === 'drag1' && this.isOn(thing, 'wanted'));
  }
  /** A piece shrinks towards the finger, so that it is where the player points, however he holds it. */
  override onTouchStartEvent({ currentTarget: piece, location }: TouchEvent): void {
    if (piece?.name !== 'drag1' || this.isClosing) return;
    const finger = piece.parent!.toLocal(location);
    piece.setPosition((piece.x + finger.x) / 2, (piece.y + finger.y) / 2);
    tween(piece).to(0.2, { scale: 0.5 }).start();
  }
  protected override released(thing: Node): void {
    const { name } = thing;
    if (name === 'drag1') {
      const zone = this.cantouch && this.contact.children.find((place) => this.isOn(thing, place));
      if (zone) void this.eat(thing, zone);
      else {
        stopTweens(thing); // the piece may still be shrinking
        tween(thing)
          .to(this.cantouch ? 0.2 : 0.1, { scale: 1 })
          .start();
      }
    } else if (!this.cantouch) return;
    else if (name === 'click_4a') this.open(thing);
    else if (this.isOn(thing, '5a')) this.call(thing);
  }
  open(door: Node): void {
    if (!door.tryGet(click)) return;
    door.get(click).destroy();
    this.effect('right');
    this.view_target('4a', false);
    this.view_target('drag_6a');
  }
  /** Gold brings the lucky cat into its shrine. */
  call(gold: Node): void {
    const cat = this.at('5a');
    this.view_target('wanted', false);
    this.useUp(gold);
    cat.opacity = 255;
    appear(cat, { from: 0.1 });
    this.effect('right');
    this.view_target('contact/5');
  }

  // ------------------------------------------------------------ a piece

  async eat(piece: Node, zone: Node): Promise<void> {
    const { stage: s } = this;
    const { name } = zone;
    this.cantouch = false;
    if (name === WIFE) this.#fills();
    else zone.active = false;
    this.sharedSound('正确2131');
    this.settle(piece);
    await s.move(piece, { x: zone.x, y: zone.y, scale: 0 }, 0.3, 'quadIn');
    s.hide(piece);
    if (name === FLOWER) return this.end(false, () => this.gamefail_1());
    if (name === TANK) return this.end(false, () => this.gamefail_2());
    this.comp_num++;
    if (this.comp_num === this.max_lv) this.decide(this.woman_get === 1);
    if (name === '4') {
      this.open(this.at('click_4a'));
      this.view_target('click_4a', false);
    }
    const isSecond = name === WIFE && this.woman_get > 1;
    await this.#served(isSecond ? { ...EATERS[name], says: 'again' } : EATERS[name]);
    this.checkend();
  }
  #fills(): void {
    this.woman_get++;
    if (this.woman_get < 2) return;
    this.effect('yin1');
    if (this.woman_get % 2 === 0) this.spine_a1.play(PULLS[this.woman_get / 2 - 1]);
  }
  async #served({ hint, hide, show, says }: Eater): Promise<void> {
    this.addShangYeHuaId(hint);
    this.view_target(hide, false);
    this.view_target(show);
    const eating = this.at(show).tryGet(Skeleton);
    if (eating) this.speakers[this.lines[says][0]].figure = eating;
    await this.tell(says);
  }
  checkend(): void {
    this.cantouch = true;
    if (this.comp_num < this.max_lv) return;
    if (this.woman_get === 1) this.end(true, () => this.allEaten());
    else this.end(false, () => this.gamefail_3());
  }

  // ------------------------------------------------------------ endings

  async allEaten(): Promise<void> {
    await this.say('6');
    const told = this.say('7');
    void this.#rollsIn();
    await told;
  }
  async #rollsIn(): Promise<void> {
    const { stage: s, another } = this;
    s.show(another);
    await s.move(another, { x: 0, angle: 360 }, 1, 'quadOut');
    this.effect('yin1');
    for (const full of EATING) s.loop(this.at(full), 'shiver');
  }
  /** The flower eats the family. */
  async gamefail_1(): Promise<void> {
    const { stage: s, spine_flower: flower } = this;
    await this.#trap('7');
    this.#showHungry();
    await this.say('3');
    this.view_target('7b', false);
    void s.play(flower, 'go').then(() => s.loop(flower, 'idle'));
    await s.wait(0.65);
    this.effect('hua');
    await this.#gone();
  }
  async gamefail_2(): Promise<void> {
    const { stage: s } = this;
    await this.#trap('11');
    this.#showHungry();
    await this.say('4');
    this.view_target('11b', false);
    for (const shark of [this.sha1, this.sha2]) void s.play(shark, 'leap');
    this.effect('shayu');
    await s.wait(0.5);
    await this.#gone();
  }
  /** Those who still wait for their piece glitter. */
  #showHungry(): void {
    const hungry = this.contact.children.filter(({ name }) => EATERS[name] && !this.at(EATERS[name].show).active);
    for (const place of hungry) place.active = true; // the shrine's is hidden until the cat has come
    void this.sparkleUnused(hungry, 3);
  }
  async #trap(picture: string): Promise<void> {
    this.view_target(`${picture}a`, false);
    this.view_target(`${picture}b`);
    this.effect('shibai');
    await this.stage.wait(0.5);
  }
  async #gone(): Promise<void> {
    for (const name of FAMILY) this.view_target(name, false);
    await this.stage.wait(1);
  }
  /** She has eaten too much. */
  async gamefail_3(): Promise<void> {
    this.#showHungry();
    await this.say('5');
    for (let i = 0; i < 10; i++)
      this.after(0.2 * (i + 1), () => {
        this.effect('yin1');
        this.spine_a1.play(TUMBLES[i % TUMBLES.length]);
      });
    await this.stage.wait(2.5);
  }
}
