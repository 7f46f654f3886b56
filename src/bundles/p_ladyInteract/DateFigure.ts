import { app, assets, Component, type Node, type Point, type Skeleton, stopTweens, tween } from '#engine';
import type { Lady } from '#game/tables/rows';
import { eDownPanel } from './eDownPanel.ts';
import { figureOf } from './figureOf.ts';

type Placement = { y: number; scale: number };
const HOME: Placement = { y: -700, scale: 1 };
/** While presents are given. */
const NEAR = { y: -1050, scale: 1.3 };
/** On low screens the presents would hide her chin. */
const NEAR_ON_LOW_SCREENS = { ...NEAR, y: -1000 };
const near = () => (app.visibleHeight < 1500 ? NEAR_ON_LOW_SCREENS : NEAR);
/** Bars above and below her while she tries on clothes. */
const BARS = { top: 224, bottom: 362 };
/** From head to feet between the bars. */
const fullLength = (height: number): Placement => {
  const [top, bottom] = [BARS.top + app.safeInsets.top, BARS.bottom + app.safeInsets.bottom];
  return { y: bottom - app.visibleHeight / 2, scale: Math.min(1, (app.visibleHeight - top - bottom) / height) };
};
/** How far beyond the edge of the screen her middle is when she comes in. */
const HALF = 280;
const UPRIGHT = { y: 0, scaleX: 1, scaleY: 1 };

/** The lady in the room: she comes in from the side and steps up for presents. Her own node stands at her feet. */
export class DateFigure extends Component {
  skeleton!: Skeleton;
  /** Hops and turns with her. */
  body!: Node;
  /** Sparkles all over her. */
  glitter!: Node;
  /** Her touch area. */
  touched!: Node;
  /** Design units from her feet to the top of her head. */
  height = 0;
  #lady: Lady | null = null;
  #mood = 'idle';
  #placement = HOME;

  override onLoad(): void {
    // only for fun: a touch brings no intimacy
    this.touched.on('touch-start', () => this.hop(16));
  }
  override start(): void {
    this.home();
  }
  home(): void {
    stopTweens(this.node);
    this.#placement = HOME;
    this.node.set(HOME);
  }
  /** Fits her above the panel that is open. */
  makeRoomFor(panel: eDownPanel): void {
    const placement = panel === eDownPanel.gift ? near() : panel === eDownPanel.skin ? fullLength(this.height) : HOME;
    if (placement === this.#placement) return;
    this.#placement = placement;
    stopTweens(this.node);
    tween(this.node).to(0.5, placement, 'sineInOut').start();
  }
  /** Top of her head, at the end of her step. */
  get top(): number {
    return this.#placement.y + this.height * this.#placement.scale;
  }
  /** A place on her cheek, in world coordinates. */
  get cheek(): Point {
    const { node } = this.skeleton;
    const { x, y, width, height } = node.worldBox(this.skeleton.boxOf(({ name }) => name === 'eyes') ?? undefined);
    return { x: x + 0.85 * width, y: y - 0.04 * height };
  }

  /** The lady who was asked for is still being loaded. */
  get isAwaited(): boolean {
    return !!this.#lady && this.skeleton.figure !== figureOf(this.#lady);
  }
  /** The lady before stays until this one is loaded. */
  async show(lady: Lady, isLocked: boolean): Promise<void> {
    const isNew = lady !== this.#lady;
    this.#lady = lady;
    const path = figureOf(lady);
    await assets.preload(path);
    if (!this.isValid || this.#lady !== lady || path !== figureOf(lady) || !assets.figure(path)) return;
    const { skeleton } = this;
    skeleton.node.color = isLocked ? 0x000000 : 0xffffff;
    if (skeleton.figure === path) return;
    skeleton.figure = path;
    skeleton.play(this.#mood);
    this.#settle();
    if (!isNew) return this.#turn();
    stopTweens(skeleton.node);
    skeleton.node.x = app.visibleWidth / 2 + HALF;
    tween(skeleton.node).to(0.5, { x: 0 }, 'quadOut').start();
    // in two steps
    tween(this.body).to(0.12, { y: 26 }, 'quadOut').to(0.13, { y: 0 }, 'quadIn').repeat(2).start();
  }
  #settle(): void {
    stopTweens(this.body);
    this.body.set(UPRIGHT);
  }
  /** Turns once and changes clothes. */
  #turn(): void {
    this.body.scaleX = 0.1;
    tween(this.body).to(0.4, { scaleX: 1 }, 'backOut').start();
    this.glitter.active = false;
    this.glitter.active = true;
  }
  /** Hops for joy. */
  hop(height: number): void {
    this.#settle();
    tween(this.body)
      .to(0.09, { scaleX: 1.03, scaleY: 0.94 }, 'quadOut')
      .to(0.16, { y: height, scaleX: 0.98, scaleY: 1.04 }, 'quadOut')
      .to(0.14, { y: 0 }, 'quadIn')
      .to(0.07, { scaleX: 1.04, scaleY: 0.94 }, 'quadOut')
      .to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut')
      .start();
  }

  /** Keeps the animation until the next one, also while she walks in. */
  act(mood: string): void {
    this.#mood = mood;
    if (this.skeleton.figure && this.skeleton.current !== mood) this.skeleton.play(mood);
  }
}
