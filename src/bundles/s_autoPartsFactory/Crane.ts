import { clamp, gameClock, input, type Node, type Point, stopTweens, type TouchEvent, tween } from '#engine';
import { randomInt } from '#game/common/chance';
import { fromPool } from '#game/common/Pool';
import { GlobalData } from '#game/data/GlobalData';
import { APFCarPart } from './APFCarPart.ts';
import { CarPartPathNames, HALF_WIDTHS, nextTier } from './carParts.ts';
import type { Factory } from './MiniGameAPF.ts';
import { dust } from './synthesisEffects.ts';

/** Seconds between two parts. */
const PAUSE = 2;

/** Brings one part after the other, and drops each where the finger lets go. */
export class Crane {
  /** The part that hangs on the crane. */
  curCarPart: Node | null = null;
  carPartOffest = 0;
  #bringing = false;

  constructor(
    readonly view: Factory<
      | 'touchContent'
      | 'startPoint'
      | 'craneNode'
      | 'guideLine'
      | 'hint'
      | 'colliderWarehouse'
      | 'gameWeight'
      | 'playSound'
    >,
  ) {}

  listen(): void {
    const { touchContent } = this.view;
    touchContent.on('touch-start', input.hold, input);
    touchContent.on('touch-start', this.onTouch, this);
    touchContent.on('touch-move', this.onTouchMove, this);
    touchContent.on('touch-end', this.onTouchEnd, this);
    touchContent.on('touch-cancel', this.onTouchEnd, this);
  }
  async bringPart(delay = 0): Promise<void> {
    const { view } = this;
    if (this.#bringing || this.curCarPart) return;
    this.#bringing = true;
    await gameClock.wait(delay + 0.01);
    const tier = nextTier(GlobalData.SynthesisHighestCarPart, randomInt(0, 9));
    const part = await fromPool(CarPartPathNames[tier - 1], view);
    this.#bringing = false;
    if (!part) return;
    this.curCarPart = part;
    this.carPartOffest = HALF_WIDTHS[part.name];
    stopTweens(view.craneNode);
    view.craneNode.x = view.startPoint.x;
    part.get(APFCarPart).enter(view.colliderWarehouse, this.#start, true);
    void view.playSound('吸住');
  }
  /** Where a new part hangs, relative to the bin. */
  get #start(): Point {
    return this.view.colliderWarehouse.toLocal(this.view.startPoint.toWorld());
  }
  /** Runs when the size of the screen changes. */
  fit(): void {
    if (this.curCarPart) this.curCarPart.y = this.#start.y;
  }

  // ------------------------------------------------------------ under the finger

  #aim(x: number): void {
    const { craneNode, guideLine } = this.view;
    this.curCarPart!.x = craneNode.x = guideLine.x = x;
    guideLine.active = true;
  }
  #inside(x: number): number {
    const reach = this.view.gameWeight - this.carPartOffest;
    return clamp(x, -reach, reach);
  }
  #fingerX(event: TouchEvent): number {
    return this.view.colliderWarehouse.toLocal(event.location).x;
  }
  onTouch(event: TouchEvent): void {
    if (this.curCarPart) this.#aim(this.#fingerX(event));
  }
  onTouchMove(event: TouchEvent): void {
    if (this.curCarPart) this.#aim(this.#inside(this.#fingerX(event)));
  }
  onTouchEnd({ interrupted }: TouchEvent): void {
    const { view, curCarPart: part } = this;
    // a finger that was down before the part came doesn't drop it
    if (!part || !view.guideLine.active) return;
    // a tap beside the bin drops the part inside it, too
    this.#aim(this.#inside(part.x));
    view.guideLine.active = false;
    if (interrupted) return;
    this.curCarPart = null;
    view.hint.active = false;
    part.get(APFCarPart).fall();
    part.once('contact-begin', () => this.#thud(part), this);
    void view.playSound('松开');
    tween(view.craneNode).delay(0.5).to(0.6, { x: view.startPoint.x }, 'sineInOut').start();
    void this.bringPart(PAUSE);
  }
  #thud(part: Node): void {
    void this.view.playSound('落地');
    dust(this.view.colliderWarehouse, part);
  }
}
