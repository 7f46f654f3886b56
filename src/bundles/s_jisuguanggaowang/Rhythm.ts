import { ClipPlayer, Skeleton } from '#engine';
import type { Flyers } from './MiniGameJSGGW.ts';
import type { Ultimate } from './Ultimate.ts';

/** Seconds from lifting the finger to the next touch: quick, and the end of quick mode. */
const QUICK = 0.3;
const TIRED = 0.5;
const STREAK = 2;

/** How quickly the player taps: the loudspeakers, the dancer and the dealer's hand react to it. */
export class Rhythm {
  /** Speed of the dealer's hand, 1 or 2. */
  mulripleSpeed = 1;
  /** A touch has ended and the next one has not begun. */
  onPressing = false;
  pressTime = 0;
  longTouchCount = 0;
  playingQuickAttack = false;

  constructor(
    readonly view: Flyers<'soundboxNode' | 'dageNode'>,
    readonly ultimate: Ultimate,
  ) {}

  press(): void {
    if (this.onPressing) this.#judgeTap();
    this.onPressing = false;
  }
  release(): void {
    this.onPressing = true;
    this.pressTime = 0;
  }
  update(dt: number): void {
    if (!this.onPressing || this.ultimate.playingUltimate) return;
    this.pressTime += dt;
    if (this.pressTime > TIRED && this.mulripleSpeed === 2) this.#slowDown();
  }
  #judgeTap(): void {
    if (this.ultimate.playingUltimate) return this.#speedUp();
    if (this.pressTime > QUICK) {
      this.longTouchCount = 0;
      return this.#slowDown();
    }
    this.longTouchCount++;
    if (this.longTouchCount > STREAK) this.#speedUp();
    else this.mulripleSpeed = 1;
  }
  #speedUp(): void {
    this.mulripleSpeed = 2;
    if (!this.playingQuickAttack) this.syncQuickMode(true);
  }
  #slowDown(): void {
    this.mulripleSpeed = 1;
    if (this.playingQuickAttack) this.syncQuickMode(false);
  }
  syncQuickMode(quick: boolean): void {
    this.playingQuickAttack = quick;
    this.view.soundboxNode.get(ClipPlayer).play(quick ? 'soundbox' : 'soundboxIdle');
    this.syncdageAnimState(quick ? 'jump' : 'idle');
  }
  syncdageAnimState(state: string): void {
    this.view.dageNode.get(Skeleton).play(state === 'idle' ? 'dageIdle' : 'dageJump');
  }
}
