import { app, assets, Component, type Point, type Skeleton, stopTweens, tween } from '#engine';
import type { Lady } from '#game/tables/rows';
import { eDownPanel } from './eDownPanel.ts';
import { figureOf } from './figureOf.ts';

type Stand = { y: number; scale: number };
const HOME: Stand = { y: -700, scale: 1 };
/** While she gets presents. */
const TALL = { y: -1050, scale: 1.3 };
/** On low screens her head alone would fill the room. */
const LOW = { y: -740, scale: 0.96 };
const near = () => (app.visibleHeight < 1500 ? LOW : TALL);
/** While she changes, her whole dress shows between what lies along the upper and the lower edge. */
const BARS = { top: 224, bottom: 362 };
const whole = (height: number): Stand => {
  const [top, bottom] = [BARS.top + app.margins.top, BARS.bottom + app.margins.bottom];
  return { y: bottom - app.visibleHeight / 2, scale: Math.min(1, (app.visibleHeight - top - bottom) / height) };
};
const ENTRANCE = 460;

/** The lady in the room: she comes in from the side and steps up for presents. Her own node stands at her feet. */
export class DateFigure extends Component {
  skeleton!: Skeleton;
  /** Design units from her feet to the top of her head. */
  height = 0;
  #lady: Lady | null = null;
  #mood = 'idle';
  #stand = HOME;

  override start(): void {
    this.home();
  }
  home(): void {
    stopTweens(this.node);
    this.#stand = HOME;
    Object.assign(this.node, HOME);
  }
  /** Each panel along the lower edge leaves another room for her. */
  makeRoomFor(panel: eDownPanel): void {
    const stand = panel === eDownPanel.gift ? near() : panel === eDownPanel.skin ? whole(this.height) : HOME;
    if (stand === this.#stand) return;
    this.#stand = stand;
    stopTweens(this.node);
    tween(this.node).to(0.5, stand, 'sineInOut').start();
  }
  /** Where the top of her head is, or will be when she has taken her step. */
  get top(): number {
    return this.#at(0, this.height).y;
  }
  get cheek(): Point {
    return this.#at(0.1 * this.height, 0.73 * this.height);
  }
  #at(x: number, y: number): Point {
    const { y: feet, scale } = this.#stand;
    return { x: x * scale, y: feet + y * scale };
  }

  /** The one before stays until this one has arrived. */
  async show(lady: Lady, isLocked: boolean): Promise<void> {
    const isNew = lady !== this.#lady;
    this.#lady = lady;
    const path = figureOf(lady);
    await assets.preload(path);
    if (!this.isValid || this.#lady !== lady || path !== figureOf(lady) || !assets.figure(path)) return;
    const { skeleton } = this;
    skeleton.figure = path;
    skeleton.node.color = isLocked ? 0x000000 : 0xffffff;
    skeleton.play(this.#mood);
    stopTweens(skeleton.node);
    if (isNew) Object.assign(skeleton.node, { x: ENTRANCE, opacity: 0 });
    tween(skeleton.node).to(0.5, { x: 0, opacity: 255 }, 'quadOut').start();
  }

  /** She keeps it up until she is asked for something else, also if she is still on her way. */
  act(mood: string): void {
    this.#mood = mood;
    if (this.skeleton.figure && this.skeleton.current !== mood) this.skeleton.play(mood);
  }
}
