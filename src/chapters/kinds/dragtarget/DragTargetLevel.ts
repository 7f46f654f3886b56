import { type Node, nextFrame, type Skeleton, type TouchEvent } from '#engine';
import { AudioManager, type SharedSound } from '#game/sound/AudioManager';
import { drag } from '#game/touch/drag';
import { EarlyThings } from '../../common/EarlyThings.ts';
import { Globe } from '../../common/Globe.ts';
import { levelbase } from '../../common/levelbase.ts';
import type { LineOf } from '../../common/lines.ts';
import { Speech } from '../../common/Speech.ts';

/** A scene full of people and things: whatever is dragged to the right place is used up there. */
export abstract class DragTargetLevel extends levelbase {
  override speech = new Speech(this, { linger: 0.5 });

  /** Everything that is dragged, shown or hidden by name. */
  get target(): Node {
    return this.node.child('area/target');
  }
  /** Places that take something; later ones lie in front. */
  get contact(): Node {
    return this.target.child('contact');
  }
  get root1(): Node {
    return this.target.child('root1');
  }
  get root2(): Node {
    return this.target.child('root2');
  }
  /** The speech bubble. */
  get tip1(): Node {
    return this.node.child('tip1');
  }
  /** Speakers: their figure, and where the bubble points. */
  talkers: Record<string, { x: number; y: number; figure?: Skeleton; thing?: Node }> = {};

  /** Places that take nothing more. */
  answer: string[] = [];
  comp_num = 0;
  #isFree = true;
  #early = new EarlyThings();
  /** False while something happens that a drop would disturb. */
  get cantouch(): boolean {
    return this.#isFree;
  }
  set cantouch(isFree: boolean) {
    this.#isFree = isFree;
    if (isFree) nextFrame(() => this.#useEarly());
  }

  override onLoad(): void {
    super.onLoad();
    Globe.getInstance().screen_fomate(this.target);
  }
  override start(): void {
    this.stage.run(async () => this.opening());
  }
  protected abstract opening(): unknown;
  protected abstract released(item: Node): void;

  // ------------------------------------------------------------ touches

  protected override get acceptsTools(): boolean {
    return this.cantouch;
  }
  /** The player can act during all lines but the last. */
  protected override get canSkipLine(): boolean {
    return this.isDone;
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    this.followIn(this.target, event);
  }
  override touchEvent(event: TouchEvent): void {
    const item = event.currentTarget;
    if (event.type === 'touch-start' && item) {
      this.#early.takenUp(item);
      this.#lend(item, true);
    }
    super.touchEvent(event);
  }
  override onTouchEndEvent({ currentTarget: item, interrupted }: TouchEvent): void {
    if (!item) return;
    const isEarly = !this.cantouch && !this.isClosing && !interrupted;
    if (isEarly && this.isRight(item)) this.#early.keep(item);
    else this.#drop(item);
  }
  #drop(item: Node): void {
    if (this.cantouch && !this.isClosing) this.released(item);
    if (item.active) this.#lend(item, false);
  }
  /** Some things are parts of a figure until the player takes them: the figure and its slot. */
  protected ownerOf(_item: Node): [owner: Skeleton, slot: string] | null {
    return null;
  }
  #lend(item: Node, inHand: boolean): void {
    const owner = this.ownerOf(item);
    if (!owner) return;
    this.view_slot(...owner, !inHand);
    item.opacity = inHand ? 255 : 0;
  }

  /** Whether the item was dropped where it does something. Then it needn't be dropped again after what happens now. */
  protected isRight(_item: Node): boolean {
    return false;
  }
  #useEarly(): void {
    while (this.isValid && this.cantouch && !this.isClosing) {
      const item = this.#early.next();
      if (!item) return;
      const piece = item.get(drag);
      this.#drop(item);
      if (piece.isback) piece.back();
    }
  }
  /** The frontmost open place on which the item was dropped. */
  protected placeOf(item: Node, places: readonly Node[] = this.contact.children): Node | undefined {
    return [...places].reverse().find((place) => !this.answer.includes(place.name) && this.isOn(item, place));
  }
  protected carried(item: Node): number {
    return item.tryGet(drag)?.moveDistance() ?? 0;
  }

  // ------------------------------------------------------------ the scene

  protected override get holder(): Node {
    return this.target;
  }
  view_contact(name: string, shown = true): Node | null {
    return this.view_target(`contact/${name}`, shown);
  }
  view_root1(name: string, shown = true): Node | null {
    return this.view_target(`root1/${name}`, shown);
  }
  view_root2(name: string, shown = true): Node | null {
    return this.view_target(`root2/${name}`, shown);
  }
  view_slot(figure: Skeleton, slot: string, shown = true): void {
    figure.setSlot(slot, shown ? 1 : 0);
  }
  /** Music that all levels share. */
  protected music(name: SharedSound): void {
    AudioManager.Instance.playBGM(name);
  }

  // ------------------------------------------------------------ speaking

  /** Resolves when the line is over or a newer one takes its place. Without words it is only heard. */
  play_tip(voice: LineOf<this>, about?: Node): Promise<void> {
    const [who, text] = this.lines[voice];
    if (!text) {
      void this.playSound(voice);
      return this.stage.wait(this.soundLength(voice));
    }
    this.tip1.position = this.talkers[who];
    return about ? this.sayOf(about, voice) : this.say(voice);
  }
}
