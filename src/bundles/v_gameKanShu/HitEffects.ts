import { type Node, type Point, Skeleton, stopTweens, tween } from '#engine';
import { random } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { POOLED } from './constants.ts';
import { DropLeafItem } from './DropLeafItem.ts';
import type { MoneyTree } from './GameKanShu.ts';

/** The effects go on while the player is in the hall. */
const ALWAYS = { clock: 'game' } as const;

/** Leaves, chips and marks, which are only for the eye. */
export class HitEffects {
  constructor(readonly view: MoneyTree<'kanshuEffectFrame' | 'kanshuFilingsFrame'>) {}

  playAt(blade: Point): void {
    void this.#flash(blade);
    void this.#mark(blade);
    void this.#chips(blade);
  }

  /** Takes an effect from its pool and puts it into a frame. */
  async #take(path: string, frame: Node, place: Point): Promise<Node | null> {
    const made = await fromPool(path, this.view);
    if (!made) return null;
    stopTweens(made);
    frame.addChild(made);
    made.set({ ...frame.toLocal(place), opacity: 255 });
    return made;
  }
  #fadeOut(path: string, made: Node, after: number): void {
    tween(made, ALWAYS)
      .delay(after)
      .to(0.3, { opacity: 0 }, 'sineInOut')
      .call(() => Pool.put(path, made))
      .start();
  }

  async #flash(blade: Point): Promise<void> {
    const flash = await this.#take(POOLED.crash, this.view.kanshuEffectFrame, blade);
    if (!flash) return;
    flash.get(Skeleton).play('go', false);
    this.#fadeOut(POOLED.crash, flash, 0.67);
  }
  async #mark(blade: Point): Promise<void> {
    const mark = await this.#take(POOLED.trace, this.view.kanshuFilingsFrame, blade);
    if (!mark) return;
    this.#choose(mark);
    this.#fadeOut(POOLED.trace, mark, 0.5);
  }
  async #chips(blade: Point): Promise<void> {
    const chips = await this.#take(POOLED.bits, this.view.kanshuFilingsFrame, blade);
    if (!chips) return;
    this.#choose(chips);
    tween(chips, ALWAYS)
      .to(0.5, { x: 1000 * random() - 2000, y: 100 * random() + 100 }, 'backOut')
      .call(() => Pool.put(POOLED.bits, chips))
      .start();
  }
  /** The first, the second or both of the two pictures. */
  #choose(of: Node): void {
    const rolled = Math.floor(3 * random());
    of.child('1').active = rolled !== 1;
    of.child('2').active = rolled !== 0;
  }

  leaves(): void {
    for (let left = Math.floor(2 * random()) + 1; left > 0; left--) void this.#leaf();
  }
  async #leaf(): Promise<void> {
    const frame = this.view.kanshuFilingsFrame;
    const leaf = await this.#take(POOLED.leaf, frame, { x: 0, y: 0 });
    if (!leaf) return;
    leaf.get(DropLeafItem).setLeafSprite();
    leaf.setPosition(Math.floor(750 * random() - 375), Math.floor(300 * random() + 500));
    leaf.angle = 360 * random();
    const y = -350 + Math.floor(100 * random() - 150);
    tween(leaf, ALWAYS)
      .to(Math.floor(2 * random() + 2), { y, angle: leaf.angle + 300 }, 'fade')
      .call(() => Pool.put(POOLED.leaf, leaf))
      .start();
  }
}
