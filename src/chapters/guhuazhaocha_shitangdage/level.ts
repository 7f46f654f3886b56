import type { Node, Skeleton } from '#engine';
import { appear } from '#game/motion/appear';
import { DragTargetLevel } from '../kinds/dragtarget/DragTargetLevel.ts';
import { HINT_OF, HINTS, LINES, PLACES } from './lines.ts';

const MIN_DRAG = 25;
const DANCERS = 7;
const WIDTH = 800;
const GROWN = 1.1;
const SLEEPER = 3;
const DRUMMER = 4;
const COOK = 5;
const PAINTED = 6;

/** One man begins to dance, and the player frees everybody in the canteen to join in. */
export class level_guhuazhaocha_shitangdage extends DragTargetLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);

  /** The canteen, which moves past the dancers. */
  canteen!: Node;
  /** The leader and those who will follow him. */
  spine_n: Skeleton[] = [];
  /** `boo`: free to dance, `done`: dancing. The first one belongs to person 1. */
  conf_spine = Array.from({ length: DANCERS + 1 }, () => ({ boo: false, done: false }));
  def_zindex = 0;
  is_inlv1 = false;
  is_inlv2 = false;
  is_do3 = false;

  get #leader(): Node {
    return this.spine_n[0].node;
  }
  protected override opening(): void {
    this.def_zindex = this.#leader.zIndex;
    this.spine_n[0].play('idle1');
    this.spine_n[0].onComplete(() => this.onBeat());
    void this.play_tip('A');
    this.music('bgm_2348');
  }
  /** Free people join in with the next round of the dance. */
  onBeat(): void {
    for (const [i, one] of this.conf_spine.entries()) {
      if (!one.boo || one.done) continue;
      one.done = true;
      this.spine_n[i + 1].play(i + 1 === DRUMMER ? 'idle1' : 'idle2');
    }
  }

  // ------------------------------------------------------------ touches

  protected override ownerOf({ name }: Node): [owner: Skeleton, slot: string] | null {
    if (name === '3') return [this.spine_n[SLEEPER], '5'];
    if (name === 'yinxiang') return [this.spine_n[0], '15'];
    return null;
  }
  protected override isRight(item: Node): boolean {
    const { name } = item;
    if (this.carried(item) <= MIN_DRAG) return false;
    if (name === 'yinxiang') return this.isOn(item, 'root/png6');
    if (name === `${PAINTED}`) return this.isOn(item, 'root/tree');
    const { node: person } = this.spine_n[Number(name)];
    return this.#isHere(person) && this.isOn(item, person);
  }
  protected override released(item: Node): void {
    const { name } = item;
    if (!this.isRight(item)) {
      // everybody else goes straight to the dancers
      if (name === `${PAINTED}` && this.carried(item) > MIN_DRAG) void this.play_tip('C');
      return;
    }
    if (name === 'yinxiang') this.stage.run(() => this.wakePicture(item));
    else if (name === `${PAINTED}`) this.stage.run(() => this.uproot(item));
    else {
      if (Number(name) === DRUMMER) this.view_slot(this.spine_n[DRUMMER], '8');
      this.stage.run(() => this.join(item));
    }
  }
  /** The loudspeaker is for the last part. */
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing.name === 'yinxiang' && !this.is_inlv2);
  }
  /** Wide screens see some of the next part, whose people must not come before their turn. */
  #isHere(person: Node): boolean {
    return Math.abs(person.x + this.canteen.x) < WIDTH / 2;
  }

  async wakePicture(loudspeaker: Node): Promise<void> {
    this.useUp(loudspeaker);
    this.view_target('notes', false);
    this.addShangYeHuaId(HINTS.speaker);
    this.view_target('root/png6', false);
    const woman = this.view_target('root/6')!;
    await this.stage.play(woman, 'idle2');
    this.stage.loop(woman, 'idle3');
  }

  // ------------------------------------------------------------ the line

  #free(item: Node): void {
    this.sharedSound('正确2131');
    this.cantouch = false;
    this.useUp(item);
    this.completeStep(HINT_OF[item.name]);
  }
  async uproot(woman: Node): Promise<void> {
    const dancer = this.spine_n[PAINTED];
    this.#free(woman);
    this.view_target('root/tree', false);
    this.view_target('root/png7', false);
    this.view_target('root/7');
    dancer.node.active = true;
    await this.stage.play(dancer, 'idle1');
    await this.walkIn(PAINTED);
    this.cantouch = true;
    if (this.comp_num >= DANCERS) this.complete();
  }
  async join(item: Node): Promise<void> {
    this.#free(item);
    await this.walkIn(Number(item.name));
    if (this.comp_num >= DANCERS) return this.complete();
    // nobody can join while the canteen moves: the places move with it
    if (this.comp_num >= 3 && !this.is_inlv1) {
      this.is_inlv1 = true;
      await this.stage.wait(1);
      void this.playSound('D');
      await this.moveOn(3);
      this.#bring('4', '5');
    } else if (this.comp_num >= 5 && !this.is_inlv2) {
      this.is_inlv2 = true;
      await this.stage.wait(1);
      await this.moveOn(5);
      this.view_target('notes');
    }
    this.cantouch = true;
  }
  /** Shows things for new people. */
  #bring(...names: string[]): void {
    for (const name of names) appear(this.at(name), { seconds: 0.25 });
  }
  async walkIn(person: number): Promise<void> {
    const { node } = this.spine_n[person];
    this.conf_spine[person - 1].boo = true;
    const { x, y, step } = PLACES[this.comp_num];
    const leader = this.#leader;
    await this.stage.wait(1);
    node.zIndex = this.def_zindex + step;
    this.comp_num++;
    await this.stage.move(node, { x: leader.x + x, y: leader.y + y, scale: GROWN }, 0.6);
  }
  /** The canteen goes by; the first `count` dancers and their leader stay where they are seen. */
  async moveOn(count: number): Promise<void> {
    const moves = [this.stage.move(this.canteen, { x: this.canteen.x - WIDTH }, 1)];
    for (const { node } of this.spine_n.slice(0, count + 1)) {
      node.zIndex += 20;
      moves.push(this.stage.move(node, { x: node.x + WIDTH }, 1));
    }
    this.def_zindex = this.#leader.zIndex;
    if (!this.is_do3) {
      this.is_do3 = true;
      for (const part of [this.canteen.child(`${COOK}`), this.spine_n[COOK].node]) part.zIndex = this.def_zindex + 30;
    }
    await Promise.all(moves);
  }

  override complete(): void {
    this.end(true, () => this.play_tip('B'));
  }
}
